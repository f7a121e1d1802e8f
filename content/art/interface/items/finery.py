"""Icons of what is worn for its looks."""
from figures.people.gunsmith import BRASS, STEEL
from interface.items.armour import badge, mirrored
from interface.items.paper import CYAN, LEATHER, LINEN
from kit.palette import ramps
from kit.shapes import box, oval

BONE, GUN, LAMP = ramps("bone gun lamp")


def shirt(paper, ramp, sleeve):
    paper.flat(box(-8, -22, 8, -12), ramp[2], r=2)
    paper.upright(mirrored("0,-13 6,-16 8,-23 14,-21 25,-11 21,1 15,-2 16,22 0,24"), ramp, -13, 16, r=2)
    for side in (-1, 1):
        paper.line(f"{side * 24},-8 {side * 20},1", sleeve, 3, 0)


def shirtsleeves(paper):
    shirt(paper, LINEN, CYAN[1])
    for side in (-1, 1):
        paper.line(f"{side * 8},-21 {side * 7},22", CYAN[1], 3, 0)
    paper.flat(box(-4, -4, 4, 6), BONE[2], r=1).line("2,-10 2,2", LAMP[1], 1.6, 0)


def sunday_uniform(paper):
    shirt(paper, CYAN, BRASS[0])
    paper.flat("-15,-16.4 -11,-19.6 14.8,12.2 15,20.4", BONE[0], r=0)
    for y in (-6, 3, 12):
        paper.rivet(-8, y, BRASS, 2).rivet(3, y, BRASS, 2)
    for side in (-1, 1):
        paper.flat(f"{side * 9},-24 {side * 19},-18 {side * 18},-14 {side * 8},-19", BRASS[1], r=1)
    badge(paper, 10, -8, BRASS, 0.7)


def colander(paper):
    paper.upright("19,-6 27,-9 27,0 20,1", STEEL, r=2)
    paper.upright("-21,10 -20,-9 -12,-21 0,-24 12,-21 20,-9 21,10", STEEL, -12, 13, r=3)
    paper.lying("-25,8 25,8 24,16 -24,16", STEEL, 10, 14, r=2)
    for y, row in ((-16, (-6, 2)), (-9, (-12, -4, 4, 12)), (-2, (-15, -8, 0, 8, 15)), (5, (-12, -4, 4, 12))):
        for x in row:
            paper.flat(oval(x, y, 1.7, corners=6), GUN[2], r=0)
    paper.line("-13,16 -8,24 8,24 13,16", LEATHER[1], 2.4)


ICONS = shirtsleeves, sunday_uniform, colander
