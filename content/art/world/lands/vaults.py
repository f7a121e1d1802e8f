"""Vault Lane: even the street is armoured."""
from kit.palette import NIGHT, mix, ramps
from world.ground import paving
from world.ground.land import EDGE, INSIDE, Grow
from world.ground.town import Quarter, Town, blown_sand, moat, paved
from world.things.uptown.vaults import STEEL

SLATE, GUN = ramps("slate gun")
PLATE = mix(STEEL[1], STEEL[0], 0.15)

LAND = Town(
    "vaults",
    dict(
        plates=paved(mix(PLATE, NIGHT, 0.35), "plates", ".", PLATE, weeds="dry_tuft dry_tuft money_bags"),
        grating=paved(mix(SLATE[2], NIGHT, 0.4), paving.meshes, "=", mix(SLATE[1], GUN[1]), sunk=True, deep=9),
        sand=blown_sand(),
    ),
    {"#": Quarter("vault_front", "vault_back")},
    Grow("plates", INSIDE, "fetched_things scraps dry_tuft dry_tuft dry_tuft dog_bowl pebbles", 1.5, 0.6),
    Grow("grating", INSIDE, "fetched_things dry_tuft", 2.6, 0.5),
    Grow("sand", EDGE, "dry_tuft pebbles", 1.2, 0.6),
    Grow("sand", INSIDE, "prints dry_tuft", 1.4, 0.6),
)
BORDER = moat(PLATE, STEEL)
