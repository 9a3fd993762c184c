"""Writes finished sounds: even in loudness, never clipped."""
import os
import subprocess
import tempfile
import wave

import numpy as np

from synth import RATE, band

CONTENT = os.path.join(os.path.dirname(__file__), "..", "..", "..", "content")


def loudness(x):
    """The level of the loudest third of a second as the ear weighs it, in decibels."""
    mono = x if x.ndim == 1 else x.mean(axis=1)
    heard = band(mono, 150, 9000, order=1)
    size = min(len(heard), RATE // 3)
    power = np.convolve(heard ** 2, np.ones(size) / size, "valid")
    return 10 * np.log10(power.max() + 1e-12)


def write(name, x, level=-20.0, quality=4, loop=False):
    """Saves content/`name`.ogg at a loudness; peaks are bent rather than cut."""
    x = np.asarray(x, dtype=float)
    if not loop:
        fade = min(len(x) // 4, int(0.012 * RATE))
        shape = np.linspace(1, 0, fade)
        x[-fade:] *= shape if x.ndim == 1 else shape[:, None]
    x = x * 10 ** ((level - loudness(x)) / 20)
    limit = 0.89
    over = np.abs(x) > 0.6
    x[over] = np.sign(x[over]) * (0.6 + (limit - 0.6) * np.tanh((np.abs(x[over]) - 0.6) / (limit - 0.6)))
    path = os.path.normpath(os.path.join(CONTENT, name + ".ogg"))
    os.makedirs(os.path.dirname(path), exist_ok=True)
    with tempfile.NamedTemporaryFile(suffix=".wav") as raw:
        with wave.open(raw, "wb") as file:
            file.setnchannels(1 if x.ndim == 1 else 2)
            file.setsampwidth(2)
            file.setframerate(RATE)
            file.writeframes((x * 32767).astype("<i2").tobytes())
        raw.flush()
        # A fixed serial number keeps the file the same from run to run.
        subprocess.run(["oggenc", "-Q", "-q", str(quality), "-s", "1", "-o", path, raw.name], check=True)
    print(f"{name}: {len(x) / RATE:.2f} s, peak {np.abs(x).max():.2f}")
