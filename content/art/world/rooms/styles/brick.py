"""Bare brick and a floor of quarry tiles, for places where things are boiled or grown."""
from kit.palette import NIGHT, dim, mix, ramps
from kit.solid import Model
from world.materials import BEAM, WOOD
from world.parts import masonry
from world.rooms.style import HIGH, Style
from world.rooms.surfaces import ALONG, planks, shaded, squares

UMBER, STRAW, ASH, CLAY, LAMP = ramps("umber straw ash clay lamp")
BRICK = dim(dim(CLAY, UMBER[1], 0.45), NIGHT, 0.35)


def bricked():
    model = masonry(
        Model().front(BRICK[1], ALONG, (0, HIGH)), ALONG, (4, HIGH), 5, ramp=BRICK, size=(26, 12), share=0.75
    )
    return shaded(model.front(BRICK[2], (0, 26), (0, HIGH)).front(BRICK[0], (22, 26), (0, HIGH), opacity=0.5))


TILING = mix(ASH[1], CLAY[2], 0.45), mix(ASH[1], CLAY[2], 0.3), mix(ASH[0], CLAY[2], 0.3)
STYLE = Style(squares(45, ASH[2], TILING, 3), bricked(), planks(WOOD), BRICK, BEAM, WOOD, STRAW, LAMP[0])
