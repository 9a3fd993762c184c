"""Sitting, kneeling and sleeping."""
import math
from .base import CALM, clip, holding, KNEEL, LYING, other_side, posture, SIT


# Where people rest in bed: it stands a cell to their left, the pillow behind them.
BED = posture(
    LYING,
    hips=(1.98, -0.46, 0.02),
    left_foot=(2.22, 0.96, 1.34),
    right_foot=(1.76, 0.96, 1.32),
    left_hand=(0.30, 2.06, 0.26),
    right_hand=(-0.74, 1.66, -0.10),
    left_palm=(0, 0, -1),
    head=(-74, 16, 0),
)
_EDGE = posture(
    SIT,
    hips=(1.12, -0.50, 0.02),
    turn=(4, -90, 0),
    head=(8, -90, 0),
    left_foot=(0.62, 0, 0.27),
    right_foot=(0.62, 0, -0.25),
    left_step=(0, -84, 0),
    right_step=(0, -96, 0),
)
_SITTING_DOWN = [
    (
        0.45,
        dict(hips=(0, -0.36, -0.04), turn=(20, 0, 0), spine=(18, 0, 0), left_foot=(0.25, 0, 0.3), right_foot=(-0.24, 0.08, 0.24)),
    )
]


_bed = clip(
    'ToBed',
    2.4,
    [
        (0.7, _EDGE),
        (1.0, _EDGE),
        (
            1.6,
            posture(
                BED,
                hips=(1.70, -0.42, 0),
                turn=(-50, -34, 0),
                head=(-40, -20, 0),
                left_foot=(2.0, 1.02, 1.20),
                right_foot=(1.5, 0.90, 1.16),
            ),
        ),
    ],
    [(2.4, 'AnimReady')],
    end=BED,
)


_rise = clip(
    'FromBed',
    2.2,
    [
        (
            0.7,
            posture(
                BED,
                hips=(1.70, -0.42, 0),
                turn=(-46, -34, 0),
                head=(-30, -20, 0),
                left_foot=(1.9, 1.02, 1.16),
                right_foot=(1.4, 0.84, 1.10),
            ),
        ),
        (1.25, _EDGE),
        (1.5, _EDGE),
    ],
    [(2.2, 'AnimReady')],
    start=BED,
    end=CALM,
)


_asleep = clip('Bed', 4.0, [(2.0, dict(spine=(-3, 0, 0), left_hand=(0.30, 2.06, 0.30)))], start=BED, loop=True)
CLIPS = [
    clip('SitDown', 1.1, _SITTING_DOWN, end=SIT),
    clip('StandUp', 1.0, _SITTING_DOWN, [(1.0, 'AnimReady')], start=SIT, end=CALM),
    clip(
        'Sit',
        4.0,
        [(1.2, dict(head=(8, 16, 0), spine=(10, 3, 0))), (2.6, dict(head=(14, -12, 0), spine=(14, -2, 0)))],
        start=SIT,
        loop=True,
    ),
    clip(
        'Sit_Eat',
        3.6,
        [
            (0.9, dict(right_hand=(-0.08, 2.78, 0.48), right_palm=(0.3, 0, -1), head=(8, 0, 0))),
            (1.4, dict(right_hand=(-0.08, 2.78, 0.48))),
            (2.2, dict(right_hand=(-0.18, 2.10, 0.60), head=(22, 0, 0))),
        ],
        holding('Bread'),
        start=posture(SIT, left_hand=(0.18, 2.06, 0.60), right_hand=(-0.18, 2.10, 0.60), left_palm=(0, 1, 0)),
        loop=True,
    ),
    clip(
        'Kneel',
        3.0,
        [(1.5, dict(spine=(13, 0, 0), head=(18, 10, 0)))],
        start=posture(KNEEL, head=(18, 0, 0), left_hand=(0.26, 1.96, 0.52), right_hand=(-0.2, 1.9, 0.50)),
        loop=True,
    ),
    # Behind low cover, a long gun at the shoulder.
    clip(
        'Kneel_Aim',
        5.0,
        [],
        start=posture(
            KNEEL,
            turn=(4, -18, 0),
            spine=(12, 8, 0),
            head=(6, 0, 6),
            weapon=(-0.17, 2.60, 0.40),
            grip=28,
            support=(0, -0.05, 0.56),
            hold=1,
            level=1,
            right_elbow=(-1, -0.55, -0.3),
            left_elbow=(0.5, -1, 0),
        ),
        loop=True,
        aim=lambda t: (2 + 0.7 * math.sin(t * 2.5133), 5 * math.sin(t * 1.2566), 0),
        spine=lambda t: (12 - 0.8 * math.sin(t * 2.5133), 8 + 5 * math.sin(t * 1.2566), 0),
    ),
    # On guard, a long gun across the knees.
    clip(
        'Sit_Guard',
        6.0,
        [(1.6, dict(head=(2, 34, 0), spine=(8, 8, 0))), (3.4, dict(head=(0, -36, 0), spine=(9, -8, 0))), (4.6, dict(head=(6, -8, 0)))],
        start=posture(
            SIT,
            spine=(8, 0, 0),
            weapon=(-0.24, 2.10, 0.50),
            aim=(4, 62, 0),
            grip=25,
            support=(0, -0.03, 0.52),
            hold=1,
            right_elbow=(-1, -0.3, -0.3),
            left_elbow=(1, -0.5, 0),
        ),
        loop=True,
    ),
    _bed,
    _asleep,
    _rise,
    other_side('ToBed2', _bed),
    other_side('Bed2', _asleep),
    other_side('FromBed2', _rise),
]
