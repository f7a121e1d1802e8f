"""Boulders, scree and standing stones."""
import random

from kit.palette import NIGHT, RIM, dim, ramps
from kit.shapes import join, layer
from kit.solid import Model
from world.materials import UP
from world.parts import lobes
from world.thing import several, sprouts, stands

ROCK, MOSS = ramps("rock moss")


def boulder(seed, wide, high, ramp=ROCK, cap=MOSS):
    rng, model = random.Random(seed), Model()
    for x, s in ((0, 1), (wide * 0.42, 0.42), (-wide * 0.5, 0.28))[: 1 + seed % 3]:
        q = lambda u, v: (
            x + (u + rng.uniform(-0.04, 0.04)) * wide * s,
            (v + rng.uniform(-0.05, 0.05)) * high * s + (1 - s) * 9,
        )
        edge = [
            q(-0.5, 0),
            q(-0.46, -0.55),
            q(-0.24, -0.94),
            q(0.14, -1),
            q(0.42, -0.7),
            q(0.52, -0.08),
            q(0.2, 0.08),
            q(-0.2, 0.08),
        ]
        ridge, fall = q(-0.14, -0.56), q(0.2, -0.52)
        tones = [
            (join([q(-0.8, 0.3), q(-0.8, -0.6), ridge, q(-0.06, 0.3)]), ramp[2]),
            (join([q(-0.6, -0.6), q(-0.3, -1.3), q(0.7, -1.2), q(0.5, -0.7), fall, ridge]), ramp[0]),
            (join([fall, q(0.3, 0.2), q(0.22, 0.2)]), ramp[2]),
        ]
        tones += [(lobes(rng, *q(-0.12, -0.95), wide * 0.27, high * 0.2, 6), cap[0], 3)] if cap and s == 1 else []
        model.add(layer(join(edge), ramp[1], tones, RIM["prop"], UP, 1.5, 1.5))
    model.shadow(
        [
            (-wide * 0.56, -6, 0),
            (wide * 0.55, -6, 0),
            (wide * 0.4, wide * 0.4, 0),
            (-wide * 0.3, 0, high * 0.9),
            (wide * 0.2, 0, high),
        ]
    )
    if wide <= 50:
        return sprouts("".join(model.out), wide * 1.2, high)
    return stands(model, (wide, wide * 0.32), cover=True, stops=0.5 if high < 75 else 1)


def menhir(seed, wide, high):
    rng, model = random.Random(seed), Model()
    lean = rng.uniform(-10, 10)
    edge = [
        (-wide * 0.5, 2),
        (-wide * 0.55 + lean * 0.5, -high * 0.5),
        (-wide * 0.34 + lean, -high * 0.94),
        (wide * 0.16 + lean, -high),
        (wide * 0.42 + lean, -high * 0.8),
        (wide * 0.52, 2),
        (0, 7),
    ]
    model.add(
        layer(
            join(edge),
            ROCK[1],
            [
                (join([(-wide, 9), (-wide, -high * 2), (lean - wide * 0.14, -high * 0.82), (-wide * 0.2, 9)]), ROCK[2]),
                (
                    join(
                        [
                            (lean - wide * 0.5, -high),
                            (wide, -high * 1.2),
                            (wide, -high * 0.3),
                            (lean + wide * 0.2, -high * 0.76),
                            (lean - wide * 0.14, -high * 0.82),
                        ]
                    ),
                    ROCK[0],
                ),
                (lobes(rng, wide * 0.1, -high * 0.2, wide * 0.3, high * 0.08, 6, 0.3), MOSS[1], 2),
            ],
            RIM["prop"],
            UP,
            1.6,
            2,
        )
    )
    return stands(model.shadow([(x, b, -y) for x, y in edge for b in (-6, 22)]), (wide, 20), True)


THINGS = {
    **several("boulder", [boulder(1, 120, 84), boulder(2, 96, 60, cap=None), boulder(3, 84, 70)]),
    "tor": boulder(7, 190, 170),
    **several("stone", [boulder(4, 36, 22, cap=None), boulder(5, 26, 17, cap=None), boulder(6, 46, 28)]),
    **several(
        "scree",
        [
            boulder(11, 130, 70, dim(ROCK, NIGHT, 0.12), None),
            boulder(12, 90, 84, dim(ROCK, NIGHT, 0.12)),
            boulder(13, 110, 56, dim(ROCK, NIGHT, 0.12), None),
        ],
    ),
    **several("menhir", [menhir(1, 56, 150), menhir(2, 48, 112), menhir(3, 64, 90)]),
}
