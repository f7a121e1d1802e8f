"""Hanging Market: boards and rope netting over a depth in which more lanterns burn."""
from kit.palette import INK, mix, ramps
from world.ground import paving
from world.ground.land import INSIDE, Grow, patches
from world.ground.sheets import Sheet
from world.ground.town import Quarter, Town, by_the_walls, moat, paved

HIDE, UMBER, SLATE, STRAW, ROCK, SAND = ramps("hide umber slate straw rock sand")
BOARDS, DEPTH = mix(HIDE[1], ROCK[2], 0.42), mix(SLATE[2], INK, 0.45)
QUAY = mix(ROCK[2], SAND[2], 0.4)

LAND = Town(
    "cistern",
    dict(
        boards=paved(BOARDS, paving.planking, "=", mix(UMBER[2], BOARDS, 0.25)),
        quay=paved(QUAY, "slabs", ".", deep=10),
        matting=paved(mix(STRAW[2], STRAW[1], 0.3), "bricks", "", mix(STRAW[1], STRAW[2], 0.3), deep=4),
        netting=paved(mix(DEPTH, SLATE[1], 0.3), paving.meshes, "x", STRAW[1], sunk=True, deep=12, bare=True),
        depth=Sheet(
            DEPTH,
            UMBER[2],
            "ripples",
            mix(DEPTH, SLATE[1], 0.3),
            "straight",
            30,
            "~",
            closed=True,
            wet=True,
            sunk=True,
            rough=0,
        ),
    ),
    {"#": Quarter("bazaar_front", "bazaar_back")},
    by_the_walls("market_sacks street_pots market_cat street_stool"),
    *patches("boards", "quay"),
    Grow("boards", INSIDE, "market_peel market_peel stubs", 2, 0.6),
    Grow("boards", INSIDE, "market_sacks street_pots street_stool street_pigeons", 2.6, 0.6),
    Grow("quay", INSIDE, "market_peel dry_tuft stubs", 2, 0.6),
    Grow("depth", (1.1, 9), "market_below", 2.8, 0.9),
    Grow("depth", (0.6, 9), "market_sparks", 2.2, 0.8),
)
BORDER = moat(QUAY)
