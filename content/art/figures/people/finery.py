"""What the squad wears for its looks. It fits everybody, so it leaves hands and feet as they are, and mostly the head."""
from figures.people.human import arms, human, legs, torso
from kit.palette import INK, ramps
from kit.shapes import box, oval

BONE, SLATE, CYAN, GUN, HIDE, LAMP = ramps("bone slate cyan gun hide lamp")


def shirtsleeves(name="shirtsleeves"):
    """Braces, a rolled collar and a pencil: how a sorting office works in summer."""
    figure = human(name, "squad")
    legs(figure, SLATE, SLATE, HIDE)
    arms(figure, BONE)
    for side in "rl":  # sleeve garters
        figure.pens[f"upper_arm_{side}"].flat("-4.8,7 4.8,7 4.6,10 -4.6,10", CYAN[1 if side == "l" else 2], r=0)
    shirt = torso(figure, BONE).flat("-8.8,-4 9.2,-6 9.2,-1.4 -8.6,.4", HIDE[1], r=0.4)
    shirt.flat("-6.6,-34 -4,-35.4 -4.6,-4 -7,-4", CYAN[1], r=0.2).flat("3,-36 5.6,-35.4 6.6,-5 4,-5", CYAN[2], r=0.2)
    shirt.flat("-1.6,-25 5,-25.8 5,-17.6 -1.6,-16.8", BONE[2], r=0.4).flat("2,-29 3.2,-29 3.2,-22 2,-22", LAMP[1], r=0)
    figure.part("collar", "body", (-1, -36), 6).sheet(
        "-7,-1 -3,-2 3.4,-5 7,-3.4 6.4,1.6 -3,3.6 -6,4.4", BONE[0], [("-10,1.4 9,-1.4 9,8 -10,8", BONE[2])], 0.6, r=0.4
    )
    return figure


def sunday(name="sunday"):
    """The coat for deliveries with a ribbon. It has been pressed for thirty-one years."""
    figure = human(name, "squad")
    legs(figure, BONE, BONE, SLATE)
    arms(figure, CYAN, bulk=1.05)
    for side in "rl":
        figure.pens[f"forearm_{side}"].flat("-3.8,9 3.8,9 3.4,12 -3.4,12", LAMP[1 if side == "l" else 2], r=0)
    coat = torso(figure, CYAN, 1.05).sheet(
        "-8.2,-3 8.8,-5 10.6,2 12,21 2,23 -13,21 -10.6,2",
        CYAN[1],
        [("-30,-12 -3,-12 -5,26 -30,26", CYAN[2]), ("3,4 6,24 3,24", CYAN[2])],
        r=1.2,
    )
    coat.flat("-11,15 2,17 11,15 11.4,17.4 2,19.4 -11.6,17.4", LAMP[1], r=0)
    coat.flat("-7.6,-34.4 -1,-36.6 -5.6,-22", BONE[0], r=0.2)
    for y in (-24, -17, -10):  # two rows of buttons
        coat.flat(oval(-5.6, y, 1.3, corners=6), LAMP[0], r=0).flat(oval(2.4, y - 0.6, 1.3, corners=6), LAMP[0], r=0)
    coat.flat("-9.8,-30 -7,-33.6 9,-7 8.4,-1.6", BONE[0], r=0.3)  # sash
    coat.flat("-8.8,-4 9.2,-6 9.2,-2.4 -8.6,-.4", HIDE[2], r=0.3)
    figure.pens["upper_arm_l"].sheet("-5.8,-2 -4,-6 4.4,-6 6.4,-2 6,1 -5.6,1", LAMP[1], rim=0.8, r=0.8).flat(
        "-5.4,1 5.8,1 5.2,4 -4.8,4", LAMP[2], r=0.2
    )
    figure.part("collar", "body", (-1, -36), 6).sheet(
        "-7,-2 -3,-3 3.4,-6.4 7,-4.6 7,1.6 -3,3.6 -6.4,3", CYAN[2], [("-10,-4 9,-9 9,-3 -10,1.4", LAMP[1], 0)], 0.6
    )
    return figure


def colander(name="colander"):
    """A large one, worn over everything above the collar, with the lantern that belongs to it."""
    figure = human(name, "prop")
    # The crest lies over whatever else would be worn on the head.
    for helmet in figure.part("head"), figure.spare("crest", "head"):
        helmet.flat("-3.4,-4 4.6,-5 5.4,2.6 -3.6,2.6", GUN[2], r=0.6)
        helmet.sheet(
            "-10.4,-3 -11.6,-12 -9.6,-20.6 -3.4,-26.4 4.4,-26.4 10,-20.6 11,-12 9.6,-3",
            GUN[0],
            [("-14,-28 -4,-28 -5,0 -14,0", GUN[1]), (box(-14, -5.4, 14, 0), GUN[2], 0)],
            r=1.6,
        )
        helmet.flat("-9.8,-13.4 -2,-14.2 -2,-11 -9.8,-10.4", INK, r=0.5)
        for x, y in ((-5, -19), (0, -21), (5, -18.6), (2, -15), (6.4, -12), (2.6, -9), (-3, -7.6), (-7, -7.4)):
            helmet.flat(box(x, y, x + 1.6, y + 1.6), INK, r=0)
        for handle in "9.6,-14 16,-16 17,-11 10.4,-8.4", "-10,-19 -17,-19 -17,-13 -10.6,-12.6":
            helmet.sheet(handle, GUN[1], r=1)
    lantern = figure.part("back", "body").flat(
        "13.4,-6 11.6,-6 18,-62 27,-61.4 27,-58 25.6,-58 25.6,-60 19.4,-60", HIDE[1]
    )
    lantern.flat("21.4,-55 30.4,-55 30.4,-44 21.4,-44", LAMP[0]).flat("19.4,-54 26,-59 32.4,-54", GUN[2])
    lantern.flat("20.4,-45 31.4,-45 31.4,-42 20.4,-42", GUN[2])
    return figure
