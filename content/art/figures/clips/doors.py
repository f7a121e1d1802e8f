"""What the Trust's walking doors and its Doormen do."""
from figures.clips.gaits import TROT, TWO, WALK, gait
from figures.clips.hurt import ending_in_dust
from figures.clips.machines import stutter
from figures.clips.poses import plus, sounds
from figures.motion import Clip


def charge(figure, swinging):
    """It rocks back, and runs for a second with its gable first."""
    lean = plus(figure, {}, hip=(-10, 12), body=-20)
    run = gait(figure, TWO, TROT, 110, 34, 5.5, 6, 2, pose=lean, each=swinging, flex=0.5)
    strides = [(0.5 + (key + 1) / 16, run.poses[key % 8]) for key in range(15)]
    back = plus(figure, {}, hip=(18, 10), body=14, sole_r=(-6, -24))
    skid = plus(figure, {}, hip=(14, 22), body=12, sole_r=(-34, 0))
    keys = [(0, {}), (0.35, back), *strides, (1.6, skid), (1.9, {})]
    return Clip(figure, keys, events=sounds(S_DOOR_CHARGE=0), aims=0)


def walking_door(figure, loose):
    """What both can do; `loose` names the bone that swings on top."""
    at = lambda swing=0, **change: plus(figure, {}, **{loose: swing}, **change)
    swinging = [{loose: (1, 0, -1, 0)[key % 4] * (24 if loose == "bell" else 4)} for key in range(8)]
    flat = at(hip=(24, 64), body=88, sole_l=(-76, 0), sole_r=(-44, 0))
    fall = [
        (0, {}),
        (0.08, at(-12, hip=(8, 0), body=8), "snap"),
        (0.4, at(12, hip=(-6, 14), body=-9)),
        (0.8, at(-9, hip=(8, 8), body=16, sole_r=(-14, -20))),
        (1.2, flat, "fall"),
        (1.3, plus(figure, flat, hip=(0, -7), body=-5, sole_r=(0, -26)), "snap"),
        (1.45, flat, "fall"),
    ]
    pumps = [(0.2 + 0.22 * k, at(8 - 16 * (k % 2), hip=(0, 26 - 24 * (k % 2)))) for k in range(5)]
    return {
        "Idle": Clip(figure, [(0, {}), (1, at(3, hip=(0, 2))), (2, {})], loop=True),
        "Run": gait(figure, TWO, WALK, 92, 26, 2.4, 4, 1, each=swinging, flex=0.5),
        "Atk6": charge(figure, swinging),
        "Reload_02": Clip(figure, [(0, {}), *pumps, (1.4, {})], events=sounds(S_DOOR_BELLOWS=0.1)),
        "Stun": stutter(figure, "hip", 14, 5),
        "Dmg_01": Clip(figure, [(0, at(14)), (0.25, {})], only=[loose], events=sounds(S_HIT_WOOD=0)),
        "Die_01": ending_in_dust(figure, fall),
    }


def beadle(figure):
    at = lambda **change: plus(figure, {}, **change)
    opened = lambda start, end: {"leaves": [(start, ""), (end, "leaves")], "ajar": [(start, "ajar"), (end, "")]}
    toll = lambda side: at(tenor=38 * side, bell=-30 * side, hip=(5 * side, 16), body=-4 * side, sole_r=(-16, 0))
    tolls = [(0.75 + 0.25 * k, toll(1 - k % 2 * 2), "fall") for k in range(9)]
    ringing = [(0, {}), (0.25, at(hip=(0, 22), body=-8)), (0.5, at(hip=(12, -4), body=12, tenor=-44)), *tolls, (3, {})]
    braced = dict(hip=(-4, 18), body=-6, sole_r=(-14, 0))
    pipes = lambda near, far: at(gun1=(near, 0), gun2=(far, 0), **braced)
    recoil = plus(figure, pipes(0, -2), hip=(5, 0), body=3)
    bolting = [(0, {}), (0.2, at(hip=(0, -4), body=4)), (0.32, at(hip=(0, 12), bell=30), "fall"), (0.8, {})]
    return walking_door(figure, "bell") | {
        "Shoot": Clip(figure, ringing, events=[(0.75, "shoot")], show=opened(0.35, 2.95), aims=0.3),
        "Reload_01": Clip(figure, bolting, events=sounds(S_DOOR_BOLT=0.25)),
        "Action_01": Clip(
            figure, [(0, {}), (0.2, pipes(-22, -22)), (0.3, pipes(-22, -22))], events=sounds(S_DOOR_STOPS=0)
        ),
        "Atk4": Clip(figure, [(0, pipes(-22, -22)), (0.07, recoil, "snap"), (0.18, pipes(-22, -22))]),
    }


def verger(figure):
    at = lambda **change: plus(figure, {}, **change)
    crouch = at(hip=(0, 26), body=-6, rack=(0, -10))
    spring = at(hip=(4, -6), body=5, rack=(0, 12))
    reared = at(hip=(18, 0), body=17, leaf_r=(-6, -14, 16), leaf_l=(14, -14, 26), sole_r=(-4, -26))
    step = dict(hip=(-34, 34), body=-24, sole_r=(-52, 0))
    first = at(leaf_r=(-50, -8, -84), leaf_l=(16, -20, 34), **step)
    again = at(hip=(-12, 10), body=4, sole_r=(-52, 0), leaf_r=(-16, 0, -30), leaf_l=(18, -30, 40))
    second = at(leaf_l=(-84, -8, -84), **step)
    slams = [(0, reared), (0.075, first, "fall"), (0.16, first), (0.34, again), (0.475, second, "fall"), (0.7, second)]
    return walking_door(figure, "rack") | {
        "Action_01": Clip(figure, [(0, {}), (0.22, crouch), (0.3, crouch)], events=sounds(S_DOOR_MATCH=0)),
        "Atk2": Clip(figure, [(0, crouch), (0.16, crouch), (0.25, spring, "snap"), (0.5, crouch)]),
        "Action_02": Clip(figure, [(0, {}), (0.2, reared, "snap"), (0.3, reared)], events=sounds(S_DOOR_CREAK=0)),
        **dict.fromkeys(("Atk5", "Shoot"), Clip(figure, [*slams, (1.1, {})], events=[(0.075, "slash")])),
    }


def doorman(figure):
    at = lambda **change: plus(figure, {}, **change)
    raised = at(hat=(2, -16, 38), body=4)
    greeting = [
        (0, {}),
        (0.25, raised, "snap"),
        (0.6, plus(figure, raised, body=-15, hat=8)),
        (0.88, {}, "fall"),
        (1, {}),
    ]
    shot = lambda when, kick, end: [
        (0, {}),
        (when, {}),
        (when + 0.04, at(gun1=(kick, 0), hat=(0, -kick, kick), body=kick / 3), "snap"),
        (end, {}),
    ]
    down = {"body": 84, "gun1": 30, "hat_down": (150, -14, 100)}
    fall = [(0, {}), (0.1, at(body=-10, hat=(0, -40, 40)), "snap"), (0.35, at(body=8, hat=(20, -56, 90)))]
    return {
        "Idle": Clip(figure, [(0, {}), (1.2, at(gun1=(0, 1.5), hat=-2)), (2.4, {})], loop=True),
        "Action_01": Clip(figure, greeting, events=sounds(S_DOORMAN_HAT=0.1)),
        "Shoot": Clip(figure, shot(0.04, 6, 0.16), events=[(0.05, "shoot")]),
        "Atk2": Clip(figure, shot(0.1, 14, 0.4)),
        "Stun": stutter(figure, "body", 0, 6),
        "Dmg_01": Clip(figure, [(0, at(hat=(0, -5, 9))), (0.2, {})], only=["hat"], events=sounds(S_HIT_WOOD=0)),
        "Die_01": ending_in_dust(figure, [*fall, (0.75, down, "fall"), (0.85, down | {"body": 78}), (0.95, down)]),
    }
