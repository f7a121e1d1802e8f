"""Who can do what."""
from figures.clips import aircraft, briars, doors, fetchers, mended, sable, support
from figures.clips.beasts import HABITS, beast
from figures.clips.dunning import dunning
from figures.clips.gant import gant
from figures.clips.keeper import keeper
from figures.clips.machines import MACHINES, machine
from figures.clips.pell import pell
from figures.clips.rook import rook
from figures.clips.soldiers import soldier

OF_THEIR_OWN = (
    briars.burr,
    briars.nettle,
    briars.thistle,
    briars.teasel,
    briars.hogweed,
    briars.puffball,
    briars.samara,
    briars.seedbed,
    *fetchers.ALL,
    mended.dock,
    mended.mandrake,
    mended.mangold,
    mended.marrow,
    mended.sloe,
    aircraft.droppod,
    aircraft.goose,
    aircraft.parachute,
    aircraft.shrike,
    dunning,
    pell,
    sable.gnat,
    sable.kestrel,
    sable.klaxon,
    sable.post,
    support.announcer,
    support.mule,
    support.ox,
    support.swift,
    support.thump,
    support.wren,
    doors.beadle,
    doors.doorman,
    doors.verger,
    gant,
    keeper,
    rook,
)
REPERTOIRES = {
    **dict.fromkeys(HABITS, beast),
    **dict.fromkeys(MACHINES, machine),
    **dict.fromkeys(("heron", "plover"), aircraft.transport),
    **{repertoire.__name__: repertoire for repertoire in OF_THEIR_OWN},
}


def clips(figure):
    """All clips of a figure, by name."""
    return REPERTOIRES.get(figure.name, soldier)(figure)
