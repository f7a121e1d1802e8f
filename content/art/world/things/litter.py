"""What lies flat on any ground, each around 0,0."""
import math
import random

from kit.palette import INK, NIGHT, mix, ramps
from kit.shapes import disc, group, join, rect, shape
from world.movement import drifts, moving
from world.parts import blot, halftone, scatter
from world.thing import DECK, PATCH, lies, several

BONE, CYAN, CRUST, LIME, RUST, GUN, ROCK, MOSS, STRAW, AMBER, HEATHER, WATER, SAND, ASH, LAMP = ramps(
    "bone cyan crust lime rust gun rock moss straw amber heather water sand ash lamp"
)


def patch(seed, fill, opacity, size=1):
    rng = random.Random(seed)
    a = rng.uniform(100, 160) * size
    body = shape(blot(rng, a, a * 0.3, 13, 0.3), fill, 6) + shape(
        blot(rng, a * 0.3, a * 0.1, 7, 0.3, a * rng.uniform(-0.9, 0.9), a * 0.42), fill, 4
    )
    return lies(group(body, opacity=opacity), a * 2, PATCH)


def pebble(rng):
    s = rng.uniform(3, 8)
    return shape(f"{-s},2 {-s*.5},{-s*.6} {s*.5},{-s*.7} {s},2 0,{s*.4+1}", ROCK[2], 1) + shape(
        f"{-s*.7},0 {-s*.4},{-s*.6} {s*.5},{-s*.7} {s*.8},0", mix(ROCK[0], ROCK[1], rng.random() * 0.7), 1
    )


def leaf(rng):
    return shape(
        "-6,0 -1,-3.4 6,0 0,3",
        rng.choice((AMBER[0], AMBER[1], AMBER[1], STRAW[1])),
        1,
        transform=f"rotate({rng.uniform(-40, 40):.0f})",
    )


def letter(rng):
    body = (
        rect(-10, -5, 20, 15, NIGHT, opacity=0.3)
        + rect(-10, -7, 20, 14, BONE[rng.random() < 0.4])
        + rng.choice(
            (
                shape("-10,-7 10,-7 0,1", BONE[2], 0, opacity=0.6),
                rect(4, -5, 4, 5, CYAN[2]) + rect(-6, 1, 9, 1.4, BONE[2]),
            )
        )
    )
    return group(body, transform=f"scale(1 .72) rotate({rng.uniform(-50, 50):.0f})")


def ember(rng):
    s = rng.uniform(2, 4.5)
    return shape(blot(rng, s * 2.6, s * 1.3, 5), ASH[2], 0) + shape(
        blot(rng, s, s * 0.6, 4), rng.choice((LAMP[1], LAMP[2], RUST[2])), 0
    )


def scrap(rng):
    spec = blot(rng, rng.uniform(6, 15), rng.uniform(3, 6), 4, 0.4)
    return shape(spec, INK, 0, opacity=0.5, transform="translate(-1 2.5)") + shape(
        spec, rng.choice((BONE[2], GUN[1], BONE[1], CYAN[2])), 0
    )


def lily(rng):
    s = rng.uniform(9, 16)
    pad = [(0, 0)] + [
        (s * math.cos(t), s * 0.55 * math.sin(t))
        for turn in [rng.uniform(0, 6)]
        for t in (turn + k * 0.8 for k in range(8))
    ]
    return (
        shape(join(pad), WATER[2], 2, transform="translate(0 2.5)")
        + shape(join(pad), mix(MOSS[0], MOSS[1], rng.random() * 0.8), 2)
        + shape("-5,-1 -6,-7 -2,-4 0,-10 2,-4 6,-7 5,-1", BONE[0], 0) * (rng.random() < 0.18)
    )


def puddle(seed, a=58):
    spec = blot(random.Random(seed), a, a * 0.3, 10)
    return lies(
        shape(spec, NIGHT, 7, opacity=0.22, transform="scale(1.22 1.4)")
        + shape(spec, mix(WATER[1], HEATHER[1], 0.35), 7)
        + shape(f"{-a*.5},-1 0,-5 {a*.4},-3 0,0", mix(WATER[0], HEATHER[0]), 0),
        a * 2,
    )


def sealwort(seed, a=44):
    rng, veins = random.Random(seed), []
    for k in range(9):
        t, far, bend = k * 0.7 + rng.random() * 0.3, rng.uniform(1.6, 2.8), rng.uniform(-0.5, 0.5)
        line = [
            (a * far * s * math.cos(t + bend * q), a * far * s * 0.45 * math.sin(t + bend * q))
            for s, q in ((0.2, 0), (0.5, 0.6), (0.75, -0.2), (1, 0.5))
        ]
        veins.append(
            shape(join(line + [(x, y + wide) for (x, y), wide in zip(line[-2::-1], (3, 5, 8))]), CRUST[2], 3)
            + disc(*line[2], 2.4, LIME[2])
        )
    thing = lies(
        halftone(a * 2.8, a * 1.4, CRUST[2], 0.2, opacity=0.5)
        + "".join(veins)
        + shape(blot(rng, a, a * 0.45), CRUST[2], 5)
        + shape(blot(rng, a * 0.7, a * 0.28), LIME[2], 6)
        + shape(blot(rng, a * 0.34, a * 0.1), LIME[1], 4),
        a * 2,
    )
    thing.keeps = [(-0.4, -0.2, 0.4, 0.2)]
    return thing


def prints():
    return lies(
        "".join(
            disc(x, 6 * (-1) ** k, 7, NIGHT, 3, opacity=0.3) + disc(x - 10, 6 * (-1) ** k, 3, NIGHT, 2.6, opacity=0.3)
            for k, x in enumerate(range(-75, 90, 30))
        ),
        180,
    )


def ruts(seed):
    rng = random.Random(seed)
    return lies(
        "".join(
            shape(join([(x - 70, y), (x - 10, y - 4), (x + 70, y - 1), (x, y + 3)]), SAND[2], 3, opacity=0.55)
            for y in (-20, 20)
            for x in [rng.uniform(-20, 20)]
        ),
        150,
    )


def current(seed):
    wave = (
        lambda rng: shape(
            join([(-s, 0), (-s * 0.2, -3), (s, 0), (s * 0.1, 1.4)]), WATER[0], 2, opacity=rng.uniform(0.3, 0.6)
        )
        if (s := rng.uniform(14, 40))
        else ""
    )
    streaks = [drifts(scatter(seed + 9 * k, 2, 44, wave), 9, 1.5, phase=k * 0.4) for k in (0, 1)]
    return moving(lies("", 130, floats=True, small=True), 5, *streaks)


def way_in():
    """The mat before a door that leads somewhere. It also lies on steps."""
    mat = rect(-42, -20, 84, 40, STRAW[2]) + rect(-36, -15, 72, 30, STRAW[1])
    return lies(mat + shape("-14,8 14,8 0,-9", BONE[0], 0), 84, DECK + 1)


THINGS = {
    **several("shade", [patch(k, NIGHT, 0.13) for k in (1, 2, 3)]),
    **several("pale", [patch(k, LAMP[0], 0.075) for k in (4, 5, 6)]),
    **several("mossy", [patch(k, MOSS[0], 0.24) for k in (7, 8)]),
    **several("soot", [lies(halftone(a, a * 0.45, ASH[2], 0.2, opacity=0.6), a * 2, PATCH) for a in (130, 200)]),
    **several("pebbles", [lies(scatter(k, 6, 34, pebble), 70, small=True) for k in (1, 2, 3)]),
    **several("leaves", [lies(scatter(k, 14, 70, leaf), 120, small=True) for k in (1, 2)]),
    **several("letters", [lies(scatter(k, k + 1, 20 + k * 14, letter), 80) for k in (1, 2, 3)]),
    **several("embers", [lies(scatter(k, 6, 50, ember), 90) for k in (1, 2)]),
    **several("scraps", [lies(scatter(k, 4, 50, scrap), 90) for k in (1, 2, 3)]),
    **several("lilies", [lies(scatter(k, 6, 46, lily), 100, floats=True) for k in (1, 2, 3)]),
    **several("current", [current(k) for k in (1, 2, 3)]),
    **several("puddle", [puddle(1), puddle(2, 40)]),
    **several("sealwort", [sealwort(1), sealwort(2, 30)]),
    **several("ruts", [ruts(1), ruts(2)]),
    **several("wear", [patch(k, SAND[2], 0.3, 0.5) for k in (9, 10, 11)]),
    "prints": prints(),
    "way_in": way_in(),
}
