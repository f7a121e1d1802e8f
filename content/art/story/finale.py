"""The end: the crew come back for Voss, both keys turn, the Lantern falls, and the post office opens."""
from figures.clips.hands import KNEEL
from figures.machines.ox import ox
from figures.machines.swift import swift
from figures.people import squad, trust
from kit.palette import INK, NIGHT, dim, mix, ramps
from kit.shapes import box, disc, layer, rect, shape, stroke
from kit.stencil import stencil
from story.arrival import FIRE, SMOKE, space
from story.cast import UP, armed, local, sacks, stand, unarmed
from story.sights import VIOLET, block, cable, houses, lamp_house, parcel, planet, turret, vat, wing
from story.stage import (
    LARGE_STAMP,
    STAMP,
    WIDE,
    bands,
    billows,
    burst,
    cloud,
    drifts,
    glow,
    halo,
    halftone,
    hills,
    inside,
)
from story.stage import letter, letters, put, shards, spikes, stars, twinkle, veiled
from world.things import harbour, houses as cottages, post

BONE, CRUST, CYAN, GUN, HEATHER, HIDE, LAMP, MOSS, PINE, RUST, SKIN, SLATE, SNOW, UMBER, WATER = ramps(
    "bone crust cyan gun heather hide lamp moss pine rust skin slate snow umber water"
)
INSET, FIGURE, CLICK, WATCHERS = (375, 270), (440, 440), (640, 320), (1600, 380)


# --- the door ----------------------------------------------------------------------------------
def door():
    """The stewards keep coming from the right. The dialogue covers all below 520."""
    wall = dim(GUN, SLATE[2], 0.6)
    yield rect(0, 0, *WIDE, wall[2]) + glow(1420, 300, 620, wall[2], VIOLET[1], (0.14, 0.3))
    pane = box(120, 90, 1000, 350)
    yield shape(box(106, 76, 1014, 364), BONE[2], 60) + inside(
        pane, space(4, WIDE), planet(560, 1500, 1260, WIDE), r=48
    )
    yield "".join(rect(x, 80, 14, 280, BONE[2]) for x in (400, 700)) + rect(0, 400, 1600, 6, VIOLET[1]) + rect(
        0, 30, 1600, 14, wall[1]
    )
    yield bands(WIDE, None, (450, wall[1]), (600, wall[2]), reach=1) + shape("0,476 1600,476 1600,560 0,560", VIOLET[2])
    yield shape("1190,456,0 1190,70 1580,70 1580,456,0", BONE[1], 60) + shape(
        "1210,456,0 1210,90 1560,90 1560,456,0", VIOLET[0], 44
    )
    yield shape("1210,456 1560,456 1400,620 760,620", VIOLET[0], 0, opacity=0.25)
    steward = trust.steward().svg()
    for x, y, size, haze in (
        (1500, 456, 1.9, 0.7),
        (1330, 456, 1.9, 0.7),
        (1420, 470, 2.3, 0.45),
        (1540, 490, 2.7, 0.2),
        (1400, 514, 3, 0.05),
    ):
        yield veiled(stand(steward, x, y, size), VIOLET[2], haze)
    yield shards(1000, 500, 40, 240, 14, 3, BONE) + letters([(420, 496, 10, 1), (900, 500, 10, 1.1)], 7)


def entering(svg):
    """Each of the five is a picture of its own, with the feet 30 above its lower edge."""
    yield stand(svg, 190, 410, 2.9, True)


def voss():
    down = KNEEL | dict(body=-12, head=-10, hand_l=(-20, -38), hand_r=(-26, -42))
    return entering(unarmed(squad.voss, parcel(-28, -26, 0.3), **down))


def rescuer(draw):
    return entering(armed(draw))


def sano():
    return entering(unarmed(squad.sano, **KNEEL | dict(body=-24, head=-8, hand_l=(-34, -54), hand_r=(-38, -60))))


# --- the keys ----------------------------------------------------------------------------------
def arm_with_key(sleeve, skin):
    """It comes from the right and holds the key in the lock at 0,0."""
    key = stroke("M-34 0a34 26 0 1 0 68 0a34 26 0 1 0 -68 0", LAMP[2], 15) + stroke(
        "M-32 -3a32 24 0 0 1 64 0", LAMP[0], 7
    )
    lit = lambda ramp, y: [(box(0, -120, 600, y), ramp[0], 0), (box(0, y + 54, 600, 200), ramp[2], 0)]
    hand = layer("22,2 40,-26 100,-44 170,-34 200,-24 200,52 130,66 70,60 40,44 62,26", skin[1], lit(skin, -24), r=12)
    fingers = stroke("M62 27L112 24M56 44L110 44", skin[2], 3)
    thumb = layer("14,-14 26,-28 84,-36 130,-20 110,4 66,-6 30,0", skin[0], r=10)
    cuff = layer("186,-42 560,-70 560,110 186,68", sleeve[1], lit(sleeve, -20), r=8) + shape(
        "186,-42 216,-44 216,72 186,68", CYAN[1], 4
    )
    return put(key, 0, 0, 1, 64) + hand + fingers + thumb + cuff


def keys():
    """Corby and Voss have one each. The parcel lies open between the locks."""
    panel = dim(GUN, SLATE[2], 0.4)
    yield rect(0, 0, *STAMP, panel[2]) + glow(600, 170, 440, panel[2], LAMP[1], (0.08, 0.18))
    yield block(box(250, 60, 950, 400), panel, 262, 938, 26) + rect(262, 84, 676, 6, VIOLET[1])
    yield stroke("M430 250H540V190H600M770 250H660V190H600", LAMP[1], 6)
    yield disc(600, 170, 66, BONE[2]) + disc(600, 170, 58, INK) + put(lamp_house(True), 600, 174, 0.3)
    for x in 430, 770:
        ticks = "".join(put(rect(-2, -78, 4, 12, BONE[0]), x, 250, 1, turn) for turn in range(-60, 61, 30))
        yield disc(x, 250, 62, LAMP[2]) + disc(x, 250, 54, BONE[1]) + disc(x, 250, 40, GUN[2]) + ticks
    yield rect(0, 420, 1200, 80, SLATE[2]) + rect(0, 414, 1200, 10, SLATE[0])
    yield shape("470,470 440,400 520,420 560,384 640,388 680,418 764,396 730,472", HIDE[0], 3) + shape(
        box(530, 400, 670, 462), HIDE[2], 4
    )
    yield shape(box(540, 408, 660, 454), RUST[2], 4) + stroke(
        "M562 431a9 9 0 1 0 18 0a9 9 0 1 0 -18 0M580 431H638v10M626 431v8", INK, 5
    )
    yield stroke("M470 470q-60 14 -90 -8t-70 6", BONE[0], 3) + disc(716, 444, 15, RUST[2]) + disc(716, 444, 9, RUST[1])
    yield put(arm_with_key(MOSS, SKIN), 430, 250, 1, -8, mirror=True) + put(arm_with_key(SLATE, HIDE), 770, 250, 1, 8)


def click():
    for x in 150, 490:
        for turn in range(-150, 180, 30):
            if (turn > 0) == (x < 320) or abs(turn) < 40:
                yield put(shape("-5,-130 5,-130 0,-84", LAMP[0], 0), x, 163, 1, turn)


def inset(subject, seed, tones=(RUST[1], RUST[0], LAMP[1], BONE[0])):
    yield rect(0, 0, *INSET, UMBER[2]) + spikes(190, 135, 60, 500, 14, RUST[2], seed)
    yield burst(230, 120, 130, seed, tones) + subject + shards(200, 130, 80, 190, 16, seed)


def vats():
    return inset(put(vat(0, 0), 100, 70, 3.4, 20) + put(vat(0, 0), 250, 110, 2.8, -40), 2)


def gun():
    return inset(put(turret(0, 0, -24), 230, 130, 2.3), 5, (VIOLET[2], VIOLET[1], VIOLET[0], BONE[0]))


def lamp():
    crack = stroke("M-10 -72L8 -30L-14 -4L12 26L0 72M8 -30L50 -18M-14 -4L-56 14", BONE[0], 3)
    return inset(put(lamp_house(False) + crack, 170, 150, 0.9, -12), 8)


def break_up():
    """The lamp is dark, and the Swift is well clear."""
    yield space(21, LARGE_STAMP) + glow(760, 260, 520, NIGHT, RUST[1], (0.12, 0.28, 0.5)) + planet(
        200, 1900, 1380, LARGE_STAMP
    )
    yield burst(760, 280, 300, 3) + billows([(640, 330, 40), (760, 300, 70), (900, 320, 44)], 14, FIRE)
    dark = lambda svg: veiled(svg, UMBER[2], 0.3)
    yield dark(put(wing(-1, False), 640, 240, 1.3, -22) + put(wing(1, False), 880, 230, 1.3, 26))
    yield dark(
        put(inside("-130,-200 130,-200 130,0 50,-24 10,14 -40,-16 -130,10", lamp_house(False)), 750, 210, 1.1, -12)
    )
    yield dark(put(inside("-130,200 130,200 130,0 50,-24 10,14 -40,-16 -130,10", lamp_house(False)), 790, 350, 1.1, 14))
    yield shards(760, 280, 200, 520, 60, 4, BONE)
    wake = "".join(
        shape(f"244,{y - 14} 640,{y} 244,{y + 14}", CYAN[1], 0) + shape(f"244,{y - 7} 420,{y} 244,{y + 7}", CYAN[0], 0)
        for y in (-24, 12)
    )
    yield put([wake, swift().svg({"body": (0, 0, 0)}, "wing_r body wing_l")], 230, 490, 0.6, -20)


# --- the night without a star, and the morning -----------------------------------------------------
def tracer():
    yield shape("0,6 30,0 520,6 30,12", VIOLET[1], 0) + shape("0,6 24,3 260,6 24,9", BONE[0], 0)


def debris():
    for long, wide, tone in (320, 15, RUST[2]), (230, 11, RUST[0]), (110, 7, LAMP[0]):
        yield shape(f"20,{320 - long} {20 + wide},300,14 20,320,8 {20 - wide},300,14", tone, 0)


def starless():
    """With the Lantern out, one sees how many other stars there are."""
    wide, _ = WIDE
    sky = mix(NIGHT, SLATE[2])
    yield bands(WIDE, mix(sky, INK), (160, sky), (440, mix(sky, HEATHER[2])), (530, HEATHER[2]), reach=110) + stars(
        wide, 520, 420, 12
    )
    yield halftone((0, 0, wide, 520), lambda x, y: 0.3 - abs(y - 60 - x * 0.22) / 420, HEATHER[2], 9)
    yield "".join(
        twinkle(x, y, size) for x, y, size in ((330, 110, 13), (520, 250, 9), (760, 180, 11), (1290, 300, 12))
    )
    yield billows([(900, 120, 12), (940, 100, 22), (1010, 110, 12)], 9, dim(SMOKE, sky, 0.5))
    yield hills(wide, 560, 40, mix(SNOW[2], sky, 0.6), 4) + cable(
        [(900, 560, 8), (1300, 548, 36), (1640, 530, 70)], dim(GUN, sky, 0.6)
    )
    yield bands(WIDE, None, (570, mix(SNOW[2], sky, 0.35)), reach=1) + drifts(wide, 574, 700, (SNOW[2], sky))
    yield veiled(houses(140, 560, 584, 36, SLATE, SNOW, 0.5, 6), sky, 0.45).replace(mix(LAMP[0], sky, 0.45), LAMP[1])
    yield veiled(put(harbour.THINGS["trawler"].svg, 1180, 616, 0.55, -8), sky, 0.55)
    yield shape("250,400 1600,310 1600,490", LAMP[0], 0, opacity=0.08) + halo(250, 392, 16, 60, LAMP[2], 7)
    yield veiled(put(harbour.THINGS["lighthouse"].svg, 250, 590, 0.8), sky, 0.3)


def watchers():
    """Those who had a letter stand on the quay. Tarn has brought a light of his own."""
    yield shape("-10,330 400,322 1000,328 1610,318 1610,390 -10,390", CRUST[2]) + stroke(
        "M-10 330L400 322L1000 328L1610 318", SNOW[2], 5
    )
    names = "Quill Nunez Abara Ivers Dacosta Orlov Greer Tarn Wray Petrie Ames Oyelar Sato Adler".split()
    for k, name in enumerate(names):
        x, size = 118 + 96 * k + k * 37 % 30, 1.7 + k * 7 % 4 * 0.14
        if name == "Tarn":
            yield disc(x + 36, 250, 90, LAMP[1], opacity=0.12) + disc(x + 36, 250, 48, LAMP[1], opacity=0.2)
        watcher = put(local(name, "lantern" if name == "Tarn" else "", **UP), x, 346 + k % 2 * 12, size, mirror=x < 900)
        yield veiled(watcher, CRUST[2], 0.1 if name == "Tarn" else 0.45)


def counter():
    """The post office, those who run it, and those who wait."""
    yield shape("1060,610 1200,610 1150,660,40 -10,650 -10,622 900,622,40", mix(HIDE[0], MOSS[0], 0.4))
    office = cottages.cottage(380, dim(SLATE, HEATHER[1], 0.1), True, 3, True)
    yield put(office.parts.values(), 1130, 616, 1.15)
    yield shape(box(1050, 330, 1210, 380), CYAN[2], 4) + stencil("POST", 1130, 370, 30, BONE[0], "middle")
    yield put(post.THINGS["bunting"].svg, 1130, 530, 0.84) + put(post.pigeon_picture(), 1250, 275, 1.5)
    yield stand(ox().svg(), 1440, 650, 1.15) + sacks((1330, 650, 1.2), (1290, 656, 1))
    for k, name in enumerate("Tarn Wray Dacosta Ivers Greer Orlov Ames Petrie Nunez Adler".split()):
        yield stand(local(name, "paper" if k % 3 < 2 else "case:hide"), 1020 - 76 * k, 640 - k % 2 * 4, 1.15, True)
    yield stand(unarmed(squad.voss, letter(-26, -70, 0.5, -20), hand_l=(-20, -68)), 1106, 640, 1.2)
    yield stand(unarmed(squad.okoro), 1180, 644, 1.2) + stand(unarmed(squad.corby), 1236, 650, 1.2)


def post_office():
    """It is five to eight, and there is a queue. The upper left is kept dark for the last words."""
    wide, _ = WIDE
    yield bands(WIDE, SLATE[2], (250, WATER[2]), (400, WATER[1]), (470, SKIN[1]), (520, LAMP[0]), reach=70)
    yield halo(700, 540, 60, 130, BONE[0]) + cloud(900, 150, 420, 30, WATER[1], SKIN[0]) + cloud(
        170, 470, 330, 20, SKIN[1], LAMP[0]
    )
    yield hills(wide, 552, 26, mix(MOSS[0], SKIN[0], 0.5), 8)
    yield bands(WIDE, None, (560, MOSS[0]), (620, MOSS[1]), (690, PINE[2]), reach=36) + drifts(
        wide, 566, 660, (MOSS[0], MOSS[2]), 24
    )
    yield put(harbour.THINGS["lighthouse"].svg, 120, 566, 0.5)
    yield put(counter(), -110)
