"""Where the squad grows stronger and learns to aim."""
from kit.palette import INK, RIM, ramps
from kit.shapes import disc, group, layer, rect, shape
from kit.solid import Model, block
from world.materials import PLASTER, TEAL, TILES, WOOD
from world.parts import envelope, post
from world.things.facilities.comforts import (
    awning,
    behind,
    ladder,
    looks,
    overgrown,
    pennant,
    signboard,
    string_of_lights,
    weathered,
)
from world.things.farm import wheel
from world.things.mail import sack

BONE, SLATE, GUN, SAND, STRAW, PLUM, LIME, LAMP = ramps("bone slate gun sand straw plum lime lamp")


def barbell(x, y, r):
    return rect(x - 52, y - r - 2, 104, 4, GUN[0]) + wheel(x - 36, y - r, r) + wheel(x + 36, y - r, r)


def yard(derelict):
    """Carriers were trained here on what they would have to carry."""
    wood, a = weathered(WOOD, derelict), 104
    model = Model().add(
        disc(0, -12, 128, weathered(SAND, derelict)[2], 32), disc(0, -14, 120, weathered(SAND, derelict)[1], 27)
    )
    post(model, -a, 160, wood, 40, 12)
    if derelict:
        post(model, a, 64, wood, 40, 12).add(
            shape("-112,-176 -106,-184 96,-24 90,-14", wood[0], 1), wheel(40, -16, 17, wood)
        )
        return overgrown(sack(model, -50, 10, 0.8, wood, False), -108, 0, 100)
    post(post(model, a, 160, wood, 40, 12), 0, 160, wood, 40, 12).solid(
        block((-a - 14, a + 14), (38, 54), (160, 172), 2), wood
    )
    model.add(rect(0, -150, a, 4, GUN[0]), rect(-53, -180, 2, 44, BONE[2]))
    bag = layer(
        "-56,-140 -48,-140 -34,-126 -34,-58 -70,-58 -70,-126",
        PLASTER[0],
        [("-80,-150 -58,-150 -58,-50 -80,-50", PLASTER[1])],
        RIM["prop"],
        r=7,
    )
    return model.add(bag, envelope(-52, -96, 20, TEAL[1], BONE[0]), barbell(48, 4, 17))


def wall_bars(model):
    behind(model, Model().add(*(ladder(x, -28, 150) for x in (26, 52, 78))))
    model.add(
        *(
            rect(x - 1, -180, 2, 50, BONE[2]) + disc(x, -122, 8, "none", stroke=LAMP[1], stroke_width=3)
            for x in (-88, -18)
        )
    )
    model.solid(block((-108, -36), (-22, -4), (14, 22), 2), TEAL, cast=False).add(
        rect(-102, -4, 6, 16, GUN[2]), rect(-48, -4, 6, 16, GUN[2])
    )
    model.add(rect(-96, -17, 22, 12, BONE[0]))


def roll_of_honour(model):
    """Okoro holds all the records."""
    awning(model, 112, 186).add(pennant(-104, -232), pennant(104, -232), string_of_lights(-112, 112, -164, 6))
    signboard(model, "YARD", 0, 200, 10).add(
        rect(122, -70, 5, 80, WOOD[1]), shape("104,-108 146,-108 146,-56 104,-56", SLATE[2], 2)
    )
    model.add(*(rect(110, -98 + k * 11, 30 - k * 7, 3, (LAMP[1], BONE[1])[k > 0]) for k in range(4)))


def target(x, y, r, tones=(BONE[0], TILES[0])):
    return rect(x - 2.5, y, 5, r + 26, WOOD[2]) + "".join(disc(x, y, r * (1 - k / 4), tones[k % 2]) for k in range(4))


def burr_of_tin(x, y):
    outline = "-12,0 -8,-14 -18,-10 -20,-16 -8,-24 -10,-32 -2,-36 4,-30 12,-22 10,0 4,0 2,-10 -4,0"
    return group(shape(outline, PLUM[1], 1) + disc(-5, -30, 2, LIME[0]), transform=f"translate({x} {y})")


def shooting_range(derelict):
    """Bales catch the bullets, and everybody stands at the counter."""
    straw, a = weathered(STRAW, derelict), 120
    model = Model()
    for row in range(1 if derelict else 3):
        for x in range(-a + row % 2 * 30, a - 59, 60):
            model.solid(block((x, x + 59), (70, 100), (row * 36, row * 36 + 35), 4), straw)
            model.front(straw[2], (x + 16, x + 18), (row * 36, row * 36 + 35), 70).front(
                straw[2], (x + 42, x + 44), (row * 36, row * 36 + 35), 70
            )
    if derelict:
        faded = weathered(BONE, True)[1], weathered(TILES, True)[1]
        model.add(
            group(target(0, -48, 22, faded), transform="translate(-60 -30) rotate(-22)"),
            group(target(0, 0, 22, faded), transform="translate(66 -18) scale(1 .4) rotate(70)"),
        )
        model.add(shape("-110,2 -104,-8 30,-40 34,-30", WOOD[2], 0))
        return overgrown(post(model, 30, 40, weathered(WOOD, True)), -100, -10, 104)
    model.add(*(target(x, -98, r) for x, r in ((-76, 23), (0, 19), (76, 14))))
    model.add(*(disc(x, y, 1.8, INK) for x, y in ((-70, -104), (-84, -92), (-76, -97), (6, -92), (98, -120))))
    for x in -a + 10, 0, a - 10:
        post(model, x, 38)
    return model.solid(block((-a, a), (-2, 22), (38, 45), 2), WOOD).solid(
        block((60, 92), (4, 18), (45, 57), 2), TEAL, cast=False
    )


def moving_targets(model):
    post(post(model, -124, 150, GUN, 60, 6), 124, 150, GUN, 60, 6).add(rect(-124, -166, 248, 4, GUN[0]))
    model.add(*(burr_of_tin(x, -166) for x in (-84, -28, 28, 84)), wheel(124, -164, 12, GUN))
    model.add(shape("-96,-54 -42,-56 -40,-60 -4,-59 -4,-55 -36,-51 -52,-50 -56,-43 -63,-44 -63,-49 -94,-45", GUN[2], 1))


def fairground(model):
    post(post(model, -124, 232, TEAL, 0, 8), 124, 232, TEAL, 0, 8)
    model.solid(block((-132, 132), (-4, 30), (216, 240), 3), TEAL).front(TEAL[2], (-116, 116), (6, 36), -2)
    for x in range(-116, 100, 58):
        model.front(BONE[1], (x, x + 29), (6, 36), -2)
    signboard(model, "RANGE", 0, 222, -6, 14).add(
        string_of_lights(-124, 124, -214, 6), pennant(-116, -250), pennant(116, -250)
    )


THINGS = looks("yard", yard, (224, 36), wall_bars, roll_of_honour) | looks(
    "range", shooting_range, (240, 56), moving_targets, fairground
)
