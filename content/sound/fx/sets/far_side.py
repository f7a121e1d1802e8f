"""The air of the Far Side: a harbour without a sea, a marsh, snow, and a yard full of machines."""
from fx import LONG, bubble, creak, drift, group, gusts, metal, scatter
from synth import BELL, noise, row, strike, ticks, tone, vary


def gull(f):
    """Two cries that fall, a long way off."""
    cry = lambda g: ticks([g * 0.8, g, g * 0.7], 0.26, 0.01).band(1700, 3) * [0, 1, 0.6, 0]
    return row(cry, (f, 0), (vary(f), 0.34))


def frog(f):
    return ticks(vary(34, 0.2), 0.22, 0.05).band(f, 6) * [0, 1, 1, 0]


def marsh(frogs):
    """The bell under the water never quite stops."""
    bell = row(lambda f: strike(BELL, f, 6, 4), *((146.8, 2 + 5 * k) for k in range(3))).soft(320)
    gas = scatter(bubble, 70, 240, 620, LONG - 0.1).space(0.4, -10)
    return gusts(160, 260, 0.4, -26, -36).db(-3) + bell.db(-9) + gas.db(-7) + frogs


def rigging():
    """Ropes that tap on masts, and boats that shift on their legs."""
    taps = scatter(lambda f: metal(f, 0.25), 44, 900, 1300, LONG - 0.4).space(0.8, -6) * drift(0.1, 1, 12)
    timber = scatter(lambda f: creak(0.8, [14, 26, 18], [0, 1, 0], (f, f * 2.3, 1700), f * 0.6), 6, 220, 330, LONG - 1)
    return gusts(200, 380, 0.35, -18, -30).db(0) + taps.db(-12) + timber.soft(1100).db(-14)


group(
    -40,
    loop=20,
    folder="ambience",
    S_Amb_Quay_Day=lambda: rigging() + scatter(gull, 9, 820, 1050, LONG - 1).space(0.9, -4).db(-11),
    S_Amb_Quay_Night=rigging,
    S_Amb_Marsh_Day=lambda: marsh(scatter(frog, 12, 500, 800, LONG - 0.3).db(-14)),
    S_Amb_Marsh_Night=lambda: marsh(scatter(frog, 110, 450, 1000, LONG - 0.3).space(0.5, -9).db(-3)),
    S_Amb_Snow=lambda: gusts(300, 640, 0.2, -20, -24).db(0)
    + (noise(LONG).band(drift(780, 1180, 10), 30) * drift(0, 1, 8)).db(-9),
    S_Amb_Pods=lambda: gusts(140, 240, 0.4, -24, -34).db(-2)
    + ((tone(196, LONG) + tone(294.5, LONG) * 0.5) * drift(0.3, 1, 14)).db(-17)
    + scatter(lambda f: metal(f, 0.07), 60, 1200, 2600, LONG - 0.1).space(0.6, -8).db(-10),
)
