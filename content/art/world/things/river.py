"""Bridges, boats and what lives on the water."""
import random

from kit.palette import INK, NIGHT, RIM, dim, mix, ramps
from kit.shapes import disc, group, layer, rect, shape
from kit.solid import Model, block
from world.materials import TEAL, TILES, WOOD
from world.movement import drifts, moving, swings
from world.parts import blot, masonry, post
from world.thing import DECK, Thing, found, lies, several, sprouts, stands, used
from world.things.tally import tag

BONE, SLATE, HIDE, UMBER, ROCK, MOSS, STRAW, WATER, LAMP = ramps("bone slate hide umber rock moss straw water lamp")


def planks(wide, deep, seed):
    rng, parts = random.Random(seed), [
        rect(-wide / 2 - 8, -deep / 2 + 22, wide, deep + 14, NIGHT, opacity=0.35),
        *(
            rect(x - 6, deep / 2, 12, 34, UMBER[2]) + disc(x, deep / 2 + 34, 15, WATER[0], 4, opacity=0.6)
            for x in range(-int(wide / 2) + 50, int(wide / 2) - 30, 110)
        ),
        rect(-wide / 2, -deep / 2, wide, deep + 10, UMBER[2]),
    ]
    for x in range(-int(wide / 2), int(wide / 2) - 10, 22):
        over = rng.uniform(-5, 5)
        parts.append(
            rect(x, -deep / 2 - 3 + over, 20, deep + 4, mix(WOOD[1], rng.choice(WOOD), 0.5))
            + "".join(rect(x + 9, s * (deep / 2 - 14), 2.4, 2.4, UMBER[2]) for s in (-1, 1))
        )
    return "".join(parts)


def footbridge(wide=600, deep=190):
    thing = lies(
        planks(wide, deep, 1), wide, DECK, opens=[(-wide / 2 - 60, -deep / 2 - 30, wide / 2 + 60, deep / 2 + 30)]
    )
    thing.brings = ("handrail", 0, deep / 180 - 0.05), ("handrail", 0, -deep / 180)
    return thing


def handrail(wide=580):
    model = Model(width=1.2).solid(block((-wide / 2, wide / 2), (3, 8), (40, 47), 1), WOOD)
    for k in range(6):
        post(model, wide * (k / 5 - 0.5), 54)
    return Thing("".join(model.out), wide=wide / 90, high=0.6)


def stone_bridge(wide=600, deep=236):
    rng, a = random.Random(5), wide / 2
    face = Model().front(ROCK[1], (-a, a), (0, 76))
    face.front(NIGHT, (-a, a), (0, 76), opacity=0.25)
    masonry(face, (-a, a), (0, 76), 2, size=(34, 15), share=0.7)
    for x in (-150, 0, 150):
        face.add(
            shape(f"{x-64},0 {x-56},-38 {x},-64,30 {x+56},-38 {x+64},0", ROCK[0], 8),
            shape(f"{x-54},1 {x-47},-33 {x},-54,26 {x+47},-33 {x+54},1", INK, 8),
            shape(f"{x-54},1 {x-50},-12 {x+50},-12 {x+54},1", WATER[2], 0),
        )
    stones = [
        shape(blot(rng, 15, 9, 6, 0.1, x + y % 44 * 0.8, y), mix(ROCK[1], ROCK[0], rng.uniform(0.35, 0.75)), 3)
        for y in range(-99, 110, 22)
        for x in range(-int(a) + 16, int(a) - 24, 35)
        if rng.random() < 0.7
    ]
    worn = rect(-a, -deep / 2, wide, 30, NIGHT, opacity=0.25) + "".join(
        shape(blot(rng, 130, 5, 9, 0.3, x, y), ROCK[2], 3, opacity=0.5) for x in (-150, 120) for y in (-22, 26)
    )
    worn += "".join(
        shape(
            blot(rng, 13, 8, 6, 0.15, s * (a + rng.uniform(14, 70)), rng.uniform(-80, 80)),
            mix(ROCK[1], ROCK[0], rng.random() * 0.6),
            3,
        )
        for s in (-1, 1)
        for _ in range(12)
    )
    worn += "".join(
        shape(blot(rng, rng.uniform(30, 60), 11, 9, 0.35, x, y), MOSS[1], 3)
        for x, y in ((-190, -92), (-40, -98), (150, -94), (90, 70), (-120, 76))
    )
    thing = lies(
        rect(-a + 60, deep / 2, wide - 120, 110, NIGHT, opacity=0.25)
        + group("".join(face.out), transform=f"translate(0 {deep / 2 + 72})")
        + shape(
            f"{-a},{-deep/2} {a},{-deep/2} {a+20},0 {a},{deep/2} {-a},{deep/2} {-a-20},0", mix(ROCK[1], ROCK[0], 0.2), 4
        )
        + "".join(stones)
        + worn,
        wide,
        DECK,
        opens=[(-a - 60, -deep / 2 - 20, a + 60, deep / 2 + 20)],
        keeps=[(-a, -deep / 2 - 110, a, 0)],
    )
    thing.brings = ("parapet", 0, deep / 180 - 0.1), ("parapet", 0, -deep / 180)
    return thing


def parapet(wide=600):
    model = Model(width=1.3).solid(block((-wide / 2, wide / 2), (0, 20), (0, 30), 3), ROCK)
    masonry(model, (-wide / 2, wide / 2), (1, 31), 9, size=(34, 15), share=0.7)
    for x in (-wide / 2, wide / 2):
        model.solid(block((x - 17, x + 17), (-4, 26), (0, 48), 3), ROCK)
        model.solid(block((x - 21, x + 21), (-7, 29), (48, 56), 3), dim(ROCK, MOSS[0], 0.3))
    return stands(model, (wide, 6))


def boat(ramp, sunk=False):
    parts = [
        shape("-104,4 -70,22 70,22 112,2", NIGHT, 14, opacity=0.35),
        layer(
            "-96,-34 104,-38 76,10 -76,10",
            ramp[1],
            [("-110,-8 110,-10 110,20 -110,20", ramp[2]), ("-110,-20 110,-23 110,-20 -110,-17", BONE[1])],
            r=8,
        ),
        shape("-96,-34,3 -70,-58 50,-60 104,-38,0 56,-18 -70,-18", WOOD[0], 14),
        shape("-88,-35,3 -66,-53 48,-55 90,-38,0 52,-24 -66,-24", WATER[1] if sunk else WOOD[2], 12),
        rect(-40, -55, 15, 32, WOOD[1]),
        rect(22, -56, 15, 33, WOOD[1]),
    ]
    parts += [] if sunk else [shape("-60,-42 70,-30 96,-20 94,-14 68,-26 -60,-38", HIDE[0], 0)]
    hull = group(parts, transform="rotate(-7)" if sunk else "") + shape(
        "-90,9 -20,6 84,9 10,14", WATER[0], 0, opacity=0.7
    )
    thing = lies("", 200, DECK, floats=True, keeps=[(-100, -20, 100, 60)])
    return moving(thing, 4, swings(hull, (0, -10), 0.8 if sunk else 1.6))


def duck(side=1, priced=False):
    body = (
        disc(0, 1, 22, WATER[0], 5, opacity=0.5)
        + layer(
            "-13,0 -15,-9 -11,-12 -12,-22 -4,-24 -2,-12 10,-12 19,-17 15,-3 8,2",
            BONE[0],
            [("-4,-8 14,-9 8,4 -14,4", BONE[1])],
            r=2.5,
        )
        + shape("-12,-21 -20,-18 -12,-16", LAMP[2], 0)
        + disc(-8, -20, 1.1, INK)
    )
    body += group(tag(0, 0, -50), transform="translate(-5 -14) scale(.8)") * priced
    return moving(lies("", 45, DECK, floats=True), 9, drifts(group(body, transform=f"scale({side} 1)"), 14, 4))


def heron():
    body = layer(
        "-8,-44 -12,-60 -5,-74 -10,-86 -2,-92 3,-86 0,-82 3,-72 -2,-60 14,-56 28,-32 6,-36",
        mix(SLATE[0], BONE[0], 0.45),
        [("0,-56 30,-56 30,-26 4,-42", SLATE[0])],
        RIM["prop"],
        r=2,
    )
    return Thing(
        disc(4, 0, 18, WATER[0], 4, opacity=0.5)
        + rect(3, -38, 1.8, 38, LAMP[2])
        + shape("8,-38 16,-22 5,-18 5,-20 13,-23 6,-38", LAMP[2], 0)
        + body
        + shape("-8,-89 -28,-83 -8,-84", LAMP[1], 0),
        wide=0.5,
        high=1,
        floats=True,
    )


def nets(wide=200):
    model = post(Model(), -wide / 2, 104, wide=7)
    post(model, wide / 2, 104, wide=7).solid(block((-wide / 2 - 8, wide / 2 + 8), (-3, 3), (94, 100), 1), WOOD)
    mesh = "".join(f"M{x} -96l{s * 80} 80" for x in range(-180, 181, 12) for s in (-1, 1))
    model.add(
        layer(
            "-88,-94 10,-94 4,-30 -30,-42 -52,-20 -84,-36",
            "none",
            over=f'<path d="{mesh}" stroke="{STRAW[1]}" stroke-width="1.3"/>',
        ),
        *(disc(x, y, 4.4, LAMP[2]) for x, y in ((4, -30), (-30, -42), (-52, -20), (-84, -36))),
    )
    model.add(
        *(
            rect(x - 0.5, -94, 1, 12, BONE[2])
            + shape(
                f"{x},-84 {x+6},-68 {x+1},-52 {x+6},-44 {x-6},-44 {x-1},-52 {x-6},-68",
                mix(SLATE[0], BONE[0], 0.3 + k % 2 * 0.3),
                1,
            )
            for k, x in enumerate((28, 45, 62, 79))
        )
    )
    return stands(model)


def creel(opened):
    weave = [(f"-40,{y} 40,{y} 40,{y+2} -40,{y+2}", STRAW[2], 0) for y in (-28, -19, -10)]
    model = Model().add(
        layer("-22,2 -29,-36 29,-36 22,2", STRAW[0], [("-40,-50 -12,-50 -9,9 -40,9", STRAW[1]), *weave], r=4),
        disc(0, -36, 30, STRAW[0], 10),
        disc(0, -36, 25, INK if opened else TEAL[1], 7),
    )
    return (
        model
        if opened
        else model.add(
            *(
                group(
                    shape("0,0 6,-14 1,-26 7,-34 -7,-34 -1,-26 -6,-14", BONE[k % 2], 1),
                    transform=f"translate({x} -33) rotate({x * 2})",
                )
                for k, x in enumerate((-12, 0, 13))
            )
        )
    )


def angling_place():
    """A rod on a forked stick, and a bucket that is hopeful about it."""
    bucket = layer("-34,2 -38,-24 -10,-24 -14,2", SLATE[0], [("-44,-30 -30,-30 -28,6 -44,6", SLATE[1])], r=2)
    parts = (
        shape("10,2 10,-30 4,-42 7,-43 12,-34 17,-43 20,-42 14,-30 14,2", UMBER[1], 0.6),
        shape("-12,1 -9,3 58,-92 57,-93", STRAW[0], 0.4),
        rect(57, -92, 1, 62, BONE[1]),
        disc(57.5, -28, 4, BONE[0]) + disc(57.5, -31, 3.4, LAMP[2], 2.4),
        bucket + disc(-24, -24, 14, SLATE[0], 5) + disc(-24, -24, 11, WATER[1], 3.4),
    )
    return used(sprouts("".join(parts), 76, 60))


THINGS = {
    "angling_place": angling_place(),
    "footbridge": footbridge(),
    "handrail": handrail(),
    "stone_bridge": stone_bridge(),
    "parapet": parapet(),
    "jetty": lies(planks(300, 150, 2), 300, DECK, opens=[(-190, -110, 190, 110)]),
    "boat": boat(TEAL),
    "boat_sunk": boat(TILES, True),
    **several("duck", [duck(1), duck(-1)]),
    "duck_priced": duck(priced=True),
    "heron": heron(),
    "nets": nets(),
    "creel": found(creel(False), creel(True), 52),
}
