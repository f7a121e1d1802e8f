"""Last Pump: a filling station at the end of the last road. Its only customers have four legs and don't pay."""

from kit.palette import INK, dim, ramps
from kit.shapes import disc, rect, shape
from kit.solid import Model
from world.fittings import cuboid, cutout, lit_window, plaque, tyre
from world.joinery import folded, line, placed, standing, tank
from world.materials import TEAL
from world.parts import post
from world.thing import FLOOR, lies, several, stands
from world.things.undergrowth import bush

BONE, SLATE, RUST, GUN, UMBER, MOSS, PINE, AMBER, LAMP, FOG, PLUM, CLAY = ramps(
    "bone slate rust gun umber moss pine amber lamp fog plum clay"
)
ENAMEL, CACTUS = dim(RUST, PLUM[1], 0.4), dim(PINE, MOSS[0], 0.45)


def station(a=210):
    model = (
        cuboid(Model(), (-a, a), (0, 110), (0, 150), BONE, 30)
        .front(ENAMEL[1], (-a + 4, a - 4), (0, 30))
        .front(TEAL[2], (-26, 26), (0, 112))
    )
    model.add(lit_window(-170, -116, 112, 64, GUN[2], LAMP[1], 2), lit_window(58, -116, 112, 64, GUN[2], LAMP[1], 2))
    cuboid(model, (-a - 24, a + 24), (-30, 120), (150, 170), ENAMEL, 34)
    return stands(
        plaque(model, "LAST PUMP", 0, 176, 34, SLATE[2], LAMP[0], 20),
        (2 * a, 130),
        True,
        (("glow", -1.2, -0.4), ("glow", 1.2, -0.4)),
    )


def pump():
    body = (
        folded("-22,0 -22,-104,14 22,-104,14 22,0", ENAMEL)
        + rect(-14, -90, 28, 26, BONE[0])
        + line("0,-70 -9,-84", INK, 2)
    )
    globe = disc(0, -122, 30, LAMP[0], opacity=0.22) + disc(0, -122, 17, LAMP[0])
    return standing(
        [body, globe, line("22,-76 44,-60 40,-14 24,-44", INK, 4, 14)], 48, 136, 18, brings=(("glow_small", 0, -0.1),)
    )


def wreck(paint):
    body = cutout(
        "-104,-14 -106,-46,10 -56,-54 -34,-88,12 44,-88,16 70,-54 104,-46,12 106,-14",
        paint,
        "-110,-28 110,-28 110,0 -110,0",
        "-60,-92 60,-92 60,-82 -60,-82",
    )
    glass = shape("-44,-56 -28,-80 2,-80 2,-56", SLATE[2], 2) + shape("10,-56 10,-80 38,-80 56,-56", SLATE[2], 2)
    return standing(
        [body, glass, tyre(-62, -14, 17), rect(50, -16, 28, 16, CLAY[1]), disc(84, -38, 12, UMBER[1], 7)], 208, 88, 30
    )


def tyres():
    return standing(
        [
            tank(x, y, 27, high, dim(GUN, INK, 0.6), range(12, high, 14), INK)
            for x, y, high in ((-26, -6, 70), (28, 4, 42))
        ],
        108,
        80,
        24,
    )


def cactus(high):
    arms = (
        f"-34,{-high * 0.72} -34,{-high * 0.42} 0,{-high * 0.42}",
        f"32,{-high * 0.84} 32,{-high * 0.56} 0,{-high * 0.56}",
        f"0,-8 0,{-high}",
    )
    coats = ((CACTUS[2], 22, 0), (CACTUS[1], 14, 3), (CACTUS[0], 3, 6))
    return standing(
        [placed(line(arm, tone, thick, 16, stroke_linecap="round"), x) for tone, thick, x in coats for arm in arms],
        30,
        high,
        16,
    )


def hoarding(text):
    return stands(
        plaque(post(post(Model(), -60, 74, y=4), 60, 74, y=4), text, 0, 60, 15, BONE[1], ENAMEL[2]), (130, 12)
    )


THINGS = {
    "pump_station": station(),
    "petrol_pump": pump(),
    **several("queued_car", [wreck(TEAL), wreck(AMBER), wreck(dim(BONE, FOG[1], 0.4))]),
    "tyre_stack": tyres(),
    "fuel_bowl": standing(
        [tank(0, 0, 46, 20, GUN, top=AMBER[2]), *Model().word("GOOD DOG", 0, 8, 9, BONE[0]).out], 92, 44
    ),
    **several("cactus", [cactus(170), cactus(120)]),
    **several("sagebrush", [bush(seed, a, dim(FOG, MOSS[0], 0.35)) for seed, a in ((1, 34), (2, 24))]),
    **several("hoarding", [hoarding(text) for text in ("LAST PUMP/500 M", "WE MEAN IT", "THAT WAS IT")]),
    "road_dash": lies(rect(-50, -5, 100, 10, LAMP[1], opacity=0.7), 100, FLOOR),
}
