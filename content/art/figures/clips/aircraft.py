"""Hovering, flying, and hanging from a parachute."""
from figures.beasts.aircraft import PHASES
from figures.motion import Clip

PHASE_TIME = 0.04


def spinning(figure, time):
    """Each picture of a rotor shows in its turn."""
    ticks = range(round(time / PHASE_TIME))
    return {
        slot: [(round(tick * PHASE_TIME, 2), slot if tick % PHASES == int(slot[-1]) else "") for tick in ticks]
        for slot in figure.shown()
        if "_phase_" in slot
    }


def transport(figure):
    core, time = "bone2" if "bone2" in figure.bones else "body", 1.2
    _, x, y, _ = figure.bones[core]
    sway = 3 if core == "bone2" else 0.6  # the one that lands must sit still on its wheels

    def flight(pitch):
        keys = [(time * k / 4, {core: (x, y + sway * up, pitch)}) for k, up in enumerate((0, -1, 0, 1, 0))]
        return Clip(figure, keys, loop=True, show=spinning(figure, time))

    grounded = {core: (x, y - figure.lowest({}))}
    stopped = {slot: keys[:1] for slot, keys in spinning(figure, time).items()}
    parked = Clip(figure, [(0, grounded), (time, grounded)], loop=True, show=stopped)
    out = {"Idle": flight(0), "Run_F": flight(-6), "Parked": parked}
    if "gun1" in figure.bones:
        recoil = [(0, {}), (0.03, {"gun1": (4, 0)}, "snap"), (0.12, {})]
        out["Shoot"] = Clip(figure, recoil, events=[(0, "shoot")], only=["gun1"])
    return out


def parachute(figure):
    swing = [(0, {"lines": -5}), (0.9, {"lines": 5}), (1.8, {})]
    sink = [
        (0, {}),
        (0.3, {"lines": 18, "canopy": (0, -112, 6)}),
        (0.8, {"lines": 96, "canopy": (0, -84, -10)}, "fall"),
    ]
    return {"Idle": Clip(figure, swing, loop=True), "End": Clip(figure, sink)}
