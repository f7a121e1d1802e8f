"""A hall of the Trust: fluted marble with a violet line, above a floor like a chessboard."""
from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.solid import Model
from world.materials import VIOLET
from world.rooms.style import HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, planks, shaded, squares

BONE, ROCK, HEATHER, AMBER, LAMP = ramps("bone rock heather amber lamp")
MARBLE, PANEL = dim(BONE, ROCK[2], 0.55), dim(HEATHER, NIGHT, 0.5)


def fluted():
    model = Model().front(PANEL[1], ALONG, (0, HIGH)).front(MARBLE[2], ALONG, (0, 48)).front(VIOLET, ALONG, (52, 55))
    for x in range(0, WALL_LONG, 135):
        model.front(PANEL[2], (x + 52, x + 119), (70, 160)).front(PANEL[1], (x + 55, x + 119), (70, 157))
        model.front(MARBLE[1], (x, x + 36), (0, HIGH)).front(AMBER[1], (x, x + 36), (164, 172))
        for groove in 7, 17, 27:
            model.front(MARBLE[2], (x + groove, x + groove + 3), (22, 158))
    return shaded(model)


FLOOR = squares(90, mix(NIGHT, INK), (mix(ROCK[2], MARBLE[2], 0.35), mix(HEATHER[2], NIGHT, 0.55)), 0)
STYLE = Style(FLOOR, fluted(), planks(PANEL), MARBLE, dim(AMBER, NIGHT, 0.25), PANEL, HEATHER, LAMP[0])
