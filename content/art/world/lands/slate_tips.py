"""Streets in the snow, between tips of blue slate."""
from kit.palette import INK, dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import INSIDE, Grow, Land, patches, woods
from world.ground.sheets import Sheet
from world.things.farside import terraces

SLATE, HEATHER, SNOW = ramps("slate heather snow")
BLUE, MAUVE = terraces.BLUE, terraces.MAUVE
LYING = mix(SNOW[1], HEATHER[0], 0.18)

LAND = Land(
    "slate_tips",
    dict(
        snow=Sheet(
            mix(LYING, SNOW[2], 0.2), SNOW[2], "ripples", mix(LYING, SNOW[0], 0.4), letter=".", weeds="frozen_bents"
        ),
        floor=Sheet(
            mix(MAUVE[0], SNOW[2], 0.4), MAUVE[1], "cracks", MAUVE[1], letter="q", sunk=True, weeds="frozen_bents"
        ),
        street=Sheet(
            mix(BLUE[0], SNOW[2], 0.55), SNOW[2], "slabs", mix(BLUE[0], BLUE[1], 0.3), sunk=True, deep=8, rough=0.3
        ),
        drift=Sheet(
            mix(LYING, SNOW[0], 0.3),
            SNOW[2],
            "ripples",
            SNOW[0],
            deep=8,
            follows=dict(spruces=0.9),
            weeds="frozen_bents",
        ),
        spruces=Sheet(mix(SNOW[2], BLUE[1], 0.55), SLATE[2], "ripples", SNOW[2], deep=8, letter="T", closed=True),
        tip=Sheet(mix(BLUE[1], SNOW[2], 0.25), BLUE[2], "gouges", MAUVE[1], "cliff", 60, "#", closed=True),
        crest=Sheet(mix(MAUVE[1], BLUE[0], 0.5), BLUE[1], "ripples", LYING, "cliff", 38, follows=dict(tip=-1.7)),
    ),
    *woods("spruces", "black_spruce", "slate_shards_3 slate_shards_2", "frozen_bents"),
    *patches("snow", "floor"),
    Grow("snow", INSIDE, "boot_track frozen_bents frozen_bents slate_chips", 1.5, 0.6),
    Grow("floor", INSIDE, "slate_chips slate_chips frozen_bents", 1.2, 0.65),
    Grow("street", INSIDE, "boot_track slate_chips", 2.4, 0.6),
    Grow("tip", (0.2, 9), "slate_shards slate_chips slate_chips", 1.15, 0.85),
    Grow(
        "crest", (0.2, 9), "slate_shards slate_shards slate_chips slate_chips black_spruce_2 winter_rowan_2", 1.2, 0.9
    ),
    built=True,
)

BORDER = Border(
    SNOW[0],
    BLUE,
    78,
    mix(BLUE[2], INK, 0.5),
    SNOW[1],
    SNOW[2],
    grown(terraces, "slate_shards_1 slate_shards_2 slate_shards_3"),
    (grains.gravel, BLUE[1]),
    deck=dim(BLUE, SNOW[1], 0.3),
)
