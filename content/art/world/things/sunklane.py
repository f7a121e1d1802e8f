"""Sunk Lane: the oak that has mended everything in reach, and the work of its hedger."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, extent, rect, shape
from kit.solid import Model
from world.joinery import folded, lettered, line, notice, placed, searched, standing
from world.materials import BARK, PLASTER, TEAL, WOOD
from world.parts import crown, limb, spears
from world.thing import Thing, several, stands
from world.things.farm import cart, wheel
from world.things.mail import sacks
from world.things.trees import ball, broad
from world.things.undergrowth import bramble

BONE, SLATE, CYAN, PLUM, CRUST, LIME, HIDE, GUN, UMBER, ROCK, MOSS, PINE, STRAW, AMBER, HEATHER, SNOW, LAMP = ramps(
    "bone slate cyan plum crust lime hide gun umber rock moss pine straw amber heather snow lamp"
)
OLD_BARK = dim(UMBER, ROCK[1], 0.45)
BOX = dim(MOSS, LIME[2], 0.3)  # the leaf of clipped hedges


def flower_drift(seed, leaf, head, high):
    rng = random.Random(seed)
    tuft = lambda: spears(rng, 7, 34, high, leaf, 3, 0.5, lambda x, y, k: head(x, y) * (k % 3 != 2))
    tufts = (placed(tuft(), x + rng.uniform(-8, 8), y) for x, y in ((-8, -18), (34, -8), (-36, -4), (4, 2)))
    return Thing("".join(tufts), wide=1.2, high=0.5, small=True)


def star(x, y):
    return "".join(disc(x + dx, y + dy, 1.7, BONE[1]) for dx, dy in ((-3, 0), (3, 0), (0, -3.4), (0, 2)))


def bell(x, y):
    return "".join(disc(x + k * 1.6, y + k * 4, 3, mix(HEATHER[k % 2], SNOW[2], 0.4), 2.6) for k in range(3))


def stitches(points):
    """The seam where sealwort has joined two things."""
    return line(points, LIME[2], 7, 10) + line(points, LIME[1], 15, 10, stroke_dasharray="2.6 11")


def mended_oak():
    """It has taken in a door, a cartwheel, a bedstead and a lamp that still burns."""
    rng = random.Random(5)
    leaf = dim(CRUST, PINE[1], 0.35)
    behind = [
        crown(rng, x, y, a, a * 0.6, dim(leaf, NIGHT, 0.35), 11)
        for x, y, a in ((-210, -420, 150), (220, -430, 150), (0, -500, 190))
    ]
    boughs = [
        limb(
            [(side * 40, -190), (side * 170, -290), (side * 300, -310), (side * 380, -380)], (110, 90, 70, 16), OLD_BARK
        )
        for side in (-1, 1)
    ]
    roots = [
        limb([(x * 0.25, -70), (x * 0.62, -26), (x, 10 + abs(x) % 17)], (90, 76, 8), OLD_BARK)
        for x in (-330, 340, -210, 220)
    ]
    furrows = "".join(
        line(f"{x * 1.5},0 {x},-110 {x * 0.9},-220 {x * 1.3},-340", OLD_BARK[2], 4, 40) for x in (-60, -20, 66, 92)
    )
    trunk = folded(
        "-190,8 -120,-70 -104,-200 -150,-350 150,-350 108,-200 124,-70 196,8",
        OLD_BARK,
        r=30,
        light=0,
        shade=0.3,
        over=furrows,
    )
    hollow = (
        shape("-62,10 -54,-70 -8,-136 46,-74 66,10", INK, 16)
        + shape("-38,10 -26,-44 -4,-80 24,-44 40,10", LIME[2], 12)
        + shape("-18,10 -2,-40 18,10", LIME[1], 8)
    )
    door = placed(
        folded(box(-27, -104, 27, 0), TEAL, light=0.05, shade=0.1)
        + rect(-17, -90, 34, 32, TEAL[2])
        + disc(17, -46, 3, LAMP[1]),
        -74,
        -136,
        -14,
    )
    bedstead = placed(
        "".join(line(f"{x},0 {x},-56", BONE[1], 3.4) for x in range(-36, 37, 12))
        + line("-46,10 -46,-58 46,-58 46,10", BONE[0], 6, 14),
        176,
        -20,
        20,
    )
    taken = [
        door,
        stitches("-44,-136 -104,-122 -126,-224"),
        wheel(84, -196, 46),
        stitches("44,-168 76,-146 118,-162"),
        bedstead,
        stitches("128,-30 212,-4"),
    ]
    lamp = (
        line("-262,-296 -262,-232", INK, 2)
        + disc(-262, -218, 30, LAMP[1], opacity=0.18)
        + shape("-272,-232 -252,-232 -255,-206 -269,-206", LAMP[0], 1)
    )
    front = [
        crown(rng, x, y, a, a * 0.56, leaf, 11)
        for x, y, a in ((-340, -390, 100), (340, -396, 104), (0, -380, 110), (-130, -400, 130), (130, -410, 134))
    ]
    fruit = [disc(rng.uniform(-400, 400), rng.uniform(-440, -350), 6, LIME[k % 2 + 1]) for k in range(26)]
    model = ball(Model().add(*behind, *boughs, *roots, trunk, hollow, *taken, lamp, *front, *fruit), 0, 120, 330, 150)
    thing = stands(
        model.shadow([(-190, 0, 0), (190, 0, 0), (0, 0, 300)]),
        (520, 70),
        True,
        (("glow_wort", 0, -0.3), ("glow_small", -2.9, 0)),
    )
    thing.high = 6
    return thing


def bank_roots(seed):
    """They hang out of the side of the lane. It is put at the foot of a bank."""
    rng = random.Random(seed)
    root = lambda x: limb(
        [
            (x * 0.4, -118),
            (x * 0.7 + rng.uniform(-12, 12), -80),
            (x + rng.uniform(-14, 14), -40),
            (x * 1.2, rng.uniform(-16, 4)),
        ],
        (20, 15, 10, 2),
        OLD_BARK,
    )
    ivy = "".join(crown(rng, x, -118, 30, 17, PINE, 7) for x in (-26, 24))
    return Thing("".join(map(root, (-56, 52, -20, 16))) + ivy, wide=1.4, high=1.4)


def clipped(outline, *tones):
    rng = random.Random(len(outline))
    left, top, right, low = extent(outline)
    flecks = "".join(disc(rng.uniform(left, right), rng.uniform(top, low), 3, BOX[k % 2 * 2], 1.6) for k in range(46))
    return folded(outline, BOX, *tones, r=12, over=flecks, light=0.26)


def topiary(outline, high):
    return standing(
        [rect(-5, -60, 10, 24, BARK[2]), clipped(box(-62, -46, 62, 2)), placed(clipped(outline), 0, -52)], 124, high, 26
    )


def hedgers_perch():
    """Quill stands on top of it: his place on the map is a unit above its foot."""
    legs = "".join(line(f"{side * 54},0 {side * 34},-88", WOOD[side < 0], 7) for side in (-1, 1))
    rungs = "".join(rect(-50 + k * 4, -18 - k * 19, 100 - k * 8, 5, WOOD[0]) for k in range(4))
    kettle = folded("40,-92 38,-108 48,-116 60,-108 70,-114 62,-92", AMBER, r=3)
    basket = line("-60,-88 -60,-40", BONE[2], 1.6) + folded("-74,-40 -46,-40 -50,-20 -70,-20", STRAW, r=3)
    return standing(
        [legs, rungs, folded(box(-66, -94, 70, -84), WOOD, light=0.5, shade=0), kettle, basket], 108, 96, 56, False
    )


def courteous_cart(flip):
    """Two met where the lane is too narrow, and neither would go first."""
    thing = cart(sacks([(-30, 0, 0.9), (24, 2, 0.85)], PLASTER, False))
    growth = placed(bramble(3, 40).svg, -50, 6) + crown(random.Random(2), -40, -98, 30, 18, PINE, 7)
    words = ["NO, AFTER YOU"] if flip else ["AFTER YOU"]
    x = -30 if flip else 30
    thing.svg = (
        line(f"{x},-60 {x},-130", WOOD[1], 5) + placed(thing.svg + growth, flip=flip) + lettered(words, x, -124, 15)
    )
    return thing


def shell_husk(opened):
    half = lambda side: placed(
        folded("0,2 -30,-6 -36,-34 -16,-62 0,-68", dim(CRUST, BONE[2], 0.25), r=6)
        + line("-6,-4 -22,-30 -8,-58", CRUST[2], 2.4, 12),
        0,
        0,
        -28 * side * opened,
        flip=side < 0,
    )
    return (
        [half(1), half(-1)] if opened else [half(1), half(-1), line("0,0 0,-66", CYAN[1], 4), disc(0, -34, 7, CYAN[0])]
    )


def cap_log(opened):
    caps = (
        []
        if opened
        else [
            rect(x - 2.4, y, 5, 14, BONE[1])
            + shape(
                f"{x - a},{y + 2} {x - a * 0.5},{y - a * 0.8} {x + a * 0.5},{y - a * 0.8} {x + a},{y + 2}",
                CYAN[a < 12],
                4,
            )
            for x, y, a in ((-16, -40, 14), (8, -46, 16), (24, -36, 9))
        ]
    )
    return [
        *caps,
        folded("-38,2 -40,-24 36,-28 38,2", BARK, r=5, shade=0, light=0.35),
        disc(37, -13, 8, HIDE[0], 15),
        disc(37, -13, 4, HIDE[1], 8),
    ]


def lane_mirror():
    glass = (
        disc(0, -140, 30, BONE[1])
        + disc(0, -140, 25, SLATE[0])
        + disc(-7, -138, 2.4, LIME[0])
        + disc(5, -138, 2.4, LIME[0])
        + shape("-16,-156 -4,-162 -20,-142", BONE[0])
    )
    return standing([rect(-3, -120, 6, 120, GUN[1]), glass], 20, 168)


THINGS = {
    **several(
        "holly",
        [
            broad(seed, high, dim(PINE, NIGHT, shade), OLD_BARK, PLUM[1])
            for seed, high, shade in ((21, 240, 0), (22, 210, 0.15))
        ],
    ),
    **several("ramsons", [flower_drift(seed, dim(MOSS, PINE[0], 0.4), star, 26) for seed in (1, 2)]),
    **several("bluebells", [flower_drift(seed, PINE, bell, 30) for seed in (3, 4)]),
    "mended_oak": mended_oak(),
    **several("bank_roots", [bank_roots(seed) for seed in (1, 2, 3)]),
    "topiary_hen": topiary(
        "-24,0 -46,-30 -40,-64 -58,-68 -40,-76 -34,-94 -18,-80 -14,-50 20,-46 44,-86 58,-60 46,-18 24,0", 140
    ),
    "topiary_teapot": topiary(
        "-28,0 -42,-22 -70,-62 -56,-64 -36,-44 -20,-62 -6,-64 -8,-78 10,-78 8,-64 26,-60 38,-46 62,-56 66,-22 42,-14 28,0",
        130,
    ),
    "topiary_cone": topiary("-40,0 0,-110 40,0", 150),
    "hedgers_perch": hedgers_perch(),
    **several("courteous_cart", [courteous_cart(False), courteous_cart(True)]),
    "shell_husk": searched(shell_husk),
    "cap_log": searched(cap_log, 76),
    "lane_mirror": lane_mirror(),
    "sign_hedge": notice("BEWARE OF", "THE HEDGE"),
}
