"""The colours of the squad's machines, by the state that they are in."""
from collections import namedtuple

from kit.palette import INK, NIGHT, dim, ramps
from kit.shapes import join

BONE, SLATE, CYAN, ROCK, MOSS, LAMP, AMBER = ramps("bone slate cyan rock moss lamp amber")

Paint = namedtuple("Paint", "plate mark")  # the ramps of its shell, and of its stripes and lamps
POST = Paint(BONE, CYAN)
FADED = Paint(dim(BONE, ROCK[2], 0.5), dim(SLATE, INK, 0.2))  # Its lamps are out.
FINE = Paint(dim(BONE, "#FFFFFF", 0.25), CYAN)
PILLAR_BOX = Paint(dim(CYAN, SLATE[1], 0.35), BONE)
NIGHT_MAIL = Paint(dim(SLATE, NIGHT, 0.15), LAMP)
BRASS = Paint((LAMP[0], AMBER[0], AMBER[1]), CYAN)


def moss(pen, x, y, wide):
    """What has grown on a machine that stood still. x, y is the middle of its lower edge."""
    outline = (-0.5, 0), (-0.4, -0.14), (-0.1, -0.2), (0.2, -0.15), (0.5, -0.04), (0.3, 0.1), (0.1, 0.02), (-0.2, 0.16)
    spec = join([(x + u * wide, y + v * wide) for u, v in outline])
    lit = join([(x - wide, y - wide), (x + wide, y - wide), (x + wide, y - wide * 0.1), (x - wide, y - wide * 0.04)])
    return pen.sheet(spec, MOSS[1], [(lit, MOSS[0])], 0, r=wide / 12)


def airmail(left, right, y, high, tones=(CYAN[1], SLATE[1])):
    """The slanting stripes of a letter that flies, as tones for a sheet."""
    step = high * 2.2
    starts = [left + k * step for k in range(int((right - left) / step))]
    return [
        (join([(x + high * 0.6, y), (x + high * 2, y), (x + high * 1.4, y + high), (x, y + high)]), tones[k % 2], 0)
        for k, x in enumerate(starts)
    ]
