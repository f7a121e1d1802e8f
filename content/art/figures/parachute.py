"""The parachute of supply crates, under the names and at the scale that the game asks for."""
from figures import skeleton
from figures.beasts import aircraft


def figure():
    return skeleton.assembled(aircraft.parachute(), skin="parachute_01", scale=4)
