"""The seven of the crew, who are seen most. What tells them apart stays when they change their gear."""
from figures.busts import heads
from figures.busts.bust import AT_EASE, UNARMED, person
from figures.people import squad
from kit.palette import INK, RAMPS

BONE, SLATE, CYAN, GUN, HIDE, SKIN, UMBER, ROCK = (
    RAMPS[name] for name in "bone slate cyan gun hide skin umber rock".split()
)


def member(draw, *looks, bare="", **more):
    return person(draw(), *looks, pose=AT_EASE, without=f"{UNARMED} {bare}", **more)


def voss():
    """38, auburn, wind in her hair; listens, believes half of it."""

    def head(pen):
        pen.flat("2,-120 7,-121 2,-96 -2,-96", SKIN[0], r=0)  # old scar through the brow
        for x, y in ((-12, -66), (-5, -61), (2, -67), (9, -61), (-41, -65), (-2, -72)):
            pen.flat(f"{x-1.4},{y} {x},{y-1.4} {x+1.4},{y} {x},{y+1.4}", SKIN[2], r=0)

    def hair(pen):
        pen.sheet(
            "40,-106 92,-118 118,-98 134,-56 158,-28 126,-16 128,14 82,44 46,-4 38,-50",
            squad.AUBURN[1],
            [
                ("40,-40 96,-42 210,-24 210,60 40,60", squad.AUBURN[2]),
                ("80,-124 124,-106 142,-46 102,-78", squad.AUBURN[0]),
            ],
            r=3,
        )
        heads.ear(pen, SKIN)
        pen.sheet(
            "-38,-118 -56,-134 -46,-160 -14,-180 30,-184 66,-168 88,-134 84,-98 66,-62 56,-66 "
            "58,-96 50,-108 38,-108 30,-92 22,-110 26,-124 6,-140 -18,-136",
            squad.AUBURN[1],
            [
                ("26,-126 50,-150 96,-150 96,-50 50,-50 36,-96 20,-96", squad.AUBURN[2]),
                ("-60,-136 -44,-162 -10,-184 30,-190 20,-172 -16,-162 -34,-134", squad.AUBURN[0]),
                ("-10,-140 20,-160 60,-158 30,-150 10,-136", squad.AUBURN[2]),
            ],
            r=3,
        )
        pen.flat("40,-104 46,-104 40,-180 34,-180", GUN[2], r=0)  # the headset
        pen.sheet(
            "32,-104 56,-108 62,-100 60,-72 52,-66 34,-68 30,-76",
            GUN[1],
            [("28,-84 70,-88 70,-60 28,-60", GUN[2])],
            0.8,
            r=4,
        ).flat("40,-94 51,-96 50,-84 40,-83", CYAN[0], r=1)
        pen.flat("36,-72 32,-66 2,-14 -8,-11 -8,-15 -1,-18 28,-70", GUN[2], r=1)
        pen.flat("-16,-17 -4,-19 -2,-11 -14,-8", INK, r=2)

    return member(squad.voss, "woman", "fair", brow="red", iris=CYAN[2], lips=HIDE[1], head=head, hair=hair)


def okoro():
    """44, broad, grey before his time; holds the door and says so kindly."""

    def head(pen):
        pen.sheet(
            "44,-84 50,-60 56,-66 54,-38 40,-6 14,18 -18,22 -42,10 -52,-14 "
            "-50,-34 -40,-45 -22,-46 -4,-40 12,-44 22,-58 30,-84",
            GUN[2],
            [
                ("60,-90 34,-90 26,-40 10,-14 16,30 70,30", INK),
                ("-60,-30 -40,-20 -36,2 -20,10 -20,30 -60,30", GUN[1]),
                ("-34,6 -25,-2 -16,5 -12,30 -38,30", ROCK[1], 1),
            ],
            0,
            r=3,
        )

    def hair(pen):
        pen.sheet(
            "-54,-36 -46,-48 -32,-46 -20,-47 2,-47 14,-46 14,-30 6,-27 -2,-37 -26,-38 -44,-35 -54,-26",
            GUN[2],
            [("-60,-50 -36,-50 -34,-26 -60,-20", GUN[1])],
            0,
            r=2,
        )
        pen.sheet(
            "-38,-128 -34,-148 -12,-158 26,-162 64,-144 74,-108 64,-78 46,-84 40,-100 30,-98 30,-118 12,-136 -14,-138",
            GUN[2],
            [
                ("-50,-170 20,-170 30,-150 -10,-146 -50,-130", GUN[1]),
                ("40,-160 80,-150 80,-70 46,-84 40,-110", INK),
                ("30,-122 44,-118 46,-92 40,-100 30,-98", ROCK[1]),
            ],
            r=3,
        )
        heads.ear(pen, UMBER)

    more = dict(lips=HIDE[2], line=INK, thick=8.4, open_=0.92)
    return member(squad.okoro, "man", "dark", head=head, hair=hair, bare="collar", **more)


def lind():
    """27, best eye in the squad and knows it."""

    def head(pen):  # a plaster across the nose
        tape = "-52,-73 -18,-80 -16,-72 -52,-65"
        pen.sheet(tape, BONE[0], [("-38,-84 -30,-84 -28,-62 -36,-62", BONE[1], 0)], 0, r=1.5)

    def hair(pen):
        pen.sheet(
            "-44,-114 -52,-138 -30,-160 20,-162 44,-140 46,-96 36,-78 32,-104 22,-120 "
            "16,-108 8,-124 -4,-112 -12,-126 -22,-108 -30,-122 -38,-110",
            INK,
            [("-56,-130 -30,-164 10,-164 -4,-140 -26,-130 -44,-120", GUN[2])],
            0,
            r=1.5,
        )
        pen.sheet(
            "-46,-120 -62,-142 -44,-176 4,-198 58,-188 96,-150 108,-90 98,-20 104,40 76,72 20,80 "
            "-34,64 -46,38 -20,26 16,24 40,-4 52,-50 54,-100 40,-136 8,-152 -28,-146",
            CYAN[1],
            [
                ("40,-160 70,-150 90,-90 74,-20 84,50 20,100 -60,100 -60,30 20,20 44,-10 56,-60 52,-110", CYAN[2]),
                ("-70,-140 -44,-180 4,-204 60,-194 30,-180 -14,-166 -40,-136", CYAN[0]),
            ],
            r=5,
        )

    return member(squad.lind, "man", "fair", iris=GUN[1], thick=7, open_=0.9, head=head, hair=hair)


def sano():
    """33, has been up since yesterday; nothing you have done to yourself surprises her."""

    def head(pen):
        pen.flat("-12,-73 2,-70 14,-75 5,-66 -7,-67", UMBER[2], r=1)  # short nights

    def hair(pen):
        pen.sheet(
            "34,-150 44,-190 74,-204 100,-190 106,-162 88,-140 54,-136",
            GUN[2],
            [("40,-150 70,-176 110,-180 110,-130 40,-130", INK), ("40,-180 56,-204 84,-208 74,-194 52,-184", GUN[1])],
            r=8,
        )
        heads.ear(pen, UMBER)
        pen.flat("40,-62 45,-63 46,-56 42,-53 39,-56", CYAN[0], r=1)
        pen.sheet(
            "-42,-114 -45,-138 -28,-160 4,-172 44,-168 72,-146 78,-114 68,-84 60,-72 57,-94 "
            "50,-108 38,-108 32,-90 25,-92 24,-118 12,-138 -16,-142 -34,-132",
            GUN[2],
            [
                ("24,-130 50,-150 90,-150 90,-60 50,-60 36,-96 20,-96", INK),
                ("-50,-130 -30,-166 10,-176 46,-170 20,-160 -14,-152 -36,-132", GUN[1]),
            ],
            r=3,
        )
        pen.flat("20,-154 74,-140 79,-126 22,-140", GUN[1], r=1)  # the visor, pushed up
        pen.sheet(
            "-54,-134 -49,-152 -20,-162 24,-158 30,-138 8,-131 -18,-136 -46,-126",
            CYAN[1],
            [
                ("-60,-134 -20,-146 34,-142 34,-120 -60,-120", CYAN[2]),
                ("-44,-152 -32,-158 -38,-132 -50,-128", CYAN[0], 0),
                ("-22,-162 -14,-162 -22,-134 -30,-134", CYAN[0], 0),
            ],
            r=3,
        )

    return member(squad.sano, "woman", "dark", lips=SKIN[2], head=head, hair=hair)


def tekle():
    return member(squad.tekle, "man", "dark", "old", brow="white")


def reyes():
    return member(squad.reyes, "woman", "tan", brow="brown")


def corby():
    return member(squad.corby, "woman", "fair", "old", brow="white", iris=RAMPS["moss"][1])


SEVEN = voss, okoro, lind, sano, tekle, reyes, corby
