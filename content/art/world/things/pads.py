"""Where aircraft come down."""
from kit.palette import INK, ramps
from kit.shapes import disc, rect, shape
from kit.solid import Model, block
from world.materials import TEAL, VIOLET
from world.parts import envelope, post
from world.thing import DECK, lies, stands, used

BONE, CYAN, GUN, ROCK = ramps("bone cyan gun rock")


def pad(wide=400, deep=330, cut=84):
    """Lies flat on the ground, so its depth counts in full; 0,0 is its middle."""
    model = Model()
    a, b = wide / 2, deep / 2
    edge = (
        (-a + cut, -b),
        (a - cut, -b),
        (a, -b + cut),
        (a, b - cut),
        (a - cut, b),
        (-a + cut, b),
        (-a, b - cut),
        (-a, -b + cut),
    )
    ring = lambda s, dy=0: " ".join(f"{x*s:.1f},{y*s+dy:.1f}" for x, y in edge)
    model.add(
        shape(ring(1, 8), ROCK[2], 0),
        shape(ring(1), ROCK[0], 0),
        shape(ring(0.975), ROCK[1], 0),
        shape(ring(0.84), BONE[1], 0),
        shape(ring(0.79), ROCK[1], 0),
    )
    for x in (-wide * 0.17, wide * 0.17):
        model.add(rect(x - 1, -deep * 0.487, 2, deep * 0.974, ROCK[2]))
    for y in (-deep * 0.17, deep * 0.17):
        model.add(rect(-wide * 0.487, y - 1, wide * 0.974, 2, ROCK[2]))
    for p in ring(0.965).split():
        x, y = (float(v) for v in p.split(","))
        model.add(disc(x, y, 5, INK, 3), shape(f"{x-3},{y} {x-2},{y-6} {x+2},{y-6} {x+3},{y}", CYAN[0], 0.4))
    return model


def beacon(ours):
    """It calls the Heron to a pad of the city, once it no longer answers to the Trust."""
    lamp, model = CYAN[0] if ours else VIOLET, post(Model(), 0, 120, GUN, 8, 7)
    model.solid(block((-20, 20), (0, 24), (0, 70), 4), TEAL if ours else GUN).front(INK, (-13, 13), (40, 62), r=2)
    model.add(envelope(0, -51, 18, lamp, INK) if ours else rect(-9, -53, 18, 4, lamp))
    return used(
        stands(model.add(disc(0, -132, 24, lamp, opacity=0.2), shape("-8,-122 -6,-140 6,-140 8,-122", lamp, 3)))
    )


THINGS = {
    "pad": lies("".join(pad().out), 400, DECK, keeps=[(-200, -165, 200, 165)]),
    "pad_beacon": beacon(True),
    "pad_beacon_locked": beacon(False),
}
