"""The name of the game as lettering: FARFALL, with the ship falling through the word.

Letters stand on a grid of 140 units capital height. F, A and the trail share one slope (3 across, 5 down),
so that A slides under the arms of F; like the stencil alphabet, no form is closed.
`font.py` takes the pieces among its letters, which are drawn sharply at any size; Title/Logo puts them together.
"""
HEIGHT = 140  # the word is 717 wide

F = ["0,10 10,0 122,0 102,34 38,34 38,58 88,58 69,90 38,90 38,140 0,140"]
A = ["0,140 84,0 122,0 132,10 132,140 94,140 94,58 87,58 70,86 87,86 87,112 55,112 38,140"]
R = [
    "0,10 10,0 38,0 38,140 0,140",
    "45,0 96,0 112,16 112,70 100,84 116,106 116,140 78,140 78,114 62,90 45,90 45,60 68,60 74,54 74,40 68,34 45,34",
]
L = ["0,0 38,0 38,106 86,106 66,140 10,140 0,130"]
WORD = ((F, 0), (A, 50), (R, 194), (F, 322), (A, 396), (L, 540), (L, 631))
SHADE = (-20, 84), (760, 44)  # what lies below this line is in shade
# The path of the ship: a strip folded where it hits the ground, and its scar running on to the left, which is two
# letters long.
LIT = "357,160 518,-84 373,160"
DARK = "373,160 518,-84 379,160"
SCAR = "0,165 192,162.3 192,169.3", "190,162.3 357,160 379,160 366,173 338,174 190,169.3"


def points(spec, dx=0):
    return [(float(x) + dx, float(y)) for x, y in (word.split(",") for word in spec.split())]


def below(shape, start, end):
    """What of a shape lies below the line from a to b."""
    out = []
    depth = lambda point: (point[1] - start[1]) * (end[0] - start[0]) - (point[0] - start[0]) * (end[1] - start[1])
    for point, following in zip(shape, shape[1:] + shape[:1]):
        here, there = depth(point), depth(following)
        out += [point] if here >= 0 else []
        if here * there < 0:
            out.append(tuple(old + (new - old) * here / (here - there) for old, new in zip(point, following)))
    return out


def pieces():
    """Shapes by letter, each where it lies in the word: the letters from U+E000 on, their shade from U+E010, the path
    from U+E020.
    """
    word = [[points(part, x) for part in letter] for letter, x in WORD]
    path = [[points(part)] for part in (LIT, DARK, *SCAR)]
    rows = word, [[below(shape, *SHADE) for shape in letter] for letter in word], path
    return {chr(0xE000 + 16 * row + k): shapes for row, letters in enumerate(rows) for k, shapes in enumerate(letters)}
