"""Old Marrow: a miller mended into his millstones. One is his chest, the other his fist; the sails came along."""
from figures.beasts.briar_parts import BONE, CRUST, HIDE, LIME, PLUM, briar, teeth
from figures.beasts.carving import band, beam, block, placed, ring, upright
from figures.beasts.mended.parts import arm, boot, face, leaf, leg, seam
from figures.people.human import far
from kit.palette import INK, RAMPS, mix

FLOUR = BONE[0], RAMPS["salt"][0], RAMPS["salt"][1]
WHEAT = RAMPS["straw"]
STONE = tuple(mix(rock, salt, 0.3) for rock, salt in zip(RAMPS["rock"], RAMPS["salt"]))
ORDER = """post sails upper_arm_r forearm_r hand_r thigh_r shin_r foot_r shin_l thigh_l foot_l apron torso stone
    upper_arm_l forearm_l hand_l head jaw"""


def marrow(name="marrow"):
    figure = briar(name, ORDER, (16, -84), (-34, -176), (-1, -164), width=2)
    boot(*leg(figure, "r", "-2,-86 -24,-52 -16,-17", (34, 25, 17), CRUST, PLUM), 1.6, far(HIDE))
    boot(*leg(figure, "l", "30,-84 20,-48 38,-15", (36, 26, 18), CRUST, PLUM), 1.7, HIDE)
    sails(figure, 58, -214)
    apron = upright(figure, "apron", "hip")
    block(apron, "-32,-100 40,-96 36,-60 24,-44 16,-54 4,-38 -8,-50 -22,-40 -38,-52", FLOUR)
    for angle in (-16, 0, 16):  # the ears of wheat on every sack of his mill
        leaf(apron, 2, -54, 19, angle * 2.2, WHEAT, 0)
    torso = upright(figure, "torso", "body")
    block(torso, "-24,-84 -50,-140 -46,-178 -16,-200 24,-200 54,-178 60,-140 44,-84", PLUM, r=6)
    figure.joint("stone", "body", 0, -132)
    millstone(upright(figure, "stone"), 0, -132, 54)
    fist = arm(figure, "r", "-36,-166 -72,-138 -92,-100", (28, 21, 15), FLOUR)
    millstone(fist, -100, -68, 36)
    seam(fist, "-112,-101 -96,-104 -80,-98")
    arm(figure, "l", "48,-170 78,-134 66,-96", (30, 22, 14), FLOUR)
    miller(figure)
    return figure


def millstone(pen, x, y, radius):
    """Its dressed face, with sealwort in the eye and in a crack."""
    pen.sheet(ring(x, y, radius, 16), STONE[2], r=2)
    pen.flat(ring(x, y, radius * 0.9, 16), STONE[1], r=2)
    for angle in range(0, 360, 45):
        at = lambda outline: placed(outline, x, y, radius, angle)
        pen.flat(at(".06,-.26 .06,-.88 .36,-.8"), STONE[0], r=0)
        for furrow in ("0,-.24 0,-.88", ".17,-.44 .17,-.86", ".34,-.62 .34,-.81"):
            band(pen, at(furrow), radius * 0.045, RAMPS["rock"][2])
    seam(pen, placed("0,0 .3,.3 .36,.62 .62,.76", x, y, radius), radius * 0.06)
    for size, colour, corners in ((0.29, INK, 10), (0.23, LIME[1], 10), (0.14, LIME[0], 4)):
        pen.flat(ring(x, y, radius * size, corners), colour, r=1)


def sails(figure, x, y):
    figure.joint("sails", "body", x, y)
    beam(upright(figure, "post", "body"), ((x - 22, y + 40), (x, y)), 20, 12, CRUST)
    pen = upright(figure, "sails")
    for angle, long, cloth in ((-28, 92, 58), (62, 92, 88), (152, 84, 50), (242, 76, 70)):
        at = lambda outline: placed(outline, x, y, 1, angle)
        pen.sheet(at(f"2,-26 23,-26 23,{8 - cloth} 15,{-cloth} 9,{6 - cloth} 2,{-cloth}"), BONE[1], rim=0.6)
        for bar in range(26, long, 15):
            band(pen, at(f"0,{-bar} 27,{-bar}"), 2.6, HIDE[1])
        band(pen, at(f"24,-24 24,{6 - long}"), 2.6, HIDE[0])
        beam(pen, at(f"0,0 0,{-long}"), 8, 5, HIDE, tip=5)
    block(pen, ring(x, y, 11, 8), CRUST).flat(ring(x, y, 5, 6), LIME[1])


def miller(figure):
    """His cap is still white with flour. His beard has sprouted."""
    head = face(upright(figure, "head"), -46, -198, 1.6)
    head.flat("-64,-186 -38,-188 -42,-174 -60,-174", INK, r=2)
    teeth(head, "-61,-186 -58,-179 -55,-186", "-50,-187 -47,-179 -44,-187")
    block(head, "-74,-220 -60,-234 -30,-238 -12,-226 -16,-214 -28,-212 -66,-212", FLOUR, r=3)
    beam(head, "-25,-213 -50,-212 -80,-208", 8, 5, CRUST, 0)
    beard = upright(figure, "jaw")
    for x, y, long, angle in ((-28, -192, 34, 172), (-64, -178, 30, 200), (-36, -180, 38, 176), (-56, -177, 40, 190)):
        leaf(beard, x, y, long, angle, WHEAT)
    leaf(beard, -46, -178, 48, 183, (BONE[0], WHEAT[0], WHEAT[1]))
