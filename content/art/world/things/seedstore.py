"""Seed Store: the barn, its machines, and what has been bred around it."""
import itertools
import random

from kit.palette import INK, dim, mix, ramps
from kit.shapes import disc, join, rect, shape
from kit.solid import Model, block
from kit.stencil import stencil
from world.joinery import (
    boarded,
    doorway,
    folded,
    girder,
    line,
    notice,
    paper,
    placed,
    ring,
    searched,
    standing,
    tank,
    walls,
)
from world.materials import PLASTER, TEAL, WOOD
from world.movement import flickers, moving, spins
from world.parts import crown, limb, lobes, masonry, post, scatter, spears
from world.thing import Thing, house, several, sprouts, stands
from world.things.farm import scarecrow, wheel
from world.things.houses import plank_door
from world.things.ropewalk import poplar

BONE, SLATE, PLUM, HIDE, RUST, GUN, UMBER, ROCK, MOSS, PINE, STRAW, AMBER, WATER, ASH, CLAY, LAMP = ramps(
    "bone slate plum hide rust gun umber rock moss pine straw amber water ash clay lamp"
)
BARN = dim(dim(PLUM, UMBER[1], 0.65), CLAY[2], 0.2)  # oxblood, which is far from the colour of the Tally
ZINC = dim(GUN, BONE[1], 0.35)
RIPE = dim(STRAW, AMBER[0], 0.3)
ENAMEL = dim(PINE, MOSS[0], 0.3)  # of farm machines


def wheat(seed):
    rng = random.Random(seed)
    ear = lambda x, y, k: shape(
        join([(x - 2, y + 12), (x - 3, y + 2), (x + 2, y - 8), (x + 4, y + 3)]), RIPE[k % 3 // 2], 2
    )
    rows = ((-34, dim(RIPE, STRAW[2], 0.4)), (-16, dim(RIPE, STRAW[2], 0.2)), (0, RIPE))
    stalks = (placed(spears(rng, 17, 132, 58, ramp, 1.7, 0.1, ear), rng.uniform(-10, 10), y) for y, ramp in rows)
    return Thing("".join(stalks), wide=1.5, high=0.95)


def poppies(seed):
    head = lambda x, y, k: (disc(x, y, 5.4, mix(PLUM[1], RUST[2], 0.5 + k % 2 * 0.3), 4.2) + disc(x, y, 1.6, INK)) * (
        k % 3 != 2
    )
    return sprouts(spears(random.Random(seed), 6, 30, 38, MOSS, 1.3, 0.4, head), 36, 38)


def seed_barn(a=290, high=170):
    gable = f"{-a},0 {-a},{-high} {-a * 0.66},-310 0,-384 {a * 0.66},-310 {a},{-high} {a},0"
    boards = "".join(
        rect(x, -390, 20, 390, BARN[(x // 20) % 3], opacity=0.3) + rect(x, -390, 2, 390, BARN[2])
        for x in range(-a, a, 20)
    )
    body = walls(2 * a, high, 190, BARN).add(paper(gable, BARN, over=boards + rect(-a, -390, 16, 390, BARN[2])))
    masonry(body.front(ROCK[1], (-a, a), (0, 30)), (-a, a), (1, 31), 2, share=0.8)
    for x in -124, 40:
        body.add(
            rect(x, -150, 84, 148, BARN[2]),
            line(f"{x},-150 {x + 84},-150 {x + 84},-4 {x},-4 {x},-150 {x + 84},-4 {x},-4 {x + 84},-150", PLASTER[0], 6),
        )
    body.add(rect(-150, -162, 300, 7, GUN[2]), stencil("SEED STORE", 0, -178, 27, PLASTER[0], "middle"))
    body.add(
        rect(-40, -310, 80, 84, PLASTER[0]),
        rect(-33, -303, 66, 77, INK),
        shape("-33,-226 -20,-254 14,-262 33,-240 33,-226", RIPE[1], 4),
    )
    for x in -208, 208:
        body.add(
            rect(x - 30, -124, 60, 56, PLASTER[0]),
            rect(x - 25, -119, 50, 46, LAMP[1] if x < 0 else SLATE[2]),
            line(f"{x},-120 {x},-72", PLASTER[0], 3),
        )
    edge = [(-a - 18, -high + 12), (-a * 0.68, -316), (0, -392), (a * 0.68, -316), (a + 18, -high + 12)]
    roof = Model()
    for (p, q), tone in zip(zip(edge, edge[1:]), (ZINC[2], ZINC[1], ZINC[0], ZINC[1])):
        roof.add(shape(join([p, q, (q[0], q[1] - 96), (p[0], p[1] - 96)]), mix(tone, SLATE[1], 0.3), 0))
        roof.add(
            *(
                line(join([(p[0], p[1] - up), (q[0], q[1] - up)]), SLATE[2], 1.6, opacity=0.4)
                for up in range(16, 96, 16)
            )
        )
    roof.add(
        line(join(edge), PLASTER[0], 11),
        rect(-5, -346, 10, 22, WOOD[2]),
        line("0,-326 0,-282", BONE[2], 2),
        ring(0, -277, 5, GUN[1], 2.4),
    )
    return house(doorway(body, PLASTER[0]), roof, plank_door(BARN), 2 * a, 335, 480, (("glow", -2.3, -0.5),))


def silo(a, high, name):
    top = -high - a * 0.32
    cap = paper(
        f"{-a - 5},{top} 0,{top - a * 0.8} {a + 5},{top} {a * 0.6},{top + a * 0.28} {-a * 0.6},{top + a * 0.28}",
        ZINC,
        (f"0,{top - a} {-a * 0.3},{top + a} {-a * 2},{top + a}", ZINC[2]),
        (f"0,{top - a} {a * 0.3},{top + a} {a * 2},{top + a}", ZINC[0]),
        r=4,
    )
    ladder = placed(girder(high - 10, 8, 8, high // 22, GUN, 2.6), a * 0.62, -8)
    return standing(
        [
            tank(0, 6, a, high, ZINC, range(30, high, 34)),
            ladder,
            cap,
            stencil(name, -8, -high * 0.5, 17, BARN[1], "middle"),
        ],
        a * 1.9,
        high + a * 0.6,
        a * 0.7,
        taper=1,
    )


def winnower():
    """Brand has mended everything on it twice. It still blows the grain away and keeps the chaff."""
    model = Model()
    for x in -64, 58:
        post(model, x, 40)
    boarded(model.solid(block((-74, 70), (0, 50), (34, 104), 3), ENAMEL), (-70, 70), (34, 104), ENAMEL)
    model.add(
        folded("-60,-168 20,-168 -4,-118 -36,-118", WOOD),
        disc(-20, -168, 38, RIPE[1], 7),
        folded("-74,-84 -122,-100 -122,-66 -74,-56", WOOD),
    )
    model.add(
        disc(44, -68, 46, ENAMEL[2]),
        shape("-150,2 -126,-26 -96,2", RIPE[0], 6),
        line("-40,-70 -22,-52", BONE[1], 7),
        line("-22,-70 -40,-52", BONE[1], 7),
    )
    puff = lambda seed: scatter(seed, 12, 26, lambda rng: disc(-152, -88, 2, RIPE[0]))
    fan = spins(wheel(44, -68, 40, dim(LAMP, AMBER[1], 0.5)), (44, -68), 1)
    return moving(stands(model, (148, 28), True), 1.5, fan, flickers([puff(seed) for seed in range(3)], 2))


def tractor():
    tyre = (
        lambda x, r: disc(x, -r, r, INK)
        + ring(x, -r, r - 3, ASH[0], 6).replace("/>", ' stroke-dasharray="7 6"/>')
        + disc(x, -r, r * 0.56, STRAW[1])
        + disc(x, -r, r * 0.18, GUN[2])
    )
    bonnet = folded("-104,-34 -104,-92 10,-98 20,-60 70,-60 70,-34", ENAMEL, r=6, shade=0.08) + "".join(
        rect(x, -80, 3, 30, INK) for x in (-84, -76, -68)
    )
    seat = (
        line("4,-96 18,-120", GUN[2], 4)
        + line("6,-126 32,-114", INK, 4)
        + line("44,-104 70,-102 76,-128", HIDE[1], 8, 6)
    )
    sprout = rect(-62, -142, 8, 48, GUN[2]) + placed(poppies(3).svg, -58, -138, scale=0.8)
    return standing([sprout, bonnet, seat, tyre(54, 52), tyre(-76, 26)], 200, 110, 30)


def sheaves(seed):
    rng = random.Random(seed)
    straws = "".join(line(f"{x * 0.3:.0f},-50 {x},2", rng.choice((RIPE[2], RIPE[0])), 1.6) for x in range(-28, 30, 8))
    sheaf = folded(
        "-34,2 -11,-48 -26,-78 -8,-72 0,-86 10,-72 28,-78 11,-48 34,2 0,7", RIPE, shade=0.35, light=0.3, over=straws
    )
    return standing([sheaf, rect(-12, -52, 24, 6, AMBER[2])], 60, 80, 18)


def round_bale():
    turns = "".join(ring(0, -42, r, RIPE[2], 2) for r in (8, 17, 26, 34))
    return standing(
        [rect(-42, -112, 84, 74, RIPE[0], rx=34), disc(0, -42, 43, RIPE[2]), disc(2, -43, 40, RIPE[1]), turns],
        84,
        100,
        30,
    )


def prize_pumpkin():
    """It came third."""
    ribs = "".join(
        disc(x, -66, a, tone, b)
        for x, a, b, tone in (
            (0, 116, 68, AMBER[2]),
            (10, 100, 67, AMBER[1]),
            (2, 68, 68, AMBER[2]),
            (8, 60, 67, AMBER[1]),
            (14, 26, 66, AMBER[0]),
        )
    )
    rosette = (
        shape("-50,-64 -60,-26 -48,-32 -40,-24 -36,-64", TEAL[2], 0)
        + shape(lobes(random.Random(1), -44, -72, 22, 22, 10, 0.2), TEAL[0], 1)
        + disc(-44, -72, 13, BONE[0])
        + stencil("3", -44, -65, 14, SLATE[2], "middle")
    )
    leaves = "".join(crown(random.Random(x), x, -14, 32, 17, MOSS, 6) for x in (-112, 108))
    return standing(
        [ribs, limb([(8, -126), (14, -150), (32, -158)], (22, 15, 12), MOSS), rosette, leaves], 220, 130, 50
    )


def committee():
    """The scarecrows are in session. The crows have the floor."""
    members = [placed(scarecrow().svg, x, -34, turn, 0.92, x > 0) for x, turn in ((-84, -5), (0, 0), (84, 6))]
    model = Model().add(*members).solid(block((-130, 130), (0, 44), (0, 46), 3), PLASTER)
    model.word("CROW COMMITTEE", 0, 16, 14, BARN[1]).add(tank(-40, -52, 7, 18, WATER), rect(20, -64, 30, 10, BONE[0]))
    return stands(model, (260, 40), True)


def card_index():
    """Finch has carried the catalogue out to the plots, so that nothing grows without her knowing."""
    model = Model().solid(block((-80, 80), (0, 36), (0, 104), 3), WOOD)
    for x, z in itertools.product(range(-72, 70, 29), range(8, 96, 23)):
        model.front(WOOD[2], (x, x + 26), (z, z + 20)).front(BONE[0], (x + 7, x + 19), (z + 11, z + 16)).front(
            LAMP[1], (x + 10, x + 16), (z + 4, z + 7)
        )
    stripes = [(f"10,-232 {x},-170 {x + 40},-170", BONE[0]) for x in (-110, -30, 50)]
    return stands(
        model.add(
            rect(8, -200, 4, 84, WOOD[2]), paper("-112,-176 -60,-216 10,-230 80,-216 132,-176", TEAL, *stripes, r=8)
        ),
        (160, 22),
        True,
    )


def bean_poles():
    rng = random.Random(4)
    leaves = (
        shape(lobes(rng, side * (34 - y * 0.24) + rng.uniform(-5, 5), -y, 11, 8, 5), MOSS[y // 16 % 2], 1)
        for side in (-1, 0, 1)
        for y in range(14, 120, 16)
    )
    return standing(
        [
            *(line(f"{x},0 {-x * 0.16},-150", WOOD[0], 3) for x in (-36, 0, 36)),
            *leaves,
            *(disc(x, y, 2.6, PLUM[0]) for x, y in ((-18, -60), (14, -90), (22, -40))),
        ],
        60,
        140,
        taper=0.2,
    )


def seed_bin(opened):
    body = (
        folded("-30,2 -34,-44 34,-44 30,2", TEAL, r=3, light=0)
        + rect(-14, -30, 28, 16, BONE[0])
        + disc(0, -22, 6, AMBER[1], 3.4)
    )
    return [
        body,
        disc(0, -45, 34, TEAL[0], 10),
        disc(0, -45, 29, INK, 7) if opened else shape("-29,-44 -8,-62 8,-62 29,-44 0,-37", RIPE[0], 6),
    ]


THINGS = {
    **several("wheat", [wheat(seed) for seed in (1, 2, 3)]),
    **several("poppies", [poppies(1), poppies(2)]),
    **several(
        "aspen",
        [poplar(1, 320, MOSS), poplar(2, 280, dim(MOSS, STRAW[0], 0.25)), poplar(3, 300, dim(MOSS, PINE[1], 0.5))],
    ),
    "seed_barn": seed_barn(),
    **several("silo", [silo(84, 320, "WHEAT"), silo(66, 240, "OATS")]),
    "winnower": winnower(),
    "tractor": tractor(),
    **several("sheaves", [sheaves(1), sheaves(2)]),
    "round_bale": round_bale(),
    "prize_pumpkin": prize_pumpkin(),
    "crow_committee": committee(),
    "card_index": card_index(),
    "bean_poles": bean_poles(),
    "seed_bin": searched(seed_bin),
    **several("plot_label", [notice(f"NO. {number}", high=22, size=12) for number in (114, 115, 116, 2071)]),
}
