"""The great Briars, their Seedbeds and Samaras. Each attack has a wind-up, which ends when its blow is due, and a blow."""
from fx import A4, D4, D5, E5, G4, bubble, creak, drift, explosion, group, hatch, metal, millstone, puff, rub, scatter
from fx import splash, stamp, engine, wood
from synth import BAR, BELL, PLATE, WIRE, noise, row, silence, strike, ticks, tone, vary

SWELL = [0, 0.3, 0.6, 1, 0.9, 0]
OH, AH, EE = (380, 760, 2400), (700, 1150, 2600), (330, 2100, 2900)


def groan(t, pitch, body=85):
    """A trunk under load, rising."""
    return creak(t, pitch, SWELL, ([190, 420], [480, 760], 1400), body).db(0)


def thud(f, t=0.3):
    """A great weight on the ground, with enough of a knock for a phone."""
    return (wood(f, t, 4) + wood(f * 2.7, t / 2, 1.5).db(-2) + puff(t, 1600).db(-3)).drive(2.5).db(0)


def gravel(t):
    return scatter(lambda f: wood(f, 0.05, 0.6), int(24 * t), 350, 1300, t).db(0) * [1, 0.6, 0.2]


def leaves(t, f=1900):
    return (noise(t) * drift(0.2, 1, t * 40)).band(f, 0.8).soft(3500).db(0)


def whoosh(t, top=900):
    return (noise(t).band([300, top, 350], 1.4) * [0, 0.3, 1, 0.2, 0]).db(0)


def beats(make, *times):
    return row(lambda _: make(), *((0, t) for t in times))


# Old Marrow: stone on stone, and the sails of his mill


def sails(t, turns):
    return (ticks(turns, t, 0.05).ring(PLATE, 190, 0.07).soft(1400).db(0) + noise(t).band(420).db(-12)) * SWELL


group(
    -24,
    S_MARROW_HEAVE=lambda: groan(0.75, [16, 34, 60]) + whoosh(0.25).db(-6).at(0.62),
    S_MARROW_SWING=lambda: millstone(0.55, 2).db(0) + whoosh(0.3, 700).db(-2).at(0.5),
    S_MARROW_STRAIN=lambda: groan(2.6, [9, 16, 26, 44, 80]) + sails(2.6, [2, 9]).db(-7),
    S_MARROW_GEAR_UP=lambda: sails(2.1, [2, 6, 22]) + millstone(2.1, 5).db(-4) * [0, 0.4, 1],
    S_MARROW_INHALE=lambda: (noise(2.1).band([300, 1300], 2) * SWELL).db(0) + millstone(2.1, 9).db(-5),
    S_MARROW_ROLL=lambda: thud(110).db(-2) + millstone(1.9, 6).db(0) * [1, 0.8, 0] + gravel(1.2).db(-10),
    S_MARROW_GRIND=lambda: thud(125, 0.16) + rub(0.18, 700, 200).db(-4),
    S_MARROW_FLOUR=lambda: puff(0.4, 1500).drive(1.5) + wood(150, 0.1, 4).db(-5),
    S_MARROW_ROCK=lambda: thud(170, 0.16) + gravel(0.4).db(-8).at(0.04),
)
group(
    -20,
    S_MARROW_POUND=lambda: (thud(95) + gravel(0.6).db(-9).at(0.05)).space(0.6, -13),
    S_MARROW_QUAKE=lambda: explosion(1.5, 1.3).db(-2) + thud(70, 0.5) + gravel(1.2).db(-10).at(0.2),
    S_MARROW_DOWN=lambda: creak(1.5, [50, 30, 14, 7], [1, 1, 0.6, 0], ([420, 170], [700, 420], 1300), 85).db(-2)
    + sails(1.2, [9, 2]).db(-6)
    + thud(80, 0.5).at(1)
    + millstone(0.9, 3).db(-8).at(1.1),
)


# Widow Sloe: leaves, roots and fruit


def sigh(t, pitch):
    return creak(t, pitch, SWELL, ([420, 620, 380], [900, 1300, 800], 2500), 240).db(0)


def squelch(size):
    return (splash(size, 0.35) + wood(190 / size, 0.1, 3)).drive(1.6)


def buzz(t, f):
    return ticks([vary(f, 0.12) for _ in range(int(t * 5) + 2)], t, 0.02).band(900, 1.2).soft(2500).db(0)


group(
    -24,
    S_SLOE_WAKE=lambda: (sigh(2, [12, 30, 70, 50, 90]) + leaves(2).db(-9) * SWELL).space(0.8, -12),
    S_SLOE_CALL=lambda: (sigh(1.5, [40, 90, 170]) + leaves(0.8, 2600).db(-5).at(1.3) * [1, 1, 1, 0]).space(0.8, -12),
    S_SLOE_LEAN=lambda: sigh(1.5, [14, 22, 48]) + leaves(1.5).db(-8) * [0, 0.3, 1, 0],
    S_SLOE_SHAKE=lambda: leaves(0.35) * [0, 1, 0.4, 0] + scatter(wood, 4, 600, 1000, 0.2).db(-6),
    S_SLOE_PICK=lambda: wood(880, 0.04, 0.5).db(-3).at(0.3) + sigh(0.9, [30, 70]).db(-3) + whoosh(0.3).at(0.95),
    S_SLOE_BOUGH=lambda: sigh(0.5, [50, 120]).db(-3) + (whoosh(0.3, 1500) + leaves(0.3).db(-4) * [0, 1, 0]).at(0.48),
    S_SLOE_WASPS=lambda: (buzz(2.6, 150) + buzz(2.6, 185) + buzz(2.6, 210)) * [0, 1, 0.8, 0.6, 0.3, 0],
    S_SLOE_ROTTEN=lambda: squelch(1.6) + scatter(bubble, 12, 220, 480, 0.9).db(-8).at(0.2),
)
group(-28, S_SLOE_FRUIT=lambda: squelch(0.8))
group(
    -20,
    S_SLOE_LAMENT=lambda: (sigh(1, [60, 190, 150]) + sigh(1, [45, 126, 100]).db(-3)).space(1.2, -9),
    S_SLOE_ROOTS=lambda: thud(105)
    + (creak(1, [90, 40], [1, 0.6, 0], (300, 800, 1900), 160).db(-5) + gravel(0.9).db(-9)),
    S_SLOE_DOWN=lambda: (sigh(1.3, [150, 70, 20]).db(-2) + (thud(90, 0.4) + leaves(1).db(-6) * [1, 0.4, 0]).at(1)),
)


# Mangold: an engine that should have stopped long ago


def revving(t, turns):
    return engine(t, turns).db(0) * [0.2, 0.8, 1, 1, 0]


def blades(n, t):
    return scatter(lambda f: strike(BAR, f, 0.25, 0.2).soft(4500).db(0), n, 900, 1500, t).db(0)


group(
    -24,
    S_MANGOLD_REEL=lambda: ticks([10, 46], 0.53, 0.03).ring(BAR, 700, 0.04).soft(3000).db(0)
    + revving(0.53, [14, 26]).db(-3),
    S_MANGOLD_REAR=lambda: revving(0.55, [12, 40]) + groan(0.5, [30, 70], 130).db(-4),
    S_MANGOLD_BACK_UP=lambda: revving(1.05, [9, 9, 20, 44]) + beats(lambda: metal(640, 0.2), 0.05, 0.3).db(-5),
    S_MANGOLD_CHOKE=lambda: revving(1.6, [24, 9, 16, 5, 4]) + beats(lambda: puff(0.12, 900), 0.5, 0.95, 1.25).db(-2),
    S_MANGOLD_BLADES=lambda: blades(3, 0.06) + whoosh(0.25, 1800).db(-3),
    S_MANGOLD_CUT=lambda: (leaves(0.2, 1500) * [1, 0.4, 0] + blades(2, 0.08).db(-5) + wood(200, 0.08, 2)).drive(1.6),
    S_MANGOLD_SPOUT=lambda: beats(
        lambda: (tone([130, 330], 0.09).fall(0.12) + puff(0.15, 1400)).drive(2), 0, 0.08, 0.16
    ),
    S_MANGOLD_BALE=lambda: thud(140, 0.18) + leaves(0.4, 1400).db(-7) * [1, 0.3, 0],
)
group(
    -20,
    S_MANGOLD_MOW=lambda: revving(1.9, [16, 40, 46, 44, 20]) + beats(lambda: metal(520, 0.3), 0, 0.14).db(-3),
    S_MANGOLD_STAMP=lambda: thud(100) + hatch(150).db(-3) + blades(5, 0.1).db(-6),
    S_MANGOLD_BITE=lambda: (hatch(120) + blades(4, 0.1).db(-4) + thud(130, 0.2)).drive(1.5),
    S_MANGOLD_HORN=lambda: sum(
        (
            creak(1.5, [f * 0.7, f, f, f, f * 0.9], [0, 1, 1, 1, 0.8, 0], (520, 1000, 2200), 180, 0.01)
            for f in (147, 196)
        ),
        revving(1.5, [14, 36, 20]).db(-6),
    ).space(1, -11),
    S_MANGOLD_DOWN=lambda: revving(1.3, [30, 14, 6, 3]).db(-3)
    + (hatch(100) + thud(85, 0.4)).at(1)
    + blades(6, 0.5).db(-12).at(1.1),
)


# Mandrake: the same bent wood as every Briar, but in tune


def voice(f, t, vowel, loud):
    slips = ticks([vary(f, 0.012) for _ in range(int(t * 9) + 2)], t, 0.004).soft(3000).db(0)
    return sum((slips.band(band, 5) * level for band, level in zip(vowel, (1, 0.7, 0.3))), silence(0)).db(0) * loud


def choir(t, notes, vowel=AH, loud=(0, 1, 0.8, 0.6, 0)):
    return sum((voice(f, t, vowel, list(loud)) for f in notes), silence(0)).db(0).space(0.9, -9, 0.04, 2500)


def breath(t):
    return (noise(t).band([600, 1500], 2.5).soft(3000) * SWELL).db(0)


CHORD = D4 / 2, A4 / 2, D4, G4, A4
group(
    -28,
    S_MANDRAKE_PAGES=lambda: beats(lambda: rub(0.1, 2000, 90), 0, 0.14, 0.26, 0.36, 0.44) + whoosh(0.25).at(0.55),
    S_MANDRAKE_BATON=lambda: beats(lambda: wood(1050, 0.04, 0.4), 0, 0.22, 0.44) + breath(0.5).db(-6).at(0.52),
    S_MANDRAKE_DROP=lambda: strike(BELL, D5, 0.3, 2).soft(2000).db(0) + wood(260, 0.07, 2).db(-2),
)
group(
    -24,
    S_MANDRAKE_BOOK=lambda: (stamp(150).db(0) + puff(0.15, 2500)).drive(2.5).space(0.8, -9),
    S_MANDRAKE_BREATH=lambda: breath(2.15) + choir(2.1, CHORD[:2], OH, SWELL).db(-7),
    S_MANDRAKE_SWEEP=lambda: whoosh(0.7, 700) + choir(0.6, (A4, D5), OH).db(-5),
    S_MANDRAKE_ECHO=lambda: choir(0.35, (D4, A4), OH),
    S_MANDRAKE_ROUND=lambda: row(
        lambda f: voice(f, 0.4, AH, [0, 1, 0.7, 0]),
        *(((D5, A4, G4, E5 / 2, D4)[k % 5], 0.55 + 0.2 * k) for k in range(14)),
    ).space(0.9, -9, 0.04, 2500),
    **{f"S_MANDRAKE_CHORD{k}": lambda k=k: choir(0.7, CHORD[: k + 1]) for k in range(1, 5)},
)
group(
    -20,
    S_MANDRAKE_SCREAM=lambda: choir(1, (D4, G4 * 1.06, A4, D5 * 1.06, E5), EE, (0.6, 1, 1, 0.6, 0))
    + puff(0.3, 2000).db(-5),
    S_MANDRAKE_TUTTI=lambda: row(
        lambda f: voice(f, 2.4 - CHORD.index(f) * 0.4, OH, [0, 0.4, 0.6, 0.8, 0]),
        *((f, k * 0.4) for k, f in enumerate(CHORD)),
    ).db(-5)
    + choir(1.2, (*CHORD, D5)).at(2.35),
    S_MANDRAKE_DOWN=lambda: row(
        lambda f: voice(f, 0.7, OH, [0, 1, 0.6, 0]), *((f, k * 0.2) for k, f in enumerate(reversed(CHORD)))
    )
    .db(0)
    .space(0.9, -9)
    + thud(120).db(-3).at(0.95),
)


# Seedbeds and Samaras
group(
    -24,
    S_SEEDBED_SOW=lambda: scatter(bubble, 16, 180, 420, 0.6).db(-2) + squelch(1.4).at(0.1) + sigh(0.7, [20, 60]).db(-8),
    S_SEEDBED_RISE=lambda: thud(110) + gravel(0.7).db(-7) + squelch(1.8).db(-3).at(0.1),
    S_SAMARA_WHIRL=lambda: (
        ticks([6, 16, 40, 90], 2.7, 0.02).ring(WIRE, 330, 0.03).soft(2500).db(0)
        + noise(2.7).band([500, 1600], 2).db(-8)
    )
    * [0, 0.3, 0.5, 0.8, 1, 0.6],
    S_SAMARA_BURST=lambda: (puff(0.2, 4000) + wood(420, 0.08, 0.6) + gravel(0.3).db(-8)).drive(2.5),
)
