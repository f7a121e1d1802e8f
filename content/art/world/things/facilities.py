"""Facilities of the camp that come after the first four."""
import math

from kit.palette import INK, RIM, ramps
from kit.shapes import disc, group, layer, rect, shape
from kit.solid import DEEP, Model, across, at, block, loft
from world.thing import DECK, house, lies, stands
from world.things.mail import box

BONE, SLATE, CYAN, LIME, HIDE, RUST, GUN, UMBER, ROCK, SOIL = ramps(
    "bone slate cyan lime hide rust gun umber rock soil"
)


def shop_back(wide=270):
    """Poles and shelf behind the trader."""
    model, a = Model(), wide / 2
    for x in (-a, a - 9):
        model.solid(block((x, x + 9), (96, 104), (0, 190), 2), HIDE)
    model.solid(block((-a + 22, a - 22), (84, 102), (0, 104), 3), UMBER, cast=False)
    for z in (34, 68):
        model.front(INK, (-a + 30, a - 30), (z, z + 29), 84)
    for x, z, ramp in (-82, 68, BONE), (-50, 68, HIDE), (70, 68, SLATE), (20, 34, HIDE):
        box(model, x, z, 26, 20, ramp, 80)
    return model


def shop_front(wide=270):
    model, a = Model(), wide / 2
    for x in (-a, a - 9):
        model.solid(block((x, x + 9), (0, 8), (0, 160), 2), HIDE)
    model.solid(block((-a - 2, a + 2), (-4, 36), (0, 48), 4), HIDE)
    for k in range(6):
        x = -a + 8 + k * (wide - 10) / 6
        model.front(HIDE[2], (x - 3, x - 1), (4, 44), -4)
    model.front(HIDE[2], (-a + 2, a - 2), (0, 6), -4).solid(block((-a - 8, a + 8), (-8, 38), (48, 55), 3), HIDE)
    for x, ramp in (-104, HIDE), (-70, BONE), (100, SLATE):
        box(model, x, 55, 28, 20, ramp, 6)
    # awning: stripes falling towards the buyer, cut hem; it ends above the trader so that he stays visible
    lo, hi, front, back, strips = 168, 194, -14, 104, 9
    step = (wide + 28) / strips
    for k in range(strips):
        x0, x1, c = -a - 14 + k * step, -a - 14 + (k + 1) * step, ((BONE[0], BONE[1]), (CYAN[1], CYAN[2]))[k % 2]
        model.flat(
            c[0], (x0, front, lo), (x0, back, hi), (x1, back, hi), (x1, front, lo), stroke_width=0.5, stroke=c[0]
        )
        model.flat(
            c[1],
            (x0, front, lo),
            (x0, front, lo - 11),
            ((x0 + x1) / 2, front, lo - 17),
            (x1, front, lo - 11),
            (x1, front, lo),
        )
    model.flat(
        RIM["prop"], (-a - 14, back, hi), (a + 14, back, hi), (a + 14, back, hi - 1.8), (-a - 14, back, hi - 1.8)
    )
    return model.shadow([(x, y, z) for x in (-a - 14, a + 14) for y, z in ((front, lo), (back, hi))])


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


def fan(model, x, y, z, r, mark):
    """Ring fan, the same shape the drone has."""
    a, b = at(x, y, z)
    ring = lambda s, dy=0: [
        (a + s * r * math.cos(math.pi * k / 8), b + dy + s * r * 0.5 * math.sin(math.pi * k / 8)) for k in range(16)
    ]
    spec = lambda q: " ".join(f"{u:.1f},{v:.1f}" for u, v in q)
    model.add(
        shape(spec(ring(1)[:9] + ring(0.94, 15)[8::-1]), BONE[2], 0.4),
        layer(
            spec(ring(1)),
            BONE[1],
            [(f"{a-r*1.1},{b-r} {a+r*1.1},{b-r} {a+r*1.1},{b-r*.1} {a-r*1.1},{b+r*.16}", BONE[0])],
            RIM["prop"],
            (0.3, -0.95),
            1.6,
            0.4,
        ),
        layer(spec(ring(0.8)), INK, [(f"{a-r},{b-r*.1} {a+r},{b+r*.2} {a+r},{b+r} {a-r},{b+r}", SLATE[2])], r=0.4),
    )
    for t in (20, 80, 140):
        t = math.radians(t)
        dx, dy, wx, wy = (
            r * 0.78 * math.cos(t),
            r * 0.39 * math.sin(t),
            -r * 0.07 * math.sin(t),
            r * 0.035 * math.cos(t),
        )
        model.add(shape(f"{a-dx},{b-dy} {a-wx},{b-wy} {a+dx},{b+dy} {a+wx},{b+wy}", GUN[1], 0))
    model.add(disc(a, b - 1, r * 0.16, mark, r * 0.08))
    return model.shadow(
        [(x + r * 0.9 * math.cos(math.pi * k / 4), y + r * 0.9 * math.sin(math.pi * k / 4), z) for k in range(8)]
    )


def plover():
    """Transport: four ring fans, cut nose, cockpit to the left. 0,0 is the middle between the feet."""
    model = Model(width=1.8)

    def ring(x, a, lo, hi, c=0.34):
        high = hi - lo
        return [
            (x, -a, lo + high * 0.3),
            (x, -a, hi - high * 0.34),
            (x, -a * (1 - c), hi),
            (x, a * (1 - c), hi),
            (x, a, hi - high * 0.34),
            (x, a, lo + high * 0.3),
            (x, a * (1 - c), lo),
            (x, -a * (1 - c), lo),
        ]

    arm = lambda x, y: model.solid(block((x - 13, x + 13), y, (74, 84), 3), SLATE, cast=False)
    for x in (-98, 92):
        fan(model, x, 168, 84, 54, CYAN[1]), arm(x, (50, 120))
    for x in (-86, 80):
        for y in (44, -40):
            model.solid(block((x - 17, x + 17), (y - 9, y + 9), (0, 6), 2), GUN)
            model.solid(block((x - 4, x + 4), (y - 4, y + 4), (6, 40), 1), GUN)
    model.solid(
        loft(
            [
                ring(-196, 20, 34, 62),
                ring(-140, 46, 24, 94),
                ring(-80, 56, 22, 112),
                ring(116, 56, 24, 114),
                ring(200, 30, 62, 108),
            ]
        ),
        BONE,
    )
    model.solid(
        loft(
            [
                [(150, -4, 104), (206, -4, 104), (206, 4, 104), (150, 4, 104)],
                [(196, -3, 168), (226, -3, 168), (226, 3, 168), (196, 3, 168)],
            ]
        ),
        CYAN,
    )
    side = lambda fill, *p: model.flat(fill, *[(x, -56, z) for x, z in p])
    model.flat(INK, (-172, -33, 58), (-143, -46, 70), (-143, -30, 93), (-168, -20, 74))
    model.flat(CYAN[1], (-169, -33, 60), (-158, -38, 64), (-158, -25, 80), (-166, -21, 74))
    side(INK, (-132, 62), (-98, 66), (-98, 84), (-130, 76)), side(
        CYAN[1], (-128, 64), (-114, 66), (-114, 79), (-126, 75)
    )
    side(CYAN[1], (-92, 54), (112, 55), (112, 62), (-92, 61)), side(GUN[2], (-60, 51), (-10, 51), (-10, 85), (-60, 85))
    side(SLATE[1], (-56, 51), (-14, 51), (-14, 81), (-56, 81))
    side(INK, (-46, 64), (-24, 64), (-24, 76), (-46, 76)), side(INK, (14, 68), (32, 68), (32, 80), (14, 80)), side(
        INK, (44, 68), (62, 68), (62, 80), (44, 80)
    )
    model.word("POST", 138, 74, 11, SLATE[1], -50).top(SLATE[0], (-40, 40), (-24, 24), 113.4)
    model.top(SLATE[1], (-28, -8), (-16, 16), 113.6)
    model.top(SLATE[1], (8, 28), (-16, 16), 113.6)
    for x in (-98, 92):
        arm(x, (-130, -54)), fan(model, x, -176, 84, 54, CYAN[1])
    return model


def board(model, x, y, hits=()):
    """A painted target that looks to the firing line on the right: one sees it turned away, with its edge."""
    k = 0.46
    for q in (-11, 9):
        model.front(HIDE[2], (x + q * k, x + q * k + 3), (0, 40), y)
    half = [(26, 26), (26, 72), (14, 82), (12, 100), (6, 108)]
    spec = [(x - u * k, y, z) for u, z in half] + [(x + u * k, y, z) for u, z in reversed(half)]
    model.flat(HIDE[1], *[(u - 4, v, z) for u, v, z in spec]).flat(BONE[0], *spec)
    for u, lo, hi, c in ((18, 32, 72, RUST[1]), (10, 42, 62, BONE[0]), (4, 49, 55, INK)):
        model.flat(
            c,
            *[
                (x + u * k * a, y, (lo + hi) / 2 + (hi - lo) / 2 * b)
                for a, b in ((-1, -0.5), (-1, 0.5), (0, 1), (1, 0.5), (1, -0.5), (0, -1))
            ],
        )
    for u, z in hits:
        model.add(disc(*at(x + u * k, y, z), 1.5, INK, 2))
    return model.shadow([(x - 8, y, 0), (x + 8, y, 0), (x - 10, y, 100), (x + 10, y, 100)])


def shooting_range(long=330, lanes=3, lane=44):
    """Lanes run to the left; 0,0 is the lower end of the firing line. The ground counts in full, so y is doubled."""
    model, deep = Model(), lanes * lane
    model.add(
        rect(-long, -deep, long + 6, deep, SOIL[2], opacity=0.45),
        *[rect(-long + 40, -k * lane - 1, long - 40, 2, BONE[1], opacity=0.7) for k in range(lanes + 1)],
    )
    model.solid(block((-long - 8, -long + 34), (0, deep * 2), (0, 78), 4), HIDE)
    for z in (19, 38, 57):
        model.front(HIDE[2], (-long - 4, -long + 30), (z, z + 2))
    for k, hits in enumerate((((6, 60), (-4, 86)), ((2, 58), (-8, 50), (8, 66)), ())):
        board(model, -long + 62 + 44 * k, (lanes - k - 0.6) * lane * 2, hits)
    return model.solid(block((0, 8), (0, deep * 2), (0, 18), 2), ROCK)


def dish(x, y, s=1.0):
    return group(
        [
            shape("-3,0 3,0 2,-20 -2,-20", GUN[1], 0),
            layer(
                "-31,-40 -25,-52 -8,-53 12,-38 25,-16 24,-3 12,-3 -8,-12 -24,-26",
                BONE[1],
                [
                    ("-32,-40 -25,-54 -8,-53 12,-38 25,-16 22,-8 4,-22 -16,-36", BONE[0]),
                    ("-30,-38 -16,-27 2,-14 25,-2 12,0 -10,-8 -26,-24", BONE[2]),
                ],
                RIM["prop"],
                (0.4, -0.9),
                1.6,
                1,
            ),
            shape("-5,-29 -3,-31 -23,-60 -24,-59", GUN[2], 0),
            shape("12,-22 13,-23 -22,-61 -23,-60", GUN[2], 0),
            shape("-28,-63 -23,-66 -18,-60 -23,-56", RUST[1], 0.6),
        ],
        transform=f"translate({x} {y}) scale({s})",
    )


def ox_shed(wide=310, high=128, deep=230):
    """Laboratory in a module of the ship, with a gate for the Ox."""
    a = wide / 2
    model = body = Model().shadow([(x, y, z) for x in (-a, a) for y in (0, deep) for z in (0, high)])
    for x in (-a + 10, a - 46):
        model.solid(block((x, x + 36), (6, 30), (0, 12), 2), GUN, cast=False)
    model.solid(block((-a, a), (0, 12), (12, high), 8), BONE, cast=False)
    model.front(BONE[2], (-a + 8, a - 8), (12, 44)).front(GUN[2], (-a + 8, a - 8), (12, 20))
    model.front(CYAN[1], (-a + 8, a - 8), (high - 34, high - 26))
    model.front(BONE[0], (-a + 8, a - 8), (high - 5, high))
    for x in (-48, 66):
        model.front(BONE[2], (x, x + 2), (12, high))
    model.front(GUN[2], (-138, -56), (12, high - 12)).front(
        INK, (-131, -63), (12, high - 20)
    )  # window front: lamps and jars
    for x, z, c in (
        (-126, 34, CYAN[1]),
        (-112, 34, BONE[1]),
        (-98, 34, LIME[1]),
        (-82, 34, CYAN[2]),
        (-122, 70, BONE[2]),
        (-106, 70, CYAN[1]),
        (-88, 70, HIDE[1]),
    ):
        model.front(c, (x, x + 9), (z, z + 17)).front(BONE[0], (x + 1.4, x + 3.4), (z + 3, z + 13), opacity=0.7)
    for z in (31, 67):
        model.front(GUN[1], (-131, -63), (z, z + 3))
    model.flat(CYAN[0], (-131, 0, high - 20), (-100, 0, high - 20), (-122, 0, 12), (-131, 0, 12), opacity=0.16)
    model.front(INK, (84, 140), (56, 88)).front(CYAN[1], (88, 136), (60, 84))
    model.flat(CYAN[0], (88, 0, 84), (108, 0, 84), (96, 0, 60), (88, 0, 60))
    model.solid(block((88, 134), (-14, 0), (20, 46), 2), GUN, cast=False)  # air unit
    for z in (25, 31, 37):
        model.front(GUN[2], (94, 128), (z, z + 3), -14)
    model = door = Model()
    model.front(GUN[1], (-38, 52), (12, high - 22)).front(SLATE[1], (-32, 46), (12, high - 28))
    model.front(SLATE[2], (-32, 46), (12, 40))
    model.flat(SLATE[0], (-32, 0, high - 28), (0, 0, high - 28), (-20, 0, 40), (-32, 0, 40))
    for z in range(20, int(high) - 30, 13):
        model.front(SLATE[2], (-32, 46), (z, z + 1.8))
    model.word("OX", 7, 56, 18, BONE[0])
    model.flat(ROCK[0], (-38, 0, 12), (52, 0, 12), (60, -34, 0), (-46, -34, 0))
    model.flat(ROCK[2], (-46, -34, 0), (60, -34, 0), (60, -34, -3), (-46, -34, -3))
    model = roof = Model()
    model.solid(
        across(
            [(-4, high - 4), (-4, high), (26, high + 10), (deep - 26, high + 10), (deep, high), (deep, high - 4)],
            (-a - 4, a + 4),
        ),
        BONE,
        cast=False,
    )
    for x in (-92, -8, 78):
        model.flat(
            BONE[1],
            (x, -4, high),
            (x, 26, high + 10),
            (x, deep - 26, high + 10),
            (x + 3, deep - 26, high + 10),
            (x + 3, 26, high + 10),
            (x + 3, -4, high),
        )
    model.solid(block((-78, 2), (60, 170), (high + 10, high + 18), 3), SLATE, cast=False)
    model.top(CYAN[2], (-72, -41), (68, 160), high + 18).top(CYAN[2], (-35, -4), (68, 160), high + 18)
    model.flat(CYAN[1], (-72, 160, high + 18), (-54, 160, high + 18), (-62, 68, high + 18), (-72, 68, high + 18))
    roof.add(dish(*at(96, 90, high + 10), 1.1))
    return house(body, roof, door, wide, deep * DEEP, high + deep * DEEP)


THINGS = {
    "shop_back": stands(shop_back()),
    "shop": stands(shop_front(), (280, 20), True),
    "pad": lies("".join(pad().out), 400, DECK, keeps=[(-200, -165, 200, 165)]),
    "plover": stands(plover(), [(-190, -20, 200, 30)], True),
    "shooting_range": stands(shooting_range(), [(-338, 0, -296, 132)], True),
    "ox_shed": ox_shed(),
}
