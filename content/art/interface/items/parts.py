"""Icons of what is fitted to guns, and of rounds. Parts point to the left, as guns do."""
from figures.people.gunsmith import BLUED, BRASS, STEEL, brightened
from interface.items.paper import COPPER, CYAN, LEATHER, LINEN, OLIVE
from kit.palette import ramps
from kit.shapes import box

BONE, GUN, LAMP, RUST = ramps("bone gun lamp rust")


def clamp(paper, left, right, y):
    """What holds a part on its rail."""
    paper.lying(box(left, y, right, y + 7), BLUED, y + 2.4, r=1).rivet((left + right) / 2, y + 3.8, BRASS, 2.2)


def cartridge(paper, tip, ramp, half=4.6):
    """It stands on y = 22, and its case ends at -4."""
    paper.upright(tip, ramp, -half * 0.35, half * 0.4, r=0.4, rim=0.6)
    case = f"{1 - half},-5 {half - 1},-5 {half},-1 {half},22 {-half},22 {-half},-1"
    paper.upright(case, BRASS, -half * 0.35, half * 0.4, [(box(-9, 18, 9, 19.4), LEATHER[2])], r=0.6, rim=0.6)


def ammo_light(paper):
    """Plain Rounds come by the box."""
    for x in (-14, -4.6, 4.6, 14):
        cartridge(paper.placed(x, -8, 0, 0.86), "-3.6,-4 -3.6,-12,4 0,-19 3.6,-12,4 3.6,-4", COPPER)
    paper.upright(box(-22, -1, 22, 23), OLIVE, -15, marks=[(box(-24, -1, 24, 2), OLIVE[0])])
    paper.flat(box(-10, 7, 16, 18), BONE[0]).flat("-6,12.5 -1,10 12,10 12,15 -1,15", OLIVE[2])


def ammo_needle(paper):
    for x, y in ((-12, 4), (12, 4), (0, 2)):
        cartridge(paper.placed(0, 0, 24).placed(x, y), "-2.8,-4 -1.6,-14 0,-30 1.6,-14 2.8,-4", CYAN, 3.8)


def ammo_heavy(paper):
    for x, y, angle in ((-10, 2, -8), (10, 2, 8)):
        one = paper.placed(x, y, angle)
        cartridge(one, "-7.4,-4 -7.4,-16,7 0,-27 7.4,-16,7 7.4,-4", RUST, 8.4)
        one.flat("-4,9 0,4 4,9 4,13 0,8.4 -4,13", RUST[2], r=0)


def ammo_blunt(paper):
    for x, y in ((-14, -1), (14, -1), (0, 3)):
        cartridge(
            paper.placed(x, y),
            "-5.6,-4 -5.6,-9 -8,-11 -8,-19,3 8,-19,3 8,-11 5.6,-9 5.6,-4",
            brightened("heather", 0.9),
            6.6,
        )


def magazine(paper):
    mag = paper.placed(2, 0, 6)
    mag.lying("-11,-22.6 -5,-25.4 9,-25.4 9,-19 -5,-19", BRASS, -23.4, marks=[(box(-13, -27, -4, -18), COPPER[1])], r=1)
    foot = [("-24,10 8,23 6,28 -24,15", CYAN[1])]
    mag.upright("-9,-20 10,-20 10,4,14 1,26 -17,18 -9,0,12", STEEL, light=7, marks=foot)
    for x in (-3.6, 2.6):
        mag.line(f"{x},-15 {x},2 {x - 5},{15 + x * 0.4}", BLUED[2], 2, 12)


def grip(paper):
    handle = paper.placed(0, 0, 10)
    ribs = [(box(-12, y, 3, y + 1.6), LEATHER[2]) for y in (-3, 4, 11)]
    handle.upright("-7,-14 8,-14 9,20 -9,20 -7,12 -10,8 -7,5 -10,1 -7,-2 -10,-6", LEATHER, -4, 4, ribs, r=2)
    handle.lying(box(-11, 19, 11, 25), STEEL, 21, r=2).lying(
        "-17,-24 -12,-24 -12,-21 12,-21 12,-24 17,-24 17,-16 10,-12 -10,-12 -17,-16", STEEL, -19
    )
    handle.rivet(0, -16, BRASS, 2.4)


def notch_sight(paper):
    """As the eye sees it, with the bead in the notch."""
    paper.upright("-2.6,4 -2,-17 2,-17 2.6,4", BRASS, 0).dot(0, -17, 4.2, CYAN[0])
    paper.upright("-22,14 -20,-17 -10,-17 -6,-2 6,-2 10,-17 20,-17 22,14", STEEL, -17, 16, r=1.6)
    paper.dot(-13.6, -6, 2.8, CYAN[2]).dot(13.6, -6, 2.8, CYAN[2]).dot(-13.6, -6, 1.8, CYAN[0]).dot(
        13.6, -6, 1.8, CYAN[0]
    )
    paper.lying("-25,10 25,10 25,22 13,22 13,18 -13,18 -13,22 -25,22", BLUED, 13).rivet(0, 6, BRASS, 2.6)


def scope(paper):
    tube = paper.placed(0, -1, 20)
    clamp(tube, -11, 11, 8)
    rings = [(box(x, -12, x + 3, 12), BRASS[1]) for x in (-9, 7)]
    tube.flat(box(-8, 3, 9, 9), BLUED[2]).upright(box(-3, -11, 3.6, -4), STEEL, -1)
    tube.lying(
        "-23,-10 -16,-10 -10,-5.4 13,-5.4 17,-8 26,-8 26,8 17,8 13,5.4 -10,5.4 -16,10 -23,10", STEEL, -3, 3, rings
    )
    tube.dot(-23, 0, 4.6, GUN[2], 10.2).dot(-23.4, 0, 3.2, CYAN[1], 8.2).dot(-23, -3, 1.4, BONE[0], 3)


def muffler(paper):
    tube = paper.placed(0, 0, 38).lying(
        box(20, -5, 29, 5), BRASS, -2, 2, [(box(x, -6, x + 1, 6), BRASS[2]) for x in (24, 26.4)]
    )
    wraps = [(f"{x},-10 {x + 5},-10 {x + 2},10 {x - 3},10", LINEN[k % 2]) for k, x in enumerate((-7, -2, 3))]
    tube.lying(box(-25, -9, 22, 9), BLUED, -3, 5, [*wraps, (box(15, -10, 17, 10), CYAN[1])], r=2.4)
    tube.dot(-24.6, 0, 4.4, STEEL[0], 9.2).dot(-25, 0, 1.8, GUN[2], 3.6)


def brake(paper):
    block = paper.placed(0, 0, 24).lying(
        box(10, -6, 26, 6), BRASS, -2, 3, [(box(x, -7, x + 1.2, 7), BRASS[2]) for x in (19, 22)]
    )
    block.lying("-25,-7 -21,-12 8,-12 14,-7 14,7 8,12 -21,12 -25,7", STEEL, -6, 6)
    for x in (-19, -10, -1):
        block.flat(f"{x + 2},-7.6 {x + 7},-7.6 {x + 5},0 {x + 7},7.6 {x + 2},7.6 {x},0", GUN[2], r=0.8)


def laser(paper):
    case = paper.placed(6, 6, 32)
    case.line("-10,0 -31,0", RUST[1], 2.8).line("-10,0 -31,0", RUST[0], 1.2).glint(-31, 0, 8, RUST[1]).glint(
        -31, 0, 4.6, LAMP[0]
    )
    clamp(case, -3, 14, -13)
    case.lying(box(-13, -5, -6, 5), BRASS, -2, 2).lying(box(-8, -8, 19, 9), STEEL, -4, 5, r=2)
    case.flat("0,4 4,-4 8,4", RUST[1]).dot(13, 0.6, 2.4, GUN[2])


def lamp(paper):
    torch = paper.placed(4, 4, 32)
    torch.flat("-12,-9 -28,-15 -32,0,9 -28,15 -12,9", LAMP[1], opacity=0.55).flat(
        "-12,-5 -29,-7 -29,7 -12,5", LAMP[0], opacity=0.8
    )
    clamp(torch, 4, 17, -12)
    ribs = [(box(x, -8, x + 1.4, 8), CYAN[2]) for x in (6, 10, 14)]
    torch.lying(box(-1, -6, 22, 6), CYAN, -3, 3, ribs, r=2).lying("-13,-11 -6,-11 2,-6 2,6 -6,11 -13,11", STEEL, -4, 4)
    torch.dot(-13, 0, 4, BRASS[1], 11.2).dot(-13.4, 0, 2.8, BONE[0], 9)


def barrel(paper):
    tube = paper.placed(0, 0, 40).flat("-26,-3 -25,-10 -22,-10 -19,-3", BLUED[1])
    tube.lying(box(-31, -4, 16, 4), STEEL, -1.6, 2, [(box(-12, -0.6, 9, 0.6), BLUED[2])], r=0.8)
    tube.lying("10,-4 14,-7 24,-7 24,7 14,7 10,4", STEEL, -3, 3).lying(box(23, -5, 30, 5), BRASS, -2, 2)


def stock(paper):
    butt = paper.placed(0, 0, 12).lying(box(-26, -10, -17, -1), STEEL, -7, -4)
    butt.lying(
        "-20,-12 -8,-12 -5,-16 20,-16 22,16 12,16 -4,2 -20,1", LEATHER, -10, 4, [("4,-5 15,-5 15,8", GUN[2], 2)], r=2
    )
    butt.upright("19,-17 24,-17 23,0 25,17 20,17", STEEL, 21).rivet(-13, -5.4, BRASS, 2)


def launcher(paper):
    """The tube for grenades that hangs below a barrel."""
    tube = paper.placed(0, 0, 24).line("11,6 11,15 22,15 22,4", BLUED[1], 2, 3)
    clamp(tube, -10, 18, -14)
    tube.lying("-18,-6.6 -29,-6,6 -29,6,6 -18,6.6", BRASS, -3, 3).lying(box(8, -8, 26, 7), STEEL, -4, 3)
    tube.lying(box(-21, -9, 10, 9), OLIVE, -4, 4, [(box(x, -10, x + 1.6, 10), OLIVE[2]) for x in (-13, -8, -3, 2)])


ICONS = (
    magazine,
    grip,
    notch_sight,
    scope,
    muffler,
    brake,
    laser,
    lamp,
    barrel,
    stock,
    launcher,
    ammo_light,
    ammo_needle,
    ammo_heavy,
    ammo_blunt,
)
