"""The squad's own machines, which are run on air pressure and good will."""
from fx import engine, explosion, falling, group, hatch, latch, puff, wood
from synth import noise, row, ticks


def tube(f):
    """A capsule leaves a very large tube, far away."""
    return (wood(f, 0.3, 5) + puff(0.25, 900).db(-3)).drive(2).soft(1200).db(0)


def blades(t, beats):
    return (ticks(beats, t, 0, 0).band(260, 1.2).db(0) + noise(t).band(520, 0.8).db(-11)).soft(1800).db(0)


group(
    -24,
    S_THUMP_CALL=lambda: row(tube, (235, 0), (210, 0.28), (222, 0.56)).space(0.8, -10)
    + falling(1.4, 2200).db(-5).at(0.85),
    S_AIR_MAIL=lambda: engine(3, [70, 68, 52, 46]).db(0) * [0, 0.4, 1, 0.3, 0] + falling(1, 2400).db(-5).at(1),
    S_MULE_DOWN=lambda: engine(0.9, [26, 16, 5]).db(-4) * [1, 0.8, 0] + (hatch(150) + latch(1000).db(-6)).at(0.7),
    S_OX_BRACE=lambda: hatch(120).at(0.15) + latch(900).db(-5).at(0.32) + puff(0.4, 2200).db(-9),
)
group(
    -20,
    S_OX_DOWN=lambda: explosion(1.2, 1.2) + engine(1, [18, 4]).db(-8) * [1, 0] + hatch(85).db(-2).at(0.35),
)
group(-30, loop=2, S_ROTORS=lambda: blades(2.6, 14).at(0.035))
