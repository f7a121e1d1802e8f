"""Choir Stalls: a concert hall without its roof, and the organ that is always being tuned."""
import random

from kit.palette import INK, dim, ramps
from kit.shapes import box, disc, group, rect, shape, stroke
from kit.solid import Model
from world.joinery import folded, lettered, line, notice, paper, placed, ring, searched, standing
from world.materials import TEAL
from world.movement import moving, swings
from world.parts import arch, masonry, scatter, spears
from world.thing import LIGHT, lies, several, sprouts, stands
from world.things.stairfoot.building import Manner, archway, domed, fascia, gabled, pitched, plate
from world.things.uptown.fronts import ward
from world.things.uptown.masonry import BRASS

BONE, CYAN, PLUM, GUN, UMBER, MOSS, HEATHER, CLAY, SAND, LAMP = ramps(
    "bone cyan plum gun umber moss heather clay sand lamp"
)
WALNUT = dim(UMBER, CLAY[1], 0.25)
PLUSH = dim(PLUM, UMBER[1], 0.35)
ROSE_STONE = dim(CLAY, SAND[1], 0.5)
STAINS = PLUM[0], LAMP[1], CYAN[1], HEATHER[0], MOSS[0]


def pipe(x, low, high, wide, ramp=BRASS):
    a = wide / 2
    body = shape(
        f"{x + a * 0.45},{-low} {x - a * 0.45},{-low} {x - a},{-low - wide} "
        f"{x - a},{-high} {x + a},{-high} {x + a},{-low - wide}",
        ramp[1],
        0,
    )
    sheen = rect(x + a * 0.1, -high, a * 0.5, high - low - wide, ramp[0]) + rect(
        x - a, -high, a * 0.45, high - low - wide, ramp[2]
    )
    return body + sheen + arch(x, low + wide * 1.3, wide * 0.56, wide * 0.5, INK) + disc(x, -high, a, INK, a * 0.3)


def organ(a=440):
    ranks = []
    for middle, count, wide, high, slope in (
        (-250, 7, 17, 250, 9),
        (250, 7, 17, 250, 9),
        (-130, 6, 18, 290, -12),
        (130, 6, 18, 290, -12),
        (-372, 3, 38, 400, 36),
        (372, 3, 38, 400, 36),
        (0, 5, 30, 450, 34),
    ):
        for k in range(count):
            off = k - (count - 1) / 2
            ranks.append(pipe(middle + off * (wide + 1), 112, high - abs(off) * slope, wide))
        half = count * (wide + 1) / 2 + 3
        ranks.append(folded(box(middle - half, -high * 0.7 - 8, middle + half, -high * 0.7), WALNUT, shade=0))
    panels = "".join(arch(x, 16, 44, 78, WALNUT[2]) for x in range(-a + 44, a - 20, 66))
    case = folded(box(-a, -118, a, 2), WALNUT, shade=0.02, light=0.1, over=panels)
    keys = "".join(
        rect(-62, y, 124, 9, BONE[0]) + "".join(rect(x, y, 3, 5, INK) for x in range(-58, 60, 7))
        for y in (-86, -73, -60)
    )
    stops = "".join(disc(side * x, y, 3.6, BONE[0]) for side in (-1, 1) for x in (74, 86) for y in range(-98, -50, 12))
    desk = (
        rect(-98, -112, 196, 70, INK)
        + keys
        + stops
        + rect(-22, -110, 44, 20, BONE[0])
        + folded(box(-50, -28, 50, -16), PLUSH)
    )
    back = shape(f"{-a + 10},-110 {-a + 10},-270 0,-340 {a - 10},-270 {a - 10},-110", dim(WALNUT, INK, 0.5)[2])
    return standing(
        [back, *ranks, case, desk], 2 * a, 440, 270, taper=0.9, brings=(("glow", -2, -0.4), ("glow", 2, -0.4))
    )


def stalls(seats):
    a, parts = seats * 23, []
    for x in range(-a + 23, a, 46):
        parts += [
            arch(x, 10, 46, 66, WALNUT[1]),
            arch(x + 1, 28, 32, 42, PLUSH[1]),
            folded(box(x - 19, -32, x + 19, -18), PLUSH, r=4, light=0.5),
        ]
    ends = [folded(box(x - 4, -44, x + 4, 2), WALNUT) + disc(x, -46, 5, BRASS[0]) for x in range(-a, a + 1, 46)]
    return standing([rect(-a, -18, 2 * a, 18, WALNUT[2]), *parts, *ends], 2 * a, 74, 20, taper=1)


def rose_window(seed, a=110):
    """All that is left of a wall."""
    rng, y = random.Random(seed), -176
    model = Model().add(
        folded(f"{-a},2 {-a},-190 -70,-250 0,-296 50,-262 64,-230 {a},-214 {a},2", ROSE_STONE, shade=0.08, light=0)
    )
    masonry(model, (-a + 16, a), (0, 100), seed, ramp=ROSE_STONE, size=(36, 17)).add(
        disc(0, y, 72, ROSE_STONE[0]), disc(0, y, 64, INK)
    )
    for k in range(10):
        petal = shape("0,-14 -15,-46 0,-62 15,-46", rng.choice(STAINS), 6)
        model.add(placed(petal, 0, y, 36 * k))
    model.add(disc(0, y, 11, LAMP[0])).shadow([(x, 0, z) for x in (-a, a) for z in (0, 230)])
    return stands(model, (2 * a, 24), True, (("stained_light", -0.9, -1.9),))


def stained_light():
    petals = (placed(shape("0,-26 -28,-86 0,-116 28,-86", STAINS[k % 5], 10), turn=36 * k) for k in range(10))
    return lies(
        group([*petals, disc(0, 0, 20, LAMP[0])], opacity=0.3, transform="skewX(-28) scale(1.15 .7)"),
        260,
        LIGHT,
        light=(0, 190, 130),
    )


def fallen_pipe(long, wide):
    return standing([placed(pipe(0, 0, long, wide), -long / 2, -wide / 2 + 2, 90)], long * 0.9, wide + 10, 22, taper=1)


def pipe_rank():
    pipes = [pipe(x, 22, 170 - abs(x + 20) * 1.1, 17) for x in range(-54, 55, 18)]
    return standing([*pipes, folded(box(-70, -28, 70, 2), WALNUT)], 140, 160, 22)


def music_stand(x=0):
    legs = line(f"{x - 14},2 {x},-14 {x + 14},2 {x},-14 {x},-60", GUN[2], 3)
    return legs + paper(
        box(x - 20, -86, x + 20, -56), BONE, over="".join(rect(x - 15, y, 30, 1.4, INK) for y in (-79, -72, -65))
    )


def triangle():
    """Its player is still counting his rest."""
    steel = line("46,-118 46,-104", BONE[1], 1.6) + line("42,-72 28,-72 46,-104 64,-72 50,-72", GUN[0], 3.4)
    gallows = line("76,2 76,-120 44,-120", GUN[2], 3)
    page = line("-30,2 -30,-60", GUN[2], 3) + lettered(["REST", "4 000 000", "BARS"], -30, -56, 12)
    return moving(standing([page, gallows], 130, 120), 3, swings(steel, (46, -118), 6))


def metronome():
    case = folded("-56,2 -18,-176 18,-176 56,2", WALNUT, light=0.06) + shape("-28,-44 -10,-160 10,-160 28,-44", BONE[1])
    arm = line("0,-40 0,-184", GUN[2], 5) + paper("-13,-140 13,-140 8,-118 -8,-118", BRASS)
    return moving(standing([case], 108, 176, 32, taper=0.3), 2.4, swings(arm, (0, -40), 24))


def kettledrums():
    drum = (
        lambda x, r: line(f"{x - r * 0.6},2 {x},-30 {x + r * 0.6},2", GUN[2], 4)
        + folded(f"{x - r},-56,0 {x + r},-56,0 {x + r * 0.8},-10,26 {x - r * 0.8},-10,26", BRASS, light=0)
        + disc(x, -56, r, BRASS[2], 12)
        + disc(x, -57, r - 3, BONE[0], 10)
    )
    return standing([drum(-38, 40), drum(42, 34)], 150, 68, 26)


def harp():
    strings = "".join(
        line(f"{x},{-150 + (x + 30) * 0.3:.0f} {x},{-14 - (x + 30) * 1.3:.0f}", BONE[0], 1.2) for x in range(-22, 44, 8)
    )
    frame = stroke("M-32 0V-160Q0 -170 14 -140T52 -122L-26 -6", BRASS[1], 9, stroke_linejoin="round")
    return standing([strings, frame, folded(box(-46, -10, 0, 2), BRASS)], 70, 160, 14, cover=False)


def sheet_music(rng):
    return placed(
        rect(-10, -7, 20, 14, BONE[0]) + "".join(rect(-7, y, 14, 1, INK) for y in (-4, 0, 4)), turn=rng.uniform(-40, 40)
    )


def chandelier():
    """It came down with the roof."""
    tiers = "".join(
        ring(0, -up, a, BRASS[1], 5, a * 0.28)
        + "".join(
            rect(x - 2, -up - 20, 5, 18, BONE[0])
            + shape(f"{x},{6 - up} {x - 4},{16 - up} {x},{26 - up} {x + 4},{16 - up}", CYAN[0], 0)
            for x in range(-a, a + 1, 22)
        )
        for a, up in ((77, 24), (55, 58), (33, 90))
    )
    return standing(
        [placed(line("0,0 0,-140", BRASS[2], 7) + tiers, 0, 0, -12), line("-28,-136 -60,-60 -110,2", GUN[1], 3, 30)],
        150,
        140,
        26,
    )


def double_bass():
    body = folded(
        "-30,0,14 -36,-44,16 -18,-60,4 -28,-92,16 28,-92,16 18,-60,4 36,-44,16 30,0,14", dim(WALNUT, CLAY[0], 0.5)
    )
    neck = rect(-4, -152, 8, 110, INK) + disc(0, -156, 8, WALNUT[0]) + rect(-12, -36, 24, 4, BONE[1])
    return standing([placed(body + neck, 0, 0, 10)], 60, 160, 16)


def aisle_lamp():
    shade = disc(0, -124, 34, PLUM[0], opacity=0.18) + paper(
        "-20,-110 -11,-138 11,-138 20,-110", dim(PLUM, LAMP[0], 0.45), r=3
    )
    return standing(
        [rect(-2.5, -112, 5, 112, BRASS[1]), paper("-14,2 0,-14 14,2", BRASS), shade],
        24,
        140,
        brings=(("glow_small", 0, 0),),
    )


def horn_case(opened):
    horn = ring(-6, -44, 13, BRASS[0], 5) + shape("2,-56 30,-70 30,-40", BRASS[1], 3)
    return [
        horn * (not opened),
        folded(box(-34, -32, 34, 2), TEAL, r=9),
        rect(-28, -32, 56, 7, INK) * opened,
        rect(-5, -22, 10, 9, BRASS[0]),
    ]


def stained(x, z, lit, trim):
    panes = (
        plate(x + u, x + u + 11, z + v, z + v + 13, STAINS[int(x + u + v) % 5], opacity=0.5 + 0.4 * lit)
        for u in (-12, 1)
        for v in (2, 17, 32)
    )
    return arch(x, z - 4, 38, 66, trim[1]) + arch(x, z, 28, 56, INK) + "".join(panes)


def boxes(*places):
    """From which the better sort listened."""
    drapes = lambda x: "".join(
        shape(f"{x + s * 52},-104 {x + s * 30},-128 {x},-134 {x + s * 40},-70 {x + s * 52},-44", PLUSH[1], 9)
        for s in (-1, 1)
    )
    return "".join(
        archway(x, 104, 134, HALLS.trim)
        + drapes(x)
        + plate(x - 56, x + 56, 0, 44, WALNUT[1])
        + plate(x - 58, x + 58, 40, 48, BRASS[1])
        for x in places
    )


HALLS = Manner(
    (ROSE_STONE, dim(ROSE_STONE, PLUM[2], 0.25)),
    dim(BONE, CLAY[1], 0.35),
    (dim(MOSS, CYAN[2], 0.35), dim(UMBER, PLUM[2], 0.4)),
    window=stained,
    tops=(pitched, domed, gabled),
)
BILLS = "TONIGHT/THE SAME AGAIN", "COUGHING/IN THE INTERVAL"

THINGS = {
    "fallen_chandelier": chandelier(),
    "double_bass": double_bass(),
    "aisle_lamp": aisle_lamp(),
    "thrown_roses": sprouts(
        placed(
            spears(random.Random(1), 5, 4, 30, MOSS, 1.6, 0.4, lambda x, y, k: disc(x, y, 4.6, PLUM[k % 2])),
            -10,
            -4,
            70,
        ),
        40,
        16,
    ),
    **ward(
        "concert",
        HALLS,
        boxes(-88, 88),
        *(boxes(-100) + fascia(bill, 74, 56, BONE, PLUM[2], 13) for bill in BILLS),
        narrow=boxes(0),
    ),
    "great_organ": organ(),
    **several("choir_stalls", [stalls(4), stalls(2)]),
    **several("rose_window", [rose_window(1), rose_window(2)]),
    "stained_light": stained_light(),
    **several("fallen_pipe", [fallen_pipe(250, 46), fallen_pipe(160, 34)]),
    "pipe_rank": pipe_rank(),
    "music_stands": standing([music_stand(-28), music_stand(26)], 96, 86),
    "lone_triangle": triangle(),
    "great_metronome": metronome(),
    "kettledrums": kettledrums(),
    "concert_harp": harp(),
    **several("sheet_music", [lies(scatter(seed, 3, 50, sheet_music), 90) for seed in (1, 2)]),
    "sign_latecomers": notice("LATECOMERS WAIT", "FOR THE INTERVAL"),
    "horn_case": searched(horn_case),
}
