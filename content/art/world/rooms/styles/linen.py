"""The Lantern's linen deck: a hotel's carpet, and striped paper over a white dado."""
from kit.palette import NIGHT, mix, ramps
from kit.shapes import disc, rect, stroke
from kit.solid import Model
from world.rooms.style import FLOOR_SIZE, HIGH, WALL_LONG
from world.rooms.styles.station import aboard
from world.rooms.surfaces import ALONG, shaded
from world.things.lantern.decor import ENAMEL

AMBER, PLUM, SKIN, UMBER = ramps("amber plum skin umber")


def carpet():
    (wide, deep), ground = FLOOR_SIZE, mix(PLUM[2], UMBER[2], 0.6)
    parts = [rect(0, 0, wide, deep, ground)]
    for x, y in ((x, y) for x in range(0, wide + 1, 90) for y in range(0, deep + 1, 90)):
        parts += [stroke(f"M{x - 45} {y}L{x} {y - 45}L{x + 45} {y}L{x} {y + 45}Z", mix(ground, NIGHT), 5)]
        parts += [disc(x, y, 5, mix(ground, AMBER[1], 0.4)), disc(x + 45, y + 45, 9, mix(ground, PLUM[1], 0.25))]
    return "".join(parts)


def striped():
    model = Model().front(mix(SKIN[2], ENAMEL[2], 0.45), ALONG, (0, HIGH))
    for x in range(0, WALL_LONG, 30):
        model.front(SKIN[2], (x, x + 12), (0, HIGH))
    model.front(ENAMEL[2], ALONG, (0, 62)).front(ENAMEL[1], ALONG, (60, 67))
    for x in range(0, WALL_LONG, 90):
        model.front(NIGHT, (x + 10, x + 80), (16, 50), opacity=0.2)
    return shaded(model)


STYLE = aboard(carpet(), striped())
