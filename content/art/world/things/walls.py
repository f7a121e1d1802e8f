"""Walls, fences and ruins."""
import random

from kit.palette import INK, dim, ramps
from kit.shapes import disc, rect
from kit.solid import Model, along, block
from world.materials import PLASTER, TEAL, WOOD
from world.parts import crown, masonry, post
from world.thing import DECK, lies, several, stands

ROCK, MOSS, PINE, STRAW, HEATHER, LAMP = ramps("rock moss pine straw heather lamp")


def wall(seed, wide=180, h=42, broken=False):
    rng, model, a = random.Random(seed), Model(width=1.2), wide / 2
    for x0, x1, high in (
        ((-a, -a * 0.3, h), (-a * 0.3, a * 0.3, h * 0.6), (a * 0.3, a * 0.8, h * 0.3)) if broken else ((-a, a, h),)
    ):
        model.solid(block((x0, x1), (0, 26), (0, high), 3), ROCK, rim=0)
        masonry(model, (x0 + 2, x1), (1, high), seed, share=0.85)
        x = x0
        while x < x1 - 12:
            step = min(x1 - x, rng.uniform(20, 34))
            model.solid(
                block((x, x + step - 1.5), (-2, 26), (high, high + rng.uniform(5, 11)), 3),
                dim(ROCK, MOSS[0], rng.choice((0, 0, 0.1, 0.55))),
                cast=False,
            )
            x += step
    return stands(model, (wide, 22), True)


def wall_up(seed, long=90):
    """A unit of wall that runs up the screen."""
    rng, model = random.Random(seed), Model(width=1)
    for y in range(long * 2 - 36, -1, -36):
        model.solid(
            block((-15 + rng.uniform(-2, 2), 15 + rng.uniform(-2, 2)), (y, y + 34), (0, 44 + rng.uniform(0, 7)), 3),
            dim(ROCK, MOSS[0], rng.choice((0, 0, 0.1, 0.5))),
        )
    thing = stands(masonry(model, (-13, 15), (1, 42), seed, size=(16, 13), share=0.9), (30, long), True)
    thing.high = 0.6
    return thing


def rails(seed, wide=180):
    rng, model = random.Random(seed), Model(width=1.2)
    for z in (20, 42):
        left, right = z + rng.uniform(-4, 4), z + rng.uniform(-4, 4) - 18 * (seed == 3 and z > 30)
        model.solid(
            along([(-wide / 2, left), (-wide / 2, left + 7), (wide / 2, right + 7), (wide / 2, right)], (6, 10)), WOOD
        )
    for x in (-wide / 2 + 6, 0, wide / 2 - 6):
        post(model, x, 56 + rng.uniform(-4, 6))
    return stands(model, (wide, 14))


def hedge(seed, wide=190):
    rng, model, ramp = random.Random(seed), Model(), dim(PINE, MOSS[0], 0.25)
    model.add(
        *(
            crown(rng, x + rng.uniform(-6, 6), y, 40, 30, dim(ramp, ramp[2], shade), 7)
            for y, shade, xs in ((-52, 0.1, (-62, 0, 62)), (-24, 0, (-66, -22, 22, 66)))
            for x in xs
        )
    )
    model.shadow([(x, y, z) for x in (-wide / 2, wide / 2) for y in (-10, 40) for z in (0, 60)])
    return stands(model, (wide, 28), True)


def field_gate():
    """It is shut and bolted, and there is no fence on either side of it."""
    model = Model(width=1.2)
    for z in (10, 28, 46):
        model.solid(block((-62, 62), (4, 8), (z, z + 7), 1), PLASTER)
    model.solid(along([(-62, 10), (-62, 17), (62, 53), (62, 46)], (0, 4)), PLASTER)
    post(model, -68, 70, ROCK, wide=16)
    post(model, 68, 70, ROCK, wide=16).front(LAMP[1], (54, 64), (28, 40), -2)
    return stands(model, (150, 14))


def gable():
    """The end wall of a house that has lost the others."""
    model = Model().solid(
        along(
            [
                (-110, 0),
                (-110, 120),
                (-20, 206),
                (8, 206),
                (40, 168),
                (58, 172),
                (74, 104),
                (100, 84),
                (112, 30),
                (112, 0),
            ],
            (0, 24),
        ),
        ROCK,
    )
    masonry(model, (-106, 100), (2, 84), 5, share=0.7)
    masonry(model, (-84, 66), (84, 140), 6)
    masonry(model, (-44, 36), (140, 180), 7)
    model.flat(PLASTER[1], (-96, 0, 30), (-100, 0, 104), (-64, 0, 122), (-50, 0, 84), (-62, 0, 44), r=3)
    model.front(ROCK[0], (-30, 26), (74, 142)).front(INK, (-24, 20), (80, 136)).front(WOOD[1], (-4, 0), (80, 136))
    model.flat(HEATHER[1], (-24, 0, 136), (-8, 0, 136), (-18, 0, 104), (-24, 0, 92))
    model.flat(HEATHER[1], (20, 0, 136), (4, 0, 136), (14, 0, 104), (20, 0, 92))
    model.add(
        *(
            crown(random.Random(k), x, y, 26, 18, MOSS, 6)
            for k, (x, y) in enumerate(((96, -16), (70, -10), (92, -54), (78, -92), (60, -128)))
        )
    )
    return stands(model, (220, 20), True)


def lone_door():
    """All that is left of a house. It is locked."""
    model = Model().solid(
        along([(-74, 0), (-74, 40), (-52, 62), (-46, 136), (40, 142), (48, 96), (66, 70), (84, 22), (84, 0)], (0, 22)),
        ROCK,
    )
    masonry(model, (-70, 80), (2, 40), 3)
    masonry(model, (-46, 46), (40, 134), 4).front(WOOD[2], (-33, 33), (0, 120)).front(TEAL[1], (-27, 27), (0, 114))
    model.front(TEAL[2], (-19, 19), (12, 46)).front(TEAL[2], (-19, 19), (70, 104))
    model.front(LAMP[1], (-10, 10), (55, 61))
    model.add(
        disc(21, -56, 3, LAMP[0]),
        *(
            crown(random.Random(k), x, y, 22, 15, MOSS, 6)
            for k, (x, y) in enumerate(((-54, -62), (-44, -100), (-34, -138), (-2, -148)))
        )
    )
    return stands(model, (156, 16), True)


THINGS = {
    **several("wall", [wall(1), wall(2), wall(3)]),
    "wall_end": wall(4, broken=True),
    **several("wall_up", [wall_up(1), wall_up(2)]),
    **several("rails", [rails(1), rails(2), rails(3)]),
    **several("hedge", [hedge(1), hedge(2)]),
    "lone_door": lone_door(),
    "doormat": lies(rect(-34, -14, 68, 28, STRAW[2]) + rect(-29, -10, 58, 20, STRAW[1]), 68, DECK),
    "field_gate": field_gate(),
    "gable": gable(),
}
