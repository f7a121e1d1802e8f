"""Light and shade that lie on the ground."""
import math
import random

from kit.palette import NIGHT, mix, ramps
from kit.shapes import disc, group, number, rect, shape
from world.parts import blot, halftone
from world.thing import DAYLIGHT, LIGHT, SKY, lies, several

CYAN, LIME, LAMP, FOG = ramps("cyan lime lamp fog")


def glow(a, tone=LAMP[1], strength=0.13, **more):
    return lies(
        halftone(a, a * 0.56, tone, 0.55, opacity=strength) + disc(0, 0, a * 0.45, tone, a * 0.25, opacity=strength),
        a * 2,
        LIGHT,
        light=(a * 0.25, a * 1.3, a * 1.05),  # It reaches up to the lamp, fire or window that it comes from.
        **more,
    )


def band(long, wide, fill, seed, opacity):
    """A slanting band of light or shade with printed edges. All slant alike, because there is one sun."""
    rng, gap, dots = random.Random(seed), 14, []
    swell = [rng.uniform(0, math.tau) for _ in range(2)]
    for j in range(-int(long / gap / 0.72 * 0.62), int(long / gap / 0.72 * 0.62)):
        for i in range(-int(long / gap), int(long / gap)):
            x, y = (i + j % 2 / 2) * gap, j * gap * 0.72
            u, v = (x * 0.87 + y * 0.5) / long, (y * 0.87 - x * 0.5) / wide
            deep = (1 - u * u) * (1 + 0.14 * math.sin(u * 7 + swell[v > 0])) - abs(v)
            r = gap * min(0.72, deep * wide / 110)
            if r > 1:
                dots.append(
                    f"M{number(x - r)} {number(y)}a{number(r)} {number(r * .72)} 0 1 0 "
                    f"{number(2 * r)} 0a{number(r)} {number(r * .72)} 0 1 0 {number(-2 * r)} 0"
                )
    return lies(f'<path d="{"".join(dots)}" fill="{fill}" opacity="{opacity}"/>', 0, SKY)


def sunpatch():
    """The light of a window."""
    panes = "".join(rect(x, y, 48, 58, LAMP[1]) for x in (-51, 3) for y in (-62, 3))
    return lies(
        group(
            group(panes, opacity=0.24) + group(rect(-51, -135, 102, 200, LAMP[1]), opacity=0.06), transform="skewX(-28)"
        ),
        160,
        LIGHT,
        points=dict(Pane=(51, -62)),  # the corner of the panes before they slant
    )


def mist(seed):
    rng = random.Random(seed)
    wisps = "".join(
        shape(blot(rng, a, a * 0.08, 12, 0.25, rng.uniform(-70, 70), y), FOG[0], 14)
        for a, y in ((250, 0), (150, -30), (120, 26))
    )
    return lies(halftone(330, 84, FOG[0], 0.2, 13, opacity=0.16) + group(wisps, opacity=0.2), 0, LIGHT)


THINGS = {
    "gloom": lies(halftone(230, 130, NIGHT, 0.5, 14, opacity=0.2), 120, SKY),
    "last_light": band(560, 190, LAMP[1], 1, 0.15),
    "dusk": band(560, 210, mix(NIGHT, "#1B2456", 0.6), 2, 0.25),
    "sunpatch": sunpatch(),
    "glow_wort": glow(170, LIME[1], 0.1),
    "glow": glow(230),
    "glow_small": glow(130),
    "port_light": glow(130, points=DAYLIGHT),  # of a round window
    "glow_cold": glow(120, CYAN[0], 0.11),
    **several("mist", [mist(1), mist(2)]),
}
