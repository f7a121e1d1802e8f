"""Sprigged wallpaper and a floor of slate flags, in a house that is kept for best."""
from kit.palette import NIGHT, dim, mix, ramps
from kit.shapes import disc
from kit.solid import Model
from world.materials import BEAM, WOOD
from world.rooms.style import HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, planks, shaded, squares

SLATE, PLUM, MOSS, HEATHER, SAND, SNOW = ramps("slate plum moss heather sand snow")
FLAGS = dim(dim(SLATE, HEATHER[1], 0.3), NIGHT, 0.35)


def papered():
    ground = dim(SAND, NIGHT, 0.3)
    model = Model().front(ground[1], ALONG, (0, HIGH))
    for k, x in enumerate(range(15, WALL_LONG, 30)):
        model.front(ground[0], (x + 13, x + 17), (0, HIGH), opacity=0.5)
        model.add(
            *(disc(x, -z, 3.4, PLUM[1]) + disc(x + 4, 5 - z, 3, MOSS[1], 1.8) for z in range(40 + k % 3 * 10, HIGH, 30))
        )
    return shaded(model.front(BEAM[1], ALONG, (0, 24)).front(BEAM[0], ALONG, (156, 161)))


STYLE = Style(
    squares(90, NIGHT, (FLAGS[1], mix(FLAGS[1], FLAGS[0], 0.3)), 2),
    papered(),
    planks(WOOD),
    FLAGS,
    BEAM,
    WOOD,
    PLUM,
    SNOW[0],
)
