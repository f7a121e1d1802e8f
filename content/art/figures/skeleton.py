"""Figures for the game: bones, slots, skins and clips, and a sprite for each picture, placed by its bone.

The engine's SkeletonData describes the format. Numbers are points, y down, angles in degrees clockwise; bones count
from their parents.
"""
import importlib
import json
import re

from figures import signs
from figures.clips.repertoire import clips
from figures.rig import turn
from kit.palette import RIM
from kit.sprite import Sprite

MODULES = {
    "beasts.briars": "Burr Nettle Thistle Teasel",
    "beasts.seedbed": "Seedbed",
    "beasts.mended.dock": "Dock",
    "beasts.mended.hogweed": "Hogweed",
    "beasts.mended.mandrake": "Mandrake",
    "beasts.mended.mangold": "Mangold",
    "beasts.mended.marrow": "Marrow",
    "beasts.mended.sloe": "Sloe",
    "beasts.sprouts": "Puffball Samara Bryony",
    "beasts.fetchers": "Terrier Whippet Retriever",
    "beasts.mastiff": "Mastiff",
    "beasts.pointer": "Pointer",
    "beasts.aircraft": "Heron Plover",
    "machines.announcer": "Announcer",
    "machines.drones": "Wren Mule",
    "machines.goose": "Goose",
    "machines.ox": "Ox",
    "machines.shrike": "Shrike",
    "machines.swift": "Swift",
    "machines.thump": "Thump",
    "people.tally": "Dunning",
    "sable.gnat": "Gnat",
    "sable.kestrel": "Kestrel",
    "sable.klaxon": "Klaxon",
    "sable.pell": "Pell",
    "sable.post": "Post",
    "trust.doorman": "Doorman",
    "trust.doors": "Beadle Verger",
    "trust.gant": "Gant",
    "trust.keeper": "Keeper",
    "trust.rook": "Rook",
}
FIGURES = {name: f"figures.{module}" for module, names in MODULES.items() for name in names.split()}
RATE = 30  # poses a second that a clip is read at; keys on a line between their neighbours are left out again


def num(value):
    """One digit behind the point, none if it is 0."""
    return int(round(value, 1)) if round(value, 1) % 1 == 0 else round(value, 1)


def local(figure, pose=None):
    """Place and angle of every bone on its parent."""
    at, out = figure.solve(pose), {}
    for name, (parent, *_) in list(figure.bones.items())[1:]:
        (x, y, angle), (px, py, parent_angle) = at[name], at[parent]
        out[name] = *turn((x - px, y - py), -parent_angle), (angle - parent_angle + 180) % 360 - 180
    return out


def bones(figure):
    return [
        ["root", "", 0, 0, 0],
        *([name, figure.bones[name][0], *map(num, place)] for name, place in local(figure).items()),
    ]


def extent(figure, *slots):
    """Left, top, right and lower edge of what the slots show, seen from their bone."""
    spots = [point for slot in slots for point in figure.pens[slot].outline()]
    (x0, x1), (y0, y1) = ((min(values), max(values)) for values in zip(*spots))
    return x0, y0, x1, y1


def picture(figure, slot):
    """Lit as in the stance; 0,0 is the bone."""
    return Sprite(figure.picture(slot, figure.solve()[figure.slots[slot]][2]))


# --- clips ---------------------------------------------------------------------------
def thin(keys, slack):
    """Leaves out keys that lie on the line between others."""
    (t0, *first), (t1, *last) = keys[0], keys[-1]
    off = [
        max(abs(value - start - (end - start) * (time - t0) / (t1 - t0)) for value, start, end in zip(key, first, last))
        for time, *key in keys
    ]
    worst = off.index(max(off))
    return (
        thin(keys[: worst + 1], slack)[:-1] + thin(keys[worst:], slack) if off[worst] > slack else [keys[0], keys[-1]]
    )


def clip(figure, motion, rest=None):
    """Keys of single bones: `turn` [time, angle], `move` [time, x, y]; what stays as it is at rest is left out."""
    rest = {name: place for name, place in (rest or local(figure)).items() if name in (motion.only or figure.bones)}
    count = max(2, round(motion.time * RATE))
    times = sorted(
        {round(motion.time * k / count, 3) for k in range(count + 1)} | {round(time, 3) for time in motion.times}
    )
    frames = [local(figure, motion.at(min(time, motion.time - 1e-6))) for time in times]
    out = {
        "time": round(motion.time, 3),
        "stride": num(motion.stride),
        "events": [[round(time, 3), name] for time, name in motion.events],
        "turn": {},
        "move": {},
    }
    for name, (*place, angle) in rest.items():
        turns = [[time, pose[name][2]] for time, pose in zip(times, frames)]
        moves = [[time, *pose[name][:2]] for time, pose in zip(times, frames)]
        for before, after in zip(turns, turns[1:]):
            after[1] += round((before[1] - after[1]) / 360) * 360  # no jump from 180 to -180
        for part, keys, still, slack in (("turn", turns, [angle], 0.25), ("move", moves, place, 0.2)):
            if any(abs(value - resting) > slack for _, *key in keys for value, resting in zip(key, still)):
                keys = [[time or 0, *map(num, key)] for time, *key in thin(keys, slack)]
                out[part][name] = keys[:1] if len(keys) == 2 and keys[0][1:] == keys[1][1:] else keys
    out = {part: value for part, value in {**out, "show": motion.show, "only": motion.only}.items() if value}
    return out | ({"aims": motion.aims} if motion.aims != 1 else {})


# --- whole figures ---------------------------------------------------------------------
def marks(figure):
    """Boxes to be hit and the points in their middles, where the ground is, and those of the figure itself."""
    boxes = {}
    for part, slots in (
        ("head", ("head", "headgear", "rider")),
        ("upper", ("torso", "vest", "hull", "body", "core", "chest", "mound")),
    ):
        slots = [slot for slot in slots if slot in figure.pens]
        if slots:
            x0, y0, x1, y1 = extent(figure, *slots)
            boxes[part] = [figure.slots[slots[0]], *map(num, (x0, y0, x1 - x0, y1 - y0))]
    if "hip" in figure.bones:
        boxes["lower"] = ["hip", boxes["upper"][1], 0, boxes["upper"][3], num(-figure.solve()["hip"][1])]
    points = {"feet": ["root", 0, 0]}
    for point, part in (("head", "head"), ("body", "upper")):
        if part in boxes:
            bone, x, y, wide, high = boxes[part]
            points[point] = [bone, num(x + wide / 2), num(y + high / 2)]
    return points | {point: [bone, num(x), num(y)] for point, (bone, x, y) in figure.points.items()}, boxes


def figure(name):
    """Sprites by name, and the skeleton. Its first skin is called like itself. Its module may list further ones in
    `LOOKS`, each with what the drawing function is called with for it.
    """
    module = importlib.import_module(FIGURES[name])
    draw, looks = getattr(module, name.lower()), getattr(module, "LOOKS", {}).get(name, {})
    return assembled(draw(), name, {skin: draw(*how) for skin, how in looks.items()})


def wardrobe(looks):
    """Sprites by name, and what each skin shows in its slots. Skins share the pictures that are alike."""
    sprites, skins, names = {}, {}, {}
    for k, (skin, drawn) in enumerate(looks.items()):
        skins[skin] = {}
        for slot in drawn.shown():
            sprite = picture(drawn, slot)
            drawing = slot, re.sub(r"\bk\d+", "", sprite.svg)  # Sheets are numbered, so no two texts are the same.
            name = names.setdefault(drawing, f"{skin}_{slot}" if k else slot)
            sprites.setdefault(name, sprite)
            skins[skin][slot] = {slot: name}
    return sprites, skins


def assembled(drawn, skin, other_looks=None, **more):
    """Sprites by name, and the skeleton with whatever more it is to say."""
    points, boxes = marks(drawn)
    own = {key: clip(drawn, motion) for key, motion in clips(drawn).items()}
    sign_slots, sign_skin, sign_sprites = signs.shown_by(
        own, boxes, briar=drawn.rim == RIM["wilder"], ground="ground" if "ground" in drawn.bones else "root"
    )
    looks = {skin: drawn} | (other_looks or {})
    sprites, skins = wardrobe(looks)
    bone_of = {slot: look.slots[slot] for look in looks.values() for slot in look.shown()}
    slots = [[slot, bone_of[slot]] + [""] * (slot in drawn.spares) for slot in drawn.order.split() if slot in bone_of]
    skeleton = {
        "bones": bones(drawn),
        "slots": slots + sign_slots,
        "skins": {name: shown | sign_skin for name, shown in skins.items()},
        "points": points,
        "boxes": boxes,
        "clips": own,
    }
    return sprites | sign_sprites, written(skeleton | more)


def written(skeleton):
    """JSON with a row for each bone, skin and clip."""
    dump = lambda value: json.dumps(value, separators=(",", ":"))
    rows = [
        f'"{part}": '
        + (
            dump(value)
            if not isinstance(value, dict)
            else "{\n" + ",\n".join(f"  {dump(name)}: {dump(row)}" for name, row in value.items()) + "\n}"
        )
        for part, value in skeleton.items()
    ]
    return "{\n" + ",\n".join(rows) + "\n}\n"
