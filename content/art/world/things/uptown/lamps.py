"""Lamp Street: its lamps, the holder that feeds them, and the house with the top window."""
import random

from kit.palette import INK, NIGHT, dim, ramps
from kit.shapes import box, disc, rect, shape, stroke
from kit.solid import Model, block
from world.joinery import folded, girder, lettered, line, paper, placed, ring, searched, standing, tank
from world.materials import TEAL, WOOD
from world.movement import drifts, moving
from world.parts import arch, masonry
from world.thing import LIGHT, lies, several, stands
from world.things.farm import wheel
from world.things.light import glow
from world.things.stairfoot.building import Manner, awning, brickwork, fascia, gabled, hipped, pitched, plate, sashed
from world.things.uptown.fronts import ward
from world.things.uptown.masonry import BRASS, plinth

BONE, SLATE, PLUM, PINE, HEATHER, CLAY, SNOW, LAMP = ramps("bone slate plum pine heather clay snow lamp")
IRON = dim(PINE, INK, 0.45)
SOOTY = dim(CLAY, SLATE[2], 0.62)


def lantern(x, y, size=1):
    """x,y is where it sits."""
    halo = disc(0, -20, 52, LAMP[1], opacity=0.12) + disc(0, -20, 32, LAMP[1], opacity=0.2)
    glass = (
        shape("-9,0 -16,-34 16,-34 9,0", LAMP[0])
        + shape("-3,-4 0,-20 3,-4", BONE[0])
        + line("-9,0 -16,-34 16,-34 9,0 -9,0", IRON[2], 2.4)
    )
    return placed(halo + glass + shape("-20,-34 -5,-46 0,-56 5,-46 20,-34", IRON[1]), x, y, scale=size)


def standard(high, thick=1):
    foot = folded(
        f"{-13 * thick},2 {-9 * thick},-30 {-4 * thick},-44 {-3 * thick},{-high} "
        f"{3 * thick},{-high} {4 * thick},-44 {9 * thick},-30 {13 * thick},2",
        IRON,
        light=0,
        shade=0.4,
    )
    return foot + rect(-18 * thick, 14 - high, 36 * thick, 3, BRASS[0])


def lamp_post(*parts):
    return standing(
        [standard(150), lantern(0, -150), *parts], 22, 200, 10, cover=False, taper=0.3, brings=(("glow_gas", 0, 0),)
    )


def moth_queue():
    """One at a time."""
    moth = lambda x, y: shape(f"{x},{y} {x - 8},{y - 8} {x - 7},{y + 3}", BONE[0], 1) + shape(
        f"{x},{y} {x + 8},{y - 8} {x + 7},{y + 3}", BONE[1], 1
    )
    queue = [drifts(moth(44 + 24 * k, -170 + k * k * 0.9), 2, 4, 2, k / 5) for k in range(8)]
    return moving(lamp_post(lettered(["MOTHS", "QUEUE HERE"], 0, -78, 10)), 2, *queue)


def great_lamp():
    """The first that was put up. It counts as one."""
    arms = "".join(
        stroke(f"M0 {y + 50}C{x * 0.5} {y + 90} {x} {y + 60} {x} {y}", IRON[1], 7)
        + lantern(x, y, 1.15)
        + ring(x * 0.45, y + 44, 14, BRASS[1], 3)
        for side in (-1, 1)
        for x, y in ((side * 150, -170), (side * 84, -232))
    )
    model = plinth(70, 44, "LIT DAILY", ramp=dim(SNOW, SLATE[1], 0.5)).add(
        arms, placed(standard(230, 2.4), 0, -56), lantern(0, -286, 1.7)
    )
    return stands(
        model.shadow([(-14, 0, 0), (14, 0, 0), (0, 0, 340)]),
        (150, 34),
        True,
        (("glow_gas", -1.4, -0.2), ("glow_gas", 1.4, -0.2)),
    )


def gas_holder(a=190):
    frame = [
        placed(girder(300, 9, 9, 12, IRON, 4), x, -up)
        for x, up in ((-a - 6, 56), (-a * 0.55, 8), (a * 0.55, 8), (a + 6, 56))
    ]
    hoops = [stroke(f"M{-a - 6} {-up - 56}Q0 {-up + 66} {a + 6} {-up - 56}", IRON[0], 6) for up in (150, 296)]
    drum = tank(0, 6, a, 170, dim(SLATE, PINE[1], 0.3), (56, 114))
    return standing([drum, *frame, *hoops, lettered(["GAS"], 0, -66, 24, BRASS, INK)], 2 * a * 0.9, 330, 90, taper=1)


def top_window(a=100, high=330):
    """The only dark one in the street. A toy is still on its sill."""
    model = Model().solid(block((-a, a), (0, 20), (0, high - 70), 4), SOOTY)
    model.add(
        paper(f"{-a - 12},{70 - high} 0,{-high - 30} {a + 12},{70 - high}", SOOTY),
        line(f"{-a - 14},{72 - high} 0,{-high - 32} {a + 14},{72 - high}", BONE[1], 7),
    )
    masonry(model, (-a + 6, a), (0, high - 72), 5, ramp=SOOTY, size=(24, 12))
    for x, low in (-48, 150), (48, 150), (48, 44):
        model.front(BONE[1], (x - 25, x + 25), (low - 4, low + 68)).front(
            LAMP[1], (x - 21, x + 21), (low, low + 64)
        ).front(BONE[1], (x - 1, x + 1), (low, low + 64))
    model.add(
        arch(-46, 0, 62, 118, BONE[1]),
        arch(-46, 0, 52, 112, PLUM[2]),
        arch(0, 254, 54, 66, BONE[0]),
        arch(0, 258, 44, 58, INK),
    )
    model.add(
        disc(-6, -266, 8, CLAY[0]),
        disc(-6, -279, 6, CLAY[0]),
        disc(-11, -285, 2.6, CLAY[0]),
        disc(-1, -285, 2.6, CLAY[0]),
    )
    return stands(model, (2 * a, 270), True)


def lamp_cart():
    cans = [tank(x, -44, 13, 26, BRASS, (18,)) for x in (-38, -8, 22)]
    rungs = placed(girder(170, 9, 9, 8, WOOD, 3.6), -80, -76, 84)
    return standing(
        [*cans, rungs, folded(box(-58, -48, 50, -24), PLUM), line("50,-34 92,-52", WOOD[1], 4), wheel(-4, -24, 25)],
        120,
        84,
        22,
    )


def lamp_stall(seed):
    rng, model = random.Random(seed), Model().solid(block((-84, 84), (0, 40), (0, 48), 3), dim(WOOD, NIGHT, 0.3))
    for x in -56, -18, 20, 56:
        up, tone = rng.uniform(84, 112), rng.choice((PLUM[0], LAMP[1], TEAL[0], HEATHER[0]))
        model.add(
            line(f"{x},-58 {x},{-up}", BRASS[1], 3),
            disc(x, -up, 26, tone, opacity=0.2),
            shape(f"{x - 17},{10 - up} {x - 9},{-up - 14} {x + 9},{-up - 14} {x + 17},{10 - up}", tone, 2),
        )
    return stands(
        model.word(("SHADES", "WICKS")[seed % 2], 0, 17, 13, LAMP[1]), (168, 24), True, (("glow_small", 0, 0),)
    )


def gas_main():
    pipe = stroke("M-56 4V-26q0 -20 20 -20H36q20 0 20 20V4", IRON[1], 24) + stroke("M-36 -53H36", IRON[0], 4)
    return standing(
        [
            pipe,
            rect(-3, -74, 6, 20, BRASS[2]),
            ring(0, -76, 20, BRASS[0], 4, 7),
            disc(-30, -44, 11, BONE[0]),
            line("-30,-44 -24,-50", INK, 2),
        ],
        136,
        76,
        20,
    )


def lamp_puddle():
    streaks = "".join(
        rect(-wide / 2, y, wide, 3.4, LAMP[1], rx=2) for y, wide in ((-12, 20), (-5, 34), (2, 26), (9, 12))
    )
    return lies(disc(0, 0, 62, SLATE[2], 20) + disc(30, 8, 44, SLATE[2], 14) + streaks, 130, LIGHT - 2)


def lamp_cells(opened):
    cells = [tank(x, -26, 8, 24, BRASS) for x in (-18, 0, 18)] * (not opened)
    return [*cells, folded(box(-32, -32, 32, 2), TEAL), shape("4,-28 -8,-12 0,-12 -3,-2 9,-18 1,-18", LAMP[0], 0)]


def lit_shop(text, ramp, a=140):
    rng = random.Random(text)
    wares = "".join(
        shape(f"{x - 13},-62 {x - 7},-84 {x + 7},-84 {x + 13},-62", rng.choice((PLUM, TEAL, HEATHER))[1], 2)
        + plate(x - 2, x + 2, 36, 62, IRON[1])
        for x in range(-a + 30, a - 10, 44)
    )
    bars = "".join(plate(x - 2, x + 2, 30, 110, ramp[2]) for x in range(-a + 52, a - 20, 88))
    window = (
        plate(-a, a, 24, 114, ramp[2]) + plate(-a + 7, a - 7, 34, 108, LAMP[1]) + plate(-a + 7, a - 7, 70, 108, LAMP[0])
    )
    return window + wares + bars + awning(0, 2 * a + 16, 104, ramp) + fascia(text, 0, 138, ramp)


def always_lit(x, z, lit, trim):
    return sashed(x, z, True, trim)


TERRACES = Manner(
    (SOOTY, dim(PLUM, SLATE[2], 0.75), dim(SLATE, HEATHER[2], 0.4)),
    dim(BONE, SLATE[1], 0.45),
    (dim(SLATE, NIGHT, 0.35), dim(HEATHER, NIGHT, 0.55)),
    brickwork,
    always_lit,
    (pitched, gabled, hipped),
)
SHOPS = (
    ("MANTLES", dim(PLUM, NIGHT, 0.2)),
    ("NIGHT LIGHTS", TEAL),
    ("MATCHES, ONE EACH", PINE),
    ("DARK GLASSES", HEATHER),
)

THINGS = {
    **ward("lit", TERRACES, *(lit_shop(*shop) for shop in SHOPS), narrow=lit_shop("OIL", PINE, 62)),
    "gas_lamp": lamp_post(),
    "gas_lamp_moths": moth_queue(),
    "great_lamp": great_lamp(),
    "gas_holder": gas_holder(),
    "top_window": top_window(),
    "lamp_cart": lamp_cart(),
    **several("lamp_stall", [lamp_stall(1), lamp_stall(2)]),
    "gas_main": gas_main(),
    "lamp_puddle": lamp_puddle(),
    "glow_gas": glow(250, LAMP[1], 0.19),
    "lamp_cells": searched(lamp_cells),
}
