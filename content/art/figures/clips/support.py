"""What the squad's drones, its walker and its mortar can do. In the camp they are `Parked`, or lie as a `Wreck`."""
from figures.clips.machines import machine
from figures.clips.poses import plus, sounds
from figures.motion import Clip


def still(figure, pose, **more):
    return Clip(figure, [(0, pose), (1, pose)], loop=True, aims=0, **more)


def wren(figure):
    """It leans into its flight, and when it scans or mends it nods and waggles its fans."""
    at = lambda y, angle, fans=0, **more: plus(figure, {}, body=(0, y, angle), fan_l=fans, fan_r=-fans, **more)
    work = [(0, at(0, -22, 14)), (0.2, at(5, -34, -14, antenna=20)), (0.4, at(0, -22, 14))]
    return machine(figure) | {
        "Run": Clip(figure, [(0, at(0, -14)), (0.4, at(-2, -17)), (0.8, at(0, -14))], loop=True),
        "S_Action_01": Clip(figure, work, loop=True),
        "Parked": Clip(figure, [(0, at(-52, 0)), (1.1, at(-58, -4, 5)), (2.2, {})], loop=True),
        "Wreck": still(figure, at(-figure.lowest({}) - 3, 24, 20)),
    }


def mule(figure):
    """When it is down it lies on its belly, and now and then tries to get up."""
    down = plus(figure, {}, hip=(0, 24, -5), gun1=-14)
    tries = [(0, down), (1.2, down), (1.6, plus(figure, down, hip=(0, -7, 7))), (1.8, down, "fall"), (2.4, down)]
    launch = [(0, {}), (0.04, plus(figure, {}, hip=(4, 3, 3), gun1=(6, 0)), "snap"), (0.3, {})]
    return machine(figure) | {
        "Atk2": Clip(figure, launch),
        "Injury": Clip(figure, tries, loop=True, aims=0),
        "Dying": still(figure, down),
        "Wreck": still(figure, down),
    }


def ox(figure):
    """For a salvo it plants its feet and lowers its horns, and every rocket rocks it. A wreck lies on its face."""
    at = lambda **change: plus(figure, {}, **change)
    brace = at(hip=(8, 16), body=-9, aim=-4, gun2=(0, -12, 9), foot_l=(20, 0), foot_r=(-14, 0), upper_arm_r=-40)
    kick = plus(figure, brace, hip=(6, 2), body=4, gun2=(9, 0, 3))
    volleys = [key for k in range(8) for key in ((0.5 + k / 5, brace, "even"), (0.54 + k / 5, kick, "snap"))]
    lowered = at(hip=(0, 4), aim=-22, body=-3)
    shaken = lambda angle: plus(figure, lowered, gun1=(8, -4, angle), upper_arm_r=-70, forearm_r=-50)
    reload = [(0, {}), (0.5, lowered), (0.9, shaken(6)), (1.2, shaken(-4)), (1.5, shaken(6)), (2, lowered), (2.4, {})]
    kneel = at(hip=(4, 34), body=-5, aim=-14, foot_l=(8, 0), foot_r=(-10, 0), upper_arm_r=-50)
    fallen = at(hip=(10, 50), body=-64, aim=52, foot_l=(52, -6, -50), foot_r=(112, -4, -70), upper_arm_r=40)
    framed = {name: (17, 52) for name in ("hip", "foot_l", "foot_r")}  # The squad's card then shows the driver.
    empty = {"rider": [(0, "")]}
    return machine(figure) | {
        "Portrait": still(figure, at(**framed)),
        "ActiveSkill_01": Clip(figure, [(0, {}), (0.35, brace), *volleys, (2.15, brace), (2.5, {})]),
        "Reload_01": Clip(
            figure,
            reload,
            events=sounds(S_WP_MAG_OUT=0.5, S_WP_MAG_IN=1.5, S_WP_BOLT=2),
            only=["aim", "gun1", "upper_arm_r", "forearm_r"],
            aims=0.3,
        ),
        "Parked": Clip(
            figure, [(0, kneel), (1.6, plus(figure, kneel, hip=(0, 1.5))), (3.2, kneel)], loop=True, show=empty
        ),
        "Wreck": still(figure, fallen, show=empty),
    }


def thump(figure):
    """Its pump keeps the pressure up."""
    at = lambda **change: plus(figure, {}, **change)
    stroke = [(0, {}), (0.7, at(piston=(0, -12), needle=-30)), (1.1, at(needle=24), "fall"), (1.8, {})]
    return {
        "Parked": Clip(figure, stroke, loop=True),
        "Wreck": still(figure, at(tubes=-56, needle=-100)),
    }


def announcer(figure):
    """It has never stopped talking."""
    at = lambda **change: plus(figure, {}, **change)
    words = [(0, {}), (0.3, at(horn=5, voice=(-5, 0))), (0.6, {}), (0.9, at(horn=-3, voice=(-3, 0))), (1.6, {})]
    return {"Idle": Clip(figure, words, loop=True)}


def swift(figure):
    return {"Parked": still(figure, {})}
