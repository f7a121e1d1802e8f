"""Shots and hits, as paper splinters: no blood. They point to the left, like everything that shoots."""
from effects.paper import star
from kit.palette import RAMPS, UI
from kit.shapes import group, shape

BONE, RUST = RAMPS["bone"], RAMPS["rust"]
FLASH = (
    (
        "-3,-3 6,-7 12,-17 15,-7 34,-9 22,-1 40,1 22,4 32,11 15,8 11,17 5,7 -3,4",
        "-3,-2 7,-4 12,-9 14,-4 27,-4 18,0 30,1 18,3 24,7 13,5 10,9 5,4 -3,3",
    ),
    ("-3,-3 8,-5 16,-12 18,-4 44,0 18,4 15,13 8,5 -3,3", "-3,-2 9,-3 15,-7 17,-2 34,0 17,2 14,8 8,3 -3,2"),
    (
        "-3,-4 2,-14 9,-6 22,-14 18,-4 28,2 17,5 20,15 8,8 1,13 -3,4",
        "-3,-2 3,-8 8,-4 16,-8 14,-2 21,1 13,3 14,9 7,5 2,8 -3,2",
    ),
)


def muzzle(kind, tones=(RUST[0], UI["signal"], BONE[0])):
    return group(
        [shape(outline, tone, 0.3) for outline, tone in zip((*FLASH[kind], "-3,-2 10,-3 20,0 10,3 -3,3"), tones)],
        transform="scale(-1 1)",
    )


def fork():
    """Of a submachine gun: three thin, cold prongs."""
    prongs = "2,-2 -20,-13 -8,-3 -44,0 -8,3 -20,13 2,2"
    return shape(prongs, RAMPS["cyan"][0], 0) + shape("2,-1.6 -8,-3 -30,0 -8,3 2,1.6", "#FFF", 0)


def pop():
    """Of a handgun: as round as a bang."""
    sheets = (36, UI["signal"]), (24, BONE[0])
    return group([shape(star(4, 9, far, 0.66, 0.1), tone, 1) for far, tone in sheets], transform="translate(-26 0)")


def lance():
    """Of a long rifle: a needle as long as a man, and a cross where the gas leaves the brake."""
    cross = "4,0 -4,-5 4,-30 -13,-5 -40,-5 -108,0 -40,5 -13,5 4,30 -4,5"
    return shape(cross, UI["signal"], 0) + shape("2,0 -6,-3 -2,-18 -11,-3 -84,0 -11,3 -2,18 -6,3", "#FFF", 0)


def fan():
    """Of a shotgun: as wide as its pellets fly."""
    rays = "2,0 -46,-34 -34,-15 -60,-19 -42,-5 -66,0 -42,5 -60,19 -34,15 -46,34"
    sheets = (1, RUST[0]), (0.74, UI["signal"]), (0.46, BONE[0])
    return group([shape(rays, tone, 0, transform=f"scale({size})") for size, tone in sheets])


def beads():
    """Of a belt gun: three diamonds in a row."""
    diamond = lambda x, long, high, tone: shape(f"{x + long},0 {x},{-high} {x - long},0 {x},{high}", tone, 0)
    row = (-12, 15, 17), (-36, 13, 11), (-56, 11, 6)
    outer = [diamond(x, long, high, RUST[0]) for x, long, high in row]
    return group(outer + [diamond(x, long * 0.7, high * 0.55, BONE[0]) for x, long, high in row])


BY_CLASS = {"fork": fork, "pop": pop, "lance": lance, "fan": fan, "beads": beads}


def impact(colour):
    return "".join(
        [
            *(
                shape(splinter, colour, 0)
                for splinter in (
                    "-4,-5 -26,-20 -9,-1",
                    "-3,-6 0,-30 5,-6",
                    "5,-4 22,-16 8,1",
                    "-6,2 -24,12 -3,7",
                    "2,7 6,24 8,4",
                )
            ),
            shape("-12,0 -4,-4 0,-13 4,-4 13,-1 5,4 1,12 -4,4", BONE[0], 0),
        ]
    )


def dust(size=1.0):
    """A puff at somebody's feet."""
    return "".join(
        shape(
            f"{x-wide},0 {x-wide*.6},{-high*.7} {x},{-high} {x+wide*.7},{-high*.6} {x+wide},0",
            RAMPS["soil"][0],
            3,
            opacity=opacity,
        )
        for x, wide, high, opacity in ((-8 * size, 9, 9, 0.6), (6 * size, 10, 12, 0.7), (0, 7, 6, 0.9))
    )
