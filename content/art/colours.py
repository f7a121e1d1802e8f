"""Prints the colours that templates may name."""
from kit.palette import GRADE, INK, NIGHT, RAMPS, RIM, UI

tones = {name + tone: colour for name, ramp in RAMPS.items() for tone, colour in zip(("_light", "", "_shade"), ramp)}
rims = {f"{name}_rim": colour for name, colour in RIM.items()}
print(
    *(f"{name} {colour}" for name, colour in {**tones, **rims, **UI, **GRADE, "ink": INK, "night": NIGHT}.items()),
    sep="\n",
)
