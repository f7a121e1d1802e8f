"""Relay Hill: the mast, its dishes and its wires."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, join, oval, rect, shape
from kit.solid import Model, block
from world.joinery import (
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
    slack,
    standing,
    tank,
    walls,
)
from world.materials import TEAL, WOOD
from world.movement import drifts, flickers, moving
from world.parts import lobes, post
from world.thing import house, several, stands
from world.things.houses import pane, plank_door
from world.things.ship import hull_sheet

BONE, SLATE, CYAN, HIDE, GUN, UMBER, ROCK, MOSS, AMBER, WATER, ASH, CLAY, LAMP = ramps(
    "bone slate cyan hide gun umber rock moss amber water ash clay lamp"
)
OXIDE = dim(CLAY, UMBER[1], 0.25)  # the paint of the mast
CONCRETE = dim(BONE, ROCK[1], 0.5)
COPPER = dim(AMBER, CLAY[1], 0.3)


def bowl(r):
    """A dish around 0,0 that looks to the right."""
    back = disc(-r * 0.16, 0, r * 0.56, BONE[2], r) + disc(0, 0, r * 0.5, BONE[0], r)
    hollow = disc(1, 0, r * 0.44, BONE[2], r * 0.92) + disc(-r * 0.08, r * 0.05, r * 0.34, BONE[1], r * 0.82)
    feed = line(join([(0, -r * 0.86), (r * 0.85, 0), (0, r * 0.86)]), GUN[2], r * 0.05)
    return back + hollow + feed + rect(r * 0.74, -r * 0.09, r * 0.22, r * 0.18, TEAL[1])


def gallery(y, a):
    rail = "".join(rect(x - 1.2, y - 30, 2.4, 30, GUN[1]) for x in range(-a, a + 1, a // 4))
    return rail + rect(-a, y - 32, 2 * a, 3.4, GUN[0]) + paper(box(-a - 6, y, a + 6, y + 10), dim(GUN, INK, 0.2))


def snagged_parachute():
    """Lind's. He has let himself down on its lines."""
    gores = [(f"{x},-80 {x + 20},-80 {x * 1.8 + 34},90 {x * 1.8},90", CYAN[2], 0) for x in (-44, -4, 36)]
    cloth = "-8,-62 34,-44 70,-4 86,56 62,42 48,74 24,44 2,66 -14,34 -40,48 -34,-14"
    return hull_sheet(cloth, BONE[1], [*gores, ("-60,-80 -8,-80 -16,90 -60,90", INK + "38", 0)], r=3)


def mast():
    parts = [slack((side * 34, -400), (side * 330, 0), 10, GUN[2], 2.2) for side in (-1, 1)]
    parts += [folded(box(x - 20, -20, x + 20, 6), CONCRETE, light=0.4) for x in (-330, 330)]
    parts += [placed(girder(170, 96, 56, 2, dim(OXIDE, NIGHT, 0.45), 8), 0, -34), girder(190, 132, 72, 2, OXIDE, 13)]
    parts += [placed(girder(110, 72, 50, 2, BONE, 10), 0, -190), placed(girder(110, 50, 32, 2, OXIDE, 8), 0, -300)]
    parts += [placed(girder(100, 32, 16, 3, BONE, 7), 0, -410), placed(girder(70, 16, 6, 3, OXIDE, 5), 0, -510)]
    parts += [line(f"{x},0 {x},-190", GUN[0], 3) for x in (-12, 12)]
    parts += [rect(-12, -y, 24, 2.6, GUN[0]) for y in range(14, 190, 16)]
    parts += [gallery(-196, 104), gallery(-410, 52), placed(bowl(52), -92, -268, 20, flip=True)]
    parts += [placed(bowl(34), 58, -462, -30), placed(snagged_parachute(), 66, -268)]
    parts += [line(f"{x},-216 96,-110 92,-48", BONE[1], 1.4) for x in (70, 112, 146)]
    parts += [shape("80,-50 104,-50 106,-20 78,-20", SLATE[1], 4), rect(79, -38, 26, 4, HIDE[0])]
    parts += [folded(f"{x - 34},8 {x - 24},-26 {x + 24},-26 {x + 34},8", CONCRETE, light=0.3) for x in (-132, 132)]
    parts += [lettered(["RELAY 9"], -30, -168, 17, TEAL, BONE[0]), rect(-2, -630, 4, 52, GUN[0])]
    model = Model().add(*parts)
    for side in -1, 1:
        model.shadow([(side * 140, 0, 0), (side * 122, 0, 0), (side * 8, 0, 580), (side * 20, 0, 560)])
    for z, a in (190, 104), (410, 52):
        model.shadow([(x, 0, z + up) for x in (-a, a) for up in (0, 40)])
    lamp = lambda tone, halo: disc(0, -590, 30, LAMP[1], opacity=halo) + disc(0, -590, 9, tone)
    thing = stands(model, [(-166, 0, 166, 44)], brings=(("glow", 0, -0.3),))
    return moving(thing, 2.4, flickers([lamp(LAMP[0], 0.25), lamp(LAMP[2], 0.02)]))


def relay_station(wide=400, high=150, deep=140):
    a = wide / 2
    model = walls(wide, high, deep, CONCRETE).front(TEAL[2], (-a, a), (0, 34)).front(TEAL[1], (-a + 7, a), (30, 36))
    for x in -130, 130:
        pane(model, (x - 44, x + 44), (70, 112), GUN, x > 0)
    model.add(
        *(shape(f"{x},-150 {x + 12},-150 {x + 5},-{y}", OXIDE[2], 0, opacity=0.4) for x, y in ((-70, 84), (52, 104)))
    )
    doorway(model, GUN[2]).front(NIGHT, (-a, a), (high - 16, high), opacity=0.3)
    roof = Model().solid(block((-a - 12, a + 12), (-16, deep * 1.7), (high, high + 22), 5), CONCRETE)
    roof.top(mix(GUN[2], ROCK[2]), (-a + 2, a - 2), (4, deep * 1.55), high + 22).word(
        "SIGNALS", 0, high + 4, 16, TEAL[2], -16
    )
    roof.add(shape(lobes(random.Random(1), -40, -206, 70, 13), MOSS[1]), tank(130, -208, 38, 44, GUN, (14, 30)))
    roof.add(
        line("-130,-210 -130,-330", GUN[0], 4),
        *(line(f"{-130 - b},-{y} {b - 130},-{y}", GUN[0], 3) for b, y in ((40, 284), (32, 302), (22, 320))),
    )
    roof.add(line("10,-216 10,-256", GUN[1], 6), placed(bowl(32), 14, -266, -40))
    return house(model, roof, plank_door(TEAL), wide, deep, high + 170, (("glow", 1.4, -0.5),))


def dish(r, turn):
    stand = girder(r * 1.15, r * 0.42, 10, 2, GUN, 7) + folded(box(-r * 0.56, -16, r * 0.56, 4), CONCRETE, light=0.4)
    return standing([stand, placed(bowl(r), 8, -r * 1.4, turn)], r * 1.2, r * 2.3, 26, taper=1.1)


def dish_bath():
    """It has blown down, filled with rain, and is receiving a duck."""
    basin = paper("-104,-52 -70,-10 0,4 70,-10 104,-52", BONE, ("-110,-60 -44,-60 -24,10 -110,10", BONE[2]), r=22)
    water = disc(0, -54, 104, BONE[0], 30) + disc(0, -53, 94, WATER[1], 24) + shape("-70,-52 -30,-56 0,-52", WATER[0])
    feed = line("-80,-62 0,-128 80,-62", GUN[2], 3.4) + rect(-7, -138, 14, 18, TEAL[1])
    duck = shape("-13,0 -15,-9 -11,-12 -12,-22 -4,-24 -2,-12 10,-12 19,-17 15,-3 8,2", BONE[0], 2.5)
    duck += shape("-12,-21 -20,-18 -12,-16", LAMP[2], 0) + disc(-8, -20, 1.1, INK)
    return moving(standing([basin, water, feed], 180, 80, 40), 8, drifts(placed(duck, 20, -48), 22, 4))


def cable_drum(r):
    planks = "".join(line(f"{x},{-2 * r} {x},0", WOOD[2], 1.6) for x in range(-r, r, 14))
    face = paper(oval(0, -r, r, corners=14), WOOD, over=planks) + ring(0, -r, r * 0.5, GUN[2], 3) + disc(0, -r, 8, INK)
    coil = [
        disc(0, -r - 30, r, WOOD[2]),
        *(disc(0, -r - up, r * 0.9, COPPER[up // 4 % 2 + 1]) for up in range(26, 2, -4)),
    ]
    return standing(
        [*coil, face, line(f"{r * 0.8},{-r * 0.6} {r + 14},-2 {r + 56},4", COPPER[1], 3, 20)], r * 1.8, r * 2, 26
    )


def wire_reel(opened):
    turns = [] if opened else [rect(-20, -y, 40, 4.4, COPPER[y // 5 % 2], rx=2) for y in range(12, 42, 5)]
    return [
        tank(0, 4, 30, 6, TEAL),
        rect(-9, -44, 18, 36, GUN[2]),
        *turns,
        tank(0, -32, 30, 6, TEAL),
        disc(0, -48, 6, CYAN[0], 2.4),
    ]


def call_box():
    """It is engaged."""
    model = (
        Model()
        .solid(block((-36, 36), (0, 56), (0, 146), 4), TEAL)
        .solid(block((-40, 40), (-4, 60), (146, 156), 4), TEAL)
    )
    model.front(BONE[0], (-28, 28), (128, 142)).word("CALLS", 0, 131, 8, SLATE[2]).front(LAMP[2], (-26, 26), (14, 122))
    caller = shape(lobes(random.Random(1), 6, -48, 19, 30), BONE[0]) + shape(
        "10,-96 -6,-98 -20,-84 -16,-77 0,-78 12,-84", ASH[2], 3
    )
    model.add(
        caller, disc(-7, -90, 1.6, BONE[0]), shape("6,-95 19,-101 15,-91", ASH[1], 2), line("-20,-108 -22,-92", INK, 5)
    )
    for z in 40, 68, 110:
        model.front(TEAL[1], (-26, 26), (z, z + 3))
    return stands(model.front(LAMP[0], (28, 32), (60, 76)), (72, 30), True, (("glow_small", 0, -0.2),))


def bird_wire(wide=360):
    """The birds sit where the calls used to be warmest."""
    model, a = Model(), wide / 2
    for x in -a, a:
        post(model, x, 200, wide=11).solid(block((x - 26, x + 26), (-4, 2), (176, 183), 1), WOOD)
        model.add(*(rect(x + dx - 3, -195, 7, 12, BONE[1], rx=2) for dx in (-18, 18)))
    bird = shape("-3,0 -7,-8 -6,-15 -11,-16 -5,-20 0,-16 5,-6 9,6 2,0", INK, 1)
    model.add(slack((18 - a, -190), (a - 18, -190), 20, INK), slack((-18 - a, -190), (a + 18, -190), 38, INK))
    return stands(
        model.add(*(placed(bird, x, -170 - 20 * (x / a) ** 2, flip=x == 96) for x in (-70, -52, -34, -16, 2, 96)))
    )


def listening_horn():
    """Roos points it at the Lantern every hour, on the hour."""
    brass = dim(LAMP, AMBER[1], 0.45)
    horn = paper(
        "-70,-3 10,-12 50,-28 76,-54 76,54 50,28 10,12 -70,3", brass, ("-80,2 90,8 90,60 -80,60", brass[2]), r=8
    )
    horn += disc(76, 0, 17, brass[0], 54) + disc(78, 0, 12, UMBER[2], 46)
    legs = line("-34,2 0,-104 36,2", WOOD[1], 6) + line("0,-104 4,-14", WOOD[2], 5)
    hose = line("-54,-72 -84,-44 -96,-66 -98,-84", GUN[2], 4, 14) + disc(-98, -88, 7, HIDE[1])
    return standing([legs, hose, placed(horn, 0, -116, -38)], 80, 190, 18, False)


THINGS = {
    "relay_mast": mast(),
    "relay_station": relay_station(),
    **several("dish", [dish(92, -32), dish(66, -50)]),
    "dish_bath": dish_bath(),
    **several("cable_drum", [cable_drum(48), cable_drum(34)]),
    "wire_reel": searched(wire_reel),
    "call_box": call_box(),
    "bird_wire": bird_wire(),
    "listening_horn": listening_horn(),
    "sign_relay": notice("RELAY HILL", "NO SIGNAL"),
    "sign_quiet": notice("QUIET", "PLEASE"),
}
