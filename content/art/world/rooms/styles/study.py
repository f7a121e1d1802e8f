"""The Keeper's room: parquet, and panels on which he has chalked a stroke for every day."""
import random

from kit.palette import NIGHT, dim, mix, ramps
from kit.shapes import rect, shape, stroke
from kit.solid import Model
from world.rooms.style import FLOOR_SIZE, HIGH, WALL_LONG
from world.rooms.styles.station import aboard
from world.rooms.surfaces import ALONG, shaded
from world.things.lantern.decor import LIVERY, STEEL

BONE, UMBER = ramps("bone umber")
OAK = dim(UMBER, NIGHT, 0.42)


def parquet():
    rng, (wide, deep) = random.Random(6), FLOOR_SIZE
    parts = [rect(0, 0, wide, deep, OAK[2])]
    for x in range(0, wide, 60):
        tones, rise = [
            mix(OAK[1], rng.choice((OAK[0], OAK[2])), rng.random() * 0.45) for _ in range(deep // 30)
        ], 40 * (-1) ** (x // 60)
        for y in range(-60, deep + 60, 30):
            top = y - rise / 2
            parts.append(
                shape(
                    f"{x + 1},{top} {x + 59},{top + rise} {x + 59},{top + rise + 28} {x + 1},{top + 28}",
                    tones[y // 30 % len(tones)],
                    0,
                )
            )
    return "".join(parts)


def chalked():
    model = Model().front(STEEL[2], ALONG, (0, HIGH)).front(OAK[1], ALONG, (0, 52)).front(LIVERY[1], ALONG, (52, 56))
    fives = "".join(
        f"M{x} {y}v11m4 -11v11m4 -11v11m4 -11v11m2 -9l-16 7"
        for x in range(20, WALL_LONG - 20, 24)
        for y in range(-166, -70, 17)
    )
    return shaded(model.add(stroke(fives, BONE[1], 1.1, opacity=0.4)).front(OAK[1], (0, 12), (0, HIGH)))


STYLE = aboard(parquet(), chalked())
