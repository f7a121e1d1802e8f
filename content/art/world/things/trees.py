"""Trees, living and dead."""
import math
import random

from kit.palette import INK, NIGHT, RIM, dim, mix, ramps
from kit.shapes import disc, join, layer, shape
from kit.solid import Model
from world.movement import swaying
from world.materials import BARK, SMOOTH, UP
from world.parts import crown, leaf_rim, limb, lobes
from world.thing import several, sprouts, stands

BONE, PLUM, CRUST, LIME, HIDE, UMBER, ROCK, MOSS, PINE, STRAW, AMBER, ASH, LAMP = ramps("bone plum crust lime hide umber rock moss pine straw amber ash lamp")


def ball(model, x, z, a, b):
    """The shadow of a crown."""
    for u, v, s in ((-.5, .2, .55), (.5, .25, .55), (0, -.3, .6), (-.05, .5, .5), (-.62, -.3, .36)):
        model.shadow([(x + a * (u + s * math.cos(t)), b * (v + s * math.sin(t)), z) for t in (math.pi * k / 4 for k in range(8))])
    return model


def tree(model, high, trunk=22):
    model.shadow([(-trunk / 2, 0, 0), (trunk / 2, 0, 0), (0, 0, high * .6)])
    thing = stands(model, (trunk + 8, 20), cover=True)
    thing.high = high / 90
    return thing


def pine(seed, high, ramp=PINE, cap=None):
    rng, model, tiers = random.Random(seed), Model(), 5
    model.add(limb([(0, 2), (0, -high * .3)], (18, 12)))
    for k in range(tiers):
        y, a, tall, x = -high * (.13 + .165 * k), high * (.3 - .047 * k), high * (.34 - .03 * k), rng.uniform(-4, 4)
        hem = [(x + a * (1 - q / 4), y + (9 - abs(q - 4) * 3 if q % 2 == 0 else -6) + rng.uniform(-3, 3)) for q in range(9)]
        lit = [(x, y - tall - 2), (x + a * 1.2, y), (x + a * .55, y - tall * .16), (x + a * .42, y - tall * .06), (x + a * .2, y - tall * .34)]
        model.add(layer(join([(x, y - tall), (x + a * .42, y - tall * .46), *hem, (x - a * .42, y - tall * .46)]), ramp[1],
                    [(join([(x, y - tall), (x - a * .12, y - tall * .4), (x - a * .3, y + 20), (x - a * 2, y + 20)]), ramp[2]), (join(lit), cap or ramp[0])], leaf_rim(ramp),
                        (.8, -.6), 1.3))
    return tree(model.shadow([(-high * .26, 0, 30), (high * .26, 0, 30), (0, 60, 30), (0, -40, 30), (0, 0, high)]), high, 18)


def broad(seed, high, ramp, bark=BARK, fruit=None):
    rng, model = random.Random(seed), Model()
    lean, a = rng.uniform(-14, 14), high * .24
    model.add(limb([(0, 3), (1, -12), (lean * .5, -high * .25), (lean, -high * .6)], (34, 20, 16, 10), bark),
          limb([(lean * .4, -high * .2), (-a * .7, -high * .38), (-a, -high * .55)], (12, 9, 5), bark), limb([(lean * .5, -high * .26), (a, -high * .5)], (11, 5), bark))
    for x, y, s, shade in ((-.9, .68, .85, .3), (.9, .7, .85, .2), (.05, .82, 1.05, 0), (-1.05, .5, .8, .14), (1.1, .52, .75, 0), (.05, .58, .9, 0)):
        x, y = lean + x * a + rng.uniform(-8, 8), -high * y + rng.uniform(-8, 8)
        model.add(crown(rng, x, y, a * s, a * s * .72, dim(ramp, ramp[2], shade)))
        model.add(*(disc(x + rng.uniform(-.7, .7) * a * s, y + rng.uniform(-.2, .6) * a * s, 4.5, fruit) for _ in range(4 * bool(fruit))))
    return swaying(tree(ball(model, lean, high * .42, a * 1.7, a * 1.2), high))


def parasol(seed, high, ramp):
    """The tree of this world: the parasol plant, grown up."""
    rng, model, stem = random.Random(seed), Model(), dim(HIDE, ROCK[1], .5)
    caps = [(-.27, .6, .21), (.3, .74, .24), (-.04, .92, .33)]
    for x, y, _ in caps:
        model.add(limb([(x * 16, 3), (x * high * .12, -high * y * .4), (x * high * .7, -high * y * .78), (x * high, -high * y)], (17, 10, 7, 6), stem))
    for x, y, c in ((x * high, -y * high, c * high * rng.uniform(.92, 1.08)) for x, y, c in caps):
        model.add(*(shape(join([(x - 2, y + c * .36), (x + c * t, y), (x + c * t + 5, y), (x + 2, y + c * .36)]), stem[2], 0) for t in (-.6, -.3, .3, .55)))
        hem = [(x + c * (1 - q / 5), y + c * .16 * math.sin(q / 10 * math.pi) + q % 2 * 5) for q in range(11)]
        model.add(layer(join([(x - c * .8, y - c * .22), (x - c * .3, y - c * .4), (x + c * .3, y - c * .42), (x + c * .82, y - c * .22), *hem]), ramp[1],
                    [(join([(x - c * 1.1, y - c * .16), (x - c * .3, y - c * .02), (x + c * .4, y + c * .03), (x + c * 1.1, y - 3), (x + c, y + c), (x - c, y + c)]),
                        ramp[2]),
                     (join([(x - c * .36, y - c * .5), (x + c * .9, y - c * .5), (x + c * .7, y - c * .16), (x + c * .1, y - c * .14), (x - c * .2, y - c * .24)]),
                         ramp[0])], leaf_rim(ramp), UP, 1.6, 2))
        ball(model, x, -y * .55, c, c * .7)
    return swaying(tree(model, high))


def willow(seed, high=290):
    rng, model, leaf = random.Random(seed), Model(), dim(MOSS, STRAW[0], .16)
    model.add(limb([(0, 3), (3, -16), (12, -high * .3), (0, -high * .7)], (46, 28, 24, 14)))
    for x, y, a, long, shade in ((-70, .74, 62, .5, .5), (78, .72, 58, .5, .35), (0, .86, 84, .42, .1), (-88, .6, 44, .44, .1), (62, .62, 52, .44, 0)):
        ramp, y = dim(leaf, PINE[2], shade), -high * y
        fringe = lambda wide, low, count: [(x + wide * (1 - 2 * q / count), y + low * (rng.uniform(.72, 1) if q % 2 else rng.uniform(.25, .5)), 3)
                for q in range(count + 1)]
        dome = [(x - a, y + 6), (x - a * .7, y - a * .38), (x, y - a * .55), (x + a * .7, y - a * .38), (x + a, y + 6)]
        model.add(layer(join(dome + fringe(a * 1.06, high * long, 12)), ramp[2],
                [(join([(x - a * .8, y - a), (x + a * 1.2, y - a)] + fringe(a * 1.1, high * long * .8, 14)[:-2]), ramp[1]),
              (join([(x - a * .3, y - a), (x + a * 1.2, y - a)] + fringe(a, high * long * .22, 12)[:-4]), ramp[0])], leaf_rim(ramp), UP, 1.5, 8))
    return swaying(tree(ball(model, 0, high * .3, 130, 90), high, 30), seconds=6)


def birch(seed, high):
    rng, model, leaf = random.Random(seed), Model(), dim(STRAW, MOSS[0], .3)
    for lean, tall in ((-34, high * .72), (16, high)):
        model.add(limb([(lean * .2, 2), (lean * .5, -tall * .4), (lean, -tall * .85)], (13, 10, 5), BONE),
                *(shape(f"{lean*t-5},{-tall*t} {lean*t+3},{-tall*t-2} {lean*t-5},{-tall*t+4}", INK, 0) for t in (.12, .24, .33, .45)))
        model.add(*(crown(rng, lean + x, -tall * y, a, a * .85, dim(leaf, leaf[2], shade), 7) for x, y, a,
                shade in ((0, .9, 26, 0), (-24, .73, 28, .25), (22, .74, 28, 0), (-6, .6, 25, .1))))
        ball(model, lean, tall * .6, 50, 50)
    return swaying(tree(model, high, 18), 1.6, 4)


def snag(seed, high, ramp=(ASH[0], mix(ASH[0], ROCK[0], .15), ASH[2]), ember=LAMP[2]):
    """A dead tree."""
    rng, model, lean = random.Random(seed), Model(), random.Random(seed).uniform(-22, 22)
    for k, t in enumerate((.3, .45, .6, .74)):
        x, y, s = lean * t, -high * t, (-1) ** (k + seed) * high * rng.uniform(.2, .3) * (1.25 - t)
        model.add(limb([(x, y), (x + s, y - abs(s) * .5), (x + s * 1.25, y - abs(s) * 1.4)], (15, 8, 1), ramp),
                limb([(x + s, y - abs(s) * .5), (x + s * 1.7, y - abs(s) * .7)], (9, 1), ramp))
    model.add(layer(join([(-20, 3), (-10, -14), (lean * .5 - 7, -high * .5), (lean - 2, -high), (lean + 2, -high * .88), (lean + 5, -high * .93), (lean * .5 + 8, -high * .5),
            (11, -16), (22, 3)]),
                ramp[1], [(join([(-30, 5), (0, 5), (lean * .5, -high * .5), (lean, -high), (-40, -high)]), ramp[2])], RIM["prop"], (.95, -.3), 1.3))
    model.add(*(shape(join([(x, y), (x + 3, y - 9), (x + 4, y + 4)]), ember, 0) for x, y in ((-2, -16), (2, -34), (lean * .3, -high * .34)) if ember))
    return tree(model.shadow([(-8, 0, 0), (8, 0, 0), (lean, 0, high)]).shadow([(-high * .2, 0, high * .6), (high * .2, 0, high * .5), (0, 0, high * .4)]), high, 18)


def log(wide=170, ramp=dim(HIDE, ROCK[1], .55)):
    model, a = Model(), wide / 2
    model.add(limb([(-20, -26), (-34, -58)], (14, 7), ramp),
            layer(f"{-a},2 {-a-8},-10 {-a+2},-16 {-a-6},-30 {a},-36 {a},4", ramp[1], [(f"{-wide},-10 {wide},-12 {wide},9 {-wide},9", ramp[2]),
          (f"{-wide},-26 {wide},-27 {wide},-50 {-wide},-50", ramp[0]), (lobes(random.Random(1), 14, -34, 44, 12, 7), MOSS[0], 3)], RIM["prop"], UP), disc(a, -16, 11, HIDE[0], 20),
          disc(a, -16, 6.5, HIDE[1], 12), disc(a, -16, 3, HIDE[0], 6))
    return stands(model.shadow([(x, y, z) for x in (-a, a + 8) for y in (-6, 24) for z in (0, 34)]), (wide, 22), cover=True)


def stump(ramp=dim(HIDE, ROCK[1], .55), cut=HIDE):
    return sprouts(layer("-26,3 -16,-8 -15,-26 15,-26 17,-8 28,3 6,7", ramp[1], [("-30,-30 -4,-30 -6,10 -30,10", ramp[2])]) + disc(0, -26, 15, cut[0], 7)
            + disc(0, -26, 8, cut[1], 3.6), 56, 32, small=False)


THINGS = {
    **several("pine", [pine(1, 270), pine(2, 225, dim(PINE, MOSS[1], .25)), pine(3, 310, dim(PINE, NIGHT, .18))]),
    **several("fir", [pine(4, 112, dim(PINE, MOSS[0], .2)), pine(5, 96)]),
    **several("alder", [broad(1, 250, MOSS), broad(2, 220, dim(MOSS, PINE[1], .5)), broad(3, 280, dim(PINE, MOSS[0], .22))]),
    **several("beech", [broad(4, 260, AMBER, SMOOTH), broad(5, 225, dim(AMBER, STRAW[1], .45), SMOOTH), broad(6, 245, dim(AMBER, UMBER[1], .3), SMOOTH)]),
    **several("parasol", [parasol(1, 250, dim(MOSS, STRAW[0], .2)), parasol(2, 200, MOSS), parasol(3, 225, dim(STRAW, MOSS[1], .2))]),
    **several("willow", [willow(1), willow(2, 260)]),
    **several("snag", [snag(1, 210), snag(2, 160), snag(5, 240), snag(8, 110)]),
    **several("birch", [birch(1, 230), birch(2, 190)]),
    **several("apple", [broad(7, 190, dim(MOSS, STRAW[0], .15), fruit=AMBER[0]), broad(8, 170, MOSS, fruit=AMBER[0])]),
    **several("mended", [broad(9, 200, dim(CRUST, PLUM[2], .3), dim(CRUST, INK, .2), LIME[1]), broad(10, 170, CRUST, dim(CRUST, INK, .2), LIME[1])]),
    **several("dead", [snag(3, 200, ember=None), snag(4, 150, ember=None)]),
    "log": log(),
    "stump": stump(),
    "stump_burnt": stump(dim(ASH, INK, .2), ASH),
}
