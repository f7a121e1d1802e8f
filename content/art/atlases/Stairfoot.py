"""The pictures of the squad's arrival at Stairfoot."""
from story import stairfoot
from story.stage import framed, stamp


def sprites():
    return {"queue_end": stamp(stairfoot.queue_end()), "city": framed(stairfoot.city_of_the_queue())}
