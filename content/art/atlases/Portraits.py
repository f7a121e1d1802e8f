"""Busts for talk, cut off at the lower edge of the picture."""
from interface import busts
from kit.sprite import Sprite


def sprites():
    return {
        draw.__name__: Sprite(draw().svg(), box=(-130, -210, 330, 340), clip=True)
        for draw in (busts.voss, busts.okoro, busts.lind, busts.sano)
    }
