"""Those who wait, and what keeps the places of those who have stepped out. All face left, towards the front."""
import random

from figures.people import folk
from kit.palette import INK, NIGHT, dim, ramps
from kit.shapes import box, disc, oval, shape
from world.fittings import faded
from world.joinery import folded, line, placed, standing
from world.materials import TEAL, WOOD
from world.parts import crown
from world.thing import lies, several
from world.things.stairfoot.building import plate

BONE, HIDE, UMBER, SAND, MOSS, HEATHER, SLATE, CLAY = ramps("bone hide umber sand moss heather slate clay")
SEATED = dict(hip=(0, -30), body=-6, foot_r=(-26, -7, 0), foot_l=(-20, -5, 0))
POSES = {}, dict(body=5, head=26), dict(body=-5, head=-22), SEATED, {}, SEATED | dict(head=-24)
LOOKS = (
    "man:fair:old long_beard:white bowler:ash coat:slate trousers:ash umbrella",
    "woman:dark:old bun:grey shirt:sand shawl:heather skirt:soil basket:salt",
    "man:tan:old balding:grey moustache:grey jacket:hide trousers:rock paper",
    "woman:fair:old kerchief:moss jacket:clay trousers:ash book:pine",
    "woman:tan plait:black coat:water trousers:slate case:hide",
    "man:dark:old beard:white flat_cap:rock coat:moss trousers:ash mug",
    "man:fair cropped:red top_hat:ash coat:rock trousers:ash case:umber",
    "woman:fair:old bun:white spectacles:gun pillbox:clay coat:clay skirt:ash cane",
    "man:tan:old long_beard:grey turban:water coat:sand trousers:soil cane",
    "woman:dark curls:black:hat straw_hat:sand shirt:straw trousers:pine loaf",
    "man:dark cropped:black spectacles:lamp shirt:salt waistcoat:slate trousers:slate book:clay",
    "woman:tan:old bob:white fur_hat:hide coat:heather trousers:ash kettle",
)


def case(x, wide, high, ramp):
    return folded(box(x - wide / 2, -high, x + wide / 2, 0), ramp, r=3) + plate(x - 3, x + 3, 0, high, ramp[2])


def waiter(k):
    """The dust on them tells them from anybody who can be talked to or shot at."""
    pose = POSES[k % len(POSES)]
    seat = case(6, 44, 25, (HIDE, TEAL)[k % 4 // 2]) if "hip" in pose else ""
    return standing([faded(seat + folk.dressed(LOOKS[k]).svg(pose), SAND[0], 0.16)], 30, 100, 14, False)


def hat_stand():
    coat = folded("-12,-88 10,-88 17,-34 -18,-34", dim(HEATHER, SAND[1], 0.3), r=4)
    legs = line("-16,0 0,-16 16,0", WOOD[2], 4) + plate(-2, 2, 10, 104, WOOD[1])
    return standing(
        [legs, coat, disc(0, -102, 17, UMBER[2], 4), folded(oval(0, -108, 10, 9), UMBER)], 30, 110, 14, False
    )


def kept_chair():
    frame = line("-16,0 12,-30 18,-66", WOOD[1], 4) + line("16,0 -16,-30", WOOD[2], 4)
    hat = disc(-2, -35, 15, SLATE[1], 4) + folded(oval(-2, -41, 9, 7), SLATE)
    return standing([frame, plate(-20, 16, 27, 33, TEAL[1]), line("14,-42 18,-66", TEAL[1], 8), hat], 36, 64, 16, False)


def pot_plant():
    """It was put down for a moment, and has taken root."""
    pot = folded("-16,-26 16,-26 11,0 -11,0", CLAY) + line("2,-26 -3,-12 4,0", INK, 2)
    roots = line("-20,2 -8,-3 0,-10 9,-2 22,1", UMBER[1], 4) + line("0,-24 -3,-60 2,-90", UMBER[1], 7)
    return standing([pot, roots, crown(random.Random(3), 0, -104, 38, 28, dim(MOSS, SAND[1], 0.2))], 44, 128, 16, False)


def shoes(seed):
    rng = random.Random(seed)
    shoe = lambda ramp: shape("-13,0 -12,-5 -2,-8 1,-12 8,-12 8,0", ramp[1], 2) + plate(-13, 8, -2, 0, NIGHT)
    pairs = ((x, rng.choice((HIDE, UMBER, SLATE, CLAY, BONE))) for x in range(-60, 61, 40))
    return lies("".join(placed(shoe(ramp), x + k * 0.6, k) for x, ramp in pairs for k in (-5, 4)), 150)


THINGS = {
    **several("waiter", [waiter(k) for k in range(len(LOOKS))]),
    **several("place_keeper", [hat_stand(), kept_chair(), pot_plant()]),
    **several("kept_shoes", [shoes(1), shoes(2)]),
}
