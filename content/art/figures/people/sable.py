"""Sable, an insurer's troops: narrow wedges, closed visors. All face left.

They are all black, so each is known by his outline: the Adjuster by a flat hat and a case, the Assessor by being wide
below, the Closer by being wide above, and the Dispatcher by his umbrella.
"""
from figures.people.guns import carbine, launcher, sword
from figures.people.human import FIRE, WIDE, arms, feet, free, hands, human, legs, sides, torso
from kit.palette import INK, RAMPS, mix

SLATE, GUN, MAG, BONE = (RAMPS[k] for k in "slate gun apex bone".split())
# Near-black armour, and cloth under it. Its planes are far enough apart to be seen by night, too.
PLATE = (mix(GUN[0], GUN[1], 0.5), mix(GUN[1], GUN[2], 0.55), GUN[2])
SUIT = (GUN[2], SLATE[2], INK)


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


def plate(pen, outline, shade, *more, rim=1):
    """A sheet of armour, the part of it that lies in shade, and any further tones."""
    return pen.sheet(outline, PLATE[1], [(shade, PLATE[2]), *more], rim, r=0.4)


def visor(pen, outline, glint):
    return pen.flat(outline, MAG[1], r=0).flat(glint, MAG[0], r=0)


def soldier(name, stance=FIRE, bulk=1.0, leg_bulk=1.0):
    """What all Sable soldiers share, up to the seal around the neck."""
    figure = human(name, "apex", stance, width=2)
    wedge_legs(figure, leg_bulk)
    arms(figure, SUIT, PLATE, bulk)
    hands(figure, PLATE)
    torso(figure, SUIT, bulk)
    wedge_armour(figure.part("vest", "body"), bulk)
    figure.part("head").flat("-4,-7 6,-8 7,3 -5,3", INK, r=0.5)
    return figure


def adjuster(name="adjuster"):
    """He comes with a hat, a case full of forms, and a tablet on his arm."""
    figure = soldier(name)
    hat = plate(figure.part("headgear", "head"), "-9,-16 8,-17 8,-5 3,0 -4,0 -10,-7", "-12,-20 -1,-20 -2,4 -12,4")
    visor(hat, "-9.6,-12.6 3,-13.6 -1,-9.6 -10,-9", "-9.6,-12.6 -4,-13 -5,-10.4 -9.8,-10")
    plate(
        hat,
        "-9,-17 -7,-28 9,-29 11,-18",
        "-12,-32 -3,-32 -3,-14 -12,-14",
        ("-12,-22.6 14,-23.6 14,-18.6 -12,-17.6", MAG[0], 0),
    )
    hat.sheet("-26,-14 -10,-18.4 12,-19.4 24,-17 8,-14", GUN[0], [("-26,-15.6 24,-18 24,-10 -26,-10", PLATE[2])], r=0.2)
    case = figure.part("pack", "body", (20, -19), 9)
    case.flat("-5,-15 -3,-24 5,-26 5,-15", BONE[1], r=0).flat("1,-15 5,-23 12,-20 9,-15", BONE[0], r=0)
    plate(case, "-11,-16 12,-16 12,15 -11,15", "-14,4 14,2 14,18 -14,18", ("-14,-18 14,-18 14,-11 -14,-11", PLATE[0]))
    case.flat("12,-7 18,-6 18,6 12,7 12,4 15.4,3.6 15.4,-3.6 12,-4", GUN[1], r=0).flat("5,-4 9,-4 9,2 5,2", MAG[1], r=0)
    wedge_pad(figure.pens["upper_arm_l"], 0.9)
    tablet = figure.pens["forearm_l"]
    tablet.sheet("-5,-4 10,-5 10,14 -5,15", INK, rim=0.8, r=0.6).flat("-3,-2 8,-2.8 8,12 -3,12.8", MAG[0], r=0)
    for x, long in ((-1.4, 11), (1.8, 7), (5, 10)):
        tablet.flat(f"{x},{11-long} {x+1.4},{11-long} {x+1.4},11 {x},11", MAG[2], r=0)
    return figure.wear(carbine)


def assessor(name="assessor"):
    """A blast apron down to his shins, a collar up to his one lens, and a fan of spare rockets."""
    figure = soldier(name, dict(WIDE, head=2), 1.3, 1.2)
    pack = figure.part("pack", "body")
    for x, y, tip_x, tip_y in ((12, -28, 16, -70), (17, -24, 33, -62), (21, -18, 46, -48)):
        neck_x, neck_y = x + (tip_x - x) * 0.68, y + (tip_y - y) * 0.68
        pack.sheet(f"{x-3},{y-1} {neck_x-2.6},{neck_y-1} {neck_x+2.6},{neck_y+1} {x+3},{y+1}", GUN[1], r=0)
        head = f"{neck_x-5},{neck_y-2} {tip_x},{tip_y} {neck_x+4.6},{neck_y+2.6}"
        pack.sheet(head, MAG[1], [(f"{neck_x},{neck_y+4} {tip_x},{tip_y} {neck_x-9},{neck_y-2}", MAG[2])], 0.8, r=0.3)
    plate(pack, "8,-34 24,-31 29,-20 24,-4 8,-6", "4,-19 32,-21 32,0 4,0")
    apron = figure.part("belt", "hip")
    plate(apron, "2,-7 13,-7 29,27 20,33 4,30", "-2,-9 7,-9 13,36 -2,36", ("0,25 30,21 31,24.6 0,29", MAG[1], 0))
    plate(
        apron,
        "-12,-6 2,-6 1,31 -15,34 -27,28",
        "-30,-9 -7,-9 -14,38 -30,38",
        ("-30,23 4,25 4,28.6 -30,26.6", MAG[2], 0),
    )
    apron.flat("-13,-8 14,-9 15,-3.6 -13.6,-2.6", INK, r=0.2)
    dome = figure.part("headgear", "head")
    plate(
        dome,
        "-11,-2 -11,-13 -5,-20 5,-20 11,-13 11,-2",
        "-14,-24 -4,-24 -3,2 -14,2",
        ("-2,-24 14,-24 14,-12 2,-16", PLATE[0]),
    )
    dome.sheet("-17,-16 -6,-15 -6,-7 -17,-6", GUN[1], [("-20,-11 0,-11 0,0 -20,0", GUN[2])], 0.7, r=0.4)
    visor(dome, "-19,-16.6 -15.4,-16.4 -15.4,-5.6 -19,-5.4", "-19,-16.6 -15.4,-16.4 -15.4,-12 -19,-11")
    plate(figure.part("collar", "body"), "-17,-43 -6,-39 10,-42 17,-52 17,-32 -12,-29", "-20,-50 -4,-50 -3,-26 -20,-26")
    wedge_pad(figure.pens["upper_arm_l"], 1.5)
    return figure.wear(launcher)


def closer(name="closer"):
    """Thin legs under a pair of shoulder blades like open scissors, a swallow's tail, and a blade in each hand."""
    stance = dict(hip=(2, -43), body=-20, head=-4, foot_r=(-27, -9, 0), foot_l=(29, -9, -34))
    figure = soldier(name, stance, 0.88, 0.74)
    beak = figure.part("headgear", "head")
    plate(
        beak,
        "-20,-4 -8,-16 2,-20 9,-17 7,-4 2,0 -6,-2",
        "-22,-4 10,-12 10,4 -22,4",
        ("-12,-14 2,-24 12,-18 -2,-15", PLATE[0]),
    )
    visor(beak, "-15,-7.6 -2,-13.6 4,-13 -3,-10", "-15,-7.6 -7,-11.4 -7,-9.2")
    wings = figure.part("pack", "body")
    plate(wings, "-8,-30 -27,-66 4,-36", "-30,-70 -14,-44 -4,-28 -30,-28", ("-27,-66 4,-36 -5,-36", MAG[1], 0), rim=0.6)
    plate(wings, "2,-37 36,-72 20,-36 9,-20", "36,-72 12,-34 6,-18 40,-18", ("2,-37 36,-72 12,-37", MAG[0], 0))
    plate(wings, "9,-30 44,-45 11,-17", "44,-45 8,-22 10,-12", ("9,-30 44,-45 11,-24.4", MAG[0], 0))
    tails = figure.part("belt", "hip")
    plate(tails, "2,-6 9,-6 38,12 10,4", "0,-3 40,13 0,13", rim=0.7)
    plate(tails, "0,-4 8,-4 27,25 5,7", "-2,-4 28,27 -2,27", rim=0.7)
    figure.pens["hand_r"].sheet("-2,3 2.6,3 4,24 -1,38 -3,22", GUN[0], [("0,0 0,40 -6,40 -6,0", MAG[1], 0)], 0.5, r=0)
    wedge_pad(figure.pens["upper_arm_l"], 1.1)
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
    """His aerial is an umbrella. Whatever he calls down, he is covered."""
    figure = soldier(name, bulk=0.96)
    umbrella = figure.part("mast", angle=-7)
    umbrella.flat("1,2 4,2 3.4,-66 2.5,-72 1.6,-66", GUN[1], r=0)
    umbrella.sheet(
        "-36,-39 -24,-53 2.5,-62 29,-53 41,-39 28,-43 16,-38 2.5,-43 -11,-38 -23,-43",
        PLATE[1],
        [
            ("2.5,-62 -40,-60 -40,-36 -23,-40", PLATE[2], 0),
            ("2.5,-62 -11,-36 2.5,-40", MAG[1], 0),
            ("2.5,-62 16,-36 28,-40", PLATE[0], 0),
            ("2.5,-62 28,-42 44,-36 40,-56", MAG[2], 0),
        ],
        r=0.3,
    )
    visor(umbrella, "-1,-70 2.5,-76 6,-70 2.5,-65", "-1,-70 2.5,-76 2.5,-65")
    pack = figure.part("pack", "body")
    plate(pack, "6,-36 21,-38 25,-33 22,-12 7,-10", "4,-20 28,-24 28,-4 4,-4", ("4,-42 28,-42 28,-33 4,-31", PLATE[0]))
    pack.flat("12,-28 20,-29 19.6,-26 12,-25", MAG[1], r=0).flat("12,-23 19.4,-24 19.2,-22.4 12,-21.4", INK, r=0)
    helmet = figure.part("headgear", "head")
    plate(helmet, "-10,-6 -8,-16 -1,-21 7,-18 9,-8 4,0 -5,0", "-14,-24 -3,-24 -3,4 -14,4")
    visor(helmet, "-9.2,-13.4 -1,-14 -2,-10.6 -9.8,-10", "-9.2,-13.4 -5,-13.8 -5.6,-11 -9.6,-11")
    helmet.flat("2,-7 -12,-2.6 -12,-1 3,-5", GUN[0], r=0).flat("-15,-4.6 -11,-4.6 -11,0 -15,0", MAG[0], r=1)
    helmet.sheet("0,-14 5,-16 10,-13 10,-6 5,-3 0,-6", GUN[0], [("-2,-9 12,-10 12,0 -2,0", GUN[1])], 0.6, r=1)
    wedge_pad(figure.pens["upper_arm_l"], 0.9)
    return figure.wear(carbine)
