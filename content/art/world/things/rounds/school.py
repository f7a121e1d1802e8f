"""Night School: an evening class in gardening, which was kept in."""
from kit.palette import INK, dim, ramps
from kit.shapes import disc, rect, shape, stroke
from kit.solid import Model, along, block
from kit.stencil import stencil
from world.fittings import lit_window, plaque
from world.materials import TEAL, TILES, WOOD
from world.movement import moving, swings
from world.parts import arch, masonry, post
from world.thing import lies, several, stands

BONE, GUN, SLATE, PINE, LAMP, WATER, MOSS, HEATHER = ramps("bone gun slate pine lamp water moss heather")
BRICK = dim(TILES, HEATHER[2], 0.3)


def schoolhouse():
    model = Model().solid(block((-310, 310), (20, 150), (0, 150), 6), BRICK)
    masonry(model, (-300, 304), (4, 148), 3, 20, BRICK, (22, 10))
    model.flat(SLATE[1], (-326, 8, 146), (326, 8, 146), (300, 110, 200), (-300, 110, 200))
    model.add(
        stroke("".join(f"M-312 {-y}H312" for y in range(166, 250, 16)), SLATE[2], 2), rect(-302, -258, 604, 5, SLATE[0])
    )
    model.add(*(lit_window(x - 30, -132, 60, 78, BONE[1], LAMP[1], 2) for x in (-240, -150, 150, 240)))
    model.add(*(rect(x - 30, -98, 60, 2.5, BONE[1]) for x in (-240, -150, 150, 240)))
    model.solid(block((-24, 24), (10, 40), (220, 290), 3), BONE).add(arch(0, 246, 28, 40, INK))
    model.add(shape("-10,-252 -7,-274,7 7,-274,7 10,-252", LAMP[1]), shape("-34,-294 0,-330 34,-294", SLATE[1], 2))
    model.solid(along([(-88, 0), (88, 0), (88, 170), (0, 236), (-88, 170)], (0, 20)), BRICK)
    model.add(
        stroke("M-100 -164L0 -240L100 -164", BONE[1], 9), arch(0, 0, 80, 128, BONE[2]), arch(0, 0, 64, 118, TEAL[1])
    )
    model.add(disc(0, -192, 17, BONE[0]), stroke("M0 -204V-192L9 -186", INK, 2.5), rect(-1, -116, 2, 116, TEAL[2]))
    plaque(model, "SCHOOL", 0, 136, 17, BONE[1], INK)
    return stands(model, (620, 140), True, (("glow", -2.2, -0.4), ("glow", 2.2, -0.4)))


def desk(has_apple):
    model = post(post(Model(), -26, 36, GUN, wide=5), 26, 36, GUN, wide=5)
    model.solid(block((-33, 33), (0, 34), (32, 44), 2), WOOD).top(SLATE[2], (-22, 2), (6, 26), 44)
    extra = disc(18, -58, 7, TILES[0]) + rect(17, -68, 2, 5, MOSS[0]) if has_apple else disc(22, -55, 4, INK, 2.5)
    return stands(model.add(extra), (66, 28), True)


def blackboard():
    model = Model().add(stroke("M-84 0L-62 -160M84 0L62 -160", WOOD[2], 8))
    model.solid(block((-104, 104), (0, 6), (54, 156), 1), WOOD).front(PINE[2], (-98, 98), (60, 150))
    for row in range(4):
        model.word("I MUST NOT GROW", -2 + row % 2 * 4, 132 - row * 20, 12, dim(BONE, PINE[2], row * 0.18)[0])
    return stands(model, (190, 20), True, (("glow_small", 0, -0.4),))


def globe():
    model = Model().add(shape("-18,0 -4,-14 -3,-44 3,-44 4,-14 18,0", WOOD[1]), disc(0, -70, 25, WATER[1]))
    model.add(shape("-16,-84 2,-90 8,-76 -4,-66 -2,-52 -18,-64", MOSS[0], 3), stroke("M12 -90L34 -128", BONE[0], 1.5))
    model.add(disc(35, -130, 4, LAMP[0]), stroke("M-10 -98A30 30 0 0 0 12 -42", LAMP[2], 3))
    return stands(model.shadow([(-18, 0, 0), (18, 0, 0), (0, 0, 95)]), (30, 20))


def swing():
    """It swings by itself."""
    model = Model().add(stroke("M-84 0L-62 -150H62L84 0M-44 -10L-62 -150M44 -10L62 -150", TEAL[1], 7))
    seat = stroke("M-18 -148V-36M18 -148V-36", GUN[0], 2) + rect(-24, -38, 48, 7, WOOD[0])
    model.shadow([(-84, 0, 0), (-80, 0, 0), (-62, 0, 150)]).shadow([(84, 0, 0), (80, 0, 0), (62, 0, 150)])
    return moving(stands(model, [(-88, 0, -44, 16), (44, 0, 88, 16)]), 3, swings(seat, (0, -148), 7))


def hopscotch():
    squares = (-150, 0), (-100, 0), (-50, -20), (-50, 20), (0, 0), (50, -20), (50, 20), (100, 0)
    chalk = (
        rect(x, y - 20, 50, 40, "none", stroke=BONE[1], stroke_width=2.5)
        + stencil(str(k), x + 25, y + 8, 16, BONE[1], "middle")
        for k, (x, y) in enumerate(squares, 1)
    )
    return lies(f'<g opacity=".6">{"".join(chalk)}</g>', 300, keeps=[(-150, -40, 150, 40)])


THINGS = {
    "schoolhouse": schoolhouse(),
    **several("school_desk", [desk(False), desk(True)]),
    "blackboard": blackboard(),
    "school_globe": globe(),
    "school_swing": swing(),
    "hopscotch": hopscotch(),
}
