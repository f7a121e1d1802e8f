"""Landscapes of the map screen."""
from sprite import Sprite
from worldmap import land


def sprites():
    return {"near_side": Sprite(land(), box=(24, 96, 1224, 608), clip=True)}
