"""Weapons that are swung, worn on the fist or thrown."""
import math
import numpy as np
from lib.noise import noise
from lib.palette import BONE, BRASS, CONCRETE, DARK, LEATHER, RED, RUST, STEEL, colour, mix
from lib.shapes import box, rock, rod, tube
from lib.space import move, turn
from .hold import side, weapon


def blade(m, spine, edge, thickness, steel):
    """Outlines of the spine and of the ground edge, as equally many (y, z) pairs; the edge is bright."""
    rings = []
    for (y0, z0), (y1, z1) in zip(spine, edge):
        t, ground = thickness / 2, z1 + (z0 - z1) * 0.28
        rings.append([(t, y0, z0), (t, (y0 + y1) / 2, ground), (0, y1, z1), (-t, (y0 + y1) / 2, ground), (-t, y0, z0)])
    rings = np.array(rings)
    shades = np.array([steel, steel, steel * 2.1, steel, steel])
    spots = noise(rings.reshape(-1, 3), 9, 5)[:, None]
    m.add(
        rings.reshape(-1, 3),
        _strips(len(rings), 5),
        mix(np.tile(shades, (len(rings), 1)), RUST, np.clip(spots * 2.2 - 1.6, 0, 0.6)),
    )
    m.add(rings[0], [[4, 3, 2, 1, 0]], steel)
    m.add(rings[-1], [[0, 1, 2, 3, 4]], steel * 1.5)


def _strips(rings, around):
    return [
        [i * around + j, i * around + (j + 1) % around, (i + 1) * around + (j + 1) % around, (i + 1) * around + j]
        for i in range(rings - 1)
        for j in range(around)
    ]


def wrapped_grip(m, start, end, radius, tint, turns=6):
    """Cord or cloth wound round a handle."""
    for i in range(turns):
        a, b = start + (end - start) * i / turns, start + (end - start) * (i + 1) / turns
        rod(m, (0, a, 0), (0, b, 0.006), radius, tint * m.rng.uniform(0.8, 1.15), sides=7, bevel=radius * 0.35)


@weapon('Machete')
def _(m):
    wrapped_grip(m, -0.16, 0.18, 0.045, RED * 1.1, 7)
    box(m, (0.075, 0.06, 0.12), STEEL, at=move(0, -0.19, 0), bevel=0.02)
    box(m, (0.05, 0.035, 0.17), STEEL * 0.9, at=move(0, 0.20, -0.01), bevel=0.01)
    blade(
        m,
        [(0.2, 0.05), (0.6, 0.055), (1.0, 0.075), (1.22, 0.07), (1.34, 0.02)],
        [(0.2, -0.05), (0.6, -0.08), (1.0, -0.125), (1.22, -0.12), (1.34, -0.01)],
        0.03,
        colour('#7b8284'),
    )
    tube(m, [(0, -0.2, -0.02), (0.03, -0.28, -0.08), (0.02, -0.3, -0.17)], 0.012, RED, sides=4)


@weapon('Wrench_Heavy')
def _(m):
    m.mark('LeftHand', (0, -0.34, 0))
    iron = mix(RED, DARK, 0.35)
    side(m, [(-0.42, -0.05), (-0.42, 0.05), (0.85, 0.045), (0.95, 0.10), (0.95, -0.08), (0.85, -0.045)], 0.09, iron, bevel=0.025)
    side(
        m,
        [(0.9, -0.12), (0.92, 0.08), (1.06, 0.14), (1.30, 0.14), (1.36, 0.06), (1.30, 0.03), (1.10, 0.02), (1.04, -0.06)],
        0.11,
        STEEL * 1.1,
        bevel=0.025,
    )
    side(
        m,
        [(1.05, -0.22), (1.02, -0.16), (1.08, -0.11), (1.32, -0.08), (1.36, -0.12), (1.28, -0.20)],
        0.10,
        STEEL * 1.3,
        bevel=0.02,
    )
    rod(m, (0, 0.97, -0.19), (0, 1.06, -0.19), 0.075, STEEL * 0.9, sides=9, bevel=0.015)
    for i in range(5):
        box(m, (0.09, 0.014, 0.012), DARK * 2, at=move(0, 1.14 + i * 0.04, 0.028), bevel=0.003)
    wrapped_grip(m, -0.22, 0.16, 0.062, LEATHER * 0.8, 6)
    rod(m, (-0.05, -0.37, 0), (0.05, -0.37, 0), 0.028, DARK, sides=7, bevel=0.002)


@weapon('Knuckles')
def _(m):
    """Fingers close round the bar, which lies across the fist."""
    for i in range(4):
        x = (i - 1.5) * 0.085
        ring = [(x + math.cos(a) * 0.047, 0.085 + math.sin(a) * 0.05, 0) for a in np.linspace(0, 6.6, 10)]
        tube(m, ring, 0.021, BRASS, sides=6, caps=(False, False))
        rod(m, (x, 0.125, 0), (x, 0.165, 0), 0.03, BRASS * 1.2, end_radius=0.016, sides=6, bevel=0.006)
    side(m, [(-0.03, -0.03), (-0.03, 0.03), (0.03, 0.03), (0.03, -0.03)], 0.30, BRASS, bevel=0.015)
    for x in (-0.10, -0.05, 0, 0.05, 0.10):
        box(
            m,
            (0.052, 0.085, 0.085),
            BONE * m.rng.uniform(0.55, 0.72),
            at=move(x, -0.005, 0) @ turn('x', m.rng.uniform(-10, 10)),
            bevel=0.025,
        )


@weapon('ThrowingKnife')
def _(m):
    """The file's teeth still show near the handle."""
    steel = colour('#6f7678')
    side(m, [(-0.22, -0.03), (-0.22, 0.03), (0.1, 0.035), (0.1, -0.035)], 0.03, steel * 0.8, bevel=0.008)
    wrapped_grip(m, -0.18, 0.04, 0.036, LEATHER, 5)
    blade(
        m,
        [(0.08, 0.038), (0.25, 0.042), (0.42, 0.03), (0.54, 0)],
        [(0.08, -0.038), (0.25, -0.045), (0.42, -0.035), (0.54, -0.004)],
        0.026,
        steel,
    )
    for i in range(5):
        box(m, (0.031, 0.008, 0.055), DARK * 2.5, at=move(0, 0.09 + i * 0.025, 0) @ turn('x', 25), bevel=0.002)


@weapon('Stone')
def _(m):
    rock(m, (0, 0.03, 0), 0.125, CONCRETE * 0.85, flat=0.8)
