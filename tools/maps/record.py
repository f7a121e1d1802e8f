"""A finished layout as the game reads it: its documents, and the rows that only this map needs."""
import json

from layout import text
from world import modules

# One sees so much of the border, less a unit, that who stands at the edge of a field stands clear of the HUD.
MARGIN = 5
FOG = 3  # The fog reaches less far, as it did in the oldest saves, which would lose what was explored.
LISTS = {"Field": "Obj_F", "Ground": "Obj_G", "Effect": "Obj_E", "Ceiling": "Obj_C"}
EDGES = {"north": "Top", "south": "Bottom", "west": "Left", "east": "Right"}
WALLS = "top", "bottom", "left", "right"
LOWEST_SHEET = -30


def frame_id(land, edge, bridge=False):
    """The game opens the wall of an edge at the piece whose id holds BRIDGE."""
    return f"{land}_{edge}{'_bridge' * bridge}".upper()


class Record:
    def __init__(self, layout):
        self.layout = layout
        self.data = dict(ID=layout.id, **{name: [] for name in LISTS.values()}, **layout.entries)
        self.rows = {"MapTileInfo": {}, "MapItemInfo": {}}  # by table and key
        self.data["Blocks"] = [dict(Points=[text(*point) for point in polygon]) for polygon in layout.blocks]
        self.field() if layout.terrain else self.room()
        for placed in layout.placed:
            self.thing(placed)

    def documents(self):
        documents = {f"MapData/{self.layout.id}": self.data}
        for spot in self.layout.spots:
            if spot.kind == "start":
                documents["MapData/#Common"] = dict(StartMapID=self.layout.id, StartPos=text(spot.x, spot.y))
        return documents

    def room(self):
        wide, high = (round(side * 100) for side in self.layout.size)
        style = self.layout.style.upper()
        self.data |= dict(Inside=True, UsePixel=True, Day=not self.layout.night, W=wide, H=high, InsideID=style)
        if modules.style_of(self.layout.style).template:
            ways = {line.parts[0] for _, line, _ in self.layout.links}
            self.data["InsideData"] = json.dumps({f"UseDoor_{wall[0].upper()}": wall in ways for wall in WALLS})

    def field(self):
        ground = self.layout.terrain
        tiles, pieces = ground.cut()
        self.data |= dict(W=ground.blocks[0], H=ground.blocks[1], Tiles=list(self.blocks_of(tiles)))
        self.data |= dict(FrameGroup=ground.land.name.upper(), FrameBoard=str((MARGIN,) * 4), Frames=self.frames())
        self.data["AddFog"] = dict(x=FOG - MARGIN, y=FOG - MARGIN)
        self.sheets(pieces)

    def blocks_of(self, tiles):
        """The ids of rows with 3 x 3 tiles each, from the bottom up."""
        land, rows = self.layout.terrain.land.name, self.rows["MapTileInfo"]
        for j in reversed(range(0, len(tiles), 3)):
            for i in range(0, len(tiles[0]), 3):
                id = f"{self.layout.id}_{len(rows)}"
                nine = [f"{land}_{name}" for row in tiles[j : j + 3] for name in row[i : i + 3]]
                rows[id] = dict(TileID=id, SC=modules.ground(land), Tiles=nine)
                yield id

    def frames(self):
        ground, ids = self.layout.terrain, [frame_id(self.layout.terrain.land.name, "corners")]
        for side, edge in EDGES.items():
            for block in range(ground.blocks[edge in ("Left", "Right")]):
                ids.append(frame_id(ground.land.name, edge, block == self.layout.bridges.get(side)))
        return ids

    def sheets(self, pieces):
        land = self.layout.terrain.land
        sheet = lambda piece: piece.rpartition("_")[0]
        # The lip of a piece hangs into the next row, which has to cover it. The bank of a sunk one covers that row.
        for piece, x, y, flip in sorted(pieces, key=lambda at: at[2] if land.sheets[sheet(at[0])].sunk else -at[2]):
            id, order = f"{land.name}_{piece}", LOWEST_SHEET + list(land.sheets).index(sheet(piece))
            row = dict(ItemId=id, MapItemType="Ground", SCName=modules.ground(land.name), AddOrder=order)
            self.rows["MapItemInfo"][id] = row
            self.item("Obj_G", id, x, y, flip)

    def thing(self, placed):
        thing, ground = placed.thing, self.layout.terrain
        if thing.kind in LISTS:
            id = placed.name + "_wild" * (placed.grown and thing.grows_wild)
            self.item(LISTS[thing.kind], id, placed.x, placed.y, placed.flip, placed.scale)
        over_the_edge = placed.x - (thing.wide / 2 + thing.high * 0.7) * placed.scale < -self.layout.size[0] / 2
        in_a_wood = placed.grown and ground.closed(placed.x, placed.y) > 1.2
        if thing.has_shadow_item and not over_the_edge and not in_a_wood:
            self.item("Obj_G", f"{placed.name}_cast", placed.x, placed.y, False, placed.scale)

    def item(self, where, id, x, y, flip, scale=1):
        entry = dict(ID=id, Pos=text(x, y))
        self.data[where].append(entry | (dict(Scale=scale) if scale != 1 else {}) | (dict(Flip=1) if flip else {}))
