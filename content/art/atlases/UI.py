"""The interface's own pictures. Nine-slices are as small as their corners allow; the game colours what is white."""
from interface.glyphs import GLYPH, glyph
from interface.title import stamp
from interface.ui import (
    FACES,
    cell,
    corner,
    field,
    key,
    octa,
    outline,
    panel,
    pressed,
    slider_knob,
    speech,
    switch,
    switch_knob,
    tab,
)
from kit.palette import INK, RAMPS, UI
from kit.shapes import disc, group, rect, shape
from kit.sprite import Sprite
from kit.stencil import stencil

CUTS = {"": 8, "-small": 6, "-large": 16}  # the corners of a window, a small key, the largest key
GLYPH_SIZES = {"": 24, "-large": 56}
CREDITS = {"PD": "rally", "Program": "code", "Art": "brush", "Animation": "video", "Desgin": "formation"}


def sliced(draw, edge, *more, middle=8, sides=None, **keywords):
    """A nine-slice from a function that draws any size."""
    border = sides or (edge,) * 4
    width, height = border[0] + middle + border[2], border[1] + middle + border[3]
    return Sprite(draw(width, height, *more, **keywords), box=(0, 0, width, height), border=border)


def fixed(svg, width, height):
    return Sprite(svg, box=(0, 0, width, height))


def surfaces():
    for size, chamfer in CUTS.items():
        edge = chamfer + 4
        yield "panel" + size, sliced(panel, edge, chamfer=chamfer)
        for state in FACES:
            yield "-".join(filter(None, ("key" + size, state))), sliced(key, edge, state, chamfer=chamfer)
        yield f"key{size}-pressed", sliced(pressed, edge, chamfer=chamfer)
        yield f"key{size}-primary-pressed", sliced(pressed, edge, "primary", chamfer=chamfer)
        yield f"key{size}-fill", sliced(
            lambda width, height: shape(octa(0, 0, width, height, chamfer), UI["tray"], 0), edge
        )  # cooling keys fill with it from below
    yield "white", Sprite(rect(0, 0, 8, 8, "#FFF"), box=(0, 0, 8, 8), clip=True, border=(2, 2, 2, 2))
    yield "cut", sliced(lambda width, height: shape(octa(0, 0, width, height, 6), "#FFF", 0), 8)


def controls():
    for state in "", "chosen", "off":
        name = f"-{state}" if state else ""
        yield "tab" + name, sliced(tab, 12, state)
        face = FACES[state][0]
        yield "row" + name, sliced(
            lambda width, height: rect(0, 0, width, height, face)
            + (rect(0, 0, 4, height, UI["signal"]) if state == "chosen" else ""),
            6,
        )
    yield "field", sliced(field, 8)
    for state in "", "on", "off":
        yield "-".join(filter(None, ("switch", state))), fixed(switch(state), 64, 32)
        yield "-".join(filter(None, ("switch-knob", state))), fixed(switch_knob(state), 28, 28)
    for state in "", "pressed", "off":
        yield "-".join(filter(None, ("slider-knob", state))), fixed(slider_knob(state), 28, 32)
    for name, fill in (("badge", UI["signal"]), ("badge-plain", UI["edge"]), ("badge-wrong", UI["worse"])):
        yield name, sliced(lambda width, height: shape(octa(0, 0, width, height, 5), fill, 0), 7)


def items():
    yield "cell", sliced(cell, 8)
    yield "cell-grade", sliced(
        lambda width, height: shape(f"2,{height-4} {width-2},{height-4} {width-6},{height} 6,{height}", "#FFF", 0)
        + corner("#FFF"),
        8,
        sides=(20, 20, 8, 8),
    )
    yield "cell-mark", sliced(lambda width, height: outline(width, height, 6, 3, UI["signal"]), 8)
    yield "NoImage", fixed(cell(56, 56) + stencil("?", 28, 38, 20, UI["mute"], "middle"), 56, 56)


def battle():
    arrows = [
        group(shape("-7,0 0,-7 7,0", UI["mute"], 0), transform=f"translate(88 88) rotate({a}) translate(0 -70)")
        for a in (0, 90, 180, 270)
    ]
    yield "stick", fixed(
        disc(88, 88, 88, UI["panel"], opacity=0.62)
        + disc(88, 88, 87, "none", stroke=UI["edge"], stroke_width=2)
        + "".join(arrows),
        176,
        176,
    )
    grip = [rect(22 + 6 * k, 26, 3, 24, UI["panel"]) for k in range(3)]
    yield "stick-knob", fixed(
        disc(38, 44, 38, INK, opacity=0.7)
        + disc(38, 38, 38, UI["key"])
        + disc(38, 38, 37, "none", stroke=UI["edge"], stroke_width=2)
        + shape("52,38 42,31 42,45", UI["signal"], 0)
        + "".join(grip),
        76,
        76,
    )
    yield "ring", fixed(group(outline(80, 80, 23, 8, "#FFF"), transform="translate(8 8)"), 96, 96)
    mark = "-1,-1 9,-1 9,1.4 1.4,1.4 1.4,9 -1,9"
    yield "target", sliced(
        lambda width, height: "".join(
            group(
                shape(mark, UI["signal"], 0),
                transform=f"translate({x * width} {y * height}) scale({1 - 2 * x} {1 - 2 * y})",
            )
            for x in (0, 1)
            for y in (0, 1)
        ),
        12,
    )
    slate = RAMPS["slate"]
    yield "portrait", Sprite(
        rect(0, 0, 52, 52, slate[2]) + shape("0,52 52,16 52,52", slate[1], 0), box=(0, 0, 52, 52), clip=True
    )
    yield "portrait-large", Sprite(
        shape("16,0 288,0 304,16 304,288 288,304 16,304 0,288 0,16", slate[2], 0)
        + shape("9.5,297.5 304,94 304,288 288,304 16,304", slate[1], 0),
        box=(0, 0, 304, 304),
        clip=True,
    )
    yield "stamp", Sprite(stamp(), box=(0, 0, 240, 300), clip=True)
    yield "diamond", fixed(shape("8,0 16,8 8,16 0,8", "#FFF", 0), 16, 16)


def signs():
    yield "speech", sliced(speech, 12)
    yield "speech-tail", fixed(shape("0,0 18,0 -6,16", RAMPS["bone"][0], 0), 18, 16)


def glyphs():
    for name in GLYPH:
        for suffix, size in GLYPH_SIZES.items():
            yield f"glyph-{name}{suffix}", fixed(glyph(name, size / 2, size / 2, size), size, size)
    for work, name in CREDITS.items():
        yield f"UI_Icon_W_{work}", fixed(glyph(name, 28, 28, 56), 56, 56)
    yield "UI_Icon_W_Exit_Left", fixed(glyph("left", 28, 28, 56), 56, 56)
    yield "UI_Icon_Radio", fixed(glyph("relay", 28, 28, 56, INK), 56, 56)  # shown as it is, on a light speech bubble
    yield "UI_Sleep", fixed(glyph("moon", 48, 48, 96), 96, 96)


def sprites():
    return {name: sprite for part in (surfaces, controls, items, battle, signs, glyphs) for name, sprite in part()}
