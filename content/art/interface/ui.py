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


def octa(x, y, w, h, c=8):
    """Outline with all corners cut."""
    return f"{x+c},{y} {x+w-c},{y} {x+w},{y+c} {x+w},{y+h-c} {x+w-c},{y+h} {x+c},{y+h} {x},{y+h-c} {x},{y+c}"


def top(w, c, fill, high=2):
    """The lit upper edge."""
    return shape(f"{c},0 {w-c},0 {w-c+high},{high} {c-high},{high}", fill, 0)


def panel(w, h, c=8):
    """The large one, a whole window, has an edge all round, so that it stands out against another below it."""
    return (
        shape(octa(0, 4, w, h, c), INK, 0, opacity=0.55)
        + shape(octa(0, 0, w, h, c), UI["panel"], 0, opacity=0.94)
        + (group(outline(w - 3, h - 3, c - 1, 1.5, UI["edge"]), transform="translate(1.5 1.5)") if c > 8 else "")
        + top(w, c, UI["edge"], 1.5)
    )


def key(w, h, state="", c=8):
    """What one presses: "", "chosen", "primary", "cool" (cooling down) or "off"."""
    face, edge, lip = FACES[state]
    return shape(octa(0, LIP, w, h, c), lip, 0) + shape(octa(0, 0, w, h, c), face, 0) + top(w, c, edge)


def pressed(w, h, state="", c=8):
    """A pressed key loses its lit edge and most of its lip; the game moves it down by as much, SINK."""
    face, lip = (UI["signal"], UI["signal_dk"]) if state == "primary" else (UI["tray"], INK)
    return shape(octa(0, LIP - SINK, w, h, c), lip, 0) + shape(octa(0, 0, w, h, c), face, 0)


def tab(w, h, state=""):
    """Stands on the line under it; the chosen one carries the signal on top."""
    face, edge, _ = FACES[state]
    return shape(f"8,0 {w-8},0 {w},8 {w},{h} 0,{h} 0,8", face, 0) + rect(8, 0, w - 16, 3, edge)


def cell(w, h, grade=None):
    """Holds an item; its grade colours the foot and a corner."""
    o = shape(octa(0, 0, w, h, 6), UI["tray"], 0)
    return o + (shape(f"2,{h-4} {w-2},{h-4} {w-6},{h} 6,{h}", grade, 0) if grade else "")


def corner(grade):
    return shape("6,0 20,0 0,20 0,6", grade, 0)


def outline(w, h, c, wide, fill):
    """A line of this width around a cut-corner box, outside of it."""
    return (
        f'<path d="M{"L".join(octa(-wide, -wide, w + 2 * wide, h + 2 * wide, c + wide * .6).split())}Z'
        f'M{"L".join(octa(0, 0, w, h, c).split())}Z" fill="{fill}" fill-rule="evenodd"/>'
    )


def field(w, h, state=""):
    line = {"": UI["edge"], "active": UI["signal"], "wrong": UI["worse"], "off": UI["key"]}[state]
    return shape(octa(0, 0, w, h, 6), UI["well"], 0) + shape(f"4,{h-3} {w-4},{h-3} {w-6},{h} 6,{h}", line, 0)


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
    o = (
        shape(octa(0, 4, 28, 32, 6), INK, 0)
        + shape(octa(0, 0, 28, 32, 6), face, 0)
        + ("" if state == "off" else top(28, 6, UI["text"]))
    )
    return o + "".join(rect(8 + 5 * k, 10, 2, 13, grip) for k in range(3))


# --- signs in the scene ---------------------------------------------------------------
def speech(w, h):
    """Bone paper for what somebody says."""
    paper = RAMPS["bone"]
    return (
        shape(octa(0, 4, w, h, 8), INK, 0, opacity=0.45)
        + shape(octa(0, 0, w, h, 8), paper[0], 0)
        + shape(f"8,{h} {w-8},{h} {w-5},{h-3} 5,{h-3}", paper[1], 0)
    )
