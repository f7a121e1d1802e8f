"""Flint walls with a tide mark, over the boards of a gallery."""
from kit.palette import NIGHT, dim, ramps
from kit.solid import Model
from world.materials import BEAM, WOOD
from world.parts import masonry
from world.rooms.style import HIGH, Style
from world.rooms.surfaces import ALONG, boards, planks, shaded

SLATE, PLUM, PINE, FOG = ramps("slate plum pine fog")
FLINT = dim(dim(FOG, SLATE[1], 0.3), NIGHT, 0.35)


def knapped():
    model = masonry(Model().front(FLINT[1], ALONG, (0, HIGH)), ALONG, (2, HIGH), 8, ramp=FLINT, size=(22, 13))
    model.front(FLINT[0], (0, 20), (0, HIGH)).front(FLINT[2], (20, 25), (0, HIGH))
    return shaded(model.front(PINE[1], ALONG, (0, 34), opacity=0.55))


STYLE = Style(boards(), knapped(), planks(WOOD), FLINT, BEAM, WOOD, PLUM, FOG[0])
