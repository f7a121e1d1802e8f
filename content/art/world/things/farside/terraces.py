"""Slate Terraces: two streets of quarrymen's houses, the incline between them, and the Tally's claim on the snow."""
import random

from kit.palette import INK, NIGHT, dim, ramps
from kit.shapes import box, disc, join, rect, shape
from kit.solid import Model
from kit.stencil import stencil
from world.fittings import signboard
from world.joinery import folded, lettered, line, paper, placed, ring, searched, slack, standing, tank
from world.materials import BARK, TEAL, TILES, WOOD
from world.parts import flames, limb, lobes, masonry, scatter, spears
from world.thing import MARK, lies, several, sprouts, stands
from world.things.farside.common import IRON, banked, building, flight, front_door, icicles, sash, snowcap, spoked
from world.things.houses import plank_door
from world.things.tally import strokes, tag
from world.things.trees import pine

BONE, SLATE, PLUM, RUST, GUN, UMBER, MOSS, PINE = ramps("bone slate plum rust gun umber moss pine")
STRAW, AMBER, HEATHER, WATER, SNOW, LAMP = ramps("straw amber heather water snow lamp")
BLUE, MAUVE = dim(SLATE, HEATHER[1], 0.3), dim(HEATHER, SLATE[1], 0.45)  # the two veins of the quarry
RUBBLE = dim(GUN, SLATE[1], 0.35)
PAINTS = TEAL, dim(PLUM, UMBER[1], 0.3), MOSS, dim(STRAW, AMBER[1], 0.3), TILES
BRICKS = dim(TILES, NIGHT, 0.2)
POT_BLUE = "#7FB2D6", "#4A8FD0", SLATE[1]
HALF, EAVES, RIDGE = 135, 168, 268  # of a house in a row


def coursed(left, right, high, seed, ramp=RUBBLE):
    stones = masonry(Model(), (left, right), (0, high), seed, ramp=ramp, size=(36, 9), share=0.7)
    return paper(box(left, -high, right, 0), ramp, over="".join(stones.out))


def snowed_roof(a, low, top, seed):
    """The snow has slid off its lower half, and not one slate has."""
    rng = random.Random(seed)
    slates = "".join(
        rect(x, y, 19, 13, rng.choice((*BLUE[:2], BLUE[1], MAUVE[1])))
        for row, y in enumerate(range(top, low, 15))
        for x in range(-a - row % 2 * 10, a, 21)
    )
    hem = [(a - k * a / 5, top + (low - top) * (0.5 if k in (0, 10) else rng.uniform(0.36, 0.7))) for k in range(11)]

    def snow(tone, down):
        return shape(join([(-a - 9, top - 9), (a + 9, top - 9), *((x * 1.05, y + down) for x, y in hem)]), tone, 9)

    return paper(box(-a, top, a, low), (BLUE[2],) * 3, over=slates + snow(SNOW[2], 4) + snow(SNOW[0], 0)) + icicles(
        -a, a, low
    )


def chimney_stack(x, y):
    pots = "".join(folded(box(x + u - 6, y - 66, x + u + 6, y - 46), TILES) for u in (-10, 10))
    return pots + placed(coursed(-22, 22, 56, 3), x, y + 8) + snowcap(x - 22, x + 22, y - 48, 6)


def row_house(number, lit):
    """Its wall and its roof, with the door at 0,0 and the window to the right of it."""
    wall = [
        placed(coursed(-HALF, HALF, EAVES, number), 66),
        rect(66 - HALF, -EAVES, 2 * HALF, 22, NIGHT, opacity=0.3),
        rect(62 + HALF - 4, -EAVES, 6, EAVES, IRON[2]),
        sash(112, -52, lit, wide=56, high=58),
        snowcap(78, 146, -50, 5),
        stencil(str(number), 0, -126, 16, BONE[0], "middle"),
    ]
    return wall, [placed(snowed_roof(HALF + 1, -EAVES, -RIDGE, number) + chimney_stack(HALF - 24, -RIDGE), 66)]


def shut_house(number, lit=False):
    wall, roof = row_house(number, lit)
    parts = [*wall, front_door(0, PAINTS[number % 5], high=108), *roof, placed(banked(HALF - 20), 66)]
    return standing([placed("".join(parts), -66)], 2 * HALF, 200, 40, brings=(("glow_small", 0.5, -0.4),) * lit)


def number_nine():
    """The key is under the blue pot."""
    wall, roof = row_house(9, False)
    pot = folded("-60,4 -65,-24 -37,-24 -42,4", POT_BLUE) + snowcap(-65, -37, -24, 7)
    rungs = "".join(line(f"{166 + k * 1.6},{-k * 22} {192 + k * 1.6},{-k * 22}", WOOD[0], 3) for k in range(1, 11))
    ladder = line("164,10 184,-240", WOOD[1], 5) + line("190,10 210,-240", WOOD[1], 5) + rungs
    doorway = rect(-32, -120, 64, 120, UMBER[2]) + rect(-27, -115, 54, 115, INK)
    return building([*wall, doorway, pot], [*roof, placed(ladder, -16)], plank_door(POT_BLUE), 138, 40, 300)


def laundry(a=200):
    steam = "".join(sash(x, -56, True, wide=60, high=56) + snowcap(x - 36, x + 36, -54, 5) for x in (-120, 120))
    body = [coursed(-a, a, 176, 21, MAUVE), steam, rect(-32, -120, 64, 120, UMBER[2]), rect(-27, -115, 54, 115, INK)]
    stack = placed(coursed(-26, 26, 150, 5, dim(TILES, UMBER[1], 0.4)), -130, -230) + snowcap(-156, -104, -380, 6)
    roof = [stack, snowed_roof(a + 12, -172, -282, 21), lettered(["LAUNDRY"], 0, -128, 15, TEAL, BONE[0])]
    return building(body, roof, plank_door(TEAL), 2 * a, 60, 330, (("SMOKE_CHIMNEY", -1.44, 4.2), ("glow", 1.2, -0.5)))


def winding_house():
    """Full wagons went down and pulled the empty ones up. The drum is as high as a house."""
    turns = "".join(rect(x, -262, 7, 168, GUN[k % 2]) for k, x in enumerate(range(-118, 118, 9)) if abs(x + 4) > 22)
    shade = rect(-160, -150, 320, 60, NIGHT, opacity=0.4) + rect(-160, -244, 320, 26, BONE[0], opacity=0.22)
    flange = lambda x: folded(box(x - 11, -282, x + 11, -74), dim(TILES, UMBER[1], 0.3), r=8, light=0.12)
    drum = paper(box(-150, -262, 150, -94), WOOD, over=turns + shade) + flange(-146) + flange(146)
    pier = lambda x: placed(coursed(-52, 52, 300, x) + rect(-52, -300, 12, 300, NIGHT, opacity=0.3), x)
    parts = [
        rect(-170, -300, 340, 280, INK, opacity=0.55),
        rect(-200, -186, 400, 16, IRON[1]),
        drum,
        line("-44,-100 -44,40", GUN[0], 4) + line("44,-100 44,40", GUN[0], 4),
        pier(-216),
        pier(216),
        spoked(216, -150, 44, TEAL),
        snowed_roof(290, -296, -384, 7),
        lettered(["WHAT GOES DOWN BRINGS UP"], 0, -286, 17, dim(BLUE, INK, 0.3), BONE[0]),
        strokes(-216, -150, 2),
        *(placed(banked(50), x) for x in (-216, 216)),
    ]
    return standing(parts, 540, 380, 70, brings=(("glow", 0, -0.4),))


def incline(long=360):
    sleepers = "".join(
        rect(-112, y, 224, 11, WOOD[2]) + rect(-112, y, 224, 3, SNOW[1]) for y in range(-long // 2, long // 2, 36)
    )
    rails = "".join(
        rect(x - 3, -long / 2, 6, long, IRON[2]) + rect(x, -long / 2, 2.4, long, GUN[0]) for x in (-82, -22, 22, 82)
    )
    cables = "".join(
        rect(x - 1.5, -long / 2, 3, long, GUN[1]) + rect(x - 9, -8, 18, 9, IRON[1], rx=3) for x in (-50, 50)
    )
    return lies(sleepers + rails + cables, 224, MARK, keeps=[(-112, -long / 2, 112, long / 2)])


def leaning(left, right, y, high, seed):
    """Slates on edge, each against the last."""
    rng = random.Random(seed)

    def one(x):
        return folded(
            join([(x, y), (x + 7, y - high), (x + 21, y - high), (x + 14, y)]),
            rng.choice((BLUE, BLUE, MAUVE)),
            r=0,
            shade=0.3,
            light=0.08,
        )

    return "".join(one(x) for x in range(right - 20, left - 1, -7))


def slate_stack(rows):
    parts = [leaning(-66 + k * 12, 66 - k * 14, -k * 34, 34, k + rows) for k in range(rows)]
    return standing([*parts, snowcap(-46 + rows * 10, 72 - rows * 13, -rows * 34, 8), banked(50)], 132, rows * 34, 26)


def slate_wagon(loaded):
    load = leaning(-44, 44, -34, 44, 9) + snowcap(-36, 44, -78) if loaded else snowcap(-48, 48, -56, 16) + tag(30, -52)
    bars = "".join(rect(x, -56, 5, 34, WOOD[1]) for x in range(-50, 50, 19)) + rect(-52, -58, 104, 6, WOOD[0])
    wheels = "".join(spoked(x, -12, 13) for x in (-28, 28))
    return standing([load, bars, folded(box(-56, -28, 56, -18), dim(TILES, UMBER[1], 0.3)), wheels], 108, 76, 28)


def slate_fence(seed):
    rng = random.Random(seed)
    tops = [(x, -rng.uniform(38, 54)) for x in range(-84, 85, 24)]
    pales = [
        folded(join([(x - 8, 0), (x - 8, y + 4), (x + 7, y), (x + 8, 0)]), BLUE) + snowcap(x - 6, x + 6, y + 2, 5)
        for x, y in tops
    ]
    return standing([*pales, line("-94,-30 94,-30", GUN[0], 1.6), banked(76)], 184, 50, 10, cover=False)


def shards(seed, size):
    rng = random.Random(seed)

    def slab(x, high, lean):
        return folded(
            join(
                [
                    (x - size * 0.22, 2),
                    (x - size * 0.2 + lean, -high),
                    (x + size * 0.2 + lean, -high * 0.8),
                    (x + size * 0.24, 2),
                ]
            ),
            rng.choice((BLUE, MAUVE)),
            shade=0.4,
            light=0,
        ) + snowcap(x - size * 0.16 + lean, x + size * 0.12 + lean, -high * 0.92, 5)

    slabs = [slab(x * size, size * high, size * 0.16) for x, high in ((0.1, 0.9), (-0.26, 0.62), (0.36, 0.42))]
    return standing([*slabs, banked(size * 0.4)], size, size * 0.9, size * 0.24)


def rowan(seed, high):
    rng = random.Random(seed)
    tips = [
        (x * high + rng.uniform(-8, 8), -y * high)
        for x, y in ((-0.3, 0.66), (-0.17, 0.9), (0.04, 1), (0.22, 0.86), (0.33, 0.62))
    ]
    boughs = [limb([(0, -high * 0.25), (x * 0.7, y * 0.66), (x, y)], (10, 7, 3), BARK) for x, y in tips]
    places = [(x * s + rng.uniform(-9, 9), y * t) for x, y in tips for s, t in ((1, 1), (0.8, 0.8))]
    berries = [
        "".join(disc(x + u, y + v, 4, AMBER[k % 2]) for k, (u, v) in enumerate(((-5, 6), (5, 6), (0, 12))))
        + snowcap(x - 9, x + 9, y + 2, 7)
        for x, y in places
    ]
    return standing([limb([(0, 3), (0, -high * 0.3)], (22, 13), BARK), *boughs, *berries], 26, high, 18, taper=4)


def fern_slab():
    """One half of a fern that is two hundred million years old."""
    stem = [(k * k * 0.2, -22 - k * 9, 30 - k * 2.6) for k in range(10)]
    pinnae = "".join(line(join([(x - a, y - 8), (x, y), (x + a, y - 6)]), BONE[1], 3.4) for x, y, a in stem)
    slab = folded(
        "-48,0 -52,-100 -20,-136 44,-126 50,0",
        BLUE,
        light=0,
        shade=0.1,
        over=pinnae + line("0,-12 3,-60 20,-112", BONE[0], 2.4, 30),
    )
    return standing([slab, snowcap(-22, 42, -130, 7), banked(40)], 100, 130, 20)


def splitting_shed():
    posts = [coursed(x - 16, x + 16, 130, x) for x in (-124, 124)]
    block = (
        folded(box(-24, -34, 24, 0), WOOD)
        + folded("-8,-34 -6,-78 12,-74 10,-34", BLUE)
        + line("2,-76 4,-98", GUN[0], 4)
    )
    inside = (
        rect(-120, -130, 240, 126, dim(BLUE, INK, 0.6)[1]) + leaning(-104, -40, 0, 46, 2) + leaning(44, 108, 0, 36, 5)
    )
    lamp = disc(60, -100, 30, LAMP[1], opacity=0.16) + disc(60, -100, 7, LAMP[0], 10)
    return standing(
        [inside, block, lamp, *posts, snowed_roof(156, -126, -196, 4)], 280, 190, 40, brings=(("glow", 0.4, -0.3),)
    )


def snowballs(rows):
    """What falls from the sky belongs to the Tally. This is Tuesday's."""
    ball = lambda x, y: disc(x, y, 16, SNOW[1]) + disc(x + 2, y - 3, 13, SNOW[0])
    balls = [ball((k - (rows - row - 1) / 2) * 30, -15 - row * 24) for row in range(rows) for k in range(rows - row)]
    return standing(
        [*balls, tag(4, -rows * 24 + 8), tag(-rows * 11, -20, -14), tag(rows * 10, -24)],
        rows * 30,
        rows * 25,
        24,
        taper=0.2,
    )


def flake_desk():
    desk = folded(box(-70, -52, 70, -42), WOOD) + rect(-62, -42, 8, 42, WOOD[2]) + rect(54, -42, 8, 42, WOOD[2])
    lens = (
        line("-30,-52 -30,-86 -8,-94", LAMP[2], 3)
        + disc(4, -92, 17, WATER[0], opacity=0.5)
        + ring(4, -92, 17, LAMP[1], 3)
    )
    flake = "".join(placed(line("0,-10 0,10", SNOW[0], 2), 4, -92, turn) for turn in (0, 60, 120))
    board = rect(-66, -150, 5, 100, WOOD[1]) + lettered(["SNOW", "1 STAMP THE FLAKE"], -20, -120, 15, RUST, BONE[0])
    return standing(
        [board, desk, lens, flake, folded(box(26, -66, 62, -52), BONE), snowcap(-68, -38, -52, 6)], 140, 150, 24
    )


def frozen_sheets():
    """They have dried as they blew."""
    posts = [folded(box(x - 4, -124, x + 4, 0), WOOD) for x in (-130, 130)]

    def sheet(x, ramp):
        return folded(f"{x - 28},-114 {x + 28},-114 {x + 70},-62 {x + 14},-54", ramp, light=0) + icicles(
            x + 12, x + 72, -58
        )

    sheets = [sheet(x, ramp) for x, ramp in ((-90, BONE), (-20, dim(TEAL, BONE[0], 0.4)), (50, BONE))]
    return standing([*posts, slack((-130, -118), (130, -118), 2, BONE[2]), *sheets, tag(96, -114)], 260, 124)


def powder_box(opened):
    lid = (
        folded(box(-34, -74, 34, -40), IRON) if opened else folded(box(-36, -50, 36, -38), IRON) + snowcap(-34, 34, -50)
    )
    return [
        lid,
        folded(box(-34, -40, 34, 0), TEAL),
        rect(-30, -40, 60, 6, INK) * opened,
        stencil("NO 2", 2, -14, 11, BONE[0], "middle"),
    ]


def jam_shelf(opened):
    jar = lambda x, y: rect(x - 7, y - 18, 14, 18, PLUM[1], rx=3) + rect(x - 8, y - 21, 16, 5, BONE[0])
    jars = [jar(x, y) for x in (-20, 0, 20) for y in (-8, -40) if not opened]
    return [folded(box(-36, -74, 36, 0), TEAL), rect(-31, -68, 62, 60, INK), rect(-31, -40, 62, 4, TEAL[0]), *jars]


def mangle():
    rollers = "".join(folded(box(-44, y, 44, y + 15), WOOD, r=6, shade=0) for y in (-92, -75))
    frame = "".join(
        folded(f"{x - 12},0 {x - 5},-104 {x + 5},-104 {x + 12},0", dim(PINE, WATER[1], 0.4)) for x in (-48, 48)
    )
    return standing([rollers, paper("-30,-76 30,-76 34,-20 -26,-26", BONE), frame, spoked(66, -76, 26)], 116, 104, 22)


def copper():
    suds = "".join(disc(x, -70 - x % 7, 12, SNOW[k % 2]) for k, x in enumerate(range(-34, 40, 13)))
    hearth = shape("-18,0 -18,-26,10 18,-26,10 18,0", INK) + shape("-12,0 -6,-16 0,-8 6,-20 12,0", LAMP[1])
    return standing(
        [
            line("10,-70 40,-124", WOOD[0], 5),
            suds,
            coursed(-58, 58, 56, 2, TILES),
            folded(box(-50, -68, 50, -54), AMBER, r=4),
            hearth,
        ],
        116,
        80,
        36,
        brings=(("glow_small", 0, -0.3),),
    )


def dust_sheet(outline):
    folds = "".join(line(f"{x},-70 {x + 6},0", BONE[2], 2, opacity=0.5) for x in (-30, -4, 26))
    return standing([folded(outline, dim(BONE, SNOW[2], 0.3), over=folds, r=9)], 100, 80, 26)


def chip(rng):
    return placed(
        shape("-9,-3 6,-5 10,2 -5,4", rng.choice((*BLUE[:2], MAUVE[0])), 0),
        turn=rng.uniform(-25, 25),
        scale=rng.uniform(0.6, 1.4),
    )


def boot_track(seed):
    rng = random.Random(seed)
    steps = (
        disc(x, x * 0.2 + k % 2 * 10 + rng.uniform(-2, 2), 7, SNOW[2], 3.2, opacity=0.8)
        for k, x in enumerate(range(-70, 71, 20))
    )
    return lies("".join(steps), 150, small=True)


def cloud(x, y, a, seed):
    """Steam, with its label: what goes up may come down, and is to be paid for twice."""
    puff = shape(lobes(random.Random(seed), x, y, a, a * 0.5, 9, 0.24), SNOW[1], 6)
    return puff + shape(lobes(random.Random(seed), x + a * 0.1, y - a * 0.12, a * 0.8, a * 0.34, 9, 0.24), SNOW[0], 6)


def steam_boiler():
    """It heats the water of both streets."""
    copper = dim(AMBER, TILES[1], 0.35)
    rivets = "".join(disc(x, -76 - z, 2.6, copper[2]) for z in (24, 120) for x in range(-88, 100, 18))
    dial = disc(36, -150, 25, copper[2]) + disc(36, -150, 20, BONE[0]) + line("36,-150 47,-163", RUST[1], 4)
    body = tank(0, -56, 104, 128, copper, (16, 112))
    dome = folded(
        "-104,-216,8 -84,-250,30 -30,-268,40 30,-268,40 84,-250,30 104,-216,8 74,-190,30 -74,-190,30",
        copper,
        r=20,
        light=0.3,
    )
    door = folded(box(-46, -58, 30, -10), GUN) + rect(-34, -48, 52, 24, INK) + placed(flames(0.75), -8, -24)
    parts = [
        folded(
            box(-116, -62, 116, 0), BRICKS, over="".join(masonry(Model(), (-112, 116), (4, 62), 3, ramp=BRICKS).out)
        ),
        line("70,-236 138,-236 138,-40", copper[1], 15, 14) + line("70,-238 138,-238", copper[0], 5),
        body + dome + rivets + dial + door,
        line("0,-260 0,-284", copper[1], 16),
        cloud(18, -292, 62, 4) + tag(46, -282),
        cloud(-78, -272, 40, 7) + tag(-92, -262, -12),
        lettered(["STEAM", "PAY ON ASCENT"], -10, -66, 15, dim(RUST, INK, 0.1), BONE[0]),
    ]
    return standing(parts, 250, 260, 44, brings=(("glow", -0.1, -0.4),))


THINGS = {
    **{
        f"row_house_{number}": shut_house(number, number in (2, 5, 7, 11, 13)) for number in range(1, 14) if number != 9
    },
    "number_nine": number_nine(),
    "terrace_laundry": laundry(),
    "winding_house": winding_house(),
    "incline_track": incline(),
    "terrace_steps": flight(250, dim(BLUE, SNOW[1], 0.35), 14),
    **several("slate_stack", [slate_stack(2), slate_stack(1)]),
    **several("slate_wagon", [slate_wagon(True), slate_wagon(False)]),
    **several("slate_fence", [slate_fence(1), slate_fence(2)]),
    **several("slate_shards", [shards(1, 110), shards(2, 70), shards(3, 46)]),
    **several("winter_rowan", [rowan(1, 210), rowan(2, 170)]),
    **several("black_spruce", [pine(k, high, dim(PINE, NIGHT, 0.4), SNOW[0]) for k, high in ((21, 270), (22, 200))]),
    **several(
        "frozen_bents",
        [sprouts(spears(random.Random(k), 7, 26, 30, dim(STRAW, SNOW[1], 0.4), 1.6), 30, 30) for k in (1, 2)],
    ),
    **several("slate_chips", [lies(scatter(k, 12, 56, chip), 100) for k in (1, 2)]),
    **several("boot_track", [boot_track(1), boot_track(2)]),
    "fern_slab": fern_slab(),
    "splitting_shed": splitting_shed(),
    **several("seized_snow", [snowballs(4), snowballs(3)]),
    "flake_desk": flake_desk(),
    "frozen_sheets": frozen_sheets(),
    "powder_box": searched(powder_box, 68),
    "jam_shelf": searched(jam_shelf, 72),
    "terrace_mangle": mangle(),
    "terrace_copper": copper(),
    "steam_boiler": steam_boiler(),
    **several(
        "dust_sheet",
        [
            dust_sheet("-54,0 -50,-44 -34,-48 -30,-88 30,-88 34,-48 50,-44 54,0"),
            dust_sheet("-58,0 -52,-58 -8,-58 0,-80 8,-58 52,-58 58,0"),
        ],
    ),
    "sign_terraces": stands(signboard("SLATE TERRACES/ALL ROOFS SOUND", BLUE[2], BONE[0])),
    "sign_snow_fee": stands(signboard("DO NOT TREAD/ON THE SNOW", RUST[1], BONE[0])),
}
