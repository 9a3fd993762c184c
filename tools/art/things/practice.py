"""What people shoot at."""
import math
import numpy as np
from lib.catalogue import model
from lib.noise import noise
from lib.palette import BONE, CLOTH_BLUE, DARK, LEATHER, RED, SACKING, STRAW, mix
from lib.shapes import lathe, plank, rod, tube
from lib.space import move, turn
from lib.wear import wood


@model('Furniture/Scarecrow')
def _(m):
    plank(m, (0, 0, 0), (0.04, 0, 3.3), 0.16, 0.16, wood(m.rng))
    plank(m, (-1.2, 0, 2.5), (1.2, 0, 2.62), 0.14, 0.14, wood(m.rng))
    straw = lambda p: STRAW * 0.9 * (0.7 + 0.6 * noise(p * [6, 6, 2], 1, 2))[:, None]
    coat = lambda p: mix(CLOTH_BLUE, LEATHER, 0.3) * (0.9 + 0.6 * noise(p * [5, 5, 1], 1, 6))[:, None]
    lathe(m, [(0.30, 1.1), (0.44, 1.25), (0.40, 1.7), (0.42, 2.3), (0.40, 2.6), (0.18, 2.82)], coat, sides=11, smooth=False)
    lathe(m, [(0.10, 2.8), (0.24, 2.95), (0.27, 3.2), (0.2, 3.45), (0.05, 3.52)], SACKING * 0.95, sides=10)
    lathe(
        m,
        [(0.50, 3.27), (0.52, 3.30), (0.26, 3.36), (0.24, 3.6), (0.16, 3.66)],
        LEATHER * 0.8,
        at=move(0.02, 0, 0.02) @ turn('x', 5),
        sides=12,
    )
    for s in (-1, 1):
        tube(m, [(s * 0.32, 0, 2.52), (s * 0.7, 0, 2.56), (s * 0.98, 0, 2.56)], [0.2, 0.17, 0.22], coat, sides=8, smooth=False)
        tube(m, [(s * 0.95, 0, 2.56), (s * 1.3, 0.0, 2.52)], [0.11, 0.2], straw, sides=7, smooth=False)
        rod(m, (s * 0.1, -0.235, 3.22), (s * 0.1, -0.27, 3.22), 0.045, DARK, sides=6, bevel=0.003)
    for z in (1.55, 2.1):
        lathe(m, [(0.425, z), (0.44, z + 0.01), (0.44, z + 0.06), (0.42, z + 0.07)], LEATHER * 0.5, sides=11, caps=(False, False))
    for i in range(9):
        a = i * 0.7
        tube(
            m,
            [(math.cos(a) * 0.25, math.sin(a) * 0.25, 1.2), (math.cos(a) * 0.4, math.sin(a) * 0.4, 0.85 + 0.1 * (i % 3))],
            [0.06, 0.015],
            straw,
            sides=4,
        )


@model('Furniture/Target')
def _(m):
    for s in (-1, 1):
        plank(m, (s * 0.85, 0.25, 0), (s * 0.7, 0, 3.2), 0.14, 0.12, wood(m.rng), up=(0, 1, 0))
        plank(m, (s * 0.75, 1.1, 0), (s * 0.7, 0.05, 2.6), 0.12, 0.1, wood(m.rng, 0.85), up=(0, 1, 0))
    for i in range(5):
        plank(
            m, (-1, -0.05, 1.1 + i * 0.43), (1, -0.05, 1.1 + i * 0.43 + m.rng.uniform(-0.03, 0.03)), 0.07, 0.41, wood(m.rng, 1.15)
        )
    for radius, tint, y in ((0.9, BONE, -0.10), (0.66, RED, -0.11), (0.43, BONE, -0.12), (0.2, RED, -0.13)):
        ring = [(math.cos(a) * radius, y, 1.98 + math.sin(a) * radius) for a in np.arange(20) * math.pi / 10]
        m.add(ring, [list(range(20))], tint * 0.95)
    for _ in range(8):
        a, r = m.rng.uniform(0, 6.3), m.rng.uniform(0, 0.75)
        x, z = math.cos(a) * r, 1.98 + math.sin(a) * r
        rod(m, (x, -0.125, z), (x, -0.145, z), 0.045, DARK, sides=6, bevel=0.002)
