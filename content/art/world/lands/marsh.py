"""Peat and sedge in the rain."""
from kit.palette import dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import INSIDE, ROADSIDE, WATERSIDE, Grow, Land, patches, road, sward, waters, woods
from world.ground.sheets import Sheet
from world.materials import BOARD, WOOD
from world.things import undergrowth

SOIL, MOSS, PINE, STRAW, WATER, SAND, ASH, FOG = ramps("soil moss pine straw water sand ash fog")

LAND = Land(
    "marsh",
    dict(
        peat=Sheet(mix(SOIL[2], PINE[2], 0.3), ASH[2], letter=".", weeds="sedge cotton"),
        sedge=sward(mix(MOSS[2], FOG[2], 0.35), '"', "sedge cotton"),
        bog=sward(mix(MOSS[1], STRAW[2], 0.45), ",", "cotton sedge"),
        road=road(mix(FOG[1], SAND[2], 0.6)),
        **waters(mix(SOIL[2], PINE[2], 0.3), dim(WATER, FOG[2], 0.5)),
        carr=sward(mix(PINE[2], ASH[2], 0.4), "T", "", closed=True),
    ),
    *woods("carr", "willow alder_3 alder_3 dead", "bush_3 reeds reeds", "sedge reeds"),
    *patches("sedge", "bog"),
    *WATERSIDE[:2],
    *ROADSIDE,
    Grow("water", INSIDE, "raindrops", 1),
    Grow("deep", (0, 9), "raindrops", 1.3),
    Grow("water", (-1, 9), "mist", 4),
    Grow("sedge", INSIDE, "sedge sedge cotton puddle", 1.1, 0.55),
    Grow("bog", INSIDE, "cotton cotton sedge", 0.9, 0.55),
    Grow("peat", INSIDE, "puddle sedge", 1.5, 0.7),
)

BORDER = Border(
    mix(SOIL[2], PINE[2], 0.3),
    dim(ASH, PINE[2], 0.4),
    16,
    mix(WATER[2], FOG[2], 0.35),
    mix(WATER[2], FOG[2], 0.6),
    BOARD[0],
    grown(undergrowth, "reeds_1 reeds_2 reeds_3"),
    (grains.ripples, FOG[1]),
    tufts=dim(STRAW, PINE[1], 0.5),
    shore=FOG[1],
    deck=dim(WOOD, FOG[2], 0.4),
)
