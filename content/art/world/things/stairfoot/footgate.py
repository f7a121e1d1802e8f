"""Footgate: the ramp up to the city, and the homes that the queue has made on it without losing its place."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, join, oval, shape
from kit.solid import Model, along
from world.fittings import cuboid, cutout, lit_window, plaque, ribs, signboard
from world.joinery import folded, line, placed, standing, tank
from world.materials import PLASTER, TEAL, TILES, VIOLET, WOOD
from world.parts import arch, crown, spears
from world.thing import lies, overhead, several, sprouts, stands
from world.things.city import MARBLE, street_sign, wheel
from world.things.stairfoot.building import PLOT, Manner, archway, ashlar, awning, clock_face, cupola, fascia, hanging
from world.things.stairfoot.building import courses, kerb, on_plot, painted, plate, spaced

BONE, SLATE, HIDE, GUN, UMBER, ROCK, AMBER, HEATHER, SAND, LAMP, MOSS, CLAY, SALT, PINE = ramps(
    "bone slate hide gun umber rock amber heather sand lamp moss clay salt pine"
)
OCHRE = dim(SAND, AMBER[1], 0.25)
RAMPART = Manner((OCHRE,), dim(BONE, SAND[1], 0.6), (TILES,))
SLATES = dim(HEATHER, NIGHT, 0.55)
NICHE = mix(UMBER[2], NIGHT, 0.6)


def merlons(a, z, ramp=OCHRE):
    tooth = folded("-22,0 -22,-16 -10,-16 -10,-30 10,-30 10,-16 22,-16 22,0", ramp)
    return "".join(placed(tooth, x, -z) for x in spaced(a, 60))


def lodging(x, ramp, lit):
    """An arch that somebody has boarded up to live in."""
    boards = "".join(
        plate(x + k, x + k + 17, 0, 96 + k % 3 * 5, mix(ramp[1], ramp[2], k % 4 / 4)) for k in range(-55, 50, 19)
    )
    pipe = line([(x + 34, -96), (x + 34, -128), (x + 48, -140)], GUN[1], 8)
    return pipe + boards + lit_window(x - 34, -80, 40, 32, UMBER[2], LAMP[1] if lit else SLATE[2])


def curtained(x, ramp):
    drape = lambda side: shape(
        join([(x, -128), (x + side * 56, -112), (x + side * 56, 0), (x + side * 36, 0), (x + side * 40, -54)]),
        ramp[1 + (side < 0)],
        3,
    )
    return plate(x - 40, x + 40, 0, 24, BONE[2]) + plate(x - 40, x - 14, 22, 34, BONE[1], rx=5) + drape(-1) + drape(1)


def years(x):
    """One stroke for each."""
    marks = (
        plate(x - 44 + k % 11 * 8, x - 42 + k % 11 * 8, 44 + k // 11 * 22, 60 + k // 11 * 22, BONE[1])
        for k in range(31)
    )
    return "".join(marks)


def wall(seed, letters, *fillings, lit=None):
    rng, a, high = random.Random(seed), letters * PLOT[0] / 2, PLOT[1] - 14
    parts = [
        kerb(a, OCHRE),
        plate(-a, a, 0, high, OCHRE[1]),
        ashlar(rng, a, 0, high, OCHRE),
        plate(-a, a, 0, 26, NIGHT, opacity=0.25),
    ]
    parts += [archway(x, 116, 150, RAMPART.trim, NICHE) for x in spaced(a, PLOT[0])]
    parts += [RAMPART.cornice(a, 204), RAMPART.cornice(a, high), merlons(a, high)]
    parts += [
        folded(f"{x},0 {x},-204 {x + 12},-204 {x + 12},-90 {x + 20},-70 {x + 20},0", OCHRE, light=0.03)
        for x in range(-int(a), int(a), PLOT[0])
    ]
    return on_plot(
        "".join([*parts, *fillings]), letters, high + 30, () if lit is None else (("glow_small", lit, -0.6),)
    )


def wall_top(seed, letters):
    """It is roofed with dark tiles, so that nobody takes it for a way."""
    rng, a, stone = random.Random(seed), letters * PLOT[0] / 2, dim(OCHRE, NIGHT, 0.36)
    parts = [plate(-a, a, 0, PLOT[1], stone[1]), ashlar(rng, a, 0, 96, stone), plate(-a, a, 70, 96, NIGHT, opacity=0.3)]
    parts += [arch(x, 22, 14, 42, INK) for x in spaced(a, 90)]
    parts += [plate(-a, a, 96, PLOT[1], SLATES[1]), courses(rng, a, 96, PLOT[1] - 34, SLATES), merlons(a, 88, stone)]
    for x in spaced(a, PLOT[0]):
        if rng.random() < 0.4:
            parts += [disc(x - 16, -150, 62, NIGHT, 15, opacity=0.3), cupola(x, 140, 42, dim(AMBER, NIGHT, 0.3), stone)]
    return on_plot("".join(parts) + merlons(a, PLOT[1] - 20, stone), letters, PLOT[1] + 12)


def tower(a=270):
    rng, model = random.Random(7), cuboid(Model(), (-a, a), (0, 20), (0, 430), OCHRE, 34)
    model.add(kerb(a, OCHRE), ashlar(rng, a - 34, 0, 430, OCHRE), plate(-a, a, 0, 40, NIGHT, opacity=0.25))
    model.add(
        RAMPART.cornice(a, 190),
        RAMPART.cornice(a + 10, 440),
        cupola(0, 440, 130, dim(HEATHER, SLATE[1], 0.3), OCHRE),
        merlons(a + 10, 440),
    )
    model.add(
        archway(0, 150, 150, RAMPART.trim, NICHE), plate(-62, 62, 52, 112, LAMP[1]), plate(-74, 74, 42, 54, MARBLE[0])
    )
    model.add(*(plate(x, x + 4, 54, 114, GUN[2]) for x in range(-50, 55, 16)), clock_face(0, 300, 72, rim=AMBER[1]))
    model.add(*(hanging(x, 410, 330, 70) for x in (-166, 166)))
    return stands(model, [(-a, 0, a, PLOT[1])], True, (("glow", 0, -0.6),))


def lintel():
    chains = "".join(line([(side * 280, -64), (side * 200, -30)], GUN[2], 4) for side in (-1, 1))
    return overhead(chains + fascia("PLEASE HAVE YOUR TICKET READY", 0, 0, dim(HEATHER, NIGHT, 0.4), LAMP[0], 17), 560)


def colossus():
    """A traveller in stone, who sits on his case and looks at his watch. The sand has reached his ankles."""
    stone, dark = dim(SALT, ROCK[0], 0.2), dim(ROCK, HEATHER[1], 0.3)
    sheet = lambda outline, ramp=stone, r=8: folded(outline, ramp, r=r, shade=0.3, light=0.14)
    parts = [
        sheet(box(-40, -150, 210, 0), dark),
        *(plate(x, x + 16, 0, 150, dark[2]) for x in (10, 150)),
        plate(66, 110, 100, 124, stone[0], rx=4),
    ]
    parts += [sheet("-170,-196 -104,-200 -96,0 -156,0", dark), sheet("-214,0 -206,-26 -150,-46 -94,-40 -90,0", dark)]
    parts += [
        sheet("-122,-210 60,-220 150,-150 -50,-140 -54,0 -118,0"),
        sheet("-178,6 -170,-22 -116,-44 -52,-38 -48,6"),
    ]
    parts += [sheet("10,-372 104,-384 156,-300 176,-130 60,-136 -6,-214"), shape("16,-368 50,-376 30,-270", BONE[1], 2)]
    parts += [sheet("2,-440 70,-452 84,-392 50,-362 4,-368 -2,-390 -20,-396", r=6), line("8,-414 28,-412", dark[2], 5)]
    parts += [sheet("-4,-446 -6,-492 56,-506 78,-462", dark, 18), line("-40,-430 106,-464", dark[2], 14)]
    parts += [
        sheet("70,-360 124,-340 84,-232 -88,-272 -80,-318 48,-296", dim(stone, BONE[0], 0.12), 12),
        sheet(oval(-112, -300, 32, 26)),
    ]
    parts += [clock_face(-66, 300, 30, BONE[1], dark[2]), line("130,-280 112,-250 132,-226 120,-190", dark[2], 3)]
    parts.append(shape("-250,14 -190,-14 -60,-6 60,-20 180,-54 270,-10 290,14 0,26", mix(SAND[1], CLAY[1], 0.15), 30))
    return standing(parts + [painted("NOT LONG NOW", 86, 62, 15, stone[0])], 420, 480, 70, taper=0.3)


def wheeled_home(seed, ramp, roof):
    """It can move up at any moment."""
    model = ribs(cuboid(Model(), (-84, 84), (0, 70), (26, 128), ramp, 5), (-80, 80), (26, 128), ramp[2], 16, wide=1.6)
    model.solid(along([(-98, 124), (-70, 152), (0, 164), (70, 152), (98, 124)], (-8, 78)), roof)
    model.add(
        lit_window(-56, -108, 44, 34, BONE[1], LAMP[1]), plate(22, 62, 28, 114, ramp[2]), disc(29, -68, 3, LAMP[1])
    )
    model.add(
        plate(-62, -6, 58, 70, CLAY[1]), *(crown(random.Random(seed + x), x, -76, 13, 8, MOSS, 6) for x in (-48, -22))
    )
    model.add(
        plate(44, 55, 176, 214, GUN[1]), line("-84,-32 -128,-6", WOOD[1], 5), wheel(-52, -22, 22), wheel(52, -22, 22)
    )
    return stands(model, (168, 40), True, (("glow_small", -0.4, -0.3), ("SMOKE_CHIMNEY", 0.55, 2.4, 0.6)))


def bedstead(ramp):
    rail = (
        lambda x, high: line([(x, -4), (x, -high)], AMBER[1], 5) + disc(x, -high, 5, AMBER[0]) + disc(x, -4, 5, GUN[2])
    )
    model = cuboid(Model().add(rail(56, 82)), (-58, 58), (0, 40), (18, 36), BONE)
    cuboid(cuboid(model, (-58, 26), (-2, 42), (14, 40), ramp), (30, 54), (8, 34), (36, 46), BONE, 6)
    return stands(ribs(model, (-56, 26), (14, 40), ramp[0], 20, -2).add(rail(-60, 52), rail(60, 66)), (120, 26))


def case_garden(seed, ramp, fruit):
    rng, model = random.Random(seed), Model()
    cuboid(model, (-50, 50), (40, 46), (20, 74), dim(ramp, NIGHT, 0.3), 2)
    cuboid(model, (-52, 52), (0, 40), (0, 24), ramp).top(UMBER[2], (-46, 46), (5, 36), 24).front(
        LAMP[1], (-6, 6), (12, 22)
    )
    for x in -32, 0, 32:
        model.add(
            crown(rng, x, -48, 18, rng.uniform(14, 24), MOSS, 6), disc(x + 5, -46, 5, fruit), disc(x - 7, -56, 4, fruit)
        )
    return stands(model, (104, 28), True)


def hens():
    """They queue too."""
    hen = (
        lambda ramp: line("-2,0 -2,-9", AMBER[0], 2)
        + cutout(
            "-12,-30 -5,-32 -3,-22 8,-22 16,-31 14,-14 4,-7 -8,-10 -12,-22 -17,-26", ramp, "-20,-14 20,-18 20,0 -20,0"
        )
        + disc(-9, -33, 3, CLAY[1])
    )
    return sprouts(
        "".join(
            placed(hen(ramp), x, scale=size)
            for x, ramp, size in ((-44, BONE, 1), (-8, AMBER, 1), (26, BONE, 0.9), (50, LAMP, 0.45), (66, LAMP, 0.45))
        ),
        130,
        34,
        False,
    )


def soup_stove():
    parts = [
        line("26,-50 26,-130", GUN[2], 9),
        *(line([(x, 0), (x, -14)], GUN[2], 5) for x in (-26, 26)),
        folded(box(-36, -52, 36, -12), dim(GUN, INK, 0.3), r=4),
    ]
    parts += [
        plate(-22, 4, 22, 40, LAMP[1], rx=3),
        tank(-8, -50, 24, 30, CLAY, top=AMBER[0]),
        line("-4,-90 12,-112", WOOD[0], 3),
    ]
    return standing(parts, 72, 90, 24, brings=(("glow_small", 0, -0.2), ("SMOKE_CHIMNEY", 0.29, 1.45, 0.5)))


def lesson():
    model = Model().add(line("-40,0 -24,-130", WOOD[1], 5), line("40,0 24,-130", WOOD[2], 5))
    return stands(
        plaque(model, "AFTER YOU/NO, AFTER YOU", 0, 70, 15, PINE[2], BONE[0]).shadow(
            [(-40, 0, 0), (40, 0, 0), (0, 0, 130)]
        ),
        (80, 10),
    )


def small_desk():
    model = Model().add(line("-16,0 -16,-30 8,-30 8,0", GUN[2], 3), line("20,0 20,-18 34,-18 34,-42 34,0", WOOD[1], 4))
    return stands(cuboid(model, (-22, 12), (0, 24), (28, 36), WOOD).top(SLATE[2], (-14, 4), (5, 19), 36))


def report_desk():
    model = cuboid(Model(), (-76, 76), (0, 44), (0, 62), MARBLE, 8).front(VIOLET, (-68, 68), (50, 54))
    model.word("VISITORS", 0, 22, 14, HEATHER[2]).top(BONE[0], (-50, 4), (8, 34), 62).top(
        ROCK[1], (-24, -22), (8, 34), 62
    )
    return stands(
        model.add(shape("28,-70 30,-86,8 50,-86,8 52,-70", AMBER[0]), disc(40, -88, 3, AMBER[1])), (152, 30), True
    )


def thorn(seed):
    rng, ramp = random.Random(seed), dim(PINE, SAND[1], 0.4)
    return sprouts(spears(rng, 11, 26, rng.uniform(34, 50), ramp, 4.4, 0.9), 56, 44)


def rock(seed, a):
    rng, ramp = random.Random(seed), dim(CLAY, SAND[2], 0.3)
    outline = join(
        [
            (-a, 0),
            (-a * 0.8, -a * rng.uniform(0.6, 0.9)),
            (-a * 0.2, -a * 1.15),
            (a * 0.6, -a * rng.uniform(0.8, 1.1)),
            (a, -a * 0.3),
            (a * 0.9, 3),
        ]
    )
    strata = "".join(line([(-a, -a * t), (a, -a * t - 5)], ramp[2], 2, opacity=0.6) for t in (0.25, 0.5))
    return standing([folded(outline, ramp, r=3, over=strata, shade=0.3, light=0.3)], 2 * a, a, a * 0.5)


def strip_mark():
    return lies("".join(shape(box(x, -7, x + 90, 7), BONE[1], 2, opacity=0.45) for x in (-200, -45, 110)), 400)


WALLS = [
    wall(1, 2, lodging(-90, TEAL, True), years(90), lit=-1),
    wall(2, 2, curtained(-90, CLAY), lodging(90, WOOD, False), hanging(6, 246, 130, 34)),
    wall(3, 2, awning(-90, 130, 104, TEAL), curtained(90, dim(HEATHER, SAND[1], 0.2))),
    wall(4, 2, lodging(90, dim(CLAY, ROCK[1], 0.3), True), hanging(6, 246, 130, 34), lit=1),
    wall(5, 1, curtained(0, PINE)),
    wall(6, 1),
]
THINGS = {
    **several("ramp_wall", WALLS),
    **several("ramp_top", [wall_top(1, 2), wall_top(2, 2), wall_top(3, 2), wall_top(4, 1), wall_top(5, 1)]),
    "footgate_tower": tower(),
    "footgate_lintel": lintel(),
    "stone_traveller": colossus(),
    **several(
        "wheeled_home",
        [wheeled_home(1, TEAL, TILES), wheeled_home(2, PLASTER, SLATE), wheeled_home(3, dim(CLAY, ROCK[1], 0.3), PINE)],
    ),
    **several("queue_bed", [bedstead(TEAL), bedstead(dim(HEATHER, CLAY[1], 0.3))]),
    **several(
        "case_garden", [case_garden(1, HIDE, CLAY[0]), case_garden(2, TEAL, LAMP[1]), case_garden(3, SLATE, HEATHER[0])]
    ),
    "queue_hens": hens(),
    "queue_stove": soup_stove(),
    "queue_lesson": lesson(),
    "queue_desk": small_desk(),
    "visitors_desk": report_desk(),
    "sign_queue_end": stands(signboard("END", size=18)),
    **{f"sign_wait_{minutes}": street_sign(f"FROM HERE/{minutes} MINUTES") for minutes in (40, 30, 20, 10, 5)},
    **several("desert_thorn", [thorn(1), thorn(2)]),
    **several("desert_rock", [rock(1, 34), rock(2, 48), rock(3, 24)]),
    "desert_strip": strip_mark(),
}
