"""Sculpting: a shape is a function that tells how far points are from its surface, below zero inside."""
import numpy as np


def join(a, b, soft):
    """Both shapes, with a fillet of about `soft` where they meet."""
    h = np.clip(0.5 + 0.5 * (b - a) / soft, 0, 1)
    return b + (a - b) * h - soft * h * (1 - h)


def carve(a, b, soft):
    """`a` without `b`."""
    return -join(-a, b, soft)


def length(v):
    return np.sqrt(np.einsum('...i,...i->...', v, v))


def ball(p, centre, radii):
    """An ellipsoid."""
    r = np.broadcast_to(np.asarray(radii, p.dtype), 3)
    q = (p - np.asarray(centre, p.dtype)) / r
    out = length(q)
    return out * (out - 1) / np.maximum(length(q / r), 1e-6)


def rod(p, start, end, radius, end_radius=None, flat=(1, 1, 1)):
    """A stick with round ends; `flat` squeezes it along the axes."""
    flat = np.asarray(flat, p.dtype)
    a, b = np.asarray(start, p.dtype) / flat, np.asarray(end, p.dtype) / flat
    p = p / flat
    h = np.clip((p - a) @ (b - a) / max((b - a) @ (b - a), 1e-9), 0, 1)
    r = radius + ((radius if end_radius is None else end_radius) - radius) * h
    return (length(p - a - h[..., None] * (b - a)) - r) * flat.min()


def bump(distance, reach):
    """1 in the middle, fading to nothing beyond `reach`."""
    return np.exp(-((distance / reach) ** 2))


def slope(shape, p, step=0.004):
    """Which way is out."""
    corners = np.array([(1, -1, -1), (-1, -1, 1), (-1, 1, -1), (1, 1, 1)], p.dtype)
    g = sum(corner * shape(p + corner * step)[..., None] for corner in corners)
    return g / np.maximum(length(g), 1e-9)[..., None]


def settle(shape, p, height=0.0, rounds=2):
    """Moves points along the slope until they are `height` above the surface."""
    for _ in range(rounds):
        p = p - slope(shape, p) * (shape(p) - height)[..., None]
    return p


def mesh(shape, low, high, cell):
    """Points and four-cornered faces of the surface within a box."""
    low, coarse = np.asarray(low, np.float32), 4
    count = (np.ceil((np.asarray(high, float) - low) / (cell * coarse)).astype(int)) * coarse + 1
    axes = [low[i] + np.arange(count[i], dtype=np.float32) * cell for i in range(3)]
    # Only what lies near the surface is looked at closely.
    rough = shape(np.stack(np.meshgrid(*(a[::coarse] for a in axes), indexing='ij'), -1))
    d = rough
    for i in range(3):
        d = np.repeat(d, coarse, i)
    shift = coarse // 2
    d = d[tuple(slice(shift, shift + n) for n in count)].copy()
    near = np.argwhere(np.abs(d) < cell * coarse * 1.3)
    d[tuple(near.T)] = shape(low + near.astype(np.float32) * cell)
    return _nets(shape, d, low, cell)


def _nets(shape, d, low, cell):
    """One point in every cell that the surface crosses, joined across the edges that it crosses."""
    inside = d < 0
    corners = [inside[tuple(slice(o, n - 1 + o) for o, n in zip(corner, d.shape))] for corner in np.ndindex(2, 2, 2)]
    some, every = np.logical_or.reduce(corners), np.logical_and.reduce(corners)
    crossed = np.argwhere(some & ~every)
    number = np.full(some.shape, -1)
    number[tuple(crossed.T)] = np.arange(len(crossed))
    total, hits = np.zeros((len(crossed), 3)), np.zeros(len(crossed))
    for axis in range(3):
        for side in np.ndindex(2, 2):
            a = np.insert(np.array(side), axis, 0)
            b = np.insert(np.array(side), axis, 1)
            da, db = d[tuple((crossed + a).T)], d[tuple((crossed + b).T)]
            cut = (da < 0) != (db < 0)
            t = np.where(cut, da / np.where(cut, da - db, 1), 0)
            total += np.where(cut[:, None], a + (b - a) * t[:, None], 0)
            hits += cut
    points = (low + (crossed + total / hits[:, None]) * cell).astype(np.float32)
    points = points - slope(shape, points, cell * 0.3) * np.clip(shape(points), -cell, cell)[:, None]
    faces = []
    for axis in range(3):
        u, v = (axis + 1) % 3, (axis + 2) % 3
        along = np.eye(3, dtype=int)
        a, b = (np.take(inside, range(n0, d.shape[axis] - 1 + n0), axis) for n0 in (0, 1))
        edges = np.argwhere(a != b)
        edges = edges[(edges[:, u] > 0) & (edges[:, v] > 0) & (edges[:, u] < d.shape[u] - 1) & (edges[:, v] < d.shape[v] - 1)]
        ring = [number[tuple((edges - o).T)] for o in (0 * along[0], along[u], along[u] + along[v], along[v])]
        quads = np.stack(ring, -1)
        out = a[tuple(edges.T)]
        faces.append(np.where(out[:, None], quads, quads[:, ::-1]))
    return points, np.concatenate(faces)
