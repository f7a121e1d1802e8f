"""What people have in their hand all day. It is held at 0,0, before the waist; the ground is 65 below."""
from kit.palette import INK, RAMPS
from kit.shapes import box, cut, oval, stroke

BONE, GUN, HIDE, LAMP, STRAW, MOSS, WATER, CLAY = (RAMPS[k] for k in "bone gun hide lamp straw moss water clay".split())


def held(figure):
    return figure.part("gun1")


def solid(pen, outline, ramp, r=0.8):
    """A thing with its left side in shade."""
    middle = sum(float(point.split(",")[0]) for point in outline.split()) / len(outline.split())
    return pen.sheet(outline, ramp[1], [(box(-60, -90, middle - 1, 90), ramp[2], 0)], 0.7, r=r)


def pole(figure, top, ramp=HIDE):
    return held(figure).flat(box(-1.1, top, 1.1, 64), ramp[0], r=0.4)


def bail(figure, wide, drop):
    """The handle that a thing hangs by."""
    return held(figure).add(stroke(cut(f"{-wide},{drop} {-wide},0 {wide},0 {wide},{drop}", 5, closed=False), GUN[0], 1))


def rake(figure):
    head = pole(figure, -52).flat(box(-11, -54, 11, -51), HIDE[0])
    for x in range(-10, 11, 4):
        head.flat(f"{x - 1},-53 {x},-61 {x + 1},-53", BONE[1], r=0)


def hook(figure):
    solid(pole(figure, -44), "2,-42 -2,-42 -2,-52 -6,-56 -11,-52 -9,-60 -3,-62 2,-57", (GUN[0], GUN[0], GUN[1]))


def oar(figure):
    solid(pole(figure, -30), "-1,-24 -5,-34 -4,-62 4,-62 5,-34 1,-24", HIDE, 1.6).flat(
        box(-4.3, -55, 4.3, -51), BONE[0]
    )


def broom(figure):
    solid(pole(figure, -26), "-2,38 2,38 8,65 -9,65", STRAW).flat(box(-3.4, 42, 3.2, 44), HIDE[2])


def shovel(figure):
    solid(pole(figure, -10).flat(box(-4, -12, 4, -9.6), HIDE[0]), "-7,44 7,44 7,60 0,66 -7,60", GUN, 1.2)


def flue_brush(figure):
    pole(figure, -50, GUN).flat(
        "0,-62 2,-55 9,-58 5,-52 11,-48 3,-48 0,-42 -3,-48 -11,-48 -5,-52 -9,-58 -2,-55", INK, r=0
    )


def taper(figure):
    pole(figure, -54).flat("0,-66 3,-58 0,-53 -3,-58", LAMP[1], r=1).flat("0,-61 1.4,-57 0,-54 -1.4,-57", LAMP[0])


def cane(figure):
    held(figure).add(stroke(cut("-6,4 -6,-2 1,-2 0,65", 3, closed=False), HIDE[0], 2))


def umbrella(figure):
    cane(figure)
    solid(figure.pens["gun1"], "-3.6,16 4.6,16 .8,58 -.6,58", RAMPS["heather"])


def flag(figure):
    solid(
        held(figure).flat(box(-0.8, -34, 0.8, 8), HIDE[0]),
        "-1,-34 -14,-31.6 -11.6,-25 -14,-18.4 -1,-20",
        (MOSS[0],) * 2 + (MOSS[1],),
    )


def lantern(figure):
    glass = solid(bail(figure, 3, 6), "-3,5 3,5 6,9 5,22 6,25 -6,25 -5,22 -6,9", GUN)
    glass.flat("-4.4,10 4.4,10 3.6,21 -3.6,21", LAMP[1]).flat("0,12 2,17 0,20 -2,17", LAMP[0])


def pail(figure):
    solid(bail(figure, 6.4, 10), "-8,9 8,9 6,25 -6,25", (GUN[0], GUN[0], GUN[1])).flat(
        box(-7.6, 12, 7.6, 13.2), GUN[2], r=0
    )


def basket(figure, ramp):
    pen = bail(figure, 8, 12)
    for x, y in ((-6, 10), (5, 10), (0, 8)):
        pen.flat(oval(x, y, 4.4, corners=7), RAMPS[ramp][0 if x else 1])
    solid(pen, "-12,11 12,11 9,24 -9,24", STRAW, 1.6).flat(box(-10.6, 16, 10.6, 17.4), STRAW[0], r=0)


def case(figure, ramp):
    lid = solid(bail(figure, 3, 5), box(-15, 4, 15, 25), RAMPS[ramp], 1.6)
    lid.flat(box(-10, 4, -7.6, 25), HIDE[0], r=0).flat(box(7.6, 4, 10, 25), HIDE[0], r=0).flat(
        "-4,11 3,10 4,16 -3,17", BONE[0]
    )


def coil(figure):
    pen = held(figure)
    for x, colour in ((1.6, STRAW[1]), (-1.6, STRAW[0]), (0, BONE[1])):
        pen.add(stroke(cut(oval(x, 12, 7, 13), 3), colour, 2))


def bell(figure):
    solid(held(figure).flat(box(-1, -4, 1, 6), HIDE[1]), "-3,5 3,5 4.6,12 7,16 -7,16 -4.6,12", LAMP, 1.4).flat(
        oval(0, 17, 1.6), GUN[2]
    )


def mug(figure):
    solid(held(figure), box(-8, -7, -1, 2), (BONE[0], BONE[0], BONE[1])).flat(box(-8, -5.4, -1, -4), WATER[1], r=0)


def kettle(figure):
    solid(bail(figure, 5, 8).flat("-6,15 -15,7 -13,6 -6,11", LAMP[2]), "-4,6 4,6 9,12 8,20 -8,20 -9,12", LAMP, 2)


def oil_can(figure):
    solid(
        held(figure).flat("-8,-5 -14.4,-20.6 -13,-21 -6,-7", GUN[0], r=0), "-9,-7 -4,-7 -1,-2 -1,5 -12,5 -12,-2", LAMP
    )


def book(figure, ramp):
    cover = solid(held(figure).flat("-12,-16 2,-14 0,4 -13,2", BONE[0]), "-14,-15 -1,-13.4 -2,5 -15,3", RAMPS[ramp])
    cover.flat("-11.4,-10.6 -4.4,-9.8 -4.6,-6.4 -11.6,-7.2", BONE[0], r=0)


def paper(figure):
    sheet = held(figure).flat("-12,-17 0,-15.6 -1,2 -13,.6", BONE[0], r=0.2)
    for y in (-13, -9.6, -6.2):
        sheet.flat(f"-10.2,{y} -2.6,{y + .8} -2.6,{y + 1.8} -10.2,{y + 1}", BONE[2], r=0)


def pane(figure, ramp):
    held(figure).flat("-13.4,-20.4 0,-19 -1,4 -14,2.6", RAMPS[ramp][0], r=0.2, opacity=0.8).flat(
        "-10.4,-20.1 -7,-19.7 -13.8,-5 -13.6,-13", BONE[0], r=0, opacity=0.5
    )


def tomato(figure):
    plant = held(figure).flat(box(-6.6, -28, -5.4, -4), MOSS[1], r=0)
    for leaf in ("-6,-12 -14,-18.6 -12,-11", "-6,-17 3,-24 1,-16", "-6,-24 -13,-31 -4,-30"):
        plant.flat(leaf, MOSS[0], r=1)
    solid(plant.flat(oval(-10.4, -21.6, 2.8), RAMPS["rust"][1]), "-12,-6 0,-6 -2,5 -10,5", CLAY)


def duster(figure):
    solid(
        held(figure).flat("1,4 -1,4 -5,-12 -3.6,-12.6", HIDE[0]),
        "-4,-10 -13,-20 -9,-21 -10,-28 -5,-24 0,-28 1,-18",
        RAMPS["heather"],
    )


def mallet(figure):
    solid(held(figure).flat("2,4 0,5 -7,-14 -5,-15", HIDE[0]), "-15,-14 0,-20 2,-12.6 -12,-7", HIDE, 1.2)


def shears(figure):
    pen = held(figure).flat("0,0 -13.8,-19 -3,-7", GUN[0], r=0).flat("-4,0 -6,-23 -1,-6", GUN[0], r=0)
    pen.flat(oval(-3, -5, 1), GUN[2])


def tuning_fork(figure):
    held(figure).add(stroke("M-2 3V-8M-4.4 -21V-10Q-2 -6 .4 -10V-21", GUN[0], 1.3))


def loaf(figure):
    crust = solid(held(figure), "2,7 -3,7 -14,-22 -12,-28 -6,-26", RAMPS["amber"], 3)
    for k in range(3):
        crust.flat(
            f"{-11 + 2.4 * k},{-20 + 6 * k} {-6 + 2.4 * k},{-23 + 6 * k} {-8 + 2.4 * k},{-19 + 6 * k}", LAMP[0], r=0
        )


def linen(figure):
    pen = held(figure)
    for k, ramp in enumerate((BONE, RAMPS["snow"], BONE)):
        pen.sheet(box(-14 + k, -6 - 5 * k, 6 - k, -1 - 5 * k), ramp[0], [(box(-17, -3 - 5 * k, 9, 0), ramp[1])], 0, r=2)
