"""The watch: Farfallers who stand guard over what is left."""
from figures.people.guns import scrap_rifle
from figures.people.human import arms, face, feet, hands, human, legs, torso
from kit.palette import INK, ramps

BONE, CYAN, GUN, HIDE, LAMP, MOSS, SKIN, UMBER = ramps("bone cyan gun hide lamp moss skin umber")


def watchman(name="watchman"):
    """His helmet is a colander and his lantern hangs on a pole. The armband says whose side he is on."""
    figure = human(name, "prop")
    legs(figure, UMBER, UMBER, HIDE)
    feet(figure, UMBER)
    arms(figure, MOSS)
    hands(figure, SKIN)
    figure.pens["upper_arm_l"].flat("-4.8,4 4.8,4 4.6,10 -4.6,10", CYAN[1], r=0)
    torso(figure, MOSS, 1.1)
    coat = figure.part("belt", "hip")
    coat.sheet("-9,-5 9,-5 15,20 -13,21", MOSS[1], [("-16,-8 -2,-8 -2,24 -16,24", MOSS[2])])
    coat.flat("-9,-7 9,-7 9.6,-3 -9.6,-3", HIDE[2])
    face(figure, SKIN, BONE[2]).flat("-9,-7.6 -5,-8.6 1,-7.6 2,-4.4 -9.4,-4.4", BONE[1], r=0.6)
    helmet = figure.part("headgear", "head")
    helmet.sheet("-14,-15 -9,-17 -7,-25 5,-26 8,-18 13,-16", GUN[0], [("-16,-28 -3,-28 -3,-12 -16,-12", GUN[1])], r=1.5)
    for x, y in ((-5, -20), (-1, -23), (0, -19), (4, -21)):
        helmet.flat(f"{x},{y} {x+1.4},{y} {x+1.4},{y+1.4} {x},{y+1.4}", INK)
    lantern = figure.part("mast").flat("-3,22 -1,22 5,-36 16,-35 16,-29 15,-29 15,-33.6 3,-34", HIDE[1], r=0)
    lantern.flat("11,-27 20,-27 20,-16 11,-16", LAMP[0]).flat("9,-26 15.5,-31 22,-26", GUN[2])
    lantern.flat("10,-17 21,-17 21,-14 10,-14", GUN[2])
    return figure.wear(scrap_rifle)
