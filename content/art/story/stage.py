"""What all pictures of the story are made with: frames, skies, printed light, fire and flying paper."""
import math
import random
import re

from kit.palette import INK, RAMPS, mix, ramps
from kit.shapes import box, disc, group, join, layer, number, oval, rect, shape
from kit.sprite import Sprite

BONE, CYAN, LAMP, ROCK, RUST = ramps("bone cyan lamp rock rust")
STAMP, LARGE_STAMP, WIDE = (1200, 495), (1200, 660), (1600, 720)


def put(svg, x=0, y=0, size=1.0, turn=0, mirror=False):
    across = -size if mirror else size
    return group(svg, transform=f"translate({number(x)} {number(y)}) rotate({number(turn)}) scale({across} {size})")


def veiled(svg, colour, share):
    """A drawing with all its tones moved towards one colour, as distance or night moves them."""
    return re.sub(r"#[0-9A-F]{6}", lambda tone: mix(tone[0], colour, share), "".join(svg))


def inside(outline, *parts, r=0):
    """The parts, as far as they lie within an outline."""
    return layer(outline, "none", r=r, over="".join(parts))


# --- frames ------------------------------------------------------------------------------
def stamp(parts, size=STAMP, edge=13, hole=15):
    """A picture on a postage stamp. The holes of its edge show whatever lies below."""
    wide, high = size
    bites = lambda count, dx, dy: f"l{dx * 3} {dy * 3}a4.5 4.5 0 0 0 {dx * 9} {dy * 9}l{dx * 3} {dy * 3}" * count
    across, down = wide // hole, high // hole
    rim = "M0 0" + bites(across, 1, 0) + bites(down, 0, 1) + bites(across, -1, 0) + bites(down, 0, -1)
    paper = f'<path d="{rim}Z" fill="{BONE[0]}"/>'
    return Sprite(paper + inside(box(edge, edge, wide - edge, high - edge), *parts), box=(0, 0, *size), clip=True)


def framed(parts, size=WIDE):
    return Sprite("".join(parts), box=(0, 0, *size), clip=True)


# --- printed transitions -------------------------------------------------------------------
def halftone(area, strength, colour, grid=11):
    """Dots in an area (left, top, right, bottom), each as large as `strength(x, y)` says, from 0 to 1."""
    left, top, right, bottom = area
    path = []
    for row in range(math.floor(top / grid / 0.8), math.ceil(bottom / grid / 0.8) + 1):
        for column in range(math.floor(left / grid) - 1, math.ceil(right / grid) + 1):
            x, y = (column + row % 2 / 2) * grid, row * grid * 0.8
            r = round(grid * 0.6 * min(strength(x, y), 1), 1)
            if r > 0.5:
                path.append(f"M{number(x - r)} {number(y)}a{r} {r} 0 1 0 {2 * r} 0a{r} {r} 0 1 0 {-2 * r} 0")
    return f'<path d="{"".join(path)}" fill="{colour}"/>' if path else ""


def bands(size, first, *more, reach=64):
    """A sky or a plain: each (y, colour) begins there, and runs out upwards in dots."""
    wide, high = size
    parts = [rect(0, 0, wide, high, first)] if first else []
    for top, colour in more:
        parts += [halftone((0, top - reach, wide, top), lambda x, y: 1 - (top - y) / reach, colour)]
        parts += [rect(0, top, wide, high - top, colour)]
    return "".join(parts)


def halo(x, y, core, reach, colour, grid=11):
    """A disc of light that runs out in dots."""
    fading = lambda across, down: 1 - (math.hypot(across - x, down - y) - core) / (reach - core)
    return halftone((x - reach, y - reach, x + reach, y + reach), fading, colour, grid)


def glow(x, y, reach, ground, light, steps=(0.12, 0.28, 0.5)):
    """Several haloes, one within the other, that lead from the colour of the ground to that of the light."""
    rings = ((reach * 0.62**k, mix(ground, light, share)) for k, share in enumerate(steps))
    return "".join(halo(x, y, ring * 0.62, ring, colour) for ring, colour in rings)


# --- the sky -------------------------------------------------------------------------------
def twinkle(x, y, size, colour=BONE[0]):
    waist = size * 0.2
    corners = (0, -size), (waist, -waist), (size, 0), (waist, waist), (0, size), (-waist, waist), (-size, 0)
    return shape(join((x + dx, y + dy) for dx, dy in (*corners, (-waist, -waist))), colour, 0)


def stars(wide, high, count, seed=1):
    rng = random.Random(seed)
    spots = ((rng.uniform(0, wide), rng.uniform(0, high), rng.random() ** 4) for _ in range(count))
    return "".join(twinkle(x, y, 2.4 + 5 * bright, mix(ROCK[0], BONE[0], bright)) for x, y, bright in spots)


def cloud(x, y, wide, high, top, low):
    """A long flat cloud, lit from below; x, y is its left tip."""
    at = lambda *points: join((x + wide * across, y + high * down) for across, down in points)
    back = (0, 0), (0.1, -0.34), (0.2, -0.3), (0.3, -0.8), (0.46, -1), (0.56, -0.62), (0.72, -0.7), (0.84, -0.26)
    foot = (1, 0), (0.7, 0.24), (0.3, 0.2)
    return shape(at(*back, *foot), top, 3) + shape(at((0, 0), (0.26, -0.16), (0.5, -0.02), (0.74, -0.2), *foot), low, 2)


def hills(wide, y, high, colour, seed=1, step=90, bottom=760):
    """Flat-topped hills that stand on the line y."""
    rng, x, crest = random.Random(seed), -20, []
    while x < wide + step * 2:
        top, length = y - high * rng.random(), step * rng.uniform(0.5, 1.6)
        crest += [(x, top), (x + length, top + rng.uniform(-0.12, 0.12) * high)]
        x += length + step * rng.uniform(0.3, 0.6)
    return shape(join([*crest, (x, bottom), (-20, bottom)]), colour, 5)


def drifts(wide, top, bottom, colours, count=40, seed=1):
    """Strips on open ground that grow towards the viewer."""
    rng, parts = random.Random(seed), []
    for _ in range(count):
        near = rng.uniform(0.05, 1) ** 1.4
        x, y, long, thick = rng.uniform(-100, wide), top + (bottom - top) * near, 50 + 230 * near, 1.6 + 7 * near
        outline = (x, y), (x + long * 0.35, y - thick), (x + long, y - thick * 0.2), (x + long * 0.6, y + thick * 0.5)
        parts.append(shape(join(outline), rng.choice(colours), 3, opacity=0.6))
    return "".join(parts)


def shadow(x, y, wide):
    return disc(x, y, wide, INK, wide / 5, opacity=0.4)


# --- fire and paper --------------------------------------------------------------------------
def spikes(x, y, inner, outer, count, colour, seed=1):
    rng = random.Random(seed)
    lengths = (inner * rng.uniform(0.8, 1.1) if k % 2 else outer * rng.uniform(0.55, 1) for k in range(2 * count))
    turns = ((k + rng.uniform(-0.3, 0.3)) * math.pi / count for k in range(2 * count))
    return shape(join((x + r * math.cos(a), y + r * math.sin(a)) for r, a in zip(lengths, turns)), colour, 0)


def burst(x, y, size, seed=1, tones=(RUST[1], RUST[0], LAMP[1], BONE[0])):
    sizes = (size * (1 - 0.22 * k) for k in range(len(tones)))
    return "".join(spikes(x, y, r * 0.42, r, 11, tone, seed + k) for k, (r, tone) in enumerate(zip(sizes, tones)))


def along(points, count):
    """So many evenly timed places on a smooth way through the points, which may have more than two numbers."""
    ends = [points[0], *points, points[-1]]
    for k in range(count):
        leg = min(int(k / (count - 1) * (len(points) - 1)), len(points) - 2)
        t = k / (count - 1) * (len(points) - 1) - leg
        yield tuple(
            b + t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a))) / 2
            for a, b, c, d in zip(*ends[leg : leg + 4])
        )


def billows(way, count, ramp, seed=1):
    """Smoke or dust along a way of (x, y, size), lit from the upper right."""
    rng, puffs = random.Random(seed), []
    for x, y, size in along(way, count):
        puffs.append((x + rng.uniform(-0.5, 0.5) * size, y + rng.uniform(-0.5, 0.5) * size, size * rng.uniform(0.6, 1)))
    sheets = (ramp[2], 0, 1), (ramp[1], 0.16, 0.8), (ramp[0], 0.4, 0.42)
    return "".join(
        shape(oval(x + r * off, y - r * off, r * share, corners=9), tone, r / 4)
        for tone, off, share in sheets
        for x, y, r in puffs
    )


def letter(x, y, size=1.0, turn=0, paper=BONE):
    sheet = shape(box(-15, -10, 15, 10), paper[0], 0.6) + shape("-15,-10 15,-10 0,3", paper[1], 0.6)
    return put(sheet + disc(0, 2, 2.4, CYAN[1]), x, y, size, turn)


def letters(way, count, seed=1):
    """Letters that whirl along a way of (x, y, spread, size)."""
    rng = random.Random(seed)
    return "".join(
        letter(x + rng.gauss(0, spread), y + rng.gauss(0, spread), size * rng.uniform(0.6, 1.1), rng.uniform(-70, 70))
        for x, y, spread, size in along(way, count)
    )


def shards(x, y, near, far, count, seed=1, ramp=RAMPS["gun"]):
    rng, parts = random.Random(seed), []
    for _ in range(count):
        angle, way = rng.uniform(0, math.tau), rng.uniform(near, far)
        piece = shape("-12,0 4,-7 13,-2 2,6", rng.choice(ramp), 0)
        at = x + way * math.cos(angle), y + way * math.sin(angle)
        parts.append(put(piece, *at, rng.uniform(0.4, 1.3), math.degrees(angle)))
    return "".join(parts)
