"""Houses, and the parts that they share."""
import random

from kit.palette import INK, NIGHT, RIM, dim, ramps
from kit.shapes import disc, shape
from kit.solid import Model, block
from world.materials import PLASTER, TEAL, TILES, WOOD
from world.parts import crown, envelope, lobes, masonry
from world.thing import house

BONE, SLATE, CYAN, GUN, UMBER, ROCK, MOSS, PINE, STRAW, HEATHER, LAMP = ramps(
    "bone slate cyan gun umber rock moss pine straw heather lamp"
)


def pane(model, x, z, frame=SLATE, lit=False):
    """Window: frame, glass with a slanting reflection, sill."""
    (a, b), (lo, hi) = x, z
    model.front(frame[2], (a - 4, b + 4), (lo - 4, hi + 4)).front(RIM["scav"] if lit else SLATE[2], x, z)
    model.flat(
        CYAN[2] if not lit else BONE[0], (a, 0, hi), (a + (b - a) * 0.5, 0, hi), (a + (b - a) * 0.2, 0, lo), (a, 0, lo)
    )
    model.front(frame[2], ((a + b) / 2 - 1.5, (a + b) / 2 + 1.5), z)
    model.front(frame[2], x, ((lo + hi) / 2 - 1.2, (lo + hi) / 2 + 1.2))
    return model.front(frame[0], (a - 7, b + 7), (lo - 8, lo - 4))


def tiled(a, low, deep, rise, ramp, seed, rows=7, moss=MOSS):
    """A roof that falls towards the viewer."""
    rng, model, eave, ridge = random.Random(seed), Model(), (-18, low - 4), (deep * 0.7, low + rise)
    at = lambda x, t: (x, eave[0] + (ridge[0] - eave[0]) * t, eave[1] + (ridge[1] - eave[1]) * t)
    band = lambda x0, x1, t0, t1, tone, **kw: model.flat(tone, at(x0, t0), at(x0, t1), at(x1, t1), at(x1, t0), **kw)
    band(-a, a, -0.05, 0, ramp[2]), band(-a, a, 0, 1, ramp[1])
    for row in range(rows):
        for x in range(-int(a) + row % 2 * 14, int(a) - 26, 28):
            band(
                x,
                x + 27,
                row / rows,
                (row + 1) / rows,
                rng.choice((ramp[0], ramp[2])),
                opacity=rng.choice((0, 0.18, 0.4)),
            )
        band(-a, a, row / rows, row / rows + 0.018, ramp[2])
    for t, s in ((0.12, 0.3), (0.3, 0.16)):
        x, y, z = at(rng.uniform(-0.7, 0.7) * a, t)
        model.add(shape(lobes(rng, x, -y / 2 - z, a * s, a * s * 0.25, 8, 0.25), moss[s > 0.2], opacity=0.85))
    band(-a, -a + 12, 0, 1, ramp[2], opacity=0.6), band(-a - 3, a + 3, 0.95, 1.02, ramp[0])
    return band(-a - 3, a + 3, 1.01, 1.022, RIM["prop"])


def chimney(model, x, y, z):
    model.solid(block((x - 17, x + 17), (y, y + 30), (z, z + 70), 3), ROCK, cast=False)
    masonry(model, (x - 14, x + 17), (z, z + 66), 1, y, size=(15, 11))
    model.top(INK, (x - 10, x + 10), (y + 8, y + 22), z + 70)
    return model


def plank_door(ramp=TEAL, a=27):
    model = Model().front(ramp[1], (-a, a), (4, 115))
    for x in (-a / 2, 0, a / 2):
        model.front(ramp[2], (x - 0.8, x + 0.8), (4, 115))
    model.front(GUN[2], (-a, a * 0.4), (26, 31)).front(GUN[2], (-a, a * 0.4), (88, 93))
    model.add(disc(a - 8, -58, 3, LAMP[1]))
    return model


def cottage(wide, roof, lit=False, seed=1, badge=False, shutter=TEAL, moss=MOSS):
    a, high, deep = wide / 2, 146, 150
    model = Model().solid(block((-a, a), (0, 10), (0, high), 7), PLASTER)
    model.shadow([(x, y, z) for x in (-a, a) for y in (0, deep * 2) for z in (0, high + 40)])
    model.front(ROCK[1], (-a + 7, a - 7), (0, 40)).front(ROCK[2], (-a, -a + 7), (0, 40))
    masonry(model, (-a + 8, a - 4), (1, 41), seed, share=0.8)
    for x in (-a + 7, -40, 32, a - 15):
        model.front(UMBER[2], (x, x + 8), (40, high))
    model.front(NIGHT, (-a, a), (high - 26, high), opacity=0.3).front(UMBER[2], (-34, 34), (0, 122))
    model.front(INK, (-27, 27), (0, 115)).solid(block((-40, 40), (-20, 0), (0, 6), 3), ROCK, cast=False)
    for x, on in ((-a / 2 - 16, lit), (a / 2 + 16, False)):
        pane(model, (x - 24, x + 24), (64, 110), UMBER, on)
        model.front(shutter[1], (x - 44, x - 29), (60, 114)).front(shutter[1], (x + 29, x + 44), (60, 114))
        if on:
            model.add(disc(x, -87, 62, LAMP[1], 50, opacity=0.16))
        else:
            model.flat(WOOD[0], (x - 32, 0, 70), (x - 32, 0, 80), (x + 32, 0, 102), (x + 32, 0, 92))
    model.add(
        *(
            crown(random.Random(seed + k), a - 10 + x, y, 20, 15, dim(moss, PINE[1], 0.3), 6)
            for k, (x, y) in enumerate(((0, -14), (4, -44), (-4, -74), (2, -104)))
        )
    )
    top = chimney(tiled(a + 16, high, deep * 1.6, 62, roof, seed, moss=moss), -a * 0.5, 110, high + 34)
    if badge:
        top.add(
            disc(0, -high - 8, 25, BONE[1]),
            disc(0, -high - 8, 22, CYAN[2]),
            envelope(0, -high - 8, 27, BONE[0], CYAN[2]),
        )
    return house(model, top, plank_door(shutter), wide, deep, high + 150)


THINGS = {
    "lodge": cottage(340, dim(SLATE, HEATHER[1], 0.25), True, 1, True),
    "cottage": cottage(320, TILES, seed=2, shutter=dim(HEATHER, SLATE[1], 0.2)),
    "cottage_thatched": cottage(300, dim(STRAW, UMBER[1], 0.2), seed=5, shutter=MOSS),
}
