"""The drawing under the zones of one world map."""
from interface.routes import near_side


def sprites():
    return {"near_side-sheet": near_side().sprite()}
