"""Ferry Nine: a chain ferry that has stopped halfway, and the pontoons that lead out to it."""
from kit.palette import INK, dim, ramps
from kit.shapes import disc, layer, rect, shape, stroke
from kit.solid import Model, block
from world.fittings import lit_window, plaque, signboard, wheel
from world.materials import FOAM, TEAL, TILES, UP, WOOD
from world.movement import drifts, moving
from world.parts import drum, post
from world.thing import DECK, lies, stands

BONE, GUN, SLATE, LAMP, RUST, MOSS = ramps("bone gun slate lamp rust moss")


def lifebelt(x, y):
    ring = dict(fill="none", stroke_width=7)
    return disc(x, y, 12, stroke=BONE[0], **ring) + disc(x, y, 12, stroke=TILES[1], stroke_dasharray="9.4 9.4", **ring)


def ferry():
    model = Model().add(shape("-330,6 -250,-8 260,-8 335,6 250,20 -240,20", FOAM, 10, opacity=0.35))
    drum(model, [(26, 170), (24, 232), (24, 246), (23, 268)], (BONE, TEAL, GUN))
    model.solid(block((-130, 130), (30, 110), (60, 150), 6), BONE).solid(
        block((-146, 146), (20, 120), (150, 160)), TEAL
    )
    model.add(
        *(lit_window(x, -146, 34, 38, WOOD[2], LAMP[1] if x == 20 else SLATE[2], 0) for x in range(-118, 100, 46))
    )
    hull = [("-340,-22 340,-22 340,20 -340,20", GUN[2]), ("-340,-72 340,-72 340,-60 -340,-60", BONE[0])]
    model.add(layer("-300,-70 300,-70 268,6 -268,6", TEAL[1], hull, BONE[0], UP, r=4))
    for side in (-1, 1):
        model.add(shape(f"{side * 296},-62 {side * 352},-150 {side * 362},-144 {side * 304},-52", WOOD[1], 1))
        model.add(stroke(f"M{side * 354} -146L{side * 250} -170V-70", GUN[2], 4), lifebelt(side * 190, -92))
        model.add(stroke(f"M{side * 140} -104H{side * 290}", BONE[1], 3))
        model.add(*(rect(side * x, -104, 3, 34, BONE[1]) for x in range(150, 300, 34)))
    model.add(wheel(-170, -26, 44, TILES, 12), shape("-224,0 -116,0 -124,20 -216,20", FOAM, 8, opacity=0.8))
    model.word("FERRY 9", 70, 30, 22, BONE[0]).shadow([(-300, 0, 70), (300, 0, 70), (270, 0, 0), (-270, 0, 0)])
    return stands(model, (560, 60), True, (("glow", 0.4, -0.8),))


def pontoon():
    floats = (rect(x, 110, 64, 26, (TEAL, GUN, TILES)[x % 3][2], rx=11) for x in range(-172, 130, 92))
    planks = (rect(x, -126 + x % 5, 22, 246, WOOD[1 if x % 7 else 2]) for x in range(-180, 180, 24))
    kerbs = (rect(-180, y, 360, 7, WOOD[0]) for y in (-120, 106))
    svg = "".join((*floats, rect(-180, -120, 360, 236, INK), *planks, *kerbs))
    return lies(svg, 360, DECK, opens=[(-215, -125, 215, 125)], keeps=[(-180, -130, 180, 130)])


def winch():
    model = (
        Model().solid(block((-56, 56), (0, 44), (0, 16), 4), GUN).solid(block((-40, 40), (8, 36), (16, 70), 6), TEAL)
    )
    model.add(stroke("M0 -84L150 -6", INK, 6, stroke_dasharray="9 4"), wheel(0, -58, 36, TILES))
    return stands(model, (112, 40), True)


def timetable():
    model = post(post(Model(), -56, 120), 56, 120)
    return stands(plaque(model, "NEXT FERRY/SHORTLY", 0, 66, 17, dim(SLATE, INK, 0.3)[1], BONE[0]), (120, 10))


def buoy():
    body = layer("-17,0 -9,-34 9,-34 17,0 0,6", TILES[1], [("-20,-22 20,-22 20,-12 -20,-12", BONE[0])], r=2)
    bell = shape("-7,-36 -5,-50,5 5,-50,5 7,-36", LAMP[2])
    return moving(lies(disc(0, 3, 28, FOAM, 9, opacity=0.4), 50), 4, drifts(body + bell, 1.5, 2.5))


THINGS = {
    "chain_ferry": ferry(),
    "pontoon": pontoon(),
    "chain_winch": winch(),
    "timetable": timetable(),
    "bell_buoy": buoy(),
    "sign_fare": stands(signboard("WALKERS PAY/FULL FARE", ink=RUST[2])),
}
