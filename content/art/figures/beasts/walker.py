"""The squad's battle walker: two legs, plates cut from the ship's hull, the leader's scarf.

Faces left; soles at y = 0, 440 units tall (four soldiers). Same parts as a soldier, so it moves like one.
"""
from figures.people.guns import carry
from figures.people.human import human, sides
from kit.palette import INK, RAMPS
from kit.stencil import stencil

BONE, SLATE, CYAN, GUN = (RAMPS[k] for k in "bone slate cyan gun".split())


def leg(figure, side, rim, plate, frame, cloth, mark):
    pen = figure.part(f"thigh_{side}")
    pen.sheet("-16,-8 16,-8 14,104 -14,104", frame[1], [("-4,-20 4,-20 4,110 -4,110", frame[2], 0)], 0, r=2)
    pen.sheet(
        "-24,-20 20,-24 30,-4 28,46 18,76 -16,78 -28,50 -32,-2",
        cloth[1],
        [
            ("-40,-30 -8,-30 -12,20 -6,90 -40,90", cloth[2]),
            ("-8,34 40,26 40,36 -10,44", cloth[2], 0),
            ("-4,-2 14,-4 13,18 -6,20", cloth[2], 0),
        ],
        rim,
        r=3,
    )
    pen.flat("2,52 14,50 13,60 0,62", INK, 0)
    pen = figure.part(f"shin_{side}")
    pen.sheet("-13,-6 13,-6 13,98 -13,98", frame[1], [("2,-10 20,-10 20,110 2,110", frame[2], 0)], 0, r=2)
    pen.sheet(
        "-20,12 18,10 31,34 28,80 18,94 -22,94 -30,78 -28,32",
        plate[1],
        [("-40,0 -9,0 -5,50 -10,104 -40,104", plate[2]), ("-12,58 40,50 40,104 -14,104", plate[2], 0)],
        rim,
        r=2.4,
    )
    for y in (64, 72, 80):
        pen.flat(f"4,{y} 22,{y-3} 21,{y+1} 4,{y+4}", INK, 0)
    for y in (30, 40, 50, 60, 70, 80):  # rungs: the way up for the driver
        pen.flat(f"-24,{y+2} -13,{y} -13,{y+2.4} -24,{y+4.4}", frame[2], 0)
    pen.sheet(
        "-27,-12 -10,-23 14,-22 23,-6 16,16 -12,22 -29,8",
        plate[1],
        [("-40,0 40,-6 40,30 -40,30", plate[2], 0)],
        rim,
        r=2,
    )
    pen.flat("-14,-8 7,-10 5,1 -14,3", mark, 0)
    pen = figure.part(f"foot_{side}")
    pen.sheet(
        "-20,-14 18,-16 34,12 38,38 -58,38 -64,26 -44,6",
        frame[1],
        [("-80,-20 -12,-20 -22,10 -28,40 -80,40", frame[2]), ("-80,30 60,30 60,42 -80,42", INK, 0)],
        rim,
        r=2,
    )
    pen.sheet(
        "-64,27 -48,8 -32,4 -26,30 -64,30", plate[1], [("-80,20 -20,18 -20,34 -80,34", plate[2], 0)], rim * 0.7, r=1.4
    )
    pen.flat("2,8 20,6 24,16 4,18", frame[2], 0).flat("6,-12 10,-12 14,2 10,2", INK, 0)


def arm(figure, side, rim, plate, frame):
    figure.part(f"upper_arm_{side}").sheet(
        "-14,-8 14,-8 16,30 12,68 -12,68 -16,30", frame[1], [("1,-12 24,-12 24,74 1,74", frame[2], 0)], rim, r=2
    )
    forearm = figure.part(f"forearm_{side}")
    forearm.sheet(
        "-14,-14 12,-14 21,4 17,50 10,60 -10,60 -18,48 -21,6",
        plate[1],
        [("2,-20 30,-20 30,70 0,70", plate[2]), ("-30,34 30,30 30,37 -30,41", frame[2], 0)],
        rim,
        r=2,
    )
    figure.part(f"hand_{side}").sheet(
        "-11,-8 11,-8 14,6 10,18 -8,20 -14,8", frame[2], [("-20,-10 0,-10 -2,24 -20,24", frame[1])], rim * 0.7, r=2
    )


def cannon(figure):
    """Grip at 0,0, muzzle left."""
    carry(figure, ((6, 60, 0), (16, 74, -22), (16, 74, -22)), (-172, -11), (0, 0, 90), (-84, -2, 90))
    gun = figure.part("gun1")
    gun.flat("-7,-4 8,-4 12,26 -2,28", GUN[2], 1)
    gun.sheet(
        "-172,-22 -146,-22 -146,-17 -70,-17 -70,-5 -146,-5 -146,0 -172,0",
        GUN[1],
        [
            ("-180,-10 -60,-10 -60,10 -180,10", GUN[2], 0),
            ("-164,-30 -160,-30 -160,10 -164,10", INK, 0),
            ("-154,-30 -150,-30 -150,10 -154,10", INK, 0),
        ],
        r=1,
    )
    gun.sheet("-52,0 -24,0 -20,34 -48,36", SLATE[1], [("-60,18 -10,16 -10,40 -60,40", SLATE[2], 0)], 0.7, r=1.4)
    gun.sheet(
        "-94,-26 -20,-30 34,-28 72,-20 76,12 58,14 34,-2 -20,2 -88,2",
        BONE[1],
        [
            ("-100,-12 80,-14 80,30 -100,30", BONE[2], 0),
            ("-14,-40 12,-40 12,10 -14,10", GUN[1], 0),
            ("-14,-13 12,-13.4 12,10 -14,10", GUN[2], 0),
        ],
        r=2,
    )
    gun.flat("-80,-22 -36,-24 -36,-17 -80,-15", CYAN[1], 0)


def walker(name="walker"):
    figure = human(
        name,
        "squad",
        dict(hip=(0, -235), body=0, foot_r=(-70, -46, 0), foot_l=(58, -38, 0)),
        2.4,
        (102, 102),
        (-22, -142),
        ((-60, -112, 66, 64), (48, -116, 66, 64)),
        (-22, 20),
        (-50, 38),
    )
    figure.order = (
        "upper_arm_r forearm_r thigh_r shin_r foot_r pennant pack foot_l thigh_l "
        "shin_l pelvis torso vest head scarf collar hand_r gun1 "
        "upper_arm_l forearm_l hand_l pad"
    )
    for side, rim, plate, frame, cloth, mark in sides(BONE, GUN, SLATE, CYAN):
        leg(figure, side, rim, plate, frame, cloth, mark[1])
        arm(figure, side, rim, plate, frame)
    pen = figure.part("pelvis", "hip")
    pen.sheet(
        "-36,-18 38,-18 44,4 32,22 8,32 -12,32 -32,20 -42,2", GUN[1], [("-60,4 60,0 60,40 -60,40", GUN[2], 0)], 0.7, r=2
    )
    pen.sheet("-18,-8 16,-10 14,16 5,30 -8,30 -18,16", BONE[1], [("-30,10 30,6 30,60 -30,60", BONE[2], 0)], 0.7, r=1.4)
    figure.joint("pennant", "body", 77, -250)
    figure.joint("scarf", "body", 30, -152)
    figure.part("pennant").sheet("1,-12 41,0 0,12", CYAN[1], [("-7,0 53,0 53,20 -7,20", CYAN[2], 0)], 0.7, r=0.4)
    pen = figure.part("pack", "body")  # engine, two stacks, the pole of the squad's pennant
    pen.flat("67,-160 70,-160 78,-262 76,-262", GUN[1], 0)
    for x in (92, 108):
        pen.sheet(
            f"{x-6},-186 {x+6},-190 {x+6},-130 {x-6},-130",
            GUN[1],
            [(f"{x-9},-194 {x+9},-194 {x+9},-178 {x-9},-176", INK, 0)],
            0.7,
            r=0.6,
        )
    pen.sheet(
        "50,-146 102,-146 122,-128 124,-66 104,-40 50,-38",
        GUN[1],
        [("40,-88 140,-92 140,-30 40,-30", GUN[2], 0), ("90,-160 95,-160 95,-30 90,-30", INK, 0)],
        r=3,
    )
    for y in (-120, -109, -98):
        pen.flat(f"100,{y} 117,{y-1} 117,{y+4} 100,{y+5}", INK, 0)
    pen = figure.part("torso", "body")
    pen.sheet(
        "-30,-44 32,-44 28,-8 -26,-8",
        GUN[2],
        [("-40,-30 40,-32 40,-26 -40,-24", INK, 0), ("-40,-18 40,-20 40,-14 -40,-12", INK, 0)],
        0,
        r=1,
    )
    pen = figure.part("vest", "body")
    pen.sheet(
        "-84,-84 -82,-122 -60,-144 56,-156 78,-140 80,-90 58,-44 34,-30 -34,-28 -62,-46",
        BONE[1],
        [
            ("-100,-78 100,-96 100,0 -100,0", BONE[2], 0),
            ("-100,-94 100,-112 100,-96 -100,-78", CYAN[1], 0),
            ("-100,-170 -46,-170 -36,-90 -50,0 -100,0", BONE[2]),
            ("-100,-94 -37,-99 -38,-84 -100,-78", CYAN[2], 0),
            ("-60,-52 80,-66 80,0 -60,0", GUN[1], 0),
            ("-8,-170 -5,-170 -9,0 -12,0", GUN[2], 0),
        ],
        r=3,
    )
    for x in (-72, -62, -52):
        pen.flat(f"{x},-70 {x+6},-71 {x+8},-56 {x+2},-55", INK, 0)
    pen.flat("8,-74 30,-77 29,-64 7,-61", GUN[2], 0).flat("10,-72 20,-73.4 19,-68 10,-66.6", CYAN[0], 0)
    pen = figure.part("head")
    pen.sheet(
        "-42,4 -47,-16 -34,-42 4,-52 30,-44 36,-12 26,8",
        BONE[1],
        [("-60,-12 50,-18 50,20 -60,20", BONE[2], 0), ("10,-60 14,-60 18,20 13,20", GUN[2], 0)],
        r=2.4,
    )
    pen.flat("-46,-28 -34,-34 4,-38 2,-18 -10,-13 -47,-10", INK, 1.4).flat(
        "-43,-26 -33,-30 -20,-31.4 -26,-15 -44,-13", CYAN[0], 0.8
    ).flat("-15,-32 0,-33.6 -1,-21 -11,-17 -21,-16", CYAN[1], 0.8)
    pen.flat(
        "-15,-16.6 -15,-20 -12,-22 -13,-26 -10,-29 -6,-28.4 -5,-24 -7,-21.6 -3,-20 -11,-17", CYAN[2], 0.4
    )  # the driver
    pen.flat("17,-36 27,-35 28,-26 18,-26", GUN[2], 0.6).flat("20,-33 25,-32.6 25.4,-29 20.4,-29", CYAN[0], 0)
    figure.part("scarf", at=(-46, 14)).sheet(
        "44,-8 86,-30 128,-20 176,-38 150,-14 168,-4 120,2 84,-6 52,10",
        CYAN[1],
        [("40,4 90,-16 126,-8 190,-20 190,20 40,20", CYAN[2])],
        0.8,
        r=1,
    )
    pen = figure.part("collar", "body", (-16, -138))
    pen.sheet(
        "-52,2 -44,-12 0,-4 40,-20 60,-10 62,8 40,18 0,24 -40,20",
        CYAN[1],
        [("-60,8 0,12 70,-2 70,40 -60,40", CYAN[2]), ("-20,-10 -14,-10 -18,30 -24,30", CYAN[2], 0)],
        0.8,
        r=2,
    )
    pen = figure.part("pad", "body", (50, -118))
    pen.sheet(
        "-42,-4 -34,-30 0,-44 36,-34 48,-8 40,24 0,34 -34,20",
        BONE[1],
        [("-60,4 60,-4 60,50 -60,50", BONE[2], 0), ("-60,-50 -22,-50 -20,50 -60,50", BONE[2])],
        r=3,
    )
    pen.add(stencil("07", 10, -6, 20, SLATE[1], "middle"), "0,0").flat("-32,10 43,4 41,12 -28,18", CYAN[1], 0)
    pen.flat("-15,-33 -11,-34 -11,-30 -15,-29", GUN[2], 0).flat("24,-33 28,-32 28,-28 24,-29", GUN[2], 0).flat(
        "2,22 12,21 10,28 2,29", INK, 0
    )
    figure.wear(cannon)
    figure.still = figure.low
    return figure
