"""How people take a hit, reel, go down and lie there.

The three ways to be down differ in outline, so that one can tell them from across the screen: the injured sit and wave,
the dying lie on their back with a knee up, the dead lie flat on their face.
"""
from figures.clips.poses import LIE, man, plus, scaled, size, sounds, touch
from figures.motion import Clip
from figures.signs import CRUMBLING, crumbling, flashing

KNOCKED = dict(events=sounds(S_HIT_HEAD=0), show=flashing("Knock"))  # what a hit in the head plays and shows
DROPPED = dict(gun1_down=(-44, 7, 4), shield_down=(-64, 0, -84))
SITTING = dict(hip=(10, -9), body=27, head=8, foot_r=(-15, -9, 0), foot_l=(-37, -5, 56), hand_l=(41, -4), **DROPPED)
ON_THE_BACK = dict(
    hip=(-4, -10, 82),
    body=2,
    head=78,
    aim=60,
    foot_r=(-27, -8, 0),
    foot_l=(-52, -7, 66),
    hand_l=(10, -21),
    **DROPPED,
)
KNEES = dict(
    hip=(9, -30),
    body=4,
    head=-10,
    foot_r=(24, -12, -80),
    foot_l=(33, -9, -84),
    hand_r=(-8, -34),
    hand_l=(8, -32),
    gun1_down=(-26, 0, 12),
    shield_down=(-42, 2, -70),
)


def flinches(figure):
    """Hits in the head, the body and a leg. They begin near their worst, so that a hit shows in its own frame."""

    def flinch(hit, after, time, **more):
        first = scaled(hit, 0.6)
        keys = [(0, first), (0.05, hit, "snap"), (time * 0.45, after), (time, {})]
        return Clip(figure, [(when, plus(figure, {}, **change), *how) for when, change, *how in keys], **more)

    head = dict(hip=(6, 1), body=24, head=38, aim=13, gun1=(5, 4, 20), foot_r=(-3, -8, 16))
    gut = dict(hip=(8, 5), body=-19, head=8, gun1=(3, 6, -16))
    leg = dict(hip=(-3, 13), body=-11, head=-10, gun1=(1, 6, -20), foot_l=(6, -3, -30))
    return {
        "Dmg_01": flinch(head, dict(hip=(5, 3), body=12, head=12, gun1=(1, 4, 5)), 0.6, **KNOCKED),
        "Dmg_02": flinch(gut, dict(hip=(5, 3), body=-7, head=-5, gun1=(2, 3, -6)), 0.5),
        "Dmg_03": flinch(leg, dict(hip=(-1, 7), body=-5, head=-3, gun1=(1, 3, -8)), 0.55),
    }


def stun(figure):
    """Reels; if the far hand can leave the weapon, it goes to the forehead."""
    daze = {**figure.low, **man(figure, dict(hip=(1, -47), body=0, foot_r=(-13, -8.6, 0), foot_l=(12, -5, 0)))}
    keys = [
        plus(figure, daze, hip=(x, y), body=lean, head=nod, gun1=(2, 2, sag))
        for x, y, lean, nod, sag in (
            (-5, 1, -21, -40, -22),
            (0, 5, -8, -24, -14),
            (8, 1, 11, 4, -8),
            (2, 6, -5, -30, -18),
        )
    ]
    if figure.follow["hand_r"][0] == "gun1" and size(figure) < 2:
        keys = [touch(figure, pose, "head", -11, -13) for pose in keys]
    return Clip(figure, [(k * 0.36, pose) for k, pose in enumerate(keys + keys[:1])], loop=True, aims=0)


def die(figure, vanishing=()):
    """Thrown back, a step that doesn't hold, on the knees, on the face. Later, dust takes the `vanishing` slots."""
    knees, lie = man(figure, KNEES), man(figure, LIE)
    shot = plus(figure, {}, hip=(9, 0), body=28, head=34, aim=22, gun1=(4, 0, 30), foot_r=(0, -11, 20))
    keys = [
        (0, plus(figure, {}, hip=(4, 0), body=14, head=16)),
        (0.1, shot, "snap"),
        (
            0.32,
            {
                **plus(figure, {}, hip=(11, 9), body=8, head=-6, foot_r=(12, 0), foot_l=(12, -2, -30)),
                "gun1": (-10, 18, -20),
            },
        ),
        (0.52, knees, "fall"),
        (0.66, plus(figure, knees, hip=(0, 1), body=-12, head=-12)),
        (0.9, plus(figure, lie, head=-8), "fall"),
        (0.98, plus(figure, lie, hip=(0, -3, 4), head=8, foot_l=(-2, -9))),
        (1.1, lie, "fall"),
        (1.5 + (CRUMBLING if vanishing else 0), lie),
    ]
    return Clip(figure, keys, show=crumbling(vanishing, 1.5) if vanishing else None, aims=0)


def ending_in_dust(figure, keys):
    """A death by these keys, after which the figure lies for a moment before the dust takes it."""
    end = keys[-1][0] + 0.8
    return Clip(figure, [*keys, (end, keys[-1][1])], show=crumbling(figure.shown(), end - 0.5), aims=0)


def awaiting_words(figure, death):
    """This death for somebody who is heard once more, 3 seconds after the last shot: until then he lies there."""
    keys = zip(death.times, death.poses, death.how)
    return ending_in_dust(figure, [*keys, (2.8, death.poses[-1])])


def injury(figure):
    """Propped on one arm, the other one waves twice and has to rest."""
    sit = lambda x, y, **change: plus(figure, man(figure, {**SITTING, "hand_r": (x, y)}), **change)
    left, right = sit(-2, -64, body=-4, head=4), sit(26, -71, head=8)
    rest = sit(-2, -27, body=-12, head=-26)
    keys = [
        (0, left),
        (0.3, right),
        (0.6, left),
        (0.9, right),
        (1.2, left),
        (1.6, rest),
        (1.9, plus(figure, rest, body=3, head=5)),
        (2.3, left),
    ]
    return Clip(figure, keys, loop=True, aims=0)


def dying(figure):
    """A hand rises a little, trembles, and drops."""
    lie = lambda x, y, **change: plus(figure, man(figure, {**ON_THE_BACK, "hand_r": (x, y)}), **change)
    keys = [
        (0, lie(12, -23)),
        (1, lie(17, -47, body=-5, head=-16)),
        (1.25, lie(20, -46, body=-4, head=-14)),
        (1.5, lie(17, -46, body=-5, head=-15)),
        (1.85, lie(10, -22, foot_r=(-4, 0)), "fall"),
        (2.8, {}),
    ]
    return Clip(figure, keys, loop=True, aims=0)
