"""The music. Each piece is a circle: every tail and echo at the end runs into its beginning."""
import numpy as np
from scipy import signal

from output import write
from synth import RATE, band, bell, decay, noise, room, round_drift, round_noise, saw, seconds, string, sweep, swell

NAMES = {"C": 0, "D": 2, "E": 4, "F": 5, "G": 7, "A": 9, "B": 11}


def pitch(name):
    """"A3", "F#4" or "Bb2" in hertz."""
    step = NAMES[name[0]] + {"#": 1, "b": -1}.get(name[1], 0)
    return 440 * 2 ** ((step - 9) / 12 + int(name[-1]) - 4)


class Piece:
    """A ring of stereo sound counted in beats."""

    def __init__(self, beats, tempo, seed):
        self.beat = 60 / tempo
        self.count = int(beats * self.beat * RATE)
        self.rng = np.random.default_rng(seed)
        self.dry = np.zeros((self.count, 2))
        self.wet = np.zeros((self.count, 2))
        self.cache = {}

    def add(self, beat, sound, level=1.0, pan=0.0, wet=0.3):
        at = int(beat * self.beat * RATE)
        where = (at + np.arange(len(sound))) % self.count
        left, right = np.cos((pan + 1) * np.pi / 4), np.sin((pan + 1) * np.pi / 4)
        for ring, share in ((self.dry, 1 - wet * 0.5), (self.wet, wet)):
            # Sounds longer than the ring would need np.add.at; none is.
            ring[where, 0] += sound * level * left * share
            ring[where, 1] += sound * level * right * share

    def keep(self, key, make):
        """Players repeat themselves, but never quite: three takes of every note."""
        key = (*key, int(self.rng.integers(3)))
        if key not in self.cache:
            self.cache[key] = make()
        return self.cache[key]

    def finish(self, fall, dark=3200, wet=1.0):
        out = self.dry.copy()
        for side in (0, 1):
            tail = np.zeros(self.count)
            hall = room(fall * 4, fall, self.rng, dark)
            tail[: len(hall)] = hall
            out[:, side] += np.fft.irfft(np.fft.rfft(self.wet[:, side]) * np.fft.rfft(tail), self.count) * wet
        return out


def guitar(piece, note, length=3.2, bright=0.42):
    def make():
        tone = string(length, pitch(note) * piece.rng.uniform(0.9985, 1.0015), piece.rng, 0.9965, bright)
        body = sum(signal.lfilter(*signal.iirpeak(f, 4, fs=RATE), tone) * g for f, g in ((105, 0.5), (205, 0.45), (390, 0.25)))
        return (tone * 0.7 + body) * swell(length, 0.001, 0.5)
    return piece.keep(("guitar", note, length, bright), make)


def bowed(piece, note, length, dark=900):
    def make():
        t = seconds(length)
        vibrato = 1 + 0.0035 * np.sin(2 * np.pi * 4.7 * t) * np.clip(t / 1.2, 0, 1)
        tone = sum(saw(length, pitch(note) * d * vibrato) for d in (0.997, 1.0, 1.0035))
        tone = band(tone, high=dark, order=2) + band(noise(length, piece.rng), 900, 2600, order=1) * 0.03
        return tone / 3 * swell(length, min(1.3, length * 0.35), min(2.0, length * 0.45), 1.3)
    return piece.keep(("bowed", note, round(length, 2), dark), make)


def breath(piece, note, length):
    """Voices far away, all on one vowel."""
    def make():
        t = seconds(length)
        tone = sum(saw(length, pitch(note) * d * (1 + 0.004 * np.sin(2 * np.pi * r * t + p))) for d, r, p in
                   ((0.994, 4.1, 0), (1.0, 4.8, 2), (1.006, 5.3, 4), (1.001, 3.7, 5)))
        tone = sum(signal.lfilter(*signal.iirpeak(f, f / w, fs=RATE), tone) * g for f, w, g in ((450, 120, 1), (850, 160, 0.5), (2600, 300, 0.07)))
        return tone / 4 * swell(length, length * 0.4, length * 0.45, 1.2)
    return piece.keep(("breath", note, round(length, 2)), make)


def drum(piece, deep=1.0):
    def make():
        skin = sweep(0.9, 120 * deep, 54 * deep, 0.045) * decay(0.9, 0.24, 0.002)
        return skin + band(noise(0.9, piece.rng), 150, 1200) * decay(0.9, 0.02) * 0.35
    return piece.keep(("drum", deep), make)


def shaker(piece):
    return piece.keep(("shaker",), lambda: band(noise(0.12, piece.rng), 3500, 9000) * swell(0.12, 0.03, 0.08, 2))


def plate(piece, note):
    """Somebody hits the hull of something big, a long way off."""
    def make():
        f = pitch(note)
        return sum(bell(5, f * k, 1.0, 0.0, 2.2 / k ** 0.6) * g for k, g in ((1, 1), (2.76, 0.5), (5.4, 0.25), (8.9, 0.1)))
    return piece.keep(("plate", note), make)


def menu():
    """"Water in the Dam": one guitar, low strings, voices. D minor, and slow."""
    piece = Piece(beats=208, tempo=64, seed=31)
    chords = {
        "Dm": ("D2", "A2", "D3", "F3", "A3"), "Bb": ("Bb1", "F2", "Bb2", "D3", "F3"), "F": ("F2", "C3", "F3", "A3", "C4"),
        "C": ("C2", "G2", "C3", "E3", "G3"), "Gm": ("G1", "D2", "Bb2", "D3", "G3"), "A": ("A1", "E2", "A2", "C#3", "E3"),
        "Am": ("A1", "E2", "A2", "C3", "E3"),
    }
    verse = ["Dm", "Dm", "Bb", "F", "Gm", "Dm", "A", "A"]
    bridge = ["Bb", "C", "Dm", "Am", "Bb", "F", "Gm", "A"]
    form = ["Dm"] * 4 + verse + verse + bridge + ["Dm", "Dm", "Bb", "Bb"] + verse + bridge + ["Dm"] * 4
    # beat within eight bars, note, length in beats
    song = [(0, "A4", 3), (3, "G4", 1), (4, "F4", 2), (6, "E4", 1), (7, "F4", 1), (8, "D4", 4), (13, "C4", 1), (14, "F4", 2),
            (16, "G4", 3), (19, "Bb4", 1), (20, "A4", 3), (23, "F4", 1), (24, "E4", 4), (28, "C#4", 3)]
    answer = [(0, "F4", 2), (2, "G4", 2), (4, "E4", 3), (8, "F4", 1), (9, "G4", 1), (10, "A4", 2), (12, "C5", 3), (16, "D5", 3),
              (19, "C5", 1), (20, "A4", 3), (24, "Bb4", 2), (26, "A4", 1), (27, "G4", 1), (28, "A4", 4)]
    pattern = [(0, 0), (0.5, 2), (1, 3), (1.5, 4), (2, 1), (2.5, 3), (3, 4), (3.5, 2)]
    for bar, name in enumerate(form):
        chord, start = chords[name], bar * 4
        thin = bar < 4 or bar >= 48
        for beat, voice in pattern:
            if thin and beat % 1:
                continue
            late = piece.rng.normal(0, 0.012)
            level = 0.34 * (1.25 if beat == 0 else 1) * piece.rng.uniform(0.8, 1.1)
            piece.add(start + beat + late, guitar(piece, chord[voice]), level, -0.25 + 0.1 * voice, 0.25)
        if bar >= 4:
            piece.add(start - 0.4, bowed(piece, chord[0], piece.beat * 5.2, 420), 0.30, -0.1, 0.4)
        if 12 <= bar < 48:
            piece.add(start - 0.3, bowed(piece, chord[3], piece.beat * 5, 800), 0.11, 0.45, 0.6)
        if 20 <= bar < 32 or bar >= 40:
            piece.add(start - 0.5, breath(piece, chord[4], piece.beat * 5.4), 0.10, 0.0, 0.9)
        if 20 <= bar < 28 or 40 <= bar < 48:
            piece.add(start, drum(piece, 0.8), 0.42, 0.05, 0.45)
            piece.add(start + 2.5, drum(piece, 1.0), 0.2, 0.05, 0.45)
        if bar % 8 == 7:
            piece.add(start + 2, plate(piece, "D3" if bar % 16 == 7 else "A2"), 0.07, 0.6, 0.95)
    for first, tune, level in ((4, song, 0.5), (12, song, 0.46), (20, answer, 0.5), (32, song, 0.5), (40, answer, 0.54)):
        for beat, note, length in tune:
            at = first * 4 + beat + piece.rng.normal(0, 0.015)
            piece.add(at, guitar(piece, note, 3.6, 0.6), level, 0.2, 0.5)
            if first >= 32:
                piece.add(at, bowed(piece, note, length * piece.beat + 0.9, 1500), level * 0.24, -0.35, 0.75)
    wind = round_noise(piece.count / RATE, lambda f: np.exp(-((np.log(f / 420)) / 0.5) ** 2), piece.rng)
    piece.add(0, wind[: piece.count] * round_drift(piece.count / RATE, 0.02, 0.2, piece.rng)[: piece.count] ** 2, 0.018, 0.3, 0.2)
    return piece.finish(0.9)


def explore():
    """"The Verge": a drone, a few plucked notes, something ticking. E dorian, never in a hurry."""
    piece = Piece(beats=224, tempo=66, seed=77)
    drones = ["E2", "E2", "D2", "E2", "A1", "A1", "B1", "E2", "C#2", "D2", "A1", "B1", "E2", "E2"]
    tops = ["B3", "G3", "A3", "B3", "E4", "C#4", "D4", "B3", "E4", "F#4", "E4", "D4", "B3", "E3"]
    scale = ["E3", "F#3", "G3", "A3", "B3", "C#4", "D4", "E4", "F#4", "G4", "A4", "B4", "D5", "E5"]
    cells = [[(0, 4), (0.5, 7), (1.5, 6), (3, 4)], [(0, 7), (1, 8), (1.5, 9), (2.5, 7)], [(0, 2), (0.75, 4), (1.5, 5), (2.25, 4), (3, 3)],
             [(0, 11), (1, 9), (2, 8), (2.5, 7)], [(0, 0), (1.5, 4)], [(0, 10), (0.5, 11), (1, 9), (3, 7)]]
    for part, (drone, top) in enumerate(zip(drones, tops)):
        start = part * 16
        long = piece.beat * 19
        piece.add(start - 1.5, bowed(piece, drone, long, 300), 0.24, 0.0, 0.4)
        piece.add(start - 1, bowed(piece, drone[:-1] + str(int(drone[-1]) + 1), long, 520), 0.13, -0.4, 0.6)
        if part % 3 != 0:
            piece.add(start + 2, breath(piece, top, piece.beat * 13), 0.12, 0.35, 0.95)
        if part % 4 in (1, 2):
            piece.add(start + 8, plate(piece, ("E3", "B2", "F#3")[part % 3]), 0.10, -0.6, 1.0)
        busy = 2 <= part <= 5 or 8 <= part <= 11
        for bar in range(4):
            if piece.rng.random() < (0.85 if busy else 0.5):
                cell = cells[piece.rng.integers(len(cells))]
                shift = piece.rng.integers(-1, 2)
                for beat, step in cell:
                    note = scale[int(np.clip(step + shift, 0, len(scale) - 1))]
                    at = start + bar * 4 + beat + piece.rng.normal(0, 0.02)
                    level = piece.rng.uniform(0.30, 0.46)
                    piece.add(at, guitar(piece, note, 3.0, 0.5), level, piece.rng.uniform(-0.5, 0.5), 0.55)
                    # The valley answers, a beat and a half later and duller.
                    piece.add(at + 1.5, band(guitar(piece, note, 3.0, 0.5), high=1500), level * 0.35, -0.7, 0.8)
            if busy:
                at = start + bar * 4
                piece.add(at, drum(piece, 0.7), 0.36, 0.0, 0.4)
                piece.add(at + 1.75, drum(piece, 1.15), 0.15, 0.2, 0.4)
                piece.add(at + 2.5, drum(piece, 0.9), 0.2, -0.1, 0.4)
                for eighth in range(8):
                    piece.add(at + eighth / 2 + (0.06 if eighth % 2 else 0), shaker(piece), 0.030 * (1.6 if eighth % 4 == 2 else 1), 0.5, 0.2)
    length = piece.count / RATE
    air = round_noise(length, lambda f: np.exp(-((np.log(f / 260)) / 0.7) ** 2), piece.rng)[: piece.count]
    piece.add(0, air * round_drift(length, 0.02, 0.15, piece.rng)[: piece.count], 0.02, -0.2, 0.3)
    return piece.finish(1.15, 2600)


def battle():
    """"Copper Price": low strings that never rest, drums, and a guitar with bad news. E phrygian."""
    piece = Piece(beats=128, tempo=112, seed=53)
    roots = ["E2", "E2", "F2", "E2", "E2", "G2", "F2", "E2"]
    riff = [(0, "E3"), (0.75, "E3"), (1.5, "F3"), (2.5, "E3"), (3, "D3"), (3.5, "B2")]
    calls = [[(0, "B3"), (1.5, "C4"), (3, "B3")], [(0, "E4"), (1, "F4"), (2.5, "E4"), (3.5, "D4")], [(0, "G3"), (2, "F3"), (3, "E3")]]
    for bar in range(32):
        start, root = bar * 4, roots[bar % 8]
        full = 8 <= bar < 16 or bar >= 20
        for eighth in range(8):
            accent = eighth in (0, 3, 6)
            piece.add(start + eighth / 2, bowed(piece, root, 0.42, 700), 0.34 if accent else 0.17, -0.2, 0.25)
            if full:
                piece.add(start + eighth / 2 + (0.04 if eighth % 2 else 0), shaker(piece), 0.05 if eighth % 4 == 2 else 0.03, 0.45, 0.2)
        for beat, deep, level in ((0, 0.7, 0.62), (1.5, 0.9, 0.34), (2.5, 0.75, 0.46), (3.5, 1.2, 0.2)):
            piece.add(start + beat, drum(piece, deep), level, 0.0, 0.3)
        if bar % 4 == 3:
            for roll in range(4):
                piece.add(start + 3 + roll / 4, drum(piece, 1.3 - roll * 0.1), 0.16 + roll * 0.05, 0.3, 0.4)
        if full:
            for beat, note in riff:
                piece.add(start + beat + piece.rng.normal(0, 0.01), guitar(piece, note, 1.4, 0.7), 0.40, 0.25, 0.25)
        if bar % 2 == 0 and bar >= 4:
            for beat, note in calls[bar // 2 % 3]:
                piece.add(start + beat, bowed(piece, note, 1.1, 1700), 0.15, -0.5, 0.7)
        if bar % 8 == 0:
            piece.add(start, plate(piece, "E3"), 0.14, 0.5, 0.9)
        if bar >= 16:
            piece.add(start - 0.3, breath(piece, "E3" if bar % 8 != 5 else "G3", piece.beat * 4.6), 0.09, 0.1, 0.9)
    return piece.finish(0.5, 2800, 0.7)


def visions():
    """"Pale Caps": the same few notes, each time from another side, over something that breathes."""
    piece = Piece(beats=96, tempo=58, seed=19)
    notes = ["E3", "B3", "F#4", "C#4", "G#3", "D#4", "B4", "A3"]
    for part in range(12):
        start = part * 8
        piece.add(start - 1, bowed(piece, ("E2", "F#2", "D2")[part % 3], piece.beat * 10, 380), 0.22, -0.3 if part % 2 else 0.3, 0.6)
        piece.add(start, breath(piece, ("B3", "C#4", "A3")[part % 3], piece.beat * 9), 0.15, 0.4 if part % 2 else -0.4, 1.0)
        for step in range(5):
            note = notes[(part * 3 + step * (1 + part % 2)) % len(notes)]
            tone = guitar(piece, note, 3.0, 0.55)
            at, side = start + step * 1.5 + piece.rng.normal(0, 0.05), np.sin(part + step * 1.3)
            # It is heard before it is plucked.
            piece.add(at - 3.0 / piece.beat, tone[::-1] * swell(3.0, 2.2, 0.05), 0.22, side, 0.8)
            piece.add(at, tone, 0.30, -side, 0.7)
        if part % 2:
            piece.add(start + 4, plate(piece, ("G#3", "D#3", "E3")[part % 3]), 0.12, 0.6, 1.0)
        for beat in (0, 0.6, 4, 4.6):
            piece.add(start + beat, drum(piece, 0.6), 0.24, 0.0, 0.3)
    return piece.finish(1.8, 2400, 1.1)


if __name__ == "__main__":
    write("Music/Menu", menu(), -19, quality=3, loop=True)
    write("Music/Explore", explore(), -21, quality=3, loop=True)
    write("Music/Battle", battle(), -19, quality=3, loop=True)
    write("Music/Visions", visions(), -21, quality=3, loop=True)
