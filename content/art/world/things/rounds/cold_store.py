"""Cold Store: a harbour's winter stock, on ice."""
from kit.palette import INK, dim, mix, ramps
from kit.shapes import disc, group, layer, rect, shape, stroke
from kit.solid import Model, along, block
from world.fittings import icicles, lit_window, plaque, signboard, wheel
from world.materials import TEAL, WOOD
from world.parts import masonry, post
from world.thing import lies, several, stands

BONE, GUN, ROCK, SNOW, WATER, LAMP, CLAY, RUST = ramps("bone gun rock snow water lamp clay rust")
ICE = mix(SNOW[0], WATER[0], 0.3), mix(SNOW[1], WATER[0], 0.6), mix(SNOW[2], WATER[1], 0.4)
BRICK = dim(CLAY, SNOW[2], 0.4)


def fish(x, y, size, tone, turn=0):
    body = [shape("-20,0,1 -8,-8,7 9,-3 20,-9 17,0 20,9 9,3 -8,8,7", tone), disc(-13, -1.5, 1.4, INK)]
    return group(body, transform=f"translate({x} {y}) rotate({turn}) scale({size})")


def store():
    """The cold has grown out of its door."""
    model = Model().solid(along([(-300, 0), (300, 0), (300, 190), (0, 262), (-300, 190)], (0, 150)), BRICK)
    masonry(model, (-294, 296), (4, 188), 4, ramp=BRICK)
    for side in (-1, 1):
        eave = [(0, 262), (side * 318, 186), (side * 318, 200), (0, 278)]
        model.solid(along(eave, (-12, 160)), SNOW, cast=False)
        model.front(BRICK[2], (side * 135 - 9, side * 135 + 9), (0, 200))
        model.add(lit_window(side * 215 - 32, -140, 64, 52, GUN[2], LAMP[1] if side > 0 else ICE[2], 2))
        model.add(icicles(side * 215 - 34, side * 215 + 32, -85, 13))
    model.front(GUN[2], (-104, 104), (0, 166)).front(INK, (-94, 94), (0, 156)).front(TEAL[1], (-94, -16), (0, 156))
    model.add(stroke("M-88 -8L-22 -148M-88 -148L-22 -8", TEAL[2], 6), rect(-32, -92, 8, 28, GUN[0]))
    tongue = "-10,-128 30,-146 62,-118 94,-130 94,-20 140,4 96,26 10,30 -40,12 -16,-30"
    facets = [("-10,-128 30,-146 44,-40 10,30 -40,12", ICE[2]), ("62,-118 94,-130 94,-20 140,4 70,-10", ICE[0])]
    model.add(layer(tongue, ICE[1], facets, SNOW[0], r=2), fish(46, -70, 1.1, WATER[1], -30))
    model.add(fish(28, -14, 0.8, WATER[1], 12), icicles(-104, 104, -166))
    plaque(model, "COLD STORE", 0, 180, 20, BONE[1], TEAL[2])
    return stands(model, (600, 150), True, (("glow_cold", 0.4, -0.5, 1.6), ("glow_small", 2.4, -0.4)))


def ice_blocks(places, catch):
    model = Model(SNOW[0])
    for x, z in places:
        model.solid(block((x - 30, x + 30), (0, 46), (z, z + 40), 5), ICE)
        model.flat(ICE[0], (x - 20, 0, z + 6), (x - 4, 0, z + 36), (x + 3, 0, z + 36), (x - 14, 0, z + 6), opacity=0.6)
    x, z = places[catch]
    model.add(fish(x + 2, -z - 19, 1, WATER[1], -14))
    wide = max(x for x, _ in places) - min(x for x, _ in places) + 60
    return stands(model, (wide, 40), True)


def stockfish():
    model = Model()
    for x in (-110, 110):
        model.add(stroke(f"M{x - 24} 0L{x + 6} -134M{x + 24} 0L{x - 6} -134", WOOD[2], 7))
    model.solid(block((-128, 128), (0, 6), (108, 116), 1), WOOD).add(rect(-128, -122, 256, 5, SNOW[0]))
    model.add(*(fish(x, -84 + x % 7, 1.1, (BONE[2], GUN[0], BONE[1])[x % 3], -90) for x in range(-84, 90, 19)))
    return stands(model, (250, 14))


def ice_saw():
    """A circular saw on a sledge, with a handle to wind."""
    model = Model().add(stroke("M-74 -16Q-70 0 -50 0H62", GUN[2], 6))
    model.solid(block((-52, 56), (0, 30), (10, 34), 3), TEAL)
    teeth = disc(-20, -52, 38, GUN[0], stroke=GUN[0], stroke_width=8, stroke_dasharray="5 7")
    model.add(teeth, disc(-20, -52, 24, GUN[1]), disc(-20, -52, 6, GUN[2]), wheel(36, -62, 18, WOOD, 6))
    return stands(model.add(stroke("M-20 -58L36 -80M-20 -46L36 -44", INK, 2)), (120, 30), True)


def cut_hole():
    """Blocks have been taken out of the ice here. One has stayed in the water, and the fish are being looked for."""
    crumbs = "-112,-44 -60,-54 38,-52 52,-22 104,-14 112,40 64,52 -70,50 -112,38"
    hole, water = "-92,-38 30,-38 30,-6 92,-6 92,38 -92,38", "-92,-22 30,-22 30,10 92,10 92,38 -92,38"
    sawn = stroke("".join(f"M{x} {-38 + 32 * (x > 30)}v14" for x in range(-78, 92, 17)), ICE[2], 2)
    ripples = stroke("M-76 24h34M-18 -8h30M44 28h30M-84 -6h14", WATER[0], 3, stroke_linecap="round", opacity=0.7)
    block = shape("-50,-8 -6,-14 6,4 -40,12", ICE[0], 1) + shape("-40,12 6,4 6,14 -40,22", ICE[1], 1)
    parts = [shape(crumbs, SNOW[0], 12), shape(hole, ICE[1], 1), sawn, shape(water, mix(WATER[2], INK, 0.6), 1)]
    parts += [ripples, block, fish(56, 20, 0.7, WATER[1], -8)]
    return lies("".join(parts), 230, keeps=[(-110, -50, 110, 50)])


def stake():
    """It marks where the ice bears."""
    model = post(Model(), 0, 118, WOOD, wide=6).add(shape("3,-116 34,-106 3,-94", TEAL[0], 1))
    return stands(model.add(disc(0, 0, 11, SNOW[0], 4)))


def fish_boxes():
    model = Model()
    for x, z in ((-27, 0), (27, 0), (-8, 20), (2, 40)):
        model.solid(block((x - 26, x + 26), (0, 32), (z, z + 19), 2), WOOD).front(
            WOOD[2], (x - 8, x + 8), (z + 9, z + 14)
        )
    return stands(model.top(SNOW[0], (-21, 25), (3, 29), 59).add(fish(0, -68, 0.9, WATER[1], 8)), (106, 28), True)


def sledge():
    model = Model().add(stroke("M-66 -26Q-72 0 -44 0H58M-34 0V-18M34 0V-18", WOOD[2], 5))
    model.solid(block((-52, 54), (0, 26), (16, 22), 2), WOOD).solid(block((-14, 40), (2, 24), (22, 56), 4), ICE)
    return stands(model.add(stroke("M-66 -26Q-90 -6 -120 4", BONE[2], 2)), (110, 22))


THINGS = {
    "ice_stake": stake(),
    "fish_boxes": fish_boxes(),
    "ice_sledge": sledge(),
    "cold_store": store(),
    **several("ice_block", [ice_blocks([(0, 0)], 0), ice_blocks([(-31, 0), (31, 0), (4, 40)], 2)]),
    "stockfish": stockfish(),
    "ice_saw": ice_saw(),
    "ice_cut": cut_hole(),
    "sign_cold": stands(signboard("COLD/2 A DAY", ink=RUST[2])),
}
