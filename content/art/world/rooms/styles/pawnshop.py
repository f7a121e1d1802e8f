"""The halls of a bank: a chequered floor, and green wallpaper with pale patches where the pictures hung."""
from kit.palette import NIGHT, dim, mix, ramps
from kit.shapes import shape
from kit.solid import Model
from world.materials import BOARD
from world.rooms.style import HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, planks, shaded, squares

BONE, UMBER, ROCK, PINE, STRAW, SAND, LAMP = ramps("bone umber rock pine straw sand lamp")


def papered():
    model = Model().front(PINE[1], ALONG, (0, HIGH)).front(UMBER[2], ALONG, (0, 64)).front(UMBER[1], ALONG, (62, 70))
    for x, y in ((x + row % 2 * 15, -86 - row * 22) for x in range(7, WALL_LONG, 30) for row in range(5)):
        model.add(shape(f"{x - 4},{y} {x},{y - 7} {x + 4},{y} {x},{y + 7}", STRAW[2], 0))
    for x in range(0, WALL_LONG, 90):
        model.front(NIGHT, (x + 10, x + 80), (14, 52), opacity=0.3)
    return shaded(model.front(PINE[0], (150, 214), (96, 146), opacity=0.5))


FLOOR = squares(45, mix(NIGHT, BOARD[2]), (mix(ROCK[2], SAND[2], 0.3), mix(PINE[2], NIGHT, 0.3)), 1)
STYLE = Style(FLOOR, papered(), planks(UMBER), dim(BONE, SAND[2], 0.55), dim(STRAW, NIGHT, 0.2), UMBER, STRAW, LAMP[0])
