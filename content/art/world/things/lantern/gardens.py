"""The Gardens, where sealwort was first grown, and from which it is still swept out."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, oval, rect, shape, stroke
from world.fittings import cuboid
from world.joinery import folded, line, paper, placed, ring, searched, standing, tank
from world.movement import drifts, flickers, moving, swings
from world.parts import blot, crown, halftone, limb, scatter
from world.thing import DECK, FLOOR, MARK, SKY, Hazard, lies, several, sprouts, stands
from world.things.lantern.decor import BRASS, ENAMEL, LIVERY, STEEL, hole, model, pool, shaft, sign, words

BONE, CLAY, CRUST, CYAN, GUN, HEATHER, HIDE, LAMP, LIME, MOSS, PINE, PLUM, SAND, SLATE, UMBER, WATER = ramps(
    "bone clay crust cyan gun heather hide lamp lime moss pine plum sand slate umber water"
)
BOX, WORT, GRAVEL = dim(PINE, MOSS[0], 0.35), dim(LIME, MOSS[1], 0.25), mix(SAND[2], PINE[2], 0.3)


def seam(x, y, long, turn=0):
    """The stitches with which sealwort joins two things."""
    stitches = "".join(line(f"{k},-7 {k + 3},7", WORT[0], 2.4) for k in range(int(-long / 2) + 4, int(long / 2), 10))
    return placed(rect(-long / 2, -4, long, 8, WORT[2], rx=4) + stitches, x, y, turn)


def drip(x, y, long):
    return shape(
        f"{x - 9},{y} {x + 9},{y} {x + 3},{y + long * 0.6} {x + 6},{y + long},6 {x - 6},{y + long},6 {x - 3},{y + long * 0.6}",
        WORT[1],
        3,
    )


def mother():
    """The first culture is still in its dish. It has mended itself to all that stood near."""
    rng, bark = random.Random(7), dim(CRUST, HEATHER[0], 0.28)
    parts = [
        limb(
            [(x * 2.2, -20), (x * 1.2, -60), (x * 0.5, -150), (x * 1.5, -260), (x * 3.4, -330)],
            (18, 44, 50, 32, 14),
            bark,
        )
        for x in (-56, 60, -14, 22)
    ]
    parts += [
        placed(folded(box(-22, -200, 22, 0), ENAMEL, light=0.04) + rect(-30, -210, 60, 16, ENAMEL[0]), -56, -110, -32),
        seam(-58, -114, 70, -32),
    ]
    parts += [
        placed(
            line("0,0 0,-130 30,-150", BRASS[1], 6, 16) + shape("18,-150 48,-150 54,-126 12,-126", LAMP[0]),
            56,
            -140,
            48,
        ),
        seam(58, -142, 44, 60),
    ]
    for x, y, a in (-200, -340, 96), (200, -346, 100), (-90, -400, 116), (84, -410, 120), (0, -330, 90):
        parts.append(crown(rng, x, y, a, a * 0.56, dim(CRUST, PLUM[1], 0.3 - abs(x) / 1200)))
        parts += [
            disc(
                x + rng.uniform(-0.7, 0.7) * a, y + rng.uniform(-0.3, 0.3) * a, rng.uniform(4, 8), rng.choice(LIME[:2])
            )
            for _ in range(6)
        ]
    stool = (
        tank(0, 10, 46, 8, STEEL)
        + rect(-6, -40, 12, 44, STEEL[0])
        + tank(0, -30, 54, 14, WATER, top=LIME[0])
        + sign("SAMPLE 1", 0, -4, 12)
    )
    thing = standing([*parts, seam(0, -170, 110, 80), stool], 250, 440, 70, brings=(("glow_wort", 0, -0.2, 2.2),))
    return moving(
        thing,
        5,
        *(
            swings(drip(x, y, long), (x, y), 4, phase=x / 90)
            for x, y, long in ((-230, -300, 90), (-60, -300, 50), (176, -300, 110))
        ),
    )


def vat(seed):
    rng = random.Random(seed)
    glass = tank(0, -22, 44, 116, WORT, top=WORT[1]) + shape("14,-140 26,-144 26,-34 14,-28", BONE[0], opacity=0.3)
    parts = [
        tank(0, 0, 52, 26, STEEL, (8,)),
        glass,
        tank(0, -138, 50, 12, STEEL),
        line("0,-166 0,-190 40,-190", GUN[0], 9, 10),
        words(f"NO {seed}", 0, -8, 9, BONE[0]),
    ]
    spots = [(rng.uniform(-28, 10), rng.uniform(0, 96), rng.uniform(2, 6)) for _ in range(7)]
    bubbles = ["".join(disc(x, -40 - (up + 12 * k) % 96, r, LIME[0]) for x, up, r in spots) for k in range(8)]
    return moving(standing(parts, 100, 180, 34, brings=(("glow_wort", 0, -0.2),)), 2, flickers(bubbles))


def hedge(wide, deep, seed):
    rng, a = random.Random(seed), wide / 2
    it = cuboid(model(), (-a, a), (0, deep * 2), (0, 54), BOX, 10)
    leaf = lambda x, y, tone: shape(f"{x - 6},{y} {x},{y - 5} {x + 6},{y - 1} {x},{y + 3}", tone, 0)
    it.add(
        *(
            leaf(rng.uniform(-a + 8, a - 8), rng.uniform(-48, -6), rng.choice((BOX[0], BOX[2])))
            for _ in range(wide // 7)
        )
    )
    it.add(
        *(
            leaf(rng.uniform(-a + 8, a - 8), rng.uniform(-50 - deep, -58), rng.choice((BOX[1], MOSS[0])))
            for _ in range(wide * deep // 260)
        )
    )
    return stands(it, (wide, deep), True)


def topiary(*balls):
    rng = random.Random(len(balls))
    parts = [rect(-3, balls[-1][0], 6, -balls[-1][0] - 20, UMBER[1]), tank(0, 0, 22, 28, CLAY, (22,), UMBER[2])]
    return standing(parts + [crown(rng, 0, y, a, a * 0.9, BOX, 8) for y, a in balls], 44, -balls[-1][0] + 20, 16)


def grow_lamp():
    hood = paper("-84,-196 -8,-196 -18,-214 -74,-214", STEEL, r=4) + rect(-78, -196, 64, 6, PLUM[0])
    beam = shape("-78,-190 -14,-190 14,-30 -106,-30", PLUM[0], 0, opacity=0.07)
    return standing(
        [beam, tank(0, 0, 15, 8, STEEL), line("0,-8 0,-230 -46,-230 -46,-212", ENAMEL[1], 6, 16), hood],
        26,
        230,
        10,
        False,
        brings=(("garden_light", -0.5, 0.1),),
    )


def seat(x=0, y=0, turn=0):
    slats = "".join(rect(-60, top, 120, 7, ENAMEL[k < 3], rx=2) for k, top in enumerate((-66, -56, -46, -32)))
    return placed(line("-50,0 -50,-66", GUN[2], 5) + line("50,0 50,-66", GUN[2], 5) + slats, x, y, turn)


def can(x, y, flip=False):
    body = (
        folded(box(-14, -30, 14, 0), GUN, r=3)
        + line("-12,-8 -38,-32", GUN[1], 5)
        + stroke("M13 -26q20 8 0 20", GUN[0], 3)
    )
    return placed(body, x, y, flip=flip)


def statue(mended):
    """A gardener in stone. The other one has had his head mended with a flowerpot."""
    figure = folded(
        "-15,-44 -12,-100 -22,-104 -17,-130 17,-130 24,-100 13,-98 16,-44", ENAMEL, r=5, shade=0.35, light=0.08
    ) + line("28,-44 28,-150", ENAMEL[1], 4)
    head = (
        folded("-16,-164 16,-164 11,-132 -11,-132", CLAY)
        + seam(0, -131, 36)
        + crown(random.Random(1), 0, -174, 18, 12, BOX, 6)
        if mended
        else disc(0, -142, 12, ENAMEL[0]) + rect(-20, -152, 40, 5, ENAMEL[1])
    )
    return stands(
        cuboid(model(), (-32, 32), (0, 36), (0, 36), ENAMEL, 6)
        .add(figure, head)
        .shadow([(-16, 0, 150), (16, 0, 150), (0, 0, 0)]),
        (64, 22),
        True,
    )


def fountain():
    """So high up, the water is in no hurry to come down."""
    basin = (
        tank(0, 0, 130, 24, ENAMEL, top=WATER[1])
        + ring(0, -64, 70, WATER[0], 2, 18)
        + rect(-9, -120, 18, 56, ENAMEL[1])
        + tank(0, -108, 38, 8, ENAMEL, top=WATER[0])
    )
    drop = lambda x, y, r: disc(x, y, r, WATER[0], opacity=0.85) + disc(x + r / 3, y - r / 3, r / 4, BONE[0])
    fish = shape("-14,-204 0,-212 10,-204 18,-211 18,-197 10,-204 0,-197", LAMP[2], 2)
    drops = (-56, -160, 13), (50, -170, 16), (-84, -116, 8), (86, -124, 9), (-30, -250, 8)
    thing = standing([basin], 250, 60, 80, False, brings=(("glow_cold", 0, -0.2, 1.5),))
    return moving(
        thing, 8, drifts(drop(0, -204, 32) + fish, 6, 10), *(drifts(drop(*it), 7, 12, phase=it[0] / 70) for it in drops)
    )


def chute():
    spills = "".join(drip(x, y, long) for x, y, long in ((-100, -66, 60), (-20, -84, 90), (70, -78, 50)))
    return hole(
        shaft(170, 84, 6, STEEL) + spills + scatter(2, 9, 60, lambda rng: disc(0, 20, rng.uniform(1.5, 4), LIME[1])),
        186,
        98,
    )


def sweeper():
    """It has pushed everything over the edge since the first day, as it was told to."""
    broom = (
        line("60,-150 -70,-20", HIDE[0], 7)
        + shape("-104,-30 -44,-20 -46,10 -118,2", SAND[0], 2)
        + line("-106,-30 -42,-20", UMBER[1], 9)
        + shape(blot(random.Random(1), 26, 10, x=-134, y=0), WORT[1], 4)
    )
    body = (
        folded("30,0 40,-120 100,-120 110,0", ENAMEL, r=8)
        + sign("OUT", 72, -40, 16)
        + disc(66, -140, 22, STEEL[1])
        + disc(66, -140, 8, LIVERY[0])
    )
    return moving(
        stands(model().add(body).shadow([(30, 0, 0), (110, 0, 0), (70, 0, 150)]), [(30, 0, 110, 30)], True),
        3,
        swings(broom, (66, -140), 9),
    )


def weed_heap():
    rng = random.Random(5)
    heaps = (
        crown(rng, x, y, a, a * 0.6, dim(CRUST, UMBER[1], 0.45 + y / 700), 11)
        for x, y, a in ((0, -150, 60), (-50, -100, 84), (54, -94, 80), (-96, -40, 70), (92, -38, 72), (0, -40, 90))
    )
    ladder = (
        line("96,6 40,-190", HIDE[1], 4)
        + line("122,4 62,-190", HIDE[1], 4)
        + "".join(line(f"{96 - k * 7},{-k * 24} {122 - k * 7.5},{-k * 24}", HIDE[0], 3) for k in range(1, 8))
    )
    return standing([*heaps, ladder, sign("PULLED", -40, -12, 15)], 300, 190, 70, taper=0.3)


def desk():
    """The paper lies open at the page that was missing."""
    it = cuboid(cuboid(model(), (-66, -56), (4, 40), (0, 44), UMBER), (56, 66), (4, 40), (0, 44), UMBER)
    cuboid(it, (-74, 74), (0, 50), (42, 50), HIDE).add(
        rect(-50, -140, 4, 70, UMBER[1]), rect(46, -140, 4, 70, UMBER[1]), sign("HOW IT STOPS:/ / ", 0, -96, 15, SLATE)
    )
    it.add(
        rect(-20, -70, 34, 17, BONE[0]),
        tank(-50, -54, 10, 14, CLAY),
        crown(random.Random(2), -50, -82, 12, 10, BOX, 6),
        tank(44, -54, 8, 12, BONE, top=UMBER[1]),
    )
    return stands(it, (148, 26), True, (("glow", 0, -0.3),))


def barrow():
    load = crown(random.Random(4), 0, -50, 34, 16, dim(CRUST, UMBER[1], 0.3), 8)
    return standing(
        [
            load,
            line("-40,-12 20,-26 70,-44", HIDE[1], 5),
            line("24,-26 28,0", HIDE[2], 5),
            folded("-44,-50 40,-50 26,-22 -24,-20", BOX),
            ring(-40, -13, 12, GUN[2], 5),
        ],
        90,
        56,
        16,
        False,
    )


def bed(seed, blooms):
    rng = random.Random(seed)
    it = cuboid(model(), (-90, 90), (0, 80), (0, 16), dim(CLAY, ENAMEL[2], 0.5), 8).top(
        UMBER[2], (-82, 82), (8, 74), 16
    )
    for x, y in ((x + rng.uniform(-4, 4), y) for y in (-46, -34, -22) for x in range(-70, 80, 20)):
        it.add(
            shape(f"{x - 8},{y - 8} {x},{y} {x + 8},{y - 9} {x},{y + 3}", MOSS[0], 0),
            line(f"{x},{y} {x},{y - 16}", MOSS[1], 2),
            shape(
                f"{x - 5},{y - 25} {x},{y - 21} {x + 5},{y - 25} {x + 4},{y - 14} {x - 4},{y - 14}",
                rng.choice(blooms),
                2,
            ),
        )
    return stands(it, (180, 42))


def gravel(seed):
    grit = scatter(seed, 26, 90, lambda rng: disc(0, 0, rng.uniform(1.5, 3), rng.choice((SAND[2], PINE[2]))))
    return lies(
        shape(oval(0, 0, 104, 84), GRAVEL, 30) + grit,
        0,
        FLOOR,
        brings=(("garden_kerb", 0, 0),),
        keeps=[(-80, -66, 80, 66)],
    )


def blight(seed):
    rng, tone = random.Random(seed), mix(CRUST[2], PINE[2], 0.15)
    veins = "".join(
        placed(
            stroke(f"M0 0q{rng.randint(30, 70)} {rng.randint(-30, 30)} {rng.randint(90, 190)} 0", CRUST[1], 4),
            rng.uniform(-60, 60),
            rng.uniform(-30, 30),
            k * 180 + rng.uniform(-30, 30),
        )
        for k in range(7)
    )
    return lies(halftone(300, 180, tone, 0.55, 14) + shape(blot(rng, 190, 110), tone, 30) + veins, 0, MARK)


def slick():
    rng = random.Random(8)
    paste = shape(blot(rng, 112, 50, 12), WORT[2], 18) + shape(blot(rng, 90, 36, 12, y=-4), mix(WORT[1], WORT[2]), 16)
    return lies(
        paste + scatter(1, 8, 70, lambda rng: ring(0, 0, rng.uniform(3, 7), WORT[0], 1.6)),
        220,
        DECK,
        brings=(("glow_wort", 0, 0),),
        hazard=Hazard(190, 80, slow=0.5),
    )


def jars(opened):
    yield folded(box(-32, -76, 32, 0), dim(CYAN, SLATE[1], 0.4), r=3, light=0.12, shade=0.1) + rect(
        -23, -64, 48, 56, INK
    ) + rect(-23, -37, 48, 3, CYAN[2])
    if not opened:
        yield from (
            rect(x, y, 11, 17, LIME[1], rx=3) + rect(x, y - 3, 11, 4, BONE[1])
            for x in (-19, -4, 11)
            for y in (-54, -25)
        )


THINGS = {
    "garden_mother": mother(),
    **several("garden_vat", [vat(2), vat(3), vat(4)]),
    **several("garden_hedge", [hedge(182, 30, 1), hedge(182, 30, 2)]),
    "garden_hedge_up": hedge(56, 136, 3),
    **several("garden_topiary", [topiary((-70, 32)), topiary((-62, 28), (-108, 21), (-142, 14))]),
    "garden_lamp": grow_lamp(),
    "garden_seat": standing([seat()], 120, 66, 14, False),
    "garden_seats": standing(
        [seat(), seat(14, -62, -12), seat(70, -150, 100), seam(0, -64, 110, -6), seam(46, -128, 50, 30)], 120, 190, 16
    ),
    "garden_can": sprouts(can(0, 0), 50, 34, False),
    "garden_cans": sprouts(can(-38, 0, True) + can(38, 0) + seam(0, -32, 24, 90), 110, 40, False),
    "garden_statue": statue(False),
    "garden_pothead": statue(True),
    "garden_fountain": fountain(),
    "garden_chute": chute(),
    "garden_sweeper": sweeper(),
    "garden_heap": weed_heap(),
    "garden_desk": desk(),
    "garden_barrow": barrow(),
    **several("garden_bed", [bed(1, (BONE[0], LAMP[1])), bed(2, (HEATHER[0], PLUM[0]))]),
    "garden_grass": standing([rect(-2, -30, 4, 30, ENAMEL[1]), sign("KEEP OFF/THE GRASS", 0, -24, 12)], 20, 56),
    "garden_bite": standing([rect(-2, -30, 4, 30, ENAMEL[1]), sign("THE GRASS/MAY FOLLOW", 0, -24, 12)], 20, 56),
    **several("garden_path", [gravel(1), gravel(2)]),
    "garden_kerb": lies(shape(oval(0, 2, 112, 93), mix(PINE[2], NIGHT), 30), 0, SKY),
    **several("garden_blight", [blight(1), blight(2)]),
    "garden_slick": slick(),
    "garden_light": pool(PLUM[0], 290, 0.09),
    "wort_jars": searched(jars),
}
