"""The pictures of the ending, and what flies through them."""
from figures.people import squad
from story import finale
from story.stage import LARGE_STAMP, framed, stamp


def sprites():
    return {
        **{draw.__name__: framed(draw()) for draw in (finale.door, finale.starless, finale.post_office)},
        **{draw.__name__: framed(draw(), finale.FIGURE) for draw in (finale.voss, finale.sano)},
        **{who.__name__: framed(finale.rescuer(who), finale.FIGURE) for who in (squad.okoro, squad.lind, squad.corby)},
        **{draw.__name__: stamp(draw(), finale.INSET) for draw in (finale.vats, finale.gun, finale.lamp)},
        "keys": stamp(finale.keys()),
        "click": framed(finale.click(), finale.CLICK),
        "break_up": stamp(finale.break_up(), LARGE_STAMP),
        "watchers": framed(finale.watchers(), finale.WATCHERS),
        "tracer": framed(finale.tracer(), (520, 12)),
        "debris": framed(finale.debris(), (40, 320)),
    }
