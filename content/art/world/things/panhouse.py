"""The inside of the boiling house."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import shape
from kit.solid import Model, block
from world.joinery import folded, placed, ring
from world.movement import flickers, moving
from world.parts import arch, flames, lobes, masonry, scatter
from world.thing import hangs, several, stands
from world.things.saltworks import BRICK, DRIFTWOOD

GUN, HEATHER, SALT = ramps("gun heather salt")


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


THINGS = {
    "boiling_pan": boiling_pan(),
    "salt_loaves": salt_loaves(),
    **several("salt_bloom", [salt_bloom(1), salt_bloom(2)]),
}
