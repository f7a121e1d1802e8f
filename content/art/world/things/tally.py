"""What the Tally have put up, and put a price on."""
import random

from kit.palette import INK, NIGHT, RIM, dim, ramps
from kit.shapes import disc, group, layer, number, rect, shape
from kit.solid import Model, along, block
from world.materials import UP, WOOD
from world.movement import moving, swings
from world.parts import flames, post
from world.thing import found, stands
from world.things.mail import box
from world.things.village import chest

BONE, SLATE, CYAN, HIDE, RUST, GUN, UMBER, ROCK, SOIL, SAND, LAMP = ramps(
    "bone slate cyan hide rust gun umber rock soil sand lamp"
)


def tag(x, y, turn=12):
    """Whatever they have put a price on."""
    return group(
        [
            rect(-0.6, 0, 1.2, 9, BONE[1]),
            shape("0,7 6,12 6,27 -6,27 -6,12", RUST[1], 0),
            rect(-3, 16, 6, 1.6, BONE[0]),
            rect(-3, 20, 6, 1.6, BONE[0]),
        ],
        transform=f"translate({x} {y}) rotate({turn})",
    )


def strokes(x, y, s=1):
    return group(
        [*(rect(k * 6 - 10, -10, 2.6, 20, BONE[0]) for k in range(4)), shape("-15,5 14,-8 15,-5 -14,8", BONE[0], 0)],
        transform=f"translate({x} {y}) scale({s})",
    )


def banner():
    model = post(Model(), 0, 180, wide=7).solid(block((-30, 30), (-3, 2), (164, 169), 1), WOOD)
    cloth = layer(
        "-26,-166 26,-166 29,-84 16,-94 6,-76 -6,-92 -24,-80",
        RUST[1],
        [("-30,-170 -14,-170 -10,-70 -30,-70", RUST[2])],
        RIM["scav"],
    ) + strokes(3, -130, 1.1)
    model.shadow([(-26, 0, 166), (26, 0, 166), (26, 0, 84), (-26, 0, 84)])
    return moving(stands(model), 3.4, swings(cloth, (0, -166), 3.5))


def booth():
    model, cloth = Model(), dim(RUST, UMBER[1], 0.3)
    model.solid(block((-96, 96), (60, 66), (0, 130), 2), dim(HIDE, NIGHT, 0.55))
    for k in range(9):
        model.front((BONE[2], UMBER[1], SLATE[1])[k % 3], (-84 + k * 19, -70 + k * 19), (66, 90 + k * 7 % 9), 60)
    post(model, -96, 128)
    post(model, 96, 128)
    model.solid(block((-90, 90), (0, 30), (0, 46), 3), WOOD)
    model.add(
        strokes(-52, -22),
        strokes(-14, -22),
        strokes(24, -22),
        shape("-30,-52 -2,-50 26,-52 22,-62 -2,-59 -26,-62", BONE[0], 1),
        disc(58, -56, 9, LAMP[1], 7),
    )
    for k in range(7):
        x, ramp = -112 + k * 32, (cloth, dim(SAND, BONE[1], 0.3))[k % 2]
        model.flat(ramp[1], (x, -16, 124), (x + 32, -16, 124), (x + 32, 70, 152), (x, 70, 152))
        model.flat(
            ramp[2],
            (x, -16, 124),
            (x + 32, -16, 124),
            (x + 30, -16, 108 + k * 5 % 7),
            (x + 16, -16, 114),
            (x + 3, -16, 104 + k * 3 % 8),
        )
    return stands(model.shadow([(x, y, 140) for x in (-112, 112) for y in (-16, 70)]), (196, 36), True)


def tent():
    model, cloth = Model(), dim(HIDE, SAND[1], 0.4)
    model.add(
        layer(
            "-118,0 -86,-92 -50,-168 0,-176 50,-168 86,-92 118,0",
            cloth[1],
            [
                ("-130,0 -50,-180 0,-180 0,-118 -90,6", cloth[2]),
                ("0,-180 60,-180 130,0 96,0 0,-118", cloth[0]),
                ("40,-140 66,-134 74,-108 48,-112", RUST[2]),
                ("-60,-30 -36,-34 -34,-10 -60,-8", SLATE[1]),
            ],
            RIM["scav"],
            UP,
            1.8,
            2,
        ),
        shape("-32,0 0,-104 32,0", INK, 0),
        shape("0,-104 32,0 54,-8 30,-56", RUST[1], 0),
        shape("0,-104 -32,0 -44,-4 -22,-56", RUST[2], 0),
        rect(-2.5, -142, 5, 36, WOOD[2]),
    )
    model.shadow([(-118, -4, 0), (118, -4, 0), (90, 130, 0), (-90, 130, 0), (-40, 60, 130)])
    return stands(model, (220, 70), True)


def scales():
    """A piece of the ship is weighed against ledgers, to find the fee."""
    model = post(Model(), 0, 176, wide=12)
    model.solid(block((-30, 30), (-6, 26), (0, 12), 3), ROCK)
    model.solid(along([(-84, 150), (-84, 158), (84, 182), (84, 174)], (-4, 2)), GUN)
    for x, top, low in ((-78, -152, -34), (78, -174, -66)):
        model.add(
            *(shape(f"{x},{top} {x+s},{low} {x+s+1.6},{low} {x+1.6},{top}", BONE[2], 0) for s in (-30, 30)),
            shape(f"{x-36},{low} {x+36},{low} {x+24},{low+10} {x-24},{low+10}", LAMP[2], 2),
        )
    model.add(
        layer(
            "-104,-34 -98,-82 -80,-70 -66,-90 -52,-34",
            BONE[1],
            [("-110,-60 -40,-70 -40,-56 -110,-46", CYAN[2])],
            RIM["prop"],
        ),
        tag(-64, -84),
        *(rect(60 + k % 2 * 4, -74 - k * 8, 32, 7, (UMBER[1], SLATE[1], RUST[2])[k % 3]) for k in range(4)),
    )
    return stands(model.shadow([(-110, 0, 30), (110, 0, 60), (0, 0, 170)]), (60, 18))


def seized():
    """Goods that have fallen from the sky, each with its tag."""
    model = Model()
    for x, z, wide, high, ramp in (
        (-44, 0, 62, 44, WOOD),
        (26, 0, 70, 50, BONE),
        (-30, 44, 44, 30, SAND),
        (28, 50, 40, 28, HIDE),
    ):
        box(model, x, z, wide, high, ramp)
    model.front(CYAN[2], (-7, 59), (8, 17)).add(tag(-64, -40), tag(50, -48, -10), tag(-18, -72), tag(16, -76, 20))
    return stands(model, (136, 28), True)


def toll_bar(wide=200):
    """It is up, as the rope has been seized."""
    model = post(Model(), 0, 58, wide=14)
    bar = (
        rect(-34, -6, wide, 12, BONE[1])
        + "".join(rect(x, -6, 22, 12, RUST[1]) for x in range(10, wide - 50, 44))
        + rect(-34, 2, wide, 4, INK, opacity=0.25)
        + rect(-48, -13, 24, 26, ROCK[1])
    )
    model.add(group(bar, transform="translate(0 -52) rotate(-58)"), disc(0, -52, 4, GUN[0]))
    model.shadow([(0, 0, 50), (90, 0, 190), (96, 0, 186)])
    return stands(model, (20, 16))


def brazier():
    model = Model().add(
        group(flames(0.55), transform="translate(0 -42)"),
        layer("-17,0 -19,-42 19,-42 17,0 0,5", GUN[2], [("6,-50 12,-50 12,9 6,9", GUN[1])]),
        *(rect(x, -30, 4, 9, LAMP[1]) for x in (-11, -2, 7)),
    )
    model.shadow([(-18, -6, 0), (18, -6, 0), (0, 10, 44)])
    return stands(model, (36, 16), brings=(("glow", 0, 0), ("FLAMES", 0, 0.46, 0.8)))


def strongbox(opened):
    return chest(opened, dim(RUST, UMBER[1], 0.45)).add(tag(28, -28) * (not opened))


def sandbags(count=5):
    """Two rows of filled sacks."""
    rng, model = random.Random(count), Model()
    sack = "-15,-1 -16,-7 -13,-13 -4,-15 6,-14.6 13,-12.6 16,-7 14.6,-1 8,1 -9,1"
    for row, some in ((0, count), (1, count - 1), (2, count - 3)):
        for k in range(some):
            c = (HIDE, SOIL, HIDE)[rng.randrange(3)]
            model.add(
                group(
                    layer(
                        sack,
                        c[1],
                        [
                            ("-20,-5 -2,-3 20,-6 20,6 -20,6", c[2]),
                            ("-20,-12 0,-10 20,-13 20,-20 -20,-20", c[0]),
                            ("9,-20 11,-20 10,4 8,4", c[2], 0),
                        ],
                        RIM["prop"],
                        (0.2, -0.98),
                        1,
                        1.6,
                    ),
                    transform=f"translate({number((k - (some - 1) / 2) * 29)} {-row * 12})",
                )
            )
    a = count * 14.5
    model.shadow([(x, y, z) for x in (-a, a) for y in (0, 16) for z in (0, 14)])
    model.shadow([(x, 8, 36) for x in (-a + 24, a - 24)] + [(-a, 0, 0), (a, 0, 0)])
    return model


THINGS = {
    "bags": stands(sandbags(), (144, 24), True),
    "strongbox": found(strongbox(False), strongbox(True)),
    "banner": banner(),
    "booth": booth(),
    "tally_tent": tent(),
    "scales": scales(),
    "seized": seized(),
    "toll_bar": toll_bar(),
    "brazier": brazier(),
}
