"""The pictures of `Weapons` four times as large, for a gun on its card and on the ground."""
from atlases.Weapons import weapons
from kit.shapes import group
from kit.sprite import Sprite

ZOOM = 4


def sprites():
    return {
        name: Sprite(group(sprite.svg, transform=f"scale({ZOOM})")) for name, sprite in weapons(0.7, pale=True).items()
    }
