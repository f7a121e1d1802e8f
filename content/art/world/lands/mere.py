"""Yellow birches and reed beds around brown water."""
from kit.palette import dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import INSIDE, ROADSIDE, WATERSIDE, Grow, Land, patches, road, sward, waters, woods
from world.ground.sheets import Sheet
from world.things import undergrowth

UMBER, SOIL, MOSS, PINE, STRAW, AMBER, WATER, SAND, ASH = ramps("umber soil moss pine straw amber water sand ash")
PEAT = mix(SOIL[2], STRAW[2], 0.35)
MOSSY = mix(mix(MOSS[1], STRAW[2], 0.5), SOIL[2], 0.15)
TARN = dim(WATER, PINE[2], 0.35)

LAND = Land(
    "mere",
    dict(
        moss=sward(MOSSY, ".", "grass tussocks oats"),
        sedge=sward(mix(mix(STRAW[2], STRAW[1], 0.3), MOSS[1], 0.2), ",", "oats reeds_2", follows=dict(reedbed=1)),
        shade=sward(mix(MOSSY, PINE[2], 0.45), '"', "fern bracken", follows=dict(wood=1.2)),
        litter=Sheet(mix(STRAW[2], SOIL[1]), SOIL[2], mark=STRAW[0], edge="blades", letter="l", weeds="bracken fern"),
        ash=Sheet(mix(ASH[0], PEAT), ASH[1], "gouges", ASH[0], deep=0, letter="x", weeds="stubble"),
        road=road(mix(SAND[1], SOIL[1], 0.3)),
        **waters(PEAT, TARN),
        reedbed=sward(mix(STRAW[2], PINE[2], 0.45), "R", "", closed=True),
        wood=sward(mix(PINE[2], STRAW[2], 0.25), "T", "", closed=True),
    ),
    *patches("moss", "sedge", "litter", "ash"),
    *WATERSIDE,
    *ROADSIDE,
    *woods("wood", "gold_birch gold_birch gold_birch gold_birch pine_2", "hazel_1 bush_1 fir", "fern bracken tussocks"),
    Grow("wood", (0.5, 9), "gold_birch", 2.1),
    Grow("reedbed", (0.05, 9), "plumes", 0.95),
    Grow("moss", INSIDE, "tussocks tussocks grass flax toadstools", 1.05, 0.5),
    Grow("sedge", INSIDE, "barley oats reeds_2 puddle_2", 1.1, 0.5),
    Grow("shade", INSIDE, "fern tussocks foxgloves", 1.2, 0.5),
    Grow("litter", (-0.8, 4), "leaves", 1.6, 0.7),
    Grow("litter", INSIDE, "bracken bracken toadstools", 1.1, 0.45),
    Grow("ash", INSIDE, "stubble stubble embers scraps stone", 1.1, 0.65),
    sun=True,
)

BORDER = Border(
    mix(MOSSY, PINE[2], 0.4),
    dim(SOIL, UMBER[2], 0.4),
    20,
    TARN[2],
    mix(STRAW[2], PINE[2]),
    mix(SAND[1], SOIL[1], 0.3),
    grown(undergrowth, "reeds_1 reeds_2 reeds_3 hazel_1"),
    (grains.ripples, TARN[0]),
    tufts=STRAW,
    shore=TARN[0],
)
