"""Tarred boards below whitewash, in the packet office of a harbour."""
from kit.palette import NIGHT, dim, ramps
from kit.solid import Model
from world.fittings import ribs, weatherboards
from world.materials import BEAM, TEAL, WOOD
from world.rooms.style import HIGH, Style
from world.rooms.surfaces import ALONG, boards, planks, shaded

SLATE, STRAW, WATER, FOG = ramps("slate straw water fog")


def clad():
    wash, tar = dim(FOG, NIGHT, 0.25), dim(SLATE, NIGHT, 0.35)
    model = weatherboards(Model().front(wash[1], ALONG, (0, HIGH)), ALONG, (72, HIGH), wash, 3, step=18)
    ribs(model.front(tar[1], ALONG, (0, 66)), ALONG, (0, 66), tar[2], 18)
    return shaded(model.front(WOOD[1], ALONG, (64, 72)).front(BEAM[1], (0, 16), (0, HIGH)))


STYLE = Style(boards(), clad(), planks(TEAL), FOG, BEAM, TEAL, STRAW, WATER[0])
