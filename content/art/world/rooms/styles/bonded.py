"""A warehouse of corrugated iron, on a floor of concrete squares."""
from kit.palette import NIGHT, dim, mix, ramps
from kit.solid import Model
from world.fittings import ribs
from world.rooms.style import HIGH, Style
from world.rooms.surfaces import ALONG, planks, shaded, squares

GUN, ROCK, PINE, STRAW, CLAY, FOG, LAMP = ramps("gun rock pine straw clay fog lamp")
IRON = dim(FOG, CLAY[2], 0.55)


def corrugated():
    model = ribs(Model().front(IRON[1], ALONG, (0, HIGH)), (-9, ALONG[1] + 9), (0, HIGH), IRON[2], 18, wide=7)
    return shaded(model.front(PINE[2], ALONG, (0, 44)).front(STRAW[1], ALONG, (44, 50)))


FLOOR = squares(90, NIGHT, (mix(GUN[2], ROCK[2], 0.4), mix(GUN[2], ROCK[2], 0.7)), 2)
STYLE = Style(FLOOR, corrugated(), planks(PINE), dim(FOG, ROCK[1], 0.5), GUN, PINE, STRAW, LAMP[0])
