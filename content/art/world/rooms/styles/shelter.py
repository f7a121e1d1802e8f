"""Poured concrete with pipes along it, over a floor in which one can see one's face."""
from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.solid import Model
from world.rooms.style import HIGH, Style
from world.rooms.surfaces import ALONG, planks, shaded, squares

SLATE, GUN, CLAY, FOG, SNOW, APEX = ramps("slate gun clay fog snow apex")
POURED = dim(FOG, SLATE[2], 0.5)


def shuttered():
    model = Model().front(POURED[1], ALONG, (0, HIGH)).front(SLATE[2], ALONG, (0, 58)).front(APEX[2], ALONG, (58, 63))
    for z in range(86, HIGH, 26):
        model.front(POURED[2], ALONG, (z, z + 2))
    for z, pipe in ((150, CLAY), (166, GUN)):
        model.front(pipe[2], ALONG, (z, z + 11)).front(pipe[1], ALONG, (z + 5, z + 10))
    return shaded(model.front(INK, (60, 68), (146, 181)))


FLOOR = squares(90, NIGHT, (mix(SLATE[2], SLATE[1], 0.35), mix(SLATE[2], SLATE[1], 0.7)), 2)
STYLE = Style(FLOOR, shuttered(), planks(GUN), dim(FOG, SLATE[1], 0.4), GUN, GUN, CLAY, SNOW[0])
