"""The Pointer: a golf bag with a fiddle case for a head. It has kept every umbrella that was ever left behind."""
from figures.beasts.carving import band, beam, block, placed, points, ring, upright
from figures.beasts.fetchers import BONE, GUN, HIDE, LAMP, UMBER, barrel, fetcher, lamp, leg
from figures.people.human import far
from kit.palette import INK, RAMPS

ORDER = """beam tail fore_foot_r fore_shin_r fore_thigh_r foot_r shin_r thigh_r ear_r neck quiver body pouch jaw head
    ear_l fore_foot_l fore_shin_l fore_thigh_l foot_l shin_l thigh_l gun1"""
LEGS = (
    ("fore_", "r", (-42, -104), (-30, -56), (-46, -9)),
    ("", "r", (46, -112), (70, -62), (52, -9)),
    ("fore_", "l", (-28, -100), (-15, -54), (-30, -9)),
    ("", "l", (60, -110), (88, -60), (74, -9)),
)


def umbrella(pen, x, y, angle, ramp, size=1):
    """It is furled; its tip is at x, y and points to the right, before it is turned."""
    at = lambda outline: placed(outline, x, y, size, angle)
    band(pen, at("0,0 -70,0 -77,3 -77,9 -72,12 -67,9"), 3.4 * size, HIDE[0])
    band(pen, at("0,0 -12,0"), 3 * size, BONE[0])
    block(pen, at("-9,0 -46,-7 -58,-8 -54,0 -58,8 -46,7"), ramp, 0.7, 0.5)
    band(pen, at("-40,-6.4 -40,6.4"), 3 * size, BONE[0])


def pointer(name="pointer"):
    figure = fetcher(name, ORDER, (10, -112), (-66, -178), (-10, -108), 1.8)
    for end, side, *spots in LEGS:
        leg(figure, end, side, *spots, 1.4)
    figure.joint("tail", "body", 72, -128)
    tail = beam(upright(figure, "tail"), "70,-128 136,-138", 6, 3.4, GUN)
    block(tail, "130,-141 140,-142 152,-124 143,-120", GUN, r=2)  # It is a golf club.
    figure.joint("quiver", "body", 10, -140)
    quiver = upright(figure, "quiver")
    for x, y, angle, ramp in ((-8, -128, 122, RAMPS["water"]), (2, -126, 136, GUN), (14, -126, 150, RAMPS["heather"])):
        umbrella(quiver, x, y, angle, ramp, 1.05)
    beam(upright(figure, "neck", "body"), "-36,-122 -52,-152 -62,-178", 30, 17, GUN, 1)
    band(figure.pens["neck"], "-66,-150 -40,-160", 8, LAMP[1])
    bag(figure)
    head(figure)
    barrel(figure.part("gun1"), 96, 1.3)
    figure.points["muzzle"] = "gun1", -96, 0
    return figure


def bag(figure):
    """It is deep in the chest and thin in the loin, and spotted like the dog."""
    pen = upright(figure, "body")
    block(pen, "-58,-140 -44,-148 70,-140 80,-132 80,-108 70,-104 24,-104 -30,-82 -52,-86 -60,-98", BONE, r=5)
    for x, y, size in ((-24, -128, 14), (44, -126, 11), (12, -134, 6), (62, -114, 5), (-40, -104, 6)):
        pen.flat(placed("-1,-.3 -.4,-.9 .7,-.7 1.1,.2 .3,.9 -.7,.7", x, y, size), UMBER[1], r=size * 0.4)
    band(pen, "-52,-145 -53,-86", 10, UMBER[2])
    band(pen, "74,-139 74,-105", 10, UMBER[2])
    figure.joint("pouch", "body", 20, -106)
    pouch = upright(figure, "pouch")
    for x, y in points("12,-104 22,-106 31,-103"):
        pouch.flat(ring(x, y, 5.4, 7), BONE[0], r=2)
    block(pouch, "4,-102 38,-102 35,-78 8,-78", HIDE, r=4)
    band(pouch, "6,-96 36,-96", 2, GUN[0])


def head(figure):
    for side, x, ramp in (("r", -62, far(UMBER)), ("l", -52, UMBER)):
        figure.joint(f"ear_{side}", "head", x, -194)
        block(upright(figure, f"ear_{side}"), placed("-7,-2 5,-4 14,12 11,34 1,36 -5,16", x, -194), ramp, r=4)
    lower = "-50,-178 -54,-168 -76,-166 -86,-171 -98,-170 -108,-174 -142,-175 -142,-180"
    block(upright(figure, "jaw"), lower, far(HIDE), 0.7, 3)
    upper = "-48,-178 -50,-194 -62,-202 -78,-201 -87,-194 -98,-196 -110,-189 -144,-188 -146,-178"
    skull = block(upright(figure, "head"), upper, HIDE, r=4)
    for x in (-122, -94):
        skull.flat(placed("-3,-3 3,-3 3,4 -3,4", x, -179), BONE[0])
    skull.flat("-151,-190 -141,-191 -141,-180 -150,-180", INK, r=2.4)
    lamp(skull, -76, -190, 1.4)
    upright(figure, "beam", "head").flat("-84,-194 -290,-200 -290,-166 -84,-186", LAMP[0], r=0, opacity=0.16)
