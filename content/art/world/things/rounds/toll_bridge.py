"""Toll Bridge: a fine bridge over nothing at all, and the desks at which it is paid for."""
from kit.palette import INK, dim, ramps
from kit.shapes import disc, rect, shape, stroke
from kit.solid import Model, along, block
from world.fittings import plaque, signboard
from world.joinery import folded, line
from world.materials import TEAL, WOOD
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
    return stands(plaque(model, "RIVER", 0, 48, 14, BONE[1], INK), (840, 100), True)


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


def ferry():
    """It is for whoever doesn't care for bridges, and has not sailed yet."""
    model = Model().shadow([(-250, 0, 0), (250, 0, 0), (-230, 70, 0), (230, 70, 0), (-190, 30, 170), (190, 30, 170)])
    deck = shape("-276,-96 -236,-132 240,-132 286,-104 240,-84 -236,-84", WOOD[1], 4)
    stripe = "-290,-70 300,-76 290,-58 -290,-52", BONE[1]
    hull = folded("-286,-100 -236,-84 240,-84 296,-108 216,0 -196,0", TEAL, stripe, shade=0.16, light=0)
    model.add(*(line(f"{x},-4 {x + side * 34},-62", WOOD[2], 9) for x, side in ((-246, 1), (250, -1))), deck)
    for x in (-150, 150):
        post(model, x, 236, WOOD, low=100)
    benches = (rect(x, -126, 52, 16, WOOD[2]) + rect(x, -130, 52, 6, WOOD[0]) for x in (-120, -28, 64))
    awning = (
        shape(f"{x},-226 {x + 40},-226 {x + 40},-190 {x + 20},-182 {x},-190", (RUST[1], BONE[1])[k % 2], 2)
        for k, x in enumerate(range(-180, 180, 40))
    )
    model.add(*benches, *awning, shape("-180,-226 -160,-248 160,-248 180,-226", RUST[2], 2), hull)
    return stands(
        plaque(plaque(model, "FERRY 4", 0, 22, 22, BONE[1], RUST[2]), "STANDING 1", 0, 196, 10), (440, 70), True
    )


def fee_board():
    """Reading it is on it."""
    model = post(post(Model(), -118, 250, WOOD), 118, 250, WOOD)
    model.solid(block((-134, 134), (0, 8), (62, 236), 4), WOOD).front(BONE[1], (-122, 122), (72, 226))
    prices = "CROSSING  2/GOING ROUND  3/STANDING  1/SITTING  2/READING THIS  1".split("/")
    for k, words in enumerate(prices):
        model.word(words, 0, 178 - k * 25, 13, (INK, RUST[2])[k == 4])
    model.front(RUST[1], (-122, 122), (202, 226)).word("FEES", 0, 207, 15, BONE[0])
    model.solid(block((-146, 146), (-4, 16), (236, 248), 3), RUST)
    return stands(model, (250, 16), True)


THINGS = {
    "toll_ferry": ferry(),
    "fee_board": fee_board(),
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
