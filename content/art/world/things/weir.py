"""What people have left lying at Nettle Weir."""
from kit.palette import INK, ramps
from kit.shapes import disc, group, rect, shape
from world.joinery import folded, searched
from world.materials import TEAL, WOOD

BONE, GUN, STRAW, HEATHER = ramps("bone gun straw heather")


def clean_wash(opened):
    """Dry, and folded by somebody who meant to come back for it."""
    yield disc(0, -30, 34, STRAW[0], 11)
    yield disc(0, -30, 29, INK, 8)
    if not opened:
        for y, ramp in ((-30, TEAL), (-37, BONE), (-44, HEATHER), (-51, BONE)):
            yield folded(f"-24,{y} -22,{y - 7} 22,{y - 8} 25,{y - 1} 20,{y + 2}", ramp, r=2)
    weave = [(f"-40,{y} 40,{y} 40,{y + 2} -40,{y + 2}", STRAW[2], 0) for y in (-22, -14, -6)]
    yield folded("-26,3 -34,-29 -20,-23 0,-20.6 20,-23 34,-29 26,3", STRAW, *weave, r=3)
    yield shape("-35,-30 -40,-34 -40,-22 -33,-19", STRAW[2], 2) + shape("35,-30 40,-34 40,-22 33,-19", STRAW[1], 2)


def spare_kit(opened):
    """A box for the next recruit of the watch. His helmet lies on it."""
    slats = [(f"-40,{y} 40,{y} 40,{y + 1.6} -40,{y + 1.6}", WOOD[2], 0) for y in (-21, -10)]
    yield folded("-31,3 -31,-33 31,-33 31,3", WOOD, *slats, r=1)
    if opened:
        yield shape("-27,-33 -20,-40 26,-40 27,-33", INK, 1)
        return
    yield shape("-30,-33 -22,-40 29,-40 31,-33", WOOD[0], 1)
    yield folded("-27,-37 -20,-40 -14,-57 -6,-61 8,-61 16,-56 21,-40 28,-37 22,-34 -22,-34", GUN, r=2)
    holes = ((x, y) for y, row in ((-53, (-8, 0, 8)), (-46, (-12, -4, 4, 12))) for x in row)
    yield group(rect(x, y, 2.6, 2.6, INK) for x, y in holes)


THINGS = {"clean_wash": searched(clean_wash), "spare_kit": searched(spare_kit)}
