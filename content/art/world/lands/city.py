"""Streets between high roofs."""
from kit.palette import INK, NIGHT, dim, mix, ramps
from world.ground.borders import Border, grown
from world.ground.land import EDGE, INSIDE, Grow, Land, patches
from world.ground.sheets import Sheet
from world.things import stones

ROCK, HEATHER, SAND, CLAY = ramps("rock heather sand clay")

LAND = Land(
    "city",
    dict(
        slabs=Sheet(mix(ROCK[1], SAND[2], 0.35), ROCK[2], "slabs", letter="."),
        setts=Sheet(
            mix(ROCK[2], HEATHER[2], 0.4),
            NIGHT,
            "cobbles",
            mix(ROCK[1], ROCK[2], 0.45),
            "straight",
            9,
            "=",
            sunk=True,
            bare=True,
            rough=0,
        ),
        sand=Sheet(mix(SAND[1], CLAY[1], 0.2), SAND[2], "ripples", letter=",", weeds="oats"),
        roofs=Sheet(mix(CLAY[2], ROCK[2]), SAND[2], "cobbles", mix(CLAY[1], ROCK[2]), "cliff", 76, "#", closed=True),
    ),
    Grow("roofs", (0.6, 9), "shade pale", 2.6, 0.6),
    *patches("slabs", "sand"),
    Grow("slabs", INSIDE, "letters pebbles oats", 2, 0.5),
    Grow("sand", EDGE, "oats pebbles", 1.2, 0.6),
    Grow("setts", INSIDE, "wear letters", 2.2, 0.6),
    built=True,
)

BORDER = Border(
    mix(SAND[1], ROCK[0]),
    dim(SAND, ROCK[1], 0.4),
    76,
    mix(NIGHT, INK),
    mix(ROCK[1], SAND[2], 0.35),
    mix(ROCK[2], HEATHER[2], 0.4),
    grown(stones, "stone_1 stone_2"),
    built=True,
    deck=dim(SAND, ROCK[1], 0.5),
)
