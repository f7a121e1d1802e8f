"""The documents and rows that all maps share. They follow from the drawings of things, borders and rooms."""
from kit.solid import UNIT
from layout import text
from record import EDGES, LISTS, frame_id
from world import atlases, modules
from world.ground.sheets import HIGH, WIDE
from world.rooms import style
from world.thing import SHADOW

SHOULDER, THINNEST = 1, 0.4
THINGS = {name: thing for atlas in atlases.THINGS for name, thing in atlases.things(atlas)}
ATLAS = {name: atlas for atlas in atlases.THINGS for name, _ in atlases.things(atlas)}
ROOM_COLUMNS = dict(  # the piece of a style that each shows
    Ground_T="floor",
    Ground_B="floor",
    Wall_T="wall",
    Wall_TL_Side="upper_end",
    Wall_TR_Side="upper_end",
    Wall_B="sill",
    Wall_B_Side="lower_end",
    Frame="side",
    Exit="exit",
    StairsUp="stairs_up",
    StairsDown="stairs_down",
    Door_Close="door_close",
    Door_Open="door_open",
    Door_Frame="door_frame",
    Door_SideGround="side_gap",
    Door_SideT="side_jamb",
    Door_SideB="side_leaf",
    Gate_Ground_T="gate_top",
    Gate_Ground_B="gate_bottom",
    Gate_Ground_Side="gate_side",
    Gate_Frame_Side_T="side_jamb",
    Gate_Frame_Side_B="gate_jamb",
)


def skeleton_name(name):
    return f"Moving_{name}"


def collider(box):
    left, low, right, high = box
    return dict(Center=text((left + right) / 2, (low + high) / 2), Size=text(right - left, high - low))


def blockers(thing):
    """Shots begin at the shoulder. What began lower would catch those of anybody who leans against it."""
    ground = [low for _, low, _, _ in thing.foot] if len(thing.foot) == len(thing.cover) else [0] * len(thing.cover)
    lifted = [
        (left, max(low, foot + SHOULDER), right, high) for (left, low, right, high), foot in zip(thing.cover, ground)
    ]
    return [collider((left, low, right, max(high, low + THINNEST))) for left, low, right, high in lifted]


def building(name, thing):
    data, area = dict(ID=name, ColDatas=blockers(thing)), collider(thing.foot[0])
    for part in "Body", "Roof", "Door":
        data |= {part: f"{name}_{part.lower()}", f"{part}_SC": ATLAS[name]}
    return data | dict(Area_Offset=area["Center"], Area_Size=area["Size"])


def documents():
    made = {}
    for name, thing in THINGS.items():
        if thing.kind == "House":
            made[f"BuildingData/{name}"] = building(name, thing)
        elif thing.cover:
            made[f"MapObjData/{name}"] = dict(ID=name, ColDatas=blockers(thing))
        if thing.movement:
            made[f"Anims/{skeleton_name(name)}"] = thing.movement.skeleton(name)
    return made


def item_rows(name, thing):
    row = dict(MapItemType=thing.kind, AddOrder=thing.order, DisableLow=thing.small)
    row["SCName"] = "" if thing.kind == "Effect" else ATLAS[name]
    if thing.kind in LISTS:
        yield dict(ItemId=name, **row, Skeleton=skeleton_name(name) if thing.movement else "")
    if thing.grows_wild:
        yield dict(ItemId=f"{name}_wild", **row)
    if thing.has_shadow_item:
        yield dict(ItemId=f"{name}_cast", MapItemType="Ground", SCName=atlases.shadows(ATLAS[name]), AddOrder=SHADOW)


def frame_rows(land):
    """A piece is as long as a block. The game looks for a bridge in the third sprite, at a side in the second."""
    common = dict(Group=land.upper(), SCName=atlases.border(land))
    corners = ["top_left", "top_right", "bottom_left", "bottom_right"]
    yield dict(FrameID=frame_id(land, "corners"), MapFrameType="Conner", Index=1, Values=corners, **common)
    for edge in EDGES.values():
        is_side, strip = edge in ("Left", "Right"), edge.lower()
        plain = [(strip, (HIGH if is_side else WIDE) / UNIT, "BG")] * 3
        bridge = f"{strip}_bridge", plain[0][1] * (not is_side), "ObjectUnder"
        crossed = [plain[0], bridge, *plain[1:]] if is_side else [plain[0], (strip, 0, "BG"), bridge, plain[0]]
        for index, sprites in enumerate((plain, crossed), 1):
            values, sizes, layers = map(list, zip(*sprites))
            id = frame_id(land, edge, sprites is crossed)
            yield dict(
                FrameID=id,
                MapFrameType=edge,
                Index=index,
                Values=values,
                ValueSizes=sizes,
                ValueLayers=layers,
                **common,
            )


def room_row(name):
    pieces = {column: f"{name}_{piece}" for column, piece in ROOM_COLUMNS.items()}
    wall, offset = round((style.HIGH + style.CAP) / UNIT * 100, 2), round(style.THICK / 2 / UNIT, 4)
    return dict(
        ID=name.upper(), Prefab=modules.style_of(name).template, Wall_T_Height=wall, Frame_Offset=offset, **pieces
    )


def rows():
    """By table."""
    hazards = [(name, thing.hazard) for name, thing in THINGS.items() if thing.hazard]
    return dict(
        MapItemInfo=[row for name, thing in THINGS.items() for row in item_rows(name, thing)],
        MapItemSubInfo=[dict(ItemId=name, Tick=1, Damage=it.damage, SlowRate=it.slow) for name, it in hazards],
        MapFrameInfo=[row for land in atlases.LANDS for row in frame_rows(land)],
        MapInsideInfo=[room_row(name) for name in atlases.STYLES],
    )
