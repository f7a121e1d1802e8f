"""What stands inside a post house."""
import random

from kit.palette import INK, NIGHT, dim, ramps
from kit.shapes import disc, group, rect, shape, stroke
from kit.solid import Model, block
from world.materials import BEAM, TEAL, WOOD
from world.parts import blot, envelope, post
from world.thing import found, hangs, overhead, stands
from world.things.facilities.stores import pigeonholes
from world.things.mail import box
from world.things.post import clock

BONE, SLATE, CYAN, HIDE, GUN, MOSS, STRAW, WATER, LAMP = ramps("bone slate cyan hide gun moss straw water lamp")


def sorting_wall(a=138):
    model = Model().solid(block((-a, a), (0, 24), (0, 166), 2), dim(WOOD, NIGHT, 0.15))
    pigeonholes(model, (-a, a), (48, 166), 0, 0.85, 9)
    for x in range(-a + 6, a - 40, 67):
        model.front(WOOD[2], (x, x + 62), (8, 42)).front(LAMP[2], (x + 24, x + 38), (26, 30))
    return stands(model, (2 * a, 14))


def post_counter(a=130):
    """Of its two windows one is closed, and the other refers to it."""
    model = Model().solid(block((-a, a), (0, 44), (0, 52), 4), dim(TEAL, NIGHT, 0.15))
    for x in range(-a + 10, a - 40, 61):
        model.front(TEAL[2], (x, x + 53), (10, 42))
    model.solid(block((-a - 5, a + 5), (-4, 48), (52, 59), 3), WOOD)
    for x in -a + 4, 0, a - 4:
        post(model, x, 124, LAMP[2:] * 3, 26, 5, 59)
    model.front(LAMP[1], (-a + 2, a - 2), (120, 124), 26)
    for x in (*range(-a + 16, -8, 12), *range(14, a - 10, 12)):
        model.front(LAMP[2], (x, x + 1.6), (84, 120), 26)
    model.front(BONE[0], (-98, -34), (92, 108), 24).word("CLOSED", -66, 96, 8, SLATE[2], 24)
    model.front(BONE[0], (44, 86), (92, 108), 24).add(
        shape("50,-112 60,-118 60,-114 80,-114 80,-110 60,-110 60,-106", SLATE[2], 0)
    )
    model.add(
        shape("-30,-62 -27,-73 -15,-73 -12,-62", LAMP[1], 5), rect(96, -74, 4, 9, HIDE[2]), rect(91, -66, 14, 5, INK)
    )
    return stands(box(model, 50, 59, 34, 16, HIDE), (2 * a, 26), True)


def long_table(a=130):
    """It has been laid for six."""
    model = Model().solid(block((-a + 10, a - 10), (92, 112), (22, 28), 2), WOOD)
    post(post(model, -a + 16, 42, y=6, wide=12), a - 16, 42, y=6, wide=12).solid(
        block((-a, a), (0, 84), (42, 50), 3), WOOD
    )
    model.top(TEAL[1], (-a, a), (30, 54), 50)
    for x, y in ((x, y) for x in (-84, 0, 84) for y in (-84, -58)):
        model.add(disc(x, y, 14, BONE[1], 5.5), disc(x, y - 0.6, 9, BONE[2], 3), rect(x + 19, y - 4, 2, 9, GUN[0]))
    model.add(
        rect(-45, -90, 6, 19, BONE[0]),
        disc(-42, -97, 16, LAMP[1], opacity=0.2),
        shape("-45,-91 -42,-102 -39,-91", LAMP[1], 2),
    )
    model.add(shape("26,-68 28,-80 54,-82 59,-69", HIDE[0], 7))
    post(post(model, -a + 26, 20, y=-34), a - 26, 20, y=-34).solid(
        block((-a + 10, a - 10), (-36, -14), (20, 26), 2), WOOD
    )
    return stands(model, [(-a, -14, a, 50)], True, (("glow", -0.4, 0.2),))


def night_lamp():
    """A clockwork drips oil into it from a cask, and has kept the window lit."""
    model = post(post(Model(), -30, 60, y=4, wide=7), 30, 60, y=4, wide=7).solid(
        block((-40, 40), (0, 36), (60, 67), 2), WOOD
    )
    model.add(disc(0, -108, 46, LAMP[1], opacity=0.18), shape("-13,-74 -9,-90 9,-90 13,-74", LAMP[2], 3))
    model.add(
        shape("-7,-90 -12,-106 -6,-126 6,-126 12,-106 7,-90", LAMP[0], 5), shape("-3,-93 0,-110 3,-93", LAMP[2], 2)
    )
    model.add(
        stroke("M58 -150H30V-86H11", LAMP[2], 3),
        disc(30, -120, 9, GUN[1]),
        disc(30, -120, 3, GUN[2]),
    )
    post(post(model, 56, 132, y=16, wide=6), 92, 132, y=16, wide=6)
    model.add(disc(74, -160, 25, WOOD[2]), disc(74, -160, 21, WOOD[0]), disc(74, -160, 14, WOOD[1]))
    return stands(model, [(-40, 0, 98, 20)], brings=(("glow", 0, -0.4),))


def round_chart():
    """The round, with a pin for every house."""
    rng, land = random.Random(3), shape(blot(random.Random(8), 62, 30, 11, 0.25, 0, -132), MOSS[0], 4, opacity=0.6)
    river = stroke("M24 -168Q6 -140 26 -126T18 -96", WATER[1], 4)
    road = stroke("M-62 -128L-30 -138L0 -128L58 -136", HIDE[2], 2, stroke_dasharray="5 3")
    pins = "".join(disc(rng.uniform(-56, 56), rng.uniform(-156, -108), 2.4, CYAN[1]) for _ in range(12))
    return hangs(
        rect(-78, -176, 156, 88, BEAM[2]) + rect(-72, -170, 144, 76, BONE[1]) + land + river + road + pins, 156
    )


def coat_hooks():
    """Five satchels and a free hook."""
    bag = lambda x, ramp: group(
        shape("0,0 -12,26 -9,26 0,5 9,26 12,26", HIDE[2], 0)
        + rect(-14, 24, 28, 24, ramp[1], rx=3)
        + rect(-14, 24, 28, 12, ramp[0], rx=3),
        transform=f"translate({x} -146)",
    )
    hooks = "".join(disc(x, -146, 3, LAMP[1]) for x in range(-85, 86, 34))
    return hangs(
        rect(-102, -152, 204, 11, WOOD[1])
        + "".join(bag(x, (HIDE, TEAL)[x % 4 == 1]) for x in (-85, -51, -17, 17, 85))
        + hooks,
        204,
    )


def letter_heap(a=110):
    """What has been posted since."""
    rng, model = random.Random(7), Model()
    model.add(shape(f"{-a},2 {-a * .5},-38 -10,-66 {a * .4},-48 {a},2 0,12", BONE[2], 12))
    places = [(x, rng.uniform(-62, 10) * (1 - abs(x) / a) + 2) for x in (rng.uniform(-a, a) for _ in range(80))]
    for x, y in sorted(places, key=lambda place: place[1]):
        paper = envelope(0, 0, 22, rng.choice((BONE[0], BONE[1], BONE[1], STRAW[0])), BONE[2])
        model.add(group(paper, transform=f"translate({x:.0f} {y:.0f}) rotate({rng.uniform(-40, 40):.0f})"))
    return stands(model.shadow([(-a, 0, 0), (a, 0, 0), (0, 40, 0), (0, 0, 66)]), (a * 1.6, 24), True)


def safe(opened):
    model = Model().solid(block((-30, 30), (0, 44), (0, 68), 4), dim(TEAL, NIGHT, 0.2))
    if opened:
        return model.front(INK, (-22, 22), (8, 60)).flat(TEAL[0], (24, 0, 8), (24, 0, 60), (44, -30, 60), (44, -30, 8))
    model.front(TEAL[2], (-23, 23), (7, 61)).front(TEAL[1], (-20, 20), (10, 58))
    return model.add(disc(0, -38, 10, LAMP[1]), disc(0, -38, 4, LAMP[2]), rect(-10, -22, 20, 4, CYAN[0]))


def coat_locker(opened):
    """Each of the post had one. This one was kept shut for Sundays."""
    model = Model().solid(block((-24, 24), (0, 30), (0, 112), 3), dim(SLATE, NIGHT, 0.15))
    if not opened:
        model.front(SLATE[1], (-18, 18), (6, 106)).front(BONE[0], (-10, 10), (84, 92)).front(CYAN[1], (-7, 2), (87, 89))
        for z in (70, 64, 58):
            model.front(INK, (-10, 10), (z, z + 2))
        return model.front(LAMP[1], (11, 14), (44, 52))
    model.front(INK, (-18, 18), (6, 106)).flat(SLATE[0], (20, 0, 6), (20, 0, 106), (38, -26, 106), (38, -26, 6))
    return model.front(GUN[0], (-16, 16), (97, 99)).add(shape("-7,-92 0,-98 7,-92 0,-94", GUN[1], 0))


def ceiling_lamp():
    shade = shape("-24,0 -7,-17 7,-17 24,0", TEAL[1], 2) + shape("-24,0 -7,-17 -3,-17 -10,0", TEAL[2], 0)
    # The ceiling has been taken off to look in, so the cord is printed ever thinner until it is gone.
    cord = "".join(
        rect(-1, top, 2, long, GUN[1]) for top, long in ((-62, 46), (-86, 19), (-102, 10), (-114, 5), (-123, 2))
    )
    thing = overhead(disc(0, 5, 30, LAMP[1], opacity=0.15) + cord + disc(0, 1, 8, LAMP[0]) + shade, 48)
    thing.brings = (("glow", 0, -1.7),)
    return thing


THINGS = {
    "sorting_wall": sorting_wall(),
    "post_counter": post_counter(),
    "long_table": long_table(),
    "night_lamp": night_lamp(),
    "round_chart": round_chart(),
    "wall_clock": hangs(clock(0, -146, 22), 56),
    "coat_hooks": coat_hooks(),
    "letter_heap": letter_heap(),
    "safe": found(safe(False), safe(True)),
    "coat_locker": found(coat_locker(False), coat_locker(True), 56),
    "ceiling_lamp": ceiling_lamp(),
}
