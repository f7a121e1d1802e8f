"""Square fields of wheat that nobody has cut, with poplars around them."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import INSIDE, ROADSIDE, WOOD_FLOOR, Grow, Land, patches, road, sward, woods
from world.ground.sheets import Sheet
from world.things import undergrowth

PLUM, UMBER, SOIL, MOSS, STRAW, AMBER, WATER, SAND, SNOW = ramps("plum umber soil moss straw amber water sand snow")
HEADLAND = mix(MOSS[1], STRAW[2], 0.3)


def plot(colour, weeds):
    fill = mix(colour, SOIL[2], 0.62)
    return Sheet(fill, SOIL[2], "furrows", mix(fill, NIGHT, 0.2), weeds=weeds, rough=0.05)


LAND = Land(
    "corn",
    dict(
        headland=sward(HEADLAND, ".", "grass poppies daisies"),
        stubble=Sheet(
            mix(STRAW[1], STRAW[2], 0.55),
            STRAW[2],
            "furrows",
            mix(STRAW[1], STRAW[2], 0.85),
            "blades",
            letter=",",
            weeds="oats poppies",
        ),
        yard=Sheet(mix(SOIL[1], SAND[2], 0.5), SOIL[2], edge="blades", sunk=True, letter="m", weeds="grass oats"),
        linseed=plot(SNOW[2], "flax_1"),
        mustard=plot(STRAW[0], "flax_2"),
        clover=plot(PLUM[1], "poppies"),
        road=road(),
        wheat=Sheet(mix(STRAW[1], AMBER[2], 0.35), STRAW[2], "blades", STRAW[0], "blades", 9, "W", closed=True),
        wood=sward(WOOD_FLOOR, "T", "", closed=True),
    ),
    *patches("headland", "yard"),
    *ROADSIDE,
    *woods("wood", "aspen", "bush elder", "nettles poppies"),
    Grow("wood", (0.2, 9), "aspen bush_3 bush_1", 1.4),
    Grow("wheat", (0.1, 9), "wheat", 1.1),
    Grow("wheat", (-0.5, 0.1), "poppies poppies flax_1", 0.9, 0.65),
    Grow("headland", INSIDE, "tussocks tussocks grass daisies poppies", 1.05, 0.5),
    Grow("stubble", INSIDE, "oats_2 oats_2 barley poppies", 1.15, 0.5),
    Grow("stubble", INSIDE, "tussocks ruts wear flax_1 daisies", 1.7, 0.6),
    Grow("headland", INSIDE, "sunflowers foxgloves elder nettles", 2.8, 0.4),
    Grow("yard", INSIDE, "pebbles prints puddle_2 grass oats_2", 1.5, 0.6),
    Grow("linseed", (0.2, 9), "flax_1", 0.5),
    Grow("mustard", (0.2, 9), "flax_2", 0.5),
    Grow("clover", (0.2, 9), "poppies", 0.6),
    sun=True,
    built=True,
)

BORDER = Border(
    MOSS[2],
    dim(SOIL, UMBER[1], 0.3),
    40,
    mix(WATER[2], MOSS[2]),
    mix(STRAW[1], AMBER[2], 0.4),
    mix(SAND[1], SOIL[0], 0.2),
    grown(undergrowth, "barley_1 barley_2 barley_3 sunflowers_1"),
    (grains.ripples, WATER[1]),
    tufts=STRAW,
)
