"""Busts for talk, cut off at the lower edge of the picture."""
from figures.people import squad
from interface import busts
from kit.shapes import group
from kit.sprite import Sprite


def sprites():
    drawn = {draw.__name__: draw().svg() for draw in (busts.voss, busts.okoro, busts.lind, busts.sano)}
    for draw in squad.tekle, squad.reyes, squad.corby:
        drawn[draw.__name__] = group(draw().svg(), transform="scale(6) translate(5 88)")
    return {name: Sprite(svg, box=(-130, -210, 330, 340), clip=True) for name, svg in drawn.items()}
