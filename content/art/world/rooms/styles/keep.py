"""A tower of pale stone, on whose walls somebody has been counting."""
from kit.palette import NIGHT, dim, mix, ramps
from kit.shapes import group
from kit.solid import Model
from world.parts import masonry
from world.rooms.style import HIGH, Style
from world.rooms.surfaces import ALONG, planks, shaded, squares
from world.things.tally import strokes

UMBER, ROCK, STRAW, SALT, LAMP = ramps("umber rock straw salt lamp")
STONE = dim(SALT, ROCK[2], 0.62)


def ashlar():
    model = masonry(
        Model().front(STONE[1], ALONG, (0, HIGH)), ALONG, (4, HIGH), 5, ramp=STONE, size=(44, 22), share=0.85
    )
    return shaded(model.add(group((strokes(x, y, 0.7) for x, y in ((60, -96), (86, -96), (60, -74))), opacity=0.5)))


FLOOR = squares(90, NIGHT, (mix(ROCK[2], STONE[2], 0.3), mix(ROCK[2], NIGHT, 0.15)), 7)
STYLE = Style(FLOOR, ashlar(), planks(UMBER), dim(SALT, ROCK[1], 0.55), STONE, UMBER, STRAW, LAMP[0])
