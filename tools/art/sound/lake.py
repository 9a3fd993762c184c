"""The last water: drops, a trickle, a wall that settles, and those who hatch there."""
import numpy as np

from effects import rng, voice
from output import write
from synth import RATE, band, decay, echo, mix, noise, ring, room, round_drift, round_noise, seconds, sweep, swell


def drops():
    for take in (1, 2, 3, 4):
        r = rng(f"drop {take}")
        pitch = r.uniform(520, 1150)
        plop = sweep(0.25, pitch, pitch * 2.1, 0.05) * decay(0.25, 0.045, 0.002) + band(noise(0.25, r), 1500, 7000) * decay(0.25, 0.004) * 0.3
        again = [(0.09 + r.uniform(0, 0.08), 0.25, plop)] if take % 2 else []
        write(f"Sounds/Weather/Drop_{take}", echo(mix(0.5, (0, 1, plop), *again), room(1.2, 0.3, r, 3500), 0.4), -27)


def trickle():
    r = rng("trickle")
    length = 12.0
    flow = round_noise(length, lambda f: np.exp(-((np.log(np.maximum(f, 1)) - np.log(1300)) / 0.9) ** 2), r) * (0.6 + 0.4 * round_drift(length, 0.3, 3, r))
    low = round_noise(length, lambda f: np.exp(-((np.log(np.maximum(f, 1)) - np.log(260)) / 0.7) ** 2), r) * (0.4 + 0.6 * round_drift(length, 0.2, 2, r))
    x = flow / np.abs(flow).max() * 0.5 + low / np.abs(low).max() * 0.4
    for _ in range(150):
        pitch, at = r.uniform(450, 1700), int(r.uniform(0, length) * RATE)
        bubble = sweep(0.08, pitch, pitch * r.uniform(1.2, 1.9), 0.03) * decay(0.08, 0.014, 0.002) * r.uniform(0.05, 0.35)
        places = (at + np.arange(len(bubble))) % len(x)
        x[places] += bubble
    write("Sounds/Weather/Trickle", x, -27, loop=True)


def wall():
    """Thirty-one years of leaning on nothing."""
    for take in (1, 2):
        r = rng(f"wall {take}")
        t = seconds(3.2)
        pitch = 46 + 9 * np.sin(2 * np.pi * 0.23 * t + take) + np.cumsum(r.standard_normal(len(t))) / np.sqrt(RATE) * 2
        groan = np.sin(2 * np.pi * np.cumsum(pitch) / RATE) + 0.5 * np.sin(4.02 * np.pi * np.cumsum(pitch) / RATE)
        iron = sum(ring(noise(3.2, r) * 0.02 * swell(3.2, 1, 1.6), p, 120) for p in (141, 233, 377))
        write(f"Sounds/Weather/Wall_{take}", echo((groan * 0.5 + iron) * swell(3.2, 0.9, 1.7), room(2.0, 0.6, r, 900), 0.5), -27)


def newts():
    voice("Sounds/Animals/Newt_1", 520, 820, 0.28, ([(900, 180, 1), (1900, 260, 0.5)], [(700, 160, 1), (2300, 280, 0.4)]), 0.25, 41, -22)
    voice("Sounds/Animals/Newt_2", 700, 430, 0.34, ([(800, 180, 1), (2100, 260, 0.5)], [(600, 160, 1), (1500, 280, 0.4)]), 0.3, 42, -22)
    voice("Sounds/Animals/Newt_Death", 640, 190, 0.7, ([(900, 180, 1), (2000, 260, 0.5)], [(500, 160, 1), (1200, 280, 0.4)]), 0.45, 43, -21)
    r = rng("hatch")
    skin = band(noise(0.9, r), 500, 3800) * swell(0.9, 0.05, 0.5) * (0.3 + 0.7 * (band(noise(0.9, r), high=25) > 0))
    pops = [(r.uniform(0, 0.5), r.uniform(0.3, 0.8), sweep(0.1, p, p * 2.2, 0.03) * decay(0.1, 0.016)) for p in r.uniform(250, 700, 8)]
    write("Sounds/Animals/Hatch", mix(0.95, (0, 0.4, skin), *pops), -21)
    # At night those who have hatched call for those who have not.
    length = 14.0
    choir = np.zeros(int(length * RATE))
    for singer in range(5):
        pitch, pause = r.uniform(560, 1050), r.uniform(1.3, 2.9)
        start = r.uniform(0, 2)
        while start < length - 0.7:
            call = sweep(0.3, pitch, pitch * 1.25, 0.1) * swell(0.3, 0.05, 0.14) * (0.55 + 0.45 * np.sin(2 * np.pi * 31 * seconds(0.3)))
            choir += mix(length, (start, r.uniform(0.15, 0.5), call))
            start += pause * r.uniform(0.8, 1.3)
    write("Sounds/Animals/Newts_Night", echo(choir, room(1.0, 0.25, r, 3000), 0.5)[: len(choir)], -30, loop=True)


if __name__ == "__main__":
    drops()
    trickle()
    wall()
    newts()
