"""What keeps machines in the air."""
from kit.palette import RAMPS
from kit.shapes import disc, group, shape

BONE, CYAN, GUN = (RAMPS[k] for k in "bone cyan gun".split())
PHASES = 3  # bones turn only in the picture's plane, so a rotor seen from the side is this many pictures in turn


def fan(id, length, width, turns, tilt, tip=""):
    """Rotor with its faint disc; turn the group `id`, the tilt stays."""
    blade = shape(f"-2,{-width} {length-6},{-width} {length},{2-width} {length},{width} -2,{width}", GUN[2], 0.6) + tip
    hub = disc(0, 0, length * 0.07 + 2, GUN[1])
    return group(
        [
            disc(0, 0, length, BONE[0], opacity=0.1),
            group([group(blade, transform=f"rotate({angle})") for angle in turns] + [hub], id),
        ],
        transform=f"scale({tilt})",
    )


def rotor(figure, bone, length, blades, tilt=0.24, accent=CYAN):
    """The slots of a rotor, for the figure's order."""
    slots = [f"{bone}_phase_{phase}" for phase in range(PHASES)]
    tip = shape(f"{length-30},-6 {length-20},-6 {length-20},6 {length-30},6", accent[1], 0)
    for phase, slot in enumerate(slots):
        turns = [14 + (blade + phase / PHASES) * 360 / blades for blade in range(blades)]
        outline = f"{-length},{-length * tilt} {length},{length * tilt}"
        figure.part(slot, bone).add(fan(slot, length, 6, turns, f"1 {tilt}", tip), outline)
    return " ".join(slots)


def dismount(figure, bone):
    """Takes the blades of a rotor away."""
    for phase in range(PHASES):
        del figure.pens[f"{bone}_phase_{phase}"]
