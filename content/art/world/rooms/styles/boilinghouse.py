"""A salt works: tarred boards, eaten white from below, and a floor on which the salt has been trodden hard."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import join, rect, shape, stroke
from kit.solid import Model
from world.materials import WOOD
from world.parts import blot
from world.rooms.style import FLOOR_SIZE, HIGH, WALL_LONG, Style
from world.rooms.surfaces import ALONG, planks, shaded

SALT, HEATHER, ASH, STRAW, LAMP = ramps("salt heather ash straw lamp")
TAR, CRUST = dim(ASH, HEATHER[2], 0.25), dim(SALT, HEATHER[2], 0.52)


def trodden():
    """Drying salt breaks into plates, with a raised seam between them."""
    rng, (wide, deep) = random.Random(4), FLOOR_SIZE
    ground = mix(CRUST[2], NIGHT, 0.25)
    parts, step = [rect(0, 0, wide, deep, ground)], 90
    knot = {
        (i, j): (rng.uniform(-20, 20), rng.uniform(-16, 16)) for i in range(wide // step) for j in range(deep // step)
    }
    at = lambda i, j: (
        i * step + j % 2 * step / 2 + knot[i % (wide // step), j % (deep // step)][0],
        j * step + knot[i % (wide // step), j % (deep // step)][1],
    )
    for i in range(-1, wide // step + 1):
        for j in range(-1, deep // step + 1):
            ends = [at(i + 1, j), at(i, j + 1), at(i + (1 if j % 2 else -1), j + 1)][: 2 if (i + j) % 3 else 3]
            parts += [stroke(f"M{join([at(i, j)])}L{join([end])}", mix(ground, CRUST[1], 0.22), 4) for end in ends]
    return "".join(parts)


def tarred():
    rng, model = random.Random(6), Model().front(TAR[1], ALONG, (0, HIGH))
    for k, x in enumerate(range(0, WALL_LONG, 27)):
        model.front(TAR[(k * 2) % 3], (x, x + 27), (0, HIGH), opacity=0.35).front(
            INK, (x, x + 2), (0, HIGH), opacity=0.5
        )
    eaten = " ".join(f"{x},{-rng.uniform(16, 74):.0f},3" for x in range(9, WALL_LONG, 18))
    for share, tone in ((1, CRUST[2]), (0.6, CRUST[1])):
        model.add(
            shape(f"0,0,0 0,-20,0 {eaten} {WALL_LONG},-20,0 {WALL_LONG},0,0", tone, 0, transform=f"scale(1 {share})")
        )
    return shaded(model.front(TAR[2], (0, 16), (0, HIGH)).front(CRUST[2], (0, 16), (0, 40)))


STYLE = Style(
    trodden(),
    tarred(),
    planks(dim(WOOD, SALT[2], 0.3)),
    dim(SALT, HEATHER[2], 0.4),
    dim(WOOD, SALT[2], 0.3),
    WOOD,
    STRAW,
    LAMP[0],
)
