"""The drawing under the zones of one world map, and what their stamps show."""
from interface import landmarks
from interface.routes import near_side


def sprites():
    return {"near_side-sheet": near_side().sprite()} | landmarks.sprites(landmarks.NEAR_SIDE)
