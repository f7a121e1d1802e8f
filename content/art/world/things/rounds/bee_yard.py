"""Bee Yard: rows of lavender and hives, and a honey house built like one."""
import random

from kit.palette import INK, dim, mix, ramps
from kit.shapes import disc, layer, rect, shape, stroke
from kit.solid import Model, across, block
from world.fittings import signboard
from world.materials import TEAL, TILES, UP, WOOD
from world.movement import drifts, moving
from world.parts import arch, crown, drum, post, spears
from world.thing import lies, several, sprouts, stands

BONE, GUN, STRAW, AMBER, HEATHER, MOSS, LAMP = ramps("bone gun straw amber heather moss lamp")


def skep(wide, high, coils):
    """A dome of straw rope, from its lowest coil up."""
    parts, thick = [], high / coils
    for k in range(coils):
        a, y = wide / 2 * (1 - (k / coils) ** 2.4) ** 0.6, -k * thick
        outline = f"{-a},{y} {-a},{y - thick - 2} {a},{y - thick - 2} {a},{y} 0,{y + a * 0.07},{a}"
        tones = [(f"{-a},{-high} {-a * .45},{-high} {-a * .5},20 {-a},20", STRAW[2])]
        tones += [(f"{a * .3},{-high} {a * .75},{-high} {a * .8},20 {a * .35},20", STRAW[0])]
        ties = "".join(f"M{x + k % 2 * thick / 2:.0f} {y - thick}v{thick + 9}" for x in range(-200, 200, int(thick)))
        over = stroke(ties, STRAW[2], thick / 14, opacity=0.6)
        parts.append(layer(outline, STRAW[1], tones, STRAW[0], UP, thick / 9, thick / 2, over))
    return "".join(parts)


def honey_house():
    model = Model().add(skep(400, 290, 10), arch(0, -8, 84, 136, WOOD[2]), arch(0, -8, 66, 124, TEAL[1]))
    model.add(rect(-1, -114, 2, 120, TEAL[2]), disc(20, -50, 3.5, LAMP[1]), rect(-13, -312, 26, 26, TILES[1]))
    for x, y in ((-112, -104), (112, -104), (0, -196)):
        cell = lambda r: " ".join(f"{x + r * u},{y + r * v}" for u, v in HEXAGON)
        model.add(shape(cell(31), WOOD[2]), shape(cell(24), LAMP[1]), shape(cell(12), LAMP[0]))
    model.shadow([(-200, 0, 0), (200, 0, 0), (-170, 120, 150), (170, 120, 150), (0, 60, 280)])
    return stands(model, (380, 130), True, (("glow", 0, -0.5),))


HEXAGON = (0, -1), (0.87, -0.5), (0.87, 0.5), (0, 1), (-0.87, 0.5), (-0.87, -0.5)


def hive_box(paints):
    model = post(post(Model(), -18, 14), 18, 14)
    for k, paint in enumerate(paints):
        model.solid(block((-26, 26), (0, 40), (14 + k * 19, 32 + k * 19), 3), paint)
    top = 14 + len(paints) * 19
    model.front(INK, (-11, 11), (16, 20)).solid(across([(-5, top), (20, top + 12), (45, top)], (-31, 31)), GUN)
    return stands(model, (54, 36), True)


def skep_shelf():
    model = post(post(Model(), -78, 30), 78, 30).solid(block((-96, 96), (0, 34), (30, 37), 2), WOOD)
    for x in (-60, 0, 60):
        model.add(f'<g transform="translate({x} -42)">{skep(52, 50, 5)}{arch(0, -1, 12, 10, INK)}</g>')
    return stands(model, (190, 30), True)


def lavender(seed):
    rng = random.Random(seed)
    head = lambda x, y, k: disc(x, y, 3.4, mix(HEATHER[k % 2], "#A765D6", 0.2), 9)
    mound = crown(rng, 0, -9, 44, 14, dim(MOSS, HEATHER[2], 0.3))
    return sprouts(mound + spears(rng, 15, 74, 46, MOSS, 1.3, 0.3, head), 88, 52, small=False)


def extractor():
    model = drum(Model(), [(30, 0), (30, 12), (30, 58), (32, 64)], (GUN, AMBER, GUN))
    model.add(stroke("M0 -80V-100H26V-112", GUN[2], 4), rect(-5, -22, 10, 8, GUN[0]), rect(-2, -14, 4, 14, LAMP[1]))
    return stands(model.add(disc(4, 4, 30, LAMP[2], 8), disc(8, 3, 16, LAMP[1], 4)), (60, 40), True)


def swarm():
    rng = random.Random(2)
    bee = (
        lambda x, y: disc(x, y - 3, 2.2, BONE[0], opacity=0.8)
        + disc(x, y, 3.4, LAMP[1], 2.4)
        + rect(x, y - 2, 1.4, 4, INK)
    )
    flights = ("".join(bee(rng.gauss(0, 30), rng.gauss(0, 18)) for _ in range(5)) for _ in range(3))
    return moving(lies("", 100), 3, *(drifts(bees, 14 - 12 * k, 8, k + 1, k / 3) for k, bees in enumerate(flights)))


THINGS = {
    "honey_house": honey_house(),
    **several("hive_box", [hive_box((BONE, AMBER, BONE)), hive_box((TEAL, BONE)), hive_box((HEATHER, BONE, MOSS))]),
    "skep_shelf": skep_shelf(),
    **several("bee_lavender", [lavender(1), lavender(2)]),
    "extractor": extractor(),
    "bee_swarm": swarm(),
    "sign_bees": stands(signboard("QUIET/BEES AT WORK")),
}
