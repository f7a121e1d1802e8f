"""What the Patience has scattered over the country."""
import random

from kit.palette import INK, RIM, dim, ramps
from kit.shapes import disc, group, join, layer, rect, shape, stroke
from kit.solid import Model, block
from world.thing import DECK, found, lies, sprouts, stands
from world.things.mail import parcels
from world.things.ship import hull_sheet
from world.things.trees import snag

BONE, SLATE, CYAN, HIDE, RUST, GUN = ramps("bone slate cyan hide rust gun")


def seats():
    """Three seats of the cabin have come down upright. The tea has not spilt."""
    model = Model()
    for x in (-62, 54):
        model.solid(block((x, x + 8), (4, 30), (0, 18), 2), GUN)
    for k, x in enumerate((-75, -24, 27)):
        model.solid(block((x, x + 48), (30, 42), (22, 84), 5), SLATE).front(BONE[1], (x + 12, x + 36), (64, 84), 30)
        model.solid(block((x, x + 48), (0, 32), (16, 30), 5), dim(CYAN, SLATE[1], 0.6))
    model.solid(block((-26, 26), (-14, 10), (40, 44), 2), BONE)
    model.add(
        disc(0, -44, 11, BONE[2], 3.4),
        shape("-7,-56 7,-56 5,-45 -5,-45", BONE[0], 1),
        disc(0, -56, 7, HIDE[1], 2),
        shape("7,-54 12,-54 11,-48 6,-47", BONE[1], 2),
        shape("-1,-60 -4,-68 1,-75 -1,-84 4,-75 0,-68", BONE[0], 2, opacity=0.6),
    )
    return stands(model, (150, 26), True)


def canopy(a=150):
    """A parachute that has sunk down in folds, with its lines running to the right."""
    rng, gores = random.Random(4), 7
    folds = (
        (-1, 0.1, 0),
        (-0.8, 0.62, -14),
        (-0.5, 0.92, 6),
        (-0.2, 1, -16),
        (0.1, 0.86, 8),
        (0.34, 0.74, -4),
    )  # place along it, width, lift
    seams = [
        [
            (
                a * x * (1 - 0.3 * t * t) + rng.uniform(-9, 9) * wide,
                a * 0.5 * t * wide + lift * (1.2 + t) + rng.uniform(-5, 5) * wide,
            )
            for x, wide, lift in folds
        ]
        for t in (2 * k / gores - 1 for k in range(gores + 1))
    ]
    parts = [shape(join([(x - 8, y + 9) for x, y in seams[0] + seams[-1][::-1]]), INK, 14, opacity=0.32)]
    parts += [
        stroke(
            f"M{seam[-1][0]:.0f} {seam[-1][1]:.0f}Q{a * .9} {seam[-1][1] * .4 + rng.uniform(0, 34):.0f} {a * 1.46} 20",
            BONE[1],
            1.3,
        )
        for seam in seams
    ]
    for k, (upper, lower) in enumerate(zip(seams, seams[1:])):
        ramp, scallop = (BONE, dim(CYAN, SLATE[1], 0.45))[k % 2], (
            (upper[-1][0] + lower[-1][0]) / 2 - 20,
            (upper[-1][1] + lower[-1][1]) / 2,
        )
        tones = [
            (join([upper[q], upper[q + 1], lower[q + 1], lower[q]]), ramp[tone], 0)
            for q, tone in ((0, 2), (2, 0), (3, 2 * (k > 2) or 1))
        ]
        parts.append(
            layer(join([*upper[:-1], (*upper[-1], 0), scallop, (*lower[-1], 0), *lower[-2::-1]]), ramp[1], tones, r=12)
        )
    harness = (
        shape(f"{a*1.42},8 {a*1.64},6 {a*1.68},30 {a*1.44},32", SLATE[1], 5)
        + rect(a * 1.48, 7, 5, 24, HIDE[0])
        + rect(a * 1.58, 6, 5, 24, HIDE[0])
    )
    return lies("".join(parts) + harness, a * 2.6, DECK, keeps=[(-a * 1.1, -a * 0.6, a * 1.7, a * 0.5)])


def caught():
    """A parachute in a dead tree. The harness is empty and has been buckled again."""
    thing = snag(5, 250, ember=None)
    folds = [(f"{x},-260 {x+22},-260 {x*1.7+34},-90 {x*1.7},-90", CYAN[2], 0) for x in (-62, -18, 26)] + [
        ("-120,-260 -40,-260 -70,-90 -120,-90", INK + "40", 0)
    ]
    thing.svg += (
        "".join(shape(f"{x},-150 {x+1.6},-150 50,-58 48.6,-58", BONE[1], 0) for x in (-20, 30, 80))
        + shape("38,-60 62,-60 64,-30 36,-30", SLATE[1], 4)
        + rect(38, -48, 25, 4, HIDE[0])
    )
    thing.svg += hull_sheet(
        "-86,-168 -66,-216 -20,-246 20,-232 66,-210 92,-150 72,-160 56,-132 30,-158 4,-142 -22,-166 -52,-118 -64,-160",
        BONE[1],
        folds,
        r=3,
    )
    return thing


def flare():
    return sprouts(
        shape("-2,0 2,0 6,-34 2,-34", GUN[0], 0)
        + disc(4, -38, 12, CYAN[0], opacity=0.2)
        + shape("0,-33 8,-32 9,-43 2,-44", CYAN[0], 2),
        20,
        44,
        small=False,
        brings=(("glow_cold", 0, 0),),
    )


def small_parachute():
    """A parcel that has delivered itself."""
    model = parcels((0, 0, 30, 22, HIDE))
    return sprouts(
        group(canopy().svg, transform="translate(-68 -12) scale(.27)") + "".join(model.out), 36, 34, small=False
    )


def locker(open_=False, ramp=SLATE, wide=46, deep=34, high=128):
    """One locker; the leaf of an open one stands towards the viewer."""
    model, a = Model(), wide / 2
    model.solid(block((-a, a), (0, deep), (0, high), 2), ramp)
    if open_:
        model.front(INK, (-a + 4, a - 4), (6, high - 5)).front(HIDE[2], (-a + 4, a - 4), (72, 75))
        model.front(RUST[1], (-a + 8, -a + 17), (46, 70))
        model.front(RUST[2], (-a + 8, -a + 12), (46, 70))
        model.front(BONE[2], (2, 13), (75, 92)).front(BONE[1], (4, 15), (6, 26))
        model.flat(ramp[2], (a - 2, 0, 4), (a - 2, 0, high - 4), (a + 13, -34, high - 4), (a + 13, -34, 4))
        model.flat(
            RIM["prop"],
            (a - 2, 0, high - 4),
            (a + 13, -34, high - 4),
            (a + 13, -34, high - 5.6),
            (a - 2, 0, high - 5.6),
        )
        return model
    model.front(ramp[2], (-a + 4, -a + 5.4), (5, high - 5)).front(ramp[2], (a - 5.4, a - 4), (5, high - 5))
    for z in (high - 26, high - 19, high - 12):
        model.front(INK, (-11, 11), (z, z + 3), opacity=0.7)
    return model.front(BONE[1], (a - 12, a - 8.6), (56, 70)).front(BONE[2], (-9, 5), (78, 86))


THINGS = {
    "seats": seats(),
    "canopy": canopy(),
    "caught": caught(),
    "flare": flare(),
    "delivered": small_parachute(),
    "sick_bay": found(
        locker(False, BONE, high=90).front(CYAN[1], (-9, 9), (40, 46)).front(CYAN[1], (-3, 3), (34, 52)),
        locker(True, BONE, high=96),
        46,
    ),
}
