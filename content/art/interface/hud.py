"""What the game lays over the field and the minimap. It colours what is white, and the ink around it stays dark."""
from interface.glyphs import GLYPH, arc
from interface.signs import SIGN, box
from interface.ui import octa
from kit.palette import INK, UI
from kit.shapes import cut, disc, group, number, shape

OUTLINES = GLYPH | SIGN
OUTLINES |= {
    "diamond": ["0,-12 12,0 0,12 -12,0"],
    "fish": ["-12,0 -7,-5.6 0,-6.6 6,-1.6 6,1.6 0,6.6 -7,5.6", "7.4,-1 12.4,-6.4 11,0 12.4,6.4 7.4,1"],
    "letterbox": [
        "-12,5 -12,-2.6 -10.4,-5.2 -9,-6.2 -7,-6.2 -5.6,-5.2 -4,-2.6 -4,5",
        "-5.4,-6.2 4,-6.2 4,-12 11,-12 11,-8.4 6.4,-8.4 6.4,-6.2 9,-6.2 11.2,-5 12,-2.4 12,5 -2,5 -2,-2.8 -3.4,-5.2",
        "-.8,5 3.6,5 3.6,12 -.8,12",
    ],
    "hook": [box(3.4, -12, 6.6, 3), arc(4.2, 7.4, 0, 180, 10, -0.8, 3), "-8.2,3 -8.2,-4.6 -2.6,1.4 -5,1.4 -5,3"],
    "star": ["7,-11 8.4,-7.4 12,-6 8.4,-4.6 7,-1 5.6,-4.6 2,-6 5.6,-7.4"],
    "leaf": ["-7,-12 7,-12 7,12 -7,12"],
    "parcel": ["-11,-4 -7,-10 -2,-10 -2,-4", "11,-4 7,-10 2,-10 2,-4", box(-11, -2, 11, 10)],
    "cross": ["-9,-5.4 -5.4,-9 0,-3.6 5.4,-9 9,-5.4 3.6,0 9,5.4 5.4,9 0,3.6 -5.4,9 -9,5.4 -3.6,0"],
    "way": ["0,-11 12,7 -12,7"],
    "shield": ["-10,-9 0,-12 10,-9 10,2 6,8 0,12 -6,8 -10,2"],
    "ox": [
        "-12,-11 -9.4,-11 -8,-7.4 8,-7.4 9.4,-11 12,-11 11,-4.4 -11,-4.4",
        "-7,-3 7,-3 6,4 -6,4",
        "-6.4,5.4 -1.6,5.4 -1.6,12 -9,12 -9,9.6 -6.4,9.6",
        "6.4,5.4 1.6,5.4 1.6,12 9,12 9,9.6 6.4,9.6",
    ],
    "tilt_rotor": [
        "0,-9 2.4,-6 2.4,7 5.4,9.4 5.4,12 -5.4,12 -5.4,9.4 -2.4,7 -2.4,-6",
        *(box(x * 3.8, -2.4, x * 9.4, 1.4) for x in (-1, 1)),
        *(box(x * 6.6, -7.6, x * 9.4, 4) for x in (-1, 1)),
        *(box(x * 3.2, -11, x * 12.8, -9) for x in (-1, 1)),
    ],
    "jar": [
        box(-7, -12, 7, -8),
        "-6,-6.4 6,-6.4 10,-2 10,0 -10,0 -10,-2",
        "-10,1.6 -5,1.6 -5,7 5,7 5,1.6 10,1.6 10,12 -10,12",
    ],
    "can": [
        "-4,-12 8,-12 10,-10 10,-6 7,-6 7,-9.4 -2,-9.4",
        "-11,-8 -8,-11 -5,-8 -8,-5",
        "-4,-6.6 4,-6.6 4,-4.4 10,-4.4 10,12 -9,12 -9,-2",
    ],
    "mortar": ["2,-12 11,-7 9,-4 8,-4.4 1,7 -5.6,3.4 1.6,-8.4 .6,-9", "5,4 7,1 12,9 9,9", box(-11, 8.6, 7, 12)],
    "mule": [
        box(-11, -9, 3, -6),
        box(-12, -4.4, 11, 3),
        box(9, -12, 11, -6),
        "-10,4.4 -5,4.4 -8,12 -11,12",
        "4,4.4 9,4.4 11,12 8,12",
    ],
    "rocket": ["0,-12 4.6,-5 4.6,7 -4.6,7 -4.6,-5", "6,0 11,11 6,8", "-6,0 -11,11 -6,8", box(-3, 8.6, 3, 12)],
    "keys": [box(-3.4, -9, 3.4, -2)] + [box(x - 3.4, 0, x + 3.4, 7) for x in (-8.6, 0, 8.6)],
}


def mark(name, x, y, size, fill="#FFF", edge=0, turn=0):
    """One of the outlines, so large and with its middle at x, y. An edge of ink sets it off from any ground."""
    path, scale = "".join(cut(outline, 0.3) for outline in OUTLINES[name]), size / 24
    rim = f'<path d="{path}" stroke="{INK}" stroke-width="{number(2 * edge / scale)}" stroke-linejoin="round"/>'
    return group(
        (rim if edge else "") + f'<path d="{path}" fill="{fill}"/>',
        transform=f"translate({number(x)} {number(y)}) rotate({turn}) scale({number(scale)})",
    )


def near(side):
    """The mark over what the context button would act on."""
    return mark("diamond", side / 2, side / 2, side - 6, edge=2.6) + mark("alert", side / 2, side / 2, side * 0.42, INK)


def injured(side):
    """Darkens a portrait and lays a cross on it."""
    return shape(octa(0, 0, side, side, 6), INK, 0, opacity=0.6) + mark("heal", side / 2, side / 2, side / 2, edge=2)


def dots(side):
    """One tile of a printed halftone."""
    places = [(side / 2, side / 2)] + [(x, y) for x in (0, side) for y in (0, side)]
    return "".join(disc(x, y, side * 0.22, "#FFF") for x, y in places)


def hurt(depth, gap=12):
    """A tile of the edge that closes in on a hurt leader: a printer's dots, which shrink towards the middle."""
    rows = range(round(depth / gap * 2) + 1)
    places = [
        (x - row % 2 * gap / 2, row, 0.7 * gap * (1 - row * gap / 2 / depth)) for row in rows for x in (0, gap, 2 * gap)
    ]
    return "".join(disc(x, row * gap / 2, size, "#FFF") for x, row, size in places if size > 0.5)


def dial(side):
    middle = side / 2
    return shape(arc(side * 0.14, middle, 0, 360, 16, middle, middle), INK, 0) + shape(
        arc(side * 0.22, side * 0.42, 0, 360, 16, middle, middle), "#FFF", 0
    )


def sweep(radius):
    """A quarter of the radar's circle, brightest at the edge that leads."""
    fans = [
        shape(arc(0, radius, 270 - 10 * (k + 1), 270, 2 * k + 2, radius, radius), "#FFF", 0, opacity=0.1)
        for k in range(6)
    ]
    return "".join(fans) + shape(box(radius - 2, 0, radius, radius), "#FFF", 0)


def crack(wide):
    """Over the glass of a clock that has had a fall. The lines run thin from where it was hit, and around the digits."""
    x, y = wide - 15, 31
    lines = (
        [(7, -2), (14, -5)],
        [(2, -7), (6, -17), (3, -31)],
        [(-5, -5), (-9, -9)],
        [(-7, 1), (-25, 4), (-44, -2), (-60, 3), (wide * -0.8, 0)],
        [(-3, 7), (-9, 13)],
        [(5, 5), (9, 13)],
    )
    place = lambda points: " ".join(f"{x + a},{y + b}" for a, b in points)
    widened = lambda line: [(a + 2 / k, b + 2 / k) for k, (a, b) in enumerate(line[:-1], 1)]
    hole = shape(place(line[0] for line in lines), INK, 0, stroke="#FFF", stroke_width=1.6)
    return "".join(shape(place(line + widened(line)[::-1]), "#FFF", 0) for line in lines) + hole


def repair_badge(broken):
    """Worn gear shows a wrench, and broken gear a cross."""
    fill, name, ink = (UI["worse"], "cross", UI["text"]) if broken else (UI["signal"], "wrench", INK)
    return shape(octa(0, 0, 24, 24, 5), fill, 0) + mark(name, 12, 12, 16, ink)
