"""Wash House: wet stone, channels of rinsing water, bleaching greens, and the tiles of the drained basin."""
from kit.palette import NIGHT, mix, ramps
from world.ground import paving
from world.ground.land import INSIDE, Grow, patches, sward
from world.ground.sheets import Sheet
from world.ground.town import Quarter, Town, by_the_walls, moat, paved

ROCK, SLATE, SNOW, WATER, PINE, MOSS = ramps("rock slate snow water pine moss")
WET, TILE = mix(ROCK[1], SNOW[2], 0.35), mix(SNOW[1], WATER[1], 0.45)
RINSE = mix(WATER[2], SNOW[2], 0.2)

LAND = Town(
    "baths",
    dict(
        wet=paved(WET, paving.setts, ".", mix(WET, SNOW[1], 0.25)),
        green=sward(mix(PINE[1], MOSS[1], 0.55), '"', "daisies"),
        path=paved(mix(WET, SNOW[1], 0.3), "slabs", "", mix(WET, SNOW[1], 0.05), bare=True),
        basin=paved(mix(TILE, NIGHT, 0.2), paving.glazed, "=", TILE, sunk=True, deep=26),
        lanes=paved(mix(TILE, SLATE[2], 0.55), paving.glazed, "", mix(TILE, SLATE[2], 0.3), deep=0),
        channel=Sheet(
            RINSE,
            mix(SLATE[2], SNOW[2], 0.3),
            "ripples",
            WATER[0],
            "straight",
            22,
            "~",
            closed=True,
            wet=True,
            sunk=True,
            rough=0,
        ),
    ),
    {"#": Quarter("baths_front", "baths_back")},
    by_the_walls("wash_pail wash_soap wash_basket street_pots"),
    *patches("wet", "green"),
    Grow("wet", INSIDE, "puddle puddle mossy", 3.2, 0.6),
    Grow("wet", INSIDE, "wash_pail wash_soap wash_basket street_pigeons", 3, 0.6),
    Grow("green", INSIDE, "daisies grass flax", 1.3, 0.7),
    Grow("basin", INSIDE, "choir_scores choir_scores puddle sealwort", 2.6, 0.6),
    Grow("channel", (0.5, 9), "current", 1.8),
)
BORDER = moat(WET, SNOW)
