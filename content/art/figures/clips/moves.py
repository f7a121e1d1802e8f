"""What soldiers, beasts and machines can do: `clips` gives all clips of a figure by name."""
from math import dist

from figures.motion import Clip
from figures.people.human import STAND
from figures.rig import ride, turn


def plus(figure, pose, **change):
    """A pose with something added to it."""
    out = dict(pose)
    for name, value in change.items():
        x, y, angle = figure.read(name, pose)
        old = pose.get(name, figure.stance.get(name))
        if isinstance(value, tuple):
            out[name] = (x + value[0], y + value[1], angle + (value[2] if len(value) > 2 else 0))
        else:
            out[name] = (*old[:2], angle + value) if isinstance(old, tuple) else angle + value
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


def tread(figure, end, step, way, lift, shift=0, flex=1, base=None, crawl=False):
    """A leg at one key of its stride. Who crawls keeps the feet apart, others put them below the hip."""
    x, y, angle = step
    sole = end.replace("foot", "sole") if end.replace("foot", "sole") in figure.points else end
    spot, hip = (
        figure.read(sole),
        figure.rest[next(upper for upper, (_, limb_end, _) in figure.limbs.items() if limb_end == end)],
    )
    middle = spot[0] if crawl else hip[0] + figure.points.get(sole, (0, 0))[1] * 0.75
    spot = middle + shift + x * way, spot[1] - y * lift
    angle = angle * flex + (figure.rest[end][2] if base is None else base)
    return {end: (*spot, angle)} if sole == end else {sole: spot, end: angle}


def gait(figure, legs, table, way, lift, time, bob=3, rock=3, swing=0, pose=None, **feet):
    """way: how far a foot goes on the ground; bob, rock and swing: how much body and arms move."""
    keys = []
    for key in range(8):
        now, roll = dict(pose or {}), (1, 0.7, 0, -0.7, -1, -0.7, 0, 0.7)[key]
        for end, lag, *shift in legs:
            now |= tread(figure, end, table[(key + lag) % 8], way, lift, *shift, **feet)
        change = dict(
            hip=(0, (0, 1, 0, -1)[key % 4] * bob),
            body=(0, -1, 0, 1)[key % 4] * rock,
            head=(1, 0, -1, 0)[key % 4] * rock,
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
        keys.append((key * time / 8, plus(figure, now, **change)))
    stride = way * 8 / (3 if table is TROT else 4)
    return Clip(figure, keys + [(time, keys[0][1])], loop=True, stride=stride, events=[(0, "FOOT"), (time / 2, "FOOT")])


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


def size(figure):
    """How much taller than a man, up to the hip."""
    return (figure.bones["shin_l"][2] + figure.bones["foot_l"][2] + figure.points["sole_l"][2]) / 54


def man(figure, pose):
    """A pose in a man's measures, fitted to the figure."""
    scale, out = size(figure), dict(pose)
    for name, value in pose.items():
        if name.startswith("foot"):
            out[name] = value[0] * scale, (value[1] + 5) * scale - figure.points["sole_l"][2], value[2]
        elif name.startswith(("hip", "hand")) or name.endswith("_down"):
            out[name] = value[0] * scale, value[1] * scale, *value[2:]
    return out


def idle(figure, low):
    """Breathes twice, and shifts his weight between."""
    return Clip(
        figure,
        [
            (0, low),
            (0.7, plus(figure, low, body=1, aim=(0, -0.6), head=1)),
            (1.5, plus(figure, low, hip=(0.8, 0.3), body=0.4, head=-1)),
            (2.2, plus(figure, low, hip=(0.8, 0.3), body=1.4, aim=(0, -0.7), head=-0.5)),
            (3, low),
        ],
        loop=True,
    )


def soldier(figure):
    scale, low, lie, own = size(figure), {**man(figure, STAND), **figure.low}, man(figure, LIE), {}
    own["Idle"] = idle(figure, low)
    own["Run"] = gait(
        figure,
        TWO,
        TROT,
        46 * scale,
        26 * scale,
        0.6,
        2.8 * scale,
        1.8,
        pose={**figure.port, **man(figure, {"hip": (-2, -48)}), "body": -14, "head": -4},
        base=0,
    )
    own["Aim"] = Clip(
        figure,
        [
            (0, {}),
            (0.8, plus(figure, {}, hip=(0.4, 0.6), body=0.8, head=0.6)),
            (1.6, plus(figure, {}, hip=(0, 0.2), body=-0.3)),
            (2.4, {}),
        ],
        loop=True,
    )
    if "muzzle" in figure.points:
        kick = plus(figure, {}, body=3, aim=(3.4, 0.4), head=3, gun1=(0, -0.6, 2.5))
        own["Shoot"] = Clip(
            figure,
            [(0, {}), (0.035, kick, "snap"), (0.1, plus(figure, {}, body=1.4, aim=(1, 0), head=1)), (0.2, {})],
            events=[(0, "shoot")],
        )
        own["Reload_01"] = reload(figure)
    elif figure.follow["hand_l"][0] == "gun1":
        own["Shoot"] = strike(figure)
    if scale < 2:  # a walker does not roll about
        own |= {"Throw": throw(figure), "Front_Roll": roll(figure)}
        own["Injury"] = Clip(
            figure,
            [
                (0, lie),
                (0.8, plus(figure, lie, body=2.5, head=5, hand_r=(-3, 0))),
                (1.5, plus(figure, lie, body=1, head=2, hand_r=(-4, 0), foot_l=(-3, 0, 6))),
                (2.4, lie),
            ],
            loop=True,
        )
    hit = plus(figure, {}, hip=(5, 1), body=21, head=27, aim=13, gun1=(5, 4, 20), foot_r=(-3, -7, 16))
    own["Dmg_01"] = Clip(
        figure,
        [(0, {}), (0.07, hit, "snap"), (0.2, plus(figure, {}, hip=(4, 3), body=9, head=4, gun1=(1, 4, 5))), (0.46, {})],
    )
    own["Stun"] = stun(
        figure, {**low, **man(figure, {"hip": (1, -48), "foot_r": (-13, -8.6, 0), "foot_l": (12, -5, 0)})}
    )
    own["Die_01"] = die(figure, man(figure, KNEES), lie)
    for clip in own.values():
        clip.slow(scale**0.5)
    return own


def tilted(figure):
    """The weapon in front of the chest, so that one sees what one does with it."""
    chest = plus(figure, {}, hip=(0, 0.6), body=5, head=-16, gun1=(0, 0, 20))
    if size(figure) < 1.2:
        chest["gun1"] = -7 + max(0, -figure.mount["magazine"][0] - 20), 11, 24
    return chest


def touch(figure, pose, bone, x, y, hand="hand_r"):
    """The hand goes to a place on a bone."""
    return {**pose, hand: ride(figure.solve(pose)[bone], x, y)}


def bring(figure, pose, bone, x, y, angle, hand="hand_r"):
    """The hand has the magazine at a place on a bone."""
    tilt = figure.solve(pose)[bone][2] + angle
    x, y = ride(figure.solve(pose)[bone], x, y)
    dx, dy = turn((0, 5), tilt)
    return {**pose, hand: (x, y), "mag_down": (x - dx, y - dy, tilt)}


def reload(figure):
    """The far hand takes out the magazine, fetches another one from the belt and pushes it in."""
    (mx, my), chest = figure.mount["magazine"], tilted(figure)
    if "shield" in figure.pens:
        return Clip(figure, [(0, {}), (0.3, chest), (1.1, plus(figure, chest, gun1=(0, 2, -4))), (1.5, {})])
    push, belt = plus(figure, chest, gun1=(0, -2, 3), head=2), bring(figure, chest, "body", -4, -3, -20)
    return Clip(
        figure,
        [
            (0, {}),
            (0.25, touch(figure, chest, "gun1", mx, my + 5)),
            (0.42, bring(figure, chest, "gun1", mx - 3, my + 17, 10)),
            (0.68, belt),
            (0.82, belt),
            (1.08, bring(figure, chest, "gun1", mx - 1, my + 14, 4)),
            (1.18, bring(figure, push, "gun1", mx, my + 5, 0), "fall"),
            (1.55, {}),
        ],
    )


def strike(figure):
    """Blade or tool: over the head and down in front."""
    over = {**plus(figure, {}, hip=(-2, 0), body=4), "gun1": (2, -29, 76)}
    down = {**plus(figure, {}, hip=(-9, 3), body=-14, head=-4), "gun1": (-27, 6, -8)}
    return Clip(
        figure,
        [
            (0, {}),
            (0.2, plus(figure, {}, hip=(5, 1), body=9, head=2, gun1=(1, -2, 14))),
            (0.3, over),
            (0.37, down),
            (0.5, plus(figure, down, hip=(-1, 1), gun1=(4, 10, -22))),
            (0.95, {}),
        ],
        events=[(0.37, "slash")],
    )


def throw(figure):
    """Overarm with the near hand; the far one keeps the weapon, or it goes into the holster."""
    near, far = (figure.follow[hand][0] == "gun1" for hand in ("hand_l", "hand_r"))
    side = {"gun1": (-8, 14, -30) if far else (9, 36, -84)} if near else {}
    back, front = plus(figure, side, hip=(6, 1), body=20, head=4), plus(
        figure, side, hip=(-5, 1), body=-12, foot_l=(0, -2, -14)
    )
    hand = lambda pose, x, y: {**pose, **man(figure, {"hand_l": (x, y)})}
    return Clip(
        figure,
        [
            (0, {}),
            (0.2, hand(plus(figure, side, hip=(1, 1), body=4, head=-8), 8, -50)),
            (0.44, hand(back, 32, -84)),
            (0.53, hand(plus(figure, back, hip=(-5, 0), body=-16), 12, -113)),
            (0.6, hand(front, -32, -96)),
            (0.74, hand(plus(figure, front, hip=(-1, 2), body=-9, head=-8), -32, -54)),
            (1.1, {}),
        ],
        events=[(0.58, "throw")],
    )


def stun(figure, daze):
    """Reels; if the far hand can leave the weapon, it goes to the forehead."""
    keys = [
        plus(figure, daze, hip=(x, y), body=lean, head=nod, gun1=(2, 2, sag))
        for x, y, lean, nod, sag in (
            (-4, 1, -17, -40, -26),
            (0, 4, -8, -24, -16),
            (6, 1, 6, -4, -8),
            (2, 5, -5, -30, -20),
        )
    ]
    if figure.follow["hand_r"][0] == "gun1" and size(figure) < 2:
        keys = [{**pose, "hand_r": ride(figure.solve(pose)["head"], -11, -13)} for pose in keys]
    return Clip(figure, [(key * 0.4, pose) for key, pose in enumerate(keys + keys[:1])], loop=True)


def die(figure, knees, lie):
    """Ends as `lie` begins."""
    shot = plus(figure, {}, hip=(4, 1), body=18, head=22, aim=14, gun1=(4, 4, 18))
    return Clip(
        figure,
        [
            (0, {}),
            (0.07, shot, "snap"),
            (0.3, {**plus(figure, {}, hip=(6, 9), body=4, head=-6), "gun1": (-10, 16, -16)}),
            (0.56, knees, "fall"),
            (0.7, plus(figure, knees, hip=(0, 1), body=-12, head=-12)),
            (0.98, plus(figure, lie, head=-8), "fall"),
            (1.08, plus(figure, lie, hip=(0, -2, 3), head=6)),
            (1.22, lie),
        ],
    )


def roll(figure, time=0.7):
    """Forward over the shoulder. Before and after, the feet stay where they are on the ground, while the figure travels
    on.
    """
    way = 165 * size(figure)

    def ball(x, y, angle):
        dx, dy = turn((6, 11), angle)
        return {
            **man(figure, {"hip": (x + dx, y + dy, angle)}),
            "body": -58,
            "head": angle - 108,
            "aim": angle - 40,
            "gun1": (-2, 14, 24),
            "thigh_r": 106,
            "shin_r": -122,
            "foot_r": angle - 12,
            "thigh_l": 98,
            "shin_l": -116,
            "foot_l": angle - 12,
        }

    def low(when, x, lean, angle=0):
        feet = {
            name: (dy[0] + way * when / time, dy[1], dy[2] + angle)
            for name, dy in figure.stance.items()
            if name[:4] == "foot"
        }
        return {
            **man(figure, {"hip": (x, -34, angle)}),
            **feet,
            "body": lean,
            "head": angle + lean * 0.6,
            "aim": angle + lean * 0.7,
            "gun1": (-4, 12, 10),
        }

    end = {name: (*dy[:2], dy[2] - 360) for name, dy in figure.stance.items() if name[:4] == "foot"} | {
        "hip": (*figure.stance["hip"], -360),
        "head": -360,
        "aim": -360,
    }
    return Clip(
        figure,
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


def beast(figure):
    habits, low = BEASTS[figure.name], figure.low
    thrown = habits.get("thrown")
    blow_at, rest, end, lean = (
        habits["blow_at"],
        habits["rest"],
        habits["end"],
        10 if habits["go"]["legs"] is TWO else 4,
    )  # those on four legs cannot lean back as far
    pace, bare = rest * 2.4, {name: value for name, value in low.items() if name[:4] != "hand"}
    back, front = plus(figure, bare, **habits["before"]), plus(figure, bare, **habits["blow"])
    hit, sink = plus(figure, low, hip=(lean * pace * 0.5, 2), body=lean, head=14), plus(
        figure, low, hip=(3, (end["hip"][1] - figure.rest["hip"][1]) * 0.45), body=4, head=-10
    )
    return {
        "Idle": Clip(
            figure,
            [
                (0, low),
                (0.7 * pace, plus(figure, low, hip=(0.6, 1.2), body=1.6, head=-1.5)),
                (1.3 * pace, plus(figure, low, hip=(0, 1.6), body=-0.6, head=2)),
                (2.2 * pace, low),
            ],
            loop=True,
        ),
        "Run": gait(figure, **habits["go"]),
        "Shoot": Clip(
            figure,
            [
                (0, low),
                (blow_at * 0.74, back),
                (blow_at, front, "fall"),
                (blow_at + rest * 0.26, plus(figure, front, hip=(0, 2), body=-3)),
                (blow_at + rest, low),
            ],
            events=[(blow_at, "slash")],
            show={thrown: [(0, thrown), (blow_at, ""), (blow_at + rest * 0.7, thrown)]} if thrown else None,
        ),
        "Provoke_01": Clip(
            figure,
            [
                (0, low),
                (0.3 * pace, back),
                (0.42 * pace, plus(figure, back, head=-10)),
                (0.54 * pace, back),
                (0.66 * pace, plus(figure, back, head=-10)),
                (1.1 * pace, low),
            ],
        ),
        "Dmg_01": Clip(
            figure,
            [
                (0, low),
                (0.06 * pace, hit, "snap"),
                (0.2 * pace, plus(figure, low, hip=(lean * pace * 0.4, 3), body=lean * 0.3, head=-4)),
                (0.46 * pace, low),
            ],
        ),
        "Die_01": Clip(
            figure,
            [
                (0, low),
                (0.07 * pace, hit, "snap"),
                (0.34 * pace, sink),
                (0.66 * pace, end, "fall"),
                (0.75 * pace, plus(figure, end, hip=(0, -2), body=4, head=5)),
                (0.9 * pace, end),
            ],
        ),
    }


def apart(figure, pose, way):
    """The balls of a puffball drift away from the glow between them."""
    out, (_, cx, cy, _) = dict(pose), figure.bones["core"]
    for name, (_, x, y, _) in figure.bones.items():
        if name[:4] == "ball":
            far = max(20, dist((x, y), (cx, cy)))
            out[name] = x + (x - cx) / far * way, y + (y - cy) / far * way
    return out


def rush(figure, run, time, grow=lambda pose, share: pose, **more):
    """Runs until it bursts; grow changes the pose on the way."""
    laps = [
        (lap * run.time + when, pose)
        for lap in range(int(time / run.time) + 2)
        for when, pose in zip(run.times[:-1], run.poses)
    ]
    keys = [(when, grow(pose, min(1, when / time))) for when, pose in laps if when <= time + run.time / 2]
    return Clip(figure, keys, stride=run.stride * keys[-1][0] / run.time, **more)


def teasel(figure):
    """It leaps, too."""
    air = lambda x, y, angle, **more: plus(
        figure,
        figure.low,
        hip=(x, y),
        body=angle,
        hand_l=(x - 14, y + 8),
        hand_r=(x - 16, y + 8),
        sole_l=(x + 12, y + 6),
        sole_r=(x + 14, y + 6),
        **more
    )
    crouch = plus(figure, figure.low, hip=(6, 8), body=-4, head=-6, tail=12)
    return beast(figure) | {
        "Atk3": Clip(
            figure,
            [
                (0, figure.low),
                (0.16, crouch),
                (0.22, crouch),
                (0.4, air(-6, -34, 8, head=10, jaw=-20, tail=-20), "snap"),
                (0.62, air(-8, -22, -7, head=-6, jaw=-24, tail=16)),
                (0.74, plus(figure, figure.low, hip=(-4, 9), body=-3, head=4), "fall"),
                (1, figure.low),
            ],
        )
    }


def hogweed(figure):
    """It charges, head down, and throws it up in the end."""
    own, blow_at = beast(figure), 2.6
    run = Clip(
        figure, list(zip([k * 0.5 for k in own["Run"].times], own["Run"].poses)), loop=True, stride=own["Run"].stride
    )
    ram = lambda pose, share: plus(figure, pose, hip=(-6 * min(1, share * 4), 3), head=-18 if share < 0.97 else 26)
    return own | {"Atk2": rush(figure, run, blow_at, ram, events=[(blow_at, "slash")])}


def puffball(figure):
    own, blow_at = beast(figure), BEASTS["puffball"]["blow_at"]
    for name, ways in (
        ("Idle", (0, 3.5, 1, 0)),
        ("Provoke_01", (0, 9, 5, 9, 5, 0)),
        ("Dmg_01", (0, -5, 2, 0)),
        ("Die_01", (0, -4, 2, -7, -6, -7)),
    ):
        own[name].poses = [apart(figure, pose, way) for pose, way in zip(own[name].poses, ways)]
    return own | {
        "Shoot": rush(
            figure,
            own["Run"],
            blow_at,
            lambda pose, share: apart(figure, pose, 17 * share**1.6),
            events=[(blow_at, "slash")],
        )
    }


def samara(figure):
    """Its wings beat, and turn round it when it flies. The burst comes at the end of a dive."""
    at = lambda x, y, angle=0, turned=0, beat=0: plus(
        figure, {}, body=(x, y, angle), rotor=turned, wing_l=-beat, wing_r=beat, roots=-angle * 0.6
    )
    spin = lambda time, *keys: [(time * k / 4, at(*pose, turned=90 * k), "even") for k, pose in enumerate(keys)]
    fall, low = at(4, 42, 24, -34, -4), at(2, 46, 14, -32, -4)
    return {
        "Idle": Clip(
            figure,
            [
                (0, at(0, 0, 0, 0, -12)),
                (0.16, at(0, -4, 0, 0, 26)),
                (0.36, at(0, 1, 1, 0, -12)),
                (0.52, at(1, -3, 0, 0, 26)),
                (0.72, at(0, 0)),
            ],
            loop=True,
        ),
        "Run": Clip(figure, spin(0.32, (-4, 0, -16), (-4, -2, -17), (-4, 0, -16), (-4, 2, -15), (-4, 0, -16))),
        "Shoot": Clip(
            figure,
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
            figure,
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
            figure, [(0, at(0, 0)), (0.07, at(10, -4, 24, -30), "snap"), (0.22, at(6, 4, -8, 10)), (0.5, at(0, 0))]
        ),
        "Die_01": Clip(
            figure,
            [
                (0, at(0, 0)),
                (0.07, at(8, -6, 30, -40), "snap"),
                (0.3, at(8, 0, 10, 60, 10)),
                (0.72, fall, "fall"),
                (0.82, plus(figure, fall, body=(0, -3, -6))),
                (0.95, low),
            ],
        ),
    }


def seedbed(figure):
    """Sits in the ground; only the arm in it can reach out."""
    up = lambda upper, fore, hand, dy=0: plus(figure, {}, upper_arm_r=upper, forearm_r=fore, hand_r=hand, body=(0, dy))
    limp = up(84, -70, 20, 7)
    return {
        "Idle": Clip(figure, [(0, {}), (0.8, up(14, -18, 14)), (1.7, up(-10, 12, -10, 0.6)), (2.6, {})], loop=True),
        "Shoot": Clip(
            figure,
            [
                (0, {}),
                (0.4, up(40, -30, 20, 2)),
                (0.55, up(-76, 30, -20, -1), "fall"),
                (0.7, up(-84, 36, -10)),
                (1.2, {}),
            ],
            events=[(0.55, "slash")],
        ),
        "Dmg_01": Clip(figure, [(0, {}), (0.06, up(24, 20, 20, 3), "snap"), (0.2, up(-8, -10, -10, 1)), (0.5, {})]),
        "Die_01": Clip(
            figure,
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


def clips(figure):
    own = dict(seedbed=seedbed, teasel=teasel, hogweed=hogweed, puffball=puffball, samara=samara).get(figure.name)
    return (
        own
        or (
            beast
            if figure.name in BEASTS
            else fetcher
            if figure.name in FETCHERS
            else machine
            if figure.name in MACHINES
            else soldier
        )
    )(figure)
