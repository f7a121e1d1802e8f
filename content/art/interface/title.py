"""The title screen: one skeleton, of which each layer wears a skin of its own.

`country` stands still, `pan` (wreck, mail, squad, near ground) slides in from the left, `walker` (the Ox) from the right; everybody
breathes. The picture is 1280 x 720. A wider screen shows it larger, a narrower one less of it on both sides, with `pan`
and `walker` moved together by what is missing: hence the margins.
"""
import random

from figures.clips.poses import man
from figures.clips.repertoire import clips
from figures.clips.soldiers import idle
from figures.machines.drones import wren
from figures.machines.ox import ox
from figures.people import squad
from figures.people.human import STAND
from figures.skeleton import bones, clip, picture, written
from kit.palette import INK, NIGHT, RAMPS, RIM, dim
from kit.shapes import disc, group, layer, number, rect, shape
from kit.sprite import Sprite
from story.cast import sacks
from story.sights import cable, lantern_star
from story.stage import cloud, letter, letters
from world.things.wreck import wreck

CRUST, SOIL, UMBER, SKIN, RUST, ROCK, GRASS = (RAMPS[k] for k in "crust soil umber skin rust rock grass".split())
X0, Y0, X1, Y1 = -220, -40, 1500, 780
HORIZON = 436
SUN = (1050, 300)


def dots(y, reach, fill, up=True, grid=13, x0=X0, x1=X1):
    """Printed transition: rows of dots that shrink away from the line y."""
    path = []
    for row in range(int(reach / grid / 0.72)):
        radius = grid * 0.5 * (1 - row * grid * 0.72 / reach)
        cy = y + row * grid * 0.72 * (-1 if up else 1)
        for column in range(int((x1 - x0) / grid) + 1):
            x = x0 + column * grid + (grid / 2 if row % 2 else 0)
            path.append(
                f"M{number(x - radius)} {number(cy)}a{number(radius)} {number(radius * .72)} 0 1 0 "
                f"{number(2 * radius)} 0a{number(radius)} {number(radius * .72)} 0 1 0 {number(-2 * radius)} 0"
            )
    return f'<path d="{"".join(path)}" fill="{fill}"/>'


def tuft(s=1):
    """Grass, seen from the front."""
    return (
        shape(
            f"{-9*s},1 {-13*s},{-8*s} {-5*s},{-3*s} {-5*s},{-16*s} {0*s},{-5*s} "
            f"{5*s},{-19*s} {4*s},{-5*s} {12*s},{-11*s} {8*s},1",
            GRASS[1],
            0.2,
        )
        + shape(f"{1*s},0 {5*s},{-19*s} {4*s},{-5*s} {12*s},{-11*s} {8*s},1", GRASS[0], 0.2)
        + shape(f"{-6*s},0 {-5*s},{-16*s} {-2.4*s},{-4*s} {-3*s},0", GRASS[0], 0.2)
    )


def stalk(h=92, seed=1):
    """Parasol plant: thin stems, flat caps."""
    rng, parts = random.Random(seed), []
    for dx, k in ((-13, 0.62), (11, 0.78), (-1, 1.0)):
        x, y, c = dx * 1.3, -h * k, (15 + 9 * k) * rng.uniform(0.9, 1.1)
        parts.append(shape(f"{dx*.3-1.8},1 {x-1},{y} {x+1.2},{y} {dx*.3+1.8},1", SOIL[0], 0))
        parts.append(
            layer(
                f"{x-c},{y} {x-c*.7},{y-c*.34} {x+c*.1},{y-c*.5} {x+c*.8},{y-c*.26} "
                f"{x+c},{y+1} {x+c*.5},{y+c*.22} {x-c*.6},{y+c*.2}",
                GRASS[1],
                [
                    (f"{x-c-2},{y+1} {x-c*.2},{y-c*.06} {x+c+2},{y+1} {x+c},{y+c} {x-c},{y+c}", GRASS[2]),
                    (f"{x-c*.6},{y-c*.4} {x+c*.1},{y-c*.6} {x+c*.1},{y-c*.16} {x-c*.5},{y-c*.08}", GRASS[0]),
                ],
                RIM["prop"],
                (0.2, -0.98),
                1.2,
                2,
            )
        )
    return group(parts)


def star(x, y, size):
    return shape(f"{x},{y-size} {x+size},{y} {x},{y+size} {x-size},{y}", ROCK[0], 0)


def sky(seed=2):
    rng = random.Random(seed)
    parts = [rect(X0, Y0, X1 - X0, Y1 - Y0, NIGHT)]
    for y, reach, colour in ((36, 64, CRUST[1]), (300, 56, ROCK[1]), (350, 40, SKIN[1]), (400, 40, SKIN[0])):
        parts.append(dots(y, reach, colour) + rect(X0, y, X1 - X0, HORIZON - y, colour))
    for _ in range(40):
        x, y, size = rng.uniform(X0, X1), rng.uniform(Y0, 230), rng.uniform(1.2, 2.2)
        if not (50 < x < 800 and y > 70 or 870 < x < 1230 and y > 120):  # none between the letters, none on the sun
            parts.append(star(x, y, size))
    parts.append(
        disc(*SUN, 172, RUST[0])
        + '<clipPath id="cut-sun"><circle cx="{}" cy="{}" r="172"/></clipPath>'.format(*SUN)
        + group(dots(HORIZON, 130, RUST[1], grid=15, x0=870, x1=1230), clip_path="url(#cut-sun)")
    )
    return group(parts, "sky")


def ridges():
    """Two rows of hills, heights counted from 42 above the horizon; the ship broke a gap into them."""
    far = (
        "-220,44 -220,-10 -150,-12 -120,12 -40,14 -10,-22 90,-24 120,6 210,12 300,20 420,12 470,-8 560,-10 590,14 "
        "700,22 820,20 838,40 884,40 902,10 1010,4 1040,18 1150,14 1190,-22 1290,-26 1330,0 1420,4 1500,-12 1500,44"
    )
    near = (
        "-220,48 -220,22 -100,18 20,30 160,26 300,34 520,30 700,32 770,20 826,14 846,46 "
        "878,46 896,18 970,24 1060,34 1230,22 1340,26 1500,14 1500,48"
    )
    return group(
        [shape(far, UMBER[0], 3), shape(near, UMBER[1], 4)], "ridges", transform=f"translate(0 {HORIZON - 42})"
    )


def plain(seed=5):
    """Open ground, lit along the horizon, with strips of blown sand that grow towards the viewer."""
    rng = random.Random(seed)
    parts = [
        rect(X0, HORIZON, X1 - X0, Y1 - HORIZON, SOIL[1]),
        rect(X0, HORIZON, X1 - X0, 10, SOIL[0]),
        dots(HORIZON + 12, 44, SOIL[0], False, 11),
        dots(580, 80, SOIL[2]),
        rect(X0, 580, X1 - X0, Y1 - 580, SOIL[2]),
    ]
    for _ in range(46):
        nearness = rng.uniform(0.04, 1) ** 1.4
        x, y, wide, high = rng.uniform(X0, X1), HORIZON + 14 + 190 * nearness, 60 + 260 * nearness, 1.6 + 7 * nearness
        parts.append(
            shape(
                f"{x},{y} {x+wide*.35},{y-high} {x+wide},{y-high*.2} {x+wide*.6},{y+high*.5}",
                SOIL[0] if rng.random() < 0.5 else SOIL[2],
                3,
                opacity=0.6,
            )
        )
    return group(parts, "plain")


def fallen_stair():
    """The cable comes over the horizon and leaves the picture as high as a house."""
    way = (640, 428, 7), (790, 432, 22), (940, 446, 56), (1120, 462, 108), (1400, 486, 190)
    return shape("640,434 940,486 1300,590 1300,500", NIGHT, 40, opacity=0.5) + cable(
        way, dim(RAMPS["gun"], UMBER[2], 0.45)
    )


def spill():
    """The mail that has run out of the broken hold."""
    heap = sacks((470, 530, 0.9), (430, 540, 1), (506, 544, 0.8), (640, 560, 0.75), (676, 566, 0.6))
    return heap + letters([(400, 548, 6, 0.55), (560, 556, 8, 0.6), (760, 576, 10, 0.7), (880, 590, 6, 0.75)], 34, 2)


def ledge(crest, seed, lit=0):
    """Near ground with flecks; its edge catches the light from point number `lit` on."""
    rng = random.Random(seed)
    points = [tuple(float(value) for value in word.split(",")) for word in crest.split()]
    low = [(x, y + 6 + 5 * (k % 2)) for k, (x, y) in enumerate(points)]
    parts = [
        shape(f"{crest} {points[-1][0]},{Y1} {points[0][0]},{Y1}", CRUST[2], 0),
        shape(" ".join(f"{x},{y}" for x, y in points[lit:] + low[:lit:-1]), SOIL[0], 2),
    ]
    for _ in range(90):
        k = rng.randrange(len(points) - 1)
        share, size = rng.random(), rng.uniform(3, 9)
        x = points[k][0] + (points[k + 1][0] - points[k][0]) * share
        y = points[k][1] + (points[k + 1][1] - points[k][1]) * share + rng.uniform(16, 130)
        parts.append(
            shape(
                f"{x-size},{y} {x-size*.2},{y-size*.36} {x+size},{y-.3} {x+size*.3},{y+size*.36}",
                CRUST[1],
                0,
                opacity=0.7,
            )
        )
    return "".join(parts)


def stand(svg, x, y, size=1.0):
    return group(svg, transform=f"translate({number(x)} {number(y)}) scale({number(size)})")


def near():
    """The ground in front of the wreck, which runs out to the right."""
    parts = [
        ledge(
            "-220,630 -130,624 -40,640 60,634 170,648 300,636 430,628 560,616 700,614 "
            "840,624 960,644 1100,668 1260,700 1500,756 1640,820",
            3,
        )
    ]
    parts += [stand(stalk(96, 2), -86, 668, 1.9), stand(stalk(84, 7), 66, 690, 1.6)]
    parts += [
        stand(tuft(1), x, y, size)
        for x, y, size in (
            (96, 650, 1.3),
            (214, 650, 1),
            (384, 640, 0.9),
            (404, 640, 0.6),
            (930, 646, 0.8),
            (-170, 640, 1.2),
        )
    ]
    parts += [disc(x + 2, y + 1, 26, INK, 7, opacity=0.6) for _, _, x, y, _ in CREW[:4]]
    return group([*parts, disc(238, 646, 17, INK, 5, opacity=0.5)])


def rise():
    """The walker's own piece of ground."""
    parts = [
        ledge("700,820 860,700 930,656 1040,642 1160,638 1260,644 1380,630 1500,622", 8, 3),
        disc(1070, 664, 130, INK, 18, opacity=0.6),
    ]
    return group(parts + [stand(tuft(1), x, y, size) for x, y, size in ((1268, 648, 0.9), (1400, 650, 1.3))])


def stamp(wide=240, high=300, edge=15, hole=15):
    """The country at dusk on a postage stamp."""
    holes = [
        disc(x, y, 6, INK)
        for x in range(0, wide + 1, hole)
        for y in range(0, high + 1, hole)
        if x in (0, wide) or y in (0, high)
    ]
    view = '<clipPath id="cut-stamp"><rect x="{0}" y="{0}" width="{1}" height="{2}"/></clipPath>'.format(
        edge, wide - 2 * edge, high - 2 * edge
    )
    picture = group(
        sky() + star(930, 96, 9) + ridges() + plain(), transform=f"translate({wide / 2 - SUN[0] / 2} {edge}) scale(.5)"
    )
    return (
        rect(0, 0, wide, high, RAMPS["bone"][0]) + view + group(picture, clip_path="url(#cut-stamp)") + "".join(holes)
    )


# --- the skeleton ----------------------------------------------------------------------
ROOT = (
    640,
    510,
)  # of the skeleton: what the picture grows around on a wide screen, which keeps everybody's feet in sight
TIME = 12  # everybody's breath fits into it some times
STRIDE = dict(hip=(0, -51.5), body=-3, foot_r=(-17, -7.6, 0), foot_l=(15, -8, 0))
# who, his stance, where he stands, and when in his breath he begins; the drone hangs in the air
CREW = (
    (squad.voss, STRIDE, 330, 632, 0),
    (squad.sano, STRIDE, 480, 624, 1.1),
    (squad.okoro, STAND, 424, 638, 2.2),
    (squad.lind, STRIDE, 584, 624, 1.7),
    (wren, None, 236, 570, 0),
)
CLOUDS = (
    (800, 344, 210, 20, ROCK[1], SKIN[0]),
    (1110, 300, 330, 30, ROCK[1], SKIN[1]),
    (-60, 318, 190, 18, CRUST[1], ROCK[0]),
    (660, 296, 150, 13, CRUST[1], ROCK[0]),
)


class Again:
    """A clip over and over for the whole time, begun at another moment."""

    def __init__(self, inner, since=0):
        self.inner, self.since, self.time, self.stride, self.events, self.show = inner, since, TIME, 0, (), {}
        inner.slow(TIME / round(TIME / inner.time) / inner.time)
        self.times, self.aims, self.only = [0, TIME], 1, None

    def at(self, time):
        return self.inner.at(time + self.since)


def laden_ox():
    """The Ox carries what has been picked up so far."""
    walker = ox()
    walker.pens["engine"].add(sacks((46, -14, 0.9), (38, -48, 0.75)))
    walker.pens["cage_r"].add(sacks((-20, -113, 0.62), (6, -114, 0.72)))
    return walker


def actors():
    """Layer, figure, place, size and clip of all who move."""
    for draw, stance, x, y, since in CREW:
        figure = draw()
        at_ease = idle(figure, {**man(figure, stance), **figure.low}) if stance else clips(figure)["Idle"]
        yield "pan", figure, x, y, 1, Again(at_ease, since)
    figure = laden_ox()
    yield "walker", figure, 1090, 668, 1.75, Again(clips(figure)["Idle"])


def figure():
    """Sprites by name, and the skeleton."""
    left, up = ROOT
    part = lambda svg, x, y, wide, high: Sprite(
        group(svg, transform=f"translate({-left} {-up})"), box=(x - left, y - up, wide, high), clip=True, pivot=(0, 0)
    )
    sprites = {
        "country": part(
            sky() + lantern_star(850, 172, CRUST[1], 0.55) + ridges() + plain() + fallen_stair(), -4, -4, 1288, 728
        ),
        "wreck": part(wreck() + spill(), X0, 270, 1180, 340),
        "near": part(near(), X0, 480, 1720, 280),
        "rise": part(rise(), 680, 600, 820, 160),
    }
    tree, slots, turn, move = [["root", "", 0, 0, 0]], [[name, "root"] for name in sprites], {}, {}
    skins = {
        "country": {"country": {"country": "country"}},
        "pan": {s: {s: s} for s in ("wreck", "near")},
        "walker": {"rise": {"rise": "rise"}},
    }
    for skin, figure, x, y, size, way in actors():
        mine = lambda part: f"{figure.name}_{part}"
        tree.append([mine("root"), "root", x - left, y - up, 0])
        tree += [
            [mine(bone), mine(parent), dx * size, dy * size, angle] for bone, parent, dx, dy, angle in bones(figure)[1:]
        ]
        worn = [slot for slot in figure.shown() if slot not in figure.spares]
        slots += [[mine(slot), mine(figure.slots[slot])] for slot in worn]
        skins[skin] |= {mine(slot): {mine(slot): mine(slot)} for slot in worn}
        sprites |= {mine(slot): Sprite(stand(picture(figure, slot).svg, 0, 0, size)) for slot in worn}
        keys = clip(figure, way)
        turn |= {mine(bone): track for bone, track in keys.get("turn", {}).items()}
        move |= {
            mine(bone): [[time, dx * size, dy * size] for time, dx, dy in track]
            for bone, track in keys.get("move", {}).items()
        }
    sprites |= {f"cloud{k}": Sprite(cloud(0, 0, *spot[2:]), pivot=(0, 0)) for k, spot in enumerate(CLOUDS)}
    sprites |= air()
    return sprites, written(
        {"bones": tree, "slots": slots, "skins": skins, "clips": {"Idle": {"time": TIME, "turn": turn, "move": move}}}
    )


def air():
    """What drifts and falls."""
    return {
        "star": Sprite(star(0, 0, 3)),
        "streak": Sprite(
            shape("-44,-1 0,-1.8 2,0 0,1.8 -44,1", RUST[1], 0) + shape("-16,-.8 0,-1.8 2,0 0,1.8", RUST[0], 0),
            pivot=(0, 0),
        ),
        "letter": Sprite(letter(0, 0, 0.8)),
        "ember": Sprite(shape("-2,0 0,-2.6 2,0 0,2.6", RUST[0], 0)),
        "dust": Sprite(shape("-70,3 -10,-3 70,0 20,4", SOIL[0], 3)),
    }
