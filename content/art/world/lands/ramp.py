"""Footgate: red desert, and the ramp that climbs out of it between walls of sandstone."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground import paving
from world.ground.land import EDGE, INSIDE, Grow, crags, patches
from world.ground.sheets import Sheet
from world.ground.town import Quarter, Town, blown_sand, by_the_walls, moat, paved

ROCK, HEATHER, SAND, CLAY = ramps("rock heather sand clay")
RAMP = mix(SAND[2], ROCK[1], 0.35)

LAND = Town(
    "ramp",
    dict(
        ramp=paved(RAMP, paving.treads, "=", mix(RAMP, NIGHT, 0.2)),
        stairs=paved(mix(SAND[2], ROCK[0], 0.4), paving.stairs, "s", mix(SAND[2], NIGHT, 0.3), bare=True),
        court=paved(mix(ROCK[2], HEATHER[2], 0.35), paving.setts, ".", mix(ROCK[1], ROCK[2], 0.2), sunk=True, deep=9),
        hardpan=Sheet(mix(CLAY[1], SAND[2], 0.55), CLAY[2], "crazing", letter="h", weeds="dry_tuft"),
        sand=blown_sand(),
        **crags(dim(CLAY, SAND[2], 0.3))
        | dict(crag=Sheet(mix(CLAY[1], SAND[1]), CLAY[2], "cracks", "", "cliff", 66, "^", closed=True)),
    ),
    {"#": Quarter("town_front", "town_back"), "W": Quarter("ramp_wall", "ramp_top")},
    by_the_walls("street_pots street_stool street_pigeons dry_tuft"),
    *patches("sand", "hardpan", "ramp"),
    Grow("ramp", INSIDE, "stubs stubs sand_tongue pebbles dry_tuft", 2, 0.6),
    Grow("stairs", INSIDE, "stubs sand_tongue", 2.4, 0.6),
    Grow("court", INSIDE, "stubs sand_tongue street_drain", 3, 0.5),
    Grow("sand", EDGE, "dry_tuft dry_tuft pebbles", 1.1, 0.7),
    Grow("sand", INSIDE, "dry_tuft desert_thorn pebbles", 2.2, 0.5),
    Grow("hardpan", INSIDE, "pebbles stubs dry_tuft", 2, 0.5),
    Grow("crag", (-0.9, 9), "desert_thorn desert_rock dry_tuft", 1.9, 0.7),
)
BORDER = moat(RAMP)
