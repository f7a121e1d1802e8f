"""Icons of rounds."""
from figures.people.gunsmith import BRASS, brightened
from interface.items.paper import COPPER, CYAN, LEATHER, OLIVE
from kit.palette import ramps
from kit.shapes import box

BONE, RUST = ramps("bone rust")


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


ICONS = ammo_light, ammo_needle, ammo_heavy, ammo_blunt
