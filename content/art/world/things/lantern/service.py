"""What stands on every deck of the Lantern, which has been kept spotless for nobody."""
from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, layer, rect, shape, stroke
from world.fittings import cuboid
from world.joinery import folded, line, placed, ring, searched, standing, tank
from world.movement import drifts, moving
from world.parts import halftone
from world.thing import DECK, MARK, SHADOW, hangs, lies, several, sprouts, stands, units
from world.things.lantern.decor import BRASS, ENAMEL, LIVERY, STEEL, farfall, model, pendant, pool, sign, words
from world.things.undergrowth import fern, foxgloves

BONE, CYAN, GUN, HEATHER, HIDE, LAMP, MOSS, PINE, RUST, STRAW, UMBER, WATER = ramps(
    "bone cyan gun heather hide lamp moss pine rust straw umber water"
)


def column():
    it = cuboid(model(), (-34, 34), (-6, 44), (0, 22), STEEL, 8)
    cuboid(cuboid(it, (-25, 25), (0, 36), (22, 214), ENAMEL, 8), (-34, 34), (-6, 44), (214, 230), ENAMEL, 8)
    it.front(LIVERY[1], (-17, 17), (40, 46)).front(GUN[2], (-7, 7), (120, 190)).front(LAMP[0], (-4, 4), (124, 186))
    return stands(it, (68, 30), True, (("deck_light", 0, -0.4, 0.8),))


def seats(count):
    it, a = model(), count * 26
    cuboid(cuboid(it, (-a + 8, -a + 16), (6, 26), (0, 22), GUN), (a - 16, a - 8), (6, 26), (0, 22), GUN)
    for x in range(-a, a, 52):
        cuboid(
            cuboid(it, (x + 3, x + 49), (34, 44), (24, 66), LIVERY, 6), (x + 2, x + 50), (0, 36), (20, 30), LIVERY, 6
        )
        it.front(BONE[0], (x + 15, x + 37), (54, 66), 34)
    return stands(it, (2 * a, 24))


def leaves(count, long, ramp):
    """A palm's crown around 0,0."""
    blade = lambda tone: shape(
        f"0,0 {long * .45},{-long * .26},30 {long},{long * .16} {long * .5},{-long * .05},20", tone, 0
    )
    fan = ((k % 2, -74 + 96 * (k // 2) / (count / 2), ramp[k % 3]) for k in range(count))
    return "".join(placed(blade(tone), turn=turn * (-1) ** side, flip=side) for side, turn, tone in fan)


def palm(high):
    trunk = line(f"0,-40 4,{-high / 2} -2,{-high}", UMBER[1], 8, 30) + placed(
        leaves(10, high * 0.5, dim(PINE, MOSS[0], 0.3)), -2, -high
    )
    tub = tank(0, 0, 26, 36, ENAMEL, top=UMBER[2]) + rect(-25, -30, 50, 4, LIVERY[1])
    return standing([tub, trunk], 52, high, 18, False, 0.4)


def mop_cart():
    it = cuboid(
        model().add(line("30,-40 40,-128", HIDE[0], 4), shape("30,-150 52,-148 48,-122 32,-124", BONE[1], 5)),
        (-44, 44),
        (0, 36),
        (10, 52),
        STEEL,
        5,
    )
    it.add(
        tank(-20, -56, 16, 20, STRAW, top=WATER[0]), rect(6, -84, 9, 24, CYAN[2], rx=3), rect(-34, -50, 26, 28, BONE[0])
    )
    return stands(it.add(disc(-30, -7, 8, INK), disc(30, -7, 8, INK)), (88, 20), True)


def wet_floor():
    board = shape("10,0 24,-4 12,-58 4,-58", STRAW[2]) + folded("-22,0 16,0 9,-60 -11,-60", (LAMP[0], LAMP[1], LAMP[2]))
    return sprouts(board + words("WET", -1, -12, 9, INK) + shape("-1,-48 8,-30 -10,-30", INK), 46, 60, False)


def litter_bin():
    return standing([tank(0, 0, 17, 44, STEEL, (10,), INK), rect(-16, -40, 32, 5, LIVERY[1])], 34, 50, 12, False)


def pointer(text):
    return standing([tank(0, 0, 16, 4, BRASS), rect(-3, -100, 6, 94, BRASS[1]), sign(text, 0, -84)], 32, 124)


def crates(*stack):
    it = model()
    for x, z, wide in stack:
        cuboid(it, (x - wide / 2, x + wide / 2), (0, 56), (z, z + 46), ENAMEL, 7)
        it.front(ENAMEL[2], (x - wide / 2 + 12, x + wide / 2 - 12), (z + 9, z + 37), r=4).front(
            LIVERY[1], (x - 9, x + 9), (z + 18, z + 28)
        )
    return stands(it, (max(abs(x) * 2 + wide for x, _, wide in stack), 30), True)


def polisher():
    """It has a round of its own, and keeps to it."""
    body = (
        disc(0, 6, 27, NIGHT, 11, opacity=0.5)
        + disc(0, 2, 25, STRAW[1], 10)
        + tank(0, 4, 21, 9, ENAMEL)
        + disc(0, -14, 5, LIVERY[0], 3)
    )
    return moving(lies("", 50), 14, drifts(body, 130, 46))


def pane(seed, a=170, b=96):
    """A window in the floor. One may stand on it."""
    gleam = shape(f"{-a + 70},{-b} {-a + 130},{-b} {-a + 50},{b} {-a - 10},{b}", BONE[0], 0, opacity=0.1)
    bars = "".join(rect(x - 3, -b, 6, 2 * b, STEEL[2]) for x in (-a / 3, a / 3)) + rect(
        -a, -b, 2 * a, 16, INK, opacity=0.6
    )
    frame = shape(box(-a - 10, -b - 10, a + 10, b + 10), ENAMEL[2], 40)
    return lies(
        frame + layer(box(-a, -b, a, b), INK, r=34, over=farfall(a, b, 200 - 70 * seed, 300, 330, seed) + gleam + bars),
        2 * a,
        DECK,
        keeps=[(-a, -b, a, b)],
        points=dict(Glass=(a, -b)),
    )


def gulf(seed, a=316, b=118):
    """A bay of the deck that is open to the glass of the hull. Rails keep one from its long sides."""
    below = farfall(a, b, 500 - 250 * seed, 730 + 36 * seed, 860, seed) + rect(-a, -b, 2 * a, 34, STEEL[2])
    below += "".join(rect(x, -b + 12, 22, 6, LAMP[1], rx=2) for x in range(-a + 40, a - 40, 76))
    below += "".join(
        shape(f"{x - 4},{-b + 34} {x + 4},{-b + 34} {x * 0.9 + 3},{b} {x * 0.9 - 3},{b}", STEEL[2])
        for x in (-a / 3, a / 3)
    )
    rails = tuple(("deck_rail", x, y) for x in (-2.2, 0, 2.2) for y in (-1.42, 1.4))
    picture = shape(box(-a - 12, -b - 12, a + 12, b + 12), ENAMEL[2], 34) + layer(
        box(-a, -b, a, b), INK, r=26, over=below
    )
    thing = lies(picture, 2 * a, DECK, keeps=[(-a, -b, a, b)], brings=rails, points=dict(Glass=(a, -b)))
    thing.foot = [units(-a, -b - 8, a, b + 8)]
    return thing


def rail():
    posts = "".join(rect(x - 2, -42, 4, 42, ENAMEL[1]) for x in (-97, 0, 97))
    return standing(
        [rect(-97, -38, 194, 34, WATER[0], opacity=0.14), posts, rect(-100, -46, 200, 5, BRASS[1], rx=2)], 198, 8
    )


def lamp_table():
    shade = folded("-17,-62 17,-62 11,-86 -11,-86", LAMP, light=0.4)
    return standing(
        [
            tank(0, 0, 12, 2, BRASS),
            rect(-2, -34, 4, 32, BRASS[2]),
            tank(0, -28, 22, 4, HIDE),
            rect(-2, -64, 4, 26, BRASS[1]),
            shade,
        ],
        44,
        86,
        brings=(("glow_small", 0, 0),),
    )


def trough(seed):
    it = (
        cuboid(model(), (-62, 62), (0, 36), (0, 30), ENAMEL, 8)
        .top(UMBER[2], (-54, 54), (6, 32), 30)
        .front(LIVERY[1], (-52, 52), (7, 10))
    )
    plants = (
        (fern(seed, MOSS, 46), -30),
        (foxgloves(seed, (HEATHER, BONE)[seed % 2]), 2),
        (fern(seed + 1, PINE, 40), 32),
    )
    return stands(it.add(*(placed(plant.svg, x, -38) for plant, x in plants)), (124, 20), True)


def marker():
    return sprouts(tank(0, 0, 8, 26, STEEL) + rect(-7, -28, 14, 9, LAMP[0], rx=2), 20, 34, False)


def vent():
    slots = "".join(rect(x, -17, 5, 34, INK, rx=2) for x in range(-34, 32, 10))
    return lies(rect(-44, -25, 88, 50, STEEL[2], rx=6) + slots, 88, MARK)


def runner():
    edges = "".join(rect(-136, y, 272, 4, BRASS[2]) for y in (-62, 58))
    marks = "".join(shape(f"{x - 14},0 {x},-20 {x + 14},0 {x},20", LIVERY[1], 0, opacity=0.4) for x in (-90, 0, 90))
    return rect(-136, -72, 272, 144, LIVERY[2]) + edges + marks


def sconce():
    light = placed(halftone(64, 76, LAMP[1], 0.3, 9, opacity=0.2), 0, -124)
    lamp = (
        shape("-11,-144 11,-144 8,-118 -8,-118", LAMP[0])
        + shape("-15,-143 0,-156 15,-143", BRASS[1])
        + shape("-10,-119 10,-119 0,-104", BRASS[2])
    )
    return hangs(light + lamp, 40, (("glow_small", 0, -0.5),))


def locker(opened):
    yield folded(box(-28, -88, 28, 0), STEEL, r=4, light=0.12, shade=0.14)
    if opened:
        yield rect(-18, -74, 40, 66, INK) + rect(-18, -44, 40, 3, STEEL[1]) + shape("22,-76 42,-68 42,4 22,-6", CYAN[2])
    else:
        yield rect(-18, -74, 40, 66, CYAN[2], rx=2) + ring(2, -34, 7, CYAN[0], 3)
        yield "".join(stroke(f"M-10 {y}H14", INK, 2, opacity=0.5) for y in (-66, -61, -56))


def rug(a=200, b=96):
    sheets = ((0, NIGHT), (4, BRASS[2]), (9, LIVERY[2]), (24, mix(LIVERY[2], LIVERY[1], 0.3)), (28, LIVERY[2]))
    return lies("".join(rect(k - a, k - b, 2 * (a - k), 2 * (b - k), tone, rx=30 - k) for k, tone in sheets), 0, MARK)


def pot(seed):
    return sprouts(
        tank(0, 0, 15, 22, ENAMEL, top=UMBER[2]) + placed(fern(seed, (MOSS, PINE)[seed % 2], 40).svg, 0, -26),
        50,
        62,
        False,
    )


def extinguisher():
    body = (
        tank(0, 0, 9, 40, dim(RUST, UMBER[1], 0.4))
        + rect(-7, -28, 14, 11, BONE[1])
        + stroke("M0 -44v-8h9M0 -48q-16 0 -14 24", GUN[0], 3)
    )
    return sprouts(body, 24, 54, False)


THINGS = {
    "deck_column": column(),
    **several("deck_seats", [seats(3), seats(4)]),
    **several("deck_palm", [palm(130), palm(164)]),
    "deck_mop": mop_cart(),
    "deck_wet": wet_floor(),
    "deck_bin": litter_bin(),
    **several("deck_crates", [crates((0, 0, 76)), crates((-36, 0, 70), (38, 0, 70), (-10, 46, 76))]),
    **{f"to_{place.lower()}": pointer(f"TO THE/{place}") for place in ("DOCK", "GARDENS", "BEDS", "KENNELS", "LAMP")},
    **several("deck_gulf", [gulf(1), gulf(2), gulf(3)]),
    "deck_rail": rail(),
    "deck_lamp": lamp_table(),
    **several("deck_trough", [trough(1), trough(2)]),
    "deck_marker": marker(),
    "deck_vent": vent(),
    "deck_polisher": polisher(),
    **several("deck_pane", [pane(1), pane(5)]),
    "deck_runner": lies(runner(), 0, MARK),
    "deck_runner_up": lies(placed(runner(), turn=90), 0, MARK),
    "deck_sconce": sconce(),
    "deck_pendant": pendant(BONE[0], "deck_light"),
    "deck_light": pool(mix(BONE[0], WATER[0], 0.4), strength=0.09),
    "deck_dark": lies(halftone(330, 190, INK, 0.35, 14, opacity=0.3), 0, SHADOW),
    "deck_locker": searched(locker),
    "deck_rug": rug(),
    **several("deck_pot", [pot(1), pot(2)]),
    "deck_foam": extinguisher(),
}
