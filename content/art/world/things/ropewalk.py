"""Ropewalk: the long shed, the lanes in which rope is laid, and the hemp that it is made of."""
import math
import random

from kit.palette import INK, NIGHT, RIM, dim, mix, ramps
from kit.shapes import disc, join, rect, shape, stroke
from kit.solid import Model, along
from world.fittings import bulk, cuboid, cutout, lit_window, rope, signboard, weatherboards
from world.joinery import line, placed, ring
from world.materials import BEAM, TILES, WOOD
from world.movement import moving, spins, still, swaying, swings
from world.parts import blot, crown, flames, limb, masonry, post, scatter
from world.thing import DECK, Hazard, Thing, found, hangs, house, lies, several, stands
from world.things.houses import plank_door, tiled
from world.things.tally import strokes, tag
from world.things.trees import tree
from world.things.village import chest

BONE, SLATE, RUST, GUN, UMBER, MOSS, PINE, STRAW, AMBER, SAND, ASH, LAMP = ramps(
    "bone slate rust gun umber moss pine straw amber sand ash lamp"
)
TAR = dim(ASH, SLATE[2], 0.3)
FIBRE = dim(STRAW, BONE[1], 0.3)
TARRED = dim(UMBER, ASH[1], 0.4)
PANTILES = dim(TILES, AMBER[1], 0.3)
BAY, LANE = 540, 360  # how long a piece of the shed is, and a piece of a lane


def knot(x, y, s=1):
    """The sign of the trade."""
    return placed(
        rope("M-70 8L-22 8Q34 8 30 -14Q24 -32 0 -20Q-24 -6 -30 -20", 9) + rope("M-30 -20Q-24 -40 0 -10Q12 8 70 8", 9),
        x,
        y,
        0,
        s,
    )


def wheelhouse(a=200):
    body = cuboid(Model(), (-a, a), (0, 10), (0, 44), TILES, 6)
    masonry(body, (-a + 8, a - 4), (2, 44), 3, ramp=TILES, size=(22, 10), share=0.8)
    bulk(body, (-a, a), 320, 250).solid(along([(-a, 44), (-a, 190), (0, 300), (a, 190), (a, 44)], (0, 10)), TAR)
    weatherboards(body, (-a, a), (44, 190), TAR, 1)
    for low in range(198, 280, 14):
        half = a * (300 - low) / 110
        body.front(TAR[2], (-half, half), (low, low + 2.4))
    body.add(lit_window(-156, -128, 76, 52, BONE[1], LAMP[1], 2), lit_window(80, -128, 76, 52, BONE[1], SLATE[2], 2))
    body.front(BONE[1], (-44, 44), (0, 124)).front(INK, (-36, 36), (0, 115))
    body.word("ROPES AND TWINE", 0, 146, 25, BONE[1]).add(
        knot(0, -212, 1.05), strokes(152, -58, 0.8), strokes(122, -58, 0.8)
    )
    roof = Model()
    for side, tone in ((-1, PANTILES[2]), (1, PANTILES[0])):
        edge = side * (a + 26)
        roof.flat(tone, (0, -14, 312), (edge, -14, 186), (edge, 200, 186), (0, 200, 312))
        for k in range(1, 10):
            x, z = edge * k / 10, 312 - 12.6 * k
            roof.flat(PANTILES[1], (x, -14, z), (x + side * 5, -14, z - 3), (x + side * 5, 200, z - 3), (x, 200, z))
        roof.flat(BONE[1 + (side < 0)], (0, -14, 312), (edge, -14, 186), (edge, -14, 173), (0, -14, 299))
    roof.add(rect(-4, -412, 8, 108, RIM["prop"]))
    return house(body, roof, plank_door(dim(RUST, UMBER[1], 0.55), 36), 2 * a, 170, 400, (("glow", -1.3, -0.5),))


def shed_bay(seed, metres):
    """The shed is open along its side, and the strands run through all of its bays."""
    a, model = BAY / 2, Model()
    model.front(mix(INK, TAR[2], 0.6), (-a, a), (0, 140))
    for k, z in enumerate((66, 80, 94)):
        model.add(rope(f"M{-a} {-z}Q0 {8 - z} {a} {-z}", 5 - k, dim(FIBRE, NIGHT, 0.15 + 0.15 * k)))
    weatherboards(model.front(TAR[1], (-a, a), (0, 48)), (-a, a), (0, 48), TAR, seed, step=12)
    model.front(TAR[0], (-a, a), (46, 52))
    for x in range(-270, 270, 135):
        model.add(line(f"{x - 26},-132 {x + 6},-102 {x + 38},-132", BONE[2], 6)).front(BONE[1], (x, x + 12), (0, 136))
    model.word(str(metres), 74, 14, 20, BONE[1]).front(NIGHT, (-a, a), (112, 140), opacity=0.4)
    model.add(*tiled(a + 1, 136, 190, 40, PANTILES, seed, 6).out)
    return stands(bulk(model, (-a, a), 200, 150), (BAY, 150), True)


def great_wheel(r=104, hub=-128):
    """It twists the strands, and it has not been told to stop."""
    model = Model().add(line(f"-62,-12 8,{hub - 8} 78,-12", BEAM[1], 12))
    spokes = "".join(rect(-3, -r, 6, 2 * r, WOOD[k % 2], transform=f"rotate({k * 30})") for k in range(6))
    wheel = spokes + ring(0, 0, r, WOOD[2], 16) + ring(0, 0, r + 3, WOOD[0], 7) + ring(0, 0, r * 0.45, GUN[2], 5)
    front = Model().add(line(f"-74,0 0,{hub} 74,0", WOOD[1], 14), line("-50,-44 50,-44", WOOD[2], 9))
    cuboid(front, (-96, 150), (-6, 24), (0, 14), WOOD)
    cuboid(front, (126, 146), (0, 16), (14, 86), WOOD)
    front.add(line(f"26,{hub - r} 138,-80", FIBRE[1], 3), line(f"20,{hub + r} 138,-58", FIBRE[1], 3))
    front.add(disc(136, -68, 15, GUN[2]), disc(136, -68, 6, GUN[0]), disc(0, hub, 15, GUN[2]), disc(0, hub, 7, GUN[0]))
    model.shadow([(r * math.cos(k), 0, -hub + r * math.sin(k)) for k in range(7)] + [(-96, 0, 0), (150, 0, 0)])
    return moving(
        stands(model, [(-96, 0, 150, 26)], True),
        5,
        spins(placed(wheel, 0, hub), (0, hub), 0.5),
        still("".join(front.out)),
    )


def rope_lane(priced):
    """Nobody steps over it, but shots pass."""
    a, model = LANE / 2, Model(width=1.2)
    for x in (-a / 2, a / 2):
        model.add(line(f"{x - 16},0 {x},-52 {x + 16},0", WOOD[2], 6))
        cuboid(post(model, x, 50, wide=8), (x - 6, x + 6), (-10, 50), (48, 54), WOOD, 1)
    for y, thick in ((-76, 3.5), (-67, 3.5), (-56, 6)):
        model.add(
            rope(
                f"M{-a} {y + 5}Q{-a * 0.7} {y + 5} {-a / 2} {y}Q0 {y + 11} {a / 2} {y}Q{a * 0.7} {y + 5} {a} {y + 5}",
                thick,
                FIBRE,
            )
        )
    model.add(*(tag(x, -52, x % 17 - 8) for x in range(-150, 180, 60) if priced))
    return stands(model.shadow([(x, 0, z) for x in (-a, a) for z in (50, 60)]), (LANE, 16))


def sledge():
    """Its stones keep the lane taut."""
    model = cuboid(Model(), (-52, 52), (0, 44), (4, 18), WOOD).add(line("-66,-14 -54,0 56,0", WOOD[2], 6, 8))
    for x, z, wide in ((-8, 18, 52), (2, 40, 36)):
        cuboid(model, (x, x + wide), (6, 36), (z, z + 22), dim(SAND, GUN[1], 0.5), 6)
    post(model, -38, 78, y=10, wide=14, low=18).add(ring(-50, -62, 7, GUN[0], 3))
    return stands(model, (110, 24), True)


def turns(x, y, a, count, ramp):
    """A coil that stands on y."""
    b, parts = a * 0.4, []
    for k in range(count):
        up = y - b - k * 9
        parts += [disc(x, up + 2, a, ramp[2], b), disc(x, up - 1, a - 1, ramp[k == count - 1 and 0 or 1], b - 2)]
        parts.append(
            stroke(f"M{x - a + 4} {up}A{a - 4} {b - 4} 0 0 0 {x + a - 4} {up}", ramp[0], 5, stroke_dasharray="6 4")
        )
    parts += [ring(x, up - 2, a * s, ramp[k % 2 * 2], 4, b * s) for k, s in enumerate((0.86, 0.74, 0.62, 0.5))]
    return "".join(parts) + disc(x, up - 2, a * 0.4, mix(ramp[2], INK, 0.6), b * 0.4)


def coils(*heaps):
    model = Model().add(*(turns(*heap) for heap in heaps))
    left, right = min(heap[0] - heap[2] for heap in heaps), max(heap[0] + heap[2] for heap in heaps)
    model.add(rope(f"M{right - 14} -20Q{right + 4} 6 {right - 50} 7", 6, heaps[-1][4]), tag(left + 22, -40))
    return stands(bulk(model, (left + 6, right - 6), 50, heaps[0][3] * 9 + 10), [(left, 0, right, 30)], True)


def reel(r, ramp):
    model = Model().add(disc(0, -r - 26, r, WOOD[2]), disc(0, -r - 25, r - 3, WOOD[1]))
    model.add(*(disc(0, -r - up, r * 0.9, ramp[k % 2 * 2]) for k, up in enumerate(range(28, 8, -3))))
    boards = "".join(rect(x, -2 * r, 2, 2 * r, WOOD[2]) for x in range(-r + 12, r, 20))
    rim = join((r * math.cos(k * math.tau / 18), r * math.sin(k * math.tau / 18) - r) for k in range(18))
    model.add(cutout(rim, WOOD, f"{-r},0 {-r},{-2 * r} {-r * 0.6},{-2 * r} {-r * 0.3},0", r=6, over=boards))
    model.add(disc(0, -r, r * 0.26, GUN[2]), disc(0, -r, r * 0.11, INK), strokes(r * 0.5, -r * 0.7, 0.7))
    return stands(bulk(model, (-r * 0.8, r * 0.8), 50, r * 1.7), (r * 1.7, 28), True)


def bales(places):
    model = Model()
    for x, z in places:
        cuboid(model, (x - 36, x + 36), (0, 46), (z, z + 38), dim(STRAW, MOSS[1], 0.15 + z % 3 * 0.06), 6)
        for band in (x - 20, x + 16):
            model.front(UMBER[2], (band, band + 3), (z, z + 38)).top(UMBER[1], (band, band + 3), (0, 46), z + 38)
        model.add(*(rect(x - 13 + k * 7 % 12, -z - 8 - k * 7, 16, 1.5, STRAW[0]) for k in range(4)))
    return stands(model, (max(x for x, _ in places) * 2 + 72, 26), True)


def hank(x, y, long, ramp):
    outline = f"{x - 9},{y} {x + 9},{y} {x + 6},{y + 16} {x + 14},{y + long} {x + 5},{y + long - 8} {x},{y + long + 4} {x - 5},{y + long - 7} {x - 13},{y + long} {x - 6},{y + 16}"
    return cutout(
        outline,
        ramp,
        f"{x - 20},{y} {x - 3},{y} {x - 4},{y + 99} {x - 20},{y + 99}",
        f"{x + 3},{y} {x + 6},{y} {x + 9},{y + 99} {x + 4},{y + 99}",
    ) + rect(x - 7, y + 14, 14, 3, UMBER[1])


def hank_rack(a=104):
    model = cuboid(post(post(Model(), -a, 124), a, 124), (-a - 12, a + 12), (-3, 3), (110, 117), WOOD, 1)
    tones = FIBRE, dim(BONE, STRAW[0], 0.4), STRAW
    hung = [
        swings(hank(x, -118, 66 + k * 13 % 20, tones[k % 3]), (x, -116), 3, phase=k / 7)
        for k, x in enumerate(range(-80, 81, 32))
    ]
    return moving(stands(model.shadow([(x, 0, z) for x in (-90, 90) for z in (46, 116)])), 3.6, *hung)


def stook(high):
    stalks = "".join(line([(x * 0.1, -high * 0.72), (x, 0)], STRAW[2], 1.6) for x in range(-24, 30, 9))
    outline = f"-34,0 -8,{-high * 0.72} -17,{-high} -4,{-high * 0.9} 1,{-high - 5} 6,{-high * 0.9} 18,{-high} 8,{-high * 0.72} 34,0 0,6"
    body = cutout(
        outline,
        dim(STRAW, MOSS[0], 0.3),
        f"-40,9 -40,{-high} -2,{-high} -12,9",
        f"4,{-high} 30,{-high} 40,9 18,9",
        over=stalks,
    )
    model = (
        Model()
        .add(body, rect(-10, -high * 0.75, 20, 5, UMBER[1]))
        .shadow([(-32, 0, 0), (32, 0, 0), (0, 30, 0), (0, 0, high)])
    )
    return stands(model, (54, 18), True)


def tar_kettle():
    model = cuboid(Model(), (-58, 58), (0, 70), (0, 44), TILES, 10)
    masonry(model, (-48, 50), (2, 44), 5, ramp=TILES, size=(20, 10), share=0.8).add(
        shape("-20,0 -20,-32,14 20,-32,14 20,0", INK)
    )
    model.add(
        placed(flames(0.6), 0, -3),
        cutout("-46,-58 -54,-92 54,-92 46,-58 0,-50", TAR, "-60,-99 -24,-99 -20,-40 -60,-40", r=8),
    )
    model.add(
        disc(0, -92, 55, GUN[1], 19),
        disc(0, -91, 48, INK, 15),
        disc(14, -93, 9, TAR[0], 3),
        disc(-18, -88, 5, TAR[0], 2),
    )
    model.add(shape("22,-76 40,-80 38,-44 33,-58 28,-30 24,-60", INK, 3), line("-8,-92 -58,-156", WOOD[0], 5))
    return stands(bulk(model, (-50, 50), 60, 90), (116, 38), True, (("glow", 0, -0.2), ("SMOKE_CHIMNEY", 0.1, 1.1)))


def tar_spill():
    rng = random.Random(4)
    pool = shape(blot(rng, 104, 40), mix(INK, TAR[1], 0.4), 14) + shape(
        blot(rng, 22, 8, x=118, y=30), mix(INK, TAR[1], 0.4), 6
    )
    shine = shape("-60,-12 -10,-22 40,-18 -8,-15", SLATE[0], 2) + ring(34, 8, 9, TAR[0], 2, 4)
    boot = shape("-34,10 -34,-16 -22,-16 -22,0 -8,5 -8,10", UMBER[0], 2) + disc(-28, -16, 6, INK, 2)
    return lies(pool + shine + boot, 210, keeps=[(-100, -40, 100, 40)], hazard=Hazard(180, 70, slow=0.45))


def hawser(bend):
    path = f"M-180 0Q-90 {bend} 0 0Q90 {-bend} 180 0"
    return lies(
        stroke(path, NIGHT, 20, opacity=0.3, transform="translate(-2 7)") + rope(path, 19),
        360,
        DECK,
        keeps=[(-180, -24, 180, 14)],
    )


def goat():
    """The thickest rope in the land has been made to hold her. She is eating it."""
    coat = dim(BONE, SAND[1], 0.15)
    model = Model().add(
        *(rect(x, -24, 4.5, 24, coat[k % 2 + 1]) + rect(x, -4, 4.5, 4, INK) for k, x in enumerate((-16, -10, 12, 18)))
    )
    model.add(
        cutout(
            "-20,-20 -22,-44 16,-43 27,-52 24,-38 23,-20",
            coat,
            "-30,-27 30,-29 30,-10 -30,-10",
            r=5,
            over=disc(8, -40, 10, UMBER[1]),
        )
    )
    model.add(
        rope("M-130 2Q-70 6 -52 -10", 19),
        *(line(f"-54,-9 {x},{y}", STRAW[0], 2.4) for x, y in ((-42, -30), (-36, -12), (-38, -20))),
    )
    model.add(line("-52,-12 -40,-40", STRAW[0], 2), tag(-14, -42, -20))
    head = cutout("-14,-38 -22,-62 -32,-62 -45,-46 -41,-39 -29,-43 -24,-34", coat, r=2.5) + shape(
        "-38,-41 -33,-42 -35,-29", coat[2], 0
    )
    head += (
        line("-28,-61 -24,-73 -14,-74", UMBER[0], 3.4, 6)
        + disc(-32, -54, 1.6, INK)
        + shape("-23,-58 -10,-57 -21,-52", coat[2], 1)
    )
    return moving(stands(bulk(model, (-24, 24), 14, 44), (50, 14)), 0.9, swings(head, (-18, -40), 3))


def buffer_bed():
    """It is tied to the post at which somebody who walks backwards arrives."""
    ticking = "".join(rect(x, -120, 4, 120, SLATE[0]) for x in range(-26, 30, 12))
    model = post(Model(), 6, 136, y=16, wide=14)
    model.add(
        cutout("-32,0 -28,-50 -34,-110 30,-114 26,-52 33,0", BONE, "-40,9 -40,-120 -20,-120 -16,9", r=9, over=ticking)
    )
    model.add(disc(0, -66, 17, NIGHT, 24, opacity=0.25), rope("M-30 -96Q0 -90 30 -98M-30 -22Q0 -16 31 -22", 4))
    return stands(bulk(model, (-30, 30), 24, 110), (60, 16))


def looking_glass():
    model = post(Model(), 0, 90, wide=6).add(disc(0, -108, 17, AMBER[1], 23), disc(0, -108, 13, SLATE[0], 19))
    return stands(model.add(shape("-8,-104 4,-124 9,-119 -5,-96", BONE[0], 0, opacity=0.7)))


def palm(x, y, size, turn, tone):
    blade = lambda k: placed(
        shape(f"0,0 -3.2,{-size * 0.55} 0,{-size} 3.2,{-size * 0.55}", tone, 0), x, y, turn + k * 34, 1 - abs(k) * 0.13
    )
    return "".join(blade(k) for k in range(-2, 3))


def hemp(seed, high, ramp):
    """A stand of it, taller than a man."""
    rng, parts = random.Random(seed), []
    for k in range(9):
        x, foot, tall = rng.uniform(-46, 46), k * 2.5 - 20, high * rng.uniform(0.75, 1)
        lean, tones = rng.uniform(-8, 10), dim(ramp, PINE[2], 0.45 - k * 0.055)
        parts.append(line([(x, foot), (x + lean, foot - tall)], tones[2], 3))
        for share, tone in ((0.3, 2), (0.48, 1), (0.66, 1), (0.82, 0)):
            parts += [
                palm(x + lean * share + side * 5, foot - tall * share, 30 - share * 12, side * 62, tones[tone])
                for side in (-1, 1)
            ]
        parts.append(placed(shape("0,8 -5,-6 0,-22 5,-6", mix(tones[0], STRAW[0], 0.7), 2), x + lean, foot - tall))
    return Thing("".join(parts), wide=1.4, high=high / 90)


def poplar(seed, high, ramp):
    rng, model = random.Random(seed), Model().add(limb([(0, 3), (1, -14), (0, -high * 0.4)], (26, 15, 11)))
    for share, a in ((0.92, 17), (0.8, 27), (0.66, 35), (0.52, 41), (0.38, 42), (0.26, 34)):
        model.add(
            crown(rng, rng.uniform(-5, 5), -high * share, a, high * 0.115, dim(ramp, ramp[2], 0.4 - share * 0.4), 8)
        )
    model.shadow([(-36, 0, high * 0.3), (36, 30, high * 0.3), (30, -30, high * 0.4), (0, 0, high)])
    return swaying(tree(model, high, 16), 1.4, 4.4)


def tow(seed):
    wisp = lambda rng: stroke(
        f"M-12 0Q0 {rng.uniform(-9, 9):.0f} {rng.uniform(8, 20):.0f} {rng.uniform(-4, 4):.0f}",
        rng.choice(FIBRE[:2]),
        1.6,
    )
    return lies(scatter(seed, 9, 56, wisp), 100, small=True)


def retting():
    """Bundles that soak under stones."""
    bundle = lambda y: rect(-70, y, 140, 15, STRAW[2], rx=6) + rect(-68, y, 136, 8, dim(STRAW, MOSS[1], 0.3)[1], rx=4)
    stones = "".join(
        shape(blot(random.Random(x), 13, 9, 6, 0.15, x, y), GUN[1 + (x < 0)], 2) for x, y in ((-34, -12), (36, 6))
    )
    return lies(
        "".join(map(bundle, (-30, -14, 2, 18)))
        + rect(-38, -36, 7, 74, WOOD[1])
        + rect(32, -36, 7, 74, WOOD[1])
        + stones,
        140,
        DECK,
        floats=True,
    )


def knot_board():
    """The Tally keep their accounts in knots here."""
    rng, parts = random.Random(2), [rect(-104, -176, 208, 8, WOOD[0])]
    for k, x in enumerate(range(-92, 100, 13)):
        long, tone = rng.uniform(60, 130), (FIBRE[0], RUST[1], FIBRE[1], BONE[1])[k % 4]
        parts += [
            rect(x - 1, -170, 2.4, long, tone),
            *(disc(x, -166 + rng.uniform(8, long), 3.8, tone) for _ in range(4)),
        ]
    return hangs("".join(parts), 208)


def twine_box(opened):
    balls = "".join(disc(x, -62, 9, FIBRE[0]) + line(f"{x - 7},-66 {x + 7},-58", FIBRE[2], 1.6) for x in (-14, 4))
    return chest(opened).add(balls * (not opened))


THINGS = {
    "wheelhouse": wheelhouse(),
    **several("shed_bay", [shed_bay(k, 50 * k) for k in (1, 2, 3, 4)]),
    "great_wheel": great_wheel(),
    **several("rope_lane", [rope_lane(False), rope_lane(True)]),
    "rope_sledge": sledge(),
    **several(
        "coils",
        [
            coils((0, 4, 46, 5, STRAW)),
            coils((-28, -8, 42, 7, TARRED), (34, 6, 38, 3, FIBRE)),
            coils((24, -10, 50, 6, FIBRE), (-40, 6, 34, 4, STRAW)),
        ],
    ),
    **several("rope_reel", [reel(62, FIBRE), reel(46, STRAW)]),
    **several(
        "hemp_bales",
        [bales([(-37, 0), (37, 0), (-4, 38)]), bales([(-74, 0), (0, 0), (74, 0), (-36, 38), (38, 38), (0, 76)])],
    ),
    "hank_rack": hank_rack(),
    **several("stook", [stook(104), stook(86)]),
    "tar_kettle": tar_kettle(),
    "tar_spill": tar_spill(),
    "hawser": hawser(22),
    "buffer_bed": buffer_bed(),
    "looking_glass": looking_glass(),
    "goat": goat(),
    **several(
        "hemp", [hemp(1, 112, dim(MOSS, STRAW[0], 0.22)), hemp(2, 98, MOSS), hemp(3, 106, dim(MOSS, STRAW[0], 0.42))]
    ),
    **several(
        "poplar",
        [
            poplar(1, 340, dim(STRAW, AMBER[0], 0.4)),
            poplar(2, 290, dim(STRAW, MOSS[0], 0.35)),
            poplar(3, 315, dim(AMBER, STRAW[0], 0.5)),
        ],
    ),
    **several("tow", [tow(1), tow(2)]),
    "retting": retting(),
    "knot_board": knot_board(),
    "hanks": hangs(
        rect(-70, -170, 140, 7, WOOD[0]) + "".join(hank(x, -168, 70 + x % 23, FIBRE) for x in (-48, -16, 16, 48)), 140
    ),
    "sign_rope": stands(signboard("ROPE 1/KNOTS 2/ENDS EXTRA", RUST[2], BONE[0], 50)),
    "sign_animal": stands(signboard("DANGEROUS/ANIMAL", RUST[2], BONE[0], 56)),
    "twine_box": found(twine_box(False), twine_box(True)),
}
