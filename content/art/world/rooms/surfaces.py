"""Floors, walls and doors that several styles of room share. Floors are dark, because the light lies on them as items."""
import random

from kit.palette import INK, NIGHT, mix
from kit.shapes import group, rect
from world.materials import BOARD
from world.rooms.style import DOOR, FLOOR_SIZE, HIGH, WALL_LONG
from world.things.houses import plank_door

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
    """A floor of squares, whose tones take turns as on a chessboard, but quietly: people have to stand out from it."""
    rng, (wide, deep) = random.Random(5), FLOOR_SIZE
    tones = [mix(tone, mix(tones[0], tones[1]), 0.45) for tone in tones]
    parts = [rect(0, 0, wide, deep, joint)]
    for column, x in enumerate(range(0, wide, size)):
        for row, y in enumerate(range(0, deep, size)):
            tone = mix(tones[(column + row) % len(tones)], joint, rng.choice((0, 0, 0.1, 0.2)))
            parts.append(rect(x + 1, y + 1, size - 2, size - 2, tone, rx=r))
    return "".join(parts)


def shaded(model):
    """Dark under the ceiling and along the floor."""
    model.front(NIGHT, ALONG, (HIGH - 46, HIGH), opacity=0.3).front(INK, ALONG, (0, 6), opacity=0.6)
    return "".join(model.out)


def planks(paint):
    return group(plank_door(paint, DOOR[0] / 2).out, transform="scale(1 1.19)")
