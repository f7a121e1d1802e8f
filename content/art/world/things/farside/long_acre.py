"""Mangold's Field: rows without end, and thirty-one harvests that nobody asked for."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, group, join, oval, rect, shape
from world.fittings import signboard
from world.joinery import folded, lettered, line, paper, placed, ring, searched, standing
from world.materials import BARK, TEAL, TILES, WOOD
from world.parts import blot, scatter, spears
from world.thing import Thing, lies, several, sprouts, stands
from world.things.farside.common import banked, sash, snowcap, spoked
from world.things.undergrowth import bush

BONE, SLATE, PLUM, CRUST, LIME, GUN, UMBER, MOSS = ramps("bone slate plum crust lime gun umber moss")
PINE, STRAW, AMBER, SOIL, CLAY, SNOW = ramps("pine straw amber soil clay snow")
ROOT, TOPS = dim(AMBER, CLAY[1], 0.25), dim(PINE, MOSS[0], 0.3)


def mangold(seed, size):
    """It stands half out of the ground, on 0,0."""
    rng = random.Random(seed)

    def leaf(turn, ramp):
        return placed(shape("0,0 -9,-22,8 0,-42,4 9,-22,8", ramp[1]) + line("0,0 0,-32", ROOT[1], 1.6), 0, -30, turn)

    leaves = [
        leaf(turn + rng.uniform(-9, 9), dim(TOPS, TOPS[k % 3], 0.5)) for k, turn in enumerate((-62, 60, -30, 28, 0))
    ]
    creases = line("-10,-14 2,-12", ROOT[2], 1.2) + line("2,-22 13,-23", ROOT[2], 1.2)
    root = folded("-13,2 -20,-16,10 -10,-35,8 10,-35,8 20,-16,10 13,2", ROOT, over=creases, shade=0.3)
    return placed("".join(leaves) + root + shape(blot(rng, 11, 4, 7, 0.2, 0, -35), SNOW[0], 3), scale=size)


def root_row(seed):
    rng = random.Random(seed)
    roots = [
        placed(mangold(seed * 9 + k, rng.uniform(0.72, 0.95)), k * 54 - 108 + rng.uniform(-4, 4), 0, rng.uniform(-7, 7))
        for k in range(5)
    ]
    ridge = shape("-140,0 -134,-5 134,-5 140,0 134,8 -134,8", mix(SNOW[0], SNOW[1], 0.5), 5)
    return Thing(rect(-140, 2, 280, 14, NIGHT, opacity=0.2, rx=7) + "".join(roots) + ridge, wide=3, high=0.7)


def great_root(seed, size):
    return standing([mangold(seed, size), banked(14 * size)], 38 * size, 60 * size, 10 * size)


def bale(x, y, wide=84, high=44, ramp=STRAW):
    rng = random.Random(x * 3 + y)
    stalks = "".join(
        rect(x + rng.uniform(-0.45, 0.2) * wide, y - rng.uniform(4, high - 4), 18, 1.4, ramp[rng.choice((0, 2))])
        for _ in range(7)
    )
    twine = "".join(rect(x + side * wide * 0.24, y - high, 2, high, UMBER[1]) for side in (-1, 1))
    return folded(box(x - wide / 2, y - high, x + wide / 2, y), ramp, over=stalks + twine, r=5, shade=0.1)


def bale_stack(rows, foot, greying=0.0):
    """Each layer is a bale shorter than the one below, and with `greying` also a shade younger."""
    parts = []
    for row in range(rows):
        count, ramp = foot - row, dim(STRAW, SOIL[1], greying * (1 - row / rows))
        a, top = count * 42, -row * 44 - 44
        parts += [bale(k * 84 - a + 42, top + 44, ramp=ramp) for k in range(count)]
        ledges = [(-a, a)] if row == rows - 1 else [(-a, 38 - a), (a - 38, a)]
        parts += [snowcap(left + 2, right - 2, top + 1) for left, right in ledges]
    return parts


def harvest():
    years = [
        lettered([f"YEAR {year}"], x, -row * 44 - 8, 15)
        for year, x, row in ((1, -250, 0), (9, 170, 2), (20, -70, 4), (31, 0, 7))
    ]
    wreath = line("0,-396 0,-450", WOOD[1], 4) + ring(0, -452, 15, STRAW[0], 7) + line("0,-438 -10,-414", TEAL[0], 3)
    # It reaches back to the wood, so that Mangold can't get behind it.
    return standing([*bale_stack(9, 9, 0.6), *years, wreath, banked(340)], 756, 400, 260, taper=0.1)


def baled(sticks_out):
    """Whatever stood in the row."""
    return standing([sticks_out, bale(0, 0, 104, 58), snowcap(-48, 10, -57), banked(40)], 104, 80, 28)


SCARECROW = (
    line("-84,-34 84,-42", WOOD[1], 6)
    + line("-72,-35 72,-41", SLATE[1], 15)
    + disc(22, -70, 15, BONE[1])
    + "".join(disc(x, -72, 2, INK) for x in (16, 27))
    + shape("0,-80 12,-84 14,-102 32,-102 34,-84 46,-80", UMBER[1], 2)
)
BICYCLE = spoked(-50, -54, 28, GUN, 8) + line("20,-50 34,-92 18,-98", TEAL[0], 5, 4) + spoked(62, -26, 22, GUN, 8)
SIGNPOST = line("20,-40 36,-104", WOOD[1], 6) + placed(lettered(["FOOTPATH"], 0, 0, 14), 38, -96, 14)


def hill(a=470, high=330):
    """There is a bench on it, from which the whole field can be seen. The path has no footprints."""
    slopes = (-0.55, 0.5, 160), (-0.14, 1.05, 110), (0.26, 0.99, 110), (0.6, 0.4, 160)
    foot = (a, 6), (a * 0.4, 34, 90), (-a * 0.45, 30, 90), (-a, 6)
    outline = join([*((x * a, -y * high, r) for x, y, r in slopes), *foot])
    white = SNOW[0], mix(SNOW[0], SNOW[1], 0.5), mix(SNOW[1], SNOW[2], 0.3)
    shade = (
        f"{-a - 9},30 {-a * 0.2},{-high - 30} {-a * 0.12},{-high * 0.7},60 {-a * 0.34},{-high * 0.3},90 {-a * 0.26},30",
        white[2],
    )
    lit = f"{a * 0.02},{-high - 30} {a * 0.7},{-high} {a * 0.6},{-high * 0.3} {a * 0.26},{-high * 0.62},80", white[0]
    bends = (20, 10), (190, -60), (-90, -130), (120, -200), (-10, -256), (24, -306)
    path = line(join(bends), SNOW[2], 13, 40, opacity=0.55) + "".join(
        rect(x + 18, y - 26, 4, 26, WOOD[1]) for x, y in bends
    )
    rng = random.Random(2)
    tufts = "".join(
        placed(spears(rng, 6, 20, 20, STRAW, 1.4), rng.uniform(-0.7, 0.7) * a, -rng.uniform(0, high * 0.6))
        for _ in range(26)
    )
    bench = "".join(rect(-16, y, 70, 7, TEAL[0]) for y in (-352, -341, -328)) + "".join(
        rect(x, -354, 5, 42, WOOD[2]) for x in (-10, 44)
    )
    top = placed(bare_tree(5, 150), -70, -high + 12) + bench
    thing = standing([top, paper(outline, white, shade, lit, over=path + tufts)], 2 * a - 80, high, 220, taper=0.2)
    thing.cast = ""
    return thing


def bare_tree(seed, high):
    """An elm, with a nest or two."""
    rng, parts = random.Random(seed), []

    def bough(x, y, lean, long, thick):
        tip = x + lean * long, y - long
        parts.append(line(join([(x, y), tip]), BARK[thick < 6], thick, stroke_linecap="round"))
        for turn in (-0.45, 0.05, 0.5) if thick > 2.4 else ():
            bough(*tip, lean * 0.6 + turn + rng.uniform(-0.15, 0.15), long * rng.uniform(0.58, 0.74), thick * 0.52)

    bough(0, 0, 0, high * 0.38, high / 13)
    nests = (
        shape(blot(rng, 13, 8, 9, 0.3, x * high, -y * high), UMBER[2])
        + snowcap(x * high - 9, x * high + 9, -y * high - 6, 5)
        for x, y in ((-0.13, 0.68), (0.12, 0.76))
    )
    return "".join([*parts, *nests])


def elm(seed, high):
    return standing([bare_tree(seed, high), banked(8)], 28, high, 18, taper=4)


def half_barn():
    """Mangold turns a little wider every year."""
    boards = "".join(rect(x, -230, 2.4, 230, TILES[2]) for x in range(-140, 60, 17))
    wall = paper("-150,0 -150,-140 -10,-226 46,-192 46,0", dim(TILES, PLUM[2], 0.15), over=boards)
    inside = rect(46, -96, 30, 7, WOOD[0]) + rect(46, -186, 9, 186, STRAW[0]) + folded(box(54, -122, 72, -96), TEAL)
    roof = line("-166,-132 -10,-230 52,-194", SLATE[2], 13) + line("-168,-141 -10,-239 50,-203", SNOW[0], 11, 6)
    door = rect(-16, -110, 62, 110, INK) + line("-20,0 -20,-114 46,-114", BONE[1], 7)
    return standing(
        [placed(wall + door + sash(-88, -62, True) + inside + roof + banked(90), 48)],
        210,
        220,
        50,
        brings=(("glow_small", -0.4, -0.3),),
    )


def voigts_gate():
    """He hung up his coat, put down his flask, and looked at the sky."""
    bars = "".join(rect(-66, y, 132, 6, WOOD[0]) for y in (-62, -44, -26)) + line("-64,-14 64,-62", WOOD[1], 6)
    posts = "".join(folded(box(x - 8, -78, x + 8, 0), WOOD) + snowcap(x - 8, x + 8, -78, 6) for x in (-72, 72))
    coat = folded("-80,-76 -64,-76 -52,-60 -56,-16 -90,-16 -92,-60", dim(SLATE, TEAL[1], 0.4), r=4)
    return standing(
        [bars, posts, coat, folded(box(66, -108, 78, -82), TEAL, r=3), rect(66, -112, 12, 7, GUN[0])],
        160,
        90,
        14,
        cover=False,
    )


def tread(long=360):
    lugs = "".join(
        line(f"{x + 9},{y - 13} {x},{y} {x + 9},{y + 13}", SOIL[2], 6)
        for x in range(-long // 2, long // 2, 20)
        for y in (-52, 52)
    )
    return lies(group(lugs, opacity=0.5), long)


def turning_ring(a=620, b=290):
    """Where Mangold has gone round and round."""
    tracks = (
        disc(0, 0, a - k, "none", b - k, stroke=SOIL[2], stroke_width=26, stroke_dasharray="7 13") for k in (0, 104)
    )
    return lies(group(tracks, opacity=0.4), 2 * a)


def stubble(seed):
    rng = random.Random(seed)
    stalks = (
        line(f"{x},{y} {x + rng.uniform(-2, 3)},{y - rng.uniform(7, 13)}", STRAW[k % 2], 2)
        for y in (-18, 0)
        for k, x in enumerate(range(-56, 57, 8))
    )
    return Thing("".join(stalks), wide=1.3, high=0.3, small=True)


def rook(flip):
    bird = (
        shape("-8,-4 -13,-16 -12,-26 -4,-26 0,-17 22,-6 8,-3", CRUST[2], 3)
        + shape("-12,-24 -22,-20 -12,-19", GUN[0], 0)
        + line("0,-4 0,1", INK, 2)
    )
    return sprouts(placed(bird, flip=flip), 34, 26, small=False)


def root_clamp(opened):
    """Roots under straw, with whatever has grown a shell in there."""
    heap = folded("-46,0 -30,-38,14 0,-52,16 32,-36,14 46,0", STRAW) + snowcap(-22, 22, -46)
    shells = "".join(shape(oval(x, -12, 10, 12, 6), CRUST[0], 2) + disc(x + 2, -15, 2.4, LIME[1]) for x in (-11, 10))
    return [
        heap,
        shape("-24,0 -22,-30,12 22,-30,12 24,0", INK),
        shells * (not opened),
        rect(34, -58, 4, 58, WOOD[1]),
        rect(38, -58, 16, 10, TEAL[0]),
    ]


THINGS = {
    "thirty_one_harvests": harvest(),
    "voigts_hill": hill(),
    "voigts_gate": voigts_gate(),
    "half_barn": half_barn(),
    **several("mangold_row", [root_row(k) for k in (1, 2, 3)]),
    **several("great_mangold", [great_root(4, 2.6), great_root(5, 2)]),
    **several(
        "snowy_bales",
        [standing([*bale_stack(2, 2), banked(64)], 168, 88, 30), standing([*bale_stack(1, 1), banked(30)], 84, 44, 26)],
    ),
    "baled_scarecrow": baled(SCARECROW),
    "baled_bicycle": baled(BICYCLE),
    "baled_signpost": baled(SIGNPOST),
    **several("winter_elm", [elm(1, 280), elm(2, 220), elm(3, 250)]),
    **several("beech_hedge", [bush(k, a, dim(AMBER, UMBER[1], 0.45), SNOW[0]) for k, a in ((51, 50), (52, 40))]),
    **several("stray_mangold", [sprouts(mangold(k, size), 36, 60 * size) for k, size in ((7, 0.6), (8, 0.45))]),
    **several(
        "sown_snow", [lies(shape(blot(random.Random(k), 62, 12), mix(SNOW[0], SNOW[1], 0.7), 9), 110) for k in (1, 2)]
    ),
    "harvester_ring": turning_ring(),
    "harvester_tread": tread(),
    **several("cut_stalks", [stubble(1), stubble(2)]),
    **several(
        "dry_docks",
        [sprouts(spears(random.Random(k), 6, 22, 40, dim(UMBER, AMBER[1], 0.4), 1.8, 0.3), 28, 40) for k in (1, 2)],
    ),
    **several(
        "loose_straw",
        [
            lies(
                scatter(
                    k,
                    16,
                    54,
                    lambda rng: placed(rect(-8, 0, 16, 1.6, rng.choice(STRAW[:2])), turn=rng.uniform(-40, 40)),
                ),
                100,
                small=True,
            )
            for k in (1, 2)
        ],
    ),
    **several("field_rook", [rook(False), rook(True)]),
    "root_clamp": searched(root_clamp, 84),
    "sign_long_acre": stands(signboard("LONG ACRE/BACK IN A MINUTE")),
    "sign_machinery": stands(signboard("MACHINERY/TURNING", STRAW[0])),
}
