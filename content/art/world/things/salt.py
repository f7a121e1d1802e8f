"""The things of the salt pans."""
import random

from kit.palette import INK, RIM, dim, mix, ramps
from kit.shapes import disc, layer, shape
from kit.solid import Model, block
from world.materials import TEAL, TILES, UP, WOOD
from world.movement import moving, spins
from world.parts import blot, halftone
from world.thing import lies, several, stands
from world.things.trees import ball
from world.things.undergrowth import heather

BONE, SLATE, GUN, UMBER, HEATHER, CLAY, SALT = ramps("bone slate gun umber heather clay salt")


def salt_heap(a, high):
    model = Model().add(
        layer(
            f"{-a},0 {-a*.16},{-high} {a*.1},{-high} {a},0 {a*.3},{a*.2} {-a*.4},{a*.18}",
            SALT[0],
            [
                (f"{-a*2},20 {-a*.06},{-high*1.1} {-a*.1},{-high*.5} {-a*.36},20", mix(SALT[2], HEATHER[0], 0.3)),
                (f"{-a*.06},{-high} {a*.2},20 {-a*.36},20 {-a*.1},{-high*.5}", SALT[1]),
            ],
            BONE[0],
            UP,
            2,
            4,
        )
    )
    model.shadow([(-a, 0, 0), (a, 0, 0), (0, a, 0), (0, -a * 0.4, 0), (0, 0, high)])
    return stands(model, (a * 1.7, a * 0.4), True)


def barge():
    rust = dim(CLAY, UMBER[1], 0.55)
    model = Model().solid(block((70, 190), (10, 80), (96, 168), 5), dim(BONE, SALT[2], 0.3))
    model.front(INK, (88, 120), (124, 152), 10).front(INK, (134, 166), (124, 152), 10)
    model.solid(block((62, 198), (0, 90), (168, 176), 3), TEAL)
    model.solid(block((150, 170), (40, 60), (176, 220), 4), GUN)
    model.add(
        shape("-270,-122 -220,-146 240,-140 250,-100 -200,-96", WOOD[0], 4),
        shape("-200,-136 40,-134 44,-108 -190,-106", WOOD[2], 2),
        shape("-170,-106 -110,-170 -90,-168 -10,-106", SALT[0], 5),
        shape("-170,-106 -104,-170 -118,-106", SALT[1], 2),
    )
    model.add(
        layer(
            "-276,-124 -200,-100 252,-102 240,-30 200,4 -170,4 -230,-40",
            SLATE[1],
            [
                ("-300,-54 300,-44 300,20 -300,20", rust[1]),
                ("-300,-18 300,-14 300,20 -300,20", rust[2]),
                ("-300,-112 -200,-88 300,-90 300,-80 -200,-78 -300,-100", BONE[1]),
                *((f"{x},-78 {x+12},-78 {x+5},-30", rust[1]) for x in (-150, -40, 30, 160)),
            ],
            RIM["prop"],
            UP,
            2,
            4,
        ),
        *(f'<circle cx="{x}" cy="-66" r="14" fill="none" stroke="{INK}" stroke-width="9"/>' for x in (-96, 90)),
        shape("-230,8 -150,-18 -60,0 60,-8 190,-24 270,10 0,18", SALT[1], 8),
    )
    model.shadow([(-250, 0, 110), (250, 0, 110), (220, 0, 0), (-190, 0, 0), (0, 120, 0)])
    return stands(model, (470, 60), True)


def wind_pump(high=220):
    legs = "".join(shape(f"{s*34},0 {s*29},0 {s*3},{-high} {s*7},{-high}", GUN[s < 0 and 2 or 1], 0) for s in (-1, 1))
    ties = "".join(
        shape(
            f"{s*(31-k*6)},{-k*48} {s*(31-k*6)},{-k*48-3} {-s*(25-k*6)},{-k*48-48} {-s*(25-k*6)},{-k*48-45}", GUN[2], 0
        )
        for k in range(4)
        for s in (-1, 1)
    )
    fan = "".join(
        shape(
            "-2,-14 -9,-58 9,-58 3,-14",
            (BONE[0], BONE[1], TILES[1])[k % 3],
            0,
            transform=f"translate(0 {-high}) rotate({k * 30})",
        )
        for k in range(12)
        if k != 4
    )
    model = Model().add(
        ties,
        legs,
        shape(f"0,{-high-2} 70,{-high-4} 104,{-high-22} 104,{-high+18} 70,{-high+2} 0,{-high+2}", TEAL[1], 0),
    )
    thing = stands(ball(model.shadow([(-30, 0, 0), (30, 0, 0), (0, 0, high)]), 0, high, 56, 40), (66, 18))
    return moving(thing, 5, spins(fan + disc(0, -high, 8, GUN[2]), (0, -high), 1))


THINGS = {
    **several("salt_heap", [salt_heap(62, 78), salt_heap(44, 52)]),
    "barge": barge(),
    **several(
        "bloom",
        [
            lies(
                shape(blot(random.Random(k), 40, 7), SALT[0], 3, opacity=0.6)
                + halftone(60, 20, SALT[0], 0, 8, opacity=0.5),
                70,
                floats=True,
            )
            for k in (1, 2)
        ],
    ),
    "wind_pump": wind_pump(),
    **several("saltwort", [heather(k, dim(CLAY, HEATHER[1], 0.2)) for k in (3, 4)]),
}
