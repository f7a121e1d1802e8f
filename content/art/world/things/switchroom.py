"""The inside of the relay station."""
import random

from kit.palette import INK, NIGHT, dim, ramps
from kit.shapes import disc, rect
from kit.solid import Model, block
from world.joinery import line, placed, ring, slack, tank
from world.materials import BEAM, TEAL, WOOD
from world.movement import flickers, moving
from world.parts import post
from world.thing import hangs, lies, several, stands

BONE, PLUM, GUN, UMBER, PINE, AMBER, WATER, FOG, LAMP = ramps("bone plum gun umber pine amber water fog lamp")
CASE = dim(GUN, PINE[1], 0.35)


def switchboard(a=120):
    """Every line is still plugged in, and one lamp asks to be answered."""
    rng = random.Random(4)
    model = (
        Model()
        .solid(block((-a, a), (26, 44), (0, 164), 3), dim(WOOD, NIGHT, 0.2))
        .front(INK, (-a + 10, a - 10), (66, 154), 26)
    )
    model.add(*(disc(x, y, 2.6, LAMP[2]) for x in range(-a + 22, a - 14, 14) for y in range(-156, -84, 14)))
    model.solid(block((-a, a), (-6, 26), (44, 56), 3), WOOD)
    for x in range(-a + 22, a - 30, 28):
        jack = x + rng.choice((-14, 14, 28)), rng.choice((-156, -142, -114))
        model.add(slack(jack, (x, -64), 16, rng.choice((TEAL[0], PLUM[1], BONE[1])), 2.6))
    lamp = lambda tone: disc(70, -172, 5, tone)
    return moving(stands(model, (2 * a, 24), True), 1.6, flickers([lamp(LAMP[0]), lamp(UMBER[2])]))


def valve_rack(seed):
    rng, model = random.Random(seed), Model().solid(block((-40, 40), (0, 36), (0, 150), 3), CASE)
    for z in 62, 104:
        model.front(INK, (-32, 32), (z, z + 34))
        model.add(*(rect(x, -z - 26, 10, 24, rng.choice((LAMP[1], LAMP[2], GUN[2])), rx=5) for x in (-27, -12, 3, 18)))
    model.add(disc(-14, -36, 13, BONE[1]), line("-14,-34 -7,-45", INK, 2), disc(14, -42, 5, INK), disc(24, -28, 5, INK))
    return stands(model, (80, 22), True, (("glow_small", 0, -0.3),))


def accumulators():
    model = Model().solid(block((-80, 80), (0, 44), (0, 20), 3), BEAM)
    model.add(*(tank(x, -24, 17, 34, dim(WATER, FOG[1], 0.3), (22,), GUN[2]) for x in (-57, -19, 19, 57)))
    model.add(*(slack((x, -66), (x + 38, -66), -10, AMBER[1], 3) for x in (-57, -19, 19)))
    return stands(model.shadow([(-76, 0, 64), (76, 0, 64), (0, 0, 0)]), (160, 26), True)


def ticker():
    """It has printed the same full stop for thirty-one years."""
    rng, model = random.Random(2), Model()
    for x in -34, 34:
        post(model, x, 44)
    model.solid(block((-46, 46), (0, 50), (44, 52), 3), WOOD).solid(block((-28, 22), (10, 40), (52, 80), 4), CASE)
    loops = (
        ring(76 + rng.gauss(0, 17), -8 - rng.random() * 22, rng.uniform(8, 17), BONE[k % 2], 3, 8) for k in range(22)
    )
    model.add(disc(-6, -104, 17, BONE[1]), disc(-6, -104, 4, INK), line("20,-76 60,-80 70,-24", BONE[0], 4, 20), *loops)
    return stands(model, (96, 26), True)


def hour_chalks():
    """One stroke for each hour in which nothing came. The wall was too small after the first month."""
    five = "".join(line(f"{k * 4},0 {k * 4},12", BONE[1], 1.3) for k in range(4)) + line("-2,10 14,2", BONE[1], 1.3)
    marks = "".join(placed(five, x, y) for x in range(-72, 64, 21) for y in range(-164, -96, 18))
    return hangs(rect(-86, -178, 172, 94, WOOD[2]) + rect(-81, -173, 162, 84, PINE[2]) + marks, 172)


def floor_cables():
    runs = (
        line(f"-170,{y} -60,{y + 26} 40,{y - 18} 170,{y + 8}", tone, 5, 60)
        for y, tone in ((0, INK), (9, UMBER[2]), (20, INK))
    )
    return lies("".join(runs), 340)


THINGS = {
    "switchboard": switchboard(),
    **several("valve_rack", [valve_rack(1), valve_rack(5)]),
    "accumulators": accumulators(),
    "ticker": ticker(),
    "hour_chalks": hour_chalks(),
    "floor_cables": floor_cables(),
}
