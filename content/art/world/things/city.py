"""The things of Stairfoot."""
import random

from kit.palette import INK, NIGHT, dim, ramps
from kit.shapes import disc, rect, shape, stroke
from kit.solid import Model, block
from world.materials import TEAL, TILES, VIOLET
from world.parts import arch, masonry, post
from world.thing import several, stands
from world.things.trees import ball

BONE, SLATE, HIDE, GUN, UMBER, ROCK, AMBER, HEATHER, SAND, LAMP = ramps(
    "bone slate hide gun umber rock amber heather sand lamp"
)


def facade(seed, wide=270, high=250):
    stone, a = dim(SAND, ROCK[1], 0.35), wide / 2
    model = Model().solid(block((-a, a), (0, 50), (0, high), 0), stone)
    masonry(model, (-a, a), (0, high - 10), seed, ramp=stone, size=(44, 20), share=0.45)
    model.front(stone[2], (-a, a), (0, 22)).front(stone[0], (-a, a), (156, 164))
    model.front(NIGHT, (-a, a), (148, 156), opacity=0.3)
    model.add(
        arch(0, 0, 124, 140, stone[0]),
        arch(0, 0, 104, 130, INK),
        *(arch(x, 178, 26, 50, LAMP[1] if (x + seed) % 4 == 2 else INK) for x in (-64, 0, 65)),
    )
    if seed % 2:
        model.front(GUN[1], (-52, 52), (0, 48)).front(LAMP[1], (-40, 40), (54, 96))
        model.front(BONE[1], (-40, 40), (78, 96)).add(*(rect(x, -100, 3, 50, GUN[2]) for x in range(-40, 41, 16)))
        model.front(GUN[0], (-58, 58), (46, 53))
    else:
        model.add(*(rect(x, -112, 3.4, 112, GUN[1]) for x in range(-44, 45, 14)), rect(-52, -70, 104, 4, GUN[1]))
    model.solid(block((-a - 17, -a + 17), (-14, 0), (0, high + 12), 4), stone)
    model.add(
        shape(f"{-a-13},-226 {-a+13},-226 {-a+13},-104 {-a},-116 {-a-13},-104", HEATHER[2], 0),
        rect(-a - 2, -220, 4, 92, VIOLET),
    )
    return stands(model, (wide, 30), True)


def queue_rail():
    model = Model()
    for x in (-60, 60):
        model.add(disc(x, 0, 12, AMBER[2], 4.6), rect(x - 2.4, -50, 4.8, 50, AMBER[0]), disc(x, -53, 5.6, LAMP[1]))
        model.shadow([(x - 3, 0, 0), (x + 3, 0, 0), (x, 0, 54)])
    return stands(model.add(stroke("M-58 -46Q0 -12 58 -46", HEATHER[2], 5)), (120, 8))


def luggage(seed):
    rng, model = random.Random(seed), Model(width=1.2)
    for x, count in ((-44, 2), (44, 3), (0, 4)):
        z = 0
        for k in range(count):
            wide, high, ramp, u = (
                62 - k * 8,
                rng.uniform(17, 26),
                rng.choice((HIDE, TEAL, UMBER, SAND, TILES, SLATE)),
                x + rng.uniform(-6, 6),
            )
            model.solid(block((u - wide / 2, u + wide / 2), (-abs(x) * -0.3, 40), (z, z + high), 3), ramp)
            model.front(ramp[2], (u - wide / 2, u + wide / 2), (z + high * 0.6, z + high * 0.68), abs(x) * 0.3)
            model.front(LAMP[1], (u - 5, u + 5), (z + high * 0.45, z + high * 0.7), abs(x) * 0.3)
            z += high
    return stands(model, (140, 26), True)


def street_clock():
    model = Model().solid(block((-15, 15), (-6, 18), (0, 26), 4), GUN)
    post(model, 0, 160, GUN, low=26)
    model.add(
        disc(0, -186, 32, GUN[2]),
        disc(0, -186, 26, LAMP[0]),
        rect(-1.5, -207, 3, 22, INK),
        shape("0,-188 -14,-196 -15,-193 -1,-184", INK, 0),
    )
    return stands(ball(model, 0, 186, 30, 20), (30, 14), brings=(("glow", 0, 0),))


THINGS = {
    **several("facade", [facade(1), facade(2)]),
    "queue_rail": queue_rail(),
    **several("luggage", [luggage(1), luggage(2)]),
    "street_clock": street_clock(),
}
