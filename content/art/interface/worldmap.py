"""The paper and the signs of a post route's map. Places are points (x, y), and lines are lists of them."""
import math
import random

from kit.palette import RAMPS, mix, ramps
from kit.shapes import cut, disc, group, join, number, rect, shape, stroke

BONE, SAND, SOIL, ROCK, PINE, WATER, CYAN, GUN, LIME, AMBER = ramps(
    "bone sand soil rock pine water cyan gun lime amber"
)
PAPER = mix(SAND[0], BONE[1], 0.4)
PEN = mix(SOIL[2], PAPER, 0.15)
POST = CYAN[2]


def wash(ramp, share=0.4, tone=1):
    """The colour of a ramp as it comes out when printed thinly on the paper."""
    return mix(PAPER, RAMPS[ramp][tone], share)


def path(line, bend=60):
    return cut(join(line), bend, closed=False)


def placed(body, x, y, scale=1, turn=0):
    return group(body, transform=f"translate({number(x)} {number(y)}) rotate({turn}) scale({number(scale)})")


def torn(outline, step=26, jag=6):
    """The closed outline with an edge as if torn by hand."""
    rng, points = random.Random(len(outline)), []
    for (x0, y0), (x1, y1) in zip(outline, outline[1:] + outline[:1]):
        count = max(1, int(math.hypot(x1 - x0, y1 - y0) / step))
        points += [
            (x0 + (x1 - x0) * k / count + rng.uniform(-jag, jag), y0 + (y1 - y0) * k / count + rng.uniform(-jag, jag))
            for k in range(count)
        ]
    return join(points)


def region(outline, fill):
    edge = torn(outline)
    return placed(shape(edge, mix(fill, PEN, 0.25), 9), 0, 2.5) + shape(edge, fill, 9)


def scatter(sign, count, x, y, wide, high, sizes=(0.8, 1.2)):
    """So many of a sign in an ellipse around x, y, none on another and the lower ones in front."""
    rng, places = random.Random(x * 31 + y), []
    apart = math.sqrt(wide * high / count) * 0.62
    for _ in range(count * 20):
        angle, far = rng.uniform(0, math.tau), math.sqrt(rng.random()) / 2
        place = x + math.cos(angle) * far * wide, y + math.sin(angle) * far * high
        if len(places) < count and all(math.dist(place, other) > apart for other in places):
            places.append(place)
    return "".join(placed(sign, *place, rng.uniform(*sizes)) for place in sorted(places, key=lambda place: place[1]))


def hill(light, shade):
    return shape("-26,0 -10,-17 0,-26 12,-13 26,0 6,3 -12,3", light, 1.5) + shape(
        "-26,0 -10,-17 0,-26 -4,-11 2,3 -12,3", shade, 1.5
    )


def boat(hull, sail):
    return shape("-16,-4 16,-4 10,4 -12,4", hull, 1) + shape("-2,-6 -2,-24 11,-6", sail, 1)


HILL = hill(wash("rock", 0.55), wash("rock", 0.75, 2))
PEAK = hill(RAMPS["snow"][0], wash("snow", 0.8, 2))
FIR = shape("0,-19 8,0 -8,0", wash("pine", 0.7), 1) + shape("0,-19 0,0 -8,0", wash("pine", 0.75, 2), 1)
TREE = rect(-1, -4, 2, 6, PEN) + disc(0, -9, 7.5, wash("moss", 0.8)) + disc(2, -11, 4.4, wash("moss", 0.8, 0))
THORN = stroke("M0,2V-9M0,-3L-6,-10V-15M0,-6L6,-12V-17", wash("plum", 0.6, 2), 2.2)
DUNE = stroke("M-16,2Q-4,-9 6,-2T20,1", wash("clay", 0.6), 2.4)
REED = stroke("M-9,2H9M0,0V-10M-3,0L-6,-7M3,0L6,-7", wash("pine", 0.7), 1.8)
HOUSE = shape("-7,0 -7,-8 7,-8 7,0", BONE[0], 0.5) + shape("-9,-8 -4,-15 4,-15 9,-8", wash("clay", 0.9, 2), 0.5)
BOAT = boat(wash("hide", 0.9, 2), BONE[0])
SEALWORT = disc(0, 0, 7, wash("lime", 0.55, 2), 4) + disc(1, -1, 3.4, wash("lime", 0.8), 2)
STAR = shape("0,-4 1,-1 4,0 1,1 0,4 -1,1 -4,0 -1,-1", BONE[0], 0, opacity=0.6)
WRECK = (
    shape("-34,-2 -30,-14 14,-17 36,-4 28,5 -30,6", BONE[0], 3)
    + shape("-32,-1 33,-3 28,5 -30,6", BONE[2], 2)
    + shape("-30,-13 -36,-30 -22,-29 -10,-14", POST, 1.5)
    + shape("14,-14 27,-7 14,-7", GUN[2], 1)
)


def river(line, wide=11):
    return stroke(path(line), wash("water", 0.75), wide + 4) + stroke(path(line), wash("water", 0.85, 0), wide)


def furrows(x, y, wide, high, turn, ramp="straw"):
    rows = "".join(f"M{-wide / 2 + 5},{row}h{wide - 10}" for row in range(-high // 2 + 7, high // 2 - 3, 8))
    field = rect(-wide / 2, -high / 2, wide, high, wash(ramp, 0.4), rx=3)
    return placed(field + stroke(rows, wash(ramp, 0.65, 2), 2), x, y, turn=turn)


def runway(x, y, length, turn):
    strip = rect(-length / 2, -9, length, 18, wash("rock", 0.75), rx=2)
    return placed(
        strip + stroke(f"M{-length / 2 + 8},0h{length - 16}", BONE[0], 2, stroke_dasharray="9 7"), x, y, 1, turn
    )


def cable(line, wide=20):
    """The fallen Stair: its shadow, its body, and the turns of its strands."""
    course = path(line, 120)
    return (
        placed(stroke(course, PEN, wide + 2, opacity=0.35), -3, wide * 0.4)
        + stroke(course, GUN[2], wide)
        + placed(stroke(course, GUN[1], wide * 0.5), 0, -wide * 0.16)
        + placed(stroke(course, GUN[0], wide * 0.14), 0, -wide * 0.3)
        + stroke(course, GUN[2], wide, stroke_dasharray=f"{wide * 0.1} {wide * 0.55}")
    )


def frayed(x, y, turn, wide=20):
    """Where the cable was cut. Unturned, the strands point to the right."""
    strands = "".join(f"M0,{k * 3}q14,{k * 2} {26 - abs(k) * 3},{k * 9}" for k in range(-2, 3))
    return placed(stroke(strands, GUN[2], 4, stroke_linecap="round"), x, y, wide / 20, turn)


def route(lines, tone=POST, under=BONE[0]):
    course = "".join(path(line, 30) for line in lines)
    return stroke(course, under, 9, opacity=0.55, stroke_linecap="round") + stroke(
        course, tone, 4, stroke_dasharray="9 5"
    )


def compass(x, y, scale=1):
    """It points to the Lantern, the one star that never moves."""
    arm = shape("0,-44 8,-8 0,0", PEN, 0) + shape("0,-44 -8,-8 0,0", BONE[0], 0)
    rose = disc(0, 0, 31, "none", stroke=PEN, stroke_width=2) + disc(0, 0, 26, "none", stroke=PEN, stroke_width=0.8)
    rose += "".join(placed(arm, 0, 0, 0.6, turn + 45) + placed(arm, 0, 0, 1, turn) for turn in range(0, 360, 90))
    return placed(rose + shape("0,-72 3,-62 12,-59 3,-56 0,-46 -3,-56 -12,-59 -3,-62", AMBER[1], 0), x, y, scale)


def postmark(x, y, turn, tone=POST):
    rings = "".join(disc(0, 0, r, "none", stroke=tone, stroke_width=thick) for r, thick in ((38, 3), (31, 1.4)))
    letter = stroke("M-18,-12H18V12H-18ZM-18,-12L0,3L18,-12", tone, 2.6, stroke_linejoin="round")
    waves = stroke("".join(f"M44,{row}q10,-7 20,0t20,0t20,0" for row in (-15, -5, 5, 15)), tone, 2.4)
    return group(placed(rings + letter + waves, x, y, turn=turn), opacity=0.6)


def folded(wide, high, panel=304):
    """What lies over every map: the creases of one that is carried in a bag, and the striped edge of air mail."""
    creases = [rect(x, 0, 26, high, "#000", opacity=0.035) for x in range(panel, wide - 40, panel)]
    creases += [rect(x - 1, 0, 1.5, high, "#FFF", opacity=0.16) for x in range(panel, wide - 40, panel)]
    creases += [rect(0, y, wide, 1.5, "#000", opacity=0.1) for y in range(292, high - 80, 292)]
    rim = f"M5,5H{wide - 5}V{high - 5}H5Z"
    return "".join(creases) + stroke(rim, BONE[0], 10) + stroke(rim, POST, 10, stroke_dasharray="20 20")
