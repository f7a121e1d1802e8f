"""The first four facilities of the camp, each broken and mended. Both cover the same ground."""
import random

from kit.palette import INK, RIM, dim, ramps
from kit.shapes import disc, group, join, layer, rect, shape
from kit.solid import Model, across, block
from world.materials import PLASTER, TEAL, TILES, UP, WOOD
from world.parts import blot, envelope, flames, masonry, post
from world.thing import stands, used
from world.things import undergrowth
from world.things.farm import wheel
from world.things.mail import box, sack

BONE, SLATE, CYAN, HIDE, GUN, UMBER, ROCK = ramps("bone slate cyan hide gun umber rock")
MOSS, STRAW, AMBER, HEATHER, LAMP = ramps("moss straw amber heather lamp")
SILK = BONE, dim(CYAN, SLATE[1], 0.45)  # the stripes of a parachute


def weathered(ramp, broken):
    return dim(ramp, ROCK[2], 0.4) if broken else ramp


def overgrown(model, *places):
    weeds = [undergrowth.THINGS[name].svg for name in ("nettles_1", "fern_2", "nettles_2")]
    return model.add(*(group(weeds[k % 3], transform=f"translate({x} 5)") for k, x in enumerate(places)))


def tilted(model, degrees, x, y=0):
    """All that the model shows so far has sunk round this point."""
    model.out = [group(model.out, transform=f"rotate({degrees} {x} {y})")]
    return model


def hung_lamp(x, y):
    glass = shape(f"{x-7},{y} {x+7},{y} {x+5},{y+18} {x-5},{y+18}", LAMP[0], 1)
    return disc(x, y + 9, 26, LAMP[1], opacity=0.16) + shape(f"{x-9},{y} {x},{y-8} {x+9},{y}", GUN[2], 0) + glass


def bunks(model):
    """Seen through the open door."""
    model.front(LAMP[2], (-38, 38), (40, 128)).front(LAMP[1], (-14, 38), (40, 128), opacity=0.6)
    for z, blanket in (46, HEATHER), (88, TILES):
        model.front(UMBER[2], (-38, 38), (z, z + 6)).front(BONE[0], (-36, -14), (z + 6, z + 19), r=5)
        model.front(blanket[1], (-18, 38), (z + 3, z + 17), r=3).front(blanket[0], (-18, -9), (z + 3, z + 17))


def bunkroom(broken):
    """A night mail coach that has been taken off the road."""
    paint, a = weathered(TEAL, broken), 140
    model = Model().front(INK, (-a + 14, a - 14), (18, 40), opacity=0.7)
    model.solid(block((-a, a), (0, 100), (36, 140), 6), paint).front(paint[2], (-a + 6, a - 6), (36, 46))
    model.front(weathered(BONE, broken)[1], (-a + 6, a - 6), (78, 84)).front(UMBER[2], (-44, 44), (38, 133))
    for x in -90, 90:
        model.front(UMBER[2], (x - 29, x + 29), (90, 130), r=5).front(
            INK if broken else LAMP[1], (x - 25, x + 25), (94, 126), r=4
        )
        for side in (-1, 1) * (not broken):
            model.flat(HEATHER[1], (x + side * 25, 0, 126), (x + side * 6, 0, 126), (x + side * 25, 0, 96))
    model.add(envelope(-90, -64, 24, weathered(BONE, broken)[0], paint[1])).word("NIGHT", 92, 59, 10, BONE[1])
    if broken:
        model.front(INK, (-38, 38), (40, 128)).flat(WOOD[0], (-48, 0, 62), (-48, 0, 73), (48, 0, 108), (48, 0, 97))
    else:
        bunks(model)
    roof = [(-10, 136), (-6, 146), (24, 158), (76, 158), (108, 146), (110, 136)]
    model.solid(across(roof, (-a - 10, a + 10)), weathered(dim(PLASTER, ROCK[1], 0.3), broken))
    for x in range(-112, 120, 56):
        model.flat(ROCK[1], (x, -6, 146), (x + 3, -6, 146), (x + 3, 76, 158), (x, 76, 158), opacity=0.6)
    if broken:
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


def awning(model, a, low):
    """A parachute between the poles."""
    count, step = 7, (2 * a + 24) / 7
    for k in range(count):
        x, silk = -a - 12 + k * step, SILK[k % 2]
        sag = lambda u: 9 * (1 - (u / (a + 12)) ** 2)
        front = [(x, -10, low - sag(x)), (x + step, -10, low - sag(x + step))]
        model.flat(
            silk[0], *front, ((x + step) * 0.9, 66, low + 14), (x * 0.9, 66, low + 14), stroke=silk[0], stroke_width=0.5
        )
        model.flat(
            silk[1],
            *front,
            (x + step, -10, front[1][2] - 8),
            (x + step / 2, -10, front[0][2] - 17),
            (x, -10, front[0][2] - 8),
        )
    return model.shadow([(x, y, low) for x in (-a, a) for y in (-10, 66)])


def soup_pot(x, y, turn=0):
    body = layer(
        "-23,-30 23,-30 25,-25 20,-3 12,1 -12,1 -20,-3 -25,-25",
        AMBER[1],
        [("-30,-40 -8,-40 -5,5 -30,5", AMBER[2])],
        RIM["scav"],
        UP,
        r=3,
    )
    soup = "" if turn else disc(0, -29, 19, STRAW[0], 4) + shape("6,-30 22,-54 25,-52 11,-29", WOOD[0], 0)
    return group(body + disc(0, -30, 24, AMBER[2], 6) + soup, transform=f"translate({x} {y}) rotate({turn})")


def kitchen(broken):
    """The range of a wash house that has lost its walls."""
    brick, a = weathered(TILES, broken), 112
    model, top = Model(), 104 if broken else 214
    masonry(model.solid(block((-88, -44), (40, 70), (0, top), 4), brick), (-84, -44), (56, top), 2, 40, brick, (18, 11))
    masonry(model.solid(block((-98, 16), (0, 66), (0, 52), 4), brick), (-94, 16), (1, 52), 3, 0, brick, (20, 11), 0.8)
    model.solid(block((-102, 20), (-3, 66), (52, 58), 3), dim(GUN, INK, 0.4)).add(
        shape("-66,0,0 -66,-40,18 -16,-40,18 -16,0,0", INK)
    )
    if broken:
        for x, z in (34, 0), (56, 0), (44, 10), (-112, 0):
            model.solid(block((x, x + 20), (0, 20), (z, z + 10), 2), brick)
        model.add(shape("104,0 110,0 70,-140 64,-138", WOOD[2], 0), soup_pot(84, -26, 160))
        return overgrown(model, -84, 10, 104)
    model.add(group(flames(0.72), transform="translate(-41 -5)"), soup_pot(-22, -70))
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
    return masonry(
        model.solid(block((-88, -44), (40, 70), (160, top), 4), brick), (-84, -44), (160, top), 2, 40, brick, (18, 11)
    ).top(INK, (-80, -52), (47, 64), top)


def pigeonholes(model, x, z, y, share, seed):
    """A wall of them between x and z, each (from, to); `share` of them hold letters."""
    rng = random.Random(seed)
    for left in range(x[0] + 5, x[1] - 22, 27):
        for low in range(z[0] + 4, z[1] - 18, 22):
            model.front(INK, (left, left + 23), (low, low + 18), y, opacity=0.85)
            for k in range(rng.randrange(1, 4) * (rng.random() < share)):
                paper = rng.choice((BONE[0], BONE[1], STRAW[0], BONE[0]))
                model.front(paper, (left + 2 + k * 6.5, left + 7 + k * 6.5), (low, low + rng.uniform(10, 16)), y)
    return model


def sorting_room(broken):
    """A lean-to with a pigeonhole for every house of the round."""
    wood, a = weathered(WOOD, broken), 114
    model = Model().solid(block((-a, a), (44, 64), (0, 142), 2), wood)
    pigeonholes(model, (-a + 2, a), (28, 142), 44, 0.1 if broken else 0.8, 4)
    roof = Model().solid(
        across([(-12, 146), (-12, 153), (76, 172), (76, 165)], (-a - 16, a + 16)), weathered(TILES, broken)
    )
    for x in range(-a, a + 10, 19):
        roof.flat(TILES[2], (x, -12, 153), (x + 2.5, -12, 153), (x + 2.5, 76, 172), (x, 76, 172), opacity=0.5)
    model.cast += roof.cast
    post(model, -a, 148, wood)
    if broken:
        post(model, a, 70, wood).add(*tilted(roof, 15, -a, -148).out)
        model.add(shape("-70,-4 30,-34 34,-24 -66,6", wood[0], 0))
        model.add(
            *(
                group(envelope(0, 0, 20, BONE[1], BONE[2]), transform=f"translate({x} {x % 9}) rotate({x})")
                for x in (-38, 22, 58)
            )
        )
        return overgrown(model, -104, 96)
    post(model, a, 148, wood).add(*roof.out).solid(block((-62, 62), (0, 30), (0, 40), 3), TEAL)
    model.solid(block((-68, 68), (-3, 32), (40, 46), 2), WOOD).add(envelope(0, -21, 28, BONE[0], TEAL[2]))
    box(box(model, -40, 46, 34, 20, HIDE, 4), -38, 66, 22, 13, PLASTER, 6)
    model.add(
        rect(38, -72, 3, 20, LAMP[2]), shape("24,-76 55,-76 50,-70 29,-70", LAMP[1], 1), rect(28, -55, 23, 5, LAMP[2])
    )
    return sack(sack(model, -92, 4, 0.95, PLASTER), 92, 4, 0.85, PLASTER)


TOOLS = (  # on the board of the workbench, each hanging from 0,0
    ("-2,0 2,0 2,34 -2,34", "-10,2 10,2 10,12 -10,12"),
    ("-4,0 4,0 4,12 -4,12", "-4,12 9,12 3,46 -4,46"),
    ("-2,8 2,8 2,38 -2,38", "-7,0 -3,0 -3,6 3,6 3,0 7,0 6,12 -6,12"),
    ("-7,36 -1,12 1,12 7,36 4,36 0,20 -4,36", "-4,0 4,0 3,14 -3,14"),
    ("-3,0 3,0 3,16 -3,16", "-1.5,16 1.5,16 1.5,36 -1.5,36"),
)


def workbench(broken):
    """Whoever took the tools drew their outlines first."""
    steel, a = weathered(GUN, broken), 110
    model = post(post(Model(), -a + 4, 140, steel, 54), a - 4, 140, steel, 54)
    model.solid(block((-a + 6, a - 6), (52, 58), (70, 134), 2), weathered(SLATE, broken))
    for k, (handle, head) in enumerate(TOOLS):
        tones = (BONE[2], BONE[2]) if broken else (HIDE[0], GUN[0])
        tool = shape(handle, tones[0], 1) + shape(head, tones[1], 1)
        model.add(group(tool, transform=f"translate({-78 + k * 32} -152)", opacity=0.45 if broken else 1))
    bench = post(Model(), -a + 10, 50, steel, 4, 12)
    bench.solid(block((-a - 6, a + 6), (0, 54), (48, 58), 3), weathered(HIDE, broken)).top(
        HIDE[2], (-a - 6, a + 6), (26, 28), 58
    )
    model.cast += bench.cast
    if broken:
        model.add(*tilted(bench, 12, -a).out).solid(block((-40, 10), (-14, 10), (0, 16), 2), weathered(SLATE, broken))
        return overgrown(model.top(INK, (-36, 6), (-10, 7), 16), -92, 62)
    model.solid(block((20, a - 6), (6, 50), (0, 48), 3), TEAL)
    for z in 8, 28:
        model.front(TEAL[2], (28, a - 14), (z, z + 15), 6).front(LAMP[1], (54, 70), (z + 6, z + 9), 6)
    box(model, -52, 0, 52, 26, HIDE, 10).add(*bench.out)
    model.solid(block((62, 92), (6, 26), (58, 66), 2), GUN).solid(block((60, 72), (10, 22), (66, 80), 2), TILES)
    model.solid(block((80, 92), (10, 22), (66, 80), 2), TILES)
    model.add(shape("-78,-72 -20,-74 -18,-78 22,-77 22,-73 -14,-69 -30,-68 -34,-60 -42,-61 -42,-67 -76,-62", GUN[2], 1))
    # Its roof is a piece of the ship.
    plate = join([(-a - 16, -160), (-a - 4, -192), (-20, -196), (-6, -188), (a + 6, -194), (a + 18, -160)])
    stripes = [
        ("-140,-181 140,-181 140,-172 -140,-172", CYAN[2], 0),
        ("-140,-165 140,-165 140,-150 -140,-150", BONE[2], 0),
    ]
    model.add(hung_lamp(82, -148), layer(plate, BONE[1], stripes, RIM["prop"], UP))
    return model


def facility(name, draw, foot):
    both = {name: draw(False), f"{name}_broken": draw(True)}
    return {key: used(stands(model, foot)) for key, model in both.items()}


THINGS = {
    **facility("bunkroom", bunkroom, (280, 60)),
    **facility("kitchen", kitchen, (224, 40)),
    **facility("sorting_room", sorting_room, (232, 40)),
    **facility("workbench", workbench, (224, 36)),
}
