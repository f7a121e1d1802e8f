"""The program that lays out maps. What the packer makes of it is tested in PackMapsTest.cpp."""
import sys
import unittest
from pathlib import Path

ROOT = Path(__file__).resolve().parents[2]
sys.path += [str(ROOT / "tools/maps"), str(ROOT / "content/art")]

import checks
import stock
from geometry import contains
from grid import Grid
from orders import lay_out
from record import Record
from source import Fault, parse

FIELD = """field 3x1 meadow
gate west Zone_X01Y02; gate east Zone_X03Y02
lay road 1.6 -28,-.5 28,-.5
find first CHEST_1 -10,3
foes guards M10001*2 2x1 0,0
"""
ROOM = "room 16x8 mill\ngate exit Zone_X02Y02 -3\n"
WALL = "row wall_up 1 10,-7.5 10,{}; row wall_up 1 10,{} 10,7.5\n"
RIVER = "lay water 4 12,-9 12,9\n"


def layout(text):
    return lay_out("Zone_X02Y02", parse(text, "test"))


def record(text):
    return Record(layout(text)).data


def faults(text):
    """But for those of the bare field itself."""
    try:
        laid_out = layout(text)
        found = map(str, checks.faults(laid_out, Grid(laid_out)))
    except Fault as fault:
        return str(fault)
    return "\n".join(fault for fault in found if "dull" not in fault and "no cover" not in fault)


class Maps(unittest.TestCase):
    def test_an_edit_keeps_the_keys_and_the_far_side(self):
        before = record(FIELD)
        after = record(FIELD.replace("find first CHEST_1 -10,3", "find new CHEST_1 -20,3; find first CHEST_1 -12,4"))
        self.assertEqual(before["SpawnGatheringObjs"][0]["Key"], after["SpawnGatheringObjs"][1]["Key"])
        self.assertEqual(before["SpawnMobs"][0]["Key"], 808266574)  # Saves hold this number.
        far = lambda data: [item for item in data["Obj_F"] + data["Obj_G"] if not item["Pos"].startswith("(-")]
        self.assertEqual(far(before), far(after))

    def test_wide_gaps_and_bridges_let_the_squad_through(self):
        for more in WALL.format(-3.5, 1.5), RIVER + "put footbridge 12,0":
            self.assertEqual(faults(FIELD + more), "")

    def test_nobody_steps_off_a_bridge(self):
        grid = Grid(layout(FIELD + RIVER + "put footbridge 12,.3"))
        self.assertEqual([grid.is_blocked(12, y) for y in (-0.9, -0.7, 1.3, 1.5)], [True, False, False, True])

    def test_no_piece_of_an_edge_is_repeated_in_a_straight_line(self):
        _, pieces = layout(FIELD + "".join(f"lay mud 2.6 {x},-9 {x},9\n" for x in range(-22, 23, 5))).terrain.cut()
        column = sorted((x, -y, name) for name, x, y, _ in pieces if name.startswith("mud_0110"))
        repeated = [a for a, b in zip(column, column[1:]) if (a[0], a[1] + 1.25, a[2]) == b]
        self.assertEqual(repeated, [])

    def test_no_way_leads_past_a_wood_along_the_edge_of_the_map(self):
        plan = "".join("  .....TTTT\n" for _ in range(5))
        wood = layout("field 1x1 meadow\ngate west Zone_X01Y02\nplan\n" + plan).blocks
        for x in (2, 4, 6, 8):
            self.assertTrue(any(contains(block, x, 7.45) for block in wood), x)

    def test_houses_fill_the_closed_letters_of_a_town_and_nothing_else(self):
        rows = "#########", "####.####", ".........", "..###....", "........."
        town = "field 1x1 city\ngate west Zone_X01Y02\nplan\n" + "".join(f"  {row}\n" for row in rows)
        closed = sorted((k, j) for j, row in enumerate(rows) for k, letter in enumerate(row) if letter == "#")
        # A laid road cuts through woods but not through houses. A tower takes the place of three.
        for more, replaced in ("lay setts 2 -9,-3 9,-3", []), ("put footgate_tower 4,1.5", [(5, 1), (6, 1), (7, 1)]):
            laid_out, built = layout(town + more), []
            for house in (placed for placed in laid_out.placed if placed.name.startswith("town_")):
                first, row = round((house.x - house.thing.wide / 2 + 9) / 2), round((4.5 - house.y) / 3)
                built += [(first + k, row) for k in range(round(house.thing.wide / 2))]
                self.assertFalse(row == 3 and house.thing.high > 3.5, "it hides the street behind it")
            self.assertEqual(sorted(built + replaced), closed)
            grid = Grid(laid_out)
            self.assertEqual([grid.is_blocked(-2, y) for y in (-4.8, -4.2, -1.8, -1.2)], [False, True, True, False])

    def test_specks_of_ground_are_swept_away_and_ponds_stay(self):
        for size, stays in ("1.4x1.4", False), ("6x5", True):
            ground = layout(FIELD + f"lay water {size} 5,5").terrain
            water = any(depth > 0 for row in ground.depth["water"] for depth in row)
            self.assertEqual(water, stays, size)

    def test_light_beside_a_wall_stays_in_its_room(self):
        for x, y in (-7.8, 0), (7.8, -3.8):
            (light,) = (placed for placed in layout(ROOM + f"put glow {x},{y}").placed if placed.name == "glow")
            reach = light.thing.wide / 2 * light.scale * 0.9
            self.assertLessEqual(abs(light.x) + reach, 8.001)
            self.assertGreaterEqual(light.y - reach / 2, -4)

    def test_faults_are_told_at_their_line(self):
        for more, fault in (
            (WALL.format(-1.5, 0.5), "test:2: the way to gate Zone_X03Y02 is too narrow for four"),
            (WALL.format(-0.5, 0.5), "test:2: gate Zone_X03Y02 cannot be reached"),
            (RIVER, "test:2: gate Zone_X03Y02 cannot be reached"),
            ("lay water 7.2 12,-9 12,9; put footbridge 12.5,0", "test:1: one can stand on the water at 8.75,-1"),
            ("put boulder_1 .5,0", "test:5: foes guards may appear inside an obstacle"),
            ("npc 2002 0,0", "test:5: foes guards may appear inside an obstacle"),
            ("put pine_1 -10,2", "test:4: find first is hidden by pine_1"),
            ("foes ambush M10001 2x1 -20,0", "test:6: foes ambush are 4.0 units from gate Zone_X01Y02"),
            ("find near CHEST_1 24.2,1", "test:6: find near is 0.9 units from the way to Zone_X03Y02, not 1"),
            ("free 1.9,5", "test:5: foes guards walk to and fro right above or below free (1.9, 5)"),
            ("gate north Zone_X02Y01", "test:6: Zone_X02Y01 does not lie to the north"),
            ("gate west Zone_X01Y02", "test:6: an edge has one gate"),
            ("find first CHEST_1 5,3", "test:6: find first has the same key"),
            ("scene yard 5,3\n  put cart 0,0 carts 1,1", "test:7: nothing is called carts"),
            ("put cart 0,0 well", "test:6: well has no point"),
            ("put lodge 5,3", "test:6: lodge is placed by 'house'"),
            ("row wall 0 1,1 4,1", "test:6: it needs a step above 0"),
            ("say Start001 5,3", "the form is 'say VALUE 1x12 x,y'"),
            ("plant oak 1,1", "test:6: there is no order 'plant'"),
        ):
            with self.subTest(more):
                self.assertIn(fault, faults(FIELD + more))

    def test_no_door_lies_below_the_list_of_missions(self):
        for order, is_hidden in ("top -6", True), ("top -5", False), ("left 0", False):
            told = "door store is 2.0 units from the left wall" in faults(ROOM + "door store STORE_1 " + order)
            self.assertEqual(told, is_hidden, order)

    def test_a_bare_field_is_dull(self):
        bare = layout(FIELD)
        self.assertIn("is dull", "".join(map(str, checks.faults(bare, Grid(bare)))))

    def test_orders_become_what_the_game_reads(self):
        both_steps = dict(StoryStepID="A", IsSpawnStepEnd=True, StoryStepID2="B", IsSpawnStepStart2=True)
        for order, where, entry in (
            ("npc 4001 1,1 after A until B", "SpawnNpcs", dict(both_steps, IsSpawnAlways=False)),
            ("npc 4001 1,1< until B", "SpawnNpcs", dict(StoryStepID="B", IsSpawnStepNone=True, SpawnDirection=1)),
            ("item kit 42001*2-4 1,1", "SpawnItems", dict(ID="42001", ItemStackMin=2, ItemStackMax=4)),
            ("foes late M10001 2x1 1,1 once after W1", "SpawnMobs", dict(Respawn=False, WMissionID="W1")),
            ("door side STORE_1 right 2", "Doors", dict(Type=2, Pos="(8, 2)")),
            ("gate left Zone_B -1 after A else SAY", "Gates", dict(Type=8, Pos="(-8, -1)", FailMonologues=["SAY"])),
            ("put ceiling_lamp 1,2", "Obj_C", dict(ID="ceiling_lamp", Pos="(1, 2)")),
        ):
            with self.subTest(order):
                self.assertLessEqual(entry.items(), record(ROOM + order)[where][-1].items())

    def test_tiles_begin_at_the_bottom_and_frames_have_their_bridge(self):
        made = Record(layout("field 1x2 meadow\ngate east Zone_B block 2\nlay hay 30x16 square 0,-12"))
        lower, upper = (made.rows["MapTileInfo"][id]["Tiles"] for id in made.data["Tiles"])
        self.assertEqual((lower[1], lower[7], upper[0]), ("meadow_grass_tile", "meadow_hay_tile", "meadow_grass_tile"))
        self.assertEqual(made.data["Frames"][-2:], ["MEADOW_RIGHT", "MEADOW_RIGHT_BRIDGE"])
        self.assertEqual(made.data["Gates"][0]["Pos"], "(8, -8)")

    def test_the_samples_can_be_laid_out_and_have_all_their_rows(self):
        shared = {row["ItemId"] for row in stock.rows()["MapItemInfo"]}
        for path in (ROOT / "content/maps/samples").iterdir():
            with self.subTest(path.name):
                made = Record(layout(path.read_text()))
                items = {item["ID"] for name, entries in made.data.items() if name[:4] == "Obj_" for item in entries}
                self.assertEqual(items - shared - made.rows["MapItemInfo"].keys(), set())


unittest.main()
