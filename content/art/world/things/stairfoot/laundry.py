"""Wash House: blue tiles, steam and sheets. The choir rehearsed in its great basin, for the echo."""
import random

from kit.palette import INK, dim, mix, ramps
from kit.shapes import box, disc, group, join, oval, rect, shape
from kit.solid import Model
from world.fittings import cuboid, signboard
from world.joinery import folded, line, placed, ring, slack, standing, tank
from world.materials import FOAM, WOOD
from world.movement import moving, swings
from world.parts import arch, blot, halftone, scatter
from world.thing import DECK, FLOOR, Hazard, hangs, lies, overhead, several, sprouts, stands
from world.things.city import wheel
from world.things.houses import plank_door
from world.things.stairfoot.building import Manner, airing, archway, brickwork, cistern, cupola, domed, entered, fascia
from world.things.stairfoot.building import kerb, painted, pitched, plate, shuttered, spaced, stucco, terrace

BONE, SLATE, GUN, ROCK, AMBER, HEATHER, LAMP, WATER, SNOW, CLAY, LIME = ramps(
    "bone slate gun rock amber heather lamp water snow clay lime"
)
BLUE = dim(SNOW, "#3E6C9A", 0.62)  # the laundry blue, which has got into everything
LIMED, COPPER, LINEN = dim(SNOW, ROCK[0], 0.3), dim(AMBER, CLAY[1], 0.3), dim(SNOW, BONE[0], 0.45)
BATHS = Manner(
    (LIMED, dim(LIMED, BLUE[1], 0.4)),
    BLUE,
    (dim(BLUE, SLATE[1], 0.4), dim(WATER, SLATE[1], 0.3)),
    stucco,
    shuttered,
    (terrace, domed, pitched),
    (airing, airing, cistern),
)


def dado(a, high=58):
    tiles = (
        plate(x - 9, x + 9, z, z + 17, BLUE[(k + z // 19) % 3 == 0])
        for k, x in enumerate(spaced(a, 20))
        for z in range(1, high - 10, 19)
    )
    return plate(-a, a, 0, high, BLUE[2]) + "".join(tiles) + plate(-a, a, high, high + 5, BONE[0])


def pipes(x, high=160):
    valve = ring(x + 30, -96, 13, CLAY[0], 4) + line([(x + 17, -96), (x + 43, -96)], CLAY[0], 3)
    return (
        line([(x, 0), (x, -high), (x + 90, -high)], COPPER[1], 13, 14)
        + line([(x + 30, 0), (x + 30, 26 - high), (x + 90, 26 - high)], COPPER[0], 8, 10)
        + valve
    )


def spout(x):
    stream = plate(x - 4, x + 4, 20, 84, FOAM, opacity=0.8)
    return (
        arch(x, 20, 84, 116, BLUE[2])
        + disc(x, -92, 15, COPPER[0])
        + stream
        + folded(f"{x-52},-30 {x+52},-30 {x+42},4 {x-42},4", LIMED, r=4)
    )


def sheet(x, z, wide, long, ramp=LINEN):
    a = wide / 2
    folds = "".join(
        shape(join([(x + k * a, -z), (x + k * a + 7, long - z), (x + k * a - 5, long - z)]), ramp[2], 0, opacity=0.5)
        for k in (-0.3, 0.45)
    )
    pegs = "".join(plate(x + k - 1.5, x + k + 1.5, z - 6, z + 5, WOOD[1]) for k in (-a + 6, a - 6))
    return (
        folded(
            join([(x - a, -z), (x + a, -z), (x + a + 3, long - z), (x, long - z - 4), (x - a + 3, long - z)]),
            (ramp[0], ramp[0], ramp[1]),
            over=folds,
            shade=0.12,
        )
        + pegs
    )


def wash_house(a=450):
    rng, brick = random.Random(3), dim(CLAY, ROCK[1], 0.3)
    body = [kerb(a, BLUE), BATHS.wall(rng, a, 240, LIMED), dado(a), BATHS.cornice(a, 240), pipes(-420), spout(330)]
    body += [
        arch(x, 76, 84, 124, BLUE[1])
        + arch(x, 82, 70, 112, mix(LAMP[0], SNOW[1], 0.4))
        + plate(x - 2, x + 2, 82, 194, BLUE[1])
        for x in (-250, -130, 130, 230)
    ]
    body += [archway(0, 76, 124, BLUE), fascia("ARRIVE CLEAN", 0, 152, BLUE, BONE[0], 16)]
    stack = folded(
        "290,-300 304,-640 356,-640 370,-300",
        brick,
        light=0,
        shade=0.3,
        over=placed(brickwork(rng, 44, 300, 640, brick), 330),
    )
    kettle = (
        tank(-40, -270, 170, 110, COPPER, (24, 90))
        + cupola(-40, 400, 120, COPPER, COPPER)
        + line("110,-400 200,-400 200,-470 310,-470", COPPER[1], 22, 22)
    )
    top = [
        terrace(rng, a, 240, 400, BATHS, True),
        stack,
        plate(296, 364, 626, 648, brick[0]),
        kettle,
        airing(rng, -330, 280),
    ]
    brings = ("glow", -2, -0.8), ("glow", 2, -0.8), ("SMOKE_COLUMN", 3.66, 7.2)
    return entered("".join(body), "".join(top), "".join(plank_door(BLUE, 36).out), 2 * a, 650, brings)


def drying(*ramps_of_sheets):
    poles = [line([(x, 0), (x, -128)], WOOD[1], 6) for x in (-128, 128)]
    thing = standing([*poles, line("-128,-122 128,-122", BONE[2], 1.6)], 240, 120)
    cloths = zip(spaced(120, 240 / len(ramps_of_sheets)), ramps_of_sheets)
    return moving(
        thing,
        4,
        *(
            swings(sheet(x, 122, 216 / len(ramps_of_sheets), 84 - k % 2 * 16, ramp), (x, -122), 2, phase=k * 0.3)
            for k, (x, ramp) in enumerate(cloths)
        ),
    )


def smalls(wide=520):
    sag = lambda x: 36 * (1 - (2 * x / wide) ** 2)
    sock = "-5,0 5,0 5,20 -8,30 -13,24 -5,17"
    collar = "-14,0 14,0 11,13 0,5 -11,13"
    pieces = (
        placed(shape((sock, sock, collar)[k % 3], (LINEN[0], BLUE[0], LINEN[0], CLAY[0])[k % 4], 2), x, sag(x))
        for k, x in enumerate(spaced(wide / 2 - 20, 36))
    )
    return overhead(slack((-wide / 2, 0), (wide / 2, 0), 36, BONE[2]) + "".join(pieces), wide)


def copper():
    suds = "".join(disc(x, y, r, FOAM) for x, y, r in ((-20, -104, 14), (2, -110, 17), (24, -103, 12), (38, -86, 7)))
    parts = [
        tank(0, 10, 58, 40, dim(CLAY, ROCK[1], 0.4), (14, 28)),
        arch(0, -8, 30, 28, LAMP[1]),
        tank(0, -34, 50, 48, COPPER, (36,), WATER[0]),
        suds,
        line("10,-104 44,-160", WOOD[0], 5),
    ]
    return standing(parts, 112, 110, 36, brings=(("glow_small", 0, -0.3),))


def mangle():
    iron = dim(BLUE, INK, 0.4)
    frame = "".join(line([(x * 1.25, 0), (x, -40), (x, -112)], iron[1], 9) for x in (-42, 42)) + line(
        "-42,-108 0,-126 42,-108", iron[0], 8, 20
    )
    rollers = "".join(folded(box(-38, -z - 19, 38, -z), WOOD, r=5, shade=0, light=0.35) for z in (58, 79))
    return standing(
        [frame, rollers, folded("-28,-78 28,-78 32,-14 0,-20 -30,-12", LINEN, r=3), wheel(58, -76, 30, iron)],
        112,
        116,
        24,
    )


def tubs():
    board = placed(
        plate(-13, 13, 0, 56, WOOD[0]) + "".join(plate(-9, 9, z, z + 2, GUN[1]) for z in range(10, 46, 5)),
        -22,
        -34,
        -14,
    )
    return standing(
        [tank(-26, 2, 40, 34, GUN, (12,), WATER[0]), board, tank(42, 6, 28, 26, WOOD, (7, 19), BLUE[1])], 130, 56, 26
    )


def bundles(seed):
    rng = random.Random(seed)
    bundle = lambda x, y, r: folded(
        oval(x, y - r * 0.8, r, r * 0.85, 9), rng.choice((LINEN, LINEN, BLUE)), r=9, shade=0.3
    ) + shape(f"{x},{y-r*1.5} {x-12},{y-r*1.6-14} {x},{y-r*1.6-5} {x+13},{y-r*1.6-12}", LINEN[0], 1)
    return standing([bundle(0, -34, 30), bundle(-36, 0, 32), bundle(34, 2, 34)], 132, 80, 28)


def pails():
    return sprouts(tank(-12, 2, 14, 22, BLUE, (7,), WATER[0]) + tank(16, 5, 11, 16, GUN, (5,), FOAM), 50, 32)


def soap():
    bar = lambda x, z: folded(box(x - 11, -z - 10, x + 11, -z), LAMP, r=3)
    return sprouts(
        bar(-12, 0) + bar(12, 0) + bar(0, 11) + ring(20, -30, 5, FOAM, 1.4) + ring(10, -40, 3, FOAM, 1.4), 48, 26
    )


def basket():
    linen = folded("-20,-20 -14,-36 2,-30 14,-38 22,-20", LINEN, r=6)
    return sprouts(
        linen + folded("-26,-24 26,-24 20,0 -20,0", WOOD, r=4) + shape("4,-26 18,-26 16,-8 6,-11", LINEN[0], 2), 52, 38
    )


def mosaic(a=430, b=240):
    """What the bathers were to look up to, while there was water on it."""
    pale, deep = dim(LIMED, SLATE[0], 0.45), dim(BLUE, SLATE[1], 0.45)
    rings = "".join(
        disc(0, 0, a - k, tone, b - k * 0.7)
        for k, tone in ((0, deep[2]), (8, pale[1]), (40, deep[2]), (48, deep[1]), (150, pale[2]), (158, deep[2]))
    )
    tiles = "".join(
        disc(0, 0, a - k, "none", b - k * 0.7, stroke=tone, stroke_width=wide, stroke_dasharray=f"{long} {gap}")
        for k, tone, wide, long, gap in ((24, deep[1], 15, 26, 26), (72, deep[0], 7, 34, 9), (99, pale[2], 9, 9, 34))
    )
    flap = folded("-8,-34 -74,-92 -168,-46 -96,52", pale, r=4)
    collar = flap + placed(flap, flip=True) + folded("-24,-46 24,-46 15,-14 32,74 0,104 -32,74 -15,-14", deep, r=4)
    return lies(group([rings, tiles, collar], opacity=0.8), 2 * a)


def risers():
    """Their folders lie where they stood. There is a gap in the second row."""
    model = Model()
    for step in 2, 1, 0:
        cuboid(model, (-250, 250), (step * 44, step * 44 + 44), (0, 26 + step * 26), dim(WOOD, BLUE[2], 0.3))
        for x in spaced(236, 52):
            if (step, round(x)) != (1, 52):
                model.top(INK, (x - 13, x + 13), (step * 44 + 10, step * 44 + 34), 26 + step * 26).top(
                    BONE[0], (x - 10, x + 10), (step * 44 + 13, step * 44 + 32), 26 + step * 26
                )
    model.add(
        line("-190,4 -170,-40 -130,-60 -120,-110", LIME[1], 4), line("140,4 120,-30 150,-70 130,-130", LIME[1], 4)
    )
    return stands(model, (500, 90), True, (("glow_wort", -1.6, 0), ("glow_wort", 1.6, 0)))


def music_stand():
    return standing(
        [
            line("-14,0 0,-18 14,0", GUN[2], 3),
            line("0,-16 0,-70", GUN[2], 3),
            folded("-22,-64 -18,-96 22,-96 20,-64", BONE),
            *(plate(-13, 15, z, z + 1.4, INK) for z in (72, 79, 86)),
        ],
        36,
        92,
    )


def scores(seed):
    page = lambda rng: placed(
        rect(-9, -12, 18, 24, BONE[1]) + "".join(rect(-6, y, 12, 1.2, INK, opacity=0.6) for y in (-7, -1, 5)),
        turn=rng.uniform(-70, 70),
    )
    return lies(scatter(seed, 4, 64, page), 90, small=True)


def suds():
    rng = random.Random(2)
    bubble = lambda rng: disc(0, 0, (r := rng.uniform(6, 17)), SNOW[1]) + disc(1, -2, r * 0.85, SNOW[0])
    return lies(
        shape(blot(rng, 104, 44), FOAM, 14, opacity=0.6) + scatter(3, 30, 84, bubble),
        220,
        keeps=[(-100, -45, 100, 45)],
        hazard=Hazard(190, 80, slow=0.4),
    )


def vent():
    """It scalds."""
    bars = "".join(rect(x, -19, 5, 38, INK) for x in range(-42, 42, 11))
    grate = (
        halftone(104, 58, CLAY[0], 0.3, opacity=0.5)
        + rect(-56, -27, 112, 54, COPPER[0], rx=5)
        + rect(-48, -21, 96, 42, LAMP[2])
        + bars
    )
    return lies(
        grate,
        130,
        keeps=[(-70, -40, 70, 40)],
        brings=(("SMOKE_CHIMNEY", 0, 0), ("glow_small", 0, 0)),
        hazard=Hazard(112, 54, damage=15),
    )


def crossing():
    """Over a channel that runs across the screen."""
    boards = "".join(rect(-130, y, 260, 24, mix(WOOD[1], WOOD[k % 3], 0.4)) for k, y in enumerate(range(-190, 180, 27)))
    rails = "".join(rect(x - 6, -204, 12, 396, BLUE[0]) + rect(x - 6, 180, 12, 16, BLUE[2]) for x in (-132, 132))
    return lies(
        rect(-160, -160, 290, 340, INK, opacity=0.3) + rect(-130, -190, 260, 376, WOOD[2]) + boards + rails,
        270,
        DECK + 3,
        [(-126, -250, 126, 250)],
    )


def trough(a=170):
    model = (
        cuboid(Model(), (-a, a), (0, 60), (0, 42), LIMED, 6)
        .top(WATER[0], (10 - a, a - 10), (8, 52), 42)
        .add(dado(a - 6, 22))
    )
    model.add(*(sheet(x, 46, 40, 34, ramp) for x, ramp in ((-110, LINEN), (20, BLUE), (120, LINEN))))
    return stands(
        model.add(*(line([(x, -70), (x, -100), (x + 16, -100), (x + 16, -88)], COPPER[0], 6, 6) for x in (-60, 70))),
        (2 * a, 36),
        True,
    )


def ironing():
    legs = line("-44,0 34,-54", WOOD[1], 5) + line("44,0 -34,-54", WOOD[2], 5)
    iron = folded("-46,-66 -34,-80 -12,-80 -12,-66", GUN) + line("-34,-80 -32,-90 -14,-90 -14,-80", WOOD[0], 3)
    pile = "".join(plate(16, 56, z, z + 6, (LINEN[0], BLUE[0])[z % 3 == 0], rx=2) for z in range(66, 100, 7))
    return standing([legs, plate(-66, 62, 54, 66, LINEN[1], rx=6), iron, pile], 120, 90, 18, False)


def duckboards():
    slats = "".join(rect(x, -72, 20, 144, mix(WOOD[2], WOOD[1], x % 7 / 10)) for x in range(-180, 170, 26))
    return lies(
        rect(-184, -50, 366, 10, INK, opacity=0.5) + rect(-184, 42, 366, 10, INK, opacity=0.5) + slats, 360, FLOOR
    )


def rack():
    return hangs(
        plate(-140, 140, 168, 174, WOOD[0])
        + "".join(sheet(x, 170, 58, 70 + k % 2 * 24, (LINEN, BLUE)[k == 2]) for k, x in enumerate(spaced(136, 66))),
        280,
    )


FRONTS = [
    BATHS.front(0, 2, dado(180), spout(-90), fascia("COLLARS/WHILE YOU WAIT", 76, 84, BLUE)),
    BATHS.front(
        1,
        2,
        dado(180),
        pipes(-150),
        archway(70, 110, 126, BLUE, mix(LAMP[1], SNOW[1], 0.3)),
        sheet(70, 104, 104, 84),
        lit=70,
    ),
    BATHS.front(
        2, 2, dado(180), plate(-170, 170, 148, 150, BONE[2]), *(sheet(x, 150, 84, 80 + x % 23) for x in (-112, -6, 104))
    ),
    BATHS.front(
        3,
        2,
        dado(180),
        shuttered(-100, 80, True, BLUE),
        painted("NO SINGING", 60, 108, 15, BLUE[2]),
        painted("AFTER TEN", 60, 84, 15, BLUE[2]),
    ),
    BATHS.front(6, 2, dado(180), spout(80), pipes(-140, 140), low=True),
    BATHS.front(4, 1, dado(90), pipes(-50)),
    BATHS.front(9, 1, dado(90), shuttered(0, 80, False, BLUE), low=True),
]
THINGS = {
    **several("baths_front", FRONTS),
    **BATHS.backs("baths_back"),
    "wash_house": wash_house(),
    **several(
        "drying_sheets",
        [drying(LINEN, LINEN), drying(LINEN, BLUE, LINEN), drying(dim(HEATHER, LINEN[0], 0.5), LINEN, LINEN)],
    ),
    "drying_smalls": smalls(),
    "wash_copper": copper(),
    "wash_mangle": mangle(),
    "wash_tubs": tubs(),
    **several("wash_bundles", [bundles(1), bundles(5)]),
    "wash_pail": pails(),
    "wash_soap": soap(),
    "wash_basket": basket(),
    "wash_suds": suds(),
    "wash_vent": vent(),
    "wash_crossing": crossing(),
    "wash_trough": trough(),
    "wash_ironing": ironing(),
    "wash_duckboards": duckboards(),
    "wash_rack": rack(),
    "basin_mosaic": mosaic(),
    "choir_risers": risers(),
    "choir_stand": music_stand(),
    **several("choir_scores", [scores(1), scores(2)]),
    "sign_rehearsal": stands(signboard("QUIET PLEASE/REHEARSAL")),
    "sign_odd_socks": stands(signboard("ODD SOCKS/4411", BLUE[1], BONE[0])),
}
