"""Ice House: the order said "ice house", and the builder did not like to ask. It has no roof, and all its furniture."""

from kit.palette import NIGHT, dim, mix, ramps
from kit.shapes import disc, group, rect, shape
from kit.solid import Model, along
from world.fittings import cuboid, icicles, lit_window, signboard
from world.joinery import folded, line, placed, standing, tank
from world.parts import arch, masonry
from world.thing import LOW_SUN, several, sprouts, stands
from world.things.trees import broad
from world.things.undergrowth import fern

SNOW, WATER, CYAN, LAMP, SLATE, PLUM = ramps("snow water cyan lamp slate plum")
ICE = mix(SNOW[0], CYAN[0], 0.2), mix(SNOW[1], WATER[0], 0.5), mix(SNOW[2], WATER[1], 0.4)


def frozen():
    return Model("#FFFFFF")


def blocks(model, x, high, seed):
    return masonry(
        cuboid(model, x, (0, 30), (0, high), ICE), (x[0] + 4, x[1]), (2, high), seed, ramp=ICE, size=(44, 22), share=0.9
    )


def wall_up():
    """Its pieces stand in line, so each one's shadow ends where the next begins."""
    wall = stands(cuboid(frozen(), (-15, 15), (0, 270), (0, 68), ICE), [(-15, 0, 15, 135)], True)
    side = Model().shadow([(-15, y, z) for y in (0, 270) for z in (0, 68)])
    wall.cast = group(side.cast_svg(LOW_SUN), fill=NIGHT, opacity=0.4)
    return wall


def front(a=330):
    model = blocks(frozen(), (-a, a), 200, 1).solid(along([(-170, 200), (0, 286), (170, 200)], (-6, 30)), ICE)
    model.add(
        *(lit_window(x, -160, 50, 96, ICE[0], SLATE[1]) for x in (-290, -206, 156, 240)),
        arch(0, 0, 84, 146, ICE[2]),
        arch(0, 0, 64, 134, LAMP[1]),
    )
    model.add(*(tank(x, 6, 15, 186, ICE) for x in (-130, -76, 76, 130)), icicles(-a, a, -198)).word(
        "MON REPOS", 0, 214, 17, SLATE[1]
    )
    return stands(model, (2 * a, 130), True, (("glow", 0, -0.5),))


def fireplace():
    """The fire is carved, too."""
    model = blocks(frozen(), (-80, 80), 104, 2).add(
        arch(0, 0, 90, 76, ICE[2]), shape("-30,0 -34,-30 -18,-20 -10,-58 4,-26 20,-48 32,0", ICE[0], 0)
    )
    cuboid(model, (-92, 92), (-6, 34), (104, 116), ICE).add(
        icicles(-88, 88, -102), disc(0, -140, 17, ICE[0]), line("0,-152 0,-140 8,-136", SLATE[1], 2)
    )
    return stands(model, (170, 26), True)


def sofa():
    model = cuboid(cuboid(frozen(), (-70, 70), (26, 44), (0, 62), ICE, 8), (-66, 66), (0, 28), (0, 28), ICE)
    for x in (-82, 62):
        cuboid(model, (x, x + 20), (0, 40), (0, 44), ICE, 6)
    return stands(model.add(folded("18,-36 20,-66 50,-64 50,-34", PLUM)), (164, 26), True)


def piano():
    model = cuboid(frozen(), (-64, 64), (14, 50), (0, 96), ICE)
    cuboid(model, (-64, 64), (-6, 16), (40, 54), ICE).add(
        *(rect(x, -60, 5, 7, SLATE[2]) for x in range(-54, 56, 12)), icicles(-60, 60, -38)
    )
    return stands(model, (128, 30), True)


def four_poster():
    model = cuboid(cuboid(frozen(), (-80, 80), (0, 60), (0, 36), ICE), (-74, -34), (8, 52), (36, 46), SNOW)
    model.add(disc(20, -52, 13, PLUM[1], 9), *(rect(x, -140, 8, 140, ICE[0]) for x in (-82, 74)))
    return stands(cuboid(model, (-88, 88), (0, 20), (136, 148), ICE).add(icicles(-84, 84, -134)), (164, 36), True)


def candelabra():
    arms = (
        line("-26,-116 -26,-92 26,-92 26,-116", ICE[1], 5, 14),
        line("0,0 0,-126", ICE[0], 6),
        disc(0, 0, 18, ICE[1], 6),
    )
    flames = (
        disc(x, y, 14, CYAN[0], opacity=0.25) + disc(x, y, 4, "#FFFFFF", 7)
        for x, y in ((-26, -124), (0, -134), (26, -124))
    )
    return standing([*arms, *flames], 30, 130, 12, False, brings=(("glow_cold", 0, -0.1),))


def long_clock():
    model = cuboid(cuboid(frozen(), (-19, 19), (0, 24), (0, 112), ICE), (-25, 25), (-3, 27), (112, 158), ICE)
    return stands(
        model.add(disc(0, -133, 16, SNOW[0]), line("0,-145 0,-133 9,-130", SLATE[1], 2), icicles(-12, 12, -96, 9)),
        (42, 16),
        True,
    )


def chair():
    return standing(
        [folded("-15,0 -15,-66,8 15,-66,8 15,0 9,0 9,-20 -9,-20 -9,0", ICE), rect(-17, -32, 34, 8, ICE[0])], 34, 66
    )


def potted_fern():
    return sprouts(placed(fern(1, ICE, 46).svg, 0, -24) + folded("-11,0 -16,-26 16,-26 11,0", ICE), 60, 70, small=False)


THINGS = {
    "ice_clock": long_clock(),
    "ice_chair": chair(),
    "ice_fern": potted_fern(),
    "ice_front": front(),
    **several("ice_wall", [stands(blocks(frozen(), (-90, 90), 68, seed), (180, 22), True) for seed in (3, 4)]),
    "ice_wall_up": wall_up(),
    "ice_fireplace": fireplace(),
    "ice_sofa": sofa(),
    "ice_piano": piano(),
    "ice_bed": four_poster(),
    "ice_candelabra": candelabra(),
    **several("frost_tree", [broad(31, 230, SNOW, SLATE), broad(32, 190, dim(SNOW, ICE[1], 0.5), SLATE)]),
    **several(
        "frost_tuft",
        [
            sprouts(shape(f"-{a},0 -9,-{a} -3,-6 2,-{a + 10} 7,-6 14,-{a - 4} {a},0", ICE[0], 0), 2 * a, a)
            for a in (16, 22)
        ],
    ),
    "sign_stove": stands(signboard("NO HOT DRINKS/INDOORS")),
}
