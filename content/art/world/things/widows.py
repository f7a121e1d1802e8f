"""Widow's Orchard: what Hetty Sloe left standing, and her neighbour's bees."""
import random

from kit.palette import INK, dim, mix, ramps
from kit.shapes import box, disc, rect, shape, stroke
from kit.solid import Model, block
from kit.stencil import stencil
from world.joinery import folded, lettered, line, notice, paper, placed, searched, standing, tank
from world.materials import BEAM, PLASTER, TEAL, TILES, WOOD
from world.movement import drifts, moving, swings
from world.parts import arch, blot, halftone, masonry, scatter
from world.thing import Hazard, lies, several, sprouts, stands
from world.things.houses import pane, tiled
from world.things.orchard import black_tree, ladder
from world.things.trees import broad

BONE, SLATE, PLUM, LIME, GUN, PINE, STRAW, HEATHER, ASH, FOG, LAMP, SNOW = ramps(
    "bone slate plum lime gun pine straw heather ash fog lamp snow"
)
OLD_BRICK = dim(TILES, FOG[2], 0.5)
BLOSSOM = BONE[0], mix(SNOW[0], PLUM[0], 0.25), mix(HEATHER[0], PLUM[0], 0.3)


def fruit(x, y):
    return disc(x, y, 5.4, LAMP[0]) + disc(x - 1.6, y + 1, 3.4, LAMP[1])


def lifted_cottage(a=140):
    """The trees have taken it up with them. The lamp in the window is still lit."""
    walls = dim(PLASTER, FOG[1], 0.4)
    home = Model().solid(block((-a, a), (0, 10), (0, 124), 7), walls).front(HEATHER[2], (-26, 26), (0, 100))
    pane(pane(home, (-104, -60), (48, 92), SLATE, True), (60, 104), (48, 92))
    home.add(*tiled(a + 16, 124, 190, 46, dim(SLATE, HEATHER[1], 0.4), 2, moss=FOG).out)
    bough = lambda path, thick: stroke(path, ASH[2], thick, stroke_linecap="round")
    trunks = [
        bough(f"M{x} 0Q{x * 0.5} -50 {x * 1.3} -96T{x * 1.4} -200", 20)
        + shape(f"{x - 34},8 {x},-26 {x + 34},8", INK, 0)
        for x in (-112, 116)
    ]
    behind = [placed(black_tree(seed, 330).svg, x, -20) for seed, x in ((5, -150), (7, 160))]
    middle = bough("M10 0Q-20 -40 0 -90", 30) + shape("-36,8 6,-30 48,8", INK, 0)
    steps = placed(ladder().svg, -64, 6, scale=0.72)
    parts = [*behind, middle, placed("".join(home.out), 0, -92, -4), *trunks, steps]
    return standing(parts, 330, 360, 40, brings=(("glow", -0.9, -0.2),))


def orchard_wall(seed, a=135):
    """With a pear tree trained flat against it."""
    rng, model = random.Random(seed), Model().solid(block((-a, a), (0, 24), (0, 92), 0), OLD_BRICK)
    masonry(model, (-a, a), (2, 90), seed, ramp=OLD_BRICK, size=(24, 11))
    model.solid(block((-a, a), (-4, 28), (92, 100), 0), FOG).add(line("0,2 0,-80", INK, 7))
    for up, far in (26, 104), (50, 84), (72, 56):
        model.add(line(f"{-far},{-up - 8} {-far + 12},{-up} {far - 12},{-up} {far},{-up - 8}", ASH[2], 4))
        model.add(*(fruit(rng.uniform(-far, far), 7 - up) for _ in range(seed)))
    return stands(model, (2 * a, 22), True)


def gate_pier():
    model = Model().solid(block((-24, 24), (-6, 34), (0, 132), 5), OLD_BRICK)
    masonry(model, (-20, 22), (2, 130), 1, -6, OLD_BRICK, (18, 11)).solid(block((-30, 30), (-10, 38), (132, 142)), FOG)
    return stands(model.add(disc(0, -166, 18, FOG[1]), disc(5, -171, 10, FOG[0])), (48, 24), True)


def year_tree(year, high):
    """Each has the number of its year on a ribbon."""
    thing = black_tree(year, high)
    thing.svg += rect(-13, -50, 26, 7, PLUM[0]) + lettered([str(year)], 2, -20, 14)
    return thing


def two_chairs():
    chair = paper("-22,-26 -26,-84,12 14,-84,12 18,-26", FOG, over=arch(-4, 36, 22, 38, FOG[2])) + "".join(
        [rect(-26, -32, 50, 8, FOG[0]), rect(-24, -26, 5, 28, FOG[1]), rect(17, -26, 5, 28, FOG[1])]
    )
    table = (
        rect(-3, -44, 6, 46, FOG[2])
        + disc(0, -46, 30, BONE[0], 9)
        + tank(-12, -46, 5, 7, TEAL)
        + tank(12, -46, 5, 7, TEAL)
    )
    hat = disc(-68, -35, 19, STRAW[0], 5) + tank(-68, -33, 10, 9, STRAW)
    return standing([placed(chair, -66), placed(chair, 66, flip=True), table, hat], 170, 84, 20)


def fruiting_ladder():
    """It was left against a tree for too long."""
    rng, thing = random.Random(2), ladder()
    for x, y in (-22, -50), (34, -72), (4, -112), (52, -128), (24, -152):
        thing.svg += shape(blot(rng, 16, 9, 7, 0.3, x, y), PINE[1], 1) + fruit(x + 2, y + 12)
    thing.svg += line("-16,0 -30,6", ASH[2], 4) + line("18,0 34,6", ASH[2], 4)
    return thing


def fruit_press():
    frame = [rect(x, -150, 16, 152, BEAM[x > 0]) for x in (-66, 50)] + [folded(box(-80, -156, 80, -132), WOOD)]
    screw = rect(-6, -180, 12, 120, GUN[1]) + "".join(line(f"-7,{y} 7,{y - 5}", GUN[2], 2) for y in range(-128, -70, 9))
    juice = disc(22, 8, 40, PLUM[2], 9)
    return standing(
        [juice, screw, *frame, line("-46,-182 46,-174", WOOD[0], 6), tank(0, 2, 44, 52, WOOD, (12, 40), PLUM[1])],
        140,
        170,
        30,
    )


def fruit_crates(count):
    crates = []
    for x, y in ((-32, 0), (32, 0), (-4, -32))[:count]:
        crates += [fruit(x + u, y - 32 - u % 3) for u in range(-22, 23, 11)]
        crates += [
            folded(box(x - 30, y - 30, x + 30, y), dim(WOOD, FOG[1], 0.3)),
            stencil("SLOE", x + 4, y - 9, 9, ASH[2], "middle"),
        ]
    return standing(crates, 124, 24 * count + 6, 22)


def white_hive(seed):
    lifts = [folded(box(-24 - k % 2, -34 - 17 * k, 24 + k % 2, -16 - 17 * k), SNOW) for k in range(2 + seed % 2)]
    top = -34 - 17 * (len(lifts) - 1)
    roof = paper(f"-32,{top + 2} 0,{top - 18} 32,{top + 2}", (STRAW, TEAL)[seed % 2])
    hive = standing(
        [rect(-22, -18, 5, 20, WOOD[2]), rect(17, -18, 5, 20, WOOD[2]), *lifts, roof, rect(-8, -23, 18, 4, INK)],
        52,
        80,
        20,
    )
    bees = lambda k: drifts(scatter(seed + k, 4, 30, lambda rng: disc(10, -70, 2.2, LAMP[1])), 16, 7, k, k / 3)
    return moving(hive, 3, bees(1), bees(2))


def tree_swing():
    seat = line("44,-122 44,-30", BONE[2], 2) + line("80,-122 80,-30", BONE[2], 2) + rect(38, -32, 48, 6, WOOD[0])
    thing = black_tree(9, 270)
    thing.svg += stroke("M0 -70Q30 -130 100 -122", ASH[2], 10, stroke_linecap="round")
    return moving(thing, 4, swings(seat, (62, -122), 7))


def rotten_fruit():
    mush = halftone(120, 56, PLUM[2], 0.5, opacity=0.8)
    heap = scatter(2, 34, 76, lambda rng: disc(0, 0, rng.uniform(4, 7), rng.choice((PLUM[1], LAMP[2], LIME[2])), 4))
    return lies(mush + heap, 200, hazard=Hazard(170, 66, slow=0.4))


def crocuses(seed):
    cup = lambda rng: line("0,0 0,-9", PINE[0], 2) + shape("-4,-17 0,-14 4,-17 3,-8 -3,-8", rng.choice(BLOSSOM[1:]), 1)
    return sprouts(scatter(seed, 7, 26, cup), 44, 20)


def fruit_trug(opened):
    load = [fruit(x, -30 - x % 7) for x in range(-22, 23, 9)] * (not opened)
    return [stroke("M-26 -26Q0 -84 26 -26", TEAL[0], 4), *load, folded("-26,2 -34,-28 34,-28 26,2", TEAL, r=5)]


def plum_stone(opened):
    kernel = disc(2, -24, 11, INK if opened else TEAL[0], 17)
    return [folded("-4,2 -28,-14 -24,-42 2,-58 26,-40 28,-14", dim(HEATHER, ASH[1], 0.4), r=9, shade=0.3), kernel]


THINGS = {
    "lifted_cottage": lifted_cottage(),
    **several("orchard_wall", [orchard_wall(1), orchard_wall(2), orchard_wall(3)]),
    "orchard_pier": gate_pier(),
    **several("year_tree", [year_tree(year, 250 - 5 * year) for year in (1, 2, 3, 11, 12, 22)]),
    "still_a_plum": broad(4, 230, BLOSSOM),
    "fallen_petals": lies(scatter(1, 60, 130, lambda rng: disc(0, 0, 3, rng.choice(BLOSSOM), 1.8)), 260),
    "two_chairs": two_chairs(),
    "fruiting_ladder": fruiting_ladder(),
    "fruit_press": fruit_press(),
    **several("fruit_crates", [fruit_crates(2), fruit_crates(3)]),
    **several("white_hive", [white_hive(1), white_hive(2)]),
    "tree_swing": tree_swing(),
    "rotten_fruit": rotten_fruit(),
    **several("crocuses", [crocuses(1), crocuses(2)]),
    "sign_picking": notice("PLEASE DO NOT", "WAKE THE FRUIT"),
    "fruit_trug": searched(fruit_trug),
    "plum_stone": searched(plum_stone),
}
