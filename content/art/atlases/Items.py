"""The icons of items. They are as large as a card shows them; a cell shows them at a quarter of that."""
import math

from figures.people import armoury
from figures.people.guns import apart, scrap_rifle
from figures.people.gunsmith import MARKS
from interface.items import armour, dishes, finery, food, materials, parcels, parts, rounds, supplies
from interface.items.paper import drawing
from interface.ui import octa
from kit.bounds import bounds
from kit.palette import INK
from kit.shapes import group, number, shape
from kit.sprite import Sprite
from kit.stencil import stencil

SIDE, ZOOM = 56, 4
SLIMMEST = 2.4  # length to height; a gun that is slimmer is drawn higher than it is, or a cell would show a line


def centred(svg, largest):
    """In the middle, and as large as fits unless that takes more than the scale `largest`."""
    x, y, wide, high = bounds(svg)
    scale = ZOOM * min(largest, (SIDE - 1) / max(wide, high))
    dx, dy = (number(SIDE * ZOOM / 2 - scale * middle) for middle in (x + wide / 2, y + high / 2))
    placing = f"translate({dx} {dy}) scale({scale:.3f})"
    return Sprite(group(svg, transform=placing), box=(0, 0, SIDE * ZOOM, SIDE * ZOOM))


def drawn(draw, *which, largest=1.08):
    return centred(drawing(draw, *which), largest)


def gun(draw):
    figure = apart(draw, 0.9)
    pieces = "".join(figure.pens[slot].draw() for slot in figure.order.split() if slot in figure.pens)
    _, _, long, high = bounds(pieces)
    angle = 40 if long > SIDE / 2 else 12  # what is long lies from corner to corner
    turned = group(pieces, transform=f"rotate({angle}) scale(1 {max(1, long / high / SLIMMEST):.2f})")
    return centred(turned, math.inf)


def numbered(sprite, mark):
    """Gear bears the number of its mark, so that one sees in the backpack which is better."""
    side = 16 * ZOOM
    tag = shape(octa(0, 0, side, side, 3 * ZOOM), INK, 0)
    return Sprite(
        sprite.svg + tag + stencil(str(mark), side / 2, side * 0.82, side * 0.64, anchor="middle"), box=sprite.box
    )


def sprites():
    icons = {
        draw.__name__: drawn(draw)
        for kind in (materials, food, dishes, supplies, rounds, armour, finery, parcels)
        for draw in kind.ICONS
    }
    icons |= {
        armoury.marked(line.__name__, mark): numbered(drawn(line, mark), mark)
        for line in armour.LINES
        for mark in MARKS
    }
    icons |= {
        armoury.marked(line.__name__, mark): numbered(gun(armoury.drawing(line, mark, pale=True)), mark)
        for line in armoury.LINES
        for mark in MARKS
    }
    icons["scrap_rifle"] = gun(scrap_rifle)
    for kind in parts.KINDS:
        icons |= {draw.__name__: drawn(parts.icon, kind, k, largest=1.3) for k, draw in enumerate(kind.grades)}
    return {name.replace("_", "-"): sprite for name, sprite in icons.items()}
