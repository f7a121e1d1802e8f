"""Bare heads of those who talk."""
from figures.people.faces import SKINS


def neck(pen, skin, wide=0):
    _, base, shade = skin
    pen.sheet(
        f"{-20-wide},-16 50,-56 {50+wide},20 {46+wide},40 4,52 {-22-wide},36",
        shade,
        [(f"44,-10 90,-70 90,80 {34+wide},90", base)],
        0,
        r=4,
    )


def woman(pen, skin, old):
    light, base, shade = skin
    pen.sheet(
        "-42,-122 -47,-104 -43,-94 -48,-78 -46,-56 -41,-34 -31,-9 -17,0 2,-3 "
        "26,-20 42,-44 52,-80 62,-110 54,-140 22,-154 -20,-148",
        base,
        [
            ("24,-170 18,-120 26,-104 18,-84 24,-60 4,-30 14,20 90,20 90,-170", shade),
            ("-70,-170 -28,-170 -28,-120 -35,-102 -33,-88 -39,-70 -34,-46 -28,-20 -50,-10 -70,-44", light),
        ],
        0,
        r=5,
    )
    if old:
        age(pen, skin)
    nose(pen, skin, 0)


def man(pen, skin, old):
    light, base, shade = skin
    pen.sheet(
        "-44,-126 -50,-106 -46,-95 -51,-78 -48,-56 -45,-32 -38,-8 -21,3 8,1 "
        "33,-15 48,-42 56,-80 66,-110 58,-142 24,-156 -20,-150",
        base,
        [
            ("27,-170 20,-126 28,-108 20,-87 27,-62 8,-36 20,20 90,20 90,-170", shade),
            ("-70,-170 -29,-170 -30,-124 -38,-104 -36,-90 -42,-72 -38,-48 -34,-16 -56,-6 -70,-44", light),
        ],
        0,
        r=5,
    )
    if old:
        age(pen, skin)
    nose(pen, skin, 5)


def age(pen, skin):
    _, base, shade = skin
    pen.flat("-36,-128 -8,-133 12,-129 -8,-130 -36,-125.4", shade, r=0)
    pen.flat("-38,-118 -12,-122 4,-119 -12,-119.4 -38,-115.6", shade, r=0)
    pen.flat("-13,-74 2,-71 14,-76 5,-66 -7,-67", shade, r=1).flat("19,-92 28,-96 21,-90 29,-84", shade, r=0)
    pen.flat("-12,-56 -2,-46 6,-30 2,-26 -4,-42", shade, r=0)


def nose(pen, skin, large):
    light, base, shade = skin
    tip = -49 - large
    pen.sheet(
        f"-20,-96 -31,-94 -37,-78 {tip},-62 {tip},-54 -41,-49 -26,-49 -16,-53 -15,-62 -22,-73",
        base,
        [
            (f"-20,-100 -36,-98 {tip-8},-58 -43,-60 -32,-76", light),
            (f"{tip-6},-54 -42,-56 -30,-54 -12,-58 -12,-44 {tip-6},-42", shade),
        ],
        0,
        r=3.4,
    )


def ear(pen, skin):
    _, base, shade = skin
    pen.sheet(
        "34,-94 42,-106 55,-103 58,-88 50,-67 41,-63 35,-73", base, [("40,-91 49,-97 51,-85 43,-72", shade)], 0, r=3
    )
