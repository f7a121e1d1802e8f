"""Things that move by themselves, as skeletons with a bone for each part.

What lies flat moves on every graphics setting, is drawn above all still ground and can't be mirrored. What stands moves
only on the highest setting, and there only every other one. Fire and smoke are effects, see things/fire.py.
"""
import math
from dataclasses import dataclass

from kit.sprite import Sprite
from world.thing import MOVING

RULE_SCALE = 4  # at which the game asks for the skeleton of an item
KEYS = 12  # for one swing to and fro
BRUSHED = (0, 0), (0.1, -9), (0.3, 6), (0.5, -3), (0.7, 0)  # seconds and degrees, after somebody has walked through


@dataclass
class Part:
    """Drawn where it belongs on its thing. Keys begin with a share of the time that the whole movement takes."""

    pictures: list  # shown one after the other, `rounds` times over
    hinge: tuple = (0, 0)
    turn: list = ()
    move: list = ()
    rounds: int = 1


def wave(beats, phase):
    count = KEYS * beats
    return [(k / count, math.tau * (k / KEYS + phase)) for k in range(count + 1)]


def still(svg):
    return Part([svg])


def swings(svg, hinge, degrees, beats=1, phase=0):
    return Part([svg], hinge, turn=[(share, degrees * math.sin(angle)) for share, angle in wave(beats, phase)])


def spins(svg, hinge, turns):
    """Clockwise. It has to look the same again after so many turns."""
    return Part([svg], hinge, turn=[(0, 0), (1, 360 * turns)])


def drifts(svg, wide, high, beats=1, phase=0):
    """Round a small ellipse."""
    return Part([svg], move=[(share, wide * math.sin(a), high * math.cos(a)) for share, a in wave(beats, phase)])


def flickers(pictures, rounds=1):
    return Part(pictures, rounds=rounds)


@dataclass
class Movement:
    seconds: float
    parts: list  # from back to front
    gives_way: bool = False  # it also bends when somebody walks through it

    def sprites(self, name):
        return {
            f"{name}_part{k}_{frame}": Sprite(svg, pivot=part.hinge)
            for k, part in enumerate(self.parts)
            for frame, svg in enumerate(part.pictures)
        }

    def skeleton(self, name):
        """As the engine's SkeletonData describes it."""
        parts = {f"part{k}": part for k, part in enumerate(self.parts)}
        frames = lambda bone: {str(k): f"{name}_{bone}_{k}" for k in range(len(parts[bone].pictures))}
        clips = {"idle": self.idle(parts)}
        if self.gives_way:
            clips["action"] = {"time": BRUSHED[-1][0], "turn": {"root": BRUSHED}}
        return {
            "scale": RULE_SCALE,
            "bones": [["root", "", 0, 0, 0], *([bone, "root", *part.hinge, 0] for bone, part in parts.items())],
            "slots": [[bone, bone, "0"] for bone in parts],
            "skins": {name: {bone: frames(bone) for bone in parts}},
            "clips": clips,
        }

    def idle(self, parts):
        timed = lambda keys: [[round(value, 3) for value in (share * self.seconds, *rest)] for share, *rest in keys]
        clip = {"time": self.seconds, "turn": {}, "move": {}, "show": {}}
        for bone, part in parts.items():
            if part.turn:
                clip["turn"][bone] = timed(part.turn)
            if part.move:
                clip["move"][bone] = timed(part.move)
            if (count := len(part.pictures)) > 1:
                steps = count * part.rounds
                clip["show"][bone] = [[round(k * self.seconds / steps, 3), str(k % count)] for k in range(steps)]
        return clip


def moving(thing, seconds, *parts):
    """The thing with these parts in front of what it already shows."""
    thing.movement = Movement(seconds, [still(thing.svg)] * bool(thing.svg) + list(parts))
    thing.svg += "".join(part.pictures[0] for part in parts)
    if thing.kind == "Ground":
        thing.order += MOVING
    return thing


def swaying(thing, degrees=1.1, seconds=5):
    """The whole thing leans in the wind."""
    thing.movement = Movement(seconds, [swings(thing.svg, (0, 0), degrees)], gives_way=not thing.foot)
    return thing
