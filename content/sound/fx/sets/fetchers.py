"""Fetchers are luggage: catches, zips and castors, and a porter's whistle for a voice."""
from fx import cloth, explosion, group, hatch, latch, metal, puff, reel, rub, scatter, shot, whistle, wood
from synth import PLATE, noise, row, strike, ticks, tone, vary


def zip_up(t):
    return ticks([60, 220], t, 0.05).band(1700, 1.5).soft(3000).db(0) * [0.3, 1, 1, 0]


def castors(t, rate):
    """Small wheels over paving."""
    return ticks(rate, t, 0.15).ring(PLATE, 260, 0.04).soft(1800).db(0) + noise(t).band(500).db(-10)


def bark(f):
    """A lid slammed on a trunk full of air."""
    air = ticks([f, f * 1.3, f * 0.7], 0.2, 0.05).band([450, 800, 500], 3).db(0) * [1, 1, 0.5, 0]
    return (air + wood(f * 1.4, 0.1, 2).db(-2) + latch(1100).db(-8)).drive(2.5)


def howl(t):
    """Steam through a station whistle."""
    return (tone([700, 1180, 1230, 1180, 900], t).db(0) + noise(t).band(1200, 4).db(-10)) * [0, 0.8, 1, 1, 0.5, 0]


def tube(f):
    """Something leaves a pipe."""
    return (tone([f, f * 2.4], 0.1).fall(0.14).db(0) + puff(0.2, 1800).db(-2)).drive(2)


group(-24, takes=4, S_FETCHER_FIRE=lambda: (shot(0.9, 0.12, -12, 0.06, 0.3) + latch(vary(1250)).db(-1)).drive(1.5))
group(-29, takes=4, S_POINTER_BALL=lambda: (wood(vary(980), 0.05, 0.3) + puff(0.04, 3000).db(-5)).drive(2))
group(
    -29,
    S_FETCHER_SHAKE=lambda: scatter(lambda f: wood(f, 0.05, 1.5), 12, 220, 520, 0.6).at(0.2)
    + zip_up(0.25).db(-4).at(0.8),
    S_FETCHER_STRAPS=lambda: reel([18, 30], 0.6).db(-2).at(0.35) + row(latch, (1400, 1.1), (1150, 1.2)),
    S_TERRIER_RETCH=lambda: zip_up(0.4) + row(lambda f: wood(f, 0.06, 2), (240, 0.2), (290, 0.36)).db(-2),
    S_MASTIFF_COCK=lambda: row(latch, (900, 0.05), (700, 0.3)) + rub(0.2, 800).db(-6).at(0.1),
)
group(
    -24,
    S_TERRIER_COUGH=lambda: bark(240),
    S_WHIPPET_RUN=lambda: whistle(0.14).db(-4)
    + row(lambda f: wood(f, 0.03, 0.4), *((1300 - 200 * (k % 2), 1.6 * (k / 12) ** 0.7) for k in range(12)))
    + castors(1.6, 22).db(-9),
    S_RETRIEVER_LID=lambda: row(latch, (1000, 0.3), (850, 0.42))
    + hatch(190).db(-4).at(0.9)
    + reel([10, 34], 1.3).db(-3).at(1.1),
    S_RETRIEVER_MORTAR=lambda: row(tube, (120, 0), (135, 0.09), (110, 0.18)).space(0.6, -12),
    S_MASTIFF_VOLLEY=lambda: (shot(1.6, 0.3, -9, 0.3, 0.6) + strike(PLATE, 300, 0.2).db(-5)).drive(1.5),
    S_MASTIFF_CHARGE=lambda: bark(110).db(-2) + (castors(1.7, [6, 10, 34, 34, 12]) * [0.3, 0.5, 1, 1, 0]).at(0.1),
    S_POINTER_UMBRELLA=lambda: tube(260) + cloth(0.3, 16).db(-7).at(0.04) * [1, 0.5, 0],
    S_FETCHER_HOWL=lambda: howl(1.2).space(1, -9).at(0.3),
)
group(
    -20,
    S_MASTIFF_BARK=lambda: bark(120).space(0.6, -11),
    S_FETCHER_BURST=lambda: explosion(0.8, 0.9) + row(latch, (1300, 0), (1000, 0.04)).db(-6),
    S_FETCHER_DOWN=lambda: row(latch, (1300, 0), (1000, 0.08)).db(-3)
    + (hatch(130) + puff(0.2, 1500)).drive(2).at(0.7)
    + scatter(metal, 7, 900, 2000, 0.6).db(-12).at(0.75)
    + castors(0.7, [16, 3]).db(-12).at(0.9),
)
