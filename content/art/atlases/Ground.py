"""Ground tiles of 6 x 5 units. A name says what lies at the corners (upper left, upper right, lower left, lower right:
s soil, g grass), then where a path runs out.
"""
from kit.sprite import Sprite
from world.ground import HIGH, WIDE, tile

CORNERS = [a + b for a in ("ss", "sg", "gs", "gg") for b in ("ss", "sg", "gs", "gg")]
PATHS = "we", "ns", "ne", "nw", "es", "ws"


def lies(corners, road="", seed=1):
    return Sprite(tile(corners.replace("s", "."), road, seed), box=(0, 0, WIDE, HIGH), clip=True)


def sprites():
    out = {corners: lies(corners) for corners in CORNERS}
    out |= {f"ssss_{road}": lies("ssss", road) for road in PATHS}
    return out | {"ssss_2": lies("ssss", seed=2), "gggg_2": lies("gggg", seed=2)}
