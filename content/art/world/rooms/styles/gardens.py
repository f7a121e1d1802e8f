"""The Lantern's gardens: a lawn that was once mown in stripes, under a wall of small panes."""
import random

from kit.palette import INK, dim, mix, ramps
from kit.shapes import rect, shape, stroke
from kit.solid import Model
from world.parts import crown
from world.rooms.style import FLOOR_SIZE, HIGH, WALL_LONG
from world.rooms.styles.station import aboard
from world.rooms.surfaces import ALONG
from world.things.lantern.decor import ENAMEL, starry

MOSS, PINE = ramps("moss pine")


def lawn():
    rng, (wide, deep) = random.Random(3), FLOOR_SIZE
    parts = [rect(x, 0, 90, deep, mix(PINE[2], MOSS[1], 0.3 + x % 180 / 900)) for x in range(0, wide, 90)]
    for x, y in ((rng.uniform(8, wide - 8), rng.uniform(10, deep)) for _ in range(70)):
        parts.append(
            shape(
                f"{x - 5},{y} {x - 4},{y - 7} {x},{y - 2} {x + 3},{y - 9} {x + 5},{y}",
                rng.choice((MOSS[1], PINE[2])),
                0,
            )
        )
    return "".join(parts)


def glasshouse():
    rng, model = random.Random(2), Model().add(starry(0, -HIGH, WALL_LONG, HIGH, 3))
    model.front(PINE[0], ALONG, (0, HIGH), opacity=0.14)
    arches = "".join(f"M{x} 0V-130A45 56 0 0 1 {x + 90} -130V0M{x + 45} 0V-186" for x in range(0, WALL_LONG, 90))
    model.add(stroke(arches + f"M0 -130H{WALL_LONG}M0 -84H{WALL_LONG}", ENAMEL[2], 4))
    model.front(ENAMEL[2], ALONG, (0, 40)).front(ENAMEL[2], ALONG, (HIGH - 10, HIGH))
    model.add(
        *(
            crown(rng, x, y, a, a * 0.7, dim(PINE, MOSS[1], 0.3), 7)
            for x, y, a in ((60, -30, 46), (200, -24, 36), (92, -74, 24))
        )
    )
    return "".join(model.front(INK, ALONG, (0, 6), opacity=0.6).out)


STYLE = aboard(lawn(), glasshouse())
