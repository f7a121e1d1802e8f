"""The rings in which Dunning, Marrow, Sloe and Mangold are shown."""
import math

from kit.palette import INK, dim, ramps
from kit.shapes import disc, group, rect, shape, stroke
from kit.solid import Model, along
from world.fittings import cuboid, plaque, ribs, weatherboards, wheel
from world.joinery import ring, tank
from world.materials import WOOD
from world.parts import masonry, post
from world.thing import FLOOR, lies, several, stands
from world.things.rings.common import rosette

BONE, GUN, RUST, ROCK, ASH, STRAW, AMBER, PINE = ramps("bone gun rust rock ash straw amber pine")
WATER, PLUM, LAMP, CLAY, SNOW = ramps("water plum lamp clay snow")

STRAYS = {
    "umbrella": stroke("M0 -62V-14q0 9 -8 7", GUN[0], 3) + shape("-28,-50 -18,-68 0,-75 18,-68 28,-50", WATER[0], 4),
    "boot": shape("-12,-58 10,-58 10,-8 -28,-8 -28,-20 -12,-28", AMBER[1], 3) + rect(-28, -10, 38, 5, AMBER[2]),
    "cloud": "".join(disc(x, y, r, SNOW[0]) for x, y, r in ((-18, -44, 13), (0, -52, 18), (18, -44, 13), (0, -40, 12))),
}


def pen(model, x, z, stray):
    """Whatever was found without an owner is kept behind bars, with a dish of water."""
    cuboid(model, (x - 46, x + 46), (0, 50), (z, z + 92), WOOD).front(ASH[2], (x - 38, x + 38), (z + 6, z + 84))
    model.add(group(STRAYS[stray], transform=f"translate({x} {-z})"), rect(x + 16, -z - 13, 18, 6, WATER[1]))
    ribs(model, (x - 40, x + 42), (z + 6, z + 84), GUN[1], 16)
    return model.front(RUST[1], (x + 20, x + 42), (z + 66, z + 82))


def pound_house():
    model = cuboid(Model(), (-270, 270), (20, 110), (0, 214), ROCK)
    masonry(model, (-266, 266), (4, 210), 3, 20)
    model.solid(along([(-290, 212), (290, 212), (240, 262), (-240, 262)], (6, 124)), dim(RUST, ASH[1], 0.45))
    for x, z, stray in ((-200, 0, "boot"), (-100, 0, "cloud"), (100, 0, "umbrella"), (200, 0, "boot")):
        pen(model, x, z, stray)
    pen(pen(model, -150, 92, "umbrella"), 150, 92, "cloud")
    model.front(WOOD[2], (-34, 34), (0, 118), 20).front(INK, (-14, 14), (78, 92), 20)
    return stands(plaque(model, "STRAYS", 0, 146, 20, BONE[0], RUST[2], 18), (540, 110), True)


def thresher():
    paint = dim(PLUM, CLAY[0], 0.6)
    model = Model().solid(along([(170, 110), (330, 250), (344, 232), (190, 70)], (24, 76)), WOOD)
    cuboid(model, (-200, 190), (0, 100), (48, 190), paint)
    weatherboards(model, (-196, 186), (50, 186), paint, 4)
    for x in (-196, -70, 60, 178):
        model.front(CLAY[2], (x, x + 9), (48, 190))
    model.solid(along([(-130, 190), (-30, 190), (-10, 236), (-150, 236)], (16, 84)), WOOD)
    model.add(*(stroke(f"M{x} -254l{x * 7 % 23 - 11} -30", STRAW[x % 2], 4) for x in range(-136, -20, 9)))
    model.add(stroke("M-130 -172L20 -140M-130 -92L20 -100M20 -140L130 -156M20 -100L130 -128", INK, 4))
    model.add(wheel(-130, -132, 40, RUST, 6), wheel(20, -120, 20, GUN, 4), wheel(130, -142, 14, RUST, 4))
    model.add(wheel(-140, -42, 42, AMBER, 12), wheel(130, -36, 36, AMBER, 12))
    heap = shape("268,0 300,-62 334,-104 362,-70 402,0", STRAW[1], 8) + shape(
        "334,-104 362,-70 402,0 340,0", STRAW[0], 6
    )
    model.add(heap, *(stroke(f"M{330 + k * 5 % 17} {-240 + k * 22}l{k % 3 * 5 - 5} 13", STRAW[0], 3) for k in range(6)))
    return stands(model, [(-200, 0, 400, 90)], True)


def threshing_floor():
    rings = (
        disc(0, 0, r, tone, r * 0.72) for r, tone in ((370, ROCK[2]), (356, ROCK[1]), (60, ROCK[2]), (48, ROCK[0]))
    )
    turns = ((math.cos(k * math.tau / 18), 0.72 * math.sin(k * math.tau / 18)) for k in range(18))
    joints = "".join(f"M{a * 60:.0f} {b * 60:.0f}L{a * 356:.0f} {b * 356:.0f}" for a, b in turns)
    courses = "".join(ring(0, 0, r, ROCK[2], 3, r * 0.72) for r in (160, 260))
    track = disc(0, 0, 210, "none", 151, stroke=STRAW[1], stroke_width=46, opacity=0.4, stroke_dasharray="90 14 40 8")
    return lies(
        group([*rings, stroke(joints, ROCK[2], 3), courses, track], opacity=0.9),
        740,
        FLOOR,
        keeps=[(-300, -210, 300, 210)],
    )


def cider_press():
    model = cuboid(Model(), (-170, 170), (0, 100), (0, 40), ROCK).shadow(
        [(x, 50, z) for x in (-150, 150) for z in (0, 300)]
    )
    for x in (-140, 140):
        post(model, x, 300, y=36, wide=34, low=40)
    model.add(tank(0, -56, 100, 96, AMBER, (20, 74), PLUM[2]))
    model.add(
        *(rect(x, -132 - x * x / 600, 3, 88, AMBER[2]) for x in range(-80, 90, 20)), rect(-13, -350, 26, 196, WOOD[0])
    )
    model.add(*(stroke(f"M-15 {-y}l30 -8", WOOD[2], 4) for y in range(166, 340, 13)))
    cuboid(model, (-176, 176), (30, 76), (252, 292), WOOD)
    model.add(stroke("M-120 -362L130 -340", WOOD[1], 11), rect(-10, -40, 20, 9, GUN[1]), rect(-3, -32, 6, 30, PLUM[1]))
    model.add(disc(0, 4, 40, PLUM[2], 11))
    return stands(plaque(model, "NOT FOR DRINKING", 0, 258, 17, BONE[0], PLUM[2], 28), (340, 100), True)


def hogsheads(places):
    model = Model().shadow([(x, y, z) for x in (-72, 72) for y in (0, 50) for z in (0, 80)])
    for x, y in places:
        model.add(disc(x, y, 36, AMBER[2]), disc(x, y, 31, AMBER[1], stroke=GUN[2], stroke_width=3))
        model.add(
            stroke(f"M{x - 10} {y - 27}v54M{x + 10} {y - 27}v54", AMBER[2], 2), rect(x - 3, y + 8, 6, 14, BONE[1])
        )
    return stands(model, (144, 50), True)


def grandstand():
    """Its only spectators came for the grass."""
    model = Model()
    for x in (-330, -110, 110, 330):
        post(model, x, 250, BONE, 120, 12)
    for k in (2, 1, 0):
        cuboid(model, (-340, 340), (k * 40, k * 40 + 40), (0, 36 + k * 38), dim(PINE, BONE[1], 0.25))
        for x in range(-290 + k * 53, 310, 170 + k * 30):
            y = -66 - k * 58
            wool = "".join(disc(x + a, y + b, 14, BONE[0]) for a, b in ((-12, 6), (12, 6), (-7, -6), (7, -6)))
            ears = stroke(f"M{x - 15} {y - 8}h30", ASH[2], 4)
            model.add(wool, ears, disc(x, y - 4, 7, ASH[2], 10), rosette(x + 16, y + 4, WATER, 5) if k == 1 else "")
    model.solid(along([(-360, 240), (360, 240), (330, 276), (-330, 276)], (60, 140)), dim(WATER, BONE[1], 0.2))
    model.add(*(shape(f"{x},-271 {x+30},-271 {x+15},-252", BONE[0], 0) for x in range(-360, 360, 30)))
    return stands(plaque(model, "BEST IN SHOW", 0, 250, 19, BONE[0], INK, 56), (680, 120), True)


def show_jump(ramp):
    model = post(post(Model(), -76, 84, BONE, wide=13), 76, 84, BONE, wide=13)
    for z in (26, 58):
        model.add(stroke(f"M-70 {-z}H70", BONE[0], 9), stroke(f"M-70 {-z}H70", ramp[1], 9, stroke_dasharray="20 20"))
    return stands(model, (164, 14))


THINGS = {
    "pound_house": pound_house(),
    **several("stray_pen", [stands(pen(Model(), 0, 0, stray), (92, 50), True) for stray in STRAYS]),
    "show_thresher": thresher(),
    "threshing_floor": threshing_floor(),
    "show_press": cider_press(),
    **several("hogsheads", [hogsheads([(-36, -36), (36, -36), *top]) for top in ([], [(0, -98)])]),
    "grandstand": grandstand(),
    **several("show_jump", [show_jump(ramp) for ramp in (WATER, PLUM)]),
}
