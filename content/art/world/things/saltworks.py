"""Saltpan: the works, the two neighbours and the trees that are tapped for resin."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, layer, rect, shape
from kit.solid import Model, block
from kit.stencil import stencil
from world.joinery import (
    boarded,
    doorway,
    folded,
    girder,
    lettered,
    line,
    notice,
    paper,
    placed,
    ring,
    searched,
    standing,
    tank,
    walls,
)
from world.materials import TEAL, UP, WOOD
from world.movement import flickers, moving
from world.parts import arch, lobes, masonry, post, scatter
from world.thing import Thing, house, lies, several, stands
from world.things.farm import wheel
from world.things.houses import pane, plank_door, tiled
from world.things.stones import boulder
from world.things.trees import parasol
from world.things.undergrowth import bush

BONE, PLUM, HIDE, RUST, GUN, UMBER, MOSS, STRAW, HEATHER, ASH, CLAY, SALT, LAMP = ramps(
    "bone plum hide rust gun umber moss straw heather ash clay salt lamp"
)
BRICK = dim(CLAY, UMBER[1], 0.45)
TARRED = dim(ASH, UMBER[2], 0.3)
DRIFTWOOD = dim(WOOD, SALT[2], 0.45)
COLD_SALT = mix(SALT[2], HEATHER[0], 0.3)


def salt_mountain():
    """Nobody has fetched any for thirty-one years, and nobody has stopped."""
    gullies = [
        (f"{x * 0.12 + 40},-330 {x + 26},20 {x - 14},20", tone)
        for x, tone in ((-90, COLD_SALT), (60, SALT[1]), (210, SALT[1]))
    ]
    tones = [("-400,40 36,-380 -20,-190 -150,40", COLD_SALT), ("36,-360 -10,-200 -150,40 -20,40", SALT[1]), *gullies]
    heap = layer(
        "-340,0 -220,-110 -170,-120 10,-336 66,-340 200,-150 250,-120 340,0 160,34 -140,30",
        SALT[0],
        tones,
        BONE[0],
        UP,
        2,
        10,
    )
    years = "".join(
        line(f"{x},{y} {x},{y - 30}", WOOD[2], 4) + lettered([text], x, y - 24, 14, DRIFTWOOD)
        for x, y, text in ((130, -20, "YEAR 1"), (104, -110, "YEAR 9"), (70, -210, "YEAR 20"))
    )
    buried = (
        placed(wheel(0, 0, 26, GUN), -170, 6)
        + line("-170,6 -140,-34 -104,-30", TEAL[1], 5)
        + line("-146,-48 -128,-42", INK, 5)
    )
    buried += shape("-214,14 -186,-6 -150,2 -120,-24 -84,-34 -60,22", SALT[1], 8)
    belt = placed(girder(470, 13, 13, 12, dim(GUN, CLAY[1], 0.4), 5), 470, -150, -62)
    props = placed(girder(206, 26, 8, 4, DRIFTWOOD, 6), 360, 0)
    thing = standing([props, heap, years, buried, belt], 640, 320, 110, taper=0.15)
    fall = lambda seed: scatter(seed, 9, 9, lambda rng: disc(52, -356 + rng.uniform(-10, 16), 2.4, BONE[0]))
    return moving(thing, 0.6, flickers([fall(seed) for seed in range(3)]))


def boiling_house(wide=440, high=150, deep=150):
    a = wide / 2
    model = masonry(walls(wide, high, deep, BRICK), (-a + 8, a), (2, high), 3, ramp=BRICK, size=(22, 11))
    for x in -150, -84, 84, 150:
        model.add(
            arch(x, 48, 44, 72, BRICK[2]),
            arch(x, 52, 34, 64, LAMP[2] if x > 0 else INK),
            rect(x - 1.5, -116, 3, 64, BRICK[2]),
        )
    model.add(*(shape(lobes(random.Random(x), x, -6, 70, 22, 9, 0.3), SALT[1], 2) for x in (-150, 140)))
    doorway(model, DRIFTWOOD[2]).front(NIGHT, (-a, a), (high - 22, high), opacity=0.3)
    stack = folded("130,-230 140,-520 180,-520 190,-230", BRICK, light=0, shade=0.34) + folded(
        box(132, -534, 188, -514), BRICK, light=0.4
    )
    stack += "".join(rect(136 - k, -470 + k * 70, 48 + 2 * k, 5, GUN[2]) for k in range(3))
    roof = tiled(a + 16, high, deep * 1.6, 60, TARRED, 4, moss=SALT).add(stack)
    roof.solid(block((-130, 70), (130, 170), (206, 240), 3), DRIFTWOOD, cast=False).add(
        *(rect(-120, y, 180, 4, INK) for y in (-298, -289, -280))
    )
    roof.add(lettered(["SALT WORKS"], 0, -high + 16, 17))
    return house(
        model, roof, plank_door(DRIFTWOOD), wide, deep, 530, (("SMOKE_COLUMN", 1.78, 5.9), ("glow", 1.3, -0.5))
    )


def hut(paint, window, lit):
    """The two are mirror images, except that only one keeps a lamp in the window that faces the other."""
    model = boarded(walls(220, 132, 110, paint), (-103, 110), (0, 132), paint, 15)
    pane(model, (window - 20, window + 20), (62, 102), BONE, lit)
    model.add(shape(lobes(random.Random(window), -window, -4, 44, 16, 8, 0.3), SALT[1], 2))
    roof = tiled(126, 132, 170, 46, DRIFTWOOD, abs(window) + lit, 5, SALT).add(
        rect(-window - 6, -270, 12, 60, GUN[2]), rect(-window - 11, -275, 22, 6, GUN[1])
    )
    return house(
        doorway(model, BONE[2]), roof, plank_door(DRIFTWOOD), 220, 110, 250, (("glow", window / 90, -0.4),) * lit
    )


def spite_fence():
    """It has been made higher five times, in turns. A gap has been left for the lamp."""
    model = Model()
    for k, (low, high, ramp) in enumerate(
        ((0, 62, DRIFTWOOD), (62, 78, TEAL), (104, 134, HEATHER), (134, 160, TEAL), (160, 196, HEATHER))
    ):
        x = -44 + k % 2 * 6, 40 + k % 2 * 8
        boarded(model.solid(block(x, (0, 8), (low, high), 1), ramp), x, (low, high), ramp, 12)
    for x in -46, 44:
        post(model, x, 206, DRIFTWOOD, -4, 7)
    return stands(
        model.add(lettered(["GIVE IT BACK"], -26, -140, 10), lettered(["GIVE WHAT"], 30, -108, 10)), (96, 120), True
    )


def rake_rack():
    """There is a hook for the good rake."""
    rake = (
        lambda x: line(f"{x},-4 {x},-104", WOOD[0], 3.4)
        + rect(x - 15, -110, 30, 5, WOOD[1])
        + "".join(rect(x - 15 + k * 7, -120, 2.4, 11, WOOD[1]) for k in range(5))
    )
    board = (
        folded(box(-62, -126, 62, -40), TARRED, light=0.05, shade=0.05)
        + rect(-58, -40, 7, 40, TARRED[1])
        + rect(51, -40, 7, 40, TARRED[1])
    )
    missing = line("0,-46 0,-104 -15,-104 -15,-118 15,-118 15,-104 0,-104", BONE[0], 1.6, stroke_dasharray="4 3")
    return standing([board, rake(-38), missing, rake(38)], 124, 126, 14)


def salt_wagon(full):
    tub = folded("-56,-74 56,-74 34,-24 -34,-24", dim(GUN, CLAY[1], 0.5), r=3, light=0.14)
    load = (
        paper("-50,-74 -10,-108 10,-106 50,-74", SALT, ("-4,-112 60,-112 60,-70 8,-70", SALT[0]), r=6)
        if full
        else disc(0, -76, 54, GUN[2], 8)
    )
    return standing(
        [load, tub, rect(-48, -26, 96, 8, GUN[2]), wheel(-28, -13, 14, GUN), wheel(28, -13, 14, GUN)], 104, 90, 24
    )


def tramway():
    sleepers = "".join(rect(x, -24, 12, 48, DRIFTWOOD[2]) for x in range(-176, 180, 36))
    return lies(
        sleepers + "".join(rect(-180, y, 360, 4, GUN[2]) + rect(-180, y, 360, 1.6, GUN[0]) for y in (-16, 10)),
        360,
        keeps=[(-180, -24, 180, 24)],
    )


def pan_gate():
    posts = "".join(folded(box(x - 6, -84, x + 6, 2), DRIFTWOOD, light=0.1, shade=0.4) for x in (-30, 30))
    parts = [
        folded(box(-26, -44, 26, 0), TARRED),
        posts,
        rect(-38, -80, 76, 9, DRIFTWOOD[0]),
        rect(-2, -98, 4, 56, GUN[1]),
        ring(0, -100, 17, GUN[2], 4, 6),
    ]
    return standing([*parts, shape(lobes(random.Random(3), 0, -2, 44, 9, 8, 0.3), SALT[0], 2)], 72, 100, 12, False)


def tapped_tree(seed, high):
    thing = parasol(seed, high, dim(STRAW, MOSS[1], 0.3))
    cuts = "".join(line(f"-11,{y - 7} 0,{y} 11,{y - 7}", LAMP[1], 2.4) for y in (-78, -68, -58))
    thing.svg += cuts + rect(-1, -58, 2.4, 16, LAMP[1]) + tank(0, -20, 11, 16, CLAY, top=LAMP[1])
    thing.movement = None
    return thing


def resin_pot(opened):
    pot = folded("-18,2 -30,-20 -24,-42 24,-42 30,-20 18,2", TEAL, r=8, light=0, shade=0.3) + disc(
        0, -43, 25, TEAL[0], 8
    )
    return (
        [pot, disc(0, -43, 20, INK, 5.6)]
        if opened
        else [
            pot,
            disc(0, -44, 20, LAMP[1], 6),
            shape("4,-40 18,-42 17,-22 12,-30 8,-14", LAMP[1], 3),
            line("-6,-45 -20,-74", WOOD[0], 4),
        ]
    )


def salt_box(opened):
    filling = rect(-26, -44, 52, 9, INK) if opened else shape("-27,-36 -8,-60 8,-60 27,-36", SALT[0], 6)
    return [
        rect(-31, -48, 62, 16, TEAL[0]),
        filling,
        folded(box(-32, -34, 32, 2), TEAL, light=0),
        stencil("SALT", 4, -11, 10, BONE[0], "middle"),
    ]


def stilt_bird(side):
    body = shape("-12,-44 -4,-54 14,-52 26,-40 4,-36", mix(PLUM[0], BONE[0], 0.55), 4) + line(
        "-8,-48 -16,-62 -8,-74 -16,-80", mix(PLUM[0], BONE[0], 0.55), 4.4, 6
    )
    bird = (
        disc(2, 0, 15, SALT[0], 3.4, opacity=0.6)
        + line("2,0 3,-38", PLUM[1], 1.8)
        + line("7,-38 15,-24 3,-22", PLUM[1], 1.6)
        + body
        + shape("-16,-83 -26,-78 -24,-72 -16,-77", INK, 1)
    )
    return Thing(placed(bird, flip=side < 0), wide=0.5, high=0.9, floats=True)


THINGS = {
    "salt_mountain": salt_mountain(),
    "boiling_house": boiling_house(),
    "hut_nunez": hut(dim(TEAL, SALT[2], 0.25), 68, False),
    "hut_abara": hut(dim(HEATHER, SALT[2], 0.2), -68, True),
    "spite_fence": spite_fence(),
    "rake_rack": rake_rack(),
    **several("salt_wagon", [salt_wagon(True), salt_wagon(False)]),
    "salt_rails": tramway(),
    "pan_gate": pan_gate(),
    **several("tapped_tree", [tapped_tree(4, 230), tapped_tree(5, 200)]),
    "salt_box": searched(salt_box),
    "resin_pot": searched(resin_pot),
    **several("stilt_bird", [stilt_bird(1), stilt_bird(-1)]),
    **several("salt_lump", [boulder(4, 30, 17, SALT, None), boulder(5, 22, 14, SALT, None)]),
    **several(
        "red_rock", [boulder(seed, 96, high, dim(CLAY, ASH[1], 0.25), None) for seed, high in ((1, 70), (5, 54))]
    ),
    **several("saltbush", [bush(seed, a, dim(HEATHER, CLAY[1], 0.5), PLUM[0]) for seed, a in ((3, 44), (9, 30))]),
    "sign_pinch": notice("PER PINCH", "2 STAMPS", ramp=dim(RUST, HIDE[1], 0.3), ink=BONE[0]),
}
