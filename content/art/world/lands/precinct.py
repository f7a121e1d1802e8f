"""Claims Office: grey granite, grey carpet tiles laid out of doors, and drifts of paper."""
from kit.palette import NIGHT, mix, ramps
from world.ground import paving
from world.ground.land import EDGE, INSIDE, Grow, patches
from world.ground.sheets import Sheet
from world.ground.town import Quarter, Town, by_the_walls, moat, paved

GUN, FOG, SLATE, SALT = ramps("gun fog slate salt")
GRANITE = mix(GUN[1], FOG[1], 0.2)

LAND = Town(
    "precinct",
    dict(
        granite=paved(mix(GUN[2], GUN[1], 0.55), "plates", ".", GRANITE),
        carpet=paved(mix(SLATE[0], FOG[1], 0.3), paving.glazed, "=", mix(SLATE[0], SLATE[1], 0.4), bare=True),
        paper=Sheet(
            mix(SALT[2], FOG[0], 0.5),
            mix(FOG[2], NIGHT, 0.3),
            paving.sheaves,
            mix(SALT[0], SALT[1]),
            letter=",",
            deep=8,
        ),
    ),
    {"S": Quarter("claims_front", "claims_back"), "#": Quarter("town_front", "town_back")},
    by_the_walls("claims_carton claims_carton claims_cone claims_bin"),
    *patches("paper"),
    Grow("granite", INSIDE, "claims_forms claims_forms puddle", 2.3, 0.6),
    Grow("granite", INSIDE, "claims_carton claims_cone claims_bin", 3.2, 0.6),
    Grow("carpet", INSIDE, "claims_forms", 3.2, 0.5),
    Grow("paper", EDGE, "claims_forms claims_forms claims_forms claims_carton", 1, 0.9),
)
BORDER = moat(GRANITE, GUN)
