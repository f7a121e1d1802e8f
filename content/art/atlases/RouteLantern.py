"""The drawing under the zones of one world map, and what their stamps show."""
from interface import landmarks
from interface.routes import lantern


def sprites():
    return {"lantern-sheet": lantern().sprite()} | landmarks.sprites(landmarks.LANTERN)
