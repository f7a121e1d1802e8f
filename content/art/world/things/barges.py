"""Barge Yard: the boats that stayed when the river went, and what is in them."""
import math
import random

from kit.palette import INK, NIGHT, RIM, dim, mix, ramps
from kit.shapes import disc, join, layer, rect, shape
from kit.solid import Model
from kit.stencil import stencil
from world.fittings import bulk, cuboid, cutout, lit_window, plaque, rope
from world.joinery import line, placed, ring
from world.materials import TEAL, TILES, UP, WOOD
from world.movement import moving, swings
from world.parts import flames, limb, post
from world.thing import DAYLIGHT, found, hangs, house, several, stands
from world.things.houses import plank_door
from world.things.moorings import BLEACHED, OXIDE, SILT, lifebuoy, railing, silted
from world.things.tally import strokes, tag
from world.things.undergrowth import bush
from world.things.village import chest

BONE, SLATE, PLUM, RUST, GUN, UMBER, MOSS, PINE, STRAW, AMBER, WATER, SAND, CLAY, FOG, LAMP = ramps(
    "bone slate plum rust gun umber moss pine straw amber water sand clay fog lamp"
)
CREAM = dim(BONE, SAND[0], 0.3)


def hull(a, high, paint, seed, stripe=BONE[1], worn=True, name=""):
    """From the side, with the bow to the left."""
    rng = random.Random(seed)
    sheer = lambda down: [(-a - 9, -high - 30 + down), (-a * 0.62, -high + down), (a + 9, -high - 6 + down)]
    band = lambda top, low, tone: (join(sheer(top) + sheer(low)[::-1]), tone)
    tones = [band(high * 0.6, high + 50, OXIDE[1]), band(high * 0.84, high + 50, OXIDE[2]), band(9, 17, stripe)]
    over = []
    for x in range(int(-a * 0.7), int(a), 74):
        over += [
            rect(x, -high + 18, 2, high, INK, opacity=0.22),
            *(disc(x + 7, y, 1.6, paint[0]) for y in range(-high + 26, -14, 13)),
        ]
        if worn:
            u = x + rng.uniform(14, 50)
            over.append(
                shape(
                    f"{u},{-high + 17} {u + rng.uniform(8, 18)},{-high + 17} {u + 5},{-high * rng.uniform(0.2, 0.5)}",
                    OXIDE[0],
                    0,
                )
            )
    over.append(stencil(name, -a * 0.8, -high * 0.52 - 4, 15, stripe) if name else "")
    outline = join([*sheer(0), (a - 2, -high * 0.4, 12), (a - 44, 4, 12), (-a + 70, 4, 20), (-a + 16, -high * 0.5, 24)])
    return layer(outline, paint[1], tones, RIM["prop"], UP, 2, 1, "".join(over))


def deck(a, high, deep, ramp=WOOD):
    top = -high - deep
    outline = f"{-a - 9},{-high - 30} {-a * 0.66},{top},30 {a - 20},{top},14 {a + 9},{-high - 6} {a - 30},{-high + 9} {-a * 0.62},{-high + 9}"
    return cutout(
        outline,
        dim(ramp, ramp[0], 0.5),
        over="".join(rect(-a, y, 2 * a, 1.4, ramp[1]) for y in range(top + 8, -high, 9)),
    )


def paddle_wheel(x, y, r):
    floats = "".join(
        placed(rect(-2.5, -r, 5, r, OXIDE[1]) + rect(-11, -r - 4, 22, 18, WOOD[k % 2 + 1]), x, y, k * 30 + 8)
        for k in range(12)
    )
    arc = [(x + (r + 16) * math.cos(math.pi * k / 10), y - (r + 16) * math.sin(math.pi * k / 10)) for k in range(11)]
    rays = "".join(
        placed(shape(f"-3,-36 3,-36 9,{-r + 12} -9,{-r + 12}", SLATE[2], 4), x, y, turn) for turn in range(-72, 73, 24)
    )
    box = cutout(
        join(arc),
        CREAM,
        f"{x - 200},{y} {x - 200},{y - 200} {x - r * 0.75},{y - 200} {x - r * 0.85},{y}",
        r=9,
        over=rays,
    )
    return (
        disc(x, y, r + 4, INK, opacity=0.55)
        + floats
        + ring(x, y, r * 0.72, OXIDE[0], 5)
        + box
        + disc(x, y - 10, 20, LAMP[1])
        + rect(x - r - 22, y - 6, 2 * r + 44, 13, TEAL[2])
    )


def funnel(x, y, high):
    pipe = cutout(
        f"-24,0 -24,{-high} 24,{-high} 24,0",
        dim(STRAW, AMBER[0], 0.4),
        f"-30,9 -30,{-high} -11,{-high} -11,9",
        f"9,0 9,{-high} 16,{-high} 16,0",
    )
    return placed(
        pipe
        + rect(-25, -high, 50, 24, GUN[2])
        + disc(0, -high, 25, GUN[1], 8)
        + disc(0, -high, 19, INK, 5)
        + rect(-24, -high + 34, 48, 7, TEAL[2]),
        x,
        y,
        7,
    )


def steamer(a=450):
    """The Tally have cut a front door into her, since the gangway ends three metres up."""
    body = bulk(Model(), (-a + 30, a - 20), 260, 200).add(
        deck(a, 132, 56), hull(a, 132, SLATE, 1, name="PUNCTUAL"), silted(a, 2)
    )
    body.add(
        *(
            disc(x, -88, 11, LAMP[2]) + disc(x, -88, 7.5, (SLATE[2], LAMP[0])[x == -110])
            for x in (-210, -160, -110, 380)
        )
    )
    body.add(
        shape("-44,10 -42,-122 44,-126 42,10", OXIDE[0], 3),
        rect(-33, -115, 66, 121, INK),
        strokes(74, -84),
        tag(-56, -110),
    )
    top = Model().add(funnel(-40, -250, 128), funnel(84, -250, 118))
    cuboid(top, (-250, 360), (20, 80), (140, 218), CREAM, 10)
    top.add(
        *(
            lit_window(x, -212, 34, 36, WOOD[2], LAMP[1] if x in (-118, -62) else SLATE[2], 0)
            for x in range(-230, 340, 56)
        )
    )
    cuboid(top, (-268, 376), (6, 96), (218, 227), TEAL, 6)
    cuboid(top, (-226, -110), (30, 80), (227, 292), WOOD, 8).add(lit_window(-210, -296, 84, 30, WOOD[2], WATER[0], 2))
    cuboid(top, (-238, -98), (20, 90), (292, 300), CREAM, 4)
    top.add(
        railing(-380, 436, -134),
        railing(-90, 372, -232),
        lifebuoy(-300, -148),
        lifebuoy(20, -148),
        paddle_wheel(232, -96, 100),
    )
    top.add(line("-400,-160 -404,-330", WOOD[1], 6), line("-456,-164 -404,-322 -230,-336", BONE[2], 1.5))
    top.add(cutout("-402,-326 -330,-318 -344,-304 -326,-286 -402,-284", RUST), strokes(-374, -305, 0.9))
    return house(body, top, plank_door(dim(RUST, UMBER[1], 0.55), 33), 2 * a - 40, 130, 380, (("glow", -0.6, -0.5),))


def hold(a, high, cargo=""):
    return (
        shape(
            f"{-a * 0.58},{-high - 40} {a * 0.5},{-high - 40} {a * 0.52},{-high - 4} {-a * 0.56},{-high - 4}",
            mix(WOOD[2], INK, 0.5),
            2,
        )
        + cargo
    )


def lighter(seed, a, paint, tilt, name, cargo):
    """Each has been given a ticket for every year that it has lain here."""
    high = 84
    heap = cutout(
        f"{-a * 0.5},{-high} {-a * 0.26},{-high - 62} {-a * 0.05},{-high - 40} {a * 0.14},{-high - 54} {a * 0.44},{-high}",
        cargo,
        f"{-a},0 {-a * 0.26},-170 {-a * 0.3},0",
        r=9,
    )
    cabin = cuboid(Model(), (a * 0.58, a - 22), (10, 70), (high, high + 56), BLEACHED, 5)
    cuboid(cabin, (a * 0.58 - 6, a - 16), (4, 76), (high + 56, high + 62), paint).add(
        lit_window(a * 0.66, -high - 48, 30, 22, WOOD[2], SLATE[2])
    )
    fenders = "".join(
        rect(x - 1, -high, 2, 26, STRAW[1]) + ring(x, -high + 38, 12, GUN[2], 9) for x in (a * 0.05, a * 0.55)
    )
    tickets = "".join(tag(a * 0.16 + k * 13, -high + 2, k * 37 % 30 - 15) for k in range(5))
    boat = (
        deck(a, high, 50)
        + hold(a, high, heap)
        + "".join(cabin.out)
        + hull(a, high, paint, seed, name=name)
        + fenders
        + tickets
    )
    model = Model().add(placed(boat, 0, 0, tilt), silted(a - 16, seed))
    return stands(bulk(model, (-a + 20, a - 10), 130, 100), (2 * a - 60, 76), True)


def hiding_barge(a=250):
    """Somebody has written on it that nobody is in."""
    body = bulk(Model(), (-a + 20, a - 10), 170, 130).add(
        deck(a, 124, 50), hull(a, 124, dim(PINE, FOG[2], 0.3), 5), silted(a - 10, 7)
    )
    body.add(shape("-38,10 -36,-118 38,-118 36,10", OXIDE[0], 3), rect(-28, -112, 56, 118, INK))
    plaque(body, "NOBODY/IN HERE", 104, 44, 17)
    folds = "".join(line(f"{x},-200 {x + 8},-120", SAND[2], 3) for x in range(-130, 190, 52))
    top = Model().add(
        cutout(
            "-160,-122 -136,-196 0,-188 170,-198 206,-124",
            SAND,
            light="-160,-172 220,-176 220,-210 -160,-210",
            r=6,
            over=folds,
        )
    )
    top.add(line("128,-190 128,-238 104,-238", GUN[1], 9), disc(102, -238, 4, WATER[0], 7))
    return house(body, top, plank_door(BLEACHED, 28), 2 * a - 50, 90, 240)


def ready_barge(a=230):
    """Dacosta paints her every spring, and keeps her moored."""
    paint, model = dim(TEAL, TEAL[0], 0.2), Model().add(deck(a, 70, 50))
    cuboid(model, (-110, 150), (14, 76), (72, 132), CREAM, 6)
    model.add(*(lit_window(x, -128, 34, 26, TILES[1], LAMP[1]) for x in (-90, -30, 30, 90)))
    cuboid(model, (-118, 158), (6, 84), (132, 140), TILES, 4)
    cuboid(model, (104, 118), (40, 54), (140, 186), GUN)
    for x in (-88, -44, 0, 44):
        model.add(
            placed(bush(x, 15, MOSS, PLUM[0]).svg, x, -166),
            shape(f"{x - 10},-168 {x + 10},-168 {x + 7},-152 {x - 7},-152", CLAY[0]),
        )
    model.add(
        hull(a, 70, paint, 3, LAMP[1], False, "SOON"),
        lifebuoy(150, -44),
        rope(f"M{-a + 6} -96Q{-a - 20} -20 {-a - 50} 0", 4),
    )
    model.add(
        *(line(f"{x},-34 {x + side * 26},10", WOOD[0], 8) for x, side in ((-110, -1), (-20, -1), (90, 1))),
        line("214,-76 234,-170", WOOD[0], 4),
    )
    flag = swings(cutout("232,-168 276,-152 228,-138", LAMP), (231, -154), 6)
    return moving(
        stands(
            bulk(model, (-a + 20, a - 10), 130, 110),
            (2 * a - 50, 70),
            True,
            (("glow", 0, -0.4), ("SMOKE_CHIMNEY", 1.24, 2.3)),
        ),
        2.6,
        flag,
    )


def carcass(a=200):
    """A wooden one, of which only the ribs are left."""
    model, rng = Model(), random.Random(3)
    for side, ramp, foot in ((1, dim(UMBER, NIGHT, 0.25), -40), (-1, WOOD, 2)):
        for x in range(-a + 50, a, 40):
            high = (128 - abs(x) * 0.22) * rng.choice((1, 1, 0.85, 0.5))
            model.add(
                limb(
                    [
                        (x, foot),
                        (x + side * 14, foot - high * 0.4),
                        (x + side * 15, foot - high * 0.8),
                        (x + side * 8, foot - high),
                    ],
                    (15, 13, 10, 7),
                    ramp,
                )
            )
            model.shadow([(x - 6, 0, 0), (x + 6, 0, 0), (x, 0, high)])
        model.add(
            line([(-a + 30, foot - 20), (a * 0.3, foot - 16)], ramp[1], 11),
            line([(-a + 20, foot - 38), (-a * 0.2, foot - 34)], ramp[0], 11),
        )
    model.add(limb([(-a + 40, -14), (-a + 4, -60), (-a - 12, -170)], (26, 20, 14), WOOD), silted(a, 4))
    return stands(model, (2 * a, 44))


def boiler():
    model = cuboid(Model(), (-16, 16), (40, 66), (120, 190), GUN, 6)
    cuboid(model, (-78, 78), (0, 70), (0, 132), dim(OXIDE, GUN[2], 0.5), 24).add(
        disc(0, -46, 32, GUN[2]), disc(0, -46, 25, INK), placed(flames(0.8), 0, -30)
    )
    model.add(
        *(
            disc(x, -104, 12, LAMP[2]) + disc(x, -104, 9, BONE[0]) + line(f"{x},-104 {x - 6},-99", INK, 1.6)
            for x in (-30, 30)
        )
    )
    model.add(*(disc(x, y, 2, GUN[0]) for x in range(-48, 49, 12) for y in (-124, -8)))
    return stands(model, (156, 36), True, (("glow", 0, -0.5),))


def hammock():
    model = post(post(Model(), -90, 96), 90, 96).add(rope("M-88 -88L-60 -62M88 -88L60 -62", 3))
    model.add(
        cutout("-64,-66 0,-52 64,-66 36,-28 -36,-28", CREAM, "-70,-42 70,-42 70,0 -70,0", r=22),
        shape("-8,-56 44,-64 34,-22 -2,-16", TEAL[1], 3),
    )
    return stands(bulk(model, (-60, 60), 10, 50), (180, 14))


def scuttle():
    return hangs(
        disc(0, -126, 33, LAMP[2])
        + disc(0, -126, 25, LAMP[0])
        + shape("-24,-120 24,-122 16,-106 0,-101 -16,-106", SILT[0], 4),
        66,
        (("port_light", -0.4, -1),),
        points=DAYLIGHT,
    )


def sea_chest(opened):
    return chest(opened).add(
        lifebuoy(0, -18, 9) * (not opened), ring(-36, -18, 6, STRAW[0], 3), ring(36, -18, 6, STRAW[0], 3)
    )


THINGS = {
    "steamer": steamer(),
    "hiding_barge": hiding_barge(),
    "ready_barge": ready_barge(),
    **several(
        "lighter",
        [
            lighter(1, 250, dim(TILES, RUST[2], 0.3), -3, "GRETA", dim(GUN, INK, 0.5)),
            lighter(2, 220, dim(SLATE, WATER[1], 0.5), 4, "NO 12", SAND),
            lighter(3, 200, dim(STRAW, MOSS[2], 0.4), -6, "", dim(CLAY, FOG[1], 0.3)),
        ],
    ),
    "boat_ribs": carcass(),
    "ship_boiler": boiler(),
    "hammock": hammock(),
    "scuttle": scuttle(),
    "hung_lifebuoy": hangs(lifebuoy(0, -120, 24), 60),
    "sea_chest": found(sea_chest(False), sea_chest(True)),
}
