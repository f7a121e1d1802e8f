"""Draws something for looking at, from the very data that the game gets:

  python3 look.py Weapons           all sprites of an atlas
  python3 look.py Weapons/rifle     one sprite, large
  python3 look.py Burr              frames of all clips of a figure
  python3 look.py Figures           all figures to scale, and each once more as a silhouette
  python3 look.py People FullVoss Gun_2H/Run Hands      one skin, and the clips whose names begin so

Writes build/look/NAME.svg, and a PNG where rsvg-convert is installed.
"""
import json
import os
import shutil
import subprocess
import sys

from draw import HERE, atlases, drawings
from figures.rig import ride
from figures.skeleton import FIGURES
from kit.bounds import bounds
from kit.palette import INK, RAMPS, UI
from kit.shapes import group, number, rect
from kit.stencil import LETTERS, stencil

OUT = os.path.join(HERE, "../../build/look")
WIDE = 1280
FRAMES = 8  # of each clip


def document(body, high):
    names = 'xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink"'
    ground = rect(0, 0, WIDE, high, RAMPS["soil"][1])
    return f'<svg {names} width="{WIDE}" height="{number(high)}">{ground}{"".join(body)}</svg>'


def caption(name, x, y, anchor="middle"):
    return stencil(
        "".join(letter if letter in LETTERS else " " for letter in name.upper()), x, y, 7, UI["text"], anchor
    )


def sheet(sprites, cell=120):
    """All in rows, each fitted to its cell."""
    parts, columns = [], WIDE // cell
    for k, (name, sprite) in enumerate(sprites.items()):
        x, y = k % columns * cell, k // columns * cell
        frame = f'x="{x + 6}" y="{y + 4}" width="{cell - 12}" height="{cell - 22}" viewBox="{view(sprite)}"'
        parts += [f"<svg {frame}>{sprite.svg}</svg>", caption(name, x + cell / 2, y + cell - 6)]
    return document(parts, (len(sprites) + columns - 1) // columns * cell)


def view(sprite):
    """Its box if that cuts it off, else all that it shows."""
    x, y, wide, high = sprite.box if sprite.clip else bounds(sprite.svg)
    return " ".join(map(number, (x - 2, y - 2, wide + 4, high + 4)))


# --- figures -------------------------------------------------------------------------
def between(keys, time):
    """The values of a list of keys at a time."""
    before = [key for key in keys if key[0] <= time] or keys[:1]
    after = [key for key in keys if key[0] > time] or before[-1:]
    (start, *old), (end, *new) = before[-1], after[0]
    share = (time - start) / (end - start) if end > start else 0
    return [first + (last - first) * share for first, last in zip(old, new)]


def pose(skeleton, clip, time):
    """Where all bones lie on the picture."""
    places = {}
    for name, parent, x, y, angle in skeleton["bones"]:
        if name in clip.get("move", {}):
            x, y = between(clip["move"][name], time)
        if name in clip.get("turn", {}):
            (angle,) = between(clip["turn"][name], time)
        on = places.get(parent, (0, 0, 0))
        places[name] = *ride(on, x, y), on[2] + angle
    return places


def frame(skeleton, sprites, skin, clip, time):
    places, parts = pose(skeleton, clip, time), []
    for slot, bone, *at_rest in skeleton["slots"]:
        worn = skeleton["skins"].get("default", {}).get(slot, {}) | skeleton["skins"][skin].get(slot, {})
        shown = [slot, *at_rest] + [name for since, name in clip.get("show", {}).get(slot, ()) if since <= time]
        if worn.get(shown[-1]) in sprites:
            x, y, angle = map(number, places[bone])
            parts.append(group(sprites[worn[shown[-1]]].svg, transform=f"translate({x} {y}) rotate({angle})"))
    return parts


def strips(sprites, skeleton, skin=None, *beginnings):
    """A row of frames for each clip, on a line for the ground."""
    skin = skin or next(name for name in skeleton["skins"] if name != "default")
    _, _, wide, high = bounds("".join(frame(skeleton, sprites, skin, {}, 0)))
    scale, row, parts = number(min(1.2, 150 / wide, 116 / high)), 144, []
    clips = {name: clip for name, clip in skeleton["clips"].items() if name.startswith(beginnings or "")}
    for line, (name, clip) in enumerate(clips.items()):
        ground = (line + 1) * row - 16
        parts += [
            rect(0, ground, WIDE, 1, RAMPS["soil"][2]),
            caption(f"{name} {clip['time']:.2f}", 8, ground + 14, "start"),
        ]
        for k in range(FRAMES):
            figure = frame(skeleton, sprites, skin, clip, clip["time"] * k / FRAMES)
            parts.append(group(figure, transform=f"translate({90 + 156 * k} {ground}) scale({scale})"))
    return document(parts, len(clips) * row + 8)


def everybody():
    """The name and the picture of each skin of each figure, and of each whole person."""
    for name in "People", *FIGURES:
        sprites, text = drawings(name)
        skeleton = json.loads(text)
        idle = skeleton["clips"].get("Gun_2H/Idle_NC", {})
        for skin in skeleton["skins"]:
            if skin.startswith("Full") or name != "People" and skin != "default":
                yield skin.removeprefix("Full"), "".join(frame(skeleton, sprites, skin, idle, 0))


def parade(scale=0.4, gap=8):
    """All in rows by their height, each above its silhouette."""
    flood = f'<feFlood flood-color="{INK}"/><feComposite in2="SourceAlpha" operator="in"/>'
    parts, x, top, row = [f'<filter id="black">{flood}</filter>'], WIDE, 0, 0
    measured = ((name, svg, [side * scale for side in bounds(svg)]) for name, svg in everybody())
    for name, svg, (left, above, wide, high) in sorted(measured, key=lambda entry: -entry[2][3]):
        room = max(wide, 6 * len(name)) + gap
        if x + room > WIDE:
            x, top, row = 0, top + 2 * row, high + 2 * gap
        for k, paint in enumerate(({}, {"filter": "url(#black)"})):
            place = f"{number(x + (room - wide) / 2 - left)} {number(top + (k + 1) * row - gap - high - above)}"
            parts.append(group(svg, transform=f"translate({place}) scale({scale})", **paint))
        parts.append(caption(name, x + room / 2, top + row + 3))
        x += room
    return document(parts, top + 2 * row)


def picture_of(name, *more):
    if name == "Figures":
        return parade()
    atlas, _, one = name.partition("/")
    sprites, skeleton = drawings(atlas, *atlases()[atlas])
    if one:
        return sheet({one: sprites[one]}, 640)
    return strips(sprites, json.loads(skeleton), *more) if skeleton else sheet(sprites)


def main(name, *more):
    svg = picture_of(name, *more)
    os.makedirs(OUT, exist_ok=True)
    path = os.path.normpath(os.path.join(OUT, "-".join((name, *more[:1])).replace("/", "-")))
    with open(path + ".svg", "w") as file:
        file.write(svg)
    if shutil.which("rsvg-convert"):
        subprocess.run(["rsvg-convert", "-o", path + ".png", path + ".svg"], check=True)
    print(path + ".svg")


if __name__ == "__main__":
    main(*sys.argv[1:])
