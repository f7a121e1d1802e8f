"""The Beadle of the Trust: a church door that walks, with arch, window and bell. It shoots from organ pipes."""
from figures.beasts.carving import band, beam, block, limb, placed, ring, upright
from figures.people.human import far
from figures.people.trust import BONE, GUN, VIO
from figures.rig import Figure
from kit.palette import INK, RAMPS, RIM, mix

OAK = RAMPS["umber"]
ORDER = "gun2 gun1 thigh_r shin_r foot_r shin_l thigh_l foot_l pelvis belfry bell torso head"
MIDDLE = 8  # where the two leaves of the door meet


def beadle(name="beadle"):
    figure = Figure(name, RIM["tl"], 2, ORDER)
    figure.joint("hip", "root", 13, -120)
    figure.joint("body", "hip", 13, -120)
    figure.joint("head", "body", -7, -190)
    figure.joint("gun2", "body", -7, -192)
    figure.joint("gun1", "body", 37, -186)
    figure.joint("bell", "body", MIDDLE, -270)
    figure.joint("aim_target", "root", -250, -136)
    figure.points.update(muzzle=("gun1", -118, 50), casing=("gun1", 4, 36))
    column(figure, "r", (-9, -118), (9, -70), (-19, -14), far(GUN))
    column(figure, "l", (27, -116), (51, -66), (33, -11), GUN)
    steps = upright(figure, "pelvis", "body")
    block(steps, "-46,-98 62,-98 62,-88 -46,-88", GUN, r=0.4)
    block(steps, "-53,-89 69,-89 69,-79 -53,-79", GUN, r=0.4)
    belfry(figure)
    portal(upright(figure, "torso", "body"))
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


def arch(half, spring, top, sill=-97):
    """The outline of a pointed arch that is twice `half` wide and begins to bend at `spring`."""
    rise = top - spring
    side = (1, sill), (1, spring), (0.88, spring + rise * 0.36), (0.55, spring + rise * 0.72)
    right = [(share * half, y) for share, y in side]
    return placed([*right, (0, top), *((-x, y) for x, y in reversed(right))], MIDDLE, 0)


def portal(pen):
    block(pen, placed("-48,-97 -48,-196 -54,-196 0,-254 54,-196 48,-196 48,-97", MIDDLE, 0), GUN, r=0.4)
    pen.sheet(arch(41, -160, -208), BONE[1], [("-40,-210 -25,-210 -25,-90 -40,-90", BONE[2])], 0.6, r=0.4)
    for joint in ("41,-118 31,-118", "41,-140 31,-140", "41,-161 31,-160", "36,-178 27,-172", "22,-195 16,-185"):
        for side in (-1, 1):
            band(pen, placed(joint, MIDDLE, 0, facing=side), 1.4, GUN[1])
    pen.flat(arch(32, -160, -197), INK)
    pen.sheet(arch(29, -160, -193), OAK[0], [("-30,-200 8,-200 8,-90 -30,-90", OAK[1])], 0, r=0.3)
    for side in (-1, 1):
        at = lambda outline: placed(outline, MIDDLE, 0, facing=side)
        for plank in ("10,-184 10,-97", "20,-174 20,-97"):
            band(pen, at(plank), 1.1, OAK[2])
        for y in (-164, -110):
            pen.flat(at(f"29,{y - 3} 14,{y - 2} 12,{y - 6} 5,{y} 12,{y + 6} 14,{y + 2} 29,{y + 3}"), INK, r=0)
        pen.flat(at(ring(9, -148, 5, 8)), BONE[0]).flat(at(ring(9, -148, 2.8, 8)), OAK[2])
    band(pen, f"{MIDDLE},-192 {MIDDLE},-97", 5, INK)
    band(pen, f"{MIDDLE},-186 {MIDDLE},-100", 2.2, VIO)  # the one slit of every mask of the Trust


def window(pen, x, y):
    block(pen, ring(x, y, 17, 12), BONE, 0.6).flat(ring(x, y, 13.5, 12), INK)
    for angle in range(0, 360, 60):
        pen.flat(placed("0,-3 -4,-9 0,-12.6 4,-9", x, y, 1, angle), mix(VIO, RIM["tl"], 0.4 * (angle % 120 == 0)))


def belfry(figure):
    frame = upright(figure, "belfry", "body")
    for x in (-15, 15):
        beam(frame, placed(((x, -232), (x, -272)), MIDDLE, 0), 5, 5, GUN)
    block(frame, placed("-23,-270 0,-292 23,-270", MIDDLE, 0), GUN, r=0.3)
    block(upright(figure, "bell"), placed("-3,0 3,0 6,4 7,11 10,15 -10,15 -7,11 -6,4", MIDDLE, -270), RAMPS["lamp"])


def pipes(pen, muzzle, y, ramp):
    for row, short in ((-8, 20), (8, 10), (0, 0)):
        tip = muzzle + short
        beam(pen, ((10, y + row), (tip, y + row)), 7.5, 7.5, (ramp[0], ramp[0], ramp[1]), 0.5)
        pen.flat(placed("0,-3.7 2.6,-3.7 2.6,3.7 0,3.7", tip, y + row), INK, r=0)
    block(pen, placed("0,-15 8,-15 8,15 0,15", -52, y), GUN, 0.6, 0.3)
