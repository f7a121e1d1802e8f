"""The drawing under the zones of one world map."""
from interface.routes import far_side


def sprites():
    return {"far_side-sheet": far_side().sprite()}
