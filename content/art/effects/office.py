"""Sable fires red ink and the Tally small change. What flies points to the right and lies on a dark sheet."""
import random

from effects.paper import LIGHT, ring_of
from kit.palette import INK, ramps
from kit.shapes import box, disc, group, join, oval, shape

MAG, BONE, RUST, BRASS, GRASS, GUN = ramps("apex bone rust lamp grass gun")


def sable_round():
    return (
        shape("11,0 -4,-6.4 -24,-4 -17,0 -24,4 -4,6.4", INK, 0.6)
        + shape("7,0 -4,-4.2 -19,-2.6 -13,0 -19,2.6 -4,4.2", MAG[1], 0)
        + shape("7,0 -4,-4.2 -19,-2.6 -13,0", MAG[0], 0)
    )


def ink_drop():
    return (
        shape("13,0,7 5,-10,8 -32,0,0 5,10,8", INK)
        + shape("10,0,5 4,-7,6 -22,0,0 4,7,6", MAG[1])
        + shape("7,-1 3,-4.6 -9,-1", MAG[0], 1)
        + disc(-37, 0, 4, INK)
        + disc(-37, 0, 2.4, MAG[1])
    )


def ink_stroke():
    """A bracket as high as a man, drawn in one go with a broad nib."""
    wake = "".join(shape(f"-6,{y-4} {-long},{y} -6,{y+4}", MAG[1], 0) for y, long in ((-30, 62), (0, 84), (28, 54)))
    return (
        wake
        + shape("-34,-66,0 8,-42,20 24,0,20 8,42,20 -34,66,0 -14,30,14 -10,0,14 -14,-30,14", INK)
        + shape("-24,-57,0 6,-38,18 19,0,18 6,38,18 -24,57,0 -9,29,14 -5,0,14 -9,-29,14", MAG[1])
        + shape("-12,-48,0 6,-36,18 17,0,18 6,36,18 -12,48,0 3,26,14 8,0,14 3,-26,14", MAG[0])
    )


def shell():
    return (
        shape("-40,-6 -110,0 -40,6", BONE[0], 0, opacity=0.6)
        + shape("14,0 -2,-12 -30,-10 -48,-17 -44,0 -48,17 -30,10 -2,12", INK, 1)
        + shape("-6,-8.6 -30,-7 -44,-12 -41,0 -44,12 -30,7 -6,8.6", GUN[1], 0)
        + shape("9,0 -3,-9 -14,-8.4 -14,8.4 -3,9", MAG[1], 0)
        + shape("9,0 -3,-9 -14,-8.4 -14,0", MAG[0], 0)
    )


def blot():
    rng = random.Random(4)
    drops = "".join(disc(x, y, rng.uniform(3, 7), MAG[2]) for x, y in ring_of(rng, 9, 84, 0.16, 0.85))
    edge = [(x * (1, 0.68)[k % 2], y * (1, 0.68)[k % 2], 9) for k, (x, y) in enumerate(ring_of(rng, 20, 72, 0.2, 0.85))]
    return drops + shape(join(edge), MAG[2])


def cross():
    """It is white, for the game to paint."""
    bar = shape("-30,-5 30,-3 30,4 -30,5", LIGHT, 1)
    return group([bar], transform="rotate(45)") + group([bar], transform="rotate(-45)")


def form():
    lines = "".join(shape(box(-6, y, 6 - y % 3 * 2, y + 1.4), BONE[2], 0) for y in (-3, 1, 5))
    return shape(box(-9, -12, 9, 12), BONE[0], 0.4) + shape(box(-9, -12, 9, -7), MAG[1], 0) + lines


def coin():
    return shape(oval(0, 0, 10), INK, 2) + shape(oval(0, 0, 7.6), BRASS[1], 2) + shape("0,-4 4,0 0,4 -4,0", RUST[2], 0)


def flying_coin():
    return shape("-2,-8 -32,0 -2,8", RUST[1], 0) + coin()


def bead():
    band = shape(box(-10, -2.6, 10, 2.6), RUST[0], 0)
    return shape(oval(0, 0, 14, corners=8), INK, 2) + shape(oval(0, 0, 11, corners=8), GRASS[0], 2) + band


def receipt():
    return shape("-5,-14 5,-14 5,14 2,11 0,14 -2,11 -5,14", BONE[0], 0) + shape(box(-3, 5, 3, 7), RUST[1], 0)


def strafer():
    """The shadow of Sable's attack plane, which flies up the picture."""
    side = shape("0,-190 16,-120 26,-40 200,70 204,104 34,52 22,120 84,186 80,206 0,164", INK, 0)
    return side + group([side], transform="scale(-1 1)")


DRAWINGS = sable_round, ink_drop, ink_stroke, shell, blot, cross, form, coin, flying_coin, bead, receipt, strafer
