"""Wind Mine: the Trust dig wind out of a gorge of banded sandstone, and ship it in bags that have to be tied down."""
import random

from kit.palette import INK, dim, ramps
from kit.shapes import box, disc, rect, shape
from kit.solid import Model, along
from world.fittings import bulk, cuboid, plaque, signboard, tyre
from world.joinery import folded, lettered, line, placed, standing
from world.materials import VIOLET
from world.movement import moving, spins, swings
from world.parts import arch, post, spears
from world.thing import several, sprouts, stands
from world.things.undergrowth import bush

BONE, GUN, PLUM, CLAY, SAND, STRAW, ROCK = ramps("bone gun plum clay sand straw rock")
BANDED = dim(CLAY, PLUM[0], 0.28)


def strata(outline, high):
    bands = "".join(
        shape(f"-400,{-z} 400,{-z - 30} 400,{-z - 30 - thick} -400,{-z - thick}", tone, 0, opacity=0.6)
        for z in range(-10, high, 46)
        for tone, thick in [((SAND[0], BANDED[2])[z % 92 > 45], 14)]
    )
    return folded(outline, BANDED, r=10, over=bands, light=0.08)


def hoodoo(high, a):
    waist = f"{-a},0 {-a * 0.4},{-high * 0.5} {-a * 0.5},{-high * 0.76} {-a * 1.1},{-high * 0.86} {-a * 0.6},{-high} {a * 0.9},{-high} {a},{-high * 0.84} {a * 0.4},{-high * 0.72} {a * 0.5},{-high * 0.4} {a},0"
    return standing([strata(waist, high)], 2 * a, high, 28)


def adit():
    model = Model().add(
        strata("-290,0 -250,-190 -120,-280 150,-290 260,-170 290,0", 290),
        arch(0, 0, 210, 186, GUN[1]),
        arch(0, 0, 180, 170, INK),
    )
    fan = "".join(placed(shape("0,0 -22,-76 22,-76", GUN[k % 2], 4), 0, -84, k * 60) for k in range(6)) + disc(
        0, -84, 12, VIOLET
    )
    plaque(bulk(model, (-260, 260), 80, 250), "SHAFT 2: WESTERLY", 0, 196, 17, GUN[2], BONE[0])
    return moving(stands(model, (560, 180), True), 1.2, spins(fan, (0, -84), 1))


def turbine():
    blades = "".join(
        placed(shape("-5,0 -11,-30 0,-116 6,-20", BONE[0], 2), 0, -230, turn) for turn in (0, 120, 240)
    ) + disc(0, -230, 9, VIOLET)
    model = cuboid(Model(), (-26, 26), (0, 30), (0, 24), GUN).add(folded("-10,-30 -5,-230 5,-230 10,-30", BONE))
    return moving(stands(bulk(model, (-8, 8), 8, 230), (52, 20), True), 2, spins(blades, (0, -230), 1))


def bag(x, y, r):
    body = folded(
        f"{x - 5},{y} {x - r},{y - r},16 {x - r * 0.8},{y - r * 2.1},20 {x + r * 0.8},{y - r * 2.1},20 {x + r},{y - r},16 {x + 5},{y}",
        BONE,
    )
    return line(f"0,-44 {x},{y}", ROCK[2], 1.6) + body + rect(x - r * 0.8, y - r * 1.4, r * 1.6, 6, VIOLET)


def laden_tub():
    model = (
        Model()
        .solid(along([(-44, 14), (-56, 58), (56, 58), (44, 14)], (0, 40)), GUN)
        .add(tyre(-28, -11, 11), tyre(28, -11, 11))
        .word("GUSTS", 0, 30, 11, BONE[0])
    )
    return moving(
        stands(model, (108, 26), True), 3, swings(bag(-30, -92, 24) + bag(34, -84, 20) + bag(6, -116, 27), (0, -50), 7)
    )


def baffle(a=84):
    model = cuboid(Model(), (-a, a), (0, 20), (0, 62), GUN).front(VIOLET, (-a + 4, a - 4), (46, 50))
    return stands(model.add(*(rect(x, -38, 22, 28, GUN[2]) for x in range(-a + 12, a - 20, 31))), (2 * a, 20), True)


def gale_bag():
    """It is never filled on a Monday."""
    balloon = folded(
        "-20,-96 -150,-170,60 -170,-262,60 -96,-330,60 96,-330,60 170,-262,60 150,-170,60 20,-96",
        BONE,
        r=30,
        light=0.16,
        over=rect(-200, -246, 400, 26, VIOLET)
        + "".join(line(f"{x * 0.2},-90 {x},-210 {x * 0.6},-340", BONE[2], 2.4, 60) for x in (-120, -50, 40, 112)),
    )
    ropes = "".join(line(f"{x},-24 {x * 0.86},-190", ROCK[2], 3) for x in (-150, 150)) + line(
        "0,-24 0,-100", GUN[1], 22
    )
    winch = "".join(folded(box(x - 26, -30, x + 26, 0), GUN) for x in (-150, 150)) + folded(box(-60, -44, 60, 0), GUN)
    words = lettered(["TUESDAY'S GALE"], 0, -252, 17, BONE, GUN[2]) + lettered(["STAND CLEAR"], 0, -8, 14, GUN, BONE[0])
    still = standing([ropes, winch], 350, 300, 30)
    return moving(still, 5, swings(balloon + words, (0, -60), 2))


def lost_hat(turn):
    return sprouts(
        placed(
            rect(-17, -4, 34, 5, GUN[2])
            + shape("-10,-3 -10,-22,4 10,-22,4 10,-3", GUN[2])
            + rect(-10, -9, 20, 4, VIOLET),
            0,
            -6,
            turn,
        ),
        34,
        26,
    )


def streamer():
    ribbons = "".join(
        line(f"0,{y} -30,{y - 7} -60,{y + 4} -96,{y - 4}", tone, 5, 20) for y, tone in ((-112, VIOLET), (-98, BONE[0]))
    )
    return moving(stands(post(Model(), 0, 118, GUN, wide=5)), 0.8, swings(ribbons, (0, -105), 5))


THINGS = {
    "wind_streamer": streamer(),
    **several("lost_hat", [lost_hat(-20), lost_hat(70)]),
    "blown_bush": sprouts(placed(bush(2, 28, dim(STRAW, PLUM[2], 0.35)).svg, turn=-16), 60, 36),
    "wind_adit": adit(),
    "mine_turbine": turbine(),
    "gale_bag": gale_bag(),
    "wind_tub": laden_tub(),
    "wind_baffle": baffle(),
    **several("hoodoo", [hoodoo(190, 50), hoodoo(120, 42), hoodoo(250, 56)]),
    **several(
        "blown_grass",
        [
            sprouts(f'<g transform="skewX(42)">{spears(random.Random(seed), 9, 34, 30, STRAW)}</g>', 50, 30)
            for seed in (1, 2)
        ],
    ),
    "sign_hats": stands(signboard("HOLD ON TO/YOUR HAT", GUN[2], BONE[0])),
}
