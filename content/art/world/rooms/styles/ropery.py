"""Worn boards, and a wall of tarred planks between whitewashed posts."""
from kit.palette import NIGHT, dim, ramps
from kit.solid import Model
from world.fittings import weatherboards
from world.joinery import line
from world.materials import TILES, WOOD
from world.rooms.style import HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, boards, planks, shaded

BONE, SLATE, STRAW, ASH, LAMP = ramps("bone slate straw ash lamp")


def tarred():
    tar, wash = dim(ASH, SLATE[1], 0.3), dim(BONE, NIGHT, 0.4)
    model = weatherboards(Model().front(tar[1], ALONG, (0, HIGH)), ALONG, (0, HIGH), tar, 2, step=18)
    model.add(
        line(f"8,-140 62,{-HIGH}", wash[2], 9), line(f"{WALL_LONG + 8},-140 {WALL_LONG - 46},{-HIGH}", wash[2], 9)
    )
    return shaded(model.front(wash[1], (0, 16), (0, HIGH)))


STYLE = Style(boards(), tarred(), planks(TILES), WOOD, dim(BONE, NIGHT, 0.3), TILES, STRAW, LAMP[0])
