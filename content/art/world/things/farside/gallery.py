"""The gallery of the sunk chapel, which is now its ground floor."""
from kit.palette import INK, mix, ramps
from kit.shapes import box, disc, group, rect, shape
from kit.stencil import stencil
from world.fittings import rope
from world.joinery import folded, line, ring, standing
from world.parts import scatter
from world.thing import DAYLIGHT, FLOOR, LIGHT, hangs, lies, several, sprouts
from world.things.farside.bell_marsh import BRONZE, MERE, PEW, RIPPLE, STAINS, bell, lancet
from world.things.farside.common import IRON

BONE, PLUM, LAMP = ramps("bone plum lamp")


def lancet_light():
    panes = (rect(u * 28 - 42, v * 34 - 68, 25, 31, STAINS[(u * 2 + v * 3) % 5]) for u in range(3) for v in range(4))
    return lies(group(panes, transform="skewX(-28)", opacity=0.26), 160, LIGHT, points=dict(Pane=(42, -68)))


def bell_well(a=170, b=80):
    """The nave is full to the brim, and the bell lies in it."""
    water = rect(-a, -b, 2 * a, 2 * b, MERE[2]) + rect(-a, -b, 2 * a, 22, INK, opacity=0.4)
    drowned = group(bell(0, -56, 5.2), opacity=0.45) + "".join(ring(0, -40, r, RIPPLE, 1.2, r * 0.3) for r in (30, 64))
    posts = "".join(folded(box(x - 4, b - 44, x + 4, b + 2), PEW) for x in range(-a, a + 1, 34))
    rails = "".join(rect(x - 5, -b - 40, 10, 2 * b, PEW[0]) for x in (-a, a)) + folded(
        box(-a - 6, b - 50, a + 6, b - 40), PEW
    )
    thing = lies(
        water + drowned + rope("M0 -52V-150", 4) + folded(box(-a, -b - 40, a, -b - 30), PEW) + posts + rails,
        2 * a,
        FLOOR,
    )
    thing.foot = [(-a / 90, -b / 90, a / 90, b / 90)]
    return thing


def harmonium():
    pipes = [
        folded(box(x - 6, -118 - 40 + abs(x) * 0.7, x + 6, -70), BRONZE, light=0, shade=0.4) for x in range(-45, 46, 15)
    ]
    keys = rect(-50, -56, 100, 9, BONE[0]) + "".join(rect(x, -56, 3, 5, INK) for x in range(-46, 48, 8))
    return standing([*pipes, folded(box(-60, -76, 60, 0), PEW), keys, rect(-24, -16, 48, 12, PLUM[2])], 120, 150, 26)


def hymn_board():
    numbers = "".join(
        stencil(text, 0, -140 + k * 20, 12, BONE[0], "middle") for k, text in enumerate(("412", "31", "31"))
    )
    return hangs(folded("-26,-88 -26,-160 0,-178 26,-160 26,-88", PEW) + rect(-20, -156, 40, 62, INK) + numbers, 60)


def candles():
    lights = [
        rect(x - 2.4, y, 5, 16, BONE[0]) + disc(x, y - 5, 3, LAMP[1], 5) for x, y in ((-22, -96), (0, -108), (22, -96))
    ]
    stand = (
        line("-16,0 0,-14 16,0", IRON[1], 4)
        + line("0,-12 0,-92", IRON[1], 4)
        + line("-22,-82 -14,-68 14,-68 22,-82", IRON[1], 3, 8)
    )
    return standing([disc(0, -104, 38, LAMP[1], opacity=0.12), stand, *lights], 44, 110, brings=(("glow", 0, 0),))


def hassocks():
    def cushion(x, y, tone):
        return folded(box(x - 17, y - 13, x + 17, y), (mix(tone, BONE[0], 0.3), tone, mix(tone, INK, 0.4)), r=4)

    return sprouts(cushion(-16, 0, PLUM[1]) + cushion(19, 2, MERE[0]) + cushion(0, -12, BRONZE[1]), 70, 26, small=False)


THINGS = {
    **several(
        "stained_lancet",
        [hangs(lancet(0, -50, 54, 120, k), 70, (("lancet_light", -0.5, -1.2),), points=DAYLIGHT) for k in (1, 2)],
    ),
    "lancet_light": lancet_light(),
    "bell_well": bell_well(),
    "harmonium": harmonium(),
    "hymn_board": hymn_board(),
    "gallery_candles": candles(),
    "hassocks": hassocks(),
    "sooty_steps": lies(scatter(3, 12, 70, lambda rng: shape("-8,-3 8,-4 9,3 -8,3", INK, 3, opacity=0.6)), 140),
}
