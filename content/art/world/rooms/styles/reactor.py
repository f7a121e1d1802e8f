"""The room of the Lantern's flame: sooty tread plate, and copper pipes. A template lays it out."""
from dataclasses import replace

from kit.palette import INK, dim, mix, ramps
from kit.shapes import disc, rect, stroke
from kit.solid import Model
from world.rooms.style import FLOOR_SIZE, HIGH
from world.rooms.styles.station import aboard
from world.rooms.surfaces import ALONG, shaded

AMBER, ASH, BONE, UMBER = ramps("amber ash bone umber")
COPPER = dim(AMBER, UMBER[2], 0.35)


def tread():
    (wide, deep), iron = FLOOR_SIZE, mix(ASH[2], UMBER[2], 0.3)
    ribs = "".join(
        f"M{x} {y + 4 * (k := (-1) ** ((x + y) // 22))}l11 {-8 * k}"
        for x in range(6, wide - 10, 22)
        for y in range(14, deep, 22)
    )
    return (
        rect(0, 0, wide, deep, iron)
        + stroke(ribs, mix(iron, UMBER[1], 0.4), 3)
        + stroke(f"M1 0V{deep}M0 1H{wide}", INK, 3)
    )


def piped():
    model = Model().front(ASH[2], ALONG, (0, HIGH))
    for x in 30, 62, 200:
        model.front(ASH[0], (x, x + 20), (0, HIGH)).front(ASH[1], (x, x + 7), (0, HIGH))
    for low, thick in (30, 26), (140, 18), (164, 12):
        model.front(COPPER[2], ALONG, (low, low + thick)).front(COPPER[1], ALONG, (low + thick * 0.35, low + thick))
        model.front(COPPER[0], ALONG, (low + thick * 0.7, low + thick * 0.85)).front(
            COPPER[0], (110, 118), (low - 3, low + thick + 3)
        )
    model.front(COPPER[2], (147, 153), (56, 90)).add(
        disc(150, -100, 18, COPPER[0]), disc(150, -100, 14, BONE[1]), stroke("M150 -100l8 -8", INK, 2)
    )
    return shaded(model)


STYLE = replace(aboard(tread(), piped()), template="ReactorRoom", size=(48, 24))
