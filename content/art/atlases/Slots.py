"""What an empty slot shows of the thing that belongs there. The game colours what is white."""
from interface.signs import box, stencilled
from interface.ui import octa
from kit.palette import RAMPS, UI
from kit.shapes import shape
from kit.sprite import Sprite


def moved(outlines, x, y, scale=1):
    def point(text):
        a, b = map(float, text.split(","))
        return f"{a * scale + x:.2f},{b * scale + y:.2f}"

    return [" ".join(map(point, outline.split())) for outline in outlines]


def both(one, other):
    """For a slot that takes either of two kinds."""
    return moved(one, 0, -6.6, 0.8) + moved(other, 0, 6.6, 0.8)


POINTER = [box(1, -4, 12, 4), box(-2, -2.4, 0, 2.4), box(-7, -0.9, -3.6, 0.9), box(-12, -0.9, -8.6, 0.9)]
LIGHT = [box(3, -3.4, 12, 3.4), "-4,-6.4 1.6,-3.4 1.6,3.4 -4,6.4", box(-12, -1, -6, 1)]
LIGHT += ["-12,-7 -6,-4.6 -6,-2.8 -12,-5", "-12,7 -6,4.6 -6,2.8 -12,5"]
GRIP = [box(-9, -11, 9, -7), "-4.6,-5.4 4.6,-5.4 3.4,8 -3.4,8", box(-4.6, 9.2, 4.6, 12)]
LAUNCHER = [box(-12, -3.4, 3, 3.4), "4.4,-3.4 12,-3.4 12,6.4 8,6.4 8,3.4 4.4,3.4"]
BRAKE = [box(x, -5.4, x + 3.4, 5.4) for x in (-11, -6, -1)] + [box(4, -2.6, 12, 2.6)]
SUPPRESSOR = ["-12,-2.6 -10.4,-4.4 6.6,-4.4 6.6,4.4 -10.4,4.4 -12,2.6", box(8, -2.2, 12, 2.2)]

SLOT = {
    "Mag": [box(-3.4, -12, 6.6, -9), "-3.4,-7.6 6.6,-7.6 6,2 2.6,12 -7,8.6 -4,0"],
    "Stock": [box(-12, -6, -7, -1), "-5.6,-7 8,-7 8,8 3,8 -1,1 -5.6,0", box(9.4, -8, 12, 9)],
    "Grip": GRIP,
    "Grip&GL": moved(GRIP, 0, -5, 0.6) + moved(LAUNCHER, 0, 7.4, 0.9),
    "Sight": ["-12,-7 -5,-4.6 6,-4.6 12,-6 12,3 6,1.6 -5,1.6 -12,4", box(-1.6, -8, 2.6, -5.8), box(-5, 3.4, 6, 7)],
    "Pointer": POINTER,
    "Light": LIGHT,
    "Light&Pointer": both(LIGHT, POINTER),
    "Muzzle": BRAKE,
    "Suppressor": SUPPRESSOR,
    "Muzzle&Suppressor": both(BRAKE, SUPPRESSOR),
    "Head": ["-11,-1 -10,-6 -4,-10.6 4,-10.6 10,-6 11.6,2 9,9 3,9 2,-1", box(-12, 0.6, 0.4, 3.6)],
    "Gloves": ["-7,-9 -3,-12 4,-12 7,-9 7,-2 10,-5 12,-2.6 6,6 -7,6", box(-7, 7.6, 6, 12)],
    "Shoes": ["0,-12 10,-12 10,7 -12,7 -11,2 0,-2", box(-12, 8.6, 10, 11.6)],
}


def sprites():
    out = {f"UI_Icon_W_Slot_{name}": Sprite(stencilled(sign), box=(0, 0, 56, 56)) for name, sign in SLOT.items()}
    for name, fill in (("yellow", UI["signal"]), ("blue", RAMPS["slate"][0])):
        out[f"play_wave_bg_{name}"] = Sprite(shape(octa(0, 0, 32, 32, 8), fill, 0), box=(0, 0, 32, 32))
    return out
