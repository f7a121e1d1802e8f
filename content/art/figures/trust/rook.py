"""Chamberlain Rook: all leg, with a tower for a hat. He fences with his staff of office, and wears the list as a train."""
from figures.beasts.carving import beam, block, ring
from figures.people.guns import carry
from figures.people.human import free, human, sides
from figures.people.trust import BONE, BRASS, GUN, LIVERY, VIO, WHITE, buttons, mask, slab, stair
from kit.palette import INK
from kit.shapes import box, oval

LIST = {"list_a": 12, "list_b": -16, "list_c": -22, "list_d": -30}  # how far each length is turned from the one before
LENGTH = 36


def legs(figure):
    for side, rim, breeches, hose in sides(LIVERY, WHITE):
        slab(figure.part(f"shin_{side}"), "-5,-3 5,-3 7,12 3,42 -3,42 -5,14", hose, -1, rim)
        thigh = slab(figure.part(f"thigh_{side}"), "-8,-6 8,-6 9,14 6,44 -6,44 -9,14", breeches, -2, rim)
        thigh.flat(box(-6.4, 39, 6.4, 44), BRASS[1], r=0)
        shoe = figure.part(f"foot_{side}").sheet("-4,-4 4,-4 5,7 1,7 0,4 -4,7 -19,7 -19,4 -8,0", GUN[2], rim=rim, r=0.4)
        shoe.flat(box(-11, -2, -5, 4), BRASS[0], r=0)


def coat(figure):
    figure.joint("tails", "hip", 6, -6)
    slab(figure.part("tails"), "-8,-2 7,-2 26,58 14,50 8,62", LIVERY, 5).flat("5,-2 7,-2 26,58 22,55", BRASS[1], r=0)
    chest = slab(figure.part("torso", "body"), "-8,5 -7,-12 -19,-32 -15,-46 15,-46 15,-34 8,-12 9,5", LIVERY, -8)
    chest.flat("11,-46 16,-42 -5,-6 -8,-13", BONE[0], r=0)
    buttons(chest, -12, -38, -31, size=1.7)
    stair(block(chest, ring(-8, -4, 10, 8), BRASS), -12.5, 0, 3, INK)  # his seal
    slab(figure.part("collar", "body"), "-19,-42 -16,-51 17,-55 21,-44", WHITE, -8)


def arms(figure):
    for side, rim, sleeve in sides(LIVERY):
        slab(figure.part(f"upper_arm_{side}"), "-7,-7 7,-7 4,26 -4,26", sleeve, -2, rim)
        forearm = slab(figure.part(f"forearm_{side}"), "-4,-3 4,-3 3.4,24 -3.4,24", sleeve, -1, rim)
        slab(forearm, "-7,13 7,13 4.4,23 -4.4,23", BRASS, -2, 0.5)
        block(figure.part(f"hand_{side}"), "-4,-2 4,-2 5.4,5 3,12 -2,11 -3,6 -7,6", WHITE, 0.6)
    figure.flip("upper_arm_l")


def tower(figure):
    mask(figure.part("head", scale=1.1), 2)
    hat = figure.part("headgear", "head")
    beam(hat, "6,-50 16,-66 32,-68 42,-56", 7, 12, WHITE, tip=16, r=3)
    battlements = "-15,-58 -9,-58 -9,-53 -3,-53 -3,-58 3,-58 3,-53 9,-53 9,-58 15,-58"
    slab(hat, f"-12,-27 -10,-45 -15,-47 {battlements} 15,-47 10,-45 12,-27", LIVERY, -4)
    hat.flat(box(-12, -32, 12, -27), BRASS[1], r=0)


def names(pen, *heights):
    for k, y in enumerate(heights):
        pen.flat(box(-6, y, 6 - k % 3 * 3, y + 1.8), (GUN[2], GUN[2], VIO)[k % 3], r=0)


def train(figure):
    parent, at = "body", (19, -42)
    for name, angle in LIST.items():
        figure.joint(name, parent, *(a + b for a, b in zip(figure.rest[parent], at)))
        figure.stance[name] = angle - 32 * (parent == "body")
        names(slab(figure.part(name), box(-9, -3, 9, LENGTH + 2), WHITE, -6, 0.5), *range(2, LENGTH, 6))
        parent, at = name, (0, LENGTH)
    for name, y in ("list_a", -3), ("list_d", LENGTH + 2):
        block(figure.pens[name].flat(box(-15, y - 2, 15, y + 2), BRASS[1]), box(-11, y - 6, 11, y + 6), BONE, r=3)
    for slot, lean in ("whirl_a", 1), ("whirl_b", -1):  # the list as it flies round him
        pen = figure.spare(slot, "hip")
        for y, wide in (-34, 40), (-2, 62), (32, 84):
            tilt = 9 * lean
            line = (-wide, y - tilt), (-wide / 2, y + 9 - tilt / 2), (wide / 2, y + 9 + tilt / 2), (wide, y + tilt)
            beam(pen, line[::lean], 3, 20, WHITE, r=4)


def staff(figure):
    carry(figure, ((-38, 22, 0), (-30, 22, 90), (-34, 24, 20)), (-108, 0), near=None, far=(2, -1, 80))
    pen = figure.part("gun1")
    pen.sheet("-96,-2 34,-2.6 34,2.6 -96,2", GUN[0], [(box(-99, 0, 40, 4), GUN[1], 0)], r=0)
    pen.flat("-112,0 -98,-5 -92,0 -98,5", VIO, r=0)
    block(pen, "-30,-3 -9,-13 -9,13 -30,3", BRASS, r=1)
    block(pen, ring(38, 0, 7, 8), BRASS)


def belongings(figure):
    figure.spare("Radio", "hand_l", (0, 10), 180).flat("-6,-13 5,-14 5,3 -6,4", GUN[1])
    mirror = figure.spare("mirror", "hand_l").flat(box(-2, 4, 2, 20), BRASS[2], r=0)
    mirror.sheet(oval(0, 32, 11, 15), BRASS[1]).flat(oval(0, 32, 8, 12), LIVERY[0]).flat(
        "-5,36 3,22 6,25 -2,40", BONE[0]
    )
    block(figure.spare("glove", "hand_l"), "-5,8 5,8 6,18 13,22 7,25 6,35 -6,35 -7,18", WHITE)


def rook(name="rook"):
    stance = dict(hip=(4, -84), body=5, head=8, foot_r=(-24, -10, 0), foot_l=(24, -7, 0))
    shoulders = (-10, -39, 25, 24), (10, -39, 25, 24)
    figure = human(name, "tl", stance, 2, (42, 41), (-2, -50), shoulders, (-4, 4), (-16, 7))
    figure.order = (
        f"{' '.join(reversed(LIST))} tails upper_arm_r forearm_r shin_r thigh_r foot_r shin_l thigh_l foot_l torso "
        "collar head headgear gun1 hand_r upper_arm_l forearm_l Radio mirror glove hand_l whirl_a whirl_b"
    )
    for draw in legs, coat, arms, tower, train, staff, belongings:
        draw(figure)
    free(figure, "hand_l", (42, -20, 150), (14, 34, 60))  # He holds it up behind him, as a fencer does.
    return figure
