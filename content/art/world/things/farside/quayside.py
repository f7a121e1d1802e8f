"""Third Post: the packet office of the outer harbour, its quay, and the floor that the sea has left."""
import random

from kit.palette import INK, NIGHT, dim, ramps
from kit.shapes import box, disc, join, oval, rect, shape
from kit.solid import Model
from kit.stencil import stencil
from world.fittings import rope, signboard, truss
from world.joinery import folded, lettered, line, paper, placed, ring, slack, standing
from world.materials import TEAL, TILES, WOOD
from world.movement import moving, swings
from world.parts import blot, envelope, masonry, scatter, spears
from world.thing import hangs, lies, several, sprouts, stands
from world.things.farside.common import IRON, building, flight, sash, smack, spoked, wheelhouse
from world.things.houses import plank_door
from world.things.stones import boulder
from world.things.trees import parasol
from world.things.undergrowth import bush, drift, flowers

BONE, SLATE, PLUM, HIDE, GUN, UMBER, ROCK, MOSS, PINE = ramps("bone slate plum hide gun umber rock moss pine")
STRAW, AMBER, HEATHER, WATER, SAND, CLAY, FOG, LAMP = ramps("straw amber heather water sand clay fog lamp")
BRICK, GRANITE = dim(CLAY, UMBER[1], 0.45), dim(FOG, ROCK[1], 0.45)
WRACK = dim(MOSS, UMBER[2], 0.5)
FETCHER_LAMP = "#7FB2D6"


def gull(x=0, y=0, flip=False):
    legs = rect(-3, -8, 1.6, 8, LAMP[2]) + rect(2, -8, 1.6, 8, LAMP[2])
    body = shape("-10,-8 -13,-18 -12,-29 -5,-30 -2,-20 20,-15 8,-7", BONE[0], 3) + shape(
        "-3,-19 24,-14 6,-10", GUN[0], 2
    )
    head = (
        shape("-12,-27 -21,-24 -12,-23", LAMP[1], 0) + disc(-9, -26, 1.1, INK) + shape("16,-16 25,-14 16,-12", INK, 0)
    )
    return placed(legs + body + head, x, y, flip=flip)


def packet_office(a=200, eaves=236):
    """A warehouse with a stepped gable, and a sack that has hung from its hoist since the last boat."""
    steps = [(a - k * 40 - edge * 40, -eaves - 14 - k * 30) for k in range(4) for edge in (0, 1)]
    gable = join([(-a, 0), (a, 0), *steps, (40, -eaves - 138), (-40, -eaves - 138), *((-x, y) for x, y in steps[::-1])])
    bricks = masonry(Model(), (-a, a), (44, 380), 5, ramp=BRICK, size=(24, 11), share=0.5)
    footing = masonry(Model().front(GRANITE[1], (-a, a), (0, 44)), (-a, a), (0, 45), 2, ramp=GRANITE, size=(44, 22))
    body = [
        paper(gable, BRICK, over="".join(bricks.out + footing.out) + rect(-a, -400, 12, 400, NIGHT, opacity=0.35)),
        *(
            folded(box(min(s * x, s * (x - 44)), y - 7, max(s * x, s * (x - 44)), y + 3), BONE)
            for x, y in steps[::2]
            for s in (-1, 1)
        ),
        folded(box(-46, -eaves - 146, 46, -eaves - 136), BONE),
        *(sash(x, -62, x < 0, wide=44, high=52) for x in (-140, -76, 76, 140)),
        *(sash(x, -184, x == 140) for x in (-140, -76, 76, 140)),
        shape("-40,0 -40,-126,18 40,-126,18 40,0", BONE[1]),
        rect(-30, -115, 60, 115, INK),
        folded(box(-52, -4, 52, 10), GRANITE),
        lettered(["THIRD POST"], 0, -132, 17, dim(TEAL, SLATE[2], 0.4), BONE[0]),
        rect(-27, -252, 54, 74, BONE[1]),
        rect(-22, -247, 21, 69, TEAL[1]),
        rect(1, -247, 21, 69, TEAL[2]),
        disc(0, -326, 26, BONE[1]),
        disc(0, -326, 22, TEAL[2]),
        envelope(0, -326, 27, BONE[0], TEAL[2]),
    ]
    hoist = [
        folded(box(-8, -288, 8, -270), WOOD),
        line("0,-272 0,-236", STRAW[0], 2),
        paper("-5,-238 5,-238 17,-208 14,-192 -14,-192 -17,-208", dim(BONE, SAND[1], 0.45), r=5),
        envelope(0, -208, 14, TEAL[1], BONE[0]),
        gull(-104, -eaves - 80),
        gull(146, -eaves - 50, True),
    ]
    return building(body, hoist, plank_door(TEAL, 30), 2 * a, 130, 390, (("glow", -1.2, -0.5),))


def crane():
    """It was unloading a piano stool."""
    parts = [
        folded("-46,0 -36,-34 36,-34 46,0", GRANITE),
        truss((0, -60), (-170, -270), 22, TEAL),
        line("14,-190 -170,-272", IRON[2], 2.4),
        folded("-20,-34 -4,-196 22,-196 30,-34", TEAL),
        spoked(14, -84, 34),
        disc(-170, -270, 10, IRON[1]),
        gull(8, -196, True),
    ]
    load = line("-170,-270 -170,-172", IRON[2], 2) + line("-196,-140 -170,-174 -144,-140", STRAW[0], 2)
    load += folded(box(-200, -142, -140, -98), HIDE) + stencil("URGENT", -170, -115, 9, INK, "middle")
    return moving(standing(parts, 92, 220, 40, taper=0.4), 6, swings(load, (-170, -270), 2))


def propped(paint, name, cabin):
    """A boat that stands on legs, and waits for the tide."""
    rig = [rect(-44, -236, 7, 160, WOOD[1]), line("-130,-98 -41,-230 110,-92", BONE[2], 1.4)]
    sail = paper("-36,-116 84,-128 84,-112 -36,-102", dim(TILES, AMBER[1], 0.3), r=6)
    legs = [line(f"{x},-66 {x + lean},8", WOOD[1], 7) for x, lean in ((44, -14), (84, 16))]
    return standing([*rig, wheelhouse(52, -84) if cabin else sail, smack(paint, name), *legs], 220, 130, 34)


def tide_board():
    posts = [folded(box(x - 4, -70, x + 4, 0), WOOD) for x in (-46, 46)]
    board = lettered(["HIGH WATER", "DELAYED"], 0, -62, 16, dim(SLATE, INK, 0.35), BONE[0])
    return standing([*posts, board, gull(30, -122)], 110, 110)


def pots(places):
    def pot(x, y):
        bars = "".join(rect(x + u, y - 30, 1.6, 30, STRAW[0]) for u in range(-20, 22, 7))
        dome = f"{x - 25},{y} {x - 25},{y - 30},16 {x + 25},{y - 30},16 {x + 25},{y}"
        return (
            paper(dome, dim(WRACK, INK, 0.3), over=bars)
            + ring(x + 4, y - 14, 7, TEAL[0], 2.4)
            + rect(x - 27, y - 4, 54, 5, WOOD[0])
        )

    floats = disc(places[0][0] - 30, -7, 9, AMBER[0]) + disc(places[0][0] - 18, -3, 7, BONE[0])
    return standing([*(pot(*place) for place in places), floats], 50 + 26 * len(places) - 26, 62, 24)


def quay_lamp():
    glass = disc(0, -150, 30, LAMP[1], opacity=0.15) + shape("-13,-164 13,-164 8,-136 -8,-136", LAMP[1], 1)
    cap = shape("-17,-163 0,-178 17,-163", IRON[2], 1) + disc(0, -150, 4, LAMP[0], 8) + rect(-16, -126, 32, 3, IRON[1])
    return standing(
        [folded("-10,0 -4,-30 -3,-136 3,-136 4,-30 10,0", IRON), glass, cap], 20, 176, brings=(("glow", 0, -0.1),)
    )


def mooring_post():
    iron = folded("-12,2 -9,-20 -16,-24 -15,-33 15,-33 16,-24 9,-20 12,2", IRON, r=3)
    return sprouts(iron + rope("M-10 -12H10Q26 0 22 50", 5), 34, 36, small=False)


def boat_kennel():
    """Half a boat, stood on end. Hask has the other half."""
    strakes = "".join(line(f"{x},0 {x * 0.9},-110 0,-206", INK, 1.6, 60, opacity=0.3) for x in range(-66, 67, 22))
    hull = folded("-88,0 -84,-120,70 0,-212 84,-120,70 88,0", dim(SLATE, WATER[1], 0.4), over=strakes, light=0)
    door = shape("-42,0 -42,-96,40 42,-96,40 42,0", BONE[1]) + shape("-35,0 -35,-89,35 35,-89,35 35,0", INK)
    eyes = disc(-12, -40, 4, FETCHER_LAMP) + disc(6, -40, 4, FETCHER_LAMP)
    bowl = shape("52,10 56,-4 86,-4 90,10", GUN[0], 2) + "".join(disc(x, -6, 4, AMBER[0]) for x in (64, 72, 79))
    return standing([hull, door, eyes, lettered(["SIT"], 0, -108, 16), bowl], 176, 200, 50, taper=0.3)


def tame_fetcher():
    """A suitcase that has learnt to give things back."""
    legs = [
        line(points, GUN[k % 2], 5)
        for k, points in enumerate(("-18,-26 -22,-12 -19,0", "-10,-26 -8,0", "18,-20 30,-10 12,0"))
    ]
    case = placed(
        folded(box(-28, -18, 28, 18), HIDE, r=5) + rect(-16, -18, 5, 36, UMBER[2]) + rect(11, -18, 5, 36, UMBER[2]),
        0,
        -38,
        20,
    )
    head = (
        folded(box(-50, -82, -16, -56), GUN, r=5)
        + disc(-40, -72, 4, FETCHER_LAMP)
        + shape("-22,-84 -10,-82 -12,-60", UMBER[1], 3)
    )
    collar = line("-32,-54 -14,-60", TEAL[0], 5) + envelope(-58, -58, 20, BONE[0], TEAL[1])
    tail = line("26,-30 44,-56", GUN[0], 3) + rect(38, -68, 13, 14, BONE[0], rx=2)
    return moving(standing([*legs, case, head, collar], 60, 80), 1, swings(tail, (26, -30), 14, 2))


def whale_jaw():
    def bone(s):
        return folded(
            f"{s * 96},0 {s * 92},-130,60 {s * 6},-236 {s * 2},-222 {s * 72},-124,60 {s * 72},0", BONE, light=0
        )

    return standing([bone(-1), bone(1), rope("M-14 -222H14", 8), gull(0, -232)], 190, 236, taper=0.1)


def perch(paint, top):
    """It marks one side of the channel, and there is a cage on it to wait in."""
    bands = "".join(rect(-6, y, 12, 22, BONE[0]) for y in (-66, -110))
    pole = paper("-7,2 -5,-150 5,-150 7,2", paint, (box(-9, -28, 9, 4), WRACK[1]), over=bands)
    return standing([line("-26,2 0,-56 26,2", WOOD[2], 5), pole, folded(top, paint)], 44, 186, taper=0.3)


def stranded_buoy(paint, tilt):
    cage = line("-20,-50 -8,-100 8,-100 20,-50", IRON[1], 4) + shape("-9,-66 -6,-86 6,-86 9,-66", LAMP[2], 3)
    body = folded("-40,-52 40,-52 36,-18 0,6 -36,-18", paint, (box(-44, -24, 44, 9), WRACK[1]), r=7)
    chain = line("20,0 50,8 84,2 110,10", IRON[2], 5, 9, stroke_dasharray="9 3")
    return standing([chain, placed(cage + body, 0, -4, tilt)], 76, 96, 22)


def capstan():
    drum = folded("-26,0 -15,-14 -13,-40 -24,-46 -24,-58 24,-58 24,-46 13,-40 15,-14 26,0", IRON, r=3)
    turns = "".join(rope(f"M-15 {y}H15", 6) for y in (-19, -26, -33))
    return standing([line("-62,-56 62,-48", WOOD[0], 5), drum, turns, gull(0, -58)], 52, 62, 20)


def fish_barrow():
    boxes = [folded(box(x, y - 17, x + 46, y), WOOD) for x, y in ((-50, -34), (-2, -34), (-28, -52))]
    bed = folded(box(-56, -36, 52, -28), TEAL) + line("50,-32 92,-44", WOOD[1], 5) + rect(40, -28, 5, 28, WOOD[2])
    return standing([*boxes, bed, spoked(-18, -20, 20, WOOD), lettered(["SOLD OUT"], -4, -70, 12)], 104, 92, 20)


def crane_track(long=720):
    rails = "".join(rect(-long / 2, y, long, 7, IRON[2]) + rect(-long / 2, y, long, 2.4, GUN[0]) for y in (-20, 18))
    return lies(rails, long)


def wrack(seed):
    def strand(rng):
        return shape(blot(rng, rng.uniform(16, 34), 5, 9, 0.5), rng.choice(WRACK[:2]), 2) + disc(6, -1, 2.2, STRAW[1])

    return lies(scatter(seed, 7, 56, strand), 110)


def shells(seed):
    def shell(rng):
        if rng.random() < 0.2:
            return placed(
                shape("0,-9 2,-3 9,-3 4,1 6,8 0,4 -6,8 -4,1 -9,-3 -2,-3", AMBER[0], 1), turn=rng.uniform(0, 70)
            )
        return shape(oval(0, 0, 5, 3.4, 7), rng.choice((BONE[0], BONE[1], HEATHER[0])), 1)

    return lies(scatter(seed, 6, 44, shell), 80, small=True)


def sea_kale(seed):
    return sprouts(spears(random.Random(seed), 9, 30, 26, dim(WATER, FOG[1], 0.4), 6, 0.9), 50, 26)


def sailing_list():
    rows = [
        stencil(text, -70, -150 + k * 17, 9, BONE[0])
        for k, text in enumerate(("MON   NO TIDE", "TUE   NO TIDE", "WED   SEE MON"))
    ]
    slate = folded(box(-84, -190, 84, -100), WOOD) + rect(-78, -184, 156, 78, dim(SLATE, INK, 0.4)[1])
    return hangs(slate + stencil("SAILINGS", 0, -168, 11, LAMP[1], "middle") + "".join(rows), 170)


def model_packet():
    table = folded(box(-60, -46, 60, -36), WOOD) + rect(-52, -36, 8, 36, WOOD[2]) + rect(44, -36, 8, 36, WOOD[2])
    sea = shape("-50,-46 -50,-58 -30,-62 -10,-57 12,-62 32,-57 50,-61 50,-46", WATER[0], 4)
    ship = placed(wheelhouse(20, -80) + smack(TEAL, ""), 0, -54, scale=0.3)
    return standing([table, ship, sea, rect(-54, -112, 108, 66, WATER[0], opacity=0.18)], 120, 110, 24)


def oilskins():
    def coat(x, ramp):
        return folded(f"{x - 7},-150 {x + 7},-150 {x + 20},-128 {x + 17},-66 {x - 17},-66 {x - 20},-128", ramp, r=4)

    coats = [coat(x, dim(STRAW, LAMP[1], 0.4) if x else TEAL) for x in (-44, 0, 44)]
    return hangs(rect(-70, -156, 140, 8, WOOD[1]) + "".join(coats) + slack((-70, -152), (70, -152), 2, WOOD[2]), 140)


THINGS = {
    "packet_office": packet_office(),
    "quay_crane": crane(),
    **several(
        "propped_smack",
        [
            propped(dim(TILES, PLUM[1], 0.2), "SOON", True),
            propped(dim(PINE, WATER[0], 0.3), "MARTHA", False),
            propped(dim(STRAW, AMBER[1], 0.4), "TWO SONS", True),
        ],
    ),
    "tide_board": tide_board(),
    **several("crab_pots", [pots([(-26, 0), (26, 0), (0, -29)]), pots([(0, 0), (4, -29)])]),
    "quay_lamp": quay_lamp(),
    "mooring_post": mooring_post(),
    "quay_steps": flight(230, GRANITE),
    **several(
        "channel_perch",
        [perch(dim(TILES, PLUM[1], 0.3), box(-15, -182, 15, -150)), perch(PINE, "-19,-150 0,-188 19,-150")],
    ),
    **several("stranded_buoy", [stranded_buoy(dim(TILES, PLUM[1], 0.3), -24), stranded_buoy(PINE, 18)]),
    "quay_capstan": capstan(),
    "fish_barrow": fish_barrow(),
    "crane_track": crane_track(),
    "sign_green_road": stands(signboard("HARBOUR GREEN/ARRIVALS ONLY", TEAL[2], BONE[0])),
    "boat_kennel": boat_kennel(),
    "tame_fetcher": tame_fetcher(),
    "whale_jaw": whale_jaw(),
    **several("quay_gull", [sprouts(gull(flip=flip), 36, 30, small=False) for flip in (False, True)]),
    "sign_diving": stands(signboard("NO DIVING")),
    "sign_marsh_road": stands(signboard("BELL MARSH/KEEP TO THE BOARDS", TEAL[2], BONE[0])),
    **several("shore_pine", [parasol(k, high, dim(PINE, WATER[0], 0.2)) for k, high in ((11, 250), (12, 205))]),
    **several("buckthorn", [bush(k, a, dim(FOG, PINE[1], 0.55), AMBER[0]) for k, a in ((21, 48), (22, 36))]),
    **several("marram", [drift(k, dim(STRAW, FOG[1], 0.45), 40) for k in (21, 22)]),
    **several("thrift", [flowers(k, (PLUM[0], HEATHER[0]), 22) for k in (21, 22)]),
    **several("sea_kale", [sea_kale(1), sea_kale(2)]),
    **several("wrack_rock", [boulder(k, w, w * 0.62, GRANITE, WRACK) for k, w in ((31, 110), (32, 76), (33, 48))]),
    **several("sea_wrack", [wrack(1), wrack(2)]),
    **several("cockles", [shells(1), shells(2)]),
    "sailing_list": sailing_list(),
    "model_packet": model_packet(),
    "oilskins": oilskins(),
}
