"""What yards and works have beyond plain joinery: ropes, weatherboards, trusses, wheels, rails, windows and signs."""
import math
import random
import re

from kit.palette import INK, mix, ramps
from kit.shapes import disc, join, number, rect, shape, stroke
from kit.solid import Model, block
from kit.stencil import stencil_width
from world.joinery import lettered, line, paper
from world.materials import WOOD
from world.parts import post

BONE, GUN, SNOW, STRAW = ramps("bone gun snow straw")


def cuboid(model, x, y, z, ramp, fold=3, cast=True):
    return model.solid(block(x, y, z, fold), ramp, cast=cast)


def bulk(model, x, deep, high):
    """The shadow of something that is drawn flat."""
    return model.shadow([(a, y, z) for a in x for y in (0, deep) for z in (0, high)])


def faded(svg, towards, share):
    """The same drawing, with all its colours moved towards one."""
    return re.sub(r"#[0-9A-F]{6}", lambda colour: mix(colour[0], towards, share), svg)


def cutout(outline, ramp, shade="", light="", r=1.5, over=""):
    """A sheet with its planes of shade and light, and the rim of a thing."""
    tones = [(plane, tone) for plane, tone in ((shade, ramp[2]), (light, ramp[0])) if plane]
    return paper(outline, ramp, *tones, r=r, over=over)


def rope(path, thick, ramp=STRAW):
    """Laid strands along path data."""
    lay = f"{number(thick * 0.3)} {number(thick * 0.7)}"
    return (
        stroke(path, ramp[2], thick)
        + stroke(path, ramp[0], thick * 0.62, transform=f"translate(0 {number(-thick * 0.16)})")
        + stroke(path, ramp[1], thick, stroke_dasharray=lay)
    )


def ribs(model, x, z, tone, step=14, y=0, wide=3, **more):
    """Upright lines on a front: joints of boards, bars, or the folds of sheet iron."""
    for left in range(int(x[0] + step / 2), int(x[1] - wide), step):
        model.front(tone, (left, left + wide), z, y, **more)
    return model


def weatherboards(model, x, z, ramp, seed, y=0, step=14):
    rng = random.Random(seed)
    for low in range(int(z[0]), int(z[1]) - step + 1, step):
        left = rng.uniform(x[0], x[1] - 70)
        model.front(ramp[0], (left, min(x[1], left + rng.uniform(50, 150))), (low + 2, low + step), y, opacity=0.3)
        model.front(ramp[2], x, (low, low + 2.4), y)
    return model


def truss(start, end, wide, ramp, thick=5):
    """Two chords between points of the picture, and a zigzag between them."""
    (x0, y0), (x1, y1) = start, end
    long = ((x1 - x0) ** 2 + (y1 - y0) ** 2) ** 0.5
    count, (dx, dy) = max(2, round(long / wide)), ((y1 - y0) / long * wide / 2, (x0 - x1) / long * wide / 2)
    at = lambda k, side: (x0 + (x1 - x0) * k / count + side * dx, y0 + (y1 - y0) * k / count + side * dy)
    zigzag = line([at(k, (-1) ** k) for k in range(count + 1)], ramp[2], thick * 0.6)
    return zigzag + "".join(line([at(0, side), at(count, side)], ramp[side > 0], thick) for side in (-1, 1))


def tyre(x, y, r, hub=GUN):
    return disc(x, y, r, mix(INK, GUN[2], 0.5)) + disc(x, y, r * 0.5, hub[1]) + disc(x, y, r * 0.18, hub[2])


def wheel(x, y, radius, ramp=GUN, spokes=8):
    turns = (math.pi * k / (spokes / 2) for k in range(spokes // 2))
    bars = "".join(
        f"M{x - radius * math.cos(t):.1f} {y - radius * math.sin(t):.1f}"
        f"L{x + radius * math.cos(t):.1f} {y + radius * math.sin(t):.1f}"
        for t in turns
    )
    rim = disc(x, y, radius, "none", stroke=ramp[1], stroke_width=max(3, radius / 7))
    return stroke(bars, ramp[2], max(2, radius / 11)) + rim + disc(x, y, max(3, radius / 5), ramp[0])


def track(length=360, gauge=50, sleeper=WOOD, steel=GUN):
    """It lies flat, and pieces join end to end."""
    a, b = length / 2, gauge / 2
    ties = (rect(x - 7, -b - 12, 14, gauge + 24, sleeper[2]) for x in range(int(-a) + 18, int(a), 36))
    rails = (rect(-a, y - 3, length, 7, steel[2]) + rect(-a, y - 3, length, 2.5, steel[0]) for y in (-b, b))
    return "".join((*ties, *rails))


def icicles(left, right, y, gap=17):
    return "".join(
        shape(join([(x, y), (x + 7, y), (x + 3.5, y + 9 + x * 7 % 19)]), SNOW[0], 0) for x in range(left, right, gap)
    )


def plaque(model, text, x, z, size, ground=BONE[1], ink=INK, y=0):
    """A lettered board on a model, with its shadow. Lines are parted by "/", and z is the lower edge."""
    lines = text.split("/")
    a, high = max(stencil_width(words, size) for words in lines) / 2, size * 1.6 * len(lines)
    model.add(lettered(lines, x, -z - y / 2, size, (ground, ground, mix(ground, INK, 0.4)), ink))
    return model.shadow([(x + side * a, y, z + up) for side in (-1, 1) for up in (0, high)])


def signboard(text, ground=BONE[1], ink=INK, low=62, size=16, ramp=WOOD):
    return plaque(post(Model(), 0, low + 4, ramp, 4, 8), text, 0, low, size, ground, ink)


def lit_window(x, y, wide, high, frame, glass, bars=1):
    """x, y is its upper left corner in the picture."""
    mullions = (rect(x + wide * k / (bars + 1) - 1.2, y, 2.4, high, frame) for k in range(1, bars + 1))
    shine = rect(x, y, wide, high * 0.3, INK, opacity=0.18)
    return rect(x - 4, y - 4, wide + 8, high + 8, frame) + rect(x, y, wide, high, glass) + shine + "".join(mullions)
