"""The inside of a river boat: boards, and riveted plates between iron frames."""
from kit.palette import NIGHT, dim, ramps
from kit.shapes import disc, shape
from kit.solid import Model
from world.materials import TEAL
from world.rooms.style import HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, boards, planks, shaded

BONE, GUN, UMBER, PINE, STRAW, FOG, LAMP = ramps("bone gun umber pine straw fog lamp")
IRON = dim(FOG, PINE[2], 0.55)


def riveted():
    model = Model().front(IRON[1], ALONG, (0, HIGH)).front(UMBER[2], ALONG, (0, 52)).front(BONE[2], ALONG, (52, 58))
    for x in range(0, WALL_LONG, 135):
        model.add(shape(f"{x + 40},-186 {x + 62},-186 {x + 48},{-90 - x / 4}", UMBER[1], 0, opacity=0.6))
        model.front(IRON[2], (x, x + 16), (0, HIGH)).front(IRON[0], (x + 13, x + 16), (0, HIGH))
        model.add(*(disc(x + 7, -z, 2.2, IRON[0]) for z in range(14, HIGH, 18)))
    return shaded(model)


STYLE = Style(boards(), riveted(), planks(TEAL), dim(GUN, PINE[1], 0.3), dim(IRON, NIGHT, 0.2), TEAL, STRAW, LAMP[0])
