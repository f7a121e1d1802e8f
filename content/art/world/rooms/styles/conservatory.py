"""Glass on a low wall of brick, and a floor of red and black tiles."""
from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.solid import Model
from world.fittings import faded
from world.parts import masonry
from world.rooms.style import HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, planks, shaded, squares
from world.things.glasshouses import BRICK, glazed

BONE, PINE, STRAW, WATER, ASH = ramps("bone pine straw water ash")
DAMP = dim(BRICK, NIGHT, 0.4)


def panes():
    glass = glazed(f"-30,{-HIGH - 9} 300,{-HIGH - 9} 300,-50 -30,-50", (-30, -HIGH, WALL_LONG + 30, -50), 8)
    model = Model().add(faded(glass, NIGHT, 0.35)).front(DAMP[1], ALONG, (0, 50))
    return shaded(masonry(model, ALONG, (4, 50), 2, ramp=DAMP, size=(22, 11)))


TILES = mix(DAMP[1], DAMP[2], 0.6), mix(ASH[1], DAMP[2], 0.4)
STYLE = Style(squares(45, mix(ASH[2], INK), TILES, 1), panes(), planks(PINE), BRICK, BONE, PINE, STRAW, WATER[0])
