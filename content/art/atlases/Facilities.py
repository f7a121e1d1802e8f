"""The signs that the windows of the camp's facilities ask for by name, and the pictures of the drones."""
from figures.machines.drones import LOOKS, mule, wren
from figures.machines.ox import ox
from figures.people.gunsmith import BLUED
from interface.hud import mark
from kit.palette import RAMPS
from kit.shapes import disc, group
from kit.sprite import Sprite

SIGNS = {
    "ICON_BUFF_1007": "moon",
    "Icon_DroneSkin_BF1002": "brush",
    "Icon_DroneSkin_EB1004": "brush",
    "Icon_Function_FoodStorage": "food",
    "Icon_Function_Storage_Skin": "shirt",
    "UI_Icon_W_BA": "ox",
    "UI_Icon_W_Checkmark": "check",
    "UI_Icon_W_Cooking": "food",
    "UI_Icon_W_Prodection": "bench",
    "UI_Icon_W_Spacecraft": "globe",
}
# Tables name these as facility-NAME, and for the map as facility-NAME-small.
FACILITIES = "moon food pack parcel bench weight deadeye jar wrench power radar mule gunship mortar ox tilt_rotor rocket transport"
SUPPLIES = "ammo launcher can"
OX_LINES = {  # the slots that show each, and how large
    "GUN": ("gun1", 1),
    "PLATES": ("hull pad", 1.3),
    "SPRINGS": ("pelvis thigh_r thigh_l", 1.6),
    "FEED": ("engine", 1.6),
    "LEGS": ("shin_r foot_r shin_l foot_l", 1.3),
    "RACK": ("rack", 1.8),
}
SKINS = {wren: "WrenCarrier WrenOwl WrenClockwork", mule: "MuleParade MulePanniers MuleRockets"}


def sign(name, side, fill="#FFF", edge=0):
    return Sprite(mark(name, side / 2, side / 2, side - 2 * edge, fill, edge), box=(0, 0, side, side))


def picture(drone, skin):
    figure = drone(*LOOKS[drone.__name__.capitalize()][skin])
    middle, scale = (0, 2.2) if drone is wren else (-38, 1.3)
    ground = disc(0, middle * scale, 62, RAMPS["slate"][0])  # The dark ones would be lost on a dark row.
    return Sprite(ground + group(figure.svg(), transform=f"scale({scale})"))


def ox_part(slots, scale):
    """What is dark on the Ox would be lost on a dark row, so it is as pale as on icons."""
    svg = ox().svg(slots=slots)
    for tone, paler in [*zip(RAMPS["slate"], BLUED), *zip(RAMPS["gun"], BLUED)]:
        svg = svg.replace(tone, paler)
    return Sprite(group(svg, transform=f"scale({scale})"))


def sprites():
    return (
        {sprite: sign(name, 56) for sprite, name in SIGNS.items()}
        | {f"facility-{name}": sign(name, 56) for name in f"{FACILITIES} {SUPPLIES}".split()}
        | {f"facility-{name}-small": sign(name, 26, edge=2) for name in FACILITIES.split()}
        | {f"picture-{skin}": picture(drone, skin) for drone, skins in SKINS.items() for skin in skins.split()}
        | {f"picture-ox-{line}": ox_part(*part) for line, part in OX_LINES.items()}
        # The arrow also stands large in the panel, where nothing tints it.
        | {"UI_Icon_Upgrade": sign("upgrade", 96, RAMPS["bone"][0])}
    )
