"""Camp people: Brand the mechanic, Tekle the cook, Pim the trader. Same skeleton as the squad, tools instead of
weapons.
"""
from figures.people.human import arms, face, feet, free, hands, human, legs, torso
from kit.palette import INK, RAMPS

BONE, SLATE, CYAN, GUN, HIDE, SKIN, UMBER, GRASS, ROCK = (
    RAMPS[k] for k in "bone slate cyan gun hide skin umber grass rock".split()
)


def work(figure, tool, other, low=(-4, 30, -40)):
    """Near hand holds the tool, its tip to the left, the other one rests; places count from `aim`, low is at ease."""
    figure.stance["gun1"] = tool
    figure.low["gun1"] = low
    figure.port["gun1"] = low
    figure.follow["hand_l"] = "gun1", -1, -1, -10
    free(figure, "hand_r", (*other, 40), (-12, 32, 10))
    return figure.part("gun1")


def hammer(figure):
    work(figure, (-15, -17, 62), (-24, 15)).flat("6,1.6 6,-1.6 -20,-1.4 -20,1.4", HIDE[1]).sheet(
        "-27,10 -27,-6 -24,-9 -21,-9 -18,-6 -18,10", GUN[1], [("-22,12 -22,-12 -14,-12 -14,12", GUN[2], 0)], 0.7, r=0.6
    )


def ladle(figure):
    work(figure, (-19.5, 0, -7), (-30.5, 1)).flat("7,1.2 7,-1.2 -43,-1 -43,1", HIDE[2], r=0)


def tin(figure):
    work(figure, (-25, -1, 90), (-20, 22), (-14, 22, 90)).sheet(
        "-17,6 -17,-6 -15,-7 -1,-7 1,-5 1,5 -1,7 -15,7",
        GUN[0],
        [("-20,-1 -20,-12 4,-12 4,-1", GUN[1], 0), ("-12,9 -12,-9 -4,-9 -4,9", CYAN[1], 0)],
        0.7,
        r=0.8,
    )


def brand(name="brand"):
    figure = human(name, "squad", dict(hip=(0, -51), body=-9, head=-6, foot_r=(-13, -9, 0), foot_l=(12, -5, 0)))
    k = 1.12
    legs(figure, SLATE, SLATE, HIDE, k)
    feet(figure, HIDE)
    arms(figure, SLATE, SKIN, k)
    hands(figure, HIDE)
    torso(figure, SLATE, k)
    vest = figure.part("vest", "body")  # leather apron, tool belt
    vest.sheet(
        "-11,-30 -7,-33 1,-33.6 3,-22 5,-8 8,4 9,20 -9,22 -11,6 -9,-8 -11,-20",
        HIDE[1],
        [("-14,-36 -5,-36 -4,-10 -5,24 -14,24", HIDE[2]), ("-12,2 12,-1 12,2 -12,5", HIDE[2], 0)],
        0.8,
        r=1.2,
    )
    vest.flat("-10,-7 10,-10 10,-6 -9.6,-3", UMBER[2], r=0.3).flat("5,-8 10,-8.6 11,2 6,3", GUN[1], r=0.6)
    figure.part("back", "body").flat("3,-34 6,-35 8,-8 5,-7", HIDE[2], r=0.2)
    face(figure, SKIN, UMBER[2])
    hair = figure.part("hair", "head")  # full beard, shaved head
    hair.sheet(
        "-8,-6.6 -3.4,-7 1,-7.6 4.6,-12.6 6.2,-8 4,-1 -2,3.6 -7.4,3 -9,-2",
        UMBER[1],
        [("-12,-1 2,-3 8,-8 8,6 -12,6", UMBER[2])],
        0.6,
        r=1,
    ).flat("-6.6,-5 -3,-5.2 -3.2,-4 -6.4,-4", INK, r=0.2)
    headgear = figure.part("headgear", "head")  # goggles pushed up
    headgear.flat("-7,-19 8.4,-17.6 8.4,-14.8 -7.4,-16.2", GUN[2], r=0.3)
    headgear.sheet("-9.6,-21.4 -2,-21.8 -1,-16.4 -8.8,-15.6", GUN[1], rim=0.7, r=1.2).flat(
        "-8.6,-20.2 -3,-20.6 -2.4,-17.4 -8,-17", CYAN[0], r=0.8
    )
    return figure.wear(hammer)


def tekle(name="tekle"):
    figure = human(name, "squad", dict(hip=(2, -51), body=-8, head=-8, foot_r=(-11, -9, 0), foot_l=(11, -5, 0)))
    legs(figure, UMBER, UMBER, GUN, 0.96)
    feet(figure, GUN)
    arms(figure, HIDE, HIDE, 0.96)
    hands(figure, UMBER)
    torso(figure, HIDE, 0.96)
    vest = figure.part("vest", "body")  # long apron with a knot at the back
    vest.sheet(
        "-9.6,-28 -6,-32 0,-33 2,-18 7.6,-12 9.6,4 10,24 -7,26 -10,6 -7,-12",
        BONE[1],
        [("-14,-36 -4.4,-36 -3,-12 -4,28 -14,28", BONE[2]), ("1,-8 4,-6 6,30 1,30", BONE[2])],
        r=1.2,
    )
    figure.part("back", "body").sheet(
        "6,-14 16,-19 14,-12 19,-6 10,-8 8,0", BONE[1], [("6,-10 20,-10 20,2 6,2", BONE[2])], 0.7, r=0.5
    )
    face(figure, UMBER, ROCK[1])
    figure.part("hair", "head").sheet(
        "7,-23 11,-27 16,-26 17.6,-21 14,-16.6 9,-17", BONE[2], [("8,-22 19,-22 19,-14 8,-14", ROCK[1])], r=1.8
    )
    headgear = figure.part("headgear", "head")  # headscarf
    headgear.sheet(
        "-7.8,-15 -8.4,-19.4 -5,-23.6 2,-24.6 8,-22 9.6,-15 8,-8 5,-7.4 4,-12 1.6,-15 -3,-17",
        CYAN[1],
        [("-10,-14.6 -2,-19 5,-17 11,-9 4,-4 -9,-12", CYAN[2])],
        1,
        r=1.2,
    )
    return figure.wear(ladle)


def pim(name="pim"):
    """Pim, 19: the poncho of the Tally, dyed; the scarf of the post."""
    figure = human(name, "squad", dict(hip=(0, -52), body=-3, foot_r=(-7, -8, 0), foot_l=(7, -5, 0)))
    legs(figure, UMBER, UMBER, GUN)
    feet(figure, GUN)
    arms(figure, GRASS, UMBER)
    hands(figure, UMBER)
    torso(figure, UMBER, 0.94)
    figure.part("back", "body").flat("6,-30 12,-28 12,-10 7,-8", HIDE[2], r=1)
    vest = figure.part("vest", "body")  # poncho
    vest.sheet(
        "-7,-37 5,-37.6 11,-32 15,-16 15,2 8,-1 3,6 -3,0 -9,5 -13,-2 -11,-18 -11,-30",
        GRASS[1],
        [
            ("-16,-40 -6,-36 -4.4,-18 -5,10 -16,10", GRASS[2]),
            ("2,-20 5,-18 7,8 2,8", GRASS[2]),
            ("-14,-10 18,-11 18,-7 -14,-6", BONE[1], 0),
        ],
        1,
        r=0.8,
    )
    face(figure, SKIN, UMBER[2])
    figure.part("hair", "head").flat(
        "2,-14 9,-15 10,-8 7,-6 5.4,-8.4 3.6,-6.6", UMBER[1], r=0.4
    )  # sticks out below the hat
    figure.part("collar", "body", (-1, -36), 3).sheet(
        "-7.6,-1.4 -3,-2.2 3.4,-5.4 7,-3.6 8,2.4 2,5 -5.6,4.8 -8.4,2",
        CYAN[1],
        [("-10,1 0,1.8 9,-1 9,8 -10,8", CYAN[2])],
        0.7,
        r=1,
    )
    headgear = figure.part("headgear", "head")  # wide hat
    headgear.sheet(
        "-8,-17 -6.4,-26 0,-28 7,-25.6 9,-16",
        HIDE[1],
        [("-10,-20 10,-19 10,-14 -10,-14", HIDE[2], 0), ("-8,-27 -2,-29 -1,-14 -10,-14", HIDE[2])],
        1,
        r=1.6,
    )
    headgear.sheet(
        "-19,-13.6 -8,-18 9,-17.6 20,-11.6 8,-12.6 -8,-13.4",
        HIDE[1],
        [("-22,-14.6 22,-13 22,-8 -22,-8", HIDE[2])],
        0.9,
        r=0.8,
    )
    return figure.wear(tin)


def miller(name="miller"):
    """The miller of Nettle Weir, white with his trade from cap to apron."""
    figure = human(name, "squad", dict(hip=(1, -51), body=-5, foot_r=(-9, -8, 0), foot_l=(9, -5, 0)))
    legs(figure, UMBER, UMBER, HIDE)
    feet(figure, HIDE)
    arms(figure, BONE, SKIN)
    hands(figure, SKIN)
    torso(figure, BONE, 1.05)
    figure.part("vest", "body").sheet(  # an apron made of a sack, with the mill's stripe
        "-10,-30 -6,-33 1,-33 3,-18 9,-12 11,4 10,18 -9,20 -13,4 -12,-14",
        HIDE[1],
        [("-16,-36 -6,-36 -6,-12 -5,24 -16,24", HIDE[2]), ("-16,6 14,4 14,8 -16,10", BONE[1], 0)],
        r=1.2,
    )
    face(figure, SKIN, ROCK[1])
    figure.part("hair", "head").flat("2,-16 9,-17 10,-8 7,-5 4,-8", BONE[2], r=0.6).flat(
        "-9.6,-4 -7,-7 -2,-6.6 0,-3 -4,-4.4", BONE[0], r=0.6
    )
    figure.part("headgear", "head").sheet(  # flat cap
        "-14,-15 -9,-19 -7,-24 3,-26 10,-23 11,-16 -6,-16",
        BONE[1],
        [("-16,-18 14,-19.4 14,-12 -16,-12", BONE[2])],
        1,
        r=1.2,
    )
    return figure
