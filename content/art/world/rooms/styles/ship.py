"""The cabins of the Patience, on the last of their own power."""
from kit.palette import INK, dim, mix, ramps
from kit.shapes import disc, rect
from kit.solid import Model
from world.materials import TEAL
from world.rooms.style import DOOR, HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, shaded, squares

BONE, SLATE, CYAN, GUN, LAMP = ramps("bone slate cyan gun lamp")
PANEL = dim(BONE, SLATE[2], 0.5)


def ribbed():
    model = Model().front(PANEL[1], ALONG, (0, HIGH)).front(SLATE[2], ALONG, (0, 30)).front(CYAN[2], ALONG, (62, 78))
    model.add(*(disc(x, y, 1.8, PANEL[2]) for x in range(34, WALL_LONG, 22) for y in (-42, -168)))
    model.front(GUN[2], (0, 20), (0, HIGH)).add(*(disc(10, -z, 4, INK, 8) for z in range(26, HIGH, 34)))
    return shaded(model.front(GUN[1], ALONG, (HIGH - 18, HIGH - 10)))


def hatch():
    wide, high = DOOR
    leaf = rect(-wide / 2, -high, wide, high, BONE[2], rx=8) + rect(-wide / 2, -78, wide, 16, CYAN[2])
    return leaf + disc(0, -106, 16, GUN[2]) + disc(0, -106, 12, SLATE[0]) + rect(18, -56, 9, 18, GUN[2])


DECKING = mix(SLATE[2], SLATE[1], 0.35), mix(SLATE[2], SLATE[1], 0.2)
STYLE = Style(squares(90, mix(SLATE[2], INK), DECKING, 10), ribbed(), hatch(), PANEL, GUN, BONE, TEAL, LAMP[0])
