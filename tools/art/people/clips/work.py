"""At the workbench and the pot."""
import math
from .base import clip, posture
from .idles import ON_HIPS


CLIPS = [
    clip(
        'Work_Hammer',
        1.1,
        [
            (0.35, dict(right_hand=(-0.34, 3.02, 0.10), right_elbow=(-1, 0.2, 0), spine=(6, -12, 0), head=(24, 0, 0))),
            (0.58, dict(right_hand=(-0.12, 2.12, 0.76), spine=(20, 10, 0), head=(28, 0, 0))),
            (0.70, dict(right_hand=(-0.14, 2.20, 0.74))),
        ],
        [(0.58, 'PlaySound', 'hammer')],
        start=posture(
            spine=(14, 0, 0), head=(26, 0, 0), left_hand=(0.20, 2.00, 0.70), left_palm=(0, -1, 0), right_hand=(-0.2, 2.3, 0.60)
        ),
        loop=True,
    ),
    clip(
        'Work_Stir',
        1.8,
        [],
        start=posture(hips=(0, -0.10, 0.02), spine=(20, -14, 0), head=(20, 8, 0), right_palm=(1, -0.4, 0), **ON_HIPS),
        loop=True,
        right_hand=lambda t: (-0.14 + 0.11 * math.cos(t * 3.4907), 2.74, 0.98 + 0.11 * math.sin(t * 3.4907)),
    ),
    clip(
        'Work_Bench',
        3.0,
        [
            (0.7, dict(left_hand=(0.30, 2.06, 0.66), right_hand=(-0.08, 2.04, 0.72))),
            (1.5, dict(left_hand=(0.16, 2.02, 0.76), right_hand=(-0.26, 2.08, 0.60), head=(34, 8, 0))),
            (2.2, dict(left_hand=(0.26, 2.08, 0.60), right_hand=(-0.06, 2.02, 0.76))),
        ],
        start=posture(
            spine=(18, 0, 0),
            head=(32, 0, 0),
            left_hand=(0.20, 2.02, 0.70),
            right_hand=(-0.20, 2.02, 0.70),
            left_palm=(0, -1, 0),
            right_palm=(0, -1, 0),
        ),
        loop=True,
    ),
]
