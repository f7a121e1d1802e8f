"""The ravine around a field, one sprite for each tile along an edge. Upper and lower rows begin and end with the
corners.

Each is placed where its tile's edge begins; what it blocks is the edge itself, and of a bridge the way over it.
"""
from kit.sprite import Sprite
from world.ground import GATE, HIGH, WIDE, frame

OUT, IN, LOW = 400, 96, 77  # how far it reaches from the field and into it; the game hangs the lower row lower
W, H = 3 * WIDE, 3 * HIGH


def strip(x, y, right, low, pivot, way, bridge=()):
    return Sprite(
        frame(3, 3, bridge),
        box=(x, y, right - x, low - y),
        clip=True,
        pivot=pivot,
        blocks=[[(way[0], way[1]), (way[2], way[1]), (way[2], way[3]), (way[0], way[3])]],
    )


def sprites():
    out = {}
    for edge, y0, y1, y in (("n", -OUT, IN, 0), ("s", H - IN, H + OUT, H + LOW)):
        name, wall = ("top", (-50, 0)) if edge == "n" else ("bottom", (H, H + 50))
        across = lambda k, left=0, right=0, **kw: strip(
            k * WIDE - left,
            y0,
            (k + 1) * WIDE + right,
            y1,
            (k * WIDE, y),
            (k * WIDE, wall[0], (k + 1) * WIDE, wall[1]),
            **kw,
        )
        out |= {f"{name}_left": across(0, left=OUT), name: across(1), f"{name}_right": across(2, right=OUT)}
        gate = WIDE + GATE[edge][0]
        out[f"{name}_bridge"] = strip(
            WIDE, y0, 2 * WIDE, y1, (WIDE, y), (gate - 58, wall[0], gate + 58, wall[1]), ((edge, 1),)
        )
    for edge, name, x0, x1, x, wall in (
        ("w", "left", -OUT, IN, 0, (-50, 0)),
        ("e", "right", W - IN, W + OUT, W, (W, W + 50)),
    ):
        out[name] = strip(x0, HIGH, x1, 2 * HIGH, (x, HIGH), (wall[0], HIGH, wall[1], 2 * HIGH))
        gate = HIGH + GATE[edge][1]
        out[f"{name}_bridge"] = strip(
            x0, HIGH, x1, 2 * HIGH, (x, HIGH), (wall[0], gate - 58, wall[1], gate + 58), ((edge, 1),)
        )
    return out
