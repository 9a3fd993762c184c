"""What is heard when the story ends: to each picture a wind of its own."""
import os
import sys

import numpy as np

sys.path.insert(0, os.path.join(os.path.dirname(__file__), "..", "sound"))
from output import write  # noqa: E402
from synth import band, bell, mix, noise, seconds, swell  # noqa: E402

# Each clip: its seconds and the pitch of its wind. What is seen there, the files in content/Video say.
CLIPS = [(9, 420), (9, 240), (9, 560), (7, 320), (7, 320), (7, 380), (7, 260), (7, 460), (7, 300), (7, 240), (7, 420), (7, 380), (7, 460), (9, 300), (9, 240)]


def main():
    for number, (length, pitch) in enumerate(CLIPS, 1):
        wind = band(noise(length, np.random.default_rng(number)), pitch * 0.5, pitch * 1.6) * swell(length, 1.2, 1.5)
        write(f"Sounds/Ending/en_{number:02}", mix(length, (0, 0.7, wind), (0.8, 0.25, band(bell(4, pitch / 2, 2.5, 0.3, 0.4), 60, 2000))), -24)


if __name__ == "__main__":
    main()
