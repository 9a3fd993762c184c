"""Clothes with sleeves. They have bones like bodies do, and follow those of whoever wears them (`SharedBones` in the game)."""
import numpy as np
from lib.palette import colour
from lib.shapes import tube
from .body import Body
from .colours import cloth
from .skeleton import ARM, SHOULDER

LINK = 1.74  # the height of `ArmorLink`, where they hang; on the ground they stand on it


def _sleeve(b, side, at, rings, shade):
    """`rings` are (units from the shoulder, radius)."""
    top, way = np.array([SHOULDER[0], 0.01, SHOULDER[1]]), np.array([ARM[0], 0, ARM[1]])
    path = [top + way * t for t, _ in rings]
    radii = [r for _, r in rings]
    tube(b.mesh(side + 'Arm'), path, radii, shade, at=at, sides=9, up=(0, 1, 0), smooth=False, vary=0.05)


def jacket():
    b = Body('Jacket')
    leather = colour('#7a4b2c')
    b.band(-0.06, 1.06, 0.10, cloth(leather, 0.35), 10, 350)
    b.band(1.02, 1.23, 0.10, leather * 0.7, 18, 342)
    b.band(-0.08, 0.0, 0.115, leather * 0.6, 10, 350)
    for start in (24, -48):
        b.band(0.52, 0.78, 0.12, leather * 0.8, start, start + 24)
        b.band(0.72, 0.79, 0.13, leather * 0.6, start - 1, start + 25)
    for side, at in b.sides:
        long = [(-0.13, 0.16), (0, 0.212), (0.2, 0.206), (0.45, 0.186), (0.6, 0.178), (0.85, 0.168), (1.04, 0.156)]
        _sleeve(b, side, at, long, cloth(leather, 0.3))
        _sleeve(b, side, at, [(0.47, 0.19), (0.50, 0.198), (0.70, 0.188), (0.73, 0.178)], leather * 1.5)
        _sleeve(b, side, at, [(0.98, 0.15), (0.99, 0.17), (1.07, 0.165), (1.08, 0.145)], leather * 0.6)
    return b


SEWN = {'Jacket': jacket}
