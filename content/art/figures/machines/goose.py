"""The mail plane that flies over the cable. It faces left, and its wheels stand at y = 0."""
from figures.beasts.aircraft import envelope, wheel, windscreen
from figures.beasts.rotors import rotor
from figures.machines.paint import airmail
from figures.people.human import far
from figures.rig import Figure
from kit.palette import INK, RIM, ramps
from kit.shapes import disc

BONE, SLATE, CYAN, GUN, AMBER = ramps("bone slate cyan gun amber")
UP = -112  # where the middle of its body is


def engine(pen, ramp):
    tones = [("-70,4 80,0 80,40 -70,40", ramp[2]), ("-70,-30 -40,-30 -40,30 -70,30", SLATE[1], 0)]
    pen.sheet("-58,-18 -44,-24 30,-22 76,-8 30,18 -44,24 -58,18", ramp[1], tones, r=4)
    pen.flat("-58,-9 -78,0 -58,9", AMBER[0], r=3)
    for x in -26, -12, 2:
        pen.flat(f"{x},8 {x+9},8 {x+12},15 {x+3},15", GUN[2], r=1)


def fuselage(pen):
    """It has the dark head, the white chin and the beak of its bird."""
    tones = [
        ("-340,-100 340,-100 340,-46 60,-58 -340,-56", BONE[0]),
        ("-340,26 170,20 340,-50 340,90 -340,90", BONE[2]),
        ("-340,50 340,46 340,90 -340,90", SLATE[1], 0),
        *airmail(-172, 196, 8, 13),
        ("-340,-100 -166,-100 -178,-20 -196,90 -340,90", SLATE[1]),
        ("-340,30 -186,26 -196,90 -340,90", SLATE[2]),
        ("-206,-16 -192,-16 -204,80 -250,80 -232,22", BONE[0], 6),
        ("-340,-40 -276,-40 -268,14 -280,80 -340,80", AMBER[0], 6),
        ("-340,22 -269,18 -280,80 -340,80", AMBER[1]),
    ]
    outline = "-326,18,8 -310,-8 -264,-30 -238,-70,14 -190,-86,20 60,-80 200,-64 318,-60 322,-38 170,32,30 60,68,30"
    pen.sheet(outline + " -200,72,30 -280,54,20 -314,36", BONE[1], tones, r=5)
    windscreen(pen, "-256,-32 -236,-62 -196,-66 -198,-34", -226, -48)
    pen.flat("-224,-66 -220,-66 -224,-32 -228,-32", SLATE[1], r=0)
    for x in -146, 52:
        pen.add(disc(x, -26, 12, BONE[2]) + disc(x, -26, 9, SLATE[2]) + disc(x - 3, -29, 3, CYAN[1]))
    pen.flat("84,-50 152,-48 152,4 84,4", BONE[2], r=4).flat("87,-47 149,-45 149,4 87,4", BONE[0], r=3)
    envelope(pen, 118, -22)
    # It takes off to the right, so it has a goose on its side where lettering would be mirrored.
    pen.flat("182,-40 190,-44 194,-42 196,-32 210,-44 232,-46 216,-32 228,-28 212,-22 196,-23 190,-38", SLATE[1], r=1)


def tail(pen):
    tones = [("200,-158 340,-164 340,-140 200,-134", CYAN[1], 0), ("304,-200 340,-200 340,-40 296,-40", BONE[2], 0)]
    pen.sheet("196,-60 246,-92,20 278,-190,14 322,-196,14 330,-54", BONE[1], tones, r=3)


def goose():
    figure = Figure("goose", RIM["squad"], 2)
    figure.joint("body", "root", 0, UP)
    figure.joint("prop_r", "body", -146, UP - 128, 90)
    figure.joint("prop_l", "body", -176, UP - 24, 90)

    wing = figure.part("wing_r", "body")
    tip = [("-120,-220 120,-220 120,-186 -120,-186", CYAN[2], 0), ("-6,-76 40,-220 90,-220 30,-76", BONE[2], 0)]
    wing.sheet("-122,-78 18,-78 62,-206,12 -18,-208,18", BONE[1], tip, r=2)
    wing.sheet("240,-56 318,-58 352,-104,8 306,-104,8", BONE[2], r=2)
    engine(figure.part("engine_r", "body", (-84, -128), scale=0.9), far(BONE))
    tail(figure.part("tail", "body"))
    gear = figure.part("gear", "body")
    for x, y, size in (-222, 94, 18), (6, 87, 25), (60, 87, 25):
        wheel(gear, x, y, size, 40)
    fuselage(figure.part("body"))

    wing = figure.part("wing_l", "body").flat("-116,-60 24,-60 20,58 -50,62", INK, r=12, opacity=0.22)
    tip = [("-2,-90 30,-90 30,50 -12,50", BONE[1], 0), ("-130,16 30,16 30,50 -130,50", CYAN[1], 0)]
    wing.sheet("-124,-86 20,-84 6,42,12 -76,42,18", BONE[0], tip, r=2)
    wing.sheet("238,-54 322,-54 336,-6,8 288,-6,8", BONE[0], [("230,-16 340,-16 340,0 230,0", CYAN[1], 0)], r=2)
    engine(figure.part("engine_l", "body", (-108, -24)), BONE)
    far_prop, near_prop = rotor(figure, "prop_r", 62, 3, 0.3), rotor(figure, "prop_l", 70, 3, 0.3)
    figure.order = f"wing_r engine_r {far_prop} tail gear body wing_l engine_l {near_prop}"
    return figure
