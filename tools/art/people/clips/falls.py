"""Deaths, and lying stunned. `Ragdoll` is where the body goes limp."""
from .base import CALM, clip, KNEEL, LYING, posture, PRONE


def fall_back(name, first, seconds=1.35):
    """Off the feet and on the back."""
    return clip(
        name,
        seconds,
        [
            (0.12, first),
            (
                0.40,
                dict(
                    hips=(0, -0.62, -0.30),
                    turn=(-34, 6, 0),
                    spine=(8, 0, 0),
                    head=(-4, 0, 0),
                    left_hand=(0.80, 2.50, 0.30),
                    right_hand=(-0.84, 2.30, 0.25),
                    left_foot=(0.26, 0, 0.34),
                    right_foot=(-0.26, 0.06, 0.30),
                    left_step=(-20, 12, 0),
                    right_step=(-28, -16, 0),
                ),
            ),
            (
                0.66,
                posture(
                    LYING,
                    hips=(0, -1.30, -0.62),
                    left_foot=(0.30, 0.30, 0.74),
                    right_foot=(-0.30, 0.14, 0.72),
                    left_hand=(0.86, 2.10, 0.12),
                    right_hand=(-0.88, 2.0, 0.10),
                ),
            ),
            (0.80, dict(hips=(0, -1.30, -0.66), head=(-66, 4, 0))),
            (
                seconds,
                posture(
                    LYING, hips=(0, -1.36, -0.66), left_foot=(0.30, 0.02, 0.70), right_foot=(-0.32, 0.02, 0.66), head=(-78, 24, 0)
                ),
            ),
        ],
        [(0.50, 'Ragdoll'), (seconds - 0.1, 'Dead')],
        start=CALM,
        end=posture(LYING, hips=(0, -1.36, -0.66), left_foot=(0.30, 0.02, 0.70), right_foot=(-0.32, 0.02, 0.66)),
    )


def fall_ahead(name, first, seconds=1.5):
    """To the knees, then on the face."""
    return clip(
        name,
        seconds,
        [
            (0.12, first),
            (
                0.42,
                dict(
                    hips=(0, -0.50, -0.04),
                    turn=(10, 8, 0),
                    spine=(26, 0, 0),
                    head=(34, 0, 0),
                    left_hand=(0.16, 2.10, 0.34),
                    right_hand=(-0.16, 2.0, 0.32),
                    right_step=(40, -12, 0),
                    left_step=(30, 12, 0),
                ),
            ),
            (
                0.72,
                dict(
                    hips=(0, -0.98, 0.12),
                    turn=(16, 10, 0),
                    spine=(30, 0, 6),
                    head=(46, 10, 0),
                    left_foot=(0.23, 0.04, -0.50),
                    right_foot=(-0.23, 0.04, -0.54),
                    left_step=(76, 8, 0),
                    right_step=(76, -8, 0),
                ),
            ),
            (1.10, posture(PRONE, hips=(0, -1.38, 0.84), left_foot=(0.26, -0.03, -0.92), right_foot=(-0.30, -0.03, -0.88))),
            (1.20, dict(hips=(0, -1.36, 0.86))),
        ],
        [(1.14, 'Ragdoll'), (seconds - 0.1, 'Dead')],
        start=CALM,
        end=posture(PRONE, hips=(0, -1.40, 0.86), left_foot=(0.26, -0.03, -0.92), right_foot=(-0.30, -0.03, -0.88)),
    )


DOWN = posture(LYING, hips=(0, -1.36, -0.66), left_foot=(0.30, 0.02, 0.70), right_foot=(-0.32, 0.02, 0.66))
STRUCK = dict(
    spine=(-22, 8, 0), hips=(0, -0.1, -0.12), head=(-26, 8, 0), left_hand=(0.80, 2.3, 0.35), right_hand=(-0.75, 2.4, 0.25)
)


def shaken(name):
    """Several hits, each from a little to the side."""
    jolts = [
        (
            0.08 + i * 0.12,
            dict(
                spine=(-18, 26 * (-1) ** i, 8 * (-1) ** i),
                hips=(0.05 * (-1) ** i, -0.12, -0.08 - 0.05 * i),
                head=(-20 + 24 * (i % 2), 20 * (-1) ** i, 0),
                left_hand=(0.76, 2.2 + 0.2 * (i % 2), 0.35),
                right_hand=(-0.76, 2.4 - 0.2 * (i % 2), 0.3),
            ),
        )
        for i in range(4)
    ]
    last = fall_back(name, STRUCK)
    shift = 0.44
    keys = jolts + [(t + shift, pose) for t, pose in last.keys[1:]]
    return clip(
        name,
        last.length + shift,
        keys,
        [(t + shift, call, x) if x is not None else (t + shift, call) for t, call, x in last.events],
        start=CALM,
        end=DOWN,
    )


def torn(fall):
    """The first blow takes something off."""
    fall.events.insert(0, (0.08, 'Headshot', 0))
    return fall


CLIPS = [
    fall_ahead('Die', STRUCK),
    fall_back(
        'DieTorso0',
        dict(
            STRUCK,
            spine=(10, 0, 0),
            hips=(0, -0.14, -0.22),
            head=(24, 0, 0),
            left_hand=(0.3, 2.3, 0.9),
            right_hand=(-0.3, 2.3, 0.9),
        ),
    ),
    fall_ahead(
        'DieTorso1',
        dict(
            spine=(34, 8, 0), hips=(0, -0.2, -0.12), head=(44, 0, 0), left_hand=(0.1, 2.0, 0.36), right_hand=(-0.12, 1.95, 0.36)
        ),
    ),
    shaken('DieBurst0'),
    torn(fall_back('DieHeadshot0', dict(STRUCK, spine=(-30, 0, 6), head=(-52, 10, 10), hips=(0, -0.1, -0.2)), 1.2)),
    torn(
        fall_ahead(
            'DieHeadshot1',
            dict(
                spine=(-16, -10, 0),
                head=(-30, -24, 0),
                hips=(0, -0.2, -0.1),
                left_hand=(0.5, 2.9, 0.5),
                right_hand=(-0.5, 2.9, 0.5),
            ),
            1.4,
        )
    ),
    torn(fall_ahead('DieLeg', dict(spine=(20, 0, -14), hips=(-0.12, -0.42, 0), head=(20, 0, 0), right_hand=(-0.3, 1.5, 0.3)), 1.6)),
    torn(fall_back('DieHand', dict(STRUCK, spine=(-10, -44, 0), turn=(0, -24, 0), right_hand=(-0.8, 2.5, -0.4)))),
    clip('Stun', 1.35, [(0.12, STRUCK)] + fall_back('Stun', STRUCK).keys[2:], [(1.3, 'AnimReady')], end=DOWN),
    clip(
        'Stun_Idle',
        3.2,
        [
            (1.0, dict(head=(-74, -26, 0), left_hand=(0.66, 1.62, -0.10))),
            (2.1, dict(head=(-80, 22, 0), right_hand=(-0.6, 1.9, 0.10), right_foot=(-0.32, 0.02, 0.62))),
        ],
        start=DOWN,
        loop=True,
    ),
    clip(
        'Wakeup',
        1.9,
        [
            (
                0.40,
                dict(
                    turn=(-52, 0, 0),
                    spine=(20, 0, 0),
                    head=(-10, 0, 0),
                    hips=(0, -1.34, -0.62),
                    left_hand=(0.60, 1.70, -0.30),
                    right_hand=(-0.62, 1.70, -0.30),
                ),
            ),
            (
                0.85,
                posture(
                    KNEEL,
                    hips=(0.05, -1.05, -0.30),
                    turn=(24, 0, 0),
                    spine=(26, 0, 0),
                    left_foot=(0.24, 0, 0.10),
                    right_foot=(-0.24, 0.02, -0.70),
                    left_hand=(0.36, 1.76, 0.50),
                    right_hand=(-0.50, 1.60, 0.30),
                ),
            ),
            (
                1.30,
                dict(
                    hips=(0.03, -0.52, -0.05),
                    turn=(22, 0, 0),
                    spine=(24, 0, 0),
                    head=(20, 0, 0),
                    right_foot=(-0.23, 0.10, -0.30),
                    right_step=(40, -12, 0),
                    left_foot=(0.23, 0, 0.06),
                ),
            ),
        ],
        [(1.9, 'AnimReady')],
        start=DOWN,
        end=CALM,
    ),
    clip(
        'Stun_Death',
        0.9,
        [
            (0.12, dict(spine=(16, 0, 0), head=(-50, 0, 0), left_hand=(0.5, 2.1, 0.30), right_hand=(-0.5, 2.0, 0.30))),
            (0.34, dict(spine=(-4, 0, 0), head=(-84, 30, 0))),
        ],
        [(0.08, 'Headshot', 0), (0.40, 'Ragdoll'), (0.8, 'Dead')],
        start=DOWN,
    ),
]
