"""Pale rock, lavender and cypresses, on both sides of a gorge."""
from kit.palette import INK, dim, mix, ramps
from world.ground.borders import Border, grown, wisps
from world.ground.land import EDGE, INSIDE, ROADSIDE, Grow, Land, patches, road, sward, woods
from world.ground.sheets import Sheet
from world.things import tollgate

SLATE, ROCK, MOSS, PINE, STRAW, HEATHER, WATER, SAND, FOG = ramps("slate rock moss pine straw heather water sand fog")
CHALK, HAZE = tollgate.CHALK, mix(SLATE[2], HEATHER[2], 0.3)


def ledge(share, **more):
    """Each one lies deeper in the haze."""
    return Sheet(
        mix(mix(CHALK[2], HAZE, 0.5), HAZE, share), mix(CHALK[2], HAZE, share), "cracks", deep=62, sunk=True, **more
    )


LAND = Land(
    "gorge",
    dict(
        scree=Sheet(
            mix(ROCK[1], SAND[1], 0.35),
            ROCK[2],
            "gravel",
            mix(ROCK[0], SAND[1]),
            letter=".",
            weeds="oats lavender stone",
        ),
        thyme=sward(
            mix(mix(MOSS[1], FOG[1], 0.35), STRAW[2], 0.25), '"', "grass lavender", follows=dict(cypresses=1.2)
        ),
        lavender=sward(mix(HEATHER[2], FOG[2], 0.5), "h", "lavender"),
        road=road(mix(CHALK[1], SAND[1], 0.45)),
        paving=Sheet(
            mix(ROCK[2], SAND[2], 0.45),
            ROCK[2],
            "cobbles",
            mix(ROCK[1], SAND[2]),
            letter="=",
            weeds="grass",
            rough=0.08,
        ),
        cypresses=sward(mix(PINE[2], HEATHER[2], 0.25), "T", "", closed=True),
        rim=Sheet(CHALK[1], CHALK[2], "cracks", follows=dict(gorge=0.5)),
        gorge=ledge(0, letter="~", closed=True),
        ledge=ledge(0.55, follows=dict(gorge=-1.2)),
        depth=Sheet(
            mix(HAZE, INK, 0.35), HAZE, "ripples", mix(HAZE, WATER[1]), deep=62, sunk=True, follows=dict(gorge=-2.5)
        ),
    ),
    *patches("scree", "thyme", "lavender", "paving"),
    *ROADSIDE,
    *woods("cypresses", "cypress", "bush_3 gorse_1 bush_2 pale_rock_2", "lavender oats"),
    Grow("scree", INSIDE, "stone pebbles pebbles oats lavender", 1.3, 0.6),
    Grow("thyme", INSIDE, "tussocks daisies oats grass", 1.1, 0.48),
    Grow("lavender", INSIDE, "lavender", 0.8, 0.7),
    Grow("paving", INSIDE, "letters grass oats stone", 1.8, 0.55),
    Grow("rim", EDGE, "stone oats gorse_2", 1.3, 0.6),
    Grow("depth", (-0.6, 9), "mist", 4.4),
    sun=True,
)

BORDER = Border(
    CHALK[1],
    dim(CHALK, HAZE, 0.3),
    74,
    mix(HAZE, INK, 0.35),
    mix(PINE[2], HEATHER[2], 0.25),
    mix(CHALK[1], SAND[1], 0.45),
    grown(tollgate, "cypress_2 pale_rock_2 lavender_1"),
    (wisps, FOG[2]),
    deck=CHALK,
)
