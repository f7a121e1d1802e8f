"""The fallen ship: bow dug in at the end of its scar, back broken, engines up in the air.

hull() is drawn level, bow at 0,0 and stern to the right; wreck() leans it into the ground.
"""
import random

from kit.palette import INK, NIGHT, RAMPS, RIM
from kit.shapes import group, layer, shape
from kit.stencil import stencil

BONE, CYAN, GUN, ROCK, SOIL, SKIN = (RAMPS[k] for k in "bone cyan gun rock soil skin".split())
LEAN = -15


def sheet(spec, base, tones=(), rim=1.8, r=0.8):
    return layer(spec, base, tones, RIM["prop"] if rim else None, (0.3, -0.95), rim, r)


def plating(edge, seams=(), extra=()):
    """A piece of hull: bright shoulder, stripe, wall, dark belly."""
    tones = [
        ("-60,-200 600,-200 600,-32 -60,-24", BONE[2], 0),
        ("-60,-24 600,-32 600,-18 -60,-10", CYAN[2], 0),
        ("-60,16 600,14 600,200 -60,200", GUN[2], 0),
        ("-60,40 600,38 600,42 -60,44", INK, 0),
    ]
    return sheet(
        edge, ROCK[1], tones + [(f"{x},-200 {x+3},-200 {x-6},200 {x-9},200", GUN[2], 0) for x in seams] + list(extra)
    )


def frame(x):
    """Ring frame of the bare hull: far half, then near half."""
    return (
        shape(f"{x},-62 {x+13},-36 {x+16},0 {x+12},34 {x},56 {x},51 {x+8},32 {x+12},0 {x+9},-34 {x},-56", INK, 0)
        + shape(
            f"{x+2},-64 {x-11},-38 {x-15},0 {x-11},36 {x+2},58 {x+2},51 {x-5},34 {x-8},0 {x-4},-36 {x+2},-56", GUN[2], 0
        )
        + shape(f"{x+2},-64 {x-11},-38 {x-9},-37 {x+2},-60", RIM["prop"], 0)
    )


def hull():
    o = []
    for y, w in ((-34, 20), (4, 22), (40, 18)):  # engines
        o.append(
            sheet(
                f"428,{y-w*.5} 446,{y-w*.6} 484,{y-w} 488,{y} 484,{y+w} 446,{y+w*.6} 428,{y+w*.5}",
                GUN[1],
                [
                    (f"420,{y+2} 500,{y} 500,{y+40} 420,{y+40}", GUN[2], 0),
                    (f"474,{y-40} 500,{y-40} 500,{y+40} 474,{y+40}", INK, 0),
                    (f"456,{y-40} 459,{y-40} 459,{y+40} 456,{y+40}", INK, 0),
                ],
                1.4,
            )
        )
    o.append(
        sheet(
            "318,-56 352,-112 372,-116 378,-106 392,-108 396,-90 424,-56",
            BONE[2],
            [("300,-130 358,-130 370,-50 300,-50", ROCK[1], 0), ("300,-94 440,-100 440,-88 300,-82", CYAN[2], 0)],
        )
    )  # fin
    o.append(shape("336,50 396,48 424,92 404,100", INK, 0.6))
    # gap: keel, deck, ring frames
    o.append(
        shape("210,30 330,26 330,58 210,62", INK, 0)
        + shape("210,30 330,26 330,30 210,34", GUN[1], 0)
        + shape("216,-6 330,-10 330,-5 216,-1", GUN[2], 0)
    )
    o += [frame(x) for x in (262, 282, 302)]
    o.append(shape("234,-44 256,-36 272,-6 270,-5 253,-34 234,-41", INK, 0))  # torn cables
    o.append(
        plating(
            "304,-46 316,-64 404,-66 412,-74 440,-72 444,66 412,70 404,60 312,58 322,38 306,20 320,4 302,-14 314,-28",
            (346, 376),
            [
                ("404,-90 450,-90 450,90 404,90", GUN[1], 0),
                ("404,6 450,4 450,90 404,90", GUN[2], 0),
                ("416,-90 422,-90 422,90 416,90", INK, 0),
                ("350,-62 376,-64 374,-44 349,-42", ROCK[1], 0),
                ("384,-14 398,-15 396,6 382,6", INK, 0),
            ],
        )
    )
    o.append(
        sheet("140,-60 156,-92 204,-96 218,-62", BONE[2], [("130,-100 172,-100 176,-50 130,-50", ROCK[1], 0)])
    )  # tower
    o.append(
        shape("152,-82 200,-86 203,-78 150,-74", INK, 0) + shape("152,-82 168,-83.4 166,-75.6 150,-74", CYAN[0], 0)
    )
    o.append(
        shape("188,-96 190,-96 193,-120 192,-120", GUN[2], 0) + shape("196,-96 198,-96 199,-110 198,-110", GUN[2], 0)
    )
    o.append(
        plating(
            "-60,34 -20,2 40,-34 110,-58 226,-64 240,-44 224,-30 246,-10 "
            "226,8 244,24 222,40 232,62 100,64 20,62 -60,54",
            (66, 132, 186),
            [
                ("-80,-80 -10,-80 30,90 -80,90", ROCK[2], 0),
                ("84,-50 112,-59 110,-40 82,-35", ROCK[1], 0),
                ("196,-64 216,-64 214,-46 194,-45", NIGHT, 0),
                ("150,-10 164,-10 162,10 148,10", INK, 0),
                ("156,-8 164,-8 162,8 154,8", SKIN[0], 0),
                ("200,-12 210,-12 208,-2 198,-2", INK, 0),
                ("78,20 118,19 114,34 74,35", INK, 0),
            ],
        )
    )
    o.append(stencil("07", 84, 8, 16, BONE[2]))
    return "".join(o)


def section():
    """A torn ring of the hull, lying in the field: 0,0 is the middle of its foot."""
    o = [
        shape("130,-52 218,-58 226,-20 218,34 130,40", INK, 0),
        shape("150,-6 230,-8 230,-3 150,-1", GUN[1], 0),
        *[frame(x) for x in (174, 196, 218)],
        plating(
            "-48,60 -56,20 -50,-24 -34,-56 -14,-66 130,-66 142,-52 128,-40 150,-24 134,-8 154,8 136,22 148,40 134,62",
            (8, 72),
            [
                ("-60,-80 170,-80 170,-54 -60,-50", BONE[1], 0),
                ("26,-50 56,-51 54,-34 25,-34", ROCK[1], 0),
                ("-60,-80 -38,-80 -44,80 -60,80", GUN[2], 0),
            ],
        ),
    ]
    o += [shape(f"{x},-6 {x+16},-7 {x+16},6 {x},7", INK, 3) for x in (-18, 34, 96)]
    earth = shape("-76,66 -56,48 -28,56 6,44 46,54 84,46 126,58 160,50 194,60 234,52 258,68 180,80 0,80", SOIL[2], 4)
    return group(group(o) + earth, "hull-section", transform="translate(-90 -66)")


def edge(fall, jag, seed, end, steps=13):
    """One edge of the furrow: runs from the point `end` on the horizon to the left, `fall` deep per unit, torn more and
    more.
    """
    rng, out = random.Random(seed), []
    for k in range(steps):
        d = 684 * (k / (steps - 1)) ** 1.5
        out.append((end[0] - d, end[1] + d * (fall + (rng.uniform(-jag, jag) if k else 0))))
    return out


def strip(upper, lower, fill, r=3):
    return shape(" ".join(f"{x:.1f},{y:.1f}" for x, y in upper + lower[::-1]), fill, r)


def scar(end):
    """Furrow with a far bank, the dark trench and a near bank that shows its shaded side."""
    far, top, low, crest, foot = (
        edge(f, j, s, end)
        for s, (f, j) in enumerate(((0.05, 0.006), (0.072, 0.004), (0.166, 0.004), (0.2, 0.008), (0.24, 0.008)))
    )
    return group(
        [strip(far, foot, SOIL[2]), strip(far, top, SOIL[0]), strip(top, low, NIGHT), strip(low, crest, SOIL[0])],
        "scar",
    )


def mound():
    """Earth heaped up over the bow."""
    return shape(
        "-10,566 20,540 46,548 76,512 104,524 130,520 160,546 206,542 250,556 "
        "300,548 350,560 400,572 300,596 120,606 10,592",
        SOIL[0],
        3,
    ) + shape(
        "-20,580 24,556 50,562 80,530 106,544 128,538 156,562 204,556 246,570 "
        "302,560 350,566 420,574 320,604 120,616 0,604",
        SOIL[2],
        3,
    )


def debris():
    """Torn plates along the way, smaller towards the horizon."""
    o = []
    for x, y, s, c in (
        (734, 478, 0.62, BONE),
        (694, 452, 0.4, GUN),
        (792, 450, 0.3, BONE),
        (896, 540, 1, CYAN),
        (872, 470, 0.5, GUN),
    ):
        o.append(
            group(
                shape("-26,6 -20,-2 24,2 32,8", NIGHT, 1, opacity=0.5)
                + sheet(
                    "-22,4 -16,-4 2,-13 19,-9 12,-2 24,4 4,7",
                    c[1] if c is GUN else c[2],
                    [("-30,-1 6,-2 30,2 30,12 -30,12", GUN[2])],
                    1.4,
                ),
                transform=f"translate({x} {y}) scale({s})",
            )
        )
    return group(o, "debris")


def wreck(end=(862, 436)):
    return group(
        [
            scar(end),
            debris(),
            group(hull(), "hull", transform=f"translate(118 510) rotate({LEAN}) scale(1.1)"),
            mound(),
        ],
        "wreck",
    )
