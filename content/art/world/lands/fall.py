"""Where the cable came down: slate that it ploughed up in waves, ground that it melted, and fireweed over both."""
from kit.palette import INK, NIGHT, mix, ramps
from world.ground.borders import Border, grown, wisps
from world.ground.land import INSIDE, ROADSIDE, WATERSIDE, Grow, Land, patches, road, sward, waters
from world.ground.sheets import Sheet
from world.things import cable

SLATE, PLUM, ROCK, MOSS, PINE, HEATHER, ASH, FOG = ramps("slate plum rock moss pine heather ash fog")
HEAVED = cable.HEAVED
SHALE = mix(HEAVED[1], FOG[1], 0.25)

LAND = Land(
    "fall",
    dict(
        shale=Sheet(SHALE, HEAVED[2], "gravel", HEAVED[0], letter=".", weeds="fireweed stone grass"),
        turf=sward(mix(MOSS[1], FOG[2], 0.55), '"', "grass fireweed"),
        fireweed=sward(mix(mix(HEATHER[2], PLUM[1], 0.18), FOG[2], 0.3), "h", "fireweed"),
        glaze=Sheet(mix(SLATE[1], ASH[1], 0.45), INK, "crazing", SLATE[1], letter="x", sunk=True, weeds="stubble"),
        road=road(mix(FOG[1], ROCK[0], 0.6)),
        **waters(HEAVED[2]),
        wave=Sheet(
            mix(HEAVED[2], PINE[2], 0.7), HEAVED[1], "cracks", NIGHT, "cliff", 70, "#", closed=True, is_step=True
        ),
    ),
    *patches("shale", "turf", "fireweed"),
    *ROADSIDE,
    *WATERSIDE,
    Grow("shale", INSIDE, "pebbles stone grass fireweed", 1.3, 0.6),
    Grow("turf", INSIDE, "tussocks grass daisies fireweed", 1.1, 0.5),
    Grow("fireweed", INSIDE, "fireweed", 0.75, 0.8),
    Grow("glaze", INSIDE, "scraps stubble puddle_2 stone", 1.6, 0.55),
    Grow("wave", (0.2, 9), "heaved_slab_3 bush_3 bush_2 bush_3 fireweed", 1),
    Grow("wave", (0.5, 9), "heaved_slab heaved_slab birch", 1.9, 0.8),
    sun=True,
)

BORDER = Border(
    HEAVED[2],
    HEAVED,
    70,
    mix(SLATE[2], NIGHT),
    mix(HEAVED[2], MOSS[2], 0.4),
    mix(FOG[1], ROCK[1], 0.45),
    grown(cable, "heaved_slab_2 heaved_slab_3 fireweed_1 fireweed_2"),
    (wisps, FOG[2]),
)
