"""Glasshouse Row: the palm house, the glass around it, and what gardeners leave lying about."""
import math
import random

from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, join, layer, rect, shape, stroke
from kit.solid import Model, block
from kit.stencil import stencil
from world.joinery import doorway, folded, lettered, line, notice, placed, searched, slack, standing, tank, walls
from world.materials import TEAL, WOOD
from world.movement import moving, swings
from world.parts import arch, crown, halftone, limb, lobes, masonry, post, scatter, spears
from world.thing import Hazard, Thing, house, lies, several, sprouts, stands
from world.things.farm import wheel
from world.things.houses import plank_door
from world.things.trees import ball, tree
from world.things.undergrowth import bush

BONE, PLUM, LIME, RUST, GUN, UMBER, MOSS, PINE, AMBER, HEATHER, WATER, CLAY, FOG, LAMP, SNOW = ramps(
    "bone plum lime rust gun umber moss pine amber heather water clay fog lamp snow"
)
GLASS = mix(WATER[0], SNOW[0], 0.35), mix(WATER[0], WATER[1], 0.4), mix(WATER[1], PINE[2], 0.35)
BRICK = dim(CLAY, UMBER[1], 0.25)
POT = dim(CLAY, RUST[0], 0.18)
YEW = dim(PINE, MOSS[1], 0.15)
LEEK = mix(PINE[0], FOG[0], 0.45), PINE[0], PINE[1]
BLOOMS = (PLUM[0], BONE[0]), (LAMP[1], AMBER[0]), (HEATHER[0], SNOW[1])


def glazed(outline, area, seed, leaves=MOSS, step=30, lit=False):
    """Panes between white bars, with plants pressing against them. `area` is the box around the outline."""
    rng, (left, top, right, low) = random.Random(seed), area
    inside = dim(leaves, GLASS[2], 0.35)
    parts = [disc((left + right) / 2, low - 30, (right - left) * 0.42, LAMP[1], 70, opacity=0.6)] * lit
    for x in range(left + 14, right, 44):
        parts.append(crown(rng, x, low - rng.uniform(6, 40), 32, rng.uniform(22, 36), inside, 7))
    for x in range(left, right, step):
        for y in range(low, top, -44):
            if (luck := rng.random()) < 0.07:
                parts.append(shape(f"{x},{y - 44} {x + step},{y - 44} {x + step * 0.6},{y - 20} {x},{y - 8}", INK, 0))
            elif luck < 0.5:
                parts.append(shape(f"{x},{y - 44} {x + step},{y - 44} {x},{y}", GLASS[0], 0, opacity=0.4))
    parts += [rect(left, y, right - left, 1.6, BONE[1]) for y in range(low, top, -44)]
    parts += [rect(x - 1.5, top, 3, low - top, BONE[0]) for x in range(left, right + 1, step)]
    return layer(outline, GLASS[2], over="".join(parts), r=0) + shape(
        outline, "none", 0, stroke=BONE[0], stroke_width=5
    )


def vault(x, low, a, rise, ribs=8):
    """Half a dome of glass."""
    bow = lambda s: [(x + s * a * math.cos(t), low - rise * math.sin(t)) for t in (math.pi * k / 16 for k in range(17))]
    sheen = join(bow(0.75)[:9] + bow(0.25)[8::-1]), GLASS[0], 0
    shade = join(bow(1.1)[8:] + bow(0.5)[:7:-1]), GLASS[2], 0
    bars = [line(join(bow(2 * k / ribs)), BONE[0], 2.6) for k in range(ribs // 2)]
    hoops = [rect(x - a, low - rise * share, 2 * a, 2, BONE[1]) for share in (0.3, 0.56, 0.8)]
    return layer(join(bow(1)), GLASS[1], [sheen, shade], over="".join(bars + hoops)) + line(join(bow(1)), BONE[0], 5)


def frond(long, ramp):
    """It points to the right and droops."""
    spine = [(long * k / 9, -long * 0.3 * math.sin(k / 9 * 2.9) + k * k * long / 500) for k in range(10)]
    teeth = [point for k, (x, y) in enumerate(spine[1:]) for point in ((x - 3, y + 3), (x + 3, y + long * 0.2 - k))]
    return shape(join(spine + teeth[::-1]), ramp[1], 0) + line(join(spine), ramp[0], 3)


def palm_head(x, y, long, ramp=dim(MOSS, LIME[2], 0.5)):
    fronds = ((-58, 0.3), (-25, 0.15), (10, 0), (42, 0.1))
    return "".join(
        placed(frond(long, dim(ramp, ramp[2], shade + 0.15 * flip)), x, y, -turn if flip else turn, flip=flip)
        for turn, shade in fronds
        for flip in (True, False)
    )


def palm_house(a=420, high=150):
    """The palm has outgrown it, and has been knitted a scarf."""
    body = walls(2 * a, high, 170, BRICK)
    body.add(glazed(box(-a, -high, a, -34), (-a, -high, a, -34), 3, lit=True))
    masonry(body.front(BRICK[1], (-a, a), (0, 34)), (-a, a), (1, 34), 2, ramp=BRICK, size=(22, 11))
    body.add(arch(0, 0, 124, 176, BONE[0]), arch(0, 0, 108, 168, GLASS[1]), rect(-54, -128, 108, 128, BONE[1]))
    roof = Model().add(vault(-270, -high, 150, 96), vault(270, -high, 150, 96))
    roof.add(glazed(box(-180, -236, 180, -180), (-180, -236, 180, -180), 5), vault(0, -236, 180, 140, 12))
    for side in -1, 1:
        roof.add(rect(side * 121 - 59, -182, 118, 34, BONE[1]), rect(side * 270 - 2, -272, 4, 28, BONE[0]))
        roof.add(disc(side * 270, -274, 6, LAMP[1]))
    roof.add(lettered(["PALM HOUSE"], 0, -172, 15, BONE, PINE[2]), shape("6,-352 30,-376 64,-364 70,-338 36,-330", INK))
    roof.add(limb([(38, -340), (46, -390), (62, -440)], (22, 18, 15), WOOD), palm_head(62, -440, 120))
    roof.add(shape("30,-384 62,-390 60,-372 84,-346 70,-338 50,-368 30,-366", PLUM[0], 3))
    lamps = ("glow", -2.4, -0.4), ("glow", 2.4, -0.4)
    return house(doorway(body, BONE[0]), roof, plank_door(dim(PINE, MOSS[0], 0.3)), 2 * a, 170, 500, lamps)


def span_house(seed, leaves, a=105):
    """Seen from its gable. Glass stops walkers, but no shot."""
    gable = f"{-a},-30 {-a},-104 0,-166 {a},-104 {a},-30"
    slopes = [
        shape(f"{side * a},-104 0,-166 0,-236 {side * a},-174", GLASS[side < 0], 0)
        + "".join(line(f"{side * a},{-104 - up} 0,{-166 - up}", BONE[side < 0], 2.6) for up in range(14, 71, 14))
        + line(f"{side * a},-104 {side * a},-174", BONE[1], 4)
        for side in (-1, 1)
    ]
    model = Model().add(*slopes, line("0,-166 0,-246", BONE[0], 5), glazed(gable, (-a, -166, a, -30), seed, leaves))
    masonry(model.solid(block((-a - 3, a + 3), (0, 4), (0, 30)), BRICK), (-a, a), (1, 30), seed, 0, BRICK, (22, 10))
    model.shadow([(x, y, z) for x in (-a, a) for y in (0, 150) for z in (0, 110)])
    return stands(model.shadow([(0, 0, 200)]), (2 * a, 80))


def boiler_stack():
    model = Model().solid(block((-44, 44), (0, 60), (0, 90), 6), BRICK)
    masonry(model, (-38, 42), (0, 88), 1, ramp=BRICK, size=(20, 11)).add(arch(0, 8, 36, 44, INK))
    model.add(arch(0, 8, 26, 24, LAMP[2])).solid(block((-26, 26), (10, 46), (90, 300), 7), BRICK)
    masonry(model, (-20, 24), (92, 298), 2, 10, BRICK, (16, 11)).solid(block((-33, 33), (6, 50), (300, 316), 7), BONE)
    return stands(model, (88, 34), True, (("SMOKE_CHIMNEY", 0, 3.7), ("glow_small", 0, -0.3)))


def cold_frame(a=84):
    model = Model().solid(block((-a, a), (0, 84), (0, 24), 3), BRICK)
    for k, x in enumerate(range(-a + 3, a - 10, 54)):
        model.top(BONE[0], (x, x + 54), (0, 84), 25).top(GLASS[1 + k % 2], (x + 4, x + 50), (7, 77), 25)
        model.add(*(disc(x + u, v, 8, MOSS[0], 5, opacity=0.8) for u in (16, 38) for v in (-38, -53)))
        model.flat(GLASS[0], (x + 4, 77, 25), (x + 34, 77, 25), (x + 4, 20, 25), opacity=0.5)
    return stands(model, (2 * a, 40))


def pot(x, y, size):
    body = folded(
        f"{x - size * 0.36},{y} {x - size / 2},{y - size} {x + size / 2},{y - size} {x + size * 0.36},{y}", POT
    )
    return body + rect(x - size * 0.58, y - size * 1.1, size * 1.16, size * 0.24, POT[0])


def in_pot(x, y, size, seed):
    rng, bloom = random.Random(seed), BLOOMS[seed % 3]
    heads = (disc(x + rng.uniform(-0.6, 0.6) * size, y - size * rng.uniform(1.4, 2), 4, bloom[k % 2]) for k in range(6))
    return crown(rng, x, y - size * 1.5, size * 0.75, size * 0.55, MOSS, 6) + "".join(heads) + pot(x, y, size)


def flower_pots(seed):
    tower = [pot(-26, -step * 11, 36) for step in range(4 + seed)]
    return standing([*tower, in_pot(16, 0, 32, seed), pot(46, 6, 20)], 96, 84, 20)


def potting_bench():
    model = Model()
    for x in -70, 70:
        post(model, x, 124, y=30), post(model, x, 48)
    model.solid(block((-80, 80), (0, 40), (48, 56), 2), WOOD).solid(block((-78, 78), (26, 40), (98, 103), 2), WOOD)
    model.add(*(in_pot(x, -120, 16, k) for k, x in enumerate(range(-56, 60, 28))), in_pot(-44, -64, 22, 4))
    model.add(shape("0,-62 22,-82 52,-62", UMBER[2], 8), pot(-30, 0, 26), pot(4, 0, 26), tank(44, 2, 15, 28, GUN))
    return stands(model, (156, 22), True)


def water_butt():
    can = (
        folded("44,2 46,-28 72,-28 74,2", GUN)
        + line("72,-8 96,-34", GUN[0], 5)
        + line("46,-26 34,-22 44,-6", GUN[1], 3)
    )
    return standing([tank(0, 4, 36, 70, WOOD, (14, 56), WATER[1]), can], 76, 84, 26)


def barrow():
    load = "".join(placed(leek(random.Random(k), 70), k * 12 - 26, -34, 30 + k * 9) for k in range(4))
    frame = line("-46,-16 40,-36 76,-46", WOOD[1], 5) + line("34,-34 38,0", WOOD[2], 5)
    return standing([load, frame, folded("-32,-24 -48,-58 44,-58 30,-28", TEAL), wheel(-46, -17, 17)], 110, 70, 20)


def leek(rng, high):
    blades = (
        stroke(
            f"M0 {-high * 0.3}Q{side * high * 0.1} {-high * up} {side * high * far} {-high * up * 0.9}", tone, high / 15
        )
        for up, far, tone in ((0.75, 0.36, LEEK[2]), (0.95, 0.24, LEEK[1]), (1.1, 0.07, LEEK[0]))
        for side in (-rng.uniform(0.8, 1.1), rng.uniform(0.8, 1.1))
    )
    stem = limb([(0, 1), (0, -high * 0.1), (0, -high * 0.42)], (high / 7, high / 8, high / 10), (BONE[0], *BONE[:2]))
    return "".join(blades) + stem


def leeks(seed):
    rng = random.Random(seed)
    return Thing(
        "".join(placed(leek(rng, rng.uniform(32, 42)), x) for x in (-33, 0, 33)), wide=1.1, high=0.45, small=True
    )


def dahlias(seed):
    rng, bloom = random.Random(seed), BLOOMS[seed % 3]
    head = lambda x, y, k: shape(lobes(rng, x, y, 8, 7, 7, 0.3), bloom[0], 0) + disc(x, y, 3, bloom[1])
    return sprouts(spears(rng, 5, 44, 50, MOSS, 1.8, 0.3, head) + spears(rng, 7, 44, 20, YEW, 5, 0.8), 56, 44)


def cloches():
    bell = lambda x: disc(x, -8, 9, MOSS[0], 7) + shape(
        f"{x - 17},2,0 {x - 14},-32,14 {x + 14},-32,14 {x + 17},2,0", GLASS[0], opacity=0.55
    )
    return sprouts("".join(bell(x) + disc(x, -34, 3.4, BONE[0]) for x in (-40, 0, 40)), 110, 36, small=False)


def clipped_yew(seed, tiers):
    rng, model, y = random.Random(seed), Model().add(limb([(0, 2), (0, -60)], (16, 12))), -16
    for a in tiers:
        model.add(crown(rng, 0, y - a * 0.7, a, a * 0.8, YEW, 14))
        y -= a * 1.3
    return tree(ball(model, 0, -y * 0.4, tiers[0], 24), -y + 20)


def opinionated_hedge():
    """It was a good hedge."""
    rng = random.Random(2)
    masses = [
        crown(rng, x, -44 - x % 17, 56, 48, dim(YEW, PLUM[2], 0.12 + x % 3 / 9), 10) for x in range(-150, 151, 60)
    ]
    eyes = [
        shape(f"{x},{y} {x + side * 13},{y - 6} {x + side * 11},{y + 3}", LIME[1], 0)
        for middle, y in ((-120, -52), (-6, -64), (116, -48))
        for side in (-1, 1)
        for x in [middle + side * 4]
    ]
    placard = lambda words, x, phase: swings(
        limb([(x, -70), (x + 3, -124)], (9, 6), YEW) + lettered(words, x, -120, 16), (x, -70), 5, phase=phase
    )
    hedge = standing(masses + eyes, 380, 150, 36)
    return moving(
        hedge, 3, placard(["NO"], -124, 0), placard(["NO MORE", "SHEARS"], 0, 0.3), placard(["SHAME"], 122, 0.6)
    )


def only_a_tomato():
    model = Model().solid(block((-26, 26), (10, 46), (0, 52), 5), BONE).word("TOMATO", 0, 26, 7, PINE[2], 10)
    model.add(line("0,-80 2,-124", MOSS[1], 3), crown(random.Random(1), 0, -116, 14, 9, MOSS, 6), pot(0, -64, 16))
    model.add(disc(8, -100, 9, RUST[1]), disc(11, -103, 3, RUST[0]))
    model.add(shape("-25,-62,0 -22,-142,22 22,-142,22 25,-62,0", GLASS[0], opacity=0.35), disc(0, -145, 5, BONE[0]))
    for x in -64, 64:
        model.add(rect(x - 2, -44, 4, 46, AMBER[0]), disc(x, -46, 5, LAMP[1]))
    return stands(model.add(slack((-64, -42), (64, -42), 18, PLUM[1], 4)), (130, 24), brings=(("glow_small", 0, 0),))


def shard(rng):
    size = rng.uniform(5, 12)
    return shape(f"{-size},0 {rng.uniform(-6, 6):.0f},{-size} {size},3", rng.choice(GLASS[:2]), 0)


def seed_trays(opened):
    trays = [folded(box(-32 + k % 2 * 5, -14 * k - 13, 30 + k % 2 * 5, -14 * k), TEAL) for k in range(3)]
    return trays + [placed(spears(random.Random(1), 9, 52, 20, MOSS), 0, -41)] * (not opened)


def pane_crate(opened):
    panes = [
        shape(f"{x},-20 {x + 6},-62 {x + 34},-58 {x + 30},-20", GLASS[k % 2], 0) for k, x in enumerate((-28, -16, -6))
    ]
    return panes * (not opened) + [folded(box(-32, -34, 32, 2), TEAL), stencil("GLASS", 3, -10, 9, BONE[0], "middle")]


def potted_palm(seed, high):
    trunk = limb([(0, -40), (seed * 5, -high * 0.6), (seed * 12, -high)], (15, 12, 10), WOOD)
    return standing([trunk, palm_head(seed * 12, -high, 74), pot(0, 2, 48)], 56, high + 30, 22)


THINGS = {
    "palm_house": palm_house(),
    **several("span_house", [span_house(1, MOSS), span_house(2, dim(PLUM, MOSS[1], 0.4)), span_house(3, AMBER)]),
    "boiler_stack": boiler_stack(),
    "cold_frame": cold_frame(),
    **several("flower_pots", [flower_pots(seed) for seed in range(3)]),
    "potting_bench": potting_bench(),
    "water_butt": water_butt(),
    "leek_barrow": barrow(),
    **several("leeks", [leeks(1), leeks(2)]),
    "tall_leek": standing([leek(random.Random(3), 190)], 34, 180, 16),
    **several("dahlias", [dahlias(seed) for seed in range(3)]),
    **several("yew_mass", [bush(1, 58, YEW), bush(2, 50, dim(YEW, MOSS[0], 0.15))]),
    "cloches": cloches(),
    **several(
        "clipped_yew", [clipped_yew(1, (52, 40, 26)), clipped_yew(2, (46, 32)), clipped_yew(3, (44, 38, 30, 20))]
    ),
    "opinionated_hedge": opinionated_hedge(),
    "only_a_tomato": only_a_tomato(),
    **several("potted_palm", [potted_palm(1, 150), potted_palm(-1, 120)]),
    "broken_panes": lies(
        halftone(110, 50, NIGHT, 0.4, opacity=0.3) + scatter(2, 44, 80, shard), 190, hazard=Hazard(160, 64, slow=0.35)
    ),
    "sign_stones": notice("NO STONES", "THANK YOU"),
    "sign_leeks": notice("LEEKS", "PROBABLY", high=26, size=12),
    "seed_trays": searched(seed_trays),
    "pane_crate": searched(pane_crate),
}
