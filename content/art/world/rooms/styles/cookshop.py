"""A wooden house of the market: boards painted in saffron and jade, and browned by smoke."""
from kit.palette import NIGHT, dim, ramps
from kit.solid import Model
from world.joinery import boarded
from world.materials import WOOD
from world.rooms.style import HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, boards, planks, shaded

AMBER, PINE, PLUM, STRAW, LAMP = ramps("amber pine plum straw lamp")
SAFFRON, JADE = dim(AMBER, NIGHT, 0.3), dim(PINE, NIGHT, 0.1)


def painted_boards():
    model = boarded(Model().front(SAFFRON[1], ALONG, (0, HIGH)), ALONG, (70, HIGH), SAFFRON, 27)
    model.front(JADE[1], ALONG, (0, 70)).front(WOOD[0], ALONG, (68, 75))
    for x in range(27, WALL_LONG, 54):
        model.flat(PLUM[1], (x - 14, 0, 38), (x, 0, 56), (x + 14, 0, 38), (x, 0, 20))
    return shaded(model)


STYLE = Style(boards(), painted_boards(), planks(JADE), WOOD, JADE, JADE, STRAW, LAMP[0])
