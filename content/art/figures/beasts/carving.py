"""Shapes for large figures, which are drawn where they stand on the picture and not around each bone."""
from math import dist

from figures.rig import turn
from kit.shapes import join, parse_points


def points(outline):
    return [point[:2] for point in parse_points(outline)] if isinstance(outline, str) else list(outline)


def upright(figure, slot, bone=None):
    """The pen of a slot, in the measures of the picture of the figure at rest."""
    x, y, angle = figure.rest[bone or slot]
    return figure.part(slot, bone, turn((-x, -y), -angle), -angle)


def polar(x, y, far, angle):
    """The point that lies `far` from x, y; the angle counts clockwise from straight up."""
    dx, dy = turn((0, -far), angle)
    return x + dx, y + dy


def ring(x, y, radius, corners=10):
    return join([polar(x, y, radius, (k + 0.5) * 360 / corners) for k in range(corners)])


def placed(outline, x, y, size=1, angle=0, facing=1):
    """An outline drawn around 0,0, put at x, y; a `facing` of -1 mirrors it."""
    turned = (turn((px * size * facing, py * size), angle) for px, py in points(outline))
    return join([(x + dx, y + dy) for dx, dy in turned])


def block(pen, outline, ramp, rim=1, r=1.2, over=""):
    """A sheet with its three tones: light above, shade below and in front."""
    xs, ys = zip(*points(outline))
    left, top, wide, high = min(xs) - 1, min(ys) - 1, max(xs) - min(xs) + 2, max(ys) - min(ys) + 2
    plane = lambda shares: join([(left + x * wide, top + y * high) for x, y in points(shares)])
    tones = (plane("0,.5 .3,.72 1,.8 1,1 0,1"), ramp[2]), (plane("0,0 1,0 1,.3 .55,.2 0,.26"), ramp[0])
    return pen.sheet(outline, ramp[1], tones, rim, r, over)


def banks(line, start, end):
    """The two sides of a band along a line, which is `start` wide where it begins and `end` wide where it ends."""
    last, left, right = len(line) - 1, [], []
    for k, (x, y) in enumerate(line):
        (x0, y0), (x1, y1) = line[max(k - 1, 0)], line[min(k + 1, last)]
        half = (start + (end - start) * k / last) / 2 / dist((x0, y0), (x1, y1))
        dx, dy = (y1 - y0) * half, (x0 - x1) * half
        left.append((x - dx, y - dy))
        right.append((x + dx, y + dy))
    return left, right


def band(pen, line, wide, colour, end=None):
    """A strip of one colour along a line."""
    left, right = banks(points(line), wide, wide if end is None else end)
    return pen.flat(join(left + right[::-1]), colour, r=0.3)


def beam(pen, line, start, end, ramp, rim=0.7, tip=0, r=0.6):
    """A plank, a bough or a limb along a line, with its lower half in shade; `tip` sharpens its end."""
    line = points(line)
    left, right = banks(line, start, end)
    (x0, y0), (x, y) = line[-2:]
    beyond = tip / dist(*line[-2:])
    point = [(x + (x - x0) * beyond, y + (y - y0) * beyond)] if tip else []
    unlit = max(left, right, key=lambda side: sum(y - x for x, y in side))
    middle = [((ax * 3 + bx) / 4, (ay * 3 + by) / 4) for (ax, ay), (bx, by) in zip(line, unlit)]
    return pen.sheet(join(left + point + right[::-1]), ramp[1], [(join(middle + point + unlit[::-1]), ramp[2])], rim, r)


def limb(figure, parent, joints, widths, ramp, stand=False, lower=None):
    """Three bones by name and place, and a picture on the first two; `lower` is the ramp of the second.

    Returns the pen of the third, the hand or foot.
    """
    figure.limb(parent, stand, **joints)
    names, spots = list(joints), [spot[:2] for spot in joints.values()]
    rim = 1 if names[0].endswith("_l") else 0.6
    for k, tones in enumerate((ramp, lower or ramp)):
        pen = upright(figure, names[k]).flat(ring(*spots[k], widths[k] * 0.52, 8), tones[1], r=2)
        beam(pen, spots[k : k + 2], *widths[k : k + 2], tones, rim, r=2)
    return upright(figure, names[2])
