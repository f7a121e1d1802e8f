"""Things that stand in the field, each a Model around the middle of its foot line."""
import math
import random

from kit.palette import INK, RAMPS, RIM
from kit.shapes import disc, group, layer, number, shape
from kit.solid import Model, across, along, block

SOIL, GRASS, ROCK, HIDE, GUN, BONE, RUST, CYAN, SLATE = (
    RAMPS[k] for k in "soil grass rock hide gun bone rust cyan slate".split()
)


def crate(w=62, d=52, h=46, ramp=HIDE, band=GUN):
    m, a = Model(), w / 2
    m.solid(block((-a, a), (0, d), (0, h)), ramp)
    m.front(INK, (-a + 4, a - 4), (h * 0.48, h * 0.52), opacity=0.45)
    for s in (-1, 1):
        x = sorted((s * (a - 4), s * (a - 13)))
        m.front(band[2], x, (0, h)).top(band[1], x, (0, d), h).front(
            band[0], (s * (a - 8.5) - 1.5, s * (a - 8.5) + 1.5), (h - 9, h - 6)
        )
    m.top(ramp[1], (-a + 14, a - 14), (d * 0.47, d * 0.53), h)
    return m.front(BONE[1], (-9, 9), (h * 0.6, h * 0.84)).front(ramp[2], (-6, 3), (h * 0.69, h * 0.75))


def barrel(ramp=SLATE, band=CYAN):
    m = Model()
    m.add(
        layer(
            "-16,0 -16,-40 16,-40 16,0 10,6 0,8 -10,6",
            ramp[1],
            [
                ("-18,-44 -6,-44 -6,10 -18,10", ramp[2], 0),
                ("9,-44 13,-44 13,10 9,10", ramp[0], 0),
                ("-18,-25 18,-25 18,-16 -18,-16", band[1], 0),
                ("-18,-25 -6,-25 -6,-16 -18,-16", band[2], 0),
            ],
            r=0,
        ),
        disc(0, -40, 16, ramp[0], 8),
        disc(0, -39.4, 12.6, ramp[1], 6),
        disc(5, -41, 3, INK, 1.5),
        shape("-16,-41 -11,-46.6 0,-48.6 11,-46.6 16,-41 11,-45 0,-47 -11,-45", RIM["prop"], 1),
    )
    return m.shadow(
        [(15 * math.cos(a), 15 * math.sin(a) + 2, z) for a in (math.pi * k / 4 for k in range(8)) for z in (0, 40)]
    )


def rock(w=30, h=22, seed=1):
    r, m = random.Random(seed), Model()
    q = lambda v: v * r.uniform(0.88, 1.12)
    top = f"{-w*.5},{-h*.45} {q(-w*.3)},{q(-h*.95)} {q(w*.12)},{q(-h*1.08)} {w*.46},{-h*.6}"
    m.add(
        layer(
            f"{-w*.56},0 {top} {w*.56},{-h*.12} {w*.3},{h*.14} {-w*.3},{h*.16}",
            ROCK[1],
            [
                (f"{-w},{h} {-w},{-h*.5} {-w*.16},{-h*.42} {-w*.04},{h}", ROCK[2]),
                (f"{-w*.5},{-h*.5} {-w*.3},{-h*1.3} {w*.6},{-h*1.3} {w*.5},{-h*.56} {-w*.1},{-h*.4}", ROCK[0]),
            ],
            RIM["prop"],
            (0.2, -0.98),
            1.2,
            0.8,
        )
    )
    return m.shadow(
        [
            (-w * 0.6, 0, 0),
            (w * 0.5, 0, 0),
            (w * 0.5, w * 0.3, 0),
            (-w * 0.5, w * 0.3, 0),
            (0, w * 0.2, h),
            (-w * 0.3, 0, h * 0.8),
        ]
    )


def stalk(h=92, seed=1):
    """Parasol plant: thin stems, flat caps."""
    r, m = random.Random(seed), Model()
    for dx, k in ((-13, 0.62), (11, 0.78), (-1, 1.0)):
        x, y, c = dx * 1.3, -h * k, (15 + 9 * k) * r.uniform(0.9, 1.1)
        m.add(shape(f"{dx*.3-1.8},1 {x-1},{y} {x+1.2},{y} {dx*.3+1.8},1", SOIL[0], 0))
        m.add(
            layer(
                f"{x-c},{y} {x-c*.7},{y-c*.34} {x+c*.1},{y-c*.5} {x+c*.8},{y-c*.26} "
                f"{x+c},{y+1} {x+c*.5},{y+c*.22} {x-c*.6},{y+c*.2}",
                GRASS[1],
                [
                    (f"{x-c-2},{y+1} {x-c*.2},{y-c*.06} {x+c+2},{y+1} {x+c},{y+c} {x-c},{y+c}", GRASS[2]),
                    (f"{x-c*.6},{y-c*.4} {x+c*.1},{y-c*.6} {x+c*.1},{y-c*.16} {x-c*.5},{y-c*.08}", GRASS[0]),
                ],
                RIM["prop"],
                (0.2, -0.98),
                1.2,
                2,
            )
        )
        m.shadow([(x + c * math.cos(a), c * 0.7 * math.sin(a), -y) for a in (math.pi * q / 4 for q in range(8))])
    return m.shadow([(-5, 0, 0), (5, 0, 0), (0, 0, h)])


def barrier(w=150, h=38):
    """Low concrete cover with worn warning marks."""
    m, a = Model(), w / 2
    m.solid(across([(0, 0), (0, 9), (9, 16), (11, h), (21, h), (23, 16), (32, 9), (32, 0)], (-a, a)), ROCK)
    for k in range(4):
        x = -a + w * (k + 0.3) / 4
        m.flat(RUST[2], (x, 9, 17), (x + 12, 9, 17), (x + 20, 11, h - 3), (x + 8, 11, h - 3))
    for x in (-a + 14, a - 24):
        m.front(INK, (x, x + 10), (0, 5))
    return m.flat(ROCK[2], (a - 22, 11, h), (a - 14, 10, h * 0.6), (a, 10, h * 0.7), (a, 11, h))


def sandbags(count=5):
    """Two rows of filled sacks."""
    r, m = random.Random(count), Model()
    sack = "-15,-1 -16,-7 -13,-13 -4,-15 6,-14.6 13,-12.6 16,-7 14.6,-1 8,1 -9,1"
    for row, some in ((0, count), (1, count - 1), (2, count - 3)):
        for k in range(some):
            c = (HIDE, SOIL, HIDE)[r.randrange(3)]
            m.add(
                group(
                    layer(
                        sack,
                        c[1],
                        [
                            ("-20,-5 -2,-3 20,-6 20,6 -20,6", c[2]),
                            ("-20,-12 0,-10 20,-13 20,-20 -20,-20", c[0]),
                            ("9,-20 11,-20 10,4 8,4", c[2], 0),
                        ],
                        RIM["prop"],
                        (0.2, -0.98),
                        1,
                        1.6,
                    ),
                    transform=f"translate({number((k - (some - 1) / 2) * 29)} {-row * 12})",
                )
            )
    a = count * 14.5
    return m.shadow([(x, y, z) for x in (-a, a) for y in (0, 16) for z in (0, 14)]).shadow(
        [(x, 8, 36) for x in (-a + 24, a - 24)] + [(-a, 0, 0), (a, 0, 0)]
    )


def lamp(h=168, lit=True):
    """Street lamp on a bent pole."""
    m = Model()
    m.solid(block((-9, 9), (0, 16), (0, 12), 3), ROCK)
    m.add(
        shape(f"-3.4,-10 3.4,-10 2.4,{-h+18} 10,{-h+4} 34,{-h} 34,{-h+4} 12,{-h+9} 6,{-h+20} 5,{-h+30}", GUN[1], 1),
        shape(f"-3.4,-10 0,-10 .6,{-h+20} -1,{-h+20}", GUN[2], 0),
    )
    m.add(
        layer(
            f"24,{-h-5} 52,{-h-3} 56,{-h+4} 52,{-h+7} 24,{-h+7} 20,{-h+2}",
            GUN[1],
            [(f"10,{-h+3} 60,{-h+3} 60,{-h+9} 10,{-h+9}", GUN[2], 0)],
            RIM["prop"],
            (0.2, -0.98),
            1.2,
            1,
        ),
        shape(f"27,{-h+7} 49,{-h+7} 46,{-h+10.6} 30,{-h+10.6}", RIM["scav"] if lit else SLATE[2], 0.6),
    )
    m.front(CYAN[1], (-3.2, 3), (62, 70))
    return m.shadow([(-3, 8, 0), (3, 8, 0), (4, 8, h), (0, 8, h)]).shadow(
        [(x, 8, h) for x in (6, 52)] + [(52, 12, h - 6)]
    )


def locker(open_=False, ramp=SLATE, w=46, d=34, h=128):
    """One locker; the leaf of an open one stands towards the viewer."""
    m, a = Model(), w / 2
    m.solid(block((-a, a), (0, d), (0, h), 2), ramp)
    if open_:
        m.front(INK, (-a + 4, a - 4), (6, h - 5)).front(HIDE[2], (-a + 4, a - 4), (72, 75)).front(
            RUST[1], (-a + 8, -a + 17), (46, 70)
        )
        m.front(RUST[2], (-a + 8, -a + 12), (46, 70))
        m.front(BONE[2], (2, 13), (75, 92)).front(BONE[1], (4, 15), (6, 26))
        m.flat(ramp[2], (a - 2, 0, 4), (a - 2, 0, h - 4), (a + 13, -34, h - 4), (a + 13, -34, 4))
        m.flat(RIM["prop"], (a - 2, 0, h - 4), (a + 13, -34, h - 4), (a + 13, -34, h - 5.6), (a - 2, 0, h - 5.6))
        return m
    m.front(ramp[2], (-a + 4, -a + 5.4), (5, h - 5)).front(ramp[2], (a - 5.4, a - 4), (5, h - 5))
    for z in (h - 26, h - 19, h - 12):
        m.front(INK, (-11, 11), (z, z + 3), opacity=0.7)
    return m.front(BONE[1], (a - 12, a - 8.6), (56, 70)).front(BONE[2], (-9, 5), (78, 86))


def sign(lines=("SECOND POST",), h=104):
    """Post with boards that point the way."""
    m = Model()
    m.solid(block((-4, 4), (0, 7), (0, h), 1.6), HIDE)
    for k, s in enumerate(lines):
        z, side = h - 12 - 25 * k, -1 if k % 2 else 1
        w = 22 + 7.2 * len(s)
        a, b = (-14, w - 14) if side > 0 else (14 - w, 14)
        tip = b + 10 if side > 0 else a - 10
        tail, nose = (a, b) if side > 0 else (b, a)
        edge = [(tail, -3, z - 10), (tail, -3, z + 10), (nose, -3, z + 10), (tip, -3, z), (nose, -3, z - 10)]
        c = (BONE, CYAN, BONE)[k % 3]
        m.flat(c[2], *[(x, y, q - 2.4) for x, y, q in edge]).flat(c[1] if c is BONE else c[2], *edge)
        m.flat(RIM["prop"], (a, -3, z + 10), (b, -3, z + 10), (b, -3, z + 8.8), (a, -3, z + 8.8))
        m.word(s, (a + b) / 2 + side * 2, z - 4.4, 9, SLATE[2] if c is BONE else BONE[0], -3)
        m.shadow([(x, 0, q) for x, _, q in edge])
    return m


def fence(units=2, seed=0, unit=90):
    """Runs to the right from 0,0: sheets of hull between posts, two wires above."""
    m = Model()
    for k in range(units):
        ramp, x, hi = (GUN, BONE, GUN, SLATE, GUN, HIDE)[(k * 5 + seed) % 6], k * unit, 46 + (k * 7 + seed) % 3 * 4
        m.solid(across([(2, 4), (2, hi), (6, hi), (6, 4)], (x + 5, x + unit - 5)), ramp)
        m.front(ramp[2], (x + 5, x + unit - 5), (4, 13), 2).front(
            ramp[2], (x + unit * 0.4, x + unit * 0.43), (4, hi), 2
        )
        for a in (12, unit - 14):
            m.front(INK, (x + a, x + a + 2.4), (hi - 8, hi - 5.6), 2)
        for z in (60, 74):
            m.front(GUN[2], (x, x + unit), (z, z + 1.6), 4)
    for k in range(units + 1):
        m.solid(block((k * unit - 5, k * unit + 5), (0, 10), (0, 82), 2), GUN)
    return m


def van():
    """Wreck of a small mail van, sunk on its rims."""
    m = Model(width=1.8)
    side = [(-112, 8), (-114, 46), (-86, 54), (-58, 96), (96, 96), (104, 88), (106, 8)]
    m.solid(along(side, (0, 74)), BONE).flat(SLATE[2], (-83, 8, 58), (-61, 8, 92), (-61, 66, 92), (-83, 66, 58))
    m.flat(SLATE[1], (-83, 8, 58), (-72, 8, 75), (-72, 50, 75), (-83, 60, 58))
    m.top(HIDE[2], (40, 84), (10, 60), 96).top(BONE[1], (-30, -27), (0, 74), 96).top(BONE[1], (24, 27), (0, 74), 96)
    m.add(
        layer(
            " ".join(f"{x},{-z}" for x, z in side),
            BONE[1],
            [
                ("-120,-32 110,-36 110,0 -120,0", BONE[2], 0),
                ("-120,-44 110,-48 110,-37 -120,-33", CYAN[2], 0),
                ("-120,-60 -64,-60 -70,0 -120,0", ROCK[1], 0),
                ("60,-100 110,-100 110,-60 84,-44 70,-20 50,-40 66,-66", HIDE[2]),
                ("-120,-14 110,-14 110,0 -120,0", GUN[2], 0),
            ],
            r=1,
        )
    )
    m.add(
        shape("-76,-56 -56,-86 -34,-86 -34,-56", INK, 1),
        shape("-76,-56 -66,-72 -46,-56", SLATE[1], 0),
        shape("-30,-14 -30,-94 -28,-94 -28,-14", GUN[2], 0),
        shape("26,-14 26,-94 28,-94 28,-14", GUN[2], 0),
        shape("-22,-50 -10,-50 -10,-47 -22,-47", GUN[2], 0),
        shape("-114,-30 -102,-31 -102,-22 -113,-21", INK, 1),
        shape("-118,-18 -66,-18 -66,-10 -118,-8", GUN[1], 0.6),
    )
    m.word("POST", -1, 62, 13, SLATE[1])
    for x, s in ((-74, 1), (68, 0.9)):
        m.add(
            shape(f"{x-23},-8 {x-17},-27 {x},-33 {x+17},-27 {x+23},-8", INK, 3),
            group(
                layer(
                    "-17,2 -15,-12 0,-19 15,-12 17,2 10,5 -10,5",
                    GUN[2],
                    [("-7,-8 0,-11 7,-8 7,3 -7,3", ROCK[1], 1.4)],
                    r=3,
                ),
                transform=f"translate({x} 0) scale({s})",
            ),
        )
    return m.add(shape("-126,4 -96,-4 -50,3 0,-1 50,4 92,-3 118,5 60,11 -80,11", SOIL[2], 3))
