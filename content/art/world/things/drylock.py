"""Dry Lock: a flight of locks without water, the boats that wait in it, and the keeper's tidy banks."""
import random

from kit.palette import INK, dim, mix, ramps
from kit.shapes import disc, rect, shape
from kit.solid import Model
from world.fittings import bulk, cuboid, cutout, lit_window, plaque, signboard
from world.joinery import boarded, doorway, folded, line, placed, ring, searched, slack, standing, tank, walls
from world.materials import BARK, FOAM, TEAL, WOOD
from world.parts import blot, crown, limb, masonry, post
from world.thing import DECK, house, lies, several, stands
from world.things.houses import chimney, plank_door, tiled
from world.things.trees import tree
from world.things.undergrowth import bush, flowers, foxgloves

BONE, SLATE, PLUM, RUST, GUN, UMBER, ROCK, MOSS, PINE, STRAW, AMBER, WATER, LAMP, SAND, CYAN = ramps(
    "bone slate plum rust gun umber rock moss pine straw amber water lamp sand cyan"
)
TARRED = dim(UMBER, SLATE[2], 0.68)
ASHLAR = dim(SAND, ROCK[1], 0.4)
WALL = 450  # from the middle of a chamber to its side


def leaf(model, left, right, high):
    """One half of a gate, green as far up as the water used to stand."""
    boarded(cuboid(model, (left, right), (0, 26), (0, high), TARRED, 2), (left + 2, right), (0, high), TARRED, 22)
    model.front(MOSS[1], (left, right), (0, high * 0.55), opacity=0.45)
    model.add(
        *(
            shape(f"{x},{-high * 0.55} {x + 16},{-high * 0.55} {x + 7},{-high * 0.3 - x % 23}", MOSS[0], 2, opacity=0.6)
            for x in range(left + 8, right - 20, 37)
        )
    )
    for z in range(20, high, 62):
        model.front(TARRED[0], (left, right), (z, z + 13)).front(INK, (left, right), (z - 3, z), opacity=0.5)
        model.add(*(disc(x, -z - 6, 2.6, GUN[0]) for x in (left + 14, left + 34, right - 34, right - 14)))
    for x in range(left + 8, right, 58):
        model.front(BONE[0], (x, x + 5), (high + 10, high + 48))
    return model.front(BONE[0], (left, right), (high + 44, high + 50))


def piers(model, heel, high, name):
    """The stone on which the leaves hang, with the beams that turn them."""
    for side in (-1, 1):
        x = sorted((side * heel, side * (WALL + 170)))
        masonry(
            cuboid(model, x, (-10, 90), (0, high), ASHLAR, 6),
            (x[0] + 8, x[1]),
            (2, high),
            side,
            -10,
            ASHLAR,
            (44, 22),
            0.8,
        )
        model.front(MOSS[1], x, (0, high * 0.3), -10, opacity=0.3)
        cuboid(model, sorted((side * (heel - 90), side * (heel + 110))), (10, 34), (high + 6, high + 28), TARRED)
        cuboid(model, sorted((side * (heel + 110), side * (heel + 170))), (10, 34), (high + 6, high + 28), BONE)
    return plaque(model, name, -heel - 74, high * 0.55, 15, INK, BONE[0], -12)


def upper_gate(high=216, heel=300):
    """It holds back all the water that the canal has left."""
    model = leaf(leaf(Model(), -heel, 0, high), 0, heel, high)
    model.add(line("1,-170 3,-90 -2,-4", FOAM, 4, opacity=0.8), disc(0, 2, 34, WATER[1], 8), disc(0, 1, 12, FOAM, 3))
    piers(model, heel, high, "LOCK FOUR").front(GUN[0], (-heel - 24, -heel + 60), (84, 100), -10)
    model.add(rect(heel - 60, -100, 84, 18, "none", stroke=BONE[0], stroke_width=2.4, stroke_dasharray="7 5"))
    return stands(plaque(model, "SPACE FOR/NEW HINGE", heel + 96, 70, 15, y=-12), (2 * WALL + 340, 170), True)


def open_gate(name, high=104, heel=330, gap=170):
    model = piers(leaf(leaf(Model(), -heel, -gap, high), gap, heel, high), heel, high, name)
    thing = stands(model, [(-WALL - 170, 0, -gap, 70), (gap, 0, WALL + 170, 70)], True)
    thing.high = 0.5  # Whoever is beyond it shows through the gap.
    return thing


def lock_steps():
    treads = (rect(-110 + 22 * k, -100, 22, 200, mix(ASHLAR[k % 2], ASHLAR[2], k / 14)) for k in range(10))
    rails = "".join(
        rect(-110, y, 220, 9, ASHLAR[2])
        + rect(-110, y - 26, 220, 5, BONE[0])
        + "".join(rect(x, y - 26, 5, 28, BONE[1]) for x in (-108, -2, 104))
        for y in (-104, 98)
    )
    return lies("".join(treads) + rails, 220, DECK, [(-170, -110, 170, 110)])


def chain_up(long=135):
    """It runs up the screen along a coping, which stops walkers and not shots."""
    bollard = lambda y: disc(0, y, 11, INK, 4, opacity=0.3) + "".join(
        rect(-6, y - top, 12, high, tone) for top, high, tone in ((38, 38, TARRED[1]), (38, 9, BONE[0]), (29, 3, INK))
    )
    chain = line(f"0,{-long - 30} 13,{-long * 0.5 - 6} 0,-30", GUN[0], 4, 40)
    model = Model().add(bollard(-long), chain, bollard(0))
    return stands(model.shadow([(-6, 0, 0), (6, 0, 0), (0, 0, 38)]), [(-6, 0, 6, long)])


def narrowboat(name, paint, a=190):
    """It stands on sleepers, ready to float."""
    model = Model()
    for x in (-120, 0, 120):
        cuboid(model, (x - 16, x + 16), (-6, 50), (0, 12), WOOD)
    cuboid(model, (-a + 80, a - 36), (6, 56), (44, 92), paint).top(BONE[1], (-a + 84, a - 40), (10, 54), 92)
    model.add(
        cutout(
            f"{-a - 16},-62 {-a + 30},-50 {a},-50 {a + 4},-30 {a - 18},-12 {-a + 20},-12",
            TARRED,
            "-220,-24 220,-24 220,0 -220,0",
        )
    )
    model.add(
        line(f"{-a - 12},-58 {-a + 30},-47 {a},-47", LAMP[2], 3),
        line(f"{a - 6},-50 {a - 2},-84 {a - 30},-92", BONE[0], 4),
    )
    model.front(paint[2], (20, a - 46), (56, 86)).word(name, (a - 26) / 2, 65, 12, LAMP[0])
    model.add(*(disc(x, -70, 10, LAMP[2]) + disc(x, -70, 7, SLATE[2]) for x in (-84, -48, -12)))
    cuboid(model, (96, 108), (24, 36), (92, 128), GUN).add(
        *(placed(bush(x, 12, MOSS, PLUM[0]).svg, x, -104) for x in (-70, -30, 30))
    )
    return stands(bulk(model, (-a, a), 50, 70), (2 * a, 44), True)


def paddle_gear():
    model = post(Model(), 0, 70, TARRED, wide=22).front(BONE[0], (-11, 11), (58, 70))
    model.front(GUN[1], (-4, 4), (70, 116))
    return stands(model.add(ring(14, -52, 16, BONE[1], 5), line("14,-52 38,-36 48,-40", GUN[0], 4)), (26, 14))


def boat_signal():
    model = cuboid(post(Model(), 0, 130, BONE), (-16, 16), (-4, 10), (112, 172), TARRED)
    model.add(disc(0, -156, 22, RUST[1], opacity=0.25), disc(0, -156, 9, RUST[0]), disc(0, -128, 9, PINE[2]))
    return stands(plaque(model, "WAIT FOR/WATER", 0, 60, 15, y=-4), (14, 12))


def buckets(seed, rows):
    pail = lambda x, y, ramp: folded(f"{x - 14},{y - 26} {x + 14},{y - 26} {x + 10},{y} {x - 10},{y}", ramp) + rect(
        x - 13, y - 19, 26, 2, ramp[2]
    )
    rng = random.Random(seed)
    pails = [
        pail((k - (rows - row - 1) / 2) * 29, -26 * row, rng.choice((GUN, GUN, TEAL, dim(RUST, UMBER[1], 0.4))))
        for row in range(rows)
        for k in range(rows - row)
    ]
    return standing(pails, rows * 29, rows * 26, 22, taper=0.2)


def stop_planks():
    model = Model()
    for k in range(5):
        cuboid(model, (-70 + k % 2 * 8, 62 + k % 3 * 6), (0, 34), (k * 13, k * 13 + 12), TARRED if k % 2 else WOOD, 1)
    return stands(post(post(model, -46, 74, BONE, -8), 46, 74, BONE, -8), (140, 26), True)


def tow_horse():
    """It has been told that the boat is on its way."""
    coat = dim(AMBER, UMBER[1], 0.5)
    legs = [
        line(f"{x},-60 {x + 2},-8", coat[tone], 11) + rect(x - 6, -12, 16, 12, BONE[tone])
        for x, tone in ((-22, 2), (48, 2), (-36, 1), (34, 1))
    ]
    body = folded("-48,-104,14 56,-104,20 60,-54,14 -46,-50,14", coat, shade=0)
    head = folded("-44,-70 -24,-104 -62,-142,8 -78,-138 -104,-104,6 -92,-94,6 -68,-110", coat, shade=0)
    tack = (
        line("-26,-108 -54,-78", TARRED[2], 11)
        + line("-30,-110 -66,-146", BONE[1], 7)
        + disc(-76, -126, 2.4, INK)
        + shape("-70,-140 -68,-156 -60,-142", coat[2])
    )
    return standing(
        [
            *legs,
            line("56,-96 70,-80 68,-44", BONE[1], 9, 8),
            body,
            head,
            tack,
            slack((-36, -88), (170, -2), 10, STRAW[0], 2.4),
        ],
        120,
        120,
        22,
    )


def parachute():
    """Folded in three, and weighted down with a boot."""
    gores = [
        shape(
            f"70,-6 {-110 + k * 9},{-52 + k * 20},8 {-110 + (k + 1) * 9},{-32 + k * 20},8", (BONE[0], TEAL[0])[k % 2], 3
        )
        for k in range(5)
    ]
    return lies("".join(gores) + "".join(slack((70, -6), (140, y), 4, BONE[1], 1.2) for y in (-16, -4, 10)), 240)


def keepers_house(a=170):
    body = walls(2 * a, 150, 130, BONE).front(TARRED[2], (-a, a), (0, 26))
    body.add(
        *(
            lit_window(x, -116, 52, 58, TARRED[2], LAMP[1]) + placed(bush(x, 22, MOSS, PLUM[0]).svg, x + 26, -40)
            for x in (-128, 76)
        )
    )
    roof = chimney(tiled(a + 16, 150, 210, 62, SLATE, 4), 90, 100, 180)
    return house(
        doorway(body, TARRED[2]),
        plaque(roof, "KEEPER", 0, 128, 16, INK, BONE[0], -14),
        plank_door(PINE),
        2 * a,
        130,
        330,
        (("glow", 0, -0.5),),
    )


def pump_house(a=200):
    brick = dim(UMBER, RUST[2], 0.3)
    body = masonry(walls(2 * a, 200, 130, brick), (-a + 8, a), (2, 200), 5, ramp=brick, size=(28, 12))
    body.add(*(lit_window(x, -168, 46, 104, BONE[1], SLATE[2], 2) for x in (-160, -96, 50, 114)))
    roof = cuboid(
        tiled(a + 14, 200, 200, 56, dim(SLATE, MOSS[1], 0.3), 6), (a - 80, a - 24), (110, 160), (230, 400), brick
    )
    roof.front(BONE[1], (a - 82, a - 22), (372, 384), 110)
    return house(
        doorway(body, BONE[1]),
        plaque(roof, "PUMPS", 0, 140, 15, y=-6),
        plank_door(dim(RUST, UMBER[1], 0.4)),
        2 * a,
        215,
        380,
    )


def beam_engine():
    """It could fill the canal in a week, and is polished daily instead."""
    brass = dim(AMBER, LAMP[1], 0.35)
    model = cuboid(Model(), (-230, 230), (0, 56), (0, 24), ASHLAR)
    spokes = "".join(placed(rect(-104, -5, 208, 10, PINE[1]), 118, -130, turn) for turn in (15, 75, 135))
    model.add(
        spokes,
        ring(118, -130, 106, PINE[2], 20),
        ring(118, -130, 108, PINE[0], 8),
        disc(118, -130, 17, brass[1]) + disc(118, -130, 8, brass[0]),
        tank(-158, -28, 46, 116, PINE, (18, 98)),
        *(ring(-158, -38 - z, 46, brass[0], 5, 14) for z in (14, 94)),
        line("-158,-160 -158,-250", GUN[0], 9) + line("118,-130 140,-236", GUN[0], 11),
    )
    governor = line("40,-28 40,-120", brass[1], 6) + "".join(
        line(f"40,-118 {x},-92", brass[1], 4) + disc(x, -88, 10, brass[0]) for x in (20, 60)
    )
    model.add(
        folded("-58,-26 -40,-236 -2,-236 16,-26", PINE),
        rect(-50, -120, 58, 8, brass[1]),
        governor,
        folded("-172,-262 -20,-278 152,-246 152,-230 -20,-226 -172,-242", brass, shade=0),
        disc(-21, -250, 14, PINE[1]) + disc(-21, -250, 7, PINE[0]),
    )
    lamp = lambda x: line(f"{x},-20 {x},-74 {x + 16},-74", GUN[2], 5) + disc(x + 16, -62, 25, LAMP[1], opacity=0.2)
    model.add(*(lamp(x) + folded(f"{x + 9},-72 {x + 23},-72 {x + 21},-50 {x + 11},-50", LAMP) for x in (-224, 210)))
    model = plaque(model, "LAST POLISHED: TODAY", -20, 2, 16, brass[1], INK, -2)
    return stands(bulk(model, (-200, 220), 40, 230), (460, 40), True, (("glow", -1.6, -0.5), ("glow", 1.8, -0.5)))


def pollard(seed, high):
    rng, leaves = random.Random(seed), dim(MOSS, WATER[0], 0.3)
    rods = [(x, -high * rng.uniform(0.72, 0.95) + abs(x) * 0.5) for x in (-62, 58, -32, 34, 0)]
    model = Model().add(*(limb([(x * 0.15, -high * 0.36), (x, y)], (6, 3)) for x, y in rods))
    model.add(
        limb(
            [(0, 3), (2, -high * 0.25), (0, -high * 0.36), (0, -high * 0.42)],
            (36, 28, 46, 26),
            dim(BARK, ROCK[0], 0.25),
        )
    )
    model.add(*(crown(rng, x, y, 27, 42, dim(leaves, leaves[2], abs(x) / 200), 7) for x, y in rods))
    return tree(model.shadow([(-70, 0, high * 0.7), (70, 30, high * 0.7), (0, 0, high)]), high, 28)


def lock_locker(opened):
    lid = (
        folded("-36,-44 36,-44 32,-76 -32,-76", TEAL) + rect(-30, -46, 60, 8, INK)
        if opened
        else folded("-38,-38 38,-38 32,-56 -32,-56", TEAL)
    )
    return (
        folded("-34,0 34,0 34,-40 -34,-40", TARRED),
        lid,
        rect(-26, -30, 52, 6, BONE[0]),
        rect(-5, -42, 10, 14, CYAN[0]),
    )


def duckweed(seed):
    rng = random.Random(seed)
    return lies(
        "".join(
            shape(
                blot(rng, a, a * 0.4, 9, 0.3, rng.uniform(-40, 40), rng.uniform(-14, 14)), MOSS[k % 2], 4, opacity=0.5
            )
            for k, a in enumerate((40, 24, 14, 9))
        ),
        110,
    )


THINGS = {
    "lock_gate_upper": upper_gate(),
    **several("lock_gate", [open_gate("LOCK TWO"), open_gate("LOCK THREE")]),
    "lock_steps": lock_steps(),
    "lock_chain_up": chain_up(),
    **several(
        "narrowboat",
        [narrowboat("NEXT", PINE), narrowboat("NO HURRY", dim(PLUM, UMBER[1], 0.4)), narrowboat("EVENTUAL", AMBER)],
    ),
    "paddle_gear": paddle_gear(),
    "boat_signal": boat_signal(),
    **several("buckets", [buckets(1, 4), buckets(2, 3)]),
    "stop_planks": stop_planks(),
    "tow_horse": tow_horse(),
    "reyes_parachute": parachute(),
    "lock_keepers_house": keepers_house(),
    "lock_pump_house": pump_house(),
    "beam_engine": beam_engine(),
    "sign_buckets": stands(signboard("WATER 1 A BUCKET/TO FILL: 41000", RUST[2], BONE[0], 54)),
    "sign_swimming": stands(signboard("NO SWIMMING", low=52)),
    **several("pollard", [pollard(1, 230), pollard(2, 200), pollard(3, 255)]),
    **several("rosebay", [foxgloves(seed, dim(PLUM, BONE[0], 0.22)) for seed in (4, 5)]),
    **several("kingcups", [flowers(seed, LAMP[1:]) for seed in (6, 7)]),
    **several("duckweed", [duckweed(1), duckweed(2)]),
    "lock_locker": searched(lock_locker, 70),
}
