"""An engine house that is wiped down daily: cream glaze above a green dado, and a floor of iron plates."""
from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import disc, rect
from kit.solid import Model
from world.materials import BEAM
from world.rooms.style import FLOOR_SIZE, HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, planks, shaded

BONE, PINE, GUN, AMBER, STRAW, LAMP = ramps("bone pine gun amber straw lamp")
GLAZE, GREEN, BRASS = dim(BONE, PINE[2], 0.42), dim(PINE, NIGHT, 0.15), dim(AMBER, NIGHT, 0.1)


def plates():
    (wide, deep), iron = FLOOR_SIZE, mix(GUN[2], PINE[1], 0.4)
    parts = [rect(0, 0, wide, deep, iron)]
    for row, y in enumerate(range(0, deep, 90)):
        for x in range(-60 * (row % 2), wide, 120):
            parts += [rect(x, y, 120, 2, INK, opacity=0.5), rect(x, y, 2, 90, INK, opacity=0.5)]
            parts += [rect(x + 2, y + 2, 118, 2, GUN[1], opacity=0.25)]
            parts += [disc(x + a, y + b, 2, mix(iron, GUN[1], 0.5)) for a in (10, 110) for b in (10, 80)]
    return "".join(parts)


def glazed():
    model = Model().front(GLAZE[2], ALONG, (0, HIGH))
    for row, z in enumerate(range(84, HIGH, 19)):
        for x in range(-18 * (row % 2), WALL_LONG, 36):
            model.front(mix(GLAZE[1], GLAZE[2], x % 5 / 8), (x + 1, x + 35), (z + 1, z + 18), r=1)
    model.front(GREEN[2], ALONG, (0, 76)).front(BRASS[1], ALONG, (76, 84)).front(BRASS[0], ALONG, (81, 84))
    for x in range(0, WALL_LONG, 54):
        model.front(GREEN[1], (x + 8, x + 46), (14, 64), r=3)
    shaded(model)
    model.front(GREEN[2], (0, 22), (0, HIGH)).front(GREEN[1], (7, 22), (0, HIGH)).front(GREEN[0], (15, 18), (0, HIGH))
    return "".join(model.front(BRASS[1], (0, 24), (150, 160)).front(BRASS[1], (0, 24), (8, 18)).out)


STYLE = Style(plates(), glazed(), planks(GREEN), dim(BONE, PINE[2], 0.5), BEAM, GREEN, STRAW, LAMP[0])
