"""Dock: a stevedore and a night watchman who stood back to back. They have one pair of legs between them."""
from figures.beasts.briar_parts import BONE, CRUST, HIDE, LIME, PLUM, briar, quill, teeth
from figures.beasts.carving import band, beam, block, limb, placed, ring, upright
from figures.beasts.mended.parts import arm, boot, face, leaf, leg, seam
from kit.palette import INK, RAMPS

OILSKIN, JERSEY, WOOL = RAMPS["amber"], RAMPS["water"], RAMPS["heather"]
ORDER = """thigh_r shin_r foot_r shin_l thigh_l foot_l lantern upper_arm_r forearm_r hand_r torso twin
    upper_arm_l forearm_l hand_l jaw head"""


def dock(name="dock"):
    figure = briar(name, ORDER, (14, -52), (-32, -120), (0, -111), width=1.8)
    boot(*leg(figure, "r", "4,-54 -10,-34 -4,-12", (26, 20, 16), WOOL), 1.1, HIDE)
    boot(*leg(figure, "l", "24,-54 22,-31 32,-8", (15, 11, 9), PLUM), 0.9, CRUST)
    bodies(upright(figure, "torso", "body"))
    stevedore(figure)
    watchman(figure)
    return figure


def bodies(pen):
    block(pen, "12,-46 10,-84 22,-108 32,-130 48,-132 56,-120 44,-90 38,-66 46,-36 36,-42 30,-32 22,-42", OILSKIN, r=2)
    for x, y in ((45, -112), (39, -98), (34, -84)):
        pen.flat(ring(x, y, 2, 6), INK)
    for splinter in ((-12, -126, -6, -146), (-2, -118, 10, -134)):
        quill(pen, *splinter, 5)
    block(pen, "16,-44 -12,-44 -18,-64 -38,-84 -44,-110 -28,-130 -6,-128 10,-112 20,-92 12,-76 20,-60", JERSEY, r=4)
    for stripe in ("-41,-113 -10,-119 4,-117", "-41,-99 -6,-106 14,-103", "-36,-85 -2,-93 18,-91"):
        band(pen, stripe, 3, BONE[1])
    block(pen, "-26,-74 13,-78 20,-60 16,-42 -13,-42 -18,-62", WOOL, 0)
    band(pen, "-19,-64 14,-64 39,-68", 5.5, HIDE[2])  # one belt has to do for both
    seam(pen, "14,-108 20,-92 12,-76 20,-60 16,-42", 4.4)
    for angle, long in ((-12, 24), (18, 18)):
        leaf(pen, 15, -106, long, angle, LIME)


def stevedore(figure):
    """He faces the way they go, and walks on his fist."""
    joints = dict(upper_arm_l=(-22, -100), forearm_l=(-26, -62), hand_l=(-52, -28))
    fist = limb(figure, "aim", joints, (24, 20, 26), PLUM, True)
    block(fist, "-68,-30 -54,-40 -36,-32 -32,-12 -40,0 -66,0 -73,-12", CRUST, r=3)
    for x in (-62, -53, -44):
        band(fist, ((x - 1, -15), (x, -1)), 2, INK)
    seam(fist, "-68,-31 -54,-39 -36,-31", 3)
    jaw = upright(figure, "jaw")
    block(jaw, "-26,-122 -58,-118 -60,-106 -48,-100 -30,-106", PLUM, 0, 2)
    teeth(jaw, "-58,-116 -57,-125 -53,-117", "-47,-117 -45,-124 -42,-118")
    head = face(upright(figure, "head"), -42, -133, 1.15)
    band(head, "-56,-119 -36,-120", 3, INK)
    teeth(head, "-56,-117 -55,-126 -51,-117", "-45,-118 -43,-125 -40,-118")
    block(head, "-66,-140 -54,-145 -50,-154 -32,-156 -24,-146 -27,-139 -50,-141", CRUST)


def watchman(figure):
    """He faces the way they came, and still holds up his lantern."""
    figure.joint("twin", "body", 42, -130)
    head = upright(figure, "twin")
    beam(head, "41,-126 45,-142", 10, 8, PLUM)
    face(head, 46, -150, 0.9, -1).flat("49,-142 54,-143 54,-138 50,-138", INK, r=1.4)
    block(head, "22,-148 33,-160 36,-172 50,-175 57,-164 68,-160 66,-156 40,-157 32,-147", OILSKIN)
    arm(figure, "r", "46,-118 66,-102 82,-122", (12, 9, 6), OILSKIN)
    figure.joint("lantern", "hand_r", 88, -128)
    figure.level.add("lantern")
    lantern, at = upright(figure, "lantern"), lambda outline: placed(outline, 90, -128)
    band(lantern, at("0,0 0,12"), 1.8, CRUST[0])
    block(lantern, at("-3,9 3,9 9,16 7,35 -7,35 -9,16"), CRUST)
    lantern.flat(at("-6,17 6,17 4.6,31 -4.6,31"), LIME[1]).flat(at("0,18 3,25 0,30 -3,25"), LIME[0])
