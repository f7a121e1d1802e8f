"""What Fetchers fire, which is mostly what they were given to carry. What flies points to the right."""
from figures.beasts.carving import band, block, ring
from figures.beasts.fetchers import BONE, GUN, HIDE, LAMP, UMBER, case, lamp
from figures.beasts.pointer import umbrella as furled
from figures.rig import Pen
from kit.palette import INK, RAMPS, RIM
from kit.shapes import oval
from kit.sprite import Sprite


def tag(pen):
    """A luggage tag of sheet steel, still glowing from the barrel."""
    pen.flat("13,0 4,-8 -19,-8 -19,8 4,8", INK, r=1.5).flat("10,0 3,-5.4 -16,-5.4 -16,5.4 3,5.4", LAMP[1])
    pen.flat("10,0 3,-5.4 -16,-5.4 -16,0", LAMP[0]).flat(ring(2, 0, 2.4, 6), BONE[0])


def ball(pen):
    pen.flat(ring(0, 0, 11, 10), INK, r=3).flat(ring(0, 0, 8.4, 10), LAMP[0], r=3).flat(ring(1, -1, 6, 8), BONE[0], r=2)


def umbrella(pen):
    pen.flat("12,0 -2,-4 -38,-11 -54,-12 -50,0 -54,12 -38,11 -2,4", INK)
    furled(pen, 8, 0, 0, (LAMP[0], LAMP[1], GUN[2]))


def parcel(pen):
    block(pen.flat("-21,-33 21,-33 21,3 -21,3", INK, r=2), "-18,-30 18,-30 18,0 -18,0", RAMPS["sand"])
    band(band(pen, "0,-30 0,0", 3, UMBER[2]), "-18,-15 18,-15", 3, UMBER[2])
    lamp(pen, 1, -15, 1.1)


def valise(pen):
    band(pen, "-9,-36 -7,-45 7,-45 9,-36", 4, GUN[0])
    case(pen.flat("-31,-40 31,-40 31,3 -31,3", INK, r=5), -28, -37, 56, 37, (12, 44))
    lamp(pen, 1, -16, 1.3)


def hatbox(pen):
    block(pen.flat("-25,-36 25,-36 24,4 -24,4", INK, r=6), "-21,-28 21,-28 21,1 -21,1", BONE, r=4)
    for x in (-13, 0, 13):
        band(pen, ((x, -26), (x, 0)), 5, LAMP[1])
    block(pen, "-23,-34 23,-34 23,-24 -23,-24", HIDE, r=3)


def sock(pen):
    block(pen, "-4,-13 5,-13 5,6 0,11 -12,12 -13,6 -4,3", BONE, 0, 2)
    band(pen, "-4,-9 5,-9", 3, LAMP[1])


def shirt(pen):
    block(pen, "-5,-11 5,-11 16,-4 12,2 8,-1 8,12 -8,12 -8,-1 -12,2 -16,-4", RAMPS["snow"], 0, 1)


def hat(pen):
    block(pen.flat(oval(0, 4, 15, 4), GUN[2]), "-8,3 -7,-9 7,-9 8,3", GUN, 0, 3)


def sprites():
    out = {}
    for draw in (tag, ball, umbrella, parcel, valise, hatbox, sock, shirt, hat):
        pen = Pen(RIM["apex"])
        draw(pen)
        out[draw.__name__] = Sprite(pen.draw())
    return out
