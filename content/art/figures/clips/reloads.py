"""Other ways to reload than the plain one, and what goes wrong with a weapon."""
from figures.clips.poses import bring, plus, sounds, tilted, touch
from figures.clips.soldiers import is_short, reload
from figures.motion import Clip


def jam(figure):
    """Nothing happens: a look, then a pull at the bolt, or a shake where no hand is free."""
    look = tilted(figure)
    keys = [(0, {}), (0.06, plus(figure, {}, gun1=(1, 0, 1))), (0.3, look)]
    if figure.follow["hand_r"][0] == "gun1" and not is_short(figure):
        keys += [
            (0.46, touch(figure, look, "gun1", 3, -7)),
            (0.56, touch(figure, plus(figure, look, gun1=(2, 1, 4)), "gun1", 12, -6), "snap"),
            (0.64, touch(figure, look, "gun1", 2, -7), "fall"),
        ]
    else:
        keys += [
            (0.42, plus(figure, look, gun1=(0, 3, -22)), "fall"),
            (0.52, plus(figure, look, gun1=(0, -3, 12))),
            (0.62, plus(figure, look, gun1=(0, 2, -14)), "fall"),
        ]
    return Clip(figure, [*keys, (0.95, {})], events=sounds(S_WP_JAM=0, S_WP_SLIDE=0.5), aims=0.2)


def fumble(figure):
    """The new magazine won't hold. He catches it, and this time he hits it."""
    (mx, my), chest = figure.mount["magazine"], tilted(figure)
    stoop, push = plus(figure, chest, hip=(-1, 7), body=-12, head=-8), plus(figure, chest, gun1=(0, -3, 5), head=3)
    belt = bring(figure, chest, "body", -4, -3, -20)
    return Clip(
        figure,
        [
            (0, {}),
            (0.25, touch(figure, chest, "gun1", mx, my + 5)),
            (0.42, bring(figure, chest, "gun1", mx - 3, my + 17, 10)),
            (0.66, belt),
            (0.78, belt),
            (1, bring(figure, chest, "gun1", mx, my + 5, 0), "fall"),
            (1.14, {**bring(figure, chest, "gun1", mx, my + 12, 16), **touch(figure, chest, "gun1", mx - 12, my + 9)}),
            (1.3, bring(figure, stoop, "gun1", mx - 4, my + 27, 50), "fall"),
            (1.5, bring(figure, stoop, "gun1", mx - 3, my + 24, 20)),
            (1.78, bring(figure, chest, "gun1", mx, my + 14, 0)),
            (1.86, bring(figure, push, "gun1", mx, my + 5, 0), "fall"),
            (2.02, bring(figure, chest, "gun1", mx, my + 9, 0)),
            (2.1, bring(figure, push, "gun1", mx, my + 5, 0), "fall"),
            (2.5, {}),
        ],
        events=sounds(S_WP_MAG_OUT=0.28) + sounds(S_WP_MAG_OUT=1.14, S_WP_MAG_IN=1.81) + sounds(S_WP_MAG_IN=2.05),
        aims=0.2,
    )


def swap(figure):
    """The empty magazine is flung out while the hand is already at the belt."""
    (mx, my), chest = figure.mount["magazine"], tilted(figure)
    flick, push = plus(figure, chest, gun1=(2, 2, -34)), plus(figure, chest, gun1=(0, -2, 3), head=2)
    belt, x = bring(figure, chest, "body", -4, -3, -20), figure.solve(chest)["gun1"][0]
    hand = {"hand_r": belt["hand_r"]}
    return Clip(
        figure,
        [
            (0, {}),
            (0.2, {**chest, **hand}),
            (0.3, {**flick, **hand}, "snap"),
            (0.52, {**chest, **hand, "mag_down": (x - 30, -2, 200)}, "fall"),
            (0.521, belt),
            (0.6, belt),
            (0.8, bring(figure, chest, "gun1", mx - 1, my + 14, 4)),
            (0.88, bring(figure, push, "gun1", mx, my + 5, 0), "fall"),
            (1.2, {}),
        ],
        events=sounds(S_WP_MAG_OUT=0.25, S_WP_MAG_IN=0.84, S_WP_SLIDE=0.98),
        aims=0.2,
    )


def rechamber(figure):
    """A new magazine, and then the bolt: back, and forward."""
    change, look = reload(figure), plus(figure, tilted(figure), gun1=(0, 0, -10))
    bolt_keys = [
        (1.4, touch(figure, look, "gun1", 3, -8)),
        (1.52, touch(figure, plus(figure, look, gun1=(3, 1, 4)), "gun1", 13, -7), "snap"),
        (1.66, touch(figure, look, "gun1", 2, -8), "fall"),
        (2, {}),
    ]
    keys = list(zip(change.times, change.poses, change.how))[:-1] + bolt_keys
    return Clip(figure, keys, events=change.events + sounds(S_WP_BOLT=1.44), aims=0.2)


def belt(figure):
    """A box of rounds: out with the empty one, the next one in, the belt over the top, and a slap on the lid."""
    (mx, my), low = figure.mount["magazine"], plus(figure, {}, hip=(0, 1), body=4, head=-14, gun1=(1, -3, 7))
    lid, slap = touch(figure, low, "gun1", -12, -14), touch(figure, plus(figure, low, gun1=(0, 2, -2)), "gun1", -14, -9)
    out, box = bring(figure, low, "gun1", mx - 6, my + 20, 8), bring(figure, low, "body", -2, 2, -16)
    return Clip(
        figure,
        [
            (0, {}),
            (0.25, lid),
            (0.38, touch(figure, low, "gun1", 2, -17)),
            (0.62, touch(figure, low, "gun1", mx, my + 5)),
            (0.86, out),
            (1.25, box),
            (1.45, box),
            (1.85, bring(figure, low, "gun1", mx - 3, my + 16, 6)),
            (1.95, bring(figure, plus(figure, low, gun1=(0, -2, 2)), "gun1", mx, my + 5, 0), "fall"),
            (2.25, touch(figure, low, "gun1", mx - 3, my - 4)),
            (2.5, touch(figure, low, "gun1", 0, -15)),
            (2.62, slap, "fall"),
            (2.72, slap),
            (3.1, {}),
        ],
        events=sounds(S_WP_MAG_OUT=0.66, S_WP_MAG_IN=1.9, S_WP_BOLT=2.56),
        aims=0.2,
    )


def bolt(figure):
    """One round: bolt back, the round from the belt, bolt forward."""
    look = plus(figure, tilted(figure), gun1=(0, 0, -10))
    back = plus(figure, look, gun1=(2, 1, 3))
    press = plus(figure, look, gun1=(0, 1, -3))
    pouch = touch(figure, look, "body", -4, -3)
    return Clip(
        figure,
        [
            (0, {}),
            (0.18, touch(figure, look, "gun1", 3, -8)),
            (0.28, touch(figure, back, "gun1", 12, -7), "snap"),
            (0.5, pouch),
            (0.58, pouch),
            (0.78, touch(figure, look, "gun1", -5, -13)),
            (0.86, touch(figure, press, "gun1", -4, -8), "fall"),
            (0.98, touch(figure, look, "gun1", 11, -8)),
            (1.06, touch(figure, look, "gun1", 2, -8), "snap"),
            (1.3, {}),
        ],
        events=sounds(S_WP_MAG_IN=0.81),
        show={"Item": [(0, ""), (0.54, "round"), (0.86, "")]},
        aims=0.2,
    )


def shells(figure):
    """One shell, from below into the tube."""
    up = plus(figure, tilted(figure), gun1=(2, -2, 8))
    pouch, press = touch(figure, up, "body", -4, -3), plus(figure, up, gun1=(-1, -1, 2))
    return Clip(
        figure,
        [
            (0, {}),
            (0.2, pouch),
            (0.28, pouch),
            (0.5, touch(figure, up, "gun1", -2, 9)),
            (0.62, touch(figure, press, "gun1", -9, 4), "fall"),
            (0.7, touch(figure, press, "gun1", -11, 4)),
            (1, {}),
        ],
        events=sounds(S_WP_MAG_IN=0.57),
        show={"Item": [(0, ""), (0.24, "shell"), (0.64, "")]},
        aims=0.2,
    )
