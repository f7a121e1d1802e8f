"""Heath between pine woods, beeches and crags."""
from kit.palette import INK, dim, mix, ramps
from world.ground.borders import Border, grown, wisps
from world.ground.land import (
    EDGE,
    INSIDE,
    ROADSIDE,
    WATERSIDE,
    WOOD_FLOOR,
    Grow,
    Land,
    crags,
    patches,
    road,
    sward,
    waters,
    woods,
)
from world.ground.sheets import Sheet
from world.things import trees, undergrowth

UMBER, ROCK, SOIL, MOSS, PINE, STRAW, AMBER, HEATHER, SAND, ASH = ramps(
    "umber rock soil moss pine straw amber heather sand ash"
)

LAND = Land(
    "heath",
    dict(
        soil=Sheet(mix(SOIL[1], STRAW[2], 0.25), SOIL[2], letter=".", weeds="oats grass stone"),
        ash=Sheet(
            mix(ASH[0], ASH[1], 0.45),
            ASH[1],
            mark=ASH[2],
            deep=0,
            letter="x",
            follows=dict(furrow=1.4),
            weeds="stubble",
        ),
        straw=sward(mix(STRAW[1], STRAW[2], 0.68), ",", "oats oats barley"),
        ling=sward(mix(HEATHER[2], STRAW[2], 0.5), "h", "heather heather oats"),
        moss=sward(mix(MOSS[1], SOIL[2], 0.16), '"', "grass tussocks grass daisies", follows=dict(wood=1.2)),
        litter=Sheet(
            mix(AMBER[2], SOIL[2], 0.45),
            SOIL[2],
            mark=AMBER[1],
            edge="blades",
            letter="l",
            follows=dict(beeches=1.4),
            weeds="bracken oats",
        ),
        road=road(),
        spoil=Sheet(mix(SOIL[1], UMBER[0], 0.3), SOIL[2], edge="cliff", deep=18, follows=dict(furrow=0.55)),
        furrow=Sheet(
            mix(ASH[1], UMBER[2], 0.35), ASH[2], "gouges", mix(ASH[0], UMBER[1], 0.3), deep=30, sunk=True, bare=True
        ),
        **waters(),
        wood=sward(WOOD_FLOOR, "T", "", closed=True),
        beeches=sward(mix(AMBER[2], ASH[2], 0.6), "B", "", closed=True),
        **crags(),
    ),
    *patches("soil", "straw", "moss", "ling", "litter", "ash"),
    *WATERSIDE,
    *ROADSIDE,
    *woods("wood", "pine", "bush bush fir", "fern fern tussocks foxgloves"),
    *woods("beeches", "beech beech beech birch", "hazel", "bracken"),
    Grow("soil", INSIDE, "pebbles pebbles oats stone grass", 1.5, 0.55),
    Grow("ash", INSIDE, "stubble stubble stubble embers stone", 1.2, 0.6),
    Grow("furrow", INSIDE, "embers embers scraps", 1.7, 0.7),
    Grow("straw", INSIDE, "barley barley oats", 1, 0.42),
    Grow("straw", EDGE, "oats barley flax", 1.3, 0.6),
    Grow("straw", INSIDE, "gorse gorse daisies flax", 2.4, 0.6),
    Grow("ling", INSIDE, "ling ling heather", 1.15, 0.42),
    Grow("ling", INSIDE, "gorse oats oats stone", 2, 0.7),
    Grow("moss", INSIDE, "tussocks tussocks grass daisies", 1.1, 0.42),
    Grow("moss", EDGE, "grass tussocks", 1.4, 0.6),
    Grow("litter", (-0.8, 4), "leaves", 1.8, 0.6),
    Grow("litter", INSIDE, "bracken bracken bracken toadstools", 1, 0.35),
    Grow("spoil", (0.1, 0.5), "stone pebbles pebbles", 1.3, 0.7),
    Grow("crag", (0.1, 0.9), "scree scree gorse", 1.3, 0.85),
    Grow("crag", (0.5, 9), "gorse fir tussocks mossy mossy", 1.3, 0.7),
    Grow("peak", (0.6, 9), "scree pine pine birch mossy", 1.7, 0.75),
    sun=True,
)

BORDER = Border(
    mix(SOIL[1], MOSS[2]),
    ROCK,
    74,
    INK,
    mix(PINE[2], MOSS[2], 0.4),
    mix(SAND[1], SOIL[0], 0.2),
    grown(trees, "fir_1 fir_2 pine_2") + grown(undergrowth, "gorse_1 bush_3"),
    (wisps, ASH[1]),
    tufts=dim(MOSS, STRAW[2], 0.3),
)
