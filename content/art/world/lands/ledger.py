"""Counting House: pavements ruled like a ledger, and a court in green and grey."""
from kit.palette import mix, ramps
from world.ground import paving
from world.ground.land import INSIDE, Grow, patches
from world.ground.town import Quarter, Town, moat, paved
from world.things.uptown.counting import SERPENTINE

PINE, UMBER, FOG, SAND = ramps("pine umber fog sand")
RULED = mix(FOG[2], SAND[1], 0.6)

LAND = Town(
    "ledger",
    dict(
        ruled=paved(RULED, paving.glazed, ".", mix(RULED, SAND[0], 0.4), weeds="dry_tuft waste_paper"),
        court=paved(mix(PINE[1], FOG[2], 0.4), paving.chequers, "c", mix(FOG[1], SAND[2], 0.4), sunk=True, deep=9),
        parquet=paved(mix(UMBER[1], FOG[2], 0.45), "bricks", "p", mix(UMBER[0], FOG[2], 0.5)),
    ),
    {"#": Quarter("bank_front", "bank_back")},
    *patches("ruled"),
    Grow("ruled", INSIDE, "paper_tape small_change waste_paper dry_tuft dry_tuft letters", 1.6, 0.6),
    Grow("court", INSIDE, "small_change paper_tape dry_tuft", 2.8, 0.5),
    Grow("parquet", INSIDE, "paper_tape letters waste_paper dry_tuft", 1.7, 0.6),
)
BORDER = moat(RULED, SERPENTINE)
