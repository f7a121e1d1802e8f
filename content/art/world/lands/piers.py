"""Piers of tarred timber and a stone mole, which stand in fog as others do in water."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground.borders import Border, grown, wisps
from world.ground.land import INSIDE, Grow, Land
from world.ground.sheets import Sheet
from world.materials import WOOD
from world.things.rounds import fog_harbour

SLATE, ROCK, FOG = ramps("slate rock fog")
VAPOUR, DECK = fog_harbour.VAPOUR, dim(WOOD, SLATE[1], 0.4)

LAND = Land(
    "piers",
    dict(
        planks=Sheet(DECK[1], DECK[2], "furrows", mix(DECK[1], DECK[2], 0.6), letter="."),
        mole=Sheet(
            mix(ROCK[1], SLATE[1], 0.4),
            ROCK[2],
            "cobbles",
            mix(ROCK[1], FOG[1]),
            "straight",
            letter="=",
            weeds="grass",
            rough=0,
        ),
        fog=Sheet(VAPOUR[2], mix(DECK[2], NIGHT), "ripples", VAPOUR[1], "straight", 30, "~", closed=True, sunk=True),
        thick=Sheet(VAPOUR[1], VAPOUR[1], "ripples", VAPOUR[0], deep=0, follows=dict(fog=-1.3)),
    ),
    Grow("planks", INSIDE, "puddle_2 wear mossy", 2.2, 0.6),
    Grow("mole", INSIDE, "puddle grass mossy", 1.9, 0.6),
    Grow("fog", (0.02, 0.4), "fog_pile", 0.9),
    Grow("fog", (0.6, 9), "fog_billow_2", 2),
    Grow("thick", (0.2, 9), "fog_billow", 2.2),
    Grow("fog", (-0.8, 0.6), "mist", 4, 0.7),
    built=True,
)

BORDER = Border(
    VAPOUR[1],
    VAPOUR,
    20,
    VAPOUR[1],
    VAPOUR[1],
    DECK[1],
    grown(fog_harbour, "fog_billow_1 fog_billow_2"),
    (wisps, VAPOUR[0]),
    dusk=0.12,
)
