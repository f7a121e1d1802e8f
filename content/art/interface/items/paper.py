"""What icons of items are drawn with. An icon is a function that draws with a `Paper`, within 27 of 0,0.

It has to show on a dark cell, so its outer sheets are never darker than `BLUED`; the darkest tones are for gaps.
"""
from figures.people.gunsmith import brightened
from figures.rig import Pen
from kit.palette import RAMPS, RIM, mix
from kit.shapes import cut, group, join, number, oval, stroke

CANVAS = tuple(mix(slate, snow, 0.3) for slate, snow in zip(brightened("slate", 0.7), RAMPS["snow"]))
LEATHER, OLIVE = brightened("hide", 0.55), brightened("moss", 1)
LINEN, CYAN = brightened("bone", 0.6), RAMPS["cyan"]
COPPER = tuple(mix(red, yellow, 0.55) for red, yellow in zip(RAMPS["rust"], RAMPS["amber"]))
BEYOND = 60  # where planes end that their sheet cuts off


class Paper(Pen):
    def __init__(self):
        super().__init__(RIM["squad"], 1)

    def lying(self, outline, ramp, light=None, shade=None, marks=(), r=1.2, rim=1):
        """A sheet that is lit above the height `light` and shaded below `shade`; `marks` are planes on top of that."""
        beyond = lambda y, side: join(((-BEYOND, y + 2), (BEYOND, y - 2), (BEYOND, side), (-BEYOND, side)))
        planes = [(beyond(y, side), tone) for y, side, tone in self.cuts(ramp, light, shade, -BEYOND)]
        return self.sheet(outline, ramp[1], [*planes, *marks], rim, r)

    def upright(self, outline, ramp, shade=None, light=None, marks=(), r=1.2, rim=1):
        """A sheet that is shaded left of `shade` and lit right of `light`."""
        beyond = lambda x, side: join(((x, -BEYOND), (x, BEYOND), (side, BEYOND), (side, -BEYOND)))
        planes = [(beyond(x, side), tone) for x, side, tone in self.cuts(ramp, light, shade, BEYOND)]
        return self.sheet(outline, ramp[1], [*planes, *marks], rim, r)

    @staticmethod
    def cuts(ramp, light, shade, lit_side):
        """For each tone that is asked for: where it begins, where it ends, and its colour."""
        return [plane for plane in ((light, lit_side, ramp[0]), (shade, -lit_side, ramp[2])) if plane[0] is not None]

    def line(self, points, tone, thick, r=4, closed=False):
        path = cut(points, r, closed=closed)
        return self.add(stroke(path, tone, thick, stroke_linecap="round", stroke_linejoin="round"))

    def twist(self, loop, tone, thick, r):
        """The dashes that make a line a rope."""
        return self.add(stroke(cut(loop, r), tone, thick, stroke_dasharray="1.2 2.6"))

    def dot(self, x, y, radius, tone, high=None):
        return self.flat(oval(x, y, radius, high), tone, r=radius)

    def rivet(self, x, y, ramp, radius=1.5):
        return self.dot(x - 0.3, y + 0.5, radius, ramp[2]).dot(x, y, radius * 0.85, ramp[0])

    def glint(self, x, y, size, tone=RIM["squad"]):
        arms = (0, -1), (0.2, -0.2), (1, 0), (0.2, 0.2), (0, 1), (-0.2, 0.2), (-1, 0), (-0.2, -0.2)
        return self.flat(join((x + dx * size, y + dy * size) for dx, dy in arms), tone, r=0)

    def placed(self, x=0, y=0, angle=0, scale=1):
        """Another paper that lies here, over what is drawn so far, and is lit from the same side."""
        other = Paper()
        other.width, other.angle = self.width / scale, self.angle + angle
        placing = f"translate({number(x)} {number(y)}) rotate({angle}) scale({scale})"
        self.add(lambda light, width: group(other.draw(other.angle), transform=placing))
        return other


def drawing(draw, *which):
    """What a function draws on a fresh paper."""
    paper = Paper()
    draw(paper, *which)
    return paper.draw()
