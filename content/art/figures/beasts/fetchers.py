"""Fetchers: the porters of the Long Stair. Trunks on legs, with the manners of dogs. All face left; wheels at y = 0."""
from math import dist

from figures.people.human import far
from figures.rig import Figure, turn
from kit.palette import GRADE, INK, RAMPS, RIM, UI
from kit.shapes import join

BONE, GUN, HIDE, UMBER = (RAMPS[k] for k in "bone gun hide umber".split())
LAMP = UI["shield"], GRADE["rare"]  # the Lantern's light


def fetcher(name, order, hip, head, aim, width=1.5):
    figure = Figure(name, RIM["apex"], width, order)
    figure.joint("hip", "root", *hip)
    figure.joint("body", "hip", *hip)
    figure.joint("head", "body", *head)
    figure.joint("jaw", "head", *head)
    figure.joint("aim", "body", *aim)
    figure.joint("gun1", "aim", *aim)
    figure.joint("aim_target", "root", aim[0] - 160, aim[1])
    return figure


def wheel(pen, r, near=True):
    ring = lambda k: join([turn((0, -r * k), 22 + 45 * corner) for corner in range(8)])
    pen.sheet(
        ring(1), INK, [(f"{-r},{-r*.2} {r},{-r*.5} {r},{-r} {-r},{-r}", GUN[2])], 0.8 if near else 0.5, r=r * 0.3
    ).flat(ring(0.45), GUN[0 if near else 1], r=r * 0.15)


def leg(figure, end, side, hip, knee, foot, bulk=1.0):
    """Drawn out like the handle of a suitcase; a castor for a paw."""
    metal, near = (GUN, True) if side == "l" else (far(GUN), False)
    upper_length, lower_length, rim = dist(hip, knee), dist(knee, foot), 1 if near else 0.6
    figure.limb("hip", True, **{f"{end}thigh_{side}": hip, f"{end}shin_{side}": knee, f"{end}foot_{side}": foot})
    figure.points[f"{end}sole_{side}"] = f"{end}foot_{side}", 0, -foot[1]
    pen = figure.part(f"{end}thigh_{side}")
    pen.sheet(
        f"{-5*bulk},{-6*bulk} {5*bulk},{-6*bulk} {6.4*bulk},{2*bulk} "
        f"{3.8*bulk},{upper_length+3*bulk} {-3.8*bulk},{upper_length+3*bulk} "
        f"{-6.4*bulk},{3*bulk}",
        metal[1],
        [(f"{-9*bulk},{-9*bulk} {-bulk},{-9*bulk} {-bulk},{upper_length+9} {-9*bulk},{upper_length+9}", metal[2])],
        rim,
        r=1.6 * bulk,
    )
    pen.flat(
        f"{-4.6*bulk},{upper_length*.45} {4.6*bulk},{upper_length*.4} "
        f"{4.4*bulk},{upper_length*.4+3*bulk} {-4.4*bulk},{upper_length*.45+3*bulk}",
        HIDE[1 if near else 2],
        r=0,
    )
    figure.part(f"{end}shin_{side}").sheet(
        f"{-3.4*bulk},{-4*bulk} {3.4*bulk},{-4*bulk} {3*bulk},{lower_length*.5} {2*bulk},{lower_length*.5} "
        f"{2*bulk},{lower_length} {-2*bulk},{lower_length} {-2*bulk},{lower_length*.5} {-3*bulk},{lower_length*.5}",
        metal[0 if near else 1],
        [
            (
                f"{-9*bulk},{-9*bulk} {-.4*bulk},{-9*bulk} {-.4*bulk},{lower_length+9} {-9*bulk},{lower_length+9}",
                metal[1],
            )
        ],
        rim * 0.8,
        r=0.6,
    )
    wheel(figure.part(f"{end}foot_{side}"), -foot[1], near)


def case(pen, x, y, wide, high, straps=(), ramp=HIDE, label=None):
    """A trunk: lid on top, iron corners, straps with buckles, an address that nobody reads."""
    corner = min(wide, high) * 0.16
    pen.sheet(
        f"{x},{y+corner} {x+corner},{y} {x+wide-corner},{y} {x+wide},{y+corner} "
        f"{x+wide},{y+high-corner} {x+wide-corner},{y+high} {x+corner},{y+high} {x},{y+high-corner}",
        ramp[1],
        [
            (f"{x-2},{y+high*.5} {x+wide+2},{y+high*.42} {x+wide+2},{y+high+2} {x-2},{y+high+2}", ramp[2], 0),
            (f"{x-2},{y-2} {x+wide+2},{y-2} {x+wide+2},{y+high*.13} {x-2},{y+high*.16}", ramp[0], 0),
            *(
                (
                    f"{x+across-high*.06},{y-2} {x+across+high*.06},{y-2} "
                    f"{x+across+high*.06},{y+high+2} {x+across-high*.06},{y+high+2}",
                    UMBER[2],
                    0,
                )
                for across in straps
            ),
            (f"{x-2},{y+high*.31} {x+wide+2},{y+high*.27} {x+wide+2},{y+high*.32} {x-2},{y+high*.36}", INK, 0),
            *(
                (f"{left},{top} {left+scale*corner*1.9},{top} {left},{top+inward*corner*1.9}", GUN[1], 0)
                for left, scale in ((x, 1), (x + wide, -1))
                for top, inward in ((y, 1), (y + high, -1))
            ),
        ],
        r=corner * 0.3,
    )
    for across in straps:
        pen.flat(
            f"{x+across-high*.09},{y+high*.4} {x+across+high*.09},{y+high*.39} "
            f"{x+across+high*.09},{y+high*.54} {x+across-high*.09},{y+high*.55}",
            BONE[1],
            r=0.4,
        )
    if label:
        across, down, scale = label
        pen.flat(
            f"{x+across-5*scale},{y+down-3*scale} {x+across+5*scale},{y+down-3.4*scale} "
            f"{x+across+5*scale},{y+down+3*scale} {x+across-5*scale},{y+down+3.4*scale}",
            BONE[0],
            r=0.4,
        )
        for k in (-1.4, 0.8):
            pen.flat(
                f"{x+across-3.4*scale},{y+down+k*scale} {x+across+3*scale},{y+down+(k-.2)*scale} "
                f"{x+across+3*scale},{y+down+(k+.6)*scale} {x+across-3.4*scale},{y+down+(k+.8)*scale}",
                GUN[1],
                r=0,
            )


def lamp(pen, x, y, size=1.0):
    pen.flat(
        f"{x-5*size},{y-4*size} {x+4*size},{y-4.6*size} {x+4*size},{y+3.6*size} {x-5*size},{y+4*size}", INK, r=1 * size
    )
    pen.flat(
        f"{x-4.4*size},{y-2.8*size} {x+2*size},{y-3.2*size} {x+2*size},{y+2.4*size} {x-4.4*size},{y+2.6*size}",
        LAMP[1],
        r=0.8 * size,
    ).flat(
        f"{x-4.4*size},{y-2.8*size} {x-.6*size},{y-3*size} {x-1.6*size},{y+2.5*size} {x-4.4*size},{y+2.6*size}",
        LAMP[0],
        r=0.6 * size,
    )


def barrel(pen, length, bulk=1.0):
    """Gun on a flank; its mount is at 0,0."""
    pen.sheet(
        f"{-length},{-2.4*bulk} {-length+8*bulk},{-2.4*bulk} "
        f"{-length+8*bulk},{-3.4*bulk} {-8*bulk},{-3.4*bulk} {-7*bulk},{-6*bulk} "
        f"{9*bulk},{-6*bulk} {12*bulk},{-3*bulk} {12*bulk},{4*bulk} {8*bulk},{6*bulk} "
        f"{-6*bulk},{6*bulk} {-9*bulk},{2.4*bulk} {-length},{2*bulk}",
        GUN[1],
        [
            (f"{-length-2},{-.2*bulk} {14*bulk},{-.6*bulk} {14*bulk},{9*bulk} {-length-2},{9*bulk}", GUN[2], 0),
            (
                f"{-length-1},{-6*bulk} {-length+4*bulk},{-6*bulk} {-length+4*bulk},{6*bulk} {-length-1},{6*bulk}",
                INK,
                0,
            ),
            (f"{-2*bulk},{-9*bulk} {2*bulk},{-9*bulk} {2*bulk},{9*bulk} {-2*bulk},{9*bulk}", LAMP[1], 0),
        ],
        0.9,
        r=0.6 * bulk,
    )


def terrier(name="terrier"):
    """Short legs, square muzzle, a gun on each flank; it has your luggage and won't let go."""
    figure = fetcher(
        name,
        "tail fore_foot_r fore_shin_r fore_thigh_r foot_r shin_r thigh_r gun2 body ear_r jaw head "
        "ear_l fore_foot_l fore_shin_l fore_thigh_l foot_l shin_l thigh_l gun1",
        (4, -46),
        (-32, -70),
        (0, -52),
    )
    for end, s, *spots in (
        ("fore_", "r", (-20, -44), (-12, -25), (-22, -6)),
        ("", "r", (24, -44), (33, -25), (22, -6)),
        ("fore_", "l", (-12, -41), (-3, -22), (-12, -6)),
        ("", "l", (32, -41), (42, -22), (32, -6)),
    ):
        leg(figure, end, s, *spots)
    figure.joint("tail", "body", 36, -70)
    figure.part("tail").flat("-3,2 0,2 7,-26 4,-26", GUN[1], r=0).flat("3,2 5.4,2 12,-25 9.6,-25", GUN[0], r=0).sheet(
        "2,-29 15,-27 14,-22 2,-24", UMBER[1], rim=0.8, r=1
    )
    figure.joint("gun2", "aim", -12, -56)
    barrel(figure.part("gun2"), 44, 0.8)
    figure.points.update(muzzle=("gun1", -48, 0), casing=("gun1", 2, -7))
    case(figure.part("body", at=(-4, 46)), -30, -80, 70, 38, (14, 52), label=(34, 21, 1.15))
    for side, x, ramp in (("r", -30, HIDE[2]), ("l", -22, HIDE[1])):
        figure.joint(f"ear_{side}", "head", x, -84)
        figure.part(f"ear_{side}").sheet(
            "-3,2 -5,-8 -2,-14 5,-10 5,2", ramp, [("-1,-8 2,-8 2,-5 -1,-5", BONE[0], 0)], 0.8, r=0.6
        )
    figure.part("jaw").sheet(
        "6,1 4,10 -26,10 -30,6 -30,1", HIDE[2], [("-32,4 8,4 8,6 -32,6", GUN[1], 0)], 0.7, r=1
    ).flat("-29,2 -27,-2 -25,2 -22,-2 -20,2 -17,-2 -15,2", BONE[1], r=0)
    head = figure.part("head")
    case(head, -30, -18, 40, 20, (30,))
    lamp(head, -12, -9, 1.1)
    head.flat("-33,-11 -28,-12 -28,-5 -33,-4", INK, r=1)
    barrel(figure.part("gun1"), 48)
    return figure


def whippet(name="whippet"):
    """Umbrella for a nose, hat boxes for ribs. What ticks in them can't be felt from outside."""
    figure = fetcher(
        name,
        "tail fore_foot_r fore_shin_r fore_thigh_r foot_r shin_r thigh_r glow rump loin chest jaw "
        "head ear fore_foot_l fore_shin_l fore_thigh_l foot_l shin_l thigh_l",
        (0, -54),
        (-36, -72),
        (-20, -56),
        1.4,
    )
    for end, side, *spots in (
        ("fore_", "r", (-25, -48), (-19, -28), (-29, -5)),
        ("", "r", (30, -50), (42, -27), (27, -5)),
        ("fore_", "l", (-18, -46), (-11, -26), (-20, -5)),
        ("", "l", (36, -48), (49, -25), (36, -5)),
    ):
        leg(figure, end, side, *spots, 0.78)
    figure.joint("tail", "body", 41, -58)
    figure.part("tail").sheet(
        "-2,-2 6,2 20,14 28,14 33,8 32,2 36,2 37,10 30,18 19,18 2,5",
        HIDE[1],
        [("-4,4 20,17 40,6 40,24 -4,24", HIDE[2])],
        0.7,
        r=1.4,
    )
    figure.part("glow", "body", (0, -1)).flat("-26,-12 -8,-9 12,-11 34,-10 34,8 12,4 -8,5 -26,9", LAMP[0], r=3)
    for slot, x, y, wide, high, ramp in (
        ("rump", 31, -54, 22, 24, HIDE),
        ("loin", 8, -57, 19, 19, UMBER),
        ("chest", -19, -54, 27, 32, HIDE),
    ):
        figure.joint(slot, "body", x, y)
        case(figure.part(slot), -wide / 2, -high / 2, wide, high, (wide * 0.5,), ramp)
    figure.part("jaw").sheet("4,0 2,5 -18,4 -22,1", UMBER[2], rim=0.6, r=0.6)
    pen = figure.part("head")
    pen.sheet(
        "12,14 16,6 8,-9 -2,-11 -20,-5 -25,-1 -20,2 -2,3 4,8",
        HIDE[1],
        [("-28,-1 -6,-2 6,2 20,-2 20,18 -28,18", HIDE[2]), ("-24,-4 -3,-12 6,-10 -2,-7 -20,-2", HIDE[0])],
        1,
        r=1,
    )
    pen.flat("-24,-2.6 -24,1 -46,-.4 -46,-1.2", GUN[0], r=0).flat("-24,-3.4 -21,-4 -21,2 -24,1.6", GUN[2], r=0)
    lamp(pen, -6, -4.6, 0.72)
    figure.joint("ear", "head", -28, -80)
    figure.part("ear").sheet("-3,2 3,-3 16,-6 22,0 12,3 2,5", UMBER[1], [("-4,1 24,-1 24,8 -4,8", UMBER[2])], 0.7, r=1)
    return figure


def retriever(name="retriever"):
    """A steamer trunk that comes down at night to look for what is missing. The lid hides a mortar."""
    order = (
        "beam tail fore_foot_r fore_shin_r fore_thigh_r foot_r shin_r thigh_r gun2 mortar body lid ear_r neck "
        "jaw head ear_l fore_foot_l fore_shin_l fore_thigh_l foot_l shin_l thigh_l gun1"
    )
    figure = fetcher(name, order, (8, -88), (-62, -150), (-4, -100), 2)
    for end, s, *spots in (
        ("fore_", "r", (-42, -84), (-28, -46), (-46, -12)),
        ("", "r", (44, -86), (62, -48), (42, -12)),
        ("fore_", "l", (-28, -78), (-13, -42), (-30, -12)),
        ("", "l", (58, -80), (77, -44), (58, -12)),
    ):
        leg(figure, end, s, *spots, 1.9)
    figure.joint("tail", "body", 72, -132)
    tail = figure.part("tail")
    for x, ramp in ((0, 1), (8, 0)):
        tail.flat(f"{x-2.4},4 {x+2.4},4 {x+22},-50 {x+18},-50", GUN[ramp], r=0)
    tail.sheet("12,-56 36,-52 34,-44 12,-47", UMBER[1], [("8,-50 40,-46 40,-40 8,-42", UMBER[2], 0)], 0.9, r=2)
    figure.joint("gun2", "aim", -26, -108)
    barrel(figure.part("gun2"), 74, 1.5)
    figure.points.update(muzzle=("gun1", -84, 0), casing=("gun1", 4, -12), muzzle2=("mortar", -12, -34))
    figure.joint("mortar", "body", 20, -104)
    mortar = figure.part("mortar")
    for x in (-16, 2, 20):
        mortar.sheet(
            f"{x-8},8 {x-16},-30 {x-2},-34 {x+8},6",
            GUN[1],
            [
                (f"{x-20},-20 {x-9},-20 {x},10 {x-20},10", GUN[2], 0),
                (f"{x-20},-36 {x+4},-40 {x+4},-30 {x-18},-25", INK, 0),
            ],
            0.8,
            r=0.8,
        )
    case(figure.part("body", at=(-8, 88)), -42, -142, 124, 74, (26, 96), label=(72, 46, 2))
    figure.joint("lid", "body", 76, -142)
    lid = figure.part("lid")
    lid.sheet(
        "4,3 4,-8 -8,-18 -112,-18 -122,-8 -122,3",
        HIDE[1],
        [
            ("-126,-6 10,-9 10,8 -126,8", HIDE[2], 0),
            ("-126,-22 10,-22 10,-13 -126,-12", HIDE[0], 0),
            ("-101,-22 -92,-22 -92,8 -101,8", UMBER[2], 0),
            ("-31,-22 -22,-22 -22,8 -31,8", UMBER[2], 0),
        ],
        r=1.4,
    ).flat("-74,-18 -70,-25 -50,-25 -46,-18 -50,-18 -53,-21.6 -67,-21.6 -70,-18", GUN[0], r=0.8)
    figure.joint("neck", "body", -36, -122)
    figure.part("neck").sheet(
        "16,18 20,-10 4,-26 -24,-34 -32,-20 -22,-2 -12,20",
        GUN[1],
        [
            ("-36,-8 24,0 24,24 -36,24", GUN[2]),
            ("-26,-24 14,-13 14,-9 -28,-20", INK, 0),
            ("-24,-12 18,-3 18,1 -23,-8", INK, 0),
        ],
        1,
        r=3,
    )
    for side, x, tones in (("r", -54, (HIDE[2], UMBER[2])), ("l", -38, UMBER[1:])):
        figure.joint(f"ear_{side}", "head", x, -168)
        figure.part(f"ear_{side}").sheet(
            "-8,-4 6,-6 14,4 16,30 8,38 0,30 -4,10", tones[0], [("-10,12 20,10 20,42 -10,42", tones[1])], 1, r=3
        ).flat("2,26 10,25 10,29 3,30", BONE[1], r=0.4)
    jaw = figure.part("jaw")
    jaw.sheet("10,2 6,16 -44,18 -54,10 -56,0", HIDE[2], [("-60,8 14,5 14,9 -60,12", GUN[1], 0)], 0.8, r=2)
    jaw.flat("-55,2 -51,-6 -47,2 -42,-5 -38,2 -33,-5 -29,2 -24,-5 -20,2", BONE[0], r=0)
    head = figure.part("head")
    case(head, -54, -32, 76, 35, (58,), label=(46, 17, 1.3))
    lamp(head, -22, -15, 2.1)
    head.flat("-60,-22 -51,-24 -51,-10 -60,-9", INK, r=2)
    figure.part("beam", "head", (-32, -15)).flat("0,-8 -150,-34 -158,44 0,8", LAMP[0], r=0, opacity=0.16)
    barrel(figure.part("gun1"), 84, 1.8)
    return figure
