"""What Director Pell does. He wastes no movement, so it is his mantle of nibs that shows what is coming."""
from figures.clips import hurt
from figures.clips.gaits import TWO, WALK, gait
from figures.clips.poses import plus, sounds
from figures.motion import Clip
from figures.sable.pell import NIBS

# Where his far hand goes, counted from between his shoulders, and where its finger points.
AT_EAR, ON_BARREL, OVERHEAD, AHEAD, AT_TIE = (
    (-26, -8, 186),
    (-40, 30, 60),
    (-22, -54, 176),
    (-74, 0, 96),
    (-20, 12, 250),
)
LOWERED = 8, 54, -38  # his gun, while he has other business


def posing(figure):
    """Gives the function that makes his poses: `fan` spreads the nibs, `rise` draws them out, `blown` lifts his coat."""

    def at(fan=0, rise=0, blown=0, hand=None, gun=None, **change):
        nibs = {name: (rise * k * 0.25, -rise, fan * (k - 1.2)) for k, name in enumerate(NIBS)}
        pose = plus(figure, {}, skirt_l=-blown, skirt_r=-blown * 0.5, **nibs, **change)
        return pose | ({"gun2": hand} if hand else {}) | ({"gun1": gun} if gun else {})

    return at


def shots(figure, at):
    crouch = dict(hand=ON_BARREL, foot_r=(-10, 0), foot_l=(12, 0))
    braced = at(-9, -5, 4, hip=(-4, 14), body=-16, head=4, gun1=(-4, -8), **crouch)
    drawn = at(14, 8, -4, hip=(10, 6), body=14, head=6, gun1=(14, -10, 30), **crouch)
    thrown = at(20, 12, 26, hip=(18, 8), body=20, head=10, gun1=(18, -12, 22), **crouch)
    recoil = [(0, {}), (0.05, at(3, 2, 3, hip=(2, 0), body=2, gun1=(9, -1, 3)), "snap"), (0.18, {})]
    return {
        "Shoot": Clip(figure, recoil, events=[(0.05, "shoot")]),
        "Action_01": Clip(
            figure,
            [(0, {}), (0.22, drawn), (0.42, braced, "fall"), (0.5, braced), (0.6, braced)],
            events=sounds(S_M_PELL_FILL=0),
        ),
        "Skill01_2H": Clip(
            figure, [(0, braced), (0.03, braced), (0.09, thrown, "snap"), (0.33, at(5, hip=(6, 3), body=6))]
        ),
    }


def orders(figure, at):
    """The gestures that come before his calls, the call itself, and the wave that brings a second aircraft."""
    stand = lambda *mantle, **more: at(*mantle, gun=LOWERED, **more)
    gesture = lambda before, after, **heard: Clip(
        figure, [(0, {}), (0.16, before), (0.28, after, "snap"), (0.6, after)], events=sounds(**heard), aims=0
    )
    spread = stand(26, 22, 24, hand=(-66, -26, 130), hip=(0, -3), body=12, head=14)
    call = lambda nod, fan=0: stand(fan, fan, hand=AT_EAR, body=2 + nod * 0.2, head=nod)
    talk = [
        (0.4, call(-6)),
        (1, call(4, 2)),
        (1.5, call(-8)),
        (2.1, call(3, 5)),
        (2.6, call(-8, 8)),
        (3.4, call(6, 10)),
    ]
    sent = stand(16, 10, 18, hand=AHEAD, hip=(-8, 5), body=-12)
    beckon = [(0, call(0)), (0.35, stand(8, 6, hand=OVERHEAD, hip=(6, 0), body=16, head=24))]
    beckon += [
        (0.8, stand(12, 10, hand=(2, -56, 214), hip=(9, 0), body=20, head=26)),
        (1, sent, "fall"),
        (1.15, sent),
        (1.333, {}),
    ]
    return {
        "Action_02": gesture(
            stand(-12, -10, hand=AT_TIE, hip=(0, 14), body=-18, head=-16), spread, S_M_PELL_MANTLE=0.1
        ),
        "Action_03": gesture(
            stand(hand=(-30, 34, 90), hip=(0, 7), body=-8),
            stand(-9, 20, hand=OVERHEAD, body=12, head=30),
            S_M_PELL_SNAP=0.2,
        ),
        "Action_04": gesture(stand(hand=AT_TIE, hip=(8, 2), body=14), sent, S_M_PELL_RULE=0.1),
        "Walkie_Talkie": Clip(
            figure,
            [(0, call(0, 12)), *talk, (3.7, call(-10, 4)), (4, {})],
            show={"Radio": [(0.1, "Radio"), (3.8, "")]},
            aims=0,
        ),
        "Provoke_02": Clip(figure, beckon, aims=0),
    }


def defeats(figure, at):
    """The first time he only goes down on one knee and straightens his tie. The last time he stays down."""
    struck = at(22, 8, 14, hip=(14, 2), body=22, head=20, gun1=(6, 0, 26))
    kneel = at(
        18, -16, 34, hand=(-30, 44, 40), gun=(-6, 34, -40), hip=(6, 30), body=-22, head=-24, foot_l=(22, -6, -60)
    )
    tidy = at(-8, -8, hand=AT_TIE, gun=LOWERED, head=8)
    death = hurt.die(figure)
    death.slow(1.5)
    keys = [
        (0, {}),
        (0.08, struck, "snap"),
        (0.32, kneel, "fall"),
        (0.6, plus(figure, kneel, body=-4)),
        (0.9, tidy),
        (1.1, tidy),
    ]
    return {"C_Stun": Clip(figure, keys, aims=0), "Die_01": hurt.awaiting_words(figure, death)}


def pell(figure):
    at = posing(figure)
    breathe = lambda **pose: [(0, at(**pose)), (1.5, at(2, 2, 2, body=1.2, **pose)), (3, at(**pose))]
    swing = [dict(skirt_l=-14 - 6 * (key % 4 in (1, 2)), skirt_r=-6) for key in range(8)]
    reel = [at(14, -12, hand=AT_EAR, gun=LOWERED, hip=(x, 6), body=2 * x - 8, head=-16) for x in (-4, 5, -4)]
    own = {
        "Idle": Clip(figure, breathe(), loop=True),
        "Idle_NC": Clip(figure, breathe(hand=figure.low["gun2"], gun=LOWERED), loop=True, aims=0),
        "Run": gait(figure, TWO, WALK, 74, 14, 2.8, 2.4, 1, pose=at(hip=(-2, 5), body=-6), each=swing, base=0),
        "Stun": Clip(figure, list(zip((0, 0.7, 1.4), reel)), loop=True, aims=0),
        # He is hit all the time, and a larger flinch would hide what he is doing.
        "Dmg_01": Clip(figure, [(0, at(head=7)), (0.2, {})], only=["head"]),
    }
    return own | shots(figure, at) | orders(figure, at) | defeats(figure, at)
