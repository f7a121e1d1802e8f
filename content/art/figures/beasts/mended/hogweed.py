"""Hogweed: a hog that tried to get through a garden fence. From the ribs back it is the fence."""
from figures.beasts.briar_parts import BONE, CRUST, HIDE, LIME, PLUM, briar, eye, quill
from figures.beasts.carving import band, beam, block, placed, polar, ring, upright
from figures.beasts.mended.parts import leaf, leg, seam
from figures.people.human import far
from kit.palette import INK, RAMPS

PAINT = BONE[0], RAMPS["salt"][0], RAMPS["salt"][1]
ORDER = """fore_thigh_r fore_shin_r fore_foot_r thigh_r shin_r foot_r shin_l thigh_l foot_l flower wire torso
    fore_shin_l fore_thigh_l fore_foot_l head"""


def hogweed(name="hogweed"):
    figure = briar(name, ORDER, (34, -52), (-48, -54), (-25, -52), width=1.8)
    for side, spots in (("r", "-34,-54 -46,-32 -44,-8"), ("l", "-16,-50 -24,-26 -18,-6")):
        foot, ankle = leg(figure, "fore_" + side, spots, (28, 17, 11), PLUM)
        block(foot, placed("-6,-4 6,-4 8,6 -1,6 -3,1 -4,6 -12,6", *ankle), CRUST, 0.7)
    for side, spots in (("r", "34,-52 24,-30 32,-9"), ("l", "60,-50 52,-26 62,-7")):
        foot, ankle = leg(figure, side, spots, (13, 12, 11), HIDE)
        block(foot, placed("-7,-3 6,-4 11,3 9,7 -11,7 -12,2", *ankle), RAMPS["rock"], 0.7)  # the post's footing
        figure.pens[f"thigh_{side}"].flat(ring(ankle[0] - 9, ankle[1] - 21, 2.2, 6), INK)
    umbel(upright(figure, "flower", "body"), "-6,-90 -8,-108 -14,-122", -14, -122, 16)
    torso = upright(figure, "torso", "body")
    fence(torso)
    hog(torso)
    tail = "86,-51 96,-55 101,-64 96,-71 90,-66 96,-59 107,-61"
    band(upright(figure, "wire", "body"), tail, 2.4, RAMPS["gun"][0])
    snout(upright(figure, "head"))
    return figure


def umbel(pen, stalk, x, y, size):
    """The flower that it is named after."""
    band(pen, stalk, 2.6, LIME[2], 1.6)
    for angle in range(-60, 61, 30):
        tip = polar(x, y, size, angle)
        band(pen, ((x, y), tip), 1.2, LIME[2])
        pen.flat(ring(*tip, size * 0.27, 6), LIME[0 if angle % 60 else 1], r=1)


def fence(pen):
    for rail in ("-10,-92 50,-90 94,-98", "-10,-56 50,-54 88,-50"):
        beam(pen, rail, 9, 8, HIDE, tip=5)
    for foot, top in (((8, -38), (7, -122)), ((26, -38), (27, -116)), ((44, -40), (46, -120)), ((62, -42), (67, -108))):
        beam(pen, (foot, top), 12.5, 13, PAINT, tip=10)
        for share in (0.22, 0.68):
            pen.flat(ring(*(a + (b - a) * share for a, b in zip(foot, top)), 1.5, 4), HIDE[2], r=0)
    beam(pen, "74,-62 87,-112", 12, 12, PAINT, tip=10)  # this one hangs by a single nail


def hog(pen):
    for bristle in ((-44, -86, -46, -108), (-33, -94, -29, -118), (-20, -96, -12, -112)):
        quill(pen, *bristle, 5.5)
    block(pen, "34,-36 8,-30 -30,-30 -52,-44 -56,-72 -42,-94 -18,-101 6,-96 18,-84 12,-68 28,-56", PLUM, r=4)
    seam(pen, "3,-98 18,-84 12,-68 28,-56 34,-36")
    beam(pen, "-34,-72 2,-77", 8, 9, HIDE, 0)  # the upper rail goes on under its skin
    seam(pen, "-35,-79 -33,-65", 2.6)
    pen.flat(ring(-4, -76, 1.6, 4), INK, r=0)


def snout(pen):
    leaf(pen, -52, -72, 26, -24, far(PLUM))
    beam(pen, "-76,-40 -92,-50 -94,-64", 7, 1, far(BONE), 0)
    block(pen, "-34,-66 -31,-42 -44,-28 -66,-26 -88,-30 -90,-48 -72,-56 -60,-76 -44,-80", PLUM, r=3)
    pen.sheet("-96,-49 -87,-51 -84,-30 -93,-29", PLUM[0], rim=0.6, r=2.6)
    pen.flat("-93,-44 -90,-44 -89,-36 -92,-36", INK, r=1).flat("-84,-34 -62,-37 -56,-41 -60,-33 -82,-31", INK)
    beam(pen, "-64,-33 -76,-42 -79,-54 -75,-66", 9, 1, PAINT, 0)
    eye(pen, -61, -58, 1.25)
    band(pen, "-70,-61 -54,-66", 3.6, CRUST[2])
    leaf(pen, -44, -68, 28, 24, CRUST, 1)
