"""What stands in for a missing model: the plainest thing of its kind with a violet tag."""
from .palette import ANOMALY, BONE
from .shapes import box, tube
from .space import move, turn


def violet_tag(m, at=None, size=1.0):
    """A paper tag on a string; its string is tied at the origin of `at`."""
    at = move(0, 0, 0) if at is None else at
    tube(
        m,
        [(0, 0, 0), (0.06 * size, -0.05 * size, 0.05 * size), (0.16 * size, -0.1 * size, 0.02 * size)],
        0.008 * size,
        BONE,
        at=at,
        sides=4,
    )
    box(
        m,
        (0.26 * size, 0.16 * size, 0.02 * size),
        ANOMALY * 1.3,
        at=at @ move(0.28 * size, -0.14 * size, 0.02 * size) @ turn('z', -18),
        bevel=0.006,
        glow=0.35,
    )
