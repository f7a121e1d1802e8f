"""What Briars are made of: splinters and hooks, lopsided, hunched. All face left; soles at y = 0."""
from math import dist

from figures.people.human import far
from figures.rig import Figure, aim
from kit.palette import INK, RAMPS, RIM

BONE, HIDE, PLUM, CRUST, LIME = (RAMPS[k] for k in "bone hide plum crust lime".split())
FAR_LEG, NEAR_LEG = "toes_r foot_r shin_r thigh_r ", "toes_l foot_l shin_l thigh_l "
FAR_ARM, NEAR_ARM = "upper_arm_r forearm_r hand_r ", " upper_arm_l forearm_l hand_l"


def briar(name, order, hip, head, shoulders, tilt=0, jaw=0, width=1.5):
    """The bones all Briars have; tilt and jaw are the angles of head and jaw."""
    figure = Figure(name, RIM["wilder"], width, order)
    figure.joint("hip", "root", *hip)
    figure.joint("body", "hip", *hip)
    figure.joint("head", "body", *head, tilt)
    figure.joint("jaw", "head", *head, tilt + jaw)
    figure.joint("aim", "body", *shoulders)
    figure.joint("aim_target", "root", head[0] - 120, head[1])
    figure.level.add("head")
    figure.points["muzzle"] = "head", -14, 0
    return figure


def claw_arm(figure, side, shoulder, elbow, wrist, bulk=1.0, spread=0, stand=False):
    ramp = PLUM if side == "l" else far(PLUM)
    rim = 1 if side == "l" else 0.6
    upper_length = dist(shoulder, elbow)
    lower_length = dist(elbow, wrist)
    figure.limb(
        "aim",
        stand,
        **{
            f"upper_arm_{side}": shoulder,
            f"forearm_{side}": elbow,
            f"hand_{side}": (*wrist, aim(elbow, wrist) + spread),
        },
    )
    figure.part(f"upper_arm_{side}").sheet(
        f"{-4*bulk},-4 {3*bulk},-5 {5.4*bulk},2 {4.4*bulk},{upper_length*.55} "
        f"{2.6*bulk},{upper_length+2} {-2.6*bulk},{upper_length+2} {-4*bulk},{upper_length*.5}",
        ramp[1],
        [(f"-12,{upper_length*.4} 12,{upper_length*.62} 12,{upper_length+9} -12,{upper_length+9}", ramp[2])],
        rim,
        r=1.6,
    )
    figure.part(f"forearm_{side}").sheet(
        f"{-2.8*bulk},-3 {2.4*bulk},-6 {3.4*bulk},0 {4.4*bulk},{lower_length*.34} "
        f"{1.9*bulk},{lower_length+1} {-1.9*bulk},{lower_length+1} {-4*bulk},{lower_length*.3}",
        ramp[1],
        [(f"0,-9 12,-9 12,{lower_length+4} .4,{lower_length+4}", ramp[2])],
        rim,
        r=1,
    )
    hand = figure.part(f"hand_{side}")
    for x, lean, y in ((-1.6, -5.4, 12), (0.2, -0.8, 14.5), (1.8, 4, 12.6)):
        hand.flat(
            f"{(x-1.3)*bulk},2 {(x+1.3)*bulk},2 {(x+lean*.45+1)*bulk},{y*.55*bulk} "
            f"{(x+lean)*bulk},{y*bulk} {(x+lean*.45-1)*bulk},{y*.55*bulk}",
            BONE[2] if side == "r" else BONE[1],
            r=0.1,
        )
    hand.sheet(
        f"{-3*bulk},-2 {3*bulk},-2 {3.8*bulk},4 {1*bulk},6.4 {-3.6*bulk},4",
        ramp[1],
        [("0,-4 9,-4 9,9 0,9", ramp[2])],
        rim * 0.7,
        r=1,
    )


def beast_leg(figure, side, hip, knee, hock, toe, bulk=1.0):
    ramp, rim = PLUM if side == "l" else far(PLUM), 1 if side == "l" else 0.6
    upper_length, lower_length, foot_length = dist(hip, knee), dist(knee, hock), dist(hock, toe)
    figure.limb("hip", True, **{f"thigh_{side}": hip, f"shin_{side}": knee, f"foot_{side}": hock, f"toes_{side}": toe})
    figure.points[f"sole_{side}"] = f"foot_{side}", 0, foot_length
    figure.part(f"thigh_{side}").sheet(
        f"{-6*bulk},-5 {6*bulk},-5 {7.4*bulk},{upper_length*.35} "
        f"{3.6*bulk},{upper_length+2} {-3*bulk},{upper_length+3} "
        f"{-6.6*bulk},{upper_length*.4}",
        ramp[1],
        [(f"-14,{upper_length*.3} -1,{upper_length*.2} 1,{upper_length+6} -14,{upper_length+6}", ramp[2])],
        rim,
        r=2,
    )
    figure.part(f"shin_{side}").sheet(
        f"{-3.4*bulk},-3 {3*bulk},-3 {4.6*bulk},{lower_length*.3} "
        f"{1.8*bulk},{lower_length+1} {-1.8*bulk},{lower_length+1} "
        f"{-3*bulk},{lower_length*.4}",
        ramp[1],
        [(f"-12,-4 0,-4 0,{lower_length+4} -12,{lower_length+4}", ramp[2])],
        rim,
        r=1.2,
    )
    figure.part(f"foot_{side}").sheet(
        f"{-2*bulk},-2.6 {2.4*bulk},-2.6 {2.6*bulk},{foot_length*.6} "
        f"{3.6*bulk},{foot_length+1} {-3*bulk},{foot_length+2.4} {-2*bulk},{foot_length*.6}",
        ramp[1],
        [(f"-9,-4 0,-4 0,{foot_length+4} -9,{foot_length+4}", ramp[2])],
        rim,
        r=0.8,
    )
    figure.part(f"toes_{side}", scale=bulk).flat(
        "3,-2.4 3.4,2 -1,2.2 -9,2.6 -3.4,-.4 -2,-2.8", BONE[2] if side == "r" else BONE[1], r=0.4
    ).flat("3.6,-3 3.8,2 -1,2 -3.4,-2.6", ramp[2], r=0.6)


def quill(pen, x, y, tx, ty, wide=2.6):
    """Splinter of shell from (x, y) to its glowing tip."""
    dx, dy = tx - x, ty - y
    length = (dx * dx + dy * dy) ** 0.5
    ux, uy = -dy / length * wide, dx / length * wide
    mx, my = x + dx * 0.52, y + dy * 0.52
    pen.flat(f"{x+ux},{y+uy} {tx},{ty} {x-ux},{y-uy}", CRUST[1], r=0.1)
    pen.flat(f"{mx+ux*.48},{my+uy*.48} {tx},{ty} {mx-ux*.48},{my-uy*.48}", LIME[1], r=0.1)
    pen.flat(f"{mx},{my} {tx},{ty} {mx+ux*.48},{my+uy*.48}", LIME[0], r=0.1)


def corners(spec):
    return [tuple(float(value) for value in word.split(",")) for word in spec.split()]


def slabs(pen, glow, specs, rim=0.9):
    """Pieces of shell on a glowing bed; each piece gets a dark lower half."""
    if glow:
        pen.flat(glow, LIME[1], r=0.4)
    for piece in specs:
        x, y = zip(*corners(piece))
        x0, x1, y0, y1 = min(x) - 2, max(x) + 2, min(y), max(y)
        pen.sheet(
            piece,
            CRUST[1],
            [(f"{x0},{y0*.4+y1*.6:.1f} {x1},{y0*.62+y1*.38:.1f} {x1},{y1+2} {x0},{y1+2}", CRUST[2])],
            rim,
            r=0.4,
        )


def sac(pen, spec, r=3):
    """Glowing blister: lime with a lighter heart."""
    points = corners(spec)
    cx, cy = (sum(values) / len(points) for values in zip(*points))
    pen.flat(spec, LIME[1], r=r).flat(
        " ".join(f"{cx+(x-cx)*.62-1:.1f},{cy+(y-cy)*.62-1:.1f}" for x, y in points), LIME[0], r=r * 0.6
    )


def eye(pen, x, y, size=1.0):
    pen.flat(
        f"{x-4*size},{y-1.6*size} {x+4*size},{y-2.6*size} {x+3.4*size},{y+2.4*size} {x-3*size},{y+2.6*size}", INK, r=0.3
    )
    pen.flat(
        f"{x-2.4*size},{y-.6*size} {x+2*size},{y-1.2*size} {x+1.6*size},{y+1*size} {x-1.8*size},{y+1.2*size}",
        LIME[0],
        r=0.2,
    )


def teeth(pen, *specs):
    for tooth in specs:
        pen.flat(tooth, BONE[0], r=0)
