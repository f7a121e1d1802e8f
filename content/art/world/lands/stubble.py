"""Grey stubble and dark ploughland under copper beeches, cut up by strips of raked sand."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import INSIDE, ROADSIDE, Grow, Land, patches, road, sward, woods
from world.ground.sheets import Sheet
from world.things import cordon

UMBER, ROCK, MOSS, STRAW, SOIL, SAND, PLUM, ASH, GUN, FOG = ramps("umber rock moss straw soil sand plum ash gun fog")
STUBBLE, FLOOR, TARMAC = mix(STRAW[2], FOG[1], 0.32), mix(PLUM[2], ASH[1], 0.7), mix(GUN[2], ROCK[1], 0.4)

LAND = Land(
    "stubble",
    dict(
        stubble=sward(STUBBLE, ".", "oats stubble"),
        plough=Sheet(mix(UMBER[2], SOIL[1], 0.6), UMBER[2], "furrows", letter="p", weeds="stubble stone"),
        clover=sward(mix(MOSS[1], STUBBLE, 0.25), '"', "grass daisies"),
        raked=Sheet(
            mix(SAND[1], FOG[1], 0.5), SAND[2], "furrows", mix(SAND[2], FOG[1]), "straight", letter="=", rough=0
        ),
        road=road(TARMAC),
        beeches=sward(FLOOR, "T", "", closed=True),
    ),
    *patches("stubble", "plough", "clover"),
    *ROADSIDE,
    *woods("beeches", "copper_beech copper_beech copper_beech bagged_tree", "hazel bush_3 rye", "bracken rye"),
    Grow("stubble", INSIDE, "rye stubble stubble oats", 1.2, 0.55),
    Grow("stubble", INSIDE, "exhibit", 4.4, 0.7),
    Grow("plough", INSIDE, "stone stubble pebbles", 1.5, 0.6),
    Grow("plough", INSIDE, "exhibit", 3.6, 0.7),
    Grow("clover", INSIDE, "daisies tussocks grass", 1.1, 0.55),
    Grow("raked", INSIDE, "prints", 5, 0.5),
)

BORDER = Border(
    STUBBLE,
    dim(SOIL, NIGHT, 0.2),
    50,
    ASH[2],
    FLOOR,
    TARMAC,
    grown(cordon, "copper_beech_2 rye_1 rye_2"),
    (grains.cracks, ASH[0]),
    deck=GUN,
    tufts=STRAW,
)
