"""What many things are made of: outlines, leaves, posts, stonework, flames."""
import math
import random

from kit.palette import RIM, UI, mix, ramps
from kit.shapes import group, join, layer, number, rect, shape
from kit.solid import block, loft
from world.materials import BARK, UP, WOOD

BONE, RUST, ROCK = ramps("bone rust rock")


def blot(rng, a, b, count=11, rough=0.25, x=0, y=0):
    return join(
        [
            (x + a * math.cos(t) * r, y + b * math.sin(t) * r)
            for k in range(count)
            for t, r in [((k + rng.uniform(-0.3, 0.3)) / count * math.tau, rng.uniform(1 - rough, 1 + rough))]
        ]
    )


def halftone(a, b, fill, begin=0.0, gap=12, **kw):
    """Printed dots in an ellipse. They are full at the share `begin` of its radius and vanish at its edge."""
    deep = []
    for j in range(-int(b / gap / 0.72), int(b / gap / 0.72) + 1):
        for i in range(-int(a / gap) - 1, int(a / gap) + 1):
            x, y = (i + j % 2 / 2) * gap, j * gap * 0.72
            r = gap * 0.5 * min(1, (1 - math.hypot(x / a, y / b)) / (1 - begin))
            if r > 0.9:
                deep.append(
                    f"M{number(x - r)} {number(y)}a{number(r)} {number(r * .72)} 0 1 0 "
                    f"{number(2 * r)} 0a{number(r)} {number(r * .72)} 0 1 0 {number(-2 * r)} 0"
                )
    return group(f'<path d="{"".join(deep)}" fill="{fill}"/>', **kw)


def scatter(seed, count, a, draw):
    rng = random.Random(seed)
    return "".join(
        group(draw(rng), transform=f"translate({number(rng.gauss(0, a / 2))} {number(rng.gauss(0, a / 4))})")
        for _ in range(count)
    )


def leaf_rim(ramp):
    return mix(ramp[0], RIM["scav"], 0.45)


def lobes(rng, x, y, a, b, count=9, bite=0.13):
    """The outline of a mass of leaves."""
    points = []
    for k in range(count):
        turn, step, far = (k + rng.uniform(-0.15, 0.15)) / count * math.tau, math.tau / count, rng.uniform(0.92, 1.1)
        points += [
            (x + a * r * math.cos(t), y + b * r * math.sin(t), cut)
            for t, r, cut in ((turn, 1 - bite, 0), (turn + step * 0.25, far, 5), (turn + step * 0.72, far, 5))
        ]
    return join(points)


def crown(rng, x, y, a, b, ramp, count=9):
    leaves = "".join(
        shape(join([(u - 5, v), (u, v - 4), (u + 5, v - 1), (u, v + 2.5)]), ramp[k % 2], 0)
        for k in range(round(a / 7))
        for u, v in [(x + rng.uniform(-0.7, 0.7) * a, y + rng.uniform(-0.2, 0.5) * b + k % 2 * b * 0.35)]
    )
    return layer(
        lobes(rng, x, y, a, b, count),
        ramp[2],
        [
            (lobes(rng, x + a * 0.12, y - b * 0.3, a * 0.98, b * 0.85, count), ramp[1], 4),
            (lobes(rng, x + a * 0.3, y - b * 0.68, a * 0.66, b * 0.5, count - 2), ramp[0], 4),
        ],
        leaf_rim(ramp),
        UP,
        1.5,
        over=leaves,
    )


def limb(points, widths, ramp=BARK):
    """A trunk or a branch, shaded on its left."""
    side = lambda s: [(x + s * wide / 2, y) for (x, y), wide in zip(points, widths)]
    return shape(join(side(-1) + side(1)[::-1]), ramp[1], 1) + shape(join(side(-1) + side(-0.1)[::-1]), ramp[2], 1)


def spears(rng, count, wide, high, ramp, thick=2.6, spread=0.5, head=None):
    parts = []
    for k in sorted(range(count), key=lambda k: k % 3, reverse=True):
        t = (k + 0.5) / count * 2 - 1
        x, h = t * wide / 2, high * rng.uniform(0.65, 1) * (1 - 0.35 * t * t)
        tip = x + t * h * spread + rng.uniform(-4, 7)
        parts.append(
            shape(
                join(
                    [
                        (x - thick, 1),
                        ((x * 2 + tip) / 3 - thick * 0.7, -h * 0.55),
                        (tip, -h),
                        ((x * 2 + tip) / 3 + thick * 0.7, -h * 0.55),
                        (x + thick, 1),
                    ]
                ),
                ramp[k % 3],
                0,
            )
        )
        parts += [head(tip, -h, k)] if head else []
    return "".join(parts)


def post(model, x, high, ramp=WOOD, y=0, wide=9, low=0):
    return model.solid(block((x - wide / 2, x + wide / 2), (y, y + wide), (low, high), wide / 5), ramp)


def masonry(model, x, z, seed, y=0, ramp=ROCK, size=(26, 13), share=0.55):
    """Single stones on a front."""
    rng = random.Random(seed)
    for row in range(int((z[1] - z[0]) / size[1])):
        a = x[0] + rng.uniform(0, size[0] / 2)
        while (b := a + size[0] * rng.uniform(0.7, 1.3)) < x[1]:
            low = z[0] + row * size[1]
            if rng.random() < share:
                model.flat(
                    mix(ramp[1], rng.choice((ramp[0], ramp[2], ramp[2])), 0.55),
                    (a, y, low + 1),
                    (a, y, low + size[1] - 1),
                    (b - 2, y, low + size[1] - 1),
                    (b - 2, y, low + 1),
                    r=2.5,
                )
            a = b
    return model


def envelope(x, y, wide, paper, ink):
    return rect(x - wide / 2, y - wide * 0.33, wide, wide * 0.66, paper) + shape(
        join(
            [
                (x - wide / 2, y - wide * 0.33),
                (x, y + wide * 0.06),
                (x + wide / 2, y - wide * 0.33),
                (x + wide / 2, y - wide * 0.2),
                (x, y + wide * 0.19),
                (x - wide / 2, y - wide * 0.2),
            ]
        ),
        ink,
        0,
    )


def flames(s=1.0):
    return group(
        [
            shape("-17,2 -21,-12 -13,-8 -15,-30 -4,-18 1,-44 9,-20 16,-28 14,-10 21,-14 17,2 0,7", RUST[1], 0.6),
            shape("-12,2 -14,-9 -8,-6 -8,-21 -1,-12 3,-30 8,-12 12,-16 11,-4 13,2 0,5", RUST[0], 0.5),
            shape("-7,2 -8,-5 -4,-4 -2,-14 2,-6 6,-10 8,2 0,4", UI["signal"], 0.4),
            shape("-3,2 -2,-5 1,-2 4,2 0,3", BONE[0], 0.3),
        ],
        "flames",
        transform=f"scale({s})",
    )


def arch(x, low, wide, high, fill):
    return shape(
        f"{x-wide/2},{-low},0 {x-wide/2},{-low-high},{wide/2} {x+wide/2},{-low-high},{wide/2} {x+wide/2},{-low},0", fill
    )


def drum(model, radii, ramp, sides=10):
    """Rings of (radius, height), one on the other."""
    ring = lambda a, z: [
        (a * math.cos(t), radii[0][0] * 0.9 + a * math.sin(t), z)
        for t in (math.tau * (k + 0.5) / sides for k in range(sides))
    ]
    for k, (low, high) in enumerate(zip(radii, radii[1:])):
        model.solid(loft([ring(*low), ring(*high)]), ramp[k % len(ramp)])
    return model
