"""The bed of a river that has gone: grey silt, dried into plates, between bluffs of yellow earth."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import EDGE, INSIDE, Grow, Land, patches, waters
from world.ground.sheets import Sheet
from world.things import moorings

ROCK, SOIL, MOSS, STRAW, WATER, SAND, CLAY, FOG = ramps("rock soil moss straw water sand clay fog")
SILT, DAMP = mix(FOG[1], SAND[0], 0.36), mix(FOG[2], SAND[2], 0.45)
BLUFF = dim(STRAW, CLAY[1], 0.55)
TOP = mix(CLAY[2], STRAW[2], 0.35)

LAND = Land(
    "riverbed",
    dict(
        silt=Sheet(SILT, FOG[2], "crazing", mix(SILT, FOG[2], 0.55), letter=".", weeds="dry_reeds_1 stone"),
        damp=Sheet(
            DAMP,
            mix(DAMP, NIGHT, 0.3),
            "ripples",
            mix(DAMP, FOG[1], 0.5),
            letter="m",
            sunk=True,
            weeds="grass",
            follows=dict(water=1.8),
        ),
        shingle=Sheet(
            mix(ROCK[1], SAND[1], 0.4), ROCK[2], "gravel", mix(ROCK[0], SAND[0]), letter="s", weeds="stone oats"
        ),
        sand=Sheet(
            mix(SAND[1], STRAW[1], 0.3), SAND[2], "ripples", letter=",", weeds="dry_reeds oats", follows=dict(crag=0.9)
        ),
        **waters(mix(DAMP, MOSS[2], 0.5), WATER),
        crag=Sheet(TOP, BLUFF[1], "blades", BLUFF[2], "cliff", 66, "#", closed=True),
    ),
    *patches("silt", "damp", "sand"),
    Grow("silt", INSIDE, "mussels mussels pebbles dry_reeds_1 dry_reeds_1 stone", 1.5, 0.55),
    Grow("silt", INSIDE, "fish_bones driftwood", 5, 0.6),
    Grow("damp", INSIDE, "puddle_2 mussels mussels prints grass", 1.6, 0.6),
    Grow("damp", EDGE, "dry_reeds_1 grass", 1.2, 0.55),
    Grow("shingle", INSIDE, "stone stone pebbles pebbles oats", 1.1, 0.7),
    Grow("sand", INSIDE, "dry_reeds dry_reeds oats barley", 1.1, 0.5),
    Grow("sand", EDGE, "tamarisk_2 dry_reeds dry_reeds driftwood", 1.9, 0.5),
    Grow("water", (-0.45, 0.25), "reeds", 0.8, 0.45),
    Grow("water", (0.4, 9), "lilies", 1.5, 0.5),
    Grow("crag", (0.3, 9), "tamarisk tamarisk tamarisk dry_reeds", 1.15),
    Grow("crag", (0.9, 9), "parasol_3 parasol_1", 2.6, 0.7),
)

BORDER = Border(
    TOP,
    BLUFF,
    48,
    DAMP,
    TOP,
    SILT,
    grown(moorings, "tamarisk_1 tamarisk_2 tamarisk_3 dry_reeds_2"),
    (grains.cracks, SOIL[2]),
    tufts=STRAW,
    dusk=0.24,
)
