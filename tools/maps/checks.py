"""Finds what would make a map unplayable or dull. What concerns several maps or the tables is the packer's to check."""
import math
import re

from grid import SQUAD
from kit.solid import UNIT
from layout import Spot
from source import Fault, Point

SCREEN = 14.2, 8
APART = 8  # from foes to others, who see so far, and to where one arrives
LOOK, STROLL = 10, 1  # how far away the leader faces foes, and how far these walk about
BELOW_MISSIONS = 2.6  # From the left wall. Who stands at a door there has it below the list of missions.
BESIDE = 1  # from a find or an NPC to a gate or a house door, and to where one arrives before it
FORMATION = 3.5  # from where the leader stops to where the others take their places
ADRIFT = 0.3  # from the shore
OFF_GRID = 2  # Foes keep so far from the walls of a room, where its path grid ends.
NEIGHBOURS = {"north": (0, 1), "west": (-1, 0), "east": (1, 0), "south": (0, -1)}


def gap(a, b):
    """Between the rectangles of two spots."""
    across, up = abs(a.x - b.x) - (a.size[0] + b.size[0]) / 2, abs(a.y - b.y) - (a.size[1] + b.size[1]) / 2
    return math.hypot(max(0, across), max(0, up))


def holds(layout, x, y):
    """What a screen around a point shows. `composed` counts what was put by hand into its middle, and `plain` is the
    share of its commonest sheet.
    """

    def is_seen(placed):
        across = abs(placed.x - x) < (SCREEN[0] + placed.thing.wide) / 2 - 0.3
        return across and 0.3 - SCREEN[1] / 2 - placed.thing.high < placed.y - y < SCREEN[1] / 2

    seen = [placed for placed in layout.placed if placed.thing.kind in ("Field", "House", "NPC") and is_seen(placed)]
    by_hand = [placed for placed in seen if not placed.grown]
    ground = [layout.terrain.seen(x + a, y + b) for a in range(-6, 7) for b in range(-3, 4)] if layout.terrain else []
    return dict(
        things=len(seen),
        kinds=len({placed.name.rstrip("0123456789") for placed in seen}),
        composed=sum(it.thing.high > 0.5 and abs(it.x - x) < 4.5 and abs(it.y - y) < 3 for it in by_hand),
        tall=sum(placed.thing.high > 1.2 for placed in seen),
        cover=sum(bool(placed.thing.cover) for placed in by_hand),
        plain=round(100 * max(map(ground.count, set(ground))) / len(ground)) if ground else 0,
    )


def nearest_scene(layout, x, y):
    """The line that a fault of this place is told at."""
    far = lambda line: math.hypot(line.all(Point)[0].x - x, line.all(Point)[0].y - y)
    return min(layout.scenes.values(), key=far, default=layout.first)


def gates(layout):
    for link, line, _ in layout.links:
        here, there = (re.search(r"X(\d+)Y(\d+)$", name) for name in (layout.id, link))
        if here and there and (step := NEIGHBOURS.get(line.parts[0])):
            if (int(there[1]) - int(here[1]), int(there[2]) - int(here[2])) != step:
                yield Fault(line, f"{link} does not lie to the {line.parts[0]}")


def ways(layout, grid):
    for spot in layout.spots:
        near = lambda nodes, reach: any(math.dist(node, (spot.x, spot.y)) <= reach for node in nodes)
        name, is_small = f"{spot.kind} {spot.name}", spot.kind in ("find", "item")
        if not near(grid.open, 1.5 if spot.kind == "npc" else 1.3):
            yield Fault(spot.line, f"{name} cannot be reached")
        elif not is_small and not near(grid.wide, 2.5):
            yield Fault(spot.line, f"the way to {name} is too narrow for four")
        # An NPC may bring an obstacle of its own, which begins at its foot.
        if spot.kind not in ("gate", "house", "foes") and grid.is_blocked(spot.x, spot.y - 0.01):
            yield Fault(spot.line, f"{name} is inside an obstacle")
        for placed in layout.placed if is_small or spot.kind == "npc" else ():
            thing = placed.thing
            behind = 0.1 < spot.y - placed.y < thing.high * placed.scale - 0.6
            if thing.kind == "Field" and behind and abs(placed.x - spot.x) < thing.wide * 0.4:
                yield Fault(spot.line, f"{name} is hidden by {placed.name}")


def hidden_doors(layout):
    for door in (spot for spot in layout.spots if spot.kind == "door" and "top" in spot.line.parts):
        if (far := door.x + layout.size[0] / 2) < BELOW_MISSIONS:
            yield Fault(door.line, f"door {door.name} is {far:.1f} units from the left wall, not {BELOW_MISSIONS}")


def crowded(layout):
    """Whoever stops at something or somebody so near would be led away from there."""
    for stop in (spot for spot in layout.spots if spot.kind in ("find", "npc")):
        for way in (spot for spot in layout.spots if spot.kind in ("gate", "house")):
            if (far := gap(stop._replace(size=(0, 0)), way)) < BESIDE:
                why = f"{stop.kind} {stop.name} is {far:.1f} units from the way to {way.name}, not {BESIDE}"
                yield Fault(stop.line, why)


def burning(layout):
    """Nobody looks after the others while he fights, searches or talks, so what hurts lies only where one passes."""
    for placed in (placed for placed in layout.placed if placed.thing.hazard and placed.thing.hazard.damage):
        size = [side / UNIT * placed.scale for side in placed.thing.box()[2:]]
        ground = Spot("", placed.name, placed.x, placed.y, size, nearest_scene(layout, placed.x, placed.y))
        for spot in layout.spots:
            at, least = (spot, APART) if spot.kind == "foes" else (spot._replace(size=(0, 0)), FORMATION)
            if (far := gap(ground, at)) < least:
                yield Fault(ground.line, f"{placed.name} is {far:.1f} units from {spot.kind} {spot.name}, not {least}")


def pockets(layout, grid):
    shut_in = sorted({node for node, room in grid.room.items() if room >= SQUAD} - grid.open)
    if len(shut_in) > 3:
        why = f"free ground at {shut_in[0]} is shut in, and foes of the night may appear there"
        yield Fault(nearest_scene(layout, *shut_in[0]), why)


def afloat(layout, grid):
    """Nodes keep off obstacles, so this looks closely around those beside water."""
    ground, steps = layout.terrain, [k / 4 for k in range(-4, 5)]
    beside = [node for node in grid.open if ground and ground.afloat(*node) > -1.5]
    decks = [box for placed in layout.placed for box in placed.boxes(placed.thing.decks)]
    for x, y in sorted({(x + a, y + b) for x, y in beside for a in steps for b in steps}):
        on_deck = any(a <= x <= c and b <= y <= d for a, b, c, d in decks)
        if ground.afloat(x, y) > ADRIFT and not on_deck and not grid.is_blocked(x, y):
            yield Fault(nearest_scene(layout, x, y), f"one can stand on the water at {x:g},{y:g}")


def battlefield(layout, grid, group):
    (wide, high), half = group.size, [side / 2 - OFF_GRID for side in layout.size]
    points = [(group.x + wide * (a / 8 - 0.5), group.y + high * (b / 8 - 0.5)) for a in range(9) for b in range(9)]
    if blocked := next((point for point in points if grid.is_blocked(*point)), None):
        yield f"may appear inside an obstacle at {blocked[0]:.1f},{blocked[1]:.1f}"
    if not layout.terrain and (abs(group.x) + wide / 2 > half[0] or abs(group.y) + high / 2 > half[1]):
        yield f"stand within {OFF_GRID} units of a wall"
    if sum(math.dist(node, (group.x, group.y)) < 5 for node in grid.open) < 32:
        yield "have no room to fight"
    if holds(layout, group.x, group.y)["cover"] < 2:
        yield "have no cover on their screen"


def distances(layout, group):
    """The leader faces the nearest foe, and his squad changes sides with him. So on a field nobody may walk to and fro
    right above or below where he arrives or lands. A group that comes once is dead by the time he leaves a house.
    """
    returns, beat = "once" not in group.line.parts, group.size[0] / 2 + STROLL
    for spot in layout.spots:
        far, is_arrival = gap(group, spot), spot.kind in ("gate", "start") or spot.kind == "house" and returns
        if is_arrival and far < APART:
            yield f"are {far:.1f} units from {spot.kind} {spot.name}, not {APART}"
        elif layout.terrain and (is_arrival or spot.kind == "free") and far < LOOK and abs(group.x - spot.x) < beat:
            yield f"walk to and fro right above or below {spot.kind} {spot.name}"
    for spot in layout.spots[: layout.spots.index(group)]:
        if spot.kind == "foes" and (far := gap(group, spot)) < APART:
            yield f"are {far:.1f} units from {spot.name}, not {APART}"


def fights(layout, grid):
    for group in (spot for spot in layout.spots if spot.kind == "foes"):
        for why in (*battlefield(layout, grid, group), *distances(layout, group)):
            yield Fault(group.line, f"foes {group.name} {why}")


def screens(layout, grid):
    """Looks at a screen for every patch of open ground that is 5 x 4 units large."""
    patches = {}
    for x, y in sorted(grid.open):
        patches.setdefault((x // 5, y // 4), []).append((x, y))
    for nodes in (nodes for nodes in patches.values() if len(nodes) >= 8):
        x, y = (sum(values) / len(nodes) for values in zip(*nodes))
        has = holds(layout, x, y)
        if has["things"] < 12 or has["kinds"] < 6 or has["composed"] < 2 or not has["tall"] or has["plain"] > 80:
            counts = ", ".join(f"{what} {count}" for what, count in has.items())
            yield Fault(nearest_scene(layout, x, y), f"the screen at {x:.0f},{y:.0f} is dull: {counts}")


def faults(layout, grid):
    return [
        *gates(layout),
        *ways(layout, grid),
        *hidden_doors(layout),
        *crowded(layout),
        *burning(layout),
        *pockets(layout, grid),
        *afloat(layout, grid),
        *fights(layout, grid),
        *screens(layout, grid),
    ]
