"""What machines can do: those that walk, hover or stand, and the Fetchers."""
from figures.clips.gaits import GALLOP, PAIRS, RUN, TROT, TWO, WALK, gait, rush
from figures.clips.poses import plus
from figures.motion import Clip

# How each of them walks, or how far it rises and sinks in the air.
MACHINES = {
    "ox": dict(legs=TWO, pace=TROT, way=60, lift=18, speed=2.2, rock=1.5, flex=0.5),
    "beadle": dict(legs=TWO, pace=WALK, way=92, lift=26, speed=2.4, bob=4, rock=1, flex=0.5),
    "mule": dict(legs=PAIRS, pace=RUN, way=22, lift=6, speed=3, bob=1, rock=1, flex=0, crawl=True),
    "wren": 2,
    "gnat": 2.5,
    "doorman": 0,
}

# How far a Fetcher sinks when nothing holds it up any more, and how it runs.
FETCHERS = {
    "terrier": (35, dict(legs=PAIRS, pace=TROT, way=28, lift=8, speed=2, bob=2, rock=1.5, flex=0, crawl=True)),
    "whippet": (33, dict(legs=GALLOP, pace=RUN, way=40, lift=15, speed=4, bob=5, rock=7, flex=0, crawl=True)),
    "retriever": (60, dict(legs=PAIRS, pace=TROT, way=62, lift=20, speed=2.6, bob=3, rock=1.5, flex=0, crawl=True)),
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
    elif way:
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
            "Dmg_01": Clip(figure, [(0, {}), (0.06, plus(figure, {}, **{core: (3, 0, 2)}), "snap"), (0.3, {})]),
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


def beadle(figure):
    """Its bell swings as it walks. It dies like any door: it leans, and then it falls flat."""
    own = machine(figure)
    own["Run"].poses = [pose | {"bell": (24, 0, -24, 0)[k % 4]} for k, pose in enumerate(own["Run"].poses)]
    at = lambda **change: plus(figure, {}, **change)
    flat = at(hip=(24, 64), body=88, bell=-70, gun1=-12, gun2=14, sole_l=(-76, 0), sole_r=(-44, 0))
    keys = [
        (0, {}),
        (0.08, at(hip=(8, 0), body=8, bell=-40), "snap"),
        (0.4, at(hip=(-6, 14), body=-9, bell=40, gun1=-10)),
        (0.8, at(hip=(8, 8), body=16, bell=-30, sole_r=(-14, -20))),
        (1.2, flat, "fall"),
        (1.3, plus(figure, flat, hip=(0, -7), body=-5, bell=60, sole_r=(0, -26)), "snap"),
        (1.45, flat, "fall"),
        (1.8, flat),
    ]
    return own | {"Die_01": Clip(figure, keys, aims=0)}


def fetcher(figure):
    sink, way = FETCHERS[figure.name]
    scale = -figure.rest["hip"][1] / 46  # a terrier is 1
    at = lambda x=0, y=0, angle=0, **more: plus(figure, {}, hip=(x * scale, y * scale, angle), **more)
    shake = [
        (0.2 + 0.07 * beat, at(0, 2, (-5, 5)[beat % 2], head=(9, -9)[beat % 2], tail=(-16, 16)[beat % 2]))
        for beat in range(9)
    ]
    flat = {name: ((-38 if name[:4] == "fore" else 32) * scale, 0) for _, name, _ in figure.limbs.values()}
    hit, down = at(5, 2, 3, head=12, tail=-14), plus(figure, {}, hip=(0, sink, -2), head=-9, jaw=-12, tail=44, **flat)
    own = {
        "Idle": Clip(
            figure,
            [
                (0, {}),
                (0.25, at(0, 0.5, tail=14)),
                (0.5, at(0, 1, tail=-8)),
                (0.75, at(0, 1.4, tail=14, head=-3)),
                (1, at(0, 1, tail=-8, head=-5)),
                (1.7, at(0, 0.6, head=6)),
                (2.4, {}),
            ],
            loop=True,
        ),
        "Run": gait(figure, **way),
        "Stun": stutter(figure, "hip", sink * 0.4, 5),
        "Dmg_01": Clip(figure, [(0, {}), (0.06, hit, "snap"), (0.18, at(3, 1, -2, head=-4)), (0.42, {})]),
        "Help": Clip(
            figure,
            [
                (0, {}),
                (0.35, at(4, 3, 5, head=34, tail=-20)),
                (0.6, at(4, 3, 6, head=42, jaw=-20, tail=-24)),
                (1.3, at(4, 2, 6, head=39, jaw=-16, tail=-20)),
                (1.7, {}),
            ],
        ),
        "Die_01": Clip(
            figure,
            [
                (0, {}),
                (0.07, hit, "snap"),
                (0.4, plus(figure, {}, hip=(0, sink * 0.35, 4), head=14, tail=10)),
                (0.72, down, "fall"),
                (0.82, plus(figure, down, hip=(0, -3, 1), head=4)),
                (0.95, down),
            ],
            show={"beam": [(0.07, "")]} if "beam" in figure.pens else None,
            aims=0,
        ),
        "Reload_01": Clip(figure, [(0, {}), *shake, (1.1, {})]),
        "Reload_02": Clip(
            figure,
            [
                (0, {}),
                (0.3, at(0, 5, 7, head=-6)),
                *((0.42 + 0.12 * beat, at(0, 5, 7, head=-6 + beat % 2, tail=(24, -16)[beat % 2])) for beat in range(6)),
                (1.4, {}),
            ],
        ),
    }
    if figure.name == "whippet":
        drift = lambda pose, share: plus(figure, pose, chest=(-6 * share, 0), rump=(7 * share, 0), ear=18 * share)
        return own | {"Shoot": rush(figure, own["Run"], 1.6, drift, events=[(0.01, "slash")])}
    back = at(5, 4, 4, head=8, jaw=-8)
    own |= {
        "Shoot": Clip(
            figure,
            [(0, {}), (0.03, at(1, 0, 0.6, gun1=(5 * scale, 0), gun2=(3 * scale, 0)), "snap"), (0.14, {})],
            events=[(0, "shoot")],
        ),
        "Atk2": Clip(
            figure,
            [
                (0, {}),
                (0.4, back),
                (0.48, back),
                (0.55, at(-8, 1, -4, head=-6, jaw=-30), "fall"),
                (0.7, at(-3, 1, 1, head=4, jaw=-12)),
                (1, {}),
            ],
            events=[(0.55, "shoot")],
        ),
    }
    if "lid" in figure.bones:
        brace = at(2, 9, head=-12, lid=58, mortar=(0, -34))
        own["Atk3"] = Clip(
            figure,
            [
                (0, {}),
                (0.5, at(2, 9, head=-12)),
                (0.95, at(2, 8, head=-12, lid=62)),
                (1.6, brace),
                (2.4, plus(figure, brace, head=2)),
                (2.5, plus(figure, brace, mortar=(2, -3)), "snap"),
                (2.58, plus(figure, brace, hip=(4, 8, 2), mortar=(6, 16), lid=14), "snap"),
                (2.85, brace),
                (3.3, at(1, 4, lid=50)),
                (3.6, {}),
            ],
            events=[(2.5, "shoot")],
        )
    return own
