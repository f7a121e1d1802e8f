"""Weapons and their parts as people hold them. Each is placed by its grip, a part by where it sits; the points of a
weapon say where its own parts do.
"""
from figures.people import armoury, gear, guns, sable, tally, trust
from figures.people.everybody import PARTS, weapon_part
from figures.people.gunsmith import MARKS
from figures.people.human import GUN_PARTS, human
from figures.skeleton import picture
from interface.items import parts
from interface.items.paper import drawing
from kit.shapes import group
from kit.sprite import Sprite

FOES_WEAPONS = (
    guns.scrap_rifle,
    guns.scatter_gun,
    guns.hinge,
    guns.carbine,
    guns.launcher,
    guns.sword,
    guns.machine_gun,
    trust.carpet,
    trust.trumpet,
)
CLIP = 0.6  # A handgun takes the same magazines, this much smaller.


def fitted(draw, share=1):
    return Sprite(group(drawing(draw), transform=f"scale({share / parts.ENLARGED})"))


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
    out |= {draw.__name__: fitted(draw) for kind in parts.KINDS for draw in kind.grades}
    return out | {f"{draw.__name__}_clip": fitted(draw, CLIP) for draw in parts.MAGAZINES.grades}


def shield(draw, *mark, people="squad"):
    figure = human("", people)
    draw(figure, *mark)
    return picture(figure, "shield")


def sprites():
    shields = {armoury.marked("shield", mark): shield(gear.shield, mark) for mark in MARKS}
    shields["front_door"] = shield(tally.front_door, people="scav")
    return weapons(1.4, pale=False) | shields | {"radio": picture(human("", "squad").wear(sable.terminal), "gun2")}
