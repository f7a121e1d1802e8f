"""What carries walkers over water."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import disc, group, rect, shape
from kit.solid import Model, block
from world.materials import WOOD
from world.parts import blot, masonry, post
from world.thing import DECK, Thing, lies, stands

UMBER, ROCK, MOSS, WATER = ramps("umber rock moss water")


def planks(wide, deep, seed):
    rng, parts = random.Random(seed), [
        rect(-wide / 2 - 8, -deep / 2 + 22, wide, deep + 14, NIGHT, opacity=0.35),
        *(
            rect(x - 6, deep / 2, 12, 34, UMBER[2]) + disc(x, deep / 2 + 34, 15, WATER[0], 4, opacity=0.6)
            for x in range(-int(wide / 2) + 50, int(wide / 2) - 30, 110)
        ),
        rect(-wide / 2, -deep / 2, wide, deep + 10, UMBER[2]),
    ]
    for x in range(-int(wide / 2), int(wide / 2) - 10, 22):
        over = rng.uniform(-5, 5)
        parts.append(
            rect(x, -deep / 2 - 3 + over, 20, deep + 4, mix(WOOD[1], rng.choice(WOOD), 0.5))
            + "".join(rect(x + 9, s * (deep / 2 - 14), 2.4, 2.4, UMBER[2]) for s in (-1, 1))
        )
    return "".join(parts)


def footbridge(wide=600, deep=190):
    thing = lies(
        planks(wide, deep, 1), wide, DECK, opens=[(-wide / 2 - 60, -deep / 2 - 5, wide / 2 + 60, deep / 2 + 5)]
    )
    thing.brings = ("handrail", 0, deep / 180 - 0.05), ("handrail", 0, -deep / 180)
    return thing


def handrail(wide=580):
    model = Model(width=1.2).solid(block((-wide / 2, wide / 2), (3, 8), (40, 47), 1), WOOD)
    for k in range(6):
        post(model, wide * (k / 5 - 0.5), 54)
    return Thing("".join(model.out), wide=wide / 90, high=0.6)


def stone_bridge(wide=600, deep=236):
    rng, a = random.Random(5), wide / 2
    face = Model().front(ROCK[1], (-a, a), (0, 76))
    face.front(NIGHT, (-a, a), (0, 76), opacity=0.25)
    masonry(face, (-a, a), (0, 76), 2, size=(34, 15), share=0.7)
    for x in (-150, 0, 150):
        face.add(
            shape(f"{x-64},0 {x-56},-38 {x},-64,30 {x+56},-38 {x+64},0", ROCK[0], 8),
            shape(f"{x-54},1 {x-47},-33 {x},-54,26 {x+47},-33 {x+54},1", INK, 8),
            shape(f"{x-54},1 {x-50},-12 {x+50},-12 {x+54},1", WATER[2], 0),
        )
    stones = [
        shape(blot(rng, 15, 9, 6, 0.1, x + y % 44 * 0.8, y), mix(ROCK[1], ROCK[0], rng.uniform(0.35, 0.75)), 3)
        for y in range(-99, 110, 22)
        for x in range(-int(a) + 16, int(a) - 24, 35)
        if rng.random() < 0.7
    ]
    worn = rect(-a, -deep / 2, wide, 30, NIGHT, opacity=0.25) + "".join(
        shape(blot(rng, 130, 5, 9, 0.3, x, y), ROCK[2], 3, opacity=0.5) for x in (-150, 120) for y in (-22, 26)
    )
    worn += "".join(
        shape(
            blot(rng, 13, 8, 6, 0.15, s * (a + rng.uniform(14, 70)), rng.uniform(-80, 80)),
            mix(ROCK[1], ROCK[0], rng.random() * 0.6),
            3,
        )
        for s in (-1, 1)
        for _ in range(12)
    )
    worn += "".join(
        shape(blot(rng, rng.uniform(30, 60), 11, 9, 0.35, x, y), MOSS[1], 3)
        for x, y in ((-190, -92), (-40, -98), (150, -94), (90, 70), (-120, 76))
    )
    thing = lies(
        rect(-a + 60, deep / 2, wide - 120, 110, NIGHT, opacity=0.25)
        + group("".join(face.out), transform=f"translate(0 {deep / 2 + 72})")
        + shape(
            f"{-a},{-deep/2} {a},{-deep/2} {a+20},0 {a},{deep/2} {-a},{deep/2} {-a-20},0", mix(ROCK[1], ROCK[0], 0.2), 4
        )
        + "".join(stones)
        + worn,
        wide,
        DECK,
        opens=[(-a - 60, 6 - deep / 2, a + 60, deep / 2 - 9)],
        keeps=[(-a, -deep / 2 - 110, a, 0)],
    )
    thing.brings = ("parapet_far", 0, deep / 180 - 0.1), ("parapet_near", 0, -deep / 180)
    return thing


def parapet(low, high, wide=600):
    """It also closes the bank behind it or before the arches, where one would stand on its stones."""
    model = Model(width=1.3).solid(block((-wide / 2, wide / 2), (0, 20), (0, 30), 3), ROCK)
    masonry(model, (-wide / 2, wide / 2), (1, 31), 9, size=(34, 15), share=0.7)
    for x in (-wide / 2, wide / 2):
        model.solid(block((x - 17, x + 17), (-4, 26), (0, 48), 3), ROCK)
        model.solid(block((x - 21, x + 21), (-7, 29), (48, 56), 3), dim(ROCK, MOSS[0], 0.3))
    return stands(model, [(-wide / 2, low, wide / 2, high)])


THINGS = {
    "footbridge": footbridge(),
    "handrail": handrail(),
    "stone_bridge": stone_bridge(),
    "parapet_far": parapet(0, 60),
    "parapet_near": parapet(-76, 6),
    "jetty": lies(planks(300, 150, 2), 300, DECK, opens=[(-150, -80, 190, 80)]),
}
