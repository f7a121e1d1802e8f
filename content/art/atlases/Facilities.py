"""The signs that the windows of the camp's facilities ask for by name, and the pictures of the drones."""
from figures.machines.drones import mule, wren
from interface.hud import mark
from kit.palette import RAMPS
from kit.shapes import group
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


def sign(name, side, fill="#FFF"):
    return Sprite(mark(name, side / 2, side / 2, side, fill), box=(0, 0, side, side))


def picture(figure, scale):
    return Sprite(group(figure.svg(), transform=f"scale({scale})"))


def sprites():
    # The arrow also stands large in the panel, where nothing tints it.
    return {sprite: sign(name, 56) for sprite, name in SIGNS.items()} | {
        "UI_Icon_Upgrade": sign("upgrade", 96, RAMPS["bone"][0]),
        "picture-wren": picture(wren(), 4.5),
        "picture-mule": picture(mule(), 3),
    }
