"""Lays out, checks and draws maps. content/maps/README.md is the guide.

  python3 tools/maps check MAP               lists its faults, and what the screen of each scene holds
  python3 tools/maps draw MAP [--grid]       draws all of it
  python3 tools/maps draw MAP PLACE ...      draws the player's view of scenes, or of points such as @-59,0
  python3 tools/maps things [ATLAS]          lists what can be put, or draws the things of an atlas with their names
  python3 tools/maps pack [FILE]             is run by the packer, for a map or for what all maps share
"""
import argparse
import json
import sys
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
sys.dont_write_bytecode = True
sys.path.append(str(ROOT / "content/art"))

import checks
import packing
from grid import Grid
from orders import lay_out
from source import Fault, Line, Point, parse, part
from world import catalogue

MAPS, LOOK = ROOT / "content/maps", ROOT / "build/look"
PIECES = MAPS / "pieces.map"


def read(path):
    return parse(path.read_text(), str(path)) or [Line(str(path), 1, "", "", [])]


def load(name):
    """By its file or by its id, of which "Zone_" may be left out."""
    files = [Path(name), *(file for file in MAPS.rglob("*.map") if file.stem in (name, f"Zone_{name}"))]
    path = next((file for file in files if file.is_file()), None) or sys.exit(f"there is no map {name}")
    return lay_out(path.stem, read(path), {line.parts[0]: line.below for line in read(PIECES)})


def check(options):
    layout = load(options.name)
    grid = Grid(layout)
    print(f"{len(layout.placed)} things; the zone's MaxProgress may be {grid.explorable():.2f} at most")
    for name, line in layout.scenes.items():
        at = line.all(Point)[0]
        print(f"  {name:12}", *(f"{what} {count:<3}" for what, count in checks.holds(layout, at.x, at.y).items()))
    sys.exit("\n".join(map(str, checks.faults(layout, grid))) or 0)


def draw(options):
    import picture  # Only here, or packed maps would depend on the figures in it.

    layout = load(options.name)
    LOOK.mkdir(parents=True, exist_ok=True)
    for place in options.places or [""]:
        path = LOOK / f"{layout.id}{'-' * bool(place)}{place}.png"
        if not place:
            picture.whole(layout, path, Grid(layout) if options.grid else None)
        else:
            at = layout.scenes[place].all(Point)[0] if place in layout.scenes else part(place.removeprefix("@"))
            if not isinstance(at, Point):
                sys.exit(f"{place} is no scene and no point")
            picture.view(layout, at.x, at.y, path, options.zoom)
        print(path)


def things(options):
    import picture
    from world import atlases

    if options.name:
        LOOK.mkdir(parents=True, exist_ok=True)
        picture.showcase(atlases.things(options.name), LOOK / f"{options.name}.png")
        return print(LOOK / f"{options.name}.png")
    for atlas in atlases.THINGS:
        print(f"{atlas}:", *(name for name, _ in atlases.things(atlas)), "\n")


def pack(options):
    if options.homes:
        catalogue.HOMES |= json.loads(options.homes.read_text())
    try:
        result = packing.one_map(load(options.name)) if options.name else packing.shared()
    except Fault as fault:
        result = packing.refused([fault])
    packing.hand_over(result, [options.name, PIECES] if options.name else [], ROOT)


def main():
    commands = {command.__name__: command for command in (check, draw, things, pack)}
    parser = argparse.ArgumentParser(description=__doc__, formatter_class=argparse.RawDescriptionHelpFormatter)
    parser.add_argument("command", choices=commands)
    parser.add_argument("name", nargs="?", default="")
    parser.add_argument("places", nargs="*")
    parser.add_argument("--grid", action="store_true", help="show closed nodes, spawns and coordinates")
    parser.add_argument("--zoom", type=float, default=1, help="long weapons widen the view up to 1.57 times")
    parser.add_argument("--homes", type=Path, help="the packer's list of where each thing is drawn")
    options = parser.parse_args()
    try:
        commands[options.command](options)
    except Fault as fault:
        sys.exit(str(fault))


main()
