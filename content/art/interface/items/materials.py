"""Icons of what things are made from, and of the stamps that pay for them."""
import math

from figures.people.gunsmith import BLUED, BRASS, STEEL, brightened
from interface.items.paper import CANVAS, COPPER, CYAN, LEATHER, LINEN, OLIVE
from kit.palette import INK, ramps
from kit.shapes import box, join, oval

AMBER, APEX, BONE, CLAY, GUN, LAMP, LIME, PLUM, SNOW, WATER = ramps(
    "amber apex bone clay gun lamp lime plum snow water"
)


def cog(x, y, radius, teeth=8):
    tooth = (0, 0.76), (0.12, 1), (0.42, 1), (0.54, 0.76)
    around = [(2 * math.pi * (k + along) / teeth, radius * out) for k in range(teeth) for along, out in tooth]
    return join((x + out * math.cos(angle), y + out * math.sin(angle)) for angle, out in around)


def scrap(paper):
    rust = ("-26,-2 -17,-6 -13,2 -18,12 -26,12", CLAY[1]), ("-3,-26 10,-26 8,-15 2,-13", CLAY[0])
    folds = [(f"{x},-26 {x + 3},-26 {x - 1},20 {x - 4},20", STEEL[2]) for x in (-14, -5, 4)]
    paper.sheet(
        "-21,-17 -9,-23 -5,-18 1,-24 12,-20 9,-9 13,-3 6,15 -24,11 -20,0 -24,-6", STEEL[1], [*folds, *rust], r=0.4
    )
    paper.lying(cog(9, 7, 17), COPPER, -2, 13, r=0.7).dot(9, 7, 7.4, COPPER[2]).dot(9, 7, 4.2, GUN[2])
    bolt = paper.placed(-11, 17, 14)
    threads = [(f"{x},-4 {x + 1},-4 {x + 2.4},4 {x + 1.4},4", BLUED[2]) for x in (0, 3, 6, 9)]
    bolt.lying(box(-8, -3, 12, 3), STEEL, -1, marks=threads, r=0.6).lying(box(-13, -6, -7, 6), STEEL, -3, 2.4, r=0.8)


def cloth(paper):
    """A rolled curtain, with its frayed end hanging out."""
    ramp = brightened("water", 0.9)
    folds = [(f"{x},-6 {x + 1},-6 {x - 2},28 {x - 7},28", ramp[2]) for x in (-7, 6, 19)]
    hem = ("-30,16 30,8 30,11 -30,19", BONE[0]), ("-30,12.6 30,4.6 30,5.8 -30,13.8", BONE[0])
    paper.sheet(
        "-17,-2 21,-13 22,4 26,17 19,16 16,21 10,18 5,24 -1,20 -6,25 -12,22 -21,25 -17,10", ramp[1], [*folds, *hem], r=1
    )
    roll = paper.placed(0, -10, -14)
    stripes = [(f"{x},-11 {x + 3},-11 {x + 6},0 {x + 3},11 {x},11 {x + 3},0", BONE[0], 5) for x in (-9, 9)]
    roll.lying("-19,-10 22,-10,5 26,0,7 22,10,5 -19,10", ramp, -4, 6, stripes).dot(-19, 0, 7, ramp[0], 10.2)
    roll.line("-19,1 -17,-3 -15,2 -19,7 -24,0 -20,-8 -15,-6", ramp[2], 1.2, 6)


def wire(paper):
    spool = paper.placed(-3, 0, -14)
    spool.lying(oval(0, 16, 19, 7.4), STEEL, shade=17, r=4)
    turns = [(f"-15,{y} 0,{y + 3} 15,{y} 15,{y + 1} 0,{y + 4} -15,{y + 1}", COPPER[2]) for y in range(-11, 14, 4)]
    spool.upright("-14,-14 14,-14 14,15 0,19,9 -14,15", COPPER, -8, 5, turns)
    spool.lying(oval(0, -15, 19, 7.4), STEEL, light=-12, r=4).dot(0, -15.6, 4.4, GUN[2], 2)
    paper.line("10,-1 21,0 25,9 18,14 16,8 24,8 24,22", COPPER[0], 1.8, r=6)


def resin(paper):
    gold = LAMP[0], LAMP[1], AMBER[1]
    paper.placed(7, -12, 28).upright(box(-2, -14, 2, 10), LEATHER, -0.6)
    paper.upright(
        "-17,-9 17,-9 20,4 15,22 -15,22 -20,4", brightened("clay"), -9, 10, [(box(-22, 12, 22, 14), CLAY[2])], r=4
    )
    paper.lying(oval(0, -9, 19, 6.4), brightened("clay"), light=0, r=4).dot(0, -9, 16, gold[2], 4.6)
    paper.sheet(
        "-15,-9 0,-12 15,-10 14,2 10,3 9,-2 5,-1 5,14 -1,14 -1,1 -6,0 -6,7 -12,7 -12,-3",
        gold[1],
        [("-16,-10 16,-12 10,-7 -8,-6", gold[0])],
        0,
        r=3,
    )
    paper.line("3,1 3,10", gold[0], 1.2).flat("2,16 4.8,21 2,24 -.8,21", gold[1], r=1.8).flat(
        "4,-13 8,-11 6,-8 2.4,-9", LEATHER[1]
    )


def plate(paper):
    for x, y, ramp in ((3, 8, BLUED), (-1, -3, STEEL)):
        one = paper.placed(x, y, -8)
        one.sheet("-22,13 -17,-14 22,-14 22,-10 17,17 -22,17", ramp[2], rim=0, r=0.8)
        paint = (
            ("-30,3 30,3 30,8 -30,8", WATER[1]),
            ("2,-20 11,-20 -5,3 -14,3", ramp[0]),
            ("14,-20 17,-20 1,3 -2,3", ramp[0]),
        )
        one.sheet("-22,13 -17,-14 22,-14 17,13", ramp[1], paint if ramp is STEEL else ())
        for rivet in ((-13, -10), (2, -10), (17, -10), (-17, 10.4), (-2, 10.4), (13.4, 10.4)):
            one.rivet(*rivet, (BONE[0], None, GUN[1]))


def cord(paper):
    rope = brightened("straw", 0.8)
    hank = paper.placed(0, -1, 38)
    hank.line("2,0 12,6 17,14 23,12", rope[2], 4.4).line("2,0 12,6 17,14 23,12", rope[1], 3)
    for wide, high in ((13, 26), (8.6, 22), (4.2, 18)):
        loop = join(
            (
                (0, -high),
                (wide, -high * 0.72),
                (wide * 0.5, 0),
                (wide, high * 0.72),
                (0, high),
                (-wide, high * 0.72),
                (-wide * 0.5, 0),
                (-wide, -high * 0.72),
            )
        )
        hank.line(loop, rope[2], 5, 12, True).line(loop, rope[0], 3.4, 12, True)
        hank.twist(loop, rope[1], 3.4, 12)
    for y in (-6, -2, 2, 6):
        hank.line(f"-8,{y + 1} 8,{y - 1}", rope[2], 4.8).line(
            f"-8,{y + 0.7} 8,{y - 1.3}", LINEN[0] if y < 0 else rope[0], 3.2
        )


def battery(paper):
    """The Cell, half full."""
    cell = paper.placed(0, 0, 16)
    cell.upright(box(-5, -25, 5, -18), BRASS, -2, 2)
    bands = (box(-16, -21, 16, -14), STEEL[0]), (box(-16, 18, 16, 24), STEEL[1]), (box(-16, -21, -7, -14), STEEL[1])
    cell.upright(box(-13, -20, 13, 23), brightened("water", 0.9), -7, 8, bands, r=2.4).flat(
        box(-6, -10.6, 7, 15), INK, r=1.4
    )
    for k in range(4):
        cell.flat(box(-4, -8.6 + 5.7 * k, 5, -4.2 + 5.7 * k), CYAN[0] if k > 1 else GUN[2], r=0.6)


def shell(paper):
    """Off a briar's back: thorny scales that overlap, with the sap still between them."""
    horn = brightened("heather", 0.7)
    back = paper.placed(0, 0, 32)
    for y, scale in ((17, 0.62), (7, 0.86), (-5, 1), (-16, 0.84)):
        one = back.placed(0, y, 0, scale)
        for side in (-1, 1):
            one.flat(f"{side * 13},-6 {side * 26},7 {side * 15},3", BONE[side < 0], r=0.2)
        one.flat("-17,4 17,4 9,12.6 0,18 -9,12.6", LIME[1], r=1)
        one.upright(
            "-17,-9,9 0,-14,12 17,-9,9 19,4 9,9.4 0,15 -9,9.4 -19,4",
            horn,
            -8,
            0,
            [("10,-16 22,-16 22,12 8,12", horn[1])],
            r=0.5,
        )


def shard(paper):
    """Sable Glass. Black wouldn't show, so it mirrors the evening."""
    for x, y, angle, scale in ((13, 8, 30, 0.66), (-5, 0, -10, 1)):
        facets = (
            ("5,-29 18,-6 4,1", SNOW[0]),
            ("4,1 18,-6 10,22", APEX[1]),
            ("4,1 10,22 -5,27", APEX[2]),
            ("4,1 -5,27 -17,8", GUN[1]),
            ("-14,3 3,-18 3.6,-13 -13,8", APEX[0]),
            ("-7,5 3,-7 3.4,-5 -6,6", APEX[0]),
        )
        paper.placed(x, y, angle, scale).sheet("-15,8 -10,-12 5,-27 14,-6 10,20 -5,25", BLUED[1], facets, r=0.2)
    paper.glint(16, -16, 6)


def strand(paper):
    """A twist of the cable, frayed where it was cut."""
    cable = paper.placed(0, 0, -42)
    for y, tone in ((-10, SNOW[1]), (-4, CYAN[0]), (2, SNOW[0]), (9, CYAN[1])):
        cable.line(f"12,{y * 0.4} 21,{y * 0.5} {29 - abs(y) * 0.3},{y * 1.2}", tone, 2.2)
    for k, x in enumerate(range(-22, 14, 6)):
        cable.lying(
            f"{x - 3},7 {x + 4},-7 {x + 10},-7 {x + 3},7",
            CYAN if k % 3 == 1 else brightened("snow"),
            -3,
            3,
            r=2.4,
            rim=0.6,
        )
    cable.lying(box(-27, -8, -18, 8), BRASS, -4, 3, [(box(-23.4, -9, -22, 9), AMBER[1])])
    paper.glint(-12, -13, 6).glint(15, 13, 4, CYAN[0])


def brass(paper):
    """A bell from some counter, and the ingot that it will become."""
    paper.sheet(
        "-25,22 -21,8 -15,3 22,3 26,16 20,22",
        BRASS[1],
        [("-21,8 -15,0 24,0 22,3 17,8", BRASS[0]), ("17,8 22,3 28,16 20,24", BRASS[2])],
        r=0.6,
    )
    paper.flat(box(-13, 12.6, 9, 17.4), BRASS[2]).flat(box(-11, 14.4, 7, 15.6), BRASS[0], r=0)
    bell = paper.placed(0, 1)
    bell.upright(box(-1.6, -24, 1.6, -16), BRASS, 0).lying(box(-5, -26, 5, -22.6), BRASS, -24)
    bell.upright("-17,1,0 -16,-9,6 -8,-17,6 8,-17,6 16,-9,6 17,1,0", BRASS, -7, 7, [("2,-15 6,-13 9,-6 6,-6", BONE[0])])
    bell.lying(box(-19, 0, 19, 4.4), brightened("umber"), 2).glint(17, -15, 6)


def sealwort(paper):
    """Asleep in a frosted jar."""
    glass = brightened("snow")
    paper.upright("-12,-17 12,-17 18,-9 18,20 14,24 -14,24 -18,20 -18,-9", glass, -12, 13, r=3)
    paper.flat("-10,-13 10,-13 15,-8 15,19 12,21 -12,21 -15,19 -15,-8", WATER[2], r=3)
    paper.lying("-15,7 -6,4 5,8 15,5 15,19 12,21 -12,21 -15,19", LIME, 9, 17, r=3, rim=0)
    paper.line("-1,8 -4,-1 0,-9 7,-7 6,-1 2,-2", LIME[0], 2.6, r=5).flat("-4,2 -11,0 -11,-6 -5,-4", LIME[1], r=2)
    paper.dot(-7, 14, 1.6, LIME[0]).dot(6, 15, 2.2, LIME[0]).line("12,-6 12,1", glass[0], 1.4)
    paper.upright(box(-14, -24, 14, -16), BRASS, -8, 8, r=0.8)
    paper.upright("-15,-26 15,-26 15,-22 12,-22 10,-13 8,-22 -3,-22 -5,-17 -7,-22 -15,-22", glass, -9, 6, r=0.8)
    paper.glint(-20, -12, 5).glint(21, 13, 4.4)


def stamp(paper, ramp):
    corners = (-14, -17), (14, -17), (14, 17), (-14, 17), (-14, -17)
    notch = (-0.24, 0), (-0.14, 0.26), (0.14, 0.26), (0.24, 0)
    edge = []
    for (x, y), (to_x, to_y) in zip(corners, corners[1:]):
        teeth = 5 if y == to_y else 6
        dx, dy = (to_x - x) / teeth, (to_y - y) / teeth
        steps = [(0, 0)] + [(k + along, deep) for k in range(1, teeth) for along, deep in notch]
        edge += [(x + dx * along - dy * deep, y + dy * along + dx * deep) for along, deep in steps]
    paper.placed(0.8, 0.8).flat(join(edge), BONE[2])
    paper.flat(join(edge), BONE[0]).lying(box(-10, -13, 10, 13), ramp, shade=6, r=0.2, rim=0)
    paper.glint(1.6, -5, 6.6, BONE[0]).flat("-7,13 -.6,2 .6,2.4 -4.6,13", BONE[0], r=0)


def card(paper):
    """Stamps, which show the Lantern at the top of the Stair."""
    stamp(paper.placed(8, -3, 16, 1.08), COPPER)
    stamp(paper.placed(-6, 3, -12, 1.08), CYAN)


def circuit(paper):
    board = paper.placed(0, 0, -10).lying("-22,-13 -17,-18 22,-18 22,18 -22,18", OLIVE, shade=9)
    for y in (-6, 0, 6):
        board.line(f"-17,{y * 1.6} -12,{y * 1.6} -9,{y} 9,{y} 12,{y * 1.6} 17,{y * 1.6}", BRASS[1], 1.4, 0)
        board.dot(-17, y * 1.6, 1.9, BRASS[0]).dot(17, y * 1.6, 1.9, BRASS[0])
    board.flat(box(-8, -9, 8, 9), GUN[2], r=1).flat(box(-4, -4.6, 4, 4.6), CYAN[0])


def fuel(paper):
    paper.placed(-12, -19, -35).upright(box(-4, -5, 4, 4), BRASS, -1)
    paper.upright("-18,-11 -8,-22 18,-22 18,24 -18,24", OLIVE, -12, 13, r=3).flat(box(-3, -18, 13, -13), GUN[2], r=2)
    paper.line("-9,-4 10,17", OLIVE[2], 2.6).line("10,-4 -9,17", OLIVE[2], 2.6).flat(
        "0,-3 7,8,5 0,14,5 -6,8,5", LAMP[1]
    )


def piston(paper):
    """The leg muscle of a walker."""
    ram = paper.placed(0, 0, 45).upright(box(-3.4, -24, 3.4, 0), LINEN, -1.4, 1.4, r=0.4)
    for y in (-26, 27):
        ram.upright(oval(0, y, 7.4), STEEL, -3, 4, r=3).dot(0, y, 3, GUN[2])
    ram.line("8,-1 16,0 16,17 8,17", COPPER[1], 2.6, 5)
    stripes = [(f"-12,{y} 12,{y - 7} 12,{y - 3} -12,{y + 4}", GUN[2]) for y in (6, 14, 22)]
    ram.upright(box(-9, -4, 9, 21), brightened("amber", 0.8), -5, 5, stripes)
    for y in (-8, 18):
        ram.upright(box(-11, y, 11, y + 5.4), STEEL, -6, 6)


def letter(paper):
    envelope = paper.placed(0, 0, -12)
    edge = [(f"{x},13 {x + 4},13 {x + 2},17 {x - 2},17", CYAN[1]) for x in range(-21, 24, 8)]
    envelope.sheet(
        box(-24, -16, 24, 16), BONE[1], [("-24,-16 24,-16 0,6", BONE[2]), ("-24,-18 24,-18 0,4", BONE[0]), *edge]
    )
    envelope.dot(0, 3, 5, PLUM[1]).glint(0, 3, 3.4, PLUM[0])


def parcel(paper):
    wrap = brightened("sand", 0.8)
    sides = ("-24,-10 0,-24 24,-10 0,0", wrap[0]), ("-26,-11 0,0 0,26 -26,26", wrap[2])
    paper.sheet("-23,-11 0,-21 23,-11 23,13 0,24 -23,13", wrap[1], sides)
    paper.line("-12,18 -12,-5.4 11,-16", BONE[0], 1.6, 0).line("12,18 12,-5.4 -11,-16", BONE[0], 1.6, 0)
    paper.line("0,-11 -8,-23 -1,-25 0,-11 4,-24 10,-20 0,-11", BONE[0], 1.4).flat(
        "15,-3 20.6,-5.4 20.6,2 15,4.4", CYAN[1]
    )


def radio(paper):
    paper.upright(box(7, -26, 10, -12), STEEL, 8).upright(box(-10, -18, -3, -12), BRASS, -8)
    paper.upright(box(-15, -14, 15, 24), CANVAS, -10, 11, r=3).flat(box(-8, -9, 9, 0), CYAN[0], r=1)
    for y in (6, 11, 16):
        paper.line(f"-7,{y} 8,{y}", GUN[2], 2.2)


ICONS = (
    scrap,
    cloth,
    wire,
    resin,
    plate,
    cord,
    battery,
    shell,
    shard,
    strand,
    brass,
    sealwort,
    card,
    circuit,
    fuel,
    piston,
    letter,
    parcel,
    radio,
)
