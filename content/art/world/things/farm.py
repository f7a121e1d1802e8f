"""What stands in fields and gardens."""
import math
import random

from kit.palette import INK, RIM, dim, mix, ramps
from kit.shapes import disc, group, join, layer, rect, shape
from kit.solid import Model, along, block
from world.materials import PLASTER, UP, WOOD
from world.parts import lobes, post
from world.thing import several, sprouts, stands
from world.things.mail import sacks

BONE, SLATE, GUN, MOSS, PINE, STRAW, AMBER, SAND, LAMP = ramps("bone slate gun moss pine straw amber sand lamp")


def rick(high=112, a=62):
    rng = random.Random(high)
    dome = [
        (-a, 0),
        (-a * 0.9, -high * 0.36, 9),
        (-a * 0.62, -high * 0.76, 14),
        (-a * 0.1, -high, 14),
        (a * 0.5, -high * 0.84, 14),
        (a * 0.86, -high * 0.42, 9),
        (a, 0),
    ]
    hem = [(a * (1 - q / 8), 9 * math.sin(q / 16 * math.pi) - q % 2 * 7) for q in range(1, 16)]
    ragged = lambda x0, y0, x1, y1: [
        (x0 + (x1 - x0) * q / 9 + q % 2 * 7, y0 + (y1 - y0) * q / 9 + q % 2 * 9) for q in range(10)
    ]
    straws = [
        (join([(x, y), (x + 2.4, y), (x * 1.25, y + 17)]), rng.choice((STRAW[1], LAMP[0])), 0)
        for x, y in ((rng.uniform(-0.7, 0.7) * a, rng.uniform(-0.9, -0.15) * high) for _ in range(22))
    ]
    model = Model().add(
        rect(-4, -high - 20, 4, 30, WOOD[2]),
        layer(
            join(dome + hem),
            mix(STRAW[0], AMBER[0], 0.4),
            [
                (
                    join([(-a * 2, -high), *ragged(-a * 0.2, -high, -a * 0.5, 0), (-a * 2, 20)]),
                    mix(STRAW[1], AMBER[1], 0.4),
                ),
                (
                    join([(a, -high * 1.2), *ragged(-a * 0.1, -high * 0.92, a, -high * 0.5)]),
                    mix(STRAW[0], LAMP[0], 0.6),
                ),
                *straws,
            ],
            RIM["scav"],
            UP,
            1.6,
        ),
    )
    model.shadow([(-a, -12, 0), (a * 0.9, -12, 0), (0, 50, 0), (-a * 0.7, 0, high * 0.6), (0, 0, high)])
    return stands(model, (a * 1.7, 34), True)


def scarecrow():
    model = post(Model(), 0, 112, wide=6).solid(block((-46, 46), (0, 4), (86, 91), 1), WOOD)
    model.add(
        layer(
            "-40,-94 40,-94 38,-76 18,-78 22,-36 10,-44 2,-32 -8,-44 -20,-34 -17,-78 -38,-74",
            SLATE[1],
            [("-50,-100 -4,-100 -6,-20 -50,-20", SLATE[2]), ("6,-66 16,-66 16,-54 6,-54", SAND[1])],
            RIM["prop"],
        ),
        disc(0, -106, 12, SAND[0]),
        disc(-4, -107, 1.6, INK),
        disc(5, -107, 1.6, INK),
        shape("-24,-113 -11,-118 -8,-132 9,-132 12,-118 25,-112", STRAW[1], 2),
        shape("30,-92 26,-102 34,-108 38,-116 44,-113 50,-111 44,-108 42,-98 36,-92 18,-98", INK, 1),
    )
    return stands(model)


def wheel(x, y, r, ramp=WOOD):
    return group(
        [
            f'<circle r="{r - 2.5}" fill="none" stroke="{ramp[2]}" stroke-width="6"/>',
            *(rect(-1.6, -r + 3, 3.2, 2 * r - 6, ramp[0], transform=f"rotate({k * 45 + 10})") for k in range(4)),
            disc(0, 0, 5.5, GUN[2]),
        ],
        transform=f"translate({x} {y})",
    )


def cart(load):
    model = Model().solid(along([(60, 36), (60, 42), (138, 6), (138, 0)], (4, 9)), WOOD)
    model.solid(block((-70, 70), (0, 56), (28, 56), 3), WOOD).top(WOOD[2], (-64, 64), (6, 50), 56)
    model.add(group("".join(load.out), transform="translate(0 -60)")).front(WOOD[1], (-67, 67), (28, 56))
    model.front(WOOD[2], (-67, 67), (41, 43)).add(wheel(-14, -28, 31))
    return stands(model.shadow([(-70, -6, 0), (70, -6, 0), (0, 0, 100)]), (150, 30), True)


def hive():
    model = Model(width=1.2).solid(block((-22, 22), (0, 30), (0, 12), 2), WOOD)
    model.add(
        *(
            layer(
                f"{-a},{y} {-a+2},{y-11} {a-2},{y-11} {a},{y}",
                STRAW[0],
                [(f"-30,-70 {-a*.3},-70 {-a*.3},0 -30,0", STRAW[1]), (f"-30,{y-2} 30,{y-2} 30,0 -30,0", STRAW[2])],
                r=4,
            )
            for a, y in ((21, -16), (20, -26), (16, -36), (10, -45))
        ),
        disc(2, -19, 4, INK),
    )
    return stands(model.shadow([(-18, 0, 0), (18, 0, 0), (0, 0, 56)]), (44, 18))


def cabbage():
    leaf = dim(PINE, mix(MOSS[0], BONE[0]), 0.35)
    return sprouts(
        shape(lobes(random.Random(1), 0, -8, 26, 13, 6, 0.35), leaf[2])
        + shape(lobes(random.Random(2), 1, -12, 19, 11, 5, 0.3), leaf[1])
        + disc(1, -17, 10, leaf[0], 9)
        + shape("-6,-22 2,-10 -9,-14", leaf[1], 3),
        50,
        26,
        small=False,
    )


def pumpkins():
    one = lambda x, y, s: group(
        [
            shape("-22,6 -30,-4 -16,-8 0,4", MOSS[1], 3),
            disc(0, -10, 17, AMBER[2], 12),
            disc(3, -11, 13, AMBER[1], 11),
            disc(5, -12, 6, AMBER[0], 9.6),
            rect(0, -27, 4, 7, MOSS[2]),
        ],
        transform=f"translate({x} {y}) scale({s})",
    )
    return sprouts(one(-8, -4, 1) + one(18, 2, 0.65), 56, 30, small=False)


def crow():
    return sprouts(
        shape("-4,0 -3,-7 -10,-13 -11,-21 -19,-23 -10,-27 -4,-24 0,-17 18,-7 4,-7 2,0", INK, 1)
        + shape("-2,-17 12,-9 0,-10", SLATE[2], 0),
        26,
        26,
        small=False,
    )


THINGS = {
    **several("rick", [rick(), rick(84, 48)]),
    "scarecrow": scarecrow(),
    "cart": cart(sacks([(-30, 0, 0.9), (30, 0, 0.85), (0, 4, 1)], PLASTER, False)),
    "hive": hive(),
    "cabbage": cabbage(),
    "flour": stands(sacks([(2, -12, 1.05), (-28, 0, 1), (32, 2, 0.95)], PLASTER, False), (96, 20), True),
    "pumpkins": pumpkins(),
    "crow": crow(),
}
