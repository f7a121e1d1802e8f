"""The drawing under the zones of one world map."""
from interface.routes import lantern


def sprites():
    return {"lantern-sheet": lantern().sprite()}
