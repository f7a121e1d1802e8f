"""Dressed stone, as the Trust has it in the upper town: columns, steps, plinths and balusters."""
from kit.palette import INK, dim, mix, ramps
from kit.shapes import box, disc, rect, shape
from kit.solid import Model, block
from world.joinery import folded, lettered, paper
from world.materials import VIOLET

BONE, AMBER, HEATHER, SNOW, LAMP = ramps("bone amber heather snow lamp")
MARBLE = tuple(mix(a, b, 0.45) for a, b in zip(BONE, SNOW))
BRASS = LAMP[1], mix(AMBER[0], AMBER[1], 0.4), mix(AMBER[1], AMBER[2], 0.6)
LIVERY = mix(VIOLET, HEATHER[1], 0.4), mix(VIOLET, HEATHER[2], 0.68), dim(HEATHER, INK, 0.3)[2]


def column(x, low, high, wide=40, ramp=MARBLE):
    a = wide / 2
    flutes = "".join(rect(x + a * share, -high, 2, high - low, ramp[2], opacity=0.5) for share in (-0.2, 0.2, 0.6))
    shaft = folded(box(x - a, -high, x + a, -low), ramp, light=0, over=flutes)
    return shaft + "".join(folded(box(x - a - 7, -y - 14, x + a + 7, -y), ramp, shade=0.15) for y in (low, high - 14))


def flight(a, count, ramp=MARBLE, rise=9, tread=9):
    """Steps that climb from 0,0 up the picture."""
    step = lambda y: rect(-a, y - rise, 2 * a, rise, ramp[2]) + rect(-a, y - rise - tread, 2 * a, tread, ramp[1])
    return "".join(step(-k * (rise + tread)) for k in range(count))


def plinth(a, high, *words, ramp=MARBLE):
    model = Model().solid(block((-a - 6, a + 6), (-4, 52), (0, 10), 5), ramp)
    model.solid(block((-a, a), (0, 46), (10, high), 5), ramp)
    return model.add(lettered(words, 0, -16, 9, BRASS, INK)) if words else model


def baluster(x, ramp=MARBLE):
    half = ((3, -8), (8, -17), (3, -32), (5, -40))
    outline = " ".join(f"{x + side * u},{v}" for side in (-1, 1) for u, v in half[::-side])
    return shape(outline, ramp[1], 3) + shape(f"{x - 8},-17 {x - 3},-32 {x - 1},-8", ramp[2], 2)


def tassel(x, y):
    return disc(x, y, 5, BRASS[0]) + paper(f"{x - 4},{y + 3} {x + 4},{y + 3} {x + 8},{y + 22} {x - 8},{y + 22}", BRASS)
