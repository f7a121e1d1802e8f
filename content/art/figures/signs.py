"""What clips show on a figure for a moment. Each sign has a slot of its own, in front of all others and empty at rest.
"""
from effects.paper import puff, splinter, star
from kit.palette import RAMPS, RIM, UI
from kit.shapes import group, shape
from kit.sprite import Sprite

BONES = {"Knock": "head", "Clang": "shield", "Shards": "aim", "Thrown": "hand_l"}
FLASH = 0, 0.07, 0.14, 0.22  # when each picture of a flash appears, and when the last one goes
DUST = (0.45, 0), (0.75, 0), (1, 0), (1.08, 0.2), (1.15, 0.4), (1.2, 0.58), (1.24, 0.75), (1.27, 0.9)  # size and age
DUST_STEP = 0.06
CRUMBLING = len(DUST) * DUST_STEP


def flashing(slot):
    """For the `show` of a clip."""
    return {slot: list(zip(FLASH, ("1", "2", "3", "")))}


def crumbling(slots, start):
    """For the `show` of a death: dust rises from `start` on, and under it these slots are emptied.

    The game takes a dead foe away when his clip ends, wherever the last hit has thrown him.
    """
    dust = [(start + k * DUST_STEP, str(k + 1)) for k in range(len(DUST))]
    return {slot: [(dust[2][0], "")] for slot in slots} | {"Dust": dust}


def rays(angles, far, long, wide, colour):
    return "".join(
        group(splinter(long, wide, colour), transform=f"rotate({angle}) translate({far} 0)") for angle in angles
    )


def knock():
    """A hit in the head: a star as large as the head, which bursts into a crown."""
    crown = range(-200, 21, 44)
    pictures = (
        shape(star(5, 8, 25, 0.45, 0.2), UI["signal"], 0) + shape(star(5, 8, 16, 0.45, 0.2), "#FFF", 0),
        rays(crown, 25, 11, 3.6, UI["signal"]) + rays(crown, 24, 6, 1.8, "#FFF"),
        rays(crown, 36, 6, 2.2, UI["signal"]),
    )
    return [group(picture, transform="translate(-3 -10)") for picture in pictures]


def clang():
    """A blow on the shield: its face lights up, and two bows of light spring off it."""
    bow = lambda x, high, wide, colour: shape(
        f"{x + 12},{-high} {x - wide},{-high * .4},14 {x - wide},{high * .4},14 "
        f"{x + 12},{high} {x},{high * .4},12 {x},{-high * .4},12",
        colour,
        0,
    )
    return (
        shape("-9,-34 5,-38 10,-33 10,33 4,39 -9,36 -12,31 -12,-30", RIM["apex"], 1.2) + bow(-16, 44, 7, UI["shield"]),
        bow(-17, 42, 5, RIM["apex"]) + bow(-27, 50, 5, UI["shield"]),
        bow(-36, 52, 2.5, UI["shield"]),
    )


def shards():
    """A shield flies apart in front of the chest."""

    def pieces(far, size):
        drawn = []
        for k, angle in enumerate(range(-270, -60, 27)):
            piece = shape("-9,-5 1,-10 9,-3 4,9 -6,7", (RAMPS["bone"][0], UI["shield"], RAMPS["bone"][1])[k % 3], 0)
            drawn.append(
                group(piece, transform=f"rotate({angle}) translate({far * (1 + k % 3 * 0.22):.1f} 0) scale({size})")
            )
        return "".join(drawn)

    pictures = shape(star(2, 9, 40), RIM["apex"], 0) + pieces(22, 1.1), pieces(40, 1), pieces(56, 0.65)
    return [group(picture, transform="translate(-24 18)") for picture in pictures]


def grenade():
    return shape("-4,3 -2,1 2,1 4,3 4,9 2,11 -2,11 -4,9", RAMPS["slate"][0]) + shape(
        "-4,5 4,5 4,7.6 -4,7.6", UI["signal"], 0
    )


def dust(wide, ramp):
    """A bank of dust over a body that lies `wide` points long, and scraps that rise from it."""
    light, base, shade = ramp
    pictures = []
    for k, (size, age) in enumerate(DUST):
        parts = []
        for n, (x, y) in enumerate(((-40, -12), (38, -13), (-14, -24), (18, -26), (0, -8), (-26, -6), (24, -5))):
            billow = puff(age, 34 * size, light, base)
            parts.append(group(billow, transform=f"translate({x} {y - 9 * age:.1f}) rotate({n * 75})"))
            scrap = splinter(7 * (1 - age), 3.4 * (1 - age), shade)
            parts.append(
                group(scrap, transform=f"translate({x * size:.1f} {y - 15 * k + k * k}) rotate({n * 50 + k * 35})")
            )
        pictures.append(group(parts, transform=f"scale({wide / 110:.2f})"))
    return {str(k + 1): picture for k, picture in enumerate(pictures)}


def bloom(x, y, wide, high):
    """What opens on the head of a Briar at night: a flower that glows."""
    light, base, _ = RAMPS["lime"]
    petals = rays(range(-170, 1, 34), 13, 12, 4.6, base) + rays(range(-153, -10, 34), 9, 9, 3.4, light)
    flower = petals + shape(star(1, 6, 6, 0.7, 0), RIM["wilder"], 1)
    return group(flower, transform=f"translate({x + wide * 0.6:.1f} {y + high * 0.22:.1f}) rotate(14)")


def shown_by(clips, boxes, briar=False, ground="root"):
    """Slots, their part of the default skin, and sprites, for the signs that the clips of a skeleton show.

    boxes are those that it can be hit in. A Briar also gets the slot that the game switches on at night. `ground` is
    the bone where somebody comes to lie, and from which dust rises.
    """
    flash = lambda pictures: dict(zip("123", pictures))
    long = 1.8 if "head" in boxes else 1  # With a head and legs, somebody lies longer than his trunk.
    draw = {
        "Knock": lambda: flash(knock()),
        "Clang": lambda: flash(clang()),
        "Shards": lambda: flash(shards()),
        "Thrown": lambda: {"grenade": grenade()},
        "Dust": lambda: dust(max(110, long * max(boxes["upper"][3:])), RAMPS["crust" if briar else "soil"]),
        "Head_Night": lambda: {"bloom": bloom(*boxes["head"][1:])},
    }
    used = {"Head_Night": boxes["head"][0]} if briar and "head" in boxes else {}
    bones = BONES | {"Dust": ground}
    used |= {slot: bone for slot, bone in bones.items() if any(slot in clip.get("show", ()) for clip in clips.values())}
    pictures = {slot: draw[slot]() for slot in used}
    skin = {slot: {name: f"{slot}_{name}" for name in pictures[slot]} for slot in used}
    sprites = {f"{slot}_{name}": Sprite(svg) for slot in used for name, svg in pictures[slot].items()}
    return [[slot, bone, ""] for slot, bone in used.items()], skin, sprites
