"""The Lamp Mast of Third Post, which once showed ships the way in."""
from kit.palette import INK, RIM, ramps
from kit.shapes import disc, layer, rect, shape, stroke
from kit.solid import Model, block
from world.materials import TEAL
from world.parts import halftone, masonry
from world.things.facilities.comforts import looks, overgrown, pennant, weathered
from world.things.post import pigeon_picture

BONE, SLATE, CYAN, GUN, ROCK, STRAW, LAMP = ramps("bone slate cyan gun rock straw lamp")
FOOT, TOP = 52, 262  # of the lattice, on the picture


def lattice(paint):
    half = lambda z: 50 - 30 * (z - FOOT) / (TOP - FOOT)
    levels = [FOOT + k * (TOP - FOOT) / 5 for k in range(6)]
    braces = "".join(f"M{-half(a)} {-a}L{half(b)} {-b}H{-half(b)}L{half(a)} {-a}" for a, b in zip(levels, levels[1:]))
    legs = (stroke(f"M{side * 50} {-FOOT}L{side * 20} {-TOP}", paint[side < 0], 8) for side in (-1, 1))
    return stroke(braces, paint[2], 3.5, stroke_linejoin="round") + "".join(legs)


def lamp_mast(derelict):
    paint, model = weathered(BONE, derelict), Model()
    masonry(model.solid(block((-70, 70), (0, 60), (0, 40), 6), ROCK), (-64, 68), (1, 40), 3, size=(26, 13), share=0.8)
    model.shadow([(x, 30, z) for x, z in ((-50, 40), (50, 40), (-22, 320), (22, 320))])
    if not derelict:
        model.add(
            f'<g transform="translate(0 -296)">{halftone(170, 92, LAMP[0], 0.2, 11, opacity=0.3)}</g>',
            disc(0, -296, 56, LAMP[0], opacity=0.25),
        )
    model.add(lattice(paint), rect(-44, -TOP - 8, 88, 9, weathered(TEAL, derelict)[1]))
    model.add(
        rect(-26, -322, 52, 52, SLATE[2] if derelict else LAMP[1]),
        disc(0, -296, 15, GUN[2] if derelict else BONE[0], 20),
    )
    model.add(
        *(rect(x, -322, 3, 52, GUN[2]) for x in (-27, 24)),
        stroke("M-42 -270v-18h84v18M-21 -270v-18M21 -270v-18", GUN[1], 2),
    )
    cap = weathered(TEAL, derelict)
    model.add(
        layer(
            "-36,-320 -22,-338 0,-348 22,-338 36,-320",
            cap[0],
            [("-40,-310 -40,-350 -4,-350 -12,-310", cap[1])],
            RIM["prop"],
            r=5,
        )
    )
    model.solid(block((-30, 30), (-8, 4), (14, 74), 3), cap, cast=False).front(INK, (-22, 22), (22, 66), -8)
    if derelict:
        model.add(
            shape("-24,-274 -16,-288 16,-288 24,-274", STRAW[1], 4),
            pigeon_picture(0, -284),
            stroke("M-8 -40q-20 30 -44 34M6 -44q14 40 40 50", LAMP[2], 2),
        )
        return overgrown(model, -66, 64)
    for x in -18, -5, 8:
        model.front(CYAN[1], (x, x + 10), (27, 55), -8, r=2).front(CYAN[0], (x + 2, x + 5), (30, 52), -8)
    return model.add(stroke("M0 -72V-262", LAMP[2], 2.5), pennant(0, -346, 34))


THINGS = looks("lamp_mast", lamp_mast, (140, 40))
