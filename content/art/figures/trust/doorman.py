"""The Doormen of the Trust: a greatcoat on a plinth, with a gun for a head and a hat on top of that."""
from figures.beasts.carving import band, beam, block, placed, ring, upright
from figures.people.trust import BONE, BRASS, GUN, LIVERY, VIO, WHITE, buttons
from figures.rig import Figure
from kit.palette import INK, RIM
from kit.shapes import box

LOOKS = {"Doorman": {"HeadDoorman": ("doorman", True)}}


def greatcoat(figure, is_head):
    plinth = upright(figure, "plinth", "root")
    block(plinth, box(-32, -8, 32, 3), GUN, r=0.4)
    block(plinth, box(-25, -15, 25, -8), GUN, r=0.4)
    coat = upright(figure, "body").flat(box(-5, -84, 5, -66), INK, r=0)
    ramp = WHITE if is_head else LIVERY
    coat.sheet("-15,-72 15,-72 13,-46 25,-14 -25,-14 -13,-46", ramp[1], [(box(-30, -80, -8, 0), ramp[2], 0)], r=0.4)
    coat.flat("-23.4,-19 23.4,-19 25,-14 -25,-14", BRASS[1], r=0).flat(box(-13.5, -48, 13.5, -43), INK, r=0)
    for x in -4, 5:
        buttons(coat, x, -64, -55, -36, -27, size=1.9)
    if is_head:
        block(coat, "-16,-74 16,-74 33,-44 16,-44 8,-58 -8,-58 -16,-44 -33,-44", LIVERY, r=0.4)
    for side in -1, 1:
        block(coat, placed(box(9, -77, 24, -71), 0, 0, facing=side), BRASS, 0.6, 0.3)
        for x in 15, 19, 23:
            band(coat, placed(((x, -71), (x, -64)), 0, 0, facing=side), 2.2, BRASS[2])


def gun(figure, is_head):
    pen = upright(figure, "head", "gun1")
    for y, wide, tip in ((-101, 13, -46), (-86, 13, -52)) if is_head else ((-93, 8, -68),):
        beam(pen, ((-14, y), (tip, y)), wide, wide, GUN)
        block(pen, box(tip - 3, y - wide / 2 - 1.5, tip + 4, y + wide / 2 + 1.5), BRASS, 0.5, 0.3)
    block(pen, "-12,-107 18,-107 23,-102 23,-84 17,-79 -12,-79", GUN, r=0.4).flat(box(9, -101, 12, -85), VIO, r=0)
    pen.sheet("-21,-106 -16,-111 -5,-111 -5,-78 -12,-73 -21,-79", BONE[0], [(box(-9, -120, 0, -60), BONE[1], 0)], r=0.4)
    pen.flat(box(-17, -103, -14, -83), INK, r=0).flat(box(-16.1, -100, -14.9, -87), VIO, r=0)


def hat(figure, is_head):
    pen = upright(figure, "hat")
    if is_head:
        beam(pen, "-24,-122 -14,-137 2,-142 18,-137 28,-122", 8, 8, WHITE, r=3)
        block(pen, "-38,-104 -26,-116 -14,-133 2,-137 17,-133 29,-116 40,-104 2,-110", LIVERY, r=2).flat(
            ring(0, -122, 5, 8), BRASS[0]
        )
    else:
        block(pen, "-13,-112 -15,-140 17,-140 15,-112", (GUN[1], GUN[2], GUN[2]), r=0.4)
        block(pen.flat(box(-13.4, -120, 15.4, -113), VIO, r=0), box(-24, -113, 25, -109), GUN, r=0.4)
    # The hand that raises the hat comes out of the gun on a rod.
    rod = upright(figure, "rod", "hat").flat(box(15, -110, 19, -81), BRASS[2], r=0)
    block(rod, "16,-117 26,-119 29,-112 24,-105 16,-106", WHITE, r=2)


def doorman(name="doorman", is_head=False):
    figure = Figure(name, RIM["tl"], order="plinth body rod head hat")
    figure.joint("body", "root", 0, -14)
    figure.joint("aim", "body", 0, -93)
    figure.joint("gun1", "aim", 0, -93)
    figure.joint("hat", "gun1", 17, -110)
    figure.joint("aim_target", "root", -200, -93)
    for draw in greatcoat, gun, hat:
        draw(figure, is_head)
    return figure
