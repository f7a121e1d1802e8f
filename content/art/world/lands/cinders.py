"""A baggage yard that has been rained on by pods: cinders, cracked concrete, and craters full of water."""
from kit.palette import INK, NIGHT, dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import EDGE, INSIDE, ROADSIDE, Grow, Land, patches, road, sward, woods
from world.ground.sheets import Sheet
from world.things.farside import kennel_yard

SLATE, ROCK, MOSS, PINE, WATER, ASH, FOG = ramps("slate rock moss pine water ash fog")
CINDER = kennel_yard.CINDER
GROUND, CONCRETE = mix(CINDER[0], ROCK[0], 0.22), mix(FOG[0], ROCK[1], 0.55)

LAND = Land(
    "cinders",
    dict(
        cinders=Sheet(GROUND, CINDER[2], "gravel", mix(GROUND, FOG[1], 0.35), letter=".", weeds="yard_fireweed grass"),
        weeds=sward(mix(MOSS[1], FOG[2], 0.35), '"', "yard_fireweed", follows=dict(scrub=1.1)),
        apron=Sheet(CONCRETE, ROCK[2], "plates", mix(CONCRETE, FOG[0], 0.2), letter="=", weeds="grass", rough=0.3),
        road=road(mix(GROUND, FOG[0], 0.3)),
        rim=Sheet(mix(ASH[1], WATER[1], 0.2), CINDER[2], "cracks", WATER[1], deep=12, follows=dict(crater=0.9)),
        crater=Sheet(
            mix(WATER[2], SLATE[2], 0.3),
            ASH[2],
            "ripples",
            WATER[1],
            "shore",
            30,
            "~",
            closed=True,
            wet=True,
            sunk=True,
        ),
        scrub=sward(mix(PINE[2], ASH[1], 0.5), "T", "", closed=True),
    ),
    *woods(
        "scrub",
        "yard_sallow dead stuck_pod_2 stuck_pod_3 stuck_pod_4 stuck_pod_5",
        "yard_buddleia yard_buddleia clinker_lump_2",
        "yard_fireweed",
    ),
    *patches("cinders", "weeds"),
    ROADSIDE[0],
    Grow("road", (0.3, 9), "paw_prints paw_prints puddle", 1.7),
    Grow("cinders", INSIDE, "fused_sand paw_prints scraps yard_fireweed puddle", 1.4, 0.6),
    Grow("weeds", INSIDE, "yard_fireweed yard_fireweed tussocks", 1, 0.6),
    Grow("apron", INSIDE, "puddle paw_prints grass", 2, 0.5),
    Grow("rim", EDGE, "fused_sand fused_sand yard_fireweed", 1.1, 0.6),
    Grow("crater", (0.6, 9), "current", 1.4),
)

BORDER = Border(
    CINDER[1],
    dim(FOG, NIGHT, 0.3),
    50,
    mix(WATER[2], INK, 0.4),
    mix(PINE[2], ASH[2], 0.5),
    GROUND,
    grown(kennel_yard, "yard_buddleia_1 yard_buddleia_2 clinker_lump_1"),
    (grains.ripples, WATER[1]),
    built=True,
    deck=FOG,
)
