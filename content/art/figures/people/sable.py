"""Sable, an insurer's troops: narrow wedges, closed visors. All face left."""
from figures.people.guns import carbine, carry, launcher, sword
from figures.people.human import FIRE, WIDE, arms, far, feet, free, hands, human, legs, sides, torso
from figures.rig import Figure
from kit.palette import INK, RAMPS, RIM

SLATE, GUN, MAG = (RAMPS[k] for k in "slate gun apex".split())
PLATE = (GUN[1], GUN[2], SLATE[2])  # near-black armour
SUIT = (GUN[2], SLATE[2], INK)  # cloth under it


def wedge_legs(f, b=1.0):
    """Squad legs in black with thigh plates and greaves that end in a spike."""
    legs(f, SUIT, PLATE, PLATE, b)
    feet(f, PLATE)
    for s, _, S in sides(PLATE):
        f.pens[f"thigh_{s}"].flat(f"{-4.8*b},2 {4.6*b},0 {4.6*b},21 {2*b},25 {-2*b},21", S[2], r=0.3).flat(
            f"{-1*b},1.2 {4.6*b},0 {4.6*b},18 {1*b},22", S[1], r=0.3
        )
        f.pens[f"shin_{s}"].flat(f"{-5.6*b},0 {2.6*b},-1 {1*b},12 {-3.4*b},22 {-5.2*b},7", S[2], r=0.3).flat(
            f"{-2*b},0 {2.6*b},-1 {1*b},12 {-2*b},18", S[1], r=0.3
        ).sheet(
            f"{-6.2*b},-10 {-1.4*b},-4.6 {4*b},-2.4 {4.6*b},2 {-5.5*b},2",
            S[1],
            [("-12,-12 -2.6,-12 -2.6,6 -12,6", S[2])],
            0.7,
            r=0.2,
        )


def wedge_pad(p, b=1.0):
    """Shoulder plate that runs down to a point."""
    p.sheet(
        f"{-6*b},-1 {-2*b},-7 {5*b},-6.6 {7.4*b},-1 {2.4*b},13 {-2.6*b},7",
        PLATE[1],
        [("-12,2 12,-1 12,20 -12,20", PLATE[2]), (f"{-12*b},-9 {12*b},-9 {12*b},-3 {-1*b},-1.6 {-12*b},1", PLATE[0])],
        r=0.4,
    )
    p.flat(f"{1.6*b},-4.4 {4*b},-4.6 {2.4*b},9 {1.2*b},6.6", MAG[1], r=0)


def wedge_armour(p, b=1.0):
    """Breastplate like a ship's bow, belt and hip plate."""
    p.flat(f"{-8.6*b},-5 {9*b},-7 {9*b},-3 {-8.4*b},-1", INK, r=0.2)
    p.sheet(f"{1*b},-5 {9.6*b},-6 {7.4*b},9 {3.6*b},6", PLATE[1], [("-2,1 14,0 14,14 -2,14", PLATE[2])], 0.5, r=0.3)
    p.sheet(
        f"{-12.4*b},-27 {-7*b},-34.6 4,-36 {9.6*b},-32 {10*b},-24 {5.6*b},-9 {-3*b},-8 {-7*b},-15",
        PLATE[1],
        [
            (f"{-20*b},-27 {-4*b},-24.6 {-2*b},-4 {-20*b},-4", PLATE[2]),
            (f"{-4*b},-24.6 {14*b},-27 {14*b},-24 {-3.6*b},-21", PLATE[2]),
            (f"{-20*b},-27 {-4*b},-24.6 {14*b},-28 {14*b},-40 {-20*b},-40", PLATE[0]),
        ],
        r=0.4,
    )
    p.flat(f"{-8.6*b},-22.6 {-5.4*b},-22 {-4*b},-13 {-5*b},-14", MAG[1], r=0)


def soldier(name, stance=FIRE, b=1.0):
    """What all Sable soldiers share: neck seal and closed helmet, beak in front, swept tip behind."""
    f = human(name, "apex", stance)
    wedge_legs(f, b)
    arms(f, SUIT, PLATE, b)
    hands(f, PLATE)
    torso(f, SUIT, b)
    wedge_armour(f.part("vest", "body"), b)
    f.part("head").flat("-4,-7 6,-8 7,3 -5,3", INK, r=0.5)
    h = f.part("headgear", "head")
    h.sheet(
        "-11,-7.4 -8,-15.6 -2,-21 5,-22.4 13,-20 9.4,-13.6 8,-5 3.4,-.6 -4,0 -8,-2.6",
        PLATE[1],
        [
            ("-16,-9 -2,-11 8,-14 18,-19 18,4 -16,4", PLATE[2]),
            ("-12,-14 -2,-24 6,-24 14,-20 4,-18.4 -3,-16 -10,-12", PLATE[0]),
            ("-14,-6 -4,-6.4 -2,4 -14,4", INK, 0),
        ],
        1,
        r=0.5,
    )
    h.flat("-10.6,-9.8 -1,-12.6 4.6,-12.4 -1,-9.8 -10.8,-7.4", MAG[1], r=0).flat(
        "-10.6,-9.8 -4,-11.8 -4.6,-9.8 -10.7,-8.2", MAG[0], r=0
    )
    return f


def adjuster(name="adjuster"):
    f = soldier(name)
    f.part("pack", "body").sheet(
        "7,-34 14,-36 17,-28 13,-9 7,-11", PLATE[1], [("4,-24 20,-27 20,-4 4,-4", PLATE[2])], r=0.4
    )
    wedge_pad(f.pens["upper_arm_l"])
    return f.wear(carbine)


def assessor(name="assessor"):
    f = soldier(name, dict(WIDE, head=2), 1.06)
    b = f.part("pack", "body")  # two spare rockets
    for x, y in ((17, -5), (9.6, -3)):
        b.sheet(
            f"{x-3},{y-6} {x-3},{y-33} {x},{y-42} {x+3},{y-33} {x+3},{y-6}",
            GUN[1],
            [
                (f"{x-5},{y-34} {x+5},{y-34} {x+5},{y-46} {x-5},{y-46}", MAG[1], 0),
                (f"{x-5},{y-34} {x},{y-34} {x},0 {x-5},0", GUN[2], 0),
            ],
            r=0.3,
        )
    b.sheet("7,-28 22,-29 20,-8 7,-9", PLATE[1], [("4,-19 26,-20 26,-2 4,-2", PLATE[2])], r=0.4)
    wedge_pad(f.pens["upper_arm_l"], 1.15)
    return f.wear(launcher)


def closer(name="closer"):
    f = soldier(name, dict(hip=(2, -43), body=-20, head=-4, foot_r=(-27, -9, 0), foot_l=(29, -9, -34)), 0.94)
    f.pens["headgear"].sheet(
        "-3,-20.4 5,-22.4 25,-27 12,-16.6 4,-17", PLATE[1], [("-4,-17.6 26,-25 26,-12 -4,-12", MAG[1], 0)], 0.8, r=0.2
    )
    f.part("pack", "body").sheet(
        "6,-33 12,-36 15,-24 10,-12 6,-12", PLATE[1], [("4,-24 20,-27 20,-4 4,-4", PLATE[2])], r=0.4
    )
    f.pens["forearm_l"].sheet(
        "-4,-7 1,-4 4,1 2,13 -2.6,13 -4.4,4", PLATE[1], [("-9,2 9,-2 9,20 -9,20", PLATE[2])], 0.8, r=0.2
    )
    wedge_pad(f.pens["upper_arm_l"])
    free(f, "hand_r", (-33, 17, 70), (-20, 26, 40))  # far arm reaches ahead, near arm draws back
    f.flip("upper_arm_l")
    return f.wear(sword)


def terminal(f):
    """In the far hand; the near one is at the ear."""
    f.stance["gun2"] = f.low["gun2"] = f.port["gun2"] = -17, 13, -14
    f.follow.update(hand_r=("gun2", 0, 0, 114), hand_l=("aim", 8, -10, 170))
    f.flip("upper_arm_l")
    f.part("gun2").sheet("-7,-13 4,-14 5,3 -6,4", GUN[1], [("-9,-2 9,-3 9,8 -9,8", GUN[2], 0)], 0.8, r=0.3).flat(
        "-4.6,-11 2.4,-11.6 2.8,-5 -4.4,-4.4", MAG[0], r=0
    )


def dispatcher(name="dispatcher"):
    f = soldier(name, dict(hip=(0, -53.6), body=0, foot_r=(-8, -7.4, 0), foot_l=(6, -5, 0)), 0.96)
    b = f.part("pack", "body")  # radio with mast
    b.flat("16.6,-38 19.4,-38 21.8,-96 20.2,-96", GUN[1], r=0)
    for y, w in ((-89, 7), (-80, 10), (-71, 13)):
        b.flat(f"{21-w},{y+2} {21+w},{y-1} {21+w},{y+1} {21-w},{y+4}", GUN[0], r=0)
    b.sheet("17.6,-96 21,-103 24.4,-96 21,-91", MAG[1], [("16,-104 21,-104 21,-90 16,-90", MAG[0], 0)], 0, r=0)
    b.sheet(
        "6,-38 20,-40 24,-35 21,-10 7,-8",
        PLATE[1],
        [("4,-20 28,-24 28,-4 4,-4", PLATE[2]), ("4,-42 28,-42 28,-35 4,-33", PLATE[0])],
        r=0.4,
    )
    b.flat("12,-28 20,-29 19.6,-26 12,-25", MAG[1], r=0).flat("12,-23 19.4,-24 19.2,-22.4 12,-21.4", INK, r=0)
    wedge_pad(f.pens["upper_arm_l"])
    return f.wear(terminal)


def gnat(name="gnat"):
    """Hovering wedge with two lift vanes and a hanging gun."""
    f = Figure(name, RIM["apex"], order="vane_r fin gun1 body vane_l")
    f.joint("body", "root", 0, 0)
    f.joint("head", "body", -20, 0)
    f.joint("aim", "body", -6, 8)
    f.joint("gun1", "aim", -6, 8)
    f.joint("aim_target", "root", -150, 8)
    f.points.update(muzzle=("gun1", -40, 6), casing=("gun1", 4, 10))
    for s, x, y, S in (("r", -3, -6, far(PLATE)), ("l", 8, 2, PLATE)):
        f.joint(f"vane_{s}", "body", x, y)
        p, near = f.part(f"vane_{s}"), s == "l"
        p.flat("-8,9 16,9 12,14 -5,14", MAG[1 if near else 2], r=0)
        p.sheet(
            "-14,-3 2,-7 24,-9 34,-15 28,2 18,10 -8,10",
            S[1],
            [("-16,2 36,-3 36,14 -16,14", S[2]), ("-16,-12 40,-20 30,-8 -14,-1", S[0])],
            1 if near else 0.6,
            r=0.4,
        )
    f.part("fin", "body", (14, -8)).sheet(
        "-10,2 4,-4 22,-26 16,-2 12,4", PLATE[1], [("6,-30 26,-30 20,6 8,6", PLATE[2])], r=0.2
    )
    g = f.part("gun1")
    g.sheet(
        "-38,4 -16,3 -9,-3 8,-3 12,4 6,12 -10,12 -16,9 -38,9",
        GUN[1],
        [
            ("-40,6.4 14,6.4 14,14 -40,14", GUN[2], 0),
            ("-40,0 -32,0 -32,12 -40,12", INK, 0),
            ("-4,-6 -1,-6 -1,14 -4,14", MAG[1], 0),
        ],
        0.8,
        r=0.3,
    )
    b = f.part("body")
    b.sheet(
        "-36,3 -14,-10 12,-14 26,-12 20,0 8,8 -18,8",
        PLATE[1],
        [("-40,3 -10,0 30,-6 30,12 -40,12", PLATE[2]), ("-30,-2 -14,-12 14,-16 28,-13 8,-9 -12,-5", PLATE[0])],
        r=0.4,
    )
    b.flat("-32,1.8 -16,-4.4 -9,-3.8 -17,.4 -30,3.8", MAG[1], r=0).flat(
        "-32,1.8 -22,-2 -22.4,1.2 -30.4,3.4", MAG[0], r=0
    )
    return f


def klaxon(name="klaxon"):
    """Alarm post: a blade driven into the ground, horns and beacon on top."""
    f = Figure(name, RIM["apex"], order="beam foot_r horn_r body foot_l foot_m head horn_l")
    f.joint("body", "root", 0, -8)
    f.joint("head", "body", 0, -120)
    f.joint("aim_target", "root", -150, -120)
    for slot, spec, S in (
        ("foot_r", "4,-26 8,-17 -22,-6 -28,-7", far(PLATE)),
        ("foot_l", "-5,-26 -1,-32 5,-24 32,1 24,3", PLATE),
        ("foot_m", "-7,-32 3,-30 -9,4 -17,4", PLATE),
    ):
        f.part(slot).sheet(spec, S[1], [("-40,-12 40,-16 40,9 -40,9", S[2])], 0.8, r=0.3)
    m = f.part("body")
    m.sheet(
        "-3,6 2,6 8,-34 10,-88 5,-112 -5,-112 -9,-88 -8,-40",
        PLATE[1],
        [("-14,10 0,10 1,-50 1,-122 -14,-122", PLATE[2]), ("1,-52 14,-58 14,-82 1,-76", PLATE[0])],
        r=0.4,
    )
    for y, h in ((-76, 13), (-59, 10), (-45, 7)):
        m.flat(f"-6.4,{y} -2.6,{y-1} -2.6,{y+h-1} -6,{y+h}", MAG[1], r=0)
    for side, s, S in (("r", -1, far(PLATE)), ("l", 1, PLATE)):
        h = f.part(f"horn_{side}", "body", (1 + 4 * s, -94))
        h.sheet(
            f"0,-3 {9*s},-3 {24*s},-13 {27*s},-1 {24*s},11 {9*s},4 0,4",
            S[1],
            [(f"0,1 {30*s},0 {30*s},14 0,14", S[2])],
            r=0.3,
        )
        h.flat(f"{22*s},-12 {24*s},-13 {27*s},-1 {24*s},11 {22*s},9.6 {24.4*s},-1", MAG[2], r=0)
    l = f.part("head")
    l.flat("-7,0 7,0 5,5 -5,5", INK, r=0).sheet(
        "-6,1 -8,-10 0,-24 8,-10 6,1", MAG[1], [("-12,4 -1,4 -1,-30 -12,-30", MAG[0], 0)], r=0.3
    )
    f.part("beam", "head", (0, -10)).flat("-3,-3 -58,-20 -62,8 -3,3", MAG[1], r=0, opacity=0.28).flat(
        "3,-3 44,-14 47,5 3,3", MAG[1], r=0, opacity=0.28
    )
    return f


def cannon(f):
    """The commander's one-handed gun; grip at 0,0."""
    L, B, S = GUN
    carry(f, ((2, 48, 0), (2, 48, -14), (2, 46, 6)), (-82, -5), near=(0, 0, 50), far=None)
    f.part("gun1").flat("-3,-4 4,-4 6,9 0,10", INK, r=0.3).flat("-24,6 -8,6 -11,18 -26,16", S, r=0.4).flat(
        "-24.6,10 -9.4,11 -10.4,14.6 -25.4,13", MAG[1], r=0
    ).sheet(
        "-82,-10 -34,-12 -26,-19 16,-21 34,-14 34,-2 22,4 4,0 -24,7 -34,1 -82,0",
        B,
        [
            ("-84,-5 -30,-6 -20,-7 36,-9 36,12 -84,12", S, 0),
            ("-26,-22 18,-24 20,-17 -24,-14.6", L, 0),
            ("-86,-14 -72,-14 -72,4 -86,4", S, 0),
            ("-66,-14 -62,-14 -62,4 -66,4", MAG[1], 0),
        ],
        1,
        r=0.4,
    ).flat(
        "-72,-6.4 -30,-7 -30,-5 -72,-4.6", INK, r=0
    )


def pell(name="pell"):
    """Boss: heavily built, mantle of blades, gun in one hand."""
    f = human(
        name,
        "apex",
        dict(hip=(6, -68), body=0, foot_r=(-17, -12, 0), foot_l=(31, -9, 0)),
        2,
        (30.5, 31),
        (-15, -58),
        ((-26, -48, 27, 29.5), (18, -48, 33, 33)),
        (-9, 9),
        (-15, 9),
    )
    f.order = (
        "pack "
        + f.order.replace("back pack", "back").replace("foot_l shin_l thigh_l", "thigh_l shin_l foot_l")
        + " pad"
    )
    for s, rim, S in sides(PLATE):
        f.part(f"thigh_{s}").sheet(
            "-11,-8 10,-8 12,8 8,32 -8,32 -12,12",
            S[1],
            [("-20,-10 -2,-10 -4,16 0,36 -20,36", S[2]), ("-4,-12 16,-12 16,2 0,9", S[0])],
            rim,
            r=1,
        )
        p = f.part(f"shin_{s}")
        p.sheet("-8,-5 7,-5 10,8 7,29 -7,29 -9,10", S[1], [("-14,-8 -1,-8 -1,34 -14,34", S[2])], rim, r=1)
        p.sheet(
            "-12,-16 -3,-7 7,-3 4,14 -5,27 -10,12",
            S[1],
            [("-16,-18 -4,-16 -3,30 -16,30", S[2]), ("-5,-12 12,-6 9,6 -4,5", S[0])],
            rim * 0.7,
            r=0.3,
        )
        f.part(f"foot_{s}").sheet(
            "-7,-6 7,-6 9,2 9,9 -18,9 -19,5 -10,-1",
            S[1],
            [("-22,3 12,3 12,12 -22,12", S[2]), ("-22,6.4 12,6.4 12,12 -22,12", INK, 0)],
            rim * 0.7,
            r=0.6,
        )
    b = f.part("pack", "body")  # mantle of blades
    for spec, edge in (
        ("4,-52 16,-60 22,-102 28,-58", "16,-60 22,-102 19,-60"),
        ("12,-50 30,-56 42,-92 40,-48", "29,-56 42,-92 33,-55"),
        ("18,-40 38,-46 58,-72 46,-32", "37,-46 58,-72 41,-43"),
    ):
        b.sheet(spec, PLATE[1], [(edge, MAG[1], 0)], r=0.2)
    b.sheet("8,-56 34,-54 42,-36 34,-12 12,-8", PLATE[1], [("4,-34 46,-38 46,0 4,0", PLATE[2])], r=0.6)
    f.part("torso", "body").sheet(
        "-15,8 -17,-8 -24,-30 -24,-52 20,-56 28,-34 18,-8 18,8",
        SUIT[1],
        [("-30,-60 -6,-60 -4,12 -30,12", SUIT[2])],
        r=1,
    )
    a = f.part("vest", "body")
    a.flat("-17,-8 19,-10 19,-3 -16,-1", INK, r=0.2)
    a.sheet("-15,-3 -2,-5 -4,16 -9,20 -13,10", PLATE[1], [("-20,4 2,2 2,24 -20,24", PLATE[2])], 0.5, r=0.3)
    a.sheet("3,-6 20,-7 18,12 12,18 5,9", PLATE[1], [("0,4 24,2 24,24 0,24", PLATE[2])], 0.6, r=0.3)
    a.sheet(
        "-36,-44 -24,-58 2,-63 24,-58 30,-44 18,-12 -8,-8 -20,-20",
        PLATE[1],
        [
            ("-40,-44 -12,-39 -6,-4 -40,-4", PLATE[2]),
            ("-12,-39 34,-45 34,-39 -11,-32", PLATE[2]),
            ("-40,-44 -12,-39 34,-46 34,-66 -40,-66", PLATE[0]),
        ],
        r=0.5,
    )
    a.flat("-25,-34 -17,-32 -12,-18 -15,-20", MAG[1], r=0)
    f.part("head").flat("-6,-6 8,-8 12,8 -8,8", INK, r=0.5)
    h = f.part("headgear", "head")
    h.sheet(
        "-14,-8 -11,-17 -3,-23 6,-25 22,-31 13,-15 10,-4 4,2 -5,3 -10,-2",
        PLATE[1],
        [
            ("-18,-9 -2,-11 10,-15 26,-22 26,6 -18,6", PLATE[2]),
            ("-14,-15 -3,-26 8,-28 24,-33 6,-20 -3,-17 -12,-13", PLATE[0]),
            ("-18,-5 -5,-5.6 -2,6 -18,6", INK, 0),
        ],
        1,
        r=0.4,
    )
    h.flat("-13.4,-10.4 -1,-13.6 6,-13 -1,-10.2 -13.6,-7.4", MAG[1], r=0).flat(
        "-13.4,-10.4 -5,-12.6 -5.6,-10 -13.6,-8", MAG[0], r=0
    )
    h.flat("-3,-23 6,-25 22,-31 8,-22.4 -2,-20.4", MAG[1], r=0)
    free(f, "hand_r", (-68, 4, 118), (-34, 44, 60))  # far arm gives the order
    S = far(PLATE)
    f.part("upper_arm_r").sheet("-8,-8 8,-8 9,10 7,28 -7,28 -9,10", SUIT[2], rim=0.6, r=1)
    f.part("forearm_r").sheet(
        "-7,-6 6,-6 9,2 6,28 -6,28 -10,4", S[1], [("-12,-8 -1,-8 -1,32 -12,32", S[2])], 0.7, r=0.5
    )
    f.part("hand_r").sheet(
        "-5,-2 5,-2 6,6 3,8 2,20 -1,20 -2,9 -6,7", S[1], [("-8,-4 0,-4 0,22 -8,22", S[2])], 0.6, r=0.5
    )
    f.part("upper_arm_l").sheet(
        "-9,-6 9,-6 10,12 8,36 -8,36 -10,14", SUIT[1], [("-14,14 14,20 14,40 -14,40", SUIT[2])], 1, r=1
    )
    p = f.part("forearm_l")
    p.sheet("-10,-8 8,-12 12,2 7,32 -7,32 -11,8", PLATE[1], [("1,-14 16,-14 16,36 0,36", PLATE[2])], 1, r=0.5).flat(
        "-5,4 -2,3 -2.4,22 -4,24", MAG[1], r=0
    )
    p = f.part("pad", "body", (18, -48), 6)  # two stacked shoulder wedges
    p.sheet("-16,4 -10,-6 14,-8 20,6 8,34 -2,24", PLATE[1], [("-20,14 24,8 24,40 -20,40", PLATE[2])], 1, r=0.4)
    p.sheet(
        "-22,-2 -12,-18 12,-20 26,-6 16,16 -6,12",
        PLATE[1],
        [("-26,-2 30,-8 30,22 -26,22", PLATE[2]), ("-26,-24 30,-24 30,-10 4,-7 -26,-3", PLATE[0])],
        1,
        r=0.4,
    )
    p.flat("6,-18 11,-18.6 10,12.6 6,13", MAG[1], r=0)
    f.part("hand_l", scale=1.7).sheet(
        "-2.6,-1.8 2.6,-1.8 3.3,1.6 2.8,4 1.2,5.2 -1.9,4.9 -3.3,2.4",
        PLATE[1],
        [("-4,2.2 -.6,1.2 4,2.4 4,7 -4,7", PLATE[2])],
        0.7,
    )
    return f.wear(cannon)
