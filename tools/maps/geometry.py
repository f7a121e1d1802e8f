"""Lines, polygons and boxes. A box is (left, low, right, high)."""
import math
import random

SPECK = 4  # square units
BEYOND = 2  # cells
NEAR = 0.5  # units


def noise(seed, size):
    """Soft hills and dales between -1 and 1, about `size` units across."""
    rng = random.Random(seed)
    waves = [
        (rng.uniform(0.6, 1.6) * math.tau / size, rng.uniform(0, math.tau), rng.uniform(0, math.tau)) for _ in range(5)
    ]
    return lambda x, y: sum(math.sin(k * (x * math.cos(a) + y * math.sin(a)) + p) for k, a, p in waves) / 3


def distance(x, y, line):
    """From a point to a line of points."""
    best = math.dist((x, y), line[0])
    for (ax, ay), (bx, by) in zip(line, line[1:]):
        dx, dy = bx - ax, by - ay
        t = max(0, min(1, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy or 1)))
        best = min(best, math.hypot(x - ax - t * dx, y - ay - t * dy))
    return best


def rounded(line):
    """The line with its corners cut twice."""
    for _ in range(2):
        line = [
            line[0],
            *[
                (ax + (bx - ax) * t, ay + (by - ay) * t)
                for (ax, ay), (bx, by) in zip(line, line[1:])
                for t in (0.25, 0.75)
            ],
            line[-1],
        ]
    return line


def thin(line, off):
    """The same line with fewer points: straight cuts, at most `off` beside the old ones."""
    if len(line) < 3:
        return line
    (x0, y0), (x1, y1) = line[0], line[-1]
    long = math.hypot(x1 - x0, y1 - y0) or 1
    aside = lambda x, y: abs((x - x0) * (y1 - y0) - (y - y0) * (x1 - x0)) / long
    far, k = max((aside(*point), k) for k, point in enumerate(line[1:-1], 1))
    return [line[0], line[-1]] if far < off else thin(line[: k + 1], off)[:-1] + thin(line[k:], off)


def sides(polygon):
    return zip(polygon, polygon[1:] + polygon[:1])


def contains(polygon, x, y):
    crossed = (
        (ay > y) != (by > y) and x < ax + (y - ay) * (bx - ax) / (by - ay) for (ax, ay), (bx, by) in sides(polygon)
    )
    return sum(crossed) % 2 == 1


def corners(box):
    left, low, right, high = box
    return [(left, low), (right, low), (right, high), (left, high)]


def along(bridges, x, y):
    """The same point, or one on the long side of a bridge that it is near to."""
    for left, low, right, high in bridges:
        if right - left > high - low and left < x < right:
            y = next((side for side in (low, high) if abs(side - y) <= NEAR), y)
        elif right - left <= high - low and low < y < high:
            x = next((side for side in (left, right) if abs(side - x) <= NEAR), x)
    return x, y


def outlines(inside, left, top, bridges, off, step=0.5):
    """Polygons around the places where `inside` holds, made thin by `off`. They follow a grid, but end right at the long
    sides of bridges, so that nobody steps off these. A polygon cannot have a hole, so islands are closed too.
    Specks stay open, because nothing grows on them that would show an obstacle. Polygons go on beyond the map, since
    their rounded corners would leave a way between them and its border."""
    cells = {
        (i, j)
        for i in range(-BEYOND, round(-2 * left / step) + BEYOND)
        for j in range(-BEYOND, round(2 * top / step) + BEYOND)
        if inside(left + (i + 0.5) * step, (j + 0.5) * step - top)
    }
    onward = {}
    for i, j in sorted(cells):
        for beside, a, b in (
            ((i, j - 1), (i, j), (i + 1, j)),
            ((i + 1, j), (i + 1, j), (i + 1, j + 1)),
            ((i, j + 1), (i + 1, j + 1), (i, j + 1)),
            ((i - 1, j), (i, j + 1), (i, j)),
        ):
            if beside not in cells:
                onward.setdefault(a, []).append(b)
    for start in onward:
        loop, here = [], start
        while onward[here]:
            there = onward[here].pop()
            point = left + (here[0] + there[0]) / 2 * step, (here[1] + there[1]) / 2 * step - top
            loop.append(along(bridges, *point))
            here = there
        if sum(a[0] * b[1] - a[1] * b[0] for a, b in sides(loop)) > 2 * SPECK:
            half = len(loop) // 2
            yield thin(loop[: half + 1], off)[:-1] + thin(loop[half:] + loop[:1], off)[:-1]
