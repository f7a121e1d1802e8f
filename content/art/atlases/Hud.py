"""What the controls, the minimap and the marks over the field ask for by name."""
from interface import hud
from interface.hud import mark
from kit.shapes import disc, group
from kit.sprite import Sprite

# The fire key shows a mode much larger than any other key shows its sign.
FIRE_MODES = {"fire-single": "single", "fire-burst": "burst", "fire-steady": "ammo"}
SIGNS = {
    "formation-wedge": "wedge",
    "formation-line": "line",
    "formation-file": "file",
    "formation-square": "square",
    "formation-pairs": "pairs",
    "help-keys": "keys",
    "help-launcher": "launcher",
    "help-ox": "ox",
    "help-shield": "shield",
    "fish-sign": "fish",
    "UI_Icon_W_Globe": "globe",
    "UI_Icon_W_Osprey": "tilt_rotor",
    "UI_Icon_W_Plane": "transport",
    "UI_Icon_White_Airborne": "drop",
}
# A map shows these at two thirds of their size: the outline, its size, and by how much it is turned.
MAP_ICONS = {
    "1": ("diamond", 17, 0),
    "Collect": ("diamond", 15, 45),
    "Help": ("heal", 18, 0),
    "Door": ("door", 20, 0),
    "Door_1": ("leaf", 16, 0),
    "Checkmark": ("check", 16, 0),
    "Exit": ("exit", 20, 0),
    "ArrowUp": ("way", 18, 0),
    "ArrowRight": ("way", 18, 90),
    "ArrowDown": ("way", 18, 180),
    "ArrowLeft": ("way", 18, 270),
    "Item": ("parcel", 20, 0),
    "Mission": ("letter", 22, 0),
    "Seedbed": ("thorn", 20, 0),
    "Alarm": ("rally", 20, 0),
    "Radio": ("relay", 22, 0),
    "Hunter": ("claw", 20, 0),
    "Boss": ("skull", 22, 0),
}
EDGE = 2


def square(svg, side):
    return Sprite(svg, box=(0, 0, side, side))


def sign(name, side):
    return square(mark(name, side / 2, side / 2, side), side)


def map_icon(name, size, turn):
    side = size + 2 * EDGE + 2
    return square(mark(name, side / 2, side / 2, size, edge=EDGE, turn=turn), side)


def passing(now, then):
    """The clock counts down, so its sign shows from what to what."""
    way = "".join(disc(x, 8, 1.5, "#FFF") for x in (24, 31, 38)) + mark("way", 46, 8, 9, turn=90)
    return Sprite(mark(now, 8, 8, 16) + way + mark(then, 62, 8, 16), box=(0, 0, 70, 16))


def sprites():
    return (
        {sprite: sign(name, 90) for sprite, name in FIRE_MODES.items()}
        | {sprite: sign(name, 56) for sprite, name in SIGNS.items()}
        | {f"UI_Minimap_Icon_{kind}": map_icon(*icon) for kind, icon in MAP_ICONS.items()}
        | {
            "UI_Icon_Interaction_2": Sprite(mark("alert", 12, 48, 100), box=(0, 0, 24, 96)),
            # A bubble shows these two at 0.4 of their size, and the context button moves the hook up and to the left.
            "UI_Icon_W_Speech": sign("says", 140),
            "UI_Icon_W_Fishing_1": square(mark("hook", 82, 78, 124), 140),
            "UI_Icon_W_Sun": passing("sun", "moon"),
            "UI_Icon_W_MoonStar": passing("moon", "sun"),
            "UI_Icon_WarningRepair_1": square(hud.repair_badge(broken=False), 24),
            "UI_Icon_WarningRepair_2": square(hud.repair_badge(broken=True), 24),
            "map-fish": map_icon("fish", 22, 0),
            "map-flight": map_icon("transport", 22, 0),
            "map-letter": map_icon("letter", 36, 0),
            "map-letterbox": map_icon("letterbox", 24, 0),
            "pin": Sprite(mark("pin", 13, 15, 26, edge=1.5), box=(0, 0, 26, 30)),
            "round": Sprite(mark("single", 5, 8, 14, edge=2), box=(0, 0, 10, 16)),
            "near": square(hud.near(36), 36),
            "injured": square(hud.injured(56), 56),
            "dots": Sprite(hud.dots(8), box=(0, 0, 8, 8), clip=True),
            "hurt": Sprite(hud.hurt(72), box=(0, 0, 12, 72), clip=True),
            "hurt-side": Sprite(group(hud.hurt(72), transform="matrix(0 1 1 0 0 0)"), box=(0, 0, 72, 12), clip=True),
            "crack": Sprite(hud.crack(100), box=(0, 0, 100, 44), clip=True),
            "dial": square(hud.dial(18), 18),
            "sweep": square(hud.sweep(76), 76),
        }
    )
