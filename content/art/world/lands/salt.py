"""Dry clay around pans of brine."""
from kit.palette import dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import EDGE, INSIDE, ROADSIDE, Grow, Land, crags, patches
from world.ground.sheets import Sheet
from world.things import stones, undergrowth

SOIL, HEATHER, SAND, CLAY, SALT = ramps("soil heather sand clay salt")

LAND = Land(
    "salt",
    dict(
        clay=Sheet(mix(CLAY[1], SAND[1], 0.55), CLAY[2], "cracks", letter=".", weeds="saltwort oats"),
        dust=Sheet(mix(SAND[1], SAND[0], 0.25), SAND[2], "ripples", letter=",", weeds="oats saltwort"),
        road=Sheet(mix(SAND[2], SOIL[1], 0.3), CLAY[2], bare=True, sunk=True),
        crust=Sheet(SALT[1], SALT[2], "cracks", letter="s", follows=dict(brine=0.5)),
        brine=Sheet(
            mix(mix(CLAY[0], HEATHER[0], 0.5), SALT[1], 0.25),
            SALT[2],
            "ripples",
            SALT[0],
            "shore",
            9,
            "~",
            closed=True,
            wet=True,
            sunk=True,
            rough=0,
        ),
        **crags(dim(CLAY, SAND[1], 0.35)),
    ),
    Grow("crag", (0.3, 9), "saltwort oats stone pebbles", 1.3, 0.6),
    *patches("clay", "dust", "crust"),
    *ROADSIDE,
    Grow("clay", INSIDE, "pebbles saltwort stone wear", 1.2, 0.65),
    Grow("dust", INSIDE, "oats pebbles", 1.2, 0.6),
    Grow("crust", EDGE, "saltwort", 1, 0.7),
    Grow("brine", (0.3, 9), "bloom", 1.1),
)

BORDER = Border(
    SALT[1],
    CLAY,
    28,
    mix(mix(CLAY[0], HEATHER[0]), SALT[1], 0.25),
    mix(CLAY[1], SAND[1]),
    SAND[2],
    grown(undergrowth, "oats_1 oats_3") + grown(stones, "stone_1 stone_2"),
    (grains.ripples, SALT[0]),
    shore=SALT[0],
    dusk=0.22,
)
