"""Fires and smoke. What moves of them are the effects of the same names, for which pictures of maps show stand-ins."""
import random

from kit.palette import mix, ramps
from kit.shapes import shape
from world.parts import blot, flames, halftone, scatter
from world.thing import Hazard, Thing, lies, several, sprouts
from world.things.litter import ember

GUN, RUST, ROCK, ASH = ramps("gun rust rock ash")


def smoke(size):
    rng = random.Random(3)
    puff = lambda k: shape(
        blot(rng, (12 + 3 * k) * size, (10 + 2 * k) * size, 8, 0.12, k * k * 2.4, -k * 29 * size),
        mix(ROCK[1], ROCK[2], k / 12),
        6,
    )
    return Thing("".join(puff(k) for k in range(6)), "Effect")


def fire(size):
    bed = shape(blot(random.Random(size), 30 * size, 10 * size), ASH[2], 2)
    wreckage = shape("-26,6 -14,-6 -2,4 12,-4 28,6", GUN[2], 0, transform=f"scale({size})")
    brings = ("glow_small", 0, 0), ("FLAMES", 0, 0.04, size)
    return sprouts(bed + flames(size * 0.7) + wreckage, 44 * size, 44 * size, small=False, brings=brings)


def hot_ashes():
    bed = halftone(110, 56, ASH[2], 0.4) + shape(blot(random.Random(2), 66, 30), RUST[2], 6, opacity=0.8)
    brings = ("glow_small", 0, 0), ("FLAMES", -0.3, 0.05, 0.5), ("FLAMES", 0.35, -0.1, 0.4)
    hazard = Hazard(130, 56, damage=4)
    return lies(bed + scatter(4, 26, 60, ember), 150, keeps=[(-80, -40, 80, 40)], brings=brings, hazard=hazard)


THINGS = {
    "FLAMES": Thing(flames(), "Effect"),
    "SMOKE_COLUMN": smoke(1),
    "SMOKE_CHIMNEY": smoke(0.5),
    **several("fire", [fire(1), fire(0.65)]),
    "hot_ashes": hot_ashes(),
}
