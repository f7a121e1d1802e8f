"""Everything that a map can name."""
import functools
import re

from world import modules

# The module that draws each thing. To find that out, all things have to be drawn. So the packer does it once and tells
# each map, which then depends only on the modules that it takes something from.
HOMES = {}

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


def homes():
    if not HOMES:
        for module in " ".join(modules.load("atlases").THINGS.values()).split():
            for name in modules.things_of(module):
                assert name not in HOMES, f"{name} is drawn twice, in {HOMES.get(name)} and {module}"
                HOMES[name] = module
    return HOMES


def thing(name):
    """None if nothing is called so."""
    return modules.things_of(HOMES[name])[name] if name in homes() else None


@functools.cache
def family(name):
    """The names that it may stand for: itself, or all that have a number after it."""
    names = [name] if name in homes() else [other for other in HOMES if re.fullmatch(rf"{name}_\d+", other)]
    if not names:
        raise ValueError(f"nothing is called {name}")
    return names


def find(row):
    """A row of things to search is called like its picture: CREEL_3 shows the creel."""
    picture = thing(re.sub(r"_\d+$", "", row).lower())
    if not picture or picture.kind != "Find":
        raise ValueError(f"no find is called like {row}")
    return picture
