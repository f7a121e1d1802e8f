"""Mandrake: a choir in one body. It has one gown, one book and roots for feet, and it still stands in rows."""
from figures.beasts.briar_parts import BONE, CRUST, HIDE, LIME, PLUM, briar
from figures.beasts.carving import band, beam, block, placed, polar, upright
from figures.beasts.mended.parts import arm, leaf, leg, seam
from figures.people.human import far
from kit.palette import INK, RAMPS
from kit.shapes import join

LINEN = BONE[0], RAMPS["salt"][0], RAMPS["salt"][1]
# Each singer behind the first: where the neck begins, the collar, the size and tilt of the head, the leaves on it.
VOICES = {
    "voice_1": ((-10, -130), (-18, -184), 0.95, -4, 3),
    "voice_2": ((14, -130), (22, -190), 0.85, 12, 2),
    "voice_3": ((-24, -120), (-50, -152), 0.85, -14, 2),
    "voice_4": ((26, -120), (52, -156), 0.95, 20, 3),
    "voice_5": ((14, -110), (25, -132), 1.0, 8, 0),
}
ORDER = f"""thigh_r shin_r foot_r thigh_l shin_l foot_l skirt {" ".join(list(VOICES)[:4])}
    upper_arm_r forearm_r hand_r torso upper_arm_l forearm_l hand_l voice_5 throat head jaw"""


def mandrake(name="mandrake"):
    figure = briar(name, ORDER, (7, -52), (-16, -128), (1, -112), width=1.8)
    for side, spots in (("r", "-6,-54 -22,-32 -16,-9"), ("l", "20,-52 10,-29 24,-7")):
        foot, ankle = leg(figure, side, spots, (20, 14, 9), PLUM)
        for root in ("0,-3 -10,2 -22,6", "0,-3 -3,3 -7,7", "0,-3 8,2 15,7"):
            beam(foot, placed(root, *ankle), 8, 1.5, PLUM if side == "l" else far(PLUM), 0.5)
    gown(figure)
    for voice, (root, collar, size, tilt, leaves) in VOICES.items():
        figure.joint(voice, "body", *root)
        pen = upright(figure, voice)
        beam(pen, (root, collar), 24, 13, CRUST)
        ruff(pen, *collar, size, tilt)
        singer(pen, *collar, size, tilt, leaves)
        mouth(pen, *collar, size, tilt)
    figure.joint("throat", "head", -16, -128)
    ruff(upright(figure, "throat"), -16, -126, 1.25, -4)
    singer(upright(figure, "head"), -16, -126, 1.25, -4, 0)
    mouth(upright(figure, "jaw"), -16, -126, 1.25, -4)
    figure.points["muzzle"] = "head", -6, -10
    book(arm(figure, "r", "-28,-110 -46,-88 -68,-96", (18, 17, 7), LINEN), -80, -104)
    baton = arm(figure, "l", "36,-110 60,-92 78,-110", (19, 15, 7), LINEN)
    band(baton, "78,-108 100,-146", 2.6, LIME[0], 1.2)
    return figure


def gown(figure):
    skirt = upright(figure, "skirt", "hip")
    for root in ("-34,-36 -42,-20 -54,-14", "0,-36 2,-20 -3,-10", "40,-36 46,-20 58,-16"):
        beam(skirt, root, 10, 1.5, far(PLUM), 0.5)
    block(skirt, "-32,-78 42,-78 56,-30 38,-34 28,-26 12,-32 -4,-25 -20,-32 -34,-26 -46,-32", CRUST)
    torso = upright(figure, "torso", "body")
    hem = "52,-54 40,-48 30,-55 18,-47 6,-54 -6,-46 -18,-54 -30,-47 -44,-55"
    folds = [(fold, LINEN[2]) for fold in ("-34,-120 -28,-44 -50,-44", "2,-104 10,-44 -4,-44", "34,-100 46,-44 34,-44")]
    torso.sheet(f"-36,-116 -22,-136 28,-138 42,-118 {hem}", LINEN[1], folds, r=2)
    seam(torso, "5,-132 -2,-110 -14,-90 -12,-70 -18,-53", 3.2)
    seam(torso, "-2,-110 16,-94 20,-72 28,-55", 3.2)


def ruff(pen, x, y, size, tilt):
    pleats = [polar(0, 0, (19, 15)[k % 2], k * 18) for k in range(20)]
    block(pen, placed([(px, py * 0.45) for px, py in pleats], x, y, size, tilt), BONE, 0.6, 0.4)


def singer(pen, x, y, size, tilt, leaves):
    """A head like a turnip above the collar at x, y, with its eyes shut."""
    at = lambda outline: placed(outline, x, y, size, tilt)
    for k in range(leaves):
        leaf(pen, *polar(x, y, 28 * size, tilt), 24 * size, tilt + (k - (leaves - 1) / 2) * 36, RAMPS["moss"])
    block(pen, at("6,-1 12,-12 12,-24 4,-32 -6,-32 -13,-24 -13,-10 -8,1"), PLUM, 0.9, 3)
    for lid in ("-12,-22 -9,-19.4 -6,-21", "-2,-21 1.5,-19 5,-21.6"):
        band(pen, at(lid), 1.7 * size, INK)


def mouth(pen, x, y, size, tilt):
    oval = lambda wide, high: join(
        [(-4 + px * wide, -8.5 + py * high) for px, py in (polar(0, 0, 1, k * 60) for k in range(6))]
    )
    for wide, high, colour in ((6.4, 8, INK), (4, 5.4, LIME[1]), (2.2, 3.2, LIME[0])):
        pen.flat(placed(oval(wide, high), x, y, size, tilt), colour, r=wide * 0.4)


def book(pen, x, y):
    at = lambda outline: placed(outline, x, y, 1, 14)
    pen.sheet(at("-20,-12 0,-6 20,-12 19,11 0,16 -19,11"), HIDE[1], rim=0.6)
    pen.flat(at("-17,-16 0,-9 0,12 -16,7"), BONE[1]).flat(at("17,-16 0,-9 0,12 16,7"), BONE[0])
    for row in (-8, -3, 2):
        for side in (-1, 1):
            band(pen, at(f"{side * 3},{row + 4} {side * 13},{row}"), 1.3, CRUST[1])
