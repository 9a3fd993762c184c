"""What hands do. `Use` is where the game acts."""
from .base import clip, holding, KNEEL, posture


_PICKING = posture(
    KNEEL,
    head=(22, 0, 0),
    left_hand=(0.12, 2.30, 0.62),
    right_hand=(-0.06, 2.26, 0.64),
    left_palm=(-1, 0, 0),
    right_palm=(0, -1, 0),
)
CLIPS = [
    clip(
        'Use',
        1.1,
        [
            (
                0.32,
                dict(
                    hips=(0, -0.08, 0.05),
                    spine=(14, 12, 0),
                    head=(18, 0, 0),
                    right_hand=(-0.14, 2.10, 0.92),
                    right_palm=(0, -1, 0),
                ),
            ),
            (0.50, dict(right_hand=(-0.10, 2.06, 0.98), right_palm=(0.6, -1, 0), spine=(15, 14, 0))),
            (0.70, dict(right_hand=(-0.14, 2.10, 0.92), right_palm=(0, -1, 0))),
        ],
        [(0.50, 'Use'), (1.1, 'AnimReady')],
    ),
    clip(
        'Pickup',
        1.3,
        [
            (
                0.42,
                dict(
                    hips=(0, -0.86, -0.10),
                    turn=(34, 0, 0),
                    spine=(36, 14, 0),
                    head=(56, -6, 0),
                    right_hand=(-0.20, 1.80, 0.62),
                    left_hand=(0.42, 1.86, 0.42),
                    right_palm=(0.3, -0.4, -0.6),
                    right_step=(48, -12, 0),
                    right_foot=(-0.23, 0, -0.22),
                    left_foot=(0.23, 0, 0.16),
                    right_elbow=(-0.6, 0, -1),
                ),
            ),
            (0.58, dict(right_hand=(-0.18, 1.66, 0.66), hips=(0, -0.90, -0.10))),
            (0.74, dict(right_hand=(-0.2, 1.90, 0.50), hips=(0, -0.80, -0.10))),
        ],
        [(0.58, 'Use'), (1.3, 'AnimReady')],
    ),
    clip(
        'Steal',
        1.5,
        [
            (
                0.45,
                dict(
                    hips=(0, -0.30, -0.02),
                    turn=(10, 0, 0),
                    spine=(22, 10, 0),
                    head=(16, -12, 0),
                    right_hand=(-0.22, 2.00, 0.80),
                    right_palm=(0, -0.6, -0.6),
                ),
            ),
            (0.70, dict(right_hand=(-0.14, 1.98, 1.00), head=(12, 22, 0))),
            (1.0, dict(right_hand=(-0.40, 1.90, 0.50), hips=(0, -0.24, -0.04))),
        ],
        [(0.72, 'Use'), (1.5, 'AnimReady')],
    ),
    clip(
        'Lockpick',
        2.6,
        [
            (0.5, _PICKING),
            (0.9, dict(right_hand=(-0.08, 2.30, 0.62), head=(22, 8, 6))),
            (1.3, dict(right_hand=(-0.04, 2.24, 0.66))),
            (1.7, dict(right_hand=(-0.08, 2.30, 0.62), head=(22, -6, -4))),
            (2.0, _PICKING),
        ],
        [(1.95, 'Use'), (2.6, 'AnimReady')],
    ),
    clip(
        'UseConsumable',
        1.9,
        [
            (0.35, dict(right_hand=(-0.34, 1.84, 0.10), right_palm=(1, 0, 0), head=(16, -10, 0))),
            (0.75, dict(right_hand=(-0.07, 2.86, 0.46), right_elbow=(-0.8, -0.8, 0.2), right_palm=(0.4, 0, -1), head=(-6, 0, 0))),
            (1.05, dict(right_hand=(-0.06, 2.95, 0.44), head=(-26, 0, 0), spine=(-6, 0, 0))),
            (1.3, dict(right_hand=(-0.08, 2.82, 0.46), head=(-10, 0, 0))),
        ],
        [*holding('Tin', 0.35), (0.95, 'Use'), (1.7, 'ShowWeapon'), (1.9, 'AnimReady')],
    ),
    clip(
        'WeaponSwitch',
        1.0,
        [
            (
                0.40,
                dict(
                    right_hand=(-0.30, 2.86, -0.22),
                    right_elbow=(-1, 0.5, -0.2),
                    right_palm=(1, 0, 0.2),
                    spine=(2, -14, 0),
                    head=(4, -20, 0),
                ),
            ),
            (0.56, dict(right_hand=(-0.34, 2.92, -0.16))),
        ],
        [(0.44, 'SwitchWeapon'), (0.50, 'InvalidateShield', 0), (1.0, 'AnimReady')],
    ),
    clip(
        'ShowWeapon',
        0.7,
        [(0.30, dict(right_hand=(-0.36, 1.72, -0.06), right_palm=(1, 0, 0), right_elbow=(-0.6, 0.2, -1)))],
        [(0.32, 'ShowWeapon'), (0.7, 'AnimReady')],
    ),
    clip(
        'HideWeapon',
        0.7,
        [(0.30, dict(right_hand=(-0.36, 1.72, -0.06), right_palm=(1, 0, 0), right_elbow=(-0.6, 0.2, -1)))],
        [(0.34, 'HideWeapon'), (0.7, 'AnimReady')],
    ),
    clip(
        'Fishing',
        5.2,
        [
            (
                0.5,
                dict(right_hand=(-0.42, 3.00, -0.10), right_elbow=(-1, 0, -0.2), spine=(-6, -16, 0), left_hand=(0.1, 2.6, 0.3)),
            ),
            (0.85, dict(right_hand=(-0.10, 2.20, 0.90), left_hand=(0.02, 2.04, 0.74), spine=(12, 8, 0), left_palm=(0, 0, -1))),
            (1.3, dict(right_hand=(-0.12, 2.10, 0.72), left_hand=(0.02, 1.94, 0.56), spine=(5, 2, 0), head=(14, 0, 0))),
            (3.6, dict(right_hand=(-0.12, 2.10, 0.72), spine=(6, 0, 0))),
            (4.0, dict(right_hand=(-0.10, 2.76, 0.46), left_hand=(0.04, 2.54, 0.34), spine=(-12, 0, 0), hips=(0, -0.14, -0.10))),
            (4.5, dict(right_hand=(-0.2, 2.3, 0.5), head=(14, 0, 0))),
        ],
        [(4.2, 'Use'), (5.2, 'AnimReady')],
    ),
    clip(
        'Idle_Vomit',
        2.6,
        [
            (
                0.4,
                dict(
                    hips=(0, -0.16, -0.08),
                    turn=(16, 0, 0),
                    spine=(30, 0, 0),
                    head=(44, 0, 0),
                    left_hand=(0.30, 2.00, 0.36),
                    right_hand=(-0.30, 2.00, 0.36),
                    left_palm=(0, 0, -1),
                    right_palm=(0, 0, -1),
                ),
            ),
            (0.7, dict(spine=(40, 0, 0), head=(62, 0, 0))),
            (0.95, dict(spine=(30, 0, 0), head=(46, 0, 0))),
            (1.2, dict(spine=(44, 0, 0), head=(66, 0, 0))),
            (1.7, dict(spine=(30, 0, 0), head=(40, 8, 0))),
        ],
        [(2.6, 'AnimReady')],
    ),
]
