"""Those who talk, from the chest up: a large head with a face for each mood, on the clothes that they wear in the field.

They face left. The chin is at 0,0 and the crown at y = -155.
"""
from figures.busts import features, heads
from figures.people.faces import HAIR, SKINS
from figures.people.human import GUN_PARTS, STAND
from figures.rig import Pen
from kit.palette import INK, RAMPS, mix
from kit.shapes import group, number

HEAD, BODY = 7.55, 6.5  # how much larger than in the field: a face is what a portrait is for
JOINT = 7.3, 12  # where the bone of the head is then
SHRUG = -16  # so much higher sit the shoulders, since a large head needs no long neck
MUFFLED = 4  # unless a collar would then hide the mouth
BELOW_MOUSTACHE = "translate(-10 4) scale(.66 .8)"  # a mouth, none of whose corners may stand out above it
THIN = 0.36  # of the rim that a figure has in the field
# from back to front, each with its bone
SLOTS = dict(back="chest", head="head", mouth="head", eyes="head", brows="head", hair="head", front="chest")
AT_EASE = dict(STAND, hand_r=(-12, -52), hand_l=(8, -51))
UNARMED = f"{GUN_PARTS} gun2 shield mast"
HIDDEN = "shin_r foot_r foot_l shin_l".split()  # below the edge of any picture


def still(shown, mood="Calm"):
    """A bust as one drawing."""
    pictures = (shown.get(slot, "") for slot in SLOTS)
    return "".join(picture[mood] if isinstance(picture, dict) else picture for picture in pictures)


def paper(rim=None):
    return Pen(rim, 2.6)


def enlarged(figure, slots, pose=None, size=HEAD, raised=0):
    """These slots of a figure from the field, at the size of a bust."""
    x, y, _ = figure.solve(pose)["head"]
    place = f"{number(JOINT[0] - size * x)} {number(JOINT[1] - size * y + raised)}"
    shown = " ".join(slot for slot in slots.split() if slot in figure.pens)
    return group(figure.svg(pose, shown), transform=f"translate({place}) scale({size})") if shown else ""


def faces(skin, brow, iris=RAMPS["hide"][2], lips=None, thick=6.6, open_=1.0, line=None):
    """What eyes, brows and mouth show in each mood, and while they blink and speak."""
    both = features.FAR_EYE, features.NEAR_EYE
    shown = {"eyes": {}, "brows": {}, "mouth": {}}
    for mood in features.MOODS:
        eyes, brows = paper(), paper()
        for place in both:
            features.eye(eyes, place, iris, mood, open_)
        features.brows(brows, brow, thick, mood)
        shown["eyes"][mood], shown["brows"][mood] = eyes.draw(), brows.draw()
    lids = paper()
    for place in both:
        features.shut(lids, place)
    shown["eyes"]["Shut"] = lids.draw()
    for shape in features.MOODS + features.SOUNDS:
        mouth = paper()
        features.mouth(mouth, skin, lips or skin[2], line or mix(skin[2], INK, 0.35), shape)
        shown["mouth"][shape] = mouth.draw()
    return shown


def around(figure, pose, without, size, raised):
    """What of a figure lies behind its head, and what before it."""
    order = [slot for slot in figure.order.split() if slot not in HIDDEN + without.split()]
    neck, on_head = order.index("head"), "head beard hair eyes headgear".split()
    return dict(
        back=enlarged(figure, " ".join(order[:neck]), pose, size, raised),
        front=enlarged(figure, " ".join(slot for slot in order[neck:] if slot not in on_head), pose, size, raised),
    )


def person(figure, sex, skin, old="", brow="black", pose=None, without="", under="", head=None, hair=None, **more):
    """Somebody from the field with a large face. The slots `under` lie below his mouth, like a beard. `head` draws more
    on his bare head, and `hair` all that grows or sits on it, in place of what he has in the field.
    """
    tones, woman = SKINS[skin], sex == "woman"
    for part in figure.pens.values():
        part.width *= THIN
    bare, above = paper(figure.rim), paper(figure.rim)
    heads.neck(bare, tones)
    getattr(heads, sex)(bare, tones, old)
    if head:
        head(bare)
    if hair:
        hair(above)
    else:
        grown = [slot for slot in ("beard", "hair") if slot not in under.split()]
        above.add(enlarged(figure, " ".join(grown), pose))
        heads.ear(above, tones)
        above.add(enlarged(figure, "eyes headgear", pose))
    shrug = MUFFLED if "collar" in figure.pens and "collar" not in without else SHRUG
    own = dict(lips=mix(RAMPS["plum"][1], tones[2]), thick=5.4) if woman else dict(line=INK) if under else {}
    shown = faces(tones, HAIR[brow][2], **own | more)
    if not hair and "beard" in figure.pens and "beard" not in under:
        shown["mouth"] = {look: group(svg, transform=BELOW_MOUSTACHE) for look, svg in shown["mouth"].items()}
    return (
        shown
        | around(figure, pose, without, BODY, shrug)
        | dict(head=bare.draw() + enlarged(figure, under, pose), hair=above.draw())
    )


def masked(figure, size, raised=0, pose=None, without=""):
    """Somebody whose face nobody has seen."""
    for part in figure.pens.values():
        part.width *= THIN * HEAD / size
    return around(figure, pose, without, size, raised) | dict(
        head=enlarged(figure, "head headgear", pose, size, raised)
    )
