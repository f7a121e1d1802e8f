"""Sable and the Tally. Sable's machines are a well-kept office, with pens, tape and dials; Dunning is a till."""
from fx import A4, A5, D5, D6, E5, bubble, chime, drift, explosion, falling, group, latch, metal, paper, puff, reel
from fx import rub, scatter, shot, splash, stamp, wood
from synth import BELL, PLATE, WIRE, noise, row, strike, ticks, tone, vary


def coins(n, t):
    return scatter(lambda f: metal(f, 0.12), n, 1700, 2900, t).db(0) * [1, 0.7, 0.3]


def dial(*digits):
    """Each digit is wound up and runs back, with a click for each step."""
    return row(
        lambda n: latch(1500).db(-8) + reel(34, n * 0.035).at(0.07), *((n, 0.36 * k) for k, n in enumerate(digits))
    )


def murmur(t):
    """A level voice in a small loudspeaker, of which no word can be made out."""
    voice = ticks(drift(98, 116, t * 3), t, 0.02).soft(2500)
    words = voice.band(drift(450, 900, t * 7), 5).db(0) + voice.band(drift(1200, 2100, t * 7), 6).db(-4)
    return (words * [v * v for v in drift(0, 1, t * 9)]).drive(3).band(1100, 0.6).db(0) * [0, 1, 1, 1, 1, 1, 0]


def call(t, *digits):
    return dial(*digits).db(-3) + murmur(t - 1.3).at(1) + stamp(260).db(-2).at(t - 0.2)


def horn(f, t):
    """A reed that a toothed wheel rattles, in a tin funnel."""
    reed = ticks([f * 0.6, f, f, f, f * 0.85], t, 0.01).soft(3000)
    return (reed.band([500, 950, 900, 600], 3).db(0) + reed.ring(PLATE, 620, 0.03).db(-4)).drive(3) * [0, 1, 1, 1, 1, 0]


def aircraft(t, f):
    """It comes, is overhead at two thirds of the time, and goes."""
    air = noise(t).band([f, f * 1.3, f * 1.5, f * 1.2, f * 0.5, f * 0.4], 1.2).db(0) + noise(t).low(220).db(-4)
    return air * [0, 0.1, 0.25, 0.6, 1, 0.4, 0]


def nib(t, low=900, high=2400):
    return rub(t, [low, high, low * 1.4], 220)


# Calls. They all begin with a dial, and what is on its way can be heard before it arrives.
group(
    -27,
    S_M_CALL_TROOPS=lambda: call(4, 3, 6, 2),
    S_M_CALL_SHELLS=lambda: call(2.4, 8, 2),
    S_M_CALL_GUNS=lambda: call(3, 2, 2, 7),
    S_M_SHELL_FALLS=lambda: (
        noise(1.4).band([2300, 1900, 1300, 750], 14).db(0) * [0, 0.3, 0.7, 1] + falling(1.4, 900).db(-9)
    ).cut(1.4, 0.03),
)
group(
    -23,
    S_M_TROOP_PLANE=lambda: aircraft(2.8, 260)
    + ticks(31, 2.8, 0.02).ring(PLATE, 170, 0.04).soft(900).db(-5) * [0, 0.4, 1, 0],
    S_M_STRAFER=lambda: aircraft(2.6, 800)
    + (ticks(52, 0.6, 0.03).ring(PLATE, 240, 0.03).drive(3).db(-2) * [1, 1, 0]).at(1.3),
    S_M_KLAXON_BLARE=lambda: (horn(190, 0.35) + horn(250, 0.7).at(0.38)).space(0.9, -10),
    S_M_POST_CALLS=lambda: (
        reel([20, 70, 40], 0.5).db(-5) + row(lambda f: strike(WIRE, f, 1.1).db(0), (A4, 0.05), (D5, 0.35), (A4, 0.65))
    ).space(1, -8),
)
group(-30, S_M_KLAXON_RING=lambda: row(lambda f: horn(f, 0.26), (210, 0), (170, 0.8)).space(0.4, -12))
group(
    -28,
    takes=3,
    S_M_STRAFE_HITS=lambda: row(
        lambda f: (puff(0.12, 3000) + wood(f, 0.08, 2)).drive(3), (vary(230, 0.2), 0), (vary(190, 0.2), 0.03)
    ),
)

# The Kestrel
group(
    -31,
    loop=2,
    S_M_KESTREL_ROTOR=lambda: ticks(15, 2.6, 0, 0).ring(PLATE, 210, 0.04).soft(1100).db(0)
    + (noise(2.6).band(520, 0.8) * [0.2, *(1, 0.2) * 39]).db(-1),
)
group(
    -25,
    S_M_KESTREL_ROCKET=lambda: latch(900).db(-6)
    + puff(0.1, 2500)
    + (noise(0.6).band([700, 2000, 900], 1.2) * [1, 0.7, 0.2, 0]).db(-2),
)

# Pell
group(
    -27,
    takes=4,
    S_M_PELL_GUN=lambda: (
        shot(1.2, 0.14, -14, 0.07, 0.4).db(-2) + tone([520, 260], 0.08).fall(0.09).db(-2) + nib(0.07).db(-6)
    ).drive(2),
)
group(
    -27,
    S_M_PELL_FILL=lambda: row(bubble, *((380 * 1.13**k, 0.04 * k) for k in range(9))).db(0)
    + latch(1100).db(-2).at(0.4),
    S_M_PELL_SNAP=lambda: (wood(1250, 0.03, 0.3) + puff(0.02, 4000).db(-5)).drive(3).space(0.8, -6, 0.08),
    S_M_PELL_RULE=lambda: nib(0.3, 700, 1900) + wood(480, 0.05).at(0.28),
)
group(
    -22,
    S_M_PELL_STROKE=lambda: (stamp(130).db(0) + puff(0.25, 2000).db(-2)).drive(2.5) + nib(0.55).db(-4).at(0.25),
    S_M_PELL_MANTLE=lambda: row(lambda f: metal(f, 0.5), (900, 0), (1070, 0.06), (1270, 0.12), (1510, 0.18)).db(-4)
    + (stamp(120).db(0) + puff(0.4, 1400).db(-3)).drive(2.5).space(1, -9).at(0.38)
    + (paper(1.4) * [1, 0.5, 0]).db(-10).at(0.45),
    S_M_PELL_BLOT=lambda: (explosion(0.9, 0.8).db(0) + stamp(150).db(-2)).drive(1.5) + splash(1.3, 0.6).db(-6).at(0.05),
    S_M_PELL_BEATEN=lambda: (stamp(170).db(0) + puff(0.1, 4000).db(-3)).drive(2.5)
    + row(lambda f: metal(f, 0.4), (1510, 0.1), (1270, 0.2), (1070, 0.32), (900, 0.46)).db(-7)
    + (paper(1.8) * [1, 0.6, 0]).db(-9).at(0.1),
)

# Dunning
group(
    -27, takes=4, S_M_DUNNING_GUN=lambda: (shot(1.15, 0.2, -8, 0.09, 0.5) + coins(3, 0.08).db(-7).at(0.02)).drive(1.5)
)
group(
    -26,
    S_M_DUNNING_BEADS=lambda: row(wood, (820, 0), (900, 0.05), (990, 0.1), (1100, 0.14)).db(0),
    S_M_DUNNING_TILL=lambda: row(latch, (1300, 0), (1450, 0.08), (1200, 0.16)).db(-4)
    + chime(D6, 0.6).at(0.28)
    + coins(8, 0.2).db(-7).at(0.32),
)
group(
    -22,
    S_M_DUNNING_BELL=lambda: row(
        lambda f: strike(BELL, f, 0.7, 0.2).soft(4000).db(0), *(((A5, E5 * 2)[k % 2], 0.2 + 0.14 * k) for k in range(7))
    ),
    S_M_DUNNING_BLAST=lambda: explosion(0.8, 0.8).db(0) + coins(22, 0.7).db(-9).at(0.15),
)
