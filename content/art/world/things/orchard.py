"""The things of the orchards."""
import math
import random

from kit.palette import INK, RIM, dim, ramps
from kit.shapes import disc, layer, rect, shape, stroke
from kit.solid import Model, block
from world.materials import TILES, WOOD
from world.parts import blot, crown, masonry, scatter
from world.thing import lies, several, sprouts, stands
from world.things.trees import ball, tree
from world.things.undergrowth import drift

BONE, LIME, PINE, STRAW, HEATHER, WATER, ASH, FOG, LAMP = ramps("bone lime pine straw heather water ash fog lamp")


def black_tree(seed, high):
    """It has been pruned for thirty-one years by somebody who is no longer quite a person."""
    rng, model, bark = random.Random(seed), Model(), (ASH[1], ASH[2], INK)

    def bough(x, y, turn, long, thick):
        u, v = x + long * math.sin(turn), y - long * math.cos(turn)
        model.add(
            stroke(
                f"M{x:.0f} {y:.0f}Q{(x + u) / 2 + rng.uniform(-12, 12):.0f} {(y + v) / 2:.0f} {u:.0f} {v:.0f}",
                bark[1 + (turn < 0)],
                thick,
                stroke_linecap="round",
            )
        )
        if thick > 4:
            for side in (-1, 1):
                bough(u, v, turn * 0.75 + side * rng.uniform(0.45, 0.8), long * rng.uniform(0.66, 0.8), thick * 0.62)
        else:
            model.add(
                shape(blot(rng, 13, 7, 6, 0.3, u, v), rng.choice((HEATHER[2], FOG[2], PINE[2])), 1),
                *([disc(u, v + 12, 5.4, LAMP[0]), disc(u - 1.6, v + 13, 3.4, LAMP[1])] if rng.random() < 0.4 else []),
            )

    bough(0, 0, rng.uniform(-0.15, 0.15), high * 0.32, 22)
    return tree(ball(model.add(shape("-24,5 -9,-14 10,-14 24,5", bark[2], 0)), 0, high * 0.3, 80, 56), high)


def glasshouse(a=170):
    glass = dim(WATER, FOG[1], 0.4)
    model = Model().solid(block((-a, a), (0, 150), (0, 34), 4), TILES)
    masonry(model, (-a + 4, a), (1, 34), 2, ramp=TILES, size=(22, 11)).front(glass[2], (-a, a), (34, 120))
    model.flat(glass[1], (-a, 0, 120), (a, 0, 120), (a, 90, 170), (-a, 90, 170))
    model.add(
        *(crown(random.Random(x), x, -58 - x % 23, 34, 26, dim(PINE, glass[2], 0.3), 7) for x in range(-130, 150, 52)),
        disc(40, -76, 44, LIME[1], 34, opacity=0.2),
    )
    for k, x in enumerate(range(-a, a, 34)):
        model.flat(
            INK if k in (2, 7) else glass[0],
            (x, 0, 120),
            (x + 34, 0, 120),
            (x + 34 * (k % 2), 60, 153),
            (x, 60, 153),
            opacity=0.6 * (k % 3 != 0),
        )
    for x in range(-a, a + 1, 34):
        model.front(BONE[1], (x - 1.6, x + 1.6), (34, 120))
        model.flat(BONE[0], (x - 1.6, 0, 120), (x + 1.6, 0, 120), (x + 1.6, 90, 170), (x - 1.6, 90, 170))
    model.front(BONE[0], (-a - 3, a + 3), (117, 123)).front(BONE[0], (-a - 3, a + 3), (168, 174), 90)
    return stands(model.shadow([(-a, 0, 130), (a, 0, 130), (-a, 0, 0), (-a, 150, 0)]), (2 * a, 76), True)


def ladder():
    model = Model().add(
        *(shape(f"{x},0 {x+4},0 {x*.5+34},-140 {x*.5+30},-140", WOOD[0], 0) for x in (-18, 16)),
        *(rect(-15 + k * 6.2, -16 - k * 22, 33 - k * 2.6, 3.4, WOOD[1]) for k in range(6)),
    )
    return stands(model.shadow([(-18, 0, 0), (18, 0, 0), (32, 0, 140)]))


def basket():
    return sprouts(
        "".join(
            disc(x, y, 6, LAMP[k % 2])
            for k, (x, y) in enumerate(((-12, -25), (0, -30), (11, -25), (-2, -23), (32, -3)))
        )
        + layer("-17,0 -22,-22 22,-22 17,0", STRAW[1], [("-30,-30 -8,-30 -7,5 -30,5", STRAW[2])], RIM["prop"], r=3),
        50,
        36,
        small=False,
    )


THINGS = {
    **several("black_tree", [black_tree(1, 220), black_tree(2, 200), black_tree(4, 230)]),
    "glasshouse": glasshouse(),
    "ladder": ladder(),
    "basket": basket(),
    **several("rime", [drift(k, dim(FOG, PINE[0], 0.3), 24) for k in (8, 9)]),
    "windfall": lies(
        scatter(3, 6, 50, lambda rng: disc(-1, 2, 5, INK, 3, opacity=0.4) + disc(0, 0, 4.4, rng.choice(LAMP[:2]))), 80
    ),
}
