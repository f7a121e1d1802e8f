"""What flies, and what it leaves behind. Unlike effects, projectiles point to the right, with their tip near 0,0.

The squad's rounds are bright slivers, each class with an outline of its own. What comes at the squad is larger, in
its faction's colour and on a dark sheet, so that it stands out from any ground and can be dodged.
"""
from interface.glyphs import arc
from kit.palette import INK, RAMPS, UI
from kit.shapes import disc, rect, shape
from kit.sprite import Sprite

BONE, LIME, RUST, SLATE = (RAMPS[name] for name in ("bone", "lime", "rust", "slate"))
WHITE = "#FFF"


def sliver(long, wide, fill, tip=4):
    """A sheet that is widest just behind its tip."""
    return shape(f"{tip},0 {-long * .18},{-wide / 2} {-long},0 {-long * .18},{wide / 2}", fill, 0)


def rifle_round():
    return sliver(44, 7, UI["signal"]) + sliver(24, 3.6, BONE[0], 3)


def light_round():
    """A short dash with a crumb behind it: a stream of them reads as a dotted line."""
    return sliver(17, 5, BONE[0], 3) + shape("-21,0 -24,-1.7 -31,0 -24,1.7", UI["signal"], 0)


def blunt_round():
    wake = shape("-6,-4.5 -27,-5.5 -16,-1.6 -32,0 -16,1.6 -27,5.5 -6,4.5", UI["signal"], 0)
    return wake + shape("5,0,3 1,-4.6,3 -10,-4.6 -10,4.6 1,4.6,3", BONE[0], 1)


def long_round():
    return sliver(96, 8, RAMPS["cyan"][0], 6) + sliver(70, 4.4, WHITE, 5)


def belt_round():
    """An arrowhead with two more in its wake, like links of the belt that it came from."""

    def head(x, size, fill):
        return shape(f"{x + size},0 {x - size},{-size * .8} {x - size * .4},0 {x - size},{size * .8}", fill, 0)

    return head(-25, 4.5, UI["signal"]) + head(-14, 6, UI["signal"]) + head(-2, 8, BONE[0])


def scrap_round():
    """A bent nail, still hot."""
    return (
        shape("10,0 0,-7.5 -19,-4 -14,0 -19,4 0,7.5", INK, 1)
        + shape("7,0 -.5,-5.2 -15,-2.8 -10,0 -15,2.8 -.5,5.2", RUST[1], 0)
        + shape("7,0 -.5,-5.2 -15,-2.8 -10,0", RUST[0], 0)
        + shape("5,0 0,-2.2 -5,0 0,2.2", BONE[0], 0)
    )


def thorn():
    return (
        shape("13,0 -10,-6 -23,-9.5 -17,0 -23,9.5 -10,6", INK, 1)
        + shape("8,0 -10,-4 -19,-6.4 -14,0 -19,6.4 -10,4", LIME[1], 0)
        + shape("8,0 -10,-4 -19,-6.4 -14,0", LIME[0], 0)
    )


def grenade():
    return (
        shape("-8.5,-7 8.5,-7 8.5,11 -8.5,11", INK, 5)
        + shape("-7,-5.5 7,-5.5 7,9.5 -7,9.5", SLATE[0], 4)
        + shape("1.5,-5.5,0 7,-5.5 7,9.5 1.5,9.5,0", SLATE[1], 4)
        + rect(-7, 0, 14, 3.4, UI["signal"])
        + shape("-3,-11 3,-11 3,-5 -3,-5", BONE[0], 0.6)
        + shape("2,-11 8,-8 10,1 8,1 6,-6.6 2,-8.6", BONE[1], 0.4)
    )


def rocket():
    return (
        shape("-26,-5 -46,0 -26,5", UI["signal"], 0)
        + shape("12,0 0,-8 -12,-6 -20,-6 -28,-11 -28,11 -20,6 -12,6 0,8", INK, 1)
        + shape("-10,-3.6 -21,-3.6 -26,-7.6 -26,7.6 -21,3.6 -10,3.6", SLATE[0], 0)
        + shape("8.6,0 -.4,-6 -11,-4.2 -11,4.2 -.4,6", RAMPS["apex"][1], 0)
        + shape("8.6,0 -.4,-6 -11,-4.2 -11,0", RAMPS["apex"][0], 0)
    )


def capsule():
    """What the squad's machines fire was made for carrying letters through tubes."""
    brass, cyan = RAMPS["lamp"], RAMPS["cyan"]
    return (
        shape("12,0 4,-8 -20,-8 -27,-11 -27,11 -20,8 4,8", INK, 2)
        + shape("9,0 3,-5.6 -20,-5.6 -25,-8 -25,8 -20,5.6 3,5.6", brass[1], 1)
        + shape("9,0 3,-5.6 -20,-5.6 -20,-1", brass[0], 1)
        + shape("-2,-5.6 -8,-5.6 -8,5.6 -2,5.6", cyan[1], 0)
    )


def streak(body):
    """The game stretches it along a trail, its left end at the projectile, and colours it."""
    return Sprite(body, box=(0, -4, 120, 8), clip=True)


def tracer(reach):
    return streak(shape(f"0,-3 {reach},0 0,3", WHITE, 0, opacity=0.8))


def smoke_trail():
    return streak("".join(disc(8 + 15 * k, 0, 4 - 0.3 * k, WHITE, 4, opacity=0.7) for k in range(8)))


def casing():
    return rect(-3.4, -1.4, 6.8, 2.8, UI["signal"]) + rect(-3.4, 0.2, 6.8, 1.2, UI["signal_dk"])


def lock_on():
    """Four arcs with a tooth each that points at the middle."""
    corner = shape(arc(40, 45, -32, 32), WHITE, 0) + shape("42,-6 27,0 42,6", WHITE, 0)
    return "".join(f'<g transform="rotate({45 + 90 * k})">{corner}</g>' for k in range(4))


def sprites():
    drawings = (
        rifle_round,
        light_round,
        blunt_round,
        long_round,
        belt_round,
        scrap_round,
        thorn,
        grenade,
        rocket,
        capsule,
        casing,
        lock_on,
    )
    return {draw.__name__: Sprite(draw()) for draw in drawings} | {
        "tracer": tracer(54),
        "tracer_long": tracer(120),
        "tracer_smoke": smoke_trail(),
    }
