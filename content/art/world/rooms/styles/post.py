"""Tiles, and panels in the paint of the post."""
import random

from kit.palette import NIGHT, dim, mix, ramps
from kit.shapes import shape
from kit.solid import Model
from world.materials import BOARD, PLASTER, TEAL, TILES, WOOD
from world.parts import blot
from world.rooms.style import HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, planks, shaded, squares

ROCK, STRAW, WATER = ramps("rock straw water")


def panelled():
    plaster, panel = dim(PLASTER, NIGHT, 0.38), dim(TEAL, NIGHT, 0.45)
    model = Model().front(plaster[1], ALONG, (0, HIGH)).front(panel[1], ALONG, (0, 78))
    for x in range(0, WALL_LONG, 18):
        model.front(plaster[2], (x, x + 3), (84, HIGH), opacity=0.25)
    for x in range(0, WALL_LONG, 54):
        model.front(panel[2], (x + 7, x + 47), (18, 66)).front(panel[1], (x + 10, x + 47), (18, 63), opacity=0.6)
    model.add(shape(blot(random.Random(4), 26, 18, 8, 0.35, 200, -150), plaster[2], 2))
    return shaded(model.front(WOOD[1], ALONG, (76, 84)).front(WOOD[2], ALONG, (HIGH - 12, HIGH)))


STYLE = Style(
    squares(45, mix(NIGHT, BOARD[2]), (mix(TILES[2], NIGHT, 0.2), mix(ROCK[2], BOARD[0], 0.5)), 2),
    panelled(),
    planks(TILES),
    ROCK,
    WOOD,
    TILES,
    STRAW,
    WATER[0],
)
