"""Items as icons of 56 units, and larger for the window that shows one of them."""
from interface.items import DRAW, WEAPONS, item
from kit.sprite import Sprite


def sprites():
    out = {name: Sprite(item(name, 28, 28), box=(0, 0, 56, 56)) for name in (*DRAW, *WEAPONS)}
    return out | {f"{name}_large": Sprite(item(name, 96, 64, 190, tilt=-12), box=(0, 0, 192, 128)) for name in WEAPONS}
