"""Earth that the cable's end burnt red and scored as it whipped about."""
from kit.palette import dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import INSIDE, Grow, Land, patches
from world.ground.sheets import Sheet
from world.things.rounds import cable_end

ASH, CLAY, ROCK, SOIL = ramps("ash clay rock soil")
BURNT = mix(CLAY[1], SOIL[1], 0.45)

LAND = Land(
    "scorch",
    dict(
        burnt=Sheet(BURNT, CLAY[2], "crazing", CLAY[2], letter=".", weeds="wire_curl stubble"),
        scored=Sheet(mix(ASH[0], ROCK[1]), ASH[1], "gouges", ROCK[1], letter="x", weeds="wire_curl", sunk=True),
        slag=Sheet(ASH[1], ASH[2], "cracks", CLAY[2], "cliff", 50, "#", closed=True),
    ),
    *patches("burnt", "scored"),
    Grow("burnt", INSIDE, "wire_curl stubble scraps stone", 1.5, 0.6),
    Grow("scored", INSIDE, "scraps wire_curl sealwort_2", 1.9, 0.6),
    Grow("slag", (0.3, 9), "cable_splinter cable_splinter bramble wire_curl", 1.5, 0.85),
    sun=True,
)

BORDER = Border(
    ASH[1],
    dim(CLAY, ASH[1], 0.5),
    60,
    ASH[2],
    ASH[1],
    BURNT,
    grown(cable_end, "cable_splinter_2 wire_curl_2"),
    (grains.cracks, CLAY[2]),
)
