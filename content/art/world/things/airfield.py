"""Long Field: a runway, and what an airfield keeps ready for a flight that has been delayed for thirty-one years."""
import random

from kit.palette import INK, dim, ramps
from kit.shapes import disc, rect, shape
from kit.solid import Model, along
from kit.stencil import stencil
from world.fittings import bulk, cuboid, lit_window, plaque, ribs, signboard, tyre
from world.joinery import folded, line, placed, searched, standing, tank
from world.materials import TEAL
from world.movement import moving, swings
from world.parts import halftone, limb, post
from world.thing import FLOOR, lies, several, sprouts, stands
from world.things.undergrowth import drift, flowers

BONE, SLATE, CYAN, RUST, GUN, ROCK, MOSS, AMBER, LAMP, FOG, CRUST, LIME, PLUM, CLAY = ramps(
    "bone slate cyan rust gun rock moss amber lamp fog crust lime plum clay"
)
RED, TIN = dim(RUST, CLAY[2], 0.45), dim(FOG, MOSS[1], 0.3)


def chequered(model, x, z, size):
    for i, left in enumerate(range(x[0], x[1], size)):
        for low in range(z[0] + i % 2 * size, z[1], 2 * size):
            model.front(RED[1], (left, left + size), (low, low + size))
    return model


def control_tower():
    model = chequered(cuboid(Model(), (-70, 70), (0, 80), (0, 216), BONE, 8), (-60, 60), (120, 200), 40).front(
        TEAL[2], (-24, 24), (0, 96)
    )
    cuboid(model, (-104, 104), (-14, 94), (216, 230), ROCK).add(
        shape("-80,-226 -96,-292 96,-292 80,-226", LAMP[1], 0),
        *(line(f"{x},-226 {x * 1.2},-292", SLATE[2], 5) for x in (-80, -28, 28, 80)),
    )
    cuboid(model, (-108, 108), (-10, 90), (294, 308), TEAL).add(
        line("40,-330 40,-400", GUN[0], 3), disc(40, -402, 6, RUST[0])
    )
    return stands(model, (140, 110), True, (("glow", 0, -0.4),))


def hangar(a=330):
    """The briars have been at its doors."""
    bow = [(-a, 0), (-a, 90), (-a * 0.75, 200), (-a * 0.3, 258), (a * 0.3, 258), (a * 0.75, 200), (a, 90), (a, 0)]
    model = Model().solid(along(bow, (0, 150)), TIN).front(INK, (-230, 230), (0, 170))
    for x in ((-240, -90), (130, 240)):
        ribs(model.front(TEAL[1], x, (0, 172)), x, (0, 172), TEAL[2], 22)
    model.add(
        *(
            limb([(x, 2), (x + s * 20, -60), (x - s * 6, -120), (x + s * 40, -190)], (26, 18, 12, 2), CRUST)
            + disc(x + s * 18, -70, 5, LIME[1])
            for x, s in ((-70, -1), (-20, 1), (100, 1))
        )
    )
    return stands(model.word("LONG FIELD", 0, 190, 30, BONE[0]), (2 * a, 220), True)


def departures():
    model = post(post(Model(), -100, 70, GUN, 4), 100, 70, GUN, 4)
    return stands(plaque(model, "DEPARTURES/FAR SIDE 9:15/SLIGHT DELAY", 0, 56, 16, SLATE[2], LAMP[1]), (210, 12))


def air_stairs():
    model = Model().solid(along([(-90, 16), (50, 130), (90, 130), (90, 16)], (0, 44)), BONE)
    model.add(
        line("-84,-26 52,-136", TEAL[1], 12),
        line("-90,-16 -90,-60 50,-174 90,-174 90,-130", GUN[0], 4),
        tyre(-60, -12, 13),
        tyre(64, -12, 13),
    )
    return stands(model.word("MIND THE STEP", 22, 26, 9, SLATE[2]), (180, 28), True)


def bowser():
    model = cuboid(Model(), (-130, -56), (0, 50), (20, 96), AMBER, 8).add(
        lit_window(-118, -86, 40, 28, AMBER[2], SLATE[2], 0)
    )
    model.add(
        folded("-50,-30,22 -50,-112,22 130,-112,22 130,-30,22", AMBER, shade=0, light=0.3),
        rect(-60, -30, 186, 10, GUN[2]),
        *(tyre(x, -18, 19) for x in (-94, 50, 96)),
    )
    return stands(bulk(model.word("FUEL", 40, 52, 22, RED[2]), (-50, 130), 50, 104), (260, 36), True)


def bomb_trolley():
    bomb = lambda x, y: placed(
        folded(
            "-44,0,9 -30,-13,9 22,-13 34,-3 48,-14 48,14 34,3 22,13 -30,13,9",
            dim(MOSS, SLATE[1], 0.4),
            shade=0,
            light=0.4,
        )
        + rect(-26, -13, 6, 26, LAMP[1]),
        x,
        y,
    )
    return standing(
        [
            rect(-84, -26, 168, 9, AMBER[1]),
            tyre(-56, -11, 11),
            tyre(56, -11, 11),
            bomb(-40, -40),
            bomb(44, -40),
            bomb(0, -64),
        ],
        168,
        76,
        24,
    )


def drums():
    return standing(
        [tank(x, y, 20, 46, ramp, (14, 32)) for x, y, ramp in ((2, -12, RED), (-24, 4, TEAL), (24, 6, RED))], 90, 66, 24
    )


def sock():
    cone = "".join(
        shape(
            f"{k * 20},{-176 + k * 5} {k * 20 + 20},{-171 + k * 5} {k * 20 + 20},{-147 + k},0 {k * 20},{-146 + k}",
            (RED[0], BONE[0])[k % 2],
            0,
        )
        for k in range(4)
    )
    return moving(stands(post(Model(), 0, 180, BONE, wide=6)), 3, swings(cone, (0, -160), 6))


def seats():
    model = Model().add(rect(-84, -26, 168, 6, GUN[2]), rect(-66, -22, 6, 22, GUN[2]), rect(60, -22, 6, 22, GUN[2]))
    model.add(
        *(
            folded(f"{x},-24 {x},-66,8 {x + 36},-66,8 {x + 36},-24", AMBER, light=0)
            + rect(x - 1, -34, 38, 10, AMBER[0])
            for x in range(-82, 80, 42)
        )
    )
    return stands(bulk(model, (-84, 84), 20, 60), (168, 18))


def edge_light():
    return sprouts(
        disc(0, -16, 15, LAMP[1], opacity=0.22) + rect(-6, -10, 12, 10, GUN[2]) + disc(0, -15, 6, LAMP[0]),
        20,
        22,
        False,
        (("glow_small", 0, 0, 0.7),),
    )


def paint(svg, wide):
    return lies(f'<g opacity="0.6">{svg}</g>', wide, FLOOR)


def wound(seed):
    """The ground around a Seedbed, with the roots that it has sent under the runway."""
    rng = random.Random(seed)
    root = lambda turn: placed(
        limb(
            [
                (0, 0),
                (rng.uniform(-20, 20), -90),
                (rng.uniform(-26, 26), -170),
                (rng.uniform(-30, 30), -rng.uniform(220, 300)),
            ],
            (34, 20, 11, 1),
            CRUST,
        ),
        turn=turn,
    )
    roots = (
        f'<g transform="scale(1 0.62)">{"".join(root(turn + rng.uniform(-12, 12)) for turn in range(0, 360, 40))}</g>'
    )
    return lies(halftone(300, 170, PLUM[2], 0.5, 14, opacity=0.6) + roots, 520, brings=(("glow_wort", 0, 0),))


def fuel_cans(opened):
    can = (
        lambda x: folded(f"{x - 15},0 {x + 15},0 {x + 15},-44 {x + 4},-54 {x - 15},-54", RED)
        + line(f"{x - 8},-10 {x + 8},-36", RED[2], 3)
        + rect(x + 6, -58, 8, 8, CYAN[0])
    )
    return placed(can(0), -20, -14, 90) if opened else can(-17) + can(17), rect(-36, -14, 72, 14, CYAN[2])


THINGS = {
    "control_tower": control_tower(),
    "long_hangar": hangar(),
    "departures": departures(),
    "air_stairs": air_stairs(),
    "fuel_bowser": bowser(),
    "bomb_trolley": bomb_trolley(),
    "fuel_drums": drums(),
    "field_sock": sock(),
    "lounge_seats": seats(),
    "edge_light": edge_light(),
    "runway_dash": paint(rect(-80, -7, 160, 14, BONE[0]), 160),
    "runway_keys": paint(
        "".join(rect(-110, y, 220, 24, BONE[0]) for y in (-200, -150, -100, -50, 26, 76, 126, 176)), 220
    ),
    "runway_number": paint(placed(stencil("09", 0, 60, 120, BONE[0], "middle"), turn=90), 140),
    "runway_skids": lies(
        "".join(
            line(f"{x},{y} {x + 260},{y + 4}", INK, 10, opacity=0.22) for x, y in ((-160, -40), (-130, 36), (-60, -30))
        ),
        380,
    ),
    **several("seed_wound", [wound(1), wound(2)]),
    **several(
        "runway_board",
        [stands(signboard(text, SLATE[2], BONE[0], 88, 16, GUN)) for text in ("300", "200", "100", "UP")],
    ),
    "sign_gate": stands(signboard("ALL GATES", SLATE[2], LAMP[1], 64, ramp=GUN)),
    **several("silver_grass", [drift(seed, dim(BONE, MOSS[0], 0.5), 44) for seed in (7, 8)]),
    "dandelion_clocks": flowers(5, BONE, 32),
    "fuel_cans": searched(fuel_cans, 72),
}
