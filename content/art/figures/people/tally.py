"""The Tally: draped cloth, patched plates, ragged hems."""
from figures.people.guns import hinge, scatter_gun, scrap_rifle
from figures.people.human import WIDE, arms, face, feet, free, hands, human, legs, torso
from kit.palette import INK, RAMPS
from kit.shapes import box, oval

BONE, SLATE, GUN, HIDE, SKIN, UMBER, RUST, GRASS = (
    RAMPS[k] for k in "bone slate gun hide skin umber rust grass".split()
)


def clerk(name="clerk"):
    """The ledger is his breastplate and the forms are his pack: one knows him by the white on his chest."""
    figure = human(name, "scav", dict(hip=(0, -50), body=-3, foot_r=(-13, -9, 0), foot_l=(12, -5, 0)))
    legs(figure, HIDE, GUN, UMBER, 0.9)
    feet(figure, UMBER)
    arms(figure, HIDE, UMBER, 0.92)
    hands(figure, UMBER)
    torso(figure, HIDE)
    pack = figure.part("pack", "body")  # rolls of forms
    for x, top, lean in ((10, -60, 3), (15, -66, 6), (20, -56, 9)):
        pack.sheet(
            f"{x-3},-14 {x-3+lean},{top} {x+2.6+lean},{top} {x+2.6},-14",
            BONE[0],
            [(f"{x},-14 {x+lean},{top-2} {x+8+lean},{top-2} {x+8},-14", BONE[1], 0)],
            0.7,
            r=0.6,
        )
    pack.sheet("6,-33 24,-33 23,-12 7,-10", RUST[1], [("4,-22 28,-23 28,-6 4,-6", RUST[2], 0)], r=1)
    vest = figure.part("vest", "body")
    vest.sheet(
        "-10,-12 8,-13 11,4 7,0 4,8 0,1 -4,7 -7,0 -11,4",
        RUST[1],
        [("-14,-8 14,-9 14,-5 -14,-4", RUST[2]), ("-1,-12 2,-12 4,9 -1,9", RUST[2])],
        0.8,
        r=0.5,
    )
    vest.sheet(  # open at today's page
        "-14,-35 -3,-32 9,-36 9.6,-12 -3,-8.6 -13.6,-11.4",
        BONE[0],
        [("-18,-40 -3,-40 -3,-4 -18,-4", BONE[1], 0), ("-4,-40 -2,-40 -2,-4 -4,-4", HIDE[2], 0)],
        r=0.5,
    )
    for y in (-28, -23.6, -19.2, -14.8):
        vest.flat(f"-12,{y-2} -5,{y} -5,{y+1.3} -12,{y-.7}", BONE[2], r=0).flat(
            f"-.6,{y} 7,{y-2.6} 7,{y-1.3} -.6,{y+1.3}", RUST[1] if y == -19.2 else BONE[2], r=0
        )
    face(figure, SKIN, UMBER[2]).flat("-8.4,-9.4 3,-11 4,-3 -2,-.6 -5.6,-1 -8,-5", RUST[2], r=0.8)
    headgear = figure.part("headgear", "head")  # head wrap and goggles
    headgear.sheet(
        "-8.6,-14 -9.2,-19 -5.6,-23.6 1,-25 7.6,-22.4 9.8,-17 9.2,-8 6,-3 2.4,-4 3.4,-10 1.6,-13.4",
        BONE[2],
        [
            ("-10,-17 -2,-19 10,-15.4 10,-12.4 -2,-15.6 -10,-13.8", HIDE[1]),
            ("-8,-21 2,-22 10,-19 10,-17 0,-20 -9,-18.6", HIDE[1]),
        ],
        1,
        r=1,
    )
    headgear.flat("-8.8,-13.6 3,-14.2 3,-9.6 -8.6,-9.4", GUN[2], r=0.8).flat(
        "-4.6,-13.2 -.4,-13.4 -.6,-10.2 -4.4,-10.2", RUST[0], r=0.8
    ).flat("-8,-13 -6,-13 -6,-10.2 -7.8,-10.2", RUST[0], r=0.6)
    headgear.flat("-1,-14 0,-16 16,-25 17,-23.6", BONE[0], r=0)  # the pencil behind his ear
    figure.part("collar", "body", (-1, -36), 3).sheet(
        "-8,-2 4,-6 9,-2 10,5 2,7 -7,4 -10,1", RUST[1], [("-12,1.4 11,-1 11,10 -12,10", RUST[2])], 0.7, r=0.9
    )
    return figure.wear(scrap_rifle)


def collector(name="collector"):
    """A long dark coat under a hill of sacks: what he took today."""
    figure, k = human(name, "scav", WIDE), 1.1
    legs(figure, SLATE, GUN, UMBER, 1.06)
    feet(figure, UMBER)
    coat = (SLATE[1], SLATE[2], INK)
    arms(figure, coat, HIDE, k)
    hands(figure, HIDE)
    torso(figure, coat, k)
    pack = figure.part("pack", "body")
    pack.sheet(
        "12,-52 17,-58 14,-62 22,-61 27,-63 25,-57 33,-48 34,-36 26,-28 12,-30 7,-42",
        HIDE[0],
        [("4,-40 38,-42 38,-20 4,-20", HIDE[1]), ("14,-58 27,-58.6 27,-56 15,-55", RUST[1], 0)],
        r=2,
    )
    pack.sheet(
        "8,-34 22,-37 34,-31 37,-18 30,-6 14,-5 7,-14",
        HIDE[1],
        [("4,-18 40,-20 40,0 4,0", HIDE[2]), ("17,-28 28,-29 28,-19 17,-18", RUST[1], 0)],
        r=3,
    )
    skirts = figure.part("belt", "hip")
    skirts.sheet(
        "-11,-8 11,-9 19,22 23,37 16,33 13,39 8,30 3,-1 -4,0 -9,33 -14,28 -19,34 -18,18",
        SLATE[2],
        [("4,-10 12,-10 16,40 10,40", SLATE[1]), ("-14,0 -7,0 -12,36 -22,36", INK), ("2,0 6,0 12,34 8,32", RUST[2])],
        r=0.6,
    )
    skirts.flat("-11.4,-9 11.4,-10.4 12,-5.6 -11.8,-4.2", RUST[1], r=0.4)
    face(figure, SKIN, UMBER[2]).flat("1,-10 6,-12 6,-4 2,-3", UMBER[2])
    headgear = figure.part("headgear", "head")  # welded mask with fins
    headgear.sheet(
        "4,-23 9,-31 11,-21 17,-24 12,-13 6,-12", RUST[1], [("8,-20 20,-26 14,-10 6,-10", RUST[2])], 0.8, r=0.2
    )
    headgear.sheet(
        "-10.4,-13 -9.4,-20 -4,-24.4 4,-24.4 9,-20 10,-12 8,-4 2,0 -6,1 -9.6,-4",
        GUN[1],
        [("-1,-26 -12,-26 -12,4 -3,4 -1,-8", GUN[0]), ("-12,-7.6 12,-8.4 12,4 -12,4", GUN[2])],
        1,
        r=0.9,
    )
    headgear.flat("-9.8,-14.4 1.6,-15.4 1.6,-11.8 -9.6,-10.8", INK, r=0.2).flat(
        "-6,-13.8 -1.4,-14.2 -1.4,-12.6 -6,-12.2", RUST[0], r=0.1
    )
    headgear.flat("-7.6,-6 -6.2,-6 -6.2,-1.4 -7.6,-1.8", INK, r=0).flat("-5,-6 -3.6,-6 -3.6,-1 -5,-1.2", INK, r=0).flat(
        "-2.4,-6 -1,-6 -1,-1.4 -2.4,-1.2", INK, r=0
    )
    figure.pens["upper_arm_l"].sheet(  # shoulder cut from a tyre
        "-7,-1 -3,-7 4,-7 8,-1 7,8 -6,9",
        GUN[2],
        [("-5,-3 0,-6 6,-2 5,1 0,-2.4 -5,1", GUN[1]), ("-6,3 0,0 6,4 6,7 0,3 -6,7", GUN[1])],
        r=1.2,
    )
    return figure.wear(scatter_gun)


def bailiff(name="bailiff"):
    """Dressed in a door, behind a letter box; the chair on his back was somebody's."""
    figure, k = human(name, "scav", WIDE), 1.3
    legs(figure, UMBER, GUN, HIDE, 1.2)
    feet(figure, GUN)
    arms(figure, SKIN, HIDE, k)
    hands(figure, UMBER, 1.2)
    torso(figure, UMBER, k)
    pack = figure.part("pack", "body")  # the chair
    for spec, tone in (
        ("22,-14 25,-14 28,-62 25,-62", 2),
        ("13,-10 16,-10 14,18 11,18", 2),
        ("35,-13 38,-13 40,13 37,13", 2),
        ("13,-57 27,-59 27,-52 13,-50", 1),
        ("13,-45 26,-47 26,-42 13,-40", 1),
        ("10,-10 13.4,-10 16.4,-60 13,-60", 1),
        ("27,-8 30.4,-8 31,18 27.6,18", 1),
    ):
        pack.flat(spec, HIDE[tone], r=0)
    pack.sheet(
        "9,-14 22,-18 40,-15 40,-11 29,-6 9,-10", HIDE[1], [("6,-10 29,-9.6 44,-14 44,-4 6,-4", HIDE[2], 0)], 0.8, r=0.3
    )
    vest = figure.part("vest", "body")
    vest.sheet(
        "-12,-8 12,-10 14,2 11,15 6,5 2,16 -3,4 -8,13 -12,3",
        RUST[1],
        [("-15,-3 16,-5 16,20 2,20 0,2 -15,0", RUST[2])],
        0.7,
        r=0.4,
    )
    vest.sheet(
        "-15,-33 -10,-38 11,-39 15,-34 14.6,-9 -14,-7",
        HIDE[1],
        [
            ("-18,-42 -5,-42 -5,-4 -18,-4", HIDE[2], 0),
            ("4,-42 5.2,-42 5.2,-4 4,-4", HIDE[2], 0),
            ("-18,-31 18,-33 18,-28 -18,-26", GUN[1], 0),
            ("-18,-16 18,-18 18,-13 -18,-11", GUN[1], 0),
        ],
        1.1,
        r=0.5,
    )
    vest.flat("-1.6,-25 2.4,-25.3 2.4,-18 -1.6,-17.7", BONE[1], r=0.4).flat(
        "-.2,-23.4 1,-23.4 1.6,-19.6 -.8,-19.6", INK, r=0.2
    )  # keyhole
    face(figure, SKIN, UMBER[2])
    headgear = figure.part("headgear", "head")
    headgear.sheet(
        "-11.4,-1 -12,-19 -8,-25.4 7,-26 11.4,-20 11,-3 6,1 -8,2",
        RUST[1],
        [
            ("-14,-28 -3,-28 -3,4 -14,4", RUST[2], 0),
            ("-14,-5 14,-6.4 14,4 -14,4", RUST[2], 0),
            ("-14,-30 14,-30 14,-21.6 -14,-20.6", GUN[1], 0),
        ],
        1.1,
        r=1,
    )
    headgear.sheet(
        "-13,-17.6 4,-18.4 4,-8.6 -12.6,-7.8", GUN[1], [("-16,-12 8,-13 8,-4 -16,-4", GUN[2], 0)], 0.6, r=0.6
    )
    headgear.flat("-11.6,-15.4 2.4,-16 2.4,-12.4 -11.4,-11.8", INK, r=0.2).flat(
        "-9.4,-14.4 -6.4,-14.5 -6.4,-12.8 -9.4,-12.7", RUST[0], r=0
    ).flat("-3.6,-14.7 -.4,-14.8 -.4,-13.1 -3.6,-13", RUST[0], r=0)
    figure.pens["upper_arm_l"].sheet(
        "-9,6 -9,-6 -5,-10 8,-10 12,-5 11,7",
        HIDE[1],
        [
            ("-12,0 14,-2 14,10 -12,10", HIDE[2], 0),
            ("2,-12 3.2,-12 3.2,10 2,10", HIDE[2], 0),
            ("-12,1 14,-1 14,3 -12,5", GUN[1], 0),
        ],
        r=0.5,
    )
    figure.wear(hinge)
    free(figure, "hand_r", (-33, 17, 70), (-20, 26, 40))
    figure.flip("upper_arm_l")
    return figure


def front_door(figure):
    """Somebody's, with the number still on it and a pawn ticket: the Bailiff carries it like a shield."""
    door = figure.part("shield").sheet(
        "-11,-43 10,-45 12,-43 12,41 10,43 -11,41",
        RUST[1],
        [("-14,-46 -7,-46 -7,46 -14,46", RUST[2], 0), ("-14,-48 14,-48 14,-40 -14,-38", RUST[0], 0)],
        1.2,
        r=0.8,
    )
    for top in (-32, 12):  # panels
        door.flat(box(-4.6, top, 8, top + 20), RUST[2], r=0.4).flat(box(-4.6, top, 8, top + 2.4), INK, r=0)
    door.flat("-3.6,-6 6.6,-7 6.6,-2.6 -3.6,-1.6", GUN[0], r=0.4).flat("-2,-4.6 5,-5.3 5,-4 -2,-3.3", INK, r=0)
    door.flat(oval(-8.2, 4, 2.2, corners=8), BONE[0], r=0)
    door.flat("1,-29 6.4,-31 9,-21 3.6,-19", BONE[0], r=0.3).flat("3.4,-26.4 6.4,-27.6 7,-25.4 4,-24.2", RUST[1], r=0)


def dunning(name="dunning"):
    """First Teller: counts on his chest, on beads that go off; the receipt is already printed."""
    figure, k = human(name, "scav", WIDE), 1.24
    legs(figure, GUN, UMBER, HIDE, 1.16)
    feet(figure, UMBER)
    arms(figure, BONE, BONE, k)
    hands(figure, SKIN, 1.15)
    torso(figure, UMBER, k)
    for side, rim, sleeve in (("r", 0.6, (RUST[1], RUST[2])), ("l", 1, (RUST[0], RUST[1]))):  # garters and black cuffs
        figure.pens[f"upper_arm_{side}"].flat("-6.2,8 6.4,9.4 6,13 -5.8,11.4", sleeve[1], r=0.3)
        figure.pens[f"forearm_{side}"].sheet(
            "-5,4 5,4 4,16.6 -4,16.6", GUN[2], [("0,0 9,0 9,20 0,20", INK)], rim * 0.8, r=0.8
        )
    figure.order = figure.order.replace("pack", "receipt pack").replace("hand_r", "bell beads hand_r")
    figure.joint("receipt", "body", 22, -42)
    figure.part("receipt", at=(-22, 42)).sheet(
        "20,-44 26,-46 40,-36 47,-20 60,-14 52,-8 42,-12 34,-28 22,-38",
        BONE[0],
        [("18,-46 30,-44 48,-16 62,-14 52,-6 40,-10 32,-26 18,-36", BONE[1]), ("38,-40 50,-24 46,-12 36,-28", BONE[0])],
        0.6,
        r=0.8,
    )
    pack = figure.part("pack", "body")  # the till that prints it
    pack.sheet(
        "7,-39 22,-46 27,-42 27,-12 22,-8 7,-9",
        GUN[1],
        [("4,-25 30,-27 30,-4 4,-4", GUN[2]), ("4,-50 30,-50 30,-38 4,-34", RUST[1], 0)],
        1,
        r=1,
    )
    pack.flat("11,-22 24,-23 24,-20 11,-19", INK, r=0).flat("26,-30 31,-31 31,-36 34,-36 34,-28 26,-27", GUN[0], r=0.4)
    vest = figure.part("vest", "body")
    vest.sheet(
        "-11,-34 -5,-38 8,-38 13,-33 14,-12 17,6 19,25 13,21 10,28 5,20 1,27 "
        "-2,6 -5,24 -10,19 -13,25 -13,4 -10,-10 -13,-24",
        UMBER[1],  # coat, open in front
        [
            ("-16,-40 -6,-40 -4,-12 -3,30 -16,30", UMBER[2]),
            ("4,-4 8,-2 12,30 3,30", UMBER[2]),
            ("-2,4 3,-2 4,26 0,30", RUST[2]),
            ("9,-40 16,-40 16,-26 11,-28", UMBER[0]),
        ],
        r=0.7,
    )
    vest.flat("-13.6,-8 15,-11 15.4,-6.6 -13,-3.4", HIDE[1], r=0.3).flat(
        "-9,-7.8 -4,-8.4 -4,-3.8 -9,-3.2", BONE[1], r=0.4
    )
    vest.sheet(
        "-15,-33 7,-35 7.6,-10.6 -14,-8.6", HIDE[1], [("-16,-30 -12,-30.4 -12,-6 -16,-6", HIDE[2], 0)], 0.8, r=0.6
    ).flat("-12.4,-30.6 5,-32.2 5.4,-13 -11.8,-11.4", INK, r=0.3)
    for y, row in ((-28.4, (-9.6, -4.4, 2)), (-22, (-9.4, 0.2, 3)), (-15.6, (-6.6, -1.6, 3.2))):  # the abacus
        vest.flat(f"-12.4,{y} 5.2,{y-1.5} 5.2,{y-.7} -12.4,{y+.8}", GUN[0], r=0)
        for x in row:
            y1 = y - (x + 12) * 0.085
            vest.flat(
                f"{x-2.3},{y1-1.6} {x-.9},{y1-3} {x+.9},{y1-3} {x+2.3},{y1-1.6} "
                f"{x+2.3},{y1+1.6} {x+.9},{y1+3} {x-.9},{y1+3} {x-2.3},{y1+1.6}",
                GRASS[1],
                r=0.4,
            )
            vest.flat(f"{x-2.3},{y1-.6} {x+2.3},{y1-.6} {x+2.3},{y1+.7} {x-2.3},{y1+.7}", RUST[1], r=0)
    pen = face(figure, SKIN, BONE[1])
    pen.flat("-9,-7.6 -5,-8.6 1,-7.6 3,-4.4 -2,-5.4 -6,-5 -9.4,-4", BONE[1], r=0.6).flat(
        "-9.4,-6 -6,-6.6 -6,-5 -9.4,-4", BONE[2], r=0.3
    )  # moustache
    pen.flat("-9.4,-11.4 -6.4,-11.6 -6.6,-8.6 -9,-8.8", BONE[0], r=0.6).flat(
        "-5.4,-11.8 .2,-12.2 0,-9 -4.8,-8.8", BONE[0], r=1
    ).flat("-6.6,-11.4 4.6,-13.6 4.6,-12.8 -6.4,-10.6", GUN[2], r=0)
    figure.part("hair", "head").sheet(
        "1,-14 3,-19 7,-18 9,-14 8,-7 5,-4.6 3.6,-8 4.4,-11", BONE[1], [("1,-12 10,-14 10,-2 2,-2", BONE[2])], 0.9, r=1
    )
    headgear = figure.part("headgear", "head")  # eyeshade
    headgear.flat("-7.4,-18 7.6,-19 7.8,-15.6 -7.6,-14.6", HIDE[2], r=0.4).sheet(
        "-17,-12.4 -9.6,-18 -1,-18.4 1,-15.4 -7,-14.4",
        RUST[1],
        [("-20,-13.6 2,-16.6 2,-10 -20,-10", RUST[2])],
        0.9,
        r=0.5,
    )
    figure.part("collar", "body", (-1, -36), 3).sheet(
        "-9,-1 -4,-4 4,-8 10,-5 11,4 3,7 -8,5", RUST[1], [("-12,1 12,-1 12,10 -12,10", RUST[2])], 0.8, r=0.8
    )
    brass = RAMPS["lamp"]
    bell = (
        figure.spare("bell", "hand_r").flat("-1.6,0 1.6,0 1.6,12 -1.6,12", UMBER[1]).flat("-2,22 2,22 2,28 -2,28", INK)
    )
    bell.sheet("-4,10 4,10 6,19 10,24 -10,24 -6,19", brass[1], [("-12,8 -1,8 -2,26 -12,26", brass[2])])
    beads = figure.spare("beads", "hand_r")
    for x, y in ((-4, 8), (4, 9), (0, 14)):
        beads.flat(oval(x, y, 4.4, corners=8), GRASS[0]).flat(box(x - 4, y - 1, x + 4, y + 1), RUST[1], r=0)
    return figure.wear(scrap_rifle)
