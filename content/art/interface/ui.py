"""Field-device interface: matte panels, keys, controls. Grid 8, margin 24, all corners cut.

Everything is drawn with the upper left corner of its face at 0,0; the lip of a key and the shadow of a panel hang over
below.
"""
from interface.glyphs import glyph
from kit.palette import INK, RAMPS, UI
from kit.shapes import group, rect, shape

LIP, SINK = 5, 3  # how thick a key is, how far it goes down
FACES = {  # face, its lit upper edge, lip
    "": (UI["key"], UI["edge"], INK),
    "chosen": (UI["edge"], UI["signal"], INK),
    "primary": (UI["signal"], UI["text"], UI["signal_dk"]),
    "cool": (UI["well"], UI["key"], INK),
    "off": (UI["well"], UI["key"], INK),
}


def octa(x, y, width, height, chamfer=8):
    """Outline with all corners cut."""
    right, bottom = x + width, y + height
    return (
        f"{x+chamfer},{y} {right-chamfer},{y} {right},{y+chamfer} {right},{bottom-chamfer} "
        f"{right-chamfer},{bottom} {x+chamfer},{bottom} {x},{bottom-chamfer} {x},{y+chamfer}"
    )


def top(width, chamfer, fill, high=2):
    """The lit upper edge."""
    return shape(f"{chamfer},0 {width-chamfer},0 {width-chamfer+high},{high} {chamfer-high},{high}", fill, 0)


def panel(width, height, chamfer=8):
    """The large one, a whole window, has an edge all round, so that it stands out against another below it."""
    edge = group(outline(width - 3, height - 3, chamfer - 1, 1.5, UI["edge"]), transform="translate(1.5 1.5)")
    return (
        shape(octa(0, 4, width, height, chamfer), INK, 0, opacity=0.55)
        + shape(octa(0, 0, width, height, chamfer), UI["panel"], 0, opacity=0.94)
        + (edge if chamfer > 8 else "")
        + top(width, chamfer, UI["edge"], 1.5)
    )


def key(width, height, state="", chamfer=8):
    """What one presses: "", "chosen", "primary", "cool" (cooling down) or "off"."""
    face, edge, lip = FACES[state]
    return (
        shape(octa(0, LIP, width, height, chamfer), lip, 0)
        + shape(octa(0, 0, width, height, chamfer), face, 0)
        + top(width, chamfer, edge)
    )


def pressed(width, height, state="", chamfer=8):
    """A pressed key loses its lit edge and most of its lip; the game moves it down by as much, SINK."""
    face, lip = (UI["signal"], UI["signal_dk"]) if state == "primary" else (UI["tray"], INK)
    return shape(octa(0, LIP - SINK, width, height, chamfer), lip, 0) + shape(
        octa(0, 0, width, height, chamfer), face, 0
    )


def tab(width, height, state=""):
    """Stands on the line under it; the chosen one carries the signal on top."""
    face, edge, _ = FACES[state]
    return shape(f"8,0 {width-8},0 {width},8 {width},{height} 0,{height} 0,8", face, 0) + rect(
        8, 0, width - 16, 3, edge
    )


def cell(width, height):
    return shape(octa(0, 0, width, height, 6), UI["tray"], 0)


def corner(grade):
    return shape("6,0 20,0 0,20 0,6", grade, 0)


def outline(width, height, chamfer, wide, fill):
    """A line of this width around a cut-corner box, outside of it."""
    return (
        f'<path d="M{"L".join(octa(-wide, -wide, width + 2 * wide, height + 2 * wide, chamfer + wide * .6).split())}Z'
        f'M{"L".join(octa(0, 0, width, height, chamfer).split())}Z" fill="{fill}" fill-rule="evenodd"/>'
    )


def field(width, height):
    return shape(octa(0, 0, width, height, 6), UI["well"], 0) + shape(
        f"4,{height-3} {width-4},{height-3} {width-6},{height} 6,{height}", UI["edge"], 0
    )


# --- switch, 64 x 32, and slider ------------------------------------------------------
def switch(state):
    inner = {"on": UI["signal_dk"], "": UI["key"], "off": UI["well"]}[state]
    return shape(octa(0, 0, 64, 32, 6), UI["well"], 0) + shape(octa(2, 2, 60, 28, 5), inner, 0)


def switch_knob(state):
    face = {"on": UI["signal"], "": UI["mute"], "off": UI["edge"]}[state]
    return shape(octa(0, 0, 28, 28, 5), face, 0) + (
        glyph("check", 14, 14, 15, INK) if state == "on" else rect(9, 12.5, 10, 3, INK)
    )


def slider_knob(state=""):
    """28 x 36; while held it is lit."""
    face, grip = {"": (UI["tray"], UI["text"]), "pressed": (UI["signal"], INK), "off": (UI["well"], UI["edge"])}[state]
    parts = (
        shape(octa(0, 4, 28, 32, 6), INK, 0)
        + shape(octa(0, 0, 28, 32, 6), face, 0)
        + ("" if state == "off" else top(28, 6, UI["text"]))
    )
    return parts + "".join(rect(8 + 5 * k, 10, 2, 13, grip) for k in range(3))


# --- signs in the scene ---------------------------------------------------------------
def speech(width, height):
    """Bone paper for what somebody says."""
    paper = RAMPS["bone"]
    return (
        shape(octa(0, 4, width, height, 8), INK, 0, opacity=0.45)
        + shape(octa(0, 0, width, height, 8), paper[0], 0)
        + shape(f"8,{height} {width-8},{height} {width-5},{height-3} 5,{height-3}", paper[1], 0)
    )
