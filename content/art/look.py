"""Draws something for looking at, from the very data that the game gets:

  python3 look.py Props             all sprites of an atlas
  python3 look.py Props/crate       one sprite, large
  python3 look.py Burr              a figure at rest, and frames of all its clips
  python3 look.py People FullVoss Gun_2H/Run      one skin, and the clips whose names begin so

Writes build/look/NAME.svg, and a PNG where rsvg-convert is installed.
"""
import json
import os
import shutil
import subprocess
import sys

from draw import HERE, drawings
from figures.rig import ride
from kit.palette import RAMPS, UI
from kit.shapes import group, number, rect
from kit.stencil import stencil

OUT = os.path.join(HERE, "../../build/look")
WIDE = 1280


def document(body, high):
    return (
        f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="{WIDE}" height="{number(high)}">'
        + rect(0, 0, WIDE, high, RAMPS["soil"][1])
        + "".join(body)
        + "</svg>"
    )


def caption(name, x, y):
    letters = "".join(c if c.upper() in "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789-/.:" else " " for c in name.upper())
    return stencil(letters, x, y, 7, UI["text"], "middle")


def sheet(sprites, cell=120):
    """All in rows, each in a frame as large as its box, or fitted to the cell."""
    o, columns = [], WIDE // cell
    for k, (name, sprite) in enumerate(sprites.items()):
        x, y = (k % columns + 0.5) * cell, (k // columns + 0.5) * cell
        inner = f'<svg x="{number(x - cell / 2 + 6)}" y="{number(y - cell / 2 + 4)}" width="{cell - 12}" height="{cell - 22}" viewBox="{view(sprite)}">{sprite.svg}</svg>'
        o += [inner, caption(name, x, y + cell / 2 - 6)]
    return document(o, (len(sprites) + columns - 1) // columns * cell)


def view(sprite):
    x, y, w, h = sprite.box or bounds(sprite.svg)
    return " ".join(map(number, (x - 2, y - 2, w + 4, h + 9)))


def bounds(svg):
    """Roughly: far enough around all numbers that stand in paths."""
    import re

    points = [(float(a), float(b)) for a, b in re.findall(r"[MLQ ](-?[\d.]+) (-?[\d.]+)", svg)] or [(0, 0)]
    (x0, x1), (y0, y1) = ((min(v), max(v)) for v in zip(*points))
    return x0, y0, x1 - x0, y1 - y0


# --- figures -------------------------------------------------------------------------
def between(keys, t):
    """Value of a key list at t."""
    before = [k for k in keys if k[0] <= t] or keys[:1]
    after = [k for k in keys if k[0] > t] or before[-1:]
    (a, *p), (b, *q) = before[-1], after[0]
    u = (t - a) / (b - a) if b > a else 0
    return [v + (w - v) * u for v, w in zip(p, q)]


def pose(skeleton, clip, t):
    """Where all bones lie on the picture."""
    at = {}
    for name, parent, x, y, angle in skeleton["bones"]:
        if name in clip.get("move", {}):
            x, y = between(clip["move"][name], t)
        if name in clip.get("turn", {}):
            (angle,) = between(clip["turn"][name], t)
        px, py, pa = at.get(parent, (0, 0, 0))
        at[name] = *ride((px, py, pa), x, y), pa + angle
    return at


def frame(skeleton, sprites, skin, clip, t, x, y, scale):
    at, o = pose(skeleton, clip, t), []
    worn = skeleton["skins"].get("default", {}) | skeleton["skins"][skin]
    for slot, bone in skeleton["slots"]:
        shown = [name for since, name in clip.get("show", {}).get(slot, ()) if since <= t] or [slot]
        sprite = worn.get(slot, {}).get(shown[-1])
        if sprite:
            a, b, turn = at[bone]
            o.append(
                group(
                    sprites[sprite].svg if sprite in sprites else "",
                    transform=f"translate({number(a)} {number(b)}) rotate({number(turn)})",
                )
            )
    return group(o, transform=f"translate({number(x)} {number(y)}) scale({number(scale)})")


def moves(sprites, skeleton, skin=None, begin="", frames=8):
    skin = skin or next(name for name in skeleton["skins"] if name != "default")
    tall = max(70, -min(y for _, y, _ in pose(skeleton, {}, 0).values()) * 1.25)
    scale, row = 96 / tall, 132
    o, y = [], 8
    for name, clip in {"REST": {"time": 0}, **skeleton["clips"]}.items():
        if name.startswith(begin) or name == "REST":
            o += [
                frame(skeleton, sprites, skin, clip, clip["time"] * k / (frames - 1), 90 + 156 * k, y + row - 26, scale)
                for k in range(1 if name == "REST" else frames)
            ]
            o.append(caption(f"{name} {clip['time']:.2f}", 60, y + row - 4))
            y += row
    return document(o, y + 8)


def main(name, *more):
    atlas, _, one = name.partition("/")
    sprites, skeleton = drawings(atlas)
    svg = (
        moves(sprites, json.loads(skeleton), *more)
        if skeleton and not one
        else sheet({one: sprites[one]}, 640)
        if one
        else sheet(sprites)
    )
    os.makedirs(OUT, exist_ok=True)
    path = os.path.normpath(os.path.join(OUT, "-".join((name, *more)).replace("/", "-")))
    with open(path + ".svg", "w") as file:
        file.write(svg)
    if shutil.which("rsvg-convert"):
        subprocess.run(["rsvg-convert", "-o", path + ".png", path + ".svg"], check=True)
    print(path + ".svg")


if __name__ == "__main__":
    main(*sys.argv[1:])
