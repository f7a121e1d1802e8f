"""The rank and file of the Briars."""
from figures.beasts.briar_parts import (
    BONE,
    FAR_ARM,
    FAR_LEG,
    HIDE,
    LIME,
    NEAR_ARM,
    NEAR_LEG,
    PLUM,
    beast_leg,
    briar,
    claw_arm,
    eye,
    quill,
    sac,
    slabs,
    teeth,
)
from figures.rig import aim
from kit.palette import INK


def burr(name="burr"):
    """Slow walker: one arm has grown into a club and drags along."""
    figure = briar(
        name, FAR_ARM + FAR_LEG + NEAR_LEG + "shell torso jaw head" + NEAR_ARM, (6, -47), (-18, -86), (-5, -79), -8, -8
    )
    beast_leg(figure, "r", (3, -46), (2, -24), (16, -10), (9, -3), 1.05)
    beast_leg(figure, "l", (7, -45), (-9, -28), (-3, -9), (-10, -2), 1.1)
    claw_arm(figure, "r", (-16, -78), (-27, -58), (-38, -44), 0.95, 20)
    torso = figure.part("torso", "body")
    torso.sheet(
        "-9,5 -10,-7 -13,-17 -22,-27 -26,-37 -20,-45 -4,-50 10,-45 15,-33 12,-17 10,-6 10,6",
        PLUM[1],
        [
            ("-30,-32 -14,-24 -6,-14 -2,8 -30,8", PLUM[2]),
            ("-4,-12 18,-18 18,-10 -3,-5", PLUM[2]),
            ("-28,-40 -18,-50 8,-50 2,-42 -14,-38", PLUM[0]),
        ],
        r=2,
    )
    for y, x in ((-25, -17), (-19, -12.6), (-13, -10)):
        torso.flat(f"{x},{y} {x+10},{y-1} {x+9},{y+1.6} {x+1},{y+2.6}", PLUM[1], r=0.2)
    torso.sheet(
        "-10,-5 11,-7 12,3 8,15 5,6 1,14 -3,5 -7,12 -10,4", HIDE[1], [("1,-9 14,-9 14,18 2,18", HIDE[2])], 0.5, r=0.3
    )
    shell = figure.part("shell", "body")
    for spike in ((6, -44, 16, -60), (11, -36, 26, -48), (13, -26, 27, -33)):
        quill(shell, *spike, 3.6)
    jaw = figure.part("jaw")
    jaw.sheet("4,-3 -2,0 -8,5 -13,9 -13,14 -7,15 0,10 5,4", PLUM[1], [("-16,11 8,4 8,18 -16,18", PLUM[2])], 0, r=1)
    jaw.flat("-12.4,10 -12.8,5 -10,8.4 -8,4.4 -6.6,6.4", BONE[1], r=0)
    head = figure.part("head")
    head.flat("3,-3 -3,4 -10,5 -13,-2", INK, r=0.4).flat("-13,-2 -12,3 -10,-1.4 -7.4,3.6 -6,-1", BONE[0], r=0)
    head.sheet(
        "5,4 8,-4 6,-13 -1,-17.4 -9,-16.4 -14,-11 -15.4,-4 -14,-1 -7,0 -2,4",
        PLUM[1],
        [("-20,-4 -10,-5 -3,-8 2,-3 10,-8 10,6 -20,6", PLUM[2])],
        0.9,
        r=1,
    )
    eye(head, -10, -7.4, 0.9)
    slabs(
        head,
        "-6,-15 0,-20 8,-16 11,-7 6,1 0,-5",
        ("-5,-16 0,-21 5,-17 1,-9 -3,-10", "6,-17 11,-11 11,-3 6,0 3,-7"),
        0.8,
    )
    elbow, wrist = (24, -57), (29, -29)  # club arm
    figure.limb("aim", upper_arm_l=(6, -80), forearm_l=elbow, hand_l=(*wrist, aim(elbow, wrist) - 6))
    figure.part("upper_arm_l").sheet(
        "-7,-5 5,-8 8,2 7,16 5,30 -5,30 -8,14", PLUM[1], [("-12,12 12,17 12,34 -12,34", PLUM[2])], r=2
    )
    forearm_l = figure.part("forearm_l")
    forearm_l.sheet("-5,-4 5,-5 8,8 9,28 -9,28 -8,8", PLUM[1], [("1,-8 14,-8 14,32 2,32", PLUM[2])], r=2)
    slabs(forearm_l, "-10,10 -2,4 8,7 12,28 -12,28", ("-11,9 -1,2 5,12 -1,29 -12,28", "2,3 10,9 14,27 3,29 8,13"), 0.8)
    slabs(
        figure.part("hand_l"),
        "-12,-4 12,-5 15,8 2,16 -13,10",
        ("4,-6 14,-3 18,8 13,24 5,13 1,3", "-15,-4 -2,-6 4,6 -2,27 -12,14", "-1,-3 6,-2 9,12 4,18 -2,9"),
    )
    return figure


def nettle(name="nettle"):
    figure = briar(
        name,
        FAR_ARM + FAR_LEG + NEAR_LEG + "shell torso jaw hair head" + NEAR_ARM,
        (13, -46),
        (-21, -68),
        (-15.5, -60.5),
        jaw=-8,
    )
    beast_leg(figure, "r", (9, -46), (-13, -38), (-8, -18), (-18, -7))
    beast_leg(figure, "l", (15, -43), (9, -21), (28, -16), (36, -3))
    length, angle = 30.5, 121.6  # hangs from the hip towards the chest
    torso = figure.part("torso", "body", angle=angle)
    torso.sheet(
        f"-7,-6 6,-7 7,4 5,12 9,{length-6} 10,{length+4} 5,{length+11} "
        f"-5,{length+10} -11,{length+2} -9.4,{length-9} -4.4,11 -7.4,3",
        PLUM[1],
        [
            (f"2,-12 1,8 3,{length-6} 0,{length+16} 14,{length+16} 14,-12", PLUM[2]),
            (f"2,{length-7} 12,{length-10} 12,{length-7.6} 3,{length-4}", PLUM[1]),
            (f"3,{length-1} 12,{length-4} 12,{length-1.6} 3,{length+2}", PLUM[1]),
        ],
        r=1.6,
    )
    torso.sheet(
        "-8,-7 7,-8 8,2 4,5 9,16 3,10 1,15 -3,7 -7,4", HIDE[1], [("0,-9 12,-9 12,18 2,18", HIDE[2])], 0.5, r=0.4
    )
    shell = figure.part("shell", "body", angle=angle)  # quills along the spine
    for y, high in ((2, 10), (9, 15), (16, 20), (24, 21), (31, 15), (37, 10)):
        quill(shell, -4, y * length / 31, -8 - high, y * length / 31 - high * 0.55, 3.2)
    jaw = figure.part("jaw")
    jaw.sheet(
        "3,-2 -3,0 -9,3 -14,3.6 -15.4,6 -12,10.4 -4,10 3,6", PLUM[1], [("-20,7 6,4 6,14 -20,14", PLUM[2])], 0, r=1
    )
    jaw.flat("-14.4,5 -14.6,.4 -12.4,4.4 -11.4,.8 -9.4,3.8 -8,1 -6.4,2.8", BONE[1], r=0)
    pen = figure.part("head")
    pen.flat("2,-4 -4,3 -12,4 -14,-2", INK, r=0.5)
    pen.flat("-15,-2 -13.8,2.6 -12.2,-1.4 -10.4,3 -8.8,-1 -7,2 -5.6,-1", BONE[0], r=0)
    pen.sheet(
        "4,3 7,-5 5,-13 -2,-17.4 -10,-16.6 -15,-12 -15.4,-8 -17.4,-4.6 -16.4,-1.4 -8,-.6 -3,3",
        PLUM[1],
        [("-20,-4 -11,-4.6 -4,-8 1,-3 9,-8 9,6 -20,6", PLUM[2]), ("-16,-13 -9,-18 2,-17 -3,-12.6 -15,-10.6", PLUM[0])],
        0.9,
        r=1,
    )
    pen.flat("-14.6,-9.6 -7,-10.8 -7.6,-6 -13.4,-5.4", INK, r=0.5).flat(
        "-13,-8.8 -8.6,-9.4 -9,-7.4 -12.2,-7", LIME[0], r=0.2
    )
    pen.flat("-16.4,-4.4 -14.8,-4.6 -15.4,-2.8", INK, r=0)
    hair = figure.part("hair", "head")
    for spike in ((-6, -14, -3, -27), (-1, -14, 7, -27), (3, -11, 17, -21), (4, -6, 20, -11)):
        quill(hair, *spike, 3)
    figure.low = dict(
        hip=(11, -41),
        body=-5,
        head=3,
        sole_l=(18, -3),
        foot_l=40,
        sole_r=(-8, -7),
        foot_r=44,
        hand_l=(-26, -20),
        hand_r=(-42, -27),
    )
    claw_arm(figure, "r", (-19, -63), (-37, -72), (-54, -60), 0.9, -10)
    claw_arm(figure, "l", (-12, -58), (-24, -39), (-46, -39), 1.0, 10)
    return figure


def thistle(name="thistle"):
    """Bloated: the sac glows, thin legs barely carry it; no neck, mouth like a funnel."""
    figure = briar(
        name, FAR_ARM + FAR_LEG + NEAR_LEG + "shell torso head" + NEAR_ARM, (10, -42), (-24, -84), (-7, -73), 10
    )
    beast_leg(figure, "r", (-2, -40), (-16, -24), (-9, -9), (-15, -2), 1.0)
    beast_leg(figure, "l", (18, -38), (14, -20), (27, -8), (22, -2), 1.1)
    claw_arm(figure, "r", (-20, -72), (-33, -62), (-42, -74), 0.7)
    torso = figure.part("torso", "body")
    torso.sheet(
        "-14,10 -30,6 -40,-8 -42,-26 -34,-42 -18,-52 4,-54 20,-44 26,-26 22,-6 12,8",
        PLUM[1],
        [
            ("-50,-12 -26,-6 -6,0 6,-8 30,-18 30,16 -50,16", PLUM[2]),
            ("-38,-34 -20,-54 6,-56 14,-46 -10,-42 -26,-28", PLUM[0]),
        ],
        r=7,
    )
    for blister in (
        "-36,-22 -28,-30 -18,-26 -18,-14 -28,-8 -36,-12",
        "-14,-30 -2,-36 8,-30 8,-18 -4,-12 -14,-18",
        "-24,-3 -12,-8 -3,-5 -6,3 -18,5",
    ):
        sac(torso, blister)
    shell = figure.part("shell", "body")
    for spike in ((8, -50, 18, -66), (17, -42, 34, -54), (22, -30, 40, -36), (23, -18, 39, -18)):
        quill(shell, *spike, 4)
    head = figure.part("head")
    head.sheet(
        "18,8 18,-4 10,-14 -1,-15 -10,-21 -16,-19 -18,0 -16,17 -10,19 -1,13 10,15",
        PLUM[1],
        [("-30,2 -8,0 0,-5 6,1 22,-4 22,26 -30,26", PLUM[2]), ("-10,-22 -1,-16 10,-16 14,-10 -2,-9 -12,-12", PLUM[0])],
        0.9,
        r=1.4,
    )
    head.flat("-12,-20 -17,-17 -20,0 -17,16 -12,18.6 -8.6,10 -7.6,-1 -8.8,-12", INK, r=1)
    teeth(
        head,
        "-13.6,-19.4 -9.4,-13 -14.4,-10",
        "-18,-11 -11.4,-7 -18.8,-4",
        "-19.6,1 -12,1 -18.6,7",
        "-16.6,16 -11.6,9 -11,17.6",
        "-8,-9 -12.6,-4 -7.8,0",
        "-8,3 -12.4,6 -9,10",
    )
    head.flat("-15.4,18 -13,18 -13.8,31 -15,31", LIME[1], r=0.4).flat(
        "-18.4,13 -16.8,15 -17.4,23 -18.2,23", LIME[0], r=0.4
    )
    for spike in ((0, -8, 0.8), (8, -7, 0.6), (4, -2, 0.5)):
        eye(head, *spike)
    quill(head, 3, -13, 8, -29, 3)
    quill(head, 10, -11, 20, -23, 3)
    claw_arm(figure, "l", (6, -74), (18, -60), (4, -50), 0.75, 10)
    return figure


def teasel(name="teasel"):
    """Low on four legs, joints higher than the back."""
    figure = briar(
        name,
        "tail " + FAR_ARM + FAR_LEG + "shell torso jaw head " + NEAR_LEG + NEAR_ARM,
        (38, -28),
        (-26, -25),
        (-20, -26),
        6,
    )
    claw_arm(figure, "r", (-26, -27), (-40, -47), (-58, -13), 0.8, -30, True)
    claw_arm(figure, "l", (-14, -25), (-18, -51), (-30, -11), 0.95, -10, True)
    beast_leg(figure, "r", (28, -28), (12, -44), (22, -18), (10, -2), 0.75)
    beast_leg(figure, "l", (36, -26), (26, -52), (48, -22), (42, -2), 0.82)
    figure.joint("tail", "hip", 40, -28)
    tail = figure.part("tail")
    tail.sheet(
        "-4,-5 8,-6 20,-12 32,-24 26,-8 12,3 -2,6", PLUM[1], [("-6,0 16,-5 32,-24 18,8 -6,8", PLUM[2])], 0.8, r=0.6
    )
    quill(tail, 25, -14, 39, -38, 3.4)
    figure.part("torso", "body").sheet(
        "8,-4 2,-10 -16,-8 -34,-11 -54,-10 -64,-4 -62,6 -50,11 -34,6 -16,4 0,8 8,4",
        PLUM[1],
        [("-70,2 -44,4 -30,-1 -12,0 12,1 12,14 -70,14", PLUM[2]), ("-60,-8 -40,-13 -34,-9 -50,-5", PLUM[0])],
        r=2,
    )
    shell = figure.part("shell", "body")
    for x, y, high in ((-54, -9, 14), (-45, -10, 19), (-35, -10, 22), (-25, -8, 21), (-15, -7, 18), (-6, -8, 14)):
        quill(shell, x, y, x + high, y - high * 0.62, 3.2)
    jaw = figure.part("jaw")
    jaw.sheet("4,2 -6,3 -18,4 -27,4 -27,8 -16,10 -2,9", PLUM[2], rim=0, r=0.8).flat(
        "-26,5 -26,1.4 -23,4.4 -21,1 -18,4 -15.6,1.4 -13,4", BONE[1], r=0
    )
    pen = figure.part("head")
    pen.flat("0,-1 0,5 -24,5 -26,0", INK, r=0.4).flat(
        "-27,0 -26,5 -23.6,.8 -21,5.4 -18.6,.8 -16,4.6 -13.4,.6", BONE[0], r=0
    )
    pen.sheet(
        "6,5 9,-4 2,-11 -10,-11 -22,-6 -29,-2 -29,1.4 -14,2 -4,5",
        PLUM[1],
        [("-34,-1.6 -16,-3 -4,-6 2,-1 12,-5 12,8 -34,8", PLUM[2]), ("-24,-6 -10,-13 2,-12 -6,-7.4 -20,-4", PLUM[0])],
        0.9,
        r=0.8,
    )
    for x, y in ((-15, -5.4), (-9, -6.4)):
        pen.flat(f"{x-2.6},{y+1} {x+2.4},{y-1.6} {x+1.4},{y+2}", INK, r=0).flat(
            f"{x-1.6},{y+.6} {x+1.2},{y-.8} {x+.6},{y+1.2}", LIME[0], r=0
        )
    quill(pen, 0, -10, 14, -23, 3)
    quill(pen, 5, -6, 22, -13, 2.8)
    figure.low = dict(sole_l=(50, -2), foot_l=17, sole_r=(5, -4), foot_r=31)
    for slot, y in (("forearm_r", -13), ("forearm_l", -15), ("shin_r", -11), ("shin_l", -14)):
        quill(figure.pens[slot], 0, 3, 2, y, 3.4)
    return figure
