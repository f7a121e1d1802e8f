"""A brick yard that is walled in by heaps of furniture. Its roads are stair carpets, and the dust drifts over them."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground.borders import Border, grown
from world.ground.land import EDGE, INSIDE, Grow, Land, patches
from world.ground.sheets import Sheet
from world.things import pledges

PLUM, UMBER, ROCK, SOIL, STRAW, HEATHER, SAND, ASH, CLAY = ramps("plum umber rock soil straw heather sand ash clay")
BRICK, RUNNER = mix(CLAY[2], SOIL[1], 0.75), mix(HEATHER[2], PLUM[2], 0.55)
SHADE = mix(UMBER[2], ASH[1], 0.5)

LAND = Land(
    "lumber",
    dict(
        bricks=Sheet(BRICK, SOIL[2], "bricks", mix(CLAY[1], SOIL[1], 0.4), letter=".", weeds="oats"),
        flags=Sheet(mix(ROCK[1], SAND[1], 0.4), ROCK[2], "slabs", edge="straight", letter="=", weeds="oats", rough=0),
        hem=Sheet(mix(STRAW[1], SAND[2]), UMBER[2], edge="straight", deep=3, follows=dict(carpet=0.2), rough=0),
        carpet=Sheet(RUNNER, NIGHT, "lozenges", mix(RUNNER, STRAW[1], 0.3), "straight", 0, bare=True, rough=0),
        dust=Sheet(mix(SAND[1], CLAY[1], 0.25), SAND[2], "ripples", letter=",", weeds="oats barley"),
        heaps=Sheet(SHADE, mix(SHADE, NIGHT), deep=0, letter="#", closed=True),
    ),
    *patches("bricks", "flags", "dust"),
    Grow("heaps", (0.1, 9), "lumber_low", 1.2),
    Grow("heaps", (0.7, 9), "lumber_high", 1.7),
    Grow("heaps", (-0.6, 0.3), "gloom", 3.2),
    Grow("bricks", INSIDE, "pawn_tickets oats oats grass stone pebbles", 1.6, 0.6),
    Grow("flags", INSIDE, "pawn_tickets oats", 2, 0.6),
    Grow("carpet", INSIDE, "wear pawn_tickets", 2.2, 0.6),
    Grow("dust", INSIDE, "oats barley pebbles", 1.2, 0.55),
    Grow("dust", EDGE, "oats", 1.3, 0.6),
    sun=True,
)

BORDER = Border(
    BRICK,
    dim(CLAY, SOIL[1], 0.35),
    60,
    mix(SAND[2], SOIL[2]),
    SHADE,
    RUNNER,
    grown(pledges, "lumber_low_1 lumber_low_2 lumber_low_3"),
    built=True,
)
