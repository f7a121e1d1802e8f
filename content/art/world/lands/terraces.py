"""Rook's Stair: three terraces of marble, with lawns that are cut with scissors and a carpet up the middle."""
from kit.palette import NIGHT, mix, ramps
from world.ground import paving
from world.ground.land import EDGE, INSIDE, Grow, patches, sward
from world.ground.town import Quarter, Town, moat, paved
from world.things.uptown.masonry import LIVERY
from world.things.uptown.stair import WORN

PINE, HEATHER, FOG = ramps("pine heather fog")
FLOOR = mix(WORN[2], HEATHER[1], 0.2)

LAND = Town(
    "terraces",
    dict(
        marble=paved(FLOOR, paving.chequers, ".", mix(FLOOR, WORN[1], 0.4)),
        gravel=paved(mix(FLOOR, FOG[2], 0.6), "gravel", ",", WORN[1], sunk=True, weeds="daisies"),
        lawn=sward(mix(PINE[1], PINE[0], 0.3), '"', "daisies", rough=0),
        carpet=paved(mix(LIVERY[1], NIGHT, 0.15), "lozenges", "c", mix(*LIVERY[:2], 0.7), bare=True),
    ),
    {"#": Quarter("mansion_front", "mansion_back"), "W": Quarter("terrace_wall", "mansion_back")},
    *patches("gravel"),
    Grow("marble", INSIDE, "leaves letters daisies", 2.8, 0.5),
    Grow("gravel", INSIDE, "daisies grass pebbles", 1.8, 0.5),
    Grow("lawn", INSIDE, "daisies daisies heather", 1.1, 0.6),
    Grow("lawn", EDGE, "heather", 0.7),
    sun=True,
)
BORDER = moat(LIVERY[1], WORN)
