"""The Kennels, where lost luggage is given legs and taught to fetch."""
import random

from kit.palette import GRADE, INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, layer, oval, rect, shape, stroke
from world.fittings import cuboid
from world.joinery import folded, line, placed, ring, searched, standing, tank
from world.movement import flickers, moving, swings
from world.parts import blot, envelope
from world.thing import DECK, FLOOR, MARK, Hazard, hangs, lies, several, sprouts, stands
from world.things.lantern.decor import BRASS, ENAMEL, LIVERY, STEEL, hole, model, pendant, pool, shaft, sign, words
from world.things.mail import suitcase

BONE, CLAY, CYAN, GUN, HIDE, LAMP, MOSS, PINE, RUST, SLATE, STRAW, UMBER, WATER = ramps(
    "bone clay cyan gun hide lamp moss pine rust slate straw umber water"
)
BLUE = mix(GRADE["rare"], BONE[0], 0.45), GRADE["rare"], mix(GRADE["rare"], NIGHT, 0.5)


def kennel(name, at_home):
    front = folded("-62,0 -62,-84 0,-126 62,-84 62,0", ENAMEL, shade=0.12, light=0) + shape(
        "-28,0,0 -28,-72,28 28,-72,28 28,0,0", INK
    )
    roof = (
        shape("-74,-80 -74,-112 0,-162 0,-130", BLUE[2])
        + shape("74,-80 74,-112 0,-162 0,-130", BLUE[1])
        + line("-74,-80 0,-130 74,-80", BONE[0], 4)
    )
    thing = standing([front, roof, words(name, 0, -80, 10, SLATE[2])], 124, 150, 50)
    eyes = disc(-9, -38, 4.5, BLUE[0]) + disc(9, -38, 4.5, BLUE[0])
    return moving(thing, 4, flickers([eyes] * 9 + [rect(-14, -39, 28, 1.5, BLUE[2])])) if at_home else thing


def bowl():
    cells = "".join(
        placed(rect(-4, -18, 8, 18, BRASS[1]) + rect(-4, -18, 8, 6, INK), x, -14, x * 2) for x in (-11, 0, 12)
    )
    return sprouts(disc(0, -15, 21, BLUE[2], 6) + cells + folded("-21,-14 21,-14 27,2 -27,2", BLUE, r=2), 54, 30, False)


def case(ramp, legs=0, head=False):
    """A Fetcher at one stage of its making."""
    up = 30 * bool(legs)
    limbs = "".join(line(f"{x},{-up - 4} {x + 8},{-up / 2} {x},0", GUN[0], 4) for x in (-22, 16, -12, 26)[:legs])
    lamp = (
        line(f"-24,{-up - 34} -38,{-up - 52}", GUN[0], 5)
        + folded(box(-62, -up - 66, -30, -up - 46), STEEL, r=5)
        + disc(-54, -up - 56, 4, BLUE[0])
    )
    return limbs + placed(suitcase(62, 40, ramp).svg, 0, -up) + lamp * head


def conveyor(load):
    it = cuboid(model(), (-136, 136), (0, 60), (14, 34), STEEL, 0).top(INK, (-136, 136), (8, 52), 34)
    it.add(
        *(disc(x, -24, 6, GUN[0]) for x in range(-119, 136, 34)), *(rect(x, -14, 10, 14, GUN[2]) for x in (-110, 100))
    )
    return stands(it.add(*(placed(load, x, -46) for x in (-66, 66))), (272, 34), True)


def arm():
    upper = folded("-13,0 -9,-110 9,-110 13,0", STRAW, light=0)
    fore = (
        line("0,-150 -86,-128", STRAW[1], 16)
        + disc(0, -150, 15, STEEL[1])
        + line("-100,-100 -98,-126 -74,-126 -72,-100", GUN[0], 5, 5)
    )
    return moving(
        standing([tank(0, 0, 32, 26, STEEL), placed(upper, 0, -36)], 64, 160, 22, taper=0.3),
        2.4,
        swings(fore, (0, -150), 16),
    )


def trophies():
    """All that they have ever brought back. Nobody had thrown any of it."""
    rng = random.Random(2)
    door = (
        folded(box(-30, -120, 30, 0), dim(CYAN, SLATE[1], 0.6), light=0.04)
        + disc(18, -58, 4, BRASS[0])
        + words("12", 0, -90, 12, BONE[0])
    )
    boat = folded("-110,-40 110,-46 80,0 -84,0", CLAY, (box(-110, -34, 110, -26), BONE[0]), r=8)
    lamp = (
        rect(-3, -190, 6, 190, GUN[0])
        + shape("-13,-216 13,-216 9,-188 -9,-188", LAMP[1])
        + shape("-18,-214 0,-230 18,-214", GUN[2])
    )
    pillar = (
        folded("-22,0 -22,-76 0,-90 22,-76 22,0", dim(CYAN, SLATE[1], 0.3), r=6)
        + rect(-13, -68, 26, 5, INK)
        + envelope(0, -40, 22, BONE[0], CYAN[2])
    )
    bicycle = (
        ring(-34, 0, 24, GUN[0], 4)
        + ring(34, 0, 24, GUN[0], 4)
        + line("-34,0 -12,-36 22,-36 34,0 22,-36 -2,0 -34,0", RUST[2], 4)
    )
    clock = disc(0, 0, 34, UMBER[1]) + disc(0, 0, 28, BONE[0]) + line("0,-20 0,0 14,6", INK, 3)
    sticks = [
        placed(
            line("-50,0 0,-4 50,2", rng.choice((*HIDE[1:], UMBER[1])), rng.uniform(5, 9)),
            x,
            rng.uniform(-(1 - abs(x) / 290) * 210, -8),
            rng.uniform(-50, 50),
        )
        for x in (rng.uniform(-250, 250) for _ in range(120))
    ]
    things = (
        (lamp, 70, -130, 16),
        (door, -60, -150, -22),
        (boat, 110, -80, 20),
        (bicycle, -170, -80, -24),
        (pillar, 10, -50, 12),
        (clock, -84, -60, 10),
        (suitcase(60, 38, HIDE).svg, 210, -4, -8),
    )
    parts = [
        shape("-290,0 -150,-130 0,-220 150,-130 290,0", UMBER[2], 30),
        *sticks[:90],
        *(placed(*it) for it in things),
        *sticks[90:104],
        sign("FETCHED", -20, 4, 17, BLUE[1:] + (INK,)),
    ]
    return standing(parts, 540, 300, 90, taper=0.2, brings=(("kennel_light", 0, -0.4, 1.6),))


def pod():
    shell = folded("-44,-20 -56,-90 -34,-170 0,-190 34,-170 56,-90 44,-20", STEEL, r=16, shade=0.3, light=0.12)
    marks = (
        rect(-54, -70, 108, 10, HIDE[1])
        + disc(0, -118, 19, INK)
        + disc(-6, -118, 3, BLUE[0])
        + disc(6, -118, 3, BLUE[0])
        + words("UP", 0, -34, 11, BONE[0])
    )
    return standing([line("-58,0 -36,-50", GUN[0], 7), line("58,0 36,-50", GUN[0], 7), shell, marks], 110, 190, 34)


def hurdle():
    bars = "".join(
        rect(-66, y, 132, 9, BONE[0]) + stroke(f"M-66 {y + 4.5}h132", BLUE[1], 9, stroke_dasharray="22 22")
        for y in (-52, -30)
    )
    return standing([bars, *(folded(box(x - 8, -72, x + 8, 0), ENAMEL) for x in (-70, 70))], 156, 70, 14)


def slalom():
    return sprouts(
        rect(-3, -84, 6, 84, BONE[0])
        + stroke("M0 0v-84", BLUE[1], 6, stroke_dasharray="14 14")
        + shape("3,-84 26,-76 3,-68", LAMP[1]),
        22,
        84,
        False,
    )


def hoop():
    return standing(
        [
            line("-30,0 0,-34 30,0", ENAMEL[1], 6),
            ring(0, -80, 42, BONE[0], 11),
            disc(0, -80, 42, "none", stroke=BLUE[1], stroke_width=11, stroke_dasharray="22 22"),
        ],
        60,
        126,
        10,
        False,
    )


def ramp():
    return standing(
        [
            folded("-110,0 0,-96 110,0", BLUE, shade=0.5, light=0),
            shape("-70,0 0,-62 70,0", INK),
            line("-110,0 -80,-26", LAMP[1], 8),
            line("110,0 80,-26", LAMP[1], 8),
        ],
        210,
        96,
        26,
        taper=0.1,
    )


def dummy():
    """They practise on this. It has lost a trouser leg."""
    cloth = dim(CYAN, SLATE[1], 0.55)
    body = (
        folded("-17,-96 17,-96 15,-48 -15,-48", cloth, r=5)
        + line("-40,-84 40,-84", STRAW[1], 7)
        + rect(-14, -50, 12, 40, SLATE[1])
        + shape("2,-50 14,-50 14,-36 10,-40 6,-32 2,-38", SLATE[1])
    )
    head = (
        disc(0, -108, 12, STRAW[0])
        + shape("-20,-114 12,-114 12,-126 -10,-126", cloth[1], 2)
        + line("-15,-94 18,-58", HIDE[1], 4)
        + envelope(22, -54, 24, BONE[0], CYAN[2])
    )
    return standing([tank(0, 0, 18, 5, STEEL), rect(2, -60, 6, 56, HIDE[2]), body, head], 40, 126, 12, False)


def hydrant():
    body = (
        tank(0, 0, 15, 46, dim(RUST, UMBER[1], 0.5), (36,))
        + disc(0, -56, 10, UMBER[0])
        + rect(-22, -38, 44, 10, UMBER[0], rx=3)
    )
    return standing([shape(blot(random.Random(1), 40, 12, x=20, y=4), INK, 8, opacity=0.7), body], 34, 66, 12, False)


def ball():
    return sprouts(
        disc(0, -15, 16, STRAW[0]) + stroke("M-13 -24q13 8 0 18M13 -24q-13 8 0 18", BONE[0], 2), 32, 32, False
    )


def spares():
    it = cuboid(model(), (-70, 70), (20, 28), (0, 120), STEEL)
    it.add(
        *(line(f"{x},-122 {x + 9},-92 {x},-62 {x - 8},-60", GUN[0], 4) for x in range(-52, 60, 21)),
        words("LEGS", 0, -30, 12, BONE[1]),
    )
    return stands(it, (140, 18), True)


def luggage(*pile):
    return standing([placed(suitcase(wide, 34, ramp).svg, x, y) for x, y, wide, ramp in pile], 120, 90, 20)


def turf():
    tone = mix(PINE[2], MOSS[1], 0.25)
    return lies(rect(-136, -136, 272, 272, tone) + rect(-135, -136, 135, 272, mix(tone, PINE[1], 0.4)), 0, FLOOR)


def paws():
    paw = disc(0, 0, 6, INK, 7) + "".join(disc(-10 + abs(y) / 3, y, 2.8, INK) for y in (-7, 0, 7))
    return lies(
        f'<g opacity=".45">{"".join(placed(paw, 40 * k - 120, k % 2 * 20 + k * k - 20) for k in range(7))}</g>',
        260,
        MARK,
    )


def charger():
    plate = rect(-66, -34, 132, 68, STEEL[2], rx=10) + stroke(
        "M-60 -28h120v56h-120z", STRAW[0], 5, stroke_dasharray="10 10"
    )
    sparks = lambda rng: line(" ".join(f"{x},{rng.uniform(-24, 16):.0f}" for x in range(-50, 60, 14)), BLUE[0], 2.5)
    thing = lies(plate, 132, DECK, brings=(("kennel_light", 0, 0, 0.7),), hazard=Hazard(132, 68, damage=15))
    return moving(thing, 0.6, flickers([sparks(random.Random(k)) for k in range(4)]))


def rosettes():
    rosette = (
        lambda ramp: shape("-8,0 -12,34 0,26 12,34 8,0", ramp[2])
        + shape(oval(0, 0, 15), ramp[1])
        + disc(0, 0, 7, BONE[0])
    )
    return hangs(
        sign("GOOD DOGS", 0, -140, 16)
        + "".join(placed(rosette(ramp), x, -116) for x, ramp in ((-60, BLUE), (-20, BRASS), (20, BLUE), (60, LIVERY))),
        160,
    )


def treats(opened):
    yield tank(0, 0, 28, 46, dim(CYAN, SLATE[1], 0.3), top=INK) + line("-10,-22 10,-22", BONE[0], 6) + "".join(
        disc(x, y, 4, BONE[0]) for x in (-11, 11) for y in (-25, -19)
    )
    yield placed(tank(0, 0, 29, 5, CYAN), 40, 0, 60) if opened else tank(0, -44, 30, 6, CYAN) + disc(0, -62, 5, BONE[0])


def pen():
    mesh = stroke("".join(f"M{x} -6l60 -60M{x + 60} -6l-60 -60" for x in range(-140, 90, 15)), GUN[1], 1.2)
    frame = line("-88,0 -88,-66 88,-66 88,0", GUN[0], 4, 4) + rect(-88, -8, 176, 5, GUN[1]) + disc(-88, -70, 4, BLUE[0])
    return standing([layer(box(-88, -66, 88, -6), "none", over=mesh), frame], 180, 66, 10, False, 1)


def bone():
    """It is a spanner, really."""
    return sprouts(
        placed(
            line("-14,0 14,0", GUN[0], 6) + "".join(disc(x, y, 4.4, GUN[0]) for x in (-15, 15) for y in (-3.5, 3.5)),
            0,
            -6,
            -12,
        ),
        40,
        14,
    )


def boot():
    return sprouts(folded("-18,0 -18,-30 -12,-24 -8,-32 -2,-28 -2,-14 18,-9 19,0", UMBER, r=2), 38, 32, False)


def toys(seed):
    """They put them away when they have finished, as they were taught."""
    rng, parts = random.Random(seed), [shape("-88,2 -60,-36 0,-66 58,-38 90,2", UMBER[2], 24)]
    for high in range(58, -8, -13):
        half = 82 * (1 - high / 82)
        for x in range(-int(half), int(half) + 1, 24):
            toy = rng.choice((ball, ball, bone, boot))().svg
            parts.append(placed(toy, x + rng.uniform(-5, 5), -high + rng.uniform(-3, 3), rng.uniform(-30, 30)))
    return standing(parts, 170, 80, 30, cover=False, taper=0.2)


def bedding():
    """The warm half of the floor, for whoever sleeps on it."""
    tone = mix(UMBER[2], SLATE[2], 0.45)
    boards = "".join(rect(-136, y, 272, 3, mix(tone, NIGHT, 0.35)) for y in range(-136, 136, 34))
    return lies(rect(-136, -136, 272, 272, tone) + boards, 0, FLOOR)


def plates():
    """Where they are made, the floor has to bear more."""
    tone = mix(SLATE[2], GUN[2], 0.3)
    bolts = "".join(disc(x, y, 4, mix(tone, INK, 0.4)) for x in (-118, 118) for y in (-118, 118))
    return lies(
        rect(-136, -136, 272, 272, mix(tone, INK, 0.4)) + rect(-133, -133, 266, 266, tone, rx=6) + bolts, 0, FLOOR
    )


def dog_basket():
    return sprouts(
        tank(0, 0, 38, 16, STRAW, (8,), BLUE[2]) + shape("-20,-26 6,-34 26,-24 0,-18", BLUE[1], 6), 76, 46, False
    )


def leads():
    loops = "".join(
        stroke(f"M{x} -84q-7 30 0 46q7 -16 0 -46", tone, 2.4)
        for x, tone in ((-18, BLUE[1]), (-6, HIDE[0]), (8, BLUE[0]), (19, HIDE[1]))
    )
    return sprouts(
        tank(0, 0, 13, 3, STEEL) + line("0,-4 0,-86", GUN[0], 4) + line("-24,-85 24,-85", GUN[0], 4) + loops,
        48,
        88,
        False,
    )


THINGS = {
    **several(
        "kennel_house", [kennel("REX", True), kennel("FLOSS", False), kennel("UNIT 9", True), kennel("BISCUIT", False)]
    ),
    "kennel_bowl": bowl(),
    "kennel_belt_cases": conveyor(case(HIDE)),
    "kennel_belt_legs": conveyor(case(CLAY, 2)),
    "kennel_belt_dogs": conveyor(case(HIDE, 4, True)),
    "kennel_arm": arm(),
    "kennel_heap": trophies(),
    "kennel_pod": pod(),
    "kennel_hatch": hole(shaft(92, 58, 2, STRAW, 24), 106, 70),
    "kennel_hurdle": hurdle(),
    "kennel_pole": slalom(),
    "kennel_hoop": hoop(),
    "kennel_ramp": ramp(),
    "kennel_dummy": dummy(),
    "kennel_hydrant": hydrant(),
    "kennel_ball": ball(),
    "kennel_legs": spares(),
    **several(
        "kennel_luggage",
        [
            luggage((-30, 0, 60, HIDE), (32, 2, 54, WATER), (0, -38, 66, CLAY)),
            luggage((-24, 0, 70, UMBER), (38, 0, 44, STRAW), (-18, -38, 56, SLATE), (-14, -76, 44, HIDE)),
        ],
    ),
    "kennel_turf": turf(),
    "kennel_boards": bedding(),
    "kennel_plates": plates(),
    **several("kennel_toys", [toys(1), toys(5)]),
    "kennel_paws": paws(),
    "kennel_charger": charger(),
    "kennel_pendant": pendant(BLUE[0], "kennel_light"),
    "kennel_light": pool(BLUE[1], strength=0.11),
    "kennel_rosettes": rosettes(),
    "kennel_walkies": hangs(sign("WALKS AT/NIGHTFALL", 0, -100, 17, BLUE[1:] + (INK,)), 150),
    "treat_tin": searched(treats),
    "kennel_pen": pen(),
    "kennel_bone": bone(),
    "kennel_boot": boot(),
    "kennel_basket": dog_basket(),
    "kennel_leads": leads(),
}
