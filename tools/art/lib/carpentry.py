"""Walls put together from what was found. A wall runs along x, its outside looks towards -y."""
import numpy as np
from .palette import PAINTS, RUST, STEEL
from .shapes import box, plank
from .sheets import corrugated
from .space import move, turn
from .wear import wood


def boards(m, at, left, right, low, high, uneven=0.1, gap=0.02, tint=1.0):
    """Upright planks of different widths."""
    x = left
    while x < right - 0.08:
        width = min(m.rng.uniform(0.34, 0.54), right - x)
        if right - x - width < 0.15:
            width = right - x
        foot = np.array([x + width / 2, m.rng.uniform(-0.03, 0.03), low])
        head = foot + [m.rng.uniform(-0.02, 0.02), 0, high - low + m.rng.uniform(-uneven, uneven * 0.5)]
        _plank(m, at, foot, head, width - gap, 0.09, wood(m.rng, tint), (0, 1, 0), segments=2 if high - low > 2 else 1)
        x += width


def _plank(m, at, start, end, width, thickness, tint, up, **more):
    plank(m, start, end, width, thickness, tint, at=at, up=up, bevel=0.02, wobble=0.01, **more)


def sheets(m, at, left, right, low, high, rust=None):
    """Corrugated iron, seen from both sides."""
    x = left
    while x < right - 0.05:
        width = min(m.rng.uniform(1.1, 1.7), right - x)
        if right - x - width < 0.5:
            width = right - x
        corrugated(
            m,
            (x - 0.04, m.rng.uniform(-0.07, 0), low + m.rng.uniform(0, 0.05)),
            (1, 0, m.rng.uniform(-0.02, 0.02)),
            (0, 0, 1),
            width + 0.08,
            high - low + m.rng.uniform(-0.08, 0.1),
            PAINTS[m.rng.randrange(7)],
            at=at,
            rust=m.rng.uniform(0.35, 0.62),
            back=True,
            row=1.7,
        )
        x += width


def patched(m, at, left, right, low, high):
    """A painted board with smaller ones nailed over its holes."""
    width, height, tint = right - left, high - low, PAINTS[m.rng.randrange(7)]
    middle = at @ move((left + right) / 2, 0, (low + high) / 2)
    box(m, (width - 0.02, 0.08, height), tint * 0.9, at=middle, bevel=0.03)
    for side in (-1, 1):
        for _ in range(m.rng.randrange(1, 3)):
            patch = (RUST, tint * 0.7, STEEL, wood(m.rng))[m.rng.randrange(4)]
            box(
                m,
                (width * m.rng.uniform(0.3, 0.6), 0.05, height * m.rng.uniform(0.18, 0.32)),
                patch,
                at=middle
                @ move(m.rng.uniform(-0.18, 0.18) * width, side * m.rng.uniform(0.045, 0.075), m.rng.uniform(-0.3, 0.3) * height)
                @ turn('y', m.rng.uniform(-8, 8)),
                bevel=0.02,
            )


FILLINGS = {'boards': boards, 'sheets': sheets, 'patched': patched}


def framed(m, at, left, right, low, high):
    """Posts, a lintel and, for a window, a sill around an opening."""
    for x in (left, right):
        _plank(m, at, (x, -0.04, max(low - 0.1, 0)), (x, -0.04, high + 0.1), 0.17, 0.26, wood(m.rng, 0.9), (0, 1, 0))
    _plank(
        m,
        at,
        (left - 0.2, -0.05, high + 0.06),
        (right + 0.2, -0.05, high + 0.06 + m.rng.uniform(-0.02, 0.02)),
        0.28,
        0.17,
        wood(m.rng, 0.95),
        (0, 0, 1),
    )
    if low > 0.1:
        _plank(m, at, (left - 0.15, -0.08, low), (right + 0.15, -0.08, low), 0.36, 0.10, wood(m.rng, 1.05), (0, 0, 1))


def wall(m, at, length, left_height, right_height, openings=(), kinds=('boards', 'sheets', 'boards', 'patched')):
    """From x = 0 to `length`. Openings are (left, right, low, high)."""
    cuts = sorted({0.0, float(length), *(o[0] for o in openings), *(o[1] for o in openings)})
    height = lambda x: left_height + (right_height - left_height) * x / length
    for left, right in zip(cuts, cuts[1:]):
        opening = next((o for o in openings if o[0] <= left + 1e-6 and o[1] >= right - 1e-6), None)
        if opening is None:
            _fill(m, at, left, right, 0, height, kinds)
            continue
        _, _, low, high = opening
        if low > 0.1:
            _fill(m, at, left, right, 0, lambda x: low, kinds)
        _fill(m, at, left, right, high, height, kinds)
        framed(m, at, left, right, low, high)


def _fill(m, at, left, right, low, height, kinds):
    while left < right - 0.05:
        width = min(m.rng.uniform(1.2, 2.4), right - left)
        if right - left - width < 0.5:
            width = right - left
        high = height(left + width / 2)
        if high - low > 0.1:
            kind = kinds[m.rng.randrange(len(kinds))]
            FILLINGS['boards' if width < 0.6 or high - low < 0.6 else kind](m, at, left, left + width, low, high)
        left += width
