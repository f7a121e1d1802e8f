"""Cable Root: the stump of the cable, its winch, and the bridges that the winch boy has built."""
import math
import random

from kit.palette import INK, NIGHT, dim, ramps
from kit.shapes import box, disc, join, layer, rect, shape, stroke
from kit.solid import Model, block
from kit.stencil import stencil
from world.fittings import truss
from world.joinery import folded, lettered, line, paper, placed, searched, slack, standing, tank
from world.materials import TEAL, WOOD
from world.parts import arch, limb, post
from world.thing import several, stands
from world.things.cable import STRAND, wire
from world.things.millwork import cog
from world.things.stairfoot.building import Manner, archway, fascia, pitched, shutter, stucco, terrace
from world.things.uptown.fronts import ward
from world.things.uptown.masonry import BRASS
from world.things.uptown.slip import CONCRETE, YARD, chevrons

BONE, CRUST, LIME, GUN, SLATE, LAMP = ramps("bone crust lime gun slate lamp")


def creeper(rng, x, high, thick=16):
    """Sealwort that has climbed as far as it could."""
    points = [(x + rng.uniform(-20, 20), -high * k / 6) for k in range(7)]
    buds = (disc(u + 4, v, 10, LIME[1], opacity=0.25) + disc(u + 4, v, 4.4, LIME[0]) for u, v in points[1::2])
    return (
        limb(points, [thick * (1 - k / 7) * 2 for k in range(7)], CRUST)
        + line(join(points), LIME[1], 2.4)
        + "".join(buds)
    )


def cable_stump(a=300, high=520):
    rng = random.Random(4)
    wind = lambda turn: [
        (a * math.sin(max(-1.57, min(1.57, turn + k * 0.13))), -110 - k * (high - 60) / 10) for k in range(11)
    ]
    strands = ""
    for turn in (k * 0.36 for k in range(-9, 5)):
        between = lambda start, end, tone: shape(join(wind(turn + start) + wind(turn + end)[::-1]), tone, 0)
        strands += between(0, 0.09, STRAND[2]) + between(0.2, 0.3, STRAND[0]) + line(join(wind(turn)), INK, 5)
    shade = "".join(rect(-a, -high - 60, wide, high, NIGHT, opacity=0.22) for wide in (50, 130))
    torn = join((x, -high + rng.uniform(-40, 30)) for x in range(-a, a + 1, 50))
    ends = [
        wire(
            f"M{x} {-high + 40}Q{x} {-high - 80} "
            f"{x * 1.4 + rng.uniform(-40, 40):.0f} {-high - rng.uniform(60, 150):.0f}",
            18,
        )
        for x in range(-a + 20, a, 62)
    ]
    trunk = layer(f"{a},-100 {-a},-100 " + torn, STRAND[1], r=0, over=strands + shade)
    bolts = "".join(disc(x, -120, 11, YARD[2]) + disc(x + 2, -122, 7, YARD[0]) for x in range(-a, a + 1, 60))
    socket = folded(box(-a - 34, -156, a + 34, -84), YARD, shade=0.1, r=10, over=bolts)
    footing = folded(f"{-a - 110},4 {-a - 64},-92 {a + 64},-92 {a + 110},4", CONCRETE, shade=0.12, light=0.12)
    gate = arch(0, 0, 130, 84, INK) + "".join(rect(x, -76, 4, 76, BRASS[1]) for x in range(-50, 51, 14))
    growth = [
        creeper(rng, x, up) for x, up in ((-350, 180), (-230, 400), (-130, 230), (170, 450), (260, 260), (356, 150))
    ]
    parts = [*ends, trunk, footing, socket, gate, *growth, lettered(["UP"], 0, -88, 17, BRASS, INK)]
    return standing(
        parts, 2 * a + 200, high, 200, taper=0.7, brings=(("glow_wort", -2.6, -0.3), ("glow_wort", 2.4, -0.3))
    )


def anchor_bolt(seed):
    nut = Model().solid(block((-50, 50), (0, 70), (0, 44), 22), dim(YARD, GUN[1], 0.3))
    thread = tank(0, -52, 27, 48 + 20 * seed, GUN, range(8, 44 + 20 * seed, 9))
    return standing([*nut.out, thread, creeper(random.Random(seed), -30, 70, 8) * (seed > 1)], 100, 120, 36)


def great_winch():
    turns = "".join(line(f"{x},-176 {x + 10},-44", STRAND[2], 3) for x in range(-84, 84, 13))
    drum = folded(box(-90, -172, 90, -48), STRAND, shade=0, light=0.3, over=turns)
    cheeks = [folded(f"{x - 34},2 {x - 14},-196 {x + 14},-196 {x + 34},2", TEAL, r=8) for x in (-104, 104)]
    crank = line("136,-84 176,-50 200,-50", BRASS[0], 7)
    return standing(
        [drum, *cheeks, placed(cog(66, 16, BRASS), 130, -88), crank, chevrons(-140, -18, 140, 4)], 290, 196, 40
    )


def little_bridge(kind):
    """Over nothing, since there was nothing here that needed one."""
    piers = [folded(box(x - 12, -30, x + 12, 2), CONCRETE) for x in (-84, 84)]
    deck = rect(-104, -36, 208, 7, WOOD[0])
    hangers = "".join(line(f"{x},-36 {x},{-44 - (x / 60) ** 2 * 46:.0f}", BONE[0], 1.4) for x in range(-48, 49, 12))
    towers = "".join(rect(x - 4, -96, 8, 96, TEAL[0]) + line(f"{x},-92 {x * 1.7},-36", BONE[0], 2) for x in (-60, 60))
    spans = (
        paper("-100,-30 100,-30 100,2 70,2,0 40,-24,24 -40,-24,24 -70,2,0 -100,2", CONCRETE),
        truss((-96, -52), (96, -52), 32, YARD, 4),
        towers + hangers + slack((-60, -92), (60, -92), 48, BONE[0], 2.4),
    )
    return standing([*piers, spans[kind], deck, lettered([f"NO. {kind + 1}"], -84, -6, 9)], 200, 60, 14, cover=False)


def drawing_board():
    sketch = stroke("M-30 -70Q0 -112 30 -70M-34 -84H34", SLATE[1], 2)
    legs = line("-30,2 -10,-116", WOOD[1], 5) + line("30,2 10,-116", WOOD[1], 5)
    return standing(
        [legs, paper(box(-42, -112, 42, -56), (BONE[0], BONE[0], BONE[1])), sketch, rect(-46, -58, 92, 5, WOOD[0])],
        70,
        112,
        12,
        cover=False,
    )


def departures():
    model = Model()
    for x in -110, 110:
        post(model, x, 90, GUN)
    model.solid(block((-132, 132), (0, 16), (66, 178), 4), GUN).front(INK, (-122, 124), (74, 170))
    for k, hour in enumerate(("9:10", "9:40", "10:10")):
        model.add(
            stencil(f"{hour} UP", -112, -142 + 26 * k, 13, BONE[0]), stencil("DELAYED", 20, -142 + 26 * k, 13, LAMP[1])
        )
    return stands(model.add(creeper(random.Random(2), 116, 190, 9)), (230, 12), brings=(("glow_small", 0, -0.2),))


def wort_tree(seed, high):
    """A lamp post that has been mended into something that grows."""
    rng = random.Random(seed)
    arms = [
        placed(creeper(rng, 0, high * 0.45, 7), 0, -high * up, turn)
        for up, turn in ((0.5, -50), (0.62, 44), (0.8, -14))
    ]
    lamp = paper(f"-12,{-high} -17,{-high - 30} 17,{-high - 30} 12,{-high}", LIME) + shape(
        f"-22,{-high - 30} 0,{-high - 46} 22,{-high - 30}", GUN[2]
    )
    return standing(
        [rect(-4, -high, 8, high, GUN[1]), *arms, creeper(rng, 0, high * 0.8, 13), lamp],
        40,
        high + 40,
        18,
        brings=(("glow_wort", 0, 0),),
    )


def wort_jar(opened):
    jar = folded(box(-22, -48, 22, 2), TEAL, r=8) + rect(-13, -34, 28, 24, INK if opened else LIME[1], rx=4)
    return [jar, placed(rect(-18, -8, 36, 9, BRASS[0]), *((36, 2, 20) if opened else (0, -48)))]


def overgrown(seed, a=150):
    rng = random.Random(seed)
    return "".join(creeper(rng, x, rng.uniform(110, 250), 11) for x in range(-a, a + 1, 100))


RUINS = Manner(
    (dim(CONCRETE, CRUST[1], 0.55), dim(CONCRETE, CRUST[1], 0.7)),
    dim(CONCRETE, CRUST[1], 0.35),
    (CRUST, dim(CRUST, SLATE[1], 0.5)),
    stucco,
    tops=(pitched, terrace),
)
FLOORS = (
    archway(0, 150, 124, RUINS.trim) + overgrown(1),
    shutter(0, 220, 112, low=36) + fascia("LAST TEA/BEFORE THE TOP") + overgrown(2),
    archway(-84, 96, 120, RUINS.trim) + archway(84, 96, 120, RUINS.trim, LIME[2]) + overgrown(3),
)

THINGS = {
    **ward("ruin", RUINS, *FLOORS, narrow=shutter(0, 96, 108) + overgrown(4, 50)),
    "cable_stump": cable_stump(),
    **several("anchor_bolt", [anchor_bolt(1), anchor_bolt(2)]),
    "great_winch": great_winch(),
    **several("little_bridge", [little_bridge(kind) for kind in range(3)]),
    "drawing_board": drawing_board(),
    "stair_departures": departures(),
    **several("wort_lamp", [wort_tree(1, 170), wort_tree(2, 150)]),
    "wort_jar": searched(wort_jar),
}
