"""The pod that the night's hunter falls in."""
from figures.droppod import figure


def sprites():
    pictures, _ = figure()
    return pictures
