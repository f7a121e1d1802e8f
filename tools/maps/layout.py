"""A map while it is being put together: its ground, what stands on it, and what the game is to make there."""
import random
import zlib
from collections import namedtuple
from dataclasses import dataclass

from geometry import corners, outlines
from kit.stencil import is_lettered
from source import Point
from world import catalogue
from world.thing import LIGHT, Thing

# What somebody has to reach: a gate, a house door, a door, a find, an item, an NPC, foes, the start or free ground.
Spot = namedtuple("Spot", "kind name x y size line")
Reference = namedtuple("Reference", "kind name line")  # to something that other content has to provide
BRINK = 0.3  # No obstacle follows its line exactly, and nobody is to stand on the face of a cliff or on water.
LISTS = "Gates Buildings SpawnNpcs SpawnMobs SpawnItems SpawnGatheringObjs Doors Triggers".split()


def text(x, y):
    """A point as records have it."""
    return "(%g, %g)" % (round(x, 2) + 0, round(y, 2) + 0)


@dataclass
class Placed:
    name: str
    thing: Thing
    x: float
    y: float
    flip: bool
    scale: float
    grown: bool  # by the land, not by an order

    def boxes(self, own):
        """Boxes of the thing, where it stands."""
        side = -self.scale if self.flip else self.scale
        across = lambda left, right: sorted((self.x + left * side, self.x + right * side))
        up = lambda y: self.y + y * self.scale
        return [(a, up(low), b, up(high)) for left, low, right, high in own for a, b in [across(left, right)]]


class Layout:
    def __init__(self, id, first, pieces):
        self.id = id
        self.first = first  # the line that is blamed for what no other line is
        self.pieces = pieces
        self.size = None  # in map units
        self.terrain = None  # of a field
        self.style, self.night = "", False  # of a room
        self.entries = {name: [] for name in LISTS}  # of the record
        self.placed, self.spots, self.references = [], [], []
        self.scenes = {}  # the line of each, by name
        self.clumps = []  # They are sown when all else stands.
        self.bridges = {}  # the block of each, by the edge
        self.links = []  # (map, line, is it shut) for every gate and house door
        self.taken = []  # boxes in which nothing is sown
        self.blocks = []  # polygons that nobody walks into
        self.keys = {}

    def key(self, kind, name):
        """Saves know a spawn by this number, so it depends on nothing but the name."""
        key = zlib.crc32(f"{kind} {name}".encode())
        if key in self.keys:
            raise ValueError(f"{self.keys[key]} has the same key")
        self.keys[key] = f"{kind} {name}"
        return key

    def place(self, name, at, grown=False):
        """A name without its number stands for any of its family."""
        name = random.Random(f"{at.x:.1f} {at.y:.1f}").choice(catalogue.family(name))
        thing = catalogue.thing(name)
        if self.style and thing.kind == "Ground" and thing.order == LIGHT and thing.wide:
            at = self.indoors(thing, at)
        mirrors = not (thing.kind == "Ground" and thing.movement or is_lettered(thing.svg))
        placed = Placed(name, thing, at.x, at.y, at.flip and mirrors, at.scale, grown)
        self.placed.append(placed)
        if not grown:
            self.taken += placed.boxes(thing.foot + thing.opens + thing.keeps)
        for other, x, y, *scale in thing.brings:
            offset = Point(x * at.scale, y * at.scale, scale=round(at.scale * (scale or [1])[0], 2))
            self.place(other, offset.within(placed), grown)

    def indoors(self, light, at):
        """The light of a lamp beside a wall moves in and shrinks a little, or it would lie on the black outside."""
        (wide, high), reach = self.size, light.wide / 2
        scale = min(at.scale, max(0.65 * at.scale, (wide / 2 - abs(at.x)) / reach))
        a, b = wide / 2 - 0.9 * reach * scale, high / 2 - 0.5 * reach * scale
        return Point(max(-a, min(a, at.x)), max(-b, at.y), at.flip, round(scale, 2)) if a > 0 else at

    def close_ground(self):
        """Woods, water and crags become obstacles but where something bridges them. So do the bodies of NPCs."""
        if ground := self.terrain:
            bridged = [box for placed in self.placed for box in placed.boxes(placed.thing.opens)]
            is_open = lambda x, y: any(left < x < right and low < y < high for left, low, right, high in bridged)
            afloat = [box for box in bridged if ground.afloat((box[0] + box[2]) / 2, (box[1] + box[3]) / 2) > 0]
            is_closed = lambda x, y: ground.closed(x, y, BRINK) > 0.1 and not is_open(x, y)
            off = 0.1 if ground.land.built else 0.24  # A front has to end the way where it is painted.
            self.blocks += outlines(is_closed, ground.left, ground.top, afloat, off)
        bodies = (placed for placed in self.placed if placed.thing.kind == "NPC")
        self.blocks += [corners(box) for body in bodies for box in body.boxes(body.thing.foot)]
