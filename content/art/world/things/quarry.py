"""Marrow Pit: the quarry that millstones came from, and the mill that slid into it."""
import math
import random

from kit.palette import INK, dim, mix, ramps
from kit.shapes import box, disc, join, rect, shape
from kit.solid import Model, block
from world.fittings import rope, truss
from world.joinery import folded, lettered, line, notice, paper, placed, ring, searched, slack, standing, tank
from world.materials import BEAM, TEAL, WOOD
from world.movement import moving, spins
from world.parts import arch, blot, halftone, masonry, post, spears
from world.thing import MARK, Hazard, lies, several, sprouts, stands
from world.things.farm import wheel
from world.things.stones import boulder
from world.things.trees import pine

BONE, PLUM, CRUST, LIME, GUN, UMBER, ROCK, MOSS, STRAW, AMBER, SAND, ASH, SALT, LAMP = ramps(
    "bone plum crust lime gun umber rock moss straw amber sand ash salt lamp"
)
GRIT = tuple(mix(a, b, 0.35) for a, b in zip(SAND, AMBER))
TAR = dim(ASH, UMBER[2], 0.3)
LARCH = dim(AMBER, STRAW[1], 0.4)


def dressed(x, y, r, ramp=GRIT, outline=None):
    """The face of a millstone, with its furrows."""
    at = lambda turn, far: (x + r * far * math.cos(turn), y + r * far * math.sin(turn))
    furrows = (
        line(join([at(turn + lag, 0.3 + lag), at(turn + 0.3 + lag * 0.9, 0.92)]), ramp[2], r / 30)
        for turn in (math.tau * k / 8 for k in range(8))
        for lag in (0, 0.24)
    )
    face = outline or disc(x - r * 0.08, y - r * 0.16, r, ramp[2]) + disc(x, y, r, ramp[0]) + ring(
        x, y, r - 2, ramp[1], 3
    )
    return face + "".join(furrows) + disc(x, y, r * 0.17, INK)


def seam(points):
    """Where sealwort has closed a crack."""
    stitches = (line(f"{x - 9},{y - 3} {x + 9},{y + 3}", LIME[0], 2.4) for x, y in points[1:-1])
    return line(join(points), CRUST[2], 10) + line(join(points), LIME[1], 4) + "".join(stitches)


def sails(x, y, long=186):
    bars = "".join(rect(4, -up, 44, 2.6, WOOD[0]) for up in range(44, long, 17))
    sail = rect(6, -long, 40, long - 56, SALT[0], opacity=0.85) + bars + rect(46, -long, 3, long - 42, WOOD[1])
    stock = rect(-4, -long - 6, 8, long + 6, BEAM[0])
    return "".join(placed(sail + stock, x, y, 24 + 90 * k) for k in range(4)) + disc(x, y, 13, GUN[2])


def slid_mill():
    """The sails go round without wind."""
    courses = "".join(rect(-130, -up, 260, 2, TAR[2]) for up in range(16, 260, 16))
    tower = folded("-122,20 -72,-250 72,-250 122,20", TAR, light=0, shade=0.3, over=courses)
    cap = folded("-86,-244,2 -66,-310,30 0,-334,8 66,-310,30 86,-244,2", SALT, shade=0.3)
    openings = arch(-30, 20, 58, 96, INK) + arch(40, 130, 26, 40, LIME[1]) + shape("-64,-20 -30,-50 6,-20", SALT[0], 9)
    crack = seam([(70, 0), (52, -40), (70, -78), (44, -112), (40, -130)])
    rubble = [placed(boulder(k, 96, 54, GRIT, STRAW).svg, x, 14) for k, x in enumerate((-124, 118, 56))]
    mill = standing([placed(tower + cap + openings + crack, 0, 0, 7), *rubble], 290, 340, 70, taper=0.4)
    mill.brings = (("glow_wort", 0.4, -0.3),)
    return moving(mill, 9, spins(sails(32, -262), (32, -262), 0.25))


def stone_stack(count):
    stones = [
        tank(k % 2 * 7 - 3, 4 - k * 21, 52, 17, GRIT) + disc(k % 2 * 7 - 3, -30 - k * 21, 9, INK, 3)
        for k in range(count)
    ]
    return standing(stones, 104, 22 * count + 24, 32)


def stone_rank():
    return standing(
        [dressed(x, -46, 46, dim(GRIT, GRIT[2], shade)) for x, shade in ((-46, 0.3), (0, 0.15), (46, 0))], 180, 96, 24
    )


def half_cut():
    """The stone was never taken out of its rock."""
    rock = folded(
        "-120,4 -112,-120 -70,-164 84,-156 118,-110 124,4", dim(GRIT, ROCK[1], 0.3), r=3, shade=0.12, light=0.12
    )
    wedges = (rect(x, -150, 5, 14, GUN[2]) for x in range(-50, 70, 22))
    return standing([rock, disc(6, -68, 62, UMBER[2]), dressed(8, -66, 54), *wedges], 236, 160, 44)


def square_stone():
    square = folded(box(-48, -96, 48, 2), (GRIT[0], GRIT[0], GRIT[2]), shade=0.06)
    verdict = line("20,-92 44,-70", BONE[2], 2) + placed(lettered(["ADEQUATE"], 0, 22, 12), 50, -74, 12)
    return standing([dressed(2, -47, 46, outline=square), verdict], 98, 98, 24)


def grit_block(seed, wide, high):
    model = Model().solid(block((-wide / 2, wide / 2), (0, 56), (0, high), 7), GRIT)
    for x in range(-wide // 2 + 16, wide // 2 - 8, 17):
        model.front(GRIT[2], (x, x + 3), (high - 18, high))
    return stands(model.word(str(seed), 0, 8, 11, UMBER[2]), (wide, 30), True)


def derrick():
    mast = (
        line("0,0 0,-290", BEAM[0], 13) + line("0,-286 -120,0", BEAM[1], 7) + slack((0, -288), (168, -232), 4, INK, 2)
    )
    load = rope("M168 -230V-150", 4) + dressed(168, -120, 38)
    winch = wheel(-34, -30, 26, GUN) + folded(box(-60, -12, 30, 4), WOOD)
    return standing([mast, truss((6, -20), (168, -230), 18, WOOD), winch, load], 110, 290, 24, taper=0.1)


def stone_wagon():
    bed = folded(box(-78, -40, 78, -24), WOOD) + line("78,-30 126,-8", WOOD[1], 5)
    return standing([dressed(0, -80, 44), bed, wheel(-50, -20, 22), wheel(50, -20, 22)], 156, 120, 24)


def lunch(x, y, cloth):
    bundle = paper(f"{x - 13},{y} {x - 15},{y - 14} {x},{y - 21} {x + 15},{y - 14} {x + 13},{y}", cloth, r=5)
    knot = shape(f"{x - 9},{y - 29} {x},{y - 19} {x + 9},{y - 29} {x},{y - 24}", cloth[0], 0)
    return bundle + knot + "".join(disc(x + u, y + v, 1.7, BONE[0]) for u, v in ((-7, -6), (1, -12), (7, -5)))


def lunches(seed):
    """One a day. The newest are the brightest."""
    cloths = (dim(TEAL if (k + seed) % 2 else PLUM, SAND[1], 0.75 - 0.25 * seed) for k in range(5))
    return sprouts(
        "".join(lunch(k * 32 - 64, k % 2 * 5, cloth) for k, cloth in enumerate(cloths)), 160, 30, small=False
    )


def dressers_hut():
    model = Model().solid(block((-104, 104), (0, 90), (0, 112), 8), GRIT)
    masonry(model, (-96, 102), (0, 110), 4, ramp=GRIT, size=(34, 18), share=0.8)
    model.front(TEAL[1], (-66, -16), (0, 92)).front(BEAM[1], (16, 74), (42, 92)).front(LAMP[1], (21, 69), (47, 87))
    model.add(tank(0, -106, 126, 16, dim(GRIT, ROCK[1], 0.4)), tank(0, -158, 13, 40, TAR, top=INK))
    return stands(model, (208, 50), True, (("glow", 0.4, -0.4), ("SMOKE_CHIMNEY", 0, 2.3)))


def ragwort(seed):
    head = lambda x, y, k: "".join(disc(x + u, y + abs(u) / 3, 2.8, LAMP[1 + k % 2 * (u < 0)]) for u in (-5, 0, 5))
    return sprouts(spears(random.Random(seed), 5, 24, 36, dim(MOSS, STRAW[2], 0.4), 1.6, 0.4, head), 34, 36)


def flour_drift():
    """Deep enough to wade in."""
    rng = random.Random(5)
    heap = shape(blot(rng, 96, 38, 12, 0.12), SALT[1], 14) + shape(blot(rng, 78, 28, 10, 0.15, 8, -7), SALT[0], 14)
    return lies(halftone(150, 70, SALT[0], 0.4, opacity=0.5) + heap, 220, hazard=Hazard(170, 64, slow=0.35))


def ground_ring():
    """He has gone round and round."""
    tracks = (
        ring(0, 0, r, SALT[2], thick, r * 0.6) for r, thick in ((380, 16), (344, 4), (250, 12), (222, 3), (120, 8))
    )
    return lies(f'<g opacity=".45">{"".join(tracks)}</g>', 780, MARK)


def fossil_block(opened):
    spiral = [(math.cos(k * 0.7) * k * 0.85 + 2, math.sin(k * 0.7) * k * 0.8 - 24) for k in range(22)]
    stone = folded("-32,2 -34,-36 -14,-52 26,-48 34,2", GRIT, r=3)
    return [stone, disc(2, -24, 20, UMBER[2] if opened else TEAL[2]), line(join(spiral), TEAL[0], 4, 4) * (not opened)]


def edge_bell():
    model = post(Model(), 0, 96, wide=7).add(disc(0, -104, 17, AMBER[0]), rect(-19, -102, 38, 14, AMBER[1]))
    return stands(model.add(lettered(["RING BEFORE", "FALLING"], 0, -40, 12), disc(0, -86, 4, INK)))


THINGS = {
    "slid_mill": slid_mill(),
    **several("stone_stack", [stone_stack(2), stone_stack(4)]),
    "stone_rank": stone_rank(),
    "half_cut_stone": half_cut(),
    "square_stone": square_stone(),
    **several("grit_block", [grit_block(14, 110, 56), grit_block(27, 78, 44)]),
    **several("grit_rock", [boulder(3, 70, 44, GRIT, STRAW), boulder(4, 96, 66, GRIT, STRAW)]),
    "derrick": derrick(),
    "stone_wagon": stone_wagon(),
    **several("lunches", [lunches(seed) for seed in (1, 2, 3)]),
    "dressers_hut": dressers_hut(),
    **several(
        "larch", [pine(1, 250, LARCH), pine(2, 200, dim(LARCH, MOSS[1], 0.3)), pine(3, 225, dim(LARCH, UMBER[1], 0.25))]
    ),
    **several("ragwort", [ragwort(1), ragwort(2)]),
    "flour_drift": flour_drift(),
    "ground_ring": ground_ring(),
    "edge_bell": edge_bell(),
    "sign_marrow": notice("A. MARROW", "STONES AND FLOUR"),
    "fossil_block": searched(fossil_block),
}
