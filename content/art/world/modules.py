"""Lands, styles of rooms and things, each imported only when it is asked for. The packer makes anew only what has
imported a module that changed.
"""
import importlib
from pathlib import Path


def load(module):
    return importlib.import_module(f"world.{module}")


def names_in(folder):
    return sorted(file.stem for file in (Path(__file__).parent / folder).glob("*.py"))


LANDS, STYLES = names_in("lands"), names_in("rooms/styles")


def land_of(name):
    return load(f"lands.{name}").LAND


def ground(land):
    """The name of the atlas that holds its sheets."""
    return f"Ground{land.capitalize()}"


def style_of(name):
    return load(f"rooms.styles.{name}").STYLE


def things_of(module):
    return load(f"things.{module}").THINGS
