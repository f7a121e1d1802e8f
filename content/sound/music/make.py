"""Turns the pieces into sound: python3 make.py [NAME ...] writes NAME.ogg, a loop without a seam, and build/music/NAME.mid.

Every voice is played alone by FluidSynth and brought to its loudness by measurement. Then all are mixed and put into a room,
what rings on after the end is laid over the start, and the loop is mastered as it will be heard: going round."""
import random
import re
import subprocess
import sys
import wave
from array import array
from concurrent.futures import ThreadPoolExecutor
from math import cos, exp, pi, sin, sqrt
from pathlib import Path
from tempfile import TemporaryDirectory

import bank
from score import Piece

HERE = Path(__file__).parent
BUILD = HERE.parents[2] / "build/music"
FONTS = ["/usr/share/sounds/sf2/FluidR3_GM.sf2", BUILD / "own.sf2"]
RATE = 44100
LOUDNESS, PEAK = -18, -2  # LUFS, dB
# seconds until the echo has died away, its brightness (0 to 1), milliseconds before it starts
ROOMS = {
    "cabin": (0.7, 0.35, 6),
    "grid": (1.2, 0.7, 12),
    "field": (1.8, 0.25, 30),
    "hall": (2.4, 0.4, 18),
    "vault": (5, 0.3, 35),
    "lantern": (6, 0.6, 25),
}


def run(*command):
    """Runs a program and returns what it reports."""
    done = subprocess.run([str(part) for part in command], capture_output=True, text=True)
    if done.returncode:
        raise SystemExit(f'{" ".join(map(str, command))}\n{done.stderr[-3000:]}')
    return done.stderr


def loudness(path, filters="anull"):
    """Integrated loudness in LUFS and true peak in dB."""
    report = run("ffmpeg", "-hide_banner", "-i", path, "-af", f"{filters},ebur128=peak=true", "-f", "null", "-")
    return [float(re.findall(rf"{key}:\s+(-?[\d.]+|-inf|nan)", report)[-1]) for key in ("I", "Peak")]


def room(path, seconds, bright, delay):
    """The echo of a room: a few single reflections, then noise that dies away and darkens."""
    chance, sides, first = random.Random(1), [], int(RATE * delay / 1000)
    for _ in range(2):
        side, low = [0.0] * (first + int(RATE * seconds)), 0
        for i in range(first, len(side)):
            t = (i - first) / RATE / seconds
            low += (chance.gauss(0, 1) - low) * bright * exp(-2 * t)
            side[i] = low * exp(-6.9 * t) * min(1, t * 30 + 0.1)
        for k in range(8):
            side[int(first * (0.5 + k * chance.uniform(0.3, 0.5)))] += chance.choice((-1, 1)) * bright * 4 / (k + 1)
        sides.append(side)
    top = max(map(abs, sides[0] + sides[1]))
    with wave.open(str(path), "wb") as out:
        out.setparams((2, 2, RATE, 0, "NONE", ""))
        out.writeframes(array("h", (round(value / top * 32000) for pair in zip(*sides) for value in pair)).tobytes())


def stem(piece, voice, folder, tail):
    """One voice alone, and the filters that bring it to its place in the mix."""
    midi, sound = folder / f"{voice.name}.mid", folder / f"{voice.name}.wav"
    midi.write_bytes(piece.midi([voice], tail))
    run(
        "fluidsynth",
        "-niq",
        "-R0",
        "-C0",
        "-g0.5",
        f"-r{RATE}",
        "-Ofloat",
        "-Twav",
        "-osynth.dynamic-sample-loading=1",
        f"-F{sound}",
        *FONTS,
        midi,
    )
    lowest = 30 if "kit" in voice.sound else 8.18 * 2 ** (min(note.pitch for note in voice.notes) / 12)
    tone = f"highpass=f={lowest * .7:.0f}" + (f',lowpass=f={voice.option("soft")}:p=1' if voice.option("soft") else "")
    gain = voice.level - 20 - loudness(sound, tone)[0]
    side, far = (voice.pan + 100) * pi / 400, voice.far * pi / 200
    return sound, (
        f"{tone},volume={gain:.2f}dB,pan=stereo|c0={cos(side) * sqrt(2):.3f}*c0|c1={sin(side) * sqrt(2):.3f}*c1,"
        f"asplit[a{{0}}][b{{0}}];[a{{0}}]volume={cos(far):.3f}[near{{0}}];[b{{0}}]volume={sin(far):.3f}[far{{0}}];"
    )


def mix(piece, folder, out):
    """All voices in their room, folded into a loop; returns its length in samples."""
    tail = ROOMS[piece.room][0] + 1
    with ThreadPoolExecutor() as pool:
        stems = list(
            pool.map(lambda voice: stem(piece, voice, folder, tail), (v for v in piece.voices.values() if v.notes))
        )
    room(folder / "room.wav", *ROOMS[piece.room])
    n, size = len(stems), round(piece.seconds * RATE)
    graph = "".join(f"[{i}]{chain.format(i)}" for i, (_, chain) in enumerate(stems))
    graph += "".join(f"[near{i}]" for i in range(n)) + f"amix={n}:normalize=0[near];"
    graph += "".join(f"[far{i}]" for i in range(n)) + f"amix={n}:normalize=0,highpass=f=160[far];"
    graph += (
        f"[far][{n}]afir=gtype=gn:wet=.5[echo];[near][echo]amix=2:normalize=0,asplit[a][b];"
        f"[a]atrim=end_sample={size}[body];[b]atrim=start_sample={size},asetpts=N/SR/TB,apad=whole_len={size}[tail];"
        "[body][tail]amix=2:normalize=0:duration=first[loop]"
    )
    run(
        "ffmpeg",
        "-y",
        *(part for sound, _ in stems for part in ("-i", sound)),
        "-i",
        folder / "room.wav",
        "-filter_complex",
        graph,
        "-map",
        "[loop]",
        "-c:a",
        "pcm_f32le",
        out,
    )
    return size


def master(loop, size, out):
    """A little air and glue, then the loudness of all pieces. Goes round three times and keeps the second."""
    chain = (
        f"aloop=2:size={size},atrim=end_sample={3 * size},asetpts=N/SR/TB,highshelf=f=5000:g=2.5,"
        "acompressor=threshold=-22dB:ratio=1.6:attack=25:release=300:knee=6"
    )
    second = f"atrim=start_sample={size}:end_sample={2 * size},asetpts=N/SR/TB"
    gain = LOUDNESS - loudness(loop, f"{chain},{second}")[0]
    run(
        "ffmpeg",
        "-y",
        "-i",
        loop,
        "-af",
        f"{chain},volume={gain}dB,alimiter=limit={10 ** (PEAK / 20)}:level=false:attack=4," f"{second}",
        "-c:a",
        "libvorbis",
        "-q:a",
        "5",
        out,
    )


if __name__ == "__main__":
    BUILD.mkdir(parents=True, exist_ok=True)
    if not FONTS[1].exists() or FONTS[1].stat().st_mtime < Path(bank.__file__).stat().st_mtime:
        bank.build(FONTS[1])
    for path in [HERE / f"{name}.txt" for name in sys.argv[1:]] or sorted(HERE.glob("S_BGM_*.txt")):
        piece, ogg = Piece(path), HERE / f"{path.stem}.ogg"
        (BUILD / f"{path.stem}.mid").write_bytes(piece.midi(piece.voices.values()))
        with TemporaryDirectory(dir=BUILD) as folder:
            loop = Path(folder) / "loop.wav"
            master(loop, mix(piece, Path(folder), loop), ogg)
        print(path.stem, f"{piece.seconds:.1f} s, {loudness(ogg)[0]} LUFS, peak {loudness(ogg)[1]} dB")
