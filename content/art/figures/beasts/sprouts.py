"""Briars that throw, fly and burst. All face left; soles at y = 0."""
from figures.beasts.briar_parts import (
    CRUST,
    FAR_ARM,
    FAR_LEG,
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
    teeth,
)
from figures.people.human import far
from figures.rig import Figure, turn
from kit.palette import INK, RIM
from kit.shapes import join


def ball(pen, r, ramp=PLUM, pores=(), rim=1):
    """Round and soft, with pores that let some light out."""
    pen.sheet(
        join([turn((0, -r), 9 + 45 * corner) for corner in range(8)]),
        ramp[1],
        [
            (
                f"{-r*1.2},{r*.1} {-r*.2},{r*.35} {r*.5},{r*.1} {r*1.2},{-r*.3} {r*1.2},{r*1.2} {-r*1.2},{r*1.2}",
                ramp[2],
            ),
            (f"{-r*.9},{-r*.3} {-r*.5},{-r} {r*.4},{-r*1.1} {r*.1},{-r*.62} {-r*.5},{-r*.45}", ramp[0]),
        ],
        rim,
        r=r * 0.22,
    )
    for x, y, size in pores:
        pen.flat(f"{x-3*size},{y} {x},{y-2.4*size} {x+3*size},{y} {x},{y+2.4*size}", INK, r=size).flat(
            f"{x-1.7*size},{y} {x},{y-1.3*size} {x+1.7*size},{y} {x},{y+1.3*size}", LIME[0], r=0.3
        )


def puffball(name="puffball"):
    """A bunch of balls on two quick legs. They drift apart as it swells, and what is between them glows."""
    order = FAR_LEG + "ball_1 ball_2 core ball_3 ball_4 ball_5 ball_6 head " + NEAR_LEG
    figure = briar(name, order, (8, -38), (-20, -50), (6, -56))
    beast_leg(figure, "r", (2, -36), (-12, -26), (-5, -10), (-13, -2), 0.95)
    beast_leg(figure, "l", (14, -35), (12, -18), (26, -9), (19, -2), 1.05)
    figure.joint("core", "body", 8, -56)
    figure.part("core").flat("-22,-8 -12,-22 8,-24 22,-12 24,8 12,21 -10,21 -23,8", LIME[1], r=6).flat(
        "-14,-6 -7,-15 7,-16 15,-7 15,7 6,14 -8,13 -15,5", LIME[0], r=5
    )
    far_ball = (PLUM[1], PLUM[2], PLUM[2])
    for k, (x, y, radius, ramp, pores) in enumerate(
        (
            (-6, -76, 15, far_ball, ()),
            (30, -54, 15, far_ball, ()),
            (10, -80, 17, PLUM, ((-2, 3, 1), (7, -2, 0.8))),
            (25, -68, 15, PLUM, ((3, 0, 1),)),
            (22, -44, 16, PLUM, ((4, 1, 1), (-4, 6, 0.7))),
            (3, -55, 21, PLUM, ((6, 2, 1.2), (-2, 9, 0.9), (11, -8, 0.8))),
        ),
        1,
    ):
        figure.joint(f"ball_{k}", "body", x, y)
        ball(figure.part(f"ball_{k}"), radius, ramp, pores, 1 if ramp is PLUM else 0.6)
    for k, spike in ((3, (2, -14, 8, -30)), (3, (-8, -13, -12, -26)), (4, (9, -10, 22, -22))):
        quill(figure.pens[f"ball_{k}"], *spike, 3.4)
    head = figure.part("head")
    ball(head, 13, PLUM)
    head.sheet(
        "-12,-9 -4,-16 8,-13 13,-4 4,-6 -4,-8", CRUST[1], [("-14,-8 0,-11 14,-4 14,0 -14,0", CRUST[2])], 0.8, r=0.6
    )
    eye(head, -8, -3.4, 0.95)
    eye(head, 1, -4.4, 0.8)
    head.flat("-11,3 -4,2 1,4 -1,8 -8,9 -12,6", INK, r=1)
    teeth(head, "-11,3.4 -9,7 -7.4,3", "-5,2.6 -3.4,6.4 -1.6,3", "-9,8.8 -7.6,5.6 -6,8.6")
    return figure


def samara(name="samara"):
    """A seed with two wings that carry it wherever somebody stands."""
    figure = Figure(name, RIM["wilder"], 1.4, "roots wing_r wing_l body head")
    figure.joint("body", "root", 0, -58)
    figure.joint("head", "body", -4, -56)
    figure.joint("aim_target", "root", -150, -58)
    figure.joint("roots", "body", 2, -46)
    figure.joint("rotor", "body", 1, -66)
    figure.points["muzzle"] = "body", -10, 4
    for side, angle, ramp, shell, rim in (("r", -158, far(PLUM), CRUST[2], 0.6), ("l", 14, PLUM, CRUST[1], 1)):
        figure.joint(f"wing_{side}", "rotor", 1, -66, angle)
        wing = figure.part(f"wing_{side}")
        wing.sheet(
            "0,-3 18,-8 40,-12 60,-10 66,-3 60,7 44,13 26,11 10,5 0,4",
            ramp[1],
            [("-4,1 30,1 70,-3 70,18 -4,18", ramp[2])],
            rim,
            r=2,
        )
        for x, y, tx, ty in ((14, -4, 26, 9), (26, -6, 42, 10), (38, -8, 55, 7)):
            wing.flat(f"{x},{y} {x+2.4},{y} {tx+.8},{ty} {tx-.4},{ty}", LIME[2], r=0)
        wing.flat("0,-4 18,-9 40,-13 61,-11 67,-4 58,-7 38,-8.4 18,-4 0,0", shell, r=0.6).flat(
            "52,-11 61,-11 67,-4 58,-7", LIME[1], r=0.4
        )
    roots = figure.part("roots")
    for x, tx, ty in ((-7, -15, 17), (-1, -3, 24), (5, 8, 20), (10, 18, 13)):
        roots.flat(f"{x-1.8},-3 {x+1.8},-3 {(x+tx)/2+3},{ty*.5} {tx},{ty} {(x+tx)/2-.6},{ty*.55}", CRUST[2], r=0.4)
    body = figure.part("body")
    body.sheet(
        "-17,4 -16,-8 -8,-17 4,-19 14,-12 17,1 12,12 1,17 -10,14",
        PLUM[1],
        [("-22,2 -4,5 8,1 22,-4 22,22 -22,22", PLUM[2]), ("-18,-8 -8,-19 6,-20 2,-12 -10,-9", PLUM[0])],
        r=3,
    )
    sac(body, "2,-4 10,-7 14,0 9,9 2,8 -1,2", 2)
    body.sheet(
        "-10,-14 -2,-22 8,-21 16,-12 18,-2 10,-7 2,-11",
        CRUST[1],
        [("-12,-12 4,-15 20,-6 20,2 -12,2", CRUST[2])],
        1,
        r=0.8,
    )
    head = figure.part("head")
    eye(head, -6, -4, 1.3)
    head.flat("-13,3 -4,2 0,5 -4,11 -11,9", INK, r=0.8)
    teeth(head, "-13,3 -11.4,7.4 -9,3", "-7,2.6 -5,6.6 -3,3", "-9,9.8 -7,6.4 -5.6,10.2")
    return figure


def bryony(name="bryony"):
    """A climber: thin, tall, one eye on a stalk that sees far, berries to throw."""
    figure = briar(
        name,
        FAR_ARM + FAR_LEG + NEAR_LEG + "leaves torso neck head" + NEAR_ARM + " berries",
        (10, -58),
        (-12, -122),
        (-2, -92),
    )
    beast_leg(figure, "r", (6, -57), (-14, -40), (-6, -17), (-16, -2), 0.85)
    beast_leg(figure, "l", (13, -56), (10, -30), (27, -14), (19, -2), 0.9)
    claw_arm(figure, "r", (-8, -90), (-27, -78), (-42, -90), 0.75, -10)
    torso = figure.part("torso", "body")
    torso.sheet(
        "-6,5 -8,-8 -5,-20 -13,-32 -12,-42 0,-46 9,-40 10,-26 6,-12 8,5",
        PLUM[1],
        [("-18,-30 -6,-26 -1,-10 0,8 -18,8", PLUM[2]), ("-14,-38 -2,-48 8,-44 -2,-38 -12,-32", PLUM[0])],
        r=1.6,
    )
    for y in (-30, -20, -10, 0):  # its own vine around it
        torso.flat(f"-10,{y+3} 10,{y-4} 10,{y-1} -9,{y+6}", CRUST[1 if y % 20 else 2], r=0.6)
    leaves = figure.part("leaves", "body")
    for x, y, angle, k in ((8, -46, -42, 1.15), (13, -36, -8, 1.25), (11, -22, 22, 1.05), (9, -8, 40, 0.9)):
        leaf = join(
            [
                (x + along * k, y + wide * k)
                for along, wide in (
                    turn(berry, angle)
                    for berry in ((0, -4), (9, -11), (13, -5), (25, -7), (20, 0), (27, 7), (14, 6), (9, 12), (0, 4))
                )
            ]
        )
        tip = join(
            [
                (x + along * k, y + wide * k)
                for along, wide in (
                    turn(berry, angle) for berry in ((0, 0), (20, 0), (27, 7), (14, 6), (9, 12), (0, 4))
                )
            ]
        )
        leaves.sheet(leaf, CRUST[1], [(tip, CRUST[2])], 1, r=0.4)
    figure.joint("neck", "body", -2, -100)
    figure.part("neck").sheet(
        "-3.4,4 -4.6,-6 -10,-14 -13,-22 -8,-24 -4,-16 2,-8 4,4",
        PLUM[1],
        [("-16,-16 -5,-10 -1,6 -16,6", PLUM[2])],
        0.9,
        r=1,
    )
    head = figure.part("head")
    head.sheet(
        "10,4 13,-5 8,-13 -3,-16 -13,-13 -17,-4 -13,6 -3,9",
        PLUM[1],
        [("-22,0 -8,3 6,-1 18,-6 18,14 -22,14", PLUM[2]), ("-16,-8 -8,-16 4,-17 4,-10 -8,-8", PLUM[0])],
        1,
        r=2,
    )
    head.flat("-16,-7 -8,-10 0,-7 2,-1 -4,4 -12,3", INK, r=1.6).flat(
        "-14,-5.6 -8,-7.8 -2,-5.4 -1,-1 -5,2 -11,1.4", LIME[1], r=1.4
    ).flat("-12.6,-4.6 -8,-6 -5,-4 -6,-1 -10,-.6", LIME[0], r=1).flat("-10.6,-4.6 -8.8,-5 -8.6,-.6 -10,-.6", INK, r=0.2)
    for spike in ((2, -14, 6, -30), (8, -11, 20, -24), (11, -4, 28, -10)):
        quill(head, *spike, 2.6)
    claw_arm(figure, "l", (5, -92), (24, -82), (30, -104), 0.95, 20)
    figure.joint("berries", "hand_l", 31, -110)
    berries = figure.part("berries")
    berries.flat("-1,4 1,4 1,-4 -1,-4", CRUST[1], r=0)
    for x, y in ((-6, -5), (5, -6), (0, -13), (-2, 1)):
        sac(berries, f"{x-5},{y} {x-3},{y-4.6} {x+3},{y-4.8} {x+5},{y} {x+3},{y+4.6} {x-3},{y+4.8}", 1.6)
    return figure
