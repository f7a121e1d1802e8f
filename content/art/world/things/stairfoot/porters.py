"""Porters' Row: brick mews, and every load that was on its way to the Stair when it fell."""
import random

from figures.machines.ox import ox
from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, rect, shape
from kit.solid import Model
from world.fittings import cuboid, faded, ribs, rope, signboard, truss
from world.joinery import folded, girder, line, placed, ring, searched, standing, tank
from world.materials import TEAL, WOOD
from world.parts import scatter
from world.thing import DECK, FLOOR, hangs, lies, several, sprouts, stands
from world.things.city import wheel
from world.things.houses import plank_door
from world.things.stairfoot.building import Manner, archway, brickwork, entered, fascia, gabled, hipped, kerb, painted
from world.things.stairfoot.building import pitched, plate, sashed, spaced

BONE, SLATE, HIDE, GUN, UMBER, ROCK, AMBER, SAND, LAMP, PINE, CLAY, STRAW, CYAN, RUST = ramps(
    "bone slate hide gun umber rock amber sand lamp pine clay straw cyan rust"
)
BRICK, GREEN = dim(CLAY, RUST[2], 0.3), dim(PINE, SLATE[1], 0.1)
CANVAS = dim(BONE, SAND[1], 0.5)
MEWS = Manner(
    (BRICK, dim(BRICK, UMBER[1], 0.45)),
    dim(BONE, SAND[1], 0.45),
    (dim(SLATE, GUN[1], 0.4), dim(SLATE, ROCK[2], 0.4)),
    brickwork,
    sashed,
    (gabled, pitched, hipped),
)


def coach_door(x, number, ajar=False):
    boards = "".join(plate(x + k, x + k + 2, 0, 112, GREEN[2]) for k in range(-54, 55, 12))
    braces = "".join(line([(x + side * 54, -8), (x + side * 5, -96)], GREEN[0], 6) for side in (-1, 1))
    gap = plate(x - 12, x + 12, 0, 130, LAMP[1]) if ajar else plate(x - 1.5, x + 1.5, 0, 130, INK)
    badge = disc(x + 78, -118, 14, AMBER[0]) + painted(str(number), x + 78, 113, 11, INK)
    return archway(x, 122, 132, MEWS.trim, GREEN[1]) + boards + braces + gap + badge


def hoist(x):
    """A loft door, with a sack that is half way up."""
    sack = folded(f"{x-5},-166 {x+5},-166 {x+19},-140 {x+16},-112 {x-16},-112 {x-19},-140", CANVAS, r=6)
    return (
        plate(x - 30, x + 30, 186, 254, GREEN[2])
        + plate(x - 1, x + 1, 160, 262, STRAW[1])
        + disc(x, -260, 9, GUN[0])
        + sack
    )


def wheelwright():
    return fascia("WHEELS TURNED WEEKLY", 0, 128, GREEN) + "".join(
        wheel(x, -r - 2, r) for x, r in ((-110, 44), (-36, 32), (40, 50), (120, 28))
    )


def lodge(a=360):
    """Its dial shows what stands on the weighbridge, and has a second scale for what porters say."""
    rng, dial = random.Random(2), 300
    body = [
        kerb(a, MEWS.trim),
        MEWS.wall(rng, a, 250, BRICK),
        plate(-a, a, 0, 30, NIGHT, opacity=0.3),
        MEWS.cornice(a, 250),
    ]
    body += [coach_door(x, number) for x, number in ((-262, 1), (250, 2))] + [
        sashed(x, 56, True, MEWS.trim) for x in (-96, 96)
    ]
    body += [
        plate(-40, 40, 0, 126, MEWS.trim[0]),
        plate(-30, 30, 0, 116, INK),
        fascia("PORTERS", 0, 130, GREEN, LAMP[0], 15),
    ]
    top = [
        pitched(rng, a, 250, 400, MEWS),
        folded("-150,-176 -150,-380 0,-480 150,-380 150,-176", BRICK, shade=0.05, light=0),
    ]
    top += [
        line("-162,-374 0,-484 162,-374", MEWS.trim[0], 12),
        disc(0, -dial, 122, AMBER[2]),
        disc(0, -dial, 114, AMBER[0]),
        disc(0, -dial, 104, BONE[0]),
    ]
    top += [
        placed(rect(-1.5, -100, 3, 10 + k % 2 * 8, INK), 0, -dial, turn) for k, turn in enumerate(range(-120, 121, 10))
    ]
    top += [
        painted(text, x, dial + up, 11, SLATE[2])
        for text, x, up in (("LIGHT", -50, -8), ("FAIR", 0, 56), ("A BIT", 46, -22), ("MUCH", 46, -38))
    ]
    top += [placed(shape("-5,18 0,-96 5,18", RUST[2], 0), 0, -dial, 82), disc(0, -dial, 10, AMBER[1])]
    return entered("".join(body), "".join(top), "".join(plank_door(GREEN, 30).out), 2 * a, 490, (("glow", 0, -0.8),))


def weighbridge():
    studs = "".join(
        line([(x - 7, y + 4), (x + 7, y - 4)], GUN[1], 3) for x in range(-140, 141, 28) for y in range(-54, 55, 27)
    )
    return lies(
        rect(-170, -80, 340, 160, INK, rx=6)
        + rect(-164, -75, 328, 148, AMBER[2], rx=4)
        + rect(-156, -68, 312, 134, GUN[2])
        + studs,
        340,
        DECK,
    )


def casks(model):
    return model.add(
        *(
            disc(x, y, 25, WOOD[2]) + disc(x, y, 21, HIDE[1]) + ring(x, y, 15, HIDE[2], 1.6) + disc(x, y + 9, 3, INK)
            for x, y in ((-72, -76), (-22, -76), (28, -76), (76, -76), (-47, -118), (3, -118), (52, -118))
        )
    )


def sheeted(model):
    cover = folded("-104,-48 -98,-112 -52,-126 -20,-150 40,-144 62,-112 100,-104 104,-48", CANVAS, r=9)
    return model.add(cover, *(rope(f"M{x} -46L{x + 8} {top}", 4) for x, top in ((-66, -120), (0, -148), (66, -110))))


def crated(model):
    for x, z, text in (
        ((-100, -4), (50, 112), "THIS WAY UP"),
        ((2, 100), (50, 96), "URGENT"),
        ((-70, 10), (112, 146), ""),
    ):
        ribs(cuboid(model, x, (4, 50), z, WOOD), x, z, WOOD[2], 19, 4, 1.4)
        model.add(placed(painted(text, 0, -4, 9, INK), sum(x) / 2, -sum(z) / 2, 180 * (z[1] == 112)) * bool(text))
    return model


def bath_and_harp(model):
    bath = folded("-102,-104 10,-100 0,-56 -88,-56", BONE, r=14)
    strings = (line([(x, -58 - (x - 30) * 0.9), (x, -164 + (x - 30) * 0.5)], LAMP[0], 1) for x in range(38, 90, 8))
    return model.add(bath, *strings, line("30,-52 30,-172 58,-150 96,-134 30,-52", AMBER[0], 8, 6))


def dray(load, ramp):
    """Its shafts point the way that it was going."""
    model = cuboid(Model().add(line("-100,-40 -150,-8", WOOD[2], 6)), (-108, 108), (0, 56), (34, 52), ramp)
    load(model.front(ramp[0], (-100, 100), (41, 44))).add(wheel(-64, -26, 26), wheel(62, -31, 31))
    return stands(model.shadow([(x, 20, z) for x in (-90, 90) for z in (0, 130)]), (212, 34), True)


def sack_barrow():
    frame = line("-26,0 4,-4 34,-96 46,-100", GUN[0], 5)
    load = placed(folded(box(-36, -40, 0, 0), HIDE, r=2) + folded(box(-30, -68, 0, -40), TEAL, r=2), 2, -8, 17)
    return standing([load, frame, wheel(12, -11, 11, GUN)], 50, 90)


def bales():
    model = Model()
    for x, z in (-58, 0), (2, 0), (-30, 34):
        cuboid(model, (x, x + 58), (0, 40), (z, z + 34), STRAW, 5)
        ribs(model, (x, x + 58), (z, z + 34), UMBER[1], 28, wide=2)
    return stands(model, (118, 28), True)


def trough():
    model = cuboid(Model(), (-70, 70), (0, 40), (0, 36), dim(GUN, GREEN[1], 0.4), 6).top(
        mix(AMBER[2], INK), (-62, 62), (6, 34), 36
    )
    return stands(
        model.word("OIL", 0, 11, 13, BONE[1]).add(line("52,-54 52,-92 32,-92 32,-80", AMBER[1], 6, 6)), (140, 28), True
    )


def stabled_ox(feeding):
    """It has a blanket on."""
    figure = ox()
    blanket = folded("-20,-178 74,-172 82,-108 -26,-112", GREEN, r=6) + plate(-24, 80, 118, 124, AMBER[0])
    bag = folded("-122,-128 -78,-134 -72,-84 -118,-80", CANVAS, r=9) if feeding else ""
    return standing(
        [faded(figure.svg({}, figure.order.replace(" rider", "")), UMBER[1], 0.3), blanket, bag], 150, 200, 30
    )


def grand_piano():
    legs = "".join(shape(f"{x},0 {x + 12},0 {x + 8},36 {x + 3},36", BONE[2], 0) for x in (-70, 0, 56))
    lid = folded("-66,-36 52,-84 76,-74 70,-36", BONE, shade=0, light=0, r=6) + shape(
        "-50,-36 54,-68 70,-36", AMBER[2], 2
    )
    case = folded("-80,0 -80,-38 60,-38 78,-26 78,0", BONE, r=4, shade=0.05)
    keys = plate(-74, 14, 8, 26, INK) + plate(-72, 12, 9, 24, BONE[0])
    sharps = "".join(plate(x, x + 4, 15, 24, INK) for k, x in enumerate(range(-67, 8, 7)) if k % 7 not in (2, 6))
    return legs + lid + case + keys + sharps + line("-78,-6 0,-102 74,-6", STRAW[1], 2.4)


def piano_crane():
    """It was being lowered."""
    parts = [
        girder(400, 36, 16, 7, AMBER, 11),
        truss((50, -388), (-290, -388), 26, AMBER, 9),
        line("-280,-400 0,-422 60,-400", GUN[2], 3),
    ]
    parts += [
        plate(-5, 5, 400, 426, GREEN[1]),
        folded(box(34, -380, 84, -330), ROCK),
        folded(box(-52, -60, 52, 0), BRICK),
        wheel(0, -66, 30, GUN),
    ]
    parts += [rope("M-262 -376V-290", 5), placed(grand_piano(), -262, -164, -5, 1.25)]
    model = Model().add(*parts).shadow([(x, 0, z) for x, z in ((-36, 0), (36, 0), (16, 400), (-16, 400))])
    return stands(model, (104, 36), True, (("piano_ring", -2.9, 0),))


def piano_ring():
    """Everybody walks round it."""
    worn = ring(0, 0, 122, SAND[1], 26, 72).replace("/>", ' opacity=".22"/>')
    return lies(
        worn
        + disc(0, 0, 74, NIGHT, 34, opacity=0.45)
        + disc(0, 0, 96, "none", 52, stroke=BONE[0], stroke_width=4, stroke_dasharray="18 9"),
        260,
    )


def cart_rails():
    groove = lambda y: rect(-181, y, 362, 5, GUN[1]) + rect(-181, y + 5, 362, 3, INK, opacity=0.6)
    return lies(groove(-34) + groove(26), 360, FLOOR)


def wisps(seed):
    stalk = lambda rng: placed(rect(-9, -1, 18, 2, rng.choice(STRAW[:2])), turn=rng.uniform(-50, 50))
    return lies(scatter(seed, 16, 50, stalk), 90, small=True)


def spare_wheels():
    return standing([wheel(-22, -36, 36), wheel(20, -28, 28, GREEN), wheel(44, -18, 18)], 110, 70, 14, False)


def cans():
    can = lambda x, high, ramp: folded(box(x - 11, -high, x + 11, 0), ramp, r=2) + plate(
        x + 1, x + 7, high, high + 5, GUN[0]
    )
    return sprouts(can(-11, 32, GREEN) + can(13, 24, AMBER) + line("22,-16 38,-30", GUN[0], 3), 50, 34)


def feed_sacks():
    sack = lambda x, turn: placed(
        folded("-5,-36 5,-36 4,-30 17,-20 15,0 -15,0 -17,-20 -4,-30", CANVAS, r=5, shade=0.3), x, 0, turn
    )
    return sprouts(sack(-13, -8) + sack(14, 12), 56, 36)


def pail():
    return sprouts(
        line("-12,-22 0,-38 12,-22", GUN[0], 1.6, 9)
        + tank(0, 3, 13, 20, GUN, (6,), UMBER[2])
        + line("4,-20 24,-52", WOOD[0], 3),
        30,
        36,
    )


def bunks():
    """Porters sleep with something on their chests, or they can't."""
    parts = [plate(x - 4, x + 4, 0, 150, WOOD[1 + (x < 0)]) for x in (-66, 66)]
    for z, ramp in (18, HIDE), (88, TEAL):
        parts += [
            plate(-64, 64, z, z + 9, WOOD[0]),
            plate(-60, 60, z + 9, z + 24, GREEN[1], rx=5),
            plate(34, 60, z + 18, z + 30, CANVAS[0], rx=5),
        ]
        parts.append(folded(box(-26, -z - 48, 18, -z - 24), ramp, r=3))
    return standing(parts, 136, 150, 26)


def anvil():
    body = folded(
        "-96,-104 70,-104 70,-78 36,-66 30,-36 62,0 -52,0 -22,-36 -28,-66 -62,-78", dim(GUN, BONE[0], 0.2), r=3
    )
    return standing(
        [body, line("-22,-104 -16,-124 22,-124 28,-104", HIDE[1], 6, 6), fascia("HAND/LUGGAGE", 6, 52, BONE, INK, 8)],
        120,
        110,
        30,
    )


def caps():
    """One peg is empty: number 61 has not come off his shift."""
    parts = [plate(-130, 130, 118, 128, WOOD[1])]
    for k, x in enumerate(spaced(126, 42)):
        parts += [painted(str(58 + k), x, 134, 9, BONE[1]), disc(x, -122, 3, AMBER[0])]
        parts += [folded(box(x - 12, -120, x + 12, -102), CLAY, r=3) + plate(x - 12, x + 12, 104, 108, AMBER[0])] * (
            k != 3
        )
    return hangs("".join(parts), 260)


def locker(opened):
    lid = (
        folded(box(-38, -84, 38, -44), dim(GREEN, NIGHT, 0.4))
        if opened
        else folded("-42,-40 -36,-58 36,-58 42,-40", GREEN, r=3)
    )
    horns = line("-17,-32 -11,-20 11,-20 17,-32", GUN[2] if opened else CYAN[0], 5, 4)
    return [lid, folded(box(-40, -44, 40, -6), GREEN, r=2), horns, disc(-26, -6, 7, GUN[2]), disc(26, -6, 7, GUN[2])]


FRONTS = [
    MEWS.front(0, 2, coach_door(-100, 17), coach_door(78, 18, True), lit=78),
    MEWS.front(
        1, 2, coach_door(-96, 34), sashed(100, 56, True, MEWS.trim), fascia("LIGHT LOADS", 86, 126, GREEN), lit=100
    ),
    MEWS.front(2, 2, wheelwright()),
    MEWS.front(3, 2, coach_door(60, 52), fascia("NO SETTING/DOWN", -100, 50, BONE, INK), hoist(-43)),
    MEWS.front(4, 2, coach_door(-100, 8), coach_door(78, 9), low=True),
    MEWS.front(6, 1, coach_door(-10, 43)),
    MEWS.front(7, 1, sashed(0, 60, False, MEWS.trim), low=True),
]
THINGS = {
    **several("mews_front", FRONTS),
    **MEWS.backs("mews_back"),
    "porters_lodge": lodge(),
    "porters_weighbridge": weighbridge(),
    **several("dray", [dray(casks, GREEN), dray(sheeted, BRICK), dray(crated, SLATE), dray(bath_and_harp, GREEN)]),
    "sack_barrow": sack_barrow(),
    "mews_bales": bales(),
    "oil_trough": trough(),
    **several("stabled_ox", [stabled_ox(True), stabled_ox(False)]),
    "piano_crane": piano_crane(),
    "piano_ring": piano_ring(),
    "dray_rails": cart_rails(),
    **several("mews_straw", [wisps(1), wisps(2)]),
    "mews_cans": cans(),
    "mews_sacks": feed_sacks(),
    "mews_pail": pail(),
    "spare_wheels": spare_wheels(),
    "sign_five_minutes": stands(signboard("BACK IN/5 MINUTES", low=40)),
    "porters_bunks": bunks(),
    "porters_anvil": anvil(),
    "porters_caps": caps(),
    "ox_locker": searched(locker, 80),
}
