"""The two church doors of the Trust, which walk. The Beadle is a pointed arch with organ pipes, and keeps a great bell
behind its leaves. The Verger is a round arch between two towers, and carries a rack of candles.
"""
from figures.beasts.carving import band, beam, block, limb, placed, polar, ring, upright
from figures.people.human import far
from figures.people.trust import BONE, BRASS, GUN, LIVERY, VIO, WHITE
from figures.rig import Figure
from kit.palette import INK, RAMPS, RIM, mix
from kit.shapes import box, join

OAK = RAMPS["umber"]
LEGS = "thigh_r shin_r foot_r shin_l thigh_l foot_l pelvis"
MIDDLE = 8  # where the two leaves of a door meet
SILL = -97
BELL = "-3,0 3,0 6,4 7,11 10,15 -10,15 -7,11 -6,4"


def on_legs(name, order):
    figure = Figure(name, RIM["tl"], 2, order)
    figure.joint("hip", "root", 13, -120)
    figure.joint("body", "hip", 13, -120)
    figure.joint("head", "body", -7, -190)
    figure.joint("aim_target", "root", -250, -136)
    column(figure, "r", (-9, -118), (9, -70), (-19, -14), far(GUN))
    column(figure, "l", (27, -116), (51, -66), (33, -11), GUN)
    steps = upright(figure, "pelvis", "body")
    block(steps, "-46,-98 62,-98 62,-88 -46,-88", GUN, r=0.4)
    block(steps, "-53,-89 69,-89 69,-79 -53,-79", GUN, r=0.4)
    steps.flat("-8,-98 24,-98 26,-72 -10,-72", LIVERY[1], r=0).flat(box(-10, -76, 26, -72), BRASS[1], r=0)
    return figure


def beadle(name="beadle"):
    figure = on_legs(name, f"gun2 gun1 {LEGS} belfry bell torso tenor leaves ajar head")
    figure.joint("gun2", "body", -24, -164)
    figure.joint("gun1", "body", -24, -136)
    figure.joint("bell", "body", MIDDLE, -270)
    figure.joint("tenor", "body", MIDDLE, -176)
    belfry(figure)
    portal(upright(figure, "torso", "body"))
    block(upright(figure, "tenor"), placed(BELL, MIDDLE, -176, 2.7), BRASS).flat(ring(MIDDLE, -131, 5, 6), BRASS[2])
    doors(figure)
    window(upright(figure, "head"), MIDDLE, -218)
    pipes(upright(figure, "gun2"), -88, -164, far(BONE))
    pipes(upright(figure, "gun1"), -81, -136, BONE)
    return figure


def column(figure, side, hip, knee, ankle, ramp):
    joints = {f"thigh_{side}": hip, f"shin_{side}": knee, f"foot_{side}": ankle}
    foot = limb(figure, "hip", joints, (22, 19, 17), ramp, True)
    figure.points[f"sole_{side}"] = f"foot_{side}", -26, 11
    block(foot, placed("-13,-9 13,-9 13,-2 19,-2 19,11 -30,11 -30,2 -20,2 -20,-2 -13,-2", *ankle), ramp, r=0.4)
    block(figure.pens[f"shin_{side}"], ring(*knee, 14, 8), ramp, r=0.4).flat(ring(*knee, 5, 4), INK)


def arch(half, spring, top):
    """The outline of a pointed arch that is twice `half` wide and begins to bend at `spring`."""
    rise = top - spring
    side = (1, SILL), (1, spring), (0.88, spring + rise * 0.36), (0.55, spring + rise * 0.72)
    right = [(share * half, y) for share, y in side]
    return placed([*right, (0, top), *((-x, y) for x, y in reversed(right))], MIDDLE, 0)


def portal(pen):
    block(pen, placed("-48,-97 -48,-196 -54,-196 0,-254 54,-196 48,-196 48,-97", MIDDLE, 0), GUN, r=0.4)
    pen.sheet(arch(41, -160, -208), BONE[1], [("-40,-210 -25,-210 -25,-90 -40,-90", BONE[2])], 0.6, r=0.4)
    for joint in ("41,-118 31,-118", "41,-140 31,-140", "41,-161 31,-160", "36,-178 27,-172", "22,-195 16,-185"):
        for side in (-1, 1):
            band(pen, placed(joint, MIDDLE, 0, facing=side), 1.4, GUN[1])
    pen.flat(arch(32, -160, -197), INK)
    pen.flat(arch(24, -156, -186), LIVERY[2])


def ironwork(pen, at, *hinges):
    """The planks, hinges and ring of a leaf; `at` puts an outline where the leaf is."""
    for plank in ("10,-178 10,-97", "20,-170 20,-97"):
        band(pen, at(plank), 1.1, OAK[2])
    for y in hinges:
        pen.flat(at(f"29,{y - 3} 14,{y - 2} 12,{y - 6} 5,{y} 12,{y + 6} 14,{y + 2} 29,{y + 3}"), INK, r=0)
    pen.flat(at(ring(9, -140, 5, 8)), BONE[0]).flat(at(ring(9, -140, 2.8, 8)), OAK[2])


def doors(figure):
    shut, ajar = upright(figure, "leaves", "body"), upright(figure, "ajar", "body")
    figure.spares.add("ajar")
    shut.sheet(arch(29, -160, -193), OAK[0], [("-30,-200 8,-200 8,-90 -30,-90", OAK[1])], 0, r=0.3)
    for side in (-1, 1):
        ironwork(shut, lambda outline: placed(outline, MIDDLE, 0, facing=side), -164, -110)
        flung = lambda outline: placed(outline, MIDDLE + side * 60, 0, facing=-side)
        ajar.sheet(flung("29,-97 29,-160 24,-174 14,-187 0,-198 0,-90"), OAK[side < 0], r=0.3)
        ironwork(ajar, flung, -160, -110)
    band(shut, f"{MIDDLE},-192 {MIDDLE},-97", 5, INK)
    band(shut, f"{MIDDLE},-186 {MIDDLE},-100", 2.2, VIO)  # the one slit of every mask of the Trust


def window(pen, x, y):
    block(pen, ring(x, y, 17, 12), BONE, 0.6).flat(ring(x, y, 13.5, 12), INK)
    for angle in range(0, 360, 60):
        pen.flat(placed("0,-3 -4,-9 0,-12.6 4,-9", x, y, 1, angle), mix(VIO, RIM["tl"], 0.4 * (angle % 120 == 0)))


def belfry(figure):
    frame = upright(figure, "belfry", "body")
    for x in (-15, 15):
        beam(frame, placed(((x, -232), (x, -272)), MIDDLE, 0), 5, 5, GUN)
    block(frame, placed("-23,-270 0,-292 23,-270", MIDDLE, 0), GUN, r=0.3)
    block(upright(figure, "bell"), placed(BELL, MIDDLE, -270), BRASS)


def pipes(pen, muzzle, y, ramp):
    for row, short in ((-8, 20), (8, 10), (0, 0)):
        tip = muzzle + short
        beam(pen, ((10, y + row), (tip, y + row)), 7.5, 7.5, (ramp[0], ramp[0], ramp[1]), 0.5)
        pen.flat(placed("0,-3.7 2.6,-3.7 2.6,3.7 0,3.7", tip, y + row), INK, r=0)
    block(pen, placed("0,-15 8,-15 8,15 0,15", -52, y), GUN, 0.6, 0.3)


def verger(name="verger"):
    figure = on_legs(name, f"rack {LEGS} torso head leaf_r leaf_l")
    figure.joint("rack", "body", MIDDLE, -214)
    front = upright(figure, "torso", "body")
    block(front, placed(box(-40, -226, 40, SILL), MIDDLE, 0), GUN, r=0.4)
    for side in (-1, 1):
        tower(front, lambda outline: placed(outline, MIDDLE + side * 53, 0))
    front.sheet(round_arch(40), BONE[1], [("-40,-210 -25,-210 -25,-90 -40,-90", BONE[2])], 0.6, r=0.4)
    for angle in range(-75, 76, 25):
        front.flat(placed("-5,-39 5,-39 0,-31", MIDDLE, -160, 1, angle), LIVERY[1], r=0)
    front.flat(round_arch(31), INK).flat(round_arch(22), LIVERY[2])
    window(upright(figure, "head"), MIDDLE, -212)
    candles(upright(figure, "rack"))
    for slot, side in ("leaf_r", -1), ("leaf_l", 1):
        figure.joint(slot, "body", MIDDLE + side * 15, SILL)
        at = lambda outline: placed(outline, MIDDLE, 0, facing=side)
        pen = upright(figure, slot).sheet(at("1,-97 1,-189 12,-187 22,-180 29,-164 29,-97"), OAK[side < 0], r=0.3)
        ironwork(pen, at, -164, -110)
        band(pen, at("2,-184 2,-100"), 2.2, VIO)
    return figure


def round_arch(half):
    bow = [polar(MIDDLE, -160, half, angle) for angle in range(-90, 91, 20)]
    return join([(MIDDLE - half, SILL), *bow, (MIDDLE + half, SILL)])


def tower(pen, at):
    block(pen, at(box(-14, -246, 14, SILL)), GUN, r=0.4)
    block(pen, at("-18,-246 0,-296 18,-246"), LIVERY, r=0.3)
    for y in (-232, -186, -140):
        pen.flat(at(f"-4,{y + 22} -4,{y + 4} 0,{y} 4,{y + 4} 4,{y + 22}"), INK, r=0)


def candles(pen):
    for x, high in (-26, 26), (-13, 36), (0, 46), (13, 36), (26, 26):
        at = lambda outline: placed(outline, MIDDLE + x, -230 - high)
        block(pen, at(box(-4.5, 0, 4.5, high)), WHITE, 0.5, 0.4)
        pen.flat(at("0,-17 5,-6 0,-1 -5,-6"), VIO, r=1.5).flat(at("0,-11 2.4,-5 0,-2 -2.4,-5"), RIM["tl"], r=1)
    block(pen, placed(box(-35, -234, 35, -212), MIDDLE, 0), BRASS, r=0.4)
