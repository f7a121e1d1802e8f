"""Fog Harbour: when the sea left, the fog came in, and the harbour has carried on with that."""
import random

from kit.palette import INK, dim, ramps
from kit.shapes import disc, group, rect, shape
from kit.solid import Model
from kit.stencil import stencil
from world.fittings import bulk, cutout, plaque, signboard
from world.joinery import folded, line, placed, ring, standing, tank
from world.materials import TEAL, WOOD
from world.movement import swaying
from world.parts import lobes, post
from world.thing import Thing, lies, several, stands

BONE, SLATE, RUST, GUN, UMBER, AMBER, LAMP, FOG, SNOW, CLAY = ramps(
    "bone slate rust gun umber amber lamp fog snow clay"
)
VAPOUR, SAIL = dim(FOG, SNOW[0], 0.5), dim(CLAY, RUST[2], 0.35)


def billow(seed, a, x=0, y=0):
    rng = random.Random(seed)
    return "".join(
        shape(lobes(rng, x + u * a, y - v * a, a * s, a * s * 0.32, 9, 0.1), VAPOUR[k], 8, opacity=0.85)
        for u, v, s, k in ((-0.2, 0.16, 0.8, 1), (0.15, 0.04, 0.9, 0))
    )


def smack(name, paint):
    """She draws four feet of fog."""
    model = Model().add(
        line("-10,-40 -10,-250", WOOD[1], 6),
        cutout("-4,-240 86,-206 110,-74 -4,-70", SAIL, light="40,-260 120,-260 120,-60 60,-60"),
        cutout("-16,-226 -16,-70 -128,-66", BONE),
    )
    model.add(cutout("-150,-70 -100,-56 130,-56 116,0 -112,0", paint, "-160,-18 160,-18 160,4 -160,4")).word(
        name, 30, 30, 12, BONE[0]
    )
    return swaying(Thing("".join(model.out) + billow(1, 170, 0, 44), wide=3.2, high=2.8), 1.6)


def horn_house():
    model = Model().add(
        tank(0, 0, 74, 90, BONE),
        tank(0, -100, 64, 60, RUST),
        tank(0, -166, 56, 50, BONE),
        rect(-22, -92, 44, 90, TEAL[2]),
    )
    model.add(
        cutout("10,-250 -70,-268 -170,-330 -170,-196 -70,-236 10,-226", AMBER, "-180,-250 20,-240 20,-190 -180,-190"),
        disc(-170, -263, 18, AMBER[2], 67),
        disc(-172, -263, 11, INK, 54),
    )
    return stands(
        plaque(bulk(model, (-70, 70), 60, 250), "HARBOUR/MASTER", 0, 100, 15), (148, 44), True, (("glow", 0, -0.4),)
    )


def fog_casks():
    casks = [tank(x, y, 25, 44, WOOD, (10, 34), VAPOUR[0]) for x, y in ((0, -16), (-30, 4), (30, 6))]
    model = Model().add(*casks, billow(2, 34, 0, -78))
    return stands(plaque(bulk(model, (-52, 52), 30, 60), "THICK", 0, 6, 12), (108, 24), True)


def derrick():
    model = post(Model(), 0, 190, UMBER, wide=16).add(
        line("0,-40 130,-210", UMBER[0], 9), line("0,-188 130,-210 130,-150", INK, 2), billow(3, 52, 130, -104)
    )
    model.add(*(line(f"130,-150 {x},-96 130,-84", BONE[2], 1.6, 10) for x in (84, 110, 150, 176)))
    return stands(model, (30, 18), True)


def compass():
    """It was painted by somebody who could not see any of them."""
    rose = "".join(
        placed(shape(f"0,{-long} {wide},{-wide} 0,0 {-wide},{-wide}", BONE[tone], 0), turn=turn)
        for turns, long, wide, tone in ((45, 150, 24, 2), (0, 216, 32, 1))
        for turn in range(turns, 360, 90)
    )
    names = "".join(
        stencil(text, x, y + 20, 40, BONE[1], "middle")
        for text, x, y in (("N?", 0, -262), ("E?", 272, 0), ("S?", 0, 262), ("W?", -272, 0))
    )
    rings = ring(0, 0, 334, BONE[2], 12) + ring(0, 0, 168, BONE[2], 5)
    return lies(group([rings, rose, names], opacity=0.42, transform="scale(1 .62)"), 680)


def quay_lamp():
    model = post(Model(), 0, 130, SLATE, wide=7).add(
        disc(0, -144, 40, LAMP[0], opacity=0.22),
        folded("-12,-156 12,-156 8,-130 -8,-130", LAMP),
        shape("-15,-156 0,-168 15,-156", SLATE[2], 0),
    )
    return stands(model, brings=(("glow", 0, -0.2),))


THINGS = {
    **several("fog_smack", [smack("VAGUE", TEAL), smack("ROUGHLY", SLATE)]),
    "horn_house": horn_house(),
    "fog_casks": fog_casks(),
    "fog_derrick": derrick(),
    "fog_compass": compass(),
    "fog_lamp": quay_lamp(),
    "fog_capstan": standing(
        [tank(0, 0, 28, 10, GUN), tank(0, -12, 18, 30, UMBER, (10, 18)), tank(0, -42, 27, 8, GUN)], 56, 62, 20
    ),
    "fog_pile": standing([tank(0, 4, 10, 40, UMBER, (28,))], 22, 44),
    **several(
        "fog_billow", [Thing(billow(seed, a), wide=a / 50, high=0.4) for seed, a in ((4, 110), (5, 76), (6, 140))]
    ),
    "sign_tide": stands(signboard("HIGH FOG 6:10/LOW FOG 12:25", SLATE[2], BONE[0])),
}
