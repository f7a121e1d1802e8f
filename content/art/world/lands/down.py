"""Short turf on terraces of chalk, with thorn woods that the wind has combed."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground.borders import Border, grown, wisps
from world.ground.land import INSIDE, ROADSIDE, WATERSIDE, WOOD_FLOOR, Grow, Land, patches, road, sward, waters, woods
from world.ground.sheets import Sheet
from world.things import undergrowth

ROCK, SOIL, MOSS, PINE, STRAW, HEATHER, SALT, FOG = ramps("rock soil moss pine straw heather salt fog")
TURF = mix(mix(MOSS[0], PINE[0], 0.45), SOIL[2], 0.26)
CHALK = mix(mix(SALT[1], STRAW[0], 0.4), FOG[1], 0.22)
SCRUB = mix(PINE[1], MOSS[2], 0.5)

LAND = Land(
    "down",
    dict(
        turf=sward(TURF, ".", "grass harebells daisies"),
        bents=sward(mix(mix(STRAW[1], FOG[1], 0.5), TURF, 0.25), ",", "oats harebells"),
        thyme=sward(mix(HEATHER[1], mix(TURF, STRAW[2]), 0.6), "h", "heather harebells"),
        rough=sward(mix(TURF, SCRUB, 0.55), '"', "tussocks grass", follows=dict(wood=1.2)),
        chalk=Sheet(mix(CHALK, FOG[2], 0.35), FOG[2], "cracks", edge="blades", letter="c", sunk=True, weeds="flints"),
        road=road(CHALK),
        **waters(mix(CHALK, FOG[2], 0.35)),
        wood=sward(WOOD_FLOOR, "T", "", closed=True),
        scarp=Sheet(mix(TURF, SCRUB, 0.6), SALT[1], "blades", TURF, "cliff", 90, "#", closed=True, is_step=True),
    ),
    *patches("turf", "bents", "thyme"),
    *WATERSIDE[:3],
    *ROADSIDE,
    *woods("wood", "hawthorn hawthorn hawthorn pine_2", "gorse bush_2 bush_3", "tussocks gorse harebells"),
    Grow("turf", INSIDE, "tussocks grass daisies harebells", 1.1, 0.45),
    Grow("bents", INSIDE, "barley oats oats harebells", 1.1, 0.45),
    Grow("thyme", INSIDE, "ling ling heather", 1, 0.7),
    Grow("rough", INSIDE, "tussocks flints", 1.4, 0.5),
    Grow("chalk", INSIDE, "pebbles flints oats tussocks", 1.3, 0.65),
    Grow("scarp", (0.1, 9), "gorse gorse gorse bush_2 bush_1 ling", 0.8, 0.95),
    Grow("turf", INSIDE, "gorse_2 gorse_2 flints foxgloves oats", 2.2, 0.5),
    Grow("bents", INSIDE, "gorse flints heather", 2.2, 0.5),
    sun=True,
)

BORDER = Border(
    SCRUB,
    dim(SALT, ROCK[1], 0.25),
    72,
    mix(FOG[2], NIGHT),
    mix(PINE[2], MOSS[2], 0.6),
    CHALK,
    grown(undergrowth, "gorse_1 gorse_2 bush_2 bush_3"),
    (wisps, FOG[1]),
    tufts=MOSS,
)
