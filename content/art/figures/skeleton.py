"""Figures for the game: bones, slots, skins and clips, and a sprite for each picture, placed by its bone.

The engine's SkeletonData describes the format. Numbers are points, y down, angles in degrees clockwise; bones count
from their parents.
"""
import importlib
import json

from figures.clips.moves import clips
from figures.rig import ride, turn
from kit.sprite import Sprite

MODULES = {
    "beasts.briars": "Burr Nettle Thistle Dock Teasel Hogweed Mandrake Marrow Seedbed",
    "beasts.sprouts": "Puffball Samara Bryony",
    "beasts.fetchers": "Terrier Whippet Retriever",
    "beasts.machines": "Wren Mule Ox Shrike",
    "people.sable": "Gnat Klaxon Pell",
    "people.trust": "Steward Rook Beadle Doorman",
}
FIGURES = {name: f"figures.{module}" for module, names in MODULES.items() for name in names.split()}
RATE = 30  # poses a second that a clip is read at; keys on a line between their neighbours are left out again


def num(v):
    """One digit behind the point, none if it is 0."""
    return int(round(v, 1)) if round(v, 1) % 1 == 0 else round(v, 1)


def local(f, pose=None):
    """Place and angle of every bone on its parent."""
    at, out = f.solve(pose), {}
    for name, (parent, *_) in list(f.bones.items())[1:]:
        (x, y, a), (px, py, pa) = at[name], at[parent]
        out[name] = *turn((x - px, y - py), -pa), (a - pa + 180) % 360 - 180
    return out


def bones(f):
    return [["root", "", 0, 0, 0], *([name, f.bones[name][0], *map(num, v)] for name, v in local(f).items())]


def extent(f, *slots):
    """Left, top, right and lower edge of what the slots show, seen from their bone."""
    spots = [ride((*p.at, p.angle), x * p.scale, y * p.scale) for p in (f.pens[s] for s in slots) for x, y in p.edge]
    (x0, x1), (y0, y1) = ((min(v), max(v)) for v in zip(*spots))
    return x0, y0, x1, y1


def picture(f, slot):
    """Lit as in the stance; 0,0 is the bone."""
    return Sprite(f.picture(slot, f.solve()[f.slots[slot]][2]))


# --- clips ---------------------------------------------------------------------------
def thin(keys, slack):
    """Leaves out keys that lie on the line between others."""
    (t0, *first), (t1, *last) = keys[0], keys[-1]
    off = [max(abs(v - p - (q - p) * (t - t0) / (t1 - t0)) for v, p, q in zip(key, first, last)) for t, *key in keys]
    k = off.index(max(off))
    return thin(keys[: k + 1], slack)[:-1] + thin(keys[k:], slack) if off[k] > slack else [keys[0], keys[-1]]


def clip(f, c, rest=None):
    """Keys of single bones: `turn` [time, angle], `move` [time, x, y]; what stays as it is at rest is left out."""
    rest, count = {name: place for name, place in (rest or local(f)).items() if name in f.bones}, max(
        2, round(c.time * RATE)
    )
    times = sorted({round(c.time * k / count, 3) for k in range(count + 1)} | {round(t, 3) for t in c.times})
    frames = [local(f, c.at(min(t, c.time - 1e-6))) for t in times]
    out = {
        "time": round(c.time, 3),
        "stride": num(c.stride),
        "events": [[round(t, 3), name] for t, name in c.events],
        "turn": {},
        "move": {},
    }
    for name, (*place, angle) in rest.items():
        turns, moves = [[t, pose[name][2]] for t, pose in zip(times, frames)], [
            [t, *pose[name][:2]] for t, pose in zip(times, frames)
        ]
        for a, b in zip(turns, turns[1:]):
            b[1] += round((a[1] - b[1]) / 360) * 360  # no jump from 180 to -180
        for part, keys, still, slack in (("turn", turns, [angle], 0.25), ("move", moves, place, 0.2)):
            if any(abs(v - r) > slack for _, *key in keys for v, r in zip(key, still)):
                keys = [[t or 0, *map(num, key)] for t, *key in thin(keys, slack)]
                out[part][name] = keys[:1] if len(keys) == 2 and keys[0][1:] == keys[1][1:] else keys
    return {k: v for k, v in {**out, "show": c.show}.items() if v}


# --- whole figures ---------------------------------------------------------------------
def marks(f):
    """Boxes to be hit and the points in their middles, where the ground is, and those of the figure itself."""
    boxes = {}
    for part, slots in (
        ("head", ("head", "headgear", "rider")),
        ("upper", ("torso", "vest", "hull", "body", "core", "chest", "mound")),
    ):
        slots = [s for s in slots if s in f.pens]
        if slots:
            x0, y0, x1, y1 = extent(f, *slots)
            boxes[part] = [f.slots[slots[0]], *map(num, (x0, y0, x1 - x0, y1 - y0))]
    if "hip" in f.bones:
        boxes["lower"] = ["hip", boxes["upper"][1], 0, boxes["upper"][3], num(-f.solve()["hip"][1])]
    points = {"feet": ["root", 0, 0]}
    for point, part in (("head", "head"), ("body", "upper")):
        if part in boxes:
            bone, x, y, w, h = boxes[part]
            points[point] = [bone, num(x + w / 2), num(y + h / 2)]
    return points | {point: [bone, num(x), num(y)] for point, (bone, x, y) in f.points.items()}, boxes


def figure(name):
    """Sprites by name, and the skeleton. All it wears is its one skin."""
    f = getattr(importlib.import_module(FIGURES[name]), name.lower())()
    points, boxes = marks(f)
    skeleton = {
        "bones": bones(f),
        "slots": [[s, f.slots[s]] for s in f.shown()],
        "skins": {name: {s: {s: s} for s in f.shown()}},
        "points": points,
        "boxes": boxes,
        "clips": {key: clip(f, c) for key, c in clips(f).items()},
    }
    return {s: picture(f, s) for s in f.shown()}, written(skeleton)


def written(skeleton):
    """JSON with a row for each bone, skin and clip."""
    dump = lambda v: json.dumps(v, separators=(",", ":"))
    rows = [
        f'"{k}": '
        + (
            dump(v)
            if isinstance(v, list)
            else "{\n" + ",\n".join(f"  {dump(n)}: {dump(w)}" for n, w in v.items()) + "\n}"
        )
        for k, v in skeleton.items()
    ]
    return "{\n" + ",\n".join(rows) + "\n}\n"
