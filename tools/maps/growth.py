"""What nobody puts by hand: clumps, and all that a land brings by itself. Every place throws its own dice, so that an
edit changes nothing elsewhere.
"""
import math
import random

import houses
from geometry import noise
from source import Point
from world import catalogue
from world.ground.town import Town
from world.thing import MARK

SLANT = 0.87, 0.5  # the direction of the bands of evening light
BANDS = 9.4, 3.6  # from one to the next, along them and across


def grow(layout):
    if layout.terrain:
        layout.terrain.finish()
        if isinstance(layout.terrain.land, Town):
            houses.build(layout)
    for clump in layout.clumps:
        sow(layout, *clump)
    if layout.terrain:
        weeds(layout)
        for rule in layout.terrain.land.grows:
            spread(layout, rule)
        if layout.terrain.land.sun:
            evening(layout)


def has_room(layout, thing, x, y):
    (wide, high), ground = layout.size, layout.terrain
    if abs(x) > wide / 2 - 0.3 - min(thing.wide / 2, 0.8) or abs(y) > high / 2 - 0.5:
        return False
    if any(abs(x) + right > wide / 2 for _, _, right, _ in thing.foot):  # A crown may hang over the edge, but no foot.
        return False
    if thing.order >= MARK and ground and ground.is_face(x, y):  # Shells and stones would stick to a wall.
        return False
    if thing.kind != "Field":  # What moves is drawn above all that lies still, even above a bridge.
        return not (thing.movement and is_taken(layout, x, y, thing.wide / 2 + 0.2, 0.4))
    if ground and (ground.land.sheets[ground.seen(x, y)].bare or ground.is_riser(x, y)):
        return False
    return not any(hides(thing, x, y, spot) for spot in layout.spots) and not is_taken(
        layout, x, y, 0.2, 0.8 * thing.high
    )


def is_taken(layout, x, y, aside, below):
    return any(left - aside < x < right + aside and low - below < y < high for left, low, right, high in layout.taken)


def hides(thing, x, y, spot):
    if spot.kind == "foes" and not thing.foot and thing.high <= 0.5:
        return False
    wide, high = spot.size
    return abs(x - spot.x) < (wide + thing.wide) / 2 and -thing.high - 0.3 < y - spot.y + high / 2 < high


def sow(layout, names, count, size, at):
    """Dense and large in the middle, thin and small at the rim."""
    rng, sown = random.Random(f"{names} {at.x} {at.y}"), []
    for _ in range(count * 12):
        far, turn, name, flip = rng.random() ** 0.75, rng.uniform(0, math.tau), rng.choice(names), rng.random() < 0.5
        x, y = at.x + far * size[0] / 2 * math.cos(turn), at.y + far * size[1] / 2 * math.sin(turn)
        thing = catalogue.thing(catalogue.family(name)[0])
        apart = all(math.hypot(x - a, (y - b) * 1.5) > thing.wide * 0.55 for a, b in sown)
        suits = not layout.terrain or (layout.terrain.closed(x, y) > 0) == thing.floats
        if len(sown) < count and apart and suits and has_room(layout, thing, x, y):
            sown.append((x, y))
            layout.place(name, Point(x, y, flip, round(1.1 - 0.3 * far, 2)))


def weeds(layout):
    """They gather at the foot of whatever stands, but not before a door."""
    ground = layout.terrain
    for placed in [placed for placed in layout.placed if placed.thing.cast and placed.thing.kind != "NPC"]:
        rng = random.Random(f"{placed.x} {placed.y}")
        left, low, right, _ = placed.boxes(placed.thing.foot or [(-0.1, 0, 0.1, 0)])[0]
        for x in (left, right, *(rng.uniform(left, right) for _ in range(int(right - left) // 2))):
            name = rng.choice(ground.land.sheets[ground.seen(x, low - 0.1)].weeds.split() or [""])
            if name and rng.random() < 0.75 and not (placed.thing.kind == "House" and abs(x - placed.x) < 1):
                at = Point(x, low - rng.uniform(0.05, 0.16), rng.random() < 0.5, round(rng.uniform(0.7, 0.95), 2))
                layout.place(name, at, grown=True)


def spread(layout, rule):
    """One rule of the land, tried on a shaken lattice."""
    ground = layout.terrain
    drift = noise(f"{ground.seed} {rule.sheet} {rule.things}", 9)
    for i in range(int(layout.size[0] / rule.step) + 1):
        for j in range(int(layout.size[1] / rule.step / 0.7) + 1):
            rng = random.Random(f"{rule.sheet} {rule.things} {i} {j}")
            x = ground.left + (i + j % 2 / 2 + rng.uniform(-0.35, 0.35)) * rule.step
            y = ground.top - (j + rng.uniform(-0.35, 0.35)) * rule.step * 0.7
            suits = rule.depth[0] < ground.at(rule.sheet, x, y) <= rule.depth[1]
            if suits and drift(x, y) + rng.uniform(-0.25, 0.25) > 1 - 2 * rule.share:
                sprout(layout, rule, x, y, rng)


def sprout(layout, rule, x, y, rng):
    ground = layout.terrain
    here = ground.seen(x, y)
    names = (rule.things or ground.land.sheets[here].weeds).split()
    if not names:
        return
    name, scale = rng.choice(catalogue.family(rng.choice(names))), round(rng.uniform(0.8, 1.1), 2)
    thing = catalogue.thing(name)
    if rule.depth[0] >= 0:  # It stays on its sheet, and what lies flat does so with its whole width.
        reach = thing.wide * (thing.kind == "Ground")
        fits = all(ground.seen(x + side * reach, y) == rule.sheet for side in (-0.4, 0, 0.4))
    else:
        fits = here == rule.sheet or not ground.land.sheets[here].wet
    if ground.land.built and not ground.land.sheets[here].wet:  # In a town nobody puts a thing down half over an edge.
        sides = (ground.seen(x + side * thing.wide / 2, y) for side in (-1, 1))
        fits = fits and not any(ground.land.sheets[side].wet for side in sides)
    is_tall = thing.high > 1.3 and y + thing.high < ground.top
    hides_walkers = is_tall and ground.closed(x, y + thing.high * scale - 1.4) < 0
    if fits and not hides_walkers and has_room(layout, thing, x, y):
        layout.place(name, Point(x, y, rng.random() < 0.5, scale), grown=True)


def evening(layout):
    """The last light falls on the scenes and shade lies between them, so that light means there is something to see."""
    (cos, sin), (wide, high) = SLANT, layout.size
    lit = [line.all(Point)[0] for line in layout.scenes.values() if "dark" not in line.parts]
    for at in lit:
        layout.place("last_light", Point(at.x, at.y), grown=True)
    slanted = [(at.x * cos - at.y * sin, at.x * sin + at.y * cos) for at in lit]
    rows, columns = (int(math.hypot(wide, high) / 2 / step) + 1 for step in BANDS[::-1])
    for j in range(-rows, rows + 1):
        for i in range(-columns, columns + 1):
            along, across = BANDS[0] * (i + j % 2 / 2), BANDS[1] * j
            x, y = along * cos + across * sin, across * cos - along * sin
            is_seen = abs(x) < wide / 2 and abs(y) < high / 2 and layout.terrain.closed(x, y) < 3
            if is_seen and all(math.hypot((along - a) / 9, (across - b) / 3.9) > 1 for a, b in slanted):
                layout.place("dusk", Point(x, y), grown=True)
