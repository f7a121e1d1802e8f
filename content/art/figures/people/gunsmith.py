"""What the squad's guns are put together from, and how each piece grows finer from mark 1 to mark 8.

A mark keeps what the marks before it brought. No mark moves the muzzle or a mount, so a line needs them only once.
"""
from collections import namedtuple

from figures.people.guns import part
from kit.palette import GRADE, INK, NIGHT, RAMPS, mix, ramps
from kit.shapes import box, extent, join, parse_points

BONE, CYAN, GUN, LAMP = ramps("bone cyan gun lamp")
# The metals of what is shown in a dark cell.
STEEL = mix(GUN[0], BONE[0], 0.6), mix(GUN[0], BONE[0], 0.12), mix(GUN[0], GUN[1], 0.55)
BLUED = mix(GUN[0], BONE[0], 0.15), mix(GUN[0], GUN[1], 0.3), mix(GUN[0], GUN[1], 0.8)
BRASS = LAMP[0], mix(LAMP[1], RAMPS["straw"][0], 0.25), LAMP[2]
MARKS = range(1, 9)
# A gun is pale in a cell or on a card. In the hand it is dark, to stand out from the ground and from armour.
Finish = namedtuple("Finish", "mark pale", defaults=(1, False))
# The first mark that has each of these.
BUTT_PLATE, VENTS, RAIL, SHELLED, SHROUD, GLOW, GILT = range(2, 9)


def brightened(name, share=0.45):
    """A ramp with each tone moved towards the next lighter one."""
    light, base, shade = RAMPS[name]
    return mix(light, BONE[0], share * 0.6), mix(base, light, share), mix(shade, base, share)


def deepened(ramp):
    return tuple(mix(tone, NIGHT, share) for tone, share in zip(ramp, (0.05, 0.15, 0.45)))


def tinged(name, grade):
    """A bright ramp that leans to the colour of a grade."""
    return tuple(mix(tone, grade, share) for tone, share in zip(brightened(name, 1), (0.25, 0.4, 0.35)))


# Stock and hand guard of each mark: salvaged wood, oiled wood, two paints, then shells that are made to measure.
FURNITURE = (
    brightened("hide", 0.4),
    brightened("amber", 0.7),
    tinged("moss", GRADE["solid"]),
    tinged("water", GRADE["rare"]),
    BONE,
    brightened("snow", 0.6),
    tinged("heather", GRADE["elite"]),
    brightened("bone", 0.7),
)

# Around their mount. Four of a kind are for marks 1 and 2, 3 and 4, and so on.
STOCKS = dict(
    full=(
        "0,-3 4,-2 13,-2.2 13,7.6 11,7.6 3,3.2 0,3",
        "0,-3.1 10,-3 13,-1.4 13,7.4 9.6,8 6,3.6 0,3.1",
        "0,-3.1 4,-3.1 5,-4.8 11.4,-4.8 13,-3 13,8 10.4,8 9.6,2.6 3,2 0,3.1",
        "0,-3.1 3,-3.4 5,-5.6 13.6,-5.6 12.6,1 14,8.6 10,8.6 4,3.4 0,3.1",
    ),
    folding=(
        "0,-2 10.4,-2 10.4,6 8.4,6 8.4,.2 0,.2",
        "0,-2.2 10.4,-2.2 10.4,6.2 8.2,6.2 5.4,.6 0,.6",
        "0,-2.4 4,-2.4 5,-3.8 10.4,-3.8 10.4,6.4 8,6.4 7,1.4 0,1",
        "0,-2.6 3,-2.6 4.6,-4.4 11,-4.4 10.2,1 11.4,7 8,7 3.6,1.6 0,1.6",
    ),
)
STOCK_HOLES = dict(full="6,-.6 10.2,-.6 10.4,5 9.4,5", folding="5.4,-.6 8.2,-.6 8.4,3.6")


def moved(outline, dx, dy):
    return join((x + dx, y + dy) for x, y, _ in parse_points(outline))


class Smith:
    """Draws one mark of a gun on a figure that already carries it."""

    def __init__(self, figure, finish):
        mark, toned = finish.mark, tuple if finish.pale else deepened
        self.figure, self.mark, self.style = figure, mark, (mark - 1) // 2
        self.furniture = toned(FURNITURE[mark - 1])
        self.metal = toned(BRASS) if mark >= GILT else STEEL if finish.pale else GUN
        self.dark = (BRASS if mark >= GILT else BLUED) if finish.pale else deepened(GUN)
        self.accent = CYAN[1] if mark >= VENTS else self.furniture[1]
        self.body = part(figure, "gun1")

    def piece(self, outline, ramp, marks=(), pen=None, r=0.4):
        """Lit above and shaded below; `marks` are planes of other colours on it."""
        left, top, right, bottom = extent(outline)
        band = lambda start, end: box(left, top + (bottom - top) * start, right, top + (bottom - top) * end)
        planes = (band(0, 0.24), ramp[0]), (band(0.62, 1), ramp[2]), *marks
        (pen or self.body).sheet(outline, ramp[1], [(*plane, 0) for plane in planes], 0.6, r=r)

    def tape(self, x, top, bottom):
        """Planes for what holds a first mark together."""
        turn = lambda at: join(((at, top), (at + 1.5, top), (at + 0.5, bottom), (at - 1, bottom)))
        return [(turn(x), BONE[0]), (turn(x + 1.5), BONE[1])] if self.mark == 1 else []

    def barrel(self, front, back, y, thick=2.6, bead=True):
        """A shroud later covers its rear half."""
        if bead:
            self.body.flat(moved("0,0 .6,-3.4 1.8,-3.4 3,0", front + 1, y - thick / 2 + 0.8), self.dark[1], r=0.2)
        self.piece(box(front, y - thick / 2, back, y + thick / 2), self.dark, r=0.1)
        if self.mark >= SHROUD:
            start, half = (front + back) / 2 - 1, thick / 2 + 0.9
            holes = [(box(x, y - 0.5, x + 1, y + 0.5), GUN[2]) for x in range(round(start) + 2, round(back) - 1, 2)]
            self.piece(
                join(((start, y - half), (back, y - half), (back, y + half), (start + 1.6, y + half))),
                self.metal,
                holes,
            )

    def guard(self, outline):
        """What the far hand holds."""
        left, top, right, bottom = extent(outline)
        y = top + (bottom - top) * 0.42
        marks = self.tape((left + right) / 2 - 2, top, bottom)
        if self.mark >= GLOW:
            marks += [
                (box(left + 1.4, y - 1, right - 2.6, y + 1), CYAN[2]),
                (box(left + 1.9, y - 0.5, right - 3.1, y + 0.5), CYAN[0]),
            ]
        elif self.mark >= VENTS:
            slot = "0,-.8 1.9,-.8 1.3,.8 -.6,.8"
            marks += [(moved(slot, x, y), GUN[2]) for x in range(round(left) + 2, round(right) - 3, 3)]
        if self.mark >= VENTS:
            marks.append((box(right - 1.6, top, right, bottom), self.accent))
        if self.mark >= SHELLED:
            self.body.flat(moved("0,-1 4,-1 2.4,1.6 .2,2.2", left + 1.4, bottom - 0.6), self.dark[1], r=0.3)
        self.piece(outline, self.furniture, marks, r=0.7)

    def rail(self, front, back, y):
        if self.mark >= RAIL:
            self.body.flat(box(front, y - 0.7, back, y + 0.5), self.dark[1], r=0)
            for x in range(round(front), round(back), 2):
                self.body.flat(box(x, y - 1.4, x + 1.1, y), self.dark[0], r=0)

    def receiver(self, outline, port=(-6, -5.2)):
        """It has a notch for each mark below the port where the cases come out."""
        x, y = port
        marks = [(box(x, y, x + 5, y + 1.5), GUN[2]), (box(x + 3.4, y + 0.3, x + 4.7, y + 1.2), self.metal[0])]
        marks += [
            (box(x - 2 + 1.2 * k, y + 2.8, x - 1.3 + 1.2 * k, y + 3.8), CYAN[0] if self.mark >= GLOW else BONE[0])
            for k in range(self.mark)
        ]
        if self.mark >= SHELLED:
            _, top, right, bottom = extent(outline)
            marks.insert(0, (join(((x + 6, top), (right, top), (right, bottom), (x + 9, bottom))), self.furniture[1]))
        self.piece(outline, self.metal, marks, r=0.5)

    def handle(self, outline="-1.8,-1.4 2.2,-1.4 4,5.8 .2,6.4"):
        """With the trigger in front of it."""
        self.body.flat("-5.2,-1.4 -4.4,-1.4 -4.2,1.6 -.6,1.6 -.6,2.4 -4.9,2.4", self.dark[1], r=0.4)
        self.body.flat("-2.9,-1.4 -2,-1.4 -2.3,.2 -3.2,.9", self.metal[0], r=0.2)
        _, _, _, bottom = extent(outline)
        cap = [(box(-3, bottom - 1.5, 6, bottom), self.dark[1])] if self.mark >= BUTT_PLATE else []
        self.body.sheet(
            outline,
            self.furniture[1],
            [(*plane, 0) for plane in [("-3,-2 -.4,-2 2,9 -3,9", self.furniture[2]), *cap]],
            0.5,
            r=0.6,
        )

    def stock(self, kind):
        at = self.figure.mount["stock"]
        outline = moved(STOCKS[kind][self.style], *at)
        left, top, right, bottom = extent(outline)
        marks = self.tape(left + 5, top, bottom)
        if self.mark >= BUTT_PLATE:
            marks.append((box(right - (2.6 if self.mark >= GLOW else 1.6), top, right, bottom), self.dark[1]))
        if self.mark >= RAIL:
            marks.append((box(left + 1, top, left + 2.2, bottom), self.accent))
        if self.mark >= GLOW:
            marks.append((moved(STOCK_HOLES[kind], *at), CYAN[1] if self.mark >= GILT else GUN[2]))
        self.piece(outline, self.furniture, marks, part(self.figure, "stock"), r=0.6)

    def muzzle(self, long, half):
        """A plain tube at first, then slotted, then flared, then forked."""
        outline = (
            ((0, -0.8), (1, -0.8), (1, 0.8), (0, 0.8)),
            ((0, -0.7), (0.2, -1), (1, -1), (1, 1), (0.2, 1), (0, 0.7)),
            ((0, -0.7), (0.8, -1.25), (1, -1.25), (1, 1.25), (0.8, 1.25), (0, 0.7)),
            ((0, -0.8), (0.25, -1.3), (1, -1.1), (0.75, 0), (1, 1.1), (0.25, 1.3), (0, 0.8)),
        )[self.style]
        x, y = self.figure.mount["muzzle"]
        cut = CYAN[0] if self.mark >= GLOW else GUN[2]
        slots = [(box(x - long * at, y - half * 0.5, x - long * at + 0.8, y + half * 0.5), cut) for at in (0.32, 0.62)]
        points = join((x + 0.4 - (long + 0.4) * along, y + half * out) for along, out in outline)
        self.piece(points, self.metal, slots if self.style else (), part(self.figure, "muzzle"), r=0.2)

    def magazine(self, outline, marks=(), r=0.4):
        left, top, right, bottom = extent(outline)
        ramp = self.furniture if self.mark >= SHROUD else self.dark
        planes = [(box(left, top, left + (right - left) * 0.4, bottom), ramp[2]), *marks]
        if self.mark >= BUTT_PLATE:
            planes.append((box(left, bottom - 2.8, right, bottom - 1.5), self.accent))
        part(self.figure, "magazine").sheet(outline, ramp[1], [(*plane, 0) for plane in planes], 0.5, r=r)

    def scope(self, front, back, y, half):
        """Part of the gun; a sight that is fitted sits on top."""
        for x in (front + 5, back - 5.6):
            self.body.flat(box(x, y, x + 1.8, -6), self.dark[1], r=0)
        bell = half + 0.5 + 0.25 * self.style
        upper = (
            (front, -bell),
            (front + 3, -bell),
            (front + 5, -half),
            (back - 4, -half),
            (back - 3, -half - 0.6),
            (back, -half - 0.6),
        )
        outline = join([(x, y + dy) for x, dy in upper] + [(x, y - dy) for x, dy in reversed(upper)])
        glass = [
            (box(front, y - bell, front + 1.2, y + bell), CYAN[0]),
            (box(front + 1.2, y - bell, front + 1.8, y + bell), INK),
        ]
        self.piece(outline, self.furniture if self.mark >= SHELLED else self.dark, glass, r=0.3)
