"""Ground tiles of 6 x 5 units, laid edge to edge in rows and columns, and the frame around a field.

A tile is stacked from paper: soil, then sheets of water, rock and grass, then a path. Its four corners say what lies
there ("." soil, "g" grass, "r" rock, "w" water), its edges say where a path runs out ("n", "e", "s", "w"). Every sheet
crosses a tile edge at the same place and at a right angle, so each tile fits to each that has the same corners; inside
it is torn by chance.
"""
import math
import random

from kit.palette import INK, NIGHT, RAMPS, RIM
from kit.shapes import group, join, number, rect, shape
from kit.solid import UNIT

SOIL, GRASS, ROCK, HIDE, BONE, SLATE, CYAN, GUN = (RAMPS[k] for k in "soil grass rock hide bone slate cyan gun".split())
WIDE, HIGH = 6 * UNIT, 5 * UNIT
SEAM = 0.42, 0.56  # where sheets cross the horizontal and the vertical edges
GATE = {"n": (200, 0), "s": (200, HIGH), "w": (0, 270), "e": (WIDE, 270)}  # where paths cross
STEP = 15


# --- sheets ------------------------------------------------------------------------
def ease(t):
    t = max(0, min(1, t))
    return t * t * (3 - 2 * t)


def inland(x, y, reach=120):
    """0 on the edge of the tile, 1 inside."""
    return ease(min(x, WIDE - x, y, HIGH - y) / reach)


def noise(rng, size=230, count=5, flat=1):
    """Soft hills and dales between -1 and 1; flat > 1 draws them out to the sides."""
    waves = [
        (rng.uniform(0.6, 1.6) / size * math.tau, rng.uniform(0, math.tau), rng.uniform(0, math.tau))
        for _ in range(count)
    ]
    return (
        lambda x, y: sum(math.sin(k * (x * math.cos(a) + y * flat * math.sin(a)) + p) for k, a, p in waves)
        / count
        * 1.7
    )


def cover(have, rng, rough=0.8):
    """How firmly a sheet covers a point: positive where it lies. have: 1 for the corners that it covers (nw, ne, sw,
    se).
    """
    hills, (nw, ne, sw, se) = noise(rng), [1 if h else -1 for h in have]
    warp = lambda t, p: ease(t / p / 2 if t < p else 0.5 + (t - p) / (1 - p) / 2)

    def at(x, y):
        u, v = warp(x / WIDE, SEAM[0]), warp(y / HIGH, SEAM[1])
        return (nw * (1 - u) + ne * u) * (1 - v) + (sw * (1 - u) + se * u) * v + rough * hills(x, y) * inland(x, y)

    return at


def track(ends, rng, half=44):
    """Path between the edges named in `ends`; a single one leads to the middle."""
    mid = (WIDE * 0.5 + rng.uniform(-30, 30), HIGH * 0.52 + rng.uniform(-20, 20))
    inward = {"n": (0, 1), "s": (0, -1), "w": (1, 0), "e": (-1, 0)}
    gate = lambda e, d: (GATE[e][0] + inward[e][0] * d, GATE[e][1] + inward[e][1] * d)
    lines = (
        [(gate(ends[0], 0), gate(ends[0], 170), gate(ends[1], 170), gate(ends[1], 0))]
        if len(ends) == 2
        else [(gate(e, 0), gate(e, 120), mid, mid) for e in ends]
    )
    curve = lambda q, t: tuple(
        sum(c * p[k] for c, p in zip(((1 - t) ** 3, 3 * t * (1 - t) ** 2, 3 * t * t * (1 - t), t**3), q))
        for k in (0, 1)
    )
    dots, hills = [curve(q, t / 40) for q in lines for t in range(41)], noise(rng, 260)
    return lambda x, y: 1 + 0.3 * hills(x, y) * inland(x, y, 60) - min(math.hypot(x - a, y - b) for a, b in dots) / half


def thin(line, off):
    """The same line with fewer points: straight cuts, at most `off` beside the old ones."""
    if len(line) < 3:
        return line
    (x0, y0), (x1, y1) = line[0], line[-1]
    d = math.hypot(x1 - x0, y1 - y0) or 1
    far, k = max((abs((x - x0) * (y1 - y0) - (y - y0) * (x1 - x0)) / d, k) for k, (x, y) in enumerate(line[1:-1], 1))
    return [line[0], line[-1]] if far < off else thin(line[: k + 1], off)[:-1] + thin(line[k:], off)


def outline(f, off=6, least=900):
    """Outlines of the places where f is positive, cut as paper. They end exactly on the edges of the tile."""
    xs, ys = ([0, *range(0, size + 1, STEP), size] for size in (WIDE, HIGH))  # the first and the last lie outside
    v = [
        [f(x, y) if 0 < i < len(xs) - 1 and 0 < j < len(ys) - 1 else -1 for j, y in enumerate(ys)]
        for i, x in enumerate(xs)
    ]
    cross = {}

    def point(a, b):
        t = v[a[0]][a[1]] / (v[a[0]][a[1]] - v[b[0]][b[1]])
        return xs[a[0]] + (xs[b[0]] - xs[a[0]]) * t, ys[a[1]] + (ys[b[1]] - ys[a[1]]) * t

    for i in range(len(xs) - 1):
        for j in range(len(ys) - 1):
            c = [(i, j), (i + 1, j), (i + 1, j + 1), (i, j + 1)]
            inside = [v[a][b] > 0 for a, b in c]
            out = [k for k in range(4) if inside[k] and not inside[(k + 1) % 4]]
            into = [k for k in range(4) if not inside[k] and inside[(k + 1) % 4]]
            if len(out) == 2 and sum(v[a][b] for a, b in c) > 0:
                into = into if into[0] == (out[0] + 1) % 4 else into[::-1]
            elif len(out) == 2:
                into = into if into[0] == (out[0] - 1) % 4 else into[::-1]
            for a, b in zip(out, into):
                ends = [frozenset((c[k], c[(k + 1) % 4])) for k in (a, b)]
                cross[ends[0]] = ends[1], point(c[a], c[(a + 1) % 4])
    loops = []
    while cross:
        key, loop = next(iter(cross)), []
        while key in cross:
            key, p = cross.pop(key)
            loop.append(p)
        loops.append(loop)
    return [spec for spec in (tidy(q, off, least) for q in loops) if spec]


def tidy(loop, off, least):
    area = abs(sum(a[0] * b[1] - a[1] * b[0] for a, b in zip(loop, loop[1:] + loop[:1]))) / 2
    if area < least:
        return None
    edge = [not (0 < x < WIDE and 0 < y < HIGH) for x, y in loop]
    if False not in edge:  # the sheet covers the whole tile
        return f"0,0,0 {WIDE},0,0 {WIDE},{HIGH},0 0,{HIGH},0"
    k = next((k for k in range(len(loop)) if edge[k] and not edge[k - 1]), 0)
    loop, edge = loop[k:] + loop[:k], edge[k:] + edge[:k]
    if True not in edge:
        half = max(range(len(loop)), key=lambda k: math.dist(loop[0], loop[k]))
        runs = [loop[: half + 1], loop[half:] + loop[:1]]
    else:
        cuts = [k for k in range(len(loop)) if edge[k] != edge[k - 1]] + [len(loop)]
        runs = []
        for a, b in zip(cuts, cuts[1:]):
            if edge[a]:
                runs.append(loop[a:b])
            else:
                runs.append([loop[a - 1], *loop[a:b], loop[b % len(loop)]])
    out = []
    for run in runs:
        on = not (0 < run[len(run) // 2][0] < WIDE and 0 < run[len(run) // 2][1] < HIGH)
        out += thin(run, 0.6 if on else off)[: -1 if not on else None]
    return join([(x, y) if 0 < x < WIDE and 0 < y < HIGH else (x, y, 0) for x, y in out])


# --- one tile ------------------------------------------------------------------------
def sheet(f, fill, lip=None, deep=5, r=5, **kw):
    """All sheets of one kind, with the shaded edge of the paper below them."""
    specs = outline(f)
    low = [shape(s, lip, r, transform=f"translate(0 {deep})") for s in specs if lip]
    return "".join(low + [shape(s, fill, r, **kw) for s in specs])


def tuft(s=1):
    """Grass, seen from the front."""
    return (
        shape(
            f"{-9*s},1 {-13*s},{-8*s} {-5*s},{-3*s} {-5*s},{-16*s} {0*s},{-5*s} "
            f"{5*s},{-19*s} {4*s},{-5*s} {12*s},{-11*s} {8*s},1",
            GRASS[1],
            0.2,
        )
        + shape(f"{1*s},0 {5*s},{-19*s} {4*s},{-5*s} {12*s},{-11*s} {8*s},1", GRASS[0], 0.2)
        + shape(f"{-6*s},0 {-5*s},{-16*s} {-2.4*s},{-4*s} {-3*s},0", GRASS[0], 0.2)
    )


def fleck(x, y, s, fill):
    return shape(f"{x-s},{y} {x-s*.2},{y-s*.4} {x+s},{y-.3} {x+s*.3},{y+s*.36}", fill, 0)


def tile(corners="....", road="", seed=1):
    """One tile, its upper left corner at 0,0."""
    rng = random.Random(f"{corners}{road}{seed}")
    kind = {k: cover([c == k for c in corners], rng) for k in "wrg"}
    way = track(road, rng) if road else None
    calm = lambda f, less, reach=90: lambda x, y: f(x, y) * inland(x, y, reach) - less  # only inside the tile
    more = lambda f, plus: lambda x, y: f(x, y) + plus
    both = lambda f, g: lambda x, y: min(f(x, y), g(x, y))
    o = [rect(0, 0, WIDE, HIGH, SOIL[1]), sheet(calm(noise(rng, 420, flat=2.4), 0.26), SOIL[2], opacity=0.36)]
    if "w" in corners:
        f = kind["w"]
        o += [
            sheet(more(f, 0.34), SOIL[0], SOIL[2]),
            sheet(f, SLATE[1]),
            sheet(more(f, -0.16), SLATE[2]),
            sheet(both(more(f, -0.4), calm(noise(rng, 300, flat=5), 0.34)), CYAN[2], opacity=0.5),
        ]
    if "r" in corners:
        f = kind["r"]
        o += [
            sheet(f, ROCK[1], ROCK[2], 13, 3),
            sheet(both(f, calm(noise(rng, 340, flat=2), 0.3)), ROCK[2], r=2, opacity=0.4),
            sheet(more(f, -0.62), ROCK[1], ROCK[2], 13, 3),
        ]
    f = kind["g"]
    o += [
        sheet(f, GRASS[2], SOIL[2]),
        sheet(both(more(f, -0.2), calm(noise(rng, 300, flat=2), 0.24)), GRASS[1], opacity=0.34),
    ]
    if way:
        o += [
            sheet(way, SOIL[0], SOIL[2]),
            sheet(both(more(way, -0.3), calm(noise(rng, 200, flat=3), 0.1)), SOIL[1], opacity=0.3),
        ]
    marks, tufts = [], []
    for _ in range(150):
        x, y = rng.uniform(8, WIDE - 8), rng.uniform(6, HIGH - 6)
        k = "p" if way and way(x, y) > 0.1 else next((k for k in "grw" if kind[k](x, y) > 0.06), ".")
        marks.append(
            fleck(x, y, rng.uniform(2, 5), {"p": SOIL[1], "g": GRASS[1], "r": ROCK[2], "w": SLATE[1], ".": SOIL[2]}[k])
        )
        if k == "g" and rng.random() < 0.3 and y > 24:
            tufts.append((y, group(tuft(rng.uniform(0.5, 0.9)), transform=f"translate({number(x)} {number(y)})")))
    return "".join(o + marks + [t for _, t in sorted(tufts)])


# --- frame around a field ----------------------------------------------------------------
def side(a, b, rng, jag=13, step=44):
    """Torn line from a to b that starts and ends exactly there, so that pieces of the frame fit together."""
    d = math.dist(a, b)
    nx, ny, m = (b[1] - a[1]) / d, -(b[0] - a[0]) / d, round(d / step)
    put = lambda t, q: (a[0] + (b[0] - a[0]) * t + nx * q, a[1] + (b[1] - a[1]) * t + ny * q)
    return [a] + [put((k + rng.uniform(-0.3, 0.3)) / m, rng.uniform(-jag, jag)) for k in range(1, m)]


def loop(cols, rows, out, rng):
    """Torn outline around a field, `out` pixels outside of it: one line for each tile along the edge, and corners."""
    w, h = cols * WIDE, rows * HIGH
    p = [
        (-out, -out),
        *[(c * WIDE, -out) for c in range(1, cols)],
        (w + out, -out),
        *[(w + out, r * HIGH) for r in range(1, rows)],
        (w + out, h + out),
        *[(c * WIDE, h + out) for c in range(cols - 1, 0, -1)],
        (-out, h + out),
        *[(-out, r * HIGH) for r in range(rows - 1, 0, -1)],
    ]
    return [q for a, b in zip(p, p[1:] + p[:1]) for q in side(a, b, rng)]


def cliff(x0, x1, y0, y1, rng):
    """Facets of a rock face, darker towards the ground; what it belongs to cuts it out."""
    o, x, h = [rect(x0, y0, x1 - x0, y1 - y0, ROCK[1])], x0, y1 - y0
    while x < x1:
        w, k = rng.uniform(40, 130), rng.uniform(0.3, 0.7)
        o.append(
            shape(
                join(
                    [
                        (x, y0),
                        (x + w * k, y0),
                        (x + w * (k - 0.16), y0 + h * rng.uniform(0.4, 0.6)),
                        (x + w * (k + 0.1), y1),
                        (x - w * 0.1, y1),
                        (x + w * 0.08, y0 + h * 0.5),
                    ]
                ),
                ROCK[2],
                0,
            )
        )
        if w > 80:
            o.append(
                shape(
                    join(
                        [
                            (x + w * k, y0),
                            (x + w * 0.98, y0),
                            (x + w * 0.8, y0 + h * 0.34),
                            (x + w * (k + 0.04), y0 + h * 0.42),
                        ]
                    ),
                    ROCK[0],
                    0,
                    opacity=0.5,
                )
            )
        x += w
    low = [(q, y1 - h * rng.uniform(0.16, 0.34)) for q in range(int(x0), int(x1) + 60, 50)]
    return "".join(o) + shape(join(low + [(x1 + 60, y1), (x0, y1)]), NIGHT, 0, opacity=0.5)


def frame(cols, rows, bridges=(), seed=1, deep=120, reach=400):
    """A field breaks off into a ravine on all sides. Lies over the outermost rim of its tiles; 0,0 is the field's upper
    left corner.

    bridges: (edge, number of the tile along it).
    """
    rng, w, h = random.Random(seed), cols * WIDE, rows * HIGH
    near, far = loop(cols, rows, -16, rng), loop(cols, rows, deep, rng)
    d = lambda line, dy=0: "M" + "L".join(f"{number(x)} {number(y + dy)}" for x, y in line) + "Z"
    big = f"M{-reach} {-reach}H{w + reach}V{h + reach}H{-reach}Z"
    cut = lambda name, path, body: f'<clipPath id="{name}"><path d="{path}" clip-rule="evenodd"/></clipPath>' + group(
        body, clip_path=f"url(#{name})"
    )
    o = [
        f'<path d="{d(far)}{d(near)}" fill="{INK}" fill-rule="evenodd"/>',
        cut(
            "cut-far",
            d(far) + d(far, 62),
            cut("cut-ravine", d(far) + d(near), cliff(-deep - 20, w + deep + 20, -deep - 20, -deep + 74, rng)),
        ),
        cut("cut-near", d(near) + d(near, 78), cliff(-20, w + 20, h - 36, h + 76, rng)),
        f'<path d="{big}{d(far)}" fill="{SOIL[2]}" fill-rule="evenodd"/>',
        f'<path d="{big}{d(far)}" fill="{NIGHT}" fill-rule="evenodd" opacity=".35"/>',
    ]
    for k in range(int((w + 2 * reach) / 46)):  # scrub beyond
        x, y = rng.uniform(-reach, w + reach), rng.choice(
            (rng.uniform(-reach, -deep - 26), rng.uniform(h + deep + 36, h + reach))
        )
        o.append(group(tuft(rng.uniform(0.6, 1)), transform=f"translate({number(x)} {number(y)})", opacity=0.5))
    o += [cut("cut-rim", d(near), f'<path d="{d(near)}{d(near, 2.4)}" fill="{RIM["prop"]}" fill-rule="evenodd"/>')]
    for edge, k in bridges:
        x, y = {"n": (GATE["n"][0], 0), "s": (GATE["s"][0], h), "w": (0, GATE["w"][1]), "e": (w, GATE["e"][1])}[edge]
        x, y = (x + k * WIDE, y + (deep + 16) * (edge == "s")) if edge in "ns" else (x, y + k * HIGH)
        o.append(
            group(
                bridge(deep + 40, edge in "we"),
                transform=f"translate({x} {y})" + (" scale(-1 1)" if edge == "w" else ""),
            )
        )
    return group(o, "frame")


def bridge(long, lying=False, w=116):
    """Plates of the ship on two beams. It leads up from 0,0, or to the right when lying."""
    o, a = [], w / 2
    if lying:
        o += [rect(-30, a, long + 50, 16, GUN[2]), *[rect(x, a, 10, 30, INK) for x in (-10, long - 10)]]
        o += [
            rect(x, -a, 24, w, (BONE[1], BONE[2], GUN[1], BONE[2], HIDE[1])[k % 5])
            + rect(x + 22, -a, 2, w, INK, opacity=0.6)
            for k, x in enumerate(range(-30, long + 10, 24))
        ]
        for y in (-a - 20, a - 26):
            o += [
                rect(-30, y, long + 48, 5, GUN[1]),
                rect(-30, y, long + 48, 1.6, RIM["prop"]),
                *[rect(x, y, 5, 26, GUN[2]) for x in (-28, long // 2 - 5, long + 12)],
            ]
        return "".join(o)
    o += [rect(-a - 8, -long, 8, long + 30, GUN[2]), rect(a, -long, 8, long + 30, GUN[2])]
    for k, y in enumerate(range(-long, 28, 22)):
        ramp = (BONE, GUN, BONE, HIDE, BONE)[k % 5]
        o += [rect(-a, y, w, 22, ramp[1] if k % 3 else ramp[2]), rect(-a, y + 19, w, 3, INK, opacity=0.6)]
    o += [rect(-a, 30, w, 6, GUN[2])]
    for x in (-a - 8, a):
        for y in (-long + 6, -long // 2 + 14, 26):
            o.append(rect(x, y - 34, 8, 38, GUN[1]) + rect(x, y - 36, 8, 4, GUN[0]))
        o.append(rect(x + 2, -long - 24, 3, long + 20, GUN[0]))
    return "".join(o)
