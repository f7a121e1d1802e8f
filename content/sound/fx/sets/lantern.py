"""The Lantern from within: air that goes round in ducts, and on some decks a machine that has never been switched off."""
from fx import LONG, bubble, drift, group, patter, scatter
from synth import PLATE, noise, ticks


def ducts():
    """Its hum is a g and a d, so that it lies under any music."""
    hum = noise(LONG).band(196, 30).db(-4) + noise(LONG).band(293.7, 30).db(-8)
    return hum + noise(LONG).band(drift(420, 620, 9), 0.8).soft(1400).db(-5) * drift(0.6, 1, 12)


def drums():
    """Water turns over twice a second."""
    turning = [0.35, 1] * round(LONG * 1.6) + [0.35]
    return noise(LONG).band(drift(380, 760, 70), 1.4).db(0) * turning + ticks(3.2, LONG, 0.02).soft(700).ring(
        PLATE, 190, 0.08
    ).db(-9)


group(
    -36,
    loop=20,
    folder="ambience",
    S_Amb_Station=ducts,
    S_Amb_Vats=lambda: ducts().db(-4)
    + scatter(bubble, 130, 200, 520, LONG - 0.1).space(0.6, -9).db(-2)
    + scatter(bubble, 26, 1100, 1900, LONG - 0.1).space(0.9, -5).db(-9),
    S_Amb_Laundry=lambda: ducts().db(-5) + drums().db(0),
    S_Amb_Flame=lambda: noise(LONG).band(drift(200, 330, 60), 0.7).db(0) * drift(0.55, 1, 110)
    + ducts().db(-8)
    + patter((drift(1, 12, 30), 1400, -12)),
)
