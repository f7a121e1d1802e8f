"""The Lantern's dock: riveted plates, and one window from end to end with Farfall's edge in it."""
import random

from kit.palette import INK, mix, ramps
from kit.shapes import disc, rect, shape
from kit.solid import Model
from world.parts import blot
from world.rooms.style import FLOOR_SIZE, HIGH, WALL_LONG
from world.rooms.styles.station import aboard
from world.rooms.surfaces import ALONG
from world.things.lantern.decor import ENAMEL, LIVERY, STEEL, starry

CLAY, HEATHER, MOSS, SLATE, STRAW, WATER = ramps("clay heather moss slate straw water")


def plates():
    rng, (wide, deep) = random.Random(2), FLOOR_SIZE
    parts = [rect(0, 0, wide, deep, mix(SLATE[2], INK, 0.5))]
    for x, y in ((x + y % 180, y) for y in range(0, deep, 90) for x in range(-180, wide, 180)):
        parts.append(rect(x + 1, y + 1, 178, 88, mix(SLATE[2], SLATE[1], (x % wide + y) * 7 % 11 / 40), rx=4))
        parts += [disc(x + a, y + b, 2, SLATE[1]) for a in (10, 90, 170) for b in (10, 80)]
    return "".join(parts + [rect(rng.uniform(0, 300), rng.uniform(0, deep), 40, 1.2, SLATE[1]) for _ in range(9)])


def panorama():
    rng, model = random.Random(4), Model().add(starry(0, -HIGH, WALL_LONG, HIGH))
    for high, tone in (98, HEATHER[2]), (88, WATER[0]), (84, mix(WATER[0], WATER[1], 0.6)):
        model.front(tone, ALONG, (0, high))
    for y in sorted(rng.uniform(-80, -40) for _ in range(22)):
        patch = blot(rng, rng.uniform(16, 40), (y + 88) / 9, 8, 0.3, rng.uniform(30, 240), y)
        model.add(shape(patch, rng.choice((CLAY[0], CLAY[1], MOSS[0], STRAW[0], ENAMEL[0])), 3))
    model.add(
        *(
            shape(f"{x - 9},0 {x - 9},-150 {x - 40},-198 {x + 40},-198 {x + 9},-150 {x + 9},0", ENAMEL[2], 10)
            for x in ALONG
        )
    )
    model.front(ENAMEL[2], ALONG, (HIGH - 12, HIGH)).front(STEEL[2], ALONG, (0, 38)).front(ENAMEL[1], ALONG, (34, 42))
    return "".join(model.front(LIVERY[1], ALONG, (22, 25)).front(INK, ALONG, (0, 6), opacity=0.6).out)


STYLE = aboard(plates(), panorama())
