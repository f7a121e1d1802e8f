"""What lies around a field: a trench that nobody crosses but by a bridge, and dim country beyond it.

The border is drawn once around a single tile, whose upper left corner is 0,0, and cut into four strips and four
corners. Everything in it repeats with the tile, so that strips fit each other.
"""
import random
from collections import namedtuple
from dataclasses import dataclass

from kit.palette import INK, NIGHT, mix, ramps
from kit.shapes import cut, group, join, rect, shape, stroke
from kit.solid import UNIT
from kit.sprite import Sprite
from world.ground import grains
from world.ground.sheets import HIGH, WIDE
from world.materials import WOOD
from world.parts import blot, spears

# All are measured from the edge of the field outwards.
INNER, NEAR, FAR, REACH = -12, 16, 132, 460
HUNG = 76.5  # The game hangs the lower row and its corners 0.85 units below the field.
CROSSING = 200, 270  # where a bridge lies along an upper or lower strip, and along one at a side
DECK = 140  # how wide a bridge is
LAP = 24  # how far things may reach over the edges of a road
SPREAD = 36  # how far their pictures reach beyond their measures at most
BARRIER = 480  # how deep the obstacle along an edge is, so that what gets into it is led back to the field

(AMBER,) = ramps("amber")
Ring = namedtuple("Ring", "whole upper lower")


def jagged(long, jag, seed, step=45):
    """(along, outwards) for an edge. It begins and ends on its line."""
    rng, count = random.Random(seed), round(long / step)
    inner = [((k + rng.uniform(-0.3, 0.3)) * long / count, rng.uniform(-jag, jag)) for k in range(1, count)]
    return [(0, 0), *inner, (long, 0)]


def edges(out, jag):
    """The four edges that lie so far outside of the tile, each from left to right or from top to bottom."""
    return dict(
        top=[(t, -out - off) for t, off in jagged(WIDE, jag, f"top {out}")],
        right=[(WIDE + out + off, t) for t, off in jagged(HIGH, jag, f"right {out}")],
        bottom=[(t, HIGH + out + off) for t, off in jagged(WIDE, jag, f"bottom {out}")],
        left=[(-out - off, t) for t, off in jagged(HIGH, jag, f"left {out}")],
    )


def ring(out, jag):
    """The outline that they make, clockwise."""
    lines, a = edges(out, jag), out * 0.85
    upper = [lines["left"][0], (-a, -a), *lines["top"], (WIDE + a, -a), lines["right"][0]]
    lower = [lines["right"][-1], (WIDE + a, HIGH + a), *lines["bottom"][::-1], (-a, HIGH + a), lines["left"][-1]]
    return Ring(upper + lines["right"][1:-1] + lower + lines["left"][-2:0:-1], upper, lower)


def lowered(y, down):
    """What begins above the tile stays above it: the strips at its sides are repeated, with whatever reaches into them."""
    return y + down if y > 0 else min(y + down, 0)


def moved(line, down):
    return [(x, lowered(y, down)) for x, y in line]


def band(line, high, low, fill, **more):
    return shape(join(moved(line, high) + moved(line, low)[::-1]), fill, 0, **more)


def cliff(line, deep, ramp):
    rng, parts = random.Random(deep), [band(line, 0, deep, ramp[2])]
    for (x0, y0), (x1, y1) in zip(line, line[1:]):
        share = rng.uniform(0.2, 0.8)
        tip = x0 + (x1 - x0) * share, lowered(y0 + (y1 - y0) * share, deep * rng.uniform(0.6, 1))
        parts.append(shape(join([(x0, y0), (x1, y1), tip]), mix(ramp[1], ramp[(y1 < y0) * 2], 0.4), 0))
    return "".join(parts)


def courses(line, deep, ramp):
    """A built wall."""
    parts = [band(line, 0, deep, ramp[2])]
    for k, (a, b) in enumerate(zip(line, line[1:])):
        for row, low in enumerate(range(4, int(deep) - 12, 17)):
            tone = mix(ramp[1], ramp[2], (k * 3 + row * 5) % 4 / 5)
            parts.append(band([a, (b[0] + (3 if b[0] < a[0] else -3), b[1])], low, low + 14, tone))
    return "".join(parts)


def wisps(rng, wide, high, tone):
    places = grains.places(rng, wide - 120, high, 2)
    return "".join(shape(blot(rng, rng.uniform(24, 50), 5, x=x + 60, y=y), tone, 6, opacity=0.4) for x, y in places)


class Road:
    """Where one leads on from a bridge. The country around it is drawn again without what would stand on it, but only in
    the boxes of `bare`, where that changes anything."""

    def __init__(self, left, top, wide, high):
        self.left, self.top, self.right, self.low = left, top, left + wide, top + high
        self.bare = [(left - LAP, top - LAP, wide + 2 * LAP, high + 2 * LAP)]  # left, top, width and height

    def removes(self, x, foot, wide, high):
        """Takes a thing away, unless it only reaches over the edge of the road from the sides or from below."""
        beside = x + wide / 2 < self.left + LAP or x - wide / 2 > self.right - LAP
        if beside or foot < self.top or foot - high > self.low - LAP:
            return False
        left, top = round(x - wide / 2) - SPREAD, round(foot - high) - SPREAD
        self.bare.append((left, top, round(wide) + 2 * SPREAD, round(high) + 2 * SPREAD))
        return True


@dataclass
class Border:
    bank: str  # the colour of the field's own rim
    face: tuple  # the ramp of the walls of the trench
    deep: int  # how much of them shows
    bed: str  # the colour of what lies in it
    beyond: str  # the colour of the far ground
    way: str  # the colour of the road there
    grows: tuple = ()  # the things that stand there
    grain: tuple = ()  # a function and its tone, for the bed
    built: bool = False  # its edges are straight, and its walls laid in courses
    deck: tuple = WOOD  # the ramp of a bridge
    tufts: tuple = ()  # the ramp of the grass on its bank
    shore: str = ""  # the colour of the line where water meets the walls
    dusk: float = 0.3  # how much darker all of it is than the field
    roofs: bool = False  # a town goes on beyond it

    @property
    def jag(self):
        return 0 if self.built else 9

    def trench(self):
        """Of its walls one sees those that face the viewer: the far one above the field, the near one below it."""
        far, near = ring(FAR, self.jag * 1.4), ring(NEAR, self.jag)
        line = lambda points, tone, thick: stroke(cut(points, 0), tone, thick, stroke_linejoin="bevel")
        shore = lambda points, thick: line(points, self.shore, thick + 6) if self.shore else ""

        def wall(top):
            foot = band(top, self.deep, self.deep + 14, INK, opacity=0.25)
            wet = band(top, self.deep, self.deep + 3, self.shore) if self.shore else ""
            return foot + wet + (courses if self.built else cliff)(top, self.deep, self.face)

        return [
            line(far.whole, mix(self.beyond, self.face[0], 0.45), 30),
            shape(join(far.whole), self.bed, 0),
            self.bed_grain(),
            shore(far.whole, 7) + line(far.whole, self.face[2], 7) + wall(far.upper),
            shore(near.whole, 14) + line(near.whole, self.face[2], 14) + wall(near.lower),
        ]

    def bed_grain(self):
        if not self.grain:
            return ""
        (grain, tone), rng, gap = self.grain, random.Random(1), FAR - NEAR
        areas = (0, -FAR, WIDE, gap), (0, HIGH + NEAR, WIDE, gap), (-FAR, 0, gap, HIGH), (WIDE + NEAR, 0, gap, HIGH)
        twice = lambda wide, high: grain(rng, wide, high, tone) + grain(rng, wide, high, tone)
        return "".join(group(twice(wide, high), transform=f"translate({x} {y})") for x, y, wide, high in areas)

    def scrub(self, road):
        """What stands beyond, each also a tile further on to both sides."""
        rng, places = random.Random(2), []
        for k in range(24 * bool(self.grows)):
            things = [rng.choice(self.grows) for _ in range(4)]
            x, y = ((k + rng.uniform(-0.5, 1.5)) * side / 24 for side in (WIDE, HIGH))
            back = (k * 7 % 24 + rng.uniform(-1, 1)) * 12
            aside = [FAR + thing.wide * 38 + back for thing in things]
            for tile in -1, 0, 1:
                places += [
                    (-FAR - 14 - back, x + tile * WIDE, things[0]),
                    (HIGH + FAR + things[1].high * 70 + 16 + back, x + tile * WIDE, things[1]),
                    (y + tile * HIGH, -aside[2], things[2]),
                    (y + tile * HIGH, WIDE + aside[3], things[3]),
                ]
        if road:
            places = [(y, x, it) for y, x, it in places if not road.removes(x, y, it.wide * UNIT, it.high * UNIT)]
        pictures = "".join(group(thing.svg, f"beyond{k}") for k, thing in enumerate(self.grows))
        stand = lambda y, x, thing: f'<use href="#beyond{self.grows.index(thing)}" x="{x:.1f}" y="{y:.1f}"/>'
        return [f"<defs>{pictures}</defs>", *(stand(*place) for place in sorted(places, key=lambda place: place[0]))]

    def quarters(self, road):
        """Houses in rows from the far edge of the upper trench on. Each tile has the same."""
        if not self.roofs:
            return []
        walls, tiles, parts = mix(self.beyond, self.face[1], 0.3), mix(self.beyond, self.face[2], 0.55), []
        for row in range(-REACH // 90, round(HIGH + REACH) // 90 + 3):
            for plot in range(-REACH // 135 - 1, round(WIDE + REACH) // 135 + 1):
                rng = random.Random(row % 5 * 4 + plot % 4)
                x, foot, wide, high = plot * 135 + row % 5 % 2 * 40, row * 90 - FAR - 8, 135, rng.choice((26, 32, 38))
                if road and road.removes(x + wide / 2, foot, wide, 95):
                    continue
                slope = rng.choice((0, 0, 12, 26))
                roof = [
                    (x, foot - high),
                    (x + wide, foot - high),
                    (x + wide - slope, foot - 86),
                    (x + slope, foot - 86),
                ]
                parts += [rect(x + 3, foot - high, wide - 6, high, mix(walls, NIGHT, rng.uniform(0, 0.35)))]
                for k in range(5):
                    pane = mix(AMBER[1], NIGHT, 0.3) if rng.random() < 0.07 else mix(NIGHT, INK, 0.3)
                    parts.append(rect(x + 14 + k * 24, foot - high + 8, 10, 13, pane))
                parts.append(
                    shape(join(roof), mix(tiles, rng.choice((self.face[0], NIGHT)), rng.uniform(0.05, 0.3)), 0)
                )
                parts.append(rect(x, foot - high - 2, wide, 4, mix(walls, self.face[0], 0.3)))
                if rng.random() < 0.5:
                    at = x + rng.uniform(30, 95)
                    parts += [rect(at, foot - 92, 13, 24, walls), rect(at - 2, foot - 95, 17, 5, self.face[1])]
        return parts

    def rim(self, edge):
        """The bank that overlaps the field along one edge, with its tufts."""
        outer, inner = edges(2, 0)[edge], edges(INNER, self.jag)[edge]
        bank = shape(join(inner + outer[::-1]), self.bank, 0, stroke=self.bank, stroke_width=2)
        rng, places = random.Random(edge), edges(2, 5)[edge][1:-1] * bool(self.tufts)
        tuft = lambda: spears(rng, 7, rng.uniform(14, 26), rng.uniform(12, 22), self.tufts)
        return bank + "".join(
            group(tuft(), transform=f"translate({x:.0f} {y:.0f})") for x, y in places[::2] + places[3::4]
        )

    def country(self, road=None):
        """All that lies around the field."""
        all_over = -REACH, -REACH, WIDE + 2 * REACH, HIGH + 2 * REACH
        return [
            rect(*all_over, self.beyond),
            *self.quarters(road),
            *self.trench(),
            *([self.surface(road)] if road else []),
            *self.scrub(road),
            rect(*all_over, NIGHT, opacity=self.dusk),
        ]

    def surface(self, road):
        """Its ends lie under the bridge and out of sight."""
        wide, high = road.right - road.left, road.low - road.top
        edge = lambda across: [(t, across + off) for t, off in jagged(max(wide, high), self.jag * 0.7, across, 30)]
        line = edge(5) + edge(DECK - 5)[::-1]
        line = [
            (road.left + t, road.top + across) if wide > high else (road.left + across, road.top + t)
            for t, across in line
        ]
        return shape(join(line), self.way, 0, stroke=mix(self.way, self.beyond, 0.6), stroke_width=5)

    def bridge(self, edge):
        """With the road that leads on from it. 0,0 is where its middle meets the edge of the field."""
        a, lying, side = DECK / 2, edge in ("left", "right"), -1 if edge in ("top", "left") else 1
        rng, boards = random.Random(edge), range(-24, FAR + 24, 20)

        def span(start, end, low, high):
            start, end = sorted((start * side, end * side))
            return (start, low, end - start, high - low) if lying else (low, start, high - low, end - start)

        def lay(start, end, low, high, fill, **more):
            return rect(*span(start, end, low, high), fill, **more)

        x, y = (WIDE * (side > 0), CROSSING[1]) if lying else (CROSSING[0], HIGH * (side > 0))
        left, top, wide, high = span(FAR, REACH, -a, a)
        road = Road(x + left, y + top, wide, high)
        country = group(self.country(road), transform=f"translate({-x} {-y})", clip_path="url(#bare)")
        # The tallest of what is left out rose half over the trench.
        parts = [
            f'<clipPath id="bare">{"".join(rect(*box) for box in road.bare)}</clipPath>',
            f'<clipPath id="beyond">{lay((NEAR + FAR) / 2, REACH, -REACH, REACH, INK)}</clipPath>',
            group(country, clip_path="url(#beyond)"),
        ]
        parts += [lay(NEAR, FAR, -a + (30 if lying else -20), a + 30 * lying, INK, opacity=0.35)]
        parts += [lay(-24, boards[-1] + 20, -a, a + 14 * lying, mix(self.deck[2], INK, 0.3))]
        for start in boards:
            over = 0 if self.built else rng.uniform(-4, 4)
            parts.append(lay(start, start + 18, over - a, over + a, mix(self.deck[1], rng.choice(self.deck), 0.45)))
        for rail in -a + 3, a - 3:
            for along in -14, FAR / 2, FAR + 20:
                x, y = (along * side, rail) if lying else (rail, along * side)
                parts += [rect(x - 5, y - 36, 10, 38, self.deck[2]), rect(x - 5, y - 40, 10, 6, self.deck[0])]
            handrail = lay(-14, FAR + 20, rail - 2.5, rail + 2.5, self.deck[0])
            parts.append(group(handrail, transform="translate(0 -30)"))
        start, end = sorted((0, BARRIER * side))
        return Sprite(group(parts), blocks=[corners(start, -a, end, a) if lying else corners(-a, start, a, end)])

    def sprites(self):
        around = f"M-999 -999H999V999H-999ZM0 0H{WIDE}V{HIGH}H0Z"
        outside = f'<clipPath id="outside"><path clip-rule="evenodd" d="{around}"/></clipPath>'
        whole = outside + group(
            self.country() + [shape(join(ring(NEAR, self.jag).whole), self.bank, 0)], clip_path="url(#outside)"
        )

        def piece(left, top, right, low, pivot, edge="", barrier=()):
            svg, box = whole + (self.rim(edge) if edge else ""), (left, top, right - left, low - top)
            return Sprite(svg, box, clip=True, pivot=pivot, blocks=[corners(*barrier)] if barrier else [])

        right, low, hung, lap = WIDE + REACH, HIGH + REACH, HIGH + HUNG, 24
        sprites = dict(
            top=piece(0, -REACH, WIDE, lap, (0, 0), "top", (-BARRIER, -BARRIER, WIDE + BARRIER, 0)),
            bottom=piece(
                0, HIGH - lap, WIDE, low, (0, hung), "bottom", (-BARRIER, HIGH, WIDE + BARRIER, HIGH + BARRIER)
            ),
            left=piece(-REACH, 0, lap, HIGH, (0, 0), "left", (-BARRIER, 0, 0, HIGH)),
            right=piece(WIDE - lap, 0, right, HIGH, (WIDE, 0), "right", (WIDE, 0, WIDE + BARRIER, HIGH)),
            top_left=piece(-REACH, -REACH, 0, 0, (0, 0)),
            top_right=piece(WIDE, -REACH, right, 0, (WIDE, 0)),
            bottom_left=piece(-REACH, HIGH, 0, low, (0, hung)),
            bottom_right=piece(WIDE, HIGH, right, low, (WIDE, hung)),
        )
        x, y = CROSSING
        for edge, pivot in dict(top=(-x, 0), bottom=(-x, HUNG), left=(0, -y), right=(0, -y)).items():
            sprites[f"{edge}_bridge"] = self.bridge(edge)
            sprites[f"{edge}_bridge"].pivot = pivot
        return sprites


def corners(left, top, right, low):
    return [(left, top), (right, top), (right, low), (left, low)]


def grown(module, names):
    return tuple(module.THINGS[name] for name in names.split())
