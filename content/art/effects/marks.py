"""Light and marks that belong to a member of the squad. The game colours them; beams point left, as figures do."""
from interface.glyphs import arc
from kit.shapes import disc, group, rect, shape
from kit.sprite import Sprite

WHITE = "#FFF"


def injury():
    """The ground on which the leader has to stand to help somebody up, with an arrow into it at either side."""
    rim = [shape(arc(84, 92, start, start + 150, 16), WHITE, 0) for start in (15, 195)]
    ground = group([disc(0, 0, 79, WHITE, opacity=0.4), *rim], transform="scale(1 .56)")
    arrows = [
        shape(f"{118 * x},-17 {94 * x},0 {118 * x},17 {101 * x},17 {77 * x},0 {101 * x},-17", WHITE) for x in (-1, 1)
    ]
    return Sprite(ground + "".join(arrows))


def laser():
    """A bright spot at the lens, and a hair of light that thins out in steps."""
    steps = [rect(-length, -0.7, length, 1.4, WHITE, opacity=0.22) for length in (60, 130, 210, 300)]
    return Sprite("".join(steps) + disc(0, 0, 4, WHITE, opacity=0.4) + disc(0, 0, 2, WHITE))


def lamp():
    """Cones of light inside each other. The game stretches them three times along and more than that across."""
    cones = [
        shape(
            f"0,-.6,0 {-length * 0.85},{-half},20 {-length},0,30 {-length * 0.85},{half},20 0,.6,0", WHITE, opacity=0.09
        )
        for length, half in ((150, 30), (128, 22), (100, 14), (64, 7))
    ]
    return Sprite("".join(cones))
