"""Raked gravel and striped lawn between rows of tents. Nothing grows here that has not been cut square."""
from kit.palette import NIGHT, dim, mix, ramps
from world.ground.borders import Border, grown
from world.ground.land import INSIDE, Grow, Land, patches, sward
from world.ground.sheets import Sheet
from world.things import claims

ROCK, MOSS, PINE, FOG, GUN, APEX, ASH, SALT = ramps("rock moss pine fog gun apex ash salt")
GRAVEL, LAWN, DARK = mix(SALT[2], FOG[1], 0.5), mix(MOSS[1], PINE[0], 0.5), mix(PINE[2], NIGHT, 0.25)
RUNNER = mix(APEX[2], ASH[1], 0.55)

LAND = Land(
    "parade",
    dict(
        gravel=Sheet(GRAVEL, ROCK[2], "gravel", mix(GRAVEL, SALT[0], 0.3), letter=".", weeds="grass"),
        lawn=Sheet(LAWN, PINE[2], "furrows", mix(LAWN, MOSS[0], 0.4), "straight", letter='"', weeds="daisies", rough=0),
        tiles=Sheet(mix(GUN[2], FOG[2], 0.55), NIGHT, "plates", FOG[2], "straight", letter="=", rough=0),
        runner=Sheet(RUNNER, NIGHT, "lozenges", mix(RUNNER, APEX[2], 0.6), "straight", 3, bare=True, rough=0),
        lines=sward(DARK, "T", "", closed=True),
    ),
    *patches("gravel"),
    Grow("lines", (0.05, 1.6), "yew_box_1", 0.95),
    Grow("gravel", INSIDE, "claim_forms pebbles puddle_2 grass", 1.8, 0.55),
    Grow("lawn", INSIDE, "daisies claim_forms grass", 1.6, 0.55),
    Grow("tiles", INSIDE, "claim_forms", 2.6, 0.6),
    built=True,
)

BORDER = Border(
    DARK,
    dim(FOG, NIGHT, 0.2),
    50,
    mix(GUN[2], NIGHT),
    DARK,
    GRAVEL,
    grown(claims, "yew_box_1 yew_box_2"),
    built=True,
    deck=GUN,
)
