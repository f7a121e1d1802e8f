"""What Sable's machines do."""
from figures.clips.aircraft import flight
from figures.clips.hurt import ending_in_dust
from figures.clips.machines import machine
from figures.clips.poses import plus, sounds
from figures.motion import Clip
from figures.sable.klaxon import HORNS
from figures.sable.post import BROKEN, SMOKE, WHOLE


def blaring(*times):
    """For the `show` of a clip: the horns sound from the first time to the second, from the third to the fourth..."""
    slots = [f"{horn}_blare" for horn in HORNS]
    return {slot: [(time, "" if k % 2 else slot) for k, time in enumerate(times)] for slot in slots}


def klaxon(figure):
    def at(lean=0, out=0, **more):
        """`out` pushes the horns away from the pole."""
        horns = dict(horn_a=(-out, 0, out), horn_b=(out, 0, -out), horn_c=(out, 0, out))
        return plus(figure, {}, body=lean, notice=-3 * lean, **horns, **more)

    beams = {"beam_l": [(0, "beam_l"), (0.3, ""), (0.8, "beam_l"), (1.1, "")]}
    beams["beam_r"] = [(0.4, "beam_r"), (0.7, ""), (1.2, "beam_r"), (1.5, "")]
    rattle = [(0.2 * beat, at((-1, 1)[beat % 2], (4, 0, 1, 0)[beat % 4])) for beat in range(9)]
    blast = [(0.5 + 0.06 * beat, at((-2.5, 2.5)[beat % 2], 9, lamp=(0, -6))) for beat in range(7)]
    fallen = plus(figure, {}, body=(0, -6, 82), horn_a=(-6, -8, 40), horn_b=(4, 0, -50), lamp=(2, -14, 50), notice=-60)
    return {
        "Idle": Clip(figure, [(0, {}), (1.4, at(0.5)), (2.6, at(-0.4)), (4, {})], loop=True),
        "Action_01": Clip(
            figure, rattle, loop=True, show=beams | blaring(0, 0.25, 0.8, 1.05), events=sounds(S_M_KLAXON_RING=0)
        ),
        "Shoot": Clip(
            figure,
            [(0, {}), (0.4, at(5, -6, lamp=(0, 5))), *blast, (1, {})],
            show=blaring(0.48, 0.95),
            events=[(0.5, "shoot")],
        ),
        "Dmg_01": Clip(
            figure, [(0, at(2)), (0.06, at(4), "snap"), (0.18, at(-2)), (0.3, {})], events=sounds(S_HIT_PLATE=0)
        ),
        "Die_01": ending_in_dust(
            figure,
            [
                (0, {}),
                (0.2, at(-9, 5), "snap"),
                (0.75, fallen, "fall"),
                (0.85, plus(figure, fallen, body=-7), "snap"),
                (1, fallen, "fall"),
            ],
        ),
    }


def gnat(figure):
    """It banks where it flies, loops where others roll, and shakes its gun to refill it."""
    at = lambda **change: plus(figure, {}, **change)
    bank = lambda up: at(body=(0, up, -16), vane_l=-14 + 2 * up, vane_r=-14 - 2 * up)
    loop = lambda way: Clip(
        figure,
        [(0, {}), *((0.12 * k, at(body=(0, -rise, 72 * k * way))) for k, rise in enumerate((14, 26, 24, 10, 0), 1))],
        aims=0,
    )
    shake = [(0.3 + 0.14 * k, at(body=(0, 6 * (k % 2), 24), gun1=-50 - 22 * (k % 2))) for k in range(5)]
    spin = [(0.2 * k, at(body=(6 * k, (0, -12, 0, 26, 66)[k], 130 * k)), "even") for k in range(1, 5)]
    return machine(figure) | {
        "Run": Clip(figure, [(0, bank(0)), (0.25, bank(-3)), (0.5, bank(0))], loop=True),
        "Front_Roll": loop(-1),
        "Back_Roll": loop(1),
        "Reload_01": Clip(
            figure, [(0, {}), *shake, (1.2, {})], events=sounds(S_WP_MAG_OUT=0.3, S_WP_MAG_IN=0.85), aims=0
        ),
        "Die_01": ending_in_dust(figure, [(0, {}), *spin]),
    }


def kestrel(figure):
    at = lambda **change: plus(figure, {}, **change)
    kick = at(body=(9, -3, 4), wing_l=(5, 0, -12), wing_r=(5, 0, -12), tail=-7)
    launch = [(0, {}), (0.09, at(body=(-3, 2, -4), wing_l=5, wing_r=5)), (0.14, kick, "snap"), (0.35, {})]
    recoil = [(0, {}), (0.05, {}), (0.08, at(gun1=(8, 0)), "snap"), (0.3, {})]
    hover = flight(figure, "body", 4, 2)
    return {
        "Idle": hover,
        "Die_01": hover,
        "Run": flight(figure, "body", 3, -11),
        "Backmove": flight(figure, "body", 3, 12),
        "Shoot": Clip(figure, recoil, events=[(0.05, "shoot")], only=["gun1"]),
        "Atk3": Clip(figure, launch),
    }


def post(figure):
    at = lambda **change: plus(figure, {}, **change)
    listen = Clip(
        figure,
        [(0, {}), (1.6, at(dish=14)), (2.4, at(dish=14)), (4.4, at(dish=-16)), (5.2, at(dish=-16)), (6, {})],
        loop=True,
    )
    listen.spin = {"reel_a": 3, "reel_b": 2}
    call = [(0, {}), (0.1, at(dish=(14, 6, 30)), "snap"), (0.3, at(dish=(4, 2, 26))), (0.75, at(dish=24)), (1, {})]
    pings = {"ping": [(0.05 + 0.15 * k, "" if k % 2 else "ping") for k in range(6)]}

    fallen = {"dish": (168, -150, 118)}
    ruin = lambda time: {slot: [(time, "")] for slot in WHOLE} | {slot: [(time, slot)] for slot in BROKEN}
    shudder = [
        (0.15 * beat, at(body=((-3, 3)[beat % 2], 0), dish=(0, beat, (-9, 7)[beat % 2] + 3 * beat)))
        for beat in range(7)
    ]
    fall = [
        *shudder,
        (1.35, fallen, "fall"),
        (1.45, plus(figure, fallen, dish=(3, -12, -5)), "snap"),
        (1.6, fallen, "fall"),
    ]
    rise = [(0, fallen), (2.39, fallen | {"smoke": (-104, -350)}, "even"), (2.4, fallen)]
    billows = {slot: [(0.4 * k, slot), (0.4 * k + 0.4, "")] for k, slot in enumerate(SMOKE)}
    return {
        "Idle": listen,
        "Shoot": Clip(figure, call, show=pings, events=[(0.05, "shoot")], only=["dish"]),
        "Die_01": Clip(figure, fall, show=ruin(1.35)),
        "Damaged": Clip(figure, rise, loop=True, show=ruin(0) | billows),
    }
