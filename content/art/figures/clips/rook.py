"""What Chamberlain Rook does. Everything is a figure of fencing or of the ballroom, and his list follows a beat late."""
from figures.clips.gaits import TWO, WALK, gait
from figures.clips.hurt import ending_in_dust
from figures.clips.poses import plus, sounds
from figures.motion import Clip
from figures.trust.rook import LIST

# Where his staff and his free hand go, counted from between his shoulders.
GROUNDED, SKYWARD, THRUST = (-34, 26, 90), (-26, -36, 86), (-58, 8, 0)
AT_EAR, AT_HEART, FLUNG_BACK, BEFORE_FACE = (8, -16, 170), (-6, 14, 80), (58, 8, 260), (-30, 12, 176)


def posing(figure):
    """Gives the function that makes his poses: `flow` lifts the list and his tails, and `wave` bends the list."""

    def at(flow=0, wave=0, gun=None, hand=None, **change):
        lengths = dict(zip(LIST, (-flow, flow * 0.3 + wave, flow * 0.3 - wave * 1.6, flow * 0.3 + wave * 1.6)))
        pose = plus(figure, {}, tails=-flow * 0.7, **lengths, **change)
        return pose | ({"gun1": gun} if gun else {}) | ({"gun2": hand} if hand else {})

    return at


def wind_up(figure, pose, **more):
    return Clip(figure, [(0, {}), (0.16, pose, "snap"), (0.24, pose)], **more)


def fencing(figure, at):
    guard = at(14, 8, gun=(-16, 20, 6), hip=(10, 16), body=10, foot_r=(-12, 0), foot_l=(10, 0))
    prick = at(34, -12, gun=THRUST, hip=(-16, 18), body=-14, foot_r=(-26, 0), foot_l=(10, 0))
    drawn = at(-4, 14, gun=(6, 6, 8), hand=(30, -44, 170), hip=(22, 2), body=18, foot_r=(24, -46, -50))
    lunge = at(62, -18, gun=THRUST, hand=FLUNG_BACK, hip=(-40, 40), body=-26, foot_r=(-62, 0), foot_l=(12, 0))
    held = at(6, 10, gun=GROUNDED, hand=(40, -40, 190), hip=(12, 0), body=20, head=14)
    thrown = at(40, -14, gun=(-20, 30, 60), hand=(-38, 16, 70), hip=(-20, 18), body=-24, foot_r=(-20, 0))
    return {
        "Action_01": wind_up(figure, guard, events=sounds(S_ROOK_GUARD=0)),
        "Shoot": Clip(
            figure, [(0, guard), (0.05, prick, "snap"), (0.13, prick), (0.26, guard)], events=[(0.05, "shoot")]
        ),
        "Action_02": wind_up(figure, drawn, events=sounds(S_ROOK_DRAW=0)),
        "Atk3": Clip(figure, [(0, drawn), (0.05, lunge, "snap"), (0.19, lunge), (0.33, drawn)]),
        "Action_03": wind_up(figure, held, events=sounds(S_ROOK_CUFF=0), show={"glove": [(0, "glove")]}, aims=0),
        "Throw": Clip(
            figure,
            [(0, held), (0.1, thrown, "fall"), (0.4, plus(figure, thrown, head=24)), (0.8, {})],
            events=[(0.1, "throw")],
            show={"glove": [(0, "glove"), (0.1, "")]},
            aims=0,
        ),
    }


def pirouette(figure, at):
    """He can't turn round, being paper. His staff goes round instead, and his list flickers about him."""
    plie = at(-8, 16, gun=(-30, 30, -20), hand=FLUNG_BACK, hip=(0, 36), body=-16, foot_r=(-14, 0), foot_l=(14, 0))
    toe = dict(hip=(-4, -12), foot_l=(-22, -10, -60), hand=(8, -48, 170))
    turns = [
        (0.7 + 0.1 * k, at(70, gun=(-8, -46, 90 * k), foot_r=((-36, -64, 30), (30, -44, -60))[k % 2], **toe), "even")
        for k in range(19)
    ]
    bow = lambda angle: at(20, gun=(-44, 30, angle), hand=FLUNG_BACK, hip=(10, 16), body=-40, head=-24)
    flicker = lambda parity, slot: [(0.7 + 0.1 * k, slot if k % 2 == parity and k < 18 else "") for k in range(19)]
    show = {slot: [(0.7, ""), (2.5, slot)] for slot in LIST}
    show |= {slot: flicker(parity, slot) for parity, slot in enumerate(("whirl_a", "whirl_b"))}
    keys = [(0, {}), (0.35, plie), (0.55, plus(figure, plie, hip=(0, 6))), *turns, (2.8, bow(1790))]
    return Clip(figure, [*keys, (3.2, at(gun=(*figure.stance["gun1"][:2], 1800)))], show=show, aims=0)


def salute(figure, at):
    low = at(gun=(-30, 36, -30), hand=AT_HEART, hip=(0, 24), body=-22, head=-16)
    high = lambda kick: at(
        20 + kick, kick, gun=(-26, kick - 40, 86), hand=FLUNG_BACK, hip=(0, kick / 2 - 6), body=14, head=30
    )
    shots = [(0.36 + 0.05 * k, high(12 * (k % 2))) for k in range(10)]
    admire = lambda nod: at(nod / 2, 6, gun=GROUNDED, hand=BEFORE_FACE, hip=(8, 0), body=10 + nod / 3, head=nod)
    looks = [(0, {}), (0.3, admire(0)), (0.7, admire(22)), (1.1, admire(-16)), (1.6, admire(14)), (2, {})]
    return {
        "Atk4": Clip(figure, [(0, {}), (0.2, low), *shots, (1.1, high(0)), (1.5, {})], aims=0),
        "Provoke_02": Clip(figure, looks, show={"mirror": [(0.1, "mirror"), (1.85, "")]}, aims=0),
    }


def manners(figure, at):
    """He bows, stamps his staff, and speaks on the radio as one does to tradesmen."""
    bow = at(46, gun=(-40, 34, 50), hand=FLUNG_BACK, hip=(16, 14), body=-56, head=-44, foot_r=(-16, 0, 20))
    lifted = at(gun=(-36, -14, 90), hand=AT_HEART, hip=(0, -7), body=12, head=20)
    stamped = at(50, 20, gun=GROUNDED, hand=FLUNG_BACK, hip=(0, 12), body=-6)
    call = lambda nod, tap=0: at(
        wave=tap / 3, gun=GROUNDED, hand=AT_EAR, body=6 + nod / 4, head=nod, foot_r=(0, 0, tap)
    )
    talk = [(0.4 * (k + 1), call((14, -4, 22)[k % 3], 26 * (k % 2))) for k in range(9)]
    return {
        "Help": Clip(figure, [(0, {}), (0.3, bow), (0.55, bow), (0.9, {})], aims=0),
        "Action_04": Clip(
            figure,
            [(0, {}), (0.25, lifted), (0.38, stamped, "fall"), (0.6, stamped)],
            events=sounds(S_ROOK_STAFF=0.36),
            aims=0,
        ),
        "Walkie_Talkie": Clip(
            figure, [(0, stamped), *talk, (4, {})], show={"Radio": [(0.2, "Radio"), (3.8, "")]}, aims=0
        ),
    }


def swoon(figure, at):
    """He puts a hand to his brow, and goes down in stages, each of them a good picture."""
    brow = -6, -26, 120
    struck = at(74, 20, gun=(-40, 0, 60), hand=brow, hip=(14, -4), body=30, head=36, foot_r=(0, -30, 30))
    knee = at(78, gun=(-40, 30, 70), hand=brow, hip=(8, 42), body=18, head=30, foot_l=(26, -4, -70))
    seated = at(116, -4, hand=brow, hip=(22, 72), body=40, head=34, foot_r=(-30, 0, 60), foot_l=(-52, 0, 30))
    seated |= {"gun1_down": (-40, 2, 2), "hand_r": (8, -22), "tails": -80}
    keys = [(0, {}), (0.12, struck, "snap"), (0.6, plus(figure, struck, body=8)), (1, knee, "fall"), (1.4, knee)]
    return ending_in_dust(figure, [*keys, (1.8, seated, "fall"), (2.8, plus(figure, seated, head=10))])


def rook(figure):
    at = posing(figure)
    breathe = lambda **pose: [(0, at(**pose)), (1, at(5, 5, hip=(0, 3), head=4, **pose)), (2, at(**pose))]
    flutter = [dict(list_b=wave, list_c=-wave * 1.6, list_d=wave * 1.6) for wave in (12, 0, -12, 0) * 2]
    reel = [at(wave=x, gun=GROUNDED, hand=AT_EAR, hip=(x, 10), body=2 * x - 10, head=-20) for x in (-6, 6, -6)]
    own = {
        "Idle": Clip(figure, breathe(), loop=True, aims=0.6),
        "Idle_NC": Clip(figure, breathe(gun=GROUNDED, hand=figure.low["gun2"]), loop=True, aims=0),
        "Run": gait(figure, TWO, WALK, 88, 34, 3.8, 3, 1, pose=at(34, hip=(-2, 4)), each=flutter, aims=0.6, base=0),
        "Stun": Clip(figure, list(zip((0, 0.7, 1.4), reel)), loop=True, aims=0),
        "Dmg_01": Clip(figure, [(0, at(head=7)), (0.2, {})], only=["head"]),
        "Atk2": pirouette(figure, at),
        "Die_01": swoon(figure, at),
    }
    return own | fencing(figure, at) | salute(figure, at) | manners(figure, at)
