"""The Slip: concrete with yellow lanes, between hangars."""
from kit.palette import mix, ramps
from world.ground import paving
from world.ground.land import INSIDE, Grow, patches, sward
from world.ground.town import Quarter, Town, moat, paved
from world.things.uptown.slip import CONCRETE

SLATE, GUN, MOSS, STRAW, SAND, ASH = ramps("slate gun moss straw sand ash")
APRON, TARMAC = mix(CONCRETE[2], SAND[1], 0.55), mix(ASH[0], SLATE[1], 0.55)

LAND = Town(
    "apron",
    dict(
        concrete=paved(APRON, "slabs", ".", weeds="dry_tuft daisies"),
        tarmac=paved(TARMAC, "gravel", "=", GUN[1], sunk=True, weeds="dry_tuft"),
        boards=paved(mix(STRAW[2], ASH[0], 0.3), paving.planking, "b"),
        grass=sward(mix(MOSS[1], STRAW[2], 0.45), '"', "oats daisies"),
    ),
    {"#": Quarter("shed_front", "shed_back")},
    *patches("concrete", "tarmac", "grass"),
    Grow("concrete", INSIDE, "dry_tuft daisies pebbles scraps", 1.7, 0.55),
    Grow("tarmac", INSIDE, "dry_tuft puddle_2 scraps yard_cone", 2, 0.5),
    Grow("grass", INSIDE, "oats daisies tussocks flax", 1, 0.7),
    sun=True,
)
BORDER = moat(TARMAC, CONCRETE)
