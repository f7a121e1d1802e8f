"""Dead Signal: a bunker in a mountain of slate, the aerials that it listens with, and what Novak keeps it clean with."""
import random

from kit.palette import INK, dim, ramps
from kit.shapes import disc, rect, shape
from kit.solid import Model, along, loft
from world.fittings import bulk, cuboid, plaque
from world.joinery import folded, girder, line, placed, ring, searched, slack, standing, tank
from world.materials import WOOD
from world.parts import arch, blot, lobes, post
from world.thing import house, lies, several, stands
from world.things.insurers import BLACK, COLD, CONCRETE, ruling, wedge
from world.things.trees import pine
from world.things.undergrowth import bush, drift, flowers

BONE, SLATE, CYAN, RUST, GUN, MOSS, PINE, STRAW, AMBER, LAMP, FOG, APEX, WATER, CLAY = ramps(
    "bone slate cyan rust gun moss pine straw amber lamp fog apex water clay"
)
SHALE, OXIDE = dim(SLATE, FOG[1], 0.35), dim(CLAY, RUST[2], 0.3)


def portal(a=340):
    """The great door has not been opened for years. Everybody uses the small one in it."""
    body = bulk(
        Model().solid(along([(-a, 0), (-a + 110, 250), (a - 110, 250), (a, 0)], (0, 20)), CONCRETE), (-a, a), 200, 200
    )
    body.add(*(rect(-a + z * 0.44, -z, 2 * a - z * 0.88, 2, CONCRETE[2], opacity=0.5) for z in range(36, 250, 36)))
    body.add(
        arch(0, 0, 330, 214, CONCRETE[2]),
        arch(0, 0, 296, 197, OXIDE[1]),
        *(rect(x, -150, 5, 150, OXIDE[2]) for x in (-112, -66, 62, 108)),
    )
    body.add(
        *(shape(f"{x},0 {x + 16},-24 {x + 34},-24 {x + 18},0", LAMP[2], 0) for x in range(-146, 116, 36)),
        rect(-34, -122, 68, 122, OXIDE[2]),
        rect(-27, -115, 54, 115, INK),
    )
    body.word("SIGNALS", 0, 142, 22, BONE[0]).add(
        *(disc(x, -170, 26, COLD, opacity=0.2) + disc(x, -170, 8, COLD) for x in (-196, 196))
    )
    plaque(body, "PLEASE WIPE/YOUR FEET", 236, 52, 13)
    roof = cuboid(Model(), (-a + 96, a - 96), (-14, 90), (250, 276), CONCRETE, 10)
    roof.add(
        placed(girder(190, 26, 5, 6, OXIDE), -130, -300),
        placed(girder(120, 20, 8, 4, OXIDE), 140, -300),
        line("140,-420 230,-380", OXIDE[1], 9),
        slack((-130, -486), (140, -418), 34, INK),
    )
    door = Model().front(GUN[1], (-27, 27), (2, 115)).add(ring(0, -60, 13, GUN[0], 4), rect(-13, -62, 26, 4, GUN[0]))
    return house(body, roof, door, 2 * a, 150, 330, (("glow_white", 0, -0.6),))


def aerial(high, snapped=False):
    model = cuboid(Model(), (-44, 44), (0, 40), (0, 18), CONCRETE).add(
        placed(girder(high, 32, 12, round(high / 42), OXIDE), 0, -26)
    )
    if snapped:
        model.add(placed(girder(200, 12, 5, 5, OXIDE), 4, -high - 26, 128))
    else:
        arms = ((high - 10, 84), (high - 60, 62), (high - 110, 44))
        model.add(
            *(
                line(f"{-a},{-z} {a},{-z}", GUN[0], 4)
                + slack((a, -z), (a + 26, -z + 90), 8, INK)
                + disc(-a, -z + 6, 4, BONE[0], 7)
                for z, a in arms
            )
        )
    return stands(bulk(model, (-16, 16), 16, high), (88, 26), True)


def pillbox(a=120):
    model = (
        cuboid(Model(), (-a, a), (0, 90), (0, 74), CONCRETE, 34)
        .front(INK, (-64, 64), (40, 56))
        .front(APEX[1], (-14, 14), (46, 49))
    )
    cuboid(model, (-a - 8, a + 8), (-6, 96), (74, 92), CONCRETE, 36)
    return stands(
        model.add(shape(blot(random.Random(1), 70, 13, x=20, y=-118), MOSS[1], 5), wedge(0, -20, 10)), (2 * a, 64), True
    )


def teeth(*places):
    model = Model()
    for x, y in places:
        square = lambda a, z: [
            (x + u * a, y + 26 + v * a, z) for u, v in ((-1, -0.4), (-0.3, -1), (1, -0.8), (1, 1), (-1, 1))
        ]
        model.solid(loft([square(28, 0), square(9, 54)]), CONCRETE)
    return stands(model, (170, 26), True)


def vent():
    cowl = folded("-16,-60 -16,-104,18 34,-108,4 34,-70,4 16,-72 16,-60", OXIDE) + disc(34, -89, 8, INK, 18)
    return standing([tank(0, 4, 26, 16, CONCRETE), tank(0, -14, 16, 44, OXIDE, (20,)), cowl], 50, 104, 18)


def signal_board():
    model = post(post(Model(), -70, 80, GUN, 4), 70, 80, GUN, 4)
    return stands(plaque(model, "DAYS SINCE/THE LAST MESSAGE/11322", 0, 56, 17, BLACK[2], LAMP[1]), (150, 12))


def wet_floor():
    sign = (
        folded("-20,0 -12,-54 12,-54 20,0", LAMP)
        + shape("0,-44 -9,-26 9,-26", INK, 1)
        + rect(-11, -18, 22, 3, INK)
        + rect(-9, -12, 18, 3, INK)
    )
    return standing([line("12,-52 28,-4", LAMP[2], 4), sign], 40, 54)


def mop_bucket():
    """The star is where he looks most."""
    star = shape(lobes(random.Random(1), 0, -17, 8, 8, 5, 0.55), LAMP[0], 0)
    return standing(
        [
            line("4,-30 30,-112", WOOD[0], 4),
            folded("-19,-34 19,-34 14,0 -14,0", GUN),
            disc(0, -34, 19, WATER[1], 5),
            star,
        ],
        40,
        60,
    )


def console(seed):
    rng, model = random.Random(seed), cuboid(Model(), (-96, 96), (10, 44), (0, 140), SHALE)
    for x in (-58, 0, 58):
        model.add(disc(x, -112, 22, INK), disc(x, -112, 18, PINE[2]), rect(x - 17, -113, 34, 2, MOSS[0]))
        model.add(*(disc(x + k * 12, -76, 3, rng.choice((INK, INK, LAMP[1], BONE[1]))) for k in (-1, 0, 1)))
    return stands(cuboid(model, (-100, 100), (-10, 12), (42, 56), GUN), (200, 28), True)


def bunks():
    model = Model()
    for z in (16, 78):
        cuboid(model, (-70, 70), (0, 44), (z, z + 14), BLACK).front(APEX[2], (20, 34), (z, z + 14))
        cuboid(model, (-64, -34), (6, 38), (z + 14, z + 22), BONE)
    return stands(post(post(model, -72, 116, GUN, wide=6), 72, 116, GUN, wide=6), (150, 28), True)


def shale(seed, a):
    rng, model = random.Random(seed), Model()
    for x in (0.5, -0.1, -0.6):
        high, u = a * rng.uniform(0.8, 1.3) * (1.1 - abs(x) * 0.6), x * a
        model.solid(
            along([(u - a * 0.45, 0), (u + a * 0.1, high), (u + a * 0.5, high * 0.86), (u + a * 0.3, 0)], (0, 30)),
            SHALE,
        )
        model.add(line(f"{u - a * 0.2},-2 {u + a * 0.24},{-high * 0.9}", SHALE[2], 2))
    return stands(model, (a * 1.9, 22), True)


def wire_drum(opened):
    turns = (
        ""
        if opened
        else folded("-24,-10 24,-10 24,-50 -24,-50", AMBER, shade=0)
        + "".join(rect(x, -50, 2, 40, AMBER[2]) for x in range(-20, 24, 7))
    )
    return rect(-24, -36, 48, 12, WOOD[2]), turns, *(disc(x, -30, 8, CYAN[1], 30) for x in (-26, 26))


THINGS = {
    "bunker_portal": portal(),
    **several("dead_aerial", [aerial(330), aerial(190, True)]),
    "pillbox": pillbox(),
    **several("tank_teeth", [teeth((0, 20), (-58, 0), (58, 4)), teeth((-56, 16), (60, 12), (2, 0))]),
    "bunker_vent": vent(),
    "signal_board": signal_board(),
    "wet_floor": wet_floor(),
    "novaks_bucket": mop_bucket(),
    **several("signal_console", [console(1), console(2)]),
    "sable_bunks": bunks(),
    "mopped": lies(
        "".join(line(f"{x},30 {x + 20},-30,20 {x + 40},30", COLD, 15, opacity=0.09) for x in range(-120, 100, 40)), 240
    ),
    "sign_mountain": ruling("THIS MOUNTAIN/IS INSURED"),
    **several("shale", [shale(1, 62), shale(2, 44)]),
    **several("gold_spruce", [pine(11, 260, dim(STRAW, AMBER[1], 0.4)), pine(12, 210, dim(STRAW, MOSS[1], 0.3))]),
    **several("juniper", [bush(seed, a, dim(PINE, FOG[1], 0.3), SLATE[0]) for seed, a in ((1, 44), (2, 32))]),
    **several("deergrass", [drift(seed, dim(AMBER, CLAY[2], 0.4), 28) for seed in (1, 2)]),
    "saxifrage": flowers(3, BONE, 18),
    "wire_drum": searched(wire_drum, 64),
}
