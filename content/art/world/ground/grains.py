"""What is printed on a sheet of ground. Each grain fills a rectangle of whole cells from 0,0 on, in one tone."""
import math

from kit.palette import NIGHT
from kit.shapes import cut, disc, join, rect, shape, stroke
from kit.solid import UNIT

CELL = UNIT, 1.25 * UNIT


def places(rng, wide, high, count):
    return [
        (rng.uniform(9, wide - 9), rng.uniform(9, high - 4))
        for _ in range(round(count * wide * high / CELL[0] / CELL[1]))
    ]


def flecks(rng, wide, high, tone):
    fleck = lambda x, y, s: shape(f"{x-s},{y} {x-s*.2},{y-s*.4} {x+s},{y-.3} {x+s*.3},{y+s*.36}", tone, 0)
    return "".join(fleck(x, y, rng.uniform(2, 5)) for x, y in places(rng, wide, high, 5))


def blades(rng, wide, high, tone):
    blade = lambda x, y, s, lean: shape(join([(x - 1.5, y), (x + lean, y - s), (x + 1.5, y)]), tone, 0)
    return "".join(
        blade(x, y, rng.uniform(6, 9), 2) + blade(x - 4, y, rng.uniform(3, 6), -1.5)
        for x, y in places(rng, wide, high, 4)
    )


def ripples(rng, wide, high, tone):
    return "".join(
        shape(join([(x - s, y), (x, y - 1.6), (x + s, y), (x, y + 1.2)]), tone, 0)
        for x, y in places(rng, wide, high, 2)
        for s in [min(x, wide - x, rng.uniform(8, 26))]
    )


def gouges(rng, wide, high, tone):
    groove = lambda x, y, s, fill: shape(
        join([(x - s, y - 2), (x - s * 0.3, y - 5), (x + s, y + 3), (x, y + 3)]), fill, 0
    )
    return "".join(
        groove(x, y + 3, s, NIGHT) + groove(x, y, s, tone)
        for x, y in places(rng, wide, high - 6, 3)
        for s in [min(x, wide - x, rng.uniform(20, 60))]
    )


def furrows(rng, wide, high, tone):
    step = CELL[1] / 3
    wave = lambda y: [
        (x * CELL[0] / 3, y + (rng.uniform(-2, 2) if x % 3 else 0)) for x in range(round(wide / CELL[0] * 3) + 1)
    ]
    return "".join(
        shape(join(wave(k * step + 12) + wave(k * step + 23)[::-1]), tone, 0) for k in range(round(high / step))
    )


def cobbles(rng, wide, high, tone):
    a, b = CELL[0] / 3, CELL[1] / 6
    stones = [
        (i * a + j % 2 * a / 2, j * b)
        for j in range(round(high / b))
        for i in range(round(wide / a) - j % 2)
        if rng.random() < 0.55
    ]
    return "".join(
        shape(
            join([(x + 2, y + 3), (x + a - 2, y + 2), (x + a - 3, y + b - 2), (x + 3, y + b - 2)]),
            tone,
            4,
            opacity=rng.choice((0.45, 0.7, 1)),
        )
        for x, y in stones
    )


def slabs(rng, wide, high, tone):
    a, b = CELL[0], CELL[1] / 2
    cells = [(i * a, j * b, j % 2) for j in range(round(high / b)) for i in range(round(wide / a))]
    return "".join(
        rect(x, y + 2, a, 2, tone)
        + rect(x + a / 2 - 1 if odd else x + 1, y + 2, 2, b, tone)
        + rect(x + 3, y + 4, a / 2 - 4, b - 4, tone, opacity=rng.choice((0, 0, 0.3)))
        for x, y, odd in cells
    )


def plates(rng, wide, high, tone):
    cells = [(i * CELL[0], j * CELL[1]) for j in range(round(high / CELL[1])) for i in range(round(wide / CELL[0]))]
    plate = lambda x, y: shape(
        join([(x + 3, y + 3), (x + CELL[0] - 3, y + 3), (x + CELL[0] - 3, y + CELL[1] - 3), (x + 3, y + CELL[1] - 3)]),
        tone,
        5,
        opacity=rng.choice((0.6, 0.8, 1)),
    )
    return "".join(
        plate(x, y)
        + "".join(rect(x + a, y + b, 3, 3, NIGHT, opacity=0.4) for a in (11, CELL[0] - 14) for b in (11, CELL[1] - 14))
        for x, y in cells
    )


def cracks(rng, wide, high, tone):
    arm = lambda x, y, a, s: shape(
        join([(x - 1.2, y - 1), (x + s * math.cos(a), y + 0.6 * s * math.sin(a)), (x + 1.2, y + 1.4)]), tone, 0
    )
    return "".join(
        arm(x, y, turn + k * 2.1, min(x, wide - x, rng.uniform(16, 40)))
        for x, y in places(rng, wide, high, 2)
        for turn in [rng.uniform(0, 2)]
        for k in range(3)
    )


def crazing(rng, wide, high, tone):
    """Mud that has dried into plates. The gaps cross the sides of every cell at the same places."""
    parts = []
    for left, top in (
        (i * CELL[0], j * CELL[1]) for j in range(round(high / CELL[1])) for i in range(round(wide / CELL[0]))
    ):
        at = lambda u, v, stray=0: (
            left + (u + rng.uniform(-stray, stray)) * CELL[0],
            top + (v + rng.uniform(-stray, stray)) * CELL[1],
        )
        a, b, c, d = (at(u, v, 0.14) for u, v in ((0.3, 0.2), (0.7, 0.36), (0.32, 0.62), (0.68, 0.82)))
        gaps = (
            (at(0.5, 0), a),
            (at(0, 0.3), a),
            (a, b),
            (b, at(1, 0.3)),
            (b, c),
            (at(0, 0.75), c),
            (c, d),
            (d, at(1, 0.75)),
            (d, at(0.5, 1)),
        )
        parts += [stroke(cut(gap, 0, closed=False), tone, rng.uniform(1, 2.6)) for gap in gaps if rng.random() < 0.8]
    return "".join(parts)


def bricks(rng, wide, high, tone):
    """Laid in pairs that lie across each other."""
    a, b, parts = CELL[0] / 2, CELL[1] / 4, []
    for i, j in ((i, j) for j in range(round(high / b)) for i in range(round(wide / a))):
        across, down = (a / 2, b) if (i + j) % 2 else (a, b / 2)
        for k in range(2):
            x, y = i * a + k * (a - across), j * b + k * (b - down)
            parts.append(rect(x + 1.2, y + 1.2, across - 2.4, down - 2.4, tone, opacity=rng.choice((0, 0.35, 0.6, 1))))
    return "".join(parts)


def lozenges(rng, wide, high, tone):
    a, b = CELL[0] / 2, CELL[1] / 3
    middles = [
        ((i + 0.5) * a, (j + 0.5) * b, 6 + (i + j) % 2 * 7)
        for j in range(round(high / b))
        for i in range(round(wide / a))
    ]
    return "".join(
        shape(join([(x - s, y), (x, y - s * 0.7), (x + s, y), (x, y + s * 0.7)]), tone, 0) for x, y, s in middles
    )


def gravel(rng, wide, high, tone):
    return "".join(
        disc(x, y, size, tone, size * 0.6) for x, y in places(rng, wide, high, 22) for size in [rng.uniform(1.2, 3.4)]
    )


def stars(rng, wide, high, tone):
    return "".join(disc(x, y, rng.uniform(0.7, 1.8), tone) for x, y in places(rng, wide, high, 4))
