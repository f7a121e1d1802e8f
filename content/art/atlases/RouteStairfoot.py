"""The drawing under the zones of one world map."""
from interface.routes import stairfoot


def sprites():
    return {"stairfoot-sheet": stairfoot().sprite()}
