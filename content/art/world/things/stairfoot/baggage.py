"""Luggage Court: nine thousand suitcases, stacked into streets."""
import math
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, join, rect, shape
from world.fittings import faded
from world.joinery import folded, line, placed, ring, standing, tank
from world.materials import TEAL, TILES, WOOD
from world.movement import moving, swings
from world.parts import scatter
from world.thing import lies, several, sprouts
from world.things.city import street_sign, wheel
from world.things.stairfoot.building import PLOT, clock_face, fascia, on_plot, plate

BONE, SLATE, HIDE, GUN, UMBER, AMBER, HEATHER, SAND, LAMP, PINE, MOSS, CLAY, LIME, PLUM, CRUST, WATER = ramps(
    "bone slate hide gun umber amber heather sand lamp pine moss clay lime plum crust water"
)
LEATHERS = (
    HIDE,
    HIDE,
    UMBER,
    UMBER,
    TILES,
    SAND,
    SLATE,
    dim(TEAL, SLATE[1], 0.4),
    dim(AMBER, HIDE[1], 0.3),
    dim(HEATHER, UMBER[1], 0.3),
)
LABELS = BONE[0], LAMP[1], WATER[0], CLAY[0]


def case(rng, left, low, wide, high, ramp=None, top=0):
    """Seen from its handle. `top` is how much of its upper side shows."""
    ramp, right, middle = ramp or rng.choice(LEATHERS), left + wide, left + wide / 2
    parts = [
        plate(left, right, low + high - 3, low + high + top, ramp[0], rx=3),
        plate(left, right, low, low + high, ramp[1], rx=3),
    ]
    parts += [
        plate(left, right, low + high * 0.62, low + high * 0.62 + 2, ramp[2]),
        plate(left, left + 5, low, low + high, ramp[2], rx=2),
    ]
    if rng.random() < 0.5:
        parts += [
            plate(x - 2.5, x + 2.5, low, low + high + top, ramp[2]) for x in (left + wide * 0.22, right - wide * 0.2)
        ]
    else:
        parts += [
            plate(x - 3, x + 3, low + high * 0.5, low + high * 0.75, LAMP[2])
            for x in (left + wide * 0.22, right - wide * 0.2)
        ]
    parts.append(
        line(
            [
                (middle - 8, -low - high * 0.5),
                (middle - 6, -low - high * 0.26),
                (middle + 6, -low - high * 0.26),
                (middle + 8, -low - high * 0.5),
            ],
            INK,
            2.4,
            opacity=0.7,
        )
    )
    if rng.random() < 0.35:
        parts.append(
            placed(rect(0, 0, 8, 13, rng.choice(LABELS)), middle + 7, -low - high * 0.35, rng.uniform(-25, 25))
        )
    return "".join(parts)


def pile(rng, x, wide, low, high, top=16, sway=4):
    """One on the other, up to about that height."""
    parts, z = [], low
    while z < high - 12:
        thick, own = min(rng.uniform(22, 42), high - z + 6), wide * rng.uniform(0.84, 1)
        parts.append(case(rng, x - own / 2 + rng.uniform(-sway, sway), z, own, thick, top=top))
        z += thick + 1
    return "".join(parts)


def bank(rng, a, low, high):
    """Piles side by side, before the dark of the gaps between them."""
    count = round(a / 45)
    piles = (
        pile(rng, (k + 0.5) * 2 * a / count - a, 2 * a / count, low, high + rng.uniform(-26, 10)) for k in range(count)
    )
    return plate(-a + 4, a - 4, low, high - 24, mix(NIGHT, INK)) + "".join(piles)


def ladder(x):
    rungs = (line([(x - 15 + z * 0.12, -z), (x + 15 + z * 0.12, -z)], WOOD[0], 3) for z in range(16, 190, 22))
    return "".join(rungs) + "".join(line([(x + side, 10), (x + side + 24, -196)], WOOD[0], 5) for side in (-16, 16))


def seam(x):
    """Sealwort has got in."""
    crack = [(x + 11 * math.sin(z * 0.09), -z) for z in range(0, 150, 15)]
    stitches = "".join(line([(u - 10, v + 3), (u + 10, v - 3)], CRUST[2], 3) for u, v in crack[1::2])
    return line(crack, LIME[2], 11) + line(crack, LIME[1], 4) + stitches


def stack_front(seed, letters, *more):
    rng, a = random.Random(seed), letters * PLOT[0] / 2
    far = faded(bank(rng, a, 150, PLOT[1]), NIGHT, 0.45)
    near = faded(bank(rng, a, -4, 172), NIGHT, 0.2)
    return on_plot(plate(-a, a, -14, 10, NIGHT, opacity=0.4, rx=8) + far + near + "".join(more), letters, PLOT[1] + 20)


def stack_back(seed, letters):
    rng, a = random.Random(seed), letters * PLOT[0] / 2
    tiers = (
        faded(bank(rng, a, low, high), NIGHT, shade)
        for low, high, shade in ((170, PLOT[1], 0.46), (80, 180, 0.62), (-10, 90, 0.54))
    )
    return on_plot("".join(tiers), letters, PLOT[1] + 20)


def carousel():
    """It has stopped, and what nobody took from it has been piled in the middle."""
    rng, a, b = random.Random(5), 300, 104
    parts = [
        disc(0, -b + 14, a, GUN[2], b),
        disc(0, -b - 6, a, GUN[0], b),
        disc(0, -b - 6, a - 9, mix(GUN[2], INK, 0.4), b - 6),
    ]
    round_belt = lambda t, r=1: (r * (a - 44) * math.cos(t), -b - 6 + r * (b - 25) * math.sin(t))
    parts += [
        line([round_belt(t, 0.86), round_belt(t, 1.13)], GUN[1], 1.6) for t in (k * math.tau / 44 for k in range(44))
    ]
    parts.append(disc(0, -b - 10, a - 84, GUN[0], b - 46))
    riders = sorted((round_belt(k * math.tau / 9 + 0.2) for k in range(9)), key=lambda at: at[1])
    riders = [(y, case(rng, x - 28, -y - 8, 56, 34, top=8)) for x, y in riders]
    parts += [svg for y, svg in riders if y < -b]
    for low, shade, piles in (
        (130, 0.25, ((-50, 400), (46, 440), (0, 520))),
        (96, 0.1, ((-130, 230), (132, 260), (-62, 320), (60, 300))),
        (72, 0, ((-84, 160), (0, 236), (86, 150))),
    ):
        parts += [faded(pile(rng, x, 92, low, high, sway=7), NIGHT, shade) for x, high in piles]
    parts += [clock_face(0, 572, 36), fascia("PLEASE TAKE ONLY YOUR OWN", 0, 246, dim(PINE, NIGHT, 0.2), size=13)]
    thing = standing(
        parts + [svg for y, svg in riders if y >= -b], 380, 520, 190, taper=0.2, brings=(("glow", 0, -0.4),)
    )
    thing.foot = [(-2.4, 0, 2.4, 2.3), (-3.25, 0.6, 3.25, 1.8)]
    return thing


def leaning(seed, high):
    rng = random.Random(seed)
    return standing([pile(rng, 0, 78, 0, high, sway=9)], 74, high, 26)


def heap(seed):
    rng = random.Random(seed)
    return standing([pile(rng, x, 62, 0, high) for x, high in ((-58, 46), (58, 60), (0, 84))], 176, 80, 28)


def trolley(seed):
    rng = random.Random(seed)
    frame = line("-62,-22 -62,-124 62,-124 62,-22", AMBER[0], 5, 30) + plate(
        -68, 68, 14, 24, dim(PLUM, UMBER[1], 0.6)[1]
    )
    return standing(
        [frame, pile(rng, -26, 58, 24, 86), pile(rng, 30, 50, 24, 62), wheel(-46, -9, 9, GUN), wheel(46, -9, 9, GUN)],
        132,
        110,
        24,
    )


def hat_boxes():
    return standing(
        [
            tank(x, -z, a, 26, ramp, (20,))
            for x, z, a, ramp in ((-16, 0, 28, HEATHER), (-12, 28, 22, BONE), (-16, 56, 17, TEAL), (32, -4, 20, CLAY))
        ],
        80,
        80,
        24,
        False,
    )


def cello_case():
    black = dim(SLATE, INK, 0.4)
    body = folded(
        "-26,0 -32,-40 -19,-62 -25,-90 -8,-104 -8,-150 8,-150 8,-104 25,-90 19,-62 32,-40 26,0", black, r=9, light=0.05
    )
    return standing(
        [placed(body + rect(-10, -50, 20, 13, LAMP[1]) + disc(6, -80, 7, WATER[0]), turn=7)], 56, 140, 14, False
    )


def bird_cage():
    """Somebody did open this one."""
    bars = "".join(line([(x, -8), (x, -46), (0, -68)], AMBER[0], 1.6, 14) for x in (-22, -11, 0, 22))
    return standing(
        [
            bars,
            plate(-25, 25, 0, 9, AMBER[1]),
            ring(0, -73, 5, AMBER[0], 2),
            line("22,-14 40,-10 40,-36 22,-40", AMBER[0], 1.6),
        ],
        50,
        70,
    )


def mended_trunk():
    """It breathes."""
    thorns = "".join(shape(join([(x - 6, -44), (x + 2, -62), (x + 6, -44)]), CRUST[0], 0) for x in range(-42, 43, 17))
    roots = "".join(line([(x, -14), (x * 1.4, -4), (x * 1.7, 4)], PLUM[2], 7) for x in (-44, -16, 20, 46))
    thing = standing(
        [roots, plate(-48, 48, 40, 58, LIME[1]), thorns, case(random.Random(1), -54, 2, 108, 44, UMBER)],
        108,
        80,
        28,
        brings=(("glow_wort", 0, 0),),
    )
    return moving(
        thing,
        4,
        swings(
            folded("-56,-56 -48,-88 48,-88 56,-56", UMBER, r=9) + line("-20,-86 -12,-72 -22,-58", LIME[1], 3),
            (56, -56),
            4,
        ),
    )


def green_case():
    """Corby's, on a stool apart from the others."""
    stool = line("-20,0 -16,-26", WOOD[1], 5) + line("20,0 16,-26", WOOD[1], 5) + plate(-26, 26, 24, 31, WOOD[0])
    green = mix(MOSS[0], PINE[0]), mix(MOSS[0], PINE[0], 0.7), PINE[1]
    strap = (
        plate(6, 14, 31, 76, HIDE[0]) + plate(4, 16, 48, 57, LAMP[1]) + line("-11,-76 -9,-85 9,-85 11,-76", UMBER[2], 3)
    )
    return standing(
        [stool, folded(box(-33, -76, 33, -31), green, r=4), strap, fascia("590", -13, 42, BONE, INK, 7)],
        60,
        80,
        16,
        False,
        brings=(("glow_small", 0, 0),),
    )


def boots():
    boot = lambda x: folded(f"{x-14},0 {x-13},-7 {x-3},-11 {x-3},-32 {x+9},-32 {x+9},0", UMBER, r=2)
    return sprouts(boot(8) + boot(-8), 40, 32)


def umbrellas():
    one = lambda turn, ramp: placed(
        shape("0,0 -6,-40 6,-40", ramp[1], 1) + line("0,-40 0,-54 8,-54 8,-48", WOOD[0], 2.4, 4), turn=turn
    )
    return sprouts(one(-16, SLATE) + one(2, HEATHER) + one(19, TEAL) + tank(0, 3, 13, 18, AMBER), 34, 44)


def bear():
    fur = dim(HIDE, SAND[0], 0.4)
    limbs = "".join(disc(x, y, r, fur[2]) for x, y, r in ((-8, -35, 4), (8, -35, 4), (-11, -3, 5), (11, -3, 5)))
    face = disc(0, -27, 9, fur[0]) + disc(-3, -29, 1.2, INK) + disc(3, -29, 1.2, INK) + disc(0, -25, 1.8, INK)
    return sprouts(disc(0, -11, 11, fur[1]) + limbs + face + rect(1, -18, 8, 11, BONE[0]), 30, 38)


def spilt(seed):
    rng = random.Random(seed)
    shirt = lambda rng: placed(
        shape(
            "-9,-10 9,-10 20,-2 15,3 9,-1 9,12 -9,12 -9,-1 -15,3 -20,-2",
            rng.choice((BONE[1], WATER[0], HEATHER[0], CLAY[0])),
            1,
        ),
        turn=rng.uniform(-60, 60),
    )
    ramp = rng.choice(LEATHERS)
    halves = "".join(
        rect(x, -16, 44, 32, ramp[1], rx=4) + rect(x + 4, -12, 36, 24, mix(ramp[2], NIGHT), rx=2) for x in (-45, 1)
    )
    return lies(placed(halves, turn=rng.uniform(-14, 14)) + scatter(seed, 4, 84, shirt), 140)


def labels(seed):
    label = lambda rng: placed(
        shape("-7,-4 4,-4 8,0 4,4 -7,4", rng.choice(LABELS), 0) + line("8,0 15,-3 19,2", BONE[2], 1),
        turn=rng.uniform(0, 360),
    )
    return lies(scatter(seed, 5, 56, label), 80, small=True)


FRONTS = [
    stack_front(1, 2, fascia("A TO E", -40, 104, BONE, INK)),
    stack_front(2, 2, ladder(60)),
    stack_front(3, 2, seam(-70), seam(96)),
    stack_front(4, 2, fascia("BROWN", 50, 96, BONE, INK)),
    stack_front(5, 2),
    stack_front(8, 2, fascia("ALSO BROWN", -20, 110, BONE, INK)),
    stack_front(6, 1, seam(10)),
    stack_front(7, 1),
]
THINGS = {
    **several("stack_front", FRONTS),
    **several("stack_back", [stack_back(seed, 2 - seed // 3) for seed in range(5)]),
    "baggage_carousel": carousel(),
    **several("case_tower", [leaning(1, 150), leaning(2, 200), leaning(3, 120)]),
    **several("case_heap", [heap(1), heap(4)]),
    **several("baggage_trolley", [trolley(1), trolley(6)]),
    "hat_boxes": hat_boxes(),
    "cello_case": cello_case(),
    "lost_boots": boots(),
    "lost_umbrellas": umbrellas(),
    "lost_bear": bear(),
    "open_cage": bird_cage(),
    "mended_trunk": mended_trunk(),
    "green_case": green_case(),
    **several("burst_case", [spilt(1), spilt(2), spilt(3)]),
    **several("case_labels", [labels(1), labels(2)]),
    "sign_unattended": street_sign("DO NOT LEAVE/LUGGAGE UNATTENDED"),
}
