"""The title screen, from back to front, and the name of the game. `title.py` says how the pieces move."""
import title
from logo import logo
from sprite import Sprite
from title import X0, X1, Y0, Y1

WHOLE = (X0, Y0, X1 - X0, Y1 - Y0)


def sprites():
    return {"title_back": Sprite(title.sky() + title.ridges() + title.plain(), box=WHOLE, clip=True, pivot=(640, 360)),
            "title_pan": Sprite(title.pan(), box=(X0, Y0, 1860, Y1 - Y0), clip=True, pivot=(640, 360)),
            "title_walker": Sprite(title.colossus(), box=WHOLE, clip=True, pivot=(640, 360)),
            "logo": Sprite(logo(0, 0), box=(0, 0, 717, 150))}
