"""The pieces that the game builds a room from. A room is a rectangle of floor. Its upper wall is seen from the front;
of the others one sees the top.

Doors and gates are drawn around the point where they meet the edge of the floor, those at a side for the left wall.
"""
from dataclasses import dataclass

from kit.palette import INK, RIM, mix, ramps
from kit.shapes import group, rect, shape
from kit.sprite import Sprite

(BONE,) = ramps("bone")

HIGH, CAP = 198, 12  # the upper wall, and its top
THICK = 24  # of the side walls, whose middle lies on the edge of the floor
FLOOR_SIZE, WALL_LONG = (360, 270), 270  # after which they repeat
DOOR = 72, 138  # a doorway
GAP = 116  # an opening in the lower wall or a side wall


@dataclass
class Style:
    floor: str  # drawn from 0,0 on
    wall: str  # drawn from 0,0 to the right and up
    leaf: str  # of a door, standing on 0,0
    stone: tuple  # the ramp of the tops of walls, and of stairs
    frame: tuple  # the ramp of door frames and rails
    paint: tuple  # the ramp of the leaf
    mat: tuple  # the ramp of what lies before a way out
    daylight: str  # what falls in there
    template: str = ""  # It shows the room in place of the strips, and so fits only one `size`.
    size: tuple = ()

    def strips(self):
        top, a = -HIGH - CAP, THICK / 2
        cap = lambda y, left, wide: rect(left, y, wide, CAP, self.stone[0]) + rect(left, y, wide, 2, RIM["prop"])
        side = lambda y, long: rect(-a, y, THICK, long, self.stone[0]) + rect(
            -2, y, 4, long, self.stone[1], opacity=0.4
        )
        sill = lambda left, wide: rect(left, CAP, wide, 18, self.stone[2]) + cap(0, left, wide)
        return dict(
            floor=Sprite(
                self.floor + rect(0, 0, *FLOOR_SIZE, self.daylight, opacity=0.09), (0, 0, *FLOOR_SIZE), clip=True
            ),
            wall=Sprite(self.wall + cap(top, 0, WALL_LONG), (0, top, WALL_LONG, -top), clip=True),
            sill=Sprite(sill(0, 90), (0, 0, 90, 30), clip=True),
            side=Sprite(side(0, 90), (-a, 0, THICK, 90), clip=True),
            # The game lets the side walls begin a unit above the floor's lower edge, and end a unit above its upper.
            upper_end=Sprite(side(top, -top) + cap(top, -a, THICK)),
            lower_end=Sprite(
                side(-100, 100) + rect(-a, 0, THICK, CAP, self.stone[0]) + rect(-a, CAP, THICK, 18, self.stone[2])
            ),
        )

    def doorway(self, wide=DOOR[0]):
        a, high = wide / 2, DOOR[1]
        frame = rect(-a - 10, -high - 10, wide + 20, high + 10, self.frame[2])
        return frame + rect(-a - 14, -high - 16, wide + 28, 10, self.frame[0]) + rect(-a, -high, wide, high, INK)

    def arrow(self, x, y, turn):
        """On a mat. It points down unless it is turned."""
        mat = rect(-44, -22, 88, 44, self.mat[2]) + rect(-38, -17, 76, 34, self.mat[1])
        return group(mat + shape("-14,-7 14,-7 0,9", BONE[0], 0), transform=f"translate({x} {y}) rotate({turn})")

    def jamb(self, y):
        a = THICK / 2 + 3
        return rect(-a, y - 34, 2 * a, 36, self.frame[2]) + rect(-a, y - 48, 2 * a, 16, self.frame[0])

    def doors(self):
        a, b = THICK / 2, GAP / 2
        # Light falls out of an open one, or nobody would see that it has opened. Its slant suits the side walls too.
        light = shape("-12,2 34,2 78,58 24,58", self.daylight, 0, opacity=0.35)
        return dict(
            door_frame=Sprite(self.doorway()),
            door_close=Sprite(self.leaf),
            door_open=Sprite(light + group(self.leaf, transform="translate(-28 0) scale(.22 1)")),
            side_gap=Sprite(rect(-a - 1, -b, THICK + 2, GAP, INK) + rect(a - 4, -b, 22, GAP, self.stone[1])),
            side_jamb=Sprite(self.jamb(-b)),
            side_leaf=Sprite(
                rect(-8, -b - 22, 16, GAP + 10, self.paint[1])
                + rect(4, -b - 22, 4, GAP + 10, self.paint[0])
                + self.jamb(b + 14)
            ),
        )

    def gates(self):
        a, b = THICK / 2, GAP / 2
        light = shape("-62,36 62,36 104,-90 -104,-90", self.daylight, 0, opacity=0.13)
        step = rect(-62, 34, 124, 34, mix(self.stone[0], self.daylight, 0.3))
        passage = "".join(rect(-b, -14 * k, GAP, 14 * k, self.stone[2], opacity=0.25) for k in (1, 2, 3))
        return dict(
            exit=Sprite(light + step + self.arrow(0, 0, 0)),
            stairs_up=Sprite(self.stairs_up()),
            stairs_down=Sprite(self.stairs_down()),
            gate_top=Sprite(self.doorway(GAP) + passage + self.arrow(0, 34, 180)),
            gate_bottom=Sprite(
                rect(-b, -1, GAP, 32, INK) + rect(-b, -6, GAP, 16, self.stone[1]) + self.arrow(0, -36, 0)
            ),
            gate_side=Sprite(
                rect(-a - 1, -b, THICK + 2, GAP, INK) + rect(a - 8, -b, 16, GAP, self.stone[1]) + self.arrow(50, 0, 90)
            ),
            gate_jamb=Sprite(self.jamb(b + 14)),
        )

    def stairs_up(self, steps=7, rise=12, tread=7):
        """They leave the room through the upper wall."""
        a, parts = GAP / 2, [self.doorway(GAP)]
        for k in range(steps):
            y = 14 - (k + 1) * (rise + tread)
            parts += [rect(-a, y + tread, GAP, rise, self.stone[2]), rect(-a, y, GAP, tread, self.stone[0])]
            parts.append(rect(-a, y, GAP, rise + tread, INK, opacity=round(max(0, 0.18 * (k - 2)), 2)))
        return "".join(parts) + self.arrow(0, 44, 180)

    def stairs_down(self, steps=6):
        """A hole in the floor around 0,0, with a rail behind it."""
        parts = [rect(-76, -48, 152, 96, self.frame[2]), rect(-70, -42, 140, 84, INK)]
        for k in range(steps):
            step = 50 - k * 20, -42 + 2 * k, 18, 84 - 2 * k
            parts += [rect(*step, self.stone[0]), rect(*step, INK, opacity=round(0.16 * k, 2))]
        parts += [rect(x, -84, 5, 40, self.frame[1]) for x in (-76, -2, 70)]
        return "".join(parts) + rect(-78, -88, 155, 6, self.frame[0])

    def sprites(self):
        return self.strips() | self.doors() | self.gates()
