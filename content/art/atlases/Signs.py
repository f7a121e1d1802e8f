"""Signs and surfaces that the battle controls and the windows need beyond those of the UI atlas. The game colours what is white."""
import math

from interface.glyphs import arc
from interface.signs import SIGN, box, sign
from kit.palette import INK, RAMPS, UI
from kit.shapes import cut, disc, group, join, rect, shape
from kit.sprite import Sprite
from interface.ui import LIP, SINK, octa, outline, top


def fixed(svg, w, h, **kw):
    return Sprite(svg, box=(0, 0, w, h), **kw)


def trigger(lip, face):
    """The fire key is dark, since the game colours the sign on it white, green or blue."""
    return (
        shape(octa(0, lip, 152, 152, 40), UI["signal_dk"], 0)
        + shape(octa(0, 0, 152, 152, 40), UI["signal"], 0)
        + shape(octa(7, 7, 138, 138, 36), INK, 0)
        + shape(octa(11, 11, 130, 130, 33.6), face, 0)
    )


def fight_key(lip, face, edge=None):
    """Lighter than the keys of windows, so that the dark cover of a cool-down shows on it."""
    body = shape(octa(0, lip, 48, 48, 18), INK, 0) + shape(octa(0, 0, 48, 48, 18), INK, 0)
    return body + group(
        shape(octa(0, 0, 42, 42, 16.2), face, 0) + (top(42, 16.2, edge) if edge else ""), transform="translate(3 3)"
    )


def stage(w, h):
    """What a figure or a thing stands before; it is cropped from its lower right corner."""
    slate, rise = RAMPS["slate"], 0.62
    edge = lambda x: h - (x - w * 0.3) * rise
    dots = [(x + row % 2 * 6, row * 9) for row in range(h // 9 + 1) for x in range(0, w, 12)]
    dots = [disc(x, y, r, slate[1], r * 0.75) for x, y in dots if 0.7 < (r := 5 - (edge(x) - y) / 22) < 5.6]
    return (
        rect(0, 0, w, h, slate[2])
        + group(dots, opacity=0.7)
        + shape(f"{w * .3},{h} {w},{edge(w)} {w},{h}", slate[1], 0)
    )


def postage(side, teeth, wide, whole=False):
    """The perforated rim of a stamp, to lay over its picture. Zones that were visited and skills that are learned have one.
    A whole one covers the picture, too."""
    step, bite = side / teeth, wide * 0.45
    edge = [
        p
        for k in range(teeth)
        for p in (
            ((k + 0.5) * step - bite, 0),
            ((k + 0.5) * step - bite / 2, bite),
            ((k + 0.5) * step + bite / 2, bite),
            ((k + 0.5) * step + bite, 0),
        )
    ]
    sides = (
        lambda a, b: (a, b),
        lambda a, b: (side - b, a),
        lambda a, b: (side - a, side - b),
        lambda a, b: (b, side - a),
    )
    rim = join([turn(*p) for turn in sides for p in [(0, 0), *edge]])
    hole = "" if whole else cut(box(wide, wide, side - wide, side - wide), 0)
    return f'<path d="{cut(rim, 0)}{hole}" fill="#FFF" fill-rule="evenodd"/>'


def floor(w, h):
    """The ground of the formation, in rings around its middle."""
    slate = RAMPS["slate"]
    dots = [(x + row % 2 * 6, row * 9) for row in range(h // 9 + 1) for x in range(0, w, 12)]
    dots = [
        disc(x, y, r, slate[1], r * 0.75)
        for x, y in dots
        if 0.7 < (r := 5 - (math.hypot(x - w / 2, (y - h / 2) / 0.66) - 226) / 18) < 5.6
    ]
    rings = [
        disc(w / 2, h / 2, r, "none", r * 0.66, stroke=slate[0], stroke_width=2, stroke_dasharray="10 8", opacity=0.5)
        for r in (100, 200)
    ]
    return rect(0, 0, w, h, slate[2]) + group(dots, opacity=0.7) + disc(w / 2, h / 2, 230, slate[1], 152) + group(rings)


def stripes(one, other):
    return "".join(
        shape(f"{x},8 {x + 8},0 {x + 24},0 {x + 16},8", fill, 0)
        for x, fill in ((-24, other), (0, one), (24, other), (48, one))
    )


def struck_out(name):
    """What is switched off, on a key of the fight."""
    stroke = lambda half: f"{-half},{56 - half} {56 - half},{-half} {56 + half},{half} {half},{56 + half}"
    return group(sign(name), opacity=0.5) + shape(stroke(5), RAMPS["slate"][1], 0) + shape(stroke(2.5), "#FFF", 0)


def sprites():
    nine, eight = dict(border=(10,) * 4), dict(border=(22,) * 4)
    return {name: fixed(sign(name), 56, 56) for name in SIGN} | {
        "auto-fire-off": fixed(struck_out("auto-fire"), 56, 56, clip=True),
        "trigger": fixed(trigger(LIP, UI["key"]), 152, 152),
        "trigger-pressed": fixed(trigger(LIP - SINK, UI["tray"]), 152, 152),
        "stick-light": fixed(shape(arc(82, 88, 188, 262, 12, 88, 88), UI["signal"], 0), 88, 88),
        "fight": fixed(fight_key(3, RAMPS["slate"][1], RAMPS["slate"][0]), 48, 48, **eight),
        "fight-pressed": fixed(fight_key(0, RAMPS["slate"][0]), 48, 48, **eight),
        "fight-off": fixed(shape(octa(0, 0, 48, 48, 18), INK, 0, opacity=0.6), 48, 48, **eight),
        "cover": fixed(shape(octa(0, 0, 48, 48, 18), "#FFF", 0), 48, 48, **eight),
        "frame": fixed(group(outline(24, 24, 6, 2, "#FFF"), transform="translate(2 2)"), 28, 28, **nine),
        "corners": fixed(
            f'<path d="M0,0H28V28H0ZM{"L".join(octa(0, 0, 28, 28, 6).split())}Z" fill="#FFF" fill-rule="evenodd"/>',
            28,
            28,
            clip=True,
            **nine,
        ),
        "airmail": fixed(stripes(RAMPS["cyan"][2], RAMPS["bone"][2]), 48, 8, clip=True),
        "hazard": fixed(stripes("#FFF", "#FFF"), 48, 8, clip=True),
        "postage": fixed(postage(132, 10, 8), 132, 132),
        "postage-whole": fixed(postage(132, 10, 8, whole=True), 132, 132),
        "postage-small": fixed(postage(64, 6, 6), 64, 64),
        "floor": fixed(floor(488, 720), 488, 720, clip=True),
        "stage": fixed(stage(528, 480), 528, 480, clip=True),
    }
