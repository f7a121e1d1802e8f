"""Claims Office: Sable's black blocks, and nine thousand claims, each in triplicate."""
import random

from kit.palette import INK, dim, mix, ramps
from kit.shapes import box, disc, group, join, oval, rect, shape
from kit.solid import Model
from kit.stencil import stencil
from world.fittings import cuboid, plaque
from world.joinery import folded, line, placed, searched, standing, tank
from world.materials import WOOD
from world.parts import post, scatter, spears
from world.thing import FLOOR, lies, several, sprouts, stands
from world.things.light import glow
from world.things.stairfoot.building import Manner, clock_face, entered, fascia, kerb, painted, plate, shutter, spaced
from world.things.stairfoot.building import terrace

BONE, SLATE, GUN, APEX, FOG, SNOW, MOSS, STRAW, CYAN, WATER, CLAY = ramps(
    "bone slate gun apex fog snow moss straw cyan water clay"
)
BLACK, STEEL, PAPER = dim(GUN, INK, 0.55), dim(FOG, GUN[1], 0.5), dim(BONE, SNOW[1], 0.3)
TUBE = mix(SNOW[0], WATER[0], 0.3)  # the light of an office


def panels(rng, a, low, high, ramp):
    joints = [plate(x - 1, x + 1, low, high, ramp[2]) for x in spaced(a, 60)]
    return "".join(joints + [plate(-a, a, z, z + 2, ramp[2]) for z in range(int(low) + 56, int(high), 56)])


def blinds(x, z, lit, trim):
    slats = "".join(plate(x - 36, x + 36, z + up, z + up + 2.4, trim[2]) for up in range(14 + int(x) % 3 * 6, 44, 6))
    return (
        plate(x - 40, x + 40, z - 3, z + 47, INK) + plate(x - 36, x + 36, z, z + 44, TUBE if lit else SLATE[1]) + slats
    )


def cooler(rng, x, z):
    return (
        folded(box(x - 30, -z - 40, x + 30, -z), STEEL)
        + disc(x + 4, -z - 18, 13, INK)
        + line([(x - 6, -z - 24), (x + 14, -z - 12)], STEEL[0], 4)
    )


def aerial(rng, x, z):
    return (
        line([(x, -z), (x, -z - 70)], GUN[0], 3)
        + placed(folded(oval(0, 0, 11, 25), STEEL), x + 6, -z - 44, -30)
        + disc(x, -z - 72, 4, APEX[1])
    )


def lit_roof(rng, x, z):
    return plate(x - 38, x + 38, z, z + 46, STEEL[1]) + "".join(
        plate(x + k, x + k + 20, z + 8, z + 42, TUBE) for k in (-33, -10, 13)
    )


def overflow(rng, x, z):
    """The files have reached the roof."""
    return placed(ream(rng, -20, 39) + ream(rng, 26, 65), x, -z, scale=0.7)


OFFICES = Manner(
    (dim(GUN, INK, 0.42), dim(GUN, INK, 0.25)),
    STEEL,
    (BLACK,),
    panels,
    blinds,
    (terrace,) * 3,
    (cooler, aerial, lit_roof, overflow),
)


def wedge(x, z, size):
    """Sable's mark."""
    return shape(join([(x - size, -z - size), (x + size, -z - size), (x, -z + size)]), APEX[1], 0) + plate(
        x - size, x + size, z + size * 0.2, z + size * 0.45, BLACK[2]
    )


def hatch(x, letter, onward):
    window = (
        plate(x - 54, x + 54, 52, 116, STEEL[1])
        + plate(x - 49, x + 49, 57, 111, TUBE)
        + plate(x - 62, x + 62, 44, 53, STEEL[0])
    )
    return window + fascia(f"SEE/DESK {onward}", x, 60, PAPER, INK, 11) + painted(f"DESK {letter}", x, 126, 15, APEX[0])


def stuffed(x):
    """A window against which the paper has risen."""
    rng = random.Random(x)
    sheets = "".join(
        placed(
            rect(-14, -9, 28, 18, rng.choice(PAPER)),
            x + rng.uniform(-50, 50),
            -rng.uniform(40, 112),
            rng.uniform(-30, 30),
        )
        for _ in range(46)
    )
    return (
        plate(x - 72, x + 72, 22, 136, STEEL[1])
        + plate(x - 67, x + 67, 27, 131, SLATE[2])
        + sheets
        + plate(x - 2, x + 2, 24, 134, STEEL[1])
    )


def stripe(a):
    return plate(-a, a, 30, 35, APEX[2])


def office(a=450):
    rng = random.Random(1)
    body = [
        kerb(a, STEEL),
        OFFICES.wall(rng, a, 250, BLACK),
        stripe(a),
        stuffed(-250),
        stuffed(250),
        plate(-110, 110, 0, 130, STEEL[2]),
        plate(-102, 102, 0, 124, TUBE),
        plate(-38, 38, 0, 118, INK),
    ]
    body += [
        plate(-190, 190, 146, 236, STEEL[1]),
        plate(-184, 184, 152, 230, INK),
        painted("NOW", -104, 196, 17, PAPER[0]),
        painted("SERVING", -104, 168, 17, PAPER[0]),
        painted("0001", 76, 166, 50, APEX[1]),
    ]
    tower = "-230,-250 -180,-640 180,-640 230,-250"
    floors = "".join(blinds(x, z, rng.random() < 0.6, STEEL) for z in range(280, 520, 64) for x in (-126, -42, 42, 126))
    top = [
        terrace(rng, a, 250, 380, OFFICES),
        folded(tower, BLACK, shade=0.1, light=0.02, over=floors),
        wedge(0, 580, 38),
    ]
    door = plate(-38, 38, 2, 118, SLATE[1]) + plate(-1, 1, 2, 118, INK) + plate(-30, 30, 54, 59, STEEL[0])
    return entered("".join(body), "".join(top), door, 2 * a, 650, (("claims_light", 0, -0.8),))


def cabinet(model, x, drawers, out=None):
    cuboid(model, (x - 22, x + 22), (0, 40), (0, drawers * 28 + 4), STEEL, 2)
    for k in range(drawers):
        z = 4 + k * 28
        model.front(STEEL[2], (x - 19, x + 19), (z - 2, z)).front(PAPER[0], (x - 7, x + 7), (z + 14, z + 21)).front(
            INK, (x - 8, x + 8), (z + 7, z + 10)
        )
        if k == out:
            cuboid(model, (x - 19, x + 19), (-26, 0), (z, z + 24), STEEL, 1, False).top(
                PAPER[0], (x - 16, x + 16), (-22, 0), z + 27
            )
    return model


def cabinets(*heights):
    model = Model()
    for k, (x, drawers) in enumerate(zip(spaced(23 * len(heights), 46), heights)):
        cabinet(model, x, drawers, 1 if k == 1 else None)
    return stands(model, (46 * len(heights), 28), True)


def ream(rng, x, high):
    bundles = (
        plate(
            x - 24 + lean,
            x + 24 + lean,
            z,
            z + 12,
            rng.choice((*PAPER[:2], PAPER[0], STRAW[0], APEX[0]) if z % 5 == 0 else PAPER[:2]),
        )
        + plate(x - 24 + lean, x - 16 + lean, z, z + 12, PAPER[2])
        for z in range(0, high, 13)
        for lean in [rng.uniform(-4, 4)]
    )
    return (
        plate(x - 20, x + 20, 0, high, PAPER[2])
        + "".join(bundles)
        + plate(x - 22, x + 24, high, high + 14, PAPER[0])
        + disc(x + 2, -high - 12, 9, GUN[1], 7)
    )


def reams(seed, *heights):
    rng = random.Random(seed)
    return standing(
        [ream(rng, x, high) for x, high in zip(spaced(25 * len(heights), 50), heights)],
        50 * len(heights),
        max(heights),
        24,
    )


def desk(text):
    model = (
        cuboid(Model(), (-66, 66), (0, 44), (0, 54), BLACK, 10)
        .front(APEX[1], (-56, 56), (42, 45))
        .word(text, 0, 16, 12, PAPER[0])
    )
    model.add(
        placed(ream(random.Random(1), 0, 39), -36, -62, scale=0.7),
        line("44,-64 48,-100 26,-108", GUN[0], 3),
        shape("12,-98 18,-114 34,-110 32,-96", TUBE, 2),
    )
    return stands(model, (132, 30), True)


def small_office():
    """Pell's. It has three walls, and they are not high."""
    felt = dim(SLATE, FOG[1], 0.3)
    model = cuboid(Model(), (-150, 150), (70, 78), (0, 128), felt, 1)
    model.add(
        clock_face(-84, 128, 20, PAPER[0]),
        plate(-30, 20, 112, 148, STRAW[0]),
        plate(-26, 16, 116, 144, PAPER[0]),
        wedge(-5, 130, 8),
    )
    cabinet(model, 112, 4).add(folded("-22,-60 -24,-112 24,-112 22,-60", BLACK, r=7))
    for x in -156, 148:
        cuboid(model, (x, x + 8), (0, 78), (0, 128), felt, 1)
    cuboid(model, (-84, 70), (0, 40), (0, 52), dim(WOOD, INK, 0.25), 3).front(INK, (-76, -26), (36, 47)).front(
        STEEL[0], (-58, -44), (40, 43)
    )
    model.add(
        fascia("DIRECTOR", 22, 18, BLACK, PAPER[0], 9),
        folded("-72,-78 -52,-78 -55,-62 -69,-62", CLAY),
        placed(spears(random.Random(1), 4, 8, 26, MOSS), -62, -77),
        plate(0, 40, 58, 68, PAPER[0]),
    )
    return stands(model, (312, 44), True, (("claims_light", 0, -0.2),))


def flood():
    model = post(cuboid(Model(), (-16, 16), (-4, 18), (0, 12), BLACK), 0, 180, BLACK, wide=7, low=12)
    model.add(
        disc(0, -182, 52, TUBE, 30, opacity=0.14),
        plate(-38, 38, 180, 196, BLACK[1]),
        plate(-34, 34, 174, 181, TUBE),
        plate(-4, 4, 96, 116, APEX[1]),
    )
    return stands(model, (24, 12), brings=(("claims_light", 0, -0.2),))


def water_cooler():
    return standing(
        [
            folded(box(-17, -66, 17, 0), PAPER),
            tank(0, -62, 16, 36, WATER, (12, 24)),
            plate(-8, 8, 36, 52, INK),
            plate(-2, 2, 46, 52, APEX[1]),
        ],
        34,
        104,
        14,
        False,
    )


def seats():
    model = Model().add(plate(-84, 84, 18, 23, BLACK[1]), *(plate(x - 3, x + 3, 0, 20, BLACK[1]) for x in (-66, 66)))
    model.add(
        *(
            folded(box(x - 18, -68, x + 18, -30), dim(APEX, GUN[2], 0.6), r=7)
            + plate(x - 19, x + 19, 22, 34, dim(APEX, GUN[1], 0.55)[0], rx=4)
            for x in (-63, -21, 21, 63)
        )
    )
    return stands(model.shadow([(x, 0, z) for x in (-82, 82) for z in (0, 64)]), (168, 18))


def carton(count):
    one = lambda x, z: folded(box(x - 20, -z - 22, x + 20, -z), dim(STRAW, FOG[1], 0.4)) + plate(
        x - 6, x + 12, z + 6, z + 14, PAPER[0]
    )
    return sprouts("".join(one(k * 5, k * 22) for k in range(count)), 44, 22 * count)


def cone():
    return sprouts(
        plate(-15, 15, 0, 5, BLACK[0])
        + folded("-11,-4 -3,-38 3,-38 11,-4", APEX, shade=0.35, light=0)
        + plate(-7, 7, 17, 24, PAPER[0]),
        30,
        38,
    )


def waste():
    balls = "".join(
        shape(oval(x, y, 6, 5, 5), PAPER[0], 0) for x, y in ((-5, -31), (6, -33), (22, -3), (-24, -2), (33, 2))
    )
    return sprouts(balls + folded("-14,-30 14,-30 10,0 -10,0", STEEL), 50, 36)


def great_stamp():
    """Pell has had the answer put where everybody can read it."""
    ink = mix(APEX[2], SLATE[0], 0.3)
    frame = "".join(
        rect(-a, -b, 2 * a, 2 * b, "none", stroke=ink, stroke_width=wide)
        for a, b, wide in ((424, 150, 26), (386, 112, 8))
    )
    mark = frame + stencil("REFUSED", 0, 52, 108, ink, "middle")
    return lies(group(placed(mark, turn=-6), opacity=0.55), 900)


def guide(turn):
    """The line that callers are to follow."""
    return lies(
        placed(rect(-90, -4, 180, 8, APEX[1], opacity=0.75) + shape("-22,0 6,-15 6,15", APEX[1], 0), turn=turn),
        180,
        FLOOR,
    )


def forms(seed):
    form = lambda rng: placed(
        rect(-11, -8, 22, 16, rng.choice((*PAPER[:2], APEX[0]) if seed == 1 else PAPER[:2]))
        + rect(-7, -4, 14, 1.4, GUN[1])
        + rect(2, 1, 5, 4, GUN[1]),
        turn=rng.uniform(-50, 50),
    )
    return lies(scatter(seed, 5, 70, form), 100, small=True)


def sign(text):
    return stands(plaque(post(Model(), 0, 84, BLACK, 4, 6), text, 0, 76, 16, BLACK[2], APEX[0]))


def shelves():
    rng = random.Random(2)
    files = (
        plate(x - 5, x + 5, z, z + 32, rng.choice((BLACK[0], STEEL[1], STEEL[0], APEX[2])))
        + disc(x, -z - 9, 2, INK)
        + plate(x - 3, x + 3, z + 17, z + 28, PAPER[0])
        for z in range(8, 160, 40)
        for x in spaced(104, 12)
    )
    return standing([plate(-110, 110, 0, 172, BLACK[2]), *files, plate(-110, 110, 168, 180, STEEL[1])], 220, 176, 22)


def mat():
    return lies(
        rect(-200, -130, 400, 260, APEX[2])
        + rect(-194, -124, 388, 248, mix(SLATE[1], GUN[2], 0.3))
        + group(wedge(0, 0, 56), opacity=0.4),
        400,
        FLOOR,
    )


def claim_box(opened):
    lid = folded(box(-32, -74, 32, -40), BLACK) if opened else folded("-36,-38 -30,-54 30,-54 36,-38", STEEL)
    return [
        lid,
        folded(box(-34, -40, 34, 0), STEEL, r=2),
        wedge(-14, 20, 9),
        plate(8, 24, 16, 34, INK if opened else CYAN[0], rx=2),
    ]


FRONTS = [
    OFFICES.front(0, 2, stripe(180), hatch(-84, "A", "B"), stuffed(92)),
    OFFICES.front(1, 2, stripe(180), hatch(-84, "B", "C"), hatch(84, "C", "A")),
    OFFICES.front(
        2,
        2,
        stripe(180),
        wedge(-116, 96, 34),
        painted("YOUR LOSS IS", 48, 104, 15, PAPER[0]),
        painted("IMPORTANT TO US", 48, 78, 15, PAPER[0]),
    ),
    OFFICES.front(3, 2, stripe(180), shutter(-80, 140, 120, STEEL), stuffed(90)),
    OFFICES.front(4, 2, stripe(180), stuffed(-88), stuffed(86), low=True),
    OFFICES.front(5, 1, stripe(90), wedge(0, 96, 34)),
    OFFICES.front(6, 1, stripe(90), blinds(0, 70, True, STEEL), low=True),
]
THINGS = {
    **several("claims_front", FRONTS),
    **OFFICES.backs("claims_back"),
    "claims_office": office(),
    **several("claims_files", [cabinets(2, 2, 2), cabinets(4, 3, 4, 2), cabinets(2, 3)]),
    **several("claims_reams", [reams(1, 52, 78, 39), reams(2, 156, 104), reams(3, 39, 65)]),
    **several("claims_desk", [desk(text) for text in ("FORMS", "STAMPING", "QUERIES")]),
    "pells_office": small_office(),
    "claims_flood": flood(),
    "claims_light": glow(220, TUBE, 0.1),
    "claims_cooler": water_cooler(),
    **several("claims_carton", [carton(1), carton(2)]),
    "claims_cone": cone(),
    "claims_bin": waste(),
    "claims_seats": seats(),
    **{f"claims_line_{way}": guide(turn) for way, turn in dict(left=0, up=90, right=180, down=270).items()},
    **several("claims_forms", [forms(1), forms(2), forms(3)]),
    "claims_mat": mat(),
    "claims_stamp": great_stamp(),
    "claims_shelves": shelves(),
    "sign_follow_line": sign("CLAIMANTS/FOLLOW THE LINE"),
    "sign_in_meeting": sign("ROOM BOOKED/UNTIL FOUR"),
    "claim_box": searched(claim_box, 70),
}
