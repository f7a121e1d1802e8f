"""The things of the harbour without a sea."""
import random

from kit.palette import INK, dim, mix, ramps
from kit.shapes import disc, group, join, layer, rect, shape
from kit.solid import Model, block
from world.materials import TEAL, TILES, UP, WOOD
from world.parts import arch, blot, drum
from world.thing import lies, several, sprouts, stands
from world.things.houses import cottage
from world.things.stones import boulder
from world.things.trees import pine

BONE, SLATE, GUN, ROCK, PINE, STRAW, SNOW, LAMP = ramps("bone slate gun rock pine straw snow lamp")


def lighthouse():
    model = drum(Model(), [(64, 0), (58, 54), (52, 108), (46, 162), (40, 216)], (BONE, TEAL))
    model.solid(block((-54, 54), (12, 104), (216, 226), 12), SNOW)
    model.add(arch(0, 0, 36, 62, INK), disc(0, -278, 78, LAMP[1], 60, opacity=0.16))
    model.add(
        rect(-28, -298, 56, 50, LAMP[1]),
        rect(-12, -292, 24, 38, LAMP[0]),
        *(rect(x, -298, 3, 50, GUN[2]) for x in (-29, -14, 11, 26)),
        shape("-40,-296 0,-332 40,-296", SNOW[0], 3),
        rect(-40, -298, 80, 5, GUN[2]),
    )
    return stands(model, (120, 56), True, (("glow", 0, -0.4),))


def trawler():
    """It is still moored."""
    model = Model().solid(block((-10, 84), (10, 60), (80, 150), 5), BONE)
    model.front(INK, (4, 32), (108, 134), 10).front(INK, (42, 70), (108, 134), 10)
    model.solid(block((-18, 92), (0, 70), (150, 160), 4), SNOW)
    model.add(
        rect(-78, -236, 7, 150, WOOD[1]),
        shape("-75,-230 -170,-112 -168,-110 -74,-226", BONE[2], 0),
        shape("-176,-112 -130,-122 160,-108 164,-80 -120,-80", SNOW[0], 6),
    )
    model.add(
        layer(
            "-182,-114 -110,-86 166,-86 140,-20 100,4 -100,4 -146,-44",
            TILES[1],
            [
                ("-200,-46 200,-34 200,20 -200,20", SLATE[2]),
                ("-200,-106 -110,-74 200,-74 200,-66 -110,-66 -200,-96", BONE[0]),
            ],
            SNOW[0],
            UP,
            5,
            5,
        ),
        *(shape(f"{x},-84 {x+6},-84 {x+3},{-66+x%11}", SNOW[0], 0) for x in range(-90, 150, 27)),
    )
    model.out = [group(model.out, transform="rotate(-9)"), shape("-170,22 -100,0 0,6 110,-18 180,12 0,28", SNOW[0], 10)]
    return stands(model.shadow([(-170, 0, 90), (160, 0, 90), (130, 0, 0), (-130, -30, 0)]), (300, 40), True)


def bollard():
    return sprouts(
        layer("-13,2 -9,-22 -16,-26 -15,-34 15,-34 16,-26 9,-22 13,2", GUN[2], [("3,-40 8,-40 8,5 3,5", GUN[1])], r=2)
        + disc(0, -35, 16, SNOW[0], 6)
        + shape("-11,-14 11,-10 30,30 27,31 9,-6 -11,-9", STRAW[1], 1),
        34,
        42,
        small=False,
    )


def snowed(thing, a):
    """A house whose roof is white."""
    hem = [(a - k * a / 10, -138 + (14 + k * 7 % 11) * (k % 2)) for k in range(21)]
    thing.parts["roof"] += shape(join([(a, -150), *hem, (-a, -150)]), SNOW[0], 0)
    thing.svg = "".join(thing.parts.values())
    return thing


THINGS = {
    "lighthouse": lighthouse(),
    "trawler": trawler(),
    "bollard": bollard(),
    "snow_cottage": snowed(
        cottage(300, (SNOW[0], mix(SNOW[0], SNOW[1], 0.3), SNOW[1]), True, 3, shutter=TILES, moss=SNOW), 166
    ),
    **several("snow_pine", [pine(k, high, dim(PINE, SLATE[1], 0.4), SNOW[0]) for k, high in ((6, 250), (7, 190))]),
    **several("snow_stone", [boulder(k, w, w * 0.6, dim(ROCK, SNOW[2], 0.4), SNOW) for k, w in ((4, 44), (8, 96))]),
    **several(
        "drift",
        [
            lies(
                shape(blot(random.Random(k), 110, 20), SNOW[2], 12, opacity=0.5, transform="translate(-4 5)")
                + shape(blot(random.Random(k), 110, 20), mix(SNOW[0], SNOW[1], 0.45), 12),
                200,
            )
            for k in (1, 2)
        ],
    ),
}
