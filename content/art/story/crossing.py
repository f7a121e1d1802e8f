"""The Goose flies over the cable: a skeleton in which the plane rides the air and clouds go by below it.

The picture is 1600 x 720 around its root. The dialogue covers all below 520.
"""
from figures.clips.aircraft import spinning
from figures.machines.goose import goose
from figures.skeleton import written
from kit.palette import dim, mix, ramps
from kit.shapes import group, shape
from kit.sprite import Sprite
from kit.stencil import stencil
from story.sights import cable, houses, lantern_star
from story.stage import WIDE, bands, billows, burst, cloud, drifts, halo, hills, put, stars, veiled
from world.things import harbour

BONE, CLAY, CRUST, GUN, HEATHER, LAMP, MOSS, PINE, ROCK, RUST, SKIN, SLATE, SNOW = ramps(
    "bone clay crust gun heather lamp moss pine rock rust skin slate snow"
)
TIME = 12
PLANE, PLANE_SIZE, CLIMB = (0, -110), 0.8, -7
CLOUDS = (-230, 330, 26, 0.1), (70, 420, 40, 0.55), (250, 620, 64, 0.85)  # y, width, height, and where each begins


def country():
    """The Seedbeds burn on the near side. Beyond the cable it is winter, and a harbour lies dry."""
    wide, _ = WIDE
    yield bands(WIDE, CRUST[1], (110, HEATHER[2]), (210, HEATHER[1]), (280, SKIN[1]), (326, SKIN[0]))
    yield stars(wide, 130, 40) + lantern_star(1330, 84, CRUST[1], 0.7) + halo(1230, 350, 70, 130, LAMP[0])
    yield hills(wide, 350, 34, mix(SNOW[2], SKIN[0], 0.4), 3) + bands(WIDE, None, (356, SNOW[1]), (520, SNOW[2]))
    yield drifts(wide, 360, 700, (SNOW[0], SNOW[2]), 70)
    yield houses(1130, 1420, 420, 22, SLATE, SNOW, 0.3, 3) + put(harbour.THINGS["lighthouse"].svg, 1100, 428, 0.36)
    for x, y, size in (1230, 466, 0.26), (1370, 494, 0.36), (1070, 506, 0.22):
        yield put(harbour.THINGS["trawler"].svg, x, y, size)
    yield shape("0,352 900,352 850,380 720,440 700,560 900,720 0,720", mix(MOSS[2], CRUST[1], 0.3), 20)
    yield drifts(520, 360, 700, (MOSS[1], PINE[2]), 50, 2)
    yield billows([(470, 430, 14), (420, 360, 30), (300, 290, 46), (60, 250, 60)], 40, dim(ROCK, CRUST[1], 0.6))
    yield "".join(burst(x, y, size, x) for x, y, size in ((470, 436, 30), (540, 420, 20), (600, 410, 14)))
    yield cable([(930, 353, 4), (850, 376, 16), (740, 430, 54), (760, 540, 130), (1020, 800, 300)], dim(GUN, HEATHER[2], 0.2))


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

    # The name on its side must not be mirrored with it.
    name = stencil("GOOSE", 208, -26, 15, SLATE[1], "middle")
    legible = put(stencil("GOOSE", 0, 0, 15, SLATE[1], "middle"), 208, -26, mirror=True)
    for slot in plane.shown():
        sprites[slot] = facing_right(plane.svg({}, slot).replace(name, legible))
        slots.append([slot, "plane"])
    sway = [(TIME * k / 24, 7 * (0, 0.7, 1, 0.7, 0, -0.7, -1, -0.7)[k % 8]) for k in range(25)]
    move["plane"] = [[time, PLANE[0], PLANE[1] + off] for time, off in sway]
    skin = {slot: {slot: slot} for slot, _ in slots}
    flight = {"time": TIME, "move": move, "show": spinning(plane, TIME)}
    return sprites, written({"bones": tree, "slots": slots, "skins": {"Crossing": skin}, "clips": {"Idle": flight}})
