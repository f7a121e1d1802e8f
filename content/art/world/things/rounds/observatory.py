"""Old Observatory: a dome that has one thing left to look at, and a walk past the planets up to it."""
import random

from kit.palette import INK, dim, ramps
from kit.shapes import disc, layer, oval, rect, shape
from kit.solid import Model
from world.fittings import bulk, cuboid, cutout, plaque, signboard
from world.joinery import folded, line, placed, ring, standing, tank
from world.parts import arch, masonry
from world.thing import FLOOR, lies, several, stands
from world.things.undergrowth import flowers

SLATE, GUN, ROCK, PINE, AMBER, LAMP, SNOW, WATER, CLAY, HEATHER = ramps(
    "slate gun rock pine amber lamp snow water clay heather"
)
VERDIGRIS, MARBLE = dim(WATER, PINE[0], 0.4), dim(SNOW, ROCK[0], 0.4)


def dome(a=200):
    model = masonry(
        cuboid(Model(), (-a, a), (0, 60), (0, 150), MARBLE, 50),
        (-a + 50, a - 46),
        (2, 148),
        2,
        ramp=MARBLE,
        size=(40, 20),
    )
    ribs = "".join(line(f"{x},-150 {x * 0.9},-270 {x * 0.2},-340", VERDIGRIS[2], 2.4, 80) for x in range(-160, 161, 64))
    model.add(
        cutout(
            f"{-a},-156,0 {-a},-340,190 {a},-340,190 {a},-156,0",
            VERDIGRIS,
            "-210,-150 -210,-350 -60,-350 -130,-150",
            over=ribs + shape("20,-350 70,-350 100,-160 40,-160", INK, 0),
        )
    )
    model.add(
        placed(folded("-20,0 -26,-190 26,-190 20,0", AMBER) + rect(-30, -200, 60, 16, AMBER[0]), 62, -210, 24),
        arch(0, 0, 64, 116, LAMP[1]),
    )
    return stands(
        plaque(
            cuboid(model, (-a - 8, a + 8), (-6, 10), (146, 160), MARBLE), "DO NOT KNOCK/EXPOSURE RUNNING", -108, 60, 11
        ),
        (2 * a, 150),
        True,
        (("glow", 0, -0.5),),
    )


def planet(name, r, ramp, ringed=False):
    model, y = cuboid(Model(), (-40, 40), (0, 34), (0, 44), MARBLE).word(name, 0, 17, 9, SLATE[2]), -84 - r
    bands = "".join(rect(-r, y + k * r / 2.5, 2 * r, r / 7, ramp[0], opacity=0.6) for k in (-1, 0, 1))
    model.add(
        rect(-2, -90, 4, 36, AMBER[1]),
        layer(oval(0, y, r, corners=18), ramp[2], [(oval(r * 0.3, y - r * 0.25, r), ramp[1])], ramp[0], over=bands),
    )
    model.add(placed(ring(0, 0, r * 1.7, AMBER[0], 4, r * 0.4), 0, y, -14) * ringed)
    return stands(bulk(model, (-r, r), 10, -y), (80, 22), True, (("glow_cold", 0, -0.1),))


def armillary():
    hoops = (
        placed(ring(0, 0, 48, AMBER[k % 2], 4, b), 0, -100, turn)
        for k, (b, turn) in enumerate(((48, 0), (16, 24), (20, -60), (8, 0)))
    )
    return standing(
        [tank(0, 0, 24, 44, MARBLE), *hoops, disc(0, -100, 9, LAMP[0]), line("-30,-44 34,-164", AMBER[2], 3)],
        52,
        150,
        20,
    )


def spyglass():
    return standing(
        [
            line("-20,0 0,-62 20,0", GUN[1], 4),
            line("0,0 0,-62", GUN[2], 4),
            placed(folded("-36,-6 40,-10 40,10 -36,6", AMBER, shade=0, light=0.4), 0, -70, -38),
        ],
        44,
        96,
    )


def constellation(seed):
    rng = random.Random(seed)
    stars = [(x + rng.uniform(-14, 14), rng.uniform(-44, 44)) for x in range(-90, 91, 45)]
    return lies(
        line(stars, AMBER[0], 1.6, opacity=0.6) + "".join(disc(x, y, 5, LAMP[0], 3.6) for x, y in stars), 200, FLOOR
    )


THINGS = {
    "observatory_dome": dome(),
    **several(
        "planet",
        [
            planet("NEAREST", 14, ROCK),
            planet("OURS", 22, WATER),
            planet("RED ONE", 19, CLAY),
            planet("BIG ONE", 42, AMBER),
            planet("RINGED", 32, HEATHER, True),
        ],
    ),
    "armillary": armillary(),
    "spyglass": spyglass(),
    **several("constellation", [constellation(seed) for seed in (1, 2, 3)]),
    **several("moonflower", [flowers(seed, (SNOW[0], LAMP[0])) for seed in (1, 2)]),
    "sign_scale": stands(signboard("NOT TO SCALE")),
}
