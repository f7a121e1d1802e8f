"""Benches of yellow grit under larches. The deeper they lie, the whiter they are with flour."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground.borders import Border, grown, wisps
from world.ground.land import EDGE, INSIDE, ROADSIDE, Grow, Land, patches, road, sward, waters, woods
from world.ground.sheets import Sheet
from world.things import quarry

CYAN, UMBER, ROCK, SOIL, MOSS, STRAW, WATER, SAND, SALT = ramps("cyan umber rock soil moss straw water sand salt")
GRIT, TURF = quarry.GRIT, mix(STRAW[2], MOSS[1], 0.3)
FLOOR, POOL = mix(GRIT[2], ROCK[1], 0.45), dim(WATER, CYAN[2], 0.45)

LAND = Land(
    "quarry",
    dict(
        spoil=Sheet(FLOOR, SOIL[2], "gravel", mix(FLOOR, GRIT[0], 0.4), letter=".", weeds="ragwort oats stone"),
        turf=sward(TURF, '"', "oats ragwort", follows=dict(wood=1)),
        bedrock=Sheet(mix(GRIT[1], ROCK[1], 0.5), ROCK[2], "slabs", FLOOR, letter="=", weeds="ragwort"),
        flour=Sheet(
            mix(mix(SALT[1], SAND[0], 0.4), SALT[2], 0.4), SALT[2], "ripples", SALT[1], letter="s", weeds="stubble"
        ),
        road=road(mix(GRIT[1], SALT[2], 0.4)),
        **waters(mix(GRIT[1], SALT[1], 0.3), POOL),
        wood=sward(mix(UMBER[2], STRAW[2], 0.4), "T", "", closed=True),
        face=Sheet(
            mix(GRIT[2], STRAW[2], 0.6),
            mix(GRIT[2], UMBER[2], 0.35),
            "cracks",
            UMBER[2],
            "cliff",
            112,
            "#",
            closed=True,
            is_step=True,
        ),
    ),
    *patches("spoil", "turf", "bedrock", "flour"),
    *ROADSIDE,
    *woods("wood", "larch", "gorse hazel grit_rock_1", "bracken ragwort"),
    Grow("spoil", INSIDE, "pebbles ragwort oats stone", 1.2, 0.6),
    Grow("turf", INSIDE, "barley oats ragwort bracken", 1.1, 0.55),
    Grow("bedrock", INSIDE, "pebbles ragwort oats", 1.7, 0.5),
    Grow("flour", INSIDE, "stubble pebbles prints", 1.7, 0.55),
    Grow("flour", EDGE, "stubble toadstools stone", 1, 0.7),
    Grow("face", (0.2, 9), "gorse gorse hazel grit_rock bracken", 1.05, 0.95),
    Grow("face", (0.9, 9), "larch_2", 2.6, 0.6),
    Grow("deep", (0, 9), "current", 1.9),
    sun=True,
)

BORDER = Border(
    TURF,
    GRIT,
    84,
    mix(UMBER[2], NIGHT),
    mix(UMBER[2], STRAW[2], 0.4),
    mix(GRIT[1], SALT[2], 0.4),
    grown(quarry, "larch_2 grit_rock_1 grit_rock_2"),
    (wisps, SALT[2]),
    tufts=STRAW,
)
