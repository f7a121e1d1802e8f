"""The Plover's three rotor blades, and what people have put under them. A blade is apart from its legs, since it is
taken away and they stay.
"""
from kit.palette import INK, dim, ramps
from kit.shapes import disc, rect, shape
from kit.solid import Model
from world.fittings import cuboid
from world.joinery import line, paper, placed
from world.materials import TEAL, WOOD
from world.parts import post
from world.thing import Thing, stands

BONE, RUST, GUN, UMBER, ROCK = ramps("bone rust gun umber rock")
LONG = 170  # half of a blade


def blade(high, paint=(), ramp=dim(GUN, BONE[0], 0.4)):
    """It lies at that height, with its root on the right."""
    outline = f"{-LONG},-14,10 {-LONG + 30},-28 110,-30 {LONG - 24},-17 {LONG - 24},-7 110,0 {-LONG + 10},0"
    tip = "".join(rect(-LONG + x, -32, 12, 34, TEAL[1]) for x in (16, 38))
    sheet = paper(outline, ramp, ("-180,-32 180,-32 180,-9 -180,-9", ramp[0], 0), over=tip + "".join(paint))
    root = rect(LONG - 30, -19, 26, 14, TEAL[1]) + rect(LONG - 6, -26, 8, 28, GUN[2]) + disc(LONG - 17, -12, 3, INK)
    return placed(sheet + root, 0, -high)


def lying(*parts):
    return Thing("".join(parts), wide=2 * LONG / 90, high=0.5)


def place_setting(x):
    return disc(x, -66, 15, BONE[0], 8) + disc(x, -66, 9, UMBER[1], 4.5) + rect(x + 20, -78, 9, 12, INK)


def legs(high, ramp, wide):
    model = Model()
    for x in (-105, 85):
        cuboid(model, (x - wide, x + wide), (0, 36), (0, high), ramp)
    return stands(model, [(x - wide, 0, x + wide, 20) for x in (-105, 85)])


def barrier_posts():
    model = post(Model(), -140, 58, WOOD).add(line("-152,-74 -140,-58 -128,-74", WOOD[0], 5))
    return stands(cuboid(model, (150, 196), (0, 30), (0, 76), ROCK).add(disc(168, -66, 7, GUN[2])), [(150, 0, 196, 20)])


HEART = shape("0,-9 -9,-19,4 -5,-26,4 0,-21 5,-26,4 9,-19,4", "none", stroke=BONE[0], stroke_width=1.6)
STRIPES = [shape(f"{x},2 {x + 14},-32 {x + 42},-32 {x + 28},2", RUST[1], 0) for x in range(-160, 130, 56)]

THINGS = {
    "blade_bench": lying(blade(24, [HEART])),
    "blade_barrier": lying(blade(54, STRIPES, BONE)),
    "blade_table": lying(blade(48), *map(place_setting, (-96, -26, 44)), disc(96, -62, 13, UMBER[1], 4)),
    "bench_blocks": legs(26, ROCK, 20),
    "barrier_posts": barrier_posts(),
    "table_trestles": legs(50, dim(GUN, INK, 0.4), 9),
}
