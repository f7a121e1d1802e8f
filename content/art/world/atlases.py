"""Which drawings of the world share an atlas. A map costs the memory of every atlas that it takes anything from, so
what belongs to one land or place has its own. At each move the game lets go of those whose names hold Ground, ObjField,
Inside or BG.

Modules are only imported when their atlas is asked for, so that a change draws no other atlas anew.
"""
from kit.sprite import Sprite
from world import modules

LANDS = (  # modules of world/lands
    "aerodrome",
    "apron",
    "baggage",
    "baths",
    "canal",
    "cistern",
    "city",
    "concourse",
    "corn",
    "down",
    "fall",
    "fell",
    "freight",
    "gaslight",
    "gorge",
    "harbour",
    "heath",
    "hemp",
    "holloway",
    "ledger",
    "lumber",
    "marsh",
    "meadow",
    "mere",
    "mews",
    "nursery",
    "orchard",
    "parade",
    "precinct",
    "quarry",
    "quayside",
    "ramp",
    "riverbed",
    "root",
    "salt",
    "stalls",
    "station",
    "stubble",
    "terraces",
    "vaults",
)
STYLES = (  # modules of world/rooms/styles
    "bank",
    "barn",
    "bonded",
    "brick",
    "claims",
    "conservatory",
    "exchange",
    "hold",
    "keep",
    "laundry",
    "lodging",
    "marquee",
    "mill",
    "packet",
    "pawnshop",
    "post",
    "ropery",
    "shelter",
    "ship",
    "station",
    "trust",
)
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
    "ObjFieldRiver": "river",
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


GROUNDS = {modules.ground(land): land for land in LANDS}
BORDERS = {border(land): land for land in LANDS}
SHADOWS = {shadows(atlas): atlas for atlas in THINGS if not atlas.startswith("Ground")}


def names():
    return [*GROUNDS, *BORDERS, *THINGS, *SHADOWS, FLOORS, WALLS]


def is_coarse(atlas):
    """Large and quiet pictures stay at a pixel a point in the finer set too, where they would take most memory."""
    return atlas in (*GROUNDS, *BORDERS, *SHADOWS, "GroundLight")


def things(atlas):
    """(name, thing) for all that lie in an atlas."""
    return [entry for module in THINGS[atlas].split() for entry in modules.things_of(module).items()]


def sprites(atlas):
    if atlas in GROUNDS:
        return modules.load("ground.sheets").sprites(modules.land_of(GROUNDS[atlas]))
    if atlas in BORDERS:
        return modules.load(f"lands.{BORDERS[atlas]}").BORDER.sprites()
    if atlas in SHADOWS:
        return {f"{name}_cast": Sprite(thing.cast) for name, thing in things(SHADOWS[atlas]) if thing.has_shadow_item}
    if atlas in THINGS:
        return {key: sprite for name, thing in things(atlas) for key, sprite in thing.sprites(name).items()}
    pieces = [(name, piece, sprite) for name in STYLES for piece, sprite in modules.style_of(name).sprites().items()]
    return {f"{name}_{piece}": sprite for name, piece, sprite in pieces if (piece == "floor") == (atlas == FLOORS)}
