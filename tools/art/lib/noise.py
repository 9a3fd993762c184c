"""Smooth noise over points in space; the same seed always gives the same values."""
import numpy as np

_TWIST = np.array([[0.36, 0.48, -0.80], [-0.80, 0.60, 0], [0.48, 0.64, 0.60]])


def smoothstep(low, high, x):
    t = np.clip((np.asarray(x, float) - low) / (high - low), 0, 1)
    return t * t * (3 - 2 * t)


def _hash(x, y, z, seed):
    n = (x * 374761393 + y * 668265263 + z * 2147483647 + seed * 1274126177) & 0xFFFFFFFF
    n = ((n ^ (n >> 13)) * 1274126177) & 0xFFFFFFFF
    return ((n ^ (n >> 16)) & 0xFFFF) / 65535.0


def _points(points, scale):
    points = np.asarray(points, float)
    if points.shape[-1] == 2:
        points = np.concatenate([points, np.zeros(points.shape[:-1] + (1,))], -1)
    return points * scale


def noise(points, scale=1.0, seed=0):
    """One octave of value noise, 0 to 1."""
    points = _points(points, scale)
    cell = np.floor(points).astype(np.int64)
    f = points - cell
    f = f * f * (3 - 2 * f)
    total = 0
    for corner in np.ndindex(2, 2, 2):
        weight = np.prod(np.where(corner, f, 1 - f), -1)
        total = total + weight * _hash(*(cell[..., i] + corner[i] for i in range(3)), seed)
    return total


def patches(points, scale=1.0, seed=0, octaves=3):
    """Several octaves, bent and turned so that no grid shows; spread over 0 to 1."""
    points = _points(points, scale) + seed * 1.37
    bend = np.stack([noise(points @ _TWIST, 1.3, seed + 31 + i) for i in range(3)], -1) - 0.5
    points = points + bend * 1.1
    total, reach, amplitude = 0, 0, 0.5
    for octave in range(octaves):
        points = points @ _TWIST
        total = total + amplitude * noise(points, 2.0**octave, seed + octave * 7)
        reach += amplitude
        amplitude *= 0.55
    return np.clip((total / reach - 0.5) * 1.25 + 0.5, 0, 1)
