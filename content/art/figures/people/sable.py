"""Sable, an insurer's troops: narrow wedges, closed visors. All face left."""
from figures.people.guns import carbine, carry, launcher, sword
from figures.people.human import FIRE, WIDE, arms, far, feet, free, hands, human, legs, sides, torso
from figures.rig import Figure
from kit.palette import INK, RAMPS, RIM

SLATE, GUN, MAG = (RAMPS[k] for k in "slate gun apex".split())
PLATE = (GUN[1], GUN[2], SLATE[2])  # near-black armour
SUIT = (GUN[2], SLATE[2], INK)  # cloth under it


def wedge_legs(figure, bulk=1.0):
    """Squad legs in black with thigh plates and greaves that end in a spike."""
    legs(figure, SUIT, PLATE, PLATE, bulk)
    feet(figure, PLATE)
    for side, _, ramp in sides(PLATE):
        figure.pens[f"thigh_{side}"].flat(
            f"{-4.8*bulk},2 {4.6*bulk},0 {4.6*bulk},21 {2*bulk},25 {-2*bulk},21", ramp[2], r=0.3
        ).flat(f"{-1*bulk},1.2 {4.6*bulk},0 {4.6*bulk},18 {1*bulk},22", ramp[1], r=0.3)
        figure.pens[f"shin_{side}"].flat(
            f"{-5.6*bulk},0 {2.6*bulk},-1 {1*bulk},12 {-3.4*bulk},22 {-5.2*bulk},7", ramp[2], r=0.3
        ).flat(f"{-2*bulk},0 {2.6*bulk},-1 {1*bulk},12 {-2*bulk},18", ramp[1], r=0.3).sheet(
            f"{-6.2*bulk},-10 {-1.4*bulk},-4.6 {4*bulk},-2.4 {4.6*bulk},2 {-5.5*bulk},2",
            ramp[1],
            [("-12,-12 -2.6,-12 -2.6,6 -12,6", ramp[2])],
            0.7,
            r=0.2,
        )


def wedge_pad(pen, bulk=1.0):
    """Shoulder plate that runs down to a point."""
    pen.sheet(
        f"{-6*bulk},-1 {-2*bulk},-7 {5*bulk},-6.6 {7.4*bulk},-1 {2.4*bulk},13 {-2.6*bulk},7",
        PLATE[1],
        [
            ("-12,2 12,-1 12,20 -12,20", PLATE[2]),
            (f"{-12*bulk},-9 {12*bulk},-9 {12*bulk},-3 {-1*bulk},-1.6 {-12*bulk},1", PLATE[0]),
        ],
        r=0.4,
    )
    pen.flat(f"{1.6*bulk},-4.4 {4*bulk},-4.6 {2.4*bulk},9 {1.2*bulk},6.6", MAG[1], r=0)


def wedge_armour(pen, bulk=1.0):
    """Breastplate like a ship's bow, belt and hip plate."""
    pen.flat(f"{-8.6*bulk},-5 {9*bulk},-7 {9*bulk},-3 {-8.4*bulk},-1", INK, r=0.2)
    pen.sheet(
        f"{1*bulk},-5 {9.6*bulk},-6 {7.4*bulk},9 {3.6*bulk},6",
        PLATE[1],
        [("-2,1 14,0 14,14 -2,14", PLATE[2])],
        0.5,
        r=0.3,
    )
    pen.sheet(
        f"{-12.4*bulk},-27 {-7*bulk},-34.6 4,-36 {9.6*bulk},-32 {10*bulk},-24 {5.6*bulk},-9 {-3*bulk},-8 {-7*bulk},-15",
        PLATE[1],
        [
            (f"{-20*bulk},-27 {-4*bulk},-24.6 {-2*bulk},-4 {-20*bulk},-4", PLATE[2]),
            (f"{-4*bulk},-24.6 {14*bulk},-27 {14*bulk},-24 {-3.6*bulk},-21", PLATE[2]),
            (f"{-20*bulk},-27 {-4*bulk},-24.6 {14*bulk},-28 {14*bulk},-40 {-20*bulk},-40", PLATE[0]),
        ],
        r=0.4,
    )
    pen.flat(f"{-8.6*bulk},-22.6 {-5.4*bulk},-22 {-4*bulk},-13 {-5*bulk},-14", MAG[1], r=0)


def soldier(name, stance=FIRE, bulk=1.0):
    """What all Sable soldiers share: neck seal and closed helmet, beak in front, swept tip behind."""
    figure = human(name, "apex", stance)
    wedge_legs(figure, bulk)
    arms(figure, SUIT, PLATE, bulk)
    hands(figure, PLATE)
    torso(figure, SUIT, bulk)
    wedge_armour(figure.part("vest", "body"), bulk)
    figure.part("head").flat("-4,-7 6,-8 7,3 -5,3", INK, r=0.5)
    headgear = figure.part("headgear", "head")
    headgear.sheet(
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
    headgear.flat("-10.6,-9.8 -1,-12.6 4.6,-12.4 -1,-9.8 -10.8,-7.4", MAG[1], r=0).flat(
        "-10.6,-9.8 -4,-11.8 -4.6,-9.8 -10.7,-8.2", MAG[0], r=0
    )
    return figure


def adjuster(name="adjuster"):
    figure = soldier(name)
    figure.part("pack", "body").sheet(
        "7,-34 14,-36 17,-28 13,-9 7,-11", PLATE[1], [("4,-24 20,-27 20,-4 4,-4", PLATE[2])], r=0.4
    )
    wedge_pad(figure.pens["upper_arm_l"])
    return figure.wear(carbine)


def assessor(name="assessor"):
    figure = soldier(name, dict(WIDE, head=2), 1.06)
    pack = figure.part("pack", "body")  # two spare rockets
    for x, y in ((17, -5), (9.6, -3)):
        pack.sheet(
            f"{x-3},{y-6} {x-3},{y-33} {x},{y-42} {x+3},{y-33} {x+3},{y-6}",
            GUN[1],
            [
                (f"{x-5},{y-34} {x+5},{y-34} {x+5},{y-46} {x-5},{y-46}", MAG[1], 0),
                (f"{x-5},{y-34} {x},{y-34} {x},0 {x-5},0", GUN[2], 0),
            ],
            r=0.3,
        )
    pack.sheet("7,-28 22,-29 20,-8 7,-9", PLATE[1], [("4,-19 26,-20 26,-2 4,-2", PLATE[2])], r=0.4)
    wedge_pad(figure.pens["upper_arm_l"], 1.15)
    return figure.wear(launcher)


def closer(name="closer"):
    figure = soldier(name, dict(hip=(2, -43), body=-20, head=-4, foot_r=(-27, -9, 0), foot_l=(29, -9, -34)), 0.94)
    figure.pens["headgear"].sheet(
        "-3,-20.4 5,-22.4 25,-27 12,-16.6 4,-17", PLATE[1], [("-4,-17.6 26,-25 26,-12 -4,-12", MAG[1], 0)], 0.8, r=0.2
    )
    figure.part("pack", "body").sheet(
        "6,-33 12,-36 15,-24 10,-12 6,-12", PLATE[1], [("4,-24 20,-27 20,-4 4,-4", PLATE[2])], r=0.4
    )
    figure.pens["forearm_l"].sheet(
        "-4,-7 1,-4 4,1 2,13 -2.6,13 -4.4,4", PLATE[1], [("-9,2 9,-2 9,20 -9,20", PLATE[2])], 0.8, r=0.2
    )
    wedge_pad(figure.pens["upper_arm_l"])
    free(figure, "hand_r", (-33, 17, 70), (-20, 26, 40))  # far arm reaches ahead, near arm draws back
    figure.flip("upper_arm_l")
    return figure.wear(sword)


def terminal(figure):
    """In the far hand; the near one is at the ear."""
    figure.stance["gun2"] = figure.low["gun2"] = figure.port["gun2"] = -17, 13, -14
    figure.follow.update(hand_r=("gun2", 0, 0, 114), hand_l=("aim", 8, -10, 170))
    figure.flip("upper_arm_l")
    figure.part("gun2").sheet("-7,-13 4,-14 5,3 -6,4", GUN[1], [("-9,-2 9,-3 9,8 -9,8", GUN[2], 0)], 0.8, r=0.3).flat(
        "-4.6,-11 2.4,-11.6 2.8,-5 -4.4,-4.4", MAG[0], r=0
    )


def dispatcher(name="dispatcher"):
    figure = soldier(name, dict(hip=(0, -53.6), body=0, foot_r=(-8, -7.4, 0), foot_l=(6, -5, 0)), 0.96)
    pack = figure.part("pack", "body")  # radio with mast
    pack.flat("16.6,-38 19.4,-38 21.8,-96 20.2,-96", GUN[1], r=0)
    for y, wide in ((-89, 7), (-80, 10), (-71, 13)):
        pack.flat(f"{21-wide},{y+2} {21+wide},{y-1} {21+wide},{y+1} {21-wide},{y+4}", GUN[0], r=0)
    pack.sheet("17.6,-96 21,-103 24.4,-96 21,-91", MAG[1], [("16,-104 21,-104 21,-90 16,-90", MAG[0], 0)], 0, r=0)
    pack.sheet(
        "6,-38 20,-40 24,-35 21,-10 7,-8",
        PLATE[1],
        [("4,-20 28,-24 28,-4 4,-4", PLATE[2]), ("4,-42 28,-42 28,-35 4,-33", PLATE[0])],
        r=0.4,
    )
    pack.flat("12,-28 20,-29 19.6,-26 12,-25", MAG[1], r=0).flat("12,-23 19.4,-24 19.2,-22.4 12,-21.4", INK, r=0)
    wedge_pad(figure.pens["upper_arm_l"])
    return figure.wear(terminal)


def gnat(name="gnat"):
    """Hovering wedge with two lift vanes and a hanging gun."""
    figure = Figure(name, RIM["apex"], order="vane_r fin gun1 body vane_l")
    figure.joint("body", "root", 0, 0)
    figure.joint("head", "body", -20, 0)
    figure.joint("aim", "body", -6, 8)
    figure.joint("gun1", "aim", -6, 8)
    figure.joint("aim_target", "root", -150, 8)
    figure.points.update(muzzle=("gun1", -40, 6), casing=("gun1", 4, 10))
    for side, x, y, ramp in (("r", -3, -6, far(PLATE)), ("l", 8, 2, PLATE)):
        figure.joint(f"vane_{side}", "body", x, y)
        pen, near = figure.part(f"vane_{side}"), side == "l"
        pen.flat("-8,9 16,9 12,14 -5,14", MAG[1 if near else 2], r=0)
        pen.sheet(
            "-14,-3 2,-7 24,-9 34,-15 28,2 18,10 -8,10",
            ramp[1],
            [("-16,2 36,-3 36,14 -16,14", ramp[2]), ("-16,-12 40,-20 30,-8 -14,-1", ramp[0])],
            1 if near else 0.6,
            r=0.4,
        )
    figure.part("fin", "body", (14, -8)).sheet(
        "-10,2 4,-4 22,-26 16,-2 12,4", PLATE[1], [("6,-30 26,-30 20,6 8,6", PLATE[2])], r=0.2
    )
    gun = figure.part("gun1")
    gun.sheet(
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
    body = figure.part("body")
    body.sheet(
        "-36,3 -14,-10 12,-14 26,-12 20,0 8,8 -18,8",
        PLATE[1],
        [("-40,3 -10,0 30,-6 30,12 -40,12", PLATE[2]), ("-30,-2 -14,-12 14,-16 28,-13 8,-9 -12,-5", PLATE[0])],
        r=0.4,
    )
    body.flat("-32,1.8 -16,-4.4 -9,-3.8 -17,.4 -30,3.8", MAG[1], r=0).flat(
        "-32,1.8 -22,-2 -22.4,1.2 -30.4,3.4", MAG[0], r=0
    )
    return figure


def klaxon(name="klaxon"):
    """Alarm post: a blade driven into the ground, horns and beacon on top."""
    figure = Figure(name, RIM["apex"], order="beam foot_r horn_r body foot_l foot_m head horn_l")
    figure.joint("body", "root", 0, -8)
    figure.joint("head", "body", 0, -120)
    figure.joint("aim_target", "root", -150, -120)
    for slot, spec, ramp in (
        ("foot_r", "4,-26 8,-17 -22,-6 -28,-7", far(PLATE)),
        ("foot_l", "-5,-26 -1,-32 5,-24 32,1 24,3", PLATE),
        ("foot_m", "-7,-32 3,-30 -9,4 -17,4", PLATE),
    ):
        figure.part(slot).sheet(spec, ramp[1], [("-40,-12 40,-16 40,9 -40,9", ramp[2])], 0.8, r=0.3)
    body = figure.part("body")
    body.sheet(
        "-3,6 2,6 8,-34 10,-88 5,-112 -5,-112 -9,-88 -8,-40",
        PLATE[1],
        [("-14,10 0,10 1,-50 1,-122 -14,-122", PLATE[2]), ("1,-52 14,-58 14,-82 1,-76", PLATE[0])],
        r=0.4,
    )
    for y, high in ((-76, 13), (-59, 10), (-45, 7)):
        body.flat(f"-6.4,{y} -2.6,{y-1} -2.6,{y+high-1} -6,{y+high}", MAG[1], r=0)
    for side, sign, ramp in (("r", -1, far(PLATE)), ("l", 1, PLATE)):
        pen = figure.part(f"horn_{side}", "body", (1 + 4 * sign, -94))
        pen.sheet(
            f"0,-3 {9*sign},-3 {24*sign},-13 {27*sign},-1 {24*sign},11 {9*sign},4 0,4",
            ramp[1],
            [(f"0,1 {30*sign},0 {30*sign},14 0,14", ramp[2])],
            r=0.3,
        )
        pen.flat(f"{22*sign},-12 {24*sign},-13 {27*sign},-1 {24*sign},11 {22*sign},9.6 {24.4*sign},-1", MAG[2], r=0)
    head = figure.part("head")
    head.flat("-7,0 7,0 5,5 -5,5", INK, r=0).sheet(
        "-6,1 -8,-10 0,-24 8,-10 6,1", MAG[1], [("-12,4 -1,4 -1,-30 -12,-30", MAG[0], 0)], r=0.3
    )
    figure.part("beam", "head", (0, -10)).flat("-3,-3 -58,-20 -62,8 -3,3", MAG[1], r=0, opacity=0.28).flat(
        "3,-3 44,-14 47,5 3,3", MAG[1], r=0, opacity=0.28
    )
    return figure


def cannon(figure):
    """The commander's one-handed gun; grip at 0,0."""
    light, base, shade = GUN
    carry(figure, ((2, 48, 0), (2, 48, -14), (2, 46, 6)), (-82, -5), near=(0, 0, 50), far=None)
    figure.part("gun1").flat("-3,-4 4,-4 6,9 0,10", INK, r=0.3).flat("-24,6 -8,6 -11,18 -26,16", shade, r=0.4).flat(
        "-24.6,10 -9.4,11 -10.4,14.6 -25.4,13", MAG[1], r=0
    ).sheet(
        "-82,-10 -34,-12 -26,-19 16,-21 34,-14 34,-2 22,4 4,0 -24,7 -34,1 -82,0",
        base,
        [
            ("-84,-5 -30,-6 -20,-7 36,-9 36,12 -84,12", shade, 0),
            ("-26,-22 18,-24 20,-17 -24,-14.6", light, 0),
            ("-86,-14 -72,-14 -72,4 -86,4", shade, 0),
            ("-66,-14 -62,-14 -62,4 -66,4", MAG[1], 0),
        ],
        1,
        r=0.4,
    ).flat(
        "-72,-6.4 -30,-7 -30,-5 -72,-4.6", INK, r=0
    )


def pell(name="pell"):
    """Boss: heavily built, mantle of blades, gun in one hand."""
    figure = human(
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
    figure.order = (
        "pack "
        + figure.order.replace("back pack", "back").replace("foot_l shin_l thigh_l", "thigh_l shin_l foot_l")
        + " pad"
    )
    for side, rim, ramp in sides(PLATE):
        figure.part(f"thigh_{side}").sheet(
            "-11,-8 10,-8 12,8 8,32 -8,32 -12,12",
            ramp[1],
            [("-20,-10 -2,-10 -4,16 0,36 -20,36", ramp[2]), ("-4,-12 16,-12 16,2 0,9", ramp[0])],
            rim,
            r=1,
        )
        pen = figure.part(f"shin_{side}")
        pen.sheet("-8,-5 7,-5 10,8 7,29 -7,29 -9,10", ramp[1], [("-14,-8 -1,-8 -1,34 -14,34", ramp[2])], rim, r=1)
        pen.sheet(
            "-12,-16 -3,-7 7,-3 4,14 -5,27 -10,12",
            ramp[1],
            [("-16,-18 -4,-16 -3,30 -16,30", ramp[2]), ("-5,-12 12,-6 9,6 -4,5", ramp[0])],
            rim * 0.7,
            r=0.3,
        )
        figure.part(f"foot_{side}").sheet(
            "-7,-6 7,-6 9,2 9,9 -18,9 -19,5 -10,-1",
            ramp[1],
            [("-22,3 12,3 12,12 -22,12", ramp[2]), ("-22,6.4 12,6.4 12,12 -22,12", INK, 0)],
            rim * 0.7,
            r=0.6,
        )
    pack = figure.part("pack", "body")  # mantle of blades
    for spec, edge in (
        ("4,-52 16,-60 22,-102 28,-58", "16,-60 22,-102 19,-60"),
        ("12,-50 30,-56 42,-92 40,-48", "29,-56 42,-92 33,-55"),
        ("18,-40 38,-46 58,-72 46,-32", "37,-46 58,-72 41,-43"),
    ):
        pack.sheet(spec, PLATE[1], [(edge, MAG[1], 0)], r=0.2)
    pack.sheet("8,-56 34,-54 42,-36 34,-12 12,-8", PLATE[1], [("4,-34 46,-38 46,0 4,0", PLATE[2])], r=0.6)
    figure.part("torso", "body").sheet(
        "-15,8 -17,-8 -24,-30 -24,-52 20,-56 28,-34 18,-8 18,8",
        SUIT[1],
        [("-30,-60 -6,-60 -4,12 -30,12", SUIT[2])],
        r=1,
    )
    vest = figure.part("vest", "body")
    vest.flat("-17,-8 19,-10 19,-3 -16,-1", INK, r=0.2)
    vest.sheet("-15,-3 -2,-5 -4,16 -9,20 -13,10", PLATE[1], [("-20,4 2,2 2,24 -20,24", PLATE[2])], 0.5, r=0.3)
    vest.sheet("3,-6 20,-7 18,12 12,18 5,9", PLATE[1], [("0,4 24,2 24,24 0,24", PLATE[2])], 0.6, r=0.3)
    vest.sheet(
        "-36,-44 -24,-58 2,-63 24,-58 30,-44 18,-12 -8,-8 -20,-20",
        PLATE[1],
        [
            ("-40,-44 -12,-39 -6,-4 -40,-4", PLATE[2]),
            ("-12,-39 34,-45 34,-39 -11,-32", PLATE[2]),
            ("-40,-44 -12,-39 34,-46 34,-66 -40,-66", PLATE[0]),
        ],
        r=0.5,
    )
    vest.flat("-25,-34 -17,-32 -12,-18 -15,-20", MAG[1], r=0)
    figure.part("head").flat("-6,-6 8,-8 12,8 -8,8", INK, r=0.5)
    headgear = figure.part("headgear", "head")
    headgear.sheet(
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
    headgear.flat("-13.4,-10.4 -1,-13.6 6,-13 -1,-10.2 -13.6,-7.4", MAG[1], r=0).flat(
        "-13.4,-10.4 -5,-12.6 -5.6,-10 -13.6,-8", MAG[0], r=0
    )
    headgear.flat("-3,-23 6,-25 22,-31 8,-22.4 -2,-20.4", MAG[1], r=0)
    free(figure, "hand_r", (-68, 4, 118), (-34, 44, 60))  # far arm gives the order
    ramp = far(PLATE)
    figure.part("upper_arm_r").sheet("-8,-8 8,-8 9,10 7,28 -7,28 -9,10", SUIT[2], rim=0.6, r=1)
    figure.part("forearm_r").sheet(
        "-7,-6 6,-6 9,2 6,28 -6,28 -10,4", ramp[1], [("-12,-8 -1,-8 -1,32 -12,32", ramp[2])], 0.7, r=0.5
    )
    figure.part("hand_r").sheet(
        "-5,-2 5,-2 6,6 3,8 2,20 -1,20 -2,9 -6,7", ramp[1], [("-8,-4 0,-4 0,22 -8,22", ramp[2])], 0.6, r=0.5
    )
    figure.part("upper_arm_l").sheet(
        "-9,-6 9,-6 10,12 8,36 -8,36 -10,14", SUIT[1], [("-14,14 14,20 14,40 -14,40", SUIT[2])], 1, r=1
    )
    pen = figure.part("forearm_l")
    pen.sheet("-10,-8 8,-12 12,2 7,32 -7,32 -11,8", PLATE[1], [("1,-14 16,-14 16,36 0,36", PLATE[2])], 1, r=0.5).flat(
        "-5,4 -2,3 -2.4,22 -4,24", MAG[1], r=0
    )
    pen = figure.part("pad", "body", (18, -48), 6)  # two stacked shoulder wedges
    pen.sheet("-16,4 -10,-6 14,-8 20,6 8,34 -2,24", PLATE[1], [("-20,14 24,8 24,40 -20,40", PLATE[2])], 1, r=0.4)
    pen.sheet(
        "-22,-2 -12,-18 12,-20 26,-6 16,16 -6,12",
        PLATE[1],
        [("-26,-2 30,-8 30,22 -26,22", PLATE[2]), ("-26,-24 30,-24 30,-10 4,-7 -26,-3", PLATE[0])],
        1,
        r=0.4,
    )
    pen.flat("6,-18 11,-18.6 10,12.6 6,13", MAG[1], r=0)
    figure.part("hand_l", scale=1.7).sheet(
        "-2.6,-1.8 2.6,-1.8 3.3,1.6 2.8,4 1.2,5.2 -1.9,4.9 -3.3,2.4",
        PLATE[1],
        [("-4,2.2 -.6,1.2 4,2.4 4,7 -4,7", PLATE[2])],
        0.7,
    )
    return figure.wear(cannon)
