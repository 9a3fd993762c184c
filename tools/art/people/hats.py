"""Caps, hats and helmets."""
import math
import numpy as np
from lib.palette import BRASS, DARK, LEATHER, STEEL, colour
from lib.shapes import box, loft, rod, tube
from lib.space import move, turn
from lib.wear import rusty
from .measures import around_head
from .wear import felt, ON_HEAD, worn


def dome(m, low, off, shade, rows=6, top=0.625, at=ON_HEAD, smooth=True, crown=0.0):
    """A cap; `low` gives its rim for the cosine of the angle from the front."""
    a = np.arange(16) * math.pi / 8
    rim = np.array([low(c) for c in np.cos(a)])
    t = np.linspace(0, 1, rows)[:, None] ** 0.8
    z = rim * (1 - t) + top * t
    points = around_head(np.broadcast_to(a, z.shape), z, off)
    points[..., 2] += crown * t
    loft(m, np.concatenate([around_head(a, rim, off - 0.03)[None], points]), shade, at=at, caps=(False, True), smooth=smooth)


@worn('Helmet')
def _(m):
    paint = rusty(colour('#7f8f72'), 0.20, 9, 3.2)
    dome(m, lambda c: 0.36 if c > 0.3 else 0.22, 0.080, paint)
    dome(m, lambda c: (0.36 if c > 0.3 else 0.22) - 0.012, 0.100, colour('#5b6652'), rows=2, top=0.385)
    for x in (-1, 1):
        tube(
            m,
            [(x * 0.25, -0.02, 0.30), (x * 0.235, -0.06, 0.12), (x * 0.11, -0.13, -0.02)],
            0.014,
            LEATHER * 0.5,
            at=ON_HEAD,
            sides=5,
            flat=0.5,
        )
    box(m, (0.09, 0.05, 0.03), colour('#d08a35'), at=ON_HEAD @ move(0, -0.30, 0.47) @ turn('x', 74), bevel=0.008)


@worn('Hat')
def _(m):
    cloth = felt(colour('#86693f'))
    dome(m, lambda c: 0.40, 0.05, cloth, top=0.60, crown=0.05)
    dome(m, lambda c: 0.405, 0.064, colour('#86693f') * 0.4, rows=3, top=0.47)
    a = np.arange(20) * math.pi / 10
    rings = [
        [(math.sin(q) * (0.22 + r), -math.cos(q) * (0.23 + r), 0.41 + z + 0.05 * r / 0.24 * abs(math.sin(q)) ** 2) for q in a]
        for r, z in ((0, -0.02), (0.14, -0.025), (0.25, -0.02), (0.25, 0.0), (0.14, 0.0), (0.03, 0.025))
    ]
    loft(m, rings, cloth, at=ON_HEAD, caps=(False, False))


@worn('HardHat')
def hard_hat(m):
    paint = rusty(colour('#d09a2e'), 0.12, 4, 3.5)
    dome(m, lambda c: 0.38, 0.078, paint)
    dome(m, lambda c: 0.372, 0.108, colour('#b07f22'), rows=2, top=0.395)
    a = np.radians(np.linspace(-58, 58, 7))
    rim = around_head(a, np.full(7, 0.385), 0.06)
    out = rim + np.stack([0 * a, -0.15 * np.cos(a), -0.03 * np.cos(a)], -1)
    loft(
        m,
        [rim - (0, 0, 0.014), out - (0, 0, 0.012), out + (0, 0, 0.012), rim + (0, 0, 0.014)],
        colour('#c08c26'),
        at=ON_HEAD,
        caps=(False, False),
        closed=False,
    )
    for x in (-0.08, 0, 0.08):
        tube(
            m,
            [(x, -0.27, 0.50), (x, -0.18, 0.655), (x, 0, 0.705), (x, 0.18, 0.66), (x, 0.28, 0.50)],
            [0.02, 0.026, 0.028, 0.026, 0.02],
            colour('#c8932a'),
            at=ON_HEAD,
            sides=5,
        )


@worn('Cap')
def _(m):
    shade = colour('#5c6a46')
    dome(m, lambda c: 0.40, 0.05, felt(shade))
    a = np.radians(np.linspace(-55, 55, 7))
    rim = around_head(a, np.full(7, 0.415), 0.045)
    out = rim + np.stack([0 * a, -0.20 * np.cos(a) ** 0.6, -0.05 * np.cos(a)], -1)
    loft(
        m,
        [rim - (0, 0, 0.02), out - (0, 0, 0.012), out + (0, 0, 0.012), rim + (0, 0, 0.02)],
        shade * 0.7,
        at=ON_HEAD,
        caps=(False, False),
        closed=False,
        smooth=False,
    )


@worn('Bandana')
def _(m):
    shade = colour('#cf9530')
    dome(m, lambda c: 0.40 if c > -0.3 else 0.30, 0.042, felt(shade))
    tube(m, [(0, 0.27, 0.36), (0.05, 0.36, 0.30), (0.07, 0.38, 0.16)], [0.04, 0.05, 0.02], shade, at=ON_HEAD, sides=5)


@worn('LampHat')
def _(m):
    """A hard hat from the galleries, with the lamp and the wire that went with it."""
    hard_hat(m)
    rod(m, (0, -0.27, 0.50), (0, -0.36, 0.49), 0.10, BRASS * 0.9, at=ON_HEAD, sides=12, end_radius=0.115, bevel=0.015)
    rod(m, (0, -0.35, 0.49), (0, -0.375, 0.488), 0.088, colour('#ffe2a0'), at=ON_HEAD, sides=12, bevel=0.008, glow=0.9)
    tube(m, [(0.06, -0.27, 0.55), (0.2, -0.1, 0.60), (0.22, 0.12, 0.52), (0.1, 0.27, 0.42)], 0.014, DARK * 2, at=ON_HEAD, sides=5)
    box(m, (0.16, 0.07, 0.11), STEEL * 0.7, at=ON_HEAD @ move(0.04, 0.30, 0.43), bevel=0.02)


@worn('NightGoggles')
def _(m):
    """A leather skullcap and two tubes that were meant for the dials."""
    dome(m, lambda c: 0.42 if c > 0 else 0.25, 0.045, felt(LEATHER * 0.8))
    dome(m, lambda c: 0.41, 0.062, LEATHER * 0.4, rows=2, top=0.46)
    box(m, (0.32, 0.06, 0.09), DARK * 2, at=ON_HEAD @ move(0, -0.29, 0.40), bevel=0.02)
    for x in (-0.09, 0.09):
        rod(m, (x, -0.26, 0.37), (x * 1.05, -0.47, 0.36), 0.072, STEEL * 0.7, at=ON_HEAD, sides=10, end_radius=0.082, bevel=0.012)
        rod(m, (x * 1.05, -0.46, 0.36), (x * 1.05, -0.49, 0.36), 0.062, colour('#7fe08a'), at=ON_HEAD, sides=10, bevel=0.006, glow=0.6)
    tube(m, [(0.15, -0.28, 0.42), (0.26, -0.08, 0.42), (0.22, 0.16, 0.40)], 0.012, colour('#7fb05a') * 0.6, at=ON_HEAD, sides=5)
