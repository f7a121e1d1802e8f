"""The Counting House, and the clerks' desks that have spread from it into the square."""
import math
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, rect, shape, stroke
from kit.solid import Model, block
from kit.stencil import stencil
from world.joinery import doorway, folded, line, notice, paper, placed, ring, searched, standing, tank, walls
from world.materials import TEAL, WOOD
from world.movement import moving, swings
from world.parts import masonry, scatter, spears
from world.thing import hangs, house, lies, several, sprouts, stands
from world.things.houses import plank_door
from world.things.light import glow
from world.things.stairfoot.building import Manner, domed, fascia, hipped, plate, sashed, terrace
from world.things.uptown.fronts import ward
from world.things.uptown.masonry import BRASS, LIVERY, MARBLE, column, plinth

BONE, CYAN, PLUM, UMBER, PINE, FOG, LAMP = ramps("bone cyan plum umber pine fog lamp")
SERPENTINE = dim(PINE, FOG[1], 0.4)
SHADE = mix(PINE[0], CYAN[0], 0.35), mix(PINE[0], CYAN[1], 0.2), PINE[1]  # of a clerk's lamp
OAK = dim(WOOD, UMBER[1], 0.45)


def counting_house(a=450, high=230):
    body = walls(2 * a, high, 170, SERPENTINE)
    masonry(body, (-a + 8, a), (0, high), 3, ramp=SERPENTINE, size=(52, 23))
    for x in -320, -170, 170, 320:
        body.add(rect(x - 24, -170, 48, 116, INK), rect(x - 20, -166, 40, 108, SHADE[x == 170], opacity=0.7))
        body.add(*(rect(x + u, -170, 3, 116, BRASS[1]) for u in (-13, -1, 11)))
    body.front(NIGHT, (-a, a), (high - 40, high), opacity=0.35)
    body.add(*(column(side * x, 0, high, 46) for side in (-1, 1) for x in (96, 240, 400)))
    roof = Model().add(rect(-a, -high - 130, 2 * a, 100, SERPENTINE[2]))
    roof.add(folded(box(-a - 14, -high - 40, a + 14, -high), MARBLE, shade=0.02))
    roof.add(paper(f"{-a - 24},{-high - 40} 0,{-high - 166} {a + 24},{-high - 40}", MARBLE))
    roof.add(
        shape(f"{-a + 70},{-high - 52} 0,{-high - 148} {a - 70},{-high - 52}", SERPENTINE[1]), coin(0, -high - 92, 36)
    )
    roof.add(stencil("COUNTING HOUSE", 0, -high - 9, 20, SERPENTINE[2], "middle"))
    lamps = ("glow_green", -2, -0.4), ("glow_green", 2, -0.4)
    return house(doorway(body, BRASS[1]), roof, plank_door(LIVERY), 2 * a, 270, 400, lamps)


def coin(x, y, r):
    return (
        disc(x, y, r, BRASS[1])
        + ring(x, y, r * 0.8, BRASS[0], r / 9)
        + stencil("1", x, y + r * 0.42, r * 0.85, BRASS[2], "middle")
    )


def clerks_desk(seed):
    rng, model = random.Random(seed), Model()
    for x in -46, 46:
        model.solid(block((x - 16, x + 16), (0, 40), (0, 46), 2), OAK)
        model.add(*(disc(x, -up, 2.4, BRASS[0]) for up in (12, 32)))
    model.solid(block((-68, 68), (-4, 46), (46, 53), 2), OAK).top(PINE[1], (-40, 30), (4, 38), 53)
    model.top(BONE[0], (-28, 16), (8, 32), 54).top(BONE[2], (-7, -5), (8, 32), 54)
    model.add(
        *(
            folded(box(-64, -68 - 8 * k, -36, -61 - 8 * k), rng.choice((PLUM, BONE, SERPENTINE)))
            for k in range(seed * 2)
        )
    )
    model.add(
        line("48,-62 48,-92", BRASS[0], 3),
        disc(44, -84, 22, LAMP[0], 14, opacity=0.25),
        paper("26,-88 32,-102 58,-102 64,-88", SHADE, r=4),
    )
    return stands(model, (130, 26), True, (("glow_green", 0.3, 0),))


def coin_stacks(heights):
    xs = (-30, 30, 0)
    return standing(
        [tank(x, 8 * (x == 0), 27, high, BRASS, range(7, high, 8)) for x, high in zip(xs, heights)],
        112,
        max(heights) + 14,
        28,
    )


def cabinets(count):
    a, model = 23 * count, Model()
    for k in range(count):
        x, high = k * 46 - a, 84 + k % 2 * 26
        model.solid(block((x, x + 45), (0, 40), (0, high), 3), SERPENTINE)
        for z in range(6, high - 20, 26):
            model.front(SERPENTINE[2], (x + 6, x + 40), (z, z + 22)).front(BONE[0], (x + 16, x + 30), (z + 12, z + 17))
    return stands(model, (2 * a, 24), True)


def great_scales():
    """Out by one coin."""
    pan = (
        lambda x: line(f"{x - 46},-104 {x},-212 {x + 46},-104", BRASS[2], 2)
        + tank(x, -98, 30, 26, BRASS, (8, 16))
        + paper(f"{x - 54},-106 {x + 54},-106 {x},-74,40", BRASS)
    )
    beam = paper("-134,-210 0,-228 134,-210 0,-204", BRASS) + pan(-130) + pan(130) + coin(130, -152, 9)
    stand = plinth(44, 50).add(folded("-18,-60 -7,-232 7,-232 18,-60", BRASS), disc(0, -238, 12, BRASS[0]))
    return moving(
        stands(stand.shadow([(-140, 0, 200), (140, 0, 200), (0, 0, 170)]), (100, 30), True),
        6,
        swings(beam, (0, -216), 2),
    )


def half_a_founder():
    legs = [
        folded(f"{x - 13},-84 {x - 10},-170 {x + 14},-170 {x + 10},-96 {x + 10},-84", SERPENTINE)
        + paper(f"{x - 28},-80 {x - 26},-92 {x + 11},-98 {x + 11},-80", SERPENTINE, r=4)
        for x in (-14, 18)
    ]
    model = plinth(70, 68, "OUR FOUNDER", "REST NEXT YEAR").add(*legs, disc(3, -170, 30, SERPENTINE[0], 7))
    return stands(model.shadow([(-24, 0, 60), (30, 0, 60), (0, 0, 170)]), (148, 30), True)


def tube_post():
    tubes = [
        stroke(f"M{x} 0V{-high}q0 -26 {side * 26} -26", BRASS[1], 15)
        + stroke(f"M{x + 3} 0V{-high}", BRASS[0], 4)
        + disc(x + side * 28, -high - 26, 6, INK, 10)
        for x, high, side in ((-20, 110, -1), (0, 150, 1), (20, 84, 1))
    ]
    return standing([*tubes, folded(box(-34, -30, 34, 2), SERPENTINE)], 68, 170, 18)


def tape(seed):
    loops = [
        (k * 2.2 - 50 + 13 * math.sin(k * 0.62), 9 * math.cos(k * 0.62) + 9 * math.sin(k / 9 + seed * 2))
        for k in range(46)
    ]
    return lies(line(loops, BONE[0], 3, 4, opacity=0.7), 130)


def budget_chart():
    bars = "".join(
        rect(-70 + 20 * k, -96 - up, 13, up, SERPENTINE[1]) for k, up in enumerate((66, 58, 44, 30, 20, 10, 3))
    )
    return hangs(paper(box(-84, -184, 84, -86), BONE, over=bars) + stencil("SUNDRIES", 30, -166, 9, INK, "middle"), 168)


def adding_machine():
    """It is fed from a ladder."""
    keys = "".join(
        disc(x + row * 5, -34 - row * 17, 7, INK) + disc(x + row * 5, -36 - row * 17, 6, BONE[row % 2])
        for row in range(3)
        for x in range(-48, 34, 19)
    )
    body = folded("-70,2 -66,-30 -48,-96 56,-96 70,-30 70,2", dim(PLUM, UMBER[2], 0.6), r=6, shade=0.1)
    roll = folded(box(-30, -122, 36, -94), BONE, r=12) + stroke(
        "M4 -120C10 -170 -60 -170 -74 -110S-96 -20 -110 2", BONE[0], 16
    )
    return standing([roll, body, keys, line("68,-40 92,-104", BRASS[1], 6), disc(92, -106, 9, INK)], 140, 130, 30)


def in_tray(seed):
    rng = random.Random(seed)
    files = [
        folded(box(x - 24, -9 * k - 17, x + 24, -9 * k - 8), rng.choice((BONE, BONE, BONE, PLUM)))
        for k in range(5 + 4 * seed)
        for x in [k * (seed - 1.5) * 2 + rng.uniform(-3, 3)]
    ]
    return standing(
        [*files, folded(box(-30, -18, 30, 2), OAK), stencil("IN", 2, -3, 10, BONE[0], "middle")], 58, 60 + 36 * seed, 18
    )


def aspidistra():
    return sprouts(
        placed(spears(random.Random(2), 7, 8, 50, SHADE, 6, 0.6), 0, -20) + tank(0, 2, 14, 20, BRASS),
        44,
        66,
        small=False,
    )


def cash_box(opened):
    lid = folded(box(-30, -62, 30, -32) if opened else box(-32, -42, 32, -28), TEAL, r=4)
    return [lid, folded(box(-30, -30, 30, 2), TEAL), rect(-26, -34, 52, 7, INK) if opened else coin(0, -24, 9)]


def wickets(text, *places):
    bars = lambda x: "".join(plate(x + k, x + k + 3, 50, 116, BRASS[1]) for k in range(-30, 31, 10))
    wicket = (
        lambda x: plate(x - 40, x + 42, 44, 122, OAK[1])
        + plate(x - 34, x + 36, 50, 116, SHADE[2])
        + bars(x)
        + plate(x - 46, x + 48, 40, 48, MARBLE[0])
    )
    return "".join(map(wicket, places)) + fascia(text, ramp=PINE, ink=BRASS[0])


BANKS = Manner(
    (SERPENTINE, dim(FOG, PINE[1], 0.35)),
    dim(MARBLE, FOG[1], 0.35),
    (dim(SHADE, FOG[2], 0.6), dim(FOG, PINE[2], 0.6)),
    window=sashed,
    tops=(hipped, domed, terrace),
)
TRADES = "PAYING IN", "PAYING OUT: CLOSED", "ARREARS", "SMALL AMOUNTS"

THINGS = {
    "adding_machine": adding_machine(),
    **several("in_tray", [in_tray(1), in_tray(2)]),
    "aspidistra": aspidistra(),
    "waste_paper": sprouts(
        "".join(disc(x, y, 6, BONE[x % 2], 5) for x, y in ((-4, -28), (5, -27), (24, -2), (-21, 0)))
        + tank(0, 2, 12, 22, FOG, (7, 15)),
        44,
        34,
    ),
    **ward("bank", BANKS, *(wickets(text, -104, 0, 104) for text in TRADES), narrow=wickets("QUERIES", 0)),
    "counting_house": counting_house(),
    **several("clerks_desk", [clerks_desk(seed) for seed in (1, 2, 3)]),
    **several("coin_stacks", [coin_stacks((64, 96, 40)), coin_stacks((48, 32, 24))]),
    **several("green_cabinets", [cabinets(2), cabinets(4)]),
    "great_scales": great_scales(),
    "half_a_founder": half_a_founder(),
    "tube_post": tube_post(),
    "bank_column": standing(
        [column(0, 0, 200, 40), paper("-26,-200 -18,-226 18,-226 26,-200", SHADE, r=6)], 52, 220, 22
    ),
    **several("paper_tape", [tape(1), tape(2), tape(3)]),
    "small_change": lies(
        scatter(2, 9, 40, lambda rng: disc(0, 1, 4.6, BRASS[2], 3) + disc(0, 0, 4.6, BRASS[0], 2.6)), 80
    ),
    "budget_chart": budget_chart(),
    "glow_green": glow(150, SHADE[0], 0.14),
    "sign_step": notice("MIND THE STEP"),
    "sign_shade": notice("SHADE IS NOT", "PROVIDED FOR"),
    "cash_box": searched(cash_box),
}
