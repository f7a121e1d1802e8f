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
    for x, s in ((0, 1), (wide * .42, .42), (-wide * .5, .28))[:1 + seed % 3]:
        q = lambda u, v: (x + (u + rng.uniform(-.04, .04)) * wide * s, (v + rng.uniform(-.05, .05)) * high * s + (1 - s) * 9)
        edge = [q(-.5, 0), q(-.46, -.55), q(-.24, -.94), q(.14, -1), q(.42, -.7), q(.52, -.08), q(.2, .08), q(-.2, .08)]
        ridge, fall = q(-.14, -.56), q(.2, -.52)
        tones = [(join([q(-.8, .3), q(-.8, -.6), ridge, q(-.06, .3)]), ramp[2]), (join([q(-.6, -.6), q(-.3, -1.3), q(.7, -1.2), q(.5, -.7), fall, ridge]), ramp[0]),
                 (join([fall, q(.3, .2), q(.22, .2)]), ramp[2])]
        tones += [(lobes(rng, *q(-.12, -.95), wide * .27, high * .2, 6), cap[0], 3)] if cap and s == 1 else []
        model.add(layer(join(edge), ramp[1], tones, RIM["prop"], UP, 1.5, 1.5))
    model.shadow([(-wide * .56, -6, 0), (wide * .55, -6, 0), (wide * .4, wide * .4, 0), (-wide * .3, 0, high * .9), (wide * .2, 0, high)])
    return stands(model, (wide, wide * .32), cover=True) if wide > 50 else sprouts("".join(model.out), wide * 1.2, high)


def menhir(seed, wide, high):
    rng, model = random.Random(seed), Model()
    lean = rng.uniform(-10, 10)
    edge = [(-wide * .5, 2), (-wide * .55 + lean * .5, -high * .5), (-wide * .34 + lean, -high * .94), (wide * .16 + lean, -high), (wide * .42 + lean, -high * .8), (wide * .52, 2), (0, 7)]
    model.add(layer(join(edge), ROCK[1], [(join([(-wide, 9), (-wide, -high * 2), (lean - wide * .14, -high * .82), (-wide * .2, 9)]), ROCK[2]),
            (join([(lean - wide * .5, -high), (wide, -high * 1.2), (wide, -high * .3), (lean + wide * .2, -high * .76), (lean - wide * .14, -high * .82)]), ROCK[0]),
                                      (lobes(rng, wide * .1, -high * .2, wide * .3, high * .08, 6, .3), MOSS[1], 2)], RIM["prop"], UP, 1.6, 2))
    return stands(model.shadow([(x, b, -y) for x, y in edge for b in (-6, 22)]), (wide, 20), True)


THINGS = {
    **several("boulder", [boulder(1, 120, 84), boulder(2, 96, 60, cap=None), boulder(3, 84, 70)]),
    "tor": boulder(7, 190, 170),
    **several("stone", [boulder(4, 36, 22, cap=None), boulder(5, 26, 17, cap=None), boulder(6, 46, 28)]),
    **several("scree", [boulder(11, 130, 70, dim(ROCK, NIGHT, .12), None), boulder(12, 90, 84, dim(ROCK, NIGHT, .12)),
        boulder(13, 110, 56, dim(ROCK, NIGHT, .12), None)]),
    **several("menhir", [menhir(1, 56, 150), menhir(2, 48, 112), menhir(3, 64, 90)]),
}
