"""Ticket Hall: marble and green copper, and the square before it, which is all rope."""
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, oval, rect, shape
from kit.solid import Model
from world.fittings import cuboid
from world.joinery import folded, line, ring, standing, tank
from world.materials import VIOLET, WOOD
from world.parts import arch, crown
from world.thing import DECK, hangs, lies, several, stands
from world.things.city import street_sign
from world.things.houses import plank_door
from world.things.stairfoot.building import Manner, archway, clock_face, cupola, domed, entered, fascia, hanging, hipped
from world.things.stairfoot.building import kerb, painted, plate, shutter, skylight, terrace

BONE, SLATE, GUN, UMBER, ROCK, AMBER, HEATHER, LAMP, PINE, WATER, SALT, MOSS = ramps(
    "bone slate gun umber rock amber heather lamp pine water salt moss"
)
WHITE, COPPER = dim(SALT, ROCK[0], 0.25), dim(PINE, WATER[0], 0.3)
SHADE = mix(HEATHER[2], NIGHT, 0.6)
CIVIC = Manner(
    (WHITE, dim(WHITE, HEATHER[0], 0.2)),
    dim(BONE, SALT[1], 0.3),
    (COPPER, dim(COPPER, SLATE[1], 0.4)),
    tops=(hipped, domed, terrace),
    clutter=(skylight,),
)


def column(x, high, a=15):
    flutes = "".join(plate(x + k, x + k + 1.6, 16, high - 18, WHITE[2]) for k in (-2, 6))
    ends = plate(x - a - 6, x + a + 6, 0, 14, WHITE[0]) + plate(x - a - 7, x + a + 7, high - 15, high, AMBER[0])
    return folded(box(x - a, -high, x + a, 0), WHITE, light=0, shade=0.3) + flutes + ends


def poster(x, text, ground):
    """The Stair, and the star at its top."""
    stair = line([(x - 10, -62), (x + 14, -112)], BONE[0], 2) + disc(x + 14, -114, 5, LAMP[0])
    hill = shape(f"{x-34},-54 {x-10},-70 {x+34},-54", NIGHT, 4)
    return (
        plate(x - 38, x + 38, 30, 130, AMBER[1])
        + plate(x - 34, x + 34, 34, 126, ground)
        + hill
        + stair
        + painted(text, x, 39, 9, BONE[0])
    )


def wicket(x, number, low=0):
    """The shutter is down as far as `low` above the counter."""
    hole = arch(x, 50, 84, 92, AMBER[1]) + arch(x, 54, 72, 82, LAMP[1])
    slats = arch(x, 54 + low, 72, 82 - low, GUN[1]) + "".join(
        plate(x - 36, x + 36, z, z + 2, GUN[2]) for z in range(56 + low, 112, 8)
    )
    return (
        hole
        + slats
        + plate(x - 50, x + 50, 44, 54, WOOD[0])
        + disc(x, -146, 14, HEATHER[2])
        + painted(str(number), x, 140, 13, BONE[0])
    )


def colonnade(a, *behind):
    return (
        plate(-a, a, 0, 160, SHADE)
        + "".join(behind)
        + "".join(column(x, 160) for x in (-a + 22, *[0] * (a > 90), a - 22))
    )


def departures(x, z):
    rows = ("10:00  LANTERN  DELAYED", "10:20  LANTERN  DELAYED", "10:40  LANTERN  ON TIME")
    board = plate(x - 134, x + 134, z, z + 82, AMBER[1]) + plate(x - 129, x + 129, z + 5, z + 77, INK)
    return board + "".join(painted(text, x, z + 57 - 21 * k, 12, LAMP[k < 2]) for k, text in enumerate(rows))


def hall(a=630):
    rng = random.Random(1)
    body = [kerb(a, WHITE), CIVIC.wall(rng, a, 270, WHITE), plate(-a + 30, a - 30, 0, 236, SHADE)]
    body += [
        arch(x, 30, 70, 170, LAMP[1]) + plate(x - 2, x + 2, 30, 200, SHADE) + plate(x - 36, x + 36, 130, 135, SHADE)
        for x in (-335, -215, 215, 335)
    ]
    body += [hanging(x, 230, 190, 48) for x in (-455, 455)] + [
        column(x * side, 236, 19) for x in (158, 275, 395, 515, 605) for side in (-1, 1)
    ]
    body += [plate(-48, 48, 0, 128, AMBER[1]), plate(-38, 38, 0, 116, INK), departures(0, 140)]
    top = [
        hipped(rng, a, 270, 420, CIVIC),
        cupola(0, 380, 150, COPPER, WHITE),
        plate(-a - 8, a + 8, 236, 280, WHITE[0]),
    ]
    top += [
        folded("-330,-280 0,-410 330,-280", WHITE, shade=0, light=0),
        line("-344,-280 0,-414 344,-280", BONE[0], 11),
    ]
    top += [clock_face(0, 334, 48, rim=AMBER[1]), painted("EVERYBODY GOES UP IN THE END", 0, 247, 21, HEATHER[2])]
    lights = tuple(("glow", x, -0.8) for x in (-3, 3))
    return entered("".join(body), "".join(top), "".join(plank_door(COPPER, 38).out), 2 * a, 600, lights)


def kiosk(text):
    parts = [
        folded(box(-52, -150, 52, 0), WHITE, light=0),
        cupola(0, 146, 50, COPPER, WHITE),
        arch(0, 48, 66, 70, AMBER[1]),
        arch(0, 52, 56, 62, GUN[1]),
    ]
    parts += [*(plate(-28, 28, z, z + 2, GUN[2]) for z in range(56, 96, 8)), plate(-42, 42, 42, 50, WOOD[0])]
    return standing(parts + [fascia(text, 0, 116, dim(HEATHER, NIGHT, 0.35), size=11)], 104, 190, 40)


def monument():
    """The Stair in brass. Somebody has thought it right to cut this one too."""
    parts = [
        tank(0, 18, 96, 26, WHITE),
        tank(0, -14, 56, 60, WHITE, (50,)),
        folded(oval(0, -128, 46, 46, 16), COPPER, shade=0.3),
    ]
    parts += [
        line("0,-172 0,-232", AMBER[0], 6),
        line("4,-240 40,-196 58,-120 66,-40", AMBER[1], 6, 30),
        line("-50,-112 -78,-200 -60,-310 0,-340", GUN[2], 4, 40),
    ]
    parts += [
        disc(0, -338, 34, LAMP[1], opacity=0.2),
        folded("0,-362 20,-338 0,-314 -20,-338", LAMP),
        painted("1:1000000", 0, 36, 10, HEATHER[2]),
    ]
    return standing(parts, 180, 240, 54, taper=0.2, brings=(("glow", 0, -0.2),))


def rope_up():
    """A rail that runs up the screen."""
    stake = (
        lambda y: disc(0, y, 12, AMBER[2], 4.6) + rect(-2.4, y - 50, 4.8, 50, AMBER[0]) + disc(0, y - 53, 5.6, LAMP[1])
    )
    model = Model().add(stake(-120), line("0,-166 -9,-84 0,-46", HEATHER[0], 5, 40), stake(0))
    return stands(model.shadow([(-3, 0, 0), (3, 0, 0), (0, 0, 54)]), [(-4, 0, 4, 120)])


def bench():
    model = cuboid(Model(), (-84, 84), (24, 32), (20, 66), dim(WOOD, UMBER[1], 0.5))
    model.add(*(plate(-80, 80, z, z + 2, UMBER[2]) for z in (52, 64)))
    cuboid(model, (-84, 84), (0, 26), (20, 29), WOOD)
    legs = (line([(x, 0), (x, -46), (x + 4, -56)], COPPER[2], 6) for x in (-84, -28, 28, 84))
    return stands(model.add(*legs), (172, 24), True, stops=0)


def bay_tree(seed):
    model = cuboid(Model(), (-26, 26), (0, 36), (0, 42), WHITE, 4).front(VIOLET, (-22, 22), (30, 33))
    model.add(plate(-3, 3, 48, 110, UMBER[1]), crown(random.Random(seed), 0, -134, 42, 40, dim(PINE, MOSS[1], 0.3), 13))
    return stands(model.shadow([(x, 10, z) for x in (-36, 36) for z in (100, 170)]), (52, 24), True)


def box_hedge():
    green, rng = dim(PINE, MOSS[1], 0.3), random.Random(3)
    model = cuboid(Model(), (-86, 86), (0, 44), (0, 46), green, 9)
    leaves = (shape(oval(rng.uniform(-74, 76), -rng.uniform(6, 62), 5, 3, 4), rng.choice(green), 0) for _ in range(46))
    return stands(model.add(*leaves), (172, 30), True)


def rose():
    """The mosaic that says where one is."""
    points = "".join(
        shape("0,-150 22,-24 0,0", AMBER[2], 0, transform=f"scale(1 .66) rotate({turn})")
        + shape("0,-150 -22,-24 0,0", COPPER[2], 0, transform=f"scale(1 .66) rotate({turn})")
        for turn in range(0, 360, 45)
    )
    return lies(
        disc(0, 0, 236, ROCK[2], 156) + ring(0, 0, 222, AMBER[2], 6, 146) + ring(0, 0, 170, ROCK[1], 14, 112) + points,
        470,
        DECK,
    )


def lift_gate():
    lattice = "".join(
        line([(x, 0), (x + 24, -40), (x, -80), (x + 24, -120), (x, -150)], AMBER[1], 2.6)
        + line([(x + 24, 0), (x, -40), (x + 24, -80), (x, -120), (x + 24, -150)], AMBER[0], 2.6)
        for x in range(-96, 96, 24)
    )
    dial = arch(0, 156, 76, 38, BONE[0]) + line("0,-158 14,-184", INK, 3)
    return hangs(
        plate(-112, 112, 0, 160, WHITE[1])
        + plate(-98, 98, 0, 150, INK)
        + lattice
        + dial
        + fascia("NEXT CAR SHORTLY", 0, 74, BONE, HEATHER[2], 12),
        224,
    )


def register():
    model = cuboid(cuboid(Model(), (-22, 22), (0, 24), (0, 8), UMBER), (-6, 6), (6, 18), (8, 62), UMBER)
    pages = shape("-38,-60 -32,-94 0,-90 32,-94 38,-60 0,-56", BONE[0], 1) + plate(-1, 1, 50, 90, VIOLET)
    return stands(
        model.add(pages, *(plate(x, x + 22, z, z + 1.4, ROCK[1]) for x in (-28, 7) for z in range(66, 88, 5))), (44, 16)
    )


def board():
    return standing(
        [*(plate(x - 4, x + 4, 0, 90, COPPER[2]) for x in (-110, 110)), departures(0, 70)], 250, 150, 10, False
    )


FRONTS = [
    CIVIC.front(0, 2, colonnade(180, poster(-80, "GO UP", SLATE[1]), poster(80, "WHY WAIT", HEATHER[2]))),
    CIVIC.front(1, 2, colonnade(180, wicket(-80, 14), wicket(80, 15))),
    CIVIC.front(2, 2, colonnade(180, wicket(-80, 27, 8), poster(80, "9 DAYS", PINE[1])), lit=-80),
    CIVIC.front(
        3,
        2,
        archway(-90, 100, 120, CIVIC.trim),
        shutter(-90, 88, 74, COPPER),
        fascia("REFUNDS/UPSTAIRS", 80, 76, COPPER),
        hanging(0, 250, 150),
    ),
    CIVIC.front(5, 2, colonnade(180, hanging(-80, 150, 120, 40), hanging(80, 150, 120, 40)), low=True),
    CIVIC.front(4, 1, colonnade(90, wicket(0, 40))),
    CIVIC.front(8, 1, colonnade(90, poster(0, "SOON", SLATE[1])), low=True),
]
THINGS = {
    **several("civic_front", FRONTS),
    **CIVIC.backs("civic_back"),
    "ticket_hall": hall(),
    **several("ticket_kiosk", [kiosk("ENQUIRIES"), kiosk("SINGLES"), kiosk("RETURNS")]),
    "stair_monument": monument(),
    "queue_rail_up": rope_up(),
    "waiting_bench": bench(),
    **several("bay_tree", [bay_tree(1), bay_tree(2)]),
    "civic_hedge": box_hedge(),
    "civic_rose": rose(),
    "departure_board": board(),
    "sign_queue_here": street_sign("QUEUE HERE/FOR THE QUEUE"),
    **several("hall_wicket", [hangs(wicket(0, number, 14 * (number == 3)), 100) for number in range(1, 6)]),
    "hall_lift": lift_gate(),
    "hall_register": register(),
    "hall_runner": lies(rect(-181, -70, 362, 140, AMBER[2]) + rect(-181, -63, 362, 126, HEATHER[2]), 360),
}
