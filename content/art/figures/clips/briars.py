"""What single Briars do in a way of their own."""
from math import dist

from figures.clips.beasts import HABITS, IN_A_BLOW, beast, moved
from figures.clips.gaits import rush
from figures.clips.hurt import ending_in_dust
from figures.clips.poses import plus
from figures.motion import Clip


def strike(figure, keys):
    return Clip(figure, keys, events=[(HABITS[figure.name]["blow_at"], "slash")], aims=IN_A_BLOW)


def burr(figure):
    """Heaves its club over its back and comes down with it; getting it off the ground again takes longest."""
    club = lambda upper, fore, **change: {**moved(figure, **change), "upper_arm_l": upper, "forearm_l": fore}
    down = dict(hip=(-17, 13), body=-30, head=-6, jaw=-22, sole_l=(-16, 0), upper_arm_r=-40)
    keys = [
        (0, figure.low),
        (0.13, club(-160, -30, hip=(9, -2), body=24, head=20, jaw=-20, sole_l=(4, -10), upper_arm_r=40), "snap"),
        (0.18, club(-184, -44, hip=(8, -3), body=26, head=22, jaw=-24, sole_l=(0, -12), upper_arm_r=46)),
        (0.25, club(-256, -10, **down), "fall"),
        (0.31, club(-272, -6, **down | dict(hip=(-19, 17), body=-36, head=-20)), "snap"),
        (0.52, club(-274, -6, **down | dict(hip=(-15, 14), body=-30, head=4, jaw=-6))),
        (0.72, club(-350, 14, hip=(0, 4), body=6, head=8, sole_l=(-8, -5))),
        (0.9, club(figure.read("upper_arm_l")[2] - 360, figure.read("forearm_l")[2])),
    ]
    return beast(figure) | {"Shoot": strike(figure, keys)}


def nettle(figure):
    """Coils up, springs at its prey with one claw and rakes after it with the other."""
    at = lambda near, far, **change: {**moved(figure, **change), "hand_l": near, "hand_r": far}
    keys = [
        (0, figure.low),
        (0.09, at((22, -88), (-12, -92), hip=(10, 7), body=30, head=16, jaw=-22), "snap"),
        (0.12, at((24, -94), (-8, -98), hip=(11, 8), body=33, head=18, jaw=-26)),
        (0.175, at((-84, -52), (-56, -92), hip=(-26, -5), body=-6, head=-8, jaw=-26, sole_r=(-26, -8)), "fall"),
        (0.25, at((-50, -20), (-92, -50), hip=(-28, 3), body=-12, head=-12, jaw=-8, sole_r=(-30, 0)), "snap"),
        (0.34, at((-34, -18), (-62, -16), hip=(-22, 6), body=-12, head=-4, sole_r=(-30, 0))),
        (0.46, at((-28, -20), (-48, -24), hip=(-6, 1), sole_r=(-12, -7))),
        (0.6, figure.low),
    ]
    return beast(figure) | {"Shoot": strike(figure, keys)}


def thistle(figure):
    """Leans back to fill its sac, trembles, and retches; the thorn leaves at the end of that."""
    full = dict(hip=(11, -2), body=24, head=44, upper_arm_l=-50, upper_arm_r=30)
    keys = [
        (0, figure.low),
        (0.24, moved(figure, **full)),
        (0.3, moved(figure, **full | dict(hip=(13, -3), body=27, head=38))),
        (0.37, moved(figure, **full | dict(hip=(11, -2), body=28, head=50))),
        (0.45, moved(figure, hip=(-13, 8), body=-17, head=-10, upper_arm_l=-70, upper_arm_r=-60), "fall"),
        (0.5, moved(figure, hip=(-4, 9), body=-6, head=4, upper_arm_l=-30, upper_arm_r=-30), "snap"),
        (0.6, figure.low),
    ]
    return beast(figure) | {"Shoot": strike(figure, keys)}


def apart(figure, pose, way):
    """The balls of a puffball drift away from the glow between them."""
    out, (_, cx, cy, _) = dict(pose), figure.bones["core"]
    for name, (_, x, y, _) in figure.bones.items():
        if name[:4] == "ball":
            far = max(20, dist((x, y), (cx, cy)))
            out[name] = x + (x - cx) / far * way, y + (y - cy) / far * way
    return out


def teasel(figure):
    """It leaps, too."""
    air = lambda x, y, angle, **more: plus(
        figure,
        figure.low,
        hip=(x, y),
        body=angle,
        hand_l=(x - 14, y + 8),
        hand_r=(x - 16, y + 8),
        sole_l=(x + 12, y + 6),
        sole_r=(x + 14, y + 6),
        **more
    )
    crouch = plus(figure, figure.low, hip=(6, 8), body=-4, head=-6, tail=12)
    return beast(figure) | {
        "Atk3": Clip(
            figure,
            [
                (0, figure.low),
                (0.16, crouch),
                (0.22, crouch),
                (0.4, air(-6, -34, 8, head=10, jaw=-20, tail=-20), "snap"),
                (0.62, air(-8, -22, -7, head=-6, jaw=-24, tail=16)),
                (0.74, plus(figure, figure.low, hip=(-4, 9), body=-3, head=4), "fall"),
                (1, figure.low),
            ],
        )
    }


def hogweed(figure):
    """It charges, head down, and throws it up in the end."""
    own, blow_at = beast(figure), 2.6
    run = Clip(
        figure, list(zip([k * 0.5 for k in own["Run"].times], own["Run"].poses)), loop=True, stride=own["Run"].stride
    )
    ram = lambda pose, share: plus(figure, pose, hip=(-6 * min(1, share * 4), 3), head=-18 if share < 0.97 else 26)
    return own | {"Atk2": rush(figure, run, blow_at, ram, events=[(blow_at, "slash")])}


def puffball(figure):
    own, blow_at = beast(figure), HABITS["puffball"]["blow_at"]
    breaths = dict(
        Idle=(0, 3.5, 1, 0), Provoke_01=(0, 9, 5, 9, 5, 0), Dmg_02=(-3, -5, 2, 0), Die_01=(0, -4, 2, -7, -6, -7, -7)
    )
    for name, ways in breaths.items():
        own[name].poses = [apart(figure, pose, way) for pose, way in zip(own[name].poses, ways)]
    return own | {
        "Shoot": rush(
            figure,
            own["Run"],
            blow_at,
            lambda pose, share: apart(figure, pose, 17 * share**1.6),
            events=[(blow_at, "slash")],
        )
    }


def samara(figure):
    """Its wings beat, and turn round it when it flies. The burst comes at the end of a dive."""
    at = lambda x, y, angle=0, turned=0, beat=0: plus(
        figure, {}, body=(x, y, angle), rotor=turned, wing_l=-beat, wing_r=beat, roots=-angle * 0.6
    )
    spin = lambda time, *keys: [(time * k / 4, at(*pose, turned=90 * k), "even") for k, pose in enumerate(keys)]
    fall, low = at(4, 42, 24, -34, -4), at(2, 46, 14, -32, -4)
    return {
        "Idle": Clip(
            figure,
            [
                (0, at(0, 0, 0, 0, -12)),
                (0.16, at(0, -4, 0, 0, 26)),
                (0.36, at(0, 1, 1, 0, -12)),
                (0.52, at(1, -3, 0, 0, 26)),
                (0.72, at(0, 0)),
            ],
            loop=True,
        ),
        "Run": Clip(figure, spin(0.32, (-4, 0, -16), (-4, -2, -17), (-4, 0, -16), (-4, 2, -15), (-4, 0, -16))),
        "Shoot": Clip(
            figure,
            [
                (0, at(0, 0)),
                (0.35, at(3, 6, 6, 0, 30)),
                (0.7, at(0, -14, 0, 180, 8)),
                (1.3, at(2, -20, 4, 900)),
                (1.9, at(0, -22, 0, 2160)),
                (2.4, at(8, -26, 16, 3420)),
                (2.75, at(-34, 30, -36, 4320), "fall"),
                (2.95, at(-36, 34, -40, 4410)),
            ],
            events=[(2.75, "slash")],
        ),
        "Stun": Clip(
            figure,
            [
                (0, at(-6, 22, -24, -20, -30)),
                (0.3, at(0, 28, 0, 0, 10)),
                (0.6, at(7, 22, 26, 24, -30)),
                (0.9, at(0, 27, 4, 0, 6)),
                (1.2, {}),
            ],
            loop=True,
            aims=0,
        ),
        "Provoke_01": Clip(
            figure,
            [
                (0, at(0, 0)),
                (0.2, at(0, -10, 0, 0, 40)),
                (0.34, at(0, 2, 0, 0, -20)),
                (0.48, at(0, -10, 0, 0, 40)),
                (0.62, at(0, 2, 0, 0, -20)),
                (1, at(0, 0)),
            ],
        ),
        "Dmg_01": Clip(
            figure, [(0, at(0, 0)), (0.07, at(10, -4, 24, -30), "snap"), (0.22, at(6, 4, -8, 10)), (0.5, at(0, 0))]
        ),
        "Die_01": ending_in_dust(
            figure,
            [
                (0, at(0, 0)),
                (0.07, at(8, -6, 30, -40), "snap"),
                (0.3, at(8, 0, 10, 60, 10)),
                (0.72, fall, "fall"),
                (0.82, plus(figure, fall, body=(0, -3, -6))),
                (0.95, low),
            ],
        ),
    }


def seedbed(figure):
    """Sits in the ground; only the arm in it can reach out."""
    up = lambda upper, fore, hand, dy=0: plus(figure, {}, upper_arm_r=upper, forearm_r=fore, hand_r=hand, body=(0, dy))
    limp = up(84, -70, 20, 7)
    return {
        "Idle": Clip(figure, [(0, {}), (0.8, up(14, -18, 14)), (1.7, up(-10, 12, -10, 0.6)), (2.6, {})], loop=True),
        "Shoot": Clip(
            figure,
            [
                (0, {}),
                (0.4, up(40, -30, 20, 2)),
                (0.55, up(-76, 30, -20, -1), "fall"),
                (0.7, up(-84, 36, -10)),
                (1.2, {}),
            ],
            events=[(0.55, "slash")],
        ),
        "Stun": Clip(figure, [(0, up(64, -56, 20, 4)), (0.6, up(80, -40, 30, 5)), (1.2, {})], loop=True, aims=0),
        "Dmg_01": Clip(figure, [(0, {}), (0.06, up(24, 20, 20, 3), "snap"), (0.2, up(-8, -10, -10, 1)), (0.5, {})]),
        "Die_01": ending_in_dust(
            figure,
            [
                (0, {}),
                (0.1, up(30, 30, 20, 3), "snap"),
                (0.5, up(-20, 10, 10, 1)),
                (0.9, limp, "fall"),
                (1.0, up(78, -62, 10, 6)),
                (1.15, limp),
            ],
        ),
    }
