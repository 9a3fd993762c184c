"""Machetes, wrenches and whatever else lies in one hand."""
from .sets import MELEE, MELEE_SHIELD
from .strikes import blow


def blade(kit):
    stab = blow(
        kit,
        'Stab',
        dict(turn=(2, -48, 0), spine=(8, -18, 0), hips=(0, -0.2, -0.1), weapon=(-0.52, 2.24, 0.08), aim=(0, 46, 0), grip=30),
        dict(
            turn=(6, 22, 0),
            spine=(16, 26, 0),
            hips=(0.03, -0.26, 0.30),
            weapon=(-0.04, 2.46, 1.86),
            aim=(2, 0, 0),
            grip=14,
            right_step=(48, -10, 0),
        ),
        hit=0.34,
        seconds=1.0,
    )
    swing = blow(
        kit,
        'Swing',
        dict(
            turn=(-2, -52, 0),
            spine=(-4, -22, 0),
            hips=(0, -0.12, -0.10),
            weapon=(-0.62, 3.02, 0.02),
            aim=(-128, 10, 0),
            grip=62,
            right_elbow=(-1, 0.2, -0.3),
        ),
        dict(
            turn=(8, 26, 0),
            spine=(24, 30, 0),
            hips=(0.03, -0.30, 0.24),
            weapon=(0.0, 2.30, 1.50),
            aim=(24, 0, 0),
            grip=34,
            right_step=(48, -10, 0),
        ),
        hit=0.38,
        seconds=1.1,
        after=dict(weapon=(0.36, 1.84, 1.20), aim=(58, 30, 0), spine=(28, 36, 0)),
    )
    return [stab, swing]


CLIPS = [*blade(MELEE), *blade(MELEE_SHIELD)]
