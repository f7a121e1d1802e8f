"""Draws a map from its record, with the sprites and in the order of the game. Figures show the scale."""
import functools
import importlib
import random
import subprocess

import stock
from grid import WALKER
from kit.palette import INK, UI, ramps
from kit.shapes import disc, group, number, rect
from kit.solid import UNIT
from kit.stencil import stencil
from orders import WALLS, WAYS
from record import LISTS, MARGIN, Record
from terrain import BLOCK
from world import atlases, catalogue, modules
from world.ground.sheets import HIGH, WIDE

FIGURES = {  # by the id of an NPC, and by the type of a monster; the first of each stands in for all others
    "10001": "people.squad.voss",
    "10002": "people.squad.okoro",
    "10003": "people.squad.lind",
    "10004": "people.squad.sano",
    "M100": "beasts.briars.burr",
    "M110": "beasts.briars.nettle",
    "M120": "beasts.briars.thistle",
    "M300": "people.tally.clerk",
    "M310": "people.tally.collector",
    "M320": "people.tally.bailiff",
    "M340": "people.tally.dunning",
    "M500": "people.sable.adjuster",
    "M510": "people.sable.assessor",
    "M520": "people.sable.closer",
    "M540": "people.sable.dispatcher",
}
GATE_PIECES = dict(
    exit="exit",
    up="stairs_up",
    down="stairs_down",
    exit_top="door_frame",
    exit_right="side_gap side_jamb side_leaf",
    top="gate_top",
    bottom="gate_bottom",
    left="gate_side side_jamb gate_jamb",
    right="gate_side side_jamb gate_jamb",
)
SPOT_COLOURS = dict(foes=ramps("rust")[0][1], find=UI["shield"])
TILES, GROUND, UNDER, STANDING, CEILING = range(5)  # the sorting layers

atlas = functools.cache(atlases.sprites)


def point(text):
    return tuple(float(value) for value in text.strip("()").split(","))


@functools.cache
def figure(id):
    module, _, name = FIGURES.get(id, FIGURES["M100" if id[0] == "M" else "10001"]).rpartition(".")
    return disc(0, 1, 34, INK, 11, opacity=0.5) + getattr(importlib.import_module(f"figures.{module}"), name)().svg()


class Canvas:
    """A part of a map around x, y."""

    def __init__(self, x, y, wide, high):
        self.x, self.y, self.wide, self.high = x, y, wide, high
        self.pictures, self.drawn = {}, []

    def add(self, order, svg, x, y, flip=False, scale=1):
        if abs(x - self.x) < self.wide / 2 + 9 and abs(y - self.y) < self.high / 2 + 8:
            id = self.pictures.setdefault(svg, f"picture{len(self.pictures)}")
            pose = f"translate({number(x * UNIT)} {number(-y * UNIT)}) scale({-scale if flip else scale} {scale})"
            self.drawn.append((order, f'<use href="#{id}" transform="{pose}"/>'))

    def stand(self, svg, x, y, flip=False, scale=1):
        self.add((STANDING, round(2 * x) + round(-100 * y)), svg, x, y, flip, scale)

    def sprite(self, order, sprite, x, y, flip=False):
        """Placed by its pivot, and cut to its box if it asks for that."""
        svg, (a, b) = sprite.svg, sprite.pivot or (0, 0)
        if sprite.clip:
            left, top, wide, high = sprite.box
            name = f"box{left}_{top}_{wide}_{high}"
            clip = f'<clipPath id="{name}">{rect(left - 1, top - 1, wide + 2, high + 2)}</clipPath>'
            svg = clip + group(svg, clip_path=f"url(#{name})")
        self.add(order, group(svg, transform=f"translate({-a} {-b})"), x, y, flip)

    def tiled(self, order, sprite, left, top, wide, high):
        """Repeated over a rectangle."""
        x, y, a, b = sprite.box
        area, name = [value * UNIT for value in (left, -top, wide, high)], f"tiled{len(self.drawn)}"
        size = f'x="{area[0]}" y="{area[1]}" width="{a}" height="{b}" patternUnits="userSpaceOnUse"'
        pattern = f'<pattern id="{name}" {size}>{group(sprite.svg, transform=f"translate({-x} {-y})")}</pattern>'
        self.drawn.append((order, pattern + rect(*area, f"url(#{name})")))

    def save(self, path, pixels, over=""):
        box = [value * UNIT for value in (self.x - self.wide / 2, -self.y - self.high / 2, self.wide, self.high)]
        size = (
            f'width="{pixels}" height="{round(pixels * self.high / self.wide)}" viewBox="{" ".join(map(number, box))}"'
        )
        pictures = "".join(group(svg, id) for svg, id in self.pictures.items())
        drawn = "".join(svg for _, svg in sorted(self.drawn, key=lambda entry: entry[0]))
        body = f"<defs>{pictures}</defs>{rect(*box, INK)}{drawn}{over}"
        svg = f'<svg xmlns="http://www.w3.org/2000/svg" {size}>{body}</svg>'
        subprocess.run(["rsvg-convert", "--unlimited", "-o", path], input=svg.encode(), check=True)


def tiles(canvas, record):
    ground, wide, high = record.layout.terrain, WIDE / UNIT, HIGH / UNIT
    for k, id in enumerate(record.data["Tiles"]):
        row, (up, across) = record.rows["MapTileInfo"][id], divmod(k, ground.blocks[0])
        left, top = ground.left + across * BLOCK[0], (up + 1) * BLOCK[1] - ground.top
        for q, name in enumerate(row["Tiles"]):
            x, y = left + (q % 3 + 0.5) * wide, top - (q // 3 + 0.5) * high
            canvas.add((TILES, 0), atlas(row["SC"])[name].svg, x, y)


def border(canvas, record):
    ground, gone = record.layout.terrain, dict.fromkeys(("Top", "Bottom", "Left", "Right"), 0)
    rows = {row["FrameID"]: row for row in stock.frame_rows(ground.land.name)}
    left, right, top, low = ground.left, -ground.left, ground.top, -ground.top - 0.85
    corners, *pieces = (rows[id] for id in record.data["Frames"])
    sprites = atlas(corners["SCName"])
    for name, place in zip(corners["Values"], ((left, top), (right, top), (left, low), (right, low))):
        canvas.sprite((GROUND, 0), sprites[name], *place)
    for row in pieces:
        edge = row["MapFrameType"]
        for name, long, layer in zip(row["Values"], row["ValueSizes"], row["ValueLayers"]):
            along, down = left + gone[edge], top - gone[edge]
            place = dict(Top=(along, top), Bottom=(along, low), Left=(left, down), Right=(right, down))[edge]
            canvas.sprite((GROUND if layer == "BG" else UNDER, 0), sprites[name], *place)
            gone[edge] += long


def room(canvas, record):
    sprites, (wide, high) = modules.style_of(record.layout.style).sprites(), record.layout.size
    a, b, (wall, sill, side) = wide / 2, high / 2, (sprites[name].box for name in ("wall", "sill", "side"))
    canvas.tiled((TILES, 0), sprites["floor"], -a, b, wide, high)
    canvas.tiled((TILES, 1), sprites["wall"], -a, b + wall[3] / UNIT, wide, wall[3] / UNIT)
    canvas.tiled((TILES, 1), sprites["sill"], -a, -b, wide, sill[3] / UNIT)
    for x in -a, a:
        canvas.tiled((TILES, 2), sprites["side"], x + side[0] / UNIT, b + 1, side[2] / UNIT, high)
        canvas.sprite((TILES, 3), sprites["upper_end"], x, b)
        canvas.sprite((TILES, 3), sprites["lower_end"], x, -b)
    ways = {kind: way for way, (kind, _) in WAYS.items()}
    openings = [(GATE_PIECES[ways[gate["Type"]]], gate["Pos"]) for gate in record.data["Gates"]]
    for door in record.data["Doors"]:
        at_a_side = door["Type"] in (WALLS["left"], WALLS["right"])
        openings.append((GATE_PIECES["exit_right"] if at_a_side else "door_frame door_close", door["Pos"]))
    for names, (x, y) in ((names, point(place)) for names, place in openings):
        for name in names.split():
            canvas.sprite((GROUND, 2), sprites[name], x, y, x >= a)


def items(canvas, record):
    rows = {row["ItemId"]: row for row in stock.rows()["MapItemInfo"]} | record.rows["MapItemInfo"]
    for kind, where in LISTS.items():
        for item in record.data[where]:
            id, row = item["ID"], rows[item["ID"]]
            svg = catalogue.thing(id).svg if kind == "Effect" else atlas(row["SCName"])[id].svg
            place = svg, *point(item["Pos"]), item.get("Flip"), item.get("Scale", 1)
            order = dict(Ground=(GROUND, row["AddOrder"]), Ceiling=(CEILING, 0)).get(kind)
            canvas.add(order, *place) if order else canvas.stand(*place)


def spawns(canvas, record):
    data = record.data
    for placed in record.layout.placed:
        if placed.thing.kind in ("House", "NPC"):
            canvas.stand(placed.thing.cast * (placed.thing.kind == "House") + placed.thing.svg, placed.x, placed.y)
    for find in data["SpawnGatheringObjs"]:
        canvas.stand(catalogue.find(find["ID"]).svg, *point(find["SpawnPos"]))
    for npc in data["SpawnNpcs"]:
        if npc["ID"] in FIGURES:
            canvas.stand(figure(npc["ID"]), *point(npc["SpawnPos"]), npc["SpawnDirection"] == 1)
    for spawn in data["SpawnMobs"]:
        types, rng = [foe["ID"][:4] for foe in spawn["Objs"] for _ in range(foe["Num"])], random.Random(spawn["Key"])
        (x, y), (wide, high) = point(spawn["SpawnPos"]), point(spawn["SpawnSize"])
        for k, id in enumerate(types):
            canvas.stand(
                figure(id), x + wide * ((k + 0.5) / len(types) - 0.5), y + high * rng.uniform(0.2, 0.5) * (-1) ** k
            )


def scenery(canvas, layout):
    record = Record(layout)
    for draw in (*((tiles, border) if layout.terrain else (room,)), items, spawns):
        draw(canvas, record)
    return canvas


def view(layout, x, y, path, zoom=1):
    """The player's screen around a point."""
    scenery(Canvas(x, y, 1280 / UNIT * zoom, 720 / UNIT * zoom), layout).save(path, 1280)


def marks(layout, grid):
    """Closed nodes, spots and coordinates."""
    for x, y in (node for node, room in grid.room.items() if room < WALKER):
        yield disc(x * UNIT, -y * UNIT, 12, UI["worse"], opacity=0.7)
    for spot in layout.spots:
        (wide, high), colour = spot.size, SPOT_COLOURS.get(spot.kind, UI["signal"])
        box = (value * UNIT for value in (spot.x - wide / 2, -spot.y - high / 2, wide, high))
        yield rect(*box, "none", stroke=colour, stroke_width=8)
    for x, y in ((x, y) for x in range(-90, 91, 10) for y in range(-90, 91, 10)):
        yield stencil(f"{x},{y}", x * UNIT, 20 - y * UNIT, 40, UI["text"], "middle")


def whole(layout, path, grid=None):
    """All of a map, with its marks if there is a grid."""
    wide, high = (side + 2 * (MARGIN if layout.terrain else 2) for side in layout.size)
    canvas = scenery(Canvas(0, 0 if layout.terrain else 1, wide, high), layout)
    canvas.save(path, round(2000 * min(1, wide / high)), "".join(marks(layout, grid)) if grid else "")


def showcase(things, path, wide=22):
    """Things in rows on plain ground, each above its name, the tallest first."""
    (moss,), places, x, top, low = ramps("moss"), [], wide, 0, 0
    for name, thing in sorted(things, key=lambda entry: -(entry[1].high or entry[1].wide / 2)):
        across, lies = max(thing.wide + 0.5, 0.1 * len(name) + 0.2), thing.kind in ("Ground", "Ceiling")
        if x + across > wide:
            x, top, low = 0, low, low - max(thing.high, thing.wide / 2 * lies, 0.8) - 0.9
        places.append((name, thing, x + across / 2, (top + low) / 2 if lies else low + 0.5, low))
        x += across
    canvas = Canvas(wide / 2, low / 2, wide, -low)
    canvas.drawn.append(((TILES, 0), rect(0, 0, wide * UNIT, -low * UNIT, moss[1])))
    for name, thing, x, y, low in places:
        canvas.stand(thing.cast + thing.svg, x, y)
        canvas.add((CEILING, 0), stencil(name.upper().replace("_", " "), 0, 0, 9, UI["text"], "middle"), x, low + 0.15)
    canvas.save(path, wide * UNIT)
