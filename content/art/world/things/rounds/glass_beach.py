"""Glass Beach: the heat of the fall turned the sand to glass and caught the surf as it broke. The season goes on."""

import math
import random

from kit.palette import INK, dim, mix, ramps
from kit.shapes import disc, join, rect, shape
from kit.solid import Model, along
from world.fittings import bulk, cuboid, cutout, plaque, ribs, signboard
from world.joinery import folded, girder, line, placed, ring, standing
from world.materials import TEAL, WOOD
from world.movement import flickers, moving
from world.parts import post
from world.thing import Hazard, lies, several, sprouts, stands
from world.things.undergrowth import drift, flowers

BONE, RUST, PINE, MOSS, WATER, AMBER, PLUM, SNOW = ramps("bone rust pine moss water amber plum snow")
GLASS = mix(WATER[0], BONE[0], 0.45), WATER[0], mix(WATER[1], PINE[0], 0.3)


def wave(a, high):
    points = (
        (-1, 0, 0),
        (-0.5, 0.3, 30),
        (-0.2, 0.85, 30),
        (0.25, 1, 30),
        (0.7, 0.8, 16),
        (0.78, 0.52, 0),
        (0.5, 0.66, 14),
        (0.24, 0.5, 20),
        (0.4, 0.16, 20),
        (1, 0, 0),
    )
    outline = " ".join(f"{x * a},{-y * high},{r}" for x, y, r in points)
    streaks = "".join(
        line(
            f"{(k - 0.8) * a},0 {(k - 0.35) * a},{-high * 0.4} {(k * 0.6 - 0.05) * a},{-high * (0.9 - k * 0.5)}",
            GLASS[0],
            4,
            40,
            opacity=0.7,
        )
        for k in (0, 0.25, 0.5)
    )
    spray = [
        disc(x * a, -y * high, r * high / 100, BONE[0])
        for x, y, r in ((0.1, 0.97, 6), (0.3, 0.97, 8), (0.5, 0.88, 8), (0.66, 0.76, 7), (0.76, 0.58, 5), (0.9, 0.7, 3))
    ]
    return standing(
        [
            cutout(outline, GLASS, f"{a * 0.1},0 {a * 0.1},{-high * 0.7} {a * 0.8},{-high * 0.7} {a},0", over=streaks),
            *spray,
        ],
        a * 1.7,
        high,
        30,
        taper=0.3,
    )


def hut(paint, number):
    model = Model().solid(along([(-50, 0), (-50, 104), (0, 138), (50, 104), (50, 0)], (0, 80)), BONE)
    ribs(model, (-56, 56), (0, 104), paint[1], 22, wide=11).front(paint[2], (-20, 20), (4, 92)).word(
        number, 0, 108, 12, INK
    )
    return stands(model.add(line("-58,-100 0,-141 58,-100", paint[2], 7)), (100, 60), True)


def deckchair(paint):
    frame = line("-30,0 22,-62", WOOD[0], 4), line("30,0 -26,-28", WOOD[1], 4)
    return standing(
        [*frame, line("20,-60 2,-22 -26,-28", paint[1], 11, 14), line("20,-60 2,-22 -26,-28", BONE[0], 3, 14)], 60, 60
    )


def sunshade():
    gores = (
        shape(f"0,-146 {x},-108 {x + 16},-102 {x + 32},-108", (RUST[1], BONE[0])[k % 2], 2)
        for k, x in enumerate(range(-80, 80, 32))
    )
    return standing([rect(-2, -140, 4, 140, BONE[1]), *gores], 120, 146, cover=False)


def windbreak(a=90):
    model = Model()
    for k, tone in enumerate((TEAL[1], BONE[0], AMBER[0], BONE[0], TEAL[1])):
        model.front(tone, (-a, a), (4 + k * 11, 15 + k * 11))
    for x in (-a, -30, 30, a):
        post(model, x, 70, wide=5)
    return stands(model, (2 * a, 14), True)


def lifeguard():
    model = cuboid(Model().add(girder(130, 46, 30, 3, BONE)), (-44, 44), (0, 44), (130, 196), BONE).add(
        ring(0, -162, 18, RUST[1], 9)
    )
    model.add(line("44,-190 44,-270", BONE[1], 3), shape("44,-270 92,-256 44,-240", PINE[0], 0))
    return stands(plaque(bulk(model, (-36, 36), 20, 130), "SEA: CALM", 0, 86, 15), (92, 22), True)


def shard(rng, high):
    """All of them lean the way the blast went."""
    wide, tip = high * rng.uniform(0.24, 0.34), high * rng.uniform(0.3, 0.5)
    lit = f"{-wide},0 {tip},{-high} {-wide * 0.1},5"
    tone = rng.choice((BONE[0], GLASS[0]))
    return shape(f"{-wide},0 {tip},{-high} {wide},1 {-wide * 0.1},5", GLASS[2], 0) + shape(lit, tone, 0)


def pane(rng):
    """A piece that has come to lie flat, as large as a doormat."""
    a, corners = rng.uniform(26, 44), [(k + rng.uniform(0, 0.7)) * math.tau / 5 for k in range(5)]
    points = [(a * math.cos(turn), a * 0.62 * math.sin(turn)) for turn in corners]
    crack = join([points[0], points[2]])
    sheet = shape(join(points), GLASS[1], 0) + shape(join(points[:3]), GLASS[0], 0) + line(crack, BONE[0], 2)
    return placed(shape(join(points), INK, 0, opacity=0.35), -3, 6) + sheet


def broken(seed):
    """It hurts, so it has to be seen from afar: large pieces, their points up, and now and then a glint."""
    rng = random.Random(seed)
    flat = [placed(pane(rng), x + rng.uniform(-8, 8), rng.uniform(-26, 26)) for x in (-62, 58, -22, 20)]
    feet = sorted((rng.uniform(-34, 34), x + rng.uniform(-9, 9)) for x in range(-64, 70, 26))
    upright = [(x, y, rng.choice((20, 34, 62)) * rng.uniform(0.9, 1.1)) for y, x in feet]
    x, y, high = max(upright, key=lambda it: it[2])
    star = shape("0,-20 3,-3 20,0 3,3 0,20 -3,3 -20,0 -3,-3", SNOW[0], 0)
    glints = [placed(star, x + high * 0.3, y - high * 0.7, scale=size) for size in (0.1, 0.5, 1, 0.5)]
    thing = lies(
        "".join(flat + [placed(shard(rng, high), x, y) for x, y, high in upright]),
        200,
        keeps=[(-100, -44, 100, 44)],
        hazard=Hazard(170, 66, damage=12),
    )
    return moving(thing, 3 + seed * 0.7, flickers(glints + glints[:1] * 20))


def leaping_fish():
    """It was on its way up."""
    fish = folded("-22,0,6 -4,-10,8 16,-3 26,-11 26,11 16,3 -4,10,8", AMBER, shade=0, light=0.5) + disc(
        -14, -2, 1.8, INK
    )
    return sprouts(cutout("-20,0 -4,-14 2,-40 8,-12 22,0", GLASS) + placed(fish, -4, -52, 50), 44, 70, small=False)


def pedal_swan():
    neck = line("-44,-24 -60,-70 -44,-98 -70,-98", BONE[0], 13, 22, stroke_linecap="round") + shape(
        "-74,-104 -92,-94 -74,-91", AMBER[1], 0
    )
    return standing(
        [
            neck,
            disc(-64, -100, 2, INK),
            folded("-58,-34,12 20,-34 70,-62 54,0,14 -46,0,14", BONE),
            rect(-50, -12, 102, 6, TEAL[1]),
        ],
        120,
        110,
        24,
    )


def sandcastle():
    towers = [
        folded(f"{x - 12},0 {x - 9},{-high} {x + 9},{-high} {x + 12},0", GLASS)
        for x, high in ((0, 50), (-22, 32), (22, 32))
    ]
    return sprouts(
        "".join(towers) + line("0,-50 0,-70", WOOD[1], 2) + shape("0,-70 16,-64 0,-58", RUST[1], 0), 68, 70, small=False
    )


THINGS = {
    "leaping_fish": leaping_fish(),
    "pedal_swan": pedal_swan(),
    "glass_castle": sandcastle(),
    **several(
        "wavelet", [sprouts(placed(wave(80, 70).svg, scale=size), 160 * size, 70 * size) for size in (0.3, 0.42)]
    ),
    "glass_bubbles": sprouts(
        "".join(
            disc(x, -r * 0.6, r, GLASS[1]) + disc(x + 2, -r, r / 3, BONE[0]) for x, r in ((-12, 7), (4, 11), (19, 5))
        ),
        44,
        18,
    ),
    "sea_pink": flowers(4, (PLUM[0], BONE[0]), 20),
    **several("glass_wave", [wave(120, 130), wave(80, 84), wave(210, 230)]),
    **several("beach_hut", [hut(TEAL, "1"), hut(AMBER, "2"), hut(PLUM, "3")]),
    **several("deckchair", [deckchair(TEAL), deckchair(RUST)]),
    "sunshade": sunshade(),
    "windbreak": windbreak(),
    "lifeguard_chair": lifeguard(),
    **several("broken_glass", [broken(seed) for seed in (1, 2, 3)]),
    **several("sea_couch", [drift(seed, dim(MOSS, WATER[0], 0.4), 42) for seed in (3, 4)]),
    "sign_shoes": stands(signboard("SHOES MUST/BE WORN")),
}
