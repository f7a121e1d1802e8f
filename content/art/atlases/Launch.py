"""The pictures of the Swift's first flight."""
from story import stairfoot
from story.stage import framed, stamp


def sprites():
    return {"letters_home": stamp(stairfoot.letters_home()), "lift_off": framed(stairfoot.lift_off())}
