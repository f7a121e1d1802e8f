"""Planks with the evening between them, on a floor of boards."""
from kit.palette import NIGHT, dim, ramps
from kit.solid import Model
from world.joinery import boarded
from world.materials import BEAM, PLASTER, WOOD
from world.rooms.style import HIGH, Style
from world.rooms.surfaces import ALONG, boards, planks, shaded

PLUM, UMBER, STRAW, LAMP = ramps("plum umber straw lamp")
PLANK = dim(dim(PLUM, UMBER[1], 0.7), NIGHT, 0.45)


def planked():
    model = boarded(Model().front(PLANK[1], ALONG, (0, HIGH)), ALONG, (0, HIGH), PLANK, 27)
    for x, low in (81, 96), (189, 40), (243, 120):
        model.front(LAMP[2], (x, x + 2), (low, HIGH), opacity=0.7)
    model.flat(BEAM[1], (16, 0, 110), (16, 0, 128), (90, 0, HIGH), (108, 0, HIGH)).front(BEAM[1], ALONG, (66, 78))
    return shaded(model.front(BEAM[1], (0, 18), (0, HIGH)).front(BEAM[0], (14, 18), (0, HIGH)))


STYLE = Style(boards(), planked(), planks(PLASTER), WOOD, BEAM, PLASTER, STRAW, LAMP[0])
