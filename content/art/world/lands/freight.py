"""Asphalt with painted lanes, walled in by containers. Buddleia has cleared customs by itself."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground.borders import Border, grown
from world.ground.land import EDGE, INSIDE, Grow, Land, patches, sward
from world.ground.sheets import Sheet
from world.things import customs

GUN, ROCK, MOSS, PINE, STRAW, ASH, CLAY, FOG, RUST = ramps("gun rock moss pine straw ash clay fog rust")
ASPHALT, CONCRETE = mix(GUN[2], ASH[0], 0.55), mix(FOG[2], ROCK[0], 0.4)


def lane(paint):
    fill = mix(ASPHALT, paint, 0.5)
    return Sheet(fill, mix(fill, ROCK[0], 0.6), "gravel", ASPHALT, "straight", 3, bare=True, rough=0)


LAND = Land(
    "freight",
    dict(
        asphalt=Sheet(ASPHALT, NIGHT, "cracks", mix(ASPHALT, NIGHT, 0.5), letter=".", weeds="hawkweed grass"),
        concrete=Sheet(CONCRETE, ROCK[2], "slabs", edge="straight", letter="=", weeds="grass hawkweed", rough=0),
        weeds=sward(mix(MOSS[2], STRAW[2], 0.45), ",", "hawkweed oats", follows=dict(stacks=0.5)),
        green=lane(PINE[0]),
        red=lane(mix(RUST[2], CLAY[1])),
        stacks=Sheet(mix(PINE[2], NIGHT, 0.4), NIGHT, "blades", deep=0, letter="#", closed=True),
    ),
    *patches("asphalt", "concrete"),
    Grow("stacks", (0.9, 9), "container container_stack", 3.2),
    Grow("stacks", (0.05, 9), "buddleia", 1.25),
    Grow("stacks", (-0.6, 0.3), "gloom", 3.2),
    Grow("asphalt", INSIDE, "puddle letters hawkweed grass scraps", 1.8, 0.55),
    Grow("concrete", INSIDE, "puddle_2 grass hawkweed pebbles", 1.8, 0.55),
    Grow("weeds", INSIDE, "hawkweed oats tussocks buddleia_2", 1.1, 0.6),
    Grow("weeds", EDGE, "hawkweed grass", 1.3, 0.6),
    sun=True,
    built=True,
)

BORDER = Border(
    ASPHALT,
    dim(FOG, ROCK[1], 0.5),
    56,
    mix(PINE[2], NIGHT),
    mix(ASPHALT, NIGHT, 0.4),
    ASPHALT,
    grown(customs, "buddleia_1 buddleia_2"),
    built=True,
    deck=GUN,
)
