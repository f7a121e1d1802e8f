"""The mail, and what the post has left behind."""
import random

from kit.palette import INK, NIGHT, RIM, dim, ramps
from kit.shapes import disc, group, layer, rect, shape
from kit.solid import Model, across, along, block
from kit.stencil import stencil_width
from world.joinery import notice
from world.materials import PLASTER, TEAL, TILES, UP, WOOD
from world.parts import crown, envelope, lobes, post
from world.thing import found, several, sprouts, stands, used

BONE, SLATE, CYAN, HIDE, RUST, GUN, UMBER, ROCK, SOIL, MOSS, STRAW, HEATHER, SAND, CLAY, LAMP = ramps(
    "bone slate cyan hide rust gun umber rock soil moss straw heather sand clay lamp"
)


def box(model, x, z, wide, high, ramp=HIDE, y=0):
    model.solid(block((x - wide / 2, x + wide / 2), (y, y + wide * 0.7), (z, z + high), 2), ramp)
    model.front(BONE[0], (x - 1.2, x + 1.2), (z, z + high), y)
    model.top(BONE[0], (x - 1.2, x + 1.2), (y, y + wide * 0.7), z + high)
    model.top(BONE[0], (x - wide / 2, x + wide / 2), (y + wide * 0.32, y + wide * 0.39), z + high)
    return model.front(BONE[1], (x + wide * 0.14, x + wide * 0.38), (z + high * 0.3, z + high * 0.62), y)


def parcels(*boxes):
    model = Model(width=1.2)
    for x, z, wide, high, ramp in boxes:
        box(model, x, z, wide, high, ramp)
    return model


def sack(model, x, y, s, ramp, badge=True):
    body = layer(
        "-19,0 -23,-14 -16,-34 -6,-41 -11,-51 0,-48 10,-52 6,-41 17,-33 23,-13 19,0 0,3",
        ramp[1],
        [("-30,-60 -6,-42 -10,-18 -2,9 -30,9", ramp[2]), ("4,-42 30,-40 30,-16 13,-24", ramp[0])],
        RIM["prop"],
        UP,
        1.3,
        3,
    )
    model.add(
        group(
            body + rect(-7, -43, 14, 3.4, HIDE[2]) + (envelope(3, -16, 15, CYAN[2], ramp[0]) if badge else ""),
            transform=f"translate({x} {y}) scale({s})",
        )
    )
    return model.shadow(
        [(x - 22 * s, -2 * y - 4, 0), (x + 22 * s, -2 * y - 4, 0), (x - 12 * s, 14, 44 * s), (x + 12 * s, 14, 44 * s)]
    )


def sacks(places, ramp=dim(BONE, SAND[1], 0.45), badge=True):
    model = Model()
    for x, y, s in places:
        sack(model, x, y, s, ramp, badge)
    return model


def cage():
    """A trolley of the mail deck, still full."""
    model = Model().solid(block((-52, 52), (0, 50), (10, 18), 2), GUN)
    for x, z, wide, high, ramp in (
        (-24, 18, 46, 34, HIDE),
        (25, 18, 44, 42, SAND),
        (-22, 52, 36, 26, SAND),
        (22, 60, 30, 20, HIDE),
    ):
        box(model, x, z, wide, high, ramp, 6)
    for x in range(-52, 53, 17):
        model.front(GUN[0] if x > 0 else GUN[1], (x - 1, x + 1.6), (18, 100))
    model.front(GUN[1], (-53, 53), (56, 59)).front(GUN[0], (-53, 53), (98, 102)).front(CYAN[2], (-18, 18), (84, 98))
    model.add(*(disc(x, -6, 8, INK) + disc(x, -6, 3, GUN[0]) for x in (-38, 38)))
    return stands(model.shadow([(-52, 0, 100), (52, 0, 100), (52, 0, 0), (-52, 0, 0)]), (104, 28), True)


def post_chest(opened):
    """A mail chest with a lamp, so that one sees from afar that it can be searched."""
    model = Model().solid(block((-30, 30), (0, 40), (0, 30), 3), BONE).front(CYAN[1], (-27, 27), (8, 15))
    if opened:
        return model.top(INK, (-26, 26), (5, 36), 30).solid(block((-30, 30), (40, 45), (30, 62), 2), SLATE)
    model.solid(block((-32, 32), (-2, 42), (30, 39), 3), (CYAN[1], CYAN[2], CYAN[2]))
    model.add(envelope(0, -49, 17, BONE[0], CYAN[2])).front(LAMP[0], (-4, 4), (22, 33), -2)
    return model


def first_aid():
    model = Model().solid(block((-21, 21), (0, 20), (0, 28), 3), BONE)
    model.front(CYAN[1], (-3.5, 3.5), (5, 23)).front(CYAN[1], (-9, 9), (10.5, 17.5))
    return used(sprouts("".join(model.front(GUN[2], (-9, 9), (33, 36), 10).out), 50, 38))


def route_map():
    folds = [
        shape(f"{x},{-4*(k%2)} {x+15},{-4*((k+1)%2)} {x+19},{-30-4*((k+1)%2)} {x+4},{-30-4*(k%2)}", BONE[k % 2], 0)
        for k, x in enumerate((-26, -11, 4))
    ]
    model = Model().add(
        *folds, shape("-18,-9 -6,-22 4,-14 16,-26 16,-23 4,-11 -6,-19 -17,-7", CYAN[2], 0), disc(16, -25, 3, RUST[1])
    )
    return used(sprouts("".join(model.out), 52, 34))


def letterbox(seed, ramp, high):
    """Everybody has kept one, and most have kept the flag up."""
    model = post(Model(width=1.2), 0, high, wide=7)
    model.solid(along([(-16, high), (-16, high + 20), (0, high + 30), (16, high + 20), (16, high)], (-4, 22)), ramp)
    model.front(INK, (-9, 9), (high + 13, high + 16.5), -4).front(BONE[0], (-5, 5), (high + 4, high + 9), -4)
    model.front(GUN[0], (16, 18), (high + 8, high + 40)).front(LAMP[1], (18, 29), (high + 31, high + 40))
    if seed % 2:
        model.add(
            *(
                crown(random.Random(seed + k), x, y, 11, 9, MOSS, 5)
                for k, (x, y) in enumerate(((-4, -8), (5, -22), (-6, -high + 4)))
            )
        )
    return stands(model)


def shelter():
    """The stop of the mail. The queue has left its luggage to keep its places."""
    model = Model()
    model.solid(block((-112, 112), (56, 62), (0, 128), 2), TEAL)
    for x in range(-84, 100, 28):
        model.front(TEAL[2], (x, x + 2), (0, 128), 56)
    model.front(NIGHT, (-112, 112), (96, 128), 56, opacity=0.45).front(BONE[1], (-84, -40), (50, 98), 56)
    model.front(BONE[2], (-30, -4), (62, 92), 56)
    model.add(
        disc(60, -106, 17, GUN[2]), disc(60, -106, 14, BONE[0]), rect(59, -117, 2, 12, INK), rect(59, -107, 9, 2, INK)
    )
    for k in range(5):
        model.front(BONE[2], (-78, -46 - k % 2 * 10), (56 + k * 8, 58.4 + k * 8), 56)
    model.solid(block((-92, 92), (26, 54), (26, 33), 2), WOOD)
    post(model, -80, 26, y=26)
    post(model, 80, 26, y=26)
    post(model, -110, 132)
    post(model, 110, 132)
    model.solid(across([(-14, 126), (-14, 134), (74, 150), (74, 142)], (-128, 128)), TILES)
    for x in range(-112, 128, 20):
        model.flat(TILES[1], (x, -14, 134), (x + 3, -14, 134), (x + 3, 74, 150), (x, 74, 150))
    model.add(
        shape(lobes(random.Random(2), -70, -164, 46, 13, 7), MOSS[0]),
        disc(0, -146, 22, BONE[1]),
        disc(0, -146, 19, CYAN[2]),
        envelope(0, -146, 23, BONE[0], CYAN[2]),
    )
    return stands(model, (230, 34), True)


def suitcase(wide, high, ramp):
    model = Model(width=1.2).solid(block((-wide / 2, wide / 2), (0, 12), (0, high), 3), ramp)
    model.front(UMBER[2], (-8, 8), (high + 9, high + 12), 4).front(UMBER[2], (-8, -5), (high, high + 10), 4)
    model.front(UMBER[2], (5, 8), (high, high + 10), 4).front(BONE[1], (-4, 6), (high * 0.4, high * 0.7))
    for x in (-wide * 0.3, wide * 0.3):
        model.front(UMBER[2], (x - 1.6, x + 1.6), (0, high))
    return sprouts("".join(model.out), wide, high + 10, small=False)


def sign(lines=("SECOND POST",), high=112):
    """Post with boards that point the way."""
    model = Model()
    model.solid(block((-4, 4), (0, 7), (0, high), 1.6), HIDE)
    for k, s in enumerate(lines):
        z, side = high - 16 - 32 * k, -1 if k % 2 else 1
        wide = 20 + stencil_width(s, 15)
        a, b = (-14, wide - 14) if side > 0 else (14 - wide, 14)
        tip = b + 13 if side > 0 else a - 13
        tail, nose = (a, b) if side > 0 else (b, a)
        edge = [(tail, -3, z - 14), (tail, -3, z + 14), (nose, -3, z + 14), (tip, -3, z), (nose, -3, z - 14)]
        c = (BONE, CYAN, BONE)[k % 3]
        model.flat(c[2], *[(x, y, q - 2.4) for x, y, q in edge]).flat(c[1] if c is BONE else c[2], *edge)
        model.flat(RIM["prop"], (a, -3, z + 14), (b, -3, z + 14), (b, -3, z + 12.8), (a, -3, z + 12.8))
        model.word(s, (a + b) / 2 + side * 2, z - 7.4, 15, SLATE[2] if c is BONE else BONE[0], -3)
        model.shadow([(x, 0, q) for x, _, q in edge])
    return model


def van():
    """Wreck of a small mail van, sunk on its rims."""
    model = Model(width=1.8)
    side = [(-112, 8), (-114, 46), (-86, 54), (-58, 96), (96, 96), (104, 88), (106, 8)]
    model.solid(along(side, (0, 74)), BONE).flat(SLATE[2], (-83, 8, 58), (-61, 8, 92), (-61, 66, 92), (-83, 66, 58))
    model.flat(SLATE[1], (-83, 8, 58), (-72, 8, 75), (-72, 50, 75), (-83, 60, 58))
    model.top(HIDE[2], (40, 84), (10, 60), 96).top(BONE[1], (-30, -27), (0, 74), 96).top(BONE[1], (24, 27), (0, 74), 96)
    model.add(
        layer(
            " ".join(f"{x},{-z}" for x, z in side),
            BONE[1],
            [
                ("-120,-32 110,-36 110,0 -120,0", BONE[2], 0),
                ("-120,-44 110,-48 110,-37 -120,-33", CYAN[2], 0),
                ("-120,-60 -64,-60 -70,0 -120,0", ROCK[1], 0),
                ("60,-100 110,-100 110,-60 84,-44 70,-20 50,-40 66,-66", HIDE[2]),
                ("-120,-14 110,-14 110,0 -120,0", GUN[2], 0),
            ],
            r=1,
        )
    )
    model.add(
        shape("-76,-56 -56,-86 -34,-86 -34,-56", INK, 1),
        shape("-76,-56 -66,-72 -46,-56", SLATE[1], 0),
        shape("-30,-14 -30,-94 -28,-94 -28,-14", GUN[2], 0),
        shape("26,-14 26,-94 28,-94 28,-14", GUN[2], 0),
        shape("-22,-50 -10,-50 -10,-47 -22,-47", GUN[2], 0),
        shape("-114,-30 -102,-31 -102,-22 -113,-21", INK, 1),
        shape("-118,-18 -66,-18 -66,-10 -118,-8", GUN[1], 0.6),
    )
    model.word("POST", -1, 62, 13, SLATE[1])
    for x, s in ((-74, 1), (68, 0.9)):
        model.add(
            shape(f"{x-23},-8 {x-17},-27 {x},-33 {x+17},-27 {x+23},-8", INK, 3),
            group(
                layer(
                    "-17,2 -15,-12 0,-19 15,-12 17,2 10,5 -10,5",
                    GUN[2],
                    [("-7,-8 0,-11 7,-8 7,3 -7,3", ROCK[1], 1.4)],
                    r=3,
                ),
                transform=f"translate({x} 0) scale({s})",
            ),
        )
    return model.add(shape("-126,4 -96,-4 -50,3 0,-1 50,4 92,-3 118,5 60,11 -80,11", SOIL[2], 3))


def supply_crate(opened):
    """It comes down by parachute."""
    model = Model().solid(block((-40, 40), (0, 56), (0, 52), 4), SLATE).front(CYAN[1], (-36, 36), (20, 30))
    for x in -28, 20:
        model.front(HIDE[0], (x, x + 8), (0, 52))
    if opened:
        return model.top(INK, (-35, 35), (6, 50), 52).solid(block((-42, 42), (56, 62), (52, 96), 2), BONE)
    return model.solid(block((-43, 43), (-2, 58), (52, 62), 3), BONE).add(envelope(0, -76, 24, CYAN[2], BONE[0]))


THINGS = {
    "supplies": found(supply_crate(False), supply_crate(True), 80),
    "cage": cage(),
    **several(
        "packet",
        [
            sprouts("".join(parcels(*boxes).out), 44, 30, small=False)
            for boxes in (
                [(0, 0, 28, 18, HIDE)],
                [(-8, 0, 30, 20, SAND), (20, 0, 18, 12, HIDE)],
                [(0, 0, 34, 14, HIDE), (2, 14, 22, 14, SAND)],
            )
        ],
    ),
    "mailbag": sprouts("".join(sacks([(0, 0, 0.9)]).out), 42, 46, small=False),
    "mailbags": stands(sacks([(4, -12, 1.1), (-30, 0, 1), (34, 2, 0.9)]), (96, 20), True),
    "parcel": found(post_chest(False), post_chest(True)),
    "first_aid": first_aid(),
    "route_map": route_map(),
    **several(
        "letterbox",
        [
            letterbox(1, TEAL, 46),
            letterbox(2, PLASTER, 54),
            letterbox(3, TILES, 50),
            letterbox(4, dim(HEATHER, SLATE[1], 0.2), 42),
            letterbox(6, STRAW, 58),
        ],
    ),
    **several(
        "suitcase",
        [
            suitcase(44, 30, HIDE),
            suitcase(36, 26, SAND),
            suitcase(52, 34, dim(UMBER, CLAY[1], 0.3)),
            suitcase(26, 18, STRAW),
        ],
    ),
    "shelter": shelter(),
    "sign_post": stands(sign(("SECOND POST",))),
    "sign_weir": stands(sign(("WEIR LANE", "SECOND POST"))),
    # No arm can point up or down the screen, so the side roads have a board where they begin.
    "to_relay": notice("RELAY HILL"),
    "to_saltpan": notice("SALTPAN"),
    "to_hull": notice("HULL FIELD"),
    "to_seed": notice("SEED STORE"),
    "to_lane": notice("SUNK LANE"),
    "to_lock": notice("DRY LOCK"),
    "to_barges": notice("BARGE YARD"),
    "mail_van": stands(van(), (220, 40), True),
}
