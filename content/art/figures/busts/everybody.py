"""All who talk, as one figure: a skin for each of them, and for each mood a clip in silence and one in speech."""
import re

from figures.busts import crew, features
from figures.busts.bust import AT_EASE, JOINT, SLOTS, UNARMED, masked, person
from figures.machines.announcer import announcer
from figures.motion import Clip
from figures.people import crew as camp
from figures.people import faces, folk, tally, watch
from figures.rig import Figure
from figures.sable import pell
from figures.skeleton import bones, clip, written
from figures.trust import gant, rook
from kit.shapes import group
from kit.sprite import Sprite


def local(name):
    """One of the people of Farfall; his look says all about him."""
    words = {word: ramps for word, *ramps in (word.split(":") for word in folk.LOOKS[name].split())}
    sex = "woman" if "woman" in words else "man"
    grown = [word for word in "balding cropped bob wild curls plait bun beard long_beard".split() if word in words]
    beard = next((word for word in ("beard", "long_beard") if word in words), "")
    figure = folk.dressed(folk.LOOKS[name])
    if beard:
        del figure.pens["beard"].strokes[1:]  # its small mouth
    brow = words[grown[0]][0] if grown else "black"
    return person(figure, sex, *words[sex], brow=brow, under="beard" if beard else "")


def brand():
    figure = camp.brand()
    del figure.pens["hair"].strokes[1:]
    return person(figure, "man", "fair", brow="brown", pose=AT_EASE, without=UNARMED, under="hair")


def dunning():
    figure = tally.dunning()
    faces.moustache(figure, "white")
    faces.spectacles(figure, "gun")
    return person(figure, "man", "fair", "old", brow="white", pose=AT_EASE, without=f"{UNARMED} collar")


def watchman():
    figure = watch.watchman()
    faces.moustache(figure, "grey")
    return person(figure, "man", "fair", brow="grey", pose=AT_EASE, without=UNARMED)


def keeper():
    """Out of his chair, he is an old man in a dressing gown."""
    figure = folk.dressed("man:fair:old long_beard:white peaked_cap:gun coat:water mug")
    del figure.pens["beard"].strokes[1:]
    return person(figure, "man", "fair", "old", brow="white", under="beard")


def post():
    """The Lantern speaks through a horn on a post, which is as high as the picture."""
    figure = announcer()
    parts = {slot: figure.svg(None, names) for slot, names in (("back", "post lamp"), ("head", "horn"))}
    return {slot: group(svg, transform="translate(28 338) scale(4.7)") for slot, svg in parts.items()}


def everybody():
    """By the name of the skin that they wear in the field; the crew by that of their icon."""
    yield from ((draw.__name__, draw()) for draw in crew.SEVEN)
    yield "FullBrand", brand()
    yield "FullPim", person(camp.pim(), "man", "fair", brow="red", pose=AT_EASE, without=UNARMED)
    yield "FullMarl", person(camp.marl(), "woman", "fair", "old", brow="white")
    yield "FullHask", person(camp.hask(), "man", "tan", "old", brow="grey", pose=AT_EASE, without=UNARMED)
    yield "FullWatchman", watchman()
    yield "Dunning", dunning()
    director = dict(pose=dict(hand_r=(-34, -66), hand_l=(30, -66)), without="gun1")
    yield "Pell", masked(pell.pell(), 5.2, **director)
    yield "PellWithSeal", masked(pell.pell("pell", True), 5.2, **director)
    yield "Rook", masked(rook.rook(), 4.2, pose=dict(hand_r=(-30, -86), hand_l=(22, -80)), without="gun1")
    yield "Gant", masked(gant.gant(), 4.4, without="pan_l pan_r yoke")
    yield "Keeper", keeper()
    yield "Announcer", post()
    yield from ((name, local(name)) for name in folk.LOOKS)


# --- moods -------------------------------------------------------------------------------
def skeleton():
    """Nobody moves more than he breathes and nods."""
    figure = Figure("bust", "")
    figure.joint("chest", "root", 0, 200)
    figure.joint("head", "chest", *JOINT)
    return figure


def moods(figure):
    """In silence one blinks, in speech one moves his mouth. The lips keep no time with any language."""
    breath, out = figure.bones["chest"][2] - 1.6, {}
    for mood in features.MOODS:
        blinks = [(0, mood)] + [key for at in (1.7, 4.1) for key in ((at, "Shut"), (at + 0.13, mood))]
        look = {"eyes": blinks, "brows": [(0, mood)]}
        still = [(0, {}), (2.5, {"chest": (0, breath), "head": 0.8}), (5, {})]
        out[mood] = Clip(figure, still, loop=True, show=look | {"mouth": [(0, mood)]})
        nods = [
            (0, {}),
            (0.4, {"head": -1.6}),
            (0.8, {"head": 0.6}),
            (1.3, {"head": -1}),
            (1.8, {"head": 1}),
            (2.2, {}),
        ]
        sounds = ("Ah", mood, "Oh", "Ah", mood, "Ah", "Oh", mood, "Ah", mood, "Oh", "Ah", mood, "Oh", "Ah", mood)
        speech = [(round(0.13 * k, 2), sound) for k, sound in enumerate(sounds)]
        out[f"{mood}Talk"] = Clip(figure, nods, loop=True, show=look | {"eyes": blinks[:3], "mouth": speech})
    return out


def figure():
    body = skeleton()
    sprites, skins, names = {}, {}, {}
    for skin, shown in everybody():
        skins[skin] = {}
        for slot, pictures in shown.items():
            x, y, _ = body.rest[SLOTS[slot]]
            skins[skin][slot] = {}
            for look, svg in (pictures if isinstance(pictures, dict) else {slot: pictures}).items():
                if not svg:
                    continue
                drawing = slot, re.sub(r"\bk\d+", "", svg)  # Sheets are numbered, so no two texts are the same.
                name = names.setdefault(drawing, f"{skin}_{slot}" if look == slot else f"{skin}_{slot}_{look}")
                sprites.setdefault(name, Sprite(group(svg, transform=f"translate({-x} {-y})")))
                skins[skin][slot][look] = name
    rest = {"mouth": "Calm", "eyes": "Calm", "brows": "Calm"}
    return sprites, written(
        {
            "bones": bones(body),
            "slots": [[slot, bone, rest.get(slot, slot)] for slot, bone in SLOTS.items()],
            "skins": skins,
            "clips": {name: clip(body, motion) for name, motion in moods(body).items()},
        }
    )
