"""The people of the game, posed for pictures. They face left, and a pose is read as `figures/rig.py` says."""
from figures.people import folk
from figures.people.human import GUN_PARTS, STAND
from story.stage import put, shadow
from world.things import mail

AT_EASE = dict(STAND, hand_r=(-12, -52), hand_l=(8, -51))
SEATED = dict(hip=(0, -30), body=-6, foot_r=(-26, -7, 0), foot_l=(-20, -5, 0))
UP = dict(body=5, head=30)


def armed(draw, **pose):
    return draw().svg(pose)


def unarmed(draw, holding="", without="", **pose):
    """What he is `holding` is drawn between his body and his near arm."""
    figure, left_out = draw(), f"{GUN_PARTS} gun2 shield {without}".split()
    slots = [slot for slot in figure.order.split() if slot not in left_out]
    near = slots.index("upper_arm_l")
    return holding.join(figure.svg(AT_EASE | pose, " ".join(part)) for part in (slots[:near], slots[near:]))


def local(name, carrying="", **pose):
    """One of the people of Farfall, with his own thing in his hand or with another."""
    words = folk.LOOKS[name].split()
    return folk.dressed(" ".join([*words[:-1], carrying or words[-1]])).svg(pose)


def stand(svg, x, y, size=1.0, right=False):
    """A figure on the ground, with its shadow. It looks to the left unless told otherwise."""
    return shadow(x, y, 24 * size) + put(svg, x, y, size, mirror=right)


def sacks(*places):
    """Mail sacks at (x, y, size)."""
    return "".join(put(mail.sacks([(0, 0, 1)]).svg(), x, y, size, x % 13 - 6) for x, y, size in places)
