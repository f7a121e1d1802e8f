"""What carries the squad and its supplies through the air. Aircraft face left; 0,0 is the ground below them."""
from figures.beasts.rotors import dismount, fan, rotor
from figures.machines.paint import FADED, NIGHT_MAIL, POST, Paint, moss
from figures.rig import Figure
from kit.palette import INK, RAMPS, RIM, dim
from kit.shapes import disc, group, shape
from world.materials import VIOLET

BONE, SLATE, CYAN, GUN = (RAMPS[k] for k in "bone slate cyan gun".split())


def envelope(pen, x, y, ramp=CYAN):
    """The sign of the post."""
    pen.flat(f"{x-17},{y-11} {x+17},{y-11} {x+17},{y+11} {x-17},{y+11}", ramp[1], r=1)
    pen.flat(f"{x-17},{y-11} {x+17},{y-11} {x},{y+3}", ramp[0], r=0.6)


def windscreen(pen, outline, x, y):
    glints = [
        (f"{x+shift},{y-60} {x+shift+wide},{y-60} {x+shift-18},{y+60} {x+shift-18-wide},{y+60}", CYAN[2], 0)
        for shift, wide in ((-8, 14), (18, 6))
    ]
    pen.sheet(outline, SLATE[2], glints, 0, r=2)


def wheel(pen, x, y, size, strut):
    pen.flat(f"{x-3},{y-strut} {x+5},{y-strut} {x+2},{y} {x-2},{y}", GUN[2], r=0)
    pen.add(disc(x, y, size, INK) + disc(x, y, size * 0.42, GUN[1]), f"{x-size},{y-size} {x+size},{y+size}")


def heron(paint=POST):
    """The helicopter never lands: it hovers over its rope, with a sliding door and a gunner's window."""
    figure, up = Figure("heron", RIM["squad"], 2), -292
    figure.joint("bone2", "root", 0, up)
    figure.joint("body", "bone2", 0, up)
    figure.joint("uh60_door", "body", -9, up)
    figure.joint("tail_rotor", "body", 268, up - 76)
    figure.joint("rotor", "body", 6, up - 88)
    figure.joint("aim", "body", -72, up + 30)
    figure.joint("gun1", "aim", -72, up + 30)
    figure.joint("aim_target", "root", -200, 0)
    figure.points.update(muzzle=("gun1", -44, 0))

    tail = figure.part("tail", "body")
    stripe = [("196,-60 214,-60 214,40 196,40", paint.mark[1], 0), ("196,-14 214,-15 214,40 196,40", paint.mark[2], 0)]
    tail.sheet(
        "70,-46 256,-28 262,-8 110,26 70,40",
        paint.plate[1],
        [("60,-6 270,-18 270,50 60,50", paint.plate[2]), *stripe],
        r=2,
    )
    tail.sheet(
        "226,-28 258,-92 282,-94 272,-22 256,-8",
        paint.plate[1],
        [("220,-20 258,-98 268,-98 246,-6", paint.plate[2])],
        r=1.4,
    )
    tail.sheet("232,-16 272,-18 292,0 250,2", paint.plate[0], [("220,-3 300,-5 300,8 220,8", paint.plate[2])], r=0.8)
    figure.part("tail_rotor").add(fan("heron-tail", 32, 2.4, (25, 115, 205, 295), "1 1"), "-32,-32 32,32")

    gear = figure.part("gear", "body")
    wheel(gear, -84, 68, 11, 24)
    wheel(gear, 78, 66, 11, 28)
    body = figure.part("body")
    body.sheet(
        "-52,-46 -38,-68 58,-70 96,-54 100,-40",
        paint.plate[0],
        [("-60,-54 110,-54 110,-30 -60,-30", paint.plate[1])],
        r=2,
    )
    body.flat("-34,-63 -16,-64 -16,-53 -40,-52", INK, r=1).flat("70,-60 98,-52 98,-44 70,-48", GUN[2], r=1)
    body.flat("2,-68 10,-68 10,-88 2,-88", GUN[1], r=0)
    body.sheet(
        "-176,24 -168,6 -138,-8 -112,-40 -84,-50 92,-48 116,-30 118,22 92,50 -132,52 -166,42",
        paint.plate[1],
        [
            ("-190,14 130,6 130,60 -190,60", paint.plate[2]),
            ("-190,36 130,34 130,60 -190,60", SLATE[1], 0),
            ("-120,-56 130,-56 130,-36 -120,-40", paint.plate[0]),
        ],
        r=3,
    )
    windscreen(body, "-140,-2 -112,-34 -94,-38 -94,4 -132,8", -114, -14)
    body.flat("-86,-26 -54,-26 -54,26 -86,26", INK, r=2)
    body.flat("-44,-36 26,-36 26,44 -44,44", INK, r=2).flat("-44,34 26,34 26,44 -44,44", SLATE[2], r=0)
    body.flat("-30,10 -4,8 0,34 -34,34", RAMPS["hide"][2], r=4)  # a sack of mail
    body.flat("-46,-41 92,-41 92,-38 -46,-38", GUN[1], r=0)
    door = figure.part("uh60_door")
    door.sheet("-37,-38 37,-38 37,46 -37,46", paint.plate[0], [("-40,12 40,10 40,50 -40,50", paint.plate[1])], r=2)
    windscreen(door, "-26,-28 26,-28 26,-4 -26,-4", 0, -16)
    envelope(door, 0, 26, paint.mark)
    figure.part("gun1").sheet(
        "-44,-2 -12,-2 -10,-6 14,-6 14,6 -10,6 -12,2 -44,2", GUN[1], [("-50,1 20,1 20,10 -50,10", GUN[2], 0)], r=0.6
    )
    figure.order = "tail tail_rotor gear body uh60_door gun1 " + rotor(figure, "rotor", 236, 4)
    return figure


def nacelle(pen, ramp, mark):
    pen.sheet(
        "-20,34 -24,-20 -14,-46 14,-46 24,-20 20,34 8,48 -8,48",
        ramp[1],
        [("-30,-50 -8,-50 -6,56 -30,56", ramp[2]), ("-30,-8 30,-8 30,4 -30,4", mark[1], 0)],
        r=3,
    )
    pen.flat("-12,40 12,40 8,52 -8,52", GUN[2], r=1).flat("-8,-46 0,-64 8,-46", GUN[1], r=2)


def plover(paint=POST, *extras):
    """The tilt-rotor. Landing lowers it by half a unit from here, which puts its wheels on the ground."""
    figure, up = Figure("plover", RIM["squad"], 2), -122
    figure.joint("body", "root", 0, up)
    figure.joint("rotor_r", "body", 26, up - 158)
    figure.joint("rotor_l", "body", -22, up - 90)
    figure.joint("aim_target", "root", -200, 0)

    far = figure.part("wing_r", "body")
    far.sheet("-36,-50 44,-50 52,-100 0,-100", paint.plate[1], [("20,-40 60,-40 60,-110 36,-110", paint.plate[2])], r=1)
    far.sheet(
        "168,-44 196,-124 226,-126 222,-44",
        paint.plate[2],
        [("160,-104 240,-106 240,-94 160,-92", paint.mark[2], 0)],
        r=2,
    )
    nacelle(
        figure.part("nacelle_r", "body", (26, -100), scale=0.9), (paint.plate[1], paint.plate[2], SLATE[1]), paint.mark
    )
    gear = figure.part("gear", "body")
    for x in (-150, 28, 56):
        wheel(gear, x, 64, 13, 22)
    body = figure.part("body")
    body.sheet(
        "-226,22 -214,2 -186,-12 -162,-44 -128,-56 130,-56 238,-48 240,-26 110,52 -180,54 -216,42",
        paint.plate[1],
        [
            ("-240,14 250,2 250,60 -240,60", paint.plate[2]),
            ("-240,38 250,34 250,60 -240,60", SLATE[1], 0),
            ("-170,-62 250,-62 250,-42 -170,-40", paint.plate[0]),
            ("124,-70 144,-70 144,4 124,5", paint.mark[1], 0),
            ("124,5 144,4 144,60 124,60", paint.mark[2], 0),
        ],
        r=3,
    )
    windscreen(body, "-186,-6 -162,-36 -132,-40 -130,-2 -176,6", -158, -16)
    body.flat("-116,-30 -80,-30 -80,40 -116,40", paint.plate[0], r=2).flat(
        "-108,-22 -88,-22 -88,-6 -108,-6", SLATE[2], r=2
    )
    envelope(body, 76, -18, paint.mark)
    body.sheet(
        "-30,22 -16,12 90,12 106,24 94,54 -20,54", paint.plate[1], [("-40,34 120,32 120,60 -40,60", SLATE[1], 0)], r=3
    )
    body.sheet(
        "186,-22 214,-104 246,-106 244,-22",
        paint.plate[1],
        [("180,-84 260,-86 260,-72 180,-70", paint.mark[1], 0)],
        r=2,
    )
    body.sheet(
        "-44,-62 42,-62 18,-30 -56,-30", paint.plate[0], [("-70,-37 50,-37 50,-20 -70,-20", paint.plate[2], 0)], r=1.4
    )
    nacelle(figure.part("nacelle_l", "body", (-22, -30)), paint.plate, paint.mark)
    far_rotor, near_rotor = rotor(figure, "rotor_r", 150, 3), rotor(figure, "rotor_l", 166, 3)
    figure.order = f"wing_r nacelle_r {far_rotor} gear body nacelle_l {near_rotor}"
    return figure.wear(*extras)


def without_blades(figure):
    """People had a use for them."""
    dismount(figure, "rotor_l")
    dismount(figure, "rotor_r")
    body = figure.pens["body"].flat("-116,-30 -80,-30 -80,40 -116,40", INK, r=2)
    moss(moss(moss(body, -110, -52, 70), 96, -52, 84), 60, 16, 46)


TRUST = Paint(GUN, dim((VIOLET,) * 3, INK, 0.1))
LOOKS = {
    "Heron": {"HeronLocked": (TRUST,)},
    # The one that can be hired lands beside the squad's own.
    "Plover": {"PloverWreck": (FADED, without_blades), "PloverHired": (NIGHT_MAIL,)},
}


def parachute(name="parachute"):
    """Its lines meet at 0,0, on top of the crate."""
    figure = Figure(name, RIM["squad"], 1.6, "lines canopy")
    figure.joint("lines", "root", 0, 0)
    figure.joint("canopy", "lines", 0, -128)
    seams = (-96, -58, -20, 20, 58, 96)
    lines = figure.part("lines")
    for x in seams:
        lines.flat(f"{x/6-.6},0 {x/6+.6},0 {x+.6},-128 {x-.6},-128", BONE[2], r=0)
    hem = " ".join(f"{right},0,0 {(left + right) / 2},-12,14" for left, right in reversed(list(zip(seams, seams[1:]))))
    gores = [
        (f"{left},4 {left*.8},-44 0,-96 {right*.8},-44 {right},4", tone, 0)
        for left, right, tone in ((-110, -58, BONE[2]), (-58, -20, CYAN[2]), (20, 58, CYAN[1]), (58, 110, BONE[0]))
    ]
    figure.part("canopy").sheet(f"-96,0,0 -84,-46,30 -36,-82,30 36,-82,30 84,-46,30 {hem}", BONE[1], gores)
    return figure


def cargo_plane():
    """Seen from above and flying up the picture, in one tone, for its shadow."""
    half = "0,-250 22,-232 34,-180 36,-70 300,10 302,52 36,22 30,150 120,206 120,234 14,222 0,246"
    engines = "".join(
        shape(f"{x-13},{y-52} {x+13},{y-52} {x+13},{y} {x-13},{y}", INK, 6) for x, y in ((108, -26), (190, 0))
    )
    side = shape(half, INK, 0) + engines
    return group([side, group([side], transform="scale(-1 1)")])
