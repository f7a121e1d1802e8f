"""A black road through white gypsum and sagebrush."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import INSIDE, Grow, Land, patches, sward
from world.ground.sheets import Sheet
from world.things.rounds import last_pump

SALT, FOG, GUN, ASH, ROCK, HEATHER = ramps("salt fog gun ash rock heather")
GYPSUM, SCRUB, TAR = (
    mix(mix(SALT[2], SALT[1], 0.2), HEATHER[1], 0.25),
    mix(HEATHER[2], FOG[2], 0.5),
    mix(GUN[2], ASH[0], 0.5),
)

LAND = Land(
    "highway",
    dict(
        gypsum=Sheet(
            GYPSUM, HEATHER[2], "crazing", mix(GYPSUM, HEATHER[2], 0.25), letter=".", weeds="oats sagebrush_2"
        ),
        forecourt=Sheet(mix(ROCK[0], FOG[1]), ROCK[2], "slabs", edge="straight", letter="=", weeds="oats", rough=0),
        road=Sheet(TAR, NIGHT, "cracks", edge="straight", bare=True, rough=0.03),
        scrub=sward(SCRUB, "#", "", closed=True),
    ),
    *patches("gypsum", "forecourt"),
    Grow("gypsum", INSIDE, "sagebrush_2 oats pebbles stone", 1.6, 0.55),
    Grow("forecourt", INSIDE, "soot oats", 2.6, 0.6),
    Grow("road", (0.3, 9), "wear", 2.4, 0.6),
    Grow("scrub", (0.05, 9), "sagebrush", 1.1),
    Grow("scrub", (0.6, 9), "cactus", 2.4, 0.8),
    sun=True,
)

BORDER = Border(
    SCRUB,
    dim(SALT, HEATHER[2], 0.4),
    44,
    HEATHER[2],
    SCRUB,
    TAR,
    grown(last_pump, "cactus_2 sagebrush_1 sagebrush_2"),
    (grains.cracks, NIGHT),
)
