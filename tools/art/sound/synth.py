"""Small pieces that sounds are built from. Everything is a float array at RATE samples a second."""
import numpy as np
from scipy import signal

RATE = 44100


def seconds(length):
    return np.arange(int(length * RATE)) / RATE


def noise(length, rng):
    return rng.standard_normal(int(length * RATE))


def band(x, low=None, high=None, order=2):
    """Keeps what lies between two frequencies."""
    if low and high:
        sos = signal.butter(order, [low, high], "bandpass", fs=RATE, output="sos")
    elif low:
        sos = signal.butter(order, low, "highpass", fs=RATE, output="sos")
    else:
        sos = signal.butter(order, high, "lowpass", fs=RATE, output="sos")
    return signal.sosfilt(sos, x)


def ring(x, frequency, q):
    """One resonance, as a struck plate or a throat has them."""
    b, a = signal.iirpeak(frequency, q, fs=RATE)
    return signal.lfilter(b, a, x)


def decay(length, fall, attack=0.001):
    """Rises at once and dies away; `fall` is the time to about a third."""
    t = seconds(length)
    return np.minimum(t / attack, 1) * np.exp(-t / fall)


def swell(length, attack, release, power=1.0):
    """Rises, holds and falls in straight lines, bent by `power`."""
    t = seconds(length)
    return np.clip(np.minimum(t / attack, (length - t) / release), 0, 1) ** power


def sweep(length, start, end, fall=None):
    """A sine whose pitch slides, by default over the whole length."""
    t = seconds(length)
    pitch = end + (start - end) * np.exp(-t / (fall or length / 4))
    return np.sin(2 * np.pi * np.cumsum(pitch) / RATE)


def saw(length, pitch):
    """A sawtooth without the harshest aliasing; `pitch` is a number or an array."""
    pitch = np.broadcast_to(pitch, int(length * RATE))
    phase = np.cumsum(pitch) / RATE % 1
    step = pitch / RATE
    wave = 2 * phase - 1
    low = phase < step
    t = phase[low] / step[low]
    wave[low] -= t + t - t * t - 1
    high = phase > 1 - step
    t = (phase[high] - 1) / step[high]
    wave[high] -= t * t + t + t + 1
    return wave


def string(length, frequency, rng, damping=0.996, bright=0.5, place=0.13):
    """A plucked string: a burst of noise that runs round a delay line."""
    period = RATE / frequency - 0.5
    whole, part = int(period), period - int(period)
    pluck = band(rng.standard_normal(whole + 1), high=400 + 9000 * bright, order=1)
    pluck -= np.roll(pluck, max(1, int(place * whole)))
    burst = np.zeros(int(length * RATE))
    burst[: len(pluck)] = pluck[: len(burst)]
    loop = np.zeros(whole + 3)
    loop[0] = 1
    # Averaging two neighbours lets high partials die first; the fraction tunes the string.
    loop[whole] -= damping * 0.5 * (1 - part)
    loop[whole + 1] -= damping * 0.5
    loop[whole + 2] -= damping * 0.5 * part
    tone = signal.lfilter([1], loop, burst)
    return tone / (np.abs(tone).max() + 1e-9)


def bell(length, frequency, ratio=3.5, depth=2.0, fall=1.2):
    t = seconds(length)
    modulator = np.sin(2 * np.pi * frequency * ratio * t) * depth * np.exp(-t / (fall * 0.4))
    return np.sin(2 * np.pi * frequency * t + modulator) * np.exp(-t / fall) * np.minimum(t / 0.002, 1)


def room(length, fall, rng, dark=4000):
    """The echo of a place, to be folded into a dry sound."""
    tail = rng.standard_normal(int(length * RATE)) * np.exp(-seconds(length) / fall)
    tail = band(tail, 120, dark, order=1)
    return tail / np.sqrt(np.sum(tail ** 2))


def echo(x, tail, wet):
    """The sound in a room, longer by the room's tail."""
    out = signal.fftconvolve(x, tail) * wet
    out[: len(x)] += x
    return out


def mix(length, *layers):
    """Lays (start, level, sound) over one another."""
    out = np.zeros(int(length * RATE))
    for start, level, sound in layers:
        at = int(start * RATE)
        end = min(len(out), at + len(sound))
        if end > at:
            out[at:end] += sound[: end - at] * level
    return out


def round_noise(length, shape, rng):
    """Noise that joins its own beginning; `shape` gives a level for each frequency."""
    count = int(length * RATE)
    spectrum = np.fft.rfft(rng.standard_normal(count))
    frequencies = np.fft.rfftfreq(count, 1 / RATE)
    x = np.fft.irfft(spectrum * shape(np.maximum(frequencies, 1e-3)) * (frequencies > 0), count)
    return x / x.std()


def round_drift(length, slowest, fastest, rng):
    """A slow curve from 0 to 1 that joins its own beginning."""
    x = round_noise(length, lambda f: (f >= 1 / length) * (f <= fastest) / np.maximum(f, slowest), rng)
    x = x - x.min()
    return x / x.max()
