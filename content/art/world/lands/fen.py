"""Islands of rush and red moss in brown water, with pollards along what were lanes."""
from kit.palette import dim, mix, ramps
from world.ground import grains
from world.ground.borders import Border, grown
from world.ground.land import INSIDE, ROADSIDE, Grow, Land, patches, road, sward, waters, woods
from world.ground.sheets import Sheet
from world.things.farside import bell_marsh

SOIL, MOSS, PINE, STRAW, CLAY, ASH, FOG = ramps("soil moss pine straw clay ash fog")
PEAT, MERE = bell_marsh.PEAT, bell_marsh.MERE
RUSH = mix(MOSS[1], STRAW[2], 0.4)

LAND = Land(
    "fen",
    dict(
        rush=sward(RUSH, ".", "fen_cotton yellow_flags grass"),
        moss=sward(mix(CLAY[2], STRAW[1], 0.4), "r", "fen_cotton"),
        cut=Sheet(mix(PEAT[0], SOIL[2], 0.5), PEAT[2], "bricks", PEAT[1], sunk=True, deep=12, weeds="fen_cotton"),
        lawn=sward(mix(MOSS[1], PINE[0], 0.35), ",", "grass daisies"),
        road=road(mix(FOG[2], STRAW[1], 0.45)),
        **waters(mix(PEAT[0], MOSS[2], 0.45), MERE),
        carr=sward(mix(PINE[2], ASH[2], 0.3), "T", "", closed=True),
    ),
    *woods("carr", "fen_pollard", "red_osiers bush_3 reeds", "fen_rushes yellow_flags"),
    *patches("rush", "moss", "lawn"),
    *ROADSIDE,
    Grow("water", (-0.5, 0.2), "reeds yellow_flags yellow_flags", 0.9, 0.5),
    Grow("water", (0.3, 1.3), "frogbit frogbit lilies", 1.1, 0.6),
    Grow("deep", (0, 9), "frogbit current current lilies", 1.9, 0.7),
    Grow("water", (0.5, 9), "mist", 5, 0.7),
    Grow("rush", INSIDE, "fen_rushes fen_cotton sphagnum_2 puddle", 1.1, 0.55),
    Grow("moss", INSIDE, "sphagnum_1 sphagnum_1 fen_cotton fen_cotton toadstools", 0.9, 0.65),
    Grow("lawn", INSIDE, "daisies grass tussocks", 1.2, 0.5),
    Grow("cut", INSIDE, "puddle fen_cotton", 1.6, 0.5),
)

BORDER = Border(
    mix(PEAT[0], MOSS[2], 0.45),
    PEAT,
    18,
    MERE[2],
    mix(MERE[2], MOSS[2], 0.5),
    mix(FOG[2], STRAW[1], 0.45),
    grown(bell_marsh, "red_osiers_1 red_osiers_2 yellow_flags_1 fen_rushes_1"),
    (grains.ripples, MERE[0]),
    tufts=dim(MOSS, STRAW[1], 0.4),
    shore=bell_marsh.RIPPLE,
)
