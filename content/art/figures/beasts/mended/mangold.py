"""Mangold: a harvester and its field. The crop has taken the wheel, and drags the rest of the acre along."""
from figures.beasts.briar_parts import BONE, CRUST, LIME, PLUM, briar, eye, teeth
from figures.beasts.carving import band, beam, block, placed, points, polar, ring, upright
from figures.beasts.mended.parts import leaf, leg, berry, seam
from figures.people.human import far
from kit.palette import INK, RAMPS

PAINT, STEEL, WHEAT, SOIL = RAMPS["water"], RAMPS["gun"], RAMPS["straw"], RAMPS["umber"]
RIPE = RAMPS["lamp"]
ORDER = """fore_thigh_r fore_shin_r fore_foot_r thigh_r shin_r foot_r spout shin_l thigh_l foot_l field head jaw torso
    cutter reel fore_shin_l fore_thigh_l fore_foot_l wheel"""
LEGS = {
    "fore_r": "-40,-74 -60,-44 -52,-11",
    "fore_l": "-12,-72 -30,-40 -16,-8",
    "r": "52,-74 34,-42 48,-11",
    "l": "82,-72 66,-38 86,-8",
}


def mangold(name="mangold"):
    figure = briar(name, ORDER, (60, -76), (-32, -160), (-24, -76), width=2)
    for which, spots in LEGS.items():
        foot, ankle = leg(figure, which, spots, (34, 23, 14), PLUM)
        for root in ("0,-5 -12,2 -26,7", "0,-5 -4,3 -8,8", "0,-5 10,2 19,8"):
            beam(foot, placed(root, *ankle), 12, 2, PLUM if which[-1] == "l" else far(PLUM), 0.5)
    figure.joint("spout", "body", 24, -150)
    spout = beam(upright(figure, "spout"), "24,-146 32,-204 60,-228 92,-226", 15, 12, PAINT)
    block(spout, "86,-236 104,-232 108,-210 92,-212", STEEL).flat("93,-212 107,-210 101,-200", LIME[1])
    field(figure)
    driver(figure)
    machine(upright(figure, "torso", "body"))
    cutter(figure)
    wheel(figure, -8, -78)
    figure.points["muzzle"] = "cutter", -76, 40
    return figure


def machine(pen):
    beam(pen, "4,-140 4,-190", 8, 8, STEEL)
    band(pen, "-64,-138 -70,-162", 3.4, CRUST[2])
    band(pen, "-82,-158 -58,-168", 4.4, CRUST[0])
    block(pen, "-84,-74 -90,-116 -74,-144 -8,-144 0,-160 56,-160 72,-128 58,-104 74,-62 -64,-58", PAINT, r=2.4)
    band(pen, "-87,-112 62,-112", 7, BONE[1])
    for x in range(8, 46, 9):
        band(pen, ((x, -146), (x + 2, -124)), 3.6, INK)
    for x in (-76, -56):  # headlamps
        pen.flat(ring(x, -128, 9, 8), INK)
        berry(pen, x, -128, 6.4)
    seam(pen, "54,-161 72,-128 58,-104 74,-62", 4.6)
    seam(pen, "-58,-144 -34,-141 -8,-144", 3.6)


def field(figure):
    figure.joint("field", "body", 60, -120)
    pen = upright(figure, "field")
    scarecrow(pen, 148, -160)
    for root in ("108,-64 112,-42 106,-30", "146,-40 142,-20 148,-8", "180,-26 190,-12 204,-8"):
        beam(pen, root, 8, 1.5, PLUM, 0.5)
    block(pen, "50,-148 100,-140 146,-112 184,-72 198,-36 184,-22 146,-34 116,-56 56,-62", SOIL, r=4)
    for x, y in points("104,-70 134,-56 168,-38"):
        block(pen, ring(x, y, 5, 5), RAMPS["rock"], 0)
    crop(pen, "66,-140 100,-132 144,-106 180,-68", WHEAT)
    crop(pen, "72,-116 102,-108 138,-86 184,-50", (RIPE[1], WHEAT[0], WHEAT[1]))
    crop(pen, "76,-88 102,-84 130,-68 160,-52", (RIPE[0], RIPE[0], WHEAT[0]))


def crop(pen, row, ramp):
    """One row of wheat, still standing."""
    row = points(row)
    band(pen, row, 6, SOIL[2])
    for (x0, y0), (x1, y1) in zip(row, row[1:]):
        for k in range(4):
            x, y, lean = x0 + (x1 - x0) * k / 4, y0 + (y1 - y0) * k / 4, (x0 - 40) / 6 + k % 2 * 7
            ear = polar(x, y, 13 + k % 3 * 3, lean)
            band(pen, ((x, y), ear), 3, ramp[2], 2)
            leaf(pen, *ear, 19, lean + 5, ramp, 0)


def scarecrow(pen, x, y):
    at = lambda outline: placed(outline, x, y, 1, 22)
    beam(pen, at("0,60 0,-10"), 4, 4, SOIL)
    beam(pen, at("-29,2 29,2"), 3.4, 3.4, WHEAT)
    block(pen, at("-22,-3 22,-3 22,8 9,8 12,28 4,22 -2,30 -11,24 -9,8 -22,9"), RAMPS["heather"])
    block(pen, at(ring(0, -11, 8, 7)), BONE)
    block(pen, at("-15,-15 -7,-18 -5,-28 6,-28 8,-18 15,-15"), CRUST)


def driver(figure):
    head = upright(figure, "head")
    for angle, long in ((-44, 44), (40, 48), (-16, 58), (14, 54)):
        leaf(head, -34, -194, long, angle, RAMPS["moss"])
        band(head, ((-34, -194), polar(-34, -194, long * 0.7, angle)), 3, PLUM[0], 1)
    block(head, "-44,-134 -60,-160 -62,-184 -48,-202 -22,-202 -6,-186 -8,-160 -22,-134", PLUM, r=6)
    eye(head, -52, -180, 1.5)
    eye(head, -32, -181, 1.9)
    band(head, "-62,-188 -43,-182 -20,-191", 5.5, PLUM[2])
    jaw = upright(figure, "jaw").flat("-56,-156 -51,-167 -30,-168 -21,-154", INK, r=1.4)
    teeth(jaw, "-54,-155 -50,-164 -46,-155", "-42,-167 -39,-160 -36,-167", "-32,-155 -29,-164 -25,-154")


def cutter(figure):
    figure.joint("cutter", "body", -70, -84)
    pen = upright(figure, "cutter")
    beam(pen, "-66,-88 -106,-50", 30, 26, far(PAINT))
    for x in range(-172, -118, 13):
        pen.flat(placed("0,0 10,0 -5,-13", x, -21), BONE[0], r=0)
    block(pen, "-112,-90 -96,-84 -92,-30 -104,-14 -168,-14 -186,-20 -118,-27 -108,-40", PAINT)
    beam(pen, "-100,-84 -142,-66", 7, 6, STEEL)
    figure.joint("reel", "cutter", -142, -66)
    reel = upright(figure, "reel")
    corners = [polar(-142, -66, 29, angle) for angle in range(0, 361, 60)]
    band(reel, corners, 3.4, RAMPS["amber"][1])
    for k, corner in enumerate(corners[:-1]):
        band(reel, ((-142, -66), corner), 4.4, RAMPS["amber"][0])
        reel.flat(placed("-4,3 4,3 3,-6 -9,-13 -3,-4", *corner, 1, k * 60), BONE[0], r=0)
    berry(reel.flat(ring(-142, -66, 10, 6), INK), -142, -66, 7)


def wheel(figure, x, y):
    """It no longer reaches the ground."""
    figure.joint("wheel", "body", x, y)
    pen = upright(figure, "wheel")
    for angle in range(0, 360, 30):
        pen.flat(placed("-5,-27 5,-27 6,-35 -2,-35", x, y, 1, angle), CRUST[2])
    block(pen, ring(x, y, 31, 12), CRUST, 0.6)
    block(pen, ring(x, y, 17, 10), RAMPS["amber"], 0).flat(ring(x, y, 6, 6), INK)
