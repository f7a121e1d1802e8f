"""What soldiers, beasts and machines can do: `clips` gives all clips of a figure by name."""
from math import dist

from figures.motion import Clip
from figures.people.human import STAND
from figures.rig import ride, turn


def plus(f, pose, **change):
    """A pose with something added to it."""
    out = dict(pose)
    for name, v in change.items():
        x, y, a = f.read(name, pose)
        old = pose.get(name, f.stance.get(name))
        if isinstance(v, tuple):
            out[name] = (x + v[0], y + v[1], a + (v[2] if len(v) > 2 else 0))
        else:
            out[name] = (*old[:2], a + v) if isinstance(old, tuple) else a + v
    return out


# --- walking and running ---------------------------------------------------------------
# eight keys of a stride: where the foot is (-.5 in front, .5 behind), how high, how far it is turned
TROT = (
    (-0.5, 0, 0),
    (-0.17, 0, 0),
    (0.17, 0, -14),
    (0.5, 0, -48),
    (0.74, 0.5, -82),
    (0.52, 1, -88),
    (-0.05, 0.88, -50),
    (-0.55, 0.35, -4),
)
WALK = (
    (-0.5, 0, 0),
    (-0.25, 0, 0),
    (0, 0, 0),
    (0.25, 0, -10),
    (0.5, 0, -36),
    (0.44, 0.7, -52),
    (0.05, 1, -34),
    (-0.45, 0.5, 0),
)
# legs: foot, key of the stride it starts from, how far in front or behind it treads
TWO = ("foot_l", 0), ("foot_r", 4)
DOCK = *TWO, ("hand_l", 4, -28)
CRAWL = ("foot_l", 0, 7), ("hand_r", 0, -2), ("foot_r", 4, -5), ("hand_l", 4, -8)
PAIRS = ("foot_l", 0), ("fore_foot_r", 0), ("foot_r", 4), ("fore_foot_l", 4)
PLOD = ("foot_l", 0), ("fore_foot_l", 6), ("foot_r", 4), ("fore_foot_r", 2)


def tread(f, end, step, way, lift, shift=0, flex=1, base=None, crawl=False):
    """A leg at one key of its stride. Who crawls keeps the feet apart, others put them below the hip."""
    x, y, a = step
    sole = end.replace("foot", "sole") if end.replace("foot", "sole") in f.points else end
    spot, hip = f.read(sole), f.rest[next(upper for upper, (_, e, _) in f.limbs.items() if e == end)]
    middle = spot[0] if crawl else hip[0] + f.points.get(sole, (0, 0))[1] * 0.75
    spot = middle + shift + x * way, spot[1] - y * lift
    a = a * flex + (f.rest[end][2] if base is None else base)
    return {end: (*spot, a)} if sole == end else {sole: spot, end: a}


def gait(f, legs, table, way, lift, time, bob=3, rock=3, swing=0, pose=None, **feet):
    """way: how far a foot goes on the ground; bob, rock and swing: how much body and arms move."""
    keys = []
    for i in range(8):
        now, roll = dict(pose or {}), (1, 0.7, 0, -0.7, -1, -0.7, 0, 0.7)[i]
        for end, lag, *shift in legs:
            now |= tread(f, end, table[(i + lag) % 8], way, lift, *shift, **feet)
        change = dict(
            hip=(0, (0, 1, 0, -1)[i % 4] * bob), body=(0, -1, 0, 1)[i % 4] * rock, head=(1, 0, -1, 0)[i % 4] * rock
        )
        if swing:
            change |= {
                "upper_arm_l": roll * swing,
                "forearm_l": roll * swing * 0.4,
                "upper_arm_r": -roll * swing,
                "forearm_r": -roll * swing * 0.4,
            }
        elif "gun1" in now:
            change["gun1"] = roll * 1.5, 0, roll * 3
        keys.append((i * time / 8, plus(f, now, **change)))
    stride = way * 8 / (3 if table is TROT else 4)
    return Clip(f, keys + [(time, keys[0][1])], loop=True, stride=stride, events=[(0, "FOOT"), (time / 2, "FOOT")])


# --- soldiers --------------------------------------------------------------------------
LIE = dict(
    hip=(10, -13, -89),
    head=-72,
    foot_r=(53, -17, -84),
    foot_l=(52, -4, -70),
    hand_r=(-50, -9),
    hand_l=(4, -3),
    gun1_down=(-30, 5, 5),
    shield_down=(-52, 4, -84),
)
KNEES = dict(
    hip=(9, -30),
    body=4,
    head=-10,
    foot_r=(24, -12, -80),
    foot_l=(33, -9, -84),
    hand_r=(-8, -34),
    hand_l=(8, -32),
    gun1_down=(-26, 0, 12),
    shield_down=(-42, 2, -70),
)


def size(f):
    """How much taller than a man, up to the hip."""
    return (f.bones["shin_l"][2] + f.bones["foot_l"][2] + f.points["sole_l"][2]) / 54


def man(f, pose):
    """A pose in a man's measures, fitted to the figure."""
    k, out = size(f), dict(pose)
    for name, v in pose.items():
        if name.startswith("foot"):
            out[name] = v[0] * k, (v[1] + 5) * k - f.points["sole_l"][2], v[2]
        elif name.startswith(("hip", "hand")) or name.endswith("_down"):
            out[name] = v[0] * k, v[1] * k, *v[2:]
    return out


def idle(f, low):
    """Breathes twice, and shifts his weight between."""
    return Clip(
        f,
        [
            (0, low),
            (0.7, plus(f, low, body=1, aim=(0, -0.6), head=1)),
            (1.5, plus(f, low, hip=(0.8, 0.3), body=0.4, head=-1)),
            (2.2, plus(f, low, hip=(0.8, 0.3), body=1.4, aim=(0, -0.7), head=-0.5)),
            (3, low),
        ],
        loop=True,
    )


def soldier(f):
    k, low, lie, c = size(f), {**man(f, STAND), **f.low}, man(f, LIE), {}
    c["Idle"] = idle(f, low)
    c["Run"] = gait(
        f,
        TWO,
        TROT,
        46 * k,
        26 * k,
        0.6,
        2.8 * k,
        1.8,
        pose={**f.port, **man(f, {"hip": (-2, -48)}), "body": -14, "head": -4},
        base=0,
    )
    c["Aim"] = Clip(
        f,
        [
            (0, {}),
            (0.8, plus(f, {}, hip=(0.4, 0.6), body=0.8, head=0.6)),
            (1.6, plus(f, {}, hip=(0, 0.2), body=-0.3)),
            (2.4, {}),
        ],
        loop=True,
    )
    if "muzzle" in f.points:
        kick = plus(f, {}, body=3, aim=(3.4, 0.4), head=3, gun1=(0, -0.6, 2.5))
        c["Shoot"] = Clip(
            f,
            [(0, {}), (0.035, kick, "snap"), (0.1, plus(f, {}, body=1.4, aim=(1, 0), head=1)), (0.2, {})],
            events=[(0, "shoot")],
        )
        c["Reload_01"] = reload(f)
    elif f.follow["hand_l"][0] == "gun1":
        c["Shoot"] = strike(f)
    if k < 2:  # a walker does not roll about
        c |= {"Throw": throw(f), "Front_Roll": roll(f)}
        c["Injury"] = Clip(
            f,
            [
                (0, lie),
                (0.8, plus(f, lie, body=2.5, head=5, hand_r=(-3, 0))),
                (1.5, plus(f, lie, body=1, head=2, hand_r=(-4, 0), foot_l=(-3, 0, 6))),
                (2.4, lie),
            ],
            loop=True,
        )
    hit = plus(f, {}, hip=(5, 1), body=21, head=27, aim=13, gun1=(5, 4, 20), foot_r=(-3, -7, 16))
    c["Dmg_01"] = Clip(
        f, [(0, {}), (0.07, hit, "snap"), (0.2, plus(f, {}, hip=(4, 3), body=9, head=4, gun1=(1, 4, 5))), (0.46, {})]
    )
    c["Stun"] = stun(f, {**low, **man(f, {"hip": (1, -48), "foot_r": (-13, -8.6, 0), "foot_l": (12, -5, 0)})})
    c["Die_01"] = die(f, man(f, KNEES), lie)
    for clip in c.values():
        clip.slow(k**0.5)
    return c


def tilted(f):
    """The weapon in front of the chest, so that one sees what one does with it."""
    chest = plus(f, {}, hip=(0, 0.6), body=5, head=-16, gun1=(0, 0, 20))
    if size(f) < 1.2:
        chest["gun1"] = -7 + max(0, -f.mount["magazine"][0] - 20), 11, 24
    return chest


def touch(f, pose, bone, x, y, hand="hand_r"):
    """The hand goes to a place on a bone."""
    return {**pose, hand: ride(f.solve(pose)[bone], x, y)}


def bring(f, pose, bone, x, y, a, hand="hand_r"):
    """The hand has the magazine at a place on a bone."""
    tilt = f.solve(pose)[bone][2] + a
    x, y = ride(f.solve(pose)[bone], x, y)
    u, v = turn((0, 5), tilt)
    return {**pose, hand: (x, y), "mag_down": (x - u, y - v, tilt)}


def reload(f):
    """The far hand takes out the magazine, fetches another one from the belt and pushes it in."""
    (mx, my), chest = f.mount["magazine"], tilted(f)
    if "shield" in f.pens:
        return Clip(f, [(0, {}), (0.3, chest), (1.1, plus(f, chest, gun1=(0, 2, -4))), (1.5, {})])
    push, belt = plus(f, chest, gun1=(0, -2, 3), head=2), bring(f, chest, "body", -4, -3, -20)
    return Clip(
        f,
        [
            (0, {}),
            (0.25, touch(f, chest, "gun1", mx, my + 5)),
            (0.42, bring(f, chest, "gun1", mx - 3, my + 17, 10)),
            (0.68, belt),
            (0.82, belt),
            (1.08, bring(f, chest, "gun1", mx - 1, my + 14, 4)),
            (1.18, bring(f, push, "gun1", mx, my + 5, 0), "fall"),
            (1.55, {}),
        ],
    )


def strike(f):
    """Blade or tool: over the head and down in front."""
    over = {**plus(f, {}, hip=(-2, 0), body=4), "gun1": (2, -29, 76)}
    down = {**plus(f, {}, hip=(-9, 3), body=-14, head=-4), "gun1": (-27, 6, -8)}
    return Clip(
        f,
        [
            (0, {}),
            (0.2, plus(f, {}, hip=(5, 1), body=9, head=2, gun1=(1, -2, 14))),
            (0.3, over),
            (0.37, down),
            (0.5, plus(f, down, hip=(-1, 1), gun1=(4, 10, -22))),
            (0.95, {}),
        ],
        events=[(0.37, "slash")],
    )


def throw(f):
    """Overarm with the near hand; the far one keeps the weapon, or it goes into the holster."""
    near, far = (f.follow[hand][0] == "gun1" for hand in ("hand_l", "hand_r"))
    side = {"gun1": (-8, 14, -30) if far else (9, 36, -84)} if near else {}
    back, front = plus(f, side, hip=(6, 1), body=20, head=4), plus(f, side, hip=(-5, 1), body=-12, foot_l=(0, -2, -14))
    hand = lambda pose, x, y: {**pose, **man(f, {"hand_l": (x, y)})}
    return Clip(
        f,
        [
            (0, {}),
            (0.2, hand(plus(f, side, hip=(1, 1), body=4, head=-8), 8, -50)),
            (0.44, hand(back, 32, -84)),
            (0.53, hand(plus(f, back, hip=(-5, 0), body=-16), 12, -113)),
            (0.6, hand(front, -32, -96)),
            (0.74, hand(plus(f, front, hip=(-1, 2), body=-9, head=-8), -32, -54)),
            (1.1, {}),
        ],
        events=[(0.58, "throw")],
    )


def stun(f, daze):
    """Reels; if the far hand can leave the weapon, it goes to the forehead."""
    keys = [
        plus(f, daze, hip=(x, y), body=b, head=h, gun1=(2, 2, g))
        for x, y, b, h, g in ((-4, 1, -17, -40, -26), (0, 4, -8, -24, -16), (6, 1, 6, -4, -8), (2, 5, -5, -30, -20))
    ]
    if f.follow["hand_r"][0] == "gun1" and size(f) < 2:
        keys = [{**pose, "hand_r": ride(f.solve(pose)["head"], -11, -13)} for pose in keys]
    return Clip(f, [(i * 0.4, pose) for i, pose in enumerate(keys + keys[:1])], loop=True)


def die(f, knees, lie):
    """Ends as `lie` begins."""
    shot = plus(f, {}, hip=(4, 1), body=18, head=22, aim=14, gun1=(4, 4, 18))
    return Clip(
        f,
        [
            (0, {}),
            (0.07, shot, "snap"),
            (0.3, {**plus(f, {}, hip=(6, 9), body=4, head=-6), "gun1": (-10, 16, -16)}),
            (0.56, knees, "fall"),
            (0.7, plus(f, knees, hip=(0, 1), body=-12, head=-12)),
            (0.98, plus(f, lie, head=-8), "fall"),
            (1.08, plus(f, lie, hip=(0, -2, 3), head=6)),
            (1.22, lie),
        ],
    )


def roll(f, time=0.7):
    """Forward over the shoulder. Before and after, the feet stay where they are on the ground, while the figure travels
    on.
    """
    way = 165 * size(f)

    def ball(x, y, a):
        u, v = turn((6, 11), a)
        return {
            **man(f, {"hip": (x + u, y + v, a)}),
            "body": -58,
            "head": a - 108,
            "aim": a - 40,
            "gun1": (-2, 14, 24),
            "thigh_r": 106,
            "shin_r": -122,
            "foot_r": a - 12,
            "thigh_l": 98,
            "shin_l": -116,
            "foot_l": a - 12,
        }

    def low(t, x, lean, a=0):
        feet = {name: (v[0] + way * t / time, v[1], v[2] + a) for name, v in f.stance.items() if name[:4] == "foot"}
        return {
            **man(f, {"hip": (x, -34, a)}),
            **feet,
            "body": lean,
            "head": a + lean * 0.6,
            "aim": a + lean * 0.7,
            "gun1": (-4, 12, 10),
        }

    end = {name: (*v[:2], v[2] - 360) for name, v in f.stance.items() if name[:4] == "foot"} | {
        "hip": (*f.stance["hip"], -360),
        "head": -360,
        "aim": -360,
    }
    return Clip(
        f,
        [
            (0, {}),
            (0.1, low(0.1, -8, -40)),
            (0.19, ball(-12, -44, -75)),
            (0.28, ball(-8, -39, -150)),
            (0.37, ball(-8, -15, -225)),
            (0.46, ball(-14, -19, -300)),
            (0.55, low(0.55 - time, -24, -22, -360)),
            (time, end),
        ],
        stride=way,
    )


# beasts: how they go; when a blow lands (the game counts on it) and how long they take after it; how they stand before
# it and in it; how they lie in the end
BEASTS = {
    "nettle": dict(
        go=dict(legs=TWO, table=TROT, way=56, lift=20, time=0.48, rock=5, swing=24, base=42),
        blow_at=0.175,
        rest=0.35,
        before=dict(hip=(9, 6), body=9, head=8, upper_arm_r=50, upper_arm_l=70, forearm_l=20, jaw=-12),
        blow=dict(hip=(-20, 3), body=-12, head=-8, upper_arm_r=-60, upper_arm_l=10, jaw=4),
        end=dict(hip=(13, -16), body=-28, head=-16, hand_l=(-58, -4), hand_r=(-64, -7)),
    ),
    "burr": dict(
        go=dict(legs=TWO, table=WALK, way=34, lift=9, time=1.1, bob=2, rock=4, swing=8),
        blow_at=0.25,
        rest=0.55,
        before=dict(hip=(5, 3), body=12, head=6, upper_arm_l=-150, forearm_l=-20),
        blow=dict(hip=(-8, 7), body=-20, head=-4, upper_arm_l=60, forearm_l=30),
        end=dict(
            hip=(8, -17), body=-72, head=-50, hand_l=(-64, -12), hand_r=(-66, -7), sole_l=(34, -2), sole_r=(26, -5)
        ),
    ),
    "thistle": dict(
        go=dict(legs=TWO, table=WALK, way=30, lift=9, time=0.8, rock=5, swing=10),
        blow_at=0.45,
        rest=0.46,
        before=dict(hip=(9, 5), body=15, head=34, upper_arm_r=20),
        blow=dict(hip=(-11, 3), body=-16, head=-10, upper_arm_r=-30),
        end=dict(hip=(14, -25), body=-46, head=-26, hand_l=(-30, -8), hand_r=(-52, -8)),
    ),
    "mandrake": dict(
        go=dict(legs=TWO, table=TROT, way=40, lift=18, time=0.56, rock=4, swing=20),
        blow_at=0.75,
        rest=0.60,
        before=dict(hip=(3, 6), body=-8, head=-14),
        blow=dict(hip=(0, -2), body=8, head=20, jaw=-18, throat=8),
        end=dict(
            hip=(22, -18), body=-64, head=-12, hand_l=(-44, -5), hand_r=(-46, -7), sole_l=(44, -2), sole_r=(52, -5)
        ),
    ),
    "dock": dict(
        go=dict(legs=DOCK, table=WALK, way=42, lift=14, time=1, bob=4, rock=4, flex=0.6),
        blow_at=0.5,
        rest=0.60,
        before=dict(hip=(8, 4), body=10, head=6, hand_l=(4, -146, 80)),
        blow=dict(hip=(-12, 7), body=-14, head=-8, hand_l=(-50, 4), upper_arm_r=40),
        end=dict(hip=(30, -30), body=-56, head=-50, hand_l=(-60, -28), hand_r=(-96, -12)),
    ),
    "marrow": dict(
        go=dict(legs=TWO, table=WALK, way=84, lift=24, time=1.4, bob=6, swing=14),
        blow_at=0.84,
        rest=0.69,
        before=dict(hip=(10, 8), body=10, head=6, upper_arm_r=100, forearm_r=20),
        blow=dict(hip=(-20, 12), body=-18, head=-10, upper_arm_r=-20),
        end=dict(
            hip=(44, -38), body=-72, head=-14, hand_l=(-60, -10), hand_r=(-112, -14), sole_l=(110, -5), sole_r=(96, -8)
        ),
    ),
    "teasel": dict(
        go=dict(legs=CRAWL, table=TROT, way=19, lift=4.5, time=0.28, bob=2, rock=1.5, flex=0.3, crawl=True),
        blow_at=0.3,
        rest=0.32,
        before=dict(hip=(3, 5), body=-3, head=-8),
        blow=dict(hip=(-20, -7), body=5, head=12, jaw=-18),
        end=dict(
            hip=(38, -12),
            head=-8,
            hand_l=(-56, -8),
            hand_r=(-84, -9),
            sole_l=(90, -2),
            foot_l=-50,
            sole_r=(-4, -5),
            foot_r=60,
            tail=50,
        ),
    ),
    "hogweed": dict(
        go=dict(legs=PLOD, table=WALK, way=36, lift=10, time=1.1, bob=2, rock=1.5),
        blow_at=0.55,
        rest=0.55,
        before=dict(hip=(12, 2), body=3, head=-12),
        blow=dict(hip=(-16, 2), body=-3, head=16),
        end=dict(hip=(34, -25), body=-3, head=-12),
    ),
    "bryony": dict(
        go=dict(legs=TWO, table=TROT, way=54, lift=18, time=0.48, rock=4, swing=12),
        blow_at=0.1,
        rest=0.4,
        thrown="berries",
        before=dict(hip=(6, 3), body=9, head=4, upper_arm_l=-24, upper_arm_r=20),
        blow=dict(hip=(-17, 5), body=-18, head=-6, upper_arm_l=-196, forearm_l=84, upper_arm_r=-50),
        end=dict(
            hip=(20, -16),
            body=-68,
            head=-50,
            neck=-16,
            hand_l=(-34, -15),
            hand_r=(-66, -8),
            sole_l=(52, -2),
            sole_r=(44, -4),
        ),
    ),
    "puffball": dict(
        go=dict(legs=TWO, table=TROT, way=40, lift=14, time=0.4, bob=5, rock=5),
        blow_at=1.65,
        rest=0.4,
        before=dict(hip=(4, 7), body=6, head=10),
        blow=dict(hip=(-8, 2), body=-8, head=-6),
        end=dict(hip=(16, -13), body=-10, head=-24, sole_l=(44, -2), sole_r=(-28, -3)),
    ),
}


def beast(f):
    b, low = BEASTS[f.name], f.low
    thrown = b.get("thrown")
    t, rest, end, lean = (
        b["blow_at"],
        b["rest"],
        b["end"],
        10 if b["go"]["legs"] is TWO else 4,
    )  # those on four legs cannot lean back as far
    s, bare = rest * 2.4, {name: v for name, v in low.items() if name[:4] != "hand"}
    back, front = plus(f, bare, **b["before"]), plus(f, bare, **b["blow"])
    hit, sink = plus(f, low, hip=(lean * s * 0.5, 2), body=lean, head=14), plus(
        f, low, hip=(3, (end["hip"][1] - f.rest["hip"][1]) * 0.45), body=4, head=-10
    )
    return {
        "Idle": Clip(
            f,
            [
                (0, low),
                (0.7 * s, plus(f, low, hip=(0.6, 1.2), body=1.6, head=-1.5)),
                (1.3 * s, plus(f, low, hip=(0, 1.6), body=-0.6, head=2)),
                (2.2 * s, low),
            ],
            loop=True,
        ),
        "Run": gait(f, **b["go"]),
        "Shoot": Clip(
            f,
            [
                (0, low),
                (t * 0.74, back),
                (t, front, "fall"),
                (t + rest * 0.26, plus(f, front, hip=(0, 2), body=-3)),
                (t + rest, low),
            ],
            events=[(t, "slash")],
            show={thrown: [(0, thrown), (t, ""), (t + rest * 0.7, thrown)]} if thrown else None,
        ),
        "Provoke_01": Clip(
            f,
            [
                (0, low),
                (0.3 * s, back),
                (0.42 * s, plus(f, back, head=-10)),
                (0.54 * s, back),
                (0.66 * s, plus(f, back, head=-10)),
                (1.1 * s, low),
            ],
        ),
        "Dmg_01": Clip(
            f,
            [
                (0, low),
                (0.06 * s, hit, "snap"),
                (0.2 * s, plus(f, low, hip=(lean * s * 0.4, 3), body=lean * 0.3, head=-4)),
                (0.46 * s, low),
            ],
        ),
        "Die_01": Clip(
            f,
            [
                (0, low),
                (0.07 * s, hit, "snap"),
                (0.34 * s, sink),
                (0.66 * s, end, "fall"),
                (0.75 * s, plus(f, end, hip=(0, -2), body=4, head=5)),
                (0.9 * s, end),
            ],
        ),
    }


def apart(f, pose, way):
    """The balls of a puffball drift away from the glow between them."""
    out, (_, cx, cy, _) = dict(pose), f.bones["core"]
    for name, (_, x, y, _) in f.bones.items():
        if name[:4] == "ball":
            far = max(20, dist((x, y), (cx, cy)))
            out[name] = x + (x - cx) / far * way, y + (y - cy) / far * way
    return out


def rush(f, run, time, grow=lambda pose, share: pose, **more):
    """Runs until it bursts; grow changes the pose on the way."""
    laps = [
        (n * run.time + t, pose) for n in range(int(time / run.time) + 2) for t, pose in zip(run.times[:-1], run.poses)
    ]
    keys = [(t, grow(pose, min(1, t / time))) for t, pose in laps if t <= time + run.time / 2]
    return Clip(f, keys, stride=run.stride * keys[-1][0] / run.time, **more)


def teasel(f):
    """It leaps, too."""
    air = lambda x, y, a, **more: plus(
        f,
        f.low,
        hip=(x, y),
        body=a,
        hand_l=(x - 14, y + 8),
        hand_r=(x - 16, y + 8),
        sole_l=(x + 12, y + 6),
        sole_r=(x + 14, y + 6),
        **more
    )
    crouch = plus(f, f.low, hip=(6, 8), body=-4, head=-6, tail=12)
    return beast(f) | {
        "Atk3": Clip(
            f,
            [
                (0, f.low),
                (0.16, crouch),
                (0.22, crouch),
                (0.4, air(-6, -34, 8, head=10, jaw=-20, tail=-20), "snap"),
                (0.62, air(-8, -22, -7, head=-6, jaw=-24, tail=16)),
                (0.74, plus(f, f.low, hip=(-4, 9), body=-3, head=4), "fall"),
                (1, f.low),
            ],
        )
    }


def hogweed(f):
    """It charges, head down, and throws it up in the end."""
    c, t = beast(f), 2.6
    run = Clip(f, list(zip([k * 0.5 for k in c["Run"].times], c["Run"].poses)), loop=True, stride=c["Run"].stride)
    ram = lambda pose, share: plus(f, pose, hip=(-6 * min(1, share * 4), 3), head=-18 if share < 0.97 else 26)
    return c | {"Atk2": rush(f, run, t, ram, events=[(t, "slash")])}


def puffball(f):
    c, t = beast(f), BEASTS["puffball"]["blow_at"]
    for name, ways in (
        ("Idle", (0, 3.5, 1, 0)),
        ("Provoke_01", (0, 9, 5, 9, 5, 0)),
        ("Dmg_01", (0, -5, 2, 0)),
        ("Die_01", (0, -4, 2, -7, -6, -7)),
    ):
        c[name].poses = [apart(f, pose, way) for pose, way in zip(c[name].poses, ways)]
    return c | {
        "Shoot": rush(f, c["Run"], t, lambda pose, share: apart(f, pose, 17 * share**1.6), events=[(t, "slash")])
    }


def samara(f):
    """Its wings beat, and turn round it when it flies. The burst comes at the end of a dive."""
    at = lambda x, y, a=0, turned=0, beat=0: plus(
        f, {}, body=(x, y, a), rotor=turned, wing_l=-beat, wing_r=beat, roots=-a * 0.6
    )
    spin = lambda time, *keys: [(time * k / 4, at(*pose, turned=90 * k), "even") for k, pose in enumerate(keys)]
    fall, low = at(4, 42, 24, -34, -4), at(2, 46, 14, -32, -4)
    return {
        "Idle": Clip(
            f,
            [
                (0, at(0, 0, 0, 0, -12)),
                (0.16, at(0, -4, 0, 0, 26)),
                (0.36, at(0, 1, 1, 0, -12)),
                (0.52, at(1, -3, 0, 0, 26)),
                (0.72, at(0, 0)),
            ],
            loop=True,
        ),
        "Run": Clip(f, spin(0.32, (-4, 0, -16), (-4, -2, -17), (-4, 0, -16), (-4, 2, -15), (-4, 0, -16))),
        "Shoot": Clip(
            f,
            [
                (0, at(0, 0)),
                (0.35, at(3, 6, 6, 0, 30)),
                (0.7, at(0, -14, 0, 180, 8)),
                (1.3, at(2, -20, 4, 900)),
                (1.9, at(0, -22, 0, 2160)),
                (2.4, at(8, -26, 16, 3420)),
                (2.75, at(-34, 30, -36, 4320), "fall"),
                (2.95, at(-36, 34, -40, 4410)),
            ],
            events=[(2.75, "slash")],
        ),
        "Provoke_01": Clip(
            f,
            [
                (0, at(0, 0)),
                (0.2, at(0, -10, 0, 0, 40)),
                (0.34, at(0, 2, 0, 0, -20)),
                (0.48, at(0, -10, 0, 0, 40)),
                (0.62, at(0, 2, 0, 0, -20)),
                (1, at(0, 0)),
            ],
        ),
        "Dmg_01": Clip(
            f, [(0, at(0, 0)), (0.07, at(10, -4, 24, -30), "snap"), (0.22, at(6, 4, -8, 10)), (0.5, at(0, 0))]
        ),
        "Die_01": Clip(
            f,
            [
                (0, at(0, 0)),
                (0.07, at(8, -6, 30, -40), "snap"),
                (0.3, at(8, 0, 10, 60, 10)),
                (0.72, fall, "fall"),
                (0.82, plus(f, fall, body=(0, -3, -6))),
                (0.95, low),
            ],
        ),
    }


def seedbed(f):
    """Sits in the ground; only the arm in it can reach out."""
    up = lambda a, b, c, dy=0: plus(f, {}, upper_arm_r=a, forearm_r=b, hand_r=c, body=(0, dy))
    limp = up(84, -70, 20, 7)
    return {
        "Idle": Clip(f, [(0, {}), (0.8, up(14, -18, 14)), (1.7, up(-10, 12, -10, 0.6)), (2.6, {})], loop=True),
        "Shoot": Clip(
            f,
            [
                (0, {}),
                (0.4, up(40, -30, 20, 2)),
                (0.55, up(-76, 30, -20, -1), "fall"),
                (0.7, up(-84, 36, -10)),
                (1.2, {}),
            ],
            events=[(0.55, "slash")],
        ),
        "Dmg_01": Clip(f, [(0, {}), (0.06, up(24, 20, 20, 3), "snap"), (0.2, up(-8, -10, -10, 1)), (0.5, {})]),
        "Die_01": Clip(
            f,
            [
                (0, {}),
                (0.1, up(30, 30, 20, 3), "snap"),
                (0.5, up(-20, 10, 10, 1)),
                (0.9, limp, "fall"),
                (1.0, up(78, -62, 10, 6)),
                (1.15, limp),
            ],
        ),
    }


# --- machines: how they walk, or how far they rise and sink in the air -----------------------
MACHINES = {
    "ox": dict(legs=TWO, table=WALK, way=52, lift=16, time=1, rock=1.5, flex=0.5),
    "beadle": dict(legs=TWO, table=WALK, way=84, lift=26, time=1.3, bob=4, rock=1, flex=0.5),
    "mule": dict(legs=PAIRS, table=TROT, way=18, lift=6, time=0.4, bob=1, rock=1, flex=0, crawl=True),
    "wren": 2,
    "gnat": 2.5,
    "shrike": 4,
    "klaxon": 0,
    "doorman": 0,
}


def machine(f):
    way, out = MACHINES[f.name], {}
    if isinstance(way, dict):
        out = {"Idle": Clip(f, [(0, {}), (1, plus(f, {}, hip=(0, 1))), (2, {})], loop=True), "Run": gait(f, **way)}
    elif way:
        hover = [
            (0, {}),
            (0.7, plus(f, {}, body=(0, -way, 1))),
            (1.5, plus(f, {}, body=(way * 0.4, way, -1))),
            (2.2, {}),
        ]
        out = {"Idle": Clip(f, hover, loop=True)}
    if "gun1" in f.bones and "muzzle" in f.points:
        out["Shoot"] = Clip(f, [(0, {}), (0.03, plus(f, {}, gun1=(4, 0)), "snap"), (0.14, {})], events=[(0, "shoot")])
    core = "hip" if "hip" in f.bones else "body" if "body" in f.bones else None
    if core:  # gives way where it stands, or falls out of the air
        down = plus(f, {}, **{core: (3, max(0, -f.rest[core][1] * 0.3 if core == "hip" else 0), 7)})
        out |= {
            "Dmg_01": Clip(f, [(0, {}), (0.06, plus(f, {}, **{core: (3, 0, 2)}), "snap"), (0.3, {})]),
            "Die_01": Clip(
                f,
                [
                    (0, {}),
                    (0.08, plus(f, {}, **{core: (4, 0, 3)}), "snap"),
                    (0.7, down, "fall"),
                    (0.8, plus(f, down, **{core: (0, -2)})),
                    (0.9, down),
                ],
            ),
        }
    return out


# --- dogs: how they run, and how far they sink when nothing holds them up any more ---------------
GALLOP = ("fore_foot_l", 0), ("fore_foot_r", 7), ("foot_l", 4), ("foot_r", 3)
FETCHERS = {
    "terrier": (35, dict(legs=PAIRS, table=TROT, way=24, lift=8, time=0.42, bob=2, rock=1.5, flex=0, crawl=True)),
    "whippet": (33, dict(legs=GALLOP, table=TROT, way=46, lift=15, time=0.36, bob=5, rock=7, flex=0, crawl=True)),
    "retriever": (60, dict(legs=PAIRS, table=WALK, way=58, lift=20, time=1, bob=3, rock=1.5, flex=0, crawl=True)),
}


def fetcher(f):
    sink, way = FETCHERS[f.name]
    k = -f.rest["hip"][1] / 46  # a terrier is 1
    at = lambda x=0, y=0, a=0, **more: plus(f, {}, hip=(x * k, y * k, a), **more)
    shake = [(0.2 + 0.07 * n, at(0, 2, (-5, 5)[n % 2], head=(9, -9)[n % 2], tail=(-16, 16)[n % 2])) for n in range(9)]
    flat = {name: ((-38 if name[:4] == "fore" else 32) * k, 0) for _, name, _ in f.limbs.values()}
    hit, down = at(5, 2, 3, head=12, tail=-14), plus(f, {}, hip=(0, sink, -2), head=-9, jaw=-12, tail=44, **flat)
    c = {
        "Idle": Clip(
            f,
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
        "Run": gait(f, **way),
        "Dmg_01": Clip(f, [(0, {}), (0.06, hit, "snap"), (0.18, at(3, 1, -2, head=-4)), (0.42, {})]),
        "Help": Clip(
            f,
            [
                (0, {}),
                (0.35, at(4, 3, 5, head=34, tail=-20)),
                (0.6, at(4, 3, 6, head=42, jaw=-20, tail=-24)),
                (1.3, at(4, 2, 6, head=39, jaw=-16, tail=-20)),
                (1.7, {}),
            ],
        ),
        "Die_01": Clip(
            f,
            [
                (0, {}),
                (0.07, hit, "snap"),
                (0.4, plus(f, {}, hip=(0, sink * 0.35, 4), head=14, tail=10)),
                (0.72, down, "fall"),
                (0.82, plus(f, down, hip=(0, -3, 1), head=4)),
                (0.95, down),
            ],
            show={"beam": [(0.07, "")]} if "beam" in f.pens else None,
        ),
        "Reload_01": Clip(f, [(0, {}), *shake, (1.1, {})]),
        "Reload_02": Clip(
            f,
            [
                (0, {}),
                (0.3, at(0, 5, 7, head=-6)),
                *((0.42 + 0.12 * n, at(0, 5, 7, head=-6 + n % 2, tail=(24, -16)[n % 2])) for n in range(6)),
                (1.4, {}),
            ],
        ),
    }
    if f.name == "whippet":
        drift = lambda pose, share: plus(f, pose, chest=(-6 * share, 0), rump=(7 * share, 0), ear=18 * share)
        return c | {"Shoot": rush(f, c["Run"], 1.6, drift, events=[(0.01, "slash")])}
    back = at(5, 4, 4, head=8, jaw=-8)
    c |= {
        "Shoot": Clip(
            f,
            [(0, {}), (0.03, at(1, 0, 0.6, gun1=(5 * k, 0), gun2=(3 * k, 0)), "snap"), (0.14, {})],
            events=[(0, "shoot")],
        ),
        "Atk2": Clip(
            f,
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
    if "lid" in f.bones:
        brace = at(2, 9, head=-12, lid=58, mortar=(0, -34))
        c["Atk3"] = Clip(
            f,
            [
                (0, {}),
                (0.5, at(2, 9, head=-12)),
                (0.95, at(2, 8, head=-12, lid=62)),
                (1.6, brace),
                (2.4, plus(f, brace, head=2)),
                (2.5, plus(f, brace, mortar=(2, -3)), "snap"),
                (2.58, plus(f, brace, hip=(4, 8, 2), mortar=(6, 16), lid=14), "snap"),
                (2.85, brace),
                (3.3, at(1, 4, lid=50)),
                (3.6, {}),
            ],
            events=[(2.5, "shoot")],
        )
    return c


def clips(f):
    own = dict(seedbed=seedbed, teasel=teasel, hogweed=hogweed, puffball=puffball, samara=samara).get(f.name)
    return (
        own
        or (
            beast if f.name in BEASTS else fetcher if f.name in FETCHERS else machine if f.name in MACHINES else soldier
        )
    )(f)
