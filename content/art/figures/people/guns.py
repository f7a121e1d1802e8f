"""Weapons: grip at 0,0, muzzle to the left. Each is worn by a figure and fills the slots of its weapon. The squad's
own guns are in `armoury`.

Stock, magazine, muzzle, sight, grip, laser and lamp are pictures of their own; `mount` says where such a part sits on
the weapon, so that any part fits any weapon.
"""
from figures.people.human import GUN_PARTS
from figures.rig import Figure
from kit.palette import GRADE, INK, RAMPS, RIM

CYAN, GUN, HIDE, RUST, MAG = (RAMPS[k] for k in "cyan gun hide rust apex".split())
VIO = GRADE["elite"]  # accent of the Trust
LONG = (
    (-12, 2, 0),
    (-2, 23, -32),
    (-0.5, 13, 16),
)  # where a long weapon sits on `aim`: at the shoulder, at ease, on the run

LOW = (0, 23, 0), (0, 25, -10), (0, 23, -4)  # what is too heavy for the shoulder
SWUNG = (32.6, -16.7, 138), (16, 24, 170), (20, 20, 165)  # what is swung, drawn back behind the shoulder


def carry(figure, hold, shot, near=(1.2, 2, 40), far=(-14, 0, 20), **mount):
    """Weapon in a fight, at ease and on the run; where its shots come out; what the hands hold (place and angle); its
    mounts.

    All long weapons are held alike, so that one set of clips serves them.
    """
    for slot in GUN_PARTS.split():
        figure.pens.pop(slot, None)
    figure.stance["gun1"], figure.low["gun1"], figure.port["gun1"] = hold
    figure.follow.update({hand: ("gun1", *at) for hand, at in (("hand_l", near), ("hand_r", far)) if at})
    figure.points = {name: point for name, point in figure.points.items() if name not in ("muzzle", "casing")}
    if shot:
        figure.points.update(muzzle=("gun1", *shot), casing=("gun1", -2, -6))
    figure.mount = (
        dict(
            muzzle=shot,
            magazine=(-7, -1),
            grip=(-14, -1.2),
            sight=(-3, -6.6),
            stock=(4, -3.7),
            laser=(-16, -1.6),
            lamp=(-21, -1.6),
        )
        | mount
    )
    if "mag" in figure.bones:
        figure.joint(
            "mag", "gun1", *(gun + offset for gun, offset in zip(figure.rest["gun1"], figure.mount["magazine"]))
        )


def apart(draw, rim_width):
    """The weapon by itself, on a figure without a body."""
    return Figure("", RIM["squad"], rim_width, GUN_PARTS).wear(draw)


def part(figure, slot):
    if slot == "magazine":  # turns about its own mount when it is changed
        return figure.part(slot, "mag", tuple(-value for value in figure.mount[slot]))
    return figure.part(slot, "gun1")


def handle(figure, ramp=GUN):
    """The weapon's own picture, begun with its handle."""
    return part(figure, "gun1").flat("-1.8,-1 2.2,-1 3.4,5.4 .2,6", ramp[2])


# --- the Tally's ---------------------------------------------------------------------
def scrap_rifle(figure):
    light, base, shade = GUN
    carry(figure, LONG, (-44, -4.2), muzzle=(-37, -4.2))
    part(figure, "magazine").flat("-10,-1 -4,-1 -3,8 -8,10 -11.6,6", HIDE[2], r=1)
    part(figure, "muzzle").sheet("-44,-7 -36.4,-7 -36.4,-1.4 -44,-1.4", shade, rim=0.8, r=0.4)
    handle(figure, HIDE).sheet(
        "-37,-5.6 -22,-5.6 -21,-7 6,-7 6,-.4 -20,-.4 -22,-2.4 -37,-2.4",
        base,
        [
            ("-21,-3.6 6,-3.6 6,3 -21,3", shade, 0),
            ("-18,-9 -13,-9 -13,2 -18,2", RUST[1], 0),
            ("-32,-8 -29,-8 -29,0 -32,0", HIDE[1], 0),
        ],
        0.8,
        r=0.4,
    )
    part(figure, "stock").sheet(
        "5,-7 18,-3.4 19,4.4 14,5 5,-.4", HIDE[1], [("4,-2 22,0 22,9 4,9", HIDE[2], 0)], 0.8, r=0.4
    )


def scatter_gun(figure):
    light, base, shade = GUN
    carry(figure, LONG, (-31, -4.3), muzzle=(-27, -4.3), sight=(-3, -7.4))
    part(figure, "muzzle").sheet("-31,-7.6 -27.2,-7.6 -27.2,-1 -31,-1", RUST[1], rim=0.8, r=0.4)
    handle(figure, HIDE).sheet(
        "-28,-7.6 5,-7.6 5,-.4 -8,-.4 -9,.8 -20,.8 -21,-1 -28,-1",
        base,
        [("-33,-4.4 6,-4.4 6,3 -33,3", shade, 0), ("-20,-2.6 -9,-2.6 -9,3 -20,3", HIDE[1], 0)],
        0.8,
        r=0.4,
    )
    part(figure, "stock").sheet(
        "4,-7.4 8,-6 17,-2 17,4.6 12,5 4,-.4", HIDE[1], [("2,-1 20,1 20,8 2,8", HIDE[2], 0)], 0.8, r=0.4
    )


def hinge(figure):
    """Strap hinge of a gate; some of the gate is still on it."""
    carry(figure, SWUNG, None, near=(0, 0, 62), far=None)
    gun = part(figure, "gun1").sheet(
        "-23,-10 -51,-11 -55,-6 -50,-3 -57,2 -51,5 -54,11 -23,10",
        HIDE[1],
        [
            ("-60,.6 -20,.6 -20,14 -60,14", HIDE[2], 0),
            ("-30,-14 -36,-14 -36,14 -30,14", RUST[1], 0),
            ("-30,.6 -36,.6 -36,14 -30,14", RUST[2], 0),
        ],
        0.9,
        r=0.3,
    )
    gun.sheet(
        "-4,-3 -20,-3.4 -43,-2.4 -48,0 -43,2.4 -20,3.4 -4,3", GUN[1], [("-50,.2 0,.2 0,5 -50,5", GUN[2], 0)], 0.7, r=0.5
    )
    for x in (-40, -32, -14):
        gun.flat(f"{x-1},-1 {x+1},-1 {x+1},1 {x-1},1", INK, r=0.5)
    gun.sheet("-6,-4.4 10,-4 10,4 -6,4.4", GUN[2], [("-3,-6 0,-6 0,6 -3,6", INK, 0)], 0.6, r=1).flat(
        "1,-3.6 8,-3.6 8,3.6 1,3.6", RUST[2], r=0.4
    )


# --- Sable's ---------------------------------------------------------------------------
def carbine(figure):
    """One long wedge, magazine behind the grip."""
    light, base, shade = GUN
    carry(figure, LONG, (-40, -4.1), magazine=(6, -1), muzzle=(-33, -4.1))
    part(figure, "magazine").flat("3,-1 9,-1 11,7.6 5.4,8", shade, r=0.3).flat(
        "4.6,4 10,3.7 10.5,5.6 5.1,5.9", MAG[1], r=0
    )
    part(figure, "sight").flat("-11,-8.6 1,-9.8 3,-6.4 -11,-6.4", shade, r=0.2).flat(
        "-11,-8.6 -9.4,-8.8 -9.4,-6.8 -11,-6.8", MAG[0], r=0
    )
    part(figure, "muzzle").sheet("-40,-5.2 -32.6,-5.3 -32.6,-2.9 -40,-3", shade, rim=0.8, r=0.3)
    handle(figure).sheet(
        "-33,-5.3 -24,-5.4 -20,-6.8 12,-7.6 17,-5 17,2.6 13,3 6,-.4 -12,-.8 -22,-2.8 -33,-2.9",
        base,
        [("-24,-4.4 -8,-4 2,-2.6 20,-2.6 20,5 -24,5", shade, 0), ("4,-9 20,-9 20,-5.6 6,-5.2", light, 0)],
        0.8,
        r=0.3,
    )


def launcher(figure):
    """Rocket tube; rests on the shoulder. The loaded rocket is the magazine."""
    light, base, shade = GUN
    carry(figure, ((-9, 10, 0), (-4, 14, -10), (-6, 12, 6)), (-46, -15.7), magazine=(-46, -15.7))
    part(figure, "sight").flat("-16,-24 -5,-25 -3,-20 -16,-20", shade, r=0.3).flat(
        "-16,-24 -14,-24.2 -14,-20 -16,-20", MAG[0], r=0
    )
    part(figure, "magazine").sheet(
        "-45,-20 -52,-19 -61,-15.7 -52,-12.4 -45,-11.4",
        MAG[1],
        [("-64,-15.7 -40,-15.7 -40,-8 -64,-8", MAG[2], 0)],
        0.7,
        r=0.3,
    )
    part(figure, "gun1").flat("-2,-12 2.4,-12 3.4,5 -.6,5.4", shade, r=0.3).flat(
        "-20,-12 -16,-12 -16.4,-1 -20,-1", shade, r=0.3
    ).sheet(
        "-46,-22 -38,-20.6 28,-20.6 38,-23.4 38,-8 28,-10.8 -38,-10.8 -46,-9.4",
        base,
        [
            ("-50,-14.4 42,-14.4 42,0 -50,0", shade, 0),
            ("-34,-26 -27,-26 -27,0 -34,0", MAG[1], 0),
            ("-34,-14.4 -27,-14.4 -27,0 -34,0", MAG[2], 0),
            ("28,-26 31,-26 31,0 28,0", INK, 0),
        ],
        1,
        r=0.3,
    )


def sword(figure):
    """Short single-edged blade, tip to the left."""
    carry(figure, SWUNG, None, near=(0, 0, 62), far=None)
    part(figure, "gun1").flat("-3,1.6 -3,-1.6 8,-1.4 8,1.4", INK, r=0.3).flat(
        "-5.6,5 -3.6,-4.4 -1.6,-4.4 -2.4,5", GUN[2], r=0
    ).sheet(
        "-4,3 -4,-2.6 -32,-3.8 -48,1.4 -28,4",
        GUN[0],
        [("0,6 0,.6 -64,-.2 -64,6", MAG[1], 0), ("0,-1.4 0,-6 -46,-6 -46,-1.8", GUN[1], 0)],
        0.5,
        r=0,
    )


# --- the Trust's -------------------------------------------------------------------------
def machine_gun(figure):
    """Carried low: grip behind, handle on top; the belt comes from the back."""
    light, base, shade = GUN
    carry(
        figure,
        LOW,
        (-68, -4.5),
        far=(-19, -10, 20),
        magazine=(-12, 0),
        muzzle=(-58, -4.5),
    )
    part(figure, "magazine").flat("-20,0 -4,0 -4,13 -20,13", shade, r=0.3).flat("-18,8 -6,8 -6,10 -18,10", VIO, r=0)
    part(figure, "sight").flat("-27,-10 -25,-17 -14,-17 -12,-10 -14.4,-10 -16,-14.4 -23,-14.4 -24.6,-10", shade, r=0.3)
    part(figure, "muzzle").sheet("-68,-7 -57.6,-7 -57.6,-2 -68,-2", shade, rim=1, r=0.3)
    gun = (
        part(figure, "gun1")
        .flat("-3,-3 3,-3 4.6,7 .4,7.6", INK, r=0.3)
        .sheet(
            "-58,-9 -30,-9 -30,-11 10,-11 16,-8 16,1 10,3 -28,3 -30,0 -58,0",
            base,
            [("-60,-3 20,-4 20,6 -60,6", shade, 0), ("-30,-13 20,-13 20,-8.6 -30,-8.6", light, 0)],
            1,
            r=0.3,
        )
    )
    for x in (-54, -47, -40):
        gun.flat(f"{x},-6.6 {x+4},-6.6 {x+4},-3 {x},-3", INK, r=0)
