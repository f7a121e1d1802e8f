"""What people do with their hands when they don't fight. The near one keeps the weapon, muzzle down; a shield is put on
the ground.
"""
from figures.clips.poses import LIE, plus
from figures.motion import Clip
from figures.people.gear import rod
from figures.people.armoury import rifle
from figures.people.human import STAND, human

AT_SIDE = {**STAND, "gun1": (5, 27, -62), "shield_down": (-46, -39, 3)}
BEHIND = {**AT_SIDE, "shield_down": (44, -39, 5)}
KNEEL = {
    **BEHIND,
    "hip": (5, -31),
    "body": -17,
    "head": -16,
    "foot_r": (-17, -7.4, 0),
    "foot_l": (34, -10, -82),
    "gun1": (12, 21, -32),
}
SIT = {
    **AT_SIDE,
    "hip": (10, -36),
    "body": -12,
    "head": -6,
    "foot_r": (-19, -7.4, 0),
    "foot_l": (-9, -5, 0),
    "gun1": (-4, 26, 8),
}


def chores():
    """Clips by name, and the figure that does them."""
    figure = human("", "squad").wear(rifle)
    figure.stance["shield"] = 0, 0, 0
    at = lambda pose, x, y, **more: {**plus(figure, pose, **more), "hand_r": (x, y)}
    pouch = at(AT_SIDE, -9, -49, body=-3, head=-8)
    mouth = at(AT_SIDE, -15, -83, head=3)
    own = {
        "UseItem_01": dress(figure, at, pouch),
        "UseItem_02": drink(figure, at, pouch),
        "UseItem_03": first_aid(figure, at, pouch),
        "Walkie_Talkie": Clip(
            figure,
            [
                (0, AT_SIDE),
                (0.35, pouch),
                (0.45, pouch),
                (0.8, mouth),
                (1.4, plus(figure, mouth, head=-4, body=-2)),
                (1.9, plus(figure, mouth, head=3)),
                (2.5, plus(figure, mouth, head=-3, body=-1)),
                (2.9, mouth),
                (3.3, pouch),
                (3.7, AT_SIDE),
            ],
            show={"Item": [(0, ""), (0.4, "handset"), (3.3, "")]},
        ),
    }
    return figure, own | search(figure, at) | rest(figure, at)


def dress(figure, at, pouch):
    """A dressing, wound round the near thigh."""
    stoop = plus(figure, AT_SIDE, hip=(2, 8), body=-24, head=-18)
    turns = [(-10, -44), (4, -37), (-2, -32), (-12, -40), (4, -34), (-3, -29)]
    return Clip(
        figure,
        [
            (0, AT_SIDE),
            (0.3, pouch),
            (0.4, pouch),
            *[(0.66 + 0.17 * k, at(stoop, x, y)) for k, (x, y) in enumerate(turns)],
            (1.66, at(plus(figure, stoop, hip=(0, 2)), -4, -34)),
            (2.1, AT_SIDE),
        ],
        show={"Item": [(0, ""), (0.35, "dressing"), (1.6, "")]},
    )


def drink(figure, at, pouch):
    """The head goes back, and twice more."""
    lips, gulp = at(AT_SIDE, -17, -86, body=4, head=16), at(AT_SIDE, -14, -91, body=7, head=26)
    return Clip(
        figure,
        [
            (0, AT_SIDE),
            (0.3, pouch),
            (0.4, pouch),
            (0.8, lips),
            (1.05, gulp),
            (1.25, plus(figure, lips, head=3)),
            (1.5, gulp),
            (1.8, at(AT_SIDE, -16, -66, head=-4)),
            (2.1, pouch),
            (2.5, AT_SIDE),
        ],
        show={"Item": [(0, ""), (0.35, "flask"), (2.1, "")]},
    )


def first_aid(figure, at, pouch):
    """Opened on the knee, pressed on the ribs; then one can stand up straight again."""
    bent = plus(figure, AT_SIDE, hip=(2, 9), body=-22, head=-16)
    press = at(plus(figure, bent, body=5), -3, -62)
    return Clip(
        figure,
        [
            (0, plus(figure, AT_SIDE, hip=(0, 2), body=-12, head=-8)),
            (0.35, pouch),
            (0.45, pouch),
            (0.8, at(bent, -14, -44)),
            (1.15, at(bent, -15, -46)),
            (1.4, press),
            (1.5, plus(figure, press, body=-5, head=-8), "fall"),
            (2, plus(figure, press, body=-3)),
            (2.4, at(AT_SIDE, -14, -56, body=5, head=10)),
            (2.8, AT_SIDE),
        ],
        show={"Item": [(0, ""), (0.4, "kit"), (1.3, "dressing"), (2, "")]},
    )


def search(figure, at):
    """On one knee, an arm deep in somebody's things; then up with what was there."""
    reach = [
        at(KNEEL, x, y, body=lean, head=nod)
        for x, y, lean, nod in ((-39, -27, -4, 0), (-31, -16, -9, -4), (-44, -18, -12, -2), (-35, -31, 0, 4))
    ]
    found = at(KNEEL, -22, -58, body=9, head=2)
    return {
        "Gathering_C_Loop": Clip(figure, [(0.32 * k, pose) for k, pose in enumerate(reach + reach[:1])], loop=True),
        "Gathering_C_End": Clip(
            figure,
            [
                (0, reach[0]),
                (0.25, reach[1]),
                (0.55, found),
                (0.85, plus(figure, found, head=-3)),
                (1.2, at(BEHIND, -8, -52, hip=(1, 3), body=-6)),
                (1.5, BEHIND),
            ],
            show={"Item": [(0, ""), (0.3, "parcel"), (1.2, "")]},
        ),
    }


def rest(figure, at):
    """On anything as high as a crate; and back on one's feet."""
    sit = at(SIT, -17, -43)
    push = {
        **BEHIND,
        "hip": (14, -31, -52),
        "body": -16,
        "head": -30,
        "foot_r": (46, -15, -80),
        "foot_l": (40, -9, -76),
        "hand_r": (-32, -6),
        "gun1_down": (-22, -3, 4),
    }
    knee = at(KNEEL, -16, -38, body=-8)
    return {
        "Sit": Clip(
            figure,
            [
                (0, sit),
                (1, plus(figure, sit, body=1.4, head=2)),
                (2.1, plus(figure, sit, body=-1, head=-5)),
                (3.6, sit),
            ],
            loop=True,
        ),
        "Get_Up": Clip(
            figure,
            [
                (0, LIE),
                (0.3, plus(figure, LIE, head=-8, body=-3)),
                (0.7, push),
                (0.85, plus(figure, push, hip=(0, 2))),
                (1.25, knee),
                (1.4, plus(figure, knee, hip=(0, 1))),
                (1.9, BEHIND),
            ],
        ),
    }


# --- fishing ------------------------------------------------------------------------------
def fishing():
    """Clips by name, and the figure with its rod. Times of a cast: the whip at 1.2, the float on the water at 1.65."""
    figure = human("", "squad").wear(rifle, rod)
    figure.follow.update(hand_l=("gun2", 10, 0, 60), hand_r=("gun2", -3, 0, 30))
    figure.stance |= {**STAND, "gun2": (0, 0, 0), "hip": (0, -51), "foot_r": (-13, -8.4, 0), "foot_l": (12, -5, 0)}

    def hold(x, y, angle, bend=0, line=0, **body):
        """The rod at a place and angle; how far it bends, and how the line hangs from its tip."""
        way = angle + bend * 6
        return {
            **plus(figure, {}, **body),
            "gun2": (x, y, angle),
            "rod02": bend,
            "rod03": bend * 2,
            "rod04h": bend * 3,
            "line": line - way,
        }

    wait = hold(-16, 22, 36, -1, 8)
    tight = hold(-14, 18, 44, -6, 12, hip=(3, 2), body=6)
    pull = hold(-8, 12, 62, -9, 14, hip=(6, 4), body=14, head=6)
    shown = {slot: [(0, "rod")] for slot in ("Rod_1", "Rod_2", "Rod_3", "Rod_4", "Line")}
    own = {
        "Fishing_StandBy": [
            (0, wait),
            (1.1, hold(-16, 22.6, 37, -1, 9, body=0.8, head=-2)),
            (2.1, hold(-16, 21.6, 36, -1, 7, body=-0.4)),
            (3, wait),
        ],
        "Fishing_Start": [
            (0, hold(-15, 22, 44, 0, 4)),
            (0.5, hold(-4, 2, 96, 2, -14, hip=(4, 1), body=7)),
            (0.95, hold(6, -10, 138, 3, 6, hip=(6, 2), body=12, head=5)),
            (1.08, hold(6, -10, 140, 4, -20, hip=(6, 2), body=12, head=5)),
            (1.22, hold(-16, 4, 52, 9, -130, hip=(-4, 1), body=-8), "fall"),
            (1.36, hold(-23, 18, 10, -5, -270, hip=(-7, 2), body=-14, head=2)),
            (1.65, hold(-21, 22, 18, -1, -320, hip=(-5, 2), body=-9)),
            (2.1, hold(-16, 22, 36, -1, -352)),
        ],
        "Fishing_Bite": [
            (0, tight),
            (0.12, hold(-15, 20, 40, -8, 15, hip=(2, 3), body=4)),
            (0.26, tight),
            (0.4, hold(-14, 17, 46, -5, 10, hip=(4, 2), body=8)),
            (0.52, tight),
        ],
        "Fishing_Bite_Action": [
            (0, tight),
            (0.14, hold(-17, 22, 34, -7, 14, hip=(-1, 4), body=-3)),
            (0.36, pull, "snap"),
            (0.5, tight),
        ],
        "Fishing_Success": [
            (0, pull),
            (0.18, hold(-17, 20, 40, -9, 14, hip=(0, 4), body=-2)),
            (0.42, hold(-4, 4, 84, -5, 30, hip=(5, 2), body=12, head=6), "snap"),
            (0.7, hold(-6, 8, 76, -1, -16, hip=(3, 1), body=6)),
            (1, hold(-7, 9, 74, -1, 7, body=4)),
            (1.3, hold(-7, 9, 74, -1, -3, body=3)),
            (1.8, hold(-7, 9, 74, -1, 0, body=3, head=-4)),
        ],
        "Fishing_Fail": [
            (0, pull),
            (0.18, plus(figure, pull, body=3)),
            (0.36, hold(2, 0, 112, 4, 70, hip=(12, 3), body=22, head=10, foot_r=(4, 0)), "snap"),
            (0.6, hold(-6, 10, 84, -1, -24, hip=(6, 2), body=8)),
            (0.95, hold(-13, 22, 52, -1, 10, body=-7, head=-14)),
            (1.5, hold(-15, 25, 40, -1, 0, body=-10, head=-18)),
            (1.9, wait),
        ],
    }
    return figure, {
        name: Clip(figure, keys, loop=name in ("Fishing_StandBy", "Fishing_Bite"), show=shown)
        for name, keys in own.items()
    }
