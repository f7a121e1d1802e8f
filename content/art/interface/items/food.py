"""Icons of dishes, and of what they are cooked from."""
from figures.people.gunsmith import BRASS, STEEL, brightened
from interface.items.paper import CANVAS, COPPER, CYAN, LEATHER, LINEN, OLIVE
from kit.palette import INK, mix, ramps
from kit.shapes import box, oval

AMBER, BONE, LAMP, LIME, MOSS, PLUM, WATER = ramps("amber bone lamp lime moss plum water")
LEAF = tuple(mix(moss, lime, 0.4) for moss, lime in zip(MOSS, LIME))
CRUST = LAMP[0], mix(LAMP[1], AMBER[0]), mix(AMBER[0], AMBER[1], 0.6)


def leaf(paper, x, y, angle, scale=1):
    """It grows upwards from x, y."""
    paper.placed(x, y, angle, scale).upright("0,0 -5,-9,5 0,-19 5,-9,5", LEAF, 0, r=0.3, rim=0.6)


def steam(paper, *places):
    for x, y in places:
        paper.line(f"{x},{y} {x - 3},{y - 4} {x + 2},{y - 8} {x - 1},{y - 12}", BONE[0], 1.8)


def soup(paper):
    paper.lying(box(-10, 19, 10, 24), LINEN, shade=0)
    band = [("-26,7 0,13 26,7 26,11 0,17 -26,11", CYAN[1], 14)]
    paper.upright("-25,-2 25,-2 20,21,14 -20,21,14", LINEN, -12, 13, band)
    paper.lying(oval(0, -2, 25.6, 9), LINEN, light=9, r=6).dot(0, -1.6, 22, COPPER[1], 6.8).dot(
        1, -0.6, 19, LAMP[1], 5.4
    )
    for x, y, tone in ((-11, -1, COPPER[1]), (-3, 2, LEAF[1]), (-3, -3, BONE[0]), (5, 1, COPPER[1]), (13, 1, LEAF[1])):
        paper.flat(box(x - 2.2, y - 1.4, x + 2.2, y + 1.4), tone, r=1)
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


def roots(paper):
    turnip = paper.placed(-9, 7, -16)
    for angle in (-22, 12):
        leaf(turnip, 0, -10, angle)
    turnip.upright(
        "-13,-12,9 13,-12,9 13,7,7 2,12 1,19 -2,12 -13,7,7",
        LINEN,
        -6,
        marks=[("-15,-14 15,-14 15,-3 5,0 -4,-3 -15,0", PLUM[0], 4)],
        r=0.3,
    )
    carrot = paper.placed(10, 2, 20)
    for angle in (-26, 0, 26):
        leaf(carrot, 0, -11, angle, 0.86)
    rings = [(box(x, y, x + 6, y + 1.2), COPPER[2]) for x, y in ((1, -6), (-7, -1), (0, 5), (-5, 11))]
    carrot.upright("-8,-13,4 8,-13,4 5,7 0,26 -5,7", COPPER, -3, 3, rings)


def ear(paper):
    paper.line("0,22 0,-12", CRUST[2], 1.6).flat("0,-14 -3.4,-20,3 0,-27 3.4,-20,3", CRUST[0], r=0.2)
    for y in (-13, -6.6, 0):
        for side in (-1, 1):
            paper.placed(0, y + 1, side * 42).flat("0,0 -2.8,-5,3 0,-10.6 2.8,-5,3", CRUST[side < 0], r=0.2)


def grain(paper):
    for x, y, angle in ((-11, -3, -24), (11, -3, 24), (0, -4, 0)):
        ear(paper.placed(x, y, angle, 0.86))
    sack = brightened("sand", 0.7)
    paper.upright(
        "-15,4 15,4 21,18,5 18,25 -18,25 -21,18,5",
        sack,
        -10,
        12,
        [(box(-3, 9, 0, 26), CYAN[2]), (box(2, 9, 3.4, 26), CYAN[2])],
    )
    paper.flat("-14,4 0,-3,8 14,4", LAMP[1]).lying("-18,2 0,4 18,2 18,8 0,10.6 -18,8", LINEN, shade=7.6, r=2.4)


def fish(paper):
    body = paper.placed(0, 0, 20)
    fin = brightened("cyan", 0.1)
    body.lying("13,0 27,-12 24,0 27,12", fin, shade=1).lying("-9,-10 -1,-19 10,-14 8,-5", fin).lying(
        "0,9 7,16 10,6", fin, shade=0
    )
    scales = [
        (f"{x},{y} {x + 2},{y + 2} {x},{y + 4} {x + 0.8},{y + 2}", WATER[1])
        for x, y in ((-5, -8), (0, -7), (5, -5), (-3, -3.4), (2, -2.6))
    ]
    body.sheet(
        "-28,1,1 -18,-10 -3,-13 10,-7 18,0 10,7 -3,12 -18,10",
        WATER[0],
        [("-30,2 -10,3 20,0 20,16 -30,16", BONE[0]), ("-30,8 20,5 20,16 -30,16", BONE[1]), *scales],
        r=7,
    )
    body.line("-13,-7 -10,0 -13,7", WATER[1], 1.2).flat("-8,2 1,3 -2,9", CYAN[1])
    body.dot(-19, -2.4, 3, BONE[0]).dot(-19.4, -2.4, 1.7, INK)


def can(paper):
    label = (box(-20, -10, 20, 14), COPPER[1]), (box(-20, -10, -9, 14), COPPER[2]), (box(11, -10, 20, 14), COPPER[0])
    paper.upright("-17,-16 17,-16 17,20 0,25,14 -17,20", STEEL, -9, 11, label)
    paper.lying(oval(0, -16, 17.6, 6.4), STEEL, light=0, r=5).dot(0, -16, 14, STEEL[1], 4.2)
    paper.line(oval(3, -17, 4, 1.8), BONE[0], 1.2, closed=True).dot(1, 2, 8, BONE[0])
    paper.flat("-4,0 0,-3 2,1 6,3 3,7 -3,6", LEAF[2], r=3)


def flask(paper):
    paper.upright(box(-4, -21, 4, -12), STEEL, -1).upright(box(-6, -26, 6, -20), BRASS, -2, 3)
    straps = [(box(x, -20, x + 3.6, 26), LEATHER[1]) for x in (-13, 10)]
    paper.upright(oval(0, 5, 21, 20), CANVAS, -8, 13, straps, r=8).flat("0,-6 7,7,5 0,13,5 -7,7,5", CYAN[0])


def caps(paper):
    """Mushrooms."""
    for x, y, angle, scale in ((-5, 0, -10, 1), (14, 10, 14, 0.58)):
        one = paper.placed(x, y, angle, scale).upright("-4,-2 4,-2 7,23 -7,23", LINEN, -1, r=3)
        one.dot(0, 0, 18, BONE[2], 4.4).lying("-21,0 -15,-21,13 15,-21,13 21,0 0,-2", COPPER, -14, -5, r=2)
        one.dot(-9, -9, 3, BONE[0], 2.2).dot(3, -15, 2.4, BONE[0], 1.7).dot(10, -7, 2.6, BONE[0], 2)


def fruit(paper):
    for x, y, scale, ramp in ((9, -4, 0.86, LEAF), (-6, 7, 1, brightened("plum", 0.9))):
        one = paper.placed(x, y, 0, scale).line("0,-10 1,-16 4,-20", LEATHER[1], 2.2)
        one.upright("0,-11,1 10,-17 19,-5 13,17 0,15,2 -13,17 -19,-5 -10,-17", ramp, -8, 9, r=9)
        leaf(one, 1, -14, -62, 0.8)


def herbs(paper):
    bunch = paper.placed(0, 1, 28)
    for angle in (-24, 24, 0):
        sprig = bunch.placed(0, 14, angle).line("0,12 0,-24", LEAF[2], 1.8)
        for y in (-10, -19):
            leaf(sprig, 0, y, -48, 0.62)
            leaf(sprig, 0, y, 48, 0.62)
        leaf(sprig, 0, -23, 0, 0.86)
    bunch.line("-3,12.6 3,12", BONE[0], 2).line("-3,15.6 3,15", BONE[0], 2)


def seeds(paper):
    packet = paper.placed(-4, -2, -10).lying(box(-15, -21, 15, 21), LINEN, -14, 16, r=0.6)
    packet.flat(box(-11, -10, 11, 13), OLIVE[2]).line("0,11 0,2", LEAF[1], 1.8)
    leaf(packet, 0, 4, -42, 0.7)
    leaf(packet, 0, 4, 38, 0.8)
    for x, y, angle in ((20, 10, 20), (12, 20, 70), (21, 20, -30)):
        paper.placed(x, y, angle).upright("0,-5 3.6,2,3 0,5,2 -3.6,2,3", CRUST, 0, r=0.3, rim=0.6)


ICONS = soup, flatbread, roots, grain, fish, can, flask, caps, fruit, herbs, seeds
