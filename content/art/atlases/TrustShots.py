"""What the Trust sends at the squad, and what it scatters."""
from effects import household
from kit.sprite import Sprite


def sprites():
    return {draw.__name__: Sprite(draw()) for draw in household.DRAWINGS}
