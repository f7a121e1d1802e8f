"""What the packer gets: see `Made` in tools/pack/maps/Maps.cpp, and `MapSummary` beside it."""
import json
import sys

import checks
from grid import Grid
from orders import TRIGGERS
from record import Record
from world import catalogue

HOMES = ".made/Maps/Homes"
LEADS_OUT = "exit", "up", "down"  # The game finds the zone of a room by these gates only.


def record_text(row):
    return "[[row]]\n" + "".join(f"{column} = {json.dumps(value)}\n" for column, value in row.items())


def place(line):
    return dict(File=line.file, Line=line.number)


def made(documents, rows, **summary):
    texts = [
        dict(Place=f"{name}.txt", Text=json.dumps(data, separators=(",", ":"))) for name, data in documents.items()
    ]
    records = [dict(Table=table, Text=record_text(row)) for table in rows for row in rows[table]]
    return dict(Documents=texts, Summary=dict(Records=records, **summary))


def refused(faults):
    return dict(Faults=[dict(Where=place(fault.line), Why=fault.why) for fault in faults])


def shared():
    import stock  # Only here, or each map would depend on all drawings.

    documents = stock.documents() | {HOMES: catalogue.homes()}
    figures = [name.removeprefix("Anims/") for name in documents if name.startswith("Anims/")]
    return made(documents, stock.rows(), Provides=[dict(Kind="figure", Name=name) for name in figures])


def one_map(layout):
    grid, record = Grid(layout), Record(layout)
    counted = [trigger["Value"] for trigger in record.data["Triggers"] if trigger["Type"] == TRIGGERS["count"][0]]
    return refused(checks.faults(layout, grid)) | made(
        record.documents(),
        {table: rows.values() for table, rows in record.rows.items()},
        Id=layout.id,
        Where=place(layout.first),
        Provides=[dict(Kind="trigger", Name=value) for value in counted],
        Needs=[dict(Kind=kind, Name=name, Where=place(line)) for kind, name, line in layout.references],
        Links=[dict(To=link, IsShut=is_shut, Where=place(line)) for link, line, is_shut in layout.links],
        Spots=[dict(Kind=spot.kind, Name=spot.name, X=spot.x, Y=spot.y) for spot in layout.spots],
        IsZone=bool(layout.terrain) or not any(line.parts[0] in LEADS_OUT for _, line, _ in layout.links),
        Explorable=round(grid.explorable(), 2),
    )


def hand_over(result, sources, below):
    """With everything that it came from: these sources, and the modules in the folder `below`."""
    modules = {getattr(module, "__file__", None) or "" for module in list(sys.modules.values())}
    own = sorted(file for file in modules if file.startswith(str(below)))
    json.dump(result | dict(Sources=[*map(str, sources), *own]), sys.stdout)
