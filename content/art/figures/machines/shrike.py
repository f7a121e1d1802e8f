"""The squad's gunship. It faces left."""
from figures.beasts.rotors import dismount, fan, rotor
from figures.machines.paint import FADED, FINE, POST, airmail
from figures.rig import Figure
from kit.palette import INK, RIM, ramps

BONE, SLATE, GUN, STRAW, LAMP, APEX = ramps("bone slate gun straw lamp apex")


def shrike(paint=POST, *extras):
    """Attack helicopter from the side and slightly above; the skid stands at y = 0."""
    figure, up = Figure("shrike", RIM["squad"], 2), -62
    figure.joint("body", "root", 0, up)
    figure.joint("head", "body", -84, up - 14)
    figure.joint("tail_rotor", "body", 216, up - 70)
    figure.joint("rotor", "body", 6, up - 82)
    figure.joint("aim", "body", -112, up + 32)
    figure.joint("gun1", "aim", -112, up + 32)
    figure.joint("aim_target", "root", -300, 0)
    figure.points.update(muzzle=("gun1", -46, 11), casing=("gun1", 0, 12))
    tail = figure.part("tail", "body", (60, -14))
    tail.sheet(
        "-20,-24 140,-16 152,-12 150,0 20,30 -20,36",
        paint.plate[1],
        [
            ("-30,0 160,-7 160,40 -30,40", paint.plate[2]),
            ("-30,-30 160,-20 160,-11 -30,-13", paint.plate[0]),
            ("92,-30 108,-30 108,30 92,30", paint.mark[1], 0),
            ("92,-4 108,-5 108,30 92,30", paint.mark[2], 0),
        ],
        r=1.6,
    )
    tail.sheet(
        "118,-14 148,-66 168,-68 160,-12 150,-6",
        paint.plate[1],
        [("116,-10 150,-72 158,-72 140,-4", paint.plate[2]), ("140,-56 172,-58 172,-48 134,-46", paint.mark[1], 0)],
        r=1,
    )
    tail.sheet("120,-6 150,-8 168,8 136,10", paint.plate[0], [("110,6 180,4 180,14 110,14", paint.plate[2])], r=0.8)
    figure.part("tail_rotor").add(fan("shrike-tail-blades", 28, 2.2, (25, 115, 205, 295), ".8 1"), "-23,-28 23,28")
    body = figure.part("body")
    body.sheet(
        "-152,10 -146,-4 -120,-24 -88,-42 -56,-50 -34,-50 -24,-62 44,-64 64,-50 "
        "108,-34 114,-22 92,10 62,30 10,36 -76,38 -132,32",
        paint.plate[1],
        [
            ("-160,10 -60,4 120,-6 120,50 -160,50", paint.plate[2]),
            ("-40,-44 -20,-48 60,-48 120,-28 120,-70 -40,-70", paint.plate[0]),
            ("-160,26 -60,24 20,22 120,12 120,50 -160,50", SLATE[1], 0),
        ],
        r=2,
    )
    body.flat("-10,-40 38,-42 46,-36 40,-28 -8,-27 -14,-33", INK, r=1)  # air intake
    for x in (-4, 6, 16):
        body.flat(f"{x},-38.4 {x+4},-38.6 {x+3},-28.8 {x-1},-28.7", GUN[1], r=0)
    body.flat("50,-34 62,-22 74,-35 74,-24 62,-11 50,-23", paint.mark[1], r=0)
    body.flat("-58,2 -30,0 -30,24 -56,25", paint.plate[1], r=1).flat("-40,10 -34,9.6 -34,12 -40,12.4", INK, r=0)  # door
    canopy = figure.part("canopy", "body", (-84, -14))
    canopy.sheet(
        "-58,12 -44,-6 -12,-26 26,-34 40,-32 44,-12 30,2 -10,10 -40,18",
        INK,
        [
            ("-70,16 -44,-6 -12,-26 0,-30 -30,20", SLATE[2]),
            ("-30,-18 -12,-28 -20,22 -40,22", paint.mark[2], 0),
            ("6,-34 20,-36 10,12 -4,12", paint.mark[2], 0),
        ],
        r=1.4,
    )
    canopy.flat("-14,-26 -9,-28 -3,9 -8,10", paint.plate[1], r=0)
    figure.part("gun1").sheet(
        "-46,9 -12,3 -12,-4 12,-4 14,6 6,13 -8,13 -12,9 -45,14",
        GUN[1],
        [("-50,12 -10,6 18,5 18,18 -50,18", GUN[2], 0)],
        r=0.6,
    )
    skid = figure.part("skid", "body", (-10, 34))
    for x in (-44, 22):
        skid.flat(f"{x-3},-2 {x+3},-2 {x-3},24 {x-8},24", GUN[2], r=0)
    skid.sheet("-78,18 -70,23 44,23 44,28 -72,28 -82,21", GUN[1], r=0.6)
    wing = figure.part("wing", "body", (-8, 24))
    wing.sheet("-26,-12 26,-14 36,16 -16,18", paint.plate[0], [("-30,10 50,8 50,24 -30,24", paint.plate[2])], r=0.8)
    for x, y in ((-8, 14), (6, 26)):  # rocket pods
        wing.sheet(
            f"{x-38},{y-4} {x-32},{y-8} {x+30},{y-8} {x+36},{y-4} {x+36},{y+5} {x+30},{y+9} {x-32},{y+9} {x-38},{y+5}",
            SLATE[1],
            [
                (f"{x-44},{y+1} {x+44},{y+1} {x+44},{y+14} {x-44},{y+14}", SLATE[2], 0),
                (f"{x-44},{y-12} {x-30},{y-12} {x-30},{y+12} {x-44},{y+12}", INK, 0),
                (f"{x+10},{y-12} {x+16},{y-12} {x+16},{y+12} {x+10},{y+12}", paint.mark[1], 0),
            ],
            r=0.6,
        )
    mast = figure.part("mast", "body", (6, -62))
    mast.sheet("-14,2 -8,-6 10,-6 16,2", SLATE[1], [("-20,-2 20,-2 20,6 -20,6", SLATE[2], 0)], r=0.6).flat(
        "-3,-4 3,-4 3,-20 -3,-20", GUN[1], r=0
    )
    figure.order = "tail tail_rotor body canopy gun1 skid wing mast " + rotor(figure, "rotor", 206, 4)
    return figure.wear(*extras)


def impounded(figure):
    """Sable took its rotor and its guns, roped a sheet over it, and tied a label to that."""
    dismount(figure, "rotor")
    del figure.pens["gun1"], figure.pens["wing"]
    folds = [(f"{x},-50 {x+16},-50 {x-14},50 {x-22},50", STRAW[2]) for x in (-20, 26)]
    ropes = [(f"{x},-50 {x+3},-50 {x-1},50 {x-4},50", BONE[1], 0) for x in (-30, 16)]
    sheet = figure.part("canopy", "body", (-84, -14))
    sheet.sheet("-70,24 -48,-10 -12,-30 40,-40 56,-30 54,38 20,30 -14,44 -40,34", STRAW[1], folds + ropes, r=3)
    sheet.flat("10,26 24,24 28,46 13,49", BONE[0]).flat("14,34 23,33 24,37 15,38", APEX[1], 0)


def war_paint(figure):
    """A shrike has a black mask and a hooked beak."""
    body = figure.pens["body"].flat("-153,10 -147,-2 -132,2 -128,30 -140,27 -146,18 -156,24", LAMP[1], r=1)
    body.sheet("-26,4 84,-2 82,8 -26,15", BONE[0], airmail(-30, 100, 0, 12), 0)
    figure.pens["mast"].sheet("-13,-26 -9,-38 9,-38 13,-26 8,-21 -8,-21", SLATE[0], r=4)


LOOKS = {"Shrike": {"ShrikeWreck": (FADED, impounded), "ShrikeFine": (FINE, war_paint)}}
