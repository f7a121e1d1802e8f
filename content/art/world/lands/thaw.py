"""The first warm day: grass and crocuses come through the snow, and the harbour's ice has turned green."""
from kit.palette import dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import EDGE, INSIDE, Grow, Land, patches, sward, woods
from world.ground.sheets import Sheet
from world.things.farside import harbour_green

SLATE, ROCK, MOSS, PINE, WATER, SAND, SNOW = ramps("slate rock moss pine water sand snow")
ICE, SETTS, GRASS = mix(WATER[0], SNOW[2], 0.45), mix(ROCK[0], SNOW[2], 0.35), mix(MOSS[0], PINE[0], 0.4)
LYING = mix(SNOW[1], SNOW[0], 0.2)

LAND = Land(
    "thaw",
    dict(
        ice=Sheet(ICE, WATER[1], "cracks", mix(ICE, SNOW[0], 0.5), letter="i"),
        blown=Sheet(mix(LYING, ICE, 0.35), SNOW[2], "ripples", SNOW[0], deep=4, rough=0.4),
        quay=Sheet(
            mix(SETTS, ROCK[2], 0.25),
            ROCK[2],
            "cobbles",
            SETTS,
            "cliff",
            58,
            "=",
            follows=dict(grass=1, snow=1, wood=2),
            weeds="snowdrops",
            rough=0,
        ),
        grass=sward(mix(GRASS, SLATE[1], 0.15), ".", "first_crocus snowdrops grass", follows=dict(snow=0.9)),
        walk=Sheet(mix(SAND[0], ROCK[1], 0.4), ROCK[1], "gravel", SAND[0], sunk=True, bare=True),
        snow=Sheet(
            LYING, SNOW[2], "ripples", SNOW[0], deep=8, letter=",", weeds="snowdrops", follows=dict(wood=0.9), rough=0.4
        ),
        wood=Sheet(mix(SNOW[2], PINE[1], 0.5), PINE[2], "ripples", SNOW[1], deep=8, letter="T", closed=True),
    ),
    *woods("wood", "early_cherry snow_pine snow_pine", "green_laurel", "snowdrops first_crocus"),
    *patches("grass", "ice"),
    Grow("grass", INSIDE, "first_crocus first_crocus snowdrops grass tussocks", 1, 0.6),
    Grow("snow", EDGE, "snowdrops first_crocus", 1, 0.6),
    Grow("snow", INSIDE, "prints snowdrops", 2, 0.5),
    Grow("ice", INSIDE, "snow_stone_1 oats reeds", 2, 0.6),
    Grow("blown", INSIDE, "oats prints", 1.2, 0.7),
    Grow("quay", (0.6, 9), "puddle letters snowdrops", 2.2, 0.5),
)

BORDER = Border(
    LYING,
    dim(ROCK, SNOW[2], 0.3),
    40,
    mix(WATER[1], SNOW[2], 0.2),
    mix(SNOW[2], PINE[1], 0.5),
    SETTS,
    grown(harbour_green, "green_laurel_1 green_laurel_2"),
    (grains.ripples, WATER[0]),
    shore=SNOW[0],
)
