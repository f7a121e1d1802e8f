"""Trees, living and dead."""
import math
import random

from kit.palette import INK, NIGHT, RIM, dim, mix, ramps
from kit.shapes import disc, join, layer, shape
from kit.solid import Model
from world.materials import BARK, SMOOTH, UP
from world.movement import swaying
from world.parts import crown, leaf_rim, limb, lobes
from world.thing import several, sprouts, stands

BONE, PLUM, CRUST, LIME, HIDE, UMBER, ROCK, MOSS, PINE, STRAW, AMBER, ASH, LAMP = ramps(
    "bone plum crust lime hide umber rock moss pine straw amber ash lamp"
)


def ball(model, x, z, a, b):
    """The shadow of a crown."""
    for u, v, s in ((-0.5, 0.2, 0.55), (0.5, 0.25, 0.55), (0, -0.3, 0.6), (-0.05, 0.5, 0.5), (-0.62, -0.3, 0.36)):
        model.shadow(
            [(x + a * (u + s * math.cos(t)), b * (v + s * math.sin(t)), z) for t in (math.pi * k / 4 for k in range(8))]
        )
    return model


def tree(model, high, trunk=22):
    model.shadow([(-trunk / 2, 0, 0), (trunk / 2, 0, 0), (0, 0, high * 0.6)])
    thing = stands(model, (trunk + 8, 20), cover=True)
    thing.high = high / 90
    return thing


def pine(seed, high, ramp=PINE, cap=None):
    rng, model, tiers = random.Random(seed), Model(), 5
    model.add(limb([(0, 2), (0, -high * 0.3)], (18, 12)))
    for k in range(tiers):
        y, a, tall, x = (
            -high * (0.13 + 0.165 * k),
            high * (0.3 - 0.047 * k),
            high * (0.34 - 0.03 * k),
            rng.uniform(-4, 4),
        )
        hem = [
            (x + a * (1 - q / 4), y + (9 - abs(q - 4) * 3 if q % 2 == 0 else -6) + rng.uniform(-3, 3)) for q in range(9)
        ]
        lit = [
            (x, y - tall - 2),
            (x + a * 1.2, y),
            (x + a * 0.55, y - tall * 0.16),
            (x + a * 0.42, y - tall * 0.06),
            (x + a * 0.2, y - tall * 0.34),
        ]
        model.add(
            layer(
                join([(x, y - tall), (x + a * 0.42, y - tall * 0.46), *hem, (x - a * 0.42, y - tall * 0.46)]),
                ramp[1],
                [
                    (
                        join(
                            [(x, y - tall), (x - a * 0.12, y - tall * 0.4), (x - a * 0.3, y + 20), (x - a * 2, y + 20)]
                        ),
                        ramp[2],
                    ),
                    (join(lit), cap or ramp[0]),
                ],
                leaf_rim(ramp),
                (0.8, -0.6),
                1.3,
            )
        )
    model.shadow([(-high * 0.26, 0, 30), (high * 0.26, 0, 30), (0, 60, 30), (0, -40, 30), (0, 0, high)])
    return tree(model, high, 18)


def broad(seed, high, ramp, bark=BARK, fruit=None):
    rng, model = random.Random(seed), Model()
    lean, a = rng.uniform(-14, 14), high * 0.24
    model.add(
        limb([(0, 3), (1, -12), (lean * 0.5, -high * 0.25), (lean, -high * 0.6)], (34, 20, 16, 10), bark),
        limb([(lean * 0.4, -high * 0.2), (-a * 0.7, -high * 0.38), (-a, -high * 0.55)], (12, 9, 5), bark),
        limb([(lean * 0.5, -high * 0.26), (a, -high * 0.5)], (11, 5), bark),
    )
    for x, y, s, shade in (
        (-0.9, 0.68, 0.85, 0.3),
        (0.9, 0.7, 0.85, 0.2),
        (0.05, 0.82, 1.05, 0),
        (-1.05, 0.5, 0.8, 0.14),
        (1.1, 0.52, 0.75, 0),
        (0.05, 0.58, 0.9, 0),
    ):
        x, y = lean + x * a + rng.uniform(-8, 8), -high * y + rng.uniform(-8, 8)
        model.add(crown(rng, x, y, a * s, a * s * 0.72, dim(ramp, ramp[2], shade)))
        model.add(
            *(
                disc(x + rng.uniform(-0.7, 0.7) * a * s, y + rng.uniform(-0.2, 0.6) * a * s, 4.5, fruit)
                for _ in range(4 * bool(fruit))
            )
        )
    return swaying(tree(ball(model, lean, high * 0.42, a * 1.7, a * 1.2), high))


def parasol(seed, high, ramp):
    """The tree of this world: the parasol plant, grown up."""
    rng, model, stem = random.Random(seed), Model(), dim(HIDE, ROCK[1], 0.5)
    caps = [(-0.27, 0.6, 0.21), (0.3, 0.74, 0.24), (-0.04, 0.92, 0.33)]
    for x, y, _ in caps:
        model.add(
            limb(
                [
                    (x * 16, 3),
                    (x * high * 0.12, -high * y * 0.4),
                    (x * high * 0.7, -high * y * 0.78),
                    (x * high, -high * y),
                ],
                (17, 10, 7, 6),
                stem,
            )
        )
    for x, y, c in ((x * high, -y * high, c * high * rng.uniform(0.92, 1.08)) for x, y, c in caps):
        model.add(
            *(
                shape(
                    join([(x - 2, y + c * 0.36), (x + c * t, y), (x + c * t + 5, y), (x + 2, y + c * 0.36)]), stem[2], 0
                )
                for t in (-0.6, -0.3, 0.3, 0.55)
            )
        )
        hem = [(x + c * (1 - q / 5), y + c * 0.16 * math.sin(q / 10 * math.pi) + q % 2 * 5) for q in range(11)]
        model.add(
            layer(
                join(
                    [
                        (x - c * 0.8, y - c * 0.22),
                        (x - c * 0.3, y - c * 0.4),
                        (x + c * 0.3, y - c * 0.42),
                        (x + c * 0.82, y - c * 0.22),
                        *hem,
                    ]
                ),
                ramp[1],
                [
                    (
                        join(
                            [
                                (x - c * 1.1, y - c * 0.16),
                                (x - c * 0.3, y - c * 0.02),
                                (x + c * 0.4, y + c * 0.03),
                                (x + c * 1.1, y - 3),
                                (x + c, y + c),
                                (x - c, y + c),
                            ]
                        ),
                        ramp[2],
                    ),
                    (
                        join(
                            [
                                (x - c * 0.36, y - c * 0.5),
                                (x + c * 0.9, y - c * 0.5),
                                (x + c * 0.7, y - c * 0.16),
                                (x + c * 0.1, y - c * 0.14),
                                (x - c * 0.2, y - c * 0.24),
                            ]
                        ),
                        ramp[0],
                    ),
                ],
                leaf_rim(ramp),
                UP,
                1.6,
                2,
            )
        )
        ball(model, x, -y * 0.55, c, c * 0.7)
    return swaying(tree(model, high))


def willow(seed, high=290):
    rng, model, leaf = random.Random(seed), Model(), dim(MOSS, STRAW[0], 0.16)
    model.add(limb([(0, 3), (3, -16), (12, -high * 0.3), (0, -high * 0.7)], (46, 28, 24, 14)))
    for x, y, a, long, shade in (
        (-70, 0.74, 62, 0.5, 0.5),
        (78, 0.72, 58, 0.5, 0.35),
        (0, 0.86, 84, 0.42, 0.1),
        (-88, 0.6, 44, 0.44, 0.1),
        (62, 0.62, 52, 0.44, 0),
    ):
        ramp, y = dim(leaf, PINE[2], shade), -high * y
        fringe = lambda wide, low, count: [
            (x + wide * (1 - 2 * q / count), y + low * (rng.uniform(0.72, 1) if q % 2 else rng.uniform(0.25, 0.5)), 3)
            for q in range(count + 1)
        ]
        dome = [
            (x - a, y + 6),
            (x - a * 0.7, y - a * 0.38),
            (x, y - a * 0.55),
            (x + a * 0.7, y - a * 0.38),
            (x + a, y + 6),
        ]
        model.add(
            layer(
                join(dome + fringe(a * 1.06, high * long, 12)),
                ramp[2],
                [
                    (
                        join(
                            [(x - a * 0.8, y - a), (x + a * 1.2, y - a)] + fringe(a * 1.1, high * long * 0.8, 14)[:-2]
                        ),
                        ramp[1],
                    ),
                    (
                        join([(x - a * 0.3, y - a), (x + a * 1.2, y - a)] + fringe(a, high * long * 0.22, 12)[:-4]),
                        ramp[0],
                    ),
                ],
                leaf_rim(ramp),
                UP,
                1.5,
                8,
            )
        )
    return swaying(tree(ball(model, 0, high * 0.3, 130, 90), high, 30), seconds=6)


def birch(seed, high):
    rng, model, leaf = random.Random(seed), Model(), dim(STRAW, MOSS[0], 0.3)
    for lean, tall in ((-34, high * 0.72), (16, high)):
        model.add(
            limb([(lean * 0.2, 2), (lean * 0.5, -tall * 0.4), (lean, -tall * 0.85)], (13, 10, 5), BONE),
            *(
                shape(f"{lean*t-5},{-tall*t} {lean*t+3},{-tall*t-2} {lean*t-5},{-tall*t+4}", INK, 0)
                for t in (0.12, 0.24, 0.33, 0.45)
            ),
        )
        model.add(
            *(
                crown(rng, lean + x, -tall * y, a, a * 0.85, dim(leaf, leaf[2], shade), 7)
                for x, y, a, shade in ((0, 0.9, 26, 0), (-24, 0.73, 28, 0.25), (22, 0.74, 28, 0), (-6, 0.6, 25, 0.1))
            )
        )
        ball(model, lean, tall * 0.6, 50, 50)
    return swaying(tree(model, high, 18), 1.6, 4)


def snag(seed, high, ramp=(ASH[0], mix(ASH[0], ROCK[0], 0.15), ASH[2]), ember=LAMP[2]):
    """A dead tree."""
    rng, model, lean = random.Random(seed), Model(), random.Random(seed).uniform(-22, 22)
    for k, t in enumerate((0.3, 0.45, 0.6, 0.74)):
        x, y, s = lean * t, -high * t, (-1) ** (k + seed) * high * rng.uniform(0.2, 0.3) * (1.25 - t)
        model.add(
            limb([(x, y), (x + s, y - abs(s) * 0.5), (x + s * 1.25, y - abs(s) * 1.4)], (15, 8, 1), ramp),
            limb([(x + s, y - abs(s) * 0.5), (x + s * 1.7, y - abs(s) * 0.7)], (9, 1), ramp),
        )
    model.add(
        layer(
            join(
                [
                    (-20, 3),
                    (-10, -14),
                    (lean * 0.5 - 7, -high * 0.5),
                    (lean - 2, -high),
                    (lean + 2, -high * 0.88),
                    (lean + 5, -high * 0.93),
                    (lean * 0.5 + 8, -high * 0.5),
                    (11, -16),
                    (22, 3),
                ]
            ),
            ramp[1],
            [(join([(-30, 5), (0, 5), (lean * 0.5, -high * 0.5), (lean, -high), (-40, -high)]), ramp[2])],
            RIM["prop"],
            (0.95, -0.3),
            1.3,
        )
    )
    model.add(
        *(
            shape(join([(x, y), (x + 3, y - 9), (x + 4, y + 4)]), ember, 0)
            for x, y in ((-2, -16), (2, -34), (lean * 0.3, -high * 0.34))
            if ember
        )
    )
    model.shadow([(-8, 0, 0), (8, 0, 0), (lean, 0, high)])
    model.shadow([(-high * 0.2, 0, high * 0.6), (high * 0.2, 0, high * 0.5), (0, 0, high * 0.4)])
    return tree(model, high, 18)


def log(wide=170, ramp=dim(HIDE, ROCK[1], 0.55)):
    model, a = Model(), wide / 2
    model.add(
        limb([(-20, -26), (-34, -58)], (14, 7), ramp),
        layer(
            f"{-a},2 {-a-8},-10 {-a+2},-16 {-a-6},-30 {a},-36 {a},4",
            ramp[1],
            [
                (f"{-wide},-10 {wide},-12 {wide},9 {-wide},9", ramp[2]),
                (f"{-wide},-26 {wide},-27 {wide},-50 {-wide},-50", ramp[0]),
                (lobes(random.Random(1), 14, -34, 44, 12, 7), MOSS[0], 3),
            ],
            RIM["prop"],
            UP,
        ),
        disc(a, -16, 11, HIDE[0], 20),
        disc(a, -16, 6.5, HIDE[1], 12),
        disc(a, -16, 3, HIDE[0], 6),
    )
    model.shadow([(x, y, z) for x in (-a, a + 8) for y in (-6, 24) for z in (0, 34)])
    return stands(model, (wide, 26), cover=True)


def stump(ramp=dim(HIDE, ROCK[1], 0.55), cut=HIDE):
    return sprouts(
        layer("-26,3 -16,-8 -15,-26 15,-26 17,-8 28,3 6,7", ramp[1], [("-30,-30 -4,-30 -6,10 -30,10", ramp[2])])
        + disc(0, -26, 15, cut[0], 7)
        + disc(0, -26, 8, cut[1], 3.6),
        56,
        32,
        small=False,
    )


THINGS = {
    **several("pine", [pine(1, 270), pine(2, 225, dim(PINE, MOSS[1], 0.25)), pine(3, 310, dim(PINE, NIGHT, 0.18))]),
    **several("fir", [pine(4, 112, dim(PINE, MOSS[0], 0.2)), pine(5, 96)]),
    **several(
        "alder", [broad(1, 250, MOSS), broad(2, 220, dim(MOSS, PINE[1], 0.5)), broad(3, 280, dim(PINE, MOSS[0], 0.22))]
    ),
    **several(
        "beech",
        [
            broad(4, 260, AMBER, SMOOTH),
            broad(5, 225, dim(AMBER, STRAW[1], 0.45), SMOOTH),
            broad(6, 245, dim(AMBER, UMBER[1], 0.3), SMOOTH),
        ],
    ),
    **several(
        "parasol",
        [parasol(1, 250, dim(MOSS, STRAW[0], 0.2)), parasol(2, 200, MOSS), parasol(3, 225, dim(STRAW, MOSS[1], 0.2))],
    ),
    **several("willow", [willow(1), willow(2, 260)]),
    **several("snag", [snag(1, 210), snag(2, 160), snag(5, 240), snag(8, 110)]),
    **several("birch", [birch(1, 230), birch(2, 190)]),
    **several("apple", [broad(7, 190, dim(MOSS, STRAW[0], 0.15), fruit=AMBER[0]), broad(8, 170, MOSS, fruit=AMBER[0])]),
    **several(
        "mended",
        [
            broad(9, 200, dim(CRUST, PLUM[2], 0.3), dim(CRUST, INK, 0.2), LIME[1]),
            broad(10, 170, CRUST, dim(CRUST, INK, 0.2), LIME[1]),
        ],
    ),
    **several("dead", [snag(3, 200, ember=None), snag(4, 150, ember=None)]),
    "log": log(),
    "stump": stump(),
    "stump_burnt": stump(dim(ASH, INK, 0.2), ASH),
}
