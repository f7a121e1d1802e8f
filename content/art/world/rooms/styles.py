"""The styles that a room can have. Floors are dark, because the light of a room lies on them as items."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import disc, group, rect, shape
from kit.solid import Model
from world.materials import BEAM, BOARD, PLASTER, TEAL, TILES, VIOLET, WOOD
from world.parts import blot, masonry
from world.rooms.style import DOOR, FLOOR_SIZE, HIGH, WALL_LONG, Style
from world.things.houses import plank_door

BONE, SLATE, CYAN, GUN, ROCK, STRAW, HEATHER, WATER = ramps("bone slate cyan gun rock straw heather water")
ALONG = 0, WALL_LONG


def boards():
    rng, (wide, deep) = random.Random(3), FLOOR_SIZE
    parts = [rect(0, 0, wide, deep, BOARD[1])]
    for y in range(0, deep, 30):
        joint = rng.uniform(30, 150)
        parts.append(
            rect(joint, y, 180, 30, rng.choice((BOARD[0], BOARD[2])), opacity=round(rng.uniform(0.15, 0.4), 2))
        )
        parts += [rect(0, y, wide, 2, BOARD[2]), rect(joint, y, 2, 30, BOARD[2]), rect(joint + 180, y, 2, 30, BOARD[2])]
        parts.append(rect(rng.uniform(10, 280), y + rng.uniform(9, 22), rng.uniform(24, 66), 1.2, BOARD[2]))
        parts += [rect(joint + 7, y + down, 2.4, 2.4, INK, opacity=0.5) for down in (8, 21)]
    return "".join(parts)


def squares(size, joint, tones, r):
    """A floor of squares, whose tones take turns as on a chessboard."""
    rng, (wide, deep) = random.Random(5), FLOOR_SIZE
    parts = [rect(0, 0, wide, deep, joint)]
    for column, x in enumerate(range(0, wide, size)):
        for row, y in enumerate(range(0, deep, size)):
            tone = mix(tones[(column + row) % len(tones)], joint, rng.choice((0, 0, 0.15, 0.35)))
            parts.append(rect(x + 1, y + 1, size - 2, size - 2, tone, rx=r))
    return "".join(parts)


def shaded(model):
    """Dark under the ceiling and along the floor."""
    model.front(NIGHT, ALONG, (HIGH - 46, HIGH), opacity=0.3).front(INK, ALONG, (0, 6), opacity=0.6)
    return "".join(model.out)


def timbered():
    plaster, stone = dim(PLASTER, NIGHT, 0.45), dim(ROCK, NIGHT, 0.25)
    model = Model().front(plaster[1], ALONG, (0, HIGH)).front(stone[1], ALONG, (0, 80))
    masonry(model, ALONG, (6, 80), 2, ramp=stone, size=(32, 15), share=0.8)
    model.add(shape(blot(random.Random(1), 30, 16, 8, 0.3, 170, -112), plaster[2], 2))
    model.flat(BEAM[2], (14, 0, 140), (14, 0, 154), (56, 0, HIGH - 14), (70, 0, HIGH - 14))
    model.front(BEAM[1], ALONG, (78, 88)).front(BEAM[1], ALONG, (HIGH - 16, HIGH))
    return shaded(model.front(BEAM[1], (0, 14), (0, HIGH)).front(BEAM[0], (11, 14), (0, HIGH - 16)))


def panelled():
    plaster, panel = dim(PLASTER, NIGHT, 0.38), dim(TEAL, NIGHT, 0.45)
    model = Model().front(plaster[1], ALONG, (0, HIGH)).front(panel[1], ALONG, (0, 78))
    for x in range(0, WALL_LONG, 18):
        model.front(plaster[2], (x, x + 3), (84, HIGH), opacity=0.25)
    for x in range(0, WALL_LONG, 54):
        model.front(panel[2], (x + 7, x + 47), (18, 66)).front(panel[1], (x + 10, x + 47), (18, 63), opacity=0.6)
    model.add(shape(blot(random.Random(4), 26, 18, 8, 0.35, 200, -150), plaster[2], 2))
    return shaded(model.front(WOOD[1], ALONG, (76, 84)).front(WOOD[2], ALONG, (HIGH - 12, HIGH)))


def plated():
    wall = dim(GUN, SLATE[2], 0.45)
    model = Model().front(wall[1], ALONG, (0, HIGH)).front(wall[2], ALONG, (0, 34)).front(VIOLET, ALONG, (38, 41))
    for x in 20, 148:
        model.add(rect(x, -166, 116, 112, mix(wall[1], wall[0], 0.25), rx=10))
        model.add(*(disc(x + across, y, 2, wall[2]) for across in (11, 105) for y in (-155, -65)))
    return shaded(model.front(BONE[2], ALONG, (HIGH - 24, HIGH - 17)).front(BONE[2], (0, 14), (0, HIGH)))


def planks(paint):
    return group(plank_door(paint, DOOR[0] / 2).out, transform="scale(1 1.19)")


def hatch():
    wide, high = DOOR
    leaf = rect(-wide / 2, -high, wide, high, GUN[2]) + rect(-1.5, -high, 3, high, INK)
    return leaf + rect(-26, -104, 52, 6, VIOLET) + rect(14, -74, 12, 9, CYAN[0])


PAINT = dim(TEAL, NIGHT, 0.15)
STYLES = dict(
    mill=Style(boards(), timbered(), planks(PAINT), ROCK, BEAM, PAINT, STRAW, WATER[0]),
    post=Style(
        squares(45, mix(NIGHT, BOARD[2]), (mix(TILES[2], NIGHT, 0.2), mix(ROCK[2], BOARD[0], 0.5)), 2),
        panelled(),
        planks(TILES),
        ROCK,
        WOOD,
        TILES,
        STRAW,
        WATER[0],
    ),
    station=Style(
        squares(90, INK, (mix(GUN[2], SLATE[2]), mix(GUN[2], GUN[1], 0.15)), 6),
        plated(),
        hatch(),
        dim(BONE, GUN[1], 0.45),
        dim(BONE, GUN[1], 0.2),
        GUN,
        HEATHER,
        HEATHER[0],
    ),
)
