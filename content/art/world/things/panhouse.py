"""The inside of the boiling house."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, rect, shape
from kit.solid import Model, block
from world.joinery import folded, lettered, line, placed, ring, standing
from world.movement import flickers, moving
from world.parts import arch, flames, lobes, masonry, scatter
from world.thing import hangs, several, stands
from world.things.saltworks import BRICK, DRIFTWOOD

GUN, HEATHER, LAMP, SALT, WATER = ramps("gun heather lamp salt water")
CRUSTED = dim(SALT, HEATHER[1], 0.45)


def boiling_pan(a=150):
    model = masonry(
        Model().solid(block((-a, a), (0, 130), (0, 46), 5), BRICK), (-a + 6, a), (2, 46), 2, ramp=BRICK, size=(22, 11)
    )
    model.solid(block((-a + 6, a - 6), (6, 126), (46, 58), 3), dim(GUN, INK, 0.3)).top(
        mix(SALT[1], HEATHER[0], 0.4), (-a + 16, a - 16), (16, 116), 58
    )
    model.add(*(arch(x, 4, 44, 32, INK) + placed(flames(0.6), x, -7) for x in (-70, 70)))
    simmer = lambda seed: placed(
        scatter(seed, 9, 90, lambda rng: ring(0, 0, rng.uniform(4, 10), SALT[0], 2, 3)), 0, -90, scale=0.8
    )
    return moving(
        stands(model, (2 * a, 70), True, (("glow", 0, -0.3),)), 1.2, flickers([simmer(seed) for seed in (1, 4, 6)])
    )


def salt_loaves(a=80):
    model = Model().solid(block((-a, a), (16, 24), (0, 140), 1), dim(DRIFTWOOD, NIGHT, 0.45))
    for z in 8, 52, 96:
        model.solid(block((-a, a), (0, 22), (z, z + 5), 1), DRIFTWOOD)
        model.add(
            *(
                folded(
                    f"{x - 11},{-z - 9} {x - 5},{-z - 42} {x + 5},{-z - 42} {x + 11},{-z - 9}", SALT, r=3, shade=0.35
                )
                for x in range(-a + 18, a - 8, 25)
            )
        )
    return stands(model, (2 * a, 16), True)


def salt_bloom(seed):
    """It grows out of the wall."""
    rng = random.Random(seed)
    icicles = "".join(
        shape(f"{x - 7},-196 {x + 7},-196 {x},{-196 + rng.uniform(24, 84):.0f}", SALT[k % 2 + 1], 1)
        for k, x in enumerate(range(-60, 61, 11))
    )
    return hangs(icicles + shape(lobes(rng, 0, -8, 70, 20, 9, 0.3), SALT[2], 2), 140)


def brine_tower(a=230, high=262):
    """Brine trickles down through blackthorn, and is stronger below. Nobody has dared to change the thorns."""
    rng = random.Random(9)
    thorns = [rect(-a, -high, 2 * a, high - 34, mix(INK, HEATHER[2], 0.35))]
    for y in range(34 - high, -38, 9):
        for x in range(-a + 4, a - 20, 17):
            lean, tone = rng.uniform(-9, 9), rng.choice((CRUSTED[2], CRUSTED[1], DRIFTWOOD[2], SALT[2]))
            thorns.append(line(f"{x},{y + lean:.0f} {x + 24},{y - lean:.0f}", tone, 2.6))
    drops = [
        shape(f"{x - wide},{-high + 30} {x + wide},{-high + 30} {x},{-high + long:.0f}", SALT[k % 2], 2)
        for k, x in enumerate(range(-a + 18, a - 10, 21))
        for long, wide in [(rng.uniform(56, 190), rng.uniform(5, 12))]
    ]
    frame = [folded(box(x - 9, -high - 8, x + 9, 0), DRIFTWOOD, light=0.04) for x in (-a, -a / 3, a / 3, a)]
    braces = [line(f"{x},-40 {x + a * 0.62:.0f},{40 - high}", DRIFTWOOD[1], 8) for x in (-a + 6, a / 3 + 6)]
    gutter = folded(box(-a - 24, -high - 20, a + 24, -high), DRIFTWOOD, shade=0.02)
    trough = folded(box(-a - 18, -38, a + 18, 0), DRIFTWOOD, shade=0.04) + rect(-a - 8, -38, 2 * a + 16, 9, WATER[0])
    crust = shape(lobes(rng, 0, -4, a + 20, 13, 21, 0.4), SALT[1], 2)
    lamps = [
        line(f"{x},{20 - high} {x},-190", GUN[2], 3)
        + disc(x, -178, 30, LAMP[1], opacity=0.2)
        + disc(x, -178, 10, LAMP[0], 13)
        for x in (-a * 2 / 3, a * 2 / 3)
    ]
    sign = lettered(["DRIP 1 OF 4000000"], 0, -high + 4, 16, DRIFTWOOD)
    return standing(
        [*thorns, *drops, *braces, *frame, gutter, trough, crust, *lamps, sign],
        2 * a + 36,
        high,
        40,
        brings=(("glow", -1.4, -0.5), ("glow", 1.4, -0.5)),
    )


THINGS = {
    "brine_tower": brine_tower(),
    "boiling_pan": boiling_pan(),
    "salt_loaves": salt_loaves(),
    **several("salt_bloom", [salt_bloom(1), salt_bloom(2)]),
}
