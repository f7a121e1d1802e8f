"""What is fixed to the walls and the floor of the ship's sick bay."""
import random

from kit.palette import INK, dim, ramps
from kit.shapes import disc, rect, shape
from kit.solid import Model, block
from kit.stencil import stencil
from world.joinery import placed, ring, standing, tank
from world.materials import TEAL
from world.thing import DAYLIGHT, FLOOR, hangs, lies, stands

BONE, SLATE, CYAN, LIME, GUN, UMBER, STRAW, AMBER, LAMP = ramps("bone slate cyan lime gun umber straw amber lamp")


def cabin_port():
    view = (
        disc(0, -124, 29, LAMP[1])
        + rect(-12, -150, 6, 53, BONE[0])
        + rect(10, -149, 4, 50, BONE[0])
        + disc(0, -142, 20, STRAW[1], 10)
    )
    return hangs(
        disc(0, -124, 38, GUN[2]) + view + ring(0, -124, 32, GUN[0], 5),
        76,
        (("port_light", -0.3, -0.8),),
        points=DAYLIGHT,
    )


def eye_chart():
    rows = ("P", -150, 20), ("O S", -131, 13), ("T A G", -116, 9), ("E D U E", -104, 6)
    return hangs(
        rect(-28, -178, 56, 84, BONE[1]) + "".join(stencil(text, 0, y, size, INK, "middle") for text, y, size in rows),
        56,
    )


def medicine_shelves(a=84):
    rng, model = random.Random(3), Model().solid(block((-a, a), (0, 26), (0, 150), 3), dim(BONE, SLATE[1], 0.3))
    for z in 62, 104:
        model.front(SLATE[2], (-a + 8, a - 8), (z, z + 36))
        for x in range(-a + 14, a - 20, 18):
            high = rng.choice((16, 22, 27))
            model.front(rng.choice((AMBER[1], TEAL[0], BONE[0], UMBER[0])), (x, x + 12), (z, z + high), r=3)
            model.front(BONE[0], (x + 1, x + 11), (z + 5, z + 11))
    return stands(model.front(CYAN[2], (-16, 16), (26, 36)).front(CYAN[2], (-5, 5), (15, 47)), (2 * a, 16), True)


def sealwort_tin():
    """The ship carried a tin for its own hull. It has been busy."""
    tin = tank(0, 0, 36, 66, BONE, (12, 56), LIME[1]) + stencil("HULL", 0, -32, 10, SLATE[2], "middle")
    spill = shape("-10,-72 18,-70 22,-44 14,-52 8,-20 0,-50", LIME[1], 4)
    return standing(
        [disc(10, -2, 58, LIME[2], 13), tin, spill, placed(disc(0, 0, 34, BONE[1], 9), -46, -26, 62)],
        72,
        84,
        22,
        brings=(("glow_wort", 0, -0.2),),
    )


THINGS = {
    "cabin_port": cabin_port(),
    "eye_chart": eye_chart(),
    "medicine_shelves": medicine_shelves(),
    "sealwort_tin": sealwort_tin(),
    "floor_stripe": lies("".join(rect(x, -5, 60, 10, CYAN[2], opacity=0.7) for x in range(-180, 180, 90)), 360, FLOOR),
}
