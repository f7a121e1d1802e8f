"""Wet green banks with cinder towpaths, and between their copings the brick bed of a canal."""
from kit.palette import NIGHT, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import EDGE, INSIDE, ROADSIDE, WOOD_FLOOR, Grow, Land, patches, road, sward, woods
from world.ground.sheets import Sheet
from world.things import drylock

SLATE, ROCK, MOSS, PINE, STRAW, WATER, SOIL = ramps("slate rock moss pine straw water soil")
STONE, BED, TURF = drylock.ASHLAR, mix(SLATE[2], PINE[1], 0.45), mix(MOSS[1], PINE[0], 0.35)
CINDER = mix(SOIL[1], ROCK[1], 0.4)

LAND = Land(
    "canal",
    dict(
        turf=sward(TURF, ".", "grass kingcups"),
        rank=sward(mix(MOSS[1], STRAW[1], 0.4), ",", "rosebay oats", follows=dict(osiers=1)),
        road=road(CINDER),
        wharf=Sheet(mix(STONE[2], ROCK[1]), ROCK[2], "cobbles", STONE[1], letter="=", weeds="grass", rough=0.08),
        osiers=sward(WOOD_FLOOR, "T", "", closed=True),
        bed=Sheet(
            BED, NIGHT, "bricks", mix(BED, MOSS[0], 0.22), "straight", 14, weeds="reeds_1 grass", sunk=True, rough=0
        ),
        ooze=Sheet(mix(BED, MOSS[1], 0.6), BED, "ripples", MOSS[1], weeds="reeds"),
        water=Sheet(
            WATER[1], NIGHT, "ripples", mix(WATER[1], WATER[0], 0.2), "straight", 0, closed=True, wet=True, rough=0
        ),
        coping=Sheet(STONE[1], STONE[2], "slabs", STONE[2], "straight", 26, closed=True, bare=True, rough=0),
    ),
    *patches("turf", "rank", "wharf"),
    *ROADSIDE,
    *woods("osiers", "pollard pollard pollard willow", "bush_1 elder bush_2 rosebay", "rosebay nettles"),
    Grow("osiers", (2.4, 9), "bush_1 bush_2", 2.4),
    Grow("turf", INSIDE, "kingcups tussocks grass daisies", 1.2, 0.5),
    Grow("rank", INSIDE, "rosebay barley tussocks oats", 1.1, 0.55),
    Grow("wharf", INSIDE, "grass puddle_2 pebbles", 1.8, 0.55),
    Grow("bed", INSIDE, "duckweed duckweed puddle pebbles grass", 1.5, 0.6),
    Grow("ooze", EDGE, "reeds_1 grass kingcups", 1.1, 0.6),
    Grow("water", (0.4, 9), "lilies current", 1.4, 0.6),
    sun=True,
)

BORDER = Border(
    TURF,
    STONE,
    54,
    BED,
    WOOD_FLOOR,
    CINDER,
    grown(drylock, "pollard_2 rosebay_1 rosebay_2"),
    (grains.cracks, MOSS[2]),
    built=True,
    tufts=MOSS,
)
