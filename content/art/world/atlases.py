"""Which drawings of the world share an atlas. A map costs the memory of every atlas that it takes anything from, so
what belongs to one land or place has its own. At each move the game lets go of those whose names hold Ground, ObjField,
Inside or BG.
"""
from world import modules, recipes
from world.modules import LANDS, STYLES

THINGS = {  # modules of world/things
    "ObjFieldPlants": "trees undergrowth stones",
    "ObjFieldVillage": "walls farm village houses mail fire tally",
    "ObjFieldCrash": "ship crash",
    "ObjFieldRopewalk": "ropewalk",
    "ObjFieldBarges": "barges moorings",
    "ObjFieldPledges": "pledges",
    "ObjFieldTollgate": "tollgate",
    "ObjFieldBlades": "blades",
    "ObjFieldLock": "drylock",
    "ObjFieldCustoms": "customs",
    "ObjFieldSable": "insurers",
    "ObjFieldBunker": "bunker",
    "ObjFieldCordon": "cordon",
    "ObjFieldClaims": "claims",
    "ObjFieldAirfield": "airfield",
    "ObjFieldRiver": "river weir",
    "ObjFieldBridges": "bridges",
    "ObjFieldMill": "mill",
    "ObjFieldCamp": "post",
    "ObjFieldFacilities": "facilities.quarters facilities.stores facilities.training facilities.workshops",
    "ObjFieldMast": "facilities.mast",
    "ObjFieldPads": "pads",
    "ObjFieldRelay": "down relay",
    "ObjFieldTail": "tail",
    "ObjFieldSeeds": "seedstore",
    "ObjFieldLane": "sunklane",
    "ObjFieldMarsh": "marsh",
    "ObjFieldSalt": "salt saltworks",
    "ObjFieldBells": "farside.bell_marsh",
    "InsideGallery": "farside.gallery",
    "ObjFieldTerraces": "farside.terraces",
    "ObjFieldKennels": "farside.kennel_yard",
    "ObjFieldAcre": "farside.long_acre",
    "ObjFieldGreen": "farside.harbour_green",
    "ObjFieldQuayside": "farside.quayside",
    "ObjFieldOrchard": "orchard widows",
    "ObjFieldGlass": "glasshouses",
    "ObjFieldQuarry": "quarry",
    "ObjFieldCable": "cable",
    "ObjFieldHarbour": "harbour",
    "ObjFieldCity": "city",
    "ObjFieldStair": "uptown.stair",
    "ObjFieldChoir": "uptown.choir",
    "ObjFieldLamps": "uptown.lamps",
    "ObjFieldCounting": "uptown.counting",
    "ObjFieldVaults": "uptown.vaults",
    "ObjFieldRoot": "uptown.root",
    "ObjFieldStaff": "uptown.staff",
    "ObjFieldSlip": "uptown.slip",
    "ObjFieldStreets": "stairfoot.streets",
    "ObjFieldQueue": "stairfoot.queue",
    "ObjFieldFootgate": "stairfoot.footgate",
    "ObjFieldPorters": "stairfoot.porters",
    "ObjFieldTickets": "stairfoot.tickets",
    "ObjFieldBaggage": "stairfoot.baggage",
    "ObjFieldLaundry": "stairfoot.laundry",
    "ObjFieldClaimsOffice": "stairfoot.claims",
    "ObjFieldMarket": "stairfoot.market",
    "ObjFieldStation": "station",
    "InsideRelay": "switchroom",
    "InsideLantern": "lantern.service",
    "InsideDock": "lantern.dock",
    "InsideCustoms": "lantern.customs",
    "InsideGardens": "lantern.gardens",
    "InsideLinen": "lantern.linen",
    "InsideKennels": "lantern.kennels",
    "InsideReactor": "lantern.reactor",
    "InsideStudy": "lantern.study",
    "InsideSickBay": "sickbay",
    "InsidePans": "panhouse",
    "InsideGranary": "granary",
    "InsideFurniture": "furniture millwork postroom",
    "GroundLitter": "litter",
    "GroundLight": "light",
    "ObjFieldColdStore": "rounds.cold_store",
    "ObjFieldFerry": "rounds.ferry",
    "ObjFieldBeeYard": "rounds.bee_yard",
    "ObjFieldSaltMine": "rounds.salt_mine",
    "ObjFieldDepot": "rounds.depot",
    "ObjFieldSiding": "rounds.siding",
    "ObjFieldTollBridge": "rounds.toll_bridge",
    "ObjFieldDustFarm": "rounds.dust_farm",
    "ObjFieldGlassBeach": "rounds.glass_beach",
    "ObjFieldIceHouse": "rounds.ice_house",
    "ObjFieldFogHarbour": "rounds.fog_harbour",
    "ObjFieldObservatory": "rounds.observatory",
    "ObjFieldCableEnd": "rounds.cable_end",
    "ObjFieldWindMine": "rounds.wind_mine",
    "ObjFieldLastPump": "rounds.last_pump",
    "ObjFieldSchool": "rounds.school",
    "ObjFieldRings": "rings.common",
    "ObjFieldShows": "rings.country",
    "ObjFieldOccasions": "rings.occasions",
}
FLOORS, WALLS = "InsideBG", "InsideWall"  # The game knows these two by name.


def border(land):
    return f"BG{land.capitalize()}"


def shadows(atlas):
    return f"{atlas}Shadows"


RECIPES = {
    **{modules.ground(land): ["ground", land] for land in LANDS},
    **{border(land): ["border", land] for land in LANDS},
    **{atlas: ["lights" if atlas == "GroundLight" else "things", *THINGS[atlas].split()] for atlas in THINGS},
    **{shadows(atlas): ["shadows", *THINGS[atlas].split()] for atlas in THINGS if not atlas.startswith("Ground")},
    FLOORS: ["floors", *STYLES],
    WALLS: ["walls", *STYLES],
}


def things(atlas):
    return recipes.things(THINGS[atlas].split())


def sprites(atlas):
    return recipes.sprites(*RECIPES[atlas])
