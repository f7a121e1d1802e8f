"""What a hit leaves behind, heard for as long as it lasts.

It mostly befalls all of the squad at once. Each then plays a take of his own, since four times the same one is as loud
as an explosion."""
from fx import D6, bubble, cloth, drift, group, puff, scatter, wood
from synth import BELL, PLATE, noise, row, strike, ticks, tone, vary

group(
    -32,
    takes=4,
    loop=2,
    # Sap that works: it seethes and pops.
    S_BUFF_POISON=lambda: scatter(lambda f: bubble(f).db(0), 46, 420, 1300, 2.7).db(0)
    + (noise(2.8).band([700, 1100, 800], 1.2) * drift(0.2, 1, 26)).db(-9),
    # Cloth that burns
    S_BUFF_BURN=lambda: (noise(2.8).band(420, 0.7) * drift(0.4, 1, 40)).db(-3)
    + ticks(26, 2.8).band(1500, 0.7).soft(3000).db(-3)
    + ticks(9, 2.8).band(700, 0.8).db(0),
)
# A bell that doesn't stop, somewhere inside one's own head
group(
    -31,
    takes=4,
    loop=1.5,
    S_BUFF_DEAFENED=lambda: strike(BELL, vary(D6, 0.01), 2.4, 0.2).soft(3000).db(0) * drift(0.7, 1, 9)
    + noise(2.4).low(300).db(-8),
)

# A full mailbag takes the blow: this is one of the squad, and nobody else sounds like it
group(
    -23,
    takes=3,
    S_OWN_STRUCK=lambda: (
        puff(0.07, 1500).db(-3)
        + tone([vary(560), 230, 190], 0.12).fall(0.13).db(0)
        + strike(PLATE, vary(250), 0.14, 1).soft(1800).db(-4)
    ).drive(2.5)
    + cloth(0.2, 10).db(-12).at(0.03),
)
# Somebody knocks from inside a crate, and won't for much longer
group(
    -26,
    S_LEADER_HURT=lambda: (
        row(lambda f: wood(f, 0.14, 2.5) + tone([f * 1.1, f], 0.1).fall(0.12).db(-3), (262, 0), (220, 0.17))
    ).drive(2),
)
