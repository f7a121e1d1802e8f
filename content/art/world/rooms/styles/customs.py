"""The Lantern's customs hall: inlaid stone underfoot, and a wall of drawers for the forms."""
from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import rect, shape
from kit.solid import Model
from world.rooms.style import FLOOR_SIZE, HIGH, WALL_LONG
from world.rooms.styles.station import aboard
from world.rooms.surfaces import ALONG, shaded, squares
from world.things.lantern.decor import BRASS, ENAMEL, LIVERY

BONE, FOG, PINE, ROCK, SAND = ramps("bone fog pine rock sand")


def inlaid():
    stone = squares(90, mix(NIGHT, ROCK[2]), (mix(ROCK[2], SAND[2], 0.45), mix(ROCK[2], SAND[2], 0.3)), 1)
    corners = ((x, y) for x in range(0, FLOOR_SIZE[0] + 1, 90) for y in range(0, FLOOR_SIZE[1] + 1, 90))
    return stone + "".join(
        shape(f"{x - 13},{y} {x},{y - 13} {x + 13},{y} {x},{y + 13}", mix(PINE[2], INK, 0.2), 0) for x, y in corners
    )


def drawers():
    wood = dim(PINE, FOG[2], 0.4)
    model = Model().front(wood[2], ALONG, (0, HIGH))
    for x, y in ((x, y) for x in range(22, WALL_LONG - 20, 41) for y in range(-160, -20, 29)):
        model.add(
            rect(x, y, 38, 26, wood[1], rx=2),
            rect(x + 11, y + 5, 16, 7, BONE[2]),
            rect(x + 14, y + 17, 10, 3, BRASS[2]),
        )
    model.front(ENAMEL[2], (0, 19), (0, HIGH)).front(ENAMEL[2], ALONG, (166, HIGH)).front(LIVERY[1], ALONG, (170, 174))
    return shaded(model)


STYLE = aboard(inlaid(), drawers())
