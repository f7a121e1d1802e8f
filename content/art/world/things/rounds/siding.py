"""Lost Siding: a train that waits for its signal."""
import random

from kit.palette import INK, dim, ramps
from kit.shapes import disc, layer, rect, shape, stroke
from kit.solid import Model, across, block
from world.fittings import lit_window, plaque, track, wheel
from world.joinery import girder
from world.materials import TEAL, TILES, UP, WOOD
from world.parts import crown, drum, envelope, post
from world.thing import FLOOR, lies, several, stands

BONE, GUN, PINE, MOSS, LAMP, SLATE, CYAN, STRAW = ramps("bone gun pine moss lamp slate cyan straw")
IRON = dim(GUN, INK, 0.3)


def ivy(model, seed, *places):
    rng = random.Random(seed)
    return model.add(*(crown(rng, x, y, 24, 15, MOSS, 6) for x, y in places))


def engine():
    """It faces right."""
    model = Model().add(rect(-226, -50, 420, 36, INK)).solid(block((-250, 220), (0, 60), (44, 58), 2), IRON)
    model.add(shape("140,-150 134,-222 178,-222 172,-150", IRON[1], 2), rect(128, -230, 56, 10, LAMP[2]))
    model.add(shape("10,-150 14,-186,16 56,-186,16 60,-150", LAMP[2]))
    bands = [(f"{x},-170 {x + 6},-170 {x + 6},-50 {x},-50", LAMP[2]) for x in (-60, 20, 100)]
    tones = [("-140,-146 230,-146 230,-130 -140,-130", PINE[0]), ("-140,-88 230,-88 230,-50 -140,-50", PINE[2])]
    tones += [*bands, ("130,-170 230,-170 230,-50 130,-50", IRON[1])]
    model.add(layer("-130,-158 206,-158,30 206,-62,30 -130,-62", PINE[1], tones, MOSS[0], UP))
    model.solid(block((-246, -120), (0, 60), (58, 190), 5), PINE).solid(block((-258, -108), (-6, 66), (190, 200)), IRON)
    model.add(
        lit_window(-216, -172, 66, 44, LAMP[2], LAMP[1], 0),
        disc(212, -150, 11, LAMP[0], stroke=IRON[2], stroke_width=4),
    )
    model.word("5.14", -183, 82, 20, LAMP[1]).add(shape("206,-50 262,0 196,0", TILES[1], 1))
    model.add(
        *(wheel(x, -42, 40, TILES, 12) for x in (-170, -78, 14)), wheel(110, -22, 20, TILES), wheel(160, -22, 20, TILES)
    )
    model.add(stroke("M-156 -30H28L120 -62", GUN[0], 6)).shadow([(-130, 0, 160), (206, 0, 160), (206, 0, 0)])
    return stands(ivy(model, 1, (90, -160), (118, -140), (-236, -30)), (480, 56), True, (("glow_small", 2.8, -0.2),))


def wagon(paint, seed):
    model = Model().add(*(wheel(x, -20, 19, IRON) for x in (-150, -104, 104, 150)))
    model.solid(block((-222, 222), (10, 50), (34, 42), 1), IRON).solid(block((-205, 205), (0, 70), (40, 160), 5), paint)
    model.solid(across([(-6, 160), (14, 174), (56, 174), (76, 160)], (-212, 212)), dim(GUN, MOSS[1], 0.3))
    return ivy(model, seed, (-180 + seed * 40, -180), (-150 + seed * 40, -166))


def carriage(paint, seed):
    model = wagon(paint, seed).front(BONE[1], (-200, 200), (92, 150))
    for k, x in enumerate(range(-186, 170, 55)):
        is_lit = (k + seed) % 3 == 0
        model.add(lit_window(x, -142, 40, 42, WOOD[2], LAMP[1] if is_lit else SLATE[2], 0))
        if is_lit:  # Somebody is still behind his newspaper.
            model.add(rect(x + 12, -134, 16, 9, INK), rect(x + 7, -127, 26, 3, INK), rect(x + 6, -123, 28, 23, BONE[0]))
    return stands(model.front(LAMP[2], (-196, 196), (62, 65)), (420, 60), True)


def mail_van():
    model = wagon(TEAL, 6).front(INK, (-50, 50), (46, 148)).front(TEAL[0], (-120, -30), (44, 150))
    model.add(envelope(126, -112, 62, BONE[0], CYAN[2]), shape("-20,-46 -14,-86,12 16,-90,12 24,-46", BONE[2]))
    return stands(model.word("POST", 126, 58, 18, BONE[0]), (420, 60), True, (("glow_cold", 0, -0.4),))


def signal():
    """It stands at danger, because of a nest."""
    model = post(Model(), 0, 250, BONE, wide=11).add(stroke("M14 0L8 -200M30 0L18 -200", IRON[1], 2.5))
    model.add(
        rect(-84, -232, 92, 19, TILES[1]),
        rect(-68, -232, 11, 19, BONE[0]),
        disc(20, -222, 11, TILES[0], stroke=INK, stroke_width=4),
    )
    model.add(
        shape("-52,-244 -16,-244 -22,-231 -46,-231", STRAW[1], 3),
        disc(-34, -250, 9, INK, 7),
        shape("-42,-253 -52,-250 -42,-248", LAMP[1]),
    )
    return stands(model, (20, 14))


def water_tower():
    model = Model().add(girder(130, 50, 40, 2, WOOD, 10)).shadow([(-50, 0, 0), (50, 0, 0), (0, 0, 130)])
    drum(model, [(62, 112), (62, 140), (62, 146), (62, 186), (68, 190), (4, 226)], (TILES, IRON, TILES, IRON, IRON))
    return stands(model.add(stroke("M56 -140H110V-96", IRON[1], 9)), (100, 40), True)


def halt():
    return stands(
        plaque(post(post(Model(), -70, 96, BONE), 70, 96, BONE), "ALL CHANGE", 0, 62, 15, PINE[1], BONE[0]), (150, 10)
    )


THINGS = {
    "steam_engine": engine(),
    **several("carriage", [carriage(TILES, 1), carriage(PINE, 3)]),
    "mail_wagon": mail_van(),
    "rail_signal": signal(),
    "rail_tower": water_tower(),
    "rail_halt": halt(),
    "rail_track": lies(track(), 360, FLOOR, keeps=[(-180, -36, 180, 36)]),
}
