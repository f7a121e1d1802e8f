"""Claims Camp: a tent for every year of the claim, the stools of those who wait, and the Director's glass office."""
import random

from kit.palette import INK, dim, ramps
from kit.shapes import disc, rect, shape
from kit.solid import Model, along
from world.fittings import bulk, cuboid, plaque, ribs
from world.joinery import folded, line, placed, searched, standing, tank
from world.materials import WOOD
from world.parts import limb, post, scatter
from world.thing import house, lies, several, stands
from world.things.insurers import BLACK, COLD, ruling, wedge
from world.things.trees import tree

BONE, CYAN, GUN, MOSS, PINE, LAMP, SNOW, APEX, WATER, FOG = ramps("bone cyan gun moss pine lamp snow apex water fog")
CANVAS, YEW, GLASS = dim(SNOW, BONE[1], 0.45), dim(PINE, MOSS[1], 0.2), dim(APEX, BLACK[2], 0.62)


def canvas(model, a, eaves, ridge, deep):
    """A ridge tent, seen from its gable."""
    model.solid(along([(-a, 0), (-a + 6, eaves), (0, ridge), (a - 6, eaves), (a, 0)], (0, deep)), CANVAS)
    model.add(*(line(f"{side * (a - 6)},{-eaves} {side * (a + 22)},4", BONE[2], 1.5) for side in (-1, 1)))
    return model.front(BLACK[1], (-a + 1, a - 1), (0, 10)).add(
        line(f"{-a + 6},{-eaves} 0,{-ridge} {a - 6},{-eaves}", APEX[2], 4)
    )


def tent(text="", lit=False):
    model = canvas(Model(COLD), 84, 62, 128, 120).add(
        shape("-30,0 0,-84 30,0", LAMP[1] if lit else BLACK[2], 0), shape("-30,0 0,-84 -44,-16", CANVAS[0], 0)
    )
    return stands(
        plaque(model, text, 0, 86, 14, BLACK[2], COLD) if text else model,
        (168, 100),
        True,
        (("glow_small", 0, -0.3),) * lit,
    )


def marquee(a=230):
    body = canvas(Model(COLD), a, 130, 236, 6).front(BLACK[2], (-34, 34), (0, 122)).front(INK, (-27, 27), (0, 115))
    ribs(body, (-a + 20, -50), (10, 126), CANVAS[2], 46, wide=2)
    ribs(body, (50, a - 10), (10, 126), CANVAS[2], 46, wide=2)
    roof = Model(COLD)
    for side, tone in ((-1, CANVAS[2]), (1, CANVAS[0])):
        roof.flat(tone, (side * (a + 6), 0, 128), (0, 0, 240), (0, 220, 240), (side * (a + 6), 220, 128))
    plaque(bulk(body, (-a, a), 240, 170), "RECORDS", 0, 146, 18, BLACK[2], COLD)
    return house(
        body,
        roof,
        Model().front(CANVAS[1], (-27, 27), (0, 115)).add(wedge(0, -76, 12)),
        2 * a,
        130,
        350,
        (("glow_white", 0, -0.6),),
    )


def office(a=300):
    """All of it is glass, and none of it can be seen through."""
    model = Model(COLD).solid(along([(-a, 0), (-a + 60, 150), (a - 40, 300), (a, 0)], (0, 120)), GLASS)
    top = lambda x: 150 + (x + a - 60) * 150 / (2 * a - 100)
    model.add(
        *(line(f"{x},0 {x},{-top(x)}", INK, 4) for x in range(-a + 60, a - 30, 100)),
        line(f"{-a + 40},-100 {a - 14},-100", INK, 4),
    )
    model.add(
        *(
            shape(
                f"{x},-6 {x + wide},-6 {x + wide + 80},{-top(x + 80) + 6} {x + 80},{-top(x + 80) + 8}",
                APEX[0],
                0,
                opacity=0.16,
            )
            for x, wide in ((-210, 44), (-140, 14), (90, 54))
        )
    )
    cuboid(model, (-a - 10, a + 10), (-24, 0), (0, 10), BLACK).add(
        wedge(190, -200, 34), rect(-34, -126, 68, 116, BLACK[2]), rect(-1, -126, 2, 116, COLD)
    )
    return stands(
        plaque(model, "THE DIRECTOR IS IN", 0, 132, 16, BLACK[2], COLD), (2 * a, 150), True, (("glow_white", 0, -0.5),)
    )


def now_serving():
    model = cuboid(post(Model(COLD), 0, 100, BLACK, 6, 12), (-78, 78), (0, 16), (92, 196), BLACK, 5)
    model.word("NOW SERVING", 0, 172, 12, COLD).front(INK, (-60, 60), (102, 162)).word("000", 0, 112, 38, APEX[0])
    return stands(model, (24, 14), brings=(("glow_white", 0, -0.2, 0.6),))


def stool(number=""):
    seat = [
        line("-13,0 -8,-28", WOOD[2], 4),
        line("13,0 8,-28", WOOD[1], 4),
        disc(0, -29, 17, WOOD[1], 7),
        disc(0, -32, 17, WOOD[0], 6),
    ]
    thing = standing(seat, 34, 34)
    thing.svg += "".join(Model().front(BONE[0], (-9, 9), (8, 24)).word(number, 0, 11, 10, INK).out)
    return thing


def cabinets(seed, heights):
    rng, model, a = random.Random(seed), Model(COLD), len(heights) * 22
    for k, count in enumerate(heights):
        x = -a + k * 44
        cuboid(model, (x, x + 43), (0, 44), (0, count * 27 + 4), dim(GUN, FOG[1], 0.3), 2)
        for z in range(4, count * 27, 27):
            model.front(GUN[2], (x + 4, x + 39), (z, z + 2)).front(BONE[0], (x + 14, x + 29), (z + 13, z + 20))
            if rng.random() < 0.2:
                model.add(
                    shape(f"{x + 8},{-z - 24} {x + 12},{-z - 36} {x + 36},{-z - 32} {x + 34},{-z - 24}", BONE[0], 0)
                )
    return stands(model, (2 * a, 26), True)


def paper_stack(model, rng, x, low, high):
    for z in range(low, high, 9):
        left = x - 22 + rng.uniform(-4, 4)
        cuboid(model, (left, left + 44), (4, 36), (z, z + 8), BONE, 1)
    return model


def desk():
    """The tray on the left is for what comes in."""
    model = (
        cuboid(Model(COLD), (-80, 80), (0, 44), (0, 50), BLACK)
        .word("IN", -44, 20, 13, COLD)
        .word("OUT", 44, 20, 13, COLD)
    )
    paper_stack(model, random.Random(1), -44, 50, 170).top(GUN[1], (22, 66), (6, 36), 51)
    return stands(model, (160, 28), True)


def paper_heaps():
    rng, model = random.Random(2), Model(width=1)
    for x, high in ((-44, 54), (0, 90), (46, 36)):
        paper_stack(model, rng, x, 0, high).front(APEX[1], (x - 3, x + 3), (0, high), 4)
    return stands(model, (134, 24), True)


def cooler():
    return standing(
        [
            folded("-16,0 16,0 16,-62 -16,-62", SNOW),
            rect(-5, -48, 10, 12, INK),
            tank(0, -60, 15, 30, dim(WATER, COLD, 0.3), (12,)),
        ],
        34,
        100,
        16,
    )


def clipped(a, high, trunk=0):
    """Yew, cut to the shape of the firm's mark or of a box."""
    rng, model = random.Random(high), Model(YEW[0])
    if trunk:
        model.add(limb([(0, 2), (0, -trunk - 30)], (14, 10))).solid(
            along([(-10, trunk), (-a, high), (a, high), (10, trunk)], (0, 50)), YEW
        )
    else:
        cuboid(model, (-a, a), (0, 56), (0, high), YEW, 10)
    spread = lambda z: a * (0.8 * (z - trunk) / (high - trunk) if trunk else 0.85)
    model.add(
        *(
            shape(f"{x - 5},{-z} {x},{-z - 6} {x + 5},{-z}", YEW[k % 2 * 2], 0)
            for k in range(22)
            for z in [rng.uniform(trunk + 8, high - 10)]
            for x in [rng.uniform(-1, 1) * spread(z)]
        )
    )
    return tree(model, high + 25) if trunk else stands(model, (2 * a, 30), True)


def form(rng):
    return placed(
        rect(-7, -9, 14, 18, BONE[0]) + rect(-4, -5, 8, 2, APEX[1]) + rect(-4, 0, 8, 1.4, GUN[1]),
        turn=rng.uniform(-60, 60),
    )


def glass_case(opened):
    panes = (
        ""
        if opened
        else "".join(
            shape(f"{x},-36 {x + 6},-70 {x + 24},-64 {x + 18},-36", APEX[k % 2], 0) for k, x in enumerate((-26, -12, 2))
        )
    )
    return (
        rect(-30, -46, 60, 10, INK),
        panes,
        folded("-34,0 34,0 34,-40 -34,-40", BLACK),
        rect(-34, -26, 68, 8, CYAN[1]),
    )


THINGS = {
    "claims_tent": tent(),
    "claims_tent_lit": tent(lit=True),
    **several("year_tent", [tent(f"YEAR {year}", year == 31) for year in (1, 2, 9, 17, 30, 31)]),
    "records_marquee": marquee(),
    "directors_office": office(),
    "now_serving": now_serving(),
    **several("claimant_stool", [stool(str(number)) for number in range(1, 7)]),
    **several("cabinets", [cabinets(1, (3, 4, 3)), cabinets(2, (2, 3, 2, 2)), cabinets(3, (5, 5, 5, 5))]),
    "in_tray_desk": desk(),
    "paper_heaps": paper_heaps(),
    "water_cooler": cooler(),
    "yew_wedge": clipped(62, 200, 50),
    **several("yew_box", [clipped(56, 56), clipped(42, 70)]),
    **several("claim_forms", [lies(scatter(seed, 4, 50, form), 90) for seed in (1, 2)]),
    "sign_claim": ruling("YOUR CLAIM IS/IMPORTANT TO US"),
    "sign_lawn": ruling("GRASS ENTERED/AT OWN RISK", low=30),
    "glass_case": searched(glass_case, 68),
}
