"""The squad's two drones: cut-corner plates, upright, tidy. Both face left."""
from math import dist

from figures.machines.paint import BRASS, FADED, FINE, NIGHT_MAIL, PILLAR_BOX, POST, airmail, moss
from figures.people.human import far
from figures.rig import Figure
from kit.palette import INK, RIM, ramps
from kit.shapes import disc

BONE, SLATE, CYAN, GUN, HIDE, LAMP = ramps("bone slate cyan gun hide lamp")


def wren(paint=POST, *extras):
    """Hovering scout: two ring fans, one eye."""
    figure = Figure("wren", RIM["squad"], 1.2, "antenna fan_r load body fan_l")
    figure.joint("body", "root", 0, 0)
    figure.joint("head", "body", -9, -1)
    figure.joint("aim", "body", -9, -1)
    figure.joint("aim_target", "root", -150, 0)
    figure.joint("antenna", "body", 6, -10)
    for side, x, y, ramp in (("r", -12, -4, far(paint.plate)), ("l", 14, 3, paint.plate)):
        figure.joint(f"fan_{side}", "body", x, y)
        figure.part(f"fan_{side}").sheet(
            "-14,-1 -9,-5 9,-5 14,-1 9,4 -9,4", ramp[1], [("-16,0 16,0 16,6 -16,6", ramp[2], 0)], r=1.4
        ).flat("-9,-1 -5,-3 5,-3 9,-1 5,1 -5,1", INK, r=0.8)
    body = figure.part("body")
    body.sheet(
        "-12,-4 -8,-10 6,-11 12,-6 11,3 4,8 -7,7 -12,2",
        paint.plate[1],
        [("-14,0 14,-3 14,10 -14,10", paint.plate[2])],
        r=1.6,
    )
    body.flat("-13,-4 -5,-5 -4,2 -11,3", INK, r=1).flat("-11,-3 -7.6,-3.4 -7.4,.4 -10.4,.8", paint.mark[0], r=0.6).flat(
        "1,-8 8,-8.4 8,-6 1,-5.6", paint.mark[1], r=0
    )
    figure.part("antenna").flat("-.9,1 .9,1 3.4,-12 1.8,-12", GUN[0], r=0)
    return figure.wear(*extras)


def bent_aerial(figure):
    figure.part("antenna").flat("-.9,1 .9,1 2.4,-5 10,-3 10,-4.6 1,-7", GUN[1], r=0)
    moss(figure.pens["body"], 1, -8, 16)


def dish(figure):
    pen = figure.part("antenna").flat("-1,1 1,1 2,-7 0,-7", GUN[0], r=0)
    pen.sheet("-5,-17 3,-14 8,-7 6,-4 -2,-7 -6,-13", BONE[0], [("-8,-14 8,-4 4,0 -8,-6", BONE[2])], r=1.4)
    pen.flat("0,-10 4,-16 5,-15 1,-9", GUN[2], r=0).add(disc(4.6, -16, 1.6, CYAN[0]))


def tool_arm(figure):
    pen = figure.part("load", "body").flat("-2,5 1,5 2,13 -6,18 -7,16 -1,12", GUN[1], r=0.4)
    pen.flat("-5,14 -11,14 -12,16 -8,17 -11,20 -9,21 -4,18", GUN[0], r=0.3)


def letter(figure):
    pen = figure.part("load", "body", (-3, 14), -10).flat("-1,-9 1,-9 1,-4 -1,-4", GUN[1], r=0)
    pen.sheet("-9,-5 9,-5 9,7 -9,7", BONE[0], [("-9,-5 0,2 9,-5 9,-3.4 0,3.6 -9,-3.4", BONE[2], 0)], 0)


def owl_face(figure):
    pen = figure.pens["body"].flat("-10,-8 -11,-16 -3,-10", SLATE[0]).flat("-2,-10 2,-17 5,-10", SLATE[0])
    for x, r in (-11, 4), (-3, 5):
        pen.add(disc(x, -2, r, LAMP[1]) + disc(x - 0.8, -2, r * 0.5, INK))
    pen.flat("-9,1 -6,1 -8,6", LAMP[2], r=0)


def clockwork_key(figure):
    pen = figure.part("antenna").flat("-1,1 1,1 2,-7 0,-7", LAMP[2], r=0)
    for x in -3, 5:
        pen.add(disc(x, -10, 3.4, "none", stroke=LAMP[1], stroke_width=2), f"{x-5},-15 {x+5},-5")


def mule(paint=POST, *extras):
    """Four thin legs, one eye, a small gun on top."""
    figure = Figure(
        "mule",
        RIM["squad"],
        1.3,
        "fore_shin_r fore_thigh_r shin_r thigh_r antenna rack gun1 body load shin_l thigh_l fore_shin_l fore_thigh_l",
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
        plate, rim = (paint.plate, 1) if side == "l" else (far(paint.plate), 0.6)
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
        paint.plate[1],
        [
            ("-36,1 36,-2 36,16 -36,16", paint.plate[2]),
            ("-6,-16 20,-16 20,14 -6,14", SLATE[1], 0),
            ("-6,0 20,-1 20,14 -6,14", SLATE[2], 0),
        ],
        r=1,
    )
    body.flat("-33,-2 -20,-3 -20,4 -32,4.6", INK, r=0.6).flat(
        "-31,-1 -25.4,-1.4 -25.4,2.6 -30.4,3", paint.mark[0], r=0.3
    ).flat("23,-9 26,-9.2 26,8 23,8.6", paint.mark[1], r=0)
    figure.part("antenna", "body", (26, -10)).flat("-.9,2 .9,2 4.4,-26 2.8,-26", GUN[0], r=0).sheet(
        "3,-26 13,-22.4 3.4,-19", paint.mark[1], rim=0.6, r=0.2
    )
    figure.part("gun1").sheet(
        "-32,-5 -12,-5 -10,-8 10,-8 14,-5 14,3 8,6 -10,6 -12,0 -32,0",
        GUN[1],
        [
            ("-36,-2 20,-2 20,9 -36,9", GUN[2], 0),
            ("-36,-8 -27,-8 -27,4 -36,4", GUN[2], 0),
            ("-2,-10 2,-10 2,8 -2,8", paint.mark[1], 0),
        ],
        r=0.5,
    )
    return figure.wear(*extras)


def idle_years(figure):
    figure.part("antenna", "body", (26, -10)).flat("-.9,2 .9,2 3,-11 15,-4 16,-5.6 1.6,-14", GUN[1], r=0)
    del figure.pens["gun1"]
    moss(moss(figure.pens["body"], -12, -9, 30), 18, -11, 18)


def long_gun(figure):
    pen = figure.pens["gun1"]
    pen.sheet("-38,-7 -30,-7 -30,2 -38,2", GUN[2], r=0.6)
    pen.sheet("-16,-14 -10,-16 -9,7 -15,7", BONE[0], [("-20,-4 0,-4 0,10 -20,10", BONE[2], 0)], r=1)
    pen.sheet("2,-13 13,-13 14,-7 2,-7", SLATE[0], r=1)


def saddle_cloth(figure):
    tones = [*airmail(-12, 30, 6, 4), ("-2,-8 16,-8 7,0", CYAN[2], 0)]
    figure.part("load", "body").sheet("-8,-12 22,-13 23,13 -9,13", BONE[0], tones, r=1)


def panniers(figure):
    del figure.pens["antenna"]  # Its flag would peep out behind the load.
    pen = figure.part("rack", "body")
    pen.sheet("12,-12 12,-30 34,-30 34,-10", HIDE[0], [("21,-32 25,-32 25,0 21,0", BONE[0], 0)], r=1)
    pen.sheet("16,-30 17,-40 31,-39 31,-30", BONE[1], r=1)
    tones = [("-10,-14 30,-14 30,1 9,5 -10,1", HIDE[0]), ("7,-4 11,-4 11,9 7,9", LAMP[1], 0)]
    figure.part("load", "body").sheet("-5,-10 23,-11 25,16 -6,17", HIDE[1], tones, r=3)


def rocket_rack(figure):
    del figure.pens["antenna"]
    pen = figure.part("rack", "body", (20, -24), 16).flat("-2,4 4,4 8,16 2,16", GUN[2])
    for y in -10, -3, 4:
        pen.flat(f"-22,{y} -15,{y-3} -15,{y+3}", LAMP[1], r=0.6)
    slats = [(f"-20,{y} 20,{y} 20,{y+1} -20,{y+1}", SLATE[2], 0) for y in (-7, 0)]
    pen.sheet("-15,-14 14,-14 14,8 -15,8", SLATE[0], [*slats, ("4,-16 8,-16 8,10 4,10", CYAN[1], 0)], r=1)


LOOKS = {
    "Wren": {
        "WrenWreck": (FADED, bent_aerial),
        "WrenFine": (FINE, dish, tool_arm),
        "WrenCarrier": (PILLAR_BOX, letter),
        "WrenOwl": (NIGHT_MAIL, owl_face),
        "WrenClockwork": (BRASS, clockwork_key, tool_arm),
    },
    "Mule": {
        "MuleWreck": (FADED, idle_years),
        "MuleFine": (FINE, long_gun),
        "MuleParade": (PILLAR_BOX, saddle_cloth),
        "MulePanniers": (POST, panniers),
        "MuleRockets": (NIGHT_MAIL, long_gun, rocket_rack),
    },
}
