"""Ploughland with snow in its furrows, between hedges of brown beech."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import INSIDE, Grow, Land, woods
from world.ground.sheets import Sheet
from world.things.farside import long_acre

UMBER, STRAW, SOIL, SNOW = ramps("umber straw soil snow")
LYING, MOWN = mix(SNOW[1], SNOW[0], 0.12), mix(mix(STRAW[1], STRAW[0], 0.25), SNOW[1], 0.2)

LAND = Land(
    "acre",
    dict(
        plough=Sheet(
            mix(SOIL[0], SOIL[1], 0.75), SOIL[2], "furrows", mix(SOIL[0], SOIL[1], 0.4), letter=".", weeds="dry_docks"
        ),
        snow=Sheet(
            LYING, SNOW[2], "ripples", mix(LYING, SNOW[0]), deep=7, letter=",", weeds="dry_docks", follows=dict(hedge=1)
        ),
        mown=Sheet(
            MOWN, mix(MOWN, NIGHT, 0.25), "blades", STRAW[0], letter="m", sunk=True, weeds="dry_docks", rough=0.08
        ),
        crop=Sheet(
            mix(SOIL[2], UMBER[2], 0.3), UMBER[2], "furrows", SOIL[1], deep=8, letter="W", closed=True, rough=0.04
        ),
        hedge=Sheet(mix(SNOW[2], SOIL[1], 0.5), SOIL[2], "ripples", SNOW[1], deep=8, letter="T", closed=True),
    ),
    *woods("hedge", "winter_elm", "beech_hedge", "dry_docks"),
    Grow("plough", INSIDE, "cut_stalks cut_stalks loose_straw dry_docks", 1.4, 0.7),
    Grow("plough", INSIDE, "stray_mangold stray_mangold field_rook stone_1", 2, 0.8),
    Grow("snow", INSIDE, "dry_docks dry_docks cut_stalks stray_mangold loose_straw prints", 1.4, 0.65),
    Grow("mown", INSIDE, "cut_stalks cut_stalks loose_straw", 1.2, 0.75),
    Grow("mown", INSIDE, "field_rook dry_docks sown_snow sown_snow", 2.6, 0.8),
    built=True,
)

BORDER = Border(
    LYING,
    dim(SOIL, SNOW[2], 0.3),
    36,
    mix(SNOW[2], NIGHT, 0.4),
    mix(SOIL[2], UMBER[2], 0.3),
    MOWN,
    grown(long_acre, "great_mangold_2 beech_hedge_1"),
    (grains.cracks, SNOW[1]),
)
