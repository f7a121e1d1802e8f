"""The attacks of the Briars that are made of several things. The times of their blows are rules of the game."""
from figures.clips.beasts import HABITS, IN_A_BLOW, beast, moved
from figures.clips.poses import plus, scaled, sounds
from figures.motion import Clip

GROAN, SHRIEK = sounds(S_Roar_Wilder_1=0), sounds(S_Roar_Wilder_2=0)
SWING = 0.13  # how long a blow is on its way


def attack(figure, hits, before, blow, again=None, rest=0.7, spin=None, heard=()):
    """Winds up, strikes at each of the times `hits`, follows through and recovers.

    before, blow  what is added to its stance at the height of the wind-up, and in the blow
    again         the same between two blows, if it isn't half a wind-up
    spin          how many whole turns these bones make meanwhile
    """
    pose = lambda change, share=1: moved(figure, **scaled(change, share))
    poised = hits[0] - SWING
    keys = [(0, figure.low), (poised * 0.6, pose(before, 0.86))]
    if poised > 1:  # a long wait trembles
        keys += [(poised * when, pose(before, share)) for when, share in ((0.7, 0.96), (0.8, 0.88), (0.9, 1.02))]
    keys += [(poised, pose(before)), (hits[0], pose(blow), "fall")]
    for last, hit in zip(hits, hits[1:]):
        keys += [(last + (hit - last) * 0.6, pose(again) if again else pose(before, 0.5)), (hit, pose(blow), "fall")]
    end = hits[-1] + rest
    keys += [(hits[-1] + 0.09, pose(blow, 1.08), "snap"), (end - rest * 0.6, pose(blow, 0.92)), (end, figure.low)]
    clip = Clip(figure, keys, events=[*heard, *((hit, "slash") for hit in hits)], aims=IN_A_BLOW)
    clip.spin = spin or {}
    return clip


def every(step, first, count):
    return [first + step * k for k in range(count)]


def usual(figure, **more):
    """The blow that its habits describe."""
    habits = HABITS[figure.name]
    return attack(figure, [habits["blow_at"]], habits["before"], habits["blow"], rest=habits["rest"], **more)


def sway(clip, **angles):
    """Lets what hangs on a figure swing to and fro with the keys of a loop."""
    count = len(clip.poses) - 1
    shares = [1 - abs(4 * ((k / count + 0.25) % 1) - 2) for k in range(count + 1)]
    clip.poses = [plus(clip.figure, pose, **scaled(angles, share)) for pose, share in zip(clip.poses, shares)]


def dock(figure):
    own = beast(figure)
    sway(own["Idle"], twin=14, upper_arm_r=-12, lantern=10)
    sway(own["Run"], twin=9, upper_arm_r=12, lantern=-24)
    return own | {"Shoot": usual(figure)}


def marrow(figure):
    own = beast(figure)
    sway(own["Idle"], sails=12, stone=-6)
    sway(own["Run"], sails=10)
    low = dict(hip=(10, 22), body=-16, head=-14, upper_arm_r=16, upper_arm_l=30)
    high = dict(hip=(12, -4), body=24, head=26, jaw=-10, upper_arm_r=140, forearm_r=30, upper_arm_l=-110)
    down = dict(hip=(-24, 24), body=-30, head=-12, upper_arm_r=42, upper_arm_l=-40, sole_r=(-24, 0))
    drawn = dict(hip=(22, 14), body=-12, head=-8, upper_arm_r=-75, forearm_r=-10, upper_arm_l=40)
    bowled = dict(hip=(-24, 4), body=10, head=12, upper_arm_r=60, upper_arm_l=-50, sole_r=(-30, 0))
    grind = dict(hip=(-20, 12), body=-22, head=4, upper_arm_r=64, upper_arm_l=-50, sole_r=(-16, 0))
    aloft = grind | dict(hip=(-14, -12), body=-8, upper_arm_r=100, sole_r=(-20, -26), sole_l=(8, -16))
    crouch = dict(hip=(26, 28), body=-10, head=10, upper_arm_r=16, upper_arm_l=-50)
    chest = dict(hip=(-18, -2), body=20, head=28, jaw=-12, upper_arm_r=70, upper_arm_l=-80)
    return own | {
        "Shoot": usual(figure),
        "Atk2": attack(figure, [0.77], drawn, bowled),
        "Atk3": attack(figure, [2.65], high, down, rest=1, spin=dict(sails=2), heard=GROAN),
        "Atk4": attack(figure, every(0.2, 2.1, 6), crouch, grind, aloft, spin=dict(sails=5, stone=-3), heard=GROAN),
        "Atk5": attack(figure, every(0.3, 2.1, 3), low, chest, scaled(chest, 0.3), spin=dict(stone=-5), heard=GROAN),
        "Atk6": attack(figure, [0.75], low, high, rest=1.2, spin=dict(sails=2), heard=GROAN),
    }


def voices(lean=0, fan=0):
    """The back rows of the choir lean one way, or fan out."""
    return {f"voice_{k}": lean + fan * side for k, side in enumerate((-0.4, 0.4, -1, 1, 0.3), 1)}


def mandrake(figure):
    own = beast(figure)
    sway(own["Idle"], **voices(8), forearm_l=-26)
    sway(own["Run"], **voices(5, 5))
    breath = dict(hip=(14, -3), body=20, head=26, upper_arm_l=-50, upper_arm_r=-20, **voices(20))
    note = dict(hip=(-18, 8), body=-20, head=-8, upper_arm_l=40, upper_arm_r=30, **voices(-30))
    hush = dict(hip=(0, 20), body=-10, head=-26, upper_arm_l=50, upper_arm_r=-36, **voices(-6, -17))
    tutti = dict(
        hip=(0, -6), body=6, head=24, upper_arm_l=-30, forearm_l=30, upper_arm_r=40, forearm_r=-40, **voices(0, 34)
    )
    left, right = (tutti | dict(body=9 * side, forearm_l=30 + 24 * side, **voices(14 * side, 16)) for side in (-1, 1))
    swept = moved(figure, hip=(-8, -10), body=-22, sole_l=(22, -14), sole_r=(16, -18), upper_arm_l=30, **voices(36))
    dash = [(0, moved(figure, **scaled(hush, 0.6))), (0.12, swept, "snap"), (0.5, swept), (0.68, moved(figure, **note))]
    return own | {
        "Shoot": usual(figure),
        "Atk2": attack(figure, [1.05], breath, note),
        "Atk3": Clip(figure, [*dash, (1, figure.low)], events=[(0, "slash")], aims=IN_A_BLOW),
        "Atk4": attack(figure, [2.175], breath | voices(10, 28), note | voices(-24, -14), rest=0.9, heard=SHRIEK),
        "Atk5": attack(figure, [*every(0.2, 0.6, 14), 3.25], hush, left, right, heard=SHRIEK),
        "Atk6": attack(figure, [2.4], hush, tutti, rest=1, heard=SHRIEK),
    }


def sloe(figure):
    """She wakes by sitting up and dies by lying down again."""
    own, asleep = beast(figure), HABITS["sloe"]["end"]
    sway(own["Idle"], crown=3, forearm_r=8)
    bowed = dict(body=-26, head=-24, crown=-8, upper_arm_r=0, upper_arm_l=40)
    risen = dict(hip=(0, -12), body=14, head=24, crown=8, upper_arm_r=44, forearm_r=-36, upper_arm_l=-96, forearm_l=-96)
    back = dict(body=26, head=14, crown=16, upper_arm_r=-20, upper_arm_l=-30)
    shaken = dict(body=-18, head=-16, crown=-24, upper_arm_r=20, upper_arm_l=-10)
    beaten = dict(
        hip=(-6, 8), body=-28, head=-12, crown=-10, upper_arm_r=-6, forearm_r=-50, upper_arm_l=84, trees=(0, -12)
    )
    reach = dict(body=22, head=10, crown=8, upper_arm_r=74, forearm_r=40)
    flung = dict(hip=(-8, 0), body=-24, head=-6, crown=-10, upper_arm_r=36, forearm_r=-50, upper_arm_l=-30)
    waking = [(0, asleep), (0.4, asleep), (1.1, moved(figure, **scaled(back, 1.3))), (1.5, moved(figure, **bowed))]
    return own | {
        "Idle_NC": Clip(figure, [(0, asleep), (2, plus(figure, asleep, body=-3, crown=4)), (4, asleep)], True, aims=0),
        "AttackStart": Clip(figure, [*waking, (2.2, figure.low)], events=sounds(S_SLOE_WAKE=0), aims=0),
        "Shoot": attack(figure, [1.5], bowed, risen, rest=1, heard=SHRIEK),
        "Atk2": attack(figure, every(0.4, 1.6, 3), back, shaken, heard=GROAN),
        "Atk3": attack(figure, every(1, 1, 4), risen, beaten, risen, heard=GROAN),
        "Atk4": attack(figure, [1.15], reach, flung),
        "Atk5": attack(figure, [0.66], HABITS["sloe"]["before"], HABITS["sloe"]["blow"]),
    }


def mangold(figure):
    own = beast(figure)
    sway(own["Idle"], field=2, spout=5)
    sway(own["Run"], field=3, spout=-4)
    own["Idle"].spin = own["Run"].spin = dict(reel=-1)
    paws = lambda x, y: dict(fore_sole_l=(x, y), fore_sole_r=(x, y - 8))
    reared = dict(hip=(16, 8), body=30, head=24, cutter=26, field=-28, spout=14, **paws(14, -52))
    landed = dict(hip=(-18, 6), body=-5, head=-20, cutter=8, field=-12, spout=-20, **paws(-22, 0))
    backed = dict(hip=(28, 14), body=3, head=-16, cutter=6, field=-12, spout=16)
    rammed = dict(hip=(-28, 2), body=2, head=16, cutter=10, field=-30, spout=24, **paws(-26, 0))
    raised = rammed | dict(hip=(-12, -4), body=10, cutter=44, **paws(-10, -20))
    choked = dict(hip=(8, 18), body=5, head=-22, cutter=10, field=-16, spout=36)
    spat = dict(hip=(-8, -10), body=-6, head=22, cutter=12, field=-8, spout=-52)
    sown = dict(hip=(-6, -12), body=-8, head=26, cutter=20, field=-62, spout=-26)
    reel = lambda turns: dict(reel=-turns, wheel=-turns // 2)
    return own | {
        "Shoot": usual(figure, spin=reel(2)),
        "Atk2": attack(figure, [0.533], scaled(reared, 0.7), landed, spin=reel(3)),
        "Atk3": attack(figure, [1.025], backed, rammed, spin=reel(4), heard=GROAN),
        "Atk4": attack(figure, [*every(0.25, 0.45, 4), 1.69], backed, rammed, raised, spin=reel(6), heard=GROAN),
        "Atk5": attack(figure, [1.6], choked, spat, spin=reel(3), heard=GROAN),
        "Atk6": attack(figure, [0.75], reared, sown, rest=1.2, spin=reel(2), heard=SHRIEK),
    }
