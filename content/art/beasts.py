"""beasts.svg: the briars as a family, and the squad's machines. All face left; soles at y = 0."""
from math import dist

from foes import FAR_ARM, FAR_LEG, NEAR_ARM, NEAR_LEG, beast_leg, briar, brute, claw_arm, quill, runner
from human import far
from kit import INK, RAMPS, RIM, disc, group, shape
from rig import Figure, aim
from squad import leader

BONE, SLATE, CYAN, GUN, HIDE, PLUM, CRUST, LIME = (RAMPS[k] for k in "bone slate cyan gun hide plum crust lime".split())


# --- Briars: splinters and hooks, nothing symmetrical ----------------------------
def corners(spec):
    return [tuple(float(v) for v in word.split(",")) for word in spec.split()]


def slabs(p, glow, specs, rim=.9):
    """Pieces of shell on a glowing bed; each piece gets a dark lower half."""
    if glow:
        p.flat(glow, LIME[1], r=.4)
    for s in specs:
        x, y = zip(*corners(s))
        x0, x1, y0, y1 = min(x) - 2, max(x) + 2, min(y), max(y)
        p.sheet(s, CRUST[1], [(f"{x0},{y0*.4+y1*.6:.1f} {x1},{y0*.62+y1*.38:.1f} {x1},{y1+2} {x0},{y1+2}", CRUST[2])], rim, r=.4)


def sac(p, spec, r=3):
    """Glowing blister: lime with a lighter heart."""
    q = corners(spec)
    cx, cy = (sum(v) / len(q) for v in zip(*q))
    p.flat(spec, LIME[1], r=r).flat(" ".join(f"{cx+(x-cx)*.62-1:.1f},{cy+(y-cy)*.62-1:.1f}" for x, y in q), LIME[0], r=r * .6)


def eye(p, x, y, s=1.0):
    p.flat(f"{x-4*s},{y-1.6*s} {x+4*s},{y-2.6*s} {x+3.4*s},{y+2.4*s} {x-3*s},{y+2.6*s}", INK, r=.3)
    p.flat(f"{x-2.4*s},{y-.6*s} {x+2*s},{y-1.2*s} {x+1.6*s},{y+1*s} {x-1.8*s},{y+1.2*s}", LIME[0], r=.2)


def teeth(p, *specs):
    for s in specs:
        p.flat(s, BONE[0], r=0)


def shambler(name="shambler"):
    """Slow walker: one arm has grown into a club and drags along."""
    f = briar(name, FAR_ARM + FAR_LEG + NEAR_LEG + "shell torso jaw head" + NEAR_ARM, (6, -47), (-18, -86), (-5, -79), -8, -8)
    beast_leg(f, "r", (3, -46), (2, -24), (16, -10), (9, -3), 1.05)
    beast_leg(f, "l", (7, -45), (-9, -28), (-3, -9), (-10, -2), 1.1)
    claw_arm(f, "r", (-16, -78), (-27, -58), (-38, -44), .95, 20)
    t = f.part("torso", "body")
    t.sheet("-9,5 -10,-7 -13,-17 -22,-27 -26,-37 -20,-45 -4,-50 10,-45 15,-33 12,-17 10,-6 10,6", PLUM[1],
            [("-30,-32 -14,-24 -6,-14 -2,8 -30,8", PLUM[2]), ("-4,-12 18,-18 18,-10 -3,-5", PLUM[2]), ("-28,-40 -18,-50 8,-50 2,-42 -14,-38", PLUM[0])], r=2)
    for y, x in ((-25, -17), (-19, -12.6), (-13, -10)):
        t.flat(f"{x},{y} {x+10},{y-1} {x+9},{y+1.6} {x+1},{y+2.6}", PLUM[1], r=.2)
    t.sheet("-10,-5 11,-7 12,3 8,15 5,6 1,14 -3,5 -7,12 -10,4", HIDE[1], [("1,-9 14,-9 14,18 2,18", HIDE[2])], .5, r=.3)
    a = f.part("shell", "body")
    for q in ((6, -44, 16, -60), (11, -36, 26, -48), (13, -26, 27, -33)):
        quill(a, *q, 3.6)
    j = f.part("jaw")
    j.sheet("4,-3 -2,0 -8,5 -13,9 -13,14 -7,15 0,10 5,4", PLUM[1], [("-16,11 8,4 8,18 -16,18", PLUM[2])], 0, r=1)
    j.flat("-12.4,10 -12.8,5 -10,8.4 -8,4.4 -6.6,6.4", BONE[1], r=0)
    h = f.part("head")
    h.flat("3,-3 -3,4 -10,5 -13,-2", INK, r=.4).flat("-13,-2 -12,3 -10,-1.4 -7.4,3.6 -6,-1", BONE[0], r=0)
    h.sheet("5,4 8,-4 6,-13 -1,-17.4 -9,-16.4 -14,-11 -15.4,-4 -14,-1 -7,0 -2,4", PLUM[1], [("-20,-4 -10,-5 -3,-8 2,-3 10,-8 10,6 -20,6", PLUM[2])], .9, r=1)
    eye(h, -10, -7.4, .9)
    slabs(h, "-6,-15 0,-20 8,-16 11,-7 6,1 0,-5", ("-5,-16 0,-21 5,-17 1,-9 -3,-10", "6,-17 11,-11 11,-3 6,0 3,-7"), .8)
    el, ha = (24, -57), (29, -29)                             # club arm
    f.limb("aim", upper_arm_l=(6, -80), forearm_l=el, hand_l=(*ha, aim(el, ha) - 6))
    f.part("upper_arm_l").sheet("-7,-5 5,-8 8,2 7,16 5,30 -5,30 -8,14", PLUM[1], [("-12,12 12,17 12,34 -12,34", PLUM[2])], r=2)
    p = f.part("forearm_l")
    p.sheet("-5,-4 5,-5 8,8 9,28 -9,28 -8,8", PLUM[1], [("1,-8 14,-8 14,32 2,32", PLUM[2])], r=2)
    slabs(p, "-10,10 -2,4 8,7 12,28 -12,28", ("-11,9 -1,2 5,12 -1,29 -12,28", "2,3 10,9 14,27 3,29 8,13"), .8)
    slabs(f.part("hand_l"), "-12,-4 12,-5 15,8 2,16 -13,10",
          ("4,-6 14,-3 18,8 13,24 5,13 1,3", "-15,-4 -2,-6 4,6 -2,27 -12,14", "-1,-3 6,-2 9,12 4,18 -2,9"))
    return f


def sneaker(name="sneaker"):
    """Low on four legs, joints higher than the back."""
    f = briar(name, "tail " + FAR_ARM + FAR_LEG + "shell torso jaw head " + NEAR_LEG + NEAR_ARM, (38, -28), (-26, -25), (-20, -26), 6)
    claw_arm(f, "r", (-26, -27), (-40, -47), (-58, -13), .8, -30, True)
    claw_arm(f, "l", (-14, -25), (-18, -51), (-30, -11), .95, -10, True)
    beast_leg(f, "r", (28, -28), (12, -44), (22, -18), (10, -2), .75)
    beast_leg(f, "l", (36, -26), (26, -52), (48, -22), (42, -2), .82)
    f.joint("tail", "hip", 40, -28)
    t = f.part("tail")
    t.sheet("-4,-5 8,-6 20,-12 32,-24 26,-8 12,3 -2,6", PLUM[1], [("-6,0 16,-5 32,-24 18,8 -6,8", PLUM[2])], .8, r=.6)
    quill(t, 25, -14, 39, -38, 3.4)
    f.part("torso", "body").sheet("8,-4 2,-10 -16,-8 -34,-11 -54,-10 -64,-4 -62,6 -50,11 -34,6 -16,4 0,8 8,4", PLUM[1],
                               [("-70,2 -44,4 -30,-1 -12,0 12,1 12,14 -70,14", PLUM[2]), ("-60,-8 -40,-13 -34,-9 -50,-5", PLUM[0])], r=2)
    a = f.part("shell", "body")
    for x, y, h in ((-54, -9, 14), (-45, -10, 19), (-35, -10, 22), (-25, -8, 21), (-15, -7, 18), (-6, -8, 14)):
        quill(a, x, y, x + h, y - h * .62, 3.2)
    j = f.part("jaw")
    j.sheet("4,2 -6,3 -18,4 -27,4 -27,8 -16,10 -2,9", PLUM[2], rim=0, r=.8).flat("-26,5 -26,1.4 -23,4.4 -21,1 -18,4 -15.6,1.4 -13,4", BONE[1], r=0)
    h = f.part("head")
    h.flat("0,-1 0,5 -24,5 -26,0", INK, r=.4).flat("-27,0 -26,5 -23.6,.8 -21,5.4 -18.6,.8 -16,4.6 -13.4,.6", BONE[0], r=0)
    h.sheet("6,5 9,-4 2,-11 -10,-11 -22,-6 -29,-2 -29,1.4 -14,2 -4,5", PLUM[1],
            [("-34,-1.6 -16,-3 -4,-6 2,-1 12,-5 12,8 -34,8", PLUM[2]), ("-24,-6 -10,-13 2,-12 -6,-7.4 -20,-4", PLUM[0])], .9, r=.8)
    for x, y in ((-15, -5.4), (-9, -6.4)):
        h.flat(f"{x-2.6},{y+1} {x+2.4},{y-1.6} {x+1.4},{y+2}", INK, r=0).flat(f"{x-1.6},{y+.6} {x+1.2},{y-.8} {x+.6},{y+1.2}", LIME[0], r=0)
    quill(h, 0, -10, 14, -23, 3)
    quill(h, 5, -6, 22, -13, 2.8)
    f.low = dict(sole_l=(50, -2), foot_l=17, sole_r=(5, -4), foot_r=31)
    for slot, y in (("forearm_r", -13), ("forearm_l", -15), ("shin_r", -11), ("shin_l", -14)):
        quill(f.pens[slot], 0, 3, 2, y, 3.4)
    return f


def spitter(name="spitter"):
    """Bloated: the sac glows, thin legs barely carry it; no neck, mouth like a funnel."""
    f = briar(name, FAR_ARM + FAR_LEG + NEAR_LEG + "shell torso head" + NEAR_ARM, (10, -42), (-24, -84), (-7, -73), 10)
    beast_leg(f, "r", (-2, -40), (-16, -24), (-9, -9), (-15, -2), 1.0)
    beast_leg(f, "l", (18, -38), (14, -20), (27, -8), (22, -2), 1.1)
    claw_arm(f, "r", (-20, -72), (-33, -62), (-42, -74), .7)
    t = f.part("torso", "body")
    t.sheet("-14,10 -30,6 -40,-8 -42,-26 -34,-42 -18,-52 4,-54 20,-44 26,-26 22,-6 12,8", PLUM[1],
            [("-50,-12 -26,-6 -6,0 6,-8 30,-18 30,16 -50,16", PLUM[2]), ("-38,-34 -20,-54 6,-56 14,-46 -10,-42 -26,-28", PLUM[0])], r=7)
    for s in ("-36,-22 -28,-30 -18,-26 -18,-14 -28,-8 -36,-12", "-14,-30 -2,-36 8,-30 8,-18 -4,-12 -14,-18", "-24,-3 -12,-8 -3,-5 -6,3 -18,5"):
        sac(t, s)
    a = f.part("shell", "body")
    for q in ((8, -50, 18, -66), (17, -42, 34, -54), (22, -30, 40, -36), (23, -18, 39, -18)):
        quill(a, *q, 4)
    h = f.part("head")
    h.sheet("18,8 18,-4 10,-14 -1,-15 -10,-21 -16,-19 -18,0 -16,17 -10,19 -1,13 10,15", PLUM[1],
            [("-30,2 -8,0 0,-5 6,1 22,-4 22,26 -30,26", PLUM[2]), ("-10,-22 -1,-16 10,-16 14,-10 -2,-9 -12,-12", PLUM[0])], .9, r=1.4)
    h.flat("-12,-20 -17,-17 -20,0 -17,16 -12,18.6 -8.6,10 -7.6,-1 -8.8,-12", INK, r=1)
    teeth(h, "-13.6,-19.4 -9.4,-13 -14.4,-10", "-18,-11 -11.4,-7 -18.8,-4", "-19.6,1 -12,1 -18.6,7", "-16.6,16 -11.6,9 -11,17.6", "-8,-9 -12.6,-4 -7.8,0", "-8,3 -12.4,6 -9,10")
    h.flat("-15.4,18 -13,18 -13.8,31 -15,31", LIME[1], r=.4).flat("-18.4,13 -16.8,15 -17.4,23 -18.2,23", LIME[0], r=.4)
    for q in ((0, -8, .8), (8, -7, .6), (4, -2, .5)):
        eye(h, *q)
    quill(h, 3, -13, 8, -29, 3)
    quill(h, 10, -11, 20, -23, 3)
    claw_arm(f, "l", (6, -74), (18, -60), (4, -50), .75, 10)
    return f


def tank(name="tank"):
    """Armoured: a dome of shell on four columns, the head is a ram."""
    order = ("fore_thigh_r fore_shin_r fore_foot_r thigh_r shin_r foot_r torso shin_l thigh_l foot_l fore_shin_l fore_thigh_l fore_foot_l shell head")
    f = briar(name, order, (34, -52), (-48, -54), (-25, -52), width=1.8)
    for end, s, hip, kn, an in (("fore_", "r", (-34, -54), (-46, -32), (-44, -8)), ("", "r", (20, -52), (8, -30), (16, -9)),
                                ("", "l", (42, -48), (34, -24), (44, -7)), ("fore_", "l", (-16, -50), (-24, -26), (-18, -6))):
        S, claw, rim = (PLUM, BONE[1], 1) if s == "l" else (far(PLUM), BONE[2], .5)
        l1, l2 = dist(hip, kn) + 4, dist(kn, an) + 3
        f.limb("aim" if end else "hip", True, **{f"{end}thigh_{s}": hip, f"{end}shin_{s}": kn, f"{end}foot_{s}": an})
        f.points[f"{end}sole_{s}"] = f"{end}foot_{s}", -10, 7
        f.part(f"{end}thigh_{s}").sheet(f"-13,-8 13,-8 14,6 9,{l1} -9,{l1} -14,8", S[1], [(f"-20,-12 -2,-12 -1,{l1+4} -20,{l1+4}", S[2])], rim, r=3)
        f.part(f"{end}shin_{s}").sheet(f"-9,-5 9,-5 10,6 8,{l2} -8,{l2} -10,8", S[1], [(f"-16,-8 -1,-8 -1,{l2+4} -16,{l2+4}", S[2])], rim, r=2)
        p = f.part(f"{end}foot_{s}")
        p.sheet("-9,-5 9,-5 11,3 11,7 -12,7 -14,3", S[1], [("-18,2 14,1 14,10 -18,10", S[2])], rim * .7, r=1.4)
        for x in (-13, -6, 1):
            p.flat(f"{x-3},7 {x},1.4 {x+3.4},7", claw, r=0)
    f.part("torso", "body").sheet("14,12 -10,16 -40,18 -66,14 -80,2 -84,-16 -60,-36 0,-44 20,-24 22,-4", PLUM[1], [("-90,0 -50,4 30,-4 30,24 -90,24", PLUM[2])], r=4)
    a = f.part("shell", "body")
    for q in ((-56, -58, -50, -78), (-30, -66, -16, -84), (0, -60, 16, -75), (18, -42, 36, -52)):
        quill(a, *q, 4.6)
    slabs(a, "-80,-12 -74,-34 -56,-54 -28,-64 0,-58 18,-42 26,-18 24,-4 2,2 -30,4 -62,2",
          ("12,-46 24,-34 31,-16 27,0 10,-2 6,-24", "-10,-62 8,-58 20,-40 12,-6 -10,0 -16,-30", "-38,-70 -14,-68 -6,-44 -10,0 -34,4 -42,-34",
           "-64,-56 -42,-66 -34,-44 -36,4 -58,2 -68,-24", "-82,-28 -68,-48 -60,-30 -62,0 -78,-4"))
    h = f.part("head")
    h.sheet("14,-12 16,12 2,22 -16,20 -22,6 -18,-10", PLUM[1], [("-28,4 20,-2 20,26 -28,26", PLUM[2])], .7, r=2)
    h.flat("-20,12 -4,14 0,20 -12,22", INK, r=.4)
    teeth(h, "-17,20 -15,12 -12,20", "-9,21 -7,13 -4,20")
    eye(h, -7, 1, 1.2)
    quill(h, -24, -12, -42, -36, 5)
    quill(h, -5, -16, -12, -42, 4.8)
    slabs(h, "-14,-20 8,-22 14,-6 -4,-3 -22,14 -30,4", ("-16,-22 6,-25 14,-8 -2,-5 -14,-6", "-32,-18 -18,-22 -15,-4 -22,16 -34,8"))
    return f


def screamer(name="screamer"):
    """Thin body, huge throat; the shell behind the head carries the sound."""
    f = briar(name, FAR_ARM + FAR_LEG + NEAR_LEG + "shell torso crest throat jaw head" + NEAR_ARM, (7, -52), (-2, -96), (1, -83))
    beast_leg(f, "r", (2, -52), (-14, -38), (-9, -14), (-18, -2), .9)
    beast_leg(f, "l", (10, -51), (8, -28), (24, -13), (17, -2), 1.0)
    claw_arm(f, "r", (-6, -82), (-24, -66), (-38, -54), .75, -20)
    t = f.part("torso", "body")
    t.sheet("-7,6 -8,-6 -14,-20 -16,-34 -4,-42 10,-38 14,-24 9,-8 9,5", PLUM[1], [("-20,-24 -2,-22 2,-6 0,10 -20,10", PLUM[2]), ("0,-10 16,-14 16,-8 1,-4", PLUM[2])], r=1.6)
    t.sheet("-13,-36 -18,-52 2,-56 10,-38", PLUM[1], [("-20,-46 12,-42 12,-30 -20,-30", PLUM[2])], 0, r=1)
    t.sheet("-8,-5 9,-7 10,3 6,13 3,5 -1,12 -5,4 -8,9", HIDE[1], [("1,-9 14,-9 14,18 2,18", HIDE[2])], .5, r=.3)
    a = f.part("shell", "body")
    for q in ((8, -36, 22, -46), (12, -28, 26, -34), (11, -18, 24, -20)):
        quill(a, *q, 3)
    slabs(f.part("crest", "head"), "2,2 4,-22 18,-30 32,-16 28,6 12,10", ("0,-8 2,-30 16,-38 16,-14 6,0", "13,-12 19,-36 36,-30 26,-8 12,0", "11,4 25,-10 40,-6 30,10 12,12"))
    f.joint("throat", "head", -2, -96)
    p = f.part("throat")
    p.sheet("8,4 6,22 -6,34 -22,33 -34,20 -36,2 -28,-8 -10,-8", PLUM[1], [("-40,12 -10,16 12,6 12,40 -40,40", PLUM[2])], .8, r=5)
    for s in ("-33,-1 -10,2 5,-3 5,2 -10,7.6 -33,5", "-31,10 -10,13 4,8 3,13 -10,19 -27,17", "-23,22 -9,25 0,20 -3,26 -10,30 -18,29"):
        sac(p, s, 1.4)
    f.part("jaw").sheet("6,-2 -8,0 -26,-4 -36,-10 -38,-5 -30,4 -10,8 6,6", PLUM[1], [("-42,0 8,2 8,12 -42,12", PLUM[2])], .6, r=1)
    h = f.part("head")
    h.flat("6,2 -34,-8 -26,-30 0,-20", INK, r=1).flat("0,0 -22,-7 -18,-18 -2,-12", PLUM[2], r=1)
    teeth(h, "-35,-9 -33,-17 -30,-8", "-29,-7.4 -27,-14 -24,-6.4", "-22,-5.6 -20,-11 -17.4,-4.4")
    h.sheet("9,4 12,-10 8,-24 -4,-33 -18,-36 -30,-33 -28,-28 -12,-25 -3,-16 0,0", PLUM[1],
            [("-30,-30 -12,-29 0,-20 14,-14 14,8 -4,8 -4,-14 -14,-24 -32,-26", PLUM[2])], .9, r=1)
    teeth(h, "-28,-29 -25,-21 -22,-28", "-20,-27.4 -16.4,-19.6 -14,-26", "-11,-25 -8,-18 -6,-21")
    eye(h, -6, -27, .9)
    claw_arm(f, "l", (8, -84), (26, -72), (32, -48), .85, -30)
    return f


def antler(p, line, w, tines):
    """Branch of shell: a tapering beam with glowing side tips."""
    m, left, right = len(line) - 1, [], []
    for k, (x, y) in enumerate(line):
        (x0, y0), (x1, y1) = line[max(k - 1, 0)], line[min(k + 1, m)]
        t = w * (1 - k / m * .75) / dist((x0, y0), (x1, y1))
        u, v = (y1 - y0) * t, (x0 - x1) * t
        left.append(f"{x-u:.1f},{y-v:.1f}")
        right.append(f"{x+u:.1f},{y+v:.1f}")
    for k, x, y in tines:
        quill(p, *line[k], x, y, w * (.8 - k / m * .4))
    p.sheet(" ".join(left + right[::-1]), CRUST[1], [(" ".join([f"{x},{y}" for x, y in line] + left[::-1]), CRUST[2])], .7, r=.6)
    (x0, y0), (x, y) = line[-2:]
    quill(p, x, y, x * 1.5 - x0 * .5, y * 1.5 - y0 * .5, w * .34)


def king(name="king"):
    """Giant: antlers of shell, a cloak of slabs."""
    order = FAR_ARM + "antler_r " + FAR_LEG + "cloak " + NEAR_LEG + "torso jaw head antler_l" + NEAR_ARM
    f = briar(name, order, (16, -98), (-34, -172), (-1, -164), width=2)
    beast_leg(f, "r", (2, -98), (-24, -62), (-8, -27), (-22, -5), 2.0)
    beast_leg(f, "l", (28, -96), (14, -54), (44, -25), (34, -5), 2.1)
    claw_arm(f, "r", (-24, -164), (-62, -134), (-84, -92), 1.8, -8)
    slabs(f.part("cloak", "body"), "10,-88 34,-80 50,-50 56,-8 58,40 40,42 22,34 12,0",
          ("8,-90 34,-84 50,-60 46,-40 18,-44", "14,-46 46,-44 58,-16 54,4 22,0", "20,-2 54,0 66,26 62,50 44,38 26,40"))
    t = f.part("torso", "body")
    t.sheet("-18,10 -20,-8 -26,-26 -44,-42 -52,-60 -44,-78 -18,-90 14,-84 32,-66 32,-42 24,-20 22,-4 22,12", PLUM[1],
            [("-60,-50 -30,-40 -14,-22 -6,14 -60,14", PLUM[2]), ("-12,-22 40,-34 40,-20 -8,-8", PLUM[2]),
             ("-56,-64 -40,-84 -10,-94 20,-84 -8,-74 -36,-64", PLUM[0])], r=3)
    for y, x, w in ((-38, -33, 26), (-28, -25, 24), (-18, -19, 22)):
        t.flat(f"{x},{y} {x+w},{y-4} {x+w-1},{y} {x+3},{y+4.4}", PLUM[1], r=.3)
    t.sheet("-20,-8 24,-12 26,6 20,42 12,20 4,50 -4,22 -12,38 -19,14", HIDE[1], [("2,-14 30,-14 30,60 6,60", HIDE[2]), ("-24,-14 30,-16 30,-6 -24,-2", HIDE[2], 0)], .6, r=.4)
    for x in (-13, 13):          # trophies on the belt
        t.flat(f"{x-4},1 {x+4},0 {x+3},10 {x},13 {x-3.4},10", BONE[1], r=.6)
        t.flat(f"{x-2.4},4 {x-.6},3.8 {x-.8},6.4 {x-2.2},6.4", INK, r=0).flat(f"{x+.8},3.6 {x+2.4},3.4 {x+2.2},6 {x+1},6.2", INK, r=0)
    antler(f.part("antler_r", "head", width=1.2), [(-12, -16), (-24, -32), (-44, -38), (-58, -54), (-58, -70)], 5, ((1, -28, -56), (2, -66, -32), (3, -78, -62)))
    antler(f.part("antler_l", "head"), [(4, -18), (16, -36), (13, -54), (30, -68), (54, -70)], 6.4, ((1, 40, -44), (2, -6, -74), (3, 26, -88), (3, 50, -54)))
    f.part("jaw").sheet("8,2 -4,6 -18,7 -28,8 -28,15 -16,20 2,17 12,8", PLUM[1], [("-34,13 16,8 16,26 -34,26", PLUM[2])], 0, r=1.6)
    h = f.part("head")
    h.flat("4,0 -4,8 -24,9 -26,0", INK, r=.5)
    teeth(h, "-27,9 -28,-2 -23,8", "-20,9 -18.6,0 -15.4,8.6", "-12,8 -10.4,1 -8,7.4")
    h.sheet("12,10 16,-6 10,-20 -4,-25 -18,-20 -26,-10 -30,-2 -26,3 -10,4 -2,10", PLUM[1], [("-36,-3 -16,-4 -6,-8 4,-2 18,-8 18,16 -36,16", PLUM[2])], .9, r=1.4)
    slabs(h, "-26,-11 -18,-21 -4,-27 12,-22 16,-8 4,-10 -4,-13 -20,-8", ("-27,-12 -18,-23 -7,-28 -6,-14 -20,-10", "-4,-28 13,-23 18,-8 6,-11 -3,-14"), .8)
    eye(h, -15, -4.6, 1.4)
    claw_arm(f, "l", (22, -164), (42, -120), (8, -84), 2.1, 4)
    slabs(f.pens["upper_arm_l"], "-14,2 -12,-14 4,-20 16,-10 14,10 2,20 -10,14",
          ("-17,2 -13,-16 2,-20 2,0 -8,8", "4,-21 17,-12 18,6 5,2", "-11,11 0,4 14,8 6,22 -6,20"))
    return f


def hook(p, x, y, h, lean, w=8):
    """Shell tooth, h high, bent towards lean."""
    k, l = (1, lean) if lean > 0 else (-1, -lean)
    q = [(-w, 0), (-w - l * .3, .4), (-w * .5 - l * .1, .74), (l, 1), (w * .5 + l * .2, .6), (w * .8, .3), (w, 0)]
    p.sheet(" ".join(f"{x+k*u:.1f},{y-v*h:.1f}" for u, v in q), CRUST[1],
            [(f"{x-30},{y+2} {x-1},{y+2} {x-1},{y-h*.45:.1f} {x+lean},{y-h} {x-30},{y-h}", CRUST[2])], .8, r=.4)


def pit(name="pit"):
    """Sessile: a ring of hooks around a glowing pool; something is climbing out."""
    f = Figure(name, RIM["wilder"], 1.8, "ring_back pool " + FAR_ARM + "mound ring_front")
    f.joint("body", "root", 0, 0)
    f.joint("head", "body", 0, -22)
    f.joint("aim", "body", 6, -18)
    f.joint("aim_target", "root", -120, -40)
    b = f.part("ring_back", "body", (0, -22))
    for q in ((-46, 3, 34, 12), (-28, -5, 44, 12), (-8, -8, 36, 5), (12, -8, 50, -6), (32, -5, 38, -12), (48, 3, 44, -16)):
        hook(b, *q)
    p = f.part("pool", "body", (0, -22))
    p.flat("-52,2 -34,-9 0,-13 36,-9 54,2 34,14 -32,14", INK, r=3)
    p.flat("-42,4 -26,-4 0,-7 30,-4 44,4 28,13 -26,13", LIME[1], r=3).flat("-28,6 -14,1 6,-1 26,3 30,8 12,12 -18,12", LIME[0], r=3)
    claw_arm(f, "r", (6, -18), (14, -44), (-6, -62), .9, 14)
    m = f.part("mound", "body")
    m.sheet("-78,3 -66,-14 -54,-24 -40,-14 -16,-9 18,-9 42,-14 56,-24 70,-12 80,4 54,12 -52,12", PLUM[1],
            [("-90,0 -50,-4 0,2 50,-4 90,0 90,20 -90,20", PLUM[2]), ("-80,-12 -54,-26 -44,-14 -60,-8", PLUM[0])], r=3)
    for x, y, s in ((60, -3, 1), (46, 4, .8), (-62, 2, .8)):         # brood
        sac(m, f"{x-9*s},{y} {x-6*s},{y-9*s} {x+3*s},{y-11*s} {x+9*s},{y-3*s} {x+6*s},{y+6*s} {x-5*s},{y+6*s}")
    r = f.part("ring_front", "body")
    for q in ((-44, 6, 26, 8), (-25, 9, 30, 6), (-4, 10, 22, -3), (17, 10, 30, -5), (37, 8, 24, -9)):
        hook(r, *q)
    return f


# --- machines of the squad: cut-corner plates, upright, tidy -----------------------
def goliath(name="goliath"):
    """Battle walker; the rider sits in the open, inside the roll cage."""
    f = Figure(name, RIM["squad"], 2, FAR_ARM + "thigh_r shin_r foot_r engine cage_r pelvis thigh_l shin_l foot_l rider hull cage_l upper_arm_l gun1 pad")
    f.joint("hip", "root", 6, -98)
    f.joint("body", "hip", 6, -98)
    f.joint("head", "body", 0, -178)                # the rider's
    f.joint("aim", "body", 38, -146)
    f.joint("gun1", "aim", 40, -112)
    f.joint("aim_target", "root", -250, -110)
    f.points.update(muzzle=("gun1", -120, 2), casing=("gun1", 14, -14))
    for s, h, kn, an in (("r", (-10, -98), (-30, -62), (-24, -21)), ("l", (24, -96), (10, -54), (28, -14))):
        A, C, mark, rim = (BONE, SLATE, CYAN[1], 1) if s == "l" else (far(BONE), far(SLATE), CYAN[2], .6)
        l1, l2 = dist(h, kn), dist(kn, an)
        f.limb("hip", True, **{f"thigh_{s}": h, f"shin_{s}": kn, f"foot_{s}": an})
        f.points[f"sole_{s}"] = f"foot_{s}", -22, 14
        p = f.part(f"thigh_{s}")
        p.sheet(f"-11,-10 11,-10 13,4 9,{l1+6} -9,{l1+6} -13,6", C[1], [(f"-20,-14 -2,-14 -2,{l1+12} -20,{l1+12}", C[2])], rim, r=1.6)
        p.sheet(f"-13,-4 -9,-9 8,-9 12,-4 11,{l1-16} 6,{l1-11} -8,{l1-11} -13,{l1-16}", A[1],
                [(f"-20,{l1*.42} 20,{l1*.36} 20,{l1} -20,{l1}", A[2]), (f"-20,-14 -6,-14 -6,{l1} -20,{l1}", A[2])], rim * .6, r=.8)
        p = f.part(f"shin_{s}")
        p.sheet(f"-8,-7 8,-7 9,8 7,{l2+2} -7,{l2+2} -9,8", GUN[2], rim=rim, r=1.6)
        p.sheet(f"-15,-8 -10,-14 6,-14 11,-8 12,{l2-12} 7,{l2-5} -11,{l2-5} -16,{l2-12}", A[1],
                [(f"-20,{l2*.62} 20,{l2*.5} 20,{l2} -20,{l2}", A[2]), (f"-20,-20 -7,-20 -7,{l2} -20,{l2}", A[2])], rim, r=.8)
        p.flat("-6,4 2,10 10,2 10,9 2,17 -6,11", mark, r=0)
        f.part(f"foot_{s}").sheet("-12,-9 12,-9 18,-2 19,14 -30,14 -32,6 -26,1 -14,-1", A[1],
                                  [("-36,4 22,2 22,18 -36,18", A[2]), ("-36,10 22,10 22,18 -36,18", GUN[2], 0)], rim, r=1)
    f.part("pelvis", "hip").sheet("-24,-10 26,-12 28,2 18,14 -14,14 -24,4", SLATE[1], [("-30,0 32,-3 32,18 -30,18", SLATE[2])], r=1)
    e = f.part("engine", "body", (24, -22))
    for x in (14, 24):
        e.sheet(f"{x-3.4},-66 {x+3.4},-69 {x+3.4},-40 {x-3.4},-40", GUN[1], [(f"{x-5},-80 {x-.4},-80 {x-.4},-30 {x-5},-30", GUN[2], 0)], .8, r=.4)
    e.sheet("-10,-50 26,-54 36,-46 36,-6 26,6 -10,6", SLATE[1], [("-16,-22 40,-26 40,10 -16,10", SLATE[2])], r=1)
    f.part("cage_r", "body").sheet("-50,-48 -46,-48 -38,-108 22,-112 36,-74 40,-74 26,-118 -42,-114", GUN[2], rim=.6, r=.4)
    seat = dict(hip=(0, 0), body=-3, gun1=(-13, 10, 0), foot_r=(-15, 41, 0), foot_l=(13, 45, 0))
    rider = leader(f"{name}-rider").svg(seat, FAR_ARM + "torso vest head hair collar" + NEAR_ARM)
    f.part("rider", "body", (-6, -44)).flat("8,4 22,4 27,-36 19,-38", GUN[2], r=.6).add(rider, "-38,-64 28,8")
    t = f.part("hull", "body")
    t.flat("-24,-66 -20,-67 -18,-46 -24,-46", GUN[1], r=0)              # control stick
    t.sheet("-46,-38 -38,-50 -10,-46 20,-46 28,-52 38,-46 38,-4 28,6 -22,8 -38,-8", BONE[1],
            [("-60,-18 -10,-14 50,-22 50,12 -60,12", BONE[2]), ("-60,-60 -34,-60 -30,-12 -22,12 -60,12", BONE[2]), ("-60,-60 50,-60 50,-42 -34,-40 -60,-36", BONE[0])], r=1)
    t.flat("-30,-31 -16,-29 -16,-23 -30,-25", INK, r=.4).flat("-28,-29.4 -22,-28.6 -22,-24.8 -28,-25.6", CYAN[0], r=0)
    f.part("cage_l", "body").sheet("-42,-46 -37,-46 -29,-110 24,-113 36,-48 41,-49 28,-119 -33,-116", BONE[1], r=.6)
    f.limb("body", upper_arm_r=(-34, -144), forearm_r=(-58, -126), hand_r=(-80, -146, 132.3))      # far arm: clamp
    f.part("upper_arm_r").sheet("-9,-8 9,-8 9,34 -9,34", SLATE[2], rim=.6, r=1)
    f.part("forearm_r").sheet("-11,-9 9,-9 12,0 10,26 -10,26 -13,0", BONE[2], [("-16,8 16,8 16,12 -16,12", CYAN[2], 0)], .7, r=1)
    p = f.part("hand_r")
    p.sheet("-10,-3 -4,-3 -6,12 2,26 -6,24 -14,10", GUN[2], rim=.7, r=.6).sheet("4,-3 11,-3 14,10 9,26 3,24 7,12", GUN[2], rim=.7, r=.6)
    f.part("upper_arm_l", "aim").sheet("-9,-8 9,-8 10,36 -8,36", SLATE[1], [("-14,-10 0,-10 0,40 -14,40", SLATE[2])], r=1)
    p = f.part("gun1")                              # near arm: gun
    p.sheet("-120,-3 -108,-3 -108,-6 -40,-6 -40,10 -108,10 -108,6 -120,6", GUN[1],
            [("-124,2 -30,2 -30,14 -124,14", GUN[2], 0), ("-124,-9 -107,-9 -107,14 -124,14", GUN[2], 0)], r=.4)
    p.sheet("-46,-12 -40,-16 16,-18 24,-12 24,14 16,20 -38,18 -46,12", BONE[1],
            [("-50,3 30,0 30,26 -50,26", BONE[2]), ("-50,-22 -36,-22 -36,24 -50,24", GUN[1], 0), ("-26,-22 -18,-22 -18,26 -26,26", CYAN[1], 0), ("-26,2 -18,1.6 -18,26 -26,26", CYAN[2], 0)], r=1)
    p.sheet("-10,14 14,14 14,34 -10,32", GUN[1], [("-14,24 18,24 18,38 -14,38", GUN[2], 0)], .7, r=.6)
    f.part("pad", "body", (32, -48)).sheet("-22,-8 -14,-20 12,-22 24,-10 23,12 12,20 -14,18 -21,10", BONE[1],
                                           [("-30,2 30,-4 30,26 -30,26", BONE[2]), ("-30,-26 30,-26 30,-13 -30,-8", BONE[0]), ("2,-26 9,-26 9,26 2,26", CYAN[1], 0)], r=1)
    return f


def walker_drone(name="walker_drone"):
    """Four thin legs, one eye, a small gun on top."""
    f = Figure(name, RIM["squad"], 1.3, "fore_shin_r fore_thigh_r shin_r thigh_r antenna gun1 body shin_l thigh_l fore_shin_l fore_thigh_l")
    f.joint("hip", "root", 0, -40)
    f.joint("body", "hip", 0, -40)
    f.joint("head", "body", -27, -39)
    f.joint("aim", "body", 2, -54)
    f.joint("gun1", "aim", 2, -54)
    f.joint("aim_target", "root", -150, -54)
    f.points.update(muzzle=("gun1", -36, -2), casing=("gun1", 4, -8))
    for end, s, h, kn, an in (("fore_", "r", (-20, -36), (-12, -20), (-26, -3)), ("", "r", (16, -37), (26, -21), (12, -4)),
                              ("", "l", (24, -34), (35, -16), (22, 0)), ("fore_", "l", (-12, -33), (-2, -15), (-16, 0))):
        A, rim = (BONE, 1) if s == "l" else (far(BONE), .6)
        l1, l2 = dist(h, kn) + 3, dist(kn, an)
        f.limb("hip", True, **{f"{end}thigh_{s}": h, f"{end}shin_{s}": kn, f"{end}foot_{s}": an})
        f.part(f"{end}thigh_{s}").sheet(f"-5,-5 5,-5 5.6,4 3,{l1} -3,{l1} -5.6,4", A[1], [(f"-9,-8 -1,-8 -1,{l1+3} -9,{l1+3}", A[2])], rim, r=.8)
        p = f.part(f"{end}shin_{s}")
        p.sheet(f"-2.6,-3 2.6,-3 2,{l2} -2,{l2}", GUN[2], rim=rim, r=.4).flat(f"-3.4,{l2-3} 3.4,{l2-3} 4,{l2+1} -4,{l2+1}", INK, r=.4)
    b = f.part("body")
    b.sheet("-32,-2 -26,-10 24,-12 31,-6 31,6 24,11 -24,10 -32,5", BONE[1],
            [("-36,1 36,-2 36,16 -36,16", BONE[2]), ("-6,-16 20,-16 20,14 -6,14", SLATE[1], 0), ("-6,0 20,-1 20,14 -6,14", SLATE[2], 0)], r=1)
    b.flat("-33,-2 -20,-3 -20,4 -32,4.6", INK, r=.6).flat("-31,-1 -25.4,-1.4 -25.4,2.6 -30.4,3", CYAN[0], r=.3).flat("23,-9 26,-9.2 26,8 23,8.6", CYAN[1], r=0)
    f.part("antenna", "body", (26, -10)).flat("-.8,2 .8,2 4,-26 3,-26", GUN[1], r=0).sheet("3,-26 13,-22.4 3.4,-19", CYAN[1], rim=.6, r=.2)
    f.part("gun1").sheet("-32,-5 -12,-5 -10,-8 10,-8 14,-5 14,3 8,6 -10,6 -12,0 -32,0", GUN[1],
                         [("-36,-2 20,-2 20,9 -36,9", GUN[2], 0), ("-36,-8 -27,-8 -27,4 -36,4", GUN[2], 0), ("-2,-10 2,-10 2,8 -2,8", CYAN[1], 0)], r=.5)
    return f


def fan(id, length, width, turns, tilt, tip=""):
    """Rotor with its faint disc; turn the group `id`, the tilt stays."""
    blade = shape(f"-2,{-width} {length-6},{-width} {length},{2-width} {length},{width} -2,{width}", GUN[2], .6) + tip
    hub = disc(0, 0, length * .07 + 2, GUN[1])
    return group([disc(0, 0, length, BONE[0], opacity=.1), group([group(blade, transform=f"rotate({a})") for a in turns] + [hub], id)], transform=f"scale({tilt})")


def helicopter(name="helicopter"):
    """Attack helicopter from the side and slightly above; the skid stands at y = 0."""
    f, up = Figure(name, RIM["squad"], 2, "tail tail_rotor body canopy gun1 skid wing mast rotor"), -62
    f.joint("body", "root", 0, up)
    f.joint("head", "body", -84, up - 14)
    f.joint("tail_rotor", "body", 216, up - 70)
    f.joint("rotor", "body", 6, up - 82)
    f.joint("aim", "body", -112, up + 32)
    f.joint("gun1", "aim", -112, up + 32)
    f.joint("aim_target", "root", -300, 0)
    f.points.update(muzzle=("gun1", -46, 11), casing=("gun1", 0, 12))
    t = f.part("tail", "body", (60, -14))
    t.sheet("-20,-24 140,-16 152,-12 150,0 20,30 -20,36", BONE[1],
            [("-30,0 160,-7 160,40 -30,40", BONE[2]), ("-30,-30 160,-20 160,-11 -30,-13", BONE[0]), ("92,-30 108,-30 108,30 92,30", CYAN[1], 0), ("92,-4 108,-5 108,30 92,30", CYAN[2], 0)], r=1.6)
    t.sheet("118,-14 148,-66 168,-68 160,-12 150,-6", BONE[1], [("116,-10 150,-72 158,-72 140,-4", BONE[2]), ("140,-56 172,-58 172,-48 134,-46", CYAN[1], 0)], r=1)
    t.sheet("120,-6 150,-8 168,8 136,10", BONE[0], [("110,6 180,4 180,14 110,14", BONE[2])], r=.8)
    f.part("tail_rotor").add(fan(f"{name}-tail-blades", 28, 2.2, (25, 115, 205, 295), ".8 1"), "-23,-28 23,28")
    b = f.part("body")
    b.sheet("-152,10 -146,-4 -120,-24 -88,-42 -56,-50 -34,-50 -24,-62 44,-64 64,-50 108,-34 114,-22 92,10 62,30 10,36 -76,38 -132,32", BONE[1],
            [("-160,10 -60,4 120,-6 120,50 -160,50", BONE[2]), ("-40,-44 -20,-48 60,-48 120,-28 120,-70 -40,-70", BONE[0]), ("-160,26 -60,24 20,22 120,12 120,50 -160,50", SLATE[1], 0)], r=2)
    b.flat("-10,-40 38,-42 46,-36 40,-28 -8,-27 -14,-33", INK, r=1)       # air intake
    for x in (-4, 6, 16):
        b.flat(f"{x},-38.4 {x+4},-38.6 {x+3},-28.8 {x-1},-28.7", GUN[1], r=0)
    b.flat("50,-34 62,-22 74,-35 74,-24 62,-11 50,-23", CYAN[1], r=0)
    b.flat("-58,2 -30,0 -30,24 -56,25", BONE[1], r=1).flat("-40,10 -34,9.6 -34,12 -40,12.4", INK, r=0)      # door
    c = f.part("canopy", "body", (-84, -14))
    c.sheet("-58,12 -44,-6 -12,-26 26,-34 40,-32 44,-12 30,2 -10,10 -40,18", INK,
            [("-70,16 -44,-6 -12,-26 0,-30 -30,20", SLATE[2]), ("-30,-18 -12,-28 -20,22 -40,22", CYAN[2], 0), ("6,-34 20,-36 10,12 -4,12", CYAN[2], 0)], r=1.4)
    c.flat("-14,-26 -9,-28 -3,9 -8,10", BONE[1], r=0)
    f.part("gun1").sheet("-46,9 -12,3 -12,-4 12,-4 14,6 6,13 -8,13 -12,9 -45,14", GUN[1], [("-50,12 -10,6 18,5 18,18 -50,18", GUN[2], 0)], r=.6)
    k = f.part("skid", "body", (-10, 34))
    for x in (-44, 22):
        k.flat(f"{x-3},-2 {x+3},-2 {x-3},24 {x-8},24", GUN[2], r=0)
    k.sheet("-78,18 -70,23 44,23 44,28 -72,28 -82,21", GUN[1], r=.6)
    w = f.part("wing", "body", (-8, 24))
    w.sheet("-26,-12 26,-14 36,16 -16,18", BONE[0], [("-30,10 50,8 50,24 -30,24", BONE[2])], r=.8)
    for x, y in ((-8, 14), (6, 26)):                                      # rocket pods
        w.sheet(f"{x-38},{y-4} {x-32},{y-8} {x+30},{y-8} {x+36},{y-4} {x+36},{y+5} {x+30},{y+9} {x-32},{y+9} {x-38},{y+5}", SLATE[1],
                [(f"{x-44},{y+1} {x+44},{y+1} {x+44},{y+14} {x-44},{y+14}", SLATE[2], 0), (f"{x-44},{y-12} {x-30},{y-12} {x-30},{y+12} {x-44},{y+12}", INK, 0),
                 (f"{x+10},{y-12} {x+16},{y-12} {x+16},{y+12} {x+10},{y+12}", CYAN[1], 0)], r=.6)
    m = f.part("mast", "body", (6, -62))
    m.sheet("-14,2 -8,-6 10,-6 16,2", SLATE[1], [("-20,-2 20,-2 20,6 -20,6", SLATE[2], 0)], r=.6).flat("-3,-4 3,-4 3,-20 -3,-20", GUN[1], r=0)
    f.part("rotor").add(fan(f"{name}-blades", 206, 6, (24, 114, 204, 294), "1 .26", shape("176,-6 186,-6 186,6 176,6", CYAN[1], 0)), "-206,-54 206,54")
    return f
