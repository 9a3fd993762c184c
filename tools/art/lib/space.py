"""Transforms. Models are built with z up and their front towards -y."""
import math
import numpy as np


def move(x, y, z=0):
    m = np.eye(4)
    m[:3, 3] = (x, y, z)
    return m


def scale(x, y=None, z=None):
    return np.diag([x, x if y is None else y, x if z is None else z, 1.0])


def turn(axis, degrees):
    a = math.radians(degrees)
    c, s = math.cos(a), math.sin(a)
    i, j = {'x': (1, 2), 'y': (2, 0), 'z': (0, 1)}[axis]
    m = np.eye(4)
    m[i, i], m[j, j], m[i, j], m[j, i] = c, c, -s, s
    return m


def apply(transform, points):
    return np.asarray(points, float) @ transform[:3, :3].T + transform[:3, 3]


def unit(v):
    v = np.asarray(v, float)
    return v / np.linalg.norm(v)


def across(direction, up=(0, 0, 1)):
    """Two directions square to `direction` and to each other: sideways, and as near to `up` as can be."""
    d, up = unit(direction), np.asarray(up, float)
    if abs(d @ up) > 0.97:
        up = np.array([0, 1.0, 0]) if abs(d[1]) < 0.9 else np.array([1.0, 0, 0])
    side = unit(np.cross(d, up))
    return side, np.cross(side, d)


def sagging(start, end, sag, count):
    """Points of a rope or wire that hangs between two ends."""
    start, end = np.asarray(start, float), np.asarray(end, float)
    t = np.linspace(0, 1, count)[:, None]
    return start + (end - start) * t - np.array([0, 0, 4 * sag]) * t * (1 - t)
