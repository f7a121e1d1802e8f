"""A stamp for each goal of the whole game, in the colour of whoever it is about."""
from atlases.Signs import postage
from interface.hud import mark
from kit.palette import RAMPS, mix
from kit.shapes import disc, group, rect, shape
from kit.sprite import Sprite

SIDE = 88
GOALS = {
    "Exploring": ("map", "cyan"),
    "Gathering": ("search", "hide"),
    "Briars": ("claw", "plum"),
    "Tally": ("chart", "rust"),
    "Sable": ("mask", "apex"),
    "Trust": ("door", "heather"),
    "Seedbeds": ("thorn", "moss"),
    "Hunters": ("moon", "slate"),
    "Production": ("bench", "gun"),
    "Cooking": ("food", "amber"),
    "Supplies": ("strike", "water"),
    "Elites": ("skull", "crust"),
    "Survivors": ("heal", "clay"),
    "Camp": ("camp", "pine"),
    "Challenges": ("rank", "lamp"),
}


def stamp(name, ramp):
    light, base, shade = RAMPS[ramp]
    ground, rise = mix(base, shade, 0.35), 0.62
    dots = [(x, row * 7) for row in range(12) for x in range(9 + row % 2 * 5, SIDE - 8, 10)]  # none beyond the rim
    dots = [disc(x, y, r, base, r) for x, y in dots if 0.8 < (r := 4.2 - (SIDE * 1.15 - x * rise - y) / 12) < 4]
    return Sprite(
        rect(4, 4, SIDE - 8, SIDE - 8, ground)
        + group(dots)
        + shape(f"4,{SIDE - 4} {SIDE - 4},{SIDE * .45} {SIDE - 4},{SIDE - 4}", base, 0)
        + mark(name, SIDE / 2 + 2, SIDE / 2 + 3, 46, shade)
        + mark(name, SIDE / 2, SIDE / 2, 46, RAMPS["bone"][0])
        + postage(SIDE, 8, 7).replace("#FFF", RAMPS["bone"][0]),
        box=(0, 0, SIDE, SIDE),
        clip=True,
    )


def sprites():
    return {f"goal-{goal}": stamp(*look) for goal, look in GOALS.items()}
