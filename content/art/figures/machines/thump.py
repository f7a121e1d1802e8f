"""The squad's mortar, made of the tubes in which a post office sends its capsules by air pressure. It faces left."""
from figures.machines.paint import FADED, moss
from figures.rig import Figure
from kit.palette import INK, RIM, dim, ramps
from kit.shapes import disc

BONE, SLATE, CYAN, GUN, HIDE, LAMP, AMBER, SAND = ramps("bone slate cyan gun hide lamp amber sand")
BRASS = LAMP[0], AMBER[0], AMBER[1]
TANK = dim(CYAN, SLATE[1], 0.45)


def tube(pen, x, long, ramp):
    """It points up, from its hinge at 0,0."""
    tones = [
        (f"{x-20},9 {x-5},9 {x-5},-200 {x-20},-200", ramp[2], 0),
        (f"{x+3},9 {x+7},9 {x+7},-200 {x+3},-200", ramp[0]),
    ]
    pen.sheet(
        f"{x-12},8 {x-12},{-long} {x-17},{-long-14} {x+17},{-long-14} {x+12},{-long} {x+12},8", ramp[1], tones, r=1
    )
    pen.add(disc(x, -long - 14, 17, ramp[0], 6) + disc(x, -long - 14, 13, INK, 4))
    for y in -24, 16 - long:
        pen.flat(f"{x-14},{y} {x+14},{y} {x+14},{y+7} {x-14},{y+7}", GUN[2], r=1)


def sack(pen, x, y, ramp):
    outline = f"{x-24},{y} {x-26},{y-12} {x-16},{y-21} {x+16},{y-21} {x+26},{y-12} {x+24},{y}"
    pen.sheet(outline, ramp[1], [(f"{x-30},{y-8} {x+30},{y-6} {x+30},{y+4} {x-30},{y+4}", ramp[2])], r=5)
    pen.flat(f"{x-6},{y-16} {x+6},{y-16} {x},{y-10}", SLATE[1], r=0)


def capsules(pen, count):
    for k in range(count):
        x = 112 + k * 13
        pen.sheet(
            f"{x-5},-20 {x-5},-48 {x},-58 {x+5},-48 {x+5},-20",
            BRASS[1],
            [(f"{x-6},-46 {x+6},-46 {x+6},-40 {x-6},-40", CYAN[1])],
        )
    pen.sheet("102,2 102,-28 162,-28 162,2", HIDE[1], [("100,-16 164,-16 164,-13 100,-13", HIDE[2], 0)], r=1)


def thump(tubes=1, wrecked=False):
    figure = Figure("thump", RIM["squad"], 1.6, "piston tank needle tubes mount sacks")
    brass, tank = (FADED.plate, FADED.mark) if wrecked else (BRASS, TANK)
    figure.joint("tubes", "root", -4, -44, -28)
    figure.joint("piston", "root", 68, -92)
    figure.joint("needle", "root", 68, -62)

    figure.part("piston").flat("-2,16 -2,-14 -15,-14 -15,-20 15,-20 15,-14 2,-14 2,16", GUN[0], r=1)
    pen = figure.part("tank", "root").flat("0,-24 24,-10 50,-24 52,-17 24,-2 -4,-17", GUN[2], r=8)
    pen.sheet("44,-2 44,-82,12 68,-94,12 92,-82,12 92,-2", tank[1], [("40,0 40,-99 56,-99 56,0", tank[2], 0)], r=3)
    pen.add(disc(68, -62, 14, brass[2]) + disc(68, -62, 11, BONE[0])).flat("44,-34 92,-34 92,-28 44,-28", brass[1], 0)
    figure.part("needle").flat("-1.4,2 0,-10 1.4,2", INK, r=0)
    capsules(pen, 0 if wrecked else tubes + 1)

    pen = figure.part("tubes")
    for k in reversed(range(tubes)):
        tube(pen, (k - (tubes - 1) / 2) * 27, 92 + 14 * k, brass)
    pen = figure.part("mount", "root")
    pen.sheet("-40,-4 -18,-56,10 10,-56,10 32,-4", SLATE[1], [("-50,0 -24,-60 -8,-60 -16,0", SLATE[2])], r=2)
    pen.add(disc(-4, -42, 12, "none", stroke=GUN[0], stroke_width=3) + disc(-4, -42, 4, brass[1]))
    pen = figure.part("sacks", "root")
    for x, y in ((-76, 2), (22, 8)) if wrecked else ((-76, 2), (-28, 8), (22, 8), (-56, -14))[: tubes + 2]:
        sack(pen, x, y, dim(BONE, SAND[2], 0.6 if wrecked else 0.3))
    if wrecked:
        moss(figure.pens["tank"], 66, -88, 44)
    return figure


LOOKS = {"Thump": {"ThumpWreck": (1, True), "ThumpTwin": (2,), "ThumpTriple": (3,)}}
