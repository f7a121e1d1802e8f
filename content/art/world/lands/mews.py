"""Porters' Row: yards of brick, a cartway of dark stone, and straw."""
from kit.palette import NIGHT, mix, ramps
from world.ground.land import EDGE, INSIDE, Grow, patches
from world.ground.sheets import Sheet
from world.ground.town import Quarter, Town, by_the_walls, moat, paved

ROCK, SLATE, CLAY, STRAW = ramps("rock slate clay straw")
CARTWAY = mix(SLATE[2], ROCK[2], 0.55)

LAND = Town(
    "mews",
    dict(
        brick=paved(mix(CLAY[2], ROCK[2], 0.45), "bricks", ".", mix(CLAY[1], ROCK[1], 0.65)),
        cartway=paved(CARTWAY, "cobbles", "=", mix(CARTWAY, ROCK[0], 0.25), sunk=True, deep=9, bare=True),
        straw=Sheet(
            mix(STRAW[1], STRAW[2]),
            mix(STRAW[2], NIGHT, 0.3),
            "blades",
            STRAW[1],
            "blades",
            letter=",",
            weeds="dry_tuft",
        ),
    ),
    {"#": Quarter("mews_front", "mews_back")},
    by_the_walls("mews_cans mews_sacks mews_pail street_pigeons dry_tuft"),
    *patches("brick", "straw"),
    Grow("brick", INSIDE, "mews_straw mews_straw dry_tuft dry_tuft mews_pail street_pigeons", 1.8, 0.6),
    Grow("cartway", INSIDE, "mews_straw mews_straw puddle street_drain", 2.6, 0.6),
    Grow("straw", EDGE, "mews_straw mews_straw dry_tuft mews_sacks", 0.9, 0.8),
)
BORDER = moat(CARTWAY, CLAY)
