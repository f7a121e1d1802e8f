"""Bursar Gant: a safe in a frock coat, with a very small head. He carries a pair of scales like a milkmaid's yoke."""
from figures.beasts.carving import band, beam, block, limb, placed, polar, ring, upright
from figures.people.human import far
from figures.people.trust import BONE, BRASS, GUN, LIVERY, VIO, WHITE, mask, stair
from figures.rig import Figure
from kit.palette import INK, RAMPS, RIM
from kit.shapes import box

ORDER = (
    "pan_r pan_l yoke upper_arm_r forearm_r hand_r tails thigh_r shin_r foot_r thigh_l shin_l foot_l torso hoard door "
    "wheel flung head ledger bell upper_arm_l forearm_l hand_l hanky Radio"
)
DOOR = -18, -112  # the middle of the safe's door
WEIGHT = "-13,0 -9,-19 -4,-19 -5,-27 5,-27 4,-19 9,-19 13,0"
COAT = LIVERY[1], LIVERY[2], LIVERY[2]


def spare(figure, slot, bone):
    figure.spares.add(slot)
    return upright(figure, slot, bone)


def leg(figure, side, x, y, ramp):
    joints = {f"thigh_{side}": (x, -66), f"shin_{side}": (x - 12, -38), f"foot_{side}": (x, y)}
    shoe = limb(figure, "hip", joints, (36, 30, 22), ramp, True)
    figure.points[f"sole_{side}"] = f"foot_{side}", -26, 10
    block(shoe, placed("-12,-6 13,-6 14,10 -30,10 -30,3 -16,-1", x, y), (GUN[1], GUN[2], INK), r=2)
    shoe.flat(placed("-12,-7 13,-7 13,3 -17,3", x, y), BONE[side == "r"], r=1)


def arm(figure, side, shoulder, elbow, wrist, sleeve, shirt):
    joints = {f"upper_arm_{side}": shoulder, f"forearm_{side}": elbow, f"hand_{side}": wrist}
    glove = limb(figure, "body", joints, (40, 32, 25), shirt, lower=sleeve)
    block(glove, placed("-14,-6 13,-6 18,10 13,26 -9,28 -14,18 -23,14 -21,4", *wrist), shirt, r=4)
    for x in -3, 5:
        band(glove, placed(((x, 14), (x, 27)), *wrist), 1.4, BONE[2])
    x, y = ((a + b) / 2 for a, b in zip(shoulder, elbow))
    band(figure.pens[f"upper_arm_{side}"], ((x - 18, y + 3), (x + 18, y - 3)), 7, VIO)


def safe(figure):
    block(upright(figure, "tails", "hip"), "20,-80 74,-84 92,-22 66,-30 52,-16", COAT, r=0.6)
    pen = upright(figure, "torso", "body")
    block(pen, "-64,-176 -40,-196 48,-200 76,-178 78,-62 -68,-58", LIVERY, r=3)
    block(pen, "-76,-168 32,-172 36,-56 -78,-56", GUN, r=4)
    for x in -69, 27:
        for y in range(-160, -60, 19):
            pen.flat(ring(x, y, 2.2, 6), GUN[0])
    pen.flat("-52,-190 -4,-196 -26,-160", BONE[0], r=0).flat("48,-200 8,-198 30,-128 44,-170", LIVERY[2], r=0)
    band(pen, "-48,-190 -28,-166 -6,-194", 3, BRASS[2])
    stair(block(pen, ring(-28, -164, 11, 8), BRASS), -33, -159.5, 3.2, INK)  # his seal
    pen.flat(ring(*DOOR, 42, 14), INK)

    hoard = upright(figure, "hoard", "body")
    for row, count in enumerate((3, 2, 1)):
        for k in range(count):
            block(
                hoard, placed("-10,0 -7,-12 7,-12 10,0", DOOR[0] + 21 * k - 10.5 * (count - 1), -90 - 13 * row), BRASS
            )
    door = block(upright(figure, "door", "body"), ring(*DOOR, 39, 14), (GUN[0], GUN[0], GUN[1]))
    door.flat(ring(*DOOR, 31, 14), GUN[2])
    wheel = upright(figure, "wheel")
    for angle in range(0, 360, 72):
        band(wheel, (DOOR, polar(*DOOR, 24, angle)), 4.6, BRASS[1]).flat(ring(*polar(*DOOR, 25, angle), 5, 6), BRASS[0])
    block(wheel, ring(*DOOR, 9, 8), BRASS).flat(ring(*DOOR, 4, 4), VIO)
    flung = block(spare(figure, "flung", "body"), "-60,-150 -92,-158 -104,-140 -104,-84 -92,-66 -60,-74", GUN, r=3)
    for y in -136, -112, -88:
        flung.flat(box(-112, y - 4, -100, y + 4), BRASS[1], r=0)


def scales(figure):
    figure.joint("yoke", "body", 8, -204)
    yoke = upright(figure, "yoke")
    beam(yoke, "-122,-214 -60,-212 8,-222 76,-212 138,-214", 9, 9, BRASS)
    block(yoke, "0,-196 0,-230 8,-262 16,-230 16,-196", BRASS, r=0.4).flat(ring(8, -222, 4, 6), INK)
    for slot, x, loads in ("pan_r", -118, ((0, 0.8),)), ("pan_l", 134, ((-11, 1.15), (14, 0.8))):
        figure.joint(slot, "yoke", x, -212)
        figure.level.add(slot)
        pan = upright(figure, slot)
        for side in -1, 1:
            band(pan, ((x, -212), (x + side * 27, -158)), 1.8, BRASS[2])
        for aside, size in loads:
            block(pan, placed(WEIGHT, x + aside, -158, size), GUN)
        block(pan, placed("-30,0 30,0 20,10 -20,10", x, -158), BRASS)


def belongings(figure):
    x, y, _ = figure.rest["hand_r"]
    book = spare(figure, "ledger", "hand_r")
    block(book, placed(box(-34, -8, 34, 84), x, y), LIVERY).flat(placed(box(22, -3, 34, 79), x, y), BONE[0], r=0)
    stair(book, x - 24, y + 54, 11)
    bell = spare(figure, "bell", "hand_r")
    block(bell, placed(box(-4, 0, 4, 36), x, y), RAMPS["umber"])
    block(bell, placed("-7,34 7,34 14,42 16,60 24,70 -24,70 -16,60 -14,42", x, y), BRASS)
    x, y, _ = figure.rest["hand_l"]
    block(spare(figure, "hanky", "hand_l"), placed("-10,14 14,12 30,42 8,38 -4,58 -22,36", x, y), (VIO, VIO, LIVERY[1]))
    figure.spare("Radio", "hand_l", (0, 10), 180).flat("-6,-13 5,-14 5,3 -6,4", GUN[1])


def gant(name="gant"):
    figure = Figure(name, RIM["tl"], 2, ORDER)
    figure.joint("hip", "root", 4, -64)
    figure.joint("body", "hip", 4, -64)
    figure.joint("head", "body", -28, -192, -10)
    figure.joint("wheel", "body", *DOOR)
    figure.joint("aim_target", "root", -250, -100)
    leg(figure, "r", -30, -14, far(GUN))
    leg(figure, "l", 40, -10, GUN)
    arm(figure, "r", (-52, -172), (-74, -120), (-92, -76), far(COAT), far(WHITE))
    arm(figure, "l", (58, -170), (80, -116), (62, -68), COAT, WHITE)
    figure.flip("upper_arm_r")
    safe(figure)
    scales(figure)
    shade = mask(figure.part("head", scale=1.35)).flat("-25,-14 -9,-25 9,-24 9,-20 -8,-19", RAMPS["pine"][0], r=0.4)
    shade.flat("8,-14 19,-28 21,-26 11,-12", BRASS[1], r=0)  # He has a pencil behind his ear.
    belongings(figure)
    return figure
