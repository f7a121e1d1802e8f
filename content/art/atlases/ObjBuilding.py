"""Buildings in pieces: `inside` lies with the ground, `roof` fades when somebody stands behind it. All are placed by
the middle of the front wall's foot.
"""
from kit.solid import DEEP
from kit.sprite import Sprite, shadows
from world import facilities, houses

HOUSES = {
    "post": (houses.post_house(), 440, 260, (0, 0)),
    "ruin": (houses.ruin(), 352, 290, (-108, 0)),
    "ox_shed": (facilities.ox_shed(), 310, 230, (7, 0)),
}


def sprites():
    out = {}
    for name, (house, wide, deep, door) in HOUSES.items():
        a, b = wide / 2, -deep * DEEP
        for part, model in house.parts.items():
            out[f"{name}_{part}"] = Sprite("".join(model.out))
        out[f"{name}_body"].points = {"Roof": (0, 0), "Door": door}
        out[f"{name}_body"].blocks = [[(-a, 0), (a, 0), (a, b), (-a, b)]]
        out |= shadows(name, house.shadow)
    return out
