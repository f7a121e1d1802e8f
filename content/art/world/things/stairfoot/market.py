"""Hanging Market. Ground in Stairfoot is for queueing on, so the traders have hung their stalls over a cistern."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, join, oval, rect, shape
from world.fittings import faded, rope, signboard
from world.joinery import folded, line, placed, ring, slack, standing, tank
from world.materials import TEAL, WOOD
from world.movement import moving, swings
from world.parts import flames, scatter
from world.thing import DECK, Hazard, hangs, lies, overhead, several, sprouts, stands
from world.things.houses import plank_door
from world.things.stairfoot.building import Manner, airing, awning, cistern, clapboards, entered, fascia, gabled, kerb
from world.things.stairfoot.building import pitched, plate, shuttered, spaced, terrace

BONE, SLATE, GUN, UMBER, AMBER, HEATHER, LAMP, PINE, MOSS, CLAY, STRAW, WATER, PLUM, SNOW = ramps(
    "bone slate gun umber amber heather lamp pine moss clay straw water plum snow"
)
SAFFRON, MADDER, JADE = dim(LAMP, AMBER[1], 0.4), dim(PLUM, CLAY[1], 0.5), dim(PINE, WATER[0], 0.3)
HALYARD = shape("-2.4,-260 0,-470 2.4,-260", STRAW[1], 0)  # It thins out on its way up to the mast.
DYES = SAFFRON, MADDER, JADE, TEAL
DEPTH = mix(SLATE[2], INK, 0.45)
BAZAAR = Manner(
    tuple(dim(dye, WOOD[1], 0.45) for dye in DYES),
    WOOD,
    tuple(dim(dye, UMBER[1], 0.5) for dye in DYES[:3]),
    clapboards,
    shuttered,
    (gabled, pitched, terrace),
    (airing, cistern),
)


def lantern(x, y, ramp=LAMP, r=11):
    body = disc(x, y + r, r, ramp[1], r * 1.15) + disc(x + 1, y + r, r * 0.55, LAMP[0], r * 1.05)
    return (
        disc(x, y + r, r * 2.3, LAMP[1], opacity=0.13)
        + body
        + rect(x - 5, y - 3, 10, 4, UMBER[2])
        + rect(x - 1, y + r * 2.1, 2, 8, MADDER[0])
    )


def netted(x, y, r, ramp):
    """A net of round things that hangs from x, y."""
    rng = random.Random(x)
    fruit = "".join(
        disc(x + u * r, y + (1.7 + v) * r, r * 0.42, rng.choice(ramp[:2]))
        for u, v in ((-0.3, -0.5), (0.3, -0.45), (-0.6, 0.1), (0, 0), (0.6, 0.1), (-0.3, 0.6), (0.3, 0.6))
    )
    return fruit + "".join(
        line([(x, y), (x + u * r, y + 1.6 * r), (x, y + 2.8 * r)], STRAW[2], 1.4, r) for u in (-1.15, -0.45, 0.45, 1.15)
    )


def fruit(x, z, ramp):
    heap = "".join(
        disc(x + u, -z - v, 7, ramp[k % 2])
        for k, (u, v) in enumerate(((0, 24), (-7, 15), (7, 15), (-14, 7), (0, 7), (14, 7)))
    )
    return heap + folded(f"{x-24},{-z-8} {x+24},{-z-8} {x+19},{-z+4} {x-19},{-z+4}", STRAW)


def spice(x, z, ramp):
    return folded(f"{x-19},{-z-6} {x},{-z-40} {x+19},{-z-6}", ramp, shade=0.45, light=0) + plate(
        x - 22, x + 22, z - 3, z + 7, AMBER[1], rx=3
    )


def fish(x, z, _):
    one = lambda u: line([(u, -z - 84), (u, -z - 62)], STRAW[2], 1.4) + folded(
        f"{u-7},{-z-68} {u+7},{-z-68} {u+1},{-z-58} {u+8},{-z-34} {u},{-z-14} {u-8},{-z-34} {u-1},{-z-58}",
        SNOW,
        shade=0.45,
        light=0,
    )
    return one(x - 12) + one(x + 12)


def bolts(x, z, ramp):
    return "".join(
        disc(x + u, -z - v, 11, tones[1]) + ring(x + u, -z - v, 5, tones[2], 2)
        for u, v, tones in ((-11, 8, ramp), (11, 8, BONE), (0, 27, HEATHER))
    )


def stall_picture(ware, dye, text="", ropes=250):
    """It hangs a hand above the boards."""
    lines = "".join(rope(f"M{x} -30V-150L0 {-ropes}", 4) for x in (-80, 80))
    goods = "".join(ware(x, 62, tones) for x, tones in zip((-52, 0, 52), (AMBER, MOSS, MADDER)))
    counter = folded(box(-86, -60, 86, -16), WOOD, r=3, shade=0.06) + shape(
        "-70,-58 70,-58 70,-32 0,-20 -70,-32", dye[1], 1
    )
    return (
        lines
        + ring(0, -ropes - 5, 7, GUN[0], 3)
        + counter
        + goods
        + awning(0, 200, 138, dye)
        + (fascia(text, 0, 26, BONE, INK, 11) if text else "")
        + lantern(92, -126)
    )


def stall(ware, dye, text):
    thing = standing([disc(0, -2, 86, NIGHT, 13, opacity=0.4)], 172, 170, 30, brings=(("glow_small", 0.8, -0.2),))
    return moving(thing, 6, swings(stall_picture(ware, dye, text) + HALYARD, (0, -420), 0.6))


def far_stall(ware, dye, scale):
    """One of the lower floors of the market."""
    return lies(
        placed(faded(stall_picture(ware, dye), DEPTH, 1.05 - scale), 0, 60, scale=scale)
        + lantern(92 * scale, 60 - 126 * scale, r=5),
        210 * scale,
    )


def far_lights(seed):
    spark = lambda rng: disc(0, 0, 12, LAMP[1], opacity=0.1) + disc(0, 0, rng.uniform(2, 4), LAMP[2])
    return lies(scatter(seed, 4, 70, spark), 110)


def mast():
    """Everything hangs from it, even the notice that says how much may."""
    parts = [rope(f"M0 -640L{x} -420", 4) for x in (-330, -170, 170, 330)] + [
        rope(f"M0 -440L{x} -260", 4) for x in (-230, 230)
    ]
    parts += [
        folded("-30,-30 -16,-660 16,-660 30,-30", WOOD, shade=0.35, light=0),
        *(plate(-27 + z / 50, 27 - z / 50, z, z + 9, GUN[2]) for z in range(110, 640, 96)),
    ]
    parts += [folded(box(-a, -z - 15, a, -z), WOOD, shade=0, light=0.4) for a, z in ((344, 410), (244, 250))]
    parts += [
        placed(stall_picture(ware, dye), x, -240, scale=0.66)
        for x, ware, dye in ((-290, fruit, MADDER), (290, bolts, JADE))
    ]
    parts += [
        netted(x, -z, r, ramp)
        for x, z, r, ramp in (
            (-150, 410, 30, MOSS),
            (140, 410, 34, AMBER),
            (-220, 250, 28, SAFFRON),
            (216, 250, 32, MADDER),
            (-130, 250, 20, MOSS),
        )
    ]
    parts += [
        lantern(x, -z, dye, 15)
        for x, z, dye in ((-70, 404, LAMP), (66, 404, MADDER), (140, 244, LAMP), (-66, 244, JADE))
    ]
    parts += [
        shape("14,-660 96,-640 14,-616", SAFFRON[0], 1),
        tank(0, 16, 84, 44, dim(WOOD, UMBER[1], 0.4), (12, 32)),
        folded("-30,-52 -28,-110 28,-110 30,-52", WOOD, shade=0.35, light=0),
    ]
    return standing(
        parts + [fascia("SAFE LOAD/NOT THIS", 0, 124, BONE, INK, 16)],
        160,
        640,
        50,
        taper=0.15,
        brings=(("glow", -1.6, 0), ("glow", 1.6, 0)),
    )


def cookshop(a=270):
    rng = random.Random(5)
    body = [
        kerb(a, WOOD),
        BAZAAR.wall(rng, a, 250, BAZAAR.walls[0]),
        BAZAAR.windows(rng, a, 180),
        plate(-38, 38, 0, 124, WOOD[2]),
        plate(-30, 30, 0, 116, INK),
    ]
    body += [
        plate(x - 80, x + 80, 40, 116, LAMP[1])
        + "".join(fish(x + k, 30, None) if x < 0 else netted(x + k, -116, 18, AMBER) for k in (-46, 6, 50))
        + awning(x, 190, 118, MADDER)
        for x in (-156, 156)
    ]
    body += [fascia("SOUP", 0, 130, JADE, size=15), lantern(-52, -112), lantern(52, -112)]
    return entered(
        "".join(body),
        gabled(rng, a, 250, 390, BAZAAR),
        "".join(plank_door(JADE, 30).out),
        2 * a,
        410,
        (("glow", 0, -0.8),),
    )


def tea_stall():
    urn = (
        tank(-34, -60, 24, 52, AMBER, (10, 42))
        + folded(oval(-34, -130, 13, 10), BONE)
        + line("-12,-76 0,-76 0,-70", AMBER[0], 4)
    )
    glasses = "".join(plate(x, x + 9, 62, 76, mix(BONE[0], AMBER[0], 0.25)) for x in (14, 28, 42, 56))
    return standing(
        [stall_picture(lambda *_: "", JADE, "TEA"), HALYARD, urn, glasses], 172, 170, 30, brings=(("glow", 0, -0.4),)
    )


def baskets(*dyes):
    one = (
        lambda x, y, dye: fruit(x, 34 - y, dye)
        + folded(f"{x-26},{y-36} {x+26},{y-36} {x+21},{y} {x-21},{y}", STRAW, r=4)
        + "".join(plate(x - 22, x + 22, z - y, z - y + 1.6, STRAW[2]) for z in (8, 16, 24))
    )
    return standing([one(x, y, dye) for (x, y), dye in zip(((0, -12), (-42, 0), (40, 2)), dyes)], 128, 64, 26)


def jars():
    jar = lambda x, high, ramp: folded(
        join(
            [
                (x - 12, -high),
                (x + 12, -high),
                (x + 9, 12 - high),
                (x + 28, -high * 0.6),
                (x + 15, 0),
                (x - 15, 0),
                (x - 28, -high * 0.6),
                (x - 9, 12 - high),
            ]
        ),
        ramp,
        r=9,
        shade=0.3,
        light=0.1,
    )
    return standing([jar(-26, 84, CLAY), jar(26, 62, JADE)], 104, 76, 24)


def open_sacks(*dyes):
    one = lambda x, dye: shape(f"{x-14},-22 {x},-38 {x+14},-22", dye[0], 4) + folded(
        box(x - 16, -24, x + 16, 0), dim(BONE, STRAW[1], 0.5), r=5
    )
    return sprouts("".join(one(x, dye) for x, dye in zip((-16, 17), dyes)), 64, 36)


def cat():
    body = folded("-11,0 -10,-20 -12,-36 -6,-31 2,-31 7,-36 6,-22 14,-6 12,0", AMBER, r=2, shade=0.3, light=0)
    return sprouts(
        line("10,-2 24,-3 26,-16", AMBER[1], 4, 8) + body + disc(-6, -26, 1.3, INK) + disc(1, -26, 1.3, INK), 30, 36
    )


def lantern_post(dye):
    pole = folded(box(-5, -150, 5, 0), WOOD, light=0) + line("0,-140 30,-152 34,-140", WOOD[0], 4, 6)
    return standing(
        [pole, rope("M-8 -20H8M-8 -28H8", 5), lantern(34, -138, dye, 13)],
        16,
        150,
        10,
        False,
        brings=(("glow_small", 0.3, 0),),
    )


def pitch(ware, dye):
    """A trader too small for ropes."""
    ribs = "".join(
        shape(join([(0, -158), (x, -118), (x + 18, -113), (x + 36, -118)]), (dye, BONE)[k % 2][1 - (x > 0)], 0)
        for k, x in enumerate(range(-72, 72, 36))
    )
    table = folded(box(-54, -34, 54, 0), dim(dye, NIGHT, 0.2), r=2, shade=0.08)
    return standing(
        [plate(-2, 2, 0, 130, WOOD[0]), ribs, table, ware(-26, 36, AMBER), ware(26, 36, MOSS)], 108, 150, 22
    )


def soup_pot():
    logs = "".join(line([(x - 30, -4), (x + 30, -12)], UMBER[1], 11) for x in (-50, 0, 50))
    floats = "".join(
        disc(x, y, 7, ramp[0], 4)
        for x, y, ramp in ((-40, -148, MOSS), (10, -160, MADDER), (44, -144, MOSS), (-8, -138, BONE))
    )
    parts = [
        logs,
        placed(flames(1.3), -44),
        placed(flames(1.3), 44),
        tank(0, -14, 104, 102, dim(AMBER, UMBER[1], 0.4), (16, 86), SAFFRON[1]),
        floats,
    ]
    parts += [line("30,-150 84,-250", WOOD[0], 8), fascia("SOUP OF THE DAY/SAME DAY", 0, 40, BONE, INK, 14)]
    return standing(parts, 200, 170, 60, brings=(("glow", 0, -0.2), ("SMOKE_CHIMNEY", -0.2, 1.7)))


def winch():
    parts = [
        line("-34,0 0,-60 34,0", WOOD[1], 9),
        disc(0, -48, 27, STRAW[1]),
        ring(0, -48, 19, STRAW[2], 2),
        ring(0, -48, 11, STRAW[2], 2),
        line("0,-48 34,-78 48,-78", GUN[0], 5),
    ]
    return standing(
        [
            line("30,0 30,-190 -60,-190", WOOD[1], 9),
            line("30,-140 -16,-190", WOOD[2], 6),
            rope("M-54 -190V-150", 3),
            netted(-54, -152, 18, MOSS),
            *parts,
        ],
        72,
        180,
        20,
    )


def guard_rope():
    """Along the edge of the boards. The depth itself is the obstacle."""
    posts = "".join(folded(box(x - 4, -46, x + 4, 4), WOOD) for x in (-90, 90))
    mesh = "".join(line([(x, -36), (x + 15, -2), (x + 30, -36)], STRAW[2], 1.4) for x in range(-90, 90, 30))
    return standing([mesh, rope("M-90 -40Q0 -26 90 -40", 4), posts], 170, 30)


def lanterns(wide=560):
    sag = lambda x: 46 * (1 - (2 * x / wide) ** 2)
    lamps = (
        lantern(x, sag(x) + 2, (LAMP, MADDER, LAMP, JADE)[k % 4], 9) for k, x in enumerate(spaced(wide / 2 - 10, 68))
    )
    thing = overhead(slack((-wide / 2, 0), (wide / 2, 0), 46, UMBER[2]) + "".join(lamps), wide)
    thing.brings = (("glow", 0, -1.8),)
    return thing


def slack_net():
    """One wades through it."""
    strands = "".join(
        line([(x, -42), (x + 10 * side, 4), (x + 26 * side, 42)], STRAW[0], 2.4, 30)
        for x in range(-76, 77, 19)
        for side in (-1, 1)
    )
    corks = "".join(disc(x, y, 5, CLAY[0]) for x in range(-90, 91, 36) for y in (-43, 43))
    return lies(
        shape(box(-100, -44, 100, 44), DEPTH, 14) + strands + corks,
        210,
        keeps=[(-100, -45, 100, 45)],
        hazard=Hazard(190, 80, slow=0.4),
    )


def peel(seed):
    scrap = lambda rng: placed(
        shape("-7,0 0,-4 8,0 0,3", rng.choice((MOSS[0], AMBER[0], MADDER[0])), 2), turn=rng.uniform(0, 180)
    )
    return lies(scatter(seed, 7, 54, scrap), 80, small=True)


def rug(dye):
    diamonds = "".join(
        shape(f"{x-22},0 {x},-26 {x+22},0 {x},26", BONE[1], 0) + disc(x, 0, 7, dye[2]) for x in (-56, 0, 56)
    )
    return lies(rect(-108, -54, 216, 108, dye[2]) + rect(-98, -45, 196, 90, dye[1]) + diamonds, 220, DECK)


def shopfront(x, ware, dye):
    return (
        plate(x - 74, x + 74, 30, 118, mix(UMBER[2], LAMP[2], 0.45))
        + ware(x - 36, 40, AMBER)
        + ware(x + 36, 40, dye)
        + plate(x - 80, x + 80, 24, 38, WOOD[0])
        + awning(x, 172, 118, dye)
    )


FRONTS = [
    BAZAAR.front(0, 2, shopfront(-88, spice, MADDER), shopfront(88, fruit, JADE), lit=0),
    BAZAAR.front(
        1, 2, shopfront(-80, bolts, TEAL), fascia("GROUND FLOOR/TO LET: NONE", 84, 64, BONE, INK, 13), lantern(90, -156)
    ),
    BAZAAR.front(2, 2, shopfront(80, fish, SAFFRON), netted(-130, -160, 30, MOSS), netted(-60, -160, 36, AMBER)),
    BAZAAR.front(4, 2, shopfront(-88, fruit, SAFFRON), shopfront(88, spice, TEAL), low=True),
    BAZAAR.front(3, 1, shopfront(0, spice, JADE)),
    BAZAAR.front(7, 1, netted(-30, -160, 30, MADDER), lantern(40, -140), low=True),
]
STALLS = (
    (fruit, MADDER, "GROWN HERE"),
    (spice, SAFFRON, "BY THE PINCH"),
    (fish, TEAL, "FROM BELOW"),
    (bolts, JADE, "PATCHES"),
)
THINGS = {
    **several("bazaar_front", FRONTS),
    **BAZAAR.backs("bazaar_back"),
    "market_mast": mast(),
    "market_cookshop": cookshop(),
    "market_tea": tea_stall(),
    **several("market_stall", [stall(*entry) for entry in STALLS]),
    **several(
        "market_below", [far_stall(ware, dye, scale) for (ware, dye, _), scale in zip(STALLS, (0.55, 0.42, 0.5, 0.34))]
    ),
    **several("market_sparks", [far_lights(1), far_lights(2)]),
    **several("market_baskets", [baskets(AMBER, MOSS, MADDER), baskets(MADDER, SAFFRON, JADE)]),
    **several("market_sacks", [open_sacks(SAFFRON, MADDER), open_sacks(JADE, CLAY)]),
    "market_cat": cat(),
    **several("market_post", [lantern_post(LAMP), lantern_post(MADDER)]),
    **several("market_pitch", [pitch(fruit, MADDER), pitch(spice, JADE), pitch(bolts, SAFFRON)]),
    "market_soup": soup_pot(),
    "market_jars": jars(),
    "market_winch": winch(),
    "market_rope": guard_rope(),
    "market_lanterns": lanterns(),
    "market_net": slack_net(),
    **several("market_peel", [peel(1), peel(2)]),
    **several("market_rug", [rug(MADDER), rug(JADE)]),
    "market_larder": hangs(
        plate(-130, 130, 172, 180, WOOD[0])
        + "".join(netted(x, -172, 20 + k % 2 * 7, (AMBER, MOSS, MADDER)[k % 3]) for k, x in enumerate(spaced(124, 60))),
        260,
    ),
    "sign_dropped": stands(signboard("WHAT IS DROPPED/IS SOLD BELOW")),
}
