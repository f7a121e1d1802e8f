"""Rig: a figure is a tree of bones, slots in draw order and a picture on each slot; poses are worked out here.

A pose names bones and points: a number is an angle, (x, y) a place, (x, y, angle) both. They count from the parent
bone; those of feet and of what stays level (head, aim) count on the picture, like the places of hands, and the limb
bends to get there. `gun1_down` (so with every bone) counts on the picture too: the thing lies on the ground. What a
pose leaves out keeps its stance.
"""
import math

from kit.shapes import group, layer, number, parse_points, shape

SUN = (0.56, -0.83)  # light comes from above and behind the figure


def turn(vector, degrees):
    angle = math.radians(degrees)
    return vector[0] * math.cos(angle) - vector[1] * math.sin(angle), vector[0] * math.sin(angle) + vector[
        1
    ] * math.cos(angle)


def ride(place, x, y):
    """Where x, y of a bone lies on the picture; place is the bone's own (x, y, angle)."""
    dx, dy = turn((x, y), place[2])
    return place[0] + dx, place[1] + dy


def aim(start, goal):
    """Angle that turns a part hanging down from a so that it points to b."""
    return math.degrees(math.atan2(-(goal[0] - start[0]), goal[1] - start[1]))


def bend(start, goal, upper_length, lower_length, side):
    """Two bones from a to b; returns the middle joint. side +1/-1 picks the bend."""
    dx, dy = goal[0] - start[0], goal[1] - start[1]
    reach = max(min(math.hypot(dx, dy), upper_length + lower_length - 0.01), abs(upper_length - lower_length) + 0.01)
    opening = (
        math.acos(
            (upper_length * upper_length + reach * reach - lower_length * lower_length) / (2 * upper_length * reach)
        )
        * side
    )
    angle = math.atan2(dy, dx) + opening
    return start[0] + upper_length * math.cos(angle), start[1] + upper_length * math.sin(angle)


class Pen:
    """One picture, drawn around 0,0. The rim comes last, when it is known how far the picture is turned."""

    def __init__(self, rim, width=1.5, at=(0, 0), angle=0, scale=1, owner=""):
        self.rim, self.width, self.at, self.angle, self.scale, self.owner = rim, width, at, angle, scale, owner
        self.strokes, self.edge = [], []

    def sheet(self, spec, base, tones=(), rim=1, r=0.8, over=""):
        return self.add(
            lambda light, width: layer(spec, base, tones, self.rim if rim else None, light, width * rim, r, over), spec
        )

    def flat(self, spec, fill, r=0.5, **more):
        return self.add(shape(spec, fill, r, **more), spec)

    def add(self, svg, spec=""):
        """Any other drawing; spec names its outermost points."""
        self.strokes.append(svg)
        self.edge += [point[:2] for point in parse_points(spec)]
        return self

    def outline(self):
        """Its outermost points, as its bone sees them."""
        return [ride((*self.at, self.angle), x * self.scale, y * self.scale) for x, y in self.edge]

    def draw(self, angle=0):
        light = turn(SUN, -angle)
        return "".join(stroke if isinstance(stroke, str) else stroke(light, self.width) for stroke in self.strokes)


class Figure:
    """Faces left; 0,0 is the ground between the feet. `order` names the slots from back to front."""

    def __init__(self, name, rim, width=1.5, order=""):
        self.name, self.owner, self.rim, self.width, self.order = name, name, rim, width, order
        self.bones = {"root": ("", 0, 0, 0)}  # parent, place on it, angle to it
        self.rest = {"root": (0, 0, 0)}  # place and angle on the picture
        self.pens = {}  # the picture of each slot
        self.slots = {}  # the bone of each slot
        self.spares = set()  # slots that are empty unless a clip shows them
        self.points = {}  # (bone, x, y)
        self.limbs = {}  # by its upper bone: (lower bone, end, which way it bends)
        self.stance = {}  # the pose in a fight
        self.low = {}  # what is different at ease
        self.port = {}  # what is different on the run
        self.still = {}  # what is different in a picture
        self.follow = {}  # what a hand holds on to: (bone, x, y, angle)
        self.level = set()  # bones that don't turn with their parent
        self.mount = {}  # where the parts of its weapon sit

    # --- building -------------------------------------------------------------------
    def joint(self, name, parent, x, y, angle=0):
        """A bone; place and angle as they are on the picture."""
        px, py, parent_angle = self.rest[parent]
        self.bones[name] = parent, *turn((x - px, y - py), -parent_angle), angle - parent_angle
        self.rest[name] = x, y, angle

    def limb(self, parent, stand=False, side=0, **joints):
        """Bones from joint to joint, the third ends the limb: upper arm, forearm, hand. What stands keeps its foot on
        the ground.
        """
        names, spots = list(joints), list(joints.values())
        for k, (name, spot) in enumerate(joints.items()):
            self.joint(
                name,
                names[k - 1] if k else parent,
                *spot[:2],
                spot[2] if len(spot) > 2 else aim(spot, spots[k + 1]) if k + 1 < len(spots) else 0,
            )
        upper, lower, end = names[:3]
        (ax, ay), (bx, by), (cx, cy) = (spot[:2] for spot in spots[:3])
        self.limbs[upper] = lower, end, side or (1 if (cx - ax) * (by - ay) > (cy - ay) * (bx - ax) else -1)
        if stand:
            self.level |= set(names[2:])
            self.stance[end] = self.rest[end]

    def flip(self, upper):
        """The limb bends the other way."""
        lower, end, side = self.limbs[upper]
        self.limbs[upper] = lower, end, -side

    def part(self, slot, bone=None, at=(0, 0), angle=0, scale=1, rim=None, width=None):
        """The picture of a slot, on the bone of the same name unless told otherwise."""
        bone = bone or slot
        self.slots[slot] = bone if bone in self.bones else "root"
        self.pens[slot] = Pen(rim or self.rim, width or self.width, at, angle, scale, self.owner)
        return self.pens[slot]

    def spare(self, slot, *where, **how):
        """The same for a picture that only clips show."""
        self.spares.add(slot)
        return self.part(slot, *where, **how)

    def wear(self, *things):
        """Puts on gear and weapons, each a drawing function or a pair of it and a colour; their pictures keep the name
        of the piece.
        """
        for thing in things:
            draw, *style = thing if isinstance(thing, tuple) else (thing,)
            self.owner = "_".join([draw.__name__, *style])
            draw(self, *style)
        self.owner = self.name
        return self

    # --- posing ---------------------------------------------------------------------
    def solve(self, pose=None):
        """Place and angle on the picture of every bone."""
        spot, tilt, at, bent = {}, {}, {"root": (0, 0, 0)}, {}
        for name, value in [*self.stance.items(), *(pose or {}).items()]:
            value = value if isinstance(value, tuple) else (None, None, value)
            spot.update({name: value[:2]} if value[0] is not None else {})
            tilt.update({name: value[2]} if len(value) > 2 else {})
        ends = {end for _, end, _ in self.limbs.values()}
        for name, (parent, x, y, angle) in list(self.bones.items())[1:]:
            x, y = ride(at[parent], *(spot.get(name, (x, y)) if name not in ends else (x, y)))
            if name in self.limbs and name not in tilt:
                self.reach(name, (x, y), spot, tilt, at, bent)
            angle = bent.get(
                name,
                tilt.get(name, self.rest[name][2]) if name in self.level else at[parent][2] + tilt.get(name, angle),
            )
            at[name] = (*spot[name + "_down"], tilt[name + "_down"]) if name + "_down" in spot else (x, y, angle)
        return at

    def reach(self, upper, here, spot, tilt, at, bent):
        """Bends a limb so that its end, or a point on it, comes to where the pose wants it."""
        lower, end, side = self.limbs[upper]
        goal = spot.get(end)
        for point, (bone, x, y) in self.points.items():
            if bone == end and point in spot:
                dx, dy = turn((x, y), tilt.get(end, self.rest[end][2]))
                goal = spot[point][0] - dx, spot[point][1] - dy
        if goal is None and end in self.follow:
            bone, x, y, angle = self.follow[end]
            goal, bent[end] = ride(at[bone], x, y), at[bone][2] + angle
        if goal:
            (_, ax, ay, _), (_, bx, by, _) = self.bones[lower], self.bones[end]
            joint = bend(here, goal, math.hypot(ax, ay), math.hypot(bx, by), side)
            bent[upper] = aim(here, joint) - aim((0, 0), (ax, ay))
            bent[lower] = aim(joint, goal) - aim((0, 0), (bx, by))

    def read(self, name, pose=None):
        """Place and angle of a bone or point in a pose, counted as a pose counts them."""
        at = self.solve(pose)
        if name in self.points:
            bone, x, y = self.points[name]
            return *ride(at[bone], x, y), 0
        if name.endswith("_down"):
            return at[name[:-5]]
        (x, y, angle), (px, py, parent_angle) = at[name], at[self.bones[name][0]]
        end = any(name == limb_end for _, limb_end, _ in self.limbs.values())
        return (
            *((x, y) if end else turn((x - px, y - py), -parent_angle)),
            angle if name in self.level else (angle - parent_angle + 180) % 360 - 180,
        )

    def lowest(self, pose):
        """The y of the lowest point that it shows in a pose."""
        at = self.solve(pose)
        return max(
            ride(at[self.slots[slot]], *point)[1] for slot in self.shown() for point in self.pens[slot].outline()
        )

    # --- drawing --------------------------------------------------------------------
    def picture(self, slot, angle):
        """What a slot shows, with its bone at 0,0; the rim fits a bone turned by angle."""
        pen = self.pens[slot]
        placing = (
            (f"translate({number(pen.at[0])} {number(pen.at[1])})" if any(pen.at) else "")
            + (f" rotate({number(pen.angle)})" if pen.angle else "")
            + (f" scale({pen.scale})" if pen.scale != 1 else "")
        )
        return group(pen.draw(angle + pen.angle), transform=placing) if placing else pen.draw(angle)

    def shown(self, slots=None):
        return [slot for slot in (slots or self.order).split() if slot in self.pens]

    def svg(self, pose=None, slots=None, id=None, **more):
        """The figure in a pose, lit for it."""
        at, body = self.solve(self.still if pose is None else pose), []
        for slot in (slot for slot in self.shown(slots) if slot not in self.spares):
            x, y, angle = at[self.slots[slot]]
            body.append(
                "\n"
                + group(
                    self.picture(slot, angle),
                    self.name and f"{self.name}-{slot}",
                    transform=f"translate({number(x)} {number(y)}) rotate({number(angle)})",
                )
            )
        return group(body, id or self.name, **more)
