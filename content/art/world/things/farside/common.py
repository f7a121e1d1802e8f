"""What the places of the Far Side share: snow on things, steps, windows in rows and boats."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, join, rect, shape
from kit.solid import Model
from kit.stencil import stencil
from world.fittings import lit_window
from world.joinery import folded, line, paper
from world.materials import WOOD
from world.thing import DECK, house, lies

BONE, SLATE, GUN, UMBER, SNOW, LAMP = ramps("bone slate gun umber snow lamp")
IRON = dim(GUN, NIGHT, 0.35)
DARK_PANE = mix(SLATE[2], INK, 0.2)


def snowcap(left, right, y, thick=9):
    """Snow on a ledge whose top is at y."""
    rng, count = random.Random(left * 7 + y), max(2, round((right - left) / 26))
    xs = [left + (right - left) * k / count for k in range(count + 1)]
    crest = [(x, y - thick * rng.uniform(0.6, 1.1)) for x in xs[1:-1]]
    hem = [(x, y + rng.uniform(1, thick * 0.6)) for x in xs]
    outline = join([(left - 3, y), (left + 3, y - thick * 0.6), *crest, (right - 3, y - thick * 0.6), (right + 3, y)])
    whole = f"{outline} {join(hem[::-1])}"
    return shape(whole, SNOW[1], 4, transform="translate(0 2.4)") + shape(whole, SNOW[0], 4)


def icicles(left, right, y):
    rng = random.Random(right)
    places = [(x + rng.uniform(-5, 5), rng.uniform(6, 24)) for x in range(int(left) + 8, int(right) - 6, 17)]
    return "".join(shape(join([(x - 3, y), (x + 3, y), (x, y + long)]), SNOW[0], 0, opacity=0.9) for x, long in places)


def banked(a, ramp=SNOW):
    """Snow or sand that has drifted against the foot of something."""
    outline = join(
        [(-a - 22, 5), (-a * 0.8, -11), (-a * 0.3, -3), (a * 0.35, -5), (a * 0.85, -13), (a + 24, 5), (0, 10)]
    )
    return shape(outline, mix(ramp[0], ramp[1], 0.5), 8)


def flight(wide, ramp, treads=7, rise=19):
    """Steps down a cliff. 0,0 is the middle of the flight, and belongs on the middle of the cliff's face."""
    a, top = wide / 2, -treads * rise / 2
    parts = [rect(-a - 22, top + 8, wide + 30, treads * rise + 2, NIGHT, opacity=0.3)]
    for k in range(treads):
        y = top + k * rise
        parts += [rect(-a, y, wide, rise, ramp[2]), rect(-a, y, wide, rise * 0.6, mix(ramp[0], ramp[1], k / treads))]
    for x in -a - 12, a - 2:
        parts.append(paper(box(x, top - 8, x + 14, -top + 2), ramp, (box(x - 1, -top - 16, x + 15, 9 - top), ramp[2])))
    opening = [(-a - 20, top - 50, a + 20, 50 - top)]
    return lies("".join(parts), wide, DECK, opens=opening, keeps=opening)


def sash(x, y, lit=False, frame=BONE[1], wide=34, high=46):
    """A window around x, with its sill at y."""
    halo = disc(x, y - high / 2, wide * 1.3, LAMP[1], high, opacity=0.15) if lit else ""
    glass = lit_window(x - wide / 2, y - high, wide, high, frame, LAMP[1] if lit else DARK_PANE)
    return (
        halo
        + glass
        + rect(x - wide / 2, y - high / 2 - 1, wide, 2.4, frame)
        + rect(x - wide / 2 - 7, y + 3, wide + 14, 5, frame)
    )


def front_door(x, paint, number="", wide=46, high=104):
    """One that is only seen."""
    a = wide / 2
    panels = "".join(rect(x + u, v, a - 9, 34, paint[2], opacity=0.5) for u in (6 - a, 3) for v in (-high + 12, -46))
    digits = stencil(number, x, -high - 10, 13, BONE[0], "middle") if number else ""
    leaf = rect(x - a - 5, -high - 5, wide + 10, high + 5, UMBER[2]) + rect(x - a, -high, wide, high, paint[1])
    return leaf + panels + disc(x + a - 7, -52, 2.6, LAMP[1]) + digits


def building(body, roof, leaf, wide, deep, high, brings=()):
    """A house from flat parts. `leaf` is a model of its door."""
    a = wide / 2
    walls = Model().add(*body).shadow([(x, y, z) for x in (-a, a) for y in (0, deep * 2) for z in (0, high * 0.7)])
    return house(walls, Model().add(*roof), leaf, wide, deep, high, brings)


def smack(paint, name, a=120, high=70):
    """The hull of a fishing boat with its keel on y = 0, and its bow to the left."""
    sheer = lambda down: [(-a - 14, -high - 26 + down), (-a * 0.5, -high + down), (a + 6, -high - 8 + down)]
    strakes = "".join(line(join(sheer(down)), paint[2], 1.6, opacity=0.6) for down in range(22, high + 20, 13))
    outline = join([*sheer(0), (a - 8, -24, 10), (a - 30, 0, 8), (-a + 44, 0, 20), (-a + 4, -high * 0.55, 20)])
    keel = box(-a - 20, -high * 0.3, a + 20, 4), dim(UMBER, NIGHT, 0.2)[1], 0
    rail = join(sheer(-2) + sheer(9)[::-1]), BONE[1], 0
    deck = shape(join([*sheer(2), (a - 6, -high - 26), (-a * 0.55, -high - 24)]), WOOD[0], 6)
    return deck + paper(outline, paint, keel, rail, over=strakes + stencil(name, -a * 0.62, -high + 30, 15, BONE[0]))


def wheelhouse(x, y, paint=BONE):
    cabin = folded(box(x - 30, y - 62, x + 30, y), paint) + folded(box(x - 36, y - 70, x + 36, y - 60), IRON)
    return cabin + rect(x - 14, y - 50, 16, 20, DARK_PANE) + rect(x + 7, y - 50, 16, 20, DARK_PANE)


def spoked(x, y, r, ramp=IRON, spokes=6):
    arms = "".join(
        rect(x - r, y - r * 0.06, 2 * r, r * 0.12, ramp[1], transform=f"rotate({k * 360 / spokes + 12:.0f} {x} {y})")
        for k in range(spokes // 2)
    )
    return arms + disc(x, y, r, "none", stroke=ramp[0], stroke_width=r * 0.18) + disc(x, y, r * 0.2, ramp[2])
