"""An office of Sable's: grey partitions, one magenta line, and carpet."""
from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import rect
from kit.solid import Model
from world.rooms.style import DOOR, HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, shaded, squares

GUN, FOG, SLATE, APEX, SNOW = ramps("gun fog slate apex snow")
FELT = dim(FOG, GUN[2], 0.55)


def partitions():
    model = Model().front(GUN[2], ALONG, (0, HIGH))
    for x in range(0, WALL_LONG, 90):
        model.front(FELT[1], (x + 2, x + 88), (14, 118)).front(SLATE[1], (x + 2, x + 88), (126, HIGH))
    return shaded(model.front(APEX[2], ALONG, (56, 61)))


LEAF = rect(-DOOR[0] / 2, -DOOR[1], *DOOR, FELT[0]) + rect(-18, -118, 36, 40, SNOW[1]) + rect(16, -62, 14, 4, INK)
FLOOR = squares(90, mix(NIGHT, SLATE[2]), (mix(SLATE[1], FOG[2], 0.4), mix(SLATE[1], FOG[2], 0.8)), 0)
STYLE = Style(FLOOR, partitions(), LEAF, FELT, dim(GUN, INK, 0.4), FELT, dim(APEX, GUN[2], 0.5), SNOW[0])
