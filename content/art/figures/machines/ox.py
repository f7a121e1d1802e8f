"""The walker that the leader rides. It faces left; soles at y = 0."""
from math import dist

from figures.beasts.briar_parts import FAR_ARM
from figures.machines.paint import FADED, POST, moss
from figures.people.human import far
from figures.rig import Figure
from kit.palette import INK, RIM, ramps
from kit.shapes import disc

BONE, SLATE, CYAN, GUN, HIDE, LAMP = ramps("bone slate cyan gun hide lamp")


def seat(pen):
    pen.flat("8,4 22,4 27,-36 19,-38", GUN[2], r=0.6).flat("15,-40 27,-42 28,-54 17,-53", HIDE[1], r=3)


def driver(pen):
    """Anybody may lead the squad, so the helmet that belongs to the Ox shows no face."""
    pen.sheet("-10,6 -12,-22 -4,-32 12,-32 18,-20 14,6", SLATE[1], [("4,-40 24,-40 24,10 6,10", SLATE[2])], r=3)
    pen.sheet("-2,-28 6,-24 -2,-12 -18,-16 -17,-22 -5,-20", SLATE[0], r=2).flat(
        "-22,-23 -15,-23 -15,-14 -21,-15", INK, 2
    )
    pen.sheet("-8,-34 12,-36 34,-44 29,-35 38,-31 12,-28 -7,-28", CYAN[1], [("-9,-31 40,-34 40,0 -9,0", CYAN[2])], 0.6)
    pen.sheet(
        "-12,-38 -12,-50 -4,-58 9,-57 15,-48 13,-35 -4,-33", BONE[0], [("4,-60 20,-60 20,-30 2,-30", BONE[1])], r=3
    )
    pen.flat("-14,-50 2,-50 1,-41 -13,-40", INK, r=2).flat("-12,-48 -5,-48 -7,-42.6 -12,-42.4", CYAN[0], r=1)


def horns(figure, paint):
    """They were made for hanging mail sacks on, and gave it its name."""
    for slot, at, ramp in ("horn_r", (-44, -42), far(paint.plate)), ("horn_l", (-24, -36), paint.plate):
        tones = [("-50,-4 -20,0 10,0 10,20 -50,20", ramp[1]), ("-60,-60 -20,-60 -20,-30 -60,-24", GUN[1], 0)]
        figure.part(slot, "body", at).sheet("6,-8 -16,-10 -28,-20 -30,-46 -42,-20 -30,2 4,8", ramp[0], tones, r=3)
    figure.pens["hull"].add(disc(-40, -8, 7, "none", 9, stroke=LAMP[2], stroke_width=3))


def rocket_rack(figure, paint):
    figure.joint("gun2", "body", 40, -214)
    pen = figure.part("rack", "gun2").flat("8,8 16,8 18,48 8,48", GUN[2])
    for y in -10, 0, 10:
        pen.flat(f"-34,{y} -24,{y-4} -24,{y+4}", LAMP[1], r=1)
    tones = [("-30,4 40,2 40,20 -30,20", paint.plate[2]), ("8,-20 16,-20 16,20 8,20", paint.mark[1], 0)]
    pen.sheet("-24,-15 26,-16 30,-10 30,12 24,16 -24,15", paint.plate[1], tones, r=1)


def ox(paint=POST, *extras):
    """Battle walker; the rider sits in the open, inside the roll cage."""
    figure = Figure(
        "ox",
        RIM["squad"],
        2,
        FAR_ARM
        + "thigh_r shin_r foot_r engine rack cage_r pelvis thigh_l shin_l foot_l seat rider horn_r hull horn_l cage_l upper_arm_l gun1 pad",
    )
    figure.joint("hip", "root", 6, -98)
    figure.joint("body", "hip", 6, -98)
    figure.joint("head", "body", 0, -178)  # the rider's
    figure.joint("aim", "body", 38, -146)
    figure.joint("gun1", "aim", 40, -112)
    figure.joint("aim_target", "root", -250, -110)
    figure.points.update(muzzle=("gun1", -120, 2), casing=("gun1", 14, -14))
    for side, hip, knee, ankle in (("r", (-10, -98), (-30, -62), (-24, -21)), ("l", (24, -96), (10, -54), (28, -14))):
        plate, cloth, mark, rim = (
            (paint.plate, SLATE, paint.mark[1], 1)
            if side == "l"
            else (far(paint.plate), far(SLATE), paint.mark[2], 0.6)
        )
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
    seat(figure.part("seat", "body", (-6, -44)))
    driver(figure.part("rider", "body", (-6, -44)))
    hull = figure.part("hull", "body")
    hull.flat("-24,-66 -20,-67 -18,-46 -24,-46", GUN[1], r=0)  # control stick
    hull.sheet(
        "-46,-38 -38,-50 -10,-46 20,-46 28,-52 38,-46 38,-4 28,6 -22,8 -38,-8",
        paint.plate[1],
        [
            ("-60,-18 -10,-14 50,-22 50,12 -60,12", paint.plate[2]),
            ("-60,-60 -34,-60 -30,-12 -22,12 -60,12", paint.plate[2]),
            ("-60,-60 50,-60 50,-42 -34,-40 -60,-36", paint.plate[0]),
        ],
        r=1,
    )
    hull.flat("-30,-31 -16,-29 -16,-23 -30,-25", INK, r=0.4).flat(
        "-28,-29.4 -22,-28.6 -22,-24.8 -28,-25.6", paint.mark[0], r=0
    )
    figure.part("cage_l", "body").sheet(
        "-42,-46 -37,-46 -29,-110 24,-113 36,-48 41,-49 28,-119 -33,-116", paint.plate[1], r=0.6
    )
    figure.limb("body", upper_arm_r=(-34, -144), forearm_r=(-58, -126), hand_r=(-80, -146, 132.3))  # far arm: clamp
    figure.part("upper_arm_r").sheet("-9,-8 9,-8 9,34 -9,34", SLATE[2], rim=0.6, r=1)
    figure.part("forearm_r").sheet(
        "-11,-9 9,-9 12,0 10,26 -10,26 -13,0", paint.plate[2], [("-16,8 16,8 16,12 -16,12", paint.mark[2], 0)], 0.7, r=1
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
        paint.plate[1],
        [
            ("-50,3 30,0 30,26 -50,26", paint.plate[2]),
            ("-50,-22 -36,-22 -36,24 -50,24", GUN[1], 0),
            ("-26,-22 -18,-22 -18,26 -26,26", paint.mark[1], 0),
            ("-26,2 -18,1.6 -18,26 -26,26", paint.mark[2], 0),
        ],
        r=1,
    )
    pen.sheet("-10,14 14,14 14,34 -10,32", GUN[1], [("-14,24 18,24 18,38 -14,38", GUN[2], 0)], 0.7, r=0.6)
    figure.part("pad", "body", (32, -48)).sheet(
        "-22,-8 -14,-20 12,-22 24,-10 23,12 12,20 -14,18 -21,10",
        paint.plate[1],
        [
            ("-30,2 30,-4 30,26 -30,26", paint.plate[2]),
            ("-30,-26 30,-26 30,-13 -30,-8", paint.plate[0]),
            ("2,-26 9,-26 9,26 2,26", paint.mark[1], 0),
        ],
        r=1,
    )
    horns(figure, paint)
    rocket_rack(figure, paint)
    return figure.wear(*extras)


def neglect(figure):
    moss(moss(figure.pens["pad"], 0, -16, 40), 14, 8, 16)
    moss(figure.pens["gun1"], -8, -14, 44)
    figure.pens["hull"].flat("-6,-30 6,-34 12,-22 22,-16 10,-8 0,-16", INK).flat("0,-28 14,-14 12,-12 -1,-25", LAMP[2])


LOOKS = {"Ox": {"OxWreck": (FADED, neglect)}}
