"""What a blow does to those who stay on their feet, and how people wait in a fight."""
from .base import CALM, clip, posture
from .sets import SETS, UNARMED
from .strikes import ready


def hit(name, push, kit=UNARMED):
    """`push` is where the blow drives the body: ahead and to the left."""
    ahead, left = push
    start = posture(left_hand=(0.5, 1.7, 0.34), right_hand=(-0.5, 1.7, 0.32)) if kit is UNARMED else {**CALM, **kit.move}
    return clip(
        kit.clip(name),
        0.6,
        [
            (
                0.09,
                dict(
                    spine=(18 * ahead, 14 * left, -16 * left),
                    hips=(0.10 * left, -0.12, 0.13 * ahead),
                    head=(22 * ahead, 18 * left, -14 * left),
                    left_hand=(0.66, 2.0, 0.40),
                    right_hand=(-0.70, 1.95, 0.28),
                ),
            ),
            (
                0.24,
                dict(
                    spine=(12 - 4 * ahead, 0, -6 * left),
                    hips=(0.07 * left, -0.15, 0.08 * ahead),
                    head=(14, 0, 0),
                    left_hand=(0.30, 2.0, 0.46),
                    right_hand=(-0.42, 1.8, 0.34),
                ),
            ),
        ],
        [(0.6, 'AnimReady')],
        start=start,
    )


def dodge(kit):
    return clip(
        kit.clip('Dodge'),
        0.75,
        [
            (
                0.16,
                dict(hips=(0.30, -0.42, -0.10), turn=(4, -18, 10), spine=(14, -14, 24), head=(6, 10, 0), right_step=(30, -42, 0)),
            ),
            (0.36, dict(hips=(0.26, -0.36, -0.10), spine=(16, -10, 18))),
        ],
        [(0.75, 'AnimReady')],
        start=ready(kit),
    )


def look_about(kit):
    return clip(
        kit.clip('Ready_Random0'),
        1.8,
        [
            (0.5, dict(head=(2, 34, 0), turn=(2, kit.stance['turn'][1] + 8, 0))),
            (1.1, dict(head=(2, -30, 0), turn=(2, kit.stance['turn'][1] - 6, 0))),
        ],
        start=ready(kit),
    )


CLIPS = [
    *[
        hit(name, push, kit)
        for kit in SETS
        for name, push in (('Hit', (-1, 0)), ('Hit_Left', (-0.2, -1)), ('Hit_Right', (-0.2, 1)), ('Hit_Back', (1, 0)))
    ],
    *[dodge(kit) for kit in SETS],
    clip('BattleOut', 0.7, [(0.3, dict(hips=(0, -0.10, 0)))], [(0.7, 'AnimReady')], start=ready(UNARMED), end=CALM),
    *[look_about(kit) for kit in SETS],
    clip(
        'Ready_Random1',
        1.4,
        [
            (0.3, dict(hips=(0.06, -0.02, 0), left_hand=(0.30, 2.5, 0.5))),
            (0.55, dict(hips=(-0.06, -0.20, 0))),
            (0.8, dict(hips=(0.06, -0.04, 0))),
            (1.1, dict(hips=(-0.04, -0.18, 0))),
        ],
        start=ready(UNARMED),
    ),
]
