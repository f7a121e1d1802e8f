"""What stands inside a mill."""
import math
import random

from kit.palette import INK, RIM, dim, mix, ramps
from kit.shapes import disc, group, join, layer, rect, shape
from kit.solid import UNIT, Model, along, block, loft
from world.materials import BOARD, PLASTER, TEAL, WOOD
from world.movement import flickers, moving, spins, still
from world.parts import blot, halftone, masonry, post, scatter
from world.rooms.style import HIGH
from world.thing import DECK, found, hangs, lies, sprouts, stands
from world.things.mail import sacks

BONE, HIDE, GUN, UMBER, ROCK, STRAW, AMBER, WATER, LAMP = ramps("bone hide gun umber rock straw amber water lamp")


def cog(r, teeth, ramp):
    turned = lambda count, svg: "".join(group(svg, transform=f"rotate({k * 360 / count + 7})") for k in range(count))
    ring = lambda radius, wide, tone: f'<circle r="{radius}" fill="none" stroke="{tone}" stroke-width="{wide}"/>'
    return (
        turned(teeth, shape(f"-7,{-r+4} -4.4,{-r-12} 4.4,{-r-12} 7,{-r+4}", ramp[0], 1))
        + turned(6, rect(-6, -r + 8, 12, r, ramp[2]))
        + ring(r - 9, 20, ramp[1])
        + ring(r - 18, 3, ramp[2])
        + disc(0, 0, r * 0.2 + 4, GUN[2])
        + disc(0, 0, r * 0.1, GUN[0])
    )


def gears():
    """They hang on the upper wall. Their bench is a thing of its own, since what lies flat blocks no shots."""
    # x, y, radius, teeth, ramp, and turns in a round
    wheels = (
        (0, -108, 94, 24, WOOD, 1),
        (144, -142, 44, 12, dim(GUN, STRAW[1], 0.3), -2),
        (-156, -78, 54, 15, WOOD, -5 / 3),
    )
    shades = "".join(disc(x - 10, y + 6, r + 10, INK, opacity=0.5) for x, y, r, *_ in wheels)
    turning = [
        spins(group(cog(*wheel), transform=f"translate({x} {y})"), (x, y), turns) for x, y, *wheel, turns in wheels
    ]
    thing = lies(shades, 440, brings=(("gear_bench", 0, 0),))
    return moving(thing, 14, *turning, still(rect(138, -HIGH, 12, 56, GUN[1])))


def gear_bench():
    model = Model().solid(block((-230, 130), (0, 22), (0, 36), 4), ROCK)
    return stands(masonry(model, (-224, 128), (1, 37), 3, share=0.8), [(-230, 0, 130, 12)])


def stones():
    """A pair of millstones in their tun, under the hopper."""
    ring = lambda a, z: [
        (a * math.cos(t), 70 + a * math.sin(t), z) for t in (math.tau * (k + 0.5) / 10 for k in range(10))
    ]
    model = Model().solid(loft([ring(78, 0), ring(78, 44)]), WOOD)
    model.solid(loft([ring(60, 44), ring(60, 52)]), ROCK).front(GUN[2], (-24, 24), (10, 14), -4)
    model.front(GUN[2], (-24, 24), (32, 36), -4)
    post(model, -44, 110, y=70, low=48, wide=7)
    post(model, 44, 110, y=70, low=48, wide=7)
    model.solid(
        loft([[(-a, 70 - a, z), (a, 70 - a, z), (a, 70 + a, z), (-a, 70 + a, z)] for a, z in ((10, 66), (46, 128))]),
        dim(WOOD, HIDE[0], 0.3),
    )
    model.top(STRAW[0], (-38, 38), (32, 108), 128).top(STRAW[1], (-38, 38), (92, 108), 128)
    model.add(shape("30,-26 58,-8 50,-2 24,-18", WOOD[0], 0), shape("36,8 54,-8 78,8 58,13", BONE[0], 3))
    return stands(model, (150, 70), True)


def rushing(wide=130, long=200):
    """What moves of the race, on either side of its lid."""

    def streaks(step):
        rng, parts = random.Random(2), []
        for _ in range(26):
            x, size = rng.uniform(6 - wide / 2, wide / 2 - 10), rng.uniform(24, 56)
            y = (rng.uniform(0, 1) + step / 12) % 1 * (long - size) - long / 2
            streak = [(x, y), (x + 2.6, y + size * 0.4), (x, y + size), (x - 1.6, y + size * 0.5)]
            parts.append(shape(join(streak), rng.choice(WATER[:2]), 0))
        return "".join(parts)

    return moving(lies("", wide), 0.9, flickers([streaks(step) for step in range(0, 12, 2)]))


def race(long=756, wide=130):
    """The water runs through the floor from wall to wall, under a lid of planks in its middle."""
    rng, a, b = random.Random(2), wide / 2, long / 2
    parts = [
        rect(-a - 14, -b, wide + 28, long, ROCK[1]),
        *(rect(x, y, 14, 2, ROCK[2]) for x in (-a - 14, a) for y in range(-int(b), int(b), 42)),
        rect(-a, -b, wide, long, WATER[2]),
        rect(a - 26, -b, 26, long, INK, opacity=0.35),
    ]
    parts += [
        rect(-a, 170, wide, 26, INK, opacity=0.5),
        *(
            rect(-a - 34 + rng.uniform(-5, 5), y, wide + 68, 27, mix(BOARD[0], WOOD[1], rng.random()))
            for y in range(-150, 170, 29)
        ),
    ]
    thing = lies("".join(parts), wide, DECK, keeps=[(-a - 20, -b, a + 20, b)])
    thing.brings = ("rushing", 0, 2.85), ("rushing", 0, -3.1)
    thing.foot = [(-a / UNIT, 150 / UNIT, a / UNIT, b / UNIT), (-a / UNIT, -b / UNIT, a / UNIT, -170 / UNIT)]
    return thing


def cat():
    model = sacks([(2, -10, 1.05), (-30, 0, 1), (34, 2, 0.95)], PLASTER, False)
    fur = [("-30,-20 -8,-20 -8,9 -30,9", AMBER[2]), ("2,-24 6,-24 4,-10", AMBER[2]), ("11,-24 15,-24 12,-10", AMBER[2])]
    model.add(
        group(
            [
                layer("-20,0 -18,-14 0,-21 18,-16 24,0", AMBER[0], fur, r=7),
                shape("-29,-2 -30,-20 -23,-15 -17,-15 -11,-21 -9,-3 -19,2", AMBER[0], 1),
                rect(-26, -8, 5, 1.3, INK),
                rect(-17, -8, 5, 1.3, INK),
                shape("20,-4 29,0 31,20 26,22 25,4", AMBER[1], 3),
            ],
            transform="translate(4 -56)",
        )
    )
    return stands(model, (96, 20), True)


def shoes():
    one = lambda x, y: group(
        layer(
            "-13,0 -13,-13 -4,-13 2,-7 14,-4 14,0",
            UMBER[1],
            [("-20,-2 20,-2 20,3 -20,3", INK), ("3,-7 12,-5 6,-4", BONE[0])],
            RIM["scav"],
            r=2,
        ),
        transform=f"translate({x} {y}) scale(1.25)",
    )
    return sprouts(one(14, -9) + one(-10, 1), 50, 24, small=False)


def meal_bin(opened):
    model = Model().solid(block((-42, 42), (0, 44), (0, 42), 3), dim(WOOD, HIDE[0], 0.3))
    model.front(WOOD[2], (-38, 38), (19, 21))
    return (
        model.top(INK, (-37, 37), (5, 39), 42)
        if opened
        else model.solid(along([(-44, 42), (-44, 50), (44, 50), (44, 42)], (-2, 46)), TEAL).front(
            LAMP[0], (-5, 5), (34, 46), -2
        )
    )


def tools():
    return hangs(
        rect(-70, -150, 140, 7, WOOD[1])
        + disc(-42, -118, 23, WOOD[0])
        + disc(-42, -118, 19, STRAW[2])
        + rect(-2, -146, 4, 74, WOOD[0])
        + shape("-12,-76 12,-76 14,-44 -14,-44", WOOD[0], 3)
        + layer(
            "34,-146 52,-146 54,-122 64,-116 62,-66 26,-66 24,-116 32,-122",
            BONE[1],
            [("20,-150 36,-150 38,-60 20,-60", BONE[2])],
        ),
        140,
    )


def spilt(seed):
    rng = random.Random(seed)
    return lies(
        halftone(130, 58, BONE[1], 0, 9, opacity=0.55)
        + shape(blot(rng, 56, 20), BONE[1], 6, opacity=0.8)
        + "".join(disc(x, 7 * (-1) ** k, 8, BOARD[1], 3.4) for k, x in enumerate(range(-80, 90, 32))),
        200,
        DECK,
    )


def chaff(rng):
    return shape(join([(-8, 0), (8, rng.uniform(-4, 4)), (-8, 1.6)]), rng.choice(STRAW[:2]), 0)


THINGS = {
    "gears": gears(),
    "gear_bench": gear_bench(),
    "stones": stones(),
    "race": race(),
    "rushing": rushing(),
    "cat": cat(),
    "shoes": shoes(),
    "meal_bin": found(meal_bin(False), meal_bin(True), 84),
    "tools": tools(),
    "spilt": spilt(1),
    "chaff": lies(scatter(1, 14, 60, chaff), 110, DECK, small=True),
}
