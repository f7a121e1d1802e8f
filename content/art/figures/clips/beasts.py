"""What all Briars can do, each after its own habits."""
from figures.clips.gaits import CRAWL, KNUCKLES, PAIRS, RUN, TROT, TWO, WALK, gait
from figures.clips.hurt import KNOCKED
from figures.clips.poses import plus, scaled
from figures.motion import Clip
from figures.signs import CRUMBLING, crumbling

AT_EASE, IN_A_BLOW = 0.25, 0.6  # how far arms that hold nothing turn to the target
# The club is heavy: a Burr drops onto the leg that carries it, and heaves itself over the other.
LURCH = [dict(hip=(0, sink), body=-sink * 1.6, head=-sink * 2) for sink in (1, 4, 3, 0, -1, -2, -2, -1)]

# go            its gait, unless it is rooted
# blow_at, rest when its blow lands, which the game counts on, and how long it takes after that
# before, blow  what is added to its stance before the blow and in it
# falling, end  what is added on its way down, if it doesn't just sink, and how it lies dead
HABITS = {
    "nettle": dict(
        go=dict(legs=TWO, pace=RUN, way=44, lift=24, speed=3.4, rock=6, swing=30, base=42),
        blow_at=0.175,
        rest=0.35,
        before=dict(hip=(9, 6), body=9, head=8, upper_arm_r=50, upper_arm_l=70, forearm_l=20, jaw=-12),
        blow=dict(hip=(-20, 3), body=-12, head=-8, upper_arm_r=-60, upper_arm_l=10, jaw=4),
        falling=dict(hip=(-6, -14, 86), head=110, jaw=-24, sole_l=(-46, -34), sole_r=(-36, -50), foot_l=60, foot_r=60),
        end=dict(
            hip=(-20, -21, 146),
            head=160,
            jaw=-30,
            hand_l=(2, -46),
            hand_r=(22, -52),
            sole_l=(-44, -44),
            sole_r=(-20, -56),
            foot_l=150,
            foot_r=170,
        ),
    ),
    "burr": dict(
        go=dict(
            legs=TWO,
            pace=TROT,
            way=46,
            lift=11,
            speed=1.8,
            bob=3,
            rock=4,
            swing=9,
            flex=0.6,
            pose=dict(hip=(4, -43), body=-7),
            each=LURCH,
        ),
        blow_at=0.25,
        rest=0.55,
        before=dict(hip=(5, 3), body=12, head=6, upper_arm_l=-150, forearm_l=-20),
        blow=dict(hip=(-8, 7), body=-20, head=-4, upper_arm_l=60, forearm_l=30),
        end=dict(
            hip=(8, -17), body=-72, head=-50, hand_l=(-64, -12), hand_r=(-66, -7), sole_l=(34, -2), sole_r=(26, -5)
        ),
    ),
    "thistle": dict(
        go=dict(
            legs=TWO, pace=TROT, way=36, lift=10, speed=1.8, bob=4, rock=6, swing=16, flex=0.6, pose=dict(hip=(8, -38))
        ),
        blow_at=0.45,
        rest=0.46,
        before=dict(hip=(9, 5), body=15, head=34, upper_arm_r=20),
        blow=dict(hip=(-11, 3), body=-16, head=-10, upper_arm_r=-30),
        falling=dict(hip=(-8, 8, 40), head=60, sole_l=(-30, -8), sole_r=(-20, -18)),
        end=dict(
            hip=(-20, -33, 104),
            head=128,
            hand_l=(0, -22),
            hand_r=(4, -74),
            sole_l=(-52, -30),
            sole_r=(-44, -62),
            foot_l=70,
            foot_r=100,
        ),
    ),
    "mandrake": dict(
        go=dict(legs=TWO, pace=RUN, way=40, lift=14, speed=3, rock=3, swing=10),
        blow_at=0.75,
        rest=0.60,
        before=dict(hip=(12, 4), body=16, head=14, upper_arm_r=76, forearm_r=-30, upper_arm_l=20),
        blow=dict(hip=(-20, 8), body=-20, head=-10, upper_arm_r=20, forearm_r=-40, upper_arm_l=-40),
        end=dict(
            hip=(10, -27),
            body=-12,
            head=-40,
            voice_1=-66,
            voice_2=84,
            voice_3=-62,
            voice_4=84,
            voice_5=56,
            hand_l=(56, -30),
            hand_r=(-76, -36),
            sole_l=(60, -2),
            sole_r=(-44, -3),
        ),
    ),
    "dock": dict(
        go=dict(legs=KNUCKLES, pace=TROT, way=44, lift=14, speed=2.2, bob=4, rock=4, flex=0.6),
        blow_at=0.5,
        rest=0.60,
        before=dict(hip=(12, 0), body=24, head=18, jaw=-12, twin=20, hand_l=(40, -164, 170), upper_arm_r=30),
        blow=dict(hip=(-18, 8), body=-18, head=-8, twin=26, hand_l=(-50, 0, 10), upper_arm_r=-50, lantern=-50),
        end=dict(
            hip=(24, -24),
            body=-52,
            head=-56,
            twin=-40,
            hand_l=(-104, -20, 80),
            upper_arm_r=-16,
            forearm_r=-6,
            sole_l=(66, 0),
            sole_r=(44, -3),
        ),
    ),
    "marrow": dict(
        go=dict(legs=TWO, pace=WALK, way=72, lift=20, speed=1.8, bob=6, swing=10, flex=0.6),
        blow_at=0.84,
        rest=0.69,
        before=dict(hip=(14, 4), body=16, head=12, upper_arm_r=116, forearm_r=36, upper_arm_l=20),
        blow=dict(hip=(-22, 18), body=-24, head=-10, upper_arm_r=22, upper_arm_l=-30, sole_r=(-20, 0)),
        end=dict(
            hip=(34, -34),
            body=-58,
            head=-50,
            sails=40,
            stone=-90,
            hand_l=(-10, -30),
            hand_r=(-130, -34),
            sole_l=(96, 0),
            sole_r=(76, -3),
        ),
    ),
    "sloe": dict(
        blow_at=0.66,
        rest=0.7,
        before=dict(body=18, head=12, crown=8, upper_arm_l=-120, forearm_l=-90, upper_arm_r=-20),
        blow=dict(hip=(-10, 0), body=-32, head=-10, crown=-10, upper_arm_l=130, forearm_l=-70, upper_arm_r=-30),
        end=dict(hip=(24, -26), body=74, head=70, crown=-50, ladder=96, upper_arm_l=10, upper_arm_r=-10, forearm_r=-40),
    ),
    "mangold": dict(
        go=dict(legs=PAIRS, pace=TROT, way=48, lift=16, speed=2, bob=3, rock=1.5, flex=0.4),
        blow_at=0.533,
        rest=0.7,
        before=dict(hip=(18, 4), body=8, head=14, cutter=48, field=-10),
        blow=dict(hip=(-26, 4), body=-2, head=-16, cutter=2, field=-14),
        end=dict(
            hip=(60, -38),
            body=-1,
            head=-40,
            cutter=30,
            field=-20,
            spout=50,
            fore_sole_l=(-70, 0),
            fore_sole_r=(-96, -2),
            sole_l=(120, 0),
            sole_r=(90, -2),
        ),
    ),
    "teasel": dict(
        go=dict(legs=CRAWL, pace=RUN, way=21, lift=5, speed=2.6, bob=2, rock=1.5, flex=0.3, crawl=True),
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
        go=dict(legs=PAIRS, pace=TROT, way=36, lift=10, speed=1.6, bob=2, rock=1.5, flex=0.6),
        blow_at=0.55,
        rest=0.55,
        before=dict(hip=(18, 4), body=-8, head=-28),
        blow=dict(hip=(-20, 0), body=13, head=34, fore_sole_l=(-24, -18), fore_sole_r=(-20, -12)),
        end=dict(
            hip=(34, -27),
            body=-2,
            head=-2,
            fore_sole_l=(-58, 0),
            fore_sole_r=(-78, -2),
            sole_l=(92, 0),
            sole_r=(70, -2),
        ),
    ),
    "bryony": dict(
        go=dict(legs=TWO, pace=RUN, way=46, lift=20, speed=3.4, rock=4, swing=12),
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
        go=dict(legs=TWO, pace=RUN, way=32, lift=14, speed=3, bob=5, rock=5),
        blow_at=1.65,
        rest=0.4,
        before=dict(hip=(4, 7), body=6, head=10),
        blow=dict(hip=(-8, 2), body=-8, head=-6),
        end=dict(hip=(16, -13), body=-10, head=-24, sole_l=(44, -2), sole_r=(-28, -3)),
    ),
}


def beast(figure):
    habits = HABITS[figure.name]
    tempo = habits["rest"] * 2.4  # the big ones take their time over everything
    go = habits.get("go")
    lean = 1 if go and go["legs"] is TWO else 0.35  # those on four legs or none cannot lean as far
    return {
        "Idle": idle(figure, tempo),
        "Run": gait(figure, aims=AT_EASE, **go) if go else idle(figure, tempo),
        "Spawn": rise(figure, habits),
        "Shoot": blow(figure, habits),
        "Provoke_01": threat(figure, habits, tempo),
        "Stun": stun(figure, lean),
        "Die_01": die(figure, habits, lean, tempo),
        **flinches(figure, lean),
    }


def loose(figure):
    """Its stance, with hands that go where the arms take them."""
    return {name: value for name, value in figure.low.items() if not name.startswith("hand")}


def moved(figure, **change):
    """Its loose stance with something added; what it has no bone for is left out."""
    free = lambda name: "arm_" not in name or f"hand_{name[-1]}" not in figure.stance
    own = {
        name: value for name, value in change.items() if (name in figure.bones or name in figure.points) and free(name)
    }
    return plus(figure, loose(figure), **own)


def idle(figure, tempo):
    low = figure.low
    keys = [
        (0, low),
        (0.7 * tempo, plus(figure, low, hip=(1, 1.8), body=2.6, head=-3)),
        (1.3 * tempo, plus(figure, low, hip=(0, 2.4), body=-1.4, head=3)),
        (2.2 * tempo, low),
    ]
    return Clip(figure, keys, loop=True, aims=AT_EASE)


def blow(figure, habits):
    lands, rest, thrown = habits["blow_at"], habits["rest"], habits.get("thrown")
    back, front = (plus(figure, loose(figure), **habits[part]) for part in ("before", "blow"))
    keys = [
        (0, figure.low),
        (lands * 0.74, back),
        (lands, front, "fall"),
        (lands + rest * 0.26, plus(figure, front, hip=(0, 2), body=-3)),
        (lands + rest, figure.low),
    ]
    held = {thrown: [(0, thrown), (lands, ""), (lands + rest * 0.7, thrown)]} if thrown else None
    return Clip(figure, keys, events=[(lands, "slash")], show=held, aims=IN_A_BLOW)


def threat(figure, habits, tempo):
    """Winds up, and shakes its head instead of striking."""
    back = plus(figure, loose(figure), **habits["before"])
    shaken = plus(figure, back, head=-12, body=-3)
    keys = [(0, figure.low), (0.3, back), (0.42, shaken), (0.54, back), (0.66, shaken), (1.1, figure.low)]
    return Clip(figure, [(time * tempo, pose) for time, pose in keys], aims=AT_EASE)


def flinches(figure, lean):
    """Hits in the head, the body and a leg. They begin near their worst, so that a hit shows in its own frame."""

    def flinch(time, hit, **more):
        pose = lambda share: moved(figure, **scaled(hit, share))
        keys = [(0, pose(0.6)), (0.05, pose(1), "snap"), (time * 0.5, pose(0.3)), (time, figure.low)]
        return Clip(figure, keys, aims=AT_EASE, **more)

    arms = lambda swing: dict(upper_arm_l=swing * 0.6, upper_arm_r=swing)
    return {
        "Dmg_01": flinch(0.6, dict(hip=(8 * lean, -1), body=24 * lean, head=52, jaw=-20, **arms(40)), **KNOCKED),
        "Dmg_02": flinch(0.5, dict(hip=(12 * lean, 3), body=17 * lean, head=-16, jaw=-10, **arms(26))),
        "Dmg_03": flinch(0.55, dict(hip=(3, 12 * lean), body=-15 * lean, head=-14, **arms(-18))),
    }


def stun(figure, lean):
    """Sways in a circle on soft knees, head and arms hanging."""
    sways = ((-6, 7, -15, -34, 20), (0, 11, -5, -22, 6), (8, 7, 11, 8, -14), (2, 10, -2, -28, -2))
    keys = [
        moved(
            figure,
            hip=(x, y * (0.4 + 0.6 * lean)),
            body=tilt * lean,
            head=nod,
            jaw=-16,
            upper_arm_l=swing * 0.5,
            upper_arm_r=swing - 24,
        )
        for x, y, tilt, nod, swing in sways
    ]
    return Clip(figure, [(k * 0.34, pose) for k, pose in enumerate(keys + keys[:1])], loop=True, aims=0)


def rise(figure, habits):
    """Lies in a cloud of dust as it will lie dead, and pulls itself together."""
    end = habits["end"]
    crouched = moved(figure, hip=(0, (end["hip"][1] - figure.rest["hip"][1]) * 0.5), body=-14, head=-24)
    stretched = moved(figure, hip=(2, -3), body=10, head=24, jaw=-20, upper_arm_r=30)
    keys = [(0, end), (0.2, end), (0.5, crouched), (0.75, stretched), (1, figure.low)]
    return Clip(figure, keys, show=crumbling([], 0), aims=0)


def die(figure, habits, lean, tempo):
    """Rears up, sinks or topples, hits the ground and bounces once. Then it falls to dust."""
    end = habits["end"]
    fall = end["hip"][1] - figure.rest["hip"][1]
    rear = moved(figure, hip=(10 * lean, -3), body=30 * lean, head=46, jaw=-24, upper_arm_l=50, upper_arm_r=70)
    sink = moved(figure, hip=(8 * lean, fall * 0.45), body=6 * lean, head=-18, jaw=-20, upper_arm_r=-20)
    keys = [
        (0, moved(figure, hip=(4 * lean, 0), body=12 * lean, head=18)),
        (0.1, rear, "snap"),
        (0.36, moved(figure, **habits["falling"]) if "falling" in habits else sink),
        (0.6, end, "fall"),
        (0.68, plus(figure, end, hip=(0, -3), body=6, head=9)),
        (0.8, end, "fall"),
    ]
    keys = [(time * tempo, *key) for time, *key in keys]
    still = keys[-1][0] + 0.45
    gone = crumbling([*figure.shown(), "Head_Night"], still)
    return Clip(figure, [*keys, (still + CRUMBLING, end)], show=gone, aims=0)
