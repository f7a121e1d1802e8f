"""Icons of what is worn, in eight marks. Shape and colour change at the marks where they do on the figure; the marks
between add a piece each.
"""
from figures.people.gunsmith import BLUED, BRASS, FURNITURE, STEEL, brightened
from interface.items.paper import CANVAS, CYAN, LEATHER, LINEN, OLIVE
from kit.palette import ramps
from kit.shapes import box, join, oval, parse_points

BONE, GUN, LIME = ramps("bone gun lime")
WORN_OUT = brightened("sand", 0.5)


def trim(mark):
    """The colour of buckles and edges: the last mark of each shape has brass."""
    return BRASS if mark in (3, 6, 8) else STEEL


def mirrored(half):
    """A whole outline from its right half."""
    points = [(x, y) for x, y, _ in parse_points(half)]
    return join(points + [(-x, y) for x, y in reversed(points) if x])


def darn(paper, x, y, angle=10):
    """The patch that every first mark has."""
    cloth = paper.placed(x, y, angle).flat(box(-4, -3.4, 4, 3.4), WORN_OUT[0])
    for at in (-2, 2):
        cloth.line(f"{at},-4.4 {at},-2.4", LEATHER[2], 0.7).line(f"{at},4.4 {at},2.4", LEATHER[2], 0.7)


def badge(paper, x, y, ramp, scale=1):
    """The envelope of the mail."""
    sign = paper.placed(x, y, 0, scale).flat(box(-5, -3.4, 5, 3.4), ramp[0])
    sign.line("-4.2,-2.6 0,.8 4.2,-2.6", ramp[2], 1, 0.4)


def cap(paper, mark):
    if mark >= 3:
        paper.upright("5,6 21,4 20,19 13,23 7,19", LEATHER, 10, r=3).rivet(14, 17, BRASS)
    paper.lying("-15,7 -19,-13 -8,-20,6 23,-12,5 22,7", CANVAS, -10, r=2.4)
    paper.lying("-16,-1 22,-1 22,9 -15,8", CYAN if mark >= 2 else LEATHER, shade=5)
    paper.lying("-15,6 6,8 -4,15,6 -27,15", LEATHER if mark >= 2 else BLUED, 10, r=1.4)
    badge(paper, -8, -8, BRASS if mark >= 2 else STEEL, 1.1)
    if mark == 1:
        darn(paper, 12, -7)
    if mark >= 3:
        paper.line("-15,6 8,7.4", BRASS[0], 1.6).rivet(9, 6.6, BRASS, 2)


def helmet(paper, mark):
    if mark < 4:
        return cap(paper, mark)
    if mark >= 7:
        paper.line("17,0 23,-25", STEEL[0], 1.4).lying("-10,-19 -5,-26 9,-25 16,-15", BRASS if mark == 8 else CYAN, -23)
    paper.flat("-16,-2 12,-2 12,16 -2,18 -13,12", GUN[2], r=3).line("7,12 -3,21 -14,16 -16,2", LEATHER[1], 2.4)
    stripe = [("-6,-24 1,-24 -13,-8 -19,-8", trim(mark)[1] if mark == 8 else CYAN[1])] if mark >= 5 else []
    paper.lying("-21,1 -20,-13 -6,-23 13,-21 23,-7 22,13 13,20 5,17 3,3 -4,0", LINEN, -13, 5, stripe, r=5)
    if mark >= 6:
        paper.lying(
            "-21,9 -8,11 8,8 9,18 -8,24 -19,20",
            LINEN,
            13,
            19,
            [(box(x, 14, x + 1.4, 20), GUN[2]) for x in (-16, -12.6, -9.2)],
            r=2,
        )
    low = 8 if mark >= 7 else 2
    paper.lying(f"-24,-7 5,-8 8,0 2,{low} -23,{low}", BRASS if mark == 8 else BLUED)
    paper.sheet(f"-22.6,-4.8 1,-5.6 1,{low - 2.2} -21.8,{low - 2}", CYAN[1], [("-16,-8 -8,-8 -14,9 -22,9", CYAN[0])], 0)
    paper.dot(12, 3, 6, trim(mark)[2]).dot(12.3, 2.6, 5, trim(mark)[1]).dot(
        12.3, 2.6, 2.4, CYAN[0] if mark >= 5 else GUN[2]
    )


def vest(paper, mark):
    cloth = WORN_OUT if mark < 4 else CANVAS
    paper.flat(box(-9, -22, 9, -8), cloth[2], r=2)
    paper.upright(mirrored("0,-12 6,-15 8,-24 16,-23 15,-10 21,-3 20,22 0,24"), cloth, -13, 14, r=2)
    if mark < 4:
        paper.line("0,-11 0,23", cloth[2], 1.4)
        badge(paper, 8.6, -5, BRASS if mark == 3 else CYAN, 0.9)
        if mark == 1:
            darn(paper, -8, -3)
        if mark == 3:
            paper.line("-12,-22 -9,6", LEATHER[1], 4.4).flat(box(-13.6, -9, -7, -4), BRASS[0])
    else:
        breastplate(paper, mark)
    for x in {1: (-16, 6), 2: (-17, -5, 7), 3: (-17, -5, 7), 5: (-18, 8), 6: (-17, -5, 7)}.get(mark, ()):
        paper.lying(box(x, 8, x + 10, 21), CANVAS if mark < 3 else LEATHER, 13, r=1.6, rim=0.6).rivet(
            x + 5, 13, trim(mark), 1.3
        )


def breastplate(paper, mark):
    edge = BRASS if mark == 8 else CYAN
    for y in (17, 11) if mark >= 7 else (11,):
        paper.lying(mirrored(f"0,{y - 4} 14,{y - 5} 13,{y + 5} 0,{y + 9}"), LINEN, rim=0)
        paper.line(f"-12.6,{y - 1} 0,{y + 3.6} 12.6,{y - 1}", BONE[2], 1.2, 0)
    paper.upright(mirrored("0,-9 11,-13 16,-4 14,6 0,11"), LINEN, -9, 0, [("-18,0 0,4 18,0 18,3 0,7.4 -18,3", edge[1])])
    if mark >= 5:
        badge(paper, 0, -3, BRASS if mark == 6 else CYAN, 0.8)
    if mark >= 6:
        paper.lying(mirrored("0,-15 7,-19 9,-25 12,-24 10,-14 0,-10"), trim(mark), shade=-15)
    for side in (-1, 1) if mark >= 7 else ():
        pad = join((side * x, y) for x, y in ((12, -23), (22, -21), (27, -8), (18, -5), (13, -13)))
        paper.lying(pad, LINEN, -17, marks=[(box(-30, -11, 30, 0), edge[1])], r=2.4)


def glove(paper, mark, ramp):
    fingers = (-10.6, -17), (-5.2, -22), (0.2, -24), (5.6, -21)
    for x, top in fingers:
        paper.upright(
            box(x, top if mark > 1 else top + 7, x + 5.2, -4), ramp, x + 1.4, r=2.6 if mark > 1 else 0.6, rim=0.6
        )
    paper.upright("-10.6,-8 10.8,-8 11,-1 16,-8 21,-5 15,7 9,14 -9,14", ramp, -6, r=2.4, rim=0.6)
    cuff = {1: WORN_OUT, 2: LINEN, 3: LINEN, 7: LINEN, 8: BRASS}.get(mark, CANVAS)
    paper.upright("-10,12 10,12 12,23 -12,23", cuff, -6, 6, [(box(-14, 16, 14, 18.6), CYAN[1])] if mark >= 3 else ())
    if mark == 1:
        darn(paper, 1, 3)
    if mark in (2, 3):
        for x in (-4, 0.6, 5):
            paper.line(f"{x},-3 {x * 0.7},7", ramp[2], 1)
    if mark >= 5:
        paper.lying("-7,0 7,0 5,9 -5,9", BRASS if mark == 8 else LINEN, shade=6, rim=0.6)
    for x, top in fingers if mark >= 3 else ():
        paper.rivet(x + 2.6, -6, trim(mark), 2.1)
        if mark >= 6:
            paper.flat(box(x + 0.8, top + 5, x + 4.4, top + 9), trim(mark)[0], r=1)


def gloves(paper, mark):
    ramp = LEATHER if mark < 4 else STEEL if mark < 7 else CYAN
    glove(paper.placed(-12, -2, -16, 0.9), mark, (ramp[1], ramp[2], ramp[2]))
    glove(paper.placed(5, 2, 8, 0.98), mark, ramp)


def boot(paper, mark, ramp):
    top = -13 - 2 * min(mark, 5)
    toe = [("-24,4 -12,4 -9,20 -24,20", BLUED[2] if mark in (4, 5) else trim(mark)[1], 3)] if mark >= 3 else []
    paper.upright(f"-4,{top} 14,{top} 13,4 15,17 -22,17 -21,8,5 -5,2,4", ramp, light=8, marks=toe)
    paper.lying(
        "-23,16 16,16 16,23 4,23 3,20 -3,20 -5,22 -22,22",
        BRASS if mark == 8 else WORN_OUT if mark < 4 else BLUED,
        shade=19,
        r=0.8,
        rim=0.6,
    )
    if mark < 4:
        for y in range(top + 5, 4, 4):
            paper.line(f"-5,{y} 1,{y + 1}", BONE[0], 1.3)
    for y in (-10, -2) if mark >= 4 else ():
        paper.flat(box(-4.6, y, 13.4, y + 3.4), LEATHER[1] if mark < 7 else CYAN[1]).flat(
            box(5, y - 0.8, 9, y + 4.2), trim(mark)[0]
        )
    if mark == 1:
        darn(paper, 6, 8)
    else:
        paper.lying(box(-5.4, top - 1, 15.4, top + 4), LINEN if mark < 5 else BRASS if mark == 8 else CYAN, rim=0.6)
    if mark >= 6:
        paper.upright(f"-8,{top - 2} -1,{top} 1,1 -6,4 -9,-6", BRASS if mark == 8 else LINEN, -5).rivet(
            7, 9, trim(mark), 3
        )


def boots(paper, mark):
    ramp = LEATHER if mark < 4 else STEEL if mark < 7 else LINEN
    boot(paper.placed(10, -3, 0, 0.9), mark, (ramp[1], ramp[2], ramp[2]))
    boot(paper.placed(-3, 2), mark, ramp)


def satchel(paper, mark):
    paper.line("-20,-2 -14,-25 14,-25 20,-2", LEATHER[1], 3, 14)
    paper.placed(4, -9, 12).lying(box(-10, -7, 10, 6), LINEN, 0, r=0.3).flat(box(4, -5, 8, -1), CYAN[1])
    if mark >= 2:
        paper.placed(-8, -9, -14).lying(box(-7, -7, 7, 6), WORN_OUT, 0, r=0.3)
    paper.lying(box(-23, -6, 23, 23), LEATHER, shade=-9, r=4).lying("-24,-7 24,-7 23,10 0,14 -23,10", LEATHER, -2, r=3)
    for x in (0,) if mark == 1 else (-14, 14):
        paper.flat(box(x - 2.4, 2, x + 2.4, 20), LEATHER[0]).flat(box(x - 3.6, 10, x + 3.6, 15), trim(mark)[0])
    if mark == 1:
        darn(paper, -13, 3)
    else:
        badge(paper, 0, 4, BRASS if mark == 3 else CYAN, 1 if mark == 2 else 1.4)


def pack(paper, mark):
    if mark < 4:
        return satchel(paper, mark)
    ramp = CANVAS if mark < 7 else BLUED
    paper.line("-6,-19 -5,-25 5,-25 6,-19", LEATHER[0], 2.2)
    for x in (-25, 14) if mark >= 5 else ():
        paper.lying(
            box(x, -2 if mark < 7 else -12, x + 11, 20), LEATHER if mark < 7 else CYAN, 4 if mark < 7 else -7, 15, r=3
        )
    paper.upright(box(-18, -20, 18, 24), ramp, -12, 13, r=6 if mark < 7 else 3)
    paper.lying("-19,-20 19,-20 18,-3 -18,-3", ramp if mark < 8 else BRASS, -13, r=4)
    paper.lying(box(-11, 6, 11, 20), LINEN if mark >= 7 else ramp, 10, r=2)
    if mark < 7:
        for x in (-9, 9):
            paper.flat(box(x - 2, -19, x + 2, 3), CYAN[1]).flat(box(x - 3, -6, x + 3, -2), trim(mark)[0])
        badge(paper, 0, 14, trim(mark), 0.9)
    else:
        badge(paper, 0, -10, CYAN, 1.3)
        paper.flat(box(-8, 10, 8, 17), GUN[2])
        for x in range(-7, 3 if mark == 7 else 7, 5):
            paper.flat(box(x, 11.2, x + 4, 15.8), CYAN[0])
    if mark == 6:
        paper.lying(
            box(-22, -26, 22, -16), OLIVE, -23, -19, [(box(x, -28, x + 3, -14), LEATHER[0]) for x in (-13, 10)], r=4
        )


def shield(paper, mark):
    """A cargo hatch, with its window and its wheel."""
    half = (
        "0,-25 13,-25 18,-20 18,20 13,25 0,25",
        "0,-26 14,-25 20,-19 19,15 10,24 0,26",
        "0,-27 9,-23 21,-23 21,8 12,20 0,27",
    )
    outline = mirrored(half[(mark > 3) + (mark > 6)])
    paper.upright(outline, FURNITURE[mark - 1] if mark < 8 else BRASS, -14, 14, r=2)
    face = paper.placed(0, 0, 0, 0.8)
    stripes = [
        (f"-24,{y} 0,{y + 9} 24,{y} 24,{y + 4} 0,{y + 13} -24,{y + 4}", CYAN[1])
        for y in (3, 10)[: (mark >= 2) + (mark >= 5)]
    ]
    face.upright(outline, LINEN if mark > 1 else WORN_OUT, -13, 0, stripes, r=2, rim=0)
    paper.flat(box(-11, -17, 11, -8), GUN[2], r=3).sheet(
        box(-9.4, -15.4, 9.4, -9.6), CYAN[1], [("-2,-18 4,-18 0,-8 -6,-8", CYAN[0])], 0, r=2
    )
    wheel = BRASS[2] if mark in (6, 8) else BLUED[2]
    paper.line(oval(0, 3, 6.6), wheel, 2.2, closed=True).line("-6,3 6,3", wheel, 1.6).line("0,-3 0,9", wheel, 1.6)
    paper.rivet(0, 3, CYAN if mark >= 7 else trim(mark), 2.4)
    for y in (-12, 8):
        paper.lying(box(-23, y - 3, -14, y + 3), trim(mark), shade=y + 1, rim=0.6)
    if mark == 1:
        paper.line("5,12 9,15 8,19", WORN_OUT[2], 1.2, 0).line("-9,14 -4,17", WORN_OUT[2], 1.2)


def clothes(paper, mark):
    ramp = WORN_OUT if mark < 3 else CANVAS if mark < 7 else LINEN
    cuffs = [(box(-30, 12, 30, 16), BRASS[1] if mark in (6, 8) else CYAN[1])] if mark >= 2 else []
    paper.lying(mirrored("0,-20 17,-19 24,-4 26,18 18,19 0,0"), ramp, shade=0, marks=cuffs, r=2)
    hem = 20 if mark < 5 else 26
    paper.upright(mirrored(f"0,-21 15,-20 14,4 16,{hem} 0,{hem}"), ramp, -10, 9, rim=0).line(
        f"0,-12 0,{hem - 1}", ramp[2], 1
    )
    paper.lying(mirrored("0,-14 5,-24 9,-23 11,-14 5,-9"), CYAN if mark >= 3 else LINEN, shade=-14)
    for y in (-5, 2, 9):
        paper.rivet(2.8, y, trim(mark), 1.4)
    if mark == 1:
        darn(paper, -7, 9)
    if mark >= 4:
        paper.flat(box(-14.6, 9, 14.6, 13), LEATHER[1]).flat(box(-3, 8, 3, 14), trim(mark)[0])
    for x in (-21, 11) if mark >= 6 else ():
        paper.lying(box(x, -21, x + 10, -16), trim(mark))


def visor(paper):
    """Goggles for the night."""
    paper.line("-22,-2 -20,-17 20,-17 22,-2", LEATHER[1], 5, 14)
    paper.lying(mirrored("0,-8 22,-9 26,0 22,14 8,15 3,8 0,7"), STEEL, -4, 9, r=3)
    for x in (-13, 13):
        paper.dot(x, 3, 9, GUN[2]).dot(x, 3, 7, LIME[1]).dot(x + 2.4, 0.6, 2.6, LIME[0])


LINES = helmet, clothes, vest, gloves, boots, pack, shield
ICONS = (visor,)
