"""The drawing under the zones of one world map, and what their stamps show."""
from interface import landmarks
from interface.routes import far_side


def sprites():
    return {"far_side-sheet": far_side().sprite()} | landmarks.sprites(landmarks.FAR_SIDE)
