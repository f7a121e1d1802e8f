"""What comes with a drop of supplies."""
from figures.beasts.aircraft import cargo_plane
from figures.parachute import figure
from kit.sprite import Sprite


def sprites():
    pictures, _ = figure()
    return pictures | {"cargo_plane": Sprite(cargo_plane())}
