"""Icons of what the kitchen makes. A few vessels serve them all."""
from figures.people.gunsmith import BLUED, BRASS, STEEL, brightened
from interface.items.food import CRUST, HONEY, LEAF, crayfish, eel, leaf, long_fish, swimmer
from interface.items.paper import CANVAS, COPPER, CYAN, LEATHER, LINEN, OLIVE
from kit.palette import ramps
from kit.shapes import box, oval

AMBER, BONE, GUN, LAMP, PLUM, SNOW, UMBER, WATER = ramps("amber bone gun lamp plum snow umber water")
CLAY, BERRY = brightened("clay", 0.7), brightened("plum", 0.7)
ROASTED = CRUST[1], AMBER[1], AMBER[2]
GLASS = SNOW[0], WATER[0], SNOW[1]


def steam(paper, *places):
    for x, y in places:
        paper.line(f"{x},{y} {x - 3},{y - 4} {x + 2},{y - 8} {x - 1},{y - 12}", BONE[0], 1.8)


def morsels(paper, y, *tones):
    """Five pieces that float around the height y."""
    for (x, dy), tone in zip(((-11, 0), (-3, 3), (-3, -2), (5, 2), (13, 1)), tones * 5):
        paper.flat(box(x - 2.2, y + dy - 1.4, x + 2.2, y + dy + 1.4), tone, r=1)


def bowl(paper, ramp, band, edge, filling):
    paper.lying(box(-10, 19, 10, 24), ramp, shade=0)
    paper.upright("-25,-2 25,-2 20,21,14 -20,21,14", ramp, -12, 13, [("-26,7 0,13 26,7 26,11 0,17 -26,11", band, 14)])
    return (
        paper.lying(oval(0, -2, 25.6, 9), ramp, light=9, r=6).dot(0, -1.6, 22, edge, 6.8).dot(1, -0.6, 19, filling, 5.4)
    )


def pot(paper, ramp, filling):
    for side in (-1, 1):
        paper.line(f"{20 * side},1 {28 * side},0 {27 * side},8 {20 * side},9", ramp[1], 2.6, 3)
    paper.upright("-21,-4 21,-4 21,23,9 -21,23,9", ramp, -12, 13)
    return paper.lying(oval(0, -4, 23, 8), ramp, light=9, r=6).dot(0, -3.6, 19.6, filling, 5.8)


def plate(paper, y=12, band=CYAN[1]):
    paper.dot(0, y + 2.4, 26, LINEN[2], 12).lying(oval(0, y, 28, 12.4), LINEN, light=30, r=7)
    return paper.dot(0, y, 23.4, band, 9.6).dot(0, y, 21.6, LINEN[1], 8.4)


def pan(paper):
    paper.line("14,-3 27,-19", LEATHER[1], 5.4).dot(-3, 12, 22, BLUED[2], 13)
    return paper.lying(oval(-3, 8, 24.4, 14), BLUED, light=30, r=8).dot(-3, 8.6, 21, GUN[2], 11.4)


def mug(paper, ramp, drink, marks=()):
    paper.line("12,-1 25,-2 24,15 12,16", ramp[1], 4.4, 7).upright("-19,-7 15,-7 14,24,5 -18,24,5", ramp, -11, 8, marks)
    return paper.lying(oval(-2, -7, 17.4, 6.4), ramp, light=9, r=5).dot(-2, -6.6, 14.4, drink, 4.4)


def pie(paper, dish):
    paper.upright("-25,4 25,4 20,21,5 -20,21,5", dish, -12, 13)
    for x in range(-22, 23, 7):
        paper.dot(x + 1, 11 - x * x / 80, 5, CRUST[1], 4)
    return paper.lying("-26,5 -16,-12,12 16,-12,12 26,5 0,12,22", CRUST, -4, r=2)


def soup(paper):
    morsels(bowl(paper, LINEN, CYAN[1], COPPER[1], LAMP[1]), -1, COPPER[1], LEAF[1], BONE[0])
    paper.placed(10, -2, 36).upright("-1.4,0 -2.6,-23 2.6,-23 1.4,0", STEEL, 0, r=2)
    steam(paper, (-10, -13), (0, -14))


def flatbread(paper):
    for x, y, angle in ((2, 9, 4), (-1, -4, -14)):
        loaf = paper.placed(x, y, angle)
        loaf.lying(oval(0, 2.6, 24.6, 14.6), (None, CRUST[2], AMBER[1]), shade=12, r=9, rim=0)
        loaf.lying(oval(0, -1, 24, 14), CRUST, light=-7, r=9).dot(0, -0.6, 17.6, CRUST[0], 9.4)
        for dx in (-9, -1, 7):
            loaf.line(f"{dx + 3},-6 {dx - 1},5", AMBER[1], 2)
        for spot in ((-19, 1), (18, -3), (13, 8), (-10, 10), (4, -11.6)):
            loaf.dot(*spot, 1.8, CRUST[2], 1.1)


def grilled_fish(paper):
    spit = paper.placed(0, 0, 40).line("-33,0 34,0", LEATHER[0], 2.4)
    body = swimmer(spit.placed(-1, 0, 0, 0.94), ROASTED, ROASTED, CRUST)
    for x in (-6, 1, 8):
        body.line(f"{x + 2},-7 {x - 2},6", UMBER[2], 1.8)


def fried_caps(paper):
    pan(paper)
    for x, y, angle in ((-13, 6, -24), (6, 5, 30), (-4, 13, 4), (-3, 1, 0)):
        one = paper.placed(x, y, angle).flat(box(-2, -1, 2, 5.4), LINEN[0], r=1)
        one.lying("-8,1 -5,-7,5 5,-7,5 8,1", (LINEN[0], CRUST[1], COPPER[1]), -4, -0.6, rim=0)
    steam(paper, (-13, -9), (-2, -11))


def porridge(paper):
    bowl(paper, LEATHER, LEATHER[2], LINEN[2], LINEN[1])
    paper.placed(4, -6, 4).upright("-1.6,0 -2.6,-21 2.6,-21 1.6,0", LEATHER, 0, r=2)
    paper.lying("-20,0 -8,-13,9 10,-12,9 20,0 0,5,14", LINEN, -6, rim=0).placed(-6, -6, -12).lying(
        box(-4, -3, 4, 3), HONEY, -1
    )


def baked_roots(paper):
    plate(paper)
    for x, y, angle in ((9, -3, 22), (-6, 7, -10)):
        one = paper.placed(x, y, angle).lying(oval(0, 0, 16, 10.4), ROASTED, -5, 5, r=6)
        one.flat("-12,-2 0,-9,6 12,-2 0,3,6", LAMP[0]).flat(box(-3, -6, 3, -1), HONEY[1])
    steam(paper, (-14, -9), (-3, -14))


def fish_stew(paper):
    morsels(pot(paper, BLUED, COPPER[1]), -4, BONE[0], LEAF[1], LAMP[1])
    paper.placed(7, -4, 16).upright("-4,1 -2,-9 -9,-20 0,-16 9,-20 2,-9 4,1", CYAN, 0)
    steam(paper, (-12, -13))


def seed_cake(paper):
    plate(paper, 14)
    layer = [(box(-24, 3, 24, 6), BONE[0])]
    paper.upright("-19,-8 19,-8 19,14 0,21,16 -19,14", CRUST, -10, marks=layer)
    paper.lying(oval(0, -8, 19.6, 9), ROASTED, -9, r=6).flat("0,-8 14,-2 14,17 0,10", LAMP[0], r=0).flat(
        "0,-8 3,1 3,19 0,10", CRUST[2], r=0
    )
    for x, y in ((-12, -9), (-6, -13), (-7, -5), (2, -13), (10, -11), (13, -7), (-2, -9)):
        paper.dot(x, y, 1.7, BONE[0], 1)


def omelette(paper):
    pan(paper).lying("-22,12 -16,-6,12 10,-7,12 16,8 -3,17,14", (LAMP[0], LAMP[1], LAMP[2]), 3, 12)
    paper.line("-19,10 -3,13 13,7", CRUST[2], 1.2, 14)
    leaf(paper, -4, 3, -60, 0.5)
    leaf(paper, -4, 3, 40, 0.5)


def tin_surprise(paper):
    """It has kept the shape of its tin, ridges and all."""
    plate(paper, 14)
    ridges = [(f"-16,{y} 0,{y + 4} 16,{y} 16,{y + 1.6} 0,{y + 5.6} -16,{y + 1.6}", PLUM[1], 8) for y in (-5, 1, 7)]
    paper.upright("-13,-12 13,-12 13,14 0,20,10 -13,14", BERRY, -8, 7, ridges).dot(0, -12, 13.4, BERRY[0], 5)
    paper.line("2,-12 5,-27", BONE[0], 1.2).flat("5,-27 16,-22 4,-19", CYAN[1])


def salt_pike(paper):
    board = paper.placed(0, 2, 24).lying(box(-26, -13, 26, 15), LEATHER, shade=11, r=4)
    long_fish(board.placed(0, -1, 0, 0.84))
    for x, y in ((-15, 8), (-5, -3), (3, 2), (10, 8), (-9, -10), (18, 6), (0, -9)):
        board.placed(x, y, x * 9).flat(box(-1.6, -1.6, 1.6, 1.6), SNOW[0], r=0)


def pickles(paper):
    paper.upright("-13,-18 13,-18 19,-9,4 19,24,5 -19,24,5 -19,-9,4", GLASS, -13).flat(
        box(-16, -7, 16, 21), OLIVE[1], r=3
    )
    for x, y, angle, ramp in ((-9, 7, -8, COPPER), (9, 7, 10, LEAF), (0, 9, 2, BERRY)):
        paper.placed(x, y, angle).upright(box(-4, -12, 4, 11), ramp, -1.6, r=4, rim=0)
    paper.lying("-15,-25 15,-25 20,-13 10,-15 0,-12 -10,-15 -20,-13", LINEN, shade=-17).line(
        "-15,-19 15,-19", CYAN[1], 2
    )


def smoked_eel(paper):
    paper.line("-24,-26 -18,-19", BONE[0], 1.4)
    eel(paper, (LAMP[1], AMBER[1], AMBER[2]))
    leaf(paper, 9, 12, 70, 0.8)
    leaf(paper, 9, 12, 20, 0.6)


def fruit_pie(paper):
    pie(paper, LINEN).flat("-19,3 -12,-8,9 12,-8,9 19,3 0,8,18", BERRY[1], r=2)
    for x in (-10, 0, 10):
        paper.line(f"{x - 4},-8 {x + 5},7", CRUST[0], 2.6).line(f"{x + 4},-8 {x - 5},7", CRUST[1], 2.6)
    steam(paper, (-6, -15), (7, -15))


def dumplings(paper):
    plate(paper, 13, COPPER[1])
    for x, y in ((0, -4), (-12, 8), (12, 8)):
        one = paper.placed(x, y).upright("-3,-13 3,-13 2,-9 13,-1,7 10,9,5 -10,9,5 -13,-1,7 -2,-9", LINEN, -6, 2)
        for side in (-1, 0, 1):
            one.line(f"{side},-8 {side * 5},-1", LINEN[2], 1)


def honey_bun(paper):
    paper.lying(oval(0, 7, 25, 16), ROASTED, shade=10, r=9).lying(oval(0, 0, 24.6, 16), CRUST, -20, r=9)
    paper.line("0,0 5,-2 3,5 -8,3 -6,-8 13,-7 12,10 -16,9 -17,-7", AMBER[1], 2.2, 10)
    paper.flat("6,-14 20,-8 23,4 21,19,2 17,19,2 16,6 12,13,2 9,12,2 10,-3", HONEY[0], r=3, opacity=0.9).glint(
        15, -6, 4.4
    )


def salad(paper):
    bowl(paper, LEATHER, CYAN[2], LEAF[2], LEAF[2])
    for x, y, angle in ((-10, 1, -52), (10, 1, 52), (-5, -1, -20), (5, -1, 22), (0, 0, 0), (2, 4, -66), (-2, 4, 64)):
        leaf(paper, x, y, angle, 1.08)
    for x, y in ((-9, -5), (7, -8), (2, 1)):
        paper.dot(x, y, 3.8, BERRY[1]).dot(x, y, 2.6, BONE[0])


def crayfish_boil(paper):
    pot(paper, STEEL, AMBER[1])
    crayfish(paper.placed(-1, -9, -14, 0.7), ramps("rust")[0])
    paper.upright("-21,0 0,6,18 21,0 21,23,9 -21,23,9", STEEL, -12, 13, rim=0).line(
        "-21,-1 0,6 21,-1", STEEL[0], 2.6, 18
    )


def baked_carp(paper):
    plate(paper, 9, BRASS[2])
    for x, angle in ((-12, -110), (10, 115), (-2, 170)):
        leaf(paper, x, 11, angle, 0.66)
    body = swimmer(paper.placed(0, 1, 4, 0.9), (LAMP[1], COPPER[1], None), COPPER, (LAMP[0], CRUST[1]))
    for x in (-3, 5):
        body.dot(x, -2, 5, LEAF[0]).dot(x, -2, 3.6, LAMP[0])
    steam(paper, (-14, -13), (15, -14))


def fish_pie(paper):
    pie(paper, CLAY)
    head = paper.placed(-8, -2, -16).upright("-6,2 -6,-10 0,-21,2 6,-10 6,2", (WATER[0], WATER[0], BONE[0]), -2, r=5)
    head.dot(1.6, -12, 2.2, BONE[0]).dot(1.6, -12, 1.2, GUN[2])
    paper.placed(11, -1, 18).upright("-4,1 -2,-8 -8,-18 0,-14 8,-18 2,-8 4,1", CYAN, 0)
    paper.line("-15,1 -1,-1", CRUST[2], 2).line("6,-1 16,2", CRUST[2], 2)


def pancakes(paper):
    plate(paper, 15)
    for k, y in enumerate((12, 6, 0, -6)):
        paper.dot(k % 2, y + 2, 20, LAMP[0], 7.4).lying(oval(k % 2, y - 1, 19.6, 7), ROASTED, 30, r=5, rim=0)
    paper.flat("-12,-9 8,-12 15,-6 12,9,2 8,9,2 7,-1 -3,-1 -5,5,2 -9,4,2 -9,-3", HONEY[2], r=3)
    paper.upright(oval(1, -14, 6), BERRY, -1, 4, r=3)
    leaf(paper, 3, -18, 50, 0.5)


def sunday_soup(paper):
    """The good tureen, with the ladle under its lid."""
    paper.line("10,-4 22,-24 26,-21", BRASS[1], 2.8, 2).lying("-13,25 -8,17 8,17 13,25", LINEN, shade=0)
    for side in (-1, 1):
        paper.line(f"{20 * side},1 {28 * side},0 {25 * side},10 {18 * side},10", BRASS[1], 2.4, 4)
    paper.upright("-22,-2 22,-2 19,20,14 -19,20,14", LINEN, -12, 13, [(box(-24, 4, 24, 9), CYAN[1])])
    paper.dot(0, -2, 22, BRASS[1], 4).dot(3, -2.4, 17, COPPER[1], 2.4)
    lid = paper.placed(-3, -6, -10).upright("-20,0 -12,-13,9 12,-13,9 20,0", LINEN, -9, 8)
    lid.line("-20,0 20,0", BRASS[1], 2.4).rivet(0, -15, BRASS, 4)


def coffee(paper):
    mug(paper, CANVAS, UMBER[2], [("-9,12 -5,10 -3,15 -8,17", GUN[2])])
    steam(paper, (-8, -14), (4, -15))


def broth(paper):
    mug(paper, CLAY, LAMP[1]).flat("-10,10 -3,5,4 4,9 8,5 8,15 4,11 -3,15,4", LINEN[0], r=0.3)
    paper.dot(-6, -7, 2, LEAF[1], 1).dot(3, -6, 2, LEAF[1], 1)
    steam(paper, (-8, -14), (4, -15))


def juice(paper):
    paper.line("2,0 8,-22 18,-26", CYAN[1], 2.6, 2)
    paper.upright("-16,-15 16,-15 12,25 -12,25", GLASS, -10, r=2).upright(
        "-12.6,-7 12.6,-7 9.6,21 -9.6,21", BERRY, -6, 6, rim=0
    )
    paper.dot(-15, -15, 9, LEAF[1]).dot(-15, -15, 7, LAMP[0]).dot(-17, -15, 1, UMBER[1], 2).dot(
        -13, -15, 1, UMBER[1], 2
    )


def flask(paper):
    paper.upright(box(-4, -21, 4, -12), STEEL, -1).upright(box(-6, -26, 6, -20), BRASS, -2, 3)
    straps = [(box(x, -20, x + 3.6, 26), LEATHER[1]) for x in (-15, 12)]
    paper.upright(oval(0, 5, 21, 20), CANVAS, -8, 13, straps, r=8)
    paper.line("3,-5 3,15 -6,15 -6,8", CYAN[0], 2.2, 5).line(oval(3, -6, 2), CYAN[0], 1.4, closed=True)


def cup_of_tea(paper):
    plate(paper.placed(0, 7, 0, 0.9), 12).line("14,-2 26,-3 22,11 11,12", LINEN[1], 3.2, 6)
    paper.upright("-19,-6 17,-6 12,20,12 -14,20,12", LINEN, -9, 8, [("-20,2 0,7 20,2 20,5 0,10 -20,5", CYAN[1], 12)])
    paper.lying(oval(-1, -6, 18.4, 6.4), LINEN, light=9, r=5).dot(-1, -5.6, 15.4, AMBER[1], 4.4)
    steam(paper, (-7, -13), (5, -14))


def hot_honey(paper):
    mug(paper, HONEY, LAMP[0], [(box(-22, y, 18, y + 3.6), UMBER[1]) for y in (4, 12)])
    dipper = paper.placed(3, -8, 30).line("0,0 0,-20", LEATHER[0], 2.4)
    for y, half in ((-7, 3.6), (-3.6, 5), (0, 5)):
        dipper.line(f"{-half},{y} {half},{y}", CRUST[2], 2.6)
    steam(paper, (-10, -14))


def cider(paper):
    paper.upright(box(-3.6, -28, 3.6, -20), LEATHER, -1).line("5,-17 18,-18 17,-3", CLAY[1], 3.6, 6)
    glaze = [("-24,-26 24,-26 24,-3 8,-1 -6,-4 -24,-1", CLAY[1], 5)]
    paper.upright("-6,-22 6,-22 6,-15 19,-5,8 18,25,4 -18,25,4 -19,-5,8 -6,-15", LINEN, -11, 11, glaze)
    paper.flat("0,7,1 5,4 9,10 5,20 0,19 -5,20 -9,10 -5,4", BERRY[1], r=4)
    leaf(paper, 0, 6, 40, 0.42)


def night_shift(paper):
    """A vacuum flask with the moon on it, and its cup."""
    night = brightened("heather", 0.4)
    paper.upright(box(-15, -26, 3, -17), STEEL, -10, -1, r=2).upright(box(-19, -18, 7, 25), night, -13, 2, r=4)
    paper.dot(-6, 2, 7, LAMP[0]).dot(-3.4, -0.2, 5.2, night[1]).upright(box(-19, 19, 7, 25), STEEL, -13, 2, r=2)
    paper.upright("8,9 27,9 24,25 11,25", STEEL, 13, 22, r=2).dot(17.5, 9, 9.4, UMBER[1], 2.6)
    steam(paper, (18, 3))


MEALS = soup, flatbread, grilled_fish, fried_caps, porridge, baked_roots, fish_stew, seed_cake, omelette, tin_surprise
MEALS += salt_pike, pickles, smoked_eel, fruit_pie, dumplings, honey_bun, salad, crayfish_boil, baked_carp, fish_pie
ICONS = *MEALS, pancakes, sunday_soup, coffee, broth, juice, flask, cup_of_tea, hot_honey, cider, night_shift
