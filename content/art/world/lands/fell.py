"""A mountain of blue slate, with rust-red grass, yellow spruces and a concrete road."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground.borders import Border, grown, wisps
from world.ground.land import INSIDE, Grow, Land, crags, patches, sward
from world.ground.sheets import Sheet
from world.things import bunker

SLATE, ROCK, MOSS, CLAY, FOG, SOIL = ramps("slate rock moss clay fog soil")
SHALE, SCREE, ROAD = bunker.SHALE, mix(SLATE[0], FOG[1], 0.45), mix(FOG[0], ROCK[0], 0.6)

LAND = Land(
    "fell",
    dict(
        scree=Sheet(SCREE, SLATE[2], "gravel", SLATE[1], letter=".", weeds="saxifrage deergrass_1 stone"),
        deergrass=sward(mix(CLAY[1], SOIL[1], 0.6), ",", "deergrass bracken"),
        lichen=sward(mix(MOSS[1], FOG[1], 0.5), '"', "saxifrage grass"),
        apron=Sheet(mix(ROAD, SLATE[2], 0.2), SLATE[2], "slabs", edge="straight", letter="=", weeds="grass", rough=0),
        road=Sheet(ROAD, FOG[2], "cracks", bare=True, rough=0.08),
        **crags(dim(SLATE, NIGHT, 0.42)),
    ),
    *patches("scree", "deergrass", "lichen", "apron"),
    Grow("road", (0.3, 9), "wear puddle_2", 2.4, 0.6),
    Grow("road", (-0.4, -0.05), "", 0.9, 0.55),
    Grow("scree", INSIDE, "stone pebbles saxifrage deergrass_1", 1.3, 0.6),
    Grow("deergrass", INSIDE, "deergrass deergrass bracken", 1.1, 0.6),
    Grow("lichen", INSIDE, "saxifrage mossy grass juniper_2", 1.3, 0.55),
    Grow("apron", INSIDE, "puddle_2 grass pebbles", 2, 0.5),
    Grow("crag", (0.4, 9), "juniper juniper shale deergrass deergrass", 1.2, 0.9),
    Grow("crag", (0.8, 9), "gold_spruce", 1.8, 0.7),
    Grow("peak", (0.3, 9), "gold_spruce gold_spruce shale juniper juniper", 1.9, 0.75),
    Grow("crag", (-0.5, 1), "mist", 6, 0.6),
)

BORDER = Border(
    SCREE,
    dim(SHALE, NIGHT, 0.2),
    74,
    SLATE[2],
    SHALE[2],
    ROAD,
    grown(bunker, "gold_spruce_2 shale_2 juniper_1"),
    (wisps, FOG[1]),
    deck=FOG,
)
