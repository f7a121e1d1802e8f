"""The post house of Second Post, and what stands around it."""
import math
import random

from kit.palette import INK, NIGHT, RIM, dim, mix, ramps
from kit.shapes import disc, group, join, layer, rect, shape, stroke
from kit.solid import Model, across, along, block
from world.materials import PLASTER, TEAL, TILES, UP, WOOD
from world.movement import moving, swings
from world.parts import blot, crown, drum, envelope, masonry, post
from world.thing import DECK, house, lies, overhead, several, sprouts, stands
from world.things.houses import chimney, pane, plank_door, tiled

BONE, SLATE, CYAN, GUN, UMBER, ROCK, MOSS, PINE = ramps("bone slate cyan gun umber rock moss pine")
STRAW, HEATHER, WATER, LAMP = ramps("straw heather water lamp")
SHINGLES = dim(SLATE, HEATHER[1], 0.25)
HALF, STOREY, EAVES, DEEP = 260, 140, 246, 200  # of the post house


def pigeon_picture(x=0, y=0, side=1):
    grey = dim(GUN, HEATHER[0], 0.3)
    body = layer("-8,-1 -11,-9 -10,-18 -4,-19 -1,-12 16,-7 7,-1", grey[0], [("-2,-11 18,-8 8,2 -4,-3", grey[1])], r=2.5)
    face = shape("-10,-17 -15,-14 -10,-13", LAMP[2], 0) + disc(-7, -15.5, 1, INK) + rect(-10, -12, 7, 3, TEAL[0])
    return group(rect(-2, -2, 1.6, 3, LAMP[2]) + body + face, transform=f"translate({x} {y}) scale({side} 1)")


def clock(x, y, r):
    """It stopped at ten past nine, when the cable fell."""
    marks = "".join(rect(-1, 3 - r, 2, 4, SLATE[2], transform=f"rotate({k * 30})") for k in range(12))
    hands = rect(-1.6, -r * 0.5, 3.2, r * 0.56, INK, transform="rotate(275)")
    hands += rect(-1.1, -r * 0.74, 2.2, r * 0.8, INK, transform="rotate(60)")
    return group(disc(0, 0, r + 5, LAMP[2]) + disc(0, 0, r, BONE[0]) + marks + hands, transform=f"translate({x} {y})")


def ivy(model, places):
    leaves = dim(MOSS, PINE[1], 0.3)
    return model.add(*(crown(random.Random(k), x, y, a, a * 0.72, leaves, 6) for k, (x, y, a) in enumerate(places)))


def ground_floor():
    a, stone = HALF, dim(ROCK, PLASTER[1], 0.25)
    model = Model().solid(block((-a, a), (0, 10), (0, STOREY), 8), stone)
    model.shadow([(x, y, z) for x in (-a, a) for y in (0, DEEP * 2) for z in (0, EAVES + 40)])
    masonry(model, (-a + 9, a - 4), (1, STOREY), 11, ramp=stone, size=(34, 16), share=0.7)
    model.front(PLASTER[0], (-50, 50), (0, 128)).front(INK, (-38, 38), (0, 115))
    model.solid(block((-64, 64), (-26, 0), (0, 7), 3), ROCK, cast=False)
    pane(model, (-176, -108), (52, 108), UMBER, True).add(disc(-142, -80, 84, LAMP[1], 62, opacity=0.17))
    model.front(TEAL[1], (-202, -183), (46, 114)).front(TEAL[1], (-101, -82), (46, 114))
    # The hatch of the counter is shut, and says when it will open.
    model.front(UMBER[2], (104, 212), (44, 116)).front(TEAL[2], (109, 207), (50, 111))
    for z in range(56, 110, 9):
        model.front(TEAL[1], (109, 207), (z, z + 6))
    model.solid(block((98, 218), (-14, 0), (38, 46), 2), WOOD, cast=False)
    model.front(BONE[0], (124, 192), (66, 94)).word("BACK", 158, 82, 8, SLATE[2]).word("SOON", 158, 70, 8, SLATE[2])
    return model.front(LAMP[2], (62, 90), (62, 76)).front(INK, (66, 86), (67, 71))


def upper_floor(model):
    a = HALF + 6
    model.solid(block((-a, a), (-6, 10), (STOREY, EAVES), 6), PLASTER, cast=False)
    model.add(
        shape(blot(random.Random(3), 30, 18, 8, 0.3, 108, -196), TILES[1], 2),
        shape(blot(random.Random(5), 18, 11, 7, 0.3, -110, -186), TILES[1], 2),
    )
    model.front(NIGHT, (-a, a), (EAVES - 24, EAVES), -6, opacity=0.3)
    for x in -196, 196:
        pane(model, (x - 21, x + 21), (170, 208), UMBER)
        model.front(TEAL[1], (x - 42, x - 27), (166, 212)).front(TEAL[1], (x + 27, x + 42), (166, 212))
    model.flat(WOOD[0], (164, 0, 174), (164, 0, 184), (230, 0, 202), (230, 0, 192))
    model.front(NIGHT, (-HALF, HALF), (STOREY - 12, STOREY), opacity=0.35)
    model.solid(block((-a, a), (-10, 0), (STOREY - 4, STOREY + 4), 2), WOOD, cast=False)
    model.solid(block((-132, 132), (-18, -10), (STOREY - 12, STOREY + 24), 2), dim(CYAN, SLATE[2], 0.62), cast=False)
    model.word("SECOND POST", 0, STOREY - 3, 18, BONE[0], -18)
    return ivy(
        model, ((-246, -18, 28), (-218, -12, 20), (-252, -56, 24), (-244, -96, 26), (-254, -134, 22), (-248, -170, 18))
    )


def post_roof():
    roof = chimney(tiled(HALF + 26, EAVES, DEEP * 1.5, 72, SHINGLES, 6, 8), -176, 130, EAVES + 40)
    hole = "128,-292 150,-338 196,-344 222,-318 206,-280 166,-274"
    rafters = "".join(rect(x, -350, 7, 90, WOOD[1]) for x in (146, 174, 202)) + rect(120, -312, 110, 4, WOOD[2])
    roof.add(layer(hole, INK, over=rafters), pigeon_picture(180, -312))
    peak = EAVES + 104
    roof.solid(
        along([(-62, EAVES - 62), (-62, peak - 52), (0, peak), (62, peak - 52), (62, EAVES - 62)], (-16, 0)),
        PLASTER,
        cast=False,
    )
    for side in -1, 1:
        eave, tone = (side * 80, -26, peak - 60), SHINGLES[0 if side > 0 else 2]
        roof.flat(tone, (0, -26, peak + 10), eave, (side * 80, 70, peak - 60), (0, 130, peak + 10))
        roof.flat(TEAL[1], (0, -26, peak + 10), eave, (side * 80, -26, peak - 70), (0, -26, peak - 1))
    roof.add(
        clock(0, -EAVES - 24, 30), disc(0, -EAVES + 42, 20, CYAN[2]), envelope(0, -EAVES + 42, 24, BONE[0], CYAN[2])
    )
    return roof.add(pigeon_picture(-96, -426, -1), pigeon_picture(-66, -426), pigeon_picture(236, -426))


def post_house():
    door = plank_door(TEAL, 38).front(INK, (-1.2, 1.2), (4, 115)).front(LAMP[1], (-26, -8), (56, 62))
    light = ("glow", -1.6, -0.7), ("sunpatch", -2, -1.05, 0.8), ("SMOKE_CHIMNEY", -1.96, 4.75)
    return house(upper_floor(ground_floor()), post_roof(), door, HALF * 2, DEEP, EAVES + 190, light)


def dovecote():
    """The only part of the service that has gone on flying."""
    model = post(Model(), 0, 130, wide=14)
    model.solid(along([(-30, 130), (-5, 96), (5, 96), (30, 130)], (2, 8)), WOOD)
    model.solid(block((-44, 44), (-12, 40), (130, 196), 8), PLASTER)
    for z in 130, 162:
        model.add(*(shape(f"{x-8},{-z},0 {x-8},{-z-21},8 {x+8},{-z-21},8 {x+8},{-z},0", INK) for x in (-22, 2, 26)))
        model.solid(block((-50, 50), (-20, -12), (z - 5, z), 1), TEAL, cast=False)
    model.add(
        layer(
            "-58,-186 -48,-214 0,-246 48,-214 58,-186",
            TILES[1],
            [("-70,-180 -60,-230 0,-250 -24,-180", TILES[2])],
            RIM["prop"],
        )
    )
    model.add(pigeon_picture(-34, -153), pigeon_picture(30, -121, -1), pigeon_picture(2, -245))
    return stands(model.shadow([(-58, 0, 186), (58, 0, 186), (0, 0, 246)]), (20, 16))


def pillar_box():
    """It is full, and people have gone on posting."""
    model = drum(Model(), [(25, 0), (25, 12)], (GUN,))
    model.solid(block((-21, 21), (2, 40), (12, 78), 9), TEAL).solid(block((-25, 25), (-2, 44), (78, 88), 10), TEAL)
    model.front(INK, (-12, 14), (62, 69)).add(envelope(1, -38, 20, BONE[0], TEAL[2]))
    for x, turn in (-6, -24), (7, 18), (0, 4):
        model.add(rect(-7, -4, 14, 15, BONE[turn == 4], transform=f"translate({x} -63) rotate({turn})"))
    return stands(model, (46, 22), True)


def flagpole(high=250):
    model = post(Model().solid(block((-20, 20), (-8, 26), (0, 16), 4), ROCK), 0, high, PLASTER, wide=7, low=16)
    model.add(disc(0, -high - 6, 6, LAMP[1]))
    top = -high + 6
    edge = [(3, top), (40, top + 6), (92, top + 2), (76, top + 28), (94, top + 56), (42, top + 58), (3, top + 52)]
    fold = [(join([(34, top - 9), (52, top - 9), (56, top + 70), (38, top + 70)]), CYAN[2])]
    flag = layer(join(edge), mix(CYAN[1], CYAN[2]), fold, RIM["prop"]) + envelope(40, top + 30, 32, BONE[0], CYAN[2])
    return moving(stands(model, (36, 14)), 3, swings(flag, (3, top + 26), 4, 2))


def pump():
    model = masonry(Model().solid(block((-20, 84), (0, 50), (0, 30), 4), ROCK), (-14, 82), (1, 31), 4, size=(24, 14))
    model.top(WATER[1], (-12, 76), (9, 42), 30).top(WATER[0], (10, 44), (24, 28), 30)
    post(model, -40, 96, TEAL, y=14, wide=18).solid(block((-52, -28), (10, 36), (96, 106), 4), TEAL)
    model.add(shape("-32,-82 -2,-80 2,-66 -6,-66 -8,-73 -32,-73", TEAL[0], 3), pigeon_picture(62, -32))
    model.add(shape("-46,-112 -76,-96 -84,-52 -79,-51 -71,-92 -44,-106", GUN[2], 5))
    return stands(model, [(-52, 0, 84, 26)], True)


def milestone():
    face = [("-30,5 -30,-70 -14,-70 -14,5", PLASTER[2])]
    model = Model().add(layer("-24,2,0 -24,-62,20 24,-62,20 24,2,0", PLASTER[1], face, RIM["prop"], UP))
    model.word("2", 3, 30, 18, SLATE[2]).add(envelope(3, -18, 17, SLATE[1], PLASTER[1]))
    return stands(ivy(model, ((-18, -6, 14),)).shadow([(x, 0, z) for x in (-24, 24) for z in (0, 60)]), (48, 14), True)


def letter_line(wide=270):
    """Wet letters, hung up to dry in the order of the round."""
    model = post(post(Model(), -wide / 2, 112, wide=7), wide / 2, 112, wide=7)
    rng, letters = random.Random(2), []
    for high in 106, 70:
        rope = f"M{-wide / 2} {-high}Q0 {24 - high} {wide / 2} {-high}"
        model.add(stroke(rope, BONE[2], 1.5))
        for x in range(-108, 120, 31):
            y = 12 * (1 - (2 * x / wide) ** 2) - high
            paper = envelope(0, 9, 23, rng.choice((BONE[0], BONE[0], BONE[1], STRAW[0])), BONE[2]) + rect(
                -1.5, -3, 3, 8, WOOD[0]
            )
            letters.append(group(paper, transform=f"translate({x} {y:.1f}) rotate({rng.uniform(-9, 9):.0f})"))
    rows = letters[: len(letters) // 2], letters[len(letters) // 2 :]
    return moving(stands(model), 4, *(swings("".join(row), (0, -400), 0.3, 1, k / 3) for k, row in enumerate(rows)))


def gatepost():
    model = masonry(
        Model().solid(block((-22, 22), (0, 40), (0, 104), 4), ROCK), (-17, 22), (1, 104), 8, size=(19, 14), share=0.8
    )
    model.solid(block((-27, 27), (-5, 45), (104, 114), 4), dim(ROCK, MOSS[0], 0.3))
    model.add(disc(0, -138, 15, ROCK[1]), disc(3, -141, 11, ROCK[0]), disc(2, -72, 13, CYAN[2]))
    return stands(model.add(envelope(2, -72, 16, BONE[0], CYAN[2])), (44, 22), True)


def notices():
    """The times of the next collection have been corrected every day."""
    rng, model = random.Random(6), post(post(Model(), -52, 126), 52, 126)
    model.solid(block((-58, 58), (-3, 3), (48, 118), 1), dim(WOOD, NIGHT, 0.3))
    for k in range(11):
        lines = "".join(rect(-7, y, rng.uniform(8, 14), 1.5, BONE[2]) for y in (-7, -2, 3, 8))
        place = (
            f"translate({-42 + k % 6 * 17 + rng.uniform(-3, 3):.0f} "
            f"{-98 + k // 6 * 30}) rotate({rng.uniform(-12, 12):.0f})"
        )
        model.add(group(rect(-10, -12, 20, 26, rng.choice((BONE[0], BONE[1], STRAW[0]))) + lines, transform=place))
    return stands(model.solid(across([(-14, 120), (4, 136), (22, 120)], (-68, 68)), TILES), (116, 18))


def windsock():
    model = post(Model(), 0, 170, GUN, wide=6)
    rings = [(4 + k * 18, 13 - k * 1.8, -160 + k * k * 1.3) for k in range(6)]
    cone = "".join(
        shape(join([(x, y - r), (u, v - s), (u, v + s), (x, y + r)]), (TEAL[0], BONE[0])[k % 2], 0)
        for k, ((x, r, y), (u, s, v)) in enumerate(zip(rings, rings[1:]))
    )
    return moving(stands(model), 4, swings(cone, (3, -160), 7, 2))


def bunting(wide=560):
    rope = stroke(f"M{-wide / 2} 0Q0 70 {wide / 2} 0", BONE[2], 1.5)
    places = [(x, 35 * (1 - (2 * x / wide) ** 2)) for x in range(-int(wide / 2) + 24, int(wide / 2) - 10, 34)]
    flag = lambda x, y, tone: shape(join([(x - 9, y), (x + 9, y), (x + 3 * math.sin(x), y + 21)]), tone, 0)
    return overhead(rope + "".join(flag(*at, (TEAL[0], BONE[1], TILES[0])[k % 3]) for k, at in enumerate(places)), wide)


def parking():
    """The place of the mail van is being kept free."""
    lines = "".join(rect(x, -64, 6, 128, BONE[1]) for x in (-130, 124)) + rect(-130, -64, 260, 6, BONE[1])
    return lies(
        group(lines + envelope(0, 6, 70, BONE[1], ROCK[2]), opacity=0.4), 260, DECK, keeps=[(-130, -64, 130, 64)]
    )


THINGS = {
    "post_house": post_house(),
    "dovecote": dovecote(),
    "pillar_box": pillar_box(),
    "flagpole": flagpole(),
    "pump": pump(),
    "milestone": milestone(),
    "letter_line": letter_line(),
    "gatepost": gatepost(),
    "notices": notices(),
    "windsock": windsock(),
    "bunting": bunting(),
    "parking": parking(),
    **several("pigeon", [sprouts(pigeon_picture(side=side), 22, 20, small=False) for side in (1, -1)]),
}
