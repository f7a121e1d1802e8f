"""How the houses of Stairfoot are built. A ward has a `Manner` of its own, and draws only its ground floors.

A house is one or two letters of a plan wide. Heights count upwards from its foot, and `a` is half its width.
"""
import math
import random
from dataclasses import dataclass

from kit.palette import INK, NIGHT, RIM, mix, ramps
from kit.shapes import box, disc, join, layer, rect, shape
from kit.solid import UNIT, Model
from kit.stencil import stencil
from world.fittings import bulk, faded
from world.joinery import lettered, line, tank
from world.materials import UP, VIOLET, WOOD
from world.parts import arch, blot, masonry
from world.thing import Thing, house, several

BONE, SLATE, GUN, HEATHER, LAMP, AMBER = ramps("bone slate gun heather lamp amber")
PLOT = 2 * UNIT, 3 * UNIT  # a letter of a plan
STOREY = 168  # the ground floor
MUZZLE = 0.9  # Shots fly so high above the ground, and have to pass along the foot of a wall.


def plate(left, right, low, high, fill, **more):
    return rect(left, -high, right - left, high - low, fill, **more)


def spaced(a, step):
    """As many places as fit between -a and a."""
    count = max(1, int(2 * a / step))
    return [(k + 0.5) * 2 * a / count - a for k in range(count)]


# --- what walls are made of ---


def ashlar(rng, a, low, high, ramp):
    return "".join(masonry(Model(), (-a + 2, a), (low, high), rng.random(), 0, ramp, (46, 21), 0.5).out)


def brickwork(rng, a, low, high, ramp):
    return "".join(masonry(Model(), (-a + 2, a), (low, high), rng.random(), 0, ramp, (24, 11), 0.36).out)


def stucco(rng, a, low, high, ramp):
    spots = [(rng.uniform(-a + 44, a - 44), -rng.uniform(low + 20, high - 20)) for _ in range(int(a / 45))]
    return "".join(shape(blot(rng, 30, 14, 8, 0.35, x, y), rng.choice(ramp[::2]), 2, opacity=0.45) for x, y in spots)


def clapboards(rng, a, low, high, ramp):
    return "".join(
        plate(-a, a, z, z + 2, ramp[2]) + plate(x, x + 70, z + 2, z + 15, rng.choice(ramp[::2]), opacity=0.35)
        for z in range(int(low), int(high) - 14, 15)
        for x in [rng.uniform(-a, a - 70)]
    )


# --- windows, each from the middle of its sill ---


def glass(lit):
    return LAMP[1] if lit else mix(SLATE[2], INK, 0.45)


def arched(x, z, lit, trim):
    bars = plate(x - 1, x + 1, z, z + 52, trim[2]) + plate(x - 14, x + 14, z + 32, z + 34, trim[2])
    sill = plate(x - 22, x + 22, z - 6, z, trim[0])
    return arch(x, z, 38, 58, trim[1]) + arch(x, z, 28, 52, glass(lit)) + bars + sill


def sashed(x, z, lit, trim):
    frame = plate(x - 19, x + 19, z, z + 54, trim[1]) + plate(x - 15, x + 15, z + 3, z + 50, glass(lit))
    bars = plate(x - 1, x + 1, z, z + 52, trim[1]) + plate(x - 16, x + 16, z + 25, z + 28, trim[1])
    return frame + bars + plate(x - 23, x + 23, z - 5, z, trim[0]) + plate(x - 22, x + 22, z + 54, z + 61, trim[2])


def shuttered(x, z, lit, trim):
    leaves = [plate(x + side * 23 - 7, x + side * 23 + 7, z, z + 50, trim[side < 0]) for side in (-1, 1)]
    slats = [plate(x - 30, x + 30, z + up, z + up + 1.6, trim[2]) for up in range(6, 48, 8)]
    return (
        "".join(leaves + slats) + plate(x - 15, x + 15, z, z + 50, glass(lit)) + plate(x - 1, x + 1, z, z + 50, trim[2])
    )


# --- roofs, each from the eaves at `low` up to `high` ---


def stack(x, z, ramp, high=46):
    pots = "".join(plate(x + k - 4, x + k + 4, z + high, z + high + 15, AMBER[1 + (k < 0)]) for k in (-8, 7))
    body = plate(x - 17, x + 17, z, z + high, ramp[1]) + plate(x - 17, x - 9, z, z + high, ramp[2])
    shade = shape(join([(x - 17, -z), (x - 46, -z - 10), (x - 46, -z - 30), (x - 17, -z - 24)]), NIGHT, 0, opacity=0.3)
    return shade + pots + body + plate(x - 20, x + 20, z + high - 6, z + high + 3, ramp[0])


def courses(rng, a, low, high, ramp):
    rows = range(int(low), int(high), 17)
    tiles = [
        plate(x, x + 23, z, z + 17, rng.choice(ramp[::2]), opacity=0.35)
        for z in rows
        for x in range(-int(a) + z % 2 * 12, int(a) - 22, 24)
        if rng.random() < 0.3
    ]
    return "".join(tiles + [plate(-a, a, z, z + 2.4, ramp[2]) for z in rows])


def pitched(rng, a, low, high, manner, hip=0):
    roof, ridge = manner.roof_of(rng), low + (high - low) * 0.72
    hips = [
        (join([(side * a, -low), (side * (a - hip), -ridge), (side * a, -high)]), roof[2 * (side < 0)], 0)
        for side in (-1, 1)
    ]
    far = box(-a, -high, a, -ridge), mix(roof[2], roof[1], 0.3), 0
    over = courses(rng, a, low, ridge - 8, roof) + shape(*far) + "".join(shape(*plane) for plane in hips if hip)
    parts = [layer(box(-a, -high, a, -low), roof[1], (), RIM["prop"], UP, r=0, over=over)]
    parts.append(plate(-a + hip, a - hip, ridge - 3, ridge + 4, roof[0]))
    for x in spaced(a - hip - 10, 130) if high - low > 130 else ():
        if rng.random() < 0.6:
            gable = join([(x - 27, -low - 56), (x, -low - 78), (x + 27, -low - 56)])
            parts += [plate(x - 20, x + 20, low + 20, low + 58, manner.trim[1]), shape(gable, roof[0], 0)]
            parts.append(plate(x - 12, x + 12, low + 25, low + 52, glass(rng.random() < 0.25)))
    return "".join(parts) + stack(
        rng.choice((-1, 1)) * (a - hip - 26) * rng.uniform(0.6, 1), ridge - 16, manner.walls[0]
    )


def hipped(rng, a, low, high, manner):
    return pitched(rng, a, low, high, manner, min(64, a * 0.5))


def gabled(rng, a, low, high, manner):
    """One gable to each letter, with the ridge running away from the street."""
    parts, b, rise = [], PLOT[0] / 2, 58
    for x in spaced(a, PLOT[0]):
        roof = manner.roof_of(rng)
        for side in -1, 1:
            slope = lambda z: [(x + side * b, -z), (x, -z - rise)]
            tone = mix(roof[1], roof[2 * (side < 0)], 0.6)
            parts.append(shape(join(slope(low) + slope(high - 34)[::-1]), tone, 0))
            parts += [line(slope(z), roof[2], 2, opacity=0.6) for z in range(int(low) + 20, int(high) - 40, 20)]
        peak = [(x - b, -low), (x, -low - rise), (x + b, -low)]
        parts += [plate(x - 3, x + 3, low + rise, high + 24, roof[0]), shape(join(peak), manner.walls[0][1], 0)]
        parts += [line(peak, manner.trim[0], 7), disc(x, -low - 22, 12, manner.trim[1]), disc(x, -low - 22, 8, INK)]
        parts.append(stack(x + 44, (low + high) / 2, manner.walls[0], 36) * (rng.random() < 0.5))
    return "".join(parts)


def terrace(rng, a, low, high, manner, bare=False):
    """A flat roof inside a parapet, with what people keep up there."""
    stone = manner.walls[0]
    floor = mix(stone[2], NIGHT, 0.25)
    parts = [plate(-a, a, low, high, stone[0]), plate(-a + 10, a - 10, low + 22, high - 8, floor)]
    parts += [plate(-a + 10, a - 10, high - 26, high - 8, stone[1]), plate(-a, a, low, low + 14, stone[1])]
    parts += [
        plate(a - 36, a - 10, low + 22, high - 26, NIGHT, opacity=0.25),
        plate(-a, a, high - 2, high, RIM["prop"]),
    ]
    for x in () if bare else spaced(a - 22, 110):
        z = rng.uniform(low + 30, max(low + 32, high - 80))
        parts += [disc(x - 14, -z - 6, 38, NIGHT, 11, opacity=0.3), rng.choice(manner.clutter)(rng, x, z)]
    return "".join(parts)


def cupola(x, z, r, ramp, trim):
    bow = [(x + r * math.cos(t), -z - 18 - r * math.sin(t)) for t in (math.pi * k / 10 for k in range(11))]
    seam = lambda share: [(x + (u - x) * share, v) for u, v in bow[:6]]
    planes = [(join(seam(-0.4) + [(x - r, -z - r - 20), (x - r - 1, -z)]), ramp[2], 0)]
    planes.append((join(seam(0.35) + seam(0.8)[::-1]), ramp[0], 0))
    drum = plate(x - r - 3, x + r + 3, z, z + 19, trim[1]) + plate(x - r - 6, x + r + 6, z + 15, z + 20, trim[0])
    tip = plate(x - 2, x + 2, z + r, z + r + 42, AMBER[1]) + disc(x, -z - r - 26, 6, AMBER[0])
    return tip + layer(join(bow), ramp[1], planes, RIM["prop"], UP) + drum


def domed(rng, a, low, high, manner):
    r = min(a - 26, (high - low) * 0.5)
    return terrace(rng, a, low, high, manner, True) + cupola(0, low + 26, r, manner.roof_of(rng), manner.walls[0])


def cistern(rng, x, z):
    return tank(x, -z, 25, 38, WOOD, (10, 28), SLATE[2])


def skylight(rng, x, z):
    panes = "".join(plate(x + k, x + k + 17, z + 9, z + 40, SLATE[rng.random() < 0.7]) for k in (-29, -9, 11))
    return plate(x - 33, x + 32, z, z + 44, GUN[2]) + panes


def airing(rng, x, z):
    poles = "".join(plate(x + k - 1.5, x + k + 1.5, z, z + 54, WOOD[1]) for k in (-40, 40))
    cloths = "".join(
        plate(x + k, x + k + 20, z + rng.uniform(16, 30), z + 50, rng.choice((BONE[1], HEATHER[1], SLATE[0])))
        for k in (-34, -10, 14)
    )
    return poles + plate(x - 40, x + 40, z + 49, z + 51, BONE[2]) + cloths


# --- ground floors ---


def fascia(text, x=0, z=128, ramp=SLATE, ink=BONE[0], size=16):
    """A shop's sign. Lines are parted by "/"."""
    return lettered(text.split("/"), x, -z, size, ramp, ink)


def painted(text, x, z, size, tone, **more):
    return stencil(text, x, -z, size, tone, "middle", **more)


def archway(x, wide, high, trim, inside=INK):
    key = shape(join([(x - 10, -high - 14), (x + 10, -high - 14), (x + 6, -high + 6), (x - 6, -high + 6)]), trim[0], 0)
    return arch(x, 0, wide + 20, high + 10, trim[1]) + arch(x, 0, wide, high, inside) + key


def shutter(x, wide, high, ramp=GUN, low=0):
    """Rolled down as far as `low`."""
    slats = "".join(plate(x - wide / 2, x + wide / 2, z, z + 2, ramp[2]) for z in range(low, high, 9))
    hole = plate(x - wide / 2 - 5, x + wide / 2 + 5, 0, high + 6, mix(ramp[2], INK, 0.6))
    return hole + plate(x - wide / 2, x + wide / 2, low, high, ramp[1]) + slats


def boarded_door(x, ramp, trim):
    """Nobody takes it for a way in."""
    leaf = plate(x - 31, x + 31, 0, 116, trim[2]) + plate(x - 25, x + 25, 0, 110, ramp[2])
    return leaf + "".join(line([(x - 34, -z), (x + 34, -z - up)], WOOD[1], 10) for z, up in ((34, 12), (84, -14)))


def awning(x, wide, z, ramp, other=BONE):
    count, parts = max(3, round(wide / 24)), [plate(x - wide / 2, x + wide / 2, z - 26, z, NIGHT, opacity=0.35)]
    for k in range(count):
        tones, (left, right) = (ramp, other)[k % 2], ((k + end) / count - 0.5 for end in (0, 1))
        top = [(x + side * wide * 0.92, -z - 34) for side in (left, right)]
        parts.append(shape(join(top + [(x + side * wide, -z) for side in (right, left)]), tones[1], 0))
        parts.append(
            shape(
                f"{x + left * wide},{-z},0 {x + right * wide},{-z},0 {x + right * wide},{13 - z},9 "
                f"{x + left * wide},{13 - z},9",
                tones[2],
            )
        )
    return "".join(parts)


def hanging(x, z, long=120, wide=30):
    """The colours of the Trust, from a rod at the height z."""
    a = wide / 2
    cloth = join([(x - a, -z), (x + a, -z), (x + a, long - z), (x, long - z - a * 0.8), (x - a, long - z)])
    mask = plate(x - a * 0.5, x + a * 0.5, z - a * 2, z - a * 0.7, BONE[0], rx=2)
    slit = plate(x - a * 0.35, x + a * 0.35, z - a * 1.3, z - a * 1.1, INK)
    stripe = plate(x - 2, x + 2, z - long + a * 1.4, z - a * 2.3, VIOLET)
    return shape(cloth, HEATHER[2], 0) + stripe + mask + slit + plate(x - a - 4, x + a + 4, z - 2, z + 3, AMBER[0])


def clock_face(x, z, r, face=LAMP[0], rim=GUN[2]):
    """All clocks of the city show the minute at which the Stair was cut."""
    hand = lambda turn, long, thick: line(
        [(x, -z), (x + long * math.sin(turn), -z - long * math.cos(turn))], INK, thick
    )
    hours = (disc(x + r * 0.7 * math.sin(t), -z + r * 0.7 * math.cos(t), r * 0.04, INK) for t in spaced(math.pi, 0.52))
    return (
        disc(x, -z, r, rim)
        + disc(x, -z, r * 0.84, face)
        + "".join(hours)
        + hand(0, r * 0.68, r * 0.08)
        + hand(-1.05, r * 0.46, r * 0.11)
    )


# --- whole houses ---


def on_plot(svg, letters, high, brings=()):
    """It needs no obstacle, since the ground below it is closed."""
    wide, deep = letters * PLOT[0] / UNIT, PLOT[1] / UNIT
    return Thing(svg, wide=wide, high=high / UNIT, cover=[(-wide / 2, MUZZLE, wide / 2, deep)], brings=brings)


def entered(body, roof, door, wide, high, brings=()):
    """A building with a door at 0,0, which takes the place of the houses of one row of a plan."""
    models = bulk(Model().add(body), (-wide / 2, wide / 2), 200, STOREY), Model().add(roof), Model().add(door)
    thing = house(*models, wide, PLOT[1], high, brings)
    thing.cover = [(left, MUZZLE, right, top) for left, _, right, top in thing.cover]
    return thing


def kerb(a, ramp):
    """The step along the foot of a wall. It is narrow, since it covers the shadows of those who walk along it."""
    return plate(-a, a, -5, 0, mix(ramp[1], ramp[2], 0.4)) + plate(-a, a, -8, -5, mix(ramp[2], NIGHT, 0.4))


@dataclass
class Manner:
    walls: tuple  # ramps, of which each house takes one
    trim: tuple  # the ramp of frames and cornices
    roofs: tuple  # ramps
    skin: object = ashlar
    window: object = arched
    tops: tuple = (pitched, terrace, hipped, gabled)
    clutter: tuple = (cistern, skylight, airing)  # of flat roofs

    def roof_of(self, rng):
        return rng.choice(self.roofs)

    def wall(self, rng, a, high, ramp=None):
        ramp = ramp or rng.choice(self.walls)
        corners = plate(-a, -a + 11, 0, high, ramp[2]) + plate(a - 6, a, 0, high, ramp[0], opacity=0.6)
        return plate(-a, a, 0, high, ramp[1]) + self.skin(rng, a, 0, high, ramp) + corners

    def cornice(self, a, z):
        return plate(-a, a, z - 20, z, NIGHT, opacity=0.3) + plate(-a, a, z - 7, z + 2, self.trim[0])

    def windows(self, rng, a, z):
        return "".join(self.window(x, z, rng.random() < 0.25, self.trim) for x in spaced(a - 8, 80))

    def front(self, seed, letters, *ground_floor, low=False, lit=None):
        """A low one fits where the houses are only one row deep. `lit` is where light falls into the street."""
        rng, a = random.Random(seed), letters * PLOT[0] / 2
        eaves = STOREY + 18 if low else STOREY + rng.choice((100, 114, 128))
        high = PLOT[1] + 10 if low else eaves + 150
        parts = [kerb(a, self.trim), self.wall(rng, a, eaves), plate(-a, a, 0, 24, NIGHT, opacity=0.3)]
        if not low:
            parts += [self.cornice(a, STOREY + 6), self.windows(rng, a, STOREY + 24)]
        parts += [self.cornice(a, eaves), self.tops[seed % len(self.tops)](rng, a, eaves, high, self), *ground_floor]
        return on_plot("".join(parts), letters, high, () if lit is None else (("glow_small", lit / UNIT, -0.6),))

    def back(self, seed, letters):
        """It is duller than a front, so that the eye stays in the street."""
        rng, a, high = random.Random(seed), letters * PLOT[0] / 2, PLOT[1] + 10
        eaves = rng.choice((84, 100, 116))
        parts = [self.wall(rng, a, eaves), self.windows(rng, a, eaves - 78), plate(-a, a, 0, eaves, NIGHT, opacity=0.3)]
        parts += [self.cornice(a, eaves), self.tops[seed % len(self.tops)](rng, a, eaves, high, self)]
        return on_plot(faded("".join(parts), NIGHT, 0.24), letters, high)

    def backs(self, name):
        """A family with each kind of roof in both widths."""
        count = len(self.tops)
        return several(name, [self.back(seed, 2 - seed // count) for seed in range(2 * count)])
