"""Oak below green stone, with a brass rail between them, on a floor of green and grey."""
from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.solid import Model
from world.parts import masonry
from world.rooms.style import HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, planks, shaded, squares
from world.things.uptown.counting import OAK, SERPENTINE
from world.things.uptown.masonry import BRASS

PINE, FOG, LAMP = ramps("pine fog lamp")
STONE, PANEL = dim(SERPENTINE, NIGHT, 0.4), dim(OAK, NIGHT, 0.35)


def panelled():
    model = masonry(Model().front(STONE[1], ALONG, (0, HIGH)), ALONG, (84, HIGH), 2, ramp=STONE, size=(46, 22))
    model.front(PANEL[1], ALONG, (0, 80)).front(BRASS[1], ALONG, (78, 83))
    for x in range(0, WALL_LONG, 54):
        model.front(PANEL[2], (x + 7, x + 47), (14, 68))
    return shaded(model)


FLOOR = squares(45, mix(PINE[2], INK), (mix(PINE[2], NIGHT, 0.2), mix(FOG[2], NIGHT, 0.4)), 0)
STYLE = Style(FLOOR, panelled(), planks(OAK), SERPENTINE, BRASS, OAK, PINE, LAMP[0])
