"""Snow Depot: where Sable keep the evidence that would melt."""
import math

from kit.palette import INK, dim, ramps
from kit.shapes import disc, layer, oval, rect, shape, stroke
from kit.solid import Model, along, block
from world.fittings import icicles, lit_window, plaque, signboard, wheel
from world.joinery import girder
from world.materials import UP, WOOD
from world.parts import post
from world.thing import several, stands

BONE, GUN, SNOW, APEX, AMBER, SLATE = ramps("bone gun snow apex amber slate")
STEEL = dim(GUN, INK, 0.25)


def half_round(a, high, turns=(0, 1), steps=10):
    angles = (math.pi * (turns[0] + (turns[1] - turns[0]) * k / steps) for k in range(steps + 1))
    return [(a * math.cos(t), high * math.sin(t)) for t in angles]


def hangar(a, high, words):
    model = Model(SNOW[0]).solid(along(half_round(a, high), (0, 170)), STEEL)
    model.solid(along(half_round(a + 4, high + 8, (0.2, 0.8)), (4, 170)), SNOW, cast=False)
    model.flat(STEEL[1], *((x, 0, z) for x, z in half_round(a - 2, high - 2)))
    for x in range(-int(a) + 24, int(a) - 10, 20):
        model.front(STEEL[2], (x, x + 2.5), (0, high * math.sqrt(1 - (x / a) ** 2) - 6))
    door = a * 0.36
    model.front(INK, (-door, door), (0, high * 0.6))
    for leaf in ((-door + 3, -3), (3, door - 3)):
        model.front(STEEL[0], leaf, (0, high * 0.6)).front(STEEL[2], leaf, (high * 0.26, high * 0.3))
    model.front(APEX[1], (-door - 6, door + 6), (high * 0.6, high * 0.6 + 5))
    model.add(icicles(-int(door), int(door), -high * 0.6), shape(f"{-a-20},6 {-a+10},-30 {-a+90},6", SNOW[0], 12))
    plaque(model, words, 0, high * 0.68, max(14, round(a / 16)), dim(STEEL, INK, 0.5)[1], BONE[0])
    return stands(model, (2 * a, 150), True)


def tag(x, y):
    return stroke(f"M{x} {y}l7 12", INK, 1.2) + shape(f"{x+2},{y+12} {x+13},{y+9} {x+17},{y+27} {x+6},{y+30}", APEX[1])


def exhibit():
    """A snowman, roped off."""
    model = Model().shadow([(-30, 0, 0), (30, 0, 0), (0, 0, 110)])
    for y, r in ((-26, 33), (-68, 24), (-100, 17)):
        shade = [(oval(-r * 0.9, y + r * 0.3, r), SNOW[1], 8)]
        model.add(layer(oval(0, y, r), SNOW[0], shade, BONE[0], UP, r=8))
    model.add(disc(-7, -104, 2, INK), disc(3, -104, 2, INK), shape("-3,-100 -24,-95 -3,-94", AMBER[0]))
    model.add(rect(-13, -134, 26, 20, STEEL[2]), rect(-20, -116, 40, 4, STEEL[2]), tag(44, -92))
    model.add(stroke("M-20 -72L-50 -90M20 -72L48 -94", WOOD[2], 3), stroke("M-62 -22Q0 4 62 -22", APEX[1], 4))
    return stands(post(post(model, -62, 36, STEEL, -20, 6), 62, 36, STEEL, -20, 6), (120, 30))


def cases(rows):
    model = Model(SNOW[0])
    for row, count in enumerate(rows):
        for k in range(count):
            x, z = (k - (count - 1) / 2) * 58, row * 36
            model.solid(block((x - 28, x + 28), (0, 44), (z, z + 35), 3), STEEL)
            model.top(SNOW[0], (x - 26, x + 27), (4, 44), z + 37, r=4).front(APEX[1], (x + 12, x + 17), (z, z + 35))
            model.front(BONE[1], (x - 18, x + 2), (z + 14, z + 25))
    return stands(model, (rows[0] * 58, 40), True)


def shelf(winter, gone):
    """A winter on one shelf, as files are kept. `gone` names the case that somebody has taken out."""
    model = Model(SNOW[0])
    for tier in range(2):
        z = 58 * tier
        model.solid(block((-160, 160), (0, 46), (z, z + 8), 1), STEEL)
        for k in range(5):
            x = 62 * (k - 2)
            if (tier, k) != gone:
                model.solid(block((x - 27, x + 27), (2, 42), (z + 8, z + 44), 3), STEEL)
                model.front(APEX[1], (x + 14, x + 19), (z + 8, z + 44), 2)
                model.front(BONE[1], (x - 18, x + 4), (z + 22, z + 33), 2)
    model.top(SNOW[0], (-154, 156), (4, 44), 104, r=6)
    model.add(*(rect(x, -116, 6, 116, STEEL[0]) for x in (-162, 156)))
    return stands(plaque(model, f"WINTER {winter}", 0, 108, 16, APEX[1], BONE[0]), (324, 44), True)


def plough():
    model = Model(SNOW[0]).solid(block((-70, 110), (0, 60), (30, 72), 6), AMBER)
    model.solid(block((10, 100), (6, 56), (72, 130), 5), AMBER).solid(block((4, 106), (2, 60), (130, 140)), SNOW)
    model.add(lit_window(24, -120, 60, 32, STEEL[2], SLATE[2]), rect(-46, -118, 8, 46, STEEL[2]))
    model.add(rect(-72, -36, 186, 38, STEEL[2], rx=19), *(wheel(x, -17, 12) for x in range(-52, 100, 36)))
    model.add(
        layer("-150,2 -116,-30 -122,-92 -96,-84 -80,-40 -80,2", STEEL[0], [("-100,-90 -70,-90 -70,4 -110,4", STEEL[1])])
    )
    return stands(model.add(shape("-200,8 -166,-44 -126,-56 -112,8", SNOW[0], 14)), (270, 56), True)


def floodlight():
    model = Model().add(girder(210, 18, 7, 7, STEEL, 4.8)).shadow([(-18, 0, 0), (18, 0, 0), (0, 0, 220)])
    model.solid(block((-36, 36), (0, 10), (206, 232), 2), STEEL).add(disc(0, -219, 62, SNOW[0], 40, opacity=0.14))
    return stands(
        model.add(*(disc(x, -219, 9, SNOW[0]) for x in (-22, 0, 22))), (36, 20), brings=(("glow_cold", 0, -0.8, 2),)
    )


def marker(number):
    """Each drift has a number."""
    model = Model().add(shape("-40,4 -16,-14 22,-10 44,5", SNOW[0], 10))
    model.solid(along([(-19, 0), (19, 0), (14, 48), (-14, 48)], (0, 4)), AMBER)
    return stands(model.word(str(number), 0, 17, 15, INK))


def drums():
    model = Model(SNOW[0])
    for x, y in ((20, 22), (-18, 0)):
        model.solid(block((x - 19, x + 19), (y, y + 30), (0, 54), 8), STEEL)
        model.front(APEX[2], (x - 19, x + 19), (22, 30), y).top(SNOW[0], (x - 17, x + 17), (y + 2, y + 28), 56, r=7)
    return stands(model, (76, 36), True)


def snow_gauge():
    model = post(Model(), 0, 130, BONE, wide=8)
    return stands(model.add(*(rect(-4, -y, 8, 13, APEX[1]) for y in range(26, 131, 26)), disc(0, 0, 12, SNOW[0], 4)))


THINGS = {
    **several("drift_marker", [marker(number) for number in (7, 12, 31, 48)]),
    "depot_drums": drums(),
    "snow_gauge": snow_gauge(),
    "evidence_hall": hangar(290, 230, "EXHIBIT A: SNOW"),
    "depot_hut": hangar(130, 130, "STORES"),
    "snowman_exhibit": exhibit(),
    **several("depot_cases", [cases((2,)), cases((3, 2))]),
    **several(
        "snow_shelf",
        [shelf(winter, gone) for winter, gone in ((3, (1, 3)), (9, None), (17, (0, 1)), (24, None), (31, (1, 0)))],
    ),
    "snow_plough": plough(),
    "depot_light": floodlight(),
    "sign_snow": stands(signboard("DO NOT DISTURB/THE SNOW", STEEL[1], APEX[0])),
}
