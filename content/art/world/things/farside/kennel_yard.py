"""Kennel Yard: where the Lantern's pods come down, and what the Fetchers have made of it."""
import math
import random

from kit.palette import INK, dim, mix, ramps
from kit.shapes import box, disc, group, join, rect, shape
from kit.stencil import stencil
from world.fittings import signboard
from world.joinery import folded, lettered, line, paper, placed, searched, slack, standing
from world.materials import BARK, TEAL, WOOD
from world.movement import drifts, flickers, moving
from world.parts import blot, halftone, scatter, spears
from world.thing import LIGHT, PATCH, lies, several, sprouts, stands
from world.things.farside.common import IRON, sash
from world.things.stones import boulder
from world.things.trees import broad
from world.things.undergrowth import bush

BONE, SLATE, PLUM, HIDE, GUN, UMBER, ROCK, MOSS = ramps("bone slate plum hide gun umber rock moss")
PINE, STRAW, AMBER, HEATHER, WATER, ASH, FOG, LAMP = ramps("pine straw amber heather water ash fog lamp")
BLUE_LAMP = "#7FB2D6"
LEATHERS = HIDE, dim(UMBER, PLUM[1], 0.2), dim(SLATE, WATER[1], 0.4)
CINDER = dim(ASH, ROCK[1], 0.3)


def trunk(a, high, leather, lit=True):
    """A pod, standing on 0,0: a cabin trunk whose foot has been burnt on the way down."""
    unit = a / 50
    straps = "".join(
        rect(-a, -high * t, 2 * a, 11 * unit, UMBER[2])
        + rect(-8 * unit, -high * t - 3 * unit, 16 * unit, 17 * unit, GUN[0], rx=2)
        for t in (0.3, 0.8)
    )
    corners = "".join(
        shape(f"{s * a},{-high} {s * (a - 22 * unit)},{-high} {s * a},{22 * unit - high}", GUN[0], 0) for s in (-1, 1)
    )
    tongues = [(a - k * a / 4, -high * (0.1 + k % 2 * 0.14)) for k in range(9)]
    burn = shape(join([(-a, 4), (a, 4), *tongues]), ASH[2], 2, opacity=0.75)
    eye = rect(-24 * unit, -high * 0.58, 48 * unit, 13 * unit, INK, rx=6 * unit) + rect(
        -19 * unit, -high * 0.58 + 3 * unit, 38 * unit, 7 * unit, BLUE_LAMP if lit else GUN[2], rx=3 * unit
    )
    seam = rect(-unit, -high, 2 * unit, high, leather[2])
    return folded(
        box(-a, -high, a, 0), leather, r=9 * unit, light=0.08, shade=0.18, over=seam + straps + corners + burn + eye
    )


def thrown_up(a, seed):
    """The earth round something that has come down hard."""
    rng = random.Random(seed)
    crest = [(a * (k / 4 - 1), -rng.uniform(0.06, 0.2) * a * (0 < k < 8)) for k in range(9)]
    return folded(join([*crest, (a * 0.6, a * 0.14), (-a * 0.5, a * 0.15)]), CINDER, r=3, light=0.45, shade=0.12)


def driven_in(svg, tilt, sunk, a, seed):
    clip = f'<clipPath id="in{seed}">{rect(-900, -900, 1800, 902)}</clipPath>'
    return [clip, group(placed(svg, 0, sunk, tilt), clip_path=f"url(#in{seed})"), thrown_up(a, seed)]


def stuck_pod(kind, tilt, lit):
    parts = driven_in(trunk(50, 176, LEATHERS[kind], lit), tilt, 18, 80, kind * 50 + tilt + 30)
    return standing(parts, 112, 160, 34, brings=(("pod_glow", 0, -0.3),) * lit)


def great_trunk():
    """It brought the first litter, and has been round several worlds."""
    stickers = [
        placed(lettered(lines, 0, 0, 17, ramp, INK), x, y, turn)
        for lines, x, y, turn, ramp in (
            (["NOT WANTED", "ON VOYAGE"], -86, -104, -6, BONE),
            (["FRAGILE"], 84, -372, 8, AMBER),
            (["THIS WAY UP"], 96, -196, 184, dim(TEAL, BONE[0], 0.4)),
            (["LIVE ANIMALS"], -70, -290, 4, STRAW),
        )
    ]
    handle = line("-70,-420 -64,-470 64,-470 70,-420", UMBER[1], 20, 26)
    pod = handle + trunk(190, 430, HIDE) + "".join(stickers)
    thing = standing(
        driven_in(pod, 11, 34, 270, 9), 420, 420, 80, brings=(("pod_glow", -1, -0.6), ("pod_glow", 1.2, -0.6))
    )
    eye = lambda share: placed(rect(-72, -238, 144, 27, mix(BLUE_LAMP, INK, share), rx=11), 0, 34, 11)
    return moving(thing, 4, flickers([eye(share) for share in (0, 0, 0.2, 0.45, 0.2, 0)]))


def pod_kennel(kind, name):
    leather = LEATHERS[kind]
    straps = "".join(rect(x, -90, 11, 90, UMBER[2]) for x in (-68, 57))
    lid = line("-98,-84 0,-134 98,-84", leather[2], 15) + line("-98,-89 0,-139 98,-89", leather[0], 7)
    door = shape("-32,0 -32,-72,28 32,-72,28 32,0", INK) + (
        disc(-9, -34, 3.6, BLUE_LAMP) + disc(8, -34, 3.6, BLUE_LAMP)
    ) * (kind != 1)
    bowl = shape("50,12 54,-2 82,-2 86,12", GUN[0], 2) + "".join(rect(x, -10, 7, 9, AMBER[0]) for x in (58, 69))
    body = folded("-84,0 -84,-88 0,-130 84,-88 84,0", leather, over=straps, light=0)
    return standing([body, door, lid, lettered([name], 0, -80, 16), bowl], 168, 134, 40, taper=0.3)


def pod_half(kind):
    leather = LEATHERS[kind]
    buttons = "".join(disc(x, y, 2.2, PLUM[2]) for x in range(-60, 70, 20) for y in (-54, -44))
    lining = paper(box(-78, -64, 78, -30), dim(PLUM, ASH[1], 0.45), over=buttons, r=6)
    straps = "".join(rect(x, -40, 11, 40, UMBER[2]) + rect(x - 2, -40, 15, 13, GUN[0]) for x in (-48, 38))
    return standing(
        [folded(box(-84, -70, 84, -20), leather, r=8), lining, folded(box(-84, -38, 84, 0), leather, over=straps, r=7)],
        168,
        66,
        30,
    )


def lost_luggage(a=170):
    """Everything that is brought gets a label, and whoever brings it a kind word."""
    rng = random.Random(3)

    def case(x, y):
        return folded(box(x, y - rng.uniform(18, 30), x + 28, y), rng.choice((*LEATHERS, TEAL, STRAW)), r=3) + rect(
            x + 16, y - 13, 7, 9, BONE[0]
        )

    shelves = [rect(-146, y, 196, 4, WOOD[0]) + "".join(case(x, y) for x in range(-142, 20, 32)) for y in (-96, -58)]
    ribs = "".join(rect(x, -220, 3, 230, FOG[2]) for x in range(-a - 20, a + 20, 15))
    wall = folded(box(-a, -156, a, 0), dim(TEAL, FOG[1], 0.4), shade=0.04, light=0)
    roof = paper(f"{-a - 22},-146 {-a - 6},-214,20 {a + 6},-214,20 {a + 22},-146", FOG, over=ribs)
    hatch = rect(-150, -134, 204, 84, mix(LAMP[2], INK, 0.45))
    counter = folded(box(-160, -54, 64, -42), WOOD) + shape("20,-54 24,-66 36,-66 40,-54", LAMP[1], 4)
    parts = [wall, hatch, *shelves, counter, sash(112, -66, True), roof, lettered(["LOST LUGGAGE"], 0, -156, 19, BONE)]
    return standing([*parts, lettered(["GOOD DOG"], -48, -12, 15)], 2 * a, 210, 50, brings=(("glow", -0.5, -0.4),))


def carousel():
    """One bag is left, and has been going round for thirty-one years."""
    slats = "".join(
        line(join([(math.cos(t) * 104, math.sin(t) * 26 - 46), (math.cos(t) * 160, math.sin(t) * 46 - 46)]), INK, 1.6)
        for t in (k * math.tau / 28 for k in range(28))
    )
    belt = (
        disc(0, -30, 166, GUN[2], 50)
        + rect(-166, -46, 332, 16, GUN[1])
        + disc(0, -46, 166, GUN[0], 50)
        + disc(0, -46, 160, IRON[2], 46)
    )
    bag = folded(box(-17, -72, 17, -46), dim(STRAW, AMBER[0], 0.5), r=3) + line(
        "-6,-72 -6,-78 6,-78 6,-72", UMBER[2], 2.4
    )
    thing = standing(
        [belt, slats, disc(0, -48, 104, GUN[1], 26), stencil("1", 0, -40, 18, BONE[0], "middle")],
        320,
        70,
        76,
        cover=False,
    )
    return moving(thing, 9, drifts(bag, 132, 36))


def sticks():
    """Nobody threw them."""

    def pole(x, y, turn):
        arm = rect(96, -24, 7, 48, WOOD[2]) + "".join(disc(106, v, 4, BONE[0]) for v in (-20, -8, 8, 20))
        bites = "".join(disc(u, v, 2, UMBER[2]) for u in (-14, -4, 6, 16) for v in (-3, 3))
        return placed(folded(box(-130, -8, 130, 8), WOOD, shade=0, light=0.35, r=4) + arm + bites, x, y, turn)

    signal = placed(
        rect(-110, -4, 200, 8, BONE[1]) + disc(100, 0, 20, BONE[0]) + stencil("STOP", 100, 4, 8, INK, "middle"),
        -10,
        -62,
        -14,
    )
    return standing([pole(0, -10, 2), pole(-8, -26, 183), pole(10, -42, -5), signal], 250, 76, 28)


def buried(svg):
    """It is being kept for later."""
    return standing([*driven_in(svg, -20, 26, 66, len(svg) % 97 + 20)], 96, 84, 24)


def bathtub():
    feet = "".join(line(f"30,{y} 46,{y + 4}", LAMP[2], 6) for y in (-44, -96))
    return (
        feet
        + folded("-26,0 -26,-126 10,-126,16 32,-96,20 32,0", BONE, light=0)
        + rect(-32, -130, 9, 130, BONE[0], rx=4)
    )


def post_box():
    return (
        folded("-24,0 -24,-104,14 24,-104,14 24,0", TEAL) + rect(-28, -92, 56, 7, TEAL[0]) + rect(-14, -76, 28, 6, INK)
    )


def favourite_lamp():
    """Every one of them has stopped here."""
    head = disc(34, -196, 28, LAMP[1], opacity=0.16) + shape("16,-204 52,-204 44,-190 24,-190", LAMP[0], 2)
    polished = rect(-6, -52, 12, 46, BONE[0], opacity=0.8)
    return standing(
        [line("0,0 -4,-70 4,-190 34,-208", IRON[1], 10, 20), polished, head], 24, 206, 14, brings=(("glow", 0.3, -0.1),)
    )


def mesh(torn):
    wires = "".join(
        line(f"{x},0 {x + 70 * s},-70", GUN[0], 1, opacity=0.7) for s in (-1, 1) for x in range(-160, 170, 14)
    )
    outline = "-88,0 -88,-70 88,-70 88,0" + (" 34,0 22,-42,16 -20,-46,16 -34,0" if torn else "")
    net = f'<clipPath id="net{torn}">{shape(outline, INK)}</clipPath>' + group(wires, clip_path=f"url(#net{torn})")
    return standing(
        [
            net,
            *(folded(box(x - 3, -78, x + 3, 0), GUN) for x in (-88, 88)),
            slack((-88, -72), (88, -72), 2, GUN[1], 2.4),
        ],
        180,
        76,
        0 if torn else 12,  # One gets through the hole.
        cover=False,
    )


def drogue():
    """The parachute of a pod, in the lining's colour."""
    gores = "".join(shape(f"-70,6 {x},-44 {x + 22},-44", BONE[1], 0, opacity=0.6) for x in range(-30, 110, 44))
    cloth = paper("-20,-30 30,-40,14 96,-26,14 110,8,12 60,26,14 -6,18", dim(PLUM, ASH[1], 0.45), over=gores)
    return lies(
        cloth + "".join(line(f"-110,8 {x},{y}", BONE[2], 1.2) for x, y in ((-20, -28), (-14, -6), (-6, 18))), 220
    )


def scorch(seed):
    rng = random.Random(seed)
    rays = [
        (math.cos(t) * r, math.sin(t) * r * 0.5)
        for k in range(26)
        for t, r in [(k * math.tau / 26, rng.uniform(170, 250) if k % 2 else 96)]
    ]
    return lies(shape(join(rays), INK, 2, opacity=0.3) + halftone(130, 64, INK, 0.4, opacity=0.3), 300, PATCH)


def paws(seed):
    def paw(x, y):
        return disc(x, y, 5, INK, 3.4) + "".join(disc(x - 8 + abs(v) * 0.5, y + v, 1.9, INK) for v in (-4, 0, 4))

    trail = "".join(paw(x, k % 2 * 12 + x * (0.25 if seed == 1 else -0.15)) for k, x in enumerate(range(-80, 81, 26)))
    return lies(group(trail, opacity=0.32), 170, small=True)


def bay_marks():
    lines = line("-150,60 -150,-60 150,-60 150,60", STRAW[0], 7, stroke_dasharray="70 9 34 14")
    return lies(group(lines + stencil("STAY", 0, 20, 40, STRAW[0], "middle"), opacity=0.45), 300)


def fireweed(seed):
    def spike(x, y, k):
        return shape(
            join([(x, y - 6), (x + 5, y + 16), (x, y + 24), (x - 5, y + 16)]), dim(HEATHER, PLUM[0], 0.3)[k % 2], 2
        )

    return sprouts(spears(random.Random(seed), 8, 40, 62, dim(MOSS, PINE[1], 0.4), 2, 0.25, spike), 50, 62)


def slag_bit(rng):
    return shape(blot(rng, rng.uniform(4, 9), 3, 5), rng.choice((WATER[0], WATER[1], BLUE_LAMP)), 0, opacity=0.7)


def chewed_case(opened):
    """A Fetcher that has run down, with its legs in the air."""
    legs = "".join(line(f"{x},-34 {x + 6},-52 {x - 3},-66", GUN[k % 2], 4) for k, x in enumerate((-24, -14, 14, 24)))
    works = rect(-26, -30, 52, 22, INK) if opened else rect(-34, -22, 68, 6, TEAL[0])
    return [
        legs,
        folded(box(-34, -38, 34, 0), HIDE, r=5),
        works,
        folded(box(-58, -22, -32, 0), GUN, r=4),
        disc(-48, -10, 3, GUN[2]),
    ]


THINGS = {
    "great_trunk": great_trunk(),
    **several(
        "stuck_pod",
        [
            stuck_pod(0, 14, True),
            stuck_pod(1, -10, False),
            stuck_pod(2, 24, False),
            stuck_pod(0, -22, False),
            stuck_pod(2, -6, False),
        ],
    ),
    **several("pod_kennel", [pod_kennel(0, "REX"), pod_kennel(1, "DUKE"), pod_kennel(2, "BISCUIT")]),
    **several("pod_half", [pod_half(0), pod_half(2)]),
    "pod_glow": lies(halftone(150, 84, BLUE_LAMP, 0.4, opacity=0.16), 300, LIGHT, light=(60, 190, 170)),
    "lost_luggage": lost_luggage(),
    "last_carousel": carousel(),
    "fetched_sticks": sticks(),
    **several("buried_prize", [buried(bathtub()), buried(post_box())]),
    "favourite_lamp": favourite_lamp(),
    **several("run_mesh", [mesh(False), mesh(True)]),
    "pod_drogue": drogue(),
    **several("pod_scorch", [scorch(1), scorch(2)]),
    **several("paw_prints", [paws(1), paws(2)]),
    "stay_marks": bay_marks(),
    **several("yard_fireweed", [fireweed(1), fireweed(2)]),
    **several("yard_buddleia", [bush(k, a, dim(PINE, FOG[1], 0.3), HEATHER[0]) for k, a in ((31, 50), (32, 38))]),
    **several("yard_sallow", [broad(k, high, dim(FOG, PINE[0], 0.5), BARK) for k, high in ((31, 230), (32, 190))]),
    **several(
        "clinker_lump", [boulder(k, w, w * 0.6, CINDER, dim(WATER, ASH[1], 0.3)) for k, w in ((41, 100), (42, 56))]
    ),
    **several("fused_sand", [lies(scatter(k, 9, 50, slag_bit), 90, small=True) for k in (1, 2)]),
    "run_down_fetcher": searched(chewed_case, 76),
    "sign_luggage": stands(signboard("BEWARE OF/THE LUGGAGE", STRAW[0])),
    "sign_throwing": stands(signboard("DO NOT/THROW ANYTHING", STRAW[0])),
}
