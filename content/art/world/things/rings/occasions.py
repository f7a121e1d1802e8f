"""The later rings, which are got up as occasions: a concert, a dance, an audit and a meeting."""
import math

from kit.palette import INK, dim, mix, ramps
from kit.shapes import disc, group, rect, shape, stroke
from kit.solid import Model, along
from world.fittings import cuboid, plaque, ribs
from world.joinery import slack
from world.materials import WOOD
from world.parts import post
from world.thing import FLOOR, lies, several, stands

BONE, GUN, RUST, APEX, ASH, PINE, MOSS, UMBER = ramps("bone gun rust apex ash pine moss umber")
WATER, PLUM, LAMP, HEATHER, SNOW, SALT = ramps("water plum lamp heather snow salt")


def bandstand():
    copper = dim(WATER, PINE[0], 0.4)
    model = cuboid(Model(), (-220, 220), (0, 130), (0, 46), SALT, 40)
    for x in (-120, 120):
        post(model, x, 200, dim(BONE, ASH[1], 0.4), 120, low=46)
    # The tuba was too heavy to run with.
    model.add(
        stroke("M30 -84q-34 0 -34 -30t26 -26t20 -34", LAMP[2], 17), shape("34,-168 50,-168 70,-200 14,-200", LAMP[1], 2)
    )
    model.add(
        disc(42, -200, 28, LAMP[0], 8),
        disc(42, -200, 19, UMBER[2], 4),
        disc(-76, -108, 32, BONE[0], stroke=PLUM[1], stroke_width=7),
    )
    for x in (-200, -110, 110, 200):
        post(model, x, 232, BONE, 8, 11, 46)
    for span in ((-200, -110), (110, 200)):
        ribs(model, span, (46, 96), BONE[1], 13, 6).front(BONE[0], span, (94, 100), 6)
    for k in range(3):
        cuboid(model, (-60, 60), (-12 * k - 12, -12 * k), (0, 34 - 12 * k), SALT, 1, False)
    model.solid(along([(-250, 230), (250, 230), (130, 272), (40, 330), (-40, 330), (-130, 272)], (0, 90)), copper)
    model.add(*(stroke(f"M{x} -230L{x * 0.52} -272L{x * 0.16} -330", copper[2], 3) for x in (-170, -60, 60, 170)))
    model.add(
        *(disc(x, -228, 10, BONE[0], 9) for x in range(-240, 250, 20)),
        stroke("M0 -350v-44", LAMP[2], 5),
        disc(0, -396, 9, LAMP[1]),
    )
    return stands(model, (440, 130), True)


def deck_chair(ramp):
    model = Model().shadow([(x, y, z) for x in (-26, 26) for y in (0, 30) for z in (0, 56)])
    model.add(
        stroke("M-26 0L-20 -70M26 0L20 -70M-20 -70H20M-28 -20H28", WOOD[0], 4),
        shape("-18,-68 18,-68 23,-20 -23,-20", BONE[0], 0),
    )
    return stands(
        model.add(*(shape(f"{x},-68 {x+7},-68 {x*1.3+9},-20 {x*1.3},-20", ramp[1], 0) for x in (-16, -3, 10)))
    )


def concert_board():
    model = cuboid(Model(), (-54, 54), (0, 40), (0, 120), dim(PINE, ASH[1], 0.3))
    return stands(plaque(model, "TODAY/ONE NOTE", 0, 56, 13, BONE[0], PLUM[2]), (108, 40), True)


def maypole():
    model, ribbons = Model(), (PLUM[0], WATER[0], LAMP[0], BONE[0])
    for k in range(10):
        x, y = 210 * math.cos(k * math.tau / 10 + 0.3), 46 * math.sin(k * math.tau / 10 + 0.3)
        model.add(
            stroke(f"M0 -350Q{x * 0.35:.0f} -130 {x:.0f} {y - 10:.0f}", ribbons[k % 4], 4),
            rect(x - 3, y - 14, 6, 16, WOOD[1]),
        )
    post(model, 0, 380, BONE, wide=16).add(*(stroke(f"M-8 {-z}l16 -11", PLUM[1], 6) for z in range(10, 350, 26)))
    model.add(disc(0, -346, 46, "none", 12, stroke=MOSS[1], stroke_width=11))
    return stands(model.add(*(disc(x, -338 - x * x / 260, 5, ribbons[x % 4]) for x in range(-45, 50, 15))), (30, 20))


def dance_boards():
    boards = (
        rect(x, y, 198, 22, mix(WOOD[1], WOOD[2], 0.3 + (x * 3 + y * y) % 7 / 16))
        for x in range(-400, 400, 200)
        for y in range(-240, 240, 24)
    )
    # The steps are chalked on the floor, for a partner who cannot move.
    turns = ((math.cos(k * math.tau / 14), math.sin(k * math.tau / 14), k) for k in range(14))
    steps = (
        group(
            disc(0, k % 2 * 22 - 11, 15, BONE[0], 6),
            transform=f"translate({a * 250:.0f} {b * 160:.0f}) rotate({k * 360 / 14 + 90:.0f})",
        )
        for a, b, k in turns
    )
    return lies(
        rect(-406, -246, 812, 492, UMBER[2]) + "".join(boards) + group(list(steps), opacity=0.5),
        812,
        FLOOR,
        keeps=[(-410, -250, 410, 250)],
    )


def paper_lanterns():
    model = post(post(Model(), -130, 170, wide=7), 130, 170, wide=7).add(slack((-130, -166), (130, -166), 24, INK))
    for k, x in enumerate(range(-96, 100, 48)):
        y, ramp = -142 - x * x / 900, (LAMP, PLUM)[k % 2]
        model.add(disc(x, y, 11, ramp[1], 13), disc(x, y, 5, ramp[0], 12))
    return stands(model, brings=[("glow", 0, -0.4)])


def trestle():
    model = cuboid(Model(), (-90, 90), (0, 44), (0, 54), BONE).front(PLUM[1], (-86, 86), (8, 14))
    for x in (-58, 0, 56):
        model.add(
            disc(x, -64, 20, SALT[1], 6),
            rect(x - 14, -78, 28, 13, LAMP[2], rx=4),
            rect(x - 14, -80, 28, 5, BONE[0], rx=2),
        )
    return stands(model, (180, 44), True)


def great_balance():
    """A feather of Sable's outweighs all the books of the Tally."""
    model = cuboid(Model(), (-70, 70), (0, 70), (0, 50), SALT)
    post(model, 0, 330, LAMP, 24, 22, 50).add(stroke("M-230 -380L230 -306", LAMP[2], 13), disc(0, -343, 17, LAMP[0]))
    for x, top, low in ((-230, -380, -190), (230, -306, -50)):
        model.add(stroke(f"M{x - 74} {low}L{x} {top}L{x + 74} {low}", GUN[0], 3))
        model.add(shape(f"{x-80},{low} {x+80},{low} {x+48},{low+26} {x-48},{low+26}", LAMP[1], 3))
    model.add(*(rect(-278 + k * 13 % 22, -205 - k * 15, 78, 14, RUST[1 + k % 2], rx=2) for k in range(5)))
    model.add(shape("200,-52 222,-84 262,-104 250,-72", APEX[0], 6), stroke("M196 -50L256 -98", APEX[2], 2))
    model.shadow([(x, 30, z) for x in (-300, 300) for z in (0, 20)])
    return stands(plaque(model, "IN BALANCE", 0, 12, 15, BONE[0]), (140, 70), True)


def filing_cabinet(ramp, tag):
    model = cuboid(Model(), (-58, 58), (0, 44), (0, 104), ramp)
    for x in (-52, 3):
        for z in (8, 40, 72):
            model.front(ramp[2], (x, x + 49), (z, z + 27)).front(tag, (x + 16, x + 33), (z + 14, z + 21))
    return stands(model, (116, 44), True)


def board_table():
    """It is laid for six, with a glass of ice at each place."""
    model, polish = Model(), dim(UMBER, HEATHER[2], 0.3)
    for x in range(-250, 260, 100):
        cuboid(model, (x - 24, x + 24), (84, 96), (0, 130), HEATHER).add(rect(x - 24, -184, 48, 8, SNOW[0], rx=4))
    cuboid(model, (-310, 310), (0, 80), (0, 58), polish).top(PINE[1], (-290, 290), (12, 68), 58)
    for x in range(-250, 260, 100):
        model.top(BONE[0], (x - 16, x + 12), (30, 60), 58).add(rect(x + 20, -92, 9, 15, SNOW[0]))
    return stands(model, (620, 96), True)


def agenda():
    model = post(post(Model(), -70, 110, GUN), 70, 110, GUN)
    return stands(plaque(model, "1 APOLOGIES/2 THE POST/3 OTHER BUSINESS", 0, 92, 16, HEATHER[2], BONE[0]), (150, 12))


def minute_boxes():
    model = cuboid(cuboid(Model(), (-56, 56), (0, 46), (0, 50), GUN), (-44, 40), (4, 42), (50, 94), GUN)
    model.top(SNOW[0], (-42, 38), (6, 40), 95).word("MINUTES", 0, 18, 12, HEATHER[0]).word(
        "HOURS", -2, 64, 12, HEATHER[0], 4
    )
    return stands(model, (112, 46), True)


THINGS = {
    "show_bandstand": bandstand(),
    **several("concert_chair", [deck_chair(ramp) for ramp in (WATER, PLUM, PINE)]),
    "concert_board": concert_board(),
    "maypole": maypole(),
    "dance_boards": dance_boards(),
    "dance_lanterns": paper_lanterns(),
    "supper_trestle": trestle(),
    "great_balance": great_balance(),
    "tally_files": filing_cabinet(WOOD, RUST[0]),
    "sable_files": filing_cabinet(GUN, APEX[0]),
    "board_table": board_table(),
    "agenda": agenda(),
    "minute_boxes": minute_boxes(),
}
