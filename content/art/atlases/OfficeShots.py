"""What the Tally and Sable send at the squad, and what they scatter."""
from effects import office
from kit.sprite import Sprite


def sprites():
    return {draw.__name__: Sprite(draw()) for draw in office.DRAWINGS}
