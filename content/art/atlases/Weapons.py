"""Weapons and their parts as people hold them. Each is placed by its grip, a part by where it sits; the points of a
weapon say where its own parts do.
"""
from figures.people import armoury, gear, guns, sable
from figures.people.everybody import PARTS, weapon_part
from figures.people.gunsmith import MARKS
from figures.people.human import GUN_PARTS, human
from figures.skeleton import picture

FOES_WEAPONS = (
    guns.scrap_rifle,
    guns.scatter_gun,
    guns.hinge,
    guns.carbine,
    guns.launcher,
    guns.sword,
    guns.machine_gun,
    guns.lance,
)
FITTED = dict(
    laser=("laser", guns.laser),
    light=("lamp", guns.lamp),
    muffler=("muzzle", guns.muffler),
    brake=("muzzle", guns.brake),
    fore_grip=("grip", guns.fore_grip),
    grenade_launcher=("grip", guns.grenade_launcher),
    long_magazine=("magazine", guns.long_magazine),
    long_clip=("magazine", guns.long_clip),
    notch_sight=("sight", guns.notch_sight),
)


def weapons(rim_width, pale):
    out = {}
    for name, draw in (armoury.all_marks(pale) | {draw.__name__: draw for draw in FOES_WEAPONS}).items():
        figure = guns.apart(draw, rim_width)
        for slot in GUN_PARTS.split():
            if slot in figure.pens:
                out[name + PARTS[slot][0].lower()] = weapon_part(figure, slot)
        out[name].points = {
            bone: figure.mount[part] for part, (_, bone) in PARTS.items() if bone and figure.mount[part]
        } | {point: figure.points[point][1:] for point in ("muzzle", "casing") if point in figure.points}
    for name, (slot, draw) in FITTED.items():
        out[name] = weapon_part(guns.apart(armoury.rifle, rim_width).wear(draw), slot)
    return out


def shield(mark):
    figure = human("", "squad")
    gear.shield(figure, mark)
    return picture(figure, "shield")


def sprites():
    shields = {armoury.marked("shield", mark): shield(mark) for mark in MARKS}
    return weapons(1.4, pale=False) | shields | {"radio": picture(human("", "squad").wear(sable.terminal), "gun2")}
