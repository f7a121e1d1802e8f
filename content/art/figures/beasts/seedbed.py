"""The bed that all Briars come from."""
from figures.beasts.briar_parts import CRUST, FAR_ARM, LIME, PLUM, claw_arm, sac
from figures.rig import Figure
from kit.palette import INK, RIM


def hook(pen, x, y, high, lean, wide=8):
    """Shell tooth, h high, bent towards lean."""
    k, bent = (1, lean) if lean > 0 else (-1, -lean)
    points = [
        (-wide, 0),
        (-wide - bent * 0.3, 0.4),
        (-wide * 0.5 - bent * 0.1, 0.74),
        (bent, 1),
        (wide * 0.5 + bent * 0.2, 0.6),
        (wide * 0.8, 0.3),
        (wide, 0),
    ]
    pen.sheet(
        " ".join(f"{x+k*across:.1f},{y-up*high:.1f}" for across, up in points),
        CRUST[1],
        [(f"{x-30},{y+2} {x-1},{y+2} {x-1},{y-high*.45:.1f} {x+lean},{y-high} {x-30},{y-high}", CRUST[2])],
        0.8,
        r=0.4,
    )


def seedbed(name="seedbed"):
    """Sessile: a ring of hooks around a glowing pool; something is climbing out."""
    figure = Figure(name, RIM["wilder"], 1.8, "ring_back pool " + FAR_ARM + "mound ring_front")
    figure.joint("body", "root", 0, 0)
    figure.joint("head", "body", 0, -22)
    figure.joint("aim", "body", 6, -18)
    figure.joint("aim_target", "root", -120, -40)
    ring_back = figure.part("ring_back", "body", (0, -22))
    for spike in (
        (-46, 3, 34, 12),
        (-28, -5, 44, 12),
        (-8, -8, 36, 5),
        (12, -8, 50, -6),
        (32, -5, 38, -12),
        (48, 3, 44, -16),
    ):
        hook(ring_back, *spike)
    pool = figure.part("pool", "body", (0, -22))
    pool.flat("-52,2 -34,-9 0,-13 36,-9 54,2 34,14 -32,14", INK, r=3)
    pool.flat("-42,4 -26,-4 0,-7 30,-4 44,4 28,13 -26,13", LIME[1], r=3).flat(
        "-28,6 -14,1 6,-1 26,3 30,8 12,12 -18,12", LIME[0], r=3
    )
    claw_arm(figure, "r", (6, -18), (14, -44), (-6, -62), 0.9, 14)
    mound = figure.part("mound", "body")
    mound.sheet(
        "-78,3 -66,-14 -54,-24 -40,-14 -16,-9 18,-9 42,-14 56,-24 70,-12 80,4 54,12 -52,12",
        PLUM[1],
        [("-90,0 -50,-4 0,2 50,-4 90,0 90,20 -90,20", PLUM[2]), ("-80,-12 -54,-26 -44,-14 -60,-8", PLUM[0])],
        r=3,
    )
    for x, y, size in ((60, -3, 1), (46, 4, 0.8), (-62, 2, 0.8)):  # brood
        sac(
            mound,
            f"{x-9*size},{y} {x-6*size},{y-9*size} {x+3*size},{y-11*size} "
            f"{x+9*size},{y-3*size} {x+6*size},{y+6*size} {x-5*size},{y+6*size}",
        )
    ring_front = figure.part("ring_front", "body")
    for spike in ((-44, 6, 26, 8), (-25, 9, 30, 6), (-4, 10, 22, -3), (17, 10, 30, -5), (37, 8, 24, -9)):
        hook(ring_front, *spike)
    return figure
