"""Items as icons: 56 x 56 around 0,0, same paper and rim rules as the units."""
from figures.people import guns
from figures.rig import Pen
from kit.palette import INK, RAMPS, RIM
from kit.shapes import group

BONE, SLATE, CYAN, CRUST, LIME, HIDE, RUST, GUN, UMBER, ROCK, GRASS = (
    RAMPS[k] for k in "bone slate cyan crust lime hide rust gun umber rock grass".split()
)

WEAPONS = {  # drawing, zoom, shift to the middle
    "rifle": (guns.rifle, 1.12, 12, 2),
    "handgun": (guns.handgun, 2.3, 6, 0),
    "smg": (guns.smg, 1.6, 4, -1),
    "longrifle": (guns.longrifle, 0.88, 19, 3),
    "scatter": (guns.scatter_gun, 1.32, 8, 1),
    "belt-gun": (guns.machine_gun, 0.8, 26, 2),
    "scrap-rifle": (guns.scrap_rifle, 1.06, 13, 1),
}


def helmet(pen):
    pen.sheet(
        "-21,2 -21,-9 -13,-20 3,-24 17,-18 23,-5 21,12 12,20 5,18 4,4 -6,-1",
        BONE[1],
        [("-26,-4 26,-2 26,24 -26,24", BONE[2]), ("-18,-16 -4,-25 8,-22 0,-14 -12,-10", BONE[0])],
        r=2,
    )
    pen.flat("-23,-7 4,-8 7,1 -22,1", GUN[2], r=1).flat("-21,-5 -6,-5.6 -5,-1.4 -20.4,-1.2", CYAN[0], r=0)


def visor(pen):
    pen.flat("10,-7 25,-10 25,-4 12,0", SLATE[2], r=0.6)
    pen.sheet(
        "-24,-9 -4,-12 13,-9 14,4 7,11 -3,10 -7,4 -12,10 -21,10 -25,2",
        GUN[1],
        [("-28,2 18,0 18,14 -28,14", GUN[2])],
        r=2,
    )
    pen.flat("-21,-5 -10,-7 -9,3 -13,6 -19,6 -21.6,1", CYAN[1], r=1.2).flat(
        "-4,-7 10,-6 10,3 5,7 -1,6 -4.4,1", CYAN[1], r=1.2
    )
    pen.flat("-21,-5 -14,-6.3 -18,5 -21.6,1", CYAN[0], r=0.8).flat("-4,-7 3,-6.6 -1,5 -4.4,1", CYAN[0], r=0.8)


def vest(pen):
    pen.sheet(
        "-20,-18 -12,-24 -7,-17 7,-17 12,-24 20,-18 19,-4 22,6 18,23 -18,23 -22,6 -19,-4",
        SLATE[1],
        [("-26,8 26,8 26,30 -26,30", SLATE[2], 0)],
        r=2,
    )
    pen.sheet(
        "-14,-12 14,-12 16,2 13,17 -13,17 -16,2",
        BONE[1],
        [("-20,3 20,0 20,22 -20,22", BONE[2], 0), ("0,-16 20,-16 20,0 2,1", BONE[0], 0)],
        0.6,
        r=1.4,
    )
    pen.flat("-9,6 9,5 8.6,9 -8.8,10", CYAN[1], r=0)


def gloves(pen):
    pen.sheet(
        "-2,-22 14,-24 17,-6 22,-2 20,6 14,8 12,20 -6,20 -8,2 -5,-6",
        HIDE[1],
        [("4,-26 26,-26 26,26 6,26", HIDE[2])],
        r=2,
    )
    pen.sheet(
        "-16,-18 0,-20 3,-2 1,22 -17,22 -19,4 -24,-2 -21,-7 -17,-4", HIDE[1], [("-26,6 6,2 6,26 -26,26", HIDE[2])], r=2
    )
    pen.flat("-15,-6 -1,-7 0,1 -14,2", GUN[1], r=1).flat("-17,14 1,14 1,18 -17,18", CYAN[1], r=0)


def boots(pen):
    for dx, dy, ramp in ((9, -4, (HIDE[1], HIDE[2], HIDE[2])), (-3, 2, HIDE)):
        moved = lambda outline: " ".join(
            f"{float(point.split(',')[0])+dx},{float(point.split(',')[1])+dy}" for point in outline.split()
        )
        pen.sheet(
            moved("-4,-22 13,-22 14,4 15,20 -20,20 -21,13 -14,7 -5,3"),
            ramp[1],
            [
                (moved("-26,14 18,14 18,26 -26,26"), INK, 0),
                (moved("-26,-26 2,-26 1,4 -8,14 -26,14"), ramp[2]),
                (moved("-8,-14 18,-14 18,-10 -8,-10"), GUN[1], 0),
            ],
            r=1.4,
        )


def pack(pen):
    pen.sheet("-10,-25 10,-25 12,-19 -12,-19", SLATE[2], r=1)
    pen.sheet(
        "-18,-18 -12,-21 12,-21 18,-18 20,18 15,23 -15,23 -20,18",
        SLATE[1],
        [("-24,0 24,-2 24,28 -24,28", SLATE[2])],
        r=2,
    )
    pen.sheet("-14,2 14,2 13,17 -13,17", SLATE[1], [("-20,10 20,9 20,22 -20,22", SLATE[2])], 0.6, r=1.4)
    pen.flat("-9,-14 -5,-14 -5,2 -9,2", CYAN[1], r=0).flat("5,-14 9,-14 9,2 5,2", CYAN[1], r=0)


def medkit(pen):
    pen.flat("-8,-21 8,-21 8,-15 5,-15 5,-18 -5,-18 -5,-15 -8,-15", GUN[1], r=0.6)
    pen.sheet("-24,-15 24,-15 24,19 20,22 -20,22 -24,19", BONE[1], [("-28,4 28,2 28,26 -28,26", BONE[2], 0)], r=1.6)
    pen.flat("-4,-10 4,-10 4,-1 13,-1 13,7 4,7 4,16 -4,16 -4,7 -13,7 -13,-1 -4,-1", CYAN[1], r=0)


def injector(pen):
    pen.add('<g transform="rotate(-40)">')
    pen.flat("-27,-1 -14,-1 -14,1 -27,1", BONE[0], r=0).flat("20,-1.6 27,-1.6 27,1.6 20,1.6", GUN[1], r=0)
    pen.sheet("-15,-4 -11,-7 17,-7 17,7 -11,7 -15,4", BONE[1], [("-20,1 20,1 20,10 -20,10", BONE[2], 0)], r=1)
    pen.flat("-9,-4 6,-4 6,4 -9,4", CYAN[1], r=0).flat("-9,-4 6,-4 6,-1 -9,-1", CYAN[0], r=0).flat(
        "17,-9 21,-9 21,9 17,9", GUN[1], r=0.6
    ).add("</g>")


def bandage(pen):
    pen.sheet(
        "-20,-4 -12,-17 8,-19 20,-8 21,8 10,18 -9,19 -20,10", BONE[1], [("-26,5 26,1 26,24 -26,24", BONE[2])], r=6
    )
    pen.flat("-7,-4 0,-8 7,-4 7,4 0,8 -7,4", BONE[2], r=3).flat("-3,-2 0,-4 3,-2 3,2 0,4 -3,2", INK, r=1).flat(
        "9,16 21,6 27,20 16,25", BONE[0], r=1
    )


def grenade(pen):
    pen.flat("4,-23 15,-18 19,-4 15,-3 11,-14 3,-17", GUN[1], r=1).flat("-6,-23 6,-23 6,-14 -6,-14", GUN[0], r=0.6)
    pen.sheet(
        "-13,-13 11,-13 18,-4 18,11 10,22 -11,22 -19,11 -19,-4", GRASS[1], [("-24,5 24,2 24,28 -24,28", GRASS[2])], r=3
    )
    pen.flat("-19,-1 18,-2 18,3 -19,4", UMBER[2], r=0).flat("-6,8 5,7.6 5,14 -6,14", RUST[1], r=0)


def ammo(ramp):
    def draw(pen):
        for x in (-14, -5, 4, 13):
            pen.flat(f"{x-3.4},-4 {x-3.4},-14 {x},-22 {x+3.4},-14 {x+3.4},-4", HIDE[0], r=0.6).flat(
                f"{x},-22 {x+3.4},-14 {x+3.4},-4 {x},-4", HIDE[1], r=0.3
            )
        pen.sheet("-22,-8 22,-8 22,20 19,22 -19,22 -22,20", GUN[1], [("-26,8 26,6 26,28 -26,28", GUN[2], 0)], r=1.2)
        pen.flat("-22,0 22,0 22,6 -22,6", ramp[1], r=0)

    return draw


def plate(pen):
    pen.sheet("-23,4 -8,-14 12,-10 22,4 6,14 -14,14", GUN[1], [("-28,6 0,2 26,4 10,24 -28,24", GUN[2])], r=0.6)
    pen.sheet("-17,-8 -4,-23 8,-21 17,-8 4,2 -10,0", ROCK[1], [("-22,-6 0,-9 20,-9 6,8 -22,8", ROCK[2])], r=0.6)
    pen.sheet("-10,12 4,4 21,10 14,23 -6,23", RUST[1], [("-16,16 6,14 26,14 18,28 -14,28", RUST[2])], 0.7, r=0.6)


def cloth(pen):
    pen.sheet(
        "-22,-2 -14,-16 16,-18 24,-6 22,12 12,20 -14,20 -23,12", HIDE[1], [("-28,6 28,2 28,26 -28,26", HIDE[2])], r=4
    )
    pen.flat("-22,-2 -14,-16 -4,-16 -10,0 -10,20 -14,20 -23,12", RUST[1], r=2).flat(
        "-20,4 -17,-3 -13,-1 -13,9 -18,11", RUST[2], r=2
    )


def circuit(pen):
    pen.sheet("-22,-14 -14,-21 22,-17 22,15 14,21 -22,17", SLATE[1], [("-28,2 28,-2 28,26 -28,26", SLATE[2])], r=1)
    pen.flat("-9,-8 9,-7 9,9 -9,8", INK, r=0.6).flat("-5,-4 5,-3.4 5,4.6 -5,4", CYAN[1], r=0)
    for y in (-10, -2, 6):
        pen.flat(f"-19,{y} -11,{y} -11,{y+2} -19,{y+2}", HIDE[0], r=0).flat(
            f"11,{y+1} 19,{y+1} 19,{y+3} 11,{y+3}", HIDE[0], r=0
        )


def battery(pen):
    pen.flat("-8,-25 8,-25 8,-19 -8,-19", GUN[0], r=0.6)
    pen.sheet(
        "-15,-19 15,-19 17,-15 17,19 13,23 -13,23 -17,19 -17,-15",
        GUN[1],
        [("2,-24 22,-24 22,28 2,28", GUN[2], 0)],
        r=1.4,
    )
    pen.flat("3,-13 -9,6 -1,6 -4,18 9,-2 1,-2", UI_SIGNAL, r=0)


def fish(pen):
    pen.sheet("13,-1 25,-12 22,0 25,12 13,2", CYAN[2], r=1).sheet("-6,-10 2,-19 8,-7", CYAN[2], r=1)
    pen.sheet("-26,1 -17,-9 -3,-12 10,-6 16,0 10,7 -3,12 -17,9", SLATE[0], [("-30,2 20,1 20,16 -30,16", BONE[1])], r=3)
    pen.flat("-19,-4 -15,-4 -15,0 -19,0", INK, r=1.4).flat("-7,2 1,3 -2,9", CYAN[2], r=0.6)


def can(pen):
    pen.sheet(
        "-15,-20 -8,-24 9,-24 16,-20 16,17 9,22 -8,22 -15,17", GUN[0], [("3,-28 22,-28 22,28 3,28", GUN[1], 0)], r=2
    )
    pen.flat("-15,-11 16,-11 16,11 -15,11", RUST[1], r=0).flat("3,-11 16,-11 16,11 3,11", RUST[2], r=0).flat(
        "-10,-5 -2,-5 -2,5 -10,5", BONE[0], r=1
    )


def flask(pen):
    pen.flat("-6,-25 6,-25 6,-17 -6,-17", GUN[1], r=0.8)
    pen.sheet(
        "-9,-18 9,-18 17,-8 17,18 12,23 -12,23 -17,18 -17,-8", CYAN[2], [("2,-24 24,-24 24,28 2,28", SLATE[2], 0)], r=3
    )
    pen.flat("-12,-5 -6,-9 -6,16 -12,16", CYAN[1], r=1).flat("-17,4 17,4 17,8 -17,8", HIDE[1], r=0)


def caps(pen):
    pen.flat("-8,2 -3,2 -2,22 -9,22", BONE[2], r=1).flat("7,6 11,6 12,22 7,22", BONE[2], r=1)
    pen.sheet("-25,0 -18,-13 -4,-18 9,-12 14,1 2,6 -14,6", GRASS[1], [("-28,-1 18,-2 18,10 -28,10", GRASS[2])], r=2)
    pen.sheet("0,8 5,-1 14,-3 23,3 25,9 14,13", GRASS[1], [("-2,7 28,6 28,16 -2,16", GRASS[2])], 0.8, r=1.4)
    pen.flat("-15,-9 -8,-13 -5,-9 -12,-6", GRASS[0], r=1).flat("11,0 16,1 15,4 10,3", GRASS[0], r=0.8)


def shard(pen):
    pen.flat("-16,14 -8,2 12,0 20,14 4,23", LIME[1], r=0.6)
    pen.sheet("-13,12 -21,-6 -10,-14 -2,6", CRUST[1], [("-14,-16 4,-8 -2,16 -12,14", CRUST[2])], r=0.4)
    pen.sheet("-5,12 -6,-16 4,-26 12,-12 8,12", CRUST[1], [("3,-28 18,-14 14,16 2,16", CRUST[2])], r=0.4)
    pen.sheet("9,14 14,-6 24,-3 21,14", CRUST[2], r=0.4).flat("-2,10 0,-8 2,10", LIME[0], r=0)


def scope(pen):
    pen.flat("-8,6 8,6 10,17 -10,17", GUN[2], r=0.8)
    pen.sheet(
        "-25,-11 -13,-13 -11,-9 11,-9 13,-12 24,-12 24,9 13,9 11,6 -11,6 -13,10 -25,8",
        GUN[1],
        [("-28,-1 28,-1 28,14 -28,14", GUN[2], 0)],
        r=1,
    )
    pen.flat("-26,-9 -22,-9.6 -22,7 -26,6", CYAN[0], r=0.6).flat("-4,-15 4,-15 4,-9 -4,-9", GUN[0], r=0.6)


def magazine(pen):
    pen.sheet("-10,-22 9,-22 10,-4 17,18 -2,23 -10,2", GUN[1], [("1,-26 14,-26 14,-4 22,20 8,24 0,0", GUN[2])], r=1)
    pen.flat("-8,-26 7,-26 7,-20 -8,-20", HIDE[0], r=1).flat("-6,13 14.6,8 16,13 -4,18", CYAN[1], r=0)


def card(pen):
    pen.add('<g transform="rotate(-14)">').sheet(
        "-23,-15 19,-15 23,-11 23,15 -23,15", BONE[1], [("-28,3 28,3 28,20 -28,20", BONE[2], 0)], r=1.4
    )
    pen.flat("-23,-9 23,-9 23,-4 -23,-4", RAMPS["apex"][1], r=0).flat("-17,2 -7,2 -7,10 -17,10", GUN[2], r=0.6).flat(
        "-2,3 16,3 16,5.4 -2,5.4", GUN[1], r=0
    ).flat("-2,8 10,8 10,10.4 -2,10.4", GUN[1], r=0).add("</g>")


def wrench(pen):
    pen.add('<g transform="rotate(42)">').sheet(
        "-5,-10 -12,-16 -12,-25 -5,-20 5,-20 12,-25 12,-16 5,-10 5,16 8,22 4,27 -4,27 -8,22 -5,16",
        GUN[0],
        [("0,-30 16,-30 16,30 0,30", GUN[1], 0)],
        r=1,
    )
    pen.flat("-5,2 5,2 5,17 -5,17", RUST[1], r=0).flat("0,2 5,2 5,17 0,17", RUST[2], r=0).add("</g>")


def grip(pen):
    pen.sheet(
        "-13,-20 14,-20 14,-13 9,-12 13,16 6,22 -5,21 -8,-10 -13,-12",
        GUN[1],
        [("1,-24 20,-24 20,26 3,26", GUN[2])],
        r=1.4,
    )
    pen.flat("-5,-2 9,-3 9.6,1 -4.6,2", HIDE[1], r=0).flat("-4,7 10,6 10.6,10 -3.6,11", HIDE[1], r=0)


def barrel(pen):
    pen.sheet(
        "-26,-5 -14,-5 -14,-3 26,-3 26,4 -14,4 -14,6 -26,6", GUN[1], [("-30,1 30,1 30,10 -30,10", GUN[2], 0)], r=0.6
    )
    for x in (-23, -19):
        pen.flat(f"{x},-2 {x+2},-2 {x+2},3 {x},3", INK, r=0)
    pen.flat("2,-3 8,-3 8,4 2,4", CYAN[1], r=0)


def stock(pen):
    pen.sheet(
        "-24,-9 0,-10 20,-12 24,-8 24,14 18,16 6,2 -24,1", BONE[1], [("-28,-2 10,-3 28,2 28,20 -28,20", BONE[2])], r=1.2
    )
    pen.flat("20,-12 24,-8 24,14 19.6,15.4", GUN[2], r=0.6)


def radio(pen):
    pen.flat("9,-28 12,-28 12,-12 9,-12", GUN[1], r=0)
    pen.sheet(
        "-14,-14 14,-14 16,-10 16,20 12,24 -12,24 -16,20 -16,-10",
        SLATE[1],
        [("3,-18 20,-18 20,28 3,28", SLATE[2], 0)],
        r=1.2,
    )
    pen.flat("-10,-8 10,-8 10,0 -10,0", CYAN[1], r=0.6).flat("-10,5 10,5 10,7.4 -10,7.4", INK, r=0).flat(
        "-10,10 10,10 10,12.4 -10,12.4", INK, r=0
    ).flat("-10,15 10,15 10,17.4 -10,17.4", INK, r=0)


UI_SIGNAL = "#FFB627"
DRAW = dict(
    helmet=helmet,
    visor=visor,
    vest=vest,
    gloves=gloves,
    boots=boots,
    pack=pack,
    medkit=medkit,
    injector=injector,
    bandage=bandage,
    grenade=grenade,
    plate=plate,
    cloth=cloth,
    circuit=circuit,
    battery=battery,
    can=can,
    fish=fish,
    flask=flask,
    caps=caps,
    shard=shard,
    scope=scope,
    magazine=magazine,
    card=card,
    wrench=wrench,
    grip=grip,
    barrel=barrel,
    stock=stock,
    radio=radio,
)
DRAW["ammo-light"], DRAW["ammo-heavy"] = ammo(CYAN), ammo(RUST)


def item(name, x=0, y=0, size=56, id=None, tilt=None):
    """The icon of an item, centred on x, y."""
    k = size / 56
    if name in WEAPONS:
        draw, z, dx, dy = WEAPONS[name]
        angle = -36 if tilt is None else tilt
        placing = f"translate({x} {y}) scale({k:.3f}) rotate({angle}) scale({z}) translate({dx} {dy})"
        return group(guns.icon(draw, RIM["squad"], 1.5 / z, angle), id, transform=placing)
    pen = Pen(RIM["squad"])
    DRAW[name](pen)
    return group(pen.draw(), id, transform=f"translate({x} {y}) scale({k:.3f})")
