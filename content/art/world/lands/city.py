"""Streets between high houses. Each ward of Stairfoot has a land of its own that begins from this one."""
from kit.palette import mix, ramps
from world.ground import paving
from world.ground.land import EDGE, INSIDE, Grow, patches
from world.ground.town import Quarter, Town, blown_sand, by_the_walls, moat, paved

ROCK, HEATHER, SAND = ramps("rock heather sand")
SLABS, SETTS = mix(ROCK[1], SAND[2], 0.35), mix(ROCK[2], HEATHER[2], 0.3)

LAND = Town(
    "city",
    dict(
        slabs=paved(SLABS, "slabs", "."),
        setts=paved(SETTS, paving.setts, "=", mix(ROCK[1], ROCK[2], 0.3), sunk=True, bare=True, deep=9),
        sand=blown_sand(),
    ),
    {"#": Quarter("town_front", "town_back")},
    by_the_walls("street_pots street_stool street_bin street_pigeons dry_tuft"),
    *patches("slabs", "sand"),
    Grow("slabs", INSIDE, "stubs pebbles dry_tuft sand_tongue", 2, 0.5),
    Grow("sand", EDGE, "dry_tuft pebbles", 1.2, 0.6),
    Grow("setts", INSIDE, "sand_tongue stubs stubs street_drain", 2.6, 0.6),
)
BORDER = moat(SETTS)
