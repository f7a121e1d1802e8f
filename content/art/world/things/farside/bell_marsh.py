"""Bell Marsh: a village that has sunk to its eaves, and the boards that lead across it."""
import random

from kit.palette import INK, dim, mix, ramps
from kit.shapes import box, disc, group, join, rect, shape
from kit.solid import Model
from world.fittings import rope, signboard
from world.joinery import folded, lettered, line, paper, placed, ring, searched, slack, standing
from world.materials import BARK, TEAL, TILES, WOOD
from world.movement import flickers, moving, swaying, swings
from world.parts import blot, halftone, limb, lobes, masonry, scatter, spears
from world.thing import DECK, Hazard, Thing, lies, several, sprouts, stands
from world.things.farside.common import IRON, building
from world.things.houses import plank_door
from world.things.marsh import cotton
from world.things.undergrowth import drift

BONE, SLATE, PLUM, UMBER, MOSS, PINE = ramps("bone slate plum umber moss pine")
STRAW, AMBER, HEATHER, WATER, CLAY, ASH, FOG, LAMP = ramps("straw amber heather water clay ash fog lamp")
MERE = dim(dim(WATER, PINE[1], 0.55), ASH[1], 0.2)
FLINT, PEAT, PEW = dim(FOG, SLATE[1], 0.3), dim(UMBER, ASH[2], 0.5), dim(WOOD, UMBER[1], 0.5)
BRONZE, RIPPLE = dim(AMBER, STRAW[1], 0.3), mix(MERE[0], FOG[0], 0.5)
LIMED = dim(BONE, SLATE[0], 0.5)
STAINS = LAMP[1], PLUM[0], WATER[0], AMBER[0], HEATHER[0]


def bell(x, y, size, ramp=BRONZE):
    """It hangs from x,y."""
    body = folded("-11,22 -7,15 -6,4 0,0 6,4 7,15 11,22", ramp, r=2, shade=0.35, light=0)
    return placed(disc(1, 23, 2.6, ramp[2]) + body, x, y, scale=size)


def lancet(x, foot, wide, high, seed, frame=FLINT):
    """A pointed window of coloured panes."""
    rng = random.Random(seed)

    def pointed(a, top):
        return join([(x - a, foot), (x - a, top + a * 1.3, a), (x, top, 0), (x + a, top + a * 1.3, a), (x + a, foot)])

    panes = "".join(
        rect(x + u * wide / 3 + 1, y + 1, wide / 3 - 2, 14, rng.choice(STAINS), opacity=0.85)
        for u in (-1.5, -0.5, 0.5)
        for y in range(int(foot - high), int(foot), 16)
    )
    return paper(pointed(wide / 2 + 7, foot - high - 10), (frame[0],) * 3) + paper(
        pointed(wide / 2, foot - high), (INK,) * 3, over=panes
    )


def waterline(a, x=0):
    """Where something stands in the mere, with its dark reflection."""
    mirror = shape(
        join([(x - a, 0), (x + a, 0), (x + a * 0.8, 20 + a * 0.14), (x - a * 0.7, 14 + a * 0.1)]), INK, 8, opacity=0.2
    )
    return mirror + shape(join([(x - a - 22, 1), (x, -3), (x + a + 26, 1), (x, 5)]), RIPPLE, 0, opacity=0.8)


def sunk(svg, a, high, tilt=0, brings=()):
    """What shows of something above the water."""
    name = f"above{a}x{high}"
    above = f'<clipPath id="{name}">{rect(-600, -700, 1200, 700)}</clipPath>'
    above += group(placed(svg, turn=tilt), clip_path=f"url(#{name})")
    return Thing(above + waterline(a), wide=a / 45, high=high / 90, floats=True, brings=brings)


def flints(left, right, high, seed):
    return "".join(masonry(Model(), (left, right), (-40, high), seed, ramp=FLINT, size=(22, 13), share=0.6).out)


def slated(outline, left, right, top, low, ramp, seed):
    rng = random.Random(seed)
    courses = "".join(rect(left, y, right - left, 2, ramp[2]) for y in range(top + 12, low, 15))
    moss = "".join(
        shape(
            lobes(rng, rng.uniform(left, right), rng.uniform(top + 30, low), rng.uniform(24, 54), 12, 8, 0.3),
            MOSS[k % 2],
        )
        for k in range(round((right - left) / 90))
    )
    return paper(outline, ramp, (box(left, top - 2, right, top + 9), ramp[0]), over=courses + moss)


def tower():
    stone = folded(
        box(-66, -290, 66, 40),
        FLINT,
        over=flints(-66, 66, 290, 4) + rect(-70, -30, 140, 80, PINE[1], opacity=0.6),
        light=0,
    )
    belfry = shape("-30,-176 -30,-262,30 30,-262,30 30,-176", INK) + rect(-30, -240, 60, 7, WOOD[1])
    spire = folded("-80,-286 0,-440 80,-286", dim(WATER, PINE[0], 0.5), shade=0.42, light=0)
    fish = line("0,-436 0,-470", IRON[1], 3) + shape(
        "-24,-466 -6,-475 12,-468 22,-476 22,-458 12,-464 -6,-458", LAMP[1], 2
    )
    clock = disc(0, -116, 30, BONE[1]) + disc(0, -116, 25, SLATE[2]) + line("0,-98 0,-116 8,-137", LAMP[1], 3)
    return (
        stone + rect(-72, -170, 144, 9, FLINT[0]) + belfry + line("0,-234 2,-150", STRAW[0], 2.4) + spire + fish + clock
    )


def chapel():
    """The door is four metres down, so people use the round window."""
    damp = rect(-400, -26, 800, 30, PINE[1], opacity=0.6)
    nave = [
        paper(box(-340, -104, 240, 0), FLINT, over=flints(-340, 240, 104, 2) + damp),
        *(lancet(x, 0, 44, 72, x) for x in (-290, -216, -142, 150)),
        slated("-356,-98 -322,-214 250,-214 250,-98", -356, 250, -214, -98, dim(SLATE, HEATHER[1], 0.3), 3),
        f'<clipPath id="tower">{rect(100, -600, 400, 600)}</clipPath>',
        group(placed(tower(), 262, 0, 7), clip_path="url(#tower)"),
    ]
    petals = "".join(
        placed(shape("-9,-60 9,-60 12,-76 -12,-76", STAINS[k % 5], 3), 0, -58, k * 24 - 120) for k in range(11)
    )
    gable = [
        paper("-104,0 -104,-150 0,-276 104,-150 104,0", FLINT, over=flints(-104, 104, 280, 6) + damp),
        line("-114,-142 0,-282 114,-142", FLINT[0], 12),
        shape("-76,0 -88,-70,40 -48,-144,40 48,-144,40 88,-70,40 76,0", FLINT[2]),
        petals,
        shape("-36,0 -54,-60,30 -30,-116,24 30,-116,24 54,-60,30 36,0", INK),
        bell(0, -216, 1.7),
    ]
    body = [waterline(340, -6), *nave, *gable]
    return building(
        body, [lettered(["MIND THE SILL"], 0, -148, 14)], plank_door(PEW), 680, 120, 400, (("glow", 0, -0.5),)
    )


def drowned_roof(ramp, a, tilt, chimney, brings=()):
    stack = folded(box(chimney - 17, -128, chimney + 17, -50), dim(CLAY, UMBER[1], 0.5)) + folded(
        box(chimney - 8, -146, chimney + 8, -128), TILES
    )
    attic = paper("-30,10 -30,-30 0,-52 30,-30 30,10", dim(BONE, FOG[1], 0.5)) + rect(
        -14, -30, 28, 26, LAMP[1] if brings else INK
    )
    roof = slated(f"{-a - 20},30 {-a + 16},-74 {a - 16},-74 {a + 20},30", -a - 20, a + 20, -74, 30, ramp, a)
    return sunk(stack + roof + placed(attic, -chimney * 0.6), a + 8, 140, tilt, brings)


def drowned_lamp():
    head = (
        disc(0, -52, 30, LAMP[1], opacity=0.15)
        + shape("-13,-66 13,-66 8,-38 -8,-38", LAMP[1])
        + shape("-17,-65 0,-80 17,-65", IRON[2])
    )
    return sunk(rect(-3, -40, 6, 60, IRON[1]) + head, 12, 80, -9, (("glow_small", 0, -0.2),))


def drowned_sign(*lines):
    return sunk(rect(-3, -20, 6, 40, WOOD[1]) + lettered(lines, 0, -12, 15), 30 + len(lines[0]), 60, 4)


def bell_rope():
    """The rope runs over a wheel and down into the water. One clock is four minutes behind the other."""
    legs = line("-40,0 -4,-176 34,0", WOOD[1], 8) + line("-48,-148 130,-186", WOOD[0], 8)

    def clock(x, minute):
        return (
            disc(x, -92, 15, BRONZE[1])
            + disc(x, -92, 12, BONE[0])
            + placed(line("0,0 0,-11", INK, 1.8), x, -92, minute * 6)
            + line(f"{x},-92 {x},-85", INK, 2.2)
        )

    down = rope("M124 -184V20M124 -186L-44 -154", 3.4)
    sally = rope("M-44 -154V-30", 3.4) + rect(-49, -90, 10, 40, PLUM[1], rx=5) + rect(-49, -76, 10, 10, BONE[0])
    parts = [legs, rect(-34, -96, 62, 7, WOOD[2]), clock(-16, 0), clock(14, 4), down, ring(124, -180, 9, IRON[0], 4)]
    rings = lambda grown: "".join(ring(124, 22, r + grown, RIPPLE, 1.6, (r + grown) * 0.34) for r in (8, 32, 56))
    return moving(
        standing(parts, 80, 180, 20, taper=0.1),
        3,
        flickers([rings(k * 6) for k in range(4)], 2),
        swings(sally, (-44, -154), 3),
    )


def bell_post(size):
    """Whoever is lost in the fog can walk from one to the next."""
    crook = line("0,0 -2,-118 12,-134 28,-124", WOOD[1], 6, 10) + rect(-4, -70, 7, 18, BONE[0])
    return moving(standing([crook], 20, 132), 2.4, swings(bell(28, -124, size), (28, -124), 9))


def pew(mossy):
    end = lambda x: folded(f"{x - 7},0 {x - 7},-64 {x},-76 {x + 7},-64 {x + 7},0", LIMED, r=4)
    back = folded(box(-76, -62, 76, -30), LIMED, shade=0) + "".join(
        rect(x, -54, 28, 18, LIMED[2]) for x in range(-66, 60, 35)
    )
    seat = folded(box(-78, -31, 78, -20), LIMED, light=0.6, shade=0) + rect(-76, -20, 152, 18, INK, opacity=0.3)
    load = (
        shape(lobes(random.Random(2), 24, -62, 40, 8, 8, 0.3), MOSS[0])
        if mossy
        else rect(-40, -37, 20, 7, PLUM[1]) + rect(20, -37, 18, 7, TEAL[1])
    )
    return standing([back, seat, load, end(-78), end(78)], 168, 72, 22)


def pew_punt():
    return sunk(placed(pew(False).svg, 0, 20) + line("40,-90 70,10", STRAW[0], 4), 84, 60, -3)


def peat_stack(courses):
    rng = random.Random(courses)
    turves = [
        folded(
            box(x, -row * 14 - 14, x + 25, -row * 14), dim(PEAT, rng.choice((UMBER[0], ASH[1])), 0.25), r=2, light=0.3
        )
        for row in range(courses)
        for x in range(-(courses - row + 1) * 13, (courses - row + 1) * 13 - 12, 26)
    ]
    spade = line(f"{courses * 13 + 22},0 {courses * 13 + 4},-84", WOOD[0], 4) * (courses > 4)
    return standing([*turves, spade], (courses + 1) * 26, courses * 14, 26, taper=0.3)


def pollard(seed, high):
    rng, knuckle = random.Random(seed), -high * 0.42
    rods = spears(
        rng,
        25,
        44,
        high * 0.62,
        dim(AMBER, CLAY[1], 0.4),
        1.8,
        0.75,
        lambda x, y, k: shape(blot(rng, 7, 17, 6, 0.2, x, y + 16), dim(MOSS, FOG[0], 0.3)[k % 3]),
    )
    trunk = limb([(0, 3), (3, -14), (7, knuckle * 0.6), (4, knuckle)], (46, 30, 27, 42), dim(BARK, FOG[2], 0.3))
    head = paper(blot(rng, 30, 16, 9, 0.2, 4, knuckle), dim(BARK, MOSS[1], 0.4), r=5) + disc(
        9, knuckle * 0.5, 5, INK, 11
    )
    return swaying(standing([placed(rods, 4, knuckle), trunk, head], 36, high, 20, taper=2.6))


def flags(seed):
    def bloom(x, y, k):
        return shape(
            f"{x},{y - 6} {x + 3},{y} {x + 8},{y + 6} {x},{y + 3} {x - 8},{y + 6} {x - 3},{y}", STRAW[0], 1
        ) * (k % 3 == 0)

    return sprouts(spears(random.Random(seed), 11, 40, 58, dim(PINE, MOSS[0], 0.5), 3.4, 0.25, bloom), 48, 58)


def osiers(seed):
    return sprouts(spears(random.Random(seed), 21, 60, 84, dim(AMBER, UMBER[1], 0.5), 1.7, 0.5), 96, 84, small=False)


def specks(seed, ramp, floats=False):
    speck = lambda rng: disc(0, 0, rng.uniform(3, 11), rng.choice(ramp[:2]), rng.uniform(2, 4.4))
    return lies(scatter(seed, 34, 64, speck), 120, floats=floats)


def mire():
    """It keeps boots."""
    rng = random.Random(4)
    pool = shape(blot(rng, 110, 46), PEAT[2], 14) + shape(blot(rng, 76, 26), mix(PEAT[2], MERE[1], 0.5), 12)

    def boot(x, y, turn):
        return placed(folded("-7,0 -7,-24 7,-24 7,0", dim(PINE, MOSS[0], 0.3)) + disc(0, -24, 7, INK, 2.4), x, y, turn)

    bubbles = scatter(5, 8, 80, lambda rng: ring(0, 0, rng.uniform(3, 7), RIPPLE, 1.2, 2))
    picture = halftone(150, 70, PEAT[2], 0.5, opacity=0.7) + pool + bubbles + boot(-34, 6, -10) + boot(22, -6, 14)
    return lies(picture, 260, keeps=[(-110, -45, 110, 45)], hazard=Hazard(210, 84, slow=0.4))


def duckboards(long, upright):
    rng, a, b = random.Random(long), long / 2, 95

    def lay(u, v, along, across, tone, **more):
        return rect(*((v, u, across, along) if upright else (u, v, along, across)), tone, **more)

    grey = dim(WOOD, FOG[1], 0.35)
    parts = [
        placed(lay(-a, -b, long, 2 * b, INK, opacity=0.3), -12, 22),
        *(lay(-a, v, long, 14, PEAT[1]) for v in (-b + 14, b - 28)),
    ]
    for u in range(-int(a), int(a) - 12, 23):
        over = rng.uniform(-7, 7)
        parts += [
            placed(lay(u, over - b, 19, 2 * b, grey[2]), 0, 4),
            lay(u, over - b, 19, 2 * b, mix(grey[1], rng.choice(grey), 0.5)),
        ]
    for u, v in ((u, v) for u in range(-int(a) + 60, int(a) - 30, 140) for v in (-b - 6, b + 6)):
        x, y = (v, u) if upright else (u, v)
        if abs(u) < 190:  # The posts at the ends stand on the banks.
            parts.append(ring(x, y + 16, 14, RIPPLE, 1.4, 4))
        parts.append(folded(box(x - 6, y - 20, x + 6, y + 16), PEW))
    area = (-b - 5, -a - 40, b + 5, a + 40) if upright else (-a - 40, -b - 5, a + 40, b + 5)
    return lies("".join(parts), long, DECK, opens=[area], keeps=[area])


def simples(opened):
    """Herbs that have been hung up to dry, in this weather."""
    frame = line("-36,0 -36,-66 36,-66 36,0", WOOD[1], 5) + folded("-48,-62 0,-88 48,-62", STRAW)

    def bunch(x, ramp):
        return line(f"{x},-62 {x},-52", BONE[1], 1.4) + shape(f"{x},-54 {x + 9},-28 {x},-22 {x - 9},-28", ramp[0], 3)

    return [
        frame,
        rect(-36, -14, 72, 6, TEAL[0]),
        *(bunch(x, ramp) for x, ramp in ((-20, MOSS), (0, HEATHER), (20, PINE)) if not opened),
    ]


def eel_trap(opened):
    weave = "".join(rect(x, -44, 2, 46, STRAW[2]) for x in range(-30, 44, 8))
    basket = folded("-36,0 -36,-40 8,-36 44,-22 44,-14 8,-2", STRAW, over=weave + rect(-8, -44, 7, 46, TEAL[0]), r=5)
    return [basket, disc(-36, -20, 9, INK if opened else TEAL[0], 20), slack((44, -18), (60, 2), 3, BONE[1])]


def village_pump():
    """It is still primed every morning."""
    body = folded("-11,0 -9,-84 0,-100 9,-84 11,0", dim(PINE, WATER[1], 0.4)) + line(
        "-8,-62 -30,-62 -30,-50", PINE[0], 7, 6
    )
    notice = lettered(["PLEASE", "SAVE WATER"], 86, -34, 12) + rect(84, -34, 5, 34, WOOD[1])
    return standing(
        [
            line("6,-82 30,-96 44,-84", IRON[0], 4, 6),
            body,
            folded(box(-62, -24, -12, 0), FLINT),
            rect(-57, -24, 40, 6, WATER[0]),
            notice,
        ],
        110,
        100,
        18,
    )


THINGS = {
    "sunk_chapel": chapel(),
    **several(
        "drowned_roof",
        [
            drowned_roof(TILES, 120, -5, 60),
            drowned_roof(dim(STRAW, UMBER[1], 0.35), 96, 7, -44),
            drowned_roof(dim(SLATE, FOG[1], 0.3), 140, 3, -80),
        ],
    ),
    "drowned_home": drowned_roof(
        dim(TILES, PLUM[1], 0.2), 110, 0, 54, (("SMOKE_CHIMNEY", 0.6, 1.6), ("glow_small", -0.3, -0.2))
    ),
    "drowned_lamp": drowned_lamp(),
    "drowned_sign_grass": drowned_sign("KEEP OFF", "THE GRASS"),
    "drowned_sign_street": drowned_sign("HIGH STREET"),
    "drowned_sign_damp": drowned_sign("FOR SALE", "SOME DAMP"),
    "dunnes_rope": bell_rope(),
    **several("bell_post", [bell_post(1), bell_post(1.3)]),
    **several("stray_pew", [pew(False), pew(True)]),
    "pew_punt": pew_punt(),
    **several("peat_stack", [peat_stack(5), peat_stack(4)]),
    **several("fen_pollard", [pollard(1, 220), pollard(2, 180), pollard(3, 250)]),
    **several("yellow_flags", [flags(1), flags(2)]),
    **several("red_osiers", [osiers(1), osiers(2)]),
    **several("fen_cotton", [cotton(5), cotton(6)]),
    **several("fen_rushes", [drift(k, dim(MOSS, STRAW[1], 0.4), 44) for k in (31, 32)]),
    **several("sphagnum", [specks(1, dim(AMBER, CLAY[2], 0.5)), specks(2, dim(MOSS, STRAW[0], 0.3))]),
    **several("frogbit", [specks(k, dim(MOSS, MERE[1], 0.3), True) for k in (3, 4)]),
    "boot_mire": mire(),
    "duckboards_across": duckboards(520, False),
    "duckboards_up": duckboards(560, True),
    "duckboards_porch": duckboards(230, True),
    "simples_rack": searched(simples, 76),
    "eel_trap": searched(eel_trap, 80),
    "marsh_pump": village_pump(),
    "sign_boards": stands(signboard("BELL MARSH/PLEASE WIPE/YOUR FEET")),
}
