"""Sable's gunship: a hooked beak, raised wings and a fanned tail, like the bird when it hovers.

Its belly is drawn 72 points above the root, because the game sinks the root that far below the ground in a crash.
"""
from figures.beasts.rotors import rotor
from figures.people.sable import BONE, GUN, MAG, PLATE, plate, visor
from figures.rig import Figure
from kit.palette import INK, RIM

MIDDLE = -112


def tail(figure):
    pen = figure.part("tail")
    for outline, edge in (
        ("88,-8 132,-66 150,-62 112,-4", "122,-54 132,-66 150,-62 141,-49"),
        ("92,-10 160,-40 170,-26 108,0", "146,-34 160,-40 170,-26 155,-19"),
        ("92,-10 168,-6 166,10 100,2", "152,-7 168,-6 166,10 150,9"),
    ):
        pen.sheet(outline, PLATE[0], [("80,4 180,-24 180,20 80,20", PLATE[1]), (edge, MAG[1], 0)], r=0.4)
    plate(pen, "-16,-24 104,-14 116,-6 102,2 -16,26", "-20,2 120,-7 120,30 -20,30")
    for x in (30, 48, 66):
        pen.flat(f"{x},{-20+x/12} {x+7},{-20+x/12} {x+2},-3 {x-5},-3", INK, r=0)


def hull(figure):
    pen = figure.part("body")
    plate(
        pen,
        "-132,24 -134,4 -116,-18 -76,-38 -20,-46 36,-40 62,-20 58,14 26,34 -44,36 -92,16 -118,10",
        "-140,4 -84,0 -20,8 70,-6 70,44 -140,44",
        ("-120,-18 -76,-42 40,-50 66,-20 20,-28 -62,-24", PLATE[0]),
        ("-140,-30 -108,-30 -112,30 -140,30", GUN[0], 0),
        ("-140,6 -110,4 -112,30 -140,30", GUN[1], 0),
    )
    pen.flat("-106,-8 -78,-26 -42,-27 -52,-9 -84,-2", INK, r=0.5)
    visor(pen, "-101,-8.6 -77,-22.6 -48,-23.4 -58,-13 -84,-6", "-101,-8.6 -77,-22.6 -68,-23 -82,-9.6")
    pen.flat("-74,-4 -62,-6 -66,24 -72,22", INK, r=0)  # the dark stripe under the bird's eye
    plate(pen, "-24,-44 -14,-58 26,-58 44,-38", "-30,-48 50,-48 50,-30 -30,-30")
    pen.flat("1,-56 8,-56 7,-74 2,-74", GUN[1], r=0)


def wing(figure, side, ramp):
    """It rises from the shoulder and carries a pod of rockets."""
    pen = figure.part(f"wing_{side}")
    pen.sheet(
        "-28,8 -16,-18 26,-46 88,-62 68,-42 82,-42 56,-22 68,-20 40,-4 20,14",
        ramp[0],
        [("-30,8 28,-30 96,-60 96,20 -30,20", ramp[1]), ("54,-66 96,-66 96,-10 60,-14", MAG[1], 0)],
        r=0.4,
    )
    pen.sheet("-38,12 22,10 32,19 22,28 -38,28", GUN[2], [("-42,21 36,20 36,32 -42,32", INK, 0)], r=1)
    for y in (12, 20):
        pen.flat(f"-38,{y+.6} -50,{y+4} -38,{y+7.4}", MAG[1], r=0)
    pen.flat("-14,14 4,13.6 4,19 -14,19.4", BONE[1], r=0)


def kestrel(name="kestrel"):
    figure = Figure(name, RIM["apex"], 2)
    figure.joint("body", "root", 0, MIDDLE)
    for bone, x, y in (("tail", 52, -8), ("rotor", 4, -74), ("wing_l", -6, 8), ("wing_r", -46, -14), ("aim", -74, 28)):
        figure.joint(bone, "body", x, MIDDLE + y)
    figure.joint("gun1", "aim", -74, MIDDLE + 32)
    figure.joint("aim_target", "root", -300, MIDDLE + 32)
    figure.points.update(muzzle=("gun1", -46, 0), casing=("gun1", 0, 6))
    tail(figure)
    hull(figure)
    wing(figure, "l", GUN)
    wing(figure, "r", PLATE[1:])
    figure.part("gun1").sheet(
        "-46,-3 -14,-4 -8,-14 10,-14 14,0 6,8 -10,8 -14,4 -46,3",
        GUN[1],
        [("-50,0 18,0 18,12 -50,12", GUN[2], 0), ("-38,-8 -33,-8 -33,8 -38,8", MAG[1], 0)],
        r=0.4,
    )
    figure.order = "wing_r tail gun1 body wing_l " + rotor(figure, "rotor", 150, 3, accent=MAG)
    return figure
