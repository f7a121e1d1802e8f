"""Icons of the parcels that lie unclaimed in the shop."""
from figures.people.gunsmith import BLUED, BRASS, STEEL, brightened
from interface.items.paper import CANVAS, CYAN, LEATHER, LINEN, OLIVE
from kit.palette import ramps
from kit.shapes import box, oval

APEX, BONE, GUN, LAMP, PLUM = ramps("apex bone gun lamp plum")
WRAPPING, WICKER, DUSK, WOOL = (brightened(name, 0.7) for name in ("sand", "straw", "heather", "plum"))


def tied(paper, x, top, bottom, tone):
    paper.line(f"{x},{top} {x},{bottom}", tone, 1.8)
    paper.line(f"{x},{top} {x - 9},{top - 8} {x - 11},{top - 1} {x},{top}", tone, 1.8, 3)
    paper.line(f"{x},{top} {x + 9},{top - 8} {x + 11},{top - 1} {x},{top}", tone, 1.8, 3)


def label(paper, x, y, angle=0):
    slip = paper.placed(x, y, angle).lying(box(-7, -5, 7, 5), LINEN, rim=0, r=0.6)
    slip.line("-4,-1.6 4,-1.6", GUN[1], 1).line("-4,1.8 1,1.8", GUN[1], 1)


def parcel_string(paper):
    paper.lying(box(-24, -14, 24, 22), WRAPPING, -5, 17, r=2).line("-24,6 24,6", BONE[0], 1.8)
    tied(paper, -7, -14, 22, BONE[0])
    label(paper, 11, 13, -5)
    paper.flat(box(14, -3, 21, 4), CYAN[1])


def parcel_night(paper):
    paper.lying(box(-19, -18, 19, 24), DUSK, -10, 19, r=2)
    paper.flat("4,-4 -3,0,5 -4,9,5 3,15,5 12,13 5,10,4 2,4,4", LAMP[0], r=0.3).glint(12, 0, 4, LAMP[0])
    tied(paper, -11, -18, 24, LAMP[1])


def parcel_hamper(paper):
    paper.line("-17,-2 -15,-25 15,-25 17,-2", WICKER[0], 3.2, 12)
    paper.placed(8, -6, 18).upright("-2,-16 2,-16 2,-9 5,-5 5,8 -5,8 -5,-5 -2,-9", OLIVE, -2, 2)
    paper.placed(-6, -6, -35).lying(box(-13, -4.5, 10, 4.5), brightened("amber", 0.6), -1.5, r=4.4)
    weave = [(box(-28, y, 28, y + 1.3), WICKER[2]) for y in (5, 11, 17)]
    weave += [(box(x, -4, x + 1.3, 26), WICKER[2]) for x in (-14, -5, 4, 13)]
    paper.lying("-25,-2 25,-2 20,23 -20,23", WICKER, 2, marks=weave, r=3)
    checks = [
        (box(x, y, x + 4, y + 4), CYAN[1]) for x, y in ((-22, -3), (-14, -3), (-6, -3), (-18, 1), (-10, 1), (-14, 5))
    ]
    paper.sheet("-26,-4 0,-4 -13,13", BONE[0], checks)


def parcel_flowers(paper):
    for x, y, tone in ((-14, -17, PLUM[0]), (0, -21, LAMP[1]), (14, -15, BONE[0])):
        paper.line(f"{x * 0.6},2 {x},{y}", OLIVE[0], 2)
        for dx, dy in ((-4, 0), (4, 0), (0, -4), (0, 4)):
            paper.dot(x + dx, y + dy, 3.2, tone)
        paper.dot(x, y, 2.2, LEATHER[2])
    paper.lying(box(-24, -3, 24, 23), LEATHER, 2, 19, [(box(-26, 9.4, 26, 10.8), LEATHER[2])])
    for x in (-24, 18):
        paper.upright(box(x, -4, x + 6, 24), WRAPPING, x + 2, rim=0.6).rivet(x + 3, 2, STEEL).rivet(x + 3, 18, STEEL)
    label(paper, 0, 10, 6)


def parcel_case(paper):
    paper.line("-8,-12 -7,-20 7,-20 8,-12", STEEL[0], 2.6, 2)
    paper.lying("-20,-13 20,-13 26,-7 26,14 20,20 -20,20 -26,14 -26,-7", BLUED, -7, 15, r=0.5)
    paper.flat("-26,8 12,-13 20,-13 -26,13", APEX[1], r=0).line("8,-16 14,0", BONE[0], 1)
    label(paper, 15, 6, 20)


def parcel_bundle(paper):
    stitches = [(f"{x},2 {x + 3},-2 {x + 6},2 {x + 3},6", BONE[0]) for x in range(-24, 24, 8)]
    paper.lying(box(-24, 7, 24, 23), CANVAS, 11, 19, r=7)
    paper.lying(box(-25, -13, 25, 11), WOOL, -7, 8, stitches, r=9)
    paper.lying("10,8 21,8 23,26 12,26", WOOL, shade=21, marks=[(box(8, 16, 25, 18.4), BONE[0])], r=0.6)
    tied(paper, -5, -13, 23, LAMP[1])


def parcel_trunk(paper):
    paper.lying("-26,-19,9 26,-19,9 26,21 -26,21", brightened("water", 0.7), -11, 16, r=2)
    for x in (-19, 14):
        paper.upright(box(x, -20, x + 5, 22), BRASS, x + 1.6, rim=0.6)
    paper.lying(box(-27, -5, 27, -2), BRASS, -4, rim=0.6).lying(box(-4.5, -7, 4.5, 5), BRASS, -3).dot(0, 0, 1.4, GUN[2])
    paper.lying(oval(-5, 13, 6, 4.4), LINEN, rim=0, r=3).glint(20, -17, 6)


ICONS = parcel_string, parcel_night, parcel_hamper, parcel_flowers, parcel_case, parcel_bundle, parcel_trunk
