"""The view: an upright grid, seen from the front and above. Here things are folded from paper in it.

All lengths are pixels at the normal zoom, UNIT to a unit of the map. A point is (x, y, z): x to the right, y away from
the viewer (up the screen), z up. On the flat ground y counts in full (`ground.py`); on things it is drawn at DEEP, so
that a box shows its front and a shallow top, and no sides but its folded corners. 0,0 is the middle of a thing's foot
line.
"""
from kit.palette import RIM
from kit.shapes import group, join, number, shape
from kit.stencil import stencil

UNIT, DEEP = 90, 0.5
SUN = (0.5, -0.3, 0.81)  # towards the light: high, from the right
EYE = (0, -0.89, 0.45)  # towards the viewer
CAST = (-0.5, 0.12)  # cast shadow of a point: to the left, half as long as it is high, and a little away


def at(x, y=0, z=0):
    return x, -y * DEEP - z


def flat(*points):
    """Outline on the picture from points in space."""
    return join([at(*point) for point in points])


def dot(a, b):
    return sum(x * y for x, y in zip(a, b))


def normal(face):
    """Direction a face looks to, up to its sign."""
    direction = [0, 0, 0]
    for (x0, y0, z0), (x1, y1, z1) in zip(face, face[1:] + face[:1]):
        direction[0] += (y0 - y1) * (z0 + z1)
        direction[1] += (z0 - z1) * (x0 + x1)
        direction[2] += (x0 - x1) * (y0 + y1)
    length = dot(direction, direction) ** 0.5 or 1
    return [part / length for part in direction]


def around(points):
    """Convex outline around points of the picture."""
    ordered = sorted(set(points))

    def half(run):
        out = []
        for point in run:
            while len(out) > 1 and (out[-1][0] - out[-2][0]) * (point[1] - out[-2][1]) <= (out[-1][1] - out[-2][1]) * (
                point[0] - out[-2][0]
            ):
                out.pop()
            out.append(point)
        return out[:-1]

    return half(ordered) + half(ordered[::-1])


def loft(rings):
    """Faces between rings of equally many points, then the first and the last ring as caps."""
    count = len(rings[0])
    return [
        [ring[k], ring[(k + 1) % count], following[(k + 1) % count], following[k]]
        for ring, following in zip(rings, rings[1:])
        for k in range(count)
    ] + [
        rings[0],
        rings[-1],
    ]


def block(x, y, z, fold=4):
    """A box; x, y, z are (from, to). Its two front corners are folded: they are the narrow sides one sees."""
    ring = [
        (x[0] + fold, y[0]),
        (x[1] - fold, y[0]),
        (x[1], y[0] + fold * 1.6),
        (x[1], y[1]),
        (x[0], y[1]),
        (x[0], y[0] + fold * 1.6),
    ]
    return loft([[(a, b, height) for a, b in ring] for height in z])


def across(profile, x):
    """Profile in (y, z), drawn out to the right: roofs, benches, hulls."""
    return loft([[(end, y, z) for y, z in profile] for end in x])


def along(profile, y):
    """Profile in (x, z), drawn out into the depth: gables."""
    return loft([[(x, end, z) for x, z in profile] for end in y])


class Model:
    """A thing around its own 0,0: faces in `out`, the bodies that cast its shadow in `cast`."""

    def __init__(self, rim=RIM["prop"], width=1.6):
        self.rim, self.width, self.out, self.cast = rim, width, [], []

    def solid(self, faces, ramp, paint=(), rim=1, cast=True):
        """A convex body. paint: ramps for single faces, by their number; faces shrunk to a line are left out."""
        corners = [corner for face in faces for corner in face]
        mid = [sum(middle) / len(corners) for middle in zip(*corners)]
        edges, paint = {}, dict(paint)
        for k, face in enumerate(faces):
            facing, middle = normal(face), [sum(a) / len(face) for a in zip(*face)]
            facing = facing if dot(facing, [a - b for a, b in zip(middle, mid)]) >= 0 else [-a for a in facing]
            seen = dot(facing, EYE) > 0.02
            if seen:
                lit = dot(facing, SUN)
                tone = paint.get(k, ramp)[0 if lit > 0.54 else 1 if lit > 0.12 else 2]
                self.out.append(shape(flat(*face), tone, 0, stroke_width=0.5, stroke=tone))
            for a, b in zip(face, face[1:] + face[:1]):
                if a != b:
                    edges.setdefault(frozenset((a, b)), []).append((seen, at(*middle)))
        if rim:
            self.edge(
                [
                    (tuple(ends), [middle for visible, middle in who if visible][0])
                    for ends, who in edges.items()
                    if [visible for visible, _ in who].count(True) == 1
                ],
                rim,
            )
        if cast:
            self.shadow(corners)
        return self

    def edge(self, edges, rim):
        """Rim on the upper outline."""
        for (a, b), inside in edges:
            (x0, y0), (x1, y1) = at(*a), at(*b)
            length = ((x1 - x0) ** 2 + (y1 - y0) ** 2) ** 0.5 or 1
            nx, ny = (y1 - y0) / length, -(x1 - x0) / length
            if nx * (inside[0] - x0) + ny * (inside[1] - y0) < 0:
                nx, ny = -nx, -ny  # now points into the face
            if ny - 0.25 * nx > 0.3:
                width = self.width * rim
                self.out.append(
                    shape(
                        join(
                            [(x0, y0), (x1, y1), (x1 + nx * width, y1 + ny * width), (x0 + nx * width, y0 + ny * width)]
                        ),
                        self.rim,
                        0,
                    )
                )

    def shadow(self, points):
        self.cast.append(points)
        return self

    def flat(self, fill, *points, r=0, **more):
        self.out.append(shape(flat(*points), fill, r, **more))
        return self

    def front(self, fill, x, z, y=0, **more):
        """Rectangle on a wall that looks towards the viewer; x and z are (from, to)."""
        return self.flat(fill, (x[0], y, z[0]), (x[0], y, z[1]), (x[1], y, z[1]), (x[1], y, z[0]), **more)

    def top(self, fill, x, y, z=0, **more):
        """Rectangle lying at the height z."""
        return self.flat(fill, (x[0], y[0], z), (x[1], y[0], z), (x[1], y[1], z), (x[0], y[1], z), **more)

    def add(self, *svg):
        self.out += svg
        return self

    def word(self, text, x, z, size, fill, y=0):
        """Stencil lettering on a front; x is its middle, z its foot."""
        left, foot = at(x, y, z)
        return self.add(stencil(text, left, foot, size, fill, "middle"))

    def svg(self, id=None, x=0, y=0, scale=1):
        return group(
            self.out, id, transform=f"translate({number(x)} {number(y)})" + (f" scale({scale})" if scale != 1 else "")
        )

    def cast_svg(self, long=1):
        """Shadow on the ground; `long` is 1 at noon."""
        lie = lambda point: (point[0] + CAST[0] * long * point[2], -point[1] * DEEP - CAST[1] * long * point[2])
        return "".join(shape(join(around([lie(point) for point in points])), "inherit", 1) for points in self.cast)
