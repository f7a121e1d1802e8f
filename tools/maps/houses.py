"""Builds over the closed letters of a town: fronts where a street runs below, and roofs behind them."""
import math
import random

from source import Fault, Point
from terrain import FAR, LETTER
from world import catalogue
from world.ground.town import YARDS

EAVES = 0.5  # how far a roof may reach into the street behind it
SET_BACK = 0.06  # What stands further left is drawn further behind, so whoever ran close along a front would vanish.
TUCKED = 0.45  # The dark sheet ends this far inside the houses, so that it never shows in a street.
NEAR = range(-2, 3)  # the letters around a point that count for its depth


def letter_at(ground, column, row):
    """Beyond its edges a plan goes on as it ends."""
    letters = ground.rows[max(0, min(len(ground.rows) - 1, row))]
    return letters[max(0, min(len(letters) - 1, column))]


def is_built(ground, column, row):
    return letter_at(ground, column, row) in ground.land.quarters


def enclose(ground):
    """The closed ground ends exactly where the letters do, since the houses will. Nothing that is laid cuts it."""

    def inward(x, y):
        u, v = (x - ground.left) / LETTER[0], (ground.top - y) / LETTER[1]
        inside = is_built(ground, int(u), int(v))
        others = [(int(u) + a, int(v) + b) for a in NEAR for b in NEAR]
        gaps = [
            math.hypot(max(a - u, u - a - 1, 0) * LETTER[0], max(b - v, v - b - 1, 0) * LETTER[1])
            for a, b in others
            if is_built(ground, a, b) != inside
        ]
        return min(gaps + [FAR]) * (1 if inside else -1)

    for j, i, x, y in ground.corners():
        ground.depth[YARDS][j][i] = inward(x, y) - TUCKED
    ground.exact = {YARDS: inward}


def foot_of(ground, column, row):
    """The lower left corner of a letter."""
    return ground.left + column * LETTER[0], ground.top - (row + 1) * LETTER[1]


def plot(layout, column, row):
    """The family that may stand on a letter. There is none in a street, or where the map has a building of its own."""
    ground = layout.terrain
    quarter, (x, y) = ground.land.quarters.get(letter_at(ground, column, row)), foot_of(ground, column, row)
    covers = lambda left, low, right, high: left < x + LETTER[0] / 2 < right and low < y + 1 and y + 2 < high
    if not quarter or any(covers(*box) for box in layout.taken):
        return None
    return quarter.backs if is_built(ground, column, row + 1) else quarter.fronts


def letters_of(name):
    return round(catalogue.thing(name).wide / LETTER[0])


def fits(ground, name, plots, column, row):
    """A house needs plots of one kind for all its width, and a high one needs more houses behind it."""
    span = range(column, column + letters_of(name))
    is_low = catalogue.thing(name).high <= LETTER[1] + EAVES
    return span[-1] < len(plots) and all(
        plots[k] == plots[column] and (is_low or is_built(ground, k, row - 1)) for k in span
    )


def build(layout):
    ground = layout.terrain
    if not ground.rows:
        raise Fault(layout.first, "a town needs a plan")
    enclose(ground)
    for row, letters in enumerate(ground.rows):
        plots, column, built = [plot(layout, k, row) for k in range(len(letters))], 0, []
        while column < len(plots):
            if not plots[column]:
                column += 1
                continue
            names = [name for name in catalogue.family(plots[column]) if fits(ground, name, plots, column, row)]
            if not names:
                raise Fault(layout.first, f"no {plots[column]} fits on letter {column + 1} of row {row + 1}")
            # Wide houses are preferred, and none stands beside its twin if it can be helped.
            weights = [letters_of(name) ** 2 * (0.01 if name in built[-3:] else 1) for name in names]
            built += random.Random(f"{ground.seed} {column} {row}").choices(names, weights)
            (x, y), wide = foot_of(ground, column, row), letters_of(built[-1])
            layout.place(built[-1], Point(x + wide * LETTER[0] / 2, y + SET_BACK), grown=True)
            if not is_built(ground, column - 1, row):
                layout.place("street_shade", Point(x, y), grown=True)
            column += wide
