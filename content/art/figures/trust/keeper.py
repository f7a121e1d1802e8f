"""The Keeper: an old man in an armchair, on top of a lighthouse lamp that walks. It still has the shears with which he
cut the Stair. Of all the Trust, he alone wears no mask.
"""
from figures.beasts.carving import band, beam, block, limb, placed, polar, ring, upright
from figures.people.human import far
from figures.people.trust import BONE, BRASS, GUN, LIVERY, VIO, WHITE
from figures.rig import Figure
from kit.palette import INK, RIM, mix, ramps
from kit.shapes import box, join, shape

SKIN, WOOD, GOWN, RUG = ramps("skin umber water straw")
GLASS = mix(VIO, RIM["tl"], 0.6), VIO, LIVERY[2]
LENS = 0, -112
ORDER = (
    "halo thigh_r shin_r foot_r bell gallows rope chair man head upper_arm_l forearm_l hand_l cup torso lens blaze cage "
    "thigh_l shin_l foot_l upper_arm_r forearm_r blade_a blade_b hand_r"
)


def stilt(figure, side, hip, knee, ankle, ramp):
    joints = {f"thigh_{side}": hip, f"shin_{side}": knee, f"foot_{side}": ankle}
    foot = limb(figure, "hip", joints, (17, 17, 9), ramp, True)
    figure.points[f"sole_{side}"] = f"foot_{side}", -10, 9
    block(foot, placed("-7,-6 7,-6 18,9 -18,9", *ankle), ramp, r=0.4)
    block(figure.pens[f"shin_{side}"], ring(*knee, 12, 8), BRASS, r=0.4).flat(ring(*knee, 4, 4), INK)


def lens(pen, light, base, shade):
    for radius, tone in (46, shade), (40, base), (33, shade), (28, base), (20, light), (10, BONE[0]):
        pen.flat(ring(*LENS, radius, 14), tone)


def lamp(figure):
    room = upright(figure, "torso", "body").flat("-56,-166 56,-166 62,-112 54,-60 -54,-60 -62,-112", INK)
    block(room, "-60,-64 60,-64 48,-46 22,-34 -22,-34 -48,-46", GUN, r=0.4)
    lens(upright(figure, "lens", "body"), *GLASS)
    blaze = upright(figure, "blaze", "body")
    figure.spares |= {"blaze", "halo"}
    blaze.add(shape(ring(*LENS, 84, 16), BRASS[0], 2, opacity=0.3), ring(*LENS, 84, 16))
    lens(blaze, BONE[0], BRASS[0], BRASS[1])
    cage = upright(figure, "cage", "body")
    for x, bulge in (-56, -7), (-30, -5), (30, 5), (56, 7):
        beam(cage, ((x, -166), (x + bulge, -112), (x, -62)), 5.5, 5.5, BRASS)
    block(cage, box(-66, -68, 66, -58), BRASS, r=0.4)
    block(cage, "-74,-160 -60,-180 60,-180 74,-160", LIVERY, r=0.4)
    block(cage, box(-72, -186, 72, -178), GUN, r=0.4)
    halo = upright(figure, "halo")
    for angle in range(0, 360, 30):
        long = 168 if angle % 60 else 140
        ray = join(polar(*LENS, far, angle + off) for far, off in ((70, 0), (long, -6), (long, 6)))
        halo.add(shape(ray, BRASS[angle % 60 == 0], 1, opacity=0.75), ray)


def shears(figure):
    wrist = -118, -122
    joints = {"upper_arm_r": (-58, -168), "forearm_r": (-116, -196), "hand_r": wrist}
    pivot = limb(figure, "body", joints, (15, 14, 11), GUN)
    figure.level.add("hand_r")
    block(figure.pens["forearm_r"], ring(-116, -196, 11, 8), BRASS, r=0.4).flat(ring(-116, -196, 4, 4), INK)
    for slot, side in ("blade_a", 1), ("blade_b", -1):
        figure.joint(slot, "hand_r", *wrist)
        figure.stance[slot] = -50 + 7 * side
        at = lambda outline: placed([(x, y * side) for x, y in outline], *wrist)
        pen = upright(figure, slot)
        band(pen, at(((0, 0), (22, 9), (36, 6), (42, 18), (30, 24), (22, 9))), 5.5, BRASS[side < 0])
        edge = at(((0, 4), (-104, 2), (-60, -3), (0, -3))), RIM["tl"], 0
        pen.sheet(at(((10, 4), (-104, 2), (-76, -11), (-30, -17), (8, -9))), GUN[side < 0], [edge], r=0.4)
    block(pivot, ring(*wrist, 9, 8), BRASS).flat(ring(*wrist, 3.4, 4), VIO)


def parlour(figure):
    """His armchair, and the bell that he has never rung."""
    gallows = upright(figure, "gallows", "body")
    beam(gallows, "60,-184 60,-308 48,-322 -6,-322", 6, 5, GUN)
    figure.joint("bell", "body", 30, -320)
    block(upright(figure, "bell"), placed("-3,0 3,0 6,4 7,11 10,15 -10,15 -7,11 -6,4", 30, -320, 1.6), BRASS)
    figure.joint("rope", "body", -4, -322)
    rope = band(upright(figure, "rope"), "-32,-324 -32,-276", 2.6, RUG[0]).flat(box(-35, -282, -29, -268), VIO, r=2)
    band(rope, "-34,-324 0,-322", 4, GUN[1])
    chair = upright(figure, "chair", "body")
    block(chair, "-22,-186 -22,-212 18,-214 20,-262 28,-278 44,-276 48,-262 42,-186", LIVERY, r=5)
    for y in -258, -242, -226:
        chair.flat(ring(34, y, 2, 6), BRASS[1])


def man(figure):
    figure.joint("man", "body", 12, -210)
    figure.joint("head", "man", 0, -256)
    body = upright(figure, "man")
    block(body, "-12,-252 0,-260 18,-256 26,-236 24,-204 -14,-206 -16,-232", GOWN, r=5)
    block(body, "-56,-186 -56,-191 -44,-196 -34,-194 -34,-186", (VIO, VIO, LIVERY[1]), r=2)  # a slipper
    checks = "".join(shape(box(x, -230, x + 3, -186), RUG[2], 0) for x in (-34, -20, -6, 8))
    block(body, "-46,-188 -43,-216 -32,-224 16,-220 18,-200 -14,-200 -20,-186", RUG, r=4, over=checks)
    head = upright(figure, "head")
    block(head, "-12,-282 8,-284 12,-270 6,-256 -11,-258 -13,-266 -18,-268 -13,-274", SKIN, 0.6, 2)
    block(head, "-15,-265 -4,-266 4,-272 9,-268 6,-252 -4,-234 -14,-224 -19,-246", WHITE, r=2)
    head.flat(box(-10, -275, -6.5, -272.6), INK).flat("-14,-278 -3,-280 -2,-276 -13,-276", BONE[0])
    block(head, "-13,-281 -16,-293 14,-295 12,-281", (GUN[1], GUN[2], GUN[2]), r=1.5)
    head.flat("-23,-279 -13,-284 12,-284 12,-280", INK, r=0.4).flat(ring(-9, -288, 3, 6), BRASS[0])
    joints = {"upper_arm_l": (12, -248), "forearm_l": (10, -220), "hand_l": (-18, -228)}
    block(limb(figure, "man", joints, (13, 12, 10), GOWN), ring(-19, -229, 5.5, 6), SKIN, 0.5)
    figure.level.add("hand_l")
    cup = upright(figure, "cup", "hand_l").flat(box(-39, -231, -19, -228), BONE[1])
    block(cup, "-37,-242 -22,-242 -25,-231 -34,-231", WHITE, 0.5)


def keeper(name="keeper"):
    figure = Figure(name, RIM["tl"], 2, ORDER)
    figure.joint("hip", "root", 0, -60)
    figure.joint("body", "hip", 0, -60)
    figure.joint("halo", "body", *LENS)
    figure.joint("aim_target", "root", -250, -100)
    stilt(figure, "r", (-30, -54), (-86, -84), (-78, -13), far(GUN))
    stilt(figure, "l", (40, -52), (100, -84), (92, -9), GUN)
    for draw in lamp, shears, parlour, man:
        draw(figure)
    return figure
