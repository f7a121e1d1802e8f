"""What stands in lanes and yards."""

from kit.palette import INK, RIM, dim, ramps
from kit.shapes import disc, group, join, layer, rect, shape, stroke
from kit.solid import Model, across, block
from world.materials import PLASTER, TEAL, TILES, WOOD
from world.movement import moving, swings
from world.parts import masonry, post
from world.thing import found, several, stands

BONE, SLATE, HIDE, GUN, UMBER, ROCK, STRAW, HEATHER, LAMP = ramps("bone slate hide gun umber rock straw heather lamp")


def lantern(high=132):
    model = post(Model(), 0, high).solid(block((-4, 34), (0, 6), (high - 12, high - 6), 1), WOOD)
    model.add(
        disc(27, -high + 34, 27, LAMP[1], opacity=0.14),
        rect(26, -high + 10, 2, 10, INK),
        shape(f"17,{-high+24} 27,{-high+16} 37,{-high+24}", GUN[2], 0),
        shape(f"19,{-high+24} 35,{-high+24} 33,{-high+44} 21,{-high+44}", LAMP[1], 0),
        shape(f"24,{-high+27} 31,{-high+27} 30,{-high+41} 25,{-high+41}", LAMP[0], 2),
        rect(20, -high + 44, 14, 3, GUN[2]),
    )
    return stands(model, brings=(("glow", 0.3, -0.1),))


def pole():
    model = post(Model(), 0, 230, wide=11).solid(block((-40, 40), (-4, 2), (196, 203), 1), WOOD)
    model.add(
        *(shape(f"{x-4},-204 {x-3},-216 {x+3},-216 {x+4},-204", BONE[1], 2) for x in (-33, -16, 16, 33)),
        stroke("M33 -210Q60 -150 44 -96M-33 -210Q-70 -176 -92 -184", INK, 1.5),
    )
    return stands(model, (16, 14))


def bench():
    model = post(Model(width=1.2), -44, 58, y=24)
    post(model, 44, 58, y=24).solid(block((-56, 56), (20, 24), (42, 56), 1), TEAL)
    return stands(
        post(post(model, -44, 22), 44, 22).solid(block((-56, 56), (-2, 26), (22, 28), 2), TEAL), (110, 18), stops=0
    )


def well():
    model = Model().solid(block((-42, 42), (0, 64), (0, 40), 12), ROCK).top(INK, (-30, 30), (12, 54), 40, r=8)
    masonry(model, (-30, 32), (1, 40), 2, size=(20, 13))
    post(model, -38, 108, y=28, low=40)
    post(model, 38, 108, y=28, low=40).front(WOOD[1], (-38, 50), (80, 88), 30).front(BONE[2], (-1, 1), (60, 84), 30)
    model.front(GUN[1], (-8, 8), (46, 61), 30)
    model.solid(across([(-6, 102), (32, 128), (70, 102)], (-54, 54)), TILES)
    for x in range(-42, 50, 16):
        model.flat(TILES[1], (x, -6, 102), (x + 3, -6, 102), (x + 3, 32, 128), (x, 32, 128))
    return stands(model.front(TILES[2], (-54, 54), (97, 102), -6), (84, 36), True)


def washing(cloths, w=250):
    model = post(post(Model(), -w / 2, 118, wide=7), w / 2, 118, wide=7)
    sag = lambda x: -112 + 16 * (1 - (2 * x / w) ** 2)
    model.add(stroke(f"M{-w / 2} -112Q0 -80 {w / 2} -112", BONE[2], 1.6))
    hung = []
    for x, wide, long, ramp in cloths:
        edge = [
            (x, sag(x)),
            (x + wide, sag(x + wide)),
            (x + wide + 7, sag(x) + long - 4),
            (x + wide * 0.5 + 5, sag(x) + long + 2),
            (x + 5, sag(x) + long - 2),
        ]
        cloth = layer(
            join(edge),
            ramp[1],
            [
                (f"{x},-130 {x+wide*.2},-130 {x+wide*.4},0 {x},0", ramp[2]),
                (f"{x+wide*.7},-130 {x+wide*2},-130 {x+wide},0", ramp[0]),
            ],
            RIM["prop"],
        )
        hung.append(swings(cloth, (x + wide / 2, sag(x + wide / 2)), 3, phase=-x / 400))
        model.shadow([(u, 0, -v) for u, v in edge])
    return moving(stands(model), 3, *hung)


def woodpile():
    model = Model().shadow([(x, y, z) for x in (-58, 58) for y in (-4, 40) for z in (0, 46)])
    ends = [((k - (count - 1) / 2) * 23, -11 - row * 19) for row, count in enumerate((5, 4, 3)) for k in range(count)]
    model.add(
        *(shape(f"{x-11},{y} {x-11},{y-26} {x+11},{y-26} {x+11},{y}", UMBER[2 - (x > 0)], 9) for x, y in ends),
        *(
            disc(x, y, 12, UMBER[2]) + disc(x, y, 9.6, HIDE[k % 3 == 0]) + disc(x, y, 3.5, HIDE[1])
            for k, (x, y) in enumerate(ends)
        ),
    )
    return stands(model, (116, 24), True)


def cask(model, x=0, y=0):
    model.add(
        group(
            [
                layer(
                    "-16,0 -21,-22 -17,-44 17,-44 21,-22 16,0 0,5",
                    WOOD[1],
                    [
                        ("-30,-50 -7,-50 -8,9 -30,9", WOOD[2]),
                        ("9,-50 14,-50 14,9 9,9", WOOD[0]),
                        ("-30,-36 30,-36 30,-32 -30,-32", GUN[2]),
                        ("-30,-12 30,-12 30,-8 -30,-8", GUN[2]),
                    ],
                    r=3,
                ),
                disc(0, -44, 17, WOOD[0], 7),
                disc(0, -43.5, 13, WOOD[1], 4.6),
            ],
            transform=f"translate({x} {y})",
        )
    )
    return model.shadow([(x + a, b - 2 * y, z) for a in (-18, 18) for b in (-8, 20) for z in (0, 42)])


def crate(wide=62, deep=52, high=46, ramp=HIDE, band=GUN):
    model, a = Model(), wide / 2
    model.solid(block((-a, a), (0, deep), (0, high)), ramp)
    model.front(INK, (-a + 4, a - 4), (high * 0.48, high * 0.52), opacity=0.45)
    for s in (-1, 1):
        x = sorted((s * (a - 4), s * (a - 13)))
        model.front(band[2], x, (0, high)).top(band[1], x, (0, deep), high)
        model.front(band[0], (s * (a - 8.5) - 1.5, s * (a - 8.5) + 1.5), (high - 9, high - 6))
    model.top(ramp[1], (-a + 14, a - 14), (deep * 0.47, deep * 0.53), high)
    return model.front(BONE[1], (-9, 9), (high * 0.6, high * 0.84)).front(ramp[2], (-6, 3), (high * 0.69, high * 0.75))


def chest(opened, ramp=TEAL):
    model = Model().solid(block((-32, 32), (0, 36), (0, 28), 3), ramp)
    if opened:
        return model.top(INK, (-28, 28), (4, 32), 28).solid(block((-32, 32), (36, 41), (28, 60), 2), ramp)
    model.solid(across([(-2, 28), (2, 38), (18, 43), (34, 38), (38, 28)], (-33, 33)), ramp)
    model.front(ramp[2], (-29, 29), (0, 7)).front(INK, (-32, 32), (25, 28), opacity=0.6)
    for x in (-24, 18):
        model.front(LAMP[2], (x, x + 6), (0, 38))
        model.flat(LAMP[1], (x, 2, 38), (x + 6, 2, 38), (x + 6, 34, 38), (x, 34, 38))
    return model.front(LAMP[0], (-6, 6), (19, 33), -2).front(INK, (-1.2, 1.2), (23, 29), -2)


def vat(dye):
    model = Model().add(
        disc(10, 4, 52, dye[2], 14, opacity=0.8),
        layer(
            "-36,0 -40,-36 40,-36 36,0 0,8",
            WOOD[1],
            [
                ("-50,-50 -16,-50 -15,12 -50,12", WOOD[2]),
                ("-50,-24 50,-24 50,-20 -50,-20", GUN[2]),
                ("-50,-7 50,-7 50,-3 -50,-3", GUN[2]),
            ],
            r=4,
        ),
        disc(0, -36, 41, WOOD[0], 16),
        disc(0, -35, 35, dye[1], 12),
        shape("-18,-37 0,-41 20,-37 2,-36", dye[0], 2),
        shape("8,-23 24,-25 25,-6 20,-12 14,2 9,-12", dye[1], 2),
        shape("-6,-34 -34,-84 -29,-86 0,-35", WOOD[0], 0),
    )
    return stands(model.shadow([(x, y, z) for x in (-38, 38) for y in (-10, 40) for z in (0, 36)]), (78, 26), True)


THINGS = {
    "lantern": lantern(),
    "pole": pole(),
    "well": well(),
    "woodpile": woodpile(),
    "cask": stands(cask(Model()), (40, 18), True),
    "casks": stands(cask(cask(cask(Model(), 2, -14), -22), 24, 2), (88, 24), True),
    "wood_crate": stands(crate(ramp=WOOD), (62, 26), True),
    **several(
        "washing",
        [
            washing([(-104, 56, 66, BONE), (-34, 30, 40, TEAL), (10, 44, 58, PLASTER), (68, 26, 34, HEATHER)]),
            washing(
                [
                    (-106, 44, 84, dim(HEATHER, SLATE[0], 0.3)),
                    (-52, 44, 78, TEAL),
                    (4, 44, 80, STRAW),
                    (58, 44, 86, BONE),
                ]
            ),
        ],
    ),
    "chest": found(chest(False), chest(True)),
    **several("vat", [vat(HEATHER), vat(TEAL), vat(STRAW)]),
    "bench": bench(),
}
