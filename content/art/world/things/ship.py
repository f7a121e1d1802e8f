"""The pieces of the Patience."""
import math
import random

from kit.palette import INK, RIM, mix, ramps
from kit.shapes import disc, group, join, layer, rect, shape
from kit.solid import Model
from kit.stencil import stencil
from world.materials import UP
from world.parts import blot, envelope, flames, halftone, limb
from world.thing import several, stands
from world.things import wreck

BONE, SLATE, CYAN, HIDE, RUST, GUN, SOIL, ASH, LAMP = ramps("bone slate cyan hide rust gun soil ash lamp")


def hull_sheet(spec, base, tones=(), rim=2, r=1, over=""):
    return layer(spec, base, tones, RIM["prop"], UP, rim, r, over)


def earth(seed, left, right, high, y=0):
    """What is thrown up where something heavy has come down."""
    rng, count = random.Random(seed), max(5, round((right - left) / 34))
    crest = [
        (
            left + (right - left) * k / count,
            y - high * math.sin(k / count * math.pi) ** 0.7 * rng.uniform(0.7, 1.1) if 0 < k < count else y,
        )
        for k in range(count + 1)
    ]
    facets = [
        (join([(x, v - 3), (x + 30, v + 2), (x + 16, v + high * 0.45), (x - 6, v + high * 0.2)]), SOIL[0])
        for x, v in crest[1:-1:2]
    ]
    foot = [(left + (right - left) * t, y + rng.uniform(5, 12)) for t in (0.85, 0.6, 0.35, 0.12)]
    return layer(
        join(crest + foot),
        SOIL[1],
        [(join([(x - 8, v + high * 0.55) for x, v in crest] + [(right, y + 30), (left, y + 30)]), SOIL[2]), *facets],
        mix(SOIL[0], RIM["prop"]),
        UP,
        1.6,
        2,
    )


def burning_hold():
    """Where the nose has broken off."""
    parts = [
        shape("-470,-20 -476,-236 -300,-262 -300,0", INK, 0),
        rect(-468, -120, 170, 9, GUN[1]),
        rect(-468, -111, 170, 6, GUN[2]),
    ]
    parts += [rect(x, -168, 26, 48, HIDE[2]) + rect(x + 3, -164, 8, 44, HIDE[1]) for x in (-440, -396)] + [
        shape(blot(random.Random(1), 70, 46, 9, 0.2, -410, -52), RUST[2], 4, opacity=0.55)
    ]
    parts += [group(flames(), transform=f"translate({x} -24) scale({s})") for x, s in ((-420, 1.7), (-384, 1.1))]
    parts += [
        group(wreck.frame(0), transform=f"translate({x} -128) scale(1.7 {s})")
        for x, s in ((-490, 1.9), (-446, 2.05), (-400, 2.1))
    ]
    return "".join(parts)


def cockpit():
    cabin = hull_sheet(
        "-150,-258 -112,-338 40,-342 122,-268",
        BONE[1],
        [
            ("-160,-350 -70,-350 -84,-250 -160,-250", BONE[2], 0),
            ("-160,-350 130,-350 130,-328 -160,-324", BONE[0], 0),
            ("-50,-316 52,-318 90,-282 -54,-282", INK),
            ("-46,-312 -8,-313 -24,-286 -49,-286", CYAN[0]),
            ("2,-313 48,-314 60,-302 26,-296 14,-286 -14,-286", CYAN[2]),
        ],
    )
    return cabin + (
        limb([(-92, -338), (-98, -384), (-128, -404)], (5, 4, 3), GUN)
        + shape("-98,-384 -52,-378 -66,-370 -50,-360 -95,-362", CYAN[1], 0)
    )


def plating():
    """The tones of the hull, with its stripe, seams and windscreen."""
    return [
        ("-400,-300 600,-300 600,-120 250,-196 100,-222 -400,-218", BONE[0], 0),
        ("-400,-150 200,-146 600,-70 600,-40 200,-114 -400,-116", CYAN[2], 0),
        ("-400,-150 200,-146 600,-70 600,-63 200,-139 -400,-143", CYAN[1], 0),
        ("-400,-84 200,-82 600,-20 600,40 -400,40", BONE[2], 0),
        ("-400,-50 200,-48 600,0 600,40 -400,40", GUN[2], 0),
        *(
            (f"{x},-300 {x+4},-300 {x+14},-130 {x+6},40 {x+2},40 {x+10},-130", mix(BONE[2], GUN[2], 0.4), 0)
            for x in (-262, -96, 110, 262)
        ),
        ("392,-200 600,-200 600,40 372,40 398,-80", GUN[1], 0),
        ("384,-60 600,-20 600,40 372,40", GUN[2], 0),
        (
            "-400,-290 -286,-290 -300,-236 -232,-214 -304,-190 -270,-160 -322,-140 -250,-96 -316,-70 -280,-30 -400,0",
            ASH[1],
            0,
        ),
        ("196,-214 300,-188 338,-152 214,-172", INK, 3),
        ("204,-207 244,-197 232,-175 217,-177", SLATE[0]),
        ("254,-194 296,-183 322,-160 268,-169 274,-182", SLATE[1]),
    ]


def markings():
    """What is painted on the hull, and what the fall has added."""
    rng = random.Random(8)
    dents = "".join(
        shape(join([(x, y), (x + s, y + rng.uniform(-2, 5)), (x + s * 0.3, y + 4)]), GUN[2], 0, opacity=0.45)
        for x, y, s in ((rng.uniform(120, 400), rng.uniform(-150, -40), rng.uniform(30, 90)) for _ in range(16))
    )
    dents += group(halftone(190, 150, ASH[1], 0.15, 13), transform="translate(-330 -130)") + group(
        halftone(240, 90, SOIL[2], 0.2, 13), transform="translate(380 -20)"
    )
    dents += (
        shape("124,-268 190,-254 184,-222 160,-232 150,-214 128,-226", INK, 1)
        + shape("124,-268 128,-226 108,-240 100,-290", GUN[0], 0)
        + "".join(disc(x + 13, y, 1.8, BONE[2]) for x in (-96, 110) for y in range(-262, -150, 16))
    )
    over = (
        stencil("PATIENCE", 17, -168, 27, SLATE[1], "middle")
        + stencil("07", 190, -88, 20, SLATE[1], "middle")
        + envelope(-172, -182, 54, CYAN[2], BONE[1])
    )
    over += "".join(
        shape(f"{x},-108 {x+24},-108 {x+24},-90 {x},-90", INK, 5)
        + shape(f"{x+3},-105 {x+12},-105 {x+8},-93 {x+3},-93", SLATE[0], 1)
        for x in (-60, -16, 28, 72)
    )
    over += (
        dents
        + shape("-216,-132 -124,-132 -124,-4 -216,-4", GUN[2], 8)
        + shape("-208,-124 -132,-124 -132,-4 -208,-4", LAMP[2], 6)
        + shape("-190,-124 -132,-124 -132,-4 -176,-4", LAMP[1], 4)
        + shape("-208,-4 -208,-58 -186,-58 -186,-36 -168,-36 -168,-4", HIDE[2], 1)
    )
    return over


def nose():
    """The front third of the ship, dug in at the end of its furrow. It points to the right."""
    hull = hull_sheet(
        "-340,6 -368,-28 -336,-62 -372,-96 -342,-128 -378,-170 -344,-200 -366,-240 "
        "-330,-270 110,-272 270,-232 420,-140 500,-50 490,10",
        BONE[1],
        plating(),
        2.6,
        1.5,
        markings(),
    )
    model = Model().add(
        group(burning_hold() + cockpit() + hull, transform="rotate(3)"),
        earth(1, 230, 600, 96, 24),
        earth(2, -110, 330, 34, 20),
        earth(3, -520, -230, 26, -6),
        shape("-210,-14 -130,-10 -112,44 -222,40", GUN[1], 1),
        shape("-222,40 -112,44 -112,50 -222,46", GUN[2], 0),
        *(rect(-208 - k * 3, -2 + k * 12, 80 + k * 7, 2.4, GUN[2]) for k in range(4)),
    )
    model.shadow([(-500, -30, 0), (560, -60, 0), (480, 160, 0), (-480, 200, 0), (-470, 0, 250), (100, 0, 330)])
    return stands(
        model,
        [(-490, 0, 540, 190)],
        True,
        (("glow", -2, -1), ("glow", -4.8, -0.3), ("SMOKE_COLUMN", -4.9, 1.6), ("FLAMES", -4.6, -0.02, 1.7)),
        [(-520, -70, 600, 0)],
    )


def engine():
    model = Model()
    bands = [
        (f"{x},-200 {x+wide},-200 {x+wide},20 {x},20", c, 0)
        for x, wide, c in ((-40, 8, INK), (20, 22, CYAN[2]), (70, 5, INK))
    ]
    body = [
        hull_sheet(
            "-150,-150 -70,-122 -70,-30 -150,0",
            GUN[1],
            [("-160,-70 -60,-66 -60,20 -160,20", GUN[2], 0), ("-160,-160 -60,-130 -60,-108 -160,-126", GUN[0], 0)],
        ),
        disc(-150, -75, 28, GUN[2], 76),
        disc(-152, -75, 21, INK, 64),
        disc(-149, -70, 12, RUST[2], 40),
        disc(-148, -68, 6, LAMP[1], 22),
        hull_sheet(
            "-76,-140 90,-144 136,-112 146,-40 110,-2 -76,-8",
            BONE[1],
            [
                ("-90,-160 160,-160 160,-112 -90,-116", BONE[0], 0),
                ("-90,-58 160,-54 160,20 -90,20", BONE[2], 0),
                *bands,
                ("-90,-160 -44,-160 -20,-110 -50,-84 -14,-50 -40,20 -90,20", ASH[1], 0),
                ("-90,-26 160,-22 160,20 -90,20", GUN[2], 0),
            ],
        ),
    ]
    model.add(group(body, transform="rotate(11)"), earth(4, -40, 220, 46, 22), earth(5, -170, 0, 16, 6))
    model.shadow([(-170, -10, 0), (200, -30, 0), (140, 90, 0), (-170, 0, 160), (90, 0, 130)])
    return stands(model, (340, 70), True, (("glow", -2, 0.1), ("SMOKE_COLUMN", -1.7, 1.2)))


def fin():
    model = Model().add(
        hull_sheet(
            "-78,0 -20,-250 36,-268 44,-240 62,-236 84,0",
            BONE[1],
            [
                ("-90,10 -30,-280 0,-280 -30,10", BONE[2], 0),
                ("-90,-150 100,-170 100,-136 -90,-116", CYAN[2], 0),
                ("40,-236 44,-236 54,0 50,0", BONE[2], 0),
                ("-90,-30 -40,-60 -10,-36 30,-70 100,-40 100,10 -90,10", ASH[1], 0),
            ],
            over=envelope(16, -200, 38, CYAN[2], BONE[1]),
        ),
        earth(6, -116, 120, 26, 8),
    )
    return stands(model.shadow([(-90, 0, 0), (90, 0, 0), (-20, 0, 250), (50, 0, 250)]), (170, 26), True)


def section():
    model = Model().add(group(wreck.section(), transform="scale(1.25)"))
    model.shadow([(-190, -10, 0), (190, -10, 0), (160, 60, 0), (-170, 0, 150), (150, 0, 150)])
    return stands(model, (350, 60), True)


def plate(seed, wide, high, ramp):
    """A piece of the skin that sticks in the ground."""
    rng, a = random.Random(seed), wide / 2
    edge = [
        (-a, 2),
        (-a * 0.8, -high * rng.uniform(0.6, 0.9)),
        (-a * 0.3, -high),
        (-a * 0.1, -high * 0.72),
        (a * 0.3, -high * rng.uniform(0.75, 0.95)),
        (a * 0.5, -high * 0.5),
        (a * 0.85, -high * 0.56),
        (a, 2),
    ]
    rivets = "".join(disc(-a * 0.55 + k * 1.5, -12 - k * 12, 1.6, GUN[2]) for k in range(5))
    model = Model().add(
        hull_sheet(
            join(edge),
            ramp[1],
            [
                (f"{-wide},10 {-wide},{-high*2} {-a*.4},{-high*2} {-a*.66},10", ramp[2], 0),
                (
                    f"{-wide},{-high*.3} {wide},{-high*.62} {wide},{-high*.42} {-wide},{-high*.1}",
                    CYAN[2] if ramp is BONE else ramp[2],
                    0,
                ),
            ],
            1.6,
            over=rivets,
        ),
        earth(seed, -a - 14, a + 16, 12, 4),
    )
    return stands(model.shadow([(x, 0, -y) for x, y in edge]), (wide, 18), True)


def rib(high):
    """A ring frame without its skin."""
    arc = lambda r, x=0: [
        (x - 30 + r * 0.5 * math.sin(t), -high * 0.42 + r * 0.62 * math.cos(t))
        for t in (0.85 + k * 0.36 for k in range(8))
    ]
    holes = "".join(disc(x, y, 3.6, INK, 5) for x, y in arc(high - 20)[1:-1])
    model = Model().add(
        hull_sheet(
            join(arc(high) + arc(high - 40)[::-1]),
            GUN[1],
            [(join(arc(high - 28) + arc(high - 60)[::-1]), GUN[2], 0)],
            1.8,
            0,
            holes,
        ),
        earth(high, high * 0.3 - 76, high * 0.3 + 20, 16, 4),
    )
    thing = stands(
        model.shadow([(high * 0.25, 0, 0), (high * 0.35, 0, 0), (high * 0.38, 0, high * 0.5)]).shadow(
            [(high * 0.34, 0, high * 0.5), (high * 0.26, 0, high * 0.6), (-30, 0, high)]
        ),
        [(high * 0.3 - 52, 0, high * 0.3 - 4, 18)],
    )
    return thing


THINGS = {
    "nose": nose(),
    "engine": engine(),
    "fin": fin(),
    "section": section(),
    **several("plate", [plate(1, 104, 84, BONE), plate(2, 84, 64, GUN), plate(3, 130, 70, BONE)]),
    **several("rib", [rib(230), rib(190)]),
}
