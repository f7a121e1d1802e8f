"""What Hask takes to each of his rings: he runs them as he would a dog show."""
from kit.palette import INK, ramps
from kit.shapes import disc, rect, shape, stroke
from kit.solid import Model, block
from world.fittings import cuboid, plaque, signboard
from world.joinery import slack
from world.parts import post
from world.thing import several, stands

BONE, LAMP, WATER, PLUM, STRAW, SLATE = ramps("bone lamp water plum straw slate")


def rosette(x, y, ramp, radius=9):
    tails = shape(f"{x-5},{y} {x-8},{y+24} {x-1},{y+19} {x+7},{y+25} {x+5},{y}", ramp[2], 0.5)
    frill = disc(x, y, radius, ramp[1], stroke=ramp[0], stroke_width=3, stroke_dasharray="3 2.4")
    return tails + frill + disc(x, y, radius * 0.45, BONE[0])


def ring_rope(ramp):
    """Two units long, so that the ropes of a row share their posts."""
    model = post(post(Model(), -90, 62, BONE), 90, 62, BONE)
    return stands(model.add(slack((-90, -58), (90, -58), 16, STRAW[0], 3), rosette(-90, -50, ramp)))


def judges_stand():
    """The marks were put up before the fight."""
    model = Model()
    for x in (-88, 88):
        post(model, x, 168, y=46)
    cuboid(model, (-92, 92), (0, 50), (0, 58), BONE).front(WATER[1], (-88, 88), (6, 20))
    model.word("JUDGES", 0, 30, 15, SLATE[2])
    for x, mark in ((-54, "6"), (0, "7"), (54, "5")):
        plaque(post(model, x, 100, y=22, wide=4, low=58), mark, x, 92, 18, BONE[0], y=20)
    model.solid(block((-104, 104), (-6, 60), (160, 168), 2), BONE)
    for k, x in enumerate(range(-104, 104, 26)):
        tone = (WATER[1], BONE[0])[k % 2]
        model.top(tone, (x, x + 26), (-6, 60), 168).add(
            shape(f"{x},-165 {x+26},-165 {x+26},-152 {x+13},-144 {x},-152", tone, 0)
        )
    return stands(model, (184, 50), True)


def cup_table():
    model = cuboid(Model(), (-40, 40), (0, 30), (0, 44), BONE).front(PLUM[2], (-36, 36), (26, 42))
    handles = stroke("M-13 -92q-14 0 -11 10t13 7M13 -92q14 0 11 10t-13 7", LAMP[2], 3)
    bowl = shape("-15,-98 15,-98 12,-76 3,-68 3,-58 11,-52 -11,-52 -3,-58 -3,-68 -12,-76", LAMP[1], 1)
    return stands(model.add(handles, bowl, rect(4, -95, 5, 17, LAMP[0]), rosette(-24, -32, WATER, 7)), (80, 30))


THINGS = {
    **several("ring_rope", [ring_rope(ramp) for ramp in (WATER, LAMP, PLUM)]),
    "judges_stand": judges_stand(),
    "cup_table": cup_table(),
    "sign_exhibits": stands(signboard("DO NOT FEED/THE EXHIBITS", ink=INK)),
}
