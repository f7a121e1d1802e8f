"""Hands the drawings to the packer. python3 draw.py lists the atlases, a line for each; given the words of such a line
it writes the sprites as JSON, for a figure its skeleton too, and the modules they came from.
"""
import importlib
import json
import os
import sys

from figures import skeleton
from kit.sprite import Sprite
from world import recipes

HERE = os.path.dirname(os.path.abspath(__file__))
# These modules put their skeletons together themselves.
JOINED = {
    "People": "figures.people.everybody",
    "Folk": "figures.people.folk",
    "Title": "interface.title",
    "Crossing": "story.crossing",
    "parachute": "figures.parachute",
    "droppod": "figures.droppod",
    "Busts": "figures.busts.everybody",
}
ENLARGED = "Items", "WeaponsLarge"  # are drawn so large that they need no finer set
# Portraits show these figures and their guns four times as large as the world does.
SEEN_CLOSE = "People Folk Weapons Dunning Pell Rook Gant Keeper".split()
EMPTY = {"Empty": Sprite("", box=(0, 0, 1, 1))}  # shows nothing; the game asks every atlas for it


def atlases():
    """By name, each with its recipe if it belongs to the world."""
    from world.atlases import RECIPES  # Only here, or each atlas would depend on the list of all.

    own = sorted(file[:-3] for file in os.listdir(f"{HERE}/atlases") if file.endswith(".py"))
    return dict.fromkeys([*own, *JOINED, *skeleton.FIGURES], []) | RECIPES


def drawings(atlas, *recipe):
    """Sprites by name, and the text of a skeleton or none."""
    if atlas in JOINED:
        return importlib.import_module(JOINED[atlas]).figure()
    if atlas in skeleton.FIGURES:
        return skeleton.figure(atlas)
    if recipe:
        return recipes.sprites(*recipe), ""
    return importlib.import_module(f"atlases.{atlas}").sprites(), ""


def main(atlas, *recipe):
    sprites, bones = drawings(atlas, *recipe)
    is_coarse = atlas in ENLARGED or (recipe and recipe[0] in recipes.COARSE)
    files = {getattr(module, "__file__", None) or "" for module in list(sys.modules.values())}
    data = {
        "Sprites": [sprite.record(name) for name, sprite in (EMPTY | sprites).items()],
        "Skeleton": bones,
        "Fine": 1 if is_coarse else 4 if atlas in SEEN_CLOSE else 2,
        "Sources": sorted(f for f in files if f.startswith(HERE)),
    }
    json.dump(data, sys.stdout, separators=(",", ":"))


if __name__ == "__main__":
    if sys.argv[1:]:
        main(*sys.argv[1:])
    else:
        for name, recipe in atlases().items():
            print(name, *recipe)
