"""What the Trust sends at the squad. What flies points to the right and lies on a dark sheet."""
from figures.beasts.carving import placed
from figures.people.trust import BONE, BRASS, GUN, LIVERY, VIO
from figures.trust.gant import WEIGHT
from kit.palette import INK, RAMPS, RIM
from kit.shapes import box, cut, disc, oval, shape, stroke

LIME = RAMPS["lime"]


def backed(outline, colour, r=0.6):
    return stroke(cut(outline, r), INK, 5, stroke_linejoin="round") + shape(outline, colour, r)


def button():
    holes = disc(-2, 0, 1.2, INK) + disc(2, 0, 1.2, INK)
    return shape("-2,-7 -34,0 -2,7", VIO, 0) + backed(oval(0, 0, 6.4, corners=8), BRASS[0]) + holes


def breath():
    """What an organ pipe blows."""
    return backed("10,0 2,-9 -8,-6 -30,0 -8,6 2,9", VIO, 3) + disc(0, 0, 4.6, RIM["tl"])


def toll():
    """Three arcs, as a sound is drawn."""
    arc = lambda size: cut(placed("-22,-52 0,-30 8,0 0,30 -22,52", 60 * size - 56, 0, size), 20, closed=False)
    return "".join(stroke(arc(size), INK, 10) + stroke(arc(size), RIM["tl"], 5) for size in (0.5, 0.75, 1))


def card():
    lines = shape(box(-9, -3, 9, -0.6), INK, 0) + shape(box(-5, 2, 5, 3.6), VIO, 0)
    return backed(box(-14, -9, 14, 9), VIO) + shape(box(-12, -7, 12, 7), BONE[0], 0) + lines


def lance():
    return backed("18,0 -4,-8 -14,-3 -86,0 -14,3 -4,8", VIO, 0) + shape("12,0 -4,-4 -40,0 -4,4", RIM["tl"], 0)


def glove():
    hand = "-11,-48 11,-48 9,-30 24,-24 22,-16 12,-18 12,0 6,0 5,-12 3,3 -3,3 -4,-12 -6,0 -12,-1 -9,-30"
    return backed(hand, BONE[0], 2) + shape(box(-11, -48, 11, -41), VIO, 0)


def candle():
    return (
        shape("0,-84 11,-50 0,-38 -11,-50", VIO, 4) + disc(0, -48, 4.6, RIM["tl"]) + backed(box(-7, -38, 7, 0), BONE[0])
    )


def ingot():
    return backed("-20,10 -14,-10 14,-10 20,10", BRASS[1]) + shape("-14,-10 14,-10 16,-3 -16,-3", BRASS[0], 0)


def weight():
    return backed(placed(WEIGHT, 0, 0, 2.6), GUN[1], 2) + shape("-27,-28 27,-28 29,-19 -29,-19", BRASS[1], 0)


def page():
    lines = "".join(shape(box(-8, y, 3, y + 1.6), GUN[2], 0) for y in (-9, -4, 1))
    return backed(box(-12, -15, 12, 15), BONE[0]) + lines + shape(box(-8, 7, 8, 10), VIO, 0)


def ray():
    glow = shape("20,-26 26,0 20,26 -110,0", BRASS[0], 2, opacity=0.4)
    return glow + backed("12,-15 18,0 12,15 -62,0", BRASS[0], 1) + shape("10,-8 13,0 10,8 -30,0", "#FFFFFF", 1)


def cable():
    """A length of the Stair."""
    strands = "".join(shape(placed("0,14 14,-14 21,-14 7,14", x, -14), GUN[2], 0) for x in range(-58, 40, 18))
    ends = shape("60,-28 80,-36 68,-20 84,-12 68,-8 76,6 60,0", BRASS[1], 0)
    return ends + backed(box(-62, -28, 62, 0), GUN[0], 3) + strands


def sealwort():
    drop = "0,-84,0 22,-36,16 20,-6,14 0,2,14 -20,-6,14 -22,-36,16"
    return backed(drop, LIME[1]) + shape("0,-66,0 12,-36,8 4,-20,6 -6,-34,8", LIME[0]) + disc(0, -100, 5, LIME[1])


def arms():
    """The Trust's three steps, which a change of phase leaves on the floor."""
    steps = placed("0,0 0,-1 1,-1 1,-2 2,-2 2,-3 3,-3 3,0", -50, 34, 28)
    return stroke(cut(oval(0, 0, 88, corners=24)), LIVERY[1], 8) + stroke(cut(steps), LIVERY[1], 6)


DRAWINGS = button, breath, toll, card, lance, glove, candle, ingot, weight, page, ray, cable, sealwort, arms
