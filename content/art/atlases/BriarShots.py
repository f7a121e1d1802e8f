"""What the great Briars throw, drop and sing. What flies points to the right and lies on a dark sheet, like all that
comes at the squad; what grows stands on 0,0.
"""
from figures.beasts.briar_parts import BONE, CRUST, HIDE, LIME, PLUM
from figures.beasts.carving import band, beam, block, placed, polar, ring
from figures.beasts.mended.marrow import STONE, millstone
from figures.beasts.mended.parts import berry, leaf
from figures.rig import Pen
from kit.palette import INK, RAMPS, RIM
from kit.shapes import cut, join, oval, stroke
from kit.sprite import Sprite

STRAW, MOSS = RAMPS["straw"], RAMPS["moss"]


def backed(pen, outline, ramp, r=2):
    return block(pen.add(stroke(cut(outline, r), INK, 6, stroke_linejoin="round")), outline, ramp, r=r)


def stone(pen):
    millstone(pen.flat(ring(0, 0, 51, 16), INK, r=3), 0, 0, 48)


def chip(pen):
    band(backed(pen, "-15,-6 -3,-14 14,-8 16,5 2,14 -12,10", STONE), "-9,7 0,0 11,-4", 4, LIME[1])


def rock(pen):
    backed(pen, "-36,-14 -26,-44 4,-56 32,-42 40,-12 22,6 -20,6", STONE, 4)
    band(pen, "-6,-52 2,-30 -8,-16 0,4", 3, STONE[2])


def fruit(pen):
    """A sloe as large as a head, with a leaf on its stalk."""
    leaf(pen, 2, -34, 26, 50, MOSS)
    backed(pen, ring(0, -18, 20, 8), LIME, 7)
    band(pen, "0,-34 -4,-48", 4, CRUST[1])


def rot(pen):
    backed(pen, "-34,-14 -30,-46 -8,-62 20,-58 36,-34 30,-6 6,4 -18,2", PLUM, 10)
    for x, y, size in ((-14, -38, 8), (14, -22, 10), (12, -46, 5)):
        berry(pen, x, y, size)
    band(pen, "0,-58 -8,-76", 5, CRUST[1])


def puddle(pen):
    lobes = lambda radius, turned: join(
        polar(0, 0, radius * (1, 0.88, 0.97, 0.84, 1.02)[k % 5], turned + k * 24) for k in range(15)
    )
    pen.flat(lobes(164, 0), PLUM[2], r=26, opacity=0.85).flat(lobes(146, 0), PLUM[1], r=22, opacity=0.8)
    for x, y, size in ((-60, -40, 44), (52, 30, 54), (-34, 74, 24), (54, -76, 22), (-104, 30, 14)):
        pen.flat(oval(x, y, size, size * 0.7, 7), LIME[2], r=size * 0.4)
        pen.flat(oval(x, y - 2, size * 0.7, size * 0.45, 7), LIME[1], r=size * 0.3)


def root(pen):
    pen.flat(oval(0, 0, 26, 8, 8), INK, r=3, opacity=0.6)
    beam(pen, "12,0 22,-22 20,-42", 14, 1, CRUST)
    beam(pen, "-4,2 -10,-34 -2,-62 10,-84", 24, 1, PLUM, 1)
    band(pen, "-3,-4 -8,-34 -2,-56", 4, LIME[1], 1)


def wasp(pen):
    """It is seen from above, so it may fly any way."""
    for side in (-1, 1):
        pen.flat(placed("0,0 -5,-14 -14,-22 -17,-14 -8,-2", 5, 0, 1.2, (0, 180)[side > 0], -side), BONE[0], r=3)
    backed(pen, "-24,0 -12,-7 0,-6 6,-4 14,-5 18,0 14,5 6,4 0,6 -12,7", LIME)
    for x in (-13, -5, 5):
        band(pen, ((x, -7), (x, 7)), 3.4, INK)


def twig(pen):
    for x, angle in ((-12, -40), (-18, 220)):
        leaf(pen, x, 0, 20, angle, MOSS)
    backed(pen, "20,0 2,-6 -26,-3 -26,3 2,6", LIME, 0.5)


def blade(pen):
    hooks = [polar(0, 0, far, 120 * k + off) for k in range(3) for far, off in ((9, -10), (21, 14), (25, 56), (12, 50))]
    berry(backed(pen, join(hooks), BONE, 0.5), 0, 0, 6)


def bale(pen):
    backed(pen, "-40,-46 38,-48 42,4 -42,6", STRAW, 6)
    for y in (-34, -22, -10):
        band(pen, ((-36, y), (36, y - 1)), 1.6, STRAW[2])
    for x in (-18, 18):
        band(pen, ((x, -47), (x, 5)), 5, LIME[1])


def note(pen):
    backed(pen, "-15,10 -9,1 2,0 2,-28 8,-28 12,-20 21,-14 20,-3 15,-11 8,-14 8,8 2,16 -9,17", LIME, 2.4)


def scream(pen):
    """Three bows of sound, the largest in front."""
    for x, high, wide, colour in ((-50, 46, 8, LIME[2]), (-26, 62, 12, LIME[1]), (4, 80, 17, LIME[0])):
        bow = lambda bulge: [(x - 34 * (k / 6) ** 2 + bulge * (1 - (k / 6) ** 2), high * k / 6) for k in range(-6, 7)]
        pen.flat(join(bow(wide) + bow(0)[::-1]), colour, r=0)


def seed(pen):
    pen.flat("-4,0 6,-7 22,-6 26,-1 8,4", HIDE[0], r=2)
    berry(pen, -3, 0, 5)


def page(pen):
    pen.flat("-10,-13 10,-13 10,13 -10,13", BONE[0])
    for y in (-7, -1, 5):
        band(pen, ((-7, y), (7, y)), 1.4, CRUST[1])


def sprites():
    out = {}
    for draw in (stone, chip, rock, fruit, rot, puddle, root, wasp, twig, blade, bale, note, scream, seed, page):
        pen = Pen(RIM["wilder"])
        draw(pen)
        out[draw.__name__] = Sprite(pen.draw())
    return out
