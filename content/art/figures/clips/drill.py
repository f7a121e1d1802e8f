"""What people do with their weapons besides aiming and shooting: `drill` gives the clips that fit what the figure
holds.
"""
from figures.clips.gaits import TROT, TWO, gait
from figures.clips.poses import bring, plus, sounds, touch
from figures.clips.reloads import belt, bolt, fumble, jam, rechamber, shells, swap
from figures.clips.skills import SKILLS
from figures.clips.soldiers import roll, soldier
from figures.motion import Clip, ClipAboveGround
from figures.people.armoury import rifle
from figures.people.human import STAND, free, human
from figures.signs import flashing


def drill(figure, way):
    """way: how the weapon is held, as the folders of the clips are named."""
    own = {} if way == "Knife_2M" else {"Shoot_F": jam(figure)}
    own |= {f"ActiveSkill_0{k + 1}": skill(figure) for k, skill in enumerate(SKILLS)} | fidgets(figure)
    if way == "Gun_1H":
        own |= guard(figure)
    if way == "Gun_UH":
        own["Reload_02"] = belt(figure)
    if way == "Gun_2H":
        reloads = {"01_Fail": fumble, "02": rechamber, "03": bolt, "05": shells, "06": swap}
        own |= taunts(figure) | tricks(figure) | {f"Reload_{name}": make(figure) for name, make in reloads.items()}
    return own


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
            events=sounds(S_M_HELP=0.1),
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


def fidgets(figure):
    """What somebody at ease does now and then: sets his hat straight, looks over his shoulder, stretches."""
    ease = {**STAND, **figure.low}
    hat = lambda y, nod: touch(figure, plus(figure, ease, head=nod), "head", -9, y)
    behind = plus(figure, ease, hip=(3, 0), body=7, head=24)
    stretched = {**plus(figure, ease, hip=(-2, -1), body=12, head=20), "hand_r": (4, -118)}
    keys = (
        [(0.4, hat(-17, -6)), (0.6, hat(-19, -12)), (0.8, hat(-16, -4)), (1.4, ease)],
        [(0.5, behind), (1.2, plus(figure, behind, head=4)), (1.7, plus(figure, ease, head=-12)), (2.3, ease)],
        [(0.7, stretched), (1.3, plus(figure, stretched, body=4)), (1.9, plus(figure, ease, body=-6)), (2.4, ease)],
    )
    return {f"Idle_NC_R{k + 1}": Clip(figure, [(0, ease), *own], aims=0) for k, own in enumerate(keys)}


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
            (1, plus(figure, front, hip=(-1.5, 0.6), body=-1)),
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
    walk.events += sounds(S_CHAR_FOOT_C_04=walk.time / 2, S_CHAR_FOOT_C_02=walk.time)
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
