"""Cracked clay between pans of brine, which changes its colour as it dries."""
from kit.palette import dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import EDGE, INSIDE, ROADSIDE, Grow, Land, crags, patches, sward, woods
from world.ground.sheets import Sheet
from world.things import stones, undergrowth

PLUM, MOSS, STRAW, HEATHER, WATER, SAND, ASH, CLAY, SALT, FOG = ramps(
    "plum moss straw heather water sand ash clay salt fog"
)
ROSE = mix(mix(CLAY[0], HEATHER[0], 0.5), PLUM[0], 0.1)


def brine(fill, letter=""):
    return Sheet(
        fill, SALT[2], "ripples", mix(fill, SALT[0], 0.6), "shore", 9, letter, closed=True, wet=True, sunk=True, rough=0
    )


LAND = Land(
    "salt",
    dict(
        clay=Sheet(mix(mix(SAND[1], SALT[2], 0.5), CLAY[1], 0.2), SAND[2], "cracks", letter=".", weeds="saltwort oats"),
        dust=Sheet(mix(SAND[1], SAND[0], 0.2), SAND[2], "ripples", letter=",", weeds="oats saltwort"),
        scrub=sward(mix(STRAW[2], STRAW[1], 0.4), '"', "oats saltwort", follows=dict(grove=1.2)),
        crust=Sheet(
            mix(SALT[1], SALT[2], 0.45),
            mix(SALT[2], CLAY[1], 0.3),
            "cracks",
            letter="s",
            follows=dict(brine=0.6, lye=0.6, bittern=0.6),
            weeds="saltwort",
        ),
        road=Sheet(mix(SAND[2], CLAY[1], 0.3), CLAY[2], bare=True, sunk=True),
        brine=brine(ROSE, "~"),
        lye=brine(mix(WATER[0], FOG[1], 0.35)),
        bittern=brine(mix(CLAY[0], SAND[0], 0.2)),
        grove=sward(mix(MOSS[2], STRAW[2], 0.45), "T", "", closed=True),
        **crags(dim(CLAY, ASH[1], 0.42)),
    ),
    Grow("crag", (0.3, 9), "saltwort saltbush gorse_2 red_rock red_rock", 1.1, 0.9),
    Grow("peak", (0.4, 9), "saltwort red_rock parasol_3 gorse_2", 1.6, 0.7),
    *patches("clay", "dust", "crust"),
    *ROADSIDE,
    *woods("grove", "parasol", "gorse gorse saltbush", "oats saltwort"),
    Grow("clay", INSIDE, "pebbles saltwort saltwort oats salt_lump", 1.1, 0.6),
    Grow("dust", INSIDE, "barley oats oats pebbles", 1.1, 0.5),
    Grow("dust", INSIDE, "saltbush_2 saltwort", 2.4, 0.5),
    Grow("scrub", INSIDE, "barley oats gorse_2", 1.2, 0.55),
    Grow("crust", EDGE, "saltwort", 0.9, 0.7),
    Grow("crust", INSIDE, "salt_lump", 1.5, 0.5),
    *(Grow(sheet, (0.3, 9), "bloom", 1.5, 0.7) for sheet in ("brine", "lye", "bittern")),
)

BORDER = Border(
    SALT[1],
    CLAY,
    28,
    ROSE,
    mix(CLAY[1], SAND[1]),
    SAND[2],
    grown(undergrowth, "oats_1 oats_3") + grown(stones, "stone_1 stone_2"),
    (grains.ripples, SALT[0]),
    shore=SALT[0],
    dusk=0.22,
)
