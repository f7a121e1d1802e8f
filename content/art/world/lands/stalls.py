"""Choir Stalls: parquet and red carpet under the open sky, with sand in the corners."""
from kit.palette import NIGHT, mix, ramps
from world.ground import paving
from world.ground.land import EDGE, INSIDE, Grow, patches
from world.ground.town import Quarter, Town, blown_sand, moat, paved
from world.things.uptown.choir import PLUSH, ROSE_STONE, WALNUT

ROCK, SAND = ramps("rock sand")
PARQUET, CARPET = mix(WALNUT[1], ROCK[2], 0.55), mix(PLUSH[2], PLUSH[1], 0.35)

LAND = Town(
    "stalls",
    dict(
        parquet=paved(PARQUET, "bricks", ".", mix(PARQUET, WALNUT[0], 0.3), weeds="dry_tuft"),
        foyer=paved(mix(ROSE_STONE[2], ROCK[2], 0.4), "lozenges", "f", mix(*ROSE_STONE[1:], 0.7), weeds="dry_tuft"),
        stage=paved(mix(WALNUT[1], SAND[2], 0.6), paving.planking, "b", mix(WALNUT[2], NIGHT, 0.2), deep=16),
        carpet=paved(CARPET, "flecks", "c", PLUSH[1], bare=True),
        sand=blown_sand(),
    ),
    {"#": Quarter("concert_front", "concert_back")},
    *patches("parquet", "foyer"),
    Grow("parquet", INSIDE, "sheet_music dry_tuft dry_tuft thrown_roses stubs", 1.6, 0.55),
    Grow("foyer", INSIDE, "stubs dry_tuft dry_tuft sand_tongue", 1.9, 0.6),
    Grow("stage", INSIDE, "sheet_music thrown_roses dry_tuft", 1.7, 0.6),
    Grow("sand", EDGE, "dry_tuft pebbles", 1.1, 0.7),
    sun=True,
)
BORDER = moat(CARPET, ROSE_STONE)
