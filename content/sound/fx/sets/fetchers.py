"""Fetchers are luggage: catches, zips and castors, and a porter's whistle for a voice."""
from fx import cloth, explosion, group, hatch, latch, metal, puff, reel, rub, scatter, shot, whistle, wood
from synth import PLATE, noise, row, strike, ticks, tone, vary


def zip_up(t):
    return ticks([60, 220], t, .05).band(1700, 1.5).soft(3000).db(0) * [.3, 1, 1, 0]


def castors(t, rate):
    """Small wheels over paving."""
    return ticks(rate, t, .15).ring(PLATE, 260, .04).soft(1800).db(0) + noise(t).band(500).db(-10)


def bark(f):
    """A lid slammed on a trunk full of air."""
    air = ticks([f, f * 1.3, f * .7], .2, .05).band([450, 800, 500], 3).db(0) * [1, 1, .5, 0]
    return (air + wood(f * 1.4, .1, 2).db(-2) + latch(1100).db(-8)).drive(2.5)


def howl(t):
    """Steam through a station whistle."""
    return (tone([700, 1180, 1230, 1180, 900], t).db(0) + noise(t).band(1200, 4).db(-10)) * [0, .8, 1, 1, .5, 0]


def tube(f):
    """Something leaves a pipe."""
    return (tone([f, f * 2.4], .1).fall(.14).db(0) + puff(.2, 1800).db(-2)).drive(2)


group(-24, takes=4, S_FETCHER_FIRE=lambda: (shot(.9, .12, -12, .06, .3) + latch(vary(1250)).db(-1)).drive(1.5))
group(-29, takes=4, S_POINTER_BALL=lambda: (wood(vary(980), .05, .3) + puff(.04, 3000).db(-5)).drive(2))
group(
    -29,
    S_FETCHER_SHAKE=lambda: scatter(lambda f: wood(f, .05, 1.5), 12, 220, 520, .6).at(.2) + zip_up(.25).db(-4).at(.8),
    S_FETCHER_STRAPS=lambda: reel([18, 30], .6).db(-2).at(.35) + row(latch, (1400, 1.1), (1150, 1.2)),
    S_TERRIER_RETCH=lambda: zip_up(.4) + row(lambda f: wood(f, .06, 2), (240, .2), (290, .36)).db(-2),
    S_MASTIFF_COCK=lambda: row(latch, (900, .05), (700, .3)) + rub(.2, 800).db(-6).at(.1),
)
group(
    -24,
    S_TERRIER_COUGH=lambda: bark(240),
    S_WHIPPET_RUN=lambda: whistle(.14).db(-4) + row(lambda f: wood(f, .03, .4), *(
        (1300 - 200 * (k % 2), 1.6 * (k / 12) ** .7) for k in range(12))) + castors(1.6, 22).db(-9),
    S_RETRIEVER_LID=lambda: row(latch, (1000, .3), (850, .42)) + hatch(190).db(-4).at(.9)
    + reel([10, 34], 1.3).db(-3).at(1.1),
    S_RETRIEVER_MORTAR=lambda: row(tube, (120, 0), (135, .09), (110, .18)).space(.6, -12),
    S_MASTIFF_VOLLEY=lambda: (shot(1.6, .3, -9, .3, .6) + strike(PLATE, 300, .2).db(-5)).drive(1.5),
    S_MASTIFF_CHARGE=lambda: bark(110).db(-2) + (castors(1.7, [6, 10, 34, 34, 12]) * [.3, .5, 1, 1, 0]).at(.1),
    S_POINTER_UMBRELLA=lambda: tube(260) + cloth(.3, 16).db(-7).at(.04) * [1, .5, 0],
    S_FETCHER_HOWL=lambda: howl(1.2).space(1, -9).at(.3),
)
group(
    -20,
    S_MASTIFF_BARK=lambda: bark(120).space(.6, -11),
    S_FETCHER_BURST=lambda: explosion(.8, .9) + row(latch, (1300, 0), (1000, .04)).db(-6),
    S_FETCHER_DOWN=lambda: row(latch, (1300, 0), (1000, .08)).db(-3) + (hatch(130) + puff(.2, 1500)).drive(2).at(.7)
    + scatter(metal, 7, 900, 2000, .6).db(-12).at(.75) + castors(.7, [16, 3]).db(-12).at(.9),
)
