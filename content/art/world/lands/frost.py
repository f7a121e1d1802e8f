"""A park in hoar frost, and a parquet that is cut from ice."""
from kit.palette import mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import INSIDE, Grow, Land, patches
from world.ground.sheets import Sheet
from world.things.rounds import ice_house

SNOW, SLATE, WATER = ramps("snow slate water")
ICE, PARQUET = ice_house.ICE, mix(WATER[2], SNOW[2], 0.3)

LAND = Land(
    "frost",
    dict(
        snow=Sheet(SNOW[1], SNOW[2], "flecks", SNOW[0], letter=".", weeds="frost_tuft"),
        parquet=Sheet(PARQUET, SLATE[1], "bricks", mix(PARQUET, ICE[0], 0.14), "straight", letter="=", rough=0),
        carpet=Sheet(mix(PARQUET, SNOW[0], 0.45), SLATE[1], "lozenges", SNOW[1], "straight", 3, rough=0),
        drift=Sheet(SNOW[1], SNOW[2], "ripples", SNOW[0], weeds="frost_tuft"),
        park=Sheet(mix(SNOW[2], SLATE[1], 0.5), SLATE[1], letter="T", closed=True),
    ),
    *patches("snow"),
    Grow("snow", INSIDE, "frost_tuft prints frost_tuft stone fir_2", 1.6, 0.55),
    Grow("parquet", INSIDE, "pale frost_tuft_1", 1.9, 0.7),
    Grow("park", (0.05, 1.2), "frost_tuft", 0.8),
    Grow("park", (0.4, 9), "frost_tree", 1.9),
    built=True,
)

BORDER = Border(
    SNOW[2], ICE, 50, WATER[2], SNOW[2], SNOW[1], grown(ice_house, "frost_tree_2"), (grains.cracks, ICE[1]), built=True
)
