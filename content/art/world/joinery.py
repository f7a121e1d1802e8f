"""Quick ways to put a thing together from outlines: folded sheets, lines, girders, tanks, sheds and notices."""
import math
import random

from kit.palette import INK, RIM, ramps
from kit.shapes import box, cut, disc, extent, group, join, layer, number, stroke
from kit.solid import Model, block
from kit.stencil import stencil, stencil_width
from world.materials import UP
from world.parts import post
from world.thing import found, stands

BONE, SLATE, ROCK = ramps("bone slate rock")
DOORWAY = 27, 115  # half the width of a house's door, and its height


def paper(outline, ramp, *tones, r=1, over=""):
    """A sheet in the base tone of its ramp, with a rim of light."""
    return layer(outline, ramp[1], tones, RIM["prop"], UP, 1.5, r, over)


def folded(outline, ramp, *tones, r=1, over="", shade=0.22, light=0.2):
    """A sheet that is shaded on its left and lit at its top, by these shares of its size."""
    left, top, right, low = extent(outline)
    fold, brow = left + (right - left) * shade, top + (low - top) * light
    lit = box(left, top - 1, right + 1, brow), ramp[0], 0
    shaded = box(left - 1, top - 1, fold, low + 1), ramp[2], 0
    return paper(outline, ramp, lit, shaded, *tones, r=r, over=over)


def line(points, tone, thick, r=0, **more):
    """An open line through points that are written like an outline."""
    return stroke(cut(points, r, closed=False), tone, thick, stroke_linejoin="round", **more)


def slack(a, b, sag, tone, thick=1.6):
    """A wire or a rope that hangs between two points."""
    middle = join([((a[0] + b[0]) / 2, (a[1] + b[1]) / 2 + 2 * sag)])
    return stroke(f"M{join([a])}Q{middle} {join([b])}", tone, thick)


def ring(x, y, r, tone, thick, ry=None):
    return disc(x, y, r, "none", ry, stroke=tone, stroke_width=thick)


def placed(svg, x=0, y=0, turn=0, scale=1, flip=False):
    sizes = f"{number(-scale if flip else scale)} {number(scale)}"
    return group(svg, transform=f"translate({number(x)} {number(y)}) rotate({number(turn)}) scale({sizes})")


def girder(long, foot, head, bays, ramp, thick=6):
    """A lattice that stands on 0,0. `foot` and `head` are half its width at either end."""
    rung = lambda k, side: (side * (foot + (head - foot) * k / bays), -long * k / bays)
    ties = [
        line(join([rung(k, side), rung(k + 1, -side)]), ramp[2], thick * 0.45) for k in range(bays) for side in (-1, 1)
    ]
    rungs = [line(join([rung(k, -1), rung(k, 1)]), ramp[1], thick * 0.6) for k in range(1, bays + 1)]
    legs = [line(join([rung(0, side), rung(bays, side)]), ramp[side < 0], thick) for side in (-1, 1)]
    return "".join(ties + rungs + legs)


def tank(x, y, a, high, ramp, hoops=(), top=None):
    """An upright cylinder whose foot is at x,y. `hoops` are heights, `top` the colour of what it is filled with."""
    b = a * 0.32
    bow = lambda z: [(x + a * math.cos(t), y - z + b * (math.sin(t) - 1)) for t in (math.pi * k / 8 for k in range(9))]
    strip = lambda start, end, tone: (box(x + a * start, y - high - a, x + a * end, y + 1), tone, 0)
    bands = "".join(line(join(bow(z)), INK, 3, opacity=0.3) for z in hoops)
    sides = layer(
        join(bow(0) + bow(high)[::-1]), ramp[1], [strip(-1.1, -0.42, ramp[2]), strip(0.35, 0.7, ramp[0])], over=bands
    )
    filling = disc(x, y - high - b, a * 0.84, top, b * 0.76) if top else ""
    return sides + disc(x, y - high - b, a, ramp[0], b) + filling


def boarded(model, x, z, ramp, step=18, y=0):
    """Upright boards or ribs on a front."""
    rng = random.Random(x[0])
    for left in range(int(x[0]), int(x[1]) - 2, step):
        model.front(rng.choice(ramp), (left, min(left + step, x[1])), z, y, opacity=0.3)
        model.front(ramp[2], (left, left + 2), z, y)
    return model


def walls(wide, high, deep, ramp):
    """The front of a house, with the shadow of all of it."""
    a = wide / 2
    model = Model().solid(block((-a, a), (0, 10), (0, high), 7), ramp)
    return model.shadow([(x, y, z) for x in (-a, a) for y in (0, deep * 2) for z in (0, high + 40)])


def doorway(model, frame):
    a, high = DOORWAY
    model.front(frame, (-a - 7, a + 7), (0, high + 7)).front(INK, (-a, a), (0, high))
    return model.solid(block((-40, 40), (-20, 0), (0, 6), 3), ROCK, cast=False)


def lettered(lines, x, y, size=16, ramp=BONE, ink=SLATE[2]):
    """A board with lines of text. x,y is the middle of its lower edge."""
    a, step = max(stencil_width(text, size) for text in lines) / 2 + size * 0.8, size * 1.55
    top = y - step * len(lines) - size * 0.8
    words = (stencil(text, x, top + step * (k + 1) + size * 0.1, size, ink, "middle") for k, text in enumerate(lines))
    return paper(box(x - a, top, x + a, y), ramp, (box(x - a, y - 2.4, x + a, y), ramp[2], 0), r=2) + "".join(words)


def notice(*lines, high=48, **style):
    """A board on a stake."""
    model = post(Model(), 0, high + 8, wide=7).add(lettered(lines, 0, -high, **style))
    return stands(model.shadow([(x, 0, z) for x in (-36, 36) for z in (high, high + 16 * len(lines) + 8)]))


def standing(parts, wide, high, deep=0, cover=True, taper=0.8, brings=()):
    """A thing from flat parts, with the shadow of a body of that size. Without `deep` one walks through it."""
    a = wide / 2
    model = Model().add(*parts)
    model.shadow([(-a, -6, 0), (a, -6, 0), (a * 0.6, deep, 0), (-a * taper, 0, high), (a * taper, 0, high)])
    return stands(model, (wide, deep) if deep else None, cover, brings)


def searched(draw, wide=60):
    """Something to search, from a function that draws it in flat parts, shut or opened."""
    return found(*(Model().add(*draw(opened)) for opened in (False, True)), wide)
