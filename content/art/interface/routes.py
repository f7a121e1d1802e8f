"""The four world maps, and the chart of all the country on which world missions are pinned.

The zones lie where tables/MapZonePosInfo.toml has them. A visited one covers 100 x 100 around its place, so what has to
be seen stands in the margins. The lower corners belong to a key and to the map's name.
"""
import random

from interface import worldmap as sign
from interface.worldmap import BONE, PAPER, PEN, cable, placed, region, river, route, scatter, wash
from kit.palette import RAMPS, mix
from kit.shapes import disc, group, join, rect, shape, stroke
from kit.sprite import Sprite

WIDE, HIGH = 1216, 584
PITCH, LOWER = 2 * 61.34, 14  # as the window lays its tiles out
CARD, CHART = (448, 200), (488, 340)


class Sheet:
    """One map, with a grid of so many columns and rows in its middle. `focus` is what its small picture shows."""

    def __init__(self, columns, rows, high=HIGH, paper=PAPER, focus=HIGH / 2):
        self.columns, self.rows, self.high, self.focus = columns, rows, high, focus
        self.parts, self.stops = [rect(0, 0, WIDE, high, paper)], set()

    def at(self, column, row):
        across, up = column - (self.columns + 1) / 2, row - (self.rows + 1) / 2
        return WIDE / 2 + PITCH * across, self.high / 2 + LOWER - PITCH * up

    def add(self, *parts):
        self.parts += parts

    def lines(self, rounds):
        """Each round is a text of stops such as "1,2 2,2"."""
        return [[self.at(*map(int, stop.split(","))) for stop in stops.split()] for stops in rounds]

    def add_route(self, *rounds, **tones):
        legs = [leg for line in self.lines(rounds) for leg in zip(line, line[1:])]
        self.stops |= {stop for leg in legs for stop in leg}
        self.add(route(legs, **tones))

    def sprite(self):
        return Sprite("".join(self.parts) + sign.folded(WIDE, self.high), box=(0, 0, WIDE, self.high), clip=True)

    def card(self):
        scale = 0.42
        stops = [disc(x, y, 13, BONE[0], stroke=sign.POST, stroke_width=7) for x, y in sorted(self.stops)]
        picture = placed(self.parts + stops, (CARD[0] - WIDE * scale) / 2, CARD[1] / 2 - self.focus * scale, scale)
        return Sprite(picture, box=(0, 0, *CARD), clip=True)


def near_side():
    """The cable shuts the north, the river comes from under it, and the south is salt."""
    sheet = Sheet(6, 4, focus=270)
    sheet.add(
        region([(-20, -20), (520, -20), (500, 170), (380, 310), (170, 290), (-20, 320)], wash("moss")),
        region([(700, -20), (1240, -20), (1240, 250), (1010, 290), (850, 200), (720, 190)], wash("heather", 0.35)),
        region([(330, 600), (400, 450), (620, 430), (900, 450), (1240, 400), (1240, 600)], wash("clay", 0.3)),
        region([(470, 600), (490, 470), (600, 450), (640, 600)], wash("salt", 0.7, 0)),
        region([(480, 330), (700, 310), (770, 400), (620, 440), (470, 420)], wash("moss", 0.3, 0)),
        river([(600, 50), (612, 190), (735, 215), (722, 440), (610, 450), (715, 600)]),
        river([(1240, 290), (1060, 262), (975, 330), (1000, 450), (930, 600)], 15),
        scatter(sign.FIR, 16, 130, 44, 250, 50),
        scatter(sign.SEALWORT, 14, 600, 72, 900, 40),
        cable([(-30, 170), (200, 96), (400, 44), (560, 66), (760, 36), (1000, 58), (1250, 20)]),
        scatter(sign.THORN, 14, 170, 186, 150, 70),
        scatter(sign.TREE, 22, 110, 258, 200, 70),
        scatter(sign.FIR, 9, 362, 196, 90, 60),
        scatter(sign.HILL, 3, 486, 204, 70, 40, (0.7, 1)),
        scatter(sign.HILL, 7, 1100, 206, 200, 70),
        scatter(sign.HILL, 3, 852, 200, 80, 40, (0.6, 0.9)),
        scatter(sign.DUNE, 7, 850, 540, 240, 60),
        scatter(sign.DUNE, 5, 1100, 462, 190, 44),
        scatter(sign.TREE, 7, 486, 446, 80, 36),
        scatter(sign.TREE, 9, 120, 446, 170, 44),
        scatter(sign.HOUSE, 3, 608, 322, 60, 30),
        scatter(sign.HOUSE, 3, 852, 444, 60, 30),
        sign.furrows(486, 316, 60, 40, -8),
        sign.runway(1040, 126, 150, -6),
        placed(sign.BOAT, 745, 566),
        shape("10,412 200,362 236,366 232,388 190,392", wash("soil", 0.6), 8),  # The ship came down from the west.
        placed(sign.WRECK, 200, 376, 1, -8),
        sign.compass(1120, 384, 0.9),
        sign.postmark(276, 500, -12),
    )
    sheet.add_route(
        "1,2 2,2 3,2 4,2 5,2 6,2",
        "1,3 2,3 3,3 4,3 5,3 6,3",
        "1,4 2,4 3,4 4,4 5,4 6,4",
        "2,1 3,1 4,1 5,1",
        "1,2 1,3 1,4",
        *(f"{x},1 {x},2 {x},3 {x},4" for x in (2, 3, 4, 5)),
        "6,2 6,3 6,4",
    )
    return sheet


def far_side():
    """Beyond the cable: a harbour on the shore of a sea that has left, with snow to the north."""
    sheet = Sheet(3, 2, focus=320)
    shore = [(-20, -20), (300, -20), (350, 130), (430, 210), (400, 310), (440, 400), (340, 500), (300, 600), (-20, 600)]
    sheet.add(region([(280, -20), (1240, -20), (1240, 170), (900, 200), (640, 290), (380, 280)], wash("snow", 0.6, 0)))
    for depth in range(4):
        sheet.add(region([(x - depth * 84, y) for x, y in shore], wash("fog", 0.3 + depth * 0.13)))
    sheet.add(
        region([(540, 350), (690, 340), (760, 470), (620, 500), (500, 470)], wash("pine", 0.3)),
        river([(880, -10), (830, 150), (668, 200), (672, 320), (660, 440), (520, 470), (380, 450)], 7),
        scatter(sign.PEAK, 11, 620, 104, 400, 110, (1, 1.7)),
        scatter(sign.PEAK, 7, 1020, 96, 300, 100, (0.9, 1.5)),
        scatter(sign.FIR, 18, 470, 166, 150, 50),
        scatter(sign.REED, 12, 610, 462, 190, 50),
        *(
            sign.furrows(*field)
            for field in ((860, 246, 120, 64, -8), (985, 232, 110, 80, -8), (880, 318, 140, 56, -8))
        ),
        scatter(sign.FIR, 16, 900, 420, 190, 70),
        scatter(sign.BOAT, 5, 290, 340, 170, 220, (0.9, 1.3)),
        scatter(sign.HOUSE, 4, 545, 318, 56, 30),
        scatter(sign.SEALWORT, 12, 640, 512, 760, 44),
        cable([(-30, 430), (250, 490), (480, 548), (720, 516), (980, 470), (1250, 452)]),
        sign.compass(1120, 330, 0.9),
        sign.postmark(90, 100, 8),
    )
    sheet.add_route("1,2 1,1 2,1 3,1 3,2 2,2 1,2", "2,1 2,2")
    return sheet


def roofs(wall):
    """Blocks of houses all over the sheet, of which only those inside the wall show."""
    rng, blocks = random.Random(3), []
    tones = [wash("rock", 0.6), wash("rock", 0.75), wash("heather", 0.6), wash("clay", 0.5, 2)]
    for x in range(330, 1060, 41):
        for y in range(60, 1020, 41):
            wide, high, tone = rng.choice((22, 33, 33)), rng.choice((22, 33, 33)), rng.choice(tones)
            blocks += [rect(x, y, wide, high, mix(tone, PEN, 0.4)), rect(x, y, wide, high - 5, tone)]
    clip = f'<clipPath id="wall">{shape(wall, "#000", 20)}</clipPath>'
    return clip + group(blocks, clip_path="url(#wall)")


def stairfoot():
    """The city around the stump of the cable, in a plain of sand. The queue still winds up to its gate."""
    sheet = Sheet(6, 9, high=1200, focus=330)
    wall = "450,56 660,56 720,260 890,400 900,770 1010,790 1010,960 700,960 680,850 450,850 440,500 340,470 340,290 450,270"
    rounds = ["6,3 5,3 5,4 4,4 3,4", "4,4 4,5 5,5 5,6 4,6 3,6 3,7 3,8 3,9", "3,7 2,7", "5,4 5,5", "4,5 4,6"]
    ramp = [(915, 900), (915, 1030), (760, 1060), (740, 1130), (520, 1120), (470, 1220)]
    stump_x, stump_y = sheet.at(3, 8)
    sheet.add(
        region([(-20, 700), (300, 620), (520, 980), (1240, 1040), (1240, 1220), (-20, 1220)], wash("clay", 0.25)),
        region([(800, -20), (1240, -20), (1240, 520), (1020, 420), (860, 200)], wash("rock", 0.25)),
        scatter(sign.DUNE, 22, 200, 880, 340, 420),
        scatter(sign.DUNE, 10, 1090, 740, 160, 330),
        scatter(sign.HILL, 14, 1040, 190, 260, 280, (0.9, 1.6)),
        stroke(sign.path(ramp), wash("salt", 0.8, 0), 26),
        stroke(sign.path(ramp), PEN, 6, stroke_dasharray="0.1 11", stroke_linecap="round"),
        shape(wall, wash("salt", 0.6), 20),
        roofs(wall),
        shape(wall, "none", 20, stroke=PEN, stroke_width=9),
        shape(wall, "none", 20, stroke=PEN, stroke_width=16, stroke_dasharray="16 46"),
        *(stroke("M" + join(line), wash("salt", 0.8, 0), 30, stroke_linejoin="round") for line in sheet.lines(rounds)),
        scatter(sign.SEALWORT, 14, 220, 220, 380, 150),
        cable([(-30, 330), (120, 210), (300, 170), (stump_x - 40, stump_y - 10)], 26),
        *(disc(stump_x, stump_y, r, sign.GUN[tone]) for r, tone in ((78, 2), (72, 0), (66, 1))),
        sign.compass(1100, 480, 0.9),
        sign.postmark(100, 520, -10),
    )
    sheet.add_route(*rounds)
    return sheet


def lantern():
    """The station is drawn as a blueprint, with what is left of the cable hanging from it."""
    slate, cyan = RAMPS["slate"], RAMPS["cyan"]
    sheet = Sheet(6, 2, paper=slate[2], focus=320)
    line = dict(stroke=mix(slate[0], cyan[0], 0.4), stroke_width=2.5)
    hull = "200,255 236,186 736,186 756,306 980,306 1010,340 1010,414 980,448 600,448 590,324 236,324"
    squares = [f"M{x},0V{HIGH}" for x in range(0, WIDE, 38)] + [f"M0,{y}H{WIDE}" for y in range(0, HIGH, 38)]
    sails = [(x, y) for x in (290, 370, 450) for y in (70, 356)]
    sheet.add(
        stroke("".join(squares), slate[1], 1, opacity=0.5),
        scatter(sign.STAR, 46, 608, 250, 1300, 560, (0.6, 1.5)),
        disc(608, 2530, 2010, mix(slate[2], cyan[2], 0.35)),
        disc(608, 2530, 1996, mix(slate[1], PAPER, 0.3)),
        *(disc(666, 478, r, slate[0], opacity=0.22) for r in range(30, 70, 8)),
        cable([(669, 430), (669, 470), (660, 496)]),
        sign.frayed(661, 492, 105),
        stroke("".join(f"M{x + 30},160V356" for x, y in sails[::2]), line["stroke"], 4),
        *(rect(x, y + k * 24, 60, 22, cyan[2]) for x, y in sails for k in range(4)),
        stroke("M669,186V130M1010,350H1070V330M1010,404H1070V424", line["stroke"], 5),
        *(disc(669, 110, r, RAMPS["lamp"][1], opacity=0.1) for r in (84, 62, 42)),
        shape("669,76 691,96 685,132 653,132 647,96", RAMPS["lamp"][0], 3, **line),
        shape(hull, slate[1], 10, **line),
        sign.postmark(1020, 110, 10, cyan[0]),
    )
    sheet.add_route("6,1 5,1 4,1 4,2 3,2 2,2 1,2", tone=cyan[0], under=slate[2])
    return sheet


def country():
    """All of Farfall, with the cable across it from the city to where it was cut."""
    coast = [(-20, -20), (90, -20), (120, 60), (60, 130), (84, 200), (40, 270), (90, 360), (-20, 360)]
    return "".join(
        (
            rect(0, 0, *CHART, PAPER),
            region([(60, -20), (510, -20), (510, 50), (330, 80), (100, 90)], wash("snow", 0.6, 0)),
            region([(90, 200), (240, 180), (280, 260), (140, 300)], wash("moss")),
            region([(250, 360), (290, 260), (510, 210), (510, 360)], wash("clay", 0.3)),
            region(coast, wash("fog", 0.4)),
            region([(x - 40, y) for x, y in coast], wash("fog", 0.6)),
            river([(270, 150), (250, 220), (290, 270), (250, 350)], 4),
            scatter(sign.PEAK, 9, 270, 48, 260, 40, (0.6, 0.95)),
            scatter(sign.FIR, 12, 190, 108, 120, 36, (0.6, 0.8)),
            scatter(sign.TREE, 14, 170, 248, 110, 64, (0.6, 0.85)),
            scatter(sign.HILL, 5, 350, 205, 110, 40, (0.5, 0.8)),
            scatter(sign.DUNE, 6, 345, 296, 110, 56, (0.6, 0.9)),
            scatter(sign.BOAT, 3, 36, 150, 40, 170, (0.6, 0.8)),
            cable([(430, 104), (350, 150), (270, 136), (190, 176), (130, 172)], 10),
            sign.frayed(132, 172, 185, 10),
            scatter(sign.HOUSE, 9, 432, 112, 64, 50, (0.7, 0.9)),
            sign.compass(440, 290, 0.6),
        )
    )


def chart():
    return Sprite(country() + sign.folded(*CHART, panel=163), box=(0, 0, *CHART), clip=True)


def chart_card():
    flights = [[(230, 215), (170, 120), (100, 110)], [(230, 215), (300, 110), (350, 90)], [(230, 215), (400, 225)]]
    stops = [disc(*line[end], 6, BONE[0], stroke=sign.POST, stroke_width=3) for line in flights for end in (0, -1)]
    return Sprite(placed([country(), route(flights), *stops], -20, -56), box=(0, 0, *CARD), clip=True)
