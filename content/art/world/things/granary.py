"""The inside of the seed barn."""
import itertools
import random

from kit.palette import INK, NIGHT, dim, ramps
from kit.shapes import disc, rect
from kit.solid import Model, block
from world.joinery import folded, line, placed, standing
from world.materials import WOOD
from world.parts import scatter, spears
from world.thing import hangs, several, stands
from world.things.seedstore import RIPE

BONE, MOSS, AMBER, HEATHER = ramps("bone moss amber heather")


def seed_drawers(seed, a=100):
    """Some of the seeds have not waited to be sown."""
    rng, model = random.Random(seed), Model().solid(block((-a, a), (0, 30), (0, 164), 3), dim(WOOD, NIGHT, 0.15))
    for z, x in itertools.product(range(134, 0, -25), range(-a + 8, a - 20, 31)):
        is_open = rng.random() < 0.12
        model.front(INK if is_open else WOOD[2], (x, x + 28), (z, z + 22))
        if is_open:
            model.add(placed(spears(rng, 6, 18, 30, MOSS), x + 14, -z - 8))
        model.front(
            WOOD[0] if is_open else BONE[1],
            (x + 7 - 7 * is_open, x + 21 + 7 * is_open),
            (z + 10 - 14 * is_open, z + 16 - 6 * is_open),
        )
    return stands(model, (2 * a, 18), True)


def grain_heap(a=120):
    heap = folded(
        f"{-a},0 -20,-92 16,-94 {a},0 40,16 -50,14",
        RIPE,
        (f"10,-100 {a + 20},10 50,20", RIPE[0]),
        r=14,
        light=0,
        shade=0.3,
    )
    shovel = line("34,-60 66,-132", WOOD[0], 5) + line("56,-136 76,-128", WOOD[0], 5)
    return standing(
        [heap, shovel, scatter(2, 30, a, lambda rng: disc(0, 14, 1.6, RIPE[0]))], 2 * a * 0.85, 90, 44, taper=0.2
    )


def drying_bunches():
    bunch = lambda x, ramp: line(f"{x},-186 {x},-166", BONE[2], 1.6) + placed(
        spears(random.Random(x), 7, 6, 56, ramp, 2.4, 0.4), x, -168, 180
    )
    herbs = RIPE, HEATHER, MOSS, AMBER, RIPE
    return hangs(
        rect(-86, -190, 172, 6, WOOD[1]) + "".join(bunch(k * 34 - 68, ramp) for k, ramp in enumerate(herbs)), 172
    )


THINGS = {
    **several("seed_drawers", [seed_drawers(1), seed_drawers(2), seed_drawers(6)]),
    "grain_heap": grain_heap(),
    "drying_bunches": drying_bunches(),
}
