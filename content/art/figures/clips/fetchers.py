"""What Fetchers can do. They have the manners of dogs; the times of their shots are rules of the game."""
from figures.clips.gaits import GALLOP, PAIRS, RUN, TROT, gait, rush
from figures.clips.machines import stutter
from figures.clips.poses import plus, sounds
from figures.motion import Clip
from figures.signs import CRUMBLING, crumbling

ON_CASTORS = dict(flex=0, crawl=True)
# How far a Fetcher sinks when nothing holds it up any more, and how it runs.
BUILDS = {
    "terrier": (35, dict(legs=PAIRS, pace=TROT, way=28, lift=8, speed=2, bob=2, rock=1.5)),
    "whippet": (33, dict(legs=GALLOP, pace=RUN, way=40, lift=15, speed=4, bob=5, rock=7)),
    "retriever": (60, dict(legs=PAIRS, pace=TROT, way=62, lift=20, speed=2.6, bob=3, rock=1.5)),
    "mastiff": (48, dict(legs=PAIRS, pace=TROT, way=54, lift=16, speed=2.6, bob=4, rock=2)),
    "pointer": (76, dict(legs=PAIRS, pace=TROT, way=72, lift=30, speed=2.6, bob=2, rock=1)),
}


def poses(figure):
    """A function for its poses. The hip moves in the measures of a terrier; what the figure lacks is left out."""
    scale = -figure.rest["hip"][1] / 46

    def at(x=0, y=0, angle=0, ears=0, **more):
        more |= dict(ear_l=ears, ear_r=ears * 0.8) if ears else {}
        own = {name: value for name, value in more.items() if name in figure.bones or name in figure.points}
        return plus(figure, {}, hip=(x * scale, y * scale, angle), **own)

    return at


def dog(figure):
    """What all of them do."""
    (sink, way), at = BUILDS[figure.name], poses(figure)
    wag = [(0.25, 0.5, 14, 0), (0.5, 1, -8, 0), (0.75, 1.4, 14, -3), (1, 1, -8, -5), (1.7, 0.6, 0, 6)]
    idle = [(time, at(0, y, tail=tail, head=head)) for time, y, tail, head in wag]
    flinch = [(0, {}), (0.06, at(head=10, tail=-14), "snap"), (0.25, {})]
    howl = [(0.35, at(4, 3, 5, head=34, tail=-20)), (0.6, at(4, 3, 6, head=42, jaw=-20, tail=-24, ears=-30))]
    howl += [(1.3, at(4, 2, 6, head=39, jaw=-16, tail=-20, ears=-36))]
    return {
        "Idle": Clip(figure, [(0, {}), *idle, (2.4, {})], loop=True),
        "Run": gait(figure, **way, **ON_CASTORS),
        "Stun": stutter(figure, "hip", sink * 0.4, 5),
        "Dmg_01": Clip(figure, flinch, only=["head", "tail"], events=sounds(S_HIT_WOOD=0)),
        "Help": Clip(figure, [(0, {}), *howl, (1.7, {})], events=sounds(S_FETCHER_HOWL=0), aims=0.3),
        "Die_01": die(figure, sink),
    }


def die(figure, sink):
    """Rears, its legs roll out from under it, and its head comes off its hinge and topples forward."""
    at, (x, y, _) = poses(figure), figure.rest["head"]
    spread = -figure.rest["hip"][1] * 0.8
    legs = {name: (-spread if name[:4] == "fore" else spread, 0) for _, name, _ in figure.limbs.values()}
    flat = plus(figure, at(jaw=-24, tail=44, lid=110, **legs), hip=(0, sink, -2))
    chin = max(y for _, y in figure.pens["jaw"].outline())
    head = lambda ahead, height, angle: {"head_down": (x - ahead, y * height - chin, angle)}
    if "shield" in figure.bones:
        flat["shield_down"] = -170, -16, -84
    keys = [
        (0, {}),
        (0.08, at(5, 2, 5, head=20, tail=-14, lid=20), "snap"),
        (0.35, at(6, -2, 13, head=34, jaw=-26, ears=-40, lid=50, fore_foot_l=(-8, -20), fore_foot_r=(-14, -26))),
        (0.7, flat | head(6, 0.35, -10), "fall"),
        (0.82, plus(figure, flat, hip=(0, -4, 1)) | head(18, 0.35, -30), "snap"),
        (1.05, flat | head(34, 0, -14), "fall"),
        (1.15, flat | head(38, 0.05, 4), "snap"),
        (1.25, flat | head(40, 0, 0), "fall"),
    ]
    still = 1.6
    gone = crumbling(figure.shown(), still) | ({"beam": [(0.07, "")]} if "beam" in figure.pens else {})
    return Clip(figure, [*keys, (still + CRUMBLING, keys[-1][1])], show=gone, aims=0)


def gun_dog(figure):
    """It fires from its flank. To reload it shakes itself; after anything bigger it sits and wags."""
    at = poses(figure)
    to_and_fro = lambda count, start, step, pose: [(start + step * k, pose((1, -1)[k % 2])) for k in range(count)]
    shake = to_and_fro(9, 0.2, 0.07, lambda side: at(0, 2, -5 * side, 30 * side, head=9 * side, tail=-16 * side))
    wag = to_and_fro(6, 0.42, 0.12, lambda side: at(2, 6, 10, head=-8, tail=4 + 20 * side))
    kick = [(0, {}), (0.04, {}), (0.07, at(1.5, 0, 1, gun1=(8, 0), gun2=(5, 0), head=3), "snap"), (0.2, {})]
    return dog(figure) | {
        "Shoot": Clip(figure, kick, events=[(0.04, "shoot")]),
        "Reload_01": Clip(figure, [(0, {}), *shake, (1.1, {})], events=sounds(S_FETCHER_SHAKE=0)),
        "Reload_02": Clip(
            figure, [(0, {}), (0.3, at(2, 6, 10, head=-8)), *wag, (1.4, {})], events=sounds(S_FETCHER_STRAPS=0)
        ),
    }


def terrier(figure):
    """It retches twice, and the parcel comes up at the third time."""
    at = poses(figure)
    heave = lambda x: at(x, 6, -9, head=-22, jaw=-8, tail=-26)
    keys = [(0.16, heave(5)), (0.26, at(2, 3, -4, head=-8)), (0.42, heave(9))]
    keys += [(0.55, at(-5, -3, 13, -30, head=36, jaw=-44, tail=24), "fall"), (0.72, at(-2, 1, 8, head=28, jaw=-24))]
    return gun_dog(figure) | {"Atk2": Clip(figure, [(0, {}), *keys, (1, {})], aims=0.3)}


def whippet(figure):
    """It tosses the box with its nose, and the faster it runs after that the further its own boxes drift apart."""
    own, at = dog(figure), poses(figure)
    drift = lambda pose, share: plus(figure, pose, chest=(-6 * share, 0), rump=(7 * share, 0), ear=18 * share)
    run = rush(figure, own["Run"], 1.3, drift)
    keys = [(0, at(2, 6, -8, head=-24)), (0.12, at(-2, -4, 12, head=40, jaw=-20), "snap")]
    keys += [(0.3 + time, pose) for time, pose in zip(run.times, run.poses)]
    return own | {"Shoot": Clip(figure, keys, events=[(0.01, "slash")], aims=0)}


def retriever(figure):
    """It lies down, opens its lid and winds the mortar up out of its trunk."""
    at = poses(figure)
    brace = at(2, 9, head=-12, lid=58, mortar=(0, -34))
    keys = [
        (0.5, at(2, 9, head=-12)),
        (0.95, at(2, 8, head=-12, lid=62)),
        (1.6, brace),
        (2.4, plus(figure, brace, head=-10, ear_l=-40, ear_r=-40)),
        (2.5, plus(figure, brace, mortar=(2, -3), head=-10), "snap"),
        (2.58, plus(figure, brace, hip=(4, 12, 3), mortar=(6, 16), lid=22, head=14, ear_l=30), "snap"),
        (2.85, brace),
        (3.1, at(1, 4, lid=50)),
    ]
    return gun_dog(figure) | {"Atk3": Clip(figure, [(0, {}), *keys, (3.3, {})], aims=0.3)}


def mastiff(figure):
    own, at = gun_dog(figure), poses(figure)
    bark = [
        (0.11, at(7, 4, 5, head=16, jowl=10), "snap"),
        (0.18, at(-9, 1, -3, -50, head=14, jaw=-46, jowl=-34), "fall"),
    ]
    bark += [(0.3, at(-10, 2, -4, 20, head=10, jaw=-40, jowl=24)), (0.5, at(-4, 1, jaw=-10, jowl=-10))]
    volley = [(0.3, at(-3, 7, -3, head=-14, gun1=(-12, 0))), (0.55, at(-4, 8, -3, head=-18, gun1=(-16, 0), ears=-30))]
    volley += [(0.62, at(9, 3, 8, 30, head=14, gun1=(16, 0), jowl=30), "snap"), (0.8, at(5, 3, 2, jowl=-14))]
    paws = lambda x, y: at(7, 7, -5, -30, head=-20, tail=-20, sole_l=(x, y))
    run = rush(figure, own["Run"], 0.9, lambda pose, _: plus(figure, pose, hip=(-12, 8, -3), head=-20, shield=(-8, -6)))
    charge = [(0.15, paws(-18, 0)), (0.3, paws(30, -14), "snap"), (0.45, paws(-18, 0)), (0.6, paws(30, -14), "snap")]
    charge += [(0.72 + time * 0.8, pose) for time, pose in zip(run.times, run.poses)]
    charge += [(1.8, at(8, 6, 8, head=12, jowl=-30, fore_sole_l=(-24, 0), fore_sole_r=(-24, 0)))]
    sat = lambda side: at(6, 12, 14, 20 * side, head=-14 + 10 * side, jaw=-20, jowl=14 * side, tail=40)
    reel = [(0, {}), (0.1, at(12, -2, 16, -50, head=36, jaw=-36, fore_sole_l=(8, -34), fore_sole_r=(0, -40)), "snap")]
    return own | {
        "Atk8": Clip(figure, [(0, {}), *bark, (0.75, {})], aims=0.3),
        "Atk2": Clip(figure, [(0, {}), *volley, (1.05, {})]),
        "Atk6": Clip(figure, [(0, {}), *charge, (2.3, {})], aims=0),
        "ShieldBreak_Start": Clip(figure, [*reel, (0.5, sat(1), "fall")], events=sounds(S_CHAR_SHIELD_BREAK=0), aims=0),
        "ShieldBreak_Loop": Clip(figure, [(0, sat(1)), (0.45, sat(-1)), (0.9, sat(1))], loop=True, aims=0),
    }


def pointer(figure):
    """It fires as it points: nose and tail in one line, and one paw raised."""
    at = poses(figure)
    point = lambda x=0, **more: at(x - 3, 3, -2, **dict(head=-6, tail=8, fore_sole_l=(-20, -50)) | more)
    kick = point(3, gun1=(18, 0), head=6, ears=-36, quiver=(0, -8))
    twice = [(0, point()), (0.1, point()), (0.15, kick, "snap"), (0.45, point()), (0.65, point()), (0.7, kick, "snap")]
    crouch = lambda x, side: at(x, 9, -6, 14 * side, head=-10, tail=-24, gun1=(4 * x, 0), pouch=12 * side)
    return gun_dog(figure) | {
        "Atk7": Clip(figure, [*twice, (1, point())]),
        "Atk4": Clip(figure, [(0, crouch(0, 1)), (0.05, crouch(2, -1)), (0.1, crouch(0, 1))]),
        "Action_01": Clip(figure, [(0, {}), (0.15, point(), "snap"), (0.25, point())]),
    }


ALL = terrier, whippet, retriever, mastiff, pointer
