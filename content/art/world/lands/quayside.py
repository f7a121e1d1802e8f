"""A granite quay under dunes, and below it the ribbed sand of a harbour without a sea."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import INSIDE, ROADSIDE, Grow, Land, patches, road, sward, woods
from world.ground.sheets import Sheet
from world.things.farside import quayside

SLATE, ROCK, MOSS, PINE, STRAW, WATER, SAND, FOG = ramps("slate rock moss pine straw water sand fog")
GRANITE, WRACK, FLOOR = quayside.GRANITE, quayside.WRACK, mix(SAND[1], FOG[1], 0.42)
POOL, CLINKER = mix(WATER[1], FOG[1], 0.35), mix(quayside.BRICK[2], GRANITE[1], 0.4)

LAND = Land(
    "quayside",
    dict(
        sand=Sheet(FLOOR, SAND[2], "ripples", mix(FLOOR, SAND[2], 0.6), letter=".", weeds="sea_kale"),
        ooze=Sheet(
            mix(FLOOR, SLATE[1], 0.35), SLATE[1], "ripples", FLOOR, letter="o", sunk=True, follows=dict(pool=0.8)
        ),
        shingle=Sheet(
            mix(FLOOR, ROCK[1], 0.55), ROCK[2], "gravel", FOG[0], letter="s", weeds="sea_kale", follows=dict(reef=1)
        ),
        strip=Sheet(mix(FLOOR, SAND[0], 0.45), SAND[2], bare=True, rough=0.06),
        pool=Sheet(POOL, SLATE[2], "ripples", WATER[0], "shore", 8, "~", closed=True, wet=True, sunk=True),
        reef=Sheet(
            mix(WRACK[1], SLATE[1], 0.55), mix(SLATE[2], NIGHT), "cracks", WRACK[0], deep=12, letter="#", closed=True
        ),
        quay=Sheet(
            mix(GRANITE[1], SLATE[1], 0.3),
            mix(GRANITE[2], WRACK[2], 0.4),
            "slabs",
            mix(GRANITE[2], SLATE[1], 0.3),
            "cliff",
            62,
            "=",
            follows=dict(dune=1.2, pines=2),
            rough=0,
        ),
        clinker=Sheet(CLINKER, SLATE[2], "bricks", mix(CLINKER, quayside.BRICK[0], 0.3), "straight", 3, rough=0),
        dune=sward(mix(mix(MOSS[1], STRAW[1], 0.4), FOG[1], 0.3), ",", "marram thrift"),
        road=road(mix(FLOOR, SAND[0], 0.2)),
        pines=sward(mix(PINE[2], SLATE[1], 0.35), "T", "", closed=True),
    ),
    *woods("pines", "shore_pine", "buckthorn", "marram thrift"),
    *patches("sand", "dune"),
    *ROADSIDE,
    Grow("dune", INSIDE, "marram marram thrift", 1.1, 0.6),
    Grow("sand", INSIDE, "cockles sea_wrack cockles", 1.7, 0.6),
    Grow("sand", INSIDE, "sea_kale wrack_rock_3 marram", 2.6, 0.4),
    Grow("ooze", INSIDE, "puddle sea_wrack cockles", 1.3, 0.7),
    Grow("shingle", INSIDE, "sea_kale sea_kale thrift sea_wrack pebbles", 1.1, 0.6),
    Grow("reef", (0.2, 9), "wrack_rock wrack_rock wrack_rock sea_wrack sea_kale", 1.05),
    Grow("quay", (0.7, 9), "puddle thrift", 2.6, 0.45),
)

BORDER = Border(
    WRACK[1],
    dim(GRANITE, NIGHT, 0.2),
    44,
    mix(POOL, NIGHT, 0.35),
    mix(FLOOR, SLATE[1], 0.5),
    FLOOR,
    grown(quayside, "wrack_rock_1 wrack_rock_2 buckthorn_1 marram_1"),
    (grains.ripples, FOG[1]),
    shore=FOG[1],
)
