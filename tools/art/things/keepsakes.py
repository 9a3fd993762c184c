"""Money and what the anomalies leave."""
import math
import numpy as np
from lib.palette import ANOMALY, BRASS, DARK, mix
from lib.shapes import lathe, loft
from lib.space import move, turn
from .item import item


def token(m, at, size=0.13):
    """Brass with a hole, so that it can be worn on a string."""
    r, h = size, 0.028
    lathe(
        m,
        [
            (r * 0.28, h),
            (r * 0.28, 0),
            (r, 0),
            (r, h * 0.8),
            (r * 0.92, h),
            (r * 0.78, h),
            (r * 0.72, h * 0.75),
            (r * 0.40, h * 0.75),
            (r * 0.28, h),
        ],
        [BRASS * s for s in (0.9, 0.5, 0.8, 1.2, 1.5, 1.5, 0.8, 0.8, 1.3)],
        at=at,
        sides=10,
        caps=(False, False),
        smooth=False,
    )


@item('Tokens')
def _(m):
    for i in range(5):
        token(m, move(m.rng.uniform(-0.015, 0.015), 0.05 + m.rng.uniform(-0.015, 0.015), i * 0.029) @ turn('z', i * 40))
    for i in range(3):
        token(m, move(0.24 + m.rng.uniform(-0.01, 0.01), -0.03, i * 0.029))
    token(m, move(0.05, -0.22) @ turn('z', 20))
    token(m, move(-0.21, -0.1, 0.035) @ turn('y', 14))


@item('Shard')
def _(m):
    """A cluster of crystals that light what lies around them."""
    for x, y, lean, yaw, size in (
        (0, 0, 4, 0, 1),
        (0.12, -0.04, 24, -20, 0.66),
        (-0.13, -0.03, 26, 200, 0.72),
        (0.02, -0.13, 30, -100, 0.5),
        (-0.03, 0.12, 22, 80, 0.6),
    ):
        at = move(x, y, -0.01) @ turn('z', yaw) @ turn('y', lean)
        r, h = 0.085 * math.sqrt(size), 0.62 * size
        rings = [
            [(math.cos(a) * r * k, math.sin(a) * r * k, z) for a in np.arange(6) * math.pi / 3]
            for k, z in ((0.8, 0), (1, h * 0.3), (0.85, h * 0.72), (0.04, h))
        ]
        shades = [ANOMALY * 0.35, ANOMALY * 0.7, ANOMALY * 1.3, mix(ANOMALY, 1, 0.6)]
        loft(m, rings, shades, at=at, smooth=False, vary=0.2, glow=0.75)
    lathe(m, [(0.26, 0), (0.22, 0.05), (0.05, 0.09)], mix(DARK, ANOMALY, 0.15), sides=8, smooth=False)
