"""A hilltop above the clouds of night: blue turf, white paths, and a terrace with the stars let into it."""
from kit.palette import INK, NIGHT, mix, ramps
from world.ground import grains
from world.ground.borders import Border
from world.ground.land import EDGE, INSIDE, ROADSIDE, Grow, Land, patches, road, sward
from world.ground.sheets import Sheet

SLATE, ROCK, SNOW, HEATHER, WATER, LAMP = ramps("slate rock snow heather water lamp")
TURF, SKY = mix(WATER[1], HEATHER[1], 0.4), mix(INK, HEATHER[2], 0.3)

LAND = Land(
    "summit",
    dict(
        turf=sward(TURF, ".", "moonflower"),
        road=road(mix(SNOW[1], ROCK[0], 0.5)),
        terrace=Sheet(mix(SNOW[2], HEATHER[1], 0.4), SLATE[2], "slabs", edge="straight", letter="=", rough=0),
        rim=Sheet(SNOW[2], SLATE[2], "cracks", follows=dict(sky=0.5)),
        sky=Sheet(SKY, mix(SNOW[2], NIGHT, 0.55), "stars", LAMP[0], deep=62, letter="~", closed=True, sunk=True),
    ),
    *patches("turf"),
    *ROADSIDE,
    Grow("turf", INSIDE, "moonflower moonflower heather stone", 1.2, 0.55),
    Grow("terrace", INSIDE, "constellation", 3.2, 0.8),
    Grow("terrace", INSIDE, "moonflower grass stone", 1.7, 0.7),
    Grow("rim", EDGE, "stone fir heather", 1.3, 0.7),
    Grow("sky", (0.5, 9), "mist", 5, 0.6),
)

BORDER = Border(SKY, (SKY, SKY, SKY), 10, SKY, SKY, SKY, (), (grains.stars, LAMP[0]), dusk=0)
