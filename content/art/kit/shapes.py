"""Shapes with cut corners, and sheets of paper with a rim of light.

Every picture is built from these few functions, which return SVG. An outline is written as a string of points,
"x,y x,y,r ...": it is closed, and its corners are cut round with the radius r (by default the r given to the call).
Further keywords become SVG attributes: `stroke_width=2` is stroke-width="2".
"""
import itertools
import math

_clip_ids = itertools.count(1)


def number(value):
    """A number as short text, to a hundredth."""
    text = f"{value:.2f}".rstrip("0").rstrip(".")
    return "0" if text in ("-0", "") else text


def parse_points(outline):
    """The points of an outline as (x, y, corner radius or None)."""
    return [(*map(float, word.split(",")), None)[:3] for word in outline.split()]


def join(points):
    """The outline through points (x, y) or (x, y, corner radius)."""
    return " ".join(",".join(map(number, point)) for point in points)


def box(left, top, right, bottom):
    return join(((left, top), (right, top), (right, bottom), (left, bottom)))


def oval(x, y, rx, ry=None, corners=12):
    """An outline as round as scissors make it."""
    angles = (2 * math.pi * (k + 0.5) / corners for k in range(corners))
    return join((x + rx * math.cos(angle), y + (ry or rx) * math.sin(angle)) for angle in angles)


def extent(outline):
    """Left, top, right and bottom of an outline."""
    xs, ys, _ = zip(*parse_points(outline))
    return min(xs), min(ys), max(xs), max(ys)


def cut(outline, r=0.8, dx=0.0, dy=0.0, closed=True):
    """Path data of an outline, or of a list of points, with cut-round corners and moved by dx, dy."""
    points = parse_points(outline) if isinstance(outline, str) else [(*point, None)[:3] for point in outline]
    steps = []

    def place(x, y):
        return f"{number(x + dx)} {number(y + dy)}"

    for k, (x, y, own_radius) in enumerate(points):
        command = "L" if steps else "M"
        sides = [(other[0] - x, other[1] - y) for other in (points[k - 1], points[(k + 1) % len(points)])]
        lengths = [math.hypot(*side) or 1 for side in sides]
        radius = min(r if own_radius is None else own_radius, min(lengths) / 2)
        if radius < 0.05 or (not closed and k in (0, len(points) - 1)):
            steps.append(command + place(x, y))
            continue
        start, end = (
            place(x + side[0] / length * radius, y + side[1] / length * radius) for side, length in zip(sides, lengths)
        )
        steps.append(f"{command}{start}Q{place(x, y)} {end}")
    return "".join(steps) + ("Z" if closed else "")


def attributes(keywords):
    return "".join(f' {name.replace("_", "-")}="{value}"' for name, value in keywords.items())


def shape(outline, fill, r=0.8, **more):
    return f'<path d="{cut(outline, r)}" fill="{fill}"{attributes(more)}/>'


def stroke(path, tone, thick, **more):
    """A rope, a wire or a rail along path data."""
    return f'<path d="{path}" fill="none" stroke="{tone}" stroke-width="{number(thick)}"{attributes(more)}/>'


def rect(x, y, wide, high, fill=None, **more):
    place = dict(x=number(x), y=number(y), width=number(wide), height=number(high))
    return f"<rect{attributes(place | (dict(fill=fill) if fill else {}) | more)}/>"


def disc(x, y, rx, fill, ry=None, **more):
    place = dict(cx=number(x), cy=number(y), rx=number(rx), ry=number(ry or rx))
    return f"<ellipse{attributes(place | dict(fill=fill) | more)}/>"


def group(body, id=None, **more):
    name = f' id="{id}"' if id else ""
    return f"<g{name}{attributes(more)}>{''.join(body)}</g>"


def layer(outline, base, tones=(), rim=None, light=(0.5, -0.87), rim_width=1.4, r=0.8, over=""):
    """One sheet of paper: base tone, tone planes, then the rim on the lit edge.

    tones: (outline, colour) or (outline, colour, r); they may overshoot, the sheet clips them, as it does `over`.
    The rim is the sheet minus the same sheet moved away from the light.
    """
    clip_id, path = f"k{next(_clip_ids)}", cut(outline, r)
    parts = [f'<path d="{path}" fill="{base}"/>']
    parts += [shape(plane, colour, *(radius or [0.6])) for plane, colour, *radius in tones]
    parts.append(over)
    if rim:
        unlit = cut(outline, r, -light[0] * rim_width, -light[1] * rim_width)
        parts.append(f'<path d="{path}{unlit}" fill-rule="evenodd" fill="{rim}"/>')
    return f'<clipPath id="{clip_id}"><path d="{path}"/></clipPath>' + group(parts, clip_path=f"url(#{clip_id})")
