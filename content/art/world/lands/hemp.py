"""Fields of tall hemp between rows of yellow poplars, with ponds in which the stalks soak."""
from kit.palette import dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import EDGE, INSIDE, ROADSIDE, WATERSIDE, Grow, Land, patches, road, sward, waters
from world.ground.sheets import Sheet
from world.things import ropewalk

SOIL, MOSS, PINE, STRAW, AMBER, WATER, SAND, ASH, CLAY = ramps("soil moss pine straw amber water sand ash clay")
POND = dim(WATER, MOSS[2], 0.4)

LAND = Land(
    "hemp",
    dict(
        stubble=sward(mix(STRAW[2], STRAW[1], 0.3), ",", "oats oats barley"),
        verge=sward(mix(MOSS[1], STRAW[2], 0.45), '"', "grass tussocks flax", follows=dict(hemp=1, poplars=1.3)),
        yard=Sheet(
            mix(mix(CLAY[1], SAND[2], 0.6), SOIL[1], 0.35),
            SOIL[2],
            edge="blades",
            sunk=True,
            letter=".",
            weeds="oats grass",
        ),
        cinders=Sheet(mix(ASH[0], SAND[2], 0.3), ASH[1], sunk=True, letter="x", weeds="stubble"),
        road=road(mix(SAND[1], STRAW[0], 0.15)),
        **waters(water=POND),
        hemp=sward(mix(MOSS[2], PINE[2], 0.5), "H", "", closed=True),
        poplars=sward(mix(MOSS[2], AMBER[2], 0.35), "T", "", closed=True),
    ),
    *patches("stubble", "verge", "yard", "cinders"),
    *WATERSIDE[:2],
    *ROADSIDE,
    Grow("hemp", (0.15, 9), "hemp", 1.05),
    Grow("hemp", (-0.6, 0.2), "nettles tussocks flax", 1.1, 0.7),
    Grow("poplars", (0.4, 9), "poplar", 1.5),
    Grow("poplars", (0.1, 9), "gorse bush_2 hazel_1", 1.2),
    Grow("poplars", (-2.5, 0.5), "leaves", 1.5, 0.8),
    Grow("stubble", INSIDE, "barley oats oats tow", 1.15, 0.5),
    Grow("verge", INSIDE, "tussocks flax flax grass", 1.1, 0.5),
    Grow("yard", INSIDE, "tow tow pebbles oats grass stone", 1.3, 0.62),
    Grow("yard", EDGE, "oats flax", 1.2, 0.6),
    Grow("cinders", INSIDE, "pebbles stubble tow", 1.4, 0.6),
    sun=True,
)

BORDER = Border(
    mix(MOSS[2], STRAW[2]),
    dim(CLAY, SOIL[1], 0.5),
    30,
    POND[2],
    mix(MOSS[2], PINE[2]),
    mix(SAND[1], STRAW[0], 0.15),
    grown(ropewalk, "hemp_1 hemp_2 hemp_3"),
    (grains.ripples, POND[0]),
    tufts=dim(STRAW, MOSS[1], 0.3),
    shore=POND[0],
)
