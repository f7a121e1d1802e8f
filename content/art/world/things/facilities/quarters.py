"""Where the squad sleeps and eats. Both can be used while they are still derelict."""
import random

from kit.palette import INK, RIM, dim, ramps
from kit.shapes import disc, group, layer, rect, shape
from kit.solid import Model, across, block
from world.materials import PLASTER, TEAL, TILES, UP, WOOD
from world.parts import blot, envelope, flames, masonry, post
from world.things.facilities.comforts import (
    SILK,
    awning,
    flower_box,
    hung_lamp,
    ladder,
    looks,
    overgrown,
    pennant,
    signboard,
    sleeping_cat,
    string_of_lights,
    tilted,
    weathered,
)
from world.things.farm import wheel
from world.things.houses import tiled
from world.things.mail import sack

BONE, HIDE, GUN, UMBER, ROCK, MOSS, STRAW = ramps("bone hide gun umber rock moss straw")
AMBER, HEATHER, LAMP, SLATE = ramps("amber heather lamp slate")


def bunks(model):
    """Seen through the open door."""
    model.front(LAMP[2], (-38, 38), (40, 128)).front(LAMP[1], (-14, 38), (40, 128), opacity=0.6)
    for z, blanket in (46, HEATHER), (88, TILES):
        model.front(UMBER[2], (-38, 38), (z, z + 6)).front(BONE[0], (-36, -14), (z + 6, z + 19), r=5)
        model.front(blanket[1], (-18, 38), (z + 3, z + 17), r=3).front(blanket[0], (-18, -9), (z + 3, z + 17))


def bunkroom(derelict):
    """A night mail coach that has been taken off the road."""
    paint, a = weathered(TEAL, derelict), 140
    model = Model().front(INK, (-a + 14, a - 14), (18, 40), opacity=0.7)
    model.solid(block((-a, a), (0, 100), (36, 140), 6), paint).front(paint[2], (-a + 6, a - 6), (36, 46))
    model.front(weathered(BONE, derelict)[1], (-a + 6, a - 6), (78, 84)).front(UMBER[2], (-44, 44), (38, 133))
    for x in -90, 90:
        model.front(UMBER[2], (x - 29, x + 29), (90, 130), r=5).front(
            INK if derelict else LAMP[1], (x - 25, x + 25), (94, 126), r=4
        )
        for side in (-1, 1) * (not derelict):
            model.flat(HEATHER[1], (x + side * 25, 0, 126), (x + side * 6, 0, 126), (x + side * 25, 0, 96))
    model.add(envelope(-90, -64, 24, weathered(BONE, derelict)[0], paint[1])).word("NIGHT", 92, 59, 10, BONE[1])
    if derelict:
        model.front(INK, (-38, 38), (40, 128)).add(hung_lamp(14, -116)).front(STRAW[1], (-38, 38), (40, 52), r=3)
        model.front(HEATHER[1], (-16, 38), (46, 60), r=5).front(BONE[1], (-36, -14), (50, 62), r=5)
    else:
        bunks(model)
    roof = [(-10, 136), (-6, 146), (24, 158), (76, 158), (108, 146), (110, 136)]
    model.solid(across(roof, (-a - 10, a + 10)), weathered(dim(PLASTER, ROCK[1], 0.3), derelict))
    for x in range(-112, 120, 56):
        model.flat(ROCK[1], (x, -6, 146), (x + 3, -6, 146), (x + 3, 76, 158), (x, 76, 158), opacity=0.6)
    if derelict:
        model.add(
            shape(blot(random.Random(2), 46, 15, 9, 0.35, 40, -172), INK, 0),
            shape(blot(random.Random(5), 44, 12, 9, 0.3, -84, -166), MOSS[1], 3),
        )
        tilted(model.add(wheel(-92, -28, 29)), 6, -92).add(
            group(wheel(0, 0, 29), transform="translate(112 8) scale(1 .4)")
        )
        return overgrown(model, -132, -30, 60)
    post(model, 96, 196, GUN, y=44, wide=11, low=156).solid(block((86, 106), (40, 58), (196, 202), 3), GUN, cast=False)
    model.add(wheel(-92, -28, 29), wheel(92, -28, 29), hung_lamp(-54, -120))
    for k, z in enumerate((24, 12, 0)):
        model.solid(block((-34, 34), (-14 * k - 14, -14 * k), (z, z + 12), 2), WOOD, cast=False)
    return model


def porch(model):
    """Boots stay outside."""
    for k in range(5):
        x, silk = -55 + k * 22, SILK[k % 2]
        model.flat(silk[0], (x, -30, 128), (x + 22, -30, 128), (x * 0.9 + 20, 0, 146), (x * 0.9, 0, 146))
        model.flat(silk[1], (x, -30, 128), (x + 22, -30, 128), (x + 22, -30, 122), (x + 11, -30, 115), (x, -30, 122))
    flower_box(flower_box(model, -90, 80), 90, 80)
    for x, ramp in (44, SLATE), (62, UMBER), (-58, HIDE):
        for u, tone in (0, 1), (6, 0):
            model.add(shape(f"{x+u},16 {x+u},-2 {x+u+8},-2 {x+u+8},10 {x+u+15},12 {x+u+15},16", ramp[tone], 1.5))


def upper_deck(model):
    """At last everybody has a window."""
    model.solid(block((-104, 66), (26, 80), (156, 204), 5), TEAL).front(BONE[1], (-99, 61), (162, 166), 26)
    for x in -76, -38, 0, 38:
        model.add(disc(x, -199, 13, LAMP[2]), disc(x, -199, 10, LAMP[1]), disc(x + 2, -201, 5, LAMP[0]))
    model.solid(across([(16, 202), (20, 210), (54, 220), (88, 210), (90, 202)], (-114, 76)), TILES)
    model.add(
        pennant(-96, -244),
        sleeping_cat(26, -238),
        ladder(132, 8, 178, -3),
        string_of_lights(-150, -54, -134, 9),
        string_of_lights(54, 150, -134, 9),
    )


def soup_pot(x, y, scale=1):
    body = layer(
        "-23,-30 23,-30 25,-25 20,-3 12,1 -12,1 -20,-3 -25,-25",
        AMBER[1],
        [("-30,-40 -8,-40 -5,5 -30,5", AMBER[2])],
        RIM["scav"],
        UP,
        r=3,
    )
    soup = disc(0, -29, 19, STRAW[0], 4) + shape("6,-30 22,-54 25,-52 11,-29", WOOD[0], 0)
    return group(body + disc(0, -30, 24, AMBER[2], 6) + soup, transform=f"translate({x} {y}) scale({scale})")


def kitchen(derelict):
    """The range of a wash house that has lost its walls."""
    brick, a = weathered(TILES, derelict), 112
    model, top = Model(), 104 if derelict else 214
    masonry(model.solid(block((-88, -44), (40, 70), (0, top), 4), brick), (-84, -44), (56, top), 2, 40, brick, (18, 11))
    masonry(model.solid(block((-98, 16), (0, 66), (0, 52), 4), brick), (-94, 16), (1, 52), 3, 0, brick, (20, 11), 0.8)
    model.solid(block((-102, 20), (-3, 66), (52, 58), 3), dim(GUN, INK, 0.4)).add(
        shape("-66,0,0 -66,-40,18 -16,-40,18 -16,0,0", INK)
    )
    model.add(group(flames(0.72), transform="translate(-41 -5)"), soup_pot(-22, -70))
    if derelict:
        for x, z in (34, 0), (56, 0), (44, 10), (-112, 0):
            model.solid(block((x, x + 20), (0, 20), (z, z + 10), 2), brick)
        post(model, -66, 214, GUN, y=48, wide=14, low=top).add(shape("104,0 110,0 70,-140 64,-138", WOOD[2], 0))
        return overgrown(model, -100, 104)
    for x in 34, 98:
        post(model, x, 44, y=6, wide=7)
    model.solid(block((26, 108), (0, 56), (44, 51), 2), WOOD).add(
        disc(50, -63, 15, BONE[1], 6), disc(50, -68, 15, BONE[0], 6)
    )
    model.add(shape("70,-60 72,-73 96,-75 101,-61", HIDE[0], 7), *(rect(x, -73, 2, 8, HIDE[1]) for x in (79, 86, 93)))
    sack(model, 66, -2, 0.72, PLASTER, False)
    post(post(model, -a, 152, wide=7), a, 152, wide=7).front(WOOD[2], (-a, a), (124, 128))
    for x, r in (26, 11), (54, 8):
        model.add(rect(x - 1.5, -126, 3, 16, GUN[2]), disc(x, -110 + r, r, GUN[1]), disc(x, -110 + r, r - 3, GUN[2]))
    model.add(*(disc(84 + k % 2 * 5, -118 + k * 8, 5, AMBER[0]) for k in range(4)))
    awning(model, a, 152)
    return chimney(model, 160)


def chimney(model, low):
    """The part of it that stands above the roof."""
    model.solid(block((-88, -44), (40, 70), (low, 214), 4), TILES)
    return masonry(model, (-84, -44), (low, 214), 2, 40, TILES, (18, 11)).top(INK, (-80, -52), (47, 64), 214)


def bread_oven(model):
    model.add(
        layer(
            "22,-56 26,-92,18 66,-108,24 106,-92,18 110,-56",
            PLASTER[0],
            [("10,-50 20,-110 50,-110 42,-50", PLASTER[1])],
            RIM["prop"],
        )
    )
    model.add(
        shape("48,-56,0 48,-86,14 86,-86,14 86,-56,0", INK), shape("52,-56,0 52,-74,10 82,-74,10 82,-56,0", LAMP[2])
    )
    model.add(disc(67, -62, 11, HIDE[0], 6), soup_pot(-70, -68, 0.7))
    masonry(model.solid(block((20, 112), (-2, 6), (0, 54), 3), TILES), (24, 112), (1, 54), 5, -2, TILES, (20, 11), 0.8)
    model.add(shape("-140,12 -128,-54 -84,-54 -76,12", WOOD[1], 1), shape("-133,0 -124,-49 -88,-49 -82,0", SLATE[2], 1))
    model.word("SOUP", -107, 30, 9, BONE[0]).add(
        *(rect(-124, y, wide, 2, BONE[2]) for y, wide in ((-22, 32), (-13, 22)))
    )


def proper_roof(model):
    """The parachute stays, as a frill."""
    model.add(*tiled(134, 166, 100, 30, TILES, 3, 4, TILES).out)
    signboard(chimney(model, 186), "KITCHEN", 36, 172, -10)
    flower_box(model.add(string_of_lights(-112, 112, -132, 8)), 66, 30, 70, -12)
    model.add(
        rect(112, -124, 24, 3, GUN[2]),
        shape("122,-100 124,-114 131,-121 138,-114 140,-100", LAMP[1], 3),
        disc(131, -98, 3, LAMP[2]),
    )


THINGS = looks("bunkroom", bunkroom, (280, 60), porch, upper_deck) | looks(
    "kitchen", kitchen, (224, 40), bread_oven, proper_roof
)
