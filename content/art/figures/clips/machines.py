"""What machines can do: those that walk, hover or stand."""
from figures.clips.gaits import PAIRS, RUN, TROT, TWO, gait
from figures.clips.poses import plus, sounds
from figures.motion import Clip

# How each of them walks, or how far it rises and sinks in the air.
MACHINES = {
    "ox": dict(legs=TWO, pace=TROT, way=60, lift=18, speed=2.2, rock=1.5, flex=0.5),
    "mule": dict(legs=PAIRS, pace=RUN, way=22, lift=6, speed=3, bob=1, rock=1, flex=0, crawl=True),
    "wren": 2,
    "gnat": 2.5,
}


def stutter(figure, core, sag, tilt):
    """A stunned machine hangs, and jerks as it tries to start again."""
    limp = {name: angle for name, angle in (("head", -16), ("gun1", -24), ("tail", 40)) if name in figure.bones}
    hang = plus(figure, {}, **limp, **{core: (0, sag, -tilt)})
    jerk = lambda x, up: plus(figure, hang, **{core: (x, -sag * up, tilt * up * 1.6)})
    keys = [
        (0, hang),
        (0.4, jerk(0, -0.2)),
        (0.45, jerk(3, 0.7), "snap"),
        (0.53, jerk(-2, 0.2), "even"),
        (0.6, jerk(2, 0.9), "snap"),
        (0.8, hang, "fall"),
        (1, hang),
    ]
    return Clip(figure, keys, loop=True, aims=0)


def machine(figure):
    way, out = MACHINES[figure.name], {}
    if isinstance(way, dict):
        out = {
            "Idle": Clip(figure, [(0, {}), (1, plus(figure, {}, hip=(0, 1))), (2, {})], loop=True),
            "Run": gait(figure, **way),
        }
    else:
        hover = [
            (0, {}),
            (0.7, plus(figure, {}, body=(0, -way, 1))),
            (1.5, plus(figure, {}, body=(way * 0.4, way, -1))),
            (2.2, {}),
        ]
        out = {"Idle": Clip(figure, hover, loop=True)}
    if "gun1" in figure.bones and "muzzle" in figure.points:
        out["Shoot"] = Clip(
            figure, [(0, {}), (0.03, plus(figure, {}, gun1=(4, 0)), "snap"), (0.14, {})], events=[(0, "shoot")]
        )
    core = "hip" if "hip" in figure.bones else "body" if "body" in figure.bones else None
    if core:  # gives way where it stands, or falls out of the air
        out["Stun"] = stutter(figure, core, 14 if core == "hip" else 4 * way, 5)
        down = plus(figure, {}, **{core: (3, max(0, -figure.rest[core][1] * 0.3 if core == "hip" else 0), 7)})
        out |= {
            "Dmg_01": Clip(
                figure,
                [(0, {}), (0.06, plus(figure, {}, **{core: (3, 0, 2)}), "snap"), (0.3, {})],
                events=sounds(S_HIT_PLATE=0),
            ),
            "Die_01": Clip(
                figure,
                [
                    (0, {}),
                    (0.08, plus(figure, {}, **{core: (4, 0, 3)}), "snap"),
                    (0.7, down, "fall"),
                    (0.8, plus(figure, down, **{core: (0, -2)})),
                    (0.9, down),
                ],
                aims=0,
            ),
        }
    return out
