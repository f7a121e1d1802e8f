"""What stands in all the streets of Stairfoot. Its houses, and the things of each ward, are in the folder stairfoot."""
import math
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, join, oval, rect, shape, stroke
from kit.solid import Model, along, block
from world.fittings import cuboid, plaque
from world.joinery import folded, line, placed, ring, searched, slack, standing, tank
from world.materials import TEAL, TILES, VIOLET, WOOD
from world.movement import swaying
from world.parts import blot, crown, limb, post, scatter, spears
from world.thing import PATCH, SHADOW, lies, overhead, several, sprouts, stands
from world.things.post import pigeon_picture
from world.things.stairfoot.building import PLOT, hanging, painted, plate
from world.things.trees import ball, tree

BONE, SLATE, HIDE, GUN, UMBER, ROCK, AMBER, HEATHER, SAND, LAMP, PINE, MOSS, STRAW, CLAY, WATER, CYAN = ramps(
    "bone slate hide gun umber rock amber heather sand lamp pine moss straw clay water cyan"
)
MARBLE = dim(BONE, ROCK[1], 0.35)
SANDSTONE = dim(SAND, ROCK[1], 0.3)


def queue_rail():
    model = Model()
    for x in (-60, 60):
        model.add(disc(x, 0, 12, AMBER[2], 4.6), rect(x - 2.4, -50, 4.8, 50, AMBER[0]), disc(x, -53, 5.6, LAMP[1]))
        model.shadow([(x - 3, 0, 0), (x + 3, 0, 0), (x, 0, 54)])
    return stands(model.add(stroke("M-58 -46Q0 -12 58 -46", HEATHER[0], 5)), (120, 8))


def luggage(seed):
    rng, model = random.Random(seed), Model(width=1.2)
    for x, count in ((-44, 2), (44, 3), (0, 4)):
        z = 0
        for k in range(count):
            wide, high, ramp, u = (
                62 - k * 8,
                rng.uniform(17, 26),
                rng.choice((HIDE, TEAL, UMBER, SAND, TILES, SLATE)),
                x + rng.uniform(-6, 6),
            )
            model.solid(block((u - wide / 2, u + wide / 2), (-abs(x) * -0.3, 40), (z, z + high), 3), ramp)
            model.front(ramp[2], (u - wide / 2, u + wide / 2), (z + high * 0.6, z + high * 0.68), abs(x) * 0.3)
            model.front(LAMP[1], (u - 5, u + 5), (z + high * 0.45, z + high * 0.7), abs(x) * 0.3)
            z += high
    return stands(model, (140, 26), True)


def street_clock():
    model = Model().solid(block((-15, 15), (-6, 18), (0, 26), 4), GUN)
    post(model, 0, 160, GUN, low=26)
    model.add(
        disc(0, -186, 32, GUN[2]),
        disc(0, -186, 26, LAMP[0]),
        rect(-1.5, -207, 3, 22, INK),
        shape("0,-188 -14,-196 -15,-193 -1,-184", INK, 0),
    )
    return stands(ball(model, 0, 186, 30, 20), (30, 14), brings=(("glow", 0, 0),))


def street_lamp(lit):
    model = post(cuboid(Model(), (-11, 11), (-4, 14), (0, 30), GUN), 0, 170, dim(GUN, INK, 0.3), wide=7, low=30)
    pane = shape("-9,-172 -16,-204 16,-204 9,-172", LAMP[0] if lit else SLATE[1], 1)
    model.add(disc(0, -190, 40, LAMP[1], opacity=0.16 * lit), pane, shape("-21,-203 0,-222 21,-203", GUN[2], 1))
    return stands(model.add(plate(-20, 20, 156, 160, GUN[2])), (20, 12), brings=(("glow", 0, -0.2),) * lit)


def standard():
    model = post(cuboid(Model(), (-14, 14), (-6, 16), (0, 18), MARBLE), 0, 206, GUN, wide=5, low=18)
    model.shadow([(x, 0, z) for x in (-22, 22) for z in (70, 196)])
    return swaying(stands(model.add(hanging(0, 196, 130, 44), disc(0, -212, 6, AMBER[0])), (24, 12)), 0.6)


def barrier():
    """The Trust's own cover: marble, and an apology."""
    model = cuboid(
        cuboid(Model(), (-66, 66), (-3, 32), (0, 10), dim(MARBLE, NIGHT, 0.3)), (-60, 60), (0, 28), (10, 56), MARBLE, 6
    )
    return stands(model.front(VIOLET, (-54, 54), (44, 48)).word("SORRY", 0, 21, 13, HEATHER[2]), (124, 28), True)


def sentry_box():
    model = cuboid(Model(), (-40, 40), (0, 56), (0, 146), MARBLE, 6).front(INK, (-24, 24), (0, 122), r=2)
    model.front(HEATHER[2], (-24, -6), (10, 122)).front(VIOLET, (-34, 34), (130, 134))
    model.solid(along([(-50, 146), (0, 184), (50, 146)], (-8, 62)), dim(HEATHER, NIGHT, 0.3))
    return stands(model.add(disc(0, -186, 6, AMBER[0])), (80, 34), True)


def balustrade():
    model = cuboid(Model(), (-88, 88), (0, 16), (0, 9), SANDSTONE)
    model.add(
        *(folded(f"{x-3},-40 {x+3},-40 {x+7},-18 {x+3},-9 {x-3},-9 {x-7},-18", SANDSTONE) for x in range(-60, 61, 20))
    )
    for x in -80, 80:
        cuboid(model, (x - 10, x + 10), (-2, 18), (0, 44), SANDSTONE)
    return stands(cuboid(model, (-90, 90), (-2, 18), (40, 50), SANDSTONE), (180, 16), True)


def frond(x, y, turn, long, ramp):
    spine = lambda t: (x + long * t * math.cos(turn), y - long * (t * math.sin(turn) - 0.5 * t * t))
    steps = [k / 8 for k in range(9)]
    teeth = [
        (u, v + (22 if k % 2 else 9) * math.sin(math.pi * t) ** 0.6)
        for k, t in enumerate(steps[:-1])
        for u, v in [spine(t)]
    ]
    return shape(join([*map(spine, steps), *teeth[::-1]]), ramp[1], 0) + line([*map(spine, steps)], ramp[0], 2.6)


def palm(seed, high):
    rng, green = random.Random(seed), dim(MOSS, PINE[1], 0.35)
    lean = rng.uniform(-26, 26)
    spine = [(lean * (k / 6) ** 2, -high * k / 6) for k in range(7)]
    model = Model().add(limb(spine, (24, 17, 15, 14, 13, 13, 15), dim(HIDE, ROCK[1], 0.4)))
    model.add(
        *(
            line([(lean * t * t - 7, -high * t), (lean * t * t + 7, -high * t - 3)], UMBER[2], 1.6)
            for t in (k / 14 for k in range(1, 14))
        )
    )
    for ramp, turns in (dim(green, NIGHT, 0.35), (-5, 42, 100, 140, 186)), (green, (16, 68, 118, 166)):
        model.add(*(frond(lean, -high, math.radians(turn + rng.uniform(-7, 7)), 92, ramp) for turn in turns))
    model.add(*(disc(lean + x, -high + 10 + abs(x) * -0.3, 6, AMBER[1 + (x < 0)]) for x in (-7, 7, 0)))
    return swaying(tree(ball(model, lean, high, 70, 34), high + 50, 16))


def planter():
    model = cuboid(Model(), (-46, 46), (0, 44), (0, 40), SANDSTONE, 6).top(UMBER[2], (-38, 38), (8, 38), 40)
    model.add(placed(spears(random.Random(2), 11, 44, 62, dim(PINE, WATER[0], 0.25), 5.5, 0.7), 0, -48))
    return stands(model.front(SANDSTONE[2], (-34, 34), (12, 16)), (92, 30), True)


def notice_pillar():
    """Every day has its notice, and all say the same."""
    rng, parts = random.Random(4), [tank(0, 8, 38, 150, dim(PINE, SLATE[1], 0.4), (14, 140))]
    for x, z in (-16, 28), (14, 40), (-12, 70), (16, 84):
        parts.append(
            placed(rect(-15, -20, 30, 40, mix(BONE[1], SAND[2], rng.uniform(0.1, 0.7))), x, -z - 12, rng.uniform(-7, 7))
        )
    parts += [
        plate(-31, 31, 84, 126, BONE[0]),
        painted("SLIGHT", 0, 108, 9, HEATHER[2]),
        painted("DELAY", 0, 92, 9, HEATHER[2]),
    ]
    return standing(parts + [folded("-46,-146 -22,-176 0,-196 22,-176 46,-146 0,-138", PINE, r=4)], 70, 180, 30)


def loudspeaker():
    horn = shape("4,-176 40,-194 40,-152 4,-168", MARBLE[1], 1) + disc(40, -173, 7, MARBLE[2], 21)
    model = post(Model(), 0, 190, GUN, wide=7).add(horn, placed(horn, 0, 10, flip=True), plate(-6, 6, 100, 122, VIOLET))
    return stands(model.shadow([(x, 0, z) for x in (-40, 40) for z in (150, 190)]), (14, 10))


def fountain():
    parts = [
        tank(0, 14, 84, 34, SANDSTONE, (8,), mix(SAND[1], CLAY[1], 0.2)),
        folded("-13,-44 -8,-108 8,-108 13,-44", SANDSTONE),
    ]
    parts += [folded("-44,-122 44,-122 26,-104 -26,-104", SANDSTONE, r=5), folded(oval(0, -136, 11, 16), SANDSTONE)]
    return standing(parts + [placed(dry_tuft(5).svg, 44, -44)], 160, 90, 50)


def stone_seat():
    model = Model()
    for x in -44, 44:
        cuboid(model, (x - 9, x + 9), (2, 26), (0, 22), dim(SANDSTONE, NIGHT, 0.25))
    cuboid(model, (-62, 62), (0, 30), (22, 33), SANDSTONE)
    # Thirty-one years of sitting have worn hollows into it.
    return stands(model.add(*(disc(x, -41, 15, SANDSTONE[1], 4.6) for x in (-38, 0, 38))), (124, 22), stops=0)


def wheel(x, y, r, ramp=WOOD):
    spokes = (
        line([(x - r * math.cos(t), y - r * math.sin(t)), (x + r * math.cos(t), y + r * math.sin(t))], ramp[1], 2.4)
        for t in (0.3, 1.09, 1.87, 2.66)
    )
    return "".join(spokes) + ring(x, y, r, GUN[2], 6) + ring(x, y, r - 3, ramp[0], 3) + disc(x, y, 4.4, GUN[1])


def handcart():
    model = cuboid(Model().add(line("40,-34 92,-8", WOOD[1], 5)), (-56, 50), (0, 44), (26, 36), WOOD)
    cuboid(model, (-48, 14), (4, 40), (36, 70), TEAL).front(TEAL[2], (-46, 12), (56, 59), 4)
    cuboid(cuboid(model, (16, 46), (4, 36), (36, 58), HIDE), (-34, 8), (8, 34), (70, 88), UMBER)
    return stands(model.add(wheel(-8, -23, 22)), (108, 26), True)


def pennants(wide=540):
    sag = lambda x: 44 * (1 - (2 * x / wide) ** 2)
    flags = (
        shape(join([(x - 9, sag(x - 9)), (x + 9, sag(x + 9)), (x, sag(x) + 24)]), (HEATHER[1], BONE[1])[k % 2], 0)
        for k, x in enumerate(range(-wide // 2 + 24, wide // 2 - 10, 34))
    )
    return overhead(slack((-wide / 2, 0), (wide / 2, 0), 44, GUN[2]) + "".join(flags), wide)


def street_sign(text):
    return stands(plaque(post(Model(), 0, 92, GUN, 4, 6), text, 0, 84, 16, HEATHER[2], BONE[0]))


def dry_tuft(seed):
    return sprouts(spears(random.Random(seed), 8, 20, 26, dim(STRAW, SAND[2], 0.3)), 26, 26)


def pigeons(seed):
    rng = random.Random(seed)
    places = (-24, -8), (20, -5), (-2, 2)
    return sprouts("".join(pigeon_picture(x + rng.uniform(-6, 6), y, rng.choice((-1, 1))) for x, y in places), 60, 24)


def stool(ramp):
    legs = line("-13,0 12,-26", WOOD[1], 3) + line("13,0 -12,-26", WOOD[0], 3)
    flask = folded(box(22, -24, 32, 0), CLAY, r=2) + plate(22, 32, 19, 27, GUN[0], rx=2)
    return sprouts(legs + plate(-16, 16, 24, 32, ramp[1], rx=3) + plate(-16, 16, 29, 33, ramp[0], rx=2) + flask, 44, 32)


def litter_bin():
    paper = shape("-11,-38 -8,-49 0,-43 7,-51 12,-38", BONE[1], 1)
    return sprouts(
        paper + folded("-16,-40 16,-40 12,0 -12,0", dim(PINE, SLATE[1], 0.5)) + plate(-15, 15, 28, 31, AMBER[1]), 32, 44
    )


def flower_pots(seed):
    rng = random.Random(seed)
    pot = lambda x, high: folded(f"{x-12},{-high} {x+12},{-high} {x+8},0 {x-8},0", CLAY)
    plant = lambda x, high: crown(rng, x, -high - 11, 15, 12, MOSS, 6) + disc(
        x + 4, -high - 15, 3.4, rng.choice((LAMP[1], HEATHER[0]))
    )
    return sprouts("".join(plant(x, high) + pot(x, high) for x, high in ((-13, 22), (14, 15))), 52, 44)


def stubs(seed):
    """Every morning the queue draws new numbers."""
    stub = lambda rng: placed(
        rect(-6, -3, 12, 6, rng.choice((BONE[1], HEATHER[0], LAMP[2]))) + rect(1, -3, 1, 6, INK, opacity=0.4),
        turn=rng.uniform(-40, 40),
    )
    return lies(scatter(seed, 7, 52, stub), 80, small=True)


def sand_tongue(seed):
    rng, tone = random.Random(seed), mix(SAND[1], CLAY[1], 0.15)
    drifts = (
        shape(blot(rng, a, a * 0.2, 10, 0.3, rng.uniform(-30, 30), y), tone, 9, opacity=0.6)
        for a, y in ((92, 0), (56, 6), (40, -22))
    )
    return lies("".join(drifts), 150, PATCH)


def drain():
    bars = "".join(rect(x, -8, 3, 16, INK) for x in range(-16, 16, 7))
    return lies(disc(0, 0, 31, NIGHT, 19, opacity=0.5) + disc(0, 0, 27, GUN[2], 16) + bars, 60)


def street_shade():
    """What a house throws into the street on its left."""
    return lies(shape(f"12,14 -110,-30 -110,{-30 - PLOT[1]} 12,{14 - PLOT[1]}", NIGHT, 0, opacity=0.3), 0, SHADOW)


def trunk(opened):
    lid = (
        folded("-36,-34 -33,-76 33,-76 36,-34", dim(CLAY, NIGHT, 0.4), r=5)
        if opened
        else folded("-38,-30 -34,-54 34,-54 38,-30", HIDE, r=8)
    )
    straps = (plate(x - 3, x + 3, 0, 32 if opened else 53, UMBER[2]) for x in (-20, 20))
    return [
        lid,
        folded(box(-38, -32, 38, 0), HIDE, r=2),
        *straps,
        plate(-7, 7, 20, 36, UMBER[2] if opened else CYAN[0], rx=2),
    ]


def ticket_machine(opened):
    body = folded("-24,0 -24,-84 -14,-98 14,-98 24,-84 24,0", dim(HEATHER, SLATE[1], 0.3), r=4)
    tongue = plate(-17, 17, 8, 46, INK) if opened else plate(-6, 6, 34, 54, BONE[0])
    return [
        body,
        disc(0, -74, 13, AMBER[0]),
        disc(0, -74, 9, SLATE[2] if opened else CYAN[0]),
        tongue,
        plate(-11, 11, 52, 56, INK),
    ]


def fuse_box(opened):
    inside = [plate(-22, 22, 18, 68, INK), folded("26,-72 44,-80 44,-8 26,-14", GUN)]
    door = [plate(-22, 22, 18, 68, GUN[2], opacity=0.5), shape("3,-62 -9,-41 -1,-41 -4,-24 9,-47 1,-47", CYAN[0], 0)]
    return [folded(box(-28, -76, 28, 0), GUN, r=3), plate(-28, 28, 6, 10, VIOLET), *(inside if opened else door)]


def hamper(opened):
    weave = (plate(-30, 30, z, z + 2, STRAW[2]) for z in range(7, 34, 7))
    lid = (
        folded("-33,-36 -28,-70 28,-70 33,-36", dim(STRAW, NIGHT, 0.35))
        if opened
        else folded("-36,-34 -30,-48 30,-48 36,-34", STRAW, r=4)
    )
    return [
        lid,
        folded("-34,-36 34,-36 29,0 -29,0", STRAW, r=3),
        *weave,
        shape("-16,-37 16,-37 0,-16", SLATE[1] if opened else CYAN[0], 1),
    ]


THINGS = {
    "queue_rail": queue_rail(),
    **several("luggage", [luggage(1), luggage(2), luggage(3)]),
    "street_clock": street_clock(),
    "street_lamp": street_lamp(True),
    "street_lamp_dark": street_lamp(False),
    "trust_standard": standard(),
    "trust_barrier": barrier(),
    "trust_sentry_box": sentry_box(),
    "balustrade": balustrade(),
    **several("date_palm", [palm(1, 210), palm(2, 250), palm(5, 170)]),
    "agave_tub": planter(),
    "notice_pillar": notice_pillar(),
    "street_horns": loudspeaker(),
    "dry_fountain": fountain(),
    "stone_seat": stone_seat(),
    "handcart": handcart(),
    "pennants": pennants(),
    "sign_keep_left": street_sign("KEEP LEFT/KEEP WAITING"),
    **several("dry_tuft", [dry_tuft(1), dry_tuft(2), dry_tuft(3)]),
    **several("street_pigeons", [pigeons(1), pigeons(4)]),
    **several("street_stool", [stool(TEAL), stool(CLAY)]),
    "street_bin": litter_bin(),
    **several("street_pots", [flower_pots(1), flower_pots(2)]),
    **several("stubs", [stubs(1), stubs(2), stubs(3)]),
    **several("sand_tongue", [sand_tongue(1), sand_tongue(2)]),
    "street_drain": drain(),
    "street_shade": street_shade(),
    "travel_trunk": searched(trunk, 76),
    "ticket_machine": searched(ticket_machine, 50),
    "street_fuses": searched(fuse_box, 56),
    "food_hamper": searched(hamper, 68),
}
