"""The Slip: the ramp that the Swift goes up, and a yard that stopped three seconds before a launch."""
import math

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, join, rect, shape
from kit.solid import Model, block
from kit.stencil import stencil
from world.fittings import truss, tyre
from world.joinery import folded, girder, lettered, line, notice, paper, placed, ring, searched, slack, standing, tank
from world.materials import TEAL, VIOLET, WOOD
from world.movement import moving, swings
from world.parts import halftone, post
from world.thing import MARK, lies, several, sprouts, stands
from world.things.light import glow
from world.things.stairfoot.building import Manner, clapboards, gabled, painted, pitched, plate, sashed, shutter
from world.things.uptown.fronts import ward
from world.things.uptown.masonry import BRASS, plinth

BONE, SLATE, CYAN, GUN, ROCK, PINE, STRAW, AMBER, SALT, SNOW, LAMP = ramps(
    "bone slate cyan gun rock pine straw amber salt snow lamp"
)
YARD = dim(LAMP, STRAW[1], 0.55)  # the yellow of cranes and warnings
CONCRETE = dim(SALT, GUN[1], 0.35)


def chevrons(left, top, right, low):
    high = low - top
    bars = (
        shape(f"{x},{low} {x + high},{top} {x + high + 14},{top} {x + 14},{low}", INK, 0)
        for x in range(left - high, right, 30)
    )
    return paper(box(left, top, right, low), YARD, over="".join(bars))


def slipway(long=900, high=470):
    """It begins at 0,0 and curves up to the left."""
    rail = [(long / 2 - long * k / 12, -14 - high * (k / 12) ** 2.1) for k in range(13)]
    towers = [placed(girder(-y - 4, 30, 16, max(1, int(-y / 58)), YARD), x) for x, y in rail[4::2]]
    feet = [folded(box(x - 42, -18, x + 42, 4), CONCRETE) for x, _ in rail[4::2]]
    deck = [truss((x, y + 8), (u, v + 8), 24, GUN) for (x, y), (u, v) in zip(rail, rail[1:])]
    lamps = [disc(x, y - 14, 13, CYAN[0], opacity=0.2) + disc(x, y - 14, 4.4, CYAN[0]) for x, y in rail[1:]]
    model = Model().add(*towers, *feet, *deck, line(join((x, y - 6) for x, y in rail), SNOW[0], 6), *lamps)
    for x, y in rail[4::2]:
        model.shadow([(x - 26, 0, 0), (x + 26, 0, 0), (x, 0, -y)])
    return stands(model, [(x - 42, 0, x + 42, 22) for x, _ in rail[4::2]], True)


def service_tower():
    """The bottle has been ready to swing for thirty-one years."""
    arm = truss((-10, -300), (-190, -300), 22, YARD)
    cab = folded(box(-44, -372, 48, -314), TEAL, r=6) + rect(-34, -360, 50, 22, LAMP[0])
    bottle = shape("-183,-206 -177,-206 -177,-192 -171,-184 -171,-158 -189,-158 -189,-184 -183,-192", PINE[0], 2)
    hung = line("-180,-292 -180,-204", BONE[0], 2) + bottle + rect(-189, -180, 18, 12, BONE[0])
    tower = standing([girder(316, 46, 36, 6, YARD), arm, cab, chevrons(-56, -22, 56, 4)], 112, 370, 26)
    return moving(tower, 5, swings(hung, (-180, -292), 4))


def countdown():
    model = Model()
    for x in -84, 84:
        post(model, x, 84, GUN)
    model.solid(block((-110, 110), (0, 20), (78, 156), 4), GUN).front(INK, (-98, 102), (86, 134))
    model.word("00:03", 2, 94, 32, LAMP[1]).word("PLEASE STAND CLEAR", 2, 140, 9, BONE[0])
    return stands(model, (180, 12), brings=(("glow_small", 0, -0.1),))


def fuel_sphere(name, r=104):
    y = -r - 34
    legs = [line(f"{x},{y} {x * 1.08},2", GUN[x > 0], 9) for x in (-r * 0.86, -r * 0.3, r * 0.3, r * 0.86)]
    ball = (
        disc(0, y, r, SNOW[2])
        + disc(r * 0.1, y - r * 0.08, r * 0.87, SNOW[1])
        + disc(r * 0.3, y - r * 0.36, r * 0.46, SNOW[0])
    )
    belt = rect(-r, y - 2, 2 * r, 7, TEAL[1]) + stencil(name, 0, y + 42, 20, SLATE[2], "middle")
    return standing([line(f"{-r * 0.9},-8 {r * 0.9},-50", GUN[2], 3), *legs, ball, belt], 1.9 * r, 2 * r + 30, 44)


def apron_wall(a=84):
    model = Model().solid(block((-a, a), (0, 34), (0, 62), 6), CONCRETE).add(chevrons(-a + 6, -26, a - 4, -10))
    return stands(model, (2 * a, 22), True)


def floodlight():
    heads = [
        rect(x - 15, y - 12, 30, 24, GUN[2]) + rect(x - 11, y - 8, 22, 16, SNOW[0])
        for x in (-17, 17)
        for y in (-250, -224)
    ]
    return standing(
        [girder(214, 15, 6, 8, GUN, 4), disc(0, -236, 58, SNOW[0], opacity=0.14), *heads],
        34,
        260,
        14,
        brings=(("glow_flood", 0, -0.8),),
    )


def spare_nozzle():
    ribs = "".join(line(f"{x * 0.3},-96 {x},4", GUN[2], 2) for x in range(-48, 49, 16))
    bell = folded("-56,2 -44,-52,24 -18,-92 18,-92 44,-52,24 56,2 0,12,30", GUN, over=ribs, shade=0.3)
    return standing(
        [tank(0, -84, 24, 26, BRASS, (10,)), bell, placed(lettered(["SPARE"], 0, 0, 12), 10, -30, -8)], 104, 120, 30
    )


def bowser():
    barrel = folded(box(-60, -104, 104, -36), SNOW, r=28, shade=0, light=0.3) + stencil(
        "FUEL", 24, -58, 17, TEAL[2], "middle"
    )
    cab = folded("-118,-24 -118,-64 -100,-98 -64,-98 -64,-24", TEAL, r=5) + shape(
        "-108,-66 -96,-88 -74,-88 -74,-66", SLATE[2]
    )
    return standing(
        [rect(-110, -38, 214, 14, GUN[2]), barrel, cab, *(tyre(x, -19, 21) for x in (-84, 36, 80))], 216, 104, 30
    )


def three_locks():
    model = plinth(66, 96, "ALL THREE", ramp=CONCRETE)
    for x, tone in (-40, mix(VIOLET, AMBER[0])), (0, VIOLET), (40, BRASS[0]):
        model.add(
            disc(x, -66, 16, GUN[2]), ring(x, -66, 13, tone, 3), disc(x, -69, 4, INK), rect(x - 2, -68, 4, 10, INK)
        )
    return stands(model, (140, 28), True)


def writing_table(a=130):
    model = Model()
    for x in -a + 20, a - 20:
        model.add(line(f"{x - 14},2 {x},-40 {x + 14},2", WOOD[2], 5))
    model.solid(block((-a, a), (0, 52), (38, 45), 2), WOOD)
    for x in range(-a + 16, a - 20, 33):
        model.top(BONE[0], (x, x + 20), (10, 36), 45).add(line(f"{x + 22},-52 {x + 27},-64", CYAN[1], 2))
    return stands(model, (2 * a, 28), True)


def bulbs(a=230):
    sag = lambda x: -170 + 44 * (1 - (x / a) ** 2)
    lit = (
        disc(x, sag(x) + 7, 12, LAMP[1], opacity=0.2) + disc(x, sag(x) + 7, 4.4, LAMP[0], 6)
        for x in range(-a + 30, a, 50)
    )
    model = post(post(Model(), -a, 176, wide=6), a, 176, wide=6).add(slack((-a, -170), (a, -170), 44, GUN[2], 2), *lit)
    return stands(model, brings=(("glow", -1.2, -0.5), ("glow", 1.2, -0.5)))


def track(a=135):
    sleepers = "".join(rect(x, -30, 14, 60, ROCK[2]) for x in range(-a + 8, a, 45))
    return lies(
        sleepers + "".join(rect(-a, y, 2 * a, 7, GUN[2]) + rect(-a, y, 2 * a, 3, SNOW[1]) for y in (-22, 14)), 2 * a
    )


def scorch():
    rays = [(math.cos(k * 0.35) * (170 + k % 2 * 90), math.sin(k * 0.35) * (70 + k % 2 * 40)) for k in range(18)]
    return lies(halftone(300, 140, NIGHT, 0.3, opacity=0.4) + shape(join(rays), NIGHT, 3, opacity=0.35), 500, MARK - 1)


def apron_ring():
    dashes = disc(0, 0, 300, "none", 170, stroke=YARD[1], stroke_width=12, stroke_dasharray="46 26", opacity=0.7)
    return lies(dashes + placed(stencil("KEEP CLEAR", 0, 0, 26, YARD[1], "middle"), 0, 142), 620)


def cone():
    return sprouts(
        rect(-13, -3, 26, 5, YARD[2]) + folded("-10,-2 -3,-34 3,-34 10,-2", YARD) + rect(-6, -20, 12, 6, BONE[0]),
        26,
        34,
    )


def boarding_steps():
    treads = "".join(rect(40 - 16 * k, -30 - 14 * k, 22, 5, SNOW[0]) for k in range(6))
    frame = (
        line("58,-22 -40,-104 -56,-104 -56,-22 58,-22", TEAL[1], 6)
        + line("58,-62 -40,-144 -56,-144 -56,-104", YARD[0], 3)
        + line("58,-62 58,-22", YARD[0], 3)
    )
    return standing([frame, treads, tyre(-46, -11, 13), tyre(46, -11, 13)], 120, 140, 18, cover=False)


def slip_fuel(opened):
    can = (
        lambda x, y: folded(box(x - 15, y - 40, x + 15, y), TEAL, r=4)
        + line(f"{x - 8},{y - 30} {x + 8},{y - 10} {x},{y - 20} {x + 8},{y - 30} {x - 8},{y - 10}", TEAL[0], 2)
        + rect(x + 2, y - 46, 8, 7, BRASS[0])
    )
    return [placed(can(0, 0), 18, -14, -90)] if opened else [can(-16, 0), can(16, 3)]


def hangar_door(number):
    return (
        shutter(0, 270, 140, dim(TEAL, GUN[1], 0.5))
        + painted(number, 0, 52, 48, YARD[0])
        + chevrons(-140, -160, 140, -146)
    )


def pipework():
    pipes = "".join(
        plate(-180, 180, z, z + 14, ramp[1]) + plate(-180, 180, z + 10, z + 14, ramp[0])
        for z, ramp in ((40, YARD), (66, TEAL), (92, GUN))
    )
    return (
        pipes
        + "".join(plate(x, x + 9, 34, 112, GUN[2]) for x in (-120, 0, 120))
        + painted("NO NAKED LIGHTS", 0, 124, 14, BONE[0])
    )


SHEDS = Manner(
    (dim(SLATE, SNOW[1], 0.3), dim(GUN, SALT[1], 0.25)),
    CONCRETE,
    (dim(GUN, SLATE[1], 0.4), dim(TEAL, GUN[1], 0.6)),
    clapboards,
    sashed,
    (pitched, gabled),
)

THINGS = {
    "yard_cone": cone(),
    "boarding_steps": boarding_steps(),
    **ward("shed", SHEDS, pipework(), hangar_door("1"), hangar_door("2"), narrow=shutter(0, 100, 112)),
    "slipway": slipway(),
    "service_tower": service_tower(),
    "countdown": countdown(),
    **several("fuel_sphere", [fuel_sphere("FUEL"), fuel_sphere("AIR", 84)]),
    "apron_wall": apron_wall(),
    "yard_floodlight": floodlight(),
    "glow_flood": glow(260, SNOW[0], 0.11),
    "spare_nozzle": spare_nozzle(),
    "yard_bowser": bowser(),
    "three_locks": three_locks(),
    "writing_table": writing_table(),
    "bulb_string": bulbs(),
    "slip_track": track(),
    "slip_scorch": scorch(),
    "apron_ring": apron_ring(),
    "sign_waving": notice("WAVING FROM", "HERE ONLY"),
    "slip_fuel": searched(slip_fuel),
}
