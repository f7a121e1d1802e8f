"""The Trust's servants: upright slabs in violet livery, with white gloves and a blank mask. All face left."""
from math import cos, sin

from figures.people.guns import LONG, carry, handle, machine_gun, part
from figures.people.human import arms, hands, human, sides, torso
from figures.people.sable import SUIT
from kit.palette import GRADE, INK, RAMPS, RIM, mix
from kit.shapes import box, oval

BONE, SLATE, GUN, BRASS = (RAMPS[k] for k in "bone slate gun lamp".split())
VIO = GRADE["elite"]  # accent of the Trust
LIVERY = mix(VIO, RIM["tl"], 0.15), mix(VIO, INK, 0.3), mix(VIO, INK, 0.62)
WHITE = BONE[0], BONE[0], BONE[1]


def slab(pen, outline, ramp, front=-3, rim=1):
    """A plate that is in shade from `front` to the left."""
    return pen.sheet(outline, ramp[1], [(box(-200, -200, front, 200), ramp[2], 0)], rim, r=0.4)


def buttons(pen, x, *heights, size=1.3):
    for y in heights:
        pen.flat(oval(x, y, size, corners=6), BRASS[0], r=0.4)


def slab_legs(figure, stockings=GUN):
    for side, rim, ramp, cloth, hose in sides(GUN, SUIT, stockings):
        slab(figure.part(f"thigh_{side}"), "-5.6,-4 5.6,-5 6,18 4.6,27 -4.6,27 -6,15", cloth, -1, rim)
        slab(figure.part(f"shin_{side}"), "-5.6,-4 4.6,-4 4,24 -4.6,24", hose, -2, rim)
        figure.part(f"foot_{side}").sheet(
            "-5,-4 5,-4 6,5 -12,5 -12,0 -6,-1.6",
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
    return pen


def stair(pen, x, y, step, colour=BRASS[0]):
    """The arms of the Trust: three steps, whose lowest corner is at x, y."""
    treads = [(x + (k + far) * step, y - (k + 1) * step) for k in range(3) for far in (0, 1)]
    return pen.flat(" ".join(f"{a},{b}" for a, b in [(x, y), *treads, (x + 3 * step, y)]), colour, r=0)


def servant(name, sleeves, stockings=GUN):
    figure = human(name, "tl")
    slab_legs(figure, stockings)
    arms(figure, sleeves, bulk=1.15)
    hands(figure, WHITE, 1.3)
    torso(figure, SUIT, 1.1)
    mask(figure.part("head"))
    epaulette = slab(figure.pens["upper_arm_l"], "-7,-7 8,-7 8,-2 -7,-2", BRASS, -4, 0.6)
    for x in range(-7, 8, 3):
        epaulette.flat(box(x, -2, x + 1.6, 3), BRASS[2], r=0)
    return figure


def steward(name="steward"):
    """Tails and a shirt front. The drum of his gun is a serving trolley, and dinner is on top."""
    figure = servant(name, GUN)
    coat = slab(figure.part("vest", "body"), "-14,-33 -9,-38 11,-38 13,-33 11,-4 -11,-4", LIVERY, -6)
    coat.flat("-14,-33 -9,-38 -2,-38 -7,-8 -11,-8", BONE[0], r=0).flat("-14,-37 -4,-31 -4,-37 -14,-31", INK, r=0)
    slab(figure.part("skirt", "hip"), "0,-6 11,-6 23,30 14,25 10,33", LIVERY, 9)
    drum = slab(figure.part("pack", "body"), box(11, -42, 33, -6), GUN, 16)
    drum.flat(box(19, -42, 28, -20), BONE[0], r=0).flat(box(19, -25, 28, -23), VIO, r=0)
    drum.flat(oval(26, -63, 2.6, corners=6), BRASS[1])
    drum.sheet("11,-46 13,-55 20,-61 32,-61 39,-55 41,-46", GUN[0], [(box(0, -70, 19, -40), GUN[1], 0)], r=2)
    slab(drum, box(8, -46, 45, -42), BRASS, 14)
    belt = figure.part("collar", "body", (20, -6))
    run = [(-14 + 15 * cos(link / 4), 3 + 15 * sin(link / 4)) for link in range(13)]
    for index, ((x0, y0), (x1, y1)) in enumerate(zip(run, run[1:])):  # hangs from the drum to the gun
        dx, dy = (y1 - y0) * 0.62, (x0 - x1) * 0.62
        link = f"{x0-dx:.1f},{y0-dy:.1f} {x1-dx:.1f},{y1-dy:.1f} {x1+dx:.1f},{y1+dy:.1f} {x0+dx:.1f},{y0+dy:.1f}"
        belt.flat(link, (BRASS[1], INK)[index % 2], r=0)
    return figure.wear(machine_gun)


def carpet(figure):
    """The Usher's rocket tube is a rolled stair carpet."""
    carry(figure, ((-9, 10, 0), (-4, 14, -10), (-6, 12, 6)), (-46, -15.7), magazine=(-46, -15.7))
    roll = part(figure, "gun1").flat(box(-2, -12, 3, 5), GUN[2], r=0).flat(box(-20, -12, -16, -1), GUN[2], r=0)
    roll.flat(box(-52, -17.4, 50, -14), BRASS[1], r=0).flat(oval(50, -15.7, 4, corners=6), BRASS[0])
    borders = [(box(x, -30, x + 3, 0), BRASS[1], 0) for x in (-38, -32, 27, 33)]
    roll.sheet(box(-44, -23, 42, -8), LIVERY[0], [(box(-50, -14, 50, 0), LIVERY[1], 0), *borders], r=1.5)
    roll.flat(oval(-44, -15.5, 3.4, 7.5), INK)


def usher(name="usher"):
    """A pillbox, a coat like a box, and on his back the two posts and the rope that keep a queue in its place."""
    figure = servant(name, LIVERY)
    buttons(
        slab(figure.part("vest", "body"), "-13,-34 -9,-38 11,-38 13,-34 12,-2 -12,-2", LIVERY, -7), -4, -28, -20, -12
    )
    skirt = slab(figure.part("belt", "hip"), "-13,-5 13,-5 19,30 -20,30", LIVERY, -8)
    buttons(skirt.flat("-19.4,26 18.4,26 19,30 -20,30", BRASS[1], r=0).flat(box(-13, -6, 13, -2), INK, r=0), -4, 4, 12)
    cap = slab(figure.part("headgear", "head", (0, -24), 8), box(-8, -12, 9, 1), LIVERY, -3)
    cap.flat(box(-8, -4, 9, -1.6), BRASS[1], r=0)
    posts = figure.part("pack", "body")
    posts.flat("16,-68 23,-58 31,-56 38,-59 44,-66 44,-61 39,-53 31,-50 22,-52 16,-62", VIO, r=2)
    for foot, top, y in (13, 16, -72), (19, 44, -68):
        posts.sheet(f"{foot},-6 {foot + 4},-6 {top + 2},{y} {top - 2},{y}", BRASS[2], rim=0.7, r=0)
        posts.sheet(oval(top, y - 2, 5, corners=8), BRASS[1], rim=0.8)
    return figure.wear(carpet)


def trumpet(figure):
    """The Herald's rifle."""
    carry(figure, LONG, (-50, -4))
    horn = handle(figure).flat("-34,-3 -17,-3 -17,13 -25.5,9 -34,13", VIO, r=0)
    horn.sheet(
        "-50,-13 -43,-7 -34,-5.6 14,-5.6 14,-2.4 -34,-2.4 -43,-1 -50,5", BRASS[1], [(box(-55, -4, 20, 9), BRASS[2], 0)]
    )
    horn.flat(box(-12, -9, -3, -5), BRASS[0], r=0)


def herald(name="herald"):
    """A tabard with square wings, white stockings, and a banner for an aerial."""
    figure = servant(name, GUN, WHITE)
    tabard = slab(figure.part("vest", "body"), "-19,-38 20,-38 20,-28 12,-26 12,0 -13,0 -13,-26 -19,-28", LIVERY, -8)
    stair(tabard, -6, -6, 4.4)
    slab(figure.part("belt", "hip"), box(-13, -3, 12, 15), LIVERY, -8).flat(box(-13, 12, 12, 15), BRASS[1], r=0)
    slab(figure.part("headgear", "head"), "-17,-24 -17,-28 -7,-28 -7,-33 8,-33 8,-28 16,-28 16,-24", LIVERY, -5)
    banner = figure.part("mast", angle=-4).flat(box(2, -78, 5, 4), BRASS[2], r=0)
    banner.sheet(oval(3.5, -81, 4, corners=4), BRASS[0], r=0)
    cloth = banner.sheet(
        "5,-74 42,-74 42,-36 33,-36 33,-42 14,-42 14,-36 5,-36", VIO, [(box(0, -80, 12, 0), LIVERY[1], 0)]
    )
    stair(cloth, 15, -48, 6.6, BONE[0])
    return figure.wear(trumpet)
