"""Widow Sloe: an orchard that sits up. The turf is her blanket, with the trees still standing on her knees."""
from figures.beasts.briar_parts import BONE, CRUST, HIDE, LIME, PLUM, briar
from figures.beasts.carving import band, beam, block, placed, points, polar, ring, upright
from figures.beasts.mended.parts import arm, face, leaf, berry, seam
from figures.people.human import far
from kit.palette import INK, RAMPS

MOSS, PINE, SOIL = RAMPS["moss"], RAMPS["pine"], RAMPS["umber"]
ORDER = "ladder crown veil upper_arm_r forearm_r hand_r torso head jaw trees turf upper_arm_l forearm_l hand_l"


def sloe(name="sloe"):
    figure = briar(name, ORDER, (24, -34), (10, -160), (18, -138), width=2)
    figure.joint("crown", "body", 18, -170)
    figure.joint("turf", "root", 0, 0)
    figure.joint("trees", "turf", -70, -40)
    figure.joint("ladder", "turf", 104, -8)
    crown(upright(figure, "crown"))
    ladder(upright(figure, "ladder"))
    widow(figure)
    orchard(upright(figure, "trees"), upright(figure, "turf"))
    fruit = arm(figure, "r", "-10,-138 -46,-122 -76,-146", (17, 13, 10), CRUST, fingers=HIDE)
    berry(fruit, -92, -168, 8)
    arm(figure, "l", "46,-138 72,-96 38,-66", (20, 15, 11), CRUST, fingers=HIDE)
    for x, y, angle in ((70, -104, 50), (62, -86, 130)):
        leaf(figure.pens["forearm_l"], x, y, 18, angle, MOSS)
    return figure


def foliage(pen, x, y, size, ramp):
    block(pen, placed("-1,.1 -.8,-.45 -.3,-.75 .4,-.7 .9,-.35 1,.2 .55,.55 -.5,.58", x, y, size), ramp, r=size * 0.12)


def crown(pen):
    for bough in ("8,-190 -18,-212 -52,-220", "14,-190 10,-226 20,-262", "22,-186 52,-204 84,-212", "18,-196 50,-246"):
        beam(pen, bough, 14, 5, CRUST)
    for x, y, size in ((-18, -252, 36), (58, -250, 36)):
        foliage(pen, x, y, size, far(PINE))
    for x, y, size in ((-54, -230, 33), (18, -270, 38), (90, -222, 33)):
        foliage(pen, x, y, size, PINE)
        for across, down in ((-0.6, 0.5), (0.1, 0.66), (0.62, 0.36)):
            berry(pen, x + across * size, y + down * size, 5.5)
        for across, down in ((-0.5, -0.2), (0.05, -0.4), (0.5, -0.15), (-0.05, 0.1)):
            pen.flat(ring(x + across * size, y + down * size, 3, 5), BONE[0], r=0)


def ladder(pen):
    """Somebody was picking when it happened."""
    for rung in range(-30, -200, -20):
        band(pen, placed(((-9, rung), (9, rung)), 104, -8, 1, -7), 3.4, HIDE[1])
    for x in (-10, 10):
        beam(pen, placed(((x, 0), (x, -206)), 104, -8, 1, -7), 5, 4, HIDE)


def widow(figure):
    block(upright(figure, "veil", "head"), "-10,-204 16,-212 38,-196 50,-160 62,-132 44,-138 30,-128 -14,-150", CRUST)
    torso = upright(figure, "torso", "body")
    block(torso, "-16,-20 2,-58 4,-92 -10,-122 -8,-146 12,-162 44,-148 48,-120 40,-90 46,-56 58,-33 51,-20", HIDE, r=4)
    for crack in ("6,-30 12,-62 10,-96", "50,-30 37,-58 34,-108", "26,-30 24,-56"):
        band(torso, crack, 5, HIDE[2], 1.5)
    torso.flat(ring(23, -80, 7, 6), HIDE[0], r=2).flat(ring(23, -80, 4.6, 6), INK, r=2)  # a knot hole
    block(
        torso, "-22,-132 -12,-150 12,-162 44,-152 58,-132 50,-100 40,-108 30,-96 22,-106 10,-90 2,-106 -12,-98", CRUST
    )
    for x, y in points("-6,-146 0,-141 8,-139 16,-141 24,-145 31,-150"):
        torso.flat(ring(x, y, 4.4, 6), BONE[0])
    berry(torso, 9, -130, 5.5)
    head = face(upright(figure, "head"), 6, -178, 1.5)
    block(head, "-18,-186 -14,-204 6,-212 26,-204 30,-170 22,-160 18,-188 0,-196", CRUST)
    for x, y in points("-14,-190 -7,-194 0,-196 8,-193 15,-190"):
        head.flat(ring(x, y, 3.4, 5), BONE[0], r=0)
    upright(figure, "jaw").flat("-7,-163 -3,-165.4 3,-163 -2,-161.6", INK)


def orchard(trees, turf):
    for x, y, size in ((-148, -52, 17), (-104, -56, 19), (-62, -80, 18)):
        beam(trees, ((x, y + 16), (x - 1, y - size)), 7, 4, CRUST)
        foliage(trees, x, y - size * 1.3, size, PINE)
        for across, down in ((-7, 3), (7, -2)):
            berry(trees, x + across, y - size * 1.3 + down, 3.4)
    block(turf, "-172,-20 110,-16 116,2 90,10 -150,10 -176,2", SOIL, 0, 3)
    for root in ("-166,-4 -180,-10 -186,-26", "-160,0 -180,2 -194,-8", "106,-2 122,-2 134,6"):
        beam(turf, root, 11, 2, PLUM)
    hem = "112,-10 84,-2 60,-10 30,0 0,-8 -32,0 -64,-8 -96,0 -126,-8 -152,-2 -174,-14"
    block(turf, f"-166,-44 -148,-56 -128,-42 -100,-56 -66,-84 -48,-80 -14,-48 30,-40 70,-42 100,-30 {hem}", MOSS, r=5)
    for row in ("-146,-50 -138,-12", "-100,-52 -90,-8", "-58,-78 -44,-40 -40,-8"):
        band(turf, row, 3, MOSS[2], 8)
    seam(turf, "-12,-47 30,-39 68,-41")
    for x, y in points("-118,-24 -72,-32 -66,-18 -14,-22 22,-16 -156,-24"):
        berry(turf, x, y, 3.2)
    block(turf, "62,-26 94,-26 89,-2 67,-2", RAMPS["straw"])  # the picker's basket
    band(turf, [polar(78, -26, 15, angle) for angle in range(-90, 91, 36)], 2.4, RAMPS["straw"][0])
    for x in (70, 78, 86):
        turf.flat(ring(x, -28, 4.4, 6), LIME[x == 78], r=1.4)
