"""What Bursar Gant does. He is sorry about all of it, and whatever he does swings his scales."""
from figures.clips.gaits import TWO, WALK, gait
from figures.clips.hurt import ending_in_dust
from figures.clips.poses import plus, sounds, touch
from figures.motion import Clip

# Where his hands go, counted from his hip.
AT_BROW, AT_WHEEL, OVER_EYES = (-2, -138), (6, -66), (-14, -140)


def posing(figure):
    """Gives the function that makes his poses: `tip` tilts the scales, and `swing` throws their pans to one side."""

    def at(tip=0, swing=0, near=None, far=None, **change):
        pose = plus(figure, {}, yoke=tip, pan_l=swing, pan_r=swing, **change)
        for hand, place in ("hand_l", near), ("hand_r", far):
            pose = touch(figure, pose, "body", *place, hand) if place else pose
        return pose

    return at


def shown(slot, start, end):
    return {slot: [(start, slot), (end, "")]}


def safe(figure, at):
    """He spins the wheel, and then can't look."""
    turning = lambda wheel: at(near=AT_WHEEL, hip=(0, 8), body=-8, head=-22, wheel=wheel)
    kick = lambda k: at(
        5 - 10 * k, 14 * k, near=OVER_EYES, far=(-120, -110), hip=(6 + 7 * k, 6), body=7 + 4 * k, head=16
    )
    paying = [(0.3 + 0.1 * k, kick(1 - k % 2)) for k in range(32)]
    show = {slot: [(0.15, ""), (3.6, slot)] for slot in ("door", "wheel")} | shown("flung", 0.15, 3.6)
    unlock = [(0, {}), (0.12, turning(0)), *((0.12 + 0.12 * k, turning(144 * k), "even") for k in range(1, 5))]
    return {
        "Action_01": Clip(figure, unlock, events=sounds(S_GANT_WHEEL=0)),
        "Shoot": Clip(
            figure, [(0, turning(0)), *paying, (3.6, turning(0)), (3.9, {})], events=[(0.3, "shoot")], show=show
        ),
    }


def scales(figure, at):
    """He weighs the matter, and hauls the back pan down so that the front one throws its load."""
    weigh = at(-20, 8, near=(96, -200), hip=(-8, 8), body=-12, head=-14)
    reach = at(-26, 14, near=(100, -206), hip=(-10, -4), body=-14, head=8)
    haul = at(34, -40, near=(110, -70), far=(-110, -140), hip=(14, 22), body=14, head=24)
    after = at(-10, 24, hip=(4, 8), body=4, head=20)
    return Clip(figure, [(0, {}), (0.45, weigh), (0.8, reach), (1, haul, "fall"), (1.2, haul), (1.55, after), (2, {})])


def book(figure, at):
    """He reads the last line, shakes his head, and brings the book down on the floor."""

    def holding(angle, *scales, **pose):
        return plus(figure, at(*scales, **pose), hand_r=angle)

    read = lambda nod: holding(100, far=(-104, -96), body=-4, head=nod)
    raised = holding(10, 12, -20, far=(-66, -206), near=(96, -150), hip=(14, -4), body=18, head=20, sole_r=(0, -20))
    down = holding(50, -22, 36, far=(-140, -70), hip=(-26, 26), body=-34, head=-10, sole_r=(-30, 0))
    keys = [(0, {}), (0.2, read(-26)), (0.4, read(-8)), (0.75, raised), (0.85, raised), (1, down, "fall"), (1.35, down)]
    return Clip(figure, [*keys, (1.9, {})], show=shown("ledger", 0.1, 1.75))


def bell(figure, at):
    ring = lambda side: plus(
        figure,
        at(6 * side, 12 * side, far=(-108 + 20 * side, -186), near=AT_BROW, body=6, head=14),
        hand_r=40 * side - 40,
    )
    peals = [(0.4 + 0.16 * k, ring(1 - k % 2 * 2)) for k in range(7)]
    usher = at(-8, far=(-150, -70), hip=(4, 10), body=-14, head=-16)
    return Clip(figure, [(0, {}), *peals, (1.6, usher), (1.9, usher), (2.3, {})], show=shown("bell", 0.15, 1.9))


def stamps(figure, at):
    """Five steps on the spot, each as heavy as he is."""
    keys = [(0, {})]
    for k in range(5):
        side, sole = (1, "sole_r") if k % 2 == 0 else (-1, "sole_l")
        arms = dict(near=(112, -120), far=(-116, -120))
        up = at(-12 * side, 16 * side, hip=(12 * side, -4), body=10 * side, **{sole: (0, -38)}, **arms)
        keys += [(0.2 + 0.2 * k, up), (0.3 + 0.2 * k, at(10 * side, hip=(0, 18), body=-4 * side, **arms), "fall")]
    return Clip(figure, [*keys, (1.7, {})])


def gant(figure):
    at = posing(figure)
    dab = lambda x: at(3, near=(AT_BROW[0] + x, AT_BROW[1]), hip=(0, 6), body=-7, head=-20)
    sway = [dict(yoke=tip, pan_l=-2 * tip, pan_r=-2 * tip) for tip in (0, 4, 5, 4, 0, -4, -5, -4)]
    seated = at(-16, hip=(18, 44), body=16, head=-24, sole_r=(-44, -8), foot_r=60, sole_l=(-70, -6), foot_l=60)
    sitting_down = [
        (0, {}),
        (0.12, at(16, -30, near=(110, -130), far=(-110, -150), hip=(12, -2), body=14, head=26), "snap"),
        (0.7, at(-18, 30, near=AT_BROW, hip=(-8, 8), body=-12, head=-20)),
        (1.2, at(14, -20, hip=(16, 2), body=18, sole_r=(-10, -30))),
        (1.5, seated, "fall"),
        (1.65, plus(figure, seated, hip=(0, -8), yoke=26, pan_l=30, pan_r=30), "snap"),
        (1.9, seated),
        (2.8, plus(figure, seated, head=-8)),
    ]
    death = ending_in_dust(figure, sitting_down)
    for slot in "door", "wheel", "hoard":
        death.show[slot] = [(1.5, "")]
    death.show["flung"].insert(0, (1.5, "flung"))
    return {
        "Idle": Clip(figure, [(0, at(-2)), (1.6, at(3, -4, hip=(0, 3), body=-1.5, head=-6)), (3.2, {})], loop=True),
        "Run": gait(figure, TWO, WALK, 52, 16, 1.9, 4, 2, 8, pose=at(hip=(0, 4)), each=sway, flex=0.4),
        "Stun": Clip(figure, [(0, at(14, body=-8, head=-26)), (0.8, at(-14, body=5, head=-20)), (1.6, {})], loop=True),
        "Dmg_01": Clip(figure, [(0, at(head=9)), (0.2, {})], only=["head"]),
        "Help": Clip(
            figure,
            [(0, {}), (0.35, dab(0)), (0.55, dab(-14)), (0.75, dab(0)), (0.95, dab(-14)), (1.3, {})],
            events=sounds(S_GANT_SIGH=0.1),
            show=shown("hanky", 0.15, 1.15),
        ),
        "Atk2": scales(figure, at),
        "Atk3": book(figure, at),
        "Atk4": bell(figure, at),
        "Atk5": stamps(figure, at),
        "Die_01": death,
    } | safe(figure, at)
