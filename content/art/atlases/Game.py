"""Small things that are always there: shadows, casings, marks on the ground, flashes and splinters. The game colours
what is white.
"""
import random

from effects import marks, projectiles, shots
from interface.glyphs import arc
from kit.palette import INK, RAMPS, UI
from kit.shapes import disc, group, rect, shape
from kit.solid import Model, block
from kit.sprite import Sprite


def fog(far=190):
    """A cell of 2 x 2 units. It reaches over its neighbours and thins out, so that no grid shows at the fog's edge."""
    stops = "".join(
        f'<stop offset="{at}" stop-color="{INK}" stop-opacity="{alpha}"/>'
        for at, alpha in ((0.55, 1), (0.8, 0.4), (1, 0))
    )
    return Sprite(f'<radialGradient id="fog">{stops}</radialGradient>' + disc(0, 0, far, "url(#fog)"))


def sea(side=180):
    """Open water around a field. It repeats on all sides."""
    rng, (light, _, deep) = random.Random(7), RAMPS["cyan"]
    ripples = [
        disc(rng.uniform(24, side - 24), y, rng.uniform(10, 22), light, 1.2, opacity=0.16) for y in range(10, side, 20)
    ]
    water = rect(0, 0, side, side, deep) + rect(0, 0, side, side, RAMPS["slate"][2], opacity=0.65)
    return Sprite(water + "".join(ripples), box=(0, 0, side, side), clip=True)


def loot():
    box = (
        Model()
        .solid(block((-17, 17), (0, 24), (0, 18), 3), RAMPS["gun"])
        .front("#FFF", (-17, 17), (9, 12))
        .front(RAMPS["bone"][0], (-3, 3), (7, 13))
    )
    beam = [
        shape("-15,0 15,0 21,-160 -21,-160", "#FFF", 0, opacity=0.2),
        shape("-9,0 9,0 12,-142 -12,-142", "#FFF", 0, opacity=0.34),
        shape("-3,0 3,0 3.6,-116 -3.6,-116", "#FFF", 0, opacity=0.75),
    ]
    return (
        Sprite("".join(box.out)),
        Sprite("".join(beam)),
        Sprite(disc(0, 0, 36, "#FFF", 15, opacity=0.28) + disc(0, 0, 24, "#FFF", 10, opacity=0.4)),
    )


def leader():
    """The ring at the leader's feet. Its ink keeps it apart from any ground, and the gaps from the mark of a target."""
    arc_of = lambda tone, thick: disc(0, 0, 36, "none", 14, stroke=tone, stroke_width=thick, stroke_dasharray="70 12.5")
    return Sprite(disc(0, 0, 34, "#FFF", 12.6, opacity=0.2) + arc_of(INK, 6) + arc_of("#FFF", 3.6))


def leader_front():
    """The part of that ring that nobody's feet hide. It is seen in the dark, too."""
    return Sprite(group(shape(arc(34.2, 37.8, 40, 140, 16), "#FFF", 0), transform=f"scale(1 {14 / 36:.3f})"))


def sprites():
    box, beam, glow = loot()
    ring = group(
        [shape(arc(33, 36, angle, angle + 70), "#FFF", 0) for angle in (10, 100, 190, 280)], transform="scale(1 .36)"
    )
    out = {
        "shadow": Sprite(disc(0, 0, 67.5, INK, 25)),
        "rope": Sprite(
            rect(-1.5, 0, 3, 360, RAMPS["gun"][2]) + rect(-1.5, 0, 1, 360, RAMPS["gun"][1]), box=(-1.5, 0, 3, 360)
        ),
        "ring": Sprite(ring),
        "leader": leader(),
        "leader_front": leader_front(),
        "injury": marks.injury(),
        "laser_beam": marks.laser(),
        "lamp_beam": marks.lamp(),
        "dust": Sprite(shots.dust()),
        "loot_box": box,
        "loot_beam": beam,
        "loot_glow": glow,
        "fog": fog(),
        "sea": sea(),
    }
    out |= projectiles.sprites()
    out |= {f"flash_{k + 1}": Sprite(shots.muzzle(k)) for k in range(3)}
    return out | {
        f"impact_{name}": Sprite(shots.impact(colour))
        for name, colour in (
            ("flesh", RAMPS["lime"][0]),
            ("plate", UI["signal"]),
            ("stone", RAMPS["rock"][0]),
            ("shield", UI["shield"]),
        )
    }
