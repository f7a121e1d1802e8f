"""How the wards of the upper town come by their houses."""
from world.thing import several


def ward(name, manner, *floors, narrow):
    """Every wide ground floor as a high house, the first as a low one too, and the narrow one as both."""
    wide = [manner.front(seed, 2, floor) for seed, floor in enumerate(floors)] + [
        manner.front(0, 2, floors[0], low=True)
    ]
    fronts = wide + [manner.front(7 + low, 1, narrow, low=low) for low in (False, True)]
    return several(f"{name}_front", fronts) | manner.backs(f"{name}_back")
