"""Prints the interface's colours, for templates."""
from kit import GRADE, INK, RAMPS, UI

print(*(f"{name} {colour}" for name, colour in {**UI, **GRADE, "ink": INK, "bone": RAMPS["bone"][1]}.items()), sep="\n")
