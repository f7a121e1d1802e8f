"""Walls of a room in strips, one unit wide, and what stands in them. Gates are placed by the middle of their foot."""
from kit.solid import UNIT
from kit.sprite import Sprite
from world import rooms

THICK, HIGH = rooms.THICK, rooms.HIGH


def strips():
    """Strips repeat along their wall."""
    yield "wall", Sprite(rooms.wall(2), box=(0, -HIGH - THICK * 0.6, 2 * UNIT, HIGH + THICK * 0.6), clip=True)
    yield "sill", Sprite(rooms.sill(2, 0), box=(0, 0, UNIT, 28), clip=True)
    for side, x in (("left", -THICK), ("right", 0)):
        side_wall = rooms.frame(3, -1 if side == "left" else 1)
        yield f"side_{side}", Sprite(side_wall, box=(x, 0, THICK, UNIT), clip=True)
        yield f"side_{side}_door", Sprite(
            rooms.frame(3, -1 if side == "left" else 1, "door"), box=(x, 0, THICK, 3 * UNIT), clip=True
        )
        yield f"side_{side}_open", Sprite(
            rooms.frame(3, -1 if side == "left" else 1, "open"), box=(x, 0, THICK, 3 * UNIT), clip=True
        )


def painted():
    """Worn lines along the walls."""
    for name, box in (
        ("t", (2 * UNIT, 12, 2 * UNIT, 12)),
        ("l", (12, UNIT, 12, 2 * UNIT)),
        ("r", (8 * UNIT - 24, UNIT, 12, 2 * UNIT)),
    ):
        yield f"sideway_{name}_01", Sprite(rooms.border(8, 5), box=box, clip=True)


def gates():
    yield "door_close", Sprite(rooms.door())
    yield "door_open", Sprite(rooms.door(1))
    yield "exit", Sprite(rooms.exit_())
    yield "stairs_up", Sprite(rooms.stairs_up())
    yield "stairs_down", Sprite(rooms.stairs_down())
    yield "stairs_side", Sprite(rooms.stairs_side())


def fittings():
    yield "window", Sprite(rooms.window())
    yield "bulb", Sprite(rooms.bulb())
    yield "gauges", Sprite(rooms.gauges())
    yield "pipes", Sprite(rooms.pipes(2 * UNIT), box=(0, -182, 2 * UNIT, 34), clip=True)


def sprites():
    return {name: sprite for part in (strips, painted, gates, fittings) for name, sprite in part()}
