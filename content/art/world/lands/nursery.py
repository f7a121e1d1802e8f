"""A market garden: beds of black loam and paths of brick, between walls of clipped yew."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import INSIDE, Grow, Land, patches, sward
from world.ground.sheets import Sheet
from world.things import glasshouses

UMBER, SOIL, MOSS, PINE, WATER, ASH, FOG = ramps("umber soil moss pine water ash fog")
BRICK, YEW = dim(glasshouses.BRICK, SOIL[1], 0.45), glasshouses.YEW
LOAM = mix(UMBER[2], SOIL[2], 0.6)

LAND = Land(
    "nursery",
    dict(
        lawn=sward(mix(mix(PINE[0], MOSS[0], 0.4), MOSS[2], 0.4), ".", "grass daisies dahlias"),
        cinders=Sheet(mix(FOG[2], ASH[0], 0.45), ASH[1], "gravel", FOG[1], letter=",", weeds="grass dahlias"),
        leeks=Sheet(LOAM, ASH[2], "furrows", mix(LOAM, NIGHT, 0.5), "straight", letter="l", sunk=True, rough=0),
        flowers=Sheet(LOAM, ASH[2], edge="straight", letter="f", sunk=True, weeds="dahlias", rough=0),
        road=Sheet(mix(BRICK[1], BRICK[2], 0.4), BRICK[2], "bricks", mix(*BRICK[:2], 0.7), bare=True, rough=0.04),
        yew=Sheet(YEW[2], mix(YEW[2], NIGHT, 0.4), "blades", YEW[1], "cliff", 70, "#", closed=True, is_step=True),
    ),
    *patches("lawn", "cinders"),
    Grow("road", (-0.4, -0.05), "", 0.8, 0.6),
    Grow("road", (0.3, 9), "leaves wear", 2.2, 0.6),
    Grow("lawn", INSIDE, "tussocks daisies daisies grass", 1.1, 0.5),
    Grow("lawn", INSIDE, "foxgloves dahlias fern", 2.4, 0.5),
    Grow("cinders", INSIDE, "pebbles grass nettles daisies", 1.5, 0.55),
    Grow("leeks", (0.2, 9), "leeks leeks leeks cabbage", 0.75),
    Grow("flowers", (0.15, 9), "dahlias", 0.62),
    Grow("yew", (0.1, 9), "yew_mass yew_mass yew_mass elder", 1.15),
    Grow("yew", (0.9, 9), "clipped_yew", 2.3, 0.8),
    sun=True,
    built=True,
)

BORDER = Border(
    YEW[2],
    BRICK,
    60,
    mix(WATER[2], PINE[2]),
    mix(PINE[2], NIGHT, 0.2),
    BRICK[1],
    grown(glasshouses, "clipped_yew_2 dahlias_1 dahlias_3"),
    (grains.ripples, WATER[1]),
    built=True,
)
