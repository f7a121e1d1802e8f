"""What the template of the reactor's room shows beyond the strips of its style."""
from kit.palette import INK, mix, ramps
from kit.shapes import disc, group, rect, shape
from kit.sprite import Sprite
from world.joinery import placed, ring
from world.rooms.styles.reactor import COPPER

ASH, GUN, LAMP, STRAW = ramps("ash gun lamp straw")


def hatch(is_open):
    frame = rect(-70, -160, 140, 160, COPPER[2], rx=20) + rect(-58, -148, 116, 148, INK, rx=14)
    wheel = ring(0, -76, 24, COPPER[0], 6) + rect(-24, -79, 48, 6, COPPER[0]) + rect(-3, -100, 6, 48, COPPER[0])
    return Sprite(frame + ("" if is_open else rect(-54, -144, 108, 144, GUN[2], rx=12) + wheel))


def gangway():
    """It leads from a door in the left wall towards the flame."""
    edges = "".join(rect(0, y, 760, 6, mix(STRAW[1], ASH[1], 0.3)) for y in (-96, 90))
    slats = "".join(rect(x, -80, 16, 160, ASH[2], rx=4) for x in range(14, 750, 30))
    return Sprite(rect(0, -96, 760, 192, ASH[1]) + slats + edges)


def rays():
    """The light of the flame, at a quarter of its size."""
    beams = "".join(
        placed(shape("0,0 520,-34 520,34", LAMP[1], 0, opacity=0.05), turn=turn) for turn in range(10, 370, 20)
    )
    discs = "".join(disc(0, 0, r, LAMP[2], opacity=0.08) for r in (400, 310, 230, 160))
    return Sprite(group(beams + discs, transform="scale(1 .5)"))


def sprites():
    return {"door_10_a": hatch(False), "door_10_b": hatch(True), "gangway": gangway(), "rays": rays()}
