"""Doors of 2 by 4.2. The leaf turns about its left edge as one stands before it."""
import math
import numpy as np
from lib.catalogue import model
from lib.palette import DARK, RED, RUST, STEEL, colour, mix
from lib.shapes import ball, box, loft, plank, rod, tube
from lib.space import move, turn
from lib.wear import rusty, wood

HEIGHT = 4.2


@model('Furniture/PlankDoor')
def _(m):
    plank(m, (-1, 0, 0.02), (1, 0, 0.02), 0.34, 0.06, wood(m.rng, 0.8))
    leaf = m.part('Leaf', (-0.96, 0, 0), opens=('z', -100))
    x = -0.96
    for width in (0.42, 0.36, 0.40, 0.35, 0.37):
        plank(
            leaf,
            (x + width / 2, 0, 0.05),
            (x + width / 2 + m.rng.uniform(-0.01, 0.01), 0, HEIGHT - m.rng.uniform(0.04, 0.12)),
            width - 0.018,
            0.1,
            wood(m.rng, 1.1),
            up=(0, 1, 0),
            segments=3,
            wobble=0.006,
            bevel=0.02,
        )
        x += width
    for side in (-1, 1):
        y = side * 0.08
        for z in (0.8, 3.4):
            plank(leaf, (-0.92, y, z), (0.90, y, z + m.rng.uniform(-0.03, 0.03)), 0.07, 0.32, wood(m.rng, 0.85), bevel=0.02)
        plank(leaf, (-0.8, y * 0.98, 1.0), (0.78, y * 0.98, 3.2), 0.06, 0.24, wood(m.rng, 0.95), bevel=0.02)
        for z in (0.8, 3.4):
            for px in (-0.74, -0.36, 0.04, 0.42, 0.78):
                rod(leaf, (px, y * 1.4, z), (px, y * 1.75, z), 0.035, STEEL * 0.8, sides=6, bevel=0.01)
        box(leaf, (0.07, 0.09, 0.36), STEEL * 0.9, at=move(0.80, side * 0.13, 2.05), bevel=0.02)
    for z in (0.8, 3.4):
        rod(leaf, (-0.97, -0.05, z - 0.16), (-0.97, -0.05, z + 0.16), 0.045, RUST * 0.8, sides=7, bevel=0.01)


@model('Furniture/SteelDoor')
def _(m):
    """From the dam: riveted plate, a wheel and a small window."""
    paint = rusty(colour('#5f6e70'), 0.38, 8, 1.3)
    box(m, (2, 0.4, 0.08), STEEL * 0.7, at=move(0, 0, 0.02), bevel=0.02)
    leaf = m.part('Leaf', (-0.96, 0, 0), opens=('z', -100))
    outline = [
        (-0.95, -0.08),
        (0.95, -0.08),
        (0.97, -0.05),
        (0.97, 0.05),
        (0.95, 0.08),
        (-0.95, 0.08),
        (-0.97, 0.05),
        (-0.97, -0.05),
    ]
    loft(
        leaf,
        [
            [(x * k, y, z) for x, y in outline]
            for z, k in ((0.05, 0.98), (0.08, 1), *((z, 1) for z in np.linspace(0.5, 3.7, 9)), (4.12, 1), (4.15, 0.98))
        ],
        paint,
        smooth=False,
    )
    for side in (-1, 1):
        y = side * 0.10
        for z in (0.3, 2.95, 3.95):
            box(leaf, (1.84, 0.06, 0.16), STEEL * 0.95, at=move(0, y, z), bevel=0.02)
        for px in (-0.84, 0.84):
            box(leaf, (0.16, 0.055, 3.8), STEEL * 0.9, at=move(px, y, 2.1), bevel=0.02)
            for z in np.linspace(0.3, 3.95, 9):
                ball(leaf, (px, side * 0.13, z), [0.034, 0.03, 0.034], STEEL * 1.4, level=0, smooth=False)
        box(leaf, (0.62, 0.03, 0.34), DARK, at=move(0, side * 0.09, 3.45), bevel=0.02)
        for px in (-0.15, 0, 0.15):
            rod(leaf, (px, side * 0.12, 3.28), (px, side * 0.12, 3.62), 0.022, STEEL, sides=5)
        centre = move(0, side * 0.26, 1.9) @ turn('x', 90)
        tube(
            leaf,
            [(math.cos(a) * 0.42, math.sin(a) * 0.42, 0) for a in np.linspace(0, 6.6, 17)],
            0.04,
            mix(RED, RUST, 0.4),
            at=centre,
            sides=6,
            caps=(False, False),
        )
        for a in (0, 60, 120):
            rod(leaf, (-0.42, 0, 0), (0.42, 0, 0), 0.026, mix(RED, RUST, 0.4), at=centre @ turn('z', a + 10), sides=5)
        rod(leaf, (0, side * 0.07, 1.9), (0, side * 0.31, 1.9), 0.09, STEEL * 1.2, sides=9)
    box(leaf, (1.3, 0.02, 0.3), colour('#b08a35'), at=move(0, -0.085, 0.85), bevel=0.004)
    for px in (-0.45, -0.15, 0.15, 0.45):
        box(leaf, (0.12, 0.02, 0.36), DARK * 1.5, at=move(px, -0.09, 0.85) @ turn('y', 35), bevel=0.003)
