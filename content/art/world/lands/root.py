"""Cable Root: the great court of the Stair, which sealwort has broken up and mended."""
from kit.palette import dim, mix, ramps
from world.ground import paving
from world.ground.land import EDGE, INSIDE, Grow, patches, sward, woods
from world.ground.town import Quarter, Town, moat, paved
from world.ground.sheets import Sheet

CRUST, LIME, ROCK, PINE, FOG = ramps("crust lime rock pine fog")
COURT = mix(FOG[2], ROCK[1], 0.4)

LAND = Town(
    "root",
    dict(
        court=paved(COURT, "slabs", ".", weeds="nettles toadstools"),
        lane=paved(mix(ROCK[2], FOG[2], 0.4), paving.setts, "=", COURT, sunk=True, weeds="toadstools"),
        moss=sward(mix(PINE[1], LIME[2], 0.25), '"', "fern nettles"),
        blight=Sheet(
            CRUST[1], CRUST[2], "crazing", mix(CRUST[1], LIME[2], 0.55), "blades", letter="x", weeds="toadstools"
        ),
        thicket=sward(CRUST[2], "T", "", closed=True),
    ),
    {"#": Quarter("ruin_front", "ruin_back")},
    *patches("court", "moss"),
    *woods("thicket", "mended", "bramble", "nettles toadstools"),
    Grow("court", INSIDE, "nettles fern pebbles stubs grass toadstools", 1.35, 0.6),
    Grow("lane", INSIDE, "stubs grass toadstools", 2, 0.5),
    Grow("moss", INSIDE, "fern tussocks nettles", 1.2, 0.6),
    Grow("blight", INSIDE, "toadstools stubble stubble scraps", 1.4, 0.6),
    Grow("blight", EDGE, "nettles toadstools", 1.2, 0.6),
)
BORDER = moat(COURT, dim(ROCK, CRUST[1], 0.5))
