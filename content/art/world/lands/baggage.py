"""Luggage Court: a floor of tarred boards, with rubber belts, and blight where the cases have got damp."""
from kit.palette import NIGHT, mix, ramps
from world.ground import paving
from world.ground.land import EDGE, INSIDE, Grow, patches
from world.ground.sheets import Sheet
from world.ground.town import Quarter, Town, by_the_walls, moat, paved

SLATE, FOG, GUN, CRUST, PLUM, SOIL = ramps("slate fog gun crust plum soil")
BOARDS = mix(FOG[1], SOIL[0], 0.6)

LAND = Town(
    "baggage",
    dict(
        boards=paved(BOARDS, paving.planking, ".", mix(BOARDS, NIGHT, 0.4)),
        belt=paved(mix(SLATE[1], GUN[1], 0.4), paving.slats, "=", GUN[2], deep=9, bare=True),
        blight=Sheet(mix(CRUST[1], SOIL[2], 0.45), CRUST[2], "cracks", mix(PLUM[1], CRUST[1]), "blades", letter="x"),
    ),
    {"L": Quarter("stack_front", "stack_back"), "#": Quarter("town_front", "town_back")},
    by_the_walls("suitcase suitcase lost_boots lost_umbrellas lost_bear"),
    *patches("boards", "blight"),
    Grow("boards", INSIDE, "case_labels case_labels case_labels suitcase burst_case", 2.1, 0.6),
    Grow("belt", INSIDE, "case_labels", 2.6, 0.6),
    Grow("blight", INSIDE, "sealwort case_labels burst_case", 2, 0.7),
    Grow("blight", EDGE, "sealwort suitcase", 2.2, 0.5),
)
BORDER = moat(BOARDS)
