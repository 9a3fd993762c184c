"""Gestures of people who talk."""
from .base import clip
from .idles import ON_HIPS


CLIPS = [
    clip(
        'Talk_0',
        2.2,
        [
            (0.5, dict(right_hand=(-0.38, 2.16, 0.62), right_palm=(0, 1, 0.2), head=(0, 0, 6))),
            (0.9, dict(right_hand=(-0.46, 2.06, 0.66))),
            (1.3, dict(right_hand=(-0.36, 2.18, 0.62), right_palm=(0, 1, 0.2))),
        ],
    ),
    clip(
        'Talk_1',
        2.6,
        [
            (
                0.5,
                dict(
                    left_hand=(0.52, 2.10, 0.58),
                    right_hand=(-0.52, 2.10, 0.58),
                    left_palm=(0, 1, 0),
                    right_palm=(0, 1, 0),
                    spine=(-2, 0, 0),
                    head=(-4, 0, -6),
                ),
            ),
            (1.0, dict(left_hand=(0.66, 2.16, 0.50), right_hand=(-0.66, 2.16, 0.50))),
            (1.6, dict(left_hand=(0.50, 2.04, 0.58), right_hand=(-0.50, 2.04, 0.58), left_palm=(0, 1, 0), right_palm=(0, 1, 0))),
        ],
    ),
    clip(
        'Talk_2',
        2.2,
        [
            (0.4, dict(right_hand=(-0.24, 2.50, 0.84), right_palm=(1, 0, 0), spine=(8, 10, 0), head=(6, 0, 0))),
            (0.7, dict(right_hand=(-0.24, 2.36, 0.88))),
            (1.0, dict(right_hand=(-0.24, 2.54, 0.82))),
            (1.3, dict(right_hand=(-0.24, 2.36, 0.88), right_palm=(1, 0, 0))),
        ],
    ),
    clip(
        'Talk_No',
        1.8,
        [
            (0.35, dict(head=(4, 22, 0), **ON_HIPS)),
            (0.65, dict(head=(4, -22, 0))),
            (0.95, dict(head=(4, 20, 0))),
            (1.25, dict(head=(4, -14, 0), left_hand=(0.40, 1.83, 0.10))),
        ],
    ),
    clip(
        'Talk_Yes',
        1.5,
        [
            (0.3, dict(head=(20, 0, 0))),
            (0.5, dict(head=(-2, 0, 0))),
            (0.75, dict(head=(18, 0, 0), spine=(6, 0, 0))),
            (1.0, dict(head=(0, 0, 0))),
        ],
    ),
]
