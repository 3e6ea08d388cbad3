"""Building blocks for sounds. effect() and jingle() return finished samples in the range -1 to 1."""
import pathlib
import struct
import subprocess
import tempfile
import wave

import numpy as np

RATE = 44100
SOUNDFONT = '/usr/share/sounds/sf2/FluidR3_GM.sf2'


def normalise(sound, peak):
    return sound / np.abs(sound).max() * peak


def effect(sound, loudness=.20):
    """Scale an effect so that its loudest 40 ms have the given RMS level, with the peak limited to .85."""
    power = np.convolve(np.asarray(sound) ** 2, np.ones(RATE // 25) / (RATE // 25), 'same').max() ** .5
    sound = np.asarray(sound) * loudness / power
    return normalise(sound, min(.85, np.abs(sound).max()))


# ---------------------------------------------------------------- synthesised effects

def slide(start, end, seconds, curve=1.0):
    """Sine sweep between two frequencies in Hz."""
    t = np.linspace(0, 1, int(seconds * RATE))
    return np.sin(2 * np.pi * np.cumsum(start * (end / start) ** (t ** curve)) / RATE)


def fade(sound, sharpness=5.0, attack=.005):
    """Apply an envelope: a linear attack (in seconds), then exponential decay."""
    t = np.arange(len(sound)) / RATE
    return sound * np.exp(-sharpness * t / t[-1]) * np.minimum(1, t / attack) * np.minimum(1, (t[-1] - t) / .004)


def noise(seconds, low, high=None):
    """Band-pass filtered noise; frequencies in Hz."""
    count = int(seconds * RATE)
    spectrum = np.fft.rfft(np.random.default_rng(1).standard_normal(count))
    f = np.fft.rfftfreq(count, 1 / RATE)
    spectrum *= 1 / (1 + (f / (high or 20000)) ** 4) * (1 - 1 / (1 + (f / low) ** 4))
    sound = np.fft.irfft(spectrum, count)
    return sound / np.abs(sound).max()


def mix(*layers):
    """layers: (start second, volume, sound)"""
    total = np.zeros(max(int(start * RATE) + len(sound) for start, _, sound in layers))
    for start, volume, sound in layers:
        first = int(start * RATE)
        total[first:first + len(sound)] += volume * sound
    return total


def ding(pitch, seconds):
    """Small bell."""
    return sum(fade(slide(pitch * k, pitch * k, seconds), 5 + 2 * k) * v for k, v in ((1, 1), (2, .45), (3, .2), (4.2, .12)))


# ---------------------------------------------------------------- MIDI jingles, rendered by FluidSynth

NOTES = {name: i for i, name in enumerate(('C', 'C#', 'D', 'D#', 'E', 'F', 'F#', 'G', 'G#', 'A', 'A#', 'B'))}


def pitch(name):
    return NOTES[name[:-1]] + 12 * (int(name[-1]) + 1)


def play(notes, instruments, seconds):
    """notes: (channel, start second, length, midi pitch, volume 0-127). Returns stereo samples."""
    def variable_length(n):
        digits = [n & 127]
        while n := n >> 7:
            digits.append(n & 127 | 128)
        return bytes(reversed(digits))

    events = [(0, bytes([0xC0 | channel, program])) for channel, program in instruments.items()]
    for channel, start, length, key, volume in notes:
        events += [(start, bytes([0x90 | channel, key, volume])), (start + length, bytes([0x80 | channel, key, 0]))]
    events.sort(key=lambda e: (e[0], e[1][0] & 0xF0))
    track, now = b'', 0
    for second, data in [*events, (seconds, b'\xff\x2f\x00')]:
        tick = max(now, round(second * 960))        # 480 ticks per quarter note at 120 BPM
        track, now = track + variable_length(tick - now) + data, tick
    with tempfile.TemporaryDirectory() as temp:
        pathlib.Path(temp, 'a.mid').write_bytes(b'MThd' + struct.pack('>IHHH', 6, 0, 1, 480) + b'MTrk' + struct.pack('>I', len(track)) + track)
        subprocess.run(['fluidsynth', '-ni', '-q', '-g', '.6', '-r', str(RATE), '-F', f'{temp}/a.wav', SOUNDFONT, f'{temp}/a.mid'],
                       check=True, stdout=subprocess.DEVNULL)
        with wave.open(f'{temp}/a.wav') as file:
            sound = np.frombuffer(file.readframes(file.getnframes()), '<i2').reshape(-1, 2) / 32768
    return np.pad(sound, ((0, max(0, int(seconds * RATE) - len(sound))), (0, 0)))[:int(seconds * RATE)]


def jingle(seconds, instruments, text, step):
    """instruments: one General MIDI program per channel. step: seconds per note.
    text: one line per channel, with a note, a chord ('C4+E4') or a rest ('.') per step."""
    notes = []
    for channel, line in enumerate(text):
        for k, word in enumerate(line.split()):
            if word != '.':
                notes += [(channel, k * step, step * 1.8, pitch(n), 105) for n in word.split('+')]
    sound = play(notes, dict(enumerate(instruments)), seconds)
    sound[-RATE // 4:] *= np.linspace(1, 0, RATE // 4)[:, None]
    return normalise(sound, .8)
