"""Tollgate: a bridge over a gorge, the fort at its end, and everything else that a fee can be asked for."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import disc, group, join, rect, shape
from kit.solid import Model, along
from kit.stencil import stencil
from world.fittings import bulk, cuboid, cutout, lit_window, plaque, ribs, rope, signboard
from world.joinery import line, placed
from world.materials import PLASTER, TEAL, TILES, WOOD
from world.movement import swaying
from world.parts import arch, blot, limb, masonry, post
from world.thing import DECK, found, house, lies, overhead, several, stands
from world.things.houses import plank_door
from world.things.tally import strokes
from world.things.trees import tree
from world.things.undergrowth import bush, heather

BONE, SLATE, CYAN, RUST, GUN, UMBER, ROCK, MOSS, PINE, AMBER, HEATHER, SALT, LAMP = ramps(
    "bone slate cyan rust gun umber rock moss pine amber heather salt lamp"
)
CHALK = dim(SALT, ROCK[1], 0.42)  # the stone of the gorge
BINDINGS = UMBER, SLATE, dim(RUST, UMBER[1], 0.55), dim(PINE, MOSS[1], 0.3)
SPAN, WAY, BAY = 540, 150, 320  # half of the bridge's length, of its width, and of its width in the middle


def battlements(model, left, right, z, y=0):
    for x in range(left, right - 20, 54):
        cuboid(model, (x, x + 32), (y, y + 18), (z, z + 26), CHALK, 3, False)
    return model


def tower(lit, a=130):
    body = bulk(cuboid(Model(), (-a, a), (0, 10), (0, 250), CHALK, 22), (-a, a), 260, 300)
    masonry(body, (-a + 22, a - 20), (2, 246), 3 + lit, ramp=CHALK, size=(36, 17), share=0.6).front(
        NIGHT, (-a, a), (226, 250), opacity=0.3
    )
    body.add(
        arch(0, 0, 92, 134, CHALK[0]), rect(-33, -115, 66, 115, INK), arch(-62, 160, 22, 48, LAMP[1] if lit else INK)
    )
    body.add(
        cutout("20,-236 92,-236 92,-132 74,-146 56,-126 38,-146 20,-132", RUST, "0,0 0,-240 34,-240 34,0"),
        strokes(58, -196, 1.5),
    )
    top = cuboid(Model(), (-a - 16, a + 16), (-12, 150), (250, 280), CHALK, 22)
    top.add(*(rect(x, -246, 14, 14, CHALK[2]) for x in range(-a + 10, a - 10, 32)))
    for tone, side in ((TILES[2], -1), (TILES[0], 1)):
        top.flat(tone, (side * 112, 20, 284), (side * 126, 130, 284), (0, 70, 400))
    top.flat(TILES[1], (-112, 20, 284), (112, 20, 284), (0, 70, 400)).add(
        rect(-2, -476, 4, 44, GUN[2]), cutout("2,-476 48,-466 2,-452", RUST)
    )
    return house(
        body, battlements(top, -a + 6, a + 10, 280, -12), plank_door(dim(UMBER, NIGHT, 0.1), 33), 2 * a, 330, 440
    )


def curtain_wall(seed, a=162):
    """It is low enough to show who stands behind it."""
    model = masonry(
        cuboid(Model(), (-a, a), (0, 40), (0, 66), CHALK, 2),
        (-a + 3, a),
        (2, 66),
        seed,
        ramp=CHALK,
        size=(36, 16),
        share=0.7,
    )
    return stands(battlements(model, -a + 11, a, 66).add(strokes(-40, -34), strokes(-4, -34)), (2 * a, 40), True)


def toll_sign():
    model = plaque(
        Model().add(rope("M-190 -30Q0 14 190 -30", 5, GUN)), "THANK YOU FOR PAYING", 0, -22, 14, RUST[2], BONE[0]
    )
    return overhead("".join(model.out), 380)


def reckoning():
    """Dunning has done the sum where there was room for it."""
    lines = ("31 YEARS", -74), ("+ INTEREST", 0), ("ALL OF IT", 100)
    words = "".join(stencil(text, 240, y, 52, SALT[0], "end") for text, y in lines)
    return lies(group([words, rect(-250, 20, 500, 8, SALT[0]), rect(-240, 116, 480, 6, SALT[0])], opacity=0.46), 500)


def viaduct():
    """It runs up the screen. The bay in its middle stands on a pier whose foot is lost in the depth."""
    rng = random.Random(1)
    side = lambda s: [
        (s * WAY, -SPAN),
        (s * WAY, -190),
        (s * BAY, -150),
        (s * BAY, 110),
        (s * WAY, 150),
        (s * WAY, SPAN),
    ]
    outline = side(-1) + side(1)[::-1]
    pier = Model()
    for s in (-1, 1):
        for k in range(5):
            x, y, ramp = s * (BAY - 16 * k), 110 + 50 * k, dim(CHALK, mix(NIGHT, SLATE[2]), 0.25 + 0.16 * k)
            pier.add(
                shape(join([(x, y), (s * WAY, y + 40), (s * WAY, y + 91), (x - s * 16, y + 51)]), ramp[1 + (s < 0)], 0)
            )
    stones = [
        shape(blot(rng, 16, 10, 6, 0.1, x + y % 48 * 0.7, y), mix(CHALK[1], rng.choice(CHALK), 0.5), 3)
        for y in range(-SPAN + 12, SPAN, 24)
        for x in range(-BAY + 20, BAY - 40, 37)
        if rng.random() < 0.6 and (abs(x + 10) < WAY - 26 or -140 < y < 100)
    ]
    rails = "".join(
        line([(x, y + 12) for x, y in side(s)], CHALK[2], 24) + line([(x, y - 8) for x, y in side(s)], CHALK[0], 20)
        for s in (-1, 1)
    )
    middle = "".join(rect(x, -3, 26, 6, RUST[1]) for x in range(-WAY + 6, WAY, 44))
    floor = shape(join(outline), mix(CHALK[1], CHALK[2], 0.55), 0)
    ways = [(-WAY + 10, -SPAN - 60, WAY - 10, SPAN + 60), (-BAY + 20, -110, BAY - 20, 150)]
    return lies(
        shape(join(outline), INK, 0, opacity=0.3, transform="translate(-70 40)")
        + "".join(pier.out)
        + floor
        + "".join(stones)
        + middle
        + rails,
        2 * BAY,
        DECK + 3,
        ways,
    )


def lean_to():
    """Orlov has built it of what people dropped so as not to pay for it."""
    model = ribs(cuboid(Model(), (-62, 62), (0, 70), (0, 104), WOOD, 4), (-58, 58), (0, 104), WOOD[2], 15, wide=1.6)
    model.front(TEAL[1], (-50, -6), (0, 88)).front(PLASTER[1], (4, 56), (8, 34)).add(
        lit_window(14, -84, 32, 30, UMBER[2], LAMP[1]), disc(-13, -46, 2.6, LAMP[1])
    )
    model.solid(along([(-76, 102), (-76, 110), (76, 128), (76, 120)], (-10, 80)), SLATE)
    cuboid(model, (34, 46), (40, 52), (122, 166), GUN).add(placed(bush(3, 13, MOSS, LAMP[0]).svg, 30, -46))
    return stands(model, (124, 40), True, (("glow_small", 0.3, -0.3), ("SMOKE_CHIMNEY", 0.44, 2.1, 0.7)))


def kiosk(text):
    model = cuboid(Model(), (-42, 42), (0, 60), (0, 124), PLASTER, 6)
    for z in (0, 20, 40):
        model.flat(RUST[1], (-36, 0, z), (36, 0, z + 12), (36, 0, z + 22), (-36, 0, z + 10))
    model.add(lit_window(-26, -108, 52, 36, UMBER[2], SLATE[2], 4), rect(-34, -69, 68, 6, WOOD[0]))
    model.solid(along([(-54, 124), (0, 156), (54, 124)], (-8, 68)), TILES)
    return stands(plaque(model, text, 0, 116, 15, RUST[2], BONE[0], -10), (84, 34), True)


def hurdle(a=135):
    model = Model().add(*(line(f"{x - 14},0 {x},-52 {x + 14},0", WOOD[2], 6) for x in (-a + 22, a - 22)))
    cuboid(model, (-a, a), (0, 8), (40, 53), BONE, 1)
    for x in range(-a + 10, a - 26, 46):
        model.flat(RUST[1], (x, 0, 40), (x + 22, 0, 40), (x + 30, 0, 53), (x + 8, 0, 53))
    return stands(model, (2 * a, 14))


def turnstile():
    model = post(Model(), 0, 62, GUN, wide=12).add(
        *(line(f"0,{y} {x},{y + dy}", GUN[0], 4) for y in (-56, -36) for x, dy in ((-40, 4), (34, 12), (22, -12)))
    )
    return stands(post(model, 52, 70, RUST, wide=20).front(INK, (48, 56), (54, 57)), (20, 14))


def tariff():
    model = post(post(Model(), -84, 90, y=4, wide=10), 84, 90, y=4, wide=10)
    return stands(
        plaque(
            model,
            "ON FOOT 2/STANDING STILL 3/TURNING BACK 4/READING THIS 1",
            0,
            62,
            13,
            mix(SLATE[2], INK, 0.3),
            BONE[0],
        ),
        (180, 14),
    )


def curtained_view():
    """The gorge can be seen on both sides of it."""
    model, velvet = post(post(Model(), -76, 140), 76, 140), dim(RUST, UMBER[1], 0.45)
    for left in (-72, 1):
        ribs(model.front(velvet[1], (left, left + 71), (22, 130)), (left, left + 71), (22, 130), velvet[2], 14, wide=5)
    plaque(cuboid(model, (-84, 84), (-3, 5), (128, 136), AMBER, 1), "THE VIEW 1", 0, 138, 16, RUST[2], BONE[0])
    cuboid(post(model, 104, 50, GUN), (90, 118), (-4, 16), (50, 78), GUN).front(INK, (99, 109), (68, 71), -4)
    return stands(bulk(model, (-76, 76), 6, 130), (170, 14), True)


def ledgers(seed, piles):
    rng, model = random.Random(seed), Model(width=1)
    for x, y, count in piles:
        for k in range(count):
            left, ramp = x - 27 + rng.uniform(-5, 5), rng.choice(BINDINGS)
            cuboid(model, (left, left + 54), (y, y + 38), (k * 13, k * 13 + 12), ramp, 1)
            model.front(BONE[1] if rng.random() < 0.5 else ramp[0], (left + 5, left + 49), (k * 13 + 3, k * 13 + 9), y)
    return stands(model, (116, 26), True)


def abacus(a=130):
    """What the Patience owes. They have had to add a row."""
    rng, model = random.Random(3), Model()
    for k, z in enumerate(range(40, 200, 26)):
        gap = rng.randrange(2, 8)
        model.front(GUN[1], (-a, a), (z - 1.5, z + 1.5))
        for x in (-a + 20 + q * 19 + 66 * (q >= gap) for q in range(9)):
            ramp = (BONE, RUST)[k % 2]
            model.add(disc(x, -z, 9, ramp[2], 11), disc(x + 1, -z - 2, 7, ramp[1], 8))
    cuboid(
        post(post(model, -a, 196, UMBER, wide=14), a, 196, UMBER, wide=14),
        (-a - 12, a + 12),
        (-2, 14),
        (182, 194),
        UMBER,
        2,
    )
    model.add(
        line(f"{-a},-196 {-a + 6},-226 {a - 20},-222 {a},-196", WOOD[0], 3),
        *(disc(x, -225, 8, RUST[1], 10) for x in (-100, -82, -64)),
    )
    return stands(bulk(model, (-a, a), 8, 190), (2 * a + 14, 18), True)


def high_desk():
    model = cuboid(
        cuboid(Model(), (-130, 130), (-14, 80), (0, 12), CHALK),
        (-26, 26),
        (60, 72),
        (12, 190),
        dim(RUST, UMBER[1], 0.5),
        8,
    )
    cuboid(model, (-96, 96), (0, 50), (12, 112), UMBER, 6).front(UMBER[2], (-82, 82), (24, 100))
    cuboid(model, (-104, 104), (-6, 56), (112, 120), WOOD).word("FIRST TELLER", 0, 76, 13, LAMP[1]).add(
        strokes(0, -48, 1.5)
    )
    model.add(
        shape("-44,-124 0,-120 44,-124 38,-144 0,-139 -38,-144", BONE[0], 1),
        line("72,-126 72,-160 60,-166", LAMP[2], 3),
        cutout("42,-158 50,-174 72,-174 76,-158", PINE),
    )
    return stands(model, (260, 44), True, (("glow", 0.4, -0.4),))


def cypress(seed, high, ramp):
    rng, model = random.Random(seed), Model().add(limb([(0, 3), (0, -40)], (16, 11)))
    side = lambda s: [
        (s * high * wide * rng.uniform(0.88, 1.12), -high * up, 5)
        for wide, up in (
            (0.07, 0.08),
            (0.13, 0.2),
            (0.115, 0.34),
            (0.125, 0.42),
            (0.09, 0.58),
            (0.09, 0.66),
            (0.04, 0.86),
        )
    ]
    flecks = "".join(
        shape(f"{x},{y} {x + 4},{y - 16} {x + 8},{y}", ramp[2 * (x < 0)], 1)
        for x, y in ((rng.uniform(-20, 16), -high * rng.uniform(0.15, 0.75)) for _ in range(14))
    )
    model.add(
        cutout(
            join(side(-1) + [(2, -high)] + side(1)[::-1]),
            ramp,
            f"-60,0 -60,{-high} 0,{-high} -9,{-high / 2} -4,0",
            f"5,{-high} 60,{-high} 60,{-high * 0.25} 16,{-high * 0.45}",
            over=flecks,
        )
    )
    return swaying(tree(model.shadow([(-26, 0, 40), (26, 20, 40), (0, 0, high)]), high, 16), 1.2)


def pale_rock(seed, a):
    rng, model = random.Random(seed), Model()
    for x, y, wide, high in ((-a * 0.2, 18, a * 0.7, a * 1.05), (a * 0.5, 0, a * 0.5, a * 0.55)):
        model.solid(
            along(
                [
                    (x - wide, 0),
                    (x - wide * 0.8, high * rng.uniform(0.6, 0.9)),
                    (x - wide * 0.1, high),
                    (x + wide * 0.7, high * 0.8),
                    (x + wide, 0),
                ],
                (y, y + 40),
            ),
            CHALK,
        )
        model.flat(
            CHALK[2],
            (x - wide, y, 0),
            (x - wide * 0.75, y, high * 0.6),
            (x - wide * 0.3, y, high * 0.4),
            (x - wide * 0.4, y, 0),
        )
    return stands(model, (a * 1.9, 28), True)


def till(opened):
    model = cuboid(
        cuboid(Model(), (-32, 32), (0, 36), (0, 26), TEAL), (-26, 26), (12, 36), (26, 54), dim(LAMP, AMBER[1], 0.4)
    )
    model.add(*(disc(x, y, 2.6, BONE[0]) for x in range(-16, 17, 8) for y in (-40, -49)))
    return (
        cuboid(model, (-26, 26), (-22, 0), (6, 20), TEAL).top(INK, (-22, 22), (-19, 0), 20)
        if opened
        else plaque(model, "2", 0, 56, 14, CYAN[0], y=24)
    )


THINGS = {
    "toll_tower": tower(True),
    "toll_tower_dark": tower(False),
    **several("curtain_wall", [curtain_wall(1), curtain_wall(2)]),
    "toll_thanks": toll_sign(),
    "toll_reckoning": reckoning(),
    "viaduct": viaduct(),
    "orlovs_hut": lean_to(),
    **several("toll_kiosk", [kiosk(text) for text in ("TOLL", "SURCHARGE", "ROUNDING", "SERVICE")]),
    "toll_hurdle": hurdle(),
    "turnstile": turnstile(),
    "tariff": tariff(),
    "curtained_view": curtained_view(),
    "sign_echo": stands(signboard("ECHO 1/EACH WAY", RUST[2], BONE[0], 54)),
    **several(
        "ledgers",
        [
            ledgers(1, ((-28, 16, 7), (28, 0, 4))),
            ledgers(2, ((26, 18, 9), (-30, 0, 5))),
            ledgers(3, ((-28, 6, 3), (28, 0, 4))),
        ],
    ),
    "abacus": abacus(),
    "tellers_desk": high_desk(),
    **several(
        "cypress",
        [cypress(1, 270, PINE), cypress(2, 215, dim(PINE, MOSS[1], 0.35)), cypress(3, 310, dim(PINE, NIGHT, 0.15))],
    ),
    **several("pale_rock", [pale_rock(1, 56), pale_rock(2, 40)]),
    **several("lavender", [heather(seed, dim(HEATHER, CYAN[2], 0.12)) for seed in (3, 4)]),
    "till": found(till(False), till(True), 64),
}
