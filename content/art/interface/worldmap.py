"""The country as the map screen shows it: one landscape of paper, from 0,80 to 1280,720."""
import math
import random

from kit.palette import INK, RAMPS
from kit.shapes import join, rect, shape

BONE, SOIL, GRASS, ROCK, CYAN, HIDE, SLATE = (RAMPS[k] for k in "bone soil grass rock cyan hide slate".split())


def torn(line, off, rng, step=30, jag=9):
    """The line moved sideways by off and torn."""
    out = []
    for (x0, y0), (x1, y1) in zip(line, line[1:]):
        length = math.hypot(x1 - x0, y1 - y0)
        nx, ny = -(y1 - y0) / length, (x1 - x0) / length
        count = max(2, int(length / step))
        for index in range(count):
            share, aside = index / count, off + rng.uniform(-jag, jag)
            out.append((x0 + (x1 - x0) * share + nx * aside, y0 + (y1 - y0) * share + ny * aside))
    return out


def hill(x, y, size):
    return (
        shape(
            f"{x-size},{y} {x-size*.4},{y-size*.7} {x},{y-size} {x+size*.5},{y-size*.5} "
            f"{x+size},{y} {x+size*.3},{y+size*.14} {x-size*.5},{y+size*.16}",
            ROCK[1],
            2,
        )
        + shape(
            f"{x-size},{y} {x-size*.4},{y-size*.7} {x},{y-size} "
            f"{x-size*.14},{y-size*.4} {x+size*.06},{y+size*.14} "
            f"{x-size*.5},{y+size*.16}",
            ROCK[2],
            2,
        )
        + shape(
            f"{x},{y-size} {x+size*.5},{y-size*.5} {x+size},{y} {x+size*.5},{y-size*.12} {x+size*.1},{y-size*.4}",
            ROCK[0],
            1,
        )
    )


def grove(x, y, size):
    cap = lambda across, down, k: shape(
        f"{x+across-k},{y+down} {x+across-k*.5},{y+down-k*.6} "
        f"{x+across+k*.4},{y+down-k*.6} {x+across+k},{y+down} {x+across},{y+down+k*.3}",
        GRASS[1],
        3,
    ) + shape(
        f"{x+across-k*.5},{y+down-k*.6} {x+across+k*.4},{y+down-k*.6} "
        f"{x+across+k*.6},{y+down-k*.2} {x+across-k*.4},{y+down-k*.2}",
        GRASS[0],
        2,
    )
    return cap(-size, 0, size) + cap(size * 0.8, -size * 0.3, size * 0.8) + cap(size * 0.1, size * 0.7, size)


def dune(x, y, size):
    return shape(
        f"{x-size},{y} {x-size*.3},{y-size*.4} {x+size*.5},{y-size*.3} {x+size},{y+size*.1} {x+size*.2},{y-size*.04}",
        HIDE[0],
        4,
    ) + shape(f"{x-size},{y} {x+size*.2},{y-size*.04} {x+size},{y+size*.1} {x},{y+size*.16}", HIDE[2], 4, opacity=0.6)


def land(seed=6):
    """Grove in the north west, ridge in the north, dunes in the south east, a canyon between."""
    rng = random.Random(seed)
    band = lambda line, half, fill, r=6: shape(
        join(torn(line, half, rng, 46, 4) + torn(line[::-1], half, rng, 46, 4)), fill, r
    )
    patch = lambda line, fill, close: shape(join(torn(line, 0, rng, 40, 12) + close), fill, 8)
    parts = [
        rect(0, 80, 1280, 640, SOIL[0]),
        patch([(-20, 430), (150, 400), (330, 330), (470, 90)], GRASS[1], [(470, 60), (-20, 60)]),
        patch([(-20, 330), (180, 320), (300, 230), (360, 90)], GRASS[2], [(360, 60), (-20, 60)]),
        patch([(470, 90), (560, 230), (840, 270), (1300, 230)], ROCK[1], [(1300, 60), (470, 60)]),
        patch([(400, 740), (520, 600), (700, 470), (920, 410), (1300, 420)], HIDE[1], [(1300, 760), (400, 760)]),
    ]
    river = [(660, 760), (590, 610), (600, 470), (530, 330), (600, 200), (500, 80)]
    parts += [band(river, -17, SLATE[2]), band(river, -10, CYAN[2])]
    parts.append(
        band([(-20, 520), (260, 486), (420, 500), (590, 440), (720, 350), (860, 330), (1300, 400)], -6, BONE[1], 3)
    )
    parts += [
        shape("-10,500 140,470 300,446 310,466 150,498 -10,536", SOIL[2], 6),
        shape("60,498 160,476 280,456 284,462 170,490 66,514", INK, 6, opacity=0.35),
    ]  # where the ship came down
    parts += [
        hill(*place)
        for place in (
            (530, 200, 56),
            (610, 222, 40),
            (700, 176, 60),
            (770, 216, 44),
            (890, 200, 58),
            (510, 340, 30),
            (880, 282, 34),
            (1000, 262, 40),
            (350, 690, 42),
            (436, 340, 30),
            (395, 352, 20),
        )
    ]
    parts += [
        grove(*place)
        for place in ((210, 280, 17), (300, 360, 16), (366, 280, 14), (230, 366, 13), (60, 470, 14), (290, 430, 14))
    ]
    parts += [
        dune(*place)
        for place in ((540, 660, 46), (610, 590, 34), (760, 540, 50), (560, 700, 40), (740, 450, 36), (450, 700, 34))
    ]
    return "".join(parts)
