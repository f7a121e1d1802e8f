"""What the places of the outlying rounds share."""
import math

from kit.palette import INK, ramps
from kit.shapes import disc, group, join, rect, shape, stroke
from kit.solid import Model, block
from kit.stencil import stencil_width
from world.materials import WOOD
from world.parts import post

BONE, GUN, SNOW = ramps("bone gun snow")


def wheel(x, y, radius, ramp=GUN, spokes=8):
    turns = (math.pi * k / (spokes / 2) for k in range(spokes // 2))
    bars = "".join(
        f"M{x - radius * math.cos(t):.1f} {y - radius * math.sin(t):.1f}"
        f"L{x + radius * math.cos(t):.1f} {y + radius * math.sin(t):.1f}"
        for t in turns
    )
    rim = disc(x, y, radius, "none", stroke=ramp[1], stroke_width=max(3, radius / 7))
    return stroke(bars, ramp[2], max(2, radius / 11)) + rim + disc(x, y, max(3, radius / 5), ramp[0])


def board(model, lines, x, z, paint, ink, size=13, y=0):
    """A lettered board whose lower edge is at the height z."""
    a, pitch = max(stencil_width(line, size) for line in lines) / 2 + 10, size * 1.5
    model.solid(block((x - a, x + a), (y - 4, y), (z, z + pitch * len(lines) + 9), 1), paint)
    for k, line in enumerate(reversed(lines)):
        model.word(line, x, z + 8 + k * pitch, size, ink, y - 4)
    return model


def signpost(lines, paint=BONE, ink=INK, high=62):
    return board(post(Model(), 0, high + 4, WOOD), lines, 0, high, paint, ink, 11)


def icicles(left, right, y, gap=17):
    return "".join(
        shape(join([(x, y), (x + 7, y), (x + 3.5, y + 9 + x * 7 % 19)]), SNOW[0], 0) for x in range(left, right, gap)
    )


def lattice(left, right, top, tone, thick=4, bays=5):
    """A tapering tower of girders, from two feet to two heads: each is (x, y)."""
    (a, b), (c, d), rails = left, right, []
    at = lambda foot, head, k: (foot + (head - foot) * k / bays, top * k / bays)
    for k in range(bays):
        rails += [(at(a, b, k), at(c, d, k + 1)), (at(c, d, k), at(a, b, k + 1)), (at(a, b, k + 1), at(c, d, k + 1))]
    braces = "".join(f"M{p[0]:.0f} {p[1]:.0f}L{q[0]:.0f} {q[1]:.0f}" for p, q in rails)
    return stroke(braces, tone[2], thick * 0.7) + stroke(f"M{a} 0L{b} {top}M{c} 0L{d} {top}", tone[1], thick * 2)


def window(x, y, wide, high, frame, glass, bars=1):
    """By its lower left corner."""
    upright = (rect(x + wide * k / (bars + 1) - 1.2, y - high, 2.4, high, frame) for k in range(1, bars + 1))
    return group([rect(x - 3, y - high - 3, wide + 6, high + 6, frame), rect(x, y - high, wide, high, glass), *upright])


def track(length=360, gauge=50, sleeper=WOOD, steel=GUN):
    """It lies flat, and pieces join end to end."""
    a, b = length / 2, gauge / 2
    ties = (rect(x - 7, -b - 12, 14, gauge + 24, sleeper[2]) for x in range(int(-a) + 18, int(a), 36))
    rails = (rect(-a, y - 3, length, 7, steel[2]) + rect(-a, y - 3, length, 2.5, steel[0]) for y in (-b, b))
    return "".join((*ties, *rails))
