"""What each place is known by, small enough for its stamp on the route map."""
from kit.shapes import group
from kit.solid import UNIT
from kit.sprite import Sprite
from world import modules

WIDE, HIGH = 84, 58

# The module of world/things that draws it, and its name there.
NEAR_SIDE = {
    "X09Y15": "tail ship_tail",
    "X09Y16": "quarry slid_mill",
    "X09Y17": "widows lifted_cottage",
    "X10Y14": "sunklane mended_oak",
    "X10Y15": "ship nose",
    "X10Y16": "seedstore seed_barn",
    "X10Y17": "glasshouses palm_house",
    "X11Y14": "saltworks boiling_house",
    "X11Y15": "post post_house",
    "X11Y16": "relay relay_mast",
    "X11Y17": "cable cable_length",
    "X12Y14": "barges steamer",
    "X12Y15": "mill mill",
    "X12Y16": "drylock lock_pump_house",
    "X12Y17": "bunker bunker_portal",
    "X13Y14": "pledges pawn_hall",
    "X13Y15": "ropewalk wheelhouse",
    "X13Y16": "customs customs_house",
    "X13Y17": "claims directors_office",
    "X14Y15": "tollgate toll_tower",
    "X14Y16": "cordon stone_farm",
    "X14Y17": "airfield long_hangar",
}
FAR_SIDE = {
    "KX01Y01": "farside.quayside packet_office",
    "KX01Y02": "farside.harbour_green green_bandstand",
    "KX02Y01": "farside.bell_marsh sunk_chapel",
    "KX02Y02": "farside.terraces winding_house",
    "KX03Y01": "farside.kennel_yard great_trunk",
    "KX03Y02": "farside.long_acre thirty_one_harvests",
}
STAIRFOOT = {
    "CD_X06Y03": "stairfoot.footgate footgate_tower",
    "CD_X05Y03": "stairfoot.porters porters_lodge",
    "CD_X05Y04": "stairfoot.tickets ticket_hall",
    "CD_X04Y04": "stairfoot.baggage baggage_carousel",
    "CD_X03Y04": "stairfoot.laundry wash_house",
    "CD_X04Y05": "stairfoot.claims claims_office",
    "CD_X05Y05": "stairfoot.market market_cookshop",
    "CD_X03Y06": "uptown.lamps great_lamp",
    "CD_X04Y06": "uptown.stair rooks_lodge",
    "CD_X05Y06": "uptown.choir great_organ",
    "CD_X02Y07": "uptown.vaults great_vault",
    "CD_X03Y07": "uptown.counting counting_house",
    "CD_X03Y08": "uptown.root cable_stump",
    "CD_X03Y09": "uptown.slip slipway",
}
LANTERN = {
    "O_X06Y01": "lantern.dock dock_gun",
    "O_X05Y01": "lantern.customs customs_stamp",
    "O_X04Y01": "lantern.gardens garden_mother",
    "O_X04Y02": "lantern.linen linen_swan",
    "O_X03Y02": "lantern.kennels kennel_house_1",
    "O_X02Y02": "lantern.reactor reactor_flame",
    "O_X01Y02": "lantern.study study_locks",
}


def landmark(module, name):
    thing = modules.things_of(module)[name]
    scale = min(WIDE / thing.wide, HIGH / thing.high) / UNIT
    return Sprite(group(thing.svg, transform=f"scale({scale:.4f})"))


def sprites(places):
    return {f"place-{zone}": landmark(*thing.split()) for zone, thing in places.items()}
