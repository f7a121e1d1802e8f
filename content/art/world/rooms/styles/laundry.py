"""Glazed tiles from the floor to the steam."""
from kit.palette import NIGHT, dim, mix, ramps
from kit.solid import Model
from world.rooms.style import HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, planks, shaded, squares

SNOW, SLATE, WATER, AMBER = ramps("snow slate water amber")
GLAZE, BLUE = dim(SNOW, SLATE[2], 0.5), dim(WATER, SNOW[2], 0.25)


def tiled():
    model = Model().front(GLAZE[2], ALONG, (0, HIGH))
    for row, z in enumerate(range(0, HIGH, 18)):
        for x in range(-15 * (row % 2), WALL_LONG, 30):
            model.front(
                BLUE[1] if row in (0, 1, 4) else mix(GLAZE[1], GLAZE[0], x % 270 % 7 / 14),
                (x + 1, x + 29),
                (z + 1, z + 17),
                r=2,
            )
    return shaded(model.front(AMBER[2], ALONG, (176, 186)).front(AMBER[1], ALONG, (182, 186)))


FLOOR = squares(45, NIGHT, (mix(SLATE[2], SLATE[1], 0.5), mix(SLATE[2], WATER[2])), 4)
STYLE = Style(FLOOR, tiled(), planks(BLUE), GLAZE, BLUE, BLUE, WATER, SNOW[0])
