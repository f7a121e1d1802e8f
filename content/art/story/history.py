"""What happened to Farfall: the Stair stands, is cut and falls, and people wait."""
import math
import random

from figures.beasts import briars
from figures.beasts.mended.hogweed import hogweed
from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, cut, disc, layer, oval, rect, shape, stroke
from story.cast import UP, local, stand
from story.sights import block, cable, car, frayed, house, houses, lantern, lantern_star, patience, planet, queue
from story.sights import somebody, stairfoot
from story.stage import STAMP, bands, billows, burst, cloud, drifts, glow, halo, hills, put, shards, stars, veiled
from world.things import city, houses as cottages, mail, post

BONE, CLAY, CRUST, GUN, HEATHER, HIDE, LAMP, LIME, MOSS, PINE, RUST, SAND, SKIN, SLATE, SOIL, UMBER, WATER = ramps(
    "bone clay crust gun heather hide lamp lime moss pine rust sand skin slate soil umber water"
)
WIDE, HIGH = STAMP


def stair():
    """A fine morning, and everybody has a ticket."""
    haze = mix(LAMP[0], WATER[0], 0.3)
    yield bands(STAMP, WATER[2], (70, WATER[1]), (170, mix(WATER[1], WATER[0])), (250, WATER[0]), (340, haze))
    yield stars(WIDE, 60, 26)
    yield glow(850, 62, 110, WATER[1], LAMP[0], (0.15, 0.3))
    yield cloud(520, 196, 290, 34, BONE[0], BONE[1]) + cloud(60, 150, 250, 26, haze, WATER[0])
    yield cable([(850, 270, 22), (850, 180, 15), (850, 96, 7)])
    yield "".join(car(850, y, size) for y, size in ((212, 0.34), (158, 0.24), (124, 0.16)))
    yield lantern(850, 62, 0.25) + patience(960, 56, 0.12, -8)
    yield cloud(880, 190, 330, 30, BONE[0], BONE[1])
    yield hills(WIDE, 392, 36, mix(MOSS[0], haze, 0.55), 2) + hills(WIDE, 406, 18, mix(MOSS[0], haze, 0.25), 5)
    yield bands(STAMP, None, (412, MOSS[0]), (480, MOSS[1]), reach=40)
    yield stairfoot(850, 420, 0.52)
    yield shape("690,428 716,430 640,462,60 560,500 -20,500 -20,452 420,452,90 600,444,40", SAND[0])
    yield queue([(694, 431, 9), (640, 442, 17), (570, 456, 38), (500, 464, 62)], 26)
    yield put(post.THINGS["pillar_box"].svg, 1110, 490, 1.25) + put(post.pigeon_picture(), 1112, 354, 1.3)
    line = ("Achebe", "", {}), ("Adler", "", {}), ("Wray", "", UP), ("Diallo", "", {}), ("Greer", "case:hide", UP)
    for k, (name, thing, pose) in enumerate(line):
        yield stand(local(name, thing, **pose), 446 - 58 * k - 9 * k * k, 468 + 5 * k, 0.9 + 0.3 * k, True)


def shears(x, y, size):
    """The station has a pair for just this purpose."""
    blade = block("-14,-34 8,-30 14,10 62,74 6,44 -12,14", GUN, 2, 14) + disc(0, 0, 9, BONE[0]) + disc(0, 0, 4, GUN[2])
    return put(put(blade, -34, 0) + put(blade, 34, 0, mirror=True), x, y, size)


def the_cut():
    """The Keeper stands in his lamp and watches the cars go."""
    yield rect(0, 0, WIDE, HIGH, NIGHT) + stars(WIDE, HIGH, 130, 2)
    yield glow(900, 290, 400, NIGHT, RUST[1], (0.1, 0.24, 0.42))
    yield planet(40, 930, 640, STAMP, 0.1)
    way = [(110, 400, 3), (190, 318, 8), (330, 300, 16), (480, 376, 28), (660, 408, 40), (808, 352, 46)]
    yield cable(way) + frayed(800, 356, 46, 58)
    yield "".join(car(*place) for place in ((160, 340, 0.2, 40), (262, 296, 0.36, 78), (410, 336, 0.62, 118)))
    yield car(620, 406, 1.1, 70)
    yield cable([(930, 290, 40), (944, 220, 38), (950, 190, 36)]) + frayed(928, 282, 40, 196)
    yield burst(884, 322, 104, 4) + shards(884, 322, 90, 230, 24)
    yield lantern(980, 56, 1.1, 10) + shears(944, 236, 1.0)
    yield put(somebody(0, 0, 62, INK) + stroke("M8 -38L28 -46L36 -4", INK, 5), 970, 92, 1, 10)
    for x, y, size, turn in (520, 250, 0.6, 30), (566, 292, 0.8, -40), (720, 290, 0.9, 60), (452, 226, 0.4, -20):
        yield put(mail.THINGS["suitcase_1"].svg, x, y, size, turn)


def ooze(x, y, long, wide):
    """Sealwort runs down whatever it has landed on."""
    outline = "-22,-6 0,-12 24,-4 14,8 10,60 14,92 34,100 -36,102 -8,90 -4,40 -10,14 -14,34 -18,10"
    return put(layer(outline, LIME[1], [("2,-20 30,-20 30,110 4,110", LIME[0])], r=7), x, y).replace("scale(1.0 1.0)", f"scale({wide} {long / 100})")


def the_fall():
    """The far end is still coming down, and the near end is already alive."""
    yield bands(STAMP, CRUST[2], (70, UMBER[2]), (160, RUST[2]), (236, RUST[1]), (290, RUST[0]))
    yield lantern_star(700, 70, UMBER[2], 0.6)
    yield cable([(420, -20, 3), (330, 70, 4), (170, 130, 5), (150, 240, 7), (250, 300, 10)], dim(GUN, RUST[2], 0.5))
    yield hills(WIDE, 312, 26, UMBER[1], 4) + bands(STAMP, None, (318, SOIL[2]), (430, CRUST[2]))
    yield billows([(110, 300, 20), (230, 274, 44), (350, 290, 26)], 16, dim(CLAY, RUST[0], 0.4))
    yield drifts(WIDE, 322, 480, (SOIL[1], CRUST[2]))
    yield veiled(houses(380, 700, 330, 26, lit=0.2, seed=4), UMBER[2], 0.5)
    yield shape("240,312 520,352 860,400 1220,450 1220,500 820,440 480,366", INK, 30, opacity=0.5)
    rng = random.Random(2)
    yield veiled(put(house(0, 0, 80, 80, SAND, CLAY, 0, rng), 760, 250, 1, -28), UMBER[2], 0.3)
    yield cable([(240, 304, 10), (420, 316, 36), (660, 312, 104), (940, 296, 200), (1330, 270, 340)], dim(GUN, UMBER[2], 0.25))
    for x, y, size, turn in (520, 376, 44, -14), (596, 392, 56, 22), (1090, 470, 84, 16):
        yield veiled(put(house(0, 0, size, size * 0.7, SAND, CLAY, 0, rng), x, y, 1, turn), UMBER[2], 0.35)
    yield veiled(car(420, 356, 0.5, 104), UMBER[2], 0.55)
    yield glow(860, 430, 150, CRUST[2], LIME[1], (0.1, 0.22))
    yield ooze(668, 266, 118, 0.7) + ooze(850, 218, 206, 1.3) + ooze(1040, 184, 250, 1.7)
    yield disc(880, 440, 190, LIME[2], 17) + disc(890, 437, 130, LIME[1], 10)
    yield put(hogweed().svg(), 960, 474, 1.25) + stand(briars.burr().svg(), 770, 470, 1.6)
    yield stand(briars.teasel().svg(), 590, 478, 1.15)
    fleeing = dict(hip=(0, -48), body=-20, head=-6, foot_r=(-28, -10, 10), foot_l=(28, -16, -60))
    for name, x, y, size in ("Adler", 300, 440, 0.85), ("Glazier", 200, 462, 1.1), ("Porter", 90, 478, 1.3):
        yield veiled(stand(local(name, "case:hide", **fleeing), x, y, size), UMBER[2], 0.25)


def star_trails(x, y, seed=1):
    """In thirty-one years every star has wandered but one."""
    rng = random.Random(seed)
    for _ in range(150):
        r, start = rng.uniform(110, 900), rng.uniform(0, math.tau)
        arc = [(x + r * math.cos(start + k * 0.03), y + r * math.sin(start + k * 0.03)) for k in range(rng.randint(4, 9))]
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
    yield veiled(put(cottages.THINGS["cottage"].parts.values(), 130, 420, 0.8), sky, 0.55) + rect(197, 345, 40, 34, LAMP[1])
    for k, (x, y, size) in enumerate(((1130, 424, 0.7), (1070, 432, 0.85), (780, 452, 1.15), (700, 462, 1.4))):
        yield veiled(put(mail.THINGS[f"letterbox_{1 + 2 * (k % 2)}"].svg, x, y, size, (4, -6, 7, -3)[k]), sky, 0.4)
    yield veiled(stand(local("Wray", **UP), 960, 462, 1.35), sky, 0.3)
    yield disc(500, 476, 190, LAMP[2], 26, opacity=0.2) + disc(500, 476, 110, LAMP[1], 14, opacity=0.25)
    yield empty_letterbox(570, 312)
    yield disc(478, 300, 92, LAMP[1], opacity=0.12) + disc(478, 300, 52, LAMP[1], opacity=0.2)
    yield stand(local("Tarn", "lantern", body=-14, head=-4, gun1=(-27, 2, 0)), 388, 484, 2.65, True)
