"""What effects are made of: torn and cut paper, without a colour of its own. The game paints it."""
import math
import random

from kit.shapes import cut, disc, group, join, number, shape

LIGHT, BASE, SHADE = "#FFFFFF", "#D6D6D6", "#A2A2A2"


def ring_of(rng, count, radius, rough, flat=1.0):
    """Points around 0,0, each a little nearer or farther."""
    turn = rng.uniform(0, math.tau)
    return [
        (math.cos(turn + k * math.tau / count) * far, math.sin(turn + k * math.tau / count) * far * flat)
        for k in range(count)
        for far in [radius * rng.uniform(1 - rough, 1 + rough)]
    ]


def puff(age, radius=56, light=LIGHT, base=BASE):
    """A billow of smoke or dust at an age from 0 to 1: three sheets of tissue, one on the other. They grow thin, the
    inner ones first, while the billow curls and its lobes drift apart.
    """
    sheets = []
    for size, tone, lasts in ((1, base, 1.08), (0.76, light, 0.9), (0.5, light, 0.62)):
        rng, lobes = random.Random(round(size * 100)), []
        for k in range(9):  # along a spiral, the small ones outside
            angle = k * 1.15 + rng.uniform(-0.2, 0.2) + age * k * 0.07
            far = radius * size * (0.16 + 0.062 * k) * (1 + 0.3 * age)
            lobe = radius * size * (0.56 - 0.036 * k) * (1 - 0.035 * k * age)
            lobes.append(disc(math.cos(angle) * far * 1.1, math.sin(angle) * far * 0.88, lobe, tone))
        if age < lasts:
            sheets.append(group(lobes, opacity=number(0.5 * (1 - (age / lasts) ** 1.6))))
    return "".join(sheets)


def grid(radius, gap):
    """The points of a printer's screen within a circle."""
    rows = range(-int(radius / gap) - 2, int(radius / gap) + 3)
    points = (((column + row % 2 / 2) * gap, row * gap * 0.87) for row in rows for column in rows)
    return [(x, y) for x, y in points if math.hypot(x, y) < radius]


def scrap(seed, size=8):
    """A piece torn off a sheet, with a fold."""
    rng = random.Random(seed)
    first, second, third, fourth = (
        (x * size * rng.uniform(0.6, 1.1), y * size * rng.uniform(0.5, 1))
        for x, y in ((-1, -1), (1, -1), (1, 1), (-1, 1))
    )
    return shape(join((first, second, third, fourth)), BASE, 0.6) + shape(join((first, second, third)), LIGHT, 0.6)


def splinter(long, wide, colour=LIGHT):
    """Flies to the right, its thin end behind."""
    return shape(join(((-long, 0), (long * 0.3, -wide), (long, 0), (long * 0.3, wide))), colour, 0)


def star(seed, points, radius, inner=0.42, rough=0.25, flat=1.0):
    """A burst with points of all lengths."""
    rng, parts = random.Random(seed), []
    for k in range(points):
        for part, far in ((0, radius * rng.uniform(1 - rough, 1 + rough)), (0.5, radius * inner)):
            angle = (k + part + rng.uniform(-0.12, 0.12)) * math.tau / points
            parts.append((math.cos(angle) * far, math.sin(angle) * far * flat))
    return join(parts)


def flame(seed):
    """A tongue that stands on 0,0."""
    rng = random.Random(seed)
    lean = rng.uniform(-5, 5)
    outer = (
        (-9, 0),
        (-13, -12),
        (-7, -20),
        (-8 + lean, -34),
        (1 + lean, -26),
        (5 + lean, -44),
        (10, -22),
        (13, -10),
        (8, 0),
    )
    return (
        shape(join(outer), SHADE, 2.5)
        + shape(join((x * 0.72, y * 0.74) for x, y in outer), BASE, 2)
        + shape(join((x * 0.42, y * 0.48) for x, y in outer), LIGHT, 1)
    )


def band(radius, wide, flat=0.45, seed=None):
    """A ring that lies on the ground, torn if there is a seed."""
    rng, steps = random.Random(seed), 48
    rough = 0.035 if seed is not None else 0

    def side(middle):
        points = [
            (math.cos(angle) * far, math.sin(angle) * far * flat)
            for angle in (k * math.tau / steps for k in range(steps))
            for far in [middle * rng.uniform(1 - rough, 1 + rough)]
        ]
        return cut(join(points), 0 if seed is not None else 9)

    return f'<path d="{side(radius)}{side(radius - wide)}" fill="{LIGHT}" fill-rule="evenodd"/>'


def dots(radius, hole=0.0, gap=7.0, flat=1.0):
    """A printed shade: dots that shrink towards the edge, and towards a hole in the middle."""
    parts = []
    for x, y in grid(radius, gap):
        far = math.hypot(x, y) / radius
        size = min(1, (1 - far) * 1.6, (far - hole) * 4 if hole else 1) * gap * 0.48
        if size > 0.4:
            parts.append(disc(x, y * flat, size, LIGHT, size * flat))
    return group(parts)
