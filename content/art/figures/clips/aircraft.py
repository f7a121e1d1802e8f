"""Hovering, flying, and hanging from a parachute."""
from figures.beasts.rotors import PHASES
from figures.motion import Clip

PHASE_TIME, SWAY_TIME = 0.04, 1.2


def spinning(figure, time):
    """Each picture of a rotor shows in its turn."""
    ticks = range(round(time / PHASE_TIME))
    return {
        slot: [(round(tick * PHASE_TIME, 2), slot if tick % PHASES == int(slot[-1]) else "") for tick in ticks]
        for slot in figure.shown()
        if "_phase_" in slot
    }


def flight(figure, core, sway, pitch):
    _, x, y, _ = figure.bones[core]
    keys = [(SWAY_TIME * k / 4, {core: (x, y + sway * up, pitch)}) for k, up in enumerate((0, -1, 0, 1, 0))]
    return Clip(figure, keys, loop=True, show=spinning(figure, SWAY_TIME))


def transport(figure, sway=0):
    core, time = "bone2" if "bone2" in figure.bones else "body", SWAY_TIME
    _, x, y, _ = figure.bones[core]
    sway = sway or (3 if core == "bone2" else 0.6)  # the one that lands must sit still on its wheels
    grounded = {core: (x, y - figure.lowest({}))}
    stopped = {slot: keys[:1] for slot, keys in spinning(figure, time).items()}
    parked = Clip(figure, [(0, grounded), (time, grounded)], loop=True, show=stopped)
    out = {"Idle": flight(figure, core, sway, 0), "Run_F": flight(figure, core, sway, -6), "Parked": parked}
    if "gun1" in figure.bones:
        recoil = [(0, {}), (0.03, {"gun1": (4, 0)}, "snap"), (0.12, {})]
        out["Shoot"] = Clip(figure, recoil, events=[(0, "shoot")], only=["gun1"])
    return out


def shrike(figure):
    """The gunship faces one way only, so it also flies backwards."""
    out, (_, x, y, _) = transport(figure, sway=3), figure.bones["body"]
    kick = [(0, {}), (0.1, {}), (0.14, {"body": (x + 5, y, 1)}, "snap"), (0.25, {})]
    run, back, rocket = out.pop("Run_F"), flight(figure, "body", 3, 5), Clip(figure, kick, only=["body"])
    return out | {"Run": run, "Backmove": back, "Action_01": rocket}


def goose(figure):
    """It bumps along the runway for as long as `Run` plays, and lifts off in `Run_end`."""
    _, x, y, _ = figure.bones["body"]
    at = lambda up=0, angle=0: {"body": (x, y - up, angle)}
    bumps = [(0, at()), (0.15, at(3, 0.6)), (0.3, at(0, -0.3), "fall"), (0.42, at(1.5, 0.2)), (0.6, at(), "fall")]
    climb = [(0, at()), (0.4, at(14, 7)), (1.3, at(150, 13), "fall"), (3, at(620, 15), "even")]
    return {
        "Parked": transport(figure)["Parked"],
        "Run": Clip(figure, bumps, loop=True, show=spinning(figure, 0.6)),
        "Run_end": Clip(figure, climb, show=spinning(figure, 3)),
    }


def parachute(figure):
    swing = [(0, {"lines": -5}), (0.9, {"lines": 5}), (1.8, {})]
    sink = [
        (0, {}),
        (0.3, {"lines": 18, "canopy": (0, -112, 6)}),
        (0.8, {"lines": 96, "canopy": (0, -84, -10)}, "fall"),
    ]
    return {"Idle": Clip(figure, swing, loop=True), "End": Clip(figure, sink)}


def droppod(figure):
    """The effect Spawn_DropPod throws up its dust at the time when the fall ends."""
    ajar = lambda angle: {"half_l": -angle, "half_r": angle}
    fall = [
        (0, {"stage": (0, -1300)}),
        (0.7, {"stage": (0, 6)}, "even"),
        (0.8, {"stage": (0, -8, 2)}, "snap"),
        (0.92, {}, "fall"),
    ]
    burst = [(0, {}), (0.3, ajar(96), "fall"), (0.42, ajar(82), "snap"), (0.55, ajar(92), "fall")]
    lie = [(0, ajar(92)), (1, ajar(92))]
    return {"S_Spawn": Clip(figure, fall), "S_Attack01": Clip(figure, burst), "S_idle": Clip(figure, lie, loop=True)}
