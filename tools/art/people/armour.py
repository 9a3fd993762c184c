"""What protects the trunk."""
import math
import numpy as np
from lib.palette import colour, DARK, LEATHER
from lib.shapes import box, loft
from lib.space import move, turn
from lib.wear import rusty
from .measures import Trunk
from .wear import felt, ON_CHEST, worn


def on_trunk(m, low, high, off, shade, start=None, end=None, vary=0.05):
    shape = Trunk()
    rows = np.linspace(low, high, max(2, int((high - low) / 0.16) + 1))
    full = start is None
    angles = np.arange(14) * math.pi / 7 if full else np.radians(np.linspace(start, end, max(3, int((end - start) / 24) + 1)))
    z, a = np.meshgrid(rows, angles, indexing='ij')
    z, a = (np.concatenate([g[:1], g, g[-1:]]) for g in (z, a))
    o = np.full(z.shape, off)
    o[[0, -1]] -= 0.05
    z[0] -= 0.004
    z[-1] += 0.004
    if not full:
        z, a, o = (np.concatenate([g[:, :1], g, g[:, -1:]], 1) for g in (z, a, o))
        o[:, [0, -1]] -= 0.05
    loft(m, shape.around(a, z, o), shade, at=ON_CHEST, caps=(False, False), closed=full, smooth=False, vary=vary)


@worn('PlateVest')
def _(m):
    yellow, white, blue = colour('#c99a2e'), colour('#c4bfae'), colour('#4a6a86')
    web = colour('#5d5a40')
    on_trunk(m, 0.08, 0.98, 0.085, felt(web, 0.3))
    for start in (-46, 22):
        on_trunk(m, 0.95, 1.16, 0.075, web * 0.7, start, start + 24)
    on_trunk(m, 0.58, 0.94, 0.13, rusty(yellow, 0.24, 5, 3), -40, 40)
    on_trunk(m, 0.28, 0.55, 0.13, rusty(white, 0.26, 6, 3), -42, -2)
    on_trunk(m, 0.27, 0.54, 0.135, rusty(blue, 0.24, 7, 3), 2, 42)
    on_trunk(m, 0.38, 0.94, 0.13, rusty(white, 0.34, 8, 3), 138, 222)
    box(m, (0.34, 0.02, 0.07), DARK, at=ON_CHEST @ move(0, -0.405, 2.42) @ turn('y', 28), bevel=0.005)
    for start in (62, 252):
        on_trunk(m, 0.42, 0.52, 0.105, LEATHER * 0.6, start, start + 46)
