"""The Trust is a great house that has kept going: bells, organ pipes, cutlery, a musical box and heavy doors."""
from fx import A4, A5, D4, D5, D6, E5, G4, G5, chime, cloth, creak, group, hatch, hinge, latch, metal, paper, puff
from fx import reel, rub, scatter, shot, splash, stamp, wood
from synth import BELL, PLATE, WIRE, noise, row, strike, ticks, tone, vary


def bell(f, t):
    return strike(BELL, f, t, 0.4).db(0) + strike(PLATE, f * 1.2, t / 3, 0.3).soft(3000).db(-6)


def pipe(f, t):
    """An organ pipe, which coughs before it speaks."""
    voice = tone(f, t).db(0) + tone(f * 2, t).db(-5) + tone(f * 3, t).db(-9) + noise(t).band(f * 3, 4).db(-14)
    return voice * [0, 1, 1, 0.9, 0.8, 0] + puff(0.04, 2500).db(-6)


def brass(f, t):
    return ticks([f * 0.94, f, f, f], t, 0, 0).band([700, 1300, 1000], 1.2).soft(3000).db(0) * [0, 1, 0.9, 0.8, 0]


def pin(f):
    """A tooth of a musical box."""
    return strike(WIRE, f, 0.5, 0.2).soft(4000).db(0)


def blade(t, low, high):
    """Steel slides on steel."""
    return noise(t).band([low, high], 9).db(0) * [0, 0.6, 1, 0] + rub(t, 1500, 200).db(-9)


def snip():
    return blade(0.09, 2400, 1300).db(-4) + (latch(900) + strike(PLATE, 430, 0.2, 0.2).soft(3500).db(-3)).at(0.08)


def thud(f):
    return (wood(f, 0.16, 3) + wood(f * 2.4, 0.07, 1.2).db(-4) + puff(0.2, 1500).db(-3)).drive(2.5)


def swish(t, f):
    return noise(t).band([f / 2, f, f / 2], 2).db(0) * [0, 0.4, 1, 0.2, 0]


def lamp(t, low, high):
    """A great lamp hums, and its lens sings along."""
    hum = ticks([low, high], t, 0, 0).band(500, 1.5).db(0)
    return hum + tone([low * 8, high * 8], t).db(-7) + tone([low * 12, high * 12], t).db(-13)


def cup():
    return row(lambda f: strike(BELL, f, 0.12, 0.1).soft(5000).db(0), (2300, 0), (1950, 0.07))


def notes(make, step, *pitches):
    return row(make, *((f, step * k) for k, f in enumerate(pitches)))


# Servants and Doormen
group(-25, takes=4, S_TRUST_GUN=lambda: (shot(1.2, 0.15, -12, 0.06, 0.4) + metal(vary(1250), 0.12).db(-5)).drive(1.5))
group(-27, takes=4, S_HERALD_TOOT=lambda: (shot(1, 0.1, -14, 0.06, 0.3).db(-4) + brass(A4, 0.12)).drive(1.5))
group(
    -26,
    S_HERALD_FANFARE=lambda: row(lambda f: brass(f, 0.2), (D4, 0.3), (D4, 0.55), (G4, 0.8), (A4, 1.05))
    + brass(D5, 1).at(1.3),
)
group(-29, S_DOORMAN_HAT=lambda: reel([40, 70], 0.15).db(-5) + chime(E5, 0.4).at(0.15) + chime(A4, 0.5).at(0.42))

# Beadle and Verger
group(-25, takes=4, S_DOOR_PIPE=lambda: pipe(D4, 0.2) + pipe(A4, 0.2).db(-3))
group(-25, takes=4, S_DOOR_TOLL=lambda: bell(D4, 0.9), S_DOOR_CANDLE=lambda: puff(0.08, 2000) + swish(0.4, 1500).db(-3))
group(
    -28,
    S_DOOR_CREAK=lambda: hinge(0.5, 30, 90),
    S_DOOR_BOLT=lambda: hatch(200) + rub(0.12, 900).db(-8).at(0.15) + latch(800).db(-3).at(0.27),
    S_DOOR_STOPS=lambda: notes(lambda f: rub(0.05, 900).db(-8) + wood(f).at(0.04), 0.07, 380, 440, 520),
    S_DOOR_MATCH=lambda: rub(0.1, [1500, 2600], 300) + puff(0.3, 1400).db(-3).at(0.09),
    S_DOOR_BELLOWS=lambda: notes(lambda f: swish(0.4, f) + wood(170, 0.06, 3).db(-7), 0.44, 600, 680, 760),
)
group(
    -23,
    S_DOOR_CHARGE=lambda: hinge(0.4, 20, 50).db(-5)
    + notes(lambda f: thud(f) + bell(A4, 0.3).db(-10), 0.25, 150, 135, 150, 135, 150).at(0.5),
    S_DOOR_DOWN=lambda: hinge(1.1, 14, 60).db(-5) + (hatch(130) + thud(120) + bell(D4, 1.4).db(-6)).at(1.2),
    S_VERGER_SLAM=lambda: hatch(170) + thud(150),
    S_VERGER_CANDLE=lambda: thud(210) + puff(0.5, 2400).db(-3),
)

# Rook
group(
    -27, takes=4, S_ROOK_THRUST=lambda: swish(0.09, 2000) + paper(0.08).db(-3) + wood(vary(700), 0.04).db(-2).at(0.03)
)
group(-24, takes=4, S_ROOK_LUNGE=lambda: (stamp(200) + swish(0.2, 1300).db(-2) + pin(A5).db(-8)).drive(1.5))
group(
    -28,
    S_ROOK_GUARD=lambda: notes(wood, 0.07, 620, 620),
    S_ROOK_DRAW=lambda: blade(0.22, 1300, 2600),
    S_ROOK_CUFF=lambda: rub(0.16, [600, 1400]),
    S_ROOK_LANCE=lambda: puff(0.06, 3000) + strike(WIRE, vary(330), 0.35, 0.3).soft(3000).db(-1),
)
group(
    -24,
    S_ROOK_WALTZ=lambda: reel(30, 0.55).db(-6)
    + notes(pin, 0.2, D5, A5, A5, E5, A5, A5, G5, D6, D6, D5).at(0.7)
    + notes(lambda f: swish(0.35, f), 0.4, 900, 1000, 1100, 1000).db(-6).at(0.7),
    S_ROOK_SALUTE=lambda: blade(0.35, 1200, 2600).db(-6)
    + notes(lambda f: puff(0.08, 3000) + pin(f), 0.1, D5, E5, G5, A5, D6).at(0.4),
    S_ROOK_MIRROR=lambda: notes(lambda f: chime(f, 0.6), 0.12, A5, D6) + swish(1.6, 1700).db(-9).at(0.4),
    S_ROOK_GLOVE=lambda: (puff(0.05, 5000) + thud(260)).drive(2).space(0.5, -10),
    S_ROOK_STAFF=lambda: thud(190).space(1, -6, 0.05),
    S_ROOK_BEATEN=lambda: stamp(170)
    + row(pin, (D6, 0.2), (A5, 0.45), (G5, 0.8), (E5, 1.25), (D5, 1.9)).db(-4)
    + paper(1.2).db(-8).at(0.9)
    + thud(170).db(-3).at(1.8),
)

# Gant
group(-27, takes=4, S_GANT_INGOT=lambda: metal(vary(620), 0.18) + wood(240, 0.06, 2).db(-3))
group(-25, takes=4, S_GANT_FOOT=lambda: thud(140) + scatter(metal, 4, 1200, 1900, 0.12).db(-12))
group(
    -27,
    S_GANT_SIGH=lambda: noise(1).band([800, 650, 420], 3).db(0) * [0, 1, 0.6, 0] + cloth(0.7, 5).db(-10).at(0.3),
    S_GANT_WHEEL=lambda: reel([20, 70, 40], 0.45) + latch(700).at(0.46),
    S_GANT_PAGES=lambda: notes(lambda f: paper(0.12, f), 0.12, 1800, 2100, 1900, 2200) + swish(0.3, 600).at(0.72),
    S_GANT_SCALES=lambda: hinge(0.8, 40, 110).db(-3) + (hatch(330) + scatter(metal, 10, 1300, 2200, 0.4).db(-8)).at(1),
    S_GANT_STAMP=lambda: thud(180) + puff(0.3, 2500).db(-5),
)
group(
    -22,
    S_GANT_SAFE=lambda: hatch(150).at(0.12) + hinge(0.3, 30, 70).db(-6) + hatch(170).at(3.6),
    S_GANT_WEIGHT=lambda: thud(130) + strike(PLATE, 240, 0.5, 0.5).soft(2500).db(-3),
    S_GANT_BOOK=lambda: (thud(120) + puff(0.12, 4500)).drive(2).space(1, -8) + paper(1).db(-9).at(0.1),
    S_GANT_BELL=lambda: notes(lambda f: bell(f, 0.6), 0.16, *(E5, D5) * 3, E5).at(0.4),
    S_GANT_BEATEN=lambda: stamp(150)
    + hinge(1, 60, 25).db(-6).at(0.3)
    + (thud(115) + hatch(150)).at(1.5)
    + metal(1900, 0.4).db(-8).at(2.2),
)

# The Keeper
group(-31, S_KEEPER_CUP=cup)
group(
    -27,
    S_KEEPER_GAPE=lambda: blade(1.05, 900, 2200) + reel([14, 34], 1).db(-5),
    S_KEEPER_CABLE=lambda: thud(vary(140, 0.1)) + strike(WIRE, vary(110, 0.1), 0.8, 1).db(-2),
    S_KEEPER_SEALWORT=lambda: splash(1.6, 0.5) + thud(190).db(-5),
)
group(
    -23,
    S_KEEPER_BEAM=lambda: latch(700).db(-4)
    + lamp(1.1, 30, 73) * [0, 0.3, 0.7]
    + (lamp(2.7, 73, 82) * [1, 0.7, 1, 0.7, 1, 0]).at(1.1),
    S_KEEPER_GNAW=lambda: reel([16, 40], 1).db(-7)
    + notes(
        lambda f: blade(0.2, 1500, 1100).db(-5) + strike(WIRE, f, 0.4).db(-3), 0.4, 147, 165, 196, 220, 294, 330
    ).at(1.2)
    + (snip() + strike(WIRE, 98, 1.2, 0.3).db(0)).at(3.42),
    S_KEEPER_CHARGE=lambda: notes(lambda f: rub(0.15, f), 0.3, 700, 800).at(0.2)
    + notes(lambda f: snip() + thud(f).db(-4), 0.2, 170, 150, 170, 150, 170).at(0.8),
    S_KEEPER_WICK=lambda: reel([10, 30], 0.6).db(-6) + lamp(1.4, 25, 110) * [0, 0.3, 1],
    S_KEEPER_SNIP=lambda: snip().drive(2).space(0.8, -8),
)
group(
    -21,
    S_KEEPER_BELL=lambda: notes(lambda f: bell(f, 1.6), 0.22, A4, G4, A4, G4).space(1.2, -9),
    S_KEEPER_FLARE=lambda: puff(1, 3500)
    + thud(120)
    + notes(lambda f: pipe(f, 1.4).db(-7), 0, D4, A4, E5) * [1, 0.6, 0],
    S_KEEPER_BEATEN=lambda: lamp(1.6, 82, 20).db(-4) * [1, 0.7, 0]
    + hatch(190).at(0.7)
    + (hatch(140) + thud(120)).at(1.5)
    + cup().db(-6).at(2.5),
)
