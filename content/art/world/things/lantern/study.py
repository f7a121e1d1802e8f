"""The Keeper's Room, where one man has done one sum for thirty-one years."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, group, layer, rect, shape, stroke
from story.sights import car, lamp_house
from world.fittings import cuboid
from world.joinery import folded, line, paper, placed, ring, searched, standing, tank
from world.movement import moving, swings
from world.parts import scatter
from world.rooms.styles.study import OAK, STYLE
from world.thing import DECK, FLOOR, MARK, SKY, hangs, lies, several, sprouts, stands
from world.things.lantern.decor import BRASS, ENAMEL, LIVERY, STEEL, farfall, inner_walls, model, sign, words

BONE, CLAY, CYAN, GUN, HEATHER, HIDE, LAMP, MOSS, PINE, SLATE, UMBER, WATER = ramps(
    "bone clay cyan gun heather hide lamp moss pine slate umber water"
)
COATS = SLATE[0], CLAY[0], HEATHER[0], WATER[0], BONE[1], MOSS[0]


def locks():
    """It takes two keys, and they are too far apart for one pair of arms."""
    it = cuboid(model(), (-170, 170), (0, 24), (0, 196), STEEL, 14).front(LIVERY[1], (-156, 156), (180, 184))
    it.add(
        stroke("M-120 -92H-50V-130H50V-92H120", LAMP[1], 4),
        disc(0, -130, 40, BONE[2]),
        disc(0, -130, 35, INK),
        placed(lamp_house(True), 0, -128, scale=0.19),
    )
    for x in -120, 120:
        it.add(
            disc(x, -92, 30, BRASS[2]),
            disc(x, -92, 25, BONE[1]),
            disc(x, -92, 18, GUN[2]),
            disc(x, -96, 5, INK),
            rect(x - 2.5, -96, 5, 15, INK),
        )
    return stands(it.word("BOTH AT ONCE", 0, 30, 12, BONE[1]), (340, 14), True, (("glow", 0, -0.6),))


def key():
    picture = ring(0, -118, 9, BRASS[0], 4) + line("0,-109 0,-78 9,-78", BRASS[0], 4) + line("0,-87 7,-87", BRASS[0], 4)
    return moving(
        hangs(rect(-22, -146, 44, 84, OAK[0], rx=6) + disc(0, -128, 3, GUN[0]), 44), 4, swings(picture, (0, -126), 5)
    )


def window(seed):
    frame = shape(box(-192, -190, 192, -50), ENAMEL[2], 36)
    view = layer(box(-184, -182, 184, -58), INK, r=30, over=placed(farfall(184, 62, 0, 700, 710, seed), 0, -120))
    return hangs(
        frame + view + rect(-64, -184, 6, 128, ENAMEL[2]) + rect(58, -184, 6, 128, ENAMEL[2]),
        384,
        (("deck_light", 0, -0.8, 1.3),),
    )


def blackboard(*lines):
    legs = line("-64,0 -52,-160", HIDE[2], 6) + line("64,0 52,-160", HIDE[2], 6)
    slate = (
        paper(box(-84, -162, 84, -52), HIDE, r=3)
        + rect(-78, -156, 156, 98, mix(PINE[2], INK, 0.3))
        + rect(30, -56, 14, 4, BONE[0])
    )
    chalk = "".join(words(text, 0, -134 + 22 * k, 12, BONE[1]) for k, text in enumerate(lines))
    return standing(
        [legs, slate, chalk, line("-30,-86 30,-87", BONE[1], 2), words("604", 0, -65, 16, BONE[0])], 140, 160, 16
    )


def pegs():
    """He has carved every one of them, from the passenger list."""
    rng, it = random.Random(1), model()
    for x in -236, 222:
        cuboid(it, (x, x + 14), (6, 130), (0, 44), UMBER)
    cuboid(it, (-250, 250), (0, 150), (40, 52), HIDE).top(mix(PINE[1], NIGHT, 0.2), (-242, 242), (8, 142), 52)
    it.add(
        line("200,-110 200,-250", GUN[0], 4),
        placed(lamp_house(True), 200, -268, scale=0.16),
        placed(car(0, 0), 200, -180, scale=0.2),
    )
    for y in range(-116, -54, 14):
        for x in (x + rng.uniform(-1, 1) for x in range(-232, 232, 11)):
            it.add(rect(x - 2.6, y - 9, 5.2, 10, rng.choice(COATS), rx=2), disc(x, y - 11, 2.4, HIDE[0]))
    return stands(it, (500, 78), True, (("glow", 0, -0.2, 1.4),))


def carving_bench():
    it = cuboid(cuboid(model(), (-56, -46), (4, 36), (0, 44), UMBER), (46, 56), (4, 36), (0, 44), UMBER)
    cuboid(it, (-64, 64), (0, 46), (42, 50), HIDE).add(
        rect(-44, -70, 36, 17, BONE[0]),
        line("6,-58 28,-62", GUN[0], 3),
        rect(40, -72, 6, 12, HIDE[0], rx=2),
        disc(43, -75, 3, HIDE[0]),
    )
    return stands(it, (128, 24), True, (("glow_small", 0, -0.3),))


def telescope():
    """It points straight down."""
    tube = (
        folded("-9,-150 9,-150 18,-30 -18,-30", BRASS, light=0.05)
        + rect(-20, -40, 40, 12, UMBER[1])
        + line("0,-150 0,-164 20,-164", BRASS[2], 7, 5)
    )
    return standing(
        [disc(0, -12, 44, ENAMEL[2], 20), disc(0, -12, 36, WATER[1], 15), line("-52,0 0,-110 52,0", HIDE[1], 6), tube],
        90,
        164,
        20,
        False,
    )


def shelves(seed):
    """A volume for each month, all with the same result."""
    rng, it = random.Random(seed), cuboid(model(), (-76, 76), (0, 26), (0, 176), OAK, 3).front(INK, (-69, 69), (8, 168))
    for z in range(8, 168, 40):
        for x in range(-68, 62, 9):
            it.front(rng.choice((LIVERY[1], LIVERY[1], LIVERY[2], SLATE[1])), (x, x + 8), (z, z + 31)).front(
                BRASS[2], (x + 2, x + 6), (z + 20, z + 24)
            )
        it.front(OAK[0], (-70, 70), (z + 36, z + 40))
    return stands(it, (152, 16), True)


def sums(*highs):
    rng = random.Random(sum(highs))
    leaves = (
        rect(k * 36 - 18 * len(highs) + rng.uniform(-3, 3), -6 * n - 6, 34, 6, BONE[1 + n % 2])
        for k, high in enumerate(highs)
        for n in range(high)
    )
    tops = (rect(k * 36 - 18 * len(highs), -6 * high - 12, 34, 12, BONE[0]) for k, high in enumerate(highs))
    return standing([*leaves, *tops], 36 * len(highs), 6 * max(highs) + 12, 14)


def cot():
    it = cuboid(cuboid(model(), (-70, 70), (0, 60), (12, 26), GUN), (-72, 30), (-2, 62), (16, 29), SLATE, 3)
    return stands(
        cuboid(it, (38, 64), (10, 50), (26, 35), ENAMEL, 8).add(
            rect(-68, -12, 5, 12, GUN[2]), rect(63, -12, 5, 12, GUN[2])
        ),
        (144, 32),
        True,
    )


def supper():
    """The second chair is still in its wrapping."""
    chair = lambda x, side: line(f"{x},0 {x},-78", UMBER[0], 6) + line(
        f"{x},-34 {x + side * 30},-34 {x + side * 30},0", UMBER[0], 6
    )
    wrapped = (
        folded("50,0 50,-40 76,-42 78,-84 92,-84 92,0", dim(HIDE, BONE[1], 0.4), r=4)
        + line("50,-22 92,-22", BONE[0], 2)
        + line("70,-41 70,0", BONE[0], 2)
    )
    table = (
        rect(-4, -44, 8, 44, UMBER[1])
        + tank(0, 0, 18, 2, UMBER)
        + tank(0, -36, 44, 6, ENAMEL)
        + disc(-16, -56, 11, BONE[0], 4)
        + tank(6, -54, 5, 8, WATER)
    )
    return standing([chair(-84, 1), table, wrapped], 170, 80, 22, False, brings=(("glow_small", 0, -0.2),))


def coat_stand():
    coat = folded("-6,-124 14,-124 26,-44 -16,-44", LIVERY, r=5, light=0.06)
    return standing(
        [
            tank(0, 0, 17, 3, UMBER),
            rect(-3, -146, 6, 144, UMBER[0]),
            line("-18,-144 0,-130 18,-144", UMBER[0], 4),
            coat,
            rect(-28, -156, 26, 11, LIVERY[2], rx=3),
        ],
        34,
        150,
        10,
        False,
    )


def pacing():
    """The varnish is worn through where he walks."""
    return lies(disc(0, 0, 420, "none", 220, stroke=HIDE[1], stroke_width=54, opacity=0.16), 0, FLOOR)


def bureau(opened):
    yield folded(box(-36, -62, 36, 0), dim(CYAN, SLATE[1], 0.45), r=3, shade=0.1)
    yield from (
        rect(-26, y, 54, 15, INK if opened and y < -30 else CYAN[2], rx=2) + disc(1, y + 7, 2.4, BRASS[0])
        for y in (-44, -24)
    )


def candles(seed):
    rng, parts = random.Random(seed), []
    for x, y in sorted(((rng.uniform(-34, 34), rng.uniform(-14, 4)) for _ in range(6)), key=lambda spot: spot[1]):
        top = y - rng.uniform(12, 36)
        parts += [
            rect(x - 3.5, top, 7, y - top, BONE[1]),
            disc(x, top - 6, 9, LAMP[1], opacity=0.2),
            shape(f"{x},{top - 12} {x + 3},{top - 3},3 {x - 3},{top - 3},3", LAMP[0], 0),
        ]
    return sprouts("".join(parts), 76, 52, False, (("glow_small", 0, 0.1, 0.7),))


def books(count):
    rng = random.Random(count)
    volume = lambda x, y: rect(x - 17, y - 9, 34, 9, rng.choice((LIVERY[1], SLATE[0], UMBER[0])), rx=2) + rect(
        x - 11, y - 7, 28, 5, BONE[1]
    )
    return sprouts("".join(volume(rng.uniform(-4, 4), -9 * k) for k in range(count)), 40, 9 * count, False)


def abacus():
    beads = (disc(-18 + 7 * k + 14 * (k > y % 4), y, 3.2, CLAY[0]) for y in (-53, -42, -31) for k in range(4))
    return sprouts(
        line("-26,0 -26,-62 26,-62 26,0", HIDE[0], 4)
        + stroke("M-26 -53h52M-26 -42h52M-26 -31h52", GUN[0], 1)
        + "".join(beads),
        56,
        64,
        False,
    )


def great_rug():
    rings = (
        (560, NIGHT),
        (552, BRASS[2]),
        (544, mix(PINE[2], NIGHT, 0.35)),
        (500, PINE[2]),
        (492, mix(PINE[2], NIGHT, 0.35)),
        (260, BRASS[2]),
        (254, PINE[2]),
    )
    hours = "".join(placed(shape("300,0 380,-16 470,0 380,16", PINE[2], 0), turn=turn) for turn in range(0, 360, 15))
    return lies(group([*(disc(0, 0, r, tone) for r, tone in rings), hours], transform="scale(1 .58)"), 0, SKY)


THINGS = inner_walls("study", STYLE) | {
    "study_locks": locks(),
    "study_key": key(),
    **several("study_window", [window(1), window(2)]),
    **several(
        "study_board", [blackboard("1 HOUR", "1 CUTTER"), blackboard("ALL SHIPS", "OR"), blackboard("CHECKED", "AGAIN")]
    ),
    "study_pegs": pegs(),
    "study_bench": carving_bench(),
    "study_glass": telescope(),
    **several("study_shelves", [shelves(1), shelves(2)]),
    **several("study_sums", [sums(12, 7), sums(9, 17, 5), sums(6)]),
    "study_cot": cot(),
    "study_supper": supper(),
    "study_coat": coat_stand(),
    "study_pacing": pacing(),
    **several(
        "study_leaves",
        [
            lies(
                scatter(
                    k,
                    7,
                    110,
                    lambda rng: placed(
                        rect(-9, -7, 18, 14, BONE[1]) + rect(-5, 1, 10, 1.5, SLATE[2]), turn=rng.uniform(-50, 50)
                    ),
                ),
                160,
                MARK,
            )
            for k in (1, 2)
        ],
    ),
    "study_mat": lies(
        rect(-70, -44, 140, 88, HIDE[2], rx=8)
        + rect(-62, -36, 124, 72, HIDE[1], rx=5)
        + words("NOT AT", 0, -4, 14, INK)
        + words("HOME", 0, 22, 14, INK),
        140,
        DECK,
    ),
    "study_tray": standing(
        [
            tank(0, 0, 14, 3, BRASS),
            rect(-3, -44, 6, 42, BRASS[2]),
            tank(0, -38, 34, 4, BRASS, top=BRASS[2]),
            sign("LEAVE IT/HERE", 0, -70, 14),
        ],
        50,
        100,
        14,
        False,
    ),
    "keepers_bureau": searched(bureau),
    **several("study_candles", [candles(1), candles(2), candles(3)]),
    **several("study_books", [books(6), books(9)]),
    "study_abacus": abacus(),
    "study_rug": great_rug(),
}
