"""The shape of trunk and head: what clothes, hair and masks are laid around. Angles run from the front to the left."""
import numpy as np
from lib.noise import smoothstep
from .skeleton import HIPS

# Height above the hips, half width, half depth, middle ahead of the spine.
_MAN = np.array([(-1.05, .47, .38, 0), (-.62, .42, .33, 0), (-.30, .33, .25, -.01), (-.12, .345, .26, -.02), (.08, .315, .235, 0), (.28, .305, .22, .01), (.55, .375, .25, .015),
                 (.80, .44, .275, .01), (.95, .455, .25, -.01), (1.06, .36, .21, -.02), (1.15, .20, .16, -.02), (1.26, .13, .13, 0)])
_WOMAN = np.array([(-1.05, .49, .39, 0), (-.62, .43, .34, -.01), (-.30, .35, .26, -.02), (-.12, .36, .27, -.03), (.08, .30, .225, 0), (.28, .262, .20, .005), (.55, .325, .24, .03),
                   (.74, .37, .285, .045), (.84, .385, .255, .02), (.95, .39, .22, -.01), (1.06, .31, .19, -.02), (1.15, .17, .145, -.02), (1.26, .115, .12, 0)])
# Height above the chin, half width, to the face, to the back.
_HEAD = np.array([(0, .095, .165, .05), (.05, .145, .20, .10), (.13, .19, .213, .165), (.25, .222, .213, .225), (.34, .235, .220, .245),
                  (.42, .235, .213, .25), (.50, .21, .18, .225), (.56, .165, .13, .175), (.605, .10, .075, .10), (.625, .02, .02, .02)])
HEAD_SIZE = 1.13
CHIN = 3.06  # where the head begins; hair, beards and masks are built from here


def _rounded(a, power):
    return np.sign(a) * np.abs(a) ** power


class Trunk:
    def __init__(self, woman=False, width=1.0, depth=1.0):
        self.table, self.woman, self.width, self.depth = (_WOMAN if woman else _MAN), woman, width, depth

    def around(self, angle, height, off=0.0):
        """Points at `height` above the hips, `off` outside the skin."""
        w, d, middle = (np.interp(height, self.table[:, 0], self.table[:, i]) for i in (1, 2, 3))
        # Shoulders stay where the arms are, however broad the belly.
        broad = 1 + (self.width - 1) * smoothstep(1.0, .6, height)
        deep = 1 + (self.depth - 1) * smoothstep(1.05, .45, height)
        x = (w * broad + off) * _rounded(np.sin(angle), .82)
        y = -(d * deep + off) * _rounded(np.cos(angle), .82) - middle
        return np.stack([x, y, HIPS + height + 0 * angle], -1)


def around_head(angle, height, off=0.0):
    """Points at `height` above the chin, in the head's own space."""
    w, face, back = (np.interp(height, _HEAD[:, 0], _HEAD[:, i]) for i in (1, 2, 3))
    c = np.cos(angle)
    return np.stack([(w + off) * _rounded(np.sin(angle), .9), -np.where(c > 0, face + off, back + off) * _rounded(c, .9),
                     height + off * .9 * smoothstep(.42, .62, height) + 0 * angle], -1)
