"""Salt Mine: galleries open to the sky, and what the miners carved in their lunch hour."""
from kit.palette import INK, dim, ramps
from kit.shapes import disc, layer, rect, stroke
from kit.solid import Model, along, block
from world.fittings import bulk, lit_window, plaque, signboard, track, wheel
from world.joinery import girder, placed
from world.materials import TEAL, TILES, UP, WOOD
from world.movement import moving, spins
from world.parts import drum
from world.thing import FLOOR, lies, several, stands

BONE, GUN, SALT, LAMP, HEATHER = ramps("bone gun salt lamp heather")
ROSE = dim(SALT, HEATHER[0], 0.3)


def headframe():
    model = Model().solid(along([(110, 0), (290, 0), (290, 104), (200, 140), (110, 104)], (0, 90)), WOOD)
    model.add(lit_window(170, -88, 60, 36, WOOD[2], LAMP[1], 2), stroke("M-36 -236L110 0M-20 -236L130 0", TILES[2], 9))
    model.front(INK, (-104, -16), (0, 110)).add(rect(-92, -104, 64, 104, GUN[2]))
    model.add(*(rect(x, -104, 2.5, 104, GUN[1]) for x in range(-90, -26, 10)))
    model.add(placed(girder(236, 70, 32, 5, TILES, 8), -60), stroke("M-40 -312L200 -140M-102 -274V-110", INK, 2.5))
    model.solid(block((-116, -4), (0, 20), (232, 242), 2), GUN).shadow([(-130, 0, 0), (10, 0, 0), (-60, 0, 290)])
    plaque(model, "NO 2 SHAFT", -60, 118, 17, BONE[1], INK)
    thing = stands(model, [(-130, 0, 10, 50), (110, 0, 290, 80)], True, (("glow_small", 2.2, -0.4),))
    return moving(thing, 12, spins(wheel(-60, -274, 42, GUN, 12), (-60, -274), 1))


def tub(is_full):
    model = Model().solid(along([(-34, 16), (34, 16), (46, 62), (-46, 62)], (0, 36)), dim(TILES, GUN[1], 0.4))
    model.top(INK, (-41, 41), (4, 32), 62).front(GUN[2], (-44, 44), (52, 57))
    if is_full:
        model.add(layer("-42,-66 -22,-92 -6,-84 12,-100 42,-66", SALT[1], [("12,-100 42,-66 6,-66", SALT[0])]))
    return stands(model.add(wheel(-22, -11, 11), wheel(22, -11, 11)), (88, 34), True)


def pillar(high, ramp):
    """It was left standing to hold a roof that has since been mined."""
    rings = [(52, 0), (40, high * 0.25), (33, high * 0.55), (38, high * 0.8), (50, high)]
    return stands(drum(Model(SALT[0]), rings, (ramp, SALT), 7), (92, 60), True)


def carving(outline, tones, words, wide):
    model = Model(SALT[0]).solid(block((-wide / 2, wide / 2), (0, 44), (0, 34)), ROSE)
    model.add(layer(outline, SALT[1], tones, SALT[0], UP, 2, 4)).word(words, 0, 11, 11, HEATHER[2])
    return model.shadow([(-wide / 3, 0, 130), (wide / 3, 0, 130), (0, 0, 0)])


def pony():
    outline = (
        "-44,-44 -40,-86 -50,-112 -70,-100 -78,-110 -58,-140 -54,-154 -46,-142 -26,-112 34,-112 50,-104 58,-64 "
        "48,-70 44,-88 42,-44 30,-44 24,-76 -24,-76 -32,-44"
    )
    tones = [("-60,-84 60,-84 60,-40 -60,-40", SALT[2]), ("-50,-146 -20,-114 -30,-106 -50,-130", SALT[0])]
    return stands(carving(outline, tones, "GOOD BOY", 120).add(disc(-58, -126, 2, HEATHER[2])), (120, 40), True)


def pepper_pot():
    outline = "-28,-44 -18,-92 -24,-124 -22,-146,14 22,-146,14 24,-124 18,-92 28,-44"
    tones = [("-30,-150 -9,-150 -9,-40 -30,-40", SALT[2]), ("-30,-126 30,-126 30,-119 -30,-119", ROSE[2])]
    model = carving(outline, tones, "PEPPER", 90).add(*(disc(x, -137, 2, HEATHER[2]) for x in (-9, 0, 9)))
    return stands(model, (90, 40), True)


def foreman():
    """He asked for a small bust. They had forty lunch hours a year."""
    outline = (
        "-120,-44 -128,-110 -96,-150,20 -112,-250,30 -40,-304,40 62,-296,40 108,-230,30 104,-120,20 134,-96 130,-44"
    )
    tones = [
        ("-140,-320 -52,-320 -44,-180 -70,-120 -60,-40 -140,-40", SALT[2]),
        ("-50,-226 84,-232 80,-212 -46,-204", ROSE[2]),  # the brow
        ("6,-206 34,-206 44,-146 -8,-140", SALT[0]),
        ("-8,-140 44,-146 36,-134 0,-130", ROSE[2]),
        ("-34,-110,10 18,-124,12 76,-112,10 66,-96 20,-104 -26,-94", ROSE[2]),  # the moustache
        ("-140,-318 140,-318 120,-262 -120,-250", ROSE[1]),  # the helmet
        ("-140,-262 140,-274 140,-262 -140,-248", ROSE[2]),
    ]
    model = carving(outline, tones, "OUR FOREMAN", 280)
    eyes = "".join(disc(x, -194, 9, HEATHER[2], 5) for x in (-20, 62))
    lamp = disc(4, -284, 34, LAMP[1], opacity=0.2) + disc(4, -284, 13, LAMP[0])
    return stands(bulk(model.add(eyes, lamp), (-110, 110), 30, 290), (280, 44), True, (("glow", 0, -0.5),))


def lunch():
    """The table has never been cleared."""
    model = Model(SALT[0]).solid(block((-130, 130), (0, 60), (34, 50), 3), ROSE)
    for x in (-104, 78):
        model.solid(block((x, x + 26), (4, 40), (0, 34), 2), ROSE)
    loaf = lambda x: layer(
        f"{x - 26},-74 {x - 24},-92,8 {x + 24},-92,8 {x + 26},-74",
        SALT[1],
        [(f"{x - 30},-84 {x + 30},-84 {x + 30},-80 {x - 30},-80", ROSE[2])],
        SALT[0],
        UP,
        2,
        2,
    )
    model.add(loaf(-70), loaf(64)).add(
        disc(0, -74, 16, SALT[0], 6), rect(-10, -98, 20, 22, SALT[1]), disc(0, -98, 10, SALT[0], 4)
    )
    return stands(model.word("LUNCH", 0, 38, 9, HEATHER[2]), (260, 44), True)


def crystals():
    model = Model(SALT[0])
    for x, y, size in ((6, 20, 34), (-26, 4, 24), (26, 0, 18)):
        model.solid(block((x - size / 2, x + size / 2), (y, y + size), (0, size), 2), ROSE)
    return stands(model, brings=(("glow_cold", 0, 0, 0.6),))


THINGS = {
    "headframe": headframe(),
    **several("mine_tub", [tub(True), tub(False)]),
    **several("salt_pillar", [pillar(190, ROSE), pillar(140, SALT)]),
    "salt_pony": pony(),
    "salt_foreman": foreman(),
    "salt_lunch": lunch(),
    "salt_pepper": pepper_pot(),
    "salt_cubes": crystals(),
    "tub_track": lies(track(360, 30), 360, FLOOR),
    "sign_lick": stands(signboard("DO NOT LICK/THE WALLS", TEAL[1], BONE[0])),
}
