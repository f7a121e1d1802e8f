"""Meadows along a river, with alder woods."""
from kit.palette import dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import (
    EDGE,
    INSIDE,
    ROADSIDE,
    WATERSIDE,
    WOOD_FLOOR,
    Grow,
    Land,
    patches,
    road,
    sward,
    waters,
    woods,
)
from world.ground.sheets import Sheet
from world.things import trees, undergrowth

UMBER, ROCK, SOIL, MOSS, PINE, STRAW, HEATHER, WATER, SAND, ASH = ramps(
    "umber rock soil moss pine straw heather water sand ash"
)

LAND = Land(
    "meadow",
    dict(
        grass=sward(mix(MOSS[1], SOIL[2], 0.1), ".", "grass tussocks grass daisies"),
        hay=sward(mix(mix(MOSS[0], STRAW[2], 0.55), SOIL[2], 0.12), ",", "oats barley flax"),
        lush=sward(mix(MOSS[2], PINE[1], 0.35), '"', "nettles fern tussocks", follows=dict(wood=1.2)),
        mud=Sheet(
            mix(SOIL[1], SAND[2], 0.4),
            SOIL[2],
            edge="blades",
            sunk=True,
            letter="m",
            follows=dict(tilled=0.35, paving=0.5),
            weeds="grass stone",
        ),
        blight=Sheet(
            mix(HEATHER[2], PINE[2], 0.55), ASH[2], "cracks", edge="blades", letter="x", weeds="stubble toadstools"
        ),
        tilled=Sheet(
            mix(SOIL[1], UMBER[1], 0.3), SOIL[2], "furrows", mix(SOIL[2], UMBER[1], 0.25), bare=True, rough=0.1
        ),
        road=road(),
        paving=Sheet(
            mix(ROCK[1], ROCK[2], 0.15), ROCK[2], "cobbles", mix(ROCK[1], ROCK[0], 0.35), bare=True, weeds="grass"
        ),
        **waters(),
        wood=sward(WOOD_FLOOR, "T", "", closed=True),
    ),
    *patches("grass", "hay", "lush", "mud", "blight"),
    *WATERSIDE,
    *ROADSIDE,
    *woods("wood", "alder alder alder alder pine birch", "bush bush elder", "fern nettles foxgloves tussocks"),
    Grow("grass", INSIDE, "tussocks tussocks grass daisies", 1.05, 0.45),
    Grow("hay", INSIDE, "barley barley flax daisies", 1.05, 0.45),
    Grow("hay", EDGE, "oats grass", 1, 0.6),
    Grow("lush", INSIDE, "nettles tussocks fern", 1.1, 0.36),
    Grow("mud", INSIDE, "pebbles pebbles pebbles prints prints puddle_2 grass grass", 1.7, 0.6),
    Grow("mud", EDGE, "grass tussocks", 1.1, 0.6),
    Grow("blight", INSIDE, "stubble stubble toadstools", 1.2, 0.5),
    Grow("blight", EDGE, "nettles", 1.1, 0.6),
    Grow("paving", (0.4, 9), "mossy shade", 3, 0.6),
    sun=True,
)

BORDER = Border(
    mix(MOSS[2], MOSS[1]),
    dim(SOIL, SAND[2], 0.4),
    24,
    WATER[1],
    MOSS[2],
    mix(SAND[1], SOIL[0], 0.2),
    grown(undergrowth, "bush_1 bush_3 elder_1 reeds_2") + grown(trees, "alder_2"),
    (grains.ripples, WATER[0]),
    tufts=MOSS,
    shore=WATER[0],
)
