"""The squad's machines: cut-corner plates, upright, tidy. All face left; soles at y = 0."""
from math import dist

from figures.beasts.briar_parts import FAR_ARM, NEAR_ARM
from figures.beasts.rotors import fan, rotor
from figures.people.human import far
from figures.people.squad import voss
from figures.rig import Figure
from kit.palette import INK, RAMPS, RIM

BONE, SLATE, CYAN, GUN = (RAMPS[k] for k in "bone slate cyan gun".split())


def wren(name="wren"):
    """Hovering scout: two ring fans, one eye."""
    figure = Figure(name, RIM["squad"], 1.2, "antenna fan_r body fan_l")
    figure.joint("body", "root", 0, 0)
    figure.joint("head", "body", -9, -1)
    figure.joint("aim", "body", -9, -1)
    figure.joint("aim_target", "root", -150, 0)
    figure.joint("antenna", "body", 6, -10)
    for side, x, y, ramp in (("r", -12, -4, far(BONE)), ("l", 14, 3, BONE)):
        figure.joint(f"fan_{side}", "body", x, y)
        figure.part(f"fan_{side}").sheet(
            "-14,-1 -9,-5 9,-5 14,-1 9,4 -9,4", ramp[1], [("-16,0 16,0 16,6 -16,6", ramp[2], 0)], r=1.4
        ).flat("-9,-1 -5,-3 5,-3 9,-1 5,1 -5,1", INK, r=0.8)
    body = figure.part("body")
    body.sheet("-12,-4 -8,-10 6,-11 12,-6 11,3 4,8 -7,7 -12,2", BONE[1], [("-14,0 14,-3 14,10 -14,10", BONE[2])], r=1.6)
    body.flat("-13,-4 -5,-5 -4,2 -11,3", INK, r=1).flat("-11,-3 -7.6,-3.4 -7.4,.4 -10.4,.8", CYAN[0], r=0.6).flat(
        "1,-8 8,-8.4 8,-6 1,-5.6", CYAN[1], r=0
    )
    figure.part("antenna").flat("-.9,1 .9,1 3.4,-12 1.8,-12", GUN[0], r=0)
    return figure


def mule(name="mule"):
    """Four thin legs, one eye, a small gun on top."""
    figure = Figure(
        name,
        RIM["squad"],
        1.3,
        "fore_shin_r fore_thigh_r shin_r thigh_r antenna gun1 body shin_l thigh_l fore_shin_l fore_thigh_l",
    )
    figure.joint("hip", "root", 0, -40)
    figure.joint("body", "hip", 0, -40)
    figure.joint("head", "body", -27, -39)
    figure.joint("aim", "body", 2, -54)
    figure.joint("gun1", "aim", 2, -54)
    figure.joint("aim_target", "root", -150, -54)
    figure.points.update(muzzle=("gun1", -36, -2), casing=("gun1", 4, -8))
    for end, side, hip, knee, ankle in (
        ("fore_", "r", (-20, -36), (-12, -20), (-26, -3)),
        ("", "r", (16, -37), (26, -21), (12, -4)),
        ("", "l", (24, -34), (35, -16), (22, 0)),
        ("fore_", "l", (-12, -33), (-2, -15), (-16, 0)),
    ):
        plate, rim = (BONE, 1) if side == "l" else (far(BONE), 0.6)
        upper_length, lower_length = dist(hip, knee) + 3, dist(knee, ankle)
        figure.limb("hip", True, **{f"{end}thigh_{side}": hip, f"{end}shin_{side}": knee, f"{end}foot_{side}": ankle})
        figure.part(f"{end}thigh_{side}").sheet(
            f"-5,-5 5,-5 5.6,4 3,{upper_length} -3,{upper_length} -5.6,4",
            plate[1],
            [(f"-9,-8 -1,-8 -1,{upper_length+3} -9,{upper_length+3}", plate[2])],
            rim,
            r=0.8,
        )
        pen = figure.part(f"{end}shin_{side}")
        pen.sheet(f"-2.6,-3 2.6,-3 2,{lower_length} -2,{lower_length}", GUN[2], rim=rim, r=0.4).flat(
            f"-3.4,{lower_length-3} 3.4,{lower_length-3} 4,{lower_length+1} -4,{lower_length+1}", INK, r=0.4
        )
    body = figure.part("body")
    body.sheet(
        "-32,-2 -26,-10 24,-12 31,-6 31,6 24,11 -24,10 -32,5",
        BONE[1],
        [
            ("-36,1 36,-2 36,16 -36,16", BONE[2]),
            ("-6,-16 20,-16 20,14 -6,14", SLATE[1], 0),
            ("-6,0 20,-1 20,14 -6,14", SLATE[2], 0),
        ],
        r=1,
    )
    body.flat("-33,-2 -20,-3 -20,4 -32,4.6", INK, r=0.6).flat(
        "-31,-1 -25.4,-1.4 -25.4,2.6 -30.4,3", CYAN[0], r=0.3
    ).flat("23,-9 26,-9.2 26,8 23,8.6", CYAN[1], r=0)
    figure.part("antenna", "body", (26, -10)).flat("-.9,2 .9,2 4.4,-26 2.8,-26", GUN[0], r=0).sheet(
        "3,-26 13,-22.4 3.4,-19", CYAN[1], rim=0.6, r=0.2
    )
    figure.part("gun1").sheet(
        "-32,-5 -12,-5 -10,-8 10,-8 14,-5 14,3 8,6 -10,6 -12,0 -32,0",
        GUN[1],
        [
            ("-36,-2 20,-2 20,9 -36,9", GUN[2], 0),
            ("-36,-8 -27,-8 -27,4 -36,4", GUN[2], 0),
            ("-2,-10 2,-10 2,8 -2,8", CYAN[1], 0),
        ],
        r=0.5,
    )
    return figure


def ox(name="ox"):
    """Battle walker; the rider sits in the open, inside the roll cage."""
    figure = Figure(
        name,
        RIM["squad"],
        2,
        FAR_ARM
        + "thigh_r shin_r foot_r engine cage_r pelvis thigh_l shin_l foot_l rider hull cage_l upper_arm_l gun1 pad",
    )
    figure.joint("hip", "root", 6, -98)
    figure.joint("body", "hip", 6, -98)
    figure.joint("head", "body", 0, -178)  # the rider's
    figure.joint("aim", "body", 38, -146)
    figure.joint("gun1", "aim", 40, -112)
    figure.joint("aim_target", "root", -250, -110)
    figure.points.update(muzzle=("gun1", -120, 2), casing=("gun1", 14, -14))
    for side, hip, knee, ankle in (("r", (-10, -98), (-30, -62), (-24, -21)), ("l", (24, -96), (10, -54), (28, -14))):
        plate, cloth, mark, rim = (BONE, SLATE, CYAN[1], 1) if side == "l" else (far(BONE), far(SLATE), CYAN[2], 0.6)
        upper_length, lower_length = dist(hip, knee), dist(knee, ankle)
        figure.limb("hip", True, **{f"thigh_{side}": hip, f"shin_{side}": knee, f"foot_{side}": ankle})
        figure.points[f"sole_{side}"] = f"foot_{side}", -22, 14
        pen = figure.part(f"thigh_{side}")
        pen.sheet(
            f"-11,-10 11,-10 13,4 9,{upper_length+6} -9,{upper_length+6} -13,6",
            cloth[1],
            [(f"-20,-14 -2,-14 -2,{upper_length+12} -20,{upper_length+12}", cloth[2])],
            rim,
            r=1.6,
        )
        pen.sheet(
            f"-13,-4 -9,-9 8,-9 12,-4 11,{upper_length-16} 6,{upper_length-11} "
            f"-8,{upper_length-11} -13,{upper_length-16}",
            plate[1],
            [
                (f"-20,{upper_length*.42} 20,{upper_length*.36} 20,{upper_length} -20,{upper_length}", plate[2]),
                (f"-20,-14 -6,-14 -6,{upper_length} -20,{upper_length}", plate[2]),
            ],
            rim * 0.6,
            r=0.8,
        )
        pen = figure.part(f"shin_{side}")
        pen.sheet(f"-8,-7 8,-7 9,8 7,{lower_length+2} -7,{lower_length+2} -9,8", GUN[2], rim=rim, r=1.6)
        pen.sheet(
            f"-15,-8 -10,-14 6,-14 11,-8 12,{lower_length-12} "
            f"7,{lower_length-5} -11,{lower_length-5} -16,{lower_length-12}",
            plate[1],
            [
                (f"-20,{lower_length*.62} 20,{lower_length*.5} 20,{lower_length} -20,{lower_length}", plate[2]),
                (f"-20,-20 -7,-20 -7,{lower_length} -20,{lower_length}", plate[2]),
            ],
            rim,
            r=0.8,
        )
        pen.flat("-6,4 2,10 10,2 10,9 2,17 -6,11", mark, r=0)
        figure.part(f"foot_{side}").sheet(
            "-12,-9 12,-9 18,-2 19,14 -30,14 -32,6 -26,1 -14,-1",
            plate[1],
            [("-36,4 22,2 22,18 -36,18", plate[2]), ("-36,10 22,10 22,18 -36,18", GUN[2], 0)],
            rim,
            r=1,
        )
    figure.part("pelvis", "hip").sheet(
        "-24,-10 26,-12 28,2 18,14 -14,14 -24,4", SLATE[1], [("-30,0 32,-3 32,18 -30,18", SLATE[2])], r=1
    )
    engine = figure.part("engine", "body", (24, -22))
    for x in (14, 24):
        engine.sheet(
            f"{x-3.4},-66 {x+3.4},-69 {x+3.4},-40 {x-3.4},-40",
            GUN[1],
            [(f"{x-5},-80 {x-.4},-80 {x-.4},-30 {x-5},-30", GUN[2], 0)],
            0.8,
            r=0.4,
        )
    engine.sheet("-10,-50 26,-54 36,-46 36,-6 26,6 -10,6", SLATE[1], [("-16,-22 40,-26 40,10 -16,10", SLATE[2])], r=1)
    figure.part("cage_r", "body").sheet(
        "-50,-48 -46,-48 -38,-108 22,-112 36,-74 40,-74 26,-118 -42,-114", GUN[2], rim=0.6, r=0.4
    )
    seat = dict(hip=(0, 0), body=-3, gun1=(-13, 10, 0), foot_r=(-15, 41, 0), foot_l=(13, 45, 0))
    rider = voss(f"{name}-rider").svg(seat, FAR_ARM + "torso vest head hair collar" + NEAR_ARM)
    figure.part("rider", "body", (-6, -44)).flat("8,4 22,4 27,-36 19,-38", GUN[2], r=0.6).add(rider, "-38,-64 28,8")
    hull = figure.part("hull", "body")
    hull.flat("-24,-66 -20,-67 -18,-46 -24,-46", GUN[1], r=0)  # control stick
    hull.sheet(
        "-46,-38 -38,-50 -10,-46 20,-46 28,-52 38,-46 38,-4 28,6 -22,8 -38,-8",
        BONE[1],
        [
            ("-60,-18 -10,-14 50,-22 50,12 -60,12", BONE[2]),
            ("-60,-60 -34,-60 -30,-12 -22,12 -60,12", BONE[2]),
            ("-60,-60 50,-60 50,-42 -34,-40 -60,-36", BONE[0]),
        ],
        r=1,
    )
    hull.flat("-30,-31 -16,-29 -16,-23 -30,-25", INK, r=0.4).flat(
        "-28,-29.4 -22,-28.6 -22,-24.8 -28,-25.6", CYAN[0], r=0
    )
    figure.part("cage_l", "body").sheet(
        "-42,-46 -37,-46 -29,-110 24,-113 36,-48 41,-49 28,-119 -33,-116", BONE[1], r=0.6
    )
    figure.limb("body", upper_arm_r=(-34, -144), forearm_r=(-58, -126), hand_r=(-80, -146, 132.3))  # far arm: clamp
    figure.part("upper_arm_r").sheet("-9,-8 9,-8 9,34 -9,34", SLATE[2], rim=0.6, r=1)
    figure.part("forearm_r").sheet(
        "-11,-9 9,-9 12,0 10,26 -10,26 -13,0", BONE[2], [("-16,8 16,8 16,12 -16,12", CYAN[2], 0)], 0.7, r=1
    )
    pen = figure.part("hand_r")
    pen.sheet("-10,-3 -4,-3 -6,12 2,26 -6,24 -14,10", GUN[2], rim=0.7, r=0.6).sheet(
        "4,-3 11,-3 14,10 9,26 3,24 7,12", GUN[2], rim=0.7, r=0.6
    )
    figure.part("upper_arm_l", "aim").sheet(
        "-9,-8 9,-8 10,36 -8,36", SLATE[1], [("-14,-10 0,-10 0,40 -14,40", SLATE[2])], r=1
    )
    pen = figure.part("gun1")  # near arm: gun
    pen.sheet(
        "-120,-3 -108,-3 -108,-6 -40,-6 -40,10 -108,10 -108,6 -120,6",
        GUN[1],
        [("-124,2 -30,2 -30,14 -124,14", GUN[2], 0), ("-124,-9 -107,-9 -107,14 -124,14", GUN[2], 0)],
        r=0.4,
    )
    pen.sheet(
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
    pen.sheet("-10,14 14,14 14,34 -10,32", GUN[1], [("-14,24 18,24 18,38 -14,38", GUN[2], 0)], 0.7, r=0.6)
    figure.part("pad", "body", (32, -48)).sheet(
        "-22,-8 -14,-20 12,-22 24,-10 23,12 12,20 -14,18 -21,10",
        BONE[1],
        [
            ("-30,2 30,-4 30,26 -30,26", BONE[2]),
            ("-30,-26 30,-26 30,-13 -30,-8", BONE[0]),
            ("2,-26 9,-26 9,26 2,26", CYAN[1], 0),
        ],
        r=1,
    )
    return figure


def shrike(name="shrike"):
    """Attack helicopter from the side and slightly above; the skid stands at y = 0."""
    figure, up = Figure(name, RIM["squad"], 2), -62
    figure.joint("body", "root", 0, up)
    figure.joint("head", "body", -84, up - 14)
    figure.joint("tail_rotor", "body", 216, up - 70)
    figure.joint("rotor", "body", 6, up - 82)
    figure.joint("aim", "body", -112, up + 32)
    figure.joint("gun1", "aim", -112, up + 32)
    figure.joint("aim_target", "root", -300, 0)
    figure.points.update(muzzle=("gun1", -46, 11), casing=("gun1", 0, 12))
    tail = figure.part("tail", "body", (60, -14))
    tail.sheet(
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
    tail.sheet(
        "118,-14 148,-66 168,-68 160,-12 150,-6",
        BONE[1],
        [("116,-10 150,-72 158,-72 140,-4", BONE[2]), ("140,-56 172,-58 172,-48 134,-46", CYAN[1], 0)],
        r=1,
    )
    tail.sheet("120,-6 150,-8 168,8 136,10", BONE[0], [("110,6 180,4 180,14 110,14", BONE[2])], r=0.8)
    figure.part("tail_rotor").add(fan(f"{name}-tail-blades", 28, 2.2, (25, 115, 205, 295), ".8 1"), "-23,-28 23,28")
    body = figure.part("body")
    body.sheet(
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
    body.flat("-10,-40 38,-42 46,-36 40,-28 -8,-27 -14,-33", INK, r=1)  # air intake
    for x in (-4, 6, 16):
        body.flat(f"{x},-38.4 {x+4},-38.6 {x+3},-28.8 {x-1},-28.7", GUN[1], r=0)
    body.flat("50,-34 62,-22 74,-35 74,-24 62,-11 50,-23", CYAN[1], r=0)
    body.flat("-58,2 -30,0 -30,24 -56,25", BONE[1], r=1).flat("-40,10 -34,9.6 -34,12 -40,12.4", INK, r=0)  # door
    canopy = figure.part("canopy", "body", (-84, -14))
    canopy.sheet(
        "-58,12 -44,-6 -12,-26 26,-34 40,-32 44,-12 30,2 -10,10 -40,18",
        INK,
        [
            ("-70,16 -44,-6 -12,-26 0,-30 -30,20", SLATE[2]),
            ("-30,-18 -12,-28 -20,22 -40,22", CYAN[2], 0),
            ("6,-34 20,-36 10,12 -4,12", CYAN[2], 0),
        ],
        r=1.4,
    )
    canopy.flat("-14,-26 -9,-28 -3,9 -8,10", BONE[1], r=0)
    figure.part("gun1").sheet(
        "-46,9 -12,3 -12,-4 12,-4 14,6 6,13 -8,13 -12,9 -45,14",
        GUN[1],
        [("-50,12 -10,6 18,5 18,18 -50,18", GUN[2], 0)],
        r=0.6,
    )
    skid = figure.part("skid", "body", (-10, 34))
    for x in (-44, 22):
        skid.flat(f"{x-3},-2 {x+3},-2 {x-3},24 {x-8},24", GUN[2], r=0)
    skid.sheet("-78,18 -70,23 44,23 44,28 -72,28 -82,21", GUN[1], r=0.6)
    wing = figure.part("wing", "body", (-8, 24))
    wing.sheet("-26,-12 26,-14 36,16 -16,18", BONE[0], [("-30,10 50,8 50,24 -30,24", BONE[2])], r=0.8)
    for x, y in ((-8, 14), (6, 26)):  # rocket pods
        wing.sheet(
            f"{x-38},{y-4} {x-32},{y-8} {x+30},{y-8} {x+36},{y-4} {x+36},{y+5} {x+30},{y+9} {x-32},{y+9} {x-38},{y+5}",
            SLATE[1],
            [
                (f"{x-44},{y+1} {x+44},{y+1} {x+44},{y+14} {x-44},{y+14}", SLATE[2], 0),
                (f"{x-44},{y-12} {x-30},{y-12} {x-30},{y+12} {x-44},{y+12}", INK, 0),
                (f"{x+10},{y-12} {x+16},{y-12} {x+16},{y+12} {x+10},{y+12}", CYAN[1], 0),
            ],
            r=0.6,
        )
    mast = figure.part("mast", "body", (6, -62))
    mast.sheet("-14,2 -8,-6 10,-6 16,2", SLATE[1], [("-20,-2 20,-2 20,6 -20,6", SLATE[2], 0)], r=0.6).flat(
        "-3,-4 3,-4 3,-20 -3,-20", GUN[1], r=0
    )
    figure.order = "tail tail_rotor body canopy gun1 skid wing mast " + rotor(figure, "rotor", 206, 4)
    return figure
