"""Green linoleum, and brick that an office has had painted."""
from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.solid import Model
from world.materials import PLASTER, TEAL
from world.parts import masonry
from world.rooms.style import HIGH, Style
from world.rooms.surfaces import ALONG, planks, shaded, squares

GUN, ROCK, PINE, STRAW, WATER, FOG = ramps("gun rock pine straw water fog")


def painted_brick():
    cream, green = dim(PLASTER, NIGHT, 0.42), dim(PINE, NIGHT, 0.15)
    model = Model().front(cream[1], ALONG, (0, HIGH)).front(green[1], ALONG, (0, 72))
    masonry(model, ALONG, (78, HIGH), 3, ramp=cream, size=(30, 13), share=0.5)
    masonry(model, ALONG, (6, 72), 4, ramp=green, size=(30, 13), share=0.5)
    model.front(INK, ALONG, (70, 75)).front(GUN[2], ALONG, (HIGH - 18, HIGH - 12))
    return shaded(model.front(GUN[1], (20, 30), (HIGH - 21, HIGH - 9)))


LINOLEUM = mix(PINE[2], NIGHT, 0.2), mix(PINE[2], FOG[2], 0.3)
STYLE = Style(
    squares(45, mix(PINE[2], INK, 0.4), LINOLEUM, 1), painted_brick(), planks(TEAL), ROCK, GUN, TEAL, STRAW, WATER[0]
)
