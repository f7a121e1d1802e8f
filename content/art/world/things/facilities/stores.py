"""Where the squad keeps things, and the stall at which Pim sells them."""
import random

from kit.palette import INK, RIM, dim, ramps
from kit.shapes import disc, group, layer, rect, shape, stroke
from kit.solid import Model, across, along, block
from world.materials import PLASTER, TEAL, TILES, UP, WOOD
from world.parts import arch, blot, envelope, masonry, post
from world.thing import stands, used
from world.things.facilities.comforts import (
    awning,
    flower_box,
    hung_lamp,
    ladder,
    looks,
    overgrown,
    pennant,
    signboard,
    string_of_lights,
    tilted,
    weathered,
)
from world.things.mail import box, sack
from world.things.post import clock, pigeon_picture
from world.things.village import cask

BONE, SLATE, HIDE, GUN, UMBER, ROCK, MOSS = ramps("bone slate hide gun umber rock moss")
STRAW, AMBER, HEATHER, LAMP, CLAY = ramps("straw amber heather lamp clay")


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


def sorting_room(derelict):
    """A lean-to with a pigeonhole for every house of the round."""
    wood, a = weathered(WOOD, derelict), 114
    model = Model().solid(block((-a, a), (44, 64), (0, 142), 2), wood)
    pigeonholes(model, (-a + 2, a), (28, 142), 44, 0.25 if derelict else 0.8, 4)
    roof = Model().solid(
        across([(-12, 146), (-12, 153), (76, 172), (76, 165)], (-a - 16, a + 16)), weathered(TILES, derelict)
    )
    for x in range(-a, a + 10, 19):
        roof.flat(TILES[2], (x, -12, 153), (x + 2.5, -12, 153), (x + 2.5, 76, 172), (x, 76, 172), opacity=0.5)
    model.cast += roof.cast
    post(model, -a, 148, wood)
    if derelict:
        post(model, a, 116, wood).add(*tilted(roof, 8, -a, -148).out)
        box(box(model, -10, 0, 44, 28, HIDE, 6), 36, 0, 30, 18, PLASTER, 2)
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


def loft(model):
    """A second storey of pigeonholes, for the houses that have been found since."""
    model.solid(block((-96, 96), (40, 64), (164, 218), 2), WOOD)
    pigeonholes(model, (-98, 100), (166, 218), 40, 0.9, 7)
    model.solid(across([(24, 216), (24, 222), (76, 234), (76, 228)], (-108, 108)), TILES)
    model.add(ladder(122, 10, 214, -5), hung_lamp(-98, -128))


def tube_post(model):
    """Brass tubes take the letters upstairs."""
    for x, top in (-126, -206), (-137, -228):
        for tone, thick, shift in (AMBER[1], 9, 0), (LAMP[1], 3, 1.5):
            model.add(stroke(f"M{x + shift} -30V{top + 20}Q{x} {top} {x + 20} {top}H-96", tone, thick))
        model.add(shape(f"{x-5},-36 {x+5},-36 {x+8},-20 {x-8},-20", LAMP[1], 1), rect(x - 6, -124, 12, 5, GUN[2]))
    model.solid(along([(-44, 216), (-44, 238), (0, 268), (44, 238), (44, 216)], (20, 26)), PLASTER, cast=False)
    model.add(stroke("M-52 -244L0 -280L52 -244", TEAL[1], 7), clock(0, -248, 14), pigeon_picture(74, -268))
    signboard(model, "SORTED", 0, 146, -14).add(string_of_lights(-114, 114, -138, 7))


def hold(model, a, z, ramp, y=0):
    """One of the ship's freight boxes, 96 high."""
    model.solid(block((-a, a), (y, y + 70), (z, z + 96), 5), ramp)
    for x in range(-a + 14, a - 10, 16):
        model.front(ramp[2], (x, x + 3), (z + 8, z + 88), y, opacity=0.6)
    return model


def annex(derelict):
    """A freight box from the ship. It landed on its doors."""
    paint = weathered(BONE, derelict)
    model = hold(Model(), 92, 0, paint).front(weathered(TEAL, derelict)[1], (-87, 87), (74, 84))
    if derelict:
        model.flat(INK, (10, 0, 8), (4, 0, 60), (34, 0, 44), (46, 0, 70), (60, 0, 8)).add(
            envelope(-46, -44, 34, paint[0], paint[2])
        )
        model.add(shape(blot(random.Random(4), 40, 10, 9, 0.3, -30, -114), MOSS[1], 3))
        return overgrown(tilted(model, -7, 92), -76, 20, 84)
    model.front(UMBER[2], (-50, 50), (4, 88)).front(LAMP[2], (-46, 46), (4, 84), opacity=0.5)
    for x, z, wide, high, ramp in (
        (-26, 4, 34, 28, HIDE),
        (16, 4, 44, 22, PLASTER),
        (-24, 32, 26, 20, TEAL),
        (20, 26, 30, 30, HIDE),
    ):
        box(model, x, z, wide, high, ramp)
    for side in -1, 1:
        model.flat(TEAL[side > 0], (side * 50, 0, 4), (side * 50, 0, 88), (side * 78, -26, 90), (side * 78, -26, 6))
    return model


def second_box(model):
    upper = hold(Model(), 70, 96, TEAL, 8).add(envelope(0, -148, 40, BONE[0], TEAL[2]))
    model.add(*upper.out, ladder(-88, 12, 150, 3))
    model.cast += upper.cast


def hoist(model):
    model.add(
        shape("40,-222 48,-222 122,-262 118,-268", WOOD[0], 1),
        rect(116, -262, 2, 90, BONE[2]),
        disc(118, -262, 7, GUN[1]),
    )
    box(model, 117, 144, 32, 26, HIDE, -10).add(pennant(-50, -218), hung_lamp(0, -84))
    signboard(model, "ANNEX", 0, 100, -4, 10)


def shelves(model):
    model.add(arch(0, 0, 62, 92, UMBER[2]))
    for z, tones in (
        (10, (STRAW[0], CLAY[0], STRAW[0], MOSS[0])),
        (36, (AMBER[0], HEATHER[0], MOSS[0], AMBER[0])),
        (62, (CLAY[0], LAMP[1], HEATHER[0])),
    ):
        model.front(WOOD[0], (-29, 29), (z - 4, z))
        for k, tone in enumerate(tones):
            x = (k - len(tones) / 2) * 14 + 2
            model.front(tone, (x, x + 10), (z, z + 14), r=2).front(BONE[0], (x + 1, x + 9), (z + 14, z + 17))


def larder(derelict):
    """A cellar under a mound of turf."""
    turf, stone = weathered(dim(MOSS, STRAW[0], 0.3), derelict), weathered(ROCK, derelict)
    sunk = 26 * derelict
    mound = f"-108,0 -96,-70,30 -44,{-146+sunk},40 40,{-148+sunk*2},40 96,-72,30 108,0"
    tones = [("-120,9 -120,-160 -50,-160 -66,-70 -60,9", turf[2], 20), ("0,-170 120,-170 120,-70 60,-110", turf[0], 20)]
    model = (
        Model()
        .add(layer(mound, turf[1], tones, RIM["prop"], UP))
        .shadow([(x, y, z) for x, z in ((-104, 0), (-40, 120), (40, 120), (104, 0)) for y in (0, 70)])
    )
    model.solid(along([(-62, 0), (-56, 96), (0, 122 - sunk), (56, 96 - sunk), (62, 0)], (0, 10)), stone)
    masonry(model, (-56, 58), (1, 96 - sunk), 6, ramp=stone, size=(22, 13), share=0.9)
    if derelict:
        model.add(
            arch(0, 0, 62, 78, INK),
            shape("-34,6 -20,-62 30,-44 22,12", WOOD[2], 1),
            shape("-10,-58 -7,-57 -18,9 -21,8", INK, 0),
        )
        return overgrown(model, -80, 44, 90)
    shelves(model)
    model.flat(TEAL[1], (31, 0, 0), (31, 0, 74), (60, -24, 78), (60, -24, 4)).add(disc(53, -28, 2.6, LAMP[1]))
    return sack(model, -74, -4, 0.8, PLASTER, False)


def winter_stock(model):
    model.add(rect(-116, -112, 5, 116, WOOD[1]), rect(-120, -112, 66, 5, WOOD[0]))
    for x in -100, -70:
        model.add(
            rect(x - 1, -108, 2, 12, BONE[2]),
            layer(f"{x-3},-98 {x+3},-98 {x+11},-70,9 {x},-60,6 {x-11},-70,9", CLAY[1], rim=RIM["prop"]),
        )
    model.add(*(disc(-85 + k % 2 * 3, -100 + k * 8, 4.6, LAMP[1]) for k in range(4)))
    cask(cask(model, 94, 6), 76, -10)
    signboard(model, "LARDER", 0, 98, -2, 9)


def wind_cooler(model):
    """A wheel on the roof draws the cold through it, and herbs grow round that."""
    model.add(
        shape("8,-142 20,-214 26,-214 38,-142 32,-142 23,-196 14,-142", GUN[1], 0),
        shape("23,-220 66,-232 66,-206", TEAL[0], 1),
    )
    model.add(
        *(
            shape("0,0 -7,-34 7,-34", BONE[k % 2], 1, transform=f"translate(20 -218) rotate({k * 45})")
            for k in range(8)
        ),
        disc(20, -218, 5, LAMP[2]),
    )
    flower_box(flower_box(model, -44, 122, 40), 68, 104, 40).add(hung_lamp(-44, -84))


def stall():
    """Pim still writes the prices as the Tally taught him."""
    model, a = Model(), 104
    model.solid(block((-a + 12, a - 12), (44, 62), (0, 128), 2), dim(UMBER, INK, 0.2), cast=False)
    for z, goods in (66, ((-66, HIDE), (-34, PLASTER), (62, TEAL))), (98, ((-58, TEAL), (24, HIDE), (58, PLASTER))):
        model.front(WOOD[0], (-a + 12, a - 12), (z - 4, z), 44)
        for x, ramp in goods:
            box(model, x, z, 22, 16, ramp, 40)
    post(post(model, -a, 152, wide=7), a, 152, wide=7).solid(block((-a, a), (0, 26), (0, 44), 3), TEAL)
    model.solid(block((-a - 6, a + 6), (-4, 28), (44, 50), 2), WOOD).front(BONE[0], (-98, 2), (12, 34), r=2).word(
        "NO FEE", -48, 17, 12, SLATE[2]
    )  # Pim stands before the other half.
    model.add(
        rect(60, -86, 3, 30, LAMP[2]),
        rect(40, -88, 43, 3, LAMP[1]),
        *(shape(f"{x-9},-70 {x+9},-70 {x},-86", LAMP[1], 1, opacity=0.8) for x in (42, 81)),
    )
    thing = used(stands(awning(box(model, -66, 50, 30, 18, HIDE, 2), a, 152)))
    thing.svg = thing.cast + thing.svg  # It comes only with Pim, so its shadow can't belong to the map.
    return thing


THINGS = {
    **looks("sorting_room", sorting_room, (232, 40), loft, tube_post),
    **looks("annex", annex, (184, 44), second_box, hoist),
    **looks("larder", larder, (200, 50), winter_stock, wind_cooler),
    "pims_stall": stall(),
}
