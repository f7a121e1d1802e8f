"""The mail boat that flies to the Lantern, on the trolley of its slip. It faces left, with its nose raised."""
from figures.beasts.aircraft import envelope, windscreen
from figures.machines.paint import FADED, POST, airmail
from figures.rig import Figure
from kit.palette import INK, RIM, dim, ramps
from kit.shapes import disc
from kit.stencil import stencil

BONE, SLATE, GUN, HIDE, ROCK = ramps("bone slate gun hide rock")
PLANKS = dim(HIDE, ROCK[1], 0.3)


def trolley(pen):
    for x, high in (-130, 128), (-20, 96), (100, 62):
        pen.sheet(f"{x-34},-22 {x-7},{-high} {x+7},{-high} {x+34},-22 {x+22},-22 {x},{22-high} {x-22},-22", GUN[1], r=1)
    stripes = [(f"{x},-40 {x+16},-40 {x+4},0 {x-12},0", BONE[2], 0) for x in range(-170, 180, 36)]
    pen.sheet("-184,-32 176,-32 176,-14 -184,-14", GUN[2], stripes, r=2)
    for x in -150, -114, 106, 142:
        pen.add(disc(x, -13, 13, INK) + disc(x, -13, 6, GUN[1]), f"{x},0")


def hull(pen, plate, mark):
    tones = [
        ("-300,-90 300,-90 300,-30 -300,-18", plate[0]),
        ("-300,4 -180,20 300,22 300,70 -300,70", SLATE[2], 0),
        *airmail(-150, 200, 6, 11, (mark[1], SLATE[1])),
        ("-300,-60 -236,-60 -228,40 -300,40", GUN[2], 8),
    ]
    for y in -26, 10:
        pen.sheet(f"190,{y-8} 246,{y-20} 246,{y+24} 190,{y+12}", GUN[1], [("236,-60 250,-60 250,50 236,50", GUN[2], 0)])
    pen.sheet("-280,4,8 -226,-26,30 -150,-58,40 -20,-66,40 206,-48 206,42 -120,48,40 -230,28,30", plate[1], tones, r=4)
    windscreen(pen, "-206,-24 -160,-46 -118,-50 -122,-24", -160, -36)
    pen.flat("-98,-46 -58,-48 -58,2 -98,2", plate[2], r=9).flat("-95,-43 -61,-45 -61,2 -95,2", plate[1], r=7)
    pen.add(disc(-78, -26, 8, SLATE[2]), "0,0").add(stencil("SWIFT", 130, -14, 16, SLATE[1], "middle"))
    envelope(pen, 40, -26, mark)


def swift(paint=POST, *extras):
    """It has the sickle wings and the forked tail of its bird."""
    figure = Figure("swift", RIM["squad"], 2, "wing_r trolley body wing_l scaffold")
    plate, mark = paint
    figure.joint("body", "root", 0, -138, 15)
    tips = lambda x, tone: [(f"{x},-240 340,-240 340,200 {x},200", tone, 0)]
    pen = figure.part("wing_r", "body")
    pen.sheet("-90,-56 -30,-150,60 150,-206,4 56,-130,50 50,-56", plate[2], tips(90, mark[2]))
    pen.sheet("120,-50 196,-112,30 296,-142,4 236,-84,20 204,-44", plate[1], tips(244, mark[1]))
    trolley(figure.part("trolley", "root"))
    hull(figure.part("body"), plate, mark)
    pen = figure.part("wing_l", "body")
    pen.sheet("-96,22 -30,76,50 190,84,4 70,50,40 56,22", plate[0], tips(110, mark[1]))
    pen.sheet("140,-2 300,40,4 232,-2,20 204,-12", plate[0], tips(250, mark[1]))
    return figure.wear(*extras)


def unfinished(figure):
    """The yard stopped work on the day the cable fell."""
    del figure.pens["wing_l"]
    body = figure.pens["body"].flat("-40,-58 96,-52 96,18 -40,18", INK, r=2)
    for x in range(-24, 90, 26):
        body.flat(f"{x},-58 {x+6},-58 {x+3},-20 {x+6},18 {x},18 {x-3},-20", GUN[1], r=0)
    pen = figure.part("scaffold", "root")
    for x in -66, 20, 106:
        pen.sheet(f"{x-3},4 {x-3},-196 {x+3},-196 {x+3},4", PLANKS[1], r=0)
    pen.flat("-66,-6 -62,-2 22,-88 18,-92", PLANKS[2], r=0).flat("106,-6 102,-2 18,-88 22,-92", PLANKS[2], r=0)
    pen.sheet("-84,-98 124,-98 124,-88 -84,-88", PLANKS[0], r=1).sheet("52,-98 52,-118 84,-118 84,-98", SLATE[1], r=2)


LOOKS = {"Swift": {"SwiftWreck": (FADED, unfinished)}}
