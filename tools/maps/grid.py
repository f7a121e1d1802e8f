"""Where one can walk on a map."""
import math

from geometry import contains, corners, distance
from record import FOG

WALKER, SQUAD = 0.5, 0.9  # how far the middle of a way stays from obstacles, for one and for four
SIGHT = 10  # Walkers lift the fog 11 units far. One is to spare.


class Grid:
    """Nodes one unit apart. Those of the game lie closer, so what passes here passes there.

    All ways begin at the first gate."""

    def __init__(self, layout):
        self.layout = layout
        wide, high = math.ceil(layout.size[0] - 0.8), math.ceil(layout.size[1] - 0.4)
        nodes = ((i - (wide - 1) / 2, j - (high - 1) / 2) for i in range(wide) for j in range(high))
        self.room = dict.fromkeys(nodes, math.inf)  # how far each is from the nearest obstacle
        standing = (placed for placed in layout.placed if not placed.grown)
        self.obstacles = [
            corners(box) for placed in standing for box in placed.boxes(placed.thing.foot)
        ] + layout.blocks
        for polygon in self.obstacles:
            self.make_way_for(polygon)
        self.open, self.wide = self.reached(WALKER), self.reached(SQUAD)

    def make_way_for(self, polygon):
        (left, right), (low, high) = ((min(values) - SQUAD, max(values) + SQUAD) for values in zip(*polygon))
        for x, y in self.room:
            if left < x < right and low < y < high:
                far = 0 if contains(polygon, x, y) else distance(x, y, polygon + polygon[:1])
                self.room[x, y] = min(self.room[x, y], far)

    def is_blocked(self, x, y):
        return any(contains(polygon, x, y) for polygon in self.obstacles)

    def reached(self, clear):
        free, gate = {node for node, room in self.room.items() if room >= clear}, self.layout.spots[0]
        far = lambda node: math.dist(node, (gate.x, gate.y))
        todo = sorted((node for node in free if far(node) < 2.5), key=far)[:1]
        steps = [(a, b) for a in (-1, 0, 1) for b in (-1, 0, 1) if math.hypot(a, b) <= 2 * clear]
        seen = set(todo)
        while todo:
            x, y = todo.pop()
            more = {(x + a, y + b) for a, b in steps} & free - seen
            seen |= more
            todo += more
        return seen

    def explorable(self):
        """The share of the fog that a walker can lift."""
        places = {(round(x / 2) * 2, round(y / 2) * 2) for x, y in self.open}
        a, b = (int(side / 2) + FOG for side in self.layout.size)
        cells = [(x, y) for x in range(-a, a + 1, 2) for y in range(-b, b + 1, 2)]
        return sum(any(math.dist(cell, place) < SIGHT for place in places) for cell in cells) / len(cells)
