"""Ways to write a pose, and poses that several clips pass through. `rig.py` says how a pose is read."""
from figures.rig import ride, turn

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


def scaled(changes, factor):
    """So much of what `plus` would add."""
    part = lambda change: tuple(value * factor for value in change) if isinstance(change, tuple) else change * factor
    return {name: part(change) for name, change in changes.items()}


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


def sounds(**times):
    """Events that make the game play sounds: `sounds(S_HIT_HEAD=0)`."""
    return [(time, f"snd:{name}") for name, time in times.items()]
