"""The squad's machines: cut-corner plates, upright, tidy. All face left; soles at y = 0."""
from math import dist

from figures.beasts.briars import FAR_ARM, NEAR_ARM
from figures.people.human import far
from figures.people.squad import voss
from figures.rig import Figure
from kit.palette import INK, RAMPS, RIM
from kit.shapes import disc, group, shape

BONE, SLATE, CYAN, GUN = (RAMPS[k] for k in "bone slate cyan gun".split())


def wren(name="wren"):
    """Hovering scout: two ring fans, one eye."""
    f = Figure(name, RIM["squad"], 1.2, "antenna fan_r body fan_l")
    f.joint("body", "root", 0, 0)
    f.joint("head", "body", -9, -1)
    f.joint("aim", "body", -9, -1)
    f.joint("aim_target", "root", -150, 0)
    f.joint("antenna", "body", 6, -10)
    for side, x, y, ramp in (("r", -12, -4, far(BONE)), ("l", 14, 3, BONE)):
        f.joint(f"fan_{side}", "body", x, y)
        f.part(f"fan_{side}").sheet(
            "-14,-1 -9,-5 9,-5 14,-1 9,4 -9,4", ramp[1], [("-16,0 16,0 16,6 -16,6", ramp[2], 0)], r=1.4
        ).flat("-9,-1 -5,-3 5,-3 9,-1 5,1 -5,1", INK, r=0.8)
    p = f.part("body")
    p.sheet("-12,-4 -8,-10 6,-11 12,-6 11,3 4,8 -7,7 -12,2", BONE[1], [("-14,0 14,-3 14,10 -14,10", BONE[2])], r=1.6)
    p.flat("-13,-4 -5,-5 -4,2 -11,3", INK, r=1).flat("-11,-3 -7.6,-3.4 -7.4,.4 -10.4,.8", CYAN[0], r=0.6).flat(
        "1,-8 8,-8.4 8,-6 1,-5.6", CYAN[1], r=0
    )
    f.part("antenna").flat("-.9,1 .9,1 3.4,-12 1.8,-12", GUN[0], r=0)
    return f


def mule(name="mule"):
    """Four thin legs, one eye, a small gun on top."""
    f = Figure(
        name,
        RIM["squad"],
        1.3,
        "fore_shin_r fore_thigh_r shin_r thigh_r antenna gun1 body shin_l thigh_l fore_shin_l fore_thigh_l",
    )
    f.joint("hip", "root", 0, -40)
    f.joint("body", "hip", 0, -40)
    f.joint("head", "body", -27, -39)
    f.joint("aim", "body", 2, -54)
    f.joint("gun1", "aim", 2, -54)
    f.joint("aim_target", "root", -150, -54)
    f.points.update(muzzle=("gun1", -36, -2), casing=("gun1", 4, -8))
    for end, s, h, kn, an in (
        ("fore_", "r", (-20, -36), (-12, -20), (-26, -3)),
        ("", "r", (16, -37), (26, -21), (12, -4)),
        ("", "l", (24, -34), (35, -16), (22, 0)),
        ("fore_", "l", (-12, -33), (-2, -15), (-16, 0)),
    ):
        A, rim = (BONE, 1) if s == "l" else (far(BONE), 0.6)
        l1, l2 = dist(h, kn) + 3, dist(kn, an)
        f.limb("hip", True, **{f"{end}thigh_{s}": h, f"{end}shin_{s}": kn, f"{end}foot_{s}": an})
        f.part(f"{end}thigh_{s}").sheet(
            f"-5,-5 5,-5 5.6,4 3,{l1} -3,{l1} -5.6,4", A[1], [(f"-9,-8 -1,-8 -1,{l1+3} -9,{l1+3}", A[2])], rim, r=0.8
        )
        p = f.part(f"{end}shin_{s}")
        p.sheet(f"-2.6,-3 2.6,-3 2,{l2} -2,{l2}", GUN[2], rim=rim, r=0.4).flat(
            f"-3.4,{l2-3} 3.4,{l2-3} 4,{l2+1} -4,{l2+1}", INK, r=0.4
        )
    b = f.part("body")
    b.sheet(
        "-32,-2 -26,-10 24,-12 31,-6 31,6 24,11 -24,10 -32,5",
        BONE[1],
        [
            ("-36,1 36,-2 36,16 -36,16", BONE[2]),
            ("-6,-16 20,-16 20,14 -6,14", SLATE[1], 0),
            ("-6,0 20,-1 20,14 -6,14", SLATE[2], 0),
        ],
        r=1,
    )
    b.flat("-33,-2 -20,-3 -20,4 -32,4.6", INK, r=0.6).flat("-31,-1 -25.4,-1.4 -25.4,2.6 -30.4,3", CYAN[0], r=0.3).flat(
        "23,-9 26,-9.2 26,8 23,8.6", CYAN[1], r=0
    )
    f.part("antenna", "body", (26, -10)).flat("-.9,2 .9,2 4.4,-26 2.8,-26", GUN[0], r=0).sheet(
        "3,-26 13,-22.4 3.4,-19", CYAN[1], rim=0.6, r=0.2
    )
    f.part("gun1").sheet(
        "-32,-5 -12,-5 -10,-8 10,-8 14,-5 14,3 8,6 -10,6 -12,0 -32,0",
        GUN[1],
        [
            ("-36,-2 20,-2 20,9 -36,9", GUN[2], 0),
            ("-36,-8 -27,-8 -27,4 -36,4", GUN[2], 0),
            ("-2,-10 2,-10 2,8 -2,8", CYAN[1], 0),
        ],
        r=0.5,
    )
    return f


def ox(name="ox"):
    """Battle walker; the rider sits in the open, inside the roll cage."""
    f = Figure(
        name,
        RIM["squad"],
        2,
        FAR_ARM
        + "thigh_r shin_r foot_r engine cage_r pelvis thigh_l shin_l foot_l rider hull cage_l upper_arm_l gun1 pad",
    )
    f.joint("hip", "root", 6, -98)
    f.joint("body", "hip", 6, -98)
    f.joint("head", "body", 0, -178)  # the rider's
    f.joint("aim", "body", 38, -146)
    f.joint("gun1", "aim", 40, -112)
    f.joint("aim_target", "root", -250, -110)
    f.points.update(muzzle=("gun1", -120, 2), casing=("gun1", 14, -14))
    for s, h, kn, an in (("r", (-10, -98), (-30, -62), (-24, -21)), ("l", (24, -96), (10, -54), (28, -14))):
        A, C, mark, rim = (BONE, SLATE, CYAN[1], 1) if s == "l" else (far(BONE), far(SLATE), CYAN[2], 0.6)
        l1, l2 = dist(h, kn), dist(kn, an)
        f.limb("hip", True, **{f"thigh_{s}": h, f"shin_{s}": kn, f"foot_{s}": an})
        f.points[f"sole_{s}"] = f"foot_{s}", -22, 14
        p = f.part(f"thigh_{s}")
        p.sheet(
            f"-11,-10 11,-10 13,4 9,{l1+6} -9,{l1+6} -13,6",
            C[1],
            [(f"-20,-14 -2,-14 -2,{l1+12} -20,{l1+12}", C[2])],
            rim,
            r=1.6,
        )
        p.sheet(
            f"-13,-4 -9,-9 8,-9 12,-4 11,{l1-16} 6,{l1-11} -8,{l1-11} -13,{l1-16}",
            A[1],
            [(f"-20,{l1*.42} 20,{l1*.36} 20,{l1} -20,{l1}", A[2]), (f"-20,-14 -6,-14 -6,{l1} -20,{l1}", A[2])],
            rim * 0.6,
            r=0.8,
        )
        p = f.part(f"shin_{s}")
        p.sheet(f"-8,-7 8,-7 9,8 7,{l2+2} -7,{l2+2} -9,8", GUN[2], rim=rim, r=1.6)
        p.sheet(
            f"-15,-8 -10,-14 6,-14 11,-8 12,{l2-12} 7,{l2-5} -11,{l2-5} -16,{l2-12}",
            A[1],
            [(f"-20,{l2*.62} 20,{l2*.5} 20,{l2} -20,{l2}", A[2]), (f"-20,-20 -7,-20 -7,{l2} -20,{l2}", A[2])],
            rim,
            r=0.8,
        )
        p.flat("-6,4 2,10 10,2 10,9 2,17 -6,11", mark, r=0)
        f.part(f"foot_{s}").sheet(
            "-12,-9 12,-9 18,-2 19,14 -30,14 -32,6 -26,1 -14,-1",
            A[1],
            [("-36,4 22,2 22,18 -36,18", A[2]), ("-36,10 22,10 22,18 -36,18", GUN[2], 0)],
            rim,
            r=1,
        )
    f.part("pelvis", "hip").sheet(
        "-24,-10 26,-12 28,2 18,14 -14,14 -24,4", SLATE[1], [("-30,0 32,-3 32,18 -30,18", SLATE[2])], r=1
    )
    e = f.part("engine", "body", (24, -22))
    for x in (14, 24):
        e.sheet(
            f"{x-3.4},-66 {x+3.4},-69 {x+3.4},-40 {x-3.4},-40",
            GUN[1],
            [(f"{x-5},-80 {x-.4},-80 {x-.4},-30 {x-5},-30", GUN[2], 0)],
            0.8,
            r=0.4,
        )
    e.sheet("-10,-50 26,-54 36,-46 36,-6 26,6 -10,6", SLATE[1], [("-16,-22 40,-26 40,10 -16,10", SLATE[2])], r=1)
    f.part("cage_r", "body").sheet(
        "-50,-48 -46,-48 -38,-108 22,-112 36,-74 40,-74 26,-118 -42,-114", GUN[2], rim=0.6, r=0.4
    )
    seat = dict(hip=(0, 0), body=-3, gun1=(-13, 10, 0), foot_r=(-15, 41, 0), foot_l=(13, 45, 0))
    rider = voss(f"{name}-rider").svg(seat, FAR_ARM + "torso vest head hair collar" + NEAR_ARM)
    f.part("rider", "body", (-6, -44)).flat("8,4 22,4 27,-36 19,-38", GUN[2], r=0.6).add(rider, "-38,-64 28,8")
    t = f.part("hull", "body")
    t.flat("-24,-66 -20,-67 -18,-46 -24,-46", GUN[1], r=0)  # control stick
    t.sheet(
        "-46,-38 -38,-50 -10,-46 20,-46 28,-52 38,-46 38,-4 28,6 -22,8 -38,-8",
        BONE[1],
        [
            ("-60,-18 -10,-14 50,-22 50,12 -60,12", BONE[2]),
            ("-60,-60 -34,-60 -30,-12 -22,12 -60,12", BONE[2]),
            ("-60,-60 50,-60 50,-42 -34,-40 -60,-36", BONE[0]),
        ],
        r=1,
    )
    t.flat("-30,-31 -16,-29 -16,-23 -30,-25", INK, r=0.4).flat("-28,-29.4 -22,-28.6 -22,-24.8 -28,-25.6", CYAN[0], r=0)
    f.part("cage_l", "body").sheet("-42,-46 -37,-46 -29,-110 24,-113 36,-48 41,-49 28,-119 -33,-116", BONE[1], r=0.6)
    f.limb("body", upper_arm_r=(-34, -144), forearm_r=(-58, -126), hand_r=(-80, -146, 132.3))  # far arm: clamp
    f.part("upper_arm_r").sheet("-9,-8 9,-8 9,34 -9,34", SLATE[2], rim=0.6, r=1)
    f.part("forearm_r").sheet(
        "-11,-9 9,-9 12,0 10,26 -10,26 -13,0", BONE[2], [("-16,8 16,8 16,12 -16,12", CYAN[2], 0)], 0.7, r=1
    )
    p = f.part("hand_r")
    p.sheet("-10,-3 -4,-3 -6,12 2,26 -6,24 -14,10", GUN[2], rim=0.7, r=0.6).sheet(
        "4,-3 11,-3 14,10 9,26 3,24 7,12", GUN[2], rim=0.7, r=0.6
    )
    f.part("upper_arm_l", "aim").sheet(
        "-9,-8 9,-8 10,36 -8,36", SLATE[1], [("-14,-10 0,-10 0,40 -14,40", SLATE[2])], r=1
    )
    p = f.part("gun1")  # near arm: gun
    p.sheet(
        "-120,-3 -108,-3 -108,-6 -40,-6 -40,10 -108,10 -108,6 -120,6",
        GUN[1],
        [("-124,2 -30,2 -30,14 -124,14", GUN[2], 0), ("-124,-9 -107,-9 -107,14 -124,14", GUN[2], 0)],
        r=0.4,
    )
    p.sheet(
        "-46,-12 -40,-16 16,-18 24,-12 24,14 16,20 -38,18 -46,12",
        BONE[1],
        [
            ("-50,3 30,0 30,26 -50,26", BONE[2]),
            ("-50,-22 -36,-22 -36,24 -50,24", GUN[1], 0),
            ("-26,-22 -18,-22 -18,26 -26,26", CYAN[1], 0),
            ("-26,2 -18,1.6 -18,26 -26,26", CYAN[2], 0),
        ],
        r=1,
    )
    p.sheet("-10,14 14,14 14,34 -10,32", GUN[1], [("-14,24 18,24 18,38 -14,38", GUN[2], 0)], 0.7, r=0.6)
    f.part("pad", "body", (32, -48)).sheet(
        "-22,-8 -14,-20 12,-22 24,-10 23,12 12,20 -14,18 -21,10",
        BONE[1],
        [
            ("-30,2 30,-4 30,26 -30,26", BONE[2]),
            ("-30,-26 30,-26 30,-13 -30,-8", BONE[0]),
            ("2,-26 9,-26 9,26 2,26", CYAN[1], 0),
        ],
        r=1,
    )
    return f


def fan(id, length, width, turns, tilt, tip=""):
    """Rotor with its faint disc; turn the group `id`, the tilt stays."""
    blade = shape(f"-2,{-width} {length-6},{-width} {length},{2-width} {length},{width} -2,{width}", GUN[2], 0.6) + tip
    hub = disc(0, 0, length * 0.07 + 2, GUN[1])
    return group(
        [
            disc(0, 0, length, BONE[0], opacity=0.1),
            group([group(blade, transform=f"rotate({a})") for a in turns] + [hub], id),
        ],
        transform=f"scale({tilt})",
    )


def shrike(name="shrike"):
    """Attack helicopter from the side and slightly above; the skid stands at y = 0."""
    f, up = Figure(name, RIM["squad"], 2, "tail tail_rotor body canopy gun1 skid wing mast rotor"), -62
    f.joint("body", "root", 0, up)
    f.joint("head", "body", -84, up - 14)
    f.joint("tail_rotor", "body", 216, up - 70)
    f.joint("rotor", "body", 6, up - 82)
    f.joint("aim", "body", -112, up + 32)
    f.joint("gun1", "aim", -112, up + 32)
    f.joint("aim_target", "root", -300, 0)
    f.points.update(muzzle=("gun1", -46, 11), casing=("gun1", 0, 12))
    t = f.part("tail", "body", (60, -14))
    t.sheet(
        "-20,-24 140,-16 152,-12 150,0 20,30 -20,36",
        BONE[1],
        [
            ("-30,0 160,-7 160,40 -30,40", BONE[2]),
            ("-30,-30 160,-20 160,-11 -30,-13", BONE[0]),
            ("92,-30 108,-30 108,30 92,30", CYAN[1], 0),
            ("92,-4 108,-5 108,30 92,30", CYAN[2], 0),
        ],
        r=1.6,
    )
    t.sheet(
        "118,-14 148,-66 168,-68 160,-12 150,-6",
        BONE[1],
        [("116,-10 150,-72 158,-72 140,-4", BONE[2]), ("140,-56 172,-58 172,-48 134,-46", CYAN[1], 0)],
        r=1,
    )
    t.sheet("120,-6 150,-8 168,8 136,10", BONE[0], [("110,6 180,4 180,14 110,14", BONE[2])], r=0.8)
    f.part("tail_rotor").add(fan(f"{name}-tail-blades", 28, 2.2, (25, 115, 205, 295), ".8 1"), "-23,-28 23,28")
    b = f.part("body")
    b.sheet(
        "-152,10 -146,-4 -120,-24 -88,-42 -56,-50 -34,-50 -24,-62 44,-64 64,-50 "
        "108,-34 114,-22 92,10 62,30 10,36 -76,38 -132,32",
        BONE[1],
        [
            ("-160,10 -60,4 120,-6 120,50 -160,50", BONE[2]),
            ("-40,-44 -20,-48 60,-48 120,-28 120,-70 -40,-70", BONE[0]),
            ("-160,26 -60,24 20,22 120,12 120,50 -160,50", SLATE[1], 0),
        ],
        r=2,
    )
    b.flat("-10,-40 38,-42 46,-36 40,-28 -8,-27 -14,-33", INK, r=1)  # air intake
    for x in (-4, 6, 16):
        b.flat(f"{x},-38.4 {x+4},-38.6 {x+3},-28.8 {x-1},-28.7", GUN[1], r=0)
    b.flat("50,-34 62,-22 74,-35 74,-24 62,-11 50,-23", CYAN[1], r=0)
    b.flat("-58,2 -30,0 -30,24 -56,25", BONE[1], r=1).flat("-40,10 -34,9.6 -34,12 -40,12.4", INK, r=0)  # door
    c = f.part("canopy", "body", (-84, -14))
    c.sheet(
        "-58,12 -44,-6 -12,-26 26,-34 40,-32 44,-12 30,2 -10,10 -40,18",
        INK,
        [
            ("-70,16 -44,-6 -12,-26 0,-30 -30,20", SLATE[2]),
            ("-30,-18 -12,-28 -20,22 -40,22", CYAN[2], 0),
            ("6,-34 20,-36 10,12 -4,12", CYAN[2], 0),
        ],
        r=1.4,
    )
    c.flat("-14,-26 -9,-28 -3,9 -8,10", BONE[1], r=0)
    f.part("gun1").sheet(
        "-46,9 -12,3 -12,-4 12,-4 14,6 6,13 -8,13 -12,9 -45,14",
        GUN[1],
        [("-50,12 -10,6 18,5 18,18 -50,18", GUN[2], 0)],
        r=0.6,
    )
    k = f.part("skid", "body", (-10, 34))
    for x in (-44, 22):
        k.flat(f"{x-3},-2 {x+3},-2 {x-3},24 {x-8},24", GUN[2], r=0)
    k.sheet("-78,18 -70,23 44,23 44,28 -72,28 -82,21", GUN[1], r=0.6)
    w = f.part("wing", "body", (-8, 24))
    w.sheet("-26,-12 26,-14 36,16 -16,18", BONE[0], [("-30,10 50,8 50,24 -30,24", BONE[2])], r=0.8)
    for x, y in ((-8, 14), (6, 26)):  # rocket pods
        w.sheet(
            f"{x-38},{y-4} {x-32},{y-8} {x+30},{y-8} {x+36},{y-4} {x+36},{y+5} {x+30},{y+9} {x-32},{y+9} {x-38},{y+5}",
            SLATE[1],
            [
                (f"{x-44},{y+1} {x+44},{y+1} {x+44},{y+14} {x-44},{y+14}", SLATE[2], 0),
                (f"{x-44},{y-12} {x-30},{y-12} {x-30},{y+12} {x-44},{y+12}", INK, 0),
                (f"{x+10},{y-12} {x+16},{y-12} {x+16},{y+12} {x+10},{y+12}", CYAN[1], 0),
            ],
            r=0.6,
        )
    m = f.part("mast", "body", (6, -62))
    m.sheet("-14,2 -8,-6 10,-6 16,2", SLATE[1], [("-20,-2 20,-2 20,6 -20,6", SLATE[2], 0)], r=0.6).flat(
        "-3,-4 3,-4 3,-20 -3,-20", GUN[1], r=0
    )
    f.part("rotor").add(
        fan(f"{name}-blades", 206, 6, (24, 114, 204, 294), "1 .26", shape("176,-6 186,-6 186,6 176,6", CYAN[1], 0)),
        "-206,-54 206,54",
    )
    return f
