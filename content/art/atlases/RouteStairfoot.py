"""The drawing under the zones of one world map, and what their stamps show."""
from interface import landmarks
from interface.routes import stairfoot


def sprites():
    return {"stairfoot-sheet": stairfoot().sprite()} | landmarks.sprites(landmarks.STAIRFOOT)
