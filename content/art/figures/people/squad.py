"""The squad: the seven of the crew. All face left; soles at y = 0, 110 units tall.

Helmets are alike, so each wears something of his own over his: the `crest`, which only shows together with one.
"""
from figures.people import faces, garments
from figures.people.gear import (
    aid_pack,
    boots,
    field_pack,
    gloves,
    heavy_vest,
    helmet,
    hood,
    light_vest,
    plate_vest,
    power_pack,
    shield,
)
from figures.people.armoury import belt_gun, handgun, longrifle, quick_gun, rifle, scatter, smg
from figures.people.human import arms, face, human, legs, pad, torso
from kit.palette import INK, RAMPS, mix
from kit.shapes import box, oval

BONE, SLATE, CYAN, GUN, HIDE, SKIN, UMBER = (RAMPS[k] for k in "bone slate cyan gun hide skin umber".split())
AUBURN = tuple(mix(tone, RAMPS["rust"][1], 0.18) for tone in RAMPS["amber"])  # Voss's hair


def voss(name="voss"):
    figure = human(name, "squad")
    legs(figure, SLATE, BONE, HIDE)
    arms(figure, SLATE, GUN)
    pad(figure, BONE)
    torso(figure, SLATE).flat("-8.8,-3 9.2,-5 9.2,-.4 -8.6,1.4", GUN[2], r=0.4).sheet(
        "2,-6 9.6,-6.6 10,1.6 3,2.4", HIDE[1], [("0,-2.6 12,-3.2 12,4 0,4", HIDE[2])], 0.6
    )
    figure.part("mast").flat("-.9,2 .9,2 5.4,-27 3.8,-27", GUN[0], r=0).sheet(
        "4.4,-27 13.4,-23.6 3.8,-20.8", CYAN[1], rim=0.7, r=0.2
    )
    radio = figure.part("back", "body")
    radio.sheet("6,-33 15,-32.4 15.6,-19 6,-18", GUN[1], [("4,-24 18,-25 18,-16 4,-16", GUN[2], 0)], r=0.8)
    radio.flat("11.4,-30 14,-29.8 14,-27.4 11.4,-27.4", CYAN[0], r=0)
    face(figure, SKIN, UMBER[2])  # with headset
    figure.part("hair", "head").sheet(
        "4,-11 10,-14 16,-12 20,-6 26,-3 19,-1 22,5 14,3 10,8 4,3 3,-4",
        AUBURN[1],
        [("2,-2 10,-1 24,2 24,10 2,10", AUBURN[2]), ("9,-15 17,-13 24,-4 12,-7", AUBURN[0])],
        r=0.8,
    ).sheet(
        "-7.8,-15.4 -8.8,-19.6 -5,-23.4 2,-24.2 7.4,-21.4 9,-15.6 8.2,-10 5.6,-6.4 3.4,-7.4 4,-12 1.6,-15 -2,-17.2",
        AUBURN[1],
        [("-9,-15 -2,-19.4 5,-17 10,-9 4,-4 -9,-10", AUBURN[2])],
        r=1.2,
    ).sheet(
        ".6,-13.4 4.6,-13.8 5,-7.8 1,-7.4", GUN[1], r=0.8, rim=0
    ).flat(
        "1.8,-8 -4.6,-3.8 -5,-4.8 1.4,-9", GUN[2], r=0.1
    ).flat(
        "2,-11.6 3.6,-11.7 3.6,-10.1 2,-10", CYAN[0], r=0
    )
    collar = figure.part("collar", "body", (-1, -36), 6)
    collar.sheet("5,-3 12,-1 21,-4.4 17,1 22,3.4 11,4.6 4,3", CYAN[1], [("4,1 24,1 24,8 4,8", CYAN[2])], 0.8, r=0.5)
    collar.sheet(
        "-7.6,-1.4 -3,-2.2 3.4,-5.4 7,-3.6 8,2.4 2,6.6 -5.6,4.8 -8.4,2",
        CYAN[1],
        [("-10,1 0,1.8 9,-1 9,8 -10,8", CYAN[2])],
        0.7,
        r=1,
    )
    figure.spare("crest", "head").sheet("2.6,-13.4 6.6,-13.8 7,-7.8 3,-7.4", GUN[1], r=0.8, rim=0).flat(
        "3.8,-8 -4.6,-3.4 -5,-4.6 3.4,-9", GUN[2], r=0.1
    ).flat("3.6,-11.8 5.6,-11.9 5.6,-9.7 3.6,-9.6", CYAN[0], r=0)
    return figure.wear(rifle, plate_vest, field_pack, (boots, "hide"), (gloves, "hide"))


def okoro(name="okoro"):
    figure, k = human(name, "squad", dict(hip=(0, -48), body=-7, foot_r=(-20, -9, 0), foot_l=(20, -4, 0))), 1.22
    legs(figure, SLATE, BONE, GUN, k)
    arms(figure, SLATE, GUN, k)
    pad(figure, BONE, 1.5)
    torso(figure, SLATE, k).sheet(
        "-9,-7 10,-8.6 10.6,1 4,7 -5,7 -9.4,1", BONE[1], [("-12,-1 14,-3 14,9 -12,9", BONE[2], 0)], 0.6
    )
    face(figure, UMBER, INK)
    figure.part("hair", "head").sheet(
        "-7.4,-15.6 -7.8,-19.4 -4.6,-22.8 2,-23.6 7,-21 8.2,-15 6,-7 3.6,-5 3,-12 1,-15 -3,-17",
        GUN[2],
        [("-9,-14 -3,-19 5,-17 10,-9 4,-4 -9,-10", INK)],
        r=1.2,
    )
    figure.part("collar", "body", (-1, -36), 7).sheet(
        "-8,-2 5,-5.6 9,-2 9.6,4 -7,5.4 -9,2", GUN[1], [("-10,1 11,-1 11,8 -10,8", GUN[2], 0)], 0.6, r=1
    )
    helmet(figure)
    figure.part("beard", "head").sheet(
        "-7.8,-6.6 -5,-7.4 -1,-6.6 2,-12 4.8,-11 4.6,-4 0,1.4 -5,1.8 -7.8,-1.6",
        GUN[1],
        [("-2,4 0,-3 6,-8 8,6", GUN[2])],
        0,
        r=1,
    ).flat("-6.6,-4.9 -3,-5.1 -3.6,-4 -6.2,-4", INK, r=0.2)
    figure.spare("crest", "head").sheet(
        "-10.8,-18.6 4,-19.4 11.4,-18 11,-12.6 3.4,-13 -10.6,-12.6",
        GUN[2],
        [("-11,-17.4 0,-17.8 0,-13.8 -11,-13.8", CYAN[0], 0), ("-4,-18 0,-18 0,-13 -4,-13", CYAN[1], 0)],
        0.8,
        r=0.6,
    )
    return figure.wear(handgun, shield, heavy_vest, power_pack, (boots, "gun"), (gloves, "gun"))


def lind(name="lind"):
    figure = human(name, "squad")
    legs(figure, HIDE, SLATE, GUN, 0.94)
    arms(figure, SLATE, HIDE, 0.94)
    torso(figure, SLATE, 0.92).flat("-8.6,-4 9,-6 9,-2 -8.4,0", GUN[2], r=0.4)
    figure.part("back", "body").sheet(
        "2,-36 10,-34 15,-22 17,-6 22,12 15,9 11,14 5,6 0,8 1,-12",
        CYAN[1],  # short cape
        [("-2,-14 9,-20 11,-2 8,16 -2,16", CYAN[2]), ("13,-24 17,-10 17,6 14,12 12,-4", CYAN[2])],
        1.1,
        r=0.4,
    )
    face(figure, SKIN, INK).flat("-8.2,-10 -3,-9 2.6,-11 3,-3 -2,-.6 -5.6,-1.2 -7.8,-5", SLATE[2], r=0.8).flat(
        "-8.2,-10 -4.6,-9.3 -4.4,-1 -5.6,-1.2 -7.8,-5", SLATE[1], r=0.6
    )
    figure.part("hair", "head").sheet(
        "-8,-14.6 -8.4,-19.4 -5,-23.2 2,-24 7.4,-21 8.6,-15 7,-8 4,-6 3.4,-12 1,-15 -1,-13.6 -3,-16.4 -5,-14",
        INK,
        [("-9,-18 2,-25 9,-22 2,-19", GUN[2])],
        r=0.8,
    )
    hood(figure)
    figure.spare("crest", "head").sheet(
        "-7,-18.4 -8.6,-23 -5.4,-27 2,-28.4 9.6,-25 13,-17 12.6,-6 10.4,3 3,6.6 "
        "-5,5.6 -7.4,2 -4,-.6 2.4,-3 5.4,-8 4.6,-14 2,-18 -2,-19.6",
        CYAN[1],
        [
            ("-4,-18 1,-22 7,-18 9.4,-10 7,0 3,8 -9,8 -9,-1 2,-4 5,-9 4,-14 1,-18", CYAN[2]),
            ("-9,-22 -5,-27 2,-29 9,-26 2,-25 -4,-22", CYAN[0]),
        ],
        1.1,
        r=0.9,
    )
    return figure.wear(longrifle, light_vest, (boots, "gun"), (gloves, "hide"))


def sano(name="sano"):
    figure = human(name, "squad")
    legs(figure, SLATE, SLATE, GUN, 0.94)
    arms(figure, BONE, BONE, 0.94)
    pen = torso(figure, BONE, 0.94)  # field coat
    pen.sheet(
        "-9.4,-30 -6,-34.4 4,-36 9,-32.6 9.8,-24 7.2,-13 9.6,-2 12.6,16 5,18 "
        "-1,12 -6,15 -10.4,12 -8.4,-3 -6.8,-12 -9.4,-21",
        BONE[1],
        [
            ("-14,-40 -4.6,-40 -3,-12 -4,20 -14,20", BONE[2]),
            ("-3,-12 9,-10 10,-6 -3,-6", BONE[2]),
            ("2,2 4,0 8,20 -1,20", BONE[2]),
        ],
        r=1.1,
    )
    pen.flat("-7.6,-11.4 8,-13.4 8.6,-9.4 -8,-7.4", CYAN[1], r=0.2)
    face(figure, UMBER, INK).flat("-8.2,-13.2 -1,-13.8 3.4,-12.6 3.2,-11 -.6,-10 -7.8,-10.2", CYAN[0], r=0.5).flat(
        "-8,-11.4 -.6,-11.6 -.6,-10 -7.8,-10.2", CYAN[1], r=0.3
    )
    figure.part("hair", "head").sheet(
        "-7.6,-15 -8.4,-19.4 -5,-23 2,-24 8,-21.4 9.2,-15 7,-9 4.6,-7 3.6,-12 1.4,-15.6 -3,-17.6",
        GUN[2],
        [("-9,-14 -3,-19 5,-17 10,-9 4,-4 -9,-10", INK)],
        r=1.4,
    )
    figure.part("headgear", "head").sheet(
        "6,-22 9,-26 14,-26 16.4,-21 14.4,-16.6 9,-17", INK, [("8,-28 16,-28 18,-22 9,-22", GUN[2])], r=1.6
    )  # the bun
    figure.spare("crest", "head").sheet(
        "7,-10 10,-15.4 15.6,-16.4 19.4,-12 18,-6.4 12.6,-4.6 8,-6", GUN[2], [("8,-9 21,-10 21,0 8,0", INK)], r=1.8
    ).sheet(oval(4.4, -18.4, 5, 5, 8), BONE[0], rim=0).flat(
        "3.2,-22 5.6,-22 5.6,-19.6 8,-19.6 8,-17.2 5.6,-17.2 5.6,-14.8 3.2,-14.8 3.2,-17.2 .8,-17.2 .8,-19.6 3.2,-19.6",
        CYAN[2],
        r=0,
    )  # a helmet leaves room for the bun only below, and shows whose it is from afar
    figure.part("collar", "body", (-1, -36), 6).sheet(
        "-7.4,-1 -3,-1.4 4,-5.6 8,-3 8,3.6 2,6 -6,4.4 -8,2", BONE[1], [("-9,1.4 9,-1 9,6 -9,6", BONE[2])], 0.6, r=0.8
    )
    aid_pack(figure)
    return figure.wear(smg, (boots, "gun"), (gloves, "cyan"))


def tekle(name="tekle"):
    """The cook: as broad as his pot, which he carries on his back."""
    figure, k = human(name, "squad"), 1.18
    legs(figure, SLATE, SLATE, GUN, k)
    arms(figure, BONE, UMBER, k)
    torso(figure, BONE, k).sheet(
        "-11.6,-28 -6,-31 2,-30 4,-15 10,-12 10.6,3 7,21 -12,22 -14,2 -14,-14",
        BONE[0],
        [("-18,-36 -7,-36 -8,-12 -6,28 -18,28", BONE[1]), ("-18,-11 14,-13 14,-9.4 -18,-7.4", CYAN[1], 0)],
        r=2,
    )
    pot = figure.part("back", "body").flat("14,-30 19,-50 21,-49.4 16.4,-30", HIDE[0], r=0.4)
    pot.sheet(oval(21, -52, 4, 3.2, 7), GUN[0], [(box(14, -52, 28, -46), GUN[1])], 0.7)
    pot.sheet("7,-35 24,-35 24,-32 22.6,-32 23,-15 19,-11 7,-11", GUN[1], [(box(4, -20, 26, -8), GUN[2])], r=1)
    faces.man(figure, "dark", "old")
    faces.moustache(figure, "white")
    faces.balding(figure, "grey")
    faces.crown(
        figure, "bone", "-7.8,-17 -7.8,-23 -11,-27 -7,-31.6 1,-32.6 9,-31 12.4,-26 8.6,-22 8.6,-15.6", "cyan", r=2.2
    )
    figure.spare("crest", "head").sheet(
        "-7,-23 -10.6,-28 -8.4,-33.6 -2,-36.4 5,-36 12,-32.4 13,-26.6 9.6,-21.6",
        BONE[0],
        [("-14,-40 -3,-40 -3,-18 -14,-18", BONE[1]), ("-12,-25.4 14,-24.2 14,-18 -12,-20", CYAN[1], 0)],
        r=2.2,
    )
    return figure.wear(belt_gun, (boots, "gun"), (gloves, "umber"))


def reyes(name="reyes"):
    """The pilot: a flying jacket, goggles on her curls, and a scarf that is always in the wind."""
    figure, amber = human(name, "squad"), RAMPS["amber"]
    legs(figure, SLATE, SLATE, HIDE, 0.92)
    arms(figure, amber, amber, 0.98)
    figure.pens["upper_arm_l"].flat("-3.4,2 0,3.4 3.6,2 2.6,5.4 0,7 -2.6,5.4", CYAN[0], r=0)
    torso(figure, amber, 0.96).flat("-8,-8 8.4,-9.4 8.8,-5 -8.2,-3.6", BONE[1], r=0.8).flat(
        "-8.2,-3.6 8.8,-5 8.6,4.4 -7.6,4.4", SLATE[1], r=0.4
    )
    figure.part("back", "body").sheet(
        "4,-39 13,-37 22,-42 30,-38 26,-36 29,-32 21,-35 13,-31 4,-33", CYAN[1], [(box(2, -36, 32, -28), CYAN[2])], 0.8
    )
    figure.part("collar", "body", (-1, -36)).sheet(
        "-9,0 -4,-.6 4,-5.6 10,-4 10.4,3 2,5 -4,10 -9.4,5", BONE[0], [("-11,3 2,2 12,-1 12,12 -11,12", BONE[1])], r=2
    )
    faces.woman(figure, "tan")
    faces.cropped(figure, "brown")
    goggles = faces.hairdo(
        figure,
        "brown",
        "-7.4,-16.6 -11,-20 -9,-25 -4,-26 -1,-29 6,-28 8,-25.6 13,-22 12,-17 13.4,-12 9,-6 4.4,-6.6 6.4,-9.4 "
        "7,-18.6 -4,-18.4",
        2.2,
        "headgear",
    )  # these curls have no room under a hat
    goggles.flat("-7,-23 12,-19.6 12,-17 -7,-20", GUN[2], r=0.3)
    for x, wide in ((-9, 2.4), (-3, 3.6)):
        goggles.sheet(oval(x, -21.6, wide, 3.6, 8), GUN[0], rim=0).flat(oval(x, -21.6, wide - 1, 2.5, 8), CYAN[0])
    curls = RAMPS["umber"]
    crest = figure.spare("crest", "head").sheet(
        "5,-8 10,-12 14.6,-9 13.4,-5.4 16,-1 11,2 5.6,1 3.4,-3", curls[0], [(box(2, -4, 18, 4), curls[1])], r=2
    )
    crest.flat("-8,-24.4 9,-21.2 9.8,-17.8 -8,-21", HIDE[2], r=0.3)
    for x, wide in ((-9.4, 2.8), (-2.8, 4.2)):
        crest.sheet(oval(x, -22, wide, 4.2, 8), RAMPS["amber"][0], rim=0).flat(oval(x, -22, wide - 1, 3, 8), CYAN[0])
    return figure.wear(quick_gun, (boots, "hide"), (gloves, "hide"))


def corby(name="corby"):
    """The gardener: straw hat, oilskin and rubber boots, and a cutting that travels with her."""
    figure, pine, moss = human(name, "squad"), RAMPS["pine"], RAMPS["moss"]
    legs(figure, HIDE, HIDE, pine)
    arms(figure, moss, moss)
    torso(figure, moss).sheet(
        "-8,-10 8,-11 12.6,15 3,17 -1,11 -5,16 -11.4,14", moss[1], [("-14,-14 -3,-14 -3,20 -14,20", moss[2])], r=1
    ).flat("-8.2,-11 8.2,-12.6 8.6,-9 -8.4,-7.4", HIDE[2], r=0.2)
    cutting = figure.part("back", "body").flat("14,-24 16,-42 17.2,-42 15.6,-24", moss[1], r=0)
    for leaf in ("16,-33 25,-39 22,-31", "16.4,-40 21,-49 23,-42", "16,-37 11,-44 16,-43"):
        cutting.sheet(leaf, moss[0], rim=0.5, r=1)
    cutting.sheet("8,-27 21,-27 19,-14 9,-14", RAMPS["clay"][1], [(box(6, -23.6, 22, -12), RAMPS["clay"][2])])
    garments.muffler(figure, "cyan")
    faces.woman(figure, "fair", "old")
    faces.plait(figure, "white")
    faces.straw_hat(figure, "cyan")
    hat = figure.spare("crest", "head").sheet(
        "-7.6,-21 -6,-29 0,-30.6 7,-28.6 9.6,-20",
        RAMPS["straw"][0],
        [("-20,-44 -3,-44 -4,0 -20,0", RAMPS["straw"][1]), ("-14,-24.6 14,-23.4 14,-12 -14,-12", CYAN[1], 0)],
        r=1.4,
    )
    hat.sheet(
        "-21,-17 -8,-22 9,-21.4 22,-15.4 8,-18 -8,-19",
        RAMPS["straw"][0],
        [(box(-30, -18, 30, 0), RAMPS["straw"][2])],
        r=0.7,
    )
    return figure.wear(scatter, (boots, "gun"), (gloves, "hide"))
