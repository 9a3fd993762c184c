"""Fists, and what they throw."""
from .base import CALM, clip
from .sets import UNARMED, UNARMED_SHIELD
from .strikes import blow, ready


def punches(kit):
    back = dict(turn=(2, -40, 0), spine=(8, -14, 0), hips=(0, -0.18, -0.08), right_hand=(-0.40, 2.40, 0.10))
    cross = dict(
        turn=(5, 18, 0),
        spine=(14, 28, 0),
        hips=(0.03, -0.20, 0.18),
        right_hand=(-0.06, 2.66, 1.80),
        right_palm=(0, -1, 0),
        right_step=(40, -20, 0),
    )
    if kit is UNARMED_SHIELD:
        return [blow(kit, 'Punch', back, cross)]
    return [
        blow(kit, 'Punch', back, cross),
        blow(
            kit,
            'Punch_2',
            dict(turn=(2, -8, 0), left_hand=(0.34, 2.46, 0.26)),
            dict(
                turn=(6, -46, 0), spine=(12, -10, 0), hips=(0.02, -0.17, 0.12), left_hand=(0.06, 2.70, 1.74), left_palm=(0, -1, 0)
            ),
            hit=0.22,
            seconds=0.75,
        ),
        blow(
            kit,
            'Punch_3',
            dict(turn=(2, -48, 0), spine=(10, -18, 6), right_hand=(-0.86, 2.42, 0.02), right_elbow=(-1, 0.1, -0.4)),
            dict(
                turn=(4, 30, 0),
                spine=(10, 34, -4),
                hips=(0.06, -0.18, 0.12),
                right_hand=(0.10, 2.80, 1.05),
                right_elbow=(-1, 0.2, 0.2),
                right_step=(46, -10, 0),
            ),
            hit=0.34,
        ),
        blow(
            kit,
            'Punch_4',
            dict(hips=(0, -0.42, -0.02), turn=(8, -36, 0), spine=(22, -10, 0), right_hand=(-0.32, 1.90, 0.24)),
            dict(
                hips=(0.02, 0.0, 0.12),
                turn=(-4, 16, 0),
                spine=(-4, 20, 0),
                right_hand=(-0.04, 3.02, 0.92),
                right_palm=(0, 0, -1),
                right_elbow=(-0.5, -1, 0.2),
                right_step=(44, -14, 0),
            ),
            hit=0.36,
            seconds=1.0,
        ),
        blow(
            kit,
            'Punch_5',
            dict(turn=(2, -44, 0), right_hand=(-0.42, 2.62, 0.16), right_elbow=(-1, 0.3, 0)),
            dict(
                turn=(6, 44, 0),
                spine=(10, 30, 0),
                hips=(0.04, -0.16, 0.26),
                right_hand=(0.34, 2.58, 0.66),
                right_elbow=(-0.3, 0.3, 1),
                right_step=(48, 0, 0),
            ),
            hit=0.32,
        ),
        clip(
            kit.clip('Punch_6'),
            1.2,
            [
                (0.10, dict(left_hand=(0.34, 2.46, 0.26))),
                (0.20, dict(world=1, turn=(6, -46, 0), spine=(12, -10, 0), left_hand=(0.06, 2.70, 1.74), left_palm=(0, -1, 0))),
                (0.34, dict(world=0, turn=(2, -36, 0), left_hand=(0.24, 2.50, 0.44), right_hand=(-0.40, 2.40, 0.10))),
                (0.50, dict(cross, world=1)),
                (0.62, dict(cross, world=1)),
                (0.9, dict(world=0)),
            ],
            [(0.08, 'PreAttack'), (0.50, 'Attack'), (1.2, 'AnimReady')],
            start=ready(kit),
        ),
    ]


def throw():
    calm = {**CALM, **UNARMED.stance, **UNARMED.ready}
    return clip(
        'Throw',
        1.2,
        [
            (
                0.26,
                dict(
                    turn=(-8, -62, 0),
                    spine=(-8, -20, 0),
                    hips=(0, -0.14, -0.14),
                    right_hand=(-0.72, 2.86, -0.40),
                    right_elbow=(-1, 0, -0.4),
                    right_palm=(0, 0, 1),
                    left_hand=(0.30, 2.90, 0.80),
                    left_palm=(0, -1, 0),
                    left_foot=(0.22, 0.16, 0.40),
                ),
            ),
            (
                0.42,
                dict(
                    turn=(8, 24, 0),
                    spine=(20, 30, 0),
                    hips=(0.03, -0.2, 0.22),
                    right_hand=(-0.10, 2.86, 0.98),
                    right_elbow=(-1, -0.2, 0),
                    right_palm=(0, -1, 0.2),
                    left_hand=(0.50, 2.0, 0.1),
                    left_foot=(0.22, 0, 0.46),
                    right_step=(46, -10, 0),
                ),
            ),
            (0.56, dict(right_hand=(0.16, 2.16, 0.78), spine=(28, 34, 0))),
        ],
        [(0.41, 'PreAttack'), (0.44, 'Attack'), (1.0, 'ShowWeapon'), (1.2, 'AnimReady')],
        start=calm,
    )


CLIPS = [*punches(UNARMED), *punches(UNARMED_SHIELD), throw()]
