"""The dam's emergency broadcast: a test card that flickers on an old set, with a tone for each language."""
import os
import subprocess
import sys

import numpy as np
from scipy import ndimage

sys.path.insert(0, os.path.join(os.path.dirname(__file__), "..", "sound"))
from output import CONTENT, write  # noqa: E402
from synth import band, bell, mix, noise, seconds, swell  # noqa: E402

WIDTH, HEIGHT, RATE, SECONDS = 640, 360, 15, 4
BARS = ("#cfc6a8", "#f0a83c", "#7fb45a", "#557380", "#8a6bd1", "#d1493f", "#20241d")


def colour(code):
    return np.array([int(code[i:i + 2], 16) for i in (1, 3, 5)], float)


def card():
    y, x = np.mgrid[0:HEIGHT, 0:WIDTH].astype(float)
    picture = np.array([colour(c) for c in BARS])[(x * len(BARS) // WIDTH).astype(int)]
    picture[y > HEIGHT * .74] = colour("#2e3b4a")
    # The dam: a bow of concrete with three open gates, and water below.
    wall = np.abs(x - WIDTH / 2) < 150 - (y - 90) * .28
    wall &= (y > 96 + ((x - WIDTH / 2) / 40) ** 2 * .8) & (y < 262)
    picture[wall] = colour("#8a8780") * (.75 + .25 * ((y[wall] // 9) % 2))[:, None]
    for gate in (-62, 0, 62):
        hole = (np.abs(x - WIDTH / 2 - gate) < 15) & (y > 170) & (y < 262)
        picture[hole] = colour("#1b2430")
    ring = np.abs(np.hypot(x - WIDTH / 2, y - HEIGHT / 2) - 158) < 2
    picture[ring] = colour("#ebe3ca")
    return picture


def frames():
    rng = np.random.default_rng(8)
    base = card()
    y = np.arange(HEIGHT)
    for number in range(RATE * SECONDS):
        time = number / RATE
        tear = np.where(np.abs(y - (time * 130) % HEIGHT) < 14, rng.integers(-26, 26), 0) + np.round(1.5 * np.sin(y / 23 + time * 9))
        picture = np.stack([np.roll(row, int(shift), axis=0) for row, shift in zip(base, tear)])
        picture = ndimage.gaussian_filter(picture, (0, 1.1, 0))
        snow = rng.standard_normal((HEIGHT // 2, WIDTH // 2)).repeat(2, 0).repeat(2, 1)[..., None]
        strength = 90 if time < .5 or time > SECONDS - .3 else 11
        picture = picture * (.9 - .12 * (y[:, None, None] % 3 == 0)) + snow * strength
        yield np.clip(picture, 0, 255).astype(np.uint8)


def main():
    path = os.path.normpath(os.path.join(CONTENT, "Video", "Broadcast.webp"))
    os.makedirs(os.path.dirname(path), exist_ok=True)
    encoder = subprocess.Popen(["ffmpeg", "-v", "error", "-y", "-f", "rawvideo", "-pix_fmt", "rgb24", "-s", f"{WIDTH}x{HEIGHT}", "-r", str(RATE),
                                "-i", "-", "-c:v", "libwebp_anim", "-quality", "55", "-loop", "1", path], stdin=subprocess.PIPE)
    for frame in frames():
        encoder.stdin.write(frame.tobytes())
    encoder.stdin.close()
    encoder.wait()
    rng = np.random.default_rng(3)
    hiss = band(noise(SECONDS, rng), 800, 6000) * .05
    for track, notes in enumerate(((660, 660, 880), (587, 587, 784))):
        write(f"Video/Broadcast_{track}", mix(SECONDS, (0, 1, hiss), *[(.6 + .9 * i, .5, band(bell(.7, n, 1.0, .3, .5), 300, 3000)) for i, n in enumerate(notes)],
                                              (0, .1, np.sin(2 * np.pi * 50 * seconds(SECONDS)) * swell(SECONDS, .1, .1))), -22)


if __name__ == "__main__":
    main()
