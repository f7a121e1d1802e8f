"""The eleven pictures of the opening."""
from story import arrival, history
from story.stage import LARGE_STAMP, stamp

SMALL = (
    *(history.stair, history.the_cut, history.the_fall),
    *(history.waiting, arrival.detour, arrival.hold),
    arrival.cabin,
    *(arrival.hail, arrival.shot, arrival.coming_down),
)


def sprites():
    return {draw.__name__: stamp(draw()) for draw in SMALL} | {"parachutes": stamp(arrival.parachutes(), LARGE_STAMP)}
