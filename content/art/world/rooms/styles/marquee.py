"""The inside of a large tent, with carpet tiles."""
from kit.palette import dim, mix, ramps
from kit.shapes import shape
from kit.solid import Model
from world.fittings import ribs
from world.rooms.style import HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, planks, shaded, squares

GUN, ASH, SNOW, APEX, FOG = ramps("gun ash snow apex fog")
CLOTH = dim(SNOW, ASH[1], 0.5)


def draped():
    model = ribs(
        Model().front(CLOTH[1], ALONG, (0, HIGH)), (-20, WALL_LONG + 20), (0, HIGH), CLOTH[2], 45, wide=14, opacity=0.5
    )
    model.add(
        *(shape(f"{x},{-HIGH} {x + 45},{-HIGH} {x + 22.5},{34 - HIGH}", APEX[2], 0) for x in range(0, WALL_LONG, 45))
    )
    return shaded(model.front(GUN[2], ALONG, (0, 18)))


FLOOR = squares(45, ASH[2], (mix(ASH[1], GUN[2]), mix(ASH[1], APEX[2], 0.14)), 0)
STYLE = Style(FLOOR, draped(), planks(GUN), CLOTH, GUN, GUN, FOG, SNOW[0])
