"""What Sable bring wherever they settle: black cases, cold lamps, fences, and a number for everything."""

from kit.palette import INK, NIGHT, RIM, dim, ramps
from kit.shapes import disc, rect, shape
from kit.solid import Model, across, along
from kit.stencil import stencil
from world.fittings import cuboid, cutout, signboard, tyre
from world.joinery import folded, line, searched
from world.movement import swaying
from world.parts import halftone, post
from world.thing import LIGHT, lies, several, sprouts, stands

BONE, CYAN, GUN, APEX, SNOW, ROCK, FOG = ramps("bone cyan gun apex snow rock fog")
BLACK, COLD = dim(GUN, INK, 0.52), RIM["apex"]
CONCRETE = dim(FOG, ROCK[0], 0.4)


def wedge(x, y, size):
    """Their mark."""
    return shape(f"{x - size},{y - size * 0.7} {x + size},{y - size * 0.7} {x},{y + size * 0.9}", APEX[1], 0)


def ruling(text, **style):
    return stands(signboard(text, BLACK[2], COLD, **dict(low=56, ramp=GUN) | style))


def cases(*places):
    model = Model(COLD)
    for x, z in places:
        cuboid(model, (x - 31, x + 31), (0, 40), (z, z + 36), BLACK, 5).front(INK, (x - 26, x + 26), (z + 25, z + 27))
        model.add(wedge(x - 10, -z - 13, 7), rect(x + 4, -z - 18, 16, 10, SNOW[1]))
    return stands(model, (max(x for x, _ in places) * 2 + 62, 24), True)


def blast_wall(a=86):
    model = Model(COLD).solid(across([(0, 0), (10, 56), (24, 56), (34, 0)], (-a, a)), CONCRETE)
    model.add(*(shape(f"{x},-8 {x + 14},-8 {x + 30},-30 {x + 16},-30", BLACK[2], 0) for x in range(-a + 8, a - 30, 30)))
    return stands(model.add(rect(-a, -46, 2 * a, 4, APEX[1])), (2 * a, 22), True)


def floodlight():
    model = post(Model(COLD), 0, 176, BLACK, wide=7).add(
        line("-22,0 0,-44 22,0", BLACK[1], 4), disc(0, -184, 46, COLD, 30, opacity=0.16)
    )
    model.add(cutout("-30,-200 30,-200 24,-170 -24,-170", BLACK), *(rect(x, -194, 17, 17, COLD) for x in (-20, 3)))
    return stands(model, (20, 12), brings=(("glow_white", 0, -0.4),))


def pennant():
    model = post(Model(COLD), 0, 160, BLACK, wide=5).add(
        cutout("2,-158 46,-158 24,-70 2,-96", BLACK), wedge(23, -136, 11)
    )
    return swaying(stands(model))


def mesh(left, right, high):
    diagonals = (
        line(f"{x + a},-6 {x + 30 - a},{-high}", GUN[0], 1.1, opacity=0.6)
        for x in range(left, right - 29, 15)
        for a in (0, 30)
    )
    coils = (disc(x, -high - 9, 11, "none", stroke=GUN[0], stroke_width=1.3) for x in range(left + 8, right, 15))
    return (
        rect(left, -high, right - left, high - 6, NIGHT, opacity=0.16)
        + "".join((*diagonals, *coils))
        + rect(left, -high * 0.6, right - left, 5, APEX[1])
    )


def fence(a=90, high=84):
    """It stops walkers and not shots."""
    return stands(
        post(post(Model(COLD).add(mesh(-a, a, high)), -a, high + 14, BLACK, wide=7), a, high + 14, BLACK, wide=7),
        (2 * a + 6, 14),
    )


def fence_up(long=135, high=84):
    model = Model(COLD).add(
        rect(-4, -long - high - 10, 8, long + high, GUN[1], opacity=0.55),
        rect(-2, -long - high * 0.6, 4, long, APEX[1]),
    )
    model.add(*(disc(0, -high - y, 9, "none", 6, stroke=GUN[0], stroke_width=1.3) for y in range(10, long, 12)))
    return stands(post(model, 0, high + 14, BLACK, wide=9), [(-8, 0, 8, long)])


def exhibit(number):
    card = folded("-14,0 -10,-28 10,-28 14,0", BONE) + stencil(str(number), 1, -8, 11, APEX[2], "middle")
    return sprouts(card, 30, 28, small=False)


def staff_car():
    model = Model(COLD).solid(
        along([(-130, 22), (-136, 44), (-50, 66), (-14, 102), (112, 102), (130, 22)], (0, 64)), BLACK
    )
    model.add(
        shape("-38,-68 -8,-94 44,-94 44,-68", APEX[2], 1),
        rect(-132, -46, 258, 3, APEX[1]),
        tyre(-76, -22, 24, BLACK),
        tyre(78, -22, 24, BLACK),
        wedge(84, -76, 11),
        rect(-135, -43, 16, 6, COLD),
    )
    return stands(model, (260, 44), True)


def locker(opened):
    lid = (
        folded("-34,-42 34,-42 30,-78 -30,-78", BLACK) + rect(-28, -46, 56, 8, INK)
        if opened
        else folded("-36,-38 36,-38 30,-56 -30,-56", BLACK, light=0.8)
    )
    return (
        folded("-34,0 34,0 34,-40 -34,-40", BLACK),
        lid,
        rect(-34, -30, 68, 7, CYAN[1]),
        rect(-6, -36, 12, 18, CYAN[0]),
    )


def cell_crate(opened):
    cells = [
        rect(x, -62, 14, 24, INK if opened else CYAN[1]) + rect(x + 4, -66, 6, 4, GUN[0]) * (not opened)
        for x in (-26, -7, 12)
    ]
    return *cells, folded("-34,0 34,0 34,-44 -34,-44", BLACK), shape("3,-38 -8,-20 0,-20 -3,-6 9,-25 1,-25", CYAN[0], 0)


THINGS = {
    **several(
        "sable_cases",
        [
            cases((-32, 0), (32, 0), (-8, 37)),
            cases((-32, 0), (32, 0), (-30, 37), (33, 37), (4, 74)),
            cases((0, 0), (3, 37)),
        ],
    ),
    "blast_wall": blast_wall(),
    "floodlight": floodlight(),
    "glow_white": lies(
        halftone(240, 134, COLD, 0.55, opacity=0.1) + disc(0, 0, 110, COLD, 60, opacity=0.1),
        480,
        LIGHT,
        light=(70, 320, 260),
    ),
    "sable_pennant": pennant(),
    "sable_fence": fence(),
    "sable_fence_up": fence_up(),
    **several("exhibit", [exhibit(number) for number in (4, 17, 38, 52, 96)]),
    "staff_car": staff_car(),
    "sable_locker": searched(locker, 68),
    "cell_crate": searched(cell_crate, 68),
}
