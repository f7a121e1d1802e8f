"""People: one skeleton for all of them, stances for it, and the body parts that are drawn alike.

Clothes (sleeves, gaiters, shoulder pads, collars, capes) belong to the body; what can be changed lies in slots of its
own: headgear, vest, pack, hand_*, foot_*, shield and the weapon with its parts.
"""
from figures.rig import Figure
from kit.palette import INK, RAMPS, RIM

CYAN = RAMPS["cyan"]
GUN_PARTS = "muzzle magazine grip gun1 stock sight laser lamp"
ORDER = (
    "coat_r upper_arm_r forearm_r mast back pack thigh_r shin_r foot_r foot_l shin_l "
    "thigh_l torso skirt vest coat_l head beard hair eyes headgear crest collar belt "
    f"hand_r gun2 shield {GUN_PARTS} upper_arm_l forearm_l hand_l"
)

# hip, lean of the body, ankles (r = far side, l = near side); the weapon sits on `aim`, in the middle of the shoulders
FIRE = dict(hip=(0, -50), body=-6, foot_r=(-15, -9, 0), foot_l=(13, -5, 0))
WIDE = dict(hip=(0, -47), body=-7, foot_r=(-19, -9, 0), foot_l=(18, -4, 0))
STAND = dict(hip=(0, -53.6), body=0, foot_r=(-7.5, -7.4, 0), foot_l=(6.5, -5, 0))
UPRIGHT = dict(hip=(0, -53.8), body=0, foot_r=(-6, -5.8, 0), foot_l=(5.5, -5, 0))  # no knee shows through a skirt


def human(
    name,
    faction,
    stance=FIRE,
    width=1.5,
    legs=(25, 24),
    neck=(-1, -36),
    arms=((-7.5, -30, 17, 16.5), (7, -30.5, 17, 16.5)),
    hips=(-3.2, 3),
    sole=(-9, 5),
):
    """Bones of a person. Taller people have the same ones, only longer: thigh and shin, neck, shoulders with both arms,
    hips, tip of the foot.
    """
    figure = Figure(name, RIM[faction], width, ORDER)
    (rx, ry, *_), (lx, ly, *_) = arms
    figure.joint("hip", "root", 0, 0)
    figure.joint("body", "hip", 0, 0)
    figure.joint("head", "body", *neck)
    figure.joint("mast", "body", 13, -32)
    figure.joint("aim", "body", (rx + lx) / 2, (ry + ly) / 2)
    for tool, parent in (("gun1", "aim"), ("gun2", "aim"), ("guard", "aim"), ("shield", "guard")):
        figure.joint(tool, parent, (rx + lx) / 2, (ry + ly) / 2)
    figure.joint("mag", "gun1", *figure.rest["gun1"])
    figure.joint("aim_target", "root", -200, -80)
    for side, x, y, (sx, sy, upper, fore) in (("r", hips[0], -1, arms[0]), ("l", hips[1], 0, arms[1])):
        figure.limb(
            "hip",
            True,
            1,
            **{f"thigh_{side}": (x, y), f"shin_{side}": (x, y + legs[0]), f"foot_{side}": (x, y + sum(legs))},
        )
        figure.limb(
            "aim",
            False,
            -1,
            **{
                f"upper_arm_{side}": (sx, sy),
                f"forearm_{side}": (sx, sy + upper),
                f"hand_{side}": (sx, sy + upper + fore),
            },
        )
        figure.points[f"sole_{side}"] = f"foot_{side}", *sole
    figure.slots = {"headgear": "head", "vest": "body", "pack": "body", "shield": "shield", "gun2": "gun2"} | {
        part: "mag" if part == "magazine" else "gun1" for part in GUN_PARTS.split()
    }
    figure.level |= {"head", "aim"}
    figure.stance = dict(stance)
    return figure


def free(figure, hand, at, low):
    """A hand without a weapon: its place and angle on `aim` in a fight and otherwise."""
    figure.stance["gun2"] = at
    figure.low["gun2"] = low
    figure.port["gun2"] = low
    figure.follow[hand] = "gun2", 0, 0, 0


def far(ramp):
    """Limbs on the far side are one tone darker."""
    return ramp[1], ramp[2], ramp[2]


def sides(*ramps):
    """Far and near side with their tones and the width of their rim."""
    return ("r", 0.6, *(far(ramp) for ramp in ramps)), ("l", 1, *ramps)


def legs(figure, cloth, pad, gaiter, bulk=1.0):
    """Thighs, knee pads, shins in gaiters; b is the bulk."""
    for side, rim, cloth, pad, gaiter in sides(cloth, pad, gaiter):
        figure.part(f"thigh_{side}").sheet(
            f"{-5.6*bulk},-1 {-3*bulk},-5 {3*bulk},-5 {6*bulk},-1 {6.4*bulk},7 {4.6*bulk},26 {-4*bulk},27 {-6*bulk},10",
            cloth[1],
            [(f"-12,-6 {-2*bulk},-6 {-3*bulk},12 -1,18 -1,30 -12,30", cloth[2]), ("-1,18 9,13 9,16 0,23", cloth[2])],
            rim,
            r=2.2,
        )
        shin = figure.part(f"shin_{side}")
        shin.sheet(
            f"{-4.4*bulk},-3 {4*bulk},-3 {5.4*bulk},6 {3.8*bulk},24 {-3.6*bulk},24 {-4.4*bulk},8",
            cloth[1],
            [
                ("-9,-4 -1,-4 -1,12 0,26 -9,26", cloth[2]),
                ("-9,10 9,7.6 9,27 -9,27", gaiter[1], 0),
                ("-9,10 -.6,9 -.4,27 -9,27", gaiter[2], 0),
            ],
            rim,
            r=1.6,
        )
        shin.sheet(
            f"{-5.8*bulk},-3 {1.6*bulk},-4.6 {2.6*bulk},1.6 {.4*bulk},6.8 {-4.6*bulk},6.4",
            pad[1],
            [("-9,1.4 4,.4 4,9 -9,9", pad[2], 0)],
            0,
            r=1,
        )


def feet(figure, boot):
    for side, rim, boot in sides(boot):
        figure.part(f"foot_{side}").sheet(
            "-3.8,-4 3.8,-4 4.6,1 4.8,5 -10.2,5 -10.8,2.4 -8.6,.4 -4.8,-.8",
            boot[1],
            [("-12,-6 -3,-6 -5,.6 -12,3.3", boot[2]), ("-12,3.2 6,3.2 6,6 -12,6", INK, 0)],
            rim * 0.8,
            r=1,
        )


def arms(figure, sleeve, fore=None, bulk=1.0):
    for side, rim, sleeve, fore in sides(sleeve, fore or sleeve):
        figure.part(f"upper_arm_{side}").sheet(
            f"{-4*bulk},-3 0,-4.6 {4*bulk},-3 {4.5*bulk},6 {3.5*bulk},18.5 {-3.5*bulk},18.5 {-4.5*bulk},6",
            sleeve[1],
            [("-9,9 9,13 9,24 -9,24", sleeve[2])],
            rim,
            r=2.2,
        )
        figure.part(f"forearm_{side}").sheet(
            f"{-3.6*bulk},-2.4 {3.6*bulk},-2.4 {4*bulk},4 {2.6*bulk},16.5 {-2.6*bulk},16.5 {-4*bulk},4",
            fore[1],
            [(f"{.4*bulk},-6 9,-6 9,20 {.2*bulk},20", fore[2])],
            rim,
            r=1.4,
        )


def hands(figure, glove, scale=1):
    for side, _, glove in sides(glove):
        figure.part(f"hand_{side}", scale=scale).sheet(
            "-2.6,-1.8 2.6,-1.8 3.3,1.6 2.8,4 1.2,5.2 -1.9,4.9 -3.3,2.4",
            glove[1],
            [("-4,2.2 -.6,1.2 4,2.4 4,7 -4,7", glove[2]), ("-.5,1.6 .1,1.6 0,6 -.6,6", glove[1], 0)],
            0.7 if side == "l" else 0.5,
            r=0.8,
        )


def pad(figure, ramp, bulk=1.0, stripe=CYAN[1]):
    """Padded shoulder of the near sleeve."""
    upper_arm_l = figure.pens["upper_arm_l"]
    upper_arm_l.sheet(
        f"{-5.4*bulk},-2.6 {-2*bulk},-6 {3.6*bulk},-5.8 {6*bulk},-2 {5.6*bulk},6 {-.5*bulk},8.6 {-5.4*bulk},5.4",
        ramp[1],
        [("-9,2.4 9,0 9,12 -9,12", ramp[2])],
        r=1,
    )
    if stripe:
        upper_arm_l.flat(f"{-2.2*bulk},-4.4 {.6*bulk},-4.6 {1.4*bulk},6.4 {-1.4*bulk},7", stripe, r=0)


def face(figure, skin, hair):
    light, base, shade = skin
    head = figure.part("head")
    head.flat("-3.4,-6 4.6,-7 5.4,2.6 -3.6,2.6", shade, r=0.6)
    head.sheet(
        "-7.2,-16.4 -7.9,-13.2 -7.2,-11.4 -7.7,-9 -6.8,-5.4 -5.2,-2.4 "
        "-2.2,-1.8 2.8,-5 4,-9 7,-14 4,-21 -3,-22 -6.4,-20",
        base,
        [
            ("1,-4 -1.6,-7.4 .4,-12 5,-14 9,-10 4,0 -6,0 -5,-2.6", shade),
            ("-9,-16 -4.8,-16 -5,-12.6 -4.6,-9 -9,-8.8", light),
        ],
        0,
        r=1.2,
    )
    head.flat("-5.9,-12 -7.9,-7.6 -4.9,-7.4", shade, r=0.3)
    head.flat("-4.4,-12.2 -1.2,-12.6 -1.4,-10.9 -3.9,-10.6", INK, r=0.3).flat(
        "-7.5,-12.2 -6.2,-12.3 -6.3,-10.8 -7.3,-10.8", INK, r=0.2
    )
    head.flat("-4.8,-13.8 -.8,-14.6 -.8,-13.4 -4.6,-12.9", hair, r=0.2).flat(
        "-8,-13.8 -6.2,-13.6 -6.2,-12.9 -7.9,-12.9", hair, r=0.2
    )
    head.flat("-6.5,-5.5 -3,-5.6 -3.2,-4.8 -6.3,-4.7", shade, r=0.2)
    return head


def torso(figure, cloth, bulk=1.0):
    return figure.part("torso", "body").sheet(
        f"-7.5,4 -8,-4 -6.6,-12 {-9.5*bulk},-22 {-9.8*bulk},-30 -6,-34.5 -1,-36.5 4,-36 "
        f"{9.5*bulk},-33 {10.5*bulk},-28 {8.8*bulk},-20 7.2,-12 8.8,-4 8.4,4",
        cloth[1],
        [("-14,-40 -3,-40 -2,-10 -3,6 -14,6", cloth[2]), ("-2,-12 9,-9 9,-7 -2,-7", cloth[2])],
        r=2,
    )
