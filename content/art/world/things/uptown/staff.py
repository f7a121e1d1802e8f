"""What the Trust provides for its staff in every ward of the upper town."""
from kit.palette import INK, ramps
from kit.shapes import box, rect
from kit.stencil import stencil
from world.joinery import folded, searched
from world.materials import TEAL

BONE, GUN = ramps("bone gun")


def staff_kit(opened):
    cabinet = rect(-4, -30, 8, 32, GUN[2]) + folded(box(-28, -80, 28, -26), TEAL, r=5, shade=0.1)
    sign = (
        rect(-3, -74, 10, 28, BONE[0])
        + rect(-12, -65, 28, 10, BONE[0])
        + stencil("STAFF", 2, -32, 7, BONE[0], "middle")
    )
    return [cabinet, rect(-20, -74, 42, 42, INK) if opened else sign]


THINGS = {"staff_kit": searched(staff_kit, 44)}
