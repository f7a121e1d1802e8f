"""The lands: which sheets make up their ground, from the lowest up, and what grows on them by itself."""
from dataclasses import dataclass

from kit.palette import INK, NIGHT, dim, mix, ramps
from world.ground.sheets import Sheet

SOIL, ROCK, MOSS, PINE, STRAW, AMBER, HEATHER, WATER, SAND, ASH, UMBER, CLAY, SALT, SNOW, FOG, GUN, SLATE, BONE = ramps(
    "soil rock moss pine straw amber heather water sand ash umber clay salt snow fog gun slate bone"
)
INSIDE, EDGE, RIM = (0.3, 9), (-0.35, 0.35), (0.15, 1.1)


@dataclass
class Grow:
    sheet: str
    depth: tuple  # how far inside the sheet, in units; what may lie outside follows its edge
    things: str  # a name that is repeated is chosen more often; without any, the weeds of the place
    step: float  # units from one to the next
    share: float = 1  # of the ground that its drifts cover


class Land:
    def __init__(self, name, sheets, *grows, sun=False, built=False):
        # With `sun` its maps get bands of evening light and shade, which would look dirty on pale ground.
        self.sun = sun
        self.built = built  # The edges of its plans are straight.
        self.name, self.sheets, self.grows = name, sheets, grows
        self.base = next(iter(sheets))
        self.letters = {sheet.letter: name for name, sheet in sheets.items() if sheet.letter}


def sward(fill, letter, weeds, **more):
    return Sheet(
        fill, mix(fill, NIGHT, 0.32), "blades", mix(fill, "#F1E8D2", 0.14), "blades", letter=letter, weeds=weeds, **more
    )


def road(fill=mix(SAND[1], SOIL[0], 0.2)):
    return Sheet(fill, mix(fill, NIGHT, 0.3), edge="blades", bare=True, sunk=True, rough=0.2)


def waters(bank=mix(SAND[2], SOIL[1], 0.3), water=WATER):
    return dict(
        bank=Sheet(bank, mix(bank, NIGHT, 0.3), edge="blades", follows=dict(water=0.7), sunk=True, deep=7),
        water=Sheet(
            water[1],
            mix(bank, NIGHT, 0.55),
            "ripples",
            mix(water[1], water[0], 0.2),
            "shore",
            13,
            "~",
            closed=True,
            wet=True,
            sunk=True,
        ),
        deep=Sheet(
            mix(water[2], water[1], 0.3), water[2], "ripples", water[1], deep=0, follows=dict(water=-1.15), wet=True
        ),
    )


def crags(ramp=ROCK):
    return dict(
        crag=Sheet(mix(ramp[1], ramp[0], 0.6), ramp[2], "cracks", edge="cliff", deep=66, letter="#", closed=True),
        peak=Sheet(ramp[0], mix(ramp[2], ramp[1], 0.4), "cracks", edge="cliff", deep=56, follows=dict(crag=-1.9)),
    )


def patches(*sheets):
    return [Grow(sheet, INSIDE, "shade pale", 3.2, 0.8) for sheet in sheets]


def woods(sheet, trees, bushes, floor):
    """Bushes close the rim, so that one sees where the way ends. Far inside, fewer trees will do."""
    return (
        Grow(sheet, (0.45, 3.5), trees, 1.7),
        Grow(sheet, (3.5, 9), trees, 2.3),
        Grow(sheet, RIM, bushes, 1.05),
        Grow(sheet, (1.1, 2.4), bushes, 1.9),
        Grow(sheet, (-0.7, 0.1), floor, 1.1, 0.6),
        Grow(sheet, (-0.6, 0.3), "gloom", 3.2),
    )


WOOD_FLOOR = mix(PINE[2], MOSS[2], 0.3)
WATERSIDE = (
    Grow("water", (-0.45, 0.25), "reeds", 0.8, 0.45),
    Grow("water", (0.4, 1.3), "lilies", 1.2, 0.5),
    Grow("deep", (0, 9), "current", 1.9),
    Grow("bank", (0.1, 0.7), "pebbles stone", 1.4, 0.6),
)
ROADSIDE = Grow("road", (-0.4, -0.05), "", 0.8, 0.62), Grow("road", (0.3, 9), "ruts wear wear pebbles", 1.3)

HEATH = Land(
    "heath",
    dict(
        soil=Sheet(mix(SOIL[1], STRAW[2], 0.25), SOIL[2], letter=".", weeds="oats grass stone"),
        ash=Sheet(
            mix(ASH[0], ASH[1], 0.45),
            ASH[1],
            mark=ASH[2],
            deep=0,
            letter="x",
            follows=dict(furrow=1.4),
            weeds="stubble",
        ),
        straw=sward(mix(STRAW[1], STRAW[2], 0.68), ",", "oats oats barley"),
        ling=sward(mix(HEATHER[2], STRAW[2], 0.5), "h", "heather heather oats"),
        moss=sward(mix(MOSS[1], SOIL[2], 0.16), '"', "grass tussocks grass daisies", follows=dict(wood=1.2)),
        litter=Sheet(
            mix(AMBER[2], SOIL[2], 0.45),
            SOIL[2],
            mark=AMBER[1],
            edge="blades",
            letter="l",
            follows=dict(beeches=1.4),
            weeds="bracken oats",
        ),
        road=road(),
        spoil=Sheet(mix(SOIL[1], UMBER[0], 0.3), SOIL[2], edge="cliff", deep=18, follows=dict(furrow=0.55)),
        furrow=Sheet(
            mix(ASH[1], UMBER[2], 0.35), ASH[2], "gouges", mix(ASH[0], UMBER[1], 0.3), deep=30, sunk=True, bare=True
        ),
        **waters(),
        wood=sward(WOOD_FLOOR, "T", "", closed=True),
        beeches=sward(mix(AMBER[2], ASH[2], 0.6), "B", "", closed=True),
        **crags(),
    ),
    *patches("soil", "straw", "moss", "ling", "litter", "ash"),
    *WATERSIDE,
    *ROADSIDE,
    *woods("wood", "pine", "bush bush fir", "fern fern tussocks foxgloves"),
    *woods("beeches", "beech beech beech birch", "hazel", "bracken"),
    Grow("soil", INSIDE, "pebbles pebbles oats stone grass", 1.5, 0.55),
    Grow("ash", INSIDE, "stubble stubble stubble embers stone", 1.2, 0.6),
    Grow("furrow", INSIDE, "embers embers scraps", 1.7, 0.7),
    Grow("straw", INSIDE, "barley barley oats", 1, 0.42),
    Grow("straw", EDGE, "oats barley flax", 1.3, 0.6),
    Grow("straw", INSIDE, "gorse gorse daisies flax", 2.4, 0.6),
    Grow("ling", INSIDE, "ling ling heather", 1.15, 0.42),
    Grow("ling", INSIDE, "gorse oats oats stone", 2, 0.7),
    Grow("moss", INSIDE, "tussocks tussocks grass daisies", 1.1, 0.42),
    Grow("moss", EDGE, "grass tussocks", 1.4, 0.6),
    Grow("litter", (-0.8, 4), "leaves", 1.8, 0.6),
    Grow("litter", INSIDE, "bracken bracken bracken toadstools", 1, 0.35),
    Grow("spoil", (0.1, 0.5), "stone pebbles pebbles", 1.3, 0.7),
    Grow("crag", (0.1, 0.9), "scree scree gorse", 1.3, 0.85),
    Grow("crag", (0.5, 9), "gorse fir tussocks mossy mossy", 1.3, 0.7),
    Grow("peak", (0.6, 9), "scree pine pine birch mossy", 1.7, 0.75),
    sun=True,
)

MEADOW = Land(
    "meadow",
    dict(
        grass=sward(mix(MOSS[1], SOIL[2], 0.1), ".", "grass tussocks grass daisies"),
        hay=sward(mix(mix(MOSS[0], STRAW[2], 0.55), SOIL[2], 0.12), ",", "oats barley flax"),
        lush=sward(mix(MOSS[2], PINE[1], 0.35), '"', "nettles fern tussocks", follows=dict(wood=1.2)),
        mud=Sheet(
            mix(SOIL[1], SAND[2], 0.4),
            SOIL[2],
            edge="blades",
            sunk=True,
            letter="m",
            follows=dict(tilled=0.35, paving=0.5),
            weeds="grass stone",
        ),
        blight=Sheet(
            mix(HEATHER[2], PINE[2], 0.55), ASH[2], "cracks", edge="blades", letter="x", weeds="stubble toadstools"
        ),
        tilled=Sheet(
            mix(SOIL[1], UMBER[1], 0.3), SOIL[2], "furrows", mix(SOIL[2], UMBER[1], 0.25), bare=True, rough=0.1
        ),
        road=road(),
        paving=Sheet(
            mix(ROCK[1], ROCK[2], 0.15), ROCK[2], "cobbles", mix(ROCK[1], ROCK[0], 0.35), bare=True, weeds="grass"
        ),
        **waters(),
        wood=sward(WOOD_FLOOR, "T", "", closed=True),
    ),
    *patches("grass", "hay", "lush", "mud", "blight"),
    *WATERSIDE,
    *ROADSIDE,
    *woods("wood", "alder alder alder alder pine birch", "bush bush elder", "fern nettles foxgloves tussocks"),
    Grow("grass", INSIDE, "tussocks tussocks grass daisies", 1.05, 0.45),
    Grow("hay", INSIDE, "barley barley flax daisies", 1.05, 0.45),
    Grow("hay", EDGE, "oats grass", 1, 0.6),
    Grow("lush", INSIDE, "nettles tussocks fern", 1.1, 0.36),
    Grow("mud", INSIDE, "pebbles pebbles pebbles prints prints puddle_2 grass grass", 1.7, 0.6),
    Grow("mud", EDGE, "grass tussocks", 1.1, 0.6),
    Grow("blight", INSIDE, "stubble stubble toadstools", 1.2, 0.5),
    Grow("blight", EDGE, "nettles", 1.1, 0.6),
    Grow("paving", (0.4, 9), "mossy shade", 3, 0.6),
    sun=True,
)

MARSH = Land(
    "marsh",
    dict(
        peat=Sheet(mix(SOIL[2], PINE[2], 0.3), ASH[2], letter=".", weeds="sedge cotton"),
        sedge=sward(mix(MOSS[2], FOG[2], 0.35), '"', "sedge cotton"),
        bog=sward(mix(MOSS[1], STRAW[2], 0.45), ",", "cotton sedge"),
        road=road(mix(FOG[1], SAND[2], 0.6)),
        **waters(mix(SOIL[2], PINE[2], 0.3), dim(WATER, FOG[2], 0.5)),
        carr=sward(mix(PINE[2], ASH[2], 0.4), "T", "", closed=True),
    ),
    *woods("carr", "willow alder_3 alder_3 dead", "bush_3 reeds reeds", "sedge reeds"),
    *patches("sedge", "bog"),
    *WATERSIDE[:2],
    *ROADSIDE,
    Grow("water", INSIDE, "raindrops", 1),
    Grow("deep", (0, 9), "raindrops", 1.3),
    Grow("water", (-1, 9), "mist", 4),
    Grow("sedge", INSIDE, "sedge sedge cotton puddle", 1.1, 0.55),
    Grow("bog", INSIDE, "cotton cotton sedge", 0.9, 0.55),
    Grow("peat", INSIDE, "puddle sedge", 1.5, 0.7),
)

SALTPAN = Land(
    "salt",
    dict(
        clay=Sheet(mix(CLAY[1], SAND[1], 0.55), CLAY[2], "cracks", letter=".", weeds="saltwort oats"),
        dust=Sheet(mix(SAND[1], SAND[0], 0.25), SAND[2], "ripples", letter=",", weeds="oats saltwort"),
        road=Sheet(mix(SAND[2], SOIL[1], 0.3), CLAY[2], bare=True, sunk=True),
        crust=Sheet(SALT[1], SALT[2], "cracks", letter="s", follows=dict(brine=0.5)),
        brine=Sheet(
            mix(mix(CLAY[0], HEATHER[0], 0.5), SALT[1], 0.25),
            SALT[2],
            "ripples",
            SALT[0],
            "shore",
            9,
            "~",
            closed=True,
            wet=True,
            sunk=True,
            rough=0,
        ),
        **crags(dim(CLAY, SAND[1], 0.35)),
    ),
    Grow("crag", (0.3, 9), "saltwort oats stone pebbles", 1.3, 0.6),
    *patches("clay", "dust", "crust"),
    *ROADSIDE,
    Grow("clay", INSIDE, "pebbles saltwort stone wear", 1.2, 0.65),
    Grow("dust", INSIDE, "oats pebbles", 1.2, 0.6),
    Grow("crust", EDGE, "saltwort", 1, 0.7),
    Grow("brine", (0.3, 9), "bloom", 1.1),
)

ORCHARD = Land(
    "orchard",
    dict(
        grass=sward(mix(FOG[2], PINE[1], 0.4), ".", "rime daisies"),
        hoar=sward(mix(FOG[1], PINE[0], 0.2), ",", "rime"),
        mould=Sheet(mix(HEATHER[2], ASH[1]), ASH[2], edge="blades", letter="x", sunk=True, weeds="toadstools rime"),
        road=road(mix(FOG[1], SAND[1], 0.35)),
        wood=sward(mix(HEATHER[2], ASH[2], 0.6), "T", "", closed=True),
    ),
    *woods("wood", "black_tree", "bramble", "rime toadstools"),
    *patches("grass", "hoar"),
    *ROADSIDE,
    Grow("grass", INSIDE, "rime rime daisies", 1.1, 0.45),
    Grow("hoar", INSIDE, "rime", 1.2, 0.45),
    Grow("grass", (-9, 9), "mist", 3.3),
    Grow("mould", INSIDE, "windfall toadstools", 1.2, 0.7),
)

HARBOUR = Land(
    "harbour",
    dict(
        ice=Sheet(mix(SNOW[2], WATER[1], 0.45), WATER[2], "cracks", SNOW[1], letter="i"),
        snow=Sheet(mix(SNOW[1], SNOW[2], 0.3), SNOW[2], "ripples", SNOW[1], deep=8, letter=".", weeds="oats"),
        quay=Sheet(
            mix(SNOW[2], ROCK[1], 0.55), ROCK[2], "cobbles", mix(SNOW[2], ROCK[1], 0.1), "cliff", 54, "=", rough=0
        ),
        bank=Sheet(mix(SNOW[1], SNOW[2], 0.1), SNOW[2], "ripples", SNOW[0], deep=8, letter=",", weeds="oats"),
        wood=Sheet(mix(SNOW[2], SLATE[1], 0.45), SLATE[2], "ripples", SNOW[2], deep=8, letter="T", closed=True),
        **crags(dim(ROCK, SNOW[1], 0.45)),
    ),
    *woods("wood", "snow_pine", "snow_stone", "oats"),
    Grow("crag", (0.5, 9), "drift snow_stone", 1.8, 0.7),
    *patches("snow", "ice"),
    Grow("snow", INSIDE, "pale snow_stone_1 oats", 1.8, 0.6),
    Grow("bank", INSIDE, "drift oats", 1.6, 0.6),
    Grow("quay", (0.6, 9), "drift prints", 1.8, 0.7),
    Grow("ice", EDGE, "snow_stone_1", 2, 0.5),
)

CITY = Land(
    "city",
    dict(
        slabs=Sheet(mix(ROCK[1], SAND[2], 0.35), ROCK[2], "slabs", letter="."),
        setts=Sheet(
            mix(ROCK[2], HEATHER[2], 0.4),
            NIGHT,
            "cobbles",
            mix(ROCK[1], ROCK[2], 0.45),
            "straight",
            9,
            "=",
            sunk=True,
            bare=True,
            rough=0,
        ),
        sand=Sheet(mix(SAND[1], CLAY[1], 0.2), SAND[2], "ripples", letter=",", weeds="oats"),
        roofs=Sheet(mix(CLAY[2], ROCK[2]), SAND[2], "cobbles", mix(CLAY[1], ROCK[2]), "cliff", 76, "#", closed=True),
    ),
    Grow("roofs", (0.6, 9), "shade pale", 2.6, 0.6),
    *patches("slabs", "sand"),
    Grow("slabs", INSIDE, "letters pebbles oats", 2, 0.5),
    Grow("sand", EDGE, "oats pebbles", 1.2, 0.6),
    Grow("setts", INSIDE, "wear letters", 2.2, 0.6),
    built=True,
)

STATION = Land(
    "station",
    dict(
        deck=Sheet(mix(GUN[2], SLATE[2], 0.5), INK, "plates", mix(GUN[2], GUN[1], 0.35), letter="."),
        trim=Sheet(BONE[2], GUN[2], "flecks", BONE[2], "straight", follows=dict(carpet=0.42), rough=0),
        carpet=Sheet(mix(HEATHER[2], NIGHT, 0.1), NIGHT, "flecks", HEATHER[1], "straight", 0, bare=True, rough=0),
        overgrowth=sward(mix(PINE[1], PINE[2], 0.4), '"', "fern"),
        rail=Sheet(BONE[2], GUN[2], mark=BONE[2], edge="straight", follows=dict(void=1.2), rough=0),
        void=Sheet(INK, GUN[1], "stars", BONE[0], "straight", 30, "#", closed=True, sunk=True, rough=0),
    ),
    Grow("deck", INSIDE, "shade", 3, 0.6),
    Grow("overgrowth", (-0.3, 9), "fern tussocks toadstools foxgloves", 0.9, 0.8),
    built=True,
)

LANDS = {land.name: land for land in (HEATH, MEADOW, MARSH, SALTPAN, ORCHARD, HARBOUR, CITY, STATION)}
