"""Looks at the pieces, because nobody here can hear them: python3 check.py [NAME ...]  (after make.py)

Draws build/music/NAME-roll.png and NAME-seam.png and prints what a good ear would stumble over: notes out of range or foreign to their
chord, clashes, parallel fifths and octaves between the outer voices, voices that drown, loudness, and the seam of the loop."""
import re
import subprocess
import sys
from array import array
from concurrent.futures import ThreadPoolExecutor
from math import log10
from pathlib import Path
from tempfile import TemporaryDirectory

from make import BUILD, HERE, RATE, loudness, run, stem
from score import Piece

NAMES = "C C# D Eb E F F# G Ab A Bb B".split()
COLOURS = "#e4572e #17bebb #ffc914 #76b041 #b07aa1 #4e79a7 #f28e2b #9c755f #ff9da7 #59a14f #86bcb6 #d37295".split()
OCTAVES = [40, 80, 160, 320, 640, 1280, 2560, 5120]


def name(note):
    return f"{NAMES[note % 12]}{note // 12 - 1}"


def tuned(piece):
    return [voice for voice in piece.voices.values() if voice.notes and "kit" not in voice.sound]


def roll(piece, path, bars=16):
    """The piece as a picture: a row for every 16 bars, a colour for every voice, chords above, drums below."""
    drums = [voice for voice in piece.voices.values() if voice.notes and voice not in tuned(piece)]
    pitches = [note.pitch for voice in tuned(piece) for note in voice.notes]
    low, top, step = min(pitches) - 1, max(pitches) + 1, 1500 / bars / float(piece.meter)
    tall = (top - low) * 6 + 40 + 8 * len(drums)
    size = f'width="1600" height="{-(-piece.bars // bars) * tall + 30}"'
    out = [
        f'<svg xmlns="http://www.w3.org/2000/svg" {size} font-family="sans-serif" font-size="11">',
        '<rect width="100%" height="100%" fill="#16181d"/>',
    ]

    def place(beat):
        row, rest = divmod(float(beat), float(bars * piece.meter))
        return 60 + rest * step, 30 + row * tall

    def text(x, y, colour, words):
        out.append(f'<text x="{x}" y="{y}" fill="{colour}">{words}</text>')

    for bar in range(piece.bars):
        x, y = place(bar * piece.meter)
        out.append(f'<path d="M{x} {y}v{tall - 12}" stroke="#444"/>')
        text(x + 2, y + tall - 14, "#555", bar + 1)
        if not bar % bars:
            for note in (n for n in range(low, top + 1) if n % 12 in (0, 7)):
                line = y + 23 + (top - note) * 6
                out.append(f'<path d="M60 {line}h1500" stroke="#2c3038"/>')
                text(30, line + 3, "#666", name(note))
    for beat, chord in piece.chords:
        text(place(beat)[0] + 2, place(beat)[1] + 12, "#ddd", chord.name)
    beat = 0
    for section, _, _, part in piece.sections:
        text(place(beat)[0] - 16, place(beat)[1] + 12, "#ffc914", section)
        beat += len(part["chords"]) * piece.meter
    for i, voice in enumerate(piece.voices.values()):
        colour = COLOURS[i % 12]
        text(60 + i * 110, 14, colour, voice.name)
        for note in voice.notes:
            x, y = place(note.start)
            y += 20 + ((top - low) * 6 + 8 + 8 * drums.index(voice) if voice in drums else (top - note.pitch) * 6)
            wide = 4 if voice in drums else max(2, float(note.length) * step - 1)
            shown = min(1, voice.loudness(note.start) * note.force / 100)
            out.append(
                f'<rect x="{x:.1f}" y="{y}" width="{wide:.1f}" height="5" fill="{colour}" opacity="{shown:.2f}"/>'
            )
    subprocess.run(["rsvg-convert", "-o", path], input="\n".join(out) + "</svg>", text=True, check=True)


def harmony(piece):
    """Prints every place worth a second thought."""

    def where(beat):
        return f"bar {int(beat // piece.meter) + 1} beat {float(beat % piece.meter) + 1:g} ({piece.chord(beat).name})"

    notes = sorted(((note, voice) for voice in tuned(piece) for note in voice.notes), key=lambda pair: pair[0].start)
    clashes = {}
    for i, (one, a) in enumerate(notes):
        chord = piece.chord(one.start)
        if not a.low <= one.pitch <= a.high:
            print(f"  range: {a.name} {name(one.pitch)} at {where(one.start)}")
        if one.length >= 1 and one.pitch % 12 not in chord.tones + [chord.bass]:
            print(f"  foreign: {a.name} {name(one.pitch)} for {float(one.length):g} at {where(one.start)}")
        for two, b in notes[i + 1 :]:
            if two.start >= one.start + one.length:
                break
            together = min(one.start + one.length, two.start + two.length) - two.start
            if together >= 0.5 and abs(one.pitch - two.pitch) in (1, 13):
                clashes.setdefault(two.start // piece.meter, []).append(
                    f"{a.name} {name(one.pitch)}, {b.name} {name(two.pitch)} for {float(together):g} at {where(two.start)}"
                )
    for bar in clashes.values():
        print(f"  clash: {bar[0]}" + f" and {len(bar) - 1} more" * (len(bar) > 1))
    before, found = None, []
    lines = [(note, voice) for note, voice in notes if not voice.option("strum")]
    for beat in sorted({note.start for note, _ in lines}) + [None]:
        now = beat is not None and sorted((n.pitch, v.name) for n, v in lines if n.start <= beat < n.start + n.length)
        apart = now and now[-1][0] - now[0][0]
        if (
            now
            and before
            and apart == before[-1][0] - before[0][0]
            and apart % 12 in (0, 7)
            and now[0][0] != before[0][0]
            and now[0][1] != now[-1][1]
        ):
            found.append(
                f'  parallel {"fifths" if apart % 12 else "octaves"}: {now[-1][1]}, {now[0][1]} into {where(beat)}'
            )
        else:
            if 0 < len(found) < 3:  # more in a row are one line doubled
                print(*found, sep="\n")
            found = []
        before = now


def levels(sound, filters):
    """RMS in dB for every tenth of a second."""
    report = run(
        "ffmpeg",
        "-v",
        "error",
        "-i",
        sound,
        "-af",
        f"{filters},asetnsamples={RATE // 10},astats=metadata=1:reset=1,"
        "ametadata=print:key=lavfi.astats.Overall.RMS_level:file=/dev/stderr",
        "-f",
        "null",
        "-",
    )
    return [max(-120, float(level)) for level in re.findall(r"RMS_level=(-?[\d.]+|-inf)", report)]


def heard(piece):
    """For every voice: how far it stands out from all others in its best octave, in dB, while it plays. Below -10 it drowns."""
    voices = [voice for voice in piece.voices.values() if voice.notes]
    with ThreadPoolExecutor() as pool, TemporaryDirectory(dir=BUILD) as folder:
        stems = list(pool.map(lambda voice: stem(piece, voice, Path(folder), 0), voices))
        jobs = [
            (
                sound,
                f'{chain.split(",pan")[0]},' + f"highpass=f={low}," * 2 + f"lowpass=f={low * 2},lowpass=f={low * 2}",
            )
            for sound, chain in stems
            for low in OCTAVES
        ]
        bands = [[10 ** (level / 10) for level in part] for part in pool.map(lambda job: levels(*job), jobs)]
    bands = [bands[i : i + len(OCTAVES)] for i in range(0, len(bands), len(OCTAVES))]
    out = []
    for voice, own in zip(voices, bands):
        loud = [sum(moment) for moment in zip(*own)]
        when = [i for i, power in enumerate(loud) if power > max(loud) / 10]
        out.append(
            (
                max(
                    sum(10 * log10(own[k][i] / (sum(other[k][i] for other in bands) - own[k][i] + 1e-6)) for i in when)
                    for k in range(len(OCTAVES))
                )
                / len(when),
                voice.name,
            )
        )
    print("  heard:", ", ".join(f"{who} {level:+.0f}" for level, who in sorted(out)))


def seam(path, picture):
    """The step from the last sample to the first against the largest steps nearby, and the levels on both sides."""
    raw = subprocess.run(
        ["ffmpeg", "-v", "error", "-i", path, "-ac", "1", "-f", "f32le", "-"], capture_output=True
    ).stdout
    wave = array("f", raw)
    around = wave[-RATE // 10 :] + wave[: RATE // 10]
    steps = [abs(b - a) for a, b in zip(around, around[1:])]

    def level(part):
        return f"{10 * log10(sum(v * v for v in part) / len(part) + 1e-12):.0f} dB"

    print(
        f"  {len(wave) / RATE:.2f} s; seam: step {steps[RATE // 10 - 1]:.4f}, largest within 0.1 s {max(steps):.4f}; last 50 ms",
        f"{level(wave[-2205:])}, first 5 ms {level(wave[:220])}, first 50 ms {level(wave[:2205])}",
    )
    run("sox", f"|sox {path} -p trim -2", f"|sox {path} -p trim 0 2", "-n", "remix", "1", "spectrogram", "-o", picture)


if __name__ == "__main__":
    for path in [HERE / f"{piece}.txt" for piece in sys.argv[1:]] or sorted(HERE.glob("S_BGM_*.txt")):
        piece, ogg = Piece(path), HERE / f"{path.stem}.ogg"
        print(f"{path.stem}: {piece.bars} bars, {piece.seconds:.1f} s")
        roll(piece, BUILD / f"{path.stem}-roll.png")
        harmony(piece)
        heard(piece)
        print("  {} LUFS, peak {} dB".format(*loudness(ogg)))
        seam(ogg, BUILD / f"{path.stem}-seam.png")
