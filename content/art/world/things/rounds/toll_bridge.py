"""Toll Bridge: a fine bridge over nothing at all, and the desks at which it is paid for."""
from kit.palette import INK, dim, ramps
from kit.shapes import disc, rect, shape, stroke
from kit.solid import Model, along, block
from world.fittings import plaque, signboard
from world.materials import WOOD
from world.parts import arch, masonry, post
from world.thing import MARK, lies, stands

BONE, GUN, SAND, RUST, WATER, LAMP, ASH = ramps("bone gun sand rust water lamp ash")
STONE = dim(SAND, BONE[1], 0.25)


def bridge():
    hump = [(-420, 0), (420, 0), (420, 40), (130, 190), (-130, 190), (-420, 40)]
    model = Model().solid(along(hump, (0, 110)), STONE)
    masonry(model, (-200, 200), (4, 150), 2, ramp=STONE, size=(34, 17))
    for x, wide, high in ((0, 190, 150), (-220, 110, 92), (220, 110, 92)):
        model.add(arch(x, 0, wide + 22, high + 12, STONE[0]), arch(x, 0, wide, high, ASH[2]))
        model.add(rect(x - wide / 2, -26, wide, 26, ASH[0]))
    model.add(stroke("M-420 -44L-130 -194H130L420 -44", STONE[0], 12))
    # The river is kept in a bucket.
    model.add(shape("-15,-30 15,-30 11,-2 -11,-2", GUN[1], 1), disc(0, -30, 14, WATER[0], 4))
    for x in (-130, 130):
        post(model, x, 290, WOOD, low=196).add(shape(f"{x+5},-288 {x+62},-274 {x+5},-256", RUST[1], 1))
    plaque(model, "GREAT BRIDGE", 0, 236, 17, BONE[1], RUST[2]).add(stroke("M-126 -254H-96M126 -254H96", INK, 2))
    return stands(plaque(model, "RIVER", 0, 48, 9, BONE[1], INK), (840, 100), True)


def turnstile():
    """There is no fence on either side of it."""
    model = post(post(Model(), -40, 120, GUN), 40, 120, GUN).solid(block((-48, 48), (0, 12), (116, 128), 2), RUST)
    model.add(rect(-3, -116, 6, 116, GUN[0]), *(rect(-30, -y, 60, 3.5, GUN[1]) for y in range(24, 110, 16)))
    return stands(model, (90, 14))


def desk():
    model = Model().solid(block((-62, 62), (0, 44), (0, 52), 4), WOOD).front(RUST[1], (-40, 40), (16, 52))
    model.add(*(rect(x, -44, 3.5, 20, BONE[0]) for x in (-15, -6, 3, 12)), stroke("M-20 -28L20 -40", BONE[0], 3))
    model.solid(block((14, 52), (10, 36), (52, 82), 3), LAMP).front(INK, (22, 44), (68, 77), 10)
    return stands(
        model.add(*(rect(-50 + k % 2 * 3, -64 - k * 5, 34, 4, BONE[k % 2]) for k in range(6))), (124, 40), True
    )


def painted_river():
    waves = "".join(f"M{x} {y}q12 -10 24 0t24 0t24 0" for y in range(-150, 170, 44) for x in [-64 + y % 3 * 22])
    return lies(stroke(waves, WATER[0], 6, opacity=0.75, stroke_linecap="round"), 150, MARK)


def river_gauge():
    """The river is measured daily."""
    model = post(Model(), 0, 150, BONE, wide=16)
    for k in range(5):
        model.word(str(k), 0, 8 + k * 28, 11, RUST[2]).front(INK, (-8, 8), (k * 28 + 2, k * 28 + 4))
    return stands(model)


def lifebelt_post():
    ring = dict(fill="none", stroke_width=9)
    model = post(Model(), 0, 120).add(disc(0, -88, 17, stroke=BONE[0], **ring))
    return stands(model.add(disc(0, -88, 17, stroke=RUST[1], stroke_dasharray="13.3 13.3", **ring)))


THINGS = {
    "river_gauge": river_gauge(),
    "lifebelt_post": lifebelt_post(),
    "great_bridge": bridge(),
    "lone_turnstile": turnstile(),
    "fee_desk": desk(),
    "painted_river": painted_river(),
    "sign_crossing": stands(signboard("CROSSING 2", ink=RUST[2])),
    "sign_round": stands(signboard("GOING ROUND 3", ink=RUST[2])),
    "sign_looking": stands(signboard("READING THIS 1", ink=RUST[2])),
}
