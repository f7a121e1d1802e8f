"""What people wear who don't fight. Each takes the name of its ramp."""
from figures.people import human
from figures.people.faces import SKINS
from kit.palette import RAMPS
from kit.shapes import box, oval

BONE, GUN, HIDE, LAMP = (RAMPS[k] for k in "bone gun hide lamp".split())


def shirt(figure, ramp):
    human.torso(figure, RAMPS[ramp])
    human.arms(figure, RAMPS[ramp])


def rolled_shirt(figure, ramp, skin):
    human.torso(figure, RAMPS[ramp])
    human.arms(figure, RAMPS[ramp], SKINS[skin])


def bare_hands(figure, skin):
    human.hands(figure, SKINS[skin])


def trousers(figure, ramp, boots=None):
    """Plain legs; with `boots` of another ramp up to the knee."""
    for side, rim, cloth, shaft in human.sides(RAMPS[ramp], RAMPS[boots or ramp]):
        figure.part(f"thigh_{side}").sheet(
            "-5.6,-1 -3,-5 3,-5 6,-1 6,7 4.6,27 -4.2,27 -5.8,10",
            cloth[1],
            [("-12,-6 -2,-6 -2.4,12 -1,30 -12,30", cloth[2])],
            rim,
            r=2.2,
        )
        figure.part(f"shin_{side}").sheet(
            "-4.2,-3 4.4,-3 4.8,6 4.2,22.6 -4.2,22.6 -4.4,8",
            shaft[1],
            [("-9,-4 -1,-4 -.6,26 -9,26", shaft[2])],
            rim,
            r=1.4,
        )
    human.feet(figure, RAMPS[boots or "umber"])


def tails(figure, ramp, hem, flare):
    """What hangs from the waist, `hem` below the hip."""
    _, base, shade = RAMPS[ramp]
    planes = [(f"-30,-12 -3,-12 -5,{hem + 4} -30,{hem + 4}", shade), (f"3,4 {flare * .5},{hem + 2} 3,{hem + 2}", shade)]
    outline = f"-7.6,-9 8,-9 10.6,2 {flare},{hem - 1} 2,{hem + 1} {-flare - 1},{hem - 1} -10.6,2"
    return figure.part("skirt", "hip").sheet(outline, base, planes, r=1.2)


def skirt(figure, ramp):
    tails(figure, ramp, 39, 15).flat("-15.2,33 2,35 14.4,33 14.7,35 2,37 -15.5,35", RAMPS[ramp][0], r=0)


def lower_half(figure, ramp, hem, flare):
    """The tails of a coat, without a lit edge where they begin."""
    _, base, shade = RAMPS[ramp]
    pen = tails(figure, ramp, hem, flare).flat("-3.2,-9.6 6.7,-9.6 7.2,-6.4 -3.4,-6.4", base, r=0)
    return pen.flat("-7.2,-9.6 -3,-9.6 -3.4,-6.4 -8.5,-6.4", shade, r=0)


def buttons(pen, colour, *heights):
    for y in heights:
        pen.flat(oval(-4.4, y, 1, corners=6), colour, r=0)
    return pen


def jacket(figure, ramp):
    light, base, shade = RAMPS[ramp]
    human.arms(figure, RAMPS[ramp], bulk=1.05)
    chest = human.torso(figure, RAMPS[ramp], 1.05).flat("-7.6,-34.4 -1,-36.6 -5.6,-22", BONE[0], r=0.2)
    buttons(chest.flat("-1,-36.6 3,-35.6 1,-28 -5.6,-21", light, r=0.3), LAMP[1], -17, -11, -5)


def coat(figure, ramp):
    jacket(figure, ramp)
    lower_half(figure, ramp, 29, 13).flat("1,3 9,2.4 9.4,5.4 1,6", RAMPS[ramp][0], r=0.3)


def parka(figure, ramp):
    fur = RAMPS["salt"]
    human.arms(figure, RAMPS[ramp], bulk=1.25)
    human.torso(figure, RAMPS[ramp], 1.28)
    lower_half(figure, ramp, 18, 13).sheet(
        "-15,14 14,14 14.4,20 2,21.6 -15.4,20", fur[0], [(box(-16, 12, -4, 24), fur[1])], r=2
    )
    figure.part("collar", "body", (-1, -36)).sheet(
        "-10,-1 -4,-1.6 5,-7 13,-6 14,2 5,6.6 -8,6", fur[0], [("-12,3 2,3 16,-3 16,9 -12,9", fur[1])], r=2.6
    )


def apron(figure, ramp):
    light, base, shade = RAMPS[ramp]
    figure.part("vest", "body").sheet(
        "-10.4,-29 -6.6,-34 -4.6,-34 -5,-31.2 0,-31.2 1,-34.6 3,-34.6 2.4,-15 9,-12 9,-9 4,-8 6,25 -13,25 -12,2 -9,-11",
        base,
        [("-16,-36 -6,-36 -5.4,-12 -7,28 -16,28", shade), (box(-4, 3, 3, 10), light)],
        0.7,
        r=0.8,
    )


def waistcoat(figure, ramp):
    _, base, shade = RAMPS[ramp]
    vest = figure.part("vest", "body").sheet(
        "-10.4,-30 -7.6,-33.6 -5,-23 1,-35.8 6,-35.4 9.6,-22 8.8,-5 -2,-4 -5,-1 -8.4,-4 -7.4,-12 -10,-22",
        base,
        [("-14,-40 -5,-40 -5,4 -14,4", shade)],
        0.8,
    )
    buttons(vest, LAMP[1], -19, -14, -9).flat("-3.6,-13 1,-9.6 5,-13 1,-8.4", LAMP[1], r=0)


def dungarees(figure, ramp):
    _, base, shade = RAMPS[ramp]
    figure.part("vest", "body").sheet(
        "-10.2,-27 -7.4,-34 -5.4,-34.6 -6,-26 0,-26 1,-36.4 3.4,-36.2 2.6,-14 8,-12 9.4,5 -8.4,5 -8.6,-4 -7.4,-12",
        base,
        [("-14,-40 -4.6,-40 -3,8 -14,8", shade)],
        0.7,
        r=0.5,
    ).flat(oval(1.2, -24.4, 1, corners=6), LAMP[1], r=0)


def shawl(figure, ramp):
    light, base, shade = RAMPS[ramp]
    figure.part("cape", "body").sheet(
        "-6,-37 5,-38.4 11.6,-34 14,-22 12.6,-12 4,-17 -5,-22 -8,-9 -11.4,-20 -11,-31",
        base,
        [("-14,-40 -5,-36 -4,0 -14,0", shade), ("-5,-25 14,-16.6 14,-19 -5,-27", light, 0)],
    )


def muffler(figure, ramp):
    _, base, shade = RAMPS[ramp]
    figure.part("collar", "body", (-1, -36)).sheet("-8.6,2 -3,3 -4.6,19 -10.4,18", shade, rim=0).sheet(
        "-7.6,-1.4 -3,-2.2 3.4,-5 7,-3.6 8,2.4 2,5 -5.6,4.8 -8.4,2", base, [("-10,1 0,1.8 9,-1 9,8 -10,8", shade)], 0.7
    )


def bow_tie(figure, ramp):
    figure.part("collar", "body", (-5, -34)).flat("-4,-2.4 0,-.6 4,-2.4 4,2.4 0,.6 -4,2.4", RAMPS[ramp][1], r=0.3)
