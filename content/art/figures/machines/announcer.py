"""The voice of the Lantern: a brass horn on a post, under a little lamp that is shaped like the station."""
from figures.rig import Figure
from kit.palette import GRADE, INK, RIM, ramps
from kit.shapes import disc

BONE, GUN, LAMP, AMBER = ramps("bone gun lamp amber")
BRASS, VIOLET = (LAMP[0], AMBER[0], AMBER[1]), GRADE["elite"]


def announcer():
    figure = Figure("announcer", RIM["tl"], 1.4, "post horn voice lamp")
    figure.joint("horn", "root", 2, -82)
    figure.joint("voice", "horn", -38, -82)
    figure.joint("lamp", "root", 0, -96)

    post = figure.part("post", "root")
    post.sheet(
        "-17,1 -13,-8 -5,-12 -4,-96 4,-96 5,-12 13,-8 17,1", BONE[1], [("-20,4 -2,4 -2,-99 -20,-99", BONE[2], 0)]
    )
    post.sheet("-11,-44 -11,-66 11,-66 11,-44", GUN[2], [("-12,-66 12,-66 12,-63 -12,-63", VIOLET, 0)], r=2)
    post.add(disc(0, -53, 5.4, BRASS[2]) + disc(0, -53.6, 4, BRASS[0]))
    post.flat("0,-70 -9,-75 -9,-66 0,-70 9,-75 9,-66", VIOLET, r=0)

    horn = figure.part("horn")
    horn.sheet("9,-5 -10,-4 -21,-8 -30,-17 -30,17 -21,8 -10,4 9,5", BRASS[1], [("12,2 -34,4 -34,20 12,20", BRASS[2])])
    horn.add(disc(-30, 0, 6, BRASS[0], 17.5) + disc(-30.6, 0, 3.8, INK, 14))
    voice = figure.part("voice")
    for x, high in (-2, 9), (-9, 14):
        voice.flat(f"{x + 3},{-high} {x - 3},0 {x + 3},{high} {x - 0.4},0", BONE[0], r=3)

    lamp = figure.part("lamp")
    lamp.sheet("-10,-19 10,-19 7,-3 -7,-3", LAMP[1], [("-3,-16 3,-16 3,-6 -3,-6", BONE[0], 3)], rim=0)
    lamp.sheet("-14,-18 -4,-26 -2,-30 2,-30 4,-26 14,-18", BONE[1], [("-15,-20 15,-20 15,-18 -15,-18", VIOLET, 0)])
    lamp.sheet("-10,-4 10,-4 5,2 -5,2", BONE[1])
    return figure
