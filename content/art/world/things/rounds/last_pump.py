"""Last Pump: a filling station at the end of the last road. Its only customers have four legs and don't pay."""

from kit.palette import INK, dim, ramps
from kit.shapes import box, disc, rect, shape
from kit.solid import Model
from world.fittings import cuboid, cutout, lit_window, plaque, tyre
from world.joinery import folded, lettered, line, placed, standing, tank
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


def great_nozzle():
    """People used to drive out to see it, and then needed petrol."""
    coat, hose = dim(ENAMEL, GUN[1], 0.1), dim(GUN, INK, 0.55)
    plinth = folded(box(-150, -40, 150, 0), dim(BONE, FOG[2], 0.4))
    parts = [
        plinth,
        line("78,-40 96,-180 40,-250 -10,-196", hose[1], 34, 46) + line("70,-50 88,-178 38,-240", hose[0], 6, 46),
        folded("-34,-128 -8,-232,16 66,-214,16 40,-110,16 20,-60 -30,-66", coat, light=0.14),
        line("-22,-104 -58,-74 -26,-48 12,-64", coat[2], 9, 12),
        folded("-22,-216 -116,-172,14 -136,-92 -112,-88 -96,-152,14 -14,-182", GUN, shade=0.3),
        folded(box(-42, -226, -4, -176), dim(AMBER, GUN[1], 0.2)),
        lettered(["THE WORLD'S LARGEST NOZZLE"], 0, -10, 14, BONE, ENAMEL[2]),
    ]
    return standing(parts, 300, 260, 50)


def tanker(a=200):
    """It was on its way."""
    steel = dim(BONE, FOG[1], 0.45)
    hull = folded(f"{-a},-44,30 {-a},-140,40 {a - 90},-140,40 {a - 90},-44,30", steel, light=0.2, shade=0.06)
    bands = "".join(rect(x, -140, 7, 96, steel[2]) for x in (-120, -30, 50))
    parts = [
        hull + bands + rect(-a + 8, -86, 2 * a - 106, 14, ENAMEL[1]),
        folded(f"{a - 78},-30 {a - 78},-126,8 {a - 40},-132,8 {a},-84,8 {a},-30", ENAMEL),
        shape(f"{a - 56},-88 {a - 56},-118 {a - 38},-118 {a - 12},-88", SLATE[2], 2),
        *(tyre(x, -20, 22) for x in (-150, -98, 30, a - 36)),
        lettered(["NEARLY THERE"], -36, -92, 17, BONE, ENAMEL[2]),
    ]
    return standing(parts, 2 * a, 136, 40)


def hoarding(text):
    return stands(
        plaque(post(post(Model(), -60, 74, y=4), 60, 74, y=4), text, 0, 60, 15, BONE[1], ENAMEL[2]), (130, 12)
    )


THINGS = {
    "pump_station": station(),
    "petrol_pump": pump(),
    **several("queued_car", [wreck(TEAL), wreck(AMBER), wreck(dim(BONE, FOG[1], 0.4))]),
    "tyre_stack": tyres(),
    "great_nozzle": great_nozzle(),
    "stranded_tanker": tanker(),
    "fuel_bowl": standing(
        [tank(0, 0, 46, 20, GUN, top=AMBER[2]), *Model().word("GOOD DOG", 0, 8, 9, BONE[0]).out], 92, 44
    ),
    **several("cactus", [cactus(170), cactus(120)]),
    **several("sagebrush", [bush(seed, a, dim(FOG, MOSS[0], 0.35)) for seed, a in ((1, 34), (2, 24))]),
    **several("hoarding", [hoarding(text) for text in ("LAST PUMP/500 M", "WE MEAN IT", "THAT WAS IT")]),
    "road_dash": lies(rect(-50, -5, 100, 10, LAMP[1], opacity=0.7), 100, FLOOR),
}
