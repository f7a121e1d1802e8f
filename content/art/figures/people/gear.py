"""What people can put on and take off. Every piece fits everybody, since all share one skeleton."""
from figures.people import human
from figures.people.gunsmith import BRASS, FURNITURE, GILT
from figures.rig import Figure
from kit.palette import INK, RAMPS, RIM
from kit.shapes import box
from kit.sprite import Sprite

BONE, SLATE, CYAN, GUN, HIDE, GRASS = (RAMPS[k] for k in "bone slate cyan gun hide grass".split())


def boots(figure, ramp):
    human.feet(figure, RAMPS[ramp])


def gloves(figure, ramp):
    human.hands(figure, RAMPS[ramp])


# --- head ----------------------------------------------------------------------------
def helmet(figure):
    headgear = figure.part("headgear", "head")
    headgear.sheet(
        "-9.2,-14.4 -9,-19.4 -5.4,-24.4 3,-25.4 8.8,-22 10.4,-15 9.4,-6.4 5.6,-3 2,-4 1.6,-10.4 -1.4,-14",
        BONE[1],
        [("-12,-17.6 12,-16 12,0 -12,0", BONE[2])],
        1,
        r=1.2,
    )
    headgear.flat("-9.6,-17.6 2.6,-17.8 3.6,-14.4 -9.4,-14.2", GUN[2], r=0.4).flat(
        "-9.4,-16.8 -2,-17 -1.8,-15.2 -9.3,-15.1", CYAN[0], r=0
    )


def night_helmet(figure):
    """The same, for a night sight to sit on."""
    helmet(figure)


def cap(figure):
    headgear = figure.part("headgear", "head")
    headgear.sheet(
        "-8.8,-15.6 -8.6,-20 -5,-24.6 2,-25.6 8,-23 9.8,-17 9.4,-12.4 3,-13.4",
        SLATE[1],
        [("-12,-17.4 12,-15.6 12,-8 -12,-8", SLATE[2]), ("1,-28 12,-28 12,-8 3,-8", SLATE[2])],
        1,
        r=1.4,
    )
    headgear.sheet(
        "-16,-14 -9,-18 -1,-17.6 1,-14.6 -8,-14", SLATE[0], [("-18,-15.4 4,-15.6 4,-10 -18,-10", SLATE[2])], 0.8, r=0.7
    ).flat("-6.6,-22 -3,-23.4 -2.6,-19.6 -6.4,-18.6", CYAN[1], r=0.3)


def hood(figure):
    figure.part("headgear", "head").sheet(
        "-9,-14 -9.8,-19 -6,-24.6 1,-26.4 8,-23.4 11.4,-16 11,-6 9.4,2.6 3,6.4 "
        "-5,5.4 -7.4,2 -4,-.6 2.4,-3 4.6,-9 2,-14.4 -3,-17.4",
        CYAN[1],
        [("-6,-16 0,-21 6,-18 8.4,-10 6,0 2,8 -9,8 -9,-1 2,-4 4,-9 1,-14", CYAN[2])],
        1.1,
        r=0.9,
    )


def scope(figure, lowered):
    """A night sight: lit before the eyes, or folded up on the forehead."""
    pen = figure.part("scope", "head", (-7, -17), 0 if lowered else 62)
    pen.flat("2,-2 4,0 -1,5 -3,3", GUN[2], r=0.4)
    pen.sheet("0,2.4 -8,1.8 -8,8 0,7.4", GUN[1], [("1,5 -9,5 -9,9 1,9", GUN[2], 0)], 0.6, r=0.5)
    pen.flat("-9.4,1.4 -7.4,1.4 -7.4,8.4 -9.4,8.4", RAMPS["lime"][0] if lowered else INK, r=0.3)


# --- chest ---------------------------------------------------------------------------
def plate_vest(figure):
    figure.part("vest", "body").sheet(
        "-10.8,-30 -7,-34.4 4,-36 9.6,-33 10.6,-22 7.6,-11.5 -6.6,-10.6 -10.4,-20",
        BONE[1],
        [("-12,-20 12,-21.6 12,-8 -12,-6", BONE[2]), ("-12,-40 -5,-40 -4.4,-22 -5.8,-8 -12,-8", BONE[2])],
        r=1.2,
    ).flat("-4.4,-18.4 6,-19.4 5.4,-16.6 -4.6,-15.8", CYAN[1], r=0)


def heavy_vest(figure):
    figure.part("vest", "body").sheet(
        "-13,-29 -9,-35 4,-37.4 12,-34 13.4,-24 9.6,-9 -8.6,-7.6 -12.4,-18",
        BONE[1],
        [("-15,-19 15,-21 15,-4 -15,-4", BONE[2]), ("-15,-40 -6,-40 -5,-20 -7,-4 -15,-4", BONE[2])],
        r=1.2,
    ).flat("-5,-16 8.4,-17.6 7.8,-14.4 -5.2,-13", CYAN[1], r=0)


def light_vest(figure):
    """Canvas, with a row of pouches."""
    vest = figure.part("vest", "body").sheet(
        "-10,-30 -6,-34.2 4,-35.8 9.2,-32 9.8,-22 7.6,-12.6 -6.8,-11.8 -9.8,-20",
        BONE[2],
        [("-4,-40 12,-40 12,-24 -4,-22", BONE[1])],
        r=1,
    )
    for x in (-9, -3.6, 1.8):
        vest.flat(f"{x},-19.6 {x + 4.4},-20 {x + 4.4},-13.4 {x},-13", SLATE[2], r=0.6)


# --- back ------------------------------------------------------------------------------
def satchel(figure):
    """A letter bag, slung low enough to clear whatever else is on the back."""
    bag = figure.part("pack", "body", (6, -6), -10)
    bag.sheet("0,-7 16,-7 17,10 14,12 0,12", HIDE[1], [("-2,4 20,3 20,14 -2,14", HIDE[2], 0)], r=1.4)
    bag.flat("5,-11 13,-12 13.6,-6 5,-6", BONE[0], r=0.2).sheet("0,-7.6 16.6,-7.6 17,0 9,3.4 0,1", HIDE[0], r=0.8)
    bag.flat("7.6,-.4 10.6,-.4 10.6,4.6 7.6,4.6", CYAN[1], r=0.3)


def field_pack(figure):
    figure.part("pack", "body").sheet(
        "6,-34 15,-33 18,-29 17.4,-12 13,-8.6 6,-9", SLATE[1], [("4,-20 22,-21 22,-6 4,-6", SLATE[2])], r=1.6
    )


def power_pack(figure):
    figure.part("pack", "body").sheet(
        "7,-37 18,-35 20.4,-30 19.4,-14 15,-10 7,-10",
        GUN[1],
        [("4,-24 24,-25 24,-6 4,-6", GUN[2]), ("14,-40 17,-40 17,-6 14,-6", CYAN[2], 0)],
        r=1.2,
    )


def aid_pack(figure):
    figure.part("pack", "body").sheet(
        "6,-37 19,-36 21,-33 20.6,-12 18,-9.4 6,-9", BONE[1], [("4,-22 24,-23 24,-6 4,-6", BONE[2], 0)], r=1.4
    ).flat(
        "12.4,-30 15.6,-30.2 15.6,-26.6 19,-26.8 19,-23.4 15.6,-23.2 "
        "15.6,-19.4 12.4,-19.2 12.4,-23 9,-22.8 9,-26.2 12.4,-26.4",
        CYAN[1],
        r=0,
    )


def shield(figure, mark=1):
    """Carried by the far hand, handle at 0,0. Its edge has the colour that a gun of its mark has."""
    figure.stance["shield"] = -24, 23, 0
    figure.low["shield"] = -16, 24, 0
    figure.port["shield"] = -20, 22, 4
    figure.follow["hand_r"] = "shield", 0, 0, 0
    edge = BRASS if mark >= GILT else FURNITURE[mark - 1]
    outline = (
        "-9,-34 5,-38 10,-33 10,33 4,39 -9,36 -12,31 -12,-30",
        "-9,-35 0,-39 7,-39 11,-34 11,27 3,40 -7,37 -12,26 -12,-30",
        "-12,-35 -6,-35 0,-42 5,-38 11,-39 11,22 0,42 -12,23",
    )[(mark > 3) + (mark > 6)]
    planes = [("-14,-4 12,-6 12,44 -14,44", BONE[2], 0), (box(-14, -44, -8, 44), edge[1], 0)]
    planes += [("-14,-44 12,-44 12,-34 -14,-30", edge[0], 0)] if mark >= 3 else []
    planes += [("-14,24 0,31 12,22 12,44 -14,44", edge[2], 0)] if mark >= 6 else []
    shield = figure.part("shield").sheet(outline, BONE[1], planes, 1.2, r=1.2)
    shield.flat("-5.6,-27.6 6.6,-30.4 6.6,-20.4 -5.6,-18.4", INK, r=0.6).flat(
        "-5.6,-27.6 1,-29 -3,-18.8 -5.6,-18.4", CYAN[1], r=0
    )
    for y in (-8, 3)[: 1 + (mark >= 5)]:
        shield.flat(f"-5.6,{y} .5,{y + 5.4} 6.6,{y - 1.6} 6.6,{y + 5.4} .5,{y + 12.6} -5.6,{y + 7}", CYAN[1], r=0)


# --- in the hand -------------------------------------------------------------------------
def rod(figure):
    """Bends at three joints. The game finds the float at the end of this chain of bones."""
    chain = ["gun2", "body2", "body3", "body4", "target3"]
    x, y, _ = figure.rest["gun2"]
    for parent, bone in zip(chain, chain[1:]):
        figure.joint(bone, parent, x, y)
    for k, (parent, bone) in enumerate(
        zip(("target3", "rod01", "rod02", "rod03"), ("rod01", "rod02", "rod03", "rod04h"))
    ):
        figure.joint(bone, parent, x - 19 * k, y)
        wide = 1.5 - 0.2 * k
        figure.part(f"Rod_{k + 1}", bone).flat(
            f".4,{-wide} .4,{wide} -19.4,{wide - .2} -19.4,{.2 - wide}", HIDE[1] if k < 2 else HIDE[0], r=0
        )
    figure.pens["Rod_1"].flat("14,-2 14,2 -6,2 -6,-2", GUN[2], r=0.6).flat(
        "-11,1 -7,1 -6,4 -7.6,6.4 -10.4,6.4 -12,4", CYAN[1], r=1
    )
    figure.joint("line", "rod04h", x - 76, y)
    figure.joint("target7", "line", x - 76, y + 104)
    figure.part("Line", "line").flat("-.6,0 .6,0 .6,100 -.6,100", BONE[0], r=0, opacity=0.7).flat(
        "-3.4,101 0,97 3.4,101 2.4,104 -2.4,104", BONE[0], r=0.8
    ).flat("-2.8,103 2.8,103 0,108", CYAN[1], r=0.6)


def things():
    """What people take in the far hand for a moment, by name."""
    figure = Figure("", RIM["squad"], 0.8)
    part = lambda name: figure.part(name, "root", (0, 5))
    part("round").sheet("-4,-1 1,-1 3.4,0 1,1 -4,1", HIDE[0], rim=0, r=0.2)
    part("shell").sheet(
        "-3.6,-1.7 3.6,-1.7 3.6,1.7 -3.6,1.7", CYAN[1], [("-4,-3 -1.6,-3 -1.6,3 -4,3", HIDE[0], 0)], 0, r=0.2
    )
    part("dressing").sheet(
        "-5,-4 4,-4 5,-3 5,4 4,5 -5,5",
        BONE[1],
        [("-6,1 6,1 6,6 -6,6", BONE[2], 0), ("-1.2,-6 1.2,-6 1.2,6 -1.2,6", CYAN[1], 0)],
        r=1,
    )
    part("flask").sheet(
        "-3,-4 -5,-2 -8,-2 -8,2 -5,2 -3,4 7,4 7,-4",
        SLATE[1],
        [
            ("-10,-6 -5.4,-6 -5.4,6 -10,6", GUN[0], 0),
            ("-5,0 10,0 10,6 -5,6", SLATE[2], 0),
            ("1,-6 3,-6 3,6 1,6", CYAN[1], 0),
        ],
        r=0.8,
    )
    part("kit").sheet(
        "-8,-4 8,-4 8,7 -8,7",
        BONE[1],
        [
            ("-10,2 10,2 10,8 -10,8", BONE[2], 0),
            ("-1.4,-3 1.4,-3 1.4,6 -1.4,6", CYAN[1], 0),
            ("-4.4,0 4.4,0 4.4,3 -4.4,3", CYAN[1], 0),
        ],
        r=1,
    )
    part("handset").flat("1.4,-4 2.8,-4 2.8,-16 1.4,-16", GUN[0], r=0).sheet(
        "-3,-5 3,-5 3,7 -3,7", GUN[1], [("-4,1 4,1 4,9 -4,9", GUN[2], 0)], r=0.6
    ).flat("-2,-3.4 2,-3.4 2,-1 -2,-1", CYAN[0], r=0)
    part("parcel").sheet(
        "-8,-5 8,-5 8,7 -8,7",
        HIDE[0],
        [
            ("-10,2 10,2 10,9 -10,9", HIDE[1], 0),
            ("-1,-6 1,-6 1,8 -1,8", BONE[0], 0),
            ("-10,-.6 10,-.6 10,.8 -10,.8", BONE[0], 0),
        ],
        r=0.6,
    )
    return {name: Sprite(figure.picture(name, 0)) for name in figure.pens}
