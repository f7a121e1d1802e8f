"""The crew as still pictures, cut off at the lower edge."""
from figures.busts import crew
from figures.busts.bust import still
from kit.sprite import Sprite


def sprites():
    return {draw.__name__: Sprite(still(draw()), box=(-130, -210, 330, 340), clip=True) for draw in crew.SEVEN}
