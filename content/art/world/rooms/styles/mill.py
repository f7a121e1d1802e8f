"""Boards, and a timbered wall on a foot of stone."""
import random

from kit.palette import NIGHT, dim, ramps
from kit.shapes import shape
from kit.solid import Model
from world.materials import BEAM, PLASTER, TEAL
from world.parts import blot, masonry
from world.rooms.style import HIGH, Style
from world.rooms.surfaces import ALONG, boards, planks, shaded

ROCK, STRAW, WATER = ramps("rock straw water")


def timbered():
    plaster, stone = dim(PLASTER, NIGHT, 0.45), dim(ROCK, NIGHT, 0.25)
    model = Model().front(plaster[1], ALONG, (0, HIGH)).front(stone[1], ALONG, (0, 80))
    masonry(model, ALONG, (6, 80), 2, ramp=stone, size=(32, 15), share=0.8)
    model.add(shape(blot(random.Random(1), 30, 16, 8, 0.3, 170, -112), plaster[2], 2))
    model.flat(BEAM[2], (14, 0, 140), (14, 0, 154), (56, 0, HIGH - 14), (70, 0, HIGH - 14))
    model.front(BEAM[1], ALONG, (78, 88)).front(BEAM[1], ALONG, (HIGH - 16, HIGH))
    return shaded(model.front(BEAM[1], (0, 14), (0, HIGH)).front(BEAM[0], (11, 14), (0, HIGH - 16)))


PAINT = dim(TEAL, NIGHT, 0.15)
STYLE = Style(boards(), timbered(), planks(PAINT), ROCK, BEAM, PAINT, STRAW, WATER[0])
