"""The decks of the Lantern, with the void around them."""
from kit.palette import INK, NIGHT, dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border
from world.ground.land import INSIDE, Grow, Land, sward
from world.ground.sheets import Sheet
from world.materials import VIOLET

BONE, SLATE, GUN, PINE, HEATHER = ramps("bone slate gun pine heather")

LAND = Land(
    "station",
    dict(
        deck=Sheet(mix(GUN[2], SLATE[2], 0.5), INK, "plates", mix(GUN[2], GUN[1], 0.35), letter="."),
        trim=Sheet(BONE[2], GUN[2], "flecks", BONE[2], "straight", follows=dict(carpet=0.42), rough=0),
        carpet=Sheet(mix(HEATHER[2], NIGHT, 0.1), NIGHT, "flecks", HEATHER[1], "straight", 0, bare=True, rough=0),
        overgrowth=sward(mix(PINE[1], PINE[2], 0.4), '"', "fern"),
        rail=Sheet(BONE[2], GUN[2], mark=BONE[2], edge="straight", follows=dict(void=1.2), rough=0),
        void=Sheet(INK, GUN[1], "stars", BONE[0], "straight", 30, "#", closed=True, sunk=True, rough=0),
    ),
    Grow("deck", INSIDE, "shade", 3, 0.6),
    Grow("overgrowth", (-0.3, 9), "fern tussocks toadstools foxgloves", 0.9, 0.8),
    built=True,
)

BORDER = Border(
    BONE[2],
    dim(GUN, SLATE[2], 0.3),
    42,
    INK,
    mix(GUN[2], SLATE[2]),
    mix(HEATHER[2], VIOLET, 0.1),
    grain=(grains.stars, BONE[0]),
    built=True,
    deck=GUN,
)
