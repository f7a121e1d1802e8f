"""What is fitted to guns: nine kinds in five grades. One drawing serves as the icon and on the gun.

A part is seen from the side and points to the left. It is drawn around its mount at 0,0, `ENLARGED` times as large as it
is in the hand. The first grade is home-made, the fourth is Sable's work where Sable makes one, and the fifth is brass.
"""
from collections import namedtuple

from figures.people.gunsmith import BLUED, BRASS, STEEL, brightened
from interface.items.paper import CANVAS, COPPER, CYAN, LEATHER, LINEN, OLIVE
from kit.palette import ramps
from kit.shapes import box, oval

APEX, BONE, GUN, LAMP, LIME, RUST = ramps("apex bone gun lamp lime rust")
SABLE, WOOL = brightened("crust", 0.75), brightened("plum", 0.7)
ENLARGED = 4


def bands(tone, *places, wide=2.4):
    """Planes for rings around what lies."""
    return [(box(x, -60, x + wide, 60), tone) for x in places]


def hoops(tone, *places, high=2.4):
    """Planes for rings around what stands."""
    return [(box(-60, y, 60, y + high), tone) for y in places]


def tube(paper, left, right, half, ramp, marks=(), y=0, r=1.6):
    return paper.lying(box(left, y - half, right, y + half), ramp, y - half * 0.4, y + half * 0.45, marks, r)


def mouth(paper, x, half, ramp, inside=GUN[2], y=0):
    """The open end of a tube, or its glass."""
    return paper.dot(x, y, half * 0.42, ramp[0], half).dot(x - 0.3, y, half * 0.26, inside, half * 0.7)


def clamp(paper, left, right, y=-4):
    """What holds a part on its rail."""
    return paper.lying(box(left, y, right, y + 7), BLUED, y + 2.4, r=1).rivet((left + right) / 2, y + 3.8, BRASS, 2.2)


# --- magazines -----------------------------------------------------------------------
def neck(paper, ramp=STEEL, down=20):
    paper.lying("-11,-3 -5,-6 8,-6 8,1 -5,1", BRASS, -4, marks=[(box(-13, -8, -4, 2), COPPER[1])], r=1)
    return paper.upright(box(-9, 0, 10, down), ramp, light=6)


def bent(paper, ramp):
    neck(paper).upright(
        "-9,0 10,0 9,32,20 -3,62 -21,55 -11,28,18", ramp, light=6, marks=[("-26,46 4,57 0,66 -26,58", CYAN[1])]
    )
    for x in (-3.6, 2.6):
        paper.line(f"{x},5 {x - 1},28 {x - 9},{48 + x * 0.4}", BLUED[2], 2, 18)


def long_magazine(paper):
    bent(paper, STEEL)


def twin_magazine(paper):
    bent(paper.placed(13, 9, 0, 0.88), BLUED)
    bent(paper.placed(0, 0, 0, 0.88), STEEL)
    for y in (15, 27):
        paper.lying(f"-10,{y} 23,{y + 3} 23,{y + 10} -11,{y + 7}", LINEN, shade=y + 7, r=0.4)


def drum_magazine(paper):
    neck(paper).upright(oval(-2, 34, 24), STEEL, -14, 12, r=9).dot(-2, 34, 18, BLUED[2]).dot(-2, 34, 16, BLUED[1])
    paper.line("-11,40 7,28", CYAN[1], 5).rivet(-2, 34, BRASS, 4)


def glass_magazine(paper):
    neck(paper).upright("-11,2 11,2 9,54 -15,58", SABLE, light=6, marks=[("-18,50 12,46 12,60 -18,62", APEX[1])])
    paper.flat("-7,8 6,8 5,42 -9,45", GUN[2])
    for k in range(6):
        paper.line(f"{-4 - k * 0.4},{12 + 5.6 * k} 2,{12 + 5.4 * k}", BRASS[k % 2], 3.6)


def carousel(paper):
    neck(paper, LINEN).upright(oval(-2, 35, 26), BRASS, -15, 12, r=9).dot(-2, 35, 20.6, GUN[2])
    for angle in range(0, 360, 30):
        paper.placed(-2, 35, angle).line("0,-17 0,-10", CYAN[angle // 30 % 2], 3.6)
    paper.dot(-2, 35, 7, LINEN[0]).rivet(-2, 35, BRASS, 3.6)


# --- grips ---------------------------------------------------------------------------
def fore_grip(paper):
    ribs = [(box(-12, y, 3, y + 1.6), LEATHER[2]) for y in (9, 16, 23)]
    paper.upright("-7,0 8,0 9,32 -9,32 -7,24 -10,20 -7,17 -10,13 -7,10 -10,6", LEATHER, -4, 4, ribs, r=2)
    clamp(paper.lying(box(-11, 30, 11, 36), STEEL, 32, r=2), -14, 14, -6)


def slant_grip(paper):
    paper.lying("-28,0 20,0 20,22 13,24 -22,8 -24,14 -28,14", OLIVE, 4, 15, [("-4,5 14,5 14,16", GUN[2], 2)], r=2)
    clamp(paper, -26, 20, -6)


def door_handle(paper):
    paper.line("-17,2 -20,27 20,27 17,2", COPPER[2], 7.4, 10).line("-17,1 -20,26 20,26 17,1", COPPER[1], 5.4, 10)
    tube(paper, -11, 11, 6, LINEN, bands(CYAN[1], -7, 4.6), 26, 4)
    paper.lying(box(-26, -6, 26, 3), COPPER, -3, r=4).rivet(-17, -1, STEEL, 2.4).rivet(17, -1, STEEL, 2.4)


def bipod(paper):
    for angle, ramp in ((-24, BLUED), (26, STEEL)):
        leg = paper.placed(0, 4, angle).upright(box(-2, 20, 2, 40), LINEN, 0).upright(box(-3.6, 0, 3.6, 24), ramp, -1)
        leg.upright(box(-4.6, 20, 4.6, 25), CYAN, -1).upright(box(-6.4, 38, 6.4, 43), ramp, -2, r=2)
    clamp(paper, -15, 15, -6).rivet(0, 6, BRASS, 6)


def banister(paper):
    paper.upright("-5,0 5,0 4,8 12,19,7 4,33 -4,33 -12,19,7 -4,8", LINEN, -4, 4, hoops(CYAN[1], 18), r=3)
    for y, half in ((2, 10), (30, 8)):
        paper.upright(box(-half, y, half, y + 5), BRASS, -4, 4, r=2.4)
    paper.upright(oval(0, 39, 6), BRASS, -2, 2, r=3).lying(box(-15, -6, 15, 1), BRASS, -4)


# --- stocks --------------------------------------------------------------------------
def socket(paper, ramp=STEEL):
    return tube(paper, -3, 9, 10, ramp).rivet(3, 0, BRASS, 2.6)


def wire_stock(paper):
    paper.line("4,-6 50,-7 50,28 40,27 4,6", STEEL[2], 5, 4).line("4,-7 50,-8 50,27 40,26 4,5", STEEL[0], 3, 4)
    socket(paper.upright(box(46, -2, 55, 20), LINEN, 49, marks=hoops(LINEN[2], 3, 9, 15, high=1)))


def cushion_stock(paper):
    socket(paper.lying("4,-9 44,-11 44,28 34,28 14,11 4,10", LEATHER, -4, 12, r=2))
    paper.upright("38,-16,2 48,-12 59,-16,2 57,8 59,33,2 48,29 38,33,2 40,8", WOOL, 44, 53, r=6)
    paper.line("43,-7 54,23", WOOL[2], 1).line("54,-7 43,23", WOOL[2], 1).rivet(48.6, 8, BRASS, 3)


def tool_stock(paper):
    paper.upright("25,-8 25,-15 21,-19 21,-26 25,-27 25,-21 30,-21 30,-27 34,-26 34,-19 30,-15 30,-8", STEEL, 27, r=0.5)
    paper.upright(box(39, -23, 45, -8), CYAN, 41, r=2)
    socket(paper.lying("4,-10 54,-12 54,30 40,30 14,11 4,10", OLIVE, -5, 14, bands(BLUED[1], 49, wide=6), r=2))
    paper.lying(box(21, -6, 46, 13), LEATHER, 2, r=2).rivet(33.6, 3, BRASS, 2.4)


def spring_stock(paper):
    tube(paper, 4, 46, 3.6, BLUED).line("8,8 44,23", BLUED[1], 4)
    paper.line("10,0 12,-10 17,10 21,-10 26,10 30,-10 35,10 39,-10 42,0", COPPER[1], 3, 1)
    socket(paper.upright("42,-14 56,-14 53,8 57,31 42,29", SABLE, 46, 52, hoops(APEX[1], -8), r=3), SABLE)


def strand_stock(paper):
    for strand in ("6,-5 50,-10", "6,5 26,9 50,26", "8,0 50,8"):
        paper.line(strand, LINEN[0], 6, 14).line(strand, CYAN[1], 2, 14)
    socket(paper.upright("45,-17 58,-17 54,8 59,33 45,31", BRASS, 49, 54, r=3), BRASS).glint(30, -16, 5)


# --- sights --------------------------------------------------------------------------
def notch_sight(paper):
    paper.upright("8,-4 10,-21 14,-21 15,-14 18,-14 19,-21 23,-21 23,-4", STEEL, 11, 20, r=0.8)
    paper.upright("-21,-4 -19,-19 -16,-19 -11,-4", STEEL, -18).dot(-17.4, -20, 3.6, CYAN[0])
    clamp(paper, -23, 24, -6)


def ring_sight(paper):
    paper.line("0,-12 0,-3", STEEL[1], 5).line("-13,-24 13,-24", LINEN[0], 1.4).line("0,-37 0,-11", LINEN[0], 1.4)
    paper.line(oval(0, -24, 13.6), STEEL[1], 4, closed=True).line(oval(0, -24, 6), CYAN[0], 1.8, closed=True)
    clamp(paper, -16, 16, -6)


def reading_glass(paper):
    paper.line("12,-3 -3,-17", LEATHER[1], 5.6).upright(oval(-9, -24, 15), COPPER, -15, -2, r=7)
    paper.sheet(oval(-9, -24, 11.6), CYAN[1], [("-12,-40 -5,-40 -20,-10 -27,-10", CYAN[0])], 0, 6)
    clamp(paper, -6, 24, -6)


def telescope(paper, ramp, ring, glass, long):
    clamp(paper.flat(box(-8, -12, 9, -4), BLUED[2]), -13, 13, -6).upright(box(-3, -30, 4, -20), ramp, -1)
    shape = f"{-long},-30 {9 - long},-30 {16 - long},-24 16,-24 20,-27 28,-27 28,-11 20,-11 16,-14 {16 - long},-14 {9 - long},-8 {-long},-8"
    return mouth(paper.lying(shape, ramp, -22, -16, bands(ring, -10, 8, wide=3)), -long, 11.4, ramp, glass, -19)


def survey_scope(paper):
    telescope(paper, STEEL, CYAN[1], CYAN[1], 32)


def star_glass(paper):
    telescope(paper, BRASS, LINEN[0], CYAN[0], 38).line("-16,-28 -4,-42 14,-30", BRASS[0], 2.4, 14).glint(-5, -36, 8)


# --- lasers --------------------------------------------------------------------------
def pointer(paper, outline, ramp, nose=BRASS, marks=()):
    return clamp(tube(paper, -20, -10, 4, nose, y=6), -5, 13, -7).lying(outline, ramp, 2, 10, marks, r=2)


def laser(paper):
    pointer(paper, box(-13, -1, 16, 14), STEEL).flat("-3,10 1,2 5,10", RUST[1]).dot(11, 6, 2.2, GUN[2])


def spirit_level(paper):
    pointer(paper, box(-14, -1, 24, 13), BRASS, STEEL, bands(GUN[1], 21, wide=4))
    paper.flat(box(-6, 2, 14, 10), LIME[1], r=4).dot(4, 5.4, 3.6, BONE[0], 2.2)


def parcel_scanner(paper):
    pointer(paper, "-15,-1 17,-1 19,6 15,23 7,23 6,13 -15,14", LINEN, CYAN)
    for x, wide in ((-9, 1), (-6.6, 2.4), (-2.6, 1), (0, 1), (2.4, 2.4), (6.4, 1)):
        paper.flat(box(x, 2.6, x + wide, 10), GUN[2], r=0)


def sable_pointer(paper):
    pointer(paper, "-17,3 -4,-1 23,-1 17,14 -17,9", SABLE, SABLE, [("-8,4 14,3 13,6 -8,6", APEX[0])])


def lantern_beam(paper):
    pointer(paper, box(-13, -1, 21, 14), BRASS, LINEN, bands(LINEN[0], -10, 16)).dot(4, 6.4, 7.4, GUN[2]).glint(
        4, 6.4, 7
    )


# --- lamps ---------------------------------------------------------------------------
def torch(paper, ramp, head, half, glass, back=16):
    clamp(paper, -3, 13, -8)
    tube(paper, -6, back, 6, ramp, bands(ramp[2], 3, 7, 11, wide=1.4), 5, 2)
    paper.lying(f"-18,{5 - half} -12,{5 - half} -3,-1 -3,11 -12,{5 + half} -18,{5 + half}", head, 1, 9)
    return mouth(paper, -18, half, BRASS, glass, 5)


def door_lamp(paper):
    torch(paper, CYAN, STEEL, 10, BONE[0])


def bicycle_lamp(paper):
    clamp(paper, -5, 11, -10).line("12,8 20,12 14,19 22,22", COPPER[1], 1.6)
    mouth(
        paper.lying("-17,-6 2,-6,12 17,7,5 2,20,12 -17,20", STEEL, 2, 13, bands(CYAN[1], -12)),
        -17,
        13,
        LINEN,
        LAMP[0],
        7,
    )


def grow_lamp(paper):
    torch(paper, OLIVE, OLIVE, 13, WOOL[0], 19).flat("4,11 9,22,4 20,23 16,12,4", LIME[1]).line(
        "5,11 17,21", LIME[2], 1
    )


def signal_lamp(paper):
    clamp(paper, -7, 11, -11).lying("-24,-8 -10,-5 15,-5 15,21 -16,21 -16,-1", BLUED, 0, 15, r=2)
    mouth(paper, -16, 11, STEEL, LAMP[0], 9).dot(3, 3, 4, RUST[1]).dot(3, 13, 4, LIME[1])


def pocket_lantern(paper):
    clamp(paper, -12, 6, -9).flat("-15,3 9,3 6,21 -12,21", LAMP[0]).glint(-3, 12, 8, CYAN[1])
    for bar in ("-15,3 -12,21", "9,3 6,21"):
        paper.line(bar, BRASS[2], 2.4)
    paper.upright("-10,-3 4,-3 13,4 -19,4", BRASS, -9, 3).upright("-14,20 8,20 4,26 -10,26", BRASS, -9, 3)


# --- at the muzzle -------------------------------------------------------------------
def thread(paper, ramp=BRASS):
    return tube(paper, -8, 2, 6, ramp, bands(ramp[2], -3.4, -1, wide=1), r=0.8)


def muffler(paper):
    wraps = [(f"{x},-12 {x + 5},-12 {x + 2},12 {x - 3},12", LINEN[k % 2]) for k, x in enumerate((-33, -28, -23))]
    mouth(tube(thread(paper), -48, -5, 10, BLUED, [*wraps, *bands(CYAN[1], -12)], r=2.4), -47.6, 10, STEEL)


def tea_cosy(paper):
    mouth(tube(thread(paper), -48, -5, 7, STEEL), -48, 7, STEEL)
    knit = [(f"{x},-16 {x + 4},-16 {x + 8},0 {x + 4},16 {x},16 {x + 4},0", LINEN[0]) for x in (-37, -27, -17)]
    paper.lying("-42,-9 -24,-16,16 -6,-9 -6,9 -24,16,16 -42,9", WOOL, -6, 7, knit, r=2).rivet(-24, -17, LINEN, 4.6)


def drainpipe(paper):
    mouth(tube(thread(paper), -60, -5, 8, OLIVE), -60, 8, OLIVE)
    for x in (-47, -19):
        tube(paper, x, x + 7, 10.4, STEEL).rivet(x + 3.5, 0, BRASS, 2)


def sable_muffler(paper):
    slots = [(f"{x},-2 {x + 6},-2 {x + 4},2 {x - 2},2", APEX[0]) for x in (-42, -32, -22)]
    thread(paper, STEEL).lying("-54,-5 -46,-10 -5,-10 -5,10 -40,12 -54,4", SABLE, -5, 5, slots)


def library_muffler(paper):
    mouth(tube(thread(paper, LINEN), -52, -5, 11, BRASS, [(box(-43, -12, -14, 12), CYAN[2])], r=3), -51.6, 11, BRASS)
    for k, x in enumerate(range(-39, -15, 5)):
        for y in (-6, 0, 6) if k % 2 == 0 else (-3, 3):
            paper.dot(x, y, 1.6, BRASS[0])


def brake(paper):
    thread(paper).lying("-30,-7 -27,-11 -9,-11 -5,-7 -5,7 -9,11 -27,11 -30,7", STEEL, -6, 6)
    for x in (-26, -17):
        paper.flat(f"{x + 2},-7 {x + 7},-7 {x + 5},0 {x + 7},7 {x + 2},7 {x},0", GUN[2], r=0.8)


def funnel(paper):
    thread(paper).lying("-34,-17 -28,-17 -13,-5 -6,-5 -6,5 -13,5 -28,17 -34,17", LINEN, -4, 6, bands(CYAN[1], -29))
    mouth(paper, -34, 17, LINEN).line("-22,12 -19,20 -12,16 -15,7", STEEL[1], 2, 4)


def can_opener(paper):
    paper.lying("-14,6 -14,16 -34,18 -48,8,.2 -34,11 -30,6", STEEL, 12).flat(
        "-14,-6 -18,-15 -38,-14,.2 -30,-6", STEEL[0]
    )
    mouth(tube(thread(paper), -32, -5, 8, COPPER), -32, 8, STEEL).rivet(-20, 12, BRASS, 2.6)


def post_horn(paper):
    paper.line(oval(-15, 9, 10), COPPER[2], 5.4, closed=True).line(oval(-15, 8.4, 10), BRASS[1], 3.6, closed=True)
    thread(paper, STEEL).lying("-40,-16 -30,-4,14 -6,-3.4 -6,3.4 -30,4,14 -40,16", BRASS, -2, 3)
    mouth(paper, -40, 16, BRASS, COPPER[2]).flat("-17,18 -13,18 -11,28 -19,28", CYAN[1])


def organ_pipes(paper):
    thread(paper, LINEN)
    for y, long in ((-10, 32), (10, 39), (0, 47)):
        mouth(tube(paper, -long, -7, 5.2, BRASS, y=y), -long, 5.2, BRASS, y=y)
        paper.flat(f"-22,{y} -17,{y - 3} -17,{y + 3}", GUN[2], r=0.3)
    tube(paper, -13, -6, 16.6, CYAN)


# --- launchers -----------------------------------------------------------------------
def breech(paper, ramp=STEEL):
    clamp(paper.line("-4,20 -4,31 11,31 11,18", BLUED[1], 2.4, 3), -34, 10, -5)
    return tube(paper, -10, 16, 10, ramp, y=11)


def parcel_tube(paper):
    card = brightened("sand", 0.8)
    seams = [(f"{x},0 {x + 1.4},0 {x - 6.6},24 {x - 8},24", card[2]) for x in (-42, -12)]
    mouth(tube(breech(paper), -54, -6, 11, card, seams, 12), -54, 11, LINEN, y=12)
    paper.flat(box(-38, 6, -21, 17), BONE[0]).flat(box(-27, 8, -23, 13), CYAN[1])


def pneumatic_tube(paper):
    mouth(tube(breech(paper), -56, -6, 11, OLIVE, bands(OLIVE[2], -48, -43, -38), 12), -56, 11, STEEL, y=12)
    paper.dot(-21, 14, 9, COPPER[1]).dot(-21, 14, 6.6, BONE[0]).line("-21,14 -17,10", RUST[1], 1.6)


def express_tube(paper):
    breech(paper)
    for y, left in ((22, -50), (8, -58)):
        mouth(tube(paper, left, -6, 7.4, CANVAS, bands(CYAN[0], -40, -35), y), left, 7.4, STEEL, y=y)
    paper.upright(box(-22, 0, -15, 30), STEEL, -20)


def sable_tube(paper):
    breech(paper, SABLE).lying("-52,6 -66,13,6 -52,20", APEX, 11, 15)
    paper.lying("-56,2 -6,1 -6,22 -46,25 -56,22", SABLE, 7, 18, [("-44,11 -16,10 -18,14 -44,14", APEX[0])])


def special_delivery(paper):
    edge = [(f"{x},0 {x + 5},0 {x - 1},30 {x - 6},30", CYAN[1]) for x in (-38, -28, -18)]
    tube(breech(paper, BRASS), -50, -6, 13, LINEN, edge, 14)
    mouth(paper.lying("-62,-3 -48,0 -48,28 -62,31", BRASS, 8, 20), -62, 17, BRASS, y=14)


# `tilt` is how the icon lies, and `beams` are the colours of what each grade sends out to the left.
Kind = namedtuple("Kind", "grades tilt beams", defaults=(None,))
MAGAZINES = Kind((long_magazine, twin_magazine, drum_magazine, glass_magazine, carousel), 14)
LASERS = Kind(
    (laser, spirit_level, parcel_scanner, sable_pointer, lantern_beam),
    30,
    (RUST[1], LIME[1], CYAN[0], APEX[1], LAMP[0]),
)
LAMPS = Kind(
    (door_lamp, bicycle_lamp, grow_lamp, signal_lamp, pocket_lantern), 20, (LAMP[1], LAMP[0], WOOL[0], LAMP[1], None)
)
KINDS = (
    MAGAZINES,
    Kind((fore_grip, slant_grip, door_handle, bipod, banister), 8),
    Kind((wire_stock, cushion_stock, tool_stock, spring_stock, strand_stock), 10),
    Kind((notch_sight, ring_sight, reading_glass, survey_scope, star_glass), 12),
    LASERS,
    LAMPS,
    Kind((muffler, tea_cosy, drainpipe, sable_muffler, library_muffler), 38),
    Kind((brake, funnel, can_opener, post_horn, organ_pipes), 20),
    Kind((parcel_tube, pneumatic_tube, express_tube, sable_tube, special_delivery), 28),
)


def icon(paper, kind, grade):
    """A part as it lies in a cell: tilted, and switched on."""
    tilted, beam = paper.placed(0, 0, kind.tilt), kind.beams and kind.beams[grade]
    if beam and kind is LASERS:
        tilted.line("-18,6 -33,6", beam, 2.6).glint(-33, 6, 7, beam).glint(-33, 6, 3.6, BONE[0])
    elif beam:
        tilted.flat("-18,-3 -33,-10 -37,6,9 -33,22 -18,15", beam, opacity=0.6)
    kind.grades[grade](tilted)
