"""The things of the Lantern."""
import random

from kit.palette import INK, RIM, dim, ramps
from kit.shapes import disc, group, layer, rect, shape
from kit.solid import Model, block
from world.materials import TEAL, TILES, VIOLET
from world.parts import envelope
from world.thing import DECK, hangs, lies, several, stands
from world.things.mail import box
from world.things.undergrowth import fern, foxgloves

BONE, SLATE, CYAN, HIDE, GUN, UMBER, MOSS, PINE, HEATHER, CLAY, LAMP = ramps(
    "bone slate cyan hide gun umber moss pine heather clay lamp"
)


def view(number):
    """A window with Farfall below it. Numbers that follow each other show neighbouring parts of it."""
    rng = random.Random(number)
    star = lambda: disc(rng.uniform(-100, 100), rng.uniform(-180, -60), rng.uniform(0.7, 1.7), BONE[0])
    rings = (690, HEATHER[2]), (678, LAMP[2]), (670, CLAY[1]), (646, CLAY[2])
    outside = "".join(star() for _ in range(26)) + "".join(disc(135 - number * 90, 560, r, tone) for r, tone in rings)
    gleam = shape("-60,-180 -20,-180 -70,-58 -110,-58", BONE[0], 0, opacity=0.07)
    frame = shape("-112,-186 112,-186 112,-52 -112,-52", BONE[1], 26)
    return frame + layer("-104,-178 104,-178 104,-60 -104,-60", INK, r=22, over=outside + gleam)


def bulkhead(window, wide=270, high=220):
    wall, a = dim(GUN, SLATE[2], 0.45), wide / 2
    model = Model(RIM["apex"]).solid(block((-a, a), (0, 30), (0, high), 0), wall)
    model.front(wall[2], (-a, a), (0, 34)).front(VIOLET, (-a, a), (38, 41))
    model.front(BONE[2], (-a, a), (high - 26, high - 18))
    if window:
        model.add(view(window))
    else:
        model.add(
            shape("-66,0,0 -66,-164,26 66,-164,26 66,0,0", BONE[1]),
            shape("-56,0,0 -56,-154,20 56,-154,20 56,0,0", GUN[2]),
            rect(-1.5, -154, 3, 154, INK),
            rect(-36, -112, 72, 6, VIOLET),
            rect(84, -110, 24, 34, INK),
            rect(88, -105, 16, 9, CYAN[0]),
        )
    return stands(model.solid(block((-a - 13, -a + 13), (-16, 0), (0, high + 6), 5), BONE), (wide, 24), True)


def planter():
    model = Model(RIM["apex"]).solid(block((-66, 66), (0, 50), (0, 36), 9), BONE)
    model.top(UMBER[2], (-56, 56), (8, 44), 36).front(VIOLET, (-54, 54), (8, 11))
    model.add(
        *(
            group(thing.svg, transform=f"translate({x} -46)")
            for thing, x in ((fern(1, MOSS, 58), -28), (foxgloves(1, HEATHER), 6), (fern(2, PINE, 46), 34))
        )
    )
    return stands(model, (132, 26), True)


def belt(w=330):
    """The same three pieces of luggage have been going round for thirty-one years."""
    model = Model(RIM["apex"]).solid(block((-w / 2, w / 2), (0, 84), (0, 26), 14), GUN)
    model.top(INK, (-w / 2 + 12, w / 2 - 12), (12, 74), 26, r=9)
    for x in range(-int(w / 2) + 28, int(w / 2) - 20, 22):
        model.top(GUN[2], (x, x + 3), (12, 74), 26)
    for x, wide, ramp in ((-100, 54, HIDE), (10, 38, TEAL), (104, 48, TILES)):
        box(model, x, 26, wide, 24, ramp, 22)
    return stands(model, (w, 42), True)


def counter():
    model = Model(RIM["apex"]).solid(block((-70, 70), (0, 44), (0, 52), 8), BONE)
    model.front(HEATHER[2], (-60, 60), (10, 40))
    model.add(
        envelope(0, -25, 26, BONE[1], HEATHER[2]),
        shape("16,-66 18,-100 58,-100 56,-66", GUN[2], 2),
        shape("21,-71 22,-95 53,-95 52,-71", CYAN[1], 1),
        shape("-46,-62 -42,-73 -30,-73 -26,-62", LAMP[1], 5),
    )
    return stands(model, (140, 24), True, (("glow_cold", 0.3, -0.3),))


THINGS = {
    **several("bulkhead", [bulkhead(0), bulkhead(1), bulkhead(2)]),
    **several("porthole", [hangs(view(k), 224) for k in (1, 2)]),
    "planter": planter(),
    "belt": belt(),
    "counter": counter(),
    "arrows": lies(
        "".join(
            shape(f"{x},-16 {x+12},-16 {x+28},0 {x+12},16 {x},16 {x+16},0", BONE[1], 0, opacity=0.5)
            for x in (-44, -14, 16)
        ),
        90,
        DECK,
    ),
}
