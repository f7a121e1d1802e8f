"""Where things are made and machines are improved."""
from kit.palette import INK, RIM, dim, ramps
from kit.shapes import disc, group, join, layer, rect, shape, stroke
from kit.solid import Model, along, block
from world.materials import TEAL, TILES, UP, WOOD
from world.parts import flames, post
from world.things.facilities.comforts import (
    hung_lamp,
    looks,
    overgrown,
    pennant,
    signboard,
    string_of_lights,
    tilted,
    weathered,
)
from world.things.mail import box

BONE, SLATE, CYAN, HIDE, GUN, UMBER, ROCK, LAMP = ramps("bone slate cyan hide gun umber rock lamp")


TOOLS = (  # on the board of the workbench, each hanging from 0,0
    ("-2,0 2,0 2,34 -2,34", "-10,2 10,2 10,12 -10,12"),
    ("-4,0 4,0 4,12 -4,12", "-4,12 9,12 3,46 -4,46"),
    ("-2,8 2,8 2,38 -2,38", "-7,0 -3,0 -3,6 3,6 3,0 7,0 6,12 -6,12"),
    ("-7,36 -1,12 1,12 7,36 4,36 0,20 -4,36", "-4,0 4,0 3,14 -3,14"),
    ("-3,0 3,0 3,16 -3,16", "-1.5,16 1.5,16 1.5,36 -1.5,36"),
)


def workbench(derelict):
    """Whoever took the tools drew their outlines first."""
    steel, a = weathered(GUN, derelict), 110
    model = post(post(Model(), -a + 4, 140, steel, 54), a - 4, 140, steel, 54)
    model.solid(block((-a + 6, a - 6), (52, 58), (70, 134), 2), weathered(SLATE, derelict))
    for k, (handle, head) in enumerate(TOOLS):
        tones = (BONE[2], BONE[2]) if derelict else (HIDE[0], GUN[0])
        tool = shape(handle, tones[0], 1) + shape(head, tones[1], 1)
        model.add(group(tool, transform=f"translate({-78 + k * 32} -152)", opacity=0.45 if derelict else 1))
    bench = post(Model(), -a + 10, 50, steel, 4, 12)
    bench.solid(block((-a - 6, a + 6), (0, 54), (48, 58), 3), weathered(HIDE, derelict)).top(
        HIDE[2], (-a - 6, a + 6), (26, 28), 58
    )
    model.cast += bench.cast
    if derelict:
        model.add(*tilted(bench, 12, -a).out).solid(block((-40, 10), (-14, 10), (0, 16), 2), weathered(SLATE, derelict))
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


def machine_tools(model):
    """A pillar drill and a grindstone."""
    model.add(
        rect(-132, -128, 9, 134, GUN[1]),
        rect(-146, 2, 40, 8, GUN[2]),
        rect(-128, -66, 34, 6, GUN[0]),
        rect(-109, -104, 4, 26, GUN[0]),
    )
    model.add(
        layer(
            "-140,-134 -98,-134 -96,-102 -140,-106",
            TEAL[0],
            [("-150,-116 -90,-114 -90,-90 -150,-90", TEAL[1])],
            RIM["prop"],
            r=5,
        )
    )
    model.add(stroke("M-124 -116L-146 -92", GUN[2], 3), disc(-146, -92, 5, LAMP[1]))
    model.add(
        disc(124, -34, 25, ROCK[1]),
        disc(126, -35, 21, ROCK[0]),
        shape("104,14 121,-38 129,-38 146,14 138,14 125,-22 112,14", WOOD[1], 1),
        disc(125, -35, 4, GUN[2]),
    )


def forge(model):
    """Brand has built what he always wanted."""
    model.add(
        rect(-84, -250, 20, 58, GUN[1]),
        rect(-84, -250, 7, 58, GUN[2]),
        shape("-94,-248 -74,-264 -54,-248", GUN[2], 1),
        pennant(100, -192),
    )
    model.solid(block((-88, -12), (-10, 10), (0, 42), 4), TILES).add(
        shape("-72,4,0 -72,-26,12 -28,-26,12 -28,4,0", INK)
    )
    model.add(group(flames(0.56), transform="translate(-50 0)"))
    model.solid(block((-2, 34), (-34, -14), (0, 18), 5), UMBER, cast=False)
    model.add(
        layer("-18,-26 42,-28 42,-18 26,-14 30,-4 2,-4 6,-14", GUN[1], [("-20,-30 50,-30 50,-23 -20,-22", GUN[0])], r=1)
    )
    signboard(model, "WORKS", 20, 186).add(string_of_lights(-124, 126, -160, 6))


def spare_leg(x, y):
    thigh = layer("-13,0 12,0 14,40 -10,44", BONE[1], [("-20,-5 -5,-5 -3,50 -20,50", BONE[2])], RIM["prop"], r=4)
    shin = layer(
        "-14,48 12,46 12,80 20,86 20,98 -30,98 -28,88 -14,82", BONE[1], [("-40,90 30,90 30,100 -40,100", GUN[2])], r=3
    )
    return group(
        rect(-6, 36, 13, 16, GUN[2]) + thigh + shin + shape("-7,58 0,64 7,56 7,63 0,71 -7,65", CYAN[1], 0),
        transform=f"translate({x} {y})",
    )


def ox_shed(derelict):
    """A barn with a gantry, high enough for the Ox to stand up in."""
    wood, roof, a = weathered(dim(TEAL, WOOD[1], 0.3), derelict), weathered(TILES, derelict), 150
    gable = [(-a, 0), (-a, 170), (-96, 232), (0, 258), (96, 232), (a, 170), (a, 0)]
    model = Model().solid(along(gable, (0, 110)), wood, paint={k: roof for k in range(1, 5)})
    for x in range(-a + 18, a - 6, 20):
        model.front(wood[2], (x, x + 2), (0, 170 if abs(x) > 96 else 230), opacity=0.7)
    model.add(stroke("M-160 -160L-99 -235L0 -262L99 -235L160 -160", weathered(BONE, derelict)[1], 8))
    model.front(WOOD[2], (-104, 104), (0, 192)).front(INK if derelict else dim(UMBER, INK, 0.4)[2], (-96, 96), (0, 184))
    if derelict:
        model.add(
            shape("-30,-270 40,-300 84,-268 52,-250 20,-262", INK, 0),
            shape("-100,4 -112,-170 -26,-178 -8,0", wood[2], 1),
        )
        model.add(
            stroke("M-104 -160L-16 -8M-96 -6L-32 -168", WOOD[1], 7), shape("20,2 110,-96 118,-88 34,6", WOOD[1], 0)
        )
        return overgrown(model, -132, 10, 70, 136)
    model.add(
        disc(0, -70, 90, LAMP[1], 70, opacity=0.14), rect(-96, -172, 192, 9, LAMP[2]), rect(-49, -176, 22, 18, GUN[1])
    )
    model.add(stroke("M-38 -160V-122", GUN[0], 3, stroke_dasharray="5 2"), spare_leg(-38, -124), hung_lamp(30, -150))
    model.solid(block((26, 88), (4, 30), (0, 50), 3), GUN, cast=False).front(INK, (34, 80), (56, 92), 10, r=2)
    model.add(
        stroke("M38 -72h8l5 -14l7 20l5 -9h13", CYAN[0], 2),
        *(disc(40 + k * 16, -34, 4, (CYAN[1], LAMP[1], BONE[1])[k]) for k in range(3)),
    )
    model.add(shape("-34,-236 -24,-222 24,-222 34,-236 28,-214 -28,-214", BONE[0], 3))
    return signboard(model, "OX", 0, 196, size=14).add(pennant(0, -300))


THINGS = looks("workbench", workbench, (224, 36), machine_tools, forge) | looks("ox_shed", ox_shed, (300, 70))
