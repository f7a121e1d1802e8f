"""Floors that tile to a room of any size; one slab is a unit."""
from kit.solid import UNIT
from kit.sprite import Sprite
from world import rooms


def sprites():
    out = {
        f"floor_{seed}": Sprite(rooms.floor(4, 3, seed), box=(0, 0, 4 * UNIT, 3 * UNIT), clip=True) for seed in (5, 9)
    }
    return out | {"litter": Sprite(rooms.litter(4, 3, 24)), "puddle": Sprite(rooms.puddle(0, 0))}
