"""Customs, which has been ready for the next passenger for thirty-one years."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, group, layer, rect, shape, stroke
from world.fittings import cuboid
from world.joinery import folded, line, paper, placed, ring, searched, standing, tank
from world.movement import Part, flickers, moving
from world.parts import blot, scatter
from world.rooms.styles.customs import STYLE
from world.thing import DECK, FLOOR, MARK, Hazard, hangs, lies, several, sprouts, stands, units
from world.things.lantern.decor import BRASS, ENAMEL, LIVERY, STEEL, inner_walls, model, pendant, pool, sign, words
from world.things.mail import suitcase

BONE, CLAY, CYAN, FOG, GUN, HIDE, LAMP, MOSS, PINE, PLUM, RUST, SLATE, UMBER, WATER = ramps(
    "bone clay cyan fog gun hide lamp moss pine plum rust slate umber water"
)
RED, GREEN, FILES = dim(RUST, PLUM[2], 0.45), dim(PINE, MOSS[0], 0.2), dim(PINE, FOG[1], 0.45)


def great_stamp():
    """It stamps the same sheet all day, which has been admitted several million times."""
    it = model().add(
        folded("96,-60 96,-400 -30,-400 -30,-356 44,-356 44,-60", STEEL, r=16, light=0.05),
        ring(70, -376, 13, BRASS[1], 6),
    )
    cuboid(it, (-170, 170), (0, 110), (0, 50), ENAMEL, 14).top(BONE[0], (-130, 60), (14, 96), 50).top(
        LIVERY[2], (-100, 30), (30, 80), 50, r=8
    )
    it.add(sign("ADMITTED", 0, -8, 18), rect(-22, -360, 12, 110, GUN[0]))
    handle = folded("-16,-130 -10,-170 -36,-200 -30,-236 0,-248 30,-236 36,-200 10,-170 16,-130", HIDE, r=14, shade=0.3)
    head = placed(
        handle + folded(box(-76, -134, 76, -100), BRASS, r=5, shade=0.12) + rect(-70, -100, 140, 12, LIVERY[2]),
        -16,
        -60,
    )
    blow = [(0, 0, 0), (0.5, 0, -14), (0.58, 0, 70), (0.72, 0, 70), (1, 0, 0)]
    return moving(
        stands(it.shadow([(0, 0, 300), (90, 0, 300), (0, 0, 0)]), (340, 110), True, (("deck_light", 0, -0.6, 1.3),)),
        3.4,
        Part([head], move=blow),
    )


def pylon(text, ramp):
    post = folded(box(-20, -190, 20, 0), ENAMEL, r=4, light=0.03) + rect(-6, -170, 12, 120, ramp[0], rx=5)
    return standing([post, sign(text, 0, -180, 17, ramp)], 44, 230, 22)


def booth(number):
    it = cuboid(model(), (-66, 66), (50, 60), (0, 150), FILES).add(disc(14, -112, 15, LIVERY[2], 20))
    cuboid(it, (-70, 70), (0, 50), (0, 62), FILES, 8).front(WATER[0], (-62, 62), (62, 150), opacity=0.22).front(
        INK, (-18, 18), (62, 72), r=4
    )
    it.add(
        rect(-68, -152, 5, 92, BRASS[1]),
        rect(63, -152, 5, 92, BRASS[1]),
        ring(0, -108, 9, BRASS[1], 2),
        sign("NEXT", 0, -22, 15),
    )
    cuboid(it, (-74, 74), (-4, 60), (150, 172), ENAMEL, 8).word(str(number), 0, 154, 14, SLATE[2], -4)
    return stands(it, (140, 60), True, (("glow_small", 0, -0.4),))


def bench():
    """A table to open cases on, with the gloves laid ready."""
    it = cuboid(cuboid(model(), (-84, -72), (4, 44), (0, 38), STEEL), (72, 84), (4, 44), (0, 38), STEEL)
    cuboid(it, (-92, 92), (0, 54), (36, 46), GUN, 4)
    glove = shape("-7,0 -8,-9 -11,-13 -6,-12 -5,-18 7,-17 7,0", BONE[0], 2)
    it.add(
        placed(glove, -62, -50, -10),
        placed(glove, -42, -50, 8),
        ring(52, -60, 9, BRASS[1], 3),
        line("59,-55 76,-50", UMBER[1], 4),
        rect(-16, -68, 34, 18, BONE[1]),
    )
    return stands(it, (184, 28), True)


def scanner():
    it = cuboid(model(), (-150, 150), (6, 56), (0, 34), STEEL, 8).top(INK, (-142, 142), (12, 50), 34)
    cuboid(it, (-58, 58), (0, 64), (0, 112), ENAMEL, 10).front(INK, (-42, 42), (46, 100), r=6)
    shoe = shape("-26,-58 -26,-80 -12,-80 -4,-70 24,-66 28,-58", CYAN[1], 4)
    return moving(
        stands(it, (300, 34), True, (("glow_cold", 0, -0.4),)),
        2,
        flickers([shoe + rect(x, -96, 2, 46, CYAN[0]) for x in range(-36, 40, 12)]),
    )


def carousel():
    """One case has been going round since the day before."""
    outline = lambda a, b, y: box(-a, y - b, a, y + b)
    slats = "".join(placed(rect(30, -1, 300, 2, STEEL[1]), turn=turn) for turn in range(0, 360, 9))
    belt = shape(outline(300, 84, 14), STEEL[2], 84) + shape(outline(300, 84, 0), GUN[0], 84)
    belt += layer(outline(288, 74, 0), GUN[2], r=74, over=group(slats, transform="scale(1 .4)"))
    island = (
        shape(outline(200, 24, 0), ENAMEL[2], 24)
        + shape(outline(200, 24, -12), ENAMEL[1], 24)
        + words("BELT 1", 0, -3, 18, SLATE[2])
    )
    thing = lies(belt + island, 600, DECK, keeps=[(-300, -96, 300, 84)])
    thing.foot = [units(-290, -90, 290, 76)]
    way = (0, 60), (220, 58), (256, 8), (220, -42), (0, -44), (-220, -42), (-256, 8), (-220, 58), (0, 60)
    shares = 0, 0.2, 0.25, 0.3, 0.5, 0.7, 0.75, 0.8, 1
    return moving(
        thing, 22, Part([placed(suitcase(48, 32, CLAY).svg, *way[0])], way[0], move=list(zip(shares, *zip(*way))))
    )


def seized(exhibit, label):
    it = cuboid(model(), (-34, 34), (0, 40), (0, 56), FILES, 6).add(placed(exhibit, 0, -66))
    it.front(WATER[0], (-30, 30), (56, 122), opacity=0.2).add(
        shape("6,-122 20,-122 -12,-56 -26,-56", BONE[0], opacity=0.16), rect(-32, -126, 64, 6, BRASS[1])
    )
    return stands(it.word(label, 0, 26, 8, BONE[0]), (68, 24), True, (("glow_cold", 0, -0.2, 0.7),))


APPLE = disc(0, -13, 14, RUST[1], 13) + disc(5, -18, 4, RUST[0]) + shape("0,-25 4,-34 13,-33 6,-26", MOSS[0])
CHEESE = (
    shape("-22,0 22,0 22,-18 -22,-10", LAMP[1]) + shape("-22,-10 22,-18 8,-27", LAMP[0]) + disc(8, -8, 3.5, LAMP[2])
)
SCISSORS = (
    line("-10,-10 12,-42", GUN[0], 3)
    + line("10,-10 -12,-42", GUN[0], 3)
    + ring(-12, -6, 5, RUST[1], 3)
    + ring(12, -6, 5, RUST[1], 3)
)


def files(*highs):
    it = model()
    for k, count in enumerate(highs):
        x = (k - len(highs) / 2) * 50
        cuboid(it, (x, x + 48), (0, 44), (0, 30 * count + 4), FILES, 3)
        for z in range(4, 30 * count, 30):
            it.front(FILES[2], (x + 4, x + 44), (z - 1, z + 1)).front(
                BONE[1], (x + 16, x + 32), (z + 16, z + 23)
            ).front(BRASS[1], (x + 18, x + 30), (z + 8, z + 11))
    return stands(it, (50 * len(highs), 24), True)


def forms(seed):
    rng, parts = random.Random(seed), []
    for x in -24, 22, 0:
        tone, count = rng.choice((BONE, dim(PLUM, BONE[0], 0.6), dim(LAMP, BONE[0], 0.3))), rng.randint(5, 15) - 3 * (
            x == 0
        )
        parts += [
            rect(x - 17 + rng.uniform(-2, 2), 6 * (x == 0) - 5 * k - 5, 34, 5, tone[1 + k % 2]) for k in range(count)
        ]
        parts.append(rect(x - 17, 6 * (x == 0) - 5 * count - 12, 34, 12, tone[0]))
    return sprouts("".join(parts), 80, 70, False)


def lectern():
    top = (
        paper("-34,-58 34,-58 28,-82 -28,-82", HIDE)
        + shape("-20,-61 6,-61 5,-79 -17,-79", BONE[0])
        + stroke("M26 -76q14 22 -6 26", BRASS[0], 1.4, stroke_dasharray="2 2")
        + line("20,-50 14,-34", INK, 3)
    )
    return standing([tank(0, 0, 18, 3, BRASS), rect(-4, -60, 8, 58, BRASS[2]), top], 40, 82, 12, False)


def weigher():
    dial = (
        disc(0, -112, 32, BRASS[1])
        + disc(0, -112, 27, BONE[0])
        + line("0,-112 0,-134", RUST[2], 2.4)
        + words("0", 0, -92, 10, INK)
    )
    return stands(
        cuboid(model().add(rect(-6, -90, 12, 76, STEEL[1]), dial), (-44, 44), (-10, 26), (0, 12), GUN, 5).shadow(
            [(-30, 0, 130), (30, 0, 130), (0, 0, 0)]
        ),
        (80, 16),
    )


def turnstile():
    arms = "".join(line(f"14,-44 {x},{y}", GUN[0], 5) for x, y in ((54, -44), (34, -18), (32, -66)))
    return stands(
        cuboid(model().add(arms), (-18, 18), (0, 50), (0, 52), STEEL, 6).front(GREEN[0], (-8, 8), (32, 42), r=3),
        (40, 26),
        True,
    )


def lane(ramp):
    ground, edge = mix(ramp[2], NIGHT, 0.25), mix(ramp[1], NIGHT, 0.2)
    arrow = shape("30,-34 -8,0 30,34 6,34 -32,0 6,-34", edge, 0)
    return lies(
        rect(-136, -90, 272, 180, ground) + rect(-136, -82, 272, 5, edge) + rect(-136, 77, 272, 5, edge) + arrow,
        0,
        FLOOR,
    )


def ink():
    """The great stamp's pad has leaked, and is as sticky as tar."""
    rng = random.Random(2)
    spill = shape(blot(rng, 110, 48, 13, 0.3), mix(LIVERY[2], INK, 0.4), 16) + shape(
        blot(rng, 44, 6, x=-16, y=-16), LIVERY[1], 5
    )
    return lies(
        spill + scatter(3, 9, 150, lambda rng: disc(0, 0, rng.uniform(3, 8), LIVERY[2], 3)),
        220,
        DECK,
        hazard=Hazard(190, 80, slow=0.45),
    )


def seal():
    rings = disc(0, 0, 230, mix(PINE[2], INK, 0.2)) + ring(0, 0, 218, BRASS[2], 5) + ring(0, 0, 150, BRASS[2], 3)
    lamp = (
        shape("-70,-50 0,-110 70,-50", BRASS[2])
        + shape("-54,-40 54,-40 40,60 -40,60", mix(BRASS[1], PINE[2]))
        + shape("-50,70 50,70 0,112", BRASS[2])
    )
    studs = "".join(placed(shape("170,0 184,-8 198,0 184,8", BRASS[2]), turn=turn) for turn in range(0, 360, 15))
    return lies(group(rings + lamp + studs, transform="scale(1 .7)"), 0, MARK)


def strongbox(opened):
    yield folded(box(-32, -40, 32, 0), dim(CYAN, SLATE[1], 0.4), r=3)
    yield rect(-27, -46, 54, 12, INK) + folded(
        "-32,-46 32,-46 28,-76 -28,-76", dim(CYAN, SLATE[2], 0.6)
    ) if opened else folded(box(-34, -54, 34, -36), CYAN, r=4, light=0.5)
    yield "" if opened else line("-34,-44 34,-14", BONE[0], 6) + disc(0, -29, 8, RED[1])


def stamp_tree():
    stamps = (
        rect(x - 2, y, 4, 9, HIDE[1]) + rect(x - 6, y + 9, 12, 5, LIVERY[1])
        for x in (-18, -6, 6, 18)
        for y in (-68, -48)
    )
    return sprouts(
        tank(0, 0, 12, 3, BRASS)
        + rect(-2, -74, 4, 72, BRASS[2])
        + line("-22,-69 22,-69", BRASS[1], 3)
        + line("-22,-49 22,-49", BRASS[1], 3)
        + "".join(stamps),
        46,
        74,
        False,
    )


def tape():
    posts = "".join(tank(x, 3, 9, 2, GUN) + rect(x - 2.5, -50, 5, 48, GUN[0]) for x in (-68, 68))
    return standing([rect(-68, -48, 136, 7, mix(LAMP[1], NIGHT, 0.2)), posts], 136, 50, 8, False, 1)


def stool():
    return sprouts(
        line("-12,0 0,-24 12,0", GUN[1], 3)
        + rect(-2, -34, 4, 14, GUN[1])
        + tank(0, -28, 16, 6, RED)
        + line("13,-38 15,-58", GUN[1], 3)
        + rect(10, -68, 8, 18, RED[1], rx=3),
        34,
        66,
        False,
    )


THINGS = inner_walls("customs", STYLE) | {
    "customs_stamp": great_stamp(),
    "customs_red": pylon("SOMETHING/TO DECLARE", RED),
    "customs_green": pylon("NOTHING/TO DECLARE", GREEN),
    **several("customs_booth", [booth(1), booth(2), booth(3)]),
    "customs_bench": bench(),
    "customs_scanner": scanner(),
    "customs_belt": carousel(),
    "customs_apple": seized(APPLE, "FRUIT"),
    "customs_cheese": seized(CHEESE, "DAIRY"),
    "customs_scissors": seized(SCISSORS, "ARMS"),
    **several("customs_files", [files(3, 4), files(2, 2, 3), files(2)]),
    **several("customs_forms", [forms(1), forms(2), forms(5)]),
    "customs_lectern": lectern(),
    "customs_weigher": weigher(),
    "customs_turnstile": turnstile(),
    "customs_lane_red": lane(RED),
    "customs_lane_green": lane(GREEN),
    "customs_pendant_red": pendant(RUST[0], "customs_light_red"),
    "customs_pendant_green": pendant(MOSS[0], "customs_light_green"),
    "customs_light_red": pool(RUST[0], strength=0.1),
    "customs_light_green": pool(MOSS[0]),
    "customs_ink": ink(),
    "customs_seal": seal(),
    "customs_line": lies(rect(-5, -135, 10, 270, mix(LAMP[1], NIGHT, 0.3)), 0, MARK),
    "customs_score": hangs(
        sign("DAYS WITHOUT/SMUGGLING", 0, -132, 17) + sign("11323", 0, -80, 22, (INK, INK, INK)), 200
    ),
    "customs_banned": hangs(sign("NO FRUIT/NO PLANTS/NO PARCELS", 0, -76, 16, RED), 140),
    "bonded_case": searched(strongbox),
    "customs_stamps": stamp_tree(),
    "customs_tape": tape(),
    "customs_stool": stool(),
}
