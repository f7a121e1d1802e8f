"""What the facilities of the camp share: how they decay, and the small things that make them a home."""
import copy

from kit.palette import INK, RIM, dim, ramps
from kit.shapes import disc, group, layer, rect, shape, stroke
from kit.solid import block
from world.materials import TEAL, TILES, WOOD
from world.thing import stands, used
from world.things import undergrowth

BONE, SLATE, CYAN, GUN, ROCK, MOSS, AMBER, HEATHER, LAMP = ramps("bone slate cyan gun rock moss amber heather lamp")
SILK = BONE, dim(CYAN, SLATE[1], 0.45)  # the stripes of a parachute


def looks(name, draw, foot, *improvements):
    """A facility derelict and mended, then with one improvement after the other. All cover the same ground."""
    models = {f"{name}_derelict": draw(True), name: draw(False)}
    for stage, improve in zip(("improved", "finest"), improvements):
        models[f"{name}_{stage}"] = model = copy.deepcopy(list(models.values())[-1])
        improve(model)
    return {key: used(stands(model, foot)) for key, model in models.items()}


def behind(model, other):
    model.out[:0] = other.out
    return model


def weathered(ramp, broken):
    return dim(ramp, ROCK[2], 0.4) if broken else ramp


def overgrown(model, *places):
    weeds = [undergrowth.THINGS[name].svg for name in ("nettles_1", "fern_2", "nettles_2")]
    return model.add(*(group(weeds[k % 3], transform=f"translate({x} 5)") for k, x in enumerate(places)))


def tilted(model, degrees, x, y=0):
    """All that the model shows so far has sunk round this point."""
    model.out = [group(model.out, transform=f"rotate({degrees} {x} {y})")]
    return model


def hung_lamp(x, y):
    glass = shape(f"{x-7},{y} {x+7},{y} {x+5},{y+18} {x-5},{y+18}", LAMP[0], 1)
    return disc(x, y + 9, 26, LAMP[1], opacity=0.16) + shape(f"{x-9},{y} {x},{y-8} {x+9},{y}", GUN[2], 0) + glass


def string_of_lights(left, right, y, sag=16):
    middle, half = (left + right) / 2, (right - left) / 2
    places = [(x, y + sag * (1 - ((x - middle) / half) ** 2) + 5) for x in range(left + 12, right - 6, 24)]
    bulbs = "".join(disc(*at, 10, LAMP[1], opacity=0.2) + disc(*at, 3.6, LAMP[0], 4.6) for at in places)
    return stroke(f"M{left} {y}Q{middle} {y + 2 * sag} {right} {y}", GUN[2], 1.6) + bulbs


def flower_box(model, x, z, wide=56, y=-10):
    top = -y / 2 - z - 12
    for k, u in enumerate(range(-wide // 2 + 6, wide // 2 - 2, 9)):
        model.add(
            disc(x + u, top - 3, 7, MOSS[k % 2]),
            disc(x + u + 1, top - 9 - k % 2 * 4, 3.6, (LAMP[0], HEATHER[0], BONE[0])[k % 3]),
        )
    return model.solid(block((x - wide / 2, x + wide / 2), (y, y + 4), (z, z + 12), 1), TILES, cast=False)


def signboard(model, text, x, z, y=0, size=12):
    a = len(text) * size * 0.44 + 10
    model.front(LAMP[2], (x - a - 2, x + a + 2), (z - 2, z + size + 12), y, r=3)
    return model.front(TEAL[2], (x - a, x + a), (z, z + size + 10), y, r=2).word(text, x, z + 5, size, BONE[0], y)


def sleeping_cat(x, y):
    fur = [("-30,-20 -8,-20 -8,9 -30,9", AMBER[2]), ("2,-24 6,-24 4,-10", AMBER[2]), ("11,-24 15,-24 12,-10", AMBER[2])]
    head = shape("-29,-2 -30,-20 -23,-15 -17,-15 -11,-21 -9,-3 -19,2", AMBER[0], 1)
    eyes, tail = rect(-26, -8, 5, 1.3, INK) + rect(-17, -8, 5, 1.3, INK), shape(
        "20,-4 29,0 31,20 26,22 25,4", AMBER[1], 3
    )
    body = layer("-20,0 -18,-14 0,-21 18,-16 24,0", AMBER[0], fur, r=7)
    return group(body + head + eyes + tail, transform=f"translate({x} {y})")


def pennant(x, y, high=44):
    flag = layer(f"{x+2},{y-high} {x+34},{y-high+9} {x+2},{y-high+18}", CYAN[1], rim=RIM["prop"])
    return rect(x - 1.5, y - high, 3, high, GUN[1]) + flag


def ladder(x, y, high, lean=0):
    rungs = "".join(rect(-11, -z, 22, 4, WOOD[0]) for z in range(14, high - 4, 18))
    rails = rect(-14, -high, 4.5, high, WOOD[0]) + rect(10, -high, 4.5, high, WOOD[1])
    return group(rungs + rails, transform=f"translate({x} {y}) rotate({lean})")


def awning(model, a, low):
    """A parachute between the poles."""
    count, step = 7, (2 * a + 24) / 7
    for k in range(count):
        x, silk = -a - 12 + k * step, SILK[k % 2]
        sag = lambda u: 9 * (1 - (u / (a + 12)) ** 2)
        front = [(x, -10, low - sag(x)), (x + step, -10, low - sag(x + step))]
        model.flat(
            silk[0], *front, ((x + step) * 0.9, 66, low + 14), (x * 0.9, 66, low + 14), stroke=silk[0], stroke_width=0.5
        )
        model.flat(
            silk[1],
            *front,
            (x + step, -10, front[1][2] - 8),
            (x + step / 2, -10, front[0][2] - 17),
            (x, -10, front[0][2] - 8),
        )
    return model.shadow([(x, y, low) for x in (-a, a) for y in (-10, 66)])
