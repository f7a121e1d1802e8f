"""Walking and running. The game plays these clips as fast as the ground goes by, so feet never slide."""
from dataclasses import dataclass

from figures.clips.poses import plus
from figures.motion import Clip
from kit.solid import UNIT


@dataclass(frozen=True)
class Pace:
    """What one foot does in the eight keys of a stride."""

    grounded: int  # from the first key to this one it stays on the ground
    keys: tuple  # where it is (-.5 in front, .5 behind), how high, how far it is turned
    bob: tuple = (0, 1, 0, -1)  # how far the hip sinks in the four keys of a step


WALK = Pace(
    4,
    (
        (-0.5, 0, 0),
        (-0.25, 0, 0),
        (0, 0, 0),
        (0.25, 0, -10),
        (0.5, 0, -36),
        (0.44, 0.7, -52),
        (0.05, 1, -34),
        (-0.45, 0.5, 0),
    ),
)
TROT = Pace(
    3,
    (
        (-0.5, 0, 0),
        (-0.17, 0, 0),
        (0.17, 0, -14),
        (0.5, 0, -48),
        (0.74, 0.5, -82),
        (0.52, 1, -88),
        (-0.05, 0.88, -50),
        (-0.55, 0.35, -4),
    ),
)
RUN = Pace(
    2,
    (
        (-0.5, 0, 0),
        (0, 0, -4),
        (0.5, 0, -42),
        (0.86, 0.45, -80),
        (0.72, 1, -100),
        (0.1, 0.98, -70),
        (-0.5, 0.72, -24),
        (-0.72, 0.26, 10),
    ),
    (0, 1, -0.2, -1),
)

# The legs of a figure: the foot, the key of the stride that it starts from, how far in front or behind it treads.
TWO = ("foot_l", 0), ("foot_r", 4)
KNUCKLES = *TWO, ("hand_l", 4, -28)
CRAWL = ("foot_l", 0, 7), ("hand_r", 0, -2), ("foot_r", 4, -5), ("hand_l", 4, -8)
PAIRS = ("foot_l", 0), ("fore_foot_r", 0), ("foot_r", 4), ("fore_foot_l", 4)
GALLOP = ("fore_foot_l", 0), ("fore_foot_r", 7), ("foot_l", 4), ("foot_r", 3)


def tread(figure, end, step, way, lift, shift=0, flex=1, base=None, crawl=False):
    """A leg at one key of its stride. Who crawls keeps the feet apart, others put them below the hip."""
    x, y, angle = step
    sole = end.replace("foot", "sole") if end.replace("foot", "sole") in figure.points else end
    spot = figure.read(sole)
    hip = figure.rest[next(upper for upper, (_, limb_end, _) in figure.limbs.items() if limb_end == end)]
    middle = spot[0] if crawl else hip[0] + figure.points.get(sole, (0, 0))[1] * 0.75
    spot = middle + shift + x * way, spot[1] - y * lift
    angle = angle * flex + (figure.rest[end][2] if base is None else base)
    return {end: (*spot, angle)} if sole == end else {sole: spot, end: angle}


def gait(figure, legs, pace, way, lift, speed, bob=3, rock=3, swing=0, pose=None, each=None, aims=1, **feet):
    """A stride that loops.

    way, lift         how far a foot goes on the ground, and how high above it
    speed             the figure's usual one, in units a second
    bob, rock, swing  how much hip, body and arms move
    pose, each        what it starts from, and what is added to each of the eight keys
    """
    stride = way * 8 / pace.grounded
    time, keys = stride / (speed * UNIT), []
    for key in range(8):
        now, ahead = dict(pose or {}), (1, 0.7, 0, -0.7, -1, -0.7, 0, 0.7)[key]
        for end, lag, *shift in legs:
            now |= tread(figure, end, pace.keys[(key + lag) % 8], way, lift, *shift, **feet)
        change = dict(
            hip=(0, pace.bob[key % 4] * bob), body=(0, -1, 0, 1)[key % 4] * rock, head=(1, 0, -1, 0)[key % 4] * rock
        )
        if swing:
            for side, turned in (("l", ahead * swing), ("r", -ahead * swing)):
                change |= {f"upper_arm_{side}": turned, f"forearm_{side}": turned * 0.4}
        elif "gun1" in now:
            change["gun1"] = ahead, 0, ahead
        if "mast" in figure.pens:
            change["mast"] = (16, 10, 14, 24)[key % 4]
        now = plus(figure, now, **change)
        keys.append((key * time / 8, plus(figure, now, **each[key]) if each else now))
    # At the end rather than at the start, which is the same to a loop: as somebody sets off, no foot comes down yet.
    steps = [(time / 2, "FOOT"), (time, "FOOT")]
    return Clip(figure, [*keys, (time, keys[0][1])], loop=True, stride=stride, events=steps, aims=aims)


def rush(figure, run, time, grow=lambda pose, share: pose, **more):
    """Runs until it bursts; grow changes the pose on the way."""
    laps = [
        (lap * run.time + when, pose)
        for lap in range(int(time / run.time) + 2)
        for when, pose in zip(run.times[:-1], run.poses)
    ]
    keys = [(when, grow(pose, min(1, when / time))) for when, pose in laps if when <= time + run.time / 2]
    return Clip(figure, keys, stride=run.stride * keys[-1][0] / run.time, **more)
