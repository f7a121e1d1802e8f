"""Hands the drawings to the packer. python3 draw.py lists the atlases; with the name of one it writes its sprites as
JSON, for a figure its skeleton too, and the modules they came from.
"""
import importlib
import json
import os
import sys

from figures import skeleton
from kit.sprite import Sprite
from world import atlases as world

HERE = os.path.dirname(os.path.abspath(__file__))
# These modules put their skeletons together themselves.
JOINED = {
    "People": "figures.people.everybody",
    "Folk": "figures.people.folk",
    "Title": "interface.title",
    "Crossing": "story.crossing",
    "parachute": "figures.parachute",
    "droppod": "figures.droppod",
}
ENLARGED = "Items", "WeaponsLarge"  # are drawn so large that they need no finer set
# Portraits show these figures and their guns four times as large as the world does.
SEEN_CLOSE = "People Folk Weapons Dunning Pell Rook Gant Keeper".split()
EMPTY = {"Empty": Sprite("", box=(0, 0, 1, 1))}  # shows nothing; the game asks every atlas for it


def atlases():
    return sorted(file[:-3] for file in os.listdir(f"{HERE}/atlases") if file.endswith(".py")) + [
        *world.names(),
        *JOINED,
        *skeleton.FIGURES,
    ]


def drawings(atlas):
    """Sprites by name, and the text of a skeleton or none."""
    if atlas in JOINED:
        return importlib.import_module(JOINED[atlas]).figure()
    if atlas in skeleton.FIGURES:
        return skeleton.figure(atlas)
    if atlas in world.names():
        return world.sprites(atlas), ""
    return importlib.import_module(f"atlases.{atlas}").sprites(), ""


def main(atlas):
    sprites, bones = drawings(atlas)
    files = {getattr(module, "__file__", None) or "" for module in list(sys.modules.values())}
    data = {
        "Sprites": [sprite.record(name) for name, sprite in (EMPTY | sprites).items()],
        "Skeleton": bones,
        "Fine": 1 if atlas in ENLARGED or world.is_coarse(atlas) else 4 if atlas in SEEN_CLOSE else 2,
        "Sources": sorted(f for f in files if f.startswith(HERE)),
    }
    json.dump(data, sys.stdout, separators=(",", ":"))


if __name__ == "__main__":
    main(sys.argv[1]) if len(sys.argv) > 1 else print("\n".join(atlases()))
