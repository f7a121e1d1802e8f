"""Prints the interface's colours, for templates."""
from kit import GRADE, INK, RAMPS, UI

print(*(f"{name} {colour}" for name, colour in {**UI, **GRADE, "ink": INK, "bone": RAMPS["bone"][1], "bone_dk": RAMPS["bone"][2], "rust": RAMPS["rust"][1], "rust_lt": RAMPS["rust"][0]}.items()), sep="\n")
