"""Sable's drone."""
from figures.people.human import far
from figures.people.sable import GUN, MAG, PLATE
from figures.rig import Figure
from kit.palette import INK, RIM

LOOKS = {"Gnat": {"NimbleGnat": ("gnat", True)}}


def gnat(name="gnat", is_nimble=False):
    """Hovering wedge with two lift vanes and a hanging gun. The nimble one has a swallow's tail."""
    figure = Figure(name, RIM["apex"], order="vane_r fin gun1 body vane_l")
    figure.joint("body", "root", 0, 0)
    figure.joint("head", "body", -20, 0)
    figure.joint("aim", "body", -6, 8)
    figure.joint("gun1", "aim", -6, 8)
    figure.joint("aim_target", "root", -150, 8)
    figure.joint("ground", "root", 0, 76)
    figure.points.update(muzzle=("gun1", -40, 6), casing=("gun1", 4, 10))
    for side, x, y, ramp in (("r", -3, -6, far(PLATE)), ("l", 8, 2, PLATE)):
        figure.joint(f"vane_{side}", "body", x, y)
        pen, near = figure.part(f"vane_{side}"), side == "l"
        pen.flat("-8,9 16,9 12,14 -5,14", MAG[1 if near else 2], r=0)
        pen.sheet(
            "-14,-3 2,-7 24,-9 34,-15 28,2 18,10 -8,10",
            ramp[1],
            [("-16,2 36,-3 36,14 -16,14", ramp[2]), ("-16,-12 40,-20 30,-8 -14,-1", ramp[0])],
            1 if near else 0.6,
            r=0.4,
        )
    figure.part("fin", "body", (14, -8)).sheet(
        "-10,2 4,-4 22,-26 16,-2 12,4", PLATE[1], [("6,-30 26,-30 20,6 8,6", PLATE[2])], r=0.2
    )
    if is_nimble:
        figure.pens["fin"].sheet("2,0 42,-26 22,0 50,8 6,8", MAG[1], [("0,2 54,2 54,12 0,12", MAG[2])], r=0.2)
    gun = figure.part("gun1")
    gun.sheet(
        "-38,4 -16,3 -9,-3 8,-3 12,4 6,12 -10,12 -16,9 -38,9",
        GUN[1],
        [
            ("-40,6.4 14,6.4 14,14 -40,14", GUN[2], 0),
            ("-40,0 -32,0 -32,12 -40,12", INK, 0),
            ("-4,-6 -1,-6 -1,14 -4,14", MAG[1], 0),
        ],
        0.8,
        r=0.3,
    )
    body = figure.part("body")
    body.sheet(
        "-36,3 -14,-10 12,-14 26,-12 20,0 8,8 -18,8",
        PLATE[1],
        [("-40,3 -10,0 30,-6 30,12 -40,12", PLATE[2]), ("-30,-2 -14,-12 14,-16 28,-13 8,-9 -12,-5", PLATE[0])],
        r=0.4,
    )
    body.flat("-32,1.8 -16,-4.4 -9,-3.8 -17,.4 -30,3.8", MAG[1], r=0).flat(
        "-32,1.8 -22,-2 -22.4,1.2 -30.4,3.4", MAG[0], r=0
    )
    return figure
