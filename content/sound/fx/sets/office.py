"""Sable and the Tally. Sable's machines are a well-kept office, with pens, tape and dials; Dunning is a till."""
from fx import A4, A5, D5, D6, E5, bubble, chime, drift, explosion, falling, group, latch, metal, paper, puff, reel
from fx import rub, scatter, shot, splash, stamp, wood
from synth import BELL, PLATE, WIRE, noise, row, strike, ticks, tone, vary


def coins(n, t):
    return scatter(lambda f: metal(f, .12), n, 1700, 2900, t).db(0) * [1, .7, .3]


def dial(*digits):
    """Each digit is wound up and runs back, with a click for each step."""
    return row(lambda n: latch(1500).db(-8) + reel(34, n * .035).at(.07), *((n, .36 * k) for k, n in enumerate(digits)))


def murmur(t):
    """A level voice in a small loudspeaker, of which no word can be made out."""
    voice = ticks(drift(98, 116, t * 3), t, .02).soft(2500)
    words = voice.band(drift(450, 900, t * 7), 5).db(0) + voice.band(drift(1200, 2100, t * 7), 6).db(-4)
    return (words * [v * v for v in drift(0, 1, t * 9)]).drive(3).band(1100, .6).db(0) * [0, 1, 1, 1, 1, 1, 0]


def call(t, *digits):
    return dial(*digits).db(-3) + murmur(t - 1.3).at(1) + stamp(260).db(-2).at(t - .2)


def horn(f, t):
    """A reed that a toothed wheel rattles, in a tin funnel."""
    reed = ticks([f * .6, f, f, f, f * .85], t, .01).soft(3000)
    return (reed.band([500, 950, 900, 600], 3).db(0) + reed.ring(PLATE, 620, .03).db(-4)).drive(3) * [0, 1, 1, 1, 1, 0]


def aircraft(t, f):
    """It comes, is overhead at two thirds of the time, and goes."""
    air = noise(t).band([f, f * 1.3, f * 1.5, f * 1.2, f * .5, f * .4], 1.2).db(0) + noise(t).low(220).db(-4)
    return air * [0, .1, .25, .6, 1, .4, 0]


def nib(t, low=900, high=2400):
    return rub(t, [low, high, low * 1.4], 220)


# Calls. They all begin with a dial, and what is on its way can be heard before it arrives.
group(
    -27,
    S_M_CALL_TROOPS=lambda: call(4, 3, 6, 2),
    S_M_CALL_SHELLS=lambda: call(2.4, 8, 2),
    S_M_CALL_GUNS=lambda: call(3, 2, 2, 7),
    S_M_SHELL_FALLS=lambda: (noise(1.4).band([2300, 1900, 1300, 750], 14).db(0) * [0, .3, .7, 1]
                             + falling(1.4, 900).db(-9)).cut(1.4, .03),
)
group(
    -23,
    S_M_TROOP_PLANE=lambda: aircraft(2.8, 260) + ticks(31, 2.8, .02).ring(PLATE, 170, .04).soft(900).db(-5) * [0, .4, 1, 0],
    S_M_STRAFER=lambda: aircraft(2.6, 800) + (ticks(52, .6, .03).ring(PLATE, 240, .03).drive(3).db(-2) * [1, 1, 0]).at(1.3),
    S_M_KLAXON_BLARE=lambda: (horn(190, .35) + horn(250, .7).at(.38)).space(.9, -10),
    S_M_POST_CALLS=lambda: (reel([20, 70, 40], .5).db(-5) + row(lambda f: strike(WIRE, f, 1.1).db(0), (A4, .05), (D5, .35), (A4, .65))).space(1, -8),
)
group(-30, S_M_KLAXON_RING=lambda: row(lambda f: horn(f, .26), (210, 0), (170, .8)).space(.4, -12))
group(-28, takes=3, S_M_STRAFE_HITS=lambda: row(lambda f: (puff(.12, 3000) + wood(f, .08, 2)).drive(3), (vary(230, .2), 0), (vary(190, .2), .03)))

# The Kestrel
group(-31, loop=2, S_M_KESTREL_ROTOR=lambda: ticks(15, 2.6, 0, 0).ring(PLATE, 210, .04).soft(1100).db(0)
      + (noise(2.6).band(520, .8) * [.2, *(1, .2) * 39]).db(-1))
group(-25, S_M_KESTREL_ROCKET=lambda: latch(900).db(-6) + puff(.1, 2500) + (noise(.6).band([700, 2000, 900], 1.2) * [1, .7, .2, 0]).db(-2))

# Pell
group(-27, takes=4, S_M_PELL_GUN=lambda: (shot(1.2, .14, -14, .07, .4).db(-2) + tone([520, 260], .08).fall(.09).db(-2) + nib(.07).db(-6)).drive(2))
group(
    -27,
    S_M_PELL_FILL=lambda: row(bubble, *((380 * 1.13 ** k, .04 * k) for k in range(9))).db(0) + latch(1100).db(-2).at(.4),
    S_M_PELL_SNAP=lambda: (wood(1250, .03, .3) + puff(.02, 4000).db(-5)).drive(3).space(.8, -6, .08),
    S_M_PELL_RULE=lambda: nib(.3, 700, 1900) + wood(480, .05).at(.28),
)
group(
    -22,
    S_M_PELL_STROKE=lambda: (stamp(130).db(0) + puff(.25, 2000).db(-2)).drive(2.5) + nib(.55).db(-4).at(.25),
    S_M_PELL_MANTLE=lambda: row(lambda f: metal(f, .5), (900, 0), (1070, .06), (1270, .12), (1510, .18)).db(-4)
    + (stamp(120).db(0) + puff(.4, 1400).db(-3)).drive(2.5).space(1, -9).at(.38) + (paper(1.4) * [1, .5, 0]).db(-10).at(.45),
    S_M_PELL_BLOT=lambda: (explosion(.9, .8).db(0) + stamp(150).db(-2)).drive(1.5) + splash(1.3, .6).db(-6).at(.05),
    S_M_PELL_BEATEN=lambda: (stamp(170).db(0) + puff(.1, 4000).db(-3)).drive(2.5)
    + row(lambda f: metal(f, .4), (1510, .1), (1270, .2), (1070, .32), (900, .46)).db(-7) + (paper(1.8) * [1, .6, 0]).db(-9).at(.1),
)

# Dunning
group(-27, takes=4, S_M_DUNNING_GUN=lambda: (shot(1.15, .2, -8, .09, .5) + coins(3, .08).db(-7).at(.02)).drive(1.5))
group(
    -26,
    S_M_DUNNING_BEADS=lambda: row(wood, (820, 0), (900, .05), (990, .1), (1100, .14)).db(0),
    S_M_DUNNING_TILL=lambda: row(latch, (1300, 0), (1450, .08), (1200, .16)).db(-4) + chime(D6, .6).at(.28) + coins(8, .2).db(-7).at(.32),
)
group(
    -22,
    S_M_DUNNING_BELL=lambda: row(lambda f: strike(BELL, f, .7, .2).soft(4000).db(0), *(((A5, E5 * 2)[k % 2], .2 + .14 * k) for k in range(7))),
    S_M_DUNNING_BLAST=lambda: explosion(.8, .8).db(0) + coins(22, .7).db(-9).at(.15),
)
