"""Grass under hoar frost and mist, between black trees."""
from kit.palette import dim, mix, ramps
from world.ground.borders import Border, grown, wisps
from world.ground.land import INSIDE, ROADSIDE, Grow, Land, patches, road, sward, woods
from world.ground.sheets import Sheet
from world.materials import TILES
from world.things import trees, undergrowth

ROCK, PINE, HEATHER, SAND, ASH, FOG = ramps("rock pine heather sand ash fog")

LAND = Land(
    "orchard",
    dict(
        grass=sward(mix(FOG[2], PINE[1], 0.4), ".", "rime daisies"),
        hoar=sward(mix(FOG[1], PINE[0], 0.2), ",", "rime"),
        mould=Sheet(mix(HEATHER[2], ASH[1]), ASH[2], edge="blades", letter="x", sunk=True, weeds="toadstools rime"),
        road=road(mix(FOG[1], SAND[1], 0.35)),
        wood=sward(mix(HEATHER[2], ASH[2], 0.6), "T", "", closed=True),
    ),
    *woods("wood", "black_tree", "bramble", "rime toadstools"),
    *patches("grass", "hoar"),
    *ROADSIDE,
    Grow("grass", INSIDE, "rime rime daisies crocuses", 1.1, 0.45),
    Grow("hoar", INSIDE, "rime rime crocuses", 1.2, 0.45),
    Grow("grass", (-9, 9), "mist", 5.5),
    Grow("mould", INSIDE, "windfall toadstools", 1.2, 0.7),
)

BORDER = Border(
    mix(FOG[2], PINE[2]),
    dim(TILES, FOG[2], 0.55),
    56,
    mix(FOG[2], HEATHER[2]),
    mix(HEATHER[2], ASH[1]),
    FOG[1],
    grown(undergrowth, "bramble_1 bramble_2") + grown(trees, "dead_2"),
    (wisps, FOG[0]),
    True,
    dim(ROCK, FOG[1], 0.4),
)
