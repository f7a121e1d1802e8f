"""What people do with their weapons besides aiming and shooting: `drill` gives the clips that fit what the figure
holds.
"""
from figures.clips.gaits import TROT, TWO, gait
from figures.clips.poses import bring, plus, sounds, tilted, touch
from figures.clips.skills import SKILLS
from figures.clips.soldiers import is_short, reload, roll, soldier
from figures.motion import Clip, ClipAboveGround
from figures.people.guns import rifle
from figures.people.human import free, human
from figures.signs import flashing


def drill(figure, way):
    """way: how the weapon is held, as the folders of the clips are named."""
    own = {} if way == "Knife_2M" else {"Shoot_F": jam(figure)}
    own |= {f"ActiveSkill_0{k + 1}": skill(figure) for k, skill in enumerate(SKILLS)}
    if way == "Gun_1H":
        own |= guard(figure)
    if way == "Gun_UH":
        own["Reload_02"] = belt(figure)
    if way == "Gun_2H":
        reloads = {"01_Fail": fumble, "02": rechamber, "03": bolt, "05": shells, "06": swap}
        own |= taunts(figure) | tricks(figure) | {f"Reload_{name}": make(figure) for name, make in reloads.items()}
    return own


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


# --- other ways to reload ----------------------------------------------------------------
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
        show={"Item": [(0, ""), (0.24, "shell"), (0.64, "")]},
        aims=0.2,
    )


# --- taunts and calls ----------------------------------------------------------------------
def taunts(figure):
    """Weapon over the head; a wave to come closer; a shout for the others; and a roll backwards."""
    high = {**plus(figure, {}, hip=(1, -1), body=5, head=8), "gun1": (-2, -33, 24)}
    pump = plus(figure, high, hip=(0, 3), body=-3, gun1=(0, 11, -6))
    side = {**plus(figure, {}, hip=(3, 1), body=6, head=-2), "gun1": (6, 22, -56)}
    palm = lambda x, y: {**side, "hand_r": (x, y)}
    shout = {**plus(figure, {}, hip=(5, 0), body=9, head=6), "gun1": (6, 22, -56)}
    wave = lambda x, y, lean=0: {**plus(figure, shout, body=lean), "hand_r": (x, y)}
    back = roll(figure)
    backwards = [(back.time - time, pose) for time, pose in zip(back.times[::-1], back.poses[::-1])]
    return {
        "Provoke_01": Clip(
            figure,
            [(0, {}), (0.3, high), (0.46, pump), (0.6, high, "snap"), (0.76, pump), (0.9, high, "snap"), (1.3, {})],
            aims=0,
        ),
        "Provoke_02": Clip(
            figure,
            [
                (0, {}),
                (0.3, palm(-38, -74)),
                (0.46, palm(-22, -84)),
                (0.62, palm(-39, -76)),
                (0.78, palm(-22, -86)),
                (0.94, palm(-38, -76)),
                (1.3, {}),
            ],
            aims=0,
        ),
        "Help": Clip(
            figure,
            [
                (0, {}),
                (0.28, wave(-10, -117)),
                (0.5, wave(16, -116, 4)),
                (0.72, wave(-14, -117, -3)),
                (0.94, wave(16, -116, 4)),
                (1.16, wave(-12, -117)),
                (1.5, {}),
            ],
            aims=0,
        ),
        "Back_Roll": ClipAboveGround(figure, backwards, stride=back.stride, events=back.events, aims=0),
    }


def tricks(figure):
    """Shots that come at once: from the hip, over a wide arc, with all one's weight behind them, or from the launcher.

    The game fires the launcher by itself; an event in that clip would fire the gun too.
    """
    hip = {**plus(figure, {}, hip=(0, 3), body=-4), "gun1": (-5, 14, 0)}
    kick, lean = plus(figure, hip, body=6, gun1=(5, 0, 12)), plus(figure, {}, hip=(-6, 6), body=-9, head=-3)
    return {
        "Action_01": Clip(
            figure,
            [
                (0, hip),
                (0.05, kick, "snap"),
                (0.22, plus(figure, hip, body=-5, gun1=(0, 1, -12))),
                (0.36, plus(figure, hip, gun1=(0, 0, 5))),
                (0.75, {}),
            ],
            events=[(0, "shoot")],
        ),
        "Action_02": Clip(
            figure,
            [
                (0, lean),
                (0.05, plus(figure, lean, hip=(7, -2), body=13, head=6, gun1=(4, -1, 8)), "snap"),
                (0.3, plus(figure, lean, hip=(2, 0), body=3)),
                (0.6, lean),
                (1, {}),
            ],
            events=[(0, "shoot")],
        ),
        "Shoot_GL": Clip(
            figure,
            [
                (0, plus(figure, {}, hip=(1, 2), gun1=(2, 3, 14))),
                (0.07, plus(figure, {}, hip=(7, 4), body=15, head=12, gun1=(9, 3, 34)), "snap"),
                (0.3, plus(figure, {}, hip=(4, 3), body=6, head=3, gun1=(3, 3, 14))),
                (0.65, {}),
            ],
        ),
    }


def entrance(figure):
    """Turns up for the camera: from the back foot to the front one, and stays for a breath."""
    back = {**plus(figure, {}, hip=(8, 3), body=16, head=12), "gun1": (2, 20, -50)}
    front = plus(figure, {}, hip=(-4, 2), body=-7, head=2)
    return Clip(
        figure,
        [
            (0, back),
            (0.34, front, "snap"),
            (0.5, plus(figure, front, hip=(1, 0), body=2)),
            (1.7, plus(figure, front, hip=(-1.5, 0.6), body=-1)),
        ],
    )


# --- shield -----------------------------------------------------------------------------------
def guard(figure):
    """Takes a blow; loses the shield; stands there without it."""
    brace = plus(figure, {}, hip=(-1, 5), body=-5, head=-12, shield=(4, -5, 2))
    hit = plus(figure, {}, hip=(6, 6), body=6, head=-8, shield=(10, -3, 8))
    flung = plus(
        figure, {}, hip=(10, 1), body=24, head=26, shield=(10, -30, 48), gun1=(14, -8, 56), foot_r=(2, -10, 18)
    )
    daze = {**plus(figure, {}, hip=(2, 7), body=-21, head=-24), "shield": (-10, 34, 30), "gun1": (4, 30, -60)}
    slump = plus(figure, daze, hip=(0, 2), body=-4)
    block = [(0, brace), (0.05, hit, "snap"), (0.2, brace), (0.3, brace), (0.5, {})]
    lose = [
        (0, {}),
        (0.08, flung, "snap"),
        (0.24, plus(figure, flung, hip=(2, 2), shield=(-4, 8, 10))),
        (0.5, daze, "fall"),
        (0.6, slump),
    ]
    pant = [(0, slump), (0.35, plus(figure, daze, body=3, head=4, gun1=(0, -1))), (0.9, {})]
    return {
        "Block": Clip(figure, block, events=sounds(S_CHAR_SHIELD_BLOCK=0), show=flashing("Clang")),
        "ShieldBreak_Start": Clip(figure, lose, events=sounds(S_CHAR_SHIELD_BREAK=0), show=flashing("Shards"), aims=0),
        "ShieldBreak_Loop": Clip(figure, pant, loop=True, aims=0),
    }


# --- hurt -------------------------------------------------------------------------------------
def wounded():
    """Clips by name, and the figure: one hand for the gun, the other one for the ribs."""
    figure = human("", "squad").wear(rifle)
    figure.stance |= {"hip": (0, -49), "body": -15, "head": -5, "gun1": (-8, 17, 0)}
    figure.low = {"hip": (0, -51.6), "body": -13, "head": -12, "gun1": (-2, 24, -44)}
    free(figure, "hand_r", (-9, 12, -50), (-9, 14, -50))
    own = soldier(figure)
    limp = [dict(hip=(0, sink), body=-sink * 1.4) for sink in (1, 5, 3, 0, -1, -1, -1, 0)]
    stoop = {"gun1": figure.stance["gun1"], "hip": (-3, -48), "body": -20, "head": -10}
    walk = gait(figure, TWO, TROT, 44, 10, 1.75, 2, 2, pose=stoop, each=limp, base=0, flex=0.7)
    walk.events += sounds(S_CHAR_FOOT_C_02=0, S_CHAR_FOOT_C_04=walk.time / 2)
    (mx, my), clamp = figure.mount["magazine"], plus(figure, figure.low, gun1=(-6, -8, 34), head=-8)
    near = lambda pose, bone, x, y, angle: bring(figure, pose, bone, x, y, angle, "hand_l")
    pouch, push = near(clamp, "body", 6, -2, -20), plus(figure, clamp, gun1=(0, -2, 3), body=3)
    return figure, {name: own[name] for name in ("Idle", "Aim", "Shoot")} | {
        "Run": walk,
        "Reload_07": Clip(
            figure,
            [
                (0, {}),
                (0.35, touch(figure, clamp, "gun1", mx, my + 5, "hand_l")),
                (0.6, near(clamp, "gun1", mx + 2, my + 17, 10)),
                (1.05, pouch),
                (1.3, pouch),
                (1.75, near(clamp, "gun1", mx + 1, my + 15, 6)),
                (1.9, near(push, "gun1", mx, my + 5, 0), "fall"),
                (2.1, near(push, "gun1", mx, my + 5, 0)),
                (2.6, {}),
            ],
            events=sounds(S_WP_MAG_OUT=0.4, S_WP_MAG_IN=1.85),
            aims=0.2,
        ),
    }
