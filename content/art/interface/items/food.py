"""Icons of what is cooked: what grows, what is caught and what keeps."""
from figures.people.gunsmith import BLUED, STEEL, brightened
from interface.items.paper import COPPER, CYAN, LEATHER, LINEN, OLIVE
from kit.palette import INK, mix, ramps
from kit.shapes import box, oval

AMBER, BONE, LAMP, LIME, MOSS, PLUM, SNOW, WATER = ramps("amber bone lamp lime moss plum snow water")
HONEY = LAMP[0], mix(LAMP[1], AMBER[0], 0.3), LAMP[2]
LEAF = tuple(mix(moss, lime, 0.4) for moss, lime in zip(MOSS, LIME))
FIN = brightened("cyan", 0.1)
CRUST = LAMP[0], mix(LAMP[1], AMBER[0]), mix(AMBER[0], AMBER[1], 0.6)


def leaf(paper, x, y, angle, scale=1):
    """It grows upwards from x, y."""
    paper.placed(x, y, angle, scale).upright("0,0 -5,-9,5 0,-19 5,-9,5", LEAF, 0, r=0.3, rim=0.6)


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


def scales(tone, *places):
    return [(f"{x},{y} {x + 2},{y + 2} {x},{y + 4} {x + 0.8},{y + 2}", tone) for x, y in places]


def swimmer(body, back=WATER, fin=FIN, belly=BONE):
    """A fish that looks left, in these colours."""
    body.lying("13,0 27,-12 24,0 27,12", fin, shade=1).lying("-9,-10 -1,-19 10,-14 8,-5", fin)
    body.lying("0,9 7,16 10,6", fin, shade=0)
    below = ("-30,2 -10,3 20,0 20,16 -30,16", belly[0]), ("-30,8 20,5 20,16 -30,16", belly[1])
    marks = *below, *scales(back[1], (-5, -8), (0, -7), (5, -5), (-3, -3.4), (2, -2.6))
    body.sheet("-28,1,1 -18,-10 -3,-13 10,-7 18,0 10,7 -3,12 -18,10", back[0], marks, r=7)
    body.line("-13,-7 -10,0 -13,7", back[1], 1.2).flat("-8,2 1,3 -2,9", fin[1])
    return body.dot(-19, -2.4, 3, BONE[0]).dot(-19.4, -2.4, 1.7, INK)


def fish(paper):
    swimmer(paper.placed(0, 0, 20))


def carp(paper):
    body = swimmer(paper.placed(0, 2, 20), (LAMP[1], COPPER[1], None), COPPER, (LAMP[0], CRUST[1]))
    body.line("-26,3 -28,9 -23,13", LAMP[0], 1.4).glint(-16, -17, 5).glint(17, 14, 3.4)


def long_fish(body):
    """A pike: all jaw, with its fins far back."""
    body.lying("20,0 33,-9 31,0 33,9", COPPER, shade=1).lying("9,-5 15,-14 21,-10 18,-2", COPPER)
    body.lying("9,5 15,13 20,9 18,2", COPPER, shade=0).lying("-12,6 -6,13 -3,6", COPPER, shade=0)
    bars = [(f"{x},-9 {x + 2.4},-9 {x - 0.6},2 {x - 2},1", OLIVE[2]) for x in (-8, -2, 4, 10, 16)]
    belly = "-36,2.4 24,1 24,10 -36,10", LAMP[0]
    body.sheet("-34,-1,1 -20,-7 2,-8 18,-4 24,0 18,4 2,8 -20,7 -35,3,1", OLIVE[0], [*bars, belly], r=6)
    body.line("-34,1.4 -23,2.4", INK, 1).line("-15,-5 -13,0 -15,5", OLIVE[2], 1.2)
    body.dot(-22, -2.6, 2.4, LAMP[0]).dot(-22.3, -2.6, 1.3, INK)


def pike(paper):
    long_fish(paper.placed(0, 0, 38))


def eel(paper, skin=(BLUED[0], BLUED[1], BLUED[2])):
    spine = "-14,-17 16,-21 22,-4 -16,-2 -20,16 0,19"
    paper.line("2,19 20,21 25,12", skin[1], 4.6, 9).line(spine, skin[1], 9.4, 14)
    paper.flat("0,14.2 12,17.8 12,22.4 -1,23.7", skin[1], r=0)
    paper.placed(0, -2).line(spine, skin[0], 3, 14)
    paper.lying("-27,-13,2 -19,-22 -9,-22 -9,-11 -20,-10", skin, -18, r=4).flat("-8,-14 -1,-12 -5,-7", skin[0])
    paper.line("-26,-13 -20,-14", INK, 0.9).dot(-19, -18, 2.1, BONE[0]).dot(-19.3, -18, 1.2, INK)


def crayfish(paper, shell=COPPER):
    beast = paper.placed(0, 1, 24)
    for side in (-1, 1):
        for y in (0, 4, 8):
            beast.line(f"0,{y - 2} {10 * side},{y} {13 * side},{y + 5}", shell[2], 1.5, 1)
        beast.line(f"0,-12 {3 * side},-22 {6 * side},-29", shell[0], 0.9)
        beast.line(f"0,-4 {13 * side},-7 {15 * side},-14", shell[1], 3.4, 2)
        claw = "-4,3 -7,-6,4 -3,-15 -.6,-6 2.6,-14 6,-5,4 3,3"
        beast.placed(15 * side, -14, 8 * side).upright(claw, shell, -2, r=0.4, rim=0.6)
    beast.upright("0,19 9,25 5,29 0,27 -5,29 -9,25", shell, -2, rim=0.6)
    for y, half in ((18, 4), (14, 5), (10, 5.8)):
        beast.upright(box(-half, y - 2, half, y + 3.4), shell, -2, 2, r=2, rim=0.6)
    beast.upright("0,-17,1 7,-7 7,9 -7,9 -7,-7", shell, -3, 3, r=4).dot(-3.6, -11, 1.4, INK).dot(3.6, -11, 1.4, INK)


def can(paper):
    label = (box(-20, -10, 20, 14), COPPER[1]), (box(-20, -10, -9, 14), COPPER[2]), (box(11, -10, 20, 14), COPPER[0])
    paper.upright("-17,-16 17,-16 17,20 0,25,14 -17,20", STEEL, -9, 11, label)
    paper.lying(oval(0, -16, 17.6, 6.4), STEEL, light=0, r=5).dot(0, -16, 14, STEEL[1], 4.2)
    paper.line(oval(3, -17, 4, 1.8), BONE[0], 1.2, closed=True).dot(1, 2, 8, BONE[0])
    paper.flat("-4,0 0,-3 2,1 6,3 3,7 -3,6", LEAF[2], r=3)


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


def salt(paper):
    """A scoop in the heap."""
    scoop = paper.placed(11, -3, 38).upright(box(-2.4, -27, 2.4, -8), LEATHER, 0, r=2)
    scoop.upright("-7,-11,4 7,-11,4 8,8 -8,8", LEATHER, -3, 4)
    facets = ("-4,-16 -30,14 -10,14", SNOW[1]), ("6,-2 30,14 12,14", BONE[0])
    paper.sheet("-21,9 -4,-14,4 21,9", SNOW[0], facets).glint(-17, -10, 4.6)
    paper.upright("-25,7 25,7 19,23,7 -19,23,7", LEATHER, -13, 14, [(box(-26, 7, 26, 10), LEATHER[0])])


def honey(paper):
    cells = [(x, y) for y, row in ((-13, (-8, 7)), (0, (-15, 0, 15)), (13, (-8, 7))) for x in row]
    comb = paper.placed(0, -2, -8)
    for x, y in cells:
        comb.placed(x, y).flat(oval(0, 0, 9.4, corners=6), CRUST[0], r=0.6)
    for k, (x, y) in enumerate(cells):
        comb.placed(x, y).lying(oval(0, 0, 7, corners=6), HONEY, shade=-9 if k % 3 == 1 else 2, r=0.6, rim=0)
    comb.flat("2,14 13,14 10,20 12,26,3 8,30,3 4,26,3 6,20", HONEY[1], r=2).glint(-2, -2, 4, BONE[0])


def tea(paper):
    """A caddy with a leaf on it."""
    paper.upright(box(-17, -14, 17, 24), CYAN, -10, 11, [(box(-20, y, 20, y + 2), CRUST[0]) for y in (-9, 19)], r=3)
    paper.upright(box(-11, -23, 11, -13), CRUST, -6, 6, r=2).dot(0, 6, 10, BONE[0])
    leaf(paper, -4, 12, 10, 0.72)
    leaf(paper, -4, 12, 58, 0.66)


def egg(paper):
    shape = "0,-21,9 13,-8 14,10 0,18 -14,10 -13,-8"
    paper.placed(9, -5, 18).upright(shape, brightened("clay", 0.9), -5, 6, r=10)
    near = paper.placed(-8, 1, -12).upright(shape, LINEN, -7, 3, r=10)
    for x, y in ((-4, -7), (5, 2), (-1, 5), (3, -11)):
        near.dot(x, y, 1.1, LEATHER[0])
    for stalk in ("-25,13 -8,22 12,21", "25,9 14,21 -12,24", "-21,20 2,18 24,17"):
        paper.line(stalk, CRUST[1], 2, 12)


ICONS = roots, grain, caps, fruit, herbs, seeds, can, salt, honey, tea, egg, fish, pike, eel, crayfish, carp
