"""What a land is: the sheets that make up its ground, from the lowest up, and what grows on them by itself. Each land
has a module in world/lands, and here is what they share.
"""
from dataclasses import dataclass

from kit.palette import NIGHT, mix, ramps
from world.ground.sheets import Sheet

SOIL, ROCK, MOSS, PINE, WATER, SAND = ramps("soil rock moss pine water sand")
INSIDE, EDGE, RIM = (0.3, 9), (-0.35, 0.35), (0.15, 1.1)


@dataclass
class Grow:
    sheet: str
    depth: tuple  # how far inside the sheet, in units; what may lie outside follows its edge
    things: str  # a name that is repeated is chosen more often; without any, the weeds of the place
    step: float  # units from one to the next
    share: float = 1  # of the ground that its drifts cover


class Land:
    def __init__(self, name, sheets, *grows, sun=False, built=False):
        # With `sun` its maps get bands of evening light and shade, which would look dirty on pale ground.
        self.sun = sun
        self.built = built  # The edges of its plans are straight.
        self.name, self.sheets, self.grows = name, sheets, grows
        self.base = next(iter(sheets))
        self.letters = {sheet.letter: name for name, sheet in sheets.items() if sheet.letter}


def sward(fill, letter, weeds, **more):
    return Sheet(
        fill, mix(fill, NIGHT, 0.32), "blades", mix(fill, "#F1E8D2", 0.14), "blades", letter=letter, weeds=weeds, **more
    )


def road(fill=mix(SAND[1], SOIL[0], 0.2)):
    return Sheet(fill, mix(fill, NIGHT, 0.3), edge="blades", bare=True, sunk=True, rough=0.2)


def waters(bank=mix(SAND[2], SOIL[1], 0.3), water=WATER):
    return dict(
        bank=Sheet(bank, mix(bank, NIGHT, 0.3), edge="blades", follows=dict(water=0.7), sunk=True, deep=7),
        water=Sheet(
            water[1],
            mix(bank, NIGHT, 0.55),
            "ripples",
            mix(water[1], water[0], 0.2),
            "shore",
            13,
            "~",
            closed=True,
            wet=True,
            sunk=True,
        ),
        deep=Sheet(
            mix(water[2], water[1], 0.3), water[2], "ripples", water[1], deep=0, follows=dict(water=-1.15), wet=True
        ),
    )


def crags(ramp=ROCK):
    return dict(
        crag=Sheet(mix(ramp[1], ramp[0], 0.6), ramp[2], "cracks", edge="cliff", deep=66, letter="#", closed=True),
        peak=Sheet(ramp[0], mix(ramp[2], ramp[1], 0.4), "cracks", edge="cliff", deep=56, follows=dict(crag=-1.9)),
    )


def patches(*sheets):
    return [Grow(sheet, INSIDE, "shade pale", 3.2, 0.8) for sheet in sheets]


def woods(sheet, trees, bushes, floor):
    """Bushes close the rim, so that one sees where the way ends. Far inside, fewer trees will do."""
    return (
        Grow(sheet, (0.45, 3.5), trees, 1.7),
        Grow(sheet, (3.5, 9), trees, 2.3),
        Grow(sheet, RIM, bushes, 1.05),
        Grow(sheet, (1.1, 2.4), bushes, 1.9),
        Grow(sheet, (-0.7, 0.1), floor, 1.1, 0.6),
        Grow(sheet, (-0.6, 0.3), "gloom", 3.2),
    )


WOOD_FLOOR = mix(PINE[2], MOSS[2], 0.3)
WATERSIDE = (
    Grow("water", (-0.45, 0.25), "reeds", 0.8, 0.45),
    Grow("water", (0.4, 1.3), "lilies", 1.2, 0.5),
    Grow("deep", (0, 9), "current", 1.9),
    Grow("bank", (0.1, 0.7), "pebbles stone", 1.4, 0.6),
)
ROADSIDE = Grow("road", (-0.4, -0.05), "", 0.8, 0.62), Grow("road", (0.3, 9), "ruts wear wear pebbles", 1.3)
