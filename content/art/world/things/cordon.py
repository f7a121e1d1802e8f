"""Cordon: a farm that is evidence. It is fenced, lit and numbered, and its trees are kept in bags."""
import random

from kit.palette import INK, dim, ramps
from kit.shapes import disc, rect, shape
from kit.solid import Model, along
from world.fittings import bulk, cuboid, cutout, lit_window, plaque
from world.joinery import doorway, folded, girder, line, placed, standing, walls
from world.materials import WOOD
from world.movement import moving, swings
from world.parts import crown, limb, masonry
from world.thing import FLOOR, house, lies, several, sprouts, stands
from world.things.houses import chimney, plank_door, tiled
from world.things.insurers import BLACK, COLD, ruling, wedge
from world.things.trees import broad, tree
from world.things.undergrowth import drift

BONE, RUST, GUN, UMBER, ROCK, STRAW, AMBER, LAMP, SNOW, APEX, PLUM, CLAY = ramps(
    "bone rust gun umber rock straw amber lamp snow apex plum clay"
)
COPPER, FILM = dim(CLAY, PLUM[2], 0.42), dim(SNOW, ROCK[0], 0.25)


def label(x, y):
    return line(f"{x},{y} {x + 10},{y + 8}", BONE[0], 1.4) + placed(
        rect(0, 0, 13, 20, APEX[1]) + rect(3, 7, 7, 9, BONE[0]), x + 6, y + 8, -14
    )


def bagged_tree(seed, high):
    rng, a, y = random.Random(seed), high * 0.34, -high * 0.66
    bag = f"-9,{-high * 0.27} {-a},{y + a * 0.4},26 {-a * 0.95},{y - a * 0.7},26 0,{-high - 6},30 {a},{y - a * 0.66},26 {a},{y + a * 0.45},26 9,{-high * 0.27}"
    creases = "".join(
        line(f"{x * 0.1},{-high * 0.29} {x},{y + rng.uniform(-30, 10)}", FILM[0], 2.4, opacity=0.7)
        for x in (-a * 0.6, -a * 0.15, a * 0.55)
    )
    model = Model().add(
        limb([(0, 3), (0, -high * 0.5)], (20, 13)),
        crown(rng, 0, y, a * 0.86, a * 0.8, COPPER),
        shape(bag, FILM[1], opacity=0.6),
        creases,
    )
    model.add(
        shape(f"{a * 0.3},{-high + 14} {a * 0.8},{y - a * 0.55} {a * 0.8},{y - a * 0.1}", COLD, 8, opacity=0.6),
        rect(-12, -high * 0.29, 24, 7, APEX[1]),
        label(8, -high * 0.26),
    )
    return tree(model.shadow([(-a, 0, high * 0.6), (a, 40, high * 0.6), (0, 0, high)]), high)


def wrapped(outline, wide, high, *under):
    tapes = "".join(line(f"{x},4 {x + 8},{-high - 4}", APEX[1], 6) for x in (-wide * 0.24, wide * 0.16))
    return standing([*under, folded(outline, FILM, r=8, over=tapes), label(wide * 0.3, -high * 0.6)], wide, high, 30)


def watchtower():
    model = Model(COLD).add(girder(190, 54, 36, 4, BLACK, 8))
    cuboid(model, (-58, 58), (0, 60), (190, 236), BLACK, 8).add(
        wedge(0, -212, 13), rect(-50, -268, 100, 30, APEX[2], opacity=0.8)
    )
    model.solid(along([(-72, 266), (-40, 290), (40, 290), (72, 266)], (-8, 68)), BLACK)
    model.add(shape("-62,-250 -250,20 -70,30", COLD, 0, opacity=0.1), disc(-62, -250, 11, COLD))
    return stands(bulk(model, (-40, 40), 30, 190), (108, 26), True, (("glow_white", -1.6, -0.4),))


def stone_farm(a=180):
    body = masonry(walls(2 * a, 140, 130, ROCK), (-a + 8, a), (2, 140), 7, size=(32, 17), share=0.9)
    body.add(*(lit_window(x, -108, 46, 44, BONE[1], LAMP[1]) for x in (-130, 84)))
    roof = chimney(tiled(a + 16, 140, 210, 66, dim(STRAW, UMBER[1], 0.2), 9), -100, 100, 176)
    plaque(roof, "EXHIBIT 1", 70, 170, 15, BONE[0], APEX[2], 20)
    return house(
        doorway(body, WOOD[2]), roof, plank_door(dim(RUST, UMBER[1], 0.5)), 2 * a, 130, 320, (("glow", 0, -0.5),)
    )


def hen(coat):
    body = cutout("-12,-24,6 4,-20 18,-32 20,-14,8 4,-5,6 -12,-10,6", coat, "-20,-12 30,-12 30,0 -20,0") + rect(
        0, -18, 8, 7, APEX[1]
    )
    head = (
        disc(-13, -28, 6, coat[1])
        + shape("-18,-29 -24,-26 -18,-25", LAMP[1], 0)
        + disc(-13, -35, 3.4, RUST[1])
        + disc(-15, -29, 1.1, INK)
    )
    return moving(
        sprouts(line("-2,0 -1,-7", LAMP[2], 2) + line("6,0 5,-7", LAMP[2], 2) + body, 36, 34, small=False),
        2,
        swings(head, (-8, -20), 16),
    )


def moved_stone():
    model = Model().add(
        cutout(
            "-56,0 -62,-40 -30,-82,10 26,-88,10 58,-46 54,0",
            ROCK,
            "-70,4 -70,-90 -24,-90 -30,4",
            "-30,-100 70,-100 70,-56 0,-62",
        )
    )
    return stands(bulk(model.add(line("40,-20 96,-70", GUN[1], 5), label(10, -50)), (-54, 54), 40, 76), (112, 30), True)


def chalked(outline):
    return lies(
        shape(outline, "none", 8, stroke=BONE[0], stroke_width=4, opacity=0.75), 170, FLOOR, keeps=[(-90, -50, 90, 50)]
    )


THINGS = {
    **several("bagged_tree", [bagged_tree(1, 240), bagged_tree(2, 205)]),
    **several("copper_beech", [broad(21, 250, COPPER), broad(22, 215, dim(COPPER, AMBER[1], 0.25))]),
    "wrapped_rick": wrapped("-64,0 -58,-70 0,-132 58,-70 64,0", 128, 130),
    "wrapped_tractor": wrapped(
        "-90,-14 -90,-70 -56,-72 -54,-104 -44,-104 -42,-72 10,-72 18,-122 78,-122 92,-20",
        184,
        120,
        disc(-58, -20, 21, INK),
        disc(52, -34, 36, INK),
    ),
    "wrapped_scarecrow": wrapped(
        "-10,-30 -14,-76 -52,-80 -52,-96 -14,-98 -24,-124 0,-142 24,-124 14,-98 52,-96 52,-80 14,-76 10,-30",
        60,
        140,
        rect(-3, -40, 6, 40, WOOD[1]),
    ),
    "cordon_tower": watchtower(),
    "stone_farm": stone_farm(),
    **several("exhibit_hen", [hen(BONE), hen(AMBER)]),
    "moved_stone": moved_stone(),
    "chalked_stone": chalked("-60,26 -66,-10 -30,-40 30,-42 62,-8 56,28"),
    "chalked_cow": chalked(
        "-50,-30 60,-30 84,-10 62,-16 62,40 48,40 44,10 -24,10 -28,40 -42,40 -46,-2 -76,4 -86,-14 -66,-32 -72,-48"
    ),
    "sign_evidence": ruling("EVERYTHING BEYOND/THIS SIGN IS EVIDENCE"),
    "sign_also": ruling("SO IS THIS SIGN"),
    "sign_cow": ruling("COW/WALKED OFF"),
    **several("rye", [drift(seed, dim(STRAW, BONE[2], 0.45), 40) for seed in (5, 6)]),
}
