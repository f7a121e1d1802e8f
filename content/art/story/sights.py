"""What the story shows again and again, and has to look the same each time."""
import math
import random

from kit.palette import GRADE, INK, NIGHT, RIM, mix, ramps
from kit.shapes import box, cut, disc, join, layer, oval, rect, shape, stroke
from kit.stencil import stencil
from story.stage import along, glow, halftone, inside, letter, put, twinkle
from world.things import wreck

BONE, CYAN, GUN, LAMP, LIME, HIDE, CLAY, ROCK, RUST, SAND, HEATHER, WATER, MOSS, STRAW, SLATE = ramps(
    "bone cyan gun lamp lime hide clay rock rust sand heather water moss straw slate"
)
VIOLET = mix(GRADE["elite"], BONE[0], 0.5), GRADE["elite"], mix(GRADE["elite"], NIGHT, 0.5)


def block(outline, ramp, shade, light=None, r=2, more=()):
    """A sheet that is in shade to the left of x = `shade` and lit to the right of `light`."""
    planes = [(box(-2000, -2000, shade, 2000), ramp[2], 0)]
    planes += [(box(light, -2000, 2000, 2000), ramp[0], 0)] if light is not None else []
    return layer(outline, ramp[1], [*planes, *more], r=r)


# --- the Stair -------------------------------------------------------------------------------
def cable(way, ramp=GUN):
    """The twisted cable along a way of (x, y, thickness). It is lit on its left hand, seen along the way."""
    turns, travelled, fine = [], math.inf, list(along(way, 1500))
    for (x, y, thick), (to_x, to_y, _) in zip(fine, fine[1:]):
        step = math.hypot(to_x - x, to_y - y) or 1e-9
        travelled += step
        if travelled >= max(thick * 0.42, 4):
            turns.append((x, y, (to_x - x) / step * thick / 2, (to_y - y) / step * thick / 2))
            travelled = 0

    def at(turn, across):
        x, y, dx, dy = turn
        twist = 0.75 * math.sin(across * math.pi / 2)
        return x + dy * across + dx * twist, y - dx * across + dy * twist

    strip = lambda low, high: join([at(turn, low) for turn in turns] + [at(turn, high) for turn in reversed(turns)])
    parts = [shape(strip(-1, 1), ramp[2], 0), shape(strip(-0.3, 1), ramp[1], 0), shape(strip(0.55, 1), ramp[0], 0)]
    for turn in turns:
        groove = cut([at(turn, across) for across in (-1, -0.6, 0, 0.6, 1)], 60, closed=False)
        parts.append(stroke(groove, mix(ramp[2], INK, 0.5), math.hypot(*turn[2:]) * 0.11))
    return "".join(parts)


def frayed(x, y, thick, turn=0, ramp=GUN):
    """Where the cable ends. Unturned, its strands point up."""
    strands = (
        shape(
            f"{k * 2.4 - 1.6},4 {k * 2.4 + 1.6},4 {k * 3.4 + 1},-10,8 {k * 7},{abs(k) * 3.4 - 28 + k % 2 * 6} "
            f"{k * 3.4 - 1.4},-10,8",
            ramp[(2, 1, 2, 1, 0, 1, 0)[k + 3]],
            0,
        )
        for k in range(-3, 4)
    )
    return put(strands, x, y, thick / 17, turn)


def somebody(x, y, high, colour, case=None):
    """A person too far away to have a face."""
    body = shape("-3.4,0 -4,-12 -2.6,-15.6 2.6,-15.6 4,-12 3.4,0", colour, 1) + disc(0, -18.4, 2.7, colour)
    return put(body + (rect(4, -6, 6, 5, case) if case else ""), x, y, high / 21)


def car(x, y, size=1.0, turn=0):
    """A car of the Stair, with every place taken."""
    stripe = [(box(-70, 22, 70, 32), CYAN[2], 0)]
    parts = [
        block("-22,-62 22,-62 26,62 -26,62", GUN, -8),
        block("-46,-50 46,-50 60,-34 60,34 46,50 -46,50 -60,34 -60,-34", BONE, -34, 30, 5, stripe),
    ]
    for left in -50, -15, 20:
        people = somebody(left + 9, 22, 40 + left % 7, CLAY[2]) + somebody(left + 23, 22, 33, CLAY[2])
        parts.append(layer(box(left, -28, left + 30, 12), LAMP[0], r=4, over=people))
    return put(parts, x, y, size, turn)


# --- the Lantern -----------------------------------------------------------------------------
def lamp_house(lit):
    """The six-sided glass that gave the station its name, under its roof and on its foot."""
    glass = LAMP if lit else (SLATE[1], SLATE[2], NIGHT)
    flame = disc(0, 0, 44, glass[0], 56) + disc(0, 0, 24, BONE[0], 34) if lit else ""
    parts = [
        layer("-92,-72 92,-72 72,72 -72,72", glass[1], [("-100,-80 -44,-80 -34,80 -100,80", glass[2], 0)], over=flame)
    ]
    parts += [stroke(f"M{x} -72L{x * 0.78} 72", GUN[2], 6) for x in (-91, -44, 44, 91)]
    parts += [stroke(f"M{-wide} {y}H{wide}", GUN[2], 2) for wide, y in ((86, -36), (76, 36))]
    parts.append(stroke(cut(oval(0, -166, 20, corners=8), 4), GUN[0], 7))
    parts.append(
        block(
            "-112,-70 -112,-82 -44,-124 -20,-128 -16,-150 16,-150 20,-128 44,-124 112,-82 112,-70",
            BONE,
            -36,
            40,
            more=[(box(-120, -82, 120, -77), VIOLET[1], 0)],
        )
    )
    parts.append(
        block(
            "-86,68 86,68 86,84 52,112 20,120 14,156 -14,156 -20,120 -52,112 -86,84",
            BONE,
            -26,
            34,
            more=[(box(-120, 76, 120, 81), VIOLET[1], 0)],
        )
    )
    return "".join(parts)


def vat(x, y, full=True):
    """Sealwort is kept outside, where it does no harm to the carpets."""
    paste = LIME if full else GUN
    return put(block("-13,0 13,0 13,30 4,40 -4,40 -13,30", GUN, -5, 7) + block(box(-8, 8, 8, 28), paste, -3), x, y)


def turret(x, y, turn):
    barrel = block(
        "0,-9 -58,-6 -58,-10 -76,-10 -76,10 -58,10 -58,6 0,9", GUN, -70, more=[(box(-80, -12, 0, -3), GUN[0], 0)]
    )
    lights = "".join(rect(k, -6, 3, 12, VIOLET[0]) for k in (-48, -39, -30))
    return put(
        barrel + lights + block(oval(0, 0, 19, corners=8), BONE, -8, 8) + disc(0, 0, 7, VIOLET[1]), x, y, 1, turn
    )


def wing(side, lit):
    """Half of the deck that runs round the station."""
    windows = "".join(rect(side * x - 3, 43, 6, 6, LAMP[0] if lit else INK) for x in range(12, 190, 14))
    deck = layer(
        f"0,34 {side * 190},34 {side * 204},46 {side * 186},62 0,62",
        BONE[1 + (side < 0)],
        [(box(-210, 54, 210, 70), GUN[1], 0)],
    )
    mast = stroke(f"M{side * 170} 34V-6M{side * 150} 34V12M{side * 88} -60L{side * 184} 34", GUN[0], 2)
    return mast + vat(side * 112, 60, lit) + vat(side * 146, 60, lit) + deck + windows


def lantern(x, y, size=1.0, turn=0, aim=-90):
    """The station. The Stair ends 156 below its middle, and its gun stands 186 to the left and 78 below."""
    return put([lamp_house(True), turret(-186, 78, aim), wing(-1, True), wing(1, True)], x, y, size, turn)


def lantern_star(x, y, sky, size=1.0):
    """The station as one sees it from the ground."""
    return glow(x, y, 92 * size, sky, LAMP[1]) + twinkle(x, y, 40 * size, LAMP[1]) + twinkle(x, y, 24 * size)


# --- the mail --------------------------------------------------------------------------------
def new_paint(svg):
    """The colours that the ship had before her fall."""
    for burnt, new in (
        (BONE[2], BONE[0]),
        (ROCK[1], BONE[1]),
        (ROCK[2], BONE[2]),
        (CYAN[2], CYAN[1]),
        (GUN[2], SLATE[1]),
    ):
        svg = svg.replace(burnt, new)
    return svg


def patience(x, y, size=1.0, turn=0, whole=True, engines=True, right=False):
    """The mail ship, placed by her hold. She is 550 long, and faces left unless told otherwise."""
    flames = (
        shape(f"486,{at - wide} {486 + long},{at} 486,{at + wide}", tone, 3)
        for at in ((-34, 4, 40) if engines else ())
        for wide, long, tone in ((17, 130, CYAN[2]), (12, 84, CYAN[1]), (7, 44, CYAN[0]))
    )
    hold = wreck.plating("212,-66 222,-74 318,-76 328,-68 328,62 318,70 222,70 212,62", (222, 320))
    sign = disc(270, -8, 38, BONE[2]) + disc(270, -8, 33, CYAN[2])
    ship = new_paint(wreck.hull() + (hold + sign if whole else "")) + (letter(270, -8, 1.5) if whole else "")
    if right:  # Her number must not be mirrored with her.
        ship += rect(78, -11, 36, 22, BONE[1]) + put(stencil("07", 0, 0, 16, BONE[0], "middle"), 96, 8, mirror=True)
    return put(put([*flames, ship], -270), x, y, size, turn, right)


def parcel(x, y, size=1.0, turn=0):
    """The one parcel: string, wax, and the Lantern for an address. 0,0 is the middle of its foot."""
    parts = [
        shape("-50,-58 -38,-76 58,-76 50,-58", mix(HIDE[0], LAMP[0]), 1),
        shape("50,-58 58,-76 58,-16 50,0", HIDE[1], 1),
    ]
    parts += [shape(box(-50, -58, 50, 0), HIDE[0], 1), stroke("M-50 -28H50L58 -44M-20 0V-58L-10 -76", BONE[0], 2.6)]
    parts += [shape(oval(-20, -28, 11, corners=9), RUST[2], 3), disc(-20, -28, 6.6, RUST[1])]
    parts += [shape("2,-52 44,-50 43,-7 1,-9", BONE[0], 1), put(lamp_house(True), 22, -28, 0.115, 2)]
    return put(parts, x, y, size, turn)


# --- Farfall ---------------------------------------------------------------------------------
def planet(x, y, r, view, night=0.0, seed=3):
    """Farfall from above, with the sun to the right. `view` is the size of the picture; `night` of it is dark."""
    rng, parts = random.Random(seed), []
    for _ in range(420):
        angle, depth = rng.uniform(0, 360), rng.random() ** 1.6 * min(0.9, 260 / r) + 0.012
        long, thick = r**0.6 * rng.uniform(0.8, 2.6), r**0.6 * (0.08 + 1.6 * depth**0.8)
        patch = join(
            (long * math.cos(k * 0.7) * rng.uniform(0.6, 1), thick * math.sin(k * 0.7) * rng.uniform(0.4, 1))
            for k in range(9)
        )
        tone = rng.choice((MOSS[1], MOSS[0], STRAW[1], CLAY[0], WATER[1], WATER[1], BONE[1]))
        parts.append(put(put(shape(patch, tone, thick / 2), 0, -r * (1 - depth)), x, y, 1, angle))
    area = max(x - r, 0), max(y - r, 0), min(x + r, view[0]), min(y + r, view[1])
    dusk = lambda across, down: (math.hypot(across - x - r * night, down - y + r * night / 2) - r * 0.9) / (r * 0.3)
    parts.append(halftone(area, dusk, NIGHT, 9) if night else "")
    air = "".join(disc(x, y, r + thick, tone) for thick, tone in ((4 + r / 50, HEATHER[2]), (2 + r / 110, WATER[0])))
    return air + disc(x, y, r, CLAY[1]) + inside(oval(x, y, r, corners=180), *parts)


def house(x, y, wide, high, wall, roof, lit, rng):
    """A house from far away; `lit` is the share of its windows that are."""
    ridge = wide * rng.uniform(0.3, 0.55)
    parts = [rect(x, y - high, wide, high, wall[1]), rect(x, y - high, wide * 0.28, high, wall[2])]
    parts += [rect(x + wide * 0.66, y - high - ridge, wide * 0.12, ridge, wall[2])] if rng.random() < 0.5 else []
    parts.append(
        block(
            join([(x - 2, y - high), (x + wide / 2, y - high - ridge), (x + wide + 2, y - high)]),
            roof,
            x + wide * 0.42,
            r=0,
        )
    )
    for storey in range(max(1, int(high / wide * 2))):
        for across in 0.4, 0.7:
            pane = LAMP[0] if rng.random() < lit else mix(wall[2], INK, 0.4)
            parts.append(
                rect(x + wide * across, y - high + wide * (0.14 + 0.44 * storey), wide * 0.14, wide * 0.22, pane)
            )
    return "".join(parts)


def houses(left, right, y, size, wall=SAND, roof=CLAY, lit=0.0, seed=1):
    rng, parts = random.Random(seed), []
    while left < right - size * 0.7:
        wide = size * rng.uniform(0.7, 1.2)
        parts.append(
            house(left, y, wide, size * rng.uniform(0.7, 1.7), wall, rng.choice((roof, roof, SLATE)), lit, rng)
        )
        left += wide * rng.uniform(0.95, 1.15)
    return "".join(parts)


def queue(way, count, seed=1, lamps=0.0):
    """People in a row along a way of (x, y, height); `lamps` is the share of them who hold one."""
    rng, parts = random.Random(seed), []
    for x, y, high in along(way, count):
        coat = rng.choice((SLATE[2], CLAY[2], HEATHER[2], WATER[2], ROCK[2]))
        parts.append(somebody(x, y, high * rng.uniform(0.85, 1.1), coat, rng.choice((HIDE[1], WATER[1], None))))
        if rng.random() < lamps:
            parts += [
                disc(x + 4, y - high / 2, high * 0.6, LAMP[1], opacity=0.3),
                disc(x + 4, y - high / 2, high / 6, LAMP[0]),
            ]
    return "".join(parts)


def stairfoot(x, y, size=1.0, lit=0.0):
    """The city climbs in terraces to the root of the Stair, 330 above its foot. The queue climbs with it."""
    root = block(
        "-74,-230 -50,-312 -58,-318 -58,-334 58,-334 58,-318 50,-312 74,-230",
        BONE,
        -22,
        30,
        more=[(box(-80, -306, 80, -300), VIOLET[1], 0)],
    )
    parts = [root, disc(4, -276, 15, GUN[2]), disc(4, -276, 12, LAMP[0]), stroke("M4 -285V-276H-3", INK, 2)]
    for tier, half in enumerate((130, 230, 340, 460)):
        top, side = -206 + 56 * tier, (-1) ** tier
        parts.append(houses(-half + 8, half - 4, top, 19 + tier, lit=lit, seed=tier))
        arches = "".join(
            shape(
                f"{k - 7},{top + 60},0 {k - 7},{top + 14} {k + 7},{top + 14} {k + 7},{top + 60},0",
                mix(SAND[2], NIGHT, 0.4),
                7,
            )
            for k in range(-half + 20, half - 10, 28)
        )
        parts += [
            block(
                f"{-half},{top} {half},{top} {half + 14},{top + 60} {-half - 14},{top + 60}",
                SAND,
                -half * 0.55,
                half * 0.35,
                0,
            ),
            arches,
        ]
    for tier, half in enumerate((130, 230, 340, 460)):
        top, side = -206 + 56 * tier, (-1) ** tier
        upper, lower = (side * half * -0.6, top), (side * (half + 100) * 0.6, top + 56)
        parts.append(shape(join([upper, lower, (lower[0], lower[1] + 9), (upper[0], upper[1] + 9)]), SAND[2], 0))
        parts.append(stroke(cut([upper, lower], closed=False), BONE[1], 3.4))
        parts.append(queue([(*upper, 11), (*lower, 12)], 30 + 16 * tier, tier, lit * 0.6))
    return put(parts, x, y, size)


def signpost(x, y, words, size=1.0):
    board = layer("-52,-118 44,-118 62,-101 44,-84 -52,-84", CYAN[2], rim=RIM["prop"]) + stencil(
        words, 0, -94, 14, BONE[0], "middle"
    )
    return put([block(box(-4, -124, 4, 0), HIDE, -1), board], x, y, size)
