"""Vault Lane: what people locked up before they queued, and what the Fetchers have brought to its door."""
import math
import random

from kit.palette import INK, dim, ramps
from kit.shapes import box, disc, join, rect, shape, stroke
from kit.solid import Model, block
from kit.stencil import stencil
from world.joinery import folded, line, notice, placed, ring, searched, standing, tank
from world.materials import TEAL, WOOD
from world.movement import flickers, moving
from world.parts import halftone, scatter
from world.thing import Hazard, lies, several, sprouts, stands
from world.things.light import glow
from world.things.stairfoot.building import Manner, fascia, plate, skylight, terrace, hipped
from world.things.uptown.fronts import ward
from world.things.uptown.masonry import BRASS

BONE, SLATE, PLUM, HIDE, GUN, PINE, STRAW, SNOW = ramps("bone slate plum hide gun pine straw snow")
STEEL = dim(GUN, SNOW[2], 0.3)
BLUE = "#7FB2D6"  # the lamps of the Fetchers
ENAMELS = dim(PINE, GUN[1], 0.35), dim(PLUM, GUN[2], 0.6), STEEL, dim(SLATE, GUN[1], 0.3)


def around(x, y, r, count, begin=0.3):
    return [(x + r * math.cos(t), y + r * math.sin(t)) for t in (begin + math.tau * k / count for k in range(count))]


def handwheel(x, y, r):
    spokes = "".join(
        line(join([(x, y), end]), BRASS[0], r / 6) + disc(*end, r / 6, BRASS[0]) for end in around(x, y, r, 6)
    )
    return ring(x, y, r * 0.66, BRASS[1], r / 6) + spokes + disc(x, y, r / 4, BRASS[2])


def round_door(x, y, r):
    bolts = "".join(
        line(join([a, b]), STEEL[0], r / 11) for a, b in zip(around(x, y, r * 0.62, 12), around(x, y, r * 1.06, 12))
    )
    leaf = disc(x, y, r * 1.12, STEEL[2]) + disc(x, y, r, INK) + disc(x + r * 0.02, y, r * 0.96, STEEL[1])
    return leaf + bolts + ring(x, y, r * 0.62, STEEL[2], r / 12) + handwheel(x, y, r * 0.42)


def great_vault(a=330, high=370):
    """Nobody has got in. The key is under the mat."""
    rivets = "".join(disc(x, -y, 4, STEEL[0]) for x in range(-a + 20, a, 44) for y in (20, high - 20))
    seams = "".join(rect(x, -high, 3, high, INK, opacity=0.5) for x in range(-a + 110, a, 110))
    wall = folded(box(-a, -high, a, 0), ENAMELS[3], shade=0.04, light=0.1, over=seams + rivets)
    hinges = [folded(box(150, y - 20, 230, y + 20), BRASS, r=6) for y in (-240, -110)]
    lamps = [
        disc(x, -210, 34, BLUE, opacity=0.2) + disc(x, -210, 14, BLUE) + ring(x, -210, 16, GUN[2], 4)
        for x in (-262, 276)
    ]
    key = ring(66, 24, 11, BRASS[0], 6, 8) + rect(20, 21, 38, 6, BRASS[0])
    mat = (
        rect(-52, 6, 100, 34, STRAW[2])
        + rect(-47, 10, 90, 26, STRAW[1])
        + stencil("WELCOME", -2, 28, 10, INK, "middle")
    )
    parts = [wall, round_door(0, -176, 154), *hinges, *lamps, key, mat]
    return standing(parts, 2 * a, high, 270, taper=1, brings=(("glow_blue", -2.9, -0.3), ("glow_blue", 3, -0.3)))


def safe(x, y, wide, high, ramp, turn=0):
    a, model = wide / 2, Model()
    model.solid(block((-a, a), (0, 40), (0, high), 4), ramp).front(ramp[2], (-a + 9, a - 7), (7, high - 7))
    model.front(ramp[1], (-a + 11, a - 9), (9, high - 9)).add(handwheel(2, -high / 2, min(wide, high) / 4.6))
    return placed("".join(model.out), x, y, turn)


def safes(seed, *places):
    rng = random.Random(seed)
    parts = [safe(x, y, wide, high, rng.choice(ENAMELS), rng.uniform(-7, 7) * (y < 0)) for x, y, wide, high in places]
    wide = 2 * max(abs(x) + wide / 2 for x, _, wide, _ in places)
    return standing(parts, wide, max(high - y for _, y, _, high in places) + 16, 26)


def deposit_boxes(seed, a=100):
    rng, model = random.Random(seed), Model().solid(block((-a, a), (0, 30), (0, 150), 4), STEEL)
    for x in range(-a + 9, a - 20, 31):
        for z in range(8, 130, 23):
            model.front(INK if rng.random() < 0.12 else rng.choice(BRASS[1:]), (x, x + 28), (z, z + 20))
            model.add(disc(x + 20, -z - 10, 2, INK))
    return stands(model, (2 * a, 20), True)


def slipper(rng):
    return shape("-14,0 -13,-7 -2,-10 2,-4 14,-4 14,0", rng.choice((PLUM[1], TEAL[0], STRAW[0])), 3)


def fetched(rng):
    stick = line("-22,0 4,-4 22,-2 4,-4 14,-13", WOOD[0], 4)
    newspaper = rect(-15, -16, 30, 18, BONE[1]) + "".join(rect(-11, y, 22, 2, SLATE[2]) for y in (-12, -7, -3))
    thing = rng.choice((slipper(rng), slipper(rng), stick, newspaper, disc(0, -6, 7, STRAW[0])))
    return placed(thing, turn=rng.uniform(-35, 35), scale=1.25)


def offerings(seed, a, high):
    """All that they have fetched, for masters who are behind the door or nowhere."""
    rng = random.Random(seed)
    heap = folded(f"{-a},2 {-a * 0.3},{-high} {a * 0.3},{-high} {a},2", dim(HIDE, GUN[2], 0.55), r=18)
    things = (
        placed(fetched(rng), rng.uniform(-1, 1) * a * (1 - 0.7 * up / high), 4 - up) for up in range(high, -1, -2)
    )
    return standing([heap, *things], 1.8 * a, high, 28, taper=0.3)


def spent_pod():
    straps = "".join(rect(x, -170, 12, 180, HIDE[2]) for x in (-48, 36))
    case = folded(box(-66, -150, 66, 6), HIDE, r=18, over=straps) + rect(-24, -104, 48, 84, INK, rx=8)
    lamp = disc(0, -128, 8, GUN[2])
    pod = standing(
        [disc(0, 0, 84, INK, 20, opacity=0.6), placed(case + lamp, 0, 0, 9)],
        110,
        156,
        34,
        brings=(("glow_blue", 0, -0.2),),
    )
    return moving(pod, 2, flickers([placed(disc(0, -128, 6, tone), 0, 0, 9) for tone in (BLUE, SLATE[1])]))


def ingots():
    bar = lambda x, y: folded(f"{x - 21},{y} {x - 16},{y - 15} {x + 16},{y - 15} {x + 21},{y}", BRASS, light=0.35)
    bars = [bar(42 * k - 21 * (2 - row), -10 - 15 * row) for row in range(3) for k in range(3 - row)]
    return standing([folded(box(-70, -10, 70, 2), WOOD), *bars], 136, 58, 22)


def live_grating():
    bars = "".join(rect(x, -30, 4, 60, STEEL[1]) for x in range(-72, 73, 12))
    spark = lambda seed: line(
        join((x, random.Random(seed * 99 + x).uniform(-22, 18)) for x in range(-70, 71, 14)), BLUE, 3
    )
    grating = halftone(130, 64, BLUE, 0.3, opacity=0.3) + rect(-78, -34, 160, 68, INK) + bars
    return moving(lies(grating, 170, hazard=Hazard(150, 60, damage=15)), 0.6, flickers([spark(k) for k in range(3)]))


def padlock():
    shackle = stroke("M-28 -66V-96a28 28 0 0 1 56 0V-66", STEEL[0], 13)
    body = folded(box(-46, -72, 46, 2), BRASS, r=12) + disc(2, -42, 9, INK) + shape("-2,-40 6,-40 9,-18 -5,-18", INK, 0)
    links = [ring(x, -4 + k % 2 * 3, 11, STEEL[k % 2], 4, 6) for k, x in enumerate(range(52, 130, 16))]
    return standing([shackle, body, *links], 92, 124, 24)


def piggy_bank():
    """Somebody has tried it with a hammer. The hammer is beside it, in two pieces."""
    skin = dim(PLUM, BONE[1], 0.55)
    legs = [rect(x, -22, 18, 24, skin[2]) for x in (-40, 24)]
    body = folded("-62,-36 -50,-84 0,-98 56,-80 62,-34 30,-14 -36,-14", skin, r=26) + rect(
        -78, -62, 20, 26, skin[0], rx=5
    )
    face = shape("-44,-84 -40,-108 -22,-92", skin[0], 2) + disc(-44, -66, 3.4, INK) + rect(-10, -94, 30, 4, INK)
    hammer = line("60,8 96,2", WOOD[0], 5) + folded(box(104, -8, 128, 6), STEEL)
    return standing([*legs, body, face, hammer], 120, 104, 26)


def dog_bowl():
    return sprouts(
        folded("-22,2 -16,-14 16,-14 22,2", BRASS) + disc(0, -14, 15, INK, 4) + disc(0, -15, 7, STEEL[0], 3), 44, 18
    )


def deed_box(opened):
    return [safe(0, 0, 56, 50, TEAL), rect(-17, -41, 36, 32, INK) * opened, rect(20, -44, 14, 38, TEAL[0]) * opened]


def riveted(rng, a, low, high, ramp):
    sheets = [(x, z) for x in range(-int(a), int(a), 90) for z in range(int(low), int(high) - 30, 56)]
    return "".join(
        plate(x, x + 90, z, z + 2, ramp[2])
        + plate(x, x + 2, z, min(z + 56, high), ramp[2])
        + disc(x + 10, -z - 11, 2.4, ramp[0])
        for x, z in sheets
    )


def slit(x, z, lit, trim):
    return plate(x - 10, x + 10, z, z + 52, trim[1]) + plate(x - 4, x + 4, z + 6, z + 46, BLUE if lit else INK)


STRONGROOMS = Manner(
    (dim(ENAMELS[3], INK, 0.2), dim(STEEL, SLATE[2], 0.65)),
    STEEL,
    (dim(STEEL, INK, 0.5),),
    riveted,
    slit,
    (terrace, hipped),
    (skylight,),
)
FLOORS = [round_door(-84, -70, 56) + round_door(84, -70, 56)] + [
    round_door(0, -64, 54) + fascia(text, z=130, size=14)
    for text in ("BACK IN A YEAR", "SPOONS", "LOVE LETTERS AND DEEDS")
]

THINGS = {
    "great_padlock": padlock(),
    "piggy_bank": piggy_bank(),
    "dog_bowl": dog_bowl(),
    "money_bags": sprouts(
        "".join(
            folded(
                f"{x - 15},2 {x - 17},-20 {x - 4},-32 {x - 9},-40 {x + 9},-40 {x + 4},-32 {x + 17},-20 {x + 15},2",
                STRAW,
                r=5,
            )
            for x in (-14, 14)
        ),
        60,
        42,
        small=False,
    ),
    **ward("vault", STRONGROOMS, *FLOORS, narrow=round_door(0, -66, 52)),
    "great_vault": great_vault(),
    "small_vault": standing(
        [folded(box(-96, -190, 96, 0), ENAMELS[3], shade=0.06, light=0.08), round_door(2, -90, 70)],
        192,
        190,
        26,
        taper=1,
    ),
    **several(
        "safes",
        [
            safes(1, (0, 0, 70, 78)),
            safes(2, (-36, 0, 70, 62), (36, 0, 64, 50)),
            safes(5, (-42, 0, 80, 76), (42, 0, 76, 70), (-4, -80, 66, 58), (4, -144, 44, 40)),
        ],
    ),
    **several("deposit_boxes", [deposit_boxes(1), deposit_boxes(2)]),
    **several("offerings", [offerings(1, 96, 84), offerings(2, 62, 52)]),
    **several("fetched_things", [lies(scatter(seed, 3, 50, fetched), 100) for seed in (1, 2, 3)]),
    "lane_pod": spent_pod(),
    "ingots": ingots(),
    "live_grating": live_grating(),
    "blue_lamp": standing(
        [
            rect(-4, -150, 8, 152, GUN[2]),
            disc(0, -162, 34, BLUE, opacity=0.18),
            tank(0, -146, 13, 24, (SNOW[0], BLUE, SLATE[0])),
        ],
        20,
        170,
        10,
        False,
        brings=(("glow_blue", 0, 0),),
    ),
    "glow_blue": glow(190, BLUE, 0.13),
    "sign_dogs": notice("NO DOGS"),
    "deed_box": searched(deed_box),
}
