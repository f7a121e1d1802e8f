"""Boats, and what lives on the water."""

from kit.palette import INK, NIGHT, RIM, mix, ramps
from kit.shapes import disc, group, layer, rect, shape
from kit.solid import Model, block
from world.materials import TEAL, TILES, WOOD
from world.movement import drifts, moving, swings
from world.parts import post
from world.thing import DECK, Thing, found, lies, several, sprouts, stands, used
from world.things.tally import tag

BONE, SLATE, HIDE, UMBER, STRAW, WATER, LAMP = ramps("bone slate hide umber straw water lamp")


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
        shape("10,2 10,-22 4,-34 7,-35 12,-26 17,-35 20,-34 14,-22 14,2", UMBER[1], 0.6),
        shape("-12,1 -9,3 92,-105 91,-106", STRAW[0], 0.4),
        rect(91, -105, 1, 80, BONE[1]),
        disc(91.5, -23, 4, BONE[0]) + disc(91.5, -26, 3.4, LAMP[2], 2.4),
        bucket + disc(-24, -24, 14, SLATE[0], 5) + disc(-24, -24, 11, WATER[1], 3.4),
    )
    return used(sprouts("".join(parts), 76, 60))


THINGS = {
    "angling_place": angling_place(),
    "boat": boat(TEAL),
    "boat_sunk": boat(TILES, True),
    **several("duck", [duck(1), duck(-1)]),
    "duck_priced": duck(priced=True),
    "heron": heron(),
    "nets": nets(),
    "creel": found(creel(False), creel(True), 52),
}
