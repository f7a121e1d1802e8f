"""The Linen Deck: a laundry, and six hundred beds that are turned down every night."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, rect, shape, stroke
from world.fittings import cuboid
from world.joinery import folded, line, paper, placed, ring, searched, standing, tank
from world.movement import drifts, flickers, moving, spins, swings
from world.parts import blot, scatter
from world.rooms.styles.linen import STYLE
from world.thing import DECK, FLOOR, Hazard, hangs, lies, several, sprouts, stands, units
from world.things.lantern.decor import BRASS, ENAMEL, LIVERY, STEEL, inner_walls, model, sign, words

AMBER, BONE, CLAY, CYAN, GUN, HIDE, LAMP, SKIN, SLATE, SNOW, STRAW, UMBER, WATER = ramps(
    "amber bone clay cyan gun hide lamp skin slate snow straw umber water"
)
LINEN, ROSE = dim(SNOW, BONE[0], 0.5), dim(SKIN, LIVERY[1], 0.4)


def bed(blanket, second=None):
    it = cuboid(cuboid(model(), (62, 72), (0, 76), (0, 62), UMBER), (-70, 64), (0, 76), (6, 26), LINEN, 4)
    cuboid(cuboid(it, (-72, 18), (-2, 78), (10, 29), blanket, 4), (30, 58), (12, 64), (26, 36), LINEN, 8)
    it.flat(LINEN[0], (18, -2, 29), (-8, -2, 29), (18, 50, 29)).top(BRASS[1], (40, 48), (34, 44), 36)
    if second:
        cuboid(it, (-66, -22), (4, 72), (29, 40), second, 4)
    return stands(it, (144, 40), True)


def bunks():
    it = model()
    for z in 14, 76, 138:
        cuboid(cuboid(it, (-72, 72), (0, 44), (z, z + 14), LINEN, 3), (-73, 24), (-1, 45), (z + 2, z + 17), LIVERY, 3)
        cuboid(it, (38, 66), (8, 38), (z + 14, z + 24), LINEN, 7)
    it.add(
        *(rect(x, -176, 6, 176, BRASS[2]) for x in (-78, 72)),
        *(rect(-52, -z, 30, 3, BRASS[1]) for z in range(20, 160, 22)),
    )
    return stands(it, (156, 26), True)


def cabin(number, lit=False):
    door = (
        rect(-42, -146, 84, 146, ENAMEL[1])
        + rect(-35, -139, 70, 139, UMBER[1])
        + rect(-26, -70, 52, 58, UMBER[2], opacity=0.5)
    )
    door += (
        words(str(number), 0, -102, 14, BRASS[0])
        + disc(25, -78, 4, BRASS[0])
        + rect(-35, -4, 70, 4, LAMP[0] if lit else INK)
    )
    return hangs(door, 84, (("glow_small", 0, -0.3),) * lit)


def washer(seed):
    it = cuboid(model(), (-58, 58), (0, 60), (0, 124), dim(ENAMEL, WATER[1], 0.2), 8).front(
        STEEL[2], (-48, 48), (104, 118)
    )
    it.add(
        disc(0, -54, 42, GUN[0]), disc(0, -54, 35, WATER[2]), disc(34, -111, 4, LAMP[0]), disc(-36, -111, 5, BONE[0])
    )
    rng = random.Random(seed)
    load = "".join(
        shape(blot(rng, 15, 11, 7, 0.3, x, y - 54), tone, 4)
        for x, y, tone in ((-14, 8, LINEN[0]), (13, 12, LINEN[1]), (4, -15, (ROSE[0], LINEN[0])[seed % 2]))
    )
    return moving(stands(it, (116, 34), True), 2 + seed * 0.4, spins(load, (0, -54), 1))


def mangle():
    """A single sheet goes through it without end."""
    cheek = lambda x: folded(
        f"{x - 30},0 {x - 20},-250 {x + 20},-250 {x + 30},0", dim(WATER, SLATE[2], 0.3), r=10, light=0.04
    )
    roll = (
        lambda y: rect(-170, y, 340, 56, HIDE[1], rx=10)
        + rect(-170, y + 8, 340, 12, HIDE[0])
        + rect(-170, y + 42, 340, 12, HIDE[2])
    )
    sheet = paper(
        "-130,-166 130,-166 136,-40 150,0 -150,0 -136,-40", LINEN, r=6, over=rect(-150, -166, 300, 16, LINEN[2])
    )
    folds = "".join(rect(-150 + k % 2 * 6, y, 294, 13, LINEN[k % 2], rx=6) for k, y in enumerate(range(4, -40, -11)))
    screw = (
        rect(-190, -270, 380, 24, STEEL[1], rx=8)
        + words("NO FINGERS", 0, -251, 13, BONE[0])
        + rect(-140, -338, 280, 14, BRASS[1], rx=7)
    )
    thing = standing(
        [rect(-130, -330, 260, 110, LINEN[2]), roll(-222), roll(-164), sheet, folds, cheek(-186), cheek(186), screw],
        430,
        300,
        60,
    )
    wheel = (
        ring(226, -150, 62, BRASS[1], 10)
        + "".join(placed(rect(-4, -62, 8, 124, BRASS[2]), 226, -150, turn) for turn in (0, 60, 120))
        + disc(226, -150, 13, BRASS[0])
    )
    creases = ["".join(rect(-130, -148 + (y + 9 * k) % 108, 260, 3, LINEN[2]) for y in (0, 36, 72)) for k in range(4)]
    return moving(thing, 6, spins(wheel, (226, -150), 1), flickers(creases, 6))


def sheets(seed):
    """One walks through them, but bullets don't: they have been starched."""
    rng = random.Random(seed)
    poles = (
        rect(-112, -128, 5, 128, BRASS[2]) + rect(107, -128, 5, 128, BRASS[2]) + line("-110,-122 110,-122", BONE[2], 2)
    )
    thing = standing([poles], 220, 122, taper=1)
    thing.cover = [units(-104, 0, 104, 90)]

    def sheet(x, ramp):
        low = rng.uniform(-44, -30)
        cloth = paper(
            f"{x - 47},-122 {x + 47},-122 {x + 49},{low} {x},{low + 4} {x - 48},{low}",
            ramp,
            (box(x - 50, -124, x - 26, 0), ramp[2]),
            (box(x + 8, -124, x + 30, 0), ramp[0]),
        )
        return swings(
            cloth
            + rect(x - 47, low - 14, 95, 3, LIVERY[1])
            + rect(x - 38, -127, 3, 11, HIDE[0])
            + rect(x + 36, -127, 3, 11, HIDE[0]),
            (x, -122),
            1.6,
            phase=rng.random(),
        )

    return moving(thing, 4, sheet(-52, LINEN), sheet(52, (LINEN, ROSE)[seed % 2]))


def towel_stack(x, y, count, ramp):
    return "".join(
        rect(x - 24 + k * 5 % 3, y - 11 * k - 11, 48, 11, ramp[1], rx=5)
        + rect(x - 21, y - 11 * k - 11, 43, 4, ramp[0], rx=2)
        for k in range(count)
    )


def towels(*stacks):
    return standing(
        [towel_stack(*stack) for stack in stacks], 46 * len(stacks), 11 * max(count for _, _, count, _ in stacks), 18
    )


def swan():
    """It began as one towel, on a quiet evening."""
    curve = "M-96 -80C-190 -150 -40 -220 -84 -296C-100 -322 -150 -316 -156 -280"
    neck = stroke(curve, LINEN[1], 40, stroke_linecap="round")
    twists = stroke(curve, LINEN[2], 40, stroke_dasharray="3 17")
    head = shape("-172,-282 -140,-274 -168,-232", AMBER[0], 5) + disc(-150, -292, 4, INK)
    body = folded("-140,-70 -90,-120 90,-120 190,-180 160,-50 100,0 -100,0", LINEN, r=30, shade=0.1)
    feathers = "".join(
        placed(
            paper(
                "0,-17 150,-22 176,0 150,20 0,17",
                ramp,
                (box(0, 6, 180, 24), ramp[2]),
                r=12,
                over=rect(132, -24, 5, 48, LIVERY[1]),
            ),
            -50,
            -62,
            turn,
        )
        for turn, ramp in ((-62, LINEN), (-46, ROSE), (-30, LINEN), (-14, ROSE), (2, LINEN))
    )
    return standing(
        [tank(10, 22, 170, 14, LIVERY), neck, twists, head, body, feathers],
        320,
        310,
        70,
        taper=0.5,
        brings=(("glow", 0, -0.3, 1.3),),
    )


def trolley():
    it = model().add(
        *(shape(blot(random.Random(x), 26, 16, 8, 0.25, x, -78), LINEN[k % 2], 6) for k, x in enumerate((-22, 22, 0)))
    )
    cuboid(it, (-50, 50), (0, 6), (12, 70), dim(STRAW, BONE[1], 0.4), 5).word("CLEAN", 0, 34, 11, LIVERY[2]).add(
        disc(-36, -7, 8, INK), disc(36, -7, 8, INK)
    )
    return stands(it, (100, 22), True)


def ironing():
    board = (
        line("-40,0 34,-48", GUN[0], 4)
        + line("40,0 -34,-48", GUN[0], 4)
        + paper("-76,-54 -50,-66 62,-66 62,-46 -50,-46", ROSE, r=6)
    )
    return standing(
        [
            board,
            rect(-20, -66, 44, 42, LINEN[0]),
            shape("30,-58 58,-58 56,-74 42,-72", GUN[1], 3),
            stroke("M42 -72q6 -14 14 -2", INK, 3),
        ],
        110,
        66,
        14,
        False,
    )


def copper():
    pot = (
        tank(0, 0, 56, 76, AMBER, (14, 60), SNOW[0])
        + line("20,-96 58,-160", HIDE[0], 6)
        + rect(-16, -24, 32, 18, INK, rx=5)
        + rect(-11, -16, 22, 8, LAMP[1], rx=3)
    )
    suds = (
        drifts(ring(x, y, r, SNOW[0], 1.6), 5, 9, phase=x / 40)
        for x, y, r in ((-24, -130, 9), (4, -156, 6), (-40, -170, 5))
    )
    return moving(standing([pot], 112, 110, 36, brings=(("glow_small", 0, -0.3),)), 4, *suds)


def steam():
    grate = rect(-66, -32, 132, 64, GUN[2], rx=8) + "".join(
        rect(x, -24, 7, 48, CLAY[0], rx=3) for x in range(-56, 56, 15)
    )
    puffs = lambda k: "".join(
        disc(x + 6 * (up % 3), -up * 13, 14 + up * 3, SNOW[0], opacity=round(0.34 - up * 0.05, 2))
        for n, x in enumerate((-42, -6, 34))
        for up in ((k + 2 * n) % 6, (k + 2 * n + 3) % 6)
    )
    return moving(
        lies(grate, 132, DECK, hazard=Hazard(132, 64, damage=15)), 1.2, flickers([puffs(k) for k in range(6)])
    )


def suds():
    foam = scatter(4, 46, 90, lambda rng: disc(0, 0, rng.uniform(6, 17), rng.choice(SNOW[:2]), opacity=0.85))
    return lies(
        shape(blot(random.Random(3), 116, 52), WATER[1], 20) + foam, 220, DECK, hazard=Hazard(190, 80, slow=0.4)
    )


def tiles():
    tones = mix(WATER[2], NIGHT, 0.15), mix(WATER[2], SNOW[2], 0.2)
    squares = (
        rect(x + 1, y + 1, 43, 43, tones[(x + y) // 45 % 2], rx=3)
        for x in range(-135, 135, 45)
        for y in range(-135, 135, 45)
    )
    return lies(rect(-136, -136, 272, 272, mix(WATER[2], INK, 0.4)) + "".join(squares), 0, FLOOR)


def desk():
    it = cuboid(model(), (-80, 80), (46, 56), (0, 150), UMBER)
    it.add(
        *(
            line(f"{x},{y} {x},{y + 11}", BRASS[0], 2) + disc(x, y, 3, BRASS[1])
            for x in range(-66, 70, 12)
            for y in (-162, -140, -118)
        )
    )
    cuboid(it, (-96, 96), (0, 40), (0, 54), HIDE, 9).add(
        sign("VACANCIES", 0, -16, 16), shape("52,-60 56,-72 68,-72 72,-60", BRASS[0], 5)
    )
    return stands(it, (192, 34), True, (("glow", 0, -0.4),))


def slippers():
    return sprouts(
        "".join(rect(x, -9, 10, 15, LINEN[1], rx=5) + rect(x, -1, 10, 7, LIVERY[0], rx=3) for x in (-12, 2)), 30, 12
    )


def hamper(opened):
    yield folded("-32,-48 32,-48 27,0 -27,0", STRAW, r=4) + "".join(
        stroke(f"M-29 {y}H29", STRAW[2], 2, stroke_dasharray="6 4") for y in (-34, -24, -14)
    )
    yield rect(-28, -54, 56, 10, INK, rx=4) + placed(
        rect(0, -10, 64, 10, CYAN[2], rx=4), -32, -52, -50
    ) if opened else rect(-35, -60, 70, 15, CYAN[1], rx=5) + rect(-4, -52, 8, 18, CYAN[2])


def screen():
    leaves = (
        paper(
            f"{x},{-96 - k % 2 * 8} {x + 30},{-104 + k % 2 * 8} {x + 30},{-8 + k % 2 * 8} {x},{-k % 2 * -8}",
            (ROSE[0], ROSE[1 + k % 2], ROSE[2]),
        )
        for k, x in enumerate((-45, -15, 15))
    )
    return standing([*leaves, *(rect(x - 1.5, -104, 3, 104, BRASS[1]) for x in (-45, -15, 15, 45))], 90, 104, 12)


def basket():
    wash = shape(blot(random.Random(2), 24, 14, 8, 0.25, 0, -36), LINEN[0], 6) + shape(
        "6,-34 22,-34 24,-12 12,-16", LINEN[1], 3
    )
    return sprouts(folded("-26,-34 26,-34 20,0 -20,0", dim(STRAW, HIDE[1], 0.4), r=4) + wash, 52, 50, False)


def pillows():
    pillow = lambda x, y, turn: placed(
        folded("-26,-10 0,-13 26,-10 23,0 26,10 0,12 -26,10 -23,0", LINEN, r=4, shade=0.12, light=0.4), x, y, turn
    )
    return sprouts(pillow(-8, -10, -3) + pillow(8, -26, 5) + pillow(-4, -42, -7), 64, 54, False)


def airer():
    socks = (
        shape(f"{x},{y} {x + 7},{y} {x + 7},{y + 17} {x - 4},{y + 18} {x - 4},{y + 12} {x},{y + 11}", tone, 2)
        for y, tone in ((-66, LINEN[0]), (-40, ROSE[0]))
        for x in (-20, -4, 12)
    )
    return sprouts(
        line("-30,0 -26,-66 26,-66 30,0", HIDE[0], 3) + line("-28,-40 28,-40", HIDE[0], 3) + "".join(socks),
        60,
        68,
        False,
    )


THINGS = inner_walls("linen", STYLE) | {
    **several("linen_bed", [bed(LIVERY), bed(ROSE)]),
    "linen_kindness": bed(LIVERY, AMBER),
    "linen_bunks": bunks(),
    **{f"cabin_{number}": cabin(number, number == 212) for number in range(207, 216)},
    **several("linen_washer", [washer(1), washer(2)]),
    "linen_mangle": mangle(),
    **several("linen_sheets", [sheets(1), sheets(2)]),
    **several(
        "linen_towels",
        [
            towels((-24, -4, 9, LINEN), (24, 0, 6, ROSE)),
            towels((0, -8, 13, LINEN), (-46, 0, 7, LIVERY), (46, 0, 9, LINEN)),
            towels((0, 0, 4, LINEN)),
        ],
    ),
    "linen_swan": swan(),
    "linen_trolley": trolley(),
    "linen_board": ironing(),
    "linen_copper": copper(),
    "linen_steam": steam(),
    "linen_suds": suds(),
    "linen_tiles": tiles(),
    "linen_desk": desk(),
    "linen_slippers": slippers(),
    "linen_soap": stands(
        cuboid(cuboid(model(), (-34, 34), (0, 36), (0, 38), CLAY), (-24, 28), (2, 32), (38, 66), WATER).word(
            "SOAP", 0, 13, 12, BONE[0]
        ),
        (68, 20),
        True,
    ),
    "linen_quiet": hangs(sign("QUIET PLEASE/GUESTS ASLEEP", 0, -96, 16), 160),
    "linen_hamper": searched(hamper),
    "linen_screen": screen(),
    "linen_basket": basket(),
    "linen_pillows": pillows(),
    "linen_airer": airer(),
}
