"""Writes the sounds as OGG (or WAV) files: make.py [--set NAME] [--to FOLDER] [--wav] [part of a name ...]"""
import argparse
import importlib
import os
import random
import subprocess
from multiprocessing import Pool

from fx import SOUNDS
from synth import RATE, array, vary


def finish(name, take):
    """The recipe, played; every further take is another draw, a little faster or slower."""
    recipe, lufs, _, loop, _ = SOUNDS[name]
    random.seed(f"{name} {take}")
    s = recipe().high(30)
    s = s.loop(loop) if loop else s.speed(vary(1, 0.05) if take else 1).trim()
    return s * 10 ** ((lufs - s.loudness()) / 20)


def write(job):
    name, take, folder, kind = job
    s = finish(name, take)
    path = os.path.join(folder, SOUNDS[name][4], name + (f"-{take}" if take else "") + kind)
    if s.peak() > 0.9:
        return f"{path}: NOT written, would clip; drive() its peaks down or lower its group"
    subprocess.run(
        [
            "ffmpeg",
            "-v",
            "error",
            "-y",
            "-f",
            "f32le",
            "-ar",
            str(RATE),
            "-ac",
            "1",
            "-i",
            "-",
            *(["-c:a", "libvorbis", "-q:a", "5"] if kind == ".ogg" else []),
            "-fflags",
            "+bitexact",
            path,
        ],
        input=array("f", s.x).tobytes(),
        check=True,
    )
    return path


if __name__ == "__main__":
    options = argparse.ArgumentParser(description=__doc__)
    options.add_argument("names", nargs="*")
    options.add_argument("--set", help="the sounds of sets/NAME.py in place of those of fx.py")
    options.add_argument("--to", default=os.path.dirname(os.path.abspath(__file__)))
    options.add_argument("--wav", dest="kind", action="store_const", const=".wav", default=".ogg")
    options = options.parse_args()
    if options.set:
        SOUNDS.clear()
        importlib.import_module(f"sets.{options.set}")
    for channel in "ambience", "effects":
        os.makedirs(os.path.join(options.to, channel), exist_ok=True)
    jobs = [
        (name, take, options.to, options.kind)
        for name, recipe in SOUNDS.items()
        for take in range(recipe[2])
        if not options.names or any(part in name for part in options.names)
    ]
    jobs.sort(key=lambda job: -SOUNDS[job[0]][3])  # the long ones first
    with Pool() as pool:
        for line in sorted(pool.imap_unordered(write, jobs)):
            print(line)
