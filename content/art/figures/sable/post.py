"""Sable's Listening Post: a dish on a cabin that takes down all it hears, on tape and on paper.

Its deck covers the 7 x 3 units that it blocks. The wreck is the same figure with other pictures and a fallen dish.
"""
import math

from effects.paper import puff
from figures.people.sable import BONE, GUN, MAG, PLATE, SLATE, plate
from figures.rig import Figure
from kit.palette import INK, RAMPS, RIM, UI
from kit.shapes import box, disc, join, oval

ROCK = RAMPS["rock"]
REELS = {"reel_a": -92, "reel_b": -24}
WHOLE = "pylon dish feed lights reel_a reel_b aerials".split()
BROKEN = "scorch stump holes shards tangle".split()
SMOKE = [f"smoke_{k}" for k in range(6)]
HUB = 20, -312  # of the dish


def railing(pen, y, posts):
    """A barrier tape on spikes, which shows that the deck isn't for walking on."""
    pen.flat(box(posts[0], y - 36, posts[-1], y - 30), MAG[1], r=0)
    for x in posts:
        plate(pen, f"{x-7},{y} {x-4},{y-40} {x},{y-52} {x+4},{y-40} {x+7},{y}", box(x - 9, y - 56, x, y + 2))


def deck(figure):
    pen = figure.part("deck")
    pen.flat("-322,24 -322,-236 -300,-256 300,-256 318,24", INK, r=2, opacity=0.35)
    pen.sheet(
        "-315,18 -315,-232 -295,-252 295,-252 315,-232 315,18",
        ROCK[0],
        [("-320,-260 -120,-260 -250,-24 -320,-24", ROCK[1], 0), (box(-320, -4, 320, 24), GUN[2], 0)],
        r=1,
    )
    for x in (-210, -105, 0, 105, 210):
        pen.flat(box(x - 1, -250, x + 1, -4), ROCK[1], r=0)
    for y in (-170, -86):
        pen.flat(box(-314, y - 1, 314, y + 1), ROCK[1], r=0)
    for x in range(-306, 300, 44):
        pen.flat(f"{x},15 {x+12},-1 {x+30},-1 {x+18},15", MAG[2], r=0)
    railing(pen, -238, (-300, -150, 0, 150, 300))
    for x in (-300, 300):
        pen.flat(box(x - 2, -270, x + 2, -40), MAG[1], r=0)
        for y in (-160, -84):
            railing(pen, y, (x,))
    railing(figure.part("railing"), -6, (-300, -226))
    railing(figure.pens["railing"], -6, (150, 226, 300))


def cabin(figure):
    pen = figure.part("body")
    pen.sheet(
        "-206,-132 -176,-196 150,-196 170,-132", PLATE[0], [("-210,-200 -120,-200 -150,-128 -210,-128", SLATE[1])]
    )
    plate(
        pen,
        "-250,-22 -206,-136 170,-136 196,-22",
        "-260,-140 -176,-140 -206,-18 -260,-18",
        (box(-260, -36, 200, -18), INK, 0),
    )
    pen.flat("-207,-134 171,-134 173,-126 -210,-126", MAG[1], r=0)
    pen.flat("-136,-116 20,-116 20,-48 -136,-48", INK, r=3)
    pen.flat("52,-22 52,-104 64,-116 100,-116 112,-104 112,-22", INK, r=1)
    pen.flat("57,-22 57,-102 66,-111 98,-111 107,-102 107,-22", SLATE[1], r=1).flat(box(96, -66, 103, -62), GUN[0], r=0)
    pen.flat(box(68, -96, 96, -76), BONE[0], r=0).flat(box(68, -96, 96, -91), MAG[1], r=0)
    for y in (-87, -83):
        pen.flat(box(71, y, 93, y + 1.5), BONE[2], r=0)
    for y in range(-108, -50, 12):
        pen.flat(f"130,{y} 158,{y} 160,{y+5} 130,{y+5}", INK, r=0)
    pen.flat(box(-190, -100, -150, -93), INK, r=0)


def transcript(figure):
    """It comes out of a slit and lies in folds all over the front of the deck."""
    pen = figure.part("paper")
    pen.flat("-186,-96 -154,-96 -158,-44 -192,-44", BONE[0], r=0)
    for y in range(-88, -48, 7):
        pen.flat(box(-182, y, -164 - y % 3 * 3, y + 1.5), BONE[2], r=0)
    for fold in range(6):
        y, shift = -10 - 6 * fold, (-8, 6)[fold % 2]
        left = -204 + 2 * fold
        pen.flat(f"{left+shift},{y-7} {left+40+shift},{y-7} {left+48},{y} {left+4},{y}", BONE[fold % 2], r=0)
    pen.flat("-160,-16 -128,-22 -96,-12 -62,-18 -40,4 -66,12 -78,-4 -100,0 -130,-9 -156,-6", BONE[0], r=1)
    pen.flat("-128,-22 -96,-12 -100,0 -130,-9", BONE[1], r=0).flat("-62,-18 -40,4 -66,12 -78,-4", BONE[1], r=0)


def reels(figure):
    for name, x in REELS.items():
        figure.joint(name, "body", x, -82)
        pen = figure.part(name).flat(oval(0, 0, 29), GUN[0], r=2)
        for turn in range(3):
            x, y = (16 * part(turn * math.tau / 3) for part in (math.cos, math.sin))
            pen.flat(oval(x, y, 8, corners=6), MAG[2], r=2)
        pen.flat(oval(0, 0, 4, corners=6), INK)


def generator(figure):
    pen = figure.part("generator")
    pen.sheet("204,-122 210,-160 268,-160 276,-122", PLATE[0])
    plate(pen, "200,-44 204,-124 276,-124 280,-44", box(196, -128, 220, -40))
    for x in range(226, 272, 10):
        pen.flat(box(x, -112, x + 5, -58), INK, r=0)
    aerials = figure.part("aerials")
    for x, high in ((218, 150), (240, 210), (260, 110)):
        aerials.sheet(f"{x-3},-140 {x},{-140-high} {x+3},-140", GUN[2], rim=0, r=0)
        aerials.flat(f"{x-5},{-138-high} {x},{-150-high} {x+5},{-138-high} {x},{-128-high}", MAG[1], r=0)


def rim_of_dish(scale=1.0, x=0):
    return [
        (x + 74 * scale * math.cos(k * math.tau / 12), 132 * scale * math.sin(k * math.tau / 12)) for k in range(12)
    ]


def petals(pen, missing=()):
    """The bowl is twelve sheets, light where they face the sun."""
    edge, tones = rim_of_dish(0.93, -24), (BONE[2], BONE[2], BONE[1], BONE[1], BONE[0], BONE[0], BONE[0], BONE[1])
    for k in set(range(12)) - set(missing):
        pen.flat(join(((-2, 0), edge[k], edge[(k + 1) % 12])), tones[(k + 2) % 12 * 8 // 12], r=0)
        pen.flat(join(((-2, 0), edge[k], (edge[k][0] + 1.5, edge[k][1] + 1.5))), GUN[1], r=0)


def dish(figure):
    pylon = figure.part("pylon")
    plate(pylon, "-36,-158 10,-300 52,-310 96,-158 58,-158 32,-232 4,-158", "-40,-320 30,-320 30,-150 -40,-150")
    pylon.flat("-14,-206 74,-206 78,-196 -18,-196", PLATE[0], r=0).flat("36,-290 46,-292 56,-254 44,-254", MAG[1], r=0)
    pen = figure.part("dish")
    plate(pen, "-10,-126 46,-78 70,-20 70,20 46,78 -10,126", "-20,10 80,0 80,130 -20,130")
    pen.sheet(join(rim_of_dish(1, -24)), MAG[1], [("-110,30 60,-10 60,140 -110,140", MAG[2])], r=1)
    petals(pen)
    feed = figure.part("feed", "dish")
    for y in (-104, 104):
        feed.flat(f"-44,{y} -38,{y} -134,0 -140,0", GUN[2], r=0)
    feed.flat("-2,-5 -136,-3 -136,3 -2,5", PLATE[1], r=0).flat(oval(-2, 0, 11, 17, 8), PLATE[1])
    feed.sheet("-128,-11 -146,-9 -166,0 -146,9 -128,11", MAG[1], [("-170,0 -120,0 -120,14 -170,14", MAG[2])], r=0.3)
    ping = figure.spare("ping", "dish")
    for x, high in ((-186, 30), (-214, 52), (-244, 76)):
        ping.flat(
            f"{x+14},{-high} {x-9},{-high*.4} {x-9},{high*.4} {x+14},{high} {x},{high*.4} {x},{-high*.4}", MAG[0], r=2
        )


def wreck(figure):
    figure.spare("scorch").add(
        disc(0, -116, 280, INK, 112, opacity=0.3) + disc(-20, -90, 200, INK, 100, opacity=0.3), "-280,-240 300,20"
    )
    plate(
        figure.spare("stump"),
        "-36,-158 -16,-222 -4,-204 8,-240 14,-186 50,-184 66,-232 76,-206 84,-214 96,-158",
        box(-40, -250, 20, -150),
    )
    holes = figure.spare("holes", "body")
    holes.flat(
        "-150,-124 -120,-150 -104,-134 -70,-176 -44,-140 -10,-156 6,-128 34,-112 22,-78 30,-44 -140,-42", INK, r=0
    )
    holes.flat("57,-22 57,-102 66,-111 98,-111 107,-102 107,-22", INK, r=0)
    for outline in ("-150,-124 -120,-150 -126,-112", "-44,-140 -10,-156 -24,-118", "34,-112 22,-78 6,-100"):
        holes.sheet(outline, GUN[1], r=0)
    for x, y in ((-110, -50), (-72, -47), (-20, -52)):
        holes.flat(f"{x-12},-42 {x-4},{y-8} {x+3},{y} {x+8},{y-5} {x+14},-42", RAMPS["rust"][1], r=0)
        holes.flat(f"{x-5},-42 {x},{y+1} {x+6},-42", UI["signal"], r=0)
    shards = figure.spare("shards", "dish")
    plate(shards, "-10,-126 46,-78 70,-20 70,20 46,78 -10,126 4,40 -16,-10", "-20,10 80,0 80,130 -20,130")
    shards.sheet(join([*rim_of_dish(1, -24)[8:], *rim_of_dish(1, -24)[:5], (-2, 0)]), MAG[2], r=1)
    petals(shards, missing=(4, 5, 7))
    shards.flat("-2,-5 -64,-4 -92,34 -87,38 -60,4 -2,5", PLATE[1], r=0)
    tangle = figure.spare("tangle")
    tangle.add(f'<path d="M-70 -46Q-96 -6 -52 -14T-6 -4T26 -18" fill="none" stroke="{MAG[2]}" stroke-width="4"/>')
    tangle.flat(oval(40, -14, 29, 13), GUN[1], r=2).flat(oval(40, -16, 29, 12), GUN[0], r=2).flat(
        oval(40, -16, 8, 3), INK
    )
    tangle.flat("218,-140 222,-140 226,-200 262,-226 222,-204", GUN[1], r=0)
    tangle.flat("-284,-60 -236,-96 -228,-64", BONE[1], r=0).flat("-276,-150 -226,-172 -240,-138", BONE[2], r=0)
    light, base, _ = RAMPS["crust"]
    for k, slot in enumerate(SMOKE):
        billow = puff(0.1 + 0.16 * k, 30 + 9 * k, light, base)
        figure.spare(slot, "smoke").add(billow, "-60,-60 60,60")


def post(name="post"):
    order = "deck scorch aerials generator body pylon stump reel_a reel_b lights holes paper dish feed shards tangle railing ping"
    figure = Figure(name, RIM["apex"], 2, f"{order} {' '.join(SMOKE)}")
    figure.joint("body", "root", 0, 0)
    figure.joint("dish", "root", *HUB, 24)
    figure.joint("smoke", "root", -60, -150)
    figure.joint("aim_target", "root", -300, -120)
    for draw in deck, cabin, transcript, reels, generator, dish, wreck:
        draw(figure)
    lights = figure.part("lights", "body")
    for x in (-128, -58, 12):
        lights.flat(oval(x, -109, 3.4, corners=6), MAG[0])
    return figure
