"""The squad's nine lines of guns, each with an outline of its own. `gunsmith` makes the eight marks of it."""
from figures.people.guns import LONG, LOW, carry
from figures.people.gunsmith import BRASS, CYAN, GUN, MARKS, RAIL, Finish, Smith
from kit.shapes import box, oval


def rifle(figure, finish=Finish()):
    """The Field Rifle, with a bent magazine."""
    carry(figure, LONG, (-41, -4.3), muzzle=(-36, -4.3))
    gun = Smith(figure, finish)
    gun.magazine("-10,-1.4 -5.4,-1.4 -5.8,4 -7.6,9.4 -12,7.8 -10.4,3.4")
    gun.muzzle(5, 2)
    gun.handle()
    gun.barrel(-36.4, -24, -4.3)
    gun.rail(-22, 3, -6.8)
    gun.receiver("-13,-6.8 1,-6.8 1.6,-8.4 3.4,-8.4 5,-6.8 5,-.6 -13,-.6")
    gun.guard("-25.6,-6.4 -24,-7 -12.4,-7 -12.4,-.6 -23.6,-1.2 -25.6,-2.6")
    gun.stock("full")


def heavy_rifle(figure, finish=Finish()):
    """Deep and square, with a gas tube below the barrel and a handle to carry it by."""
    carry(
        figure,
        LONG,
        (-46, -4.3),
        muzzle=(-39, -4.3),
        sight=(-1, -8),
        grip=(-16, 0.4),
        laser=(-19, 0.4),
        lamp=(-25, 0.4),
    )
    gun = Smith(figure, finish)
    gun.magazine("-12.6,-1 -5.4,-1 -5.4,6.6 -12.6,7.8", [(box(x, 1, x + 0.7, 4.6), GUN[2]) for x in (-9.2, -7.4)])
    gun.muzzle(7, 2.7)
    gun.handle()
    gun.piece(box(-36, -2, -28, 0), gun.metal)
    gun.barrel(-39.4, -28, -4.3, 3.4)
    gun.body.flat("-21,-7 -18.6,-12.6 -8,-12.6 -6.6,-7 -8.8,-7 -9.6,-10.6 -17.4,-10.6 -18.8,-7", gun.dark[1], r=0.6)
    gun.rail(-5, 4, -8)
    gun.receiver("-14,-8 4,-8 5.4,-6.6 5.4,-.4 -5,-.4 -5.6,.8 -14,.8", port=(-7, -5.6))
    gun.guard("-30,-7 -29,-8.2 -13.6,-8.2 -13.6,.8 -29,.8 -30,-.4")
    gun.stock("full")


def smg(figure, finish=Finish()):
    """The Ward Gun: short, with a long straight magazine and a folding stock."""
    carry(figure, LONG, (-23, -4.3), grip=(-12, -0.6), stock=(5, -3.7), laser=(-11, -2), lamp=(-15, -2.6))
    gun = Smith(figure, finish)
    gun.magazine(box(-9.2, -1.4, -5.4, 11))
    gun.handle()
    gun.barrel(-23, -16, -4.3)
    gun.rail(-15, 4, -7)
    gun.receiver("-10,-7 4.6,-7 6,-5.4 6,-2 5,-.6 -10,-.6")
    gun.guard("-18,-6.2 -16.6,-7.2 -9,-7.2 -9,-.4 -16.6,-.8 -18,-2")
    gun.stock("folding")


def quick_gun(figure, finish=Finish()):
    """A snub nose above a drum."""
    carry(figure, LONG, (-21, -4.3), grip=(-15, -1), stock=(5, -3.7), laser=(-15, -2), lamp=(-16, -2.6), sight=(-2, -8))
    gun = Smith(figure, finish)
    gun.magazine(oval(-10, 3.6, 5.8), [(oval(-10, 3.6, 3), gun.metal[0]), (oval(-10, 3.6, 1.2), GUN[2])], r=2)
    gun.handle()
    gun.barrel(-21, -17, -4.3, 3.4, bead=False)
    gun.rail(-8, 4, -8)
    gun.receiver("-9,-8 2,-8 6,-6 6,-2 5,-.6 -9,-.6")
    gun.guard("-19.4,-2 -19.4,-6 -17,-10.4 -15.4,-10.4 -14.4,-8.2 -8.4,-8.2 -8.4,-.6 -18,-.6")
    gun.stock("folding")


def scatter(figure, finish=Finish()):
    """The Scatter Gun: two fat tubes and a pump, with spare shells at its side."""
    carry(
        figure,
        LONG,
        (-31, -4.3),
        muzzle=(-27, -4.3),
        sight=(-3, -7.4),
        grip=(-14, 0.4),
        laser=(-20, -1),
        lamp=(-24, -1),
    )
    gun = Smith(figure, finish)
    gun.muzzle(4, 3.1)
    gun.handle()
    gun.piece(box(-26.4, -2.2, -8, 0.8), gun.metal, r=1)
    gun.barrel(-27.4, -8, -4.7, 4.2, bead=False)
    gun.rail(-8, 3, -7.4)
    gun.receiver("-9,-7.4 2,-7.4 5,-6.4 5,-.4 -4,-.4 -5,1 -9,1")
    gun.guard("-22,-3.2 -10,-3.2 -10,1.4 -11,2.4 -21,2.4 -22,1.4")
    for k in range(2 + (gun.style + 1) // 2):
        x = -12 - 2.2 * k
        gun.body.flat(box(x, -8.6, x + 1.7, -4), CYAN[1], r=0.3).flat(box(x, -8.8, x + 1.7, -7.4), BRASS[0], r=0.2)
    gun.stock("full")


def longrifle(figure, finish=Finish()):
    """Slender, with a long fore end and a small scope."""
    carry(figure, LONG, (-58, -4.2), muzzle=(-52, -4.2), sight=(-3, -12))
    gun = Smith(figure, finish)
    gun.magazine("-9.8,-1.4 -5.4,-1.4 -5.4,3.6 -9.8,4.6")
    gun.muzzle(6, 1.8)
    gun.handle()
    gun.barrel(-52.4, -32, -4.2, 2.4)
    gun.rail(-30, -16, -6.4)
    gun.scope(-14, 5.4, -10.3, 1.7)
    gun.receiver(box(-12, -6.6, 5, -0.6))
    gun.guard("-34,-5.8 -32,-6.4 -11.4,-6.6 -11.4,-.4 -31,-1.6 -34,-3")
    gun.stock("full")


def far_rifle(figure, finish=Finish()):
    """The longest: a big scope, a bolt, and two legs to stand on."""
    carry(figure, LONG, (-66, -4.2), muzzle=(-57, -4.2), sight=(-4, -14))
    gun = Smith(figure, finish)
    gun.magazine("-14,-1.4 -5.6,-1.4 -5.6,4 -14,5.6")
    gun.muzzle(9, 2.8)
    gun.handle()
    for foot, tone in ((-27, gun.dark[2]), (-39, gun.dark[1])):
        gun.body.flat(
            f"-34,-2 -31.6,-2 {foot + 0.8},8 {foot + 2},8 {foot + 2},9.4 {foot - 2},9.4 {foot - 2},8 {foot - 1},8",
            tone,
            r=0.2,
        )
    gun.barrel(-57.4, -34, -4.2, 3.2, bead=False)
    gun.rail(-34, -21, -7.2)
    gun.scope(-20, 7, -11.6, 2.4)
    gun.receiver(box(-16, -7.2, 5, -0.4), port=(-9, -5.4))
    gun.body.flat("0,-5 1,-5.4 3,-2.6 2,-2", GUN[2], r=0).flat(oval(2.8, -2, 1.3), gun.metal[0])
    gun.guard("-36,-7.2 -15.4,-7.2 -15.4,-.2 -34,-.2 -36,-2")
    gun.stock("full")


def handgun(figure, finish=Finish()):
    """The Service Pistol. What a longer gun has on its hand guard, it has on its nose."""
    hold = (-27, 4, 0), (7, 34, -70), (-4, 26, -30)
    mounts = dict(magazine=(2, 6), laser=(-11, -1.4), lamp=(-11, -1.4), stock=(3.6, -4), sight=(-4, -6.4))
    carry(figure, hold, (-16, -4.2), far=(0, 4, 30), **mounts)
    gun = Smith(figure, finish)
    gun.magazine(f"-.4,5 3.8,4.6 4.6,{7.4 + 0.4 * gun.style} -.4,{7.8 + 0.4 * gun.style}")
    gun.handle("-2,-2 2.6,-2 2.4,0 4.2,6.2 -.4,6.8")
    gun.body.flat("2.4,-6 4.6,-7.6 5.4,-6.8 4,-4", gun.dark[1], r=0.3)
    gun.barrel(-16, -13, -4.2, 2.8, bead=False)
    gun.body.flat("-13.6,-6 -13.2,-7.6 -12.2,-7.6 -11.6,-6", gun.accent, r=0.2)
    gun.rail(-10, 1, -6.2)
    gun.receiver("-8,-6.6 3.4,-6.6 4.4,-1.4 -8,-1.4", port=(-4.6, -5.6))
    nose = -14.4 - 0.5 * gun.style
    gun.guard(f"{nose},-6.6 -7,-6.6 -7,-1.4 {nose + 1},{-1.8 if gun.mark < RAIL else -0.8} {nose},-2.8")


def belt_gun(figure, finish=Finish()):
    """Carried low by the handle on top. The belt hangs out of its box."""
    carry(
        figure,
        LOW,
        (-68, -4.5),
        far=(-19, -10, 20),
        magazine=(-12, 0),
        muzzle=(-58, -4.5),
        laser=(-40, 0),
        lamp=(-48, 0),
    )
    gun = Smith(figure, finish)
    gun.magazine("-24,0 -7,0 -7,12 -8.6,14 -22.4,14 -24,12", [(box(-24, 4.6, -7, 5.4), GUN[2])], r=0.8)
    gun.muzzle(10, 2.8)
    gun.handle("-2,0 2.6,0 4.6,8 .4,8.6")
    gun.barrel(-58.4, -49, -4.5, 4)
    gun.body.flat("-27,-9 -25,-16 -14,-16 -12,-9 -14.4,-9 -15.8,-13.6 -23.2,-13.6 -24.6,-9", gun.dark[1], r=0.6)
    gun.piece(box(-24, -16.6, -15, -13.4), gun.furniture, r=1)
    gun.rail(-9, 7, -10)
    gun.piece("8,-8.4 15,-9.4 17,-8 17,2 15,3 8,0", gun.furniture, r=0.8)
    gun.receiver("-29,-10 7,-10 10,-8 10,.6 -5,.6 -7,2 -29,2", port=(-6, -7))
    gun.guard("-50,-7.6 -48,-9 -28,-9.4 -28,1 -49,0 -50,-1.4")
    for k in range(6):
        x, y = -22 + 0.5 * k, -7 + 2.2 * k
        gun.body.flat(
            f"{x},{y + 0.9} {x + 2.4},{y} {x + 9},{y} {x + 9},{y + 1.8} {x + 2.4},{y + 1.8}", BRASS[k % 2], r=0.2
        )
        gun.body.flat(box(x + 5, y - 0.2, x + 6.4, y + 2), GUN[2], r=0)


LINES = rifle, heavy_rifle, smg, quick_gun, scatter, longrifle, far_rifle, handgun, belt_gun


def marked(name, mark):
    """The name of a picture of this mark: rifle, rifle2, rifle3."""
    return f"{name}{mark if mark > 1 else ''}"


def drawing(line, mark, pale):
    return lambda figure: line(figure, Finish(mark, pale))


def all_marks(pale):
    """The drawing of every mark of every line, by name."""
    return {marked(line.__name__, mark): drawing(line, mark, pale) for line in LINES for mark in MARKS}
