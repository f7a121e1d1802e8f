"""The people of Farfall: those whom the letters are for, and those who wait behind doors.

They share one skeleton, and each has a skin of his name. A look is a row of words, each a function of `faces`,
`garments` or `belongings` with its ramps behind colons. Who wears the same piece shares its picture.
"""
from figures import signs
from figures.clips.poses import plus
from figures.clips.soldiers import soldier
from figures.motion import Clip
from figures.people import belongings, faces, garments
from figures.people.human import UPRIGHT, free, human
from figures.skeleton import bones, clip, marks, picture, written

ADDRESSEES = dict(
    Tarn="man:fair:old balding:white moustache:white shirt:salt waistcoat:pine trousers:rock mug",
    Roos="woman:fair:old bob:grey earphones:hide jacket:slate skirt:slate muffler:amber paper",
    Haas="man:tan cropped:grey spectacles:bone shirt:snow apron:water trousers:ash bow_tie:plum duster",
    Nunez="woman:tan:old plait:grey straw_hat:clay rolled_shirt:salt:tan skirt:clay rake",
    Abara="woman:dark:old turban:amber rolled_shirt:water:dark skirt:sand apron:salt pail",
    Finch="woman:fair bun:red spectacles:lamp shirt:straw skirt:moss waistcoat:hide book:pine",
    Quill="man:fair:old wild:grey long_beard:grey shirt:moss dungarees:hide trousers:hide:pine hook",
    Ivers="man:fair cropped:blond beard:blond wool_cap:water rolled_shirt:sand:fair apron:hide trousers:slate coil",
    Dacosta="woman:tan plait:black rain_hat:lamp coat:lamp trousers:slate:gun oar",
    Lam="man:tan:old balding:black spectacles:gun jacket:heather trousers:ash paper",
    Orlov="man:fair:old long_beard:white fur_hat:hide coat:rock trousers:ash:hide case:umber",
    Petrie="man:fair:old cropped:white beard:white peaked_cap:water jacket:water trousers:slate oil_can",
    Yilmaz="woman:tan kerchief:water jacket:clay skirt:ash kettle",
    Novak="man:fair balding:grey moustache:grey coat:sand trousers:slate broom",
    Ames="woman:dark curls:grey rolled_shirt:salt:dark dungarees:moss trousers:moss:pine tomato",
    Greer="woman:fair plait:blond shirt:salt skirt:water shawl:clay basket:salt",
    Moreau="man:dark:old cropped:white veil:lamp shirt:salt trousers:salt:hide kettle",
    Ito="man:tan:old cropped:grey hard_hat:lamp jacket:slate trousers:slate:hide lantern",
    Salas="woman:tan:old cropped:grey kerchief:clay rolled_shirt:straw:tan skirt:pine apron:sand shovel",
    Weiss="man:fair:old cropped:grey spectacles:gun bowler:ash coat:fog trousers:ash umbrella",
    Dunne="woman:fair:old wild:white coat:pine trousers:ash:moss muffler:heather bell",
    Kovac="woman:fair bun:black flat_cap:slate rolled_shirt:fog:fair apron:hide trousers:rock mallet",
    Bryn="woman:fair bob:red wool_cap:pine parka:clay trousers:slate:hide pane:slate",
    Achebe="woman:dark bun:black pillbox:water jacket:water skirt:water case:clay",
    Voigt="man:fair:old beard:grey straw_hat:pine shirt:clay dungarees:water trousers:water:hide cane",
    Sato="woman:tan:old bob:white peaked_cap:snow parka:slate trousers:ash:gun lantern",
    Adler="man:fair cropped:brown flat_cap:straw coat:hide trousers:rock muffler:water case:pine",
    Diallo="man:dark:old cropped:grey beard:grey pillbox:clay jacket:clay trousers:ash case:slate",
    Lucas="man:fair:old balding:grey eyeshade:pine shirt:snow waistcoat:ash trousers:ash paper",
    Wray="woman:fair:old curls:white:hat spectacles:lamp bowler:heather jacket:heather skirt:heather umbrella",
    Pavic="woman:tan curls:black shirt:fog shawl:clay skirt:soil case:amber",
    Hale="woman:dark bob:grey coat:heather skirt:ash muffler:salt book:ash",
    Rahman="man:tan:old beard:white turban:salt coat:pine trousers:sand muffler:amber kettle",
    Keller="man:fair cropped:blond spectacles:gun jacket:sand trousers:sand bow_tie:water book:slate",
    Ferro="man:tan:old wild:white moustache:white coat:ash trousers:ash bow_tie:bone tuning_fork",
    Oyelar="man:dark cropped:black top_hat:slate coat:slate trousers:ash muffler:lamp taper",
    Stroud="man:fair:old cropped:white spectacles:gun eyeshade:moss shirt:fog trousers:ash waistcoat:ash book:clay",
    Garrick="man:fair wild:red beard:red rolled_shirt:slate:fair dungarees:amber trousers:amber:gun coil",
    Amsel="woman:fair:old plait:white spectacles:bone coat:snow trousers:slate:moss pane:lime",
    Pryce="man:fair:old cropped:white jacket:snow trousers:ash bow_tie:heather linen",
)
SURVIVORS = dict(
    Miller="man:fair balding:white moustache:white flat_cap:bone rolled_shirt:bone:fair apron:hide trousers:umber mug",
    Raker="woman:dark plait:black straw_hat:water rolled_shirt:sand:dark trousers:salt:hide rake",
    Clerkess="woman:fair bob:brown spectacles:gun shirt:salt waistcoat:heather skirt:slate book:clay",
    Cooper="man:dark beard:black rolled_shirt:clay:dark apron:hide trousers:soil mallet",
    Nurse="woman:tan bun:black nurse_cap:snow shirt:water skirt:water apron:snow linen",
    Ferryman="man:tan:old long_beard:grey rain_hat:pine coat:pine trousers:slate:gun oar",
    Baker="woman:fair curls:blond:hat toque:salt rolled_shirt:salt:fair skirt:clay apron:bone loaf",
    Tinker="man:tan wild:grey:hat moustache:grey bowler:hide shirt:straw waistcoat:water trousers:soil kettle",
    Valet="man:fair:old balding:white shirt:snow waistcoat:heather trousers:ash basket:snow",
    Cashier="woman:dark bob:black spectacles:lamp shirt:bone waistcoat:pine skirt:slate case:hide",
    Glazier="woman:tan bob:black flat_cap:moss shirt:sand dungarees:slate trousers:slate pane:water",
    Signalman="man:dark cropped:grey moustache:grey peaked_cap:slate jacket:slate trousers:slate flag",
    Porter="man:fair cropped:red pillbox:pine shirt:salt waistcoat:pine trousers:ash case:hide",
    Mason="man:fair cropped:brown beard:brown wool_cap:rock rolled_shirt:rock:fair apron:salt trousers:sand mallet",
    Tailor="man:dark:old balding:white spectacles:lamp shirt:snow waistcoat:amber trousers:slate shears",
    Sweep="man:tan wild:black:hat top_hat:ash jacket:ash trousers:ash muffler:clay flue_brush",
    Laundress="woman:fair:old kerchief:heather rolled_shirt:snow:fair skirt:fog apron:salt basket:snow",
    Ironer="man:tan balding:grey moustache:grey rolled_shirt:snow:tan apron:bone trousers:slate linen",
    Conductor="man:dark cropped:grey spectacles:gun peaked_cap:ash jacket:ash trousers:ash paper",
    Timekeeper="woman:tan bun:black pillbox:pine jacket:pine skirt:ash book:clay",
    Archivist="woman:fair bun:black spectacles:lamp shirt:bone waistcoat:slate skirt:ash book:slate",
    Undercook="man:fair wild:red:hat toque:salt rolled_shirt:sand:fair apron:hide trousers:soil mug",
    Stoker="man:dark cropped:black flat_cap:ash rolled_shirt:soil:dark dungarees:ash trousers:ash:gun shovel",
)
LOOKS = ADDRESSEES | SURVIVORS
ORDER = (
    "upper_arm_r forearm_r hand_r thigh_r foot_r shin_r foot_l shin_l thigh_l torso skirt vest head beard hair eyes "
    "headgear collar gun1 upper_arm_l forearm_l hand_l cape"
)
PIECES = vars(faces) | vars(garments) | vars(belongings)


def dressed(look, name=""):
    """Somebody who stands at ease, with his one thing in the near hand."""
    figure = human(name, "prop", UPRIGHT, width=1.2)
    figure.order = ORDER
    figure.stance["gun1"] = -17, 18, 0
    figure.follow["hand_l"] = "gun1", 3, 0, 90
    free(figure, "hand_r", (-10, 32, 10), (-10, 32, 10))
    words = [word.split(":") for word in look.split()]
    figure.wear((garments.bare_hands, words[0][1]), (garments.trousers, "ash"))
    return figure.wear(*((PIECES[piece], *ramps) for piece, *ramps in words))


def habits(figure):
    """What they do now and then: look for the one star that never moves, or nod off."""
    up, down = plus(figure, {}, body=5, head=30), plus(figure, {}, body=-5, head=-24)
    return {
        "LookUp": Clip(figure, [(0, {}), (0.9, up), (3, plus(figure, up, head=3)), (4, {})], aims=0),
        "Nod": Clip(
            figure, [(0, {}), (2.4, down), (3, down), (3.2, plus(figure, {}, head=7), "snap"), (4, {})], aims=0
        ),
    }


def figure():
    sprites, skins = {}, {}
    for name, look in LOOKS.items():
        somebody = dressed(look)
        keys = {slot: f"{somebody.pens[slot].owner}/{slot}" for slot in somebody.shown()}
        sprites |= {key: picture(somebody, slot) for slot, key in keys.items() if key not in sprites}
        skins[name] = {slot: {slot: key} for slot, key in keys.items()}
    anybody = dressed(LOOKS["Miller"])
    on = dict(skirt="hip", beard="head", eyes="head", collar="body", cape="body") | anybody.slots
    moves = soldier(anybody)
    own = {name: moves[name] for name in "Idle Run Aim Dmg_01 Dmg_02 Dmg_03 Stun Die_01".split()} | habits(anybody)
    own = {name: clip(anybody, motion) | {"aims": 0} for name, motion in own.items()}
    points, boxes = marks(anybody)
    sign_slots, sign_skin, sign_sprites = signs.shown_by(own, boxes)
    skeleton = {
        "bones": bones(anybody),
        "slots": [[slot, on[slot]] for slot in ORDER.split()] + sign_slots,
        "skins": {"default": sign_skin} | skins,
        "points": points,
        "boxes": boxes,
        "clips": own,
    }
    return sprites | sign_sprites, written(skeleton)
