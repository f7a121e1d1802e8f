"""Rook's Stair: flights of marble, the Chamberlain's lodge with the bell that has never rung, and his list."""
import random

from kit.palette import INK, NIGHT, dim, ramps
from kit.shapes import box, disc, rect, shape, stroke
from kit.solid import Model
from kit.stencil import stencil
from world.joinery import doorway, folded, girder, line, notice, paper, placed, ring, searched, standing, tank, walls
from world.materials import TEAL, WOOD
from world.parts import arch, crown, masonry
from world.thing import DECK, hangs, house, lies, several, sprouts, stands
from world.things.houses import plank_door
from world.things.light import glow
from world.things.stairfoot.building import Manner, domed, hanging, hipped, on_plot, plate
from world.things.uptown.fronts import ward
from world.things.uptown.masonry import BRASS, LIVERY, MARBLE, baluster, column, flight, plinth, tassel

BONE, SLATE, GUN, PINE, HEATHER, SNOW, LAMP = ramps("bone slate gun pine heather snow lamp")
WORN = dim(MARBLE, HEATHER[2], 0.3)


def bell(x, y, size):
    """It hangs from x,y."""
    body = folded("-50,84,2 -36,60,14 -30,6,26 30,6,26 36,60,14 50,84,2", BRASS, shade=0.3, light=0) + rect(
        -50, 78, 100, 8, BRASS[0]
    )
    return placed(disc(0, 90, 10, BRASS[2]) + body + ring(0, 2, 8, BRASS[1], 4), x, y, scale=size)


def lodge(a=330, high=190):
    body = walls(2 * a, high, 150, MARBLE)
    masonry(body, (-a + 8, a), (0, high), 3, ramp=dim(MARBLE, MARBLE[1], 0.5), size=(60, 24))
    for x in -250, -140, 140, 250:
        drapes = "".join(
            shape(f"{x + s * 25},-140 {x},-140 {x + s * 18},-70 {x + s * 25},-36", LIVERY[1], 6) for s in (-1, 1)
        )
        body.add(arch(x, 30, 64, 132, MARBLE[2]), arch(x, 36, 50, 120, LAMP[1]), drapes)
    body.add(
        *(column(side * x, 0, high, 28) for side in (-1, 1) for x in (74, 195, 306)),
        line("48,-190 48,-84", LIVERY[0], 4),
        tassel(48, -84),
    )
    slates = "".join(rect(-a - 9, -high - up, 2 * a + 18, 2, LIVERY[2]) for up in range(30, 110, 14))
    roof = Model().add(
        folded(
            f"{-a - 8},{-high} {-a + 50},{-high - 110} {a - 50},{-high - 110} {a + 8},{-high}",
            dim(LIVERY, SLATE[1], 0.45),
            shade=0.06,
            light=0.08,
            over=slates,
        )
    )
    roof.add(
        folded(box(-a - 14, -high - 20, a + 14, -high), MARBLE, shade=0.02),
        arch(0, high - 24, 190, 190, MARBLE[0]),
        arch(0, high - 4, 150, 152, LIVERY[2]),
    )
    roof.add(bell(0, -high - 128, 1.16), stencil("NOT AT HOME", 0, -high + 21, 15, LIVERY[2], "middle"))
    lamps = ("glow_violet", -2.2, -0.4), ("glow_violet", 2.2, -0.4)
    return house(doorway(body, BRASS[1]), roof, plank_door(LIVERY), 2 * a, 270, 360, lamps)


def steps(a=250, count=14):
    """They lie flat, with the carpet and its rods on them."""
    rods = "".join(
        rect(-84, -18 * k - 9, 168, 9, LIVERY[2]) + rect(-90, -18 * k - 2, 180, 2.4, BRASS[0]) for k in range(count)
    )
    svg = flight(a, count, WORN) + rect(-84, -18 * count, 168, 18 * count, LIVERY[1]) + rods
    return lies(placed(svg, 0, 9 * count), 2 * a, DECK, keeps=[(-a, -9 * count, a, 9 * count)])


def balustrade(a=90):
    rails = [folded(box(-a, low - 9, a, low), MARBLE, shade=0, light=0.4) for low in (1, -39)]
    return standing(
        [*(baluster(x) for x in range(-a + 28, a - 8, 21)), *rails, folded(box(-a - 2, -58, -a + 16, 2), MARBLE)],
        2 * a,
        52,
        16,
        taper=1,
    )


def bay_urn(seed):
    urn = folded("-16,-54 -6,-64 -26,-84,10 -30,-102 30,-102 26,-84,10 6,-64 16,-54", MARBLE)
    model = plinth(22, 44).add(
        line("0,-100 0,-130", WOOD[2], 5), crown(random.Random(seed), 0, -152, 34, 32, PINE, 14), urn
    )
    return stands(model.shadow([(-30, 0, 150), (30, 0, 150), (0, 0, 40)]), (54, 26), True)


def chamberlain(title, arm):
    """He has sat for every one of them."""
    coat = folded(
        "-12,-70 -8,-120 -26,-100 -16,-160 -22,-186 22,-186 14,-150 12,-120 10,-70 2,-70 0,-116 -3,-70",
        MARBLE,
        shade=0.4,
    )
    head = placed(folded(box(-10, -32, 10, 0), MARBLE) + rect(-10, -22, 14, 3, LIVERY[0]), 0, -188, 14)
    model = plinth(40, 58, title).add(
        line(f"-18,-180 {arm}", MARBLE[1], 8), coat, line("18,-180 36,-156 14,-142", MARBLE[0], 8), head
    )
    return stands(model.shadow([(-20, 0, 50), (20, 0, 50), (0, 0, 220)]), (88, 28), True)


def the_list(seed, long=380):
    """A length of it. Every name is struck out. All begin and end slanting alike, so that they join."""
    rng, bend = random.Random(seed), (44, 50)[seed % 2]
    path = f"M0 {-long / 2}C{bend} {-long / 6} {-bend} {long / 6} 0 {long / 2}"
    names = stroke(path, SLATE[1], rng.uniform(22, 26), stroke_dasharray="2 7")
    return lies(placed(stroke(path, NIGHT, 42, opacity=0.3), -4, 3) + stroke(path, BONE[0], 40) + names, 80, DECK + 1)


def list_reel():
    roll = (
        disc(0, -62, 50, BONE[1])
        + "".join(ring(0, -62, r, BONE[2], 1.6) for r in (18, 28, 38, 46))
        + disc(0, -62, 9, BRASS[0])
    )
    return standing([roll, line("-40,2 0,-62 40,2", BRASS[1], 7), rect(-20, -16, 40, 44, BONE[0])], 100, 112, 24)


def candelabrum():
    flame = (
        lambda x, y: disc(x, y - 28, 20, LIVERY[0], opacity=0.25)
        + rect(x - 3, y - 20, 6, 20, BONE[0])
        + disc(x, y - 27, 4, SNOW[0], 7)
    )
    arms = stroke("M-34 -124Q-34 -96 0 -100Q34 -96 34 -124M0 -140V0", BRASS[1], 5) + paper("-20,2 0,-22 20,2", BRASS)
    return standing(
        [arms, flame(-34, -124), flame(34, -124), flame(0, -140)],
        30,
        170,
        12,
        cover=False,
        brings=(("glow_violet", 0, 0),),
    )


def tea_trolley():
    shelves = [folded(box(-50, -up - 6, 50, -up), BRASS, shade=0) for up in (20, 54)]
    cover = paper("-42,-60 -38,-86,16 0,-86,16 4,-60", SNOW) + disc(-19, -89, 4, BRASS[0]) + tank(28, -58, 11, 20, SNOW)
    return standing(
        [
            line("-46,-4 -46,-56", BRASS[2], 4),
            line("46,-4 46,-72 62,-76", BRASS[2], 4),
            *shelves,
            cover,
            disc(-46, -4, 7, INK),
            disc(46, -4, 7, INK),
        ],
        104,
        86,
        20,
    )


def bell_board():
    bells = "".join(bell(x, -166, 0.26) + stencil("KEEPER", x, -124, 6, BONE[0], "middle") for x in range(-88, 89, 44))
    return hangs(paper(box(-116, -178, 116, -114), dim(WOOD, NIGHT, 0.4), over=bells), 232)


def peacock():
    eyes = "".join(
        placed(
            shape("0,0 -10,-56 0,-72 10,-56", TEAL[k % 2], 8)
            + disc(0, -56, 5, BRASS[0])
            + disc(0, -56, 2.4, LIVERY[2]),
            4,
            -18,
            k * 21,
        )
        for k in range(-4, 5)
    )
    bird = (
        line("-2,2 -2,-14", GUN[2], 2)
        + line("6,2 6,-14", GUN[2], 2)
        + paper("-10,-14 -8,-50 -18,-52 -4,-60 2,-34 14,-16", LIVERY, r=4)
    )
    return sprouts(eyes + bird, 100, 88, small=False)


def dinner_gong():
    frame = line("-44,2 -44,-112 44,-112 44,2", WOOD[2], 8) + line("-16,-110 0,-90 16,-110", BONE[2], 2)
    return standing(
        [frame, disc(0, -60, 34, BRASS[1]), ring(0, -60, 24, BRASS[0], 3), disc(0, -60, 9, BRASS[0])], 96, 116, 14
    )


def plate_chest(opened):
    lid = folded(box(-32, -66, 32, -32) if opened else "-34,-30 -28,-48 28,-48 34,-30", TEAL, r=4)
    return [lid, folded(box(-32, -30, 32, 2), TEAL), rect(-28, -34, 56, 7, INK) if opened else tassel(0, -32)]


def colonnade(*places):
    return "".join(column(x, 0, 166, 26) for x in places) + "".join(
        hanging((a + b) / 2, 156, 110) for a, b in zip(places, places[1:])
    )


def terrace_wall(letters):
    """It holds up the next terrace, and has that one's railing on it."""
    a, face = 90 * letters, dim(WORN, NIGHT, 0.15)
    model = masonry(Model().front(face[1], (-a, a), (0, 212)), (-a, a), (20, 200), letters, ramp=face, size=(56, 26))
    for x in range(-a + 90, a, 180):
        model.add(
            arch(x, 26, 92, 140, face[0]),
            arch(x, 26, 76, 130, LIVERY[2]),
            crown(random.Random(x), x, -92, 26, 30, PINE, 12),
            tank(x, -24, 17, 28, MARBLE),
        )
    model.add(plate(-a, a, 0, 24, face[2]), plate(-a, a, 186, 204, NIGHT, opacity=0.3), plate(-a, a, 200, 270, WORN[0]))
    return on_plot(
        "".join(model.out) + "".join(placed(balustrade().svg, x, -214) for x in range(-a + 90, a, 180)), letters, 270
    )


MANSIONS = Manner(
    (WORN, dim(MARBLE, HEATHER[1], 0.45)),
    MARBLE,
    (dim(LIVERY, SLATE[1], 0.55), dim(HEATHER, SLATE[2], 0.4)),
    tops=(hipped, domed),
)

THINGS = {
    "peacock": peacock(),
    "dinner_gong": dinner_gong(),
    **ward("mansion", MANSIONS, colonnade(-150, -50, 50, 150), colonnade(-140, 0, 140), narrow=colonnade(-56, 56)),
    **several("terrace_wall", [terrace_wall(1), terrace_wall(2)]),
    "rooks_lodge": lodge(),
    "marble_steps": steps(),
    "marble_rail": balustrade(),
    **several("bay_urn", [bay_urn(1), bay_urn(2)]),
    **several(
        "rook_statue",
        [
            chamberlain("DUTY", "-46,-176 -50,-206"),
            chamberlain("TACT", "-34,-160 -12,-196"),
            chamberlain("MODESTY", "-36,-158 -6,-168"),
        ],
    ),
    **several("the_list", [the_list(1), the_list(2)]),
    "list_reel": list_reel(),
    "candelabrum": candelabrum(),
    "tea_trolley": tea_trolley(),
    "tradesmens_stair": standing([placed(girder(220, 15, 13, 9, WOOD, 4), 0, 0, 6)], 36, 220),
    "bell_board": bell_board(),
    "glow_violet": glow(170, LIVERY[0], 0.16),
    "sign_tradesmen": notice("TRADESMEN"),
    "sign_carpet": notice("KEEP OFF", "THE CARPET"),
    "plate_chest": searched(plate_chest),
}
