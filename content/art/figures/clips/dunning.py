"""What Dunning does besides soldiering: he throws the beads of his abacus, and rings for his staff."""
from figures.clips import hurt
from figures.clips.drill import taunts
from figures.clips.poses import plus, sounds
from figures.clips.reloads import fumble, jam
from figures.clips.soldiers import soldier
from figures.motion import Clip

AT_SIDE = 6, 22, -56  # his rifle, while the far hand is busy


def dunning(figure):
    def at(x, y, **change):
        return {**plus(figure, {}, **change), "gun1": AT_SIDE, "hand_r": (x, y)}

    pluck = at(-12, -66, hip=(1, 5), body=-10, head=-22)
    back = at(30, -108, hip=(11, 2), body=26, head=10, receipt=26, foot_r=(5, -9, 16))
    flung = at(-54, -84, hip=(-13, 7), body=-24, head=-4, receipt=-46, foot_r=(-10, 0), foot_l=(0, -3, -24))
    throw = [
        (0, back),
        (0.1, flung, "fall"),
        (0.3, plus(figure, flung, body=-8, hand_r=(12, 34), receipt=20), "snap"),
        (0.75, {}),
    ]

    peer = at(-26, -88, hip=(-5, 3), body=-16, head=-14)
    ring = lambda way: at(-4 + 15 * way, -117, hip=(2, -3), body=8 + 4 * way, head=14, receipt=-20 - 18 * way)
    point = at(-50, -78, hip=(-9, 6), body=-16, receipt=-40, foot_r=(-8, 0))
    rings = [(0.2 + 0.14 * beat, ring((-1, 1)[beat % 2])) for beat in range(7)]

    kick = plus(figure, {}, hip=(3, 0), body=7, head=7, gun1=(7, -1, 6), receipt=-24)
    own = soldier(figure)
    own["Die_01"] = hurt.awaiting_words(figure, own["Die_01"])
    own["Run"].poses = [pose | {"receipt": (-26, -14, -30, -40)[key % 4]} for key, pose in enumerate(own["Run"].poses)]
    for flinch in "Dmg_02", "Dmg_03":
        del own[flinch]
    return own | {
        "Shoot": Clip(figure, [(0, {}), (0.05, {}), (0.09, kick, "snap"), (0.22, {})], events=[(0.05, "shoot")]),
        "Shoot_F": jam(figure),
        "Reload_01_Fail": fumble(figure),
        "Back_Roll": taunts(figure)["Back_Roll"],
        "Action_01": Clip(
            figure,
            [(0, {}), (0.08, pluck), (0.24, back), (0.3, back)],
            events=sounds(S_M_DUNNING_BEADS=0),
            show={"beads": [(0.08, "beads")]},
            aims=0,
        ),
        "Throw": Clip(figure, throw, events=[(0.1, "throw")], show={"beads": [(0, "beads"), (0.1, "")]}, aims=0),
        "Action_02": Clip(
            figure,
            [(0, {}), (0.2, peer), (0.45, plus(figure, peer, head=10)), (0.6, pluck)],
            events=sounds(S_M_DUNNING_TILL=0),
            aims=0,
        ),
        "Help": Clip(
            figure,
            [(0, pluck), *rings, (1.2, point, "fall"), (1.45, point), (1.7, {})],
            show={"bell": [(0.1, "bell"), (1.55, "")]},
            aims=0,
        ),
        # He is hit all the time, and a larger flinch would hide what he is doing.
        "Dmg_01": Clip(figure, [(0, plus(figure, {}, head=12)), (0.2, {})], only=["head"]),
    }
