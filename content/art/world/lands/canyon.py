"""Rose sandstone that the wind has scoured into ripples and pillars."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground.borders import Border, grown, wisps
from world.ground.land import INSIDE, Grow, Land, crags, patches
from world.ground.sheets import Sheet
from world.things.rounds import wind_mine

SAND, GUN, ROCK, PLUM = ramps("sand gun rock plum")
BANDED = wind_mine.BANDED
FLOOR = mix(SAND[1], BANDED[0], 0.35)

LAND = Land(
    "canyon",
    dict(
        floor=Sheet(FLOOR, BANDED[2], "ripples", BANDED[1], letter=".", weeds="blown_grass"),
        slick=Sheet(
            mix(FLOOR, SAND[0], 0.5), BANDED[1], "furrows", mix(FLOOR, BANDED[1], 0.3), letter=",", weeds="blown_grass"
        ),
        grating=Sheet(mix(GUN[2], BANDED[2], 0.35), NIGHT, "plates", mix(GUN[1], BANDED[2], 0.5), "straight", rough=0),
        **crags(dim(BANDED, mix(PLUM[2], ROCK[2]), 0.62)),
    ),
    *patches("floor", "slick"),
    Grow("floor", INSIDE, "blown_grass blown_grass blown_bush lost_hat pebbles stone", 1.4, 0.6),
    Grow("slick", INSIDE, "blown_grass blown_bush stone pebbles", 1.6, 0.5),
    Grow("crag", (0.3, 9), "hoodoo_2 blown_bush blown_bush blown_grass", 1.5, 0.8),
    Grow("peak", (0.3, 9), "hoodoo hoodoo mine_turbine blown_grass", 2.6, 0.7),
    sun=True,
)

BORDER = Border(
    BANDED[2],
    dim(BANDED, NIGHT, 0.3),
    74,
    PLUM[2],
    BANDED[2],
    FLOOR,
    grown(wind_mine, "hoodoo_2 blown_grass_1"),
    (wisps, SAND[1]),
)
