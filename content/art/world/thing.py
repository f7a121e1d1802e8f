"""What a map needs to know about a drawing. Boxes are (left, low, right, high) in map units from its foot, with y up.

The functions make a `Thing` of a drawing, and take their measures in points as the drawing does.
"""
from dataclasses import dataclass, field

from kit.palette import NIGHT
from kit.shapes import disc, group
from kit.solid import DEEP, UNIT
from kit.sprite import Sprite

# The order of what lies flat. The sheets are lower still, and the border of a field is at 0. The floor of a room is
# lower than FLOOR.
PATCH, SKY, FLOOR, MARK, DECK, SHADOW, LIGHT, MOVING = -2, -1, 1, 2, 3, 4, 5, 10
DAYLIGHT = {"Sky": (0, 0)}  # the point of what shows the sky, and so is bright by day and dark by night
PACE, LARGE = 0.75, 2  # in map units
FENCE = 7  # times as long as it is deep
LOW_SUN = 1.7  # A thing has one shadow for all hours, which is this much longer than at noon.


@dataclass
class Hazard:
    """What ground does to whoever stands on it: damage each second, or else a share of his speed less. A hit takes about a
    hundredth of a member's health, so that one notices in time."""

    wide: float  # in points, around its middle
    deep: float
    damage: int = 0
    slow: float = 0


@dataclass
class Thing:
    svg: str
    kind: str = "Field"  # an item of a map (Field, Ground, Ceiling, Effect), or a House, a Find or an NPC
    wide: float = 1
    high: float = 0
    cast: str = ""  # its shadow, which lies on the ground as an item of its own
    foot: list = field(default_factory=list)  # where nobody walks
    cover: list = field(default_factory=list)  # where shots end
    opens: list = field(default_factory=list)  # where it carries walkers over closed ground
    keeps: list = field(default_factory=list)  # where else nothing is sown
    brings: tuple = ()  # (name, x, y) or (name, x, y, scale) of what always comes with it
    parts: dict = field(default_factory=dict)  # the pictures of a house, or of a find when shut and open
    order: int = 0
    small: bool = False  # it is left out on the lowest graphics setting
    floats: bool = False  # it is sown on water only
    hazard: Hazard = None
    light: tuple = ()  # by night it lights an ellipse: how high its middle lies, and its half width and height
    points: dict = field(default_factory=dict)  # what else the game asks the picture for by name
    movement: object = None  # see movement.py
    stops: float = 1  # the share of its foot that holds up a runner; small things mustn't cost him his life

    @property
    def decks(self):
        """What it opens reaches beyond its picture, so that one gets there from the shore."""
        half = self.wide / 2
        return [(max(left, -half), low, min(right, half), high) for left, low, right, high in self.opens]

    @property
    def grows_wild(self):
        """The many that a land sows have a twin that is only a picture: they stand still, and on closed ground."""
        return self.kind == "Field" and bool(self.foot or self.movement)

    @property
    def has_shadow_item(self):
        """The game makes the shadow of a house itself."""
        return bool(self.cast) and self.kind != "House"

    def sprites(self, name):
        """All that the game asks for under this name, but for the shadow."""
        blocks = [[(x * UNIT, -y * UNIT) for x, y in self.blocker(*box)] for box in self.foot if self.stops]
        sprites = {f"{name}_{part}": Sprite(svg) for part, svg in self.parts.items()}
        if self.kind == "House":
            sprites[f"{name}_body"] = Sprite(self.parts["body"], points={"Roof": (0, 0), "Door": (0, 0)}, blocks=blocks)
        elif self.kind == "NPC":
            sprites[name] = Sprite(self.svg)
        elif self.kind in ("Field", "Ground", "Ceiling"):
            sprites[name] = Sprite(self.svg, box=self.box(), points=self.light_points(), blocks=blocks)
        if self.grows_wild:
            sprites[f"{name}_wild"] = Sprite(self.svg)
        return sprites | (self.movement.sprites(name) if self.movement else {})

    def blocker(self, left, low, right, high):
        """Whoever runs into something that isn't large glides off: it comes to a point on all sides, is steep enough not
        to hold him up for long, and lets him cut its corners. Fences are long and thin, and have to close."""
        x, wide, deep = (left + right) / 2, (right - left) * self.stops, high - low
        if wide / FENCE < deep < wide <= LARGE:
            wide = min(wide, max(PACE, wide * 0.65))
            deep = max(deep, wide / 2)
            return (x - wide / 2, low + deep / 2), (x, low), (x + wide / 2, low + deep / 2), (x, low + deep)
        return (x - wide / 2, low), (x + wide / 2, low), (x + wide / 2, high), (x - wide / 2, high)

    def light_points(self):
        if not self.light:
            return self.points
        up, a, b = self.light
        return {"Light": (0, -up), "Reach": (a, -up - b)} | self.points

    def box(self):
        """The game takes a sprite's size for the area of a hazard, and puts a skeleton on its middle."""
        if self.hazard:
            return -self.hazard.wide / 2, -self.hazard.deep / 2, self.hazard.wide, self.hazard.deep
        return (-1, -1, 2, 2) if self.movement else None


def units(*points):
    return tuple(value / UNIT for value in points)


def stands(model, foot=None, cover=False, brings=(), keeps=(), stops=1):
    """A folded thing. `foot` is (width, depth), a list of boxes, or nothing if one walks through it."""
    points = [point for body in model.cast for point in body]
    wide = (max(x for x, _, _ in points) - min(x for x, _, _ in points)) / UNIT
    high = max(z + y * DEEP for _, y, z in points) / UNIT
    if isinstance(foot, tuple):
        foot = [(-foot[0] / 2, 0, foot[0] / 2, foot[1])]
    # What stands further left is drawn further behind, so whoever passed close by the left end of a wide thing would vanish.
    boxes = [(x0, min(y0, 0.08 + 0.02 * x0), x1, y1) for x0, y0, x1, y1 in (units(*box) for box in foot or [])]
    thing = Thing("".join(model.out), "Field", wide, high, foot=boxes, stops=stops, brings=brings)
    thing.cast = group(model.cast_svg(LOW_SUN), fill=NIGHT, opacity=0.4)
    thing.cover = [(x0, y0, x1, max(y1, y0 + min(high, 1.2))) for x0, y0, x1, y1 in boxes if cover]
    thing.keeps = [units(*box) for box in keeps]
    return thing


def sprouts(svg, wide, high, small=True, brings=()):
    """Something low that one walks through. Its little shadow is part of it."""
    shade = disc(-wide * 0.1, 0, wide * 0.5, NIGHT, wide * 0.13, opacity=0.22)
    return Thing(shade + svg, "Field", wide / UNIT, high / UNIT, small=small, brings=brings)


def lies(svg, wide, order=MARK, opens=(), keeps=(), **more):
    """Something flat, around 0,0."""
    opens, keeps = ([units(*box) for box in boxes] for boxes in (opens, keeps))
    return Thing(svg, "Ground", wide / UNIT, order=order, opens=opens, keeps=keeps, **more)


def hangs(svg, wide, brings=(), **more):
    """Something on the upper wall of a room. It is placed on that wall's foot line."""
    return Thing(svg, wide=wide / UNIT, high=2, brings=brings, **more)


def overhead(svg, wide):
    """Something above everybody's heads. It never gets out of the way, so it has to be thin."""
    return Thing(svg, "Ceiling", wide / UNIT)


def found(shut, opened, wide=60):
    """Something to search, from its two models."""
    shade = disc(-6, 0, wide * 0.62, NIGHT, wide * 0.2, opacity=0.36)
    shut, opened = (shade + "".join(model.out) for model in (shut, opened))
    return Thing(shut, "Find", parts=dict(a=shut, b=opened))


def used(thing):
    """The same thing as the body of an NPC. The map that places the NPC gets its obstacle and its shadow."""
    thing.kind = "NPC"
    return thing


def house(body, roof, door, wide, deep, high, brings=()):
    """A building from three models. Its door is at 0,0, and it takes the ground `deep` behind that. Where there is fighting
    this is most of what its roof covers, so that nobody gets behind it unseen. It begins a little before the front, since
    what stands further left is drawn further behind: whoever ran along its left half would vanish."""
    parts = {name: "".join(model.out) for name, model in dict(body=body, roof=roof, door=door).items()}
    box = units(-wide / 2, -2 - wide / 100, wide / 2, deep)
    cast = group(body.cast_svg(0.6), fill=NIGHT, opacity=0.3)
    return Thing(
        "".join(parts.values()), "House", wide / UNIT, high / UNIT, cast, [box], [box], brings=brings, parts=parts
    )


def several(name, things):
    """A family. A map that names it without a number gets any of them."""
    return {f"{name}_{k}": thing for k, thing in enumerate(things, 1)}
