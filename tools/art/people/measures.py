"""The shape of trunk and head: what clothes, hair and masks are laid around. Angles run from the front to the left."""
import numpy as np
from lib.noise import smoothstep
from .skeleton import HIPS

# Height above the hips, half width, half depth, middle ahead of the spine.
_MAN = np.array(
    [
        (-1.05, 0.46, 0.34, 0),
        (-0.62, 0.41, 0.29, 0),
        (-0.30, 0.33, 0.25, -0.01),
        (-0.12, 0.345, 0.26, -0.02),
        (0.08, 0.315, 0.235, 0),
        (0.28, 0.305, 0.22, 0.01),
        (0.55, 0.375, 0.25, 0.015),
        (0.80, 0.44, 0.275, 0.01),
        (0.95, 0.455, 0.25, -0.01),
        (1.06, 0.36, 0.21, -0.02),
        (1.15, 0.20, 0.16, -0.02),
        (1.26, 0.13, 0.13, 0),
    ]
)
_WOMAN = np.array(
    [
        (-1.05, 0.48, 0.34, 0),
        (-0.62, 0.42, 0.28, -0.01),
        (-0.30, 0.35, 0.26, -0.02),
        (-0.12, 0.36, 0.27, -0.03),
        (0.08, 0.30, 0.225, 0),
        (0.28, 0.262, 0.20, 0.005),
        (0.55, 0.325, 0.24, 0.03),
        (0.74, 0.37, 0.285, 0.045),
        (0.84, 0.385, 0.255, 0.02),
        (0.95, 0.39, 0.22, -0.01),
        (1.06, 0.31, 0.19, -0.02),
        (1.15, 0.17, 0.145, -0.02),
        (1.26, 0.115, 0.12, 0),
    ]
)
# Height above the chin, half width, to the face, to the back.
_HEAD = np.array(
    [
        (0, 0.095, 0.165, 0.05),
        (0.05, 0.145, 0.20, 0.10),
        (0.13, 0.19, 0.213, 0.165),
        (0.25, 0.222, 0.213, 0.225),
        (0.34, 0.235, 0.220, 0.245),
        (0.42, 0.235, 0.213, 0.25),
        (0.50, 0.21, 0.18, 0.225),
        (0.56, 0.165, 0.13, 0.175),
        (0.605, 0.10, 0.075, 0.10),
        (0.625, 0.02, 0.02, 0.02),
    ]
)
HEAD_SIZE = 1.13
CHIN = 3.00  # where the head begins; hair, beards and masks are built from here


def _rounded(a, power):
    return np.sign(a) * np.abs(a) ** power


class Trunk:
    def __init__(self, woman=False, width=1.0, depth=1.0):
        self.table, self.woman, self.width, self.depth = (_WOMAN if woman else _MAN), woman, width, depth

    def around(self, angle, height, off=0.0):
        """Points at `height` above the hips, `off` outside the skin."""
        w, d, middle = (np.interp(height, self.table[:, 0], self.table[:, i]) for i in (1, 2, 3))
        # Shoulders stay where the arms are, however broad the belly.
        broad = 1 + (self.width - 1) * smoothstep(1.0, 0.6, height)
        deep = 1 + (self.depth - 1) * smoothstep(1.05, 0.45, height)
        x = (w * broad + off) * _rounded(np.sin(angle), 0.82)
        y = -(d * deep + off) * _rounded(np.cos(angle), 0.82) - middle
        return np.stack([x, y, HIPS + height + 0 * angle], -1)


def around_head(angle, height, off=0.0):
    """Points at `height` above the chin, in the head's own space."""
    w, face, back = (np.interp(height, _HEAD[:, 0], _HEAD[:, i]) for i in (1, 2, 3))
    c = np.cos(angle)
    return np.stack(
        [
            (w + off) * _rounded(np.sin(angle), 0.9),
            -np.where(c > 0, face + off, back + off) * _rounded(c, 0.9),
            height + off * 0.9 * smoothstep(0.42, 0.62, height) + 0 * angle,
        ],
        -1,
    )
