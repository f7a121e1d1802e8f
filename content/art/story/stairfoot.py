"""The city that kept queueing, and the launch from its slip."""
from figures.machines.swift import swift
from figures.people import crew, squad
from figures.people.human import STAND
from kit.palette import NIGHT, dim, mix, ramps
from kit.shapes import disc, rect, shape, stroke
from story.cast import SEATED, UP, armed, local, sacks, stand, unarmed
from story.history import cobweb
from story.sights import cable, frayed, houses, lantern_star, queue, signpost, stairfoot
from story.stage import STAMP, WIDE, along, bands, billows, cloud, drifts, glow, halo, hills, letter, put, stars, veiled
from world.things import city, post

BONE, CLAY, CRUST, CYAN, GUN, HEATHER, HIDE, LAMP, LIME, ROCK, RUST, SAND, SKIN, SLATE, SOIL, UMBER = ramps(
    "bone clay crust cyan gun heather hide lamp lime rock rust sand skin slate soil umber"
)


def queue_end():
    """The queue comes out of a sandstorm. Those at its end have settled in."""
    wide, _ = STAMP
    dust = mix(SAND[0], SKIN[1], 0.3)
    yield bands(STAMP, CLAY[1], (110, CLAY[0]), (230, dust))
    yield veiled(stairfoot(1060, 250, 0.62), dust, 0.66)
    yield halo(250, 150, 44, 100, LAMP[0]) + hills(800, 380, 70, mix(dust, CLAY[1], 0.25), 5)
    yield cable([(-20, 350, 80), (300, 340, 50), (620, 320, 26), (840, 290, 12)], dim(GUN, dust, 0.7))
    yield shape("0,420 500,400 900,320 1060,250 1200,250 1200,500 0,500", SAND[1], 60)
    yield shape("200,500 620,420 940,322 1066,252 1084,252 990,340 800,500", SAND[2], 60)
    yield veiled(queue([(1072, 254, 12), (1020, 298, 26), (950, 344, 58)], 14), dust, 0.4)
    yield put(city.THINGS["luggage_1"].svg, 1060, 470, 1.5) + cobweb(1112, 356, 1.3)
    yield put(city.THINGS["street_clock"].svg, 940, 490, 1.7, 5)
    line = "Ferro", "Achebe", "Weiss", "Hale", "Orlov", "Wray", "Adler"
    for k, name in enumerate(line):
        waiter = local(name, body=-5, head=-26) if k == 4 else local(name)
        spot = 918 - 34 * k - 4 * k * k, 362 + 15 * k + k * k, 0.66 + 0.16 * k + 0.016 * k * k
        yield veiled(stand(waiter, *spot, True), dust, 0.36 - 0.06 * k)
    yield put(post.pigeon_picture(), 570, 243, 1.9)
    yield drifts(wide, 120, 480, (SAND[0], dust), 22, 3)
    yield shape("440,500 500,470 580,478 650,462 720,500", SAND[0], 20) + signpost(420, 500, "END", 1.5)


def ledge(crest):
    return shape(f"{crest} 900,730 -10,730", CRUST[2], 4) + stroke(f"M{crest}", SOIL[0], 5)


def city_of_the_queue():
    """Every lamp on the terraces is somebody who waits, below a Stair that ends in the air."""
    wide, _ = WIDE
    yield bands(WIDE, NIGHT, (90, CRUST[1]), (300, ROCK[1]), (400, SKIN[1]), (480, SKIN[0]), reach=80)
    yield stars(wide, 240, 70, 4) + lantern_star(940, 66, NIGHT, 0.8)
    yield disc(1270, 450, 150, RUST[0]) + cloud(1120, 400, 420, 30, ROCK[1], SKIN[0]) + cloud(
        170, 330, 330, 24, CRUST[1], ROCK[0]
    )
    yield "".join(
        disc(x, y, r, LIME[1], opacity=0.8)
        for x, y, r in along([(946, 110, 1), (1000, 170, 1.6), (1160, 240, 2.4), (1420, 280, 3)], 26)
    )
    yield hills(wide, 560, 44, UMBER[0], 6) + bands(WIDE, None, (566, SOIL[1]), (660, SOIL[2])) + drifts(
        wide, 570, 710, (SOIL[0], CRUST[2])
    )
    yield cable([(-20, 560, 70), (240, 556, 44), (520, 560, 20)], dim(GUN, UMBER[1], 0.5))
    stump = dim(GUN, CRUST[1], 0.3)
    yield cable([(940, 290, 54), (938, 240, 52), (926, 196, 50)], stump) + frayed(928, 204, 50, -14, stump)
    dusk = veiled(stairfoot(940, 620, 1.04, 0.3), CRUST[1], 0.3)
    yield dusk.replace(mix(LAMP[0], CRUST[1], 0.3), LAMP[0])
    yield queue([(650, 644, 13), (600, 664, 22), (680, 690, 34), (900, 716, 48)], 30, 5)
    yield ledge("-10,590 160,600 300,622 440,650 560,700 620,730")
    watchers = (
        (squad.tekle, 190, 606),
        (squad.sano, 250, 616),
        (squad.corby, 310, 626),
        (squad.okoro, 376, 642),
        (squad.voss, 450, 658),
    )
    for draw, x, y in watchers:
        yield stand(armed(draw, **STAND | draw().low | dict(head=16)), x, y, 1.45, True)


def lamp_string(y):
    yield stroke(f"M0 {y}Q600 {y + 110} 1200 {y}", GUN[2], 2)
    for k in range(1, 12):
        x, low = 100 * k, y + 220 * k / 12 * (1 - k / 12) + 10
        yield disc(x, low, 22, LAMP[1], opacity=0.16) + disc(x, low, 7, LAMP[0], 9)


def letters_home():
    """One sheet each, at a long table below the Swift. Marl waits with the sack."""
    wide, _ = STAMP
    sky = mix(NIGHT, SLATE[2])
    yield bands(STAMP, sky, (300, mix(sky, HEATHER[2]))) + stars(wide, 280, 90, 6) + lantern_star(1090, 160, sky, 0.7)
    yield veiled(houses(0, wide, 400, 44, lit=0.1, seed=7), sky, 0.78) + rect(0, 398, wide, 100, CRUST[2])
    yield veiled(put(swift().svg(), 640, 400, 1.2), mix(sky, LAMP[2], 0.2), 0.42)
    yield from lamp_string(50)
    yield sacks((90, 500, 2), (190, 504, 1.7)) + stand(crew.marl().svg(), 300, 500, 2.6, True)
    table = (
        (squad.tekle, 0),
        (squad.reyes, 1),
        (squad.sano, 0),
        (squad.voss, 0),
        (squad.lind, 0),
        (squad.corby, 1),
        (squad.okoro, 0),
    )
    for k, (draw, wonders) in enumerate(table):
        bent = dict(body=2, head=24, hand_r=(-14, -62)) if wonders else dict(body=-20, head=-26, hand_r=(-30, -44))
        pen = shape("-23,-42 -19,-58 -17.6,-57.6", CYAN[0], 0)
        writer = unarmed(draw, pen, "mast pack back", **SEATED | bent, hand_l=(-19, -46))
        yield put(writer, 420 + 112 * k + 66 * (k > 3), 500, 2.6, mirror=k <= 3)
    yield shape("396,392 1190,392 1200,424 380,424", HIDE[0]) + rect(380, 424, 820, 14, HIDE[1]) + rect(
        380, 438, 820, 60, HIDE[2]
    )
    yield "".join(
        put(shape("-22,-8 20,-8 24,8 -26,8", BONE[0]), x, 404, 1, x % 7 - 3)
        for x in (480, 592, 704, 812, 880, 990, 1100)
    )
    yield letter(420, 410, 1.1, 8) + letter(1160, 410, 1.1, -6)


def lift_off():
    """The Swift goes where the Stair went, and the queue looks up."""
    wide, _ = WIDE
    yield bands(WIDE, NIGHT, (200, CRUST[1]), (430, HEATHER[2]), (560, ROCK[1]), (620, SKIN[1]), reach=90)
    yield stars(wide, 420, 150, 9) + lantern_star(330, 100, NIGHT, 1.1)
    yield glow(980, 400, 420, CRUST[1], RUST[0], (0.14, 0.3, 0.5))
    yield veiled(stairfoot(400, 700, 0.62, 0.3), CRUST[2], 0.62) + veiled(frayed(400, 496, 34), CRUST[2], 0.6)
    yield billows(
        [(1060, 460, 40), (1220, 590, 80), (1400, 670, 120), (1640, 660, 110)], 40, dim(BONE, HEATHER[1], 0.45), 4
    )
    yield billows([(1300, 690, 70), (1050, 700, 60), (800, 720, 40)], 20, dim(BONE, HEATHER[1], 0.55), 6)
    flames = (
        shape(
            f"240,{y - thick} {240 + long * 0.3},{y - thick * 1.4},30 {240 + long},{y} {240 + long * 0.3},{y + thick * 1.4},30 240,{y + thick}",
            tone,
            0,
        )
        for long, thick, tone in ((460, 26, RUST[1]), (340, 20, RUST[0]), (230, 13, LAMP[0]), (120, 7, BONE[0]))
        for y in (-24, 12)
    )
    boat = swift().svg({"body": (0, 0, 0)}, "wing_r body wing_l")
    yield put([*flames, boat], 760, 270, 0.95, 31)
    yield shape("-10,690 500,700 1000,716 1610,700 1610,730 -10,730", CRUST[2])
    for k, name in enumerate(("Wray", "Adler", "Oyelar", "Achebe", "Diallo", "Lucas", "Hale")):
        yield veiled(
            put(local(name, **UP), 200 + 74 * k, 722 + k % 2 * 10, 1.25 + k % 3 * 0.1, mirror=True), CRUST[2], 0.4
        )
    yield veiled(put(crew.marl().svg(UP), 740, 730, 1.5, mirror=True) + sacks((790, 724, 1.3)), CRUST[2], 0.2)
