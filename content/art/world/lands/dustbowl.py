"""Ochre dust, ploughed in straight furrows between its dunes."""
from kit.palette import dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import EDGE, INSIDE, Grow, Land, patches
from world.ground.sheets import Sheet
from world.things.rounds import dust_farm

UMBER, SAND, CLAY = ramps("umber sand clay")
DUST = dust_farm.DUST
DUNE = mix(DUST[2], UMBER[1], 0.55)  # The dunes lie in their own shade, or they would outshine everybody.

LAND = Land(
    "dustbowl",
    dict(
        hardpan=Sheet(mix(SAND[2], CLAY[2], 0.35), UMBER[1], "crazing", UMBER[1], letter=".", weeds="oats"),
        furrows=Sheet(
            mix(DUST[1], SAND[1], 0.45),
            UMBER[1],
            "furrows",
            mix(DUST[2], SAND[1], 0.45),
            letter="f",
            weeds="oats",
            rough=0.05,
        ),
        dunes=Sheet(DUNE, mix(DUST[2], UMBER[1], 0.4), "ripples", DUST[2], "cliff", 50, "#", closed=True),
        crests=Sheet(mix(DUNE, DUST[1], 0.6), DUST[2], "ripples", DUST[1], deep=20, follows=dict(dunes=-2)),
    ),
    *patches("hardpan"),
    Grow("hardpan", INSIDE, "oats tumbleweed pebbles pebbles", 1.6, 0.6),
    Grow("furrows", INSIDE, "dust_seedling", 1.2, 0.75),
    Grow("dunes", EDGE, "oats tumbleweed", 1.2, 0.7),
    Grow("dunes", (0.4, 9), "dead oats oats tumbleweed dust_fence", 2, 0.6),
    Grow("crests", (0.3, 9), "dead oats tumbleweed", 2.8, 0.5),
    sun=True,
)

BORDER = Border(
    DUST[0],
    dim(DUST, CLAY[2], 0.3),
    50,
    DUST[2],
    DUST[1],
    SAND[1],
    grown(dust_farm, "tumbleweed_1 tumbleweed_2"),
    (grains.ripples, DUST[1]),
)
