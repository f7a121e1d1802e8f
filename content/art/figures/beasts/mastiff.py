"""The Mastiff: a strongbox with a doctor's bag for a head. It pushes the end of a porter's trolley ahead of it."""
from figures.beasts.carving import band, beam, block, placed, points, ring, upright
from figures.beasts.fetchers import BONE, GUN, HIDE, LAMP, UMBER, case, fetcher, lamp, leg
from figures.people.human import far
from kit.palette import INK, RAMPS

BRASS = RAMPS["amber"]
ORDER = """tail fore_foot_r fore_shin_r fore_thigh_r foot_r shin_r thigh_r rump body ear_r collar jaw head jowl ear_l
    shd fore_foot_l fore_shin_l fore_thigh_l foot_l shin_l thigh_l gun1"""
LEGS = (
    ("fore_", "r", (-40, -80), (-28, -46), (-50, -15)),
    ("", "r", (58, -76), (78, -46), (62, -14)),
    ("fore_", "l", (-14, -76), (0, -43), (-22, -15)),
    ("", "l", (80, -72), (100, -42), (86, -14)),
)


def mastiff(name="mastiff"):
    figure = fetcher(name, ORDER, (20, -88), (-58, -146), (14, -74), 2)
    for end, side, *spots in LEGS:
        leg(figure, end, side, *spots, 2.9 if end else 2.3)
    figure.joint("tail", "body", 102, -116)
    padlock(upright(figure, "tail"), 116, -130)
    case(upright(figure, "rump", "body"), 40, -130, 68, 62, (42,), label=(22, 42, 1.6))
    strongbox(upright(figure, "body"))
    head(figure)
    figure.joint("shield", "body", -112, -64)
    trolley(upright(figure, "shd", "shield"))
    horn(upright(figure, "gun1"))
    figure.points["muzzle"] = "gun1", -92, 0
    return figure


def padlock(pen, x, y):
    band(pen, placed("-16,16 -14,4 -6,-2", x, y), 9, GUN[1])
    block(pen, placed("-11,-20 11,-20 12,2 -12,2", x, y, 1, 30), BRASS, r=3).flat(ring(x + 4, y - 8, 3.4, 6), INK)


def strongbox(pen):
    block(pen, "-54,-150 -38,-172 40,-168 58,-146 56,-66 42,-54 -42,-54 -56,-68", GUN, r=4)
    block(pen, "-34,-152 38,-150 40,-92 -36,-90", far(GUN), 0, 3)
    for x, y in points("-46,-146 -30,-162 -8,-161 14,-160 36,-159 49,-140 49,-116 48,-92 -47,-120 -47,-94"):
        pen.flat(ring(x, y, 2.8, 6), GUN[0])
    for angle in range(0, 180, 60):  # the wheel of its lock
        band(pen, placed("-24,0 24,0", 8, -122, 1, angle + 15), 5, BRASS[0])
    block(pen, ring(8, -122, 15, 10), BRASS, 0.6).flat(ring(8, -122, 8, 8), INK).flat(ring(8, -122, 5.4, 6), LAMP[0])


def head(figure):
    collar = beam(upright(figure, "collar", "head"), "-44,-188 -38,-152 -52,-112", 20, 20, HIDE, 1)
    for x, y, angle in ((-40, -186, 30), (-33, -166, 80), (-32, -146, 100), (-39, -126, 120)):
        collar.flat(placed("-5,0 0,-15 5,0", x, y, 1, angle), BONE[0], r=0)
    for side, x, ramp in (("r", -96, far(UMBER)), ("l", -62, far(UMBER))):
        figure.joint(f"ear_{side}", "head", x, -186)
        block(upright(figure, f"ear_{side}"), placed("-10,-2 2,-9 14,-2 12,22 2,18", x, -186), ramp, r=3)
    jaw = block(upright(figure, "jaw"), "-52,-146 -56,-124 -120,-122 -130,-132 -130,-146", far(UMBER), 0.8, 3)
    skull = upright(figure, "head")
    band(skull, "-96,-190 -92,-203 -74,-203 -70,-190", 4.6, BRASS[1])
    block(skull, "-48,-140 -48,-176 -60,-192 -102,-192 -110,-172 -126,-168 -128,-144", UMBER, r=5)
    band(skull, "-58,-190 -104,-190", 4.6, BRASS[0])
    lamp(skull, -92, -172, 1.6)
    band(skull, "-104,-176 -78,-184", 6, UMBER[2])
    skull.flat("-133,-171 -118,-173 -119,-160 -132,-158", INK, r=3)
    figure.joint("jowl", "head", -100, -158)
    jowl = block(upright(figure, "jowl"), "-120,-158 -78,-160 -72,-136 -80,-116 -102,-114 -116,-130", HIDE, r=7)
    band(jowl, "-94,-159 -92,-128", 6, UMBER[2]).flat("-97,-138 -88,-138 -88,-130 -97,-130", BONE[1])
    jaw.flat("-131,-144 -129,-157 -123,-144", BONE[0], r=0)


def trolley(pen):
    """Its bars are boarded up, and the boards are covered in the labels of hotels."""
    beam(pen, "-52,-88 -108,-84", 11, 9, far(GUN))
    block(pen, "-142,-104 -132,-116 -104,-118 -94,-108 -94,-14 -102,-6 -136,-4 -144,-14", BRASS, r=5)
    block(pen, "-137,-101 -129,-110 -106,-111 -100,-104 -100,-16 -138,-14", GUN, 0, 3)
    for x in (-126, -112):
        band(pen, ((x, -108), (x, -16)), 2, GUN[2])
    for x, y, angle, colour in ((-122, -92, -10, BONE[0]), (-113, -56, 14, LAMP[0]), (-124, -32, -6, BONE[1])):
        pen.flat(placed("-11,-8 11,-8 11,8 -11,8", x, y, 1, angle), colour, r=1.5)
        for line in ("-7,-3 7,-3", "-7,2.5 3,2.5"):
            band(pen, placed(line, x, y, 1, angle), 2, GUN[2])


def horn(pen):
    """The horn of a gramophone, loaded with whatever was left in pockets."""
    block(pen, "-2,-88 30,-88 33,-62 -2,-60", UMBER, r=3)
    block(pen, "2,-80 -36,-82 -58,-89 -74,-104 -74,-44 -58,-59 -36,-66 2,-68", BRASS, r=3)
    pen.flat("-75,-105 -68,-90 -66,-74 -68,-58 -75,-43 -82,-58 -84,-74 -82,-90", BRASS[0], r=4)
    pen.flat("-75,-98 -70,-74 -75,-50 -80,-74", INK, r=4)
    band(pen, "-14,-82 -14,-66", 5, LAMP[1])
