"""What a drawing needs to become a sprite of the game. All measures are those of the drawing: points, y down."""


class Sprite:
    """Without a box it is as large as what one sees of it, and placed by 0,0 of the drawing.

    box      x, y, width, height that count as its size; what is drawn beyond them hangs over (the lip of a key)
    clip     nothing hangs over
    pivot    x, y it is placed by, if not 0,0 or, with a box, its middle
    border   left, top, right, bottom that a nine-slice leaves as they are
    points   {name: (x, y)}: muzzles, places for what is put on it
    blocks   polygons, each a list of (x, y), that nobody walks or shoots through
    """

    def __init__(self, svg, box=None, clip=False, pivot=None, border=None, points=None, blocks=()):
        self.svg, self.box, self.clip, self.pivot, self.border, self.points, self.blocks = (
            svg,
            box,
            clip,
            pivot,
            border,
            points or {},
            blocks,
        )

    def record(self, name):
        """As the packer reads it."""
        at = lambda place: dict(x=place[0], y=place[1])
        data = dict(
            Name=name,
            Svg=self.svg,
            Box=self.box,
            Clip=self.clip,
            Pivot=self.pivot,
            Border=self.border,
            Points=[dict(Name=point, At=at(place)) for point, place in self.points.items()],
            Blocks=[[at(place) for place in polygon] for polygon in self.blocks],
        )
        return {key: value for key, value in data.items() if value}
