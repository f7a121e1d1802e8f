"""Briars that have grown large: the heavy ones, the bosses and the bed they all come from."""
from math import dist

from figures.beasts.briar_parts import (
    BONE,
    CRUST,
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
from figures.people.human import far
from figures.rig import Figure
from kit.palette import INK, RIM


def hogweed(name="hogweed"):
    """Armoured: a dome of shell on four columns, the head is a ram."""
    order = (
        "fore_thigh_r fore_shin_r fore_foot_r thigh_r shin_r foot_r torso shin_l "
        "thigh_l foot_l fore_shin_l fore_thigh_l fore_foot_l shell head"
    )
    figure = briar(name, order, (34, -52), (-48, -54), (-25, -52), width=1.8)
    for end, side, hip, kn, an in (
        ("fore_", "r", (-34, -54), (-46, -32), (-44, -8)),
        ("", "r", (20, -52), (8, -30), (16, -9)),
        ("", "l", (42, -48), (34, -24), (44, -7)),
        ("fore_", "l", (-16, -50), (-24, -26), (-18, -6)),
    ):
        ramp, claw, rim = (PLUM, BONE[1], 1) if side == "l" else (far(PLUM), BONE[2], 0.5)
        upper_length, lower_length = dist(hip, kn) + 4, dist(kn, an) + 3
        figure.limb(
            "aim" if end else "hip",
            True,
            **{f"{end}thigh_{side}": hip, f"{end}shin_{side}": kn, f"{end}foot_{side}": an},
        )
        figure.points[f"{end}sole_{side}"] = f"{end}foot_{side}", -10, 7
        figure.part(f"{end}thigh_{side}").sheet(
            f"-13,-8 13,-8 14,6 9,{upper_length} -9,{upper_length} -14,8",
            ramp[1],
            [(f"-20,-12 -2,-12 -1,{upper_length+4} -20,{upper_length+4}", ramp[2])],
            rim,
            r=3,
        )
        figure.part(f"{end}shin_{side}").sheet(
            f"-9,-5 9,-5 10,6 8,{lower_length} -8,{lower_length} -10,8",
            ramp[1],
            [(f"-16,-8 -1,-8 -1,{lower_length+4} -16,{lower_length+4}", ramp[2])],
            rim,
            r=2,
        )
        pen = figure.part(f"{end}foot_{side}")
        pen.sheet("-9,-5 9,-5 11,3 11,7 -12,7 -14,3", ramp[1], [("-18,2 14,1 14,10 -18,10", ramp[2])], rim * 0.7, r=1.4)
        for x in (-13, -6, 1):
            pen.flat(f"{x-3},7 {x},1.4 {x+3.4},7", claw, r=0)
    figure.part("torso", "body").sheet(
        "14,12 -10,16 -40,18 -66,14 -80,2 -84,-16 -60,-36 0,-44 20,-24 22,-4",
        PLUM[1],
        [("-90,0 -50,4 30,-4 30,24 -90,24", PLUM[2])],
        r=4,
    )
    shell = figure.part("shell", "body")
    for spike in ((-56, -58, -50, -78), (-30, -66, -16, -84), (0, -60, 16, -75), (18, -42, 36, -52)):
        quill(shell, *spike, 4.6)
    slabs(
        shell,
        "-80,-12 -74,-34 -56,-54 -28,-64 0,-58 18,-42 26,-18 24,-4 2,2 -30,4 -62,2",
        (
            "12,-46 24,-34 31,-16 27,0 10,-2 6,-24",
            "-10,-62 8,-58 20,-40 12,-6 -10,0 -16,-30",
            "-38,-70 -14,-68 -6,-44 -10,0 -34,4 -42,-34",
            "-64,-56 -42,-66 -34,-44 -36,4 -58,2 -68,-24",
            "-82,-28 -68,-48 -60,-30 -62,0 -78,-4",
        ),
    )
    head = figure.part("head")
    head.sheet("14,-12 16,12 2,22 -16,20 -22,6 -18,-10", PLUM[1], [("-28,4 20,-2 20,26 -28,26", PLUM[2])], 0.7, r=2)
    head.flat("-20,12 -4,14 0,20 -12,22", INK, r=0.4)
    teeth(head, "-17,20 -15,12 -12,20", "-9,21 -7,13 -4,20")
    eye(head, -7, 1, 1.2)
    quill(head, -24, -12, -42, -36, 5)
    quill(head, -5, -16, -12, -42, 4.8)
    slabs(
        head,
        "-14,-20 8,-22 14,-6 -4,-3 -22,14 -30,4",
        ("-16,-22 6,-25 14,-8 -2,-5 -14,-6", "-32,-18 -18,-22 -15,-4 -22,16 -34,8"),
    )
    return figure


def mandrake(name="mandrake"):
    """Thin body, huge throat; the shell behind the head carries the sound."""
    figure = briar(
        name,
        FAR_ARM + FAR_LEG + NEAR_LEG + "shell torso crest throat jaw head" + NEAR_ARM,
        (7, -52),
        (-2, -96),
        (1, -83),
    )
    beast_leg(figure, "r", (2, -52), (-14, -38), (-9, -14), (-18, -2), 0.9)
    beast_leg(figure, "l", (10, -51), (8, -28), (24, -13), (17, -2), 1.0)
    claw_arm(figure, "r", (-6, -82), (-24, -66), (-38, -54), 0.75, -20)
    torso = figure.part("torso", "body")
    torso.sheet(
        "-7,6 -8,-6 -14,-20 -16,-34 -4,-42 10,-38 14,-24 9,-8 9,5",
        PLUM[1],
        [("-20,-24 -2,-22 2,-6 0,10 -20,10", PLUM[2]), ("0,-10 16,-14 16,-8 1,-4", PLUM[2])],
        r=1.6,
    )
    torso.sheet("-13,-36 -18,-52 2,-56 10,-38", PLUM[1], [("-20,-46 12,-42 12,-30 -20,-30", PLUM[2])], 0, r=1)
    torso.sheet("-8,-5 9,-7 10,3 6,13 3,5 -1,12 -5,4 -8,9", HIDE[1], [("1,-9 14,-9 14,18 2,18", HIDE[2])], 0.5, r=0.3)
    shell = figure.part("shell", "body")
    for spike in ((8, -36, 22, -46), (12, -28, 26, -34), (11, -18, 24, -20)):
        quill(shell, *spike, 3)
    slabs(
        figure.part("crest", "head"),
        "2,2 4,-22 18,-30 32,-16 28,6 12,10",
        ("0,-8 2,-30 16,-38 16,-14 6,0", "13,-12 19,-36 36,-30 26,-8 12,0", "11,4 25,-10 40,-6 30,10 12,12"),
    )
    figure.joint("throat", "head", -2, -96)
    throat = figure.part("throat")
    throat.sheet(
        "8,4 6,22 -6,34 -22,33 -34,20 -36,2 -28,-8 -10,-8",
        PLUM[1],
        [("-40,12 -10,16 12,6 12,40 -40,40", PLUM[2])],
        0.8,
        r=5,
    )
    for blister in (
        "-33,-1 -10,2 5,-3 5,2 -10,7.6 -33,5",
        "-31,10 -10,13 4,8 3,13 -10,19 -27,17",
        "-23,22 -9,25 0,20 -3,26 -10,30 -18,29",
    ):
        sac(throat, blister, 1.4)
    figure.part("jaw").sheet(
        "6,-2 -8,0 -26,-4 -36,-10 -38,-5 -30,4 -10,8 6,6", PLUM[1], [("-42,0 8,2 8,12 -42,12", PLUM[2])], 0.6, r=1
    )
    head = figure.part("head")
    head.flat("6,2 -34,-8 -26,-30 0,-20", INK, r=1).flat("0,0 -22,-7 -18,-18 -2,-12", PLUM[2], r=1)
    teeth(head, "-35,-9 -33,-17 -30,-8", "-29,-7.4 -27,-14 -24,-6.4", "-22,-5.6 -20,-11 -17.4,-4.4")
    head.sheet(
        "9,4 12,-10 8,-24 -4,-33 -18,-36 -30,-33 -28,-28 -12,-25 -3,-16 0,0",
        PLUM[1],
        [("-30,-30 -12,-29 0,-20 14,-14 14,8 -4,8 -4,-14 -14,-24 -32,-26", PLUM[2])],
        0.9,
        r=1,
    )
    teeth(head, "-28,-29 -25,-21 -22,-28", "-20,-27.4 -16.4,-19.6 -14,-26", "-11,-25 -8,-18 -6,-21")
    eye(head, -6, -27, 0.9)
    claw_arm(figure, "l", (8, -84), (26, -72), (32, -48), 0.85, -30)
    return figure


def antler(pen, line, wide, tines):
    """Branch of shell: a tapering beam with glowing side tips."""
    last, left, right = len(line) - 1, [], []
    for k, (x, y) in enumerate(line):
        (x0, y0), (x1, y1) = line[max(k - 1, 0)], line[min(k + 1, last)]
        taper = wide * (1 - k / last * 0.75) / dist((x0, y0), (x1, y1))
        dx, dy = (y1 - y0) * taper, (x0 - x1) * taper
        left.append(f"{x-dx:.1f},{y-dy:.1f}")
        right.append(f"{x+dx:.1f},{y+dy:.1f}")
    for k, x, y in tines:
        quill(pen, *line[k], x, y, wide * (0.8 - k / last * 0.4))
    pen.sheet(
        " ".join(left + right[::-1]),
        CRUST[1],
        [(" ".join([f"{x},{y}" for x, y in line] + left[::-1]), CRUST[2])],
        0.7,
        r=0.6,
    )
    (x0, y0), (x, y) = line[-2:]
    quill(pen, x, y, x * 1.5 - x0 * 0.5, y * 1.5 - y0 * 0.5, wide * 0.34)


def marrow(name="marrow"):
    """Giant: antlers of shell, a cloak of slabs."""
    order = FAR_ARM + "antler_r " + FAR_LEG + "cloak " + NEAR_LEG + "torso jaw head antler_l" + NEAR_ARM
    figure = briar(name, order, (16, -98), (-34, -172), (-1, -164), width=2)
    beast_leg(figure, "r", (2, -98), (-24, -62), (-8, -27), (-22, -5), 2.0)
    beast_leg(figure, "l", (28, -96), (14, -54), (44, -25), (34, -5), 2.1)
    claw_arm(figure, "r", (-24, -164), (-62, -134), (-84, -92), 1.8, -8)
    slabs(
        figure.part("cloak", "body"),
        "10,-88 34,-80 50,-50 56,-8 58,40 40,42 22,34 12,0",
        ("8,-90 34,-84 50,-60 46,-40 18,-44", "14,-46 46,-44 58,-16 54,4 22,0", "20,-2 54,0 66,26 62,50 44,38 26,40"),
    )
    torso = figure.part("torso", "body")
    torso.sheet(
        "-18,10 -20,-8 -26,-26 -44,-42 -52,-60 -44,-78 -18,-90 14,-84 32,-66 32,-42 24,-20 22,-4 22,12",
        PLUM[1],
        [
            ("-60,-50 -30,-40 -14,-22 -6,14 -60,14", PLUM[2]),
            ("-12,-22 40,-34 40,-20 -8,-8", PLUM[2]),
            ("-56,-64 -40,-84 -10,-94 20,-84 -8,-74 -36,-64", PLUM[0]),
        ],
        r=3,
    )
    for y, x, wide in ((-38, -33, 26), (-28, -25, 24), (-18, -19, 22)):
        torso.flat(f"{x},{y} {x+wide},{y-4} {x+wide-1},{y} {x+3},{y+4.4}", PLUM[1], r=0.3)
    torso.sheet(
        "-20,-8 24,-12 26,6 20,42 12,20 4,50 -4,22 -12,38 -19,14",
        HIDE[1],
        [("2,-14 30,-14 30,60 6,60", HIDE[2]), ("-24,-14 30,-16 30,-6 -24,-2", HIDE[2], 0)],
        0.6,
        r=0.4,
    )
    for x in (-13, 13):  # trophies on the belt
        torso.flat(f"{x-4},1 {x+4},0 {x+3},10 {x},13 {x-3.4},10", BONE[1], r=0.6)
        torso.flat(f"{x-2.4},4 {x-.6},3.8 {x-.8},6.4 {x-2.2},6.4", INK, r=0).flat(
            f"{x+.8},3.6 {x+2.4},3.4 {x+2.2},6 {x+1},6.2", INK, r=0
        )
    antler(
        figure.part("antler_r", "head", width=1.2),
        [(-12, -16), (-24, -32), (-44, -38), (-58, -54), (-58, -70)],
        5,
        ((1, -28, -56), (2, -66, -32), (3, -78, -62)),
    )
    antler(
        figure.part("antler_l", "head"),
        [(4, -18), (16, -36), (13, -54), (30, -68), (54, -70)],
        6.4,
        ((1, 40, -44), (2, -6, -74), (3, 26, -88), (3, 50, -54)),
    )
    figure.part("jaw").sheet(
        "8,2 -4,6 -18,7 -28,8 -28,15 -16,20 2,17 12,8", PLUM[1], [("-34,13 16,8 16,26 -34,26", PLUM[2])], 0, r=1.6
    )
    head = figure.part("head")
    head.flat("4,0 -4,8 -24,9 -26,0", INK, r=0.5)
    teeth(head, "-27,9 -28,-2 -23,8", "-20,9 -18.6,0 -15.4,8.6", "-12,8 -10.4,1 -8,7.4")
    head.sheet(
        "12,10 16,-6 10,-20 -4,-25 -18,-20 -26,-10 -30,-2 -26,3 -10,4 -2,10",
        PLUM[1],
        [("-36,-3 -16,-4 -6,-8 4,-2 18,-8 18,16 -36,16", PLUM[2])],
        0.9,
        r=1.4,
    )
    slabs(
        head,
        "-26,-11 -18,-21 -4,-27 12,-22 16,-8 4,-10 -4,-13 -20,-8",
        ("-27,-12 -18,-23 -7,-28 -6,-14 -20,-10", "-4,-28 13,-23 18,-8 6,-11 -3,-14"),
        0.8,
    )
    eye(head, -15, -4.6, 1.4)
    claw_arm(figure, "l", (22, -164), (42, -120), (8, -84), 2.1, 4)
    slabs(
        figure.pens["upper_arm_l"],
        "-14,2 -12,-14 4,-20 16,-10 14,10 2,20 -10,14",
        ("-17,2 -13,-16 2,-20 2,0 -8,8", "4,-21 17,-12 18,6 5,2", "-11,11 0,4 14,8 6,22 -6,20"),
    )
    return figure


def hook(pen, x, y, high, lean, wide=8):
    """Shell tooth, h high, bent towards lean."""
    k, bent = (1, lean) if lean > 0 else (-1, -lean)
    points = [
        (-wide, 0),
        (-wide - bent * 0.3, 0.4),
        (-wide * 0.5 - bent * 0.1, 0.74),
        (bent, 1),
        (wide * 0.5 + bent * 0.2, 0.6),
        (wide * 0.8, 0.3),
        (wide, 0),
    ]
    pen.sheet(
        " ".join(f"{x+k*across:.1f},{y-up*high:.1f}" for across, up in points),
        CRUST[1],
        [(f"{x-30},{y+2} {x-1},{y+2} {x-1},{y-high*.45:.1f} {x+lean},{y-high} {x-30},{y-high}", CRUST[2])],
        0.8,
        r=0.4,
    )


def seedbed(name="seedbed"):
    """Sessile: a ring of hooks around a glowing pool; something is climbing out."""
    figure = Figure(name, RIM["wilder"], 1.8, "ring_back pool " + FAR_ARM + "mound ring_front")
    figure.joint("body", "root", 0, 0)
    figure.joint("head", "body", 0, -22)
    figure.joint("aim", "body", 6, -18)
    figure.joint("aim_target", "root", -120, -40)
    ring_back = figure.part("ring_back", "body", (0, -22))
    for spike in (
        (-46, 3, 34, 12),
        (-28, -5, 44, 12),
        (-8, -8, 36, 5),
        (12, -8, 50, -6),
        (32, -5, 38, -12),
        (48, 3, 44, -16),
    ):
        hook(ring_back, *spike)
    pool = figure.part("pool", "body", (0, -22))
    pool.flat("-52,2 -34,-9 0,-13 36,-9 54,2 34,14 -32,14", INK, r=3)
    pool.flat("-42,4 -26,-4 0,-7 30,-4 44,4 28,13 -26,13", LIME[1], r=3).flat(
        "-28,6 -14,1 6,-1 26,3 30,8 12,12 -18,12", LIME[0], r=3
    )
    claw_arm(figure, "r", (6, -18), (14, -44), (-6, -62), 0.9, 14)
    mound = figure.part("mound", "body")
    mound.sheet(
        "-78,3 -66,-14 -54,-24 -40,-14 -16,-9 18,-9 42,-14 56,-24 70,-12 80,4 54,12 -52,12",
        PLUM[1],
        [("-90,0 -50,-4 0,2 50,-4 90,0 90,20 -90,20", PLUM[2]), ("-80,-12 -54,-26 -44,-14 -60,-8", PLUM[0])],
        r=3,
    )
    for x, y, size in ((60, -3, 1), (46, 4, 0.8), (-62, 2, 0.8)):  # brood
        sac(
            mound,
            f"{x-9*size},{y} {x-6*size},{y-9*size} {x+3*size},{y-11*size} "
            f"{x+9*size},{y-3*size} {x+6*size},{y+6*size} {x-5*size},{y+6*size}",
        )
    ring_front = figure.part("ring_front", "body")
    for spike in ((-44, 6, 26, 8), (-25, 9, 30, 6), (-4, 10, 22, -3), (17, 10, 30, -5), (37, 8, 24, -9)):
        hook(ring_front, *spike)
    return figure
