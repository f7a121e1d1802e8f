"""A room in an ordinary house of Stairfoot: limewash over a painted dado, and worn clay tiles."""
import random

from kit.palette import NIGHT, dim, mix, ramps
from kit.solid import Model
from world.joinery import placed
from world.materials import PLASTER, TEAL, TILES, WOOD
from world.rooms.style import HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, planks, shaded, squares
from world.things.stairfoot.building import stucco

ROCK, SAND, STRAW, CLAY, LAMP = ramps("rock sand straw clay lamp")


def limewashed():
    lime, dado = dim(PLASTER, mix(CLAY[2], NIGHT), 0.42), dim(CLAY, NIGHT, 0.42)
    model = (
        Model()
        .front(lime[1], ALONG, (0, HIGH))
        .add(placed(stucco(random.Random(2), WALL_LONG / 2, 70, HIGH, lime), WALL_LONG / 2))
    )
    model.front(dado[1], ALONG, (0, 62))
    for x in range(0, WALL_LONG, 30):
        model.flat(dado[1], (x, 0, 66), (x + 15, 0, 80), (x + 30, 0, 66))
    return shaded(model)


FLOOR = squares(30, mix(NIGHT, TILES[2], 0.3), (mix(TILES[2], NIGHT, 0.15), mix(TILES[2], ROCK[2])), 3)
STYLE = Style(FLOOR, limewashed(), planks(TEAL), dim(SAND, ROCK[1], 0.45), WOOD, TEAL, STRAW, LAMP[0])
