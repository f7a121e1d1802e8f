"""Sable's alarm: three horns and a beacon on a blade that is driven into the ground."""
from figures.people.human import far
from figures.people.sable import BONE, GUN, MAG, PLATE, plate
from figures.rig import Figure
from kit.palette import INK, RIM
from kit.shapes import disc

# Where each horn sits on the pole, where it points (0 is to the left), and how large it is.
HORNS = {"horn_a": (-104, 8, 1), "horn_b": (-116, 166, 0.86), "horn_c": (-80, 194, 0.66)}


def horn(figure, name, y, angle, scale):
    figure.joint(name, "body", 0, y)
    pen = figure.part(name, angle=angle, scale=scale)
    outline = "0,-4 -16,-5 -32,-11 -44,-22 -44,22 -32,11 -16,5 0,4"
    pen.sheet(outline, GUN[1], [("2,1 -48,3 -48,26 2,26", GUN[2]), ("-12,-9 -17,-9 -17,9 -12,9", MAG[1], 0)], r=0.4)
    pen.flat("-44,-23 -50,-12 -50,12 -44,23 -39,12 -39,-12", MAG[1], r=2)
    pen.flat("-44,-16 -48,-8 -48,8 -44,16 -41.6,8 -41.6,-8", INK, r=2)
    blare = figure.spare(f"{name}_blare", name, angle=angle, scale=scale)
    for x, high in ((-60, 22), (-76, 31)):
        blare.flat(
            f"{x+5},{-high} {x-6},{-high*.4} {x-6},{high*.4} {x+5},{high} {x-1},{high*.4} {x-1},{-high*.4}", MAG[0], r=1
        )


def klaxon(name="klaxon"):
    horns = " ".join(f"{horn} {horn}_blare" for horn in HORNS)
    figure = Figure(name, RIM["apex"], order=f"shadow beam_l beam_r foot_r {horns} body foot_l foot_m notice lamp")
    figure.joint("body", "root", 0, -8)
    figure.joint("lamp", "body", 0, -134)
    figure.joint("notice", "body", 0, -62)
    figure.joint("aim_target", "root", -150, -120)
    figure.joint("ground", "root", 70, 0)
    figure.part("shadow").add(disc(1, -1, 36, INK, 12, opacity=0.4), "-35,-13 37,0")
    for slot, outline, ramp in (
        ("foot_r", "4,-26 8,-17 -22,-6 -28,-7", far(PLATE)),
        ("foot_l", "-5,-26 -1,-32 5,-24 32,1 24,3", PLATE),
        ("foot_m", "-7,-32 3,-30 -9,4 -17,4", PLATE),
    ):
        figure.part(slot).sheet(outline, ramp[1], [("-40,-12 40,-16 40,9 -40,9", ramp[2])], 0.8, r=0.3)
    body = figure.part("body")
    plate(body, "-3,6 2,6 8,-34 10,-100 5,-126 -5,-126 -9,-100 -8,-40", "-14,10 0,10 1,-50 1,-130 -14,-130")
    body.add("", "-20,-60 20,-60")  # It is hit in a wider box than the thin pole would give.
    notice = figure.part("notice").sheet(
        "-11,0 11,0 11,25 -11,25", BONE[0], [("-12,-1 12,-1 12,6 -12,6", MAG[1], 0)], 0
    )
    for y, right in ((9, 8), (13, 5), (17, 8), (21, 0)):
        notice.flat(f"-8,{y} {right},{y} {right},{y+1.4} -8,{y+1.4}", BONE[2], r=0)
    for slot, place in HORNS.items():
        horn(figure, slot, *place)
    figure.part("lamp").flat("-8,0 8,0 6,5 -6,5", INK, r=0).sheet(
        "-7,1 -9,-11 0,-26 9,-11 7,1", MAG[1], [("-12,4 -1,4 -1,-30 -12,-30", MAG[0], 0)], r=0.3
    )
    for side, sign in (("l", -1), ("r", 1)):
        beam = figure.spare(f"beam_{side}", "lamp", (0, -11))
        for far_end, high in ((110, 26), (70, 12)):
            beam.flat(f"0,-3 {far_end*sign},{-high} {far_end*sign},{high} 0,3", MAG[1], r=0, opacity=0.26)
    return figure
