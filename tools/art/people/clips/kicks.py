"""Feet, and blows that use the whole body."""
from .base import clip
from .sets import UNARMED
from .strikes import blow, ready


def kicks(kit):
    """The left leg carries the weight."""
    over = dict(left_foot=(0.14, 0, 0.10), left_step=(0, 24, 0))
    lifted = dict(
        over, hips=(0.14, -0.06, 0.04), turn=(-4, -10, 0), spine=(4, 4, 0), right_foot=(-0.12, 0.92, 0.40), right_step=(20, 0, 0)
    )

    def kick(name, load, strike, hit=0.36, seconds=1.05):
        return blow(kit, name, {**lifted, **load}, {**over, 'hips': (0.14, -0.03, 0.08), **strike}, hit, seconds)

    return [
        kick('Kick', {}, dict(turn=(-20, -8, 0), spine=(-2, 6, 0), right_foot=(-0.06, 1.42, 1.22), right_step=(-62, 0, 0))),
        kick(
            'Kick_2',
            dict(turn=(-4, -40, 0), right_foot=(-0.66, 0.9, -0.1)),
            dict(
                turn=(-8, 52, -26),
                spine=(6, -20, -14),
                left_hand=(0.3, 2.7, 0.2),
                right_foot=(-0.02, 1.62, 1.10),
                right_step=(-10, 60, 70),
                left_step=(6, 70, 0),
            ),
            hit=0.40,
        ),
        kick(
            'Kick_3',
            dict(right_foot=(-0.2, 0.34, -0.3)),
            dict(turn=(-6, 14, 4), right_foot=(-0.02, 0.34, 1.10), right_step=(-30, 20, 0)),
            hit=0.28,
            seconds=0.85,
        ),
        kick(
            'Kick_4',
            dict(turn=(0, 60, 4), right_foot=(-0.10, 1.0, 0.34)),
            dict(
                turn=(0, 80, -40),
                spine=(4, -26, -16),
                left_hand=(0.1, 2.7, -0.2),
                right_foot=(-0.02, 1.70, 1.16),
                right_step=(0, 90, 40),
                left_step=(0, 100, 0),
                left_foot=(0.10, 0, 0.04),
            ),
            hit=0.42,
        ),
        kick(
            'Kick_5',
            dict(right_foot=(-0.2, 0.2, -0.4)),
            dict(
                turn=(10, 12, 0),
                spine=(26, 6, 0),
                hips=(0.14, -0.02, 0.20),
                right_foot=(-0.06, 0.98, 0.34),
                right_step=(56, 0, 0),
                left_step=(24, 10, 0),
                left_hand=(0.22, 2.2, 0.5),
                right_hand=(-0.2, 2.2, 0.5),
            ),
            hit=0.30,
        ),
        clip(
            kit.clip('Kick_6'),
            1.25,
            [
                (0.18, dict(hips=(0, -0.42, 0), turn=(10, -30, 0), spine=(18, 0, 0))),
                (
                    0.40,
                    dict(
                        hips=(0, 0.45, 0.20),
                        turn=(-16, -4, 0),
                        spine=(6, 0, 0),
                        left_foot=(0.2, 0.70, 0.10),
                        left_step=(40, 0, 0),
                        right_foot=(-0.04, 1.78, 1.32),
                        right_step=(-50, 0, 0),
                    ),
                ),
                (0.52, dict(hips=(0, 0.34, 0.26), right_foot=(-0.04, 1.60, 1.34), left_foot=(0.2, 0.50, 0.16))),
                (
                    0.72,
                    dict(
                        hips=(0, -0.40, 0.12),
                        turn=(8, -10, 0),
                        spine=(18, 0, 0),
                        left_foot=(0.2, 0, 0.12),
                        right_foot=(-0.18, 0, 0.44),
                        left_step=(0, 0, 0),
                        right_step=(0, -10, 0),
                    ),
                ),
                (1.0, dict(hips=(0, -0.22, 0.0), right_foot=(-0.26, 0.08, -0.1))),
            ],
            [(0.12, 'PreAttack'), (0.40, 'Attack'), (0.72, 'Step', 0), (1.25, 'AnimReady')],
            start=ready(kit),
        ),
        clip(
            'Nindzutsu_Leg',
            1.4,
            [
                (0.16, dict(hips=(0, -0.36, 0), turn=(6, 30, 0), spine=(16, 10, 0))),
                (
                    0.36,
                    dict(
                        hips=(0, 0.30, 0.08),
                        turn=(0, -160, 0),
                        spine=(6, -10, 0),
                        left_foot=(0.1, 0.50, 0.02),
                        left_step=(20, -160, 0),
                        right_foot=(-0.1, 0.9, -0.2),
                        right_step=(20, -160, 0),
                    ),
                ),
                (
                    0.54,
                    dict(
                        hips=(0, 0.36, 0.14),
                        turn=(0, -310, -20),
                        spine=(0, 0, -10),
                        left_foot=(0.1, 0.46, 0.04),
                        right_foot=(-0.02, 1.76, 1.24),
                        right_step=(0, -280, -50),
                        left_step=(10, -330, 0),
                    ),
                ),
                (
                    0.78,
                    dict(
                        hips=(0, -0.38, 0.04),
                        turn=(8, -372, 0),
                        spine=(16, 0, 0),
                        left_foot=(0.2, 0, 0.24),
                        right_foot=(-0.24, 0, -0.1),
                        left_step=(0, -354, 0),
                        right_step=(0, -390, 0),
                    ),
                ),
                (1.4, dict(turn=(2, -382, 0), left_step=(0, -354, 0), right_step=(8, -402, 0))),
            ],
            [(0.10, 'PreAttack'), (0.54, 'Attack'), (0.78, 'Step', 0), (1.4, 'AnimReady')],
            start=ready(kit),
        ),
        clip(
            'Nindzutsu_hand',
            1.2,
            [
                (
                    0.20,
                    dict(
                        turn=(2, -60, 0),
                        hips=(0, -0.34, -0.1),
                        spine=(10, -20, 0),
                        right_hand=(-0.5, 2.2, -0.05),
                        left_hand=(0.1, 2.7, 0.8),
                        left_palm=(0, 0, 1),
                    ),
                ),
                (
                    0.34,
                    dict(
                        world=1,
                        turn=(6, 30, 0),
                        hips=(0.04, -0.30, 0.34),
                        spine=(16, 30, 0),
                        right_hand=(-0.02, 2.40, 1.95),
                        right_palm=(0, 0, 1),
                        left_hand=(0.42, 2.1, 0.1),
                        right_step=(52, 0, 0),
                    ),
                ),
                (0.50, dict(world=1, hips=(0.04, -0.30, 0.32), right_hand=(-0.02, 2.40, 1.90))),
            ],
            [(0.14, 'PreAttack'), (0.34, 'Attack'), (1.2, 'AnimReady')],
            start=ready(kit),
        ),
        blow(
            kit,
            'Stomp',
            dict(over, hips=(0.14, -0.04, 0.0), turn=(-4, 0, 0), right_foot=(-0.10, 1.00, 0.48), right_step=(-10, 0, 0)),
            dict(
                over,
                hips=(0.04, -0.20, 0.14),
                turn=(8, 0, 0),
                spine=(18, 0, 0),
                right_foot=(-0.08, 0.16, 0.62),
                right_step=(0, 0, 0),
            ),
            hit=0.40,
            seconds=1.0,
        ),
        blow(
            kit,
            'Punch_Stomp',
            dict(hips=(0, -0.2, -0.04), turn=(4, -30, 0), right_hand=(-0.5, 3.1, -0.1), right_elbow=(-1, 0, -0.3)),
            dict(
                hips=(0, -0.86, 0.10),
                turn=(34, 10, 0),
                spine=(34, 20, 0),
                head=(50, 0, 0),
                left_hand=(0.4, 1.6, 0.9),
                right_hand=(-0.05, 0.62, 0.98),
                right_palm=(0, 0, 1),
                left_step=(0, 6, 0),
                right_step=(64, -20, 0),
            ),
            hit=0.42,
            seconds=1.15,
        ),
    ]


CLIPS = [*kicks(UNARMED)]
