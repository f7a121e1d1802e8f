"""What the squad does for an active skill. Anybody can do each, whatever he holds."""
from figures.clips.poses import plus
from figures.motion import Clip


def call(figure):
    """Stands tall with the near fist in the air, and throws the arm forward."""
    tall = plus(figure, {}, hip=(1, -3), body=10, head=14, gun1=(6, 12, -24))
    ahead = plus(figure, {}, hip=(-6, 3), body=-10, head=2, gun1=(6, 12, -24))
    keys = [
        (0, {}),
        (0.14, {**tall, "hand_l": (10, -119)}, "snap"),
        (0.4, {**plus(figure, tall, body=2), "hand_l": (14, -118)}),
        (0.52, {**ahead, "hand_l": (-38, -92)}, "fall"),
        (0.72, {**ahead, "hand_l": (-39, -88)}),
        (1, {}),
    ]
    return Clip(figure, keys, aims=0.2)


def shove(figure):
    """A step into it, shoulder first and the shield at arm's length."""
    shield = lambda x, y, angle: {"shield": (x, y, angle)} if "shield" in figure.pens else {}
    low = dict(gun1=(18, 16, -30))
    thrust = plus(
        figure,
        {},
        hip=(-24, 8),
        body=-26,
        head=-8,
        foot_r=(-28, 0),
        foot_l=(-2, -4, -34),
        **low,
        **shield(-14, -12, -6)
    )
    keys = [
        (0, plus(figure, {}, hip=(7, 5), body=6, foot_r=(2, -6), **shield(10, -4, 4))),
        (0.09, thrust, "snap"),
        (0.34, plus(figure, thrust, hip=(2, 2), body=4)),
        (0.52, plus(figure, {}, hip=(-8, 2), body=-8, foot_r=(-12, -6))),
        (0.7, {}),
    ]
    return Clip(figure, keys, aims=0.4)


def steady(figure):
    """Down on one knee, cheek to the weapon, for one long breath."""
    kneel = {"hip": (5, -31), "body": -13, "head": -9, "foot_r": (-17, -7.4, 0), "foot_l": (34, -10, -82)}
    keys = [(0, {}), (0.16, kneel, "snap"), (0.6, plus(figure, kneel, hip=(0, 1), body=-2)), (0.85, {})]
    return Clip(figure, keys)


SKILLS = call, shove, steady
