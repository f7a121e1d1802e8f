"""A wash house: limewash, with a blue tide where the suds have stood, and duckboards over a wet floor."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import rect, shape
from kit.solid import Model
from world.materials import TEAL, WOOD
from world.parts import lobes
from world.rooms.style import FLOOR_SIZE, HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, planks, shaded

SNOW, WATER, STRAW, HEATHER, LAMP = ramps("snow water straw heather lamp")
LIME, SLAT = dim(SNOW, WATER[2], 0.42), dim(WOOD, WATER[2], 0.6)


def duckboards():
    rng, (wide, deep) = random.Random(8), FLOOR_SIZE
    parts = [rect(0, 0, wide, deep, mix(SLAT[2], INK, 0.45))]
    for y in range(0, deep, 18):
        parts.append(rect(0, y + 1, wide, 14, mix(SLAT[1], SLAT[2], rng.choice((0.3, 0.5, 0.6, 0.8)))))
        parts.append(rect(0, y + 1, wide, 1.6, SLAT[0], opacity=0.35))
    for x in range(20, wide, 120):
        parts += [rect(x, 0, 5, deep, INK, opacity=0.22)]
    return "".join(parts)


def limewashed():
    rng, model = random.Random(3), Model().front(LIME[1], ALONG, (0, HIGH))
    for x, y, a in ((50, -140, 40), (170, -110, 56), (236, -150, 30)):
        model.add(shape(lobes(rng, x, y, a, a * 0.4, 9, 0.3), mix(LIME[1], LIME[0], 0.5), 3))
    tide = " ".join(f"{x},{-52 - 9 * (k % 2)},14" for k, x in enumerate(range(0, WALL_LONG + 1, 45)))
    model.add(shape(f"0,0,0 {tide} {WALL_LONG},0,0", mix(LIME[2], WATER[1], 0.55), 0))
    model.front(WOOD[2], ALONG, (116, 124)).front(WOOD[1], ALONG, (120, 124))
    for x in range(24, WALL_LONG, 54):
        model.front(WOOD[1], (x, x + 5), (106, 120))
    return shaded(model)


STYLE = Style(duckboards(), limewashed(), planks(TEAL), dim(SNOW, WATER[2], 0.5), WOOD, TEAL, STRAW, LAMP[0])
