"""The ramps that things of the country are made of, mixed from those of the palette."""
from kit.palette import NIGHT, dim, mix, ramps

BONE, CYAN, SLATE, HIDE, UMBER, ROCK, SAND, CLAY, ASH, WATER = ramps(
    "bone cyan slate hide umber rock sand clay ash water"
)

WOOD = dim(HIDE, ROCK[1], 0.4)
BEAM = dim(UMBER, NIGHT, 0.3)
BOARD = dim(WOOD, NIGHT, 0.52)  # of a floor
PLASTER = dim(BONE, SAND[1], 0.35)
TILES = dim(CLAY, UMBER[1], 0.35)
TEAL = dim(CYAN, SLATE[1], 0.6)  # the paint of the post, weathered
BARK = dim(UMBER, ASH[1], 0.45)
SMOOTH = ROCK[0], mix(ROCK[0], ROCK[1], 0.4), mix(ROCK[1], ROCK[2], 0.3)  # the bark of a beech
FOAM = mix(WATER[0], BONE[0], 0.6)
VIOLET = "#A765D6"  # the colour of the Trust

UP = 0.3, -0.95  # towards the light that puts a rim on things
