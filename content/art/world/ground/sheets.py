"""Ground of any shape from a few pieces. The ground is a stack of sheets, and each sheet is cut along a grid of cells.

A piece is named by the corners of its cell that the sheet covers and by where its edge crosses the two sides between
covered and bare corners. Neighbours cross their common side at the same place, so all pieces fit. They are placed by
the middle of their top.
"""
import itertools
import math
import random
from dataclasses import dataclass, field

from kit.palette import NIGHT, mix
from kit.shapes import cut, group, join, rect, shape, stroke
from kit.sprite import Sprite
from world.ground import grains
from world.ground.grains import CELL

PER_TILE = 6, 4  # cells
WIDE, HIGH = PER_TILE[0] * CELL[0], PER_TILE[1] * CELL[1]  # of a tile
CROSSINGS, VARIANTS = 3, 3
CORNERS = (0, 0), (1, 0), (1, 1), (0, 1)


@dataclass
class Sheet:
    fill: str
    lip: str  # the shaded edge of the paper, or the face of a cliff or bank
    grain: str = "flecks"  # the name of a function of grains.py, or another function like these
    mark: str = ""  # the colour of the grain, if it is not near that of the lip
    edge: str = "torn"  # torn, blades, cliff, shore or straight
    deep: float = 5
    letter: str = ""  # in a plan
    follows: dict = field(default_factory=dict)  # it also lies where these sheets lie, so many units wider
    weeds: str = ""  # what grows at the foot of things and along roads
    closed: bool = False  # nobody walks on it
    bare: bool = False  # nothing is sown on it
    wet: bool = False
    sunk: bool = False
    is_step: bool = False  # of a slope, so that its cliff has no rim where it looks uphill
    rough: float = 0.22  # how far its edge strays from a line that is laid, in units

    @property
    def face(self):
        """How high a cliff is, unless one can step over it."""
        return self.deep if self.edge == "cliff" and self.deep > 40 else 0


def edges_for(*depths):
    """The pieces for a cell, as (code, mirrored). Depths are those of its corners, clockwise from the upper left."""
    covered = [v > 0 for v in depths]
    if all(covered) or not any(covered):
        return []
    if covered[0] == covered[2] != covered[1] == covered[3]:
        return [
            piece
            for k in range(4)
            if covered[k]
            for piece in edges_for(*(v if q == k else -abs(v) for q, v in enumerate(depths)))
        ]

    def code(nw, ne, se, sw):
        steps = [
            min(CROSSINGS - 1, int(a / (a - b) * CROSSINGS))
            for a, b in ((nw, ne), (ne, se), (sw, se), (nw, sw))
            if (a > 0) != (b > 0)
        ]
        return "".join(str(int(v)) for v in (nw > 0, ne > 0, se > 0, sw > 0, *steps))

    plain, mirrored = code(*depths), code(depths[1], depths[0], depths[3], depths[2])
    return [(min(plain, mirrored), mirrored < plain)]


def codes():
    """All pieces, without those that are the mirror image of another."""
    every = (
        "".join(c) + f"{a}{b}"
        for c in itertools.product("01", repeat=4)
        for a in range(CROSSINGS)
        for b in range(CROSSINGS)
    )
    shapes = {code[:4] for depths in itertools.product((-1, 1), repeat=4) for code, _ in edges_for(*depths)}
    return [code for code in every if code[:4] in shapes and not (code[:4] in ("1100", "0011") and code[4] > code[5])]


def grain(sheet, rng, wide, high):
    draw = sheet.grain if callable(sheet.grain) else getattr(grains, sheet.grain)
    return draw(rng, wide, high, sheet.mark or mix(sheet.fill, sheet.lip, 0.62))


def whole(sheet, cells, seed):
    """It is a point larger than its cells on all sides, so that no seam shows at any zoom."""
    wide, high = cells[0] * CELL[0], cells[1] * CELL[1]
    return group(
        rect(-1, -1, wide + 2, high + 2, sheet.fill) + grain(sheet, random.Random(seed), wide, high),
        transform=f"translate({-wide / 2} 0)",
    )


def tear(sheet, a, b, rng):
    long = math.dist(a, b)
    along = lambda t, off=0: (
        a[0] + (b[0] - a[0]) * t + (b[1] - a[1]) / long * off,
        a[1] + (b[1] - a[1]) * t - (b[0] - a[0]) / long * off,
    )
    if sheet.edge == "straight" or long < 30:
        return [a, b]
    if sheet.edge != "blades":
        count, jag = max(2, round(long / 36)), 9 if sheet.edge == "cliff" else 4
        return [a, *(along((k + rng.uniform(-0.25, 0.25)) / count, rng.uniform(-jag, jag)) for k in range(1, count)), b]
    # Grass grows upwards, whichever way its edge runs: that of the sheet, or around a sunk one that of the ground.
    side = -1 if sheet.sunk else 1
    aside, down = ((b[1] - a[1]) / long * side, (a[0] - b[0]) / long * side)
    line, count = [a], max(2, round(long / 22))
    for k in range(1, count):
        t, off = (k + rng.uniform(-0.3, 0.3)) / count, rng.uniform(-5, 5) * max(0.4, abs(down))
        (x, y), tooth = along(t, off), rng.uniform(8, 18)
        tip = x + aside * tooth * 0.7 + rng.uniform(-3, 6) * abs(down), y - tooth
        is_blade = down < 0.4 and rng.random() < 0.75
        line += [along(t - 4.5 / long, off), tip, along(t + 4.5 / long, off)] if is_blade else [(x, y)]
    return line + [b]


def flank(line, wide, ends):
    """What one sees of a cliff where it doesn't face us. At the sides of the cell it keeps to them, so that it meets that
    of the next piece and covers none of its top. It may end at its top."""
    (_, first), *_, (_, last) = line
    top, low = min(first, last), max(first, last)
    out = []
    for k, (x, y) in enumerate(line):
        thick = wide * min(1, max(0, (y - top) / (low - top))) if ends else wide
        (a, b), (c, d) = line[max(k - 1, 0)], line[min(k + 1, len(line) - 1)]
        aside, down = (d - b) / math.dist((a, b), (c, d)), (a - c) / math.dist((a, b), (c, d))
        if k in (0, len(line) - 1):
            upright = min(abs(x), abs(x - CELL[0])) < 2
            aside, down = (0, math.copysign(1, down)) if upright else (math.copysign(1, aside), 0)
        out.append((x + aside * thick, y + down * thick))
    return out


def piece(sheet, code, name):
    rng, covered, steps, ring = random.Random(name), [c == "1" for c in code[:4]], list(code[4:]), []
    spot = lambda u, v: (u * (CELL[0] + 2) - 1, v * (CELL[1] + 2) - 1)
    for k, (u, v) in enumerate(CORNERS):
        if covered[k]:
            ring.append(spot(u, v))
        if covered[k] != covered[(k + 1) % 4]:
            t = (int(steps.pop(0)) + 0.5) / CROSSINGS
            ring.append(spot(t, v) if k % 2 == 0 else spot(u, t))
            if covered[k]:
                leaves = len(ring)
    ring = ring[leaves:] + ring[:leaves]
    line = tear(sheet, ring[-1], ring[0], rng)
    outline, faces_us = join(ring + line[1:-1]), line[0][0] > line[-1][0]
    band = lambda points, low, fill, high=0, **kw: shape(
        join([(x, y + high) for x, y in points] + [(x, y + low) for x, y in points[::-1]]), fill, 0, **kw
    )
    under, over = [], []
    if sheet.edge == "cliff" and faces_us:
        under += [band(line, sheet.deep * 1.12, mix(sheet.lip, NIGHT, 0.6)), band(line, sheet.deep, sheet.lip)]
        for (x0, y0), (x1, y1) in zip(line, line[1:]):
            foot = rng.uniform(0.2, 0.8)
            facet = [
                (x0, y0),
                (x1, y1),
                (x0 + (x1 - x0) * foot, y0 + (y1 - y0) * foot + sheet.deep * rng.uniform(0.6, 1)),
            ]
            under.append(shape(join(facet), mix(sheet.lip, sheet.fill if y1 > y0 else NIGHT, 0.4), 0))
        over.append(band(line, 0, mix(sheet.fill, "#F1E8D2", 0.25), -3))
    is_steep = abs(line[0][0] - line[-1][0]) < abs(line[0][1] - line[-1][1])
    if sheet.edge == "cliff" and (faces_us or is_steep or not sheet.is_step):
        ends = sheet.is_step and not faces_us
        under.insert(0, shape(join(line + flank(line, sheet.deep / 4.8, ends)[::-1]), sheet.lip, 0))
    elif sheet.sunk and not faces_us:
        over.append(band(line, sheet.deep, sheet.lip))
    elif faces_us and not sheet.sunk and sheet.deep:
        under.append(band(line, sheet.deep, sheet.lip))
    if sheet.edge == "shore":
        low = 0 if faces_us else sheet.deep
        over.append(stroke(cut([(x, y + low) for x, y in line], 0, closed=False), mix(sheet.fill, "#D5E8E0", 0.42), 3))
    printed = f'<clipPath id="{name}"><path d="{cut(outline, 0)}"/></clipPath>' + group(
        grain(sheet, rng, *CELL), clip_path=f"url(#{name})"
    )
    return group([*under, shape(outline, sheet.fill, 0), printed, *over], transform=f"translate({-CELL[0] / 2} 0)")


def sprites(land):
    out = {}
    for name, sheet in ((f"{land.name}_{name}", sheet) for name, sheet in land.sheets.items()):
        if sheet.letter:
            out[f"{name}_tile"] = Sprite(
                group(whole(sheet, PER_TILE, name), transform=f"translate(0 {-HIGH / 2})"),
                box=(-WIDE / 2, -HIGH / 2, WIDE, HIGH),
                clip=True,
            )
        if sheet is not land.sheets[land.base]:
            out |= {
                f"{name}_{size}{k}": Sprite(whole(sheet, cells, f"{name}{size}{k}"))
                for size, cells in (("small", (1, 1)), ("large", (2, 2)))
                for k in range(VARIANTS)
            }
            out |= {f"{name}_{code}": Sprite(piece(sheet, code, f"{name}_{code}")) for code in codes()}
    return out
