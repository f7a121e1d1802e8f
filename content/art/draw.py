"""Hands the drawings of one atlas to the packer: python3 draw.py UI writes all its sprites and the modules they came from as JSON."""
import importlib
import json
import os
import sys

HERE = os.path.dirname(os.path.abspath(__file__))


def drawings(atlas):
    return importlib.import_module(f"atlases.{atlas}").sprites()


def main(atlas):
    records = [sprite.record(name) for name, sprite in drawings(atlas).items()]
    files = {getattr(module, "__file__", None) or "" for module in list(sys.modules.values())}
    json.dump({"Sprites": records, "Sources": sorted(f for f in files if f.startswith(HERE))}, sys.stdout, separators=(",", ":"))


if __name__ == "__main__":
    main(sys.argv[1])
