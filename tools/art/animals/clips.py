"""How dogs and wolves move. Wolves carry the head low: their own clips begin with `Wolf_`."""
import math
import numpy as np
from lib.motion import Clip
from lib.noise import smoothstep
from .poses import STAND

WALK, RUN = 2.6, 9.0


def clip(name, seconds, keys, events=(), start=STAND, end=None, loop=False, **curves):
    """Begins and ends standing; `keys` say what changes on the way."""
    return Clip(name, seconds, [(0, start), *keys, (seconds, start if end is None else {**start, **end})], loop, events, **curves)


def wave(t, period, shift=0.0):
    return math.sin(2 * math.pi * (t / period - shift))


class Paw:
    """Stays where it lands while the body moves on."""

    def __init__(self, rest, speed, seconds, contact, phase, lift, behind=0.0):
        self.rest, self.seconds, self.contact, self.phase, self.lift = np.array(rest, float), seconds, contact, phase, lift
        self.half, self.behind = speed * seconds * contact / 2, behind

    def at(self, t):
        phase = (t / self.seconds + self.phase) % 1
        if phase < self.contact:
            return self.rest + (0, 0, self.behind + self.half * (1 - 2 * phase / self.contact))
        u = (phase - self.contact) / (1 - self.contact)
        return self.rest + (0, self.lift * math.sin(math.pi * u) ** 1.2, self.behind + self.half * (2 * smoothstep(0, 1, u) - 1))

    def fold(self, t):
        phase = (t / self.seconds + self.phase) % 1
        u = np.clip((phase - self.contact) / (1 - self.contact), 0, 1)
        drive = smoothstep(0.5, 1, phase / self.contact) if phase < self.contact else 1 - smoothstep(0.55, 1, u)
        return 34 * drive


def gait(name, speed, seconds, contact, phases, lift, events, low=0, behind=0.0, **body):
    """`phases` of the left and right hind, then the left and right front paw."""
    paws = [
        Paw(STAND[n], speed, seconds, contact, p, lift, behind)
        for n, p in zip(('left_hind', 'right_hind', 'left_front', 'right_front'), phases)
    ]
    curves = dict(
        left_hind=paws[0].at,
        right_hind=paws[1].at,
        left_front=paws[2].at,
        right_front=paws[3].at,
        left_fold=paws[0].fold,
        right_fold=paws[1].fold,
        **body
    )
    return Clip(name, seconds, [(0, dict(neck=(low, 0, 0), head=(-low * 0.55, 0, 0)))], True, events, **curves)


def standing(name, low=0):
    return clip(
        name,
        3.0,
        [],
        loop=True,
        hips=lambda t: (0.008 * wave(t, 3), -0.02 + 0.006 * wave(t, 1.5), 0),
        back=lambda t: (0.8 * wave(t, 1.5), 0, 0.6 * wave(t, 3)),
        neck=lambda t: (low + 1.5 * wave(t, 1.5, 0.2), 10 * wave(t, 3, 0.1), 0),
        head=lambda t: (-low * 0.55, 8 * wave(t, 3, 0.16), 0),
        tail=lambda t: (-low * 0.9, (24 if not low else 6) * wave(t, 0.5 if not low else 3)),
    )


def walk(name, low=0):
    T = 0.54
    return gait(
        name,
        WALK,
        T,
        0.56,
        (0, 0.5, 0.75, 0.25),
        0.12,
        [(0.02, 'Step', 1), (T / 2, 'Step', 1)],
        low,
        -0.03,
        hips=lambda t: (0.015 * wave(t, T), -0.09 + 0.012 * wave(t, T / 2), 0),
        turn=lambda t: (0, 3 * wave(t, T), 2 * wave(t, T)),
        back=lambda t: (0, -6 * wave(t, T), 0),
        tail=lambda t: (-low * 0.9, 14 * wave(t, T)),
    )


def run(name, low=0):
    """A gallop: the hind legs push together, the back arches and stretches."""
    T = 0.38
    return gait(
        name,
        RUN,
        T,
        0.22,
        (0, 0.10, 0.50, 0.60),
        0.26,
        [(0.02, 'Step', 2), (T / 2, 'Step', 2)],
        low,
        -0.04,
        hips=lambda t: (0, -0.13 + 0.07 * wave(t, T, 0.30), 0),
        turn=lambda t: (9 * wave(t, T, -0.02), 0, 0),
        back=lambda t: (12 * wave(t, T, 0.25), 0, 0),
        tail=lambda t: (-30 + 12 * wave(t, T), 0),
    )


CROUCH = dict(
    STAND,
    hips=(0, -0.16, -0.04),
    turn=(5, 0, 0),
    neck=(30, 0, 0),
    head=(-24, 0, 0),
    tail=(-20, 0),
    left_front=(0.20, 0, 0.50),
    right_front=(-0.20, 0, 0.44),
)
_SIDE = dict(
    hips=(-0.10, -0.80, 0),
    turn=(0, 0, 84),
    back=(0, 0, 0),
    neck=(20, 0, 0),
    head=(10, 0, 0),
    tail=(-40, 0),
    left_front=(0.62, 0.20, 0.62),
    right_front=(0.58, 0.0, 0.46),
    left_hind=(0.60, 0.20, -0.64),
    right_hind=(0.56, 0.0, -0.48),
    left_fold=30,
    right_fold=20,
)
_LYING = dict(
    STAND,
    hips=(0, -0.64, 0),
    turn=(0, 0, 0),
    neck=(26, 0, 0),
    head=(-8, 0, 0),
    tail=(-50, 30),
    left_front=(0.20, 0.02, 0.76),
    right_front=(-0.18, 0.02, 0.74),
    left_hind=(0.32, 0.02, -0.30),
    right_hind=(-0.32, 0.02, -0.30),
    left_fold=-62,
    right_fold=-62,
)


def bite(name, low):
    start = dict(CROUCH, neck=(30 + low, 0, 0))
    return clip(
        name,
        0.95,
        [
            (0.20, dict(hips=(0, -0.30, -0.22), turn=(9, 0, 0), neck=(20, 0, 0), head=(-24, 0, 0), jaw=8)),
            (
                0.38,
                dict(
                    hips=(0, 0.16, 0.42),
                    turn=(-22, 0, 0),
                    back=(-6, 0, 0),
                    neck=(4, 0, 0),
                    head=(10, 0, 0),
                    jaw=38,
                    left_front=(0.20, 0.62, 0.98),
                    right_front=(-0.20, 0.56, 0.92),
                    left_hind=(0.16, 0, -0.40),
                    right_hind=(-0.16, 0, -0.40),
                    left_fold=30,
                    right_fold=30,
                ),
            ),
            (0.46, dict(jaw=2, head=(22, 14, 0))),
            (0.54, dict(head=(20, -14, 0), jaw=4)),
            (
                0.72,
                dict(
                    hips=(0, -0.18, 0.10),
                    turn=(6, 0, 0),
                    back=(0, 0, 0),
                    left_front=(0.20, 0, 0.62),
                    right_front=(-0.20, 0, 0.58),
                    left_fold=0,
                    right_fold=0,
                ),
            ),
        ],
        [(0.10, 'PreAttack'), (0.44, 'Attack'), (0.72, 'Step', 0), (0.95, 'AnimReady')],
        start=start,
    )


# On the haunches, the chest up.
_SITTING = dict(
    STAND,
    hips=(0, -0.60, 0.06),
    turn=(-42, 0, 0),
    neck=(26, 0, 0),
    head=(16, 0, 0),
    tail=(46, 36),
    left_front=(0.15, 0, 0.36),
    right_front=(-0.15, 0, 0.36),
    left_hind=(0.24, 0, 0.0),
    right_hind=(-0.24, 0, 0.0),
    left_fold=-76,
    right_fold=-76,
)

CLIPS = [
    standing('Idle'),
    standing('Wolf_Idle', 34),
    walk('Walk'),
    walk('Wolf_Walk', 30),
    run('Run'),
    run('Wolf_Run', 18),
    clip('Ready', 1.6, [(0.8, dict(hips=(0, -0.18, -0.05), neck=(33, 0, 0), jaw=10))], start=CROUCH, loop=True),
    bite('Attack', 0),
    clip(
        'Idle_Random0',
        3.4,
        [
            (0.6, dict(neck=(64, 8, 0), head=(4, 0, 0), hips=(0, -0.06, 0.04), turn=(5, 0, 0))),
            (1.0, dict(neck=(68, 16, 0))),
            (1.5, dict(neck=(66, -14, 0), head=(8, 0, 0))),
            (2.1, dict(neck=(68, 10, 0))),
            (2.7, dict(neck=(10, 0, 0), head=(-6, 20, 0), turn=(0, 0, 0))),
        ],
    ),
    clip(
        'Idle_Random1',
        1.5,
        [
            (
                0.15 + i * 0.13,
                dict(
                    back=(0, 0, 16 * (-1) ** i),
                    neck=(6, 0, 24 * (-1) ** i),
                    head=(0, 0, 20 * (-1) ** i),
                    tail=(0, 40 * (-1) ** i),
                ),
            )
            for i in range(8)
        ],
    ),
    clip(
        'Howl',
        3.2,
        [
            (0.7, dict(neck=(-24, 0, 0), head=(-34, 0, 0), jaw=20, back=(-4, 0, 0))),
            (2.4, dict(neck=(-27, 4, 0), head=(-36, 0, 0), jaw=24)),
        ],
        [(0.7, 'PlaySound', 'howl'), (3.2, 'AnimReady')],
    ),
    clip(
        'Hit',
        0.55,
        [
            (
                0.09,
                dict(
                    hips=(0.05, -0.12, -0.12), turn=(-6, -10, 8), neck=(-14, -24, 0), head=(-10, -16, 10), jaw=26, tail=(-50, 0)
                ),
            ),
            (0.24, dict(hips=(0.02, -0.14, -0.06), neck=(24, 10, 0), jaw=6)),
        ],
        [(0.55, 'AnimReady')],
    ),
    clip(
        'Dodge',
        0.6,
        [
            (
                0.14,
                dict(hips=(0.26, -0.20, -0.16), turn=(0, -14, -8), left_front=(0.40, 0.10, 0.26), right_front=(0.10, 0.10, 0.26)),
            ),
            (0.30, dict(hips=(0.24, -0.20, -0.14), left_front=(0.40, 0, 0.28), right_front=(0.10, 0, 0.28))),
        ],
        [(0.6, 'AnimReady')],
        start=CROUCH,
    ),
    clip(
        'Die',
        1.2,
        [
            (0.12, dict(hips=(0.04, -0.08, -0.08), turn=(-8, -8, 6), neck=(-20, -20, 0), jaw=30)),
            (
                0.40,
                dict(
                    hips=(0, -0.34, -0.02),
                    turn=(14, 0, 30),
                    neck=(40, 0, 0),
                    left_front=(0.30, 0.06, 0.60),
                    right_front=(-0.04, 0.0, 0.56),
                ),
            ),
            (0.72, _SIDE),
            (0.82, dict(_SIDE, hips=(-0.10, -0.74, 0), neck=(12, 0, 0))),
        ],
        [(0.08, 'Headshot', 0), (0.46, 'Ragdoll'), (1.1, 'Dead')],
        end=dict(_SIDE, jaw=14),
    ),
    clip(
        'Stun', 1.0, [(0.12, dict(turn=(-8, -8, 6), neck=(-20, -20, 0), jaw=24)), (0.60, _SIDE)], [(1.0, 'AnimReady')], end=_SIDE
    ),
    clip('Stun_Idle', 2.0, [(1.0, dict(neck=(16, 0, 0), back=(2, 0, 0)))], start={**STAND, **_SIDE}, loop=True),
    clip(
        'Stun_Death',
        0.9,
        [(0.12, dict(neck=(-16, 0, 0), back=(-6, 0, 0), jaw=30)), (0.34, dict(neck=(16, 0, 0)))],
        [(0.08, 'Headshot', 0), (0.40, 'Ragdoll'), (0.8, 'Dead')],
        start={**STAND, **_SIDE},
    ),
    clip(
        'Wakeup',
        1.2,
        [
            (
                0.4,
                dict(
                    hips=(-0.04, -0.52, 0),
                    turn=(0, 0, 30),
                    left_front=(0.34, 0.02, 0.50),
                    right_front=(0.0, 0.02, 0.50),
                    left_hind=(0.34, 0.02, -0.5),
                    right_hind=(0.0, 0.02, -0.5),
                    left_fold=-20,
                    right_fold=-20,
                ),
            )
        ],
        [(1.2, 'AnimReady')],
        start={**STAND, **_SIDE},
        end=STAND,
    ),
    clip(
        'LieDown',
        1.2,
        [(0.6, dict(hips=(0, -0.36, 0), left_front=(0.18, 0, 0.62), right_front=(-0.17, 0, 0.60)))],
        [(1.2, 'AnimReady')],
        end=_LYING,
    ),
    clip('Lie', 3.6, [(1.8, dict(neck=(34, 10, 0), back=(1.5, 0, 0)))], start=_LYING, loop=True),
    clip(
        'GetUp',
        1.0,
        [(0.5, dict(hips=(0, -0.30, -0.04), left_front=(0.18, 0, 0.56), right_front=(-0.17, 0, 0.56)))],
        [(1.0, 'AnimReady')],
        start=_LYING,
        end=STAND,
    ),
    clip(
        'Sit',
        4.0,
        [
            (1.0, dict(neck=(24, 18, 0), tail=(46, -30))),
            (2.0, dict(neck=(28, 6, 0), tail=(46, 36))),
            (3.0, dict(neck=(26, -16, 0), tail=(46, -30))),
        ],
        start=_SITTING,
        loop=True,
    ),
    clip('SitDown', 0.8, [(0.4, dict(hips=(0, -0.26, 0)))], end=_SITTING),
]
