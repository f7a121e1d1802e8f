"""The pod that the night's hunter falls in, under the names and at the scale that the game asks for."""
from figures import skeleton
from figures.beasts.fetchers import BONE, GUN, HIDE, LAMP, UMBER
from figures.rig import Figure
from kit.palette import INK, RIM


def droppod(name="droppod"):
    """A wardrobe trunk on end, whose halves fall apart. 0,0 is the ground below it."""
    figure = Figure(name, RIM["apex"], 2, "floor half_l half_r")
    figure.joint("bone", "root", 0, 0)
    figure.joint("stage", "bone", 0, 0)
    figure.part("floor", "stage").sheet(
        "-84,-16 84,-16 92,6 78,22 -78,22 -92,6", GUN[1], [("-99,8 99,8 99,30 -99,30", GUN[2], 0)], r=2
    ).flat("-66,-10 66,-10 70,2 -70,2", INK, r=2)
    for side, way, tone in (("l", -1, 2), ("r", 1, 1)):
        figure.joint(f"half_{side}", "stage", 78 * way, 6)
        inward = lambda *points: " ".join(f"{-way * x},{y}" for x, y in points)
        band = lambda top, bottom, color: (inward((-9, top), (90, top), (90, bottom), (-9, bottom)), color, 0)
        pen = figure.part(f"half_{side}")
        pen.sheet(
            inward((0, 0), (0, -176), (18, -204), (78, -204), (78, 0)),
            HIDE[tone],
            [
                band(-210, -182, HIDE[tone - 1]),
                band(-156, -142, UMBER[2]),
                band(-52, -38, UMBER[2]),
                band(-12, 4, GUN[tone]),
                (inward((71, -210), (80, -210), (80, 4), (71, 4)), GUN[tone], 0),
            ],
            r=3,
        )
        for y in (-160, -56):  # clasps
            pen.flat(inward((56, y), (78, y), (78, y + 22), (56, y + 22)), BONE[tone], r=1)
        pen.flat(inward((48, -116), (78, -120), (78, -92), (48, -96)), INK, r=1)
        pen.flat(inward((54, -111), (78, -114), (78, -98), (54, -101)), LAMP[0], r=0.5)
    return figure


def figure():
    return skeleton.assembled(droppod(), skin="droppod_01", scale=3.5)
