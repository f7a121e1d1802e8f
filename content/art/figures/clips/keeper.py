"""What the Keeper does. The lamp and its shears do the fighting; he mostly sees to his tea."""
from figures.clips.gaits import TWO, WALK, gait
from figures.clips.hurt import ending_in_dust
from figures.clips.poses import plus, sounds, touch
from figures.motion import Clip

# Where his hand goes, counted from his seat.
AT_LIPS, AT_ROPE, PULLED, POINTING, AT_CAP = (-14, -46), (-42, -68), (-44, -26), (-54, -44), (-20, -74)


def wielding(figure, pose, x, y, angle, gape):
    """The shears are at x, y of the lamp, point at an angle, and gape so far."""
    return touch(figure, pose, "body", x, y) | {"blade_a": angle + gape, "blade_b": angle - gape}


def posing(figure):
    def at(shears=None, hand=None, **change):
        pose = plus(figure, {}, **change)
        pose = wielding(figure, pose, *shears) if shears else pose
        return touch(figure, pose, "man", *hand, "hand_l") if hand else pose

    return at


def sweep(figure, at):
    """The lamp sinks between its knees, flickers, and swings from one side to the other."""
    aside = -100, -170, 70, 4
    turned = lambda lean, sunk=16: at(aside, AT_CAP, hip=(-lean / 2, sunk), body=lean, man=-lean * 0.8, bell=-lean * 2)
    keys = [(0, {}), (0.5, turned(0, 28)), (1, turned(17)), (1.1, turned(17)), (3.5, turned(-17), "even"), (4, {})]
    flicker = [(when, "" if k % 2 else "blaze") for k, when in enumerate((0.45, 0.53, 0.7, 0.78, 0.95, 3.65))]
    return Clip(figure, keys, events=[(1.1, "shoot")], show={"blaze": flicker})


def cuts(figure, at):
    back = lambda gape: at((-72, -96, 6, gape), hip=(26, -4), body=13, man=-8, sole_r=(10, -22))
    lunge = dict(hip=(-40, 14), body=-13, man=16, bell=-40, sole_r=(-36, 0))
    snip = [(0, {}), (0.5, back(30)), (1.05, back(48)), (1.2, at((-176, -62, -8, 44), **lunge), "fall")]
    shut = at((-180, -60, -8, 0), **lunge)

    def overhead(gape, strain=0):
        return at((-92, -222, 72, gape), POINTING, hip=(strain, -26), body=8 + strain / 2, head=26, bell=strain * 6)

    gnawing = [(1.3 + 0.2 * k, overhead(34 - 2.4 * k + 6 * (k % 2), 4 - 8 * (k % 2))) for k in range(10)]
    through = at((-96, -226, 72, 0), AT_CAP, hip=(0, 24), body=-6, man=-12, head=-16)
    cable = [(0, {}), (0.4, at(hip=(0, 22))), (1, overhead(44)), *gnawing, (3.4, overhead(36)), (3.5, through, "fall")]
    return {
        "Atk2": Clip(figure, [*snip, (1.27, shut, "fall"), (1.55, shut), (2, {})]),
        "Atk3": Clip(figure, [*cable, (3.9, through), (4.4, {})]),
    }


def charge(figure, at):
    """It paws the floor while the way is marked, and then runs with the shears snapping."""
    run = gait(
        figure, TWO, WALK, 70, 34, 7, 5, 2, pose=at(hip=(-12, 2), body=-12, man=22, bell=-50), crawl=True, flex=0.3
    )
    strides = [(0.8 + 0.05 * k, wielding(figure, run.poses[k % 8], -170, -70, 0, k // 2 % 2 * 26)) for k in range(17)]
    paw = lambda x, y: at((-120, -80, 0, 30), AT_CAP, hip=(20, 10), body=8, sole_r=(x, y))
    skid = at(hip=(14, 18), body=12, man=-22, bell=60, sole_r=(-30, 0))
    keys = [(0, {}), (0.2, paw(-20, -30)), (0.35, paw(20, 0)), (0.5, paw(-20, -30)), (0.65, paw(20, 0)), *strides]
    return Clip(figure, [*keys, (1.8, skid), (2.2, {})])


def phases(figure, at):
    reach = at(hand=AT_ROPE, man=(0, -8, -8), head=26)
    pull = lambda swing: at(hand=PULLED, man=-16, head=-10, rope=-24, bell=swing, hip=(0, 14), body=swing / 16)
    peals = [(0.5 + 0.22 * k, pull(55 - 110 * (k % 2)), "fall") for k in range(4)]
    wick = at((-96, -60, -80, 0), (-34, 8), hip=(0, 30), man=-38, head=-24)
    tremble = [(0.15 * (k + 1), plus(figure, wick, hip=(4 - 8 * (k % 2), -k), body=2 - 4 * (k % 2))) for k in range(7)]
    risen = at((-140, -170, 50, 46), AT_CAP, hip=(0, -30), body=6, man=16, head=22, bell=50)
    no_cup = {"cup": [(0, "")]}
    rays = Clip(figure, [(0, {}), (9, {})], loop=True, only=["halo"])
    rays.spin, rays.show = {"halo": 1}, {"halo": [(0, "halo")]}
    return {
        "Action_01": Clip(figure, [(0, {}), (0.4, reach), (0.6, reach)], events=sounds(S_KEEPER_CUP=0), show=no_cup),
        "Atk6": Clip(figure, [(0, reach), (0.3, plus(figure, reach, man=(0, -5))), *peals, (1.7, {})], show=no_cup),
        "Action_02": Clip(figure, [(0, {}), (0.4, wick), (0.6, wick)], events=sounds(S_KEEPER_CUP=0), show=no_cup),
        "Atk5": Clip(
            figure,
            [(0, wick), *tremble, (1.3, wick), (1.4, risen, "snap"), (2.1, risen), (2.6, {})],
            show={"blaze": [(0.6, "blaze")], "halo": [(1.4, "halo")]},
        ),
        "S_Attack05_1": rays,
    }


def going_out(figure, at):
    """One leg gives and then the other, and the light goes out. He has not spilt any."""
    rest = at((-128, -44, -8, 12), hip=(0, 36), sole_r=(-46, 0), sole_l=(40, 0), head=-20, man=-8)
    keys = [
        (0, {}),
        (0.1, at((-130, -170, 50, 40), AT_CAP, hip=(10, -14), body=10, bell=60), "snap"),
        (0.7, at((-150, -60, -40, 20), AT_CAP, hip=(-10, 22), body=-18, man=18, bell=-50, sole_r=(-46, 0)), "fall"),
        (1.1, at((-150, -60, -40, 20), AT_CAP, hip=(-8, 18), body=-14, man=14, bell=40, sole_r=(-46, 0))),
        (1.5, rest, "fall"),
        (1.6, plus(figure, rest, hip=(0, -6), man=(0, -10), bell=-40), "snap"),
        (1.8, rest),
        (2.8, plus(figure, rest, head=-8)),
    ]
    death = ending_in_dust(figure, keys)
    death.show["lens"] = [(0.7, ""), (0.85, "lens"), (1.1, ""), (1.2, "lens"), (1.5, "")]
    return death


def keeper(figure):
    at = posing(figure)
    sip = at(hand=AT_LIPS, hip=(0, 3), head=10, blade_a=5, blade_b=-5)
    tea = [(0, {}), (1.2, at(hip=(0, 3), bell=4)), (2.2, {}), (2.8, sip), (3.6, plus(figure, sip, head=6)), (4.4, {})]
    sway = [dict(man=lean, bell=5 * lean) for lean in (3, 0, -3, 0) * 2]
    nod = at(hand=AT_CAP, hip=(-8, 16), body=-10, head=-16)
    own = {
        "Idle": Clip(figure, tea, loop=True),
        "Run": gait(figure, TWO, WALK, 56, 26, 2, 4, 2, each=sway, crawl=True, flex=0.3),
        "Stun": Clip(figure, [(0, at(hip=(0, 22), body=-7)), (0.8, at(hip=(0, 26), body=6)), (1.6, {})], loop=True),
        "Dmg_01": Clip(figure, [(0, at(bell=16)), (0.25, {})], only=["bell"]),
        "Help": Clip(figure, [(0, {}), (0.35, nod), (0.6, nod), (1, {})], events=sounds(S_KEEPER_CUP=0)),
        "Shoot": sweep(figure, at),
        "Atk4": charge(figure, at),
        "Die_01": going_out(figure, at),
    }
    return own | cuts(figure, at) | phases(figure, at)
