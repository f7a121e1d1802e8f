"""Cable End: where the Long Stair stops. It has come unlaid, and its strands lie about like the fingers of a hand."""
import math
import random

from kit.palette import INK, dim, ramps
from kit.shapes import disc, number, rect, shape, stroke
from kit.solid import UNIT, Model
from world.fittings import bulk, cutout, plaque, rope, signboard
from world.joinery import folded, line, placed, standing
from world.materials import TEAL
from world.parts import limb, post
from world.thing import Thing, several, sprouts, stands, units

SLATE, GUN, LIME, AMBER, SNOW, CLAY = ramps("slate gun lime amber snow clay")
STEEL = dim(GUN, SLATE[1], 0.3)


def laid(left, right, thick):
    """A length of strand that lies on the ground."""
    turns = "".join(
        line(f"{x},4 {x + thick * 0.7},{-thick - 4}", STEEL[2], thick / 14)
        for x in range(left - thick, right, round(thick * 0.42))
    )
    return cutout(
        f"{left},0 {left},{-thick} {right},{-thick} {right},0",
        STEEL,
        f"{left},2 {left},{-thick * 0.25} {right},{-thick * 0.25} {right},2",
        f"{left},{-thick} {right},{-thick} {right},{-thick * 0.72} {left},{-thick * 0.72}",
        0,
        turns,
    )


def cut_face(r=190):
    """It is as smooth as a table. No accident does that."""
    cores = [(0, 0)] + [
        (math.cos(t) * far, math.sin(t) * far)
        for far, count in ((0.38, 6), (0.76, 12))
        for t in (math.tau * k / count for k in range(count))
    ]
    face = disc(0, -r, r * 0.72, STEEL[2], r) + "".join(
        disc(x * r * 0.72, -r + y * r, r * 0.125, SNOW[1], r * 0.175)
        + disc(x * r * 0.72 + 2, -r + y * r - 3, r * 0.05, AMBER[0], r * 0.07)
        for x, y in cores
    )
    # It runs on across the trench and past all that a player can see.
    brow = "-250,6 -200,-12 -90,-30 30,-10 150,-34 260,-12 350,-28 402,2"
    earth = shape(f"{brow} 330,14 240,5 130,15 0,6 -120,17 -200,8", CLAY[2], 8)
    model = Model().add(placed(laid(0, 1100, 2 * r), -200), placed(face, -200), earth)
    return stands(bulk(model, (-320, 900), 60, 2 * r), [(-330, 0, 420, 360)], True)


def finger(name, bend, thick=66):
    """A strand that has torn itself loose and lies in a long bend, with its end unlaid. It is made of lengths, because
    whoever stands before one of them may stand behind another. The fourth lies in the middle and brings the others.
    """
    height = lambda x: bend * math.sin((x + 60) / 230) + 26 * math.sin(x / 90)
    course, gone = [[]], 0
    for x in range(-400, 400, 2):
        course[-1].append((x, height(x)))
        gone += math.dist(course[-1][-1], (x + 2, height(x + 2)))
        if gone >= 2 * thick:  # Two turns of its lay, so that the lengths fit each other.
            course, gone = course + [[(x, height(x))]], gone - 2 * thick
    feet = [((part[0][0] + part[-1][0]) / 2, max(y for _, y in part) + thick / 2) for part in course[:6]]
    middle, things = feet[3], {}
    for k, (part, (x, y)) in enumerate(zip(course, feet)):
        shade, path = (
            "M" + "L".join(f"{number(a)} {number(b)}" for a, b in it) for it in (part, part + course[k + 1][:2])
        )
        svg = stroke(shade, INK, thick, opacity=0.35, transform="translate(-8 14)") + rope(path, thick, STEEL)
        if k == 0:
            svg = "".join(loose_wire(*part[0], wire) for wire in range(6)) + svg
        if k == 5:
            a, b = course[6][0]
            svg += disc(a, b, thick * 0.26, STEEL[2], thick / 2) + disc(a + 2, b, thick * 0.12, SNOW[1], thick * 0.26)
        foot = []
        for half in part[: len(part) // 2], part[len(part) // 2 :]:
            low = y - half[len(half) // 2][1] - thick / 2
            foot.append(units(half[0][0] - x, low, half[-1][0] - x, low + thick))
        thing = Thing(placed(svg, -x, -y), "Field", 2 * thick / UNIT, thick / UNIT, foot=foot)
        thing.cover = [(left, low, right, high + 0.3) for left, low, right, high in foot]
        things[name if k == 3 else f"{name}_length{k}"] = thing
    others = (k for k in range(6) if k != 3)
    things[name].brings = tuple(
        (f"{name}_length{k}", *units(feet[k][0] - middle[0], middle[1] - feet[k][1])) for k in others
    )
    return things


def loose_wire(x, y, k):
    reach = f"{x - 50 - k % 2 * 24},{y + k * 17 - 34} {x - 100 - k % 3 * 22},{y + k * 34 - 74}"
    return line(f"{x + 8},{y + k * 9 - 20} {reach}", STEEL[k % 2], 8, 30)


def reared(high=430):
    """One of them has risen up, and looks about."""
    path = (
        f"M70 4C20 {-high * 0.3:.0f} 130 {-high * 0.55:.0f} 40 {-high * 0.82:.0f}S-120 {-high} -150 {-high * 0.72:.0f}"
    )
    wires = (
        line(
            f"{-150 + k * 10 - 25},{-high * 0.74} {-176 + k * 20},{-high * 0.6} {-206 + k * 31},{-high * 0.5 + k % 3 * 22}",
            STEEL[k % 2],
            7,
            30,
        )
        for k in range(6)
    )
    buds = (disc(x, -high * y, 8, LIME[1], 12) for x, y in ((68, 0.22), (92, 0.46), (30, 0.8), (-76, 0.91)))
    mound = shape("-30,12 10,-26 70,-40 130,-22 170,12", CLAY[2], 14) + shape(
        "20,-22 70,-40 124,-24 90,-14", CLAY[1], 8
    )
    drawing = "".join([*wires, rope(path, 58, STEEL), *buds, mound])
    return standing([placed(drawing, -70)], 130, high, 34, taper=0.5)


def frayed():
    wires = (
        line(f"0,{-12 - k * 9} -50,{-12 - k * 12} {-70 - k % 2 * 34},{-6 - k * 27}", STEEL[k % 2], 7, 30)
        for k in range(5)
    )
    return standing([*wires, laid(0, 60, 60)], 120, 70, 22)


def splinter(seed, high):
    rng = random.Random(seed)
    wires = [
        limb(
            [(x, 2), (x * 1.6 + rng.uniform(-8, 8), -high * s * 0.6), (x * 3 + rng.uniform(-20, 20), -high * s)],
            (13, 9, 2),
            STEEL,
        )
        for x, s in ((-12, 0.7), (12, 0.8), (0, 1))
    ]
    return standing([*wires, disc(2, -high * 0.2, 5, LIME[1], 8)], 40, high, 16, taper=0.3)


def last_box():
    model = post(Model(), 0, 60).add(folded("-26,-56 -26,-96,14 26,-96,14 26,-56", TEAL), rect(-14, -84, 28, 5, INK))
    return stands(
        plaque(model, "THE OCCUPIER/END OF THE LINE", 0, 104, 14), (20, 12), brings=(("glow_small", 0, -0.1),)
    )


THINGS = {
    "cable_cut": cut_face(),
    **finger("cable_finger_1", 60),
    **finger("cable_finger_2", -84),
    "reared_strand": reared(),
    "frayed_strand": frayed(),
    **several("cable_splinter", [splinter(1, 190), splinter(2, 130), splinter(3, 240)]),
    **several(
        "wire_curl",
        [
            sprouts(line(f"-18,0 -10,-{a} 12,-{a + 6} 14,-8 0,-12 22,-{a + 14}", STEEL[0], 2.4, 9), 40, a + 10)
            for a in (18, 26)
        ],
    ),
    "occupiers_box": last_box(),
    "sign_terminus": stands(signboard("ALL CHANGE")),
}
