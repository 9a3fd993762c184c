"""What is heard when the story ends: to each picture a wind of its own."""
import os
import sys

import numpy as np

sys.path.insert(0, os.path.join(os.path.dirname(__file__), "..", "sound"))
from output import write  # noqa: E402
from synth import band, bell, mix, noise, seconds, swell  # noqa: E402

# Each clip: its seconds, the pitch of its wind, and the number that its gusts come from, which it keeps when others are put
# before it. What is seen there, the files in content/Video say.
CLIPS = [
    (9, 420, 1), (9, 240, 2), (9, 560, 3), (9, 210, 16), (9, 500, 17),
    (7, 320, 4), (7, 320, 5), (7, 380, 6), (7, 260, 7), (7, 460, 8), (7, 300, 9), (7, 240, 10), (7, 420, 11), (7, 380, 12), (7, 460, 13),
    (9, 300, 9), (9, 240, 15),
]


def main():
    for number, (length, pitch, gusts) in enumerate(CLIPS, 1):
        wind = band(noise(length, np.random.default_rng(gusts)), pitch * 0.5, pitch * 1.6) * swell(length, 1.2, 1.5)
        write(f"Sounds/Ending/en_{number:02}", mix(length, (0, 0.7, wind), (0.8, 0.25, band(bell(4, pitch / 2, 2.5, 0.3, 0.4), 60, 2000))), -24)


if __name__ == "__main__":
    main()
