"""Ways to stand about."""
import math
from .base import clip, holding, posture


def standing(name, changes, seconds=4.0, keys=(), events=(), **sway):
    """A way to stand about; the chest breathes and the weight shifts."""
    pose = posture(**changes)
    hips, spine, turn, head = (tuple(map(float, pose[k])) for k in ('hips', 'spine', 'turn', 'head'))

    def wave(t, times=1, shift=0.0):
        return math.sin(2 * math.pi * (t * times / seconds - shift))

    curves = dict(
        hips=lambda t: (hips[0] + 0.03 * wave(t), hips[1] - 0.01 * wave(t, 2), hips[2]),
        spine=lambda t: (spine[0] - 1.4 * wave(t, 2), spine[1], spine[2] - wave(t)),
        turn=lambda t: (turn[0], turn[1], turn[2] + 1.2 * wave(t)),
        head=lambda t: (head[0] + wave(t, 2, 0.15), head[1] + 7 * wave(t, 1, 0.1), head[2]),
    )
    named = {k for _, p in keys for k in p}
    return clip(
        name, seconds, list(keys), events, start=pose, loop=True, **{k: f for k, f in {**curves, **sway}.items() if k not in named}
    )


ON_HIPS = dict(left_hand=(0.40, 1.83, 0.10), left_elbow=(1, -0.1, -0.5), left_palm=(-0.6, 0, 0.8))
ON_HIPS_RIGHT = dict(right_hand=(-0.40, 1.83, 0.10), right_elbow=(-1, -0.1, -0.5), right_palm=(0.6, 0, 0.8))
_SMOKE = dict(right_hand=(-0.08, 2.82, 0.42), right_elbow=(-0.5, -1, 0), right_palm=(0.3, 0, -1))
_FIRE = dict(
    hips=(0, -0.12, -0.06),
    spine=(14, 0, 0),
    head=(20, 0, 0),
    left_hand=(0.20, 2.16, 0.78),
    right_hand=(-0.20, 2.12, 0.80),
    left_palm=(0, -1, 0.3),
    right_palm=(0, -1, 0.3),
)
CLIPS = [
    clip(
        'Idle_Random0',
        3.6,
        [
            (0.7, dict(head=(2, 44, 0), spine=(3, 14, 0), hips=(0.06, -0.06, 0))),
            (1.5, dict(head=(0, 40, 0), spine=(3, 12, 0))),
            (2.3, dict(head=(4, -46, 0), spine=(3, -16, 0), hips=(-0.06, -0.06, 0))),
            (3.0, dict(head=(2, -40, 0), spine=(3, -12, 0))),
        ],
    ),
    clip(
        'Idle_Random1',
        3.2,
        [
            (
                0.6,
                dict(
                    right_hand=(-0.14, 3.22, -0.06),
                    right_elbow=(-1, 0.3, 0.2),
                    right_palm=(1, -0.3, 0.3),
                    head=(12, -8, 10),
                    hips=(0.06, -0.06, 0),
                ),
            ),
            (0.8, dict(right_hand=(-0.14, 3.28, -0.10))),
            (1.0, dict(right_hand=(-0.14, 3.21, -0.06))),
            (1.2, dict(right_hand=(-0.14, 3.28, -0.10))),
            (1.4, dict(right_hand=(-0.14, 3.21, -0.06), head=(12, -8, 10))),
            (2.1, dict(right_hand=(-0.5, 1.7, 0.3), right_palm=(1, 0, -0.2), head=(2, 10, 0))),
        ],
    ),
    clip(
        'Idle_Stretch',
        3.4,
        [
            (
                0.9,
                dict(
                    left_hand=(0.46, 3.92, -0.05),
                    right_hand=(-0.46, 3.92, -0.05),
                    left_elbow=(1, 0.2, 0),
                    right_elbow=(-1, 0.2, 0),
                    spine=(-12, 0, 0),
                    head=(-24, 0, 0),
                    left_step=(16, 12, 0),
                    right_step=(16, -12, 0),
                    hips=(0, -0.02, 0.02),
                ),
            ),
            (1.6, dict(spine=(-14, 0, 10), head=(-26, 0, 8), hips=(0.04, -0.02, 0.02))),
            (2.5, dict(left_hand=(0.8, 2.2, 0.2), right_hand=(-0.8, 2.2, 0.2), spine=(6, 0, 0), head=(8, 0, 0))),
        ],
    ),
    standing(
        'Idle_Fold',
        dict(
            left_hand=(-0.20, 2.28, 0.44),
            right_hand=(0.16, 2.16, 0.50),
            left_elbow=(1, -0.4, 0.1),
            right_elbow=(-1, -0.4, 0.1),
            left_palm=(0, 0, -1),
            right_palm=(0, 0, -1),
            spine=(-1, 0, 0),
            hips=(0.03, -0.05, 0),
        ),
    ),
    standing('Idle_Hips', dict(ON_HIPS, **ON_HIPS_RIGHT, spine=(0, 0, 0))),
    standing('Idle_Hip', dict(ON_HIPS_RIGHT, hips=(-0.06, -0.06, 0), turn=(0, 0, -3))),
    standing(
        'Idle_Think',
        dict(
            right_hand=(-0.04, 2.70, 0.40),
            right_elbow=(-0.5, -1, 0.2),
            right_palm=(0.4, 0, -1),
            left_hand=(-0.12, 2.08, 0.42),
            left_elbow=(1, -0.6, 0.2),
            left_palm=(0, 0, -1),
            head=(10, -8, 6),
        ),
    ),
    clip(
        'Idle_Greet',
        2.0,
        [
            (
                0.4,
                dict(
                    right_hand=(-0.70, 3.74, 0.20),
                    right_elbow=(-1, -1, 0),
                    right_palm=(0, 0, 1),
                    head=(-4, -6, 0),
                    hips=(0.04, -0.05, 0),
                ),
            ),
            (0.65, dict(right_hand=(-0.98, 3.62, 0.20))),
            (0.9, dict(right_hand=(-0.62, 3.78, 0.20))),
            (1.15, dict(right_hand=(-0.98, 3.62, 0.20))),
            (1.4, dict(right_hand=(-0.70, 3.74, 0.20), right_palm=(0, 0, 1))),
        ],
    ),
    standing(
        'Idle_Smoke',
        dict(ON_HIPS, right_hand=(-0.40, 2.10, 0.46), right_elbow=(-0.8, -1, 0)),
        6.0,
        [
            (1.4, dict(_SMOKE, head=(4, 0, 0))),
            (2.2, dict(_SMOKE, head=(2, 0, 0))),
            (3.0, dict(right_hand=(-0.42, 2.10, 0.46), head=(-12, 10, 0))),
            (4.4, dict(head=(4, -16, 0))),
        ],
        holding('Smoke'),
    ),
    standing(
        'Idle_Warm',
        _FIRE,
        2.4,
        left_hand=lambda t: (0.20 + 0.03 * math.sin(t * 5.236), 2.16, 0.78),
        right_hand=lambda t: (-0.20 + 0.03 * math.sin(t * 5.236), 2.12, 0.80),
    ),
    # An instrument in the right hand, held to the ground ahead and read.
    standing(
        'Idle_Measure',
        dict(
            hips=(0, -0.14, 0.04),
            turn=(8, 0, 0),
            spine=(12, 8, 0),
            head=(30, -10, 0),
            left_foot=(0.24, 0, 0.34),
            right_foot=(-0.24, 0, -0.26),
            right_step=(12, -20, 0),
            weapon=(-0.24, 2.12, 0.94),
            level=1,
            grip=0,
            right_elbow=(-0.8, -0.8, 0),
            left_hand=(0.44, 1.86, 0.30),
        ),
        5.0,
        weapon=lambda t: (-0.24 + 0.20 * math.sin(t * 1.2566), 2.12 + 0.04 * math.sin(t * 2.5133), 0.92),
    ),
    standing(
        'Idle_Narcomaniac',
        dict(spine=(16, 0, 0), head=(30, 0, 10), left_hand=(0.46, 1.56, 0.30), right_hand=(-0.44, 1.50, 0.26)),
        5.0,
        spine=lambda t: (14 + 10 * math.sin(t * 1.2566), 6 * math.sin(t * 1.2566 + 1), 10 * math.sin(t * 1.2566 + 0.6)),
        hips=lambda t: (0.12 * math.sin(t * 1.2566), -0.10 - 0.04 * math.sin(t * 2.5133), 0.06 * math.cos(t * 1.2566)),
    ),
    standing(
        'Idle_Panic',
        dict(
            hips=(0, -0.52, -0.06),
            turn=(16, 0, 0),
            spine=(28, 0, 0),
            head=(26, 0, 0),
            left_hand=(0.22, 3.14, 0.26),
            right_hand=(-0.22, 3.14, 0.26),
            left_elbow=(1, -0.2, 0.5),
            right_elbow=(-1, -0.2, 0.5),
            left_palm=(-1, 0, -0.2),
            right_palm=(1, 0, -0.2),
        ),
        1.0,
        head=lambda t: (26, 24 * math.sin(t * 6.2832), 0),
    ),
]
