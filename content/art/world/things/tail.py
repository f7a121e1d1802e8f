"""The tail of the Patience, what has fallen out of its sick bay, and the birches that it came down in."""
import random

from kit.palette import INK, dim, mix, ramps
from kit.shapes import disc, group, join, rect, shape
from kit.solid import Model, along, block
from kit.stencil import stencil
from world.joinery import folded, lettered, line, notice, paper, placed, slack, standing
from world.materials import TEAL, WOOD
from world.movement import Part, moving, spins, swaying
from world.parts import crown, envelope, halftone, limb, spears
from world.thing import Thing, house, several, stands
from world.things import wreck
from world.things.down import sheep
from world.things.mail import suitcase
from world.things.ship import earth, hull_sheet
from world.things.trees import ball, tree

BONE, SLATE, CYAN, PLUM, HIDE, GUN, UMBER, MOSS, PINE, STRAW, AMBER, HEATHER, WATER, SAND, ASH, LAMP, SKIN = ramps(
    "bone slate cyan plum hide gun umber moss pine straw amber heather water sand ash lamp skin"
)
GOLD = dim(STRAW, LAMP[1], 0.3)
RUBBER = dim(LAMP, AMBER[1], 0.35)  # of all that inflates
LINEN = dim(WATER, BONE[1], 0.35)


def gold_birch(seed, high, ramp):
    rng, lean = random.Random(seed), random.Random(seed).uniform(-16, 16)
    model = Model().add(limb([(0, 3), (lean * 0.3, -high * 0.4), (lean, -high * 0.9)], (17, 12, 5), BONE))
    for k, t in enumerate((0.06, 0.14, 0.22, 0.31, 0.4)):
        model.add(placed(shape("-7,0 3,-2 -7,4", INK, 0), lean * t * 0.7, -high * t, flip=k % 2))
    for x, y, a, shade in (
        (-26, 0.78, 32, 0.35),
        (30, 0.6, 34, 0.25),
        (0, 0.9, 30, 0),
        (-30, 0.56, 30, 0.1),
        (14, 0.73, 36, 0),
    ):
        model.add(crown(rng, lean * y + x + rng.uniform(-6, 6), -high * y, a, a * 0.95, dim(ramp, ramp[2], shade), 8))
    return swaying(tree(ball(model, lean, high * 0.55, 56, 60), high, 16), 1.6, 4)


def splinted_birch():
    """The tail clipped it, and Sano does not leave a patient."""
    thing = gold_birch(7, 240, GOLD)
    turns = "".join(
        shape(f"-15,{-y} 16,{-y - 5} 16,{-y - 14} -15,{-y - 9}", BONE[k % 2], 1) for k, y in enumerate(range(38, 90, 9))
    )
    crutch = line("58,2 22,-104", WOOD[0], 6) + line("8,-104 36,-112", WOOD[1], 7)
    chart = line("-15,-52 -26,-40", INK, 1.4) + lettered(["REST"], -34, -20, 12)
    thing.svg += rect(-19, -108, 6, 86, WOOD[1]) + rect(14, -108, 6, 86, WOOD[0]) + turns + crutch + chart
    thing.movement = None
    return thing


def plumes(seed):
    rng = random.Random(seed)
    plume = lambda x, y, k: shape(
        join([(x - 2, y + 12), (x - 1, y - 8), (x + 12, y - 16), (x + 4, y + 4)]), dim(SAND, STRAW[2], 0.3)[k % 2], 3
    ) * (k % 3 == 0)
    back = placed(spears(rng, 12, 96, 92, dim(STRAW, PINE[2], 0.4), 2.6, 0.14, plume), 6, -14)
    return Thing(back + spears(rng, 13, 104, 80, dim(STRAW, MOSS[1], 0.25), 2.8, 0.18, plume), wide=1.2, high=1.1)


def bell(x, y, size):
    cone = hull_sheet(
        "0,-34 -30,-38 -96,-62 -96,62 -30,38 0,34",
        GUN[1],
        [("-99,10 9,8 9,70 -99,70", GUN[2], 0), ("-99,-70 9,-40 9,-22 -99,-40", GUN[0], 0)],
    )
    return placed(cone + disc(-96, 0, 20, GUN[2], 62) + disc(-98, 0, 14, INK, 52), x, y, 0, size)


def tail_hull():
    stripe = lambda y, thick, tone: (
        f"-420,{y - 40} -120,{y} 420,{y} 420,{y + thick} -120,{y + thick} -420,{y + thick - 40}",
        tone,
        0,
    )
    tones = [
        stripe(-290, 80, BONE[0]),
        stripe(-160, 32, CYAN[2]),
        stripe(-160, 7, CYAN[1]),
        stripe(-84, 140, BONE[2]),
        stripe(-48, 110, GUN[2]),
    ]
    tones += [
        (f"{x},-300 {x + 4},-300 {x + 12},-130 {x + 4},40 {x},40 {x + 8},-130", mix(BONE[2], GUN[2], 0.4), 0)
        for x in (-250, -86, 76)
    ]
    tones += [
        ("-420,-300 -330,-300 -322,-140 -334,20 -420,20", GUN[1], 0),
        ("420,-290 250,-290 270,-230 206,-200 266,-170 230,-120 280,-80 236,-30 420,0", ASH[1], 0),
    ]
    marks = placed(halftone(170, 150, ASH[1], 0.15, 13), 290, -130) + stencil(
        "SICK BAY", 0, -176, 20, SLATE[1], "middle"
    )
    marks += rect(-188, -208, 44, 14, CYAN[2]) + rect(-173, -223, 14, 44, CYAN[2])
    marks += "".join(
        rect(x, -114, 24, 18, INK, rx=5) + rect(x + 3, -111, 9, 12, LAMP[1], rx=2) for x in (-216, -172, -128, 106, 150)
    )
    outline = "-300,6 -372,-70 -380,-226 -150,-262 290,-266 268,-230 304,-196 276,-160 310,-120 280,-84 306,-40 284,6"
    return hull_sheet(outline, BONE[1], tones, 2.6, 1.5, marks)


def ward():
    """Where the hull has broken off one looks into the ward, whose lamp is still on."""
    inside = shape("260,-258 430,-240 440,-10 260,0", INK, 0) + shape(
        "340,-210 372,-210 430,-14 290,-14", LAMP[1], 0, opacity=0.3
    )
    lamp = (
        rect(354, -246, 3, 26, GUN[1])
        + shape("332,-206 344,-224 368,-224 380,-206", BONE[0], 2)
        + rect(338, -207, 36, 5, LAMP[0])
    )
    curtain = "".join(rect(300 + k * 9, -190, 9, 150 + k % 2 * 5, LINEN[k % 2 + 1]) for k in range(4))
    ribs = "".join(
        group(wreck.frame(0), transform=f"translate({x} -126) scale(-1.7 {s})") for x, s in ((420, 2.05), (460, 1.9))
    )
    return inside + lamp + curtain + rect(280, -18, 170, 12, GUN[1]) + ribs


def tail():
    fin = hull_sheet(
        "-60,-250 -250,-500 -390,-512 -350,-220",
        BONE[1],
        [
            ("-420,-520 -352,-520 -310,-200 -420,-200", BONE[2], 0),
            ("-420,-470 -200,-462 -200,-432 -420,-440", CYAN[2], 0),
            ("-40,-250 -240,-520 -262,-520 -90,-250", BONE[0], 0),
        ],
        2.6,
        3,
        envelope(-250, -342, 92, CYAN[2], BONE[1]) + stencil("07", -300, -402, 22, SLATE[1], "middle"),
    )
    body = Model().add(bell(-366, -186, 0.85), bell(-340, -74, 1.05), ward(), tail_hull())
    body.add(
        rect(-38, -126, 76, 126, GUN[2], rx=9),
        rect(-27, -115, 54, 115, INK),
        earth(11, -470, -70, 50, 18),
        earth(12, 70, 480, 26, 12),
    )
    body.add(shape("-36,-4 36,-4 48,26 -48,26", GUN[1], 1), rect(-48, 24, 96, 5, GUN[2]))
    body.shadow([(x, y, z) for x in (-440, 440) for y in (0, 300) for z in (0, 260)])
    plane = hull_sheet(
        "-190,-246 -380,-238 -470,-268 -330,-276", BONE[0], [("-480,-250 -180,-252 -180,-230 -480,-230", BONE[2], 0)]
    )
    hatch = Model().add(
        rect(-27, -115, 54, 115, BONE[1], rx=5),
        disc(0, -84, 15, GUN[2]),
        disc(0, -84, 11, LAMP[1]),
        rect(12, -54, 9, 16, CYAN[2]),
    )
    return house(body, Model().add(fin, plane), hatch, 900, 150, 510, (("glow", 4, -0.5), ("SMOKE_COLUMN", -4.7, 1.6)))


def hospital_bed(blanket):
    model = Model(width=1.2)
    for x, high in (-70, 74), (70, 56):
        model.add(line(f"{x},-4 {x},{-high} {x},{-high - 22} {x},-26", GUN[0], 5), disc(x, -4, 6, GUN[2]))
    model.solid(block((-68, 68), (0, 48), (26, 40), 4), BONE).solid(block((-26, 66), (-2, 48), (22, 43), 4), blanket)
    return stands(model.solid(block((-62, -32), (8, 40), (40, 48), 6), BONE, cast=False), (144, 26), True)


def operating_table():
    """The patient is a shepherd. He holds out a hand for the next sleeve, and his sheep is waiting below."""
    model = (
        Model().solid(block((-16, 16), (10, 34), (0, 44), 4), GUN).solid(block((-64, 64), (0, 50), (44, 52), 3), GUN)
    )
    crook = line("76,0 60,-108 66,-124 80,-124 84,-110", WOOD[0], 5, 8)
    boots = "".join(folded(f"{x},-62 {x},-88 {x + 11},-90 {x + 13},-62", UMBER, r=3) for x in (48, 57))
    pillow = folded("-66,-62 -62,-78 -30,-78 -28,-62", BONE, r=6)
    head = disc(-46, -82, 10, SKIN[1], 9) + shape("-47,-89 -44,-95 -40,-89", SKIN[1], 1) + rect(-45, -87, 4, 1.4, INK)
    head += shape("-57,-84 -54,-91 -49,-92 -52,-73 -57,-77", BONE[0], 2)
    beard = shape("-39,-90 -34,-91 -25,-84 -27,-74 -38,-73", GUN[0], 3)
    arm = line("-20,-76 -34,-100 -52,-112", dim(HIDE, SAND[0], 0.3)[0], 8, 5) + disc(-55, -114, 4.6, SKIN[1])
    arm += line("-57,-116 -63,-117", SKIN[1], 2.6) + line("-56,-112 -61,-110", SKIN[0], 2.6)
    blanket = folded("-30,-60 -26,-82 0,-90 40,-82 54,-74 56,-60", LINEN, r=8) + rect(8, -88, 9, 28, BONE[0])
    hat = shape("10,-88 44,-82 44,-78 8,-84", STRAW[1], 2) + shape("18,-86 22,-98 36,-95 37,-82", STRAW[0], 3)
    model.add(crook, boots, pillow, head, beard, arm, blanket, hat, placed(sheep(1, False).svg, -34, 8, scale=0.8))
    return stands(model, (128, 26), True)


def drip_stand():
    bag = folded("6,-122 26,-122 26,-92 16,-86 6,-92", BONE, ("0,-106 30,-106 30,-80 0,-80", WATER[0]), r=3)
    return standing(
        [
            line("-16,0 0,-10 16,0", GUN[1], 3),
            line("0,-10 0,-130 16,-130 16,-122", GUN[0], 3),
            bag,
            slack((16, -86), (34, -40), 24, BONE[1]),
        ],
        26,
        130,
    )


def ward_screen():
    leaves = [
        folded(
            f"{x},{-14 - k % 2 * 8} {x},{-112 - k % 2 * 8} {x + 44},{-120 + k % 2 * 8} {x + 44},{-22 + k % 2 * 8}",
            dim(LINEN, LINEN[2], k % 2 * 0.5),
            light=0.06,
            shade=0.1,
        )
        for k, x in enumerate((-66, -22, 22))
    ]
    return standing(
        [*leaves, *(rect(x - 1.5, -122, 3, 122, GUN[0]) for x in (-66, -22, 22, 66))], 132, 120, 14, taper=1
    )


def air_bottles():
    bottle = lambda x, y, turn: placed(
        folded("-12,0 -12,-62 0,-76 12,-62 12,0", TEAL, ("-14,-80 14,-80 14,-56 -14,-56", BONE[0]), r=6, shade=0.35)
        + rect(-4, -84, 8, 9, LAMP[2]),
        x,
        y,
        turn,
    )
    return standing([bottle(-16, -6, 0), bottle(10, -2, 4), bottle(60, -6, -86)], 76, 80, 18)


def landing_leg():
    tyre = (
        lambda x, y: disc(x, y, 44, INK)
        + disc(x + 3, y - 2, 40, ASH[1])
        + disc(x + 3, y - 2, 21, BONE[2])
        + disc(x + 3, y - 2, 8, GUN[2])
    )
    strut = (
        limb([(-30, 4), (6, -96)], (34, 30), GUN)
        + limb([(6, -96), (26, -156)], (16, 16), BONE)
        + line("-70,0 2,-84", GUN[2], 8)
    )
    spokes = line("-18,0 18,0", GUN[2], 4) + line("0,-18 0,18", GUN[2], 4)
    thing = standing([tyre(14, -176), strut, tyre(34, -160), earth(3, -96, 30, 20, 6)], 110, 200, 22, taper=0.5)
    return moving(thing, 7, spins(placed(spokes, 37, -162), (37, -162), 1))


def escape_slide():
    """It opened as it should, and the ducks have found out what it is for."""
    run = paper(
        "-120,-132 -84,-140 30,-36 130,-18 130,6 10,-2 -120,-100",
        RUBBER,
        ("-130,-112 14,-16 140,-6 140,20 -130,20", RUBBER[2]),
        r=16,
    )
    frame = hull_sheet(
        "-170,4 -164,-190 -96,-196 -92,4",
        BONE[1],
        [("-152,-172 -106,-176 -106,-108 -152,-106", INK, 6), ("-180,-70 -80,-70 -80,-50 -180,-50", CYAN[2], 0)],
    )
    duck = (
        shape("-13,0 -15,-9 -11,-12 -12,-22 -4,-24 -2,-12 10,-12 19,-17 15,-3 8,2", BONE[0], 2.5)
        + shape("-12,-21 -20,-18 -12,-16", LAMP[2], 0)
        + disc(-8, -20, 1.1, INK)
    )
    thing = standing([frame, run, placed(duck, -126, -110, flip=True), earth(2, -190, -70, 16, 6)], 280, 130, 26)
    ride = Part(
        [placed(duck, -84, -138, 30, flip=True)],
        move=[(0, 0, 0), (0.5, 0, 0), (0.7, 112, 100), (0.85, 196, 118), (0.99, 206, 118), (1, 0, 0)],
    )
    return moving(thing, 4, ride)


def baggage_bay():
    """Haas has put up curtains, and arranges the suitcases by height."""
    model = Model().solid(along([(-170, 40), (-170, 170), (170, 170), (170, 40), (130, 0), (-130, 0)], (0, 130)), BONE)
    model.front(CYAN[2], (-170, 170), (146, 160)).word("HOLD 2", 0, 148, 10, BONE[0]).front(
        UMBER[2], (-128, 128), (10, 138)
    )
    model.add(disc(0, -84, 120, LAMP[1], 52, opacity=0.22), rect(-128, -78, 170, 5, GUN[1]))
    tones = HIDE, TEAL, HEATHER, STRAW, SLATE, HIDE
    model.add(*(placed(suitcase(24, 22 + k * 4, ramp).svg, -98 + k * 25, -80) for k, ramp in enumerate(tones)))
    model.solid(block((-112, 20), (0, 20), (10, 34), 4), HEATHER, cast=False).front(BONE[0], (-108, -78), (34, 44), r=4)
    model.add(rect(78, -70, 3, 60, LAMP[2]), shape("62,-68 70,-96 90,-96 98,-68", LAMP[0], 2))
    for side in -1, 1:
        model.add(
            placed(
                folded("92,-138 130,-138 130,-12 114,-12 120,-62", dim(PLUM, BONE[2], 0.5), r=4, light=0), flip=side < 0
            )
        )
    return stands(model, (320, 66), True, (("glow", 0, -0.4),))


THINGS = {
    **several(
        "gold_birch",
        [
            gold_birch(1, 260, GOLD),
            gold_birch(2, 215, dim(GOLD, MOSS[0], 0.35)),
            gold_birch(3, 240, dim(GOLD, AMBER[1], 0.3)),
        ],
    ),
    "splinted_birch": splinted_birch(),
    **several("plumes", [plumes(1), plumes(2)]),
    "ship_tail": tail(),
    **several("hospital_bed", [hospital_bed(LINEN), hospital_bed(TEAL)]),
    "operating_table": operating_table(),
    "drip_stand": drip_stand(),
    "ward_screen": ward_screen(),
    "air_bottles": air_bottles(),
    "landing_leg": landing_leg(),
    "escape_slide": escape_slide(),
    "baggage_bay": baggage_bay(),
    "sign_visitors": notice("VISITING HOURS", "2 TO 4"),
}
