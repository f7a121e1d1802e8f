"""What everybody can do who has a person's bones and a weapon."""
from figures.clips import hurt
from figures.clips.gaits import RUN, TWO, WALK, gait
from figures.clips.poses import bring, man, plus, size, sounds, tilted, touch
from figures.motion import Clip, ClipAboveGround
from figures.people.human import STAND
from figures.rig import turn

RELEASE = 0.15  # so long after a throw begins, the game lets the grenade go


def soldier(figure):
    scale = size(figure)
    own = {
        "Idle": idle(figure, {}),
        "Idle_NC": idle(figure, {**man(figure, STAND), **figure.low}, aims=0),
        # The game lays this one over all others, also over who is down. So it holds nothing that one sees, and the
        # weapon is raised in `Idle` and `Run`.
        "Aim": Clip(figure, [(0, {}), (1, {})], loop=True, only=["aim_target"]),
        "Run": run(figure),
        "Stun": hurt.stun(figure),
        "Die_01": hurt.die(figure),
        **hurt.flinches(figure),
    }
    if "muzzle" in figure.points:
        own |= {"Shoot": recoil(figure), "Reload_01": reload(figure)}
    elif figure.follow["hand_l"][0] == "gun1":
        own["Shoot"] = strike(figure)
    if scale < 2:  # a walker does not roll about
        own |= {
            "Throw": throw(figure),
            "Front_Roll": roll(figure),
            "Injury": hurt.injury(figure),
            "Dying": hurt.dying(figure),
        }
    for clip in own.values():
        clip.slow(scale**0.5)
    return own


def idle(figure, stance, aims=1):
    """Breathes twice, and shifts his weight between."""
    keys = [
        (0, stance),
        (0.7, plus(figure, stance, body=1, aim=(0, -0.6), head=1)),
        (1.5, plus(figure, stance, hip=(0.8, 0.3), body=0.4, head=-1)),
        (2.2, plus(figure, stance, hip=(0.8, 0.3), body=1.4, aim=(0, -0.7), head=-0.5)),
        (3, stance),
    ]
    return Clip(figure, keys, loop=True, aims=aims)


def on_the_way(figure, hip, lean):
    """A gun stays on its target; what is swung is carried."""
    shoots = "muzzle" in figure.points
    held = {"gun1": figure.stance["gun1"]} if shoots else {}
    pose = {**figure.port, **held, **man(figure, {"hip": hip}), "body": -lean, "head": -lean / 7}
    return dict(pose=pose, aims=1 if shoots else 0.3, base=0)


def shoulders(reach):
    """They turn against the hips: the near one goes ahead with the far foot."""
    ahead = (1, 0.7, 0, -0.7, -1, -0.7, 0, 0.7)
    return [dict(aim=(share * reach, 0), body=-share * 1.2) for share in ahead]


def run(figure):
    scale = size(figure)
    clip = gait(
        figure,
        TWO,
        RUN,
        40 * scale,
        20 * scale,
        3 * scale,
        2.6 * scale,
        2.4,
        each=shoulders(2.2 * scale),
        **on_the_way(figure, (-1, -48.5), 20),
    )
    return stepping(clip)


def stepping(clip):
    """Each foot is heard."""
    clip.events += sounds(S_CHAR_FOOT_C_03=clip.time / 2, S_CHAR_FOOT_C_01=clip.time)
    return clip


def walk(figure):
    """For who pushes the stick only half way."""
    clip = gait(figure, TWO, WALK, 34, 6, 1.2, 1.2, 1, each=shoulders(1.2), **on_the_way(figure, (0, -51), 5))
    return stepping(clip)


def recoil(figure):
    """The weapon takes most of it, since on the run nothing else is free to move. A short one jumps higher."""
    kick = (4, -3, 17) if is_short(figure) else (5.5, -0.6, 3.5)
    keys = [
        (0, plus(figure, {}, gun1=(kick[0] * 0.4, 0))),
        (0.04, plus(figure, {}, hip=(1.2, 0), body=4, head=3, gun1=kick), "snap"),
        (0.16, plus(figure, {}, hip=(0.8, 0), body=1.6, head=1, gun1=tuple(part * 0.3 for part in kick))),
        (0.32, {}),
    ]
    return Clip(figure, keys, events=[(0, "shoot")])


def is_short(figure):
    return figure.points["muzzle"][1] > -20


def reload(figure):
    """The far hand takes out the magazine, fetches another one from the belt and pushes it in."""
    (mx, my), chest = figure.mount["magazine"], tilted(figure)
    heard = sounds(S_WP_MAG_OUT=0.28, S_WP_MAG_IN=1.13) + (sounds(S_WP_SLIDE=1.3) if is_short(figure) else [])
    if "shield" in figure.pens:  # no hand is free: the magazine is shaken out, and the gun pushed on to the next
        belt = {**chest, "gun1": (2, 27, -24)}
        keys = [
            (0, {}),
            (0.22, chest),
            (0.32, plus(figure, chest, gun1=(0, 5, -26)), "snap"),
            (0.7, belt),
            (1.05, plus(figure, belt, gun1=(0, -2, 4))),
            (1.16, plus(figure, belt, hip=(0, 2), gun1=(0, 3, -6)), "fall"),
            (1.55, {}),
        ]
        return Clip(figure, keys, events=heard, aims=0.2)
    push = plus(figure, chest, gun1=(0, -2, 3), head=2)
    belt = bring(figure, chest, "body", -4, -3, -20)
    keys = [
        (0, {}),
        (0.25, touch(figure, chest, "gun1", mx, my + 5)),
        (0.42, bring(figure, chest, "gun1", mx - 3, my + 17, 10)),
        (0.68, belt),
        (0.82, belt),
        (1.08, bring(figure, chest, "gun1", mx - 1, my + 14, 4)),
        (1.18, bring(figure, push, "gun1", mx, my + 5, 0), "fall"),
        (1.55, {}),
    ]
    return Clip(figure, keys, events=heard, aims=0.2)


def strike(figure):
    """Blade or tool: back on the rear leg, over the head, and down with a step and all one's weight."""
    back = plus(figure, {}, hip=(9, 2), body=19, head=4, gun1=(2, -8, 26), foot_r=(4, -9, 14))
    over = {**plus(figure, {}, hip=(-1, -2), body=4, foot_r=(-9, -8, 10)), "gun1": (0, -30, 78)}
    down = {
        **plus(figure, {}, hip=(-17, 9), body=-27, head=-4, foot_r=(-17, 0), foot_l=(0, -3, -26)),
        "gun1": (-25, 12, -16),
    }
    keys = [
        (0, {}),
        (0.17, back, "snap"),
        (0.24, plus(figure, back, body=3, gun1=(0, -1, 6))),
        (0.32, over, "fall"),
        (0.37, down, "even"),
        (0.44, plus(figure, down, hip=(-1, 3), body=-7, head=-6, gun1=(5, 12, -20)), "snap"),
        (0.62, plus(figure, down, hip=(1, 2), body=-3, gun1=(6, 13, -18))),
        (0.78, {**plus(figure, {}, hip=(-6, 3), body=-6, foot_r=(-8, -5)), "gun1": (-8, 6, 56)}),
        (0.95, {}),
    ]
    return Clip(figure, keys, events=[(0.37, "slash")], aims=0.4)


def throw(figure):
    """Overarm with the near hand; the far one keeps the weapon, or it goes into the holster.

    The event stands at the start: the game waits for `RELEASE` by itself, and a later one would throw a second grenade.
    """
    near, far = (figure.follow[hand][0] == "gun1" for hand in ("hand_l", "hand_r"))
    side = {"gun1": (-8, 14, -30) if far else (9, 36, -84)} if near else {}
    back = plus(figure, side, hip=(6, 1), body=20, head=4)
    front = plus(figure, side, hip=(-7, 2), body=-15, foot_l=(0, -2, -14))
    hand = lambda pose, x, y: {**pose, **man(figure, {"hand_l": (x, y)})}
    keys = [
        (0, hand(plus(figure, back, hip=(-2, 0), body=-8), 26, -88)),
        (0.05, hand(back, 34, -86), "snap"),
        (0.11, hand(plus(figure, back, hip=(-5, 0), body=-16), 10, -113), "fall"),
        (RELEASE, hand(front, -30, -98), "even"),
        (0.3, hand(plus(figure, front, hip=(-1, 2), body=-9, head=-8), -34, -54), "snap"),
        (0.65, {}),
    ]
    held = {"Thrown": [(0, "grenade"), (RELEASE, "")]}
    return Clip(figure, keys, events=[(0, "throw"), *sounds(S_CHAR_THROW=0)], show=held, aims=0.2)


def roll(figure, time=0.7):
    """Forward over the shoulder, with weapon and shield hugged to the chest and the mast folded down the back.

    Before and after, the feet stay where they are on the ground, while the figure travels on.
    """
    way = 165 * size(figure)
    feet = {name: place for name, place in figure.stance.items() if name.startswith("foot")}
    shield = {"shield": (-8, 14, 40)} if "shield" in figure.pens else {}
    mast = lambda angle: {"mast": angle} if "mast" in figure.bones else {}

    def ball(x, y, angle):
        dx, dy = turn((6, 11), angle)
        legs = dict(thigh_r=106, shin_r=-122, foot_r=angle - 12, thigh_l=98, shin_l=-116, foot_l=angle - 12)
        hugged = {"gun1": (-12, 12, 0) if "muzzle" in figure.points and is_short(figure) else (10, 16, 0), **shield}
        curled = {"body": -58, "head": angle - 108, "aim": angle - 40, **mast(172)}
        return man(figure, {"hip": (x + dx, y + dy, angle)}) | curled | hugged | legs

    def crouch(when, x, lean, angle=0):
        planted = {name: (px + way * when / time, py, turned + angle) for name, (px, py, turned) in feet.items()}
        bent = {"body": lean, "head": angle + lean * 0.6, "aim": angle + lean * 0.5, "gun1": (0, 12, 10), **mast(110)}
        return man(figure, {"hip": (x, -34, angle)}) | planted | bent

    end = {name: (x, y, angle - 360) for name, (x, y, angle) in feet.items()}
    keys = [
        (0, {}),
        (0.1, crouch(0.1, -8, -40)),
        (0.19, ball(-12, -44, -75)),
        (0.28, ball(-8, -39, -150)),
        (0.37, ball(-8, -15, -225)),
        (0.46, ball(-14, -19, -300)),
        (0.55, crouch(0.55 - time, -24, -22, -360)),
        (time, end | {"hip": (*figure.stance["hip"], -360), "head": -360, "aim": -360}),
    ]
    return ClipAboveGround(figure, keys, stride=way, events=sounds(S_CHAR_ROLL=0.12), aims=0)
