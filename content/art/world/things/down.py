"""What grows and grazes on the chalk."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import disc, layer, rect, shape
from kit.solid import Model, across, block
from world.joinery import boarded, folded, line, placed, standing
from world.materials import TEAL, WOOD
from world.movement import moving, swaying, swings
from world.parts import crown, limb, lobes, spears
from world.thing import lies, several, sprouts, stands, units
from world.things.farm import wheel
from world.things.stones import boulder
from world.things.trees import ball, tree
from world.things.undergrowth import flowers

BONE, SLATE, PLUM, GUN, ROCK, MOSS, PINE, AMBER, HEATHER, SAND, ASH, CLAY, SALT, SNOW, FOG, LAMP = ramps(
    "bone slate plum gun rock moss pine amber heather sand ash clay salt snow fog lamp"
)
WOOL = dim(BONE, SAND[1], 0.25)


def hawthorn(seed, high, ramp):
    """The wind has always come from the west."""
    rng, s = random.Random(seed), high / 200
    trunk = limb([(0, 3), (2, -16), (14, -60), (52, -112)], (30, 18, 15, 9))
    trunk += limb([(8, -44), (-14, -88), (-6, -124)], (11, 8, 5)) + limb([(20, -66), (84, -92)], (14, 6))
    masses = (10, -140, 50, 0.25), (104, -104, 44, 0.2), (70, -158, 56, 0), (128, -142, 36, 0), (40, -118, 48, 0.05)
    leaves = ""
    for x, y, a, shade in masses:
        leaves += crown(rng, x + rng.uniform(-8, 8), y, a, a * 0.52, dim(ramp, ramp[2], shade))
        leaves += "".join(disc(x + rng.uniform(-0.7, 0.7) * a, y + rng.uniform(-4, 16), 2.8, PLUM[1]) for _ in range(4))
    return swaying(tree(ball(Model().add(placed(trunk + leaves, scale=s)), 56 * s, high * 0.45, 80 * s, 50), high))


def sheep(seed, grazes):
    rng, dark = random.Random(seed), dim(ASH, INK, 0.3)
    legs = "".join(rect(x, -16, 4.4, 16, dark[k % 2 + 1]) for k, x in enumerate((-17, -9, 12, 20)))
    fleece = layer(
        lobes(rng, 3, -30, 31, 19, 10, 0.1),
        WOOL[2],
        [(lobes(rng, 6, -35, 30, 17, 9), WOOL[1], 4), (lobes(rng, 11, -44, 22, 10, 7), WOOL[0], 4)],
        over=disc(15, -30, 5, TEAL[0], 4),
    )
    head = shape("4,-8 -8,-10 -20,2 -17,8 -2,7 6,1", dark[1], 3) + shape("0,-7 13,-11 9,-3", dark[0], 2)
    head += disc(-8, -3, 1.5, BONE[0]) + disc(-1, -9, 6, WOOL[0], 4)
    nodding = swings(placed(head, -27, -20 if grazes else -42, -45 * grazes), (-22, -26 if grazes else -40), 5)
    animal = sprouts(legs + fleece, 70, 54, small=False)
    animal.foot = [units(-20, 0, 25, 15)]
    return moving(animal, 3 + seed, nodding)


def shepherds_hut():
    tin = dim(PINE, FOG[1], 0.35)
    model = boarded(Model().solid(block((-92, 92), (0, 70), (32, 128), 4), tin), (-86, 90), (32, 128), tin, 11)
    model.solid(across([(-8, 124), (8, 144), (35, 152), (62, 144), (78, 124)], (-100, 100)), dim(CLAY, GUN[2], 0.4))
    model.front(WOOD[2], (22, 70), (34, 118)).front(WOOD[1], (26, 66), (34, 74)).front(INK, (26, 66), (78, 114))
    model.front(BONE[1], (-62, -18), (76, 110)).front(SLATE[2], (-58, -22), (80, 106))
    model.add(
        rect(-70, -196, 9, 40, GUN[2]),
        rect(-74, -200, 17, 5, GUN[1]),
        wheel(-58, -22, 23, GUN),
        wheel(70, -22, 23, GUN),
    )
    return stands(model.add(line("104,0 98,-96 102,-108 112,-108 114,-96", WOOD[0], 3.4, 5)), (190, 40), True)


def trig_point():
    pillar = folded("-22,2 -13,-70 13,-70 22,2", dim(BONE, ROCK[1], 0.4), light=0.1, shade=0.34)
    return standing([pillar, disc(0, -70, 9, LAMP[2], 3), rect(-2, -34, 12, 16, LAMP[2])], 44, 70, 18, taper=0.6)


def chalk_letter(a=250, b=135):
    """A hill figure, cut into the turf so that the mail ship would see where to come down."""
    figure = f"{-a},{-b} {a},{-b} {a},{b} {-a},{b} {-a},{-b} 0,{b * 0.25} {a},{-b}"
    cuts = placed(line(figure, mix(MOSS[2], NIGHT, 0.3), 24, 9), 0, -4) + line(figure, SALT[1], 21, 9)
    rng = random.Random(2)
    tufts = (placed(spears(rng, 6, 20, 15, MOSS), rng.uniform(-a, a), side * b + 12) for side in (-1, 1) * 9)
    return lies(cuts + "".join(tufts), 2 * a, keeps=[(-a - 20, -b - 20, a + 20, b + 20)])


THINGS = {
    **several(
        "hawthorn",
        [hawthorn(1, 220, MOSS), hawthorn(2, 190, dim(MOSS, PINE[1], 0.5)), hawthorn(3, 205, dim(MOSS, AMBER[1], 0.3))],
    ),
    **several("sheep", [sheep(1, False), sheep(2, True)]),
    **several("harebells", [flowers(5, (mix(HEATHER[0], SNOW[1]), SNOW[1]), 28), flowers(6, (SNOW[1], SNOW[0]), 22)]),
    **several("flints", [boulder(4, 32, 18, SALT, None), boulder(5, 24, 15, SALT, None)]),
    **several("chalk_block", [boulder(seed, 104, high, dim(SALT, ROCK[1], 0.2)) for seed, high in ((1, 76), (5, 60))]),
    "shepherds_hut": shepherds_hut(),
    "trig_point": trig_point(),
    "chalk_letter": chalk_letter(),
}
