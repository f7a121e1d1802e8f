"""Cable End: where the Long Stair stops. It has come unlaid, and its strands lie about like the fingers of a hand."""
import math
import random

from kit.palette import INK, dim, ramps
from kit.shapes import disc, rect
from kit.solid import Model
from world.fittings import bulk, cutout, plaque, signboard
from world.joinery import folded, line, placed, standing
from world.materials import TEAL
from world.parts import limb, post
from world.thing import several, sprouts, stands

SLATE, GUN, LIME, AMBER, SNOW = ramps("slate gun lime amber snow")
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
    model = Model().add(placed(laid(0, 620, 2 * r), -200), placed(face, -200))
    return stands(bulk(model, (-320, 420), 60, 2 * r), [(-330, 0, 420, 280)], True)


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
    return stands(plaque(model, "THE OCCUPIER/END OF THE LINE", 0, 104, 9), (20, 12), brings=(("glow_small", 0, -0.1),))


THINGS = {
    "cable_cut": cut_face(),
    "loose_strand": standing([laid(-136, 136, 60)], 272, 60, 26, taper=1),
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
