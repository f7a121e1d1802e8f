"""Dust Farm: the soil left, so the farmer went over to what came instead. The house is buried to the eaves."""
import random

from kit.palette import dim, ramps
from kit.shapes import box, disc, rect, shape
from kit.solid import Model
from world.fittings import bulk, cutout, lit_window, plaque, signboard, tyre
from world.joinery import folded, girder, lettered, line, placed, ring, standing, tank
from world.materials import TEAL, TILES, WOOD
from world.movement import moving, spins
from world.thing import several, sprouts, stands
from world.things.houses import chimney, tiled

BONE, GUN, UMBER, STRAW, AMBER, SAND, LAMP, RUST = ramps("bone gun umber straw amber sand lamp rust")
DUST = dim(AMBER, SAND[0], 0.5)


def mound(a, high, x=0, y=0):
    outline = f"{-a},4 {-a * 0.4},{-high * 0.7},20 {a * 0.1},{-high},12 {a * 0.5},{-high * 0.5},20 {a},4"
    return placed(
        cutout(
            outline,
            DUST,
            f"{-a},6 {-a},{-high} {a * 0.1},{-high} {-a * 0.1},6",
            f"{a * 0.1},{-high} {a},{-high} {a},-6",
        ),
        x,
        y,
    )


def buried_house(a=220):
    model = chimney(tiled(a, 20, 240, 70, TILES, 3, moss=DUST), 90, 60, 50)
    model.add(
        folded("-130,-40 -130,-116 -84,-156 -38,-116 -38,-40", BONE), lit_window(-106, -112, 46, 44, TEAL[2], LAMP[1])
    )
    model.add(
        mound(150, 70, -170),
        mound(170, 56, 150),
        mound(130, 30, -10, 6),
        line("30,-20 70,-130", WOOD[0], 4),
        line("52,-16 88,-124", WOOD[0], 4),
    )
    plaque(model, "POST HERE", 92, 172, 14)
    return stands(
        bulk(model, (-a, a), 100, 120),
        (2 * a + 60, 110),
        True,
        (("SMOKE_CHIMNEY", 1, 1.9, 0.7), ("glow_small", -0.9, -0.2)),
    )


def wind_wheel():
    vanes = "".join(
        placed(shape("-3,-14 -11,-62 11,-62 3,-14", (BONE[1], RUST[2])[k % 3 == 0], 0), 0, -200, k * 30)
        for k in range(12)
    )
    model = Model().add(girder(196, 30, 6, 5, GUN, 5), shape("0,-200 84,-222 84,-180", TEAL[1], 0), mound(60, 26))
    return moving(
        stands(bulk(model, (-14, 14), 14, 220), (70, 20), True),
        4,
        spins(vanes + disc(0, -200, 8, GUN[2]), (0, -200), 1),
    )


def sacks(grade):
    sack = lambda x, y: folded(
        f"{x - 24},{y},8 {x - 26},{y - 40},12 {x - 8},{y - 54} {x - 12},{y - 64} {x + 12},{y - 64} {x + 8},{y - 54} {x + 26},{y - 40},12 {x + 24},{y},8",
        BONE,
    )
    model = Model().add(sack(0, -26), sack(-30, 0), sack(30, 0), disc(0, -90, 11, DUST[0], 5))
    return stands(plaque(bulk(model, (-50, 50), 30, 70), grade, 0, 10, 12, UMBER[2], BONE[0]), (108, 24), True)


def drift_fence(a=100):
    slats = (line(f"{x},0 {x + x % 7 - 3},{-58 - x % 11}", WOOD[x % 3], 7) for x in range(-a + 6, a, 14))
    return standing([*slats, line(f"{-a},-44 {a},-48", GUN[2], 1.6), mound(a, 26, 0, 2)], 2 * a, 62, 14)


def harvester(a=190):
    """It was built to bring in wheat, and brings in what there is."""
    teal, iron = dim(TEAL, SAND[2], 0.25), dim(GUN, UMBER[2], 0.4)
    reel = "".join(placed(rect(-4, -62, 8, 124, WOOD[k % 3]), -a - 34, -66, k * 30) for k in range(6))
    stream = shape("150,-226 238,-190,20 262,-70,20 230,-40 216,-120,20 150,-206", DUST[0], 6, opacity=0.7)
    parts = [
        mound(120, 96, 236),
        stream,
        line("70,-170 130,-236 170,-214", teal[2], 26, 8) + line("70,-176 130,-242 170,-220", teal[0], 6, 8),
        folded(f"{-a},-40 {-a + 30},-150 70,-176 {a},-130 {a},-40", teal, light=0.12),
        folded(box(-110, -238, -6, -146), teal) + lit_window(-98, -222, 80, 52, teal[2], LAMP[1], 1),
        reel + ring(-a - 34, -66, 62, iron[1], 7) + disc(-a - 34, -66, 9, iron[0]),
        *(tyre(x, -r, r, iron) for x, r in ((-112, 46), (116, 62))),
        lettered(["THIS YEAR: ALL OF IT"], 40, -94, 16, DUST, UMBER[2]),
        mound(150, 34, -70, 4) + mound(110, 26, 130, 4),
    ]
    return standing(parts, 2 * a + 60, 230, 60, brings=(("glow_small", -1, -0.3),))


def dust_silo(a=62):
    """It is full, and so is everything else."""
    iron = dim(GUN, SAND[1], 0.4)
    parts = [
        tank(0, 0, a, 236, iron, (40, 100, 160, 220)),
        folded(f"{-a},-240,10 0,-300 {a},-240,10 0,-222", iron, shade=0.3),
        folded(box(-16, -58, 16, -30), UMBER),
        mound(70, 46, 6, 4),
        lettered(["FULL"], 0, -150, 17, DUST, UMBER[2]),
    ]
    return standing(parts, 2 * a, 290, 44)


def tumbleweed(seed):
    rng = random.Random(seed)
    loops = (
        placed(ring(0, 0, rng.uniform(14, 22), STRAW[k % 3], 1.6, rng.uniform(6, 16)), 0, -20, k * 26) for k in range(8)
    )
    return sprouts("".join(loops), 46, 42)


THINGS = {
    "buried_farmhouse": buried_house(),
    "dust_wheel": wind_wheel(),
    "dust_harvester": harvester(),
    "dust_silo": dust_silo(),
    **several("dust_sacks", [sacks(grade) for grade in ("FINE", "COARSE", "HOUSEHOLD")]),
    "dust_fence": drift_fence(),
    "dust_rick": standing(
        [mound(84, 120), line("8,-116 10,-150", WOOD[1], 4), shape("10,-150 40,-142 10,-132", TEAL[0], 0)],
        150,
        120,
        28,
        taper=0.1,
    ),
    **several(
        "dust_seedling",
        [
            sprouts(mound(a, a * 0.6) + rect(-1, -a - 6, 2, 16, WOOD[2]) + rect(-7, -a - 14, 14, 9, BONE[0]), 2 * a, a)
            for a in (18, 26)
        ],
    ),
    **several("tumbleweed", [tumbleweed(1), tumbleweed(2)]),
    "sign_dust": stands(signboard("PICK YOUR OWN", UMBER[2], BONE[0])),
}
