"""Icons of first aid, tools and grenades."""
from figures.people.gunsmith import BLUED, BRASS, STEEL, brightened
from interface.items.paper import CYAN, LEATHER, LINEN, OLIVE
from kit.palette import ramps
from kit.shapes import box, oval

BONE, GUN, LIME = ramps("bone gun lime")


def cross(paper, x, y, size, tone=CYAN[1]):
    arm = size * 0.34
    paper.flat(box(x - arm, y - size, x + arm, y + size), tone).flat(box(x - size, y - arm, x + size, y + arm), tone)


def bandage(paper):
    """The Dressing, a little unrolled."""
    paper.lying("-10,10 8,2 26,11 22,13 23,17 18,18 18,22 13,22 11,25", LINEN, shade=18, r=0.5)
    roll = paper.placed(-2, -4, -24)
    roll.lying("-13,-15 19,-15,7 23,0,9 19,15,7 -13,15", LINEN, -7, 8)
    cross(roll, 9, 0, 7.4)
    roll.dot(-13, 0, 10, BONE[2], 15.4).dot(-13.4, 0, 9, BONE[0], 14.4)
    roll.line("-13,0 -11,-4 -8,0 -13,9 -19,1 -15,-11 -8,-8", BONE[2], 1.1, 7).dot(-13, 0, 1.8, GUN[1], 2.8)


def medkit(paper):
    """The Field Kit."""
    paper.line("-9,-13 -8,-20 8,-20 9,-13", STEEL[1], 3, 3)
    paper.lying(box(-24, -14, 24, 21), OLIVE, -7, 15, [(box(-26, -6.6, 26, -5.4), OLIVE[2])], r=4)
    for x in (-19, 14):
        paper.upright(box(x, -10, x + 5, -1), STEEL, x + 1.6, r=0.8, rim=0.6)
    paper.dot(0, 6, 12, BONE[0])
    cross(paper, 0, 6, 8.4)


def surgeons_kit(paper):
    blade = paper.placed(17, -13, 22)
    blade.upright("-2,8 -2,-14 3,-6,4 1.4,-3 1.4,8", STEEL, light=0, r=0.3)
    paper.line("-9,-11 -8,-22 8,-22 9,-11", LEATHER[0], 3.2, 6)
    corners = ("-28,13 -15,26 -28,26", BRASS[1]), ("28,13 15,26 28,26", BRASS[1])
    paper.upright("-19,-11 19,-11 25,6,6 25,23 -25,23 -25,6,6", LEATHER, -16, 17, corners, r=2.4)
    paper.lying(box(-21, -13, 21, -8.6), BRASS, -11).lying(box(-3.4, -14, 3.4, -4), BRASS, shade=-7)
    cross(paper, 0, 9, 10.4, BONE[0])
    cross(paper, 0, 9, 8.2)


def patch(paper):
    """The Sealwort Patch; its paste has already begun to sprout."""
    plaster = paper.placed(0, 0, -32).lying(box(-28, -12, 28, 12), LINEN, -7, 8, r=8)
    for x in (-22, -18, 18, 22):
        for y in (-4, 0, 4):
            plaster.dot(x, y, 0.9, BONE[2])
    plaster.lying(box(-14, -14, 14, 14), brightened("pine"), shade=8, r=3)
    plaster.lying("-11,-6 -4,-11 8,-10 12,0 8,11 -2,9 -11,9", LIME, -5, 6, r=5, rim=0)
    cross(paper, 0, 0, 6, BONE[0])
    paper.line("-4,-9 -8,-17 -15,-20 -17,-14 -13,-13", LIME[1], 1.8).line("7,8 12,15 19,17 20,12", LIME[1], 1.8)


def injector(paper):
    tube = paper.placed(0, 0, -44).line("-31,0 -16,0", STEEL[0], 1.4).lying(box(16, -2, 27, 2), STEEL, shade=0)
    scale = [(box(x, -7, x + 1, -2), GUN[1]) for x in (-7, -2, 3, 8)]
    tube.lying("-19,-3 -13,-7 17,-7 17,7 -13,7 -19,3", LINEN, -4, 4, [(box(-11, -4.4, 6, 4.4), CYAN[1]), *scale])
    tube.lying(box(15, -11, 18.4, 11), STEEL, shade=3).lying(box(26, -6, 29, 6), STEEL, shade=2)


def grenade(paper):
    shell = paper.placed(0, 1, 12).upright(box(-6, -22, 6, -12), STEEL, -2, 3)
    grooves = [(box(-20, y, 20, y + 1.6), OLIVE[2]) for y in (4, 13)]
    grooves += [
        (f"{x * 0.6},-14 {x},4 {x * 0.6},25 {x * 0.6 + 1.4},25 {x + 1.6},4 {x * 0.6 + 1.4},-14", OLIVE[2])
        for x in (-7, 6)
    ]
    shell.upright(oval(0, 5, 17, 19.6), OLIVE, -10, 8, [*grooves, (box(-20, -8, 20, -4), BRASS[1])], r=6)
    shell.upright("-5,-25 8,-25 17,-14 21,6 17,7 13,-11 6,-20 -5,-20", STEEL, light=9)
    shell.line(oval(-12, -16, 6), BRASS[0], 1.8, closed=True).rivet(-4, -18, BRASS, 2)


def wrench(paper):
    """The Repair Tool: a spanner across a screwdriver."""
    driver = paper.placed(0, 0, -45).upright("-2,-30 2,-30 3,-24 1.5,-21 1.5,6 -1.5,6 -1.5,-21 -3,-24", STEEL, 0, r=0.3)
    driver.upright("-4,5 4,5 3,9 5,12 5,29 -5,29 -5,12 -3,9", CYAN, -2, 2, r=2)
    spanner = paper.placed(0, 0, 45)
    spanner.upright(
        "-3.6,-11 -11,-17,4 -10,-26 -5,-30 -4.4,-20 4.4,-20 5,-30 10,-26 11,-17,4 "
        "3.6,-11 3.6,17 7,22,3 4,29,3 -4,29,3 -7,22,3 -3.6,17",
        STEEL,
        -1.6,
        1.6,
        r=0.8,
    )
    spanner.dot(0, 23.4, 2.8, GUN[2]).line("0,-7 0,13", BLUED[1], 1.8)


ICONS = bandage, medkit, surgeons_kit, patch, injector, grenade, wrench
