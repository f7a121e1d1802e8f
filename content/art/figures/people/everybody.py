"""The one skeleton of all people: clothes, gear, weapons and clips fit everybody.

Slots that the game dresses have the names it knows them by; a weapon lies in those of the hand that holds it. Skins:
`Voss` are clothes (`Voss_F` the same, for women), `HeadVoss` is what is above the collar, `FullVoss` all she is drawn
with. Clips stand in a folder for each way to hold a weapon.
"""
from figures import signs
from figures.clips import hands
from figures.clips.drill import drill, entrance, wounded
from figures.clips.hurt import die
from figures.clips.poses import plus
from figures.clips.soldiers import reload, soldier, walk
from figures.motion import Clip
from figures.people import armoury, crew, finery, gear, guns, sable, squad, tally, trust, watch
from figures.people.human import GUN_PARTS, free, human
from figures.skeleton import bones, clip, local, marks, num, picture, written
from kit.shapes import group, number
from kit.sprite import Sprite

CAMP = crew.brand, crew.pim, crew.marl, crew.hask
SQUAD = squad.voss, squad.okoro, squad.lind, squad.sano, squad.tekle, squad.reyes, squad.corby
FINERY = finery.shirtsleeves, finery.sunday
PEOPLE = (
    *SQUAD,
    *FINERY,
    *CAMP,
    tally.clerk,
    tally.collector,
    tally.bailiff,
    sable.adjuster,
    sable.assessor,
    sable.closer,
    sable.dispatcher,
    trust.steward,
    trust.usher,
    trust.herald,
    watch.watchman,
)
WORN = {
    "Gear": (gear.plate_vest, gear.heavy_vest, gear.light_vest),
    "Backpack": (gear.satchel, gear.field_pack, gear.power_pack, gear.aid_pack),
    "Helmet": (gear.cap, gear.helmet, gear.night_helmet, gear.hood),
}
SCOPED = ("night_helmet",)  # headgear that carries a night sight
RAMPED = {
    "boots": (gear.boots, "foot", ("slate", "hide", "gun", "bone")),
    "gloves": (gear.gloves, "hand", ("skin", "umber", "hide", "gun", "cyan")),
}

# parts of a weapon: the end of its slot's and of its bone's name
PARTS = dict(
    muzzle=("_Muzzle", "silencer"),
    magazine=("_Mag", "mag"),
    grip=("_Grip", "grip"),
    gun1=("", None),
    stock=("_Stock", "stock"),
    sight=("_Sight", "optic"),
    laser=("_Laser", "laser"),
    lamp=("_Light", "light"),
)
HANDS = {"2H": armoury.rifle, "1H": armoury.handgun, "UH": guns.machine_gun}
SLUNG = {"2H": ("body", 15, -10, 78), "1H": ("thigh_l", 1, 6, -88)}  # the weapon that is not in use
HELD = {
    "Gun_2H": ("2H", armoury.longrifle),
    "Gun_1HP": ("1H", armoury.handgun),
    "Gun_1H": ("1H", armoury.handgun, gear.shield),
    "Gun_UH": ("UH", guns.machine_gun),
    "Gun_RL": ("2H", guns.launcher),
    "Knife_2M": ("", guns.sword),
}

# what a slot of the drawings is called in the game, when it can be changed and when it belongs to the clothes
WEAR = dict(
    vest="Gear",
    pack="Backpack",
    headgear="Helmet",
    foot_r="R_Foot",
    foot_l="L_Foot",
    hand_r="R_Hand",
    hand_l="L_Hand",
    shield="Shield",
    gun2="Radio",
)
OWN = WEAR | dict(vest="wrap", pack="load", headgear="Head_Normal", crest="Head_Helmet")
HEAD = "head", "beard", "hair", "eyes", "Head_Normal"


def weapon_slots(hand, slung=""):
    """Slot and bone of a weapon and its parts; `_S` is the one that is not in use."""
    out = []
    for part in GUN_PARTS.split():
        end, bone = PARTS[part]
        if part == "gun1":
            place = f"{hand}_S" if slung else "gun1"
        else:
            place = f"{hand}{slung}_{bone}" + ("_held" if part == "magazine" and not slung else "")
        if (hand, part) != ("UH", "stock"):
            out.append([f"Gun_{hand}{slung}{end}", place])
        if (hand, part) == ("2H", "grip"):
            out.append([f"Gun_2H{slung}_GL", f"2H{slung}_gl"])
    return out


def slots():
    """Slot and bone, from back to front."""
    these = lambda text: [(word.split(":") * 2)[:2] for word in text.split()]
    return [
        *these("coat_r:body upper_arm_r forearm_r"),
        *weapon_slots("2H", "_S"),
        *these(
            "mast back:body load:body Radio2:body Backpack:body thigh_r shin_r "
            "R_Foot:foot_r L_Foot:foot_l shin_l thigh_l"
        ),
        *weapon_slots("1H", "_S"),
        *these(
            "torso:body skirt:hip wrap:body Gear:body coat_l:body head beard:head hair:head eyes:head "
            "Head_Normal:head Helmet:head Head_Helmet:head Scope:head collar:body belt:hip"
        ),
        *these("R_Hand:hand_r GL_Hand:hand_r Radio:gun2 Shield:shield Gun_RL:gun1"),
        *weapon_slots("1H"),
        *weapon_slots("UH"),
        *weapon_slots("2H"),
        ["Knife_L", "gun1"],
        *these(
            "Item:hand_r Line:line Rod_4:rod04h Rod_3:rod03 Rod_2:rod02 Rod_1:rod01 "
            "upper_arm_l forearm_l L_Hand:hand_l UH_Hand:hand_l"
        ),
    ]


def usual(hand):
    """Where the parts of a weapon sit until the game moves their bones to where the one that is carried has them."""
    return human("", "squad").wear(HANDS[hand]).mount


def mounts():
    """Bones for the parts of the weapon in each hand and of the slung ones."""
    out = []
    for hand in HANDS:
        mount = usual(hand)
        for slung in ("", "_S") if hand in SLUNG else ("",):
            if slung:
                parent, *place = SLUNG[hand]
                out.append([f"{hand}_S", parent, *place])
            for part, (_, bone) in PARTS.items():
                if bone:
                    out.append([f"{hand}{slung}_{bone}", f"{hand}_S" if slung else "gun1", *map(num, mount[part]), 0])
            if hand == "2H":
                out.append([f"2H{slung}_gl", "2H_S" if slung else "gun1", *mount["grip"], 0])
            if not slung:
                out.append([f"{hand}_mag_held", f"{hand}_mag", 0, 0, 0])
    return out


# --- pictures ------------------------------------------------------------------------
def clothes(draw):
    """Sprites of one person, and three skins made of them."""
    figure = draw()
    name, sprites, body, head, crest, rest = figure.name.capitalize(), {}, {}, {}, {}, {}
    for slot in figure.shown():
        owner = figure.pens[slot].owner
        key = f"{owner}/{slot}"
        if slot == "gun1" and "muzzle" not in figure.points:  # to strike or to work with
            sprites[key], to = weapon_part(figure, slot), "Knife_L"
        elif slot in GUN_PARTS.split():
            hand = "1H" if owner == "handgun" else "2H"
            sprites[key], to = weapon_part(figure, slot, usual(hand)), f"Gun_{hand}{PARTS[slot][0]}"
        else:
            sprites[key], to = picture(figure, slot), (OWN if owner == figure.name else WEAR).get(slot, slot)
        if to == "Radio":
            continue  # shown by what he does with it
        skin = crest if to == "Head_Helmet" else rest if owner != figure.name else head if to in HEAD else body
        skin[to] = {to: key}
    both = {name: body, f"{name}_F": body, f"Head{name}": head | crest, f"Full{name}": body | head | rest}
    return sprites, both


def interchangeable(bodies):
    """Clothes that can be changed cover each other: what one of them lacks is an empty slot there."""
    slots = {slot for body in bodies for slot in body}
    for body in bodies:
        for slot in slots - body.keys():
            body[slot] = {slot: "Empty"}


def weapon_part(figure, slot, mounts=None):
    """A part of a weapon, placed by where it sits on it; `mounts` if the bones stand elsewhere than this weapon has
    them.
    """
    x, y = (0, 0) if slot == "gun1" else (mounts or figure.mount)[slot]
    return Sprite(group(figure.pens[slot].draw(), transform=f"translate({number(-x)} {number(-y)})"))


def wardrobe():
    """Sprites of all gear, and the skin "default": what everybody can show."""
    sprites, skin = {}, {}
    for to, things in WORN.items():
        skin[to] = {}
        for thing in things:
            figure = human("", "squad").wear(thing)
            sprites[thing.__name__] = picture(figure, figure.shown()[0])
            skin[to] |= {thing.__name__ + end: thing.__name__ for end in (("", "_F") if to == "Gear" else ("",))}
    for state, lowered in (("on", True), ("off", False)):
        sprites[f"scope_{state}"] = picture(
            human("", "squad").wear(lambda figure: gear.scope(figure, lowered)), "scope"
        )
    skin["Scope"] = {f"{hat}_{state}": f"scope_{state}" for hat in SCOPED for state in ("on", "off")}
    for thing, (draw, limb, ramps) in RAMPED.items():
        for ramp in ramps:
            figure = human("", "squad").wear((draw, ramp))
            for side in "lr":
                for end in ("", "_f") if thing == "boots" else ("",):
                    sprites[f"{thing}_{ramp}_{side}{end}"] = picture(figure, f"{limb}_{side}")
    skin |= {
        f"{side.upper()}_{limb}": {f"{side.upper()}_{limb}": f"{thing}_hide_{side}"}
        for side in "lr"
        for limb, thing in (("Foot", "boots"), ("Hand", "gloves"))
    }
    figure = human("", "squad").wear(gear.rod)
    tackle, items = {slot: picture(figure, slot) for slot in figure.pens}, gear.things()
    sprites |= tackle | items
    skin |= {slot: {slot: "Empty", "rod": slot} for slot in tackle} | {
        "Item": {"Item": "Empty"} | {name: name for name in items}
    }
    filled = [
        "UH_Hand",
        "GL_Hand",
        "Head_Helmet",
        *(slot for slot, _ in slots() if slot.startswith(("Gun", "Knife", "Radio", "Shield"))),
    ]
    return sprites, skin | {slot: {slot: "Empty"} for slot in filled}


# --- clips ---------------------------------------------------------------------------
def keyed(figure, hand, motion, rest):
    """A clip for the game's skeleton: there a magazine's bone sits where the weapon has it."""
    own, (mx, my) = local(figure), figure.mount["magazine"]
    still = {bone: place for bone, place in rest.items() if bone not in ("gun2", "shield") or bone in figure.stance} | {
        "mag": own["mag"]
    }
    data = clip(figure, motion, still)
    for part in ("turn", "move"):
        keys = data.get(part, {}).pop("mag", None)
        if keys and hand:
            data[part][f"{hand}_mag_held"] = [
                [time, num(key[0] - mx), num(key[1] - my)] if part == "move" else [time, *key] for time, *key in keys
            ]
    return data


def held_clips(rest):
    out = {}
    for folder, (hand, *things) in HELD.items():
        figure = squad.voss().wear(*things)  # with her mast, nobody is harder to keep off the ground
        if hand == "":
            figure.pens["pack"] = tally.bailiff().pens["pack"]  # but for him, with his chair
            free(figure, "hand_r", (-33, 17, 70), (-20, 26, 40))
        out |= {
            f"{folder}/{name}": keyed(figure, hand, motion, rest)
            for name, motion in (soldier(figure) | {"Walk": walk(figure)} | drill(figure, folder)).items()
        }
    for name, gun, draw in (
        ("Gun_2H/Reload_04", guns.carbine, reload),
        ("common/ASkill_S_Pan", armoury.rifle, entrance),
    ):
        figure = human("", "squad").wear(gun)
        out[name] = keyed(figure, "2H", draw(figure), rest)
    foe = human("", "squad").wear(armoury.rifle)
    foe.stance["shield"] = rest["shield"]  # a Bailiff drops his door
    out["Foe/Die_01"] = keyed(foe, "2H", die(foe, vanishing=[slot for slot, _ in slots()]), rest)
    figure, own = wounded()  # the way home after a defeat asks for its run by this name
    return out | {f"1HW_Gun/1HW_S_{name}": keyed(figure, "2H", motion, rest) for name, motion in own.items()}


def free_clips(rest):
    """What anybody does whatever he carries; who fishes has put it away."""
    (figure, chores), (fisher, fishing) = hands.chores(), hands.fishing()
    away = {
        slot: [(0, "")]
        for slot, _ in slots()
        if slot.startswith(("Gun", "Knife", "Shield")) and "S" not in slot.split("_")
    }
    for motion in fishing.values():
        motion.show |= away
    for motion in *chores.values(), *fishing.values():
        motion.aims = 0
    return {
        f"Hands/{name}": keyed(who, "", motion, rest)
        for who, those in ((figure, chores), (fisher, fishing))
        for name, motion in those.items()
    }


def work_clips(rest):
    """What the people of the camp do all day."""
    out = {}
    for draw in CAMP:
        figure = draw()
        own = soldier(figure)
        stir = Clip(
            figure,
            [
                (0, {}),
                (0.5, plus(figure, {}, gun1=(3, -1, 5), head=1)),
                (1, plus(figure, {}, gun1=(1, 2, -3))),
                (1.6, {}),
            ],
            loop=True,
        )
        still = {bone: place for bone, place in rest.items() if bone not in ("mag", "shield")}
        for name, motion in (("Idle", own["Idle_NC"]), ("Work", own["Shoot"] if draw is crew.brand else stir)):
            out[f"{figure.name.capitalize()}/{name}"] = clip(figure, motion, still)
    return out


def figure():
    figure = human("", "squad").wear(armoury.rifle, gear.rod)
    figure.stance["shield"] = human("", "squad").wear(gear.shield).stance["shield"]
    rest = local(figure)
    sprites, skins = {}, {}
    for draw in PEOPLE:
        more, dressed = clothes(draw)
        sprites |= more
        skins |= dressed
    interchangeable([skins[draw.__name__.capitalize()] for draw in SQUAD + FINERY])
    gear_sprites, default = wardrobe()
    more, dressed = clothes(finery.colander)
    sprites |= more
    skins["HeadColander"] = dressed["HeadColander"] | {
        "Radio2": {"Radio2": "colander/back"},  # no head has a slot there
        "Scope": dict.fromkeys(default["Scope"], "Empty"),  # that of a helmet below it
    }
    points, boxes = marks(squad.voss())
    all_clips = held_clips(rest) | free_clips(rest) | work_clips(rest)
    sign_slots, sign_skin, sign_sprites = signs.shown_by(all_clips, boxes)
    skeleton = {
        "bones": [bone for bone in bones(figure) if bone[0] != "mag"] + mounts(),
        "slots": slots() + sign_slots,
        "skins": {"default": default | sign_skin} | skins,
        "points": {k: point for k, point in points.items() if point[0] != "gun1"},
        "boxes": boxes,
        "clips": all_clips,
    }
    return sprites | gear_sprites | sign_sprites, written(skeleton)
