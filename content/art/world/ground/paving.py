"""The grains of streets and floors. Like those of grains.py, each fills whole cells in one tone."""
from kit.shapes import disc, join, rect, shape, stroke
from world.ground.grains import CELL


def lattice(wide, high, across, down):
    """(column, row, x, y, width, height) of the parts into which each cell is cut."""
    a, b = CELL[0] / across, CELL[1] / down
    return [(i, j, i * a, j * b, a, b) for j in range(round(high / b)) for i in range(round(wide / a))]


def setts(rng, wide, high, tone):
    """Small stones in close courses."""
    return "".join(
        rect(x + 1.5 + j % 2 * 3, y + 1.5, a - 6, b - 3, tone, rx=3, opacity=rng.choice((0.25, 0.5, 0.5, 0.9)))
        for _, j, x, y, a, b in lattice(wide, high, 4, 8)
        if rng.random() < 0.8
    )


def treads(rng, wide, high, tone):
    """Large stones in shallow steps, for a ramp that climbs sideways."""
    stone = lambda x, y, a, b: rect(x + 11, y + 2, a - 13, b - 4, tone, rx=5, opacity=rng.choice((0, 0.15, 0.3, 0.45)))
    return "".join(
        rect(x + 2, y, 6, b, tone) + rect(x + 8, y + 1, a - 8, 2, tone, opacity=0.7) + stone(x, y, a, b)
        for _, _, x, y, a, b in lattice(wide, high, 1, 3)
    )


def stairs(rng, wide, high, tone):
    """Steps that climb up the screen."""
    return "".join(
        rect(x, y + b - 11, a, 11, tone) + rect(x + rng.uniform(8, a - 8), y, 1.6, b - 11, tone, opacity=0.5)
        for _, _, x, y, a, b in lattice(wide, high, 1, 3)
    )


def planking(rng, wide, high, tone):
    return "".join(
        rect(x, y + 1, a, 2, tone)
        + rect(x, y + 3, a, b - 2, tone, opacity=(0, 0.22, 0.1, 0.3, 0)[j % 5])
        + (rect(joint, y + 1, 2, b, tone) + disc(joint + 7, y + b / 2, 1.4, tone)) * (rng.random() < 0.3)
        for _, j, x, y, a, b in lattice(wide, high, 1, 5)
        for joint in [x + rng.uniform(6, a - 12)]
    )


def chequers(rng, wide, high, tone):
    return "".join(
        shape(join([(x, y + b / 2), (x + a / 2, y), (x + a, y + b / 2), (x + a / 2, y + b)]), tone, 0, opacity=worn)
        for _, _, x, y, a, b in lattice(wide, high, 1, 2)
        for worn in [rng.choice((1, 1, 0.8, 0.55))]
    )


def glazed(rng, wide, high, tone):
    """Small square tiles."""
    return "".join(
        rect(x + 1, y + 1, a - 2, b - 2, tone, rx=2, opacity=rng.choice((0.35, 0.5, 0.5, 0.6, 1)))
        for _, _, x, y, a, b in lattice(wide, high, 3, 5)
    )


def meshes(rng, wide, high, tone):
    return "".join(
        stroke(f"M{x} {y}l{a} {b}m0 {-b}l{-a} {b}", tone, 2) + disc(x + a / 2, y + b / 2, 2.4, tone)
        for _, _, x, y, a, b in lattice(wide, high, 2, 3)
    )


def slats(rng, wide, high, tone):
    """Of a conveyor."""
    return "".join(
        rect(x + 2, y, 3, b, tone, opacity=rng.choice((0.7, 1))) for _, _, x, y, _, b in lattice(wide, high, 5, 1)
    )


def sheaves(rng, wide, high, tone):
    """Loose paper, many sheets deep."""
    leaf = lambda x, y: rect(
        x - 11,
        y - 8,
        22,
        15,
        tone,
        opacity=rng.choice((0.4, 0.7, 1)),
        transform=f"rotate({rng.randrange(-35, 35)} {x:.0f} {y:.0f})",
    )
    return "".join(
        leaf(x + a / 2 + rng.uniform(-8, 8), y + b / 2 + rng.uniform(-6, 6))
        for _, _, x, y, a, b in lattice(wide, high, 2, 3)
    )
