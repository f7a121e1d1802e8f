"""The ground of a field: how deep every point lies inside each sheet of paper, and the pieces that show it."""
import math
import random

from geometry import noise
from kit.solid import UNIT
from world.ground import sheets
from world.ground.town import Town

BLOCK, LETTER = (18, 15), (2, 3)  # in map units
CELL = sheets.CELL[0] / UNIT, sheets.CELL[1] / UNIT
FAR = 5  # Depths beyond this make no difference.


class Terrain:
    """`depth[sheet][row][column]` is about the way to the sheet's edge, positive inside. Rows count from the top."""

    def __init__(self, land, blocks, seed):
        self.land, self.blocks, self.seed = land, blocks, seed
        self.left, self.top = -blocks[0] * BLOCK[0] / 2, blocks[1] * BLOCK[1] / 2
        self.xs = [self.left + k * CELL[0] for k in range(blocks[0] * 3 * sheets.PER_TILE[0] + 1)]
        self.ys = [self.top - k * CELL[1] for k in range(blocks[1] * 3 * sheets.PER_TILE[1] + 1)]
        self.depth = {
            name: [[FAR if name == land.base else -FAR] * len(self.xs) for _ in self.ys] for name in land.sheets
        }
        self.tear = noise(seed, 5)
        self.rows = []  # of the plan
        self.exact = {}  # how deep a point lies inside closed sheets whose way in is blocked elsewhere than they show

    def corners(self):
        return [(j, i, x, y) for j, y in enumerate(self.ys) for i, x in enumerate(self.xs)]

    def votes(self, rows, x, y):
        """The letters around a point vote for their sheets, and the nearest count most."""
        u, v, votes = (x - self.left) / LETTER[0] - 0.5, (self.top - y) / LETTER[1] - 0.5, {}
        across, down = (0.55, 0.4) if self.land.built else (1.1, 0.8)  # how far a letter is heard
        for b in range(round(v) - 2, round(v) + 3):
            row = rows[max(0, min(len(rows) - 1, b))]
            for a in range(round(u) - 3, round(u) + 4):
                name = self.land.letters[row[max(0, min(len(row) - 1, a))]]
                votes[name] = votes.get(name, 0) + math.exp(-(((a - u) / across) ** 2) - ((b - v) / down) ** 2)
        return votes

    def plan(self, rows):
        self.rows = rows
        names, tear = list(self.land.sheets), (lambda x, y: 0.1) if self.land.built else self.tear
        for j, i, x, y in self.corners():
            votes = self.votes(rows, x + 0.5 * tear(x, y), y - 0.6 * tear(y + 40, x))
            for name in votes.keys() - {self.land.base}:
                # Open ground reaches under higher sheets, or the base would show between them.
                above = () if self.land.sheets[name].closed else names[names.index(name) + 1 :]
                share = votes[name] + min(sum(votes.get(other, 0) for other in above), 2.5 * votes[name])
                odds = math.log(share / max(sum(votes.values()) - share, 1e-9))
                self.depth[name][j][i] = max(-FAR, min(FAR, 0.62 * odds + 0.3 * tear(2.2 * y, 2.2 * x)))

    def lay(self, name, inside):
        """Adds a shape to a sheet and cuts it out of those that lie higher."""
        names = list(self.land.sheets)
        for j, i, x, y in self.corners():
            deep = inside(x, y) + self.land.sheets[name].rough * self.tear(x, y)
            self.depth[name][j][i] = max(self.depth[name][j][i], deep)
            for above in names[names.index(name) + 1 :]:
                self.depth[above][j][i] = min(self.depth[above][j][i], -deep - 0.7 * self.land.sheets[above].closed)

    def finish(self):
        """Banks, deeps and terraces follow their sheets."""
        for name in self.land.sheets:
            self.sweep(name)
            self.fray(name)
        for name, sheet in self.land.sheets.items():
            for leader, wider in sheet.follows.items():
                for j, i, x, y in self.corners():
                    deep = self.depth[leader][j][i] + wider * (1 + 2 * sheet.rough * self.tear(y, x))
                    self.depth[name][j][i] = max(self.depth[name][j][i], deep)
            if sheet.follows:
                self.sweep(name)
                self.fray(name)

    def sweep(self, name):
        """An island or a gap of one or two corners looks like a dagger stuck in the ground, so neither is left."""
        rows = self.depth[name]
        high, wide = len(rows), len(rows[0])
        for j, i, _, _ in self.corners():
            is_covered = rows[j][i] > 0
            # Whatever reaches the edge of the field counts as going on beyond it.
            goes_on = lambda a, b: not (0 <= a < high and 0 <= b < wide) or (rows[a][b] > 0) == is_covered
            patch = [(j, i)]
            for a, b in patch:  # which grows meanwhile
                around = (a + 1, b), (a - 1, b), (a, b + 1), (a, b - 1)
                patch += [at for at in around if at not in patch and goes_on(*at)]
                if len(patch) > 2:
                    break
            else:
                for a, b in patch:
                    rows[a][b] = -0.3 if is_covered else 0.3

    def fray(self, name):
        """Where an edge runs straight up over several cells, these all show the same piece, and the ground looks cut off.
        So some of its crossings move aside. Crags only draw back, since the ways between them are narrow.
        """
        sheet, count = self.land.sheets[name], sheets.CROSSINGS
        if isinstance(self.land, Town) or sheet.rough < 0.1 or sheet.wet:
            return
        for i in range(len(self.xs) - 1):
            rng, above = random.Random(f"{name} {i}"), None
            for row in self.depth[name]:
                left, right = row[i : i + 2]
                if (left > 0) == (right > 0):
                    above = None
                    continue
                crossing = min(count - 1, int(left / (left - right) * count))
                aside = [crossing - 1, crossing + 1]
                if sheet.closed and sheet.edge == "cliff" and not sheet.is_step:
                    aside.pop(left > 0)
                free = [k for k in aside if 0 <= k < count]
                if crossing == above and free:
                    crossing = rng.choice(free)
                    row[i] = (left - right) * (crossing + 0.5) / count
                    row[i + 1] = row[i] - (left - right)
                above = crossing

    def at(self, name, x, y):
        u, v = max(0, min(len(self.xs) - 1.001, (x - self.left) / CELL[0])), max(
            0, min(len(self.ys) - 1.001, (self.top - y) / CELL[1])
        )
        i, j, rows = int(u), int(v), self.depth[name]
        s, t = u - i, v - j
        return (rows[j][i] * (1 - s) + rows[j][i + 1] * s) * (1 - t) + (
            rows[j + 1][i] * (1 - s) + rows[j + 1][i + 1] * s
        ) * t

    def seen(self, x, y):
        """The sheet that lies uppermost."""
        return next(name for name in reversed(self.land.sheets) if self.at(name, x, y) > 0)

    def closed(self, x, y, brink=0):
        """Positive where nobody walks. The face of a cliff hangs below its sheet, and it is closed even if the sheet is
        not. So is the ground that is less than `brink` below a cliff or from water.
        """
        deep = -FAR
        for name, sheet in self.land.sheets.items():
            if name in self.exact:
                deep = max(deep, self.exact[name](x, y))
            elif sheet.closed or sheet.face:
                face, more = sheet.face and sheet.face / UNIT + brink, brink * sheet.wet
                here, above = self.at(name, x, y), self.at(name, x, y + face)
                deep = max(deep, max(here, above) + more if sheet.closed else min(above, -here) + 0.2)
        return deep

    def afloat(self, x, y):
        """How far out on water a point lies."""
        water = (name for name, sheet in self.land.sheets.items() if sheet.wet and sheet.closed)
        return max((self.at(name, x, y) for name in water), default=-FAR)

    def is_riser(self, x, y):
        """Whether the cliff of a step hangs here. It is all that shows the step, so nothing may grow over it."""
        steps = ((name, sheet) for name, sheet in self.land.sheets.items() if sheet.is_step)
        return any(self.at(name, x, y) <= 0 < self.at(name, x, y + sheet.face / UNIT) for name, sheet in steps)

    def is_face(self, x, y):
        """Whether one sees the upright face of a cliff here, and not the ground behind it."""
        names = list(self.land.sheets)
        higher = ((name, self.land.sheets[name]) for name in names[names.index(self.seen(x, y)) + 1 :])
        return any(sheet.face and self.at(name, x, y + sheet.face / UNIT) > 0 for name, sheet in higher)

    def cut(self):
        """The sprite of every tile in rows from the top, and the pieces on them as (sprite, x, y, mirrored)."""
        names, pieces, (wide, high) = list(self.land.sheets), [], sheets.PER_TILE
        covers = lambda name, j, i, w, h: all(
            v > 0 for row in self.depth[name][j : j + h + 1] for v in row[i : i + w + 1]
        )
        highest = lambda j, i, w, h, among=names: max(names.index(name) for name in among if covers(name, j, i, w, h))
        pick = lambda j, i: random.Random(f"{j} {i}").randrange(sheets.VARIANTS)
        tiles = [
            [highest(j, i, wide, high, self.land.letters.values()) for i in range(0, len(self.xs) - 1, wide)]
            for j in range(0, len(self.ys) - 1, high)
        ]
        for j, i, x, y in self.corners():
            if j + 1 == len(self.ys) or i + 1 == len(self.xs):
                continue
            tile, square, cell = tiles[j // high][i // wide], highest(j - j % 2, i - i % 2, 2, 2), highest(j, i, 1, 1)
            if square > tile and j % 2 == i % 2 == 0:
                pieces.append((f"{names[square]}_large{pick(j, i)}", x + CELL[0], y, False))
            if cell > square:
                pieces.append((f"{names[cell]}_small{pick(j, i)}", x + CELL[0] / 2, y, False))
            for name in names[cell + 1 :]:
                rows = self.depth[name]
                for code, mirrored in sheets.edges_for(rows[j][i], rows[j][i + 1], rows[j + 1][i + 1], rows[j + 1][i]):
                    pieces.append((f"{name}_{code}", x + CELL[0] / 2, y, mirrored))
        return [[f"{names[k]}_tile" for k in row] for row in tiles], pieces
