"""What is laid on the ground where a blow is about to land. Marks keep their full depth, like all that lies flat, so
that they are exactly as large as the danger. The game paints them.
"""
from effects.paper import LIGHT
from figures.beasts.carving import polar
from kit.shapes import cut, disc, join, oval, rect, shape, stroke
from kit.sprite import Sprite

RADIUS = 180  # two units
WASH = 0.2  # how opaque the inside of a mark is


def area(outline, edge):
    return shape(outline, LIGHT, 0, opacity=WASH) + stroke(cut(outline, 0), LIGHT, edge)


def circle():
    notch = lambda angle: join(polar(0, 0, far, angle + off) for far, off in ((174, -6), (174, 6), (146, 0)))
    return area(oval(0, 0, RADIUS - 4, corners=48), 8) + "".join(shape(notch(45 + 90 * k), LIGHT, 0) for k in range(4))


def wedge(half):
    """It opens to the left, as effects do."""
    return join([(0, 0), *(polar(0, 0, 2 * RADIUS, 270 + half * k / 6) for k in range(-6, 7))])


def sprites():
    lane = area("2,12 12,2 48,2 58,12 58,48 48,58 12,58 2,48", 4)
    return {
        "circle": Sprite(circle()),
        "disc": Sprite(disc(0, 0, RADIUS, LIGHT)),
        "hoop": Sprite(stroke(cut(oval(0, 0, RADIUS - 8, corners=48), 0), LIGHT, 14)),
        "lane": Sprite(lane, box=(0, 0, 60, 60), border=(16, 16, 16, 16)),
        "arrow": Sprite(
            rect(0, 0, 90, 54, LIGHT, opacity=0.01) + shape("26,27 48,3 62,3 40,27 62,51 48,51", LIGHT, 1),
            box=(0, 0, 90, 54),
        ),
        "fan": Sprite(area(wedge(28), 3.4)),
        "wedge": Sprite(shape(wedge(28), LIGHT, 0)),
    }
