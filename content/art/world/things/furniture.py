"""What stands in any room. A room gets no light from the game, so its light lies on the floor as items."""
import random

from kit.palette import INK, NIGHT, RIM, dim, mix, ramps
from kit.shapes import disc, group, join, layer, rect, shape
from kit.solid import Model, block
from world.materials import BEAM, TEAL, TILES, WOOD
from world.parts import blot, flames, halftone, limb, post
from world.thing import DAYLIGHT, DECK, FLOOR, SHADOW, hangs, lies, stands
from world.things.undergrowth import bramble

BONE, CRUST, LIME, HIDE, GUN, UMBER, ROCK, STRAW, AMBER, HEATHER, WATER, LAMP = ramps(
    "bone crust lime hide gun umber rock straw amber heather water lamp"
)


def window():
    sky = (
        rect(-40, -168, 80, 72, LAMP[1])
        + rect(-40, -168, 80, 22, mix(LAMP[2], HEATHER[1], 0.4))
        + disc(12, -118, 15, LAMP[0])
        + shape("-40,-96 -40,-122 -28,-132 -18,-116 -4,-108 20,-112 40,-120 40,-96", HEATHER[2], 2)
    )
    return hangs(
        rect(-47, -175, 94, 86, BEAM[2])
        + sky
        + rect(-2, -168, 4, 72, BEAM[2])
        + rect(-40, -134, 80, 4, BEAM[2])
        + rect(-53, -92, 106, 7, WOOD[0]),
        100,
        (("sunpatch", -0.9, -1.5),),
        points=DAYLIGHT,
    )


def stove():
    model = Model().solid(block((-8, 12), (26, 40), (70, 196), 4), GUN)
    model.solid(block((-50, 50), (0, 50), (8, 70), 5), dim(GUN, INK, 0.45)).front(INK, (-38, 6), (18, 54))
    model.add(
        group(flames(0.7), transform="translate(-16 -20)"), *(rect(x, -54, 2.4, 36, GUN[2]) for x in (-29, -17, -5))
    )
    model.front(GUN[1], (16, 40), (22, 52)).front(LAMP[1], (22, 34), (42, 45))
    model.add(
        layer(
            "-38,-80 -41,-94 -33,-104 -17,-104 -10,-94 2,-102 -9,-84 -12,-80",
            AMBER[1],
            [("-50,-110 -30,-110 -30,-70 -50,-70", AMBER[2])],
            RIM["scav"],
            r=3,
        ),
        shape("3,-106 -2,-116 5,-126 1,-138 10,-126 4,-115", BONE[0], 3, opacity=0.5),
    )
    return stands(model, (100, 26), True, (("glow", -0.2, -0.5),))


def table():
    """It is laid for two, and one cup is upside down."""
    model = Model()
    for x in (-56, 56):
        post(model, x, 40, y=4)
    model.solid(block((-68, 68), (0, 76), (40, 48), 3), WOOD).top(BONE[1], (-34, 34), (0, 76), 48)
    model.front(BONE[2], (-34, 34), (30, 48)).top(TEAL[1], (-28, -24), (0, 76), 48)
    model.top(TEAL[1], (24, 28), (0, 76), 48)
    model.add(
        disc(-48, -62, 12, BONE[1], 5),
        shape("-55,-74 -41,-74 -43,-62 -53,-62", BONE[0], 1),
        disc(-48, -74, 7, HIDE[2], 2),
        disc(48, -62, 12, BONE[1], 5),
        shape("43,-74 53,-74 55,-62 41,-62", BONE[0], 1),
        disc(0, -74, 13, TEAL[1], 11),
        shape("10,-72 24,-84 13,-68", TEAL[1], 0),
        disc(0, -85, 5, TEAL[0], 2.4),
    )
    return stands(model, (136, 38), True)


def chair():
    model = Model(width=1.2)
    post(model, -15, 76, y=30, wide=5)
    post(model, 15, 76, y=30, wide=5)
    model.solid(block((-17, 17), (30, 34), (56, 72), 1), WOOD)
    post(model, -15, 26, wide=5)
    post(model, 15, 26, wide=5)
    return stands(model.solid(block((-19, 19), (0, 34), (26, 31), 2), WOOD))


def armchair():
    cloth = dim(HEATHER, UMBER[1], 0.35)
    model = Model().solid(block((-30, 30), (34, 50), (10, 84), 7), cloth)
    model.front(BONE[1], (-14, 14), (64, 84), 34).solid(block((-24, 24), (0, 36), (8, 32), 4), cloth)
    for x in (-38, 22):
        model.solid(block((x, x + 16), (-2, 40), (4, 48), 4), cloth)
    return stands(model, (76, 24))


def dresser():
    model = Model().solid(block((-62, 62), (14, 30), (56, 160), 2), dim(TEAL, NIGHT, 0.25))
    for z in (92, 124):
        model.front(INK, (-54, 54), (z, z + 27), 14, opacity=0.55)
    model.add(
        *(disc(x, -143, 11, BONE[1]) + disc(x, -143, 6, TEAL[0]) for x in (-38, -13, 12, 37)),
        *(
            rect(-48 + k * 17, -117 + k % 3 * 3, 12, 18 - k % 3 * 3, (AMBER[1], HEATHER[1], BONE[1])[k % 3])
            for k in range(6)
        ),
    )
    model.solid(block((-66, 66), (0, 30), (0, 56), 3), dim(TEAL, NIGHT, 0.1)).front(TEAL[2], (-56, -4), (8, 46))
    model.front(TEAL[2], (4, 56), (8, 46))
    return stands(model, (132, 16))


def pillar():
    model = Model().solid(block((-17, 17), (-4, 26), (0, 14), 3), ROCK)
    post(model, 0, 150, WOOD, wide=20, low=14)
    model.add(
        disc(24, -102, 28, LAMP[1], opacity=0.15),
        rect(8, -126, 18, 3, GUN[2]),
        shape("16,-114 24,-124 32,-114", GUN[2], 0),
        shape("17,-114 31,-114 29,-92 19,-92", LAMP[0], 0),
    )
    return stands(model, (34, 16), brings=(("glow", 0.3, -0.2),))


def partition(wide=180):
    model = Model().solid(block((-wide / 2, wide / 2), (2, 10), (0, 62), 1), dim(WOOD, NIGHT, 0.2))
    for x in range(-int(wide / 2) + 18, int(wide / 2), 18):
        model.front(BEAM[2], (x, x + 1.6), (0, 62), 2)
    model.solid(block((-wide / 2, wide / 2), (0, 12), (62, 68), 1), WOOD)
    post(model, -wide / 2, 80, wide=12)
    post(model, wide / 2, 80, wide=12)
    return stands(model, (wide, 12), True)


def rug():
    return lies(
        "".join(
            disc(0, 0, a, tone, a * 0.5)
            for a, tone in (
                (150, TILES[2]),
                (138, TILES[1]),
                (116, STRAW[2]),
                (106, TILES[2]),
                (70, TEAL[2]),
                (60, TILES[1]),
            )
        ),
        300,
        DECK,
        keeps=[(-150, -70, 150, 70)],
    )


def flags(seed, w, deep, ramp):
    """A floor of stone among the boards."""
    rng, parts = random.Random(seed), []
    for row in range(round(deep / 54)):
        x = -w / 2 + rng.uniform(-24, 24)
        while x < w / 2 - 30:
            wide, y = rng.uniform(58, 104), -deep / 2 + row * 54
            parts += [
                rect(x - 2, y - 2, wide + 3, 58, mix(ramp[2], INK, 0.4)),
                shape(
                    join([(x, y), (x + wide - 3, y), (x + wide - 3, y + 51), (x, y + 51)]),
                    mix(ramp[1], rng.choice(ramp), 0.22),
                    5,
                ),
            ]
            x += wide
    return lies("".join(parts), w, FLOOR)


def breach():
    """Sealwort has come through the wall and has mended the hole behind it."""
    rng = random.Random(5)
    roots = [
        limb(
            [
                (rng.uniform(-20, 20), -84),
                (x * 0.5, y * 0.5 - 42 + rng.uniform(-20, 20)),
                (x * 0.8 + rng.uniform(-14, 14), y * 0.8),
                (x, y),
            ],
            (30, 22, 14, 2),
            CRUST,
        )
        for x, y in ((-150, -170), (-60, -196), (90, -192), (160, -120), (130, 16), (40, 40), (-70, 30), (-170, -30))
    ]
    return hangs(
        shape(blot(rng, 86, 70, 11, 0.25, 0, -84), INK, 0)
        + "".join(roots)
        + shape(blot(rng, 26, 34, 8, 0.25, 0, -84), LIME[2], 6)
        + shape(blot(rng, 12, 18, 7, 0.25, 2, -86), LIME[1], 5)
        + bramble(3).svg,
        300,
    )


THINGS = {
    "window": window(),
    "stove": stove(),
    "table": table(),
    "chair": chair(),
    "dresser": dresser(),
    "pillar": pillar(),
    "breach": breach(),
    "rug": rug(),
    "partition": partition(),
    "armchair": armchair(),
    "hearth": flags(1, 300, 108, dim(TILES, NIGHT, 0.3)),
    "flags": flags(2, 520, 378, dim(ROCK, mix(NIGHT, WATER[2]), 0.55)),
    "wall_shade": lies(
        rect(-247.5, 0, 495, 26, INK, opacity=0.25) + rect(-247.5, 0, 495, 60, INK, opacity=0.15), 495, SHADOW
    ),
    "joist_shade": lies(rect(-22, -378, 44, 756, INK, opacity=0.2), 44, SHADOW),
    "corner_shade": lies(
        f'<clipPath id="corner">{rect(0, -400, 400, 400)}</clipPath>'
        + group(halftone(400, 330, INK, 0.35, 13, opacity=0.36), clip_path="url(#corner)"),
        400,
        SHADOW,
    ),
}
