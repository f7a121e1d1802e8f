"""What effects are made of: torn and cut paper, without a colour of its own. The game paints it."""
import math
import random

from kit.shapes import cut, disc, group, join, layer, shape

LIGHT, BASE, SHADE = "#FFFFFF", "#D6D6D6", "#A2A2A2"


def ring_of(rng, count, radius, rough, flat=1.0):
    """Points around 0,0, each a little nearer or farther."""
    turn = rng.uniform(0, math.tau)
    return [
        (math.cos(turn + k * math.tau / count) * far, math.sin(turn + k * math.tau / count) * far * flat)
        for k in range(count)
        for far in [radius * rng.uniform(1 - rough, 1 + rough)]
    ]


def puff(seed, radius=30):
    """A billow of smoke or dust: lobes, lit from above on the right, in shade below on the left."""
    rng, edge = random.Random(seed), []
    turn, lobes = rng.uniform(0, 1), 4 + seed % 2
    for k in range(lobes):
        far = radius * rng.uniform(0.84, 1.12)
        for part, reach in ((0, 0.84), (0.2, 1), (0.5, 1.08), (0.78, 0.98)):
            angle = (k + part + turn) * math.tau / lobes
            edge.append(
                (
                    math.cos(angle) * far * reach,
                    math.sin(angle) * far * reach * 0.9,
                    radius * (0.04 if part == 0 else 0.3),
                )
            )
    sheet = lambda size, x, y: join(
        (px * size + x * radius, py * size + y * radius, reach * size) for px, py, reach in edge
    )
    return layer(join(edge), SHADE, [(sheet(1, 0.13, -0.2), BASE), (sheet(0.6, 0.26, -0.38), LIGHT)])


def scrap(seed, size=8):
    """A piece torn off a sheet, with a fold."""
    rng = random.Random(seed)
    first, second, third, fourth = (
        (x * size * rng.uniform(0.6, 1.1), y * size * rng.uniform(0.5, 1))
        for x, y in ((-1, -1), (1, -1), (1, 1), (-1, 1))
    )
    return shape(join((first, second, third, fourth)), BASE, 0.6) + shape(join((first, second, third)), LIGHT, 0.6)


def splinter(long, wide):
    """Flies to the right, its thin end behind."""
    return shape(join(((-long, 0), (long * 0.3, -wide), (long, 0), (long * 0.3, wide))), LIGHT, 0)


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
    parts, rows = [], int(radius / gap) + 1
    for row in range(-rows, rows + 1):
        for column in range(-rows, rows + 1):
            x, y = (column + row % 2 / 2) * gap, row * gap * 0.87
            far = math.hypot(x, y) / radius
            size = min(1, (1 - far) * 1.6, (far - hole) * 4 if hole else 1) * gap * 0.48
            if size > 0.4:
                parts.append(disc(x, y * flat, size, LIGHT, size * flat))
    return group(parts)
