"""How far a drawing reaches."""
import math
import re
from xml.etree import ElementTree

NUMBER = r"-?(?:\d+\.?\d*|\.\d+)(?:e-?\d+)?"


def bounds(svg):
    """x, y, width and height of a box around all shapes of a drawing, wherever their groups have put them."""
    root = ElementTree.fromstring(f'<g xmlns:xlink="http://www.w3.org/1999/xlink">{svg}</g>')
    clips = {f"url(#{clip.get('id')})": clip for clip in root.iter("clipPath")}
    (left, right), (top, bottom) = ((min(values), max(values)) for values in zip(*corners(root, clips) or [(0, 0)]))
    return left, top, right - left, bottom - top


def corners(element, clips):
    """Points that enclose an element, as its parent sees them. What is clipped reaches as far as its clip."""
    children = clips.get(element.get("clip-path"), element)
    points = own_corners(element)
    points += [point for child in children if child.tag not in ("clipPath", "defs") for point in corners(child, clips)]
    for name, arguments in reversed(re.findall(r"(\w+)\(([^)]*)\)", element.get("transform", ""))):
        points = [TRANSFORMS[name](*point, *numbers(arguments)) for point in points]
    return points


def own_corners(element):
    size = lambda name: float(element.get(name, 0))
    if element.tag == "rect":
        return box(size("x"), size("y"), size("width"), size("height"))
    if element.tag == "ellipse":
        return box(size("cx") - size("rx"), size("cy") - size("ry"), 2 * size("rx"), 2 * size("ry"))
    pen = size("stroke-width")
    paths = [numbers(step) for step in re.findall(r"[MLQC]([^A-Za-z]*)", element.get("d", ""))]
    return [
        corner
        for path in paths
        for x, y in zip(path[::2], path[1::2])
        for corner in box(x - pen / 2, y - pen / 2, pen, pen)
    ]


def box(x, y, wide, high):
    return [(x, y), (x + wide, y), (x + wide, y + high), (x, y + high)] if wide or high else [(x, y)]


def numbers(text):
    return [float(number) for number in re.findall(NUMBER, text)]


def rotate(x, y, degrees, about_x=0, about_y=0):
    cos, sin, x, y = math.cos(math.radians(degrees)), math.sin(math.radians(degrees)), x - about_x, y - about_y
    return about_x + x * cos - y * sin, about_y + x * sin + y * cos


TRANSFORMS = {
    "translate": lambda x, y, dx, dy=0: (x + dx, y + dy),
    "scale": lambda x, y, wide, high=None: (x * wide, y * (wide if high is None else high)),
    "rotate": rotate,
    "skewX": lambda x, y, degrees: (x + y * math.tan(math.radians(degrees)), y),
    "skewY": lambda x, y, degrees: (x, y + x * math.tan(math.radians(degrees))),
    "matrix": lambda x, y, xx, xy, yx, yy, dx, dy: (x * xx + y * yx + dx, x * xy + y * yy + dy),
}
