"""Eyes, brows and mouths of those who talk, one picture for each mood. They count from the chin, like the whole bust."""
from kit.palette import INK, RAMPS, mix

BONE = RAMPS["bone"]
MOODS = "Calm", "Glad", "Grave", "Stern"
SOUNDS = "Ah", "Oh"  # what a mouth does while it speaks
FAR_EYE, NEAR_EYE = (-36, -86, 8.4), (0, -86, 14.6)  # x, y and half the width

# How far an eye is open, how much of that the cheek pushes up from below, and how low it looks.
LIDS = dict(Calm=(1.04, 0, 0), Glad=(0.86, 0.42, -0.5), Grave=(0.86, 0, 1.2), Stern=(0.66, 0.12, 0))
# How much lower the inner end, the arch and the outer end of a brow lie than in a calm face.
BROWS = dict(Calm=(-6, -2, 0), Glad=(-10, -8, 0), Grave=(-14, -1, 9), Stern=(7, 3, -4))


def eye(pen, place, iris, mood, open_=1.0, lid=INK):
    x, y, wide = place
    share, pushed, sunk = LIDS[mood]
    high = wide * 0.5 * share * open_
    low = high * (1 - pushed)
    pen.flat(
        f"{x-wide},{y+low*.3} {x-wide*.4},{y-high} {x+wide*.5},{y-high} "
        f"{x+wide},{y+low*.1} {x+wide*.4},{y+low*.9} {x-wide*.5},{y+low*.9}",
        BONE[0],
        r=1,
    )
    pupil, top = x - wide * 0.3, y - high + max(sunk, 0)
    pen.flat(
        f"{pupil-wide*.42},{top} {pupil+wide*.42},{top} {pupil+wide*.44},{y+low*.2} "
        f"{pupil+wide*.2},{y+low*.86} {pupil-wide*.2},{y+low*.86} {pupil-wide*.44},{y+low*.2}",
        iris,
        r=0.8,
    )
    pen.flat(
        f"{pupil-wide*.2},{top} {pupil+wide*.2},{top} {pupil+wide*.2},{y+low*.36} {pupil-wide*.2},{y+low*.36}",
        INK,
        r=0.6,
    )
    pen.flat(
        f"{pupil-wide*.28},{top+high*.3} {pupil-wide*.04},{top+high*.3} {pupil-wide*.16},{top+high*.8}", BONE[0], r=0
    )
    pen.flat(
        f"{x-wide-1.5},{y+low*.4} {x-wide*.4},{y-high-2.6} {x+wide*.55},{y-high-2.6} "
        f"{x+wide+3},{y+low*.2} {x+wide*.5},{y-high+1} {x-wide*.4},{y-high+1}",
        lid,
        r=0.4,
    )


def shut(pen, place, lid=INK):
    x, y, wide = place
    pen.flat(
        f"{x-wide-1},{y} {x-wide*.4},{y+2.4} {x+wide*.5},{y+2.4} {x+wide+3},{y-1} {x+wide*.5},{y+5} {x-wide*.4},{y+5}",
        lid,
        r=0.4,
    )


def brows(pen, colour, thick, mood):
    inner, arch, outer = BROWS[mood]
    pen.flat(
        f"-20,{inner-101} -2,{arch-112} 18,{outer-107} 17,{outer-107+thick*.8} -2,{arch-112+thick} -19,{inner-101+thick*1.1}",
        colour,
        r=1,
    )
    pen.flat(
        f"-31,{inner*.8-101} -42,{arch*.7-106} -48.6,{outer*.7-102} -47.6,{outer*.7-102+thick*.7} "
        f"-41,{arch*.7-106+thick} -31,{inner*.8-101+thick}",
        colour,
        r=1,
    )


def mouth(pen, skin, lips, line, mood):
    """`lips` are painted or the colour of the skin's shade; `line` is what lies between them."""
    light, base, shade = skin
    lower = mix(lips, light, 0.35)
    if mood == "Glad":
        pen.flat("-42,-37 -34,-36 -20,-35 -4,-39 8,-45 5,-34 -6,-25 -24,-21.6 -36,-27", line, r=2)
        pen.flat("-39,-35.6 -20,-33.6 -4,-37.4 4,-41 0,-34 -8,-30.6 -22,-28.4 -35,-30", BONE[0], r=1)
        pen.flat("-30,-21 -14,-22.4 -10,-19.6 -20,-17.4 -28,-18.4", lower, r=1).flat(
            "8,-50 14,-43 9,-34 10,-43", shade, r=0
        )
    elif mood == "Grave":
        pen.flat("-39,-27 -34,-33 -28,-33 -21,-34.6 -2,-28 4,-22.6 -8,-27 -26,-28.6", lips, r=1)
        pen.flat("-36,-28 -24,-28 -8,-27 -14,-21.4 -29,-21", lower, r=2).flat("4,-24 8,-17 3,-19", shade, r=0)
    elif mood == "Stern":
        pen.flat("-39,-30 -28,-34 -20,-34.6 0,-31.6 5,-27.6 -8,-28.6 -26,-29 -38,-27.4", line, r=1)
        pen.flat("-31,-24 -12,-24 -16,-21 -27,-21", lower, r=1).flat("6,-32 10,-24 5,-26", shade, r=0)
    elif mood == "Oh":
        pen.flat("-37,-33 -30,-38 -14,-38 -4,-33 -8,-22 -18,-17.6 -31,-20", line, r=4)
        pen.flat("-33,-35.4 -15,-35.6 -8,-33 -14,-31 -30,-31", BONE[0], r=1)
        pen.flat("-30,-18.6 -12,-19 -16,-14.6 -27,-14.6", lower, r=1.6)
    elif mood == "Ah":
        pen.flat("-40,-32 -33,-37 -20,-36.6 2,-34 -8,-25 -18,-22.6 -32,-24", line, r=2)
        pen.flat("-36,-33.4 -20,-34 -6,-32.6 -14,-30.6 -32,-30", BONE[0], r=1)
        pen.flat("-30,-22.6 -12,-23 -16,-18.6 -28,-18.6", lower, r=1.6)
    else:
        pen.flat("-40,-31 -33,-36 -28,-34 -20,-36 2,-33 -8,-29 -26,-28", lips, r=1)
        pen.flat("-38,-29 -24,-28 -6,-29 -14,-22 -30,-21", lower, r=2).flat("3,-35 8,-40 5,-30", shade, r=0)
    pen.flat("-31,-13 -15,-14 -19,-11 -28,-10", shade, r=0)
