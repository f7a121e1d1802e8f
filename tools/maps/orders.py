"""Carries out the orders of a map source. Each verb is a function of its name, which gets the layout, its line, and
the point of the scene that the line belongs to.
"""
import math

import growth
from geometry import distance, rounded
from kit.solid import UNIT
from layout import Layout, Reference, Spot, text
from source import Fault, Point
from terrain import BLOCK, LETTER, Terrain
from world import catalogue, modules
from world.ground.borders import CROSSING
from world.ground.sheets import HIGH, WIDE
from world.ground.town import Town

# The numbers are those of the game's enumerations.
SIDES = {"north": 1, "west": 2, "east": 3, "south": 4}
WALLS = {"top": 0, "left": 1, "right": 2, "bottom": 3}
WAYS = {  # the type of a room's gate, and the wall that it lies in
    "exit": (1, "bottom"),
    "up": (2, "top"),
    "down": (3, None),
    "exit_top": (4, "top"),
    "exit_right": (5, "right"),
    "top": (6, "top"),
    "bottom": (7, "bottom"),
    "left": (8, "left"),
    "right": (9, "right"),
}
TRIGGERS = {"say": (0, "MonologueInfo"), "radio": (1, "RadioInfo"), "count": (2, None)}
INWARD = {"top": (0, -1), "left": (1, 0), "right": (-1, 0), "bottom": (0, 1)}
MAT = 0.4  # how far before the lower wall an exit lies
PASSAGE = 2, 2  # what a gate takes up: the area that lets one through, and where one arrives before it
THRESHOLD = 0.7  # how far before a wall one stands to use its door
NEVER = "Shut"  # a story step that lets nobody through in any state

VERBS = {}


def verb(form):
    """`form` is shown to whoever writes the order wrongly."""

    def register(function):
        VERBS[function.__name__] = function, form
        return function

    return register


def lay_out(id, lines, pieces=None):
    """The finished layout of a source. `pieces` has the lines of each set piece by its name. Raises a `Fault`."""
    layout = Layout(id, lines[0], pieces or {})
    if layout.first.verb not in ("field", "room"):
        raise Fault(layout.first, "a map begins with 'field' or 'room'")
    run(layout, lines, Point(0, 0))
    way_in = "gate" if any(spot.kind == "gate" for spot in layout.spots) else "npc"
    if [spot.kind for spot in layout.spots[:1]] != [way_in]:
        why = "a map names its gate, or the NPC at which one lands, before anything else that has to be reached"
        raise Fault(layout.first, why)
    growth.grow(layout)
    layout.close_ground()
    return layout


def run(layout, lines, origin):
    for line in lines:
        if line.verb not in VERBS:
            raise Fault(line, f"there is no order '{line.verb}'")
        order, form = VERBS[line.verb]
        try:
            order(layout, line, origin)
        except ValueError as error:
            raise Fault(line, f"{error}; the form is '{line.verb} {form}'") from error
        except (ArithmeticError, AttributeError, LookupError, TypeError) as error:
            raise Fault(line, f"can't use '{line.text}'; the form is '{line.verb} {form}'") from error


def among(names, name):
    if name not in names:
        raise ValueError(f"{name} is none of {', '.join(names)}")
    return name


def one_of(choices, name):
    return choices[among(choices, name)]


def points(line, origin):
    return [point.within(origin) for point in line.all(Point)]


def refer(layout, line, kind, name):
    layout.references.append(Reference(kind, name, line))
    return name


def spawn(layout, line, name, at, size=(1, 1)):
    layout.spots.append(Spot(line.verb, name, at.x, at.y, size, line))
    return dict(Key=layout.key(line.verb, name), SpawnPos=text(at.x, at.y), SpawnSize=text(*size))


def on_wall(layout, wall, along, inward=0):
    (dx, dy), (wide, high) = one_of(INWARD, wall), layout.size
    return Point(dx * (inward - wide / 2) if dx else float(along), dy * (inward - high / 2) if dy else float(along))


# --- the ground ---


@verb("3x3 LAND")
def field(layout, line, _):
    (wide, high), land = line.parts
    layout.size = int(wide) * BLOCK[0], int(high) * BLOCK[1]
    layout.terrain = Terrain(
        modules.land_of(among(modules.LANDS, land)), (int(wide), int(high)), layout.id.removeprefix("Zone_")
    )


@verb("22x8.4 STYLE [night]")
def room(layout, line, _):
    (wide, high), layout.style = line.parts[:2]
    among(modules.STYLES, layout.style)
    layout.size, layout.night = (float(wide), float(high)), "night" in line.parts
    if (size := modules.style_of(layout.style).size) and size != layout.size:
        raise ValueError(f"its template is {size[0]}x{size[1]}")


@verb("with rows of letters below it")
def plan(layout, line, _):
    rows = [row.text.replace(" ", "") for row in line.below]
    wide, high = layout.size[0] // LETTER[0], layout.size[1] // LETTER[1]
    if [len(row) for row in rows] != [wide] * high:
        raise ValueError(f"it needs {high} rows of {wide} letters, not {[len(row) for row in rows]}")
    for letter in set("".join(rows)):
        one_of(layout.terrain.land.letters, letter)
    layout.terrain.plan(rows)


@verb("SHEET 1.6|6x3 [square] POINTS")
def lay(layout, line, origin):
    (sheet, size), places = line.parts[:2], [(at.x, at.y) for at in points(line, origin)]
    one_of(layout.terrain.land.sheets, sheet)
    if isinstance(size, tuple):
        a, b, power = size[0] / 2, size[1] / 2, 8 if "square" in line.parts else 2
        inside = lambda x, y: 1 - ((x / a) ** power + (y / b) ** power) ** (1 / power)
        if "square" in line.parts and isinstance(layout.terrain.land, Town):  # Masons leave sharp corners.
            inside = lambda x, y: min(a - abs(x), b - abs(y)) / min(a, b)
        layout.terrain.lay(sheet, lambda x, y: max(inside(x - u, y - v) for u, v in places) * min(a, b))
    else:
        course = rounded(places)
        layout.terrain.lay(sheet, lambda x, y: float(size) / 2 - distance(x, y, course))


# --- things ---


@verb("NAME x,y [dark]")
def scene(layout, line, _):
    name, at = line.parts[0], line.all(Point)[0]
    if layout.scenes.setdefault(name, line) is not line:
        raise ValueError(f"there is a scene {name} already")
    run(layout, line.below, at)


@verb("PIECE POINTS")
def use(layout, line, origin):
    for at in points(line, origin):
        run(layout, one_of(layout.pieces, line.parts[0]), at)


def items(names):
    """Refuses now, while its line is known, what can't be an item of a map."""
    for name in names:
        thing = catalogue.thing(catalogue.family(name)[0])
        if thing.kind in ("House", "Find", "NPC"):
            raise ValueError(f"{name} is placed by '{thing.kind.lower()}'")
    return names


@verb("THING POINTS [THING POINTS ...]")
def put(layout, line, origin):
    name = None
    for part, following in zip(line.parts, line.parts[1:] + [None]):
        if isinstance(part, Point):
            layout.place(name, part.within(origin))
        elif isinstance(following, Point):
            (name,) = items([part])
        else:
            raise ValueError(f"{part} has no point")


@verb("THING/THING 2 POINTS")
def row(layout, line, origin):
    names, step, corners, along = items(line.parts[0].split("/")), float(line.parts[1]), line.all(Point), 0
    if step <= 0 or len(corners) < 2:
        raise ValueError("it needs a step above 0 and two points")
    for a, b in zip(corners, corners[1:]):
        long = math.dist((a.x, a.y), (b.x, b.y))
        while along <= long + 0.01:
            at = Point(a.x + (b.x - a.x) * along / long, a.y + (b.y - a.y) * along / long, a.flip, a.scale)
            layout.place(names[0], at.within(origin))
            along, names = along + step, names[1:] + names[:1]
        along -= long


@verb("THING/THING 9 6x2 POINTS")
def clump(layout, line, origin):
    names, count, size = items(line.parts[0].split("/")), int(line.parts[1]), line.all(tuple)[0]
    layout.clumps += [(names, count, size, at) for at in points(line, origin)]


# --- ways ---


def field_gate(layout, line, side):
    """It lies a unit before its bridge, which crosses the middle tile of a block."""
    ground, lying = layout.terrain, side in ("north", "south")
    one_of(SIDES, side)
    count = ground.blocks[not lying]
    block = int(line.after("block") or count // 2 + 1) - 1
    if side in layout.bridges or not 0 <= block < count:
        raise ValueError(f"an edge has one gate, in one of its {count} blocks")
    layout.bridges[side] = block
    if lying:
        x = ground.left + block * BLOCK[0] + (WIDE + CROSSING[0]) / UNIT
        return Point(x, (ground.top - 1) * (1 if side == "north" else -1))
    y = ground.top - block * BLOCK[1] - (HIGH + CROSSING[1]) / UNIT
    return Point((ground.left + 1) * (1 if side == "west" else -1), y)


def condition(layout, line):
    if line.after("shut"):
        return dict(StoryStepID=NEVER, FailMonologues=[refer(layout, line, "MonologueInfo", line.after("shut"))])
    step = line.after("after") or line.after("from")
    if step:
        refusal = line.parts[line.parts.index("else") + 1]
        said = [refer(layout, line, "MonologueInfo", refusal)]
        return dict(
            StoryStepID=refer(layout, line, "story step", step),
            IsStepStart="from" in line.parts,
            IsStepEnd=True,
            FailMonologues=said,
        )
    return {}


@verb("WAY MAP [block 2 | ALONG | x,y] [after STEP else LINE | from STEP else LINE | shut LINE]")
def gate(layout, line, origin):
    way, link = line.parts[:2]
    if layout.terrain:
        at = front = field_gate(layout, line, way)
        entry = dict(Type=0, DirType=SIDES[way])
    else:
        kind, wall = one_of(WAYS, way)
        at = on_wall(layout, wall, line.parts[2], MAT * (way == "exit")) if wall else points(line, origin)[0]
        front = on_wall(layout, wall, line.parts[2], PASSAGE[1] / 2) if wall else at
        entry = dict(Type=kind, DirType=0)
    layout.entries["Gates"].append(entry | dict(LinkMapID=link, Pos=text(at.x, at.y)) | condition(layout, line))
    layout.spots.append(Spot("gate", link, front.x, front.y, PASSAGE, line))
    layout.links.append((link, line, "shut" in line.parts))


@verb("HOUSE x,y [ROOM]")
def house(layout, line, origin):
    (name, *rooms), (at,) = line.all(str), points(line, origin)
    if not catalogue.thing(name) or catalogue.thing(name).kind != "House":
        raise ValueError(f"no house is called {name}")
    layout.place(name, Point(at.x, at.y))
    layout.entries["Buildings"].append(dict(ID=name, LinkMapID="".join(rooms[:1]), Pos=text(at.x, at.y)))
    for link in rooms[:1]:
        layout.place("way_in", Point(at.x, at.y - 0.35))  # as the mats indoors mark the way out
        layout.spots.append(Spot("house", link, at.x, at.y - 0.8, (1.5, 1.6), line))
        layout.links.append((link, line, False))


@verb("NAME ROW WALL ALONG")
def door(layout, line, _):
    name, id, wall, along = line.parts
    at, key = on_wall(layout, wall, along), spawn(layout, line, name, on_wall(layout, wall, along, THRESHOLD))["Key"]
    entry = dict(Key=key, ID=refer(layout, line, "DoorInfo", id), Pos=text(at.x, at.y), Type=WALLS[wall])
    layout.entries["Doors"].append(entry)


@verb("x,y")
def start(layout, line, origin):
    (at,) = points(line, origin)
    layout.spots.append(Spot("start", "start", at.x, at.y, (2, 2), line))


@verb("POINTS")
def free(layout, line, origin):
    layout.spots += [Spot("free", text(at.x, at.y), at.x, at.y, (2, 2), line) for at in points(line, origin)]


# --- what the game makes ---


@verb("ID x,y [after STEP] [until STEP]")
def npc(layout, line, origin):
    id, (at,) = refer(layout, line, "NPCInfo", line.parts[0]), points(line, origin)
    states = {"after": ["End"], "until": ["None", "Start"]}
    steps = [(line.after(word), states[word]) for word in states if word in line.parts]
    entry = dict(ID=id, SpawnDirection=1 if at.flip else -1, IsSpawnAlways=not steps)
    for (step, present), number in zip(steps, ("", "2")):
        entry[f"StoryStepID{number}"] = refer(layout, line, "story step", step)
        entry |= {f"IsSpawnStep{state}{number}": True for state in present}
    layout.entries["SpawnNpcs"].append(spawn(layout, line, id, at) | entry)
    if id in catalogue.NPCS:
        layout.place(catalogue.NPCS[id], Point(at.x, at.y))


@verb("NAME ROW x,y")
def find(layout, line, origin):
    name, id, at = line.parts
    catalogue.find(id)
    entry = dict(ID=refer(layout, line, "GatheringObjInfo", id), Fixed=True)
    layout.entries["SpawnGatheringObjs"].append(spawn(layout, line, name, at.within(origin)) | entry)


@verb("NAME ITEM*2-4 x,y")
def item(layout, line, origin):
    name, what, at = line.parts
    id, _, count = what.partition("*")
    least, _, most = (count or "1").partition("-")
    entry = dict(
        ID=refer(layout, line, "ItemInfo", id), ItemStackMin=int(least), ItemStackMax=int(most or least), Fixed=True
    )
    layout.entries["SpawnItems"].append(spawn(layout, line, name, at.within(origin)) | entry)


@verb("NAME MONSTER*2 MONSTER 3x1.2 x,y [once] [after WORLD_MISSION]")
def foes(layout, line, origin):
    (size,), (at,) = line.all(tuple), points(line, origin)
    name, *rows = line.parts[: line.parts.index(size)]
    if min(size) <= 0 or not rows:
        raise ValueError("it needs a monster, and a rectangle that isn't empty")
    kinds = [row.partition("*") for row in rows]
    group = [dict(ID=refer(layout, line, "MonsterInfo", id), Num=int(count or 1)) for id, _, count in kinds]
    entry = dict(Objs=group, Respawn="once" not in line.parts)
    if line.after("after"):
        entry["WMissionID"] = refer(layout, line, "WorldMissionAInfo", line.after("after"))
    layout.entries["SpawnMobs"].append(spawn(layout, line, name, at, size) | entry)


@verb("VALUE 1x12 x,y")
def say(layout, line, origin):
    (value, size, _), (at,), (kind, table) = line.parts, points(line, origin), TRIGGERS[line.verb]
    if table:
        refer(layout, line, table, value)
    key = layout.key(line.verb, f"{value} {text(at.x, at.y)}")  # Nothing is saved under it.
    layout.entries["Triggers"].append(dict(Key=key, Pos=text(at.x, at.y), Size=text(*size), Type=kind, Value=value))


VERBS["radio"] = VERBS["count"] = VERBS["say"]
