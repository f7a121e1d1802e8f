"""Lamp Street: wet blue stones, dark enough for every lamp to show."""
from kit.palette import NIGHT, mix, ramps
from world.ground import paving
from world.ground.land import INSIDE, Grow, patches, sward
from world.ground.town import Quarter, Town, moat, paved
from world.things.uptown.lamps import SOOTY

SLATE, HEATHER, PINE, SNOW = ramps("slate heather pine snow")
FLAGS, WET = mix(SLATE[1], HEATHER[2], 0.5), mix(SLATE[2], HEATHER[2], 0.2)

LAND = Town(
    "gaslight",
    dict(
        flags=paved(FLAGS, "slabs", ".", weeds="grass daisies"),
        setts=paved(WET, paving.setts, "=", mix(WET, SNOW[2], 0.35), sunk=True, deep=9, bare=True),
        yard=paved(mix(SOOTY[1], NIGHT, 0.3), "bricks", "b", SOOTY[1], weeds="grass"),
        green=sward(mix(PINE[2], PINE[1], 0.5), '"', "daisies grass"),
    ),
    {"#": Quarter("lit_front", "lit_back")},
    *patches("flags"),
    Grow("flags", INSIDE, "grass leaves daisies stubs", 1.9, 0.55),
    Grow("setts", INSIDE, "lamp_puddle lamp_puddle leaves street_drain", 2.6, 0.7),
    Grow("yard", INSIDE, "grass pebbles lamp_puddle nettles", 1.8, 0.6),
    Grow("green", INSIDE, "daisies tussocks foxgloves", 1, 0.7),
)
BORDER = moat(WET, SOOTY)
