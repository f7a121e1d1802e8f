"""Customs Yard: containers that have waited thirty-one years to be cleared. Exactly one of them is blue."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import disc, rect, shape
from kit.solid import Model, across
from kit.stencil import stencil
from world.fittings import bulk, cuboid, lit_window, plaque, ribs, signboard, truss, tyre
from world.joinery import doorway, folded, line, placed, searched, walls
from world.materials import PLASTER, WOOD
from world.parts import post, spears
from world.thing import FLOOR, house, lies, several, sprouts, stands
from world.things.houses import plank_door
from world.things.undergrowth import bush, flowers

BONE, SLATE, CYAN, PLUM, RUST, GUN, UMBER, ROCK, MOSS, PINE, STRAW, AMBER, HEATHER, CLAY, LAMP, FOG = ramps(
    "bone slate cyan plum rust gun umber rock moss pine straw amber heather clay lamp fog"
)
PAINTS = (
    dim(CLAY, RUST[2], 0.3),
    dim(PINE, MOSS[0], 0.3),
    dim(AMBER, STRAW[1], 0.3),
    dim(BONE, ROCK[1], 0.4),
    dim(PLUM, UMBER[2], 0.45),
)
BLUE, YELLOW = ("#7FB2D6", "#4A8FD0", mix("#4A8FD0", NIGHT, 0.5)), dim(LAMP, AMBER[1], 0.4)
LONG, HIGH = 140, 104  # half of a container's length, and its height


def container(model, rng, paint, x=0, z=0, label=""):
    left, right = x - LONG, x + LONG
    ribs(
        cuboid(model, (left, right), (0, 100), (z, z + HIGH), paint, 3),
        (left + 6, right - 6),
        (z + 9, z + HIGH - 9),
        paint[2],
        15,
        wide=5,
        opacity=0.6,
    )
    for along in range(left + 14, right - 10, 30):
        model.top(paint[1], (along, along + 8), (10, 92), z + HIGH, opacity=0.5)
    for stain in (rng.uniform(left + 10, right - 30) for _ in range(3)):
        model.flat(
            UMBER[1],
            (stain, 0, z + HIGH - 4),
            (stain + 20, 0, z + HIGH - 4),
            (stain + 8, 0, z + rng.uniform(20, 70)),
            opacity=0.45,
        )
    model.front(paint[2], (left, right), (z, z + 6)).front(BONE[0], (right - 44, right - 24), (z + 24, z + 48))
    return plaque(model, label, x - 20, z + 40, 17, paint[2], BONE[0]) if label else model


def stack(seed, *paints, label=""):
    """Its foot is so deep that nobody gets lost behind it."""
    rng, model = random.Random(seed), Model()
    for k, paint in enumerate(paints):
        container(model, rng, paint, k * rng.randrange(-14, 14), k * HIGH, label * (k == 0))
    return stands(model, (2 * LONG, HIGH * len(paints) - 30), True)


def gantry(a=400, high=330):
    """It was lifting that one when the cable fell."""
    model = Model()
    for x in (-a, a):
        model.add(truss((x, -24), (x, -high), 44, YELLOW, 9), tyre(x - 26, -14, 15), tyre(x + 26, -14, 15))
        ribs(cuboid(model, (x - 48, x + 48), (0, 30), (18, 44), YELLOW), (x - 48, x + 48), (18, 44), INK, 24, wide=11)
        bulk(model, (x - 22, x + 22), 20, high)
    model.add(
        truss((-a - 70, -high - 20), (a + 70, -high - 20), 46, YELLOW, 10),
        *(line(f"{x},{-high} {x * 1.8 - 80},-270", INK, 2.6) for x in (60, 140)),
    )
    cuboid(model, (40, 160), (0, 30), (high - 12, high + 14), GUN)
    container(model, random.Random(1), PAINTS[0], 100, 140, "THIS WAY UP")
    cuboid(model, (-a + 30, -a + 130), (0, 40), (high - 84, high - 6), YELLOW).add(
        lit_window(-a + 44, -high + 20, 72, 36, INK, LAMP[1], 2)
    )
    thing = stands(model, [(x - 48, 0, x + 48, 26) for x in (-a, a)], True)
    thing.high = 0.6  # One walks under it.
    return thing


def transit_home():
    """Yilmaz does not live here. He only has curtains, a stove and beans."""
    model = (
        container(Model(), random.Random(4), PAINTS[1])
        .front(INK, (-100, -46), (6, 96))
        .front(LAMP[2], (-94, -52), (6, 90))
    )
    model.add(
        lit_window(10, -82, 76, 44, BONE[0], LAMP[1]),
        *(shape(f"{x},-82 {x + s * 26},-82 {x},-42", PLUM[1], 3) for x, s in ((10, 1), (86, -1))),
    )
    model.add(*(placed(bush(x, 15, MOSS, RUST[0]).svg, x, -22) for x in (22, 50, 78)))
    cuboid(model, (90, 102), (40, 52), (HIGH, 160), GUN)
    return stands(
        plaque(model, "IN TRANSIT", -72, 106, 15),
        (2 * LONG, 70),
        True,
        (("glow", -0.4, -0.5), ("SMOKE_CHIMNEY", 1.06, 2, 0.7)),
    )


def tea_table():
    model = cuboid(post(Model(), 0, 36, WOOD, 10, 26), (-38, 38), (0, 40), (36, 43), WOOD)
    pot = folded("-16,-54 -20,-78,8 -10,-92 6,-92 16,-78,8 12,-54", YELLOW) + folded(
        "-10,-92 -8,-106 4,-106 6,-92", BONE
    )
    return stands(model.add(pot, rect(20, -62, 8, 11, RUST[2]), rect(-32, -60, 8, 11, RUST[2])), (70, 20))


def customs_house(a=290):
    body = walls(2 * a, 170, 140, PLASTER).front(PINE[2], (-a, a), (0, 44))
    body.add(
        *(lit_window(x, -132, 56, 66, PINE[2], LAMP[1] if x == 74 else SLATE[2], 3) for x in (-254, -166, 74, 190))
    )
    roof = Model().solid(
        across([(-30, 166), (-30, 176), (120, 236), (250, 176)], (-a - 16, a + 16)), dim(PINE, FOG[1], 0.4)
    )
    for x in range(-a, a, 34):
        roof.flat(PINE[2], (x, -30, 176), (x + 3, -30, 176), (x + 3, 120, 236), (x, 120, 236), opacity=0.5)
    plaque(roof, "CUSTOMS", 0, 176, 26, PINE[2], BONE[0], -32)
    return house(
        plaque(doorway(body, PINE[2]), "BACK SOON", -84, 70, 11),
        roof,
        plank_door(PAINTS[0]),
        2 * a,
        140,
        310,
        (("glow", 0.6, -0.5),),
    )


def channel_arch(text, paint):
    model = post(post(Model(), -110, 176, GUN), 110, 176, GUN)
    thing = stands(plaque(model, text, 0, 150, 17, paint, BONE[0]), [(x - 8, 0, x + 8, 12) for x in (-110, 110)])
    thing.high = 0.6
    return thing


def fork_lift():
    model = cuboid(Model(), (-30, 66), (0, 44), (16, 62), YELLOW, 6).add(
        line("-22,-62 -16,-128 44,-128 48,-62", GUN[2], 6), line("-38,-140 -38,-8 -104,-8", GUN[1], 8)
    )
    model.add(
        tyre(-12, -16, 18),
        tyre(48, -14, 15),
        folded("16,-62 16,-96 30,-96 34,-62", UMBER),
        rect(-90, -30, 26, 18, BONE[1]),
        rect(-79, -30, 4, 18, RUST[1]),
    )
    return stands(bulk(model, (-38, 60), 40, 120), (130, 28), True)


def pallets(count, load=None):
    model = Model(width=1)
    for k in range(count):
        cuboid(model, (-52 + k % 2 * 5, 48 + k % 2 * 5), (0, 56), (k * 14, k * 14 + 13), WOOD, 1)
        ribs(model, (-64, 56), (k * 14 + 3, k * 14 + 9), INK, 44, wide=28, opacity=0.7)
    if load:
        cuboid(model, (-44, 44), (4, 52), (count * 14, count * 14 + 56), load).word(
            "HELD", 0, count * 14 + 22, 13, RUST[2], 4
        )
    return stands(model, (104, 30), True)


def yard_mast():
    model = post(Model(), 0, 230, GUN, wide=8).add(
        disc(0, -232, 44, LAMP[1], 26, opacity=0.18),
        rect(-30, -242, 60, 8, GUN[2]),
        *(disc(x, -231, 8, LAMP[0], 5) for x in (-19, 0, 19)),
    )
    return stands(cuboid(model, (-14, 14), (-4, 18), (0, 26), YELLOW), (28, 14), brings=(("glow", 0, -0.3),))


def rubber_stamp():
    """It is the largest that the office has, and takes two to lift."""
    model = cuboid(Model(), (-56, 56), (0, 50), (0, 8), RUST, 2)
    cuboid(model, (-60, 60), (0, 50), (8, 42), WOOD).word("PENDING", 0, 18, 15, INK)
    return stands(
        bulk(
            model.add(folded("-12,-54 -8,-92 -26,-112,12 -20,-140,14 20,-140,14 26,-112,12 8,-92 12,-54", UMBER)),
            (-24, 24),
            30,
            130,
        ),
        (120, 30),
        True,
    )


def bonded_rack(seed):
    rng, model = random.Random(seed), Model(width=1).front(INK, (-100, 100), (0, 160), 30, opacity=0.5)
    for z in (8, 62, 116):
        for x in range(-92, 80, 46):
            cuboid(
                model,
                (x, x + rng.uniform(30, 42)),
                (4, 30),
                (z, z + rng.uniform(22, 42)),
                rng.choice((WOOD, *PAINTS)),
                2,
            ).front(BONE[0], (x + 8, x + 18), (z + 8, z + 16), 4)
        model.front(YELLOW[1], (-102, 102), (z - 7, z))
    return stands(post(post(model, -102, 168, GUN, wide=7), 102, 168, GUN, wide=7), (210, 26), True)


def painted(text, tone):
    return lies(placed(stencil(text, 0, 18, 40, tone, "middle", opacity=0.5)), 300, FLOOR, keeps=[(-150, -24, 150, 24)])


def bay_lines():
    return lies(
        "".join(line(f"{x},60 {x + 30},-60", LAMP[1], 6, opacity=0.4) for x in range(-150, 150, 44))
        + line("-150,60 114,60 144,-60 -120,-60 -150,60", LAMP[1], 6, opacity=0.4),
        300,
        FLOOR,
    )


def buddleia(seed, high):
    plume = lambda x, y, k: shape(f"{x - 6},{y + 20} {x + (k % 3 - 1) * 9},{y - 8} {x + 6},{y + 20}", HEATHER[k % 2], 3)
    leaves = dim(MOSS, FOG[1], 0.35)
    return sprouts(
        spears(random.Random(seed), 9, 40, high, leaves, 3, 0.6, plume) + bush(seed, high * 0.42, leaves).svg,
        high,
        high,
        small=False,
    )


def bonded_crate(opened):
    top = (
        rect(-30, -50, 60, 9, INK) + placed(folded("-34,0 34,0 34,-9 -34,-9", WOOD), 14, -52, -24)
        if opened
        else folded("-34,-42 34,-42 30,-58 -30,-58", WOOD, shade=0, light=1)
    )
    return (
        folded("-34,0 34,0 34,-44 -34,-44", WOOD),
        line("-30,-4 30,-40", WOOD[2], 5),
        top,
        rect(-34, -27, 68, 8, CYAN[1]),
        disc(0, -23, 8, CYAN[0]),
    )


THINGS = {
    **several("container", [stack(k, paint) for k, paint in enumerate(PAINTS)]),
    **several("container_stack", [stack(k, PAINTS[k], PAINTS[(k + 2) % 5]) for k in range(5)]),
    **several(
        "container_marked",
        [
            stack(7, PAINTS[2], label="PERISHABLE"),
            stack(8, PAINTS[4], label="URGENT"),
            stack(9, PAINTS[3], label="LIVE BEES"),
        ],
    ),
    "container_blue": stack(6, BLUE),
    "gantry_crane": gantry(),
    "transit_home": transit_home(),
    "transit_tea": tea_table(),
    "customs_house": customs_house(),
    "channel_green": channel_arch("NOTHING TO DECLARE", PINE[1]),
    "channel_red": channel_arch("GOODS TO DECLARE", RUST[2]),
    "fork_lift": fork_lift(),
    **several("pallets", [pallets(5), pallets(1, BONE), pallets(2, PAINTS[2])]),
    "yard_mast": yard_mast(),
    "great_stamp": rubber_stamp(),
    **several("bonded_rack", [bonded_rack(1), bonded_rack(2)]),
    "painted_wait": painted("WAIT HERE", BONE[0]),
    "painted_still": painted("AND HERE", BONE[0]),
    "bay_lines": bay_lines(),
    "sign_abroad": stands(signboard("YOU ARE NOT/HERE YET", PINE[2], BONE[0], 56)),
    **several("buddleia", [buddleia(1, 96), buddleia(2, 76)]),
    **several("hawkweed", [flowers(seed, (LAMP[1], STRAW[0]), 34) for seed in (8, 9)]),
    "bonded_crate": searched(bonded_crate, 68),
}
