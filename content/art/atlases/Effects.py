"""What effects and weather are put together from. The game paints what is white."""
import math
import random

from effects import paper, shots
from effects.paper import BASE, LIGHT, SHADE
from kit.palette import INK
from kit.shapes import disc, group, join, rect, shape
from kit.sprite import Sprite

PUFFS = 10  # pictures in the life of a billow


def white(spec, r=0):
    return Sprite(shape(spec, LIGHT, r))


def signs():
    """What hangs over somebody who feels better, worse or dizzy."""
    plus = "-4,-12 4,-12 4,-4 12,-4 12,4 4,4 4,12 -4,12 -4,4 -12,4 -12,-4 -4,-4"
    arrow = "0,-11 12,1 12,8 0,-4 -12,8 -12,1"
    drop = "0,-12 7,0 7,6 3,11 -3,11 -7,6 -7,0"
    bolt = "3,-16 -8,2 -1,2 -5,16 8,-4 1,-4"
    mark = "-5,-17 5,-17 3,3 -3,3"
    corner = shape("-40,-40 -18,-40 -18,-35 -35,-35 -35,-18 -40,-18", LIGHT, 0)
    sights = "".join(group(corner, transform=f"rotate({angle})") for angle in range(0, 360, 90))
    letter = (
        shape("-14,-9 14,-9 14,9 -14,9", BASE, 1)
        + shape("-14,-9 14,-9 0,4", LIGHT, 1)
        + shape("-3,-2 3,-2 3,4 -3,4", SHADE, 0.5)
    )
    return {
        "plus": white(plus, 1),
        "arrow": white(arrow, 1),
        "drop": white(drop, 2),
        "bolt": white(bolt),
        "star": white(paper.star(3, 5, 11, 0.45, 0), 1),
        "alarm": Sprite(shape(mark, LIGHT, 1) + shape("-4,7 4,7 4,15 -4,15", LIGHT, 1)),
        "letter": Sprite(letter),
        "sights": Sprite(sights),
    }


def strokes():
    """What a blow leaves in the air; they go to the left."""

    def arc(radius, wide, start, end, x=0, y=0, flat=1.0):
        steps = [math.radians(start + (end - start) * k / 16) for k in range(17)]
        outer = [(x + math.cos(angle) * radius, y + math.sin(angle) * radius * flat) for angle in steps]
        inner = [
            (
                x + math.cos(angle) * (radius - wide * math.sin(math.pi * k / 16)),
                y + math.sin(angle) * (radius - wide * math.sin(math.pi * k / 16)) * flat,
            )
            for k, angle in enumerate(steps)
        ]
        return shape(join(outer + inner[::-1]), LIGHT, 0)

    claws = [arc(58, 7, 130, 225, 34 + 13 * k, -5 * k) for k in range(4)]
    return {
        "claw": Sprite("".join(claws)),
        "cut": Sprite(arc(66, 17, 105, 250, 40)),
        "swing": Sprite(arc(70, 30, 95, 245, 44, flat=0.8)),
    }


def ground():
    """What lies flat."""
    rng = random.Random(11)
    spot = lambda radius, rough: join((*point, 10) for point in paper.ring_of(rng, 15, radius, rough, 0.45))
    burnt = shape(spot(108, 0.16), INK, 0, opacity=0.28) + shape(spot(72, 0.2), INK, 0, opacity=0.32)
    along = lambda angle, far, wide=0: (
        math.cos(angle) * far + rng.uniform(-wide, wide),
        math.sin(angle) * far * 0.45 + rng.uniform(-wide, wide) * 0.4,
    )
    cracks = [
        shape(
            join(
                (
                    along(angle + 0.5, 9),
                    along(angle + 0.12, 34, 5),
                    along(angle - 0.06, 66, 7),
                    along(angle, 118, 4),
                    along(angle - 0.2, 62, 5),
                    along(angle - 0.5, 9),
                )
            ),
            INK,
            0,
            opacity=0.7,
        )
        for angle in (0.3, 1.25, 2.3, 3.3, 4.4, 5.5)
    ]
    danger = [
        shape(
            join(
                (math.cos(turn) * far, math.sin(turn) * far * 0.45)
                for turn, far in ((angle, 118), (angle + 0.26, 118), (angle + 0.4, 88), (angle + 0.14, 88))
            ),
            LIGHT,
            0,
        )
        for angle in (k * math.tau / 12 for k in range(12))
    ]
    return {
        "scorch": Sprite(burnt),
        "cracks": Sprite("".join(cracks)),
        "danger": Sprite(group(danger) + paper.band(130, 5)),
        "ring": Sprite(paper.band(120, 17, seed=2)),
        "ring_thin": Sprite(paper.band(120, 10)),
        "ring_print": Sprite(paper.dots(128, 0.5, 10, 0.45)),
    }


def weather():
    """Flakes, drops and the sheets that drift over the land."""
    flake = group([rect(-1.1, -8, 2.2, 16, LIGHT, transform=f"rotate({angle})") for angle in (0, 60, 120)])
    out = {
        "rain": Sprite(shape("-34,-.9 20,-1.3 34,0 20,1.3 -34,.9", LIGHT, 0)),
        "splash": Sprite(shape("-9,0 -6,-5 -3,-1 0,-8 3,-1 7,-5 9,0 0,2", LIGHT, 0)),
        "flake": Sprite(flake),
        "sheet": Sprite(rect(0, 0, 8, 8, LIGHT), box=(0, 0, 8, 8)),
        "speck": white("-3,-1 1,-3 3,1 -1,3"),
        "streak": Sprite(shape("-90,0 -20,-2.6 70,-1 90,0 40,1.8 -30,1.4", LIGHT, 0)),
    }
    for k in range(3):
        rng = random.Random(20 + k)
        edge = paper.ring_of(rng, 15, 170, 0.16, 0.46)
        out[f"cloud_{k + 1}"] = Sprite(shape(join((*point, 26) for point in edge), LIGHT, 0))
        strip = [(x * 1.55, y * 0.34) for x, y in paper.ring_of(rng, 17, 170, 0.16, 0.8)]
        inner = [(x * 0.74 + 14, y * 0.6 - 4) for x, y in strip]
        out[f"mist_{k + 1}"] = Sprite(
            shape(join((*point, 20) for point in strip), LIGHT, 0, opacity=0.5)
            + shape(join((*point, 16) for point in inner), LIGHT, 0, opacity=0.5)
        )
    return out


def sprites():
    out = {f"puff_{k + 1}": Sprite(paper.puff(k / (PUFFS - 1))) for k in range(PUFFS)}
    out |= {f"scrap_{k + 1}": Sprite(paper.scrap(k + 5)) for k in range(4)}
    out |= {f"flame_{k + 1}": Sprite(paper.flame(k + 2)) for k in range(3)}
    out |= {f"burst_{k + 1}": white(paper.star(k + 1, 11, 120, 0.5, 0.3)) for k in range(3)}
    out |= {f"muzzle_{k + 1}": Sprite(shots.muzzle(k, (SHADE, BASE, LIGHT))) for k in range(3)}
    out |= {f"flash_{k + 1}": white(paper.star(k + 8, 7, 30, 0.3, 0.35)) for k in range(3)}
    out |= {
        "splinter": Sprite(paper.splinter(22, 3)),
        "spark": Sprite(paper.splinter(9, 1.6)),
        "needle": Sprite(paper.splinter(46, 2.2)),
        "dot": Sprite(disc(0, 0, 4, LIGHT)),
        "leaf": Sprite(shape("-13,0 -3,-6 13,0 -3,6", BASE, 1) + shape("-13,0 -3,-6 13,0", LIGHT, 1)),
        "thorn": white("-12,2 -6,-5 14,0 -4,4"),
        "shard": Sprite(shape("-9,-5 1,-10 9,-3 4,9 -6,7", BASE, 0) + shape("-9,-5 1,-10 9,-3 -1,0", LIGHT, 0)),
        "halo": Sprite(paper.dots(60)),
        "wave": Sprite(paper.band(60, 8, 1, 4)),
    }
    out |= {f"muzzle_{name}": Sprite(draw()) for name, draw in shots.BY_CLASS.items()}
    return out | signs() | strokes() | ground() | weather()
