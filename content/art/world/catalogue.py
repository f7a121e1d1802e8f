"""Everything that a map can name."""
import functools
import re

from world import atlases

THINGS, ATLAS = {}, {}  # both by the name of a thing
for atlas in atlases.THINGS:
    for name, thing in atlases.things(atlas):
        assert name not in THINGS, f"{name} is drawn twice"
        THINGS[name], ATLAS[name] = thing, atlas

# What the NPCs that are no people look like. Their templates in content/templates/NPC show the same pictures.
NPCS = {
    "1001": "first_aid",
    "1002": "route_map",
    "2001": "bunkroom",
    "2002": "kitchen",
    "2003": "sorting_room",
    "2004": "workbench",
    "2003-1": "annex",
    "2005": "yard",
    "2006": "range",
    "2007": "larder",
    "2008": "ox_shed",
    "3008": "lamp_mast",
    **{str(id): "angling_place" for id in range(5001, 5021)},
}


@functools.cache
def family(name):
    """The names that it may stand for: itself, or all that have a number after it."""
    names = [name] if name in THINGS else [other for other in THINGS if re.fullmatch(rf"{name}_\d+", other)]
    if not names:
        raise ValueError(f"nothing is called {name}")
    return names


def find(row):
    """A row of things to search is called like its picture: CREEL_3 shows the creel."""
    thing = THINGS.get(re.sub(r"_\d+$", "", row).lower())
    if not thing or thing.kind != "Find":
        raise ValueError(f"no find is called like {row}")
    return thing
