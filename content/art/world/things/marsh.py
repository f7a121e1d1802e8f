"""The things of the marsh."""
import random

from kit.palette import INK, NIGHT, RIM, dim, ramps
from kit.shapes import disc, group, join, layer, rect, shape
from kit.solid import Model, block
from world.materials import UP, WOOD
from world.parts import arch, lobes, masonry, post, scatter, spears
from world.thing import Thing, lies, several, sprouts, stands
from world.things.undergrowth import drift

BONE, SLATE, ROCK, MOSS, PINE, STRAW, AMBER, WATER, FOG, LAMP = ramps(
    "bone slate rock moss pine straw amber water fog lamp"
)


def belfry():
    """The rest of the chapel is under the water."""
    stone = dim(ROCK, FOG[1], 0.35)
    model = Model().solid(block((-74, 74), (0, 90), (-30, 190), 8), stone)
    masonry(model, (-64, 70), (0, 186), 3, ramp=stone, size=(30, 15))
    model.front(PINE[1], (-74, 74), (-30, 22), opacity=0.7)
    model.add(
        arch(0, 70, 76, 104, stone[0]),
        arch(0, 76, 62, 92, INK),
        layer(
            "-22,-92 -15,-108 -12,-136 0,-146 12,-136 15,-108 22,-92",
            AMBER[0],
            [("-30,-150 -4,-150 -6,-80 -30,-80", AMBER[1])],
            r=4,
        ),
        disc(2, -89, 4, AMBER[2]),
    )
    model.add(
        layer(
            "-92,-184 0,-316 92,-184",
            SLATE[1],
            [("-100,-180 0,-320 -24,-180", SLATE[2]), (lobes(random.Random(1), 30, -196, 50, 16, 8, 0.3), MOSS[1], 3)],
            RIM["prop"],
        )
    )
    tower = '<clipPath id="above-marsh"><path d="M-200 -400H200V0H-200Z"/></clipPath>' + group(
        group(model.out, transform="rotate(-7)"), clip_path="url(#above-marsh)"
    )
    return Thing(
        shape("-70,0 76,0 60,70 20,110 -50,60", INK, 9, opacity=0.25)
        + tower
        + shape("-104,2 0,-4 108,2 0,7", WATER[0], 0, opacity=0.7),
        wide=2,
        high=3.5,
        floats=True,
    )


def stilt_hut():
    model = Model()
    for x in (-66, -20, 24, 66):
        post(model, x, 56, dim(WOOD, NIGHT, 0.3))
    model.solid(block((-92, 92), (-10, 70), (56, 64), 2), WOOD)
    model.solid(block((-68, 68), (10, 70), (64, 150), 3), dim(WOOD, FOG[2], 0.4))
    model.front(INK, (-44, -8), (64, 128), 10).front(LAMP[1], (16, 46), (96, 124), 10)
    model.front(WOOD[2], (30, 33), (96, 124), 10)
    hem = [(100 - k * 20, -142 + k % 2 * 12) for k in range(11)]
    model.add(
        layer(
            join([(-60, -226), (60, -226), *hem]),
            STRAW[1],
            [("-110,-230 -44,-230 -64,-120 -110,-120", STRAW[2]), ("-70,-230 70,-230 72,-206 -70,-210", STRAW[0])],
            RIM["prop"],
            UP,
        )
    )
    model.add(
        *(rect(x, -58, 3, 62, WOOD[0]) for x in (-42, -14)), *(rect(-42, y, 30, 3, WOOD[0]) for y in (-44, -28, -12))
    )
    return stands(model, (150, 36), True, (("glow_small", 0.3, -0.4),))


def cotton(seed):
    return sprouts(
        spears(
            random.Random(seed),
            7,
            30,
            32,
            dim(STRAW, MOSS[1], 0.5),
            1.3,
            0.5,
            lambda x, y, k: disc(x + 2, y, 4.6, BONE[k % 2], 3.2),
        ),
        34,
        32,
    )


def rings(rng):
    s = rng.uniform(6, 17)
    return f'<ellipse rx="{s:.0f}" ry="{s * .36:.1f}" fill="none" stroke="{FOG[0]}" stroke-width="1.3" opacity=".45"/>'


THINGS = {
    "belfry": belfry(),
    "stilt_hut": stilt_hut(),
    **several("cotton", [cotton(1), cotton(2)]),
    **several("sedge", [drift(k, dim(STRAW, PINE[1], 0.5), 34) for k in (6, 7)]),
    **several("raindrops", [lies(scatter(k, 5, 70, rings), 90, floats=True) for k in (1, 2)]),
}
