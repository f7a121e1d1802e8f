"""Landscapes of the map screen."""
from interface.worldmap import land
from kit.sprite import Sprite


def sprites():
    return {"near_side": Sprite(land(), box=(24, 96, 1224, 608), clip=True)}
