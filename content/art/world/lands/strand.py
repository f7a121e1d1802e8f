"""Pale sand and dunes, beside a sea of green glass on which one can walk."""
from kit.palette import dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import INSIDE, Grow, Land, patches, sward
from world.ground.sheets import Sheet
from world.things.rounds import glass_beach

BONE, SAND, MOSS, PINE, WATER = ramps("bone sand moss pine water")
GLASS, BEACH = glass_beach.GLASS, mix(SAND[0], SAND[1], 0.4)

LAND = Land(
    "strand",
    dict(
        sand=Sheet(BEACH, SAND[2], "ripples", letter=".", weeds="sea_couch_1"),
        boardwalk=Sheet(SAND[2], mix(SAND[2], PINE[2]), "furrows", SAND[1], "straight", weeds="sea_couch_1", rough=0),
        surf=Sheet(mix(BONE[0], GLASS[0]), SAND[1], follows=dict(glass=0.45, swell=0.45), deep=3),
        glass=Sheet(mix(PINE[0], WATER[1], 0.35), GLASS[2], "cracks", GLASS[0], letter="g", follows=dict(swell=0.8)),
        swell=Sheet(mix(PINE[2], WATER[2]), GLASS[1], "ripples", GLASS[1], letter="~", closed=True),
        dunes=sward(mix(MOSS[1], SAND[1], 0.4), "#", "", closed=True),
    ),
    *patches("sand"),
    Grow("sand", INSIDE, "sea_couch sea_pink prints stone", 1.6, 0.5),
    Grow("glass", INSIDE, "pale", 2.4, 0.7),
    Grow("glass", INSIDE, "wavelet wavelet glass_bubbles stone", 1.6, 0.7),
    Grow("swell", (0.3, 9), "glass_wave_1 glass_wave_2 glass_wave_2", 2.3),
    Grow("dunes", (-0.2, 9), "sea_couch sea_couch sea_couch gorse", 1.1),
    Grow("dunes", (1, 9), "parasol", 3.2, 0.6),
)

BORDER = Border(
    BEACH,
    dim(SAND, PINE[1], 0.2),
    30,
    PINE[1],
    mix(PINE[2], WATER[2]),
    BEACH,
    grown(glass_beach, "glass_wave_2"),
    (grains.ripples, GLASS[1]),
    shore=GLASS[0],
)
