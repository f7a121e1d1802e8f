"""What a hit leaves behind, heard for as long as it lasts."""
from fx import D6, bubble, drift, group, scatter
from synth import BELL, noise, strike, ticks

group(
    -32, loop=2,
    # Sap that works: it seethes and pops.
    S_BUFF_POISON=lambda: scatter(lambda f: bubble(f).db(0), 46, 420, 1300, 2.7).db(0)
    + (noise(2.8).band([700, 1100, 800], 1.2) * drift(.2, 1, 26)).db(-9),
    # Cloth that burns
    S_BUFF_BURN=lambda: (noise(2.8).band(420, .7) * drift(.4, 1, 40)).db(-3)
    + ticks(26, 2.8).band(1500, .7).soft(3000).db(-3) + ticks(9, 2.8).band(700, .8).db(0),
)
# A bell that doesn't stop, somewhere inside one's own head
group(-31, loop=1.5, S_BUFF_DEAFENED=lambda: strike(BELL, D6, 2.4, .2).soft(3000).db(0) * drift(.7, 1, 9)
      + noise(2.4).low(300).db(-8))
