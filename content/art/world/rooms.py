"""Inside of buildings: strips that tile to a room of any size, gate pieces.

A room is a rectangle of floor. 0,0 is its upper left corner, y runs down the picture. The upper wall is seen from the
front and HIGH; of the other walls one sees the top, THICK wide, and below the lower wall a narrow front. Doors stand in
the middle of an edge.
"""
import random

from kit.palette import INK, NIGHT, RAMPS, RIM
from kit.shapes import disc, group, join, rect, shape
from kit.solid import UNIT
from kit.stencil import stencil

BONE, SLATE, CYAN, HIDE, RUST, GUN, ROCK, LIME = (RAMPS[k] for k in "bone slate cyan hide rust gun rock lime".split())
HIGH, THICK, GAP = round(2.2 * UNIT), 20, 130  # GAP: width of a doorway


# --- strips --------------------------------------------------------------------
def floor(w, d, seed=5):
    """Slabs of one unit, some sunk, some broken; w and d in units."""
    r, o, u = random.Random(seed), [], UNIT
    o.append(rect(0, 0, w * u, d * u, ROCK[1]))
    for a in range(int(w + 0.99)):
        for b in range(int(d + 0.99)):
            x, y, wide, deep = a * u, b * u, min(u, (w - a) * u), min(u, (d - b) * u)
            q = r.random()
            if q < 0.42:
                o.append(rect(x, y, wide, deep, ROCK[2] if q < 0.3 else ROCK[0], opacity=0.4 if q < 0.3 else 0.35))
            if r.random() < 0.22 and wide == deep == u:  # crack
                p = [(x + u * s, y + u * (0.2 + 0.6 * r.random())) for s in (0, 0.3, 0.55, 0.8, 1)]
                o.append(shape(join(p + [(a, b + 2.4) for a, b in p[3:0:-1]]), NIGHT, 0, opacity=0.6))
    o += [rect(a * u - 1, 0, 2, d * u, NIGHT, opacity=0.45) for a in range(1, int(w + 0.99))]
    o += [rect(0, b * u - 1, w * u, 2, NIGHT, opacity=0.45) for b in range(1, int(d + 0.99))]
    return group(o, "floor")


def border(w, d, fill=BONE[2], inset=16, wide=5):
    """Painted strip along the walls, worn away in places."""
    r, o, x1, y1 = random.Random(3), [], w * UNIT - inset, d * UNIT - inset
    for lying, line, a, b in (
        (1, inset, inset, x1),
        (1, y1 - wide, inset, x1),
        (0, inset, inset, y1),
        (0, x1 - wide, inset, y1),
    ):
        while a < b:
            long = min(b - a, r.uniform(50, 190))
            o.append(rect(a, line, long, wide, fill) if lying else rect(line, a, wide, long, fill))
            a += long + r.uniform(3, 26)
    return group(o, "border", opacity=0.5)


def litter(w, d, count, seed=2):
    """Paper, rubble and splinters."""
    r, o = random.Random(seed), []
    for _ in range(count):
        x, y, s, c = (
            r.uniform(12, w * UNIT - 12),
            r.uniform(14, d * UNIT - 12),
            r.uniform(2.5, 6),
            r.choice((BONE[1], ROCK[0], ROCK[2], HIDE[1], ROCK[0])),
        )
        o.append(
            shape(f"{x-s:.1f},{y:.1f} {x-s*.2:.1f},{y-s*.6:.1f} {x+s:.1f},{y-s*.1:.1f} {x+s*.3:.1f},{y+s*.5:.1f}", c, 0)
        )
    return group(o, "litter")


def wall(w, ramp=SLATE, seed=1):
    """Upper wall, any length; it stands on y = 0."""
    r, u = random.Random(seed), w * UNIT
    o = [
        rect(0, -HIGH, u, HIGH, ROCK[1]),
        rect(0, -HIGH, u, 26, ROCK[2], opacity=0.55),
        rect(0, -78, u, 70, ramp[1]),
        rect(0, -83, u, 5, BONE[2]),
        rect(0, -8, u, 8, NIGHT, opacity=0.7),
    ]
    for k in range(int(w * 1.2)):  # places where the paint came off
        x, low = r.uniform(10, u - 50), r.random() < 0.5
        y, s = (r.uniform(-64, -34), 0.8) if low else (r.uniform(-HIGH + 40, -120), 1.1)
        o.append(
            shape(
                join(
                    [
                        (x + s * a, y + s * b)
                        for a, b in ((0, 8), (9, -8), (24, -3), (32, -13), (44, 2), (36, 14), (20, 9), (8, 18))
                    ]
                ),
                ROCK[2] if low else ROCK[0],
                0,
                opacity=0.55,
            )
        )
    o += [rect(k * UNIT - 0.8, -HIGH, 1.6, HIGH, NIGHT, opacity=0.35) for k in range(1, int(w + 0.99))]
    return group(o, "upper-wall") + crown(0, u)


def crown(x0, x1, y=-HIGH):
    """Top of a wall that runs to the right."""
    return rect(x0, y - THICK * 0.6, x1 - x0, THICK * 0.6, ROCK[0]) + rect(
        x0, y - THICK * 0.6, x1 - x0, 1.8, RIM["prop"]
    )


def frame(d, side, gap=None):
    """Side wall from above. side: -1 left, 1 right; x = 0 is the edge of the floor. gap: "door" or "open", in the
    middle.
    """
    x, mid, top, low = (-THICK if side < 0 else 0), d * UNIT / 2, -HIGH - THICK * 0.6, d * UNIT + THICK
    hi, lo = mid - GAP / 2, mid + GAP / 2
    o = []
    for a, b in ((top, hi), (lo, low)) if gap else ((top, low),):
        o += [
            rect(x, a, THICK, b - a, ROCK[0]),
            rect(x if side > 0 else x + THICK - 3, a, 3, b - a, ROCK[2]),
            rect(x, a, THICK, 1.8, RIM["prop"]),
        ]
    if gap:
        o += [rect(x, hi, THICK, 26, ROCK[2]), rect(x, hi + 26, THICK, GAP - 26, GUN[2])]
        o += [
            shape(f"{x+3},{y+12} {x+3},{y+6} {x+THICK-3},{y} {x+THICK-3},{y+6}", BONE[2], 0)
            for y in range(int(hi + 34), int(lo - 10), 16)
        ]
    if gap == "door":  # its leaf, slid into the wall
        o += [rect(x + 4, hi - 34, 7, 66, SLATE[1]), rect(x + 4, hi + 32, 7, 7, SLATE[2])]
    return group(o, "frame-left" if side < 0 else "frame-right")


def sill(w, d, gap=False):
    """Lower wall: thin, so that it hides nobody."""
    y, mid, u = d * UNIT, w * UNIT / 2, w * UNIT
    runs = ((-THICK, mid - GAP / 2), (mid + GAP / 2, u + THICK)) if gap else ((-THICK, u + THICK),)
    o = [
        rect(a, y, b - a, 12, ROCK[0]) + rect(a, y, b - a, 1.8, RIM["prop"]) + rect(a, y + 12, b - a, 16, ROCK[2])
        for a, b in runs
    ]
    return group(o, "lower-wall")


# --- gate pieces and what hangs on the upper wall; x = 0 is the middle of the piece -----------
def door(open_=0):
    """Steel door, slid aside by open_ (0 to 1)."""
    o = [
        rect(-65, -158, 130, 158, GUN[2]),
        rect(-57, -150, 114, 150, INK),
        '<clipPath id="doorway"><path d="M-57 -150H57V0H-57Z"/></clipPath>',
    ]
    leaf = [
        rect(-57, -150, 114, 150, SLATE[1]),
        rect(-57, -150, 114, 8, SLATE[2]),
        rect(-57, -150, 9, 150, SLATE[2]),
        rect(-36, -128, 72, 36, INK),
        shape("-36,-128 -8,-128 -20,-92 -36,-92", CYAN[2], 0),
        rect(30, -72, 8, 18, BONE[1]),
    ]
    leaf += [shape(f"{x},-8 {x+12},-8 {x+24},-30 {x+12},-30", RUST[2], 0) for x in range(-54, 40, 26)]
    o.append(group(group(leaf, transform=f"translate({-100 * open_:.0f} 0)"), clip_path="url(#doorway)"))
    return group(o + [rect(-65, -162, 130, 5, ROCK[0])], "gate-door")


def exit_(sign="OUT"):
    """Way out: daylight or the night sky shows in it."""
    o = [
        rect(-65, -158, 130, 158, GUN[2]),
        rect(-57, -150, 114, 150, SLATE[2]),
        shape("-57,0 -57,-60 -30,-72 10,-58 57,-70 57,0", SLATE[1], 0),
        shape("-57,0 -40,-22 30,-22 57,0", ROCK[0], 0),
        rect(-65, -162, 130, 5, ROCK[0]),
    ]
    return group(
        o + [shape("-34,-182 34,-182 34,-164 -34,-164", CYAN[2], 0), stencil(sign, 0, -168, 10, BONE[0], "middle")],
        "gate-exit",
    )


def stairs_up(steps=8):
    """Flight that leaves the room through the upper wall."""
    rise, tread, w = 12, 7, 124
    o = [rect(-w / 2 - 8, -170, w + 16, 170, GUN[2]), rect(-w / 2, -164, w, 164, INK)]
    for k in range(steps):
        y = -k * (rise + tread)
        o += [
            rect(-w / 2, y - rise, w, rise, ROCK[2]),
            rect(-w / 2, y - rise - tread, w, tread, ROCK[0]),
            rect(-w / 2, y - rise, w, 1.6, BONE[2]),
        ]
        if k > 4:
            o.append(rect(-w / 2, y - rise - tread, w, rise + tread, INK, opacity=0.2 * (k - 4)))
    for x in (-w / 2 + 7, w / 2 - 11):
        o.append(
            rect(x, -150, 4, 150, GUN[1])
            + rect(x, -150, 4, 150, INK, opacity=0.3)
            + rect(x - 1, -52, 6, 52, GUN[1])
            + rect(x - 2, -55, 8, 5, GUN[0])
        )
    return group(o + [rect(-w / 2 - 8, -174, w + 16, 5, ROCK[0])], "gate-stairs-up")


def stairs_side(steps=6, w=17, rise=13, deep=96):
    """Flight that climbs out through the left wall; 0,0 is the middle of the gap, on the edge of the floor."""
    o = []
    for k in reversed(range(steps)):
        x, z = -THICK - (k + 1) * w, (k + 1) * rise
        o += [
            rect(x, -deep / 2 - z, w, deep, ROCK[0]),
            rect(x, deep / 2 - z, w, z, ROCK[2]),
            rect(x + w - 2.4, -deep / 2 - z, 2.4, deep, BONE[2]),
        ]
        if k > 1:
            o.append(rect(x, -deep / 2 - z, w, deep + z, INK, opacity=0.22 * (k - 1)))
    for y in (-deep / 2 - 34, deep / 2 - 34):
        a, b = -THICK, -THICK - steps * w
        o.append(
            shape(f"{a},{y} {b},{y-steps*rise} {b},{y-steps*rise+5} {a},{y+5}", GUN[1], 0)
            + rect(a - 4, y, 4, 34, GUN[1])
            + rect((a + b) / 2, y - steps * rise / 2, 4, 34, GUN[2])
        )
    return group(o, "gate-stairs-side")


def stairs_down(steps=6):
    """Hole in the floor; the flight leads down to the left. 0,0 is its middle."""
    o = [rect(-76, -48, 152, 96, GUN[2]), rect(-70, -42, 140, 84, INK)]
    for k in range(steps):
        x = 70 - (k + 1) * 20
        o += [
            rect(x, -42 + 2 * k, 20, 84 - 2 * k, ROCK[1]),
            rect(x, -42 + 2 * k, 3, 84 - 2 * k, ROCK[2]),
            rect(x, -42 + 2 * k, 20, 84 - 2 * k, INK, opacity=0.15 * k),
        ]
    o += [
        rect(-76, -84, 4, 40, GUN[1]),
        rect(-2, -84, 4, 40, GUN[1]),
        rect(66, -84, 4, 40, GUN[1]),
        rect(-78, -88, 150, 5, GUN[0]),
    ]
    return group(o, "gate-stairs-down")


def window(w=112, z=(70, 150)):
    """Broken window with the night behind it."""
    a, lo, hi = w / 2, -z[0], -z[1]
    mid = (lo + hi) / 2
    o = [
        rect(-a - 7, hi - 7, w + 14, lo - hi + 14, SLATE[2]),
        rect(-a, hi, w, lo - hi, SLATE[0]),
        shape(f"{-a},{hi} {-a+40},{hi} {-a+10},{lo} {-a},{lo}", CYAN[0], 0),
        shape(f"{a},{hi} {a-34},{hi} {a-26},{hi+18} {a-40},{hi+32} {a-18},{hi+40} {a},{mid+12}", INK, 0),
        rect(-2, hi, 4, lo - hi, SLATE[2]),
        rect(-a, mid - 2, w, 4, SLATE[2]),
        rect(-a - 12, lo + 4, w + 24, 7, ROCK[0]),
    ]
    return group(o, "window")


def bulb(y=-172):
    """Caged lamp over a door."""
    return group(
        [
            rect(-16, y - 8, 32, 6, GUN[2]),
            shape(f"-11,{y-2} 11,{y-2} 8,{y+10} -8,{y+10}", RIM["scav"], 2),
            shape(f"-5,{y-1} 5,{y-1} 4,{y+7} -4,{y+7}", BONE[0], 2, opacity=0.7),
        ]
        + [rect(x, y - 2, 1.6, 12, GUN[2]) for x in (-6, -0.8, 4.4)],
        "bulb",
    )


def gauges(w=104):
    """Controls on the wall: dials, a lever."""
    a = w / 2
    o = [rect(-a, -150, w, 74, GUN[2]), rect(-a, -150, w, 3, GUN[0]), rect(-a + 5, -143, w - 10, 62, SLATE[2])]
    for x, turn in ((-30, -40), (0, 25), (30, 70)):
        o += [
            disc(x, -124, 12, GUN[1]),
            disc(x, -124, 9.4, BONE[1]),
            group(rect(-0.9, -8, 1.8, 9, RUST[1]), transform=f"translate({x} -124) rotate({turn})"),
        ]
    for x, y, c in ((-30, -102, BONE[1]), (-10, -94, BONE[1]), (10, -102, BONE[1]), (30, -92, RUST[1])):
        o += [rect(x - 3, -104, 6, 18, INK), rect(x - 5, y, 10, 5, c)]
    return group(o + [rect(-6, -76, 5, 76, GUN[2]), rect(6, -76, 5, 76, GUN[1])], "gauges")


def pipes(w, y=-176, count=2):
    """Pipes along the upper wall, with brackets."""
    o = []
    for k in range(count):
        o += [
            rect(0, y + 13 * k, w, 9, GUN[1]),
            rect(0, y + 13 * k + 5, w, 4, GUN[2]),
            rect(0, y + 13 * k, w, 1.6, GUN[0]),
        ]
    return group(o + [rect(x, y - 3, 7, 13 * count + 2, GUN[2]) for x in range(30, int(w) - 10, 120)], "pipes")


def puddle(x, y, s=1.0):
    """Spilt sealwort: glows, bubbles, eats into the floor."""
    edge = "-92,4 -84,-22 -52,-18 -28,-44 10,-40 40,-28 76,-36 98,-6 80,18 54,16 36,44 -2,34 -34,46 -58,24 -84,30"
    inner = "-74,3 -66,-12 -42,-10 -20,-32 10,-30 38,-17 68,-24 82,-4 68,9 44,7 27,30 -2,22 -30,33 -50,13 -70,18"
    o = [
        shape(edge, LIME[1], 6, opacity=0.18, transform="scale(1.22)"),
        shape(edge, LIME[2], 6),
        shape(inner, LIME[1], 6),
        shape("-50,-3 -18,-22 10,-21 -6,-10 -30,1", LIME[0], 3),
        shape("30,-8 58,-15 68,-6 48,0", LIME[0], 2),
    ]
    for a, b, r in ((-20, 14, 6), (18, 6, 8), (48, 0, 4), (-52, 6, 4)):
        o.append(
            group(
                [disc(0, 0, r, LIME[2], r * 0.8), shape(f"{-r*.7},-1 0,{-r*.7} {r*.7},-1 0,{r*.1}", LIME[0], r)],
                transform=f"translate({a} {b})",
            )
        )
    return group(o, "hazard-puddle", transform=f"translate({x} {y}) scale({s})")
