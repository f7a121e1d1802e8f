"""The cable where it lies, what has broken from it, and the inspector who goes over it inch by inch."""
import math
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, join, layer, rect, shape, stroke
from kit.solid import Model
from kit.stencil import stencil
from world.joinery import folded, girder, lettered, line, notice, paper, placed, ring, searched, standing
from world.materials import TEAL, WOOD
from world.parts import post, scatter, spears
from world.thing import Hazard, Thing, lies, several, sprouts, stands
from world.things.stones import boulder

BONE, SLATE, PLUM, GUN, ROCK, MOSS, AMBER, HEATHER, WATER, ASH, FOG, LAMP, SNOW = ramps(
    "bone slate plum gun rock moss amber heather water ash fog lamp snow"
)
STRAND = mix(GUN[0], SNOW[1], 0.5), mix(GUN[1], SNOW[2], 0.4), mix(GUN[2], SLATE[2])
HEAVED = dim(ROCK, SLATE[1], 0.35)
LONG, THICK, LAY = 540, 480, 135  # a piece of the cable, and the width of one of its strands


def lay(x, share=0.0):
    """The line along which a strand winds from the ground over the top."""
    return [(x + share * LAY + 330 * k / 12, -THICK * (1 - math.cos(math.pi * k / 12)) / 2) for k in range(13)]


def twisted(a=LONG / 2 + 1):
    """Pieces of it fit each other end to end."""
    parts = []
    for x in range(-5 * LAY, 3 * LAY, LAY):
        between = lambda start, end, tone: shape(join(lay(x, start) + lay(x, end)[::-1]), tone, 0)
        parts += [between(0, 0.24, STRAND[2]), between(0.56, 0.86, STRAND[0]), line(join(lay(x)), INK, 6)]
        parts += [line(join(lay(x, share)), STRAND[2], 1.6) for share in (0.4, 0.56, 0.72, 0.86)]
    parts += [rect(-a, -up, 2 * a, up, NIGHT, opacity=0.2) for up in (26, 64, 120)]
    parts.append(rect(-a, -THICK, 2 * a, 110, SNOW[0], opacity=0.16))
    return layer(box(-a, -THICK, a, 0), STRAND[1], r=0, over="".join(parts))


def cable_length():
    foot = [(-LONG / 180, 0, LONG / 180, 5)]
    shade = rect(-LONG / 2, 0, LONG, 46, NIGHT, opacity=0.4) + rect(-LONG / 2, 0, LONG, 110, NIGHT, opacity=0.18)
    return Thing(twisted(), wide=LONG / 90, high=THICK / 90, cast=shade, foot=foot, cover=foot)


def cable_collar(number, a=70):
    """One of the rings that held the lift's rail."""
    paint = dim(AMBER, STRAND[1], 0.25)
    bolts = "".join(
        disc(x, -y, 7, paint[2]) + disc(x + 1, -y - 1, 4, paint[0]) for x in (-50, 52) for y in range(30, THICK, 52)
    )
    collar = folded(
        box(-a, -THICK - 12, a, 4), paint, shade=0.1, over=bolts + rect(-a, -70, 2 * a, 80, NIGHT, opacity=0.25), r=8
    )
    words = stencil("RING", 2, -176, 17, INK, "middle") + stencil(str(number), 2, -140, 20, INK, "middle")
    return standing([collar, words, placed(shape("-16,10 0,-14 16,10", INK, 0), 2, -100, -90)], 2 * a, THICK, 10)


def chalk_ticks(seed):
    """Every inch that has been looked at."""
    rng = random.Random(seed)
    tick = lambda x, y: line(f"{x - 5},{y - 5} {x},{y} {x + 9},{y - 14}", BONE[0], 2.2, opacity=0.85)
    ticks = (
        tick(x + rng.uniform(-4, 4), y + rng.uniform(-3, 3)) for x in range(-120, 121, 30) for y in range(-150, -30, 28)
    )
    return Thing("".join(ticks), wide=2.8, high=0.5)


def inspection_tower():
    decks = [folded(box(-66, -up - 8, 66, -up), WOOD) for up in (100, 200, 300)]
    lens = (
        line("40,-208 84,-238", AMBER[1], 7)
        + disc(112, -258, 36, WATER[0], opacity=0.5)
        + ring(112, -258, 36, AMBER[0], 6)
    )
    lamp = disc(-44, -124, 9, LAMP[0]) + rect(-50, -138, 12, 6, GUN[2])
    return standing([girder(330, 54, 54, 6, WOOD), *decks, lens, lamp], 116, 330, 24, brings=(("glow", -0.4, -0.2),))


def holiday():
    stripes = [(f"0,-170 {x},-112 {x + 30},-112", BONE[0]) for x in (-84, -24, 36)]
    parasol = line("0,-150 14,2", WOOD[0], 4) + paper("-86,-116 -46,-156 0,-168 48,-156 88,-116", TEAL, *stripes, r=8)
    legs = line("-84,2 -24,-70", WOOD[1], 4) + line("-22,2 -88,-30", WOOD[1], 4)
    canvas = stroke("M-24 -68Q-44 -10 -86 -30", PLUM[0], 9) + stroke("M-24 -68Q-44 -10 -86 -30", BONE[0], 3)
    reports = "".join(folded(box(34 + k % 3 * 2, -9 * k - 8, 72 + k % 3 * 2, -9 * k), BONE) for k in range(7))
    return standing([parasol, legs, canvas, reports], 150, 150, 16, cover=False)


def wire(path, thick):
    lit = stroke(path, STRAND[0], thick * 0.3, transform=f"translate({thick * 0.16} {-thick * 0.2})")
    return (
        stroke(path, STRAND[2], thick)
        + stroke(path, STRAND[1], thick * 0.7)
        + lit
        + stroke(path, STRAND[2], thick, stroke_dasharray="2 13")
    )


def strand_loop(a, high, thick):
    """A single wire has whipped into the ground and out again."""
    earth = [placed(boulder(3, thick * 3, thick * 1.3, HEAVED, FOG).svg, x, 6) for x in (-a, a)]
    model = Model().add(wire(f"M{-a} 0C{-a * 1.1} {-high * 1.3} {a * 0.8} {-high * 1.3} {a} 0", thick), *earth)
    for side in -1, 1:
        model.shadow([(side * a - 12, 0, 0), (side * a + 12, 0, 0), (side * a * 0.4, 0, high), (0, 0, high)])
    return stands(model, [(x - thick, 0, x + thick, 22) for x in (-a, a)], True)


def frayed_end(seed, high):
    rng = random.Random(seed)
    ends = [(k * 20 + rng.uniform(-8, 8), -high * rng.uniform(0.8, 1.1) + k * k * 5) for k in range(-3, 4)]
    wires = [
        stroke(f"M8 {-high * 0.4}Q10 {y:.0f} {x + 14:.0f} {y:.0f}", STRAND[k % 2], 4) for k, (x, y) in enumerate(ends)
    ]
    return standing(
        [*wires, wire(f"M-6 0L10 {-high * 0.5}", 30), placed(boulder(3, 80, 30, HEAVED, FOG).svg, 0, 6)],
        64,
        high,
        22,
        taper=0.5,
    )


def heaved_slab(seed, a, high):
    """Ground that stood up when the cable came down. It has kept its grass."""
    strata = "".join(line(f"{-a},{-up} {a},{-up - a * 0.8}", HEAVED[2], 2 + up % 3) for up in range(-40, high, 19))
    slab = folded(
        f"{-a},4 {-a * 0.8},{-high * 0.45} {a * 0.7},{-high} {a},{-high * 0.6} {a * 0.86},4",
        HEAVED,
        light=0,
        over=strata,
    )
    turf = placed(
        spears(random.Random(seed), 18, a * 1.5, 18, dim(MOSS, FOG[1], 0.3)),
        -a * 0.05,
        -high * 0.71,
        -math.degrees(math.atan2(high * 0.55, a * 1.5)),
    )
    return standing([slab, turf], 2 * a * 0.9, high, 30)


def fireweed(seed):
    pink = mix(PLUM[0], HEATHER[0], 0.45), mix(PLUM[1], HEATHER[1], 0.4)
    spike = lambda x, y, k: shape(
        join([(x - 5, y + 19), (x, y - 4), (x + 4, y + 18), (x, y + 23)]), pink[k % 3 // 2], 1
    )
    return sprouts(spears(random.Random(seed), 8, 56, 46, dim(MOSS, SLATE[1], 0.4), 1.8, 0.15, spike), 66, 44)


def diversion():
    model = Model()
    for x in -84, 84:
        post(model, x, 58)
    bars = "".join(shape(f"{x},-36 {x + 12},-58 {x + 28},-58 {x + 16},-36", INK, 0) for x in range(-104, 100, 34))
    model.add(
        paper(box(-100, -58, 100, -36), AMBER, over=bars), lettered(["DIVERSION", "900 KM"], 0, -62, 17, AMBER, INK)
    )
    model.add(shape("66,-96 92,-96 92,-106 112,-90 92,-74 92,-84 66,-84", BONE[0], 0), disc(-84, -68, 8, LAMP[0]))
    return stands(model, (190, 14), brings=(("glow_small", -0.9, 0),))


def culvert():
    """The river has dug its own way under."""
    fall = "".join(rect(x, -30 - x % 13, 5, 44, WATER[0], opacity=0.7) for x in range(-84, 85, 14))
    return Thing(
        shape("-130,2 -96,-62 -30,-84 50,-80 104,-56 132,2", INK, 14) + rect(-104, -22, 210, 30, WATER[1]) + fall,
        wide=3,
        high=0.9,
    )


def lift_bogie():
    """A set of the wheels on which the lift climbed."""
    wheels = [disc(x, -48, 48, GUN[2]) + ring(x, -48, 38, GUN[0], 5) + disc(x, -48, 13, AMBER[1]) for x in (-62, 58)]
    frame = folded("-104,-58 -70,-112 70,-124 108,-70 40,-46 -40,-44", dim(AMBER, STRAND[1], 0.25), r=6, shade=0.1)
    return standing([*wheels, frame, stencil("LIFT 1", 0, -72, 16, INK, "middle")], 210, 120, 34)


def splinters():
    needle = lambda rng: line(f"0,0 {rng.uniform(-9, 9):.0f},{-rng.uniform(10, 22):.0f}", rng.choice(STRAND[:2]), 2.4)
    return lies(
        disc(0, 0, 96, ASH[2], 42, opacity=0.5) + scatter(3, 60, 78, needle),
        190,
        hazard=Hazard(150, 60, damage=8),
    )


def strand_coil(opened):
    turns = [ring(0, -8 - 7 * k, 28, STRAND[k % 2], 6, 10) for k in range(2 if opened else 6)]
    return turns + [rect(-5, -36, 12, 38, TEAL[0])] * (not opened)


THINGS = {
    "cable_length": cable_length(),
    **several("cable_collar", [cable_collar(number) for number in (4071, 4072, 4073)]),
    **several("chalk_ticks", [chalk_ticks(1), chalk_ticks(2)]),
    "inspection_tower": inspection_tower(),
    "itos_holiday": holiday(),
    **several("strand_loop", [strand_loop(150, 230, 24), strand_loop(96, 150, 18)]),
    **several("frayed_end", [frayed_end(1, 190), frayed_end(2, 140)]),
    **several("heaved_slab", [heaved_slab(1, 84, 130), heaved_slab(2, 60, 84), heaved_slab(3, 46, 58)]),
    **several("fireweed", [fireweed(seed) for seed in (1, 2, 3)]),
    "diversion": diversion(),
    "cable_culvert": culvert(),
    "lift_bogie": lift_bogie(),
    "wire_splinters": splinters(),
    "sign_sound": notice("INSPECTED", "NO FAULT FOUND"),
    "sign_overhead": notice("MIND THE", "OVERHEAD CABLE"),
    "strand_coil": searched(strand_coil),
}
