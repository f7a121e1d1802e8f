"""The stencil alphabet as a TrueType font, written to the standard output. Small letters show the capitals.

The name of the game lies in it too, in pieces that take no room, stand around the middle of the line and are twice as
high as capitals.
"""
import math
import sys
import unicodedata
from struct import pack

from interface.logo import HEIGHT
from interface.logo import pieces as logo
from kit.stencil import LETTERS, MITER, advance, strokes

EM, CAPITAL = 1000, 714  # capitals are as high as those of Noto Sans
UNIT = CAPITAL / 10  # a capital is 10 units high, its strokes 2 wide
SIDE = 0.95  # half of the space between two letters
ASCENT, DESCENT = 1069, 293
MARKS = {  # around the middle of a letter, its feet at 9
    "\u0300": "1.5,-2.2 -1.9,-4.2",
    "\u0301": "-1.5,-2.2 1.9,-4.2",
    "\u0302": "-2,-2.6 0,-4.2 2,-2.6",
    "\u0303": "-2.4,-2.8 -1,-3.8 1,-2.8 2.4,-3.8",
    "\u0306": "-2,-4.4 -1,-2.6 1,-2.6 2,-4.4",
    "\u0309": "-1.2,-5 1.2,-5 1.2,-3.4 0,-2",
    "\u0323": "-.9,11.2 .9,11.2",
    "\u031b": "2.2,1 4.4,1 4.4,-2",
    "\u0307": "-.9,-3.2 .9,-3.2",
    "\u0308": "-2.4,-3.2 -.7,-3.2|.7,-3.2 2.4,-3.2",
    "\u0327": ".4,9 .4,11.4 -1.4,11.4",
    "\u0328": "1.4,9 1.4,11.4 3,11.4",
}
ACCENTED = "ÀÁÂÃÄÇÈÉÊËÌÍÎÏÑÒÓÔÕÖÙÚÛÜÝĄĆĘŃŚŹŻĂƠƯĨŨ" + "".join(
    map(chr, range(0x1EA0, 0x1EFA, 2))
)  # the rest is Vietnamese
ROOFS = "\u0302\u0306"  # A mark of tone stands above these, a little aside.
SAME = {"\u2013": "-", "\u2019": "'", "\u00a0": " "}


def moved(lines, x):
    return [[(a + x, b) for a, b in line] for line in lines]


def wide(lines):
    return max(x for line in lines for x, _ in line)


def accent(marks):
    """The strokes of all marks on one letter."""
    lines = [line for mark in marks for line in strokes(MARKS[mark])]
    if marks[0] in ROOFS and len(marks) > 1:
        tone = [[(x * 0.8 + 1.2, y * 0.8 - 4.6) for x, y in line] for line in strokes(MARKS[marks[1]])]
        return strokes(MARKS[marks[0]]) + tone
    return lines


def alphabet():
    """Letter: its strokes and how far it leads."""
    out = {letter: (strokes(spec), advance(letter)) for letter, spec in LETTERS.items()}
    for letter, like in zip("\u00a1\u00bf", "!?"):  # half a turn
        lines, far = out[like]
        out[letter] = [[(wide(lines) - x, 8 - y) for x, y in line] for line in lines], far
    out["\u0141"] = out["L"][0] + strokes("-1.4,5.4 2.8,3"), out["L"][1]
    out["\u00df"] = out["S"][0] + moved(out["S"][0], out["S"][1]), out["S"][1] * 2
    out["\u0110"] = out["D"][0] + strokes("-1.6,4 2.4,4"), out["D"][1]
    for letter in ACCENTED:
        base, *marks = unicodedata.normalize("NFD", letter)
        (lines, far), mark = out[base], accent(marks)
        middle, room = wide(lines) / 2, max(0, wide(mark) - wide(lines) / 2 - 0.4)
        out[letter] = moved(lines + moved(mark, middle), room), far + 2 * room
    return out


def pieces(line):
    """A stroke as convex outlines that overlap: its straight parts and the corners between them."""
    out, normals = [], []
    for (x0, y0), (x1, y1) in zip(line, line[1:]):
        d = math.hypot(x1 - x0, y1 - y0)
        u, v = -(y1 - y0) / d, (x1 - x0) / d
        normals.append((u, v))
        out.append([(x0 + u, y0 + v), (x1 + u, y1 + v), (x1 - u, y1 - v), (x0 - u, y0 - v)])
    for (x, y), (a, b), (c, d) in zip(line[1:], normals, normals[1:]):
        side = -1 if a * d - b * c > 0 else 1  # the outer one
        p, q, long = (a * side, b * side), (c * side, d * side), math.hypot(a + c, b + d)
        corner = [(x, y), (x + p[0], y + p[1]), (x + q[0], y + q[1])]
        if long and 2 / long <= MITER:
            k = 2 / long**2
            corner.insert(2, (x + (p[0] + q[0]) * k, y + (p[1] + q[1]) * k))
        out.append(corner)
    return out


def letter(lines):
    """The shapes of a letter, in the units of the font."""
    return [[((x + 1 + SIDE) * UNIT, (9 - y) * UNIT) for x, y in piece] for line in lines for piece in pieces(line)]


def emblem(shapes):
    scale, middle = 2 * CAPITAL / HEIGHT, (ASCENT - DESCENT) / 2
    return [[(x * scale, middle + (HEIGHT / 2 - y) * scale) for x, y in shape] for shape in shapes]


def glyph(shapes):
    """One entry of the table `glyf`."""
    outlines = []
    for shape in shapes:
        points = [(round(x), round(y)) for x, y in shape]
        area = sum(a[0] * b[1] - a[1] * b[0] for a, b in zip(points, points[1:] + points[:1]))
        if area:
            outlines.append(points if area < 0 else points[::-1])
    if not outlines:
        return b"", (0, 0, 0, 0)
    points = [p for outline in outlines for p in outline]
    (x0, x1), (y0, y1) = ((min(v), max(v)) for v in zip(*points))
    ends = [sum(map(len, outlines[: k + 1])) - 1 for k in range(len(outlines))]
    steps = [[b - a for a, b in zip((0, *axis), axis)] for axis in zip(*points)]
    data = pack(">5h", len(outlines), x0, y0, x1, y1) + pack(f">{len(ends)}HH", *ends, 0)
    data += bytes([0x41]) + bytes([0x01]) * (len(points) - 1)  # all on the line; the first says that outlines overlap
    data += b"".join(pack(f">{len(axis)}h", *axis) for axis in steps)
    return data + bytes(-len(data) % 4), (x0, y0, x1, y1)


def cmap(numbers):
    """Which glyph shows which letter, one row for each run of letters."""
    rows = []
    for code, number in sorted(numbers.items()):
        if rows and rows[-1][1] == code - 1 and rows[-1][2] + code - rows[-1][0] == number:
            rows[-1][1] = code
        else:
            rows.append([code, code, number])
    body = b"".join(pack(">3I", *row) for row in rows)
    return pack(">HHHHI", 0, 1, 3, 10, 12) + pack(">HHIII", 12, 0, 16 + len(body), 0, len(rows)) + body


def font(name="Farfall Stencil"):
    letters = {c: (letter(lines), far) for c, (lines, far) in alphabet().items()} | {
        c: (emblem(shapes), 0) for c, shapes in logo().items()
    }
    order = [".notdef", " ", *letters]
    drawn = [glyph(letters[c][0]) if c in letters else (b"", (0, 0, 0, 0)) for c in order]
    far = [round((letters[c][1] if c in letters else advance(" ")) * UNIT) for c in order]
    numbers = {ord(c): k for k, c in enumerate(order) if len(c) == 1}
    numbers |= {ord(c.lower()): k for k, c in enumerate(order) if len(c) == 1 and len(c.lower()) == 1}
    numbers |= {ord(c): numbers[ord(like)] for c, like in SAME.items()}
    places = [0]
    for data, _ in drawn:
        places.append(places[-1] + len(data))
    x0, y0, x1, y1 = (pick(box[k] for _, box in drawn) for k, pick in enumerate((min, min, max, max)))
    text = name.encode("utf-16-be")
    names = (
        pack(">3H", 0, 4, 6 + 12 * 4) + b"".join(pack(">6H", 3, 1, 0x409, k, len(text), 0) for k in (1, 3, 4, 6)) + text
    )
    most = max(int.from_bytes(outline[:2], "big") for outline, _ in drawn if outline)
    points = max(
        int.from_bytes(outline[8 + 2 * int.from_bytes(outline[:2], "big") :][:2], "big") + 1
        for outline, _ in drawn
        if outline
    )
    tables = {
        b"OS/2": pack(
            ">HhHHH 11h 10B 4I 4s HHH hhh HH II hh HHH",
            4,
            round(sum(far) / len(far)),
            700,
            5,
            0,
            650,
            600,
            0,
            75,
            650,
            600,
            0,
            350,
            50,
            300,
            0,
            *[0] * 10,
            3,
            0,
            0,
            0,
            b"    ",
            0x40,
            32,
            0x2019,
            ASCENT,
            -DESCENT,
            0,
            ASCENT,
            DESCENT,
            1,
            0,
            CAPITAL,
            CAPITAL,
            0,
            32,
            1,
        ),
        b"cmap": cmap(numbers),
        b"glyf": b"".join(outline for outline, _ in drawn),
        b"head": pack(
            ">4I HH qq 4h HH hhh", 0x10000, 0x10000, 0, 0x5F0F3CF5, 3, EM, 0, 0, x0, y0, x1, y1, 1, 8, 2, 1, 0
        ),
        b"hhea": pack(">I hhh H 3h 8h H", 0x10000, ASCENT, -DESCENT, 0, max(far), 0, 0, x1, 1, *[0] * 7, len(order)),
        b"hmtx": b"".join(pack(">Hh", advance_by, box[0]) for advance_by, (_, box) in zip(far, drawn)),
        b"loca": pack(f">{len(places)}I", *places),
        b"maxp": pack(">I 14H", 0x10000, len(order), points, most, 0, 0, 2, 0, 0, 0, 0, 0, 0, 0, 0),
        b"name": names,
        b"post": pack(">IIhh 5I", 0x30000, 0, -100, 50, 0, 0, 0, 0, 0),
    }
    power = 1 << len(tables).bit_length() - 1
    out, body = pack(">I4H", 0x10000, len(tables), power * 16, power.bit_length() - 1, (len(tables) - power) * 16), b""
    for tag, data in sorted(tables.items()):
        padded = data + bytes(-len(data) % 4)
        check = sum(int.from_bytes(padded[k : k + 4], "big") for k in range(0, len(padded), 4)) & 0xFFFFFFFF
        out += tag + pack(">3I", check, 12 + 16 * len(tables) + len(body), len(data))
        body += padded
    return out + body


if __name__ == "__main__":
    sys.stdout.buffer.write(font())
