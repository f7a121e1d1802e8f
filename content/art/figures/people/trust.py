"""The Trust, owners of the Stair: upright slabs, blank bone masks with one slit. All face left."""
from math import cos, dist, sin

from figures.people.guns import lance, machine_gun
from figures.people.human import arms, far, free, hands, human, sides, torso
from figures.people.sable import SUIT
from figures.rig import Figure
from kit.palette import GRADE, INK, RAMPS, RIM

BONE, SLATE, GUN = (RAMPS[k] for k in "bone slate gun".split())
VIO = GRADE["elite"]  # accent of the Trust


def slab_legs(f, l1=28, l2=27, b=1.0):
    for s, rim, S, C in sides(GUN, SUIT):
        slab_leg(f, s, rim, S, C, l1, l2, b)


def slab_leg(f, s, rim, S, C, l1, l2, b):
    p = f.part(f"thigh_{s}")
    p.sheet(
        f"{-5*b},-4 {5*b},-5 {5.4*b},{l1*.7} {4*b},{l1+2} {-4*b},{l1+2} {-5.4*b},{l1*.6}",
        C[1],
        [(f"-12,-8 -1,-8 -1,{l1+6} -12,{l1+6}", C[2])],
        rim,
        r=1.4,
    )
    p.sheet(
        f"{-5.6*b},1 {3*b},-1 {3*b},{l1-7} {-1*b},{l1-2} {-5.6*b},{l1-2}",
        S[1],
        [(f"-12,-8 {-2*b},-8 {-2*b},{l1+6} -12,{l1+6}", S[2], 0)],
        0,
        r=0.3,
    )
    p = f.part(f"shin_{s}")
    p.sheet(
        f"{-4*b},-3 {4*b},-4 {4.6*b},4 {3.6*b},{l2} {-3.6*b},{l2} {-4.4*b},6",
        C[1],
        [(f"-12,-8 -1,-8 -1,{l2+6} -12,{l2+6}", C[2])],
        rim,
        r=1.4,
    )
    p.sheet(
        f"{-6.4*b},-7 {.4*b},-7 {3*b},-4 {3*b},{l2-4} {-6*b},{l2-1}",
        S[1],
        [(f"-12,-9 {-2.6*b},-9 {-2.6*b},{l2+6} -12,{l2+6}", S[2], 0)],
        rim * 0.7,
        r=0.3,
    )
    f.part(f"foot_{s}").sheet(
        "-5,-5 5,-5 6,5 -12,5 -12,0 -6,-1.6",
        S[1],
        [("-14,-7 -4,-7 -4,2 -14,2.6", S[2]), ("-14,3 8,3 8,7 -14,7", INK, 0)],
        rim * 0.8,
        r=0.4,
    )


def mask(p, top=0):
    """Blank plate in front of a dark hood; `top` makes it taller."""
    p.sheet(f"-3,{-24-top} 7,{-23-top*.6} 10,-18 9,-3 4,1 -3,2", GUN[2], [("-6,-16 14,-14 14,6 -6,6", SLATE[2])], r=0.4)
    p.sheet(
        f"-11,{-20-top} -6,{-26-top} 1,{-25-top} 1,0 -4,5 -10,1",
        BONE[1],
        [
            (f"-2,{-30-top} 4,{-30-top} 4,8 -3,8", BONE[2], 0),
            (f"-14,{-30-top} 6,{-30-top} 6,{-19-top} -14,{-16-top}", BONE[0]),
        ],
        0.8,
        r=0.4,
    )
    p.flat(f"-7.6,{-18-top} -5.4,{-18.4-top} -5.2,-2 -7.2,-2.6", INK, r=0).flat(
        f"-7,{-16-top} -5.9,{-16.2-top} -5.8,-5 -6.8,-5.4", VIO, r=0
    )


def slab_pad(p, b=1.0, h=20):
    """Shoulder plate like a shield, down to the elbow."""
    p.sheet(
        f"{-7*b},-5 {-4*b},-8 {7*b},-8 {7.6*b},{h-6} {3*b},{h} {-7*b},{h}",
        GUN[1],
        [(f"-14,4 14,2 14,{h+6} -14,{h+6}", GUN[2]), ("-14,-10 14,-10 14,-5 -14,-3.4", GUN[0])],
        r=0.4,
    )
    p.flat(f"{1.4*b},-4 {3.4*b},-4 {3.4*b},{h-4} {1.4*b},{h-2}", VIO, r=0)


def steward(name="steward"):
    f, k = human(name, "tl", dict(hip=(2, -59), body=0, foot_r=(-11, -8, 0), foot_l=(13, -5, 0)), legs=(28, 27)), 1.12
    slab_legs(f, b=1.15)
    arms(f, SUIT, GUN, 1.1)
    hands(f, GUN)
    torso(f, SUIT, k)
    a = f.part("vest", "body")
    a.sheet(
        "-8,-7 9,-8 9,14 -1,18 -8,14",
        GUN[1],
        [("-12,3 14,2 14,20 -12,20", GUN[2]), ("-12,-10 -3,-10 -3,20 -12,20", GUN[2], 0)],
        0.6,
        r=0.3,
    )
    a.sheet(
        "-13,-32 -8,-37 11,-37 13,-33 12,-12 8,-8 -9,-8 -13,-12",
        GUN[1],
        [("-16,-22 16,-24 16,-4 -16,-4", GUN[2]), ("-16,-40 -6,-40 -6,-4 -16,-4", GUN[2], 0)],
        r=0.4,
    )
    b = f.part("pack", "body")  # drum of ammunition
    b.sheet(
        "10,-40 25,-40 29,-36 29,-6 25,-2 10,-2",
        GUN[1],
        [("6,-22 32,-23 32,2 6,2", GUN[2], 0), ("6,-44 32,-44 32,-36 6,-34", GUN[0])],
        r=0.4,
    )
    b.flat("21.6,-39.6 24.4,-39.6 24.4,-2.4 21.6,-2.4", VIO, r=0)
    c, run = f.part("belt", "body", (18, -3)), [(-14 + 15 * cos(a / 4), 3 + 17 * sin(a / 4)) for a in range(13)]
    for i, ((x0, y0), (x1, y1)) in enumerate(zip(run, run[1:])):  # hangs from the drum to the gun
        u, v = (y1 - y0) * 0.62, (x0 - x1) * 0.62
        c.flat(
            f"{x0-u:.1f},{y0-v:.1f} {x1-u:.1f},{y1-v:.1f} {x1+u:.1f},{y1+v:.1f} {x0+u:.1f},{y0+v:.1f}",
            (BONE[2], INK)[i % 2],
            r=0,
        )
    mask(f.part("head"))
    slab_pad(f.pens["upper_arm_l"], 1.1)
    return f.wear(machine_gun)


def rook(name="rook"):
    """Tall, masked; stiff coat panels and a lance rifle."""
    f = human(name, "tl", dict(hip=(2, -71), body=0, foot_r=(-8, -8, 0), foot_l=(9, -5, 0)), legs=(34, 32.2))
    slab_legs(f, 34, 33, 0.95)
    arms(f, SUIT, GUN, 0.95)
    hands(f, GUN)
    torso(f, SUIT, 0.95)
    for slot, spec, S in (
        ("coat_r", "4,-6 11,-7 20,50 13,56 8,50", far(GUN)),
        ("coat_l", "-7,-6 8,-7 11,53 3,60 -8,54", GUN),
    ):
        f.part(slot, "hip").sheet(spec, S[1], [("-20,14 24,8 24,70 -20,70", S[2])], 1, r=0.3)
    f.pens["coat_l"].flat("1,4 3,4 4.6,50 2.6,52", VIO, r=0)
    a = f.part("vest", "body")
    a.sheet(
        "-11,-33 -7,-38 10,-38 12,-33 9,-8 -8,-6",
        GUN[1],
        [("-16,-22 16,-24 16,0 -16,0", GUN[2]), ("-16,-42 -5,-42 -5,0 -16,0", GUN[2], 0)],
        r=0.4,
    )
    a.flat("-8,-8 9,-10 9,-5 -8,-3", INK, r=0).flat("-1,-30 1,-30 1,-12 -1,-12", VIO, r=0)
    mask(f.part("head"), 6)
    slab_pad(f.pens["upper_arm_l"], 0.95, 22)
    free(f, "hand_l", (6, 9, 30), (10, 31, 0))
    f.wear(lance)
    f.still = f.low
    return f


def doorman(name="doorman"):
    """Gun made to hang from a ceiling plate; in the field the plate sits on a tripod."""
    f, (L, B, S) = Figure(name, RIM["tl"], order="foot_r body plate foot_l foot_m yoke gun1"), GUN
    f.joint("body", "root", 6, -36)
    f.joint("aim", "body", -28, -85)
    f.joint("gun1", "aim", -28, -85)
    f.joint("head", "gun1", -44, -85)
    f.joint("aim_target", "root", -200, -85)
    f.points.update(muzzle=("gun1", -70, 2), casing=("gun1", 10, 16))
    for slot, spec, (_, b, s) in (
        ("foot_r", "-4,-36 3,-36 -26,-9 -34,-9", far(GUN)),
        ("foot_l", "-2,-42 6,-42 36,1 27,3", GUN),
        ("foot_m", "-6,-42 2,-42 -12,5 -22,5", GUN),
    ):
        f.part(slot, at=(4, 0)).sheet(spec, b, [("-50,-16 50,-16 50,9 -50,9", s, 0)], 0.8, r=0.3)
    m = f.part("body")
    m.sheet(
        "-7,4 7,4 7,-84 -7,-84", B, [("-10,9 -1,9 -1,-99 -10,-99", S, 0), ("-9,-32 9,-32 9,-28 -9,-28", INK, 0)], r=0.3
    ).flat("1.6,-72 3.8,-72 3.8,-40 1.6,-40", VIO, r=0)
    m.sheet("4,-26 20,-27 23,-23 23,-3 19,0 4,0", B, [("0,-13 26,-14 26,4 0,4", S, 0)], r=0.3).flat(
        "12,-22 15,-22 15,-5 12,-5", VIO, r=0
    )
    p = f.part("plate", "body", (0, -82))
    p.sheet("-54,-4 -50,-10 12,-10 15,-6 15,3 -54,3", B, [("-60,-3 20,-3 20,9 -60,9", S, 0)], r=0.3).flat(
        "-6,2 -22,2 -6,20", S, r=0
    )
    f.part("yoke", "body", (-34, -79)).sheet(
        "-12,0 12,0 8,9 8,28 -8,28 -8,9", S, [("0,-2 14,-2 14,30 0,30", B, 0)], 0.7, r=0.3
    )
    g = f.part("gun1")
    g.sheet(
        "-70,-1 -60,-1 -60,-3 -20,-3 -20,9 -60,9 -60,6 -70,6",
        B,
        [("-74,3 0,3 0,14 -74,14", S, 0), ("-74,-5 -60,-5 -60,12 -74,12", S, 0)],
        1,
        r=0.3,
    )
    g.sheet(
        "-16,-13 20,-13 25,-8 25,12 18,17 -16,17",
        B,
        [("-30,2 30,1 30,22 -30,22", S, 0), ("-20,-16 30,-16 30,-9 -20,-9", L, 0)],
        r=0.4,
    ).flat("10,-6 13,-6 13,10 10,10", VIO, r=0)
    g.sheet(
        "-24,-14 -18,-20 -8,-21 -8,19 -15,25 -24,18",
        BONE[1],
        [("-12,-26 0,-26 0,30 -12,30", BONE[2], 0), ("-30,-26 0,-26 0,-13 -30,-10", BONE[0])],
        0.8,
        r=0.4,
    )
    g.flat("-20.4,-9 -17.6,-9.6 -17.6,14 -20.4,13", INK, r=0).flat("-19.5,-6 -18.4,-6.2 -18.4,8 -19.5,7.6", VIO, r=0)
    return f


def beadle(name="beadle"):
    """Two-legged armoured walker, 2.2 times a man's height."""
    f = Figure(name, RIM["tl"], 2, "gun2 thigh_r shin_r foot_r pelvis shin_l thigh_l foot_l torso head gun1")
    f.joint("hip", "root", 13, -120)
    f.joint("body", "hip", 13, -120)
    f.joint("head", "body", -7, -190)
    f.joint("gun2", "body", -7, -192)
    f.joint("gun1", "body", 37, -186)
    f.joint("aim_target", "root", -250, -136)
    f.points.update(muzzle=("gun1", -98, 50), casing=("gun1", 4, 36))
    for s, h, kn, an, S, C in (
        ("r", (1, -118), (23, -74), (-13, -18), far(GUN), far(SUIT)),
        ("l", (27, -116), (55, -70), (29, -11), GUN, SUIT),
    ):
        rim, l1, l2 = 1 if s == "l" else 0.6, dist(h, kn), dist(kn, an)
        f.limb("hip", True, **{f"thigh_{s}": h, f"shin_{s}": kn, f"foot_{s}": an})
        f.points[f"sole_{s}"] = f"foot_{s}", -26, 11
        p = f.part(f"thigh_{s}")
        p.sheet(
            f"-12,-10 11,-12 13,4 10,{l1+8} -9,{l1+8} -13,10",
            S[1],
            [(f"-20,-16 -2,-16 -2,{l1+12} -20,{l1+12}", S[2], 0)],
            rim,
            r=0.8,
        )
        p.flat(f"-6,{l1-3} -3,{l1-6} 3,{l1-6} 6,{l1-3} 6,{l1+2} 3,{l1+5} -3,{l1+5} -6,{l1+2}", INK, r=0).flat(
            f"-2,{l1-2.6} 2,{l1-2.6} 2,{l1+1.6} -2,{l1+1.6}", S[0], r=0
        )
        p = f.part(f"shin_{s}")
        p.sheet(
            f"-7,-6 7,-6 8,10 6,{l2+2} -6,{l2+2} -8,10", C[1], [(f"-12,-8 0,-8 0,{l2+8} -12,{l2+8}", C[2])], rim, r=1
        )
        p.sheet(
            f"-3,-14 0,-24 12,-24 15,-18 15,{l2-22} 8,{l2-8} -3,{l2-8}",
            S[1],
            [(f"-14,-30 3,-30 3,{l2} -14,{l2}", S[2], 0)],
            rim,
            r=0.5,
        )
        if s == "l":
            p.flat(f"7.4,-12 10.4,-12 10.4,{l2-28} 7.4,{l2-24}", VIO, r=0)
        f.part(f"foot_{s}").sheet(
            "-9,-10 9,-10 17,3 17,11 -34,11 -34,3 -14,-2",
            S[1],
            [("-40,1 22,1 22,14 -40,14", S[2], 0), ("-40,7.6 22,7.6 22,14 -40,14", INK, 0)],
            rim,
            r=0.6,
        )
    f.part("pelvis", "hip").sheet(
        "-24,-14 16,-16 20,0 14,14 -14,14 -22,4", SUIT[1], [("-30,0 30,-2 30,18 -30,18", SUIT[2])], r=0.6
    )
    for slot, rim, S in (("gun2", 0.6, far(GUN)), ("gun1", 1, GUN)):
        g = f.part(slot)  # gun below, shoulder slab over it
        g.sheet(
            "-98,45 -88,45 -88,42 -30,42 -30,57 -88,57 -88,54 -98,54",
            S[1],
            [("-104,50 0,50 0,64 -104,64", S[2], 0), ("-104,36 -87,36 -87,60 -104,60", S[2], 0)],
            rim,
            r=0.4,
        )
        g.sheet(
            "-36,36 -30,32 18,32 24,38 24,58 16,66 -36,62", S[1], [("-40,50 28,49 28,72 -40,72", S[2], 0)], rim, r=0.5
        )
        g.sheet(
            "-18,-20 -10,-28 18,-28 24,-22 24,32 16,44 -18,44",
            S[1],
            [("-24,8 30,4 30,50 -24,50", S[2], 0), ("-24,-32 30,-32 30,-18 -24,-14", S[0])],
            rim,
            r=0.6,
        )
    f.pens["gun1"].flat("12,-20 16,-20 16,34 12,39", VIO, r=0)
    t = f.part("torso", "body")
    t.sheet(
        "-20,-8 -28,-30 -28,-96 -14,-118 22,-122 32,-112 38,-94 36,-30 24,-8",
        GUN[1],
        [
            ("-40,-130 -6,-130 -6,0 -40,0", GUN[2], 0),
            ("-12,-36 50,-40 50,0 -12,0", GUN[2], 0),
            ("-20,-130 50,-130 50,-106 -20,-102", GUN[0]),
        ],
        r=0.8,
    )
    for x in (-4, 0):
        t.flat(f"{x},-90 {x+2.4},-90 {x+2.4},-62 {x},-62", INK, r=0)
    m = f.part("head")
    m.sheet(
        "-20,-30 -10,-48 8,-52 8,20 -5,34 -20,20",
        BONE[1],
        [("-1,-60 14,-60 14,46 -1,46", BONE[2], 0), ("-30,-60 14,-60 14,-34 -30,-26", BONE[0])],
        r=0.6,
    )
    m.flat("-12.4,-26 -7.4,-27 -7.4,18 -12.4,16", INK, r=0).flat("-11,-20 -8.8,-20.4 -8.8,9 -11,8", VIO, r=0)
    return f
