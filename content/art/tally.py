"""The Tally: draped cloth, patched plates, ragged hems."""
from guns import scatter_gun, scrap_rifle
from human import WIDE, arms, face, feet, hands, human, legs, torso
from kit import INK, RAMPS

BONE, SLATE, GUN, HIDE, SKIN, UMBER, RUST = (RAMPS[k] for k in "bone slate gun hide skin umber rust".split())


def clerk(name="clerk"):
    f = human(name, "scav", dict(hip=(0, -50), body=-3, foot_r=(-13, -9, 0), foot_l=(12, -5, 0)))
    legs(f, HIDE, GUN, UMBER)
    feet(f, UMBER)
    arms(f, HIDE, UMBER)
    hands(f, UMBER)
    torso(f, HIDE)
    b = f.part("pack", "body")          # bedroll and tin
    b.sheet("6,-40 18,-38 20,-34 18,-30 6,-31", HIDE[1], [("4,-35 24,-34 24,-28 4,-28", HIDE[2])], r=1.4)
    b.sheet("7,-30 17,-29 17,-13 7,-12", GUN[1], [("4,-20 20,-20 20,-9 4,-9", GUN[2], 0)], r=.8)
    a = f.part("vest", "body")          # poncho
    a.sheet("-6,-38 5,-38.6 11,-33 14,-20 17,-3 12.6,-6 11.6,2 6,-4 2.4,5 -2,-3 -7,3 -8.4,-5 -13,-2 -11.6,-18 -10.4,-31", RUST[1],
            [("-16,-40 -6,-36 -4.6,-20 -5.6,8 -16,8", RUST[2]), ("0,-22 3.4,-20 5.6,6 .4,6", RUST[2]), ("9,-26 12,-22 14,6 10,6", RUST[2]),
             ("-14,-12.4 18,-14 18,-11.4 -14,-9.6", BONE[2], 0)], r=.5)
    face(f, SKIN, UMBER[2]).flat("-8.4,-9.4 3,-11 4,-3 -2,-.6 -5.6,-1 -8,-5", RUST[2], r=.8)
    h = f.part("headgear", "head")      # head wrap and goggles
    h.sheet("-8.6,-14 -9.2,-19 -5.6,-23.6 1,-25 7.6,-22.4 9.8,-17 9.2,-8 6,-3 2.4,-4 3.4,-10 1.6,-13.4", BONE[2],
            [("-10,-17 -2,-19 10,-15.4 10,-12.4 -2,-15.6 -10,-13.8", HIDE[1]), ("-8,-21 2,-22 10,-19 10,-17 0,-20 -9,-18.6", HIDE[1])], 1, r=1)
    h.sheet("7,-14 15,-11 20,-4 15,-5 14,1 9,-5", BONE[2], [("6,-9 22,-6 22,4 6,4", HIDE[1])], .7, r=.4)
    h.flat("-8.8,-13.6 3,-14.2 3,-9.6 -8.6,-9.4", GUN[2], r=.8).flat("-4.6,-13.2 -.4,-13.4 -.6,-10.2 -4.4,-10.2", RUST[0], r=.8).flat("-8,-13 -6,-13 -6,-10.2 -7.8,-10.2", RUST[0], r=.6)
    f.part("collar", "body", (-1, -36), 3).sheet("-8,-2 4,-6 9,-2 10,5 2,8 -7,6 -10,2", RUST[1], [("-12,1.4 11,-1 11,10 -12,10", RUST[2])], .7, r=.9)
    return f.wear(scrap_rifle)


def collector(name="collector"):
    f, k = human(name, "scav", WIDE), 1.1
    legs(f, SLATE, RUST, UMBER, 1.06)
    feet(f, UMBER)
    arms(f, UMBER, HIDE, k)
    hands(f, HIDE)
    torso(f, UMBER, k)
    b = f.part("pack", "body")
    b.flat("13,-30 14.8,-30 20.4,-60 18.8,-60", GUN[1], r=0).sheet("19,-60 25,-55 20.6,-51 27,-47 18,-44", RUST[1], rim=.7, r=.2)
    b.sheet("6,-35 16,-34 19,-28 17,-12 6,-10", HIDE[1], [("4,-22 22,-23 22,-6 4,-6", HIDE[2])], r=1.8)
    a = f.part("vest", "body")
    a.sheet("-10.6,-28 -7,-33 6,-35 10.8,-30 10.4,-18 8,-11 -7,-10 -10.4,-17", GUN[1],
            [("-14,-22 14,-24 14,-4 -14,-4", GUN[2]), ("-14,-17 -2,-17.6 -2,-12 -14,-12", RUST[1], 0)], r=.6)
    a.sheet("-9,-6 9.4,-8 11,2 8,14 4,4 0,13 -4,3 -9,8", RUST[1], [("-12,-1 12,-3 12,16 1,16 -1,2 -12,3", RUST[2])], .7, r=.4)
    face(f, SKIN, UMBER[2]).flat("1,-10 6,-12 6,-4 2,-3", UMBER[2])
    h = f.part("headgear", "head")      # welded mask with fins
    h.sheet("4,-23 9,-31 11,-21 17,-24 12,-13 6,-12", RUST[1], [("8,-20 20,-26 14,-10 6,-10", RUST[2])], .8, r=.2)
    h.sheet("-10.4,-13 -9.4,-20 -4,-24.4 4,-24.4 9,-20 10,-12 8,-4 2,0 -6,1 -9.6,-4", GUN[1],
            [("-1,-26 -12,-26 -12,4 -3,4 -1,-8", GUN[0]), ("-12,-7.6 12,-8.4 12,4 -12,4", GUN[2])], 1, r=.9)
    h.flat("-9.8,-14.4 1.6,-15.4 1.6,-11.8 -9.6,-10.8", INK, r=.2).flat("-6,-13.8 -1.4,-14.2 -1.4,-12.6 -6,-12.2", RUST[0], r=.1)
    h.flat("-7.6,-6 -6.2,-6 -6.2,-1.4 -7.6,-1.8", INK, r=0).flat("-5,-6 -3.6,-6 -3.6,-1 -5,-1.2", INK, r=0).flat("-2.4,-6 -1,-6 -1,-1.4 -2.4,-1.2", INK, r=0)
    f.pens["upper_arm_l"].sheet(        # shoulder cut from a tyre
        "-7,-1 -3,-7 4,-7 8,-1 7,8 -6,9", GUN[2], [("-5,-3 0,-6 6,-2 5,1 0,-2.4 -5,1", GUN[1]), ("-6,3 0,0 6,4 6,7 0,3 -6,7", GUN[1])], r=1.2)
    return f.wear(scatter_gun)
