"""The ordinary houses of Stairfoot, whose trades have all come to live off the queue."""
from kit.palette import INK, dim, ramps
from world.materials import PLASTER, TEAL, TILES, WOOD
from world.thing import several
from world.things.stairfoot.building import Manner, arched, archway, awning, boarded_door, domed, fascia, gabled, glass
from world.things.stairfoot.building import hanging, hipped, pitched, plate, shutter, terrace

BONE, SLATE, GUN, UMBER, ROCK, HEATHER, SAND, CLAY, PINE = ramps("bone slate gun umber rock heather sand clay pine")
STONE = dim(SAND, ROCK[1], 0.3)
TOWN = Manner(
    (STONE, dim(PLASTER, ROCK[1], 0.4), dim(CLAY, SAND[1], 0.55)),
    dim(BONE, SAND[1], 0.55),
    (TILES, dim(TILES, ROCK[1], 0.45), dim(HEATHER, SLATE[1], 0.5)),
    tops=(pitched, terrace, hipped, gabled, domed),
)


def shop(text, ramp, lit):
    pane = plate(-150, 40, 28, 112, ramp[2]) + plate(-143, 33, 35, 106, glass(lit))
    bars = "".join(plate(x, x + 4, 30, 110, ramp[2]) for x in (-86, -28))
    return pane + bars + boarded_door(112, ramp, TOWN.trim) + awning(-55, 216, 104, ramp) + fascia(text, -55, 138, ramp)


def arcade():
    bars = lambda x: "".join(plate(x + k, x + k + 3, 0, 116 - abs(k) * 0.5, GUN[1]) for k in range(-42, 43, 14))
    return "".join(archway(x, 104, 128, TOWN.trim) + bars(x) for x in (-92, 92)) + hanging(0, 250, 170)


FRONTS = [
    TOWN.front(0, 2, shop("FOLDING CHAIRS", TEAL, True), lit=-55),
    TOWN.front(1, 2, arcade()),
    TOWN.front(2, 2, shop("PLACES KEPT", dim(HEATHER, INK, 0.2), False)),
    TOWN.front(3, 2, shutter(-80, 130, 112), shutter(80, 130, 112, low=30), fascia("RESOLING", ramp=UMBER)),
    TOWN.front(4, 2, shop("LONG BOOKS", PINE, True), lit=-55),
    TOWN.front(
        5, 2, *(arched(x, 60, x > 0, TOWN.trim) for x in (-110, 110)), boarded_door(0, WOOD, TOWN.trim), low=True
    ),
    TOWN.front(6, 1, boarded_door(-28, TEAL, TOWN.trim), hanging(48, 150, 110)),
    TOWN.front(7, 1, archway(0, 96, 124, TOWN.trim), shutter(0, 86, 78, WOOD), low=True),
]
THINGS = several("town_front", FRONTS) | TOWN.backs("town_back")
