"""Lanes that have worn themselves into red earth, under hedges that nobody dares to cut."""
from kit.palette import INK, NIGHT, dim, mix, ramps
from world.ground.borders import Border, grown, wisps
from world.ground.land import INSIDE, ROADSIDE, Grow, Land, patches, road, sward, woods
from world.ground.sheets import Sheet
from world.things import trees, undergrowth

PLUM, CRUST, LIME, UMBER, SOIL, MOSS, PINE, HEATHER, CLAY = ramps("plum crust lime umber soil moss pine heather clay")
RED_EARTH = dim(CLAY, UMBER[2], 0.3)
VERGE = mix(PINE[1], MOSS[1], 0.45)

LAND = Land(
    "holloway",
    dict(
        verge=sward(VERGE, ".", "ramsons fern grass"),
        shade=sward(mix(VERGE, PINE[2], 0.6), '"', "fern ramsons", follows=dict(bank=0.9)),
        bells=sward(mix(HEATHER[2], PINE[1], 0.6), "b", "bluebells"),
        blight=Sheet(
            mix(CRUST[1], SOIL[2], 0.3),
            CRUST[2],
            "cracks",
            edge="blades",
            letter="x",
            sunk=True,
            weeds="toadstools stubble",
        ),
        road=road(mix(RED_EARTH[1], SOIL[1], 0.3)),
        bank=Sheet(
            mix(PINE[2], MOSS[2], 0.5), RED_EARTH[1], "blades", PINE[1], "cliff", 104, "#", closed=True, is_step=True
        ),
    ),
    *patches("verge", "bells", "blight"),
    *ROADSIDE,
    *woods("bank", "holly holly alder_3 alder_2 mended_2", "bush_3 bush_2 elder bush_3 bramble_2", "fern foxgloves"),
    Grow("verge", INSIDE, "ramsons tussocks tussocks fern", 1.05, 0.55),
    Grow("shade", INSIDE, "fern ramsons toadstools", 1.5, 0.4),
    Grow("bells", INSIDE, "bluebells", 1, 0.7),
    Grow("blight", INSIDE, "stubble toadstools stubble stubble pebbles nettles", 1.1, 0.6),
    Grow("road", (0.2, 9), "puddle_2 leaves leaves", 2.6, 0.6),
    sun=True,
)

BORDER = Border(
    PINE[2],
    RED_EARTH,
    76,
    mix(CRUST[2], INK),
    mix(PINE[2], NIGHT, 0.3),
    RED_EARTH[1],
    grown(undergrowth, "bush_3 bramble_1 elder_1 bush_2") + grown(trees, "mended_2"),
    (wisps, LIME[2]),
    tufts=PINE,
)
