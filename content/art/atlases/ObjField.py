"""What stands in the field, and its shadows."""
from kit.sprite import Sprite, foot, shadows
from world import props as p
from world import wreck

THINGS = {
    "crate": p.crate(),
    "crate_small": p.crate(50, 44, 34),
    "barrel": p.barrel(),
    "rock_1": p.rock(56, 40, 3),
    "rock_2": p.rock(44, 30, 5),
    "rock_3": p.rock(34, 24, 8),
    "stalk_1": p.stalk(96, 2),
    "stalk_2": p.stalk(70, 5),
    "stalk_3": p.stalk(84, 4),
    "barrier": p.barrier(),
    "sandbags": p.sandbags(),
    "sandbags_short": p.sandbags(4),
    "lamp": p.lamp(),
    "lamp_off": p.lamp(lit=False),
    "locker_a": p.locker(),
    "locker_b": p.locker(True),
    "fence": p.fence(1),
    "fence_long": p.fence(4),
    "van": p.van(),
}


def sprites():
    out = {}
    for name, model in THINGS.items():
        out[name] = Sprite("".join(model.out), blocks=foot(model))
        out |= shadows(name, model.cast_svg)
    return out | {"hull": Sprite(wreck.section(), blocks=[[(-130, 0), (60, 0), (60, -50), (-130, -50)]])}
