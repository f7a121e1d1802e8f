"""A plain of silver grass with a runway across it. Where the briars have been sown, the ground is purple."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground.borders import Border, grown, wisps
from world.ground.land import INSIDE, Grow, Land, patches, sward, woods
from world.ground.sheets import Sheet
from world.things import undergrowth

ROCK, MOSS, STRAW, FOG, GUN, CRUST, PLUM = ramps("rock moss straw fog gun crust plum")
PLAIN, THICKET, TARMAC = (
    mix(mix(MOSS[0], FOG[1], 0.55), STRAW[1], 0.2),
    mix(CRUST[2], PLUM[2], 0.3),
    mix(GUN[1], FOG[2], 0.45),
)

LAND = Land(
    "aerodrome",
    dict(
        grass=sward(PLAIN, ".", "silver_grass_1 dandelion_clocks grass"),
        blight=sward(mix(CRUST[0], FOG[2], 0.55), "x", "nettles toadstools", follows=dict(thicket=1.1)),
        sown=Sheet(mix(PLUM[2], ROCK[1], 0.45), PLUM[2], "furrows", CRUST[1], weeds="nettles"),
        apron=Sheet(mix(ROCK[0], FOG[1], 0.6), ROCK[2], "slabs", edge="straight", letter="=", weeds="grass", rough=0),
        runway=Sheet(TARMAC, NIGHT, "cracks", mix(TARMAC, NIGHT, 0.5), "straight", bare=True, rough=0),
        thicket=sward(THICKET, "T", "", closed=True),
    ),
    *patches("grass", "blight", "apron"),
    *woods("thicket", "mended mended dead", "bramble", "nettles toadstools"),
    Grow("grass", INSIDE, "silver_grass silver_grass dandelion_clocks tussocks", 1.15, 0.6),
    Grow("blight", INSIDE, "nettles toadstools sealwort_2 stubble", 1.7, 0.55),
    Grow("sown", INSIDE, "sealwort_2 toadstools stubble", 1.4, 0.7),
    Grow("apron", INSIDE, "grass dandelion_clocks puddle_2", 1.9, 0.5),
    Grow("runway", (0.3, 9), "wear puddle_2 mossy", 2.6, 0.55),
    Grow("runway", (-0.4, -0.05), "", 0.9, 0.6),
    sun=True,
)

BORDER = Border(
    THICKET,
    dim(ROCK, CRUST[1], 0.5),
    54,
    CRUST[2],
    THICKET,
    TARMAC,
    grown(undergrowth, "bramble_1 bramble_2 bramble_3"),
    (wisps, FOG[2]),
    deck=GUN,
)
