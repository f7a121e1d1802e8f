"""What lies about on the bed of a river that has gone."""
import math
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import disc, join, rect, shape
from kit.solid import Model
from kit.stencil import stencil
from world.fittings import bulk, cuboid, cutout, rope, signboard
from world.joinery import line, placed, ring
from world.materials import TEAL, WOOD
from world.parts import limb, post, scatter, spears
from world.thing import DECK, lies, several, sprouts, stands
from world.things.tally import tag
from world.things.undergrowth import bush

BONE, SLATE, PLUM, RUST, GUN, UMBER, MOSS, PINE, STRAW, AMBER, HEATHER, WATER, SAND, CLAY, FOG, LAMP = ramps(
    "bone slate plum rust gun umber moss pine straw amber heather water sand clay fog lamp"
)
OXIDE = dim(AMBER, UMBER[1], 0.6)
BLEACHED = dim(BONE, SAND[1], 0.25)
SILT = dim(FOG, SAND[1], 0.45)


def railing(left, right, y, tone=BONE[1]):
    return (
        rect(left, y - 26, right - left, 3, tone)
        + rect(left, y - 14, right - left, 1.6, tone)
        + "".join(rect(x, y - 26, 2.4, 26, tone) for x in range(left, right, 22))
    )


def silted(a, seed):
    """The bed has crept up the hull."""
    rng = random.Random(seed)
    crest = [(-a + 2 * a * k / 9, -rng.uniform(0, 16) * (0 < k < 9) + 6) for k in range(10)]
    return cutout(join(crest + [(a * 0.6, 17), (-a * 0.5, 16)]), dim(SILT, SILT[0], 0.3), r=12)


def lifebuoy(x, y, r=13):
    return ring(x, y, r, BONE[0], r * 0.55) + disc(
        x, y, r, "none", stroke=TEAL[1], stroke_width=r * 0.56, stroke_dasharray=f"{r * 0.6:.1f} {r * 0.97:.1f}"
    )


def anchor():
    iron = (
        line("0,-6 0,-128", OXIDE[1], 14)
        + line("4,-10 4,-124", OXIDE[0], 4)
        + line("-36,-108 36,-108", WOOD[1], 11)
        + ring(0, -140, 12, OXIDE[1], 6)
    )
    iron += line("-56,-50 -40,-10 0,2 40,-10 56,-50", OXIDE[2], 14, 30) + "".join(
        shape(f"{s * 62},-72 {s * 68},-38 {s * 40},-46", OXIDE[1], 0) for s in (-1, 1)
    )
    model = (
        Model()
        .add(placed(iron + tag(26, -104), 0, 0, 16), silted(54, 1))
        .shadow([(-50, 0, 0), (50, 0, 0), (40, 0, 140)])
    )
    return stands(model, (90, 20), True)


def buoy(ramp, tilt, number):
    cage = (
        line("-26,-52 -8,-124 8,-124 26,-52", ramp[2], 5)
        + line("-17,-88 17,-88", ramp[2], 4)
        + shape("-9,-94 -6,-112 6,-112 9,-94", LAMP[2], 3)
    )
    drum = cutout(
        "-44,-54 44,-54 46,-20 20,6 -20,6 -46,-20",
        ramp,
        "-60,-60 -22,-60 -12,9 -60,9",
        r=7,
        over=rect(-50, -16, 100, 30, OXIDE[2]),
    )
    top = cutout("-14,-124 0,-150 14,-124", ramp) + disc(0, -54, 44, ramp[0], 11)
    model = Model().add(
        placed(
            top + drum + disc(0, -54, 44, ramp[0], 11) + cage + stencil(number, 6, -22, 19, BONE[0], "middle"),
            0,
            0,
            tilt,
        )
    )
    return stands(bulk(model, (-40, 40), 40, 56).shadow([(0, 0, 0), (tilt * 2, 0, 140), (20, 0, 50)]), (84, 26), True)


def piles():
    model = Model()
    for x, y, high in ((-4, 26, 168), (-20, 0, 150), (14, 0, 132)):
        post(model, x, high, dim(WOOD, FOG[1], 0.4), y, 26).front(mix(MOSS[2], UMBER[2]), (x - 9, x + 9), (0, 84), y)
    return stands(model.add(rope("M-35 -112L29 -110M-35 -104L29 -102", 6)), (66, 24), True)


def gauge():
    model = cuboid(Model(), (-17, 17), (0, 8), (0, 200), BONE, 2)
    for k in range(5):
        model.word(str(k), 4, 6 + 40 * k, 15, INK).front(INK, (-15, -5), (4 + 40 * k, 8 + 40 * k)).front(
            RUST[2], (-15, -9), (24 + 40 * k, 27 + 40 * k)
        )
    return stands(model, (34, 12))


def diving_board():
    """The baths are open. There is a bucket."""
    model = Model().add(line("-96,0 -60,-176 -24,0", WOOD[2], 7), line("-84,-60 -36,-60 -72,-116 -48,-116", WOOD[2], 4))
    model.add(
        line("-128,4 -84,-178", BONE[1], 4),
        line("-108,6 -64,-178", BONE[1], 4),
        *(rect(-126 + k * 5.3, -12 - k * 22, 22, 3, BONE[1]) for k in range(8)),
    )
    cuboid(model, (-94, 84), (0, 28), (172, 179), TEAL, 1).add(
        railing(-92, -24, -190), shape("-50,-216 -26,-216 -24,-184 -52,-188", HEATHER[0], 1)
    )
    model.add(
        disc(112, 4, 24, NIGHT, 7, opacity=0.3),
        cutout("98,4 94,-24 130,-24 126,4", GUN, "90,9 90,-30 104,-30 106,9"),
        disc(112, -24, 18, GUN[0], 6),
        disc(112, -24, 15, WATER[0], 4),
    )
    return stands(model.shadow([(-110, 0, 0), (-24, 0, 0), (-60, 0, 176)]), [(-126, 0, -20, 20)])


def plate_stack():
    model = Model()
    for k, paint in enumerate((OXIDE, SLATE, OXIDE, PINE, OXIDE, TEAL)):
        cuboid(model, (-62 + k * 7 % 16, 50 + k * 11 % 17), (0, 54), (k * 9, k * 9 + 6), paint, 1)
    return stands(
        model.add(disc(10, -64, 12, LAMP[2], 6), disc(10, -64, 8, SLATE[2], 4), tag(-46, -46)), (126, 30), True
    )


def screw():
    blade = cutout(
        "-8,0 -30,-34 -20,-62 12,-60 20,-30 8,0", dim(LAMP, UMBER[1], 0.5), "-40,9 -40,-70 -12,-70 0,9", r=14
    )
    model = Model().add(
        *(placed(blade, 0, -46, turn) for turn in (10, 130, 250)),
        disc(0, -46, 13, GUN[2]),
        disc(0, -46, 6, GUN[0]),
        silted(56, 8),
    )
    return stands(bulk(model, (-46, 46), 20, 80), (96, 20), True)


def chain():
    link = lambda x: ring(x, 9 * math.sin(x / 43), 11, OXIDE[2], 4, 6) + line(
        [(x + 6, 9 * math.sin(x / 43)), (x + 21, 9 * math.sin((x + 27) / 43))], OXIDE[0], 4
    )
    return lies("".join(map(link, range(-135, 135, 27))), 270, DECK)


def driftwood(side):
    trunk = limb([(-side * 70, -2), (-side * 20, -14), (side * 30, -12), (side * 70, -44)], (30, 40, 30, 5), BLEACHED)
    return sprouts(
        trunk
        + limb([(0, -14), (-side * 14, -44), (-side * 6, -62)], (14, 8, 2), BLEACHED)
        + line(f"{-side * 72},-3 {-side * 20},-12 {side * 36},-11", BLEACHED[1], 12),
        140,
        44,
        False,
    )


def mussel(rng):
    return placed(shape("-6,0 -2,-4 6,-2 5,2", rng.choice((SLATE[2], BONE[1], BONE[0])), 2), 0, 0, rng.uniform(-50, 50))


def fish_bones():
    spine = line("-20,0 20,0", BONE[0], 2) + "".join(
        line(f"{x + 3},-7 {x},0 {x + 3},7", BONE[0], 1.5) for x in (-12, -5, 2, 9)
    )
    return lies(spine + shape("-32,0 -19,-8 -19,8", BONE[0], 2) + shape("18,0 28,-7 28,7", BONE[0], 0), 60, small=True)


THINGS = {
    "anchor": anchor(),
    **several("buoy", [buoy(dim(PINE, MOSS[0], 0.3), 22, "3"), buoy(dim(STRAW, LAMP[1], 0.4), -28, "8")]),
    "mooring_piles": piles(),
    "depth_gauge": gauge(),
    "diving_board": diving_board(),
    "hull_plates": plate_stack(),
    "ship_screw": screw(),
    "anchor_chain": chain(),
    **several("driftwood", [driftwood(1), driftwood(-1)]),
    **several(
        "tamarisk",
        [
            bush(1, 48, dim(FOG, MOSS[0], 0.4), PLUM[0]),
            bush(2, 36, dim(HEATHER, CLAY[0], 0.5)),
            bush(3, 42, dim(MOSS, STRAW[0], 0.45)),
        ],
    ),
    **several(
        "dry_reeds",
        [
            sprouts(spears(random.Random(high), 13, 46, high, dim(STRAW, BONE[1], 0.4), 2, 0.45), 50, high)
            for high in (44, 66)
        ],
    ),
    **several("mussels", [lies(scatter(k, 7, 44, mussel), 80, small=True) for k in (1, 2)]),
    "fish_bones": fish_bones(),
    "sign_wash": stands(signboard("SLOW/NO WASH", low=96)),
    "sign_baths": stands(signboard("BATHS/DEEP END", TEAL[1], BONE[0])),
}
