"""How the story ends: painted pictures that drift a little, each with a wind of its own."""
import os
import subprocess
import sys

import numpy as np

sys.path.insert(0, os.path.join(os.path.dirname(__file__), "..", "sound"))
from output import CONTENT, write  # noqa: E402
from synth import band, bell, mix, noise, seconds, swell  # noqa: E402

WIDTH, HEIGHT, RATE = 854, 480, 8

# Each clip: a picture, its seconds, where it drifts from and to (how near, and the middle across and down), and the pitch of its wind.
CLIPS = [
    ("World/Tide", 9, (1.0, 0.5, 0.5), (1.16, 0.62, 0.42), 420),
    ("Loading/loading_11", 9, (1.25, 0.35, 0.4), (1.08, 0.5, 0.5), 240),
    ("World/Caravan", 9, (1.2, 0.5, 0.62), (1.02, 0.5, 0.5), 560),
    ("Loading/loading_2", 7, (1.0, 0.5, 0.5), (1.15, 0.58, 0.4), 320),
    ("Loading/loading_5", 7, (1.15, 0.7, 0.5), (1.05, 0.5, 0.5), 320),
    ("Loading/loading_10", 7, (1.05, 0.5, 0.5), (1.18, 0.3, 0.45), 380),
    ("Loading/loading_8", 7, (1.18, 0.6, 0.4), (1.05, 0.5, 0.5), 260),
    ("Loading/loading_4", 7, (1.0, 0.5, 0.5), (1.14, 0.7, 0.5), 460),
    ("World/Nests_Burnt", 7, (1.15, 0.4, 0.4), (1.02, 0.5, 0.5), 300),
    ("World/Nests_Moved", 7, (1.02, 0.5, 0.5), (1.16, 0.45, 0.5), 240),
    ("World/Nests_Left", 7, (1.14, 0.75, 0.6), (1.02, 0.5, 0.5), 420),
    ("World/Boat_Tight", 7, (1.16, 0.6, 0.5), (1.02, 0.5, 0.5), 380),
    ("World/Boat_Stolen", 7, (1.02, 0.5, 0.5), (1.14, 0.6, 0.55), 460),
    ("Loading/loading_0", 9, (1.2, 0.5, 0.5), (1.0, 0.5, 0.5), 300),
    ("Loading/loading_0", 9, (1.0, 0.5, 0.5), (1.2, 0.5, 0.55), 240),
]


def film(path, picture, length, start, end):
    """Zooms with fractions of a pixel, which needs a picture larger than the film."""
    frames = length * RATE
    way = lambda a, b: f"({a}+({b}-{a})*on/{frames})"
    zoom, x, y = (way(a, b) for a, b in zip(start, end))
    drift = f"scale=3416:-2,zoompan=z='{zoom}':x='(iw-iw/zoom)*{x}':y='(ih-ih/zoom)*{y}':d={frames}:s={WIDTH}x{HEIGHT}:fps={RATE}"
    subprocess.run(["ffmpeg", "-v", "error", "-y", "-i", picture, "-vf", f"{drift},fade=in:0:{RATE},fade=out:{frames - RATE}:{RATE}",
                    "-frames:v", str(frames), "-c:v", "libwebp", "-quality", "50", "-loop", "1", path], check=True)


def main():
    folder = os.path.normpath(os.path.join(CONTENT, "Video"))
    for number, (picture, length, start, end, pitch) in enumerate(CLIPS, 1):
        film(os.path.join(folder, f"Ending_{number:02}.webp"), os.path.join(folder, "..", "UI", picture + ".jpg"), length, start, end)
        wind = band(noise(length, np.random.default_rng(number)), pitch * 0.5, pitch * 1.6) * swell(length, 1.2, 1.5)
        write(f"Sounds/Ending/en_{number:02}", mix(length, (0, 0.7, wind), (0.8, 0.25, band(bell(4, pitch / 2, 2.5, 0.3, 0.4), 60, 2000))), -24)


if __name__ == "__main__":
    main()
