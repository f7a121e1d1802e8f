"""The facilities of the camp. The pad lies flat, the range counts its depth in full."""
from kit.sprite import Sprite, foot, shadows
from world import facilities as f

THINGS = {
    "workbench": f.workbench(),
    "campfire": f.campfire(),
    "log_seat": f.log_seat(),
    "tent": f.tent(),
    "shop_back": f.shop_back(),
    "shop": f.shop_front(),
    "pad": f.pad(),
    "plover": f.plover(),
    "range": f.shooting_range(),
    "gate": f.gate(),
}
FLAT = "pad", "range", "plover"


def sprites():
    out = {}
    for name, model in THINGS.items():
        out[name] = Sprite("".join(model.out), blocks=() if name in FLAT else foot(model))
        if model.cast:
            out |= shadows(name, model.cast_svg)
    return out
