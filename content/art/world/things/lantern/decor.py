"""What the drawings of all decks share: the Trust's colours, its lettering, inner walls, and holes with a view."""
import random

from kit.palette import INK, NIGHT, RIM, dim, mix, ramps
from kit.shapes import box, disc, layer, oval, rect, shape
from kit.solid import UNIT, Model
from kit.stencil import stencil
from world.joinery import lettered
from world.materials import VIOLET
from world.parts import blot, halftone
from world.rooms.style import CAP, HIGH, THICK, WALL_LONG
from world.thing import DECK, LIGHT, Thing, lies, overhead, units

BONE, GUN, SLATE, LAMP, AMBER, HEATHER, CLAY, MOSS, STRAW, WATER = ramps(
    "bone gun slate lamp amber heather clay moss straw water"
)
ENAMEL = dim(BONE, GUN[1], 0.25)
STEEL = dim(GUN, SLATE[2], 0.3)
BRASS = LAMP[1], AMBER[0], AMBER[1]
# The Trust wear this violet bright. On furniture it is dulled, so that they stand out against it.
LIVERY = mix(VIOLET, HEATHER[1], 0.55), mix(VIOLET, HEATHER[2], 0.65), mix(VIOLET, NIGHT, 0.76)
SPACE = mix(INK, NIGHT, 0.4)


def model():
    return Model(RIM["tl"], 1.4)


def words(text, x, y, size, tone):
    return stencil(text, x, y, size, tone, "middle")


def sign(text, x, y, size=16, ramp=(LIVERY[1], LIVERY[2], INK)):
    """Lines are parted by "/", and x,y is the middle of the lower edge."""
    return lettered(text.split("/"), x, y, size, ramp, BONE[0])


def starry(left, top, wide, high, seed=1):
    rng = random.Random(seed)
    spots = ((left + rng.random() * wide, top + rng.random() * high) for _ in range(round(wide * high / 1100)))
    return rect(left, top, wide, high, SPACE) + "".join(disc(*at, rng.uniform(0.5, 1.6), BONE[0]) for at in spots)


def farfall(a, b, x, y, r, seed=1):
    """The stars around 0,0, and among them the planet with its middle at x,y and its night to the left."""
    rng, parts = random.Random(seed), []
    anywhere = lambda: (rng.uniform(max(-a, x - r), min(a, x + r)), rng.uniform(max(-b, y - r), min(b, y + r)))
    count, size = round(min(a, r) * min(b, r) / 760), r**0.5 * 1.5
    for tones, share, thick in ((CLAY[1], STRAW[1], MOSS[0], MOSS[1]), 1, 0.4), ((BONE[0],), 0.4, 0.1):
        for _ in range(round(count * share)):
            long = size * rng.uniform(0.6, 1.6)
            parts.append(shape(blot(rng, long, long * thick, 9, 0.35, *anywhere()), rng.choice(tones), 4))
    night = disc(x + r * 0.3, y - r * 0.1, r * 1.5, "none", stroke=NIGHT, stroke_width=r, opacity=0.7)
    globe = layer(oval(x, y, r, corners=72), mix(WATER[0], WATER[1], 0.6), over="".join(parts) + night)
    return starry(-a, -b, 2 * a, 2 * b, seed) + disc(x, y, r + 12, HEATHER[2]) + disc(x, y, r + 4, WATER[0]) + globe


def shaft(a, b, seed=1, rim=ENAMEL, deep=46):
    """A round hole in the floor around 0,0, whose far side one sees above the country."""
    mouth, view = oval(0, 0, a, b, 20), layer(
        oval(0, deep, a, b, 20), SPACE, over=farfall(a, b + deep, a * 0.1, b * 1.5, b * 1.6, seed)
    )
    lip = shape(oval(0, 4, a + 16, b + 14, 20), rim[2], 4) + shape(oval(0, 0, a + 16, b + 14, 20), rim[1], 4)
    return lip + layer(mouth, STEEL[2], r=4, over=shape(oval(0, deep / 2, a, b, 20), INK, opacity=0.5) + view)


def hole(svg, a, b):
    """Something flat and round that nobody walks on, though shots pass over it."""
    thing = lies(svg, 2 * a, DECK, keeps=[(-a, -b, a, b)])
    thing.foot = [units(-a, -b * 0.55, a, b * 0.55), units(-a * 0.65, -b, a * 0.65, b)]
    return thing


def pool(tone, a=200, strength=0.12):
    light = halftone(a, a * 0.56, tone, 0.5, opacity=strength) + disc(0, 0, a * 0.5, tone, a * 0.28, opacity=strength)
    return lies(light, 2 * a, LIGHT, light=(0, a * 1.25, a))


def pendant(tone, light):
    """The ceiling has been taken off to look in, so its cord is printed ever thinner until it is gone."""
    cord = "".join(rect(-1, top, 2, long, STEEL[0]) for top, long in ((-104, 62), (-130, 20), (-148, 11), (-161, 5)))
    shade = shape("-30,0 -24,-22 -7,-34 -5,-46 5,-46 7,-34 24,-22 30,0", ENAMEL[1], 3)
    shade += shape("-30,0 -24,-22 -7,-34 -5,-46 -1,-46 -9,-20 -13,0", ENAMEL[2], 3) + rect(-30, -4, 60, 4, BRASS[2])
    thing = overhead(disc(0, 5, 40, tone, 24, opacity=0.18) + cord + disc(0, 0, 17, LAMP[0], 7) + shade, 60)
    thing.brings = ((light, 0, -1.7),)
    return thing


def inner_walls(name, style):
    """A length of the deck's wall that stands in the room, and the top of one that runs down from its point."""
    a, top, behind = WALL_LONG / 2 + 0.6, -HIGH - CAP, 150
    face = layer(
        box(-a, top, a, 0), style.stone[0], r=0, over=f'<g transform="translate({-WALL_LONG / 2})">{style.wall}</g>'
    )
    face += rect(-a, top - 10, 2 * a, CAP + 10, style.stone[0]) + rect(-a, top - 10, 2 * a, 2, RIM["prop"])
    across = [units(-a, 0, a, behind)]  # Whoever stood closer behind it would be hidden.
    down = [units(-THICK / 2 - 6, -2 * UNIT, THICK / 2 + 6, 0)]
    strip = rect(-THICK / 2, 0, THICK, 2 * UNIT + 1, style.stone[0]) + rect(-2, 0, 4, 2 * UNIT + 1, style.stone[1])
    return {
        f"{name}_wall": Thing(face, wide=3, high=2.4, foot=across, cover=across),
        f"{name}_wall_down": Thing(strip, wide=0.3, foot=down, cover=down),
    }
