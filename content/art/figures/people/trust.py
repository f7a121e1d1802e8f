"""The Trust, owners of the Stair: upright slabs, blank bone masks with one slit. All face left."""
from math import cos, sin

from figures.people.guns import lance, machine_gun
from figures.people.human import arms, far, free, hands, human, sides, torso
from figures.people.sable import SUIT
from figures.rig import Figure
from kit.palette import GRADE, INK, RAMPS, RIM

BONE, SLATE, GUN = (RAMPS[k] for k in "bone slate gun".split())
VIO = GRADE["elite"]  # accent of the Trust


def slab_legs(figure, upper_length=28, lower_length=27, bulk=1.0):
    for side, rim, ramp, cloth in sides(GUN, SUIT):
        slab_leg(figure, side, rim, ramp, cloth, upper_length, lower_length, bulk)


def slab_leg(figure, side, rim, ramp, cloth, upper_length, lower_length, bulk):
    pen = figure.part(f"thigh_{side}")
    pen.sheet(
        f"{-5*bulk},-4 {5*bulk},-5 {5.4*bulk},{upper_length*.7} {4*bulk},{upper_length+2} "
        f"{-4*bulk},{upper_length+2} {-5.4*bulk},{upper_length*.6}",
        cloth[1],
        [(f"-12,-8 -1,-8 -1,{upper_length+6} -12,{upper_length+6}", cloth[2])],
        rim,
        r=1.4,
    )
    pen.sheet(
        f"{-5.6*bulk},1 {3*bulk},-1 {3*bulk},{upper_length-7} {-1*bulk},{upper_length-2} {-5.6*bulk},{upper_length-2}",
        ramp[1],
        [(f"-12,-8 {-2*bulk},-8 {-2*bulk},{upper_length+6} -12,{upper_length+6}", ramp[2], 0)],
        0,
        r=0.3,
    )
    pen = figure.part(f"shin_{side}")
    pen.sheet(
        f"{-4*bulk},-3 {4*bulk},-4 {4.6*bulk},4 {3.6*bulk},{lower_length} {-3.6*bulk},{lower_length} {-4.4*bulk},6",
        cloth[1],
        [(f"-12,-8 -1,-8 -1,{lower_length+6} -12,{lower_length+6}", cloth[2])],
        rim,
        r=1.4,
    )
    pen.sheet(
        f"{-6.4*bulk},-7 {.4*bulk},-7 {3*bulk},-4 {3*bulk},{lower_length-4} {-6*bulk},{lower_length-1}",
        ramp[1],
        [(f"-12,-9 {-2.6*bulk},-9 {-2.6*bulk},{lower_length+6} -12,{lower_length+6}", ramp[2], 0)],
        rim * 0.7,
        r=0.3,
    )
    figure.part(f"foot_{side}").sheet(
        "-5,-5 5,-5 6,5 -12,5 -12,0 -6,-1.6",
        ramp[1],
        [("-14,-7 -4,-7 -4,2 -14,2.6", ramp[2]), ("-14,3 8,3 8,7 -14,7", INK, 0)],
        rim * 0.8,
        r=0.4,
    )


def mask(pen, top=0):
    """Blank plate in front of a dark hood; `top` makes it taller."""
    pen.sheet(
        f"-3,{-24-top} 7,{-23-top*.6} 10,-18 9,-3 4,1 -3,2", GUN[2], [("-6,-16 14,-14 14,6 -6,6", SLATE[2])], r=0.4
    )
    pen.sheet(
        f"-11,{-20-top} -6,{-26-top} 1,{-25-top} 1,0 -4,5 -10,1",
        BONE[1],
        [
            (f"-2,{-30-top} 4,{-30-top} 4,8 -3,8", BONE[2], 0),
            (f"-14,{-30-top} 6,{-30-top} 6,{-19-top} -14,{-16-top}", BONE[0]),
        ],
        0.8,
        r=0.4,
    )
    pen.flat(f"-7.6,{-18-top} -5.4,{-18.4-top} -5.2,-2 -7.2,-2.6", INK, r=0).flat(
        f"-7,{-16-top} -5.9,{-16.2-top} -5.8,-5 -6.8,-5.4", VIO, r=0
    )


def slab_pad(pen, bulk=1.0, high=20):
    """Shoulder plate like a shield, down to the elbow."""
    pen.sheet(
        f"{-7*bulk},-5 {-4*bulk},-8 {7*bulk},-8 {7.6*bulk},{high-6} {3*bulk},{high} {-7*bulk},{high}",
        GUN[1],
        [(f"-14,4 14,2 14,{high+6} -14,{high+6}", GUN[2]), ("-14,-10 14,-10 14,-5 -14,-3.4", GUN[0])],
        r=0.4,
    )
    pen.flat(f"{1.4*bulk},-4 {3.4*bulk},-4 {3.4*bulk},{high-4} {1.4*bulk},{high-2}", VIO, r=0)


def steward(name="steward"):
    figure = human(name, "tl", dict(hip=(2, -59), body=0, foot_r=(-11, -8, 0), foot_l=(13, -5, 0)), legs=(28, 27))
    k = 1.12
    slab_legs(figure, bulk=1.15)
    arms(figure, SUIT, GUN, 1.1)
    hands(figure, GUN)
    torso(figure, SUIT, k)
    link = figure.part("vest", "body")
    link.sheet(
        "-8,-7 9,-8 9,14 -1,18 -8,14",
        GUN[1],
        [("-12,3 14,2 14,20 -12,20", GUN[2]), ("-12,-10 -3,-10 -3,20 -12,20", GUN[2], 0)],
        0.6,
        r=0.3,
    )
    link.sheet(
        "-13,-32 -8,-37 11,-37 13,-33 12,-12 8,-8 -9,-8 -13,-12",
        GUN[1],
        [("-16,-22 16,-24 16,-4 -16,-4", GUN[2]), ("-16,-40 -6,-40 -6,-4 -16,-4", GUN[2], 0)],
        r=0.4,
    )
    bulk = figure.part("pack", "body")  # drum of ammunition
    bulk.sheet(
        "10,-40 25,-40 29,-36 29,-6 25,-2 10,-2",
        GUN[1],
        [("6,-22 32,-23 32,2 6,2", GUN[2], 0), ("6,-44 32,-44 32,-36 6,-34", GUN[0])],
        r=0.4,
    )
    bulk.flat("21.6,-39.6 24.4,-39.6 24.4,-2.4 21.6,-2.4", VIO, r=0)
    belt = figure.part("belt", "body", (18, -3))
    run = [(-14 + 15 * cos(link / 4), 3 + 17 * sin(link / 4)) for link in range(13)]
    for index, ((x0, y0), (x1, y1)) in enumerate(zip(run, run[1:])):  # hangs from the drum to the gun
        dx, dy = (y1 - y0) * 0.62, (x0 - x1) * 0.62
        belt.flat(
            f"{x0-dx:.1f},{y0-dy:.1f} {x1-dx:.1f},{y1-dy:.1f} {x1+dx:.1f},{y1+dy:.1f} {x0+dx:.1f},{y0+dy:.1f}",
            (BONE[2], INK)[index % 2],
            r=0,
        )
    mask(figure.part("head"))
    slab_pad(figure.pens["upper_arm_l"], 1.1)
    return figure.wear(machine_gun)


def rook(name="rook"):
    """Tall, masked; stiff coat panels and a lance rifle."""
    figure = human(name, "tl", dict(hip=(2, -71), body=0, foot_r=(-8, -8, 0), foot_l=(9, -5, 0)), legs=(34, 32.2))
    slab_legs(figure, 34, 33, 0.95)
    arms(figure, SUIT, GUN, 0.95)
    hands(figure, GUN)
    torso(figure, SUIT, 0.95)
    for slot, spec, ramp in (
        ("coat_r", "4,-6 11,-7 20,50 13,56 8,50", far(GUN)),
        ("coat_l", "-7,-6 8,-7 11,53 3,60 -8,54", GUN),
    ):
        figure.part(slot, "hip").sheet(spec, ramp[1], [("-20,14 24,8 24,70 -20,70", ramp[2])], 1, r=0.3)
    figure.pens["coat_l"].flat("1,4 3,4 4.6,50 2.6,52", VIO, r=0)
    vest = figure.part("vest", "body")
    vest.sheet(
        "-11,-33 -7,-38 10,-38 12,-33 9,-8 -8,-6",
        GUN[1],
        [("-16,-22 16,-24 16,0 -16,0", GUN[2]), ("-16,-42 -5,-42 -5,0 -16,0", GUN[2], 0)],
        r=0.4,
    )
    vest.flat("-8,-8 9,-10 9,-5 -8,-3", INK, r=0).flat("-1,-30 1,-30 1,-12 -1,-12", VIO, r=0)
    mask(figure.part("head"), 6)
    slab_pad(figure.pens["upper_arm_l"], 0.95, 22)
    free(figure, "hand_l", (6, 9, 30), (10, 31, 0))
    figure.wear(lance)
    figure.still = figure.low
    return figure


def doorman(name="doorman"):
    """Gun made to hang from a ceiling plate; in the field the plate sits on a tripod."""
    figure, (light, base, shade) = Figure(name, RIM["tl"], order="foot_r body plate foot_l foot_m yoke gun1"), GUN
    figure.joint("body", "root", 6, -36)
    figure.joint("aim", "body", -28, -85)
    figure.joint("gun1", "aim", -28, -85)
    figure.joint("head", "gun1", -44, -85)
    figure.joint("aim_target", "root", -200, -85)
    figure.points.update(muzzle=("gun1", -70, 2), casing=("gun1", 10, 16))
    for slot, spec, (_, b, s) in (
        ("foot_r", "-4,-36 3,-36 -26,-9 -34,-9", far(GUN)),
        ("foot_l", "-2,-42 6,-42 36,1 27,3", GUN),
        ("foot_m", "-6,-42 2,-42 -12,5 -22,5", GUN),
    ):
        figure.part(slot, at=(4, 0)).sheet(spec, b, [("-50,-16 50,-16 50,9 -50,9", s, 0)], 0.8, r=0.3)
    body = figure.part("body")
    body.sheet(
        "-7,4 7,4 7,-84 -7,-84",
        base,
        [("-10,9 -1,9 -1,-99 -10,-99", shade, 0), ("-9,-32 9,-32 9,-28 -9,-28", INK, 0)],
        r=0.3,
    ).flat("1.6,-72 3.8,-72 3.8,-40 1.6,-40", VIO, r=0)
    body.sheet("4,-26 20,-27 23,-23 23,-3 19,0 4,0", base, [("0,-13 26,-14 26,4 0,4", shade, 0)], r=0.3).flat(
        "12,-22 15,-22 15,-5 12,-5", VIO, r=0
    )
    plate = figure.part("plate", "body", (0, -82))
    plate.sheet("-54,-4 -50,-10 12,-10 15,-6 15,3 -54,3", base, [("-60,-3 20,-3 20,9 -60,9", shade, 0)], r=0.3).flat(
        "-6,2 -22,2 -6,20", shade, r=0
    )
    figure.part("yoke", "body", (-34, -79)).sheet(
        "-12,0 12,0 8,9 8,28 -8,28 -8,9", shade, [("0,-2 14,-2 14,30 0,30", base, 0)], 0.7, r=0.3
    )
    gun = figure.part("gun1")
    gun.sheet(
        "-70,-1 -60,-1 -60,-3 -20,-3 -20,9 -60,9 -60,6 -70,6",
        base,
        [("-74,3 0,3 0,14 -74,14", shade, 0), ("-74,-5 -60,-5 -60,12 -74,12", shade, 0)],
        1,
        r=0.3,
    )
    gun.sheet(
        "-16,-13 20,-13 25,-8 25,12 18,17 -16,17",
        base,
        [("-30,2 30,1 30,22 -30,22", shade, 0), ("-20,-16 30,-16 30,-9 -20,-9", light, 0)],
        r=0.4,
    ).flat("10,-6 13,-6 13,10 10,10", VIO, r=0)
    gun.sheet(
        "-24,-14 -18,-20 -8,-21 -8,19 -15,25 -24,18",
        BONE[1],
        [("-12,-26 0,-26 0,30 -12,30", BONE[2], 0), ("-30,-26 0,-26 0,-13 -30,-10", BONE[0])],
        0.8,
        r=0.4,
    )
    gun.flat("-20.4,-9 -17.6,-9.6 -17.6,14 -20.4,13", INK, r=0).flat("-19.5,-6 -18.4,-6.2 -18.4,8 -19.5,7.6", VIO, r=0)
    return figure
