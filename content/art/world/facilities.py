"""Facilities of the camp, each a Model around the middle of its foot line (pad, aircraft and fire: around their
middle).
"""
import math

from interface.items import item
from kit.palette import INK, RAMPS, RIM, UI
from kit.shapes import disc, group, layer, rect, shape
from kit.solid import Model, across, along, at, block, flat, loft
from world.houses import House

BONE, SLATE, CYAN, HIDE, RUST, GUN, UMBER, ROCK, SOIL, LIME = (
    RAMPS[k] for k in "bone slate cyan hide rust gun umber rock soil lime".split()
)
GLOW = (CYAN[0], CYAN[0], CYAN[1])


def goods(m, name, x, y, z, size, tilt=None):
    """An item from the backpack, standing in the camp; with a tilt it lies."""
    a, b = at(x, y, z)
    return m.add(item(name, round(a, 1), round(b - size * (0.42 if tilt is None else 0.1), 1), size, tilt=tilt))


# --- workbench -------------------------------------------------------------------
def workbench():
    m = Model()
    for x in (-112, 104):
        m.solid(block((x, x + 8), (54, 62), (0, 136), 2), GUN)
    m.solid(block((-106, 106), (56, 60), (74, 132), 2), SLATE)  # tool board
    for x, h, w, c in (
        (-88, 26, 7, RUST[1]),
        (-66, 38, 6, BONE[1]),
        (-46, 30, 11, GUN[0]),
        (-22, 34, 6, CYAN[1]),
        (-4, 26, 8, BONE[1]),
        (22, 36, 7, GUN[0]),
        (44, 24, 14, HIDE[1]),
        (72, 34, 6, BONE[1]),
    ):
        m.front(c, (x, x + w), (122 - h, 122), 55).front(INK, (x + w / 2 - 1, x + w / 2 + 1), (122, 126), 55)
    for x in (-110, 98):
        m.solid(block((x, x + 12), (4, 14), (0, 50), 2), GUN)
    m.solid(block((16, 92), (6, 50), (8, 48), 3), SLATE)  # drawers
    for z in (12, 30):
        m.front(SLATE[1], (22, 86), (z, z + 14), 6).front(SLATE[2], (22, 86), (z - 1.4, z), 6).front(
            BONE[1], (46, 62), (z + 6, z + 8.4), 6
        )
    m.solid(block((-96, -40), (10, 46), (0, 26), 3), HIDE).front(HIDE[2], (-92, -44), (11, 14), 10)
    m.solid(block((-118, 118), (0, 60), (50, 58), 3), HIDE)
    m.top(HIDE[1], (-118, 118), (28, 31), 58).top(GUN[1], (-50, 34), (8, 48), 58)
    m.solid(block((42, 62), (8, 26), (58, 66), 2), GUN)  # vice
    for x in ((40, 50), (56, 62)):
        m.solid(block(x, (12, 20), (66, 76), 2), RUST)
    goods(m, "rifle", -8, 20, 58, 74, 0)
    return goods(m, "battery", -90, 26, 58, 28)


# --- kitchen ----------------------------------------------------------------------
def flames(s=1.0):
    return group(
        [
            shape("-17,2 -21,-12 -13,-8 -15,-30 -4,-18 1,-44 9,-20 16,-28 14,-10 21,-14 17,2 0,7", RUST[1], 0.6),
            shape("-12,2 -14,-9 -8,-6 -8,-21 -1,-12 3,-30 8,-12 12,-16 11,-4 13,2 0,5", RUST[0], 0.5),
            shape("-7,2 -8,-5 -4,-4 -2,-14 2,-6 6,-10 8,2 0,4", UI["signal"], 0.4),
            shape("-3,2 -2,-5 1,-2 4,2 0,3", BONE[0], 0.3),
        ],
        "flames",
        transform=f"scale({s})",
    )


def campfire():
    """The kitchen: fire, tripod, pot."""
    m, ring = Model(), [2 * math.pi * k / 11 for k in range(11)]
    m.add(disc(0, 0, 66, SOIL[2], 33, opacity=0.6), disc(0, 0, 42, INK, 20, opacity=0.55))

    def stone(a):
        x, y, s = 42 * math.cos(a), 20 * math.sin(a), 9 + 2 * math.sin(a * 5)
        m.add(
            layer(
                f"{x-s},{y+3} {x-s*.8},{y-6} {x-1},{y-s} {x+s*.8},{y-6} {x+s},{y+2} {x+s*.4},{y+6} {x-s*.5},{y+6}",
                ROCK[1],
                [
                    (f"{x-s-2},{y-4} {x},{y-1} {x+2},{y+9} {x-s-2},{y+9}", ROCK[2]),
                    (f"{x-s},{y-5} {x},{y-s-2} {x+s},{y-5} {x+2},{y-3}", ROCK[0]),
                ],
                r=1,
            )
        )

    for a in ring:
        if math.sin(a) <= 0:
            stone(a)
    for a, b in (((-24, 4), (14, -8)), ((24, 5), (-16, -7)), ((0, 10), (2, -10))):
        m.add(
            shape(f"{a[0]-4},{a[1]-3} {b[0]},{b[1]-4} {b[0]+3},{b[1]+2} {a[0]+2},{a[1]+4}", UMBER[1], 1),
            disc(a[0], a[1], 4.6, HIDE[0], 4.2),
        )
    m.add(flames())
    for a in ring:
        if math.sin(a) > 0:
            stone(a)
    m.add(
        shape("-49,8 -46.4,8 1,-101 -1.6,-102", GUN[2], 0),
        shape("15,-16 17.6,-16 2,-102 -.4,-102", GUN[2], 0),
        shape("-.8,-98 .8,-98 .8,-70 -.8,-70", INK, 0),
    )
    m.add(
        layer(
            "-21,-66 21,-66 24,-62 20,-40 12,-33 -12,-33 -20,-40 -24,-62",
            GUN[1],
            [("-28,-70 -4,-70 0,-28 -28,-28", GUN[2]), ("-28,-44 28,-50 28,-28 -28,-28", INK)],
            RIM["prop"],
            (0.4, -0.9),
            1.6,
            1.6,
        ),
        disc(0, -63, 20, GUN[2], 5),
        disc(0, -62, 16, RUST[0], 3.4),
        shape("-8,-62 -2,-64 3,-62 -2,-61", BONE[0], 0.4),
        shape("48,16 51,15 3,-101 1,-102", GUN[1], 0),
    )
    return m.shadow([(-40, 0, 0), (40, 0, 0), (24, 0, 66), (-24, 0, 66)])


def log_seat(w=112):
    """A trunk to sit on."""
    m, a = Model(), w / 2
    m.solid(across([(0, 2), (-2, 10), (2, 18), (12, 22), (22, 18), (24, 8), (18, 0)], (-a, a)), UMBER)
    for x, z, s in ((-a + 14, 8, 26), (-8, 12, 34), (18, 5, 22)):
        m.front(UMBER[2], (x, x + s), (z, z + 1.6), -1)
    return m.add(disc(a, -11, 4.6, HIDE[0], 11), disc(a + 0.4, -11, 2.6, HIDE[1], 6.6))


# --- ox shed ---------------------------------------------------------------------------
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


def mast(x, y, h):
    """Lattice mast with a red lamp."""
    o = [shape(f"-8,0 -5.6,0 -.4,{-h} -1.8,{-h}", GUN[2], 0), shape(f"8,0 5.6,0 .4,{-h} 1.8,{-h}", GUN[1], 0)]
    for k in range(7):
        t0, t1 = k / 7, (k + 1) / 7
        w0, w1 = 7 * (1 - t0 * 0.85), 7 * (1 - t1 * 0.85)
        s = 1 if k % 2 else -1
        o.append(shape(f"{-s*w0-.7},{-h*t0} {-s*w0+.7},{-h*t0} {s*w1+.7},{-h*t1} {s*w1-.7},{-h*t1}", GUN[1], 0))
    o += [
        shape(f"-16,{-h*.8} 16,{-h*.8-6} 16,{-h*.8-4} -16,{-h*.8+2}", GUN[2], 0),
        shape(f"-12,{-h*.62} 12,{-h*.62-5} 12,{-h*.62-3} -12,{-h*.62+2}", GUN[2], 0),
        shape(f"-3.4,{-h} 3.4,{-h} 2.4,{-h-8} -2.4,{-h-8}", RUST[0], 0.6),
    ]
    return group(o, transform=f"translate({x} {y})")


def ox_shed(w=310, h=128, d=230):
    """Laboratory in a module of the ship, with a gate for the Ox."""
    a = w / 2
    f = House("ox-shed", f"{-a},0 {-a},{-h+16} {-a+14},{-h} {a-14},{-h} {a},{-h+16} {a},0", h)
    m = f.part("body")
    for x in (-a + 10, a - 46):
        m.solid(block((x, x + 36), (6, 30), (0, 12), 2), GUN, cast=False)
    m.solid(block((-a, a), (0, 12), (12, h), 8), BONE, cast=False)
    m.front(BONE[2], (-a + 8, a - 8), (12, 44)).front(GUN[2], (-a + 8, a - 8), (12, 20)).front(
        CYAN[1], (-a + 8, a - 8), (h - 34, h - 26)
    )
    m.front(BONE[0], (-a + 8, a - 8), (h - 5, h))
    for x in (-48, 66):
        m.front(BONE[2], (x, x + 2), (12, h))
    m.front(GUN[2], (-138, -56), (12, h - 12)).front(INK, (-131, -63), (12, h - 20))  # window front: lamps and jars
    for x, z, c in (
        (-126, 34, CYAN[1]),
        (-112, 34, BONE[1]),
        (-98, 34, LIME[1]),
        (-82, 34, CYAN[2]),
        (-122, 70, BONE[2]),
        (-106, 70, CYAN[1]),
        (-88, 70, HIDE[1]),
    ):
        m.front(c, (x, x + 9), (z, z + 17)).front(BONE[0], (x + 1.4, x + 3.4), (z + 3, z + 13), opacity=0.7)
    for z in (31, 67):
        m.front(GUN[1], (-131, -63), (z, z + 3))
    m.flat(CYAN[0], (-131, 0, h - 20), (-100, 0, h - 20), (-122, 0, 12), (-131, 0, 12), opacity=0.16)
    m.front(INK, (84, 140), (56, 88)).front(CYAN[1], (88, 136), (60, 84)).flat(
        CYAN[0], (88, 0, 84), (108, 0, 84), (96, 0, 60), (88, 0, 60)
    )
    m.solid(block((88, 134), (-14, 0), (20, 46), 2), GUN, cast=False)  # air unit
    for z in (25, 31, 37):
        m.front(GUN[2], (94, 128), (z, z + 3), -14)
    m = f.part("door")
    m.front(GUN[1], (-38, 52), (12, h - 22)).front(SLATE[1], (-32, 46), (12, h - 28)).front(
        SLATE[2], (-32, 46), (12, 40)
    )
    m.flat(SLATE[0], (-32, 0, h - 28), (0, 0, h - 28), (-20, 0, 40), (-32, 0, 40))
    for z in range(20, int(h) - 30, 13):
        m.front(SLATE[2], (-32, 46), (z, z + 1.8))
    m.word("OX", 7, 56, 18, BONE[0])
    m.flat(ROCK[0], (-38, 0, 12), (52, 0, 12), (60, -34, 0), (-46, -34, 0)).flat(
        ROCK[2], (-46, -34, 0), (60, -34, 0), (60, -34, -3), (-46, -34, -3)
    )
    m = f.part("roof")
    m.solid(
        across([(-4, h - 4), (-4, h), (26, h + 10), (d - 26, h + 10), (d, h), (d, h - 4)], (-a - 4, a + 4)),
        BONE,
        cast=False,
    )
    for x in (-92, -8, 78):
        m.flat(
            BONE[1],
            (x, -4, h),
            (x, 26, h + 10),
            (x, d - 26, h + 10),
            (x + 3, d - 26, h + 10),
            (x + 3, 26, h + 10),
            (x + 3, -4, h),
        )
    m = f.part("glass")
    m.solid(block((-78, 2), (60, 170), (h + 10, h + 18), 3), SLATE, cast=False).top(
        CYAN[2], (-72, -41), (68, 160), h + 18
    ).top(CYAN[2], (-35, -4), (68, 160), h + 18)
    m.flat(CYAN[1], (-72, 160, h + 18), (-54, 160, h + 18), (-62, 68, h + 18), (-72, 68, h + 18))
    f.part("dish").add(dish(*at(96, 90, h + 10), 1.1))
    return f


# --- bunkroom ------------------------------------------------------------------------------
def bed(m, x, y, blanket, w=66, long=150):
    m.solid(block((x, x + w), (y, y + long), (8, 18), 2), GUN, cast=False).solid(
        block((x + 3, x + w - 3), (y + 2, y + long - 2), (18, 27), 3), BONE, cast=False
    )
    m.solid(block((x - 1, x + w + 1), (y - 1, y + long * 0.62), (14, 30), 3), blanket, cast=False)
    return m.solid(block((x + 12, x + w - 12), (y + long * 0.74, y + long * 0.95), (27, 34), 3), BONE, cast=False)


def tent(w=290, d=200):
    """Bunkroom: a tent with two beds, open towards the viewer."""
    m, inner, a = Model(), Model(), w / 2
    gable = [(-a, 0), (-a, 58), (0, 128), (a, 58), (a, 0)]
    inner.top(SOIL[2], (-a, a), (0, d)).flat(SLATE[2], (-a, d, 0), (-a, d, 58), (0, d, 128), (a, d, 58), (a, d, 0))
    bed(inner, -a + 24, 26, HIDE), bed(inner, a - 90, 26, CYAN)
    inner.solid(block((-22, 22), (100, 140), (0, 28), 3), HIDE, cast=False)
    goods(inner, "flask", 0, 118, 28, 22)
    m.solid(along([(-a - 10, 50), (-a - 10, 54), (0, 134), (a + 10, 54), (a + 10, 50)], (-8, d + 8)), SLATE)
    m.shadow([(x, y, z) for x, z in gable for y in (0, d)])
    for k in (0.34, 0.67):
        m.flat(SLATE[1], (a + 10, d * k, 54), (0, d * k, 134), (0, d * k + 5, 134), (a + 10, d * k + 5, 54))
        m.flat(SLATE[2], (-a - 10, d * k, 54), (0, d * k, 134), (0, d * k + 5, 134), (-a - 10, d * k + 5, 54))
    m.flat(CYAN[1], (a * 0.52, -8, 95), (a * 0.3, -8, 112), (a * 0.3, d + 8, 112), (a * 0.52, d + 8, 95))
    m.add(layer(flat(*[(x, 0, z) for x, z in gable]), INK, over=inner.svg()))
    m.flat(
        SLATE[1], (-a - 10, -8, 54), (0, -8, 134), (a + 10, -8, 54), (a + 10, -8, 44), (0, -8, 119), (-a - 10, -8, 44)
    )
    for s, c in ((-1, SLATE[1]), (1, SLATE[0])):  # flaps tied back, guy ropes
        m.flat(
            c, (s * a, -4, 0), (s * a, -4, 52), (s * (a - 62), -4, 88), (s * (a - 26), -4, 34), (s * (a - 17), -4, 0)
        )
        m.flat(SLATE[2], (s * (a - 26), -4, 34), (s * (a - 62), -4, 88), (s * (a - 42), -4, 78), (s * (a - 12), -4, 36))
        x0, x1 = s * (a + 10), s * (a + 52)
        m.flat(BONE[2], (x0, 0, 52), (x0 + 1.6, 0, 52), (x1 + 1.6, 0, 0), (x1, 0, 0)).front(
            GUN[2], (x1 - 2, x1 + 3), (-3, 8)
        )
    return m


# --- shop ---------------------------------------------------------------------
def shop_back(w=270):
    """Poles and shelf behind the trader."""
    m, a = Model(), w / 2
    for x in (-a, a - 9):
        m.solid(block((x, x + 9), (96, 104), (0, 190), 2), HIDE)
    m.solid(block((-a + 22, a - 22), (84, 102), (0, 104), 3), UMBER, cast=False)
    for z in (34, 68):
        m.front(INK, (-a + 30, a - 30), (z, z + 29), 84)
    for name, x, z, size in (("can", -86, 68, 27), ("pack", 78, 68, 30), ("flask", -54, 68, 26), ("cloth", 36, 68, 28)):
        goods(m, name, x, 84, z, size)
    return m


def shop_front(w=270):
    m, a = Model(), w / 2
    for x in (-a, a - 9):
        m.solid(block((x, x + 9), (0, 8), (0, 160), 2), HIDE)
    m.solid(block((-a - 2, a + 2), (-4, 36), (0, 48), 4), HIDE)
    for k in range(6):
        x = -a + 8 + k * (w - 10) / 6
        m.front(HIDE[2], (x - 3, x - 1), (4, 44), -4)
    m.front(HIDE[2], (-a + 2, a - 2), (0, 6), -4).solid(block((-a - 8, a + 8), (-8, 38), (48, 55), 3), HIDE)
    for name, x, size in (("caps", -104, 36), ("can", -72, 32), ("medkit", 62, 36), ("battery", 104, 32)):
        goods(m, name, x, 14, 55, size)
    # awning: stripes falling towards the buyer, cut hem; it ends above the trader so that he stays visible
    lo, hi, front, back, strips = 168, 194, -14, 104, 9
    step = (w + 28) / strips
    for k in range(strips):
        x0, x1, c = -a - 14 + k * step, -a - 14 + (k + 1) * step, ((BONE[0], BONE[1]), (CYAN[1], CYAN[2]))[k % 2]
        m.flat(c[0], (x0, front, lo), (x0, back, hi), (x1, back, hi), (x1, front, lo), stroke_width=0.5, stroke=c[0])
        m.flat(
            c[1],
            (x0, front, lo),
            (x0, front, lo - 11),
            ((x0 + x1) / 2, front, lo - 17),
            (x1, front, lo - 11),
            (x1, front, lo),
        )
    m.flat(RIM["prop"], (-a - 14, back, hi), (a + 14, back, hi), (a + 14, back, hi - 1.8), (-a - 14, back, hi - 1.8))
    return m.shadow([(x, y, z) for x in (-a - 14, a + 14) for y, z in ((front, lo), (back, hi))])


# --- landing pad and transport ------------------------------------------------------------------
def pad(w=400, d=330, cut=84):
    """Lies flat on the ground, so its depth counts in full; 0,0 is its middle."""
    m = Model()
    a, b = w / 2, d / 2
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
    m.add(
        shape(ring(1, 8), ROCK[2], 0),
        shape(ring(1), ROCK[0], 0),
        shape(ring(0.975), ROCK[1], 0),
        shape(ring(0.84), BONE[1], 0),
        shape(ring(0.79), ROCK[1], 0),
    )
    for x in (-w * 0.17, w * 0.17):
        m.add(rect(x - 1, -d * 0.487, 2, d * 0.974, ROCK[2]))
    for y in (-d * 0.17, d * 0.17):
        m.add(rect(-w * 0.487, y - 1, w * 0.974, 2, ROCK[2]))
    for p in ring(0.965).split():
        x, y = (float(v) for v in p.split(","))
        m.add(disc(x, y, 5, INK, 3), shape(f"{x-3},{y} {x-2},{y-6} {x+2},{y-6} {x+3},{y}", CYAN[0], 0.4))
    return m


def fan(m, x, y, z, r, mark):
    """Ring fan, the same shape the drone has."""
    a, b = at(x, y, z)
    ring = lambda s, dy=0: [
        (a + s * r * math.cos(math.pi * k / 8), b + dy + s * r * 0.5 * math.sin(math.pi * k / 8)) for k in range(16)
    ]
    spec = lambda q: " ".join(f"{u:.1f},{v:.1f}" for u, v in q)
    m.add(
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
        m.add(shape(f"{a-dx},{b-dy} {a-wx},{b-wy} {a+dx},{b+dy} {a+wx},{b+wy}", GUN[1], 0))
    m.add(disc(a, b - 1, r * 0.16, mark, r * 0.08))
    return m.shadow(
        [(x + r * 0.9 * math.cos(math.pi * k / 4), y + r * 0.9 * math.sin(math.pi * k / 4), z) for k in range(8)]
    )


def plover():
    """Transport: four ring fans, cut nose, cockpit to the left. 0,0 is the middle between the feet."""
    m = Model(width=1.8)

    def ring(x, a, lo, hi, c=0.34):
        h = hi - lo
        return [
            (x, -a, lo + h * 0.3),
            (x, -a, hi - h * 0.34),
            (x, -a * (1 - c), hi),
            (x, a * (1 - c), hi),
            (x, a, hi - h * 0.34),
            (x, a, lo + h * 0.3),
            (x, a * (1 - c), lo),
            (x, -a * (1 - c), lo),
        ]

    arm = lambda x, y: m.solid(block((x - 13, x + 13), y, (74, 84), 3), SLATE, cast=False)
    for x in (-98, 92):
        fan(m, x, 168, 84, 54, CYAN[1]), arm(x, (50, 120))
    for x in (-86, 80):
        for y in (44, -40):
            m.solid(block((x - 17, x + 17), (y - 9, y + 9), (0, 6), 2), GUN).solid(
                block((x - 4, x + 4), (y - 4, y + 4), (6, 40), 1), GUN
            )
    m.solid(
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
    m.solid(
        loft(
            [
                [(150, -4, 104), (206, -4, 104), (206, 4, 104), (150, 4, 104)],
                [(196, -3, 168), (226, -3, 168), (226, 3, 168), (196, 3, 168)],
            ]
        ),
        CYAN,
    )
    side = lambda fill, *p: m.flat(fill, *[(x, -56, z) for x, z in p])
    m.flat(INK, (-172, -33, 58), (-143, -46, 70), (-143, -30, 93), (-168, -20, 74)).flat(
        CYAN[1], (-169, -33, 60), (-158, -38, 64), (-158, -25, 80), (-166, -21, 74)
    )
    side(INK, (-132, 62), (-98, 66), (-98, 84), (-130, 76)), side(
        CYAN[1], (-128, 64), (-114, 66), (-114, 79), (-126, 75)
    )
    side(CYAN[1], (-92, 54), (112, 55), (112, 62), (-92, 61)), side(GUN[2], (-60, 51), (-10, 51), (-10, 85), (-60, 85))
    side(SLATE[1], (-56, 51), (-14, 51), (-14, 81), (-56, 81))
    side(INK, (-46, 64), (-24, 64), (-24, 76), (-46, 76)), side(INK, (14, 68), (32, 68), (32, 80), (14, 80)), side(
        INK, (44, 68), (62, 68), (62, 80), (44, 80)
    )
    m.word("POST", 138, 74, 11, SLATE[1], -50).top(SLATE[0], (-40, 40), (-24, 24), 113.4).top(
        SLATE[1], (-28, -8), (-16, 16), 113.6
    )
    m.top(SLATE[1], (8, 28), (-16, 16), 113.6)
    for x in (-98, 92):
        arm(x, (-130, -54)), fan(m, x, -176, 84, 54, CYAN[1])
    return m


# --- range ----------------------------------------------------------------------------
def board(m, x, y, hits=()):
    """A painted target that looks to the firing line on the right: one sees it turned away, with its edge."""
    k = 0.46
    for q in (-11, 9):
        m.front(HIDE[2], (x + q * k, x + q * k + 3), (0, 40), y)
    half = [(26, 26), (26, 72), (14, 82), (12, 100), (6, 108)]
    spec = [(x - u * k, y, z) for u, z in half] + [(x + u * k, y, z) for u, z in reversed(half)]
    m.flat(HIDE[1], *[(u - 4, v, z) for u, v, z in spec]).flat(BONE[0], *spec)
    for u, lo, hi, c in ((18, 32, 72, RUST[1]), (10, 42, 62, BONE[0]), (4, 49, 55, INK)):
        m.flat(
            c,
            *[
                (x + u * k * a, y, (lo + hi) / 2 + (hi - lo) / 2 * b)
                for a, b in ((-1, -0.5), (-1, 0.5), (0, 1), (1, 0.5), (1, -0.5), (0, -1))
            ],
        )
    for u, z in hits:
        m.add(disc(*at(x + u * k, y, z), 1.5, INK, 2))
    return m.shadow([(x - 8, y, 0), (x + 8, y, 0), (x - 10, y, 100), (x + 10, y, 100)])


def shooting_range(long=330, lanes=3, lane=44):
    """Lanes run to the left; 0,0 is the lower end of the firing line. The ground counts in full, so y is doubled."""
    m, deep = Model(), lanes * lane
    m.add(
        rect(-long, -deep, long + 6, deep, SOIL[2], opacity=0.45),
        *[rect(-long + 40, -k * lane - 1, long - 40, 2, BONE[1], opacity=0.7) for k in range(lanes + 1)],
    )
    m.solid(block((-long - 8, -long + 34), (0, deep * 2), (0, 78), 4), HIDE)
    for z in (19, 38, 57):
        m.front(HIDE[2], (-long - 4, -long + 30), (z, z + 2))
    for k, hits in enumerate((((6, 60), (-4, 86)), ((2, 58), (-8, 50), (8, 66)), ())):
        board(m, -long + 62 + 44 * k, (lanes - k - 0.6) * lane * 2, hits)
    return m.solid(block((0, 8), (0, deep * 2), (0, 18), 2), ROCK)


# --- gate -------------------------------------------------------------------------------
def gate(w=180):
    """Two posts with lamps, a beam with a letter on it."""
    m, a = Model(), w / 2
    for x in (-a - 20, a):
        m.solid(block((x, x + 20), (0, 20), (0, 112), 4), BONE).front(CYAN[1], (x + 4, x + 16), (76, 86)).solid(
            block((x + 5, x + 15), (6, 14), (112, 124), 2), GLOW
        )
    m.solid(block((-a, a), (6, 14), (84, 106), 2), SLATE)
    m.front(BONE[0], (-13, 13), (87, 103), 6).flat(BONE[2], (-13, 6, 103), (13, 6, 103), (0, 6, 93))
    return m
