"""The lie of the camp's land: heights and paths. Positions are the game's (x, z); heights its y."""
import numpy as np
from lib.noise import patches, smoothstep
from .pools import toxic_bed
from .terrain import along

FIRE, POOL = (-1.6, 0.2), (23, 5)
PATHS = [
    [(24, -4.2), (14.5, -3.6), (8, -2.6), (2.2, -0.9), (-1, -0.2)],
    [(-1.5, 0.3), (-5.5, 3.0), (-12.5, 3.6)],
    [(-0.5, 0.4), (4, 3.2), (9.5, 5.2)],
    [(-1, 1), (-0.6, 5), (-0.9, 8)],
    [(0, -0.6), (-1, -4), (-2, -7.2), (5, -7.6)],
    [(-3, -0.5), (-6.5, -3.0)],
]
# Houses and the like stand level: x, z, reach.
LEVEL = [(-11.4, 7.5, 5.0), (8.346, 8.9, 5.0), (-0.5, 9.6, 2.6), (7, 1.3, 1.6)]


def _rolling(points):
    x, z = points[..., 0], points[..., 1]
    far = np.maximum(np.abs(x) / 19, np.abs(z - 2) / 13)
    return (patches(points, 0.12, 3, 2) - 0.5) * (0.5 + 1.6 * smoothstep(0.85, 1.4, far)) + (
        patches(points, 0.75, 13, 2) - 0.5
    ) * 0.16


def height(points):
    points = np.asarray(points, float)
    result = _rolling(points)
    for x, z, reach in LEVEL:
        level = _rolling(np.array([[x, z]]))[0]
        near = smoothstep(reach + 1.6, reach, np.hypot(points[..., 0] - x, points[..., 1] - z))
        result = result + (level - result) * near
    return result - toxic_bed(points, POOL)


def trodden(points):
    """1 where people walk every day, 0 where nobody does."""
    points = np.asarray(points, float)
    way = np.min([along(points, p) for p in PATHS], 0) + (patches(points, 0.5, 6, 2) - 0.5) * 1.6
    fire = np.hypot(points[..., 0] - FIRE[0], points[..., 1] - FIRE[1]) + (patches(points, 0.5, 2, 2) - 0.5) * 2
    return np.maximum(smoothstep(1.7, 0.5, way), smoothstep(5.2, 2.8, fire))
