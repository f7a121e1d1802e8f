"""The sprites of an atlas of the world, from its recipe: a kind, and the modules that it is made of. `atlases` has the
recipes, and isn't imported here, so that a new atlas draws no other one anew.
"""
from kit.sprite import Sprite
from world import modules

# Large and quiet pictures stay at a pixel a point in the finer set too, where they would take most memory.
COARSE = "ground", "border", "shadows", "lights"


def things(names):
    """(name, thing) for all that these modules draw."""
    return [entry for module in names for entry in modules.things_of(module).items()]


def sprites(kind, *names):
    if kind == "ground":
        return modules.load("ground.sheets").sprites(modules.land_of(*names))
    if kind == "border":
        return modules.load(f"lands.{names[0]}").BORDER.sprites()
    if kind == "shadows":
        return {f"{name}_cast": Sprite(thing.cast) for name, thing in things(names) if thing.has_shadow_item}
    if kind in ("things", "lights"):
        return {key: sprite for name, thing in things(names) for key, sprite in thing.sprites(name).items()}
    pieces = [(name, piece, sprite) for name in names for piece, sprite in modules.style_of(name).sprites().items()]
    return {f"{name}_{piece}": sprite for name, piece, sprite in pieces if (piece == "floor") == (kind == "floors")}
