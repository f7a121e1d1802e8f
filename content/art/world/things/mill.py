"""The mill and its weir, from outside."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import disc, group, layer, rect, shape
from kit.solid import Model, along, block
from world.materials import FOAM, PLASTER, TEAL, TILES, WOOD
from world.movement import flickers, moving, spins, still
from world.parts import blot, crown, halftone, masonry, post
from world.thing import DECK, house, lies, stands
from world.things.houses import chimney, pane, plank_door, tiled
from world.things.tally import tag

BONE, GUN, UMBER, ROCK, MOSS, PINE, WATER, LAMP = ramps("bone gun umber rock moss pine water lamp")


def mill(wide=470):
    a, high, deep = wide / 2, 236, 190
    model = Model().solid(block((-a, a), (0, 10), (0, 132), 8), ROCK)
    model.shadow([(x, y, z) for x in (-a, a) for y in (0, deep * 2) for z in (0, high + 40)])
    masonry(model, (-a + 9, a - 4), (1, 132), 7, size=(34, 16), share=0.7)
    model.solid(block((-a - 8, a + 8), (-8, 10), (132, high), 6), PLASTER, cast=False)
    model.front(NIGHT, (-a, a), (120, 128), opacity=0.4)
    for x in (-a - 3, -142, -62, 54, 134, a - 6):
        model.front(UMBER[2], (x, x + 9), (132, high), -8)
    for x0, x1 in ((-a + 4, -144), (a - 8, 140)):
        model.flat(UMBER[2], (x0, -8, 138), (x0, -8, 150), (x1, -8, high), (x1, -8, high - 12))
    model.front(UMBER[2], (-a - 8, a + 8), (130, 141), -8)
    model.front(NIGHT, (-a - 8, a + 8), (high - 24, high), -8, opacity=0.3)
    pane(model, (-120, -76), (158, 200), UMBER)
    pane(model, (76, 120), (158, 200), UMBER, True)
    pane(model, (110, 162), (56, 102), UMBER, True)
    pane(model, (-160, -116), (60, 102), UMBER)
    model.add(disc(136, -79, 66, LAMP[1], 52, opacity=0.15), disc(98, -179, 56, LAMP[1], 46, opacity=0.13))
    model.front(ROCK[0], (-46, 46), (0, 126)).front(INK, (-36, 36), (0, 115))
    model.solid(block((-54, 54), (-24, 0), (0, 6), 3), ROCK, cast=False)
    model.add(
        *(
            crown(random.Random(k), a - 14 + x, y, 26, 18, dim(MOSS, PINE[1], 0.3), 6)
            for k, (x, y) in enumerate(((0, -16), (-26, -12), (6, -50), (-2, -84), (8, -116)))
        )
    )
    roof = chimney(tiled(a + 26, high, deep * 1.5, 70, TILES, 4, 8), 150, 130, high + 40)
    roof.solid(along([(-50, 146), (-50, 274), (0, 316), (50, 274), (50, 146)], (-26, 0)), WOOD, cast=False)
    roof.front(INK, (-26, 26), (156, 236), -26).front(TEAL[1], (-26, -4), (156, 236), -26)
    for s in (-1, 1):
        roof.flat(TILES[s < 0 and 2], (0, -34, 326), (s * 66, -34, 268), (s * 66, 60, 268), (0, 110, 326))
        roof.flat(UMBER[2], (0, -34, 326), (s * 66, -34, 268), (s * 66, -34, 259), (0, -34, 316))
    roof.add(
        rect(-5, -276, 10, 18, UMBER[2]),
        rect(8, -262, 1.8, 62, BONE[2]),
        disc(4, -260, 7, GUN[2]),
        layer(
            "-6,-162 -9,-184 4,-202 14,-202 26,-184 23,-162",
            BONE[1],
            [("-12,-210 4,-210 2,-150 -12,-150", BONE[2])],
            r=4,
        ),
        tag(22, -186, -14),
    )
    return house(model, roof, plank_door(TEAL, 36), wide, 270, high + 180)


def spray(seed, left, right, y):
    rng = random.Random(seed)
    cloud = lambda x, low: blot(
        rng, rng.uniform(22, 34), rng.uniform(11, 16), 8, 0.2, x + rng.uniform(-8, 8), low + rng.uniform(-6, 6)
    )
    rows = (WATER[0], y + 10, 30), (FOAM, y, 36)
    return "".join(shape(cloud(x, low), tone, 6) for tone, low, step in rows for x in range(left, right, step))


def mill_wheel(r=128):
    """Its axle runs to the left, into the mill."""
    hub = 0, 14 - r

    def part(up, *svg):
        return spins(group(svg, transform=f"translate(0 {hub[1] - up})"), (0, hub[1] - up), 0.25)

    ring = lambda radius, wide, tone: f'<circle r="{radius}" fill="none" stroke="{tone}" stroke-width="{wide}"/>'
    around = lambda count, svg: "".join(group(svg, transform=f"rotate({k * 360 / count + 8})") for k in range(count))
    paddles = lambda tone: around(20, rect(-4, -r - 10, 8, 40, tone))
    back = part(22, ring(r - 10, 18, UMBER[2]), around(8, rect(-4, -r + 10, 8, r - 10, UMBER[2])), paddles(WOOD[2]))
    spokes = around(8, rect(-6, -r + 10, 12, r - 10, WOOD[1]) + rect(-6, -r + 10, 4, r - 10, WOOD[2]))
    rims = ring(r * 0.52, 8, WOOD[2]) + ring(r - 10, 20, WOOD[1]) + ring(r - 1, 3, WOOD[0]) + ring(r - 19, 3, WOOD[2])
    front = part(0, paddles(WOOD[1]), spokes, rims, around(20, disc(0, -r + 10, 2.4, GUN[2])))
    axle = rect(-r - 40, hub[1] - 10, r + 40, 20, UMBER[2]) + disc(*hub, 22, GUN[2]) + disc(*hub, 11, GUN[0])

    def splash(seed):
        rng = random.Random(seed)
        places = [(rng.uniform(r * 0.5, r + 8), rng.uniform(-150, -50), rng.uniform(20, 56)) for _ in range(10)]
        drops = "".join(rect(x, y, 2.2, long, FOAM, opacity=0.8) for x, y, long in places)
        return drops + rect(-84, 0, 168, 28, WATER[0], rx=12) + spray(seed, -96, 110, 2)

    thing = lies("", 2 * r, DECK + 1, floats=True, keeps=[(-144, -72, 144, 200)], brings=(("foam", 0, -0.6),))
    return moving(thing, 3, back, front, still(axle), flickers([splash(seed) for seed in (1, 2, 3)], 6))


def weir(wide=560):
    """The sill lies across a river that runs down the screen."""
    a = wide // 2
    sill = rect(-a, -16, wide, 18, mix(WATER[1], WATER[0], 0.35)) + rect(-a, 0, wide, 66, WATER[1])
    sill += rect(-a, 30, wide, 36, WATER[2], opacity=0.5)

    def curtain(seed):
        rng = random.Random(seed)
        streak = lambda x: f"{x},0 {x + rng.uniform(4, 10):.0f},0 {x + 5},{rng.uniform(26, 74):.0f}"
        streaks = "".join(shape(streak(x), rng.choice((WATER[0], WATER[0], FOAM)), 0) for x in range(-a, a - 8, 9))
        return streaks + rect(-a, -2, wide, 4, FOAM) + spray(seed, 20 - a, a - 10, 68)

    thing = lies(
        sill, wide, DECK, floats=True, keeps=[(-a, -90, a, 20)], brings=[("foam", x, -1.2) for x in (-1.9, 0, 1.9)]
    )
    return moving(thing, 0.6, flickers([curtain(seed) for seed in (2, 3, 4)]))


def sluice():
    model = masonry(Model().solid(block((-44, 44), (0, 150), (0, 46), 5), ROCK), (-38, 42), (1, 46), 5, share=0.8)
    post(model, -26, 140, y=60, low=46, wide=12)
    post(model, 26, 140, y=60, low=46, wide=12).solid(block((-38, 38), (56, 76), (132, 146), 2), WOOD)
    model.front(WOOD[2], (-20, 20), (46, 92), 62).front(GUN[1], (-2.5, 2.5), (92, 176), 60)
    model.add(
        f'<ellipse cy="-202" rx="26" ry="9" fill="none" stroke="{GUN[0]}" stroke-width="4"/>',
        rect(-26, -203.5, 52, 3, GUN[1]),
    )
    return stands(model, (88, 76), True)


def millstone():
    grooves = "".join(
        rect(-1, -38, 2, 24, ROCK[2], transform=f"translate(3 -42) rotate({k * 36}) skewX(18)") for k in range(10)
    )
    model = Model().add(
        disc(-7, -45, 42, ROCK[2], 44),
        disc(3, -42, 42, ROCK[0], 43),
        grooves,
        rect(-5, -50, 16, 16, INK),
        crown(random.Random(1), -22, -8, 22, 12, MOSS, 6),
    )
    return stands(model.shadow([(-40, 0, 0), (40, 0, 0), (30, 10, 76), (-30, 10, 76)]), (80, 20), True)


THINGS = {
    "mill": mill(),
    "mill_wheel": mill_wheel(),
    "weir": weir(),
    "sluice": sluice(),
    "millstone": millstone(),
    "foam": lies(halftone(130, 56, FOAM, 0, 11, opacity=0.45), 200, floats=True),
}
