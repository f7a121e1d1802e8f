"""Harbour Green: a town that has kept its welcome for the mail ship ready since the spring in which she was due."""
import random

from kit.palette import INK, dim, ramps
from kit.shapes import box, disc, join, rect, shape
from world.fittings import signboard
from world.joinery import folded, lettered, line, paper, placed, ring, searched, slack, standing
from world.materials import BARK, TEAL, TILES, WOOD
from world.parts import blot, envelope, spears
from world.thing import DECK, lies, overhead, several, sprouts, stands
from world.things.farside.common import IRON, banked, flight, front_door, icicles, sash, smack, snowcap, wheelhouse
from world.things.trees import broad
from world.things.undergrowth import bush

BONE, SLATE, PLUM, GUN, UMBER, ROCK, MOSS, PINE = ramps("bone slate plum gun umber rock moss pine")
STRAW, AMBER, HEATHER, WATER, SNOW, LAMP = ramps("straw amber heather water snow lamp")
PAINTS = (
    dim(AMBER, STRAW[0], 0.4),
    dim(TILES, PLUM[1], 0.25),
    dim(WATER, SNOW[1], 0.3),
    dim(MOSS, PINE[0], 0.4),
    dim(HEATHER, BONE[1], 0.25),
)
CARPET, BLOSSOM = dim(PLUM, UMBER[1], 0.35), dim(BONE, PLUM[0], 0.3)
FLAGS = TEAL[0], BONE[0], AMBER[0], PLUM[0]


def pennants(a, b, sag):
    count = round(abs(b[0] - a[0]) / 22)
    at = lambda t: (a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t + 4 * sag * t * (1 - t))
    flags = (
        shape(join([(x - 7, y), (x + 7, y), (x, y + 16)]), FLAGS[k % 4], 0)
        for k in range(1, count)
        for x, y in [at(k / count)]
    )
    return slack(a, b, sag, BONE[2]) + "".join(flags)


def gable_front(kind, trade, a=112):
    paint, eaves = PAINTS[kind % 5], 186 + kind % 3 * 22
    peak = -eaves - 104
    boards = "".join(rect(-a, y, 2 * a, 1.8, paint[2], opacity=0.6) for y in range(peak, 0, 13))
    wall = folded(f"{-a},0 {-a},{-eaves} 0,{peak} {a},{-eaves} {a},0", paint, over=boards, shade=0.05, light=0)
    roof = f"{-a - 8},{-eaves + 6} 0,{peak - 2} {a + 8},{-eaves + 6}"
    windows = [
        sash(44, -40, True, wide=64, high=54),
        sash(-46, -eaves + 22, kind % 2, high=34),
        sash(46, -eaves + 22, not kind % 2, high=34),
    ]
    attic = disc(0, peak + 60, 17, BONE[0]) + disc(0, peak + 60, 12, SLATE[2])
    parts = [wall, *windows, attic, front_door(-58, PAINTS[(kind + 2) % 5], high=96), lettered([trade], 26, -106, 15)]
    parts += [line(roof, BONE[0], 9), placed(line(roof, SNOW[0], 11, 6), 0, -9), snowcap(8, 80, -38, 5)]
    return standing(parts, 2 * a, eaves + 40, 40, brings=(("glow_small", 0.5, -0.4),))


def bandstand(a=190):
    """The band has gone in to get warm. It will be out again as soon as there is a ship."""

    def stand(x):
        return line(f"{x},-52 {x},-96", IRON[2], 2.4) + shape(
            f"{x - 13},-94 {x + 13},-94 {x + 11},-114 {x - 11},-114", BONE[0], 1
        )

    tuba = (
        line("96,-58 80,-66 82,-96 100,-96 104,-70 112,-112", LAMP[2], 10, 12)
        + disc(114, -118, 19, LAMP[1], 9)
        + disc(114, -118, 12, UMBER[2], 5)
    )
    drum = disc(-104, -82, 29, CARPET[1]) + disc(-104, -82, 23, BONE[0]) + envelope(-104, -82, 22, TEAL[1], BONE[0])
    panels = "".join(rect(x, -40, 44, 28, TEAL[2]) for x in range(-a + 14, a - 40, 62))
    base = disc(0, -58, a, WOOD[0], 20) + folded(box(-a, -52, a, 0), BONE, over=panels, shade=0.08)
    steps = "".join(
        folded(box(-50 - k * 6, -44 + k * 14, 50 + k * 6, -30 + k * 14), ROCK, light=0.5, shade=0) for k in range(4)
    )
    columns = [folded(box(x - 5, -226, x + 5, -50), BONE, light=0, shade=0.4) for x in (-176, -64, 64, 176)]
    gores = "".join(shape(f"0,-350 {x},-216 {x + 44},-216", BONE[1], 0) for x in range(-198, 200, 88))
    cap = shape("-120,-268 -70,-282,20 -30,-274,14 20,-286,14 70,-274,16 120,-270 0,-370", SNOW[0], 4)
    roof = paper(f"{-a - 30},-222 -70,-284,70 0,-350 70,-284,70 {a + 30},-222", TEAL, over=gores + cap)
    valance = "".join(disc(x, -222, 11, TEAL[0]) for x in range(-a - 19, a + 21, 22)) + rect(
        -a - 30, -230, 2 * a + 60, 9, BONE[0]
    )
    finial = line("0,-346 0,-384", LAMP[2], 4) + disc(0, -386, 7, LAMP[1])
    lamp = disc(0, -190, 70, LAMP[1], 44, opacity=0.16) + disc(0, -198, 9, LAMP[0], 11)
    parts = [base, lamp, drum, *map(stand, (-36, 0, 36)), tuba, steps, *columns, finial, roof, valance]
    parts += [pennants((-176, -206), (-64, -206), 12), pennants((64, -206), (176, -206), 12)]
    return standing(parts, 2 * a, 330, 70, taper=0.4, brings=(("glow", 0, -0.4),))


def harbour_office():
    clock = disc(0, -214, 24, BONE[0]) + ring(0, -214, 24, LAMP[2], 4) + line("0,-232 0,-214 -12,-208", INK, 2.6)
    turret = folded(box(-36, -250, 36, -160), BONE) + folded("-46,-248 0,-292 46,-248", TEAL, light=0) + clock
    roof = folded("-132,-132 -92,-184 92,-184 132,-132", dim(SLATE, TEAL[1], 0.3)) + icicles(-130, 130, -132)
    arrivals = lettered(["ARRIVALS", "PATIENCE", "IN SPRING"], 44, -40, 15, dim(SLATE, INK, 0.4), BONE[0])
    wall = folded(box(-116, -136, 116, 0), BONE, shade=0.06, light=0)
    parts = [wall, front_door(-66, TEAL), arrivals, roof, snowcap(-92, 92, -182, 12), turret]
    return standing(parts, 232, 230, 40)


def welcome_arch(a=130):
    """It has been painted again every year, and the date left blank."""
    rng = random.Random(3)

    def garland(x):
        return "".join(
            shape(blot(rng, 15, 12, 7, 0.25, x, y), PINE[k % 2], 3) + disc(x + rng.uniform(-8, 8), y, 3, FLAGS[k % 4])
            for k, y in enumerate(range(-10, -190, -17))
        )

    banner = lettered(["WELCOME PATIENCE"], 0, -172, 18, BONE, TEAL[2]) + snowcap(-a, a, -214, 7)
    return standing([garland(-a), garland(a), banner, pennants((-a, -168), (a, -168), 14)], 2 * a, 214)


def berth_lamp():
    """Somebody asked for a light to be left on."""
    glass = (
        disc(0, -176, 46, LAMP[1], opacity=0.18)
        + shape("-17,-196 17,-196 11,-158 -11,-158", LAMP[1])
        + disc(0, -176, 6, LAMP[0], 11)
    )
    cap = shape("-23,-195 0,-214 23,-195", IRON[2]) + snowcap(-12, 12, -206, 6)
    board = lettered(["BERTH 2", "RESERVED"], 0, -84, 16, TEAL, BONE[0])
    return standing(
        [folded("-12,0 -5,-30 -4,-158 4,-158 5,-30 12,0", IRON), glass, cap, board],
        24,
        210,
        brings=(("glow", 0, -0.1),),
    )


def carpet(long=400):
    """It has been swept every morning, and ends in the air."""
    edges = "".join(rect(x, -long / 2, 4, long, LAMP[2]) for x in (-48, 44))
    hanging = rect(-54, long / 2, 108, 40, CARPET[2]) + "".join(
        rect(x, long / 2 + 40, 3, 8, LAMP[2]) for x in range(-53, 54, 7)
    )
    return lies(
        rect(-54, -long / 2, 108, long, CARPET[1]) + edges + hanging, 110, DECK, keeps=[(-60, -long / 2, 60, long / 2)]
    )


def feast():
    cloth = paper("-130,-50 130,-50 134,-22 -134,-22", BONE, (box(-140, -52, 140, -38), BONE[0]))
    legs = "".join(line(f"{x - 12},0 {x},-26 {x + 12},0", WOOD[1], 5) for x in (-100, 100))
    tureen = folded("-24,-46 -30,-76 30,-76 24,-46", AMBER, r=8) + line("8,-74 26,-98", GUN[0], 3)
    bowls = "".join(
        shape(f"{x - 11},-56 {x + 11},-56 {x + 6},-45 {x - 6},-45", TEAL[0], 3)
        for x in (-112, -84, -56, 50, 72, 94, 116)
    )
    return standing([legs, cloth, tureen, bowls], 262, 70, 26, brings=(("SMOKE_CHIMNEY", 0, 0.9, 0.5),))


def icebound(paint, name):
    mast = (
        rect(-50, -230, 7, 170, WOOD[1]) + pennants((-46, -226), (-132, -90), 4) + pennants((-46, -226), (120, -76), 8)
    )
    boat = placed(wheelhouse(52, -84) + snowcap(16, 88, -154) + smack(paint, name) + snowcap(-70, 16, -90), 0, 14)
    return standing([mast, boat, banked(104), placed(banked(90), 0, 10)], 230, 130, 34)


def snowy_hedge(seed):
    rng = random.Random(seed)
    leaves = "".join(disc(rng.uniform(-84, 84), rng.uniform(-44, -6), 5, PINE[k % 2 * 2], 3) for k in range(30))
    return standing(
        [
            folded(box(-90, -54, 90, 0), dim(PINE, MOSS[1], 0.3), over=leaves, r=12, shade=0.07),
            snowcap(-80, 40 + seed * 20, -53, 12),
        ],
        180,
        58,
        22,
    )


def melting_snowman():
    hat = placed(
        rect(-20, -4, 40, 5, INK) + rect(-13, -24, 26, 22, SLATE[2]) + rect(-13, -10, 26, 4, TEAL[0]), 14, -74, 22
    )
    body = (
        disc(0, 0, 58, WATER[0], 11, opacity=0.5)
        + shape("-40,2 -30,-40,24 28,-44,24 42,2", SNOW[0], 6)
        + disc(8, -58, 19, SNOW[0])
    )
    face = disc(2, -62, 2.2, INK) + disc(14, -59, 2.2, INK) + shape("6,-56 -8,-44 9,-51", AMBER[0], 0)
    flag = line("-24,-30 -58,-78", BARK[1], 3) + shape("-58,-78 -88,-70 -50,-62", TEAL[0], 0)
    return standing([body, face, hat, flag], 76, 84, 22)


def garden_shed(kind):
    boards = "".join(rect(x, -140, 2, 140, PAINTS[kind][2]) for x in range(-66, 70, 14))
    wall = folded("-72,0 -72,-124 72,-104 72,0", PAINTS[kind], over=boards, shade=0.08, light=0)
    roof = placed(folded(box(-86, -8, 86, 4), IRON) + snowcap(-84, 60, -8) + icicles(20, 86, 4), 0, -118, 8)
    return standing(
        [wall, front_door(-30, WOOD, wide=40, high=88), sash(34, -48, wide=28, high=28), roof], 144, 128, 36
    )


def bulbs(seed, tones):
    def cup(x, y, k):
        return shape(
            f"{x - 4},{y - 4} {x},{y - 1} {x + 4},{y - 4} {x + 3},{y + 6} {x - 3},{y + 6}", tones[k % len(tones)], 2
        )

    return sprouts(spears(random.Random(seed), 7, 36, 20, dim(MOSS, PINE[0], 0.3), 1.5, 0.4, cup), 42, 22)


def ice_hole():
    rng = random.Random(1)
    return lies(
        shape(blot(rng, 58, 26), SNOW[0], 5) + shape(blot(rng, 46, 18), WATER[2], 6) + ring(4, 0, 20, WATER[0], 1.2, 7),
        110,
    )


def skate_marks(seed):
    loops = ring(-40, 0, 44, SNOW[0], 1.4, 18) + ring(46, 4 * seed, 42, SNOW[0], 1.4, 16)
    return lies(placed(loops, turn=seed * 9 - 14), 170, small=True)


def hamper(opened):
    weave = "".join(rect(-36, y, 72, 1.6, STRAW[2]) for y in range(-32, 0, 6))
    lid = (
        folded(box(-36, -66, 36, -36), STRAW) + rect(-32, -38, 64, 6, INK)
        if opened
        else folded(box(-38, -46, 38, -34), STRAW)
    )
    bow = (rect(-4, -46, 8, 46, TEAL[0]) + shape("0,-46 -18,-60 -18,-44 18,-60 18,-44", TEAL[0], 2)) * (not opened)
    return [folded(box(-36, -36, 36, 0), STRAW, over=weave), lid, bow]


THINGS = {
    **several(
        "green_gable",
        [
            gable_front(k, trade)
            for k, trade in enumerate(("BAKER", "CHANDLER", "NETS", "TEAS", "ROOMS", "POSTCARDS", "SCARVES"))
        ],
    ),
    "green_bandstand": bandstand(),
    "satos_office": harbour_office(),
    "welcome_arch": welcome_arch(),
    "berth_lamp": berth_lamp(),
    "welcome_carpet": carpet(),
    "welcome_table": feast(),
    "welcome_pennants": overhead(pennants((-260, -190), (260, -190), 26), 520),
    "pennant_pole": standing([folded(box(-4, -194, 4, 0), WOOD), disc(0, -196, 6, LAMP[1])], 20, 196),
    **several("icebound_smack", [icebound(PAINTS[1], "HOPE"), icebound(TEAL, "EVENTUALLY")]),
    "basin_steps": flight(230, dim(ROCK, SNOW[2], 0.4)),
    **several("snowy_hedge", [snowy_hedge(1), snowy_hedge(2)]),
    "melting_snowman": melting_snowman(),
    **several("garden_shed", [garden_shed(0), garden_shed(2)]),
    **several("early_cherry", [broad(k, high, BLOSSOM, BARK) for k, high in ((41, 230), (42, 190))]),
    **several("green_laurel", [bush(k, a, dim(PINE, MOSS[0], 0.3), SNOW[0]) for k, a in ((41, 48), (42, 36))]),
    **several(
        "first_crocus",
        [bulbs(1, (HEATHER[0], LAMP[1])), bulbs(2, (LAMP[1], LAMP[0])), bulbs(3, (HEATHER[0], HEATHER[1]))],
    ),
    **several("snowdrops", [bulbs(k, (BONE[0], SNOW[0])) for k in (4, 5)]),
    "fishing_hole": ice_hole(),
    **several("skate_marks", [skate_marks(1), skate_marks(2)]),
    "welcome_hamper": searched(hamper, 76),
    "sign_harbour_green": stands(signboard("HARBOUR GREEN/YOU HAVE ARRIVED", TEAL[2], BONE[0])),
}
