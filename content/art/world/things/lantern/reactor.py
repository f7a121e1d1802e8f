"""The Reactor: the flame that Farfall takes for a star, and what it takes to keep it lit."""
import random

from kit.palette import INK, dim, mix, ramps
from kit.shapes import box, disc, layer, rect, shape, stroke
from world.fittings import cuboid
from world.joinery import folded, line, placed, ring, searched, standing, tank
from world.movement import drifts, flickers, moving, spins, swings
from world.parts import blot
from world.rooms.styles.reactor import COPPER
from world.thing import DECK, Hazard, lies, several, sprouts, stands, units
from world.things.lantern.decor import BRASS, ENAMEL, LIVERY, STEEL, model, sign, words

ASH, BONE, CYAN, GUN, HIDE, LAMP, RUST, SLATE, UMBER, WATER = ramps(
    "ash bone cyan gun hide lamp rust slate umber water"
)


def flame():
    """It is an oil lamp in every respect but its size."""
    burner = tank(0, 0, 230, 50, BRASS, (12, 38)) + tank(0, -84, 150, 44, COPPER, (20,), INK)
    holes = "".join(disc(x, -104 - (x / 40) ** 2 * 2.2, 6, LAMP[0], 9) for x in range(-120, 130, 40))
    outline = "-120,-160 -176,-260,70 -96,-400,60 -84,-520,0 84,-520,0 96,-400,60 176,-260,70 120,-160"
    ribs = "".join(stroke(f"M-180 {y}Q0 {y + 44} 180 {y}", LAMP[0], 3, opacity=0.5) for y in range(-500, -170, 34))
    glass = layer(
        outline,
        mix(LAMP[2], UMBER[2], 0.35),
        [(box(-200, -540, -110, 0), mix(LAMP[2], UMBER[2], 0.55))],
        LAMP[0],
        over=disc(0, -270, 124, LAMP[2], 150) + ribs,
    )
    knob = rect(150, -132, 70, 9, BRASS[2]) + disc(226, -128, 12, BRASS[0], 30)
    thing = standing([burner, holes, knob, glass, rect(-92, -530, 184, 14, BRASS[1], rx=5)], 440, 520, 140)
    tongue = lambda size, tone: placed(
        shape("0,0,0 -70,-70,60 -22,-170,50 4,-260,0 30,-160,50 70,-70,60", tone), 0, -166, scale=size
    )
    tongues = (
        swings(tongue(size, tone), (0, -166), 3, beats, size)
        for size, tone, beats in ((1.1, LAMP[1], 2), (0.85, LAMP[0], 3), (0.5, BONE[0], 5))
    )
    moth = lambda x, y: shape(
        f"{x},{y} {x - 10},{y - 8} {x - 8},{y + 5} {x},{y + 1} {x + 8},{y + 5} {x + 10},{y - 8}", BONE[0], 1
    )
    return moving(thing, 6, *tongues, drifts(moth(0, -330), 210, 40), drifts(moth(-20, -430), -150, 30, 2, 0.3))


def mirror(turn):
    dish = (
        disc(0, 0, 40, BRASS[2], 58)
        + disc(4, 0, 34, mix(LAMP[0], WATER[0], 0.35), 52)
        + shape("-4,-46 14,-42 -8,44 -20,34", BONE[0], 4, opacity=0.7)
    )
    return standing(
        [tank(0, 0, 28, 12, STEEL), rect(-5, -70, 10, 58, BRASS[2]), placed(dish, 0, -96, turn)], 64, 150, 20
    )


def pipe(valve):
    run = rect(-136, -52, 272, 36, COPPER[2]) + rect(-136, -52, 272, 24, COPPER[1]) + rect(-136, -48, 272, 6, COPPER[0])
    parts = [
        rect(-100, -20, 14, 20, ASH[0]),
        rect(86, -20, 14, 20, ASH[0]),
        run,
        *(rect(x, -57, 9, 46, BRASS[1], rx=2) for x in (-136, 127)),
    ]
    wheel = (
        rect(-4, -76, 8, 26, GUN[1])
        + ring(0, -84, 19, RUST[2], 5)
        + line("-19,-84 19,-84", RUST[2], 3)
        + line("0,-103 0,-65", RUST[2], 3)
    )
    return standing(parts + [wheel] * valve, 272, 56, 22, taper=1)


def boiler(high):
    body = tank(0, 0, 60, high, COPPER, (18, high / 2, high - 18)) + line(
        f"0,{-high - 20} 0,{-high - 50} 50,{-high - 50}", ASH[0], 16, 16
    )
    door = rect(-22, -56, 44, 36, INK, rx=8) + "".join(rect(x, -50, 6, 24, LAMP[1], rx=2) for x in (-15, -3, 9))
    dial = disc(14, -high * 0.72, 15, BRASS[0]) + disc(14, -high * 0.72, 12, BONE[0])
    thing = standing([body, door, dial], 120, high + 30, 40, brings=(("glow_small", 0, -0.4),))
    return moving(thing, 1.4, swings(rect(13, -high * 0.72 - 10, 2, 11, INK), (14, -high * 0.72), 24))


def flywheel():
    wheel = (
        ring(0, -112, 90, ASH[0], 20)
        + ring(0, -112, 98, BRASS[1], 3)
        + "".join(placed(rect(-6, -84, 12, 168, ASH[0]), 0, -112, turn) for turn in (0, 60, 120))
    )
    return moving(
        standing([folded("-70,0 -14,-120 14,-120 70,0", STEEL)], 170, 210, 30),
        5,
        spins(wheel + disc(0, -112, 18, BRASS[1]), (0, -112), 1),
    )


def bellows():
    lower = (
        folded("-90,-30 70,-20 70,-8 -90,-18", HIDE)
        + shape("-130,-26 -90,-34 -90,-16", BRASS[1])
        + rect(-50, -12, 100, 12, ASH[0])
    )
    leather = shape("-88,-30 66,-86 54,-68 68,-54 54,-40 68,-22", UMBER[1], 0)
    return moving(
        standing([leather, lower], 170, 90, 24),
        3,
        swings(folded("-90,-40 100,-106 104,-94 -88,-28", HIDE), (-90, -32), 5),
    )


def controls():
    """There is one knob."""
    it = cuboid(model(), (-110, 110), (0, 40), (0, 104), ENAMEL, 10).front(STEEL[2], (-98, 98), (30, 96), r=5)
    it.add(
        words("NIGHT", -62, -58, 11, BONE[1]),
        words("NIGHT", 62, -58, 11, LAMP[0]),
        disc(0, -62, 24, BRASS[1]),
        line("0,-62 20,-66", INK, 5),
    )
    return stands(it, (220, 24), True)


def match():
    it = cuboid(model(), (-40, 40), (0, 16), (0, 190), dim(RUST, UMBER[1], 0.5), 4).front(INK, (-31, 31), (50, 182))
    it.add(rect(-4, -156, 8, 100, HIDE[0]), disc(0, -162, 10, RUST[1], 14)).front(
        WATER[0], (-31, 31), (50, 182), opacity=0.18
    )
    return stands(it.word("IN CASE", 0, 28, 9, BONE[0]).word("OF DARK", 0, 12, 9, BONE[0]), (80, 12), True)


def kettle():
    """Somebody has found a use for all this."""
    pot = (
        folded("-17,0 -14,-24 14,-24 17,0", ENAMEL, r=6)
        + line("-14,-10 -28,-24", ENAMEL[1], 4)
        + stroke("M-10 -24q10 -20 20 0", INK, 3)
    )
    wisps = [disc(-32 - 3 * k, -92 - 9 * k, 4 + 2 * k, BONE[0], opacity=0.5 - 0.1 * k) for k in range(4)]
    socks = "".join(
        shape(f"{x},-40 {x + 9},-40 {x + 9},-14 {x - 5},-12 {x - 5},-20 {x},-22", LIVERY[0], 2) for x in (-20, 6)
    )
    return moving(
        standing(
            [tank(0, 0, 36, 48, COPPER, (10,), RUST[1]), socks, placed(pot, 0, -58)],
            72,
            84,
            24,
            brings=(("glow_small", 0, -0.2),),
        ),
        1.6,
        flickers(wisps),
    )


def oil(*places):
    return standing(
        [
            tank(x, y, 22, 56, dim(LIVERY, ASH[1], 0.2), (12, 44)) + words("OIL", x, y - 23, 9, BONE[1])
            for x, y in places
        ],
        36 * len(places),
        66,
        22,
    )


def wick():
    coils = "".join(ring(0, -44, r, BONE[1 + k % 2], 9) for k, r in enumerate((38, 29, 20, 11)))
    return standing([coils, stroke("M0 -5H70", BONE[1], 9), rect(66, -10, 12, 10, INK)], 84, 88, 18)


def soot_bucket():
    return sprouts(
        line("6,-26 22,-74", HIDE[0], 3) + disc(23, -78, 11, INK) + tank(0, 0, 15, 24, GUN, top=INK), 36, 60, False
    )


def grate():
    bars = "".join(rect(x, -36, 7, 72, ASH[2]) for x in range(-76, 80, 16))
    embers = (
        rect(-90, -42, 180, 84, ASH[0], rx=8)
        + rect(-82, -35, 164, 70, RUST[1], rx=5)
        + disc(0, 0, 62, RUST[0], 26)
        + disc(0, 0, 30, LAMP[0], 13)
    )
    return lies(embers + bars, 180, DECK, brings=(("glow", 0, 0, 0.8),), hazard=Hazard(170, 76, damage=15))


def cells(opened):
    yield folded(box(-36, -44, 36, 0), dim(CYAN, SLATE[1], 0.4), r=3) + shape(
        "2,-36 -8,-20 0,-20 -3,-7 9,-25 1,-25", BONE[0], 0
    ) + rect(-31, -50, 62, 9, INK)
    if not opened:
        yield from (rect(x, -68, 12, 24, BRASS[1], rx=2) + rect(x, -60, 12, 7, CYAN[0]) for x in (-28, -13, 2, 17))


def oil_can():
    return sprouts(
        folded("-14,0 -10,-22 10,-22 14,0", BRASS, r=3)
        + line("0,-22 -4,-34 -22,-50", BRASS[1], 3)
        + stroke("M11 -18q14 4 3 14", BRASS[2], 3),
        34,
        50,
        False,
    )


def standpipe():
    return sprouts(
        rect(-7, -62, 14, 62, COPPER[1])
        + rect(-7, -62, 5, 62, COPPER[2])
        + rect(-11, -8, 22, 8, BRASS[2])
        + disc(0, -72, 15, BRASS[1])
        + disc(0, -72, 11, BONE[0])
        + line("0,-72 -6,-79", INK, 2),
        30,
        88,
        False,
    )


def sump(a=300, b=100):
    """The oil comes to the flame in open channels, and is warm by then."""
    rng = random.Random(1)
    slicks = (blot(rng, rng.uniform(16, 70), 5, 9, 0.4, rng.gauss(0, a / 2), rng.uniform(-b, b)) for _ in range(46))
    gleams = (shape(slick, rng.choice(LAMP[1:]), 6, opacity=0.45) for slick in slicks)
    oil = layer(
        box(-a, -b, a, b), mix(INK, UMBER[2], 0.4), r=20, over="".join(gleams) + rect(-a, -b, 2 * a, 30, ASH[2])
    )
    rails = tuple(("deck_rail", x, y) for x in (-2.2, 0, 2.2) for y in (-1.24, 1.2))
    thing = lies(
        shape(box(-a - 14, -b - 12, a + 14, b + 12), COPPER[2], 28) + oil,
        2 * a,
        DECK,
        keeps=[(-a, -b, a, b)],
        brings=rails,
    )
    thing.foot = [units(-a - 10, -b - 8, a + 10, b + 8)]
    return thing


THINGS = {
    "reactor_flame": flame(),
    **several("reactor_mirror", [mirror(-12), mirror(10)]),
    **several("reactor_pipe", [pipe(False), pipe(True)]),
    **several("reactor_boiler", [boiler(120), boiler(164)]),
    "reactor_wheel": flywheel(),
    "reactor_bellows": bellows(),
    "reactor_knob": controls(),
    "reactor_match": match(),
    "reactor_kettle": kettle(),
    **several("reactor_oil", [oil((-22, -4), (22, 0)), oil((0, -16), (-25, 0), (24, 2))]),
    "reactor_wick": wick(),
    "reactor_soot": soot_bucket(),
    "reactor_grate": grate(),
    "reactor_draught": standing(
        [tank(0, 0, 14, 4, BRASS), rect(-3, -70, 6, 66, BRASS[2]), sign("DO NOT/BLOW", 0, -60, 16)], 28, 104
    ),
    "cell_rack": searched(cells),
    "reactor_can": oil_can(),
    "reactor_gauge": standpipe(),
    "reactor_sump": sump(),
}
