"""The Lantern's kennels: studded rubber that can be hosed down, and pens of wire in blue light."""
from kit.palette import GRADE, INK, NIGHT, mix
from kit.shapes import disc, rect, stroke
from kit.solid import Model
from world.rooms.style import FLOOR_SIZE, HIGH, WALL_LONG
from world.rooms.styles.station import aboard
from world.rooms.surfaces import ALONG, shaded
from world.things.lantern.decor import STEEL

BLUE = GRADE["rare"]


def rubber():
    (wide, deep), ground = FLOOR_SIZE, mix(NIGHT, BLUE, 0.17)
    studs = (disc(x, y, 8, mix(ground, BLUE, 0.07), 7) for x in range(15, wide, 30) for y in range(15, deep, 30))
    return rect(0, 0, wide, deep, ground) + "".join(studs) + stroke(f"M1 0V{deep}M181 0V{deep}M0 1H{wide}", NIGHT, 2)


def pens():
    model = Model().front(mix(INK, BLUE, 0.14), ALONG, (0, HIGH))
    mesh = "".join(f"M{x} 0l150 -150M{x + 150} 0l-150 -150" for x in range(-162, WALL_LONG, 18))
    model.add(stroke(mesh, STEEL[1], 1.2)).front(STEEL[2], ALONG, (150, HIGH)).front(STEEL[1], ALONG, (0, 22))
    for x in 0, 135:
        model.front(STEEL[1], (x, x + 14), (0, HIGH)).front(mix(BLUE, STEEL[0], 0.2), (x + 54, x + 96), (138, 146), r=3)
    return shaded(model)


STYLE = aboard(rubber(), pens())
