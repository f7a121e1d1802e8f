"""Buildings, taken apart as the game needs them. 0,0 is the middle of the foot line of the front wall.

Pieces, from the ground up: `shadow` (the body's own outline, moved), `inside` (floor and back wall, lies with the
ground), `body` (front wall with its doorway), `door`, `roof` (fades when somebody stands behind or inside), and
whatever sits on the roof.
"""
from kit.palette import INK, NIGHT, RAMPS, RIM
from kit.shapes import number, shape
from kit.solid import CAST, Model, across, block

BONE, SLATE, CYAN, HIDE, GUN, UMBER, ROCK = (RAMPS[k] for k in "bone slate cyan hide gun umber rock".split())


class House:
    def __init__(self, name, outline, high):
        self.name, self.outline, self.high, self.parts = name, outline, high, {}

    def part(self, name):
        self.parts[name] = Model()
        return self.parts[name]

    def shadow(self, long=1):
        return shape(self.outline, "inherit", 1, transform=f"translate({number(CAST[0] * self.high * long)} 0)")


def pane(m, x, z, frame=SLATE, lit=False):
    """Window: frame, glass with a slanting reflection, sill."""
    (a, b), (lo, hi) = x, z
    m.front(frame[2], (a - 4, b + 4), (lo - 4, hi + 4)).front(RIM["scav"] if lit else SLATE[2], x, z)
    m.flat(
        CYAN[2] if not lit else BONE[0], (a, 0, hi), (a + (b - a) * 0.5, 0, hi), (a + (b - a) * 0.2, 0, lo), (a, 0, lo)
    )
    m.front(frame[2], ((a + b) / 2 - 1.5, (a + b) / 2 + 1.5), z).front(
        frame[2], x, ((lo + hi) / 2 - 1.2, (lo + hi) / 2 + 1.2)
    )
    return m.front(frame[0], (a - 7, b + 7), (lo - 8, lo - 4))


def post_house(w=440, h=146, d=260):
    """Second Post: a derelict post house, mended with what fell from the sky."""
    a = w / 2
    f = House("post-house", f"{-a},0 {-a},{-h} {a},{-h} {a},0", h)
    m = f.part("inside")
    m.top(HIDE[2], (-a, a), (0, d)).front(SLATE[2], (-a, a), (0, h), d).front(SLATE[1], (-a, a), (0, 30), d)
    for k in range(1, 8):
        m.top(INK, (-a, a), (d * k / 8, d * k / 8 + 2.4), opacity=0.4)
    for k in range(11):  # pigeon-holes for letters
        for q in range(4):
            x, z = -a + 20 + k * 37, 40 + q * 25
            m.front(INK, (x, x + 31), (z, z + 20), d)
            if (k * 7 + q * 5) % 4:
                m.front(
                    (BONE[1], BONE[2], HIDE[0])[(k + q) % 3], (x + 4, x + 12 + (k * q) % 12), (z, z + 12 + k % 5), d
                )
    m = f.part("body")
    m.solid(block((-a, a), (0, 10), (0, h), 7), BONE, cast=False)
    m.front(SLATE[1], (-a + 7, a - 7), (8, 50)).front(BONE[0], (-a + 7, a - 7), (50, 54)).front(
        ROCK[2], (-a + 7, a - 7), (0, 8)
    )
    m.front(BONE[2], (-a + 7, a - 7), (h - 29, h))
    for x, z, s in ((-186, 70, 1), (64, 104, 0.8), (178, 66, 1.1)):  # plaster off, brick below
        m.flat(
            HIDE[1],
            *[(x + s * u, 0, z + s * v) for u, v in ((0, 0), (16, -6), (30, 2), (26, 14), (34, 24), (14, 30), (2, 20))],
        )
        for u, v in ((3, 4), (16, 12), (8, 20)):
            m.front(HIDE[2], (x + s * u, x + s * (u + 12)), (z + s * v, z + s * v + 1.6))
    m.front(GUN[2], (-34, 34), (0, 122)).front(INK, (-27, 27), (0, 115))
    pane(m, (-168, -112), (68, 112)), pane(m, (-94, -56), (68, 112))
    m.front(SLATE[2], (62, 176), (52, 116)).front(INK, (67, 171), (58, 111)).front(
        HIDE[2], (67, 171), (84, 86.4)
    )  # counter window
    for x, c, hi in (
        (72, BONE[1], 14),
        (84, HIDE[0], 18),
        (97, BONE[2], 10),
        (126, BONE[1], 17),
        (140, CYAN[2], 12),
        (153, BONE[1], 15),
    ):
        m.front(c, (x, x + 10), (86, 86 + hi))
    m.solid(block((58, 180), (-16, 0), (48, 55), 3), HIDE, cast=False)
    m.solid(block((-58, -40), (-10, 0), (34, 62), 2), CYAN, cast=False).front(
        INK, (-55, -43), (52, 55), -10
    )  # letter box
    m.solid(block((-38, 38), (-18, 0), (0, 6), 3), ROCK, cast=False)
    m = f.part("door")
    m.front(SLATE[1], (-27, 27), (6, 115)).front(SLATE[2], (-27, -22), (6, 115)).front(
        SLATE[2], (-17, 17), (16, 56)
    ).front(CYAN[2], (-17, 17), (66, 104))
    m.flat(CYAN[1], (-17, 0, 104), (2, 0, 104), (-9, 0, 66), (-17, 0, 66))
    m.front(SLATE[1], (-1.5, 1.5), (66, 104)).front(BONE[0], (18, 23), (54, 62))
    f.parts["roof"] = shingles(a + 14, h, d, 11)
    m = f.part("sign")
    for x in (-76, 76):
        m.front(GUN[2], (x - 2, x + 2), (h - 14, h + 14), -16)
    m.solid(block((-104, 104), (-20, -16), (h - 2, h + 30), 2), SLATE, cast=False)
    m.word("SECOND POST", 0, h + 7, 15, BONE[0], -20)
    m = f.part("chimney")
    m.solid(block((120, 148), (110, 140), (h + 24, h + 92), 3), ROCK, cast=False).front(
        ROCK[2], (120, 148), (h + 80, h + 84), 110
    )
    m.front(INK, (126, 142), (h + 92, h + 93), 124)
    return f


def shingles(a, h, d, seed, ramp=UMBER, rows=6):
    """Roof falling towards the viewer; holes are mended with plates of the ship."""
    m, lo, hi = Model(), (-16, h - 4), (d * 0.56, h + 62)
    at = lambda x, t: (x, lo[0] + (hi[0] - lo[0]) * t, lo[1] + (hi[1] - lo[1]) * t)
    m.solid(
        across([(lo[0], lo[1] - 9), lo, hi, (d + 12, h - 4), (d + 12, h - 13)], (-a, a)),
        (ramp[0], ramp[2], ramp[2]),
        cast=False,
    )
    band = lambda x0, x1, t0, t1, c: m.flat(c, at(x0, t0), at(x0, t1), at(x1, t1), at(x1, t0))
    for r in range(rows):
        t0, t1, wide = r / rows, (r + 1) / rows, 2 * a / 14
        for k in range(15):
            x = -a + (k - (r % 2) / 2) * wide
            x0, x1, dice = max(-a, x), min(a, x + wide), (k * 7 + r * 13 + seed * k * r) % 11
            if x1 - x0 > 2 and dice < 5:
                band(x0, x1, t0, t1, ramp[1])
            if 4 < x1 - x0:
                band(x1 - 1, x1, t0, t1 - 0.03, ramp[2])
        band(-a, a, t0, t0 + 0.025, ramp[2])
    for x, t, w, s, c in ((-150, 0.2, 74, 0.42, BONE), (60, 0.5, 56, 0.36, GUN), (-40, 0.62, 44, 0.3, GUN)):
        band(x, x + w, t, t + s, c[1]), band(
            x, x + w, t + s * 0.55, t + s * 0.75, CYAN[2] if c is BONE else c[2]
        ), band(x, x + w, t - 0.02, t + 0.02, c[2])
    return m.flat(RIM["prop"], at(-a, 1), at(a, 1), at(a, 0.98), at(-a, 0.98))


def ruin(w=352, h=126, d=290):
    """Wrecked quarry office: half the front is down, half the roof is gone."""
    a = w / 2
    wall = [
        (-a, 0),
        (-a, h),
        (-14, h),
        (-4, h * 0.82),
        (26, h * 0.88),
        (40, h * 0.56),
        (76, h * 0.63),
        (90, h * 0.34),
        (128, h * 0.4),
        (144, h * 0.18),
        (a, h * 0.25),
        (a, 0),
    ]
    f = House("ruin", " ".join(f"{x:.0f},{-z:.0f}" for x, z in wall), h)
    brim = lambda m, line, y, deep=13: m.flat(
        ROCK[0], *[(x, y, z) for x, z in line], *[(x, y + deep, z) for x, z in reversed(line)]
    )
    m = f.part("inside")
    m.top(ROCK[2], (-a, a), (0, d)).flat(NIGHT, (-a, 0, 0), (a * 0.3, 0, 0), (-a * 0.2, d, 0), (-a, d, 0), opacity=0.5)
    for k in range(1, 9):
        m.top(NIGHT, (-a, a), (d * k / 9, d * k / 9 + 3), opacity=0.5)
    back = [
        (-a, h),
        (20, h),
        (34, h * 0.8),
        (70, h * 0.88),
        (96, h * 0.5),
        (134, h * 0.58),
        (150, h * 0.3),
        (a, h * 0.36),
    ]
    m.flat(ROCK[1], (-a, d, 0), *[(x, d, z) for x, z in back], (a, d, 0)).front(SLATE[2], (-a, a), (0, 26), d)
    brim(m, back, d)
    m.front(INK, (-62, 2), (48, 100), d).front(SLATE[1], (-62, 2), (48, 54), d).front(
        SLATE[2], (-33, -28), (48, 100), d
    ).front(ROCK[0], (-68, 8), (43, 48), d)
    m.front(GUN[2], (-158, -86), (4, 96), d - 8)  # shelf with ledgers
    for q in (10, 38, 66):
        m.front(INK, (-154, -90), (q, q + 23), d - 8)
        for k in range(5):
            m.front(
                (HIDE[1], SLATE[1], BONE[2])[(k + q) % 3],
                (-152 + k * 12, -144 + k * 12),
                (q, q + 13 + (k * 5 + q) % 8),
                d - 8,
            )
    m.flat(
        ROCK[2],
        (a - 12, 0, h * 0.25),
        (a - 12, 60, h * 0.12),
        (a - 12, d, h * 0.36),
        (a, d, h * 0.36),
        (a, 60, h * 0.12),
        (a, 0, h * 0.25),
    )
    for x, y, s in ((60, 40, 1), (104, 84, 0.8), (136, 30, 1.2), (20, 70, 0.7), (150, 150, 0.8)):  # rubble
        m.flat(ROCK[1], (x - 14 * s, y, 0), (x - 8 * s, y, 11 * s), (x + 6 * s, y, 13 * s), (x + 15 * s, y, 0))
        m.flat(ROCK[0], (x - 8 * s, y, 11 * s), (x + 6 * s, y, 13 * s), (x + 2 * s, y, 7 * s))
    m = f.part("body")
    m.flat(ROCK[1], *[(x, 0, z) for x, z in wall]).front(SLATE[1], (-a, a), (0, 27)).front(
        ROCK[2], (-a, -a + 9), (0, h)
    )
    m.flat(ROCK[2], (-14, 0, h), (-4, 0, h * 0.82), (26, 0, h * 0.88), (-30, 0, 40), (-54, 0, 60))
    m.front(SLATE[2], (-a, -a + 9), (0, 27)).flat(
        HIDE[2], (-50, 0, 74), (-34, 0, 70), (-24, 0, 80), (-30, 0, 96), (-46, 0, 92)
    )
    m.front(GUN[2], (-142, -74), (0, 108)).front(INK, (-136, -80), (0, 102))
    brim(m, wall[1:-1], 0)
    m = f.part("door")
    m.flat(HIDE[1], (-136, 0, 2), (-136, 0, 102), (-160, -34, 102), (-160, -34, 2)).flat(
        HIDE[2], (-140, -6, 14), (-140, -6, 48), (-156, -28, 48), (-156, -28, 14)
    )
    m.flat(HIDE[0], (-140, -6, 58), (-140, -6, 90), (-156, -28, 90), (-156, -28, 58))
    m.flat(RIM["prop"], (-136, 0, 102), (-160, -34, 102), (-160, -34, 100.6), (-136, 0, 100.6))
    m, z, e = f.part("roof"), h + 4, 13  # a torn rest; where it fades, only its edge stays visible
    torn = [(-52, -e), (-40, 40), (-62, 70), (-30, 120), (-58, 160), (-22, 220), (-36, 262), (6, d + e)]
    m.flat(GUN[1], (-a - e, -e, z), *[(x, y, z) for x, y in torn], (-a - e, d + e, z))
    for k in range(7):
        x = -a - e + 6 + k * 20
        low = -e if x < -74 else 185
        m.flat(GUN[2], (x, low, z), (x, d + e, z), (x + 5, d + e, z), (x + 5, low, z))
    m.flat(GUN[2], (-a - e, -e, z), (-52, -e, z), (-52, -e, z - 8), (-a - e, -e, z - 8))
    m.flat(RIM["prop"], (-a - e, d + e, z), (6, d + e, z), (4, d + e, z - 1.8), (-a - e, d + e, z - 1.8))
    m.flat(GUN[0], (-120, 60, z), (-84, 66, z), (-88, 120, z), (-126, 112, z), opacity=0.5)
    m.flat(
        BONE[0],
        (-52, -e, z),
        (a + e, -e, z),
        (a + e, d + e, z),
        (6, d + e, z),
        *[(x, y, z) for x, y in torn[::-1]],
        opacity=0.06,
    )
    for k in range(9):
        x = -46 + k * 26.4
        m.front(BONE[0], (x, x + 15), (z, z + 2.4), -e, opacity=0.75)
        if k > 1:
            m.front(BONE[0], (x, x + 15), (z, z + 2.4), d + e, opacity=0.75)
    for k in range(10):
        y = -e + (d + 2 * e) * (k + 0.2) / 10
        m.flat(BONE[0], (a + e, y, z), (a + e, y + 18, z), (a + e - 2.4, y + 18, z), (a + e - 2.4, y, z), opacity=0.75)
    return f
