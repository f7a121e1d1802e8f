"""Pawn Hall: the furniture of a whole district, sorted by kind and waiting to be redeemed."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import disc, rect, shape
from kit.solid import Model, along
from kit.stencil import stencil
from world.fittings import bulk, cuboid, cutout, faded, lit_window, plaque, ribs, rope, signboard
from world.joinery import line, placed
from world.materials import PLASTER, TEAL, TILES, WOOD
from world.movement import moving, swings
from world.parts import blot, flames, masonry, post, scatter
from world.thing import DECK, Thing, found, hangs, house, lies, several, stands
from world.things.houses import plank_door, tiled
from world.things.tally import strokes, tag

BONE, SLATE, PLUM, HIDE, RUST, GUN, UMBER, ROCK, MOSS, PINE, STRAW, AMBER, HEATHER, SAND, LAMP = ramps(
    "bone slate plum hide rust gun umber rock moss pine straw amber heather sand lamp"
)
BRASS = dim(LAMP, AMBER[1], 0.3)
STONE = dim(BONE, SAND[1], 0.5)
VENEERS = (
    UMBER,
    WOOD,
    dim(UMBER, NIGHT, 0.3),
    dim(AMBER, UMBER[1], 0.4),
    dim(ROCK, MOSS[1], 0.4),
    dim(PLASTER, WOOD[1], 0.4),
)
CLOTHS = dim(HEATHER, UMBER[1], 0.2), dim(PINE, MOSS[0], 0.3), dim(STRAW, AMBER[1], 0.3), dim(PLUM, UMBER[1], 0.55)


def ball(x, y, r):
    return (
        disc(x, y, r, BRASS[2])
        + disc(x + r * 0.12, y - r * 0.12, r * 0.84, BRASS[1])
        + disc(x + r * 0.35, y - r * 0.38, r * 0.3, BRASS[0])
    )


def three_balls(x, y, r):
    return "".join(
        rect(x + a * r - 1.5, y, 3, b * r, GUN[2]) + ball(x + a * r, y + b * r, r)
        for a, b in ((-1.5, 1.5), (1.5, 1.5), (0, 3))
    )


def hall(a=400):
    """It was a bank. One of its columns has been pawned, and a stack of chairs does the work."""
    body = bulk(cuboid(Model(), (-a, a), (0, 10), (0, 210), TILES, 8), (-a, a), 380, 260)
    masonry(body, (-a + 9, a - 4), (30, 206), 4, ramp=TILES, size=(26, 11), share=0.5).front(STONE[2], (-a, a), (0, 28))
    for x in (-352, -274, 230, 308):
        body.add(
            lit_window(x, -164, 44, 96, STONE[1], LAMP[1] if x == 230 else SLATE[2], 3),
            rect(x - 8, -66, 60, 7, STONE[0]),
        )
    body.front(mix(TILES[2], NIGHT, 0.45), (-196, 196), (0, 210)).front(STONE[1], (-50, 50), (0, 134)).front(
        INK, (-38, 38), (0, 118)
    )
    cuboid(body, (-214, 214), (-22, 0), (0, 8), STONE, 3, False)
    for x in (-176, -92, 92):
        ribs(
            cuboid(body, (x - 19, x + 19), (-12, 10), (8, 190), STONE, 7, False),
            (x - 13, x + 15),
            (20, 180),
            STONE[2],
            9,
            -12,
            2,
        )
        for z in (8, 182):
            cuboid(body, (x - 25, x + 25), (-16, 10), (z, z + 12), STONE, 2, False)
    body.add(*(placed(seat((HIDE, AMBER)[k % 2]), 176 + k % 2 * 4, -2 - 31 * k, 0, 1, k % 2) for k in range(5)))
    top = tiled(a + 14, 212, 280, 50, dim(PINE, SLATE[0], 0.35), 6, 7, STRAW)
    cuboid(top, (-216, 216), (-20, 0), (194, 236), STONE, 4, False).word("PAWN HALL", 0, 203, 24, UMBER[2], -20)
    top.solid(along([(-232, 236), (0, 336), (232, 236)], (-26, 60)), STONE, cast=False)
    top.flat(UMBER[2], (-176, -26, 246), (0, -26, 322), (176, -26, 246)).add(three_balls(0, -302, 15))
    for x in (-a + 22, a - 22):
        top.add(
            cutout(f"{x - 17},-208 {x + 17},-208 {x + 17},-112 {x},-126 {x - 17},-112", RUST), strokes(x, -176, 0.85)
        )
    return house(body, top, plank_door(dim(PINE, NIGHT, 0.2), 38), 2 * a, 190, 400, (("glow", 0, -0.5),))


def seat(ramp):
    return (
        line("-15,0 -15,-66", ramp[1], 5)
        + line("15,0 15,-30", ramp[2], 5)
        + rect(-17, -34, 36, 6, ramp[0])
        + line("-15,-12 15,-12", ramp[2], 3)
    )


def cabinet(model, x, z, wide, high, ramp, y=0):
    """With doors if it is tall, else with drawers."""
    left, right = x - wide / 2, x + wide / 2
    cuboid(model, (left, right), (y, y + 40), (z, z + high), ramp, 3)
    if high > wide:
        panels = [((x + side * 2, x + side * (wide / 2 - 7)), (z + 8, z + high - 9)) for side in (-1, 1)]
    else:
        panels = [((left + 7, right - 7), (low, low + 11)) for low in range(int(z) + 5, int(z + high) - 12, 15)]
    for across, up in panels:
        middle = sum(across) / 2
        model.front(ramp[2], across, up, y, opacity=0.6).front(
            BRASS[1], (middle - 2, middle + 2), (sum(up) / 2 - 2, sum(up) / 2 + 2), y
        )
    return model


def oddment(rng, x, y):
    """Something small that stands on y."""
    wood, cloth = rng.choice(VENEERS), rng.choice(CLOTHS)
    kinds = (
        placed(seat(wood), 0, -34, 180, 0.9),
        placed(seat(wood), 0, 0, 0, 0.8),
        rect(-2, -30, 4, 30, BRASS[2]) + cutout("-18,-26 -10,-50 10,-50 18,-26", cloth, "-20,0 -20,-60 -4,-60 -8,0"),
        cutout("-30,0 -30,-20 30,-20 30,0", cloth, "-30,-7 30,-7 30,0 -30,0", r=9) + disc(27, -10, 6, cloth[2], 9),
        rect(-20, -46, 40, 46, BRASS[2])
        + rect(-15, -41, 30, 36, SLATE[0])
        + shape("-15,-5 -4,-26 4,-16 15,-30 15,-5", MOSS[1], 0),
        cutout("-9,0 -15,-20 -6,-32 -9,-40 9,-40 6,-32 15,-20 9,0", BONE, r=4, over=rect(-16, -22, 32, 6, SLATE[0])),
        rect(-14, -12, 28, 12, wood[1])
        + cutout("0,-12 -2,-26 -26,-36 -10,-58 6,-30 5,-12", BRASS, r=3)
        + disc(-18, -47, 7, BRASS[2], 12),
    )
    return placed(rng.choice(kinds), x, y, rng.uniform(-7, 7), 1, rng.random() < 0.5)


def heap(seed, tiers):
    rng, model = random.Random(seed), Model(width=1.2)
    for x, y, count in (
        (rng.uniform(-44, -28), 40, tiers),
        (rng.uniform(26, 44), 24, tiers - 1),
        (rng.uniform(-14, 14), 0, 1),
    ):
        z = 0
        for k in range(max(1, count)):
            wide, high = rng.choice(
                ((70, 36), (60, 50), (52, 84)) if count > 1 and not k else ((64, 36), (50, 36), (56, 50))
            )
            cabinet(model, x + rng.uniform(-7, 7), z, wide, high, dim(rng.choice(VENEERS), NIGHT, y / 300), y)
            z += high
        model.add(
            oddment(rng, x, -z - y / 2 - 9) * (y > 0 or tiers < 2), tag(x + 16, -z - y / 2 + 4) * (rng.random() < 0.3)
        )
    return model


def grown_heap(seed, tiers):
    """The many that close the yard cast no shadow, and the low ones may stand at its rim."""
    return Thing(faded("".join(heap(seed, tiers).out), mix(UMBER[2], NIGHT), 0.36), wide=1.5, high=0.6 + 0.6 * tiers)


def long_clock(high, ramp, hour):
    """No two of them agree."""
    model = cuboid(cuboid(Model(), (-24, 24), (0, 26), (0, 34), ramp), (-18, 18), (2, 24), (34, high - 46), ramp)
    cuboid(model, (-25, 25), (0, 26), (high - 46, high), ramp).front(INK, (-11, 11), (42, high - 54), 2)
    hands = placed(rect(-1.3, -11, 2.6, 12, INK), 0, 23 - high, hour * 30) + placed(
        rect(-0.9, -15, 1.8, 16, INK), 0, 23 - high, hour * 137
    )
    model.add(disc(0, 23 - high, 19, BRASS[2]), disc(0, 23 - high, 16.5, BONE[0]), hands, tag(20, -60))
    pendulum = rect(-1, 54 - high, 2, high - 108, BRASS[2]) + ball(0, -54, 6)
    return moving(stands(model, (48, 18), True), 1.6 + hour / 20, swings(pendulum, (0, 54 - high), 4))


def doors(seed):
    """Their houses are elsewhere. Some still have the key in."""
    rng, model = random.Random(seed), Model().add(line("-116,0 -104,-96 104,-96 116,0", WOOD[2], 7))
    for k, x in enumerate((-78, -26, 26, 78)):
        paint = (TEAL, CLOTHS[0], PLASTER, CLOTHS[1], TILES, CLOTHS[2])[(seed * 2 + k) % 6]
        panels = "".join(rect(u, v, 15, 38, paint[2]) for u in (-19, 4) for v in (-100, -50))
        leaf = (
            cutout("-27,0 -27,-112 27,-112 27,0", paint, over=panels)
            + disc(20, -56, 3, BRASS[0])
            + stencil(str(rng.randrange(2, 60)), 0, -82, 11, BONE[0], "middle")
        )
        model.add(placed(leaf + tag(20, -56) * (k % 2), x, k % 2 * 4, rng.uniform(-4, 4)))
    return stands(bulk(model, (-104, 104), 16, 108), (216, 18), True)


def piano(ramp):
    model = cuboid(Model(), (-62, 62), (22, 52), (0, 88), ramp)
    model.front(ramp[2], (-52, 52), (56, 80), 22).add(shape("-14,-66 -12,-90 14,-90 14,-66", BONE[1], 0))
    cuboid(post(post(model, -56, 40, ramp), 56, 40, ramp), (-64, 64), (0, 24), (38, 48), ramp, 2).top(
        BONE[0], (-56, 56), (1, 20), 48
    )
    model.add(
        *(rect(x, -58, 3, 6, INK) for k, x in enumerate(range(-52, 52, 6)) if k % 7 not in (2, 6)),
        rect(-8, -14, 16, 4, BRASS[1]),
        tag(58, -48),
    )
    return stands(model, (126, 28), True)


def baths(count):
    tub = (
        cutout("-66,-44 66,-44 54,-8 -50,-8", BONE, "-70,-22 70,-26 70,0 -70,0", r=12)
        + disc(0, -44, 67, BONE[0], 12)
        + disc(0, -43, 58, BONE[2], 7)
    )
    model = Model().add(*(shape(f"{x - 7},0 {x - 3},-14 {x + 5},-14 {x + 7},0", BRASS[1], 2) for x in (-40, 42)))
    model.add(*(placed(tub, k % 2 * 5, -20 * k, k % 2 * 3) for k in range(count)))
    model.add(placed(line("50,-46 50,-68 38,-68 38,-60", BRASS[1], 5, 5) + tag(-52, -42), 0, 20 - 20 * count))
    return stands(bulk(model, (-60, 60), 36, 24 + 20 * count), (124, 24), True)


def sofa(cloth):
    model = cuboid(Model(), (-62, 62), (32, 48), (10, 66), cloth, 9)
    model.add(*(disc(x, -66, 2.4, cloth[2]) for x in range(-40, 41, 20)))
    for x, z in (((-56, -1), 30), ((1, 56), 30), ((-72, -54), 44), ((54, 72), 44)):
        cuboid(model, x, (0, 36), (5, z), cloth, 5)
    return stands(model.add(tag(62, -44)), (144, 26), True)


def standard_lamp():
    model = Model().add(
        disc(0, -2, 16, BRASS[2], 6), rect(-2, -108, 4, 106, BRASS[2]), disc(0, -118, 42, LAMP[1], opacity=0.14)
    )
    model.add(
        cutout("-26,-100 -14,-136 14,-136 26,-100", LAMP, "-30,-90 -30,-140 -7,-140 -12,-90"),
        *(rect(x, -100, 2, 7, LAMP[2]) for x in range(-24, 25, 6)),
    )
    return stands(model.shadow([(-3, 0, 0), (3, 0, 0), (-20, 0, 120), (20, 0, 120)]), brings=(("glow", 0, -0.1),))


def statue():
    """Some mayor. The ticket hangs from the finger with which he shows the way."""
    bronze, model = dim(PINE, SLATE[0], 0.4), cuboid(Model(), (-36, 36), (0, 50), (0, 56), STONE, 6)
    model.add(
        cutout(
            "-16,-66 -12,-108 -22,-104 -17,-156 14,-158 22,-104 11,-108 15,-66 3,-66 0,-104 -4,-66",
            bronze,
            "-30,-60 -30,-170 -6,-170 -8,-60",
            r=3,
        )
    )
    model.add(
        line("10,-150 56,-170", bronze[0], 9),
        disc(0, -168, 10, bronze[1]),
        rect(-9, -196, 18, 20, bronze[2]),
        rect(-15, -178, 30, 4, bronze[2]),
        tag(56, -170, 0),
    )
    return stands(model.shadow([(-14, 0, 56), (14, 0, 56), (0, 0, 196)]), (72, 28), True)


def hole():
    """It was all that its owner had, so it has been dug up and brought here."""
    rng, model = random.Random(2), Model()
    model.add(
        shape(blot(rng, 66, 27, 11, 0.1, 0, -26), UMBER[0], 6),
        shape(blot(rng, 54, 19, 11, 0.1, 0, -27), UMBER[2], 6),
        disc(2, -22, 44, INK, 12),
    )
    for x, y in ((-70, 110), (70, 110), (-88, 0), (88, 0)):
        post(model, x, 44, BRASS, y, 5).add(ball(x, -48 - y / 2, 5))
    model.add(
        rope("M-88 -40Q-90 -60 -70 -96Q0 -68 70 -96Q90 -60 88 -40", 4, PLUM),
        rope("M-88 -40Q0 -4 88 -40", 4, PLUM),
        placed(tag(0, 0, 0), 0, -22, 0, 1.3),
    )
    return stands(model, (180, 56))


def pledge(rng, x, y):
    """Somebody who has pawned himself, with his soup."""
    coat, skin = rng.choice(CLOTHS), rng.choice((HIDE[0], UMBER[0], HIDE[1]))
    legs = "".join(line(f"{u},-4 {u - 2},20", SLATE[1], 8) + rect(u - 9, 18, 12, 5, UMBER[2]) for u in (-6, 6))
    head = disc(0, -46, 8, skin, 9) + shape(
        "-9,-47 -6,-57 7,-57 9,-44 4,-51", rng.choice((BONE[1], UMBER[2], ROCK[0])), 3
    )
    soup = line("-13,-30 -11,-16 11,-16 13,-30", coat[2], 5) + shape("-10,-23 10,-23 6,-14 -6,-14", BONE[0])
    body = cutout("-14,0 -13,-36 13,-36 14,0", coat, r=5) + placed(tag(0, 0), 10, -36, 0, 0.6)
    return placed(body + legs + head + soup, x, y, rng.uniform(-4, 4), 1, rng.random() < 0.5)


def shelves(seed, number, people=False):
    rng, model = random.Random(seed), Model().front(mix(INK, UMBER[2], 0.5), (-104, 104), (0, 164), 30)
    for z in (18, 92) if people else (4, 58, 112):
        cuboid(model, (-106, 106), (0, 34), (z, z + 6), WOOD, 1)
        if people:
            model.add(*(pledge(rng, x + rng.uniform(-6, 6), -z - 7) for x in (-76, -26, 26, 76)))
        else:
            model.add(*(placed(oddment(rng, 0, 0), x, -z - 12, 0, 0.72) for x in range(-78, 80, 39)))
    cuboid(post(post(model, -106, 170), 106, 170), (-110, 110), (0, 34), (166, 172), WOOD, 1)
    return stands(plaque(model, str(number), 0, 160, 16), (216, 20), True)


def grille(a=150):
    model = cuboid(Model(), (-a, a), (0, 44), (0, 56), VENEERS[2], 4)
    for x in range(-a + 12, a - 40, 56):
        model.front(UMBER[2], (x, x + 44), (10, 46))
    ribs(model, (-a, a), (56, 128), BRASS[2], 12, 20, 2.4).front(BRASS[1], (-a, a), (126, 131), 20)
    plaque(plaque(model, "IN", -70, 92, 16, y=20), "MORE IN", 62, 92, 16, y=20)
    return stands(model.add(ball(0, -66, 7)), (2 * a, 26), True)


def cauldron():
    model = Model().add(placed(flames(0.8), 0, -2), line("-34,2 -26,-26", GUN[2], 6), line("34,2 26,-26", GUN[2], 6))
    model.add(
        cutout(
            "-34,-18 -44,-64 44,-64 34,-18",
            dim(AMBER, UMBER[1], 0.2),
            "-50,0 -50,-70 -20,-70 -16,0",
            "14,0 18,-70 28,-70 22,0",
            10,
        )
    )
    model.add(
        disc(0, -64, 46, AMBER[0], 14),
        disc(0, -63, 39, STRAW[1], 10),
        *(disc(x, -63 + x % 5, 3, (MOSS[0], RUST[0])[x > 0]) for x in (-22, -6, 9, 24)),
        line("14,-64 44,-112", WOOD[0], 4),
    )
    return stands(bulk(model, (-38, 38), 30, 62), (80, 22), True, (("glow", 0, -0.1), ("SMOKE_CHIMNEY", 0, 0.8, 0.7)))


def bureau(opened):
    model = cabinet(Model(), 0, 0, 66, 52, TEAL)
    return (
        cuboid(model, (-26, 26), (-20, 0), (32, 46), TEAL).top(INK, (-22, 22), (-17, 0), 46)
        if opened
        else model.add(tag(26, -50), ball(-12, -68, 7))
    )


def ticket(rng):
    return placed(
        rect(-7, -4, 14, 8, rng.choice((RUST[2], BONE[1], BONE[2]))) + rect(-4, -1, 6, 1.4, INK, opacity=0.5),
        0,
        0,
        rng.uniform(-40, 40),
    )


def carpet(ground, figure):
    lozenges = "".join(
        shape(f"{x - 30},0 {x},-26 {x + 30},0 {x},26", figure[1], 0)
        + shape(f"{x - 12},0 {x},-10 {x + 12},0 {x},10", ground[2], 0)
        for x in (-64, 0, 64)
    )
    fringe = "".join(rect(-134, y, 268, 2, BONE[2]) for y in range(-58, 60, 6))
    return lies(
        fringe
        + rect(-126, -60, 252, 120, ground[2])
        + rect(-118, -52, 236, 104, figure[2])
        + rect(-110, -44, 220, 88, ground[1])
        + lozenges,
        260,
        DECK,
        keeps=[(-130, -60, 130, 60)],
    )


THINGS = {
    "pawn_hall": hall(),
    **several("lumber_low", [grown_heap(seed, 1) for seed in (2, 4, 13, 14, 17, 19, 30)]),
    **several("lumber_high", [grown_heap(seed, 2 + seed % 2) for seed in range(6, 12)]),
    **several("furniture", [stands(heap(seed, 2), (136, 36), True) for seed in (21, 22, 23)]),
    **several(
        "long_clock",
        [
            long_clock(156, UMBER, 2),
            long_clock(136, VENEERS[3], 7),
            long_clock(172, VENEERS[2], 10),
            long_clock(146, VENEERS[4], 5),
        ],
    ),
    **several("spare_doors", [doors(1), doors(2)]),
    **several("piano", [piano(dim(GUN, INK, 0.55)), piano(UMBER)]),
    **several("bathtubs", [baths(1), baths(4)]),
    **several("sofa", [sofa(cloth) for cloth in CLOTHS[:3]]),
    "standard_lamp": standard_lamp(),
    "mayor": statue(),
    "seized_hole": hole(),
    **several("pledge_shelves", [shelves(1, 1), shelves(2, 3), shelves(5, 5)]),
    **several("pledge_bunks", [shelves(3, 2, True), shelves(4, 4, True)]),
    "pawn_counter": grille(),
    "pawn_balls": hangs(rect(-44, -186, 88, 5, GUN[2]) + three_balls(0, -184, 17), 90),
    "soup_cauldron": cauldron(),
    **several("pawn_tickets", [lies(scatter(k, 6, 50, ticket), 90, small=True) for k in (1, 2)]),
    **several("pawned_rug", [carpet(dim(CLOTHS[k], NIGHT, 0.25), dim(CLOTHS[k - 2], NIGHT, 0.15)) for k in (0, 1, 3)]),
    "sign_lot": stands(signboard("LOT 114", RUST[2], BONE[0], 44)),
    "sign_hole": stands(signboard("HOLE/ONE OWNER", RUST[2], BONE[0], 50)),
    "bureau": found(bureau(False), bureau(True), 66),
}
