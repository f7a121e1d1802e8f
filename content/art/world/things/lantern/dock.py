"""The Dock, where the Stair used to arrive."""
from kit.palette import INK, dim, mix, ramps
from kit.shapes import box, disc, group, layer, rect, shape, stroke
from story.sights import cable, frayed
from world.fittings import cuboid, truss, tyre
from world.joinery import folded, line, paper, placed, ring, slack, standing, tank
from world.movement import flickers, moving, swings
from world.thing import DECK, FLOOR, LIGHT, MARK, hangs, lies, several, sprouts, stands
from world.things.lantern.decor import BRASS, ENAMEL, LIVERY, STEEL, hole, model, shaft, sign, words

BONE, CLAY, CYAN, GUN, HIDE, LAMP, MOSS, PLUM, RUST, SLATE, STRAW, WATER = ramps(
    "bone clay cyan gun hide lamp moss plum rust slate straw water"
)
PAINT, VELVET = mix(STRAW[0], SLATE[2], 0.3), mix(PLUM[1], LIVERY[1])


def shears():
    """The gantry over the well, with the cutter still shut on what is left of the Stair."""
    blade = folded("0,-8 250,-34 262,-6 150,26 20,14", GUN, shade=0, light=0.35, r=3) + shape(
        "0,-8 20,14 150,26 140,14", BONE[0], 0
    )
    arm = placed(blade, -30, -150, -8) + line("290,-90 226,-196", STEEL[2], 30) + line("282,-104 226,-196", BONE[1], 12)
    arm += disc(216, -202, 26, ENAMEL[1]) + disc(216, -202, 11, LIVERY[1])
    leg = truss((310, -30), (310, -330), 44, ENAMEL, 9) + folded("268,0 276,-70 344,-70 352,0", STEEL, r=4)
    stump = cable([(0, -330, 74), (0, -260, 74), (0, -190, 74)]) + frayed(0, -200, 66, 180)
    beam = folded(box(-346, -366, 346, -318), ENAMEL, shade=0.03, r=8) + rect(-340, -330, 680, 5, LIVERY[1])
    collar = folded("-66,-384 66,-384 52,-292 -52,-292", ENAMEL, r=6) + ring(0, -338, 17, LIVERY[1], 7)
    it = model().add(stump, leg, placed(leg, flip=True), placed(arm, flip=True), arm, beam, collar)
    it.add(words("THE LONG", -200, -336, 17, SLATE[2]), words("STAIR", 190, -336, 17, SLATE[2]))
    return stands(
        it.shadow([(x, 0, z) for x in (-350, 350) for z in (0, 60)]),
        [(-352, 0, 352, 150)],
        brings=(("dock_well", 0, 0.1),),
    )


def posy():
    """They are fresh every day."""
    heads = "".join(
        line(f"0,-16 {x},{y}", MOSS[0], 1.6) + disc(x, y, 5, BONE[0]) + disc(x, y, 2, LAMP[1])
        for x, y in ((-9, -38), (1, -45), (10, -35))
    )
    return sprouts(heads + shape("-7,-20 7,-20 5,0 -5,0", WATER[0], 1, opacity=0.85), 26, 48, False)


def car():
    """The last car that went up. It was the one before the queue."""
    body = folded(
        "-100,-196 100,-196 128,-160 128,-40 100,-8 -100,-8 -128,-40 -128,-160",
        ENAMEL,
        (box(-130, -66, 130, -50), CYAN[2], 0),
        r=8,
        shade=0.12,
        light=0.1,
    )
    panes = "".join(
        rect(x, -156, 50, 66, SLATE[2], rx=8) + rect(x + 8, -110, 34, 20, LIVERY[1], rx=4) for x in (-104, 54)
    )
    door = (
        rect(-34, -164, 68, 152, INK, rx=8)
        + rect(-28, -158, 56, 146, mix(LAMP[2], SLATE[2], 0.5), rx=6)
        + rect(-28, -70, 56, 30, LIVERY[2])
    )
    parts = [
        folded(box(-44, -230, 44, -190), STEEL, r=5),
        rect(-110, -12, 220, 12, GUN[2]),
        body,
        panes,
        door,
        words("CAR 1", 0, -174, 12, SLATE[2]),
    ]
    return standing(parts, 250, 220, 90, brings=(("glow_small", 0, -0.4),))


def stanchion(x, y):
    return tank(x, y + 3, 10, 2, BRASS) + rect(x - 2.5, y - 52, 5, 50, BRASS[1]) + disc(x, y - 55, 6, BRASS[0])


def rope(upwards):
    """It keeps walkers in line, but not shots."""
    if upwards:
        it = model().add(stanchion(0, -135), stroke("M0 -180Q9 -90 0 -46", VELVET, 6), stanchion(0, 0))
        return stands(it.shadow([(-4, 0, 0), (4, 0, 0), (0, 0, 56)]), [(-8, 0, 8, 135)])
    it = model().add(slack((-68, -46), (68, -46), 14, VELVET, 6), stanchion(-68, 0), stanchion(68, 0))
    return stands(it.shadow([(x, 0, z) for x in (-68, 68) for z in (40, 50)]), [(-72, 0, 72, 14)])


def arrivals():
    rows = ("CAR 2", "DELAYED"), ("CAR 3", "DELAYED"), ("PATIENCE", "REMOVED")
    board = (
        rect(-8, -90, 16, 90, ENAMEL[1])
        + folded(box(-136, -206, 136, -74), STEEL, r=8, shade=0.03, light=0.04)
        + rect(-126, -174, 252, 92, INK, rx=4)
    )
    board += words("ARRIVALS", 0, -182, 14, BONE[0]) + tank(0, 4, 34, 6, STEEL)
    for k, (what, how) in enumerate(rows):
        board += words(what, -62, -154 + 21 * k, 11, BONE[1]) + words(how, 66, -154 + 21 * k, 11, LAMP[1])
    last = lambda tone: words("SWIFT", -62, -91, 11, CYAN[0]) + words("?", 66, -91, 11, tone)
    return moving(standing([board], 70, 200, 16, taper=3), 1.6, flickers([last(CYAN[0]), last(INK)]))


def welcome():
    cloth = paper("-200,-190 200,-190 186,-164 200,-138 -200,-138 -186,-164", LIVERY, r=0)
    flags = "".join(
        shape(f"{x},-138 {x + 26},-138 {x + 13},-114", (BONE[0], BRASS[1])[k % 2], 0)
        for k, x in enumerate(range(-182, 170, 28))
    )
    return hangs(flags + cloth + words("WELCOME UP", 0, -152, 24, BONE[0]), 400)


def kiosk():
    it = cuboid(cuboid(model(), (-90, 90), (44, 56), (0, 150), STEEL), (-92, 92), (0, 44), (0, 50), ENAMEL, 8)
    for k in range(18):
        x, y = -78 + k % 9 * 18, -146 + k // 9 * 28
        it.add(
            rect(x, y, 14, 22, BONE[0]),
            rect(x + 2, y + 2, 10, 14, (WATER[1], CLAY[0], LIVERY[1], MOSS[0])[k * k % 7 % 4]),
        )
    it.add(
        *(
            shape(f"{x},-186 {x + 26},-186 {x + 26},-150,12 {x},-150,12", (LIVERY[1], BONE[0])[k % 2], 0)
            for k, x in enumerate(range(-104, 104, 26))
        )
    )
    return stands(it.add(sign("WISH YOU/WERE HERE", 0, -5, 14)), (184, 34), True, (("glow_small", 0, -0.4),))


def trolleys():
    one = (
        line("-34,-76 -26,-14 40,-14 46,-26", BRASS[1], 4, 5)
        + rect(-42, -80, 16, 7, LIVERY[1], rx=3)
        + disc(-22, -6, 6, INK)
        + disc(34, -6, 6, INK)
    )
    return standing([placed(one, x) for x in (30, 10, -10, -30)], 140, 76, 14, False)


def hail_desk():
    """The cord of the microphone ends a hand short of its socket."""
    it = cuboid(model(), (-104, 104), (40, 60), (0, 132), STEEL, 6)
    it.add(
        disc(-54, -118, 28, INK),
        ring(-54, -118, 14, CYAN[2], 1.5),
        ring(-54, -118, 27, CYAN[1], 2),
        line("-54,-118 -36,-136", CYAN[0], 2),
    )
    it.add(
        rect(-10, -142, 100, 50, INK, rx=3),
        words("ALL ARRIVALS", 40, -122, 9, LAMP[1]),
        words("FIRE", 40, -101, 14, RUST[0]),
    )
    cuboid(it, (-110, 110), (0, 44), (0, 54), ENAMEL, 9).front(LIVERY[1], (-96, 96), (40, 44))
    it.add(shape("-76,-58 -70,-74 -46,-72 -22,-74 -16,-58 -46,-56", BONE[0]), line("-46,-72 -46,-56", BONE[2], 1.5))
    it.add(rect(28, -76, 4, 14, BRASS[2]), rect(22, -94, 16, 22, BRASS[0], rx=8), disc(30, -62, 12, BRASS[1], 4))
    it.add(
        stroke("M38 -61Q70 -62 62 -30T96 14", INK, 3),
        rect(94, 8, 14, 11, BONE[0], rx=2),
        rect(78, -28, 18, 18, GUN[2], rx=3),
    )
    return stands(it, (220, 40), True, (("glow_cold", 0, -0.4),))


def gun():
    """It points out through the window, and has one notch."""
    barrel = folded("0,-30 300,-20 300,-30 350,-30 350,30 300,30 300,20 0,30", GUN, shade=0, light=0.3, r=3)
    barrel += "".join(rect(x, -27, 9, 54, LIVERY[0], rx=3) for x in (130, 160, 190, 220))
    breech = (
        folded("-150,-50 40,-62 70,-40 70,40 40,62 -150,50 -170,0", ENAMEL, shade=0.1, r=10)
        + ring(0, 0, 26, LIVERY[1], 12)
        + rect(-112, -20, 5, 26, SLATE[2])
    )
    duster = shape("-74,-58 -36,-60 -40,-14 -56,-22 -72,-12", LAMP[1], 2)
    mount = tank(0, 0, 130, 26, STEEL, (12,)) + folded("-80,-50 -40,-170 40,-170 80,-50", STEEL, r=8)
    return standing([mount, placed(barrel + breech + duster, 0, -170, -20)], 260, 250, 80)


def shell_rack():
    shells = (
        folded(f"{x - 11},-8 {x - 11},-74 {x},-102 {x + 11},-74 {x + 11},-8", LIVERY, r=5, light=0.3)
        + rect(x - 11, -26, 22, 18, BRASS[1])
        for x in (-56, -28, 0, 56)
    )
    return stands(
        cuboid(model().add(*shells), (-74, 74), (-4, 0), (0, 14), STEEL)
        .front(STEEL[0], (-74, 74), (50, 56))
        .shadow([(-70, 0, 90), (70, 0, 90), (0, 0, 0)]),
        (148, 22),
        True,
    )


def fuel_tank(high):
    gauge = disc(8, -high * 0.6, 11, BONE[0]) + line(f"8,{-high * 0.6} 14,{-high * 0.6 - 7}", INK, 2)
    hose = stroke("M40 -30q34 6 26 26t30 12", INK, 7)
    return standing([hose, tank(0, 0, 46, high, dim(WATER, SLATE[1], 0.3), (16, high - 16)), gauge], 92, high, 30)


def jib():
    hook = (
        line("-110,-226 -110,-150", GUN[0], 2)
        + rect(-118, -152, 16, 16, STRAW[0], rx=3)
        + stroke("M-110 -136v8a9 9 0 1 1 -9 9", GUN[0], 4)
    )
    mast = (
        truss((0, -20), (0, -240), 26, STRAW, 6)
        + truss((30, -232), (-124, -232), 20, STRAW, 5)
        + tank(0, 0, 32, 18, STEEL)
    )
    return moving(standing([mast], 64, 240, 22, taper=0.4), 7, swings(hook, (-110, -226), 4))


def tug():
    it = cuboid(cuboid(model(), (-70, 70), (0, 56), (14, 48), STRAW, 9), (14, 56), (10, 46), (48, 84), LIVERY, 6)
    it.add(
        line("-30,-62 -16,-92", GUN[2], 4),
        disc(-14, -94, 12, "none", 4, stroke=INK, stroke_width=3),
        tyre(-42, -14, 16),
        tyre(42, -14, 16),
        rect(-70, -42, 8, 10, LAMP[0]),
    )
    return stands(it, (140, 30), True)


def drums(*places):
    return standing([tank(x, y, 21, 52, ramp, (14, 36)) for x, y, ramp in places], 34 * len(places), 60, 22)


def reel():
    hose = "".join(ring(0, -38, r, CLAY[k % 2 + 1], 6) for k, r in enumerate((29, 23, 17)))
    return standing(
        [
            disc(0, -38, 35, STEEL[1]),
            hose,
            line("-26,0 0,-38 26,0", ENAMEL[1], 6),
            stroke("M26 -26q10 30 40 26t30 8", CLAY[1], 6),
        ],
        60,
        74,
        14,
        False,
    )


def suits():
    """They are pressed every week."""
    body = paper(
        "-17,-84 17,-84 24,-44 16,-42 14,-8 2,-8 0,-40 -2,-8 -14,-8 -16,-42 -24,-44",
        ENAMEL,
        (box(-30, -90, -8, 0), ENAMEL[2]),
        r=4,
    )
    suit = body + rect(-8, -74, 16, 12, LIVERY[1]) + disc(0, -96, 15, ENAMEL[0]) + disc(-2, -96, 10, LAMP[2], 8)
    return standing(
        [line("-80,0 -80,-118 80,-118 80,0", STEEL[0], 5, 8), *(placed(suit, x) for x in (-50, 0, 50))],
        160,
        120,
        14,
        False,
    )


def berth():
    ticks = "".join(placed(rect(250, -7, 60, 14, PAINT), turn=turn) for turn in (0, 45, 135, 180, 225, 270, 315))
    circle = (
        disc(0, 0, 330, mix(SLATE[2], INK, 0.35)) + ring(0, 0, 322, PAINT, 8) + ring(0, 0, 200, SLATE[1], 5) + ticks
    )
    return lies(group(circle, transform="scale(1 .56)") + words("NO WAITING", 0, 150, 24, PAINT), 0, FLOOR)


def chevrons(upwards):
    stripes = "".join(shape(f"{x},12 {x + 15},12 {x + 39},-12 {x + 24},-12", PAINT, 0) for x in range(-180, 150, 30))
    return lies(placed(layer(box(-135, -12, 135, 12), INK, r=0, over=stripes), turn=90 * upwards), 0, MARK)


def terrazzo():
    """The passengers' side has a better floor."""
    tones = mix(SLATE[1], BONE[2], 0.2), mix(SLATE[1], SLATE[2], 0.3)
    tiles = (
        shape(f"{x},{y - 45} {x + 45},{y} {x},{y + 45} {x - 45},{y}", tones[0], 0)
        for x in (-90, 0, 90)
        for y in (-90, 0, 90)
    )
    return lies(rect(-136, -136, 272, 272, tones[1]) + "".join(tiles), 0, FLOOR)


def cone():
    return sprouts(
        rect(-16, -5, 32, 6, INK, rx=2)
        + folded("-12,-4 -3,-48 3,-48 12,-4", STRAW, (box(-12, -30, 12, -21), BONE[0], 0), shade=0.4, light=0),
        32,
        48,
        False,
    )


def tool_chest():
    drawers = "".join(rect(-15, y, 34, 2, INK) + rect(-4, y + 5, 12, 2, GUN[0]) for y in (-38, -27, -16))
    return sprouts(
        folded(box(-24, -50, 24, -4), CLAY, r=3) + drawers + disc(-15, -3, 4, INK) + disc(15, -3, 4, INK), 48, 52, False
    )


THINGS = {
    "dock_shears": shears(),
    "dock_well": hole(shaft(246, 112, 3), 262, 126),
    "dock_posy": posy(),
    "dock_car": car(),
    "dock_rope": rope(False),
    "dock_rope_up": rope(True),
    "dock_arrivals": arrivals(),
    "dock_welcome": welcome(),
    "dock_kiosk": kiosk(),
    "dock_trolleys": trolleys(),
    "dock_desk": hail_desk(),
    "dock_gun": gun(),
    "dock_shells": shell_rack(),
    **several("dock_tank", [fuel_tank(96), fuel_tank(130)]),
    "dock_tug": tug(),
    **several(
        "dock_drums", [drums((-20, -6, SLATE), (20, 0, STRAW)), drums((0, -16, CLAY), (-24, 0, SLATE), (22, 2, SLATE))]
    ),
    "dock_reel": reel(),
    "dock_suits": suits(),
    "dock_jib": jib(),
    "dock_berth": berth(),
    "dock_stripe": chevrons(False),
    "dock_stripe_up": chevrons(True),
    "dock_terrazzo": terrazzo(),
    "dock_mat": lies(
        rect(-78, -44, 156, 88, HIDE[2], rx=8)
        + rect(-70, -36, 140, 72, HIDE[1], rx=5)
        + words("WIPE YOUR", 0, -4, 14, INK)
        + words("FEET", 0, 22, 14, INK),
        156,
        DECK,
    ),
    "dock_shine": lies(shape("-122,0 122,0 40,250 -204,250", mix(WATER[0], LAMP[0], 0.4), 0, opacity=0.08), 0, LIGHT),
    "dock_wait": standing([stanchion(0, 0), sign("FROM HERE/10 MINUTES", 0, -56, 14)], 24, 96),
    "dock_cone": cone(),
    "dock_tools": tool_chest(),
}
