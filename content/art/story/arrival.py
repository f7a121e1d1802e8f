"""How the mail arrives: late, asleep, and in several places."""

from figures.beasts.aircraft import parachute
from figures.people import squad
from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, cut, disc, layer, oval, rect, shape, stroke
from story.cast import SEATED, sacks, unarmed
from story.history import cobweb
from story.sights import VIOLET, block, cable, houses, lantern, lantern_star, parcel, patience, planet
from story.stage import LARGE_STAMP, STAMP, bands, billows, burst, cloud, drifts, glow, halo, hills, inside
from story.stage import letters, put, shards, spikes, stars, twinkle, veiled

AMBER, BONE, CRUST, CYAN, GUN, HEATHER, HIDE, LAMP, MOSS, ROCK, RUST, SKIN, SLATE, SNOW, SOIL, UMBER, WATER = ramps(
    "amber bone crust cyan gun heather hide lamp moss rock rust skin slate snow soil umber water"
)
WIDE, HIGH = STAMP
SMOKE = ROCK[1], ROCK[2], CRUST[2]
FIRE = LAMP[0], RUST[0], RUST[1]


def space(seed, size=STAMP):
    return rect(0, 0, *size, NIGHT) + stars(*size, 150, seed)


def ringed_planet(x, y, r):
    ring = lambda sweep: stroke(f"M{-r * 1.9} 0A{r * 1.9} {r * 0.42} 0 0 {sweep} {r * 1.9} 0", BONE[2], r / 6)
    stripes = [(box(-r, r * top, r, r * (top + 0.2)), HEATHER[0], 0) for top in (-0.7, -0.2, 0.45)]
    ball = layer(
        oval(0, 0, r, corners=40), HEATHER[1], stripes, over=halo(-r, r * 0.5, r * 0.7, r * 1.5, HEATHER[2], 8)
    )
    return put([ring(1), ball, ring(0)], x, y, 1, -18)


def detour():
    """The sign points to Farfall, and the dashes show where the ship went instead."""
    yield space(5)
    yield glow(470, 330, 420, NIGHT, WATER[1], (0.14, 0.3))
    yield disc(1140, 440, 16, WATER[0]) + disc(1135, 444, 11, WATER[1])
    yield ringed_planet(980, 130, 52) + disc(690, 84, 20, AMBER[1]) + disc(695, 80, 14, AMBER[0])
    course = (
        "1118,436 1010,424 960,380 1030,320 1140,250 1150,90 1010,36 860,80 850,190 980,236 1060,200 900,250 760,150 "
        "730,44 640,50 630,130 760,190 880,290 850,370 790,330 830,280 850,320 760,312"
    )
    yield stroke(cut(course, 90, closed=False), CYAN[0], 3.4, stroke_dasharray="11 9", stroke_linecap="round")
    arrow = shape("-50,-62 -30,-82 -30,-72 26,-72 26,-52 -30,-52 -30,-42", LAMP[1], 2)
    yield put([rect(-2, -56, 4, 50, GUN[0]), block("-16,-10 16,-10 10,12 -10,12", GUN, -4), arrow], 930, 464, 0.9, -6)
    yield planet(96, 150, 56, STAMP, 0.5) + twinkle(160, 78, 15, LAMP[1]) + twinkle(160, 78, 8)
    yield patience(500, 306, 0.92, 7)


def berth(x, y, draw):
    """Somebody sleeps behind frosted glass."""
    sleeper = veiled(put(unarmed(draw, without="pack back mast", head=-22), 2, 122, 2.0), WATER[0], 0.42)
    frost = shape("-44,130 -44,10 -26,34 -14,14 4,40 22,16 44,30 44,130", SNOW[1], 2, opacity=0.8)
    gleam = shape("8,-130 26,-130 -44,-10 -44,-40", SNOW[0], 0, opacity=0.2)
    glass = layer(box(-42, -122, 42, 110), WATER[1], r=30, over=sleeper + frost + gleam)
    return put([block(box(-52, -132, 52, 130), SLATE, -46, 46, 36), glass, disc(0, -127, 3, CYAN[0])], x, y)


def ribs(dark=SLATE[2]):
    """The inside of the hull."""
    yield rect(0, 0, WIDE, HIGH, mix(dark, INK, 0.5))
    for x in range(0, WIDE + 1, 150):
        yield shape(f"{x - 30},0 {x + 30},0 {x + 8},60 {x + 8},{HIGH} {x - 8},{HIGH} {x - 8},60", dark, 6)
    yield stroke(f"M0 34H{WIDE}M0 46H{WIDE}", GUN[2], 6)


def hold():
    """Six sleepers, many sacks, and one parcel under the only lamp."""
    yield from ribs()
    yield glow(600, 270, 230, mix(SLATE[2], INK, 0.5), LAMP[1])
    crew = squad.tekle, squad.lind, squad.voss, squad.okoro, squad.sano, squad.reyes
    yield "".join(berth(x, 212, draw) for x, draw in zip((90, 225, 360, 840, 975, 1110), crew))
    yield bands(STAMP, None, (350, SLATE[2]), (470, mix(SLATE[2], INK)), reach=20)
    yield shape("566,74 634,74 800,440 400,440", LAMP[0], 0, opacity=0.14) + disc(
        600, 440, 200, LAMP[2], 26, opacity=0.4
    )
    yield rect(598, 0, 4, 50, GUN[1]) + disc(600, 74, 17, BONE[0]) + block("586,44 614,44 644,76 556,76", GUN, 586, 616)
    yield veiled(
        sacks(*((x, 412 + x % 17, 2.1) for x in (30, 120, 205, 300, 390, 810, 900, 990, 1080, 1170))), SLATE[2], 0.5
    )
    yield block(box(490, 352, 710, 446), SLATE, 530, 680) + shape("490,352 508,334 722,334 710,352", SLATE[0])
    yield stroke("M520 352V446M680 352V446", CYAN[2], 9) + parcel(596, 346, 1.75)
    yield veiled(
        sacks((70, 520, 2.9), (220, 510, 2.5), (350, 500, 2.2), (870, 506, 2.4), (1010, 516, 2.7), (1150, 520, 3)),
        SLATE[2],
        0.15,
    )
    yield letters([(410, 462, 9, 1.5), (600, 468, 7, 1.6), (800, 460, 9, 1.5)], 20, 3)
    yield cobweb(13, 13, 2.4) + cobweb(WIDE - 13, 13, 1.8, 90)


def cabin():
    """The crew look for the Stair. The speaker's portrait covers the left third."""
    yield from ribs()
    window = "470,56 1060,40 1230,150 1230,400 440,372"
    view = space(8) + planet(1060, 790, 560, STAMP) + lantern_star(1040, 130, NIGHT, 0.9)
    yield stroke(cut(window, 40), SLATE[1], 26) + inside(window, view, r=40)
    yield stroke("M700 46L690 380M930 40L960 390", SLATE[1], 12)
    yield put([disc(0, 0, 44, GUN[1]), disc(0, 0, 37, BONE[1]), stroke("M0 -28V0L18 10", INK, 4)], 90, 120) + cobweb(
        13, 13, 2.2
    )
    yield veiled(sacks((60, 440, 3), (190, 450, 2.6), (320, 470, 2.8), (110, 520, 3.2), (260, 530, 3)), SLATE[2], 0.5)
    milk = block(
        "-27,-70 -27,-83 -25,-87 -25,-91 -21,-91 -21,-87 -19,-83 -19,-70", dim(BONE, MOSS[0], 0.5), -24, -22, 1
    )
    yield put(unarmed(squad.tekle, milk, body=6, head=-8, hand_l=(-19, -74)), 410, 560, 3.5, mirror=True)
    yield put(unarmed(squad.okoro, head=6), 610, 566, 3.6, mirror=True)
    yield put(unarmed(squad.voss, body=-8, head=6, hand_l=(-30, -62)), 775, 570, 3.6, mirror=True)
    yield block("866,330 896,322 908,456 1000,456 1000,500 866,500", HIDE, 880, r=10)
    yield put(unarmed(squad.reyes, **SEATED, head=8, hand_l=(-32, -50), hand_r=(-30, -52)), 940, 540, 3.5, mirror=True)
    yield stroke("M1062 362L1084 440", GUN[2], 9) + disc(1060, 356, 10, AMBER[1])
    yield block(
        "1010,500 1040,428 1230,372 1230,500", GUN, 1050, more=[("1000,446 1240,380 1240,366 1000,420", GUN[0])]
    )
    yield "".join(
        disc(1084 + 30 * k, 452 - 8 * k, 9, tone) for k, tone in enumerate((CYAN[0], LAMP[1], CYAN[1], RUST[0]))
    )


def hail():
    """The Lantern has a good look, and its gun comes round."""
    yield space(11)
    yield glow(980, 190, 470, NIGHT, LAMP[2], (0.1, 0.22, 0.4))
    yield planet(500, 2110, 1700, STAMP)
    for wide in 170, 90:
        yield shape(f"980,170 980,200 0,{230 + wide} 0,{210 - wide}", LAMP[0], 0, opacity=0.14)
    yield patience(530, 202, 0.4, -4, right=True)
    yield "".join(
        stroke(f"M{680 + 20 * k} {196 - 14 - 9 * k}q{14 + 5 * k} {14 + 9 * k} 0 {28 + 18 * k}", CYAN[0], 3)
        for k in range(3)
    )
    yield lantern(1010, 200, 1.5, -4, 26)


def shot():
    """The bolt goes through the hold."""
    yield rect(0, 0, WIDE, HIGH, UMBER[2]) + spikes(470, 250, 150, 1500, 22, RUST[2], 3)
    yield glow(470, 250, 380, RUST[2], RUST[0], (0.25, 0.55))
    yield patience(450, 256, 1.12, 12, whole=False, engines=False, right=True)
    for wide, tone in (34, VIOLET[2]), (22, VIOLET[1]), (9, BONE[0]):
        yield shape(f"950,{128 - wide / 3} 950,{128 + wide / 3} 450,{256 + wide} 450,{256 - wide}", tone, 0)
    yield lantern(1130, 50, 0.8, 0, -14) + burst(924, 128, 52, 2, (VIOLET[1], VIOLET[0], BONE[0]))
    yield burst(440, 256, 160, 7) + shards(440, 256, 150, 420, 40, 2, BONE)
    yield letters([(430, 130, 24, 0.8), (330, 60, 30, 1.2), (90, 80, 44, 2)], 13, 4)
    yield letters([(420, 380, 24, 0.8), (600, 450, 24, 1.4), (1060, 370, 50, 2.4)], 16, 6)


def coming_down():
    """She falls like a comet with a tail of letters, and six specks leave her."""
    yield space(14) + lantern_star(1110, 66, NIGHT, 0.7)
    yield glow(300, 300, 330, NIGHT, RUST[1], (0.15, 0.35)) + planet(330, 1790, 1480, STAMP, seed=8)
    yield billows([(1060, 84, 8), (880, 120, 30), (680, 190, 56), (480, 260, 74)], 46, SMOKE, 2)
    yield billows([(760, 170, 10), (600, 222, 36), (400, 290, 62)], 30, FIRE, 5)
    yield shape("70,420,30 110,330 330,220 200,340 190,390 420,400 150,440", RUST[0], 8) + shape(
        "84,412,20 120,350 220,290 160,390 280,408 140,426", LAMP[0], 6
    )
    yield veiled(patience(350, 306, 0.78, -22, whole=False, engines=False), RUST[2], 0.18) + burst(356, 296, 62, 9)
    yield letters([(440, 300, 30, 0.9), (680, 250, 50, 0.8), (900, 170, 44, 0.55), (1040, 110, 24, 0.3)], 70, 2)
    falling = dict(
        hip=(0, -50), body=8, hand_l=(26, -104), hand_r=(-30, -100), foot_r=(-22, -16, 0), foot_l=(24, -12, -40)
    )
    crew = squad.voss, squad.okoro, squad.sano, squad.lind, squad.tekle, squad.reyes
    for k, draw in enumerate(crew):
        yield put(
            unarmed(draw, **falling),
            640 + 92 * k,
            410 - 26 * k + 30 * (k % 2),
            1 - 0.09 * k,
            (-50, 30, 45, 60, -30, 140)[k],
        )


def jumper(load, x, y, size, turn):
    """Somebody or something under a parachute, whose lines meet at x, y."""
    return put(parachute().svg() + load, x, y, size, turn)


def hanging(draw, holding="", **pose):
    dangling = dict(hip=(0, -54), foot_r=(-6, -8, -40), foot_l=(8, -3, -55), hand_r=(-8, -112), hand_l=(9, -112))
    return put(unarmed(draw, holding, "mast", **dangling | pose), -3, 92)


def parachutes():
    """The wind takes the crew apart. Voss has the parcel, and one hand for the lines."""
    wide, high = LARGE_STAMP
    yield bands(LARGE_STAMP, NIGHT, (70, CRUST[1]), (290, ROCK[1]), (370, SKIN[1]), (430, SKIN[0]))
    yield stars(wide, 220, 50, 3) + lantern_star(1080, 90, CRUST[1], 0.8)
    yield disc(930, 440, 130, RUST[0]) + cloud(760, 410, 380, 26, ROCK[1], SKIN[0]) + cloud(
        40, 340, 260, 20, CRUST[1], ROCK[0]
    )
    yield hills(wide, 480, 34, UMBER[0], 3) + hills(wide, 492, 18, UMBER[1], 9)
    yield bands(LARGE_STAMP, None, (496, SOIL[1]), (570, SOIL[2]), (650, CRUST[2]), reach=44) + drifts(
        wide, 500, 650, (SOIL[0], CRUST[2])
    )
    yield cable([(520, 496, 4), (760, 510, 14), (1000, 540, 36), (1260, 590, 76)], dim(GUN, UMBER[2], 0.35))
    yield billows([(800, 110, 4), (560, 200, 16), (300, 370, 26), (170, 500, 16)], 70, dim(SMOKE, SKIN[1], 0.12), 3)
    yield halo(160, 516, 20, 80, RUST[1], 9) + burst(160, 512, 44, 3)
    yield veiled(houses(630, 690, 590, 44, seed=5), CRUST[2], 0.6) + rect(646, 560, 9, 12, LAMP[0])
    others = (squad.reyes, 1130, 350, 0.2), (squad.tekle, 1030, 300, 0.26), (squad.lind, 900, 240, 0.4)
    for draw, x, y, size in *others, (squad.sano, 110, 210, 0.5), (squad.okoro, 790, 330, 0.62):
        yield veiled(jumper(hanging(draw), x, y, size, x % 23 - 14), ROCK[1], 0.5 - size * 0.6)
    for x, y, size in (250, 440, 0.3), (640, 440, 0.24), (850, 400, 0.2):
        yield veiled(jumper(sacks((0, 70, 1.5)), x, y, size, -8), ROCK[1], 0.3)
    yield letters([(330, 600, 40, 1.4), (620, 480, 60, 1), (700, 200, 80, 0.7), (980, 130, 70, 0.4)], 36, 8)
    yield jumper(hanging(squad.voss, parcel(-17, -52, 0.3, -8), hand_l=(-14, -56), head=-14), 420, 400, 2.3, 9)
