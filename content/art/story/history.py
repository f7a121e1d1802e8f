"""What happened to Farfall: the Stair stands, is cut and falls, and people wait."""
import math
import random

from figures.beasts import briars
from figures.beasts.mended.hogweed import hogweed
from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, cut, disc, layer, rect, shape, stroke
from story.cast import UP, local, stand
from story.sights import (
    VIOLET,
    block,
    cable,
    car,
    frayed,
    house,
    houses,
    lantern,
    lantern_star,
    patience,
    planet,
    queue,
)
from story.sights import somebody, stairfoot
from story.stage import STAMP, bands, billows, burst, cloud, drifts, glow, hills, put, shards, stars, veiled
from world.things import houses as cottages, mail, post

BONE, CLAY, CRUST, GUN, HEATHER, HIDE, LAMP, LIME, MOSS, PINE, RUST, SAND, SKIN, SLATE, SOIL, UMBER, WATER = ramps(
    "bone clay crust gun heather hide lamp lime moss pine rust sand skin slate soil umber water"
)
WIDE, HIGH = STAMP


def stair():
    """A fine morning, and everybody has a ticket."""
    haze = mix(LAMP[0], WATER[0], 0.3)
    yield bands(STAMP, WATER[2], (70, WATER[1]), (170, mix(WATER[1], WATER[0])), (250, WATER[0]), (340, haze))
    yield stars(WIDE, 60, 26)
    yield glow(850, 44, 80, WATER[2], LAMP[0], (0.15, 0.3))
    yield cloud(880, 252, 330, 30, BONE[0], BONE[1]) + cloud(60, 150, 250, 26, haze, WATER[0])
    yield cable([(850, 320, 11), (850, 190, 6), (850, 60, 2.4)], dim(GUN, INK, 0.2))
    yield "".join(car(850, y, size) for y, size in ((268, 0.24), (160, 0.13), (100, 0.07)))
    yield lantern(850, 46, 0.15) + patience(920, 44, 0.07, -8)
    yield cloud(620, 216, 290, 26, BONE[0], BONE[1])
    yield hills(WIDE, 392, 36, mix(MOSS[0], haze, 0.55), 2) + hills(WIDE, 406, 18, mix(MOSS[0], haze, 0.25), 5)
    yield bands(STAMP, None, (412, MOSS[0]), (486, MOSS[1]), reach=30)
    yield stairfoot(850, 420, 0.34)
    yield houses(650, 700, 424, 11, seed=8) + houses(1010, 1090, 424, 11, seed=9)
    yield shape("730,424 750,426 660,462,60 580,500 -20,500 -20,452 420,452,90 620,444,40", SAND[0])
    yield queue([(738, 426, 6), (690, 437, 12), (630, 448, 26), (560, 458, 50)], 20)
    yield put(post.THINGS["pillar_box"].svg, 1110, 490, 1.25) + put(post.pigeon_picture(), 1112, 354, 1.3)
    line = "Weiss", "Achebe", "Orlov", "Wray", "Adler", "Diallo", "Pavic"
    for k, name in enumerate(line):
        waiter = local(name, **UP) if k % 3 == 0 else local(name)
        yield stand(waiter, 524 - 38 * k - 6 * k * k, 462 + 4 * k, 0.6 + 0.13 * k + 0.025 * k * k, True)


def shears(x, y, size):
    """The station has a pair for just this purpose."""
    edge = [("-40,20 90,84 90,120 -40,120", BONE[0], 0)]
    blade = block("-44,-52 -30,-62 14,-8 50,34,20 70,96 -10,12", GUN, -60, more=edge)
    pair = put(blade, 0, 0, 1, -14) + put(blade, 0, 0, 1, 14, mirror=True)
    return put(pair + disc(0, 0, 11, BONE[0]) + disc(0, 0, 5, VIOLET[1]), x, y, size, 10)


def the_cut():
    """The Keeper stands in his lamp and watches the cars go."""
    yield rect(0, 0, WIDE, HIGH, NIGHT) + stars(WIDE, HIGH, 130, 2)
    yield glow(930, 300, 400, NIGHT, RUST[1], (0.1, 0.24, 0.42))
    yield planet(40, 930, 640, STAMP)
    way = [(110, 400, 3), (190, 318, 8), (330, 290, 16), (480, 356, 26), (660, 412, 36), (840, 420, 42)]
    yield cable(way) + frayed(834, 420, 42, 84)
    yield "".join(car(*place) for place in ((160, 340, 0.2, 40), (262, 292, 0.36, 70), (410, 320, 0.62, 118)))
    yield car(630, 400, 1.15, 100)
    yield burst(948, 372, 84, 4) + shards(940, 380, 80, 230, 24)
    yield lantern(990, 104, 1.0, 10) + shears(960, 280, 1.25)
    yield put(somebody(0, 0, 70, INK) + stroke("M8 -42L28 -52L38 -4", INK, 5), 980, 138, 1, 10)
    for x, y, size, turn in (520, 250, 0.6, 30), (566, 292, 0.8, -40), (720, 290, 0.9, 60), (452, 226, 0.4, -20):
        yield put(mail.THINGS["suitcase_1"].svg, x, y, size, turn)


def ooze(x, y, long, seed):
    """Sealwort runs down whatever it has landed on."""
    rng, runs = random.Random(seed), []
    for k in range(-2, 3):
        left, wide = x + k * long * 0.085, long * rng.uniform(0.025, 0.05)
        end = y + long * (rng.uniform(0.25, 0.7) if k else 1)
        sag = f"M{left} {y + wide - k * wide / 2}Q{left + long * 0.07} {(y + end) / 2} {left - (end - y) * 0.06} {end}"
        runs += [stroke(sag, LIME[2 if k % 2 else 1], wide, stroke_linecap="round")]
    cap = "-26,6 -18,-5 4,-10 26,-8 24,8 14,18 6,10 -2,22 -10,11 -18,18"
    return "".join(runs) + put(
        layer(cap, LIME[1], [("-30,-20 30,-20 30,-2 -30,4", LIME[0])], r=4), x, y, long / 100, -8
    )


def the_fall():
    """The far end is still coming down, and the near end is already alive."""
    yield bands(STAMP, CRUST[2], (70, UMBER[2]), (160, RUST[2]), (236, RUST[1]), (290, RUST[0]))
    yield lantern_star(700, 70, UMBER[2], 0.6)
    yield cable([(520, -20, 6), (400, 80, 7), (170, 110, 8), (110, 220, 9), (250, 300, 10)], dim(GUN, RUST[0], 0.2))
    yield hills(WIDE, 312, 26, UMBER[1], 4) + bands(STAMP, None, (318, SOIL[2]), (430, CRUST[2]))
    yield billows([(110, 300, 20), (230, 274, 44), (350, 290, 26)], 16, dim(CLAY, RUST[0], 0.4))
    yield drifts(WIDE, 322, 480, (SOIL[1], CRUST[2]))
    yield veiled(houses(380, 700, 330, 26, lit=0.2, seed=4), UMBER[2], 0.5)
    yield shape("240,312 520,352 860,400 1220,450 1220,500 820,440 480,366", INK, 30, opacity=0.5)
    rng = random.Random(2)
    yield veiled(put(house(0, 0, 80, 80, SAND, CLAY, 0, rng), 730, 276, 0.8, -24), UMBER[2], 0.3)
    yield cable(
        [(240, 304, 10), (420, 316, 36), (660, 312, 104), (940, 296, 200), (1330, 270, 340)], dim(GUN, UMBER[2], 0.25)
    )
    for x, y, size, turn in (520, 376, 44, -14), (596, 392, 56, 22), (1090, 470, 84, 16):
        yield veiled(put(house(0, 0, size, size * 0.7, SAND, CLAY, 0, rng), x, y, 1, turn), UMBER[2], 0.35)
    yield veiled(car(420, 356, 0.5, 104), UMBER[2], 0.55)
    yield ooze(640, 268, 100, 1) + ooze(860, 220, 210, 2) + ooze(1110, 164, 250, 3)
    yield disc(880, 440, 190, LIME[2], 17) + disc(890, 437, 130, LIME[1], 10)
    yield put(hogweed().svg(), 960, 474, 1.25) + stand(briars.burr().svg(), 770, 470, 1.6)
    yield stand(briars.teasel().svg(), 590, 478, 1.15)
    fleeing = dict(hip=(0, -48), body=-20, head=-6, foot_r=(-28, -10, 10), foot_l=(28, -16, -60))
    for name, x, y, size in ("Adler", 300, 440, 0.85), ("Glazier", 200, 462, 1.1), ("Porter", 90, 478, 1.3):
        yield veiled(stand(local(name, "case:hide", **fleeing), x, y, size), UMBER[2], 0.25)


def star_trails(x, y, seed=1):
    """In thirty-one years every star has wandered but one."""
    rng = random.Random(seed)
    for _ in range(330):
        r, start = rng.uniform(110, 900), rng.uniform(0, math.tau)
        arc = [
            (x + r * math.cos(start + k * 0.03), y + r * math.sin(start + k * 0.03)) for k in range(rng.randint(4, 9))
        ]
        yield stroke(cut(arc, 20, closed=False), HEATHER[rng.randrange(2)], rng.uniform(0.8, 1.8), opacity=0.7)
        yield disc(*arc[-1], 1.5, BONE[1])


def cobweb(x, y, size, turn=0):
    """It hangs in a corner at 0,0 and reaches to the right and down."""
    spokes = [(math.cos(k * math.pi / 8), math.sin(k * math.pi / 8)) for k in range(5)]
    threads = "".join(f"M0 0L{40 * dx:.1f} {40 * dy:.1f}" for dx, dy in spokes)
    rounds = "".join(cut([(r * dx, r * dy) for dx, dy in spokes], 0, closed=False) for r in (12, 22, 32))
    return put(stroke(threads + rounds, BONE[1], 0.9 / size), x, y, size, turn)


def empty_letterbox(x, y):
    """Its door hangs open, so that one can see that there is nothing in it."""
    pole = block(box(-8, 0, 8, 170), HIDE, -2)
    case = block("-50,4 -50,-62 0,-96 50,-62 50,4", WATER, -30, 34) + shape(box(-34, -56, 34, -8), INK, 3)
    return put([pole, case, cobweb(-34, -56, 1.25), block("-34,-8 34,-8 42,26 -42,26", WATER, -60, -20)], x, y)


def window(x, y):
    panes = "".join(rect(x + dx, y + dy, 16, 15, LAMP[1]) for dx in (-17, 2) for dy in (-17, 1))
    return disc(x, y, 46, LAMP[1], opacity=0.14) + panes


def waiting():
    """Tarn looks into his letterbox, as he does every night."""
    sky, dusk = mix(NIGHT, SLATE[2]), mix(HEATHER[2], SLATE[1])
    yield bands(STAMP, sky, (290, mix(sky, dusk)), (350, dusk))
    yield from star_trails(860, 120)
    yield lantern_star(860, 120, sky, 1.3)
    yield hills(WIDE, 376, 30, mix(sky, dusk, 0.4), 7)
    yield cable([(380, 374, 10), (700, 368, 26), (1000, 358, 48), (1260, 346, 72)], dim(GUN, sky, 0.6))
    yield bands(STAMP, None, (388, mix(PINE[2], sky, 0.3)), (470, mix(PINE[2], INK, 0.4)), reach=40)
    yield drifts(WIDE, 392, 480, (PINE[1], INK), 26)
    yield veiled(put(cottages.THINGS["lodge"].parts.values(), 160, 420, 0.8), sky, 0.5) + window(79, 351)
    for k, (x, y, size) in enumerate(((1130, 424, 0.7), (1070, 432, 0.85), (780, 452, 1.15), (700, 462, 1.4))):
        yield veiled(put(mail.THINGS[f"letterbox_{1 + 2 * (k % 2)}"].svg, x, y, size, (4, -6, 7, -3)[k]), sky, 0.4)
    yield veiled(stand(local("Wray", **UP), 960, 462, 1.35), sky, 0.3)
    yield disc(500, 476, 190, LAMP[2], 26, opacity=0.2) + disc(500, 476, 110, LAMP[1], 14, opacity=0.25)
    yield empty_letterbox(570, 312)
    yield disc(478, 300, 92, LAMP[1], opacity=0.12) + disc(478, 300, 52, LAMP[1], opacity=0.2)
    yield stand(local("Tarn", "lantern", body=-14, head=-4, gun1=(-27, 2, 0)), 388, 484, 2.65, True)
