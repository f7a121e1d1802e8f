"""Heads of those who wear no helmet: faces, hair, beards and hats. Each takes the names of its ramps."""
from kit.palette import INK, RAMPS, mix
from kit.shapes import box, oval

BONE, GUN, LAMP, SKIN, UMBER = (RAMPS[k] for k in "bone gun lamp skin umber".split())
SKINS = dict(fair=SKIN, tan=tuple(map(mix, SKIN, UMBER)), dark=UMBER)
HAIR = dict(
    black=(GUN[2], INK, INK),
    brown=UMBER,
    red=RAMPS["amber"],
    blond=RAMPS["straw"],
    grey=RAMPS["fog"],
    white=(BONE[0], RAMPS["salt"][0], RAMPS["salt"][2]),
)


# --- faces -------------------------------------------------------------------------------
def visage(figure, skin, jaw, nose, lips, old):
    light, base, shade = SKINS[skin]
    head = figure.part("head").flat("-3,-6 4.2,-7 4.8,2.6 -3.2,2.6", shade, r=0.6)
    head.sheet(
        f"-7.2,-16.4 -7.6,-13.2 -7.2,-11.4 -7.7,-8.6 {jaw} 3,-5.4 4.6,-9 7,-14 4,-21 -3,-22 -6.4,-20",
        base,
        [
            ("2,-4 .4,-7.4 1.6,-12 5,-16 9,-10 4,0 -6,0 -3,-2.2", shade),
            ("-9,-20 -4.6,-20 -5,-12.6 -4.6,-9 -9,-8.8", light),
        ],
        0,
        r=1.4,
    )
    head.flat(f"-5.6,-12 {-7.8 - nose},-7.6 -4.9,-7.2", light, r=0.4).flat(
        f"{-7.8 - nose},-7.7 -4.6,-7.6 -5.4,-6.6", shade
    )
    head.flat(box(-3.5, -12.6, -2, -10.4), INK, r=0.6).flat(box(-7.3, -12.5, -6.3, -10.6), INK, r=0.4)
    head.flat("-4.4,-14.2 -2.2,-15 -.6,-13.8 -2.2,-14.1 -4.3,-13.4", shade, r=0.2)
    head.flat("-6.4,-5.4 -4,-5.2 -2,-5.9 -3.6,-4.2 -6,-4.4", lips or shade, r=0.3)
    if old:
        head.flat("-3.6,-9.7 -.8,-10.2 -2,-9", shade, r=0).flat("-3.4,-7.8 -1.2,-5.8 -.8,-3.8 -1.9,-5.6", shade, r=0)
        head.flat("-6.2,-16.6 -1,-17.2 -3.4,-16.2", shade, r=0)


def man(figure, skin, old=""):
    visage(figure, skin, "-7.2,-5 -5.8,-1.8 -1.4,-1.4", 1.2 if old else 0.6, None, old)


def woman(figure, skin, old=""):
    visage(figure, skin, "-6.8,-5.4 -4.8,-2.4 -2,-2.2", 0.2, mix(RAMPS["plum"][1], SKINS[skin][2]), old)


# --- hair --------------------------------------------------------------------------------
def hairdo(figure, colour, outline, r=1.4, slot="hair"):
    _, base, shade = HAIR[colour]
    return figure.part(slot, "head").sheet(outline, base, [("1,-15 6,-19 24,-22 24,24 0,24", shade)], 0.8, r=r)


def cropped(figure, colour):
    hairdo(
        figure,
        colour,
        "-7.6,-16.6 -8,-20 -4.6,-23.2 2,-23.8 7,-21 8.4,-15 6.6,-7.6 4.2,-7 3.6,-12 1.4,-12 .6,-17 -3,-18",
    )


def balding(figure, colour):
    hairdo(figure, colour, "1.4,-16 6,-18.6 9,-16 8.6,-9 5.6,-6 3.8,-8 3.6,-12 1.6,-11.6")


UNDER_HAT = "-6,-18 7.6,-18"  # instead of what would stand out around it


def wild(figure, colour, hat=""):
    top = UNDER_HAT if hat else "-11,-22 -6,-22.4 -5,-27.6 -1,-24.4 4,-28 5.6,-23.6 12,-23 9.4,-18.6"
    hairdo(figure, colour, f"-7.4,-17 {top} 13.4,-14 9,-12 9.6,-6.4 4,-7.6 3.4,-12 1.2,-12 .4,-17.6", 0.5)


def curls(figure, colour, hat=""):
    top = UNDER_HAT if hat else "-11,-20 -9,-25 -4,-26 -1,-29 6,-28 8,-25.6 13,-22 12,-17"
    hairdo(figure, colour, f"-7.4,-16.6 {top} 13.4,-12 9,-6 4.4,-6.6 3.4,-12 0,-17 -4,-18", 2.2)


def bob(figure, colour):
    hairdo(figure, colour, "-8.4,-15.4 -8.8,-20 -5,-23.8 2,-24.6 8,-21.6 10,-14 10.4,-3.4 2,-3 1.4,-12 0,-16.2")


PARTED = "-7.6,-15.6 -8.4,-19.6 -5,-23.4 2,-24.2 7.6,-21.6 9,-15 7,-8.6 4,-7.4 2.8,-12 0,-16 -4,-18.6"


def bun(figure, colour):
    hairdo(figure, colour, PARTED).sheet(
        oval(11.4, -13, 4.6, 5, 7), HAIR[colour][1], [(box(5, -12, 18, -6), HAIR[colour][2])]
    )


def plait(figure, colour):
    hair = hairdo(figure, colour, PARTED)
    for k in range(5):
        hair.sheet(oval(8.6 + k * 1.1, -7.6 + k * 4.2, 2.7 - k * 0.2, 3, 5), HAIR[colour][1 + k % 2], rim=0.5)


def moustache(figure, colour):
    figure.part("beard", "head").flat("-9.4,-3.8 -7.2,-7 -2.6,-6.8 -.2,-3.2 -4.4,-4.6", HAIR[colour][1], r=0.6)


def beard(figure, colour, chin=3):
    _, base, shade = HAIR[colour]
    figure.part("beard", "head").sheet(
        f"-8,-6.4 -3.4,-7 .4,-7.6 2,-12 4.4,-11 4,-2 -1,{chin - 1} -6.4,{chin} -9,-2",
        base,
        [("-2,16 -1,-3 8,-9 8,16", shade)],
        0,
        r=1.2,
    ).flat("-6.6,-4.9 -3,-5.1 -3.6,-4 -6.2,-4", INK, r=0.2)


def long_beard(figure, colour):
    beard(figure, colour, 13)


def spectacles(figure, metal):
    pen = figure.part("eyes", "head").flat("-.4,-12.4 4,-13 4,-12.2 -.4,-11.6", RAMPS[metal][0], r=0)
    for x, wide in ((-2.9, 2.6), (-7.4, 1.6)):
        pen.flat(oval(x, -11.5, wide, 2.5, 8), "#FFFFFF30", stroke=RAMPS[metal][0], stroke_width=0.7)


# --- hats --------------------------------------------------------------------------------
def crown(figure, ramp, outline, band=None, top=-20.6, r=1.4):
    """The part of a hat that sits on the head, with a band of another ramp from `top` down."""
    planes = [("-20,-44 -3,-44 -4,0 -20,0", RAMPS[ramp][2])]
    planes += [(f"-14,{top} 14,{top + 1} 14,-12 -14,-12", RAMPS[band][1], 0)] if band else []
    return figure.part("headgear", "head").sheet(outline, RAMPS[ramp][1], planes, 0.9, r=r)


def brim(pen, ramp, wide, droop=0):
    outline = f"{-wide},{droop - 16.4} -8,-19 9,-18.4 {wide + 1},{droop - 14.6} 8,-15.2 -8,-16"
    return pen.sheet(outline, RAMPS[ramp][1], [("-30,-17 30,-15.6 30,0 -30,0", RAMPS[ramp][2])], 0.7, r=0.7)


def flat_cap(figure, ramp):
    crown(figure, ramp, "-13.6,-16.4 -9,-20 -6,-24.4 3,-26 10,-23 10.6,-15.4 -6,-17.4")


def straw_hat(figure, band):
    brim(crown(figure, "straw", "-9,-18 -6.6,-26 0,-27.6 7,-25.6 8.6,-17", band, -21.6), "straw", 20, 1.6)


def bowler(figure, ramp):
    brim(crown(figure, ramp, "-7.6,-18 -7,-25 -2,-28.6 4,-28.4 8,-24 8.6,-17", "ash", r=2.4), ramp, 12, -2)


def top_hat(figure, ramp):
    brim(crown(figure, ramp, "-8.4,-18 -8.4,-36 9,-35.4 8,-17", "clay", -22, 0.6), ramp, 12.6, -1.6)


def rain_hat(figure, ramp):
    crown(figure, ramp, "-13,-15.6 -8,-20 -5,-25.6 3,-26.6 8.6,-22 11,-15 18,-4.6 10,-5 4,-14.6 -4,-17.6")


def peaked_cap(figure, ramp):
    cap = crown(figure, ramp, "-9,-17 -9,-21 -11,-26.6 1,-27.4 11,-23.6 8.6,-19.6 8.6,-15.4", "ash", r=0.9)
    cap.flat("-14.4,-15 -8,-18.4 0,-17.4 -7,-15.6", INK, r=0.4).flat(oval(-6.4, -22.6, 1.6, 1.8, 6), LAMP[1])


def pillbox(figure, ramp):
    crown(figure, ramp, "-6.4,-20.6 -6,-28 7,-26.6 7,-19.4", "lamp", -22.6, 0.6)


def wool_cap(figure, ramp):
    cap = crown(figure, ramp, "-9.4,-15.6 -9,-22 -3,-27.6 4,-27.6 9,-22.6 9.6,-13.4", "salt", -20, 2)
    cap.sheet(oval(3, -29.4, 3.2, 3, 7), RAMPS["salt"][0], rim=0)


def fur_hat(figure, ramp):
    hat = crown(figure, ramp, "-9,-17 -9,-26 -3,-29.4 6,-28.6 11,-23 11,-8 8,-1 2.4,-2 1.6,-15", r=2)
    hat.sheet(
        "-11,-16.4 -11,-24 -5,-25.6 1.6,-23.6 2,-15.4",
        RAMPS["salt"][0],
        [(box(-12, -19, 4, -14), RAMPS["salt"][1])],
        r=2,
    )


def kerchief(figure, ramp):
    cloth = crown(
        figure, ramp, "-8.6,-16.4 -8.6,-21 -4.6,-25 3,-25.6 9,-22 10.6,-13 15,-3 8,-4 3,-1 -2,.6 2.2,-6 2,-12 -1,-17.4"
    )
    for x, y in ((0, -22), (5, -19), (6.6, -13), (5, -7.6), (10, -7.6)):
        cloth.flat(oval(x, y, 0.9, corners=4), BONE[0], r=0)


def turban(figure, ramp):
    wound = crown(figure, ramp, "-8.6,-16.4 -10,-23 -5,-29 3,-30.6 10,-26 11.4,-18 8,-10.4 3,-12 0,-17", r=2)
    wound.flat("-8,-18 6,-29 8,-27.6 -4,-18", RAMPS[ramp][0], r=0).flat(
        "0,-18 10,-23 10.6,-21 3,-16", RAMPS[ramp][2], r=0
    )


def toque(figure, ramp):
    crown(figure, ramp, "-7.6,-17.4 -7.6,-25 -11.6,-29 -8,-35 0,-36.4 9,-35 12.6,-29 8.4,-24.6 8.4,-16", r=2.4)


def nurse_cap(figure, ramp):
    crown(figure, ramp, "-7,-20 -8,-28.6 7,-28.6 6,-20.4", r=0.5).flat(
        box(-7.6, -25.6, 6.4, -24), RAMPS["water"][1], r=0
    )


def hard_hat(figure, ramp):
    hat = brim(crown(figure, ramp, "-8.4,-18 -7,-24.6 -1,-27.6 6,-26 9.4,-21 9.4,-16", r=2.4), ramp, 12)
    hat.flat(oval(-8, -22.4, 2, 2.4, 6), LAMP[0])


def veil(figure, band):
    straw_hat(figure, band)
    figure.pens["headgear"].flat("-15,-16 16,-15 9,6 -8,6", BONE[0], r=1, opacity=0.3)


def earphones(figure, ramp):
    band = figure.part("headgear", "head").flat("3,-13 .6,-24.7 3,-24.9 5.6,-13", GUN[2], r=0.4)
    band.sheet(oval(4.8, -12.4, 3.8, 4.6, 8), RAMPS[ramp][1], [(box(0, -11.8, 11, -6), RAMPS[ramp][2])], 0.7)


def eyeshade(figure, ramp):
    figure.part("headgear", "head").flat("-7,-19.6 8.6,-17 8.6,-15.4 -7,-17.6", GUN[2], r=0).sheet(
        "-16,-14 -7.6,-20 0,-18.6 -6,-16", RAMPS[ramp][0], rim=0.6, r=0.5
    )
