"""Steel plates with the violet line of the Trust."""
from kit.palette import INK, dim, mix, ramps
from kit.shapes import disc, rect
from kit.solid import Model
from world.materials import VIOLET
from world.rooms.style import DOOR, HIGH, Style
from world.rooms.surfaces import ALONG, shaded, squares

BONE, SLATE, CYAN, GUN, HEATHER = ramps("bone slate cyan gun heather")


def plated():
    wall = dim(GUN, SLATE[2], 0.45)
    model = Model().front(wall[1], ALONG, (0, HIGH)).front(wall[2], ALONG, (0, 34)).front(VIOLET, ALONG, (38, 41))
    for x in 20, 148:
        model.add(rect(x, -166, 116, 112, mix(wall[1], wall[0], 0.25), rx=10))
        model.add(*(disc(x + across, y, 2, wall[2]) for across in (11, 105) for y in (-155, -65)))
    return shaded(model.front(BONE[2], ALONG, (HIGH - 24, HIGH - 17)).front(BONE[2], (0, 14), (0, HIGH)))


def hatch():
    wide, high = DOOR
    leaf = rect(-wide / 2, -high, wide, high, GUN[2]) + rect(-1.5, -high, 3, high, INK)
    return leaf + rect(-26, -104, 52, 6, VIOLET) + rect(14, -74, 12, 9, CYAN[0])


def aboard(floor, wall):
    """Each deck of the Lantern has its own floor and wall, but all have the same doors."""
    return Style(floor, wall, hatch(), dim(BONE, GUN[1], 0.45), dim(BONE, GUN[1], 0.2), GUN, HEATHER, HEATHER[0])


STYLE = aboard(squares(90, INK, (mix(GUN[2], SLATE[2]), mix(GUN[2], GUN[1], 0.15)), 6), plated())
