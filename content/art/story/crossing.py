"""The Goose flies over the cable: a skeleton in which the plane rides the air and clouds go by below it.

The picture is 1600 x 720 around its root. The dialogue covers all below 520.
"""
import random
from itertools import pairwise

from figures.clips.aircraft import spinning
from figures.machines.goose import goose
from figures.skeleton import written
from kit.palette import NIGHT, dim, mix, ramps
from kit.shapes import disc, join, shape, stroke
from kit.sprite import Sprite
from story.sights import block, cable, houses, lantern_star
from story.stage import WIDE, along, bands, billows, burst, cloud, drifts, halo, hills, inside, put, stars
from world.things import harbour

BONE, CLAY, CRUST, HEATHER, LAMP, LIME, MOSS, PINE, ROCK, RUST, SAND, SKIN, SNOW, STRAW = ramps(
    "bone clay crust heather lamp lime moss pine rock rust sand skin snow straw"
)
TIME = 12
PLANE, PLANE_SIZE, CLIMB = (-10, -84), 0.74, -7
CLOUDS = (-230, 330, 26, 0.1), (-130, 420, 30, 0.55), (250, 620, 64, 0.85)  # y, width, height, and where each begins


def pines(way, count, ramp, seed):
    """A belt of trees along a way of (x, y, height)."""
    rng = random.Random(seed)
    spots = ((x + rng.gauss(0, high), y + rng.gauss(0, high / 5), high) for x, y, high in along(way, count))
    tree = shape("-11,0 -5,-12 -8,-12 0,-32 8,-12 5,-12 11,0", ramp[2], 0) + shape(
        "0,-32 8,-12 5,-12 11,0 1,0", ramp[1], 0
    )
    return "".join(put(tree, x, y, high / 32) for x, y, high in sorted(spots, key=lambda spot: spot[1]))


def near_side():
    """Fields and hedges, and the runway where the Seedbeds burn."""
    rng, dusk = random.Random(4), lambda tone: mix(tone, CRUST[1], 0.35)
    spread = lambda column, y: 900 + column * (y - 318) * 1.15
    fields = (
        shape(
            join((spread(column + across, y), y) for across, y in ((0, far), (1, far), (1, near), (0, near))),
            dusk(rng.choice((MOSS[0], MOSS[1], STRAW[1], CLAY[1], MOSS[2]))),
            stroke=PINE[2],
            stroke_width=(near - 330) / 50,
        )
        for far, near in pairwise((352, 362, 378, 402, 438, 490, 570, 720))
        for column in range(-24, 2)
    )
    yield inside("0,352 930,352 850,380 740,440 760,560 1020,720 0,720", *fields)
    yield shape("40,470 640,424 660,434 40,500", ROCK[2]) + stroke(
        "M60 483L640 430", BONE[1], 2, stroke_dasharray="18 16"
    )
    yield pines([(0, 392, 16), (300, 376, 12), (700, 364, 9)], 90, PINE, 1)
    yield billows([(520, 410, 12), (470, 350, 26), (330, 286, 42), (60, 250, 60)], 44, dim(ROCK, CRUST[1], 0.5))
    for x, y, size in (520, 414, 40), (596, 406, 28), (660, 400, 20):
        yield disc(x, y + 6, size * 1.7, RUST[0], size * 0.4, opacity=0.35) + burst(x, y - size / 4, size, x)


def far_side():
    """The boats lie on their sides, and a cart track runs where the water was."""
    yield drifts(WIDE[0], 360, 700, (SNOW[0], BONE[0]), 50)
    yield stroke("M1240 428Q1120 450 1170 474T1010 560", SNOW[2], 7) + stroke(
        "M1252 428Q1140 450 1190 474T1040 560", SNOW[2], 4
    )
    yield pines([(950, 366, 9), (1200, 372, 12), (1600, 392, 22)], 70, dim(PINE, SNOW[2], 0.45), 2)
    yield houses(1140, 1440, 412, 22, SAND, SNOW, 0.4, 3) + block("1070,412 1470,412 1480,430 1060,430", ROCK, 1100)
    yield put(harbour.THINGS["lighthouse"].svg, 1100, 414, 0.36)
    for x, y, size, turn in (1270, 470, 0.26, 16), (1390, 500, 0.36, -14), (1060, 492, 0.22, -20):
        yield disc(x - 20, y, 240 * size, SNOW[2], 26 * size) + put(harbour.THINGS["trawler"].svg, x, y, size, turn)
    yield pines([(930, 470, 30), (960, 520, 44)], 7, dim(PINE, SNOW[2], 0.2), 3)


def country():
    wide, _ = WIDE
    yield bands(WIDE, CRUST[1], (110, HEATHER[2]), (210, HEATHER[1]), (280, SKIN[1]), (326, SKIN[0]))
    yield stars(wide, 130, 40) + lantern_star(1330, 84, CRUST[1], 0.7) + halo(1230, 350, 70, 130, LAMP[0])
    yield hills(wide, 350, 34, mix(SNOW[2], SKIN[0], 0.4), 3)
    yield bands(WIDE, None, (356, mix(SNOW[0], SKIN[0], 0.3)), (470, mix(SNOW[0], SNOW[1])), (600, SNOW[1]))
    yield from far_side()
    yield from near_side()
    way = [(930, 352, 6), (850, 372, 24), (770, 420, 66), (790, 530, 150), (1040, 800, 320)]
    yield cable([(x - thick * 0.4, y + thick * 0.1, thick) for x, y, thick in way], (NIGHT,) * 3) + cable(way)
    yield pines([(820, 378, 8), (772, 420, 15), (790, 500, 26)], 14, dim(LIME, MOSS[1], 0.5), 5)


def figure():
    left, up = WIDE[0] / 2, WIDE[1] / 2
    still = Sprite(put(country(), -left, -up), box=(-left, -up, *WIDE), clip=True, pivot=(0, 0))
    plane, tree, move = goose(), [["root", "", 0, 0, 0], ["plane", "root", *PLANE, CLIMB]], {}
    facing_right = lambda svg: Sprite(put(svg, 0, 0, PLANE_SIZE, mirror=True))
    sprites, slots = {"country": still}, [["country", "root"]]
    for k, (y, wide, high, start) in enumerate(CLOUDS):
        name, edge = f"cloud{k}", left + wide
        sprites[name] = Sprite(cloud(-wide / 2, 0, wide, high, mix(HEATHER[0], BONE[0], 0.3 * k), SKIN[0]))
        tree.append([name, "root", 0, y, 0])
        slots.append([name, name])
        first, leaves = edge * (2 * start - 1), TIME * start
        move[name] = [[0, first, y], [leaves, -edge, y], [leaves + 0.001, edge, y], [TIME, first, y]]

    for slot in plane.shown():
        sprites[slot] = facing_right(plane.svg({}, slot))
        slots.append([slot, "plane"])
    sway = [(TIME * k / 24, 7 * (0, 0.7, 1, 0.7, 0, -0.7, -1, -0.7)[k % 8]) for k in range(25)]
    move["plane"] = [[time, PLANE[0], PLANE[1] + off] for time, off in sway]
    skin = {slot: {slot: slot} for slot, _ in slots}
    flight = {"time": TIME, "move": move, "show": spinning(plane, TIME)}
    return sprites, written({"bones": tree, "slots": slots, "skins": {"Crossing": skin}, "clips": {"Idle": flight}})
