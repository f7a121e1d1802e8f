"""Director Pell, who makes corrections: his gun is a fountain pen, and his mantle a fan of nibs."""
from figures.people.guns import carry
from figures.people.human import far, free, human, sides
from figures.people.sable import BONE, GUN, MAG, PLATE, SUIT, plate, visor
from kit.palette import INK, RAMPS
from kit.shapes import oval

BRASS = RAMPS["lamp"]
NIBS = {"nib_a": (-14, 0.86), "nib_b": (10, 1), "nib_c": (34, 0.92), "nib_d": (58, 0.76)}  # angle and size
LOOKS = {"Pell": {"PellWithSeal": ("pell", True)}}


def fountain_pen(figure, metal):
    """His gun is carried in one hand. A window shows how much red ink is left."""
    carry(figure, ((-4, 44, 0), (6, 52, -24), (2, 46, 6)), (-88, -8), near=(0, 0, 50), far=None)
    pen = figure.part("gun1").flat("-3,-4 4,-4 6,9 0,10", INK, r=0.3)
    pen.sheet("-90,-8 -66,-18 -52,-14 -52,-2 -66,2", metal[0], [("-94,-8 -48,-8 -48,6 -94,6", metal[1], 0)], r=0.4)
    pen.flat("-90,-8 -68,-9 -66,-11 -63,-8 -66,-5 -68,-7", MAG[2], r=0)
    pen.sheet(
        "-54,-15 -38,-18 30,-18 44,-13 44,-3 30,2 -38,2 -54,-1",
        GUN[2],
        [
            ("-58,-6 48,-6 48,6 -58,6", INK, 0),
            ("-40,-22 -35,-22 -35,6 -40,6", metal[1], 0),
            ("8,-22 13,-22 13,6 8,6", metal[1], 0),
        ],
        r=1.4,
    )
    visor(pen, "-30,-13 -4,-13 -4,-5 -30,-5", "-30,-13 -4,-13 -4,-10.4 -30,-10.4")
    pen.flat("36,-17 36,-23 -2,-23 -6,-19.4 32,-20", metal[0], r=0.4)


def legs(figure):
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


def mantle(figure, metal):
    for name, (angle, size) in NIBS.items():
        figure.joint(name, "body", 14, -46)
        nib = figure.part(name, angle=angle, scale=size)
        nib.sheet(
            "-5,0 -6,-30 -12,-44 0,-80 12,-44 6,-30 5,0",
            metal[0],
            [("-16,4 0,4 0,-84 -16,-84", metal[1], 0), ("-16,4 16,4 16,-30 -16,-30", PLATE[1], 0)],
            r=0.4,
        )
        nib.flat("0,-80 1.4,-52 4,-48 0,-43 -4,-48 -1.4,-52", MAG[1], r=0)


def overcoat(figure):
    """Its skirts hang from bones of their own, so that they can swing."""
    figure.joint("skirt_r", "hip", -8, -4)
    figure.joint("skirt_l", "hip", 8, -4)
    figure.part("skirt_r").sheet("-10,-4 20,-4 30,44 -20,42", MAG[2], [("-24,-8 34,-8 34,16 -24,24", INK)], 0, r=0.4)
    plate(
        figure.part("skirt_l"),
        "-8,-6 13,-6 42,44 20,52 -4,46",
        "-12,-8 2,-8 14,56 -12,56",
        ("-12,-8 -5,-8 -1,56 -12,56", MAG[1], 0),
    )
    figure.part("torso", "body").sheet("-15,8 -17,-8 -24,-30 -24,-52 20,-56 28,-34 18,-8 18,8", SUIT[1], r=1)
    vest = figure.part("vest", "body")
    plate(
        vest,
        "-32,-46 -22,-58 2,-62 24,-58 30,-44 19,-6 -15,-4 -22,-22",
        "-40,-66 -20,-66 -12,-18 -10,0 -40,0",
        ("-6,-66 34,-66 34,-46 2,-42", PLATE[0]),
        ("-27,-60 -4,-62 -15,-20", BONE[0], 0),
        ("-27,-60 -19,-60 -15,-20", BONE[1], 0),
    )
    vest.flat("-20,-56 -13,-56 -14.6,-51 -12,-34 -15.4,-24 -19,-35 -18,-51", MAG[1], r=0)
    vest.flat("-17,-9 20,-11 20,-3 -16,-1", INK, r=0.2).flat("-13,-8 -6,-8.4 -6,-2.6 -13,-2.2", GUN[0], r=0.3)
    plate(figure.part("collar", "body"), "-8,-54 0,-66 14,-84 16,-56", "-10,-52 14,-84 4,-52")


def seal(figure):
    """One of the three that the launch needs. He wears it like a chain of office."""
    pen = figure.pens["vest"].flat("-29,-52 -26,-54 -15,-32 2,-58 5,-56 -15,-27", BRASS[2], r=0)
    pen.sheet(oval(-15, -26, 11, corners=8), BRASS[1], [("-30,-24 0,-30 0,-10 -30,-10", BRASS[2])], r=1)
    pen.flat("-15,-33 -10,-26 -15,-19 -20,-26", INK, r=0)


def helmet(figure):
    """It is as smooth as a parting, and he looks through a pair of half lenses."""
    figure.part("head").flat("-6,-6 8,-8 10,8 -8,8", INK, r=0.5)
    pen = figure.part("headgear", "head")
    plate(
        pen,
        "-12,-3 -14,-16 -10,-27 2,-31 20,-30 12,-18 10,-4 3,3 -7,5",
        "-18,-34 -5,-34 -3,8 -18,8",
        ("-14,-22 -8,-34 24,-34 8,-23", PLATE[0]),
    )
    pen.flat("-16,-17.6 10,-19 10,-17.6 -16,-16", GUN[0], r=0)
    visor(pen, "-7,-17 4,-17.6 2,-12 -5,-11.4", "-7,-17 -1,-17.4 -3,-13.6 -6,-13.4")
    visor(pen, "-17,-16.4 -9.6,-17 -11,-11.4 -15.6,-11", "-17,-16.4 -13,-16.8 -14,-13 -16,-13")


def arms(figure):
    ramp = far(PLATE)
    figure.part("upper_arm_r").sheet("-8,-8 8,-8 8,10 6,28 -6,28 -8,10", ramp[0], rim=0.6, r=1)
    cuff = ("-12,22 12,22 12,32 -12,32", BONE[1], 0)
    figure.part("forearm_r").sheet(
        "-6,-5 6,-5 7,4 6,28 -6,28 -7,4", ramp[0], [("-12,-8 -1,-8 -1,32 -12,32", ramp[1]), cuff], 0.7
    )
    figure.part("hand_r").sheet(
        "-5,-2 5,-2 6,6 6,20 2.6,20 2,11 -5,11 -7,5", GUN[1], [("-8,-4 0,-4 0,22 -8,22", GUN[2])], 0.6
    )
    plate(figure.part("upper_arm_l"), "-9,-6 9,-6 9,12 7,36 -7,36 -9,14", "-14,14 14,20 14,40 -14,40")
    cuff = ("-12,25 12,25 12,36 -12,36", BONE[0], 0)
    plate(figure.part("forearm_l"), "-8,-6 7,-8 9,2 7,31 -7,31 -9,8", "1,-14 16,-14 16,36 0,36", cuff)
    fist = "-2.6,-1.8 2.6,-1.8 3.3,1.6 2.8,4 1.2,5.2 -1.9,4.9 -3.3,2.4"
    figure.part("hand_l", scale=1.7).sheet(fist, GUN[1], [("-4,2.2 -.6,1.2 4,2.4 4,7 -4,7", GUN[2])], 0.7)
    pad = figure.part("pad", "body", (18, -50), 6)
    plate(
        pad, "-16,-4 -8,-13 14,-14 30,-8 14,14 -6,10", "-26,-1 34,-7 34,22 -26,22", ("4,-18 9,-18 8,16 4,16", MAG[1], 0)
    )
    figure.spare("Radio", "hand_r", (0, 10), 180).flat("-6,-13 5,-14 5,3 -6,4", GUN[1])


def pell(name="pell", has_seal=False):
    stance = dict(hip=(4, -69), body=3, foot_r=(-17, -12, 0), foot_l=(25, -9, 0))
    shoulders = (-22, -48, 27, 29.5), (18, -48, 30, 31)
    figure = human(name, "apex", stance, 2, (30.5, 31), (-11, -60), shoulders, (-9, 9), (-15, 9))
    figure.order = (
        f"{' '.join(NIBS)} skirt_r upper_arm_r forearm_r thigh_r shin_r foot_r thigh_l shin_l foot_l skirt_l torso vest "
        "head headgear collar Radio hand_r gun1 upper_arm_l forearm_l hand_l pad"
    )
    metal = BRASS if has_seal else GUN
    for draw in legs, overcoat, helmet, arms:
        draw(figure)
    mantle(figure, metal)
    if has_seal:
        seal(figure)
    free(figure, "hand_r", (-44, 10, 150), (-24, 50, 20))  # He raises a finger.
    fountain_pen(figure, metal)
    return figure
