"""Lands that are built over. Houses stand on the letters of their quarters: see tools/maps/houses.py."""
from collections import namedtuple

from kit.palette import INK, NIGHT, dim, mix, ramps
from world.ground.borders import Border
from world.ground.land import Grow, Land
from world.ground.sheets import Sheet

ROCK, SAND, CLAY = ramps("rock sand clay")

# Two families of things. Fronts stand where a street runs below them, and backs on all other letters.
Quarter = namedtuple("Quarter", "fronts backs")
YARDS = "yards"  # the dark sheet that shows between the roofs


class Town(Land):
    def __init__(self, name, sheets, quarters, *grows, sun=False):
        """`quarters` has a `Quarter` for each letter that is built over."""
        dark = mix(NIGHT, INK, 0.2)
        yards = Sheet(dark, dark, edge="straight", deep=0, letter=next(iter(quarters)), closed=True, bare=True)
        super().__init__(name, sheets | {YARDS: yards}, *grows, sun=sun, built=True)
        self.quarters = quarters
        self.letters |= dict.fromkeys(quarters, YARDS)


def by_the_walls(things, step=1.3, share=0.7):
    """Small things gather where the houses keep feet off them."""
    return Grow(YARDS, (-1.6, -0.7), things, step, share)


def paved(fill, grain, letter="", mark="", **more):
    """A sheet with a straight kerb."""
    return Sheet(fill, mix(fill, NIGHT, 0.45), grain, mark, "straight", letter=letter, rough=0, **more)


def blown_sand(letter=","):
    return Sheet(mix(SAND[1], CLAY[1], 0.15), SAND[2], "ripples", letter=letter, weeds="dry_tuft")


def moat(way, stone=dim(SAND, ROCK[1], 0.4)):
    """The dry ditch that parts one ward of the city from the next. `way` is the colour of its streets."""
    beyond = mix(stone[2], NIGHT, 0.45)
    return Border(stone[0], stone, 76, mix(NIGHT, INK), beyond, way, built=True, deck=stone, roofs=True)
