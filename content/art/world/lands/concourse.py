"""Ticket Hall: a square of chequered marble, with the Trust's carpet and its lawns."""
from kit.palette import NIGHT, mix, ramps
from world.ground import paving
from world.ground.land import INSIDE, Grow, patches
from world.ground.town import Quarter, Town, blown_sand, by_the_walls, moat, paved

ROCK, FOG, HEATHER, PINE, MOSS, SALT = ramps("rock fog heather pine moss salt")
MARBLE = mix(FOG[1], ROCK[1], 0.55)

LAND = Town(
    "concourse",
    dict(
        marble=paved(MARBLE, paving.chequers, ".", mix(MARBLE, PINE[1], 0.3)),
        lawn=paved(mix(MOSS[2], PINE[1], 0.4), "blades", '"', MOSS[1], weeds="dry_tuft"),
        carpet=paved(mix(HEATHER[2], NIGHT, 0.15), "lozenges", "=", mix(HEATHER[2], HEATHER[1], 0.4), bare=True),
        sand=blown_sand(),
    ),
    {"#": Quarter("civic_front", "civic_back")},
    by_the_walls("street_bin street_stool street_pigeons street_pots"),
    *patches("lawn"),
    Grow("marble", INSIDE, "stubs stubs stubs sand_tongue", 1.9, 0.7),
    Grow("marble", INSIDE, "street_pigeons street_stool street_pigeons suitcase", 2.8, 0.7),
    Grow("carpet", INSIDE, "stubs", 2.2, 0.6),
    Grow("lawn", INSIDE, "dry_tuft dry_tuft street_pigeons stubs", 1.4, 0.6),
)
BORDER = moat(MARBLE, SALT)
