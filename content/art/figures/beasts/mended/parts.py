"""What the Briars share that sealwort has made of several things: the seam between those, and what grows from it."""
from math import dist

from figures.beasts.briar_parts import BONE, LIME, PLUM, eye, sac
from figures.beasts.carving import band, beam, block, limb, placed, points, polar, ring
from figures.people.human import far
from figures.rig import aim
from kit.palette import INK

STITCH = 9  # from one stitch of a seam to the next


def seam(pen, line, wide=4):
    """Sealwort where it holds two things together: a glowing line with stitches across."""
    line = points(line)
    band(pen, line, wide + 2.4, LIME[2])
    for start, end in zip(line, line[1:]):
        count = max(1, round(dist(start, end) / STITCH))
        for k in range(count):
            x, y = (a + (b - a) * (k + 0.5) / count for a, b in zip(start, end))
            stitch = placed("-1.5,0 0,-.3 1.5,0 0,.3", x, y, wide * 1.25, aim(start, end) + (12, -12)[k % 2])
            pen.flat(stitch, LIME[1], r=0)
    band(pen, line, wide, LIME[1])
    return band(pen, line, wide * 0.35, LIME[0])


def leaf(pen, x, y, long, angle, ramp, rim=0.6):
    """A leaf that grows from x, y; the angle counts clockwise from straight up."""
    at = lambda outline: placed(outline, x, y, long, angle)
    shade = at("0,0 0,-1 -.4,-1 -.4,0"), ramp[2]
    return pen.sheet(at("0,0 -.2,-.35 -.22,-.68 0,-1 .24,-.66 .18,-.3"), ramp[1], [shade], rim, r=long * 0.06)


def berry(pen, x, y, radius):
    sac(pen, ring(x, y, radius, 6), radius * 0.3)


def face(pen, x, y, size=1, facing=1):
    """A long, tired face around x, y, with two lit eyes. Its mouth is left to the caller."""
    at = lambda outline: placed(outline, x, y, size, facing=facing)
    block(pen, at("9,9 12,-2 9,-12 -1,-15 -10,-12 -13,-4 -13,6 -9,14 1,15"), PLUM, 0.9, 2 * size)
    for across, wide in ((-9, 0.7), (0, 0.9)):
        eye(pen, x + across * size * facing, y - 3 * size, wide * size)
    return pen.flat(at("-5,-4 -10,4 -4,5"), PLUM[0], r=0.4)


def arm(figure, side, spots, widths, sleeve, skin=None, fingers=BONE):
    """An arm from shoulder over elbow to wrist, with a hand of four twigs. Returns the pen of the hand."""
    shoulder, elbow, wrist = points(spots)
    tone = far if side == "r" else tuple
    angle, skin = aim(elbow, wrist), tone(skin or PLUM)
    joints = {f"upper_arm_{side}": shoulder, f"forearm_{side}": elbow, f"hand_{side}": (*wrist, angle)}
    hand, size = limb(figure, "aim", joints, widths, tone(sleeve), lower=skin), widths[2]
    for spread, long in ((-48, 1.6), (-16, 2.3), (8, 2.5), (32, 2.1)):
        knuckle = polar(*wrist, size * long * 0.62, angle + 180 + spread)
        tip = polar(*wrist, size * long, angle + 180 + spread * 0.7)
        beam(hand, (wrist, knuckle, tip), size * 0.6, 0.6, tone(fingers), 0)
    return hand.flat(ring(*polar(*wrist, size * 0.2, angle + 180), size * 0.75, 6), skin[1], r=1.4)


def leg(figure, name, spots, widths, ramp, lower=None):
    """A leg that stands on the ground, named like "l" or "fore_r". Returns the pen of its foot and the ankle."""
    end, side = name[:-1], name[-1]
    tone = far if side == "r" else tuple
    joints = dict(zip((f"{end}{bone}_{side}" for bone in ("thigh", "shin", "foot")), points(spots)))
    foot = limb(figure, "aim" if end else "hip", joints, widths, tone(ramp), True, tone(lower or ramp))
    x, y = points(spots)[2]
    figure.points[f"{end}sole_{side}"] = f"{end}foot_{side}", -10, -y - (2 if side == "r" else 0)
    return foot, (x, y)


def boot(foot, ankle, size, ramp):
    at = lambda outline: placed(outline, *ankle, size)
    block(foot, at("-8,-9 8,-9 9,9 -18,9 -18,3 -9,-1"), ramp, 0.7)
    return foot.flat(at("-18.5,6.6 9.5,6.6 9.5,9 -18.5,9"), INK)
