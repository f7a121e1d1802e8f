"""A quay in the snow, with ice where the sea was."""
from kit.palette import INK, dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border
from world.ground.land import EDGE, INSIDE, Grow, Land, crags, patches, woods
from world.ground.sheets import Sheet
from world.things import trees

SLATE, ROCK, PINE, WATER, SNOW = ramps("slate rock pine water snow")

LAND = Land(
    "harbour",
    dict(
        ice=Sheet(mix(SNOW[2], WATER[1], 0.45), WATER[2], "cracks", SNOW[1], letter="i"),
        snow=Sheet(mix(SNOW[1], SNOW[2], 0.3), SNOW[2], "ripples", SNOW[1], deep=8, letter=".", weeds="oats"),
        quay=Sheet(
            mix(SNOW[2], ROCK[1], 0.55), ROCK[2], "cobbles", mix(SNOW[2], ROCK[1], 0.1), "cliff", 54, "=", rough=0
        ),
        bank=Sheet(mix(SNOW[1], SNOW[2], 0.1), SNOW[2], "ripples", SNOW[0], deep=8, letter=",", weeds="oats"),
        wood=Sheet(mix(SNOW[2], SLATE[1], 0.45), SLATE[2], "ripples", SNOW[2], deep=8, letter="T", closed=True),
        **crags(dim(ROCK, SNOW[1], 0.45)),
    ),
    *woods("wood", "snow_pine", "snow_stone", "oats"),
    Grow("crag", (0.5, 9), "drift snow_stone", 1.8, 0.7),
    *patches("snow", "ice"),
    Grow("snow", INSIDE, "pale snow_stone_1 oats", 1.8, 0.6),
    Grow("bank", INSIDE, "drift oats", 1.6, 0.6),
    Grow("quay", (0.6, 9), "drift prints", 1.8, 0.7),
    Grow("ice", EDGE, "snow_stone_1", 2, 0.5),
)

SNOWY_FIRS = tuple(trees.pine(seed, high, dim(PINE, SLATE[1], 0.4), SNOW[0]) for seed, high in ((4, 120), (5, 150)))
BORDER = Border(
    SNOW[0],
    dim(SNOW, WATER[1], 0.3),
    66,
    mix(WATER[2], INK, 0.4),
    SNOW[1],
    SNOW[2],
    SNOWY_FIRS,
    (grains.cracks, SNOW[2]),
    dusk=0.22,
)
