"""What one walks through: bushes, grass and flowers."""
import math
import random

from kit.palette import INK, dim, ramps
from kit.shapes import disc, group, join, shape
from world.movement import swaying
from world.parts import crown, halftone, limb, lobes, spears
from world.thing import Hazard, Thing, lies, several, sprouts

BONE, PLUM, CRUST, LIME, UMBER, ROCK, MOSS, PINE, STRAW, AMBER, HEATHER, ASH, LAMP = ramps(
    "bone plum crust lime umber rock moss pine straw amber heather ash lamp"
)


def bush(seed, a, ramp, bloom=None):
    rng = random.Random(seed)
    parts = [
        crown(rng, x * a, y * a, a * s, a * s * 0.74, dim(ramp, ramp[2], shade), 7)
        for x, y, s, shade in ((0.05, -0.72, 0.66, 0.15), (-0.52, -0.36, 0.55, 0.1), (0.48, -0.36, 0.58, 0))
    ]
    parts += [
        disc(rng.uniform(-0.8, 0.9) * a, rng.uniform(-0.95, -0.3) * a, 2.8, bloom, 2.2) for _ in range(13 * bool(bloom))
    ]
    return sprouts("".join(parts), a * 2.1, a * 1.2, small=False)


def grass(seed, high, ramp):
    return sprouts(spears(random.Random(seed), 9, high * 0.8, high, ramp), high * 1.1, high)


def drift(seed, ramp, high):
    """A stretch of long grass, which costs one item instead of ten."""
    rng = random.Random(seed)
    rows = (
        group(
            spears(rng, round(wide / 5.5), wide, high * s, dim(ramp, ramp[1], shade), 2.8, 0.35),
            transform=f"translate({rng.uniform(-30, 30):.0f} {y})",
        )
        for y, wide, s, shade in ((-22, 70, 0.8, 0.45), (-10, 120, 1, 0.25), (0, 56, 0.9, 0))
    )
    return Thing("".join(rows), wide=1.4, high=(high + 14) / 90, small=True)


def reeds(seed, high):
    club = lambda x, y, k: shape(
        join([(x - 3, y + 14), (x - 2, y - 2), (x + 3, y - 2), (x + 2, y + 14)]), UMBER[k % 2], 2
    ) * (k % 4 == 0)
    return sprouts(spears(random.Random(seed), 13, 46, high, dim(MOSS, STRAW[0], 0.3), 2.4, 0.2, club), 50, high)


def flowers(seed, colours, high=26):
    head = lambda x, y, k: (disc(x, y, 3.6, colours[k % 2], 2.8) + disc(x, y - 0.4, 1.1, STRAW[1])) * (k % 3 != 2)
    return sprouts(spears(random.Random(seed), 7, 26, high, MOSS, 1.5, 0.5, head), 30, high)


def heather(seed, ramp=dim(HEATHER, ROCK[1], 0.25)):
    spike = lambda x, y, k: shape(
        join([(x - 4, y + 13), (x, y - 3), (x + 4, y + 12), (x, y + 16)]), ramp[k % 3 // 2], 1
    )
    return sprouts(spears(random.Random(seed), 11, 42, 30, (ramp[2], ramp[2], PINE[2]), 3.4, 0.4, spike), 56, 30)


def ling(seed):
    """A stretch of heather."""
    rng = random.Random(seed)
    return Thing(
        "".join(
            group(heather(seed * 9 + k).svg, transform=f"translate({x + rng.uniform(-9, 9):.0f} {y}) scale({s})")
            for k, (x, y, s) in enumerate(
                ((-22, -20, 0.8), (24, -16, 0.9), (-46, -6, 0.7), (0, -2, 1.05), (50, 0, 0.7))
            )
        ),
        wide=1.5,
        high=0.5,
        small=True,
    )


def fern(seed, ramp, size=42):
    rng, parts = random.Random(seed), []
    for k, turn in enumerate((-8, -38, 30, -66, 62)):
        long = size * rng.uniform(0.85, 1.1)
        side = lambda s: [
            (s * (8 if q % 2 else 3) * math.sin(q / 10 * math.pi) ** 0.6, -long * q / 10 - q % 2 * 2) for q in range(10)
        ]
        parts.append(
            group(
                shape(join(side(-1) + [(0, -long)] + side(1)[::-1]), ramp[(k + 1) // 2 % 2], 0)
                + shape(join(side(-1) + [(0, -long)]), ramp[(k + 1) // 2 % 2 + 1], 0),
                transform=f"rotate({turn + rng.uniform(-6, 6):.0f})",
            )
        )
    return sprouts("".join(parts), size * 1.6, size)


def nettles(seed):
    rng, parts, ramp = random.Random(seed), [], dim(MOSS, PINE[0], 0.45)
    for k, (x, lean) in enumerate(((-4, -2), (14, 12), (-18, -14), (3, 5))):
        high = rng.uniform(26, 34) if k == 3 else rng.uniform(40, 56)
        parts.append(shape(join([(x - 1.2, 1), (x + lean, -high), (x + 1.4, 1)]), ramp[2], 0))
        for t, wide in ((1, 8), (0.72, 13), (0.42, 16)):
            u, v = x + lean * t, -high * t
            parts += [
                shape(
                    join(
                        [
                            (u, v, 0),
                            (u + s * wide * 0.4, v - wide * 0.62),
                            (u + s * wide * 1.15, v - wide * 0.3, 0),
                            (u + s * wide * 0.6, v + wide * 0.16),
                        ]
                    ),
                    ramp[(s < 0) + (k == 0)],
                    3,
                )
                for s in (-1, 1)
            ]
    return sprouts("".join(parts), 60, 52)


def foxgloves(seed, bells):
    spike = lambda x, y, k: "".join(
        disc(x - 1 + q % 2 * 3 - q * 0.5, y + q * 5, 2 + q * 0.45, bells[q % 2]) for q in range(6)
    ) * (k % 2 == 0)
    return sprouts(
        spears(random.Random(seed), 5, 26, 66, MOSS, 1.6, 0.25, spike)
        + spears(random.Random(seed), 5, 22, 22, MOSS, 5, 0.9),
        40,
        66,
        small=False,
    )


def sunflowers(seed):
    head = (
        lambda x, y, k: shape(lobes(random.Random(k), x, y, 12, 12, 8, 0.35), LAMP[k % 2 + 1], 0)
        + disc(x, y, 5.5, UMBER[2])
        + shape(f"{x},{y+38} {x+16},{y+26} {x+22},{y+36} {x+10},{y+42}", MOSS[k % 2], 3)
    )
    return sprouts(
        spears(random.Random(seed), 3, 50, 112, dim(MOSS, MOSS[2], 0.3), 2.4, 0.12, head), 66, 104, small=False
    )


def toadstools(seed):
    rng = random.Random(seed)
    one = lambda x, high: shape(f"{x-2},1 {x-1.4},{-high} {x+1.4},{-high} {x+2},1", BONE[2], 0) + shape(
        f"{x-high*.6},{-high+2} {x-high*.3},{-high*1.35} {x+high*.35},{-high*1.35} {x+high*.6},{-high+2}",
        AMBER[high < 12],
        2,
    )
    return sprouts("".join(one(x + rng.uniform(-2, 2), high) for x, high in ((0, 17), (-12, 10), (11, 8))), 30, 22)


def bramble(seed, a=62):
    """Where sealwort has been at a hedge. It is darker than a briar, so that nobody takes it for one."""
    rng, parts = random.Random(seed), []
    for k in range(8):
        x, high, s = (
            rng.uniform(-0.7, 0.7) * a,
            rng.uniform(0.7, 1.35) * a,
            rng.choice((-1, 1)) * rng.uniform(0.4, 0.7) * a,
        )
        arc = [(x + s * (1 - math.cos(t)) * 0.6, -high * math.sin(t * 0.85)) for t in (q * 0.45 for q in range(7))]
        parts.append(limb(arc, (11, 10, 10, 13, 13, 7, 1), dim(CRUST, INK, 0.12 * (k % 3))))
        parts += [
            shape(join([(u - 3, v + 2), (u + rng.uniform(-9, 9), v - 13), (u + 4, v + 2)]), CRUST[0], 0)
            for u, v in arc[1:6]
        ]
    parts += [crown(rng, x * a, -a * 0.2, a * 0.5, a * 0.3, dim(CRUST, PLUM[2], 0.35), 7) for x in (-0.45, 0.42)]
    return sprouts(
        "".join(
            parts
            + [
                disc(rng.uniform(-0.7, 0.7) * a, rng.uniform(-0.8, -0.1) * a, rng.uniform(2, 3.6), LIME[k % 2 + 1])
                for k in range(5)
            ]
        ),
        a * 2.2,
        a * 1.25,
        small=False,
    )


def runners():
    """Shoots of a thicket that creep over the ground and catch at feet."""
    rng, parts = random.Random(6), [halftone(130, 62, CRUST[2], 0.4, opacity=0.5)]
    for k in range(12):
        x, y, side = rng.uniform(-70, 70), rng.uniform(-34, 34), rng.choice((-1, 1))
        line = [(x + side * step * 15, y + 9 * math.sin(step * 1.3 + k)) for step in range(-2, 4)]
        parts.append(shape(join(line + [(u, v + 5) for u, v in line[-2:0:-1]]), CRUST[k % 2 + 1], 4))
        parts += [shape(join([(u - 3, v + 2), (u + 1, v - 9), (u + 3, v + 2)]), CRUST[0], 0) for u, v in line[1:5]]
        parts.append(disc(*line[-1], 2.2, LIME[2]))
    return lies("".join(parts), 220, keeps=[(-100, -45, 100, 45)], hazard=Hazard(190, 80, slow=0.4))


THINGS = {
    "runners": runners(),
    **several("bush", [bush(1, 44, MOSS), bush(2, 34, dim(MOSS, PINE[1], 0.4)), bush(3, 52, dim(PINE, MOSS[0], 0.2))]),
    **several(
        "gorse", [bush(4, 36, dim(PINE, STRAW[1], 0.3), STRAW[0]), bush(5, 28, dim(MOSS, STRAW[2], 0.4), LAMP[1])]
    ),
    **several("hazel", [bush(6, 46, dim(AMBER, STRAW[2], 0.35)), bush(7, 34, dim(AMBER, UMBER[1], 0.3))]),
    **several("elder", [bush(8, 46, dim(MOSS, PINE[1], 0.3), BONE[1])]),
    **several("grass", [grass(1, 24, MOSS), grass(2, 32, MOSS), grass(3, 18, MOSS)]),
    **several(
        "oats", [grass(4, 40, dim(STRAW, STRAW[0], 0.2)), grass(5, 28, dim(STRAW, STRAW[0], 0.2)), grass(6, 34, STRAW)]
    ),
    **several("stubble", [grass(7, 17, dim(ASH, INK, 0.2)), grass(8, 24, dim(ASH, STRAW[2], 0.25))]),
    **several("reeds", [reeds(1, 74), reeds(2, 56), reeds(3, 90)]),
    **several("daisies", [flowers(1, BONE), flowers(2, BONE, 20)]),
    **several("flax", [flowers(3, (HEATHER[0], "#8FA9C9")), flowers(4, (STRAW[0], LAMP[1]))]),
    **several("heather", [heather(1), heather(2)]),
    **several("fern", [fern(1, dim(PINE, MOSS[0], 0.4)), fern(2, MOSS, 34)]),
    **several("bracken", [fern(3, dim(AMBER, STRAW[2], 0.3)), fern(4, dim(AMBER, UMBER[1], 0.3), 34)]),
    **several("nettles", [nettles(1), nettles(2)]),
    **several("bramble", [bramble(1), bramble(2, 48), bramble(4, 70)]),
    "toadstools": toadstools(1),
    **several("tussocks", [drift(k, MOSS, 22) for k in (1, 2)]),
    **several("barley", [drift(k, dim(STRAW, STRAW[0], 0.12), 34) for k in (3, 4, 5)]),
    **several("ling", [ling(1), ling(2)]),
    **several("foxgloves", [swaying(foxgloves(k, bells), 3, 3) for k, bells in ((1, HEATHER), (2, BONE))]),
    **several("sunflowers", [swaying(sunflowers(k), 2.5, 4) for k in (1, 2)]),
}
