"""Signs and surfaces that the battle controls and the windows need beyond those of the UI atlas. The game colours what is white."""
import math

from interface.glyphs import arc
from kit.palette import INK, RAMPS, UI
from kit.shapes import cut, disc, group, join, number, rect, shape
from kit.sprite import Sprite
from interface.ui import LIP, SINK, octa, outline, top


def box(x0, y0, x1, y1):
    return f"{x0},{y0} {x1},{y0} {x1},{y1} {x0},{y1}"


def pip(x, y, r=4.2):
    return f"{x - r},{y} {x},{y - r} {x + r},{y} {x},{y + r}"


def chevron(x):
    return f"{x},-10 {x + 4.4},-10 {x + 10},0 {x + 4.4},10 {x},10 {x + 5.6},0"


SIGN = {
    "shop": ["-9,-11 9,-11 12,-4 12,-1 -12,-1 -12,-4", box(-10, 1, -7, 11), box(7, 1, 10, 11), box(-5, 6, 5, 11)],
    "map": ["-12,-7 -5,-10 -5,7 -12,10", "-3.2,-10 3.2,-7 3.2,10 -3.2,7", "5,-7 12,-10 12,7 5,10"],
    "radar": [arc(9, 11.8, -30, 280, 16), arc(4, 6.6, -20, 270, 12), "-1.8,-.2 6.6,-10.6 8.8,-8.8 .6,1.8"],
    "transport": [
        "0,-12 2.4,-8.6 2.4,6 6,9.4 6,12 0,10.4 -6,12 -6,9.4 -2.4,6 -2.4,-8.6",
        "3.8,-4.6 12.4,.4 12.4,4 3.8,1.6",
        "-3.8,-4.6 -12.4,.4 -12.4,4 -3.8,1.6",
    ],
    "gunship": [
        box(-12, -9, 8, -6.8),
        box(-3.4, -5.6, -1, -3.6),
        "-7,-2.4 2,-2.4 9,-1.4 10,-6 12.4,-6 12,1.4 4,2.4 1,6 -10,6 -12,3",
        box(-11, 7.8, 3, 9.8),
    ],
    "launcher": [
        "1,-9 7,-11.6 11.6,-11.6 11.6,-7 9,-1",
        "-.6,-7.6 7.6,.6 3,5.2 -5.2,-3",
        "-7.4,-2.2 2.2,7.4 -.2,9.8 -9.8,.2",
        "-9,6 -6,9 -9.4,12.4 -12.4,9.4",
    ],
    "wrench": ["1,-9 5,-12 8.6,-12 4.6,-7.4 7.4,-4.6 12,-8.6 12,-5 9,-1 4.4,-.6 .6,-4.4", "-1,-3 3,1 -8,12 -12,8"],
    "endless": [arc(3.2, 6.4, 35, 325, 12, -6, 0), arc(3.2, 6.4, -145, 145, 12, 6, 0)],
    "pin": ["-5,-12 5,-12 9,-7 9,-1 0,12 -9,-1 -9,-7"],
    "arrow": ["0,-12 10,11 0,5 -10,11"],
    "info": [box(-2.6, -11, 2.6, -6), "-5,-3.4 2.6,-3.4 2.6,7.6 5.4,7.6 5.4,11 -5.4,11 -5.4,7.6 -2.6,7.6 -2.6,0 -5,0"],
    "exit": ["-11,-11 2,-11 2,-8 -8,-8 -8,8 2,8 2,11 -11,11", "-3,-2 5,-2 5,-6.6 12.6,0 5,6.6 5,2 -3,2"],
    "express": [chevron(-12), chevron(-4.6), chevron(2.8)],
    "upgrade": ["0,-12 10,-2 4,-2 4,2 -4,2 -4,-2 -10,-2", box(-4, 4, 4, 7), box(-4, 9, 4, 11.4)],
    "single": ["-3.4,-2 -3.4,-7 0,-12 3.4,-7 3.4,-2", box(-3.4, 0, 3.4, 11)],
    "burst": [
        x
        for d in (-4.4, 4.4)
        for x in (f"{d - 3},-2 {d - 3},-7 {d},-11.6 {d + 3},-7 {d + 3},-2", box(d - 3, 0, d + 3, 11))
    ],
    "wedge": [pip(0, -7.4), pip(-8, 0), pip(8, 0), pip(0, 7.4)],
    "line": [pip(x, 0, 3.2) for x in (-10.2, -3.4, 3.4, 10.2)] + [box(-13, -8.4, 13, -6.2)],
    "file": [pip(0, y, 3.2) for y in (-10.2, -3.4, 3.4, 10.2)] + [box(-8, -10, -6, 10), box(6, -10, 8, 10)],
    "square": [pip(x, y, 4.6) for x in (-7, 7) for y in (-7, 7)],
    "pairs": [pip(-8.6, -4.4), pip(-8.6, 4.4), pip(8.6, -4.4), pip(8.6, 4.4), box(-1, -11, 1, 11)],
    "letter": ["-12,-9 12,-9 0,1", "-12,-6.4 0,3.6 12,-6.4 12,9 -12,9"],
    "help": [arc(3.6, 7.6, 180, 420, 12, 0, -4.4), "-2,1 2,-1.6 3.8,2 2,3.4 2,5.6 -2,5.6", box(-2.2, 7.6, 2.2, 12)],
    "chart": [box(-11, -1, -5, 11), box(-3, -11, 3, 11), box(5, 3, 11, 11)],
    "shirt": ["-4,-11 0,-7.6 4,-11 12,-7 10,0 6.6,-1 6.6,11 -6.6,11 -6.6,-1 -10,0 -12,-7"],
    "mask": ["-11,-8 -1,-10 -1,-4.4 -7,-4.4 -7,-1 -1,-1 -1,11 -8,6", "11,-8 1,-10 1,-4.4 7,-4.4 7,-1 1,-1 1,11 8,6"],
    "door": ["0,-12 12,-2 -12,-2", "-9,0 9,0 9,11 3,11 3,3.4 -3,3.4 -3,11 -9,11"],
    "says": [box(x - 2.6, -2.6, x + 2.6, 2.6) for x in (-8.6, 0, 8.6)],
    "save": [box(-2.4, -12, 2.4, -4), "-8,-4 8,-4 0,4", "-11,2 -8,2 -8,8 8,8 8,2 11,2 11,11 -11,11"],
}


def sign(name, size=56):
    return f'<path d="{"".join(cut(s, .3) for s in SIGN[name])}" transform="translate({size / 2} {size / 2}) scale({number(size / 24)})" fill="#FFF"/>'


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


def postage(side, teeth, wide):
    """The perforated rim of a stamp, to lay over its picture. Zones that were visited and skills that are learned have one."""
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
    return (
        f'<path d="{cut(rim, 0)}{cut(box(wide, wide, side - wide, side - wide), 0)}" fill="#FFF" fill-rule="evenodd"/>'
    )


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


def sprites():
    nine, eight = dict(border=(10,) * 4), dict(border=(22,) * 4)
    return {name: fixed(sign(name), 56, 56) for name in SIGN} | {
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
        "postage-small": fixed(postage(64, 6, 6), 64, 64),
        "floor": fixed(floor(488, 720), 488, 720, clip=True),
        "stage": fixed(stage(528, 480), 528, 480, clip=True),
    }
