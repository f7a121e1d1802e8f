"""The people of the camp: Brand the mechanic, Pim the trader, Marl the teacher and Hask, who tames Fetchers. They have
the squad's skeleton, and tools instead of weapons.
"""
from figures.people import faces, garments
from figures.people.human import UPRIGHT, arms, face, feet, free, hands, human, legs, torso
from kit.palette import INK, RAMPS
from kit.shapes import oval

BONE, SLATE, CYAN, GUN, HIDE, SKIN, UMBER, WATER = (
    RAMPS[k] for k in "bone slate cyan gun hide skin umber water".split()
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


def letter(figure):
    work(figure, (-19, 4, 0), (-25, 6), (-17, 12, -8)).sheet(
        "-12,-15 0,-16 1,1 -11,2", BONE[0], [("-14,-7 3,-8 3,4 -14,4", BONE[1], 0)], 0, r=0.2
    ).flat("-9.6,-12.6 -3,-13.2 -3,-12 -9.6,-11.4", BONE[2], r=0).flat(
        "-9.4,-10 -5,-10.4 -5,-9.2 -9.4,-8.8", BONE[2], r=0
    )


def lead(figure):
    """A chain for a dog of two tons, with the luggage label that it came with."""
    chain = work(figure, (-19, 12, 0), (-20, 24), (-10, 28, 0))
    for k in range(5):
        chain.flat(oval(-k * k * 0.3, 4 + 4.4 * k, 1.4 + k % 2, 3, 6), GUN[k % 2], r=0.6)
    chain.sheet("-5,23 -1,27 -3,36 -11,34 -10,25", BONE[1], [("-14,31 2,33 2,40 -14,40", CYAN[1], 0)], 0.6, r=0.4)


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


def pim(name="pim"):
    """Pim, 19: the poncho of the Tally, dyed; the scarf of the post."""
    figure = human(name, "squad", dict(hip=(0, -52), body=-3, foot_r=(-7, -8, 0), foot_l=(7, -5, 0)))
    legs(figure, UMBER, UMBER, GUN)
    feet(figure, GUN)
    arms(figure, WATER, SKIN)
    hands(figure, SKIN)
    torso(figure, UMBER, 0.94)
    figure.part("back", "body").flat("6,-30 12,-28 12,-10 7,-8", HIDE[2], r=1)
    vest = figure.part("vest", "body")  # poncho
    vest.sheet(
        "-7,-37 5,-37.6 11,-32 15,-16 15,2 8,-1 3,6 -3,0 -9,5 -13,-2 -11,-18 -11,-30",
        WATER[1],
        [
            ("-16,-40 -6,-36 -4.4,-18 -5,10 -16,10", WATER[2]),
            ("2,-20 5,-18 7,8 2,8", WATER[2]),
            ("-14,-10 18,-11 18,-7 -14,-6", BONE[1], 0),
        ],
        1,
        r=0.8,
    )
    faces.man(figure, "fair")
    faces.wild(figure, "red")
    figure.part("collar", "body", (-1, -36), 3).sheet(
        "-7.6,-1.4 -3,-2.2 3.4,-5.4 7,-3.6 8,2.4 2,5 -5.6,4.8 -8.4,2",
        CYAN[1],
        [("-10,1 0,1.8 9,-1 9,8 -10,8", CYAN[2])],
        0.7,
        r=1,
    )
    faces.eyeshade(figure, "moss")
    return figure.wear(tin)


def marl(name="marl"):
    """Marl, 66: a pencil through her bun, and the scarf of the post for a shawl."""
    figure = human(name, "squad", UPRIGHT)
    garments.trousers(figure, "ash")
    garments.shirt(figure, "salt")
    garments.waistcoat(figure, "heather")
    hands(figure, SKIN)
    garments.skirt(figure, "heather")
    garments.muffler(figure, "cyan")
    faces.woman(figure, "fair", "old")
    faces.bun(figure, "white")
    figure.pens["hair"].flat("5,-20 6,-21 19,-8 19.4,-6 17.6,-6.6", RAMPS["lamp"][1], r=0)
    faces.spectacles(figure, "lamp")
    return figure.wear(letter)


def hask(name="hask"):
    """Hask, 50: quilted against teeth, the near sleeve twice over, and one eye short."""
    figure = human(name, "squad", dict(hip=(0, -51), body=-3, foot_r=(-12, -8, 0), foot_l=(12, -5, 0)))
    legs(figure, SLATE, GUN, HIDE, 1.1)
    feet(figure, GUN)
    garments.parka(figure, "clay")
    hands(figure, GUN, 1.2)
    guard = figure.pens["forearm_l"].sheet("-6,-1 6,-1 6.6,13 -6.6,13", GUN[1], [("1,-4 9,-4 9,16 1,16", GUN[2])], r=2)
    for x, y in ((-3, 3), (-2, 6.4), (-3, 9.6)):
        guard.flat(f"{x - 1},{y - 1} {x + 2},{y} {x - 1},{y + 1}", INK, r=0)
    faces.man(figure, "tan", "old")
    faces.wild(figure, "grey")
    faces.moustache(figure, "grey")
    figure.part("eyes", "head").flat("-7.4,-16.4 4,-10.6 4,-9.6 -7.4,-15.4", INK, r=0).flat(oval(-2.6, -11.8, 2.4), INK)
    figure.pens["collar"].flat("-7,5 -3,5 -4,15 -6.6,15", CYAN[1], r=0.6)
    return figure.wear(lead)
